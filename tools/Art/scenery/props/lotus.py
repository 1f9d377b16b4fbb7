"""The things that the lotus marsh is made of."""
import math

from scenery.shapes import lantern, lens, roof
from scenery.svg import WIDTH, box, cord, dot, ellipse, group, num, path, rounded, scallop, smooth, stroke

WALK = 446
LINE = "#4f7a5c"
LEAF_EDGE = "#23523f"


def rain(rng, count, top, bottom, length):
    return "".join(
        f"M{num(rng.uniform(8, WIDTH - 4))} {num(rng.uniform(top, bottom - length))}"
        f"l{num(-length * 0.2)} {num(length * rng.uniform(0.7, 1.1))}"
        for _ in range(count)
    )


def firefly(x, y, scale=1):
    return dot(x, y, 13 * scale, "url(#fly)") + dot(x, y, 2.6 * scale, "#fbffc4")


def pad(
    rng, x, foot, height, reach, lean=0, line=None, fill="url(#top)", vein="#d8e6a0", stem="#7fa878", drops=0, squash=0.3, line_width=2.6
):
    """Lotus leaf on its stem: a shallow bowl with a wavy rim."""
    top_x, top_y = x + lean, foot - height
    count = 12
    phase = rng.uniform(0, 6)
    rim = []
    for i in range(count):
        angle = math.tau * i / count
        wobble = 1 + 0.07 * math.sin(3 * angle + phase)
        rim.append(
            (
                top_x + reach * math.cos(angle) * wobble,
                top_y + reach * squash * math.sin(angle) * wobble + reach * 0.035 * math.sin(5 * angle + phase),
            )
        )
    art = ""
    if height > 0:
        stalk = rounded(f"M{x} {foot}Q{x - lean * 0.2} {foot - height * 0.5} {top_x} {top_y + reach * squash * 0.6}")
        art += stroke(stalk, line or stem, 9 if line else max(3, reach * 0.07))
        if line:
            art += stroke(stalk, stem, 4.6)
    low = [(x, y + reach * 0.1) for x, y in rim]
    art += path(smooth(low, closed=True), "url(#under)", line, line_width) + path(smooth(rim, closed=True), fill, line, line_width)
    veins = ""
    for i in range(count):
        rim_x, rim_y = rim[i]
        veins += rounded(
            f"M{top_x + (rim_x - top_x) * 0.16} {top_y + (rim_y - top_y) * 0.16 + reach * 0.02}Q{top_x + (rim_x - top_x) * 0.5}"
            f" {top_y + (rim_y - top_y) * 0.5 + reach * 0.05} {top_x + (rim_x - top_x) * 0.86} {top_y + (rim_y - top_y) * 0.86}"
        )
    art += stroke(veins, vein, max(1.4, reach * 0.02), stroke_opacity=0.75)
    art += ellipse(top_x, top_y + reach * 0.03, reach * 0.13, reach * 0.045, "#f6fff0", fill_opacity=0.85)
    trickles = ""
    for i in range(drops):
        angle = math.pi * (i + 0.6) / (drops + 0.2)
        drop_x, drop_y = top_x + reach * math.cos(angle) * 0.98, top_y + reach * squash * math.sin(angle) + reach * 0.12
        length = rng.uniform(6, 16)
        trickles += rounded(f"M{drop_x} {drop_y}v{length * 0.7}")
        art += path(f"M{num(drop_x)} {num(drop_y + length + 2)}q-4.500 7 0 9q4.500 -2 0 -9z", "#f3fff4", line and "#8fb8a8", 1.4)
    return art + stroke(trickles, "#f3fff4", 2, stroke_opacity=0.8) if drops else art


def petal(angle, length, reach, fill, line=None, x=0, y=0, line_width=2.4):
    outline = rounded(
        f"M0 0C{-reach * 0.9} {-length * 0.26} {-reach} {-length * 0.74} 0 {-length}"
        f"C{reach} {-length * 0.74} {reach * 0.9} {-length * 0.26} 0 0z"
    )
    art = path(outline, fill, line, line_width)
    art += stroke(
        rounded(
            f"M0 {-length * 0.12}Q{-reach * 0.1} {-length * 0.5} 0 {-length * 0.82}"
            f"M{-reach * 0.2} {-length * 0.2}Q{-reach * 0.5} {-length * 0.5} {-reach * 0.3} {-length * 0.72}"
            f"M{reach * 0.2} {-length * 0.2}Q{reach * 0.5} {-length * 0.5} {reach * 0.3} {-length * 0.72}"
        ),
        "#fff2ea" if not line else line,
        max(1, length * 0.012),
        stroke_opacity=0.5,
    )
    return group(art, x, y, angle=angle)


def palace():
    """A bloom as big as a hall, a pavilion on its seed head."""
    art = ellipse(0, -90, 270, 170, "url(#warm)")
    for angle in (-64, 64, -42, 42, -21, 21, 0):
        art += petal(angle, 188 if abs(angle) < 50 else 176, 44, "url(#pb)")
    # Pavilion.
    art += path("M-60 -60Q0 -92 60 -60L46 0H-46z", "url(#pod)")
    art += path("".join(lens(x, y, 7, 4) for x, y in ((-36, -68), (-12, -74), (14, -74), (38, -68))), "#fff6c4")
    art += box(-34, -124, 68, 48, "url(#lit)")
    art += stroke("M-34 -76V-124M-12 -76V-124M12 -76V-124M34 -76V-124M-40 -78H40", "#b5705c", 4)
    art += roof(0, -122, 58, 40, 16, "url(#tile)", "#4f7a78", None, up=13, tiles=7, line_width=0.01)
    art += stroke("M-56 -130Q-30 -118 0 -117Q30 -118 56 -130", "#f6e3a8", 3)
    art += stroke("M0 -160v-16", "#f4cf7a", 4)
    art += dot(0, -178, 5, "#f9de94")
    for angle in (-76, 76, -54, 54):
        art += petal(angle, 172, 44, "url(#pm)")
    for angle, length in ((-83, 150), (83, 150), (-62, 130), (62, 130), (-32, 108), (32, 108), (0, 98)):
        art += petal(angle, length, 42, "url(#pf)", y=6)
    return art


def pod_tower(x, y, height):
    """Dried seed head as a watchtower, its holes lit."""
    art = path(rounded(f"M-9 0Q-14 {-height * 0.5} -7 {-height + 60}H9Q4 {-height * 0.5} 11 0z"), "#8a9a68")
    art += path(
        rounded(
            f"M-9 {-height + 66}C-40 {-height + 50} -62 {-height + 22} -64 {-height}"
            f"Q0 {-height - 24} 64 {-height}C62 {-height + 22} 40 {-height + 50} 9 {-height + 66}z"
        ),
        "url(#pod2)",
    )
    art += ellipse(0, -height, 64, 15, "#d9cf94")
    for dx, dy, radius in ((-42, 0, 6), (-18, -4, 7), (8, -5, 7), (34, -2, 6.5), (-30, 5, 6), (-2, 7, 7), (24, 6, 6)):
        art += ellipse(dx, -height + dy, radius * 1.5, radius * 0.72, "#fff0a0")
    for dx, dy in ((-34, 22), (-10, 26), (16, 26), (38, 20), (-12, 44), (10, 44)):
        art += dot(dx, -height + dy, 13, "url(#fly)") + path(f"M{dx - 4} {num(-height + dy + 6)}v-8q4 -6 8 0v8z", "#fff0a0")
    return group(art, x, y)


def leaf_hut(x, y, scale):
    return group(
        box(-22, -30, 44, 30, "url(#lit)")
        + stroke("M-22 0V-30M0 0V-30M22 0V-30", "#b5705c", 3.4)
        + path("M-38 -29Q-14 -36 0 -58Q14 -36 38 -29Q0 -20 -38 -29z", "#5f8f86"),
        x,
        y,
        scale,
    )


def frog(x, y, scale=1, flip=False):
    art = path("M-30 0C-40 -10 -34 -24 -22 -26C-20 -44 20 -44 22 -26C34 -24 40 -10 30 0C20 5 -20 5 -30 0z", "url(#frog)", "#4f7a4a", 2.6)
    art += path("M-20 0Q-8 -16 0 -16Q8 -16 20 0Q0 6 -20 0z", "#f8f3c4")
    art += dot(-12, -41, 8, "#a9cf6c", stroke="#4f7a4a", stroke_width=2.4)
    art += dot(12, -41, 8, "#a9cf6c", stroke="#4f7a4a", stroke_width=2.4)
    art += dot(-11, -41, 3.2, "#3f4a3c")
    art += dot(13, -41, 3.2, "#3f4a3c")
    art += stroke("M-12 -25Q0 -17 12 -25", "#4f7a4a", 2.4)
    art += dot(-19, -27, 3, "#f5b09a")
    art += dot(19, -27, 3, "#f5b09a")
    return group(art, x, y, -scale if flip else scale, scale_y=scale)


def floating_pad(rng, x, y, reach):
    return ellipse(x, y + 4, reach * 1.05, reach * 0.16, "#86ac96", fill_opacity=0.35) + pad(rng, x, y, 0, reach, line=LINE, squash=0.17)


def bloom(x, y, scale=1, stalk=0):
    art = ""
    if stalk:
        art = cord(f"M0 0Q6 {num(stalk * 0.5)} 0 {stalk}", LINE, 7, "#9fc48c", 3.4)
    for angle in (-52, 52, -26, 26, 0):
        art += petal(angle, 46, 12, "url(#pb)", line="#b5607c")
    for angle in (-72, 72, -38, 38, 0):
        art += petal(angle, 36 if angle else 32, 11, "url(#pf)", line="#b5607c", y=2)
    return group(art, x, y, scale)


def shelter(rng, x):
    """Tea stall on the boardwalk, a leaf for its roof."""
    art = stroke("M-70 4V-96M70 4V-96", "#7a6a50", 9)
    art += stroke("M-71 4V-96M69 4V-96", "#d9c08c", 4)
    art += path("M-66 -92H66V-34H-66z", "url(#lit)", fill_opacity=0.8)
    art += stroke("M-56 -62H-14M14 -62H56", "#c9985c", 3)
    for dx, colour in ((-46, "#f0b489"), (-26, "#a9cfc0"), (26, "#f3cf9a"), (46, "#f0b489")):
        art += path(f"M{dx - 7} -76h14l-2 13h-10z", colour, "#9a7450", 2)
    art += path("M-84 -34H84V4H-84z", "url(#wood)", "#8f7450", 2.8)
    art += stroke("M-84 -34H84", "#fff2cc", 5)
    art += stroke("M-50 -28V0M-16 -28V0M18 -28V0M52 -28V0", "#c9ae80", 2)
    art += path("M-12 -36C-24 -44 -20 -56 0 -57C20 -56 24 -44 12 -36zM18 -50L32 -56", "#8fb5a4", "#4f7a6c", 2.6)
    art += pad(rng, 0, -74, 62, 146, lean=6, line=LINE, drops=9, squash=0.26, line_width=3)
    return group(art + lantern(-96, -98, 0.86, glow="url(#glow)") + lantern(100, -98, 0.86, glow="url(#glow)"), x, WALK)


def flower():
    art = ""
    for angle in (-50, 50, -25, 25, 0):
        art += petal(angle, 46, 13, "url(#pb)", line="#8c3d62")
    for angle in (-74, 74, -38, 38, 0):
        art += petal(angle, 38 if angle else 32, 12, "url(#pf)", line="#8c3d62", y=2)
    return art


def leaf_roof():
    """Rim of a leaf overhead, rain running off it."""
    count = 14
    rim = [(-206 + 412 * i / count, -34 + (138 + 10 * math.sin(i * 2.1)) * math.sin(math.pi * i / count) ** 0.72) for i in range(count + 1)]
    art = path(scallop(rim[::-1], 0.2) + "z", "url(#roof)", LEAF_EDGE, 3.4)
    art += stroke(
        "".join(rounded(f"M{x * 0.12} -40Q{x * 0.62} {y * 0.3 - 10} {x * 0.93} {y - 7}") for x, y in rim[1:-1]),
        "#b5d894",
        3.4,
        stroke_opacity=0.7,
    )
    for i in (2, 3, 5, 6, 8, 9, 11, 12):
        x, y = rim[i]
        length = (10, 24, 16, 30)[i % 4]
        art += stroke(rounded(f"M{x} {y + 2}v{length}"), "#eafff0", 2.4, stroke_opacity=0.7)
        art += path(rounded(f"M{x} {y + length + 2}q-7 11 0 14q7 -3 0 -14z"), "#f0fff4", "#5f9a88", 2)
    return art + firefly(-70, 124, scale=1.2) + firefly(96, 112)
