"""The things that the grass steppe is made of."""
import random

from scenery.shapes import land, leaf, uneven
from scenery.svg import circle_path, continued, dot, ellipse, group, num, oval, path, points, rounded, scallop, smooth, spline, stroke
from scenery.svg import walk, wrap

LINE = "#8a6248"


def curl(x, y, length, radius, up=1):
    """A gust: long line that ends in a curl."""
    return rounded(
        f"M{x} {y}C{x + length * 0.4} {y - 6 * up} {x + length * 0.7} {y + 5 * up} {x + length} {y}"
        f"c{radius * 1.3} {-radius * 0.5 * up} {radius * 1.4} {-radius * 2 * up} {radius * 0.1} {-radius * 2 * up}"
        f"c{-radius} 0 {-radius} {radius * 1.3 * up} {-radius * 0.1} {radius * 1.2 * up}"
    )


def disc(x, y, radius, fill, line, i):
    """One drum of the long kite, with its feathers."""
    art = stroke(
        rounded(
            f"M{x - radius * 1.05} {y}L{x - radius * 2} {y - radius * 0.2}M{x + radius * 1.05} {y}L{x + radius * 2} {y + radius * 0.2}"
        ),
        "#b98f5c",
        2.4,
    )
    art += path(
        leaf(x - radius * 1.6, y - radius * 0.1, radius * 1.15, 200, 0.3) + leaf(x + radius * 1.6, y + radius * 0.1, radius * 1.15, 8, 0.3),
        line,
    )
    art += dot(x, y, radius, fill, stroke=line, stroke_width="2.400")
    art += dot(x, y, radius * 0.72, "none", stroke=line, stroke_width=num(radius * 0.16))
    return art + (
        stroke(
            rounded(
                f"M{x - radius * 0.4} {y + radius * 0.1}q{radius * 0.2} {-radius * 0.5} {radius * 0.4} 0"
                f"q{radius * 0.2} {radius * 0.5} {radius * 0.4} 0"
            ),
            line,
            radius * 0.16,
        )
        if i % 2
        else dot(x, y, radius * 0.28, line)
    )


def centipede():
    """Thirty paces of kite: drums on a line and a horned face at its head."""
    drums = walk(
        spline(
            points(
                "566 290, 610 252, 654 238, 712 256, 764 286, 820 290, 870 262, 914 230, 966 218, 1018 234, 1062 268, 1104 296, 1150 300"
            ),
            step=3,
        ),
        31,
    )
    art = stroke(smooth(drums[::2]), "#b98f5c", 2)
    tones = (("#f3a57c", "#c9604a"), ("#fbe6b0", "#c98f4a"), ("#9fd0bd", "#4f948c"))
    for i in range(len(drums) - 1, 2, -1):
        radius = 22 * (1 - 0.027 * i)
        art += disc(*drums[i], radius, *tones[i % 3], i)
    face = path(
        "M28 -26C44 -46 62 -50 78 -46C64 -40 56 -30 52 -14zM-28 -26C-44 -46 -62 -50 -78 -46C-64 -40 -56 -30 -52 -14z",
        "#e0a350",
        "#a5703a",
        2.4,
    )
    face += path("M-44 -6C-44 -34 -24 -44 0 -44C24 -44 44 -34 44 -6C46 20 26 38 0 38C-26 38 -46 20 -44 -6z", "url(#face)", "#9a4438", 3)
    face += stroke("M-36 -18Q-20 -34 -4 -18M36 -18Q20 -34 4 -18", "#5a9a8c", 7)
    face += path(circle_path(-17, -7, 10), "#fffaea")
    face += path(circle_path(17, -7, 10), "#fffaea")
    face += path(circle_path(-15, -6, 5) + circle_path(15, -6, 5), "#6b4a44")
    face += path("M-26 12Q0 34 26 12Q20 32 0 32Q-20 32 -26 12z", "#fff3cf")
    face += stroke("M-12 19v10M0 22v10M12 19v10", "#c9604a", 2.4)
    face += stroke("M-9 6q9 -8 18 0", "#a8453a", 4)
    face += stroke("M-40 10C-66 14 -70 34 -92 30M40 10C60 22 58 40 78 44", "#e0a350", 4.5)
    return art + group(face, *drums[0], 1.06, None, -8)


def far_kite(x, y, scale, fill, line, kind):
    art = (
        path("M0 -30L26 0 0 40 -26 0z", fill) + stroke("M0 -30V40M-26 0H26", line, 2.4)
        if kind == 0
        else path("M0 -8C-16 -34 -52 -30 -50 -6C-48 8 -20 10 0 4C20 10 48 8 50 -6C52 -30 16 -34 0 -8zM-6 4L-16 34 0 22 16 34 6 4z", fill)
        + path(circle_path(-28, -10, 7) + circle_path(28, -10, 7), line)
    )
    return group(
        art
        + stroke(
            "M0 40C10 54 -6 66 8 80C18 92 6 102 16 114" if kind == 0 else "M-14 32C-8 50 -22 60 -12 78M14 32C24 48 12 62 24 78", line, 3
        ),
        x,
        y,
        scale,
        angle=14,
    )


def far_tent(x, y, scale):
    return group(
        path("M-20 0V-14Q0 -32 20 -14V0z", "#fff9e6")
        + stroke("M-20 -12Q0 -30 20 -12", "#d9a06a", 2.4)
        + path("M-4 0v-11h8v11z", "#d9836a")
        + stroke("M0 -24v-10l10 3 -10 3", "#d9836a", 2),
        x,
        y,
        scale,
    )


def plain(seed, y, swing, fill, count=12):
    own_rng = random.Random(seed)
    return land(continued(uneven(own_rng, y, swing, count)), 470, fill)


def tent(x, y, scale, band, line, lean=0):
    """Felt tent, tugged a little towards its kite."""
    art = ellipse(4, 2, 92, 9, "#b99a5c", fill_opacity=0.3)
    art += stroke("M-92 4L-70 -30M92 4L70 -30", "#a5855c", 2.6)
    art += path(f"M-76 0V-38C-62 -62 {-30 + lean} -80 {lean} -82C{30 + lean} -80 62 -62 76 -38V0Q0 12 -76 0z", "url(#felt)", LINE, 3)
    art += path("M-76 -38Q0 -24 76 -38V-24Q0 -10 -76 -24z", band, line, 2.4)
    art += stroke(
        "".join(f"M{dx} {num(-26 + 9 * (1 - (dx / 70) ** 2) + 1)}q5 -9 10 0q5 9 10 0" for dx in range(-70, 64, 22)), "#fff3cf", 2.4
    )
    art += stroke(f"M-50 -34C-42 -56 {lean - 20} -72 {lean - 12} -80M50 -34C42 -56 {lean + 20} -72 {lean + 12} -80", "#b59a78", 2.2)
    art += path(f"M{lean - 16} -78Q{lean} -92 {lean + 16} -78Q{lean} -72 {lean - 16} -78z", band, line, 2.4)
    art += path("M-17 6V-34Q0 -46 17 -34V6z", "url(#door)", line, 2.8)
    art += stroke("M0 -38V7M-12 -24q6 -8 12 0M0 -24q6 -8 12 0", "#fff0cc", 2)
    return group(art, x, y, scale)


def swallow(fill, line, accent):
    """The sand swallow: wide wings, forked tail, a smiling face; 300 wide."""
    art = path("M-14 40C-24 70 -58 96 -84 100C-62 78 -56 60 -44 34zM14 40C24 70 58 96 84 100C62 78 56 60 44 34z", fill, line, 3.4)
    art += stroke("M-30 52Q-44 78 -66 92M30 52Q44 78 66 92", "#fff3cf", 3)
    art += path(
        "M-20 -22C-60 -52 -112 -54 -152 -30C-146 -8 -128 4 -104 6C-76 8 -44 12 -22 24z"
        "M20 -22C60 -52 112 -54 152 -30C146 -8 128 4 104 6C76 8 44 12 22 24z",
        fill,
        line,
        3.4,
    )
    for side in (-1, 1):
        art += stroke(f"M{side * 140} -28C{side * 112} -42 {side * 66} -42 {side * 30} -18", "#fff3cf", 4)
        for dx, dy, radius, spot in ((104, -18, 15, accent), (66, -14, 12, "#fff3cf")):
            art += dot(side * dx, dy, radius, spot, stroke=line, stroke_width="2.400")
            art += stroke(
                f"M{side * dx - radius * 0.5:.1f} {dy}q{radius * 0.5:.1f} {-radius * 0.7:.1f} {radius} 0"
                f"M{side * dx - radius * 0.5:.1f} {dy + radius * 0.35:.1f}q{radius * 0.5:.1f} {-radius * 0.7:.1f} {radius} 0",
                line,
                1.8,
            )
    art += path("M0 -50C24 -50 32 -34 30 -14C30 10 26 40 0 52C-26 40 -30 10 -30 -14C-32 -34 -24 -50 0 -50z", "url(#belly)", line, 3.4)
    art += path("M-29 2Q0 18 29 2L26 24Q0 38 -26 24z", accent, line, 2.2)
    art += stroke("M-16 12q5 -6 10 1M-4 15q5 -6 10 1M9 14q4 -6 9 -1", "#fff3cf", 2.2)
    art += path(circle_path(-12, -24, 8) + circle_path(12, -24, 8), "#fffdf0", line, 2.2)
    art += path(circle_path(-10, -23, 3.6) + circle_path(10, -23, 3.6), "#5a4038")
    art += path("M-5 -12L0 -3 5 -12Q0 -16 -5 -12z", "#f0b04c", line, 2)
    art += stroke("M-22 -38Q-12 -46 -3 -36M22 -38Q12 -46 3 -36", line, 3)
    return art


def butterfly(fill, line, accent):
    art = path("M0 6C-16 56 -58 74 -78 54C-90 38 -64 10 -6 2zM0 6C16 56 58 74 78 54C90 38 64 10 6 2z", accent, line, 3.2)
    art += path("M-4 0C-24 -58 -96 -82 -124 -52C-138 -22 -100 16 -4 10zM4 0C24 -58 96 -82 124 -52C138 -22 100 16 4 10z", fill, line, 3.4)
    for side in (-1, 1):
        art += dot(side * 80, -30, 17, accent, stroke=line, stroke_width="2.400")
        art += dot(side * 80, -30, 7, "#fff3cf")
        art += stroke(
            f"M{side * 116} -42C{side * 96} -62 {side * 48} -54 {side * 24} -22M{side * 44} -6Q{side * 62} -6 {side * 104} -8",
            "#fff3cf",
            3.4,
        )
        art += dot(side * 46, 36, 9, "#fff3cf", stroke=line, stroke_width="2.200")
    art += path("M0 -26C10 -26 10 -12 8 0L4 44Q0 52 -4 44L-8 0C-10 -12 -10 -26 0 -26z", "url(#belly)", line, 3)
    art += stroke("M-4 -26C-8 -44 -18 -50 -28 -50M4 -26C8 -44 18 -50 28 -50", line, 3)
    art += path(circle_path(-28, -50, 4) + circle_path(28, -50, 4), "#f0c25a", line, 2)
    return art + stroke("M-7 -2h14M-6 12h12M-5 25h10", line, 2.2)


def ribbon(x, y, length, fill, line, width=9, phase=1):
    return path(
        rounded(
            f"M{x} {y}C{x + length * 0.25} {y - 16 * phase} {x + length * 0.4} {y + 16 * phase} {x + length * 0.62} {y + 2}"
            f"C{x + length * 0.78} {y - 10 * phase} {x + length * 0.9} {y + 2} {x + length} {y - 8}"
            f"C{x + length * 0.94} {y + 10} {x + length * 0.8} {y + width * 0.6} {x + length * 0.64} {y + width + 4}"
            f"C{x + length * 0.4} {y + width + 18 * phase} {x + length * 0.25} {y + width - 14 * phase} {x} {y + width}z"
        ),
        fill,
        line,
        2.2,
    )


def pole(x, y, height, ribbons):
    art = stroke(f"M{x} {y}V{y - height}", LINE, 8) + stroke(f"M{x - 1} {y}V{y - height}", "#dcb083", 3.4)
    for i, (fill, edge, length) in enumerate(ribbons):
        art += ribbon(x + 2, y - height + 6 + i * 23, length, fill, edge, phase=1 if i % 2 else -1)
    return art + dot(x, y - height - 4, 6, "#f0c25a", stroke=LINE, stroke_width="2.200")


def sheep(x, y, scale, flip=1):
    art = ellipse(0, 1, 28, 4, "#b99a5c", fill_opacity=0.3)
    art += stroke("M-13 0v-12M-5 0v-11M8 0v-11M15 0v-12", "#a58a74", 4)
    corners = oval(0, -24, 24, 15, 11)
    art += path(scallop(corners, 0.5, closed=True), "#fffaec", "#b59f86", 2.4)
    art += path("M18 -34C28 -40 42 -32 41 -22C38 -14 26 -16 20 -22z", "#d9bf9f", "#a58a74", 2.2)
    art += path("M22 -34q-8 -2 -10 6q8 2 12 -1z", "#d9bf9f", "#a58a74", 2)
    art += '<circle cx="32" cy="-27" r="1.900" fill="#5a4038"/>'
    art += stroke("M-12 -28q5 -6 10 0M2 -22q5 -6 10 0", "#dccdb4", 2.2)
    return group(art, x, y, scale * flip, scale_y=scale)


def horse(x, y, scale):
    """Grazing, mane and tail blown to the right."""
    fill = "url(#horse)"
    edge = "#94663f"
    art = ellipse(0, 2, 70, 7, "#b99a5c", fill_opacity=0.3)
    art += path("M-40 -46L-44 0h9L-28 -34M38 -48L42 0h9L50 -40", "#c99a66", edge, 2.6)
    art += path("M44 -66C60 -72 84 -56 104 -62C96 -44 72 -40 50 -52z", "#fbe6b8", edge, 2.4)
    art += path(
        "M-48 -58C-44 -74 -20 -72 0 -70C22 -76 50 -74 54 -56C58 -44 50 -36 44 -32L36 0"
        "H26L26 -30C8 -24 -12 -26 -24 -30L-26 0H-36L-40 -34C-46 -40 -50 -48 -48 -58z",
        fill,
        edge,
        3,
    )
    art += path("M-22 -70C-44 -70 -60 -50 -72 -24C-80 -18 -90 -10 -86 -4C-80 4 -68 0 -62 -10C-52 -22 -42 -34 -32 -42z", fill, edge, 3)
    art += path(
        "M-26 -72C-44 -72 -60 -54 -68 -34C-56 -38 -50 -34 -40 -46C-34 -44 -26 -52 -18 -56C-18 -64 -20 -70 -26 -72z", "#fbe6b8", edge, 2.4
    )
    art += '<circle cx="-72" cy="-18" r="2.200" fill="#5a4038"/>' + path("M-64 -30l-4 -9 9 3z", fill, edge, 2)
    art += path("M-8 -71C-4 -56 -4 -50 -8 -40H22C28 -50 26 -62 22 -73z", "#d9705a", "#9a4438", 2.4)
    art += stroke("M-8 -46H23", "#ffdf9a", 3)
    return group(art, x, y, scale)


def cart(x, y):
    art = stroke("M-60 -20H56M-60 -20L-100 -4", LINE, 8)
    art += stroke("M-60 -21H56M-60 -21L-98 -5", "#dcb083", 3.4)
    art += path("M-50 -24V-52H48V-24z", "#e6c08c", LINE, 2.6)
    art += stroke("M-50 -38H48M-18 -52v28M16 -52v28", "#b98f5c", 2)
    for dx, dy, fill, edge in ((-30, -56, "#f3b08a", "#a8604c"), (4, -58, "#f6e2b0", "#b09a60"), (32, -55, "#a9d3c2", "#5d8a84")):
        art += path(f"M{dx - 18} {dy + 4}Q{dx - 20} {dy - 12} {dx} {dy - 12}Q{dx + 20} {dy - 12} {dx + 18} {dy + 4}z", fill, edge, 2.4)
        art += stroke(f"M{dx - 8} {dy - 11}v15M{dx + 8} {dy - 11}v15", edge, 1.8)
    return group(
        art
        + dot(0, -14, 23, "none", stroke=LINE, stroke_width=8)
        + dot(0, -14, 23, "none", stroke="#dcb083", stroke_width="3.400")
        + stroke("M0 -37V9M-23 -14H23M-16 -30L16 2M16 -30L-16 2", LINE, 3)
        + dot(0, -14, 5, "#f0c25a", stroke=LINE, stroke_width="2.200"),
        x,
        y,
    )


def blown_tuft(rng, x, y, width, count, tallest, ink, has_flowers=0):
    """All blades bend to the right."""
    back = in_front = flowers = ""
    for i in range(count):
        t = (i + 0.5) / count - 0.5
        x0 = t * width * 0.8
        height = tallest * (1 - 1.3 * abs(t) ** 1.8) * rng.uniform(0.8, 1)
        bend = height * rng.uniform(0.9, 1.4)
        blade = rounded(
            f"M{x0 - 4} 1C{x0 - 2} {-height * 0.7} {x0 + bend * 0.4} {-height} {x0 + bend} {-height * 0.94}"
            f"C{x0 + bend * 0.5} {-height * 0.74} {x0 + 8} {-height * 0.4} {x0 + 5} 1z"
        )
        if i % 2:
            back += blade
        else:
            in_front += blade
        if has_flowers and i % 4 == 1:
            flowers += dot(
                x0 + bend * 0.6,
                -height * 1.0,
                3.4 if tallest < 34 else 5,
                ("#f0866a", "#9f86c4", "#fff6dc")[i // 4 % 3],
                stroke="#7a5a3a",
                stroke_width="1.600",
            )
    return wrap(group(path(back, "url(#dark)") + path(in_front, "url(#blade)", "#6b6a34", ink) + flowers, x, y), x - width, x + width * 1.4)


def flags(shift):
    """Cloths on a line, all blown the same way."""
    art = stroke("M-180 -30Q-110 50 0 46Q110 50 180 -30", "#6b4a3a", 3.4)
    tones = (
        ("url(#red)", "#7d2c24"),
        ("url(#cream)", "#8a6a4a"),
        ("url(#teal)", "#245a56"),
        ("url(#gold)", "#8a5a24"),
        ("url(#plum)", "#54386a"),
    )
    course = spline(points("-180 -30, -120 22, -60 42, 0 46, 60 42, 120 22, 180 -30"), step=3)
    pegs = walk(course, 37)
    for i, (x, y) in enumerate(pegs[1:-1]):
        next_peg = pegs[i + 2]
        fill, edge = tones[(i + shift) % 5]
        length = 46 + 6 * (i * 7 % 3)
        art += path(
            rounded(
                f"M{x + 2} {y}L{next_peg[0] - 3} {next_peg[1]}C{next_peg[0] + 1} {next_peg[1] + length * 0.4}"
                f" {next_peg[0] + 15} {next_peg[1] + length * 0.5} {next_peg[0] + 13} {next_peg[1] + length}Q{next_peg[0] - 2}"
                f" {next_peg[1] + length - 9} {x + 17} {y + length}C{x + 18} {y + length * 0.5} {x + 4} {y + length * 0.4} {x + 2} {y}z"
            ),
            fill,
            edge,
            2.6,
        )
        art += stroke(rounded(f"M{x + 12} {y + length * 0.5}q7 -8 13 0q5 7 11 0"), "#fff3cf" if (i + shift) % 5 != 1 else "#d9705a", 2.6)
    return art
