"""Draws the lands that a journey leads through, a strip for each difficulty: from a meadow in the morning to a palace above the clouds.
The badge covers the left end, the button the right one and a dark shelf for the drops the foot, so each has its sight in the middle."""
import random

from output import write
from scenery.shapes import cloud, lantern, leaf, roof
from scenery.svg import box, dot, fall, group, num, path, radial, smooth

W, H = 630, 180
SIGHT = 350


EDGE = f'<clipPath id="edge"><rect width="{W}" height="{H}" rx="16"/></clipPath>'
LIGHT = radial("light", [(0, "#fff6d8", 0.9), (0.5, "#ffe9b0", 0.35), (1, "#ffe9b0", 0)])


def save(number, note, defs, *layers):
    head = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {W} {H}">\n<!-- {note} -->\n<defs>{EDGE}{LIGHT}{defs}</defs>\n'
    shelf = box(0, H - 60, W, 60, "#150b12", fill_opacity=0.78)
    body = '<g clip-path="url(#edge)">\n' + "\n".join([*layers, shelf]) + "\n</g>"
    write(f"sprites/TurbulentPnael/journey-{number}.svg", f"{head}{body}\n</svg>\n")


def sky():
    return box(0, 0, W, H, "url(#sky)")


def sun(x, y, radius, colour="#fff6d8"):
    return dot(x, y, radius * 3, "url(#light)") + dot(x, y, radius, colour)


def hills(fill, *heights):
    """heights at equal distances from edge to edge"""
    step = (W + 40) / (len(heights) - 1)
    return path(smooth([(i * step - 20, y) for i, y in enumerate(heights)]) + f"V{H}H-20z", fill)


def clouds(fill, opacity, *places):
    return path("".join(cloud(x, y, w, [(w * 0.3, 14), (w * 0.6, 19)]) for x, y, w in places), fill, fill_opacity=opacity)


def pine(x, y, size, fill, snow=None):
    tree = path("M0 -62L15 -38H8L22 -18H12L28 4H4V14H-4V4H-28L-12 -18H-22L-8 -38H-15z", fill, fill, 3)
    if snow:
        tree += path("M0 -62L15 -38Q6 -42 0 -36Q-6 -42 -15 -38zM8 -34L22 -18Q8 -24 0 -18Q-8 -24 -22 -18L-8 -34z", snow)
    return group(tree, x, y, size)


def bamboo(x, lean, fill, edge):
    body = path(f"M{x} 180Q{x} 90 {x + lean} -8", "none", edge, 9) + path(f"M{x} 180Q{x} 90 {x + lean} -8", "none", fill, 5)
    for y in range(150, 0, -34):
        at = x + lean * ((180 - y) / 188) ** 2
        body += path(f"M{num(at - 5)} {y}h10", "none", edge, 2.2)
        if y < 120:
            body += path("".join(leaf(at, y, 32, turn, 0.2) for turn in (-30, 24, 158, 206)), fill, edge, 1.3)
    return body


def house(x, y, wall, tiles, line, storeys):
    """storeys are pairs of half a width and a height, from below"""
    body = ""
    for reach, height in storeys:
        body += path(f"M{num(x - reach)} {num(y)}v{-height}h{num(2 * reach)}v{height}z", wall, line, 2)
        body += path(f"M{num(x - 6)} {num(y)}v{num(-height * 0.62)}h12v{num(height * 0.62)}z", "#ffd27a", line, 1.6)
        body += roof(x, y - height + 2, reach * 1.5, 15, reach * 0.6, tiles, line, None, up=7, tiles=7, line_width=2)
        y -= height + 11
    return body


def meadow():
    save(
        1,
        "a meadow with a hut among bamboo, in the morning",
        fall("sky", "#8fd0dc", "#d8f0dc", "#fdf0c4") + fall("grass", "#b4d67c", "#6fa850"),
        sky(),
        sun(SIGHT + 80, 62, 20),
        clouds("#fff", 0.9, (150, 36, 70), (430, 30, 84)),
        hills("#a4cfae", 92, 70, 96, 84, 60, 88, 78, 96),
        hills("url(#grass)", 112, 104, 110, 116, 108, 102, 114),
        house(SIGHT, 116, "#fbecc8", "#5f9a86", "#2c5a4c", [(28, 28)]),
        path("M340 118Q320 140 250 180H330Q360 140 362 118z", "#f6e2ae"),
        bamboo(252, -14, "#6fae5a", "#38702f") + bamboo(446, 12, "#7cc05c", "#38702f"),
    )


def autumn():
    luck = random.Random(8)

    def maple(x, y, size):
        crown = "".join(
            dot(dx, dy, 17, tone, stroke="#9c4a1c", stroke_width=2)
            for dx, dy, tone in [(-18, -40, "#e8853c"), (18, -42, "#f09c40"), (0, -56, "#f7b04c"), (0, -36, "#e8853c")]
        )
        return group(path("M-4 0Q0 -20 -2 -40h6Q4 -20 6 0z", "#7a4a2c", "#4a2a18", 2) + crown, x, y, size)

    leaves = "".join(dot(luck.uniform(180, 460), luck.uniform(40, 118), 2.6, "#f07c30") for _ in range(12))
    save(
        2,
        "a stone bridge below red maples",
        fall("sky", "#f7b878", "#fbd8a0", "#fdf0cc") + fall("ground", "#e4b060", "#b87c3c") + fall("water", "#8ecbd0", "#4f9cac"),
        sky(),
        sun(200, 58, 18),
        clouds("#fff3dc", 0.85, (400, 34, 80)),
        hills("#e0a878", 90, 62, 86, 74, 92, 58, 80, 96),
        hills("url(#ground)", 108, 100, 112, 118, 114, 100, 108),
        path(f"M232 180Q290 128 {SIGHT} 122Q410 128 470 180z", "url(#water)"),
        path("M258 126Q350 66 442 126V140H410Q350 92 290 140H258z", "#d8cbb8", "#5c4a3c", 2.6),
        path("M258 116Q350 56 442 116", "none", "#5c4a3c", 7) + path("M258 116Q350 56 442 116", "none", "#d9553c", 3.6),
        maple(236, 122, 1.1) + maple(462, 122, 1.25) + leaves,
    )


def snow():
    def peak(x, top, reach):
        slope = f"M{x - reach} 130L{x} {top}L{x + reach} 130z"
        cap = f"M{x} {top}L{num(x - reach * 0.4)} {num(top + (130 - top) * 0.4)}l{num(reach * 0.2)} -7l{num(reach * 0.2)} 12l{num(reach * 0.2)} -12"
        return path(slope, "#7c94c8", "#4c629c", 2.4) + path(cap + f"l{num(reach * 0.2)} 7z", "#ffffff", "#4c629c", 1.6)

    save(
        3,
        "a pagoda in the snow between high peaks",
        fall("sky", "#6f9edc", "#b8dcf4", "#eef8ff") + fall("ground", "#ffffff", "#b8cfec"),
        sky(),
        clouds("#fff", 0.8, (130, 40, 80), (470, 30, 70)),
        peak(210, 26, 84) + peak(470, 20, 92) + peak(280, 52, 66) + peak(412, 58, 60),
        hills("url(#ground)", 112, 106, 116, 110, 104, 114, 108),
        house(SIGHT, 116, "#e8ecf8", "#4c6ab0", "#263a70", [(26, 20), (20, 15), (14, 12)]),
        pine(256, 118, 0.7, "#3f6a8c", "#ffffff") + pine(292, 122, 0.5, "#4f7c9c", "#ffffff") + pine(430, 120, 0.8, "#3f6a8c", "#ffffff"),
    )


def gorge():
    cliffs = "M150 180V60Q170 34 214 40T262 74L276 180zM424 180L438 62Q456 30 504 36T560 66V180z"
    deck = "M266 92Q350 136 436 84"
    rails = "M264 70Q350 112 438 62"
    posts = "".join(f"M{x} {num(111 - 24 * ((x - 351) / 86) ** 2)}v-22" for x in range(288, 430, 21))
    save(
        4,
        "a rope bridge over a gorge at dusk",
        fall("sky", "#4a2f7c", "#a85c98", "#f7a88c") + fall("rock", "#7c5a94", "#3a2858"),
        sky(),
        sun(SIGHT, 76, 24, "#ffe0b0"),
        clouds("#ffd0c8", 0.5, (210, 24, 70), (400, 34, 70)),
        hills("#7a4c8c", 100, 80, 108, 118, 120, 104, 84, 100),
        path(cliffs, "url(#rock)", "#24163c", 3),
        path(posts + rails, "none", "#3a2018", 3.4) + path(deck, "none", "#3a2018", 12) + path(deck, "none", "#c88a4c", 7),
        path(deck, "none", "#3a2018", 5, stroke_dasharray="1 11"),
        lantern(262, 44, 0.7, body="#ff9a52", glow="url(#light)") + lantern(440, 38, 0.7, body="#ff9a52", glow="url(#light)"),
        pine(212, 44, 0.5, "#2c1c48") + pine(500, 40, 0.6, "#2c1c48"),
    )


def volcano():
    luck = random.Random(3)
    sparks = "".join(dot(SIGHT + luck.gauss(0, 50), luck.uniform(6, 62), luck.uniform(1.4, 3), "#ffd25a") for _ in range(18))
    save(
        5,
        "a mountain of fire at night",
        fall("sky", "#2a0f20", "#7a1e24", "#e8602c") + fall("rock", "#5a2a30", "#24101a") + fall("lava", "#fff0a0", "#ff9a2c", "#d6431f"),
        sky(),
        dot(SIGHT, 46, 120, "url(#light)"),
        clouds("#3a1420", 0.8, (190, 30, 90), (420, 24, 90)),
        hills("#5a1c24", 110, 84, 104, 96, 110, 92, 106, 88),
        path("M210 150Q290 120 318 50Q350 62 384 50Q410 120 492 150z", "url(#rock)", "#16080e", 3),
        path("M318 50Q350 62 384 50Q372 66 366 84T380 140H350Q356 110 344 96T336 62z", "url(#lava)", "#8c2410", 2),
        path("M322 48Q334 20 344 36Q352 0 360 32Q372 14 380 48Q350 62 322 48z", "url(#lava)", "#c8401c", 2),
        hills("url(#rock)", 122, 116, 124, 118, 124, 114, 122),
        sparks,
    )


def heaven():
    luck = random.Random(6)
    stars = "".join(dot(luck.uniform(0, W), luck.uniform(4, 80), luck.uniform(0.9, 2), "#fff6d8") for _ in range(34))
    save(
        6,
        "a golden palace above the clouds, before the full moon",
        fall("sky", "#141848", "#3c3c94", "#a88cd8") + fall("cloud", "#ffffff", "#c8b8f0"),
        sky(),
        stars,
        dot(SIGHT, 66, 130, "url(#light)"),
        dot(SIGHT, 62, 56, "#fff0b8") + dot(SIGHT - 22, 44, 8, "#f0d888") + dot(SIGHT + 26, 78, 6, "#f0d888"),
        clouds("#b8a8ec", 0.7, (170, 70, 80), (450, 62, 80)),
        house(SIGHT - 62, 106, "#e0503c", "#e8a83c", "#5c2410", [(17, 20)])
        + house(SIGHT + 62, 106, "#e0503c", "#e8a83c", "#5c2410", [(17, 20)]),
        house(SIGHT, 106, "#d9553c", "#f0b840", "#5c2410", [(32, 22), (22, 17)]),
        path("".join(cloud(x, 116, 120, [(34, 20), (78, 27)]) for x in (-20, 110, 232, 380, 500)), "#d8ccf4"),
        path("".join(cloud(x, 130, 140, [(40, 22), (92, 30)]) for x in (-70, 60, 180, 300, 430, 560)), "#f4eefc"),
        box(0, 128, W, H - 128, "url(#cloud)"),
    )


def draw():
    for land in (meadow, autumn, snow, gorge, volcano, heaven):
        land()
