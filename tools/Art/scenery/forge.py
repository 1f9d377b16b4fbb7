"""The forge gorge: dusk, falling ash, a glowing stream."""
import math
import random

from scenery.props.forge import anvil, bars, cart, coal, columns, crucible, flakes, great_sword, hammer, hanging_chains, kiln, link, smithy
from scenery.props.forge import stepped
from scenery.shapes import home, lens, puff, wrapped_lens
from scenery.svg import HEIGHT, WIDTH, box, capsule, circle_path, ellipse, group, linear, num, path, radial, rounded, save, smooth, stroke
from scenery.svg import vertical, wrap_around


def volcano():
    """The mountain the ash comes from."""
    art = "\n" + ellipse(1030, 214, 230, 130, "url(#fire)")
    humps = (
        (0, 0, 0.3),
        (0.22, -0.16, 0.32),
        (0.5, -0.3, 0.38),
        (0.16, -0.42, 0.3),
        (0.86, -0.42, 0.44),
        (0.5, -0.66, 0.36),
        (1.26, -0.5, 0.42),
        (1.64, -0.52, 0.34),
        (1, -0.76, 0.36),
        (1.98, -0.5, 0.24),
    )
    art += group(path(puff(1030, 192, 110, humps), "#ffa878", fill_opacity=0.7), -3, 5)
    art += path(puff(1030, 192, 110, humps), "url(#smoke)")
    art += stroke(
        "".join(
            rounded(f"M{1030 + x * 110 - size * 60} {192 + y * 110 - size * 30}q{size * 30} {-size * 60} {size * 90} {-size * 50}")
            for x, y, size in humps[2:]
        ),
        "#b98090",
        3,
        stroke_opacity=0.45,
    )
    art += path("M700 440C830 390 920 300 986 208Q1008 216 1030 206Q1052 216 1076 208C1140 300 1240 390 1380 440z", "url(#cone)")
    art += path("M986 208Q1008 216 1030 206Q1052 216 1076 208L1066 226 1052 222 1044 262 1034 226 1022 228 1010 300 1002 230z", "#ffdf94")
    art += stroke("M1044 262C1040 300 1070 330 1064 372M1010 300C1000 330 980 350 984 384", "#ffcf86", 4)
    return art


def sky():
    rng = random.Random(12)
    defs = vertical(
        "air", [(0, "#33294a"), (0.2, "#5a3b5c"), (0.42, "#a2586a"), (0.62, "#e08468"), (0.8, "#f8b880"), (1, "#ffe4b8")], 0, 440
    )
    defs += vertical("cone", [(0, "#7c4763"), (0.5, "#c27a70"), (1, "#f8c595")], 196, 420)
    defs += radial("fire", [(0, "#fff0b0", 1), (0.3, "#ffc26c", 0.7), (1, "#ff9a5c", 0)])
    defs += vertical("smoke", [(0, "#54405f"), (0.6, "#7d5068"), (1, "#e08a6c")], 40, 240)
    defs += linear("streak", [(0, "#c9687a", 0.2), (1, "#ffb27a", 0.75)])
    layer = box(0, 0, WIDTH, HEIGHT, "url(#air)") + "\n"
    layer += path("M470 60c-22 2-36 18-34 38 2 20 20 34 40 32 10-1 18-6 24-12-8 1-20-1-28-9-12-12-14-32-2-49z", "#ffe9c4", fill_opacity=0.9)
    layer += path(
        circle_path(548, 92, 2.6)
        + circle_path(300, 58, 2)
        + circle_path(676, 48, 2.2)
        + circle_path(120, 92, 1.8)
        + circle_path(1420, 70, 2.2)
        + circle_path(820, 80, 2),
        "#fff0d4",
    )
    for x, y, length, radius in (
        (40, 236, 240, 7),
        (150, 252, 170, 5),
        (330, 214, 210, 6),
        (430, 230, 260, 5),
        (600, 262, 180, 7),
        (250, 284, 230, 6),
        (20, 304, 200, 5),
        (520, 300, 220, 5),
        (700, 206, 150, 5),
        (1290, 270, 190, 7),
        (1230, 288, 140, 5),
        (1330, 226, 130, 5),
    ):
        layer += wrap_around(path(capsule(x, y, length, radius), "url(#streak)"), x + length / 2, length / 2 + radius)
    layer += volcano()
    layer += "\n" + path(flakes(rng, 120, 30, 360), "#e9d6d2", fill_opacity=0.5)
    layer += path(flakes(rng, 46, 60, 350, scale=0.9), "#ffd684", fill_opacity=0.95)
    save("forge-1-sky", defs, layer, "dusk, falling ash, and the mountain it comes from")


def glowing_stream(rng):
    """Glowing stream across the whole gorge."""
    heights = [400, 396, 399, 403, 398, 394, 399, 402, 397, 395, 401, 398]
    bank = [(i * WIDTH / 12, heights[i % 12]) for i in range(-2, 15)]
    art = path(smooth([(x, y - 5) for x, y in bank]) + f"V450H{num(bank[0][0])}z", "#f0a070", fill_opacity=0.55)
    art += path(smooth(bank) + f"V450H{num(bank[0][0])}z", "url(#river)")
    light = dark = ""
    for index in range(46):
        x = (index * WIDTH / 46 * 5 + rng.uniform(-20, 20)) % WIDTH
        y = 406 + index % 5 * 8
        reach = rng.uniform(26, 60)
        streak = wrapped_lens(x, y, reach, 2.2)
        if index % 3:
            light += streak
        else:
            dark += streak
    art += path(light, "#fffbe4", fill_opacity=0.9)
    return art + path(dark, "#ffb56c", fill_opacity=0.6)


def hills():
    rng = random.Random(9)
    defs = vertical("w1", [(0, "#543a5c"), (0.55, "#8a5668"), (1, "#eab08c")], 50, 420)
    defs += vertical("w2", [(0, "#694764"), (0.55, "#a36a72"), (1, "#f0ba94")], 50, 420)
    defs += vertical("w3", [(0, "#452f50"), (0.55, "#754860"), (1, "#e2a486")], 50, 420)
    defs += vertical("f1", [(0, "#96586e"), (1, "#f3bf98")], 200, 400)
    defs += vertical("f2", [(0, "#aa6a78"), (1, "#f6cba2")], 200, 400)
    defs += linear("timber", [(0, "#d99a80"), (1, "#f0c39c")])
    defs += linear("beam", [(0, "#b5746c"), (1, "#7f4e60")])
    defs += linear("iron", [(0, "#8d7690"), (0.5, "#5f4a6a"), (1, "#7d5870")], 0, 0, 1, 0.6)
    defs += linear("hot", [(0, "#f58a54"), (1, "#ffe08c")])
    defs += radial("fire", [(0, "#fff2b8", 0.95), (0.4, "#ffd084", 0.5), (1, "#ffb070", 0)])
    defs += linear("pour", [(0, "#ffd070"), (0.5, "#fff6cc"), (1, "#ffd88a")], 0, 0, 1, 0)
    defs += linear("river", [(0, "#ffc774"), (0.3, "#ffe8a4"), (1, "#fff4cc")])
    defs += vertical("haze", [(0, "#ffdcb0", 0), (0.6, "#ffdfb6", 0.5), (1, "#ffe6c4", 0.9)], 300, 420)
    layer = (
        columns(
            rng,
            -20,
            WIDTH + 20,
            lambda x: 276 + 34 * math.sin(x * math.tau / WIDTH * 4 + 1) + 20 * math.sin(x * math.tau / WIDTH * 9),
            19,
            430,
            ("url(#f1)", "url(#f2)"),
            "#d08f86",
        )
        + "\n"
    )
    for middle, half, top in ((812, 150, 44), (1440, 146, 62)):
        layer += wrap_around(
            columns(
                rng,
                middle - half,
                middle + half,
                lambda x: stepped(x, middle, top),
                21,
                430,
                ("url(#w1)", "url(#w2)", "url(#w3)"),
                "#a8707e",
            ),
            middle,
            half,
        )
    for x, y in ((786, 210), (826, 258), (852, 190), (776, 300), (1420, 230), (1462, 270), (1440, 330), (806, 340)):
        layer += path(f"M{x} {y}v-16q7 -9 14 0v16z", "#ffe39a") + stroke(f"M{x - 5} {y + 2}h24", "#5f3f58", 4)
    layer += "\n" + wrap_around(
        home(704, 344, 42, 28, "#d99a84", "#6a4f6c", "#ffe9a4")
        + home(1326, 352, 44, 28, "#d99a84", "#6a4f6c", "#ffe9a4")
        + home(1372, 318, 34, 24, "#d99a84", "#7b5670", "#ffe9a4"),
        1000,
        400,
    )
    layer += hammer() + "\n" + crucible() + "\n" + box(0, 300, WIDTH, 140, "url(#haze)")
    layer += glowing_stream(rng)
    layer += path(flakes(rng, 90, 60, 380), "#f3e2dc", fill_opacity=0.6)
    layer += path(flakes(rng, 34, 120, 390, scale=0.9), "#ffe08c")
    save("forge-2-hills", defs, layer, "water wheel, hammer and crucible over the glowing stream")


def near():
    rng = random.Random(2)
    defs = linear("clay", [(0, "#e3b192"), (0.6, "#efc7a6"), (1, "#f8dcbc")], 0, 0, 0.6, 1)
    defs += linear("mouth", [(0, "#f58a54"), (0.5, "#ffd07a"), (1, "#fff4c4")])
    defs += linear("steel", [(0, "#e9e2ec"), (0.5, "#c4b6c8"), (1, "#a898b0")], 0, 0, 1, 0.5)
    defs += linear("wood", [(0, "#e3b48e"), (1, "#cf9a80")])
    defs += linear("tile", [(0, "#b797a6"), (1, "#8a6c86")], 0, 0, 0.3, 1)
    defs += linear("lamp", [(0, "#ffae6a"), (0.5, "#f27a4c"), (1, "#d9503c")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffe4a4", 0.85), (1, "#ffd08a", 0)])
    defs += vertical("air", [(0, "#ffe6c8", 0), (0.6, "#ffe8cc", 0.2), (1, "#ffeed8", 0.5)], 350, 450)
    layer = wrap_around(anvil(36, 450) + stroke("M10 396H62", "#ffab5c", 6), 36, 60)
    layer += cart(552, 452) + "\n"
    layer += kiln(716) + "\n"
    layer += smithy(970) + "\n"
    layer += great_sword(1230)
    layer += cart(1352, 452) + "\n"
    layer += box(0, 350, WIDTH, 100, "url(#air)")
    layer += path(flakes(rng, 56, 60, 360, scale=1.25), "#fff6f0", fill_opacity=0.75)
    layer += path(flakes(rng, 16, 160, 380, scale=1.1), "#ffc765")
    save("forge-3-near", defs, layer, "the yard: kiln, smithy, a giant blade in its scaffold")


def basalt_tops(rng):
    """Tops of basalt columns, under a little ash."""
    light = dark = ""
    # Tops of basalt columns, under a little ash.
    rows = [452, 466, 483, 504, 530, 562, 602, 652, 714, 790]
    for row, (top, bottom) in enumerate(zip(rows, rows[1:])):
        count = (32, 29, 26, 23, 20, 17, 15, 13, 11)[row]
        pitch = WIDTH / count
        gap = 0.8 + row * 0.25
        for i in range(count):
            shade = rng.random()
            x = (i + row % 2 * 0.5) * pitch
            if shade > 0.62:
                continue
            for dx in (0, -WIDTH, WIDTH):
                left = x + dx
                if left + pitch * 1.2 < 0 or left - pitch * 0.2 > WIDTH:
                    continue
                slab = rounded(
                    f"M{left - pitch * 0.14 + gap} {(top + bottom) / 2}L{left + pitch * 0.14 + gap} {top + gap}"
                    f"H{left + pitch * 0.86 - gap}L{left + pitch * 1.14 - gap} {(top + bottom) / 2}"
                    f"L{left + pitch * 0.86 - gap} {bottom - gap}H{left + pitch * 0.14 + gap}z"
                )
                if shade < 0.38:
                    light += slab
                else:
                    dark += slab
    return path(light, "#fffaf4", fill_opacity=0.24) + path(dark, "#a58a98", fill_opacity=0.09)


def ground():
    rng = random.Random(19)
    defs = vertical("ash", [(0, "#f2e2d6"), (0.3, "#eaddd6"), (1, "#cfbfc2")], 446, HEIGHT)
    layer = box(0, 444, WIDTH, HEIGHT - 444, "url(#ash)")
    layer += basalt_tops(rng)
    layer += "".join(
        wrap_around(path(lens(x, y, reach, height), "#fbf4f0", fill_opacity=0.6), x, reach)
        for x, y, reach, height in (
            (160, 560, 150, 9),
            (560, 500, 130, 6),
            (930, 590, 170, 10),
            (1240, 520, 140, 7),
            (1440, 640, 150, 11),
            (420, 690, 180, 12),
            (860, 700, 150, 11),
        )
    )
    layer += "".join(
        wrap_around(ellipse(x, 462, reach, 22, "#ffe6b0", fill_opacity=0.34), x, reach)
        for x, reach in ((100, 200), (480, 170), (960, 210), (1330, 160))
    )
    layer += box(0, 443, WIDTH, 9, "#e0c3b4")
    layer += box(0, 443, WIDTH, 4, "#fff2e0")
    save("forge-4-ground", defs, layer, "basalt under ash: pale, no outlines")


def front():
    rng = random.Random(7)
    defs = linear("hot", [(0, "#ffe28c"), (1, "#ee6f42")])
    defs += linear("warm", [(0, "#f8a864"), (1, "#b9504a")])
    defs += linear("coal", [(0, "#7d6580"), (1, "#463450")], 0, 0, 0.5, 1)
    defs += radial("glow", [(0, "#ffdf94", 0.85), (0.5, "#ffb877", 0.3), (1, "#ffb877", 0)])
    defs += linear("iron", [(0, "#a58ca4"), (1, "#5a4462")], 0, 0, 1, 0.4) + link()
    layer = ""
    for x, scale, kind in ((30, 0.76, 0), (94, 0.52, 1), (712, 0.74, 0), (1046, 0.7, 1), (1112, 0.74, 0), (1340, 0.68, 1)):
        layer += wrap_around(bars(x, 638, scale=scale) if kind == 0 else coal(rng, x, 640, scale=scale * 0.86), x, 50)
    layer += "\n"
    for index in range(15):
        layer += wrap_around(coal(rng, index * 100, 780, scale=1.35) if index % 3 else bars(index * 100, 782, scale=1.7), index * 100, 95)
    layer += "\n"
    layer += wrap_around(hanging_chains(), 0, 200) + group(hanging_chains(), 750)
    save("forge-5-front", defs, layer, "hot bars and coal below the feet, chains in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
