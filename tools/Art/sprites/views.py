"""Draws the views at the head of pop-ups: of each module its place, with a lit middle for what the pop-up shows.
A pop-up cuts its view at the top and the sides, so all that matters lies in the lower 220 pixels and within 260 of the middle."""
import math
import random

from output import write
from scenery.shapes import cloud, lantern, leaf, roof
from scenery.svg import box, dot, ellipse, fall, group, linear, num, path, radial, smooth

W, H = 660, 420
MIDDLE = W / 2


def shine(name, colour, strength):
    return radial(name, [(0, colour, strength), (0.55, colour, round(strength * 0.4, 2)), (1, colour, 0)])


SHARED = (
    fall("lamp", "#ff9a52", "#d8381f")
    + fall("gold", "#ffe694", "#c98a26")
    + linear("pillar", [(0, "#e86a4a"), (0.45, "#c63d28"), (1, "#82201a")], x2=1, y2=0)
    + shine("warm", "#ffd27a", 0.75)
    + shine("light", "#fff6d8", 0.9)
)


def save(name, note, defs, *layers):
    head = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {W} {H}">\n<!-- {note} -->\n<defs>{SHARED}{defs}</defs>\n'
    write(f"sprites/View/{name}.svg", head + "\n".join(layers) + "\n</svg>\n")


# ---- What several places have


def both_sides(body):
    return body + group(body, W, 0, -1, 1)


def sky(fill):
    return box(0, 0, W, H, fill)


def hills(fill, *heights):
    """heights at equal distances from edge to edge"""
    step = (W + 40) / (len(heights) - 1)
    return path(smooth([(i * step - 20, y) for i, y in enumerate(heights)]) + f"V{H}H-20z", fill)


def clouds(fill, opacity, *places):
    return path("".join(cloud(x, y, w, [(w * 0.3, 20), (w * 0.58, 27)]) for x, y, w in places), fill, fill_opacity=opacity)


def stars(seed, colour="#fff6d8"):
    luck = random.Random(seed)
    return "".join(dot(luck.uniform(0, W), luck.uniform(0, 300), luck.uniform(1, 2.4), colour, opacity=0.8) for _ in range(46))


def rays(y, colour, opacity):
    def tip(degrees):
        return f"{num(MIDDLE + 520 * math.cos(math.radians(degrees)))} {num(y + 520 * math.sin(math.radians(degrees)))}"

    return path("".join(f"M{MIDDLE} {y}L{tip(a - 5)}L{tip(a + 5)}z" for a in range(10, 360, 20)), colour, fill_opacity=opacity)


def floor(y, fill, line):
    """flagstones that run towards the middle"""
    joints = "".join(f"M{num(MIDDLE + i * 62)} {y}L{num(MIDDLE + i * 104)} {H}" for i in range(-5, 6))
    return box(0, y, W, H - y, fill) + path(f"M0 {y}H{W}M0 {num(y + (H - y) * 0.4)}H{W}" + joints, "none", line, 2, stroke_opacity=0.4)


def spot(opacity=0.7):
    return ellipse(MIDDLE, 392, 190, 30, "url(#light)", opacity=opacity)


def pillar(x):
    return path(f"M{x} -4h30V380h-30z", "url(#pillar)", "#5c1410", 3) + path(f"M{x - 6} 372h42v18h-42z", "url(#gold)", "#5c3708", 3)


def hanging_lantern(x, y):
    return path(f"M{x} 0V{y}", "none", "#8d5a1c", 2) + lantern(x, y, 1.25, glow="url(#warm)")


def candle(x, y, height):
    flame = f"M{x} {y - height - 22}q10 14 0 20q-10 -6 0 -20z"
    return (
        dot(x, y - height - 10, 42, "url(#warm)")
        + path(f"M{x - 6} {y}v{-height}h12v{height}z", "#f3dcae", "#7a4a26", 2.2)
        + path(flame, "#ffe27a", "#f08a24", 2)
    )


# ---- The places


def bamboo(x, lean, tone):
    body = path(f"M{x} 400Q{x} 200 {x + lean} -10", "none", "#38702f", 13) + path(f"M{x} 400Q{x} 200 {x + lean} -10", "none", tone, 8)
    for y in range(350, 0, -58):
        at = x + lean * ((400 - y) / 410) ** 2
        body += path(f"M{num(at - 7)} {y}h14", "none", "#38702f", 3)
        if y < 300:
            body += path("".join(leaf(at, y, 52, turn + y % 23, 0.2) for turn in (-32, 2, 34)), tone, "#38702f", 1.8)
    return body


def yard():
    tiles = "".join(f"M{x} 306l-3 18" for x in range(8, 210, 15))
    wall = (
        path("M-4 320H204V368H-4z", "#fbf2dc", "#b59a78", 2.5)
        + box(0, 356, 203, 11, "#c9bba2")
        + path("M-4 304H204q6 14 18 14l-6 8H-4z", "#5f8f96", "#35565e", 2.5)
        + path(tiles, "none", "#35565e", 1.6, stroke_opacity=0.6)
    )
    save(
        "yard",
        "the school's yard in the morning",
        fall("sky", "#8fcbd6", "#cfe8dc", "#fdeec4", "#fdeec4") + fall("ground", "#ecd9ac", "#d8bc88"),
        sky("url(#sky)"),
        rays(300, "#fff", 0.2),
        hills("#a9cbc2", 250, 170, 240, 205, 300, 320, 290, 190, 235, 150, 240),
        clouds("#fff", 0.85, (90, 252, 110), (450, 226, 120), (220, 90, 120)),
        hills("#86b59c", 290, 262, 300, 336, 346, 330, 280, 296, 270),
        dot(MIDDLE, 290, 170, "url(#light)"),
        floor(366, "url(#ground)", "#a88858"),
        both_sides(wall + bamboo(84, 26, "#8cc46c") + bamboo(52, -12, "#6fae5a") + bamboo(20, 18, "#8cc46c")),
        spot(),
    )


def blossoms():
    luck = random.Random(5)
    body = path("M-6 262Q60 246 96 214T176 186M60 240Q100 250 132 240M40 250Q52 200 30 150T70 70", "none", "#3a2340", 6)
    for x, y in [(22, 246), (62, 232), (98, 210), (132, 240), (136, 194), (172, 186), (44, 196), (26, 150), (40, 108), (72, 70), (98, 250)]:
        turn = luck.uniform(0, 72)
        for petal in range(5):
            angle = math.radians(turn + petal * 72)
            body += dot(x + 8 * math.cos(angle), y + 8 * math.sin(angle), 6.5, "#ffb7d2", stroke="#d0699a", stroke_width=1.2)
        body += dot(x, y, 3.5, "#ffe694")
    return body


def terrace():
    posts = "".join(path(f"M{x - 7} 372V326q7 -14 14 0V372z", "#c4c8ee", "#5a5c9c", 2.2) for x in range(15, W, 70))
    tower = "".join(
        box(560 - w * 0.6, y, w * 1.2, 30, "#2d3272")
        + box(554, y + 9, 12, 12, "#ffd27a")
        + roof(560, y, w, 18, w * 0.4, "#23265c", "#23265c", None)
        for y, w in [(312, 54), (274, 44), (238, 34)]
    )
    save(
        "terrace",
        "the heroes' terrace under the full moon",
        fall("sky", "#171a4c", "#2f3a8c", "#7a78c8") + fall("ground", "#aeb2e4", "#7e82c2") + fall("moon", "#fffbe6", "#ffe6a0"),
        sky("url(#sky)"),
        stars(1),
        dot(MIDDLE, 296, 200, "url(#light)", opacity=0.6),
        dot(MIDDLE, 296, 112, "url(#moon)"),
        dot(270, 256, 15, "#f6d98e", opacity=0.5) + dot(392, 270, 21, "#f6d98e", opacity=0.5),
        clouds("#b9b8ee", 0.6, (120, 292, 110), (420, 216, 90), (400, 90, 130)),
        hills("#4a4f9e", 310, 290, 330, 350, 352, 340, 300, 316),
        tower,
        path(f"M0 338H{W}M0 360H{W}", "none", "#5a5c9c", 10) + path(f"M0 338H{W}M0 360H{W}", "none", "#c4c8ee", 6) + posts,
        floor(372, "url(#ground)", "#4a4c8c"),
        blossoms(),
        spot(0.5),
    )


def cave():
    luck = random.Random(3)
    stones = "".join(
        box(x - (y // 44 % 2) * 44, y, 82, 38, luck.choice(["#2c3358", "#333a64", "#272c4e"]), rx=12)
        for y in range(-20, 380, 44)
        for x in range(0, W + 88, 88)
    )
    books = "".join(
        path(f"M{x} {y}h58v13h-58z", fill, "#1a1630", 2.2) + box(x + 10, y + 4, 46, 5, "#f3e4c0")
        for x, y, fill in [(72, 388, "#3f6fae"), (78, 375, "#a8402c"), (69, 362, "#4c8a56")]
    )
    save(
        "cave",
        "the cave of the manuals, open to the night",
        fall("night", "#2f6fa6", "#9fe0e0") + fall("ground", "#4a4f7c", "#2c2e52"),
        sky("#1a1d38"),
        stones,
        dot(MIDDLE, 300, 230, "url(#light)", opacity=0.25),
        dot(MIDDLE, 300, 134, "#6a74a4", stroke="#14162c", stroke_width=4),
        dot(MIDDLE, 300, 127, "none", stroke="#14162c", stroke_width=14, stroke_dasharray="3 47", stroke_opacity=0.6),
        dot(MIDDLE, 300, 119, "url(#night)", stroke="#14162c", stroke_width=4),
        dot(MIDDLE, 300, 116, "url(#light)"),
        floor(374, "url(#ground)", "#14162c"),
        both_sides(candle(150, 392, 34) + candle(170, 398, 18) + books),
        spot(0.4),
    )


def hall():
    folds = "M30 0Q44 200 22 316M62 0Q78 190 36 316M96 0Q110 170 50 316"
    curtain = (
        path("M-4 -4H132Q146 200 62 320Q84 360 88 392H-4z", "url(#cloth)", "#4a0e10", 3)
        + path(folds, "none", "#4a0e10", 2.5, stroke_opacity=0.5)
        + path("M-4 312Q30 326 66 314v12Q30 338 -4 324z", "url(#gold)", "#5c3708", 2)
    )
    coins = "".join(
        ellipse(x, y, 13, 6, "url(#gold)", stroke="#7a4c10", stroke_width=1.8)
        for x, y in [(96, 404), (120, 406), (144, 404), (108, 397), (132, 398), (120, 390), (172, 410)]
    )
    save(
        "hall",
        "the hall of the treasures",
        fall("wall", "#0f2f3a", "#1f6a6c") + fall("cloth", "#7a1618", "#c63d28") + fall("ground", "#2f6468", "#173a42"),
        sky("url(#wall)"),
        rays(290, "#ffe694", 0.13),
        dot(MIDDLE, 290, 190, "url(#warm)"),
        dot(MIDDLE, 290, 132, "none", stroke="#e8b452", stroke_width=4),
        dot(MIDDLE, 290, 143, "none", stroke="#e8b452", stroke_width=7, stroke_dasharray="12 8", stroke_opacity=0.6),
        floor(368, "url(#ground)", "#0a2028"),
        both_sides(curtain + candle(156, 386, 44) + coins),
        spot(0.4),
    )


def ring():
    def sag(x):
        return 172 + 46 * math.sin(math.pi * x / MIDDLE)

    colours = ["#ffd860", "#3f8fd0", "#fbf2dc", "#6fae5a"]
    pennants = path(smooth([(x, sag(x)) for x in range(0, 331, 30)]), "none", "#5c1410", 2) + "".join(
        path(f"M{x} {num(sag(x))}L{x + 22} {num(sag(x + 22))}L{x + 11} {num(sag(x + 11) + 26)}z", colours[i % 4], "#5c1410", 1.6)
        for i, x in enumerate(range(60, 230, 28))
    )
    luck = random.Random(2)
    crowd = "".join(
        dot(x, y, 11, tone) + ellipse(x, y + 26, 18, 18, tone)
        for tone, top in [("#b0506a", 318), ("#7c3458", 334)]
        for x, y in [(x + luck.uniform(-4, 4), top + luck.uniform(-4, 4)) for x in range(top % 20, W, 30)]
    )
    drum = (
        path("M98 396l14 -40M142 396l-14 -40", "none", "#4a2410", 7)
        + dot(120, 334, 35, "#c63d28", stroke="#5c1410", stroke_width=3)
        + dot(120, 334, 30, "none", stroke="#ffd860", stroke_width=3.5, stroke_dasharray="3 7")
        + dot(120, 334, 24, "#fbecc8", stroke="#5c1410", stroke_width=2)
        + dot(120, 334, 9, "#d9553c")
    )
    save(
        "ring",
        "the arena's stage at sunset",
        fall("sky", "#6a3a8c", "#d8607a", "#ffb070", "#ffd890") + fall("ground", "#e0603c", "#a82c1e"),
        sky("url(#sky)"),
        rays(320, "#ffe9b0", 0.18),
        clouds("#ffd6c0", 0.55, (130, 270, 100), (440, 256, 110), (260, 90, 130)),
        dot(MIDDLE, 300, 170, "url(#light)"),
        crowd,
        box(0, 364, W, 56, "url(#ground)") + path(f"M0 364H{W}", "none", "#ffd860", 5),
        ellipse(MIDDLE, 396, 170, 19, "none", stroke="#ffd860", stroke_width=3),
        both_sides(pennants + pillar(30) + drum),
        spot(0.5),
    )


def pine(x, y, size, fill):
    tiers = "M0 -100L22 -62H11L32 -32H17L42 0H5V14H-5V0H-42L-17 -32H-32L-11 -62H-22z"
    return group(path(tiers, fill, fill, 4), x, y, size)


def road():
    pagoda = "".join(
        box(520 - w * 0.55, y, w * 1.1, 20, "#6a4f96") + roof(520, y, w, 12, w * 0.3, "#584084", "#584084", None, up=6)
        for y, w in [(276, 30), (254, 24), (234, 18)]
    )
    save(
        "road",
        "the road of the journeys at dawn",
        fall("sky", "#54468e", "#b878ac", "#ffc8a0", "#ffe6b0") + fall("ground", "#6a86a0", "#47607e") + fall("way", "#fff0cc", "#e8c494"),
        sky("url(#sky)"),
        rays(310, "#fff0cc", 0.15),
        dot(MIDDLE, 300, 190, "url(#light)"),
        dot(MIDDLE, 310, 70, "#fff6d8"),
        clouds("#ffe0d8", 0.6, (110, 222, 110), (430, 200, 100), (250, 80, 130)),
        hills("#b48cc0", 270, 226, 290, 262, 330, 340, 320, 270, 250, 280, 230),
        pagoda,
        hills("#8470ac", 320, 296, 326, 352, 350, 316, 292, 318),
        hills("url(#ground)", 350, 344, 360, 364, 360, 346, 352),
        path("M318 362Q290 376 236 386T150 424H520Q470 392 410 382T346 362z", "url(#way)"),
        both_sides(pine(128, 366, 0.7, "#41587c") + pine(70, 388, 1.25, "#2e4466") + pine(18, 400, 1.7, "#243654")),
    )


def stall():
    def vase(x, y, fill):
        return path(f"M{x - 7} {y - 44}h14q-4 10 6 18q8 14 -4 26h-18q-12 -12 -4 -26q10 -8 6 -18z", fill, "#2a1a14", 2.2)

    def bolts(x, y, *fills):
        return "".join(
            box(x + i % 2 * 4, y - 14 * (i + 1), 48, 14, fill, rx=6, stroke="#2a1a14", stroke_width=2) for i, fill in enumerate(fills)
        )

    shelves = box(-4, -4, 174, 380, "#3e2418", stroke="#22110a", stroke_width=4)
    wares = [("#e8b452", "#7a58b0"), ("#dfeefa", "#d9553c"), ("#6fc0a0", "#3f8fd0"), ("#c8683c", "#6fae5a")]
    for shelf, (jar, cloth) in enumerate(wares):
        y = 146 + 72 * shelf
        jar_x, cloth_x = (136, 50) if shelf % 2 else (66, 104)
        shelves += vase(jar_x, y, jar) + bolts(cloth_x, y, cloth, "#f3e4c0", cloth) + vase(18, y, cloth)
        shelves += box(-4, y, 180, 9, "#a8703c", stroke="#22110a", stroke_width=2.5)
    save(
        "stall",
        "a counter between the shelves of a shop",
        fall("wall", "#6a3c22", "#c08648") + fall("ground", "#d89c58", "#9a5e2e"),
        sky("url(#wall)"),
        path("".join(f"M{x} 0V380" for x in range(190, 480, 40)), "none", "#4a2814", 2, stroke_opacity=0.35),
        dot(MIDDLE, 290, 180, "url(#light)"),
        both_sides(shelves + hanging_lantern(200, 196)),
        box(-4, 372, W + 8, 52, "url(#ground)", stroke="#3a2008", stroke_width=3),
        path(f"M0 377H{W}", "none", "#ffe0a0", 2.5),
        spot(0.6),
    )


def smithy():
    luck = random.Random(4)
    bricks = "".join(
        box(x - (y // 34 % 2) * 36, y, 67, 29, luck.choice(["#6a3626", "#5c2e22", "#74402a"]), rx=5)
        for y in range(-10, 380, 34)
        for x in range(0, W + 72, 72)
    )
    sparks = "".join(dot(luck.uniform(220, 440), luck.uniform(190, 340), luck.uniform(1.5, 3.5), "#ffe27a") for _ in range(18))
    arch = "M210 376V300a120 112 0 0 1 240 0V376"
    blades = "".join(
        path(f"M{x - 7} 262V344l7 14l7 -14V262z", "#dfe8f0", "#2a2f3c", 2.2)
        + path(f"M{x} 232V258M{x - 14} 260h28", "none", "#5c3708", 9)
        + path(f"M{x} 232V258M{x - 14} 260h28", "none", "#f0b840", 4.5)
        for x in (62, 102, 142)
    )
    save(
        "smithy",
        "the forge and its open fire",
        fall("fire", "#a82c14", "#ff8a2a", "#ffe27a") + fall("ground", "#6a4034", "#3a2226"),
        sky("#3a1c18"),
        bricks,
        dot(MIDDLE, 320, 270, "url(#warm)"),
        path(arch, "url(#fire)", "#2a1410", 34),
        path(arch, "none", "#a8764e", 27),
        dot(MIDDLE, 304, 118, "none", stroke="#2a1410", stroke_width=28, stroke_dasharray="3 36", stroke_opacity=0.6),
        sparks,
        floor(374, "url(#ground)", "#1e1012"),
        both_sides(box(34, 244, 136, 9, "#a8703c", stroke="#22110a", stroke_width=2.5) + blades),
        spot(0.5),
    )


def draw():
    for place in (yard, terrace, cave, hall, ring, road, stall, smithy):
        place()
