"""the grass steppe: late afternoon, strong wind, kites larger than the tents they are tied to"""
import math
import random

from scenery.shapes import leaf
from scenery.svg import H, W, circle_path, ellipse, group, linear, num, path, radial, save, scallop, smooth, spline, walk, wrap

GRASS = 446


def curl(x, y, l, r, up=1):
    """a gust: long line that ends in a curl"""
    return (
        f"M{num(x)} {num(y)}C{num(x+l*.4)} {num(y-6*up)} {num(x+l*.7)} {num(y+5*up)} {num(x+l)} {num(y)}c{num(r*1.3)} {num(-r*.5*up)}"
        f" {num(r*1.4)} {num(-r*2*up)} {num(r*.1)} {num(-r*2*up)}c{num(-r)} 0"
        f" {num(-r)} {num(r*1.3*up)} {num(-r*.1)} {num(r*1.2*up)}"
    )


def sky():
    r = random.Random(4)
    defs = linear(
        "air",
        [(0, "#3f8aa3"), (0.25, "#74b3b4"), (0.5, "#b5d3b4"), (0.72, "#f3e0a2"), (0.9, "#ffdf9a"), (1, "#ffe9b8")],
        0,
        0,
        0,
        400,
        True,
    )
    defs += radial("halo", [(0, "#fff6cf", 0.95), (0.3, "#ffeaa8", 0.6), (0.65, "#ffdc8f", 0.2), (1, "#ffdc8f", 0)]) + linear(
        "sun", [(0, "#fff6c4"), (1, "#ffc45f")]
    )
    defs += linear("torn", [(0, "#fffaea", 0), (0.2, "#fffaea", 0.9), (0.7, "#fff1cf", 0.85), (1, "#ffe0a8", 0)], 0, 0, 1, 0)
    b = (
        f'<rect width="{W}" height="{H}" fill="url(#air)"/>\n'
        + wrap(ellipse(640, 316, 330, 210, "url(#halo)"), 310, 970)
        + '<circle cx="640" cy="316" r="50" fill="url(#sun)"/>\n'
    )
    # clouds torn to feathers, all leaning the same way
    for x, y, l, h in (
        (60, 120, 270, 30),
        (330, 70, 320, 26),
        (610, 156, 260, 28),
        (900, 96, 300, 34),
        (1190, 180, 250, 24),
        (1340, 74, 270, 30),
        (200, 226, 230, 16),
        (800, 246, 260, 16),
        (1120, 270, 240, 14),
    ):
        d = ""
        for k in range(5):
            a = x + r.uniform(-0.12, 0.35) * l
            c = y + (k - 2) * h * 0.42
            w = l * r.uniform(0.5, 0.95)
            t = h * r.uniform(0.2, 0.42)
            d += (
                f"M{num(a)} {num(c+t*.6)}C{num(a+w*.2)} {num(c-t*1.5)} {num(a+w*.6)} {num(c-t*1.2)} {num(a+w)} {num(c-t*1.6)}"
                f"C{num(a+w*.7)} {num(c+t*.1)} {num(a+w*.3)} {num(c+t*.6)} {num(a)} {num(c+t*.6)}z"
            )
        b += wrap(path(d, "url(#torn)"), x - l * 0.2, x + l * 1.4) + "\n"
    o = "".join(
        curl(*q) for q in ((90, 196, 150, 10), (420, 128, 170, 12), (760, 196, 140, 9, -1), (1010, 150, 180, 13), (1270, 236, 130, 9))
    )
    b += path(o, "none", "#fffdf0", 3.4, stroke_opacity=0.7)
    save("steppe-1-sky", defs, b, "evening sun low over the grass, clouds torn by the wind")


def disc(x, y, q, f, line, i):
    """one drum of the long kite, with its feathers"""
    o = path(
        f"M{num(x-q*1.05)} {num(y)}L{num(x-q*2)} {num(y-q*.2)}M{num(x+q*1.05)} {num(y)}L{num(x+q*2)} {num(y+q*.2)}", "none", "#b98f5c", 2.4
    ) + path(leaf(x - q * 1.6, y - q * 0.1, q * 1.15, 200, 0.3) + leaf(x + q * 1.6, y + q * 0.1, q * 1.15, 8, 0.3), line)
    o += (
        f'<circle cx="{num(x)}" cy="{num(y)}" r="{num(q)}" fill="{f}" stroke="{line}" stroke-width="2.400"/><circle cx="{num(x)}"'
        f' cy="{num(y)}" r="{num(q*.72)}" fill="none" stroke="{line}" stroke-width="{num(q*.16)}"/>'
    )
    return o + (
        path(
            f"M{num(x-q*.4)} {num(y+q*.1)}q{num(q*.2)} {num(-q*.5)} {num(q*.4)} 0q{num(q*.2)} {num(q*.5)} {num(q*.4)} 0",
            "none",
            line,
            q * 0.16,
        )
        if i % 2
        else f'<circle cx="{num(x)}" cy="{num(y)}" r="{num(q*.28)}" fill="{line}"/>'
    )


def centipede():
    """thirty paces of kite: drums on a line and a horned face at its head"""
    pts = walk(
        spline(
            [
                (566, 290),
                (610, 252),
                (654, 238),
                (712, 256),
                (764, 286),
                (820, 290),
                (870, 262),
                (914, 230),
                (966, 218),
                (1018, 234),
                (1062, 268),
                (1104, 296),
                (1150, 300),
            ],
            step=3,
        ),
        31,
    )
    o = path(smooth(pts[::2]), "none", "#b98f5c", 2)
    C = (("#f3a57c", "#c9604a"), ("#fbe6b0", "#c98f4a"), ("#9fd0bd", "#4f948c"))
    for i in range(len(pts) - 1, 2, -1):
        q = 22 * (1 - 0.027 * i)
        o += disc(*pts[i], q, *C[i % 3], i)
    f = path(
        "M28 -26C44 -46 62 -50 78 -46C64 -40 56 -30 52 -14zM-28 -26C-44 -46 -62 -50 -78 -46C-64 -40 -56 -30 -52 -14z",
        "#e0a350",
        "#a5703a",
        2.4,
    )
    f += path(
        "M-44 -6C-44 -34 -24 -44 0 -44C24 -44 44 -34 44 -6C46 20 26 38 0 38C-26 38 -46 20 -44 -6z", "url(#face)", "#9a4438", 3
    ) + path("M-36 -18Q-20 -34 -4 -18M36 -18Q20 -34 4 -18", "none", "#5a9a8c", 7)
    f += (
        circle_path(-17, -7, 10).join(('<path d="', '" fill="#fffaea"/>'))
        + circle_path(17, -7, 10).join(('<path d="', '" fill="#fffaea"/>'))
        + path(circle_path(-15, -6, 5) + circle_path(15, -6, 5), "#6b4a44")
    )
    f += (
        path("M-26 12Q0 34 26 12Q20 32 0 32Q-20 32 -26 12z", "#fff3cf")
        + path("M-12 19v10M0 22v10M12 19v10", "none", "#c9604a", 2.4)
        + path("M-9 6q9 -8 18 0", "none", "#a8453a", 4)
    )
    f += path("M-40 10C-66 14 -70 34 -92 30M40 10C60 22 58 40 78 44", "none", "#e0a350", 4.5)
    return o + group(f, *pts[0], 1.06, None, -8)


def farkite(x, y, s, c, line, k):
    o = (
        path("M0 -30L26 0 0 40 -26 0z", c) + path("M0 -30V40M-26 0H26", "none", line, 2.4)
        if k == 0
        else path("M0 -8C-16 -34 -52 -30 -50 -6C-48 8 -20 10 0 4C20 10 48 8 50 -6C52 -30 16 -34 0 -8zM-6 4L-16 34 0 22 16 34 6 4z", c)
        + path(circle_path(-28, -10, 7) + circle_path(28, -10, 7), line)
    )
    return group(
        o
        + path(
            "M0 40C10 54 -6 66 8 80C18 92 6 102 16 114" if k == 0 else "M-14 32C-8 50 -22 60 -12 78M14 32C24 48 12 62 24 78",
            "none",
            line,
            3,
        ),
        x,
        y,
        s,
        None,
        14,
    )


def farTent(x, y, s):
    return group(
        path("M-20 0V-14Q0 -32 20 -14V0z", "#fff9e6")
        + path("M-20 -12Q0 -30 20 -12", "none", "#d9a06a", 2.4)
        + path("M-4 0v-11h8v11z", "#d9836a")
        + path("M0 -24v-10l10 3 -10 3", "none", "#d9836a", 2),
        x,
        y,
        s,
    )


def hills():
    r = random.Random(9)
    defs = (
        linear("far", [(0, "#c9c79a"), (1, "#f0dfa8")], 0, 330, 0, 390, True)
        + linear("mid", [(0, "#dcd08c"), (1, "#f3e6b4")], 0, 362, 0, 440, True)
        + linear("low", [(0, "#e6d894"), (1, "#f7edc4")], 0, 386, 0, 446, True)
    )
    defs += linear("river", [(0, "#fff6cf"), (1, "#cfe0c4")])
    b = ""

    def land(seed, y, a, f, k=12):
        q = random.Random(seed)
        pts = [(i * W / k, y + q.uniform(-a, a)) for i in range(k)]
        ext = [(u - W, c) for u, c in pts[-3:]] + pts + [(u + W, c) for u, c in pts[:4]]
        return path(smooth(ext) + "V470H-300z", f)

    # the land is flat: one stone table far off is all that stands up
    b += wrap(
        path("M140 372C150 350 160 322 176 316L296 312C310 318 316 340 338 352L380 372z", "#cdbf98")
        + path("M176 316L296 312M168 334L310 330", "none", "#f6e6b4", 3, stroke_opacity=0.7),
        140,
        380,
    )
    b += land(2, 362, 5, "url(#far)")
    b += path(
        (
            "M1500 376C1380 372 1290 382 1310 390C1340 400 1460 396 1440 410C1420 424 1290 420 1240 446H1330C1360 428 1490 424 1500 408zM0"
            " 376V408C40 400 60 384 0 376z"
        ),
        "url(#river)",
    )
    b += land(5, 388, 5, "url(#mid)", 10)
    for x, y, s in ((40, 386, 0.8), (84, 390, 1), (560, 388, 0.9), (606, 385, 0.7), (820, 390, 1), (1230, 386, 0.8), (1420, 388, 0.9)):
        b += farTent(x, y, s)
    # a loose herd
    h = ""
    for i in range(17):
        x = r.choice((300, 720, 1120)) + r.uniform(-90, 90)
        y = 394 + r.uniform(0, 14)
        s = r.uniform(0.75, 1.1)
        h += (
            f"M{num(x-11*s)} {num(y)}l{num(s)} {num(-9*s)}q{num(9*s)} {num(-5*s)} {num(17*s)} {num(-1*s)}l{num(6*s)} {num(-7*s)}"
            f" {num(5*s)} {num(4*s)} {num(-5*s)} {num(4*s)} {num(-3*s)} {num(9*s)}h{num(-2.4*s)}l{num(-1*s)} {num(-6*s)}h{num(-11*s)}"
            f"l{num(-1.5*s)} {num(6*s)}z"
        )
    b += path(h, "#b98f62", fill_opacity=0.85) + land(8, 408, 5, "url(#low)", 9) + "\n"
    b += path(
        "M590 176Q584 300 562 372M850 152Q842 300 826 384M1290 180Q1250 300 1230 378M1420 248L1424 380",
        "none",
        "#c9a56c",
        1.8,
        stroke_opacity=0.8,
    )
    b += (
        farkite(592, 170, 0.8, "#fbe0a0", "#c98f4a", 1)
        + farkite(850, 130, 0.9, "#f0a080", "#b9604a", 0)
        + farkite(1290, 164, 0.86, "#9fd0bd", "#4f948c", 1)
        + farkite(1420, 222, 0.6, "#fbe0a0", "#c98f4a", 0)
    )
    save("steppe-2-hills", defs, b, "flat land with herds and tents, over it far kites")


L1 = "#8a6248"


def tent(x, y, s, band, line, lean=0):
    """felt tent, tugged a little towards its kite"""
    o = ellipse(4, 2, 92, 9, "#b99a5c", fill_opacity=0.3)
    o += path("M-92 4L-70 -30M92 4L70 -30", "none", "#a5855c", 2.6)
    o += path(f"M-76 0V-38C-62 -62 {-30+lean} -80 {lean} -82C{30+lean} -80 62 -62 76 -38V0Q0 12 -76 0z", "url(#felt)", L1, 3)
    o += path("M-76 -38Q0 -24 76 -38V-24Q0 -10 -76 -24z", band, line, 2.4) + path(
        "".join(f"M{a} {num(-26+9*(1-(a/70)**2)+1)}q5 -9 10 0q5 9 10 0" for a in range(-70, 64, 22)), "none", "#fff3cf", 2.4
    )
    o += path(f"M-50 -34C-42 -56 {lean-20} -72 {lean-12} -80M50 -34C42 -56 {lean+20} -72 {lean+12} -80", "none", "#b59a78", 2.2) + path(
        f"M{lean-16} -78Q{lean} -92 {lean+16} -78Q{lean} -72 {lean-16} -78z", band, line, 2.4
    )
    o += path("M-17 6V-34Q0 -46 17 -34V6z", "url(#door)", line, 2.8) + path(
        "M0 -38V7M-12 -24q6 -8 12 0M0 -24q6 -8 12 0", "none", "#fff0cc", 2
    )
    return group(o, x, y, s)


def swallow(f, line, k2):
    """the sand swallow: wide wings, forked tail, a smiling face; 300 wide"""
    o = path("M-14 40C-24 70 -58 96 -84 100C-62 78 -56 60 -44 34zM14 40C24 70 58 96 84 100C62 78 56 60 44 34z", f, line, 3.4) + path(
        "M-30 52Q-44 78 -66 92M30 52Q44 78 66 92", "none", "#fff3cf", 3
    )
    o += path(
        (
            "M-20 -22C-60 -52 -112 -54 -152 -30C-146 -8 -128 4 -104 6C-76 8 -44 12 -22 24zM20 -22C60 -52 112 -54 152 -30C146 -8 128 4 104"
            " 6C76 8 44 12 22 24z"
        ),
        f,
        line,
        3.4,
    )
    for s in (-1, 1):
        o += path(f"M{s*140} -28C{s*112} -42 {s*66} -42 {s*30} -18", "none", "#fff3cf", 4)
        for a, c, q, m in ((104, -18, 15, k2), (66, -14, 12, "#fff3cf")):
            o += f'<circle cx="{s*a}" cy="{c}" r="{q}" fill="{m}" stroke="{line}" stroke-width="2.400"/>' + path(
                f"M{s*a-q*.5:.1f} {c}q{q*.5:.1f} {-q*.7:.1f} {q} 0M{s*a-q*.5:.1f} {c+q*.35:.1f}q{q*.5:.1f} {-q*.7:.1f} {q} 0",
                "none",
                line,
                1.8,
            )
    o += path("M0 -50C24 -50 32 -34 30 -14C30 10 26 40 0 52C-26 40 -30 10 -30 -14C-32 -34 -24 -50 0 -50z", "url(#belly)", line, 3.4)
    o += path("M-29 2Q0 18 29 2L26 24Q0 38 -26 24z", k2, line, 2.2) + path(
        "M-16 12q5 -6 10 1M-4 15q5 -6 10 1M9 14q4 -6 9 -1", "none", "#fff3cf", 2.2
    )
    o += (
        path(circle_path(-12, -24, 8) + circle_path(12, -24, 8), "#fffdf0", line, 2.2)
        + path(circle_path(-10, -23, 3.6) + circle_path(10, -23, 3.6), "#5a4038")
        + path("M-5 -12L0 -3 5 -12Q0 -16 -5 -12z", "#f0b04c", line, 2)
        + path("M-22 -38Q-12 -46 -3 -36M22 -38Q12 -46 3 -36", "none", line, 3)
    )
    return o


def butterfly(f, line, k2):
    o = path("M0 6C-16 56 -58 74 -78 54C-90 38 -64 10 -6 2zM0 6C16 56 58 74 78 54C90 38 64 10 6 2z", k2, line, 3.2)
    o += path("M-4 0C-24 -58 -96 -82 -124 -52C-138 -22 -100 16 -4 10zM4 0C24 -58 96 -82 124 -52C138 -22 100 16 4 10z", f, line, 3.4)
    for s in (-1, 1):
        o += (
            f'<circle cx="{s*80}" cy="-30" r="17" fill="{k2}" stroke="{line}" stroke-width="2.400"/><circle cx="{s*80}" cy="-30" r="7"'
            ' fill="#fff3cf"/>'
            + path(f"M{s*116} -42C{s*96} -62 {s*48} -54 {s*24} -22M{s*44} -6Q{s*62} -6 {s*104} -8", "none", "#fff3cf", 3.4)
            + f'<circle cx="{s*46}" cy="36" r="9" fill="#fff3cf" stroke="{line}" stroke-width="2.200"/>'
        )
    o += (
        path("M0 -26C10 -26 10 -12 8 0L4 44Q0 52 -4 44L-8 0C-10 -12 -10 -26 0 -26z", "url(#belly)", line, 3)
        + path("M-4 -26C-8 -44 -18 -50 -28 -50M4 -26C8 -44 18 -50 28 -50", "none", line, 3)
        + path(circle_path(-28, -50, 4) + circle_path(28, -50, 4), "#f0c25a", line, 2)
        + path("M-7 -2h14M-6 12h12M-5 25h10", "none", line, 2.2)
    )
    return o


def ribbon(x, y, l, c, line, w=9, ph=1):
    return path(
        (
            f"M{num(x)} {num(y)}C{num(x+l*.25)} {num(y-16*ph)} {num(x+l*.4)} {num(y+16*ph)} {num(x+l*.62)} {num(y+2)}C{num(x+l*.78)}"
            f" {num(y-10*ph)} {num(x+l*.9)} {num(y+2)} {num(x+l)} {num(y-8)}C{num(x+l*.94)} {num(y+10)} {num(x+l*.8)} {num(y+w*.6)}"
            f" {num(x+l*.64)} {num(y+w+4)}C{num(x+l*.4)} {num(y+w+18*ph)} {num(x+l*.25)} {num(y+w-14*ph)} {num(x)} {num(y+w)}z"
        ),
        c,
        line,
        2.2,
    )


def pole(x, y, h, cs):
    o = path(f"M{x} {y}V{y-h}", "none", L1, 8) + path(f"M{x-1} {y}V{y-h}", "none", "#dcb083", 3.4)
    for i, (c, l, m) in enumerate(cs):
        o += ribbon(x + 2, y - h + 6 + i * 23, m, c, l, 9, 1 if i % 2 else -1)
    return o + f'<circle cx="{x}" cy="{y-h-4}" r="6" fill="#f0c25a" stroke="{L1}" stroke-width="2.200"/>'


def sheep(x, y, s, flip=1):
    o = ellipse(0, 1, 28, 4, "#b99a5c", fill_opacity=0.3) + path("M-13 0v-12M-5 0v-11M8 0v-11M15 0v-12", "none", "#a58a74", 4)
    k = 11
    pts = [(24 * math.cos(2 * math.pi * t / k), -24 + 15 * math.sin(2 * math.pi * t / k)) for t in range(k)]
    o += (
        path(scallop(pts, 0.5, True), "#fffaec", "#b59f86", 2.4)
        + path("M18 -34C28 -40 42 -32 41 -22C38 -14 26 -16 20 -22z", "#d9bf9f", "#a58a74", 2.2)
        + path("M22 -34q-8 -2 -10 6q8 2 12 -1z", "#d9bf9f", "#a58a74", 2)
        + '<circle cx="32" cy="-27" r="1.900" fill="#5a4038"/>'
        + path("M-12 -28q5 -6 10 0M2 -22q5 -6 10 0", "none", "#dccdb4", 2.2)
    )
    return group(o, x, y, s * flip, s)


def horse(x, y, s):
    """grazing, mane and tail blown to the right"""
    c = "url(#horse)"
    l = "#94663f"
    o = ellipse(0, 2, 70, 7, "#b99a5c", fill_opacity=0.3)
    o += path("M-40 -46L-44 0h9L-28 -34M38 -48L42 0h9L50 -40", "#c99a66", l, 2.6)
    o += path("M44 -66C60 -72 84 -56 104 -62C96 -44 72 -40 50 -52z", "#fbe6b8", l, 2.4)
    o += path(
        (
            "M-48 -58C-44 -74 -20 -72 0 -70C22 -76 50 -74 54 -56C58 -44 50 -36 44 -32L36 0H26L26 -30C8 -24 -12 -26 -24 -30L-26 0H-36L-40"
            " -34C-46 -40 -50 -48 -48 -58z"
        ),
        c,
        l,
        3,
    )
    o += path("M-22 -70C-44 -70 -60 -50 -72 -24C-80 -18 -90 -10 -86 -4C-80 4 -68 0 -62 -10C-52 -22 -42 -34 -32 -42z", c, l, 3) + path(
        "M-26 -72C-44 -72 -60 -54 -68 -34C-56 -38 -50 -34 -40 -46C-34 -44 -26 -52 -18 -56C-18 -64 -20 -70 -26 -72z", "#fbe6b8", l, 2.4
    )
    o += '<circle cx="-72" cy="-18" r="2.200" fill="#5a4038"/>' + path("M-64 -30l-4 -9 9 3z", c, l, 2)
    o += path("M-8 -71C-4 -56 -4 -50 -8 -40H22C28 -50 26 -62 22 -73z", "#d9705a", "#9a4438", 2.4) + path("M-8 -46H23", "none", "#ffdf9a", 3)
    return group(o, x, y, s)


def cart(x, y):
    o = (
        path("M-60 -20H56M-60 -20L-100 -4", "none", L1, 8)
        + path("M-60 -21H56M-60 -21L-98 -5", "none", "#dcb083", 3.4)
        + path("M-50 -24V-52H48V-24z", "#e6c08c", L1, 2.6)
        + path("M-50 -38H48M-18 -52v28M16 -52v28", "none", "#b98f5c", 2)
    )
    for a, c, f, l in ((-30, -56, "#f3b08a", "#a8604c"), (4, -58, "#f6e2b0", "#b09a60"), (32, -55, "#a9d3c2", "#5d8a84")):
        o += path(f"M{a-18} {c+4}Q{a-20} {c-12} {a} {c-12}Q{a+20} {c-12} {a+18} {c+4}z", f, l, 2.4) + path(
            f"M{a-8} {c-11}v15M{a+8} {c-11}v15", "none", l, 1.8
        )
    return group(
        o
        + f'<circle cx="0" cy="-14" r="23" fill="none" stroke="{L1}" stroke-width="8"/><circle cx="0" cy="-14" r="23" fill="none"'
        ' stroke="#dcb083" stroke-width="3.400"/>'
        + path("M0 -37V9M-23 -14H23M-16 -30L16 2M16 -30L-16 2", "none", L1, 3)
        + f'<circle cx="0" cy="-14" r="5" fill="#f0c25a" stroke="{L1}" stroke-width="2.200"/>',
        x,
        y,
    )


def near():
    defs = (
        linear("felt", [(0, "#fffaea"), (1, "#ecdcb8")], 0, 0, 0.5, 1)
        + linear("door", [(0, "#e0745c"), (1, "#cf5f4c")])
        + linear("belly", [(0, "#fffaea"), (1, "#fbdfa4")])
        + linear("horse", [(0, "#e3b680"), (1, "#c99560")])
    )
    defs += (
        linear("red", [(0, "#ef8462"), (1, "#d9573f")])
        + linear("teal", [(0, "#7fc0b4"), (1, "#459089")])
        + linear("gold", [(0, "#ffd983"), (1, "#eda84a")])
        + linear("plum", [(0, "#c79ac4"), (1, "#94699c")])
    )
    defs += linear("air", [(0, "#f9edc0", 0), (0.5, "#f9edc0", 0.25), (1, "#f8efca", 0.6)], 0, 366, 0, 452, True)
    defs += linear("face", [(0, "#f6b07c"), (1, "#e8775c")])
    # all large kites fly in this one layer, so that none comes to rest before another
    b = path("M276 268Q250 330 142 346M262 268Q232 320 142 346", "none", "#a5855c", 2.4)
    b += path("M580 324Q720 372 872 346M1330 262Q1280 330 1196 356", "none", "#a5855c", 2.4)
    b += pole(40, 444, 176, ((("url(#red)", "#9a4438", 96), ("url(#gold)", "#a5743a", 84), ("url(#teal)", "#3f7a74", 90))))
    b += tent(142, 428, 1, "url(#teal)", "#3f7a74", 8) + "\n"
    b += (
        ribbon(226, 330, 150, "url(#gold)", "#a5743a", 8)
        + ribbon(318, 344, 150, "url(#gold)", "#a5743a", 8, -1)
        + group(swallow("url(#red)", "#9a4438", "url(#teal)"), 278, 270, 0.86, None, -10)
        + "\n"
    )
    b += horse(436, 440, 0.86) + sheep(560, 440, 0.9) + sheep(612, 444, 1.05, -1) + sheep(520, 446, 0.7, -1) + "\n"
    b += pole(680, 444, 84, ((("url(#teal)", "#3f7a74", 84), ("url(#red)", "#9a4438", 92))))
    b += tent(868, 430, 1.04, "url(#red)", "#9a4438", 10) + centipede() + "\n"
    b += (
        cart(1050, 438)
        + tent(1196, 432, 0.92, "url(#gold)", "#a5743a", 10)
        + ribbon(1318, 326, 130, "url(#red)", "#9a4438", 8)
        + group(butterfly("url(#gold)", "#a5703a", "url(#plum)"), 1334, 260, 0.98, None, 12)
        + "\n"
    )
    b += sheep(1310, 442, 0.95) + sheep(1366, 446, 0.8) + sheep(1424, 440, 0.72, -1)
    b += f'<rect y="366" width="{W}" height="86" fill="url(#air)"/>'
    save("steppe-3-near", defs, b, "tents, each tied to a kite larger than itself, one as long as a street")


def ground():
    r = random.Random(8)
    defs = linear("straw", [(0, "#f8f0cc"), (0.3, "#f3e8bc"), (0.75, "#ecdda6"), (1, "#d9c480")], 0, 440, 0, H, True)
    pts = [(i * W / 15, 446 + r.uniform(-3, 3)) for i in range(15)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b = path(smooth(ext) + f"V{H}H-300z", "url(#straw)") + "\n"
    # grass lying down before the wind, seen as bands of light
    lite = ""
    dark = ""
    for k in range(44):
        y = 460 + k * 6.9
        w = r.uniform(60, 130) + (y - 446) * 0.3
        x = r.uniform(0, W)
        h = 3 + (y - 446) * 0.02
        for dx in (0, W, -W):
            X = x + dx
            if -w < X < W + w:
                d = (
                    f"M{num(X-w)} {num(y)}C{num(X-w*.4)} {num(y-h*2.4)} {num(X+w*.3)} {num(y-h*2)} {num(X+w)} {num(y-h*3)}C{num(X+w*.4)}"
                    f" {num(y)} {num(X-w*.3)} {num(y+h*.4)} {num(X-w)} {num(y)}z"
                )
                if k % 2:
                    lite += d
                else:
                    dark += d
    b += path(lite, "#fffbe4", fill_opacity=0.55) + path(dark, "#d6c57c", fill_opacity=0.22)
    save("steppe-4-ground", defs, b, "straw-pale grass, combed by the wind")


def front():
    r = random.Random(17)
    defs = linear("blade", [(0, "#e6cf7c"), (1, "#a99a4c")], 0, 0, 0.3, 1) + linear("dark", [(0, "#a99a58"), (1, "#77793f")], 0, 0, 0.2, 1)
    defs += (
        linear("red", [(0, "#ef7a5a"), (1, "#b9402f")])
        + linear("teal", [(0, "#7fc0b4"), (1, "#3a827c")])
        + linear("gold", [(0, "#ffd983"), (1, "#e39a3c")])
        + linear("cream", [(0, "#fffaea"), (1, "#ecd6a4")])
        + linear("plum", [(0, "#c79ac4"), (1, "#815a8c")])
    )
    b = ""

    def tuft(x, y, w, m, h0, ink, fl=0):
        """all blades bend to the right"""
        back = ""
        fr = ""
        f = ""
        for i in range(m):
            t = (i + 0.5) / m - 0.5
            x0 = t * w * 0.8
            h = h0 * (1 - 1.3 * abs(t) ** 1.8) * r.uniform(0.8, 1)
            l = h * r.uniform(0.9, 1.4)
            d = (
                f"M{num(x0-4)} 1C{num(x0-2)} {num(-h*.7)} {num(x0+l*.4)} {num(-h)} {num(x0+l)} {num(-h*.94)}C{num(x0+l*.5)} {num(-h*.74)}"
                f" {num(x0+8)} {num(-h*.4)} {num(x0+5)} 1z"
            )
            if i % 2:
                back += d
            else:
                fr += d
            if fl and i % 4 == 1:
                f += (
                    f'<circle cx="{num(x0+l*.6)}" cy="{num(-h*1.0)}" r="{3.4 if h0<34 else 5}"'
                    f' fill="{("#f0866a","#9f86c4","#fff6dc")[i//4%3]}" stroke="#7a5a3a" stroke-width="1.600"/>'
                )
        return wrap(group(path(back, "url(#dark)") + path(fr, "url(#blade)", "#6b6a34", ink) + f, x, y), x - w, x + w * 1.4)

    for x, w in ((20, 50), (80, 40), (660, 42), (712, 54), (1020, 44), (1068, 36), (1330, 50)):
        b += wrap(ellipse(x + 8, 634, w * 0.66, 4, "#7a6a30", fill_opacity=0.2), x - w, x + w) + tuft(x, 633, w, 10, 30, 1.7, 1)
    b += "\n"
    for k in range(17):
        b += tuft(k * W / 17 + r.uniform(-12, 12), 774, r.uniform(84, 108), 11, r.uniform(34, 46), 2, k % 2)
    b += "\n"

    def flags(k0):
        """cloths on a line, all blown the same way"""
        o = path("M-180 -30Q-110 50 0 46Q110 50 180 -30", "none", "#6b4a3a", 3.4)
        C = (
            ("url(#red)", "#7d2c24"),
            ("url(#cream)", "#8a6a4a"),
            ("url(#teal)", "#245a56"),
            ("url(#gold)", "#8a5a24"),
            ("url(#plum)", "#54386a"),
        )
        P = spline([(-180, -30), (-120, 22), (-60, 42), (0, 46), (60, 42), (120, 22), (180, -30)], step=3)
        q = walk(P, 37)
        for i, (a, c) in enumerate(q[1:-1]):
            e = q[i + 2]
            f, l = C[(i + k0) % 5]
            v = 46 + 6 * ((i * 7) % 3)
            o += path(
                (
                    f"M{num(a+2)} {num(c)}L{num(e[0]-3)} {num(e[1])}C{num(e[0]+1)} {num(e[1]+v*.4)} {num(e[0]+15)} {num(e[1]+v*.5)}"
                    f" {num(e[0]+13)} {num(e[1]+v)}Q{num(e[0]-2)} {num(e[1]+v-9)} {num(a+17)} {num(c+v)}C{num(a+18)} {num(c+v*.5)}"
                    f" {num(a+4)} {num(c+v*.4)} {num(a+2)} {num(c)}z"
                ),
                f,
                l,
                2.6,
            )
            o += path(f"M{num(a+12)} {num(c+v*.5)}q7 -8 13 0q5 7 11 0", "none", "#fff3cf" if (i + k0) % 5 != 1 else "#d9705a", 2.6)
        return o

    b += wrap(flags(0), -210, 210) + group(flags(2), 752)
    save("steppe-5-front", defs, b, "grass bent by the wind, a line of cloths in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
