"""The salt lake in the blue hour."""
import random

from scenery.props.salt import CONE, SPINDLE, bird, bough, cube, cubes, heap, hut, pillar, punt, rake, temple, twice, wind_wheel
from scenery.shapes import lens, skyline, sparkle
from scenery.svg import HEIGHT, WIDTH, box, capsule, circle_path, dot, ellipse, group, linear, onward, path, points, radial, rounded, save
from scenery.svg import smooth, spline, stroke, vertical, walk, wrap_around

# Where sky and water meet; everything stands on its own mirror image.
HORIZON = 404
MUSHROOM = points("0 1, 0.08 0.7, 0.2 0.44, 0.4 0.36, 0.56 0.42, 0.64 0.9, 0.7 1.06, 0.76 0.84, 0.8 0.5, 0.86 0.56, 0.93 0.42, 1 0.05")
SHALLOWS = 438


def sky():
    rng = random.Random(23)
    air = [(0, "#22386f"), (0.24, "#3c62a2"), (0.48, "#7ba0d0"), (0.66, "#b3b6e0"), (0.8, "#dfb6d4"), (0.91, "#f9c4bf"), (1, "#ffe0c4")]
    defs = vertical("air", air, 0, HORIZON)
    defs += vertical("lake", [(1 - offset, colour) for offset, colour in air[::-1]], HORIZON, 2 * HORIZON)
    defs += radial("dusk", [(0, "#ffe2bc", 0.6), (0.5, "#ffcfb4", 0.3), (1, "#ffcdb8", 0)])
    defs += radial("ring", [(0, "#fff6dc", 0.5), (0.5, "#ffeeda", 0.2), (1, "#ffeeda", 0)])
    defs += linear("bank", [(0, "#a9a4d4", 0.55), (1, "#f2b9c4", 0.7)])
    layer = box(0, 0, WIDTH, HORIZON + 1, "url(#air)")
    layer += box(0, HORIZON, WIDTH, HEIGHT - HORIZON, "url(#lake)") + "\n"
    above = ellipse(330, HORIZON, 380, 110, "url(#dusk)") + ellipse(1130, HORIZON, 300, 70, "url(#dusk)")
    above += path(
        "".join(
            circle_path(rng.uniform(6, WIDTH - 6), 14 + rng.random() ** 1.2 * 250, rng.choice((1.2, 1.4, 1.8, 2.3))) for _ in range(120)
        ),
        "#f2f4ff",
        fill_opacity=0.9,
    )
    above += path(
        "".join(
            sparkle(x, y, size)
            for x, y, size in (
                (70, 196, 12),
                (238, 70, 9),
                (446, 134, 10),
                (560, 240, 12),
                (690, 92, 13),
                (850, 190, 10),
                (980, 70, 12),
                (1130, 150, 15),
                (1290, 236, 10),
                (1410, 110, 12),
                (1478, 250, 9),
            )
        ),
        "#fffdf0",
    )
    # Young moon going down behind the salt ring, three joined stars in the other half.
    above += dot(332, 340, 74, "url(#ring)")
    above += path("M344 308c-26 3-44 20-43 41 1 22 21 37 44 34 13-2 24-8 30-17-12 3-27-2-35-13-9-14-8-33 4-45z", "#ffffff")
    above += stroke("M1020 120L1130 150 1196 96 1290 236", "#e4ebff", 1.6, stroke_opacity=0.5)
    above += dot(1020, 120, 3, "#fffdf0")
    above += dot(1196, 96, 3, "#fffdf0")
    for x, y, length, radius in (
        (60, 376, 170, 5),
        (420, 386, 220, 4),
        (560, 364, 120, 4),
        (760, 372, 200, 6),
        (840, 386, 160, 4),
        (1200, 380, 180, 5),
        (1330, 362, 130, 4),
    ):
        above += wrap_around(path(capsule(x, y, length, radius), "url(#bank)"), x + length / 2, length / 2 + radius)
    save("salt-1-sky", defs, layer + twice("up", above, HORIZON), "blue hour; the still lake shows it all again")


def hills():
    defs = linear("salt", [(0, "#fdfcff"), (0.55, "#f3eefa"), (1, "#fbe9ea")])
    defs += linear("shade", [(0, "#8496cc", 0.65), (0.6, "#a9a3d6", 0.62), (1, "#d9b3cc", 0.5)])
    defs += vertical("far", [(0, "#8fa0d0"), (1, "#e3c6d8")], 340, HORIZON)
    defs += radial("glow", [(0, "#fff2c0", 0.95), (0.5, "#ffdf9c", 0.4), (1, "#ffdf9c", 0)])
    defs += vertical("veil", [(0, "#fdeee6", 0), (0.4, "#fdeee6", 0.1), (1, "#fff1e6", 0.7)], 336, 416)
    heights = [392, 378, 386, 380, 388, 384, 390, 396, 388, 380, 364, 376, 392, 398, 390, 370, 358, 376, 388, 396]
    far = path(skyline(heights, HORIZON), "url(#far)")
    left = pillar(46, 412, 150, 36, MUSHROOM) + pillar(104, 410, 96, 24, SPINDLE, flip=True) + pillar(142, 408, 58, 18, CONE)
    left += pillar(540, 410, 190, 44, SPINDLE) + pillar(604, 412, 120, 34, MUSHROOM, flip=True) + pillar(660, 408, 76, 20, CONE)
    left += pillar(720, 412, 164, 40, MUSHROOM)
    # Half a ring of salt; the lake adds the other half.
    outer = points("200 412, 192 380, 200 340, 222 304, 254 280, 292 264, 332 260, 374 266, 410 284, 440 310, 460 346, 468 384, 462 412")
    inner = points("424 412, 428 384, 418 352, 398 324, 370 306, 334 300, 298 306, 268 324, 248 350, 238 382, 242 412")
    arch = smooth(outer) + onward(smooth(inner)) + "z"
    left += path(arch, "url(#salt)")
    left += path(
        "M334 260C374 262 410 280 440 310C462 340 472 380 462 412H440C450 370 440 334 412 306C390 284 360 270 334 260z", "url(#shade)"
    )
    left += path("M242 412C236 380 246 340 270 322C296 300 330 298 350 302C310 306 276 326 262 356C254 374 252 396 254 412z", "url(#shade)")
    left += stroke("M206 372Q208 330 240 300M262 284Q290 272 316 270", "#ffffff", 5)
    drip = ""
    for i, (x, y) in enumerate(walk(spline(inner[2:-2], step=3), 13)):
        length = (12, 22, 9, 30, 16)[i % 5]
        drip += rounded(f"M{x - 5} {y - 5}Q{x - 1} {y + length * 0.4} {x} {y + length}Q{x + 1} {y + length * 0.4} {x + 5} {y - 5}z")
    left += path(drip, "#f4effb")
    right = temple(1080, 412)
    right += pillar(850, 410, 110, 28, MUSHROOM) + pillar(888, 408, 60, 16, SPINDLE) + pillar(1288, 410, 130, 32, MUSHROOM, flip=True)
    right += pillar(1340, 408, 80, 22, SPINDLE) + pillar(1420, 412, 176, 40, SPINDLE, flip=True)
    layer = twice("f", far, HORIZON) + "\n"
    layer += twice("a", left, 412) + "\n"
    layer += twice("b", right, 412) + "\n"
    layer += box(0, 330, WIDTH, 86, "url(#veil)")
    layer += group(box(0, 330, WIDTH, 86, "url(#veil)"), 0, 828, 1, scale_y=-1)
    layer += "".join(
        wrap_around(path(lens(x, 412, reach, 2.2), "#ffffff", fill_opacity=0.85), x, reach)
        for x, reach in ((60, 110), (330, 200), (590, 130), (720, 80), (870, 70), (1080, 220), (1310, 90), (1420, 70))
    )
    save("salt-2-hills", defs, layer, "a ring of salt, half of it in the water, and the white temple")


def near():
    defs = linear("white", [(0, "#ffffff"), (1, "#ece6f6")])
    defs += linear("rose", [(0, "#ffd4d0"), (1, "#f5a0ac")])
    defs += linear("wood", [(0, "#ecc9b0"), (1, "#cfa6a4")])
    defs += linear("lit", [(0, "#ffd692"), (1, "#fff0c4")])
    defs += linear("tile", [(0, "#b0bce4"), (1, "#7f8cc4")], 0, 0, 0.4, 1)
    defs += linear("s1", [(0, "#fff6ea"), (1, "#f3cfc8")])
    defs += linear("s2", [(0, "#e9d3e0"), (1, "#d9b4c6")])
    defs += linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe8b0", 0.9), (0.5, "#ffd9a0", 0.3), (1, "#ffd9a0", 0)])
    defs += vertical("veil", [(0, "#fff3ee", 0), (1, "#fff3ee", 0.42)], 370, 440)
    left = bird(42, SHALLOWS, scale=0.9) + bird(92, SHALLOWS, scale=0.74, flip=True, low=True)
    left += heap(470, SHALLOWS, 40, 34) + heap(530, SHALLOWS, 50, 46) + heap(590, SHALLOWS, 36, 30)
    left += rake(556, SHALLOWS, length=84, angle=14)
    left += bird(664, SHALLOWS, scale=0.84, flip=True) + bird(704, SHALLOWS, scale=0.98)
    right = punt(840, SHALLOWS)
    right += hut(1030, SHALLOWS)
    right += wind_wheel(1256, SHALLOWS)
    right += heap(1392, SHALLOWS, 36, 30)
    right += bird(1440, SHALLOWS, scale=0.8, low=True)
    layer = twice("a", left, SHALLOWS) + "\n" + twice("b", right, SHALLOWS) + "\n" + box(0, 370, WIDTH, 70, "url(#veil)")
    layer += path(
        "".join(
            lens(x, SHALLOWS, reach, 2) for x, reach in ((66, 56), (530, 110), (686, 50), (840, 110), (1030, 120), (1256, 130), (1416, 70))
        ),
        "#ffffff",
        fill_opacity=0.9,
    )
    save("salt-3-near", defs, layer, "salt works at rest: birds, heaps, hut and wind wheel on their mirror images")


def crust(rng):
    """Crust: wide cells with raised rims, seen through a film of water."""
    rows = [452, 468, 489, 517, 553, 600, 662, 745]
    rims = ""
    for row, top in enumerate(rows):
        count = (22, 19, 16, 13, 11, 9, 8, 7)[row]
        pitch = WIDTH / count
        height = rows[row + 1] - top if row < 7 else 90
        corners = [((i + rng.uniform(-0.2, 0.2)) * pitch, top + rng.uniform(-0.16, 0.16) * height) for i in range(count)]
        corners = (
            [(corners[-1][0] - WIDTH, corners[-1][1])]
            + corners
            + [(corners[0][0] + WIDTH, corners[0][1]), (corners[1][0] + WIDTH, corners[1][1])]
        )
        rims += smooth(corners, tension=0.1)
        for i in range(0, count + 1):
            x, y = corners[i]
            middle = (x + corners[i + 1][0]) / 2
            slant = random.Random(row * 50 + i % count).uniform(-0.12, 0.12)
            rims += rounded(f"M{middle} {(y + corners[i + 1][1]) / 2}L{middle + slant * pitch} {top + height * 1.02}")
    return stroke(rims, "#ffffff", 2.4, stroke_opacity=0.5) + box(0, 445, WIDTH, 4, "#fffaf4", fill_opacity=0.8)


def ground():
    rng = random.Random(15)
    defs = vertical("film", [(0, "#f6eef0", 0.55), (0.08, "#eee9f4", 0.62), (0.5, "#e9ecf8", 0.8), (1, "#e0e5f5", 0.84)], 446, HEIGHT)
    layer = box(0, 446, WIDTH, HEIGHT - 446, "url(#film)")
    layer += crust(rng)
    save("salt-4-ground", defs, layer, "salt under a film of water: lets the mirror images through, stays pale")


def front():
    rng = random.Random(3)
    defs = linear("a", [(0, "#ffffff"), (1, "#cfcdf0")])
    defs += linear("b", [(0, "#fff0ec"), (1, "#f2b4bc")])
    defs += linear("drop", [(0, "#ffffff"), (1, "#a9b6e6")])
    defs += linear("bark", [(0, "#8f7a9c"), (1, "#5a4c78")])
    layer = ""
    for x, scale, kind in ((28, 0.86, 0), (88, 0.62, 1), (716, 0.84, 1), (1050, 0.82, 0), (1110, 0.66, 1), (1346, 0.78, 0)):
        layer += wrap_around(cubes(x, 634, scale, kind), x, 50)
    layer += "\n"
    for index in range(17):
        x = index * WIDTH / 17
        layer += wrap_around(
            cube(x - 28, 788 + rng.uniform(-6, 4), 1.2, gradient="ab"[index % 2])
            + cube(x + 16, 784 + rng.uniform(-4, 8), 1.45, gradient="baa"[index % 3]),
            x,
            80,
        )
    layer += "\n"
    layer += wrap_around(bough(), 0, 206) + group(bough(), 750)
    save("salt-5-front", defs, layer, "salt crystals below the feet, white branches in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
