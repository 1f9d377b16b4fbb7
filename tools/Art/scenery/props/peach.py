"""The things that the peach valley is made of."""
import math
import random

from scenery.shapes import grass, land, leaf, roof, uneven
from scenery.svg import circle_path, continued, cord, dot, ellipse, group, num, oval, path, rounded, scallop, spline, stroke, use

LINE = "#96604f"


def blossom(radius, line="#c97f94", line_width=2, core="#f3bf5c", fill="url(#petal)"):
    """Five petals about 0 0."""
    petals = ""
    for i in range(5):
        angle = math.radians(-90 + 72 * i)
        cos, sin = math.cos(angle), math.sin(angle)

        def turned(along, across):
            return rounded(f"{along * cos - across * sin} {along * sin + across * cos}")

        petals += (
            f"M0 0C{turned(radius * 0.3, -radius * 0.62)} {turned(radius * 0.9, -radius * 0.62)} {turned(radius, -radius * 0.12)}"
            f"L{turned(radius * 0.86, 0)}L{turned(radius, radius * 0.12)}"
            f"C{turned(radius * 0.9, radius * 0.62)} {turned(radius * 0.3, radius * 0.62)} 0 0z"
        )
    return path(petals, fill, line, line_width) + dot(0, 0, radius * 0.24, core)


def orchard(rng, x, y, reach, fill="url(#o0)", shine="#fff3f0"):
    """Far tree: a round pink puff."""
    corners = oval(x, y - reach * 0.6, reach, reach * 0.72, 9, rng, vary_x=(0.9, 1.08))
    return (
        stroke(rounded(f"M{x} {y + reach * 0.35}V{y - reach * 0.2}"), "#a5847c", max(2, reach * 0.14))
        + path(scallop(corners, 0.48, closed=True), fill)
        + stroke(rounded(f"M{x - reach * 0.5} {y - reach * 0.8}q{reach * 0.24} {-reach * 0.36} {reach * 0.62} {-reach * 0.24}"), shine, 2.2)
    )


def peach_hill(rng):
    """The hill that looks like a peach, with the cave that leads out of the valley; foot on y 0."""
    art = path(
        "M-4 -232C-40 -262 -132 -236 -146 -150C-156 -80 -112 -16 -52 14H60C122 -16 160 -84 148 -152C134 -236 44 -262 -4 -232z",
        "url(#peach)",
    )
    art += path("M-4 -232C28 -190 34 -90 6 12H60C122 -16 160 -84 148 -152C134 -236 44 -262 -4 -232z", "url(#peach2)")
    art += stroke("M-4 -232C26 -190 32 -96 8 0", "#d9848a", 5, stroke_opacity=0.5)
    art += stroke("M-122 -150C-118 -196 -84 -222 -50 -226", "#fff6ea", 8, stroke_opacity=0.75)
    art += stroke(
        "M-104 -70C-92 -48 -78 -30 -62 -18M-84 -96C-72 -70 -62 -52 -48 -38M96 -190C116 -170 122 -140 118 -112M72 -60C64 -38 54 -22 44 -10",
        "#cf8088",
        4,
        stroke_opacity=0.28,
    )
    # Two leaves of pine wood on its head.
    for side in (-1, 1):
        corners = [(0, -226), (side * 20, -250), (side * 46, -264), (side * 74, -264), (side * 100, -250), (side * 118, -228)]
        clockwise = corners if side > 0 else corners[::-1]
        art += path(
            scallop(clockwise, 0.42) + (f"Q64 -214 0 -226z" if side > 0 else f"Q-64 -214 {clockwise[0][0]} {clockwise[0][1]}z"),
            "url(#leafy)",
        )
    art += stroke("M20 -242q14 -12 30 -13M-52 -254q14 -6 26 4M70 -252q12 0 20 8M-92 -244q6 -8 16 -9", "#e6eeb4", 3)
    art += path("M-30 12V-30Q-30 -56 -4 -56Q22 -56 22 -30V12z", "#fff9e0")
    art += stroke("M-30 12V-30Q-30 -56 -4 -56Q22 -56 22 -30V12", "#b9747a", 4, stroke_opacity=0.5)
    art += dot(-4, -24, 52, "url(#glow)")
    for dx, dy, reach in ((-84, -2, 22), (-112, -26, 17), (70, 0, 24), (104, -20, 18), (-56, 6, 15)):
        art += orchard(rng, dx, dy, reach)
    return art


def rolling_land(seed, y, swing, fill, count):
    own_rng = random.Random(seed)
    ridge = continued(uneven(own_rng, y, swing, count))
    return land(ridge, 470, fill), spline(ridge, step=8)


def height_at(ridge, x):
    return min(ridge, key=lambda point: abs(point[0] - x))[1]


def blossom_crown(rng, x, y, reach, height, fill, line="#cf8598"):
    count = max(9, int(reach / 6.5))
    corners = oval(x, y, reach, height, count, rng, vary_x=(0.92, 1.05), vary_y=(0.92, 1.06))
    art = path(scallop(corners, 0.5, closed=True), fill, line, 2.6)
    light = dark = ""
    for _ in range(int(reach * height / 150)):
        angle = rng.uniform(0, 6.28)
        out = rng.random() ** 0.5 * 0.86
        dot_x, dot_y = x + reach * out * math.cos(angle), y + height * out * math.sin(angle)
        if rng.random() < 0.55:
            light += circle_path(dot_x, dot_y, rng.uniform(2.4, 4.2))
        else:
            dark += circle_path(dot_x, dot_y, rng.uniform(2, 3.4))
    return art + path(light, "#fffaf6", fill_opacity=0.95) + path(dark, "#e98fa6", fill_opacity=0.8)


def tree(rng, x, y, scale=1, flip=1):
    """Old peach tree: low crooked trunk, blossom in flat tiers."""
    art = ellipse(0, 3, 58, 8, "#c9a59a", fill_opacity=0.3)
    art += path(
        "M-17 4C-10 -24 -26 -44 -18 -70C-26 -88 -56 -96 -82 -118L-76 -126C-50 -110 -22 -106 -8 -92C-6 -116 2 -140 14 -164"
        "L24 -160C16 -138 12 -116 14 -96C32 -108 56 -112 78 -134L86 -127C66 -100 30 -88 18 -66C12 -46 20 -20 24 4z",
        "url(#bark)",
        LINE,
        2.8,
    )
    art += stroke("M-6 -6C-2 -30 -14 -50 -6 -74M8 -10C8 -30 4 -44 8 -60", LINE, 2, stroke_opacity=0.45)
    for dx, dy, reach, height, fill in (
        (-74, -132, 54, 27, "url(#b1)"),
        (80, -142, 54, 28, "url(#b1)"),
        (6, -184, 62, 34, "url(#b0)"),
        (-36, -156, 42, 23, "url(#b0)"),
        (46, -164, 40, 22, "url(#b0)"),
        (-96, -116, 28, 15, "url(#b0)"),
        (100, -122, 28, 15, "url(#b0)"),
    ):
        art += blossom_crown(rng, dx, dy, reach, height, fill)
    return group(art, x, y, scale * flip, scale_y=scale)


def swing(x, y):
    """Two red masts with a roofed beam; the seat is out at the end of its way."""
    height = 332
    art = ellipse(0, 4, 140, 9, "#c9a59a", fill_opacity=0.28)
    for dx in (-108, 108):
        side = 1 if dx > 0 else -1
        art += stroke(f"M{dx + side * 34} 2L{dx - side * 2} -190", "#84362a", 9)
        art += stroke(f"M{dx + side * 33} 2L{dx - side * 3} -190", "#e08a70", 4)
        art += stroke(f"M{dx} 2L{dx - side * 12} {-height}", "#84362a", 16)
        art += stroke(f"M{dx - 1.5} 2L{dx - side * 12 - 1.5} {-height}", "#df7159", 9)
        art += stroke(f"M{dx - 4} -4L{dx - side * 12 - 4} {-height}", "#f9b59c", 2.6)
        art += path(f"M{dx - 17} 6V-12H{dx + 17}V6z", "url(#stone)", "#a5918a", 2.6)
        for level in (70, 170, 262):
            art += stroke(f"M{num(dx - side * 12 * level / height - 9)} {-level}h18", "#f3c86a", 6)
    # Beam, its little roof, gold knobs.
    art += stroke(f"M-140 {-height + 10}H140", "#84362a", 18)
    art += stroke(f"M-140 {-height + 8}H140", "#df7159", 10)
    art += stroke(f"M-138 {-height + 5}H138", "#f9b59c", 2.6)
    art += path(circle_path(-144, -height + 10, 10) + circle_path(144, -height + 10, 10), "#f3c86a", "#8d5a1c", 2.6)
    art += roof(0, -height, 138, 34, 96, "url(#tile)", "#6d8090", "#fff3dc", up=13, tiles=15, line_width=2.8, band="#e6eef0")
    # Ropes and seat, swung out to the left.
    swung = math.radians(17)
    rope = 262
    seat_x, seat_y = -rope * math.sin(swung), -height + 12 + rope * math.cos(swung)
    cos, sin = math.cos(swung), math.sin(swung)
    for dx in (-38, 38):
        knot_x, knot_y = seat_x + dx * cos, seat_y + dx * sin
        art += cord(rounded(f"M{dx} {-height + 16}L{knot_x} {knot_y}"), "#9a7a5c", 5, "#f6dfb4", 2)
        art += "".join(
            group(blossom(7, line_width=1.6), dx + (knot_x - dx) * along, -height + 16 + (knot_y + height - 16) * along)
            for along in (0.3, 0.42, 0.54, 0.66, 0.78, 0.9)
        )
        art += "".join(
            path(leaf(dx + (knot_x - dx) * along, -height + 16 + (knot_y + height - 16) * along, 13, angle, 0.3), "#a5c97c", "#7f9f5a", 1.3)
            for along, angle in ((0.36, 160), (0.48, 20), (0.6, 160), (0.72, 20), (0.84, 160))
        )
    seat = path("M-56 0H56V11H-56z", "url(#wood)", LINE, 2.8)
    seat += path("M-48 -2C-52 -16 -44 -18 -34 -17H34C44 -18 52 -16 48 -2z", "url(#cushion)", "#9a4a5c", 2.6)
    seat += stroke("M-40 -12H38", "#fff0ee", 3)
    seat += stroke("M-50 11v10M50 11v10", "#d9a04a", 2.4)
    seat += path("M-54 21h8l2 14h-12zM46 21h8l2 14h-12z", "#f3c86a", "#a5743a", 1.8)
    seat += stroke("M-18 11C-30 30 -4 40 -20 62M14 11C2 28 26 42 12 58", "#f3a5b0", 5)
    return group(art + group(seat, seat_x, seat_y, angle=17), x, y)


def cottage(x, y):
    """What the swing is as tall as."""
    art = ellipse(0, 4, 84, 8, "#c9a59a", fill_opacity=0.28)
    art += path("M-64 2V-62H64V2z", "url(#wall)", "#b5978a", 2.8)
    art += path("M-14 2V-40Q-14 -52 0 -52Q14 -52 14 -40V2z", "url(#lit)", LINE, 2.8)
    art += stroke("M0 -52V2", "#c99a74", 1.8)
    for dx in (-40, 40):
        art += dot(dx, -34, 12, "url(#lit)", stroke=LINE, stroke_width="2.600")
        art += stroke(f"M{dx} -46v24M{dx - 12} -34h24", "#c99a74", 1.7)
    art += stroke("M-60 2V-62M60 2V-62", LINE, 7) + stroke("M-61 2V-62M59 2V-62", "#d9ac8a", 3)
    art += path(
        "M-88 -54C-70 -66 -54 -92 -44 -110Q0 -122 44 -110C54 -92 70 -66 88 -54Q78 -46 66 -51"
        "Q54 -43 42 -49Q28 -41 14 -48Q0 -40 -14 -48Q-28 -41 -42 -49Q-54 -43 -66 -51Q-78 -46 -88 -54z",
        "url(#thatch)",
        "#a5845a",
        3,
    )
    art += stroke("M-60 -62L-36 -104M-34 -58L-20 -108M-6 -56V-112M22 -58L12 -110M48 -60L32 -106", "#c9a56c", 2.4)
    art += stroke("M-46 -110Q0 -122 46 -110", "#a5845a", 8)
    art += stroke("M-46 -111Q0 -123 46 -111", "#f6e0ac", 4)
    return group(art, x, y)


def moon_gate(rng, x, y):
    """White garden wall with a round gate."""
    art = path("M-190 2V-96H-96C-90 -150 90 -150 96 -96H190V2z", "url(#wall)", "#b5978a", 2.8)
    art += path("M-190 2V-12H-60V2zM60 2V-12H190V2z", "#ded3cf")
    art += dot(0, -62, 61, "url(#garden)", stroke="#a5918a", stroke_width=9)
    art += dot(0, -62, 61, "none", stroke="#f6efe8", stroke_width="3.600")
    art += path("M-56 -40Q-20 -56 10 -46Q38 -38 58 -48C58 -10 30 0 0 0C-30 0 -56 -12 -56 -40z", "#d3e3b4")
    art += path("M-12 -2C-6 -16 12 -24 4 -40H14C20 -24 16 -12 20 -2z", "#fffdf4")
    art += orchard(rng, -30, -48, 17, fill="url(#b1)") + orchard(rng, 32, -52, 14, fill="url(#b0)")
    art += path("M-30 4H30V12H-30z", "#e9dfd6", "#a5918a", 2)
    coping = "M-198 -94Q-190 -106 -180 -106H-104C-92 -166 92 -166 104 -106H180Q190 -106 198 -94H94C84 -142 -84 -142 -94 -94z"
    art += path(coping, "url(#tile)", "#6d8090", 2.8)
    art += stroke("M-178 -101H-100C-88 -156 88 -156 100 -101H178", "#e6eef0", 2.6)
    for dx in (-146, 146):
        art += path(f"M{dx - 20} -66h40v36h-40z", "#fbe9dc", "#a5918a", 2.4)
        art += stroke(f"M{dx} -66v36M{dx - 20} -48h40M{dx - 20} -66l40 36M{dx + 20} -66l-40 36", "#b5a59c", 2)
    return group(art, x, y)


def rabbit(x, y, scale=1, flip=1):
    edge = "#b5958a"
    art = ellipse(0, 2, 24, 4, "#c9a59a", fill_opacity=0.35)
    art += path("M-10 -38C-18 -56 -18 -70 -10 -70C-4 -70 -4 -54 -4 -42M-2 -40C0 -58 6 -70 12 -68C18 -64 8 -48 4 -38", "#fff6f0", edge, 2.2)
    art += path("M24 -14a7 7 0 1 1 4 10z", "#fffdf8", edge, 2)
    art += path(
        "M-22 -26C-24 -38 -12 -44 -2 -40C6 -38 8 -30 8 -26C22 -28 30 -14 26 0H-12C-14 -6 -12 -12 -10 -16C-18 -16 -22 -20 -22 -26z",
        "#fffdf8",
        edge,
        2.4,
    )
    art += '<circle cx="-11" cy="-29" r="2.400" fill="#6b4a4a"/>'
    art += stroke("M-22 -25q3 2 5 0M6 -2q2 -12 13 -12", edge, 2)
    art += ellipse(-7, -22, 3.4, 2.2, "#f9c3c0")
    return group(art, x, y, scale * flip, scale_y=scale)


def barrow(x, y):
    """Early peaches from the south slope."""
    art = ellipse(0, 3, 70, 7, "#c9a59a", fill_opacity=0.28)
    peaches = creases = ""
    for dx, dy in ((-30, -50), (-8, -50), (14, -50), (36, -50), (-20, -66), (2, -67), (25, -66), (-8, -82), (14, -82)):
        peaches += path(
            f"M{dx} {dy - 11}C{dx + 7} {dy - 16} {dx + 15} {dy - 8} {dx + 12} {dy + 3}C{dx + 10} {dy + 11} {dx + 2} {dy + 13} {dx}"
            f" {dy + 13}C{dx - 3} {dy + 13} {dx - 11} {dy + 10} {dx - 12} {dy + 2}C{dx - 14} {dy - 9} {dx - 6} {dy - 16} {dx} {dy - 11}z",
            "url(#fruit)",
            "#cf7a6c",
            2,
        )
        creases += f"M{dx} {dy - 10}q5 8 1 18"
    art += peaches + stroke(creases, "#cf7a6c", 1.6, stroke_opacity=0.6)
    art += path("M-56 -44H56L42 -14H-42z", "url(#wood)", LINE, 2.8)
    art += stroke("M-50 -32H50M-22 -44L-18 -14M16 -44L14 -14", LINE, 1.8, stroke_opacity=0.5)
    art += stroke("M44 -22L98 -36M-46 -20V0M34 -14V2", LINE, 7)
    art += stroke("M44 -23L96 -37", "#ecc79c", 3)
    art += dot(-46, -12, 16, "#ecc79c", stroke=LINE, stroke_width=4)
    art += dot(-46, -12, 4, LINE)
    return group(art, x, y)


def tuft(rng, x, y, width, count, tallest, ink):
    return grass(rng, x, y, width, count, tallest, "#335a3c", ink)


def peach(x, y, scale):
    return group(
        path("M0 -24C9 -33 27 -24 25 -6C23 10 8 17 0 19C-8 17 -23 10 -25 -6C-27 -24 -9 -33 0 -24z", "url(#fruit)", "#8f3038", 2.8)
        + stroke("M0 -24Q10 -6 2 16", "#8f3038", 2, stroke_opacity=0.6)
        + stroke("M-16 -12q2 -8 9 -9", "#fff6dc", 3.4)
        + path(leaf(1, -25, 25, -28, 0.28) + leaf(-1, -25, 21, -150, 0.28), "url(#blade)", "#335a3c", 2),
        x,
        y,
        scale,
    )


def flowering_twig(shift):
    art = stroke("M-10 0C40 8 90 30 172 14M52 12C66 40 84 52 108 74M14 4C20 34 14 60 30 98M110 24C124 36 140 42 158 46", "#5a3038", 7.5)
    art += stroke("M-10 -1C40 7 90 29 172 13M52 11C66 39 84 51 108 73M14 3C20 33 14 59 30 97M110 23C124 35 140 41 158 45", "#b58078", 2.8)
    art += path(
        leaf(36, 16, 28, 40, 0.24)
        + leaf(92, 24, 28, 70, 0.24)
        + leaf(132, 20, 28, -30, 0.24)
        + leaf(22, 70, 26, 30, 0.24)
        + leaf(92, 62, 26, 10, 0.24)
        + leaf(70, 40, 24, 140, 0.24)
        + leaf(158, 46, 24, 40, 0.24),
        "url(#blade)",
        "#335a3c",
        1.8,
    )
    for i, (dx, dy, scale, angle) in enumerate(
        (
            (2, 14, 1.1, 0),
            (26, 8, 1.25, 30),
            (18, 40, 1.05, 10),
            (14, 66, 1.2, 50),
            (28, 92, 0.95, 20),
            (54, 22, 1.1, 70),
            (74, 18, 1.25, 15),
            (66, 42, 1, 40),
            (86, 56, 1.15, 25),
            (106, 26, 1.05, 60),
            (128, 22, 1.2, 5),
            (138, 42, 0.9, 35),
            (152, 18, 0.95, 50),
        )
    ):
        art += use(f"f{(i + shift) % 2}", dx, dy, scale, angle=angle)
    for dx, dy, angle in ((31, 104, 170), (110, 74, 140), (162, 46, 110), (176, 12, 90)):
        art += use("bud", dx, dy, 0.85, angle=angle)
    return art
