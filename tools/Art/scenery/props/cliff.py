"""The things that the cliff temple is made of."""
import math
import random

from scenery.shapes import grass, lantern, leaf, roof
from scenery.svg import circle_path, cord, ellipse, group, num, oval, path, rounded, scallop, smooth, spline, stroke, use

LINE = "#8a5a4c"


def maple_leaf(radius):
    """Seven points and a stem."""
    tips = [(-90, 1), (-42, 0.92), (4, 0.8), (40, 0.46), (140, 0.46), (176, 0.8), (222, 0.92)]
    outline = ""
    for i, (degrees, share) in enumerate(tips):
        angle = math.radians(degrees)
        notch_before = math.radians(degrees - 20 if i else degrees - 24)
        notch_after = math.radians(degrees + 22)
        outline += ("M" if not i else "L") + rounded(
            f"{radius * 0.42 * math.cos(notch_before)} {radius * 0.42 * math.sin(notch_before)}L{radius * share * math.cos(angle)}"
            f" {radius * share * math.sin(angle)}L{radius * 0.42 * math.cos(notch_after)} {radius * 0.42 * math.sin(notch_after)}"
        )
    return outline + "z"


def stilt_hall(x, y, reach, height, deep, roofs=1, seed=1):
    """Hall on poles that stand on the rock far below."""
    rng = random.Random(seed)
    bays = max(3, int(reach / 17))
    poles = [-reach + 2 * reach * i / bays for i in range(bays + 1)]
    foot = [deep * rng.uniform(0.78, 1.08) for _ in poles]
    art = stroke("".join(rounded(f"M{dx} 0L{dx * 0.93} {depth}") for dx, depth in zip(poles, foot)), "#8f5a48", 4.4)
    art += stroke(
        "".join(rounded(f"M{poles[i]} {deep * 0.12}L{poles[i + 1] * 0.97} {deep * 0.46}") for i in range(0, bays, 2)), "#8f5a48", 2.4
    )
    art += path(rounded(f"M{-reach - 7} -4H{reach + 7}V5H{-reach - 7}z"), "#a9694e")
    art += stroke(rounded(f"M{-reach - 7} -3H{reach + 7}"), "#f3c08c", 2.6)
    art += path(rounded(f"M{-reach * 0.86} -4V{-height}H{reach * 0.86}V-4z"), "#fbe3b4")
    windows = max(2, int(reach / 15))
    pitch = reach * 1.72 / windows
    art += path(
        "".join(
            rounded(
                f"M{-reach * 0.86 + pitch * (i + 0.22)} -6v{-height * 0.56}"
                f"q{pitch * 0.28} {-height * 0.22} {pitch * 0.56} 0v{height * 0.56}z"
            )
            for i in range(windows)
        ),
        "#ffc266",
    )
    art += stroke("".join(f"M{num(-reach * 0.86 + pitch * i)} -4V{-height}" for i in range(windows + 1)), "#b5503c", 3.6)
    art += stroke(rounded(f"M{-reach - 5} -4v-11H{reach + 5}v11") + "".join(f"M{num(dx)} -4v-11" for dx in poles), "#c9684c", 2.2)
    art += roof(
        0,
        -height + 1,
        reach * 1.2,
        height * 0.72,
        reach * 0.52,
        "url(#tileFar)",
        "#55767c",
        None if roofs > 1 else "#f3ead6",
        up=9,
        tiles=7,
        line_width=2,
        band="#fffaf0",
    )
    if roofs > 1:
        art += path(rounded(f"M{-reach * 0.42} {-height * 1.6}V{-height * 2.05}H{reach * 0.42}V{-height * 1.6}z"), "#fbe3b4")
        art += stroke(
            "".join(rounded(f"M{reach * t} {-height * 1.6}V{-height * 2.05}") for t in (-0.42, -0.14, 0.14, 0.42)), "#b5503c", 3.2
        )
        art += roof(
            0,
            -height * 2 + 1,
            reach * 0.72,
            height * 0.74,
            reach * 0.3,
            "url(#tileFar)",
            "#55767c",
            "#f3ead6",
            up=8,
            tiles=6,
            line_width=2,
            band="#fffaf0",
        )
    return group(art, x, y)


def pine(x, y, scale, flip=1):
    art = stroke("M0 4C4 -12 -6 -20 4 -36", "#7d5248", 4)
    for dx, dy, reach in ((6, -36, 21), (-8, -22, 19), (15, -14, 15)):
        art += path(
            scallop(
                [
                    (dx - reach, dy),
                    (dx - reach * 0.6, dy - reach * 0.34),
                    (dx, dy - reach * 0.46),
                    (dx + reach * 0.6, dy - reach * 0.34),
                    (dx + reach, dy),
                ],
                0.42,
            )
            + f"Q{dx} {num(dy + reach * 0.3)} {dx - reach} {dy}z",
            "url(#pine)",
        )
        art += stroke(
            rounded(f"M{dx - reach * 0.6} {dy - reach * 0.28}Q{dx} {dy - reach * 0.55} {dx + reach * 0.5} {dy - reach * 0.32}"),
            "#f6f6e6",
            2.2,
        )
    return group(art, x, y, scale * flip, scale_y=scale)


def wall(rng, corners, seams):
    """Red rock: bands of colour, clefts, a lit edge."""
    outline = smooth(corners, tension=1 / 9) + "z"
    art = path(outline, "url(#rock)")
    x0 = min(point[0] for point in corners)
    x1 = max(point[0] for point in corners)
    line = spline(corners, tension=1 / 9, step=5)

    def span(y):
        """The parts of a level line that lie inside the rock."""
        crossings = sorted(
            start[0] + (end[0] - start[0]) * (y - start[1]) / (end[1] - start[1])
            for start, end in zip(line, line[1:])
            if (start[1] - y) * (end[1] - y) < 0
        )
        return list(zip(crossings[::2], crossings[1::2]))

    light = dark = ""
    for i, y in enumerate(seams):
        for left, right in span(y):
            if right - left < 40:
                continue
            thickness = rng.uniform(5, 10)
            seam = "M" + rounded(f"{left + 4} {y}")
            waves = max(2, int((right - left) / 70))
            wave = (right - left - 8) / waves
            way_back = ""
            for j in range(waves):
                seam += rounded(f"q{wave / 2} {(-1) ** j * 4} {wave} 0")
            for j in range(waves):
                way_back += rounded(f"q{-wave / 2} {(-1) ** (waves - 1 - j) * 4 - thickness * 0.6} {-wave} 0")
            seam += way_back + "z"
            if i % 2:
                dark += seam
            else:
                light += seam + rounded(f"M{left + 4} {y}h{right - left - 8}v{thickness * 0.5}h{-(right - left - 8)}z")
    art += path(light, "#ffd09a", fill_opacity=0.42) + path(dark, "#a5493a", fill_opacity=0.26)
    clefts = ""
    for i in range(int((x1 - x0) / 34)):
        x = x0 + 18 + i * 34 + rng.uniform(-10, 10)
        top = [point[1] for point in line if abs(point[0] - x) < 6]
        if not top:
            continue
        y0 = min(top) + rng.uniform(14, 90)
        y1 = y0 + rng.uniform(40, 110)
        clefts += rounded(f"M{x} {y0}C{x + 6} {y0 + 30} {x + 1} {y1 - 20} {x + 2} {y1}C{x - 4} {y1 - 20} {x - 3} {y0 + 24} {x} {y0}z")
    return art + path(clefts, "#963f36", fill_opacity=0.3)


def crown(rng, x, y, reach, height, fill, shine, line, count=13):
    corners = oval(x, y, reach, height, count, rng, vary_x=(0.9, 1.07), vary_y=(0.92, 1.06))
    glints = ""
    for _ in range(int(reach / 7)):
        glint_x = x + rng.uniform(-0.7, 0.6) * reach
        glint_y = y + rng.uniform(-0.7, 0.5) * height
        glints += rounded(f"M{glint_x} {glint_y}q6 -8 14 -4")
    return path(scallop(corners, 0.5, closed=True), fill, line, 2.6) + stroke(glints, shine, 2.6, stroke_opacity=0.8)


def maple(rng, x, y, scale=1, flip=1):
    art = ellipse(0, 2, 50, 7, "#c99a74", fill_opacity=0.25)
    art += path(
        "M-13 2C-6 -30 -14 -60 -34 -96L-24 -102C-12 -84 -4 -74 0 -60"
        "C2 -84 12 -104 34 -124L42 -116C22 -94 14 -72 14 -48C14 -28 14 -12 20 2z",
        "url(#bark)",
        LINE,
        2.8,
    )
    art += crown(rng, -52, -122, 48, 34, "url(#m2)", "#ffd98f", "#b5583c")
    art += crown(rng, 54, -140, 50, 36, "url(#m2)", "#ffd98f", "#b5583c")
    art += crown(rng, 2, -172, 64, 44, "url(#m1)", "#ffe3a0", "#b5583c", count=15)
    art += crown(rng, -24, -128, 36, 24, "url(#m1)", "#ffe3a0", "#b5583c", count=11)
    art += crown(rng, 40, -112, 30, 20, "url(#m1)", "#ffe3a0", "#b5583c", count=11)
    art += "".join(
        use("m", dx, dy, 0.34, angle=angle)
        for dx, dy, angle in ((-70, -74, 20), (-40, -58, 140), (66, -80, 70), (84, -52, 200), (30, -66, 300))
    )
    return group(art, x, y, scale * flip, scale_y=scale)


def stair(rng, x, y):
    """Steps under fallen leaves, up to a gate; 230 wide at the foot."""
    steps = 11
    levels = [0]
    for i in range(steps):
        levels.append(levels[-1] - 13.2 * (1 - 0.045 * i))

    def reach_at(level):
        return 112 + level * 0.36

    art = path(
        f"M{-reach_at(0) - 18:.0f} 2L{-reach_at(levels[-1]) - 8:.0f} {num(levels[-1])}"
        f"H{reach_at(levels[-1]) + 8:.0f}L{reach_at(0) + 18:.0f} 2z",
        "#ecd6c0",
        "#b58f7c",
        2.6,
    )
    for i in range(steps):
        bottom, top = levels[i], levels[i + 1]
        reach = reach_at(bottom)
        art += path(rounded(f"M{-reach} {bottom}V{bottom - 6.5}H{reach}V{bottom}z"), "#e3c4ac")
        art += path(
            f"M{num(-reach)} {num(bottom - 6.5)}L{num(-reach_at(top))} {num(top)}H{num(reach_at(top))}L{num(reach)} {num(bottom - 6.5)}z",
            "#fdf3e4",
        )
    # Leaves lie thick in the middle, thin at the edges.
    for fill, _ in (("#f3b27c", 0), ("#ee9562", 1), ("#f9cd8c", 2)):
        leaves = ""
        for i in range(steps):
            reach = reach_at(levels[i])
            for _ in range(7):
                dx = max(-reach + 6, min(reach - 6, rng.gauss(0, reach * 0.4)))
                leaves += leaf(dx - 5, levels[i] - 6 - rng.uniform(0, 5), rng.uniform(9, 15) * (1 - 0.03 * i), rng.uniform(-24, 24), 0.42)
        art += path(leaves, fill)
    art += stroke(
        f"M{-reach_at(0) - 10:.0f} 0L{-reach_at(levels[-1]) - 4:.0f} {num(levels[-1])}"
        f"M{reach_at(0) + 10:.0f} 0L{reach_at(levels[-1]) + 4:.0f} {num(levels[-1])}",
        "#b58f7c",
        13,
    )
    art += stroke(
        f"M{-reach_at(0) - 10:.0f} -1L{-reach_at(levels[-1]) - 4:.0f} {num(levels[-1] - 1)}"
        f"M{reach_at(0) + 10:.0f} -1L{reach_at(levels[-1]) + 4:.0f} {num(levels[-1] - 1)}",
        "#f6e6d6",
        8,
    )
    return group(art, x, y), y + levels[-1]


def gate(x, y):
    art = stroke("M-62 0V-84M62 0V-84M-28 0V-100M28 0V-100", "#84362a", 11)
    art += stroke("M-63 0V-84M61 0V-84M-29 0V-100M27 0V-100", "#d9694e", 5)
    art += path("M-70 -80H70V-64H-70z", "url(#beam)", "#84362a", 2.6)
    art += path("M-30 -104H30V-74H-30z", "url(#plate)", "#8d5a1c", 2.6)
    art += stroke("M-18 -86q8 -12 16 -2q8 9 18 -3", "#8d5a1c", 2.8)
    art += roof(-50, -78, 42, 22, 17, "url(#tile)", "#55767c", "#fffaf0", up=9, tiles=6, line_width=2.6, band="#fffdf6")
    art += roof(50, -78, 42, 22, 17, "url(#tile)", "#55767c", "#fffaf0", up=9, tiles=6, line_width=2.6, band="#fffdf6")
    art += roof(0, -100, 66, 36, 30, "url(#tile)", "#55767c", "#fffaf0", up=13, tiles=8, line_width=2.8, band="#fffdf6")
    art += lantern(-45, -63, 0.62, glow="url(#glow)") + lantern(45, -63, 0.62, glow="url(#glow)")
    return group(art, x, y)


def burner(x, y):
    """Bronze incense burner with a roof, smoke going straight up in the cold."""
    art = ellipse(2, 3, 64, 8, "#c99a74", fill_opacity=0.28)
    for smoke in ("M-8 -132C-22 -152 8 -166 -6 -190C-16 -208 4 -222 -2 -246", "M10 -130C0 -148 24 -164 12 -184C4 -200 20 -214 16 -230"):
        art += stroke(smoke, "#fffaf0", 9, stroke_opacity=0.6)
    art += cord("M-40 0L-32 -26M40 0L32 -26M0 4V-22", "#7c6a44", 11, "#cdb277", 5)
    art += path("M-52 -58C-54 -30 -34 -16 0 -16C34 -16 54 -30 52 -58z", "url(#bronze)", "#7c6a44", 3)
    art += path("M-58 -66H58V-56H-58z", "#e3cb8c", "#7c6a44", 2.8)
    art += cord("M-56 -66C-70 -66 -70 -86 -58 -86M56 -66C70 -66 70 -86 58 -86", "#7c6a44", 8, "#e3cb8c", 3.4)
    art += stroke("M-34 -38q8 -12 17 0q8 11 17 0q8 -11 17 0q8 11 17 0", "#f6e6ae", 3.4)
    art += stroke("M-34 -66V-96M34 -66V-96M-12 -66V-96M12 -66V-96", "#7c6a44", 7)
    art += stroke("M-35 -66V-96M33 -66V-96M-13 -66V-96M11 -66V-96", "#e3cb8c", 3)
    return group(art + roof(0, -93, 60, 30, 18, "url(#bronze)", "#7c6a44", "#fffaf0", tiles=7, line_width=2.8, band="#fffdf6"), x, y)


def deer(x, y, scale=1):
    edge = "#9a6248"
    art = ellipse(0, 2, 44, 6, "#c99a74", fill_opacity=0.3)
    art += path("M-22 -40L-24 0h7L-12 -34M24 -40L27 0h7L32 -44", "#cf9468", edge, 2.4)
    art += path(
        "M-40 -96C-36 -70 -34 -66 -30 -58C-12 -64 16 -64 32 -58C44 -52 40 -38 34 -30"
        "L30 0H22L18 -28C4 -24 -8 -24 -16 -28L-20 0H-28L-30 -32C-40 -40 -46 -56 -52 -78z",
        "url(#deer)",
        edge,
        2.8,
    )
    art += path(
        "M-36 -84C-34 -98 -44 -106 -56 -102C-66 -100 -76 -92 -82 -86C-82 -80 -74 -78 -66 -80C-58 -80 -54 -76 -50 -70z",
        "url(#deer)",
        edge,
        2.8,
    )
    art += path("M-40 -100C-32 -110 -24 -110 -20 -106C-24 -98 -32 -94 -40 -94z", "#f3cfa4", edge, 2.2)
    art += cord(
        "M-48 -102C-50 -120 -42 -128 -44 -142M-48 -118C-56 -124 -60 -130 -60 -138"
        "M-45 -128C-36 -130 -32 -136 -31 -142M-42 -102C-36 -116 -24 -120 -20 -132",
        edge,
        6,
        "#f6e0bc",
        2.8,
    )
    art += '<circle cx="-60" cy="-92" r="2.400" fill="#5a4038"/><circle cx="-81" cy="-86" r="2.600" fill="#7a5040"/>'
    art += path(
        circle_path(-18, -54, 3)
        + circle_path(-6, -50, 2.6)
        + circle_path(6, -55, 3)
        + circle_path(18, -50, 2.6)
        + circle_path(-10, -42, 2.4)
        + circle_path(14, -42, 2.4)
        + circle_path(27, -48, 2.4),
        "#fff3dc",
    )
    art += path("M34 -56q9 -2 9 8q-5 4 -10 1z", "#fffaf0", edge, 2)
    return group(art, x, y, scale)


def bell_house(x, y):
    art = ellipse(0, 4, 104, 8, "#c99a74", fill_opacity=0.28)
    art += path("M-96 4V-12H96V4zM-84 -12V-24H84V-12z", "url(#stone)", "#a08a80", 2.6)
    art += stroke("M-96 -12H96M-84 -24H84", "#ffffff", 3)
    art += stroke("M-66 -24V-122M66 -24V-122", "#84362a", 11)
    art += stroke("M-67 -24V-122M65 -24V-122", "#d9694e", 5)
    art += stroke("M-62 -104H62", "#84362a", 9)
    art += stroke("M-62 -105H62", "#f0a878", 3.6)
    art += path(
        "M0 -102v12M-32 -34C-36 -40 -28 -48 -28 -66C-28 -96 28 -96 28 -66C28 -48 36 -40 32 -34Q0 -26 -32 -34z", "url(#bronze)", "#7c6a44", 3
    )
    art += stroke("M-28 -60H28M-29 -46H29", "#7c6a44", 2.2)
    art += path(
        circle_path(-16, -70, 3) + circle_path(-5, -72, 3) + circle_path(6, -72, 3) + circle_path(17, -70, 3), "#f6e6ae", "#7c6a44", 1.6
    )
    art += stroke("M44 -52H104", LINE, 12)
    art += stroke("M44 -53H104", "#e3b48c", 5.5)
    art += stroke("M60 -56V-102M92 -56V-104", LINE, 2.2)
    return group(
        art
        + roof(0, -118, 104, 54, 44, "url(#tile)", "#55767c", "#fffaf0", up=16, tiles=11, line_width=2.8, band="#fffdf6")
        + path("M-6 -170Q0 -186 6 -170z", "#e8b452", "#8d5a1c", 2),
        x,
        y,
    )


def tuft(rng, x, y, width, count, tallest):
    return ellipse(x, y, width * 0.62, 4, "#6b4a4a", fill_opacity=0.16) + grass(rng, x, y, width, count, tallest, "#5d7566", 1.7)


def leaf_heap(rng, x, y, count, width, height, scale):
    return "".join(
        use(
            f"l{rng.randrange(3)}",
            x + (i / (count - 1) - 0.5) * width,
            y - height * (1 - (2 * i / (count - 1) - 1) ** 2) * rng.uniform(0.4, 1),
            round(scale * rng.uniform(0.85, 1.1), 2),
            angle=rng.randint(0, 359),
        )
        for i in range(count)
    )


def maple_twig(shift):
    art = stroke("M-10 4C40 6 80 24 150 18M50 10C70 30 76 44 100 56M18 6C24 30 20 46 30 66", "#4a2c28", 7)
    art += stroke("M-10 3C40 5 80 23 150 17M50 9C70 29 76 43 100 55M18 5C24 29 20 45 30 65", "#b08070", 2.6)
    for dx, dy, scale, angle, i in (
        (4, 34, 1, 190, 1),
        (32, 84, 0.95, 170, 0),
        (14, 64, 0.9, 215, 2),
        (52, 52, 1, 160, 0),
        (46, 22, 0.95, 200, 2),
        (76, 46, 1, 150, 1),
        (104, 72, 0.95, 165, 0),
        (82, 78, 0.8, 190, 2),
        (84, 16, 0.9, 175, 0),
        (116, 36, 1, 150, 2),
        (146, 32, 0.9, 130, 1),
        (160, 10, 0.8, 100, 0),
        (122, 10, 0.8, 60, 1),
    ):
        art += use(f"l{(i + shift) % 3}", dx, dy, scale, angle=angle)
    return art
