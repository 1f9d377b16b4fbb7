"""The mountain people: bamboo walls, batik, gourds."""
from sprites.room_parts import WIDE, Room, dot, gradient, group, hanger, path, rect, window


def save():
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
        number=3,
        note="The mountain people: bamboo walls, batik above the window, gourds with something in them",
        wall=("#f0e9c0", "#dccf94"),
        panel=("#cdbb74", "#b09a52", "#9b8745"),
        wood=wood,
        floor=("#c9a868", "#a27e44", "#94723c"),
        carpet=("#c2497a", "#f6d59a"),
        curtain=("#5a78b8", "#33488a", "#1f2c5e"),
        eaves="#4a5c9a",
        grass="#a4cf84",
        defs=gradient("outside", "#d4ecec", "#f0f3d8")
        + gradient("blue", "#5b77c0", "#2f4590")
        + gradient("pink", "#ec6a98", "#b5356c")
        + gradient("gourd", "#f4c25e", "#c07a24"),
    ).save(
        walls=poles,
        window=window(WIDE, scene, "", line="#9a7d3a") + cloth,
        sign=path("M22 92c-8-8 4-18 11-10 7 10-6 20-17 13-12-10-2-28 14-26", "none", "#e8f0fa", 4)
        + path("M64 92c-5-5 3-11 7-6", "none", "#e8f0fa", 3.5),
        clothes=dress,
        weapons=gourds,
    )
