"""the night market: a street of lit houses under a temple hill"""
import math
import random

from scenery.shapes import cloud, lantern, leaf, roof
from scenery.svg import H, W, circle_path, ellipse, group, linear, num, path, radial, save, scallop, smooth, spline, walk, wrap, xy

STREET = 446
LINE = "#6b4658"  # edges of near things: plum, never black


def sparkle(x, y, s):
    return (
        f"M{num(x)} {num(y-s)}Q{num(x+s*.14)} {num(y-s*.14)} {num(x+s)} {num(y)}Q{num(x+s*.14)} {num(y+s*.14)} {num(x)} {num(y+s)}"
        f"Q{num(x-s*.14)} {num(y+s*.14)} {num(x-s)} {num(y)}Q{num(x-s*.14)} {num(y-s*.14)} {num(x)} {num(y-s)}z"
    )


def skylamp(x, y, s, rot=0):
    o = (
        '<circle cx="0" cy="4" r="40" fill="url(#glow)"/>'
        + path("M-11 12C-16 0 -16 -16 -9 -20Q0 -25 9 -20C16 -16 16 0 11 12Q0 16 -11 12z", "url(#lampSky)", "#c9683c", 1.8)
        + path("M-4 -21C-7 -12 -7 4 -4 13M4 -21C7 -12 7 4 4 13", "none", "#c9683c", 1.1, stroke_opacity=0.5)
        + ellipse(0, 12, 9, 3, "#fff3c0")
    )
    return group(o, x, y, s, None, rot)


def sky():
    r = random.Random(3)
    defs = linear(
        "air",
        [(0, "#1d2750"), (0.2, "#2f3a6d"), (0.42, "#565390"), (0.62, "#86699f"), (0.8, "#b98bab"), (1, "#dfb4b6")],
        0,
        0,
        0,
        470,
        True,
    )
    defs += radial("halo", [(0, "#fff3cf", 0.85), (0.3, "#f6dcc8", 0.45), (0.65, "#c3a3c9", 0.18), (1, "#c3a3c9", 0)]) + linear(
        "moon", [(0, "#fffbe6"), (1, "#f6dfb0")], 0, 0, 0.6, 1
    )
    defs += radial("glow", [(0, "#ffd98a", 0.8), (0.5, "#ffb870", 0.25), (1, "#ffb870", 0)]) + linear(
        "lampSky", [(0, "#f5a45c"), (0.6, "#ffc978"), (1, "#fff0b4")]
    )
    defs += linear("cloud", [(0, "#a9a3cf", 0.6), (1, "#7d76ad", 0.35)]) + linear("cloudLow", [(0, "#c99fbb", 0.55), (1, "#f0b3a0", 0.5)])
    b = f'<rect width="{W}" height="{H}" fill="url(#air)"/>\n'
    dots = ""
    for k in range(120):
        x = r.uniform(4, W - 4)
        y = 12 + r.random() ** 1.4 * 250
        s = r.choice((1, 1, 1.3, 1.7))
        if math.dist((x, y), (212, 160)) > 110:
            dots += circle_path(x, y, s * (1 - y / 420))
    b += path(dots, "#e9e6ff", fill_opacity=0.85)
    b += path(
        "".join(
            sparkle(x, y, s)
            for x, y, s in (
                (96, 96, 8),
                (372, 128, 7),
                (520, 104, 9),
                (668, 176, 7),
                (820, 92, 8),
                (1010, 150, 9),
                (1216, 98, 8),
                (1392, 170, 7),
                (1460, 104, 9),
            )
        ),
        "#fff7d8",
    )
    b += ellipse(212, 160, 210, 200, "url(#halo)") + '<circle cx="212" cy="160" r="68" fill="url(#moon)"/>'
    b += path(
        circle_path(188, 138, 13) + circle_path(232, 176, 17) + circle_path(240, 130, 7) + circle_path(196, 192, 8),
        "#eccf9f",
        fill_opacity=0.55,
    )
    for d, x0, x1, f in (
        (cloud(300, 196, 150, [(34, 14), (72, 22), (110, 14)], [(-70, 12, 110, 6), (120, 13, 110, 5)]), 200, 640, "url(#cloud)"),
        (cloud(-20, 214, 120, [(30, 12), (64, 18), (92, 11)], [(70, 12, 120, 5), (-80, 11, 90, 5)]), -120, 220, "url(#cloud)"),
        (
            cloud(760, 180, 190, [(40, 16), (84, 27), (126, 20), (160, 12)], [(-70, 15, 120, 6), (150, 14, 120, 6)]),
            680,
            1080,
            "url(#cloud)",
        ),
        (cloud(1180, 232, 170, [(34, 14), (74, 22), (120, 15)], [(-60, 13, 90, 5), (130, 13, 120, 5)]), 1100, 1470, "url(#cloud)"),
        (cloud(520, 282, 170, [(40, 12), (84, 18), (126, 12)], [(-80, 12, 120, 5), (130, 12, 120, 5)]), 430, 780, "url(#cloudLow)"),
        (cloud(960, 296, 170, [(40, 12), (84, 16), (126, 12)], [(-80, 12, 120, 5), (130, 12, 120, 5)]), 870, 1220, "url(#cloudLow)"),
    ):
        b += wrap(path(d, f), x0, x1)
    for q in (
        (566, 222, 0.62, -6),
        (618, 164, 0.86, 5),
        (694, 232, 0.5, 4),
        (504, 250, 0.4, 0),
        (1000, 208, 0.9, -5),
        (1070, 130, 1.1, 6),
        (1146, 246, 0.56, -4),
        (1120, 188, 0.44, 3),
        (1268, 164, 0.8, -6),
        (1330, 250, 0.5, 4),
        (936, 262, 0.44, 5),
        (1404, 222, 0.62, 6),
    ):
        b += skylamp(*q)
    save("market-1-sky", defs, b, "night sky: dark only high up, the town glows into it from below")


def pagoda(x, y, s=1):
    o = ""
    yy = 0
    for i, w in enumerate((62, 54, 46, 38, 30)):
        h = 25 - i * 1.5
        o += path(f"M{-w*.36:.1f} {yy}V{yy-h}H{w*.36:.1f}V{yy}z", "#f7c98a", "#4b4677", 2)
        o += path(f"M{-w*.12:.1f} {yy}v{-h*.62:.1f}q{w*.12:.1f} {-h*.2:.1f} {w*.24:.1f} 0v{h*.62:.1f}z", "#fff0b8") + path(
            f"M{-w*.27:.1f} {yy}v{-h*.7:.1f}M{w*.27:.1f} {yy}v{-h*.7:.1f}", "none", "#a35a55", 2.6
        )
        yy -= h - 3
        o += roof(0, yy, w * 0.72, 13, w * 0.3, "url(#tileFar)", "#3d3f70", None if i < 4 else "#b9b8e0", 6, 5, 2, "#a9a9dc")
        yy -= 11
    o += (
        path(f"M0 {yy}V{yy-26}", "none", "#e8b452", 3)
        + f'<circle cx="0" cy="{yy-8}" r="4" fill="#f4cf7a"/><circle cx="0" cy="{yy-17}" r="2.800" fill="#f4cf7a"/>'
    )
    return group(o, x, y, s)


def hall(x, y, s=1, w=60):
    o = (
        path(f"M{-w*.8:.1f} 0V-26H{w*.8:.1f}V0z", "#f2bd84", "#4b4677", 2)
        + path("".join(f"M{a-4} 0v-14q4 -5 8 0v14z" for a in range(int(-w * 0.6), int(w * 0.7), 16)), "#fff0b8")
        + path(f"M{-w*.8:.1f} 0V-26M{w*.8:.1f} 0V-26M{-w*.3:.1f} 0V-26M{w*.3:.1f} 0V-26", "none", "#a35a55", 3)
    )
    return group(o + roof(0, -25, w * 1.15, 24, w * 0.5, "url(#tileFar)", "#3d3f70", "#b9b8e0", 9, 7, 2), x, y, s)


def tree(r, x, y, w, fill, hi):
    k = 11
    pts = [
        (
            x - w * math.cos(math.pi * i / k) * (1 + r.uniform(-0.07, 0.07)),
            y - w * 0.78 * math.sin(math.pi * i / k) * (1 + r.uniform(-0.08, 0.08)),
        )
        for i in range(k + 1)
    ]
    o = path(f"M{num(x)} {num(y-4)}V{num(y+w*.5)}", "none", "#4d4272", max(2.4, w * 0.12)) + path(
        scallop(pts, 0.5) + f"Q{num(x+w*.5)} {num(y+w*.3)} {num(x)} {num(y+w*.12)}Q{num(x-w*.5)} {num(y+w*.3)} {xy(pts[0])}z", fill
    )
    h = "".join(f"M{num(a-w*.1)} {num(c+w*.12)}q{num(w*.12)} {num(-w*.18)} {num(w*.28)} {num(-w*.05)}" for a, c in pts[2:8:2])
    return o + path(h, "none", hi, 2)


def hills():
    r = random.Random(17)
    defs = linear("range", [(0, "#6c6399"), (1, "#c79cb2")], 0, 220, 0, 420, True) + linear(
        "hill", [(0, "#4e5288"), (0.4, "#6a6196"), (0.75, "#9c7da6"), (1, "#d3a9b2")], 0, 180, 0, 430, True
    )
    defs += linear("hill2", [(0, "#575489"), (0.45, "#786a9c"), (1, "#d3a9b2")], 0, 240, 0, 420, True)
    defs += (
        linear("tileFar", [(0, "#8f93c6"), (1, "#565a92")])
        + linear("plum", [(0, "#d7a0bd"), (1, "#9a6f9f")], 0, 0, 0.5, 1)
        + linear("pine", [(0, "#6f86a3"), (1, "#4b5c86")], 0, 0, 0.5, 1)
    )
    defs += radial("glow", [(0, "#ffdd94", 0.95), (0.4, "#ffc27a", 0.4), (1, "#ffc27a", 0)]) + linear(
        "haze", [(0, "#dcb0bb", 0), (0.5, "#e2b9bd", 0.42), (1, "#f3d7c6", 0.95)], 0, 318, 0, 450, True
    )
    defs += linear("town", [(0, "#7a6a9a"), (1, "#b993ac")], 0, 310, 0, 410, True)
    b = ""
    hs = [262, 240, 256, 286, 300, 280, 252, 232, 250, 284, 296, 270, 244, 258, 290, 302, 284, 262, 276, 288]
    pts = [(i * W / 20, hs[i]) for i in range(20)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b += path(smooth(ext) + "V470H-300z", "url(#range)") + "\n"
    # second hill with a long hall
    q = [(760, 470), (800, 380), (850, 330), (905, 282), (950, 262), (1060, 258), (1120, 286), (1175, 336), (1240, 380), (1300, 470)]
    b += path(smooth(q) + "z", "url(#hill2)")
    b += (
        hall(1005, 262, 1.05, 54)
        + hall(918, 290, 0.62, 44)
        + tree(r, 1092, 266, 24, "url(#pine)", "#93a8c0")
        + tree(r, 1124, 288, 20, "url(#plum)", "#f3c9d6")
        + tree(r, 872, 314, 20, "url(#plum)", "#f3c9d6")
        + tree(r, 958, 258, 15, "url(#pine)", "#93a8c0")
    )
    # temple hill
    q = [
        (-130, 470),
        (-92, 388),
        (-40, 330),
        (10, 282),
        (52, 238),
        (96, 212),
        (128, 206),
        (226, 206),
        (262, 214),
        (292, 246),
        (326, 262),
        (384, 268),
        (424, 300),
        (470, 352),
        (530, 400),
        (590, 470),
    ]
    hill = path(smooth(q) + "z", "url(#hill)") + path(
        "M128 207C100 240 70 262 62 300C92 282 116 250 150 228C172 216 200 212 226 207z", "#8a86bd", fill_opacity=0.35
    )
    stair = [
        (186, 208),
        (172, 226),
        (210, 240),
        (262, 254),
        (232, 276),
        (160, 292),
        (120, 312),
        (196, 330),
        (300, 342),
        (350, 358),
        (300, 380),
        (250, 400),
    ]
    d = smooth(stair)
    hill += (
        path(d, "none", "#4a4a80", 13, stroke_opacity=0.55)
        + path(d, "none", "#f0c5a0", 8)
        + path(d, "none", "#b98a92", 8, stroke_dasharray="1.5 4", stroke_opacity=0.6).replace('stroke-linecap="round"', "")
    )
    pts = walk(spline(stair, step=3), 25)
    lamps = ""
    for i, (a, c) in enumerate(pts[1:-2]):
        s = 0.7 + 0.5 * (c - 200) / 200
        u = pts[i + 2]
        L = math.dist(u, (a, c)) or 1
        k = 8 * s * (1 if i % 2 else -1)
        a, c = a - (u[1] - c) / L * k, c + (u[0] - a) / L * k - 3
        lamps += (
            f'<circle cx="{num(a)}" cy="{num(c)}" r="{num(11*s)}" fill="url(#glow)"/><circle cx="{num(a)}" cy="{num(c)}" r="{num(2.8*s)}"'
            ' fill="#fff0b4"/>'
        )
    trees = "".join(
        tree(r, *t)
        for t in (
            (36, 266, 24, "url(#pine)", "#93a8c0"),
            (70, 238, 20, "url(#pine)", "#93a8c0"),
            (258, 222, 22, "url(#plum)", "#f3c9d6"),
            (286, 252, 18, "url(#plum)", "#f3c9d6"),
            (404, 288, 22, "url(#pine)", "#93a8c0"),
            (-20, 314, 26, "url(#plum)", "#f3c9d6"),
            (96, 288, 22, "url(#plum)", "#f3c9d6"),
            (52, 326, 26, "url(#pine)", "#93a8c0"),
            (300, 312, 24, "url(#plum)", "#f3c9d6"),
            (440, 330, 26, "url(#plum)", "#f3c9d6"),
            (384, 320, 20, "url(#pine)", "#93a8c0"),
            (110, 352, 24, "url(#pine)", "#93a8c0"),
        )
    )
    hill += hall(314, 262, 0.68, 42) + pagoda(150, 211, 0.7) + hall(216, 209, 0.6, 38) + trees + lamps
    b += wrap(hill, -130, 590) + "\n"
    # roofs of the lower town
    o = ""
    for k in range(21):
        x = k * W / 21 + r.uniform(-10, 10)
        w = r.uniform(38, 56)
        y = 392 + r.uniform(-14, 10)
        h = r.uniform(20, 30)
        u = path(f"M{num(x-w*.8)} 470V{num(y)}H{num(x+w*.8)}V470z", "#cfa3ad") + path(
            (
                f"M{num(x-w)} {num(y+2)}Q{num(x-w*.6)} {num(y-4)} {num(x-w*.45)} {num(y-h)}H{num(x+w*.45)}Q{num(x+w*.6)} {num(y-4)}"
                f" {num(x+w)} {num(y+2)}z"
            ),
            "url(#town)",
        )
        u += path("".join(f"M{num(x+a*w*.5-4)} {num(y+9)}h8v9h-8z" for a in (-1, 0, 1)), "#ffe2a8", fill_opacity=0.8)
        o += wrap(u, x - w, x + w)
    b += o + f'<rect y="300" width="{W}" height="170" fill="url(#haze)"/>'
    save("market-2-hills", defs, b, "temple hill with its lit stairs, roofs of the lower town in the haze")


# ---- street: every house stands with its foot on y 0, x from its middle
def posts(xs, y0, y1, w=8):
    return path("".join(f"M{a} {y0}V{y1}" for a in xs), "none", "#7c3f45", w) + path(
        "".join(f"M{a-w*.12:.1f} {y0}V{y1}" for a in xs), "none", "#cf7a62", w * 0.45
    )


def lattice(x, y, w, h, nx=3, ny=2, fill="url(#lit)"):
    o = f'<rect x="{num(x)}" y="{num(y)}" width="{num(w)}" height="{num(h)}" rx="3" fill="{fill}" stroke="#8a5550" stroke-width="2.600"/>'
    return o + path(
        "".join(f"M{num(x+w*i/nx)} {num(y)}v{num(h)}" for i in range(1, nx))
        + "".join(f"M{num(x)} {num(y+h*i/ny)}h{num(w)}" for i in range(1, ny)),
        "none",
        "#b5796a",
        1.8,
    )


def cloth(x, y, w, h, k, c, line, mark=True):
    """door curtain in k strips"""
    u = w / k
    o = ""
    for i in range(k):
        o += path(
            (
                f"M{num(x+u*i+.8)} {num(y)}H{num(x+u*(i+1)-.8)}L{num(x+u*(i+1)-1.6)} {num(y+h-(i%2)*2)}Q{num(x+u*(i+.5))} {num(y+h+4)}"
                f" {num(x+u*i+1.6)} {num(y+h-1)}z"
            ),
            c,
            line,
            2,
        )
    if mark:
        o += path(
            "".join(f"M{num(x+u*(i+.5)-u*.22)} {num(y+h*.6)}q{num(u*.22)} {num(-h*.34)} {num(u*.44)} 0" for i in range(k)),
            "none",
            "#fff0cf",
            2.2,
        )
    return o + path(f"M{num(x-3)} {num(y)}h{num(w+6)}", "none", "#8a5550", 3.4)


def awning(x, y, w, h, k, a, c, line):
    u = w / k
    o = ""
    for i in range(k):
        x0, x1 = x + u * i, x + u * (i + 1)
        f = lambda v: x + w / 2 + (v - x - w / 2) * 0.86
        o += path(
            f"M{num(f(x0))} {num(y)}H{num(f(x1))}L{num(x1)} {num(y+h)}Q{num((x0+x1)/2)} {num(y+h+9)} {num(x0)} {num(y+h)}z",
            a if i % 2 else c,
            line,
            2,
        )
    return o


def rail(x0, x1, y, h=15):
    return path(f"M{x0} {y}H{x1}M{x0} {y-h}H{x1}" + "".join(f"M{a} {y}v{-h}" for a in range(x0, x1 + 1, 12)), "none", "#a3544c", 3)


def vase(x, y, s, c):
    return group(path("M-5 -22h10M-4 -22C-4 -16 -11 -14 -11 -6C-11 0 11 0 11 -6C11 -14 4 -16 4 -22z", c, "#9a6a5a", 2), x, y, s)


def teahouse(x):
    o = path("M-112 0V-100H112V0z", "url(#lit)", "#8a5550", 2.6)
    # shelves with pots, kept faint
    o += path("M-100 -62H-52M-38 -62H38M52 -62H100", "none", "#d99a6a", 3) + "".join(
        vase(a, -63, 0.62, c)
        for a, c in (
            (-90, "#f0b489"),
            (-72, "#dcc7c0"),
            (-60, "#f3cf9a"),
            (-24, "#dcc7c0"),
            (-6, "#f0b489"),
            (14, "#f3cf9a"),
            (30, "#dcc7c0"),
            (62, "#f3cf9a"),
            (78, "#f0b489"),
            (94, "#dcc7c0"),
        )
    )
    o += (
        path("M-108 0V-30H108V0z", "url(#counter)", "#8a5550", 2.6)
        + path("M-108 -30H108", "none", "#ffe6bd", 4)
        + path("".join(f"M{a} -22h30v14h-30z" for a in range(-98, 90, 41)), "none", "#c08a78", 2)
    )
    o += cloth(-44, -100, 88, 22, 5, "#6f7fb5", "#4a5488")
    o += posts((-110, -48, 48, 110), 0, -100, 9)
    o += roof(0, -98, 146, 28, 112, "url(#tile)", "#474c80", None, 10, 15, 2.6, "#c6cbee")
    o += (
        path("M-96 -124V-186H96V-124z", "url(#wallUp)", "#8a5550", 2.6)
        + lattice(-84, -177, 46, 33)
        + lattice(-23, -177, 46, 33, 4)
        + lattice(38, -177, 46, 33)
    )
    o += rail(-108, 108, -124, 16) + posts((-94, -31, 31, 94), -124, -186, 7)
    o += roof(0, -184, 134, 54, 62, "url(#tile)", "#474c80", "#dfe2f8", 15, 12, 2.8, "#c6cbee")
    for a in (-126, -80, 80, 126):
        o += lantern(a, -96 if abs(a) < 100 else -102, 0.66, glow="url(#glow)")
    return group(o, x, STREET + 6)


def moonshop(x):
    o = path("M-102 0V-106H102V0z", "url(#wallUp)", "#8a5550", 2.6) + path("M-102 0V-16H102V0z", "#cbb0bf", "#8a6a80", 2)
    o += (
        '<circle cx="-36" cy="-58" r="37" fill="url(#lit)" stroke="#8a5550" stroke-width="3.400"/><circle cx="-36" cy="-58" r="31"'
        ' fill="none" stroke="#d79f78" stroke-width="1.800"/>'
    )
    o += path(
        "M-66 -48C-50 -52 -40 -66 -14 -74M-48 -56C-46 -68 -50 -76 -54 -82M-32 -66C-24 -62 -16 -60 -10 -60", "none", "#a3717a", 3
    ) + path(
        circle_path(-54, -80, 4.5)
        + circle_path(-44, -68, 4)
        + circle_path(-14, -75, 5)
        + circle_path(-26, -72, 4)
        + circle_path(-12, -60, 4)
        + circle_path(-60, -52, 4),
        "#e58fa0",
    )
    o += (
        path("M28 0V-84H84V0z", "url(#lit)", "#8a5550", 3)
        + path("M56 0V-84", "none", "#b5796a", 2)
        + cloth(26, -86, 60, 26, 3, "#c8607a", "#8c3d58")
    )
    o += posts((-100, 16, 98), 0, -106, 8)
    o += roof(0, -104, 134, 56, 74, "url(#tile)", "#474c80", "#dfe2f8", 15, 12, 2.8, "#c6cbee")
    # the cat on the ridge
    o += path(
        (
            "M36 -163C30 -176 34 -190 42 -194L40 -204 47 -199H54L60 -204 59 -193C62 -186 60 -180 57 -178C62 -172 62 -164 60 -163C66 -163 78"
            " -166 78 -176C78 -182 84 -182 84 -175C84 -164 72 -157 60 -158H40C38 -159 37 -161 36 -163z"
        ),
        "#fff3e0",
        "#7a6484",
        2.6,
    ) + path("M45 -190v3M54 -190v3", "none", "#6b4658", 2.4)
    o += lantern(-112, -108, 0.7, glow="url(#glow)") + lantern(112, -108, 0.7, glow="url(#glow)")
    return group(o, x, STREET + 6)


def gate(x):
    o = ""
    o += posts((-92, 92), -10, -128, 11) + posts((-40, 40), -10, -168, 12)
    for a in (-92, -40, 40, 92):
        o += path(f"M{a-11} 0V-14Q{a-11} -20 {a-5} -20H{a+5}Q{a+11} -20 {a+11} -14V0z", "#e6d6de", "#8a6a80", 2.4)
    o += path("M-100 -122H-40V-104H-100zM40 -122H100V-104H40z", "url(#beam)", "#7c3f45", 2.6) + path(
        "M-46 -160H46V-128H-46z", "url(#beam)", "#7c3f45", 2.8
    )
    o += path("M-28 -156H28V-134H-28z", "url(#goldb)", "#8d5a1c", 2.4) + path(
        "M-16 -142q6 -10 12 0q6 8 12 0q3 -5 8 -2", "none", "#8d5a1c", 2.6
    )
    o += path("M-94 -113h48M46 -113h48", "none", "#f0c27a", 3, stroke_dasharray="1 9")
    o += (
        roof(-72, -124, 52, 26, 20, "url(#tile)", "#474c80", "#dfe2f8", 9, 6, 2.6, "#c6cbee")
        + roof(72, -124, 52, 26, 20, "url(#tile)", "#474c80", "#dfe2f8", 9, 6, 2.6, "#c6cbee")
        + roof(0, -162, 72, 38, 32, "url(#tile)", "#474c80", "#dfe2f8", 12, 8, 2.8, "#c6cbee")
    )
    o += (
        lantern(-66, -102, 0.74, glow="url(#glow)") + lantern(66, -102, 0.74, glow="url(#glow)") + lantern(0, -127, 0.86, glow="url(#glow)")
    )
    return group(o, x, STREET + 6)


def noodles(x):
    o = path("M-66 -8V-86M66 -8V-86", "none", "#8a5550", 7) + path("M-67 -8V-86M65 -8V-86", "none", "#d39a72", 3)
    o += path("M-62 -80H62V-34H-62z", "url(#lit)")
    o += path("M-60 -44H-24M24 -52H60", "none", "#d99a6a", 3) + "".join(
        path(f"M{a-7} {c}q7 12 14 0z", "#fffaf0", "#a3717a", 1.8) for a, c in ((-52, -52), (-34, -52), (32, -60), (50, -60))
    )
    o += (
        path("M-20 -34C-22 -52 -18 -56 0 -56C18 -56 22 -52 20 -34z", "#b9a4b4", "#6b5876", 2.6)
        + path("M-22 -56H22", "none", "#6b5876", 6)
        + path("M-22 -57H22", "none", "#e6d8e2", 2.6)
    )
    for d in ("M-10 -66C-20 -80 2 -90 -8 -106C-14 -118 2 -126 -2 -136", "M8 -64C0 -78 20 -88 10 -102C4 -112 18 -120 14 -130"):
        o += path(d, "none", "#fffaf2", 8, stroke_opacity=0.5)
    o += (
        path("M-76 -34H76V-6H-76z", "url(#counter)", "#8a5550", 2.8)
        + path("M-76 -34H76", "none", "#ffe6bd", 5)
        + path("M-60 -26V-8M-30 -26V-8M0 -26V-8M30 -26V-8M60 -26V-8", "none", "#c08a78", 2)
    )
    o += (
        '<circle cx="-48" cy="-2" r="13" fill="#e3b98a" stroke="#7c4a45" stroke-width="3.400"/><circle cx="-48" cy="-2" r="4"'
        ' fill="#7c4a45"/><circle cx="48" cy="-2" r="13" fill="#e3b98a" stroke="#7c4a45" stroke-width="3.400"/><circle cx="48" cy="-2"'
        ' r="4" fill="#7c4a45"/>'
    )
    o += awning(-86, -110, 172, 26, 8, "#fbe6cc", "#db6b58", "#9a4a4c") + lantern(82, -80, 0.6, glow="url(#glow)")
    return group(o, x, STREET + 4)


def inn(x):
    o = (
        path("M-88 0V-94H88V0z", "url(#lit)", "#8a5550", 2.6)
        + path("M-84 0V-24H-30V0zM30 0V-24H84V0z", "url(#counter)", "#8a5550", 2.4)
        + lattice(-80, -72, 44, 42)
        + lattice(36, -72, 44, 42)
    )
    o += (
        cloth(-26, -92, 52, 34, 4, "#5d9a94", "#356a6b")
        + posts((-86, -30, 30, 86), 0, -94, 8)
        + roof(0, -92, 118, 24, 90, "url(#tile)", "#474c80", None, 9, 13, 2.6, "#c6cbee")
    )
    o += (
        path("M-76 -114V-164H76V-114z", "url(#wallUp)", "#8a5550", 2.6)
        + lattice(-64, -157, 36, 26)
        + lattice(-18, -157, 36, 26)
        + lattice(28, -157, 36, 26)
        + rail(-84, 84, -114, 13)
        + posts((-74, 74), -114, -164, 7)
        + roof(0, -162, 104, 22, 74, "url(#tile)", "#474c80", None, 9, 11, 2.6, "#c6cbee")
    )
    o += (
        path("M-56 -182V-226H56V-182z", "url(#wallUp)", "#8a5550", 2.6)
        + '<circle cx="0" cy="-205" r="15" fill="url(#lit)" stroke="#8a5550" stroke-width="2.600"/>'
        + path("M0 -220v30M-15 -205h30", "none", "#b5796a", 1.8)
        + lattice(-48, -216, 24, 26, 2)
        + lattice(24, -216, 24, 26, 2)
        + posts((-55, 55), -182, -226, 6)
    )
    o += roof(0, -224, 92, 46, 40, "url(#tile)", "#474c80", "#dfe2f8", 13, 9, 2.8, "#c6cbee")
    o += "".join(lantern(a, -90, 0.62, glow="url(#glow)") for a in (-104, 104)) + "".join(
        lantern(a, -160, 0.5, glow="url(#glow)") for a in (-92, 92)
    )
    return group(o, x, STREET + 6)


def brolly(x, y, r, c, line, rot=0):
    """paper umbrella, seen from outside"""
    o = path(
        (
            f"M{-r} 0C{-r*.9:.1f} {-r*.62:.1f} {-r*.4:.1f} {-r*.82:.1f} 0"
            f" {-r*.86:.1f}C{r*.4:.1f} {-r*.82:.1f} {r*.9:.1f} {-r*.62:.1f} {r} 0Q{r*.75:.1f} {-r*.16:.1f} {r*.5:.1f} 0Q{r*.25:.1f}"
            f" {-r*.16:.1f} 0"
            f" 0Q{-r*.25:.1f} {-r*.16:.1f} {-r*.5:.1f} 0Q{-r*.75:.1f} {-r*.16:.1f} {-r} 0z"
        ),
        c,
        line,
        2.4,
    )
    o += (
        path(
            f"M0 {-r*.86:.1f}Q{-r*.42:.1f} {-r*.6:.1f} {-r*.5:.1f} 0M0 {-r*.86:.1f}V0M0 {-r*.86:.1f}Q{r*.42:.1f} {-r*.6:.1f} {r*.5:.1f} 0",
            "none",
            line,
            1.5,
            stroke_opacity=0.6,
        )
        + path(f"M{-r*.82:.1f} {-r*.3:.1f}Q0 {-r*.66:.1f} {r*.82:.1f} {-r*.3:.1f}", "none", "#fff6e0", 2.4, stroke_opacity=0.75)
        + path(f"M0 {-r*.86:.1f}v-7", "none", line, 3)
    )
    return group(o, x, y, 1, None, rot)


def brollies(x):
    o = path("M-64 0V-128M64 0V-128M-70 -64H70M-70 -126H70", "none", "#8a5550", 7) + path(
        "M-65 0V-128M63 0V-128M-70 -65H70M-70 -127H70", "none", "#d39a72", 3
    )
    o += path("M-60 -60H60V-4H-60z", "url(#lit)", None, 0, fill_opacity=0.75)
    for a, c, r, f, l, t in (
        (-38, -132, 32, "#f0a9a0", "#a8526a", -12),
        (40, -132, 32, "#9cc7bd", "#4a8084", 10),
        (0, -136, 36, "#f6d489", "#b07a3a", 0),
        (-40, -72, 27, "#b9b4e0", "#6b64a0", -8),
        (38, -72, 27, "#f3b98a", "#b0684a", 10),
        (0, -70, 28, "#f7e6d0", "#b08a7a", 0),
        (-34, -14, 26, "#9cc7bd", "#4a8084", -6),
        (34, -14, 26, "#f0a9a0", "#a8526a", 8),
        (0, -10, 28, "#b9b4e0", "#6b64a0", 0),
    ):
        o += brolly(a, c, r, f, l, t)
    return group(o, x, STREET + 4)


def carp(x, y, s=1):
    """the great carp of paper over the street"""
    o = '<ellipse cx="0" cy="0" rx="118" ry="78" fill="url(#glow)"/>'
    o += path(
        "M62 -4C84 -34 108 -40 116 -30C104 -20 102 -10 106 2C118 14 112 30 98 30C84 28 72 14 62 4z", "url(#fin)", "#b5523a", 2.8
    ) + path("M74 0C88 -14 98 -20 108 -24M74 4C86 12 94 18 102 22", "none", "#b5523a", 1.6)
    o += path("M-14 -32C-2 -58 30 -56 42 -40C36 -34 36 -28 38 -22z", "url(#fin)", "#b5523a", 2.6) + path(
        "M0 -38Q10 -50 22 -50M16 -34Q24 -42 34 -42", "none", "#b5523a", 1.5
    )
    o += path("M-8 28C-2 46 16 52 26 46C20 38 20 32 24 24z", "url(#fin)", "#b5523a", 2.6)
    o += path("M-82 6C-72 -26 -34 -40 2 -36C34 -32 56 -16 68 0C54 18 30 32 -2 34C-38 36 -70 26 -82 6z", "url(#carp)", "#b5523a", 3)
    sc = ""
    for i in range(5):
        for j in range(4 if i < 3 else 3):
            a = -26 + i * 17
            c = -20 + j * 13 + (i % 2) * 6
            sc += f"M{a} {c-6}q9 6 0 12"
    o += path(sc, "none", "#e8803f", 2) + path("M-40 -33C-28 -16 -28 14 -42 31", "none", "#b5523a", 2.4)
    o += (
        '<circle cx="-58" cy="-6" r="9" fill="#fff9e4" stroke="#b5523a" stroke-width="2.400"/><circle cx="-59" cy="-6" r="4"'
        ' fill="#5a3548"/>'
        + path("M-82 8Q-74 14 -64 12M-78 14C-86 22 -84 32 -78 36M-70 20C-76 28 -72 36 -66 38", "none", "#b5523a", 2.4)
    )
    o += path("M-30 -36V-45M36 -28V-45", "none", "#8a5550", 2)
    return group(o, x, y, s)


def lampstall(x):
    """lantern maker"""
    o = (
        path("M-74 0V-112M74 0V-112M-80 -110H80", "none", "#8a5550", 7)
        + path("M-75 0V-112M73 0V-112M-80 -111H80", "none", "#d39a72", 3)
        + path("M-70 -106H70V-34H-70z", "url(#lit)", None, 0, fill_opacity=0.8)
    )
    for a, c, s, b_, l in (
        (-56, -106, 0.62, "#f6a9b4", "#a8526a"),
        (-30, -106, 0.8, "url(#lamp)", "#9c3b22"),
        (0, -106, 0.62, "#fff0c0", "#b08a4a"),
        (28, -106, 0.82, "#9fd0c6", "#4a8084"),
        (56, -106, 0.62, "url(#lamp)", "#9c3b22"),
    ):
        o += lantern(a, c, s, b_, l)
    o += path("M-82 -32H82V0H-82z", "url(#counter)", "#8a5550", 2.8) + path("M-82 -32H82", "none", "#ffe6bd", 5)
    # lotus lamps on the counter
    for a, c in ((-52, "#f6a9b4"), (-8, "#fff0c0"), (40, "#c9c0ea")):
        o += path(f"M{a-18} -36Q{a-22} -52 {a-8} -46Q{a} -64 {a+8} -46Q{a+22} -52 {a+18} -36z", c, "#a8697a", 2.2) + path(
            f"M{a-8} -46Q{a-10} -40 {a-6} -36M{a+8} -46Q{a+10} -40 {a+6} -36", "none", "#a8697a", 1.5
        )
    o += awning(-94, -138, 188, 28, 9, "#fbe6cc", "#7d86c0", "#4a5488")
    return group(o, x, STREET + 4)


def string(x0, y0, x1, y1, sag, k, s=0.52):
    c = "#7a5a72"
    o = path(f"M{x0} {y0}Q{(x0+x1)/2:g} {(y0+y1)/2+sag*2:g} {x1} {y1}", "none", c, 2.2)
    for i in range(1, k):
        t = i / k
        X = (1 - t) ** 2 * x0 + 2 * (1 - t) * t * (x0 + x1) / 2 + t * t * x1
        Y = (1 - t) ** 2 * y0 + 2 * (1 - t) * t * ((y0 + y1) / 2 + sag * 2) + t * t * y1
        b_, l = (("url(#lamp)", "#9c3b22"), ("#ffe9ad", "#b5793a"))[i % 2]
        o += lantern(X, Y + 1, s, b_, l, glow="url(#glow)")
    return o


def near():
    defs = (
        linear("tile", [(0, "#a9b0da"), (0.5, "#868dc0"), (1, "#666da6")], 0, 0, 0.3, 1)
        + linear("lit", [(0, "#ffd692"), (0.5, "#ffe6b4"), (1, "#fff0cc")])
        + linear("wallUp", [(0, "#cda6ae"), (1, "#ecd0c2")])
    )
    defs += (
        linear("counter", [(0, "#f0cba4"), (1, "#e0b296")])
        + linear("beam", [(0, "#e08a68"), (1, "#b9574e")])
        + linear("goldb", [(0, "#ffe09a"), (1, "#e0a94e")])
    )
    defs += linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3) + radial(
        "glow", [(0, "#ffe2a0", 0.85), (0.5, "#ffc987", 0.3), (1, "#ffc987", 0)]
    )
    defs += linear("carp", [(0, "#f7954a"), (0.45, "#ffc873"), (1, "#fff2c4")]) + linear("fin", [(0, "#f07f4c"), (1, "#ffd694")])
    defs += linear("air", [(0, "#f6dccb", 0), (0.6, "#f6dccb", 0.22), (1, "#f9e4d2", 0.62)], 0, 350, 0, 462, True)
    b = ""
    b += string(352, 300, 372, 262, 4, 2, 0.46) + string(176, 318, 186, 318, 2, 1, 0.5) + string(632, 262, 700, 292, 10, 3)
    b += (
        path("M1120 452V196M1288 452V196", "none", "#8a5550", 6.500)
        + path("M1119.500 452V196M1287.500 452V196", "none", "#d39a72", 2.800)
        + path("M1120 198Q1204 214 1288 198", "none", "#7a5a72", 2.400)
        + path("M1120 200l-26 9 26 9zM1288 200l26 9 -26 9z", "#e3705a", "#9a4a4c", 2.200)
        + "\n"
    )
    b += (
        noodles(94)
        + "\n"
        + lampstall(270)
        + "\n"
        + teahouse(498)
        + "\n"
        + gate(772)
        + "\n"
        + moonshop(1012)
        + "\n"
        + brollies(1206)
        + "\n"
        + wrap(inn(1402), 1280, 1530)
        + "\n"
        + carp(1200, 242, 0.76)
    )
    b += f'<rect y="340" width="{W}" height="130" fill="url(#air)"/>'
    save("market-3-near", defs, b, "the street: lit from inside below, moonlit roofs above")


def ground():
    r = random.Random(12)
    defs = linear("stone", [(0, "#f3e2d8"), (0.2, "#eadbdd"), (0.6, "#dccfdd"), (1, "#c3b6d0")], 0, 446, 0, H, True) + radial(
        "pool", [(0, "#fff0cf", 0.5), (0.5, "#ffeccb", 0.26), (1, "#ffeccb", 0)]
    )
    b = f'<rect y="446" width="{W}" height="{H-446}" fill="url(#stone)"/>\n'
    # paving: flat irregular slabs, told apart by a breath of light only
    ys = [455, 470, 488, 510, 537, 570, 609, 656, 712, 780]
    lite = ""
    dark = ""
    for k, (a, c) in enumerate(zip(ys, ys[1:])):
        m = (18, 16, 15, 13, 12, 11, 9, 8, 7)[k]
        u = W / m
        h = c - a
        cut = [(i + (k % 2) * 0.5) * u + r.uniform(-0.16, 0.16) * u for i in range(m)]
        top = [r.uniform(-0.1, 0.1) * h for i in range(m)]
        for i in range(m):
            x0 = cut[i]
            x1 = cut[i + 1] if i + 1 < m else cut[0] + W
            s = r.uniform(-0.3, 0.3) * h
            e = 2 + h * 0.05
            q = [
                (x0 + e + s * 0.5, a + e + top[i]),
                ((x0 + x1) / 2 + s, a + e - top[i] * 0.5),
                (x1 - e + s * 0.3, a + e + top[(i + 1) % m]),
                (x1 - e - s * 0.4, c - e + top[i] * 0.6),
                ((x0 + x1) / 2 - s, c - e - top[i] * 0.4),
                (x0 + e - s * 0.4, c - e),
            ]
            f = r.random()
            d = ""
            for dx in (0, -W) if x1 + h > W else (0, W) if x0 - h < 0 else (0,):
                z = [(x + dx, y) for x, y in q]
                mid = [
                    (
                        (z[v][0] * 0.72 + z[(v + 1) % 6][0] * 0.28, z[v][1] * 0.72 + z[(v + 1) % 6][1] * 0.28),
                        (z[v][0] * 0.28 + z[(v + 1) % 6][0] * 0.72, z[v][1] * 0.28 + z[(v + 1) % 6][1] * 0.72),
                    )
                    for v in range(6)
                ]
                d += "M" + xy(mid[0][0]) + "".join("L" + xy(mid[v][1]) + f"Q{xy(z[(v+1)%6])} {xy(mid[(v+1)%6][0])}" for v in range(6)) + "z"
            if f < 0.42:
                lite += d
            elif f < 0.66:
                dark += d
    b += path(lite, "#fffaf4", fill_opacity=0.2) + path(dark, "#a99bc0", fill_opacity=0.075) + "\n"
    for x, w in ((90, 150), (400, 200), (700, 160), (1010, 190), (1300, 180)):
        b += wrap(ellipse(x, 484, w, 40, "url(#pool)"), x - w, x + w)
    b += f'<rect y="444" width="{W}" height="9" fill="#d9c2c6"/><rect y="444" width="{W}" height="4" fill="#fbeee2"/>'
    save("market-4-ground", defs, b, "flagstones in moonlight: pale, no outlines")


def front():
    r = random.Random(9)
    defs = (
        linear("pot", [(0, "#7f6ba6"), (1, "#43386b")], 0, 0, 0.4, 1)
        + linear("leaf", [(0, "#6f7fa8"), (1, "#3a3f6e")], 0, 0, 0.3, 1)
        + linear("bloom", [(0, "#ffc3cd"), (1, "#e07f9c")], 0, 0, 0.4, 1)
        + linear("peach", [(0, "#ffd0a8"), (1, "#ee8878")], 0, 0, 0.5, 1)
        + linear("gold", [(0, "#ffdc8a"), (1, "#ee9c3f")], 0, 0, 0.5, 1)
        + linear("wick", [(0, "#e3b48c"), (1, "#b78070")], 0, 0, 0.3, 1)
    )
    defs += linear("lamp", [(0, "#ffb46c"), (0.45, "#ef6d46"), (1, "#b73a34")], 0, 0, 1, 0.4) + radial(
        "glow", [(0, "#ffd98f", 0.7), (0.5, "#ffb877", 0.25), (1, "#ffb877", 0)]
    )
    b = ""

    def shade(w):
        return ellipse(0, 1, w, 7, "#4a3a6b", fill_opacity=0.22)

    def basket(x, y, fruit, line, s=1):
        o = shade(50)
        f = ""
        h = ""
        for u, v, q in ((-31, -34, 10.5), (31, -34, 10.5), (-11, -36, 11), (11, -36, 11), (-21, -47, 10.5), (21, -47, 10.5), (0, -50, 11)):
            f += f'<circle cx="{u}" cy="{v}" r="{q}" fill="{fruit}" stroke="{line}" stroke-width="2.400"/>'
            h += f"M{u-q*.5:.1f} {v-q*.15:.1f}q{q*.15:.1f} {-q*.4:.1f} {q*.5:.1f} {-q*.42:.1f}"
        o += (
            f
            + path(h, "none", "#fff3dc", 2.2)
            + path("M-42 -32H42L34 0H-34z", "url(#wick)", "#5d3f52", 2.8)
            + path("M-39 -21H39M-36 -10H36", "none", "#a3736a", 2)
            + path("M-44 -32H44", "none", "#5d3f52", 7)
            + path("M-44 -32H44", "none", "#e8bd94", 3)
        )
        return group(o, x, y, s)

    def pot(x, y, s=1):
        o = shade(40)
        L = "".join(leaf(0, -26, 27, 198 + a * 20.5, 0.24) for a in range(8))
        o += path(L, "url(#leaf)", "#3c4370", 2.2)
        for u, v, q in ((-22, -38, 8.5), (22, -38, 8.5), (-9, -43, 8.5), (9, -42, 8.5)):
            k = [(u + q * math.cos(t * math.pi / 3), v + q * math.sin(t * math.pi / 3)) for t in range(6)]
            o += path(scallop(k, 0.4, True), "url(#bloom)", "#8c3d62", 2) + f'<circle cx="{u}" cy="{v}" r="2.800" fill="#ffe3a0"/>'
        o += (
            path("M-24 -26H24L18 0H-18z", "url(#pot)", "#3c3566", 2.8)
            + path("M-27 -27H27", "none", "#3c3566", 7)
            + path("M-27 -27H27", "none", "#b3a6dc", 3)
        )
        return group(o, x, y, s)

    pots = ""
    # small pots just under the feet: blossoms from 602, so they show above the skill bar and cover nobody
    for x, y, q in ((24, 641, 0.76), (70, 643, 0.72), (694, 642, 0.76), (1012, 642, 0.74), (1056, 644, 0.78), (1318, 642, 0.74)):
        pots += wrap(pot(x, y, q), x - 36, x + 36)
    pet = ""
    for k in range(60):
        x = r.choice((40, 690, 720, 1030, 1330)) + r.gauss(0, 70)
        y = r.uniform(606, 640)
        pet += leaf(x % W * 0.98 + 8, y, r.uniform(5, 8), r.uniform(-30, 30), 0.5)
    b += path(pet, "#e79ab2", fill_opacity=0.8) + pots + "\n"
    # the lowest forty pixels
    for x, k in (
        (10, 0),
        (128, 1),
        (236, 0),
        (352, 2),
        (468, 1),
        (590, 0),
        (706, 2),
        (822, 1),
        (930, 0),
        (1048, 2),
        (1164, 1),
        (1282, 0),
        (1396, 1),
    ):
        b += wrap(
            pot(x, 812, 1.6) if k == 1 else basket(x, 821, *((("url(#peach)", "#b0524a"), 0, ("url(#gold)", "#b0702c"))[k]), 1.5),
            x - 90,
            x + 90,
        )
    b += "\n"

    def hang(x):
        o = path("M-190 -44C-130 42 -60 40 0 40C60 40 130 42 190 -44", "none", "#3f3560", 3)
        for a, y, s in ((-116, 24, 1), (-46, 39, 1.3), (40, 40, 1.12), (112, 25, 0.92)):
            o += lantern(a, y, s, glow="url(#glow)", line="#7d2430", tassel="#e0a04a")
        return group(o, x, 34)

    b += wrap(hang(0), -170, 170) + hang(750)
    save("market-5-front", defs, b, "flower pots below the feet, lanterns in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
