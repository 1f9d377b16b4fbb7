"""the ferry: sunrise over a river between cliffs"""
import math
import random

from scenery.shapes import cloud, clump, grooves, grove, growth, lantern, leaf, lens, rock, roof, sprays
from scenery.svg import H, W, ellipse, group, linear, num, path, radial, save, scallop, smooth, use, wrap, xy

HORIZON = 338  # where river and sky meet
SHORE = 446


def sky():
    defs = linear("air", [(0, "#7f9fae"), (0.16, "#a3b3b0"), (0.4, "#eec7a0"), (0.62, "#fcd39c"), (0.85, "#ffe2ae"), (1, "#fff0cd")])
    defs += linear("river", [(0, "#ffeac0"), (0.08, "#f6dcb0"), (0.22, "#cfd3bb"), (0.3, "#a9c6bd"), (1, "#7fa9a6")])
    defs += radial("halo", [(0, "#fff6d6", 0.95), (0.28, "#ffe7ae", 0.75), (0.6, "#ffd596", 0.3), (1, "#ffd596", 0)])
    defs += linear("sun", [(0, "#f0714c"), (0.55, "#f79a5c"), (1, "#ffd98a")])
    defs += linear("cloud", [(0, "#f6dcc0", 0.95), (0.6, "#f9cfa4", 0.95), (1, "#ee9f7c", 0.95)])
    defs += linear("cloudFar", [(0, "#fbe3c2", 0.75), (1, "#f4b692", 0.75)])
    b = f'<rect width="{W}" height="{HORIZON}" fill="url(#air)"/>\n'
    b += wrap(ellipse(250, 258, 330, 250, "url(#halo)"), -80, 580) + "\n"
    b += (
        '<g fill="#fff2cc">'
        + "".join(f'<circle cx="250" cy="258" r="{r}" fill-opacity="{o}"/>' for r, o in ((150, 0.16), (112, 0.2), (84, 0.3)))
        + "</g>\n"
    )
    b += '<circle cx="250" cy="258" r="60" fill="url(#sun)"/>\n'
    # paling moon in the other half
    b += path("M1010 132c-20 6-32 24-30 44 2 22 20 38 42 38 10 0 20-4 26-10-8 2-18 0-26-4-24-10-32-42-12-68z", "#fff6e2", fill_opacity=0.8)
    far = [
        cloud(520, 236, 150, [(30, 12), (62, 18), (96, 13)], [(-60, 12, 90, 5), (110, 10, 90, 5)]),
        cloud(820, 262, 170, [(40, 14), (78, 20), (112, 13)], [(120, 11, 120, 5)]),
        cloud(1180, 250, 140, [(30, 12), (66, 18), (98, 12)], [(-90, 10, 110, 5)]),
    ]
    b += '<g fill="url(#cloudFar)">' + "".join(path(c, "url(#cloudFar)") for c in far) + "</g>\n"
    near = [
        (cloud(52, 168, 170, [(30, 18), (66, 28), (108, 22), (140, 13)], [(120, 14, 130, 6), (-70, 12, 90, 6)]), -30, 320),
        (cloud(560, 150, 210, [(36, 18), (76, 30), (122, 36), (168, 20)], [(-80, 16, 150, 7), (170, 14, 120, 6)]), 400, 900),
        (cloud(1080, 214, 180, [(30, 15), (66, 24), (104, 30), (146, 17)], [(-70, 14, 110, 6), (140, 14, 120, 6)]), 900, 1400),
        (cloud(1330, 128, 200, [(40, 20), (86, 34), (130, 26), (164, 16)], [(-60, 15, 110, 6), (150, 14, 130, 6)]), 1200, 1640),
    ]
    for c, x0, x1 in near:
        b += wrap(path(c, "url(#cloud)"), x0, x1) + "\n"
    # geese in a line
    geese = "".join(
        f"M{num(x-s)} {num(y-s*.5)}q{num(s*.6)} {num(-s*.25)} {num(s)} {num(s*.5)}q{num(s*.5)} {num(-s*.8)} {num(s*1.1)} {num(-s*.55)}"
        for x, y, s in (
            (420, 214, 11),
            (442, 204, 10),
            (462, 196, 9),
            (446, 226, 9),
            (470, 234, 8),
            (480, 190, 8),
            (1240, 176, 11),
            (1262, 166, 10),
            (1282, 158, 9),
            (1268, 188, 9),
            (1290, 196, 8),
        )
    )
    b += path(geese, "none", "#7a6a62", 2.6) + "\n"
    # river: the light on it moves with the sun
    b += f'<rect y="{HORIZON}" width="{W}" height="{H-HORIZON}" fill="url(#river)"/>\n'
    r = random.Random(4)
    d = ""
    y = HORIZON + 5
    i = 0
    while y < SHORE + 8:
        w = 26 + (y - HORIZON) * 0.42
        d += lens(250 + r.uniform(-10, 10), y, w * r.uniform(0.7, 1.1), 2.2 + (y - HORIZON) * 0.022)
        if i % 2:
            d += lens(250 + r.choice((-1, 1)) * w * 1.3, y + 2, w * 0.35, 1.8)
        y += 7 + (y - HORIZON) * 0.05
        i += 1
    b += path(d, "#fff7dc", fill_opacity=0.9) + "\n"
    d = ""
    e = ""
    for k in range(70):
        y = HORIZON + 8 + (k % 14) * 8
        x = r.uniform(0, W)
        w = r.uniform(14, 40) * (0.6 + (y - HORIZON) / 120)
        if 60 < abs(x - 250) and w < x < W - w:
            if k % 3:
                d += lens(x, y, w, 1.6)
            else:
                e += lens(x, y, w, 1.8)
    b += path(d, "#fff4d8", fill_opacity=0.5) + path(e, "#7fa3a0", fill_opacity=0.35)
    save("ferry-1-sky", defs, b, "sky and river: the sun and its light on the water stay together")


def hills():
    r = random.Random(11)
    defs = linear("rock", [(0, "#f0d6a8"), (0.2, "#c6c6a4"), (0.52, "#88a89b"), (1, "#5d8886")], 0, 0, 1, 0.14)
    defs += linear("rockFar", [(0, "#e8d0a8"), (0.4, "#bcc3ad"), (1, "#98afa4")], 0, 0, 1, 0.15)
    defs += linear(
        "mist", [(0, "#ffe9c2", 0), (0.45, "#ffe9c2", 0.18), (0.85, "#ffe9c2", 0.74), (1, "#ffedca", 0.95)], 0, 150, 0, HORIZON, True
    )
    defs += linear(
        "mirror", [(0, "#5f948f", 0), (0.4, "#5f948f", 0.08), (0.85, "#6fa39b", 0.3), (1, "#7fafa3", 0.3)], 0, 90, 0, HORIZON, True
    )
    defs += linear("range", [(0, "#dcbd9e"), (1, "#fbe2b9")])
    defs += linear("bush", [(0, "#a8bd76"), (0.5, "#7ba06a"), (1, "#55845f")], 0, 0, 0.6, 1)
    defs += linear("fall", [(0, "#fffdf2"), (0.8, "#fff6de"), (1, "#fff6de", 0.3)])
    defs += radial("spray", [(0, "#fffaf0", 0.95), (1, "#fffaf0", 0)]) + "\n" + clump()
    b = ""
    m = ""
    hs = [300, 268, 284, 300, 316, 306, 318, 300, 280, 262, 286, 300, 312, 292, 270, 290, 308, 296, 278, 300]
    pts = [(i * W / 20, hs[i]) for i in range(20)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b += path(smooth(ext) + f"V{HORIZON}H-300z", "url(#range)") + "\n"
    # kind, x, width, top, flip, growth spans, plumes (share of width, height, lean)
    far = [
        ("dome", -70, 130, 208, 0),
        ("horn", 168, 96, 250, 1),
        ("dome", 330, 90, 262, 0),
        ("tower", 700, 170, 138, 1),
        ("dome", 822, 100, 236, 0),
        ("horn", 1168, 104, 196, 0),
        ("dome", 1430, 120, 214, 0),
    ]
    for k, x, w, top, fl in far:
        q = rock(k, x, w, top, fl)
        d = smooth(q) + "z"
        b += wrap(path(d, "url(#rockFar)") + path(d, "url(#mist)", "url(#mist)", 1.6), x - w, x + w) + "\n"
        m += d + (smooth([(a + W, c) for a, c in q]) + "z" if x < w else smooth([(a - W, c) for a, c in q]) + "z" if x > W - w else "")
    near = [
        ("lean", 18, 168, 112, 1, [(0.34, 0.62)], [(-0.2, 60, -34), (0.02, 52, 30)]),
        ("tower", 106, 128, 206, 0, [(0.36, 0.6), (0.16, 0.25)], [(-0.06, 44, -24)]),
        ("tower", 384, 130, 196, 0, [(0.36, 0.6), (0.17, 0.26)], [(-0.04, 46, -26)]),
        ("lean", 470, 140, 138, 0, [(0.33, 0.6)], [(-0.2, 50, -30)]),
        ("block", 596, 190, 84, 0, [(0.3, 0.66)], [(-0.2, 56, -34), (0.2, 60, 34)]),
        ("horn", 720, 140, 206, 1, [(0.4, 0.62), (0.2, 0.3)], [(0.05, 40, 24)]),
        ("horn", 1246, 150, 116, 0, [(0.38, 0.6), (0.67, 0.76)], [(0, 52, -30)]),
        ("tower", 1400, 150, 150, 1, [(0.37, 0.6), (0.17, 0.25)], [(0.03, 50, 28)]),
        ("dome", 1318, 84, 282, 0, [(0.3, 0.7)], []),
    ]
    for k, x, w, top, fl, gr, pl in near:
        q = rock(k, x, w, top, fl)
        d = smooth(q) + "z"
        o = "".join(use("clump", x + a * w, top + (HORIZON - top) * 0.05 + 8, round(h / 60, 2), 0, l < 0) for a, h, l in pl)
        o += (
            path(d, "url(#rock)")
            + path(grooves(r, q, 3 + int(w / 30)), "#4f7f7d", fill_opacity=0.28)
            + path(grooves(r, q, 3, 0.5, 0.2), "#f8e3b8", fill_opacity=0.4)
        )
        o += path(d, "url(#mist)", "url(#mist)", 1.6) + "".join(growth(r, q, a, c) for a, c in gr)
        b += wrap(o, x - w, x + w) + "\n"
        m += d + (smooth([(a + W, c) for a, c in q]) + "z" if x < w else smooth([(a - W, c) for a, c in q]) + "z" if x > W - w else "")
    b += path("M513 176C521 170 531 170 539 175C536 224 541 282 549 338H509C512 282 517 224 513 176z", "url(#fall)") + path(
        "M521 186C520 236 521 284 517 324M530 184C529 238 535 284 537 318", "none", "#c9dccf", 2.2
    )
    b += path(
        scallop([(496, 186), (500, 174), (510, 166), (522, 162), (535, 161), (547, 165), (557, 173), (561, 186)], 0.5)
        + "Q553 178 546 190Q538 180 531 186Q523 178 515 188Q507 180 496 186z",
        "url(#bush)",
    ) + path("M506 172q6 -8 13 -5M526 165q7 -6 14 -2M545 172q6 -4 10 2", "none", "#d3dc9a", 2)
    b += ellipse(529, 336, 74, 17, "url(#spray)")
    b = f'<g transform="translate(0 {num(HORIZON*1.45)}) scale(1 -.45)">{path(m,"url(#mirror)")}</g>\n' + b
    d = ""
    for k in range(84):
        y = HORIZON + 6 + (k % 13) * 8 + r.uniform(-2, 2)
        w = r.uniform(22, 52) * (0.7 + (y - HORIZON) / 130)
        x = r.uniform(0, W)
        d += lens(x, y, w, 1.7) + (lens(x - W, y, w, 1.7) if x + w > W else lens(x + W, y, w, 1.7) if x < w else "")
    k = b.index("</g>\n") + 5
    b = b[:k] + path(d, "#f5ecd0", fill_opacity=0.42) + "\n" + b[k:]
    save("ferry-2-hills", defs, b, "cliffs standing in the river, with what the water shows of them")


def islet(x, y, w):
    o = ellipse(x, y + 9, w * 1.06, 9, "#6f9a92", fill_opacity=0.35) + path(lens(x, y + 5, w * 1.08, 6), "#fff6dc", fill_opacity=0.7)
    top = [(x - w + 2 * w * i / 14, y - 2 - w * 0.14 * math.sin(math.pi * (i + 0.2) / 14.4) - (i % 3) * 2.5) for i in range(15)]
    o += path(
        f"M{num(x-w)} {num(y+2)}Q{num(x)} {num(y+12)} {num(x+w)} {num(y+2)}L{num(x+w*.9)} {num(y-8)}H{num(x-w*.9)}z",
        "#e3cb9b",
        "#a98f60",
        2.2,
    )
    o += path(scallop(top, 0.55) + f"Q{num(x)} {num(y+7)} {xy(top[0])}z", "url(#grass)", "#6f9560", 2.4)
    return o


def boat(x, y, s=1):
    o = ellipse(0, 24, 176, 11, "#5f8f8b", fill_opacity=0.34)
    # sweep oar at the stern
    o += (
        path("M-84 -66L-196 18", "none", "#7d5b3c", 7.5)
        + path("M-84 -66L-196 18", "none", "#c79d68", 3.6)
        + path("M-178 0L-206 26 -216 22 -190 -2z", "#c79d68", "#7d5b3c", 2.4)
    )
    # inside of the hull, mat roof in three pieces
    o += path(
        "M-166 -50C-150 -34 -118 -24 -84 -22H84C124 -24 148 -40 164 -62C154 -30 130 -8 104 -2H-112C-142 -8 -158 -26 -166 -50z",
        "#9a7450",
        "#6f4b30",
        2,
    )
    o += path("M96 -6L112 -98Q114 -106 126 -104", "none", "#7d5b3c", 6) + path("M96 -6L112 -98Q114 -106 126 -104", "none", "#d2ab74", 2.8)
    for x0, x1, h, c in ((-98, -34, 64, "url(#mat)"), (22, 84, 64, "url(#mat)"), (-46, 36, 76, "url(#mat)")):
        d = f"M{x0} 0V{-h+18}Q{x0} {-h} {x0+18} {-h-2}Q{(x0+x1)/2:g} {-h-8} {x1-18} {-h-2}Q{x1} {-h} {x1} {-h+18}V0z"
        o += path(d, c, "#84623c", 2.8)
        k = (x1 - x0) // 16
        o += path(
            "".join(f"M{num(x0+(x1-x0)*i/k)} {-h-1 if 1<i<k-1 else -h+5}V0" for i in range(1, k)), "none", "#9a7444", 2, stroke_opacity=0.6
        )
        o += path(f"M{x0+3} {-h*.62:.1f}H{x1-3}M{x0+3} {-h*.3:.1f}H{x1-3}", "none", "#f3dfae", 2, stroke_opacity=0.7)
    o += path("M84 0V-44Q84 -60 72 -64Q98 -60 98 -34V0z", "#ffd98f", "#84623c", 2.6)
    # jars and a basket aft
    o += (
        path("M-132 -8C-140 -18 -138 -32 -128 -34H-116C-106 -32 -104 -18 -112 -8z", "#b9734d", "#7c4629", 2.6)
        + path("M-130 -34h16", "none", "#7c4629", 5)
        + path("M-130 -35h16", "none", "#d99a6c", 2.2)
    )
    # hull
    o += path(
        "M-166 -50C-158 -26 -140 -10 -112 -6H104C134 -12 154 -32 164 -62L178 -58C174 -22 152 12 120 20H-114C-146 14 -172 -14 -178 -46z",
        "url(#hull)",
        "#6f4b30",
        3,
    )
    o += path("M-168 -36C-158 -16 -138 0 -112 4H108C138 0 158 -18 170 -42", "none", "#e3bb84", 3.4)
    o += path("M-136 12C-120 14 100 14 128 12", "none", "#7a5335", 2.2, stroke_opacity=0.6)
    o += path("M-96 10v6M-40 10v6M20 10v6M80 10v6", "none", "#6f4b30", 2.4, stroke_opacity=0.6)
    o += path(lens(-20, 21, 150, 3) + lens(-150, 25, 46, 2) + lens(150, 24, 40, 2.4), "#fff8e2", fill_opacity=0.85)
    o += lantern(127, -103, 0.82, glow="url(#glow)")
    # egret on the bow
    o += '<g transform="translate(172 -60) scale(.8) translate(-162 62)">' + path("M158 -60v-20M164 -60v-19", "none", "#8a7a5c", 2.4)
    o += (
        path(
            (
                "M140 -84C148 -96 164 -98 174 -92C180 -98 172 -110 176 -118C180 -124 188 -122 188 -116L200 -112 187 -110C182 -106 190 -94"
                " 182 -84C172 -74 152 -76 140 -84z"
            ),
            "#fffdf4",
            "#a79f8c",
            2.4,
        )
        + '<circle cx="183" cy="-116" r="1.800" fill="#4a4038"/></g>'
    )
    return group(o, x, y, s)


def house(x, y, s=1):
    """ferry house on stilts"""
    o = ellipse(0, 12, 150, 10, "#5f8f8b", fill_opacity=0.32)
    o += path("".join(f"M{a} -36V10" for a in (-112, -64, -16, 32, 80, 118)), "none", "#6f4b30", 10) + path(
        "".join(f"M{a-1} -36V10" for a in (-112, -64, -16, 32, 80, 118)), "none", "#b58a5d", 5
    )
    o += path("".join(lens(a, 10, 14, 2.4) for a in (-112, -64, -16, 32, 80, 118)), "#fff8e2", fill_opacity=0.9)
    o += path("M-94 -42V-116H94V-42z", "url(#wall)", "#9a7444", 2.4)
    o += path("M-44 -42V-92Q-44 -104 -30 -104H30Q44 -104 44 -92V-42z", "#ffe0a0", "#a5744a", 2.6) + path(
        "M-14 -42V-104M14 -42V-104M-44 -84H44", "none", "#b98a5c", 2
    )
    for a in (-74, 74):
        o += f'<circle cx="{a}" cy="-80" r="15" fill="#ffe7b4" stroke="#a5744a" stroke-width="2.6"/>' + path(
            f"M{a} -95v30M{a-15} -80h30", "none", "#b98a5c", 2
        )
    o += path("M-98 -42V-116M-50 -42V-116M50 -42V-116M98 -42V-116", "none", "#84362a", 9) + path(
        "M-99 -42V-116M-51 -42V-116M49 -42V-116M97 -42V-116", "none", "#cf6a50", 4.4
    )
    o += path("M-134 -46H134V-34H-134z", "url(#hull)", "#6f4b30", 2.8) + path("M-130 -43H130", "none", "#ecc994", 2.4)
    o += path("M-130 -46V-66M130 -46V-66M-130 -64H-100M-130 -55H-100M100 -64H130M100 -55H130", "none", "#9c4a35", 4)
    o += roof(0, -112, 152, 52, 62, "url(#tile)", "#4d6a70", "#f0cf8c", 16, 11, 2.8, "#cfe0cf")
    o += roof(0, -160, 74, 30, 26, "url(#tile)", "#4d6a70", "#f0cf8c", 10, 7, 2.6, "#cfe0cf")
    o += path("M-6 -196Q0 -212 6 -196z", "#e8b452", "#8d5a1c", 2)
    o += lantern(-128, -114, 0.74, glow="url(#glow)") + lantern(128, -114, 0.74, glow="url(#glow)")
    return group(o, x, y, s)


def raft(x, y):
    """bamboo raft with a basket"""
    o = ellipse(0, 9, 92, 6, "#5f8f8b", fill_opacity=0.32)
    o += (
        path("M-86 -10C-92 -4 -90 4 -82 6H78C90 4 98 -6 102 -18L92 -20C88 -12 82 -8 72 -6L-78 -6z", "#c9cf95", "#71864f", 2.6)
        + path("M-82 0H80C90 -2 94 -10 97 -18", "none", "#8fa566", 2)
        + path("M-50 -6V6M0 -6V6M50 -6V6", "none", "#a5744a", 4)
    )
    o += (
        path("M-40 -8L-46 -30H-10L-16 -8z", "#dcb47a", "#8a6238", 2.4)
        + path("M-44 -22H-12M-42 -15H-14", "none", "#a97c48", 1.8)
        + path("M-46 -30Q-28 -50 -10 -30", "none", "#8a6238", 2.4)
    )
    o += path(lens(0, 9, 80, 2.2), "#fff8e2", fill_opacity=0.85)
    return group(o, x, y)


def post(x, y, h=46):
    return (
        path(f"M{num(x)} {num(y)}V{num(y-h)}", "none", "#6f4b30", 11)
        + path(f"M{num(x-1)} {num(y)}V{num(y-h)}", "none", "#c0946a", 5.5)
        + path(f"M{num(x-5)} {num(y-h*.7)}h10M{num(x-5)} {num(y-h*.58)}h10", "none", "#f0d9a8", 3)
        + path(lens(x, y, 14, 2.2), "#fff8e2")
    )


def near():
    r = random.Random(5)
    defs = linear("leaf", [(0, "#b7cc7c"), (1, "#76a25f")], 0, 0, 0.4, 1) + linear("grass", [(0, "#c3cd8a"), (1, "#8fb077")], 0, 0, 0.3, 1)
    defs += linear("mat", [(0, "#efd9a4"), (0.5, "#dcbb80"), (1, "#bf9660")], 0, 0, 0.5, 1) + linear(
        "hull", [(0, "#d3a470"), (1, "#9a6c47")]
    )
    defs += linear("wall", [(0, "#e9cf9f"), (1, "#fbeac6")]) + linear("tile", [(0, "#9dbab3"), (1, "#67888c")], 0, 0, 0.4, 1)
    defs += (
        linear("lamp", [(0, "#f28a58"), (0.5, "#e2603f"), (1, "#c74a30")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffdf9a", 0.75), (1, "#ffdf9a", 0)])
        + radial("haze", [(0, "#fff3d6", 0.85), (0.6, "#fff0d0", 0.45), (1, "#fff0d0", 0)])
    )
    defs += "\n" + sprays()
    b = ""
    A = grove(
        r,
        752,
        424,
        [
            (-58, 250, -46, 7, 0),
            (-24, 300, -20, 7, 0),
            (30, 286, 26, 7, 0),
            (70, 236, 52, 7, 0),
            (-40, 326, -58, 10, 1),
            (-8, 352, -26, 11, 1),
            (22, 330, 34, 10, 1),
            (54, 296, 66, 10, 1),
        ],
    ) + islet(752, 424, 112)
    b += A + "\n"
    B = grove(
        r,
        1470,
        420,
        [
            (-40, 262, -40, 7, 0),
            (6, 300, 14, 7, 0),
            (44, 240, 44, 7, 0),
            (-20, 330, -44, 10, 1),
            (16, 346, 24, 11, 1),
            (48, 290, 58, 10, 1),
        ],
    ) + islet(1470, 420, 92)
    b += wrap(B, 1300, 1680) + "\n"
    b += boat(296, 398) + path("M466 356Q492 398 518 392", "none", "#b08a5a", 2.6) + post(520, 432, 46) + "\n"
    b += house(1080, 418, 1.08) + raft(1290, 430) + post(900, 430, 44) + "\n"
    b += (
        ellipse(752, 430, 190, 40, "url(#haze)")
        + wrap(ellipse(1470, 428, 170, 38, "url(#haze)"), 1300, 1640)
        + ellipse(300, 436, 230, 26, "url(#haze)")
        + ellipse(1090, 440, 230, 30, "url(#haze)")
    )
    save("ferry-3-near", defs, b, "on the water: ferry, bamboo islets, ferry house")


def shore(f=0):
    hs = [446, 443, 447, 451, 447, 443, 446, 450, 452, 447, 442, 445, 449, 451, 447]
    pts = [(i * W / 15, hs[i] + f) for i in range(15)]
    return [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]


def ground():
    r = random.Random(8)
    defs = linear("sand", [(0, "#efdfb9"), (0.06, "#f4e6c4"), (0.3, "#f1e0ba"), (1, "#e2cb98")], 0, 440, 0, H, True)
    defs += linear("wet", [(0, "#fffaea", 0.0), (0.5, "#fffaea", 0.85), (1, "#d9c79c", 0.9)])
    b = (
        path(smooth(shore(-5)) + f"V{H}H-300z", "#fffaf0", fill_opacity=0.75)
        + path(smooth(shore(0)) + f"V{H}H-300z", "#d8c597")
        + path(smooth(shore(7)) + f"V{H}H-300z", "url(#sand)")
        + "\n"
    )
    lite = ""
    dark = ""
    for k in range(26):
        y = 470 + (k * 37) % 250
        w = r.uniform(70, 170)
        x = r.uniform(0, W)
        h = r.uniform(4, 8)
        for dx in (0, W, -W):
            if -w < x + dx < W + w:
                if k % 2:
                    lite += lens(x + dx, y, w, h)
                else:
                    dark += lens(x + dx, y, w, h)
    b += path(lite, "#fbf0d4", fill_opacity=0.55) + path(dark, "#e0c994", fill_opacity=0.38) + "\n"
    # pebbles and tufts along the water only
    o = ""
    for k in range(22):
        x = 20 + k * 68 + r.uniform(-20, 20)
        y = 460 + r.uniform(-3, 4)
        a = r.uniform(4, 8)
        o += ellipse(x, y, a, a * 0.6, "#cdbf9d" if k % 2 else "#dccfae") + ellipse(x - a * 0.2, y - a * 0.2, a * 0.55, a * 0.25, "#f3ead0")
    b += o
    save("ferry-4-ground", defs, b, "sand: pale, calm, no outlines")


def front():
    r = random.Random(21)
    defs = (
        linear("blade", [(0, "#93bd72"), (1, "#4b8056")], 0, 0, 0.3, 1)
        + linear("dark", [(0, "#4f7f60"), (1, "#335f4c")], 0, 0, 0.2, 1)
        + linear("stone", [(0, "#cfd8cc"), (1, "#8fa39c")], 0, 0, 0.4, 1)
    )
    b = ""

    def tuft(x, y, w, m, h0, ink, z=1):
        """grass on a foot of width w"""
        back = ""
        fr = ""
        for i in range(m):
            t = (i + 0.5) / m - 0.5
            l = t * w * 1.1 + r.uniform(-5, 5) * z
            h = h0 * (1 - 1.5 * abs(t) ** 1.7) * r.uniform(0.82, 1)
            x0 = t * w * 0.72
            d = (
                f"M{num(x0-4*z)} 1Q{num(x0+l*.12-4*z)} {num(-h*.62)} {num(x0+l)} {num(-h)}Q{num(x0+l*.25+5*z)} {num(-h*.5)} {num(x0+4*z)}"
                " 1z"
            )
            if i % 2:
                back += d
            else:
                fr += d
        return wrap(group(path(back, "url(#dark)") + path(fr, "url(#blade)", "#2d5140", ink), x, y), x - w * 1.2, x + w * 1.2)

    def stone(x, w, h):
        return group(
            path(
                f"M{-w} 0C{-w*1.06:.1f} {-h*.6:.1f} {-w*.62:.1f} {-h} {-w*.06:.1f} {-h}C{w*.56:.1f} {-h} {w*1.08:.1f} {-h*.5:.1f} {w} 0z",
                "url(#stone)",
                "#6a7a74",
                2.2,
            )
            + path(f"M{-w*.62:.1f} {-h*.55:.1f}Q{-w*.36:.1f} {-h*.8:.1f} {w*.06:.1f} {-h*.78:.1f}", "none", "#eef2e2", 2.2),
            x,
            634,
        )

    # small tufts just under the feet: tips at 602, so they show above the skill bar and cover nobody
    for x, w in ((18, 52), (74, 40), (660, 38), (716, 56), (770, 40), (1064, 44), (1112, 34), (1352, 48)):
        b += wrap(ellipse(x, 633, w * 0.62, 4, "#6b5a35", fill_opacity=0.16), x - w, x + w) + tuft(x, 633, w, 11, 31, 1.8)
    for x, w, h in ((112, 17, 20), (622, 20, 22), (1150, 18, 20), (1310, 15, 17)):
        b += ellipse(x, 634, w * 1.2, 4, "#6b5a35", fill_opacity=0.16) + stone(x, w, h)
    b += "\n"
    # the lowest forty pixels
    for k in range(17):
        b += tuft(k * W / 17 + r.uniform(-14, 14), 772, r.uniform(84, 112), 11, r.uniform(30, 42), 2, 1.5)
    b += "\n"

    # leaves hanging into the upper corners
    def hang(x, s, flip):
        o = path("M8 -8C26 34 74 62 140 64", "none", "#2d5140", 6) + path("M8 -8C26 34 74 62 140 64", "none", "#8fb06e", 2.6)
        back = ""
        fr = ""
        for i, (u, v, l, a) in enumerate(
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
                back += leaf(u, v, l, a, 0.13)
            else:
                fr += leaf(u, v, l, a, 0.13)
        return group(o + path(back, "url(#dark)") + path(fr, "url(#blade)", "#2d5140", 2.2), x, 0, -s if flip else s, s)

    b += wrap(hang(4, 1, False) + hang(-6, 0.86, True), -160, 160) + hang(754, 0.9, False) + hang(746, 1, True)
    save("ferry-5-front", defs, b, "reeds below the feet, leaves in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
