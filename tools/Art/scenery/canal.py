"""The drowned canal town: late morning, drizzle."""
import random

from scenery.props.canal import bridge, coil, dragon, far_roof, gable, iris, leaning_pagoda, rain, ripple, sampan, temple, townhouse
from scenery.props.canal import umbrella, willow, willow_twigs
from scenery.shapes import cloud, lens, wrapped_lens
from scenery.svg import HEIGHT, WIDTH, continued, copies, dot, ellipse, group, linear, num, path, radial, rounded, save, smooth, spread
from scenery.svg import strip, stroke, vertical, wrap, wrap_around

HORIZON = 326
QUAY = 446


def rain_clouds():
    """Three rolls of rain cloud, the lowest the palest; bellies of different width."""
    art = ""
    for fill, y, swing, seed in (("url(#c2)", 176, 13, 5), ("url(#c1)", 124, 17, 8), ("url(#c0)", 72, 20, 3)):
        own_rng = random.Random(seed)
        cut = [0]
        while cut[-1] < WIDTH - 190:
            cut.append(cut[-1] + own_rng.choice((56, 84, 120, 168)))
        notches = [(x, y + own_rng.uniform(-swing, swing) * 0.8) for x in cut] + [(WIDTH, 0)]
        notches[-1] = (WIDTH, notches[0][1])
        outline = f"M0 -20V{num(notches[0][1])}"
        for (left, left_y), (right, right_y) in zip(notches, notches[1:]):
            belly = min(34, (right - left) * 0.26)
            outline += rounded(
                f"C{left + (right - left) * 0.1} {left_y + belly} {right - (right - left) * 0.1} {right_y + belly} {right} {right_y}"
            )
        art += path(outline + "V-20z", fill) + "\n"
    return art


def sun_on_water(rng):
    glints = ""
    y = HORIZON + 4
    while y < QUAY + 6:
        width = 30 + (y - HORIZON) * 0.5
        glints += lens(560 + rng.uniform(-12, 12), y, width * rng.uniform(0.7, 1.1), 2 + (y - HORIZON) * 0.02)
        y += 7 + (y - HORIZON) * 0.05
    return path(glints, "#fffdf0", fill_opacity=0.8) + "\n"


def sky():
    rng = random.Random(2)
    defs = linear("air", [(0, "#7d97a6"), (0.3, "#a3b6ba"), (0.62, "#cfd8cf"), (0.88, "#eeeddb"), (1, "#f7f1da")])
    defs += linear("water", [(0, "#e9ecdc"), (0.12, "#cddad2"), (0.3, "#b4cbc7"), (1, "#9dbcbc")])
    defs += linear("c0", [(0, "#8ea6b2"), (1, "#a9bcc0")])
    defs += linear("c1", [(0, "#a9bcc3"), (1, "#c6d2cf")])
    defs += linear("c2", [(0, "#d6dfda"), (1, "#eceddf")])
    defs += radial("halo", [(0, "#fffbe6", 0.95), (0.35, "#fff8de", 0.5), (1, "#fff8de", 0)])
    layer = f'<rect width="{WIDTH}" height="{HORIZON}" fill="url(#air)"/>\n'
    layer += wrap(ellipse(560, 236, 270, 170, "url(#halo)"), 290, 830)
    layer += dot(560, 232, 40, "#fffdf0", fill_opacity=".9") + "\n"
    layer += rain_clouds()
    for shape, x0, x1 in (
        (cloud(90, 232, 170, [(40, 12), (84, 20), (128, 13)], tails=[(-70, 13, 110, 5), (120, 12, 120, 5)]), 0, 400),
        (cloud(820, 226, 190, [(40, 14), (90, 22), (140, 14)], tails=[(-70, 13, 110, 5), (150, 12, 120, 5)]), 740, 1100),
        (cloud(1210, 262, 170, [(40, 11), (84, 17), (128, 12)], tails=[(-70, 12, 110, 5), (120, 12, 120, 5)]), 1130, 1460),
    ):
        layer += wrap(path(shape, "#f5f3e4", fill_opacity=0.75), x0, x1)
    layer += stroke(rain(rng, 90, 40, HORIZON - 10, 26, 60), "#f4f6ee", 1.6, stroke_opacity=0.5) + "\n"
    layer += strip(HORIZON, HEIGHT - HORIZON, "url(#water)")
    layer += sun_on_water(rng)
    save("canal-1-sky", defs, layer, "rain clouds over the flooded canals, a white sun behind them")


def glints_on_water(rng):
    glints = ""
    for index in range(70):
        y = HORIZON + 8 + index % 13 * 8 + rng.uniform(-2, 2)
        reach = rng.uniform(18, 46) * (0.7 + (y - HORIZON) / 130)
        x = rng.uniform(0, WIDTH)
        if not 250 < x < 600:
            glints += wrapped_lens(x, y, reach, 1.6)
    return path(glints, "#f6f7ea", fill_opacity=0.5)


def hills():
    rng = random.Random(6)
    defs = linear("tileFar", [(0, "#8ea5ab"), (1, "#b9c8c6")])
    defs += linear("wallFar", [(0, "#eef0e4"), (1, "#dbe3da")])
    defs += linear("range", [(0, "#b5c5c5"), (1, "#e4e8da")])
    defs += linear("stone", [(0, "#bcc9bd"), (0.5, "#a0b4ac"), (1, "#86a09e")], 0, 0, 0.5, 1)
    defs += linear("stoneDark", [(0, "#93a9a4"), (1, "#76918f")], 0, 0, 0.4, 1)
    defs += linear("curl", [(0, "#c6d0c2"), (1, "#88a19f")], 0, 0, 0.6, 1)
    defs += linear("moss", [(0, "#a8bd76"), (1, "#6f9867")])
    defs += radial("pearl", [(0, "#ffffff"), (0.5, "#fff3c8"), (1, "#f0cf8c")], 0.35, 0.35, 0.75)
    defs += radial("glow", [(0, "#fff0b4", 0.9), (0.5, "#fff0b4", 0.3), (1, "#fff0b4", 0)])
    defs += vertical("mist", [(0, "#eceddd", 0), (0.5, "#eceddd", 0.25), (1, "#f1f1e2", 0.92)], 220, 348)
    heights = [292, 280, 262, 250, 268, 288, 300, 290, 270, 276, 294, 302, 284, 258, 246, 262, 284, 298, 304, 300]
    layer = path(smooth(continued(spread(heights))) + f"V{HORIZON}H-300z", "url(#range)", fill_opacity=0.8) + "\n"
    # The drowned quarter: roofs and gables, each sunk a little differently.
    houses = reflection = ""
    for x, y, width, height, steps, angle in (
        (30, 332, 34, 84, 3, -2),
        (112, 334, 58, 40, 0, 3),
        (186, 332, 28, 62, 2, -5),
        (560, 333, 60, 44, 0, -4),
        (638, 331, 36, 96, 3, 2),
        (706, 334, 52, 36, 0, 4),
        (792, 332, 30, 70, 2, 0),
        (880, 334, 64, 46, 0, -3),
        (962, 331, 38, 100, 3, -3),
        (1040, 333, 56, 38, 0, 2),
        (1112, 332, 28, 64, 2, 5),
        (1290, 334, 62, 44, 0, 3),
        (1368, 331, 34, 88, 3, 3),
        (1440, 334, 52, 38, 0, -4),
    ):
        house = gable(x, y, width, height, steps=steps, angle=angle) if steps else far_roof(x, y, width, height, angle=angle)
        houses += wrap_around(house, x, width * 1.2)
        reflection += rounded(f"M{x - width * 0.95} {HORIZON + 6}h{width * 1.9}l{-width * 0.2} {height * 0.5}H{x - width * 0.75}z")
    # Leaning pagoda, only its upper floors are dry.
    tower = leaning_pagoda()
    houses += group(tower, 1206, 330, 1.06, angle=7)
    reflection += f"M1150 {HORIZON + 6}h112l-4 90h-70z"
    layer += houses + (strip(220, HORIZON - 220, "url(#mist)") + "\n")
    layer += path(reflection, "#8fadad", fill_opacity=0.25) + "\n"
    layer += path(
        "M392 392C376 410 384 436 400 444H552C572 430 574 408 566 392z"
        "M270 396C300 404 440 410 470 424C420 436 320 430 292 420C270 414 262 402 270 396z",
        "#88a6a6",
        fill_opacity=0.32,
    )
    layer += group(dragon(), 264, 386, 0.98)
    # The waterline hides the neck's end.
    layer += path("M370 385Q470 396 580 385V446H370z", "url(#line)")
    defs += linear("line", [(0, "#c2d4ce"), (0.25, "#b9cfca", 0.8), (1, "#b9cfca", 0)])
    layer += path(
        lens(470, 387, 112, 4) + lens(330, 394, 34, 2.4) + lens(432, 400, 60, 2.4) + lens(540, 402, 40, 2), "#fbfcf0", fill_opacity=0.9
    )
    layer += glints_on_water(rng)
    save("canal-2-hills", defs, layer, "roofs of the drowned quarter and the stone dragon that still holds its pearl")


def rain_rings(rng):
    rings = ""
    for index in range(64):
        x = rng.uniform(10, WIDTH - 10)
        y = rng.uniform(388, 442)
        width = rng.uniform(5, 12)
        if x < 240 or 560 < x < 690 or 740 < x < 980 or (1060 < x < 1440):
            y = rng.uniform(431, 441)
        rings += ripple(x, y, width) + (ripple(x, y, width * 0.45) if index % 2 else "")
    return stroke(rings, "#fbfcf2", 1.5, stroke_opacity=0.85) + strip(356, 96, "url(#air)")


def near():
    rng = random.Random(14)
    defs = linear("tile", [(0, "#a7b9bd"), (0.6, "#8299a2"), (1, "#748d97")], 0, 0, 0.3, 1)
    defs += linear("wall", [(0, "#e4e8de"), (1, "#faf8ea")])
    defs += linear("lit", [(0, "#ffd995"), (1, "#fff0c8")])
    defs += linear("slab", [(0, "#dfe3d6"), (1, "#b4c3be")])
    defs += linear("hull", [(0, "#d9ad78"), (1, "#a87a52")])
    defs += linear("oil", [(0, "#ffdc86"), (1, "#eeab52")], 0, 0, 0.6, 1)
    defs += linear("bark", [(0, "#c0b490"), (1, "#9a9072")], 0, 0, 1, 0)
    defs += linear("leaf", [(0, "#c3d08a"), (1, "#8cb074")])
    defs += linear("bell", [(0, "#ecd48a"), (1, "#b0924c")], 0, 0, 1, 0.3)
    defs += linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe2a0", 0.85), (0.5, "#ffd596", 0.3), (1, "#ffd596", 0)])
    defs += vertical("air", [(0, "#eef0e2", 0), (0.5, "#eef0e2", 0.3), (1, "#f2f2e4", 0.6)], 356, 452)
    layer = stroke(rain(rng, 70, 10, 330, 22, 48), "#f4f6ee", 1.8, stroke_opacity=0.55) + "\n"
    layer += wrap(townhouse(118, 418), -50, 290) + "\n" + sampan(622, 430, scale=0.86) + "\n"
    layer += willow(rng, 792, 392, 204, -14)
    layer += bridge(860, 422) + "\n"
    layer += temple(1192, 420) + "\n"
    layer += sampan(1386, 434, scale=0.72) + "\n"
    for x in (330, 500, 1010, 1450):
        layer += stroke(f"M{x} 440v-34", "#7a6a58", 10)
        layer += stroke(f"M{x - 1} 440v-34", "#c0a684", 4.6)
        layer += path(lens(x, 440, 14, 2), "#fbfcf0")
    layer += stroke("M330 412Q280 440 244 414", "#b09a78", 2.4)
    layer += rain_rings(rng)
    save("canal-3-near", defs, layer, "what is left above the water: upper floors, the crown of a bridge, boats")


def quay_stones(rng):
    rows = [452, 468, 490, 520, 560, 612, 680, 770]
    light = dark = ""
    for row, (top, bottom) in enumerate(zip(rows, rows[1:])):
        count = (15, 13, 12, 10, 9, 8, 7)[row]
        pitch = WIDTH / count
        for i in range(count):
            x0 = (i + row % 2 * 0.5 + rng.uniform(-0.1, 0.1)) * pitch
            width = pitch * rng.uniform(0.84, 0.95)
            height = bottom - top - 3
            corner = min(8, height * 0.3)
            slab = ""
            for dx in (0, -WIDTH, WIDTH):
                if -width < x0 + dx < WIDTH:
                    slab += rounded(
                        f"M{x0 + dx + corner} {top + 1}h{width - 2 * corner}q{corner} 0 {corner} {corner}"
                        f"v{height - 2 * corner}q0 {corner} {-corner} {corner}h{-width + 2 * corner}"
                        f"q{-corner} 0 {-corner} {-corner}v{-height + 2 * corner}q0 {-corner} {corner} {-corner}z"
                    )
            shade = rng.random()
            if shade < 0.4:
                light += slab
            elif shade < 0.66:
                dark += slab
    return path(light, "#fffdf4", fill_opacity=0.28) + path(dark, "#8fa9a9", fill_opacity=0.09) + "\n"


def puddles():
    pools = glints = ""
    for x, y, reach, height in (
        (120, 486, 92, 7),
        (420, 528, 120, 9),
        (700, 476, 84, 6),
        (905, 556, 130, 10),
        (1180, 500, 100, 7),
        (1400, 580, 120, 10),
        (240, 640, 140, 11),
        (760, 690, 160, 13),
        (1120, 660, 130, 11),
    ):
        for dx in copies(x, reach):
            pools += lens(x + dx, y, reach, height * 1.7) + lens(x + dx + reach * 0.5, y + height * 0.6, reach * 0.5, height)
            glints += lens(x + dx - reach * 0.1, y - height * 0.3, reach * 0.5, height * 0.4)
    return path(pools, "#c9dad8", fill_opacity=0.6) + path(glints, "#fcfcf2", fill_opacity=0.75)


def ground():
    rng = random.Random(5)
    defs = vertical("quay", [(0, "#f0eee2"), (0.3, "#e6e7dd"), (0.7, "#dbe0d9"), (1, "#c3cecb")], 446, HEIGHT)
    defs += linear("lip", [(0, "#b5c4c1"), (1, "#cfd8d2")])
    layer = strip(440, 16, "url(#lip)")
    layer += strip(442, 5, "#faf8ec")
    layer += strip(452, HEIGHT - 452, "url(#quay)") + "\n"
    layer += quay_stones(rng)
    layer += puddles()
    save("canal-4-ground", defs, layer, "wet quay stones: pale, no outlines")


def lowest_row(rng):
    """The lowest forty pixels: umbrellas put down to drip between lotus leaves."""
    art = ""
    for index in range(15):
        x = index * WIDTH / 15 + rng.uniform(-12, 12)
        reach = rng.uniform(50, 64)
        y = 772
        art += wrap_around(
            path(
                rounded(
                    f"M{x - reach} {y}C{x - reach} {y - 22} {x - reach * 0.4} {y - 30} {x} {y - 24}"
                    f"C{x + reach * 0.4} {y - 32} {x + reach} {y - 22} {x + reach} {y}z"
                ),
                "url(#pad)",
                "#33584c",
                2.4,
            )
            + stroke(
                rounded(
                    f"M{x} {y - 22}Q{x - reach * 0.4} {y - 16} {x - reach * 0.7} {y - 6}"
                    f"M{x} {y - 22}Q{x + reach * 0.4} {y - 16} {x + reach * 0.7} {y - 6}"
                ),
                "#d5e4b4",
                2,
            ),
            x,
            reach,
        )
    for i, (x, t) in enumerate(((60, -8), (262, 7), (470, -6), (676, 9), (884, -7), (1092, 6), (1296, -9), (1460, 8))):
        art += wrap_around(
            umbrella(
                x, 776, (52, 46, 50)[i % 3], *(("url(#oil)", "#8a5a26"), ("url(#red)", "#7d2c28"), ("url(#teal)", "#2f5f62"))[i % 3], t
            ),
            x,
            60,
        )
    return art + "\n"


def front():
    rng = random.Random(31)
    defs = linear("blade", [(0, "#a9c47e"), (1, "#5d8f62")], 0, 0, 0.3, 1)
    defs += linear("dark", [(0, "#5d8870"), (1, "#3d6658")], 0, 0, 0.2, 1)
    defs += linear("oil", [(0, "#ffd67c"), (1, "#e89a44")], 0, 0, 0.6, 1)
    defs += linear("red", [(0, "#f0876a"), (1, "#bf4a3a")], 0, 0, 0.6, 1)
    defs += linear("teal", [(0, "#9fcfc4"), (1, "#4f8f8c")], 0, 0, 0.6, 1)
    defs += linear("pad", [(0, "#9cc08a"), (1, "#5a9074")], 0, 0, 0.4, 1)
    defs += linear("rope", [(0, "#e3c492"), (1, "#b08a5c")])
    layer = ""
    for x, scale in ((26, 1), (70, 0.86), (664, 0.9), (718, 1.02), (1010, 0.94), (1086, 0.8), (1330, 1)):
        layer += wrap_around(iris(x, 634, scale=scale), x, 40)
    layer += coil(126, 634) + coil(1046, 636) + "\n"
    layer += lowest_row(rng)
    dense = willow_twigs(rng, 9)
    sparse = willow_twigs(rng, 8)
    layer += wrap(group(dense, 0, 0) + group(sparse, 0, 0, -1, scale_y=1), -160, 160)
    layer += group(sparse, 752, 0, 0.94)
    layer += group(dense, 748, 0, -0.94, scale_y=0.94)
    save("canal-5-front", defs, layer, "irises and rope below the feet, umbrellas at the edge, willow in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
