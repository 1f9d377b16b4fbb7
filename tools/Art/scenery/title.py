"""The title picture: the mountain gate in the mist of a morning, with the stair that leads up to it."""
import random

from output import write
from scenery.props.title import FOOT, PAGE_HEIGHT, PAGE_WIDTH, banks, bough, gate, hall, peak, stair
from scenery.shapes import cloud, clump, goose, leaf
from scenery.svg import HEIGHT, WIDTH, document, dot, ellipse, group, linear, path, points, radial, rounded, scallop, smooth, stroke
from scenery.svg import vertical


def sky():
    art = f'<rect width="{PAGE_WIDTH}" height="{PAGE_HEIGHT}" fill="url(#air)"/>\n'
    art += ellipse(375, 420, 430, 330, "url(#halo)")
    art += "".join(dot(375, 430, radius, "#fff2cc", fill_opacity=opacity) for radius, opacity in ((236, 0.16), (196, 0.2), (168, 0.26)))
    art += dot(375, 430, 140, "url(#sun)") + "\n"
    for shape in (
        cloud(-30, 96, 200, [(44, 22), (92, 34), (140, 24)], tails=[(130, 18, 130, 7), (-20, 16, 80, 6)]),
        cloud(540, 70, 240, [(50, 20), (100, 34), (150, 26), (196, 16)], tails=[(-90, 18, 140, 7)]),
        cloud(560, 330, 210, [(40, 16), (86, 28), (130, 22)], tails=[(-80, 16, 130, 6)]),
        cloud(-40, 300, 190, [(50, 18), (96, 28), (140, 18)], tails=[(120, 14, 120, 6)]),
    ):
        art += path(shape, "url(#cloud)")
    geese = "".join(goose(x, y, size) for x, y, size in ((556, 262, 12), (582, 250, 11), (606, 240, 10), (586, 276, 10), (614, 286, 9)))
    return art + stroke(geese, "#8a6a5c", 2.8) + "\n"


def upper_steps():
    """Beyond the gate the steps go on, up into the white."""
    far = rim = ""
    for i in range(11):
        y = FOOT - 8 - i * 12 * (1 - 0.03 * i)
        reach = 88 - i * 5.4
        far += rounded(f"M{375 - reach} {y}h{2 * reach}v-5h{-2 * reach}z")
        rim += rounded(f"M{375 - reach} {y - 5}h{2 * reach}")
    art = path(f"M287 {FOOT}L338 724H412L463 {FOOT}z", "#f3e3c6")
    art += path(far, "#d9c3a2")
    art += stroke(rim, "#fffaf0", 2.4)
    art += path(f"M120 {FOOT}V790C170 770 230 786 287 {FOOT}zM630 {FOOT}V790C580 770 520 786 463 {FOOT}z", "#c9d3a0")
    return art


def hills():
    rng = random.Random(5)
    corners = points("-60 600, 40 560, 130 590, 230 548, 330 580, 430 552, 540 584, 640 546, 730 580, 820 560")
    art = path(smooth(corners) + "V900H-60z", "url(#range)")
    art += peak(rng, "dome", 250, 190, 470, 0, "url(#rockFar)", lit=False)
    art += peak(rng, "tower", 520, 180, 452, 1, "url(#rockFar)", lit=False)
    # The school itself, half in the clouds above its gate.
    art += peak(rng, "block", 382, 176, 366, 0, "url(#rock)", overgrown=[(0.3, 0.66)], plumes=[(-0.34, 54, -28, 30), (0.4, 50, 28, 26)])
    art += hall(382, 372, 0.86, tiers=2) + hall(446, 420, 0.46)
    art += ellipse(390, 560, 330, 54, "url(#puff)") + "\n"
    art += peak(rng, "tower", 44, 210, 276, 0, "url(#rock)", overgrown=[(0.36, 0.62), (0.16, 0.25)], plumes=[(-0.06, 74, -24, 12)])
    art += peak(rng, "lean", -12, 190, 470, 1, "url(#rock)", overgrown=[(0.34, 0.62)])
    art += peak(rng, "horn", 690, 230, 214, 1, "url(#rock)", overgrown=[(0.38, 0.62), (0.2, 0.3)], plumes=[(0.04, 70, 24, 12)])
    art += peak(rng, "dome", 766, 150, 470, 0, "url(#rock)", overgrown=[(0.3, 0.6)])
    art += peak(rng, "dome", 140, 100, 560, 0, "url(#rock)", overgrown=[(0.3, 0.7)]) + "\n"
    # A fall between the rocks.
    art += path("M628 418C640 408 652 408 662 414C658 520 662 640 674 790H610C622 640 632 520 628 418z", "url(#fall)")
    art += stroke("M640 424C640 520 638 620 630 760M652 424C650 540 656 640 660 760", "#c9dccf", 2.4)
    art += path(
        scallop(points("606 430, 610 414, 624 402, 642 396, 660 398, 674 408, 680 428"), 0.5)
        + "Q668 420 658 436Q648 422 638 436Q628 420 620 436Q612 424 606 430z",
        "url(#bush)",
    )
    art += upper_steps()
    for x, y, reach, height in ((70, 700, 250, 46), (690, 712, 270, 48), (380, 728, 420, 64)):
        art += ellipse(x, y, reach, height, "url(#puff)")
    return art + "\n"


def front():
    art = bough(-20, 20, 1, False) + bough(772, 4, 0.86, True)
    # Petals on the air.
    art += "".join(
        group(path(leaf(-8, 0, 17, 0, 0.4), "#f9b9a0", "#d9816c", 1.8), x, y, scale, angle=angle)
        for x, y, scale, angle in (
            (120, 420, 1, 30),
            (640, 566, 1.1, 140),
            (210, 640, 0.9, 80),
            (566, 742, 1, 10),
            (96, 782, 1.2, 200),
            (668, 900, 1.3, 60),
            (70, 1080, 1.5, 120),
            (700, 1100, 1.4, 20),
            (240, 300, 0.8, 50),
            (520, 150, 0.8, 100),
        )
    )
    return art + f'<rect y="1060" width="{PAGE_WIDTH}" height="{PAGE_HEIGHT - 1060}" fill="url(#dusk)"/>\n'


def title():
    defs = vertical(
        "air", [(0, "#6f9cab"), (0.14, "#9dbab4"), (0.28, "#ecd0a6"), (0.42, "#ffdca4"), (0.62, "#ffeccb"), (1, "#fff3dc")], 0, PAGE_HEIGHT
    )
    defs += radial("halo", [(0, "#fff6d6", 0.95), (0.4, "#ffe7ae", 0.7), (0.7, "#ffd596", 0.3), (1, "#ffd596", 0)])
    defs += linear("sun", [(0, "#f0714c"), (0.5, "#f79a5c"), (1, "#ffd98a")])
    defs += linear("cloud", [(0, "#fff0d4", 0.95), (1, "#f3b48e", 0.9)])
    defs += linear("range", [(0, "#dcbd9e"), (0.4, "#fbe2b9"), (1, "#ffeccb")])
    defs += linear("rock", [(0, "#f0d6a8"), (0.2, "#c6c6a4"), (0.52, "#88a89b"), (1, "#5d8886")], 0, 0, 1, 0.14)
    defs += linear("rockFar", [(0, "#ecd3aa"), (0.4, "#c9cbb2"), (1, "#a9bbad")], 0, 0, 1, 0.15)
    defs += vertical("mist", [(0, "#ffeccb", 0), (0.5, "#ffeccb", 0.22), (0.8, "#ffeed0", 0.75), (1, "#fff3dc", 1)], 260, 800)
    defs += radial("puff", [(0, "#fffaf0", 0.95), (0.5, "#fff5e2", 0.7), (1, "#fff3dc", 0)])
    defs += linear("bush", [(0, "#a8bd76"), (0.5, "#7ba06a"), (1, "#55845f")], 0, 0, 0.6, 1)
    defs += linear("fall", [(0, "#fffdf2"), (0.8, "#fff6de"), (1, "#fff6de", 0.2)])
    defs += linear("tileFar", [(0, "#a9c3bd"), (1, "#668c92")])
    defs += linear("red", [(0, "#b8402c"), (0.35, "#e06a4c"), (1, "#94301f")], 0, 0, 1, 0)
    defs += linear("beam", [(0, "#d9553c"), (1, "#a8371f")])
    defs += linear("jade", [(0, "#5fae9c"), (1, "#2f7470")])
    defs += linear("plate", [(0, "#ffe6a0"), (0.5, "#f0c25a"), (1, "#b97a1e")])
    defs += linear("night", [(0, "#2c4a58"), (1, "#1c2f40")])
    defs += linear("tile", [(0, "#9dbab3"), (0.5, "#6f979a"), (1, "#47707a")], 0, 0, 0.3, 1)
    defs += linear("stone", [(0, "#fbf4ea"), (1, "#cfbfb2")], 0, 0, 0.5, 1)
    defs += linear("lit", [(0, "#ffc86e"), (1, "#fff0c0")])
    defs += linear("lamp", [(0, "#f28a58"), (0.5, "#e2603f"), (1, "#c74a30")], 0, 0, 1, 0.3)
    defs += radial("glow", [(0, "#ffdf9a", 0.8), (1, "#ffdf9a", 0)])
    defs += vertical("tread", [(0, "#f9ecd6"), (1, "#e6cfae")], FOOT, PAGE_HEIGHT)
    defs += vertical("riser", [(0, "#dcc4a2"), (1, "#b99877")], FOOT, PAGE_HEIGHT)
    defs += vertical("grass", [(0, "#d3d99a"), (0.3, "#a9c07a"), (1, "#5f8f5c")], FOOT - 40, PAGE_HEIGHT)
    defs += linear("leafy", [(0, "#b3cf7c"), (1, "#5d9158")], 0, 0, 0.3, 1)
    defs += linear("needle", [(0, "#6fa279"), (1, "#2f6a58")], 0, 0, 0.2, 1)
    defs += linear("dusk", [(0, "#2e1a10", 0), (0.5, "#2e1a10", 0.42), (1, "#24110a", 0.86)]) + "\n" + clump()
    steps, half, levels = stair()
    picture = sky() + hills() + steps + "\n"
    picture += banks(half, levels) + "\n" + gate() + "\n"
    picture += ellipse(90, FOOT + 4, 190, 30, "url(#puff)")
    picture += ellipse(664, FOOT + 2, 190, 30, "url(#puff)") + "\n" + front()
    write(
        "sprites/Title/gate.svg",
        document(defs, picture, "the mountain gate, without its name").replace(
            f'viewBox="0 0 {WIDTH} {HEIGHT}"', f'viewBox="0 0 {PAGE_WIDTH} {PAGE_HEIGHT}"'
        ),
    )


def draw():
    title()
