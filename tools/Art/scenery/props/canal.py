"""The things that the drowned canal town is made of."""
import math

from scenery.shapes import lantern, leaf, lens, roof
from scenery.svg import WIDTH, circle_path, cord, dot, ellipse, group, num, path, points, rounded, scallop, stroke, xy

EDGE = "#5f7880"


def ripple(x, y, reach):
    """The ring that a drop leaves on the water."""
    return rounded(f"M{x - reach} {y}a{reach} {reach * 0.24} 0 1 0 {2 * reach} 0a{reach} {reach * 0.24} 0 1 0 {-2 * reach} 0z")


def rain(rng, count, top, bottom, shortest, longest):
    streaks = ""
    for i in range(count):
        length = rng.uniform(shortest, longest)
        x = (i + rng.random()) * WIDTH / count
        y = rng.uniform(top, bottom - length)
        streaks += rounded(f"M{x} {y}l{-length * 0.2} {length}")
    return streaks


def gable(x, y, reach, height, steps=3, angle=0, wall="url(#wallFar)", tile="url(#tileFar)"):
    """Far house end with a stepped top, standing in the water."""
    reaches = [reach * (1 - i / steps * 0.78) for i in range(steps)]
    outline = f"M{-reach} 30V{num(-height * 0.55)}"
    caps = ""
    for i in range(steps):
        half = reaches[i]
        top = -height * 0.55 - height * 0.45 * (i + 1) / steps
        next_half = reaches[i + 1] if i + 1 < steps else 0
        outline += rounded(f"M{-half} 30V{top}H{half}V30z")
        caps += rounded(
            f"M{-half - 5} {top - 5}Q{-half + 2} {top + 1} {(-next_half - 2 if next_half else 0)} {top + 1}V{top + 6}H{-half - 2}z"
            f"M{half + 5} {top - 5}Q{half - 2} {top + 1} {(next_half + 2 if next_half else 0)} {top + 1}V{top + 6}H{half + 2}z"
        )
    return group(
        path(outline, wall)
        + path(caps, tile)
        + path(
            rounded(f"M{-reach * 0.2} {-height * 0.3}h{reach * 0.4}v{-height * 0.22}q{-reach * 0.2} {-height * 0.12} {-reach * 0.4} 0z"),
            "#8fa5a8",
            fill_opacity=0.7,
        ),
        x,
        y,
        angle=angle,
    )


def far_roof(x, y, reach, height, angle=0):
    outline = rounded(
        f"M{-reach} {-height * 0.06}Q{-reach * 0.62} {-height * 0.2} {-reach * 0.5} {-height}H{reach * 0.5}"
        f"Q{reach * 0.62} {-height * 0.2} {reach} {-height * 0.06}L{reach * 0.92} 24H{-reach * 0.92}z"
    )
    art = path(outline, "url(#tileFar)")
    art += stroke(
        "".join(
            rounded(f"M{reach * 0.5 * t} {-height + 3}Q{reach * 0.6 * t} {-height * 0.3} {reach * 0.92 * t} 10")
            for t in (-0.8, -0.4, 0, 0.4, 0.8)
        ),
        "#eef0e4",
        2,
        stroke_opacity=0.35,
    )
    art += stroke(
        rounded(
            f"M{-reach * 0.5 - 7} {-height - 9}Q{-reach * 0.5} {-height - 1} {-reach * 0.36} {-height - 1}"
            f"H{reach * 0.36}Q{reach * 0.5} {-height - 1} {reach * 0.5 + 7} {-height - 9}"
        ),
        "#7f979f",
        5,
    )
    return group(art, x, y, angle=angle)


def dragon_neck(stone, edge):
    """Spines along the neck."""
    spines = points("214 -176, 246 -160, 272 -134, 290 -102, 300 -66, 304 -28")
    art = path(
        "".join(rounded(f"M{x - 14} {y + 4}Q{x + 14} {y - 14} {x + 26} {y - 16}Q{x + 18} {y + 8} {x + 4} {y + 24}z") for x, y in spines),
        "url(#stoneDark)",
    )
    art += path("M128 40C120 -20 128 -62 162 -92L206 -180C262 -160 302 -100 306 -20V40z", stone)
    # Belly plates and scales.
    art += path("M128 40C120 -20 128 -62 162 -92L186 -80C160 -52 154 -16 160 40z", "#e6e6d2", fill_opacity=0.75)
    art += stroke("M127 -4q18 6 30 2M130 -26q18 6 30 0M137 -48q16 6 28 -2M149 -68q14 4 26 -4", edge, 2.4, stroke_opacity=0.6)
    scales = ""
    for i in range(8):
        for j in range(5):
            x = 180 + j * 25 + i % 2 * 12 - max(0, 3 - i) * 2
            y = -126 + i * 20
            if x < 212 + (y + 170) * 0.75 and x < 292:
                scales += rounded(f"M{x - 11} {y}q11 17 22 0")
    return art + stroke(scales, edge, 2.4, stroke_opacity=0.5)


def dragon_mane(shine, edge):
    """Round stone curls behind the cheek, and the horns."""
    art = ""
    for x, y, radius in (
        (196, -186, 25),
        (222, -160, 24),
        (224, -128, 23),
        (208, -98, 22),
        (182, -76, 20),
        (190, -150, 26),
        (186, -118, 24),
    ):
        art += dot(x, y, radius, "url(#curl)")
        art += stroke(
            rounded(
                f"M{x + radius * 0.62} {y}a{radius * 0.62} {radius * 0.62} 0 1 0 {-radius * 0.6} {radius * 0.6}"
                f"a{radius * 0.34} {radius * 0.34} 0 1 0 {-radius * 0.3} {-radius * 0.55}"
            ),
            edge,
            2.8,
            stroke_opacity=0.7,
        )
    # Horns.
    art += stroke(
        "M150 -182C172 -214 206 -226 258 -230M186 -212C194 -232 208 -244 226 -250M222 -227C236 -218 248 -212 264 -210", "#7b9693", 13
    )
    art += stroke("M152 -186C174 -216 208 -229 254 -233M188 -216C196 -233 209 -244 223 -249", shine, 3, stroke_opacity=0.7)
    return art


def dragon_mouth(stone, shine):
    """Open mouth, the pearl, lower jaw."""
    art = path("M20 -112L160 -122L176 -78L92 -56L24 -70z", "#7d918e")
    art += path(
        "M176 -104C182 -66 150 -40 104 -38C66 -36 34 -40 16 -58C8 -68 10 -80 18 -84C26 -70 44 -66 66 -68C104 -70 136 -84 150 -106z", stone
    )
    art += path("M38 -68l7 -17 9 16zM128 -84l4 -17 12 10z", shine)
    art += dot(84, -86, 50, "url(#glow)")
    art += dot(84, -86, 22, "url(#pearl)")
    art += stroke("M70 -92q4 -11 14 -13", "#fff", 3.4)
    art += path("M40 -42C36 -22 44 -10 34 4C54 -4 60 -20 58 -38zM68 -38C66 -18 76 -8 70 8C88 -4 92 -20 86 -38z", "url(#stoneDark)")
    return art


def dragon_face(stone, shine, edge):
    """Upper jaw, nose, brow."""
    art = path(
        "M172 -96C150 -112 122 -112 96 -114C64 -116 38 -108 16 -100C0 -98 -8 -110 -6 -124C-10 -142 4 -158 24 -156"
        "C36 -154 42 -146 54 -146C70 -146 76 -158 88 -172C106 -194 150 -200 180 -184C206 -168 204 -116 172 -96z",
        stone,
    )
    art += stroke(
        "M-2 -128C-4 -142 8 -152 24 -150C36 -148 42 -140 54 -140C72 -140 80 -154 92 -168C110 -186 146 -192 172 -180",
        shine,
        4,
        stroke_opacity=0.75,
    )
    art += stroke("M20 -128a11 11 0 1 0 -8 -9a6 6 0 1 0 6 -5", edge, 3.4)
    art += path("M20 -102l5 14 9 -17zM64 -113l6 15 9 -15zM100 -113l8 16 8 -14z", shine)
    art += stroke("M30 -104C60 -118 96 -120 126 -116", edge, 2.6, stroke_opacity=0.6)
    art += ellipse(120, -150, 17, 15, "#f6f1dc")
    art += '<circle cx="114" cy="-148" r="8" fill="#5d7678"/><circle cx="111" cy="-151" r="2.600" fill="#fffbe6"/>'
    art += path(
        "M92 -158C96 -180 130 -186 154 -170C160 -178 170 -180 176 -176C170 -170 168 -160 162 -154C146 -168 116 -172 92 -158z",
        "url(#stoneDark)",
    )
    art += path("M158 -140C176 -160 198 -160 214 -170C210 -146 192 -126 166 -126z", "url(#curl)")
    art += stroke("M168 -136Q188 -142 202 -156", edge, 2.4, stroke_opacity=0.6)
    return art


def dragon():
    """Stone head on a bent neck, nose to the left, the water on y 0."""
    stone = "url(#stone)"
    edge = "#6f8a8a"
    shine = "#f0eeda"
    art = dragon_neck(stone, edge)
    art += dragon_mane(shine, edge)
    art += dragon_mouth(stone, shine)
    art += dragon_face(stone, shine, edge)
    # Whisker, moss, runnels.
    art += stroke("M4 -108C-20 -92 -44 -96 -46 -74C-46 -58 -26 -58 -28 -72", "#8aa3a1", 5.5)
    for cushion in (points("136 -190, 148 -198, 162 -198, 176 -192, 186 -184"), [(232, -162), (246, -158), (258, -148), (268, -136)]):
        art += path(
            scallop(cushion, 0.55)
            + rounded(
                f"Q{cushion[-1][0] - 4} {cushion[-1][1] + 16} {(cushion[0][0] + cushion[-1][0]) / 2 + 3} {cushion[0][1] + 11}"
                f"Q{cushion[0][0] + 6} {cushion[0][1] + 15} {xy(cushion[0])}z"
            ),
            "url(#moss)",
        )
    art += stroke(
        "M150 -92C152 -60 146 -30 148 2M60 -40C62 -26 58 -12 60 4M112 -38C114 -24 110 -10 112 4", "#fbfcf2", 4, stroke_opacity=0.75
    )
    return art


def leaning_pagoda():
    """Only its upper floors are dry."""
    tower = ""
    y = 10
    for i, reach in enumerate((56, 48, 40, 32)):
        height = 27 - i * 2
        tower += path(rounded(f"M{-reach * 0.6} {y}V{y - height}H{reach * 0.6}V{y}z"), "url(#wallFar)")
        tower += path(
            "".join(f"M{num(dx - 4)} {y - 3}v-12q4 -6 8 0v12z" for dx in (-reach * 0.32, 0, reach * 0.32)), "#8fa5a8", fill_opacity=0.8
        )
        y -= height - 2
        tower += path(
            rounded(
                f"M{-reach - 4} {y - 7}Q{-reach * 0.7} {y - 4} {-reach * 0.5} {y - 16}H{reach * 0.5}"
                f"Q{reach * 0.7} {y - 4} {reach + 4} {y - 7}Q{reach * 0.7} {y + 6} 0 {y + 6}Q{-reach * 0.7} {y + 6} {-reach - 4} {y - 7}z"
            ),
            "url(#tileFar)",
        )
        y -= 14
    tower += stroke(f"M0 {y}v-30", "#8ea5ab", 4)
    return tower + path(circle_path(0, y - 12, 6), "#a9bab6")


def window(x, y, width, height):
    return (
        f'<rect x="{num(x)}" y="{num(y)}" width="{num(width)}" height="{num(height)}" rx="3" fill="url(#lit)" stroke="#8'
        'a6a50" stroke-width="2.600"/>'
        + stroke(rounded(f"M{x + width / 3} {y}v{height}M{x + width * 2 / 3} {y}v{height}M{x} {y + height / 2}h{width}"), "#a9825e", 1.7)
    )


def umbrella(x, y, radius, fill, line, angle=0):
    """Open paper umbrella seen from outside, its tip up."""
    art = path(
        rounded(
            f"M{-radius} 0C{-radius * 0.92} {-radius * 0.5} {-radius * 0.4} {-radius * 0.7} 0 {-radius * 0.74}C{radius * 0.4}"
            f" {-radius * 0.7} {radius * 0.92} {-radius * 0.5} {radius} 0Q{radius * 0.8} {-radius * 0.14} {radius * 0.6} {radius * 0.03}"
            f"Q{radius * 0.4} {-radius * 0.12} {radius * 0.2} {radius * 0.04}Q0 {-radius * 0.1} {-radius * 0.2} {radius * 0.04}"
            f"Q{-radius * 0.4} {-radius * 0.12} {-radius * 0.6} {radius * 0.03}Q{-radius * 0.8} {-radius * 0.14} {-radius} 0z"
        ),
        fill,
        line,
        2.6,
    )
    art += stroke(
        rounded(
            f"M0 {-radius * 0.74}Q{-radius * 0.5} {-radius * 0.5} {-radius * 0.6} 0"
            f"M0 {-radius * 0.74}Q{-radius * 0.18} {-radius * 0.4} {-radius * 0.2} 0M0 {-radius * 0.74}"
            f"Q{radius * 0.18} {-radius * 0.4} {radius * 0.2} 0M0 {-radius * 0.74}Q{radius * 0.5} {-radius * 0.5} {radius * 0.6} 0"
        ),
        line,
        1.6,
        stroke_opacity=0.55,
    )
    art += stroke(
        rounded(f"M{-radius * 0.84} {-radius * 0.24}Q0 {-radius * 0.62} {radius * 0.84} {-radius * 0.24}"),
        "#fff6e0",
        2.6,
        stroke_opacity=0.8,
    )
    art += stroke(f"M0 {num(-radius * 0.74)}v-7", line, 3.4)
    return group(art, x, y, angle=angle)


def stepped_wall(reach, y, steps, height):
    """White end wall with a stepped, tiled top."""
    outline = f"M{-reach} 8"
    caps = ""
    step = reach / steps
    tops = [y - height * i / steps for i in range(steps)]
    for i, top in enumerate(tops):
        outline += rounded(f"V{top}H{-reach + step * (i + 1)}")
    for i, top in reversed(list(enumerate(tops))):
        outline += rounded(f"V{top}H{reach - step * i}")
    outline += "V8z"
    for side in (-1, 1):
        for i, top in enumerate(tops):
            outer, inner = side * (reach - step * i + 6), side * (reach - step * (i + 1))
            caps += rounded(f"M{outer + side * 3} {top - 12}Q{outer - side * 6} {top - 4} {inner} {top - 5}V{top + 3}H{outer - side * 2}z")
    return path(outline, "url(#wall)", "#8a9a98", 2.6) + path(caps, "url(#tile)", EDGE, 2.4)


def townhouse(x, y):
    """Upper floor of a merchant's house, the lower one is under water."""
    art = ellipse(0, 8, 158, 9, "#7fa0a0", fill_opacity=0.35)
    art += path("M-96 6V-72H110V6z", "url(#wall)", "#8a9a98", 2.6)
    art += path("M-84 6V-20H102V6z", "#d9c7a8", "#a08a6a", 2.2)
    art += stroke("".join(f"M{dx} 6v-26" for dx in range(-70, 102, 14)), "#b59d78", 2)
    for dx in (-74, -18, 38):
        art += window(dx, -62, 44, 36)
    art += stroke("M-92 6V-72M-24 6V-72M32 6V-72M104 6V-72", "#7d5a44", 7)
    art += stroke("M-93 6V-72M-25 6V-72M31 6V-72M103 6V-72", "#b98a66", 3)
    art += roof(8, -70, 142, 56, 84, "url(#tile)", EDGE, "#e6ebe4", up=14, tiles=13, line_width=2.8, band="#dfe7e2")
    art += group(stepped_wall(38, -92, 3, 52), -106, 0)
    art += dot(-106, -84, 10, "#a9bab8", stroke="#8a9a98", stroke_width="2.400")
    art += lantern(128, -64, 0.8, glow="url(#glow)") + lantern(92, -64, 0.6, glow="url(#glow)")
    # Flower box, heron on the ridge.
    art += path(scallop(points("-78 -22, -70 -28, -58 -30, -46 -30, -34 -28, -28 -22"), 0.5) + "z", "#9dbb7c", "#6d8f62", 2)
    art += path(circle_path(-68, -27, 4) + circle_path(-54, -30, 4.4) + circle_path(-40, -28, 4), "#e98f7c")
    art += stroke("M60 -128v-15M66 -128v-15", "#8a7a5c", 2.2)
    art += path(
        "M44 -146C50 -158 62 -162 72 -156C78 -162 70 -172 74 -180C78 -186 86 -184 86 -178"
        "L98 -174 85 -172C81 -168 88 -158 80 -148C70 -140 54 -140 44 -146z",
        "#fbfaf0",
        "#8a9a98",
        2.4,
    )
    art += '<circle cx="81" cy="-178" r="1.700" fill="#4a5a60"/>'
    return group(art + path(lens(0, 8, 140, 2.6) + lens(-60, 13, 50, 2), "#fbfcf0", fill_opacity=0.9), x, y)


def willow(rng, x, y, height, lean):
    art = path(
        rounded(
            f"M{-9} 4C-6 {-height * 0.4} {lean - 8} {-height * 0.5} {lean - 3} {-height * 0.86}"
            f"L{lean + 5} {-height * 0.86}C{lean + 4} {-height * 0.5} 10 {-height * 0.3} 11 4z"
        ),
        "url(#bark)",
        "#7a7258",
        2.6,
    )
    far_twigs = near_twigs = near_leaves = far_leaves = ""
    for i in range(19):
        t = (i + 0.5) / 19 * 2 - 1
        tip_x = lean + t * height * 0.62
        top = -height * (1.06 - 0.34 * abs(t) ** 2.2)
        length = height * rng.uniform(0.42, 0.74) * (1 - 0.2 * abs(t))
        twig = rounded(
            f"M{lean} {-height * 0.84}Q{lean + t * height * 0.4} {top - height * 0.12} {tip_x} {top + height * 0.1}"
            f"Q{tip_x + t * 9} {top + length * 0.6} {tip_x + t * 5 - 2} {top + length}"
        )
        leaves = ""
        for j in range(8):
            leaf_y = top + height * 0.08 + (length - height * 0.08) * j / 7.4
            leaf_x = tip_x + t * 8 * math.sin(j / 7 * 3)
            leaves += leaf(leaf_x, leaf_y, 17, 70 if j % 2 else 112, 0.17)
        if i % 2:
            near_twigs += twig
            near_leaves += leaves
        else:
            far_twigs += twig
            far_leaves += leaves
    return group(
        stroke(far_twigs, "#93a878", 2)
        + path(far_leaves, "#9db886")
        + art
        + stroke(near_twigs, "#87a065", 2.2)
        + path(near_leaves, "url(#leaf)"),
        x,
        y,
    )


def bridge(x, y):
    """The crown of an arched bridge, the rest is drowned."""
    art = ellipse(0, 8, 190, 9, "#7fa0a0", fill_opacity=0.35)
    art += path(
        "M-186 8C-130 -10 -84 -52 -40 -64Q0 -74 40 -64C84 -52 130 -10 186 8H92C84 -24 44 -42 0 -42C-44 -42 -84 -24 -92 8z",
        "url(#slab)",
        "#7d908f",
        3,
    )
    art += stroke("M-92 8C-84 -24 -44 -42 0 -42C44 -42 84 -24 92 8", "#f8f7ea", 5.5)
    art += stroke(
        "M-76 -14l-12 -12M-50 -31l-9 -14M-18 -41l-3 -16M18 -41l3 -16M50 -31l9 -14M76 -14l12 -12M-130 -8l-30 10M130 -8l30 10", "#9fb0ac", 2.2
    )
    # Parapet with little lions.

    def deck_y(dx):
        return -64 * math.cos(min(1, abs(dx) / 186) * math.pi / 2) ** 1.25 - 6

    posts = list(range(-150, 151, 50))
    art += cord("M" + "L".join(f"{dx} {num(deck_y(dx) - 17)}" for dx in range(-150, 151, 10)), "#8a9a98", 8, "#eceee2", 3.6)
    for dx in posts:
        art += path(f"M{dx - 5} {num(deck_y(dx) + 4)}v-26h10v26z", "#e4e8dc", "#8a9a98", 2.2)
        art += f'<circle cx="{dx}" cy="{num(deck_y(dx) - 27)}" r="6.500" fill="#eef0e4" stroke="#8a9a98" stroke-width="2.200"/>'
    return group(art + path(lens(0, 9, 84, 2.4) + lens(-130, 11, 46, 2) + lens(130, 11, 46, 2), "#fbfcf0", fill_opacity=0.9), x, y)


def sampan(x, y, scale=1):
    art = ellipse(0, 9, 104, 7, "#7fa0a0", fill_opacity=0.4)
    art += stroke("M-44 -6L-28 -74", "#8a6a4c", 4) + umbrella(-24, -70, 52, "url(#oil)", "#a8733a", angle=6)
    art += path("M34 -8V-34Q34 -40 42 -40H62Q70 -40 70 -34V-8z", "#c9a06e", "#8a6242", 2.4)
    art += stroke("M34 -26h36M52 -40v32", "#a5794e", 2)
    art += path(circle_path(43, -44, 6) + circle_path(55, -46, 6.5) + circle_path(64, -43, 5.5), "#f0a25c", "#b0652c", 2)
    art += path(
        "M-108 -26C-92 -10 -74 -6 -56 -6H64C84 -8 98 -16 110 -30L120 -27C110 -4 94 8 72 10H-62C-88 8 -106 -6 -116 -22z",
        "url(#hull)",
        "#7a5638",
        2.8,
    )
    art += stroke("M-104 -16C-90 -2 -74 2 -58 2H66C86 0 100 -8 110 -20", "#ecc994", 2.8)
    return group(art + path(lens(0, 10, 84, 2.4) + lens(90, 12, 30, 2), "#fbfcf0", fill_opacity=0.9), x, y, scale)


def temple(x, y):
    """Two roofs of the tower that stood over the market square, with its bell."""
    art = ellipse(0, 8, 136, 9, "#7fa0a0", fill_opacity=0.35)
    art += roof(0, 8, 138, 50, 76, "url(#tile)", EDGE, None, up=16, tiles=13, line_width=2.8, band="#dfe7e2")
    art += path("M-64 -40V-98H64V-40z", "#f1efdf", "#8a9a98", 2.4)
    art += stroke("M-60 -40V-54H60V-40M-60 -54H60", "#b5604c", 3)
    art += stroke("".join(f"M{dx} -40v-14" for dx in range(-48, 60, 12)), "#b5604c", 2.4)
    art += path("M0 -100v10M-14 -58C-18 -62 -14 -66 -14 -76C-14 -92 14 -92 14 -76C14 -66 18 -62 14 -58z", "url(#bell)", "#7c6a34", 2.6)
    art += stroke("M-13 -68h26", "#7c6a34", 2)
    art += stroke("M-61 -38V-98M61 -38V-98M-30 -54V-98M30 -54V-98", "#84463a", 8)
    art += stroke("M-62 -38V-98M60 -38V-98M-31 -54V-98M29 -54V-98", "#cf7a62", 3.6)
    art += roof(0, -95, 108, 56, 36, "url(#tile)", EDGE, "#e6ebe4", up=16, line_width=2.8, band="#dfe7e2")
    art += path("M-6 -152Q0 -170 6 -152z", "#e8b452", "#8d5a1c", 2)
    art += lantern(-88, -94, 0.7, glow="url(#glow)") + lantern(88, -94, 0.7, glow="url(#glow)")
    return group(art + path(lens(0, 9, 120, 2.6) + lens(-70, 14, 44, 2), "#fbfcf0", fill_opacity=0.9), x, y)


def iris(x, y, scale=1):
    back = in_front = ""
    for i in range(9):
        t = i / 8 - 0.5
        tip_x = t * 46
        height = 30 * (1 - 1.1 * abs(t) ** 1.7)
        blade = rounded(
            f"M{t * 20 - 3} 1Q{tip_x * 0.2 - 3} {-height * 0.6} {tip_x} {-height}Q{tip_x * 0.3 + 5} {-height * 0.4} {t * 20 + 3} 1z"
        )
        if i % 2:
            back += blade
        else:
            in_front += blade
    art = ellipse(0, 1, 26, 4, "#4f6a70", fill_opacity=0.2)
    art += path(back, "url(#dark)")
    art += path(in_front, "url(#blade)", "#33584c", 1.8)
    for dx, dy in ((-11, -25), (12, -26)):
        art += path(
            f"M{dx} {dy + 6}C{dx - 9} {dy + 5} {dx - 9} {dy - 3} {dx - 4} {dy - 2}"
            f"Q{dx} {dy - 9} {dx + 4} {dy - 2}C{dx + 9} {dy - 3} {dx + 9} {dy + 5} {dx} {dy + 6}z",
            "#b9aee6",
            "#5d5590",
            1.8,
        )
        art += f'<circle cx="{dx}" cy="{dy + 1}" r="1.700" fill="#ffe08a"/>'
    return group(art, x, y, scale)


def coil(x, y):
    art = ellipse(0, 1, 30, 5, "#4f6a70", fill_opacity=0.22)
    for _, (reach, dy) in enumerate(((25, -5), (22, -12), (18, -19))):
        art += ellipse(0, dy, reach, 7, "url(#rope)", stroke="#7a5a3a", stroke_width=2.2)
    return group(art + ellipse(0, -21, 9, 3, "#8a6a46") + cord("M22 -4Q36 2 46 -3", "#7a5a3a", 6, "#dcb988", 2.6), x, y)


def willow_twigs(rng, count):
    art = cord("M-6 -10C30 4 80 8 150 2", "#5a5a40", 7, "#a9a070", 3)
    back = in_front = twigs = ""
    for i in range(count):
        x = 8 + i * 138 / count
        length = rng.uniform(64, 132) * (1 - 0.35 * i / count)
        twigs += rounded(f"M{x} 0Q{x + 8} {length * 0.5} {x + 2} {length}")
        leaves = ""
        leaf_count = int(length / 13)
        for j in range(leaf_count):
            t = (j + 1) / leaf_count
            leaves += leaf(x + 16 * t * (1 - t) + 2 * t, length * t - 6, 19, 62 if j % 2 else 118, 0.16)
        if i % 2:
            back += leaves
        else:
            in_front += leaves
    art += stroke(twigs, "#4f7a58", 2) + path(back, "url(#dark)") + path(in_front, "url(#blade)", "#33584c", 1.7)
    return art
