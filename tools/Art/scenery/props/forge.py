"""The things that the forge gorge is made of."""
import math

from scenery.shapes import bar, lantern, roof
from scenery.svg import WIDTH, circle_path, cord, dot, ellipse, group, num, path, points, polyline, rounded, spline, stroke, use, walk

YARD = 446
LINE = "#7d5563"


def flakes(rng, count, top, bottom, left=0, right=WIDTH, scale=1):
    return "".join(
        circle_path(rng.uniform(left + 4, right - 4), rng.uniform(top, bottom), rng.choice((1.2, 1.6, 2.2, 2.8)) * scale)
        for _ in range(count)
    )


def columns(rng, x0, x1, top, width, foot, tones, caps):
    """Basalt: upright prisms, top(x) is where they end."""
    prisms = [""] * len(tones)
    tops = ""
    x = x0
    i = 0
    while x < x1 - 4:
        span = min(width * rng.uniform(0.8, 1.25), x1 - x)
        if x1 - x - span < width * 0.5:
            span = x1 - x
        y = top(x + span / 2) + rng.uniform(-9, 9)
        shoulder = y + width * 0.2
        i = (i + rng.randint(1, max(1, len(tones) - 1))) % len(tones)
        prisms[i] += rounded(
            f"M{x} {shoulder}L{x + span * 0.3} {shoulder + width * 0.18}H{x + span * 0.72}L{x + span + 0.6} {shoulder}V{foot}H{x}z"
        )
        tops += rounded(
            f"M{x} {shoulder}L{x + span * 0.26} {y}H{x + span * 0.74}L{x + span + 0.6} {shoulder}"
            f"L{x + span * 0.72} {shoulder + width * 0.18}H{x + span * 0.3}z"
        )
        x += span
    return "".join(path(outline, fill) for outline, fill in zip(prisms, tones) if outline) + path(tops, caps)


def wheel(x, y, radius, buckets, rim, dark, light):
    """Water wheel."""
    paddles = spokes = ""
    for i in range(buckets):
        angle = math.tau * i / buckets
        cos, sin = math.cos(angle), math.sin(angle)
        cos_ahead, sin_ahead = math.cos(angle + 0.16), math.sin(angle + 0.16)
        paddles += rounded(f"M{cos * radius * 0.84} {sin * radius * 0.84}L{cos_ahead * radius * 1.14} {sin_ahead * radius * 1.14}")
        if i % 2 == 0:
            spokes += rounded(f"M0 0L{cos * radius * 0.9} {sin * radius * 0.9}")
    return group(
        stroke(spokes, dark, rim * 0.9)
        + stroke(paddles, dark, rim)
        + dot(0, 0, radius, "none", stroke=dark, stroke_width=num(rim * 1.5))
        + dot(0, 0, radius * 0.78, "none", stroke=dark, stroke_width=rim)
        + dot(-1, -1.5, radius, "none", stroke=light, stroke_width=num(rim * 0.5))
        + dot(0, 0, radius * 0.2, dark)
        + dot(-1, -1, radius * 0.11, light),
        x,
        y,
    )


def hammer():
    """Hammer with a head the size of a house, its pivot in a tower, its tail under the cams of the wheel."""
    art = ellipse(166, 392, 190, 60, "url(#fire)")
    # Flume and falling water.
    art += path("M520 238L770 214V226L520 252z", "#7b5464")
    art += stroke("M560 246V420M640 238V420M716 230V420M560 300L640 260M640 320L716 270", "#8b6270", 7)
    art += stroke("M520 236L770 212", "#c7e3e0", 6)
    art += path("M522 238C498 238 484 258 484 300L498 300C500 268 508 254 524 252z", "#d6eeea")
    art += wheel(478, 330, 66, 14, 7, "#74495c", "#d39a82")
    # Tower.
    art += path("M296 420L304 206H376L384 420z", "url(#timber)")
    art += stroke("M300 350H380M303 300H377M300 350L377 300M380 350L303 300", "#6a4256", 6)
    art += path("M314 254v-24q8 -8 16 0v24zM350 254v-24q8 -8 16 0v24zM330 342v-22q10 -9 20 0v22z", "#ffe39a")
    art += group(
        path("M276 240Q304 232 314 198H366Q376 232 404 240Q340 250 276 240z", "#5d4a6c")
        + stroke("M312 200Q340 192 368 200", "#e0a98c", 5)
        + path("M322 200Q330 174 340 166Q350 174 358 200z", "#5d4a6c")
        + dot(340, 164, 5, "#f4c878"),
        0,
        -28,
    )
    # Beam and head, raised.
    arm = path("M-196 -14H158Q168 0 158 14H-196z", "url(#beam)")
    arm += stroke("M-190 -8H150", "#f0b48c", 4)
    arm += stroke("M-108 -15V15M-60 -15V15M64 -15V15M112 -15V15", "#6a4256", 6)
    arm += path(
        "M-234 -78Q-234 -88 -224 -88H-130Q-120 -88 -120 -78V-54Q-134 -30 -134 -6Q-134 22 -120 64H-234Q-220 22 -220 -6Q-220 -30 -234 -54z",
        "url(#iron)",
    )
    arm += stroke("M-232 -54H-122M-226 38H-128", "#f0c27a", 6)
    arm += path("M-238 58H-116V80Q-116 86 -122 86H-232Q-238 86 -238 80z", "url(#hot)")
    arm += stroke("M-218 -76V-58Q-206 -30 -206 0Q-206 20 -212 34", "#d8b4c0", 7, stroke_opacity=0.6)
    arm += path(
        "M-177 -36C-196 -24 -196 4 -177 14C-158 4 -158 -24 -177 -36zM-177 -22C-168 -16 -168 -4 -177 2C-186 -4 -186 -16 -177 -22z",
        "#f0c27a",
        fill_rule="evenodd",
    )
    art += group(arm, 340, 276, angle=8) + dot(340, 276, 17, "#6a4256") + dot(339, 275, 9, "#f0c27a")
    # Anvil with a glowing bar.
    art += path("M104 376H232Q226 396 200 398L212 424H124L136 398Q108 396 104 376z", "#8f6072")
    art += path("M118 366H218V377H118z", "#fff2b4")
    art += stroke("M90 352L72 336M112 346L100 322M224 346L236 322M246 354L264 338M168 352V336", "#ffe7a0", 4)
    return art


def crucible():
    """Vessel hung between the walls, pouring."""
    art = ellipse(1010, 300, 170, 150, "url(#fire)")
    art += stroke("M1076 232L1000 60M1196 250L1290 60", "#5f4560", 8)
    art += stroke("M1076 232L1000 60M1196 250L1290 60", "#c28a88", 3, stroke_dasharray="9 7")
    art += path("M1034 262C1004 268 992 300 990 420H1030C1026 330 1030 300 1050 280z", "url(#pour)")
    vessel = path("M-86 -52C-100 10 -70 74 0 76C70 74 100 10 86 -52z", "url(#iron)")
    vessel += path("M-98 -66H98V-48H-98z", "#8a5f74")
    vessel += stroke("M-92 -62H92", "#f0c27a", 5)
    vessel += ellipse(0, -68, 88, 12, "#ffe9a0")
    hung = (
        stroke("M-52 40L-78 106M52 40L78 106M0 60V112", "#6d5070", 17)
        + vessel
        + stroke("M-70 -20Q-40 -34 -20 -14Q0 6 24 -14Q46 -34 72 -18M-60 12Q-36 0 -18 14Q0 28 20 14Q40 0 62 14", "#f0c27a", 5)
        + stroke("M-64 -40C-74 0 -58 42 -34 58", "#d8b4c0", 7, stroke_opacity=0.5)
    )
    hung += path("M-96 -68L-128 -60 -120 -44 -88 -44z", "#8a5f74")
    return art + group(hung, 1128, 276, angle=-20)


def stepped(x, middle, top):
    """The walls of the gorge, in steps."""
    return top + 38 * int(abs(x - middle) / 34) ** 1.25


def anvil(x, y, scale=1):
    art = path("M-22 0L-18 -26H18L22 0z", "#d9ae90", LINE, 2.6)
    art += stroke("M-20 -9H20", "#a9786c", 3)
    art += path(
        "M-44 -50C-30 -50 -26 -52 -22 -54H34V-44C24 -42 14 -38 14 -32L20 -25H-16L-10 -32C-12 -40 -34 -40 -44 -50z", "url(#steel)", LINE, 2.8
    )
    art += stroke("M-20 -51H30", "#fbf3f0", 3)
    return group(art, x, y, scale)


def kiln(x):
    """Bottle-shaped furnace with three mouths."""
    art = path(
        "M-78 4C-84 -60 -66 -104 -40 -134C-26 -152 -24 -176 -24 -202H24C24 -176 26 -152 40 -134C66 -104 84 -60 78 4z", "url(#clay)", LINE, 3
    )
    art += stroke("M-76 -44Q0 -30 76 -44M-62 -98Q0 -84 62 -98M-34 -142Q0 -134 34 -142", "#b8806e", 2.6)
    art += path("M-30 -210H30V-196H-30z", "#e8bfa0", LINE, 2.8)
    art += stroke("M-60 -30C-62 -70 -48 -98 -30 -122", "#fff0dc", 5, stroke_opacity=0.8)
    art += path("M-24 4V-26Q-24 -50 0 -50Q24 -50 24 -26V4z", "url(#mouth)", LINE, 3.4)
    art += dot(-46, -66, 8, "#ffe3a0", stroke=LINE, stroke_width=2.6)
    art += dot(46, -66, 8, "#ffe3a0", stroke=LINE, stroke_width=2.6)
    art += dot(0, -114, 8, "#ffe3a0", stroke=LINE, stroke_width=2.6)
    art += path(
        "M-15 -212C-28 -232 -4 -242 -14 -262C-22 -278 2 -288 -4 -304C12 -290 18 -276 10 -262C6 -248 26 -236 14 -212z",
        "#b98a92",
        fill_opacity=0.5,
    )
    return group(art, x, YARD)


def cart(x, y):
    art = path("M-50 -26C-40 -48 -20 -56 0 -52C20 -60 42 -46 50 -26z", "#8f7286", LINE, 2.6)
    art += path(circle_path(-24, -38, 6) + circle_path(4, -44, 7) + circle_path(28, -36, 5.5), "#ffb766", LINE, 2)
    art += path("M-58 -28H58L46 0H-46z", "url(#wood)", LINE, 2.8)
    art += stroke("M-52 -14H52M-20 -27V-1M20 -27V-1", "#a9786c", 2.2)
    art += cord("M58 -26L92 -40", LINE, 7, "#e3bb98", 3)
    return group(
        art
        + dot(-22, 4, 15, "#e8c3a0", stroke=LINE, stroke_width=3.6)
        + dot(-22, 4, 4, LINE)
        + dot(24, 4, 15, "#e8c3a0", stroke=LINE, stroke_width=3.6)
        + dot(24, 4, 4, LINE),
        x,
        y - 16,
    )


def smithy(x):
    art = stroke("M-118 4V-112M118 4V-112M-40 4V-112M40 4V-112", LINE, 10)
    art += stroke("M-119 4V-112M117 4V-112M-41 4V-112M39 4V-112", "#dba68a", 4.6)
    art += path("M-114 -108H114V-4H-114z", "#ffe2ac", fill_opacity=0.82)
    # Hearth with its chimney, bellows, tools on a rail.
    art += path("M-104 4V-44H-30V4z", "url(#clay)", LINE, 2.8)
    art += path("M-96 -44C-90 -84 -82 -92 -80 -118H-54C-52 -92 -44 -84 -38 -44z", "url(#clay)", LINE, 2.8)
    art += path("M-90 4V-14Q-90 -34 -67 -34Q-44 -34 -44 -14V4z", "url(#mouth)", LINE, 2.8)
    art += path("M-24 -8L8 -26Q16 -16 8 2z", "#d98a6a", LINE, 2.6)
    art += stroke("M-12 -6L8 -16M-12 -5L10 -8", LINE, 1.8)
    art += stroke("M48 -84H112", "#a9786c", 4)
    art += stroke("M58 -84V-58M76 -84V-52M94 -84V-60", LINE, 4)
    art += path("M50 -58h16v10h-16zM88 -60h12l-3 14h-6z", "url(#steel)", LINE, 2)
    art += path("M70 -52Q76 -62 82 -52L78 -36h-4z", "url(#steel)", LINE, 2)
    art += anvil(74, 4, scale=0.9)
    art += stroke("M56 -46H98", "#ffab5c", 5)
    art += stroke("M50 -56l-8 -8M74 -58v-10M98 -56l8 -9", "#ffd076", 3)
    art += roof(0, -108, 152, 62, 78, "url(#tile)", "#634a66", "#f0c9a4", up=14, tiles=13, line_width=2.8, band="#dcc0c4")
    art += path("M-82 -162V-206H-50V-162", "url(#clay)", LINE, 2.8)
    art += path("M-88 -212H-44V-202H-88z", "#e8bfa0", LINE, 2.6)
    art += path("M-74 -214C-86 -230 -62 -240 -70 -258C-56 -248 -50 -232 -58 -214z", "#b98a92", fill_opacity=0.5)
    return group(art + lantern(-134, -112, 0.8, glow="url(#glow)") + lantern(134, -112, 0.8, glow="url(#glow)"), x, YARD)


def great_sword(x):
    """A blade for a giant, still in its scaffold."""
    art = path("M-28 -6V-190L0 -236L28 -190V-6z", "url(#steel)", LINE, 3)
    art += stroke("M0 -232V-6", "#a797ac", 3)
    art += stroke("M-18 -14V-186L-4 -212", "#ffffff", 4, stroke_opacity=0.85)
    art += path("M-27 -6V-46Q-14 -56 0 -46Q14 -36 27 -46V-6z", "#ffb873", fill_opacity=0.75)
    art += bar("M-62 6V-206M62 6V-206M-74 -56H74M-74 -118H74M-74 -180H74M-62 -56L-30 -118M62 -118L30 -180", "#8a6258", "#e6c08e", 7)
    art += stroke("M-67 -60l10 8M-67 -122l10 8M-67 -184l10 8M57 -60l10 8M57 -122l10 8M57 -184l10 8", "#b5564a", 4)
    art += path("M-84 -118H-40V-112H-84zM40 -56H86V-50H40z", "#e6c08e", "#8a6258", 2)
    art += path("M-58 6L-50 -16H50L58 6z", "url(#clay)", LINE, 2.8)
    art += path("M62 -206l30 8 -30 10z", "#e0634a", "#8a3f3a", 2.2)
    return group(art, x, YARD)


def link():
    return (
        '<g id="l0">'
        + cord("M-10 0C-10 -8 10 -8 10 0C10 8 -10 8 -10 0z", "#3a2c42", 8.5, "#a98fa6", 4)
        + '</g><g id="l1">'
        + stroke("M-9 0H9", "#3a2c42", 8)
        + stroke("M-8 -1H8", "#cbb4c6", 3)
        + "</g>"
    )


def chain(corners, scale=1):
    joints = walk(spline(corners, step=2), 13.5 * scale)
    art = ""
    for kind in (0, 1):
        for i in range(1, len(joints) - 1):
            if i % 2 == kind:
                angle = math.degrees(math.atan2(joints[i + 1][1] - joints[i - 1][1], joints[i + 1][0] - joints[i - 1][0]))
                art += use(f"l{kind}", joints[i][0], joints[i][1], scale, angle=round(angle))
    return art


def bars(x, y, scale=1):
    """Cooling bars, still glowing."""
    art = ellipse(0, 1, 46, 6, "#5f4450", fill_opacity=0.25)
    for dx, dy, fill in ((-22, 0, "url(#hot)"), (22, 0, "url(#warm)"), (0, -15, "url(#hot)")):
        art += path(f"M{dx - 21} {dy}L{dx - 15} {dy - 15}H{dx + 15}L{dx + 21} {dy}z", fill, "#7a3b3f", 2.6)
        art += stroke(f"M{dx - 13} {dy - 11.5}H{dx + 11}", "#fff6d0", 2.6)
    return group(art, x, y, scale)


def coal(rng, x, y, scale=1):
    art = ""
    for dx, dy, radius in ((-34, -8, 17), (32, -8, 18), (-4, -12, 21), (-20, -26, 13), (18, -27, 14)):
        corners = [
            (
                dx + radius * rng.uniform(0.86, 1.1) * math.cos(t * math.tau / 7 + 0.3),
                dy + radius * 0.86 * rng.uniform(0.86, 1.1) * math.sin(t * math.tau / 7 + 0.3),
            )
            for t in range(7)
        ]
        art += path(polyline(corners) + "z", "url(#coal)" if rng.random() < 0.7 else "url(#hot)", "#33263c", 2.6)
        art += stroke(
            rounded(
                f"M{dx - radius * 0.5} {dy - radius * 0.2}L{dx - radius * 0.1} {dy - radius * 0.58}L{dx + radius * 0.4} {dy - radius * 0.5}"
            ),
            "#d3b9c8",
            2.2,
        )
    return group(art, x, y, scale)


def fire_basket(x, y, scale):
    """Fire basket on a chain."""
    art = dot(0, 30, 62, "url(#glow)")
    art += path("M-20 26C-24 6 -8 4 -10 -14C4 -8 2 4 8 6C12 2 12 -4 10 -8C24 4 24 16 20 26z", "url(#hot)", "#b9503a", 2.2)
    art += path("M-8 26C-10 14 0 12 0 2C10 12 10 18 8 26z", "#fff3bc")
    return group(
        art
        + path("M-28 22H28L18 52H-18z", "url(#iron)", "#33263c", 3)
        + stroke("M-14 24L-9 50M0 24V50M14 24L9 50", "#33263c", 2.4)
        + stroke("M-27 22L0 -26L27 22", "#33263c", 3),
        x,
        y,
        scale,
    )


def hanging_chains():
    return (
        chain(points("-196 -30, -130 18, -60 44, 0 50, 60 44, 130 18, 196 -30"))
        + fire_basket(-88, 62, 0.86)
        + fire_basket(90, 62, 0.98)
        + stroke("M0 56V74", "#33263c", 7)
        + cord("M0 72C0 84 18 84 18 98C18 114 -14 116 -16 98", "#33263c", 10, "#b79cb2", 4.5)
    )
