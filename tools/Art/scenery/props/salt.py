"""The things that the salt lake is made of."""

from scenery.shapes import lantern, roof
from scenery.svg import cord, dot, ellipse, group, num, onward, path, points, rounded, scallop, smooth, spline, stroke, walk

LINE = "#7f7aa6"
SPINDLE = points(
    "0 1.1, 0.06 0.86, 0.16 0.56, 0.27 0.5, 0.36 0.78, 0.42 0.82, 0.47 0.56, "
    "0.58 0.4, 0.66 0.62, 0.72 0.68, 0.77 0.46, 0.85 0.28, 0.91 0.4, 0.96 0.34, 1 0.04"
)
CONE = points("0 1, 0.1 0.8, 0.24 0.66, 0.32 0.9, 0.4 0.92, 0.47 0.6, 0.6 0.56, 0.68 0.7, 0.75 0.68, 0.83 0.36, 0.92 0.2, 1 0.03")


def mirror(id, y):
    return f'<use xlink:href="#{id}" transform="translate(0 {num(2 * y)}) scale(1 -1)"/>'


def twice(id, body, y):
    return f'<g id="{id}">{body}</g>' + mirror(id, y)


def pillar(x, y, height, width, form, flip=False):
    """Salt pillar grown in bulges. Its form is a list of (share of the height, share of half the width)."""
    side = [(width * share, -height * t) for t, share in form]
    outline = smooth([(-x * 0.94, y) for x, y in side] + side[::-1]) + "z"
    art = path(outline, "url(#salt)")
    art += path(smooth([(x * 0.42 + width * 0.05, y) for x, y in side] + side[::-1]) + "z", "url(#shade)")
    shine = ""
    for i in range(1, len(form) - 1):
        if form[i][1] > form[i - 1][1] and form[i][1] >= form[i + 1][1]:
            bulge = width * form[i][1]
            level = -height * form[i][0]
            shine += rounded(f"M{-bulge * 0.8} {level + 2}Q{-bulge * 0.3} {level + 7} {bulge * 0.2} {level + 5}")
    return group(art + stroke(shine, "#ffffff", 3), x, y, -1 if flip else 1, scale_y=1)


def temple(x, y):
    """White halls cut out of the pillars, a lamp in every window."""
    art = ""
    for dx, height, width, form in ((-120, 120, 34, CONE), (128, 140, 36, CONE), (-64, 176, 44, CONE), (66, 196, 44, SPINDLE)):
        art += pillar(dx, 0, height, width, form)
    art += pillar(0, 0, 236, 62, CONE)
    for dx, dy, scale in (
        (0, -24, 1.5),
        (-24, -92, 0.8),
        (0, -92, 0.9),
        (24, -92, 0.8),
        (-14, -160, 0.7),
        (14, -160, 0.7),
        (-66, -22, 1),
        (-64, -66, 0.8),
        (68, -22, 1),
        (66, -78, 0.8),
        (66, -136, 0.7),
        (-120, -20, 0.8),
        (-120, -46, 0.6),
        (128, -20, 0.8),
        (128, -52, 0.7),
        (0, -200, 0.6),
    ):
        art += dot(dx, dy, 15 * scale, "url(#glow)")
        art += path(
            rounded(f"M{dx - 6 * scale} {dy + 10 * scale}v{-13 * scale}q{6 * scale} {-9 * scale} {12 * scale} 0v{13 * scale}z"), "#ffdf94"
        )
    art += stroke("M-104 -34Q-90 -28 -78 -34M-50 -54Q-34 -46 -22 -54M24 -62Q36 -54 50 -62M82 -42Q98 -34 112 -42", "#f7f5ff", 6)
    art += path("M-54 2H54L44 -10H-44z", "#f4f0fb")
    return group(art, x, y)


def bird(x, y, scale=1, flip=False, low=False):
    """Rose-coloured wader."""
    art = stroke("M-5 0V-44M7 0V-44", "#d98a94", 3)
    art += path("M-32 -46C-26 -66 2 -72 20 -62C30 -54 22 -42 4 -40C-10 -38 -24 -40 -32 -46z", "url(#rose)", "#b56a80", 2.4)
    art += path("M-38 -46C-24 -60 -8 -60 6 -54C-4 -44 -22 -42 -38 -46z", "#f08fa0", "#b56a80", 2)
    if low:
        art += cord("M20 -58C36 -56 40 -40 38 -24Q38 -12 46 -8", "#b56a80", 9, "#ffc4c6", 4.6)
        art += path("M42 -12L52 0 44 2 38 -6z", "#5d5474")
    else:
        art += cord("M18 -58C34 -64 22 -84 28 -98Q32 -110 42 -106", "#b56a80", 9, "#ffc4c6", 4.6)
        art += path("M40 -110L54 -100 50 -90 40 -101z", "#5d5474")
        art += dot(38, -106, 1.6, "#5d5474")
    return group(art, x, y, -scale if flip else scale, scale_y=scale)


def heap(x, y, reach, height):
    return group(
        path(
            rounded(
                f"M{-reach} 0Q{-reach * 0.4} {-height * 0.5} {-reach * 0.12} {-height * 0.94}"
                f"Q0 {-height - 3} {reach * 0.14} {-height * 0.92}Q{reach * 0.44} {-height * 0.5} {reach} 0z"
            ),
            "url(#white)",
            LINE,
            2.4,
        )
        + path(
            rounded(
                f"M{reach * 0.04} {-height * 0.96}Q{reach * 0.42} {-height * 0.5} {reach - 3} -2"
                f"H{reach * 0.2}Q{reach * 0.26} {-height * 0.4} {reach * 0.04} {-height * 0.96}z"
            ),
            "#b9b4dc",
            fill_opacity=0.5,
        ),
        x,
        y,
    )


def rake(x, y, length=90, angle=12):
    return group(
        stroke(f"M0 0V{-length}", "#8a6a7c", 5.5)
        + stroke(f"M-1 0V{-length}", "#e3c0a8", 2.4)
        + stroke(f"M-20 {-length}H20M-18 {-length}v-12M-6 {-length}v-12M6 {-length}v-12M18 {-length}v-12", "#8a6a7c", 4),
        x,
        y,
        angle=angle,
    )


def punt(x, y):
    art = path("M-92 -20C-70 -8 -40 -8 0 -8C40 -8 70 -8 96 -22L92 0H-84z", "url(#wood)", "#8a6a7c", 2.6)
    art += stroke("M-84 -11C-40 -3 40 -3 88 -13", "#fbe6d2", 3)
    art += heap(-26, -8, 34, 30) + heap(20, -8, 26, 22)
    art += stroke("M74 -14V-92Q74 -104 62 -102", "#8a6a7c", 5)
    art += stroke("M73.500 -14V-92", "#e3c0a8", 2)
    return group(art + lantern(60, -100, 0.82, glow="url(#glow)"), x, y)


def hut(x, y):
    """Built of salt bricks, on short stilts."""
    art = stroke("M-84 0V-22M-30 0V-22M30 0V-22M84 0V-22", "#8a6a7c", 8)
    art += stroke("M-85 0V-22M-31 0V-22M29 0V-22M83 0V-22", "#e3c0a8", 3.4)
    art += path("M-84 -26V-104H84V-26z", "url(#white)", LINE, 2.8)
    art += stroke(
        "M-84 -46H84M-84 -65H84M-84 -84H84M-60 -26V-46M-20 -26V-46M20 -26V-46M60 -26V-46M-40 -46V-65M0 -46V-65"
        "M40 -46V-65M-60 -65V-84M-20 -65V-84M20 -65V-84M60 -65V-84M-40 -84V-104M0 -84V-104M40 -84V-104",
        "#c3bfe0",
        2,
    )
    art += path("M-20 -26V-72Q-20 -88 0 -88Q20 -88 20 -72V-26z", "url(#lit)", "#a5707c", 2.8)
    art += dot(-52, -66, 12, "url(#lit)", stroke="#a5707c", stroke_width=2.6)
    art += dot(52, -66, 12, "url(#lit)", stroke="#a5707c", stroke_width=2.6)
    art += stroke("M-52 -78v24M-64 -66h24M52 -78v24M40 -66h24", "#c98f8a", 1.8)
    art += path("M-104 -28H104V-19H-104z", "url(#wood)", "#8a6a7c", 2.6)
    art += roof(0, -102, 118, 54, 46, "url(#tile)", "#5a679c", "#f4eefc", up=14, tiles=11, line_width=2.8, band="#dfe3f7")
    return group(art + lantern(-98, -106, 0.72, glow="url(#glow)") + lantern(98, -106, 0.72, glow="url(#glow)"), x, y)


def wind_wheel(x, y):
    """Upright wheel of sails that lifts the brine; no breath of wind, all hang slack."""
    art = stroke("M-112 0L-96 -210M112 0L96 -210M-100 -206H100", "#8a6a7c", 8)
    art += stroke("M-113 0L-97 -210M111 0L95 -210M-100 -207H100", "#e3c0a8", 3.4)
    art += stroke("M0 -30V-206", "#8a6a7c", 9)
    art += stroke("M-1 -30V-206", "#e3c0a8", 4)
    art += stroke("M-84 -186Q0 -174 84 -186M-84 -186Q0 -198 84 -186M-84 -60Q0 -46 84 -60M-84 -60Q0 -74 84 -60", "#8a6a7c", 4)
    for dx, width, fill in ((-74, 20, "url(#s2)"), (74, 20, "url(#s2)"), (-40, 32, "url(#s1)"), (42, 32, "url(#s1)"), (0, 38, "url(#s1)")):
        art += path(
            rounded(
                f"M{dx - width / 2} -180Q{dx} -175 {dx + width / 2} -180L{dx + width / 2 + 3} -66"
                f"Q{dx + 2} -56 {dx - width / 2 + 2} -64Q{dx - width / 2 - 4} -120 {dx - width / 2} -180z"
            ),
            fill,
            "#a5707c",
            2.6,
        )
        art += stroke(
            "".join(rounded(f"M{dx - width / 2} {dy}Q{dx} {dy + 6} {dx + width / 2 + 2} {dy}") for dy in (-156, -132, -108, -86)),
            "#c08a94",
            2,
        )
    return group(art + path("M-22 0L-14 -32H14L22 0z", "url(#wood)", "#8a6a7c", 2.6), x, y)


def cube(x, y, scale, gradient="a"):
    return group(
        path("M0 -40L26 -28V-4L0 10L-26 -4V-28z", f"url(#{gradient})", "#665f96", 2.8)
        + path("M0 -16L26 -28V-4L0 10z", "#8f8cc4", fill_opacity=0.5)
        + stroke("M0 -16L-26 -28M0 -16L26 -28M0 -16V10", "#665f96", 2)
        + stroke("M-14 -29L0 -35.500L10 -31", "#ffffff", 3),
        x,
        y,
        scale,
    )


def cubes(x, y, scale, kind):
    return group(
        ellipse(0, 4, 46, 6, "#6a6798", fill_opacity=0.2)
        + cube(-22, -1, 0.62, gradient="ab"[kind % 2])
        + cube(24, 0, 0.56)
        + cube(2, 0, 0.8, gradient="ba"[kind % 2]),
        x,
        y,
        scale,
    )


def bough():
    """Dead branch white with salt, crystals hung on threads."""
    art = ""
    for dx, y, length, scale in (
        (-150, 16, 26, 0.8),
        (-118, 30, 48, 1),
        (-84, 40, 22, 0.8),
        (-48, 46, 56, 1.1),
        (-14, 48, 30, 0.9),
        (24, 48, 62, 1.15),
        (58, 44, 26, 0.8),
        (92, 36, 46, 1),
        (126, 24, 20, 0.8),
        (154, 12, 34, 0.8),
    ):
        art += stroke(f"M{dx} {y}v{length}", "#c9c6ea", 1.8)
        art += group(
            path("M0 -2L8 8L5 24L0 32L-5 24L-8 8z", "url(#drop)", "#5f659c", 2.4) + stroke("M-3 9L-2 22", "#ffffff", 2.4),
            dx,
            y + length,
            scale,
        )
    line = "M-204 -34C-150 24 -70 46 0 46C70 46 150 24 204 -34"
    art += cord(
        line + "M-120 28Q-130 6 -116 -18M-60 42Q-40 14 -52 -16M84 38Q96 14 78 -14M130 22Q150 14 152 -10", "#4c4070", 11, "#8f7a9c", 6
    )
    crust = walk(spline(points("-190 -30, -140 12, -70 36, 0 42, 70 36, 140 12, 190 -30"), step=3), 13)
    return art + path(scallop(crust, 0.3) + onward(scallop([(x, y + 3) for x, y in crust[::-1]], 0.16)) + "z", "#ffffff", "#8f86b8", 1.6)
