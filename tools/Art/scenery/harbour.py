"""The harbour before a storm."""
import math
import random

from scenery.props.harbour import QUAY, bell_tower, ceiling, coil, glass_ball, gull, junk, lighthouse, net, pile, pine, sampan, shed
from scenery.props.harbour import starfish, whale
from scenery.shapes import home, lens
from scenery.svg import HEIGHT, WIDTH, box, capsule, dot, ellipse, group, linear, num, path, points, radial, rounded, save, smooth, stroke
from scenery.svg import vertical, wrap_around

# Where sea and sky meet.
HORIZON = 350
SHIP = linear("sail", [(0, "#f6b27a"), (0.6, "#ee8f68"), (1, "#d9735c")], 0, 0, 0.8, 1)
SHIP += linear("hull", [(0, "#dcae88"), (1, "#c08f7c")])
SHIP += linear("tile", [(0, "#a9c0c0"), (1, "#7a98a0")], 0, 0, 0.4, 1)
SHIP += linear("lamp", [(0, "#f28a58"), (0.5, "#e2603f"), (1, "#c74a30")], 0, 0, 1, 0.3)


def storm(rng):
    """The storm: three shelves of cloud, lowest over the second half."""
    art = ""
    for bulges, high, sag, fill, rim in (
        (12, 112, 100, "url(#s1)", "#ffc79a"),
        (15, 84, 76, "url(#s2)", "#c08c98"),
        (11, 40, 56, "url(#s3)", "#6f7290"),
    ):
        outline = ceiling(
            rng,
            bulges,
            lambda t: high + sag * (0.5 - 0.5 * math.cos(2 * math.pi * (t - 0.22))) + 9 * math.sin(t * math.pi * 10),
            bulge=0.46,
        )
        if bulges == 12:
            # Rain and the waterspout come out of the hindmost shelf.
            for x, width in ((905, 70), (1000, 46), (1340, 90), (1450, 50)):
                art += wrap_around(path(f"M{x} 150L{x - 70} {HORIZON}H{x - 70 + width * 1.5:g}L{x + width} 150z", "url(#rain)"), x, 170)
            art += path(
                f"M1108 170C1148 214 1170 232 1176 262C1181 292 1160 312 1166 {HORIZON}"
                "H1186C1182 316 1206 296 1204 258C1202 226 1230 206 1272 170z",
                "url(#spout)",
            )
            art += stroke(
                "M1146 206Q1190 226 1232 200M1166 232Q1190 246 1212 226"
                "M1178 262Q1194 270 1204 254M1174 290Q1186 298 1199 284M1167 318Q1176 324 1186 314",
                "#e9c3b4",
                3,
                stroke_opacity=0.65,
            )
            art += ellipse(1176, HORIZON - 2, 46, 9, "#fff1d8", fill_opacity=0.8)
            art += ellipse(1176, HORIZON - 7, 26, 8, "#fff8ea", fill_opacity=0.8)
        art += group(path(outline, rim, fill_opacity=0.8), 0, 5) + path(outline, fill) + "\n"
    return art


def sun_on_sea(rng):
    glints = ""
    y = HORIZON + 4
    while y < QUAY + 8:
        width = 30 + (y - HORIZON) * 0.5
        glints += lens(652 + rng.uniform(-12, 12), y, width * rng.uniform(0.7, 1.1), 2.2 + (y - HORIZON) * 0.024)
        glints += lens(652 + rng.choice((-1, 1)) * width * 1.35, y + 3, width * 0.4, 1.8)
        y += 7 + (y - HORIZON) * 0.06
    return path(glints, "#fffae2", fill_opacity=0.9)


def sky():
    rng = random.Random(31)
    defs = vertical(
        "air", [(0, "#4c5a74"), (0.34, "#8f7f92"), (0.58, "#e39b84"), (0.78, "#fcbf85"), (0.92, "#ffdc9c"), (1, "#ffedc0")], 0, HORIZON
    )
    defs += vertical("sea", [(0, "#ffe2a8"), (0.05, "#f7d3a8"), (0.12, "#e6d5c0"), (0.22, "#c3d8d6"), (1, "#93b9bd")], HORIZON, HEIGHT)
    defs += radial("halo", [(0, "#fff4cc", 0.95), (0.3, "#ffe2a0", 0.7), (0.65, "#ffc184", 0.28), (1, "#ffc184", 0)])
    defs += linear("sun", [(0, "#f26a48"), (1, "#ffb765")])
    defs += vertical("s1", [(0, "#59617a"), (0.55, "#8a7c93"), (1, "#e7a08c")], 0, 250)
    defs += vertical("s2", [(0, "#434f6b"), (0.6, "#65647f"), (1, "#b98391")], 0, 190)
    defs += vertical("s3", [(0, "#2f3c58"), (0.6, "#44506c"), (1, "#6f6a84")], 0, 130)
    defs += vertical("rain", [(0, "#5f6883", 0.55), (0.7, "#8f8596", 0.3), (1, "#cfae9f", 0)], 150, HORIZON)
    defs += vertical("spout", [(0, "#5d6580"), (0.5, "#857f95"), (1, "#c9a9a2")], 150, HORIZON)
    layer = box(0, 0, WIDTH, HORIZON, "url(#air)") + "\n"
    layer += ellipse(652, 338, 360, 230, "url(#halo)")
    layer += dot(652, 334, 104, "#fff0c0", fill_opacity=0.25)
    layer += dot(652, 334, 80, "#fff0c0", fill_opacity=0.35)
    layer += dot(652, 334, 58, "url(#sun)")
    layer += (
        path(
            capsule(500, 318, 96, 4)
            + capsule(690, 306, 130, 4)
            + capsule(600, 324, 70, 2.6)
            + capsule(150, 300, 150, 5)
            + capsule(40, 318, 120, 4)
            + capsule(330, 286, 110, 4)
            + capsule(820, 322, 150, 4),
            "#f79d76",
            fill_opacity=0.75,
        )
        + "\n"
    )
    layer += storm(rng)
    layer += path("M1402 196L1374 250 1392 252 1366 306 1382 307 1362 348 1402 296 1386 294 1412 246 1394 244 1420 196z", "#fff6d0")
    layer += path("M1388 252L1420 280 1414 284 1440 312 1408 288 1413 284z", "#fff6d0")
    layer += box(0, HORIZON, WIDTH, HEIGHT - HORIZON, "url(#sea)")
    layer += sun_on_sea(rng)
    save("harbour-1-sky", defs, layer, "storm rolling in over the sunset; the light on the water moves with the sun")


def town_on_headland():
    """Town climbing a headland."""
    isle = points(
        "906 400, 936 352, 966 338, 990 300, 1030 286, 1056 248, 1100 228, 1150 232, 1186 262, 1226 276, 1250 318, 1290 340, 1322 400"
    )
    art = pine(1084, 236, 1.1, lean=-12) + pine(1244, 300, 0.9, lean=14)
    art += path(smooth(isle) + "z", "url(#isle)")
    art += stroke(
        "M990 302C1010 330 1000 360 984 384M1060 250C1072 280 1064 310 1070 330M1186 264C1176 296 1190 320 1186 344",
        "#7b7488",
        5,
        stroke_opacity=0.28,
    )
    wall = ("#f4cdb0", "#eabfa8", "#f7d9bc")
    tile = ("#6c7390", "#84738c", "#5f7f88")
    town = ""
    for i, (x, y, width, height, windows) in enumerate(
        (
            (1130, 234, 46, 30, 3),
            (1176, 258, 34, 22, 2),
            (1090, 250, 36, 24, 2),
            (1044, 288, 38, 24, 2),
            (1134, 268, 44, 26, 3),
            (1216, 284, 36, 24, 2),
            (1086, 296, 42, 26, 3),
            (1176, 300, 44, 26, 3),
            (1002, 312, 34, 22, 2),
            (1040, 326, 42, 24, 3),
            (1128, 318, 44, 26, 3),
            (1226, 324, 40, 24, 2),
            (984, 346, 38, 22, 2),
            (1088, 346, 46, 26, 3),
            (1180, 346, 48, 26, 3),
            (1036, 360, 42, 22, 3),
            (1262, 352, 38, 22, 2),
            (1134, 368, 46, 24, 3),
        )
    ):
        town += home(x, y, width, height, wall[i % 3], tile[(i * 2 + i // 4) % 3], "#ffeeb0", windows=windows)
    art += town + path(smooth(isle) + "z", "url(#mist)")
    art += path("M1130 190v-26l24 7 -24 7", "#dc6a50", "#6d5668", 2.2) + "\n"
    return art


def surf(rng):
    """Surf where stone meets water, the waves, and a last junk on them."""
    art = ""
    for x, reach in (
        (130, 44),
        (230, 60),
        (360, 70),
        (480, 60),
        (590, 52),
        (712, 60),
        (940, 50),
        (1030, 60),
        (1140, 70),
        (1250, 60),
        (1310, 36),
    ):
        art += ellipse(x, 398, reach, 8 + reach * 0.04, "url(#foam)")
    crests = ""
    for index in range(66):
        y = HORIZON + 8 + index % 9 * 10.5
        scale = 0.55 + (y - HORIZON) / 90
        x = (index * WIDTH / 66 * 7 + rng.uniform(-30, 30)) % WIDTH
        reach = 30 * scale
        if y < 392 and (110 < x < 620 or 900 < x < 1320):
            continue
        crest = rounded(
            f"M{x - reach} {y}q{reach * 0.5} {-7 * scale} {reach} {-3 * scale}q{reach * 0.2} {4 * scale} {reach * 0.9} {3 * scale}"
        )
        crests += crest
        if x - reach < 0 or x + reach > WIDTH:
            crests += f"M{num(x - reach + (WIDTH if x - reach < 0 else -WIDTH))}" + crest[crest.index(" ") :]
    art += stroke(crests, "#fffaf0", 3, stroke_opacity=0.6) + "\n" + wrap_around(junk(1420, 372, scale=0.36), 1430, 100)
    return art


def hills():
    rng = random.Random(6)
    defs = vertical("whale", [(0, "#8b8fa8"), (0.35, "#6d7692"), (0.75, "#7d86a0"), (1, "#a9a5b2")], 170, 400)
    defs += vertical("throat", [(0, "#ffe0bd"), (1, "#d8aaa6")], 310, 400)
    defs += linear("maw", [(0, "#ffcf8a"), (0.5, "#e58d72"), (1, "#8a5a70")], 240, 0, 390, 0, on_page=True)
    defs += vertical("mist", [(0, "#ffe3bc", 0), (0.6, "#ffe3bc", 0.14), (1, "#fbe4cb", 0.8)], 310, 402)
    defs += vertical("isle", [(0, "#8d8398"), (0.5, "#b39a9f"), (1, "#eacdb6")], 210, 398)
    defs += vertical("far", [(0, "#b9939a"), (1, "#f1c6a2")], 290, HORIZON)
    defs += linear("beam", [(0, "#fff6c4", 0), (0.5, "#fff2b4", 0.3), (1, "#fff6cc", 0.85)], -170, 0, 200, 0, on_page=True)
    defs += radial("glow", [(0, "#fffbe0", 1), (0.35, "#ffe69a", 0.7), (1, "#ffd98a", 0)])
    defs += linear("foam", [(0, "#fffaf0", 0.95), (1, "#fffaf0", 0.2)])
    defs += SHIP + "\n"
    layer = ""
    for corners in (
        [(700, HORIZON), (740, 322), (790, 312), (830, 326), (880, 318), (930, 336), (980, HORIZON)],
        [(1290, HORIZON), (1330, 330), (1370, 318), (1420, 330), (1460, 322), (1520, 338), (1560, HORIZON)],
    ):
        layer += wrap_around(path(smooth(corners) + "z", "url(#far)"), corners[3][0], 250)
    layer += "\n"
    # Tail, a ship's length behind.
    tail = (
        "M676 392C684 350 690 322 686 292C668 290 640 280 622 252C652 246 682 252 700 270"
        "C712 248 740 234 776 236C766 268 740 290 716 294C720 326 728 356 748 392z"
    )
    layer += path(tail, "url(#whale)")
    layer += stroke("M640 258C664 262 684 272 696 286M762 244C740 250 720 264 708 284", "#ffdcb4", 3.4, stroke_opacity=0.55)
    layer += path(tail, "url(#mist)")
    layer += whale() + wrap_around(path("M200 248L-170 196V322L200 262z", "url(#beam)"), 0, 180)
    layer += lighthouse(200, 352)
    layer += dot(200, 255, 46, "url(#glow)") + "\n"
    layer += town_on_headland()
    layer += surf(rng)
    save(
        "harbour-2-hills",
        defs,
        layer,
        "the whale with the lighthouse between its jaws, the town across the bay, a last junk running for shelter",
    )


def near():
    defs = SHIP + linear("keel", [(0, "#b79a94"), (1, "#d9bba4")])
    defs += linear("bronze", [(0, "#f3d68c"), (1, "#c08f4c")], 0, 0, 1, 0.4)
    defs += radial("glow", [(0, "#ffe4a4", 0.8), (1, "#ffe0a0", 0)])
    defs += vertical("air", [(0, "#fbe8cf", 0), (0.5, "#fbe8cf", 0.16), (1, "#fdf0dc", 0.5)], 362, 450)
    # Only masts and flags rise above the lighthouse's foot: any of this may come to rest before it.
    layer = junk(880, 416, scale=0.98, reefed=True) + "\n"
    layer += shed(1172)
    layer += bell_tower(1404) + "\n"
    layer += sampan(446, 430)
    layer += sampan(560, 436).replace("#f2d7a4", "#f0c39c")
    layer += wrap_around(
        group(pile(20, 70) + pile(58, 44) + gull(20, -70, scale=0.95) + stroke("M20 -38Q40 -10 58 -24", "#b98f70", 3.4), 12, QUAY), 12, 90
    )
    layer += group(pile(0, 60) + pile(30, 44) + gull(0, -60, scale=0.85, flip=True), 676, QUAY)
    layer += stroke("M676 410Q700 432 716 404", "#b98f70", 3) + "\n"
    layer += box(0, 350, WIDTH, 100, "url(#air)")
    save("harbour-3-near", defs, layer, "on the quay: junk, fish hall, storm bell")


def planks(rng):
    rows = [450, 463, 479, 498, 521, 549, 583, 624, 672, 726, 790]
    light = dark = gap = grain = ""
    for row, (top, bottom) in enumerate(zip(rows, rows[1:])):
        count = (9, 8, 7, 7, 6, 5, 5, 4, 4, 4)[row]
        pitch = WIDTH / count
        joint = 1 + row * 0.22
        cut = [(i + row % 3 * 0.37 + rng.uniform(-0.12, 0.12)) * pitch for i in range(count)]
        cut.append(cut[0] + WIDTH)
        gap += rounded(f"M0 {bottom - joint}H{WIDTH}v{joint}H0z")
        for i in range(count):
            x0, x1 = cut[i], cut[i + 1]
            shade = rng.random()
            for dx in (0, -WIDTH):
                left, right = max(0, x0 + dx), min(WIDTH, x1 + dx)
                if right <= left:
                    continue
                plank = rounded(f"M{left} {top}H{right}V{bottom - joint}H{left}z")
                if shade < 0.4:
                    light += plank
                elif shade < 0.66:
                    dark += plank
                if left > 0:
                    gap += rounded(f"M{left} {top}h{joint * 1.2}V{bottom}h{-joint * 1.2}z")
                if right - left > 160:
                    grain += lens(
                        (left + right) / 2 + rng.uniform(-30, 30), (top + bottom) / 2, (right - left) * 0.3, (bottom - top) * 0.07
                    )
    art = path(light, "#fffaf2", fill_opacity=0.26)
    art += path(dark, "#c9b2a4", fill_opacity=0.16)
    art += path(gap, "#b79f92", fill_opacity=0.34)
    return art + path(grain, "#c9b2a4", fill_opacity=0.22)


def ground():
    rng = random.Random(14)
    defs = vertical("wood", [(0, "#efe2d0"), (0.3, "#ecdfcd"), (1, "#d8c6b4")], 446, HEIGHT)
    defs += linear("wet", [(0, "#fff9ee", 0.0), (0.5, "#fff9ee", 0.5), (1, "#fff9ee", 0)], 0, 0, 1, 0)
    layer = box(0, 444, WIDTH, HEIGHT - 444, "url(#wood)") + "\n"
    layer += planks(rng)
    layer += box(0, 444, WIDTH, 8, "#d9c3b0") + box(0, 444, WIDTH, 3.5, "#fff6e6")
    save("harbour-4-ground", defs, layer, "bleached planks: pale, no outlines")


def lowest_row(rng):
    """The lowest forty pixels: coils and floats."""
    art = ""
    for index in range(15):
        x = index * 100 + rng.uniform(-8, 8)
        art += wrap_around(
            coil(x, 786, scale=1.25)
            if index % 2 == 0
            else glass_ball(x - 22, 764, 26, "url(#ga)") + glass_ball(x + 20, 768, 24, ("url(#gb)", "url(#gc)")[index // 2 % 2]),
            x,
            100,
        )
    return art + "\n"


def front():
    rng = random.Random(2)
    defs = linear("rope", [(0, "#f3dcb0"), (1, "#c99f70")])
    defs += linear("ga", [(0, "#a9e0d2"), (1, "#3f8f98")], 0, 0, 0.7, 1)
    defs += linear("gb", [(0, "#c9e4a4"), (1, "#5a9a78")], 0, 0, 0.7, 1)
    defs += linear("gc", [(0, "#ffcf94"), (1, "#d9754c")], 0, 0, 0.7, 1)
    layer = ""
    for x, scale in ((34, 0.8), (716, 0.74), (1088, 0.8)):
        layer += wrap_around(coil(x, 639, scale=scale), x, 70)
    for x, y, radius, fill, edge, angle in (
        (92, 630, 14, "#f29a72", "#a8503f", 8),
        (664, 632, 12, "#f6c27a", "#a8703c", -12),
        (1040, 632, 13, "#f29a72", "#a8503f", 14),
        (1150, 633, 11, "#f6c27a", "#a8703c", -6),
        (1330, 630, 14, "#f29a72", "#a8503f", 4),
    ):
        layer += ellipse(x, y + 8, radius * 1.1, 3.5, "#6b5648", fill_opacity=0.18) + starfish(x, y, radius, fill, edge, angle=angle)
    layer += ellipse(1372, 638, 24, 4, "#6b5648", fill_opacity=0.18)
    layer += glass_ball(1372, 622, 16, "url(#ga)") + "\n"
    layer += lowest_row(rng)
    layer += wrap_around(net(), 0, 200) + group(net(), 750)
    save("harbour-5-front", defs, layer, "coils, starfish and floats below the feet, nets in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
