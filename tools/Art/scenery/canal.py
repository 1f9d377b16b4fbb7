"""the drowned canal town: late morning, drizzle"""
import math
import random

from scenery.shapes import cloud, lantern, leaf, lens, roof
from scenery.svg import H, W, circle_path, ellipse, group, linear, num, path, radial, save, scallop, smooth, wrap, xy

HORIZON = 326
QUAY = 446


def ring(x, y, w):
    return f"M{num(x-w)} {num(y)}a{num(w)} {num(w*.24)} 0 1 0 {num(2*w)} 0a{num(w)} {num(w*.24)} 0 1 0 {num(-2*w)} 0z"


def rain(r, k, y0, y1, l0, l1):
    d = ""
    for i in range(k):
        l = r.uniform(l0, l1)
        x = (i + r.random()) * W / k
        y = r.uniform(y0, y1 - l)
        d += f"M{num(x)} {num(y)}l{num(-l*.2)} {num(l)}"
    return d


def sky():
    r = random.Random(2)
    defs = linear("air", [(0, "#7d97a6"), (0.3, "#a3b6ba"), (0.62, "#cfd8cf"), (0.88, "#eeeddb"), (1, "#f7f1da")])
    defs += linear("water", [(0, "#e9ecdc"), (0.12, "#cddad2"), (0.3, "#b4cbc7"), (1, "#9dbcbc")])
    defs += (
        linear("c0", [(0, "#8ea6b2"), (1, "#a9bcc0")])
        + linear("c1", [(0, "#a9bcc3"), (1, "#c6d2cf")])
        + linear("c2", [(0, "#d6dfda"), (1, "#eceddf")])
    )
    defs += radial("halo", [(0, "#fffbe6", 0.95), (0.35, "#fff8de", 0.5), (1, "#fff8de", 0)])
    b = f'<rect width="{W}" height="{HORIZON}" fill="url(#air)"/>\n'
    b += wrap(ellipse(560, 236, 270, 170, "url(#halo)"), 290, 830) + '<circle cx="560" cy="232" r="40" fill="#fffdf0" fill-opacity=".9"/>\n'
    # three rolls of rain cloud, the lowest the palest; bellies of different width
    for f, y, h, s in (("url(#c2)", 176, 13, 5), ("url(#c1)", 124, 17, 8), ("url(#c0)", 72, 20, 3)):
        q = random.Random(s)
        cut = [0]
        while cut[-1] < W - 190:
            cut.append(cut[-1] + q.choice((56, 84, 120, 168)))
        m = [(c, y + q.uniform(-h, h) * 0.8) for c in cut] + [(W, 0)]
        m[-1] = (W, m[0][1])
        d = f"M0 -20V{num(m[0][1])}"
        for (a, c), (e, u) in zip(m, m[1:]):
            k = min(34, (e - a) * 0.26)
            d += f"C{num(a+(e-a)*.1)} {num(c+k)} {num(e-(e-a)*.1)} {num(u+k)} {num(e)} {num(u)}"
        b += path(d + "V-20z", f) + "\n"
    for d, x0, x1 in (
        (cloud(90, 232, 170, [(40, 12), (84, 20), (128, 13)], [(-70, 13, 110, 5), (120, 12, 120, 5)]), 0, 400),
        (cloud(820, 226, 190, [(40, 14), (90, 22), (140, 14)], [(-70, 13, 110, 5), (150, 12, 120, 5)]), 740, 1100),
        (cloud(1210, 262, 170, [(40, 11), (84, 17), (128, 12)], [(-70, 12, 110, 5), (120, 12, 120, 5)]), 1130, 1460),
    ):
        b += wrap(path(d, "#f5f3e4", fill_opacity=0.75), x0, x1)
    b += path(rain(r, 90, 40, HORIZON - 10, 26, 60), "none", "#f4f6ee", 1.6, stroke_opacity=0.5) + "\n"
    b += f'<rect y="{HORIZON}" width="{W}" height="{H-HORIZON}" fill="url(#water)"/>'
    d = ""
    y = HORIZON + 4
    while y < QUAY + 6:
        w = 30 + (y - HORIZON) * 0.5
        d += lens(560 + r.uniform(-12, 12), y, w * r.uniform(0.7, 1.1), 2 + (y - HORIZON) * 0.02)
        y += 7 + (y - HORIZON) * 0.05
    b += path(d, "#fffdf0", fill_opacity=0.8) + "\n"
    save("canal-1-sky", defs, b, "rain clouds over the flooded canals, a white sun behind them")


def gable(x, y, w, h, steps=3, tilt=0, wall="url(#wallFar)", tile="url(#tileFar)"):
    """far house end with a stepped top, standing in the water"""
    xs = [w * (1 - i / steps * 0.78) for i in range(steps)]
    d = f"M{-w} 30V{num(-h*.55)}"
    caps = ""
    for i in range(steps):
        a = xs[i]
        c = -h * 0.55 - h * 0.45 * (i + 1) / steps
        e = xs[i + 1] if i + 1 < steps else 0
        d += f"M{num(-a)} 30V{num(c)}H{num(a)}V30z"
        caps += (
            f"M{num(-a-5)} {num(c-5)}Q{num(-a+2)} {num(c+1)} {num(-e-2 if e else 0)} {num(c+1)}V{num(c+6)}H{num(-a-2)}zM{num(a+5)}"
            f" {num(c-5)}Q{num(a-2)} {num(c+1)} {num(e+2 if e else 0)} {num(c+1)}V{num(c+6)}H{num(a+2)}z"
        )
    return group(
        path(d, wall)
        + path(caps, tile)
        + path(
            f"M{num(-w*.2)} {num(-h*.3)}h{num(w*.4)}v{num(-h*.22)}q{num(-w*.2)} {num(-h*.12)} {num(-w*.4)} 0z", "#8fa5a8", fill_opacity=0.7
        ),
        x,
        y,
        1,
        None,
        tilt,
    )


def farroof(x, y, w, h, tilt=0):
    d = (
        f"M{num(-w)} {num(-h*.06)}Q{num(-w*.62)} {num(-h*.2)} {num(-w*.5)} {num(-h)}H{num(w*.5)}Q{num(w*.62)} {num(-h*.2)} {num(w)}"
        f" {num(-h*.06)}L{num(w*.92)} 24H{num(-w*.92)}z"
    )
    o = path(d, "url(#tileFar)") + path(
        "".join(f"M{num(w*.5*t)} {num(-h+3)}Q{num(w*.6*t)} {num(-h*.3)} {num(w*.92*t)} 10" for t in (-0.8, -0.4, 0, 0.4, 0.8)),
        "none",
        "#eef0e4",
        2,
        stroke_opacity=0.35,
    )
    o += path(
        (
            f"M{num(-w*.5-7)} {num(-h-9)}Q{num(-w*.5)} {num(-h-1)} {num(-w*.36)} {num(-h-1)}H{num(w*.36)}Q{num(w*.5)} {num(-h-1)}"
            f" {num(w*.5+7)} {num(-h-9)}"
        ),
        "none",
        "#7f979f",
        5,
    )
    return group(o, x, y, 1, None, tilt)


def dragon():
    """stone head on a bent neck, nose to the left, the water on y 0"""
    S = "url(#stone)"
    K = "#6f8a8a"
    hi = "#f0eeda"
    o = ""
    # spines along the neck
    q = [(214, -176), (246, -160), (272, -134), (290, -102), (300, -66), (304, -28)]
    o += path(
        "".join(
            f"M{num(a-14)} {num(c+4)}Q{num(a+14)} {num(c-14)} {num(a+26)} {num(c-16)}Q{num(a+18)} {num(c+8)} {num(a+4)} {num(c+24)}z"
            for a, c in q
        ),
        "url(#stoneDark)",
    )
    o += path("M128 40C120 -20 128 -62 162 -92L206 -180C262 -160 302 -100 306 -20V40z", S)
    # belly plates and scales
    o += path("M128 40C120 -20 128 -62 162 -92L186 -80C160 -52 154 -16 160 40z", "#e6e6d2", fill_opacity=0.75) + path(
        "M127 -4q18 6 30 2M130 -26q18 6 30 0M137 -48q16 6 28 -2M149 -68q14 4 26 -4", "none", K, 2.4, stroke_opacity=0.6
    )
    sc = ""
    for i in range(8):
        for j in range(5):
            a = 180 + j * 25 + (i % 2) * 12 - max(0, 3 - i) * 2
            c = -126 + i * 20
            if a < 212 + (c + 170) * 0.75 and a < 292:
                sc += f"M{num(a-11)} {num(c)}q11 17 22 0"
    o += path(sc, "none", K, 2.4, stroke_opacity=0.5)
    # mane: round stone curls behind the cheek
    for a, c, s in ((196, -186, 25), (222, -160, 24), (224, -128, 23), (208, -98, 22), (182, -76, 20), (190, -150, 26), (186, -118, 24)):
        o += f'<circle cx="{a}" cy="{c}" r="{s}" fill="url(#curl)"/>' + path(
            (
                f"M{num(a+s*.62)} {c}a{num(s*.62)} {num(s*.62)} 0 1 0 {num(-s*.6)} {num(s*.6)}a{num(s*.34)} {num(s*.34)} 0 1 0"
                f" {num(-s*.3)} {num(-s*.55)}"
            ),
            "none",
            K,
            2.8,
            stroke_opacity=0.7,
        )
    # horns
    o += path(
        "M150 -182C172 -214 206 -226 258 -230M186 -212C194 -232 208 -244 226 -250M222 -227C236 -218 248 -212 264 -210",
        "none",
        "#7b9693",
        13,
    ) + path("M152 -186C174 -216 208 -229 254 -233M188 -216C196 -233 209 -244 223 -249", "none", hi, 3, stroke_opacity=0.7)
    # open mouth, the pearl, lower jaw
    o += path("M20 -112L160 -122L176 -78L92 -56L24 -70z", "#7d918e")
    o += path(
        "M176 -104C182 -66 150 -40 104 -38C66 -36 34 -40 16 -58C8 -68 10 -80 18 -84C26 -70 44 -66 66 -68C104 -70 136 -84 150 -106z", S
    )
    o += path("M38 -68l7 -17 9 16zM128 -84l4 -17 12 10z", hi)
    o += '<circle cx="84" cy="-86" r="50" fill="url(#glow)"/><circle cx="84" cy="-86" r="22" fill="url(#pearl)"/>' + path(
        "M70 -92q4 -11 14 -13", "none", "#fff", 3.4
    )
    o += path("M40 -42C36 -22 44 -10 34 4C54 -4 60 -20 58 -38zM68 -38C66 -18 76 -8 70 8C88 -4 92 -20 86 -38z", "url(#stoneDark)")
    # upper jaw, nose, brow
    o += path(
        (
            "M172 -96C150 -112 122 -112 96 -114C64 -116 38 -108 16 -100C0 -98 -8 -110 -6 -124C-10 -142 4 -158 24 -156C36 -154 42 -146 54"
            " -146C70 -146 76 -158 88 -172C106 -194 150 -200 180 -184C206 -168 204 -116 172 -96z"
        ),
        S,
    )
    o += path(
        "M-2 -128C-4 -142 8 -152 24 -150C36 -148 42 -140 54 -140C72 -140 80 -154 92 -168C110 -186 146 -192 172 -180",
        "none",
        hi,
        4,
        stroke_opacity=0.75,
    )
    o += path("M20 -128a11 11 0 1 0 -8 -9a6 6 0 1 0 6 -5", "none", K, 3.4) + path(
        "M20 -102l5 14 9 -17zM64 -113l6 15 9 -15zM100 -113l8 16 8 -14z", hi
    )
    o += path("M30 -104C60 -118 96 -120 126 -116", "none", K, 2.6, stroke_opacity=0.6)
    o += (
        ellipse(120, -150, 17, 15, "#f6f1dc")
        + '<circle cx="114" cy="-148" r="8" fill="#5d7678"/><circle cx="111" cy="-151" r="2.600" fill="#fffbe6"/>'
    )
    o += path(
        "M92 -158C96 -180 130 -186 154 -170C160 -178 170 -180 176 -176C170 -170 168 -160 162 -154C146 -168 116 -172 92 -158z",
        "url(#stoneDark)",
    )
    o += path("M158 -140C176 -160 198 -160 214 -170C210 -146 192 -126 166 -126z", "url(#curl)") + path(
        "M168 -136Q188 -142 202 -156", "none", K, 2.4, stroke_opacity=0.6
    )
    # whisker, moss, runnels
    o += path("M4 -108C-20 -92 -44 -96 -46 -74C-46 -58 -26 -58 -28 -72", "none", "#8aa3a1", 5.5)
    for pts in ([(136, -190), (148, -198), (162, -198), (176, -192), (186, -184)], [(232, -162), (246, -158), (258, -148), (268, -136)]):
        o += path(
            scallop(pts, 0.55)
            + f"Q{num(pts[-1][0]-4)} {num(pts[-1][1]+16)} {num((pts[0][0]+pts[-1][0])/2+3)} {num(pts[0][1]+11)}Q{num(pts[0][0]+6)}"
            f" {num(pts[0][1]+15)} {xy(pts[0])}z",
            "url(#moss)",
        )
    o += path(
        "M150 -92C152 -60 146 -30 148 2M60 -40C62 -26 58 -12 60 4M112 -38C114 -24 110 -10 112 4", "none", "#fbfcf2", 4, stroke_opacity=0.75
    )
    return o


def hills():
    r = random.Random(6)
    defs = (
        linear("tileFar", [(0, "#8ea5ab"), (1, "#b9c8c6")])
        + linear("wallFar", [(0, "#eef0e4"), (1, "#dbe3da")])
        + linear("range", [(0, "#b5c5c5"), (1, "#e4e8da")])
    )
    defs += (
        linear("stone", [(0, "#bcc9bd"), (0.5, "#a0b4ac"), (1, "#86a09e")], 0, 0, 0.5, 1)
        + linear("stoneDark", [(0, "#93a9a4"), (1, "#76918f")], 0, 0, 0.4, 1)
        + linear("curl", [(0, "#c6d0c2"), (1, "#88a19f")], 0, 0, 0.6, 1)
    )
    defs += (
        linear("moss", [(0, "#a8bd76"), (1, "#6f9867")])
        + radial("pearl", [(0, "#ffffff"), (0.5, "#fff3c8"), (1, "#f0cf8c")], 0.35, 0.35, 0.75)
        + radial("glow", [(0, "#fff0b4", 0.9), (0.5, "#fff0b4", 0.3), (1, "#fff0b4", 0)])
    )
    defs += linear("mist", [(0, "#eceddd", 0), (0.5, "#eceddd", 0.25), (1, "#f1f1e2", 0.92)], 0, 220, 0, 348, True)
    b = ""
    hs = [292, 280, 262, 250, 268, 288, 300, 290, 270, 276, 294, 302, 284, 258, 246, 262, 284, 298, 304, 300]
    pts = [(i * W / 20, hs[i]) for i in range(20)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b += path(smooth(ext) + f"V{HORIZON}H-300z", "url(#range)", fill_opacity=0.8) + "\n"
    # the drowned quarter: roofs and gables, each sunk a little differently
    o = ""
    mir = ""
    for x, y, w, h, k, t in (
        (30, 332, 34, 84, 3, -2),
        (112, 334, 58, 40, 0, 3),
        (186, 332, 28, 62, 2, -5),
        (560, 333, 60, 44, 0, -4),
        (638, 331, 36, 96, 3, 2),
        (706, 334, 52, 36, 0, 4),
        (792, 332, 30, 70, 2, 0),
        (880, 334, 64, 46, 0, -3),
        (962, 331, 38, 100, 3, -3),
        (1040, 333, 56, 38, 0, 2),
        (1112, 332, 28, 64, 2, 5),
        (1290, 334, 62, 44, 0, 3),
        (1368, 331, 34, 88, 3, 3),
        (1440, 334, 52, 38, 0, -4),
    ):
        q = gable(x, y, w, h, k, t) if k else farroof(x, y, w, h, t)
        o += wrap(q, x - w * 1.2, x + w * 1.2)
        mir += f"M{num(x-w*.95)} {HORIZON+6}h{num(w*1.9)}l{num(-w*.2)} {num(h*.5)}H{num(x-w*.75)}z"
    # leaning pagoda, only its upper floors are dry
    u = ""
    yy = 10
    for i, w in enumerate((56, 48, 40, 32)):
        h = 27 - i * 2
        u += path(f"M{num(-w*.6)} {yy}V{yy-h}H{num(w*.6)}V{yy}z", "url(#wallFar)") + path(
            "".join(f"M{num(a-4)} {yy-3}v-12q4 -6 8 0v12z" for a in (-w * 0.32, 0, w * 0.32)), "#8fa5a8", fill_opacity=0.8
        )
        yy -= h - 2
        u += path(
            (
                f"M{-w-4} {yy-7}Q{num(-w*.7)} {yy-4} {num(-w*.5)} {yy-16}H{num(w*.5)}Q{num(w*.7)} {yy-4} {w+4} {yy-7}Q{num(w*.7)} {yy+6} 0"
                f" {yy+6}Q{num(-w*.7)} {yy+6} {-w-4} {yy-7}z"
            ),
            "url(#tileFar)",
        )
        yy -= 14
    u += path(f"M0 {yy}v-30", "none", "#8ea5ab", 4) + circle_path(0, yy - 12, 6).join(('<path d="', '" fill="#a9bab6"/>'))
    o += group(u, 1206, 330, 1.06, None, 7)
    mir += f"M1150 {HORIZON+6}h112l-4 90h-70z"
    b += o + f'<rect y="220" width="{W}" height="{HORIZON-220}" fill="url(#mist)"/>\n'
    b += path(mir, "#8fadad", fill_opacity=0.25) + "\n"
    b += path(
        (
            "M392 392C376 410 384 436 400 444H552C572 430 574 408 566 392zM270 396C300 404 440 410 470 424C420 436 320 430 292 420C270 414"
            " 262 402 270 396z"
        ),
        "#88a6a6",
        fill_opacity=0.32,
    )
    b += group(dragon(), 264, 386, 0.98)
    # the waterline hides the neck's end
    b += path("M370 385Q470 396 580 385V446H370z", "url(#line)")
    defs += linear("line", [(0, "#c2d4ce"), (0.25, "#b9cfca", 0.8), (1, "#b9cfca", 0)])
    b += path(
        lens(470, 387, 112, 4) + lens(330, 394, 34, 2.4) + lens(432, 400, 60, 2.4) + lens(540, 402, 40, 2), "#fbfcf0", fill_opacity=0.9
    )
    d = ""
    for k in range(70):
        y = HORIZON + 8 + (k % 13) * 8 + r.uniform(-2, 2)
        w = r.uniform(18, 46) * (0.7 + (y - HORIZON) / 130)
        x = r.uniform(0, W)
        if not 250 < x < 600:
            d += lens(x, y, w, 1.6) + (lens(x - W, y, w, 1.6) if x + w > W else lens(x + W, y, w, 1.6) if x < w else "")
    b += path(d, "#f6f7ea", fill_opacity=0.5)
    save("canal-2-hills", defs, b, "roofs of the drowned quarter and the stone dragon that still holds its pearl")


EDGE = "#5f7880"


def window(x, y, w, h):
    return (
        f'<rect x="{num(x)}" y="{num(y)}" width="{num(w)}" height="{num(h)}" rx="3" fill="url(#lit)" stroke="#8a6a50"'
        ' stroke-width="2.600"/>'
        + path(f"M{num(x+w/3)} {num(y)}v{num(h)}M{num(x+w*2/3)} {num(y)}v{num(h)}M{num(x)} {num(y+h/2)}h{num(w)}", "none", "#a9825e", 1.7)
    )


def brolly(x, y, r, c, line, rot=0):
    """open paper umbrella seen from outside, its tip up"""
    o = path(
        (
            f"M{-r} 0C{num(-r*.92)} {num(-r*.5)} {num(-r*.4)} {num(-r*.7)} 0"
            f" {num(-r*.74)}C{num(r*.4)} {num(-r*.7)} {num(r*.92)} {num(-r*.5)} {r} 0Q{num(r*.8)} {num(-r*.14)} {num(r*.6)} {num(r*.03)}"
            f"Q{num(r*.4)} {num(-r*.12)} {num(r*.2)} {num(r*.04)}Q0"
            f" {num(-r*.1)} {num(-r*.2)} {num(r*.04)}Q{num(-r*.4)} {num(-r*.12)} {num(-r*.6)} {num(r*.03)}Q{num(-r*.8)} {num(-r*.14)}"
            f" {-r} 0z"
        ),
        c,
        line,
        2.6,
    )
    o += path(
        (
            f"M0 {num(-r*.74)}Q{num(-r*.5)} {num(-r*.5)} {num(-r*.6)} 0M0 {num(-r*.74)}Q{num(-r*.18)} {num(-r*.4)} {num(-r*.2)} 0M0"
            f" {num(-r*.74)}Q{num(r*.18)} {num(-r*.4)} {num(r*.2)} 0M0 {num(-r*.74)}Q{num(r*.5)} {num(-r*.5)} {num(r*.6)} 0"
        ),
        "none",
        line,
        1.6,
        stroke_opacity=0.55,
    )
    o += path(
        f"M{num(-r*.84)} {num(-r*.24)}Q0 {num(-r*.62)} {num(r*.84)} {num(-r*.24)}", "none", "#fff6e0", 2.6, stroke_opacity=0.8
    ) + path(f"M0 {num(-r*.74)}v-7", "none", line, 3.4)
    return group(o, x, y, 1, None, rot)


def horsehead(x, w, y, steps, h, flip=1):
    """white end wall with stepped, tiled top; returns wall and caps"""
    d = f"M{-w} 8"
    caps = ""
    u = w / steps
    tops = [y - h * i / steps for i in range(steps)]
    for i, t in enumerate(tops):
        d += f"V{num(t)}H{num(-w+u*(i+1))}"
    for i, t in reversed(list(enumerate(tops))):
        d += f"V{num(t)}H{num(w-u*i)}"
    d += "V8z"
    for s in (-1, 1):
        for i, t in enumerate(tops):
            a, e = s * (w - u * i + 6), s * (w - u * (i + 1))
            caps += f"M{num(a+s*3)} {num(t-12)}Q{num(a-s*6)} {num(t-4)} {num(e)} {num(t-5)}V{num(t+3)}H{num(a-s*2)}z"
    return path(d, "url(#wall)", "#8a9a98", 2.6) + path(caps, "url(#tile)", EDGE, 2.4)


def townhouse(x, y):
    """upper floor of a merchant's house, the lower one is under water"""
    o = ellipse(0, 8, 158, 9, "#7fa0a0", fill_opacity=0.35)
    o += path("M-96 6V-72H110V6z", "url(#wall)", "#8a9a98", 2.6)
    o += path("M-84 6V-20H102V6z", "#d9c7a8", "#a08a6a", 2.2) + path(
        "".join(f"M{a} 6v-26" for a in range(-70, 102, 14)), "none", "#b59d78", 2
    )
    for a in (-74, -18, 38):
        o += window(a, -62, 44, 36)
    o += path("M-92 6V-72M-24 6V-72M32 6V-72M104 6V-72", "none", "#7d5a44", 7) + path(
        "M-93 6V-72M-25 6V-72M31 6V-72M103 6V-72", "none", "#b98a66", 3
    )
    o += roof(8, -70, 142, 56, 84, "url(#tile)", EDGE, "#e6ebe4", 14, 13, 2.8, "#dfe7e2")
    o += (
        group(horsehead(0, 38, -92, 3, 52), -106, 0)
        + f'<circle cx="-106" cy="-84" r="10" fill="#a9bab8" stroke="#8a9a98" stroke-width="2.400"/>'
    )
    o += lantern(128, -64, 0.8, glow="url(#glow)") + lantern(92, -64, 0.6, glow="url(#glow)")
    # flower box, heron on the ridge
    o += path(scallop([(-78, -22), (-70, -28), (-58, -30), (-46, -30), (-34, -28), (-28, -22)], 0.5) + "z", "#9dbb7c", "#6d8f62", 2) + path(
        circle_path(-68, -27, 4) + circle_path(-54, -30, 4.4) + circle_path(-40, -28, 4), "#e98f7c"
    )
    o += (
        path("M60 -128v-15M66 -128v-15", "none", "#8a7a5c", 2.2)
        + path(
            (
                "M44 -146C50 -158 62 -162 72 -156C78 -162 70 -172 74 -180C78 -186 86 -184 86 -178L98 -174 85 -172C81 -168 88 -158 80"
                " -148C70 -140 54 -140 44 -146z"
            ),
            "#fbfaf0",
            "#8a9a98",
            2.4,
        )
        + '<circle cx="81" cy="-178" r="1.700" fill="#4a5a60"/>'
    )
    return group(o + path(lens(0, 8, 140, 2.6) + lens(-60, 13, 50, 2), "#fbfcf0", fill_opacity=0.9), x, y)


def willow(r, x, y, h, lean):
    o = path(
        (
            f"M{-9} 4C-6"
            f" {num(-h*.4)} {num(lean-8)} {num(-h*.5)} {num(lean-3)} {num(-h*.86)}L{num(lean+5)} {num(-h*.86)}C{num(lean+4)} {num(-h*.5)}"
            " 10"
            f" {num(-h*.3)} 11 4z"
        ),
        "url(#bark)",
        "#7a7258",
        2.6,
    )
    back = ""
    fr = ""
    lf = ""
    lb = ""
    for i in range(19):
        t = (i + 0.5) / 19 * 2 - 1
        a = lean + t * h * 0.62
        top = -h * (1.06 - 0.34 * abs(t) ** 2.2)
        l = h * r.uniform(0.42, 0.74) * (1 - 0.2 * abs(t))
        s = (
            f"M{num(lean)} {num(-h*.84)}Q{num(lean+t*h*.4)} {num(top-h*.12)} {num(a)} {num(top+h*.1)}Q{num(a+t*9)} {num(top+l*.6)}"
            f" {num(a+t*5-2)} {num(top+l)}"
        )
        L = ""
        for j in range(8):
            v = top + h * 0.08 + (l - h * 0.08) * j / 7.4
            u = a + t * 8 * math.sin(j / 7 * 3)
            L += leaf(u, v, 17, 70 if j % 2 else 112, 0.17)
        if i % 2:
            fr += s
            lf += L
        else:
            back += s
            lb += L
    return group(
        path(back, "none", "#93a878", 2) + path(lb, "#9db886") + o + path(fr, "none", "#87a065", 2.2) + path(lf, "url(#leaf)"), x, y
    )


def bridge(x, y):
    """the crown of an arched bridge, the rest is drowned"""
    o = ellipse(0, 8, 190, 9, "#7fa0a0", fill_opacity=0.35)
    o += path(
        "M-186 8C-130 -10 -84 -52 -40 -64Q0 -74 40 -64C84 -52 130 -10 186 8H92C84 -24 44 -42 0 -42C-44 -42 -84 -24 -92 8z",
        "url(#slab)",
        "#7d908f",
        3,
    )
    o += path("M-92 8C-84 -24 -44 -42 0 -42C44 -42 84 -24 92 8", "none", "#f8f7ea", 5.5) + path(
        "M-76 -14l-12 -12M-50 -31l-9 -14M-18 -41l-3 -16M18 -41l3 -16M50 -31l9 -14M76 -14l12 -12M-130 -8l-30 10M130 -8l30 10",
        "none",
        "#9fb0ac",
        2.2,
    )
    # parapet with little lions
    f = lambda a: -64 * math.cos(min(1, abs(a) / 186) * math.pi / 2) ** 1.25 - 6
    xs = list(range(-150, 151, 50))
    o += path("M" + "L".join(f"{a} {num(f(a)-17)}" for a in range(-150, 151, 10)), "none", "#8a9a98", 8) + path(
        "M" + "L".join(f"{a} {num(f(a)-17)}" for a in range(-150, 151, 10)), "none", "#eceee2", 3.6
    )
    for a in xs:
        o += (
            path(f"M{a-5} {num(f(a)+4)}v-26h10v26z", "#e4e8dc", "#8a9a98", 2.2)
            + f'<circle cx="{a}" cy="{num(f(a)-27)}" r="6.500" fill="#eef0e4" stroke="#8a9a98" stroke-width="2.200"/>'
        )
    return group(o + path(lens(0, 9, 84, 2.4) + lens(-130, 11, 46, 2) + lens(130, 11, 46, 2), "#fbfcf0", fill_opacity=0.9), x, y)


def sampan(x, y, s=1):
    o = ellipse(0, 9, 104, 7, "#7fa0a0", fill_opacity=0.4)
    o += path("M-44 -6L-28 -74", "none", "#8a6a4c", 4) + brolly(-24, -70, 52, "url(#oil)", "#a8733a", 6)
    o += (
        path("M34 -8V-34Q34 -40 42 -40H62Q70 -40 70 -34V-8z", "#c9a06e", "#8a6242", 2.4)
        + path("M34 -26h36M52 -40v32", "none", "#a5794e", 2)
        + path(circle_path(43, -44, 6) + circle_path(55, -46, 6.5) + circle_path(64, -43, 5.5), "#f0a25c", "#b0652c", 2)
    )
    o += path(
        "M-108 -26C-92 -10 -74 -6 -56 -6H64C84 -8 98 -16 110 -30L120 -27C110 -4 94 8 72 10H-62C-88 8 -106 -6 -116 -22z",
        "url(#hull)",
        "#7a5638",
        2.8,
    ) + path("M-104 -16C-90 -2 -74 2 -58 2H66C86 0 100 -8 110 -20", "none", "#ecc994", 2.8)
    return group(o + path(lens(0, 10, 84, 2.4) + lens(90, 12, 30, 2), "#fbfcf0", fill_opacity=0.9), x, y, s)


def temple(x, y):
    """two roofs of the tower that stood over the market square, with its bell"""
    o = ellipse(0, 8, 136, 9, "#7fa0a0", fill_opacity=0.35) + roof(0, 8, 138, 50, 76, "url(#tile)", EDGE, None, 16, 13, 2.8, "#dfe7e2")
    o += (
        path("M-64 -40V-98H64V-40z", "#f1efdf", "#8a9a98", 2.4)
        + path("M-60 -40V-54H60V-40M-60 -54H60", "none", "#b5604c", 3)
        + path("".join(f"M{a} -40v-14" for a in range(-48, 60, 12)), "none", "#b5604c", 2.4)
    )
    o += path(
        "M0 -100v10M-14 -58C-18 -62 -14 -66 -14 -76C-14 -92 14 -92 14 -76C14 -66 18 -62 14 -58z", "url(#bell)", "#7c6a34", 2.6
    ) + path("M-13 -68h26", "none", "#7c6a34", 2)
    o += path("M-61 -38V-98M61 -38V-98M-30 -54V-98M30 -54V-98", "none", "#84463a", 8) + path(
        "M-62 -38V-98M60 -38V-98M-31 -54V-98M29 -54V-98", "none", "#cf7a62", 3.6
    )
    o += roof(0, -95, 108, 56, 36, "url(#tile)", EDGE, "#e6ebe4", 16, 9, 2.8, "#dfe7e2") + path(
        "M-6 -152Q0 -170 6 -152z", "#e8b452", "#8d5a1c", 2
    )
    o += lantern(-88, -94, 0.7, glow="url(#glow)") + lantern(88, -94, 0.7, glow="url(#glow)")
    return group(o + path(lens(0, 9, 120, 2.6) + lens(-70, 14, 44, 2), "#fbfcf0", fill_opacity=0.9), x, y)


def near():
    r = random.Random(14)
    defs = (
        linear("tile", [(0, "#a7b9bd"), (0.6, "#8299a2"), (1, "#748d97")], 0, 0, 0.3, 1)
        + linear("wall", [(0, "#e4e8de"), (1, "#faf8ea")])
        + linear("lit", [(0, "#ffd995"), (1, "#fff0c8")])
        + linear("slab", [(0, "#dfe3d6"), (1, "#b4c3be")])
    )
    defs += (
        linear("hull", [(0, "#d9ad78"), (1, "#a87a52")])
        + linear("oil", [(0, "#ffdc86"), (1, "#eeab52")], 0, 0, 0.6, 1)
        + linear("bark", [(0, "#c0b490"), (1, "#9a9072")], 0, 0, 1, 0)
        + linear("leaf", [(0, "#c3d08a"), (1, "#8cb074")])
        + linear("bell", [(0, "#ecd48a"), (1, "#b0924c")], 0, 0, 1, 0.3)
    )
    defs += linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3) + radial(
        "glow", [(0, "#ffe2a0", 0.85), (0.5, "#ffd596", 0.3), (1, "#ffd596", 0)]
    )
    defs += linear("air", [(0, "#eef0e2", 0), (0.5, "#eef0e2", 0.3), (1, "#f2f2e4", 0.6)], 0, 356, 0, 452, True)
    b = path(rain(r, 70, 10, 330, 22, 48), "none", "#f4f6ee", 1.8, stroke_opacity=0.55) + "\n"
    b += wrap(townhouse(118, 418), -50, 290) + "\n" + sampan(622, 430, 0.86) + "\n"
    b += willow(r, 792, 392, 204, -14) + bridge(860, 422) + "\n" + temple(1192, 420) + "\n" + sampan(1386, 434, 0.72) + "\n"
    for x in (330, 500, 1010, 1450):
        b += (
            path(f"M{x} 440v-34", "none", "#7a6a58", 10)
            + path(f"M{x-1} 440v-34", "none", "#c0a684", 4.6)
            + path(lens(x, 440, 14, 2), "#fbfcf0")
        )
    b += path("M330 412Q280 440 244 414", "none", "#b09a78", 2.4)
    d = ""
    for k in range(64):
        x = r.uniform(10, W - 10)
        y = r.uniform(388, 442)
        w = r.uniform(5, 12)
        if x < 240 or 560 < x < 690 or 740 < x < 980 or 1060 < x < 1440:
            y = r.uniform(431, 441)
        d += ring(x, y, w) + (ring(x, y, w * 0.45) if k % 2 else "")
    b += path(d, "none", "#fbfcf2", 1.5, stroke_opacity=0.85) + f'<rect y="356" width="{W}" height="96" fill="url(#air)"/>'
    save("canal-3-near", defs, b, "what is left above the water: upper floors, the crown of a bridge, boats")


def ground():
    r = random.Random(5)
    defs = linear("quay", [(0, "#f0eee2"), (0.3, "#e6e7dd"), (0.7, "#dbe0d9"), (1, "#c3cecb")], 0, 446, 0, H, True) + linear(
        "lip", [(0, "#b5c4c1"), (1, "#cfd8d2")]
    )
    b = (
        f'<rect y="440" width="{W}" height="16" fill="url(#lip)"/><rect y="442" width="{W}" height="5" fill="#faf8ec"/><rect y="452"'
        f' width="{W}" height="{H-452}" fill="url(#quay)"/>\n'
    )
    ys = [452, 468, 490, 520, 560, 612, 680, 770]
    lite = ""
    dark = ""
    for k, (a, c) in enumerate(zip(ys, ys[1:])):
        m = (15, 13, 12, 10, 9, 8, 7)[k]
        u = W / m
        for i in range(m):
            x0 = (i + (k % 2) * 0.5 + r.uniform(-0.1, 0.1)) * u
            w = u * r.uniform(0.84, 0.95)
            h = c - a - 3
            q = min(8, h * 0.3)
            d = ""
            for dx in (0, -W, W):
                if -w < x0 + dx < W:
                    d += (
                        f"M{num(x0+dx+q)} {num(a+1)}h{num(w-2*q)}q{num(q)} 0 {num(q)} {num(q)}v{num(h-2*q)}q0"
                        f" {num(q)} {num(-q)} {num(q)}h{num(-w+2*q)}q{num(-q)} 0 {num(-q)} {num(-q)}v{num(-h+2*q)}q0"
                        f" {num(-q)} {num(q)} {num(-q)}z"
                    )
            f = r.random()
            if f < 0.4:
                lite += d
            elif f < 0.66:
                dark += d
    b += path(lite, "#fffdf4", fill_opacity=0.28) + path(dark, "#8fa9a9", fill_opacity=0.09) + "\n"
    d = ""
    e = ""
    for x, y, w, h in (
        (120, 486, 92, 7),
        (420, 528, 120, 9),
        (700, 476, 84, 6),
        (905, 556, 130, 10),
        (1180, 500, 100, 7),
        (1400, 580, 120, 10),
        (240, 640, 140, 11),
        (760, 690, 160, 13),
        (1120, 660, 130, 11),
    ):
        for dx in (0, W, -W):
            if -w < x + dx < W + w:
                d += lens(x + dx, y, w, h * 1.7) + lens(x + dx + w * 0.5, y + h * 0.6, w * 0.5, h)
                e += lens(x + dx - w * 0.1, y - h * 0.3, w * 0.5, h * 0.4)
    b += path(d, "#c9dad8", fill_opacity=0.6) + path(e, "#fcfcf2", fill_opacity=0.75)
    save("canal-4-ground", defs, b, "wet quay stones: pale, no outlines")


def front():
    r = random.Random(31)
    defs = (
        linear("blade", [(0, "#a9c47e"), (1, "#5d8f62")], 0, 0, 0.3, 1)
        + linear("dark", [(0, "#5d8870"), (1, "#3d6658")], 0, 0, 0.2, 1)
        + linear("oil", [(0, "#ffd67c"), (1, "#e89a44")], 0, 0, 0.6, 1)
        + linear("red", [(0, "#f0876a"), (1, "#bf4a3a")], 0, 0, 0.6, 1)
        + linear("teal", [(0, "#9fcfc4"), (1, "#4f8f8c")], 0, 0, 0.6, 1)
        + linear("pad", [(0, "#9cc08a"), (1, "#5a9074")], 0, 0, 0.4, 1)
        + linear("rope", [(0, "#e3c492"), (1, "#b08a5c")])
    )
    b = ""

    def iris(x, y, s=1):
        back = ""
        fr = ""
        for i in range(9):
            t = i / 8 - 0.5
            l = t * 46
            h = 30 * (1 - 1.1 * abs(t) ** 1.7)
            d = f"M{num(t*20-3)} 1Q{num(l*.2-3)} {num(-h*.6)} {num(l)} {num(-h)}Q{num(l*.3+5)} {num(-h*.4)} {num(t*20+3)} 1z"
            if i % 2:
                back += d
            else:
                fr += d
        o = ellipse(0, 1, 26, 4, "#4f6a70", fill_opacity=0.2) + path(back, "url(#dark)") + path(fr, "url(#blade)", "#33584c", 1.8)
        for u, v in ((-11, -25), (12, -26)):
            o += (
                path(
                    f"M{u} {v+6}C{u-9} {v+5} {u-9} {v-3} {u-4} {v-2}Q{u} {v-9} {u+4} {v-2}C{u+9} {v-3} {u+9} {v+5} {u} {v+6}z",
                    "#b9aee6",
                    "#5d5590",
                    1.8,
                )
                + f'<circle cx="{u}" cy="{v+1}" r="1.700" fill="#ffe08a"/>'
            )
        return group(o, x, y, s)

    def coil(x, y):
        o = ellipse(0, 1, 30, 5, "#4f6a70", fill_opacity=0.22)
        for k, (w, v) in enumerate(((25, -5), (22, -12), (18, -19))):
            o += ellipse(0, v, w, 7, "url(#rope)", stroke="#7a5a3a", stroke_width=2.2)
        return group(
            o
            + ellipse(0, -21, 9, 3, "#8a6a46")
            + path("M22 -4Q36 2 46 -3", "none", "#7a5a3a", 6)
            + path("M22 -4Q36 2 46 -3", "none", "#dcb988", 2.6),
            x,
            y,
        )

    for x, q in ((26, 1), (70, 0.86), (664, 0.9), (718, 1.02), (1010, 0.94), (1086, 0.8), (1330, 1)):
        b += wrap(iris(x, 634, q), x - 40, x + 40)
    b += coil(126, 634) + coil(1046, 636) + "\n"
    # the lowest forty pixels: umbrellas put down to drip between lotus leaves
    for k in range(15):
        x = k * W / 15 + r.uniform(-12, 12)
        w = r.uniform(50, 64)
        y = 772
        b += wrap(
            path(
                (
                    f"M{num(x-w)} {y}C{num(x-w)} {num(y-22)} {num(x-w*.4)} {num(y-30)} {num(x)} {num(y-24)}C{num(x+w*.4)} {num(y-32)}"
                    f" {num(x+w)} {num(y-22)} {num(x+w)} {y}z"
                ),
                "url(#pad)",
                "#33584c",
                2.4,
            )
            + path(
                (
                    f"M{num(x)} {num(y-22)}Q{num(x-w*.4)} {num(y-16)} {num(x-w*.7)} {num(y-6)}M{num(x)} {num(y-22)}Q{num(x+w*.4)}"
                    f" {num(y-16)} {num(x+w*.7)} {num(y-6)}"
                ),
                "none",
                "#d5e4b4",
                2,
            ),
            x - w,
            x + w,
        )
    for i, (x, t) in enumerate(((60, -8), (262, 7), (470, -6), (676, 9), (884, -7), (1092, 6), (1296, -9), (1460, 8))):
        b += wrap(
            brolly(
                x, 776, (52, 46, 50)[i % 3], *((("url(#oil)", "#8a5a26"), ("url(#red)", "#7d2c28"), ("url(#teal)", "#2f5f62"))[i % 3]), t
            ),
            x - 60,
            x + 60,
        )
    b += "\n"

    def hang(s, m):
        o = path("M-6 -10C30 4 80 8 150 2", "none", "#5a5a40", 7) + path("M-6 -10C30 4 80 8 150 2", "none", "#a9a070", 3)
        back = ""
        fr = ""
        st = ""
        for i in range(m):
            x = 8 + i * 138 / m
            l = r.uniform(64, 132) * (1 - 0.35 * i / m)
            st += f"M{num(x)} 0Q{num(x+8)} {num(l*.5)} {num(x+2)} {num(l)}"
            d = ""
            k = int(l / 13)
            for j in range(k):
                t = (j + 1) / k
                d += leaf(x + 16 * t * (1 - t) + 2 * t, l * t - 6, 19, 62 if j % 2 else 118, 0.16)
            if i % 2:
                back += d
            else:
                fr += d
        o += path(st, "none", "#4f7a58", 2) + path(back, "url(#dark)") + path(fr, "url(#blade)", "#33584c", 1.7)
        return o

    A = hang(1, 9)
    B = hang(1, 8)
    b += wrap(group(A, 0, 0) + group(B, 0, 0, -1, 1), -160, 160) + group(B, 752, 0, 0.94) + group(A, 748, 0, -0.94, 0.94)
    save("canal-5-front", defs, b, "irises and rope below the feet, umbrellas at the edge, willow in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
