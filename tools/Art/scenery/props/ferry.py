"""The things that the ferry is made of."""
import math

from scenery.shapes import grass, lantern, leaf, lens, roof
from scenery.svg import WIDTH, continued, cord, dot, ellipse, group, num, path, rounded, scallop, stroke, wrap_around, xy


def islet(x, y, reach):
    art = ellipse(x, y + 9, reach * 1.06, 9, "#6f9a92", fill_opacity=0.35)
    art += path(lens(x, y + 5, reach * 1.08, 6), "#fff6dc", fill_opacity=0.7)
    top = [(x - reach + 2 * reach * i / 14, y - 2 - reach * 0.14 * math.sin(math.pi * (i + 0.2) / 14.4) - i % 3 * 2.5) for i in range(15)]
    art += path(
        rounded(f"M{x - reach} {y + 2}Q{x} {y + 12} {x + reach} {y + 2}L{x + reach * 0.9} {y - 8}H{x - reach * 0.9}z"),
        "#e3cb9b",
        "#a98f60",
        2.2,
    )
    art += path(scallop(top, 0.55) + rounded(f"Q{x} {y + 7} {xy(top[0])}z"), "url(#grass)", "#6f9560", 2.4)
    return art


def boat(x, y, scale=1):
    art = ellipse(0, 24, 176, 11, "#5f8f8b", fill_opacity=0.34)
    # Sweep oar at the stern.
    art += cord("M-84 -66L-196 18", "#7d5b3c", 7.5, "#c79d68", 3.6)
    art += path("M-178 0L-206 26 -216 22 -190 -2z", "#c79d68", "#7d5b3c", 2.4)
    # Inside of the hull, mat roof in three pieces.
    art += path(
        "M-166 -50C-150 -34 -118 -24 -84 -22H84C124 -24 148 -40 164 -62C154 -30 130 -8 104 -2H-112C-142 -8 -158 -26 -166 -50z",
        "#9a7450",
        "#6f4b30",
        2,
    )
    art += cord("M96 -6L112 -98Q114 -106 126 -104", "#7d5b3c", 6, "#d2ab74", 2.8)
    for x0, x1, height, fill in ((-98, -34, 64, "url(#mat)"), (22, 84, 64, "url(#mat)"), (-46, 36, 76, "url(#mat)")):
        outline = (
            f"M{x0} 0V{-height + 18}Q{x0} {-height} {x0 + 18} {-height - 2}"
            f"Q{(x0 + x1) / 2:g} {-height - 8} {x1 - 18} {-height - 2}Q{x1} {-height} {x1} {-height + 18}V0z"
        )
        art += path(outline, fill, "#84623c", 2.8)
        ribs = (x1 - x0) // 16
        art += stroke(
            "".join(f"M{num(x0 + (x1 - x0) * i / ribs)} {(-height - 1 if 1 < i < ribs - 1 else -height + 5)}V0" for i in range(1, ribs)),
            "#9a7444",
            2,
            stroke_opacity=0.6,
        )
        art += stroke(rounded(f"M{x0 + 3} {-height * 0.62}H{x1 - 3}M{x0 + 3} {-height * 0.3}H{x1 - 3}"), "#f3dfae", 2, stroke_opacity=0.7)
    art += path("M84 0V-44Q84 -60 72 -64Q98 -60 98 -34V0z", "#ffd98f", "#84623c", 2.6)
    # Jars and a basket aft.
    art += path("M-132 -8C-140 -18 -138 -32 -128 -34H-116C-106 -32 -104 -18 -112 -8z", "#b9734d", "#7c4629", 2.6)
    art += stroke("M-130 -34h16", "#7c4629", 5)
    art += stroke("M-130 -35h16", "#d99a6c", 2.2)
    # Hull.
    art += path(
        "M-166 -50C-158 -26 -140 -10 -112 -6H104C134 -12 154 -32 164 -62L178 -58C174 -22 152 12 120 20H-114C-146 14 -172 -14 -178 -46z",
        "url(#hull)",
        "#6f4b30",
        3,
    )
    art += stroke("M-168 -36C-158 -16 -138 0 -112 4H108C138 0 158 -18 170 -42", "#e3bb84", 3.4)
    art += stroke("M-136 12C-120 14 100 14 128 12", "#7a5335", 2.2, stroke_opacity=0.6)
    art += stroke("M-96 10v6M-40 10v6M20 10v6M80 10v6", "#6f4b30", 2.4, stroke_opacity=0.6)
    art += path(lens(-20, 21, 150, 3) + lens(-150, 25, 46, 2) + lens(150, 24, 40, 2.4), "#fff8e2", fill_opacity=0.85)
    art += lantern(127, -103, 0.82, glow="url(#glow)")
    # Egret on the bow.
    art += '<g transform="translate(172 -60) scale(.8) translate(-162 62)">'
    art += stroke("M158 -60v-20M164 -60v-19", "#8a7a5c", 2.4)
    art += path(
        "M140 -84C148 -96 164 -98 174 -92C180 -98 172 -110 176 -118C180 -124 188 -122 188 -116"
        "L200 -112 187 -110C182 -106 190 -94 182 -84C172 -74 152 -76 140 -84z",
        "#fffdf4",
        "#a79f8c",
        2.4,
    )
    art += '<circle cx="183" cy="-116" r="1.800" fill="#4a4038"/></g>'
    return group(art, x, y, scale)


def house(x, y, scale=1):
    """Ferry house on stilts."""
    art = ellipse(0, 12, 150, 10, "#5f8f8b", fill_opacity=0.32)
    art += stroke("".join(f"M{dx} -36V10" for dx in (-112, -64, -16, 32, 80, 118)), "#6f4b30", 10)
    art += stroke("".join(f"M{dx - 1} -36V10" for dx in (-112, -64, -16, 32, 80, 118)), "#b58a5d", 5)
    art += path("".join(lens(dx, 10, 14, 2.4) for dx in (-112, -64, -16, 32, 80, 118)), "#fff8e2", fill_opacity=0.9)
    art += path("M-94 -42V-116H94V-42z", "url(#wall)", "#9a7444", 2.4)
    art += path("M-44 -42V-92Q-44 -104 -30 -104H30Q44 -104 44 -92V-42z", "#ffe0a0", "#a5744a", 2.6)
    art += stroke("M-14 -42V-104M14 -42V-104M-44 -84H44", "#b98a5c", 2)
    for dx in (-74, 74):
        art += dot(dx, -80, 15, "#ffe7b4", stroke="#a5744a", stroke_width=2.6)
        art += stroke(f"M{dx} -95v30M{dx - 15} -80h30", "#b98a5c", 2)
    art += stroke("M-98 -42V-116M-50 -42V-116M50 -42V-116M98 -42V-116", "#84362a", 9)
    art += stroke("M-99 -42V-116M-51 -42V-116M49 -42V-116M97 -42V-116", "#cf6a50", 4.4)
    art += path("M-134 -46H134V-34H-134z", "url(#hull)", "#6f4b30", 2.8)
    art += stroke("M-130 -43H130", "#ecc994", 2.4)
    art += stroke("M-130 -46V-66M130 -46V-66M-130 -64H-100M-130 -55H-100M100 -64H130M100 -55H130", "#9c4a35", 4)
    art += roof(0, -112, 152, 52, 62, "url(#tile)", "#4d6a70", "#f0cf8c", up=16, tiles=11, line_width=2.8, band="#cfe0cf")
    art += roof(0, -160, 74, 30, 26, "url(#tile)", "#4d6a70", "#f0cf8c", up=10, tiles=7, line_width=2.6, band="#cfe0cf")
    art += path("M-6 -196Q0 -212 6 -196z", "#e8b452", "#8d5a1c", 2)
    art += lantern(-128, -114, 0.74, glow="url(#glow)") + lantern(128, -114, 0.74, glow="url(#glow)")
    return group(art, x, y, scale)


def raft(x, y):
    """Bamboo raft with a basket."""
    art = ellipse(0, 9, 92, 6, "#5f8f8b", fill_opacity=0.32)
    art += path("M-86 -10C-92 -4 -90 4 -82 6H78C90 4 98 -6 102 -18L92 -20C88 -12 82 -8 72 -6L-78 -6z", "#c9cf95", "#71864f", 2.6)
    art += stroke("M-82 0H80C90 -2 94 -10 97 -18", "#8fa566", 2)
    art += stroke("M-50 -6V6M0 -6V6M50 -6V6", "#a5744a", 4)
    art += path("M-40 -8L-46 -30H-10L-16 -8z", "#dcb47a", "#8a6238", 2.4)
    art += stroke("M-44 -22H-12M-42 -15H-14", "#a97c48", 1.8)
    art += stroke("M-46 -30Q-28 -50 -10 -30", "#8a6238", 2.4)
    art += path(lens(0, 9, 80, 2.2), "#fff8e2", fill_opacity=0.85)
    return group(art, x, y)


def post(x, y, height=46):
    return (
        stroke(rounded(f"M{x} {y}V{y - height}"), "#6f4b30", 11)
        + stroke(rounded(f"M{x - 1} {y}V{y - height}"), "#c0946a", 5.5)
        + stroke(rounded(f"M{x - 5} {y - height * 0.7}h10M{x - 5} {y - height * 0.58}h10"), "#f0d9a8", 3)
        + path(lens(x, y, 14, 2.2), "#fff8e2")
    )


def shore(drop=0):
    heights = [446, 443, 447, 451, 447, 443, 446, 450, 452, 447, 442, 445, 449, 451, 447]
    corners = [(i * WIDTH / 15, heights[i] + drop) for i in range(15)]
    return continued(corners)


def tuft(rng, x, y, width, count, tallest, ink, thickness=1):
    return wrap_around(grass(rng, x, y, width, count, tallest, "#2d5140", ink, thickness, wild=True), x, width * 1.2)


def stone(x, reach, height):
    return group(
        path(
            f"M{-reach} 0C{-reach * 1.06:.1f} {-height * 0.6:.1f} {-reach * 0.62:.1f} {-height} {-reach * 0.06:.1f} {-height}"
            f"C{reach * 0.56:.1f} {-height} {reach * 1.08:.1f} {-height * 0.5:.1f} {reach} 0z",
            "url(#stone)",
            "#6a7a74",
            2.2,
        )
        + stroke(
            f"M{-reach * 0.62:.1f} {-height * 0.55:.1f}Q{-reach * 0.36:.1f} {-height * 0.8:.1f} {reach * 0.06:.1f} {-height * 0.78:.1f}",
            "#eef2e2",
            2.2,
        ),
        x,
        634,
    )


def hanging_leaves(x, scale, flip):
    """Leaves hanging into the upper corners."""
    art = cord("M8 -8C26 34 74 62 140 64", "#2d5140", 6, "#8fb06e", 2.6)
    back = in_front = ""
    for i, (dx, dy, length, angle) in enumerate(
        (
            (20, 18, 66, 112),
            (30, 32, 76, 78),
            (46, 44, 72, 106),
            (62, 52, 84, 66),
            (84, 58, 74, 94),
            (102, 61, 80, 52),
            (124, 63, 66, 82),
            (138, 64, 74, 44),
            (140, 64, 60, 12),
            (78, 56, 58, 34),
            (38, 38, 52, 136),
            (112, 62, 58, 118),
        )
    ):
        if i % 2:
            back += leaf(dx, dy, length, angle, 0.13)
        else:
            in_front += leaf(dx, dy, length, angle, 0.13)
    return group(
        art + path(back, "url(#dark)") + path(in_front, "url(#blade)", "#2d5140", 2.2), x, 0, -scale if flip else scale, scale_y=scale
    )
