"""The harbour before a storm, in five layers."""
import math
import random

from scenery.shapes import bar, home, lantern, lens, roof
from scenery.svg import H, W, at, box, capsule, dot, ellipse, group, linear, num, path, radial, save, scallop, smooth, spline, walk, xy

HORIZON = 350  # where sea and sky meet
QUAY = 446
SHIP = (
    linear("sail", [(0, "#f6b27a"), (0.6, "#ee8f68"), (1, "#d9735c")], 0, 0, 0.8, 1)
    + linear("hull", [(0, "#dcae88"), (1, "#c08f7c")])
    + linear("tile", [(0, "#a9c0c0"), (1, "#7a98a0")], 0, 0, 0.4, 1)
    + linear("lamp", [(0, "#f28a58"), (0.5, "#e2603f"), (1, "#c74a30")], 0, 0, 1, 0.3)
)


def ceiling(r, m, deep, h=0.5, top=-20):
    """clouds hanging from above, their bulges downwards and uneven; deep(t) is the lower edge once around"""
    cut = sorted((i + r.uniform(-0.32, 0.32)) / m for i in range(m))
    q = [(t * W, deep(t) + r.uniform(-7, 7)) for t in cut]
    q = [(x - W, y) for x, y in q[-2:]] + q + [(x + W, y) for x, y in q[:3]]
    q = q[::-1]
    return scallop(q, h) + f"V{top}H{num(q[0][0])}z"


def sky():
    r = random.Random(31)
    defs = linear(
        "air",
        [(0, "#4c5a74"), (0.34, "#8f7f92"), (0.58, "#e39b84"), (0.78, "#fcbf85"), (0.92, "#ffdc9c"), (1, "#ffedc0")],
        0,
        0,
        0,
        HORIZON,
        True,
    )
    defs += linear("sea", [(0, "#ffe2a8"), (0.05, "#f7d3a8"), (0.12, "#e6d5c0"), (0.22, "#c3d8d6"), (1, "#93b9bd")], 0, HORIZON, 0, H, True)
    defs += radial("halo", [(0, "#fff4cc", 0.95), (0.3, "#ffe2a0", 0.7), (0.65, "#ffc184", 0.28), (1, "#ffc184", 0)]) + linear(
        "sun", [(0, "#f26a48"), (1, "#ffb765")]
    )
    defs += (
        linear("s1", [(0, "#59617a"), (0.55, "#8a7c93"), (1, "#e7a08c")], 0, 0, 0, 250, True)
        + linear("s2", [(0, "#434f6b"), (0.6, "#65647f"), (1, "#b98391")], 0, 0, 0, 190, True)
        + linear("s3", [(0, "#2f3c58"), (0.6, "#44506c"), (1, "#6f6a84")], 0, 0, 0, 130, True)
    )
    defs += linear("rain", [(0, "#5f6883", 0.55), (0.7, "#8f8596", 0.3), (1, "#cfae9f", 0)], 0, 150, 0, HORIZON, True) + linear(
        "spout", [(0, "#5d6580"), (0.5, "#857f95"), (1, "#c9a9a2")], 0, 150, 0, HORIZON, True
    )
    b = box(0, 0, W, HORIZON, "url(#air)") + "\n"
    b += (
        ellipse(652, 338, 360, 230, "url(#halo)")
        + dot(652, 334, 104, "#fff0c0", fill_opacity=0.25)
        + dot(652, 334, 80, "#fff0c0", fill_opacity=0.35)
        + dot(652, 334, 58, "url(#sun)")
    )
    b += (
        path(
            capsule(500, 318, 96, 4)
            + capsule(690, 306, 130, 4)
            + capsule(600, 324, 70, 2.6)
            + capsule(150, 300, 150, 5)
            + capsule(40, 318, 120, 4)
            + capsule(330, 286, 110, 4)
            + capsule(820, 322, 150, 4),
            "#f79d76",
            fill_opacity=0.75,
        )
        + "\n"
    )
    # the storm: three shelves of cloud, lowest over the second half
    for m, a, c, f, rim in (
        (12, 112, 100, "url(#s1)", "#ffc79a"),
        (15, 84, 76, "url(#s2)", "#c08c98"),
        (11, 40, 56, "url(#s3)", "#6f7290"),
    ):
        d = ceiling(r, m, lambda t: a + c * (0.5 - 0.5 * math.cos(2 * math.pi * (t - 0.22))) + 9 * math.sin(t * math.pi * 10), 0.46)
        if m == 12:
            # rain and the waterspout come out of the hindmost shelf
            for x, w in ((905, 70), (1000, 46), (1340, 90), (1450, 50)):
                b += at(path(f"M{x} 150L{x-70} {HORIZON}H{x-70+w*1.5:g}L{x+w} 150z", "url(#rain)"), x, 170)
            b += path(
                (
                    f"M1108 170C1148 214 1170 232 1176 262C1181 292 1160 312 1166 {HORIZON}H1186C1182 316 1206 296 1204 258C1202 226 1230"
                    " 206 1272 170z"
                ),
                "url(#spout)",
            )
            b += (
                path(
                    (
                        "M1146 206Q1190 226 1232 200M1166 232Q1190 246 1212 226M1178 262Q1194 270 1204 254M1174 290Q1186 298 1199 284M1167"
                        " 318Q1176 324 1186 314"
                    ),
                    "none",
                    "#e9c3b4",
                    3,
                    stroke_opacity=0.65,
                )
                + ellipse(1176, HORIZON - 2, 46, 9, "#fff1d8", fill_opacity=0.8)
                + ellipse(1176, HORIZON - 7, 26, 8, "#fff8ea", fill_opacity=0.8)
            )
        b += group(path(d, rim, fill_opacity=0.8), 0, 5) + path(d, f) + "\n"
    b += path("M1402 196L1374 250 1392 252 1366 306 1382 307 1362 348 1402 296 1386 294 1412 246 1394 244 1420 196z", "#fff6d0") + path(
        "M1388 252L1420 280 1414 284 1440 312 1408 288 1413 284z", "#fff6d0"
    )
    b += box(0, HORIZON, W, H - HORIZON, "url(#sea)")
    d = ""
    y = HORIZON + 4
    i = 0
    while y < QUAY + 8:
        w = 30 + (y - HORIZON) * 0.5
        d += lens(652 + r.uniform(-12, 12), y, w * r.uniform(0.7, 1.1), 2.2 + (y - HORIZON) * 0.024) + lens(
            652 + r.choice((-1, 1)) * w * 1.35, y + 3, w * 0.4, 1.8
        )
        y += 7 + (y - HORIZON) * 0.06
    b += path(d, "#fffae2", fill_opacity=0.9)
    save("harbour-1-sky", defs, b, "storm rolling in over the sunset; the light on the water moves with the sun")


def pine(x, y, s, lean=0):
    """far pine: flat cushions on a bent stem"""
    o = path(f"M0 0Q{num(lean*.2)} -16 {num(lean)} -34", "none", "#5d5a6c", 3.4)
    for a, c, w in ((lean - 13, -22, 13), (lean + 12, -27, 12), (lean, -38, 16)):
        o += path(
            f"M{num(a-w)} {c}Q{num(a-w)} {c-9} {num(a-w*.3)} {c-9}Q{num(a)} {c-15} {num(a+w*.5)} {c-9}Q{num(a+w)} {c-8} {num(a+w)} {c}z",
            "#5f7f78",
        ) + path(f"M{num(a-w*.6)} {c-5}q{num(w*.5)} -6 {num(w)} -2", "none", "#a9b894", 2)
    return group(o, x, y, s)


def whale():
    """an islet grown out of a whale; the lighthouse props its jaws open"""
    up = [
        (628, 400),
        (622, 352),
        (592, 296),
        (540, 246),
        (470, 208),
        (384, 184),
        (298, 174),
        (222, 172),
        (164, 178),
        (128, 194),
        (122, 212),
        (140, 224),
        (190, 226),
        (250, 230),
        (314, 244),
        (362, 270),
        (388, 302),
    ]
    low = [
        (388, 302),
        (386, 326),
        (352, 340),
        (292, 350),
        (222, 354),
        (156, 346),
        (108, 326),
        (80, 312),
        (62, 318),
        (62, 344),
        (82, 374),
        (122, 400),
    ]
    body = smooth(up) + smooth(low).replace("M", "L", 1) + "z"
    o = path("M246 228C310 238 392 270 390 308C388 336 330 348 236 354C276 312 280 270 246 228z", "url(#maw)")
    # comb of baleen under the upper jaw
    pts = walk(spline([(140, 222), (190, 224), (250, 228), (314, 242), (362, 268), (384, 298)], step=3), 8.5)
    comb = ""
    for i, (a, c) in enumerate(pts[1:-1]):
        l = (15 + 7 * math.sin(i * 0.45)) * (1 - 0.4 * i / len(pts))
        comb += f"M{num(a-3.4)} {num(c-3)}L{num(a-1)} {num(c+l)}L{num(a+3.6)} {num(c-2)}z"
    o += path(comb, "#f3dcb8")
    o += path(body, "url(#whale)")
    # throat: pale, with grooves running back from the lip
    o += path(
        "M80 313C62 318 60 346 84 376Q100 400 122 400H520C470 380 420 352 386 328C370 344 300 354 222 354C170 350 120 330 80 313z",
        "url(#throat)",
    )
    o += path(
        "M78 326C110 352 190 372 290 372M76 340C110 368 200 388 320 386M82 356C110 380 170 396 250 398M88 320C130 344 200 362 300 360",
        "none",
        "#8d7790",
        3.4,
        stroke_opacity=0.6,
    )
    o += path("M150 186C230 176 330 180 420 206C500 232 566 282 600 344", "none", "#ffdcb4", 4, stroke_opacity=0.55)
    o += path("M470 262C510 280 540 312 552 356M446 242C430 234 400 226 380 222", "none", "#56607c", 4, stroke_opacity=0.4)
    # eye, lid half down, and barnacles
    o += (
        path("M418 262Q436 246 458 264Q440 280 418 262z", "#fff3da")
        + dot(438, 264, 6.5, "#3f4560")
        + path("M412 262Q436 238 464 266", "none", "#4c5672", 4.5)
    )
    o += "".join(
        dot(a, c, q, "#e9d3bd", fill_opacity=0.85) + dot(a, c, q * 0.45, "#8b8598")
        for a, c, q in (
            (196, 196, 6),
            (212, 206, 4),
            (180, 208, 3.6),
            (520, 284, 6),
            (534, 298, 4.4),
            (516, 304, 3.6),
            (586, 338, 5),
            (330, 196, 3.6),
        )
    )
    o += path(body, "url(#mist)")
    # pines, a house and a stair on its back
    o = (
        pine(350, 184, 0.95, -8)
        + pine(562, 264, 1.05, 10)
        + pine(588, 292, 0.8, 14)
        + home(470, 212, 40, 22, "#e6b49a", "#5f6781", "#ffe9a8")
        + home(508, 232, 26, 16, "#e6b49a", "#6c7189", "#ffe9a8")
        + o
    )
    return o


def lighthouse(x, y):
    o = path("M-34 6C-36 -8 -24 -14 -14 -14H16C28 -14 36 -6 34 6z", "#8f8794")
    o += (
        path("M-17 -10L-11 -84H11L17 -10z", "#fff4e0")
        + path("M-15.600 -26L-14.200 -42H14.200L15.600 -26zM-13 -56L-11.700 -72H11.700L13 -56z", "#dc6a50")
        + path("M5 -10L4 -84H11L17 -10z", "#9d7f8a", fill_opacity=0.28)
        + path("M-4 -10v-9q4 -6 8 0v9z", "#6d5668")
    )
    o += (
        path("M-18 -84H18L15 -90H-15z", "#6d5668")
        + box(-10, -106, 20, 17, "#fff3b4")
        + path("M-10 -89V-106M0 -89V-106M10 -89V-106", "none", "#b5754a", 2)
    )
    return group(
        o + path("M-19 -104Q-11 -108 -7 -118Q0 -124 7 -118Q11 -108 19 -104z", "#c6553f") + path("M0 -120v-9", "none", "#f0c25a", 3), x, y
    )


def hills():
    r = random.Random(6)
    defs = (
        linear("whale", [(0, "#8b8fa8"), (0.35, "#6d7692"), (0.75, "#7d86a0"), (1, "#a9a5b2")], 0, 170, 0, 400, True)
        + linear("throat", [(0, "#ffe0bd"), (1, "#d8aaa6")], 0, 310, 0, 400, True)
        + linear("maw", [(0, "#ffcf8a"), (0.5, "#e58d72"), (1, "#8a5a70")], 240, 0, 390, 0, True)
    )
    defs += (
        linear("mist", [(0, "#ffe3bc", 0), (0.6, "#ffe3bc", 0.14), (1, "#fbe4cb", 0.8)], 0, 310, 0, 402, True)
        + linear("isle", [(0, "#8d8398"), (0.5, "#b39a9f"), (1, "#eacdb6")], 0, 210, 0, 398, True)
        + linear("far", [(0, "#b9939a"), (1, "#f1c6a2")], 0, 290, 0, HORIZON, True)
    )
    defs += (
        linear("beam", [(0, "#fff6c4", 0), (0.5, "#fff2b4", 0.3), (1, "#fff6cc", 0.85)], -170, 0, 200, 0, True)
        + radial("glow", [(0, "#fffbe0", 1), (0.35, "#ffe69a", 0.7), (1, "#ffd98a", 0)])
        + linear("foam", [(0, "#fffaf0", 0.95), (1, "#fffaf0", 0.2)])
    )
    defs += SHIP + "\n"
    b = ""
    for pts in (
        [(700, HORIZON), (740, 322), (790, 312), (830, 326), (880, 318), (930, 336), (980, HORIZON)],
        [(1290, HORIZON), (1330, 330), (1370, 318), (1420, 330), (1460, 322), (1520, 338), (1560, HORIZON)],
    ):
        b += at(path(smooth(pts) + "z", "url(#far)"), pts[3][0], 250)
    b += "\n"
    # tail, a ship's length behind
    tail = (
        "M676 392C684 350 690 322 686 292C668 290 640 280 622 252C652 246 682 252 700 270C712 248 740 234 776 236C766 268 740 290 716"
        " 294C720 326 728 356 748 392z"
    )
    b += (
        path(tail, "url(#whale)")
        + path("M640 258C664 262 684 272 696 286M762 244C740 250 720 264 708 284", "none", "#ffdcb4", 3.4, stroke_opacity=0.55)
        + path(tail, "url(#mist)")
    )
    b += (
        whale()
        + at(path("M200 248L-170 196V322L200 262z", "url(#beam)"), 0, 180)
        + lighthouse(200, 352)
        + dot(200, 255, 46, "url(#glow)")
        + "\n"
    )
    # town climbing a headland
    isle = [
        (906, 400),
        (936, 352),
        (966, 338),
        (990, 300),
        (1030, 286),
        (1056, 248),
        (1100, 228),
        (1150, 232),
        (1186, 262),
        (1226, 276),
        (1250, 318),
        (1290, 340),
        (1322, 400),
    ]
    b += (
        pine(1084, 236, 1.1, -12)
        + pine(1244, 300, 0.9, 14)
        + path(smooth(isle) + "z", "url(#isle)")
        + path(
            "M990 302C1010 330 1000 360 984 384M1060 250C1072 280 1064 310 1070 330M1186 264C1176 296 1190 320 1186 344",
            "none",
            "#7b7488",
            5,
            stroke_opacity=0.28,
        )
    )
    wall = ("#f4cdb0", "#eabfa8", "#f7d9bc")
    tile = ("#6c7390", "#84738c", "#5f7f88")
    o = ""
    for i, (x, y, w, h, k) in enumerate(
        (
            (1130, 234, 46, 30, 3),
            (1176, 258, 34, 22, 2),
            (1090, 250, 36, 24, 2),
            (1044, 288, 38, 24, 2),
            (1134, 268, 44, 26, 3),
            (1216, 284, 36, 24, 2),
            (1086, 296, 42, 26, 3),
            (1176, 300, 44, 26, 3),
            (1002, 312, 34, 22, 2),
            (1040, 326, 42, 24, 3),
            (1128, 318, 44, 26, 3),
            (1226, 324, 40, 24, 2),
            (984, 346, 38, 22, 2),
            (1088, 346, 46, 26, 3),
            (1180, 346, 48, 26, 3),
            (1036, 360, 42, 22, 3),
            (1262, 352, 38, 22, 2),
            (1134, 368, 46, 24, 3),
        )
    ):
        o += home(x, y, w, h, wall[i % 3], tile[(i * 2 + i // 4) % 3], "#ffeeb0", k)
    b += o + path(smooth(isle) + "z", "url(#mist)") + path("M1130 190v-26l24 7 -24 7", "#dc6a50", "#6d5668", 2.2) + "\n"
    # surf where stone meets water, then the waves
    for x, w in (
        (130, 44),
        (230, 60),
        (360, 70),
        (480, 60),
        (590, 52),
        (712, 60),
        (940, 50),
        (1030, 60),
        (1140, 70),
        (1250, 60),
        (1310, 36),
    ):
        b += ellipse(x, 398, w, 8 + w * 0.04, "url(#foam)")
    d = ""
    e = ""
    for k in range(66):
        y = HORIZON + 8 + (k % 9) * 10.5
        s = 0.55 + (y - HORIZON) / 90
        x = (k * W / 66 * 7 + r.uniform(-30, 30)) % W
        w = 30 * s
        if y < 392 and (110 < x < 620 or 900 < x < 1320):
            continue
        q = f"M{num(x-w)} {num(y)}q{num(w*.5)} {num(-7*s)} {num(w)} {num(-3*s)}q{num(w*.2)} {num(4*s)} {num(w*.9)} {num(3*s)}"
        d += q
        if x - w < 0 or x + w > W:
            d += f"M{num(x-w+(W if x-w<0 else -W))}" + q[q.index(" ") :]
    b += path(d, "none", "#fffaf0", 3, stroke_opacity=0.6) + "\n" + at(junk(1420, 372, 0.36), 1430, 100)
    save(
        "harbour-2-hills",
        defs,
        b,
        "the whale with the lighthouse between its jaws, the town across the bay, a last junk running for shelter",
    )


def gull(x, y, s=1, flip=False):
    o = (
        path("M-4 0v-9M4 0v-9", "none", "#c9804a", 2.4)
        + path(
            "M-26 -18C-16 -32 0 -32 8 -26C8 -38 24 -40 27 -30L36 -27 27 -24C26 -10 10 -6 0 -7C-10 -8 -18 -12 -26 -18z",
            "#fffaf0",
            "#8d8792",
            2.4,
        )
        + path("M-32 -20C-18 -28 -6 -26 4 -18C-8 -12 -20 -14 -32 -20z", "#b9bfca", "#8d8792", 2)
        + dot(20, -31, 1.9, "#4c4658")
    )
    return group(o, x, y, -s if flip else s, s)


def pile(x, h, w=12):
    return (
        path(f"M{x} 8V{-h}", "none", "#83656a", w)
        + path(f"M{x-1} 8V{-h}", "none", "#d6b59c", w * 0.5)
        + path(f"M{x-w*.45:.1f} {-h*.62:.1f}h{w*.9:.1f}M{x-w*.45:.1f} {-h*.5:.1f}h{w*.9:.1f}", "none", "#fbeed6", 3)
    )


def pennant(x, y, l, c, line):
    return path(
        (
            f"M{x} {y}C{x-l*.3:.1f} {y-8} {x-l*.6:.1f} {y+10} {x-l} {y}L{x-l*.8:.1f} {y+9}L{x-l*1.02:.1f} {y+16}C{x-l*.6:.1f} {y+26}"
            f" {x-l*.3:.1f} {y+8} {x} {y+15}z"
        ),
        c,
        line,
        2.2,
    )


def sail(x, y, w, h, k, lean=0):
    """battened sail, mast on x, foot on y, k bays"""
    L = []
    R = []
    for i in range(k + 1):
        t = i / k
        L.append((x - w * 0.34 * (1 - t * 0.35) + lean * t, y - h * t))
        R.append((x + w * 0.66 * (1 - t**1.7 * 0.62) + lean * t, y - h * t - 10 * t - 3))
    d = (
        "M"
        + xy(L[0])
        + "".join(f"Q{num((L[i][0]+L[i+1][0])/2-3)} {num((L[i][1]+L[i+1][1])/2)} {xy(L[i+1])}" for i in range(k))
        + "L"
        + xy(R[k])
        + "".join(f"Q{num((R[i][0]+R[i+1][0])/2+9)} {num((R[i][1]+R[i+1][1])/2)} {xy(R[i])}" for i in range(k - 1, -1, -1))
        + "z"
    )
    o = path(d, "url(#sail)", "#9c5148", 2.8)
    o += path("".join(f"M{xy(L[i])}L{xy(R[i])}" for i in range(1, k)), "none", "#9c5148", 2.6) + path(
        "".join(f"M{xy((L[i][0]+3,L[i][1]-4))}L{xy((R[i][0]-2,R[i][1]-4))}" for i in range(k)), "none", "#ffe0b0", 2, stroke_opacity=0.7
    )
    return o


def junk(x, y, s=1, reefed=False):
    o = ellipse(4, 24, 190, 12, "#8fa6a8", fill_opacity=0.4)
    o += path("M-64 -20V-214M46 -20V-262M128 -40V-180", "none", "#83585a", 7) + path(
        "M-65 -20V-214M45 -20V-262M127 -40V-180", "none", "#d9a683", 3
    )
    if reefed:
        o += path("M-186 -56L-64 -206L-16 -28M-30 -28L46 -254L104 -40M128 -174L178 -58", "none", "#a5806c", 1.6)
        o += sail(-64, -40, 104, 32, 3) + sail(46, -40, 116, 42, 4)
    else:
        o += sail(-64, -52, 96, 146, 5, 3) + sail(46, -56, 122, 190, 6, 4) + sail(128, -72, 66, 98, 4, 2)
    o += (
        pennant(-64, -222, 40, "#f2b25c", "#a8683c")
        + pennant(46, -270, 52, "#e4694f", "#9a3f3a")
        + pennant(128, -188, 32, "#f2b25c", "#a8683c")
    )
    # stern house, hull with an eye at the bow
    o += (
        path("M96 -36V-70H172V-40z", "#f3cda2", "#8a5a50", 2.6)
        + path("M108 -44v-16h14v16zM132 -44v-16h14v16z", "#fff0b4", "#a8705a", 2)
        + roof(134, -68, 52, 16, 30, "url(#tile)", "#4f6270", None, 7, 6, 2.4, "#cfdcd8")
    )
    o += path(
        "M-190 -58C-170 -36 -140 -28 -96 -26H84C126 -28 156 -36 186 -58C184 -20 160 18 124 22H-118C-156 16 -184 -18 -190 -58z",
        "url(#hull)",
        "#83585a",
        3,
    )
    o += path("M-184 -44C-164 -24 -130 -14 -96 -13H84C124 -14 154 -22 180 -42", "none", "#fbe0b6", 5) + path(
        "M-172 -22C-150 -6 -124 0 -96 0H90C120 0 146 -6 168 -20", "none", "#b07a66", 2.4, stroke_opacity=0.7
    )
    o += dot(-150, -15, 9, "#fffaf0", stroke="#83585a", stroke_width=2.4) + dot(-152, -15, 4, "#5a4656")
    o += lantern(182, -78, 0.62, glow="url(#glow)") + path("M180 -56V-80", "none", "#83585a", 4)
    return group(o + path(lens(-40, 22, 150, 4) + lens(120, 25, 50, 3), "#fffaf0", fill_opacity=0.9), x, y, s)


def shed(x):
    """fish hall under an old keel turned upside down"""
    o = path("M-104 4V-74M-40 4V-78M40 4V-78M104 4V-74", "none", "#83656a", 10) + path(
        "M-105 4V-74M-41 4V-78M39 4V-78M103 4V-74", "none", "#dcbb9e", 4.6
    )
    o += path("M-100 -74H100V-36H-100z", "#ffe9bc", fill_opacity=0.85)
    # fish drying in a row
    o += path("M-100 -66H100", "none", "#a5765c", 2.4)
    for i in range(9):
        a = -84 + i * 21
        c = ("#9fb9bd", "#f0b9a0", "#c9cfc6")[i % 3]
        o += path(f"M{a} -64C{a-8} -54 {a-7} -42 {a} -36L{a-6} -27H{a+6}L{a} -36C{a+7} -42 {a+8} -54 {a} -64z", c, "#7f7f88", 1.8)
    o += (
        path("M-112 -22H112V4H-112z", "#f0d6b4", "#a5765c", 2.6)
        + path("M-112 -22H112", "none", "#fff3da", 5)
        + path("M-70 -16V2M-20 -16V2M30 -16V2M80 -16V2", "none", "#cfa88c", 2)
    )
    o += path(
        "M-156 -70C-128 -112 -70 -132 0 -132C70 -132 130 -114 164 -84C166 -76 160 -68 152 -68C60 -62 -70 -62 -146 -66Q-156 -66 -156 -70z",
        "url(#keel)",
        "#6f5660",
        3,
    )
    o += (
        path(
            "M-146 -76C-80 -92 80 -92 156 -80M-126 -92C-70 -110 70 -110 132 -98M-90 -110C-50 -122 50 -122 92 -114",
            "none",
            "#6f5660",
            2,
            stroke_opacity=0.55,
        )
        + path("M-150 -70C-70 -66 60 -66 152 -72", "none", "#fbe0b6", 3)
        + path("M-150 -74C-100 -136 100 -150 164 -84", "none", "#6f5660", 8)
        + path("M-150 -74C-100 -136 100 -150 164 -84", "none", "#f0d0a8", 3.6)
    )
    return group(o + lantern(-116, -66, 0.7, glow="url(#glow)") + lantern(116, -66, 0.7, glow="url(#glow)") + gull(20, -133, 0.8), x, QUAY)


def belltower(x):
    """storm bell: the higher the flags, the nearer the weather"""
    o = bar("M-46 4L-26 -168M46 4L26 -168M-42 -40H42M-36 -92H36M-42 -40L36 -92M42 -40L-36 -92", "#83656a", "#d9b79c", 8, 0.45)
    o += path("M-38 -128H38V-118H-38z", "#e6c4a4", "#83656a", 2.6)
    o += (
        path("M-4 -168h8v12h-8z", "#a5765c")
        + path("M-18 -124C-18 -134 -15 -156 0 -156C15 -156 18 -134 18 -124Q0 -118 -18 -124z", "url(#bronze)", "#80603c", 2.6)
        + path("M-15 -134Q0 -129 15 -134", "none", "#80603c", 2)
        + path("M-9 -148Q-12 -140 -12 -136", "none", "#fff3c4", 2.6)
    )
    o += roof(0, -166, 56, 34, 16, "url(#tile)", "#4f6270", "#f0cf8c", 12, 7, 2.6, "#cfdcd8") + path("M0 -200V-248", "none", "#83656a", 4)
    return group(o + pennant(0, -246, 58, "#e4694f", "#9a3f3a") + pennant(0, -224, 42, "#fff0d0", "#a8836a"), x, QUAY, 0.68)


def sampan(x, y):
    o = (
        ellipse(0, 10, 74, 6, "#8fa6a8", fill_opacity=0.4)
        + path("M-76 -22C-60 -10 -40 -8 0 -8C40 -8 56 -12 74 -26C70 -4 56 8 40 9H-44C-60 6 -72 -6 -76 -22z", "url(#hull)", "#83585a", 2.6)
        + path("M-70 -13C-50 -2 -30 0 0 0C34 0 52 -2 68 -15", "none", "#fbe0b6", 3)
    )
    o += path("M-30 -8V-22Q-30 -36 0 -36Q30 -36 30 -22V-8z", "#f2d7a4", "#a08054", 2.6) + path(
        "M-15 -9V-34M0 -9V-36M15 -9V-34", "none", "#c9a56c", 2
    )
    return group(o + path(lens(0, 10, 62, 2.4), "#fffaf0", fill_opacity=0.9), x, y)


def near():
    defs = SHIP + linear("keel", [(0, "#b79a94"), (1, "#d9bba4")]) + linear("bronze", [(0, "#f3d68c"), (1, "#c08f4c")], 0, 0, 1, 0.4)
    defs += radial("glow", [(0, "#ffe4a4", 0.8), (1, "#ffe0a0", 0)]) + linear(
        "air", [(0, "#fbe8cf", 0), (0.5, "#fbe8cf", 0.16), (1, "#fdf0dc", 0.5)], 0, 362, 0, 450, True
    )
    # only masts and flags rise above the lighthouse's foot: any of this may come to rest before it
    b = (
        junk(880, 416, 0.98, True)
        + "\n"
        + shed(1172)
        + belltower(1404)
        + "\n"
        + sampan(446, 430)
        + sampan(560, 436).replace("#f2d7a4", "#f0c39c")
    )
    b += at(
        group(pile(20, 70) + pile(58, 44) + gull(20, -70, 0.95) + path("M20 -38Q40 -10 58 -24", "none", "#b98f70", 3.4), 12, QUAY), 12, 90
    )
    b += (
        group(pile(0, 60) + pile(30, 44) + gull(0, -60, 0.85, True), 676, QUAY)
        + path("M676 410Q700 432 716 404", "none", "#b98f70", 3)
        + "\n"
    )
    b += box(0, 350, W, 100, "url(#air)")
    save("harbour-3-near", defs, b, "on the quay: junk, fish hall, storm bell")


def ground():
    r = random.Random(14)
    defs = linear("wood", [(0, "#efe2d0"), (0.3, "#ecdfcd"), (1, "#d8c6b4")], 0, 446, 0, H, True) + linear(
        "wet", [(0, "#fff9ee", 0.0), (0.5, "#fff9ee", 0.5), (1, "#fff9ee", 0)], 0, 0, 1, 0
    )
    b = box(0, 444, W, H - 444, "url(#wood)") + "\n"
    ys = [450, 463, 479, 498, 521, 549, 583, 624, 672, 726, 790]
    lite = dark = gap = grain = ""
    for k, (a, c) in enumerate(zip(ys, ys[1:])):
        m = (9, 8, 7, 7, 6, 5, 5, 4, 4, 4)[k]
        u = W / m
        e = 1 + k * 0.22
        cut = [(i + (k % 3) * 0.37 + r.uniform(-0.12, 0.12)) * u for i in range(m)]
        cut.append(cut[0] + W)
        gap += f"M0 {num(c-e)}H{W}v{num(e)}H0z"
        for i in range(m):
            x0, x1 = cut[i], cut[i + 1]
            f = r.random()
            for dx in (0, -W):
                X0, X1 = max(0, x0 + dx), min(W, x1 + dx)
                if X1 <= X0:
                    continue
                s = f"M{num(X0)} {a}H{num(X1)}V{num(c-e)}H{num(X0)}z"
                if f < 0.4:
                    lite += s
                elif f < 0.66:
                    dark += s
                if X0 > 0:
                    gap += f"M{num(X0)} {a}h{num(e*1.2)}V{c}h{num(-e*1.2)}z"
                if X1 - X0 > 160:
                    grain += lens((X0 + X1) / 2 + r.uniform(-30, 30), (a + c) / 2, (X1 - X0) * 0.3, (c - a) * 0.07)
    b += (
        path(lite, "#fffaf2", fill_opacity=0.26)
        + path(dark, "#c9b2a4", fill_opacity=0.16)
        + path(gap, "#b79f92", fill_opacity=0.34)
        + path(grain, "#c9b2a4", fill_opacity=0.22)
    )
    b += box(0, 444, W, 8, "#d9c3b0") + box(0, 444, W, 3.5, "#fff6e6")
    save("harbour-4-ground", defs, b, "bleached planks: pale, no outlines")


def coil(x, y, s=1):
    o = ellipse(0, 2, 44, 7, "#6b5648", fill_opacity=0.2)
    for i, (w, yy) in enumerate(((40, -4), (38, -13), (34, -22))):
        o += path(f"M{-w} {yy}C{-w} {yy-9} {w} {yy-9} {w} {yy}C{w} {yy+10} {-w} {yy+10} {-w} {yy}z", "url(#rope)", "#80604a", 2.6) + path(
            "".join(f"M{a} {yy+7-abs(a)*.1:.1f}l6 -7" for a in range(-w + 8, w - 8, 11)), "none", "#a98362", 2
        )
    return group(
        o
        + ellipse(0, -25, 19, 4.6, "#7a5c4a")
        + path("M30 -2C44 2 52 -4 60 2", "none", "#80604a", 8)
        + path("M30 -2C44 2 52 -4 60 2", "none", "#e6c79c", 4),
        x,
        y,
        s,
    )


def glassball(x, y, q, f):
    o = dot(x, y, q, f, stroke="#2f5f68", stroke_width=2.8) + path(
        (
            f"M{num(x-q)} {num(y)}Q{num(x)} {num(y+q*.7)} {num(x+q)} {num(y)}M{num(x)} {num(y-q)}Q{num(x-q*.7)} {num(y)} {num(x)}"
            f" {num(y+q)}M{num(x)} {num(y-q)}Q{num(x+q*.7)} {num(y)} {num(x)} {num(y+q)}"
        ),
        "none",
        "#f3dcb0",
        2.2,
    )
    return o + path(f"M{num(x-q*.6)} {num(y-q*.25)}Q{num(x-q*.5)} {num(y-q*.62)} {num(x-q*.12)} {num(y-q*.68)}", "none", "#fdfff4", 3)


def star(x, y, q, c, line, rot=0):
    k = []
    for i in range(10):
        a = math.radians(-90 + 36 * i)
        l = q if i % 2 == 0 else q * 0.48
        k.append((l * math.cos(a), l * 0.8 * math.sin(a)))
    return group(
        path(smooth(k, True, 0.13), c, line, 2.4) + "".join(dot(k[i][0] * 0.55, k[i][1] * 0.55, 1.5, "#fff0d0") for i in range(0, 10, 2)),
        x,
        y,
        1,
        None,
        rot,
    )


def front():
    r = random.Random(2)
    defs = (
        linear("rope", [(0, "#f3dcb0"), (1, "#c99f70")])
        + linear("ga", [(0, "#a9e0d2"), (1, "#3f8f98")], 0, 0, 0.7, 1)
        + linear("gb", [(0, "#c9e4a4"), (1, "#5a9a78")], 0, 0, 0.7, 1)
        + linear("gc", [(0, "#ffcf94"), (1, "#d9754c")], 0, 0, 0.7, 1)
    )
    b = ""
    for x, s in ((34, 0.8), (716, 0.74), (1088, 0.8)):
        b += at(coil(x, 639, s), x, 70)
    for x, y, q, c, l, t in (
        (92, 630, 14, "#f29a72", "#a8503f", 8),
        (664, 632, 12, "#f6c27a", "#a8703c", -12),
        (1040, 632, 13, "#f29a72", "#a8503f", 14),
        (1150, 633, 11, "#f6c27a", "#a8703c", -6),
        (1330, 630, 14, "#f29a72", "#a8503f", 4),
    ):
        b += ellipse(x, y + 8, q * 1.1, 3.5, "#6b5648", fill_opacity=0.18) + star(x, y, q, c, l, t)
    b += ellipse(1372, 638, 24, 4, "#6b5648", fill_opacity=0.18) + glassball(1372, 622, 16, "url(#ga)") + "\n"
    # the lowest forty pixels: coils and floats
    for k in range(15):
        x = k * 100 + r.uniform(-8, 8)
        b += at(
            (
                coil(x, 786, 1.25)
                if k % 2 == 0
                else glassball(x - 22, 764, 26, "url(#ga)") + glassball(x + 20, 768, 24, ("url(#gb)", "url(#gc)")[k // 2 % 2])
            ),
            x,
            100,
        )
    b += "\n"

    # a net hung up by its middle, floats along the edge
    def net():
        edge = lambda t: (-196 + 392 * t, -30 + 132 * math.sin(math.pi * t) ** 0.8 - (16 * math.sin(math.pi * t * 3) ** 2))
        rim = [edge(i / 18) for i in range(19)]
        d = ""
        for i in range(1, 18):
            x, y = rim[i]
            for s in (-1, 1):
                X = x + s * (y + 30) * 0.62
                d += f"M{num(x)} {num(y)}Q{num((x+X)/2+s*4)} {num(y*.45)} {num(X)} -30"
        o = (
            path(d, "none", "#4f5f6c", 2.2, stroke_opacity=0.75)
            + path(smooth(rim), "none", "#5d4a4c", 7)
            + path(smooth(rim), "none", "#e6c79c", 3.4)
        )
        for i, (q, f) in zip(
            (2, 5, 8, 11, 14, 16),
            ((12, "url(#gc)"), (15, "url(#ga)"), (18, "url(#gb)"), (15, "url(#gc)"), (17, "url(#ga)"), (12, "url(#gb)")),
        ):
            o += glassball(rim[i][0], rim[i][1] + q * 0.7, q, f)
        return o

    b += at(net(), 0, 200) + group(net(), 750)
    save("harbour-5-front", defs, b, "coils, starfish and floats below the feet, nets in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
