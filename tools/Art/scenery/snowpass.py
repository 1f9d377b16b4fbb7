"""The snow pass before dawn."""
import math
import random

from scenery.props.snowpass import FRONT_EDGE, bough, bridge, cairn, cliff, flakes, gate, hut, icefall, monastery, peak, pine, shoot, stone
from scenery.props.snowpass import stone_lamp, yak
from scenery.shapes import skyline, sparkle
from scenery.svg import HEIGHT, WIDTH, box, capsule, circle_path, dot, ellipse, group, linear, num, onward, path, points, radial, rounded
from scenery.svg import save, scallop, smooth, stroke, use, vertical, wrap_around

PLUM_EDGE = "#8f2c48"


def sky():
    rng = random.Random(61)
    defs = vertical(
        "air", [(0, "#3a4b76"), (0.18, "#6076a0"), (0.38, "#9dabca"), (0.56, "#cfcbdc"), (0.76, "#f2d5cf"), (1, "#fdeadb")], 0, 430
    )
    defs += radial("dawn", [(0, "#ffe9c4", 0.95), (0.4, "#ffd6bc", 0.55), (1, "#ffd0c0", 0)])
    defs += radial(
        "ring",
        [
            (0, "#fffdf0", 0.75),
            (0.34, "#e8ecf8", 0.35),
            (0.36, "#e8ecf8", 0.12),
            (0.8, "#e8ecf8", 0.05),
            (0.86, "#fff4e4", 0.4),
            (0.92, "#e8ecf8", 0.08),
            (1, "#e8ecf8", 0),
        ],
    )
    defs += linear("cloud", [(0, "#a9b7d2", 0.55), (1, "#d3d6e6", 0.55)])
    defs += linear("peak", [(0, "#c9cfe2"), (1, "#f6e1dc")])
    layer = box(0, 0, WIDTH, HEIGHT, "url(#air)") + ellipse(360, 400, 440, 190, "url(#dawn)") + "\n"
    layer += path(
        sparkle(392, 120, 15)
        + circle_path(120, 70, 2)
        + circle_path(250, 42, 1.8)
        + circle_path(560, 66, 2)
        + circle_path(660, 120, 1.8)
        + circle_path(900, 60, 2)
        + circle_path(1320, 80, 2),
        "#fffbe8",
    )
    layer += dot(1120, 166, 122, "url(#ring)")
    layer += dot(1120, 166, 33, "#fffdf2")
    layer += dot(1112, 160, 6, "#e6e2e0")
    layer += dot(1130, 176, 8, "#e6e2e0")
    for x, y, length, radius in (
        (-20, 176, 200, 15),
        (90, 150, 150, 11),
        (560, 186, 220, 15),
        (650, 160, 170, 11),
        (880, 236, 190, 13),
        (1240, 120, 210, 14),
        (1330, 146, 220, 11),
        (250, 214, 120, 8),
        (1010, 262, 150, 8),
    ):
        layer += wrap_around(
            path(
                capsule(x, y, length, radius)
                + rounded(f"M{x + length * 0.25} {y - radius + 1}a{length * 0.2} {length * 0.16} 0 0 1 {length * 0.4} 0z"),
                "url(#cloud)",
            ),
            x + length / 2,
            length / 2 + radius,
        )
    for place in (
        (360, 430, 300, 150),
        (170, 430, 220, 96),
        (560, 430, 260, 120),
        (980, 430, 300, 130),
        (1180, 430, 220, 90),
        (1400, 430, 280, 150),
    ):
        layer += wrap_around(peak(*place, shade="#a3a9c8"), place[0], place[2] * 0.6)
    layer += "\n" + path(flakes(rng, 190, 10, 380, 1.2, 2.8), "#ffffff", fill_opacity=0.75)
    save("pass-1-sky", defs, layer, "before dawn, snow falling thickly")


def cliffs_and_bridge(rng):
    """The two cliffs with their falls."""
    art = "\n" + wrap_around(
        cliff(
            points("-150 440, -136 330, -112 262, -96 206, -20 190, 60 194, 90 216, 160 214, 196 232, 206 272, 194 322, 208 372, 230 440"),
            [(-40, 198, 62, 18), (56, 202, 44, 15), (132, 222, 76, 13), (190, 244, 20, 8), (198, 330, 16, 6)],
        )
        + icefall(rng, 104, 224, 124, 118)
        + icefall(rng, 112, 316, 150, 96)
        + cliff(
            points("30 330, 44 316, 78 322, 120 314, 170 322, 186 332"), [(60, 326, 34, 9), (112, 324, 40, 11), (166, 328, 28, 8)], facets=0
        ),
        20,
        240,
    )
    art += cliff(
        points("484 440, 508 380, 500 330, 516 284, 510 240, 548 218, 640 216, 664 190, 740 186, 800 202, 816 262, 840 320, 850 440"),
        [(576, 224, 70, 14), (690, 194, 44, 17), (766, 196, 46, 16), (512, 250, 20, 8), (506, 336, 16, 6), (826, 286, 20, 7)],
    )
    art += icefall(rng, 606, 226, 124, 120) + icefall(rng, 600, 318, 150, 94)
    art += (
        cliff(points("520 334, 540 320, 590 316, 640 322, 676 332"), [(544, 328, 32, 9), (598, 324, 42, 11), (652, 330, 28, 8)], facets=0)
        + "\n"
    )
    return art + bridge(194, 236, 520, 236, 48) + "\n"


def monastery_ridge():
    rock = points("880 440, 916 380, 950 352, 968 318, 1010 300, 1190 298, 1236 318, 1262 356, 1300 386, 1330 440")
    art = monastery(1100, 304)
    art += cliff(
        rock, [(1004, 304, 44, 13), (1100, 303, 70, 12), (1196, 304, 46, 13), (946, 356, 28, 9), (1262, 360, 26, 9), (1060, 350, 34, 7)]
    )
    stair = points("1100 304, 1130 322, 1066 340, 1140 362, 1060 384, 1120 410")
    return art + stroke(smooth(stair), "#ffffff", 7)


def hills():
    rng = random.Random(17)
    defs = linear("peak", [(0, "#f3f3fb"), (0.6, "#c9d0e6"), (1, "#efdfe2")])
    defs += vertical("rock", [(0, "#4a5a87"), (0.5, "#6f7faa"), (1, "#c9c4d8")], 210, 420)
    defs += linear("ice", [(0, "#e4f6fb"), (0.5, "#a9dbe9"), (1, "#e6f6fa")])
    defs += linear("ice2", [(0, "#c9ebf4"), (0.5, "#86c4dc"), (1, "#d3eef5")])
    defs += linear("wall", [(0, "#fffaf4"), (1, "#f3e3e2")])
    defs += linear("gold", [(0, "#f9d98a"), (1, "#d99a4c")])
    defs += vertical("haze", [(0, "#f9ece8", 0), (0.55, "#f9ece8", 0.4), (1, "#fbf1ec", 0.94)], 310, 430)
    layer = ""
    for place in ((300, 430, 240, 120), (420, 430, 260, 150), (900, 430, 260, 190), (1300, 430, 320, 260), (1440, 430, 240, 200)):
        layer += wrap_around(peak(*place), place[0], place[2] * 0.6)
    layer += cliffs_and_bridge(rng)
    layer += monastery_ridge()
    layer += "\n" + box(0, 310, WIDTH, 136, "url(#haze)")
    layer += path(flakes(rng, 150, 20, 400, 2, 4.2), "#ffffff", fill_opacity=0.85)
    save("pass-2-hills", defs, layer, "rope bridge between two frozen waterfalls, monastery on the ridge")


def near():
    rng = random.Random(4)
    defs = linear("pine", [(0, "#8fb5a4"), (1, "#5f938c")])
    defs += linear("snow", [(0, "#ffffff"), (1, "#dfe8f6")])
    defs += linear("stone", [(0, "#dfe0ea"), (1, "#b3b8cf")])
    defs += linear("lit", [(0, "#ffc978"), (1, "#fff0b8")])
    defs += linear("wool", [(0, "#dcb8a6"), (1, "#c49a90")])
    defs += linear("timber", [(0, "#e3bfa8"), (1, "#f3d9c4")])
    defs += linear("tile", [(0, "#a3b3d6"), (1, "#7484b0")])
    defs += linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe4a8", 0.95), (0.5, "#ffd59a", 0.35), (1, "#ffd59a", 0)])
    defs += vertical("air", [(0, "#fbf1ee", 0), (1, "#fbf3f0", 0.42)], 370, 450)
    layer = wrap_around(pine(-8, 450, 150, 26), -8, 90)
    layer += stone_lamp(52, scale=0.8)
    layer += cairn(432) + "\n"
    layer += pine(786, 448, 236, 44) + pine(700, 452, 112, -22) + "\n"
    layer += hut(978)
    layer += yak(1168)
    layer += gate(1342) + "\n"
    layer += box(0, 370, WIDTH, 80, "url(#air)")
    layer += path(flakes(rng, 100, 20, 430, 3, 6.4), "#ffffff", fill_opacity=0.9)
    save("pass-3-near", defs, layer, "along the path: pines, stone lamp, cairn, hut, yak and gate under snow")


def drifts(rng):
    """Long soft waves of snow."""
    light = dark = ""
    # Drifts: long soft waves.
    for row, (y, swing, waves) in enumerate(((474, 6, 3), (506, 8, 2), (548, 10, 3), (604, 13, 2), (672, 15, 3))):
        phase = rng.uniform(0, 6)
        crest = [
            (
                i * WIDTH / 12,
                y
                + swing * math.sin(math.tau * waves * i / 12 + phase)
                + swing * 0.4 * math.sin(math.tau * i / 12 * (waves + 1) + phase * 2),
            )
            for i in range(-2, 15)
        ]
        low = [(x, level + 12 + swing + swing * 0.9 * math.sin(math.tau * (x / WIDTH) * waves + phase + 1.2)) for x, level in crest][::-1]
        drift = smooth(crest) + onward(smooth(low)) + "z"
        if row % 2:
            dark += drift
        else:
            light += drift
    return path(light, "#ffffff", fill_opacity=0.42) + path(dark, "#a3b1d6", fill_opacity=0.15)


def ground():
    rng = random.Random(9)
    defs = vertical("snow", [(0, "#ece8ee"), (0.2, "#e2e3ed"), (1, "#c6cee3")], 446, HEIGHT)
    layer = path(skyline([444, 447, 442, 446, 449, 444, 441, 446, 448, 443, 447, 445], HEIGHT), "url(#snow)") + "\n"
    layer += drifts(rng)
    for x, y, reach in ((60, 468, 90), (950, 468, 170)):
        layer += wrap_around(ellipse(x, y, reach, 18, "#fff0dc", fill_opacity=0.2), x, reach)
    layer += "".join(
        wrap_around(
            ellipse(x, y, reach, reach * 0.16, "#a3b1d6", fill_opacity=0.16)
            + ellipse(x - reach * 0.1, y - reach * 0.05, reach * 0.9, reach * 0.13, "#fbfbff", fill_opacity=0.6),
            x,
            reach * 1.1,
        )
        for x, y, reach in ((180, 620, 44), (420, 690, 60), (760, 640, 50), (1020, 560, 34), (1210, 700, 64), (1440, 600, 42))
    )
    save("pass-4-ground", defs, layer, "snow: pale, calm, no outlines")


def front():
    rng = random.Random(12)
    defs = linear("snow", [(0, "#ffffff"), (1, "#cfdcf2")])
    defs += linear("rock", [(0, "#a3aecb"), (1, "#64739c")])
    defs += radial("plum", [(0, "#ffd9d6"), (0.5, "#f57f8c"), (1, "#d9485f")])
    layer = ""
    petals = [
        (8.6 * math.cos(math.radians(-90 + 72 * i + turn)), 8.6 * math.sin(math.radians(-90 + 72 * i + turn)))
        for i in range(5)
        for turn in (-36,)
    ]
    blossom = path(scallop(petals, 0.62, closed=True), "url(#plum)", PLUM_EDGE, 2.2)
    blossom += stroke("M0 0V-7M0 0L6.600 -2M0 0L4 6M0 0L-4 6M0 0L-6.600 -2", "#fff0c4", 1.6)
    blossom += dot(0, 0, 2.6, "#ffe08c")
    bud = dot(0, 0, 5, "#e65c70", stroke=PLUM_EDGE, stroke_width=2)
    defs += '\n<g id="bl">' + blossom
    defs += '</g><g id="bu">' + bud + "</g>"
    defs += '<g id="st">' + stone()
    defs += '</g><g id="sh">' + shoot() + "</g>"
    for x, scale, flip in ((26, 0.9, 0), (88, 0.68, 1), (712, 0.88, 1), (1046, 0.9, 0), (1108, 0.7, 0), (1340, 0.84, 1)):
        layer += wrap_around(use("st", x, 637, scale, flip=flip), x, 50)
    layer += "\n"
    for index in range(12):
        x = index * WIDTH / 12 + rng.uniform(-8, 8)
        layer += wrap_around(use("sh", x, 778, rng.uniform(0.9, 1.06), angle=rng.randint(-10, 10), flip=index % 2 == 1), x, 50)
    for index in range(12):
        x = (index + 0.5) * WIDTH / 12
        layer += wrap_around(
            path(
                rounded(f"M{x - 74} 776C{x - 66} 748 {x - 34} 738 {x - 14} 744C{x + 16} 732 {x + 62} 746 {x + 74} 776z"),
                "url(#snow)",
                FRONT_EDGE,
                2.8,
            )
            + stroke(f"M{num(x - 46)} 754q18 -8 30 -4", "#ffffff", 3),
            x,
            90,
        )
    layer += "\n"
    layer += wrap_around(bough(), 0, 225) + group(bough(), 750)
    save("pass-5-front", defs, layer, "snowy stones below the feet, flowering plum in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
