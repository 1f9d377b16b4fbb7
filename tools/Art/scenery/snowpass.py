"""The snow pass, in five layers."""
import math
import random

from scenery.shapes import bar, lantern, ring, roof, snowcap, sparkle
from scenery.svg import H, W, at, box, capsule, circle_path, dot, ellipse, group, linear, num, path, radial, save, scallop, smooth, use, xy

PATH = 446
LINE = "#6f7fa3"


def flakes(r, k, y0, y1, a, b):
    return "".join(circle_path(r.uniform(7, W - 7), r.uniform(y0, y1), r.uniform(a, b)) for i in range(k))


def peak(x, foot, w, h, f="url(#peak)", s="#6f83ac"):
    """snow peak: lit left side, blue right side with broken edges"""
    L = [(-0.5, 0), (-0.38, 0.3), (-0.3, 0.36), (-0.16, 0.72), (-0.1, 0.76), (0, 1)]
    R = [(0, 1), (0.07, 0.8), (0.15, 0.72), (0.24, 0.46), (0.34, 0.36), (0.54, 0)]
    q = lambda P: [(x + a * w, foot - c * h) for a, c in P]
    o = path("M" + "L".join(xy(v) for v in q(L + R[1:])) + "z", f)
    o += path(
        "M" + "L".join(xy(v) for v in q(R + [(0.16, 0), (0.1, 0.2), (0.16, 0.34), (0.04, 0.5), (0.09, 0.66), (-0.02, 0.8)])) + "z",
        s,
        fill_opacity=0.42,
    )
    return o + path(
        "M"
        + "L".join(
            xy(v)
            for v in q([(-0.3, 0.36), (-0.2, 0.4), (-0.14, 0.26), (-0.08, 0.44), (-0.02, 0.3), (-0.1, 0.12), (-0.2, 0.2), (-0.28, 0.1)])
        )
        + "z",
        s,
        fill_opacity=0.2,
    )


def sky():
    r = random.Random(61)
    defs = linear(
        "air",
        [(0, "#3a4b76"), (0.18, "#6076a0"), (0.38, "#9dabca"), (0.56, "#cfcbdc"), (0.76, "#f2d5cf"), (1, "#fdeadb")],
        0,
        0,
        0,
        430,
        True,
    )
    defs += (
        radial("dawn", [(0, "#ffe9c4", 0.95), (0.4, "#ffd6bc", 0.55), (1, "#ffd0c0", 0)])
        + radial(
            "ring",
            [
                (0, "#fffdf0", 0.75),
                (0.34, "#e8ecf8", 0.35),
                (0.36, "#e8ecf8", 0.12),
                (0.8, "#e8ecf8", 0.05),
                (0.86, "#fff4e4", 0.4),
                (0.92, "#e8ecf8", 0.08),
                (1, "#e8ecf8", 0),
            ],
        )
        + linear("cloud", [(0, "#a9b7d2", 0.55), (1, "#d3d6e6", 0.55)])
        + linear("peak", [(0, "#c9cfe2"), (1, "#f6e1dc")])
    )
    b = box(0, 0, W, H, "url(#air)") + ellipse(360, 400, 440, 190, "url(#dawn)") + "\n"
    b += (
        path(
            sparkle(392, 120, 15)
            + circle_path(120, 70, 2)
            + circle_path(250, 42, 1.8)
            + circle_path(560, 66, 2)
            + circle_path(660, 120, 1.8)
            + circle_path(900, 60, 2)
            + circle_path(1320, 80, 2),
            "#fffbe8",
        )
        + dot(1120, 166, 122, "url(#ring)")
        + dot(1120, 166, 33, "#fffdf2")
        + dot(1112, 160, 6, "#e6e2e0")
        + dot(1130, 176, 8, "#e6e2e0")
    )
    for x, y, w, q in (
        (-20, 176, 200, 15),
        (90, 150, 150, 11),
        (560, 186, 220, 15),
        (650, 160, 170, 11),
        (880, 236, 190, 13),
        (1240, 120, 210, 14),
        (1330, 146, 220, 11),
        (250, 214, 120, 8),
        (1010, 262, 150, 8),
    ):
        b += at(
            path(capsule(x, y, w, q) + f"M{x+w*.25:g} {y-q+1}a{w*.2:g} {w*.16:g} 0 0 1 {w*.4:g} 0z", "url(#cloud)"), x + w / 2, w / 2 + q
        )
    for v in (
        (360, 430, 300, 150),
        (170, 430, 220, 96),
        (560, 430, 260, 120),
        (980, 430, 300, 130),
        (1180, 430, 220, 90),
        (1400, 430, 280, 150),
    ):
        b += at(peak(*v, s="#a3a9c8"), v[0], v[2] * 0.6)
    b += "\n" + path(flakes(r, 190, 10, 380, 1.2, 2.8), "#ffffff", fill_opacity=0.75)
    save("pass-1-sky", defs, b, "before dawn, snow falling thickly")


def icefall(r, x, y, w, h):
    """frozen waterfall: columns hanging side by side, longest in the middle"""
    o = ""
    k = int(w / 11)
    t = ["", "", ""]
    for i in range(k):
        u = x - w / 2 + w * (i + 0.5) / k
        l = h * (0.72 + 0.3 * math.sin(math.pi * (i + 0.5) / k)) * r.uniform(0.8, 1.06)
        q = w / k * r.uniform(0.6, 0.86)
        t[i * 2 % 3] += (
            f"M{num(u-q)} {num(y+r.uniform(-3,5))}C{num(u-q*1.2)} {num(y+l*.4)} {num(u-q*.9)} {num(y+l*.8)} {num(u)} {num(y+l)}"
            f"C{num(u+q*.9)} {num(y+l*.8)} {num(u+q*1.2)} {num(y+l*.4)} {num(u+q)} {num(y)}z"
        )
    o = path(t[0], "url(#ice)") + path(t[1], "url(#ice2)") + path(t[2], "url(#ice)")
    d = "".join(f"M{num(x-w*.42+w*.84*i/(k-1))} {num(y+12+r.uniform(0,26))}v{num(h*r.uniform(.18,.46))}" for i in range(k))
    return o + path(d, "none", "#ffffff", 2.6, stroke_opacity=0.85)


def cliff(pts, snow, facets=7):
    o = path("M" + "L".join(xy(v) for v in pts) + "z", "url(#rock)")
    xs = [q[0] for q in pts[2:-2]]
    a, c = min(xs), max(xs)
    top = min(q[1] for q in pts)
    for i, t in enumerate((0.06, 0.2, 0.35, 0.5, 0.64, 0.79, 0.92)[:facets]):
        x = a + (c - a) * t
        y = top + (30, 54, 24, 46, 28, 58, 36)[i]
        l = (120, 90, 140, 100, 130, 84, 110)[i]
        w = (c - a) * 0.062
        o += path(
            f"M{num(x-w)} {num(y+8)}L{num(x+w*.3)} {num(y)}L{num(x+w)} {num(y+l*.4)}L{num(x+w*.2)} {num(y+l)}L{num(x-w*.8)} {num(y+l*.5)}z",
            ("#a9b6d8", "#36446f")[i % 2],
            fill_opacity=(0.42, 0.3)[i % 2],
        ) + path(f"M{num(x-w)} {num(y+l*.5)}l{num(w*1.7)} -5l{num(w*.2)} 8l{num(-w*1.2)} 3z", "#fbfbff", fill_opacity=0.9)
    return o + "".join(
        path(
            (
                f"M{num(x-w)} {num(y+3)}Q{num(x-w*.7)} {num(y-h)} {num(x)} {num(y-h)}Q{num(x+w*.8)} {num(y-h)} {num(x+w)} {num(y+3)}"
                f"Q{num(x+w*.6)} {num(y+8)} {num(x+w*.3)} {num(y+3)}Q{num(x)} {num(y+11)} {num(x-w*.4)} {num(y+4)}Q{num(x-w*.7)}"
                f" {num(y+9)} {num(x-w)} {num(y+3)}z"
            ),
            "#fbfbff",
        )
        for x, y, w, h in snow
    )


CLOTHS = ("#e2604c", "#f3bb55", "#4fa39a", "#f7f1e6", "#5f86c9", "#e98aa0")


def bridge(x0, y0, x1, y1, sag):
    P = lambda t, up=0: ((1 - t) * x0 + t * x1, (1 - t) * y0 + t * y1 + 4 * sag * t * (1 - t) - up * (1 - 0.16 * math.sin(math.pi * t)))
    k = 34
    L = lambda up: "M" + xy(P(0, up)) + f"Q{num((x0+x1)/2)} {num((y0+y1)/2+2*sag-up*.68)} {xy(P(1,up))}"
    o = path("".join(f"M{xy(P(i/17))}L{xy(P(i/17,36))}" for i in range(1, 17)), "none", "#8a7078", 2) + path(L(36), "none", "#7a5f6a", 3.6)
    # cloths under the deck, the wind takes them a little
    for i in range(1, 24):
        x, y = P(i / 24)
        l = (34, 26, 40, 30)[i % 4]
        o += path(
            (
                f"M{num(x-6.6)} {num(y)}H{num(x+6.6)}C{num(x+7)} {num(y+l*.4)} {num(x+1)} {num(y+l*.6)} {num(x+4)} {num(y+l)}L{num(x-4)}"
                f" {num(y+l-5)}L{num(x-10)} {num(y+l-1)}C{num(x-12)} {num(y+l*.6)} {num(x-5)} {num(y+l*.4)} {num(x-6.6)} {num(y)}z"
            ),
            CLOTHS[i % 6],
        )
    for i in range(1, 17):
        x, y = P((i + 0.5) / 17 if i < 16 else 0.97, 36)
        o += path(f"M{num(x-8)} {num(y+1)}h16l-5 17 -4 -4 -6 3z", CLOTHS[(i * 2 + 1) % 6])
    o += path(L(0), "none", "#7a5f6a", 9) + path(L(4), "none", "#ffffff", 5) + path(L(38.5), "none", "#ffffff", 2.6)
    for x, y in ((x0, y0), (x1, y1)):
        o += (
            path(f"M{x} {y+12}V{y-52}", "none", "#7a5660", 11)
            + path(f"M{x-1.5} {y+12}V{y-50}", "none", "#c98a7a", 4.5)
            + path(f"M{x-11} {y-50}Q{x} {y-66} {x+11} {y-50}Q{x} {y-46} {x-11} {y-50}z", "#ffffff")
        )
    return o


def keep(x, y):
    """white monastery on the ridge: leaning walls, red band, golden roofs under snow"""
    o = ""
    for a, c, w, h, k, rows in ((-104, 0, 84, 82, 4, 2), (100, 0, 92, 96, 4, 3), (0, 0, 130, 128, 6, 4)):
        t = w * 0.42
        o += (
            path(f"M{num(a-w/2)} {c}L{num(a-t)} {c-h}H{num(a+t)}L{num(a+w/2)} {c}z", "url(#wall)")
            + path(f"M{num(a+t*.5)} {c-h}H{num(a+t)}L{num(a+w/2)} {c}H{num(a+w*.3)}z", "#8f9cc4", fill_opacity=0.35)
            + path(f"M{num(a-t-1)} {c-h+16}L{num(a-t)} {c-h}H{num(a+t)}L{num(a+t+1)} {c-h+16}z", "#b5606a")
        )
        for j in range(rows):
            o += path(
                "".join(f"M{num(a-t*.86+t*1.72*(i+.5)/k-3.6)} {num(c-h+38+j*24)}v-11h7.2v11z" for i in range(k)),
                "#ffdf94" if j != 1 else "#8a7f9c",
            )
        e = t + 12
        o += roof(a, c - h + 1, e, 24, e * 0.4, "url(#gold)", "#a8703c", None, 8, 7, 0.01) + snowcap(a, c - h + 1, e, 24, e * 0.4, 8, 0.5)
    o += (
        roof(0, -152, 34, 26, 8, "url(#gold)", "#a8703c", None, 9, 5, 0.01)
        + box(-20, -153, 40, 12, "#ffdf94")
        + snowcap(0, -152, 34, 26, 8, 9, 0.42)
        + path("M0 -182v-16", "none", "#f0c25a", 4)
    )
    for s in (-1, 1):
        for i in range(1, 8):
            t = i / 8
            X = s * (8 + 132 * t)
            Y = -184 + 110 * t + 46 * t * (1 - t) * 2
            o += path(f"M{num(X-5)} {num(Y)}h10l-2 13h-6z", CLOTHS[i % 6])
    return group(o, x, y)


def hills():
    r = random.Random(17)
    defs = (
        linear("peak", [(0, "#f3f3fb"), (0.6, "#c9d0e6"), (1, "#efdfe2")])
        + linear("rock", [(0, "#4a5a87"), (0.5, "#6f7faa"), (1, "#c9c4d8")], 0, 210, 0, 420, True)
        + linear("ice", [(0, "#e4f6fb"), (0.5, "#a9dbe9"), (1, "#e6f6fa")])
        + linear("ice2", [(0, "#c9ebf4"), (0.5, "#86c4dc"), (1, "#d3eef5")])
    )
    defs += (
        linear("wall", [(0, "#fffaf4"), (1, "#f3e3e2")])
        + linear("gold", [(0, "#f9d98a"), (1, "#d99a4c")])
        + linear("haze", [(0, "#f9ece8", 0), (0.55, "#f9ece8", 0.4), (1, "#fbf1ec", 0.94)], 0, 310, 0, 430, True)
    )
    b = ""
    for v in ((300, 430, 240, 120), (420, 430, 260, 150), (900, 430, 260, 190), (1300, 430, 320, 260), (1440, 430, 240, 200)):
        b += at(peak(*v), v[0], v[2] * 0.6)
    # the two cliffs with their falls
    b += "\n" + at(
        cliff(
            [
                (-150, 440),
                (-136, 330),
                (-112, 262),
                (-96, 206),
                (-20, 190),
                (60, 194),
                (90, 216),
                (160, 214),
                (196, 232),
                (206, 272),
                (194, 322),
                (208, 372),
                (230, 440),
            ],
            [(-40, 198, 62, 18), (56, 202, 44, 15), (132, 222, 76, 13), (190, 244, 20, 8), (198, 330, 16, 6)],
        )
        + icefall(r, 104, 224, 124, 118)
        + icefall(r, 112, 316, 150, 96)
        + cliff(
            [(30, 330), (44, 316), (78, 322), (120, 314), (170, 322), (186, 332)],
            [(60, 326, 34, 9), (112, 324, 40, 11), (166, 328, 28, 8)],
            0,
        ),
        20,
        240,
    )
    b += (
        cliff(
            [
                (484, 440),
                (508, 380),
                (500, 330),
                (516, 284),
                (510, 240),
                (548, 218),
                (640, 216),
                (664, 190),
                (740, 186),
                (800, 202),
                (816, 262),
                (840, 320),
                (850, 440),
            ],
            [(576, 224, 70, 14), (690, 194, 44, 17), (766, 196, 46, 16), (512, 250, 20, 8), (506, 336, 16, 6), (826, 286, 20, 7)],
        )
        + icefall(r, 606, 226, 124, 120)
        + icefall(r, 600, 318, 150, 94)
        + cliff([(520, 334), (540, 320), (590, 316), (640, 322), (676, 332)], [(544, 328, 32, 9), (598, 324, 42, 11), (652, 330, 28, 8)], 0)
        + "\n"
    )
    b += bridge(194, 236, 520, 236, 48) + "\n"
    rock = [(880, 440), (916, 380), (950, 352), (968, 318), (1010, 300), (1190, 298), (1236, 318), (1262, 356), (1300, 386), (1330, 440)]
    b += keep(1100, 304) + cliff(
        rock, [(1004, 304, 44, 13), (1100, 303, 70, 12), (1196, 304, 46, 13), (946, 356, 28, 9), (1262, 360, 26, 9), (1060, 350, 34, 7)]
    )
    q = [(1100, 304), (1130, 322), (1066, 340), (1140, 362), (1060, 384), (1120, 410)]
    b += path(smooth(q), "none", "#ffffff", 7)
    b += "\n" + box(0, 310, W, 136, "url(#haze)") + path(flakes(r, 150, 20, 400, 2, 4.2), "#ffffff", fill_opacity=0.85)
    save("pass-2-hills", defs, b, "rope bridge between two frozen waterfalls, monastery on the ridge")


def pad(x, y, w, h):
    """one flat cloud of needles with its load of snow"""
    arc = lambda u, v, m, dy=0: [
        (x + u * math.cos(math.pi * (1 + i / m)), y + dy + v * math.sin(math.pi * (1 + i / m))) for i in range(m + 1)
    ]
    o = path(
        scallop(arc(w, h, 7), 0.3)
        + f"C{num(x+w*.9)} {num(y+h*.42)} {num(x+w*.3)} {num(y+h*.2)} {num(x)} {num(y+h*.34)}C{num(x-w*.4)} {num(y+h*.5)} {num(x-w*.94)}"
        f" {num(y+h*.34)} {num(x-w)} {num(y)}z",
        "url(#pine)",
        "#4f7484",
        2.6,
    )
    o += path(
        "".join(f"M{num(x+w*t)} {num(y+h*.06)}l{num(w*.05)} {num(h*.2)}" for t in (-0.7, -0.42, -0.1, 0.24, 0.54)),
        "none",
        "#4f7484",
        2,
        stroke_opacity=0.5,
    )
    lip = [(x + w * t, y - h * (0.3 + 0.1 * (i % 2))) for i, t in enumerate((0.93, 0.55, 0.14, -0.28, -0.64, -0.93))]
    return o + path(
        scallop(arc(w * 0.95, h * 0.94, 6, -h * 0.3), 0.32) + scallop(lip, -0.3).replace("M", "L", 1) + "z", "url(#snow)", LINE, 2
    )


def pine(x, foot, h, lean):
    """mountain pine: the wind has bent its trunk, snow lies on every bough"""
    at = lambda t: (lean * (1.5 * t * t - 0.5 * t**3) - lean * 0.5 * math.sin(math.pi * t) * 0.8, -h * t)
    trunk = smooth([at(i / 6) for i in range(7)])
    q = ((0.98, 0, 0.3, 0.13), (0.74, -0.34, 0.3, 0.12), (0.66, 0.36, 0.27, 0.11), (0.46, -0.26, 0.25, 0.1), (0.4, 0.44, 0.3, 0.11))
    o = path(trunk, "none", LINE, h * 0.066 + 5) + path(
        "".join(f"M{xy(at(t-.14))}Q{num(at(t)[0]+d*h*.4)} {num(-h*(t-.08))} {num(at(t)[0]+d*h)} {num(-h*t)}" for t, d, w, k in q),
        "none",
        LINE,
        8,
    )
    o += path(trunk, "none", "#c99a8c", h * 0.066) + path(
        "".join(f"M{xy(at(t-.14))}Q{num(at(t)[0]+d*h*.4)} {num(-h*(t-.08))} {num(at(t)[0]+d*h)} {num(-h*t)}" for t, d, w, k in q),
        "none",
        "#c99a8c",
        3.6,
    )
    o += "".join(pad(at(t)[0] + d * h, -h * t, h * w, h * k) for t, d, w, k in q[::-1])
    return group(o + path("M-40 6C-30 -8 -10 -12 4 -10C20 -12 36 -4 44 6z", "#ffffff", LINE, 2.2), x, foot)


def toro(x, s=1):
    """stone lamp by the path"""
    o = (
        path("M-22 4L-16 -10H16L22 4z", "url(#stone)", LINE, 2.6)
        + path("M-8 -10L-7 -52H7L8 -10z", "url(#stone)", LINE, 2.6)
        + path("M-24 -52H24L18 -62H-18z", "url(#stone)", LINE, 2.6)
        + dot(0, -78, 44, "url(#glow)")
        + path("M-17 -62V-92H17V-62z", "url(#lit)", "#a5707c", 2.6)
        + path("M0 -62V-92M-17 -77H17", "none", "#c98f6c", 2)
    )
    o += path("M-34 -90Q-14 -96 0 -114Q14 -96 34 -90Q0 -84 -34 -90z", "url(#stone)", LINE, 2.6) + path(
        "M-28 -93Q-14 -104 -6 -116Q0 -124 6 -116Q14 -104 28 -93Q18 -90 12 -95Q4 -88 -4 -95Q-14 -89 -28 -93z", "#ffffff", LINE, 2
    )
    return group(o, x, PATH, s)


def cairn(x):
    o = ""
    for a, c, w, h in ((-16, 0, 28, 22), (22, 0, 26, 20), (2, -18, 32, 20), (-2, -36, 24, 18), (2, -52, 16, 14)):
        o += path(
            (
                f"M{a-w} {c}C{a-w-3} {c-h*.7:.1f} {a-w*.6:.1f} {c-h} {a} {c-h}C{a+w*.7:.1f} {c-h} {a+w+3} {c-h*.6:.1f} {a+w} {c}Q{a}"
                f" {c+5} {a-w} {c}z"
            ),
            "url(#stone)",
            LINE,
            2.4,
        )
    o += path("M-18 -63Q0 -78 20 -63Q10 -58 2 -62Q-8 -57 -18 -63z", "#ffffff", LINE, 2) + path("M2 -64V-128", "none", LINE, 5)
    for s in (-1, 1):
        o += path(f"M2 -124Q{2+s*50} -80 {2+s*110} -8", "none", LINE, 2)
        for i in range(1, 6):
            t = i / 6
            X = (1 - t) ** 2 * 2 + 2 * (1 - t) * t * (2 + s * 50) + t * t * (2 + s * 110)
            Y = (1 - t) ** 2 * -124 + 2 * (1 - t) * t * -80 + t * t * -8
            o += path(f"M{num(X-7)} {num(Y)}h14l-3 18 -4 -4 -5 4z", CLOTHS[(i + (s > 0)) % 6], LINE, 1.8)
    return group(o + path("M-52 6C-40 -8 -18 -10 0 -8C22 -10 44 -6 56 6z", "#ffffff", LINE, 2.2), x, PATH)


def yak(x, s=1, flip=False):
    """lies in the snow and waits for better weather"""
    o = path("M-74 0C-86 -40 -64 -70 -30 -72C-14 -84 10 -82 22 -68C40 -66 52 -54 54 -38L62 0z", "url(#wool)", "#8a6a70", 2.8)
    o += path(
        scallop([(64, 0), (50, 4), (36, 0), (22, 4), (8, 0), (-6, 4), (-20, 0), (-34, 4), (-48, 0), (-62, 4), (-76, 0)], 0.5)
        + "C-60 -22 40 -26 64 0z",
        "#b98f86",
        "#8a6a70",
        2.4,
    )
    o += (
        path("M40 -34C32 -56 44 -70 62 -70C82 -70 92 -56 88 -38C86 -20 78 -12 66 -12C52 -12 44 -20 40 -34z", "url(#wool)", "#8a6a70", 2.8)
        + path("M56 -24C56 -36 86 -36 85 -24C84 -12 58 -12 56 -24z", "#f6dcc8", "#8a6a70", 2.2)
        + dot(64, -25, 2, "#6b5060")
        + dot(77, -25, 2, "#6b5060")
        + path("M50 -46q5 4 10 0M74 -46q5 4 10 0", "none", "#6b5060", 2.8)
    )
    o += path(
        "M46 -60C30 -62 26 -76 34 -86C36 -76 44 -70 54 -70zM80 -64C96 -66 100 -80 92 -90C90 -80 84 -74 74 -72z", "#fbefdc", "#8a6a70", 2.4
    ) + path(scallop([(78, -58), (66, -52), (54, -58)], 0.5) + "Q58 -78 68 -76Q78 -74 78 -58z", "#b98f86", "#8a6a70", 2.2)
    o += (
        path(
            "M-70 -54C-56 -80 -30 -82 -24 -80C-10 -90 12 -88 22 -72C12 -64 6 -72 -4 -66C-16 -60 -24 -70 -34 -62C-46 -56 -56 -64 -70 -54z",
            "#ffffff",
            LINE,
            2.2,
        )
        + path("M-36 -56L-30 -18H6L8 -56z", "#e2705c", "#9a4a4c", 2.4)
        + path("M-34 -46H8M-32 -28H7", "none", "#f6cf7a", 3)
    )
    return group(o, x, PATH, -s if flip else s, s)


def hut(x):
    o = (
        path("M-92 4V-76H92V4z", "url(#timber)", "#8a6a70", 2.8)
        + path("M-92 -58H92M-92 -40H92M-92 -22H92", "none", "#b98f80", 2.2)
        + dot(-50, -40, 58, "url(#glow)")
        + path("M-68 -24V-58H-32V-24z", "url(#lit)", "#8a6a70", 2.8)
        + path("M-50 -24V-58M-68 -41H-32", "none", "#c98f6c", 2.2)
        + path("M10 4V-50Q10 -60 20 -60H48Q58 -60 58 -50V4z", "#e2705c", "#9a4a4c", 2.8)
        + path("M34 4V-60", "none", "#9a4a4c", 2)
        + dot(28, -26, 2.6, "#f6cf7a")
    )
    o += (
        path("M50 -110V-158H78V-110", "url(#stone)", LINE, 2.8)
        + path("M46 -156Q64 -172 82 -156Q64 -152 46 -156z", "#ffffff", LINE, 2.2)
        + path(
            "M60 -170C46 -188 74 -198 62 -218C54 -232 78 -240 74 -256C90 -240 88 -228 78 -216C70 -202 90 -188 72 -170z",
            "#ffffff",
            fill_opacity=0.55,
        )
    )
    o += roof(0, -74, 124, 66, 62, "url(#tile)", "#5a6b94", None, 12, 11, 2.8) + snowcap(
        0, -76, 128, 74, 66, 14, 0.86, 0.42, "url(#snow)", LINE, 2.6
    )
    ic = "".join(
        f"M{a-5} -70L{a} {-70+l}L{a+5} -70z" for a, l in ((-104, 20), (-84, 30), (-62, 16), (-16, 24), (6, 14), (74, 26), (94, 18))
    )
    o += path(ic, "#e4f6fb", "#7fb0cc", 1.8) + path(
        "M-130 6C-116 -20 -96 -24 -80 -14C-66 -12 -50 -4 -44 6zM66 6C74 -14 96 -22 112 -14C124 -10 132 0 134 6z", "#ffffff", LINE, 2.4
    )
    return group(lantern(108, -76, 0.86, glow="url(#glow)") + o, x, PATH)


def gate(x):
    """the pass itself"""
    o = (
        bar("M-70 6V-140M70 6V-140", "#9a4a4c", "#e88a72", 13, 0.45)
        + bar("M-96 -118H96", "#9a4a4c", "#e88a72", 11, 0.45)
        + path("M-112 -146Q0 -160 112 -146L106 -132Q0 -142 -106 -132z", "url(#tile)", "#5a6b94", 2.6)
    )
    o += path(
        (
            "M-118 -146C-90 -164 -50 -168 0 -170C50 -168 90 -164 118 -146C104 -142 96 -150 84 -144C70 -140 60 -152 44 -146C28 -142 16 -154"
            " 0 -148C-18 -142 -30 -154 -46 -147C-62 -142 -74 -152 -88 -145C-100 -142 -108 -150 -118 -146z"
        ),
        "#ffffff",
        LINE,
        2.4,
    ) + path("M-92 -124Q-40 -130 -8 -124M10 -124Q50 -130 90 -124", "none", "#ffffff", 5)
    for i, a in enumerate((-48, -29, -10, 10, 29, 48)):
        o += path(f"M{a-8} -112h16C{a+8} -96 {a+3} -90 {a+6} {-72-(i%2)*8}l-8 -5 -8 4C{a-13} -92 {a-7} -98 {a-8} -112z", CLOTHS[i], LINE, 2)
    return group(o + path("M-92 8C-84 -10 -60 -12 -46 8zM48 8C58 -12 84 -12 94 8z", "#ffffff", LINE, 2.2), x, PATH)


def near():
    r = random.Random(4)
    defs = (
        linear("pine", [(0, "#8fb5a4"), (1, "#5f938c")])
        + linear("snow", [(0, "#ffffff"), (1, "#dfe8f6")])
        + linear("stone", [(0, "#dfe0ea"), (1, "#b3b8cf")])
        + linear("lit", [(0, "#ffc978"), (1, "#fff0b8")])
        + linear("wool", [(0, "#dcb8a6"), (1, "#c49a90")])
        + linear("timber", [(0, "#e3bfa8"), (1, "#f3d9c4")])
        + linear("tile", [(0, "#a3b3d6"), (1, "#7484b0")])
    )
    defs += (
        linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffe4a8", 0.95), (0.5, "#ffd59a", 0.35), (1, "#ffd59a", 0)])
        + linear("air", [(0, "#fbf1ee", 0), (1, "#fbf3f0", 0.42)], 0, 370, 0, 450, True)
    )
    b = (
        at(pine(-8, 450, 150, 26), -8, 90)
        + toro(52, 0.8)
        + cairn(432)
        + "\n"
        + pine(786, 448, 236, 44)
        + pine(700, 452, 112, -22)
        + "\n"
        + hut(978)
        + yak(1168)
        + gate(1342)
        + "\n"
    )
    b += box(0, 370, W, 80, "url(#air)") + path(flakes(r, 100, 20, 430, 3, 6.4), "#ffffff", fill_opacity=0.9)
    save("pass-3-near", defs, b, "along the path: pines, stone lamp, cairn, hut, yak and gate under snow")


def ground():
    r = random.Random(9)
    defs = linear("snow", [(0, "#ece8ee"), (0.2, "#e2e3ed"), (1, "#c6cee3")], 0, 446, 0, H, True)
    b = path(ring([444, 447, 442, 446, 449, 444, 441, 446, 448, 443, 447, 445], H), "url(#snow)") + "\n"
    lite = dark = ""
    # drifts: long soft waves
    for k, (y, a, m) in enumerate(((474, 6, 3), (506, 8, 2), (548, 10, 3), (604, 13, 2), (672, 15, 3))):
        f = r.uniform(0, 6)
        q = [
            (i * W / 12, y + a * math.sin(math.tau * m * i / 12 + f) + a * 0.4 * math.sin(math.tau * i / 12 * (m + 1) + f * 2))
            for i in range(-2, 15)
        ]
        low = [(x, v + 12 + a + a * 0.9 * math.sin(math.tau * (x / W) * m + f + 1.2)) for x, v in q][::-1]
        d = smooth(q) + smooth(low).replace("M", "L", 1) + "z"
        if k % 2:
            dark += d
        else:
            lite += d
    b += path(lite, "#ffffff", fill_opacity=0.42) + path(dark, "#a3b1d6", fill_opacity=0.15)
    for x, y, w in ((60, 468, 90), (950, 468, 170)):
        b += at(ellipse(x, y, w, 18, "#fff0dc", fill_opacity=0.2), x, w)
    b += "".join(
        at(
            ellipse(x, y, w, w * 0.16, "#a3b1d6", fill_opacity=0.16)
            + ellipse(x - w * 0.1, y - w * 0.05, w * 0.9, w * 0.13, "#fbfbff", fill_opacity=0.6),
            x,
            w * 1.1,
        )
        for x, y, w in ((180, 620, 44), (420, 690, 60), (760, 640, 50), (1020, 560, 34), (1210, 700, 64), (1440, 600, 42))
    )
    save("pass-4-ground", defs, b, "snow: pale, calm, no outlines")


def front():
    r = random.Random(12)
    defs = (
        linear("snow", [(0, "#ffffff"), (1, "#cfdcf2")])
        + linear("rock", [(0, "#a3aecb"), (1, "#64739c")])
        + radial("plum", [(0, "#ffd9d6"), (0.5, "#f57f8c"), (1, "#d9485f")])
    )
    L = "#3f5480"
    R = "#8f2c48"
    b = ""
    five = [
        (8.6 * math.cos(math.radians(-90 + 72 * i + k)), 8.6 * math.sin(math.radians(-90 + 72 * i + k))) for i in range(5) for k in (-36,)
    ]
    blossom = (
        path(scallop(five, 0.62, True), "url(#plum)", R, 2.2)
        + path("M0 0V-7M0 0L6.600 -2M0 0L4 6M0 0L-4 6M0 0L-6.600 -2", "none", "#fff0c4", 1.6)
        + dot(0, 0, 2.6, "#ffe08c")
    )
    bud = dot(0, 0, 5, "#e65c70", stroke=R, stroke_width=2)
    defs += '\n<g id="bl">' + blossom + '</g><g id="bu">' + bud + "</g>"
    wood = lambda d, w: path(d, "none", "#3c3048", w) + path(d, "none", "#7d6476", num(w * 0.42))

    def flowers(q):
        return "".join(use("bu" if s < 0.5 else "bl", x, y, 1 if s < 0.5 else s, a) for x, y, s, a in q)

    # young plum shoots, stones under snow
    def shoot():
        return wood("M0 4C2 -12 -8 -22 -4 -42M-2 -14C6 -24 16 -26 20 -38M-5 -26C-12 -32 -20 -32 -24 -40", 5) + flowers(
            (
                (-4, -44, 1.1, 0),
                (21, -38, 0.95, 30),
                (-24, -40, 0.9, 10),
                (9, -25, 0.9, 50),
                (-9, -22, 0.8, 20),
                (12, -45, 0.4, 0),
                (-15, -50, 0.4, 0),
            )
        )

    def stone():
        return (
            ellipse(0, 1, 36, 5, "#53658f", fill_opacity=0.25)
            + group(shoot(), 21, -6, 0.52, None, 12)
            + path("M-26 0C-30 -14 -20 -24 -4 -25C14 -26 30 -16 27 0z", "url(#rock)", L, 2.6)
            + path(
                "M-25 -9C-24 -24 -12 -32 0 -32C16 -32 27 -22 27 -10C20 -6 16 -13 8 -9C0 -5 -6 -13 -13 -8C-18 -5 -21 -8 -25 -9z",
                "url(#snow)",
                L,
                2.4,
            )
        )

    defs += '<g id="st">' + stone() + '</g><g id="sh">' + shoot() + "</g>"
    for x, s, f in ((26, 0.9, 0), (88, 0.68, 1), (712, 0.88, 1), (1046, 0.9, 0), (1108, 0.7, 0), (1340, 0.84, 1)):
        b += at(use("st", x, 637, s, 0, f), x, 50)
    b += "\n"
    for k in range(12):
        x = k * W / 12 + r.uniform(-8, 8)
        b += at(use("sh", x, 778, r.uniform(0.9, 1.06), r.randint(-10, 10), k % 2 == 1), x, 50)
    for k in range(12):
        x = (k + 0.5) * W / 12
        b += at(
            path(
                f"M{num(x-74)} 776C{num(x-66)} 748 {num(x-34)} 738 {num(x-14)} 744C{num(x+16)} 732 {num(x+62)} 746 {num(x+74)} 776z",
                "url(#snow)",
                L,
                2.8,
            )
            + path(f"M{num(x-46)} 754q18 -8 30 -4", "none", "#ffffff", 3),
            x,
            90,
        )
    b += "\n"

    def bough():
        """old plum branch in flower, snow along its back"""
        o = wood(
            (
                "M-60 34C-30 56 -34 78 -10 96M-128 16C-124 44 -104 56 -100 84M36 40C70 20 104 28 130 6C140 -2 150 -20 152 -34M92 62C120 56"
                " 140 66 176 50M-20 36C4 14 10 -4 34 -24"
            ),
            7,
        )
        o += wood("M-222 -44C-184 8 -110 30 -30 36C30 40 84 52 126 92", 12)
        for d in (
            "M-200 -26C-168 6 -120 21 -72 26",
            "M-52 27C-10 32 24 34 54 42",
            "M52 26C78 18 100 22 122 8",
            "M112 54C130 54 146 58 164 50",
        ):
            o += path(d, "none", L, 12) + path(d, "none", "#ffffff", 7.4)
        return o + flowers(
            (
                (-100, 86, 1.3, 0),
                (-116, 52, 1.1, 20),
                (-84, 70, 0.4, 0),
                (-10, 98, 1.35, 10),
                (-32, 72, 1.1, 40),
                (8, 84, 0.4, 0),
                (-62, 50, 1.2, 0),
                (126, 94, 1.35, 20),
                (104, 70, 1.1, 0),
                (140, 80, 0.4, 0),
                (178, 50, 1.25, 30),
                (150, 66, 1, 0),
                (190, 62, 0.4, 0),
                (132, 2, 1.2, 0),
                (150, -14, 1, 0),
                (84, 26, 1, 30),
                (30, 56, 1.15, 10),
                (12, 8, 1.2, 0),
                (-160, 14, 1.15, 30),
                (-140, 34, 0.4, 0),
                (-186, -6, 1, 0),
                (62, 60, 0.4, 0),
            )
        )

    b += at(bough(), 0, 225) + group(bough(), 750)
    save("pass-5-front", defs, b, "snowy stones below the feet, flowering plum in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
