"""The lotus marsh, in five layers."""
import math
import random

from scenery.shapes import lantern, lens, puff, roof
from scenery.svg import H, W, at, box, capsule, circle_path, dot, ellipse, group, linear, num, path, radial, save, scallop, smooth, use

HORIZON = 372  # where the open water ends
WALK = 446
LINE = "#4f7a5c"


def rain(r, k, y0, y1, l, w=1.6):
    return "".join(f"M{num(r.uniform(8,W-4))} {num(r.uniform(y0,y1-l))}l{num(-l*.2)} {num(l*r.uniform(.7,1.1))}" for i in range(k))


def fly(x, y, s=1):
    return dot(x, y, 13 * s, "url(#fly)") + dot(x, y, 2.6 * s, "#fbffc4")


def sky():
    r = random.Random(41)
    defs = linear(
        "air",
        [(0, "#1c3a45"), (0.22, "#2c5a5a"), (0.45, "#5d8d78"), (0.66, "#a8bd8c"), (0.84, "#e8dba2"), (1, "#fff0c0")],
        0,
        0,
        0,
        HORIZON,
        True,
    ) + linear("water", [(0, "#fff0c4"), (0.08, "#ebe8c0"), (0.2, "#d3e2c4"), (1, "#a8c8b4")], 0, HORIZON, 0, H, True)
    defs += (
        linear("head", [(0, "#f2d9a0"), (0.25, "#c9b98e"), (0.6, "#7d9a86"), (1, "#a8b98c")], 0, 70, 0, 360, True)
        + linear("head2", [(0, "#5f8480"), (0.5, "#4a716f"), (1, "#8fa884")], 0, 110, 0, 360, True)
        + radial("flash", [(0, "#fffbe0", 1), (0.3, "#ffe9a8", 0.75), (0.7, "#ffd58c", 0.25), (1, "#ffd58c", 0)])
    )
    b = box(0, 0, W, HORIZON, "url(#air)") + "\n"
    # two thunderheads, one lit from inside
    for x, w, hum, l in (
        (
            590,
            150,
            (
                (-0.5, 0.9, 0.5),
                (0.1, 0.8, 0.6),
                (0.7, 0.9, 0.5),
                (-0.2, 0.3, 0.5),
                (0.45, 0.25, 0.52),
                (0, -0.25, 0.42),
                (0.4, -0.35, 0.46),
                (0.1, -0.7, 0.3),
                (0.62, -0.72, 0.3),
            ),
            0,
        ),
        (
            1190,
            170,
            (
                (-0.8, 1, 0.5),
                (-0.2, 0.85, 0.6),
                (0.5, 0.9, 0.6),
                (1.05, 1, 0.46),
                (-0.45, 0.35, 0.5),
                (0.2, 0.25, 0.56),
                (0.8, 0.4, 0.46),
                (-0.2, -0.2, 0.46),
                (0.4, -0.3, 0.5),
                (0, -0.66, 0.36),
                (0.55, -0.76, 0.36),
                (0.9, -0.3, 0.3),
            ),
            1,
        ),
    ):
        d = puff(x, 226, w, hum)
        b += group(path(d, "#fff0b8", fill_opacity=0.9), -4, -5) + path(d, "url(#head)")
        if l:
            b += ellipse(x + 20, 224, 170, 130, "url(#flash)")
        b += path(
            "".join(circle_path(x + a * w + w * 0.1, 226 + c * w + w * 0.16, q * w * 0.78) for a, c, q in hum),
            "url(#head2)",
            fill_opacity=0.62 if l else 0.8,
        )
        b += (
            path(
                "".join(
                    f"M{num(x+a*w-q*w*.8)} {num(226+c*w-q*w*.32)}Q{num(x+a*w-q*w*.5)} {num(226+c*w-q*w*.84)} {num(x+a*w+q*w*.1)}"
                    f" {num(226+c*w-q*w*.86)}"
                    for a, c, q in hum
                ),
                "none",
                "#fff3c4",
                3.4,
                stroke_opacity=0.6,
            )
            + "\n"
        )
    b += path("M1212 196L1176 258 1200 262 1162 330 1190 332 1158 372 1214 318 1190 314 1226 254 1202 250 1232 196z", "#fffde8") + path(
        "M1198 262L1244 292 1236 296 1262 330 1226 302 1234 297z", "#fffde8"
    )
    for x, y, w, q in (
        (-30, 96, 260, 13),
        (190, 120, 200, 9),
        (330, 60, 240, 12),
        (760, 80, 260, 13),
        (900, 110, 180, 9),
        (1330, 70, 220, 12),
        (60, 150, 160, 6),
        (1380, 140, 170, 8),
    ):
        b += at(path(capsule(x, y, w, q), "#27505a" if q > 8 else "#4a7a74", fill_opacity=0.75), x + w / 2, w / 2 + q)
    b += path(rain(r, 130, 10, 360, 34), "none", "#f4f3d0", 1.5, stroke_opacity=0.32) + "\n"
    b += box(0, HORIZON, W, H - HORIZON, "url(#water)")
    d = ""
    for k in range(40):
        x = (k * W / 40 * 9 + r.uniform(-20, 20)) % W
        y = HORIZON + 8 + (k % 6) * 12
        w = r.uniform(12, 22) * (0.6 + (y - HORIZON) / 90)
        x = min(max(x, w + 3), W - w - 3)
        d += f"M{num(x-w)} {num(y)}Q{num(x)} {num(y-w*.3)} {num(x+w)} {num(y)}Q{num(x)} {num(y+w*.3)} {num(x-w)} {num(y)}z"
    b += path(d, "none", "#fffce4", 2, stroke_opacity=0.7)
    save("lotus-1-sky", defs, b, "late evening; thunderheads, one of them lit from inside")


def pad(r, x, foot, h, w, lean=0, line=None, fill="url(#top)", vein="#d8e6a0", stem="#7fa878", drops=0, squash=0.3, lw=2.6):
    """lotus leaf on its stem: a shallow bowl with a wavy rim"""
    X, Y = x + lean, foot - h
    k = 12
    ph = r.uniform(0, 6)
    rim = []
    for i in range(k):
        a = math.tau * i / k
        q = 1 + 0.07 * math.sin(3 * a + ph)
        rim.append((X + w * math.cos(a) * q, Y + w * squash * math.sin(a) * q + w * 0.035 * math.sin(5 * a + ph)))
    o = ""
    if h > 0:
        s = f"M{num(x)} {num(foot)}Q{num(x-lean*.2)} {num(foot-h*.5)} {num(X)} {num(Y+w*squash*.6)}"
        o += path(s, "none", line or stem, 9 if line else max(3, w * 0.07))
        if line:
            o += path(s, "none", stem, 4.6)
    low = [(a, c + w * 0.1) for a, c in rim]
    o += path(smooth(low, True), "url(#under)", line, lw) + path(smooth(rim, True), fill, line, lw)
    v = ""
    for i in range(k):
        a, c = rim[i]
        v += f"M{num(X+(a-X)*.16)} {num(Y+(c-Y)*.16+w*.02)}Q{num(X+(a-X)*.5)} {num(Y+(c-Y)*.5+w*.05)} {num(X+(a-X)*.86)} {num(Y+(c-Y)*.86)}"
    o += path(v, "none", vein, max(1.4, w * 0.02), stroke_opacity=0.75) + ellipse(
        X, Y + w * 0.03, w * 0.13, w * 0.045, "#f6fff0", fill_opacity=0.85
    )
    d = ""
    for i in range(drops):
        a = math.pi * (i + 0.6) / (drops + 0.2)
        u, c = X + w * math.cos(a) * 0.98, Y + w * squash * math.sin(a) + w * 0.12
        l = r.uniform(6, 16)
        d += f"M{num(u)} {num(c)}v{num(l*.7)}"
        o += path(f"M{num(u)} {num(c+l+2)}q-4.500 7 0 9q4.500 -2 0 -9z", "#f3fff4", line and "#8fb8a8", 1.4)
    return o + path(d, "none", "#f3fff4", 2, stroke_opacity=0.8) if drops else o


def petal(a, l, w, f, line=None, x=0, y=0, lw=2.4):
    d = f"M0 0C{num(-w*.9)} {num(-l*.26)} {num(-w)} {num(-l*.74)} 0 {-l}C{num(w)} {num(-l*.74)} {num(w*.9)} {num(-l*.26)} 0 0z"
    o = path(d, f, line, lw) + path(
        (
            f"M0 {num(-l*.12)}Q{num(-w*.1)} {num(-l*.5)} 0"
            f" {num(-l*.82)}M{num(-w*.2)} {num(-l*.2)}Q{num(-w*.5)} {num(-l*.5)} {num(-w*.3)} {num(-l*.72)}M{num(w*.2)} {num(-l*.2)}"
            f"Q{num(w*.5)} {num(-l*.5)} {num(w*.3)} {num(-l*.72)}"
        ),
        "none",
        "#fff2ea" if not line else line,
        max(1, l * 0.012),
        stroke_opacity=0.5,
    )
    return group(o, x, y, 1, None, a)


def palace():
    """a bloom as big as a hall, a pavilion on its seed head"""
    o = ellipse(0, -90, 270, 170, "url(#warm)")
    for a in (-64, 64, -42, 42, -21, 21, 0):
        o += petal(a, 188 if abs(a) < 50 else 176, 44, "url(#pb)")
    # pavilion
    o += path("M-60 -60Q0 -92 60 -60L46 0H-46z", "url(#pod)") + path(
        "".join(lens(x, y, 7, 4) for x, y in ((-36, -68), (-12, -74), (14, -74), (38, -68))), "#fff6c4"
    )
    o += (
        box(-34, -124, 68, 48, "url(#lit)")
        + path("M-34 -76V-124M-12 -76V-124M12 -76V-124M34 -76V-124M-40 -78H40", "none", "#b5705c", 4)
        + roof(0, -122, 58, 40, 16, "url(#tile)", "#4f7a78", None, 13, 7, 0.01, None)
        + path("M-56 -130Q-30 -118 0 -117Q30 -118 56 -130", "none", "#f6e3a8", 3)
        + path("M0 -160v-16", "none", "#f4cf7a", 4)
        + dot(0, -178, 5, "#f9de94")
    )
    for a in (-76, 76, -54, 54):
        o += petal(a, 172, 44, "url(#pm)")
    for a, l in ((-83, 150), (83, 150), (-62, 130), (62, 130), (-32, 108), (32, 108), (0, 98)):
        o += petal(a, l, 42, "url(#pf)", None, 0, 6)
    return o


def podtower(x, y, h):
    """dried seed head as a watchtower, its holes lit"""
    o = (
        path(f"M-9 0Q-14 {num(-h*.5)} -7 {num(-h+60)}H9Q4 {num(-h*.5)} 11 0z", "#8a9a68")
        + path(
            (
                f"M-9 {num(-h+66)}C-40 {num(-h+50)} -62 {num(-h+22)} -64 {num(-h)}Q0 {num(-h-24)} 64 {num(-h)}C62 {num(-h+22)} 40"
                f" {num(-h+50)} 9 {num(-h+66)}z"
            ),
            "url(#pod2)",
        )
        + ellipse(0, -h, 64, 15, "#d9cf94")
    )
    for a, c, q in ((-42, 0, 6), (-18, -4, 7), (8, -5, 7), (34, -2, 6.5), (-30, 5, 6), (-2, 7, 7), (24, 6, 6)):
        o += ellipse(a, -h + c, q * 1.5, q * 0.72, "#fff0a0")
    for a, c in ((-34, 22), (-10, 26), (16, 26), (38, 20), (-12, 44), (10, 44)):
        o += dot(a, -h + c, 13, "url(#fly)") + path(f"M{a-4} {num(-h+c+6)}v-8q4 -6 8 0v8z", "#fff0a0")
    return group(o, x, y)


def hills():
    r = random.Random(8)
    defs = (
        linear("top", [(0, "#a9c483"), (1, "#5f9a7c")], 0, 0, 0.6, 1)
        + linear("far", [(0, "#8fb78e"), (1, "#b9cc9c")])
        + linear("under", [(0, "#4f8570"), (1, "#83b08a")])
        + linear("pb", [(0, "#e8728c"), (0.6, "#f5a3a6"), (1, "#ffd9b0")])
        + linear("pm", [(0, "#f084a0"), (0.6, "#fbb7b4"), (1, "#ffe6c0")])
        + linear("pf", [(0, "#f58fa6"), (0.45, "#ffc0bd"), (1, "#ffeccd")])
    )
    defs += (
        linear("pod", [(0, "#f0dc84"), (1, "#b9bf70")])
        + linear("pod2", [(0, "#b9b478"), (1, "#8a9a68")])
        + linear("lit", [(0, "#ffd07c"), (1, "#fff3bc")])
        + linear("tile", [(0, "#7fb0a4"), (1, "#4f7f80")])
        + radial("warm", [(0, "#fff3b4", 0.95), (0.45, "#ffe6a0", 0.45), (1, "#ffe6a0", 0)])
        + radial("fly", [(0, "#fbffb4", 0.95), (0.4, "#f2f590", 0.45), (1, "#f2f590", 0)])
    )
    defs += linear("haze", [(0, "#f4f0c4", 0), (0.6, "#f4f0c8", 0.4), (1, "#f7f4d4", 0.88)], 0, 310, 0, 426, True)
    b = ""
    defs += "\n" + "".join(
        f'<g id="f{i}">' + pad(r, 0, 0, h, w, l, None, "url(#far)", "#c9d9a8", "#a3c098", 0, 0.24) + "</g>"
        for i, (h, w, l) in enumerate(((108, 54, -8), (84, 44, 7), (60, 50, -4), (96, 38, 6), (46, 42, 0)))
    )
    for k in range(30):
        x = k * W / 30 + r.uniform(-16, 16)
        b += at(use(f"f{k*3%5}", x, HORIZON + 12, 1, 0, k % 2 == 1), x, 80)
    b += "\n"
    # tall leaves of the middle distance, the largest with a hut on it
    for x, h, w, l in (
        (64, 190, 92, -14),
        (150, 120, 70, 10),
        (566, 170, 94, 16),
        (640, 108, 70, -8),
        (706, 206, 86, 14),
        (850, 150, 96, -10),
        (930, 220, 90, 8),
        (1396, 190, 96, -12),
        (1466, 128, 76, 10),
    ):
        b += at(pad(r, x, 400, h, w, l), x, 130)
    hut = lambda x, y, s: group(
        box(-22, -30, 44, 30, "url(#lit)")
        + path("M-22 0V-30M0 0V-30M22 0V-30", "none", "#b5705c", 3.4)
        + path("M-38 -29Q-14 -36 0 -58Q14 -36 38 -29Q0 -20 -38 -29z", "#5f8f86"),
        x,
        y,
        s,
    )
    b += hut(584, 234, 0.9) + hut(940, 184, 0.95) + hut(1384, 214, 0.85) + "\n"
    # bud as tall as a pagoda, winding stair
    bud = (
        path("M-10 0Q-20 -40 -8 -80H10Q0 -40 12 0z", "#6f9a74")
        + petal(-15, 170, 44, "url(#pb)", None, -4, -64)
        + petal(15, 170, 44, "url(#pb)", None, 4, -64)
        + petal(0, 186, 50, "url(#pm)", None, 0, -62)
        + petal(-10, 120, 34, "url(#pf)", None, -14, -60)
        + petal(12, 112, 32, "url(#pf)", None, 16, -60)
    )
    bud += "".join(
        dot(a, c, 15, "url(#fly)") + path(f"M{a-5} {c+8}v-11q5 -7 10 0v11z", "#fff0a0")
        for a, c in ((-10, -116), (16, -136), (-6, -166), (10, -192))
    ) + path("M-44 -84Q0 -66 46 -92M-42 -128Q-4 -112 40 -126M-36 -156Q4 -142 42 -162", "none", "#fff0c0", 4.4)
    b += (
        group(bud, 1086, 400, 1.08)
        + podtower(1230, 400, 176)
        + podtower(1304, 400, 104).replace("translate(1304 400)", "translate(1304 400) scale(.8)")
        + "\n"
    )
    b += (
        box(0, 310, W, 136, "url(#haze)")
        + group(palace(), 330, 398)
        + ellipse(330, 408, 230, 13, "#f8f5d8")
        + path(lens(330, 402, 190, 3) + lens(300, 416, 120, 2.6), "#fbd0c4", fill_opacity=0.8)
        + "\n"
        + "".join(fly(r.uniform(20, W - 20), r.uniform(286, 400), r.uniform(0.6, 1)) for i in range(44))
    )
    b += path(rain(r, 90, 60, 400, 40), "none", "#fbfbe0", 1.8, stroke_opacity=0.4)
    save("lotus-2-hills", defs, b, "the great bloom with its pavilion, bud and seed heads as towers")


def frog(x, y, s=1, flip=False):
    o = path(
        "M-30 0C-40 -10 -34 -24 -22 -26C-20 -44 20 -44 22 -26C34 -24 40 -10 30 0C20 5 -20 5 -30 0z", "url(#frog)", "#4f7a4a", 2.6
    ) + path("M-20 0Q-8 -16 0 -16Q8 -16 20 0Q0 6 -20 0z", "#f8f3c4")
    o += (
        dot(-12, -41, 8, "#a9cf6c", stroke="#4f7a4a", stroke_width=2.4)
        + dot(12, -41, 8, "#a9cf6c", stroke="#4f7a4a", stroke_width=2.4)
        + dot(-11, -41, 3.2, "#3f4a3c")
        + dot(13, -41, 3.2, "#3f4a3c")
        + path("M-12 -25Q0 -17 12 -25", "none", "#4f7a4a", 2.4)
        + dot(-19, -27, 3, "#f5b09a")
        + dot(19, -27, 3, "#f5b09a")
    )
    return group(o, x, y, -s if flip else s, s)


def float_(r, x, y, w):
    return ellipse(x, y + 4, w * 1.05, w * 0.16, "#86ac96", fill_opacity=0.35) + pad(r, x, y, 0, w, 0, LINE, squash=0.17)


def bloom(x, y, s=1, h=0):
    o = ""
    if h:
        o = path(f"M0 0Q6 {num(h*.5)} 0 {h}", "none", LINE, 7) + path(f"M0 0Q6 {num(h*.5)} 0 {h}", "none", "#9fc48c", 3.4)
    for a in (-52, 52, -26, 26, 0):
        o += petal(a, 46, 12, "url(#pb)", "#b5607c")
    for a in (-72, 72, -38, 38, 0):
        o += petal(a, 36 if a else 32, 11, "url(#pf)", "#b5607c", 0, 2)
    return group(o, x, y, s)


def shelter(r, x):
    """tea stall on the boardwalk, a leaf for its roof"""
    o = (
        path("M-70 4V-96M70 4V-96", "none", "#7a6a50", 9)
        + path("M-71 4V-96M69 4V-96", "none", "#d9c08c", 4)
        + path("M-66 -92H66V-34H-66z", "url(#lit)", fill_opacity=0.8)
        + path("M-56 -62H-14M14 -62H56", "none", "#c9985c", 3)
    )
    for a, c in ((-46, "#f0b489"), (-26, "#a9cfc0"), (26, "#f3cf9a"), (46, "#f0b489")):
        o += path(f"M{a-7} -76h14l-2 13h-10z", c, "#9a7450", 2)
    o += (
        path("M-84 -34H84V4H-84z", "url(#wood)", "#8f7450", 2.8)
        + path("M-84 -34H84", "none", "#fff2cc", 5)
        + path("M-50 -28V0M-16 -28V0M18 -28V0M52 -28V0", "none", "#c9ae80", 2)
        + path("M-12 -36C-24 -44 -20 -56 0 -57C20 -56 24 -44 12 -36zM18 -50L32 -56", "#8fb5a4", "#4f7a6c", 2.6)
    )
    o += pad(r, 0, -74, 62, 146, 6, LINE, drops=9, squash=0.26, lw=3)
    return group(o + lantern(-96, -98, 0.86, glow="url(#glow)") + lantern(100, -98, 0.86, glow="url(#glow)"), x, WALK)


def near():
    r = random.Random(33)
    defs = (
        linear("top", [(0, "#cfdf94"), (0.5, "#9cc484"), (1, "#6fa880")], 0, 0, 0.6, 1)
        + linear("under", [(0, "#6fa080"), (1, "#a8cc98")])
        + linear("pb", [(0, "#f07f9c"), (1, "#ffc9b4")])
        + linear("pf", [(0, "#fbadb9"), (1, "#fff0dc")])
        + linear("frog", [(0, "#c4e07c"), (1, "#86b860")])
        + linear("lit", [(0, "#ffd894"), (1, "#fff3c4")])
        + linear("wood", [(0, "#f0dcae"), (1, "#dcc294")])
    )
    defs += (
        linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#ffe8ac", 0.9), (1, "#ffe0a0", 0)])
        + radial("fly", [(0, "#fdffb8", 1), (0.4, "#f4f790", 0.5), (1, "#f4f790", 0)])
        + linear("air", [(0, "#f8f6d8", 0), (1, "#f8f6dc", 0.5)], 0, 370, 0, 450, True)
    )
    b = at(pad(r, 30, 450, 190, 104, -16, LINE, drops=6, lw=3), 20, 140) + at(bloom(112, 362, 0.9, 86), 112, 40) + "\n"
    b += float_(r, 470, 432, 76) + frog(470, 426, 0.92) + float_(r, 590, 438, 54) + bloom(590, 432, 0.8) + "\n"
    b += pad(r, 742, 450, 232, 124, 10, LINE, drops=7, lw=3) + pad(r, 664, 450, 120, 76, -10, LINE, drops=4) + "\n"
    # a leaf poled like a boat
    b += (
        ellipse(900, 438, 110, 9, "#86ac96", fill_opacity=0.35)
        + path("M806 404C820 440 980 440 1000 400C990 410 960 414 904 414C850 414 818 412 806 404z", "url(#under)", LINE, 2.8)
        + ellipse(903, 405, 97, 11, "url(#top)", stroke=LINE, stroke_width=2.8)
        + bloom(870, 404, 0.7)
        + path("M946 404V330Q946 320 934 322", "none", "#7a6a50", 5)
        + lantern(932, 324, 0.8, glow="url(#glow)")
    )
    b += (
        shelter(r, 1130)
        + "\n"
        + pad(r, 1330, 450, 176, 110, 12, LINE, drops=6, lw=3)
        + at(pad(r, 1408, 450, 96, 70, 8, LINE, drops=4), 1408, 90)
        + bloom(1266, 372, 1, 76)
        + float_(r, 1344, 440, 50)
        + frog(1344, 434, 0.62, True)
        + "\n"
    )
    b += box(0, 370, W, 80, "url(#air)")
    b += "".join(
        at(fly(x, y, s), x, 16) for x, y, s in [(r.uniform(10, W - 10), r.uniform(300, 432), r.uniform(0.8, 1.3)) for i in range(40)]
    ) + path(rain(r, 60, 40, 440, 48), "none", "#fdfdf0", 2.2, stroke_opacity=0.45)
    save("lotus-3-near", defs, b, "leaves large as boats and roofs, fireflies under them")


def ground():
    r = random.Random(25)
    defs = linear("wood", [(0, "#f6f4de"), (0.03, "#e8e6cf"), (0.3, "#e2e2cc"), (1, "#cdd1ba")], 0, 446, 0, H, True)
    b = ""
    lite = dark = gap = ends = ""
    # boards run away from the viewer, their far ends uneven over the water
    m = 34
    u = W / m
    lean = 46
    e = 2.6
    for i in range(m):
        x = i * u
        t = 446 + r.uniform(-3, 4)
        f = (r.uniform(0, 0.34), r.uniform(0.5, 1), r.uniform(0.34, 0.8))[i % 3]
        w = u + r.uniform(-1, 1)
        for dx in (0, W):
            X = x + dx
            q = f"M{num(X)} {num(t)}h{num(u-e)}L{num(X+u-e-lean)} {H}h{num(e-u)}z"
            if X - lean > W:
                continue
            ends += q
            if f < 0.34:
                lite += q
            elif f < 0.6:
                dark += q
            gap += f"M{num(X+u-e)} {num(t+2)}h{num(e)}L{num(X+u-lean*1)} {H}h{num(-e-.8)}z"
    b += (
        box(0, 450, W, H - 450, "#c9cdb2")
        + path(ends, "url(#wood)")
        + path(lite, "#fffef0", fill_opacity=0.2)
        + path(dark, "#93a888", fill_opacity=0.12)
        + "\n"
    )
    # beams shine through where the boards are nailed down
    for y, h in ((470, 3), (560, 5), (690, 7)):
        b += box(0, y, W, h, "#93a888", fill_opacity=0.13) + path(
            "".join(circle_path((i + 0.5) * u - lean * (y - 446) / 322, y + h / 2, h * 0.34) for i in range(m + 2)),
            "#7f9478",
            fill_opacity=0.4,
        )
    # wet patches with rings of rain
    for x, y, w, h in (
        (120, 520, 110, 9),
        (420, 488, 90, 6),
        (610, 584, 140, 11),
        (900, 508, 110, 8),
        (1120, 600, 150, 12),
        (1360, 500, 100, 7),
        (300, 680, 160, 13),
        (820, 700, 160, 13),
        (1400, 690, 130, 12),
    ):
        o = ellipse(x, y, w, h, "#fbfff4", fill_opacity=0.55)
        for q in (-0.45, 0.1, 0.55):
            o += (
                f'<ellipse cx="{num(x+w*q)}" cy="{num(y+h*q*.4)}" rx="{num(h*1.7)}" ry="{num(h*.5)}" fill="none" stroke="#c3d6c0"'
                ' stroke-width="1.800"/>'
            )
        b += at(o, x, w)
    save("lotus-4-ground", defs, b, "wet boardwalk: pale, no outlines")


def front():
    r = random.Random(6)
    defs = (
        linear("top", [(0, "#a8cf84"), (1, "#3f8a68")], 0, 0, 0.4, 1)
        + linear("under", [(0, "#2f6a58"), (1, "#5f9a70")])
        + linear("pb", [(0, "#e8668c"), (1, "#ffb8ac")])
        + linear("pf", [(0, "#f990a8"), (1, "#ffeede")])
        + linear("roof", [(0, "#2c6656"), (0.6, "#4d8f6a"), (1, "#8fbf78")], 0, -20, 0, 110, True)
        + radial("fly", [(0, "#fdffb8", 1), (0.4, "#f4f790", 0.5), (1, "#f4f790", 0)])
    )
    L = "#23523f"
    b = ""

    def flower():
        o = ""
        for a in (-50, 50, -25, 25, 0):
            o += petal(a, 46, 13, "url(#pb)", "#8c3d62")
        for a in (-74, 74, -38, 38, 0):
            o += petal(a, 38 if a else 32, 12, "url(#pf)", "#8c3d62", 0, 2)
        return o

    defs += (
        '\n<g id="fl">'
        + flower()
        + "</g>"
        + "".join(
            f'<g id="p{i}">' + pad(r, 0, 0, 0, w, 0, L, squash=q, lw=l) + "</g>"
            for i, (w, q, l) in enumerate(((34, 0.2, 2.4), (72, 0.24, 3), (76, 0.22, 3)))
        )
    )
    for x, s, f in ((30, 34, 1), (96, 24, 0), (706, 34, 1), (1040, 28, 0), (1096, 34, 1), (1344, 32, 1)):
        b += at(
            ellipse(x, 637, s * 1.2, 5, "#4f6a50", fill_opacity=0.22)
            + use("p0", x, 632, round(s / 34, 2))
            + (use("fl", x, 631, 0.62) if f else ""),
            x,
            60,
        )
    b += "\n"
    for k in range(14):
        x = k * W / 14 + r.uniform(-8, 8)
        b += at(use(f"p{1+k%2}", x, 762, 1, 0, k % 3 == 0), x, 90)
    for k in range(7):
        x = (k + 0.5) * W / 7
        b += at(use("fl", x, 778, 1.06), x, 60)
    b += "\n"

    def leafroof():
        """rim of a leaf overhead, rain running off it"""
        k = 14
        rim = [(-206 + 412 * i / k, -34 + (138 + 10 * math.sin(i * 2.1)) * math.sin(math.pi * i / k) ** 0.72) for i in range(k + 1)]
        o = path(scallop(rim[::-1], 0.2) + "z", "url(#roof)", L, 3.4) + path(
            "".join(f"M{num(a*.12)} -40Q{num(a*.62)} {num(c*.3-10)} {num(a*.93)} {num(c-7)}" for a, c in rim[1:-1]),
            "none",
            "#b5d894",
            3.4,
            stroke_opacity=0.7,
        )
        for i in (2, 3, 5, 6, 8, 9, 11, 12):
            a, c = rim[i]
            l = (10, 24, 16, 30)[i % 4]
            o += path(f"M{num(a)} {num(c+2)}v{l}", "none", "#eafff0", 2.4, stroke_opacity=0.7) + path(
                f"M{num(a)} {num(c+l+2)}q-7 11 0 14q7 -3 0 -14z", "#f0fff4", "#5f9a88", 2
            )
        return o + fly(-70, 124, 1.2) + fly(96, 112, 1)

    b += at(leafroof(), 0, 210) + group(leafroof(), 750)
    save("lotus-5-front", defs, b, "pads and flowers below the feet, rims of leaves in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
