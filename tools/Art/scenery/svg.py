"""Writes SVG text: paths, gradients and groups, and what lets a layer repeat without a seam.

In all the places an outline is path data, art is finished SVG, and a reach is half a width: from the middle to one side.
"""
import math
import re

from output import write

WIDTH, HEIGHT = 1500, 768


def num(value):
    """A tenth of a pixel is as exact as a drawing needs to be."""
    return f"{value:.1f}".removesuffix(".0")


def xy(point):
    return f"{num(point[0])} {num(point[1])}"


def rounded(outline):
    """Path data with all its numbers written as by num()."""
    return re.sub(r"-?\d*\.\d+(e-\d+)?|-?\d+e-\d+", lambda number: num(float(number[0])), outline)


def points(text):
    """Reads "0 10, 4.5 12" as [(0, 10), (4.5, 12)]."""
    return [tuple(float(word) if "." in word else int(word) for word in point.split()) for point in text.split(",")]


def curves(corners, closed, tension):
    """Start, two handles and end of each piece of a soft line through all corners."""
    count = len(corners)
    for i in range(count if closed else count - 1):
        start, end = corners[i], corners[(i + 1) % count]
        before = corners[i - 1] if closed or i > 0 else start
        after = corners[(i + 2) % count] if closed or i + 2 < count else end
        leaving = tuple(start[axis] + (end[axis] - before[axis]) * tension for axis in (0, 1))
        arriving = tuple(end[axis] - (after[axis] - start[axis]) * tension for axis in (0, 1))
        yield start, leaving, arriving, end


def smooth(corners, closed=False, tension=1 / 6):
    """One soft line through all corners."""
    pieces = "".join(f"C{xy(leaving)} {xy(arriving)} {xy(end)}" for _, leaving, arriving, end in curves(corners, closed, tension))
    return "M" + xy(corners[0]) + pieces + ("Z" if closed else "")


def spline(corners, tension=1 / 6, step=6):
    """The points along smooth(corners), about a step apart."""
    along = [corners[0]]
    for curve in curves(corners, False, tension):
        steps = max(2, int(math.dist(curve[0], curve[3]) / step))
        along += [on_curve(curve, i / steps) for i in range(1, steps + 1)]
    return along


def on_curve(curve, t):
    rest = 1 - t
    return tuple(
        rest * rest * rest * start + 3 * rest * rest * t * leaving + 3 * rest * t * t * arriving + t * t * t * end
        for start, leaving, arriving, end in zip(*curve)
    )


def walk(line, stride):
    """Points at equal distances along a line."""
    footsteps = [line[0]]
    rest = stride
    for start, end in zip(line, line[1:]):
        length = math.dist(start, end)
        gone = 0
        while length - gone >= rest and length > 0:
            gone += rest
            footsteps.append(tuple(start[axis] + (end[axis] - start[axis]) * gone / length for axis in (0, 1)))
            rest = stride
        rest -= length - gone
    return footsteps


def bent(start, handle, end, t):
    """One coordinate along a curve with a single handle."""
    return (1 - t) ** 2 * start + 2 * (1 - t) * t * handle + t * t * end


def oval(x, y, radius_x, radius_y, count, rng=None, vary_x=None, vary_y=None):
    """Corners once around x y. Each radius may vary at random, by a factor between two limits."""

    def varied(length, limits):
        return length * rng.uniform(*limits) if limits else length

    angles = [2 * math.pi * i / count for i in range(count)]
    return [(x + varied(radius_x * math.cos(angle), vary_x), y + varied(radius_y * math.sin(angle), vary_y)) for angle in angles]


def polyline(corners):
    return "M" + "L".join(xy(corner) for corner in corners)


def onward(outline):
    """An outline that goes on from where the one before it has ended."""
    return outline.replace("M", "L", 1)


def scallop(corners, bulge=0.6, closed=False):
    """A leafy edge: it bulges to the left between every two corners, which is outwards when they go clockwise."""
    outline = "M" + xy(corners[0])
    for (x0, y0), (x1, y1) in zip(corners, [*corners[1:], corners[0]] if closed else corners[1:]):
        dx, dy = x1 - x0, y1 - y0
        out_x, out_y = dy * bulge, -dx * bulge
        leaving = (x0 + out_x - dx * 0.12, y0 + out_y - dy * 0.12)
        arriving = (x1 + out_x + dx * 0.12, y1 + out_y + dy * 0.12)
        outline += f"C{xy(leaving)} {xy(arriving)} {xy((x1, y1))}"
    return outline + ("Z" if closed else "")


def circle_path(x, y, radius):
    half_turn = f"a{radius} {radius} 0 1 1"
    return rounded(f"M{x - radius} {y}{half_turn} {2 * radius} 0{half_turn} {-2 * radius} 0z")


def capsule(x, y, length, radius):
    """A lying bar with round ends."""
    half_turn = f"a{radius} {radius} 0 0 1"
    return rounded(f"M{x} {y - radius}h{length}{half_turn} 0 {2 * radius}h{-length}{half_turn} 0 {-2 * radius}z")


def linear(id, stops, x1=0, y1=0, x2=0, y2=1, on_page=False):
    """A gradient across whatever it fills, unless it is fixed on the page. A stop is (offset, colour) or (offset, colour, opacity)."""
    units = ' gradientUnits="userSpaceOnUse"' if on_page else ""
    return f'<linearGradient id="{id}" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}"{units}>{gradient_stops(stops)}</linearGradient>'


def fall(id, *colours):
    """A gradient from above to below with its colours at equal distances."""
    return linear(id, [(round(i / (len(colours) - 1), 2), colour) for i, colour in enumerate(colours)])


def vertical(id, stops, top, bottom):
    """A gradient between two heights of the page."""
    return linear(id, stops, 0, top, 0, bottom, on_page=True)


def radial(id, stops, cx=0.5, cy=0.5, radius=0.5):
    return f'<radialGradient id="{id}" cx="{cx}" cy="{cy}" r="{radius}">{gradient_stops(stops)}</radialGradient>'


def gradient_stops(stops):
    return "".join(f'<stop{attributes(dict(zip(("offset", "stop_color", "stop_opacity"), stop)))}/>' for stop in stops)


def attributes(named):
    """Where SVG has a dash in a name, Python has an underscore."""
    return "".join(f' {name.replace("_", "-")}="{value}"' for name, value in named.items())


def path(outline, fill="none", edge=None, edge_width=0, **more):
    pen = f' stroke="{edge}" stroke-width="{edge_width}" stroke-linejoin="round" stroke-linecap="round"' if edge else ""
    return f'<path d="{outline}" fill="{fill}"{pen}{attributes(more)}/>'


def stroke(outline, colour, width, **more):
    """A line without a filling."""
    return path(outline, "none", colour, width, **more)


def cord(outline, colour, width, core_colour, core_width):
    """A line with a thinner one on top of it: a pole, a rope, a branch."""
    return stroke(outline, colour, width) + stroke(outline, core_colour, core_width)


def dot(x, y, radius, fill, **more):
    return f'<circle cx="{num(x)}" cy="{num(y)}" r="{num(radius)}" fill="{fill}"{attributes(more)}/>'


def ellipse(x, y, radius_x, radius_y, fill, **more):
    return f'<ellipse cx="{num(x)}" cy="{num(y)}" rx="{num(radius_x)}" ry="{num(radius_y)}" fill="{fill}"{attributes(more)}/>'


def box(x, y, width, height, fill, **more):
    return f'<rect x="{num(x)}" y="{num(y)}" width="{num(width)}" height="{num(height)}" fill="{fill}"{attributes(more)}/>'


def strip(top, height, fill):
    """A bar across the whole layer."""
    return f'<rect y="{top}" width="{WIDTH}" height="{height}" fill="{fill}"/>'


def backdrop(fill):
    return f'<rect width="{WIDTH}" height="{HEIGHT}" fill="{fill}"/>'


def group(body, x=0, y=0, scale=1, scale_y=None, angle=0, id=None):
    moves = []
    if x or y:
        moves.append(f"translate({num(x)} {num(y)})")
    if angle:
        moves.append(f"rotate({num(angle)})")
    if scale_y is not None:
        moves.append(f"scale({scale:g} {scale_y:g})")
    elif scale != 1:
        moves.append(f"scale({scale:g})")
    return "<g" + (f' id="{id}"' if id else "") + (f' transform="{" ".join(moves)}"' if moves else "") + f">{body}</g>"


def use(id, x, y, scale=1, angle=0, flip=False):
    """A copy of the group with this id."""
    turn = f" rotate({num(angle)})" if angle else ""
    size = f" scale({-scale:g} {scale:g})" if flip else f" scale({scale:g})" if scale != 1 else ""
    return f'<use xlink:href="#{id}" transform="translate({num(x)} {num(y)}){turn}{size}"/>'


def wrap(body, left, right):
    """What crosses one edge of the layer comes in again at the other."""
    return body + (group(body, WIDTH) if left < 0 else "") + (group(body, -WIDTH) if right > WIDTH else "")


def wrap_around(body, x, reach):
    """The same for what reaches equally far to both sides of x."""
    return wrap(body, x - reach, x + reach)


def copies(x, reach):
    """The shifts at which a thing shows in the layer: none, and a whole width where it crosses an edge."""
    return [shift for shift in (0, WIDTH, -WIDTH) if -reach < x + shift < WIDTH + reach]


def spread(heights):
    """Corners at equal distances across the layer."""
    return [(i * WIDTH / len(heights), height) for i, height in enumerate(heights)]


def continued(corners):
    """A line across the layer, with enough of its repeats on both sides to leave no kink at the seam."""
    return [(x - WIDTH, y) for x, y in corners[-3:]] + corners + [(x + WIDTH, y) for x, y in corners[:4]]


def document(defs, body, note=""):
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 {WIDTH} {HEIGHT}">\n'
        + (f"<!-- {note} -->\n" if note else "")
        + f"<defs>\n{defs}\n</defs>\n{body}\n</svg>\n"
    )


def save(name, defs, body, note=""):
    """Writes one layer of a place."""
    write(f"scenery/{name}.svg", document(defs, body, note))
