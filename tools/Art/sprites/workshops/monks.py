"""The monks: red posts, a round window, staffs."""
from sprites.room_parts import Room, dot, gradient, group, path, rack, rect, ring, window


def save():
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
        number=4,
        note="The monks: a temple hall with red posts, the pagoda behind a round window, staffs",
        wall=("#f6e6b8", "#e8cc88"),
        panel=("#d9805c", "#b85a3c", "#a04a30"),
        wood=wood,
        floor=("#cf9f62", "#a8743c", "#9a6834"),
        carpet=("#b83e2c", "#f4cc70"),
        curtain=("#f0a844", "#c9741c", "#6b330a"),
        eaves="#a8553a",
        grass="#c6cf86",
        defs=gradient("outside", "#ffe9b0", "#fbd898")
        + gradient("hang", "#f6b04c", "#cf7a1c")
        + gradient("staff", "#b8703c", "#7a4222", across=True),
    ).save(
        walls=side + lattice,
        window=window(moon, scene, path("M371 32V124M325 78H417", "none", "#cf9a54", 3), line="#a8402c", width=8),
        sign=path(
            "M40 100c-12-2-16-12-16-18 6 0 10 2 13 6 0-7 2-11 5-15 3 4 5 8 5 15 3-4 7-6 13-6 0 6-4 16-16 18z", "#fff0c4", "#6b330a", 2.5
        ),
        clothes=kasaya,
        weapons=staffs + rack(wood),
    )
