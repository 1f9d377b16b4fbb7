"""The desert inn: noon, shimmering heat, a ship stranded in the dunes."""
import random

from scenery.props.inn import anchor, camel, drift, dune, jar, melon, poplar, pot, ship, skull, stall, sun_sail, thorn, wave, well, wreck
from scenery.shapes import land, lens
from scenery.svg import HEIGHT, WIDTH, backdrop, continued, copies, dot, ellipse, group, linear, path, radial, rounded, save, spread, strip
from scenery.svg import stroke, vertical, wrap, wrap_around


def sky():
    defs = vertical("air", [(0, "#4fa3b8"), (0.25, "#86c4c8"), (0.55, "#c9e2cf"), (0.8, "#f6efcf"), (1, "#fff3d0")], 0, 400)
    defs += radial("halo", [(0, "#ffffff", 1), (0.2, "#fffbe0", 0.75), (0.5, "#fff3c0", 0.3), (1, "#fff3c0", 0)])
    layer = backdrop("url(#air)") + "\n"
    layer += wrap(ellipse(92, 196, 290, 260, "url(#halo)"), -200, 390) + "\n"
    # Rings of heat about the sun.
    layer += wrap(
        "".join(
            dot(92, 196, radius, "none", stroke="#fffbe4", stroke_width=width, stroke_opacity=opacity)
            for radius, width, opacity in ((74, 5, 0.6), (104, 4, 0.42), (140, 3, 0.3), (182, 2.4, 0.2))
        ),
        -100,
        290,
    )
    layer += dot(92, 196, 47, "#fffef6") + "\n"
    # Thin high streaks, and one bird of prey turning.
    for x, y, reach in ((300, 92, 190), (620, 150, 150), (980, 110, 230), (1250, 176, 170), (820, 212, 160), (1080, 250, 200)):
        layer += wrap(
            path(lens(x, y, reach, 5) + lens(x + reach * 0.5, y + 9, reach * 0.6, 3), "#fdfbe8", fill_opacity=0.6),
            x - reach,
            x + reach * 1.2,
        )
    layer += path("M880 168q20 -12 34 -1q3 -6 8 0q15 -10 35 3q-20 -2 -32 8l-4 9 -6 -9q-14 -10 -35 -10z", "#7f8f88", fill_opacity=0.85)
    shimmer = ""
    for index in range(9):
        shimmer += wave(-40, WIDTH + 60, 296 + index * 13, 2.2 + index * 0.2, 50 if index % 2 else 75)
    layer += stroke(shimmer, "#fffdf0", 2.4, stroke_opacity=0.45)
    save("inn-1-sky", defs, layer, "white noon sun with its rings, air that trembles over the horizon")


def hills():
    defs = vertical("lit", [(0, "#f5d08f"), (0.55, "#f9dda8"), (1, "#fdf0d0")], 240, 430)
    defs += vertical("shade", [(0, "#cf9870"), (0.5, "#e3b78c"), (1, "#fae6c2")], 250, 424)
    defs += vertical("mesa", [(0, "#d3b6a2"), (1, "#f4dfbe")], 236, 350)
    defs += linear("mir", [(0, "#b9dcd6", 0.0), (0.4, "#b9dcd6", 0.85), (1, "#dcebd8", 0.2)])
    defs += vertical("haze", [(0, "#fff3d4", 0), (0.5, "#fff3d4", 0.3), (1, "#fff5da", 0.9)], 340, 446)
    layer = ""
    # Table mountains, far away, their feet lost in the trembling air.
    for x, height, reach in ((20, 62, 92), (130, 40, 60), (700, 70, 84), (812, 48, 70), (1160, 78, 60), (1262, 50, 96)):
        y = 352
        outline = rounded(
            f"M{x - reach} {y}L{x - reach * 0.74} {y - height * 0.62}Q{x - reach * 0.7} {y - height} {x - reach * 0.56} {y - height}"
            f"L{x + reach * 0.5} {y - height - 3}Q{x + reach * 0.68} {y - height} {x + reach * 0.72} {y - height * 0.6}L{x + reach} {y}z"
        )
        layer += wrap_around(
            path(outline, "url(#mesa)")
            + stroke(
                rounded(
                    f"M{x - reach * 0.6} {y - height * 0.62}H{x + reach * 0.58}M{x - reach * 0.68} {y - height * 0.4}H{x + reach * 0.7}"
                ),
                "#fbe9cc",
                3,
                stroke_opacity=0.5,
            ),
            x,
            reach,
        )
    # A lake that is not there.
    layer += strip(330, 26, "url(#mir)")
    layer += (
        path(
            "".join(
                lens(x, y, reach, 2)
                for x, y, reach in ((180, 342, 90), (420, 348, 120), (700, 340, 80), (930, 347, 130), (1200, 341, 90), (1400, 348, 90))
            ),
            "#fffdf0",
            fill_opacity=0.9,
        )
        + "\n"
    )
    for place in ((20, 392, 230, 104), (650, 396, 250, 142), (1010, 392, 230, 84), (1330, 396, 250, 150)):
        layer += wrap_around(dune(*place), place[0], place[2])
    layer += "\n" + group(wreck(), 716, 346, 0.84, angle=-7) + "\n" + group(anchor(), 1060, 372, 0.84, angle=16)
    for place in ((250, 424, 280, 62), (740, 426, 300, 70), (1110, 424, 250, 56), (1470, 426, 250, 64)):
        layer += wrap_around(dune(*place), place[0], place[2])
    layer += strip(318, 150, "url(#haze)")
    save("inn-2-hills", defs, layer, "dunes, a lake of hot air, an anchor no ship could carry")


def near():
    rng = random.Random(3)
    defs = linear("hull", [(0, "#d9a56c"), (0.5, "#e6bd88"), (1, "#f3d9aa")])
    defs += linear("sail", [(0, "#f6dca8"), (1, "#e9b97c")], 0, 0, 1, 1)
    defs += linear("wall", [(0, "#e6c596"), (1, "#f7e2ba")])
    defs += linear("warm", [(0, "#ffd58c"), (1, "#fff0c8")])
    defs += linear("tile", [(0, "#a9cbbd"), (1, "#6f9a94")], 0, 0, 0.4, 1)
    defs += linear("drift", [(0, "#fbebc6"), (1, "#f9ebca")])
    defs += linear("fur", [(0, "#f0cb94"), (1, "#d3a26c")], 0, 0, 0.3, 1)
    defs += linear("stone", [(0, "#f3ddb2"), (1, "#e0c290")])
    defs += linear("leaf", [(0, "#d3d68a"), (1, "#9fb86a")], 0, 0, 0.4, 1)
    defs += linear("leaf2", [(0, "#b9c47a"), (1, "#8dab66")], 0, 0, 0.4, 1)
    defs += linear("clay", [(0, "#eeb084"), (1, "#cf825a")], 0, 0, 1, 0.4)
    defs += linear("melon", [(0, "#cfe0a0"), (1, "#8fb873")], 0, 0, 0.6, 1)
    defs += linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#fff0b4", 0.8), (1, "#fff0b4", 0)])
    defs += vertical("air", [(0, "#fbeecb", 0), (0.5, "#fbeecb", 0.3), (1, "#fbefd0", 0.72)], 352, 452)
    layer = group(ship(), 318, 426, 0.98, angle=-3) + "\n"
    layer += wrap(drift(96, 454, 170, 50), -74, 266) + drift(552, 454, 180, 66) + "\n"
    layer += poplar(rng, 800, 436, 226) + poplar(rng, 866, 440, 168)
    layer += well(980, 434)
    layer += jar(1048, 442, 1) + jar(1076, 445, 0.78) + "\n"
    layer += camel(1180, 440, scale=1.08) + "\n"
    layer += stall(1370, 440)
    layer += jar(1462, 443, 0.9) + jar(700, 444, 0.86) + jar(726, 446, 0.66)
    layer += strip(352, 100, "url(#air)")
    save("inn-3-near", defs, layer, "the ship that became an inn; well, camel and melons beside it")


def ripples(rng):
    """Wind ripples: long soft bows, wider towards the viewer."""
    light = dark = ""
    for index in range(34):
        y = 464 + index * 8.6 + rng.uniform(-3, 3)
        reach = rng.uniform(80, 150) + (y - 446) * 0.25
        x = rng.uniform(0, WIDTH)
        height = 2.5 + (y - 446) * 0.018
        bow = rng.uniform(4, 9)
        for dx in copies(x, reach):
            middle = x + dx
            ripple = rounded(
                f"M{middle - reach} {y + bow}Q{middle - reach * 0.3} {y - bow} {middle + reach} {y + bow * 0.3}"
                f"Q{middle - reach * 0.2} {y - bow + height * 2} {middle - reach} {y + bow}z"
            )
            if index % 2:
                light += ripple
            else:
                dark += ripple
    return path(light, "#fffaea", fill_opacity=0.7) + path(dark, "#dfbf8a", fill_opacity=0.32)


def ground():
    rng = random.Random(8)
    defs = vertical("sand", [(0, "#fbefd2"), (0.25, "#f7e8c6"), (0.7, "#f1dcb2"), (1, "#e3c593")], 440, HEIGHT)
    heights = [446, 444, 448, 450, 446, 442, 445, 449, 447, 443, 446, 450, 448, 445, 444]
    layer = land(continued(spread(heights)), HEIGHT, "url(#sand)") + "\n"
    layer += ripples(rng)
    save("inn-4-ground", defs, layer, "pale sand with the ripples of the wind")


def front():
    rng = random.Random(21)
    defs = linear("twig", [(0, "#c9b47c"), (1, "#8f8a58")], 0, 0, 0.3, 1)
    defs += linear("bone", [(0, "#f6ecd4"), (1, "#cbb792")], 0, 0, 0.4, 1)
    defs += linear("clay", [(0, "#eaa273"), (1, "#b5623f")], 0, 0, 1, 0.4)
    defs += linear("blue", [(0, "#8fc7c0"), (1, "#3f8585")], 0, 0, 1, 0.4)
    defs += linear("melon", [(0, "#bcd88a"), (1, "#6fa05c")], 0, 0, 0.6, 1)
    defs += linear("gold", [(0, "#ffdc8a"), (1, "#e0993f")], 0, 0, 0.5, 1)
    defs += linear("sail", [(0, "#f3d7a0"), (1, "#dca768")], 0, 0, 0, 1)
    defs += linear("red", [(0, "#df6a50"), (1, "#a83a2c")])
    layer = ""
    for x, scale in ((30, 1), (92, 0.8), (668, 0.92), (1030, 0.86), (1100, 1), (1330, 0.9)):
        layer += wrap_around(thorn(x, 634, scale=scale), x, 40)
    layer += skull(722, 636) + pot(1386, 638, 0.8, "url(#clay)", "#7d3a24") + "\n"
    for index in range(15):
        x = index * 100 + rng.uniform(-10, 10)
        thing = (
            melon(x - 20, 776, 31) + melon(x + 28, 782, 29)
            if index % 3 == 0
            else group(thorn(0, 0, scale=1.5), x, 775)
            if index % 3 == 1
            else pot(x - 22, 798, 1.45, "url(#clay)", "#7d3a24") + pot(x + 30, 802, 1.3, "url(#blue)", "#24585a")
        )
        layer += wrap_around(thing, x, 70)
    layer += "\n"
    sail = sun_sail()
    layer += wrap(group(sail, 0, 0) + group(sail, 0, 0, -1, scale_y=1), -200, 200)
    layer += group(sail, 750, 0, 0.96)
    layer += group(sail, 750, 0, -0.96, scale_y=0.96)
    save("inn-5-front", defs, layer, "thorn bushes below the feet, melons and jars at the edge, a sun sail in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
