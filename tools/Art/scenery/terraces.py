"""the tea terraces: early morning, ground fog, hilltops like islands"""
import math
import random

from scenery.shapes import lantern, leaf, lens, roof
from scenery.svg import H, W, circle_path, ellipse, group, linear, num, path, radial, save, scallop, smooth, use, wrap

YARD = 446


def sky():
    defs = linear(
        "air", [(0, "#7f9fc4"), (0.25, "#adbfce"), (0.5, "#ecd9c4"), (0.7, "#ffe6b8"), (1, "#fff4dc")], 0, 0, 0, 410, True
    ) + radial("halo", [(0, "#fffdf0", 1), (0.3, "#fff2cc", 0.65), (0.65, "#ffe6b4", 0.22), (1, "#ffe6b4", 0)])
    b = (
        f'<rect width="{W}" height="{H}" fill="url(#air)"/>\n'
        + wrap(ellipse(560, 246, 320, 230, "url(#halo)"), 240, 880)
        + '<circle cx="560" cy="246" r="44" fill="#fffef4"/>\n'
    )
    # long flat morning clouds with a lit lower edge
    for x, y, w, h in (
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
        b += wrap(
            path(lens(x, y, w, h), "#c9c6d0", fill_opacity=0.75)
            + path(lens(x + w * 0.08, y + h * 0.34, w * 0.86, h * 0.5), "#ffe3c0", fill_opacity=0.9),
            x - w,
            x + w,
        )
    # swifts, out early
    b += path(
        "".join(
            f"M{x-s*1.6:.1f} {y-s*.5:.1f}Q{x-s*.5:.1f} {y-s*.7:.1f} {x} {y}Q{x+s*.5:.1f} {y-s*.7:.1f} {x+s*1.6:.1f} {y-s*.5:.1f}"
            for x, y, s in ((330, 190, 9), (362, 176, 7), (384, 200, 6), (1040, 220, 9), (1070, 204, 7), (1096, 226, 6), (1060, 240, 5))
        ),
        "none",
        "#7f8698",
        2.6,
    )
    save("terraces-1-sky", defs, b, "pale sun just clear of the fog")


def puff(x, y, w, h, seed, f="url(#fog)"):
    """bank of fog: soft humps above, nothing below"""
    r = random.Random(seed)
    k = max(5, int(w / 26))
    pts = [(x - w + 2 * w * i / k, y - h * math.sin(math.pi * i / k) ** 0.7 * r.uniform(0.55, 1.1)) for i in range(k + 1)]
    return path(scallop(pts, 0.4) + f"C{num(x+w*.7)} {num(y+h*.9)} {num(x-w*.7)} {num(y+h*.9)} {num(x-w)} {num(y)}z", f)


def island(r, x, top, w, levels, rise=21, tone=0):
    """hilltop cut into steps, every step a row of tea"""
    o = ""
    f = ("url(#t0)", "url(#t1)")
    for i in range(1, levels + 1):
        t = i / levels
        a = w * t**0.72
        y = top + rise * (i - 1) + rise * 0.3 * math.sin(i * 2.1 + x)
        bow = a * 0.17 + 5
        # the lower step stands in front: its bank of earth, then the hedge along its edge
        lx, rx = x - a + r.uniform(-5, 5), x + a + r.uniform(-5, 5)
        o += path(
            (
                f"M{num(lx)} {num(y+rise*.7)}C{num(lx+a*.3)} {num(y-bow*.6)} {num(rx-a*.3)} {num(y-bow*.6)} {num(rx)} {num(y+rise*.7)}"
                f"L{num(rx+9)} {num(y+rise*1.9)}Q{num(x)} {num(y+rise*1.5+bow)} {num(lx-9)} {num(y+rise*1.9)}z"
            ),
            "url(#earth)",
        )
        k = max(4, int(a / 8.5))
        P = [
            (lx + (rx - lx) * j / k, y + rise * 0.7 - (rise * 0.7 + bow * 0.46) * (1 - (2 * j / k - 1) ** 2) ** 0.62) for j in range(k + 1)
        ]
        Q = [(u, v + rise * 0.62 + bow * 0.1) for u, v in P][::-1]
        o += path(scallop(P, 0.42) + "L" + smooth(Q)[1:] + "z", f[(i + tone) % 2])
        o += path("".join(f"M{num(u-4)} {num(v+2)}q5 -6 11 -2" for u, v in P[1:-1:2]), "none", "#eef0b0", 2, stroke_opacity=0.85)
    return o


def basket(x, y, s, f="url(#wick)", leafy=True):
    o = path("M0 0V14M-17 34L0 13 17 34", "none", "#8a6f54", 2.4) + f'<circle cx="0" cy="-1" r="5" fill="#b5946c"/>'
    if leafy:
        o += path(scallop([(-17, 36), (-13, 28), (-4, 24), (5, 24), (13, 28), (17, 36)], 0.5) + "z", "url(#t0)")
    return group(o + path("M-20 34H20L15 56H-15z", f) + path("M-18 42H18M-16 49H16", "none", "#a07c54", 2, stroke_opacity=0.6), x, y, s)


def rope(x0, y0, x1, y1, sag, ts, s):
    mx, my = (x0 + x1) / 2, (y0 + y1) / 2 + sag * 2
    P = lambda t: ((1 - t) ** 2 * x0 + 2 * t * (1 - t) * mx + t * t * x1, (1 - t) ** 2 * y0 + 2 * t * (1 - t) * my + t * t * y1)
    return path(f"M{x0} {y0}Q{num(mx)} {num(my)} {x1} {y1}", "none", "#8a6f54", 2.4) + "".join(
        basket(*P(t), s, ("url(#wick)", "url(#wick2)")[i % 2]) for i, t in enumerate(ts)
    )


def mast(x, y, h):
    return path(f"M{x-9} {y}L{x} {y-h}L{x+9} {y}M{x-6} {num(y-h*.4)}h12M{x-10} {y-h+2}h20", "none", "#8a6f54", 4)


def bigtree(x, y, s):
    """the oldest tea tree"""
    o = path("M-7 4C-4 -16 -10 -26 -24 -40M7 4C6 -18 14 -28 28 -42M0 2V-48", "none", "#8f7458", 8)
    for a, c, w, h, f in (
        (-30, -52, 30, 19, "url(#t1)"),
        (32, -54, 30, 19, "url(#t1)"),
        (0, -74, 40, 25, "url(#t0)"),
        (-6, -48, 22, 13, "url(#t0)"),
    ):
        k = 12
        pts = [(a + w * math.cos(2 * math.pi * t / k), c + h * math.sin(2 * math.pi * t / k)) for t in range(k)]
        o += path(scallop(pts, 0.46, True), f) + path(
            f"M{num(a-w*.5)} {num(c-h*.3)}q{num(w*.25)} {num(-h*.4)} {num(w*.6)} {num(-h*.25)}", "none", "#eef0b0", 2.4
        )
    return group(o, x, y, s)


def hut(x, y, s, w=34):
    o = (
        path(f"M{-w} 0V-26H{w}V0z", "#fbe9c8")
        + path(f"M-8 0v-17h16v17zM{-w+7} -8v-10h12v10zM{w-19} -8v-10h12v10z", "#ffc778")
        + path(f"M{-w} 0V-26M{w} 0V-26M-12 0V-26M12 0V-26", "none", "#a5644c", 3)
    )
    return group(o + roof(0, -25, w * 1.35, 26, w * 0.6, "url(#tile)", "#6f7f8f", "#eef0e6", 9, 7, 2), x, y, s)


def hills():
    r = random.Random(21)
    defs = (
        linear("t0", [(0, "#a9c67a"), (1, "#6f9f68")])
        + linear("t1", [(0, "#92b874"), (1, "#5f9270")])
        + linear("earth", [(0, "#efdcae"), (1, "#d3bd90")])
        + linear("fog", [(0, "#fffaf0", 0.98), (0.5, "#fff8ec", 0.8), (1, "#fff8ec", 0)])
        + linear("fogFar", [(0, "#f0e9e4", 0.95), (1, "#f6efe6", 0.2)])
    )
    defs += (
        linear("far", [(0, "#a9bcc0"), (1, "#f3e9da")], 0, 200, 0, 350, True)
        + linear("tile", [(0, "#a3b3bd"), (1, "#738a9a")])
        + linear("wick", [(0, "#e9c48c"), (1, "#c29660")])
        + linear("wick2", [(0, "#ee9f7c"), (1, "#cf7054")])
        + linear("sea", [(0, "#fffaf0", 0), (0.4, "#fffaf0", 0.75), (1, "#fffbf2", 1)], 0, 318, 0, 410, True)
    )
    b = ""
    # far islands, only their crowns show
    for x, t, w in ((40, 256, 70), (240, 284, 60), (660, 250, 80), (790, 286, 56), (1010, 262, 76), (1180, 288, 60), (1420, 268, 66)):
        b += wrap(
            path(f"M{x-w*1.5:.0f} 360C{x-w} {t+30} {x-w*.5:.0f} {t} {x} {t}C{x+w*.5:.0f} {t} {x+w} {t+30} {x+w*1.5:.0f} 360z", "url(#far)")
            + path(
                "".join(
                    f"M{num(x-w*(.3+.26*i))} {num(t+9+17*i)}Q{x} {num(t+1+15*i)} {num(x+w*(.3+.26*i))} {num(t+9+17*i)}" for i in range(4)
                ),
                "none",
                "#e9eddc",
                2.6,
                stroke_opacity=0.6,
            ),
            x - w * 1.5,
            x + w * 1.5,
        )
    for x, y, w, h, s in (
        (140, 340, 190, 30, 1),
        (480, 344, 220, 34, 2),
        (860, 342, 230, 32, 3),
        (1180, 344, 200, 30, 4),
        (1400, 340, 180, 30, 5),
    ):
        b += wrap(puff(x, y, w, h, s, "url(#fogFar)"), x - w, x + w)
    b += "\n"
    # ropes first, then the islands that hold them
    b += (
        rope(140, 228, 352, 170, 26, (0.3, 0.72), 0.78)
        + rope(352, 170, 640, 236, 34, (0.22, 0.5, 0.8), 0.86)
        + rope(640, 236, 900, 168, 34, (0.35, 0.7), 0.8)
        + rope(900, 168, 1130, 232, 28, (0.3, 0.68), 0.8)
        + rope(1130, 232, 1358, 196, 26, (0.36, 0.74), 0.78)
        + wrap(rope(1358, 196, 1640, 228, 34, (0.24, 0.6), 0.82), 1300, 1640)
    )
    b += "\n"
    for x, t, w, l, tone in ((140, 262, 118, 5, 0), (640, 270, 124, 5, 1), (1130, 266, 118, 5, 0)):
        b += mast(x, t + 4, 40) + wrap(island(r, x, t, w, l, 20, tone), x - w - 20, x + w + 20)
    b += hut(1096, 262, 0.74) + "\n"
    for x, t, w, l, tone in ((372, 214, 168, 7, 1), (900, 208, 160, 7, 0), (1372, 234, 150, 6, 1)):
        b += (
            mast(x - 20 if x == 372 else x if x == 900 else x - 14, t + 4, 46)
            + wrap(island(r, x, t, w, l, 21, tone), x - w - 20, x + w + 20)
            + "\n"
        )
    b += bigtree(404, 216, 1.1) + hut(936, 212, 0.86) + hut(1410, 238, 0.8) + bigtree(1330, 240, 0.62)
    # the sea of fog
    for x, y, w, h, s in (
        (10, 382, 200, 38, 11),
        (262, 392, 190, 34, 12),
        (520, 380, 210, 42, 13),
        (770, 390, 200, 36, 14),
        (1010, 384, 190, 40, 15),
        (1250, 392, 210, 38, 16),
        (1440, 384, 160, 34, 17),
    ):
        b += wrap(puff(x, y, w, h, s), x - w - 20, x + w + 20)
    b += f'<rect y="318" width="{W}" height="152" fill="url(#sea)"/>'
    save("terraces-2-hills", defs, b, "terraced hilltops over the fog, baskets on ropes between them")


L1 = "#8a6248"


def hedge(r, x, y, w, h):
    k = max(5, int(w / 13))
    P = [(x - w + 2 * w * j / k, y - h * (1 - (2 * j / k - 1) ** 6) * r.uniform(0.9, 1.06)) for j in range(k + 1)]
    fl = "".join(circle_path(x + r.uniform(-0.85, 0.85) * w, y - h * r.uniform(0.3, 0.85), 3) for _ in range(int(w / 14)))
    return (
        path(scallop(P, 0.5) + f"L{num(x+w)} {num(y+3)}Q{num(x)} {num(y+8)} {num(x-w)} {num(y+3)}z", "url(#tea)", "#7f9f6a", 2.4)
        + path("".join(f"M{num(a-5)} {num(c+4)}q6 -7 13 -2" for a, c in P[1:-1:2]), "none", "#f3f3c0", 2.4)
        + path(fl, "#fffdf2", "#a9b98a", 1.2)
    )


def teapot(x, y):
    """the tea house: clay, three rooms, always something on the fire"""
    o = ellipse(0, 6, 190, 10, "#b9a888", fill_opacity=0.3)
    o += path("M-150 6V-10H150V6z", "url(#stone)", "#a5987f", 2.8) + path("M-146 -8H146", "none", "#ffffff", 3)
    # steam from the spout
    for d in (
        "M188 -176C176 -196 204 -206 192 -228C182 -246 206 -256 200 -276",
        "M202 -176C196 -192 216 -200 208 -218C202 -232 218 -240 214 -252",
    ):
        o += path(d, "none", "#ffffff", 10, stroke_opacity=0.75)
    # handle and spout
    o += (
        path("M-112 -128C-184 -148 -200 -60 -124 -40", "none", L1, 25)
        + path("M-112 -128C-184 -148 -200 -60 -124 -40", "none", "#d9946c", 19)
        + path("M-116 -133C-176 -146 -192 -84 -148 -54", "none", "#f9cfa4", 4)
    )
    o += (
        path("M106 -50C152 -54 146 -112 172 -158L206 -166C200 -142 186 -120 178 -88C168 -44 148 -20 110 -18z", "url(#clay)", L1, 3)
        + path("M122 -44C156 -52 156 -106 178 -152", "none", "#f9cfa4", 4)
        + ellipse(189, -162, 18, 6, "#b5704c", stroke=L1, stroke_width=2.6)
    )
    # body
    o += path("M-74 -158C-150 -140 -158 -44 -106 -10H106C158 -44 150 -140 74 -158z", "url(#clay)", L1, 3.4)
    o += path("M-124 -104C-118 -130 -98 -146 -72 -152", "none", "#fbdcb4", 6) + path(
        "M-139 -74Q0 -52 139 -74", "none", L1, 2, stroke_opacity=0.5
    )
    # a branch of tea pressed into the clay
    o += path("M-96 -116C-60 -132 -20 -120 0 -132C24 -144 60 -136 92 -120", "none", "#b5704c", 3) + path(
        "".join(
            leaf(a, c, 17, t, 0.3)
            for a, c, t in (
                (-82, -121, -70),
                (-62, -126, 60),
                (-42, -126, -60),
                (-22, -125, 70),
                (8, -135, -70),
                (28, -139, 60),
                (50, -137, -50),
                (70, -130, 70),
            )
        ),
        "#f3bf94",
        "#b5704c",
        1.8,
    )
    # door, windows
    o += path("M-26 -10V-74Q0 -98 26 -74V-10z", "url(#lit)", L1, 3.4) + path("M0 -86V-10", "none", "#b98a5c", 2)
    for i in range(3):
        o += path(f"M{num(-25+17*i)} -70h16l-1 {30-(i%2)*3}q-7 4 -14 0z", "#7fa88c", "#4f7a66", 2)
    o += path("M-21 -54q4 -8 8 0M-4 -54q4 -8 8 0M13 -54q4 -8 8 0", "none", "#f6f6da", 2.2)
    for a in (-84, 84):
        o += (
            f'<circle cx="{a}" cy="-60" r="22" fill="url(#lit)" stroke="{L1}" stroke-width="3.400"/>'
            + path(f"M{a} -82v44M{a-22} -60h44M{a-15} -76L{a+15} -44M{a+15} -76L{a-15} -44", "none", "#b98a5c", 1.8)
            + path(f"M{a-26} -34h52v8h-52z", "#e9c79a", L1, 2.2)
            + path(scallop([(a - 24, -34), (a - 14, -42), (a, -44), (a + 14, -42), (a + 24, -34)], 0.5) + "z", "url(#tea)", "#7f9f6a", 2)
        )
    o += path("M-36 -10H36V0H-36zM-46 0H46V8H-46z", "#f3e3c4", "#a5987f", 2.4)
    # lid with its own small roof
    o += (
        path("M-84 -156C-80 -186 -40 -198 0 -198C40 -198 80 -186 84 -156z", "url(#clay)", L1, 3.2)
        + path("M-90 -158Q0 -144 90 -158", "none", L1, 9)
        + path("M-90 -159Q0 -145 90 -159", "none", "#f3c096", 4)
        + path("M-64 -172C-52 -186 -30 -190 -8 -191", "none", "#fbdcb4", 4.4)
    )
    o += path("M-13 -196C-24 -216 -12 -226 0 -226C12 -226 24 -216 13 -196z", "#e9a878", L1, 3) + path(
        "M-9 -214q3 -7 9 -7", "none", "#fff0d6", 3
    )
    o += lantern(-50, -84, 0.6, glow="url(#glow)") + lantern(50, -84, 0.6, glow="url(#glow)")
    return group(o, x, y)


def station(x, y):
    """wheel house of the rope way"""
    o = ellipse(0, 4, 70, 8, "#b9a888", fill_opacity=0.3)
    o += path("M-52 2L-22 -184M52 2L22 -184M-42 -60H42M-34 -112H34M-42 -60L34 -112M42 -60L-34 -112", "none", L1, 9) + path(
        "M-53 2L-23 -184M51 2L21 -184M-42 -61H42M-34 -113H34M-42 -61L34 -113M42 -61L-34 -113", "none", "#ddb488", 4
    )
    o += (
        f'<circle cx="0" cy="-176" r="32" fill="none" stroke="{L1}" stroke-width="11"/><circle cx="0" cy="-176" r="32" fill="none"'
        ' stroke="#e3ba8a" stroke-width="5"/>'
        + path("M0 -206V-146M-30 -176H30M-21 -197L21 -155M21 -197L-21 -155", "none", L1, 4)
        + f'<circle cx="0" cy="-176" r="7" fill="#f0c25a" stroke="{L1}" stroke-width="2.400"/>'
    )
    o += roof(0, -206, 66, 32, 26, "url(#tile)", "#6f8494", "#f0f2e8", 11, 7, 2.6, "#e3ebe8")
    return group(o, x, y)


def bigbasket(x, y, s, f="url(#wick)"):
    """hangs from x y, one could sit in it"""
    o = path("M-9 -10H9V4H-9z", "#c9a06c", L1, 2.4) + path("M0 4V26M-40 62L0 25 40 62", "none", L1, 3)
    P = [(-40, 64), (-32, 50), (-18, 43), (-2, 40), (14, 42), (30, 49), (40, 64)]
    o += path(scallop(P, 0.5) + "z", "url(#tea)", "#6f955f", 2.4) + path(
        leaf(-12, 44, 18, -110, 0.3) + leaf(10, 43, 18, -60, 0.3) + leaf(-26, 50, 15, -140, 0.3), "#b5cf84", "#6f955f", 1.8
    )
    o += (
        path("M-46 62H46L34 104H-34z", f, L1, 3)
        + path("M-42 76H42M-38 90H38M-24 64L-20 102M0 64V103M24 64L20 102", "none", L1, 1.8, stroke_opacity=0.5)
        + path("M-48 62H48", "none", L1, 8)
        + path("M-48 61H48", "none", "#f6dcae", 3.4)
    )
    return group(o, x, y, s)


def buffalo(x, y, s=1):
    l = "#6f7a84"
    f = "url(#buff)"
    o = ellipse(0, 3, 96, 9, "#b9a888", fill_opacity=0.32)
    o += path("M88 -44Q104 -30 98 -6", "none", l, 4) + path("M94 -10l4 12 6 -11z", "#8f9aa0", l, 2)
    o += path("M-52 2C-76 0 -72 -40 -54 -56C-40 -74 -4 -66 20 -72C54 -76 90 -60 92 -30C94 -8 84 2 70 2z", f, l, 3)
    o += path("M-56 2H-20Q-14 -12 -30 -14H-50zM36 2H78Q82 -14 66 -14H48z", "#a9b3b6", l, 2.6)
    o += path(
        (
            "M-48 -58C-60 -80 -50 -92 -30 -100C-44 -106 -68 -100 -74 -78C-78 -66 -72 -58 -64 -54zM-92 -54C-112 -62 -124 -54 -128 -36C-136"
            " -56 -124 -80 -100 -74C-90 -72 -84 -64 -82 -58z"
        ),
        "#efe3c6",
        l,
        2.6,
    )
    o += path(
        (
            "M-46 -50C-44 -64 -62 -72 -78 -68C-94 -66 -104 -52 -104 -38C-114 -30 -118 -16 -108 -8C-98 0 -82 -2 -74 -12C-60 -18 -48 -32 -46"
            " -50z"
        ),
        f,
        l,
        3,
    ) + path("M-50 -54q16 -10 24 2q-8 10 -22 8z", "#a9b3b6", l, 2.4)
    o += (
        ellipse(-98, -16, 15, 10, "#c9cfcc")
        + path(circle_path(-104, -18, 2.2) + circle_path(-94, -15, 2.2), l)
        + path("M-86 -42q5 4 10 0M-104 -6q8 2 14 -3", "none", l, 2.8)
        + path("M-30 -58q30 -8 60 -4", "none", "#dfe5e0", 3.4)
    )
    # a white bird keeps it company
    o += path("M34 -74v-12M40 -74v-12", "none", "#a5987f", 2) + path(
        (
            "M18 -90C24 -102 36 -104 44 -100C50 -106 44 -114 48 -120C52 -126 60 -122 58 -117L68 -114 57 -112C54 -108 58 -100 52 -92C44 -84"
            " 28 -86 18 -90z"
        ),
        "#fffdf6",
        "#a5a08f",
        2.2,
    )
    return group(o, x, y, s)


def trays(x, y):
    """racks where the leaves wither"""
    o = path("M-90 2V-118M90 2V-118M-96 -38H96M-96 -76H96M-96 -114H96", "none", L1, 7) + path(
        "M-91 2V-118M89 2V-118M-96 -39H96M-96 -77H96M-96 -115H96", "none", "#ddb488", 3
    )
    for j, c in enumerate((-38, -76, -114)):
        for i, a in enumerate((-56, 0, 56)):
            f = ("url(#tea)", "#c9b47c", "#b5cf84")[(i + j) % 3]
            o += ellipse(a, c - 8, 26, 9, "#f3dcae", stroke=L1, stroke_width=2.4) + ellipse(a, c - 9.5, 19, 5.4, f)
    return group(o, x, y)


def near():
    r = random.Random(6)
    defs = (
        linear("clay", [(0, "#efb084"), (0.5, "#dd9268"), (1, "#e3a980")], 0, 0, 0.7, 1)
        + linear("lit", [(0, "#ffd28a"), (1, "#fff0c6")])
        + linear("stone", [(0, "#faf3e2"), (1, "#ddd0b6")])
        + linear("tea", [(0, "#c3d88a"), (1, "#8fb675")])
        + linear("tile", [(0, "#b3c3ca"), (1, "#8097a6")], 0, 0, 0.4, 1)
        + linear("wick", [(0, "#f0d09a"), (1, "#d0a26a")])
        + linear("wick2", [(0, "#f3b090"), (1, "#d97f62")])
        + linear("buff", [(0, "#b5bfc2"), (1, "#93a0a8")], 0, 0, 0.4, 1)
    )
    defs += (
        linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffe6a4", 0.8), (1, "#ffe6a4", 0)])
        + linear("air", [(0, "#fdf8ea", 0), (0.45, "#fdf8ea", 0.3), (1, "#fcf8ea", 0.72)], 0, 346, 0, 452, True)
        + linear("fog", [(0, "#ffffff", 0.9), (1, "#ffffff", 0.0)])
    )
    b = teapot(250, 432) + "\n"
    b += path("M624 264Q880 356 1228 262", "none", L1, 3.2) + path("M1228 262Q1370 336 1482 322", "none", L1, 3.2)
    b += (
        path("M1482 446V306", "none", L1, 9)
        + path("M1481 446V306", "none", "#ddb488", 4)
        + bigbasket(770, 300, 0.9)
        + bigbasket(1083, 294, 0.9, "url(#wick2)")
        + "\n"
    )
    b += hedge(r, 480, 440, 50, 34) + hedge(r, 556, 444, 40, 26) + station(624, 440) + hedge(r, 700, 443, 44, 30) + "\n"
    b += (
        buffalo(930, 442, 0.92)
        + hedge(r, 1052, 444, 46, 28)
        + station(1228, 440)
        + hedge(r, 1130, 444, 36, 24)
        + trays(1384, 442)
        + hedge(r, 1302, 446, 30, 20)
    )
    b += wrap(hedge(r, 1500, 443, 48, 32), 1440, 1560) + hedge(r, 42, 446, 24, 18) + "\n"
    for x, y, w, h, s in (
        (470, 440, 120, 20, 3),
        (770, 442, 130, 20, 4),
        (1110, 440, 130, 20, 5),
        (20, 442, 120, 20, 6),
        (1330, 444, 110, 16, 7),
    ):
        b += wrap(puff(x, y, w, h, s), x - w, x + w)
    b += f'<rect y="346" width="{W}" height="106" fill="url(#air)"/>'
    save("terraces-3-near", defs, b, "the tea house, the rope way with its wheels, a buffalo at rest")


def ground():
    r = random.Random(18)
    defs = linear("earth", [(0, "#fbf5e2"), (0.3, "#f5edd2"), (0.7, "#eee3bf"), (1, "#d9cb9c")], 0, 440, 0, H, True) + radial(
        "fog", [(0, "#ffffff", 0.75), (0.6, "#ffffff", 0.35), (1, "#ffffff", 0)]
    )
    pts = [(i * W / 15, 446 + r.uniform(-3, 3)) for i in range(15)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b = path(smooth(ext) + f"V{H}H-300z", "url(#earth)") + "\n"
    # trodden earth in long shallow steps, like the hills
    for i, (y, f, o) in enumerate(
        ((486, "#fffbea", 0.5), (520, "#dccf9f", 0.2), (566, "#fffbea", 0.45), (624, "#dccf9f", 0.22), (690, "#fffbea", 0.4))
    ):
        q = random.Random(i)
        k = 10
        m = [(j * W / k, y + q.uniform(-7, 7)) for j in range(k)]
        up = [(a - W, c) for a, c in m[-3:]] + m + [(a + W, c) for a, c in m[:4]]
        lo = [(a, c + q.uniform(5, 11) + i * 1.5) for a, c in m]
        lo = [(a - W, c) for a, c in lo[-3:]] + lo + [(a + W, c) for a, c in lo[:4]]
        b += path(smooth(up) + "L" + smooth(lo[::-1])[1:] + "z", f, fill_opacity=o)
    b += "\n"
    for x, y, w in ((120, 456, 190), (520, 460, 210), (860, 455, 180), (1180, 460, 220), (1420, 456, 160)):
        b += wrap(ellipse(x, y, w, 17, "url(#fog)"), x - w, x + w)
    save("terraces-4-ground", defs, b, "trodden earth, the last of the fog along its edge")


def front():
    r = random.Random(9)
    defs = (
        linear("tea", [(0, "#a5c96a"), (1, "#4f8a50")], 0, 0, 0.3, 1)
        + linear("young", [(0, "#dcea94"), (1, "#93bf5c")])
        + linear("wick", [(0, "#f0c98c"), (1, "#b5824e")], 0, 0, 0.4, 1)
        + linear("wick2", [(0, "#ee8f6c"), (1, "#b54a38")], 0, 0, 0.4, 1)
        + linear("petal", [(0, "#ffffff"), (1, "#f0e6d0")])
    )

    def flower(x, y, q):
        k = [(x + q * math.cos(t * math.pi * 0.4 - 1.57), y + q * math.sin(t * math.pi * 0.4 - 1.57)) for t in range(5)]
        return (
            path(scallop(k, 0.5, True), "url(#petal)", "#6f7a54", 1.8)
            + f'<circle cx="{num(x)}" cy="{num(y)}" r="{num(q*.5)}" fill="#f3bf4c"/>'
        )

    def bush(w, h, m, ink=2.4):
        P = [(-w + 2 * w * j / m, -h * (1 - (2 * j / m - 1) ** 4) * (0.94 + 0.08 * (j % 2))) for j in range(m + 1)]
        o = path(scallop(P, 0.5) + f"Q0 8 {-w} 0z", "url(#tea)", "#2d5a40", ink)
        lf = "".join(leaf(a, c + 3, h * 0.42, -125 if j % 2 else -55, 0.32) for j, (a, c) in enumerate(P[1:-1]))
        return (
            o
            + path(lf, "url(#young)", "#3f7046", 1.5)
            + path("".join(f"M{num(a-5)} {num(c+h*.42)}q6 -7 12 -1" for a, c in P[1:-1]), "none", "#d3e690", 2)
        )

    defs += (
        '\n<g id="small">'
        + bush(27, 19, 6, 2)
        + flower(-10, -9, 4.6)
        + flower(11, -7, 4.6)
        + '</g><g id="big">'
        + bush(58, 36, 8)
        + flower(-28, -16, 8)
        + flower(8, -20, 8)
        + flower(34, -11, 7)
        + "</g>"
    )
    b = ""
    for x, q in ((24, 1), (84, 0.8), (690, 0.94), (742, 0.74), (1036, 0.94), (1092, 0.76), (1336, 0.96)):
        b += wrap(ellipse(x, 635, 28 * q, 4, "#6b5a35", fill_opacity=0.2) + use("small", x, 634, q), x - 32, x + 32)
    b += "\n"
    for k in range(15):
        x = k * 100 + r.uniform(-8, 8)
        b += wrap(use("big", x, 774, round(r.uniform(0.92, 1.08), 2), 0, k % 2 == 1), x - 70, x + 70)
    b += "\n"

    def pan(x, y, s, f):
        o = (
            path("M-10 -8H10V6H-10z", "#c99a64", "#4f3a2a", 2.6)
            + '<circle cx="0" cy="-9" r="9" fill="#e0b47c" stroke="#4f3a2a" stroke-width="2.600"/><circle cx="0" cy="-9" r="3"'
            ' fill="#4f3a2a"/>'
            + path("M-30 46L0 6 30 46", "none", "#4f3a2a", 3)
        )
        o += path(
            leaf(-14, 46, 22, -120, 0.46)
            + leaf(12, 46, 22, -58, 0.46)
            + leaf(-2, 44, 24, -92, 0.46)
            + leaf(-24, 48, 17, -150, 0.46)
            + leaf(22, 48, 17, -30, 0.46),
            "url(#tea)",
            "#2d5a40",
            2,
        )
        return group(
            o
            + path("M-34 44H34L25 74H-25z", f, "#4f3a2a", 2.8)
            + path("M-31 54H31M-28 64H28M-14 46L-11 73M14 46L11 73", "none", "#4f3a2a", 1.6, stroke_opacity=0.55)
            + path("M-36 44H36", "none", "#4f3a2a", 7)
            + path("M-36 43H36", "none", "#f9e0b4", 3),
            x,
            y,
            s,
        )

    def line(k):
        o = path("M-210 -24Q0 86 210 -24", "none", "#4f3a2a", 5) + path("M-210 -25Q0 85 210 -25", "none", "#cda878", 2)
        for i, (t, s) in enumerate(((0.2, 0.9), (0.42, 1.08), (0.66, 1), (0.86, 0.8))):
            x = -210 + 420 * t
            y = -24 + 220 * t * (1 - t)
            o += pan(x, y + 4, s, ("url(#wick)", "url(#wick2)")[(i + k) % 2])
        return o

    b += wrap(line(0), -215, 215) + group(line(1), 750)
    save("terraces-5-front", defs, b, "young tea below the feet, baskets on their rope in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
