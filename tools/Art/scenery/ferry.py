"""The ferry: sunrise over a river between cliffs."""
import random

from scenery.props.ferry import boat, hanging_leaves, house, islet, post, raft, shore, stone, tuft
from scenery.shapes import cloud, clump, goose, grooves, grove, growth, land, lens, rock, sprays, wrapped_lens
from scenery.svg import HEIGHT, WIDTH, continued, copies, dot, ellipse, linear, num, path, points, radial, save, scallop, smooth, spread
from scenery.svg import strip, stroke, use, vertical, wrap, wrap_around

# Where river and sky meet.
HORIZON = 338
SHORE = 446


def clouds():
    far_clouds = [
        cloud(520, 236, 150, [(30, 12), (62, 18), (96, 13)], tails=[(-60, 12, 90, 5), (110, 10, 90, 5)]),
        cloud(820, 262, 170, [(40, 14), (78, 20), (112, 13)], tails=[(120, 11, 120, 5)]),
        cloud(1180, 250, 140, [(30, 12), (66, 18), (98, 12)], tails=[(-90, 10, 110, 5)]),
    ]
    art = '<g fill="url(#cloudFar)">' + "".join(path(shape, "url(#cloudFar)") for shape in far_clouds) + "</g>\n"
    near_clouds = [
        (cloud(52, 168, 170, [(30, 18), (66, 28), (108, 22), (140, 13)], tails=[(120, 14, 130, 6), (-70, 12, 90, 6)]), -30, 320),
        (cloud(560, 150, 210, [(36, 18), (76, 30), (122, 36), (168, 20)], tails=[(-80, 16, 150, 7), (170, 14, 120, 6)]), 400, 900),
        (cloud(1080, 214, 180, [(30, 15), (66, 24), (104, 30), (146, 17)], tails=[(-70, 14, 110, 6), (140, 14, 120, 6)]), 900, 1400),
        (cloud(1330, 128, 200, [(40, 20), (86, 34), (130, 26), (164, 16)], tails=[(-60, 15, 110, 6), (150, 14, 130, 6)]), 1200, 1640),
    ]
    for shape, x0, x1 in near_clouds:
        art += wrap(path(shape, "url(#cloud)"), x0, x1) + "\n"
    return art


def sun_on_river(rng):
    glints = ""
    y = HORIZON + 5
    i = 0
    while y < SHORE + 8:
        width = 26 + (y - HORIZON) * 0.42
        glints += lens(250 + rng.uniform(-10, 10), y, width * rng.uniform(0.7, 1.1), 2.2 + (y - HORIZON) * 0.022)
        if i % 2:
            glints += lens(250 + rng.choice((-1, 1)) * width * 1.3, y + 2, width * 0.35, 1.8)
        y += 7 + (y - HORIZON) * 0.05
        i += 1
    return path(glints, "#fff7dc", fill_opacity=0.9) + "\n"


def waves(rng):
    light = dark = ""
    for index in range(70):
        y = HORIZON + 8 + index % 14 * 8
        x = rng.uniform(0, WIDTH)
        reach = rng.uniform(14, 40) * (0.6 + (y - HORIZON) / 120)
        if 60 < abs(x - 250) and reach < x < WIDTH - reach:
            if index % 3:
                light += lens(x, y, reach, 1.6)
            else:
                dark += lens(x, y, reach, 1.8)
    return path(light, "#fff4d8", fill_opacity=0.5) + path(dark, "#7fa3a0", fill_opacity=0.35)


def sky():
    defs = linear("air", [(0, "#7f9fae"), (0.16, "#a3b3b0"), (0.4, "#eec7a0"), (0.62, "#fcd39c"), (0.85, "#ffe2ae"), (1, "#fff0cd")])
    defs += linear("river", [(0, "#ffeac0"), (0.08, "#f6dcb0"), (0.22, "#cfd3bb"), (0.3, "#a9c6bd"), (1, "#7fa9a6")])
    defs += radial("halo", [(0, "#fff6d6", 0.95), (0.28, "#ffe7ae", 0.75), (0.6, "#ffd596", 0.3), (1, "#ffd596", 0)])
    defs += linear("sun", [(0, "#f0714c"), (0.55, "#f79a5c"), (1, "#ffd98a")])
    defs += linear("cloud", [(0, "#f6dcc0", 0.95), (0.6, "#f9cfa4", 0.95), (1, "#ee9f7c", 0.95)])
    defs += linear("cloudFar", [(0, "#fbe3c2", 0.75), (1, "#f4b692", 0.75)])
    layer = f'<rect width="{WIDTH}" height="{HORIZON}" fill="url(#air)"/>\n'
    layer += wrap(ellipse(250, 258, 330, 250, "url(#halo)"), -80, 580) + "\n"
    layer += '<g fill="#fff2cc">'
    layer += "".join(
        f'<circle cx="250" cy="258" r="{radius}" fill-opacity="{opacity}"/>' for radius, opacity in ((150, 0.16), (112, 0.2), (84, 0.3))
    )
    layer += "</g>\n"
    layer += dot(250, 258, 60, "url(#sun)") + "\n"
    # Paling moon in the other half.
    layer += path(
        "M1010 132c-20 6-32 24-30 44 2 22 20 38 42 38 10 0 20-4 26-10-8 2-18 0-26-4-24-10-32-42-12-68z", "#fff6e2", fill_opacity=0.8
    )
    layer += clouds()
    # Geese in a line.
    geese = "".join(
        goose(x, y, size)
        for x, y, size in (
            (420, 214, 11),
            (442, 204, 10),
            (462, 196, 9),
            (446, 226, 9),
            (470, 234, 8),
            (480, 190, 8),
            (1240, 176, 11),
            (1262, 166, 10),
            (1282, 158, 9),
            (1268, 188, 9),
            (1290, 196, 8),
        )
    )
    layer += stroke(geese, "#7a6a62", 2.6) + "\n"
    # River: the light on it moves with the sun.
    layer += strip(HORIZON, HEIGHT - HORIZON, "url(#river)") + "\n"
    rng = random.Random(4)
    layer += sun_on_river(rng)
    layer += waves(rng)
    save("ferry-1-sky", defs, layer, "sky and river: the sun and its light on the water stay together")


def silhouettes(corners, x, reach):
    """A rock's outline, and once more where it crosses an edge of the layer."""
    return "".join(smooth([(corner_x + shift, y) for corner_x, y in corners]) + "z" for shift in copies(x, reach))


def far_rocks():
    """The rocks, and the outline of their reflection."""
    rocks = reflection = ""
    far = [
        ("dome", -70, 130, 208, 0),
        ("horn", 168, 96, 250, 1),
        ("dome", 330, 90, 262, 0),
        ("tower", 700, 170, 138, 1),
        ("dome", 822, 100, 236, 0),
        ("horn", 1168, 104, 196, 0),
        ("dome", 1430, 120, 214, 0),
    ]
    for kind, x, width, top, flip in far:
        corners = rock(kind, x, width, top, flip=flip)
        outline = smooth(corners) + "z"
        rocks += wrap_around(path(outline, "url(#rockFar)") + path(outline, "url(#mist)", "url(#mist)", 1.6), x, width) + "\n"
        reflection += silhouettes(corners, x, width)
    return rocks, reflection


def near_rocks(rng):
    """The rocks, and the outline of their reflection. A plume of bamboo is (share of the width, height, lean)."""
    rocks = reflection = ""
    near = [
        ("lean", 18, 168, 112, 1, [(0.34, 0.62)], [(-0.2, 60, -34), (0.02, 52, 30)]),
        ("tower", 106, 128, 206, 0, [(0.36, 0.6), (0.16, 0.25)], [(-0.06, 44, -24)]),
        ("tower", 384, 130, 196, 0, [(0.36, 0.6), (0.17, 0.26)], [(-0.04, 46, -26)]),
        ("lean", 470, 140, 138, 0, [(0.33, 0.6)], [(-0.2, 50, -30)]),
        ("block", 596, 190, 84, 0, [(0.3, 0.66)], [(-0.2, 56, -34), (0.2, 60, 34)]),
        ("horn", 720, 140, 206, 1, [(0.4, 0.62), (0.2, 0.3)], [(0.05, 40, 24)]),
        ("horn", 1246, 150, 116, 0, [(0.38, 0.6), (0.67, 0.76)], [(0, 52, -30)]),
        ("tower", 1400, 150, 150, 1, [(0.37, 0.6), (0.17, 0.25)], [(0.03, 50, 28)]),
        ("dome", 1318, 84, 282, 0, [(0.3, 0.7)], []),
    ]
    for kind, x, width, top, flip, overgrown, plumes in near:
        corners = rock(kind, x, width, top, flip=flip)
        outline = smooth(corners) + "z"
        cliff = "".join(
            use("clump", x + across * width, top + (HORIZON - top) * 0.05 + 8, round(height / 60, 2), flip=lean < 0)
            for across, height, lean in plumes
        )
        cliff += path(outline, "url(#rock)")
        cliff += path(grooves(rng, corners, 3 + int(width / 30)), "#4f7f7d", fill_opacity=0.28)
        cliff += path(grooves(rng, corners, 3, fall=0.5, start=0.2), "#f8e3b8", fill_opacity=0.4)
        cliff += path(outline, "url(#mist)", "url(#mist)", 1.6) + "".join(growth(rng, corners, start, end) for start, end in overgrown)
        rocks += wrap_around(cliff, x, width) + "\n"
        reflection += silhouettes(corners, x, width)
    return rocks, reflection


def waterfall():
    art = path("M513 176C521 170 531 170 539 175C536 224 541 282 549 338H509C512 282 517 224 513 176z", "url(#fall)")
    art += stroke("M521 186C520 236 521 284 517 324M530 184C529 238 535 284 537 318", "#c9dccf", 2.2)
    art += path(
        scallop(points("496 186, 500 174, 510 166, 522 162, 535 161, 547 165, 557 173, 561 186"), 0.5)
        + "Q553 178 546 190Q538 180 531 186Q523 178 515 188Q507 180 496 186z",
        "url(#bush)",
    )
    art += stroke("M506 172q6 -8 13 -5M526 165q7 -6 14 -2M545 172q6 -4 10 2", "#d3dc9a", 2)
    art += ellipse(529, 336, 74, 17, "url(#spray)")
    return art


def glints_on_river(rng):
    glints = ""
    for index in range(84):
        y = HORIZON + 6 + index % 13 * 8 + rng.uniform(-2, 2)
        reach = rng.uniform(22, 52) * (0.7 + (y - HORIZON) / 130)
        x = rng.uniform(0, WIDTH)
        glints += wrapped_lens(x, y, reach, 1.7)
    return path(glints, "#f5ecd0", fill_opacity=0.42) + "\n"


def hills():
    rng = random.Random(11)
    defs = linear("rock", [(0, "#f0d6a8"), (0.2, "#c6c6a4"), (0.52, "#88a89b"), (1, "#5d8886")], 0, 0, 1, 0.14)
    defs += linear("rockFar", [(0, "#e8d0a8"), (0.4, "#bcc3ad"), (1, "#98afa4")], 0, 0, 1, 0.15)
    defs += vertical("mist", [(0, "#ffe9c2", 0), (0.45, "#ffe9c2", 0.18), (0.85, "#ffe9c2", 0.74), (1, "#ffedca", 0.95)], 150, HORIZON)
    defs += vertical("mirror", [(0, "#5f948f", 0), (0.4, "#5f948f", 0.08), (0.85, "#6fa39b", 0.3), (1, "#7fafa3", 0.3)], 90, HORIZON)
    defs += linear("range", [(0, "#dcbd9e"), (1, "#fbe2b9")])
    defs += linear("bush", [(0, "#a8bd76"), (0.5, "#7ba06a"), (1, "#55845f")], 0, 0, 0.6, 1)
    defs += linear("fall", [(0, "#fffdf2"), (0.8, "#fff6de"), (1, "#fff6de", 0.3)])
    defs += radial("spray", [(0, "#fffaf0", 0.95), (1, "#fffaf0", 0)]) + "\n" + clump()
    heights = [300, 268, 284, 300, 316, 306, 318, 300, 280, 262, 286, 300, 312, 292, 270, 290, 308, 296, 278, 300]
    far, far_reflection = far_rocks()
    near, near_reflection = near_rocks(rng)
    reflection = path(far_reflection + near_reflection, "url(#mirror)")
    layer = f'<g transform="translate(0 {num(HORIZON * 1.45)}) scale(1 -.45)">{reflection}</g>\n'
    layer += glints_on_river(rng)
    layer += land(continued(spread(heights)), HORIZON, "url(#range)") + "\n"
    layer += far + near + waterfall()
    save("ferry-2-hills", defs, layer, "cliffs standing in the river, with what the water shows of them")


def near():
    rng = random.Random(5)
    defs = linear("leaf", [(0, "#b7cc7c"), (1, "#76a25f")], 0, 0, 0.4, 1)
    defs += linear("grass", [(0, "#c3cd8a"), (1, "#8fb077")], 0, 0, 0.3, 1)
    defs += linear("mat", [(0, "#efd9a4"), (0.5, "#dcbb80"), (1, "#bf9660")], 0, 0, 0.5, 1)
    defs += linear("hull", [(0, "#d3a470"), (1, "#9a6c47")])
    defs += linear("wall", [(0, "#e9cf9f"), (1, "#fbeac6")])
    defs += linear("tile", [(0, "#9dbab3"), (1, "#67888c")], 0, 0, 0.4, 1)
    defs += linear("lamp", [(0, "#f28a58"), (0.5, "#e2603f"), (1, "#c74a30")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffdf9a", 0.75), (1, "#ffdf9a", 0)])
    defs += radial("haze", [(0, "#fff3d6", 0.85), (0.6, "#fff0d0", 0.45), (1, "#fff0d0", 0)])
    defs += "\n" + sprays()
    middle_islet = grove(
        rng,
        752,
        424,
        [
            (-58, 250, -46, 7, 0),
            (-24, 300, -20, 7, 0),
            (30, 286, 26, 7, 0),
            (70, 236, 52, 7, 0),
            (-40, 326, -58, 10, 1),
            (-8, 352, -26, 11, 1),
            (22, 330, 34, 10, 1),
            (54, 296, 66, 10, 1),
        ],
    )
    middle_islet += islet(752, 424, 112)
    layer = middle_islet + "\n"
    edge_islet = grove(
        rng,
        1470,
        420,
        [
            (-40, 262, -40, 7, 0),
            (6, 300, 14, 7, 0),
            (44, 240, 44, 7, 0),
            (-20, 330, -44, 10, 1),
            (16, 346, 24, 11, 1),
            (48, 290, 58, 10, 1),
        ],
    )
    edge_islet += islet(1470, 420, 92)
    layer += wrap(edge_islet, 1300, 1680) + "\n"
    layer += boat(296, 398) + stroke("M466 356Q492 398 518 392", "#b08a5a", 2.6) + post(520, 432) + "\n"
    layer += house(1080, 418, scale=1.08) + raft(1290, 430) + post(900, 430, height=44) + "\n"
    layer += ellipse(752, 430, 190, 40, "url(#haze)")
    layer += wrap(ellipse(1470, 428, 170, 38, "url(#haze)"), 1300, 1640)
    layer += ellipse(300, 436, 230, 26, "url(#haze)")
    layer += ellipse(1090, 440, 230, 30, "url(#haze)")
    save("ferry-3-near", defs, layer, "on the water: ferry, bamboo islets, ferry house")


def sand_bars(rng):
    light = dark = ""
    for index in range(26):
        y = 470 + index * 37 % 250
        reach = rng.uniform(70, 170)
        x = rng.uniform(0, WIDTH)
        height = rng.uniform(4, 8)
        for dx in copies(x, reach):
            if index % 2:
                light += lens(x + dx, y, reach, height)
            else:
                dark += lens(x + dx, y, reach, height)
    return path(light, "#fbf0d4", fill_opacity=0.55) + path(dark, "#e0c994", fill_opacity=0.38) + "\n"


def pebbles_by_the_water(rng):
    """Pebbles and tufts along the water only."""
    pebbles = ""
    for index in range(22):
        x = 20 + index * 68 + rng.uniform(-20, 20)
        y = 460 + rng.uniform(-3, 4)
        radius = rng.uniform(4, 8)
        pebbles += ellipse(x, y, radius, radius * 0.6, "#cdbf9d" if index % 2 else "#dccfae")
        pebbles += ellipse(x - radius * 0.2, y - radius * 0.2, radius * 0.55, radius * 0.25, "#f3ead0")
    return pebbles


def ground():
    rng = random.Random(8)
    defs = vertical("sand", [(0, "#efdfb9"), (0.06, "#f4e6c4"), (0.3, "#f1e0ba"), (1, "#e2cb98")], 440, HEIGHT)
    defs += linear("wet", [(0, "#fffaea", 0.0), (0.5, "#fffaea", 0.85), (1, "#d9c79c", 0.9)])
    layer = path(smooth(shore(drop=-5)) + f"V{HEIGHT}H-300z", "#fffaf0", fill_opacity=0.75)
    layer += land(shore(), HEIGHT, "#d8c597")
    layer += land(shore(drop=7), HEIGHT, "url(#sand)") + "\n"
    layer += sand_bars(rng)
    layer += pebbles_by_the_water(rng)
    save("ferry-4-ground", defs, layer, "sand: pale, calm, no outlines")


def front():
    rng = random.Random(21)
    defs = linear("blade", [(0, "#93bd72"), (1, "#4b8056")], 0, 0, 0.3, 1)
    defs += linear("dark", [(0, "#4f7f60"), (1, "#335f4c")], 0, 0, 0.2, 1)
    defs += linear("stone", [(0, "#cfd8cc"), (1, "#8fa39c")], 0, 0, 0.4, 1)
    layer = ""
    # Small tufts just under the feet: tips at 602, so they show above the skill bar and cover nobody.
    for x, width in ((18, 52), (74, 40), (660, 38), (716, 56), (770, 40), (1064, 44), (1112, 34), (1352, 48)):
        layer += wrap_around(ellipse(x, 633, width * 0.62, 4, "#6b5a35", fill_opacity=0.16), x, width)
        layer += tuft(rng, x, 633, width, 11, 31, 1.8)
    for x, width, height in ((112, 17, 20), (622, 20, 22), (1150, 18, 20), (1310, 15, 17)):
        layer += ellipse(x, 634, width * 1.2, 4, "#6b5a35", fill_opacity=0.16) + stone(x, width, height)
    layer += "\n"
    # The lowest forty pixels.
    for index in range(17):
        layer += tuft(rng, index * WIDTH / 17 + rng.uniform(-14, 14), 772, rng.uniform(84, 112), 11, rng.uniform(30, 42), 2, thickness=1.5)
    layer += "\n"
    layer += wrap(hanging_leaves(4, 1, False) + hanging_leaves(-6, 0.86, True), -160, 160)
    layer += hanging_leaves(754, 0.9, False) + hanging_leaves(746, 1, True)
    save("ferry-5-front", defs, layer, "reeds below the feet, leaves in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
