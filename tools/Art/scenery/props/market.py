"""The things that the night market is made of."""
import math

from scenery.shapes import lantern, leaf, roof
from scenery.svg import bent, circle_path, cord, dot, ellipse, group, num, path, rounded, scallop, stroke, xy

STREET = 446


def sky_lamp(x, y, scale, angle=0):
    art = dot(0, 4, 40, "url(#glow)")
    art += path("M-11 12C-16 0 -16 -16 -9 -20Q0 -25 9 -20C16 -16 16 0 11 12Q0 16 -11 12z", "url(#lampSky)", "#c9683c", 1.8)
    art += stroke("M-4 -21C-7 -12 -7 4 -4 13M4 -21C7 -12 7 4 4 13", "#c9683c", 1.1, stroke_opacity=0.5)
    art += ellipse(0, 12, 9, 3, "#fff3c0")
    return group(art, x, y, scale, angle=angle)


def pagoda(x, y, scale=1):
    art = ""
    level = 0
    for i, width in enumerate((62, 54, 46, 38, 30)):
        height = 25 - i * 1.5
        art += path(f"M{-width * 0.36:.1f} {level}V{level - height}H{width * 0.36:.1f}V{level}z", "#f7c98a", "#4b4677", 2)
        art += path(
            f"M{-width * 0.12:.1f} {level}v{-height * 0.62:.1f}"
            f"q{width * 0.12:.1f} {-height * 0.2:.1f} {width * 0.24:.1f} 0v{height * 0.62:.1f}z",
            "#fff0b8",
        )
        art += stroke(f"M{-width * 0.27:.1f} {level}v{-height * 0.7:.1f}M{width * 0.27:.1f} {level}v{-height * 0.7:.1f}", "#a35a55", 2.6)
        level -= height - 3
        art += roof(
            0,
            level,
            width * 0.72,
            13,
            width * 0.3,
            "url(#tileFar)",
            "#3d3f70",
            None if i < 4 else "#b9b8e0",
            up=6,
            tiles=5,
            line_width=2,
            band="#a9a9dc",
        )
        level -= 11
    art += stroke(f"M0 {level}V{level - 26}", "#e8b452", 3)
    art += f'<circle cx="0" cy="{level - 8}" r="4" fill="#f4cf7a"/><circle cx="0" cy="{level - 17}" r="2.800" fill="#f4cf7a"/>'
    return group(art, x, y, scale)


def hall(x, y, scale=1, width=60):
    art = path(rounded(f"M{-width * 0.8} 0V-26H{width * 0.8}V0z"), "#f2bd84", "#4b4677", 2)
    art += path("".join(f"M{dx - 4} 0v-14q4 -5 8 0v14z" for dx in range(int(-width * 0.6), int(width * 0.7), 16)), "#fff0b8")
    art += stroke(rounded(f"M{-width * 0.8} 0V-26M{width * 0.8} 0V-26M{-width * 0.3} 0V-26M{width * 0.3} 0V-26"), "#a35a55", 3)
    return group(
        art + roof(0, -25, width * 1.15, 24, width * 0.5, "url(#tileFar)", "#3d3f70", "#b9b8e0", up=9, tiles=7, line_width=2), x, y, scale
    )


def tree(rng, x, y, reach, fill, shine):
    count = 11
    corners = [
        (
            x - reach * math.cos(math.pi * i / count) * (1 + rng.uniform(-0.07, 0.07)),
            y - reach * 0.78 * math.sin(math.pi * i / count) * (1 + rng.uniform(-0.08, 0.08)),
        )
        for i in range(count + 1)
    ]
    art = stroke(rounded(f"M{x} {y - 4}V{y + reach * 0.5}"), "#4d4272", max(2.4, reach * 0.12))
    art += path(
        scallop(corners, 0.5)
        + rounded(f"Q{x + reach * 0.5} {y + reach * 0.3} {x} {y + reach * 0.12}Q{x - reach * 0.5} {y + reach * 0.3} {xy(corners[0])}z"),
        fill,
    )
    glints = "".join(
        rounded(f"M{glint_x - reach * 0.1} {glint_y + reach * 0.12}q{reach * 0.12} {-reach * 0.18} {reach * 0.28} {-reach * 0.05}")
        for glint_x, glint_y in corners[2:8:2]
    )
    return art + stroke(glints, shine, 2)


# Street: every house stands with its foot on y 0, x from its middle.


def posts(xs, y0, y1, width=8):
    return stroke("".join(f"M{x} {y0}V{y1}" for x in xs), "#7c3f45", width) + stroke(
        "".join(f"M{x - width * 0.12:.1f} {y0}V{y1}" for x in xs), "#cf7a62", width * 0.45
    )


def lattice(x, y, width, height, columns=3, rows=2, fill="url(#lit)"):
    art = (
        f'<rect x="{num(x)}" y="{num(y)}" width="{num(width)}" height="{num(height)}" rx="3" fill="{fill}" stroke="#8'
        'a5550" stroke-width="2.600"/>'
    )
    return art + stroke(
        "".join(rounded(f"M{x + width * i / columns} {y}v{height}") for i in range(1, columns))
        + "".join(rounded(f"M{x} {y + height * i / rows}h{width}") for i in range(1, rows)),
        "#b5796a",
        1.8,
    )


def cloth(x, y, width, height, strips, fill, line, mark=True):
    """Door curtain in strips."""
    pitch = width / strips
    art = ""
    for i in range(strips):
        art += path(
            rounded(
                f"M{x + pitch * i + 0.8} {y}H{x + pitch * (i + 1) - 0.8}L{x + pitch * (i + 1) - 1.6} {y + height - i % 2 * 2}"
                f"Q{x + pitch * (i + 0.5)} {y + height + 4} {x + pitch * i + 1.6} {y + height - 1}z"
            ),
            fill,
            line,
            2,
        )
    if mark:
        art += stroke(
            "".join(
                rounded(f"M{x + pitch * (i + 0.5) - pitch * 0.22} {y + height * 0.6}q{pitch * 0.22} {-height * 0.34} {pitch * 0.44} 0")
                for i in range(strips)
            ),
            "#fff0cf",
            2.2,
        )
    return art + stroke(rounded(f"M{x - 3} {y}h{width + 6}"), "#8a5550", 3.4)


def awning(x, y, width, height, stripes, odd_fill, even_fill, line):
    pitch = width / stripes
    art = ""
    for i in range(stripes):
        x0, x1 = x + pitch * i, x + pitch * (i + 1)

        def at_wall(along):
            return x + width / 2 + (along - x - width / 2) * 0.86

        art += path(
            f"M{num(at_wall(x0))} {num(y)}H{num(at_wall(x1))}L{num(x1)} {num(y + height)}"
            f"Q{num((x0 + x1) / 2)} {num(y + height + 9)} {num(x0)} {num(y + height)}z",
            odd_fill if i % 2 else even_fill,
            line,
            2,
        )
    return art


def rail(x0, x1, y, height=15):
    return stroke(f"M{x0} {y}H{x1}M{x0} {y - height}H{x1}" + "".join(f"M{x} {y}v{-height}" for x in range(x0, x1 + 1, 12)), "#a3544c", 3)


def vase(x, y, scale, fill):
    return group(path("M-5 -22h10M-4 -22C-4 -16 -11 -14 -11 -6C-11 0 11 0 11 -6C11 -14 4 -16 4 -22z", fill, "#9a6a5a", 2), x, y, scale)


def teahouse(x):
    art = path("M-112 0V-100H112V0z", "url(#lit)", "#8a5550", 2.6)
    # Shelves with pots, kept faint.
    art += stroke("M-100 -62H-52M-38 -62H38M52 -62H100", "#d99a6a", 3)
    art += "".join(
        vase(dx, -63, 0.62, fill)
        for dx, fill in (
            (-90, "#f0b489"),
            (-72, "#dcc7c0"),
            (-60, "#f3cf9a"),
            (-24, "#dcc7c0"),
            (-6, "#f0b489"),
            (14, "#f3cf9a"),
            (30, "#dcc7c0"),
            (62, "#f3cf9a"),
            (78, "#f0b489"),
            (94, "#dcc7c0"),
        )
    )
    art += path("M-108 0V-30H108V0z", "url(#counter)", "#8a5550", 2.6)
    art += stroke("M-108 -30H108", "#ffe6bd", 4)
    art += stroke("".join(f"M{dx} -22h30v14h-30z" for dx in range(-98, 90, 41)), "#c08a78", 2)
    art += cloth(-44, -100, 88, 22, 5, "#6f7fb5", "#4a5488")
    art += posts((-110, -48, 48, 110), 0, -100, width=9)
    art += roof(0, -98, 146, 28, 112, "url(#tile)", "#474c80", None, up=10, tiles=15, line_width=2.6, band="#c6cbee")
    art += path("M-96 -124V-186H96V-124z", "url(#wallUp)", "#8a5550", 2.6)
    art += lattice(-84, -177, 46, 33) + lattice(-23, -177, 46, 33, columns=4) + lattice(38, -177, 46, 33)
    art += rail(-108, 108, -124, height=16) + posts((-94, -31, 31, 94), -124, -186, width=7)
    art += roof(0, -184, 134, 54, 62, "url(#tile)", "#474c80", "#dfe2f8", up=15, tiles=12, line_width=2.8, band="#c6cbee")
    for dx in (-126, -80, 80, 126):
        art += lantern(dx, -96 if abs(dx) < 100 else -102, 0.66, glow="url(#glow)")
    return group(art, x, STREET + 6)


def moon_shop(x):
    art = path("M-102 0V-106H102V0z", "url(#wallUp)", "#8a5550", 2.6)
    art += path("M-102 0V-16H102V0z", "#cbb0bf", "#8a6a80", 2)
    art += dot(-36, -58, 37, "url(#lit)", stroke="#8a5550", stroke_width="3.400")
    art += dot(-36, -58, 31, "none", stroke="#d79f78", stroke_width="1.800")
    art += stroke("M-66 -48C-50 -52 -40 -66 -14 -74M-48 -56C-46 -68 -50 -76 -54 -82M-32 -66C-24 -62 -16 -60 -10 -60", "#a3717a", 3)
    art += path(
        circle_path(-54, -80, 4.5)
        + circle_path(-44, -68, 4)
        + circle_path(-14, -75, 5)
        + circle_path(-26, -72, 4)
        + circle_path(-12, -60, 4)
        + circle_path(-60, -52, 4),
        "#e58fa0",
    )
    art += path("M28 0V-84H84V0z", "url(#lit)", "#8a5550", 3)
    art += stroke("M56 0V-84", "#b5796a", 2)
    art += cloth(26, -86, 60, 26, 3, "#c8607a", "#8c3d58")
    art += posts((-100, 16, 98), 0, -106)
    art += roof(0, -104, 134, 56, 74, "url(#tile)", "#474c80", "#dfe2f8", up=15, tiles=12, line_width=2.8, band="#c6cbee")
    # The cat on the ridge.
    art += path(
        "M36 -163C30 -176 34 -190 42 -194L40 -204 47 -199H54L60 -204 59 -193C62 -186 60 -180 57 -178C62 -172 62 -164 60 -163"
        "C66 -163 78 -166 78 -176C78 -182 84 -182 84 -175C84 -164 72 -157 60 -158H40C38 -159 37 -161 36 -163z",
        "#fff3e0",
        "#7a6484",
        2.6,
    )
    art += stroke("M45 -190v3M54 -190v3", "#6b4658", 2.4)
    art += lantern(-112, -108, 0.7, glow="url(#glow)") + lantern(112, -108, 0.7, glow="url(#glow)")
    return group(art, x, STREET + 6)


def gate(x):
    art = posts((-92, 92), -10, -128, width=11) + posts((-40, 40), -10, -168, width=12)
    for dx in (-92, -40, 40, 92):
        art += path(f"M{dx - 11} 0V-14Q{dx - 11} -20 {dx - 5} -20H{dx + 5}Q{dx + 11} -20 {dx + 11} -14V0z", "#e6d6de", "#8a6a80", 2.4)
    art += path("M-100 -122H-40V-104H-100zM40 -122H100V-104H40z", "url(#beam)", "#7c3f45", 2.6)
    art += path("M-46 -160H46V-128H-46z", "url(#beam)", "#7c3f45", 2.8)
    art += path("M-28 -156H28V-134H-28z", "url(#goldb)", "#8d5a1c", 2.4)
    art += stroke("M-16 -142q6 -10 12 0q6 8 12 0q3 -5 8 -2", "#8d5a1c", 2.6)
    art += stroke("M-94 -113h48M46 -113h48", "#f0c27a", 3, stroke_dasharray="1 9")
    art += roof(-72, -124, 52, 26, 20, "url(#tile)", "#474c80", "#dfe2f8", up=9, tiles=6, line_width=2.6, band="#c6cbee")
    art += roof(72, -124, 52, 26, 20, "url(#tile)", "#474c80", "#dfe2f8", up=9, tiles=6, line_width=2.6, band="#c6cbee")
    art += roof(0, -162, 72, 38, 32, "url(#tile)", "#474c80", "#dfe2f8", tiles=8, line_width=2.8, band="#c6cbee")
    art += lantern(-66, -102, 0.74, glow="url(#glow)")
    art += lantern(66, -102, 0.74, glow="url(#glow)")
    art += lantern(0, -127, 0.86, glow="url(#glow)")
    return group(art, x, STREET + 6)


def noodle_stall(x):
    art = stroke("M-66 -8V-86M66 -8V-86", "#8a5550", 7) + stroke("M-67 -8V-86M65 -8V-86", "#d39a72", 3)
    art += path("M-62 -80H62V-34H-62z", "url(#lit)")
    art += stroke("M-60 -44H-24M24 -52H60", "#d99a6a", 3)
    art += "".join(
        path(f"M{dx - 7} {dy}q7 12 14 0z", "#fffaf0", "#a3717a", 1.8) for dx, dy in ((-52, -52), (-34, -52), (32, -60), (50, -60))
    )
    art += path("M-20 -34C-22 -52 -18 -56 0 -56C18 -56 22 -52 20 -34z", "#b9a4b4", "#6b5876", 2.6)
    art += stroke("M-22 -56H22", "#6b5876", 6)
    art += stroke("M-22 -57H22", "#e6d8e2", 2.6)
    for steam in ("M-10 -66C-20 -80 2 -90 -8 -106C-14 -118 2 -126 -2 -136", "M8 -64C0 -78 20 -88 10 -102C4 -112 18 -120 14 -130"):
        art += stroke(steam, "#fffaf2", 8, stroke_opacity=0.5)
    art += path("M-76 -34H76V-6H-76z", "url(#counter)", "#8a5550", 2.8)
    art += stroke("M-76 -34H76", "#ffe6bd", 5)
    art += stroke("M-60 -26V-8M-30 -26V-8M0 -26V-8M30 -26V-8M60 -26V-8", "#c08a78", 2)
    art += dot(-48, -2, 13, "#e3b98a", stroke="#7c4a45", stroke_width="3.400")
    art += dot(-48, -2, 4, "#7c4a45")
    art += dot(48, -2, 13, "#e3b98a", stroke="#7c4a45", stroke_width="3.400")
    art += dot(48, -2, 4, "#7c4a45")
    art += awning(-86, -110, 172, 26, 8, "#fbe6cc", "#db6b58", "#9a4a4c")
    art += lantern(82, -80, 0.6, glow="url(#glow)")
    return group(art, x, STREET + 4)


def inn(x):
    art = path("M-88 0V-94H88V0z", "url(#lit)", "#8a5550", 2.6)
    art += path("M-84 0V-24H-30V0zM30 0V-24H84V0z", "url(#counter)", "#8a5550", 2.4)
    art += lattice(-80, -72, 44, 42) + lattice(36, -72, 44, 42)
    art += cloth(-26, -92, 52, 34, 4, "#5d9a94", "#356a6b")
    art += posts((-86, -30, 30, 86), 0, -94)
    art += roof(0, -92, 118, 24, 90, "url(#tile)", "#474c80", None, up=9, tiles=13, line_width=2.6, band="#c6cbee")
    art += path("M-76 -114V-164H76V-114z", "url(#wallUp)", "#8a5550", 2.6)
    art += lattice(-64, -157, 36, 26) + lattice(-18, -157, 36, 26) + lattice(28, -157, 36, 26)
    art += rail(-84, 84, -114, height=13)
    art += posts((-74, 74), -114, -164, width=7)
    art += roof(0, -162, 104, 22, 74, "url(#tile)", "#474c80", None, up=9, tiles=11, line_width=2.6, band="#c6cbee")
    art += path("M-56 -182V-226H56V-182z", "url(#wallUp)", "#8a5550", 2.6)
    art += dot(0, -205, 15, "url(#lit)", stroke="#8a5550", stroke_width="2.600")
    art += stroke("M0 -220v30M-15 -205h30", "#b5796a", 1.8)
    art += lattice(-48, -216, 24, 26, columns=2) + lattice(24, -216, 24, 26, columns=2)
    art += posts((-55, 55), -182, -226, width=6)
    art += roof(0, -224, 92, 46, 40, "url(#tile)", "#474c80", "#dfe2f8", up=13, line_width=2.8, band="#c6cbee")
    art += "".join(lantern(dx, -90, 0.62, glow="url(#glow)") for dx in (-104, 104))
    art += "".join(lantern(dx, -160, 0.5, glow="url(#glow)") for dx in (-92, 92))
    return group(art, x, STREET + 6)


def umbrella(x, y, radius, fill, line, angle=0):
    """Paper umbrella, seen from outside."""
    art = path(
        f"M{-radius} 0C{-radius * 0.9:.1f} {-radius * 0.62:.1f} {-radius * 0.4:.1f} {-radius * 0.82:.1f} 0 {-radius * 0.86:.1f}"
        f"C{radius * 0.4:.1f} {-radius * 0.82:.1f} {radius * 0.9:.1f} {-radius * 0.62:.1f} {radius} 0"
        f"Q{radius * 0.75:.1f} {-radius * 0.16:.1f} {radius * 0.5:.1f} 0Q{radius * 0.25:.1f} {-radius * 0.16:.1f} 0 0"
        f"Q{-radius * 0.25:.1f} {-radius * 0.16:.1f} {-radius * 0.5:.1f} 0Q{-radius * 0.75:.1f} {-radius * 0.16:.1f} {-radius} 0z",
        fill,
        line,
        2.4,
    )
    art += stroke(
        f"M0 {-radius * 0.86:.1f}Q{-radius * 0.42:.1f} {-radius * 0.6:.1f} {-radius * 0.5:.1f} 0"
        f"M0 {-radius * 0.86:.1f}V0M0 {-radius * 0.86:.1f}Q{radius * 0.42:.1f} {-radius * 0.6:.1f} {radius * 0.5:.1f} 0",
        line,
        1.5,
        stroke_opacity=0.6,
    )
    art += stroke(
        f"M{-radius * 0.82:.1f} {-radius * 0.3:.1f}Q0 {-radius * 0.66:.1f} {radius * 0.82:.1f} {-radius * 0.3:.1f}",
        "#fff6e0",
        2.4,
        stroke_opacity=0.75,
    )
    art += stroke(f"M0 {-radius * 0.86:.1f}v-7", line, 3)
    return group(art, x, y, angle=angle)


def umbrella_stall(x):
    art = stroke("M-64 0V-128M64 0V-128M-70 -64H70M-70 -126H70", "#8a5550", 7)
    art += stroke("M-65 0V-128M63 0V-128M-70 -65H70M-70 -127H70", "#d39a72", 3)
    art += path("M-60 -60H60V-4H-60z", "url(#lit)", fill_opacity=0.75)
    for dx, dy, radius, fill, edge, angle in (
        (-38, -132, 32, "#f0a9a0", "#a8526a", -12),
        (40, -132, 32, "#9cc7bd", "#4a8084", 10),
        (0, -136, 36, "#f6d489", "#b07a3a", 0),
        (-40, -72, 27, "#b9b4e0", "#6b64a0", -8),
        (38, -72, 27, "#f3b98a", "#b0684a", 10),
        (0, -70, 28, "#f7e6d0", "#b08a7a", 0),
        (-34, -14, 26, "#9cc7bd", "#4a8084", -6),
        (34, -14, 26, "#f0a9a0", "#a8526a", 8),
        (0, -10, 28, "#b9b4e0", "#6b64a0", 0),
    ):
        art += umbrella(dx, dy, radius, fill, edge, angle=angle)
    return group(art, x, STREET + 4)


def carp(x, y, scale=1):
    """The great carp of paper over the street."""
    art = ellipse(0, 0, 118, 78, "url(#glow)")
    art += path("M62 -4C84 -34 108 -40 116 -30C104 -20 102 -10 106 2C118 14 112 30 98 30C84 28 72 14 62 4z", "url(#fin)", "#b5523a", 2.8)
    art += stroke("M74 0C88 -14 98 -20 108 -24M74 4C86 12 94 18 102 22", "#b5523a", 1.6)
    art += path("M-14 -32C-2 -58 30 -56 42 -40C36 -34 36 -28 38 -22z", "url(#fin)", "#b5523a", 2.6)
    art += stroke("M0 -38Q10 -50 22 -50M16 -34Q24 -42 34 -42", "#b5523a", 1.5)
    art += path("M-8 28C-2 46 16 52 26 46C20 38 20 32 24 24z", "url(#fin)", "#b5523a", 2.6)
    art += path("M-82 6C-72 -26 -34 -40 2 -36C34 -32 56 -16 68 0C54 18 30 32 -2 34C-38 36 -70 26 -82 6z", "url(#carp)", "#b5523a", 3)
    scales = ""
    for i in range(5):
        for j in range(4 if i < 3 else 3):
            dx = -26 + i * 17
            dy = -20 + j * 13 + i % 2 * 6
            scales += f"M{dx} {dy - 6}q9 6 0 12"
    art += stroke(scales, "#e8803f", 2) + stroke("M-40 -33C-28 -16 -28 14 -42 31", "#b5523a", 2.4)
    art += dot(-58, -6, 9, "#fff9e4", stroke="#b5523a", stroke_width="2.400")
    art += dot(-59, -6, 4, "#5a3548")
    art += stroke("M-82 8Q-74 14 -64 12M-78 14C-86 22 -84 32 -78 36M-70 20C-76 28 -72 36 -66 38", "#b5523a", 2.4)
    art += stroke("M-30 -36V-45M36 -28V-45", "#8a5550", 2)
    return group(art, x, y, scale)


def lamp_stall(x):
    """Lantern maker."""
    art = stroke("M-74 0V-112M74 0V-112M-80 -110H80", "#8a5550", 7)
    art += stroke("M-75 0V-112M73 0V-112M-80 -111H80", "#d39a72", 3)
    art += path("M-70 -106H70V-34H-70z", "url(#lit)", fill_opacity=0.8)
    for dx, dy, scale, fill, edge in (
        (-56, -106, 0.62, "#f6a9b4", "#a8526a"),
        (-30, -106, 0.8, "url(#lamp)", "#9c3b22"),
        (0, -106, 0.62, "#fff0c0", "#b08a4a"),
        (28, -106, 0.82, "#9fd0c6", "#4a8084"),
        (56, -106, 0.62, "url(#lamp)", "#9c3b22"),
    ):
        art += lantern(dx, dy, scale, body=fill, line=edge)
    art += path("M-82 -32H82V0H-82z", "url(#counter)", "#8a5550", 2.8) + stroke("M-82 -32H82", "#ffe6bd", 5)
    # Lotus lamps on the counter.
    for dx, fill in ((-52, "#f6a9b4"), (-8, "#fff0c0"), (40, "#c9c0ea")):
        art += path(f"M{dx - 18} -36Q{dx - 22} -52 {dx - 8} -46Q{dx} -64 {dx + 8} -46Q{dx + 22} -52 {dx + 18} -36z", fill, "#a8697a", 2.2)
        art += stroke(f"M{dx - 8} -46Q{dx - 10} -40 {dx - 6} -36M{dx + 8} -46Q{dx + 10} -40 {dx + 6} -36", "#a8697a", 1.5)
    art += awning(-94, -138, 188, 28, 9, "#fbe6cc", "#7d86c0", "#4a5488")
    return group(art, x, STREET + 4)


def lantern_string(x0, y0, x1, y1, sag, count, scale=0.52):
    colour = "#7a5a72"
    art = stroke(rounded(f"M{x0} {y0}Q{(x0 + x1) / 2} {(y0 + y1) / 2 + sag * 2} {x1} {y1}"), colour, 2.2)
    for i in range(1, count):
        t = i / count
        x = (1 - t) ** 2 * x0 + 2 * (1 - t) * t * (x0 + x1) / 2 + t * t * x1
        y = bent(y0, (y0 + y1) / 2 + sag * 2, y1, t)
        fill, edge = (("url(#lamp)", "#9c3b22"), ("#ffe9ad", "#b5793a"))[i % 2]
        art += lantern(x, y + 1, scale, body=fill, line=edge, glow="url(#glow)")
    return art


def shadow(reach):
    return ellipse(0, 1, reach, 7, "#4a3a6b", fill_opacity=0.22)


def basket(x, y, fruit, line, scale=1):
    art = shadow(50)
    fruits = glints = ""
    for dx, dy, radius in (
        (-31, -34, 10.5),
        (31, -34, 10.5),
        (-11, -36, 11),
        (11, -36, 11),
        (-21, -47, 10.5),
        (21, -47, 10.5),
        (0, -50, 11),
    ):
        fruits += dot(dx, dy, radius, fruit, stroke=line, stroke_width="2.400")
        glints += rounded(f"M{dx - radius * 0.5} {dy - radius * 0.15}q{radius * 0.15} {-radius * 0.4} {radius * 0.5} {-radius * 0.42}")
    art += fruits + stroke(glints, "#fff3dc", 2.2)
    art += path("M-42 -32H42L34 0H-34z", "url(#wick)", "#5d3f52", 2.8)
    art += stroke("M-39 -21H39M-36 -10H36", "#a3736a", 2)
    art += cord("M-44 -32H44", "#5d3f52", 7, "#e8bd94", 3)
    return group(art, x, y, scale)


def flower_pot(x, y, scale=1):
    art = shadow(40)
    leaves = "".join(leaf(0, -26, 27, 198 + index * 20.5, 0.24) for index in range(8))
    art += path(leaves, "url(#leaf)", "#3c4370", 2.2)
    for dx, dy, radius in ((-22, -38, 8.5), (22, -38, 8.5), (-9, -43, 8.5), (9, -42, 8.5)):
        corners = [(dx + radius * math.cos(t * math.pi / 3), dy + radius * math.sin(t * math.pi / 3)) for t in range(6)]
        art += path(scallop(corners, 0.4, closed=True), "url(#bloom)", "#8c3d62", 2)
        art += f'<circle cx="{dx}" cy="{dy}" r="2.800" fill="#ffe3a0"/>'
    art += path("M-24 -26H24L18 0H-18z", "url(#pot)", "#3c3566", 2.8)
    art += cord("M-27 -27H27", "#3c3566", 7, "#b3a6dc", 3)
    return group(art, x, y, scale)


def hanging_lanterns(x):
    art = stroke("M-190 -44C-130 42 -60 40 0 40C60 40 130 42 190 -44", "#3f3560", 3)
    for dx, y, scale in ((-116, 24, 1), (-46, 39, 1.3), (40, 40, 1.12), (112, 25, 0.92)):
        art += lantern(dx, y, scale, glow="url(#glow)", line="#7d2430", tassel="#e0a04a")
    return group(art, x, 34)
