"""the peach valley: mid-morning, a thin veil of cloud, a swing as tall as a house"""
import math
import random

from scenery.shapes import leaf, roof
from scenery.svg import H, W, circle_path, ellipse, group, linear, num, path, radial, save, scallop, smooth, spline, use, wrap

LAWN = 446


def blossom(q, line="#c97f94", w=2, core="#f3bf5c", f="url(#petal)"):
    """five petals about 0 0"""
    o = ""
    for i in range(5):
        a = math.radians(-90 + 72 * i)
        c, s = math.cos(a), math.sin(a)
        P = lambda u, v: f"{num(u*c-v*s)} {num(u*s+v*c)}"
        o += f"M0 0C{P(q*.3,-q*.62)} {P(q*.9,-q*.62)} {P(q,-q*.12)}L{P(q*.86,0)}L{P(q,q*.12)}C{P(q*.9,q*.62)} {P(q*.3,q*.62)} 0 0z"
    return path(o, f, line, w) + f'<circle cx="0" cy="0" r="{num(q*.24)}" fill="{core}"/>'


def sky():
    r = random.Random(7)
    defs = (
        linear("air", [(0, "#8fbfdd"), (0.3, "#b9d9e3"), (0.6, "#e6ebe4"), (0.85, "#fdf0e4"), (1, "#fff4ea")], 0, 0, 0, 400, True)
        + radial("halo", [(0, "#ffffff", 0.95), (0.3, "#fffdf4", 0.5), (1, "#fffdf4", 0)])
        + linear("veil", [(0, "#ffffff", 0.75), (1, "#ffffff", 0)])
    )
    b = f'<rect width="{W}" height="{H}" fill="url(#air)"/>\n'
    # the veil: wide folds across the whole sky
    for i, (y, h) in enumerate(((60, 66), (122, 60), (190, 64), (262, 54))):
        q = random.Random(i + 2)
        k = 6
        m = [(j * W / k, y + q.uniform(-22, 22)) for j in range(k)]
        L = [(a - W, c) for a, c in m[-3:]] + m + [(a + W, c) for a, c in m[:4]]
        b += path(smooth(L) + "L" + smooth([(a, c + h) for a, c in L][::-1])[1:] + "z", "url(#veil)", fill_opacity=0.6)
    # sun behind it, with the ring that thin cloud makes
    b += (
        wrap(ellipse(610, 190, 250, 240, "url(#halo)"), 360, 860)
        + '<circle cx="610" cy="190" r="118" fill="none" stroke="#fff3dc" stroke-width="13" stroke-opacity=".6"/><circle cx="610" cy="190"'
        ' r="110" fill="none" stroke="#f9cfc0" stroke-width="4" stroke-opacity=".5"/><circle cx="610" cy="190" r="125" fill="none"'
        ' stroke="#cfe3ea" stroke-width="4" stroke-opacity=".6"/><circle cx="610" cy="190" r="38" fill="#fffef8"/>\n'
    )
    for x, y, s in ((1010, 150, 1), (1110, 190, 0.7), (860, 176, 0.8)):
        b += group(
            path(
                "M-26 -6C-18 -12 -8 -8 -2 -2L14 -14Q12 -2 4 4L24 10 2 10Q-4 14 -12 10L-22 16 -18 6Q-22 0 -26 -6z",
                "#8d9fb5",
                fill_opacity=0.8,
            ),
            x,
            y,
            s,
        )
    save("peach-1-sky", defs, b, "veiled spring sky, a ring about the sun")


def orchard(r, x, y, w, f="url(#o0)", hi="#fff3f0"):
    """far tree: a round pink puff"""
    k = 9
    pts = [
        (x + w * math.cos(2 * math.pi * t / k) * r.uniform(0.9, 1.08), y - w * 0.6 + w * 0.72 * math.sin(2 * math.pi * t / k))
        for t in range(k)
    ]
    return (
        path(f"M{num(x)} {num(y+w*.35)}V{num(y-w*.2)}", "none", "#a5847c", max(2, w * 0.14))
        + path(scallop(pts, 0.48, True), f)
        + path(f"M{num(x-w*.5)} {num(y-w*.8)}q{num(w*.24)} {num(-w*.36)} {num(w*.62)} {num(-w*.24)}", "none", hi, 2.2)
    )


def rocktop(r):
    """the hill that looks like a peach, with the cave that leads out of the valley; foot on y 0"""
    o = path(
        "M-4 -232C-40 -262 -132 -236 -146 -150C-156 -80 -112 -16 -52 14H60C122 -16 160 -84 148 -152C134 -236 44 -262 -4 -232z",
        "url(#peach)",
    )
    o += path("M-4 -232C28 -190 34 -90 6 12H60C122 -16 160 -84 148 -152C134 -236 44 -262 -4 -232z", "url(#peach2)") + path(
        "M-4 -232C26 -190 32 -96 8 0", "none", "#d9848a", 5, stroke_opacity=0.5
    )
    o += path("M-122 -150C-118 -196 -84 -222 -50 -226", "none", "#fff6ea", 8, stroke_opacity=0.75) + path(
        "M-104 -70C-92 -48 -78 -30 -62 -18M-84 -96C-72 -70 -62 -52 -48 -38M96 -190C116 -170 122 -140 118 -112M72 -60C64 -38 54 -22 44 -10",
        "none",
        "#cf8088",
        4,
        stroke_opacity=0.28,
    )
    # two leaves of pine wood on its head
    for s in (-1, 1):
        P = [(0, -226), (s * 20, -250), (s * 46, -264), (s * 74, -264), (s * 100, -250), (s * 118, -228)]
        P = P if s > 0 else P[::-1]
        o += path(scallop(P, 0.42) + (f"Q64 -214 0 -226z" if s > 0 else f"Q-64 -214 {P[0][0]} {P[0][1]}z"), "url(#leafy)")
    o += path("M20 -242q14 -12 30 -13M-52 -254q14 -6 26 4M70 -252q12 0 20 8M-92 -244q6 -8 16 -9", "none", "#e6eeb4", 3)
    o += (
        path("M-30 12V-30Q-30 -56 -4 -56Q22 -56 22 -30V12z", "#fff9e0")
        + path("M-30 12V-30Q-30 -56 -4 -56Q22 -56 22 -30V12", "none", "#b9747a", 4, stroke_opacity=0.5)
        + f'<circle cx="-4" cy="-24" r="52" fill="url(#glow)"/>'
    )
    for a, c, w in ((-84, -2, 22), (-112, -26, 17), (70, 0, 24), (104, -20, 18), (-56, 6, 15)):
        o += orchard(r, a, c, w)
    return o


def hills():
    r = random.Random(15)
    defs = (
        linear("o0", [(0, "#fbd0d3"), (1, "#ee9fb0")], 0, 0, 0.4, 1)
        + linear("o1", [(0, "#fff0ec"), (1, "#f6c0c6")], 0, 0, 0.4, 1)
        + linear("h0", [(0, "#b5cfd0"), (1, "#e6ede0")], 0, 200, 0, 350, True)
        + linear("h1", [(0, "#b3d3a9"), (1, "#e3ecd0")], 0, 240, 0, 390, True)
        + linear("h2", [(0, "#c3dc9f"), (1, "#f0f3dc")], 0, 290, 0, 420, True)
    )
    defs += (
        linear("peach", [(0, "#ffd9a8"), (0.5, "#fbb5a0"), (1, "#f6d3ba")], 0, 0, 0.5, 1)
        + linear("peach2", [(0, "#f9b59c"), (0.45, "#ee8f92"), (1, "#f6cdbc")], 0, 0, 0.3, 1)
        + linear("leafy", [(0, "#b5cf7c"), (1, "#7aa66a")])
        + radial("glow", [(0, "#fff9dc", 0.9), (1, "#fff9dc", 0)])
        + linear("haze", [(0, "#fff6ee", 0), (0.5, "#fff6ee", 0.42), (1, "#fff7f0", 0.96)], 0, 316, 0, 438, True)
        + linear("brook", [(0, "#d3ecef"), (1, "#f6fbf6")])
        + linear("tile", [(0, "#a9b9c3"), (1, "#8299a9")])
    )
    b = ""

    def land(seed, y, a, f, k):
        q = random.Random(seed)
        pts = [(i * W / k, y + q.uniform(-a, a)) for i in range(k)]
        ext = [(u - W, c) for u, c in pts[-3:]] + pts + [(u + W, c) for u, c in pts[:4]]
        return path(smooth(ext) + "V470H-300z", f), spline(ext, step=8)

    def at(L, x):
        return min(L, key=lambda q: abs(q[0] - x))[1]

    d, _ = land(3, 250, 34, "url(#h0)", 9)
    b += d
    d, L = land(8, 300, 26, "url(#h1)", 8)
    b += d
    for k in range(44):
        x = r.uniform(0, W)
        y = at(L, x) + r.uniform(4, 44)
        w = r.uniform(8, 13) + (y - 290) * 0.05
        b += wrap(orchard(r, x, y, max(7, w), ("url(#o0)", "url(#o1)")[k % 2]), x - w, x + w)
    b += "\n" + group(rocktop(r), 548, 372, 0.94) + "\n"
    d, L = land(12, 362, 14, "url(#h2)", 8)
    b += d
    b += path(
        "M900 360C960 372 1030 366 1010 384C990 402 900 400 930 446H1030C1010 410 1090 402 1090 382C1090 360 980 362 960 352z",
        "url(#brook)",
    )
    # roofs of a village among the trees
    for x, s in ((1180, 0.9), (1246, 1.05), (1310, 0.85), (170, 0.8), (108, 0.95)):
        y = at(L, x) + 8
        b += group(
            path("M-24 0V-20H24V0z", "#fffaf0")
            + path("M-6 0v-13h12v13z", "#e9b98f")
            + path("M-34 -17Q-20 -22 -14 -40H14Q20 -22 34 -17z", "url(#tile)")
            + path("M12 -42C8 -54 20 -60 14 -72C10 -82 20 -88 18 -96", "none", "#ffffff", 4, stroke_opacity=0.7),
            x,
            y,
            s,
        )
    S = sorted((at(L, x) + r.uniform(4, 44), x, k) for k, x in enumerate(r.uniform(0, W) for _ in range(46)))
    for y, x, k in S:
        w = 13 + (y - 350) * 0.12
        if not 890 < x < 1100:
            b += wrap(orchard(r, x, y, w, ("url(#o0)", "url(#o1)")[k % 2]), x - w, x + w)
    b += f'<rect y="316" width="{W}" height="154" fill="url(#haze)"/>'
    save("peach-2-hills", defs, b, "orchards in bloom and the hill that looks like a peach")


L1 = "#96604f"


def cloudcrown(r, x, y, w, h, f, line="#cf8598"):
    k = max(9, int(w / 6.5))
    pts = [
        (x + w * math.cos(2 * math.pi * t / k) * r.uniform(0.92, 1.05), y + h * math.sin(2 * math.pi * t / k) * r.uniform(0.92, 1.06))
        for t in range(k)
    ]
    o = path(scallop(pts, 0.5, True), f, line, 2.6)
    d = ""
    e = ""
    for _ in range(int(w * h / 150)):
        t = r.uniform(0, 6.28)
        u = r.random() ** 0.5 * 0.86
        a, c = x + w * u * math.cos(t), y + h * u * math.sin(t)
        if r.random() < 0.55:
            d += circle_path(a, c, r.uniform(2.4, 4.2))
        else:
            e += circle_path(a, c, r.uniform(2, 3.4))
    return o + path(d, "#fffaf6", fill_opacity=0.95) + path(e, "#e98fa6", fill_opacity=0.8)


def tree(r, x, y, s=1, flip=1):
    """old peach tree: low crooked trunk, blossom in flat tiers"""
    o = ellipse(0, 3, 58, 8, "#c9a59a", fill_opacity=0.3)
    o += path(
        (
            "M-17 4C-10 -24 -26 -44 -18 -70C-26 -88 -56 -96 -82 -118L-76 -126C-50 -110 -22 -106 -8 -92C-6 -116 2 -140 14 -164L24 -160C16"
            " -138 12 -116 14 -96C32 -108 56 -112 78 -134L86 -127C66 -100 30 -88 18 -66C12 -46 20 -20 24 4z"
        ),
        "url(#bark)",
        L1,
        2.8,
    ) + path("M-6 -6C-2 -30 -14 -50 -6 -74M8 -10C8 -30 4 -44 8 -60", "none", L1, 2, stroke_opacity=0.45)
    for a, c, w, h, f in (
        (-74, -132, 54, 27, "url(#b1)"),
        (80, -142, 54, 28, "url(#b1)"),
        (6, -184, 62, 34, "url(#b0)"),
        (-36, -156, 42, 23, "url(#b0)"),
        (46, -164, 40, 22, "url(#b0)"),
        (-96, -116, 28, 15, "url(#b0)"),
        (100, -122, 28, 15, "url(#b0)"),
    ):
        o += cloudcrown(r, a, c, w, h, f)
    return group(o, x, y, s * flip, s)


def swing(x, y):
    """two red masts with a roofed beam; the seat is out at the end of its way"""
    h = 332
    o = ellipse(0, 4, 140, 9, "#c9a59a", fill_opacity=0.28)
    for a in (-108, 108):
        s = 1 if a > 0 else -1
        o += path(f"M{a+s*34} 2L{a-s*2} -190", "none", "#84362a", 9) + path(f"M{a+s*33} 2L{a-s*3} -190", "none", "#e08a70", 4)
        o += (
            path(f"M{a} 2L{a-s*12} {-h}", "none", "#84362a", 16)
            + path(f"M{a-1.5} 2L{a-s*12-1.5} {-h}", "none", "#df7159", 9)
            + path(f"M{a-4} -4L{a-s*12-4} {-h}", "none", "#f9b59c", 2.6)
        )
        o += path(f"M{a-17} 6V-12H{a+17}V6z", "url(#stone)", "#a5918a", 2.6)
        for v in (70, 170, 262):
            o += path(f"M{num(a-s*12*v/h-9)} {-v}h18", "none", "#f3c86a", 6)
    # beam, its little roof, gold knobs
    o += (
        path(f"M-140 {-h+10}H140", "none", "#84362a", 18)
        + path(f"M-140 {-h+8}H140", "none", "#df7159", 10)
        + path(f"M-138 {-h+5}H138", "none", "#f9b59c", 2.6)
        + path(circle_path(-144, -h + 10, 10) + circle_path(144, -h + 10, 10), "#f3c86a", "#8d5a1c", 2.6)
    )
    o += roof(0, -h, 138, 34, 96, "url(#tile)", "#6d8090", "#fff3dc", 13, 15, 2.8, "#e6eef0")
    # ropes and seat, swung out to the left
    t = math.radians(17)
    L = 262
    ax, ay = -L * math.sin(t), -h + 12 + L * math.cos(t)
    c, s = math.cos(t), math.sin(t)
    for u in (-38, 38):
        bx, by = ax + u * c, ay + u * s
        o += path(f"M{u} {-h+16}L{num(bx)} {num(by)}", "none", "#9a7a5c", 5) + path(
            f"M{u} {-h+16}L{num(bx)} {num(by)}", "none", "#f6dfb4", 2
        )
        o += "".join(
            group(blossom(7, "#c97f94", 1.6), u + (bx - u) * q, -h + 16 + (by + h - 16) * q) for q in (0.3, 0.42, 0.54, 0.66, 0.78, 0.9)
        ) + "".join(
            path(leaf(u + (bx - u) * q, -h + 16 + (by + h - 16) * q, 13, a, 0.3), "#a5c97c", "#7f9f5a", 1.3)
            for q, a in ((0.36, 160), (0.48, 20), (0.6, 160), (0.72, 20), (0.84, 160))
        )
    seat = (
        path("M-56 0H56V11H-56z", "url(#wood)", L1, 2.8)
        + path("M-48 -2C-52 -16 -44 -18 -34 -17H34C44 -18 52 -16 48 -2z", "url(#cushion)", "#9a4a5c", 2.6)
        + path("M-40 -12H38", "none", "#fff0ee", 3)
    )
    seat += (
        path("M-50 11v10M50 11v10", "none", "#d9a04a", 2.4)
        + path("M-54 21h8l2 14h-12zM46 21h8l2 14h-12z", "#f3c86a", "#a5743a", 1.8)
        + path("M-18 11C-30 30 -4 40 -20 62M14 11C2 28 26 42 12 58", "none", "#f3a5b0", 5)
    )
    return group(o + group(seat, ax, ay, 1, None, 17), x, y)


def cottage(x, y):
    """what the swing is as tall as"""
    o = (
        ellipse(0, 4, 84, 8, "#c9a59a", fill_opacity=0.28)
        + path("M-64 2V-62H64V2z", "url(#wall)", "#b5978a", 2.8)
        + path("M-14 2V-40Q-14 -52 0 -52Q14 -52 14 -40V2z", "url(#lit)", L1, 2.8)
        + path("M0 -52V2", "none", "#c99a74", 1.8)
    )
    for a in (-40, 40):
        o += f'<circle cx="{a}" cy="-34" r="12" fill="url(#lit)" stroke="{L1}" stroke-width="2.600"/>' + path(
            f"M{a} -46v24M{a-12} -34h24", "none", "#c99a74", 1.7
        )
    o += path("M-60 2V-62M60 2V-62", "none", L1, 7) + path("M-61 2V-62M59 2V-62", "none", "#d9ac8a", 3)
    o += (
        path(
            (
                "M-88 -54C-70 -66 -54 -92 -44 -110Q0 -122 44 -110C54 -92 70 -66 88 -54Q78 -46 66 -51Q54 -43 42 -49Q28 -41 14 -48Q0 -40 -14"
                " -48Q-28 -41 -42 -49Q-54 -43 -66 -51Q-78 -46 -88 -54z"
            ),
            "url(#thatch)",
            "#a5845a",
            3,
        )
        + path("M-60 -62L-36 -104M-34 -58L-20 -108M-6 -56V-112M22 -58L12 -110M48 -60L32 -106", "none", "#c9a56c", 2.4)
        + path("M-46 -110Q0 -122 46 -110", "none", "#a5845a", 8)
        + path("M-46 -111Q0 -123 46 -111", "none", "#f6e0ac", 4)
    )
    return group(o, x, y)


def moongate(r, x, y):
    """white garden wall with a round gate"""
    o = path("M-190 2V-96H-96C-90 -150 90 -150 96 -96H190V2z", "url(#wall)", "#b5978a", 2.8) + path(
        "M-190 2V-12H-60V2zM60 2V-12H190V2z", "#ded3cf"
    )
    o += (
        f'<circle cx="0" cy="-62" r="61" fill="url(#garden)" stroke="#a5918a" stroke-width="9"/><circle cx="0" cy="-62" r="61" fill="none"'
        f' stroke="#f6efe8" stroke-width="3.600"/>'
    )
    o += (
        path("M-56 -40Q-20 -56 10 -46Q38 -38 58 -48C58 -10 30 0 0 0C-30 0 -56 -12 -56 -40z", "#d3e3b4")
        + path("M-12 -2C-6 -16 12 -24 4 -40H14C20 -24 16 -12 20 -2z", "#fffdf4")
        + orchard(r, -30, -48, 17, "url(#b1)")
        + orchard(r, 32, -52, 14, "url(#b0)")
    )
    o += path("M-30 4H30V12H-30z", "#e9dfd6", "#a5918a", 2)
    t = "M-198 -94Q-190 -106 -180 -106H-104C-92 -166 92 -166 104 -106H180Q190 -106 198 -94H94C84 -142 -84 -142 -94 -94z"
    o += path(t, "url(#tile)", "#6d8090", 2.8) + path("M-178 -101H-100C-88 -156 88 -156 100 -101H178", "none", "#e6eef0", 2.6)
    for a in (-146, 146):
        o += path(f"M{a-20} -66h40v36h-40z", "#fbe9dc", "#a5918a", 2.4) + path(
            f"M{a} -66v36M{a-20} -48h40M{a-20} -66l40 36M{a+20} -66l-40 36", "none", "#b5a59c", 2
        )
    return group(o, x, y)


def rabbit(x, y, s=1, flip=1):
    l = "#b5958a"
    o = ellipse(0, 2, 24, 4, "#c9a59a", fill_opacity=0.35)
    o += path(
        "M-10 -38C-18 -56 -18 -70 -10 -70C-4 -70 -4 -54 -4 -42M-2 -40C0 -58 6 -70 12 -68C18 -64 8 -48 4 -38", "#fff6f0", l, 2.2
    ) + path("M24 -14a7 7 0 1 1 4 10z", "#fffdf8", l, 2)
    o += (
        path(
            "M-22 -26C-24 -38 -12 -44 -2 -40C6 -38 8 -30 8 -26C22 -28 30 -14 26 0H-12C-14 -6 -12 -12 -10 -16C-18 -16 -22 -20 -22 -26z",
            "#fffdf8",
            l,
            2.4,
        )
        + '<circle cx="-11" cy="-29" r="2.400" fill="#6b4a4a"/>'
        + path("M-22 -25q3 2 5 0M6 -2q2 -12 13 -12", "none", l, 2)
        + ellipse(-7, -22, 3.4, 2.2, "#f9c3c0")
    )
    return group(o, x, y, s * flip, s)


def barrow(x, y):
    """early peaches from the south slope"""
    o = ellipse(0, 3, 70, 7, "#c9a59a", fill_opacity=0.28)
    f = ""
    h = ""
    for a, c in ((-30, -50), (-8, -50), (14, -50), (36, -50), (-20, -66), (2, -67), (25, -66), (-8, -82), (14, -82)):
        f += path(
            (
                f"M{a} {c-11}C{a+7} {c-16} {a+15} {c-8} {a+12} {c+3}C{a+10} {c+11} {a+2} {c+13} {a} {c+13}C{a-3} {c+13} {a-11} {c+10}"
                f" {a-12} {c+2}C{a-14} {c-9} {a-6} {c-16} {a} {c-11}z"
            ),
            "url(#fruit)",
            "#cf7a6c",
            2,
        )
        h += f"M{a} {c-10}q5 8 1 18"
    o += f + path(h, "none", "#cf7a6c", 1.6, stroke_opacity=0.6)
    o += (
        path("M-56 -44H56L42 -14H-42z", "url(#wood)", L1, 2.8)
        + path("M-50 -32H50M-22 -44L-18 -14M16 -44L14 -14", "none", L1, 1.8, stroke_opacity=0.5)
        + path("M44 -22L98 -36M-46 -20V0M34 -14V2", "none", L1, 7)
        + path("M44 -23L96 -37", "none", "#ecc79c", 3)
        + f'<circle cx="-46" cy="-12" r="16" fill="#ecc79c" stroke="{L1}" stroke-width="4"/><circle cx="-46" cy="-12" r="4" fill="{L1}"/>'
    )
    return group(o, x, y)


def near():
    r = random.Random(6)
    defs = (
        linear("b0", [(0, "#ffe9e6"), (1, "#f9b9c3")], 0, 0, 0.3, 1)
        + linear("b1", [(0, "#fbcdd1"), (1, "#ee98ac")], 0, 0, 0.3, 1)
        + linear("bark", [(0, "#c09a8a"), (1, "#98705f")], 0, 0, 1, 0)
        + linear("petal", [(0, "#ffffff"), (1, "#fbc6cd")])
        + linear("tile", [(0, "#b5c6cf"), (1, "#879dad")], 0, 0, 0.4, 1)
        + linear("stone", [(0, "#faf3ec"), (1, "#d9cbc3")])
    )
    defs += (
        linear("wood", [(0, "#eac598"), (1, "#c99a6c")])
        + linear("cushion", [(0, "#f59aa6"), (1, "#d9687c")])
        + linear("wall", [(0, "#f3e9e0"), (1, "#fffdf6")])
        + linear("lit", [(0, "#ffdb9c"), (1, "#fff3d0")])
        + linear("thatch", [(0, "#f3dba4"), (1, "#dcb97c")])
        + linear("garden", [(0, "#cfe6ea"), (1, "#fdf3ea")])
        + linear("fruit", [(0, "#ffdca8"), (0.5, "#fbb08f"), (1, "#ee8580")], 0, 0, 1, 0.6)
    )
    defs += linear("air", [(0, "#fff8f2", 0), (0.5, "#fff8f2", 0.28), (1, "#fff8f4", 0.66)], 0, 360, 0, 452, True)
    # the trees stay below the middle of the peach hill
    b = (
        wrap(tree(r, 20, 440, 0.72), -140, 180)
        + "\n"
        + cottage(522, 436)
        + "\n"
        + swing(282, 440)
        + "\n"
        + tree(r, 706, 440, 0.68, -1)
        + "\n"
    )
    b += (
        moongate(r, 1000, 440)
        + "\n"
        + tree(r, 1250, 440, 0.74)
        + barrow(1364, 442)
        + rabbit(840, 442, 0.86)
        + rabbit(1150, 446, 0.9, -1)
        + rabbit(1118, 447, 0.6, -1)
        + rabbit(430, 446, 0.66)
        + "\n"
    )
    # petals on the air
    d = ""
    e = ""
    for k in range(80):
        x = r.uniform(0, W - 12)
        y = r.uniform(130, 430)
        s = leaf(x, y, r.uniform(6, 10), r.uniform(0, 180), 0.5)
        if k % 2:
            d += s
        else:
            e += s
    b += (
        path(d, "#ffffff", fill_opacity=0.95)
        + path(e, "#f3a3b3", fill_opacity=0.85)
        + f'<rect y="360" width="{W}" height="92" fill="url(#air)"/>'
    )
    save("peach-3-near", defs, b, "the tall swing, old peach trees, a garden wall with a round gate")


def ground():
    r = random.Random(8)
    defs = linear("path", [(0, "#fffaf6"), (0.3, "#fbf0ec"), (0.7, "#f5e4e0"), (1, "#e3c9c6")], 0, 440, 0, H, True)
    pts = [(i * W / 15, 446 + r.uniform(-3, 3)) for i in range(15)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b = path(smooth([(a, c - 4) for a, c in ext]) + f"V{H}H-300z", "#dfe8c4") + path(smooth(ext) + f"V{H}H-300z", "url(#path)") + "\n"
    # drifts of petals: soft islands, white on white
    lite = ""
    dark = ""
    for k in range(40):
        y = 462 + k * 7.4 + r.uniform(-3, 3)
        w = r.uniform(50, 120) + (y - 446) * 0.2
        x = r.uniform(0, W)
        h = w * 0.075
        q = random.Random(k)
        m = 14
        s = [
            (w * math.cos(2 * math.pi * t / m) * q.uniform(0.8, 1.1), h * math.sin(2 * math.pi * t / m) * q.uniform(0.8, 1.2))
            for t in range(m)
        ]
        for dx in (0, W, -W):
            if -w * 1.1 < x + dx < W + w * 1.1:
                d = scallop([(x + dx + a, y + c) for a, c in s], 0.2, True)
                if k % 3:
                    lite += d
                else:
                    dark += d
    b += path(lite, "#ffffff", fill_opacity=0.6) + path(dark, "#ecc3c3", fill_opacity=0.22) + "\n"
    d = ""
    for k in range(90):
        y = 452 + r.random() ** 1.5 * 280
        x = r.uniform(0, W - 16)
        d += leaf(x, y, (5 + (y - 446) * 0.022) * r.uniform(0.9, 1.4), r.uniform(-20, 20), 0.42)
    b += path(d, "#f6cfd0", fill_opacity=0.7)
    save("peach-4-ground", defs, b, "the path, white with petals")


def front():
    r = random.Random(27)
    defs = (
        linear("petal", [(0, "#fff6f6"), (1, "#f79bb0")], 0, 0, 0.3, 1)
        + linear("petal2", [(0, "#ffd9dd"), (1, "#e8718f")], 0, 0, 0.3, 1)
        + linear("blade", [(0, "#b5d67c"), (1, "#62984f")], 0, 0, 0.3, 1)
        + linear("dark", [(0, "#679a5a"), (1, "#3f6f4a")])
        + linear("fruit", [(0, "#ffdf9a"), (0.5, "#fb9f78"), (1, "#dd5a5c")], 0, 0, 1, 0.7)
    )
    defs += (
        '\n<g id="f0">'
        + blossom(13, "#9a3f5c", 2)
        + '</g><g id="f1">'
        + blossom(13, "#8c3050", 2, f="url(#petal2)")
        + '</g><g id="bud">'
        + path("M0 0C-8 -4 -8 -14 0 -18C8 -14 8 -4 0 0z", "url(#petal2)", "#8c3050", 2)
        + path("M-5 -3Q0 4 5 -3", "none", "#5a7a44", 3.4)
        + "</g>"
    )
    b = ""

    def tuft(x, y, w, m, h0, ink):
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
        return group(path(back, "url(#dark)") + path(fr, "url(#blade)", "#335a3c", ink), x, y)

    def peach(x, y, s):
        return group(
            path("M0 -24C9 -33 27 -24 25 -6C23 10 8 17 0 19C-8 17 -23 10 -25 -6C-27 -24 -9 -33 0 -24z", "url(#fruit)", "#8f3038", 2.8)
            + path("M0 -24Q10 -6 2 16", "none", "#8f3038", 2, stroke_opacity=0.6)
            + path("M-16 -12q2 -8 9 -9", "none", "#fff6dc", 3.4)
            + path(leaf(1, -25, 25, -28, 0.28) + leaf(-1, -25, 21, -150, 0.28), "url(#blade)", "#335a3c", 2),
            x,
            y,
            s,
        )

    for x, w in ((22, 46), (700, 48), (1036, 44), (1340, 46)):
        b += wrap(
            ellipse(x, 634, w * 0.62, 4, "#8a5a5a", fill_opacity=0.16)
            + tuft(x, 633, w, 9, 29, 1.7)
            + use("f0", x - 10, 626, 0.46, 10)
            + use("f1", x + 9, 624, 0.44, 30),
            x - w,
            x + w,
        )
    for x, s in ((80, 0.62), (650, 0.6), (1092, 0.62), (1392, 0.56)):
        b += ellipse(x, 635, 18, 4, "#8a5a5a", fill_opacity=0.2) + peach(x, 625, s)
    b += "\n"
    for k in range(15):
        x = k * 100 + r.uniform(-8, 8)
        o = tuft(x, 774, 104, 12, 38, 2)
        if k % 3 == 1:
            o += peach(x - 14, 764, 1.05) + peach(x + 34, 770, 0.9)
        else:
            o += "".join(
                use(f"f{(k+j)%2}", x + a, c, round(s, 2), t)
                for j, (a, c, s, t) in enumerate(((-34, 760, 0.95, 10), (-4, 750, 1.1, 40), (28, 760, 1, 20), (10, 768, 0.9, 60)))
            )
        b += wrap(o, x - 70, x + 70)
    b += "\n"

    def twig(q):
        o = path(
            "M-10 0C40 8 90 30 172 14M52 12C66 40 84 52 108 74M14 4C20 34 14 60 30 98M110 24C124 36 140 42 158 46", "none", "#5a3038", 7.5
        ) + path(
            "M-10 -1C40 7 90 29 172 13M52 11C66 39 84 51 108 73M14 3C20 33 14 59 30 97M110 23C124 35 140 41 158 45", "none", "#b58078", 2.8
        )
        o += path(
            leaf(36, 16, 28, 40, 0.24)
            + leaf(92, 24, 28, 70, 0.24)
            + leaf(132, 20, 28, -30, 0.24)
            + leaf(22, 70, 26, 30, 0.24)
            + leaf(92, 62, 26, 10, 0.24)
            + leaf(70, 40, 24, 140, 0.24)
            + leaf(158, 46, 24, 40, 0.24),
            "url(#blade)",
            "#335a3c",
            1.8,
        )
        for i, (a, c, s, t) in enumerate(
            (
                (2, 14, 1.1, 0),
                (26, 8, 1.25, 30),
                (18, 40, 1.05, 10),
                (14, 66, 1.2, 50),
                (28, 92, 0.95, 20),
                (54, 22, 1.1, 70),
                (74, 18, 1.25, 15),
                (66, 42, 1, 40),
                (86, 56, 1.15, 25),
                (106, 26, 1.05, 60),
                (128, 22, 1.2, 5),
                (138, 42, 0.9, 35),
                (152, 18, 0.95, 50),
            )
        ):
            o += use(f"f{(i+q)%2}", a, c, s, t)
        for a, c, t in ((31, 104, 170), (110, 74, 140), (162, 46, 110), (176, 12, 90)):
            o += use("bud", a, c, 0.85, t)
        return o

    # short enough to pass above the swing's roof
    b += (
        wrap(group(twig(0), 0, -16, 0.74) + group(twig(1), 0, -16, -0.74, 0.74), -195, 195)
        + group(twig(1), 752, -14, 0.7)
        + group(twig(0), 748, -14, -0.7, 0.7)
    )
    save("peach-5-front", defs, b, "grass, blossom and fruit below the feet, flowering twigs in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
