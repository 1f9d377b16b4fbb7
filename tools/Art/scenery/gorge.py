"""the bamboo gorge: early afternoon, sun after rain, a fallen bell as big as a hall"""
import math
import random

from scenery.shapes import leaf, lens
from scenery.svg import H, W, circle_path, ellipse, group, linear, num, path, radial, save, scallop, smooth, spline, use, wrap, xy

PATH = 446


def sky():
    r = random.Random(5)
    defs = (
        linear("air", [(0, "#4ba3c7"), (0.3, "#8fcbd3"), (0.6, "#d3ebd6"), (1, "#fbf6d6")], 0, 0, 0, 400, True)
        + linear("cloud", [(0, "#ffffff"), (0.7, "#f3f6ea"), (1, "#cfe2de")])
        + radial("halo", [(0, "#fffbe0", 1), (0.35, "#fff8d0", 0.5), (1, "#fff8d0", 0)])
    )
    b = f'<rect width="{W}" height="{H}" fill="url(#air)"/>\n' + wrap(ellipse(470, 70, 300, 230, "url(#halo)"), 160, 780)

    def heap(x, y, s, k):
        q = random.Random(k)
        pts = (
            [(x - 150 * s, y)]
            + [(x - 150 * s + 300 * s * i / 9, y - s * 96 * math.sin(math.pi * i / 9) ** 0.8 * q.uniform(0.75, 1.1)) for i in range(1, 9)]
            + [(x + 150 * s, y)]
        )
        return path(
            scallop(pts, 0.46) + f"Q{num(x+80*s)} {num(y+15*s)} {num(x)} {num(y+8*s)}Q{num(x-80*s)} {num(y+15*s)} {num(x-150*s)} {num(y)}z",
            "url(#cloud)",
        )

    for x, y, s, k in (
        (330, 250, 0.9, 1),
        (560, 286, 0.7, 2),
        (800, 216, 1, 3),
        (1080, 260, 0.8, 4),
        (1290, 180, 0.9, 5),
        (60, 196, 0.8, 6),
    ):
        b += wrap(heap(x, y, s, k), x - 170 * s, x + 170 * s)
    save("gorge-1-sky", defs, b, "washed sky, rain clouds turned white")


def cliffwall(r, pts, fill="url(#rock)"):
    d = smooth(pts, k=1 / 8) + "z"
    o = path(d, fill)
    x0 = min(q[0] for q in pts)
    x1 = max(q[0] for q in pts)
    line = spline(pts, 1 / 8, step=4)
    cl = ""
    li = ""
    for i in range(int((x1 - x0) / 19)):
        u = x0 + 14 + i * 19 + r.uniform(-5, 5)
        top = [q[1] for q in line if abs(q[0] - u) < 5]
        if not top:
            continue
        y0 = max(min(top), -10) + r.uniform(16, 120)
        y1 = min(y0 + r.uniform(60, 150), 390)
        s = (
            f"M{num(u)} {num(y0)}C{num(u+6)} {num(y0+26)} {num(u+1)} {num(y1-20)} {num(u+2)} {num(y1)}C{num(u-4)} {num(y1-20)} {num(u-4)}"
            f" {num(y0+24)} {num(u)} {num(y0)}z"
        )
        if i % 2:
            cl += s
        else:
            li += s
    return o + path(cl, "#4d8077", fill_opacity=0.3) + path(li, "#eef2c9", fill_opacity=0.4)


def ledge(r, x, y, w, hang=22):
    """bushes and ferns on a ledge, roots hanging from it"""
    k = max(4, int(w / 13))
    top = [(x - w + 2 * w * i / k, y - 7 * math.sin(math.pi * i / k) - r.uniform(0, 6)) for i in range(k + 1)]
    low = [(a, y + r.uniform(0.3, 1) * hang * math.sin(math.pi * (i + 0.3) / (k + 0.6))) for i, (a, _) in enumerate(top)][::-1]
    return path(scallop(top, 0.6) + "L" + scallop(low, 0.34)[1:] + "z", "url(#bush)") + path(
        "".join(f"M{num(a-5)} {num(c-2)}q5 -7 12 -4" for a, c in top[1:-1:2]), "none", "#e3eaa4", 2
    )


def sprig():
    """far bamboo bending over an edge, foot on 0 0, 70 high"""
    o = ""
    d = ""
    for dx, h, l in ((-12, 50, -26), (10, 56, 30), (0, 70, 10)):
        mx, my, tx, ty = dx * 0.6, -h * 0.8, dx + l, -h * 0.86
        o += f"M{num(dx*.4)} 2Q{num(mx)} {num(my)} {num(tx)} {num(ty)}"
        for i, t in enumerate((0.4, 0.55, 0.68, 0.8, 0.92, 1)):
            u = (1 - t) ** 2 * dx * 0.4 + 2 * (1 - t) * t * mx + t * t * tx
            v = (1 - t) ** 2 * 2 + 2 * (1 - t) * t * my + t * t * ty
            for a in (64, 116) if i % 2 else (38, 142):
                d += leaf(u, v, 17 - 3 * t, a, 0.2)
    return '<g id="sprig">' + path(o, "none", "#6d9b5d", 2.4) + path(d, "#8cb46a") + "</g>"


def bell():
    """mouth to the left, crown to the right; the mouth's middle is 0 0, its half height 118"""
    prof = [(0, 118), (16, 106), (44, 94), (90, 87), (140, 82), (184, 73), (216, 58), (238, 36), (248, 12)]

    def half(x):
        for (a, c), (e, f) in zip(prof, prof[1:]):
            if a <= x <= e:
                return c + (f - c) * (x - a) / (e - a)
        return 0

    # the loop it hung from: two beasts, brow to brow
    o = (
        path("M236 -30C262 -52 292 -36 288 -8C288 -2 284 2 284 0C284 -2 288 2 288 8C292 36 262 52 236 30", "none", "#8a6f3c", 21)
        + path("M236 -30C262 -52 292 -36 288 -8C288 -2 284 2 284 0C284 -2 288 2 288 8C292 36 262 52 236 30", "none", "#dcb868", 14)
        + path("M244 -38C264 -48 284 -36 283 -14", "none", "#fbeeb4", 3.4, stroke_opacity=0.8)
    )
    body = smooth([(a, -c) for a, c in prof]) + "L" + smooth([(a, c) for a, c in prof[::-1]])[1:] + "z"
    o += path(body, "url(#bronze)")
    # raised bands, bent as the wall is
    band = (
        lambda x, k=0: (
            f"M{num(x)} {num(-half(x)+k)}C{num(x-half(x)*.44)} {num(-half(x)*.56)} {num(x-half(x)*.44)} {num(half(x)*.56)} {num(x)}"
            f" {num(half(x)-k)}"
        )
    )
    for x, w in ((40, 10), (112, 8), (190, 9)):
        o += path(band(x + 7), "none", "#84683e", 4, stroke_opacity=0.5) + path(band(x), "none", "#f3dc98", w, stroke_opacity=0.85)
    o += path(band(212), "none", "#84683e", 3, stroke_opacity=0.4) + path(band(24), "none", "#84683e", 3, stroke_opacity=0.4)
    st = ""
    hi = ""
    for x0, k in ((64, 3), (136, 3)):
        for t in (-0.78, -0.54, -0.28, 0, 0.28):
            for i in range(k):
                x = x0 + i * 16
                h = half(x)
                a = x - h * 0.33 * (1 - t * t) + 4
                c = h * t
                q = 5.8 * (1 - 0.3 * t * t)
                st += circle_path(a, c, q)
                hi += circle_path(a - 1.5, c - 1.9, q * 0.42)
    o += path(st, "#84683e", fill_opacity=0.85) + path(hi, "#fff0b8")
    # verdigris, and the crack it got when it fell
    o += path(
        (
            "M52 92C70 66 92 76 104 58C118 48 126 70 146 60C170 52 180 62 196 68C160 82 100 88 52 92zM150 -80C158 -62 174 -70 180 -56C190"
            " -54 196 -62 202 -66z"
        ),
        "#7fb59c",
        fill_opacity=0.6,
    )
    o += path("M222 -52L208 -36 218 -22 206 -4 216 12M218 -22l12 8M206 -4l-12 8", "none", "#6f5a34", 3.4)
    o += path("M18 -104C34 -96 62 -90 92 -84C130 -80 166 -76 188 -67C208 -58 224 -44 232 -30", "none", "#fff3c0", 5, stroke_opacity=0.8)
    # lobed lip, light inside
    rim = [(49 * math.cos(2 * math.pi * i / 14), 118 * math.sin(2 * math.pi * i / 14)) for i in range(14)]
    o += (
        path(scallop(rim, 0.2, True), "#8f7342")
        + path(scallop([(a * 0.97 - 3, c * 0.98) for a, c in rim], 0.2, True), "#f0d48c")
        + ellipse(-1, 0, 38, 101, "#a98d54")
        + ellipse(3, 0, 35, 96, "url(#inner)")
    )
    return o + path("M14 -84C36 -50 38 50 16 84M26 -58C38 -26 38 26 28 56", "none", "#8fb799", 3, stroke_opacity=0.5)


BOW = ("#f5806f", "#f9ae66", "#fbe07a", "#9cd585", "#7cc3de", "#a39edd")


def rainbow(cx, cy, r0, w):
    """both feet fade away"""
    return "".join(
        f'<path d="M{num(cx-r0+i*w)} {cy}A{num(r0-i*w)} {num(r0-i*w)} 0 0 1 {num(cx+r0-i*w)} {cy}" fill="none" stroke="url(#bow{i})"'
        f' stroke-width="{num(w+.8)}"/>'
        for i in range(6)
    )


def falls(x, y0, y1, w):
    o = path(
        (
            f"M{num(x-w*.7)} {y0}Q{x} {y0-6} {num(x+w*.7)} {y0}C{num(x+w*.8)} {num((y0+y1)/2)} {num(x+w)} {num(y1-30)} {num(x+w*1.2)}"
            f" {y1}H{num(x-w*1.2)}C{num(x-w)} {num(y1-30)} {num(x-w*.8)} {num((y0+y1)/2)} {num(x-w*.7)} {y0}z"
        ),
        "url(#fall)",
    )
    return (
        o
        + path(
            (
                f"M{num(x-w*.3)} {y0+8}C{num(x-w*.3)} {num((y0+y1)/2)} {num(x-w*.4)} {y1-40} {num(x-w*.5)} {y1-16}M{num(x+w*.3)} {y0+16}"
                f"C{num(x+w*.3)} {num((y0+y1)/2)} {num(x+w*.4)} {y1-50} {num(x+w*.5)} {y1-24}"
            ),
            "none",
            "#b5d9d6",
            2.4,
        )
        + ellipse(x, y1, w * 4, 16, "url(#spray)")
    )


def hills():
    r = random.Random(8)
    defs = (
        linear("rock", [(0, "#86ab8c"), (0.35, "#7fa893"), (0.7, "#a3c2a0"), (1, "#dbe6bf")], 0, 0, 0, 400, True)
        + linear("seat", [(0, "#78a587"), (0.45, "#98bd98"), (1, "#dce8c2")], 0, 262, 0, 440, True)
        + linear("rockFar", [(0, "#a9cbb9"), (0.6, "#c3dcc0"), (1, "#eef2d2")], 0, 60, 0, 390, True)
    )
    defs += (
        linear("bush", [(0, "#b5cf74"), (0.5, "#86b066"), (1, "#5b9062")], 0, 0, 0.5, 1)
        + linear("bronze", [(0, "#f0d084"), (0.28, "#cfa85e"), (0.62, "#a58a56"), (1, "#8fa07a")])
        + linear("inner", [(0, "#8fb799"), (0.45, "#cfe3b4"), (1, "#fffbd6")], 0, 0, 0.2, 1)
    )
    defs += (
        linear("fall", [(0, "#ffffff"), (0.8, "#f6fcf4"), (1, "#f6fcf4", 0.3)])
        + radial("spray", [(0, "#ffffff", 0.95), (1, "#ffffff", 0)])
        + radial("glow", [(0, "#fffde4", 1), (0.4, "#fffbd0", 0.6), (1, "#fffbd0", 0)])
        + linear("mist", [(0, "#f6f8dc", 0), (0.5, "#f6f8dc", 0.4), (1, "#f8f8e2", 0.96)], 0, 310, 0, 440, True)
    )
    for i, c in enumerate(BOW):
        defs += linear(f"bow{i}", [(0, c, 0.85), (0.62, c, 0.8), (1, c, 0)], 0, 160, 0, 344, True)
    defs += "\n" + sprig()
    b = ""
    # far walls, then the near ones: the gorge is open between x 190 and 650 and again after 1010
    for q in (
        [(130, 470), (150, 330), (142, 220), (170, 160), (214, 150), (238, 186), (246, 280), (270, 470)],
        [(560, 470), (572, 330), (566, 210), (600, 130), (650, 120), (700, 150), (716, 470)],
        [(960, 470), (980, 300), (974, 190), (1010, 128), (1050, 122), (1080, 170), (1090, 300), (1120, 470)],
        [(1210, 470), (1222, 340), (1216, 250), (1246, 206), (1286, 210), (1306, 270), (1330, 470)],
    ):
        b += cliffwall(r, q, "url(#rockFar)")
    b += "\n"
    A = [
        (-190, 470),
        (-176, 300),
        (-190, 160),
        (-170, 20),
        (-120, -40),
        (60, -50),
        (112, 10),
        (126, 90),
        (112, 170),
        (140, 250),
        (150, 330),
        (176, 470),
    ]
    o = (
        cliffwall(r, A)
        + "".join(use("sprig", *q) for q in ((104, 40, 1.1, 34), (120, 118, 0.9, 40), (-160, 60, 1, -30, True), (134, 240, 0.8, 34)))
        + ledge(r, 96, 52, 32)
        + ledge(r, 112, 126, 24)
        + ledge(r, 124, 246, 26)
        + ledge(r, 20, 196, 40)
        + ledge(r, -166, 90, 26)
        + ledge(r, -60, 270, 36)
    )
    b += wrap(o, -200, 190) + "\n"
    B = [
        (664, 470),
        (690, 330),
        (676, 230),
        (700, 150),
        (690, 60),
        (730, -30),
        (880, -40),
        (926, 40),
        (936, 130),
        (920, 210),
        (950, 300),
        (960, 380),
        (980, 470),
    ]
    b += (
        cliffwall(r, B)
        + falls(812, 92, 392, 15)
        + "".join(
            use("sprig", *q)
            for q in (
                (704, 70, 1.1, -36, True),
                (696, 160, 0.9, -40, True),
                (930, 60, 1, 34),
                (934, 150, 0.9, 36),
                (780, 92, 0.9, -14, True),
                (850, 92, 0.9, 12),
            )
        )
    )
    b += (
        ledge(r, 716, 76, 30)
        + ledge(r, 708, 166, 26)
        + ledge(r, 916, 66, 28)
        + ledge(r, 926, 160, 24)
        + ledge(r, 812, 94, 46, 16)
        + ledge(r, 700, 290, 28)
        + ledge(r, 934, 300, 26)
        + "\n"
    )
    # rope bridge high over the second opening
    b += path("M936 150Q1130 250 1326 150M936 132Q1130 232 1326 132", "none", "#8f7a54", 3.2) + path(
        "".join(f"M{num(936+390*t)} {num(150+200*t*(1-t))}v-18" for t in [i / 22 for i in range(1, 22)]), "none", "#8f7a54", 1.8
    )
    b += path("".join(f"M{num(936+390*t)} {num(152+200*t*(1-t))}h9" for t in [i / 30 for i in range(1, 30)]), "none", "#d9c48c", 4)
    # the bell, where it came to rest, and the rainbow that goes through it
    b += path("M392 470C420 400 452 372 480 340C510 300 566 262 604 262C650 264 668 320 690 470z", "url(#seat)") + path(
        "M520 312C512 340 500 360 496 390M566 284C572 320 556 350 560 390M616 280C630 320 622 350 632 390",
        "none",
        "#4d8077",
        5,
        stroke_opacity=0.3,
    )
    b += ledge(r, 600, 270, 44, 30) + group(bell(), 340, 306, 1, None, -21)
    b += (
        ledge(r, 500, 340, 34, 22)
        + ledge(r, 642, 330, 28, 24)
        + use("sprig", 628, 266, 1, 26)
        + use("sprig", 648, 326, 0.8, 36)
        + ledge(r, 438, 196, 20, 12)
    )
    b += rainbow(176, 350, 172, 7) + wrap(ellipse(44, 330, 70, 44, "url(#glow)"), -30, 120) + ellipse(334, 334, 34, 44, "url(#glow)")
    b += ledge(r, 300, 398, 36, 20) + ledge(r, 452, 404, 40, 18) + ledge(r, 600, 402, 52, 20)
    b += f'<rect y="310" width="{W}" height="160" fill="url(#mist)"/>'
    save("gorge-2-hills", defs, b, "walls of the gorge, the fallen bell and the rainbow through it")


def culm(x, w, lean=0, y=440, top=-20):
    """giant bamboo, thick as a pillar, out of the top of the picture"""
    o = ""
    h = y - top
    X = lambda v: x + lean * ((y - v) / h) ** 1.3
    d = (
        f"M{num(x-w/2)} {y}"
        + "".join(f"L{num(X(y-h*i/8)-w/2*(1-.02*i))} {num(y-h*i/8)}" for i in range(1, 9))
        + "".join(f"L{num(X(y-h*i/8)+w/2*(1-.02*i))} {num(y-h*i/8)}" for i in range(8, -1, -1))
        + "z"
    )
    o += path(d, "url(#culm)", "#5f8f4f", 2.8)
    li = f"M{num(x-w*.22)} {y}" + "".join(f"L{num(X(y-h*i/8)-w*.22)} {num(y-h*i/8)}" for i in range(1, 9))
    o += path(li, "none", "#eef3b4", w * 0.14, stroke_opacity=0.8)
    v = y - 26
    k = 0
    d = ""
    e = ""
    while v > 0:
        a = X(v)
        d += f"M{num(a-w*.55)} {num(v)}q{num(w*.55)} {num(w*.2)} {num(w*1.1)} 0"
        e += f"M{num(a-w*.46)} {num(v-5)}q{num(w*.46)} {num(w*.18)} {num(w*.92)} 0"
        v -= 40 + 4 * (k % 3)
        k += 1
    return o + path(d, "none", "#5f8f4f", 3) + path(e, "none", "#f6f8d4", 2.6)


def spray():
    o = ""
    for i, q in enumerate(
        (
            [(3, -1, 38, 112), (10, 0, 44, 90), (18, 3, 42, 70), (24, 6, 36, 46)],
            [(0, 0, 32, 124), (8, -1, 40, 100), (16, 1, 44, 80), (24, 5, 40, 60), (30, 9, 30, 36)],
        )
    ):
        o += (
            f'<g id="t{i}">'
            + path("".join(leaf(x - 3, y + 1, l * 0.94, a + 15, 0.13) for x, y, l, a in q), "#6b9d58")
            + path("".join(leaf(x, y, l, a, 0.135) for x, y, l, a in q), "url(#leaf)")
            + "</g>"
        )
    return o


def branch(x, y, l, a, s=1, flip=False):
    """side twig with hanging leaves"""
    m = -1 if flip else 1
    tx, ty = x + m * l, y - l * a
    o = path(f"M{num(x)} {num(y)}Q{num(x+m*l*.5)} {num(y-l*a*1.2)} {num(tx)} {num(ty)}", "none", "#6b9d58", 3)
    for t in (0.35, 0.68, 1):
        o += use(f"t{int(t*10)%2}", x + m * l * t, y - l * a * (1.9 * t - 0.9 * t * t), round(s * (0.8 + 0.2 * t), 2), 0, flip)
    return o


def panda(x, y, s=1, flip=1):
    """sits and eats; its dark parts are slate, not black"""
    K = "#77868a"
    l = "#5d6c72"
    o = ellipse(0, 2, 58, 8, "#8fae84", fill_opacity=0.4)
    o += path("M-44 -36C-44 -70 -24 -82 0 -82C24 -82 44 -70 44 -36C46 -8 26 2 0 2C-26 2 -46 -8 -44 -36z", "#fffdf2", l, 3)
    o += (
        path(
            (
                "M-50 -4C-58 -20 -44 -32 -30 -24C-18 -16 -18 0 -28 3C-38 5 -46 4 -50 -4zM50 -4C58 -20 44 -32 30 -24C18 -16 18 0 28 3C38 5"
                " 46 4 50 -4z"
            ),
            K,
            l,
            2.6,
        )
        + ellipse(-39, -11, 8, 9, "#b9c3c0")
        + ellipse(39, -11, 8, 9, "#b9c3c0")
    )
    o += path("M-34 -124a14 14 0 1 1 20 -12zM34 -124a14 14 0 1 0 -20 -12z", K, l, 2.6)
    o += path("M0 -138C30 -138 46 -120 46 -100C46 -78 26 -68 0 -68C-26 -68 -46 -78 -46 -100C-46 -120 -30 -138 0 -138z", "#fffdf2", l, 3)
    o += (
        path(
            (
                "M-12 -108C-10 -96 -20 -88 -29 -92C-36 -98 -28 -114 -20 -116C-15 -117 -12 -113 -12 -108zM12 -108C10 -96 20 -88 29 -92C36"
                " -98 28 -114 20 -116C15 -117 12 -113 12 -108z"
            ),
            K,
        )
        + path(circle_path(-19, -104, 4.2) + circle_path(19, -104, 4.2), "#fffdf2")
        + path(circle_path(-18, -104, 2.6) + circle_path(20, -104, 2.6), "#3f4a50")
    )
    o += (
        path("M-7 -93Q0 -98 7 -93Q4 -86 0 -86Q-4 -86 -7 -93z", l)
        + path("M0 -86v5M-8 -79q8 5 16 0", "none", l, 2.4)
        + ellipse(-33, -88, 6, 4, "#f6c3b0")
        + ellipse(33, -88, 6, 4, "#f6c3b0")
    )
    o += (
        path("M-6 -40L40 -96", "none", "#5f8f4f", 8)
        + path("M-6 -40L40 -96", "none", "#b5cf74", 3.6)
        + path(leaf(38, -92, 26, -60, 0.2) + leaf(40, -96, 28, -20, 0.2) + leaf(34, -88, 24, 10, 0.2), "#93bd6a", "#5f8f4f", 1.8)
    )
    o += path(
        (
            "M-42 -62C-34 -72 -24 -66 -16 -56C-8 -50 4 -54 8 -46C10 -36 -2 -32 -14 -34C-30 -36 -46 -46 -42 -62zM42 -62C38 -74 26 -70 20"
            " -62C14 -60 8 -66 4 -60C2 -50 14 -44 24 -44C34 -44 44 -50 42 -62z"
        ),
        K,
        l,
        2.6,
    )
    return group(o, x, y, s * flip, s)


def pipes(x, y):
    """split bamboo carries water from trestle to trestle into a stone basin"""
    o = ""
    for a, h in ((-150, 118), (-60, 96), (30, 74)):
        o += (
            path(f"M{a-12} 2L{a+8} {-h-14}M{a+14} 2L{a-6} {-h-14}", "none", "#6f8f4f", 8)
            + path(f"M{a-12} 2L{a+8} {-h-14}M{a+14} 2L{a-6} {-h-14}", "none", "#cfd88c", 3.6)
            + path(f"M{a-7} {-h+6}l14 -8M{a-7} {-h-1}l14 7", "none", "#c99a64", 3.4)
        )
    o += (
        path("M-196 -128L72 -62L70 -46L-198 -112z", "url(#culm2)", "#5f8f4f", 2.8)
        + path("M-194 -126L70 -60", "none", "#ffffff", 4.4)
        + path("".join(f"M{a} {num(-128+(a+196)*.2463)}l-2 16" for a in (-130, -84, -14, 20)), "none", "#5f8f4f", 2.4)
    )
    o += path("M66 -58C84 -56 88 -40 88 -22H100C100 -46 94 -66 70 -64z", "#ffffff", "#9fcaca", 2)
    o += (
        path("M52 -24H136L126 4H62z", "url(#stone)", "#8a9d8c", 2.8)
        + ellipse(94, -24, 42, 8, "#f3f6e6", stroke="#8a9d8c", stroke_width=2.6)
        + ellipse(94, -23, 33, 5, "#a9d6d6")
        + ellipse(94, -23, 12, 2.4, "#fff")
        + path("M50 2Q94 12 140 2", "none", "#a9c48a", 5)
    )
    return group(o, x, y)


def frogstone(x, y, s=1):
    """toad of stone with moss on its back and a coin's worth of rain in its mouth"""
    l = "#5c7563"
    o = ellipse(0, 3, 70, 8, "#8fae84", fill_opacity=0.4)
    o += path("M-62 2C-74 -20 -60 -40 -44 -46C-40 -66 -24 -78 -8 -74C4 -84 26 -80 30 -66C54 -58 70 -30 60 2z", "url(#stone)", l, 3) + path(
        "M-66 2C-72 -12 -52 -24 -38 -16C-28 -8 -30 2 -34 4zM66 2C74 -14 52 -28 36 -18C28 -10 28 0 34 4z", "url(#stone)", l, 2.6
    )
    o += (
        path("M-46 -44Q-14 -26 24 -44", "none", l, 3.4)
        + path(circle_path(-22, -66, 10) + circle_path(16, -68, 10), "#fbfaec", l, 2.6)
        + path(circle_path(-24, -66, 4) + circle_path(14, -68, 4), "#6b7d70")
    )
    o += path(
        scallop([(26, -68), (36, -64), (48, -54), (57, -40), (61, -26)], 0.5) + "Q44 -34 38 -48Q30 -54 26 -68z", "url(#moss)", "#7f9d5a", 2
    )
    return group(o, x, y, s)


def fern(x, y, s=1):
    o = ""
    for a in (-150, -122, -96, -70, -40):
        t = math.radians(a)
        l = 44 if a in (-96,) else 38
        ex, ey = l * math.cos(t), l * math.sin(t) * 0.9
        mx, my = ex * 0.5, ey * 0.9
        o += path(f"M0 0Q{num(mx)} {num(my)} {num(ex)} {num(ey)}", "none", "#7fa65c", 2)
        d = ""
        for i in range(1, 7):
            u = i / 7
            X = 2 * (1 - u) * u * mx + u * u * ex
            Y = 2 * (1 - u) * u * my + u * u * ey
            q = 12 * (1 - u * 0.7)
            d += leaf(X, Y, q, a + 62, 0.3) + leaf(X, Y, q, a - 62, 0.3)
        o += path(d, "url(#moss)")
    return group(o, x, y, s)


def near():
    r = random.Random(4)
    defs = (
        linear("culm", [(0, "#c3d67c"), (0.5, "#a5c56a"), (1, "#7fae5c")], 0, 0, 1, 0)
        + linear("culm2", [(0, "#d3de90"), (1, "#9dbf6a")])
        + linear("leaf", [(0, "#c9dd84"), (1, "#86b565")], 0, 0, 0.4, 1)
        + linear("stone", [(0, "#e3e8cf"), (1, "#98b09c")], 0, 0, 0.5, 1)
        + linear("moss", [(0, "#c6d98a"), (1, "#93b86c")])
    )
    defs += linear("air", [(0, "#f6f8dc", 0), (0.5, "#f6f8dc", 0.32), (1, "#f6f7e0", 0.7)], 0, 350, 0, 452, True) + "\n" + spray()
    b = ""
    o = (
        culm(-26, 24, -16)
        + culm(22, 30, 10)
        + culm(70, 22, 34)
        + branch(36, 176, 56, 0.24)
        + branch(62, 262, 50, 0.3, 0.9)
        + branch(-30, 230, 44, 0.3, 0.9, True)
        + branch(-36, 120, 54, 0.2, 1, True)
        + branch(84, 130, 48, 0.2, 1)
        + fern(110, 440, 0.9)
        + fern(-60, 442, 1)
    )
    b += wrap(o, -130, 190) + "\n"
    b += frogstone(250, 440, 0.86) + fern(316, 442, 0.8) + fern(186, 444, 0.7) + "\n"
    b += (
        culm(694, 22, -10)
        + culm(736, 30, 6)
        + culm(784, 24, 22)
        + branch(688, 190, 44, 0.26, 1, True)
        + branch(726, 300, 40, 0.3, 0.9, True)
        + branch(798, 170, 56, 0.22)
        + branch(792, 270, 50, 0.3, 0.9)
        + fern(650, 442, 0.9)
        + fern(824, 442, 1)
        + "\n"
    )
    b += pipes(1010, 438) + "\n" + panda(1210, 440, 0.92) + panda(1300, 443, 0.6, -1) + fern(1140, 444, 0.7) + fern(1366, 442, 0.9) + "\n"
    # drops still fall from the leaves and catch the sun
    d = ""
    for k in range(46):
        x = r.uniform(0, W)
        y = r.uniform(90, 400)
        q = r.uniform(2, 3.6)
        d += (
            f"M{num(x)} {num(y-q*2.4)}C{num(x+q*1.6)} {num(y)} {num(x+q)} {num(y+q)} {num(x)} {num(y+q)}C{num(x-q)} {num(y+q)}"
            f" {num(x-q*1.6)} {num(y)} {num(x)} {num(y-q*2.4)}z"
        )
    b += path(d, "#ffffff", fill_opacity=0.85)
    # sunlight through the canes
    b += f'<rect y="350" width="{W}" height="102" fill="url(#air)"/>'
    save("gorge-3-near", defs, b, "giant bamboo, water pipes, a stone toad and two who are eating")


def ground():
    r = random.Random(3)
    defs = linear("path", [(0, "#f6f6dc"), (0.3, "#edf0d0"), (0.7, "#e3e8c2"), (1, "#c6d1a0")], 0, 440, 0, H, True) + linear(
        "pool", [(0, "#d6ecec"), (1, "#bfe0e2")]
    )
    pts = [(i * W / 15, 446 + r.uniform(-3, 3)) for i in range(15)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b = path(smooth(ext) + f"V{H}H-300z", "url(#path)") + "\n"
    lite = ""
    dark = ""
    for k in range(44):
        # round spots of sun, as they fall through leaves
        y = 458 + k * 7 + r.uniform(-3, 3)
        w = r.uniform(16, 54) + (y - 446) * 0.12
        x = r.uniform(0, W)
        h = w * 0.16
        for dx in (0, W, -W):
            if -w < x + dx < W + w:
                d = f"M{num(x+dx-w)} {num(y)}a{num(w)} {num(h)} 0 1 0 {num(2*w)} 0a{num(w)} {num(h)} 0 1 0 {num(-2*w)} 0z"
                if k % 3:
                    lite += d
                else:
                    dark += d
    b += path(dark, "#c3d3a0", fill_opacity=0.3) + path(lite, "#fffff0", fill_opacity=0.62) + "\n"
    d = ""
    e = ""
    for x, y, w in ((210, 494, 80), (560, 540, 110), (930, 486, 76), (1250, 566, 120), (760, 650, 130), (110, 690, 140), (1420, 650, 110)):
        for dx in (0, W, -W):
            if -w * 1.3 < x + dx < W + w * 1.3:
                q = random.Random(int(w))
                m = 11
                s = [
                    (
                        x + dx + w * math.cos(2 * math.pi * t / m) * q.uniform(0.8, 1.1),
                        y + w * 0.1 * math.sin(2 * math.pi * t / m) * q.uniform(0.8, 1.2),
                    )
                    for t in range(m)
                ]
                d += smooth(s, True)
                e += lens(x + dx - w * 0.2, y - w * 0.03, w * 0.5, w * 0.03)
    b += path(d, "url(#pool)", fill_opacity=0.75) + path(e, "#ffffff", fill_opacity=0.9)
    save("gorge-4-ground", defs, b, "wet path with spots of sun and sky: pale, no outlines")


def front():
    r = random.Random(9)
    defs = (
        linear("blade", [(0, "#b5d67c"), (1, "#559253")], 0, 0, 0.3, 1)
        + linear("dark", [(0, "#559257"), (1, "#33684b")], 0, 0, 0.2, 1)
        + linear("shoot", [(0, "#e3c98a"), (0.5, "#b99a62"), (1, "#8a7048")], 0, 0, 1, 0.4)
        + linear("drop", [(0, "#ffffff"), (1, "#a9dbe6")])
    )
    defs += "\n"

    def frond(l, a, f, rib):
        """one fern leaf: teeth along both sides of a bent rib"""
        t = math.radians(a)
        ex, ey = l * math.cos(t), l * math.sin(t)
        mx, my = ex * 0.3, ey * 1.1
        up = []
        lo = []
        for i in range(1, 8):
            u = i / 8
            X = 2 * (1 - u) * u * mx + u * u * ex
            Y = 2 * (1 - u) * u * my + u * u * ey
            dx, dy = (1 - u) * mx + u * (ex - mx), (1 - u) * my + u * (ey - my)
            L = math.hypot(dx, dy)
            dx /= L
            dy /= L
            q = l * 0.26 * (1.1 - u)
            up += [
                (X - dy * q + dx * q * 0.5, Y + dx * q + dy * q * 0.5),
                (X - dy * q * 0.3 + dx * q * 0.3, Y + dx * q * 0.3 + dy * q * 0.3),
            ]
            lo += [
                (X + dy * q + dx * q * 0.5, Y - dx * q + dy * q * 0.5),
                (X + dy * q * 0.3 + dx * q * 0.3, Y - dx * q * 0.3 + dy * q * 0.3),
            ]
        return path("M0 0L" + "L".join(xy(q) for q in up + [(ex, ey)] + lo[::-1]) + "z", f, "#2d5a40", 1.6) + path(
            f"M0 0Q{num(mx)} {num(my)} {num(ex)} {num(ey)}", "none", rib, 1.5
        )

    defs += (
        '<g id="fern">'
        + "".join(frond(l, a, "url(#dark)", "#2d5a40") for l, a in ((38, -160), (38, -20), (38, -112), (38, -66)))
        + "".join(frond(l, a, "url(#blade)", "#e3f0b0") for l, a in ((40, -138), (40, -42), (38, -90)))
        + "</g>"
    )
    defs += (
        '<g id="sprout">'
        + path("M-13 0C-14 -16 -8 -28 0 -38C8 -28 14 -16 13 0z", "url(#shoot)", "#5f4a2c", 2.4)
        + path("M-13 -3C-6 -8 -2 -14 0 -22C3 -14 8 -8 13 -3M-10 -16C-5 -20 -1 -26 0 -34C2 -26 6 -20 10 -16", "none", "#5f4a2c", 1.8)
        + path("M0 -38l-5 -6M0 -38l2 -8M0 -38l6 -4", "none", "#7fae5c", 2.4)
        + "</g>"
    )
    b = ""
    for x, s in ((30, 0.82), (690, 0.8), (1040, 0.82), (1340, 0.8)):
        b += wrap(ellipse(x, 634, 34, 5, "#4a6a3a", fill_opacity=0.2) + use("fern", x, 634, s), x - 44, x + 44)
    for x, s in ((78, 0.78), (96, 0.6), (640, 0.76), (734, 0.62), (1092, 0.76), (1290, 0.7)):
        b += ellipse(x, 635, 15 * s, 4, "#4a6a3a", fill_opacity=0.22) + use("sprout", x, 635, s * 0.92)
    b += "\n"
    for k in range(20):
        x = k * 75 + r.uniform(-10, 10)
        s = round(r.uniform(1.1, 1.3), 2)
        if k % 3 == 1:
            b += wrap(use("sprout", x + 34, 774, 1.1) + use("sprout", x + 56, 776, 0.82), x, x + 90)
        b += wrap(use("fern", x, 778, s), x - 60, x + 60)
    b += "\n"

    def heart(x, y, s, a):
        return group(
            path(
                "M0 0C-6 -10 -20 -6 -17 8C-14 20 -4 26 0 34C4 26 14 20 17 8C20 -6 6 -10 0 0z",
                ("url(#blade)", "url(#dark)")[int(x + y) % 2],
                "#2d5a40",
                2.4,
            )
            + path("M0 2V24", "none", "#d9eaa0", 1.8, stroke_opacity=0.8),
            x,
            y,
            s,
            None,
            a,
        )

    def vines(q):
        """creepers with heart leaves, a drop on every end"""
        o = path("M-10 2C40 16 100 14 168 -8", "none", "#2d5a40", 7) + path("M-10 1C40 15 100 13 168 -9", "none", "#93b86c", 2.6)
        for i, (x, l) in enumerate(((8, 100), (34, 66), (60, 112), (86, 58), (110, 80), (138, 40))):
            l = l - q * 9 * (i % 2)
            y0 = 8 - abs(x - 60) * 0.05
            o += path(f"M{x} {num(y0)}C{x+9} {num(y0+l*.3)} {x-7} {num(y0+l*.6)} {x+2} {num(y0+l)}", "none", "#3f7a4c", 2.6)
            k = max(2, int(l / 20))
            for j in range(k):
                t = (j + 0.6) / k
                o += heart(x + (5 if j % 2 else -5), y0 + l * t - 10, 0.62 + 0.1 * ((i + j) % 3), -28 if j % 2 else 28)
            yy = y0 + l + 22
            o += path(
                (
                    f"M{x+2} {num(yy-8)}C{x+8} {num(yy+2)} {x+6} {num(yy+7)} {x+2} {num(yy+7)}C{x-2} {num(yy+7)} {x-4} {num(yy+2)} {x+2}"
                    f" {num(yy-8)}z"
                ),
                "url(#drop)",
                "#5a9aa5",
                1.6,
            )
        return o

    b += (
        wrap(group(vines(0)) + group(vines(1), 0, 0, -1, 1), -180, 180)
        + group(vines(1), 752, 0, 0.96)
        + group(vines(0), 748, 0, -0.96, 0.96)
    )
    save("gorge-5-front", defs, b, "ferns and bamboo shoots below the feet, dripping creepers in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
