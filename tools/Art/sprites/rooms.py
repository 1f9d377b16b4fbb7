"""Draws the workshops of the eight schools."""
from sprites.room_parts import Room, WIDE, dot, gradient, grid, group, hanger, path, rack, rect, ring, star, window


# ---- 1. The first school: bamboo and morning mist
def first():
    wood = ("#c08e5a", "#a06c3c", "#5f3d20")
    bamboo = ""
    for x in (176, 192, 430, 446, 462, 560):
        bamboo += path(f"M{x} 120V40", "none", "#a6c498", 5) + path(f"M{x} 64l12-10M{x} 84l-12-10M{x} 50l-10-6", "none", "#b4cfa2", 4)
    scene = (
        rect(148, 34, 446, 86, "url(#outside)")
        + path("M148 104C190 62 226 66 262 98 300 54 352 50 398 96 432 70 470 72 500 98 532 72 566 74 594 92V120H148z", "#b9d0c4")
        + bamboo
    )
    robe = (
        path("M-10-4C-22-2-40 8-50 30l14 9 10-12-6 56c20 8 44 8 64 0L26 27l10 12 14-9C40 8 22-2 10-4L0 8z", "url(#hang)", "#24421a", 4.5)
        + path("M-10-4L4 26 12 22 0 8M10-4L2 8", "none", "#f2e2b4", 4.5)
        + path("M-27 50c18 6 36 6 54 0l1 9c-18 6-38 6-56 0z", "#f2e2b4", "#6b5a2a", 3)
    )
    swords = ""
    for x in (-30, 0, 30):
        swords += group(
            path("M-5 70V10l5-12 5 12V70z", "url(#blade)", "#3a4656", 3.5)
            + rect(-11, 68, 22, 7, "#e4b04a", "#5f3d0d", 3, 3)
            + rect(-4, 75, 8, 20, "#8a3526", "#2f0f0a", 3, 3),
            x,
        )
    Room(
        1,
        "The first school: bamboo before the window, green robes, plain swords",
        ("#f7ecd2", "#e6d0a0"),
        ("#d9b884", "#c59c64", "#b48a54"),
        wood,
        ("#d4a86c", "#b07c44", "#a8743e"),
        ("#c7543c", "#f0c878"),
        ("#5f93a8", "#3d6a80", "#28485a"),
        "#8f3626",
        "#b9d08c",
        gradient("outside", "#d8e8e2", "#f2ecd4") + gradient("hang", "#8ac06c", "#4b7c38") + gradient("blade", "#f7fbff", "#a9bccc", True),
    ).save(
        "",
        window(WIDE, scene, grid(37, (62, 92), "#c39c6c")),
        path("M14 92c0-9 12-11 15-4 8-3 13 4 10 10H18c-6 0-7-5-4-6z", "#e8f4f4"),
        robe,
        swords + rack(wood),
    )


# ---- 2. Beggars: boards, patches, straw
def second():
    wood = ("#a98454", "#866238", "#4a331c")
    boards = path("M40 20V148M150 20V148M196 20V148M262 20V148M320 20V148M610 20V148M660 20V148", "none", "#b89866", 2.5)
    boards += path("M230 128c5-4 10 2 5 5M645 126c5-4 10 2 5 5M134 60c5-4 10 2 5 5", "none", "#b08e5c", 2.5)
    hole = "M336 42L470 34 588 44 594 112 480 120 344 114z"
    roofs = (
        rect(330, 30, 270, 96, "url(#outside)")
        + dot(548, 66, 19, "#ffd98a")
        + dot(548, 66, 28, "#ffe9b4", fill_opacity=".5")
        + path("M330 104l24-24 44 2 18 20 26-30 50 0 26 28 30-16 46 6 6 40H330z", "#d8b58c")
        + path("M344 84q34-14 62 0M436 74q34-16 64 0M530 90q26-10 52 2", "none", "#c79d70", 5)
        + path("M460 70c-6-10 6-14 0-24s6-12 2-18", "none", "#f6ead0", 5, stroke_opacity=".8")
        + rect(330, 108, 270, 14, "#cfae7c")
    )
    bars = path("M392 36L386 122M452 32V76M516 34L522 122M340 78L470 76M506 82L596 78", "none", "#a98454", 5)
    sacks = ""
    for x, colour, line in ((160, "#c9a062", "#6d4c22"), (176, "#b9583e", "#5a2114"), (306, "#7fa392", "#34574a")):
        sacks += (
            path(f"M{x} 104V90", "none", "#6d4c22", 3)
            + path(f"M{x - 5} 104h10c12 8 16 24 8 34-6 5-20 5-26 0-8-10-4-26 8-34z", colour, line, 3.5)
            + path(f"M{x - 8} 106h16", "none", line, 4)
        )
    rags = (
        path(
            "M-10-4C-24-2-42 8-52 32l15 8 10-12-4 44 8 10 6-7 8 10 8-9 8 9 8-8 7 6 6-12L26 28l10 12 15-8C40 8 24-2 10-4L0 10z",
            "url(#hang)",
            "#3f2915",
            4.5,
        )
        + path("M-10-4L0 10 10-4", "none", "#e8d0a0", 4.5)
        + rect(-20, 24, 16, 15, "#e2b24a", "#6b4612", 2.5, 2)
        + rect(6, 46, 15, 16, "#c65a3c", "#5a2114", 2.5, 2)
        + path("M-17 27l4 4M-11 27l4 4M9 50l4 3M9 57l5 2", "none", "#6b4612", 2)
        + path("M-27 44c18 5 36 5 54 0", "none", "#d8b878", 5.5)
    )
    sticks = (
        path("M-24 70L-40 10C-44-4-30-12-24-2M2 70L4 0C4-14 20-12 18 0M24 70L42 22C48 8 36 2 32 12", "none", "#3f2915", 13)
        + path("M-24 70L-40 10C-44-4-30-12-24-2M2 70L4 0C4-14 20-12 18 0M24 70L42 22C48 8 36 2 32 12", "none", "#a8743c", 6.5)
        + path("M-36 24c-14-2-18 6-16 10 8 2 14-2 16-10zM4 22c10-6 18 0 18 6-8 4-14 2-18-6z", "#7fae58", "#35592a", 3)
        + path("M-38 62h76c10 14 10 34-4 50h-68c-14-16-14-36-4-50z", "url(#jar)", "#4f2617", 4.5)
        + rect(-44, 54, 88, 13, "#b8704a", "#4f2617", 4, 6)
        + path("M-34 84c20 8 48 8 68 0", "none", "#7d3f28", 4)
        + path("M-28 74c-4 8-4 18 0 26", "none", "#e6a882", 4)
    )
    straw = path(
        "M24 240l30-6M130 242l26 2M300 240l30-5M344 243l-22 0M548 240l26 3M590 240l-14-5M184 204l24-3M404 204l22 3", "none", "#e6c884", 3
    )
    Room(
        2,
        "Beggars: boards with a hole in them, patched clothes, crooked sticks in a jar",
        ("#ecd9ae", "#d6ba84"),
        ("#c6a46c", "#ae8850", "#97743f"),
        wood,
        ("#c9a672", "#a17b48", "#8e6a3c"),
        ("#d9b25e", "#f2dc9c"),
        ("#b8a070", "#8f7748", "#54431f"),
        "#a8803c",
        "#d3c184",
        gradient("outside", "#fbe6b6", "#f4d6a0") + gradient("hang", "#a8774a", "#6f4a2a") + gradient("jar", "#c67c54", "#8e4c30"),
    ).save(
        boards,
        sacks + window(hole, roofs, bars, line="#866238"),
        rect(8, 78, 20, 18, "#c65a3c", "#54431f", 2.5, 2) + rect(48, 70, 18, 22, "#7fa392", "#54431f", 2.5, 2),
        rags,
        sticks,
        straw,
    )


# ---- 3. The mountain people: bamboo walls, batik, gourds
def third():
    wood = ("#c2a45a", "#9a7d3a", "#57431a")
    poles = path("".join(f"M{x} 18V148" for x in range(8, 750, 22)), "none", "#c9b878", 3) + path(
        "".join(f"M{x} {44 + x * 7 % 60}h20" for x in range(9, 740, 22)), "none", "#c9b878", 3
    )
    scene = (
        rect(148, 34, 446, 86, "url(#outside)")
        + path("M148 92C180 50 214 52 250 82 286 40 330 38 372 76 410 44 452 42 490 74 520 50 566 50 594 70V120H148z", "#a9d3b4")
        + path("M148 112c50-20 90-18 130-4 60-26 120-22 170 0 50-18 100-16 146-2v14H148z", "#8ec59a")
        + path("M300 100c40-14 80-14 120 0M318 108c34-10 62-10 92 2M476 104c30-10 62-8 92 4", "none", "#b9e0b8", 4)
        + group(
            path("M-18 18V4H18V18M-10 18V30M10 18V30", "#b98a52", "#7d5a2c", 3) + path("M-26 6L0-14 26 6z", "#8a6a4a", "#54402a", 3),
            366,
            80,
        )
    )
    cloth = path(
        "M148 34H594V50l-22 9-22-9-22 9-23-9-22 9-22-9-23 9-22-9-22 9-23-9-22 9-22-9-23 9-22-9-22 9-23-9-22 9-22-9-23 9-22-9z",
        "#4d68a8",
        "#2a3a6a",
        3.5,
    ) + path("".join(f"M{x} 46c-5-5 3-10 6-5 2 4-4 7-6 3" for x in range(168, 590, 45)), "none", "#e8f0fa", 2.5)
    dress = (
        path("M-10-4C-24-2-42 8-50 26l14 10 10-9-2 20h56l-2-20 10 9 14-10C42 8 24-2 10-4L0 6z", "url(#blue)", "#1c2758", 4.5)
        + path("M-28 46h56c8 12 16 24 20 38-30 10-66 10-96 0 4-14 12-26 20-38z", "url(#pink)", "#6a1740", 4.5)
        + path("M-14 50l-8 34M0 50v38M14 50l8 34", "none", "#a62c62", 3)
        + path("M-44 76c28 9 60 9 88 0", "none", "#ffe2a8", 4)
        + path("M-17-2c0 22 34 22 34 0", "none", "#3d4a66", 9.5)
        + path("M-17-2c0 22 34 22 34 0", "none", "#dfe8f2", 5)
        + dot(0, 17, 5, "#f4f8fc", "#3d4a66", 2.5)
        + path("M-42 22l10 9M42 22l-10 9", "none", "#dfe8f2", 4)
        + path("M-27 46h54", "none", "#dfe8f2", 6)
    )
    gourds = hanger(wood)
    for x, y in ((-28, 22), (0, 34), (28, 20)):
        gourds += path(f"M{x} 8V{y}", "none", "#8a2a4e", 3.5) + group(
            path(
                "M-4 0h8c1 5 9 7 8 16-1 6 8 9 8 20 0 12-9 18-20 18s-20-6-20-18c0-11 9-14 8-20-1-9 7-11 8-16z", "url(#gourd)", "#6b3d0d", 3.8
            )
            + path("M-11 22c7 4 15 4 22 0", "none", "#d0436e", 5)
            + path("M-12 40c-1-5 1-9 4-11", "none", "#fff0c4", 3.5)
            + rect(-4, -8, 8, 9, "#7a4a22", "#3d2408", 3, 2),
            x,
            y + 4,
        )
    Room(
        3,
        "The mountain people: bamboo walls, batik above the window, gourds with something in them",
        ("#f0e9c0", "#dccf94"),
        ("#cdbb74", "#b09a52", "#9b8745"),
        wood,
        ("#c9a868", "#a27e44", "#94723c"),
        ("#c2497a", "#f6d59a"),
        ("#5a78b8", "#33488a", "#1f2c5e"),
        "#4a5c9a",
        "#a4cf84",
        gradient("outside", "#d4ecec", "#f0f3d8")
        + gradient("blue", "#5b77c0", "#2f4590")
        + gradient("pink", "#ec6a98", "#b5356c")
        + gradient("gourd", "#f4c25e", "#c07a24"),
    ).save(
        poles,
        window(WIDE, scene, "", line="#9a7d3a") + cloth,
        path("M22 92c-8-8 4-18 11-10 7 10-6 20-17 13-12-10-2-28 14-26", "none", "#e8f0fa", 4)
        + path("M64 92c-5-5 3-11 7-6", "none", "#e8f0fa", 3.5),
        dress,
        gourds,
    )


# ---- 4. The monks: red posts, a round window, staffs
def fourth():
    wood = ("#c9553c", "#963222", "#4f140c")
    scene = (
        rect(240, 24, 260, 100, "url(#outside)")
        + dot(404, 66, 17, "#fff2c0")
        + path("M240 110c30-34 60-34 88-8 24-26 60-28 90 0 26-18 52-16 82 2v30H240z", "#d9c58e")
        + group(
            path("M-9 44V-6H9V44z", "#d8875c")
            + path("M-24 42h48L14 32h-28zM-20 24h40L12 14h-24zM-17 8h34L9-2H-9z", "#a8553a", "#7d3524", 2.5)
            + path("M0-2V-14", "none", "#a8553a", 4),
            356,
            64,
        )
        + path("M318 118c-4-20 4-26 10-30 6 8 12 12 8 30zM424 118c-4-16 2-22 8-26 6 8 10 10 6 26z", "#8fa86a")
    )
    side = rect(160, 44, 120, 68, "#f6e2ae") + rect(462, 44, 120, 68, "#f6e2ae")
    lattice = ""
    for x in (160, 462):
        lattice += path(
            f"M{x} 78H{x + 120}M{x + 30} 44V112M{x + 60} 44V112M{x + 90} 44V112M{x} 61H{x + 120}M{x} 95H{x + 120}", "none", "#cf9a54", 3
        ) + rect(x, 44, 120, 68, "none", "#a8553a", 6, 4)
    moon = ring(371, 78, 46)
    kasaya = (
        path("M-12-4C-26-2-42 10-50 32l14 8 10-12-6 56c20 8 44 8 64 0L26 28l10 10 12-9C40 8 24-2 12-4L0 8z", "url(#hang)", "#6b330a", 4.5)
        + path("M12-4L-30 50l2 14L26 16", "#c9601c", "#6b330a", 3.5)
        + path("M-28 40c16 8 36 10 54 4M-30 62c18 6 42 6 60 0", "none", "#b86a18", 3)
        + "".join(
            dot(x, y, 5.2, "#8a4a26", "#3a1a0a", 2.5)
            for x, y in ((-19, 6), (-20, 16), (-15, 25), (-6, 30), (5, 30), (14, 25), (19, 16), (18, 6))
        )
    )
    staffs = ""
    for x in (-30, 0, 30):
        staffs += (
            rect(x - 5, -34, 10, 132, "url(#staff)", "#4a2410", 3.5, 4)
            + rect(x - 6, -36, 12, 14, "#f0c25a", "#6b4612", 3, 3)
            + rect(x - 6, 84, 12, 12, "#f0c25a", "#6b4612", 3, 3)
        )
    Room(
        4,
        "The monks: a temple hall with red posts, the pagoda behind a round window, staffs",
        ("#f6e6b8", "#e8cc88"),
        ("#d9805c", "#b85a3c", "#a04a30"),
        wood,
        ("#cf9f62", "#a8743c", "#9a6834"),
        ("#b83e2c", "#f4cc70"),
        ("#f0a844", "#c9741c", "#6b330a"),
        "#a8553a",
        "#c6cf86",
        gradient("outside", "#ffe9b0", "#fbd898") + gradient("hang", "#f6b04c", "#cf7a1c") + gradient("staff", "#b8703c", "#7a4222", True),
    ).save(
        side + lattice,
        window(moon, scene, path("M371 32V124M325 78H417", "none", "#cf9a54", 3), line="#a8402c", width=8),
        path("M40 100c-12-2-16-12-16-18 6 0 10 2 13 6 0-7 2-11 5-15 3 4 5 8 5 15 3-4 7-6 13-6 0 6-4 16-16 18z", "#fff0c4", "#6b330a", 2.5),
        kasaya,
        staffs + rack(wood),
    )


# ---- 5. The sword mountain: snow peaks, blue and white
def fifth():
    wood = ("#9fb2c0", "#71889c", "#3a4c5e")
    scene = (
        rect(148, 34, 446, 86, "url(#outside)")
        + path("M148 110L196 62 224 86 268 44 318 96 352 70 392 104V120H148z", "#c2d6e6")
        + path("M268 44l-20 19 12 4 8-6 10 8 12-3z", "#ffffff")
        + path("M330 120L420 36 470 84 506 54 594 118V120z", "#a9c4da")
        + path("M420 36l-26 25 14 2 10 8 8-10 14 6 8-7z", "#ffffff")
        + path("M506 54l-16 14 10 2 6 6 8-6 10 2z", "#ffffff")
        + path("M148 112c24-10 40 0 58-4 30-10 56 4 84-2 36-8 60 6 96-2 40-8 70 6 104-2 34-6 66 2 104 0v20H148z", "#f4f9fc")
        + group(
            path("M0 60C2 40-4 22 6 0", "none", "#6d6a5c", 6)
            + path(
                (
                    "M-30 16c10-10 24-8 30-4 8-6 24-4 28 6-14 6-44 6-58-2zM-10-6c8-10 24-10 34-2 4 6-8 8-16 8s-18 0-18-6zM-24 36c8-6 18-6"
                    " 24-2 4 4-4 8-12 8s-14-2-12-6z"
                ),
                "#7fa596",
                "#54796c",
                2.5,
            ),
            556,
            58,
        )
    )
    robe = (
        path("M-10-4C-24-2-44 10-54 40l16 8 12-18-8 54c20 8 48 8 68 0L26 30l12 18 16-8C44 10 24-2 10-4L0 8z", "url(#hang)", "#2c4a72", 4.5)
        + path("M-10-4L6 34M10-4L-2 24", "none", "#5d8fc4", 6)
        + path("M-28 42c18 6 38 6 56 0l1 10c-18 6-40 6-58 0z", "#4f7fb4", "#2c4a72", 3)
        + dot(0, 51, 5, "#7fd0b2", "#2f6a58", 2.5)
        + path("M-12 56l-6 30M12 56l6 30", "none", "#a9c9e6", 3)
        + path("M-50 38l12 7M50 38l-12 7", "none", "#5d8fc4", 4)
    )
    swords = ""
    for x in (-30, 0, 30):
        swords += group(
            path("M-3.5 76V-18l3.5-14 3.5 14V76z", "url(#blade)", "#35506e", 3.2)
            + path("M-11 74c6 5 16 5 22 0", "none", "#2c4a72", 8)
            + path("M-11 74c6 5 16 5 22 0", "none", "#9cc3e8", 4)
            + rect(-3.5, 78, 7, 18, "#4f7fb4", "#1f3552", 3, 2),
            x,
        )
    Room(
        5,
        "The sword mountain: snow peaks before an open window, white and blue robes, long swords",
        ("#f2f5f4", "#d9e3e6"),
        ("#c4d2da", "#a6b8c4", "#94a8b6"),
        wood,
        ("#bfc0b4", "#98a0a0", "#8c9698"),
        ("#5d8fc4", "#e4eefa"),
        ("#eef5fa", "#b4cee4", "#4f7396"),
        "#4a6a8c",
        "#e6eef2",
        gradient("outside", "#cfe4f4", "#f4f6ee") + gradient("hang", "#ffffff", "#bcd8ee") + gradient("blade", "#ffffff", "#a4bfd6", True),
        ("#ffffff", "#e4f0f6"),
    ).save(
        "",
        window(WIDE, scene, path("M259 34V120M371 34V120M482 34V120", "none", "#71889c", 5), line="#71889c"),
        path("M12 92c0-9 12-11 15-4 8-3 13 4 10 10H16c-6 0-7-5-4-6zM50 82c0-6 8-7 10-3 6-2 9 3 7 7H53c-4 0-5-3-3-4z", "#5d8fc4"),
        robe,
        swords + rack(wood),
    )


# ---- 6. The golden summit: plum blossom, a sea of clouds, whisks
def sixth():
    wood = ("#b4909c", "#8c6878", "#4a3040")
    cells, panes = "", ""
    for number, x in enumerate((204, 371, 538)):
        frame = f"M{x - 62} 77L{x - 38} 36H{x + 38}L{x + 62} 77 {x + 38} 118H{x - 38}z"
        scene = rect(x - 64, 30, 128, 92, "url(#outside)")
        if number == 1:
            scene += dot(x, 74, 30, "#fff3c8") + dot(x, 74, 19, "#ffe08a")
        if number == 2:
            scene += path("M484 118L520 62 542 84 562 66 602 118z", "#c9b6cc") + group(
                path("M-12 10h24V0h-24z", "#b88a9c") + path("M-18 2L0-12 18 2z", "#e4b04a", "#a87420", 2.5), 522, 58
            )
        scene += path(f"M{x - 64} 104c16-12 28 0 40-6 16-10 30 4 44-4 14-6 28 2 44 2v26H{x - 64}z", "#fdf8f6")
        panes += window(frame, scene, name=f"pane{number}", line="#8c6878")
    branch = path("M600 26C560 30 548 44 520 42M566 32c-4 12-14 16-22 22M330 22c-14 6-18 16-34 20", "none", "#7a5560", 5)
    for x, y in ((520, 42), (544, 54), (562, 33), (584, 30), (540, 39), (296, 42), (314, 30)):
        branch += "".join(
            dot(x + dx, y + dy, 4.4, "#f4a8bc", "#b4607c", 1.4) for dx, dy in ((0, -5), (5, -1), (3, 4), (-3, 4), (-5, -1))
        ) + dot(x, y, 2.4, "#fff0a8")
    robe = (
        path("M-12 0C-26 2-44 14-52 42l15 7 11-16-8 50c20 8 48 8 68 0L26 33l11 16 15-7C44 14 26 2 12 0z", "url(#hang)", "#4d3242", 4.5)
        + path("M-15 12C-22-14-10-26 0-28 10-26 22-14 15 12 8 22-8 22-15 12z", "url(#hood)", "#6d4c5e", 4.5)
        + path("M-8 8C-11-8-5-15 0-16 5-15 11-8 8 8 4 13-4 13-8 8z", "#6d4c5e")
        + path("M-28 46c18 6 38 6 56 0l1 9c-18 6-40 6-58 0z", "#5c5468", "#33283a", 3)
        + path("M-10 58l-4 26M10 58l4 26", "none", "#8a6478", 3)
    )
    whisks = hanger(wood)
    for x in (-30, 0, 30):
        whisks += group(
            path("M0 0V34", "none", "#4a1420", 9)
            + path("M0 0V34", "none", "#a83c48", 4.5)
            + rect(-6, 32, 12, 9, "#f0c25a", "#6b4612", 3, 3)
            + path("M-6 41c-8 14-9 30-5 46 4-5 5-8 6-12 1 6 3 10 5 15 2-5 4-9 5-15 1 4 2 7 6 12 4-16 3-32-5-46z", "#ffffff", "#857a88", 3)
            + path("M-3 46c-2 10-2 18 0 26M4 46c2 10 2 16 1 24", "none", "#c9c0cc", 2.5),
            x,
            9,
        )
    Room(
        6,
        "The golden summit: six-sided windows above a sea of clouds, plum blossom, whisks",
        ("#f8eeec", "#e8d6d8"),
        ("#d8bcc4", "#bd9ca8", "#aa8896"),
        wood,
        ("#cfae98", "#a88878", "#987868"),
        ("#96728a", "#f2dce0"),
        ("#dcc0cc", "#b08c9e", "#5e4252"),
        "#8a5a70",
        "#dcd4c4",
        gradient("outside", "#f4dce4", "#fff0d8") + gradient("hang", "#c4a0b0", "#8c667a") + gradient("hood", "#f6e6ec", "#d4b6c4"),
    ).save(
        "",
        panes + branch,
        path("M40 102c-12-2-16-12-16-18 6 0 10 2 13 6 0-7 2-11 5-15 3 4 5 8 5 15 3-4 7-6 13-6 0 6-4 16-16 18z", "#fff4f6", "#8c5a72", 2.5),
        robe,
        whisks,
    )


# ---- 7. Those who work in the dark: slits in the wall, throwing stars
def seventh():
    wood = ("#9a7a5c", "#6e543e", "#33241a")
    bricks = path("M0 40H750M0 66H750M0 92H750M0 118H750", "none", "#a9b0aa", 2.5) + path(
        "".join(f"M{x} 18V40M{x + 30} 40V66M{x} 66V92M{x + 30} 92V118M{x} 118V148" for x in range(20, 750, 62)), "none", "#a9b0aa", 2.5
    )
    slits = ""
    for number, x in enumerate((172, 252, 332, 412, 492, 572)):
        frame = f"M{x - 15} 120V52Q{x - 15} 36 {x} 34 {x + 15} 36 {x + 15} 52V120z"
        scene = (
            rect(x - 16, 32, 32, 90, "url(#outside)")
            + path(f"M{x - 6} 122V40M{x + 9} 122V60", "none", "#7d9c94", 4)
            + path(f"M{x - 6} 70l12-8M{x + 9} 88l-10-8M{x - 6} 98l-9-6", "none", "#8fb0a4", 3.5)
        )
        if x == 412:
            scene = (
                rect(x - 16, 32, 32, 90, "url(#outside)") + dot(x, 64, 11, "#fff6d4") + path("M396 122c8-16 22-16 32-4v6h-32z", "#7d9c94")
            )
        slits += window(frame, scene, name=f"pane{number}", line="#6e7a76", width=6)
    suit = (
        path(
            "M-12-4C-24-2-42 8-50 30l14 9 10-12-4 38-6 18c22 6 50 6 72 0l-6-18-4-38 10 12 14-9C42 8 24-2 12-4L0 4z",
            "url(#hang)",
            "#0f141e",
            4.5,
        )
        + path("M-22 4L20 48M22 4L-20 48", "none", "#1f130b", 8)
        + path("M-22 4L20 48M22 4L-20 48", "none", "#a8743c", 4.5)
        + dot(0, 26, 6, "#c9d6e2", "#2b3440", 2.5)
        + path("M-28 50c18 6 38 6 56 0l1 9c-18 6-40 6-58 0z", "#a8743c", "#33200f", 3)
        + "".join(path(f"M{x} 58l3 12 3-12z", "#dfe8f0", "#2b3440", 2) for x in (-20, -8, 4, 16))
        + path("M-19-6c10 9 28 9 38 0 4 8 2 13-2 17-10 6-24 6-34 0-4-4-6-9-2-17z", "url(#scarf)", "#4d0f0a", 4)
        + path("M14 10c8 10 6 22 14 30l-11 2C9 32 10 22 5 14z", "url(#scarf)", "#4d0f0a", 3.5)
    )
    board = (
        path("M-46 110l8-24M46 110l-8-24", "none", wood[2], 11)
        + path("M-46 110l8-24M46 110l-8-24", "none", wood[0], 5.5)
        + rect(-58, -8, 116, 98, "url(#board)", wood[2], 4.5, 6)
        + path("M-56 24H56M-56 57H56", "none", "#a98a5e", 2.5)
        + dot(-22, 42, 26, "#f2e2bc", "#7d3524", 4)
        + dot(-22, 42, 15, "#d9553c")
        + dot(-22, 42, 6, "#f2e2bc")
        + star(-17, 37, 13)
        + star(36, 12, 15)
        + star(34, 46, 13)
    )
    for x in (14, 27, 40):
        board += path(f"M{x} 84V66l3.5-8 3.5 8V84z", "url(#steel)", "#2b3440", 2.5)
    Room(
        7,
        "Those who work in the dark: slits in a stone wall, black suits with red scarves, throwing stars",
        ("#dfe2d8", "#c3c9c0"),
        ("#b7b5a6", "#989888", "#868678"),
        wood,
        ("#b4ab98", "#8a8474", "#7c7668"),
        ("#9c3a2e", "#e6b878"),
        ("#4a5468", "#2a3244", "#12161f"),
        "#3a4456",
        "#b4c29a",
        gradient("outside", "#a9c4cc", "#dfe6d4")
        + gradient("hang", "#4a566e", "#232b3c")
        + gradient("scarf", "#e0634a", "#a53020")
        + gradient("steel", "#f4f8fc", "#9fb2c2")
        + gradient("board", "#d8bc8a", "#b4925e"),
    ).save(bricks, slits, star(40, 88, 14, "#e0634a", "#12161f"), suit, board)


# ---- 8. The ink school: hanging pictures, a lotus pond, brushes
def eighth():
    wood = ("#a8845e", "#7d5c40", "#402a1a")
    pictures = ""
    for x, art in (
        (
            172,
            path("M156 104c8-20 14-30 22-34 4 10 6 20 14 34zM182 104c4-12 8-16 12-18v18z", "#9aa0b0")
            + path("M158 108h34", "none", "#b8bcc8", 3),
        ),
        (252, path("M244 112C248 90 244 70 252 46M247 84l14-8M246 66l-12-6M249 98l-12-4", "none", "#7d8798", 3.5)),
        (
            566,
            path("M550 110c10-14 12-32 26-44", "none", "#7d8798", 4)
            + dot(576, 62, 5, "#d9778c")
            + dot(566, 76, 4, "#d9778c")
            + dot(572, 88, 3.5, "#d9778c"),
        ),
    ):
        pictures += (
            rect(x - 26, 30, 52, 94, "#b9a4cc", "#6d5484", 3)
            + rect(x - 20, 42, 40, 72, "#fffaf0")
            + art
            + path(f"M{x - 32} 30H{x + 32}M{x - 32} 125H{x + 32}", "none", "#5f4630", 7)
        )
    scene = (
        rect(300, 24, 230, 100, "url(#outside)")
        + path("M300 92c40-24 70-22 100-4 40-24 90-20 130 2v10H300z", "#c6cfe0")
        + rect(300, 94, 230, 30, "#b4d0dc")
        + path("M330 96c20-22 50-22 70 0M322 98h86", "none", "#a07c8c", 5)
        + path("M342 88v8M354 82v14M366 80v16M378 82v14M390 88v8", "none", "#a07c8c", 2.5)
        + path("M426 112c0-8 30-8 34 0-8 5-26 5-34 0zM470 104c2-6 24-6 28 0-8 4-20 4-28 0zM396 118c2-6 20-6 24 0z", "#86b48c", "#5f8c6a", 2)
        + path("M440 106c-8-4-10-12-8-18 4 2 6 4 8 8 0-6 2-10 4-12 2 2 4 6 4 12 2-4 4-6 8-8 2 6 0 14-8 18z", "#f4a8bc", "#b4607c", 2.5)
    )
    frame = "M318 40H502Q524 40 524 62V96Q524 118 502 118H318Q296 118 296 96V62Q296 40 318 40z"
    robe = (
        path(
            "M-10-4C-26-2-46 10-58 48c4 8 14 12 22 10L-26 36l-8 48c20 8 48 8 68 0L26 36l10 22c8 2 18-2 22-10C46 10 26-2 10-4L0 8z",
            "url(#hang)",
            "#2b1a48",
            4.5,
        )
        + path("M-10-4L8 32M10-4L0 16", "none", "#f2e6c8", 5.5)
        + path("M-28 44c18 6 38 6 56 0l1 9c-18 6-40 6-58 0z", "#3a3450", "#1c1628", 3)
        + path("M4 52l-3 26M8 52l6 22", "none", "#3a3450", 4)
        + path("M-54 47l18 9M54 47l-18 9", "none", "#f2e6c8", 3.5)
        + path("M-17-12C-20-32-12-42 2-42 16-42 22-32 18-12z", "url(#cap)", "#10131c", 4)
        + path("M-18-18c12 5 26 5 36 0l1 8c-12 5-26 5-38 0z", "#e8d6a4", "#4a3a1c", 3)
        + dot(2, -11, 3.5, "#5fc4a4", "#1f5a48", 2)
    )
    brushes = hanger(wood)
    for x, tip in ((-30, "#20242e"), (0, "#f6f0e4"), (30, "#20242e")):
        brushes += group(
            path("M0-2V34", "none", "#2c4a1c", 9.5)
            + path("M0-2V34", "none", "#8cba58", 5)
            + path("M-3 8h6M-3 22h6", "none", "#4a6e2c", 2)
            + rect(-7, 33, 14, 11, "#d9553c", "#4d0f0a", 3, 3)
            + path("M-8 44c-5 14-2 28 8 42 10-14 13-28 8-42z", "#f6f0e4", "#5c5040", 3)
            + (path("M-9 62c0 9 4 16 9 24 5-8 9-15 9-24-6 5-12 5-18 0z", tip) if tip == "#20242e" else ""),
            x,
            10,
        )
    Room(
        8,
        "The ink school: pictures on the wall, a lotus pond, brushes as long as an arm",
        ("#faf4e6", "#ebe0cc"),
        ("#cdb49c", "#ad907a", "#9a7e68"),
        wood,
        ("#c4a07a", "#9a7654", "#8c6a4a"),
        ("#7d5ca8", "#ead8a8"),
        ("#b49cd0", "#7d5ca8", "#3a2458"),
        "#5c4480",
        "#b4cc98",
        gradient("outside", "#dce4f0", "#f8ecdc") + gradient("hang", "#9a78cc", "#5a3c8c") + gradient("cap", "#4a5268", "#262b3a"),
    ).save(
        pictures,
        window(frame, scene, path("M353 40V118M467 40V118", "none", "#a8845e", 4), line="#7d5c40"),
        path("M22 108C26 94 22 82 30 66M25 88l12-6M24 98l-10-4M28 76l-10-6", "none", "#f2ecfa", 3.5),
        robe,
        brushes,
    )


def draw():
    for school in (first, second, third, fourth, fifth, sixth, seventh, eighth):
        school()
