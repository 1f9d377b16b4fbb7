"""The peach valley: mid-morning, a thin veil of cloud, a swing as tall as a house."""
import random

from scenery.props.peach import barrow, blossom, cottage, flowering_twig, height_at, moon_gate, orchard, peach, peach_hill, rabbit
from scenery.props.peach import rolling_land, swing, tree, tuft
from scenery.shapes import land, leaf, uneven
from scenery.svg import HEIGHT, WIDTH, backdrop, continued, copies, dot, ellipse, group, linear, onward, oval, path, radial, save, scallop
from scenery.svg import smooth, strip, stroke, use, vertical, wrap, wrap_around


def veil():
    """The veil: wide folds across the whole sky."""
    art = ""
    for i, (y, height) in enumerate(((60, 66), (122, 60), (190, 64), (262, 54))):
        own_rng = random.Random(i + 2)
        fold = continued(uneven(own_rng, y, 22, 6))
        art += path(smooth(fold) + onward(smooth([(x, y + height) for x, y in fold][::-1])) + "z", "url(#veil)", fill_opacity=0.6)
    return art


def ringed_sun():
    """Sun behind it, with the ring that thin cloud makes."""
    art = wrap(ellipse(610, 190, 250, 240, "url(#halo)"), 360, 860)
    art += dot(610, 190, 118, "none", stroke="#fff3dc", stroke_width=13, stroke_opacity=".6")
    art += dot(610, 190, 110, "none", stroke="#f9cfc0", stroke_width=4, stroke_opacity=".5")
    art += dot(610, 190, 125, "none", stroke="#cfe3ea", stroke_width=4, stroke_opacity=".6")
    return art + dot(610, 190, 38, "#fffef8") + "\n"


def sky():
    defs = vertical("air", [(0, "#8fbfdd"), (0.3, "#b9d9e3"), (0.6, "#e6ebe4"), (0.85, "#fdf0e4"), (1, "#fff4ea")], 0, 400)
    defs += radial("halo", [(0, "#ffffff", 0.95), (0.3, "#fffdf4", 0.5), (1, "#fffdf4", 0)])
    defs += linear("veil", [(0, "#ffffff", 0.75), (1, "#ffffff", 0)])
    layer = backdrop("url(#air)") + "\n"
    layer += veil()
    layer += ringed_sun()
    for x, y, scale in ((1010, 150, 1), (1110, 190, 0.7), (860, 176, 0.8)):
        layer += group(
            path(
                "M-26 -6C-18 -12 -8 -8 -2 -2L14 -14Q12 -2 4 4L24 10 2 10Q-4 14 -12 10L-22 16 -18 6Q-22 0 -26 -6z",
                "#8d9fb5",
                fill_opacity=0.8,
            ),
            x,
            y,
            scale,
        )
    save("peach-1-sky", defs, layer, "veiled spring sky, a ring about the sun")


def hills():
    rng = random.Random(15)
    defs = linear("o0", [(0, "#fbd0d3"), (1, "#ee9fb0")], 0, 0, 0.4, 1)
    defs += linear("o1", [(0, "#fff0ec"), (1, "#f6c0c6")], 0, 0, 0.4, 1)
    defs += vertical("h0", [(0, "#b5cfd0"), (1, "#e6ede0")], 200, 350)
    defs += vertical("h1", [(0, "#b3d3a9"), (1, "#e3ecd0")], 240, 390)
    defs += vertical("h2", [(0, "#c3dc9f"), (1, "#f0f3dc")], 290, 420)
    defs += linear("peach", [(0, "#ffd9a8"), (0.5, "#fbb5a0"), (1, "#f6d3ba")], 0, 0, 0.5, 1)
    defs += linear("peach2", [(0, "#f9b59c"), (0.45, "#ee8f92"), (1, "#f6cdbc")], 0, 0, 0.3, 1)
    defs += linear("leafy", [(0, "#b5cf7c"), (1, "#7aa66a")])
    defs += radial("glow", [(0, "#fff9dc", 0.9), (1, "#fff9dc", 0)])
    defs += vertical("haze", [(0, "#fff6ee", 0), (0.5, "#fff6ee", 0.42), (1, "#fff7f0", 0.96)], 316, 438)
    defs += linear("brook", [(0, "#d3ecef"), (1, "#f6fbf6")])
    defs += linear("tile", [(0, "#a9b9c3"), (1, "#8299a9")])
    far, _ = rolling_land(3, 250, 34, "url(#h0)", 9)
    layer = far
    middle, middle_ridge = rolling_land(8, 300, 26, "url(#h1)", 8)
    layer += middle
    for index in range(44):
        x = rng.uniform(0, WIDTH)
        y = height_at(middle_ridge, x) + rng.uniform(4, 44)
        width = rng.uniform(8, 13) + (y - 290) * 0.05
        layer += wrap_around(orchard(rng, x, y, max(7, width), fill=("url(#o0)", "url(#o1)")[index % 2]), x, width)
    layer += "\n" + group(peach_hill(rng), 548, 372, 0.94) + "\n"
    low, low_ridge = rolling_land(12, 362, 14, "url(#h2)", 8)
    layer += low
    layer += path(
        "M900 360C960 372 1030 366 1010 384C990 402 900 400 930 446H1030C1010 410 1090 402 1090 382C1090 360 980 362 960 352z",
        "url(#brook)",
    )
    # Roofs of a village among the trees.
    for x, scale in ((1180, 0.9), (1246, 1.05), (1310, 0.85), (170, 0.8), (108, 0.95)):
        y = height_at(low_ridge, x) + 8
        layer += group(
            path("M-24 0V-20H24V0z", "#fffaf0")
            + path("M-6 0v-13h12v13z", "#e9b98f")
            + path("M-34 -17Q-20 -22 -14 -40H14Q20 -22 34 -17z", "url(#tile)")
            + stroke("M12 -42C8 -54 20 -60 14 -72C10 -82 20 -88 18 -96", "#ffffff", 4, stroke_opacity=0.7),
            x,
            y,
            scale,
        )
    trees = sorted(
        (height_at(low_ridge, x) + rng.uniform(4, 44), x, index) for index, x in enumerate(rng.uniform(0, WIDTH) for _ in range(46))
    )
    for y, x, index in trees:
        width = 13 + (y - 350) * 0.12
        if not 890 < x < 1100:
            layer += wrap_around(orchard(rng, x, y, width, fill=("url(#o0)", "url(#o1)")[index % 2]), x, width)
    layer += strip(316, 154, "url(#haze)")
    save("peach-2-hills", defs, layer, "orchards in bloom and the hill that looks like a peach")


def flying_petals(rng):
    """Petals on the air."""
    light = dark = ""
    for index in range(80):
        x = rng.uniform(0, WIDTH - 12)
        y = rng.uniform(130, 430)
        petal = leaf(x, y, rng.uniform(6, 10), rng.uniform(0, 180), 0.5)
        if index % 2:
            light += petal
        else:
            dark += petal
    art = path(light, "#ffffff", fill_opacity=0.95)
    return art + path(dark, "#f3a3b3", fill_opacity=0.85)


def near():
    rng = random.Random(6)
    defs = linear("b0", [(0, "#ffe9e6"), (1, "#f9b9c3")], 0, 0, 0.3, 1)
    defs += linear("b1", [(0, "#fbcdd1"), (1, "#ee98ac")], 0, 0, 0.3, 1)
    defs += linear("bark", [(0, "#c09a8a"), (1, "#98705f")], 0, 0, 1, 0)
    defs += linear("petal", [(0, "#ffffff"), (1, "#fbc6cd")])
    defs += linear("tile", [(0, "#b5c6cf"), (1, "#879dad")], 0, 0, 0.4, 1)
    defs += linear("stone", [(0, "#faf3ec"), (1, "#d9cbc3")])
    defs += linear("wood", [(0, "#eac598"), (1, "#c99a6c")])
    defs += linear("cushion", [(0, "#f59aa6"), (1, "#d9687c")])
    defs += linear("wall", [(0, "#f3e9e0"), (1, "#fffdf6")])
    defs += linear("lit", [(0, "#ffdb9c"), (1, "#fff3d0")])
    defs += linear("thatch", [(0, "#f3dba4"), (1, "#dcb97c")])
    defs += linear("garden", [(0, "#cfe6ea"), (1, "#fdf3ea")])
    defs += linear("fruit", [(0, "#ffdca8"), (0.5, "#fbb08f"), (1, "#ee8580")], 0, 0, 1, 0.6)
    defs += vertical("air", [(0, "#fff8f2", 0), (0.5, "#fff8f2", 0.28), (1, "#fff8f4", 0.66)], 360, 452)
    # The trees stay below the middle of the peach hill.
    layer = wrap(tree(rng, 20, 440, scale=0.72), -140, 180) + "\n"
    layer += cottage(522, 436) + "\n"
    layer += swing(282, 440) + "\n"
    layer += tree(rng, 706, 440, scale=0.68, flip=-1) + "\n"
    layer += moon_gate(rng, 1000, 440) + "\n"
    layer += tree(rng, 1250, 440, scale=0.74)
    layer += barrow(1364, 442)
    layer += (
        rabbit(840, 442, scale=0.86)
        + rabbit(1150, 446, scale=0.9, flip=-1)
        + rabbit(1118, 447, scale=0.6, flip=-1)
        + rabbit(430, 446, scale=0.66)
        + "\n"
    )
    layer += flying_petals(rng)
    layer += strip(360, 92, "url(#air)")
    save("peach-3-near", defs, layer, "the tall swing, old peach trees, a garden wall with a round gate")


def petal_drifts(rng):
    """Drifts of petals: soft islands, white on white."""
    light = dark = ""
    for index in range(40):
        y = 462 + index * 7.4 + rng.uniform(-3, 3)
        reach = rng.uniform(50, 120) + (y - 446) * 0.2
        x = rng.uniform(0, WIDTH)
        height = reach * 0.075
        own_rng = random.Random(index)
        corners = oval(0, 0, reach, height, 14, own_rng, vary_x=(0.8, 1.1), vary_y=(0.8, 1.2))
        for dx in copies(x, reach * 1.1):
            drift = scallop([(x + dx + corner_x, y + corner_y) for corner_x, corner_y in corners], 0.2, closed=True)
            if index % 3:
                light += drift
            else:
                dark += drift
    return path(light, "#ffffff", fill_opacity=0.6) + path(dark, "#ecc3c3", fill_opacity=0.22) + "\n"


def single_petals(rng):
    petals = ""
    for _ in range(90):
        y = 452 + rng.random() ** 1.5 * 280
        x = rng.uniform(0, WIDTH - 16)
        petals += leaf(x, y, (5 + (y - 446) * 0.022) * rng.uniform(0.9, 1.4), rng.uniform(-20, 20), 0.42)
    return path(petals, "#f6cfd0", fill_opacity=0.7)


def ground():
    rng = random.Random(8)
    defs = vertical("path", [(0, "#fffaf6"), (0.3, "#fbf0ec"), (0.7, "#f5e4e0"), (1, "#e3c9c6")], 440, HEIGHT)
    ridge = continued(uneven(rng, 446, 3, 15))
    layer = land([(x, y - 4) for x, y in ridge], HEIGHT, "#dfe8c4")
    layer += land(ridge, HEIGHT, "url(#path)") + "\n"
    layer += petal_drifts(rng)
    layer += single_petals(rng)
    save("peach-4-ground", defs, layer, "the path, white with petals")


def lowest_row(rng):
    art = ""
    for index in range(15):
        x = index * 100 + rng.uniform(-8, 8)
        thing = tuft(rng, x, 774, 104, 12, 38, 2)
        if index % 3 == 1:
            thing += peach(x - 14, 764, 1.05) + peach(x + 34, 770, 0.9)
        else:
            thing += "".join(
                use(f"f{(index + j) % 2}", x + dx, dy, round(scale, 2), angle=angle)
                for j, (dx, dy, scale, angle) in enumerate(((-34, 760, 0.95, 10), (-4, 750, 1.1, 40), (28, 760, 1, 20), (10, 768, 0.9, 60)))
            )
        art += wrap_around(thing, x, 70)
    return art + "\n"


def front():
    rng = random.Random(27)
    defs = linear("petal", [(0, "#fff6f6"), (1, "#f79bb0")], 0, 0, 0.3, 1)
    defs += linear("petal2", [(0, "#ffd9dd"), (1, "#e8718f")], 0, 0, 0.3, 1)
    defs += linear("blade", [(0, "#b5d67c"), (1, "#62984f")], 0, 0, 0.3, 1)
    defs += linear("dark", [(0, "#679a5a"), (1, "#3f6f4a")])
    defs += linear("fruit", [(0, "#ffdf9a"), (0.5, "#fb9f78"), (1, "#dd5a5c")], 0, 0, 1, 0.7)
    defs += '\n<g id="f0">'
    defs += blossom(13, line="#9a3f5c")
    defs += '</g><g id="f1">'
    defs += blossom(13, line="#8c3050", fill="url(#petal2)")
    defs += '</g><g id="bud">'
    defs += path("M0 0C-8 -4 -8 -14 0 -18C8 -14 8 -4 0 0z", "url(#petal2)", "#8c3050", 2)
    defs += stroke("M-5 -3Q0 4 5 -3", "#5a7a44", 3.4) + "</g>"
    layer = ""
    for x, width in ((22, 46), (700, 48), (1036, 44), (1340, 46)):
        layer += wrap_around(
            ellipse(x, 634, width * 0.62, 4, "#8a5a5a", fill_opacity=0.16)
            + tuft(rng, x, 633, width, 9, 29, 1.7)
            + use("f0", x - 10, 626, 0.46, angle=10)
            + use("f1", x + 9, 624, 0.44, angle=30),
            x,
            width,
        )
    for x, scale in ((80, 0.62), (650, 0.6), (1092, 0.62), (1392, 0.56)):
        layer += ellipse(x, 635, 18, 4, "#8a5a5a", fill_opacity=0.2) + peach(x, 625, scale)
    layer += "\n"
    layer += lowest_row(rng)
    # Short enough to pass above the swing's roof.
    layer += wrap(group(flowering_twig(0), 0, -16, 0.74) + group(flowering_twig(1), 0, -16, -0.74, scale_y=0.74), -195, 195)
    layer += group(flowering_twig(1), 752, -14, 0.7)
    layer += group(flowering_twig(0), 748, -14, -0.7, scale_y=0.7)
    save("peach-5-front", defs, layer, "grass, blossom and fruit below the feet, flowering twigs in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
