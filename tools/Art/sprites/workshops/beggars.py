"""Beggars: boards, patches, straw."""
from sprites.room_parts import Room, dot, gradient, path, rect, window


def save():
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
        number=2,
        note="Beggars: boards with a hole in them, patched clothes, crooked sticks in a jar",
        wall=("#ecd9ae", "#d6ba84"),
        panel=("#c6a46c", "#ae8850", "#97743f"),
        wood=wood,
        floor=("#c9a672", "#a17b48", "#8e6a3c"),
        carpet=("#d9b25e", "#f2dc9c"),
        curtain=("#b8a070", "#8f7748", "#54431f"),
        eaves="#a8803c",
        grass="#d3c184",
        defs=gradient("outside", "#fbe6b6", "#f4d6a0") + gradient("hang", "#a8774a", "#6f4a2a") + gradient("jar", "#c67c54", "#8e4c30"),
    ).save(
        walls=boards,
        window=sacks + window(hole, roofs, bars, line="#866238"),
        sign=rect(8, 78, 20, 18, "#c65a3c", "#54431f", 2.5, 2) + rect(48, 70, 18, 22, "#7fa392", "#54431f", 2.5, 2),
        clothes=rags,
        weapons=sticks,
        floor=straw,
    )
