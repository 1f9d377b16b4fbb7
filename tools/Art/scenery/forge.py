"""The forge gorge, in five layers."""
import math
import random

from scenery.shapes import bar, home, lantern, lens, puff, roof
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
    smooth,
    spline,
    use,
    walk,
    xy,
)

YARD = 446


def flakes(r, k, y0, y1, x0=0, x1=W, s=1):
    return "".join(circle_path(r.uniform(x0 + 4, x1 - 4), r.uniform(y0, y1), r.choice((1.2, 1.6, 2.2, 2.8)) * s) for i in range(k))


def sky():
    r = random.Random(12)
    defs = linear(
        "air",
        [(0, "#33294a"), (0.2, "#5a3b5c"), (0.42, "#a2586a"), (0.62, "#e08468"), (0.8, "#f8b880"), (1, "#ffe4b8")],
        0,
        0,
        0,
        440,
        True,
    )
    defs += (
        linear("cone", [(0, "#7c4763"), (0.5, "#c27a70"), (1, "#f8c595")], 0, 196, 0, 420, True)
        + radial("fire", [(0, "#fff0b0", 1), (0.3, "#ffc26c", 0.7), (1, "#ff9a5c", 0)])
        + linear("smoke", [(0, "#54405f"), (0.6, "#7d5068"), (1, "#e08a6c")], 0, 40, 0, 240, True)
        + linear("streak", [(0, "#c9687a", 0.2), (1, "#ffb27a", 0.75)])
    )
    b = box(0, 0, W, H, "url(#air)") + "\n"
    b += path(
        "M470 60c-22 2-36 18-34 38 2 20 20 34 40 32 10-1 18-6 24-12-8 1-20-1-28-9-12-12-14-32-2-49z", "#ffe9c4", fill_opacity=0.9
    ) + path(
        circle_path(548, 92, 2.6)
        + circle_path(300, 58, 2)
        + circle_path(676, 48, 2.2)
        + circle_path(120, 92, 1.8)
        + circle_path(1420, 70, 2.2)
        + circle_path(820, 80, 2),
        "#fff0d4",
    )
    for x, y, w, q in (
        (40, 236, 240, 7),
        (150, 252, 170, 5),
        (330, 214, 210, 6),
        (430, 230, 260, 5),
        (600, 262, 180, 7),
        (250, 284, 230, 6),
        (20, 304, 200, 5),
        (520, 300, 220, 5),
        (700, 206, 150, 5),
        (1290, 270, 190, 7),
        (1230, 288, 140, 5),
        (1330, 226, 130, 5),
    ):
        b += at(path(capsule(x, y, w, q), "url(#streak)"), x + w / 2, w / 2 + q)
    # the mountain the ash comes from
    b += "\n" + ellipse(1030, 214, 230, 130, "url(#fire)")
    hum = (
        (0, 0, 0.3),
        (0.22, -0.16, 0.32),
        (0.5, -0.3, 0.38),
        (0.16, -0.42, 0.3),
        (0.86, -0.42, 0.44),
        (0.5, -0.66, 0.36),
        (1.26, -0.5, 0.42),
        (1.64, -0.52, 0.34),
        (1, -0.76, 0.36),
        (1.98, -0.5, 0.24),
    )
    b += group(path(puff(1030, 192, 110, hum), "#ffa878", fill_opacity=0.7), -3, 5) + path(puff(1030, 192, 110, hum), "url(#smoke)")
    b += path(
        "".join(f"M{num(1030+a*110-q*60)} {num(192+c*110-q*30)}q{num(q*30)} {num(-q*60)} {num(q*90)} {num(-q*50)}" for a, c, q in hum[2:]),
        "none",
        "#b98090",
        3,
        stroke_opacity=0.45,
    )
    b += (
        path("M700 440C830 390 920 300 986 208Q1008 216 1030 206Q1052 216 1076 208C1140 300 1240 390 1380 440z", "url(#cone)")
        + path("M986 208Q1008 216 1030 206Q1052 216 1076 208L1066 226 1052 222 1044 262 1034 226 1022 228 1010 300 1002 230z", "#ffdf94")
        + path("M1044 262C1040 300 1070 330 1064 372M1010 300C1000 330 980 350 984 384", "none", "#ffcf86", 4)
    )
    b += (
        "\n"
        + path(flakes(r, 120, 30, 360), "#e9d6d2", fill_opacity=0.5)
        + path(flakes(r, 46, 60, 350, s=0.9), "#ffd684", fill_opacity=0.95)
    )
    save("forge-1-sky", defs, b, "dusk, falling ash, and the mountain it comes from")


def columns(r, x0, x1, top, w, foot, tones, caps):
    """basalt: upright prisms, top(x) is where they end"""
    t = [""] * len(tones)
    c = ""
    x = x0
    i = 0
    while x < x1 - 4:
        u = min(w * r.uniform(0.8, 1.25), x1 - x)
        if x1 - x - u < w * 0.5:
            u = x1 - x
        y = top(x + u / 2) + r.uniform(-9, 9)
        m = y + w * 0.2
        i = (i + r.randint(1, max(1, len(tones) - 1))) % len(tones)
        t[i] += f"M{num(x)} {num(m)}L{num(x+u*.3)} {num(m+w*.18)}H{num(x+u*.72)}L{num(x+u+.6)} {num(m)}V{foot}H{num(x)}z"
        c += (
            f"M{num(x)} {num(m)}L{num(x+u*.26)} {num(y)}H{num(x+u*.74)}L{num(x+u+.6)} {num(m)}L{num(x+u*.72)} {num(m+w*.18)}H{num(x+u*.3)}z"
        )
        x += u
    return "".join(path(d, f) for d, f in zip(t, tones) if d) + path(c, caps)


def wheel(x, y, q, k, rim, dark, light):
    """water wheel with k buckets"""
    o = ""
    s = ""
    for i in range(k):
        a = math.tau * i / k
        c, d = math.cos(a), math.sin(a)
        e, f = math.cos(a + 0.16), math.sin(a + 0.16)
        o += f"M{num(c*q*.84)} {num(d*q*.84)}L{num(e*q*1.14)} {num(f*q*1.14)}"
        if i % 2 == 0:
            s += f"M0 0L{num(c*q*.9)} {num(d*q*.9)}"
    return group(
        path(s, "none", dark, rim * 0.9)
        + path(o, "none", dark, rim)
        + dot(0, 0, q, "none", stroke=dark, stroke_width=num(rim * 1.5))
        + dot(0, 0, q * 0.78, "none", stroke=dark, stroke_width=rim)
        + dot(-1, -1.5, q, "none", stroke=light, stroke_width=num(rim * 0.5))
        + dot(0, 0, q * 0.2, dark)
        + dot(-1, -1, q * 0.11, light),
        x,
        y,
    )


def hammer():
    """hammer with a head the size of a house, its pivot in a tower, its tail under the cams of the wheel"""
    o = ellipse(166, 392, 190, 60, "url(#fire)")
    # flume and falling water
    o += (
        path("M520 238L770 214V226L520 252z", "#7b5464")
        + path("M560 246V420M640 238V420M716 230V420M560 300L640 260M640 320L716 270", "none", "#8b6270", 7)
        + path("M520 236L770 212", "none", "#c7e3e0", 6)
    )
    o += path("M522 238C498 238 484 258 484 300L498 300C500 268 508 254 524 252z", "#d6eeea")
    o += wheel(478, 330, 66, 14, 7, "#74495c", "#d39a82")
    # tower
    o += (
        path("M296 420L304 206H376L384 420z", "url(#timber)")
        + path("M300 350H380M303 300H377M300 350L377 300M380 350L303 300", "none", "#6a4256", 6)
        + path("M314 254v-24q8 -8 16 0v24zM350 254v-24q8 -8 16 0v24zM330 342v-22q10 -9 20 0v22z", "#ffe39a")
    )
    o += group(
        path("M276 240Q304 232 314 198H366Q376 232 404 240Q340 250 276 240z", "#5d4a6c")
        + path("M312 200Q340 192 368 200", "none", "#e0a98c", 5)
        + path("M322 200Q330 174 340 166Q350 174 358 200z", "#5d4a6c")
        + dot(340, 164, 5, "#f4c878"),
        0,
        -28,
    )
    # beam and head, raised
    m = (
        path("M-196 -14H158Q168 0 158 14H-196z", "url(#beam)")
        + path("M-190 -8H150", "none", "#f0b48c", 4)
        + path("M-108 -15V15M-60 -15V15M64 -15V15M112 -15V15", "none", "#6a4256", 6)
    )
    m += (
        path(
            (
                "M-234 -78Q-234 -88 -224 -88H-130Q-120 -88 -120 -78V-54Q-134 -30 -134 -6Q-134 22 -120 64H-234Q-220 22 -220 -6Q-220 -30 -234"
                " -54z"
            ),
            "url(#iron)",
        )
        + path("M-232 -54H-122M-226 38H-128", "none", "#f0c27a", 6)
        + path("M-238 58H-116V80Q-116 86 -122 86H-232Q-238 86 -238 80z", "url(#hot)")
        + path("M-218 -76V-58Q-206 -30 -206 0Q-206 20 -212 34", "none", "#d8b4c0", 7, stroke_opacity=0.6)
    )
    m += path(
        "M-177 -36C-196 -24 -196 4 -177 14C-158 4 -158 -24 -177 -36zM-177 -22C-168 -16 -168 -4 -177 2C-186 -4 -186 -16 -177 -22z",
        "#f0c27a",
        fill_rule="evenodd",
    )
    o += group(m, 340, 276, 1, None, 8) + dot(340, 276, 17, "#6a4256") + dot(339, 275, 9, "#f0c27a")
    # anvil with a glowing bar
    o += (
        path("M104 376H232Q226 396 200 398L212 424H124L136 398Q108 396 104 376z", "#8f6072")
        + path("M118 366H218V377H118z", "#fff2b4")
        + path("M90 352L72 336M112 346L100 322M224 346L236 322M246 354L264 338M168 352V336", "none", "#ffe7a0", 4)
    )
    return o


def crucible():
    """vessel hung between the walls, pouring"""
    o = (
        ellipse(1010, 300, 170, 150, "url(#fire)")
        + path("M1076 232L1000 60M1196 250L1290 60", "none", "#5f4560", 8)
        + path("M1076 232L1000 60M1196 250L1290 60", "none", "#c28a88", 3, stroke_dasharray="9 7")
    )
    o += path("M1034 262C1004 268 992 300 990 420H1030C1026 330 1030 300 1050 280z", "url(#pour)")
    v = (
        path("M-86 -52C-100 10 -70 74 0 76C70 74 100 10 86 -52z", "url(#iron)")
        + path("M-98 -66H98V-48H-98z", "#8a5f74")
        + path("M-92 -62H92", "none", "#f0c27a", 5)
        + ellipse(0, -68, 88, 12, "#ffe9a0")
    )
    v = (
        path("M-52 40L-78 106M52 40L78 106M0 60V112", "none", "#6d5070", 17)
        + v
        + path("M-70 -20Q-40 -34 -20 -14Q0 6 24 -14Q46 -34 72 -18M-60 12Q-36 0 -18 14Q0 28 20 14Q40 0 62 14", "none", "#f0c27a", 5)
        + path("M-64 -40C-74 0 -58 42 -34 58", "none", "#d8b4c0", 7, stroke_opacity=0.5)
    )
    v += path("M-96 -68L-128 -60 -120 -44 -88 -44z", "#8a5f74")
    return o + group(v, 1128, 276, 1, None, -20)


def hills():
    r = random.Random(9)
    defs = (
        linear("w1", [(0, "#543a5c"), (0.55, "#8a5668"), (1, "#eab08c")], 0, 50, 0, 420, True)
        + linear("w2", [(0, "#694764"), (0.55, "#a36a72"), (1, "#f0ba94")], 0, 50, 0, 420, True)
        + linear("w3", [(0, "#452f50"), (0.55, "#754860"), (1, "#e2a486")], 0, 50, 0, 420, True)
    )
    defs += (
        linear("f1", [(0, "#96586e"), (1, "#f3bf98")], 0, 200, 0, 400, True)
        + linear("f2", [(0, "#aa6a78"), (1, "#f6cba2")], 0, 200, 0, 400, True)
        + linear("timber", [(0, "#d99a80"), (1, "#f0c39c")])
        + linear("beam", [(0, "#b5746c"), (1, "#7f4e60")])
    )
    defs += (
        linear("iron", [(0, "#8d7690"), (0.5, "#5f4a6a"), (1, "#7d5870")], 0, 0, 1, 0.6)
        + linear("hot", [(0, "#f58a54"), (1, "#ffe08c")])
        + radial("fire", [(0, "#fff2b8", 0.95), (0.4, "#ffd084", 0.5), (1, "#ffb070", 0)])
        + linear("pour", [(0, "#ffd070"), (0.5, "#fff6cc"), (1, "#ffd88a")], 0, 0, 1, 0)
    )
    defs += linear("river", [(0, "#ffc774"), (0.3, "#ffe8a4"), (1, "#fff4cc")]) + linear(
        "haze", [(0, "#ffdcb0", 0), (0.6, "#ffdfb6", 0.5), (1, "#ffe6c4", 0.9)], 0, 300, 0, 420, True
    )
    b = (
        columns(
            r,
            -20,
            W + 20,
            lambda x: 276 + 34 * math.sin(x * math.tau / W * 4 + 1) + 20 * math.sin(x * math.tau / W * 9),
            19,
            430,
            ("url(#f1)", "url(#f2)"),
            "#d08f86",
        )
        + "\n"
    )
    # the walls of the gorge, in steps
    step = lambda x, c, t: t + 38 * int(abs(x - c) / 34) ** 1.25
    for c, half, t in ((812, 150, 44), (1440, 146, 62)):
        b += at(columns(r, c - half, c + half, lambda x: step(x, c, t), 21, 430, ("url(#w1)", "url(#w2)", "url(#w3)"), "#a8707e"), c, half)
    for x, y in ((786, 210), (826, 258), (852, 190), (776, 300), (1420, 230), (1462, 270), (1440, 330), (806, 340)):
        b += path(f"M{x} {y}v-16q7 -9 14 0v16z", "#ffe39a") + path(f"M{x-5} {y+2}h24", "none", "#5f3f58", 4)
    b += "\n" + at(
        home(704, 344, 42, 28, "#d99a84", "#6a4f6c", "#ffe9a4")
        + home(1326, 352, 44, 28, "#d99a84", "#6a4f6c", "#ffe9a4")
        + home(1372, 318, 34, 24, "#d99a84", "#7b5670", "#ffe9a4"),
        1000,
        400,
    )
    b += hammer() + "\n" + crucible() + "\n" + box(0, 300, W, 140, "url(#haze)")
    # glowing stream across the whole gorge
    up = [(i * W / 12, 398 + 5 * math.sin(i * 1.57 * 2 / 3 * 2)) for i in range(-2, 15)]
    hs = [400, 396, 399, 403, 398, 394, 399, 402, 397, 395, 401, 398]
    q = [(i * W / 12, hs[i % 12]) for i in range(-2, 15)]
    b += path(smooth([(x, y - 5) for x, y in q]) + f"V450H{num(q[0][0])}z", "#f0a070", fill_opacity=0.55) + path(
        smooth(q) + f"V450H{num(q[0][0])}z", "url(#river)"
    )
    d = ""
    e = ""
    for k in range(46):
        x = (k * W / 46 * 5 + r.uniform(-20, 20)) % W
        y = 406 + (k % 5) * 8
        w = r.uniform(26, 60)
        s = lens(x, y, w, 2.2) + (lens(x - W, y, w, 2.2) if x + w > W else lens(x + W, y, w, 2.2) if x < w else "")
        if k % 3:
            d += s
        else:
            e += s
    b += (
        path(d, "#fffbe4", fill_opacity=0.9)
        + path(e, "#ffb56c", fill_opacity=0.6)
        + path(flakes(r, 90, 60, 380), "#f3e2dc", fill_opacity=0.6)
        + path(flakes(r, 34, 120, 390, s=0.9), "#ffe08c")
    )
    save("forge-2-hills", defs, b, "water wheel, hammer and crucible over the glowing stream")


LINE = "#7d5563"


def anvil(x, y, s=1):
    o = (
        path("M-22 0L-18 -26H18L22 0z", "#d9ae90", LINE, 2.6)
        + path("M-20 -9H20", "none", "#a9786c", 3)
        + path(
            "M-44 -50C-30 -50 -26 -52 -22 -54H34V-44C24 -42 14 -38 14 -32L20 -25H-16L-10 -32C-12 -40 -34 -40 -44 -50z",
            "url(#steel)",
            LINE,
            2.8,
        )
        + path("M-20 -51H30", "none", "#fbf3f0", 3)
    )
    return group(o, x, y, s)


def kiln(x):
    """bottle-shaped furnace with three mouths"""
    o = path(
        "M-78 4C-84 -60 -66 -104 -40 -134C-26 -152 -24 -176 -24 -202H24C24 -176 26 -152 40 -134C66 -104 84 -60 78 4z", "url(#clay)", LINE, 3
    )
    o += (
        path("M-76 -44Q0 -30 76 -44M-62 -98Q0 -84 62 -98M-34 -142Q0 -134 34 -142", "none", "#b8806e", 2.6)
        + path("M-30 -210H30V-196H-30z", "#e8bfa0", LINE, 2.8)
        + path("M-60 -30C-62 -70 -48 -98 -30 -122", "none", "#fff0dc", 5, stroke_opacity=0.8)
    )
    o += (
        path("M-24 4V-26Q-24 -50 0 -50Q24 -50 24 -26V4z", "url(#mouth)", LINE, 3.4)
        + dot(-46, -66, 8, "#ffe3a0", stroke=LINE, stroke_width=2.6)
        + dot(46, -66, 8, "#ffe3a0", stroke=LINE, stroke_width=2.6)
        + dot(0, -114, 8, "#ffe3a0", stroke=LINE, stroke_width=2.6)
    )
    o += path(
        "M-15 -212C-28 -232 -4 -242 -14 -262C-22 -278 2 -288 -4 -304C12 -290 18 -276 10 -262C6 -248 26 -236 14 -212z",
        "#b98a92",
        fill_opacity=0.5,
    )
    return group(o, x, YARD)


def cart(x, y):
    o = (
        path("M-50 -26C-40 -48 -20 -56 0 -52C20 -60 42 -46 50 -26z", "#8f7286", LINE, 2.6)
        + path(circle_path(-24, -38, 6) + circle_path(4, -44, 7) + circle_path(28, -36, 5.5), "#ffb766", LINE, 2)
        + path("M-58 -28H58L46 0H-46z", "url(#wood)", LINE, 2.8)
        + path("M-52 -14H52M-20 -27V-1M20 -27V-1", "none", "#a9786c", 2.2)
        + path("M58 -26L92 -40", "none", LINE, 7)
        + path("M58 -26L92 -40", "none", "#e3bb98", 3)
    )
    return group(
        o
        + dot(-22, 4, 15, "#e8c3a0", stroke=LINE, stroke_width=3.6)
        + dot(-22, 4, 4, LINE)
        + dot(24, 4, 15, "#e8c3a0", stroke=LINE, stroke_width=3.6)
        + dot(24, 4, 4, LINE),
        x,
        y - 16,
    )


def smithy(x):
    o = (
        path("M-118 4V-112M118 4V-112M-40 4V-112M40 4V-112", "none", LINE, 10)
        + path("M-119 4V-112M117 4V-112M-41 4V-112M39 4V-112", "none", "#dba68a", 4.6)
        + path("M-114 -108H114V-4H-114z", "#ffe2ac", fill_opacity=0.82)
    )
    # hearth with its chimney, bellows, tools on a rail
    o += (
        path("M-104 4V-44H-30V4z", "url(#clay)", LINE, 2.8)
        + path("M-96 -44C-90 -84 -82 -92 -80 -118H-54C-52 -92 -44 -84 -38 -44z", "url(#clay)", LINE, 2.8)
        + path("M-90 4V-14Q-90 -34 -67 -34Q-44 -34 -44 -14V4z", "url(#mouth)", LINE, 2.8)
    )
    o += path("M-24 -8L8 -26Q16 -16 8 2z", "#d98a6a", LINE, 2.6) + path("M-12 -6L8 -16M-12 -5L10 -8", "none", LINE, 1.8)
    o += (
        path("M48 -84H112", "none", "#a9786c", 4)
        + path("M58 -84V-58M76 -84V-52M94 -84V-60", "none", LINE, 4)
        + path("M50 -58h16v10h-16zM88 -60h12l-3 14h-6z", "url(#steel)", LINE, 2)
        + path("M70 -52Q76 -62 82 -52L78 -36h-4z", "url(#steel)", LINE, 2)
    )
    o += anvil(74, 4, 0.9) + path("M56 -46H98", "none", "#ffab5c", 5) + path("M50 -56l-8 -8M74 -58v-10M98 -56l8 -9", "none", "#ffd076", 3)
    o += (
        roof(0, -108, 152, 62, 78, "url(#tile)", "#634a66", "#f0c9a4", 14, 13, 2.8, "#dcc0c4")
        + path("M-82 -162V-206H-50V-162", "url(#clay)", LINE, 2.8)
        + path("M-88 -212H-44V-202H-88z", "#e8bfa0", LINE, 2.6)
    )
    o += path("M-74 -214C-86 -230 -62 -240 -70 -258C-56 -248 -50 -232 -58 -214z", "#b98a92", fill_opacity=0.5)
    return group(o + lantern(-134, -112, 0.8, glow="url(#glow)") + lantern(134, -112, 0.8, glow="url(#glow)"), x, YARD)


def greatsword(x):
    """a blade for a giant, still in its scaffold"""
    o = (
        path("M-28 -6V-190L0 -236L28 -190V-6z", "url(#steel)", LINE, 3)
        + path("M0 -232V-6", "none", "#a797ac", 3)
        + path("M-18 -14V-186L-4 -212", "none", "#ffffff", 4, stroke_opacity=0.85)
        + path("M-27 -6V-46Q-14 -56 0 -46Q14 -36 27 -46V-6z", "#ffb873", fill_opacity=0.75)
    )
    o += bar("M-62 6V-206M62 6V-206M-74 -56H74M-74 -118H74M-74 -180H74M-62 -56L-30 -118M62 -118L30 -180", "#8a6258", "#e6c08e", 7)
    o += path("M-67 -60l10 8M-67 -122l10 8M-67 -184l10 8M57 -60l10 8M57 -122l10 8M57 -184l10 8", "none", "#b5564a", 4) + path(
        "M-84 -118H-40V-112H-84zM40 -56H86V-50H40z", "#e6c08e", "#8a6258", 2
    )
    o += path("M-58 6L-50 -16H50L58 6z", "url(#clay)", LINE, 2.8) + path("M62 -206l30 8 -30 10z", "#e0634a", "#8a3f3a", 2.2)
    return group(o, x, YARD)


def near():
    r = random.Random(2)
    defs = (
        linear("clay", [(0, "#e3b192"), (0.6, "#efc7a6"), (1, "#f8dcbc")], 0, 0, 0.6, 1)
        + linear("mouth", [(0, "#f58a54"), (0.5, "#ffd07a"), (1, "#fff4c4")])
        + linear("steel", [(0, "#e9e2ec"), (0.5, "#c4b6c8"), (1, "#a898b0")], 0, 0, 1, 0.5)
        + linear("wood", [(0, "#e3b48e"), (1, "#cf9a80")])
        + linear("tile", [(0, "#b797a6"), (1, "#8a6c86")], 0, 0, 0.3, 1)
    )
    defs += (
        linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffe4a4", 0.85), (1, "#ffd08a", 0)])
        + linear("air", [(0, "#ffe6c8", 0), (0.6, "#ffe8cc", 0.2), (1, "#ffeed8", 0.5)], 0, 350, 0, 450, True)
    )
    b = (
        at(anvil(36, 450, 1) + path("M10 396H62", "none", "#ffab5c", 6), 36, 60)
        + cart(552, 452)
        + "\n"
        + kiln(716)
        + "\n"
        + smithy(970)
        + "\n"
        + greatsword(1230)
        + cart(1352, 452)
        + "\n"
        + box(0, 350, W, 100, "url(#air)")
        + path(flakes(r, 56, 60, 360, s=1.25), "#fff6f0", fill_opacity=0.75)
        + path(flakes(r, 16, 160, 380, s=1.1), "#ffc765")
    )
    save("forge-3-near", defs, b, "the yard: kiln, smithy, a giant blade in its scaffold")


def ground():
    r = random.Random(19)
    defs = linear("ash", [(0, "#f2e2d6"), (0.3, "#eaddd6"), (1, "#cfbfc2")], 0, 446, 0, H, True)
    b = box(0, 444, W, H - 444, "url(#ash)")
    lite = dark = ""
    # tops of basalt columns, under a little ash
    ys = [452, 466, 483, 504, 530, 562, 602, 652, 714, 790]
    for k, (a, c) in enumerate(zip(ys, ys[1:])):
        m = (32, 29, 26, 23, 20, 17, 15, 13, 11)[k]
        u = W / m
        h = c - a
        e = 0.8 + k * 0.25
        for i in range(m):
            f = r.random()
            x = (i + (k % 2) * 0.5) * u
            if f > 0.62:
                continue
            for dx in (0, -W, W):
                X = x + dx
                if X + u * 1.2 < 0 or X - u * 0.2 > W:
                    continue
                d = (
                    f"M{num(X-u*.14+e)} {num((a+c)/2)}L{num(X+u*.14+e)} {num(a+e)}H{num(X+u*.86-e)}L{num(X+u*1.14-e)} {num((a+c)/2)}"
                    f"L{num(X+u*.86-e)} {num(c-e)}H{num(X+u*.14+e)}z"
                )
                if f < 0.38:
                    lite += d
                else:
                    dark += d
    b += path(lite, "#fffaf4", fill_opacity=0.24) + path(dark, "#a58a98", fill_opacity=0.09)
    b += "".join(
        at(path(lens(x, y, w, h), "#fbf4f0", fill_opacity=0.6), x, w)
        for x, y, w, h in (
            (160, 560, 150, 9),
            (560, 500, 130, 6),
            (930, 590, 170, 10),
            (1240, 520, 140, 7),
            (1440, 640, 150, 11),
            (420, 690, 180, 12),
            (860, 700, 150, 11),
        )
    )
    b += (
        "".join(
            at(ellipse(x, 462, w, 22, "#ffe6b0", fill_opacity=0.34), x, w) for x, w in ((100, 200), (480, 170), (960, 210), (1330, 160))
        )
        + box(0, 443, W, 9, "#e0c3b4")
        + box(0, 443, W, 4, "#fff2e0")
    )
    save("forge-4-ground", defs, b, "basalt under ash: pale, no outlines")


def link():
    return (
        '<g id="l0">'
        + path("M-10 0C-10 -8 10 -8 10 0C10 8 -10 8 -10 0z", "none", "#3a2c42", 8.5)
        + path("M-10 0C-10 -8 10 -8 10 0C10 8 -10 8 -10 0z", "none", "#a98fa6", 4)
        + '</g><g id="l1">'
        + path("M-9 0H9", "none", "#3a2c42", 8)
        + path("M-8 -1H8", "none", "#cbb4c6", 3)
        + "</g>"
    )


def chain(pts, s=1):
    q = walk(spline(pts, step=2), 13.5 * s)
    o = ""
    for k in (0, 1):
        for i in range(1, len(q) - 1):
            if i % 2 == k:
                a = math.degrees(math.atan2(q[i + 1][1] - q[i - 1][1], q[i + 1][0] - q[i - 1][0]))
                o += use(f"l{k}", q[i][0], q[i][1], s, round(a))
    return o


def bars(x, y, s=1):
    """cooling bars, still glowing"""
    o = ellipse(0, 1, 46, 6, "#5f4450", fill_opacity=0.25)
    for a, c, f in ((-22, 0, "url(#hot)"), (22, 0, "url(#warm)"), (0, -15, "url(#hot)")):
        o += path(f"M{a-21} {c}L{a-15} {c-15}H{a+15}L{a+21} {c}z", f, "#7a3b3f", 2.6) + path(
            f"M{a-13} {c-11.5}H{a+11}", "none", "#fff6d0", 2.6
        )
    return group(o, x, y, s)


def coal(r, x, y, s=1):
    o = ""
    for a, c, q in ((-34, -8, 17), (32, -8, 18), (-4, -12, 21), (-20, -26, 13), (18, -27, 14)):
        k = [
            (
                a + q * r.uniform(0.86, 1.1) * math.cos(t * math.tau / 7 + 0.3),
                c + q * 0.86 * r.uniform(0.86, 1.1) * math.sin(t * math.tau / 7 + 0.3),
            )
            for t in range(7)
        ]
        o += path("M" + "L".join(xy(v) for v in k) + "z", "url(#coal)" if r.random() < 0.7 else "url(#hot)", "#33263c", 2.6) + path(
            f"M{num(a-q*.5)} {num(c-q*.2)}L{num(a-q*.1)} {num(c-q*.58)}L{num(a+q*.4)} {num(c-q*.5)}", "none", "#d3b9c8", 2.2
        )
    return group(o, x, y, s)


def front():
    r = random.Random(7)
    defs = (
        linear("hot", [(0, "#ffe28c"), (1, "#ee6f42")])
        + linear("warm", [(0, "#f8a864"), (1, "#b9504a")])
        + linear("coal", [(0, "#7d6580"), (1, "#463450")], 0, 0, 0.5, 1)
        + radial("glow", [(0, "#ffdf94", 0.85), (0.5, "#ffb877", 0.3), (1, "#ffb877", 0)])
        + linear("iron", [(0, "#a58ca4"), (1, "#5a4462")], 0, 0, 1, 0.4)
        + link()
    )
    b = ""
    for x, s, k in ((30, 0.76, 0), (94, 0.52, 1), (712, 0.74, 0), (1046, 0.7, 1), (1112, 0.74, 0), (1340, 0.68, 1)):
        b += at(bars(x, 638, s) if k == 0 else coal(r, x, 640, s * 0.86), x, 50)
    b += "\n"
    for k in range(15):
        b += at(coal(r, k * 100, 780, 1.35) if k % 3 else bars(k * 100, 782, 1.7), k * 100, 95)
    b += "\n"

    def basket(x, y, s):
        """fire basket on a chain"""
        o = (
            dot(0, 30, 62, "url(#glow)")
            + path("M-20 26C-24 6 -8 4 -10 -14C4 -8 2 4 8 6C12 2 12 -4 10 -8C24 4 24 16 20 26z", "url(#hot)", "#b9503a", 2.2)
            + path("M-8 26C-10 14 0 12 0 2C10 12 10 18 8 26z", "#fff3bc")
        )
        return group(
            o
            + path("M-28 22H28L18 52H-18z", "url(#iron)", "#33263c", 3)
            + path("M-14 24L-9 50M0 24V50M14 24L9 50", "none", "#33263c", 2.4)
            + path("M-27 22L0 -26L27 22", "none", "#33263c", 3),
            x,
            y,
            s,
        )

    def hang():
        return (
            chain([(-196, -30), (-130, 18), (-60, 44), (0, 50), (60, 44), (130, 18), (196, -30)])
            + basket(-88, 62, 0.86)
            + basket(90, 62, 0.98)
            + path("M0 56V74", "none", "#33263c", 7)
            + path("M0 72C0 84 18 84 18 98C18 114 -14 116 -16 98", "none", "#33263c", 10)
            + path("M0 72C0 84 18 84 18 98C18 114 -14 116 -16 98", "none", "#b79cb2", 4.5)
        )

    b += at(hang(), 0, 200) + group(hang(), 750)
    save("forge-5-front", defs, b, "hot bars and coal below the feet, chains in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
