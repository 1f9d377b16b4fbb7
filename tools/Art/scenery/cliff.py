"""the cliff temple: golden hour, clear first frost, halls on stilts across a red wall"""
import math
import random

from scenery.shapes import cloud, lantern, leaf, roof, stonelamp
from scenery.svg import (
    H,
    W,
    circle_path,
    ellipse,
    gradient_stops,
    group,
    linear,
    num,
    path,
    radial,
    save,
    scallop,
    smooth,
    spline,
    use,
    wrap,
)

YARD = 446


def mapleleaf(s):
    """seven points and a stem, s from the middle to the tip"""
    a = [(-90, 1), (-42, 0.92), (4, 0.8), (40, 0.46), (140, 0.46), (176, 0.8), (222, 0.92)]
    d = ""
    for i, (w, l) in enumerate(a):
        t = math.radians(w)
        n0 = math.radians(w - 20 if i else w - 24)
        n1 = math.radians(w + 22)
        d += (
            ("M" if not i else "L")
            + f"{num(s*.42*math.cos(n0))} {num(s*.42*math.sin(n0))}L{num(s*l*math.cos(t))} {num(s*l*math.sin(t))}"
            f"L{num(s*.42*math.cos(n1))} {num(s*.42*math.sin(n1))}"
        )
    return d + "z"


def sky():
    r = random.Random(5)
    defs = linear("air", [(0, "#47729a"), (0.25, "#7fa0ac"), (0.48, "#d3c9a4"), (0.7, "#fcd08a"), (1, "#ffe3ac")], 0, 0, 0, 420, True)
    defs += radial("halo", [(0, "#fff7d2", 1), (0.25, "#ffe9a6", 0.7), (0.6, "#ffd383", 0.25), (1, "#ffd383", 0)]) + linear(
        "cloud", [(0, "#fff0cf", 0.9), (1, "#f6b98c", 0.8)]
    )
    b = f'<rect width="{W}" height="{H}" fill="url(#air)"/>\n'
    # light fans out from the sun behind the gap in the wall
    d = ""
    for i in range(9):
        a = math.radians(186 + i * 21)
        c = a + math.radians(8)
        d += f"M626 270L{num(626+620*math.cos(a))} {num(270+620*math.sin(a))}L{num(626+620*math.cos(c))} {num(270+620*math.sin(c))}z"
    defs += (
        '<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="626" cy="270" r="600">'
        + gradient_stops([(0, "#fff0c0", 0.2), (0.5, "#fff0c0", 0.13), (1, "#fff0c0", 0)])
        + "</radialGradient>"
    )
    b += (
        path(d, "url(#ray)")
        + wrap(ellipse(626, 270, 320, 260, "url(#halo)"), 300, 950)
        + '<circle cx="626" cy="270" r="46" fill="#fff9de"/>\n'
    )
    b += path(
        "M1180 96c-22 4 -34 24 -30 44c4 20 24 32 44 28c10 -2 18 -8 22 -15c-8 3 -18 3 -26 -2c-22 -12 -26 -38 -10 -55z",
        "#fdf6e2",
        fill_opacity=0.85,
    )
    for d, x0, x1 in (
        (cloud(700, 150, 170, [(40, 14), (84, 24), (126, 15)], [(-80, 14, 120, 6), (130, 13, 130, 5)]), 600, 1020),
        (cloud(980, 214, 180, [(40, 16), (88, 26), (136, 16)], [(-70, 14, 110, 5), (140, 13, 120, 5)]), 890, 1250),
        (cloud(1330, 190, 170, [(36, 12), (80, 20), (124, 13)], [(-70, 13, 100, 5), (130, 13, 120, 5)]), 1240, 1590),
        (cloud(330, 126, 160, [(40, 12), (80, 20), (120, 12)], [(-70, 13, 100, 5), (120, 13, 110, 5)]), 240, 580),
    ):
        b += wrap(path(d, "url(#cloud)"), x0, x1)
    b += "\n"
    save("cliff-1-sky", defs, b, "low sun that looks through the gap in the wall, a day moon")


def stilthall(x, y, w, h, deep, roofs=1, seed=1):
    """hall on poles that stand on the rock far below"""
    r = random.Random(seed)
    o = ""
    k = max(3, int(w / 17))
    xs = [-w + 2 * w * i / k for i in range(k + 1)]
    foot = [deep * r.uniform(0.78, 1.08) for _ in xs]
    o += path("".join(f"M{num(a)} 0L{num(a*.93)} {num(f)}" for a, f in zip(xs, foot)), "none", "#8f5a48", 4.4) + path(
        "".join(f"M{num(xs[i])} {num(deep*.12)}L{num(xs[i+1]*.97)} {num(deep*.46)}" for i in range(0, k, 2)), "none", "#8f5a48", 2.4
    )
    o += path(f"M{num(-w-7)} -4H{num(w+7)}V5H{num(-w-7)}z", "#a9694e") + path(f"M{num(-w-7)} -3H{num(w+7)}", "none", "#f3c08c", 2.6)
    o += path(f"M{num(-w*.86)} -4V{-h}H{num(w*.86)}V-4z", "#fbe3b4")
    m = max(2, int(w / 15))
    u = w * 1.72 / m
    o += path(
        "".join(f"M{num(-w*.86+u*(i+.22))} -6v{num(-h*.56)}q{num(u*.28)} {num(-h*.22)} {num(u*.56)} 0v{num(h*.56)}z" for i in range(m)),
        "#ffc266",
    ) + path("".join(f"M{num(-w*.86+u*i)} -4V{-h}" for i in range(m + 1)), "none", "#b5503c", 3.6)
    o += path(f"M{num(-w-5)} -4v-11H{num(w+5)}v11" + "".join(f"M{num(a)} -4v-11" for a in xs), "none", "#c9684c", 2.2)
    o += roof(0, -h + 1, w * 1.2, h * 0.72, w * 0.52, "url(#tileFar)", "#55767c", None if roofs > 1 else "#f3ead6", 9, 7, 2, "#fffaf0")
    if roofs > 1:
        o += (
            path(f"M{num(-w*.42)} {num(-h*1.6)}V{num(-h*2.05)}H{num(w*.42)}V{num(-h*1.6)}z", "#fbe3b4")
            + path("".join(f"M{num(w*t)} {num(-h*1.6)}V{num(-h*2.05)}" for t in (-0.42, -0.14, 0.14, 0.42)), "none", "#b5503c", 3.2)
            + roof(0, -h * 2 + 1, w * 0.72, h * 0.74, w * 0.3, "url(#tileFar)", "#55767c", "#f3ead6", 8, 6, 2, "#fffaf0")
        )
    return group(o, x, y)


def pine(x, y, s, flip=1):
    o = path("M0 4C4 -12 -6 -20 4 -36", "none", "#7d5248", 4)
    for a, c, w in ((6, -36, 21), (-8, -22, 19), (15, -14, 15)):
        o += path(
            scallop([(a - w, c), (a - w * 0.6, c - w * 0.34), (a, c - w * 0.46), (a + w * 0.6, c - w * 0.34), (a + w, c)], 0.42)
            + f"Q{a} {num(c+w*.3)} {a-w} {c}z",
            "url(#pine)",
        ) + path(f"M{num(a-w*.6)} {num(c-w*.28)}Q{a} {num(c-w*.55)} {num(a+w*.5)} {num(c-w*.32)}", "none", "#f6f6e6", 2.2)
    return group(o, x, y, s * flip, s)


def wall(r, pts, seams):
    """red rock: bands of colour, clefts, a lit edge"""
    d = smooth(pts, k=1 / 9) + "z"
    o = path(d, "url(#rock)")
    x0 = min(q[0] for q in pts)
    x1 = max(q[0] for q in pts)
    line = spline(pts, 1 / 9, step=5)

    def span(y):
        """the parts of a level line that lie inside the rock"""
        c = sorted(a[0] + (e[0] - a[0]) * (y - a[1]) / (e[1] - a[1]) for a, e in zip(line, line[1:]) if (a[1] - y) * (e[1] - y) < 0)
        return list(zip(c[::2], c[1::2]))

    lite = ""
    dark = ""
    for i, y in enumerate(seams):
        for a, c in span(y):
            if c - a < 40:
                continue
            h = r.uniform(5, 10)
            s = "M" + f"{num(a+4)} {num(y)}"
            k = max(2, int((c - a) / 70))
            u = (c - a - 8) / k
            up = ""
            for j in range(k):
                s += f"q{num(u/2)} {num((-1)**j*4)} {num(u)} 0"
            for j in range(k):
                up += f"q{num(-u/2)} {num((-1)**(k-1-j)*4-h*.6)} {num(-u)} 0"
            s += up + "z"
            if i % 2:
                dark += s
            else:
                lite += s + f"M{num(a+4)} {num(y)}h{num(c-a-8)}v{num(h*.5)}h{num(-(c-a-8))}z"
    o += path(lite, "#ffd09a", fill_opacity=0.42) + path(dark, "#a5493a", fill_opacity=0.26)
    cl = ""
    for i in range(int((x1 - x0) / 34)):
        u = x0 + 18 + i * 34 + r.uniform(-10, 10)
        top = [q[1] for q in line if abs(q[0] - u) < 6]
        if not top:
            continue
        y0 = min(top) + r.uniform(14, 90)
        y1 = y0 + r.uniform(40, 110)
        cl += (
            f"M{num(u)} {num(y0)}C{num(u+6)} {num(y0+30)} {num(u+1)} {num(y1-20)} {num(u+2)} {num(y1)}C{num(u-4)} {num(y1-20)} {num(u-3)}"
            f" {num(y0+24)} {num(u)} {num(y0)}z"
        )
    return o + path(cl, "#963f36", fill_opacity=0.3)


def hills():
    r = random.Random(12)
    defs = (
        linear("rock", [(0, "#e9946a"), (0.3, "#d87452"), (0.6, "#df8a62"), (1, "#f3bd8c")], 0, 40, 0, 400, True)
        + linear("range", [(0, "#d3a08a"), (1, "#fbd9a4")], 0, 250, 0, 380, True)
        + linear("tileFar", [(0, "#a9c3bd"), (1, "#668c92")])
        + linear("pine", [(0, "#8fae86"), (1, "#557f70")], 0, 0, 0.3, 1)
    )
    defs += linear("haze", [(0, "#ffe6b8", 0), (0.45, "#ffe6b8", 0.42), (1, "#ffefd0", 0.97)], 0, 306, 0, 436, True)
    b = ""
    hs = [300, 286, 270, 292, 310, 296, 280, 262, 286, 304, 290, 270, 282, 300, 312, 298]
    pts = [(i * W / 16, hs[i]) for i in range(16)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b += path(smooth(ext) + "V470H-300z", "url(#range)") + "\n"
    # the great wall of rock, cut off square on top, and its broken end
    A = [
        (-150, 470),
        (-142, 300),
        (-150, 190),
        (-128, 120),
        (-60, 96),
        (-10, 100),
        (20, 62),
        (120, 52),
        (210, 58),
        (232, 84),
        (330, 82),
        (424, 90),
        (446, 126),
        (452, 168),
        (506, 176),
        (528, 206),
        (520, 270),
        (540, 330),
        (556, 470),
    ]
    o = wall(r, A, list(range(104, 400, 23)))
    # plank way, ladders, halls
    o += (
        path("M-120 254H70M60 306H340M330 258H508", "none", "#8f5a48", 6)
        + path("M-120 252H70M60 304H340M330 256H508", "none", "#f3c08c", 2.4)
        + path(
            "".join(f"M{a} 254l-6 20" for a in range(-110, 70, 22))
            + "".join(f"M{a} 306l-6 18" for a in range(70, 340, 22))
            + "".join(f"M{a} 258l-6 20" for a in range(340, 508, 22)),
            "none",
            "#8f5a48",
            2.6,
        )
    )
    o += path("M62 304L78 254M72 306L88 256M330 304L346 258M340 306L356 260", "none", "#f3c08c", 2.6) + path(
        "".join(f"M{num(64+i*3)} {300-i*9}l10 2M{num(332+i*3)} {300-i*9}l10 2" for i in range(6)), "none", "#f3c08c", 2
    )
    o += (
        stilthall(20, 250, 52, 32, 66, 2, 1)
        + stilthall(-76, 252, 30, 24, 50, 1, 2)
        + stilthall(136, 302, 42, 28, 58, 1, 3)
        + stilthall(246, 300, 64, 34, 66, 2, 4)
        + stilthall(424, 254, 58, 32, 80, 2, 5)
    )
    o += stilthall(116, 186, 34, 24, 44, 1, 6) + path("M146 188Q176 210 212 204", "none", "#8f5a48", 2.6)
    o += (
        pine(40, 66, 1)
        + pine(190, 62, 0.8, -1)
        + pine(360, 88, 1)
        + pine(492, 178, 0.9, -1)
        + pine(-50, 100, 0.9)
        + pine(320, 206, 0.8)
        + pine(188, 264, 0.7, -1)
        + pine(508, 312, 0.8)
    )
    b += wrap(o, -150, 560) + "\n"
    # a stack that stands alone, with one hall on its head
    B = [(800, 470), (818, 360), (806, 280), (822, 214), (846, 196), (930, 190), (956, 206), (962, 270), (950, 340), (976, 400), (990, 470)]
    b += (
        wall(r, B, list(range(222, 400, 23)))
        + stilthall(888, 196, 46, 30, 14, 2, 7)
        + pine(944, 208, 0.9)
        + pine(832, 214, 0.8, -1)
        + pine(962, 330, 0.8)
    )
    C = [
        (1080, 470),
        (1100, 380),
        (1092, 310),
        (1108, 262),
        (1140, 250),
        (1210, 254),
        (1236, 236),
        (1290, 232),
        (1316, 250),
        (1322, 330),
        (1340, 400),
        (1356, 470),
    ]
    b += (
        wall(r, C, list(range(276, 400, 23)))
        + pine(1150, 252, 1)
        + pine(1270, 234, 0.9, -1)
        + stilthall(1206, 318, 56, 30, 50, 1, 8)
        + "\n"
    )
    # rope bridge between the stacks
    b += path("M958 216Q1030 276 1108 262M958 200Q1030 260 1108 246", "none", "#8f5a48", 2.8) + path(
        "".join(f"M{num(958+150*t)} {num(216*(1-t)**2+2*276*t*(1-t)+262*t*t)}v-16" for t in [i / 12 for i in range(1, 12)]),
        "none",
        "#8f5a48",
        1.6,
    )
    b += f'<rect y="300" width="{W}" height="170" fill="url(#haze)"/>'
    save("cliff-2-hills", defs, b, "red wall with the halls that hang on it")


L1 = "#8a5a4c"


def crown(r, x, y, w, h, f, hi, line, k=13):
    pts = [
        (x + w * math.cos(2 * math.pi * t / k) * r.uniform(0.9, 1.07), y + h * math.sin(2 * math.pi * t / k) * r.uniform(0.92, 1.06))
        for t in range(k)
    ]
    q = ""
    for i in range(int(w / 7)):
        a = x + r.uniform(-0.7, 0.6) * w
        c = y + r.uniform(-0.7, 0.5) * h
        q += f"M{num(a)} {num(c)}q6 -8 14 -4"
    return path(scallop(pts, 0.5, True), f, line, 2.6) + path(q, "none", hi, 2.6, stroke_opacity=0.8)


def maple(r, x, y, s=1, flip=1):
    o = ellipse(0, 2, 50, 7, "#c99a74", fill_opacity=0.25)
    o += path(
        (
            "M-13 2C-6 -30 -14 -60 -34 -96L-24 -102C-12 -84 -4 -74 0 -60C2 -84 12 -104 34 -124L42 -116C22 -94 14 -72 14 -48C14 -28 14 -12"
            " 20 2z"
        ),
        "url(#bark)",
        L1,
        2.8,
    )
    o += (
        crown(r, -52, -122, 48, 34, "url(#m2)", "#ffd98f", "#b5583c")
        + crown(r, 54, -140, 50, 36, "url(#m2)", "#ffd98f", "#b5583c")
        + crown(r, 2, -172, 64, 44, "url(#m1)", "#ffe3a0", "#b5583c", 15)
        + crown(r, -24, -128, 36, 24, "url(#m1)", "#ffe3a0", "#b5583c", 11)
        + crown(r, 40, -112, 30, 20, "url(#m1)", "#ffe3a0", "#b5583c", 11)
    )
    o += "".join(use("m", a, c, 0.34, t) for a, c, t in ((-70, -74, 20), (-40, -58, 140), (66, -80, 70), (84, -52, 200), (30, -66, 300)))
    return group(o, x, y, s * flip, s)


def stair(r, x, y):
    """steps under fallen leaves, up to a gate; 230 wide at the foot"""
    o = ""
    k = 11
    ys = [0]
    for i in range(k):
        ys.append(ys[-1] - 13.2 * (1 - 0.045 * i))
    wd = lambda v: 112 + v * 0.36
    o += path(f"M{-wd(0)-18:.0f} 2L{-wd(ys[-1])-8:.0f} {num(ys[-1])}H{wd(ys[-1])+8:.0f}L{wd(0)+18:.0f} 2z", "#ecd6c0", "#b58f7c", 2.6)
    for i in range(k):
        a, c = ys[i], ys[i + 1]
        w = wd(a)
        o += path(f"M{num(-w)} {num(a)}V{num(a-6.5)}H{num(w)}V{num(a)}z", "#e3c4ac") + path(
            f"M{num(-w)} {num(a-6.5)}L{num(-wd(c))} {num(c)}H{num(wd(c))}L{num(w)} {num(a-6.5)}z", "#fdf3e4"
        )
    # leaves lie thick in the middle, thin at the edges
    for f, q in (("#f3b27c", 0), ("#ee9562", 1), ("#f9cd8c", 2)):
        d = ""
        for i in range(k):
            w = wd(ys[i])
            for j in range(7):
                a = max(-w + 6, min(w - 6, r.gauss(0, w * 0.4)))
                d += leaf(a - 5, ys[i] - 6 - r.uniform(0, 5), r.uniform(9, 15) * (1 - 0.03 * i), r.uniform(-24, 24), 0.42)
        o += path(d, f)
    o += path(
        f"M{-wd(0)-10:.0f} 0L{-wd(ys[-1])-4:.0f} {num(ys[-1])}M{wd(0)+10:.0f} 0L{wd(ys[-1])+4:.0f} {num(ys[-1])}", "none", "#b58f7c", 13
    ) + path(
        f"M{-wd(0)-10:.0f} -1L{-wd(ys[-1])-4:.0f} {num(ys[-1]-1)}M{wd(0)+10:.0f} -1L{wd(ys[-1])+4:.0f} {num(ys[-1]-1)}",
        "none",
        "#f6e6d6",
        8,
    )
    return group(o, x, y), y + ys[-1]


def gate(x, y):
    o = ""
    o += path("M-62 0V-84M62 0V-84M-28 0V-100M28 0V-100", "none", "#84362a", 11) + path(
        "M-63 0V-84M61 0V-84M-29 0V-100M27 0V-100", "none", "#d9694e", 5
    )
    o += (
        path("M-70 -80H70V-64H-70z", "url(#beam)", "#84362a", 2.6)
        + path("M-30 -104H30V-74H-30z", "url(#plate)", "#8d5a1c", 2.6)
        + path("M-18 -86q8 -12 16 -2q8 9 18 -3", "none", "#8d5a1c", 2.8)
    )
    o += (
        roof(-50, -78, 42, 22, 17, "url(#tile)", "#55767c", "#fffaf0", 9, 6, 2.6, "#fffdf6")
        + roof(50, -78, 42, 22, 17, "url(#tile)", "#55767c", "#fffaf0", 9, 6, 2.6, "#fffdf6")
        + roof(0, -100, 66, 36, 30, "url(#tile)", "#55767c", "#fffaf0", 13, 8, 2.8, "#fffdf6")
    )
    o += lantern(-45, -63, 0.62, glow="url(#glow)") + lantern(45, -63, 0.62, glow="url(#glow)")
    return group(o, x, y)


def burner(x, y):
    """bronze incense burner with a roof, smoke going straight up in the cold"""
    o = ellipse(2, 3, 64, 8, "#c99a74", fill_opacity=0.28)
    for d in ("M-8 -132C-22 -152 8 -166 -6 -190C-16 -208 4 -222 -2 -246", "M10 -130C0 -148 24 -164 12 -184C4 -200 20 -214 16 -230"):
        o += path(d, "none", "#fffaf0", 9, stroke_opacity=0.6)
    o += path("M-40 0L-32 -26M40 0L32 -26M0 4V-22", "none", "#7c6a44", 11) + path(
        "M-40 0L-32 -26M40 0L32 -26M0 4V-22", "none", "#cdb277", 5
    )
    o += (
        path("M-52 -58C-54 -30 -34 -16 0 -16C34 -16 54 -30 52 -58z", "url(#bronze)", "#7c6a44", 3)
        + path("M-58 -66H58V-56H-58z", "#e3cb8c", "#7c6a44", 2.8)
        + path("M-56 -66C-70 -66 -70 -86 -58 -86M56 -66C70 -66 70 -86 58 -86", "none", "#7c6a44", 8)
        + path("M-56 -66C-70 -66 -70 -86 -58 -86M56 -66C70 -66 70 -86 58 -86", "none", "#e3cb8c", 3.4)
    )
    o += (
        path("M-34 -38q8 -12 17 0q8 11 17 0q8 -11 17 0q8 11 17 0", "none", "#f6e6ae", 3.4)
        + path("M-34 -66V-96M34 -66V-96M-12 -66V-96M12 -66V-96", "none", "#7c6a44", 7)
        + path("M-35 -66V-96M33 -66V-96M-13 -66V-96M11 -66V-96", "none", "#e3cb8c", 3)
    )
    return group(o + roof(0, -93, 60, 30, 18, "url(#bronze)", "#7c6a44", "#fffaf0", 12, 7, 2.8, "#fffdf6"), x, y)


def deer(x, y, s=1):
    l = "#9a6248"
    o = ellipse(0, 2, 44, 6, "#c99a74", fill_opacity=0.3)
    o += path("M-22 -40L-24 0h7L-12 -34M24 -40L27 0h7L32 -44", "#cf9468", l, 2.4)
    o += path(
        (
            "M-40 -96C-36 -70 -34 -66 -30 -58C-12 -64 16 -64 32 -58C44 -52 40 -38 34 -30L30 0H22L18 -28C4 -24 -8 -24 -16 -28L-20 0H-28L-30"
            " -32C-40 -40 -46 -56 -52 -78z"
        ),
        "url(#deer)",
        l,
        2.8,
    )
    o += path(
        "M-36 -84C-34 -98 -44 -106 -56 -102C-66 -100 -76 -92 -82 -86C-82 -80 -74 -78 -66 -80C-58 -80 -54 -76 -50 -70z", "url(#deer)", l, 2.8
    ) + path("M-40 -100C-32 -110 -24 -110 -20 -106C-24 -98 -32 -94 -40 -94z", "#f3cfa4", l, 2.2)
    o += path(
        (
            "M-48 -102C-50 -120 -42 -128 -44 -142M-48 -118C-56 -124 -60 -130 -60 -138M-45 -128C-36 -130 -32 -136 -31 -142M-42 -102C-36 -116"
            " -24 -120 -20 -132"
        ),
        "none",
        l,
        6,
    ) + path(
        (
            "M-48 -102C-50 -120 -42 -128 -44 -142M-48 -118C-56 -124 -60 -130 -60 -138M-45 -128C-36 -130 -32 -136 -31 -142M-42 -102C-36 -116"
            " -24 -120 -20 -132"
        ),
        "none",
        "#f6e0bc",
        2.8,
    )
    o += (
        '<circle cx="-60" cy="-92" r="2.400" fill="#5a4038"/><circle cx="-81" cy="-86" r="2.600" fill="#7a5040"/>'
        + path(
            circle_path(-18, -54, 3)
            + circle_path(-6, -50, 2.6)
            + circle_path(6, -55, 3)
            + circle_path(18, -50, 2.6)
            + circle_path(-10, -42, 2.4)
            + circle_path(14, -42, 2.4)
            + circle_path(27, -48, 2.4),
            "#fff3dc",
        )
        + path("M34 -56q9 -2 9 8q-5 4 -10 1z", "#fffaf0", l, 2)
    )
    return group(o, x, y, s)


def bellhouse(x, y):
    o = (
        ellipse(0, 4, 104, 8, "#c99a74", fill_opacity=0.28)
        + path("M-96 4V-12H96V4zM-84 -12V-24H84V-12z", "url(#stone)", "#a08a80", 2.6)
        + path("M-96 -12H96M-84 -24H84", "none", "#ffffff", 3)
    )
    o += (
        path("M-66 -24V-122M66 -24V-122", "none", "#84362a", 11)
        + path("M-67 -24V-122M65 -24V-122", "none", "#d9694e", 5)
        + path("M-62 -104H62", "none", "#84362a", 9)
        + path("M-62 -105H62", "none", "#f0a878", 3.6)
    )
    o += (
        path(
            "M0 -102v12M-32 -34C-36 -40 -28 -48 -28 -66C-28 -96 28 -96 28 -66C28 -48 36 -40 32 -34Q0 -26 -32 -34z",
            "url(#bronze)",
            "#7c6a44",
            3,
        )
        + path("M-28 -60H28M-29 -46H29", "none", "#7c6a44", 2.2)
        + path(
            circle_path(-16, -70, 3) + circle_path(-5, -72, 3) + circle_path(6, -72, 3) + circle_path(17, -70, 3), "#f6e6ae", "#7c6a44", 1.6
        )
    )
    o += (
        path("M44 -52H104", "none", L1, 12)
        + path("M44 -53H104", "none", "#e3b48c", 5.5)
        + path("M60 -56V-102M92 -56V-104", "none", L1, 2.2)
    )
    return group(
        o
        + roof(0, -118, 104, 54, 44, "url(#tile)", "#55767c", "#fffaf0", 16, 11, 2.8, "#fffdf6")
        + path("M-6 -170Q0 -186 6 -170z", "#e8b452", "#8d5a1c", 2),
        x,
        y,
    )


def near():
    r = random.Random(7)
    defs = (
        linear("m1", [(0, "#ffc266"), (0.5, "#f68f4a"), (1, "#e3673f")], 0, 0, 0.4, 1)
        + linear("m2", [(0, "#f69a52"), (1, "#d4573c")], 0, 0, 0.4, 1)
        + linear("bark", [(0, "#b98a74"), (1, "#966a5c")], 0, 0, 1, 0)
        + linear("tile", [(0, "#b5cdc6"), (1, "#7299a0")], 0, 0, 0.4, 1)
    )
    defs += (
        linear("beam", [(0, "#e98f6c"), (1, "#c9604a")])
        + linear("plate", [(0, "#ffe09a"), (1, "#e0a94e")])
        + linear("stone", [(0, "#fbf4ea"), (1, "#dccdc4")], 0, 0, 0.5, 1)
        + linear("lit", [(0, "#ffc86e"), (1, "#fff0c0")])
        + linear("bronze", [(0, "#ecd69a"), (0.5, "#cfb273"), (1, "#a98f5c")], 0, 0, 1, 0.4)
        + linear("deer", [(0, "#ecb988"), (1, "#d79c6c")])
    )
    defs += (
        linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffe6a4", 0.8), (1, "#ffe6a4", 0)])
        + linear("air", [(0, "#fdf0dc", 0), (0.5, "#fdf0dc", 0.3), (1, "#fbf1e4", 0.66)], 0, 360, 0, 452, True)
    )
    defs += '\n<g id="m">' + path(mapleleaf(20), "#ee7f48", "#b5583c", 2.4) + path("M0 6V24", "none", "#b5583c", 3) + "</g>"
    s, top = stair(r, 300, 448)
    b = (
        gate(300, top + 3)
        + s
        + "\n"
        + stonelamp(158, 440, 1)
        + stonelamp(442, 440, 1)
        + "\n"
        + wrap(maple(r, 66, 440, 1.08), -60, 180)
        + "\n"
        + maple(r, 560, 440, 0.94, -1)
        + "\n"
    )
    b += (
        burner(736, 438)
        + "\n"
        + bellhouse(960, 440)
        + "\n"
        + maple(r, 1128, 440, 1.12, -1)
        + deer(1256, 442, 1)
        + deer(1318, 444, 0.72)
        + stonelamp(1400, 440, 0.94)
        + "\n"
    )
    # leaves on the air
    b += "".join(
        use("m", x, y, q, t)
        for x, y, q, t in (
            (206, 250, 0.5, 20),
            (420, 226, 0.42, 130),
            (470, 306, 0.5, 250),
            (650, 250, 0.44, 60),
            (690, 330, 0.5, 190),
            (840, 214, 0.42, 310),
            (1030, 250, 0.5, 80),
            (1226, 236, 0.44, 160),
            (1370, 290, 0.5, 40),
            (1450, 220, 0.42, 280),
        )
    )
    b += f'<rect y="360" width="{W}" height="92" fill="url(#air)"/>'
    save("cliff-3-near", defs, b, "the stair of fallen leaves and its gate, maples, bell house, deer")


def ground():
    r = random.Random(8)
    defs = linear("yard", [(0, "#f9f0e6"), (0.3, "#f1e7e2"), (0.7, "#e8dedd"), (1, "#d3c5c9")], 0, 440, 0, H, True) + linear(
        "beamlight", [(0, "#fff0cf", 0.75), (1, "#fff0cf", 0)], 0, 446, 0, 640, True
    )
    b = f'<rect y="445" width="{W}" height="{H-445}" fill="url(#yard)"/><rect y="445" width="{W}" height="4" fill="#fffdf8"/>\n'
    # the low sun lies across the yard in long lanes
    d = ""
    for x, w in ((60, 90), (330, 150), (620, 70), (880, 130), (1190, 100), (1390, 60)):
        for dx in (0, W, -W):
            if -400 < x + dx < W + 200:
                d += f"M{x+dx} 449h{w}L{x+dx+w*2.1-120:.0f} 640H{x+dx-170}z"
    b += path(d, "url(#beamlight)")
    # hoarfrost in patches: soft feathered islands
    lite = ""
    dark = ""
    for k in range(36):
        y = 464 + k * 8 + r.uniform(-4, 4)
        w = r.uniform(44, 104) + (y - 446) * 0.2
        x = r.uniform(0, W)
        h = w * 0.07
        for dx in (0, W, -W):
            if -w * 1.2 < x + dx < W + w * 1.2:
                q = random.Random(k)
                m = 12
                pts = [
                    (
                        x + dx + w * math.cos(2 * math.pi * t / m) * q.uniform(0.72, 1.1),
                        y + h * math.sin(2 * math.pi * t / m) * q.uniform(0.7, 1.15),
                    )
                    for t in range(m)
                ]
                s = smooth(pts, True)
                if k % 3:
                    lite += s
                else:
                    dark += s
    b += path(lite, "#ffffff", fill_opacity=0.5) + path(dark, "#c9b3bf", fill_opacity=0.14) + "\n"
    d = ""
    for k in range(34):
        x = r.uniform(0, W - 14)
        d += leaf(x, r.uniform(452, 462), r.uniform(7, 11), r.uniform(-25, 25), 0.45)
    b += path(d, "#f3c39c", fill_opacity=0.8)
    save("cliff-4-ground", defs, b, "temple yard white with frost: pale, no outlines")


def front():
    r = random.Random(23)
    C = [("#ffc65c", "#e08a34", "#8a4a1c"), ("#f88a4c", "#cf4f32", "#7d2c20"), ("#e8604a", "#a8342c", "#64201e")]
    defs = linear("blade", [(0, "#f3f6ea"), (1, "#9db09a")], 0, 0, 0.2, 1) + linear("dark", [(0, "#b9c6b4"), (1, "#76907f")])
    for i, (a, c, l) in enumerate(C):
        defs += linear(f"c{i}", [(0, a), (1, c)], 0, 0, 0.4, 1)
    defs += "\n" + "".join(
        f'<g id="l{i}">'
        + path("M0 4Q2 20 -4 34", "none", l, 3.4)
        + path(mapleleaf(30), f"url(#c{i})", l, 2.6)
        + path("M0 8V-18M0 6L13 -6M0 6L-13 -6", "none", l, 1.6, stroke_opacity=0.6)
        + "</g>"
        for i, (a, c, l) in enumerate(C)
    )
    b = ""

    def tuft(x, y, w, m, h0):
        back = ""
        fr = ""
        for i in range(m):
            t = (i + 0.5) / m - 0.5
            l = t * w * 1.1
            h = h0 * (1 - 1.5 * abs(t) ** 1.7) * r.uniform(0.82, 1)
            x0 = t * w * 0.72
            d = f"M{num(x0-4)} 1Q{num(x0+l*.12-4)} {num(-h*.62)} {num(x0+l)} {num(-h)}Q{num(x0+l*.25+5)} {num(-h*.5)} {num(x0+4)} 1z"
            if i % 2:
                back += d
            else:
                fr += d
        return ellipse(x, y, w * 0.62, 4, "#6b4a4a", fill_opacity=0.16) + group(
            path(back, "url(#dark)") + path(fr, "url(#blade)", "#5d7566", 1.7), x, y
        )

    def heap(x, y, k, w, h, s):
        return "".join(
            use(
                f"l{r.randrange(3)}",
                x + (i / (k - 1) - 0.5) * w,
                y - h * (1 - (2 * i / (k - 1) - 1) ** 2) * r.uniform(0.4, 1),
                round(s * r.uniform(0.85, 1.1), 2),
                r.randint(0, 359),
            )
            for i in range(k)
        )

    for x, w in ((24, 46), (700, 50), (1040, 46), (1344, 48)):
        b += wrap(tuft(x, 634, w, 10, 30), x - w, x + w)
    for x in (84, 640, 1100, 1400):
        b += ellipse(x, 634, 36, 5, "#6b4a4a", fill_opacity=0.18) + heap(x, 630, 6, 50, 7, 0.46)
    b += "\n"
    # the lowest forty pixels: leaves swept together
    for k in range(46):
        x = k * W / 46 + r.uniform(-8, 8)
        y = 770 - r.uniform(0, 16) - (10 if k % 5 == 2 else 0)
        s = round(r.uniform(0.8, 1.08), 2)
        t = r.randint(0, 359)
        i = r.randrange(3)
        b += use(f"l{i}", x, y, s, t) + (use(f"l{i}", x + W, y, s, t) if x < 40 else use(f"l{i}", x - W, y, s, t) if x > W - 40 else "")
    b += "\n"

    def twig(q):
        o = path("M-10 4C40 6 80 24 150 18M50 10C70 30 76 44 100 56M18 6C24 30 20 46 30 66", "none", "#4a2c28", 7) + path(
            "M-10 3C40 5 80 23 150 17M50 9C70 29 76 43 100 55M18 5C24 29 20 45 30 65", "none", "#b08070", 2.6
        )
        for a, c, s, t, i in (
            (4, 34, 1, 190, 1),
            (32, 84, 0.95, 170, 0),
            (14, 64, 0.9, 215, 2),
            (52, 52, 1, 160, 0),
            (46, 22, 0.95, 200, 2),
            (76, 46, 1, 150, 1),
            (104, 72, 0.95, 165, 0),
            (82, 78, 0.8, 190, 2),
            (84, 16, 0.9, 175, 0),
            (116, 36, 1, 150, 2),
            (146, 32, 0.9, 130, 1),
            (160, 10, 0.8, 100, 0),
            (122, 10, 0.8, 60, 1),
        ):
            o += use(f"l{(i+q)%3}", a, c, s, t)
        return o

    b += wrap(group(twig(0)) + group(twig(1), 0, 0, -1, 1), -190, 190) + group(twig(2), 752, 0, 0.94) + group(twig(0), 748, 0, -0.94, 0.94)
    save("cliff-5-front", defs, b, "frosted grass and leaves below the feet, maple in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
