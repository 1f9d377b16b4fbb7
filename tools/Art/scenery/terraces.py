"""The tea terraces: early morning, ground fog, hilltops like islands."""
import random

from scenery.props.terraces import LINE, basket_line, big_basket, buffalo, bush, flower, fog_bank, hedge, hut, island, mast, old_tree, rope
from scenery.props.terraces import station, teapot, trays
from scenery.shapes import land, lens, uneven
from scenery.svg import HEIGHT, backdrop, continued, dot, ellipse, group, linear, onward, path, radial, rounded, save, smooth, strip
from scenery.svg import stroke, use, vertical, wrap, wrap_around


def sky():
    defs = vertical("air", [(0, "#7f9fc4"), (0.25, "#adbfce"), (0.5, "#ecd9c4"), (0.7, "#ffe6b8"), (1, "#fff4dc")], 0, 410)
    defs += radial("halo", [(0, "#fffdf0", 1), (0.3, "#fff2cc", 0.65), (0.65, "#ffe6b4", 0.22), (1, "#ffe6b4", 0)])
    layer = backdrop("url(#air)") + "\n"
    layer += wrap(ellipse(560, 246, 320, 230, "url(#halo)"), 240, 880)
    layer += dot(560, 246, 44, "#fffef4") + "\n"
    # Long flat morning clouds with a lit lower edge.
    for x, y, reach, height in (
        (130, 116, 190, 12),
        (250, 146, 130, 8),
        (440, 88, 170, 10),
        (820, 128, 220, 13),
        (930, 160, 140, 8),
        (1150, 96, 180, 11),
        (1330, 170, 200, 11),
        (1420, 196, 120, 7),
        (700, 214, 150, 8),
    ):
        layer += wrap_around(
            path(lens(x, y, reach, height), "#c9c6d0", fill_opacity=0.75)
            + path(lens(x + reach * 0.08, y + height * 0.34, reach * 0.86, height * 0.5), "#ffe3c0", fill_opacity=0.9),
            x,
            reach,
        )
    # Swifts, out early.
    layer += stroke(
        "".join(
            f"M{x - size * 1.6:.1f} {y - size * 0.5:.1f}Q{x - size * 0.5:.1f} {y - size * 0.7:.1f} {x} {y}"
            f"Q{x + size * 0.5:.1f} {y - size * 0.7:.1f} {x + size * 1.6:.1f} {y - size * 0.5:.1f}"
            for x, y, size in ((330, 190, 9), (362, 176, 7), (384, 200, 6), (1040, 220, 9), (1070, 204, 7), (1096, 226, 6), (1060, 240, 5))
        ),
        "#7f8698",
        2.6,
    )
    save("terraces-1-sky", defs, layer, "pale sun just clear of the fog")


def far_islands():
    """Only their crowns show."""
    art = ""
    for x, top, reach in ((40, 256, 70), (240, 284, 60), (660, 250, 80), (790, 286, 56), (1010, 262, 76), (1180, 288, 60), (1420, 268, 66)):
        art += wrap_around(
            path(
                rounded(
                    f"M{x - reach * 1.5} 360C{x - reach} {top + 30} {x - reach * 0.5} {top} {x} {top}"
                    f"C{x + reach * 0.5} {top} {x + reach} {top + 30} {x + reach * 1.5} 360z"
                ),
                "url(#far)",
            )
            + stroke(
                "".join(
                    rounded(
                        f"M{x - reach * (0.3 + 0.26 * i)} {top + 9 + 17 * i}"
                        f"Q{x} {top + 1 + 15 * i} {x + reach * (0.3 + 0.26 * i)} {top + 9 + 17 * i}"
                    )
                    for i in range(4)
                ),
                "#e9eddc",
                2.6,
                stroke_opacity=0.6,
            ),
            x,
            reach * 1.5,
        )
    for x, y, width, height, seed in (
        (140, 340, 190, 30, 1),
        (480, 344, 220, 34, 2),
        (860, 342, 230, 32, 3),
        (1180, 344, 200, 30, 4),
        (1400, 340, 180, 30, 5),
    ):
        art += wrap_around(fog_bank(x, y, width, height, seed, fill="url(#fogFar)"), x, width)
    return art + "\n"


def ropeways():
    """They are drawn before the islands that hold them."""
    art = rope(140, 228, 352, 170, 26, (0.3, 0.72), 0.78) + rope(352, 170, 640, 236, 34, (0.22, 0.5, 0.8), 0.86)
    art += rope(640, 236, 900, 168, 34, (0.35, 0.7), 0.8) + rope(900, 168, 1130, 232, 28, (0.3, 0.68), 0.8)
    art += rope(1130, 232, 1358, 196, 26, (0.36, 0.74), 0.78)
    art += wrap(rope(1358, 196, 1640, 228, 34, (0.24, 0.6), 0.82), 1300, 1640)
    return art + "\n"


def islands(rng):
    art = ""
    for x, top, reach, levels, tone in ((140, 262, 118, 5, 0), (640, 270, 124, 5, 1), (1130, 266, 118, 5, 0)):
        art += mast(x, top + 4, 40) + wrap(island(rng, x, top, reach, levels, rise=20, tone=tone), x - reach - 20, x + reach + 20)
    art += hut(1096, 262, 0.74) + "\n"
    for x, top, reach, levels, tone in ((372, 214, 168, 7, 1), (900, 208, 160, 7, 0), (1372, 234, 150, 6, 1)):
        art += mast(x - 20 if x == 372 else x if x == 900 else x - 14, top + 4, 46)
        art += wrap(island(rng, x, top, reach, levels, tone=tone), x - reach - 20, x + reach + 20) + "\n"
    art += old_tree(404, 216, 1.1) + hut(936, 212, 0.86) + hut(1410, 238, 0.8) + old_tree(1330, 240, 0.62)
    return art


def hills():
    rng = random.Random(21)
    defs = linear("t0", [(0, "#a9c67a"), (1, "#6f9f68")])
    defs += linear("t1", [(0, "#92b874"), (1, "#5f9270")])
    defs += linear("earth", [(0, "#efdcae"), (1, "#d3bd90")])
    defs += linear("fog", [(0, "#fffaf0", 0.98), (0.5, "#fff8ec", 0.8), (1, "#fff8ec", 0)])
    defs += linear("fogFar", [(0, "#f0e9e4", 0.95), (1, "#f6efe6", 0.2)])
    defs += vertical("far", [(0, "#a9bcc0"), (1, "#f3e9da")], 200, 350)
    defs += linear("tile", [(0, "#a3b3bd"), (1, "#738a9a")])
    defs += linear("wick", [(0, "#e9c48c"), (1, "#c29660")])
    defs += linear("wick2", [(0, "#ee9f7c"), (1, "#cf7054")])
    defs += vertical("sea", [(0, "#fffaf0", 0), (0.4, "#fffaf0", 0.75), (1, "#fffbf2", 1)], 318, 410)
    layer = far_islands()
    layer += ropeways()
    layer += islands(rng)
    # The sea of fog.
    for x, y, reach, height, seed in (
        (10, 382, 200, 38, 11),
        (262, 392, 190, 34, 12),
        (520, 380, 210, 42, 13),
        (770, 390, 200, 36, 14),
        (1010, 384, 190, 40, 15),
        (1250, 392, 210, 38, 16),
        (1440, 384, 160, 34, 17),
    ):
        layer += wrap(fog_bank(x, y, reach, height, seed), x - reach - 20, x + reach + 20)
    layer += strip(318, 152, "url(#sea)")
    save("terraces-2-hills", defs, layer, "terraced hilltops over the fog, baskets on ropes between them")


def near():
    rng = random.Random(6)
    defs = linear("clay", [(0, "#efb084"), (0.5, "#dd9268"), (1, "#e3a980")], 0, 0, 0.7, 1)
    defs += linear("lit", [(0, "#ffd28a"), (1, "#fff0c6")])
    defs += linear("stone", [(0, "#faf3e2"), (1, "#ddd0b6")])
    defs += linear("tea", [(0, "#c3d88a"), (1, "#8fb675")])
    defs += linear("tile", [(0, "#b3c3ca"), (1, "#8097a6")], 0, 0, 0.4, 1)
    defs += linear("wick", [(0, "#f0d09a"), (1, "#d0a26a")])
    defs += linear("wick2", [(0, "#f3b090"), (1, "#d97f62")])
    defs += linear("buff", [(0, "#b5bfc2"), (1, "#93a0a8")], 0, 0, 0.4, 1)
    defs += linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe6a4", 0.8), (1, "#ffe6a4", 0)])
    defs += vertical("air", [(0, "#fdf8ea", 0), (0.45, "#fdf8ea", 0.3), (1, "#fcf8ea", 0.72)], 346, 452)
    defs += linear("fog", [(0, "#ffffff", 0.9), (1, "#ffffff", 0.0)])
    layer = teapot(250, 432) + "\n"
    layer += stroke("M624 264Q880 356 1228 262", LINE, 3.2) + stroke("M1228 262Q1370 336 1482 322", LINE, 3.2)
    layer += stroke("M1482 446V306", LINE, 9)
    layer += stroke("M1481 446V306", "#ddb488", 4)
    layer += big_basket(770, 300, 0.9) + big_basket(1083, 294, 0.9, fill="url(#wick2)") + "\n"
    layer += hedge(rng, 480, 440, 50, 34) + hedge(rng, 556, 444, 40, 26)
    layer += station(624, 440)
    layer += hedge(rng, 700, 443, 44, 30) + "\n"
    layer += buffalo(930, 442, scale=0.92)
    layer += hedge(rng, 1052, 444, 46, 28)
    layer += station(1228, 440)
    layer += hedge(rng, 1130, 444, 36, 24)
    layer += trays(1384, 442)
    layer += hedge(rng, 1302, 446, 30, 20)
    layer += wrap(hedge(rng, 1500, 443, 48, 32), 1440, 1560) + hedge(rng, 42, 446, 24, 18) + "\n"
    for x, y, width, height, seed in (
        (470, 440, 120, 20, 3),
        (770, 442, 130, 20, 4),
        (1110, 440, 130, 20, 5),
        (20, 442, 120, 20, 6),
        (1330, 444, 110, 16, 7),
    ):
        layer += wrap_around(fog_bank(x, y, width, height, seed), x, width)
    layer += strip(346, 106, "url(#air)")
    save("terraces-3-near", defs, layer, "the tea house, the rope way with its wheels, a buffalo at rest")


def trodden_steps():
    """Trodden earth in long shallow steps, like the hills."""
    art = ""
    for i, (y, fill, opacity) in enumerate(
        ((486, "#fffbea", 0.5), (520, "#dccf9f", 0.2), (566, "#fffbea", 0.45), (624, "#dccf9f", 0.22), (690, "#fffbea", 0.4))
    ):
        own_rng = random.Random(i)
        corners = uneven(own_rng, y, 7, 10)
        upper = continued(corners)
        lower = [(x, y + own_rng.uniform(5, 11) + i * 1.5) for x, y in corners]
        art += path(smooth(upper) + onward(smooth(continued(lower)[::-1])) + "z", fill, fill_opacity=opacity)
    return art + "\n"


def ground():
    rng = random.Random(18)
    defs = vertical("earth", [(0, "#fbf5e2"), (0.3, "#f5edd2"), (0.7, "#eee3bf"), (1, "#d9cb9c")], 440, HEIGHT)
    defs += radial("fog", [(0, "#ffffff", 0.75), (0.6, "#ffffff", 0.35), (1, "#ffffff", 0)])
    layer = land(continued(uneven(rng, 446, 3, 15)), HEIGHT, "url(#earth)") + "\n"
    layer += trodden_steps()
    for x, y, reach in ((120, 456, 190), (520, 460, 210), (860, 455, 180), (1180, 460, 220), (1420, 456, 160)):
        layer += wrap_around(ellipse(x, y, reach, 17, "url(#fog)"), x, reach)
    save("terraces-4-ground", defs, layer, "trodden earth, the last of the fog along its edge")


def front():
    rng = random.Random(9)
    defs = linear("tea", [(0, "#a5c96a"), (1, "#4f8a50")], 0, 0, 0.3, 1)
    defs += linear("young", [(0, "#dcea94"), (1, "#93bf5c")])
    defs += linear("wick", [(0, "#f0c98c"), (1, "#b5824e")], 0, 0, 0.4, 1)
    defs += linear("wick2", [(0, "#ee8f6c"), (1, "#b54a38")], 0, 0, 0.4, 1)
    defs += linear("petal", [(0, "#ffffff"), (1, "#f0e6d0")])
    defs += '\n<g id="small">'
    defs += bush(27, 19, 6, ink=2)
    defs += flower(-10, -9, 4.6)
    defs += flower(11, -7, 4.6)
    defs += '</g><g id="big">'
    defs += bush(58, 36, 8)
    defs += flower(-28, -16, 8)
    defs += flower(8, -20, 8)
    defs += flower(34, -11, 7) + "</g>"
    layer = ""
    for x, scale in ((24, 1), (84, 0.8), (690, 0.94), (742, 0.74), (1036, 0.94), (1092, 0.76), (1336, 0.96)):
        layer += wrap_around(ellipse(x, 635, 28 * scale, 4, "#6b5a35", fill_opacity=0.2) + use("small", x, 634, scale), x, 32)
    layer += "\n"
    for index in range(15):
        x = index * 100 + rng.uniform(-8, 8)
        layer += wrap_around(use("big", x, 774, round(rng.uniform(0.92, 1.08), 2), flip=index % 2 == 1), x, 70)
    layer += "\n"
    layer += wrap(basket_line(0), -215, 215) + group(basket_line(1), 750)
    save("terraces-5-front", defs, layer, "young tea below the feet, baskets on their rope in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
