"""Things that several places have: clouds, rocks, bamboo, roofs, lanterns."""
import math

from scenery.svg import WIDTH, bent, capsule, circle_path, copies, cord, dot, ellipse, group, num, onward, path, points, rounded, scallop
from scenery.svg import smooth, spline, spread, stroke, use, walk, xy


def lantern(x, y, scale=1, body="url(#lamp)", line="#9c3b22", tassel="#d9903c", glow=None, angle=0):
    """Hangs from x y."""
    art = ""
    if glow:
        art += dot(0, 20, 46, glow)
    art += stroke("M0 -2V6M0 34V50", tassel, 2.2) + path("M-3 50h6l1 9h-8z", tassel)
    art += path("M-9 7C-24 10 -24 32 -9 35H9C24 32 24 10 9 7z", body, line, 2.4)
    art += stroke("M-4 7C-12 14 -12 28 -4 35M4 7C12 14 12 28 4 35", line, 1.4, stroke_opacity=0.55)
    art += path("M-9 3.500h18v5h-18zM-9 33h18v5h-18z", "#e8b452", "#8d5a1c", 1.6)
    return group(art, x, y, scale, angle=angle)


def roof(x, y, reach, height, ridge_reach, fill, line, ridge, up=12, tiles=9, line_width=2.4, band=None):
    """Sweeping roof seen from the front, with its eave on y."""

    def tile_row(side):
        return rounded(
            f"M{x + ridge_reach * side} {y - height + 3}C{x + side * (ridge_reach + (reach - ridge_reach) * 0.22)}"
            f" {y - height * 0.48} {x + side * reach * 0.72} {y - height * 0.16} {x + side * reach * 0.96} {y - up * abs(side) ** 3}"
        )

    outline = rounded(
        f"M{x - reach} {y - up}C{x - reach * 0.78} {y - height * 0.14 - up * 0.3} {x - ridge_reach - (reach - ridge_reach) * 0.22}"
        f" {y - height * 0.5} {x - ridge_reach} {y - height}Q{x} {y - height + 4} {x + ridge_reach} {y - height}"
        f"C{x + ridge_reach + (reach - ridge_reach) * 0.22} {y - height * 0.5} {x + reach * 0.78}"
        f" {y - height * 0.14 - up * 0.3} {x + reach} {y - up}C{x + reach * 0.8} {y + 5} {x + reach * 0.4} {y + 6} {x} {y + 6}"
        f"C{x - reach * 0.4} {y + 6} {x - reach * 0.8} {y + 5} {x - reach} {y - up}z"
    )
    art = path(outline, fill, line, line_width)
    art += stroke("".join(tile_row(-0.84 + 1.68 * i / (tiles - 1)) for i in range(tiles)), line, 1.5, stroke_opacity=0.45)
    if band:
        art += stroke(
            rounded(
                f"M{x - reach * 0.93} {y - up * 0.55}C{x - reach * 0.7} {y + 2} {x - reach * 0.4} {y + 3} {x} {y + 3}"
                f"C{x + reach * 0.4} {y + 3} {x + reach * 0.7} {y + 2} {x + reach * 0.93} {y - up * 0.55}"
            ),
            band,
            3,
        )
    if not ridge:
        return art
    return art + cord(
        rounded(
            f"M{x - ridge_reach - 5} {y - height - 7}Q{x - ridge_reach} {y - height + 1} {x - ridge_reach * 0.5} {y - height + 1}"
            f"H{x + ridge_reach * 0.5}Q{x + ridge_reach} {y - height + 1} {x + ridge_reach + 5} {y - height - 7}"
        ),
        line,
        7,
        ridge,
        3,
    )


def leaf(x, y, length, degrees, breadth=0.16):
    """Pointed leaf from x y; 0 degrees is to the right, 90 down."""
    angle = math.radians(degrees)
    cos, sin = math.cos(angle), math.sin(angle)

    def turned(along, across):
        return x + along * cos - across * sin, y + along * sin + across * cos

    return (
        f"M{xy((x, y))}Q{xy(turned(length * 0.35, -length * breadth))} {xy(turned(length, 0))}"
        f"Q{xy(turned(length * 0.35, length * breadth))} {xy((x, y))}z"
    )


def lens(x, y, reach, height):
    """A sliver lying on the water or the ground."""
    return rounded(f"M{x - reach} {y}Q{x} {y - height} {x + reach} {y}Q{x} {y + height} {x - reach} {y}z")


def stone_lamp(x, y, scale=1):
    art = ellipse(2, 1, 26, 5, "#c99a74", fill_opacity=0.3)
    art += path("M-20 0V-9H20V0zM-8 -9L-6 -42H6L8 -9zM-17 -42H17L13 -50H-13z", "url(#stone)", "#a08a80", 2.4)
    art += path("M-12 -50V-70H12V-50z", "url(#lit)", "#a08a80", 2.4)
    art += stroke("M0 -50v-20", "#c99a64", 2)
    art += path("M-25 -66Q-12 -72 -9 -84H9Q12 -72 25 -66Q12 -63 0 -63Q-12 -63 -25 -66z", "url(#stone)", "#a08a80", 2.4)
    art += path("M-21 -69Q-10 -73 -8 -84Q0 -90 8 -84Q10 -73 21 -69Q10 -75 0 -74Q-10 -75 -21 -69z", "#ffffff")
    art += dot(0, -60, 30, "url(#glow)")
    return group(art, x, y, scale)


def cloud(x, y, width, humps, tails=()):
    """Flat-bottomed cloud: a long bar, round humps on it, thin bars trailing beside."""
    outline = capsule(x, y, width, 9)
    for dx, radius in humps:
        outline += rounded(f"M{x + dx - radius} {y}a{radius} {radius} 0 0 1 {2 * radius} 0z")
    for dx, dy, length, radius in tails:
        outline += capsule(x + dx, y + dy, length, radius)
    return outline


# Silhouettes, clockwise from the lower left: across, up.
ROCKS = {
    "tower": points(
        "-0.62 0, -0.54 0.22, -0.5 0.42, -0.4 0.5, -0.37 0.64, -0.34 0.82, -0.2 0.96, "
        "0 1, 0.17 0.95, 0.27 0.8, 0.3 0.67, 0.43 0.6, 0.49 0.42, 0.53 0.2, 0.66 0"
    ),
    "lean": points(
        "-0.5 0, -0.42 0.28, -0.45 0.54, -0.53 0.72, -0.48 0.89, -0.26 1, 0 0.975, 0.2 0.885, 0.3 0.7, 0.35 0.5, 0.47 0.25, 0.64 0"
    ),
    "horn": points(
        "-0.6 0, -0.48 0.3, -0.42 0.55, -0.3 0.78, -0.16 0.95, 0.02 1, 0.15 0.92, 0.22 0.75, 0.38 0.66, 0.46 0.5, 0.5 0.25, 0.6 0"
    ),
    "block": points(
        "-0.56 0, -0.5 0.3, -0.5 0.6, -0.46 0.82, -0.34 0.93, -0.12 0.965, "
        "0.02 1, 0.22 0.99, 0.4 0.9, 0.47 0.74, 0.46 0.5, 0.52 0.25, 0.62 0"
    ),
    "dome": points("-0.6 0, -0.52 0.4, -0.4 0.76, -0.18 0.97, 0.06 1, 0.3 0.86, 0.46 0.5, 0.58 0"),
}


def rock(kind, x, width, top, flip=False, base=338):
    shares = ROCKS[kind]
    if flip:
        shares = [(-across, up) for across, up in shares][::-1]
    return [(x + across * width, base - up * (base - top)) for across, up in shares]


def grooves(rng, corners, count, fall=0.45, start=0.12):
    """Clefts running down from under the top, inside the silhouette."""
    line = spline(corners)
    top = min(point[1] for point in line)
    base = corners[0][1]
    outline = ""
    mid = [point for point in line if point[1] < base - (base - top) * 0.35]
    x0, x1 = min(point[0] for point in mid) + 7, max(point[0] for point in mid) - 7
    for i in range(count):
        x = x0 + (x1 - x0) * (i + 0.5 + rng.uniform(-0.25, 0.25)) / count
        over = [point[1] for point in line if abs(point[0] - x) < 5]
        y0 = (min(over) if over else top) + (base - top) * rng.uniform(start, start + 0.14)
        y1 = y0 + (base - top) * rng.uniform(fall * 0.6, fall)
        y1 = min(y1, base - 12)
        if y1 - y0 < 16:
            continue
        drift = rng.uniform(-4, 4)
        bulge = rng.uniform(2.5, 5)
        outline += rounded(
            f"M{x} {y0}C{x + drift + bulge} {y0 + (y1 - y0) * 0.3} {x + drift} {y0 + (y1 - y0) * 0.7} {x + drift} {y1}"
            f"C{x + drift - bulge} {y0 + (y1 - y0) * 0.7} {x + drift - bulge * 0.6} {y0 + (y1 - y0) * 0.3} {x} {y0}z"
        )
    return outline


def growth(rng, corners, start, end, size=13, deep=16):
    """Bushes hugging the outline between two shares of its length, hanging down unevenly."""
    line = spline(corners, step=3)
    steps = walk(line, size)
    count = len(steps)
    first, last = int(start * count), int(end * count)
    arc = steps[first : last + 1]
    if len(arc) < 3:
        return ""
    inner = []
    for j in range(len(arc) - 1, -1, -1):
        fullness = math.sin(math.pi * (j + 0.2) / (len(arc) - 0.6))
        x, y = arc[j]
        cx = sum(point[0] for point in arc) / len(arc)
        inner.append((x + (cx - x) * 0.12, y + deep * max(0.1, fullness) * rng.uniform(0.55, 1.35)))
    outline = scallop(arc, 0.62) + onward(scallop(inner, 0.35)) + "z"
    shine = ""
    for point in arc[1:-1:2]:
        shine += rounded(f"M{point[0] - size * 0.42} {point[1] + 1}q{size * 0.3} {-size * 0.62} {size * 0.85} {-size * 0.3}")
    return path(outline, "url(#bush)") + stroke(shine, "#d3dc9a", 2)


def far_bamboo(id, culms, tufts, angles, leaf_length, stem_colour, stem_width, leaf_colour):
    """A culm is the foot, handle and tip of its curve. Tufts of leaves sit at shares of its length, at two pairs of angles in turn."""
    stems = leaves = ""
    for foot, handle, tip in culms:
        stems += f"M{xy(foot)}Q{xy(handle)} {xy(tip)}"
        for i, t in enumerate(tufts):
            x, y = (bent(*axis, t) for axis in zip(foot, handle, tip))
            leaves += "".join(leaf(x, y, leaf_length - 3 * t, angle, 0.2) for angle in angles[i % 2])
    return group(stroke(stems, stem_colour, stem_width) + path(leaves, leaf_colour), id=id)


def clump():
    """Far bamboo, 60 high, foot on 0 0: three culms, tufts in the upper half."""
    culms = [
        ((dx * 0.5, 0), (dx + lean * 0.1, -height * 0.7), (dx + lean, -height))
        for dx, height, lean in ((-10, 44, -15), (9, 49, 17), (0, 60, 7))
    ]
    return far_bamboo("clump", culms, (0.44, 0.58, 0.71, 0.82, 0.92, 1), ((40, 140), (66, 118)), 15, "#6f9a63", 2, "#86a96c")


def grass(rng, x, y, width, count, tallest, edge, edge_width, thickness=1, wild=False):
    """A tuft of blades in two rows, filled with the gradients "dark" and "blade". Wild ones lean a little at random."""
    blades = []
    for i in range(count):
        across = (i + 0.5) / count - 0.5
        lean = across * width * 1.1 + (rng.uniform(-5, 5) * thickness if wild else 0)
        height = tallest * (1 - 1.5 * abs(across) ** 1.7) * rng.uniform(0.82, 1)
        root = across * width * 0.72
        blades.append(
            rounded(
                f"M{root - 4 * thickness} 1Q{root + lean * 0.12 - 4 * thickness} {-height * 0.62} {root + lean} {-height}"
                f"Q{root + lean * 0.25 + 5 * thickness} {-height * 0.5} {root + 4 * thickness} 1z"
            )
        )
    return group(path("".join(blades[1::2]), "url(#dark)") + path("".join(blades[::2]), "url(#blade)", edge, edge_width), x, y)


def goose(x, y, size):
    """Two wings, far away."""
    return rounded(
        f"M{x - size} {y - size * 0.5}q{size * 0.6} {-size * 0.25} {size} {size * 0.5}"
        f"q{size * 0.5} {-size * 0.8} {size * 1.1} {-size * 0.55}"
    )


def sprays():
    """Leafy twigs starting at 0 0: long narrow leaves one after the other, all hanging."""
    middling = [(3, -1, 30, 112), (9, 0, 36, 92), (16, 3, 36, 74), (22, 6, 32, 50)]
    short = [(2, 0, 32, 100), (10, 2, 36, 80), (18, 7, 30, 58)]
    long = [(0, 0, 26, 124), (7, -1, 32, 102), (14, 0, 36, 84), (21, 4, 34, 66), (26, 8, 26, 40)]
    art = ""
    for i, leaves in enumerate((middling, short, long)):
        dark = "".join(leaf(x - 3, y + 1, length * 0.94, angle + 15, 0.12) for x, y, length, angle in leaves)
        light = "".join(leaf(x, y, length, angle, 0.125) for x, y, length, angle in leaves)
        x, y = leaves[-1][:2]
        art += f'<g id="t{i}">'
        art += stroke(f"M0 0Q{num(x * 0.5)} -3 {x} {y}", "#5d8854", 1.6)
        art += path(dark, "#5d8b57")
        art += path(light, "url(#leaf)") + "</g>"
    return art


def culm(x, y, height, lean, width, tone):
    """One bamboo, thinner towards the top: body, light side, knots."""
    edge, body, light = tone
    bend_x, bend_y, tip_x, tip_y = x + lean * 0.12, y - height * 0.62, x + lean, y - height

    def on_stem(t):
        return bent(x, bend_x, tip_x, t), bent(y, bend_y, tip_y, t)

    def side(across):
        return rounded(f"M{x + across * width} {y}Q{bend_x + across * width * 0.72} {bend_y} {tip_x + across * width * 0.16} {tip_y}")

    def way_down(across):
        return rounded(f"Q{bend_x + across * width * 0.72} {bend_y} {x + across * width} {y}")

    art = path(side(-0.5) + rounded(f"L{tip_x + width * 0.08} {tip_y}") + way_down(0.5) + "z", body, edge, 2.2)
    art += path(side(-0.36) + rounded(f"L{tip_x} {tip_y}") + way_down(-0.08) + "z", light)
    joints = int(height / 38)
    knots = knot_shine = ""
    for i in range(1, joints):
        t = i / joints
        knot_x, knot_y = on_stem(t)
        half = width * (0.62 - 0.42 * t)
        knots += f"M{num(knot_x - half)} {num(knot_y)}q{num(half)} 2.500 {num(2 * half)} 0"
        knot_shine += rounded(f"M{knot_x - half * 0.7} {knot_y - 2.6}q{half * 0.7} 2 {half * 1.4} 0")
    return art + stroke(knots, edge, 2) + stroke(knot_shine, light, 1.4), on_stem


def grove(rng, x, y, stems):
    """A stem is (dx, height, lean, width, depth), where depth is 0 for far and 1 for near."""
    tones = [("#98b184", "#b9ca9b", "#d9e0b4"), ("#5d8854", "#8db267", "#d3dd98")]
    back = front = ""
    for dx, height, lean, width, depth in stems:
        stem, on_stem = culm(x + dx, y, height, lean, width, tones[depth])
        leaves = twigs = ""
        count = 9 if depth else 6
        for i in range(count):
            along = 0.44 + 0.53 * i / (count - 1)
            joint_x, joint_y = on_stem(along)
            side = 1 if (i + int(dx)) % 2 else -1
            length = (20 - 13 * along) * (1 if depth else 0.7) * rng.uniform(0.8, 1.3)
            tip_x, tip_y = joint_x + side * length, joint_y - length * 0.55
            twigs += rounded(f"M{joint_x} {joint_y}Q{joint_x + side * length * 0.4} {joint_y - length * 0.5} {tip_x} {tip_y}")
            scale = round((0.6 + 0.34 * rng.random()) * (1 if depth else 0.8), 2)
            leaves += use(f"t{rng.randrange(3)}", tip_x, tip_y, scale, angle=side * rng.randint(-8, 14), flip=side < 0)
            if i % 2 == 0:
                leaves += use(f"t{rng.randrange(3)}", joint_x, joint_y, round(scale * 0.8, 2), angle=rng.randint(-10, 10), flip=side > 0)
        top_x, top_y = on_stem(1)
        leaves += path(
            leaf(top_x, top_y + 4, 24, -70 if lean > 0 else -110, 0.14) + leaf(top_x, top_y + 4, 24, -30 if lean > 0 else -150, 0.14),
            "#8bb168",
        )
        leaves += use("t1", top_x, top_y + 2, 0.74, flip=lean < 0)
        branches = stroke(twigs, tones[depth][0], 1.6)
        if depth:
            front += stem + branches + leaves
        else:
            back += stem + branches + leaves
    return back + front


def puff(x, y, scale, humps):
    """Round smoke: humps (dx, dy, radius) joined into one shape."""
    return "".join(circle_path(x + dx * scale, y + dy * scale, size * scale) for dx, dy, size in humps)


def bar(outline, dark, light, width, share=0.5, dx=-0.8):
    return stroke(outline, dark, width) + group(stroke(outline, light, num(width * share)), dx)


def skyline(heights, foot, overhang=3):
    """Silhouette once around: heights at equal distances, closed at the foot."""
    count = len(heights)
    corners = [(i * WIDTH / count, heights[i % count]) for i in range(-overhang, count + overhang + 1)]
    return smooth(corners) + f"V{foot}H{num(corners[0][0])}z"


def home(x, y, width, height, wall, tile, lit, windows=2, rise=0.5):
    """Far house, foot on y: no outlines, a row of lit windows."""
    eave = width * 0.18
    roof_height = height * rise
    art = path(rounded(f"M{x - width / 2} {y}V{y - height}H{x + width / 2}V{y}z"), wall)
    art += path(
        "".join(
            rounded(
                f"M{x - width / 2 + width * (i + 0.5) / windows - width * 0.11} {y - height * 0.28}"
                f"v{-height * 0.4}h{width * 0.22}v{height * 0.4}z"
            )
            for i in range(windows)
        ),
        lit,
    )
    return art + path(
        rounded(
            f"M{x - width / 2 - eave} {y - height + 1}"
            f"Q{x - width * 0.36} {y - height - roof_height * 0.25} {x - width * 0.28} {y - height - roof_height}"
            f"H{x + width * 0.28}Q{x + width * 0.36} {y - height - roof_height * 0.25} {x + width / 2 + eave} {y - height + 1}z"
        ),
        tile,
    )


def sparkle(x, y, size):
    return rounded(
        f"M{x} {y - size}Q{x + size * 0.14} {y - size * 0.14} {x + size} {y}Q{x + size * 0.14} {y + size * 0.14} {x} {y + size}"
        f"Q{x - size * 0.14} {y + size * 0.14} {x - size} {y}Q{x - size * 0.14} {y - size * 0.14} {x} {y - size}z"
    )


def snowcap(x, y, reach, height, ridge_reach, up=10, till=0.44, drop=0.5, fill="#fbfdff", line=None, line_width=2):
    """Snow lying on a roof() of the same measures."""

    def on_slope(t, side):
        return (
            x
            + side
            * (
                (1 - t) ** 3 * ridge_reach
                + 3 * (1 - t) ** 2 * t * (ridge_reach + (reach - ridge_reach) * 0.22)
                + 3 * (1 - t) * t * t * reach * 0.78
                + t**3 * reach
            ),
            (1 - t) ** 3 * (y - height)
            + 3 * (1 - t) ** 2 * t * (y - height * 0.5)
            + 3 * (1 - t) * t * t * (y - height * 0.14 - up * 0.3)
            + t**3 * (y - up),
        )

    right = [on_slope(till * i / 4, 1) for i in range(5)]
    left = [on_slope(till * i / 4, -1) for i in range(4, -1, -1)]
    right_end, left_end = right[-1], left[0]
    count = max(3, int((right_end[0] - left_end[0]) / 16))
    low = [
        (right_end[0] + (left_end[0] - right_end[0]) * i / count, right_end[1] + (height * 0.1 if 0 < i < count else 0) * (1 + i % 2))
        for i in range(count + 1)
    ]
    outline = rounded(f"M{x - ridge_reach - 3} {y - height - 4}Q{x} {y - height - 9} {x + ridge_reach + 3} {y - height - 4}")
    outline += "".join("L" + xy(point) for point in right[1:])
    outline += onward(scallop(low, drop))
    outline += "".join("L" + xy(point) for point in left[1:-1]) + "z"
    return path(outline, fill, line, line_width)


def wrapped_lens(x, y, reach, height):
    """A lens that comes in again at the other edge of the layer."""
    return "".join(lens(x + shift, y, reach, height) for shift in copies(x, reach))


def uneven(rng, y, swing, count):
    """Corners across the layer, each a little above or below y."""
    return spread([y + rng.uniform(-swing, swing) for _ in range(count)])


def land(ridge, foot, fill):
    """All between a continued() line and a level below it."""
    return path(smooth(ridge) + f"V{foot}H-300z", fill)
