"""Writes SVG text: paths, gradients and groups, and what lets a layer repeat without a seam."""
import math

from output import write

W, H = 1500, 768


def num(v):
    s = f"{v:.1f}"
    return s[:-2] if s.endswith(".0") else s


def xy(p):
    return f"{num(p[0])} {num(p[1])}"


def smooth(pts, closed=False, k=1 / 6):
    """one soft line through all points"""
    m = len(pts)
    o = "M" + xy(pts[0])
    for i in range(m if closed else m - 1):
        a = pts[i - 1] if closed or i > 0 else pts[i]
        b = pts[i]
        c = pts[(i + 1) % m]
        d = pts[(i + 2) % m] if closed or i + 2 < m else c
        o += f"C{num(b[0]+(c[0]-a[0])*k)} {num(b[1]+(c[1]-a[1])*k)} {num(c[0]-(d[0]-b[0])*k)} {num(c[1]-(d[1]-b[1])*k)} {xy(c)}"
    return o + ("Z" if closed else "")


def scallop(pts, h=0.6, closed=False):
    """leafy edge: a bulge to the left-hand (outer) side between every two points, walking clockwise"""
    o = "M" + xy(pts[0])
    m = len(pts)
    for i in range(m if closed else m - 1):
        a, b = pts[i], pts[(i + 1) % m]
        dx, dy = b[0] - a[0], b[1] - a[1]
        nx, ny = dy * h, -dx * h
        o += f"C{num(a[0]+nx-dx*.12)} {num(a[1]+ny-dy*.12)} {num(b[0]+nx+dx*.12)} {num(b[1]+ny+dy*.12)} {xy(b)}"
    return o + ("Z" if closed else "")


def linear(id, stops, x1=0, y1=0, x2=0, y2=1, user=False):
    return (
        f'<linearGradient id="{id}" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}"'
        + (' gradientUnits="userSpaceOnUse"' if user else "")
        + ">"
        + gradient_stops(stops)
        + "</linearGradient>"
    )


def radial(id, stops, cx=0.5, cy=0.5, r=0.5):
    return f'<radialGradient id="{id}" cx="{cx}" cy="{cy}" r="{r}">' + gradient_stops(stops) + "</radialGradient>"


def gradient_stops(stops):
    o = ""
    for s in stops:
        o += f'<stop offset="{s[0]}" stop-color="{s[1]}"' + (f' stop-opacity="{s[2]}"' if len(s) > 2 else "") + "/>"
    return o


def group(body, x=0, y=0, sx=1, sy=None, rot=0, id=None):
    t = ""
    if x or y:
        t += f"translate({num(x)} {num(y)})"
    if rot:
        t += f" rotate({num(rot)})"
    if sx != 1 or sy is not None:
        t += f" scale({sx:g}" + (f" {sy:g}" if sy is not None else "") + ")"
    return "<g" + (f' id="{id}"' if id else "") + (f' transform="{t.strip()}"' if t else "") + f">{body}</g>"


def wrap(body, x0, x1):
    """what crosses an edge comes in again at the other"""
    o = body
    if x0 < 0:
        o += group(body, W)
    if x1 > W:
        o += group(body, -W)
    return o


def path(d, fill="none", stroke=None, w=0, **k):
    return (
        f'<path d="{d}" fill="{fill}"'
        + (f' stroke="{stroke}" stroke-width="{w}" stroke-linejoin="round" stroke-linecap="round"' if stroke else "")
        + "".join(f' {a.replace("_","-")}="{v}"' for a, v in k.items())
        + "/>"
    )


def ellipse(cx, cy, rx, ry, fill, **k):
    return (
        f'<ellipse cx="{num(cx)}" cy="{num(cy)}" rx="{num(rx)}" ry="{num(ry)}" fill="{fill}"'
        + "".join(f' {a.replace("_","-")}="{v}"' for a, v in k.items())
        + "/>"
    )


def svg(defs, body, note=""):
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 {W} {H}">\n'
        + (f"<!-- {note} -->\n" if note else "")
        + f"<defs>\n{defs}\n</defs>\n{body}\n</svg>\n"
    )


def save(name, defs, body, note=""):
    """one layer of a place"""
    write(f"scenery/{name}.svg", svg(defs, body, note))


def circle_path(x, y, r):
    return f"M{num(x-r)} {num(y)}a{num(r)} {num(r)} 0 1 1 {num(2*r)} 0a{num(r)} {num(r)} 0 1 1 {num(-2*r)} 0z"


def capsule(x, y, w, r):
    return f"M{num(x)} {num(y-r)}h{num(w)}a{num(r)} {num(r)} 0 0 1 0 {num(2*r)}h{num(-w)}a{num(r)} {num(r)} 0 0 1 0 {num(-2*r)}z"


def use(id, x, y, s=1, rot=0, flip=False):
    t = (
        f"translate({num(x)} {num(y)})"
        + (f" rotate({num(rot)})" if rot else "")
        + (f" scale({-s:g} {s:g})" if flip else f" scale({s:g})" if s != 1 else "")
    )
    return f'<use xlink:href="#{id}" transform="{t}"/>'


def spline(pts, k=1 / 6, step=6, closed=False):
    """the points along smooth(pts), about `step` apart"""
    m = len(pts)
    o = [pts[0]]
    for i in range(m - 1):
        a = pts[i - 1] if i else pts[i]
        b = pts[i]
        c = pts[i + 1]
        d = pts[i + 2] if i + 2 < m else c
        p1 = (b[0] + (c[0] - a[0]) * k, b[1] + (c[1] - a[1]) * k)
        p2 = (c[0] - (d[0] - b[0]) * k, c[1] - (d[1] - b[1]) * k)
        q = max(2, int(math.dist(b, c) / step))
        for j in range(1, q + 1):
            t = j / q
            s = 1 - t
            o.append(tuple(s * s * s * b[z] + 3 * s * s * t * p1[z] + 3 * s * t * t * p2[z] + t * t * t * c[z] for z in (0, 1)))
    return o


def walk(pts, dist):
    """points at equal distances along a line"""
    o = [pts[0]]
    rest = dist
    for a, b in zip(pts, pts[1:]):
        L = math.dist(a, b)
        u = 0
        while L - u >= rest and L > 0:
            u += rest
            o.append((a[0] + (b[0] - a[0]) * u / L, a[1] + (b[1] - a[1]) * u / L))
            rest = dist
        rest -= L - u
    return o


def dot(x, y, r, fill, **k):
    return (
        f'<circle cx="{num(x)}" cy="{num(y)}" r="{num(r)}" fill="{fill}"'
        + "".join(f' {a.replace("_","-")}="{v}"' for a, v in k.items())
        + "/>"
    )


def box(x, y, w, h, fill, **k):
    return (
        f'<rect x="{num(x)}" y="{num(y)}" width="{num(w)}" height="{num(h)}" fill="{fill}"'
        + "".join(f' {a.replace("_","-")}="{v}"' for a, v in k.items())
        + "/>"
    )


def at(body, x, w):
    return wrap(body, x - w, x + w)
