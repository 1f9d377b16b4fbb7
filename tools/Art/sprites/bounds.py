"""How much room a drawing takes, outlines included."""
import math
import re

from sprites.figures import tag

NUMBERS = re.compile(r"[a-zA-Z]|-?(?:\d+\.?\d*|\.\d+)(?:e-?\d+)?")
LENGTHS = {"m": 2, "l": 2, "h": 1, "v": 1, "c": 6, "s": 4, "q": 4, "t": 2, "z": 0}


def matrix(text):
    """A transform attribute as (a, b, c, d, e, f)."""
    whole = (1, 0, 0, 1, 0, 0)
    for kind, inside in re.findall(r"(\w+)\(([^)]*)\)", text or ""):
        v = [float(n) for n in re.findall(r"-?[\d.]+(?:e-?\d+)?", inside)]
        if kind == "translate":
            step = (1, 0, 0, 1, v[0], v[1] if len(v) > 1 else 0)
        elif kind == "scale":
            step = (v[0], 0, 0, v[-1], 0, 0)
        else:
            sin, cos = math.sin(math.radians(v[0])), math.cos(math.radians(v[0]))
            step = (cos, sin, -sin, cos, 0, 0)
        whole = times(whole, step)
    return whole


def times(m, n):
    return (
        m[0] * n[0] + m[2] * n[1],
        m[1] * n[0] + m[3] * n[1],
        m[0] * n[2] + m[2] * n[3],
        m[1] * n[2] + m[3] * n[3],
        m[0] * n[4] + m[2] * n[5] + m[4],
        m[1] * n[4] + m[3] * n[5] + m[5],
    )


def points(path):
    """Points along a path, close enough to measure it."""
    words = NUMBERS.findall(path)
    at = start = handle = (0, 0)
    command = ""
    while words:
        if words[0].isalpha():
            command = words.pop(0)
        kind, count = command.lower(), LENGTHS[command.lower()]
        v, words = [float(n) for n in words[:count]], words[count:]
        if kind == "z":
            at = start
            continue
        if kind in "hv":
            base = at if command.islower() else (0, 0)
            ends = [(v[0] + base[0], at[1]) if kind == "h" else (at[0], v[0] + base[1])]
        else:
            base = at if command.islower() else (0, 0)
            ends = [(x + base[0], y + base[1]) for x, y in zip(v[::2], v[1::2])]
        if kind in "st":
            ends.insert(0, (2 * at[0] - handle[0], 2 * at[1] - handle[1]))
        curve = [at, *ends]
        for step in range(1, 9 if len(curve) > 2 else 2):
            part, hull = (step / 8 if len(curve) > 2 else 1), curve
            while len(hull) > 1:
                hull = [(a[0] + (b[0] - a[0]) * part, a[1] + (b[1] - a[1]) * part) for a, b in zip(hull, hull[1:])]
            yield hull[0]
        handle = curve[-2] if len(curve) > 2 else ends[-1]
        at = ends[-1]
        if kind == "m":
            start, command = at, "l" if command == "m" else "L"


def outline(element, outer=(1, 0, 0, 1, 0, 0)):
    """Corners of everything that is drawn in an element."""
    m = times(outer, matrix(element.get("transform")))
    if tag(element) == "g":
        for child in element:
            yield from outline(child, m)
        return
    get = lambda name: float(element.get(name, 0))
    if tag(element) == "path":
        found = points(element.get("d"))
    elif tag(element) in ("circle", "ellipse"):
        rx, ry = (get("r"), get("r")) if tag(element) == "circle" else (get("rx"), get("ry"))
        found = [(get("cx") + rx * math.cos(a), get("cy") + ry * math.sin(a)) for a in (i * math.pi / 8 for i in range(16))]
    else:
        return
    half = get("stroke-width") / 2 * math.sqrt(abs(m[0] * m[3] - m[1] * m[2])) if element.get("stroke") else 0
    for x, y in found:
        x, y = m[0] * x + m[2] * y + m[4], m[1] * x + m[3] * y + m[5]
        yield x - half, y - half
        yield x + half, y + half


def bounds(elements, transform=""):
    """Left, top, right and bottom of some elements, seen through a transform."""
    corners = [corner for element in elements for corner in outline(element, matrix(transform))]
    xs, ys = zip(*corners)
    return min(xs), min(ys), max(xs), max(ys)
