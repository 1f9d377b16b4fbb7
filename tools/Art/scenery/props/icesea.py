"""The things that the ice sea is made of."""
import math

from scenery.shapes import bar, lantern, roof, snowcap
from scenery.svg import WIDTH, bent, box, capsule, circle_path, cord, dot, ellipse, group, num, path, points, rounded, smooth, spline
from scenery.svg import stroke, walk

EDGE = 446
LINE = "#7795b8"


def stars(rng, count, low, full=1):
    return "".join(
        circle_path(rng.uniform(4, WIDTH - 4), 10 + rng.random() ** 1.4 * low, rng.choice((1, 1, 1.3, 1.8)) * full) for _ in range(count)
    )


def curtain(rng, course, tall, fill, count=64):
    """Northern light: upright strips along a winding line, each fading upwards."""
    art = ""
    for i in range(count):
        (x0, y0), (x1, y1) = (course(i / count), course((i + 1) / count))
        height = tall(i / count) * rng.uniform(0.82, 1.12)
        overlap = 0.35 if x1 >= x0 else -0.35
        art += (
            '<path d="'
            f'M{num(x0 - overlap)} {num(y0)}L{num(x1 + overlap)} {num(y1)}V{num(y1 - height)}H{num(x0 - overlap)}z" fill="{fill}"/>'
        )
    return art


def deckhouse(cx, y, width, height, bays, roof_height, up=9, ridge_share=0.5):
    """One storey of the palace: lit hall, red posts, swept roof under snow."""
    art = box(cx - width / 2, y - height, width, height, "url(#hall)")
    art += path(
        "".join(
            rounded(
                f"M{cx - width / 2 + width * (i + 0.5) / bays - width / bays * 0.3} {y - 2}v{-height * 0.62}"
                f"q{width / bays * 0.3} {-height * 0.2} {width / bays * 0.6} 0v{height * 0.62}z"
            )
            for i in range(bays)
        ),
        "#fff6c8",
    )
    art += stroke("".join(rounded(f"M{cx - width / 2 + width * i / bays} {y}V{y - height}") for i in range(bays + 1)), "#b25658", 3.2)
    art += stroke(rounded(f"M{cx - width / 2} {y - height + 3}h{width}"), "#b25658", 4)
    eave = width / 2 + width * 0.1 + 8
    ridge = eave * ridge_share
    return (
        art
        + roof(cx, y - height + 1, eave, roof_height, ridge, "url(#tile)", "#52659b", None, up=up, line_width=0.01)
        + snowcap(cx, y - height + 1, eave, roof_height, ridge, up=up)
    )


def ship():
    hull = "M-266 -112C-246 -66 -214 -60 -170 -58H126L138 -96H256C256 -50 244 -8 214 26H-176C-216 0 -252 -52 -266 -112z"
    art = stroke("M-186 -50V-216M100 -50V-196", "#6d5f86", 7)
    art += stroke("M-236 -196H-138M-226 -150H-146M62 -176H140", "#6d5f86", 4)
    # Furled sails under snow, lamps along the stays.
    for x, y, reach in ((-186, -190, 52), (-186, -144, 44), (100, -170, 42)):
        art += path(capsule(x - reach, y, 2 * reach, 8), "#c98a92")
        art += stroke("".join(f"M{num(x - reach + 2 * reach * i / 5)} {y - 8}q5 8 0 16" for i in range(1, 5)), "#8b5378", 2)
        art += path(
            rounded(
                f"M{x - reach - 7} {y - 3}Q{x - reach} {y - 15} {x} {y - 15}Q{x + reach} {y - 15} {x + reach + 7} {y - 3}"
                f"Q{x + reach * 0.5} {y + 2} {x} {y - 3}Q{x - reach * 0.5} {y + 2} {x - reach - 7} {y - 3}z"
            ),
            "#f4fbff",
        )
    stay = ((-186, -216, -26, -236), (-186, -214, -262, -116), (-26, -236, 100, -196), (100, -196, 196, -170))[:4]
    lamps = ""
    for x0, y0, x1, y1 in stay:
        bend_x, bend_y = (x0 + x1) / 2, (y0 + y1) / 2 + 14
        art += stroke(rounded(f"M{x0} {y0}Q{bend_x} {bend_y} {x1} {y1}"), "#7c83ad", 1.8)
        count = max(3, int(math.dist((x0, y0), (x1, y1)) / 24))
        for i in range(1, count):
            t = i / count
            lamp_x = bent(x0, bend_x, x1, t)
            lamp_y = bent(y0, bend_y, y1, t) + 4
            lamps += dot(lamp_x, lamp_y, 10, "url(#glow)") + dot(lamp_x, lamp_y, 3.3, "#ffeaa6")
    art += ellipse(-20, -120, 270, 130, "url(#warm)")
    art += deckhouse(-28, -56, 226, 38, 8, 24, ridge_share=0.72) + deckhouse(-28, -114, 154, 32, 6, 20, up=8, ridge_share=0.68)
    art += deckhouse(-28, -162, 88, 28, 4, 36, up=11, ridge_share=0.36)
    art += stroke("M-28 -224v-18", "#f4cf7a", 3.4)
    art += dot(-28, -232, 5, "#f4cf7a")
    art += deckhouse(198, -94, 92, 30, 4, 34, up=11, ridge_share=0.4)
    # Hull: gold rails, two rows of lit ports, phoenix at the bow.
    art += path(
        "M-262 -108C-282 -124 -286 -150 -272 -166C-262 -178 -244 -174 -242 -160"
        "L-226 -154 -243 -150C-246 -138 -262 -142 -258 -122C-254 -104 -232 -84 -212 -72L-236 -70z",
        "#f0c77a",
    )
    art += dot(-255, -160, 3, "#7a4a5c")
    art += path("M-268 -170C-284 -182 -282 -196 -276 -202C-274 -192 -266 -188 -260 -174z", "#e58a66")
    art += path(hull, "url(#hull)")
    art += stroke("M-256 -94C-238 -58 -210 -48 -170 -46H132L146 -84H254", "#f4cf8a", 5)
    art += stroke("M-234 -52C-216 -24 -200 -18 -172 -17H234", "#e0a483", 3, stroke_opacity=0.7)
    art += path("".join(f"M{x} -25v-11q6 -6 12 0v11z" for x in range(-190, 230, 30)), "#ffe9a4")
    art += path("".join(f"M{x} 3v-9q5 -5 10 0v9z" for x in range(-176, 216, 30)), "#ffdf9c")
    art += path("".join(f"M{x} -57v-10q5 -5 10 0v10z" for x in range(156, 246, 22)), "#ffe9a4")
    art += stroke("M-166 -59H124", "#f4fbff", 6) + stroke("M140 -97H254", "#f4fbff", 6)
    return art + lamps


def floe(x, y, width, height, cut=0.4):
    """Far block of ice: lit side, shaded side."""
    peak_x = x - width * 0.5 + width * cut
    return (
        path(
            rounded(
                f"M{x - width * 0.62} {y}L{x - width * 0.4} {y - height * 0.62}L{peak_x} {y - height}"
                f"L{x + width * 0.3} {y - height * 0.72}L{x + width * 0.62} {y}z"
            ),
            "url(#berg)",
        )
        + path(
            rounded(
                f"M{peak_x} {y - height}L{x + width * 0.3} {y - height * 0.72}L{x + width * 0.62} {y}"
                f"H{x + width * 0.06}L{peak_x + width * 0.1} {y - height * 0.5}z"
            ),
            "#7fabca",
            fill_opacity=0.5,
        )
        + path(
            rounded(f"M{x - width * 0.4} {y - height * 0.62}L{peak_x} {y - height}L{peak_x + width * 0.03} {y - height * 0.74}z"),
            "#ffffff",
            fill_opacity=0.75,
        )
    )


def block(x, y, width, height, peak=0.4):
    peak_x = -width * 0.5 + width * peak
    art = path(
        rounded(f"M{-width * 0.6} 0L{-width * 0.46} {-height * 0.6}L{peak_x} {-height}L{width * 0.36} {-height * 0.7}L{width * 0.6} 0z"),
        "url(#block)",
        LINE,
        2.4,
    )
    art += path(
        rounded(
            f"M{peak_x} {-height}L{width * 0.36} {-height * 0.7}L{width * 0.6} 0H{width * 0.1}L{peak_x + width * 0.1} {-height * 0.46}z"
        ),
        "#a9cbe2",
        fill_opacity=0.6,
    )
    art += stroke(rounded(f"M{-width * 0.4} {-height * 0.5}L{peak_x - 2} {-height * 0.84}"), "#ffffff", 3)
    return group(art, x, y)


def lamppost(x, height=96, flip=False):
    art = bar(f"M0 4V{-height}Q0 {-height - 14} 16 {-height - 14}", "#6a6488", "#b9b3cf", 6)
    art += path("M-14 4Q0 -14 14 4z", "#fbfeff", LINE, 2.2)
    art += stroke(f"M-5 {-height - 8}Q2 {-height - 23} 18 {-height - 19}", "#fbfeff", 4)
    art += lantern(17, -height - 12, 0.9, glow="url(#glow)")
    return group(art, x, EDGE, -1 if flip else 1, scale_y=1)


def seal(x, y, scale=1, flip=False):
    art = path(
        "M-50 0C-62 -10 -66 -20 -74 -22C-66 -8 -70 0 -64 2z"
        "M-56 1C-40 -24 -8 -26 10 -34C14 -50 36 -54 42 -40C46 -30 40 -24 38 -14C36 -4 28 2 20 2z",
        "url(#seal)",
        "#7688a6",
        2.4,
    )
    art += path("M4 -8C10 2 4 8 -8 8C-10 2 -8 -4 4 -8z", "#c3cfde", "#7688a6", 2)
    return group(
        art
        + dot(32, -39, 2.2, "#4b5674")
        + stroke("M41 -35q4 0 3 3M36 -30l12 -1M36 -27l11 3", "#7688a6", 1.6)
        + stroke("M-30 -14C-14 -20 0 -20 8 -25", "#ffffff", 3),
        x,
        y,
        -scale if flip else scale,
        scale_y=scale,
    )


def anchor(x):
    """Left behind when the sea stood still."""
    art = stroke("M0 6V-150M-46 -128H46", "#5d6c92", 17)
    art += stroke("M-2 6V-150M-46 -130H46", "#a3b3cf", 8)
    art += dot(0, -166, 17, "none", stroke="#5d6c92", stroke_width=11)
    art += dot(0, -166, 17, "none", stroke="#a3b3cf", stroke_width=5)
    art += stroke("M-88 -54C-78 -10 -40 6 0 6C40 6 78 -10 88 -54", "#5d6c92", 17)
    art += stroke("M-88 -56C-78 -12 -40 3 0 3C40 3 78 -12 88 -56", "#a3b3cf", 8)
    art += path("M-104 -44L-92 -86 -66 -52zM104 -44L92 -86 66 -52z", "#a3b3cf", "#5d6c92", 3)
    art += path(
        "M-54 -136Q0 -148 54 -136Q50 -130 0 -132Q-50 -130 -54 -136zM-16 -184Q0 -194 16 -184Q10 -178 0 -180Q-10 -178 -16 -184z",
        "#fbfeff",
        LINE,
        2,
    )
    art += path("M-40 -120l4 26 5 -26zM-26 -120l3 16 4 -16zM28 -120l4 30 5 -30zM42 -120l3 14 3 -14z", "#e6f6fd", LINE, 1.8)
    art = (
        group(art, 0, 0, angle=9)
        + path("M-80 8C-70 -20 -40 -26 -16 -22C10 -34 50 -26 66 -12Q82 -8 92 8z", "#fbfeff", LINE, 2.4)
        + stroke("M-50 -10q16 -6 30 -2M14 -16q20 -4 34 4", "#c3dcea", 3)
    )
    return group(art, x, EDGE)


def fishers(x):
    """Tent over a hole in the ice, catch hung up beside it."""
    art = path("M-86 4C-84 -56 -44 -104 0 -112C44 -104 84 -56 86 4z", "url(#felt)", "#7a6a8c", 2.8)
    art += stroke("M0 -112C-30 -80 -44 -40 -46 4M0 -112C30 -80 44 -40 46 4", "#b49aa8", 2.2)
    art += path("M-26 4C-28 -34 -16 -58 0 -62C16 -58 28 -34 26 4z", "#ffe39c", "#a8705a", 2.6)
    art += path("M26 4C28 -34 16 -58 0 -62C22 -52 30 -20 46 4z", "#d98a78", "#a8605a", 2.4)
    art += path(
        "M-46 -84C-24 -108 -12 -118 0 -120C14 -118 26 -106 46 -82C30 -84 26 -72 14 -80C6 -70 -8 -74 -14 -82C-26 -72 -34 -80 -46 -84z",
        "#fbfeff",
        LINE,
        2.2,
    )
    art += stroke("M-8 -118L8 -134M8 -118L-8 -134", "#7a6a8c", 4)
    art += bar("M104 4V-82M178 4V-82M98 -76H184", "#6a6488", "#b9b3cf", 6)
    for i, dx in enumerate((116, 134, 152, 168)):
        art += path(
            f"M{dx} -74C{dx - 8} -62 {dx - 7} -48 {dx} -42L{dx - 6} -32H{dx + 6}L{dx} -42C{dx + 7} -48 {dx + 8} -62 {dx} -74z",
            ("#9fc3d3", "#f0b9a8")[i % 2],
            "#70809c",
            2,
        )
    art += stroke("M98 -80Q140 -88 184 -80", "#fbfeff", 4)
    return group(lantern(-62, -66, 0.8, glow="url(#glow)") + art, x, EDGE)


def shards(x, y, scale, kind=0):
    """Splinters of ice standing together."""
    art = ""
    for dx, height, width, lean in (
        ((-20, 24, 15, -9), (18, 28, 16, 8), (-2, 38, 19, -2)),
        ((-16, 30, 16, -8), (16, 22, 15, 10), (1, 27, 16, 4)),
    )[kind]:
        art += path(
            f"M{dx - width * 0.5:.1f} 0L{dx - width * 0.5 + lean * 0.7:.1f} {-height * 0.7:.1f}L{dx + lean} {-height}"
            f"L{dx + width * 0.5 + lean * 0.7:.1f} {-height * 0.62:.1f}L{dx + width * 0.5:.1f} 0z",
            "url(#shard)",
            "#4f7ba6",
            2.4,
        )
        art += path(
            f"M{dx + lean} {-height}L{dx + width * 0.5 + lean * 0.7:.1f} {-height * 0.62:.1f}"
            f"L{dx + width * 0.5:.1f} 0H{dx + 1}L{dx + lean * 0.7 + 1:.1f} {-height * 0.6:.1f}z",
            "#5f9cc4",
            fill_opacity=0.5,
        )
        art += stroke(
            f"M{dx - width * 0.2 + lean * 0.4:.1f} {-height * 0.3:.1f}L{dx - width * 0.2 + lean * 0.7:.1f} {-height * 0.66:.1f}",
            "#ffffff",
            2.4,
        )
    return group(ellipse(0, 1, 36, 5, "#5f86ac", fill_opacity=0.25) + art, x, y, scale)


def frozen_rope():
    line = points("-200 -30, -140 22, -70 46, 0 52, 70 46, 140 22, 200 -30")
    roots = walk(spline(line, step=3), 15)
    icicles = ""
    for i, (x, y) in enumerate(roots[1:-1]):
        length = (20, 34, 16, 42, 24, 52, 18)[i % 7]
        icicles += rounded(f"M{x - 6.5} {y + 1}Q{x - 2} {y + length * 0.5} {x} {y + length}Q{x + 2} {y + length * 0.5} {x + 6.5} {y + 1}z")
    art = path(icicles, "url(#drip)", "#4a78a4", 2.2)
    art += cord(smooth(line), "#3d4a78", 11, "#8a93bd", 6)
    art += stroke(smooth([(x, y - 4) for x, y in line]), "#fbfeff", 5.5)
    return lantern(-96, 38, 1.15, glow="url(#glow)", line="#7d2430") + lantern(92, 39, 1.25, glow="url(#glow)", line="#7d2430") + art
