"""The night market: a street of lit houses under a temple hill."""
import math
import random

from scenery.props.market import basket, carp, flower_pot, gate, hall, hanging_lanterns, inn, lamp_stall, lantern_string, moon_shop
from scenery.props.market import noodle_stall, pagoda, sky_lamp, teahouse, tree, umbrella_stall
from scenery.shapes import cloud, land, leaf, sparkle
from scenery.svg import HEIGHT, WIDTH, backdrop, circle_path, continued, dot, ellipse, linear, path, points, radial, rounded, save, smooth
from scenery.svg import spline, spread, strip, stroke, vertical, walk, wrap, wrap_around, xy


def stars(rng):
    dots = ""
    for _ in range(120):
        x = rng.uniform(4, WIDTH - 4)
        y = 12 + rng.random() ** 1.4 * 250
        radius = rng.choice((1, 1, 1.3, 1.7))
        if math.dist((x, y), (212, 160)) > 110:
            dots += circle_path(x, y, radius * (1 - y / 420))
    art = path(dots, "#e9e6ff", fill_opacity=0.85)
    art += path(
        "".join(
            sparkle(x, y, size)
            for x, y, size in (
                (96, 96, 8),
                (372, 128, 7),
                (520, 104, 9),
                (668, 176, 7),
                (820, 92, 8),
                (1010, 150, 9),
                (1216, 98, 8),
                (1392, 170, 7),
                (1460, 104, 9),
            )
        ),
        "#fff7d8",
    )
    return art


def moon():
    art = ellipse(212, 160, 210, 200, "url(#halo)") + dot(212, 160, 68, "url(#moon)")
    art += path(
        circle_path(188, 138, 13) + circle_path(232, 176, 17) + circle_path(240, 130, 7) + circle_path(196, 192, 8),
        "#eccf9f",
        fill_opacity=0.55,
    )
    return art


def clouds():
    art = ""
    for shape, x0, x1, fill in (
        (cloud(300, 196, 150, [(34, 14), (72, 22), (110, 14)], tails=[(-70, 12, 110, 6), (120, 13, 110, 5)]), 200, 640, "url(#cloud)"),
        (cloud(-20, 214, 120, [(30, 12), (64, 18), (92, 11)], tails=[(70, 12, 120, 5), (-80, 11, 90, 5)]), -120, 220, "url(#cloud)"),
        (
            cloud(760, 180, 190, [(40, 16), (84, 27), (126, 20), (160, 12)], tails=[(-70, 15, 120, 6), (150, 14, 120, 6)]),
            680,
            1080,
            "url(#cloud)",
        ),
        (cloud(1180, 232, 170, [(34, 14), (74, 22), (120, 15)], tails=[(-60, 13, 90, 5), (130, 13, 120, 5)]), 1100, 1470, "url(#cloud)"),
        (cloud(520, 282, 170, [(40, 12), (84, 18), (126, 12)], tails=[(-80, 12, 120, 5), (130, 12, 120, 5)]), 430, 780, "url(#cloudLow)"),
        (cloud(960, 296, 170, [(40, 12), (84, 16), (126, 12)], tails=[(-80, 12, 120, 5), (130, 12, 120, 5)]), 870, 1220, "url(#cloudLow)"),
    ):
        art += wrap(path(shape, fill), x0, x1)
    return art


def sky():
    rng = random.Random(3)
    defs = vertical(
        "air", [(0, "#1d2750"), (0.2, "#2f3a6d"), (0.42, "#565390"), (0.62, "#86699f"), (0.8, "#b98bab"), (1, "#dfb4b6")], 0, 470
    )
    defs += radial("halo", [(0, "#fff3cf", 0.85), (0.3, "#f6dcc8", 0.45), (0.65, "#c3a3c9", 0.18), (1, "#c3a3c9", 0)])
    defs += linear("moon", [(0, "#fffbe6"), (1, "#f6dfb0")], 0, 0, 0.6, 1)
    defs += radial("glow", [(0, "#ffd98a", 0.8), (0.5, "#ffb870", 0.25), (1, "#ffb870", 0)])
    defs += linear("lampSky", [(0, "#f5a45c"), (0.6, "#ffc978"), (1, "#fff0b4")])
    defs += linear("cloud", [(0, "#a9a3cf", 0.6), (1, "#7d76ad", 0.35)])
    defs += linear("cloudLow", [(0, "#c99fbb", 0.55), (1, "#f0b3a0", 0.5)])
    layer = backdrop("url(#air)") + "\n"
    layer += stars(rng)
    layer += moon()
    layer += clouds()
    for place in (
        (566, 222, 0.62, -6),
        (618, 164, 0.86, 5),
        (694, 232, 0.5, 4),
        (504, 250, 0.4, 0),
        (1000, 208, 0.9, -5),
        (1070, 130, 1.1, 6),
        (1146, 246, 0.56, -4),
        (1120, 188, 0.44, 3),
        (1268, 164, 0.8, -6),
        (1330, 250, 0.5, 4),
        (936, 262, 0.44, 5),
        (1404, 222, 0.62, 6),
    ):
        layer += sky_lamp(*place)
    save("market-1-sky", defs, layer, "night sky: dark only high up, the town glows into it from below")


def hall_hill(rng):
    """Second hill with a long hall."""
    corners = points("760 470, 800 380, 850 330, 905 282, 950 262, 1060 258, 1120 286, 1175 336, 1240 380, 1300 470")
    art = path(smooth(corners) + "z", "url(#hill2)")
    art += hall(1005, 262, scale=1.05, width=54) + hall(918, 290, scale=0.62, width=44)
    art += tree(rng, 1092, 266, 24, "url(#pine)", "#93a8c0") + tree(rng, 1124, 288, 20, "url(#plum)", "#f3c9d6")
    art += tree(rng, 872, 314, 20, "url(#plum)", "#f3c9d6") + tree(rng, 958, 258, 15, "url(#pine)", "#93a8c0")
    return art


def temple_hill(rng):
    corners = points(
        "-130 470, -92 388, -40 330, 10 282, 52 238, 96 212, 128 206, 226 206, "
        "262 214, 292 246, 326 262, 384 268, 424 300, 470 352, 530 400, 590 470"
    )
    hill = path(smooth(corners) + "z", "url(#hill)")
    hill += path("M128 207C100 240 70 262 62 300C92 282 116 250 150 228C172 216 200 212 226 207z", "#8a86bd", fill_opacity=0.35)
    stair = points("186 208, 172 226, 210 240, 262 254, 232 276, 160 292, 120 312, 196 330, 300 342, 350 358, 300 380, 250 400")
    way = smooth(stair)
    hill += stroke(way, "#4a4a80", 13, stroke_opacity=0.55)
    hill += stroke(way, "#f0c5a0", 8)
    hill += stroke(way, "#b98a92", 8, stroke_dasharray="1.5 4", stroke_opacity=0.6).replace('stroke-linecap="round"', "")
    posts = walk(spline(stair, step=3), 25)
    lamps = ""
    for i, (x, y) in enumerate(posts[1:-2]):
        scale = 0.7 + 0.5 * (y - 200) / 200
        ahead = posts[i + 2]
        distance = math.dist(ahead, (x, y)) or 1
        aside = 8 * scale * (1 if i % 2 else -1)
        lamp_x, lamp_y = x - (ahead[1] - y) / distance * aside, y + (ahead[0] - x) / distance * aside - 3
        lamps += dot(lamp_x, lamp_y, 11 * scale, "url(#glow)") + dot(lamp_x, lamp_y, 2.8 * scale, "#fff0b4")
    trees = "".join(
        tree(rng, *t)
        for t in (
            (36, 266, 24, "url(#pine)", "#93a8c0"),
            (70, 238, 20, "url(#pine)", "#93a8c0"),
            (258, 222, 22, "url(#plum)", "#f3c9d6"),
            (286, 252, 18, "url(#plum)", "#f3c9d6"),
            (404, 288, 22, "url(#pine)", "#93a8c0"),
            (-20, 314, 26, "url(#plum)", "#f3c9d6"),
            (96, 288, 22, "url(#plum)", "#f3c9d6"),
            (52, 326, 26, "url(#pine)", "#93a8c0"),
            (300, 312, 24, "url(#plum)", "#f3c9d6"),
            (440, 330, 26, "url(#plum)", "#f3c9d6"),
            (384, 320, 20, "url(#pine)", "#93a8c0"),
            (110, 352, 24, "url(#pine)", "#93a8c0"),
        )
    )
    hill += hall(314, 262, scale=0.68, width=42) + pagoda(150, 211, scale=0.7) + hall(216, 209, scale=0.6, width=38) + trees + lamps
    return wrap(hill, -130, 590) + "\n"


def lower_town(rng):
    """Roofs of the lower town."""
    town = ""
    for index in range(21):
        x = index * WIDTH / 21 + rng.uniform(-10, 10)
        reach = rng.uniform(38, 56)
        y = 392 + rng.uniform(-14, 10)
        height = rng.uniform(20, 30)
        house = path(rounded(f"M{x - reach * 0.8} 470V{y}H{x + reach * 0.8}V470z"), "#cfa3ad")
        house += path(
            rounded(
                f"M{x - reach} {y + 2}Q{x - reach * 0.6} {y - 4} {x - reach * 0.45} {y - height}"
                f"H{x + reach * 0.45}Q{x + reach * 0.6} {y - 4} {x + reach} {y + 2}z"
            ),
            "url(#town)",
        )
        house += path(
            "".join(rounded(f"M{x + side * reach * 0.5 - 4} {y + 9}h8v9h-8z") for side in (-1, 0, 1)), "#ffe2a8", fill_opacity=0.8
        )
        town += wrap_around(house, x, reach)
    return town + strip(300, 170, "url(#haze)")


def hills():
    rng = random.Random(17)
    defs = vertical("range", [(0, "#6c6399"), (1, "#c79cb2")], 220, 420)
    defs += vertical("hill", [(0, "#4e5288"), (0.4, "#6a6196"), (0.75, "#9c7da6"), (1, "#d3a9b2")], 180, 430)
    defs += vertical("hill2", [(0, "#575489"), (0.45, "#786a9c"), (1, "#d3a9b2")], 240, 420)
    defs += linear("tileFar", [(0, "#8f93c6"), (1, "#565a92")])
    defs += linear("plum", [(0, "#d7a0bd"), (1, "#9a6f9f")], 0, 0, 0.5, 1)
    defs += linear("pine", [(0, "#6f86a3"), (1, "#4b5c86")], 0, 0, 0.5, 1)
    defs += radial("glow", [(0, "#ffdd94", 0.95), (0.4, "#ffc27a", 0.4), (1, "#ffc27a", 0)])
    defs += vertical("haze", [(0, "#dcb0bb", 0), (0.5, "#e2b9bd", 0.42), (1, "#f3d7c6", 0.95)], 318, 450)
    defs += vertical("town", [(0, "#7a6a9a"), (1, "#b993ac")], 310, 410)
    heights = [262, 240, 256, 286, 300, 280, 252, 232, 250, 284, 296, 270, 244, 258, 290, 302, 284, 262, 276, 288]
    layer = land(continued(spread(heights)), 470, "url(#range)") + "\n"
    layer += hall_hill(rng)
    layer += temple_hill(rng)
    layer += lower_town(rng)
    save("market-2-hills", defs, layer, "temple hill with its lit stairs, roofs of the lower town in the haze")


def near():
    defs = linear("tile", [(0, "#a9b0da"), (0.5, "#868dc0"), (1, "#666da6")], 0, 0, 0.3, 1)
    defs += linear("lit", [(0, "#ffd692"), (0.5, "#ffe6b4"), (1, "#fff0cc")])
    defs += linear("wallUp", [(0, "#cda6ae"), (1, "#ecd0c2")])
    defs += linear("counter", [(0, "#f0cba4"), (1, "#e0b296")])
    defs += linear("beam", [(0, "#e08a68"), (1, "#b9574e")])
    defs += linear("goldb", [(0, "#ffe09a"), (1, "#e0a94e")])
    defs += linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe2a0", 0.85), (0.5, "#ffc987", 0.3), (1, "#ffc987", 0)])
    defs += linear("carp", [(0, "#f7954a"), (0.45, "#ffc873"), (1, "#fff2c4")])
    defs += linear("fin", [(0, "#f07f4c"), (1, "#ffd694")])
    defs += vertical("air", [(0, "#f6dccb", 0), (0.6, "#f6dccb", 0.22), (1, "#f9e4d2", 0.62)], 350, 462)
    layer = lantern_string(352, 300, 372, 262, 4, 2, scale=0.46) + lantern_string(176, 318, 186, 318, 2, 1, scale=0.5)
    layer += lantern_string(632, 262, 700, 292, 10, 3)
    layer += stroke("M1120 452V196M1288 452V196", "#8a5550", 6.5)
    layer += stroke("M1119.500 452V196M1287.500 452V196", "#d39a72", 2.8)
    layer += stroke("M1120 198Q1204 214 1288 198", "#7a5a72", 2.4)
    layer += path("M1120 200l-26 9 26 9zM1288 200l26 9 -26 9z", "#e3705a", "#9a4a4c", 2.2) + "\n"
    layer += noodle_stall(94) + "\n"
    layer += lamp_stall(270) + "\n"
    layer += teahouse(498) + "\n"
    layer += gate(772) + "\n"
    layer += moon_shop(1012) + "\n"
    layer += umbrella_stall(1206) + "\n"
    layer += wrap(inn(1402), 1280, 1530) + "\n"
    layer += carp(1200, 242, scale=0.76)
    layer += strip(340, 130, "url(#air)")
    save("market-3-near", defs, layer, "the street: lit from inside below, moonlit roofs above")


def worn(corners):
    """The outline of a slab whose corners are rounded off."""
    following = corners[1:] + corners[:1]

    def on_sides(share):
        return [(x0 * (1 - share) + x1 * share, y0 * (1 - share) + y1 * share) for (x0, y0), (x1, y1) in zip(corners, following)]

    starts, ends = on_sides(0.28), on_sides(0.72)
    sides = "".join(f"L{xy(end)}Q{xy(corner)} {xy(start)}" for end, corner, start in zip(ends, following, starts[1:] + starts[:1]))
    return f"M{xy(starts[0])}{sides}z"


def paving(rng):
    """Paving: flat irregular slabs, told apart by a breath of light only."""
    rows = [455, 470, 488, 510, 537, 570, 609, 656, 712, 780]
    light = dark = ""
    for row, (top, bottom) in enumerate(zip(rows, rows[1:])):
        count = (18, 16, 15, 13, 12, 11, 9, 8, 7)[row]
        pitch = WIDTH / count
        height = bottom - top
        cut = [(i + row % 2 * 0.5) * pitch + rng.uniform(-0.16, 0.16) * pitch for i in range(count)]
        wobble = [rng.uniform(-0.1, 0.1) * height for _ in range(count)]
        for i in range(count):
            x0 = cut[i]
            x1 = cut[i + 1] if i + 1 < count else cut[0] + WIDTH
            skew = rng.uniform(-0.3, 0.3) * height
            gap = 2 + height * 0.05
            corners = [
                (x0 + gap + skew * 0.5, top + gap + wobble[i]),
                ((x0 + x1) / 2 + skew, top + gap - wobble[i] * 0.5),
                (x1 - gap + skew * 0.3, top + gap + wobble[(i + 1) % count]),
                (x1 - gap - skew * 0.4, bottom - gap + wobble[i] * 0.6),
                ((x0 + x1) / 2 - skew, bottom - gap - wobble[i] * 0.4),
                (x0 + gap - skew * 0.4, bottom - gap),
            ]
            shade = rng.random()
            slab = ""
            for dx in (0, -WIDTH) if x1 + height > WIDTH else (0, WIDTH) if x0 - height < 0 else (0,):
                slab += worn([(x + dx, y) for x, y in corners])
            if shade < 0.42:
                light += slab
            elif shade < 0.66:
                dark += slab
    return path(light, "#fffaf4", fill_opacity=0.2) + path(dark, "#a99bc0", fill_opacity=0.075) + "\n"


def ground():
    rng = random.Random(12)
    defs = vertical("stone", [(0, "#f3e2d8"), (0.2, "#eadbdd"), (0.6, "#dccfdd"), (1, "#c3b6d0")], 446, HEIGHT)
    defs += radial("pool", [(0, "#fff0cf", 0.5), (0.5, "#ffeccb", 0.26), (1, "#ffeccb", 0)])
    layer = strip(446, HEIGHT - 446, "url(#stone)") + "\n"
    layer += paving(rng)
    for x, reach in ((90, 150), (400, 200), (700, 160), (1010, 190), (1300, 180)):
        layer += wrap_around(ellipse(x, 484, reach, 40, "url(#pool)"), x, reach)
    layer += strip(444, 9, "#d9c2c6") + strip(444, 4, "#fbeee2")
    save("market-4-ground", defs, layer, "flagstones in moonlight: pale, no outlines")


def pots_and_petals(rng):
    """Small pots just under the feet: blossoms from 602, so they show above the skill bar and cover nobody."""
    pots = ""
    # Small pots just under the feet: blossoms from 602, so they show above the skill bar and cover nobody.
    for x, y, scale in ((24, 641, 0.76), (70, 643, 0.72), (694, 642, 0.76), (1012, 642, 0.74), (1056, 644, 0.78), (1318, 642, 0.74)):
        pots += wrap_around(flower_pot(x, y, scale=scale), x, 36)
    petals = ""
    for _ in range(60):
        x = rng.choice((40, 690, 720, 1030, 1330)) + rng.gauss(0, 70)
        y = rng.uniform(606, 640)
        petals += leaf(x % WIDTH * 0.98 + 8, y, rng.uniform(5, 8), rng.uniform(-30, 30), 0.5)
    return path(petals, "#e79ab2", fill_opacity=0.8) + pots + "\n"


def lowest_row():
    """The lowest forty pixels."""
    art = ""
    for x, kind in (
        (10, 0),
        (128, 1),
        (236, 0),
        (352, 2),
        (468, 1),
        (590, 0),
        (706, 2),
        (822, 1),
        (930, 0),
        (1048, 2),
        (1164, 1),
        (1282, 0),
        (1396, 1),
    ):
        art += wrap_around(
            flower_pot(x, 812, scale=1.6)
            if kind == 1
            else basket(x, 821, *(("url(#peach)", "#b0524a"), 0, ("url(#gold)", "#b0702c"))[kind], 1.5),
            x,
            90,
        )
    return art + "\n"


def front():
    rng = random.Random(9)
    defs = linear("pot", [(0, "#7f6ba6"), (1, "#43386b")], 0, 0, 0.4, 1)
    defs += linear("leaf", [(0, "#6f7fa8"), (1, "#3a3f6e")], 0, 0, 0.3, 1)
    defs += linear("bloom", [(0, "#ffc3cd"), (1, "#e07f9c")], 0, 0, 0.4, 1)
    defs += linear("peach", [(0, "#ffd0a8"), (1, "#ee8878")], 0, 0, 0.5, 1)
    defs += linear("gold", [(0, "#ffdc8a"), (1, "#ee9c3f")], 0, 0, 0.5, 1)
    defs += linear("wick", [(0, "#e3b48c"), (1, "#b78070")], 0, 0, 0.3, 1)
    defs += linear("lamp", [(0, "#ffb46c"), (0.45, "#ef6d46"), (1, "#b73a34")], 0, 0, 1, 0.4)
    defs += radial("glow", [(0, "#ffd98f", 0.7), (0.5, "#ffb877", 0.25), (1, "#ffb877", 0)])
    layer = pots_and_petals(rng)
    layer += lowest_row()
    layer += wrap(hanging_lanterns(0), -170, 170) + hanging_lanterns(750)
    save("market-5-front", defs, layer, "flower pots below the feet, lanterns in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
