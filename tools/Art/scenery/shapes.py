"""Things that several places have: clouds, rocks, bamboo, roofs, lanterns."""
import math

from scenery.svg import W, capsule, circle_path, ellipse, group, num, path, scallop, smooth, spline, use, walk, xy


def lantern(x, y, s=1, body="url(#lamp)", line="#9c3b22", tassel="#d9903c", glow=None, rot=0):
    """hangs from x y"""
    o = ""
    if glow:
        o += f'<circle cx="0" cy="20" r="46" fill="{glow}"/>'
    o += path("M0 -2V6M0 34V50", "none", tassel, 2.2) + path("M-3 50h6l1 9h-8z", tassel)
    o += path("M-9 7C-24 10 -24 32 -9 35H9C24 32 24 10 9 7z", body, line, 2.4)
    o += path("M-4 7C-12 14 -12 28 -4 35M4 7C12 14 12 28 4 35", "none", line, 1.4, stroke_opacity=0.55)
    o += path("M-9 3.500h18v5h-18zM-9 33h18v5h-18z", "#e8b452", "#8d5a1c", 1.6)
    return group(o, x, y, s, None, rot)


def roof(cx, y, w, h, rw, fill, line, ridge, up=12, tiles=9, lw=2.4, band=None, shine="#fff"):
    """sweeping roof seen from the front: y is the eave, w and rw half the eave and half the ridge"""
    L = (
        lambda s: (
            f"M{num(cx+rw*s)} {num(y-h+3)}C{num(cx+s*(rw+(w-rw)*.22))} {num(y-h*.48)} {num(cx+s*w*.72)} {num(y-h*.16)} {num(cx+s*w*.96)}"
            f" {num(y-up*abs(s)**3)}"
        )
    )
    d = (
        f"M{num(cx-w)} {num(y-up)}C{num(cx-w*.78)} {num(y-h*.14-up*.3)} {num(cx-rw-(w-rw)*.22)} {num(y-h*.5)} {num(cx-rw)} {num(y-h)}"
        f"Q{num(cx)} {num(y-h+4)} {num(cx+rw)} {num(y-h)}C{num(cx+rw+(w-rw)*.22)} {num(y-h*.5)} {num(cx+w*.78)} {num(y-h*.14-up*.3)}"
        f" {num(cx+w)} {num(y-up)}"
        f"C{num(cx+w*.8)} {num(y+5)} {num(cx+w*.4)} {num(y+6)} {num(cx)} {num(y+6)}C{num(cx-w*.4)} {num(y+6)} {num(cx-w*.8)} {num(y+5)}"
        f" {num(cx-w)} {num(y-up)}z"
    )
    o = path(d, fill, line, lw)
    o += path("".join(L(-0.84 + 1.68 * i / (tiles - 1)) for i in range(tiles)), "none", line, 1.5, stroke_opacity=0.45)
    if band:
        o += path(
            (
                f"M{num(cx-w*.93)} {num(y-up*.55)}C{num(cx-w*.7)} {num(y+2)} {num(cx-w*.4)} {num(y+3)} {num(cx)} {num(y+3)}"
                f"C{num(cx+w*.4)} {num(y+3)} {num(cx+w*.7)} {num(y+2)} {num(cx+w*.93)} {num(y-up*.55)}"
            ),
            "none",
            band,
            3,
        )
    if not ridge:
        return o
    o += path(
        (
            f"M{num(cx-rw-5)} {num(y-h-7)}Q{num(cx-rw)} {num(y-h+1)} {num(cx-rw*.5)} {num(y-h+1)}H{num(cx+rw*.5)}Q{num(cx+rw)}"
            f" {num(y-h+1)} {num(cx+rw+5)} {num(y-h-7)}"
        ),
        "none",
        line,
        7,
    )
    o += path(
        (
            f"M{num(cx-rw-5)} {num(y-h-7)}Q{num(cx-rw)} {num(y-h+1)} {num(cx-rw*.5)} {num(y-h+1)}H{num(cx+rw*.5)}Q{num(cx+rw)}"
            f" {num(y-h+1)} {num(cx+rw+5)} {num(y-h-7)}"
        ),
        "none",
        ridge,
        3,
    )
    return o


def leaf(x, y, l, a, b=0.16):
    """pointed leaf from x y, length l, direction a (degrees, 0 right, 90 down)"""
    r = math.radians(a)
    c, s = math.cos(r), math.sin(r)
    q = lambda u, v: (x + u * c - v * s, y + u * s + v * c)
    return f"M{xy((x,y))}Q{xy(q(l*.35,-l*b))} {xy(q(l,0))}Q{xy(q(l*.35,l*b))} {xy((x,y))}z"


def lens(x, y, w, h):
    """a sliver lying on the water or the ground"""
    return f"M{num(x-w)} {num(y)}Q{num(x)} {num(y-h)} {num(x+w)} {num(y)}Q{num(x)} {num(y+h)} {num(x-w)} {num(y)}z"


def stonelamp(x, y, s=1):
    o = (
        ellipse(2, 1, 26, 5, "#c99a74", fill_opacity=0.3)
        + path("M-20 0V-9H20V0zM-8 -9L-6 -42H6L8 -9zM-17 -42H17L13 -50H-13z", "url(#stone)", "#a08a80", 2.4)
        + path("M-12 -50V-70H12V-50z", "url(#lit)", "#a08a80", 2.4)
        + path("M0 -50v-20", "none", "#c99a64", 2)
    )
    o += (
        path("M-25 -66Q-12 -72 -9 -84H9Q12 -72 25 -66Q12 -63 0 -63Q-12 -63 -25 -66z", "url(#stone)", "#a08a80", 2.4)
        + path("M-21 -69Q-10 -73 -8 -84Q0 -90 8 -84Q10 -73 21 -69Q10 -75 0 -74Q-10 -75 -21 -69z", "#ffffff")
        + f'<circle cx="0" cy="-60" r="30" fill="url(#glow)"/>'
    )
    return group(o, x, y, s)


def cloud(x, y, w, humps, tails=()):
    """flat-bottomed cloud: a long bar, round humps on it, thin bars trailing beside"""
    d = capsule(x, y, w, 9)
    for hx, r in humps:
        d += f"M{num(x+hx-r)} {num(y)}a{num(r)} {num(r)} 0 0 1 {num(2*r)} 0z"
    for tx, ty, tw, r in tails:
        d += capsule(x + tx, y + ty, tw, r)
    return d


ROCKS = {  # silhouettes, clockwise from the lower left: across, up
    "tower": [
        (-0.62, 0),
        (-0.54, 0.22),
        (-0.5, 0.42),
        (-0.4, 0.5),
        (-0.37, 0.64),
        (-0.34, 0.82),
        (-0.2, 0.96),
        (0, 1),
        (0.17, 0.95),
        (0.27, 0.8),
        (0.3, 0.67),
        (0.43, 0.6),
        (0.49, 0.42),
        (0.53, 0.2),
        (0.66, 0),
    ],
    "lean": [
        (-0.5, 0),
        (-0.42, 0.28),
        (-0.45, 0.54),
        (-0.53, 0.72),
        (-0.48, 0.89),
        (-0.26, 1),
        (0, 0.975),
        (0.2, 0.885),
        (0.3, 0.7),
        (0.35, 0.5),
        (0.47, 0.25),
        (0.64, 0),
    ],
    "horn": [
        (-0.6, 0),
        (-0.48, 0.3),
        (-0.42, 0.55),
        (-0.3, 0.78),
        (-0.16, 0.95),
        (0.02, 1),
        (0.15, 0.92),
        (0.22, 0.75),
        (0.38, 0.66),
        (0.46, 0.5),
        (0.5, 0.25),
        (0.6, 0),
    ],
    "block": [
        (-0.56, 0),
        (-0.5, 0.3),
        (-0.5, 0.6),
        (-0.46, 0.82),
        (-0.34, 0.93),
        (-0.12, 0.965),
        (0.02, 1),
        (0.22, 0.99),
        (0.4, 0.9),
        (0.47, 0.74),
        (0.46, 0.5),
        (0.52, 0.25),
        (0.62, 0),
    ],
    "dome": [(-0.6, 0), (-0.52, 0.4), (-0.4, 0.76), (-0.18, 0.97), (0.06, 1), (0.3, 0.86), (0.46, 0.5), (0.58, 0)],
}


def rock(kind, x, w, top, flip=False, base=338):
    q = ROCKS[kind]
    if flip:
        q = [(-a, v) for a, v in q][::-1]
    return [(x + a * w, base - v * (base - top)) for a, v in q]


def grooves(r, pts, k, fall=0.45, lo=0.12):
    """clefts running down from under the top, inside the silhouette"""
    line = spline(pts)
    xs = [q[0] for q in line]
    top = min(q[1] for q in line)
    base = pts[0][1]
    d = ""
    mid = [q for q in line if q[1] < base - (base - top) * 0.35]
    x0, x1 = min(q[0] for q in mid) + 7, max(q[0] for q in mid) - 7
    for i in range(k):
        u = x0 + (x1 - x0) * (i + 0.5 + r.uniform(-0.25, 0.25)) / k
        over = [q[1] for q in line if abs(q[0] - u) < 5]
        y0 = (min(over) if over else top) + (base - top) * r.uniform(lo, lo + 0.14)
        y1 = y0 + (base - top) * r.uniform(fall * 0.6, fall)
        y1 = min(y1, base - 12)
        if y1 - y0 < 16:
            continue
        m = r.uniform(-4, 4)
        b = r.uniform(2.5, 5)
        d += (
            f"M{num(u)} {num(y0)}C{num(u+m+b)} {num(y0+(y1-y0)*.3)} {num(u+m)} {num(y0+(y1-y0)*.7)} {num(u+m)} {num(y1)}C{num(u+m-b)}"
            f" {num(y0+(y1-y0)*.7)} {num(u+m-b*.6)} {num(y0+(y1-y0)*.3)} {num(u)} {num(y0)}z"
        )
    return d


def growth(r, pts, a, b, size=13, deep=16):
    """bushes hugging the outline from share a to share b of its length, hanging down unevenly"""
    line = spline(pts, step=3)
    L = walk(line, size)
    k = len(L)
    i0, i1 = int(a * k), int(b * k)
    arc = L[i0 : i1 + 1]
    if len(arc) < 3:
        return ""
    inner = []
    for j in range(len(arc) - 1, -1, -1):
        e = math.sin(math.pi * (j + 0.2) / (len(arc) - 0.6))
        x, y = arc[j]
        cx = sum(q[0] for q in arc) / len(arc)
        inner.append((x + (cx - x) * 0.12, y + deep * max(0.1, e) * r.uniform(0.55, 1.35)))
    d = scallop(arc, 0.62) + "L" + scallop(inner, 0.35)[1:] + "z"
    hi = ""
    for q in arc[1:-1:2]:
        hi += f"M{num(q[0]-size*.42)} {num(q[1]+1)}q{num(size*.3)} {num(-size*.62)} {num(size*.85)} {num(-size*.3)}"
    return path(d, "url(#bush)") + path(hi, "none", "#d3dc9a", 2)


def clump():
    """far bamboo, 60 high, foot on 0 0: three culms, tufts in the upper half"""
    o = ""
    d = ""
    for dx, h, l in ((-10, 44, -15), (9, 49, 17), (0, 60, 7)):
        mx, my, tx, ty = dx + l * 0.1, -h * 0.7, dx + l, -h
        o += f"M{num(dx*.5)} 0Q{num(mx)} {num(my)} {num(tx)} {num(ty)}"
        for i, t in enumerate((0.44, 0.58, 0.71, 0.82, 0.92, 1)):
            u = (1 - t) ** 2 * dx * 0.5 + 2 * (1 - t) * t * mx + t * t * tx
            v = 2 * (1 - t) * t * my + t * t * ty
            for a in (66, 118) if i % 2 else (40, 140):
                d += leaf(u, v, 15 - 3 * t, a, 0.2)
    return '<g id="clump">' + path(o, "none", "#6f9a63", 2) + path(d, "#86a96c") + "</g>"


def sprays():
    """leafy twigs starting at 0 0: long narrow leaves one after the other, all hanging"""
    A = [(3, -1, 30, 112), (9, 0, 36, 92), (16, 3, 36, 74), (22, 6, 32, 50)]
    B = [(2, 0, 32, 100), (10, 2, 36, 80), (18, 7, 30, 58)]
    C = [(0, 0, 26, 124), (7, -1, 32, 102), (14, 0, 36, 84), (21, 4, 34, 66), (26, 8, 26, 40)]
    o = ""
    for i, q in enumerate((A, B, C)):
        dark = "".join(leaf(x - 3, y + 1, l * 0.94, a + 15, 0.12) for x, y, l, a in q)
        lite = "".join(leaf(x, y, l, a, 0.125) for x, y, l, a in q)
        x, y = q[-1][:2]
        o += (
            f'<g id="t{i}">'
            + path(f"M0 0Q{num(x*.5)} -3 {x} {y}", "none", "#5d8854", 1.6)
            + path(dark, "#5d8b57")
            + path(lite, "url(#leaf)")
            + "</g>"
        )
    return o


def culm(x, y, h, lean, w, tone):
    """one bamboo, thinner towards the top: body, light side, knots"""
    e, c, l = tone
    mx, my, tx, ty = x + lean * 0.12, y - h * 0.62, x + lean, y - h
    P = lambda t: ((1 - t) ** 2 * x + 2 * (1 - t) * t * mx + t * t * tx, (1 - t) ** 2 * y + 2 * (1 - t) * t * my + t * t * ty)
    side = lambda k: f"M{num(x+k*w)} {num(y)}Q{num(mx+k*w*.72)} {num(my)} {num(tx+k*w*.16)} {num(ty)}"
    q = lambda k: f"Q{num(mx+k*w*.72)} {num(my)} {num(x+k*w)} {num(y)}"
    o = path(side(-0.5) + f"L{num(tx+w*.08)} {num(ty)}" + q(0.5) + "z", c, e, 2.2) + path(
        side(-0.36) + f"L{num(tx)} {num(ty)}" + q(-0.08) + "z", l
    )
    k = int(h / 38)
    kd = ""
    kl = ""
    for i in range(1, k):
        t = i / k
        u, v = P(t)
        a = w * (0.62 - 0.42 * t)
        kd += f"M{num(u-a)} {num(v)}q{num(a)} 2.500 {num(2*a)} 0"
        kl += f"M{num(u-a*.7)} {num(v-2.6)}q{num(a*.7)} 2 {num(a*1.4)} 0"
    return o + path(kd, "none", e, 2) + path(kl, "none", l, 1.4), P


def grove(r, x, y, stems):
    """stems: dx, height, lean, width, depth 0 (far) or 1"""
    T = [("#98b184", "#b9ca9b", "#d9e0b4"), ("#5d8854", "#8db267", "#d3dd98")]
    back = ""
    front = ""
    for dx, h, lean, w, z in stems:
        c, P = culm(x + dx, y, h, lean, w, T[z])
        t = ""
        tw = ""
        m = 9 if z else 6
        for i in range(m):
            q = 0.44 + 0.53 * i / (m - 1)
            u, v = P(q)
            side = 1 if (i + int(dx)) % 2 else -1
            L = (20 - 13 * q) * (1 if z else 0.7) * r.uniform(0.8, 1.3)
            a, c2 = u + side * L, v - L * 0.55
            tw += f"M{num(u)} {num(v)}Q{num(u+side*L*.4)} {num(v-L*.5)} {num(a)} {num(c2)}"
            s = round((0.6 + 0.34 * r.random()) * (1 if z else 0.8), 2)
            t += use(f"t{r.randrange(3)}", a, c2, s, side * r.randint(-8, 14), side < 0)
            if i % 2 == 0:
                t += use(f"t{r.randrange(3)}", u, v, round(s * 0.8, 2), r.randint(-10, 10), side > 0)
        u, v = P(1)
        t += path(
            leaf(u, v + 4, 24, -70 if lean > 0 else -110, 0.14) + leaf(u, v + 4, 24, -30 if lean > 0 else -150, 0.14), "#8bb168"
        ) + use("t1", u, v + 2, 0.74, 0, lean < 0)
        tw = path(tw, "none", T[z][0], 1.6)
        if z:
            front += c + tw + t
        else:
            back += c + tw + t
    return back + front


def puff(x, y, w, humps, h=0.55):
    """round smoke: humps (x,y,r) joined into one shape"""
    return "".join(circle_path(x + a * w, y + c * w, q * w) for a, c, q in humps)


def bar(d, dark, light, w, k=0.5, dx=-0.8):
    return path(d, "none", dark, w) + group(path(d, "none", light, num(w * k)), dx)


def ring(hs, foot, k=3):
    """silhouette once around: heights at equal distances, closed at the foot"""
    m = len(hs)
    q = [(i * W / m, hs[i % m]) for i in range(-k, m + k + 1)]
    return smooth(q) + f"V{foot}H{num(q[0][0])}z"


def home(x, y, w, h, wall, tile, lit, k=2, rise=0.5):
    """far house, foot on y: no outlines, a row of lit windows"""
    e = w * 0.18
    t = h * rise
    o = path(f"M{num(x-w/2)} {num(y)}V{num(y-h)}H{num(x+w/2)}V{num(y)}z", wall)
    o += path("".join(f"M{num(x-w/2+w*(i+.5)/k-w*.11)} {num(y-h*.28)}v{num(-h*.4)}h{num(w*.22)}v{num(h*.4)}z" for i in range(k)), lit)
    return o + path(
        (
            f"M{num(x-w/2-e)} {num(y-h+1)}Q{num(x-w*.36)} {num(y-h-t*.25)} {num(x-w*.28)} {num(y-h-t)}H{num(x+w*.28)}Q{num(x+w*.36)}"
            f" {num(y-h-t*.25)} {num(x+w/2+e)} {num(y-h+1)}z"
        ),
        tile,
    )


def sparkle(x, y, s):
    return (
        f"M{num(x)} {num(y-s)}Q{num(x+s*.14)} {num(y-s*.14)} {num(x+s)} {num(y)}Q{num(x+s*.14)} {num(y+s*.14)} {num(x)} {num(y+s)}"
        f"Q{num(x-s*.14)} {num(y+s*.14)} {num(x-s)} {num(y)}Q{num(x-s*.14)} {num(y-s*.14)} {num(x)} {num(y-s)}z"
    )


def snowcap(cx, y, w, h, rw, up=10, till=0.44, drop=0.5, fill="#fbfdff", line=None, lw=2):
    """snow lying on a roof(...) of the same measures"""
    B = lambda t, s: (
        cx + s * ((1 - t) ** 3 * rw + 3 * (1 - t) ** 2 * t * (rw + (w - rw) * 0.22) + 3 * (1 - t) * t * t * w * 0.78 + t**3 * w),
        (1 - t) ** 3 * (y - h) + 3 * (1 - t) ** 2 * t * (y - h * 0.5) + 3 * (1 - t) * t * t * (y - h * 0.14 - up * 0.3) + t**3 * (y - up),
    )
    side = [B(till * i / 4, 1) for i in range(5)]
    other = [B(till * i / 4, -1) for i in range(4, -1, -1)]
    a, c = side[-1], other[0]
    k = max(3, int((a[0] - c[0]) / 16))
    low = [(a[0] + (c[0] - a[0]) * i / k, a[1] + (h * 0.1 if 0 < i < k else 0) * (1 + (i % 2))) for i in range(k + 1)]
    d = (
        f"M{num(cx-rw-3)} {num(y-h-4)}Q{num(cx)} {num(y-h-9)} {num(cx+rw+3)} {num(y-h-4)}"
        + "".join("L" + xy(q) for q in side[1:])
        + scallop(low, drop).replace("M", "L", 1)
        + "".join("L" + xy(q) for q in other[1:-1])
        + "z"
    )
    return path(d, fill, line, lw)
