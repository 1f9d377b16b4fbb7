"""The salt lake, in five layers."""
import random

from scenery.shapes import lantern, lens, ring, roof, sparkle
from scenery.svg import (
    H,
    W,
    at,
    box,
    capsule,
    circle_path,
    dot,
    ellipse,
    group,
    linear,
    num,
    path,
    radial,
    save,
    scallop,
    smooth,
    spline,
    walk,
)

HORIZON = 404  # where sky and water meet; everything stands on its own mirror image
LINE = "#7f7aa6"


def mirror(id, y):
    return f'<use xlink:href="#{id}" transform="translate(0 {num(2*y)}) scale(1 -1)"/>'


def twice(id, body, y):
    return f'<g id="{id}">{body}</g>' + mirror(id, y)


def sky():
    r = random.Random(23)
    air = [(0, "#22386f"), (0.24, "#3c62a2"), (0.48, "#7ba0d0"), (0.66, "#b3b6e0"), (0.8, "#dfb6d4"), (0.91, "#f9c4bf"), (1, "#ffe0c4")]
    defs = (
        linear("air", air, 0, 0, 0, HORIZON, True)
        + linear("lake", [(1 - a, c) for a, c in air[::-1]], 0, HORIZON, 0, 2 * HORIZON, True)
        + radial("dusk", [(0, "#ffe2bc", 0.6), (0.5, "#ffcfb4", 0.3), (1, "#ffcdb8", 0)])
        + radial("ring", [(0, "#fff6dc", 0.5), (0.5, "#ffeeda", 0.2), (1, "#ffeeda", 0)])
        + linear("bank", [(0, "#a9a4d4", 0.55), (1, "#f2b9c4", 0.7)])
    )
    b = box(0, 0, W, HORIZON + 1, "url(#air)") + box(0, HORIZON, W, H - HORIZON, "url(#lake)") + "\n"
    o = ellipse(330, HORIZON, 380, 110, "url(#dusk)") + ellipse(1130, HORIZON, 300, 70, "url(#dusk)")
    o += path(
        "".join(circle_path(r.uniform(6, W - 6), 14 + r.random() ** 1.2 * 250, r.choice((1.2, 1.4, 1.8, 2.3))) for i in range(120)),
        "#f2f4ff",
        fill_opacity=0.9,
    )
    o += path(
        "".join(
            sparkle(x, y, s)
            for x, y, s in (
                (70, 196, 12),
                (238, 70, 9),
                (446, 134, 10),
                (560, 240, 12),
                (690, 92, 13),
                (850, 190, 10),
                (980, 70, 12),
                (1130, 150, 15),
                (1290, 236, 10),
                (1410, 110, 12),
                (1478, 250, 9),
            )
        ),
        "#fffdf0",
    )
    # young moon going down behind the salt ring, three joined stars in the other half
    o += dot(332, 340, 74, "url(#ring)") + path(
        "M344 308c-26 3-44 20-43 41 1 22 21 37 44 34 13-2 24-8 30-17-12 3-27-2-35-13-9-14-8-33 4-45z", "#ffffff"
    )
    o += (
        path("M1020 120L1130 150 1196 96 1290 236", "none", "#e4ebff", 1.6, stroke_opacity=0.5)
        + dot(1020, 120, 3, "#fffdf0")
        + dot(1196, 96, 3, "#fffdf0")
    )
    for x, y, w, q in (
        (60, 376, 170, 5),
        (420, 386, 220, 4),
        (560, 364, 120, 4),
        (760, 372, 200, 6),
        (840, 386, 160, 4),
        (1200, 380, 180, 5),
        (1330, 362, 130, 4),
    ):
        o += at(path(capsule(x, y, w, q), "url(#bank)"), x + w / 2, w / 2 + q)
    save("salt-1-sky", defs, b + twice("up", o, HORIZON), "blue hour; the still lake shows it all again")


def pillar(x, y, h, w, form, flip=False):
    """salt pillar grown in bulges; form: share of the height, share of half the width"""
    R = [(w * k, -h * t) for t, k in form]
    d = smooth([(-a * 0.94, c) for a, c in R] + [(a, c) for a, c in R[::-1]]) + "z"
    o = path(d, "url(#salt)") + path(smooth([(a * 0.42 + w * 0.05, c) for a, c in R] + [(a, c) for a, c in R[::-1]]) + "z", "url(#shade)")
    hi = ""
    for i in range(1, len(form) - 1):
        if form[i][1] > form[i - 1][1] and form[i][1] >= form[i + 1][1]:
            a = w * form[i][1]
            c = -h * form[i][0]
            hi += f"M{num(-a*.8)} {num(c+2)}Q{num(-a*.3)} {num(c+7)} {num(a*.2)} {num(c+5)}"
    return group(o + path(hi, "none", "#ffffff", 3), x, y, -1 if flip else 1, 1)


A = [
    (0, 1.1),
    (0.06, 0.86),
    (0.16, 0.56),
    (0.27, 0.5),
    (0.36, 0.78),
    (0.42, 0.82),
    (0.47, 0.56),
    (0.58, 0.4),
    (0.66, 0.62),
    (0.72, 0.68),
    (0.77, 0.46),
    (0.85, 0.28),
    (0.91, 0.4),
    (0.96, 0.34),
    (1, 0.04),
]
B = [
    (0, 1),
    (0.08, 0.7),
    (0.2, 0.44),
    (0.4, 0.36),
    (0.56, 0.42),
    (0.64, 0.9),
    (0.7, 1.06),
    (0.76, 0.84),
    (0.8, 0.5),
    (0.86, 0.56),
    (0.93, 0.42),
    (1, 0.05),
]
C = [
    (0, 1),
    (0.1, 0.8),
    (0.24, 0.66),
    (0.32, 0.9),
    (0.4, 0.92),
    (0.47, 0.6),
    (0.6, 0.56),
    (0.68, 0.7),
    (0.75, 0.68),
    (0.83, 0.36),
    (0.92, 0.2),
    (1, 0.03),
]


def temple(x, y):
    """white halls cut out of the pillars, a lamp in every window"""
    o = ""
    for a, h, w, f in ((-120, 120, 34, C), (128, 140, 36, C), (-64, 176, 44, C), (66, 196, 44, A)):
        o += pillar(a, 0, h, w, f)
    o += pillar(0, 0, 236, 62, C)
    for a, c, s in (
        (0, -24, 1.5),
        (-24, -92, 0.8),
        (0, -92, 0.9),
        (24, -92, 0.8),
        (-14, -160, 0.7),
        (14, -160, 0.7),
        (-66, -22, 1),
        (-64, -66, 0.8),
        (68, -22, 1),
        (66, -78, 0.8),
        (66, -136, 0.7),
        (-120, -20, 0.8),
        (-120, -46, 0.6),
        (128, -20, 0.8),
        (128, -52, 0.7),
        (0, -200, 0.6),
    ):
        o += dot(a, c, 15 * s, "url(#glow)") + path(
            f"M{num(a-6*s)} {num(c+10*s)}v{num(-13*s)}q{num(6*s)} {num(-9*s)} {num(12*s)} 0v{num(13*s)}z", "#ffdf94"
        )
    o += path("M-104 -34Q-90 -28 -78 -34M-50 -54Q-34 -46 -22 -54M24 -62Q36 -54 50 -62M82 -42Q98 -34 112 -42", "none", "#f7f5ff", 6) + path(
        "M-54 2H54L44 -10H-44z", "#f4f0fb"
    )
    return group(o, x, y)


def hills():
    defs = (
        linear("salt", [(0, "#fdfcff"), (0.55, "#f3eefa"), (1, "#fbe9ea")])
        + linear("shade", [(0, "#8496cc", 0.65), (0.6, "#a9a3d6", 0.62), (1, "#d9b3cc", 0.5)])
        + linear("far", [(0, "#8fa0d0"), (1, "#e3c6d8")], 0, 340, 0, HORIZON, True)
        + radial("glow", [(0, "#fff2c0", 0.95), (0.5, "#ffdf9c", 0.4), (1, "#ffdf9c", 0)])
        + linear("veil", [(0, "#fdeee6", 0), (0.4, "#fdeee6", 0.1), (1, "#fff1e6", 0.7)], 0, 336, 0, 416, True)
    )
    hs = [392, 378, 386, 380, 388, 384, 390, 396, 388, 380, 364, 376, 392, 398, 390, 370, 358, 376, 388, 396]
    far = path(ring(hs, HORIZON), "url(#far)")
    o = (
        pillar(46, 412, 150, 36, B)
        + pillar(104, 410, 96, 24, A, True)
        + pillar(142, 408, 58, 18, C)
        + pillar(540, 410, 190, 44, A)
        + pillar(604, 412, 120, 34, B, True)
        + pillar(660, 408, 76, 20, C)
        + pillar(720, 412, 164, 40, B)
    )
    # half a ring of salt; the lake adds the other half
    out = [
        (200, 412),
        (192, 380),
        (200, 340),
        (222, 304),
        (254, 280),
        (292, 264),
        (332, 260),
        (374, 266),
        (410, 284),
        (440, 310),
        (460, 346),
        (468, 384),
        (462, 412),
    ]
    inn = [
        (424, 412),
        (428, 384),
        (418, 352),
        (398, 324),
        (370, 306),
        (334, 300),
        (298, 306),
        (268, 324),
        (248, 350),
        (238, 382),
        (242, 412),
    ]
    arch = smooth(out) + smooth(inn).replace("M", "L", 1) + "z"
    o += (
        path(arch, "url(#salt)")
        + path(
            "M334 260C374 262 410 280 440 310C462 340 472 380 462 412H440C450 370 440 334 412 306C390 284 360 270 334 260z", "url(#shade)"
        )
        + path("M242 412C236 380 246 340 270 322C296 300 330 298 350 302C310 306 276 326 262 356C254 374 252 396 254 412z", "url(#shade)")
    )
    o += path("M206 372Q208 330 240 300M262 284Q290 272 316 270", "none", "#ffffff", 5)
    drip = ""
    for i, (x, y) in enumerate(walk(spline(inn[2:-2], step=3), 13)):
        l = (12, 22, 9, 30, 16)[i % 5]
        drip += f"M{num(x-5)} {num(y-5)}Q{num(x-1)} {num(y+l*.4)} {num(x)} {num(y+l)}Q{num(x+1)} {num(y+l*.4)} {num(x+5)} {num(y-5)}z"
    o += path(drip, "#f4effb")
    q = (
        temple(1080, 412)
        + pillar(850, 410, 110, 28, B)
        + pillar(888, 408, 60, 16, A)
        + pillar(1288, 410, 130, 32, B, True)
        + pillar(1340, 408, 80, 22, A)
        + pillar(1420, 412, 176, 40, A, True)
    )
    b = (
        twice("f", far, HORIZON)
        + "\n"
        + twice("a", o, 412)
        + "\n"
        + twice("b", q, 412)
        + "\n"
        + box(0, 330, W, 86, "url(#veil)")
        + group(box(0, 330, W, 86, "url(#veil)"), 0, 828, 1, -1)
    )
    b += "".join(
        at(path(lens(x, 412, w, 2.2), "#ffffff", fill_opacity=0.85), x, w)
        for x, w in ((60, 110), (330, 200), (590, 130), (720, 80), (870, 70), (1080, 220), (1310, 90), (1420, 70))
    )
    save("salt-2-hills", defs, b, "a ring of salt, half of it in the water, and the white temple")


def bird(x, y, s=1, flip=False, low=False):
    """rose-coloured wader"""
    o = (
        path("M-5 0V-44M7 0V-44", "none", "#d98a94", 3)
        + path("M-32 -46C-26 -66 2 -72 20 -62C30 -54 22 -42 4 -40C-10 -38 -24 -40 -32 -46z", "url(#rose)", "#b56a80", 2.4)
        + path("M-38 -46C-24 -60 -8 -60 6 -54C-4 -44 -22 -42 -38 -46z", "#f08fa0", "#b56a80", 2)
    )
    if low:
        o += (
            path("M20 -58C36 -56 40 -40 38 -24Q38 -12 46 -8", "none", "#b56a80", 9)
            + path("M20 -58C36 -56 40 -40 38 -24Q38 -12 46 -8", "none", "#ffc4c6", 4.6)
            + path("M42 -12L52 0 44 2 38 -6z", "#5d5474")
        )
    else:
        o += (
            path("M18 -58C34 -64 22 -84 28 -98Q32 -110 42 -106", "none", "#b56a80", 9)
            + path("M18 -58C34 -64 22 -84 28 -98Q32 -110 42 -106", "none", "#ffc4c6", 4.6)
            + path("M40 -110L54 -100 50 -90 40 -101z", "#5d5474")
            + dot(38, -106, 1.6, "#5d5474")
        )
    return group(o, x, y, -s if flip else s, s)


def heap(x, y, w, h):
    return group(
        path(
            (
                f"M{-w} 0Q{num(-w*.4)} {num(-h*.5)} {num(-w*.12)} {num(-h*.94)}Q0"
                f" {-h-3} {num(w*.14)} {num(-h*.92)}Q{num(w*.44)} {num(-h*.5)} {w} 0z"
            ),
            "url(#white)",
            LINE,
            2.4,
        )
        + path(
            (
                f"M{num(w*.04)} {num(-h*.96)}Q{num(w*.42)} {num(-h*.5)} {w-3} -2H{num(w*.2)}Q{num(w*.26)} {num(-h*.4)} {num(w*.04)}"
                f" {num(-h*.96)}z"
            ),
            "#b9b4dc",
            fill_opacity=0.5,
        ),
        x,
        y,
    )


def rake(x, y, l=90, rot=12):
    return group(
        path(f"M0 0V{-l}", "none", "#8a6a7c", 5.5)
        + path(f"M-1 0V{-l}", "none", "#e3c0a8", 2.4)
        + path(f"M-20 {-l}H20M-18 {-l}v-12M-6 {-l}v-12M6 {-l}v-12M18 {-l}v-12", "none", "#8a6a7c", 4),
        x,
        y,
        1,
        None,
        rot,
    )


def punt(x, y):
    o = (
        path("M-92 -20C-70 -8 -40 -8 0 -8C40 -8 70 -8 96 -22L92 0H-84z", "url(#wood)", "#8a6a7c", 2.6)
        + path("M-84 -11C-40 -3 40 -3 88 -13", "none", "#fbe6d2", 3)
        + heap(-26, -8, 34, 30)
        + heap(20, -8, 26, 22)
        + path("M74 -14V-92Q74 -104 62 -102", "none", "#8a6a7c", 5)
        + path("M73.500 -14V-92", "none", "#e3c0a8", 2)
    )
    return group(o + lantern(60, -100, 0.82, glow="url(#glow)"), x, y)


def hut(x, y):
    """built of salt bricks, on short stilts"""
    o = (
        path("M-84 0V-22M-30 0V-22M30 0V-22M84 0V-22", "none", "#8a6a7c", 8)
        + path("M-85 0V-22M-31 0V-22M29 0V-22M83 0V-22", "none", "#e3c0a8", 3.4)
        + path("M-84 -26V-104H84V-26z", "url(#white)", LINE, 2.8)
    )
    o += path(
        (
            "M-84 -46H84M-84 -65H84M-84 -84H84M-60 -26V-46M-20 -26V-46M20 -26V-46M60 -26V-46M-40 -46V-65M0 -46V-65M40 -46V-65M-60"
            " -65V-84M-20 -65V-84M20 -65V-84M60 -65V-84M-40 -84V-104M0 -84V-104M40 -84V-104"
        ),
        "none",
        "#c3bfe0",
        2,
    )
    o += (
        path("M-20 -26V-72Q-20 -88 0 -88Q20 -88 20 -72V-26z", "url(#lit)", "#a5707c", 2.8)
        + dot(-52, -66, 12, "url(#lit)", stroke="#a5707c", stroke_width=2.6)
        + dot(52, -66, 12, "url(#lit)", stroke="#a5707c", stroke_width=2.6)
        + path("M-52 -78v24M-64 -66h24M52 -78v24M40 -66h24", "none", "#c98f8a", 1.8)
    )
    o += path("M-104 -28H104V-19H-104z", "url(#wood)", "#8a6a7c", 2.6) + roof(
        0, -102, 118, 54, 46, "url(#tile)", "#5a679c", "#f4eefc", 14, 11, 2.8, "#dfe3f7"
    )
    return group(o + lantern(-98, -106, 0.72, glow="url(#glow)") + lantern(98, -106, 0.72, glow="url(#glow)"), x, y)


def windwheel(x, y):
    """upright wheel of sails that lifts the brine; no breath of wind, all hang slack"""
    o = (
        path("M-112 0L-96 -210M112 0L96 -210M-100 -206H100", "none", "#8a6a7c", 8)
        + path("M-113 0L-97 -210M111 0L95 -210M-100 -207H100", "none", "#e3c0a8", 3.4)
        + path("M0 -30V-206", "none", "#8a6a7c", 9)
        + path("M-1 -30V-206", "none", "#e3c0a8", 4)
    )
    o += path("M-84 -186Q0 -174 84 -186M-84 -186Q0 -198 84 -186M-84 -60Q0 -46 84 -60M-84 -60Q0 -74 84 -60", "none", "#8a6a7c", 4)
    for a, w, c in ((-74, 20, "url(#s2)"), (74, 20, "url(#s2)"), (-40, 32, "url(#s1)"), (42, 32, "url(#s1)"), (0, 38, "url(#s1)")):
        o += path(
            f"M{a-w/2:g} -180Q{a} -175 {a+w/2:g} -180L{a+w/2+3:g} -66Q{a+2} -56 {a-w/2+2:g} -64Q{a-w/2-4:g} -120 {a-w/2:g} -180z",
            c,
            "#a5707c",
            2.6,
        ) + path("".join(f"M{a-w/2:g} {k}Q{a} {k+6} {a+w/2+2:g} {k}" for k in (-156, -132, -108, -86)), "none", "#c08a94", 2)
    return group(o + path("M-22 0L-14 -32H14L22 0z", "url(#wood)", "#8a6a7c", 2.6), x, y)


def near():
    defs = (
        linear("white", [(0, "#ffffff"), (1, "#ece6f6")])
        + linear("rose", [(0, "#ffd4d0"), (1, "#f5a0ac")])
        + linear("wood", [(0, "#ecc9b0"), (1, "#cfa6a4")])
        + linear("lit", [(0, "#ffd692"), (1, "#fff0c4")])
        + linear("tile", [(0, "#b0bce4"), (1, "#7f8cc4")], 0, 0, 0.4, 1)
        + linear("s1", [(0, "#fff6ea"), (1, "#f3cfc8")])
        + linear("s2", [(0, "#e9d3e0"), (1, "#d9b4c6")])
    )
    defs += (
        linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffe8b0", 0.9), (0.5, "#ffd9a0", 0.3), (1, "#ffd9a0", 0)])
        + linear("veil", [(0, "#fff3ee", 0), (1, "#fff3ee", 0.42)], 0, 370, 0, 440, True)
    )
    Y = 438
    one = (
        bird(42, Y, 0.9)
        + bird(92, Y, 0.74, True, True)
        + heap(470, Y, 40, 34)
        + heap(530, Y, 50, 46)
        + heap(590, Y, 36, 30)
        + rake(556, Y, 84, 14)
        + bird(664, Y, 0.84, True)
        + bird(704, Y, 0.98)
    )
    two = punt(840, Y) + hut(1030, Y) + windwheel(1256, Y) + heap(1392, Y, 36, 30) + bird(1440, Y, 0.8, False, True)
    b = twice("a", one, Y) + "\n" + twice("b", two, Y) + "\n" + box(0, 370, W, 70, "url(#veil)")
    b += path(
        "".join(lens(x, Y, w, 2) for x, w in ((66, 56), (530, 110), (686, 50), (840, 110), (1030, 120), (1256, 130), (1416, 70))),
        "#ffffff",
        fill_opacity=0.9,
    )
    save("salt-3-near", defs, b, "salt works at rest: birds, heaps, hut and wind wheel on their mirror images")


def ground():
    r = random.Random(15)
    defs = linear("film", [(0, "#f6eef0", 0.55), (0.08, "#eee9f4", 0.62), (0.5, "#e9ecf8", 0.8), (1, "#e0e5f5", 0.84)], 0, 446, 0, H, True)
    b = box(0, 446, W, H - 446, "url(#film)")
    # crust: wide cells with raised rims, seen through a film of water
    ys = [452, 468, 489, 517, 553, 600, 662, 745]
    d = ""
    for k, a in enumerate(ys):
        m = (22, 19, 16, 13, 11, 9, 8, 7)[k]
        u = W / m
        h = (ys[k + 1] - a) if k < 7 else 90
        q = [((i + r.uniform(-0.2, 0.2)) * u, a + r.uniform(-0.16, 0.16) * h) for i in range(m)]
        q = [(q[-1][0] - W, q[-1][1])] + q + [(q[0][0] + W, q[0][1]), (q[1][0] + W, q[1][1])]
        d += smooth(q, False, 0.1)
        for i in range(0, m + 1):
            x, y = q[i]
            X = (x + q[i + 1][0]) / 2
            e = random.Random(k * 50 + i % m).uniform(-0.12, 0.12)
            d += f"M{num(X)} {num((y+q[i+1][1])/2)}L{num(X+e*u)} {num(a+h*1.02)}"
    b += path(d, "none", "#ffffff", 2.4, stroke_opacity=0.5) + box(0, 445, W, 4, "#fffaf4", fill_opacity=0.8)
    save("salt-4-ground", defs, b, "salt under a film of water: lets the mirror images through, stays pale")


def cube(x, y, s, f="a"):
    return group(
        path("M0 -40L26 -28V-4L0 10L-26 -4V-28z", f"url(#{f})", "#665f96", 2.8)
        + path("M0 -16L26 -28V-4L0 10z", "#8f8cc4", fill_opacity=0.5)
        + path("M0 -16L-26 -28M0 -16L26 -28M0 -16V10", "none", "#665f96", 2)
        + path("M-14 -29L0 -35.500L10 -31", "none", "#ffffff", 3),
        x,
        y,
        s,
    )


def front():
    r = random.Random(3)
    defs = (
        linear("a", [(0, "#ffffff"), (1, "#cfcdf0")])
        + linear("b", [(0, "#fff0ec"), (1, "#f2b4bc")])
        + linear("drop", [(0, "#ffffff"), (1, "#a9b6e6")])
        + linear("bark", [(0, "#8f7a9c"), (1, "#5a4c78")])
    )
    b = ""

    def cubes(x, y, s, k):
        return group(
            ellipse(0, 4, 46, 6, "#6a6798", fill_opacity=0.2)
            + cube(-22, -1, 0.62, "ab"[k % 2])
            + cube(24, 0, 0.56, "a")
            + cube(2, 0, 0.8, "ba"[k % 2]),
            x,
            y,
            s,
        )

    for x, s, k in ((28, 0.86, 0), (88, 0.62, 1), (716, 0.84, 1), (1050, 0.82, 0), (1110, 0.66, 1), (1346, 0.78, 0)):
        b += at(cubes(x, 634, s, k), x, 50)
    b += "\n"
    for k in range(17):
        x = k * W / 17
        b += at(cube(x - 28, 788 + r.uniform(-6, 4), 1.2, "ab"[k % 2]) + cube(x + 16, 784 + r.uniform(-4, 8), 1.45, "baa"[k % 3]), x, 80)
    b += "\n"

    def bough():
        """dead branch white with salt, crystals hung on threads"""
        o = ""
        for a, y, l, s in (
            (-150, 16, 26, 0.8),
            (-118, 30, 48, 1),
            (-84, 40, 22, 0.8),
            (-48, 46, 56, 1.1),
            (-14, 48, 30, 0.9),
            (24, 48, 62, 1.15),
            (58, 44, 26, 0.8),
            (92, 36, 46, 1),
            (126, 24, 20, 0.8),
            (154, 12, 34, 0.8),
        ):
            o += path(f"M{a} {y}v{l}", "none", "#c9c6ea", 1.8) + group(
                path("M0 -2L8 8L5 24L0 32L-5 24L-8 8z", "url(#drop)", "#5f659c", 2.4) + path("M-3 9L-2 22", "none", "#ffffff", 2.4),
                a,
                y + l,
                s,
            )
        line = "M-204 -34C-150 24 -70 46 0 46C70 46 150 24 204 -34"
        o += path(
            line + "M-120 28Q-130 6 -116 -18M-60 42Q-40 14 -52 -16M84 38Q96 14 78 -14M130 22Q150 14 152 -10", "none", "#4c4070", 11
        ) + path(line + "M-120 28Q-130 6 -116 -18M-60 42Q-40 14 -52 -16M84 38Q96 14 78 -14M130 22Q150 14 152 -10", "none", "#8f7a9c", 6)
        q = walk(spline([(-190, -30), (-140, 12), (-70, 36), (0, 42), (70, 36), (140, 12), (190, -30)], step=3), 13)
        return o + path(scallop(q, 0.3) + "L" + scallop([(x, y + 3) for x, y in q[::-1]], 0.16)[1:] + "z", "#ffffff", "#8f86b8", 1.6)

    b += at(bough(), 0, 206) + group(bough(), 750)
    save("salt-5-front", defs, b, "salt crystals below the feet, white branches in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
