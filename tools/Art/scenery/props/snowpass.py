"""The things that the snow pass is made of."""
import math

from scenery.shapes import bar, lantern, roof, snowcap
from scenery.svg import WIDTH, bent, box, circle_path, cord, dot, ellipse, group, num, onward, path, points, polyline, rounded, scallop
from scenery.svg import smooth, stroke, use, xy

PATH = 446
LINE = "#6f7fa3"
CLOTHS = ("#e2604c", "#f3bb55", "#4fa39a", "#f7f1e6", "#5f86c9", "#e98aa0")
FRONT_EDGE = "#3f5480"


def flakes(rng, count, top, bottom, smallest, largest):
    return "".join(circle_path(rng.uniform(7, WIDTH - 7), rng.uniform(top, bottom), rng.uniform(smallest, largest)) for _ in range(count))


def peak(x, foot, width, height, fill="url(#peak)", shade="#6f83ac"):
    """Snow peak: lit left side, blue right side with broken edges."""
    left = points("-0.5 0, -0.38 0.3, -0.3 0.36, -0.16 0.72, -0.1 0.76, 0 1")
    right = points("0 1, 0.07 0.8, 0.15 0.72, 0.24 0.46, 0.34 0.36, 0.54 0")

    def placed(shares):
        return [(x + across * width, foot - up * height) for across, up in shares]

    art = path(polyline(placed(left + right[1:])) + "z", fill)
    art += path(
        polyline(placed(right + points("0.16 0, 0.1 0.2, 0.16 0.34, 0.04 0.5, 0.09 0.66, -0.02 0.8"))) + "z", shade, fill_opacity=0.42
    )
    return art + path(
        polyline(placed(points("-0.3 0.36, -0.2 0.4, -0.14 0.26, -0.08 0.44, -0.02 0.3, -0.1 0.12, -0.2 0.2, -0.28 0.1"))) + "z",
        shade,
        fill_opacity=0.2,
    )


def icefall(rng, x, y, width, height):
    """Frozen waterfall: columns hanging side by side, longest in the middle."""
    count = int(width / 11)
    columns = ["", "", ""]
    for i in range(count):
        middle = x - width / 2 + width * (i + 0.5) / count
        length = height * (0.72 + 0.3 * math.sin(math.pi * (i + 0.5) / count)) * rng.uniform(0.8, 1.06)
        reach = width / count * rng.uniform(0.6, 0.86)
        columns[i * 2 % 3] += (
            f"M{num(middle - reach)} {num(y + rng.uniform(-3, 5))}C{num(middle - reach * 1.2)} {num(y + length * 0.4)}"
            f" {num(middle - reach * 0.9)} {num(y + length * 0.8)} {num(middle)} {num(y + length)}C{num(middle + reach * 0.9)}"
            f" {num(y + length * 0.8)} {num(middle + reach * 1.2)} {num(y + length * 0.4)} {num(middle + reach)} {num(y)}z"
        )
    art = path(columns[0], "url(#ice)") + path(columns[1], "url(#ice2)") + path(columns[2], "url(#ice)")
    streaks = "".join(
        f"M{num(x - width * 0.42 + width * 0.84 * i / (count - 1))} {num(y + 12 + rng.uniform(0, 26))}"
        f"v{num(height * rng.uniform(0.18, 0.46))}"
        for i in range(count)
    )
    return art + stroke(streaks, "#ffffff", 2.6, stroke_opacity=0.85)


def cliff(corners, snow, facets=7):
    art = path(polyline(corners) + "z", "url(#rock)")
    xs = [point[0] for point in corners[2:-2]]
    left, right = min(xs), max(xs)
    top = min(point[1] for point in corners)
    for i, t in enumerate((0.06, 0.2, 0.35, 0.5, 0.64, 0.79, 0.92)[:facets]):
        x = left + (right - left) * t
        y = top + (30, 54, 24, 46, 28, 58, 36)[i]
        length = (120, 90, 140, 100, 130, 84, 110)[i]
        reach = (right - left) * 0.062
        art += path(
            rounded(
                f"M{x - reach} {y + 8}L{x + reach * 0.3} {y}L{x + reach} {y + length * 0.4}"
                f"L{x + reach * 0.2} {y + length}L{x - reach * 0.8} {y + length * 0.5}z"
            ),
            ("#a9b6d8", "#36446f")[i % 2],
            fill_opacity=(0.42, 0.3)[i % 2],
        )
        art += path(
            rounded(f"M{x - reach} {y + length * 0.5}l{reach * 1.7} -5l{reach * 0.2} 8l{-reach * 1.2} 3z"), "#fbfbff", fill_opacity=0.9
        )
    return art + "".join(
        path(
            rounded(
                f"M{x - reach} {y + 3}Q{x - reach * 0.7} {y - height} {x} {y - height}"
                f"Q{x + reach * 0.8} {y - height} {x + reach} {y + 3}Q{x + reach * 0.6} {y + 8} {x + reach * 0.3} {y + 3}"
                f"Q{x} {y + 11} {x - reach * 0.4} {y + 4}Q{x - reach * 0.7} {y + 9} {x - reach} {y + 3}z"
            ),
            "#fbfbff",
        )
        for x, y, reach, height in snow
    )


def bridge(x0, y0, x1, y1, sag):
    def deck(t, up=0):
        return (1 - t) * x0 + t * x1, (1 - t) * y0 + t * y1 + 4 * sag * t * (1 - t) - up * (1 - 0.16 * math.sin(math.pi * t))

    def rope(up):
        return "M" + xy(deck(0, up)) + f"Q{num((x0 + x1) / 2)} {num((y0 + y1) / 2 + 2 * sag - up * 0.68)} {xy(deck(1, up))}"

    art = stroke("".join(f"M{xy(deck(i / 17))}L{xy(deck(i / 17, 36))}" for i in range(1, 17)), "#8a7078", 2)
    art += stroke(rope(36), "#7a5f6a", 3.6)
    # Cloths under the deck, the wind takes them a little.
    for i in range(1, 24):
        x, y = deck(i / 24)
        length = (34, 26, 40, 30)[i % 4]
        art += path(
            rounded(
                f"M{x - 6.6} {y}H{x + 6.6}C{x + 7} {y + length * 0.4} {x + 1} {y + length * 0.6} {x + 4} {y + length}L{x - 4}"
                f" {y + length - 5}L{x - 10} {y + length - 1}C{x - 12} {y + length * 0.6} {x - 5} {y + length * 0.4} {x - 6.6} {y}z"
            ),
            CLOTHS[i % 6],
        )
    for i in range(1, 17):
        x, y = deck((i + 0.5) / 17 if i < 16 else 0.97, 36)
        art += path(rounded(f"M{x - 8} {y + 1}h16l-5 17 -4 -4 -6 3z"), CLOTHS[(i * 2 + 1) % 6])
    art += stroke(rope(0), "#7a5f6a", 9) + stroke(rope(4), "#ffffff", 5) + stroke(rope(38.5), "#ffffff", 2.6)
    for x, y in ((x0, y0), (x1, y1)):
        art += stroke(f"M{x} {y + 12}V{y - 52}", "#7a5660", 11)
        art += stroke(f"M{x - 1.5} {y + 12}V{y - 50}", "#c98a7a", 4.5)
        art += path(f"M{x - 11} {y - 50}Q{x} {y - 66} {x + 11} {y - 50}Q{x} {y - 46} {x - 11} {y - 50}z", "#ffffff")
    return art


def monastery(x, y):
    """White monastery on the ridge: leaning walls, red band, golden roofs under snow."""
    art = ""
    for dx, dy, width, height, windows, rows in ((-104, 0, 84, 82, 4, 2), (100, 0, 92, 96, 4, 3), (0, 0, 130, 128, 6, 4)):
        top_reach = width * 0.42
        art += path(rounded(f"M{dx - width / 2} {dy}L{dx - top_reach} {dy - height}H{dx + top_reach}L{dx + width / 2} {dy}z"), "url(#wall)")
        art += path(
            rounded(f"M{dx + top_reach * 0.5} {dy - height}H{dx + top_reach}L{dx + width / 2} {dy}H{dx + width * 0.3}z"),
            "#8f9cc4",
            fill_opacity=0.35,
        )
        art += path(
            rounded(
                f"M{dx - top_reach - 1} {dy - height + 16}L{dx - top_reach} {dy - height}"
                f"H{dx + top_reach}L{dx + top_reach + 1} {dy - height + 16}z"
            ),
            "#b5606a",
        )
        for j in range(rows):
            art += path(
                "".join(
                    rounded(
                        f"M{dx - top_reach * 0.86 + top_reach * 1.72 * (i + 0.5) / windows - 3.6} {dy - height + 38 + j * 24}v-11h7.2v11z"
                    )
                    for i in range(windows)
                ),
                "#ffdf94" if j != 1 else "#8a7f9c",
            )
        eave = top_reach + 12
        art += roof(dx, dy - height + 1, eave, 24, eave * 0.4, "url(#gold)", "#a8703c", None, up=8, tiles=7, line_width=0.01)
        art += snowcap(dx, dy - height + 1, eave, 24, eave * 0.4, up=8, till=0.5)
    art += roof(0, -152, 34, 26, 8, "url(#gold)", "#a8703c", None, up=9, tiles=5, line_width=0.01)
    art += box(-20, -153, 40, 12, "#ffdf94")
    art += snowcap(0, -152, 34, 26, 8, up=9, till=0.42)
    art += stroke("M0 -182v-16", "#f0c25a", 4)
    for side in (-1, 1):
        for i in range(1, 8):
            top_reach = i / 8
            flag_x = side * (8 + 132 * top_reach)
            flag_y = -184 + 110 * top_reach + 46 * top_reach * (1 - top_reach) * 2
            art += path(rounded(f"M{flag_x - 5} {flag_y}h10l-2 13h-6z"), CLOTHS[i % 6])
    return group(art, x, y)


def needle_cloud(x, y, reach, height):
    """One flat cloud of needles with its load of snow."""

    def arc(radius_x, radius_y, count, dy=0):
        return [
            (x + radius_x * math.cos(math.pi * (1 + i / count)), y + dy + radius_y * math.sin(math.pi * (1 + i / count)))
            for i in range(count + 1)
        ]

    art = path(
        scallop(arc(reach, height, 7), 0.3)
        + rounded(
            f"C{x + reach * 0.9} {y + height * 0.42} {x + reach * 0.3} {y + height * 0.2} {x} {y + height * 0.34}"
            f"C{x - reach * 0.4} {y + height * 0.5} {x - reach * 0.94} {y + height * 0.34} {x - reach} {y}z"
        ),
        "url(#pine)",
        "#4f7484",
        2.6,
    )
    art += stroke(
        "".join(rounded(f"M{x + reach * t} {y + height * 0.06}l{reach * 0.05} {height * 0.2}") for t in (-0.7, -0.42, -0.1, 0.24, 0.54)),
        "#4f7484",
        2,
        stroke_opacity=0.5,
    )
    lip = [(x + reach * t, y - height * (0.3 + 0.1 * (i % 2))) for i, t in enumerate((0.93, 0.55, 0.14, -0.28, -0.64, -0.93))]
    return art + path(
        scallop(arc(reach * 0.95, height * 0.94, 6, -height * 0.3), 0.32) + onward(scallop(lip, -0.3)) + "z", "url(#snow)", LINE, 2
    )


def pine(x, foot, height, lean):
    """Mountain pine: the wind has bent its trunk, snow lies on every bough."""

    def on_trunk(t):
        return lean * (1.5 * t * t - 0.5 * t**3) - lean * 0.5 * math.sin(math.pi * t) * 0.8, -height * t

    trunk = smooth([on_trunk(i / 6) for i in range(7)])
    boughs = ((0.98, 0, 0.3, 0.13), (0.74, -0.34, 0.3, 0.12), (0.66, 0.36, 0.27, 0.11), (0.46, -0.26, 0.25, 0.1), (0.4, 0.44, 0.3, 0.11))
    branches = "".join(
        f"M{xy(on_trunk(t - 0.14))}Q{num(on_trunk(t)[0] + aside * height * 0.4)}"
        f" {num(-height * (t - 0.08))} {num(on_trunk(t)[0] + aside * height)} {num(-height * t)}"
        for t, aside, _, _ in boughs
    )
    art = stroke(trunk, LINE, height * 0.066 + 5) + stroke(branches, LINE, 8)
    art += stroke(trunk, "#c99a8c", height * 0.066) + stroke(branches, "#c99a8c", 3.6)
    art += "".join(
        needle_cloud(on_trunk(t)[0] + aside * height, -height * t, height * reach, height * thickness)
        for t, aside, reach, thickness in boughs[::-1]
    )
    return group(art + path("M-40 6C-30 -8 -10 -12 4 -10C20 -12 36 -4 44 6z", "#ffffff", LINE, 2.2), x, foot)


def stone_lamp(x, scale=1):
    """Stone lamp by the path."""
    art = path("M-22 4L-16 -10H16L22 4z", "url(#stone)", LINE, 2.6)
    art += path("M-8 -10L-7 -52H7L8 -10z", "url(#stone)", LINE, 2.6)
    art += path("M-24 -52H24L18 -62H-18z", "url(#stone)", LINE, 2.6)
    art += dot(0, -78, 44, "url(#glow)")
    art += path("M-17 -62V-92H17V-62z", "url(#lit)", "#a5707c", 2.6)
    art += stroke("M0 -62V-92M-17 -77H17", "#c98f6c", 2)
    art += path("M-34 -90Q-14 -96 0 -114Q14 -96 34 -90Q0 -84 -34 -90z", "url(#stone)", LINE, 2.6)
    art += path("M-28 -93Q-14 -104 -6 -116Q0 -124 6 -116Q14 -104 28 -93Q18 -90 12 -95Q4 -88 -4 -95Q-14 -89 -28 -93z", "#ffffff", LINE, 2)
    return group(art, x, PATH, scale)


def cairn(x):
    art = ""
    for dx, dy, reach, height in ((-16, 0, 28, 22), (22, 0, 26, 20), (2, -18, 32, 20), (-2, -36, 24, 18), (2, -52, 16, 14)):
        art += path(
            f"M{dx - reach} {dy}C{dx - reach - 3} {dy - height * 0.7:.1f} {dx - reach * 0.6:.1f} {dy - height} {dx} {dy - height}"
            f"C{dx + reach * 0.7:.1f} {dy - height} {dx + reach + 3} {dy - height * 0.6:.1f} {dx + reach} {dy}"
            f"Q{dx} {dy + 5} {dx - reach} {dy}z",
            "url(#stone)",
            LINE,
            2.4,
        )
    art += path("M-18 -63Q0 -78 20 -63Q10 -58 2 -62Q-8 -57 -18 -63z", "#ffffff", LINE, 2)
    art += stroke("M2 -64V-128", LINE, 5)
    for side in (-1, 1):
        art += stroke(f"M2 -124Q{2 + side * 50} -80 {2 + side * 110} -8", LINE, 2)
        for i in range(1, 6):
            t = i / 6
            flag_x = bent(2, 2 + side * 50, 2 + side * 110, t)
            flag_y = bent(-124, -80, -8, t)
            art += path(rounded(f"M{flag_x - 7} {flag_y}h14l-3 18 -4 -4 -5 4z"), CLOTHS[(i + (side > 0)) % 6], LINE, 1.8)
    return group(art + path("M-52 6C-40 -8 -18 -10 0 -8C22 -10 44 -6 56 6z", "#ffffff", LINE, 2.2), x, PATH)


def yak(x, scale=1, flip=False):
    """Lies in the snow and waits for better weather."""
    art = path("M-74 0C-86 -40 -64 -70 -30 -72C-14 -84 10 -82 22 -68C40 -66 52 -54 54 -38L62 0z", "url(#wool)", "#8a6a70", 2.8)
    art += path(
        scallop(points("64 0, 50 4, 36 0, 22 4, 8 0, -6 4, -20 0, -34 4, -48 0, -62 4, -76 0"), 0.5) + "C-60 -22 40 -26 64 0z",
        "#b98f86",
        "#8a6a70",
        2.4,
    )
    art += path(
        "M40 -34C32 -56 44 -70 62 -70C82 -70 92 -56 88 -38C86 -20 78 -12 66 -12C52 -12 44 -20 40 -34z", "url(#wool)", "#8a6a70", 2.8
    )
    art += path("M56 -24C56 -36 86 -36 85 -24C84 -12 58 -12 56 -24z", "#f6dcc8", "#8a6a70", 2.2)
    art += dot(64, -25, 2, "#6b5060")
    art += dot(77, -25, 2, "#6b5060")
    art += stroke("M50 -46q5 4 10 0M74 -46q5 4 10 0", "#6b5060", 2.8)
    art += path(
        "M46 -60C30 -62 26 -76 34 -86C36 -76 44 -70 54 -70zM80 -64C96 -66 100 -80 92 -90C90 -80 84 -74 74 -72z", "#fbefdc", "#8a6a70", 2.4
    )
    art += path(scallop([(78, -58), (66, -52), (54, -58)], 0.5) + "Q58 -78 68 -76Q78 -74 78 -58z", "#b98f86", "#8a6a70", 2.2)
    art += path(
        "M-70 -54C-56 -80 -30 -82 -24 -80C-10 -90 12 -88 22 -72C12 -64 6 -72 -4 -66C-16 -60 -24 -70 -34 -62C-46 -56 -56 -64 -70 -54z",
        "#ffffff",
        LINE,
        2.2,
    )
    art += path("M-36 -56L-30 -18H6L8 -56z", "#e2705c", "#9a4a4c", 2.4)
    art += stroke("M-34 -46H8M-32 -28H7", "#f6cf7a", 3)
    return group(art, x, PATH, -scale if flip else scale, scale_y=scale)


def hut(x):
    art = path("M-92 4V-76H92V4z", "url(#timber)", "#8a6a70", 2.8)
    art += stroke("M-92 -58H92M-92 -40H92M-92 -22H92", "#b98f80", 2.2)
    art += dot(-50, -40, 58, "url(#glow)")
    art += path("M-68 -24V-58H-32V-24z", "url(#lit)", "#8a6a70", 2.8)
    art += stroke("M-50 -24V-58M-68 -41H-32", "#c98f6c", 2.2)
    art += path("M10 4V-50Q10 -60 20 -60H48Q58 -60 58 -50V4z", "#e2705c", "#9a4a4c", 2.8)
    art += stroke("M34 4V-60", "#9a4a4c", 2)
    art += dot(28, -26, 2.6, "#f6cf7a")
    art += path("M50 -110V-158H78V-110", "url(#stone)", LINE, 2.8)
    art += path("M46 -156Q64 -172 82 -156Q64 -152 46 -156z", "#ffffff", LINE, 2.2)
    art += path(
        "M60 -170C46 -188 74 -198 62 -218C54 -232 78 -240 74 -256C90 -240 88 -228 78 -216C70 -202 90 -188 72 -170z",
        "#ffffff",
        fill_opacity=0.55,
    )
    art += roof(0, -74, 124, 66, 62, "url(#tile)", "#5a6b94", None, tiles=11, line_width=2.8)
    art += snowcap(0, -76, 128, 74, 66, up=14, till=0.86, drop=0.42, fill="url(#snow)", line=LINE, line_width=2.6)
    icicles = "".join(
        f"M{dx - 5} -70L{dx} {-70 + length}L{dx + 5} -70z"
        for dx, length in ((-104, 20), (-84, 30), (-62, 16), (-16, 24), (6, 14), (74, 26), (94, 18))
    )
    art += path(icicles, "#e4f6fb", "#7fb0cc", 1.8)
    art += path(
        "M-130 6C-116 -20 -96 -24 -80 -14C-66 -12 -50 -4 -44 6zM66 6C74 -14 96 -22 112 -14C124 -10 132 0 134 6z", "#ffffff", LINE, 2.4
    )
    return group(lantern(108, -76, 0.86, glow="url(#glow)") + art, x, PATH)


def gate(x):
    """The pass itself."""
    art = bar("M-70 6V-140M70 6V-140", "#9a4a4c", "#e88a72", 13, share=0.45)
    art += bar("M-96 -118H96", "#9a4a4c", "#e88a72", 11, share=0.45)
    art += path("M-112 -146Q0 -160 112 -146L106 -132Q0 -142 -106 -132z", "url(#tile)", "#5a6b94", 2.6)
    art += path(
        "M-118 -146C-90 -164 -50 -168 0 -170C50 -168 90 -164 118 -146C104 -142 96 -150 84 -144C70 -140 60 -152 44 -146"
        "C28 -142 16 -154 0 -148C-18 -142 -30 -154 -46 -147C-62 -142 -74 -152 -88 -145C-100 -142 -108 -150 -118 -146z",
        "#ffffff",
        LINE,
        2.4,
    )
    art += stroke("M-92 -124Q-40 -130 -8 -124M10 -124Q50 -130 90 -124", "#ffffff", 5)
    for i, dx in enumerate((-48, -29, -10, 10, 29, 48)):
        art += path(
            f"M{dx - 8} -112h16C{dx + 8} -96 {dx + 3} -90 {dx + 6} {-72 - i % 2 * 8}l-8 -5 -8 4C{dx - 13} -92 {dx - 7} -98 {dx - 8} -112z",
            CLOTHS[i],
            LINE,
            2,
        )
    return group(art + path("M-92 8C-84 -10 -60 -12 -46 8zM48 8C58 -12 84 -12 94 8z", "#ffffff", LINE, 2.2), x, PATH)


def wood(outline, width):
    return cord(outline, "#3c3048", width, "#7d6476", num(width * 0.42))


def flowers(places):
    return "".join(use("bu" if scale < 0.5 else "bl", x, y, 1 if scale < 0.5 else scale, angle=angle) for x, y, scale, angle in places)


def shoot():
    """Young plum shoots, stones under snow."""
    return wood("M0 4C2 -12 -8 -22 -4 -42M-2 -14C6 -24 16 -26 20 -38M-5 -26C-12 -32 -20 -32 -24 -40", 5) + flowers(
        (
            (-4, -44, 1.1, 0),
            (21, -38, 0.95, 30),
            (-24, -40, 0.9, 10),
            (9, -25, 0.9, 50),
            (-9, -22, 0.8, 20),
            (12, -45, 0.4, 0),
            (-15, -50, 0.4, 0),
        )
    )


def stone():
    return (
        ellipse(0, 1, 36, 5, "#53658f", fill_opacity=0.25)
        + group(shoot(), 21, -6, 0.52, angle=12)
        + path("M-26 0C-30 -14 -20 -24 -4 -25C14 -26 30 -16 27 0z", "url(#rock)", FRONT_EDGE, 2.6)
        + path(
            "M-25 -9C-24 -24 -12 -32 0 -32C16 -32 27 -22 27 -10C20 -6 16 -13 8 -9C0 -5 -6 -13 -13 -8C-18 -5 -21 -8 -25 -9z",
            "url(#snow)",
            FRONT_EDGE,
            2.4,
        )
    )


def bough():
    """Old plum branch in flower, snow along its back."""
    art = wood(
        "M-60 34C-30 56 -34 78 -10 96M-128 16C-124 44 -104 56 -100 84"
        "M36 40C70 20 104 28 130 6C140 -2 150 -20 152 -34M92 62C120 56 140 66 176 50M-20 36C4 14 10 -4 34 -24",
        7,
    )
    art += wood("M-222 -44C-184 8 -110 30 -30 36C30 40 84 52 126 92", 12)
    for twig in (
        "M-200 -26C-168 6 -120 21 -72 26",
        "M-52 27C-10 32 24 34 54 42",
        "M52 26C78 18 100 22 122 8",
        "M112 54C130 54 146 58 164 50",
    ):
        art += cord(twig, FRONT_EDGE, 12, "#ffffff", 7.4)
    return art + flowers(
        (
            (-100, 86, 1.3, 0),
            (-116, 52, 1.1, 20),
            (-84, 70, 0.4, 0),
            (-10, 98, 1.35, 10),
            (-32, 72, 1.1, 40),
            (8, 84, 0.4, 0),
            (-62, 50, 1.2, 0),
            (126, 94, 1.35, 20),
            (104, 70, 1.1, 0),
            (140, 80, 0.4, 0),
            (178, 50, 1.25, 30),
            (150, 66, 1, 0),
            (190, 62, 0.4, 0),
            (132, 2, 1.2, 0),
            (150, -14, 1, 0),
            (84, 26, 1, 30),
            (30, 56, 1.15, 10),
            (12, 8, 1.2, 0),
            (-160, 14, 1.15, 30),
            (-140, 34, 0.4, 0),
            (-186, -6, 1, 0),
            (62, 60, 0.4, 0),
        )
    )
