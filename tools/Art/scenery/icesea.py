"""The ice sea at night."""
import math
import random

from scenery.props.icesea import anchor, block, curtain, fishers, floe, frozen_rope, lamppost, seal, shards, ship, stars
from scenery.shapes import lens, skyline, sparkle
from scenery.svg import HEIGHT, WIDTH, box, circle_path, ellipse, group, linear, num, path, points, radial, rounded, save, smooth, spline
from scenery.svg import stroke, vertical, walk, wrap_around, xy

# Where the ice ends.
HORIZON = 366


def northern_lights(rng):
    art = curtain(
        rng,
        lambda t: (
            16 + 740 * t + 46 * math.sin(t * math.pi * 5),
            196 + 40 * math.sin(t * math.pi * 2.2 + 0.5) + 10 * math.sin(t * math.pi * 7),
        ),
        lambda t: 150 * math.sin(math.pi * min(1, max(0, t))) ** 0.5 + 8,
        "url(#rose)",
        count=60,
    )
    art += (
        curtain(
            rng,
            lambda t: (90 + 600 * t + 70 * math.sin(t * math.pi * 4 + 0.6), 262 + 46 * math.sin(t * math.pi * 1.7 + 2.2)),
            lambda t: 190 * math.sin(math.pi * t) ** 0.6 + 6,
            "url(#green)",
            count=72,
        )
        + "\n"
    )
    art += curtain(
        rng,
        lambda t: (760 + 690 * t + 56 * math.sin(t * math.pi * 5 + 1), 226 + 52 * math.sin(t * math.pi * 2 + 3.4)),
        lambda t: 180 * math.sin(math.pi * t) ** 0.6 + 6,
        "url(#green)",
        count=72,
    )
    art += (
        curtain(
            rng,
            lambda t: (900 + 520 * t + 60 * math.sin(t * math.pi * 3), 170 + 30 * math.sin(t * math.pi * 3)),
            lambda t: 130 * math.sin(math.pi * t) ** 0.6 + 6,
            "url(#rose)",
            count=46,
        )
        + "\n"
    )
    return art


def sky():
    rng = random.Random(8)
    defs = vertical(
        "air", [(0, "#141f4a"), (0.3, "#20407a"), (0.55, "#3f7d9c"), (0.76, "#86bfc4"), (0.92, "#cbe8e2"), (1, "#e6f5ee")], 0, HORIZON
    )
    defs += vertical("ice", [(0, "#e9f7f2"), (0.12, "#cfe7ec"), (1, "#bcd6e6")], HORIZON, HEIGHT)
    defs += linear("green", [(0, "#6fe6b4", 0), (0.45, "#6fe6b4", 0.22), (0.86, "#a4f7c0", 0.72), (1, "#d8ffd9", 0.9)])
    defs += linear("rose", [(0, "#b58cf0", 0), (0.4, "#b77fe6", 0.3), (0.8, "#7fe0c4", 0.42), (1, "#c0f8dc", 0.6)])
    defs += linear("pale", [(0, "#7fd8d0", 0), (1, "#a8f0dc", 0.3)])
    layer = box(0, 0, WIDTH, HORIZON, "url(#air)")
    layer += path(stars(rng, 110, 230), "#eaf4ff", fill_opacity=0.85)
    layer += (
        path(
            "".join(
                sparkle(x, y, size)
                for x, y, size in (
                    (62, 150, 8),
                    (330, 70, 9),
                    (560, 120, 8),
                    (742, 60, 7),
                    (860, 170, 8),
                    (1060, 84, 9),
                    (1290, 60, 8),
                    (1440, 150, 8),
                )
            ),
            "#fdfbe4",
        )
        + "\n"
    )
    layer += northern_lights(rng)
    layer += box(0, HORIZON, WIDTH, HEIGHT - HORIZON, "url(#ice)")
    layer += path(
        lens(330, 384, 260, 7) + lens(420, 402, 180, 5) + lens(1090, 386, 280, 7) + lens(980, 404, 160, 5) + lens(700, 396, 120, 4),
        "#b9f3d4",
        fill_opacity=0.6,
    )
    save("icesea-1-sky", defs, layer, "midnight under northern lights, their shine on the ice")


def pack_ice(rng):
    """Jagged rim of pack ice along the horizon."""
    x = -40
    corners = []
    while x < WIDTH - 40:
        corners.append((x, HORIZON - rng.choice((8, 14, 26, 40, 54)) * rng.uniform(0.7, 1.1)))
        x += rng.uniform(22, 52)
    outline = f"M-40 {HORIZON + 6}"
    outline += "".join("L" + xy(point) for point in corners)
    outline += f"L{WIDTH - 40} {num(corners[0][1])}V{HORIZON + 6}z"
    return path(outline, "url(#far)") + group(path(outline, "url(#far)"), WIDTH) + "\n"


def icebound_ship():
    art = ellipse(340, 404, 330, 22, "#ffe6ae", fill_opacity=0.55)
    art += group(ship(), 352, 392, 0.98, angle=-3.5) + "\n"
    # Drifts heaped against the hull.
    drift = points("70 424, 112 398, 168 386, 226 394, 290 384, 352 396, 420 382, 492 388, 560 376, 606 392, 650 424")
    art += path(smooth(drift) + "z", "#f3fafc")
    art += stroke("M170 392q30 -6 52 6M420 388q40 -4 66 5M300 390q22 -4 40 6", "#c3dcea", 4)
    art += path(lens(300, 412, 150, 5) + lens(470, 408, 90, 4), "#ffe3a8", fill_opacity=0.7)
    return art


def frozen_wave():
    """A wave that froze while breaking."""
    wave = points(
        "866 412, 900 372, 930 322, 958 272, 1000 228, 1058 202, 1120 204, 1168 230, 1194 268, 1196 304, "
        "1180 322, 1172 296, 1150 274, 1116 266, 1086 280, 1068 312, 1072 350, 1096 384, 1140 412"
    )
    art = path(
        "M1062 262C1120 240 1176 262 1184 316C1176 290 1150 270 1116 266"
        "C1080 272 1062 312 1076 356L1100 392 1140 412H1040C1020 360 1030 290 1062 262z",
        "url(#curl)",
    )
    art += path(smooth(wave) + "z", "url(#wave)")
    art += stroke(
        "M904 390C930 320 970 250 1060 222M940 400C960 330 990 270 1066 242"
        "M980 404C990 350 1010 300 1056 270M1020 406C1020 370 1028 340 1044 312",
        "#f4fdff",
        5,
        stroke_opacity=0.7,
    )
    icicles = ""
    rim = walk(spline(points("1196 300, 1180 322, 1172 296, 1150 274, 1116 266, 1086 280, 1070 306"), step=3), 11)
    for i, (x, y) in enumerate(rim):
        length = (14, 26, 18, 34, 20)[i % 5]
        icicles += rounded(f"M{x - 5} {y - 4}L{x} {y + length}L{x + 5} {y - 4}z")
    art += path(icicles, "#e6f8fd")
    art += path(
        "".join(
            circle_path(dx, dy, radius)
            for dx, dy, radius in ((1214, 296, 5), (1208, 326, 7), (1226, 318, 3.6), (1190, 352, 5), (1216, 350, 4))
        ),
        "#e6f8fd",
    )
    art += path(smooth(points("840 426, 880 402, 940 394, 1010 404, 1090 394, 1160 402, 1230 396, 1280 426")) + "z", "#eef8fb")
    return art


def hills():
    rng = random.Random(3)
    defs = vertical("hull", [(0, "#a65468"), (0.5, "#8b5378"), (1, "#8f83ad")], -110, 26)
    defs += linear("hall", [(0, "#f0a45f"), (1, "#ffcf86")])
    defs += linear("tile", [(0, "#7d93c8"), (1, "#52659b")])
    defs += radial("glow", [(0, "#fff3b8", 0.95), (0.4, "#ffd884", 0.5), (1, "#ffd284", 0)])
    defs += radial("warm", [(0, "#ffdf9c", 0.65), (0.5, "#ffd79c", 0.3), (1, "#ffd79c", 0)])
    defs += linear("berg", [(0, "#d9f1f6"), (0.6, "#a9d0e2"), (1, "#cfe6ef")])
    defs += vertical("far", [(0, "#7fb0c8"), (1, "#cfe8ec")], 286, HORIZON + 6)
    defs += vertical("wave", [(0, "#f2fcff"), (0.3, "#a7dbe8"), (0.7, "#6fb0d0"), (1, "#cfe8f0")], 196, 402)
    defs += vertical("curl", [(0, "#3f7ea8"), (1, "#9fd0de")], 230, 390)
    defs += vertical("haze", [(0, "#e6f5f6", 0), (1, "#e9f6f7", 0.92)], 352, 428)
    layer = pack_ice(rng)
    for berg in (
        (28, 388, 120, 96, 0.6),
        (676, 388, 110, 70, 0.3),
        (760, 392, 150, 128, 0.45),
        (1310, 392, 150, 110, 0.62),
        (1420, 390, 120, 70, 0.4),
    ):
        layer += wrap_around(floe(berg[0], berg[1] + 16, berg[2], berg[3] + 16, cut=berg[4]), berg[0], berg[2])
    layer += icebound_ship()
    layer += frozen_wave()
    layer += box(0, 350, WIDTH, 100, "url(#haze)")
    save("icesea-2-hills", defs, layer, "the palace ship, all lamps lit, and a frozen wave")


def near():
    defs = linear("block", [(0, "#f6fdff"), (0.6, "#cfe6f2"), (1, "#e6f3f8")])
    defs += linear("seal", [(0, "#f6f8fc"), (1, "#b9c6da")])
    defs += linear("felt", [(0, "#e9c9c2"), (1, "#fbe9d8")])
    defs += linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe8ac", 0.9), (0.5, "#ffd999", 0.35), (1, "#ffd999", 0)])
    defs += vertical("air", [(0, "#eaf6f8", 0), (1, "#eef8fa", 0.34)], 380, 450)
    layer = wrap_around(block(-16, 450, 110, 66, peak=0.5) + block(40, 450, 60, 34, peak=0.3), 0, 90)
    layer += lamppost(92, height=104)
    layer += seal(520, 448, scale=0.9) + seal(604, 446, scale=0.66, flip=True) + "\n"
    layer += block(690, 450, 84, 50, peak=0.6) + block(742, 450, 120, 92)
    layer += lamppost(826, height=110, flip=True) + "\n"
    layer += fishers(930)
    layer += lamppost(1150, height=100)
    layer += anchor(1290)
    layer += block(1400, 450, 70, 36)
    layer += seal(1200, 448, scale=0.8, flip=True) + "\n"
    layer += box(0, 370, WIDTH, 80, "url(#air)")
    save("icesea-3-near", defs, layer, "on the ice: lamps, seals, a fishing tent, a lost anchor")


def ice_plates(rng):
    """Large plates, told apart by a breath of light."""
    light = dark = crack = ""
    # Large plates, told apart by a breath of light.
    rows = [446, 470, 500, 540, 592, 660, 770]
    for row, (top, bottom) in enumerate(zip(rows, rows[1:])):
        count = (10, 8, 7, 6, 5, 4)[row]
        pitch = WIDTH / count
        height = bottom - top
        cut = [(i + row % 2 * 0.5 + rng.uniform(-0.2, 0.2)) * pitch for i in range(count)] + [0]
        cut[count] = cut[0] + WIDTH
        lean = [rng.uniform(-0.7, 0.7) * height for _ in range(count)]
        lean.append(lean[0])
        for i in range(count):
            shade = rng.random()
            mid = (cut[i] + cut[i + 1]) / 2 + rng.uniform(-0.2, 0.2) * pitch
            kink = rng.uniform(-0.2, 0.25) * height
            for dx in (0, -WIDTH):
                plate = rounded(
                    f"M{cut[i] + dx} {top}L{mid + dx} {top - kink}L{cut[i + 1] + dx} {top}"
                    f"L{cut[i + 1] + lean[i + 1] + dx} {bottom}H{cut[i] + lean[i] + dx}z"
                )
                if cut[i + 1] + height + dx < 0:
                    continue
                if shade < 0.45:
                    light += plate
                elif shade < 0.7:
                    dark += plate
                if shade > 0.35:
                    crack += rounded(
                        f"M{cut[i] + dx} {top}L{cut[i] + lean[i] * 0.6 + 6 + dx} {top + height * 0.5}L{cut[i] + lean[i] + dx} {bottom}"
                    )
    art = path(light, "#f8feff", fill_opacity=0.3)
    art += path(dark, "#8fb2d0", fill_opacity=0.1)
    return art + stroke(crack, "#f8feff", 2, stroke_opacity=0.55)


def ground():
    rng = random.Random(5)
    defs = vertical("ice", [(0, "#dceaee"), (0.25, "#d2e2ec"), (1, "#b7cde0")], 446, HEIGHT)
    layer = box(0, 446, WIDTH, HEIGHT - 446, "url(#ice)")
    layer += ice_plates(rng)
    layer += path(
        "".join(
            lens(x, y, reach, 5) for x, y, reach in ((300, 478, 180), (520, 520, 150), (1060, 482, 190), (1260, 530, 130), (880, 560, 120))
        ),
        "#c4f2d8",
        fill_opacity=0.4,
    )
    layer += path(lens(230, 468, 110, 4) + lens(960, 466, 90, 4) + lens(1150, 466, 60, 3), "#ffeec8", fill_opacity=0.6)
    layer += path(skyline([446, 443, 447, 444, 448, 445, 443, 447, 445, 444, 447, 443], 458), "#f6fcfd")
    save("icesea-4-ground", defs, layer, "ice: pale, calm, no outlines")


def front():
    rng = random.Random(4)
    defs = linear("shard", [(0, "#f4feff"), (0.5, "#b4e2f0"), (1, "#7fb9d8")], 0, 0, 0.5, 1)
    defs += linear("lamp", [(0, "#ffb46c"), (0.45, "#ef6d46"), (1, "#b73a34")], 0, 0, 1, 0.4)
    defs += radial("glow", [(0, "#ffd98f", 0.7), (0.5, "#ffb877", 0.25), (1, "#ffb877", 0)])
    defs += linear("drip", [(0, "#f6fdff"), (1, "#8cc6e0")])
    layer = ""
    for x, scale, kind in ((22, 0.86, 0), (80, 0.74, 1), (664, 0.7, 1), (724, 0.9, 0), (1034, 0.86, 0), (1090, 0.7, 1), (1336, 0.8, 1)):
        layer += wrap_around(shards(x, 637, scale, kind=kind), x, 50)
    layer += "\n"
    for index in range(18):
        x = index * WIDTH / 18 + rng.uniform(-10, 10)
        layer += wrap_around(shards(x, 776, rng.uniform(1.15, 1.5), kind=index % 2), x, 70)
        if index % 2:
            layer += wrap_around(
                path(rounded(f"M{x - 60} 770Q{x - 40} 744 {x - 8} 748Q{x + 30} 740 {x + 62} 770z"), "#f6fcff", "#6f97bc", 2.4), x, 70
            )
    layer += "\n"
    layer += wrap_around(frozen_rope(), 0, 200) + group(frozen_rope(), 750)
    save("icesea-5-front", defs, layer, "splinters of ice below the feet, frozen rigging in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
