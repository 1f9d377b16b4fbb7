"""The things that the desert inn is made of."""

from scenery.shapes import lantern, leaf, roof
from scenery.svg import circle_path, dot, ellipse, group, oval, path, rounded, scallop, stroke

LINE = "#8a5f3e"


def wave(x0, x1, y, swing, length):
    outline = rounded(f"M{x0} {y}")
    x = x0
    side = 1
    while x < x1:
        outline += rounded(f"q{length / 2} {-swing * side} {length} 0")
        x += length
        side = -side
    return outline


def dune(x, y, reach, height, lean=0.12):
    """A crescent: lit back to the left, shaded slip face to the right."""
    tip_x = x + reach * lean
    base = y
    lit = rounded(
        f"M{x - reach} {base}C{x - reach * 0.6} {base - height * 0.1} {x - reach * 0.3} {base - height * 0.92} {tip_x} {base - height}"
        f"C{tip_x + reach * 0.2} {base - height * 0.75} {tip_x + reach * 0.5} {base - height * 0.2} {x + reach} {base}V470H{x - reach}z"
    )
    shade = rounded(
        f"M{tip_x} {base - height}C{tip_x + reach * 0.2} {base - height * 0.75} {tip_x + reach * 0.5}"
        f" {base - height * 0.2} {x + reach} {base}V470H{x + reach * 0.2}C{tip_x - reach * 0.2} {base - height * 0.1}"
        f" {tip_x - reach * 0.16} {base - height * 0.34} {tip_x + reach * 0.03} {base - height * 0.56}"
        f"C{tip_x + reach * 0.1} {base - height * 0.7} {tip_x + reach * 0.04} {base - height * 0.9} {tip_x} {base - height}z"
    )
    art = path(lit, "url(#lit)") + path(shade, "url(#shade)")
    art += stroke(
        "".join(
            rounded(
                f"M{x - reach * (0.74 - 0.1 * i)} {base - height * (0.08 + 0.16 * i)}Q{x - reach * (0.4 - 0.08 * i)}"
                f" {base - height * (0.14 + 0.17 * i)} {x - reach * (0.2 - 0.09 * i)} {base - height * (0.3 + 0.17 * i)}"
            )
            for i in range(4)
        ),
        "#fff6da",
        2.4,
        stroke_opacity=0.6,
    )
    return art


def wreck():
    """Ribs and one mast of a ship the desert has not given back."""
    art = stroke(
        "M-70 0C-76 -26 -66 -52 -50 -66M-40 0C-46 -26 -36 -46 -22 -58"
        "M-10 0C-14 -22 -6 -40 6 -50M20 0C18 -20 24 -34 34 -44M48 0C48 -16 54 -28 62 -36",
        "#b89a80",
        8,
    )
    art += stroke("M-86 0C-60 -12 40 -14 92 -30", "#b89a80", 7)
    art += stroke("M-4 -10L16 -138M-18 -104L44 -94", "#b89a80", 6)
    art += path("M16 -134C34 -128 50 -134 62 -126C50 -122 40 -114 14 -118z", "#d99a78")
    art += path("M-14 -100C-10 -80 10 -72 14 -52L34 -62C30 -76 38 -84 40 -92z", "#f0dfc0", fill_opacity=0.9)
    return art


def anchor():
    """As tall as a tower, its ring in the sky."""
    art = stroke("M0 -14V-196", "#8ba09c", 19)
    art += stroke("M-98 -68C-84 -12 -40 4 0 4C40 4 84 -12 98 -68", "#8ba09c", 19)
    art += path("M-98 -104L-128 -56 -72 -52zM98 -104L128 -56 72 -52z", "#8ba09c")
    art += stroke("M-62 -164H62", "#a98f6e", 15)
    art += stroke("M-62 -167H62", "#d3bb92", 4)
    art += dot(0, -216, 22, "none", stroke="#8ba09c", stroke_width=11)
    art += stroke("M-5 -20V-192M-94 -62C-80 -14 -42 -4 -4 -3M-12 -232a20 20 0 0 0 -8 10", "#dfe6d2", 4, stroke_opacity=0.75)
    art += stroke("M20 -216C70 -206 70 -130 104 -120C130 -112 128 -60 150 -20", "#c0a47c", 8)
    art += stroke("M20 -216C70 -206 70 -130 104 -120C130 -112 128 -60 150 -20", "#e8d3a8", 3, stroke_dasharray="7 9")
    return art


def porthole(x, y, radius):
    return dot(x, y, radius, "url(#warm)", stroke=LINE, stroke_width="3.400") + stroke(
        f"M{x} {y - radius}v{2 * radius}M{x - radius} {y}h{2 * radius}", "#b98a5c", 2
    )


def pennant(x, y, length, fill, line):
    return path(
        f"M{x} {y}C{x + length * 0.3:.0f} {y - 7} {x + length * 0.6:.0f} {y + 8} {x + length} {y + 1}"
        f"C{x + length * 0.7:.0f} {y + 14} {x + length * 0.4:.0f} {y + 8} {x} {y + 17}z",
        fill,
        line,
        2.2,
    )


def rigging():
    """Masts, the sail that is now an awning, and cloths drying on the stay."""
    art = stroke("M-34 -90L-44 -330", LINE, 13)
    art += stroke("M-36 -90L-46 -330", "#d3a26c", 5.5)
    art += stroke("M140 -90L148 -236", LINE, 10)
    art += stroke("M139 -90L147 -236", "#d3a26c", 4)
    art += pennant(-44, -332, 74, "#e3705a", "#9a3f33") + pennant(148, -238, 50, "#f0c25a", "#a5743a")
    sail = "M-30 -318C30 -312 92 -268 122 -196L128 -150C80 -166 20 -166 -36 -150z"
    art += path(sail, "url(#sail)", "#a5744a", 3)
    art += stroke("M-31 -276C16 -272 66 -256 92 -238M-33 -234C20 -236 76 -222 112 -206M-35 -192C20 -200 80 -192 124 -176", "#b98350", 4)
    art += stroke("M-31 -280C16 -276 66 -260 92 -242M-33 -238C20 -240 76 -226 112 -210", "#fff0cc", 2)
    art += path("M10 -262l32 6 -3 24 -32 -5z", "#f0b489", "#b0704a", 2)
    art += path("M58 -218l26 7 -2 22 -26 -6z", "#9cc7bd", "#5d8a84", 2)
    art += stroke("M-44 -326L-214 -196M-44 -326L240 -160M148 -232L244 -164", "#a5835c", 2.2)
    # Drying cloths on the stay.
    for x, y, fill, edge in ((-96, -284, "#f3a98f", "#a8604c"), (-128, -260, "#fbe9c6", "#b09a70"), (-160, -236, "#9cc7bd", "#5d8a84")):
        art += path(f"M{x - 13} {y + 2}L{x + 13} {y - 18}L{x + 15} {y + 20}Q{x} {y + 20} {x - 11} {y + 36}z", fill, edge, 2.2)
    return art


def stern_house():
    art = path("M-218 -134V-198H-98V-122z", "url(#wall)", LINE, 2.8)
    for x in (-202, -154):
        art += f'<rect x="{x}" y="-184" width="36" height="34" rx="3" fill="url(#warm)" stroke="{LINE}" stroke-width="2.600"/>'
        art += stroke(f"M{x + 12} -184v34M{x + 24} -184v34M{x} -167h36", "#b98a5c", 1.8)
    art += stroke("M-214 -136V-198M-160 -130V-198M-104 -124V-198", "#84362a", 8)
    art += stroke("M-215 -136V-198M-161 -130V-198M-105 -124V-198", "#d9765a", 3.6)
    art += roof(-158, -194, 98, 46, 44, "url(#tile)", "#5d7a74", "#f3d79a", up=15, line_width=2.8, band="#dcead8")
    return art


def ship_hull():
    hull = (
        "M-246 -156C-214 -128 -150 -110 -84 -104H70C136 -106 194 -124 250 -176"
        "L268 -172C262 -100 236 -40 206 14H-206C-236 -40 -250 -104 -258 -152z"
    )
    art = path(hull, "url(#hull)", LINE, 3.4)
    art += stroke("M-250 -134C-214 -106 -150 -88 -84 -82H74C140 -84 200 -102 256 -146", LINE, 2.2, stroke_opacity=0.7)
    art += stroke("M-252 -146C-214 -118 -150 -100 -84 -94H72C138 -96 196 -114 254 -162", "#c9543e", 9)
    art += stroke("M-252 -149C-214 -121 -150 -103 -84 -97H72C138 -99 196 -117 252 -165", "#f6b08a", 2.4)
    art += stroke(
        "M-240 -92C-200 -66 -140 -58 -84 -56H80C140 -58 196 -70 246 -100"
        "M-226 -50C-190 -32 -130 -28 -84 -28H90C140 -28 190 -36 228 -56M-212 -14C-180 -4 -130 -2 -84 -2H90C140 -2 190 -6 212 -14",
        LINE,
        2,
        stroke_opacity=0.45,
    )
    art += stroke("M-160 -88v20M-120 -58v26M96 -58v26M168 -66v28M-196 -62v24M-60 -28v24M130 -28v24", LINE, 2, stroke_opacity=0.4)
    # The eye on the bow.
    art += path("M186 -96C196 -118 226 -124 240 -112C234 -92 208 -82 186 -96z", "#fff9e6", LINE, 2.8)
    art += dot(215, -104, 9, "#5a4a44")
    art += dot(212, -107, 3, "#fff")
    # Port holes, one with a cat-sized awning.
    for x, y in ((-186, -70), (-132, -60), (66, -66), (128, -70)):
        art += porthole(x, y, 17)
    for x, y in ((-186, -70), (128, -70)):
        art += path(
            f"M{x - 24} {y - 14}L{x - 18} {y - 30}H{x + 18}L{x + 24} {y - 14}Q{x + 18} {y - 8} {x + 12} {y - 14}"
            f"Q{x + 6} {y - 8} {x} {y - 14}Q{x - 6} {y - 8} {x - 12} {y - 14}Q{x - 18} {y - 8} {x - 24} {y - 14}z",
            "#fbe3b8",
            "#b0704a",
            2.2,
        )
        art += path(
            f"M{x - 12} {y - 14}L{x - 9} {y - 30}H{x}V{y - 14}Q{x - 6} {y - 8} {x - 12} {y - 14}z"
            f"M{x + 12} {y - 14}L{x + 9} {y - 30}H{x + 18}L{x + 24} {y - 14}Q{x + 18} {y - 8} {x + 12} {y - 14}z",
            "#e9826a",
            "#b0704a",
            1.6,
        )
    return art


def porch():
    """The door cut into the planks, with steps and a porch."""
    art = path("M-72 10V-64Q-72 -88 -34 -88Q4 -88 4 -64V10z", "url(#warm)", LINE, 4)
    art += stroke("M-34 -86V10", "#c99a64", 2)
    for i in range(4):
        art += path(f"M{-70 + i * 18.5:.1f} -66h17l-1 {34 - i % 2 * 3}q-7 5 -15 0z", "#d9604c", "#9a3f33", 2)
    art += stroke("M-62 -46q5 -9 10 0M-44 -46q5 -9 10 0M-25 -46q5 -9 10 0M-7 -46q4 -9 8 0", "#ffe9c4", 2.2)
    art += path("M-90 14V2H22V14zM-100 24V12H32V24z", "#ecc78f", LINE, 2.4)
    art += roof(-34, -84, 70, 26, 34, "url(#tile)", "#5d7a74", "#f3d79a", up=11, tiles=7, line_width=2.6, band="#dcead8")
    art += lantern(-96, -88, 0.8, glow="url(#glow)")
    art += lantern(28, -88, 0.8, glow="url(#glow)")
    return art + lantern(254, -160, 0.72, glow="url(#glow)")


def ship():
    """Hull of the inn, buried to its waterline; y 0 is the sand."""
    art = rigging()
    art += stern_house()
    art += ship_hull()
    return art + porch()


def drift(x, y, reach, height):
    return path(
        rounded(
            f"M{x - reach} {y}C{x - reach * 0.5} {y - height * 0.2} {x - reach * 0.3} {y - height} {x} {y - height}"
            f"C{x + reach * 0.25} {y - height} {x + reach * 0.5} {y - height * 0.15} {x + reach} {y}z"
        ),
        "url(#drift)",
    ) + stroke(
        rounded(
            f"M{x - reach * 0.7} {y - height * 0.2}C{x - reach * 0.4} {y - height * 0.5} {x - reach * 0.26} {y - height} {x} {y - height}"
            f"C{x + reach * 0.25} {y - height} {x + reach * 0.45} {y - height * 0.3} {x + reach * 0.7} {y - height * 0.14}"
        ),
        "#d9b07a",
        2.4,
    )


def camel(x, y, scale=1):
    art = ellipse(6, 2, 84, 8, "#c99a64", fill_opacity=0.28)
    art += stroke("M70 -22Q86 -18 84 -4", "#9a6c42", 4)
    art += path(
        "M-46 0C-58 0 -64 -14 -54 -26C-46 -40 -38 -44 -32 -62C-26 -78 -12 -76 -8 -60"
        "C-4 -48 6 -46 12 -60C18 -78 36 -76 40 -58C44 -44 60 -40 70 -26C78 -12 74 0 62 0z",
        "url(#fur)",
        "#9a6c42",
        3,
    )
    art += path("M-12 -56C-8 -40 10 -40 14 -56L24 -18Q2 -8 -22 -18z", "#d9604c", "#9a3f33", 2.4)
    art += stroke("M-17 -30Q2 -22 20 -30", "#ffdf9a", 3.4)
    art += stroke("M-20 -16l-1 8M-8 -13v8M4 -12v8M16 -14l1 8", "#f0c25a", 3)
    art += path(
        "M-40 -22C-62 -20 -70 -34 -72 -54C-74 -66 -80 -72 -92 -72C-106 -72 -112 -80 -106 -88"
        "C-102 -96 -88 -98 -78 -98C-64 -98 -56 -90 -54 -76C-52 -60 -46 -52 -32 -48z",
        "url(#fur)",
        "#9a6c42",
        3,
    )
    art += path("M-72 -97C-74 -108 -64 -110 -62 -100C-60 -92 -66 -90 -72 -97z", "#e9c08a", "#9a6c42", 2.4)
    art += stroke("M-84 -86q5 4 10 0M-104 -80q6 3 12 1", "#7a5230", 2.6)
    art += stroke("M-58 -98q-8 -8 -18 -3M-34 -64q6 -8 12 -5M22 -66q6 -6 12 -2", "#fbe3b8", 3)
    art += path("M-50 0H-14Q-8 -10 -20 -12H-44zM20 0H58Q62 -12 48 -12H28z", "#dcae78", "#9a6c42", 2.6)
    return group(art, x, y, scale)


def well(x, y):
    art = ellipse(0, 4, 60, 8, "#c99a64", fill_opacity=0.28)
    art += stroke("M-44 -16V-112M44 -16V-112", LINE, 9)
    art += stroke("M-45 -16V-112M43 -16V-112", "#d9ab76", 4)
    art += stroke("M-44 -78H44", LINE, 11)
    art += stroke("M-44 -80H44", "#e3b983", 4)
    art += stroke("M0 -74V-44", "#a5835c", 2.6)
    art += path("M-12 -46H12L9 -26H-9z", "#d9a06a", LINE, 2.4)
    art += stroke("M-11 -39H11", "#f3d79a", 2.4)
    art += path("M-52 2V-26H52V2Q0 14 -52 2z", "url(#stone)", "#a5855c", 2.8)
    art += ellipse(0, -26, 52, 10, "#fbecca", stroke="#a5855c", stroke_width=2.8)
    art += ellipse(0, -25, 38, 6, "#a9cfc8")
    art += stroke("M-50 -10Q0 2 50 -10M-30 -16v14M6 -14v18M34 -18v14M-12 -2v10", "#c0a074", 2)
    return group(art + roof(0, -108, 72, 32, 30, "url(#tile)", "#5d7a74", "#f3d79a", up=11, tiles=7, line_width=2.6, band="#dcead8"), x, y)


def poplar(rng, x, y, height):
    art = path(
        rounded(f"M-7 2C-4 {-height * 0.3} -8 {-height * 0.5} -2 {-height * 0.8}H4C4 {-height * 0.5} 6 {-height * 0.3} 9 2z"),
        "#dcc296",
        "#a5855c",
        2.4,
    )
    art += stroke(rounded(f"M0 {-height * 0.34}L-24 {-height * 0.56}M2 {-height * 0.42}L26 {-height * 0.62}"), "#a5855c", 5)
    for dx, share, reach, fill in (
        (-24, -0.58, 34, "url(#leaf2)"),
        (26, -0.64, 34, "url(#leaf2)"),
        (0, -0.84, 42, "url(#leaf)"),
        (-30, -0.74, 26, "url(#leaf)"),
        (32, -0.8, 24, "url(#leaf)"),
    ):
        corners = oval(dx, height * share, reach, reach * 0.8, 9, rng, vary_x=(0.9, 1.08))
        art += path(scallop(corners, 0.45, closed=True), fill, "#8a9a54", 2.4)
        art += stroke(
            rounded(
                f"M{dx - reach * 0.5} {height * share - reach * 0.2}q{reach * 0.2} {-reach * 0.3} {reach * 0.5} {-reach * 0.3}"
                f"M{dx - reach * 0.1} {height * share + reach * 0.1}q{reach * 0.2} {-reach * 0.2} {reach * 0.4} {-reach * 0.12}"
            ),
            "#f3edb4",
            2.6,
        )
    return group(art, x, y)


def jar(x, y, scale, fill="url(#clay)"):
    return group(
        ellipse(2, 1, 17, 4, "#c99a64", fill_opacity=0.3)
        + path("M-9 -34h18M-7 -34C-8 -28 -17 -26 -17 -14C-17 -4 -10 0 0 0C10 0 17 -4 17 -14C17 -26 8 -28 7 -34z", fill, "#a0603c", 2.4)
        + stroke("M-12 -16q1 -8 7 -9", "#ffe3bd", 2.6)
        + stroke("M-10 -34h20", "#a0603c", 5)
        + stroke("M-10 -35h20", "#f3c9a0", 2),
        x,
        y,
        scale,
    )


def stall(x, y):
    """Melons in the shade of a carpet."""
    art = stroke("M-70 0L-64 -92M70 0L64 -104", LINE, 7) + stroke("M-71 0L-65 -92M69 0L63 -104", "#d9ab76", 3)
    art += ellipse(0, 2, 84, 8, "#c99a64", fill_opacity=0.28)
    for dx, dy, radius in (
        (-40, -13, 15),
        (-10, -13, 15),
        (20, -13, 15),
        (48, -12, 14),
        (-25, -36, 14),
        (6, -37, 14),
        (35, -35, 13),
        (-8, -58, 13),
    ):
        art += dot(dx, dy, radius, "url(#melon)", stroke="#6f8f54", stroke_width="2.400")
        art += stroke(
            f"M{dx} {dy - radius}Q{dx - radius} {dy} {dx} {dy + radius}M{dx} {dy - radius}Q{dx + radius} {dy} {dx} {dy + radius}",
            "#6f9a5c",
            1.8,
            stroke_opacity=0.8,
        )
    art += path(
        "M-84 -92Q0 -74 82 -106L90 -92Q80 -82 70 -86Q58 -74 46 -80Q32 -68 20 -74"
        "Q6 -62 -8 -70Q-20 -60 -34 -68Q-48 -60 -60 -70Q-74 -66 -90 -78z",
        "#d9705a",
        "#9a3f33",
        2.8,
    )
    art += stroke("M-78 -83Q0 -66 80 -96", "#ffdf9a", 4)
    art += stroke("M-60 -79l8 5 8 -4M-20 -75l8 5 8 -5M20 -80l8 3 8 -6", "#9cc7bd", 3.4)
    return group(art, x, y)


def thorn(x, y, scale=1):
    twigs = leaves = berries = ""
    for i in range(11):
        t = i / 10 - 0.5
        tip_x = t * 62
        height = 31 * (1 - 1.2 * abs(t) ** 1.8)
        twig = rounded(f"M{t * 12} 0Q{tip_x * 0.3} {-height * 0.6} {tip_x} {-height}")
        twigs += twig
        leaves += leaf(tip_x * 0.6, -height * 0.62, 10, -120 + t * 60, 0.3) + leaf(tip_x * 0.8, -height * 0.8, 9, -50 + t * 60, 0.3)
        leaves += leaf(tip_x, -height + 2, 9, -90 + t * 70, 0.3)
        if i % 3 == 1:
            berries += circle_path(tip_x, -height + 3, 3.4)
    return group(
        ellipse(0, 1, 30, 4, "#a57a48", fill_opacity=0.25)
        + stroke(twigs, "#7a6a44", 2.4)
        + path(leaves, "url(#twig)", "#6b6a44", 1.5)
        + path(berries, "#ee8f8f", "#a04a50", 1.6),
        x,
        y,
        scale,
    )


def pot(x, y, scale, fill, line):
    return group(
        ellipse(0, 1, 24, 5, "#a57a48", fill_opacity=0.28)
        + path("M-11 -40h22M-9 -40C-10 -32 -23 -30 -23 -17C-23 -4 -13 0 0 0C13 0 23 -4 23 -17C23 -30 10 -32 9 -40z", fill, line, 2.8)
        + stroke("M-22 -20Q0 -11 22 -20", "#ffe9c4", 3)
        + stroke("M-16 -24q2 -7 8 -8", "#fff6e0", 3)
        + stroke("M-12 -40h24", line, 7)
        + stroke("M-12 -41h24", "#ffe0b4", 2.6),
        x,
        y,
        scale,
    )


def skull(x, y):
    return group(
        ellipse(0, 1, 26, 4, "#a57a48", fill_opacity=0.25)
        + path(
            "M-12 -18C-28 -16 -36 -26 -34 -32C-26 -24 -18 -26 -10 -26C-4 -30 4 -30 10 -26"
            "C18 -26 26 -24 34 -32C36 -26 28 -16 12 -18C12 -10 8 -8 7 0H-7C-8 -8 -12 -10 -12 -18z",
            "url(#bone)",
            "#8a7350",
            2.2,
        )
        + ellipse(-5, -17, 2.6, 3.2, "#8a7350")
        + ellipse(5, -17, 2.6, 3.2, "#8a7350"),
        x,
        y,
    )


def melon(x, y, radius):
    return (
        dot(x, y, radius, "url(#melon)", stroke="#3f6640", stroke_width=3)
        + stroke(
            rounded(
                f"M{x} {y - radius}Q{x - radius * 1.1} {y} {x} {y + radius}"
                f"M{x} {y - radius}Q{x + radius * 1.1} {y} {x} {y + radius}M{x} {y - radius}v{2 * radius}"
            ),
            "#4f7f4c",
            3,
        )
        + stroke(
            rounded(f"M{x - radius * 0.62} {y - radius * 0.3}q{radius * 0.14} {-radius * 0.34} {radius * 0.4} {-radius * 0.44}"),
            "#f3f7cf",
            3,
        )
    )


def sun_sail():
    """Corner of a striped sun sail with its bells."""
    art = stroke("M-10 96L200 -20", "#6b4a2c", 4)
    for i in range(6):
        start, end = i / 6, (i + 1) / 6

        def hem(t):
            return -10 + 196 * t, 88 - 104 * t + 34 * t * (1 - t)

        left, right = hem(start), hem(end)
        art += path(
            rounded(f"M{left[0]} -20V{left[1]}Q{(left[0] + right[0]) / 2 + 3} {(left[1] + right[1]) / 2 + 17} {right[0]} {right[1]}V-20z"),
            "url(#red)" if i % 2 == 0 else "url(#sail)",
            "#7d3024",
            2.8,
        )
        if 0 < i < 5:
            art += stroke(rounded(f"M{left[0]} {left[1]}v12"), "#7d5a24", 2.4)
            art += path(
                rounded(
                    f"M{left[0] - 7} {left[1] + 25}C{left[0] - 5} {left[1] + 20} {left[0] - 6} {left[1] + 11} {left[0]} {left[1] + 11}"
                    f"C{left[0] + 6} {left[1] + 11} {left[0] + 5} {left[1] + 20} {left[0] + 7} {left[1] + 25}z"
                ),
                "url(#gold)",
                "#7d5a24",
                2.2,
            )
    return art
