"""The ink school: hanging pictures, a lotus pond, brushes."""
from sprites.room_parts import Room, dot, gradient, group, hanger, path, rect, window


def save():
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
        number=8,
        note="The ink school: pictures on the wall, a lotus pond, brushes as long as an arm",
        wall=("#faf4e6", "#ebe0cc"),
        panel=("#cdb49c", "#ad907a", "#9a7e68"),
        wood=wood,
        floor=("#c4a07a", "#9a7654", "#8c6a4a"),
        carpet=("#7d5ca8", "#ead8a8"),
        curtain=("#b49cd0", "#7d5ca8", "#3a2458"),
        eaves="#5c4480",
        grass="#b4cc98",
        defs=gradient("outside", "#dce4f0", "#f8ecdc") + gradient("hang", "#9a78cc", "#5a3c8c") + gradient("cap", "#4a5268", "#262b3a"),
    ).save(
        walls=pictures,
        window=window(frame, scene, path("M353 40V118M467 40V118", "none", "#a8845e", 4), line="#7d5c40"),
        sign=path("M22 108C26 94 22 82 30 66M25 88l12-6M24 98l-10-4M28 76l-10-6", "none", "#f2ecfa", 3.5),
        clothes=robe,
        weapons=brushes,
    )
