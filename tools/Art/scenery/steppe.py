"""The grass steppe: late afternoon, strong wind, kites larger than the tents they are tied to."""
import random

from scenery.props.steppe import blown_tuft, butterfly, cart, centipede, curl, far_kite, far_tent, flags, horse, plain, pole, ribbon, sheep
from scenery.props.steppe import swallow, tent
from scenery.shapes import land, uneven
from scenery.svg import HEIGHT, WIDTH, backdrop, continued, dot, ellipse, group, linear, path, radial, rounded, save, strip, stroke
from scenery.svg import vertical, wrap, wrap_around


def torn_clouds(rng):
    """Clouds torn to feathers, all leaning the same way."""
    art = ""
    for x, y, length, height in (
        (60, 120, 270, 30),
        (330, 70, 320, 26),
        (610, 156, 260, 28),
        (900, 96, 300, 34),
        (1190, 180, 250, 24),
        (1340, 74, 270, 30),
        (200, 226, 230, 16),
        (800, 246, 260, 16),
        (1120, 270, 240, 14),
    ):
        feathers = ""
        for index in range(5):
            left = x + rng.uniform(-0.12, 0.35) * length
            level = y + (index - 2) * height * 0.42
            width = length * rng.uniform(0.5, 0.95)
            thickness = height * rng.uniform(0.2, 0.42)
            feathers += rounded(
                f"M{left} {level + thickness * 0.6}C{left + width * 0.2} {level - thickness * 1.5} {left + width * 0.6}"
                f" {level - thickness * 1.2} {left + width} {level - thickness * 1.6}C{left + width * 0.7}"
                f" {level + thickness * 0.1} {left + width * 0.3} {level + thickness * 0.6} {left} {level + thickness * 0.6}z"
            )
        art += wrap(path(feathers, "url(#torn)"), x - length * 0.2, x + length * 1.4) + "\n"
    return art


def sky():
    rng = random.Random(4)
    defs = vertical(
        "air", [(0, "#3f8aa3"), (0.25, "#74b3b4"), (0.5, "#b5d3b4"), (0.72, "#f3e0a2"), (0.9, "#ffdf9a"), (1, "#ffe9b8")], 0, 400
    )
    defs += radial("halo", [(0, "#fff6cf", 0.95), (0.3, "#ffeaa8", 0.6), (0.65, "#ffdc8f", 0.2), (1, "#ffdc8f", 0)])
    defs += linear("sun", [(0, "#fff6c4"), (1, "#ffc45f")])
    defs += linear("torn", [(0, "#fffaea", 0), (0.2, "#fffaea", 0.9), (0.7, "#fff1cf", 0.85), (1, "#ffe0a8", 0)], 0, 0, 1, 0)
    layer = backdrop("url(#air)") + "\n"
    layer += wrap(ellipse(640, 316, 330, 210, "url(#halo)"), 310, 970)
    layer += dot(640, 316, 50, "url(#sun)") + "\n"
    layer += torn_clouds(rng)
    gusts = "".join(
        curl(*place)
        for place in ((90, 196, 150, 10), (420, 128, 170, 12), (760, 196, 140, 9, -1), (1010, 150, 180, 13), (1270, 236, 130, 9))
    )
    layer += stroke(gusts, "#fffdf0", 3.4, stroke_opacity=0.7)
    save("steppe-1-sky", defs, layer, "evening sun low over the grass, clouds torn by the wind")


def hills():
    rng = random.Random(9)
    defs = vertical("far", [(0, "#c9c79a"), (1, "#f0dfa8")], 330, 390)
    defs += vertical("mid", [(0, "#dcd08c"), (1, "#f3e6b4")], 362, 440)
    defs += vertical("low", [(0, "#e6d894"), (1, "#f7edc4")], 386, 446)
    defs += linear("river", [(0, "#fff6cf"), (1, "#cfe0c4")])
    # The land is flat: one stone table far off is all that stands up.
    layer = wrap(
        path("M140 372C150 350 160 322 176 316L296 312C310 318 316 340 338 352L380 372z", "#cdbf98")
        + stroke("M176 316L296 312M168 334L310 330", "#f6e6b4", 3, stroke_opacity=0.7),
        140,
        380,
    )
    layer += plain(2, 362, 5, "url(#far)")
    layer += path(
        "M1500 376C1380 372 1290 382 1310 390C1340 400 1460 396 1440 410C1420 424 1290 420 1240 446H1330C1360 428 1490 424 1500 408z"
        "M0 376V408C40 400 60 384 0 376z",
        "url(#river)",
    )
    layer += plain(5, 388, 5, "url(#mid)", count=10)
    for x, y, scale in ((40, 386, 0.8), (84, 390, 1), (560, 388, 0.9), (606, 385, 0.7), (820, 390, 1), (1230, 386, 0.8), (1420, 388, 0.9)):
        layer += far_tent(x, y, scale)
    # A loose herd.
    herd = ""
    for _ in range(17):
        x = rng.choice((300, 720, 1120)) + rng.uniform(-90, 90)
        y = 394 + rng.uniform(0, 14)
        scale = rng.uniform(0.75, 1.1)
        herd += rounded(
            f"M{x - 11 * scale} {y}l{scale} {-9 * scale}q{9 * scale} {-5 * scale} {17 * scale} {-1 * scale}"
            f"l{6 * scale} {-7 * scale} {5 * scale} {4 * scale} {-5 * scale} {4 * scale} {-3 * scale} {9 * scale}"
            f"h{-2.4 * scale}l{-1 * scale} {-6 * scale}h{-11 * scale}l{-1.5 * scale} {6 * scale}z"
        )
    layer += path(herd, "#b98f62", fill_opacity=0.85) + plain(8, 408, 5, "url(#low)", count=9) + "\n"
    layer += stroke(
        "M590 176Q584 300 562 372M850 152Q842 300 826 384M1290 180Q1250 300 1230 378M1420 248L1424 380", "#c9a56c", 1.8, stroke_opacity=0.8
    )
    layer += far_kite(592, 170, 0.8, "#fbe0a0", "#c98f4a", 1) + far_kite(850, 130, 0.9, "#f0a080", "#b9604a", 0)
    layer += far_kite(1290, 164, 0.86, "#9fd0bd", "#4f948c", 1) + far_kite(1420, 222, 0.6, "#fbe0a0", "#c98f4a", 0)
    save("steppe-2-hills", defs, layer, "flat land with herds and tents, over it far kites")


def near():
    defs = linear("felt", [(0, "#fffaea"), (1, "#ecdcb8")], 0, 0, 0.5, 1)
    defs += linear("door", [(0, "#e0745c"), (1, "#cf5f4c")])
    defs += linear("belly", [(0, "#fffaea"), (1, "#fbdfa4")])
    defs += linear("horse", [(0, "#e3b680"), (1, "#c99560")])
    defs += linear("red", [(0, "#ef8462"), (1, "#d9573f")])
    defs += linear("teal", [(0, "#7fc0b4"), (1, "#459089")])
    defs += linear("gold", [(0, "#ffd983"), (1, "#eda84a")])
    defs += linear("plum", [(0, "#c79ac4"), (1, "#94699c")])
    defs += vertical("air", [(0, "#f9edc0", 0), (0.5, "#f9edc0", 0.25), (1, "#f8efca", 0.6)], 366, 452)
    defs += linear("face", [(0, "#f6b07c"), (1, "#e8775c")])
    # All large kites fly in this one layer, so that none comes to rest before another.
    layer = stroke("M276 268Q250 330 142 346M262 268Q232 320 142 346", "#a5855c", 2.4)
    layer += stroke("M580 324Q720 372 872 346M1330 262Q1280 330 1196 356", "#a5855c", 2.4)
    layer += pole(40, 444, 176, (("url(#red)", "#9a4438", 96), ("url(#gold)", "#a5743a", 84), ("url(#teal)", "#3f7a74", 90)))
    layer += tent(142, 428, 1, "url(#teal)", "#3f7a74", lean=8) + "\n"
    layer += ribbon(226, 330, 150, "url(#gold)", "#a5743a", width=8) + ribbon(318, 344, 150, "url(#gold)", "#a5743a", width=8, phase=-1)
    layer += group(swallow("url(#red)", "#9a4438", "url(#teal)"), 278, 270, 0.86, angle=-10) + "\n"
    layer += horse(436, 440, 0.86)
    layer += sheep(560, 440, 0.9) + sheep(612, 444, 1.05, flip=-1) + sheep(520, 446, 0.7, flip=-1) + "\n"
    layer += pole(680, 444, 84, (("url(#teal)", "#3f7a74", 84), ("url(#red)", "#9a4438", 92)))
    layer += tent(868, 430, 1.04, "url(#red)", "#9a4438", lean=10) + centipede() + "\n"
    layer += cart(1050, 438)
    layer += tent(1196, 432, 0.92, "url(#gold)", "#a5743a", lean=10)
    layer += ribbon(1318, 326, 130, "url(#red)", "#9a4438", width=8)
    layer += group(butterfly("url(#gold)", "#a5703a", "url(#plum)"), 1334, 260, 0.98, angle=12) + "\n"
    layer += sheep(1310, 442, 0.95) + sheep(1366, 446, 0.8) + sheep(1424, 440, 0.72, flip=-1)
    layer += strip(366, 86, "url(#air)")
    save("steppe-3-near", defs, layer, "tents, each tied to a kite larger than itself, one as long as a street")


def combed_grass(rng):
    """Grass lying down before the wind, seen as bands of light."""
    light = dark = ""
    for index in range(44):
        y = 460 + index * 6.9
        reach = rng.uniform(60, 130) + (y - 446) * 0.3
        x = rng.uniform(0, WIDTH)
        height = 3 + (y - 446) * 0.02
        for dx in (0, WIDTH, -WIDTH):
            middle = x + dx
            if -reach < middle < WIDTH + reach:
                band = rounded(
                    f"M{middle - reach} {y}"
                    f"C{middle - reach * 0.4} {y - height * 2.4} {middle + reach * 0.3} {y - height * 2} {middle + reach} {y - height * 3}"
                    f"C{middle + reach * 0.4} {y} {middle - reach * 0.3} {y + height * 0.4} {middle - reach} {y}z"
                )
                if index % 2:
                    light += band
                else:
                    dark += band
    return path(light, "#fffbe4", fill_opacity=0.55) + path(dark, "#d6c57c", fill_opacity=0.22)


def ground():
    rng = random.Random(8)
    defs = vertical("straw", [(0, "#f8f0cc"), (0.3, "#f3e8bc"), (0.75, "#ecdda6"), (1, "#d9c480")], 440, HEIGHT)
    layer = land(continued(uneven(rng, 446, 3, 15)), HEIGHT, "url(#straw)") + "\n"
    layer += combed_grass(rng)
    save("steppe-4-ground", defs, layer, "straw-pale grass, combed by the wind")


def front():
    rng = random.Random(17)
    defs = linear("blade", [(0, "#e6cf7c"), (1, "#a99a4c")], 0, 0, 0.3, 1)
    defs += linear("dark", [(0, "#a99a58"), (1, "#77793f")], 0, 0, 0.2, 1)
    defs += linear("red", [(0, "#ef7a5a"), (1, "#b9402f")])
    defs += linear("teal", [(0, "#7fc0b4"), (1, "#3a827c")])
    defs += linear("gold", [(0, "#ffd983"), (1, "#e39a3c")])
    defs += linear("cream", [(0, "#fffaea"), (1, "#ecd6a4")])
    defs += linear("plum", [(0, "#c79ac4"), (1, "#815a8c")])
    layer = ""
    for x, width in ((20, 50), (80, 40), (660, 42), (712, 54), (1020, 44), (1068, 36), (1330, 50)):
        layer += wrap_around(ellipse(x + 8, 634, width * 0.66, 4, "#7a6a30", fill_opacity=0.2), x, width)
        layer += blown_tuft(rng, x, 633, width, 10, 30, 1.7, has_flowers=1)
    layer += "\n"
    for index in range(17):
        layer += blown_tuft(
            rng, index * WIDTH / 17 + rng.uniform(-12, 12), 774, rng.uniform(84, 108), 11, rng.uniform(34, 46), 2, has_flowers=index % 2
        )
    layer += "\n"
    layer += wrap(flags(0), -210, 210) + group(flags(2), 752)
    save("steppe-5-front", defs, layer, "grass bent by the wind, a line of cloths in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
