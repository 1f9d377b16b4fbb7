"""The things that the harbour is made of."""
import math

from scenery.shapes import bar, home, lantern, lens, roof
from scenery.svg import WIDTH, box, cord, dot, ellipse, group, num, onward, path, points, rounded, scallop, smooth, spline, stroke, walk, xy

QUAY = 446


def ceiling(rng, count, deep, bulge=0.5, top=-20):
    """Clouds hanging from above, their bulges downwards and uneven; deep(t) is the lower edge once around."""
    cut = sorted((i + rng.uniform(-0.32, 0.32)) / count for i in range(count))
    corners = [(t * WIDTH, deep(t) + rng.uniform(-7, 7)) for t in cut]
    corners = [(x - WIDTH, y) for x, y in corners[-2:]] + corners + [(x + WIDTH, y) for x, y in corners[:3]]
    backwards = corners[::-1]
    return scallop(backwards, bulge) + f"V{top}H{num(backwards[0][0])}z"


def pine(x, y, scale, lean=0):
    """Far pine: flat cushions on a bent stem."""
    art = stroke(rounded(f"M0 0Q{lean * 0.2} -16 {lean} -34"), "#5d5a6c", 3.4)
    for dx, dy, reach in ((lean - 13, -22, 13), (lean + 12, -27, 12), (lean, -38, 16)):
        art += path(
            rounded(
                f"M{dx - reach} {dy}Q{dx - reach} {dy - 9} {dx - reach * 0.3} {dy - 9}"
                f"Q{dx} {dy - 15} {dx + reach * 0.5} {dy - 9}Q{dx + reach} {dy - 8} {dx + reach} {dy}z"
            ),
            "#5f7f78",
        )
        art += stroke(rounded(f"M{dx - reach * 0.6} {dy - 5}q{reach * 0.5} -6 {reach} -2"), "#a9b894", 2)
    return group(art, x, y, scale)


def whale():
    """An islet grown out of a whale; the lighthouse props its jaws open."""
    back = points(
        "628 400, 622 352, 592 296, 540 246, 470 208, 384 184, 298 174, 222 172, "
        "164 178, 128 194, 122 212, 140 224, 190 226, 250 230, 314 244, 362 270, 388 302"
    )
    low = points("388 302, 386 326, 352 340, 292 350, 222 354, 156 346, 108 326, 80 312, 62 318, 62 344, 82 374, 122 400")
    body = smooth(back) + onward(smooth(low)) + "z"
    art = path("M246 228C310 238 392 270 390 308C388 336 330 348 236 354C276 312 280 270 246 228z", "url(#maw)")
    # Comb of baleen under the upper jaw.
    roots = walk(spline(points("140 222, 190 224, 250 228, 314 242, 362 268, 384 298"), step=3), 8.5)
    comb = ""
    for i, (x, y) in enumerate(roots[1:-1]):
        length = (15 + 7 * math.sin(i * 0.45)) * (1 - 0.4 * i / len(roots))
        comb += rounded(f"M{x - 3.4} {y - 3}L{x - 1} {y + length}L{x + 3.6} {y - 2}z")
    art += path(comb, "#f3dcb8")
    art += path(body, "url(#whale)")
    # Throat: pale, with grooves running back from the lip.
    art += path(
        "M80 313C62 318 60 346 84 376Q100 400 122 400H520C470 380 420 352 386 328C370 344 300 354 222 354C170 350 120 330 80 313z",
        "url(#throat)",
    )
    art += stroke(
        "M78 326C110 352 190 372 290 372M76 340C110 368 200 388 320 386M82 356C110 380 170 396 250 398M88 320C130 344 200 362 300 360",
        "#8d7790",
        3.4,
        stroke_opacity=0.6,
    )
    art += stroke("M150 186C230 176 330 180 420 206C500 232 566 282 600 344", "#ffdcb4", 4, stroke_opacity=0.55)
    art += stroke("M470 262C510 280 540 312 552 356M446 242C430 234 400 226 380 222", "#56607c", 4, stroke_opacity=0.4)
    # Eye, lid half down, and barnacles.
    art += path("M418 262Q436 246 458 264Q440 280 418 262z", "#fff3da")
    art += dot(438, 264, 6.5, "#3f4560")
    art += stroke("M412 262Q436 238 464 266", "#4c5672", 4.5)
    art += "".join(
        dot(dx, dy, radius, "#e9d3bd", fill_opacity=0.85) + dot(dx, dy, radius * 0.45, "#8b8598")
        for dx, dy, radius in (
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
    art += path(body, "url(#mist)")
    # Pines, a house and a stair on its back.
    return (
        pine(350, 184, 0.95, lean=-8)
        + pine(562, 264, 1.05, lean=10)
        + pine(588, 292, 0.8, lean=14)
        + home(470, 212, 40, 22, "#e6b49a", "#5f6781", "#ffe9a8")
        + home(508, 232, 26, 16, "#e6b49a", "#6c7189", "#ffe9a8")
        + art
    )


def lighthouse(x, y):
    art = path("M-34 6C-36 -8 -24 -14 -14 -14H16C28 -14 36 -6 34 6z", "#8f8794")
    art += path("M-17 -10L-11 -84H11L17 -10z", "#fff4e0")
    art += path("M-15.600 -26L-14.200 -42H14.200L15.600 -26zM-13 -56L-11.700 -72H11.700L13 -56z", "#dc6a50")
    art += path("M5 -10L4 -84H11L17 -10z", "#9d7f8a", fill_opacity=0.28)
    art += path("M-4 -10v-9q4 -6 8 0v9z", "#6d5668")
    art += path("M-18 -84H18L15 -90H-15z", "#6d5668")
    art += box(-10, -106, 20, 17, "#fff3b4")
    art += stroke("M-10 -89V-106M0 -89V-106M10 -89V-106", "#b5754a", 2)
    return group(
        art + path("M-19 -104Q-11 -108 -7 -118Q0 -124 7 -118Q11 -108 19 -104z", "#c6553f") + stroke("M0 -120v-9", "#f0c25a", 3), x, y
    )


def gull(x, y, scale=1, flip=False):
    art = stroke("M-4 0v-9M4 0v-9", "#c9804a", 2.4)
    art += path(
        "M-26 -18C-16 -32 0 -32 8 -26C8 -38 24 -40 27 -30L36 -27 27 -24C26 -10 10 -6 0 -7C-10 -8 -18 -12 -26 -18z",
        "#fffaf0",
        "#8d8792",
        2.4,
    )
    art += path("M-32 -20C-18 -28 -6 -26 4 -18C-8 -12 -20 -14 -32 -20z", "#b9bfca", "#8d8792", 2)
    art += dot(20, -31, 1.9, "#4c4658")
    return group(art, x, y, -scale if flip else scale, scale_y=scale)


def pile(x, height, width=12):
    return (
        stroke(f"M{x} 8V{-height}", "#83656a", width)
        + stroke(f"M{x - 1} 8V{-height}", "#d6b59c", width * 0.5)
        + stroke(
            f"M{x - width * 0.45:.1f} {-height * 0.62:.1f}h{width * 0.9:.1f}M{x - width * 0.45:.1f} {-height * 0.5:.1f}h{width * 0.9:.1f}",
            "#fbeed6",
            3,
        )
    )


def pennant(x, y, length, fill, line):
    return path(
        f"M{x} {y}C{x - length * 0.3:.1f} {y - 8} {x - length * 0.6:.1f} {y + 10} {x - length} {y}L{x - length * 0.8:.1f} {y + 9}"
        f"L{x - length * 1.02:.1f} {y + 16}C{x - length * 0.6:.1f} {y + 26} {x - length * 0.3:.1f} {y + 8} {x} {y + 15}z",
        fill,
        line,
        2.2,
    )


def sail(x, y, width, height, bays, lean=0):
    """Battened sail, its mast on x and its foot on y."""
    luff = []
    leech = []
    for i in range(bays + 1):
        t = i / bays
        luff.append((x - width * 0.34 * (1 - t * 0.35) + lean * t, y - height * t))
        leech.append((x + width * 0.66 * (1 - t**1.7 * 0.62) + lean * t, y - height * t - 10 * t - 3))
    outline = "M" + xy(luff[0])
    outline += (
        "".join(
            rounded(f"Q{(luff[i][0] + luff[i + 1][0]) / 2 - 3} {(luff[i][1] + luff[i + 1][1]) / 2} {xy(luff[i + 1])}") for i in range(bays)
        )
        + "L"
    )
    outline += xy(leech[bays])
    outline += (
        "".join(
            rounded(f"Q{(leech[i][0] + leech[i + 1][0]) / 2 + 9} {(leech[i][1] + leech[i + 1][1]) / 2} {xy(leech[i])}")
            for i in range(bays - 1, -1, -1)
        )
        + "z"
    )
    art = path(outline, "url(#sail)", "#9c5148", 2.8)
    art += stroke("".join(f"M{xy(luff[i])}L{xy(leech[i])}" for i in range(1, bays)), "#9c5148", 2.6)
    art += stroke(
        "".join(f"M{xy((luff[i][0] + 3, luff[i][1] - 4))}L{xy((leech[i][0] - 2, leech[i][1] - 4))}" for i in range(bays)),
        "#ffe0b0",
        2,
        stroke_opacity=0.7,
    )
    return art


def junk(x, y, scale=1, reefed=False):
    art = ellipse(4, 24, 190, 12, "#8fa6a8", fill_opacity=0.4)
    art += stroke("M-64 -20V-214M46 -20V-262M128 -40V-180", "#83585a", 7)
    art += stroke("M-65 -20V-214M45 -20V-262M127 -40V-180", "#d9a683", 3)
    if reefed:
        art += stroke("M-186 -56L-64 -206L-16 -28M-30 -28L46 -254L104 -40M128 -174L178 -58", "#a5806c", 1.6)
        art += sail(-64, -40, 104, 32, 3) + sail(46, -40, 116, 42, 4)
    else:
        art += sail(-64, -52, 96, 146, 5, lean=3) + sail(46, -56, 122, 190, 6, lean=4) + sail(128, -72, 66, 98, 4, lean=2)
    art += pennant(-64, -222, 40, "#f2b25c", "#a8683c") + pennant(46, -270, 52, "#e4694f", "#9a3f3a")
    art += pennant(128, -188, 32, "#f2b25c", "#a8683c")
    # Stern house, hull with an eye at the bow.
    art += path("M96 -36V-70H172V-40z", "#f3cda2", "#8a5a50", 2.6)
    art += path("M108 -44v-16h14v16zM132 -44v-16h14v16z", "#fff0b4", "#a8705a", 2)
    art += roof(134, -68, 52, 16, 30, "url(#tile)", "#4f6270", None, up=7, tiles=6, band="#cfdcd8")
    art += path(
        "M-190 -58C-170 -36 -140 -28 -96 -26H84C126 -28 156 -36 186 -58C184 -20 160 18 124 22H-118C-156 16 -184 -18 -190 -58z",
        "url(#hull)",
        "#83585a",
        3,
    )
    art += stroke("M-184 -44C-164 -24 -130 -14 -96 -13H84C124 -14 154 -22 180 -42", "#fbe0b6", 5)
    art += stroke("M-172 -22C-150 -6 -124 0 -96 0H90C120 0 146 -6 168 -20", "#b07a66", 2.4, stroke_opacity=0.7)
    art += dot(-150, -15, 9, "#fffaf0", stroke="#83585a", stroke_width=2.4) + dot(-152, -15, 4, "#5a4656")
    art += lantern(182, -78, 0.62, glow="url(#glow)") + stroke("M180 -56V-80", "#83585a", 4)
    return group(art + path(lens(-40, 22, 150, 4) + lens(120, 25, 50, 3), "#fffaf0", fill_opacity=0.9), x, y, scale)


def shed(x):
    """Fish hall under an old keel turned upside down."""
    art = stroke("M-104 4V-74M-40 4V-78M40 4V-78M104 4V-74", "#83656a", 10)
    art += stroke("M-105 4V-74M-41 4V-78M39 4V-78M103 4V-74", "#dcbb9e", 4.6)
    art += path("M-100 -74H100V-36H-100z", "#ffe9bc", fill_opacity=0.85)
    # Fish drying in a row.
    art += stroke("M-100 -66H100", "#a5765c", 2.4)
    for i in range(9):
        dx = -84 + i * 21
        colour = ("#9fb9bd", "#f0b9a0", "#c9cfc6")[i % 3]
        art += path(
            f"M{dx} -64C{dx - 8} -54 {dx - 7} -42 {dx} -36L{dx - 6} -27H{dx + 6}L{dx} -36C{dx + 7} -42 {dx + 8} -54 {dx} -64z",
            colour,
            "#7f7f88",
            1.8,
        )
    art += path("M-112 -22H112V4H-112z", "#f0d6b4", "#a5765c", 2.6)
    art += stroke("M-112 -22H112", "#fff3da", 5)
    art += stroke("M-70 -16V2M-20 -16V2M30 -16V2M80 -16V2", "#cfa88c", 2)
    art += path(
        "M-156 -70C-128 -112 -70 -132 0 -132C70 -132 130 -114 164 -84C166 -76 160 -68 152 -68C60 -62 -70 -62 -146 -66Q-156 -66 -156 -70z",
        "url(#keel)",
        "#6f5660",
        3,
    )
    art += stroke(
        "M-146 -76C-80 -92 80 -92 156 -80M-126 -92C-70 -110 70 -110 132 -98M-90 -110C-50 -122 50 -122 92 -114",
        "#6f5660",
        2,
        stroke_opacity=0.55,
    )
    art += stroke("M-150 -70C-70 -66 60 -66 152 -72", "#fbe0b6", 3)
    art += cord("M-150 -74C-100 -136 100 -150 164 -84", "#6f5660", 8, "#f0d0a8", 3.6)
    return group(
        art + lantern(-116, -66, 0.7, glow="url(#glow)") + lantern(116, -66, 0.7, glow="url(#glow)") + gull(20, -133, scale=0.8), x, QUAY
    )


def bell_tower(x):
    """Storm bell: the higher the flags, the nearer the weather."""
    art = bar("M-46 4L-26 -168M46 4L26 -168M-42 -40H42M-36 -92H36M-42 -40L36 -92M42 -40L-36 -92", "#83656a", "#d9b79c", 8, share=0.45)
    art += path("M-38 -128H38V-118H-38z", "#e6c4a4", "#83656a", 2.6)
    art += path("M-4 -168h8v12h-8z", "#a5765c")
    art += path("M-18 -124C-18 -134 -15 -156 0 -156C15 -156 18 -134 18 -124Q0 -118 -18 -124z", "url(#bronze)", "#80603c", 2.6)
    art += stroke("M-15 -134Q0 -129 15 -134", "#80603c", 2)
    art += stroke("M-9 -148Q-12 -140 -12 -136", "#fff3c4", 2.6)
    art += roof(0, -166, 56, 34, 16, "url(#tile)", "#4f6270", "#f0cf8c", tiles=7, line_width=2.6, band="#cfdcd8")
    art += stroke("M0 -200V-248", "#83656a", 4)
    return group(art + pennant(0, -246, 58, "#e4694f", "#9a3f3a") + pennant(0, -224, 42, "#fff0d0", "#a8836a"), x, QUAY, 0.68)


def sampan(x, y):
    art = ellipse(0, 10, 74, 6, "#8fa6a8", fill_opacity=0.4)
    art += path("M-76 -22C-60 -10 -40 -8 0 -8C40 -8 56 -12 74 -26C70 -4 56 8 40 9H-44C-60 6 -72 -6 -76 -22z", "url(#hull)", "#83585a", 2.6)
    art += stroke("M-70 -13C-50 -2 -30 0 0 0C34 0 52 -2 68 -15", "#fbe0b6", 3)
    art += path("M-30 -8V-22Q-30 -36 0 -36Q30 -36 30 -22V-8z", "#f2d7a4", "#a08054", 2.6)
    art += stroke("M-15 -9V-34M0 -9V-36M15 -9V-34", "#c9a56c", 2)
    return group(art + path(lens(0, 10, 62, 2.4), "#fffaf0", fill_opacity=0.9), x, y)


def coil(x, y, scale=1):
    art = ellipse(0, 2, 44, 7, "#6b5648", fill_opacity=0.2)
    for _, (reach, dy) in enumerate(((40, -4), (38, -13), (34, -22))):
        art += path(
            f"M{-reach} {dy}C{-reach} {dy - 9} {reach} {dy - 9} {reach} {dy}C{reach} {dy + 10} {-reach} {dy + 10} {-reach} {dy}z",
            "url(#rope)",
            "#80604a",
            2.6,
        )
        art += stroke("".join(f"M{dx} {dy + 7 - abs(dx) * 0.1:.1f}l6 -7" for dx in range(-reach + 8, reach - 8, 11)), "#a98362", 2)
    return group(art + ellipse(0, -25, 19, 4.6, "#7a5c4a") + cord("M30 -2C44 2 52 -4 60 2", "#80604a", 8, "#e6c79c", 4), x, y, scale)


def glass_ball(x, y, radius, fill):
    art = dot(x, y, radius, fill, stroke="#2f5f68", stroke_width=2.8)
    art += stroke(
        rounded(
            f"M{x - radius} {y}Q{x} {y + radius * 0.7} {x + radius} {y}"
            f"M{x} {y - radius}Q{x - radius * 0.7} {y} {x} {y + radius}M{x} {y - radius}Q{x + radius * 0.7} {y} {x} {y + radius}"
        ),
        "#f3dcb0",
        2.2,
    )
    return art + stroke(
        rounded(f"M{x - radius * 0.6} {y - radius * 0.25}Q{x - radius * 0.5} {y - radius * 0.62} {x - radius * 0.12} {y - radius * 0.68}"),
        "#fdfff4",
        3,
    )


def starfish(x, y, radius, fill, line, angle=0):
    corners = []
    for i in range(10):
        direction = math.radians(-90 + 36 * i)
        length = radius if i % 2 == 0 else radius * 0.48
        corners.append((length * math.cos(direction), length * 0.8 * math.sin(direction)))
    return group(
        path(smooth(corners, closed=True, tension=0.13), fill, line, 2.4)
        + "".join(dot(corners[i][0] * 0.55, corners[i][1] * 0.55, 1.5, "#fff0d0") for i in range(0, 10, 2)),
        x,
        y,
        angle=angle,
    )


def net():
    """A net hung up by its middle, floats along the edge."""

    def edge(angle):
        return -196 + 392 * angle, -30 + 132 * math.sin(math.pi * angle) ** 0.8 - 16 * math.sin(math.pi * angle * 3) ** 2

    rim = [edge(i / 18) for i in range(19)]
    mesh = ""
    for i in range(1, 18):
        x, y = rim[i]
        for side in (-1, 1):
            end_x = x + side * (y + 30) * 0.62
            mesh += rounded(f"M{x} {y}Q{(x + end_x) / 2 + side * 4} {y * 0.45} {end_x} -30")
    art = stroke(mesh, "#4f5f6c", 2.2, stroke_opacity=0.75) + cord(smooth(rim), "#5d4a4c", 7, "#e6c79c", 3.4)
    for i, (radius, fill) in zip(
        (2, 5, 8, 11, 14, 16), ((12, "url(#gc)"), (15, "url(#ga)"), (18, "url(#gb)"), (15, "url(#gc)"), (17, "url(#ga)"), (12, "url(#gb)"))
    ):
        art += glass_ball(rim[i][0], rim[i][1] + radius * 0.7, radius, fill)
    return art
