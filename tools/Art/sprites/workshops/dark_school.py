"""Those who work in the dark: slits in the wall, throwing stars."""
from sprites.room_parts import Room, dot, gradient, path, rect, star, window


def save():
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
        number=7,
        note="Those who work in the dark: slits in a stone wall, black suits with red scarves, throwing stars",
        wall=("#dfe2d8", "#c3c9c0"),
        panel=("#b7b5a6", "#989888", "#868678"),
        wood=wood,
        floor=("#b4ab98", "#8a8474", "#7c7668"),
        carpet=("#9c3a2e", "#e6b878"),
        curtain=("#4a5468", "#2a3244", "#12161f"),
        eaves="#3a4456",
        grass="#b4c29a",
        defs=gradient("outside", "#a9c4cc", "#dfe6d4")
        + gradient("hang", "#4a566e", "#232b3c")
        + gradient("scarf", "#e0634a", "#a53020")
        + gradient("steel", "#f4f8fc", "#9fb2c2")
        + gradient("board", "#d8bc8a", "#b4925e"),
    ).save(walls=bricks, window=slits, sign=star(40, 88, 14, "#e0634a", "#12161f"), clothes=suit, weapons=board)
