"""The ice sea at night, in five layers."""
import math
import random

from scenery.shapes import bar, lantern, lens, ring, roof, snowcap, sparkle
from scenery.svg import H, W, at, box, capsule, circle_path, dot, ellipse, group, linear, num, path, radial, save, smooth, spline, walk, xy

HORIZON = 366  # where the ice ends
EDGE = 446


def stars(r, k, low, full=1):
    return "".join(circle_path(r.uniform(4, W - 4), 10 + r.random() ** 1.4 * low, r.choice((1, 1, 1.3, 1.8)) * full) for i in range(k))


def curtain(r, P, tall, fill, k=64):
    """northern light: upright strips along a winding line, each fading upwards"""
    o = ""
    for i in range(k):
        (a, c), (e, f) = P(i / k), P((i + 1) / k)
        u = tall(i / k) * r.uniform(0.82, 1.12)
        m = 0.35 if e >= a else -0.35
        o += f'<path d="M{num(a-m)} {num(c)}L{num(e+m)} {num(f)}V{num(f-u)}H{num(a-m)}z" fill="{fill}"/>'
    return o


def sky():
    r = random.Random(8)
    defs = linear(
        "air",
        [(0, "#141f4a"), (0.3, "#20407a"), (0.55, "#3f7d9c"), (0.76, "#86bfc4"), (0.92, "#cbe8e2"), (1, "#e6f5ee")],
        0,
        0,
        0,
        HORIZON,
        True,
    ) + linear("ice", [(0, "#e9f7f2"), (0.12, "#cfe7ec"), (1, "#bcd6e6")], 0, HORIZON, 0, H, True)
    defs += (
        linear("green", [(0, "#6fe6b4", 0), (0.45, "#6fe6b4", 0.22), (0.86, "#a4f7c0", 0.72), (1, "#d8ffd9", 0.9)])
        + linear("rose", [(0, "#b58cf0", 0), (0.4, "#b77fe6", 0.3), (0.8, "#7fe0c4", 0.42), (1, "#c0f8dc", 0.6)])
        + linear("pale", [(0, "#7fd8d0", 0), (1, "#a8f0dc", 0.3)])
    )
    b = (
        box(0, 0, W, HORIZON, "url(#air)")
        + path(stars(r, 110, 230), "#eaf4ff", fill_opacity=0.85)
        + path(
            "".join(
                sparkle(x, y, s)
                for x, y, s in (
                    (62, 150, 8),
                    (330, 70, 9),
                    (560, 120, 8),
                    (742, 60, 7),
                    (860, 170, 8),
                    (1060, 84, 9),
                    (1290, 60, 8),
                    (1440, 150, 8),
                )
            ),
            "#fdfbe4",
        )
        + "\n"
    )
    S = math.sin
    pi = math.pi
    b += curtain(
        r,
        lambda t: (16 + 740 * t + 46 * S(t * pi * 5), 196 + 40 * S(t * pi * 2.2 + 0.5) + 10 * S(t * pi * 7)),
        lambda t: 150 * (S(pi * min(1, max(0, t))) ** 0.5) + 8,
        "url(#rose)",
        60,
    )
    b += (
        curtain(
            r,
            lambda t: (90 + 600 * t + 70 * S(t * pi * 4 + 0.6), 262 + 46 * S(t * pi * 1.7 + 2.2)),
            lambda t: 190 * S(pi * t) ** 0.6 + 6,
            "url(#green)",
            72,
        )
        + "\n"
    )
    b += curtain(
        r,
        lambda t: (760 + 690 * t + 56 * S(t * pi * 5 + 1), 226 + 52 * S(t * pi * 2 + 3.4)),
        lambda t: 180 * S(pi * t) ** 0.6 + 6,
        "url(#green)",
        72,
    )
    b += (
        curtain(
            r,
            lambda t: (900 + 520 * t + 60 * S(t * pi * 3), 170 + 30 * S(t * pi * 3)),
            lambda t: 130 * S(pi * t) ** 0.6 + 6,
            "url(#rose)",
            46,
        )
        + "\n"
    )
    b += box(0, HORIZON, W, H - HORIZON, "url(#ice)") + path(
        lens(330, 384, 260, 7) + lens(420, 402, 180, 5) + lens(1090, 386, 280, 7) + lens(980, 404, 160, 5) + lens(700, 396, 120, 4),
        "#b9f3d4",
        fill_opacity=0.6,
    )
    save("icesea-1-sky", defs, b, "midnight under northern lights, their shine on the ice")


def deckhouse(cx, y, w, h, k, rh, up=9, rw=0.5):
    """one storey of the palace: lit hall, red posts, swept roof under snow"""
    o = box(cx - w / 2, y - h, w, h, "url(#hall)") + path(
        "".join(
            f"M{num(cx-w/2+w*(i+.5)/k-w/k*.3)} {num(y-2)}v{num(-h*.62)}q{num(w/k*.3)} {num(-h*.2)} {num(w/k*.6)} 0v{num(h*.62)}z"
            for i in range(k)
        ),
        "#fff6c8",
    )
    o += path("".join(f"M{num(cx-w/2+w*i/k)} {num(y)}V{num(y-h)}" for i in range(k + 1)), "none", "#b25658", 3.2) + path(
        f"M{num(cx-w/2)} {num(y-h+3)}h{num(w)}", "none", "#b25658", 4
    )
    e = w / 2 + w * 0.1 + 8
    r2 = e * rw
    return o + roof(cx, y - h + 1, e, rh, r2, "url(#tile)", "#52659b", None, up, 9, 0.01) + snowcap(cx, y - h + 1, e, rh, r2, up)


def ship():
    hull = "M-266 -112C-246 -66 -214 -60 -170 -58H126L138 -96H256C256 -50 244 -8 214 26H-176C-216 0 -252 -52 -266 -112z"
    o = path("M-186 -50V-216M100 -50V-196", "none", "#6d5f86", 7) + path("M-236 -196H-138M-226 -150H-146M62 -176H140", "none", "#6d5f86", 4)
    # furled sails under snow, lamps along the stays
    for a, c, w in ((-186, -190, 52), (-186, -144, 44), (100, -170, 42)):
        o += (
            path(capsule(a - w, c, 2 * w, 8), "#c98a92")
            + path("".join(f"M{num(a-w+2*w*i/5)} {c-8}q5 8 0 16" for i in range(1, 5)), "none", "#8b5378", 2)
            + path(
                (
                    f"M{a-w-7} {c-3}Q{a-w} {c-15} {a} {c-15}Q{a+w} {c-15} {a+w+7} {c-3}Q{a+w*.5:g} {c+2} {a} {c-3}Q{a-w*.5:g} {c+2}"
                    f" {a-w-7} {c-3}z"
                ),
                "#f4fbff",
            )
        )
    stay = ((-186, -216, -26, -236), (-186, -214, -262, -116), (-26, -236, 100, -196), (100, -196, 196, -170))[:4]
    lamps = ""
    for x0, y0, x1, y1 in stay:
        mx, my = (x0 + x1) / 2, (y0 + y1) / 2 + 14
        o += path(f"M{x0} {y0}Q{num(mx)} {num(my)} {x1} {y1}", "none", "#7c83ad", 1.8)
        k = max(3, int(math.dist((x0, y0), (x1, y1)) / 24))
        for i in range(1, k):
            t = i / k
            X = (1 - t) ** 2 * x0 + 2 * (1 - t) * t * mx + t * t * x1
            Y = (1 - t) ** 2 * y0 + 2 * (1 - t) * t * my + t * t * y1 + 4
            lamps += dot(X, Y, 10, "url(#glow)") + dot(X, Y, 3.3, "#ffeaa6")
    o += ellipse(-20, -120, 270, 130, "url(#warm)")
    o += (
        deckhouse(-28, -56, 226, 38, 8, 24, 9, 0.72)
        + deckhouse(-28, -114, 154, 32, 6, 20, 8, 0.68)
        + deckhouse(-28, -162, 88, 28, 4, 36, 11, 0.36)
        + path("M-28 -224v-18", "none", "#f4cf7a", 3.4)
        + dot(-28, -232, 5, "#f4cf7a")
    )
    o += deckhouse(198, -94, 92, 30, 4, 34, 11, 0.4)
    # hull: gold rails, two rows of lit ports, phoenix at the bow
    o += (
        path(
            (
                "M-262 -108C-282 -124 -286 -150 -272 -166C-262 -178 -244 -174 -242 -160L-226 -154 -243 -150C-246 -138 -262 -142 -258"
                " -122C-254 -104 -232 -84 -212 -72L-236 -70z"
            ),
            "#f0c77a",
        )
        + dot(-255, -160, 3, "#7a4a5c")
        + path("M-268 -170C-284 -182 -282 -196 -276 -202C-274 -192 -266 -188 -260 -174z", "#e58a66")
    )
    o += (
        path(hull, "url(#hull)")
        + path("M-256 -94C-238 -58 -210 -48 -170 -46H132L146 -84H254", "none", "#f4cf8a", 5)
        + path("M-234 -52C-216 -24 -200 -18 -172 -17H234", "none", "#e0a483", 3, stroke_opacity=0.7)
    )
    o += (
        path("".join(f"M{a} -25v-11q6 -6 12 0v11z" for a in range(-190, 230, 30)), "#ffe9a4")
        + path("".join(f"M{a} 3v-9q5 -5 10 0v9z" for a in range(-176, 216, 30)), "#ffdf9c")
        + path("".join(f"M{a} -57v-10q5 -5 10 0v10z" for a in range(156, 246, 22)), "#ffe9a4")
    )
    o += path("M-166 -59H124", "none", "#f4fbff", 6) + path("M140 -97H254", "none", "#f4fbff", 6)
    return o + lamps


def floe(x, y, w, h, cut=0.4, k=0):
    """far block of ice: lit side, shaded side"""
    t = x - w * 0.5 + w * cut
    return (
        path(
            (
                f"M{num(x-w*.62)} {num(y)}L{num(x-w*.4)} {num(y-h*.62)}L{num(t)} {num(y-h)}L{num(x+w*.3)} {num(y-h*.72)}L{num(x+w*.62)}"
                f" {num(y)}z"
            ),
            "url(#berg)",
        )
        + path(
            f"M{num(t)} {num(y-h)}L{num(x+w*.3)} {num(y-h*.72)}L{num(x+w*.62)} {num(y)}H{num(x+w*.06)}L{num(t+w*.1)} {num(y-h*.5)}z",
            "#7fabca",
            fill_opacity=0.5,
        )
        + path(f"M{num(x-w*.4)} {num(y-h*.62)}L{num(t)} {num(y-h)}L{num(t+w*.03)} {num(y-h*.74)}z", "#ffffff", fill_opacity=0.75)
    )


def hills():
    r = random.Random(3)
    defs = (
        linear("hull", [(0, "#a65468"), (0.5, "#8b5378"), (1, "#8f83ad")], 0, -110, 0, 26, True)
        + linear("hall", [(0, "#f0a45f"), (1, "#ffcf86")])
        + linear("tile", [(0, "#7d93c8"), (1, "#52659b")])
        + radial("glow", [(0, "#fff3b8", 0.95), (0.4, "#ffd884", 0.5), (1, "#ffd284", 0)])
        + radial("warm", [(0, "#ffdf9c", 0.65), (0.5, "#ffd79c", 0.3), (1, "#ffd79c", 0)])
    )
    defs += (
        linear("berg", [(0, "#d9f1f6"), (0.6, "#a9d0e2"), (1, "#cfe6ef")])
        + linear("far", [(0, "#7fb0c8"), (1, "#cfe8ec")], 0, 286, 0, HORIZON + 6, True)
        + linear("wave", [(0, "#f2fcff"), (0.3, "#a7dbe8"), (0.7, "#6fb0d0"), (1, "#cfe8f0")], 0, 196, 0, 402, True)
        + linear("curl", [(0, "#3f7ea8"), (1, "#9fd0de")], 0, 230, 0, 390, True)
        + linear("haze", [(0, "#e6f5f6", 0), (1, "#e9f6f7", 0.92)], 0, 352, 0, 428, True)
    )
    b = ""
    d = ""
    # jagged rim of pack ice along the horizon
    x = -40
    q = []
    while x < W - 40:
        q.append((x, HORIZON - r.choice((8, 14, 26, 40, 54)) * r.uniform(0.7, 1.1)))
        x += r.uniform(22, 52)
    q = [(a, c) for a, c in q]
    d = f"M-40 {HORIZON+6}" + "".join("L" + xy(v) for v in q) + f"L{W-40} {num(q[0][1])}V{HORIZON+6}z"
    b += path(d, "url(#far)") + group(path(d, "url(#far)"), W) + "\n"
    for v in (
        (28, 388, 120, 96, 0.6),
        (676, 388, 110, 70, 0.3),
        (760, 392, 150, 128, 0.45),
        (1310, 392, 150, 110, 0.62),
        (1420, 390, 120, 70, 0.4),
    ):
        b += at(floe(v[0], v[1] + 16, v[2], v[3] + 16, v[4]), v[0], v[2])
    b += ellipse(340, 404, 330, 22, "#ffe6ae", fill_opacity=0.55) + group(ship(), 352, 392, 0.98, None, -3.5) + "\n"
    # drifts heaped against the hull
    drift = [
        (70, 424),
        (112, 398),
        (168, 386),
        (226, 394),
        (290, 384),
        (352, 396),
        (420, 382),
        (492, 388),
        (560, 376),
        (606, 392),
        (650, 424),
    ]
    b += (
        path(smooth(drift) + "z", "#f3fafc")
        + path("M170 392q30 -6 52 6M420 388q40 -4 66 5M300 390q22 -4 40 6", "none", "#c3dcea", 4)
        + path(lens(300, 412, 150, 5) + lens(470, 408, 90, 4), "#ffe3a8", fill_opacity=0.7)
    )
    # a wave that froze while breaking
    wave = [
        (866, 412),
        (900, 372),
        (930, 322),
        (958, 272),
        (1000, 228),
        (1058, 202),
        (1120, 204),
        (1168, 230),
        (1194, 268),
        (1196, 304),
        (1180, 322),
        (1172, 296),
        (1150, 274),
        (1116, 266),
        (1086, 280),
        (1068, 312),
        (1072, 350),
        (1096, 384),
        (1140, 412),
    ]
    b += path(
        (
            "M1062 262C1120 240 1176 262 1184 316C1176 290 1150 270 1116 266C1080 272 1062 312 1076 356L1100 392 1140 412H1040C1020 360"
            " 1030 290 1062 262z"
        ),
        "url(#curl)",
    ) + path(smooth(wave) + "z", "url(#wave)")
    b += path(
        (
            "M904 390C930 320 970 250 1060 222M940 400C960 330 990 270 1066 242M980 404C990 350 1010 300 1056 270M1020 406C1020 370 1028"
            " 340 1044 312"
        ),
        "none",
        "#f4fdff",
        5,
        stroke_opacity=0.7,
    )
    ic = ""
    rim = walk(spline([(1196, 300), (1180, 322), (1172, 296), (1150, 274), (1116, 266), (1086, 280), (1070, 306)], step=3), 11)
    for i, (a, c) in enumerate(rim):
        l = (14, 26, 18, 34, 20)[i % 5]
        ic += f"M{num(a-5)} {num(c-4)}L{num(a)} {num(c+l)}L{num(a+5)} {num(c-4)}z"
    b += path(ic, "#e6f8fd") + path(
        "".join(circle_path(a, c, q) for a, c, q in ((1214, 296, 5), (1208, 326, 7), (1226, 318, 3.6), (1190, 352, 5), (1216, 350, 4))),
        "#e6f8fd",
    )
    b += path(
        smooth([(840, 426), (880, 402), (940, 394), (1010, 404), (1090, 394), (1160, 402), (1230, 396), (1280, 426)]) + "z", "#eef8fb"
    ) + box(0, 350, W, 100, "url(#haze)")
    save("icesea-2-hills", defs, b, "the palace ship, all lamps lit, and a frozen wave")


LINE = "#7795b8"


def block(x, y, w, h, k=0.4):
    t = -w * 0.5 + w * k
    o = (
        path(
            f"M{num(-w*.6)} 0L{num(-w*.46)} {num(-h*.6)}L{num(t)} {num(-h)}L{num(w*.36)} {num(-h*.7)}L{num(w*.6)} 0z",
            "url(#block)",
            LINE,
            2.4,
        )
        + path(
            f"M{num(t)} {num(-h)}L{num(w*.36)} {num(-h*.7)}L{num(w*.6)} 0H{num(w*.1)}L{num(t+w*.1)} {num(-h*.46)}z",
            "#a9cbe2",
            fill_opacity=0.6,
        )
        + path(f"M{num(-w*.4)} {num(-h*.5)}L{num(t-2)} {num(-h*.84)}", "none", "#ffffff", 3)
    )
    return group(o, x, y)


def lamppost(x, h=96, flip=False):
    o = (
        bar(f"M0 4V{-h}Q0 {-h-14} 16 {-h-14}", "#6a6488", "#b9b3cf", 6)
        + path("M-14 4Q0 -14 14 4z", "#fbfeff", LINE, 2.2)
        + path(f"M-5 {-h-8}Q2 {-h-23} 18 {-h-19}", "none", "#fbfeff", 4)
        + lantern(17, -h - 12, 0.9, glow="url(#glow)")
    )
    return group(o, x, EDGE, -1 if flip else 1, 1)


def seal(x, y, s=1, flip=False):
    o = path(
        (
            "M-50 0C-62 -10 -66 -20 -74 -22C-66 -8 -70 0 -64 2zM-56 1C-40 -24 -8 -26 10 -34C14 -50 36 -54 42 -40C46 -30 40 -24 38 -14C36 -4"
            " 28 2 20 2z"
        ),
        "url(#seal)",
        "#7688a6",
        2.4,
    ) + path("M4 -8C10 2 4 8 -8 8C-10 2 -8 -4 4 -8z", "#c3cfde", "#7688a6", 2)
    return group(
        o
        + dot(32, -39, 2.2, "#4b5674")
        + path("M41 -35q4 0 3 3M36 -30l12 -1M36 -27l11 3", "none", "#7688a6", 1.6)
        + path("M-30 -14C-14 -20 0 -20 8 -25", "none", "#ffffff", 3),
        x,
        y,
        -s if flip else s,
        s,
    )


def anchor(x):
    """left behind when the sea stood still"""
    o = (
        path("M0 6V-150M-46 -128H46", "none", "#5d6c92", 17)
        + path("M-2 6V-150M-46 -130H46", "none", "#a3b3cf", 8)
        + dot(0, -166, 17, "none", stroke="#5d6c92", stroke_width=11)
        + dot(0, -166, 17, "none", stroke="#a3b3cf", stroke_width=5)
    )
    o += (
        path("M-88 -54C-78 -10 -40 6 0 6C40 6 78 -10 88 -54", "none", "#5d6c92", 17)
        + path("M-88 -56C-78 -12 -40 3 0 3C40 3 78 -12 88 -56", "none", "#a3b3cf", 8)
        + path("M-104 -44L-92 -86 -66 -52zM104 -44L92 -86 66 -52z", "#a3b3cf", "#5d6c92", 3)
    )
    o += path(
        "M-54 -136Q0 -148 54 -136Q50 -130 0 -132Q-50 -130 -54 -136zM-16 -184Q0 -194 16 -184Q10 -178 0 -180Q-10 -178 -16 -184z",
        "#fbfeff",
        LINE,
        2,
    ) + path("M-40 -120l4 26 5 -26zM-26 -120l3 16 4 -16zM28 -120l4 30 5 -30zM42 -120l3 14 3 -14z", "#e6f6fd", LINE, 1.8)
    o = (
        group(o, 0, 0, 1, None, 9)
        + path("M-80 8C-70 -20 -40 -26 -16 -22C10 -34 50 -26 66 -12Q82 -8 92 8z", "#fbfeff", LINE, 2.4)
        + path("M-50 -10q16 -6 30 -2M14 -16q20 -4 34 4", "none", "#c3dcea", 3)
    )
    return group(o, x, EDGE)


def fishers(x):
    """tent over a hole in the ice, catch hung up beside it"""
    o = path("M-86 4C-84 -56 -44 -104 0 -112C44 -104 84 -56 86 4z", "url(#felt)", "#7a6a8c", 2.8) + path(
        "M0 -112C-30 -80 -44 -40 -46 4M0 -112C30 -80 44 -40 46 4", "none", "#b49aa8", 2.2
    )
    o += path("M-26 4C-28 -34 -16 -58 0 -62C16 -58 28 -34 26 4z", "#ffe39c", "#a8705a", 2.6) + path(
        "M26 4C28 -34 16 -58 0 -62C22 -52 30 -20 46 4z", "#d98a78", "#a8605a", 2.4
    )
    o += path(
        "M-46 -84C-24 -108 -12 -118 0 -120C14 -118 26 -106 46 -82C30 -84 26 -72 14 -80C6 -70 -8 -74 -14 -82C-26 -72 -34 -80 -46 -84z",
        "#fbfeff",
        LINE,
        2.2,
    ) + path("M-8 -118L8 -134M8 -118L-8 -134", "none", "#7a6a8c", 4)
    o += bar("M104 4V-82M178 4V-82M98 -76H184", "#6a6488", "#b9b3cf", 6)
    for i, a in enumerate((116, 134, 152, 168)):
        o += path(
            f"M{a} -74C{a-8} -62 {a-7} -48 {a} -42L{a-6} -32H{a+6}L{a} -42C{a+7} -48 {a+8} -62 {a} -74z",
            ("#9fc3d3", "#f0b9a8")[i % 2],
            "#70809c",
            2,
        )
    o += path("M98 -80Q140 -88 184 -80", "none", "#fbfeff", 4)
    return group(lantern(-62, -66, 0.8, glow="url(#glow)") + o, x, EDGE)


def near():
    defs = (
        linear("block", [(0, "#f6fdff"), (0.6, "#cfe6f2"), (1, "#e6f3f8")])
        + linear("seal", [(0, "#f6f8fc"), (1, "#b9c6da")])
        + linear("felt", [(0, "#e9c9c2"), (1, "#fbe9d8")])
        + linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffe8ac", 0.9), (0.5, "#ffd999", 0.35), (1, "#ffd999", 0)])
        + linear("air", [(0, "#eaf6f8", 0), (1, "#eef8fa", 0.34)], 0, 380, 0, 450, True)
    )
    b = (
        at(block(-16, 450, 110, 66, 0.5) + block(40, 450, 60, 34, 0.3), 0, 90)
        + lamppost(92, 104)
        + seal(520, 448, 0.9)
        + seal(604, 446, 0.66, True)
        + "\n"
    )
    b += (
        block(690, 450, 84, 50, 0.6)
        + block(742, 450, 120, 92, 0.4)
        + lamppost(826, 110, True)
        + "\n"
        + fishers(930)
        + lamppost(1150, 100)
        + anchor(1290)
        + block(1400, 450, 70, 36, 0.4)
        + seal(1200, 448, 0.8, True)
        + "\n"
    )
    b += box(0, 370, W, 80, "url(#air)")
    save("icesea-3-near", defs, b, "on the ice: lamps, seals, a fishing tent, a lost anchor")


def ground():
    r = random.Random(5)
    defs = linear("ice", [(0, "#dceaee"), (0.25, "#d2e2ec"), (1, "#b7cde0")], 0, 446, 0, H, True)
    b = box(0, 446, W, H - 446, "url(#ice)")
    lite = dark = crack = ""
    # large plates, told apart by a breath of light
    ys = [446, 470, 500, 540, 592, 660, 770]
    for k, (a, c) in enumerate(zip(ys, ys[1:])):
        m = (10, 8, 7, 6, 5, 4)[k]
        u = W / m
        h = c - a
        cut = [(i + (k % 2) * 0.5 + r.uniform(-0.2, 0.2)) * u for i in range(m)] + [0]
        cut[m] = cut[0] + W
        lean = [r.uniform(-0.7, 0.7) * h for i in range(m)]
        lean.append(lean[0])
        for i in range(m):
            f = r.random()
            mid = (cut[i] + cut[i + 1]) / 2 + r.uniform(-0.2, 0.2) * u
            v = r.uniform(-0.2, 0.25) * h
            for dx in (0, -W):
                d = (
                    f"M{num(cut[i]+dx)} {a}L{num(mid+dx)} {num(a-v)}L{num(cut[i+1]+dx)} {a}L{num(cut[i+1]+lean[i+1]+dx)} {c}"
                    f"H{num(cut[i]+lean[i]+dx)}z"
                )
                if cut[i + 1] + h + dx < 0:
                    continue
                if f < 0.45:
                    lite += d
                elif f < 0.7:
                    dark += d
                if f > 0.35:
                    crack += f"M{num(cut[i]+dx)} {a}L{num(cut[i]+lean[i]*.6+6+dx)} {num(a+h*.5)}L{num(cut[i]+lean[i]+dx)} {c}"
    b += (
        path(lite, "#f8feff", fill_opacity=0.3)
        + path(dark, "#8fb2d0", fill_opacity=0.1)
        + path(crack, "none", "#f8feff", 2, stroke_opacity=0.55)
    )
    b += path(
        "".join(lens(x, y, w, 5) for x, y, w in ((300, 478, 180), (520, 520, 150), (1060, 482, 190), (1260, 530, 130), (880, 560, 120))),
        "#c4f2d8",
        fill_opacity=0.4,
    ) + path(lens(230, 468, 110, 4) + lens(960, 466, 90, 4) + lens(1150, 466, 60, 3), "#ffeec8", fill_opacity=0.6)
    b += path(ring([446, 443, 447, 444, 448, 445, 443, 447, 445, 444, 447, 443], 458), "#f6fcfd")
    save("icesea-4-ground", defs, b, "ice: pale, calm, no outlines")


def shards(x, y, s, k=0):
    """splinters of ice standing together"""
    o = ""
    for dx, h, w, l in (((-20, 24, 15, -9), (18, 28, 16, 8), (-2, 38, 19, -2)), ((-16, 30, 16, -8), (16, 22, 15, 10), (1, 27, 16, 4)))[k]:
        o += (
            path(
                f"M{dx-w*.5:.1f} 0L{dx-w*.5+l*.7:.1f} {-h*.7:.1f}L{dx+l} {-h}L{dx+w*.5+l*.7:.1f} {-h*.62:.1f}L{dx+w*.5:.1f} 0z",
                "url(#shard)",
                "#4f7ba6",
                2.4,
            )
            + path(
                f"M{dx+l} {-h}L{dx+w*.5+l*.7:.1f} {-h*.62:.1f}L{dx+w*.5:.1f} 0H{dx+1}L{dx+l*.7+1:.1f} {-h*.6:.1f}z",
                "#5f9cc4",
                fill_opacity=0.5,
            )
            + path(f"M{dx-w*.2+l*.4:.1f} {-h*.3:.1f}L{dx-w*.2+l*.7:.1f} {-h*.66:.1f}", "none", "#ffffff", 2.4)
        )
    return group(ellipse(0, 1, 36, 5, "#5f86ac", fill_opacity=0.25) + o, x, y, s)


def front():
    r = random.Random(4)
    defs = (
        linear("shard", [(0, "#f4feff"), (0.5, "#b4e2f0"), (1, "#7fb9d8")], 0, 0, 0.5, 1)
        + linear("lamp", [(0, "#ffb46c"), (0.45, "#ef6d46"), (1, "#b73a34")], 0, 0, 1, 0.4)
        + radial("glow", [(0, "#ffd98f", 0.7), (0.5, "#ffb877", 0.25), (1, "#ffb877", 0)])
        + linear("drip", [(0, "#f6fdff"), (1, "#8cc6e0")])
    )
    b = ""
    for x, s, k in ((22, 0.86, 0), (80, 0.74, 1), (664, 0.7, 1), (724, 0.9, 0), (1034, 0.86, 0), (1090, 0.7, 1), (1336, 0.8, 1)):
        b += at(shards(x, 637, s, k), x, 50)
    b += "\n"
    for k in range(18):
        x = k * W / 18 + r.uniform(-10, 10)
        b += at(shards(x, 776, r.uniform(1.15, 1.5), k % 2), x, 70)
        if k % 2:
            b += at(
                path(f"M{num(x-60)} 770Q{num(x-40)} 744 {num(x-8)} 748Q{num(x+30)} 740 {num(x+62)} 770z", "#f6fcff", "#6f97bc", 2.4), x, 70
            )
    b += "\n"

    def rope():
        line = [(-200, -30), (-140, 22), (-70, 46), (0, 52), (70, 46), (140, 22), (200, -30)]
        q = walk(spline(line, step=3), 15)
        ic = ""
        for i, (x, y) in enumerate(q[1:-1]):
            l = (20, 34, 16, 42, 24, 52, 18)[i % 7]
            ic += f"M{num(x-6.5)} {num(y+1)}Q{num(x-2)} {num(y+l*.5)} {num(x)} {num(y+l)}Q{num(x+2)} {num(y+l*.5)} {num(x+6.5)} {num(y+1)}z"
        o = (
            path(ic, "url(#drip)", "#4a78a4", 2.2)
            + path(smooth(line), "none", "#3d4a78", 11)
            + path(smooth(line), "none", "#8a93bd", 6)
            + path(smooth([(x, y - 4) for x, y in line]), "none", "#fbfeff", 5.5)
        )
        return lantern(-96, 38, 1.15, glow="url(#glow)", line="#7d2430") + lantern(92, 39, 1.25, glow="url(#glow)", line="#7d2430") + o

    b += at(rope(), 0, 200) + group(rope(), 750)
    save("icesea-5-front", defs, b, "splinters of ice below the feet, frozen rigging in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
