"""The golden summit: plum blossom, a sea of clouds, whisks."""
from sprites.room_parts import Room, dot, gradient, group, hanger, path, rect, window


def save():
    wood = ("#b4909c", "#8c6878", "#4a3040")
    panes = ""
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
        number=6,
        note="The golden summit: six-sided windows above a sea of clouds, plum blossom, whisks",
        wall=("#f8eeec", "#e8d6d8"),
        panel=("#d8bcc4", "#bd9ca8", "#aa8896"),
        wood=wood,
        floor=("#cfae98", "#a88878", "#987868"),
        carpet=("#96728a", "#f2dce0"),
        curtain=("#dcc0cc", "#b08c9e", "#5e4252"),
        eaves="#8a5a70",
        grass="#dcd4c4",
        defs=gradient("outside", "#f4dce4", "#fff0d8") + gradient("hang", "#c4a0b0", "#8c667a") + gradient("hood", "#f6e6ec", "#d4b6c4"),
    ).save(
        walls="",
        window=panes + branch,
        sign=path(
            "M40 102c-12-2-16-12-16-18 6 0 10 2 13 6 0-7 2-11 5-15 3 4 5 8 5 15 3-4 7-6 13-6 0 6-4 16-16 18z", "#fff4f6", "#8c5a72", 2.5
        ),
        clothes=robe,
        weapons=whisks,
    )
