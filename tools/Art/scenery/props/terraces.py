"""The things that the tea terraces is made of."""
import math
import random

from scenery.shapes import lantern, leaf, roof
from scenery.svg import bent, circle_path, cord, dot, ellipse, group, num, onward, oval, path, points, rounded, scallop, smooth, stroke

LINE = "#8a6248"


def fog_bank(x, y, reach, height, seed, fill="url(#fog)"):
    """Bank of fog: soft humps above, nothing below."""
    rng = random.Random(seed)
    count = max(5, int(reach / 26))
    corners = [
        (x - reach + 2 * reach * i / count, y - height * math.sin(math.pi * i / count) ** 0.7 * rng.uniform(0.55, 1.1))
        for i in range(count + 1)
    ]
    return path(
        scallop(corners, 0.4) + rounded(f"C{x + reach * 0.7} {y + height * 0.9} {x - reach * 0.7} {y + height * 0.9} {x - reach} {y}z"),
        fill,
    )


def island(rng, x, top, reach, levels, rise=21, tone=0):
    """Hilltop cut into steps, every step a row of tea."""
    art = ""
    fills = ("url(#t0)", "url(#t1)")
    for i in range(1, levels + 1):
        t = i / levels
        half = reach * t**0.72
        y = top + rise * (i - 1) + rise * 0.3 * math.sin(i * 2.1 + x)
        bow = half * 0.17 + 5
        # The lower step stands in front: its bank of earth, then the hedge along its edge.
        left, right = x - half + rng.uniform(-5, 5), x + half + rng.uniform(-5, 5)
        art += path(
            rounded(
                f"M{left} {y + rise * 0.7}C{left + half * 0.3} {y - bow * 0.6} {right - half * 0.3} {y - bow * 0.6} {right}"
                f" {y + rise * 0.7}L{right + 9} {y + rise * 1.9}Q{x} {y + rise * 1.5 + bow} {left - 9} {y + rise * 1.9}z"
            ),
            "url(#earth)",
        )
        count = max(4, int(half / 8.5))
        hedge_top = [
            (left + (right - left) * j / count, y + rise * 0.7 - (rise * 0.7 + bow * 0.46) * (1 - (2 * j / count - 1) ** 2) ** 0.62)
            for j in range(count + 1)
        ]
        hedge_foot = [(x, y + rise * 0.62 + bow * 0.1) for x, y in hedge_top][::-1]
        art += path(scallop(hedge_top, 0.42) + onward(smooth(hedge_foot)) + "z", fills[(i + tone) % 2])
        art += stroke("".join(rounded(f"M{x - 4} {y + 2}q5 -6 11 -2") for x, y in hedge_top[1:-1:2]), "#eef0b0", 2, stroke_opacity=0.85)
    return art


def basket(x, y, scale, fill="url(#wick)", leafy=True):
    art = stroke("M0 0V14M-17 34L0 13 17 34", "#8a6f54", 2.4) + dot(0, -1, 5, "#b5946c")
    if leafy:
        art += path(scallop(points("-17 36, -13 28, -4 24, 5 24, 13 28, 17 36"), 0.5) + "z", "url(#t0)")
    return group(art + path("M-20 34H20L15 56H-15z", fill) + stroke("M-18 42H18M-16 49H16", "#a07c54", 2, stroke_opacity=0.6), x, y, scale)


def rope(x0, y0, x1, y1, sag, places, scale):
    bend_x, bend_y = (x0 + x1) / 2, (y0 + y1) / 2 + sag * 2

    def on_rope(t):
        return bent(x0, bend_x, x1, t), bent(y0, bend_y, y1, t)

    return stroke(rounded(f"M{x0} {y0}Q{bend_x} {bend_y} {x1} {y1}"), "#8a6f54", 2.4) + "".join(
        basket(*on_rope(t), scale, ("url(#wick)", "url(#wick2)")[i % 2]) for i, t in enumerate(places)
    )


def mast(x, y, height):
    return stroke(
        f"M{x - 9} {y}L{x} {y - height}L{x + 9} {y}M{x - 6} {num(y - height * 0.4)}h12M{x - 10} {y - height + 2}h20", "#8a6f54", 4
    )


def old_tree(x, y, scale):
    """The oldest tea tree."""
    art = stroke("M-7 4C-4 -16 -10 -26 -24 -40M7 4C6 -18 14 -28 28 -42M0 2V-48", "#8f7458", 8)
    for dx, dy, reach, height, fill in (
        (-30, -52, 30, 19, "url(#t1)"),
        (32, -54, 30, 19, "url(#t1)"),
        (0, -74, 40, 25, "url(#t0)"),
        (-6, -48, 22, 13, "url(#t0)"),
    ):
        corners = oval(dx, dy, reach, height, 12)
        art += path(scallop(corners, 0.46, closed=True), fill)
        art += stroke(
            rounded(f"M{dx - reach * 0.5} {dy - height * 0.3}q{reach * 0.25} {-height * 0.4} {reach * 0.6} {-height * 0.25}"),
            "#eef0b0",
            2.4,
        )
    return group(art, x, y, scale)


def hut(x, y, scale, reach=34):
    art = path(f"M{-reach} 0V-26H{reach}V0z", "#fbe9c8")
    art += path(f"M-8 0v-17h16v17zM{-reach + 7} -8v-10h12v10zM{reach - 19} -8v-10h12v10z", "#ffc778")
    art += stroke(f"M{-reach} 0V-26M{reach} 0V-26M-12 0V-26M12 0V-26", "#a5644c", 3)
    return group(
        art + roof(0, -25, reach * 1.35, 26, reach * 0.6, "url(#tile)", "#6f7f8f", "#eef0e6", up=9, tiles=7, line_width=2), x, y, scale
    )


def hedge(rng, x, y, reach, height):
    count = max(5, int(reach / 13))
    top = [
        (x - reach + 2 * reach * j / count, y - height * (1 - (2 * j / count - 1) ** 6) * rng.uniform(0.9, 1.06)) for j in range(count + 1)
    ]
    flowers = "".join(
        circle_path(x + rng.uniform(-0.85, 0.85) * reach, y - height * rng.uniform(0.3, 0.85), 3) for _ in range(int(reach / 14))
    )
    return (
        path(scallop(top, 0.5) + rounded(f"L{x + reach} {y + 3}Q{x} {y + 8} {x - reach} {y + 3}z"), "url(#tea)", "#7f9f6a", 2.4)
        + stroke("".join(rounded(f"M{x - 5} {y + 4}q6 -7 13 -2") for x, y in top[1:-1:2]), "#f3f3c0", 2.4)
        + path(flowers, "#fffdf2", "#a9b98a", 1.2)
    )


def teapot(x, y):
    """The tea house: clay, three rooms, always something on the fire."""
    art = ellipse(0, 6, 190, 10, "#b9a888", fill_opacity=0.3)
    art += path("M-150 6V-10H150V6z", "url(#stone)", "#a5987f", 2.8) + stroke("M-146 -8H146", "#ffffff", 3)
    # Steam from the spout.
    for steam in (
        "M188 -176C176 -196 204 -206 192 -228C182 -246 206 -256 200 -276",
        "M202 -176C196 -192 216 -200 208 -218C202 -232 218 -240 214 -252",
    ):
        art += stroke(steam, "#ffffff", 10, stroke_opacity=0.75)
    # Handle and spout.
    art += cord("M-112 -128C-184 -148 -200 -60 -124 -40", LINE, 25, "#d9946c", 19)
    art += stroke("M-116 -133C-176 -146 -192 -84 -148 -54", "#f9cfa4", 4)
    art += path("M106 -50C152 -54 146 -112 172 -158L206 -166C200 -142 186 -120 178 -88C168 -44 148 -20 110 -18z", "url(#clay)", LINE, 3)
    art += stroke("M122 -44C156 -52 156 -106 178 -152", "#f9cfa4", 4)
    art += ellipse(189, -162, 18, 6, "#b5704c", stroke=LINE, stroke_width=2.6)
    # Body.
    art += path("M-74 -158C-150 -140 -158 -44 -106 -10H106C158 -44 150 -140 74 -158z", "url(#clay)", LINE, 3.4)
    art += stroke("M-124 -104C-118 -130 -98 -146 -72 -152", "#fbdcb4", 6)
    art += stroke("M-139 -74Q0 -52 139 -74", LINE, 2, stroke_opacity=0.5)
    # A branch of tea pressed into the clay.
    art += stroke("M-96 -116C-60 -132 -20 -120 0 -132C24 -144 60 -136 92 -120", "#b5704c", 3)
    art += path(
        "".join(
            leaf(dx, dy, 17, angle, 0.3)
            for dx, dy, angle in (
                (-82, -121, -70),
                (-62, -126, 60),
                (-42, -126, -60),
                (-22, -125, 70),
                (8, -135, -70),
                (28, -139, 60),
                (50, -137, -50),
                (70, -130, 70),
            )
        ),
        "#f3bf94",
        "#b5704c",
        1.8,
    )
    # Door, windows.
    art += path("M-26 -10V-74Q0 -98 26 -74V-10z", "url(#lit)", LINE, 3.4) + stroke("M0 -86V-10", "#b98a5c", 2)
    for i in range(3):
        art += path(f"M{num(-25 + 17 * i)} -70h16l-1 {30 - i % 2 * 3}q-7 4 -14 0z", "#7fa88c", "#4f7a66", 2)
    art += stroke("M-21 -54q4 -8 8 0M-4 -54q4 -8 8 0M13 -54q4 -8 8 0", "#f6f6da", 2.2)
    for dx in (-84, 84):
        art += dot(dx, -60, 22, "url(#lit)", stroke=LINE, stroke_width="3.400")
        art += stroke(f"M{dx} -82v44M{dx - 22} -60h44M{dx - 15} -76L{dx + 15} -44M{dx + 15} -76L{dx - 15} -44", "#b98a5c", 1.8)
        art += path(f"M{dx - 26} -34h52v8h-52z", "#e9c79a", LINE, 2.2)
        art += path(
            scallop([(dx - 24, -34), (dx - 14, -42), (dx, -44), (dx + 14, -42), (dx + 24, -34)], 0.5) + "z", "url(#tea)", "#7f9f6a", 2
        )
    art += path("M-36 -10H36V0H-36zM-46 0H46V8H-46z", "#f3e3c4", "#a5987f", 2.4)
    # Lid with its own small roof.
    art += path("M-84 -156C-80 -186 -40 -198 0 -198C40 -198 80 -186 84 -156z", "url(#clay)", LINE, 3.2)
    art += stroke("M-90 -158Q0 -144 90 -158", LINE, 9)
    art += stroke("M-90 -159Q0 -145 90 -159", "#f3c096", 4)
    art += stroke("M-64 -172C-52 -186 -30 -190 -8 -191", "#fbdcb4", 4.4)
    art += path("M-13 -196C-24 -216 -12 -226 0 -226C12 -226 24 -216 13 -196z", "#e9a878", LINE, 3)
    art += stroke("M-9 -214q3 -7 9 -7", "#fff0d6", 3)
    art += lantern(-50, -84, 0.6, glow="url(#glow)") + lantern(50, -84, 0.6, glow="url(#glow)")
    return group(art, x, y)


def station(x, y):
    """Wheel house of the rope way."""
    art = ellipse(0, 4, 70, 8, "#b9a888", fill_opacity=0.3)
    art += stroke("M-52 2L-22 -184M52 2L22 -184M-42 -60H42M-34 -112H34M-42 -60L34 -112M42 -60L-34 -112", LINE, 9)
    art += stroke("M-53 2L-23 -184M51 2L21 -184M-42 -61H42M-34 -113H34M-42 -61L34 -113M42 -61L-34 -113", "#ddb488", 4)
    art += dot(0, -176, 32, "none", stroke=LINE, stroke_width=11)
    art += dot(0, -176, 32, "none", stroke="#e3ba8a", stroke_width=5)
    art += stroke("M0 -206V-146M-30 -176H30M-21 -197L21 -155M21 -197L-21 -155", LINE, 4)
    art += dot(0, -176, 7, "#f0c25a", stroke=LINE, stroke_width="2.400")
    art += roof(0, -206, 66, 32, 26, "url(#tile)", "#6f8494", "#f0f2e8", up=11, tiles=7, line_width=2.6, band="#e3ebe8")
    return group(art, x, y)


def big_basket(x, y, scale, fill="url(#wick)"):
    """Hangs from x y, one could sit in it."""
    art = path("M-9 -10H9V4H-9z", "#c9a06c", LINE, 2.4) + stroke("M0 4V26M-40 62L0 25 40 62", LINE, 3)
    heap = points("-40 64, -32 50, -18 43, -2 40, 14 42, 30 49, 40 64")
    art += path(scallop(heap, 0.5) + "z", "url(#tea)", "#6f955f", 2.4)
    art += path(leaf(-12, 44, 18, -110, 0.3) + leaf(10, 43, 18, -60, 0.3) + leaf(-26, 50, 15, -140, 0.3), "#b5cf84", "#6f955f", 1.8)
    art += path("M-46 62H46L34 104H-34z", fill, LINE, 3)
    art += stroke("M-42 76H42M-38 90H38M-24 64L-20 102M0 64V103M24 64L20 102", LINE, 1.8, stroke_opacity=0.5)
    art += stroke("M-48 62H48", LINE, 8)
    art += stroke("M-48 61H48", "#f6dcae", 3.4)
    return group(art, x, y, scale)


def buffalo(x, y, scale=1):
    edge = "#6f7a84"
    fill = "url(#buff)"
    art = ellipse(0, 3, 96, 9, "#b9a888", fill_opacity=0.32)
    art += stroke("M88 -44Q104 -30 98 -6", edge, 4) + path("M94 -10l4 12 6 -11z", "#8f9aa0", edge, 2)
    art += path("M-52 2C-76 0 -72 -40 -54 -56C-40 -74 -4 -66 20 -72C54 -76 90 -60 92 -30C94 -8 84 2 70 2z", fill, edge, 3)
    art += path("M-56 2H-20Q-14 -12 -30 -14H-50zM36 2H78Q82 -14 66 -14H48z", "#a9b3b6", edge, 2.6)
    art += path(
        "M-48 -58C-60 -80 -50 -92 -30 -100C-44 -106 -68 -100 -74 -78C-78 -66 -72 -58 -64 -54z"
        "M-92 -54C-112 -62 -124 -54 -128 -36C-136 -56 -124 -80 -100 -74C-90 -72 -84 -64 -82 -58z",
        "#efe3c6",
        edge,
        2.6,
    )
    art += path(
        "M-46 -50C-44 -64 -62 -72 -78 -68C-94 -66 -104 -52 -104 -38"
        "C-114 -30 -118 -16 -108 -8C-98 0 -82 -2 -74 -12C-60 -18 -48 -32 -46 -50z",
        fill,
        edge,
        3,
    )
    art += path("M-50 -54q16 -10 24 2q-8 10 -22 8z", "#a9b3b6", edge, 2.4)
    art += ellipse(-98, -16, 15, 10, "#c9cfcc")
    art += path(circle_path(-104, -18, 2.2) + circle_path(-94, -15, 2.2), edge)
    art += stroke("M-86 -42q5 4 10 0M-104 -6q8 2 14 -3", edge, 2.8)
    art += stroke("M-30 -58q30 -8 60 -4", "#dfe5e0", 3.4)
    # A white bird keeps it company.
    art += stroke("M34 -74v-12M40 -74v-12", "#a5987f", 2)
    art += path(
        "M18 -90C24 -102 36 -104 44 -100C50 -106 44 -114 48 -120C52 -126 60 -122 58 -117"
        "L68 -114 57 -112C54 -108 58 -100 52 -92C44 -84 28 -86 18 -90z",
        "#fffdf6",
        "#a5a08f",
        2.2,
    )
    return group(art, x, y, scale)


def trays(x, y):
    """Racks where the leaves wither."""
    art = stroke("M-90 2V-118M90 2V-118M-96 -38H96M-96 -76H96M-96 -114H96", LINE, 7)
    art += stroke("M-91 2V-118M89 2V-118M-96 -39H96M-96 -77H96M-96 -115H96", "#ddb488", 3)
    for j, dy in enumerate((-38, -76, -114)):
        for i, dx in enumerate((-56, 0, 56)):
            fill = ("url(#tea)", "#c9b47c", "#b5cf84")[(i + j) % 3]
            art += ellipse(dx, dy - 8, 26, 9, "#f3dcae", stroke=LINE, stroke_width=2.4) + ellipse(dx, dy - 9.5, 19, 5.4, fill)
    return group(art, x, y)


def flower(x, y, radius):
    corners = [(x + radius * math.cos(t * math.pi * 0.4 - 1.57), y + radius * math.sin(t * math.pi * 0.4 - 1.57)) for t in range(5)]
    return path(scallop(corners, 0.5, closed=True), "url(#petal)", "#6f7a54", 1.8) + dot(x, y, radius * 0.5, "#f3bf4c")


def bush(reach, height, count, ink=2.4):
    top = [(-reach + 2 * reach * j / count, -height * (1 - (2 * j / count - 1) ** 4) * (0.94 + 0.08 * (j % 2))) for j in range(count + 1)]
    art = path(scallop(top, 0.5) + f"Q0 8 {-reach} 0z", "url(#tea)", "#2d5a40", ink)
    leaves = "".join(leaf(x, y + 3, height * 0.42, -125 if j % 2 else -55, 0.32) for j, (x, y) in enumerate(top[1:-1]))
    return (
        art
        + path(leaves, "url(#young)", "#3f7046", 1.5)
        + stroke("".join(rounded(f"M{x - 5} {y + height * 0.42}q6 -7 12 -1") for x, y in top[1:-1]), "#d3e690", 2)
    )


def pan(x, y, scale, fill):
    art = path("M-10 -8H10V6H-10z", "#c99a64", "#4f3a2a", 2.6)
    art += dot(0, -9, 9, "#e0b47c", stroke="#4f3a2a", stroke_width="2.600")
    art += dot(0, -9, 3, "#4f3a2a")
    art += stroke("M-30 46L0 6 30 46", "#4f3a2a", 3)
    art += path(
        leaf(-14, 46, 22, -120, 0.46)
        + leaf(12, 46, 22, -58, 0.46)
        + leaf(-2, 44, 24, -92, 0.46)
        + leaf(-24, 48, 17, -150, 0.46)
        + leaf(22, 48, 17, -30, 0.46),
        "url(#tea)",
        "#2d5a40",
        2,
    )
    return group(
        art
        + path("M-34 44H34L25 74H-25z", fill, "#4f3a2a", 2.8)
        + stroke("M-31 54H31M-28 64H28M-14 46L-11 73M14 46L11 73", "#4f3a2a", 1.6, stroke_opacity=0.55)
        + stroke("M-36 44H36", "#4f3a2a", 7)
        + stroke("M-36 43H36", "#f9e0b4", 3),
        x,
        y,
        scale,
    )


def basket_line(shift):
    art = stroke("M-210 -24Q0 86 210 -24", "#4f3a2a", 5) + stroke("M-210 -25Q0 85 210 -25", "#cda878", 2)
    for i, (t, scale) in enumerate(((0.2, 0.9), (0.42, 1.08), (0.66, 1), (0.86, 0.8))):
        x = -210 + 420 * t
        y = -24 + 220 * t * (1 - t)
        art += pan(x, y + 4, scale, ("url(#wick)", "url(#wick2)")[(i + shift) % 2])
    return art
