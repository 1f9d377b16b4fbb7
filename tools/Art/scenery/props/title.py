"""The things that the title picture is made of."""
import math
import random

from scenery.shapes import grooves, growth, lantern, lens, rock, roof, stone_lamp
from scenery.svg import ellipse, group, num, path, rounded, scallop, smooth, stroke, use

PAGE_WIDTH, PAGE_HEIGHT = (750, 1334)
# Where the stair ends and the gate stands.
FOOT = 846


def hall(x, y, scale, tiers=1):
    """A hall of the school, far up."""
    art = ""
    for i in range(tiers):
        reach = 50 - i * 14
        level = -i * 40
        art += path(f"M{-reach} {level}V{level - 24}H{reach}V{level}z", "#fbe6bc")
        art += stroke("".join(f"M{num(-reach + 2 * reach * j / 5)} {level}v-24" for j in range(6)), "#b8614c", 3.6)
        art += path(
            "".join(
                rounded(f"M{-reach + 2 * reach * (j + 0.28) / 5} {level - 2}v-13q{reach * 0.09} -6 {reach * 0.18} 0v13z") for j in range(5)
            ),
            "#ffc978",
        )
        art += roof(
            0,
            level - 22,
            reach * 1.34,
            26,
            reach * 0.55,
            "url(#tileFar)",
            "#5d7f83",
            "#f3ead0" if i == tiers - 1 else None,
            up=9,
            tiles=8,
            line_width=2,
            band="#fff8e6",
        )
    return group(art, x, y, scale)


def peak(rng, kind, x, width, top, flip, fill, overgrown=(), plumes=(), lit=True):
    corners = rock(kind, x, width, top, flip=flip, base=860)
    outline = smooth(corners) + "z"
    art = "".join(
        use("clump", x + across * width, top + drop, round(height / 60, 2), flip=lean < 0) for across, height, lean, drop in plumes
    )
    art += path(outline, fill)
    if lit:
        art += path(grooves(rng, corners, 4 + int(width / 34), fall=0.5), "#4f7f7d", fill_opacity=0.26)
        art += path(grooves(rng, corners, 4, fall=0.5, start=0.2), "#f8e3b8", fill_opacity=0.42)
    return art + path(outline, "url(#mist)") + "".join(growth(rng, corners, start, end, size=15, deep=20) for start, end in overgrown)


def pillar(x, height, width):
    art = path(rounded(f"M{x - width / 2} 0V{-height}H{x + width / 2}V0z"), "url(#red)", "#6e2418", 4)
    art += stroke(f"M{num(x - width * 0.24)} -30V{-height + 8}", "#f0997c", width * 0.14)
    art += stroke(rounded(f"M{x - width / 2} {-height + 44}h{width}M{x - width / 2} {-height + 34}h{width}"), "#f3c867", 4)
    # Drum stone at its foot.
    return (
        art
        + path(
            rounded(
                f"M{x - width * 0.86} 2C{x - width * 0.98} -10 {x - width * 0.9} -26 {x - width * 0.66} -30"
                f"H{x + width * 0.66}C{x + width * 0.9} -26 {x + width * 0.98} -10 {x + width * 0.86} 2z"
            ),
            "url(#stone)",
            "#8b7a70",
            3.4,
        )
        + stroke(rounded(f"M{x - width * 0.6} -23H{x + width * 0.5}"), "#ffffff", 3.4)
    )


def beam(x0, x1, y, height, panels):
    """Painted timber."""
    art = path(f"M{x0} {y}H{x1}V{y + height}H{x0}z", "url(#beam)", "#6e2418", 3.6)
    pitch = (x1 - x0) / panels
    for i in range(panels):
        middle = x0 + pitch * (i + 0.5)
        art += path(
            rounded(
                f"M{middle - pitch * 0.36} {y + height * 0.5}L{middle - pitch * 0.2} {y + height * 0.2}H{middle + pitch * 0.2}"
                f"L{middle + pitch * 0.36} {y + height * 0.5}L{middle + pitch * 0.2} {y + height * 0.8}H{middle - pitch * 0.2}z"
            ),
            "url(#jade)",
            "#f3d68a",
            2.6,
        )
        art += stroke(
            rounded(
                f"M{middle - pitch * 0.13} {y + height * 0.56}q{pitch * 0.06} {-height * 0.3} {pitch * 0.13} 0"
                f"q{pitch * 0.07} {height * 0.24} {pitch * 0.13} {-height * 0.08}"
            ),
            "#fff0c4",
            2.4,
        )
    return art


def brackets(x0, x1, y, count):
    """The small stacked arms that carry a roof."""
    art = ""
    for i in range(count):
        middle = x0 + (x1 - x0) * (i + 0.5) / count
        art += path(
            rounded(f"M{middle - 14} {y - 16}H{middle + 14}V{y - 9}H{middle + 8}V{y - 4}H{middle - 8}V{y - 9}H{middle - 14}z"),
            "#f0c25a" if i % 2 else "#5f9c8e",
            "#5e3a2c",
            2.2,
        )
    return art


def gate():
    art = ellipse(0, 4, 318, 16, "#5e4a3a", fill_opacity=0.25)
    # Through the side openings one sees the mist and a wall with a lattice.
    for side in (-1, 1):
        art += pillar(side * 236, 214, 34)
        art += beam(min(side * 236, side * 92) - 8, max(side * 236, side * 92) + 8, -206, 34, 2)
        art += beam(min(side * 236, side * 92) - 2, max(side * 236, side * 92) + 2, -160, 18, 3)
        art += brackets(min(side * 250, side * 110), max(side * 250, side * 110), -204, 4)
    for side in (-1, 1):
        art += roof(side * 206, -214, 136, 74, 66, "url(#tile)", "#3f5f66", "#f0cf8c", up=24, tiles=12, line_width=3.4, band="#cfe0cf")
    for side in (-1, 1):
        art += pillar(side * 94, 304, 40)
    art += beam(-118, 118, -300, 34, 3) + beam(-96, 96, -190, 26, 3) + brackets(-116, 116, -298, 6)
    # The plate with the name.
    art += path("M-84 -268H84V-188H-84z", "url(#plate)", "#7a4a16", 4)
    art += path("M-74 -259H74V-197H-74z", "url(#night)", "#f8dc8e", 3)
    art += roof(0, -312, 184, 92, 92, "url(#tile)", "#3f5f66", "#f0cf8c", up=32, tiles=15, line_width=3.6, band="#cfe0cf")
    art += path("M-10 -408C-16 -424 -4 -430 0 -444C4 -430 16 -424 10 -408z", "url(#plate)", "#7a4a16", 3)
    for side in (-1, 1):
        art += path(f"M{side * 100} -412q{side * 10} -18 {side * 26} -14q{side * -8} 8 {side * -8} 18z", "#f0cf8c", "#3f5f66", 3)
    for side in (-1, 1):
        art += lantern(side * 164, -140, 1.28, glow="url(#glow)")
    return group(art, 375, FOOT)


def stair():
    """Steps that grow towards the one who looks."""
    rng = random.Random(9)
    steps = 13
    levels = [FOOT - 4]
    height = 22
    for _ in range(steps):
        levels.append(levels[-1] + height)
        height *= 1.1

    def half(y):
        return 112 + (y - FOOT) * 0.44

    y1 = levels[-1]
    art = path(
        f"M{num(375 - half(FOOT))} {FOOT - 4}H{num(375 + half(FOOT))}L{num(375 + half(y1))} {num(y1)}H{num(375 - half(y1))}z", "#d9c3a6"
    )
    tread = riser = edge = moss = ""
    for top, bottom in zip(levels, levels[1:]):
        nose = top + (bottom - top) * 0.56
        top_reach, nose_reach = half(top), half(nose)
        tread += rounded(f"M{375 - top_reach} {top}H{375 + top_reach}L{375 + nose_reach} {nose}H{375 - nose_reach}z")
        riser += rounded(f"M{375 - nose_reach} {nose}H{375 + nose_reach}V{bottom}H{375 - nose_reach}z")
        edge += rounded(f"M{375 - nose_reach} {nose}H{375 + nose_reach}")
        for _ in range(3):
            moss_x = 375 + rng.uniform(-0.9, 0.9) * nose_reach
            length = rng.uniform(10, 26) * (nose_reach / 200)
            moss += rounded(
                f"M{moss_x - length} {bottom}q{length * 0.4} {-length * 0.5} {length} {-length * 0.3}"
                f"q{length * 0.6} {-length * 0.2} {length} {length * 0.3}z"
            )
    art += path(tread, "url(#tread)")
    art += path(riser, "url(#riser)")
    art += stroke(edge, "#fffaf0", 3.4)
    art += path(moss, "#a9bd7c", fill_opacity=0.8)
    # Worn joints between the slabs.
    joints = ""
    for i, (top, bottom) in enumerate(zip(levels, levels[1:])):
        for t in (-0.5, 0.1, 0.62) if i % 2 else (-0.7, -0.16, 0.4):
            joints += (
                f"M{num(375 + half(top) * t)} {num(top)}"
                f"L{num(375 + half(top + (bottom - top) * 0.56) * t)} {num(top + (bottom - top) * 0.56)}V{num(bottom)}"
            )
    art += stroke(joints, "#b39a80", 2, stroke_opacity=0.55)
    return art, half, levels


def bush(rng, x, y, reach, height, count=11):
    corners = [
        (x - reach + 2 * reach * i / count, y - height * math.sin(math.pi * (i + 0.25) / (count + 0.5)) * rng.uniform(0.86, 1.08))
        for i in range(count + 1)
    ]
    shine = "".join(rounded(f"M{x - 9} {y + 13}q8 -11 19 -5") for x, y in corners[1:-1:2])
    return (
        ellipse(x, y + 2, reach * 1.05, reach * 0.12, "#4f6a44", fill_opacity=0.3)
        + path(scallop(corners, 0.5) + rounded(f"Q{x} {y + reach * 0.1} {x - reach} {y}z"), "url(#leafy)", "#4c7448", 3)
        + stroke(shine, "#dbe39a", 3.2)
    )


def banks(half, levels):
    rng = random.Random(14)
    art = ""
    for side in (-1, 1):

        def beside(y, gap=0):
            return 375 + side * (half(y) + gap)

        out = -20 if side < 0 else PAGE_WIDTH + 20
        outline = (
            f"M{num(beside(FOOT - 2))} {FOOT - 2}L{num(beside(levels[-1]))} {num(levels[-1])}V{PAGE_HEIGHT + 10}H{out}V{FOOT - 40}"
            f"C{num(375 + side * 300)} {FOOT - 34} {num(375 + side * 230)} {FOOT - 6} {num(beside(FOOT - 2))} {FOOT - 2}z"
        )
        art += path(outline, "url(#grass)")
        light = dark = ""
        for i in range(26):
            y = FOOT + 10 + i * 19
            x = beside(y) + side * rng.uniform(30, 220)
            reach = rng.uniform(18, 44) * (1 + (y - FOOT) / 400)
            if i % 3:
                light += lens(x, y, reach, reach * 0.16)
            else:
                dark += lens(x, y, reach, reach * 0.18)
        art += path(light, "#e3e6a6", fill_opacity=0.6) + path(dark, "#6c9766", fill_opacity=0.4)
        # Low wall along the steps.

        def thickness(y):
            return 10 + (y - FOOT) * 0.05

        top = FOOT - 2
        bottom = levels[-1]
        art += path(
            f"M{num(beside(top))} {top}L{num(beside(bottom))} {num(bottom)}"
            f"L{num(beside(bottom, thickness(bottom) * 2.4))} {num(bottom)}L{num(beside(top, thickness(top) * 2))} {top}z",
            "url(#stone)",
            "#8b7a70",
            3,
        )
        art += stroke(
            f"M{num(beside(top, thickness(top) * 0.9))} {top}L{num(beside(bottom, thickness(bottom)))} {num(bottom)}",
            "#ffffff",
            4,
            stroke_opacity=0.8,
        )
    art += bush(rng, 42, 868, 76, 52) + bush(rng, 150, 860, 50, 30) + bush(rng, 716, 866, 70, 50) + bush(rng, 606, 858, 46, 28)
    art += stone_lamp(196, 972, scale=1.16) + stone_lamp(554, 972, scale=1.16)
    art += bush(rng, 36, 1010, 86, 64) + bush(rng, 726, 1000, 78, 60)
    art += stone_lamp(108, 1150, scale=1.6) + stone_lamp(642, 1150, scale=1.6)
    return art


def bough(x, y, scale, flip):
    """Pine branches reach in from above."""
    art = stroke("M-30 -30C40 10 110 26 220 22M80 14C110 44 130 56 170 66", "#4a2f26", 13)
    art += stroke("M-30 -32C40 8 110 24 220 20M80 12C110 42 130 54 170 64", "#8e6350", 5.5)
    for dx, dy, reach in ((40, 20, 48), (110, 40, 56), (176, 76, 46), (190, 26, 58), (250, 34, 44), (130, 2, 46), (60, -14, 50)):
        corners = [(dx - reach + 2 * reach * i / 9, dy - reach * 0.42 * math.sin(math.pi * (i + 0.3) / 9.6)) for i in range(10)]
        art += path(scallop(corners, 0.5) + rounded(f"Q{dx} {dy + reach * 0.2} {dx - reach} {dy}z"), "url(#needle)", "#274f45", 3)
        art += stroke("".join(rounded(f"M{tuft_x - 6} {tuft_y + 9}l7 -9l8 7") for tuft_x, tuft_y in corners[1:-1:2]), "#a9c98a", 2.6)
    return group(art, x, y, -scale if flip else scale, scale_y=scale)
