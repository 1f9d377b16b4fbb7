"""The things that the bamboo gorge is made of."""
import math
import random

from scenery.shapes import far_bamboo, leaf
from scenery.svg import bent, circle_path, cord, ellipse, group, num, onward, oval, path, points, rounded, scallop, smooth, spline, stroke
from scenery.svg import use, xy


def heaped_cloud(x, y, scale, seed):
    own_rng = random.Random(seed)
    corners = (
        [(x - 150 * scale, y)]
        + [
            (x - 150 * scale + 300 * scale * i / 9, y - scale * 96 * math.sin(math.pi * i / 9) ** 0.8 * own_rng.uniform(0.75, 1.1))
            for i in range(1, 9)
        ]
        + [(x + 150 * scale, y)]
    )
    return path(
        scallop(corners, 0.46)
        + rounded(f"Q{x + 80 * scale} {y + 15 * scale} {x} {y + 8 * scale}Q{x - 80 * scale} {y + 15 * scale} {x - 150 * scale} {y}z"),
        "url(#cloud)",
    )


def cliff_wall(rng, corners, fill="url(#rock)"):
    outline = smooth(corners, tension=1 / 8) + "z"
    art = path(outline, fill)
    x0 = min(point[0] for point in corners)
    x1 = max(point[0] for point in corners)
    line = spline(corners, tension=1 / 8, step=4)
    dark = light = ""
    for i in range(int((x1 - x0) / 19)):
        x = x0 + 14 + i * 19 + rng.uniform(-5, 5)
        top = [point[1] for point in line if abs(point[0] - x) < 5]
        if not top:
            continue
        y0 = max(min(top), -10) + rng.uniform(16, 120)
        y1 = min(y0 + rng.uniform(60, 150), 390)
        cleft = rounded(f"M{x} {y0}C{x + 6} {y0 + 26} {x + 1} {y1 - 20} {x + 2} {y1}C{x - 4} {y1 - 20} {x - 4} {y0 + 24} {x} {y0}z")
        if i % 2:
            dark += cleft
        else:
            light += cleft
    return art + path(dark, "#4d8077", fill_opacity=0.3) + path(light, "#eef2c9", fill_opacity=0.4)


def ledge(rng, x, y, reach, hang=22):
    """Bushes and ferns on a ledge, roots hanging from it."""
    count = max(4, int(reach / 13))
    top = [(x - reach + 2 * reach * i / count, y - 7 * math.sin(math.pi * i / count) - rng.uniform(0, 6)) for i in range(count + 1)]
    low = [(root_x, y + rng.uniform(0.3, 1) * hang * math.sin(math.pi * (i + 0.3) / (count + 0.6))) for i, (root_x, _) in enumerate(top)][
        ::-1
    ]
    return path(scallop(top, 0.6) + onward(scallop(low, 0.34)) + "z", "url(#bush)") + stroke(
        "".join(rounded(f"M{bush_x - 5} {bush_y - 2}q5 -7 12 -4") for bush_x, bush_y in top[1:-1:2]), "#e3eaa4", 2
    )


def sprig():
    """Far bamboo bending over an edge, foot on 0 0, 70 high."""
    culms = [
        ((dx * 0.4, 2), (dx * 0.6, -height * 0.8), (dx + lean, -height * 0.86))
        for dx, height, lean in ((-12, 50, -26), (10, 56, 30), (0, 70, 10))
    ]
    return far_bamboo("sprig", culms, (0.4, 0.55, 0.68, 0.8, 0.92, 1), ((38, 142), (64, 116)), 17, "#6d9b5d", 2.4, "#8cb46a")


def bell():
    """Mouth to the left, crown to the right; the mouth's middle is 0 0, its half height 118."""
    profile = points("0 118, 16 106, 44 94, 90 87, 140 82, 184 73, 216 58, 238 36, 248 12")

    def half(x):
        for (x0, y0), (x1, y1) in zip(profile, profile[1:]):
            if x0 <= x <= x1:
                return y0 + (y1 - y0) * (x - x0) / (x1 - x0)
        return 0

    # The loop it hung from: two beasts, brow to brow.
    art = cord("M236 -30C262 -52 292 -36 288 -8C288 -2 284 2 284 0C284 -2 288 2 288 8C292 36 262 52 236 30", "#8a6f3c", 21, "#dcb868", 14)
    art += stroke("M244 -38C264 -48 284 -36 283 -14", "#fbeeb4", 3.4, stroke_opacity=0.8)
    body = smooth([(x, -y) for x, y in profile]) + onward(smooth(profile[::-1])) + "z"
    art += path(body, "url(#bronze)")
    # Raised bands, bent as the wall is.

    def band(x, inset=0):
        return (
            f"M{num(x)} {num(-half(x) + inset)}C{num(x - half(x) * 0.44)} {num(-half(x) * 0.56)}"
            f" {num(x - half(x) * 0.44)} {num(half(x) * 0.56)} {num(x)} {num(half(x) - inset)}"
        )

    for x, width in ((40, 10), (112, 8), (190, 9)):
        art += stroke(band(x + 7), "#84683e", 4, stroke_opacity=0.5)
        art += stroke(band(x), "#f3dc98", width, stroke_opacity=0.85)
    art += stroke(band(212), "#84683e", 3, stroke_opacity=0.4)
    art += stroke(band(24), "#84683e", 3, stroke_opacity=0.4)
    studs = shine = ""
    for x0, count in ((64, 3), (136, 3)):
        for t in (-0.78, -0.54, -0.28, 0, 0.28):
            for i in range(count):
                x = x0 + i * 16
                height = half(x)
                stud_x = x - height * 0.33 * (1 - t * t) + 4
                stud_y = height * t
                radius = 5.8 * (1 - 0.3 * t * t)
                studs += circle_path(stud_x, stud_y, radius)
                shine += circle_path(stud_x - 1.5, stud_y - 1.9, radius * 0.42)
    art += path(studs, "#84683e", fill_opacity=0.85) + path(shine, "#fff0b8")
    # Verdigris, and the crack it got when it fell.
    art += path(
        "M52 92C70 66 92 76 104 58C118 48 126 70 146 60C170 52 180 62 196 68C160 82 100 88 52 92z"
        "M150 -80C158 -62 174 -70 180 -56C190 -54 196 -62 202 -66z",
        "#7fb59c",
        fill_opacity=0.6,
    )
    art += stroke("M222 -52L208 -36 218 -22 206 -4 216 12M218 -22l12 8M206 -4l-12 8", "#6f5a34", 3.4)
    art += stroke("M18 -104C34 -96 62 -90 92 -84C130 -80 166 -76 188 -67C208 -58 224 -44 232 -30", "#fff3c0", 5, stroke_opacity=0.8)
    # Lobed lip, light inside.
    rim = oval(0, 0, 49, 118, 14)
    art += path(scallop(rim, 0.2, closed=True), "#8f7342")
    art += path(scallop([(x * 0.97 - 3, y * 0.98) for x, y in rim], 0.2, closed=True), "#f0d48c")
    art += ellipse(-1, 0, 38, 101, "#a98d54")
    art += ellipse(3, 0, 35, 96, "url(#inner)")
    return art + stroke("M14 -84C36 -50 38 50 16 84M26 -58C38 -26 38 26 28 56", "#8fb799", 3, stroke_opacity=0.5)


def rainbow(cx, cy, radius, width):
    """Both feet fade away."""
    return "".join(
        f'<path d="M{num(cx - radius + i * width)} {cy}A{num(radius - i * width)} {num(radius - i * width)} 0 0 1'
        f' {num(cx + radius - i * width)} {cy}" fill="none" stroke="url(#bow{i})" stroke-width="{num(width + 0.8)}"/>'
        for i in range(6)
    )


def falls(x, y0, y1, reach):
    art = path(
        rounded(
            f"M{x - reach * 0.7} {y0}Q{x} {y0 - 6} {x + reach * 0.7} {y0}C{x + reach * 0.8} {(y0 + y1) / 2} {x + reach} {y1 - 30}"
            f" {x + reach * 1.2} {y1}H{x - reach * 1.2}C{x - reach} {y1 - 30} {x - reach * 0.8} {(y0 + y1) / 2} {x - reach * 0.7} {y0}z"
        ),
        "url(#fall)",
    )
    return (
        art
        + stroke(
            rounded(
                f"M{x - reach * 0.3} {y0 + 8}C{x - reach * 0.3} {(y0 + y1) / 2} {x - reach * 0.4} {y1 - 40} {x - reach * 0.5} {y1 - 16}"
                f"M{x + reach * 0.3} {y0 + 16}C{x + reach * 0.3} {(y0 + y1) / 2} {x + reach * 0.4} {y1 - 50} {x + reach * 0.5} {y1 - 24}"
            ),
            "#b5d9d6",
            2.4,
        )
        + ellipse(x, y1, reach * 4, 16, "url(#spray)")
    )


def culm(x, width, lean=0, y=440, top=-20):
    """Giant bamboo, thick as a pillar, out of the top of the picture."""
    height = y - top

    def x_at(level):
        return x + lean * ((y - level) / height) ** 1.3

    outline = f"M{num(x - width / 2)} {y}"
    outline += "".join(f"L{num(x_at(y - height * i / 8) - width / 2 * (1 - 0.02 * i))} {num(y - height * i / 8)}" for i in range(1, 9))
    outline += (
        "".join(f"L{num(x_at(y - height * i / 8) + width / 2 * (1 - 0.02 * i))} {num(y - height * i / 8)}" for i in range(8, -1, -1)) + "z"
    )
    art = path(outline, "url(#culm)", "#5f8f4f", 2.8)
    shine = f"M{num(x - width * 0.22)} {y}"
    shine += "".join(f"L{num(x_at(y - height * i / 8) - width * 0.22)} {num(y - height * i / 8)}" for i in range(1, 9))
    art += stroke(shine, "#eef3b4", width * 0.14, stroke_opacity=0.8)
    knot_y = y - 26
    index = 0
    knots = knot_shine = ""
    while knot_y > 0:
        knot_x = x_at(knot_y)
        knots += rounded(f"M{knot_x - width * 0.55} {knot_y}q{width * 0.55} {width * 0.2} {width * 1.1} 0")
        knot_shine += rounded(f"M{knot_x - width * 0.46} {knot_y - 5}q{width * 0.46} {width * 0.18} {width * 0.92} 0")
        knot_y -= 40 + 4 * (index % 3)
        index += 1
    return art + stroke(knots, "#5f8f4f", 3) + stroke(knot_shine, "#f6f8d4", 2.6)


def spray():
    art = ""
    for i, leaves in enumerate(
        (
            [(3, -1, 38, 112), (10, 0, 44, 90), (18, 3, 42, 70), (24, 6, 36, 46)],
            [(0, 0, 32, 124), (8, -1, 40, 100), (16, 1, 44, 80), (24, 5, 40, 60), (30, 9, 30, 36)],
        )
    ):
        art += f'<g id="t{i}">'
        art += path("".join(leaf(x - 3, y + 1, length * 0.94, angle + 15, 0.13) for x, y, length, angle in leaves), "#6b9d58")
        art += path("".join(leaf(x, y, length, angle, 0.135) for x, y, length, angle in leaves), "url(#leaf)") + "</g>"
    return art


def branch(x, y, length, rise, scale=1, flip=False):
    """Side twig with hanging leaves."""
    side = -1 if flip else 1
    tip_x, tip_y = x + side * length, y - length * rise
    art = stroke(rounded(f"M{x} {y}Q{x + side * length * 0.5} {y - length * rise * 1.2} {tip_x} {tip_y}"), "#6b9d58", 3)
    for t in (0.35, 0.68, 1):
        art += use(
            f"t{int(t * 10) % 2}",
            x + side * length * t,
            y - length * rise * (1.9 * t - 0.9 * t * t),
            round(scale * (0.8 + 0.2 * t), 2),
            flip=flip,
        )
    return art


def panda(x, y, scale=1, flip=1):
    """Sits and eats; its dark parts are slate, not black."""
    slate = "#77868a"
    edge = "#5d6c72"
    art = ellipse(0, 2, 58, 8, "#8fae84", fill_opacity=0.4)
    art += path("M-44 -36C-44 -70 -24 -82 0 -82C24 -82 44 -70 44 -36C46 -8 26 2 0 2C-26 2 -46 -8 -44 -36z", "#fffdf2", edge, 3)
    art += path(
        "M-50 -4C-58 -20 -44 -32 -30 -24C-18 -16 -18 0 -28 3C-38 5 -46 4 -50 -4z"
        "M50 -4C58 -20 44 -32 30 -24C18 -16 18 0 28 3C38 5 46 4 50 -4z",
        slate,
        edge,
        2.6,
    )
    art += ellipse(-39, -11, 8, 9, "#b9c3c0")
    art += ellipse(39, -11, 8, 9, "#b9c3c0")
    art += path("M-34 -124a14 14 0 1 1 20 -12zM34 -124a14 14 0 1 0 -20 -12z", slate, edge, 2.6)
    art += path(
        "M0 -138C30 -138 46 -120 46 -100C46 -78 26 -68 0 -68C-26 -68 -46 -78 -46 -100C-46 -120 -30 -138 0 -138z", "#fffdf2", edge, 3
    )
    art += path(
        "M-12 -108C-10 -96 -20 -88 -29 -92C-36 -98 -28 -114 -20 -116C-15 -117 -12 -113 -12 -108z"
        "M12 -108C10 -96 20 -88 29 -92C36 -98 28 -114 20 -116C15 -117 12 -113 12 -108z",
        slate,
    )
    art += path(circle_path(-19, -104, 4.2) + circle_path(19, -104, 4.2), "#fffdf2")
    art += path(circle_path(-18, -104, 2.6) + circle_path(20, -104, 2.6), "#3f4a50")
    art += path("M-7 -93Q0 -98 7 -93Q4 -86 0 -86Q-4 -86 -7 -93z", edge)
    art += stroke("M0 -86v5M-8 -79q8 5 16 0", edge, 2.4)
    art += ellipse(-33, -88, 6, 4, "#f6c3b0")
    art += ellipse(33, -88, 6, 4, "#f6c3b0")
    art += cord("M-6 -40L40 -96", "#5f8f4f", 8, "#b5cf74", 3.6)
    art += path(leaf(38, -92, 26, -60, 0.2) + leaf(40, -96, 28, -20, 0.2) + leaf(34, -88, 24, 10, 0.2), "#93bd6a", "#5f8f4f", 1.8)
    art += path(
        "M-42 -62C-34 -72 -24 -66 -16 -56C-8 -50 4 -54 8 -46C10 -36 -2 -32 -14 -34C-30 -36 -46 -46 -42 -62z"
        "M42 -62C38 -74 26 -70 20 -62C14 -60 8 -66 4 -60C2 -50 14 -44 24 -44C34 -44 44 -50 42 -62z",
        slate,
        edge,
        2.6,
    )
    return group(art, x, y, scale * flip, scale_y=scale)


def pipes(x, y):
    """Split bamboo carries water from trestle to trestle into a stone basin."""
    art = ""
    for dx, height in ((-150, 118), (-60, 96), (30, 74)):
        art += cord(f"M{dx - 12} 2L{dx + 8} {-height - 14}M{dx + 14} 2L{dx - 6} {-height - 14}", "#6f8f4f", 8, "#cfd88c", 3.6)
        art += stroke(f"M{dx - 7} {-height + 6}l14 -8M{dx - 7} {-height - 1}l14 7", "#c99a64", 3.4)
    art += path("M-196 -128L72 -62L70 -46L-198 -112z", "url(#culm2)", "#5f8f4f", 2.8)
    art += stroke("M-194 -126L70 -60", "#ffffff", 4.4)
    art += stroke("".join(f"M{dx} {num(-128 + (dx + 196) * 0.2463)}l-2 16" for dx in (-130, -84, -14, 20)), "#5f8f4f", 2.4)
    art += path("M66 -58C84 -56 88 -40 88 -22H100C100 -46 94 -66 70 -64z", "#ffffff", "#9fcaca", 2)
    art += path("M52 -24H136L126 4H62z", "url(#stone)", "#8a9d8c", 2.8)
    art += ellipse(94, -24, 42, 8, "#f3f6e6", stroke="#8a9d8c", stroke_width=2.6)
    art += ellipse(94, -23, 33, 5, "#a9d6d6")
    art += ellipse(94, -23, 12, 2.4, "#fff")
    art += stroke("M50 2Q94 12 140 2", "#a9c48a", 5)
    return group(art, x, y)


def stone_toad(x, y, scale=1):
    """Toad of stone with moss on its back and a coin's worth of rain in its mouth."""
    edge = "#5c7563"
    art = ellipse(0, 3, 70, 8, "#8fae84", fill_opacity=0.4)
    art += path("M-62 2C-74 -20 -60 -40 -44 -46C-40 -66 -24 -78 -8 -74C4 -84 26 -80 30 -66C54 -58 70 -30 60 2z", "url(#stone)", edge, 3)
    art += path("M-66 2C-72 -12 -52 -24 -38 -16C-28 -8 -30 2 -34 4zM66 2C74 -14 52 -28 36 -18C28 -10 28 0 34 4z", "url(#stone)", edge, 2.6)
    art += stroke("M-46 -44Q-14 -26 24 -44", edge, 3.4)
    art += path(circle_path(-22, -66, 10) + circle_path(16, -68, 10), "#fbfaec", edge, 2.6)
    art += path(circle_path(-24, -66, 4) + circle_path(14, -68, 4), "#6b7d70")
    art += path(
        scallop(points("26 -68, 36 -64, 48 -54, 57 -40, 61 -26"), 0.5) + "Q44 -34 38 -48Q30 -54 26 -68z", "url(#moss)", "#7f9d5a", 2
    )
    return group(art, x, y, scale)


def fern(x, y, scale=1):
    art = ""
    for degrees in (-150, -122, -96, -70, -40):
        angle = math.radians(degrees)
        length = 44 if degrees in (-96,) else 38
        tip_x, tip_y = length * math.cos(angle), length * math.sin(angle) * 0.9
        bend_x, bend_y = tip_x * 0.5, tip_y * 0.9
        art += stroke(rounded(f"M0 0Q{bend_x} {bend_y} {tip_x} {tip_y}"), "#7fa65c", 2)
        leaves = ""
        for i in range(1, 7):
            along = i / 7
            leaf_x = bent(0, bend_x, tip_x, along)
            leaf_y = bent(0, bend_y, tip_y, along)
            size = 12 * (1 - along * 0.7)
            leaves += leaf(leaf_x, leaf_y, size, degrees + 62, 0.3) + leaf(leaf_x, leaf_y, size, degrees - 62, 0.3)
        art += path(leaves, "url(#moss)")
    return group(art, x, y, scale)


def frond(length, degrees, fill, rib):
    """One fern leaf: teeth along both sides of a bent rib."""
    angle = math.radians(degrees)
    tip_x, tip_y = length * math.cos(angle), length * math.sin(angle)
    bend_x, bend_y = tip_x * 0.3, tip_y * 1.1
    upper = []
    lower = []
    for i in range(1, 8):
        along = i / 8
        x = bent(0, bend_x, tip_x, along)
        y = bent(0, bend_y, tip_y, along)
        dx, dy = (1 - along) * bend_x + along * (tip_x - bend_x), (1 - along) * bend_y + along * (tip_y - bend_y)
        speed = math.hypot(dx, dy)
        dx /= speed
        dy /= speed
        tooth = length * 0.26 * (1.1 - along)
        upper += [
            (x - dy * tooth + dx * tooth * 0.5, y + dx * tooth + dy * tooth * 0.5),
            (x - dy * tooth * 0.3 + dx * tooth * 0.3, y + dx * tooth * 0.3 + dy * tooth * 0.3),
        ]
        lower += [
            (x + dy * tooth + dx * tooth * 0.5, y - dx * tooth + dy * tooth * 0.5),
            (x + dy * tooth * 0.3 + dx * tooth * 0.3, y - dx * tooth * 0.3 + dy * tooth * 0.3),
        ]
    return path("M0 0L" + "L".join(xy(point) for point in upper + [(tip_x, tip_y)] + lower[::-1]) + "z", fill, "#2d5a40", 1.6) + stroke(
        rounded(f"M0 0Q{bend_x} {bend_y} {tip_x} {tip_y}"), rib, 1.5
    )


def heart_leaf(x, y, scale, angle):
    return group(
        path(
            "M0 0C-6 -10 -20 -6 -17 8C-14 20 -4 26 0 34C4 26 14 20 17 8C20 -6 6 -10 0 0z",
            ("url(#blade)", "url(#dark)")[int(x + y) % 2],
            "#2d5a40",
            2.4,
        )
        + stroke("M0 2V24", "#d9eaa0", 1.8, stroke_opacity=0.8),
        x,
        y,
        scale,
        angle=angle,
    )


def vines(shift):
    """Creepers with heart leaves, a drop on every end."""
    art = stroke("M-10 2C40 16 100 14 168 -8", "#2d5a40", 7)
    art += stroke("M-10 1C40 15 100 13 168 -9", "#93b86c", 2.6)
    for i, (x, longest) in enumerate(((8, 100), (34, 66), (60, 112), (86, 58), (110, 80), (138, 40))):
        length = longest - shift * 9 * (i % 2)
        y0 = 8 - abs(x - 60) * 0.05
        art += stroke(rounded(f"M{x} {y0}C{x + 9} {y0 + length * 0.3} {x - 7} {y0 + length * 0.6} {x + 2} {y0 + length}"), "#3f7a4c", 2.6)
        leaf_count = max(2, int(length / 20))
        for j in range(leaf_count):
            along = (j + 0.6) / leaf_count
            art += heart_leaf(x + (5 if j % 2 else -5), y0 + length * along - 10, 0.62 + 0.1 * ((i + j) % 3), -28 if j % 2 else 28)
        drop_y = y0 + length + 22
        art += path(
            rounded(
                f"M{x + 2} {drop_y - 8}C{x + 8} {drop_y + 2} {x + 6} {drop_y + 7} {x + 2} {drop_y + 7}"
                f"C{x - 2} {drop_y + 7} {x - 4} {drop_y + 2} {x + 2} {drop_y - 8}z"
            ),
            "url(#drop)",
            "#5a9aa5",
            1.6,
        )
    return art
