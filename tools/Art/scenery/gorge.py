"""The bamboo gorge: early afternoon, sun after rain, a fallen bell as big as a hall."""
import random

from scenery.props.gorge import bell, branch, cliff_wall, culm, falls, fern, frond, heaped_cloud, ledge, panda, pipes, rainbow, spray
from scenery.props.gorge import sprig, stone_toad, vines
from scenery.shapes import land, lens, uneven
from scenery.svg import HEIGHT, WIDTH, backdrop, continued, copies, ellipse, group, linear, oval, path, points, radial, rounded, save
from scenery.svg import smooth, strip, stroke, use, vertical, wrap, wrap_around

RAINBOW = ("#f5806f", "#f9ae66", "#fbe07a", "#9cd585", "#7cc3de", "#a39edd")


def sky():
    defs = vertical("air", [(0, "#4ba3c7"), (0.3, "#8fcbd3"), (0.6, "#d3ebd6"), (1, "#fbf6d6")], 0, 400)
    defs += linear("cloud", [(0, "#ffffff"), (0.7, "#f3f6ea"), (1, "#cfe2de")])
    defs += radial("halo", [(0, "#fffbe0", 1), (0.35, "#fff8d0", 0.5), (1, "#fff8d0", 0)])
    layer = backdrop("url(#air)") + "\n" + wrap(ellipse(470, 70, 300, 230, "url(#halo)"), 160, 780)
    for x, y, scale, seed in (
        (330, 250, 0.9, 1),
        (560, 286, 0.7, 2),
        (800, 216, 1, 3),
        (1080, 260, 0.8, 4),
        (1290, 180, 0.9, 5),
        (60, 196, 0.8, 6),
    ):
        layer += wrap_around(heaped_cloud(x, y, scale, seed), x, 170 * scale)
    save("gorge-1-sky", defs, layer, "washed sky, rain clouds turned white")


def left_wall(rng):
    corners = points("-190 470, -176 300, -190 160, -170 20, -120 -40, 60 -50, 112 10, 126 90, 112 170, 140 250, 150 330, 176 470")
    art = cliff_wall(rng, corners)
    art += "".join(
        use("sprig", *place) for place in ((104, 40, 1.1, 34), (120, 118, 0.9, 40), (-160, 60, 1, -30, True), (134, 240, 0.8, 34))
    )
    art += ledge(rng, 96, 52, 32) + ledge(rng, 112, 126, 24) + ledge(rng, 124, 246, 26) + ledge(rng, 20, 196, 40)
    art += ledge(rng, -166, 90, 26) + ledge(rng, -60, 270, 36)
    return wrap(art, -200, 190) + "\n"


def wall_with_falls(rng):
    corners = points("664 470, 690 330, 676 230, 700 150, 690 60, 730 -30, 880 -40, 926 40, 936 130, 920 210, 950 300, 960 380, 980 470")
    art = cliff_wall(rng, corners)
    art += falls(812, 92, 392, 15)
    art += "".join(
        use("sprig", *place)
        for place in (
            (704, 70, 1.1, -36, True),
            (696, 160, 0.9, -40, True),
            (930, 60, 1, 34),
            (934, 150, 0.9, 36),
            (780, 92, 0.9, -14, True),
            (850, 92, 0.9, 12),
        )
    )
    art += ledge(rng, 716, 76, 30) + ledge(rng, 708, 166, 26) + ledge(rng, 916, 66, 28) + ledge(rng, 926, 160, 24)
    art += ledge(rng, 812, 94, 46, hang=16) + ledge(rng, 700, 290, 28) + ledge(rng, 934, 300, 26) + "\n"
    return art


def rope_bridge():
    """Rope bridge high over the second opening."""
    art = stroke("M936 150Q1130 250 1326 150M936 132Q1130 232 1326 132", "#8f7a54", 3.2)
    art += stroke(
        "".join(rounded(f"M{936 + 390 * t} {150 + 200 * t * (1 - t)}v-18") for t in [i / 22 for i in range(1, 22)]), "#8f7a54", 1.8
    )
    art += stroke("".join(rounded(f"M{936 + 390 * t} {152 + 200 * t * (1 - t)}h9") for t in [i / 30 for i in range(1, 30)]), "#d9c48c", 4)
    return art


def fallen_bell(rng):
    """The bell, where it came to rest, and the rainbow that goes through it."""
    art = path("M392 470C420 400 452 372 480 340C510 300 566 262 604 262C650 264 668 320 690 470z", "url(#seat)")
    art += stroke(
        "M520 312C512 340 500 360 496 390M566 284C572 320 556 350 560 390M616 280C630 320 622 350 632 390", "#4d8077", 5, stroke_opacity=0.3
    )
    art += ledge(rng, 600, 270, 44, hang=30) + group(bell(), 340, 306, angle=-21)
    art += ledge(rng, 500, 340, 34) + ledge(rng, 642, 330, 28, hang=24)
    art += use("sprig", 628, 266, 1, angle=26)
    art += use("sprig", 648, 326, 0.8, angle=36)
    art += ledge(rng, 438, 196, 20, hang=12)
    art += rainbow(176, 350, 172, 7)
    art += wrap(ellipse(44, 330, 70, 44, "url(#glow)"), -30, 120)
    art += ellipse(334, 334, 34, 44, "url(#glow)")
    art += ledge(rng, 300, 398, 36, hang=20) + ledge(rng, 452, 404, 40, hang=18) + ledge(rng, 600, 402, 52, hang=20)
    return art


def hills():
    rng = random.Random(8)
    defs = vertical("rock", [(0, "#86ab8c"), (0.35, "#7fa893"), (0.7, "#a3c2a0"), (1, "#dbe6bf")], 0, 400)
    defs += vertical("seat", [(0, "#78a587"), (0.45, "#98bd98"), (1, "#dce8c2")], 262, 440)
    defs += vertical("rockFar", [(0, "#a9cbb9"), (0.6, "#c3dcc0"), (1, "#eef2d2")], 60, 390)
    defs += linear("bush", [(0, "#b5cf74"), (0.5, "#86b066"), (1, "#5b9062")], 0, 0, 0.5, 1)
    defs += linear("bronze", [(0, "#f0d084"), (0.28, "#cfa85e"), (0.62, "#a58a56"), (1, "#8fa07a")])
    defs += linear("inner", [(0, "#8fb799"), (0.45, "#cfe3b4"), (1, "#fffbd6")], 0, 0, 0.2, 1)
    defs += linear("fall", [(0, "#ffffff"), (0.8, "#f6fcf4"), (1, "#f6fcf4", 0.3)])
    defs += radial("spray", [(0, "#ffffff", 0.95), (1, "#ffffff", 0)])
    defs += radial("glow", [(0, "#fffde4", 1), (0.4, "#fffbd0", 0.6), (1, "#fffbd0", 0)])
    defs += vertical("mist", [(0, "#f6f8dc", 0), (0.5, "#f6f8dc", 0.4), (1, "#f8f8e2", 0.96)], 310, 440)
    for i, colour in enumerate(RAINBOW):
        defs += vertical(f"bow{i}", [(0, colour, 0.85), (0.62, colour, 0.8), (1, colour, 0)], 160, 344)
    defs += "\n" + sprig()
    layer = ""
    # Far walls, then the near ones: the gorge is open between x 190 and 650 and again after 1010.
    for corners in (
        points("130 470, 150 330, 142 220, 170 160, 214 150, 238 186, 246 280, 270 470"),
        points("560 470, 572 330, 566 210, 600 130, 650 120, 700 150, 716 470"),
        points("960 470, 980 300, 974 190, 1010 128, 1050 122, 1080 170, 1090 300, 1120 470"),
        points("1210 470, 1222 340, 1216 250, 1246 206, 1286 210, 1306 270, 1330 470"),
    ):
        layer += cliff_wall(rng, corners, fill="url(#rockFar)")
    layer += "\n"
    layer += left_wall(rng)
    layer += wall_with_falls(rng)
    layer += rope_bridge()
    layer += fallen_bell(rng)
    layer += strip(310, 160, "url(#mist)")
    save("gorge-2-hills", defs, layer, "walls of the gorge, the fallen bell and the rainbow through it")


def falling_drops(rng):
    drops = ""
    for _ in range(46):
        x = rng.uniform(0, WIDTH)
        y = rng.uniform(90, 400)
        size = rng.uniform(2, 3.6)
        drops += rounded(
            f"M{x} {y - size * 2.4}C{x + size * 1.6} {y} {x + size} {y + size} {x} {y + size}"
            f"C{x - size} {y + size} {x - size * 1.6} {y} {x} {y - size * 2.4}z"
        )
    return path(drops, "#ffffff", fill_opacity=0.85)


def near():
    rng = random.Random(4)
    defs = linear("culm", [(0, "#c3d67c"), (0.5, "#a5c56a"), (1, "#7fae5c")], 0, 0, 1, 0)
    defs += linear("culm2", [(0, "#d3de90"), (1, "#9dbf6a")])
    defs += linear("leaf", [(0, "#c9dd84"), (1, "#86b565")], 0, 0, 0.4, 1)
    defs += linear("stone", [(0, "#e3e8cf"), (1, "#98b09c")], 0, 0, 0.5, 1)
    defs += linear("moss", [(0, "#c6d98a"), (1, "#93b86c")])
    defs += vertical("air", [(0, "#f6f8dc", 0), (0.5, "#f6f8dc", 0.32), (1, "#f6f7e0", 0.7)], 350, 452) + "\n" + spray()
    canes = culm(-26, 24, lean=-16) + culm(22, 30, lean=10) + culm(70, 22, lean=34)
    canes += branch(36, 176, 56, 0.24) + branch(62, 262, 50, 0.3, scale=0.9) + branch(-30, 230, 44, 0.3, scale=0.9, flip=True)
    canes += branch(-36, 120, 54, 0.2, flip=True) + branch(84, 130, 48, 0.2)
    canes += fern(110, 440, scale=0.9) + fern(-60, 442)
    layer = wrap(canes, -130, 190) + "\n"
    layer += stone_toad(250, 440, scale=0.86) + fern(316, 442, scale=0.8) + fern(186, 444, scale=0.7) + "\n"
    layer += culm(694, 22, lean=-10) + culm(736, 30, lean=6) + culm(784, 24, lean=22)
    layer += branch(688, 190, 44, 0.26, flip=True) + branch(726, 300, 40, 0.3, scale=0.9, flip=True) + branch(798, 170, 56, 0.22)
    layer += branch(792, 270, 50, 0.3, scale=0.9)
    layer += fern(650, 442, scale=0.9) + fern(824, 442) + "\n"
    layer += pipes(1010, 438) + "\n"
    layer += panda(1210, 440, scale=0.92) + panda(1300, 443, scale=0.6, flip=-1)
    layer += fern(1140, 444, scale=0.7) + fern(1366, 442, scale=0.9) + "\n"
    # Drops still fall from the leaves and catch the sun.
    layer += falling_drops(rng)
    # Sunlight through the canes.
    layer += strip(350, 102, "url(#air)")
    save("gorge-3-near", defs, layer, "giant bamboo, water pipes, a stone toad and two who are eating")


def sun_spots(rng):
    light = dark = ""
    for index in range(44):
        # Round spots of sun, as they fall through leaves.
        y = 458 + index * 7 + rng.uniform(-3, 3)
        reach = rng.uniform(16, 54) + (y - 446) * 0.12
        x = rng.uniform(0, WIDTH)
        height = reach * 0.16
        for dx in copies(x, reach):
            spot = rounded(f"M{x + dx - reach} {y}a{reach} {height} 0 1 0 {2 * reach} 0a{reach} {height} 0 1 0 {-2 * reach} 0z")
            if index % 3:
                light += spot
            else:
                dark += spot
    return path(dark, "#c3d3a0", fill_opacity=0.3) + path(light, "#fffff0", fill_opacity=0.62) + "\n"


def puddles():
    pools = glints = ""
    for x, y, reach in (
        (210, 494, 80),
        (560, 540, 110),
        (930, 486, 76),
        (1250, 566, 120),
        (760, 650, 130),
        (110, 690, 140),
        (1420, 650, 110),
    ):
        for dx in copies(x, reach * 1.3):
            own_rng = random.Random(int(reach))
            corners = oval(x + dx, y, reach, reach * 0.1, 11, own_rng, vary_x=(0.8, 1.1), vary_y=(0.8, 1.2))
            pools += smooth(corners, closed=True)
            glints += lens(x + dx - reach * 0.2, y - reach * 0.03, reach * 0.5, reach * 0.03)
    return path(pools, "url(#pool)", fill_opacity=0.75) + path(glints, "#ffffff", fill_opacity=0.9)


def ground():
    rng = random.Random(3)
    defs = vertical("path", [(0, "#f6f6dc"), (0.3, "#edf0d0"), (0.7, "#e3e8c2"), (1, "#c6d1a0")], 440, HEIGHT)
    defs += linear("pool", [(0, "#d6ecec"), (1, "#bfe0e2")])
    layer = land(continued(uneven(rng, 446, 3, 15)), HEIGHT, "url(#path)") + "\n"
    layer += sun_spots(rng)
    layer += puddles()
    save("gorge-4-ground", defs, layer, "wet path with spots of sun and sky: pale, no outlines")


def front():
    rng = random.Random(9)
    defs = linear("blade", [(0, "#b5d67c"), (1, "#559253")], 0, 0, 0.3, 1)
    defs += linear("dark", [(0, "#559257"), (1, "#33684b")], 0, 0, 0.2, 1)
    defs += linear("shoot", [(0, "#e3c98a"), (0.5, "#b99a62"), (1, "#8a7048")], 0, 0, 1, 0.4)
    defs += linear("drop", [(0, "#ffffff"), (1, "#a9dbe6")])
    defs += "\n"
    defs += '<g id="fern">'
    defs += "".join(frond(length, degrees, "url(#dark)", "#2d5a40") for length, degrees in ((38, -160), (38, -20), (38, -112), (38, -66)))
    defs += "".join(frond(length, degrees, "url(#blade)", "#e3f0b0") for length, degrees in ((40, -138), (40, -42), (38, -90))) + "</g>"
    defs += '<g id="sprout">'
    defs += path("M-13 0C-14 -16 -8 -28 0 -38C8 -28 14 -16 13 0z", "url(#shoot)", "#5f4a2c", 2.4)
    defs += stroke("M-13 -3C-6 -8 -2 -14 0 -22C3 -14 8 -8 13 -3M-10 -16C-5 -20 -1 -26 0 -34C2 -26 6 -20 10 -16", "#5f4a2c", 1.8)
    defs += stroke("M0 -38l-5 -6M0 -38l2 -8M0 -38l6 -4", "#7fae5c", 2.4) + "</g>"
    layer = ""
    for x, scale in ((30, 0.82), (690, 0.8), (1040, 0.82), (1340, 0.8)):
        layer += wrap_around(ellipse(x, 634, 34, 5, "#4a6a3a", fill_opacity=0.2) + use("fern", x, 634, scale), x, 44)
    for x, scale in ((78, 0.78), (96, 0.6), (640, 0.76), (734, 0.62), (1092, 0.76), (1290, 0.7)):
        layer += ellipse(x, 635, 15 * scale, 4, "#4a6a3a", fill_opacity=0.22) + use("sprout", x, 635, scale * 0.92)
    layer += "\n"
    for index in range(20):
        x = index * 75 + rng.uniform(-10, 10)
        scale = round(rng.uniform(1.1, 1.3), 2)
        if index % 3 == 1:
            layer += wrap(use("sprout", x + 34, 774, 1.1) + use("sprout", x + 56, 776, 0.82), x, x + 90)
        layer += wrap_around(use("fern", x, 778, scale), x, 60)
    layer += "\n"
    layer += wrap(group(vines(0)) + group(vines(1), 0, 0, -1, scale_y=1), -180, 180)
    layer += group(vines(1), 752, 0, 0.96)
    layer += group(vines(0), 748, 0, -0.96, scale_y=0.96)
    save("gorge-5-front", defs, layer, "ferns and bamboo shoots below the feet, dripping creepers in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
