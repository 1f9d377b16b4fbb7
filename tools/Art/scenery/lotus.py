"""The lotus marsh: late evening, rain and fireflies."""
import random

from scenery.props.lotus import LEAF_EDGE, LINE, bloom, firefly, floating_pad, flower, frog, leaf_hut, leaf_roof, pad, palace, petal
from scenery.props.lotus import pod_tower, rain, shelter
from scenery.shapes import lantern, lens, puff
from scenery.svg import HEIGHT, WIDTH, box, capsule, circle_path, dot, ellipse, group, linear, path, radial, rounded, save, stroke, use
from scenery.svg import vertical, wrap_around

# Where the open water ends.
HORIZON = 372


def thunderheads():
    """Two thunderheads, one lit from inside."""
    art = ""
    for x, scale, humps, is_lit in (
        (
            590,
            150,
            (
                (-0.5, 0.9, 0.5),
                (0.1, 0.8, 0.6),
                (0.7, 0.9, 0.5),
                (-0.2, 0.3, 0.5),
                (0.45, 0.25, 0.52),
                (0, -0.25, 0.42),
                (0.4, -0.35, 0.46),
                (0.1, -0.7, 0.3),
                (0.62, -0.72, 0.3),
            ),
            0,
        ),
        (
            1190,
            170,
            (
                (-0.8, 1, 0.5),
                (-0.2, 0.85, 0.6),
                (0.5, 0.9, 0.6),
                (1.05, 1, 0.46),
                (-0.45, 0.35, 0.5),
                (0.2, 0.25, 0.56),
                (0.8, 0.4, 0.46),
                (-0.2, -0.2, 0.46),
                (0.4, -0.3, 0.5),
                (0, -0.66, 0.36),
                (0.55, -0.76, 0.36),
                (0.9, -0.3, 0.3),
            ),
            1,
        ),
    ):
        outline = puff(x, 226, scale, humps)
        art += group(path(outline, "#fff0b8", fill_opacity=0.9), -4, -5) + path(outline, "url(#head)")
        if is_lit:
            art += ellipse(x + 20, 224, 170, 130, "url(#flash)")
        art += path(
            "".join(
                circle_path(x + dx * scale + scale * 0.1, 226 + dy * scale + scale * 0.16, size * scale * 0.78) for dx, dy, size in humps
            ),
            "url(#head2)",
            fill_opacity=0.62 if is_lit else 0.8,
        )
        art += (
            stroke(
                "".join(
                    rounded(
                        f"M{x + dx * scale - size * scale * 0.8} {226 + dy * scale - size * scale * 0.32}"
                        f"Q{x + dx * scale - size * scale * 0.5} {226 + dy * scale - size * scale * 0.84}"
                        f" {x + dx * scale + size * scale * 0.1} {226 + dy * scale - size * scale * 0.86}"
                    )
                    for dx, dy, size in humps
                ),
                "#fff3c4",
                3.4,
                stroke_opacity=0.6,
            )
            + "\n"
        )
    return art


def rain_rings(rng):
    rings = ""
    for index in range(40):
        x = (index * WIDTH / 40 * 9 + rng.uniform(-20, 20)) % WIDTH
        y = HORIZON + 8 + index % 6 * 12
        reach = rng.uniform(12, 22) * (0.6 + (y - HORIZON) / 90)
        x = min(max(x, reach + 3), WIDTH - reach - 3)
        rings += rounded(f"M{x - reach} {y}Q{x} {y - reach * 0.3} {x + reach} {y}Q{x} {y + reach * 0.3} {x - reach} {y}z")
    return stroke(rings, "#fffce4", 2, stroke_opacity=0.7)


def sky():
    rng = random.Random(41)
    defs = vertical(
        "air", [(0, "#1c3a45"), (0.22, "#2c5a5a"), (0.45, "#5d8d78"), (0.66, "#a8bd8c"), (0.84, "#e8dba2"), (1, "#fff0c0")], 0, HORIZON
    )
    defs += vertical("water", [(0, "#fff0c4"), (0.08, "#ebe8c0"), (0.2, "#d3e2c4"), (1, "#a8c8b4")], HORIZON, HEIGHT)
    defs += vertical("head", [(0, "#f2d9a0"), (0.25, "#c9b98e"), (0.6, "#7d9a86"), (1, "#a8b98c")], 70, 360)
    defs += vertical("head2", [(0, "#5f8480"), (0.5, "#4a716f"), (1, "#8fa884")], 110, 360)
    defs += radial("flash", [(0, "#fffbe0", 1), (0.3, "#ffe9a8", 0.75), (0.7, "#ffd58c", 0.25), (1, "#ffd58c", 0)])
    layer = box(0, 0, WIDTH, HORIZON, "url(#air)") + "\n"
    layer += thunderheads()
    layer += path("M1212 196L1176 258 1200 262 1162 330 1190 332 1158 372 1214 318 1190 314 1226 254 1202 250 1232 196z", "#fffde8")
    layer += path("M1198 262L1244 292 1236 296 1262 330 1226 302 1234 297z", "#fffde8")
    for x, y, length, radius in (
        (-30, 96, 260, 13),
        (190, 120, 200, 9),
        (330, 60, 240, 12),
        (760, 80, 260, 13),
        (900, 110, 180, 9),
        (1330, 70, 220, 12),
        (60, 150, 160, 6),
        (1380, 140, 170, 8),
    ):
        layer += wrap_around(
            path(capsule(x, y, length, radius), "#27505a" if radius > 8 else "#4a7a74", fill_opacity=0.75),
            x + length / 2,
            length / 2 + radius,
        )
    layer += stroke(rain(rng, 130, 10, 360, 34), "#f4f3d0", 1.5, stroke_opacity=0.32) + "\n"
    layer += box(0, HORIZON, WIDTH, HEIGHT - HORIZON, "url(#water)")
    layer += rain_rings(rng)
    save("lotus-1-sky", defs, layer, "late evening; thunderheads, one of them lit from inside")


def bud_pagoda():
    """Bud as tall as a pagoda, winding stair."""
    bud = path("M-10 0Q-20 -40 -8 -80H10Q0 -40 12 0z", "#6f9a74")
    bud += petal(-15, 170, 44, "url(#pb)", x=-4, y=-64) + petal(15, 170, 44, "url(#pb)", x=4, y=-64)
    bud += petal(0, 186, 50, "url(#pm)", y=-62) + petal(-10, 120, 34, "url(#pf)", x=-14, y=-60)
    bud += petal(12, 112, 32, "url(#pf)", x=16, y=-60)
    bud += "".join(
        dot(dx, dy, 15, "url(#fly)") + path(f"M{dx - 5} {dy + 8}v-11q5 -7 10 0v11z", "#fff0a0")
        for dx, dy in ((-10, -116), (16, -136), (-6, -166), (10, -192))
    )
    bud += stroke("M-44 -84Q0 -66 46 -92M-42 -128Q-4 -112 40 -126M-36 -156Q4 -142 42 -162", "#fff0c0", 4.4)
    return group(bud, 1086, 400, 1.08)


def hills():
    rng = random.Random(8)
    defs = linear("top", [(0, "#a9c483"), (1, "#5f9a7c")], 0, 0, 0.6, 1)
    defs += linear("far", [(0, "#8fb78e"), (1, "#b9cc9c")])
    defs += linear("under", [(0, "#4f8570"), (1, "#83b08a")])
    defs += linear("pb", [(0, "#e8728c"), (0.6, "#f5a3a6"), (1, "#ffd9b0")])
    defs += linear("pm", [(0, "#f084a0"), (0.6, "#fbb7b4"), (1, "#ffe6c0")])
    defs += linear("pf", [(0, "#f58fa6"), (0.45, "#ffc0bd"), (1, "#ffeccd")])
    defs += linear("pod", [(0, "#f0dc84"), (1, "#b9bf70")])
    defs += linear("pod2", [(0, "#b9b478"), (1, "#8a9a68")])
    defs += linear("lit", [(0, "#ffd07c"), (1, "#fff3bc")])
    defs += linear("tile", [(0, "#7fb0a4"), (1, "#4f7f80")])
    defs += radial("warm", [(0, "#fff3b4", 0.95), (0.45, "#ffe6a0", 0.45), (1, "#ffe6a0", 0)])
    defs += radial("fly", [(0, "#fbffb4", 0.95), (0.4, "#f2f590", 0.45), (1, "#f2f590", 0)])
    defs += vertical("haze", [(0, "#f4f0c4", 0), (0.6, "#f4f0c8", 0.4), (1, "#f7f4d4", 0.88)], 310, 426)
    layer = ""
    defs += "\n" + "".join(
        f'<g id="f{i}">' + pad(rng, 0, 0, height, reach, lean=lean, fill="url(#far)", vein="#c9d9a8", stem="#a3c098", squash=0.24) + "</g>"
        for i, (height, reach, lean) in enumerate(((108, 54, -8), (84, 44, 7), (60, 50, -4), (96, 38, 6), (46, 42, 0)))
    )
    for index in range(30):
        x = index * WIDTH / 30 + rng.uniform(-16, 16)
        layer += wrap_around(use(f"f{index * 3 % 5}", x, HORIZON + 12, 1, flip=index % 2 == 1), x, 80)
    layer += "\n"
    # Tall leaves of the middle distance, the largest with a hut on it.
    for x, height, reach, lean in (
        (64, 190, 92, -14),
        (150, 120, 70, 10),
        (566, 170, 94, 16),
        (640, 108, 70, -8),
        (706, 206, 86, 14),
        (850, 150, 96, -10),
        (930, 220, 90, 8),
        (1396, 190, 96, -12),
        (1466, 128, 76, 10),
    ):
        layer += wrap_around(pad(rng, x, 400, height, reach, lean=lean), x, 130)
    layer += leaf_hut(584, 234, 0.9) + leaf_hut(940, 184, 0.95) + leaf_hut(1384, 214, 0.85) + "\n"
    layer += bud_pagoda()
    layer += pod_tower(1230, 400, 176)
    layer += pod_tower(1304, 400, 104).replace("translate(1304 400)", "translate(1304 400) scale(.8)") + "\n"
    layer += box(0, 310, WIDTH, 136, "url(#haze)")
    layer += group(palace(), 330, 398)
    layer += ellipse(330, 408, 230, 13, "#f8f5d8")
    layer += path(lens(330, 402, 190, 3) + lens(300, 416, 120, 2.6), "#fbd0c4", fill_opacity=0.8) + "\n"
    layer += "".join(firefly(rng.uniform(20, WIDTH - 20), rng.uniform(286, 400), scale=rng.uniform(0.6, 1)) for _ in range(44))
    layer += stroke(rain(rng, 90, 60, 400, 40), "#fbfbe0", 1.8, stroke_opacity=0.4)
    save("lotus-2-hills", defs, layer, "the great bloom with its pavilion, bud and seed heads as towers")


def near():
    rng = random.Random(33)
    defs = linear("top", [(0, "#cfdf94"), (0.5, "#9cc484"), (1, "#6fa880")], 0, 0, 0.6, 1)
    defs += linear("under", [(0, "#6fa080"), (1, "#a8cc98")])
    defs += linear("pb", [(0, "#f07f9c"), (1, "#ffc9b4")])
    defs += linear("pf", [(0, "#fbadb9"), (1, "#fff0dc")])
    defs += linear("frog", [(0, "#c4e07c"), (1, "#86b860")])
    defs += linear("lit", [(0, "#ffd894"), (1, "#fff3c4")])
    defs += linear("wood", [(0, "#f0dcae"), (1, "#dcc294")])
    defs += linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe8ac", 0.9), (1, "#ffe0a0", 0)])
    defs += radial("fly", [(0, "#fdffb8", 1), (0.4, "#f4f790", 0.5), (1, "#f4f790", 0)])
    defs += vertical("air", [(0, "#f8f6d8", 0), (1, "#f8f6dc", 0.5)], 370, 450)
    layer = wrap_around(pad(rng, 30, 450, 190, 104, lean=-16, line=LINE, drops=6, line_width=3), 20, 140)
    layer += wrap_around(bloom(112, 362, scale=0.9, stalk=86), 112, 40) + "\n"
    layer += floating_pad(rng, 470, 432, 76)
    layer += frog(470, 426, scale=0.92)
    layer += floating_pad(rng, 590, 438, 54)
    layer += bloom(590, 432, scale=0.8) + "\n"
    layer += (
        pad(rng, 742, 450, 232, 124, lean=10, line=LINE, drops=7, line_width=3)
        + pad(rng, 664, 450, 120, 76, lean=-10, line=LINE, drops=4)
        + "\n"
    )
    # A leaf poled like a boat.
    layer += ellipse(900, 438, 110, 9, "#86ac96", fill_opacity=0.35)
    layer += path("M806 404C820 440 980 440 1000 400C990 410 960 414 904 414C850 414 818 412 806 404z", "url(#under)", LINE, 2.8)
    layer += ellipse(903, 405, 97, 11, "url(#top)", stroke=LINE, stroke_width=2.8)
    layer += bloom(870, 404, scale=0.7)
    layer += stroke("M946 404V330Q946 320 934 322", "#7a6a50", 5)
    layer += lantern(932, 324, 0.8, glow="url(#glow)")
    layer += shelter(rng, 1130) + "\n"
    layer += pad(rng, 1330, 450, 176, 110, lean=12, line=LINE, drops=6, line_width=3)
    layer += wrap_around(pad(rng, 1408, 450, 96, 70, lean=8, line=LINE, drops=4), 1408, 90)
    layer += bloom(1266, 372, stalk=76)
    layer += floating_pad(rng, 1344, 440, 50)
    layer += frog(1344, 434, scale=0.62, flip=True) + "\n"
    layer += box(0, 370, WIDTH, 80, "url(#air)")
    layer += "".join(
        wrap_around(firefly(x, y, scale=scale), x, 16)
        for x, y, scale in [(rng.uniform(10, WIDTH - 10), rng.uniform(300, 432), rng.uniform(0.8, 1.3)) for _ in range(40)]
    )
    layer += stroke(rain(rng, 60, 40, 440, 48), "#fdfdf0", 2.2, stroke_opacity=0.45)
    save("lotus-3-near", defs, layer, "leaves large as boats and roofs, fireflies under them")


def wet_patches():
    """Wet patches with rings of rain."""
    art = ""
    for x, y, reach, height in (
        (120, 520, 110, 9),
        (420, 488, 90, 6),
        (610, 584, 140, 11),
        (900, 508, 110, 8),
        (1120, 600, 150, 12),
        (1360, 500, 100, 7),
        (300, 680, 160, 13),
        (820, 700, 160, 13),
        (1400, 690, 130, 12),
    ):
        patch = ellipse(x, y, reach, height, "#fbfff4", fill_opacity=0.55)
        for along in (-0.45, 0.1, 0.55):
            patch += ellipse(
                x + reach * along, y + height * along * 0.4, height * 1.7, height * 0.5, "none", stroke="#c3d6c0", stroke_width="1.800"
            )
        art += wrap_around(patch, x, reach)
    return art


def ground():
    rng = random.Random(25)
    defs = vertical("wood", [(0, "#f6f4de"), (0.03, "#e8e6cf"), (0.3, "#e2e2cc"), (1, "#cdd1ba")], 446, HEIGHT)
    light = dark = gap = ends = ""
    # Boards run away from the viewer, their far ends uneven over the water.
    boards = 34
    pitch = WIDTH / boards
    lean = 46
    joint = 2.6
    for i in range(boards):
        x = i * pitch
        top = 446 + rng.uniform(-3, 4)
        shade = (rng.uniform(0, 0.34), rng.uniform(0.5, 1), rng.uniform(0.34, 0.8))[i % 3]
        rng.random()  # Without this draw every board would get another shade than it has.
        for dx in (0, WIDTH):
            left = x + dx
            board = rounded(f"M{left} {top}h{pitch - joint}L{left + pitch - joint - lean} {HEIGHT}h{joint - pitch}z")
            if left - lean > WIDTH:
                continue
            ends += board
            if shade < 0.34:
                light += board
            elif shade < 0.6:
                dark += board
            gap += rounded(f"M{left + pitch - joint} {top + 2}h{joint}L{left + pitch - lean * 1} {HEIGHT}h{-joint - 0.8}z")
    layer = box(0, 450, WIDTH, HEIGHT - 450, "#c9cdb2")
    layer += path(ends, "url(#wood)")
    layer += path(light, "#fffef0", fill_opacity=0.2)
    layer += path(dark, "#93a888", fill_opacity=0.12) + "\n"
    # Beams shine through where the boards are nailed down.
    for y, height in ((470, 3), (560, 5), (690, 7)):
        layer += box(0, y, WIDTH, height, "#93a888", fill_opacity=0.13)
        layer += path(
            "".join(circle_path((i + 0.5) * pitch - lean * (y - 446) / 322, y + height / 2, height * 0.34) for i in range(boards + 2)),
            "#7f9478",
            fill_opacity=0.4,
        )
    layer += wet_patches()
    save("lotus-4-ground", defs, layer, "wet boardwalk: pale, no outlines")


def front():
    rng = random.Random(6)
    defs = linear("top", [(0, "#a8cf84"), (1, "#3f8a68")], 0, 0, 0.4, 1)
    defs += linear("under", [(0, "#2f6a58"), (1, "#5f9a70")])
    defs += linear("pb", [(0, "#e8668c"), (1, "#ffb8ac")])
    defs += linear("pf", [(0, "#f990a8"), (1, "#ffeede")])
    defs += vertical("roof", [(0, "#2c6656"), (0.6, "#4d8f6a"), (1, "#8fbf78")], -20, 110)
    defs += radial("fly", [(0, "#fdffb8", 1), (0.4, "#f4f790", 0.5), (1, "#f4f790", 0)])
    layer = ""
    defs += '\n<g id="fl">'
    defs += flower() + "</g>"
    defs += "".join(
        f'<g id="p{i}">' + pad(rng, 0, 0, 0, reach, line=LEAF_EDGE, squash=squash, line_width=line_width) + "</g>"
        for i, (reach, squash, line_width) in enumerate(((34, 0.2, 2.4), (72, 0.24, 3), (76, 0.22, 3)))
    )
    for x, reach, has_flower in ((30, 34, 1), (96, 24, 0), (706, 34, 1), (1040, 28, 0), (1096, 34, 1), (1344, 32, 1)):
        layer += wrap_around(
            ellipse(x, 637, reach * 1.2, 5, "#4f6a50", fill_opacity=0.22)
            + use("p0", x, 632, round(reach / 34, 2))
            + (use("fl", x, 631, 0.62) if has_flower else ""),
            x,
            60,
        )
    layer += "\n"
    for index in range(14):
        x = index * WIDTH / 14 + rng.uniform(-8, 8)
        layer += wrap_around(use(f"p{1 + index % 2}", x, 762, 1, flip=index % 3 == 0), x, 90)
    for index in range(7):
        x = (index + 0.5) * WIDTH / 7
        layer += wrap_around(use("fl", x, 778, 1.06), x, 60)
    layer += "\n"
    layer += wrap_around(leaf_roof(), 0, 210) + group(leaf_roof(), 750)
    save("lotus-5-front", defs, layer, "pads and flowers below the feet, rims of leaves in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
