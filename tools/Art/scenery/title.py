"""the title picture: the mountain gate in the mist of a morning, with the stair that leads up to it"""
import math
import random

from output import write
from scenery.shapes import cloud, clump, grooves, growth, lantern, leaf, lens, rock, roof, stonelamp
from scenery.svg import H, W, ellipse, group, linear, num, path, radial, scallop, smooth, svg, use

TW, TH = 750, 1334
FOOT = 846  # where the stair ends and the gate stands
L = "#5e3a2c"


def sky():
    b = f'<rect width="{TW}" height="{TH}" fill="url(#air)"/>\n'
    b += (
        ellipse(375, 420, 430, 330, "url(#halo)")
        + "".join(
            f'<circle cx="375" cy="430" r="{r}" fill="#fff2cc" fill-opacity="{o}"/>' for r, o in ((236, 0.16), (196, 0.2), (168, 0.26))
        )
        + '<circle cx="375" cy="430" r="140" fill="url(#sun)"/>\n'
    )
    for c in (
        cloud(-30, 96, 200, [(44, 22), (92, 34), (140, 24)], [(130, 18, 130, 7), (-20, 16, 80, 6)]),
        cloud(540, 70, 240, [(50, 20), (100, 34), (150, 26), (196, 16)], [(-90, 18, 140, 7)]),
        cloud(560, 330, 210, [(40, 16), (86, 28), (130, 22)], [(-80, 16, 130, 6)]),
        cloud(-40, 300, 190, [(50, 18), (96, 28), (140, 18)], [(120, 14, 120, 6)]),
    ):
        b += path(c, "url(#cloud)")
    geese = "".join(
        f"M{num(x-s)} {num(y-s*.5)}q{num(s*.6)} {num(-s*.25)} {num(s)} {num(s*.5)}q{num(s*.5)} {num(-s*.8)} {num(s*1.1)} {num(-s*.55)}"
        for x, y, s in ((556, 262, 12), (582, 250, 11), (606, 240, 10), (586, 276, 10), (614, 286, 9))
    )
    return b + path(geese, "none", "#8a6a5c", 2.8) + "\n"


def hall(x, y, s, tiers=1):
    """a hall of the school, far up"""
    o = ""
    for i in range(tiers):
        w = 50 - i * 14
        u = -i * 40
        o += (
            path(f"M{-w} {u}V{u-24}H{w}V{u}z", "#fbe6bc")
            + path("".join(f"M{num(-w+2*w*j/5)} {u}v-24" for j in range(6)), "none", "#b8614c", 3.6)
            + path("".join(f"M{num(-w+2*w*(j+.28)/5)} {u-2}v-13q{num(w*.09)} -6 {num(w*.18)} 0v13z" for j in range(5)), "#ffc978")
        )
        o += roof(0, u - 22, w * 1.34, 26, w * 0.55, "url(#tileFar)", "#5d7f83", "#f3ead0" if i == tiers - 1 else None, 9, 8, 2, "#fff8e6")
    return group(o, x, y, s)


def hills():
    r = random.Random(5)
    b = ""
    pts = [(-60, 600), (40, 560), (130, 590), (230, 548), (330, 580), (430, 552), (540, 584), (640, 546), (730, 580), (820, 560)]
    b += path(smooth(pts) + "V900H-60z", "url(#range)")

    def peak(kind, x, w, top, flip, fill, gr=(), plumes=(), lit=True):
        q = rock(kind, x, w, top, flip, 860)
        d = smooth(q) + "z"
        o = "".join(use("clump", x + a * w, top + h0, round(h / 60, 2), 0, l < 0) for a, h, l, h0 in plumes)
        o += path(d, fill)
        if lit:
            o += path(grooves(r, q, 4 + int(w / 34), 0.5), "#4f7f7d", fill_opacity=0.26) + path(
                grooves(r, q, 4, 0.5, 0.2), "#f8e3b8", fill_opacity=0.42
            )
        return o + path(d, "url(#mist)") + "".join(growth(r, q, a, c, 15, 20) for a, c in gr)

    b += peak("dome", 250, 190, 470, 0, "url(#rockFar)", lit=False) + peak("tower", 520, 180, 452, 1, "url(#rockFar)", lit=False)
    # the school itself, half in the clouds above its gate
    b += (
        peak("block", 382, 176, 366, 0, "url(#rock)", [(0.3, 0.66)], [(-0.34, 54, -28, 30), (0.4, 50, 28, 26)])
        + hall(382, 372, 0.86, 2)
        + hall(446, 420, 0.46)
    )
    b += ellipse(390, 560, 330, 54, "url(#puff)") + "\n"
    b += peak("tower", 44, 210, 276, 0, "url(#rock)", [(0.36, 0.62), (0.16, 0.25)], [(-0.06, 74, -24, 12)]) + peak(
        "lean", -12, 190, 470, 1, "url(#rock)", [(0.34, 0.62)]
    )
    b += (
        peak("horn", 690, 230, 214, 1, "url(#rock)", [(0.38, 0.62), (0.2, 0.3)], [(0.04, 70, 24, 12)])
        + peak("dome", 766, 150, 470, 0, "url(#rock)", [(0.3, 0.6)])
        + peak("dome", 140, 100, 560, 0, "url(#rock)", [(0.3, 0.7)])
        + "\n"
    )
    # a fall between the rocks
    b += path("M628 418C640 408 652 408 662 414C658 520 662 640 674 790H610C622 640 632 520 628 418z", "url(#fall)") + path(
        "M640 424C640 520 638 620 630 760M652 424C650 540 656 640 660 760", "none", "#c9dccf", 2.4
    )
    b += path(
        scallop([(606, 430), (610, 414), (624, 402), (642, 396), (660, 398), (674, 408), (680, 428)], 0.5)
        + "Q668 420 658 436Q648 422 638 436Q628 420 620 436Q612 424 606 430z",
        "url(#bush)",
    )
    # beyond the gate the steps go on, up into the white
    far = ""
    rim = ""
    for i in range(11):
        y = FOOT - 8 - i * 12 * (1 - 0.03 * i)
        w = 88 - i * 5.4
        far += f"M{num(375-w)} {num(y)}h{num(2*w)}v-5h{num(-2*w)}z"
        rim += f"M{num(375-w)} {num(y-5)}h{num(2*w)}"
    b += path(f"M287 {FOOT}L338 724H412L463 {FOOT}z", "#f3e3c6") + path(far, "#d9c3a2") + path(rim, "none", "#fffaf0", 2.4)
    b += path(f"M120 {FOOT}V790C170 770 230 786 287 {FOOT}zM630 {FOOT}V790C580 770 520 786 463 {FOOT}z", "#c9d3a0")
    for x, y, w, h in ((70, 700, 250, 46), (690, 712, 270, 48), (380, 728, 420, 64)):
        b += ellipse(x, y, w, h, "url(#puff)")
    return b + "\n"


def pillar(x, h, w):
    o = path(f"M{num(x-w/2)} 0V{-h}H{num(x+w/2)}V0z", "url(#red)", "#6e2418", 4) + path(
        f"M{num(x-w*.24)} -30V{-h+8}", "none", "#f0997c", w * 0.14
    )
    o += path(f"M{num(x-w/2)} {-h+44}h{w}M{num(x-w/2)} {-h+34}h{w}", "none", "#f3c867", 4)
    # drum stone at its foot
    return (
        o
        + path(
            (
                f"M{num(x-w*.86)} 2C{num(x-w*.98)} -10 {num(x-w*.9)} -26 {num(x-w*.66)} -30H{num(x+w*.66)}C{num(x+w*.9)} -26"
                f" {num(x+w*.98)} -10 {num(x+w*.86)} 2z"
            ),
            "url(#stone)",
            "#8b7a70",
            3.4,
        )
        + path(f"M{num(x-w*.6)} -23H{num(x+w*.5)}", "none", "#ffffff", 3.4)
    )


def beam(x0, x1, y, h, k):
    """painted timber"""
    o = path(f"M{x0} {y}H{x1}V{y+h}H{x0}z", "url(#beam)", "#6e2418", 3.6)
    m = (x1 - x0) / k
    for i in range(k):
        c = x0 + m * (i + 0.5)
        o += path(
            (
                f"M{num(c-m*.36)} {num(y+h*.5)}L{num(c-m*.2)} {num(y+h*.2)}H{num(c+m*.2)}L{num(c+m*.36)} {num(y+h*.5)}L{num(c+m*.2)}"
                f" {num(y+h*.8)}H{num(c-m*.2)}z"
            ),
            "url(#jade)",
            "#f3d68a",
            2.6,
        ) + path(
            f"M{num(c-m*.13)} {num(y+h*.56)}q{num(m*.06)} {num(-h*.3)} {num(m*.13)} 0q{num(m*.07)} {num(h*.24)} {num(m*.13)} {num(-h*.08)}",
            "none",
            "#fff0c4",
            2.4,
        )
    return o


def brackets(x0, x1, y, k):
    """the small stacked arms that carry a roof"""
    o = ""
    for i in range(k):
        c = x0 + (x1 - x0) * (i + 0.5) / k
        o += path(
            f"M{num(c-14)} {y-16}H{num(c+14)}V{y-9}H{num(c+8)}V{y-4}H{num(c-8)}V{y-9}H{num(c-14)}z",
            "#f0c25a" if i % 2 else "#5f9c8e",
            "#5e3a2c",
            2.2,
        )
    return o


def gate():
    o = ellipse(0, 4, 318, 16, "#5e4a3a", fill_opacity=0.25)
    # through the side openings one sees the mist and a wall with a lattice
    for s in (-1, 1):
        o += (
            pillar(s * 236, 214, 34)
            + beam(min(s * 236, s * 92) - 8, max(s * 236, s * 92) + 8, -206, 34, 2)
            + beam(min(s * 236, s * 92) - 2, max(s * 236, s * 92) + 2, -160, 18, 3)
            + brackets(min(s * 250, s * 110), max(s * 250, s * 110), -204, 4)
        )
    for s in (-1, 1):
        o += roof(s * 206, -214, 136, 74, 66, "url(#tile)", "#3f5f66", "#f0cf8c", 24, 12, 3.4, "#cfe0cf")
    for s in (-1, 1):
        o += pillar(s * 94, 304, 40)
    o += beam(-118, 118, -300, 34, 3) + beam(-96, 96, -190, 26, 3) + brackets(-116, 116, -298, 6)
    # the plate with the name
    o += path("M-84 -268H84V-188H-84z", "url(#plate)", "#7a4a16", 4) + path("M-74 -259H74V-197H-74z", "url(#night)", "#f8dc8e", 3)
    o += roof(0, -312, 184, 92, 92, "url(#tile)", "#3f5f66", "#f0cf8c", 32, 15, 3.6, "#cfe0cf")
    o += path("M-10 -408C-16 -424 -4 -430 0 -444C4 -430 16 -424 10 -408z", "url(#plate)", "#7a4a16", 3)
    for s in (-1, 1):
        o += path(f"M{s*100} -412q{s*10} -18 {s*26} -14q{s*-8} 8 {s*-8} 18z", "#f0cf8c", "#3f5f66", 3)
    for s in (-1, 1):
        o += lantern(s * 164, -140, 1.28, glow="url(#glow)")
    return group(o, 375, FOOT)


def stair():
    """steps that grow towards the one who looks"""
    r = random.Random(9)
    k = 13
    ys = [FOOT - 4]
    h = 22
    for i in range(k):
        ys.append(ys[-1] + h)
        h *= 1.1
    half = lambda y: 112 + (y - FOOT) * 0.44
    y1 = ys[-1]
    o = path(f"M{num(375-half(FOOT))} {FOOT-4}H{num(375+half(FOOT))}L{num(375+half(y1))} {num(y1)}H{num(375-half(y1))}z", "#d9c3a6")
    tread = ""
    riser = ""
    edge = ""
    moss = ""
    for a, c in zip(ys, ys[1:]):
        m = a + (c - a) * 0.56
        wa, wm, wc = half(a), half(m), half(c)
        tread += f"M{num(375-wa)} {num(a)}H{num(375+wa)}L{num(375+wm)} {num(m)}H{num(375-wm)}z"
        riser += f"M{num(375-wm)} {num(m)}H{num(375+wm)}V{num(c)}H{num(375-wm)}z"
        edge += f"M{num(375-wm)} {num(m)}H{num(375+wm)}"
        for j in range(3):
            u = 375 + r.uniform(-0.9, 0.9) * wm
            l = r.uniform(10, 26) * (wm / 200)
            moss += f"M{num(u-l)} {num(c)}q{num(l*.4)} {num(-l*.5)} {num(l)} {num(-l*.3)}q{num(l*.6)} {num(-l*.2)} {num(l)} {num(l*.3)}z"
    o += (
        path(tread, "url(#tread)")
        + path(riser, "url(#riser)")
        + path(edge, "none", "#fffaf0", 3.4)
        + path(moss, "#a9bd7c", fill_opacity=0.8)
    )
    # worn joints between the slabs
    d = ""
    for i, (a, c) in enumerate(zip(ys, ys[1:])):
        for t in (-0.5, 0.1, 0.62) if i % 2 else (-0.7, -0.16, 0.4):
            d += f"M{num(375+half(a)*t)} {num(a)}L{num(375+half(a+(c-a)*.56)*t)} {num(a+(c-a)*.56)}V{num(c)}"
    o += path(d, "none", "#b39a80", 2, stroke_opacity=0.55)
    return o, half, ys


def banks(half, ys):
    r = random.Random(14)
    o = ""
    for s in (-1, 1):
        X = lambda y, d=0: 375 + s * (half(y) + d)
        out = -20 if s < 0 else TW + 20
        d = (
            f"M{num(X(FOOT-2))} {FOOT-2}L{num(X(ys[-1]))} {num(ys[-1])}V{TH+10}H{out}V{FOOT-40}C{num(375+s*300)} {FOOT-34}"
            f" {num(375+s*230)} {FOOT-6} {num(X(FOOT-2))} {FOOT-2}z"
        )
        o += path(d, "url(#grass)")
        lite = ""
        dark = ""
        for i in range(26):
            y = FOOT + 10 + i * 19
            x = X(y) + s * r.uniform(30, 220)
            w = r.uniform(18, 44) * (1 + (y - FOOT) / 400)
            if i % 3:
                lite += lens(x, y, w, w * 0.16)
            else:
                dark += lens(x, y, w, w * 0.18)
        o += path(lite, "#e3e6a6", fill_opacity=0.6) + path(dark, "#6c9766", fill_opacity=0.4)
        # low wall along the steps
        w = lambda y: 10 + (y - FOOT) * 0.05
        a = FOOT - 2
        c = ys[-1]
        o += path(
            f"M{num(X(a))} {a}L{num(X(c))} {num(c)}L{num(X(c,w(c)*2.4))} {num(c)}L{num(X(a,w(a)*2))} {a}z", "url(#stone)", "#8b7a70", 3
        ) + path(f"M{num(X(a,w(a)*.9))} {a}L{num(X(c,w(c)))} {num(c)}", "none", "#ffffff", 4, stroke_opacity=0.8)

    def bush(x, y, w, h, k=11):
        pts = [(x - w + 2 * w * i / k, y - h * math.sin(math.pi * (i + 0.25) / (k + 0.5)) * r.uniform(0.86, 1.08)) for i in range(k + 1)]
        hi = "".join(f"M{num(a-9)} {num(c+13)}q8 -11 19 -5" for a, c in pts[1:-1:2])
        return (
            ellipse(x, y + 2, w * 1.05, w * 0.12, "#4f6a44", fill_opacity=0.3)
            + path(scallop(pts, 0.5) + f"Q{num(x)} {num(y+w*.1)} {num(x-w)} {num(y)}z", "url(#leafy)", "#4c7448", 3)
            + path(hi, "none", "#dbe39a", 3.2)
        )

    o += bush(42, 868, 76, 52) + bush(150, 860, 50, 30) + bush(716, 866, 70, 50) + bush(606, 858, 46, 28)
    o += (
        stonelamp(196, 972, 1.16)
        + stonelamp(554, 972, 1.16)
        + bush(36, 1010, 86, 64)
        + bush(726, 1000, 78, 60)
        + stonelamp(108, 1150, 1.6)
        + stonelamp(642, 1150, 1.6)
    )
    return o


def front():
    r = random.Random(6)
    b = ""

    # pine branches reach in from above
    def bough(x, y, s, flip):
        o = path("M-30 -30C40 10 110 26 220 22M80 14C110 44 130 56 170 66", "none", "#4a2f26", 13) + path(
            "M-30 -32C40 8 110 24 220 20M80 12C110 42 130 54 170 64", "none", "#8e6350", 5.5
        )
        for a, c, w in ((40, 20, 48), (110, 40, 56), (176, 76, 46), (190, 26, 58), (250, 34, 44), (130, 2, 46), (60, -14, 50)):
            pts = [(a - w + 2 * w * i / 9, c - w * 0.42 * math.sin(math.pi * (i + 0.3) / 9.6)) for i in range(10)]
            o += path(scallop(pts, 0.5) + f"Q{a} {num(c+w*.2)} {a-w} {num(c)}z", "url(#needle)", "#274f45", 3) + path(
                "".join(f"M{num(u-6)} {num(v+9)}l7 -9l8 7" for u, v in pts[1:-1:2]), "none", "#a9c98a", 2.6
            )
        return group(o, x, y, -s if flip else s, s)

    b += bough(-20, 20, 1, False) + bough(772, 4, 0.86, True)
    # petals on the air
    b += "".join(
        group(path(leaf(-8, 0, 17, 0, 0.4), "#f9b9a0", "#d9816c", 1.8), x, y, s, None, t)
        for x, y, s, t in (
            (120, 420, 1, 30),
            (640, 566, 1.1, 140),
            (210, 640, 0.9, 80),
            (566, 742, 1, 10),
            (96, 782, 1.2, 200),
            (668, 900, 1.3, 60),
            (70, 1080, 1.5, 120),
            (700, 1100, 1.4, 20),
            (240, 300, 0.8, 50),
            (520, 150, 0.8, 100),
        )
    )
    return b + f'<rect y="1060" width="{TW}" height="{TH-1060}" fill="url(#dusk)"/>\n'


def title():
    defs = linear(
        "air",
        [(0, "#6f9cab"), (0.14, "#9dbab4"), (0.28, "#ecd0a6"), (0.42, "#ffdca4"), (0.62, "#ffeccb"), (1, "#fff3dc")],
        0,
        0,
        0,
        TH,
        True,
    )
    defs += (
        radial("halo", [(0, "#fff6d6", 0.95), (0.4, "#ffe7ae", 0.7), (0.7, "#ffd596", 0.3), (1, "#ffd596", 0)])
        + linear("sun", [(0, "#f0714c"), (0.5, "#f79a5c"), (1, "#ffd98a")])
        + linear("cloud", [(0, "#fff0d4", 0.95), (1, "#f3b48e", 0.9)])
    )
    defs += (
        linear("range", [(0, "#dcbd9e"), (0.4, "#fbe2b9"), (1, "#ffeccb")])
        + linear("rock", [(0, "#f0d6a8"), (0.2, "#c6c6a4"), (0.52, "#88a89b"), (1, "#5d8886")], 0, 0, 1, 0.14)
        + linear("rockFar", [(0, "#ecd3aa"), (0.4, "#c9cbb2"), (1, "#a9bbad")], 0, 0, 1, 0.15)
    )
    defs += linear(
        "mist", [(0, "#ffeccb", 0), (0.5, "#ffeccb", 0.22), (0.8, "#ffeed0", 0.75), (1, "#fff3dc", 1)], 0, 260, 0, 800, True
    ) + radial("puff", [(0, "#fffaf0", 0.95), (0.5, "#fff5e2", 0.7), (1, "#fff3dc", 0)])
    defs += (
        linear("bush", [(0, "#a8bd76"), (0.5, "#7ba06a"), (1, "#55845f")], 0, 0, 0.6, 1)
        + linear("fall", [(0, "#fffdf2"), (0.8, "#fff6de"), (1, "#fff6de", 0.2)])
        + linear("tileFar", [(0, "#a9c3bd"), (1, "#668c92")])
    )
    defs += (
        linear("red", [(0, "#b8402c"), (0.35, "#e06a4c"), (1, "#94301f")], 0, 0, 1, 0)
        + linear("beam", [(0, "#d9553c"), (1, "#a8371f")])
        + linear("jade", [(0, "#5fae9c"), (1, "#2f7470")])
        + linear("plate", [(0, "#ffe6a0"), (0.5, "#f0c25a"), (1, "#b97a1e")])
        + linear("night", [(0, "#2c4a58"), (1, "#1c2f40")])
    )
    defs += (
        linear("tile", [(0, "#9dbab3"), (0.5, "#6f979a"), (1, "#47707a")], 0, 0, 0.3, 1)
        + linear("stone", [(0, "#fbf4ea"), (1, "#cfbfb2")], 0, 0, 0.5, 1)
        + linear("lit", [(0, "#ffc86e"), (1, "#fff0c0")])
    )
    defs += linear("lamp", [(0, "#f28a58"), (0.5, "#e2603f"), (1, "#c74a30")], 0, 0, 1, 0.3) + radial(
        "glow", [(0, "#ffdf9a", 0.8), (1, "#ffdf9a", 0)]
    )
    defs += (
        linear("tread", [(0, "#f9ecd6"), (1, "#e6cfae")], 0, FOOT, 0, TH, True)
        + linear("riser", [(0, "#dcc4a2"), (1, "#b99877")], 0, FOOT, 0, TH, True)
        + linear("grass", [(0, "#d3d99a"), (0.3, "#a9c07a"), (1, "#5f8f5c")], 0, FOOT - 40, 0, TH, True)
        + linear("leafy", [(0, "#b3cf7c"), (1, "#5d9158")], 0, 0, 0.3, 1)
        + linear("needle", [(0, "#6fa279"), (1, "#2f6a58")], 0, 0, 0.2, 1)
    )
    defs += linear("dusk", [(0, "#2e1a10", 0), (0.5, "#2e1a10", 0.42), (1, "#24110a", 0.86)]) + "\n" + clump()
    s, half, ys = stair()
    b = (
        sky()
        + hills()
        + s
        + "\n"
        + banks(half, ys)
        + "\n"
        + gate()
        + "\n"
        + ellipse(90, FOOT + 4, 190, 30, "url(#puff)")
        + ellipse(664, FOOT + 2, 190, 30, "url(#puff)")
        + "\n"
        + front()
    )
    write(
        "sprites/Title/gate.svg",
        svg(defs, b, "the mountain gate, without its name").replace(f'viewBox="0 0 {W} {H}"', f'viewBox="0 0 {TW} {TH}"'),
    )


def draw():
    title()
