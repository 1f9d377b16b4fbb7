"""The sword mountain: snow peaks, blue and white."""
from sprites.room_parts import WIDE, Room, dot, gradient, group, path, rack, rect, window


def save():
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
        number=5,
        note="The sword mountain: snow peaks before an open window, white and blue robes, long swords",
        wall=("#f2f5f4", "#d9e3e6"),
        panel=("#c4d2da", "#a6b8c4", "#94a8b6"),
        wood=wood,
        floor=("#bfc0b4", "#98a0a0", "#8c9698"),
        carpet=("#5d8fc4", "#e4eefa"),
        curtain=("#eef5fa", "#b4cee4", "#4f7396"),
        eaves="#4a6a8c",
        grass="#e6eef2",
        defs=gradient("outside", "#cfe4f4", "#f4f6ee")
        + gradient("hang", "#ffffff", "#bcd8ee")
        + gradient("blade", "#ffffff", "#a4bfd6", across=True),
        sky=("#ffffff", "#e4f0f6"),
    ).save(
        walls="",
        window=window(WIDE, scene, path("M259 34V120M371 34V120M482 34V120", "none", "#71889c", 5), line="#71889c"),
        sign=path("M12 92c0-9 12-11 15-4 8-3 13 4 10 10H16c-6 0-7-5-4-6zM50 82c0-6 8-7 10-3 6-2 9 3 7 7H53c-4 0-5-3-3-4z", "#5d8fc4"),
        clothes=robe,
        weapons=swords + rack(wood),
    )
