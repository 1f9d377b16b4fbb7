"""The cliff temple: golden hour, clear first frost, halls on stilts across a red wall."""
import math
import random

from scenery.props.cliff import bell_house, burner, deer, gate, leaf_heap, maple, maple_leaf, maple_twig, pine, stair, stilt_hall, tuft
from scenery.props.cliff import wall
from scenery.shapes import cloud, land, leaf, stone_lamp
from scenery.svg import HEIGHT, WIDTH, backdrop, bent, continued, copies, dot, ellipse, gradient_stops, group, linear, oval, path, points
from scenery.svg import radial, rounded, save, smooth, spread, strip, stroke, use, vertical, wrap, wrap_around


def sky():
    defs = vertical("air", [(0, "#47729a"), (0.25, "#7fa0ac"), (0.48, "#d3c9a4"), (0.7, "#fcd08a"), (1, "#ffe3ac")], 0, 420)
    defs += radial("halo", [(0, "#fff7d2", 1), (0.25, "#ffe9a6", 0.7), (0.6, "#ffd383", 0.25), (1, "#ffd383", 0)])
    defs += linear("cloud", [(0, "#fff0cf", 0.9), (1, "#f6b98c", 0.8)])
    layer = backdrop("url(#air)") + "\n"
    # Light fans out from the sun behind the gap in the wall.
    rays = ""
    for i in range(9):
        start = math.radians(186 + i * 21)
        end = start + math.radians(8)
        rays += rounded(
            f"M626 270L{626 + 620 * math.cos(start)} {270 + 620 * math.sin(start)}L{626 + 620 * math.cos(end)} {270 + 620 * math.sin(end)}z"
        )
    defs += '<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="626" cy="270" r="600">'
    defs += gradient_stops([(0, "#fff0c0", 0.2), (0.5, "#fff0c0", 0.13), (1, "#fff0c0", 0)])
    defs += "</radialGradient>"
    layer += path(rays, "url(#ray)")
    layer += wrap(ellipse(626, 270, 320, 260, "url(#halo)"), 300, 950)
    layer += dot(626, 270, 46, "#fff9de") + "\n"
    layer += path(
        "M1180 96c-22 4 -34 24 -30 44c4 20 24 32 44 28c10 -2 18 -8 22 -15c-8 3 -18 3 -26 -2c-22 -12 -26 -38 -10 -55z",
        "#fdf6e2",
        fill_opacity=0.85,
    )
    for shape, x0, x1 in (
        (cloud(700, 150, 170, [(40, 14), (84, 24), (126, 15)], tails=[(-80, 14, 120, 6), (130, 13, 130, 5)]), 600, 1020),
        (cloud(980, 214, 180, [(40, 16), (88, 26), (136, 16)], tails=[(-70, 14, 110, 5), (140, 13, 120, 5)]), 890, 1250),
        (cloud(1330, 190, 170, [(36, 12), (80, 20), (124, 13)], tails=[(-70, 13, 100, 5), (130, 13, 120, 5)]), 1240, 1590),
        (cloud(330, 126, 160, [(40, 12), (80, 20), (120, 12)], tails=[(-70, 13, 100, 5), (120, 13, 110, 5)]), 240, 580),
    ):
        layer += wrap(path(shape, "url(#cloud)"), x0, x1)
    layer += "\n"
    save("cliff-1-sky", defs, layer, "low sun that looks through the gap in the wall, a day moon")


def great_wall(rng):
    """The great wall of rock, cut off square on top, and its broken end."""
    cliff = points(
        "-150 470, -142 300, -150 190, -128 120, -60 96, -10 100, 20 62, 120 52, 210 58, "
        "232 84, 330 82, 424 90, 446 126, 452 168, 506 176, 528 206, 520 270, 540 330, 556 470"
    )
    art = wall(rng, cliff, list(range(104, 400, 23)))
    # Plank way, ladders, halls.
    art += stroke("M-120 254H70M60 306H340M330 258H508", "#8f5a48", 6)
    art += stroke("M-120 252H70M60 304H340M330 256H508", "#f3c08c", 2.4)
    art += stroke(
        "".join(f"M{x} 254l-6 20" for x in range(-110, 70, 22))
        + "".join(f"M{x} 306l-6 18" for x in range(70, 340, 22))
        + "".join(f"M{x} 258l-6 20" for x in range(340, 508, 22)),
        "#8f5a48",
        2.6,
    )
    art += stroke("M62 304L78 254M72 306L88 256M330 304L346 258M340 306L356 260", "#f3c08c", 2.6)
    art += stroke("".join(rounded(f"M{64 + i * 3} {300 - i * 9}l10 2M{332 + i * 3} {300 - i * 9}l10 2") for i in range(6)), "#f3c08c", 2)
    art += stilt_hall(20, 250, 52, 32, 66, roofs=2) + stilt_hall(-76, 252, 30, 24, 50, seed=2)
    art += stilt_hall(136, 302, 42, 28, 58, seed=3) + stilt_hall(246, 300, 64, 34, 66, roofs=2, seed=4)
    art += stilt_hall(424, 254, 58, 32, 80, roofs=2, seed=5)
    art += stilt_hall(116, 186, 34, 24, 44, seed=6) + stroke("M146 188Q176 210 212 204", "#8f5a48", 2.6)
    art += pine(40, 66, 1) + pine(190, 62, 0.8, flip=-1) + pine(360, 88, 1) + pine(492, 178, 0.9, flip=-1) + pine(-50, 100, 0.9)
    art += pine(320, 206, 0.8) + pine(188, 264, 0.7, flip=-1) + pine(508, 312, 0.8)
    return wrap(art, -150, 560) + "\n"


def stacks(rng):
    """Two stacks that stand alone, each with a hall, and the rope bridge between them."""
    stack = points("800 470, 818 360, 806 280, 822 214, 846 196, 930 190, 956 206, 962 270, 950 340, 976 400, 990 470")
    art = wall(rng, stack, list(range(222, 400, 23)))
    art += stilt_hall(888, 196, 46, 30, 14, roofs=2, seed=7)
    art += pine(944, 208, 0.9) + pine(832, 214, 0.8, flip=-1) + pine(962, 330, 0.8)
    far_stack = points(
        "1080 470, 1100 380, 1092 310, 1108 262, 1140 250, 1210 254, 1236 236, 1290 232, 1316 250, 1322 330, 1340 400, 1356 470"
    )
    art += wall(rng, far_stack, list(range(276, 400, 23)))
    art += pine(1150, 252, 1) + pine(1270, 234, 0.9, flip=-1)
    art += stilt_hall(1206, 318, 56, 30, 50, seed=8) + "\n"
    # Rope bridge between the stacks.
    art += stroke("M958 216Q1030 276 1108 262M958 200Q1030 260 1108 246", "#8f5a48", 2.8)
    art += stroke(
        "".join(rounded(f"M{958 + 150 * t} {bent(216, 276, 262, t)}v-16") for t in [i / 12 for i in range(1, 12)]), "#8f5a48", 1.6
    )
    return art


def hills():
    rng = random.Random(12)
    defs = vertical("rock", [(0, "#e9946a"), (0.3, "#d87452"), (0.6, "#df8a62"), (1, "#f3bd8c")], 40, 400)
    defs += vertical("range", [(0, "#d3a08a"), (1, "#fbd9a4")], 250, 380)
    defs += linear("tileFar", [(0, "#a9c3bd"), (1, "#668c92")])
    defs += linear("pine", [(0, "#8fae86"), (1, "#557f70")], 0, 0, 0.3, 1)
    defs += vertical("haze", [(0, "#ffe6b8", 0), (0.45, "#ffe6b8", 0.42), (1, "#ffefd0", 0.97)], 306, 436)
    heights = [300, 286, 270, 292, 310, 296, 280, 262, 286, 304, 290, 270, 282, 300, 312, 298]
    layer = land(continued(spread(heights)), 470, "url(#range)") + "\n"
    layer += great_wall(rng)
    layer += stacks(rng)
    layer += strip(300, 170, "url(#haze)")
    save("cliff-2-hills", defs, layer, "red wall with the halls that hang on it")


def near():
    rng = random.Random(7)
    defs = linear("m1", [(0, "#ffc266"), (0.5, "#f68f4a"), (1, "#e3673f")], 0, 0, 0.4, 1)
    defs += linear("m2", [(0, "#f69a52"), (1, "#d4573c")], 0, 0, 0.4, 1)
    defs += linear("bark", [(0, "#b98a74"), (1, "#966a5c")], 0, 0, 1, 0)
    defs += linear("tile", [(0, "#b5cdc6"), (1, "#7299a0")], 0, 0, 0.4, 1)
    defs += linear("beam", [(0, "#e98f6c"), (1, "#c9604a")])
    defs += linear("plate", [(0, "#ffe09a"), (1, "#e0a94e")])
    defs += linear("stone", [(0, "#fbf4ea"), (1, "#dccdc4")], 0, 0, 0.5, 1)
    defs += linear("lit", [(0, "#ffc86e"), (1, "#fff0c0")])
    defs += linear("bronze", [(0, "#ecd69a"), (0.5, "#cfb273"), (1, "#a98f5c")], 0, 0, 1, 0.4)
    defs += linear("deer", [(0, "#ecb988"), (1, "#d79c6c")])
    defs += linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe6a4", 0.8), (1, "#ffe6a4", 0)])
    defs += vertical("air", [(0, "#fdf0dc", 0), (0.5, "#fdf0dc", 0.3), (1, "#fbf1e4", 0.66)], 360, 452)
    defs += '\n<g id="m">'
    defs += path(maple_leaf(20), "#ee7f48", "#b5583c", 2.4)
    defs += stroke("M0 6V24", "#b5583c", 3) + "</g>"
    steps, top = stair(rng, 300, 448)
    layer = gate(300, top + 3) + steps + "\n"
    layer += stone_lamp(158, 440) + stone_lamp(442, 440) + "\n"
    layer += wrap(maple(rng, 66, 440, scale=1.08), -60, 180) + "\n"
    layer += maple(rng, 560, 440, scale=0.94, flip=-1) + "\n"
    layer += burner(736, 438) + "\n"
    layer += bell_house(960, 440) + "\n"
    layer += maple(rng, 1128, 440, scale=1.12, flip=-1)
    layer += deer(1256, 442) + deer(1318, 444, scale=0.72)
    layer += stone_lamp(1400, 440, scale=0.94) + "\n"
    # Leaves on the air.
    layer += "".join(
        use("m", x, y, scale, angle=angle)
        for x, y, scale, angle in (
            (206, 250, 0.5, 20),
            (420, 226, 0.42, 130),
            (470, 306, 0.5, 250),
            (650, 250, 0.44, 60),
            (690, 330, 0.5, 190),
            (840, 214, 0.42, 310),
            (1030, 250, 0.5, 80),
            (1226, 236, 0.44, 160),
            (1370, 290, 0.5, 40),
            (1450, 220, 0.42, 280),
        )
    )
    layer += strip(360, 92, "url(#air)")
    save("cliff-3-near", defs, layer, "the stair of fallen leaves and its gate, maples, bell house, deer")


def sun_lanes():
    """The low sun lies across the yard in long lanes."""
    lanes = ""
    for x, width in ((60, 90), (330, 150), (620, 70), (880, 130), (1190, 100), (1390, 60)):
        for dx in (0, WIDTH, -WIDTH):
            if -400 < x + dx < WIDTH + 200:
                lanes += f"M{x + dx} 449h{width}L{x + dx + width * 2.1 - 120:.0f} 640H{x + dx - 170}z"
    return path(lanes, "url(#beamlight)")


def hoarfrost(rng):
    """Hoarfrost in patches: soft feathered islands."""
    light = dark = ""
    for index in range(36):
        y = 464 + index * 8 + rng.uniform(-4, 4)
        reach = rng.uniform(44, 104) + (y - 446) * 0.2
        x = rng.uniform(0, WIDTH)
        height = reach * 0.07
        for dx in copies(x, reach * 1.2):
            own_rng = random.Random(index)
            corners = oval(x + dx, y, reach, height, 12, own_rng, vary_x=(0.72, 1.1), vary_y=(0.7, 1.15))
            patch = smooth(corners, closed=True)
            if index % 3:
                light += patch
            else:
                dark += patch
    return path(light, "#ffffff", fill_opacity=0.5) + path(dark, "#c9b3bf", fill_opacity=0.14) + "\n"


def fallen_leaves(rng):
    leaves = ""
    for _ in range(34):
        x = rng.uniform(0, WIDTH - 14)
        leaves += leaf(x, rng.uniform(452, 462), rng.uniform(7, 11), rng.uniform(-25, 25), 0.45)
    return path(leaves, "#f3c39c", fill_opacity=0.8)


def ground():
    rng = random.Random(8)
    defs = vertical("yard", [(0, "#f9f0e6"), (0.3, "#f1e7e2"), (0.7, "#e8dedd"), (1, "#d3c5c9")], 440, HEIGHT)
    defs += vertical("beamlight", [(0, "#fff0cf", 0.75), (1, "#fff0cf", 0)], 446, 640)
    layer = strip(445, HEIGHT - 445, "url(#yard)") + strip(445, 4, "#fffdf8") + "\n"
    layer += sun_lanes()
    layer += hoarfrost(rng)
    layer += fallen_leaves(rng)
    save("cliff-4-ground", defs, layer, "temple yard white with frost: pale, no outlines")


def lowest_row(rng):
    """The lowest forty pixels: leaves swept together."""
    art = ""
    for index in range(46):
        x = index * WIDTH / 46 + rng.uniform(-8, 8)
        y = 770 - rng.uniform(0, 16) - (10 if index % 5 == 2 else 0)
        scale = round(rng.uniform(0.8, 1.08), 2)
        angle = rng.randint(0, 359)
        i = rng.randrange(3)
        art += use(f"l{i}", x, y, scale, angle=angle)
        art += (
            use(f"l{i}", x + WIDTH, y, scale, angle=angle)
            if x < 40
            else use(f"l{i}", x - WIDTH, y, scale, angle=angle)
            if x > WIDTH - 40
            else ""
        )
    return art + "\n"


def front():
    rng = random.Random(23)
    tones = [("#ffc65c", "#e08a34", "#8a4a1c"), ("#f88a4c", "#cf4f32", "#7d2c20"), ("#e8604a", "#a8342c", "#64201e")]
    defs = linear("blade", [(0, "#f3f6ea"), (1, "#9db09a")], 0, 0, 0.2, 1)
    defs += linear("dark", [(0, "#b9c6b4"), (1, "#76907f")])
    for i, (light, dark, _) in enumerate(tones):
        defs += linear(f"c{i}", [(0, light), (1, dark)], 0, 0, 0.4, 1)
    defs += "\n" + "".join(
        f'<g id="l{i}">'
        + stroke("M0 4Q2 20 -4 34", edge, 3.4)
        + path(maple_leaf(30), f"url(#c{i})", edge, 2.6)
        + stroke("M0 8V-18M0 6L13 -6M0 6L-13 -6", edge, 1.6, stroke_opacity=0.6)
        + "</g>"
        for i, (_, _, edge) in enumerate(tones)
    )
    layer = ""
    for x, width in ((24, 46), (700, 50), (1040, 46), (1344, 48)):
        layer += wrap_around(tuft(rng, x, 634, width, 10, 30), x, width)
    for x in (84, 640, 1100, 1400):
        layer += ellipse(x, 634, 36, 5, "#6b4a4a", fill_opacity=0.18) + leaf_heap(rng, x, 630, 6, 50, 7, 0.46)
    layer += "\n"
    layer += lowest_row(rng)
    layer += wrap(group(maple_twig(0)) + group(maple_twig(1), 0, 0, -1, scale_y=1), -190, 190)
    layer += group(maple_twig(2), 752, 0, 0.94)
    layer += group(maple_twig(0), 748, 0, -0.94, scale_y=0.94)
    save("cliff-5-front", defs, layer, "frosted grass and leaves below the feet, maple in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
