"""the desert inn: noon, shimmering heat, a ship stranded in the dunes"""
import math
import random

from scenery.shapes import lantern, leaf, lens, roof
from scenery.svg import H, W, circle_path, ellipse, group, linear, num, path, radial, save, scallop, smooth, wrap

SAND = 446


def wave(x0, x1, y, a, l):
    d = f"M{num(x0)} {num(y)}"
    x = x0
    s = 1
    while x < x1:
        d += f"q{num(l/2)} {num(-a*s)} {num(l)} 0"
        x += l
        s = -s
    return d


def sky():
    r = random.Random(2)
    defs = linear("air", [(0, "#4fa3b8"), (0.25, "#86c4c8"), (0.55, "#c9e2cf"), (0.8, "#f6efcf"), (1, "#fff3d0")], 0, 0, 0, 400, True)
    defs += radial("halo", [(0, "#ffffff", 1), (0.2, "#fffbe0", 0.75), (0.5, "#fff3c0", 0.3), (1, "#fff3c0", 0)])
    b = f'<rect width="{W}" height="{H}" fill="url(#air)"/>\n'
    b += wrap(ellipse(92, 196, 290, 260, "url(#halo)"), -200, 390) + "\n"
    # rings of heat about the sun
    b += wrap(
        "".join(
            f'<circle cx="92" cy="196" r="{a}" fill="none" stroke="#fffbe4" stroke-width="{c}" stroke-opacity="{o}"/>'
            for a, c, o in ((74, 5, 0.6), (104, 4, 0.42), (140, 3, 0.3), (182, 2.4, 0.2))
        ),
        -100,
        290,
    )
    b += '<circle cx="92" cy="196" r="47" fill="#fffef6"/>\n'
    # thin high streaks, and one bird of prey turning
    for x, y, w in ((300, 92, 190), (620, 150, 150), (980, 110, 230), (1250, 176, 170), (820, 212, 160), (1080, 250, 200)):
        b += wrap(path(lens(x, y, w, 5) + lens(x + w * 0.5, y + 9, w * 0.6, 3), "#fdfbe8", fill_opacity=0.6), x - w, x + w * 1.2)
    b += path("M880 168q20 -12 34 -1q3 -6 8 0q15 -10 35 3q-20 -2 -32 8l-4 9 -6 -9q-14 -10 -35 -10z", "#7f8f88", fill_opacity=0.85)
    o = ""
    for k in range(9):
        o += wave(-40, W + 60, 296 + k * 13, 2.2 + k * 0.2, 50 if k % 2 else 75)
    b += path(o, "none", "#fffdf0", 2.4, stroke_opacity=0.45)
    save("inn-1-sky", defs, b, "white noon sun with its rings, air that trembles over the horizon")


def dune(x, y, w, h, lean=0.12):
    """a crescent: lit back to the left, shaded slip face to the right"""
    tx = x + w * lean
    base = y
    lit = (
        f"M{num(x-w)} {num(base)}C{num(x-w*.6)} {num(base-h*.1)} {num(x-w*.3)} {num(base-h*.92)} {num(tx)} {num(base-h)}C{num(tx+w*.2)}"
        f" {num(base-h*.75)} {num(tx+w*.5)} {num(base-h*.2)} {num(x+w)} {num(base)}V470H{num(x-w)}z"
    )
    sh = (
        f"M{num(tx)} {num(base-h)}C{num(tx+w*.2)} {num(base-h*.75)} {num(tx+w*.5)} {num(base-h*.2)} {num(x+w)} {num(base)}V470"
        f"H{num(x+w*.2)}C{num(tx-w*.2)} {num(base-h*.1)} {num(tx-w*.16)} {num(base-h*.34)} {num(tx+w*.03)} {num(base-h*.56)}"
        f"C{num(tx+w*.1)} {num(base-h*.7)} {num(tx+w*.04)} {num(base-h*.9)} {num(tx)} {num(base-h)}z"
    )
    o = path(lit, "url(#lit)") + path(sh, "url(#shade)")
    o += path(
        "".join(
            f"M{num(x-w*(.74-.1*i))} {num(base-h*(.08+.16*i))}Q{num(x-w*(.4-.08*i))} {num(base-h*(.14+.17*i))} {num(x-w*(.2-.09*i))}"
            f" {num(base-h*(.3+.17*i))}"
            for i in range(4)
        ),
        "none",
        "#fff6da",
        2.4,
        stroke_opacity=0.6,
    )
    return o


def wreck(s=1):
    """ribs and one mast of a ship the desert has not given back"""
    o = path(
        (
            "M-70 0C-76 -26 -66 -52 -50 -66M-40 0C-46 -26 -36 -46 -22 -58M-10 0C-14 -22 -6 -40 6 -50M20 0C18 -20 24 -34 34 -44M48 0C48 -16"
            " 54 -28 62 -36"
        ),
        "none",
        "#b89a80",
        8,
    )
    o += (
        path("M-86 0C-60 -12 40 -14 92 -30", "none", "#b89a80", 7)
        + path("M-4 -10L16 -138M-18 -104L44 -94", "none", "#b89a80", 6)
        + path("M16 -134C34 -128 50 -134 62 -126C50 -122 40 -114 14 -118z", "#d99a78")
        + path("M-14 -100C-10 -80 10 -72 14 -52L34 -62C30 -76 38 -84 40 -92z", "#f0dfc0", fill_opacity=0.9)
    )
    return o


def anchor():
    """as tall as a tower, its ring in the sky"""
    o = path("M0 -14V-196", "none", "#8ba09c", 19) + path("M-98 -68C-84 -12 -40 4 0 4C40 4 84 -12 98 -68", "none", "#8ba09c", 19)
    o += (
        path("M-98 -104L-128 -56 -72 -52zM98 -104L128 -56 72 -52z", "#8ba09c")
        + path("M-62 -164H62", "none", "#a98f6e", 15)
        + path("M-62 -167H62", "none", "#d3bb92", 4)
    )
    o += '<circle cx="0" cy="-216" r="22" fill="none" stroke="#8ba09c" stroke-width="11"/>' + path(
        "M-5 -20V-192M-94 -62C-80 -14 -42 -4 -4 -3M-12 -232a20 20 0 0 0 -8 10", "none", "#dfe6d2", 4, stroke_opacity=0.75
    )
    o += path("M20 -216C70 -206 70 -130 104 -120C130 -112 128 -60 150 -20", "none", "#c0a47c", 8) + path(
        "M20 -216C70 -206 70 -130 104 -120C130 -112 128 -60 150 -20", "none", "#e8d3a8", 3, stroke_dasharray="7 9"
    )
    return o


def hills():
    defs = linear("lit", [(0, "#f5d08f"), (0.55, "#f9dda8"), (1, "#fdf0d0")], 0, 240, 0, 430, True) + linear(
        "shade", [(0, "#cf9870"), (0.5, "#e3b78c"), (1, "#fae6c2")], 0, 250, 0, 424, True
    )
    defs += (
        linear("mesa", [(0, "#d3b6a2"), (1, "#f4dfbe")], 0, 236, 0, 350, True)
        + linear("mir", [(0, "#b9dcd6", 0.0), (0.4, "#b9dcd6", 0.85), (1, "#dcebd8", 0.2)])
        + linear("haze", [(0, "#fff3d4", 0), (0.5, "#fff3d4", 0.3), (1, "#fff5da", 0.9)], 0, 340, 0, 446, True)
    )
    b = ""
    # table mountains, far away, their feet lost in the trembling air
    for x, h, w in ((20, 62, 92), (130, 40, 60), (700, 70, 84), (812, 48, 70), (1160, 78, 60), (1262, 50, 96)):
        y = 352
        d = (
            f"M{x-w} {y}L{num(x-w*.74)} {num(y-h*.62)}Q{num(x-w*.7)} {num(y-h)} {num(x-w*.56)} {y-h}L{num(x+w*.5)} {num(y-h-3)}"
            f"Q{num(x+w*.68)} {num(y-h)} {num(x+w*.72)} {num(y-h*.6)}L{x+w} {y}z"
        )
        b += wrap(
            path(d, "url(#mesa)")
            + path(
                f"M{num(x-w*.6)} {num(y-h*.62)}H{num(x+w*.58)}M{num(x-w*.68)} {num(y-h*.4)}H{num(x+w*.7)}",
                "none",
                "#fbe9cc",
                3,
                stroke_opacity=0.5,
            ),
            x - w,
            x + w,
        )
    # a lake that is not there
    b += f'<rect y="330" width="{W}" height="26" fill="url(#mir)"/>'
    b += (
        path(
            "".join(
                lens(x, y, w, 2)
                for x, y, w in ((180, 342, 90), (420, 348, 120), (700, 340, 80), (930, 347, 130), (1200, 341, 90), (1400, 348, 90))
            ),
            "#fffdf0",
            fill_opacity=0.9,
        )
        + "\n"
    )
    for q in ((20, 392, 230, 104), (650, 396, 250, 142), (1010, 392, 230, 84), (1330, 396, 250, 150)):
        b += wrap(dune(*q), q[0] - q[2], q[0] + q[2])
    b += "\n" + group(wreck(), 716, 346, 0.84, None, -7) + "\n" + group(anchor(), 1060, 372, 0.84, None, 16)
    for q in ((250, 424, 280, 62), (740, 426, 300, 70), (1110, 424, 250, 56), (1470, 426, 250, 64)):
        b += wrap(dune(*q), q[0] - q[2], q[0] + q[2])
    b += f'<rect y="318" width="{W}" height="150" fill="url(#haze)"/>'
    save("inn-2-hills", defs, b, "dunes, a lake of hot air, an anchor no ship could carry")


L1 = "#8a5f3e"


def win(x, y, r):
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="url(#warm)" stroke="{L1}" stroke-width="3.400"/>' + path(
        f"M{x} {y-r}v{2*r}M{x-r} {y}h{2*r}", "none", "#b98a5c", 2
    )


def pennant(x, y, l, c, line):
    return path(
        f"M{x} {y}C{x+l*.3:.0f} {y-7} {x+l*.6:.0f} {y+8} {x+l} {y+1}C{x+l*.7:.0f} {y+14} {x+l*.4:.0f} {y+8} {x} {y+17}z", c, line, 2.2
    )


def ship():
    """hull of the inn, buried to its waterline; y 0 is the sand"""
    o = ""
    # masts and the sail that is now an awning
    o += (
        path("M-34 -90L-44 -330", "none", L1, 13)
        + path("M-36 -90L-46 -330", "none", "#d3a26c", 5.5)
        + path("M140 -90L148 -236", "none", L1, 10)
        + path("M139 -90L147 -236", "none", "#d3a26c", 4)
    )
    o += pennant(-44, -332, 74, "#e3705a", "#9a3f33") + pennant(148, -238, 50, "#f0c25a", "#a5743a")
    sail = "M-30 -318C30 -312 92 -268 122 -196L128 -150C80 -166 20 -166 -36 -150z"
    o += path(sail, "url(#sail)", "#a5744a", 3)
    o += path(
        "M-31 -276C16 -272 66 -256 92 -238M-33 -234C20 -236 76 -222 112 -206M-35 -192C20 -200 80 -192 124 -176", "none", "#b98350", 4
    ) + path("M-31 -280C16 -276 66 -260 92 -242M-33 -238C20 -240 76 -226 112 -210", "none", "#fff0cc", 2)
    o += path("M10 -262l32 6 -3 24 -32 -5z", "#f0b489", "#b0704a", 2) + path("M58 -218l26 7 -2 22 -26 -6z", "#9cc7bd", "#5d8a84", 2)
    o += path("M-44 -326L-214 -196M-44 -326L240 -160M148 -232L244 -164", "none", "#a5835c", 2.2)
    # drying cloths on the stay
    for a, c, f, l in ((-96, -284, "#f3a98f", "#a8604c"), (-128, -260, "#fbe9c6", "#b09a70"), (-160, -236, "#9cc7bd", "#5d8a84")):
        o += path(f"M{a-13} {c+2}L{a+13} {c-18}L{a+15} {c+20}Q{a} {c+20} {a-11} {c+36}z", f, l, 2.2)
    # stern house
    o += path("M-218 -134V-198H-98V-122z", "url(#wall)", L1, 2.8)
    for a in (-202, -154):
        o += f'<rect x="{a}" y="-184" width="36" height="34" rx="3" fill="url(#warm)" stroke="{L1}" stroke-width="2.600"/>' + path(
            f"M{a+12} -184v34M{a+24} -184v34M{a} -167h36", "none", "#b98a5c", 1.8
        )
    o += path("M-214 -136V-198M-160 -130V-198M-104 -124V-198", "none", "#84362a", 8) + path(
        "M-215 -136V-198M-161 -130V-198M-105 -124V-198", "none", "#d9765a", 3.6
    )
    o += roof(-158, -194, 98, 46, 44, "url(#tile)", "#5d7a74", "#f3d79a", 15, 9, 2.8, "#dcead8")
    # hull
    hull = (
        "M-246 -156C-214 -128 -150 -110 -84 -104H70C136 -106 194 -124 250 -176L268 -172C262 -100 236 -40 206 14H-206C-236 -40 -250 -104"
        " -258 -152z"
    )
    o += path(hull, "url(#hull)", L1, 3.4)
    o += (
        path("M-250 -134C-214 -106 -150 -88 -84 -82H74C140 -84 200 -102 256 -146", "none", L1, 2.2, stroke_opacity=0.7)
        + path("M-252 -146C-214 -118 -150 -100 -84 -94H72C138 -96 196 -114 254 -162", "none", "#c9543e", 9)
        + path("M-252 -149C-214 -121 -150 -103 -84 -97H72C138 -99 196 -117 252 -165", "none", "#f6b08a", 2.4)
    )
    o += path(
        (
            "M-240 -92C-200 -66 -140 -58 -84 -56H80C140 -58 196 -70 246 -100M-226 -50C-190 -32 -130 -28 -84 -28H90C140 -28 190 -36 228"
            " -56M-212 -14C-180 -4 -130 -2 -84 -2H90C140 -2 190 -6 212 -14"
        ),
        "none",
        L1,
        2,
        stroke_opacity=0.45,
    )
    o += path("M-160 -88v20M-120 -58v26M96 -58v26M168 -66v28M-196 -62v24M-60 -28v24M130 -28v24", "none", L1, 2, stroke_opacity=0.4)
    # the eye on the bow
    o += (
        path("M186 -96C196 -118 226 -124 240 -112C234 -92 208 -82 186 -96z", "#fff9e6", L1, 2.8)
        + '<circle cx="215" cy="-104" r="9" fill="#5a4a44"/><circle cx="212" cy="-107" r="3" fill="#fff"/>'
    )
    # port holes, one with a cat-sized awning
    for a, c in ((-186, -70), (-132, -60), (66, -66), (128, -70)):
        o += win(a, c, 17)
    for a, c in ((-186, -70), (128, -70)):
        o += path(
            (
                f"M{a-24} {c-14}L{a-18} {c-30}H{a+18}L{a+24} {c-14}Q{a+18} {c-8} {a+12} {c-14}Q{a+6} {c-8} {a} {c-14}Q{a-6} {c-8} {a-12}"
                f" {c-14}Q{a-18} {c-8} {a-24} {c-14}z"
            ),
            "#fbe3b8",
            "#b0704a",
            2.2,
        ) + path(
            (
                f"M{a-12} {c-14}L{a-9} {c-30}H{a}V{c-14}Q{a-6} {c-8} {a-12} {c-14}zM{a+12} {c-14}L{a+9} {c-30}H{a+18}L{a+24} {c-14}"
                f"Q{a+18} {c-8} {a+12} {c-14}z"
            ),
            "#e9826a",
            "#b0704a",
            1.6,
        )
    # the door cut into the planks, with steps and a porch
    o += path("M-72 10V-64Q-72 -88 -34 -88Q4 -88 4 -64V10z", "url(#warm)", L1, 4) + path("M-34 -86V10", "none", "#c99a64", 2)
    for i in range(4):
        o += path(f"M{-70+i*18.5:.1f} -66h17l-1 {34-(i%2)*3}q-7 5 -15 0z", "#d9604c", "#9a3f33", 2)
    o += path("M-62 -46q5 -9 10 0M-44 -46q5 -9 10 0M-25 -46q5 -9 10 0M-7 -46q4 -9 8 0", "none", "#ffe9c4", 2.2)
    o += path("M-90 14V2H22V14zM-100 24V12H32V24z", "#ecc78f", L1, 2.4)
    o += roof(-34, -84, 70, 26, 34, "url(#tile)", "#5d7a74", "#f3d79a", 11, 7, 2.6, "#dcead8")
    o += lantern(-96, -88, 0.8, glow="url(#glow)") + lantern(28, -88, 0.8, glow="url(#glow)") + lantern(254, -160, 0.72, glow="url(#glow)")
    return o


def drift(x, y, w, h):
    return path(
        (
            f"M{num(x-w)} {num(y)}C{num(x-w*.5)} {num(y-h*.2)} {num(x-w*.3)} {num(y-h)} {num(x)} {num(y-h)}C{num(x+w*.25)} {num(y-h)}"
            f" {num(x+w*.5)} {num(y-h*.15)} {num(x+w)} {num(y)}z"
        ),
        "url(#drift)",
    ) + path(
        (
            f"M{num(x-w*.7)} {num(y-h*.2)}C{num(x-w*.4)} {num(y-h*.5)} {num(x-w*.26)} {num(y-h)} {num(x)} {num(y-h)}C{num(x+w*.25)}"
            f" {num(y-h)} {num(x+w*.45)} {num(y-h*.3)} {num(x+w*.7)} {num(y-h*.14)}"
        ),
        "none",
        "#d9b07a",
        2.4,
    )


def camel(x, y, s=1):
    o = ellipse(6, 2, 84, 8, "#c99a64", fill_opacity=0.28)
    o += path("M70 -22Q86 -18 84 -4", "none", "#9a6c42", 4)
    o += path(
        (
            "M-46 0C-58 0 -64 -14 -54 -26C-46 -40 -38 -44 -32 -62C-26 -78 -12 -76 -8 -60C-4 -48 6 -46 12 -60C18 -78 36 -76 40 -58C44 -44 60"
            " -40 70 -26C78 -12 74 0 62 0z"
        ),
        "url(#fur)",
        "#9a6c42",
        3,
    )
    o += (
        path("M-12 -56C-8 -40 10 -40 14 -56L24 -18Q2 -8 -22 -18z", "#d9604c", "#9a3f33", 2.4)
        + path("M-17 -30Q2 -22 20 -30", "none", "#ffdf9a", 3.4)
        + path("M-20 -16l-1 8M-8 -13v8M4 -12v8M16 -14l1 8", "none", "#f0c25a", 3)
    )
    o += path(
        (
            "M-40 -22C-62 -20 -70 -34 -72 -54C-74 -66 -80 -72 -92 -72C-106 -72 -112 -80 -106 -88C-102 -96 -88 -98 -78 -98C-64 -98 -56 -90"
            " -54 -76C-52 -60 -46 -52 -32 -48z"
        ),
        "url(#fur)",
        "#9a6c42",
        3,
    )
    o += (
        path("M-72 -97C-74 -108 -64 -110 -62 -100C-60 -92 -66 -90 -72 -97z", "#e9c08a", "#9a6c42", 2.4)
        + path("M-84 -86q5 4 10 0M-104 -80q6 3 12 1", "none", "#7a5230", 2.6)
        + path("M-58 -98q-8 -8 -18 -3M-34 -64q6 -8 12 -5M22 -66q6 -6 12 -2", "none", "#fbe3b8", 3)
    )
    o += path("M-50 0H-14Q-8 -10 -20 -12H-44zM20 0H58Q62 -12 48 -12H28z", "#dcae78", "#9a6c42", 2.6)
    return group(o, x, y, s)


def well(x, y):
    o = (
        ellipse(0, 4, 60, 8, "#c99a64", fill_opacity=0.28)
        + path("M-44 -16V-112M44 -16V-112", "none", L1, 9)
        + path("M-45 -16V-112M43 -16V-112", "none", "#d9ab76", 4)
    )
    o += (
        path("M-44 -78H44", "none", L1, 11)
        + path("M-44 -80H44", "none", "#e3b983", 4)
        + path("M0 -74V-44", "none", "#a5835c", 2.6)
        + path("M-12 -46H12L9 -26H-9z", "#d9a06a", L1, 2.4)
        + path("M-11 -39H11", "none", "#f3d79a", 2.4)
    )
    o += (
        path("M-52 2V-26H52V2Q0 14 -52 2z", "url(#stone)", "#a5855c", 2.8)
        + ellipse(0, -26, 52, 10, "#fbecca", stroke="#a5855c", stroke_width=2.8)
        + ellipse(0, -25, 38, 6, "#a9cfc8")
    )
    o += path("M-50 -10Q0 2 50 -10M-30 -16v14M6 -14v18M34 -18v14M-12 -2v10", "none", "#c0a074", 2)
    return group(o + roof(0, -108, 72, 32, 30, "url(#tile)", "#5d7a74", "#f3d79a", 11, 7, 2.6, "#dcead8"), x, y)


def poplar(r, x, y, h):
    o = path(
        f"M-7 2C-4 {num(-h*.3)} -8 {num(-h*.5)} -2 {num(-h*.8)}H4C4 {num(-h*.5)} 6 {num(-h*.3)} 9 2z", "#dcc296", "#a5855c", 2.4
    ) + path(f"M0 {num(-h*.34)}L-24 {num(-h*.56)}M2 {num(-h*.42)}L26 {num(-h*.62)}", "none", "#a5855c", 5)
    for a, c, w, f in (
        (-24, -0.58, 34, "url(#leaf2)"),
        (26, -0.64, 34, "url(#leaf2)"),
        (0, -0.84, 42, "url(#leaf)"),
        (-30, -0.74, 26, "url(#leaf)"),
        (32, -0.8, 24, "url(#leaf)"),
    ):
        k = 9
        pts = [
            (a + w * math.cos(t * 2 * math.pi / k) * r.uniform(0.9, 1.08), h * c + w * 0.8 * math.sin(t * 2 * math.pi / k))
            for t in range(k)
        ]
        o += path(scallop(pts, 0.45, True), f, "#8a9a54", 2.4) + path(
            (
                f"M{num(a-w*.5)} {num(h*c-w*.2)}q{num(w*.2)} {num(-w*.3)} {num(w*.5)} {num(-w*.3)}M{num(a-w*.1)} {num(h*c+w*.1)}"
                f"q{num(w*.2)} {num(-w*.2)} {num(w*.4)} {num(-w*.12)}"
            ),
            "none",
            "#f3edb4",
            2.6,
        )
    return group(o, x, y)


def jar(x, y, s, c="url(#clay)"):
    return group(
        ellipse(2, 1, 17, 4, "#c99a64", fill_opacity=0.3)
        + path("M-9 -34h18M-7 -34C-8 -28 -17 -26 -17 -14C-17 -4 -10 0 0 0C10 0 17 -4 17 -14C17 -26 8 -28 7 -34z", c, "#a0603c", 2.4)
        + path("M-12 -16q1 -8 7 -9", "none", "#ffe3bd", 2.6)
        + path("M-10 -34h20", "none", "#a0603c", 5)
        + path("M-10 -35h20", "none", "#f3c9a0", 2),
        x,
        y,
        s,
    )


def stall(x, y):
    """melons in the shade of a carpet"""
    o = path("M-70 0L-64 -92M70 0L64 -104", "none", L1, 7) + path("M-71 0L-65 -92M69 0L63 -104", "none", "#d9ab76", 3)
    o += ellipse(0, 2, 84, 8, "#c99a64", fill_opacity=0.28)
    for a, c, q in (
        (-40, -13, 15),
        (-10, -13, 15),
        (20, -13, 15),
        (48, -12, 14),
        (-25, -36, 14),
        (6, -37, 14),
        (35, -35, 13),
        (-8, -58, 13),
    ):
        o += f'<circle cx="{a}" cy="{c}" r="{q}" fill="url(#melon)" stroke="#6f8f54" stroke-width="2.400"/>' + path(
            f"M{a} {c-q}Q{a-q} {c} {a} {c+q}M{a} {c-q}Q{a+q} {c} {a} {c+q}", "none", "#6f9a5c", 1.8, stroke_opacity=0.8
        )
    o += (
        path(
            (
                "M-84 -92Q0 -74 82 -106L90 -92Q80 -82 70 -86Q58 -74 46 -80Q32 -68 20 -74Q6 -62 -8 -70Q-20 -60 -34 -68Q-48 -60 -60 -70Q-74"
                " -66 -90 -78z"
            ),
            "#d9705a",
            "#9a3f33",
            2.8,
        )
        + path("M-78 -83Q0 -66 80 -96", "none", "#ffdf9a", 4)
        + path("M-60 -79l8 5 8 -4M-20 -75l8 5 8 -5M20 -80l8 3 8 -6", "none", "#9cc7bd", 3.4)
    )
    return group(o, x, y)


def near():
    r = random.Random(3)
    defs = (
        linear("hull", [(0, "#d9a56c"), (0.5, "#e6bd88"), (1, "#f3d9aa")])
        + linear("sail", [(0, "#f6dca8"), (1, "#e9b97c")], 0, 0, 1, 1)
        + linear("wall", [(0, "#e6c596"), (1, "#f7e2ba")])
        + linear("warm", [(0, "#ffd58c"), (1, "#fff0c8")])
    )
    defs += (
        linear("tile", [(0, "#a9cbbd"), (1, "#6f9a94")], 0, 0, 0.4, 1)
        + linear("drift", [(0, "#fbebc6"), (1, "#f9ebca")])
        + linear("fur", [(0, "#f0cb94"), (1, "#d3a26c")], 0, 0, 0.3, 1)
        + linear("stone", [(0, "#f3ddb2"), (1, "#e0c290")])
    )
    defs += (
        linear("leaf", [(0, "#d3d68a"), (1, "#9fb86a")], 0, 0, 0.4, 1)
        + linear("leaf2", [(0, "#b9c47a"), (1, "#8dab66")], 0, 0, 0.4, 1)
        + linear("clay", [(0, "#eeb084"), (1, "#cf825a")], 0, 0, 1, 0.4)
        + linear("melon", [(0, "#cfe0a0"), (1, "#8fb873")], 0, 0, 0.6, 1)
    )
    defs += (
        linear("lamp", [(0, "#f79a62"), (0.5, "#e5674a"), (1, "#c9503a")], 0, 0, 1, 0.3)
        + radial("glow", [(0, "#fff0b4", 0.8), (1, "#fff0b4", 0)])
        + linear("air", [(0, "#fbeecb", 0), (0.5, "#fbeecb", 0.3), (1, "#fbefd0", 0.72)], 0, 352, 0, 452, True)
    )
    b = group(ship(), 318, 426, 0.98, None, -3) + "\n"
    b += wrap(drift(96, 454, 170, 50), -74, 266) + drift(552, 454, 180, 66) + "\n"
    b += poplar(r, 800, 436, 226) + poplar(r, 866, 440, 168) + well(980, 434) + jar(1048, 442, 1) + jar(1076, 445, 0.78) + "\n"
    b += camel(1180, 440, 1.08) + "\n" + stall(1370, 440) + jar(1462, 443, 0.9) + jar(700, 444, 0.86) + jar(726, 446, 0.66)
    b += f'<rect y="352" width="{W}" height="100" fill="url(#air)"/>'
    save("inn-3-near", defs, b, "the ship that became an inn; well, camel and melons beside it")


def ground():
    r = random.Random(8)
    defs = linear("sand", [(0, "#fbefd2"), (0.25, "#f7e8c6"), (0.7, "#f1dcb2"), (1, "#e3c593")], 0, 440, 0, H, True)
    hs = [446, 444, 448, 450, 446, 442, 445, 449, 447, 443, 446, 450, 448, 445, 444]
    pts = [(i * W / 15, hs[i]) for i in range(15)]
    ext = [(a - W, c) for a, c in pts[-3:]] + pts + [(a + W, c) for a, c in pts[:4]]
    b = path(smooth(ext) + f"V{H}H-300z", "url(#sand)") + "\n"
    # wind ripples: long soft bows, wider towards the viewer
    lite = ""
    dark = ""
    for k in range(34):
        y = 464 + k * 8.6 + r.uniform(-3, 3)
        w = r.uniform(80, 150) + (y - 446) * 0.25
        x = r.uniform(0, W)
        h = 2.5 + (y - 446) * 0.018
        t = r.uniform(4, 9)
        for dx in (0, W, -W):
            if -w < x + dx < W + w:
                X = x + dx
                d = (
                    f"M{num(X-w)} {num(y+t)}Q{num(X-w*.3)} {num(y-t)} {num(X+w)} {num(y+t*.3)}Q{num(X-w*.2)} {num(y-t+h*2)} {num(X-w)}"
                    f" {num(y+t)}z"
                )
                if k % 2:
                    lite += d
                else:
                    dark += d
    b += path(lite, "#fffaea", fill_opacity=0.7) + path(dark, "#dfbf8a", fill_opacity=0.32)
    save("inn-4-ground", defs, b, "pale sand with the ripples of the wind")


def front():
    r = random.Random(21)
    defs = (
        linear("twig", [(0, "#c9b47c"), (1, "#8f8a58")], 0, 0, 0.3, 1)
        + linear("bone", [(0, "#f6ecd4"), (1, "#cbb792")], 0, 0, 0.4, 1)
        + linear("clay", [(0, "#eaa273"), (1, "#b5623f")], 0, 0, 1, 0.4)
        + linear("blue", [(0, "#8fc7c0"), (1, "#3f8585")], 0, 0, 1, 0.4)
        + linear("melon", [(0, "#bcd88a"), (1, "#6fa05c")], 0, 0, 0.6, 1)
        + linear("gold", [(0, "#ffdc8a"), (1, "#e0993f")], 0, 0, 0.5, 1)
    )
    defs += linear("sail", [(0, "#f3d7a0"), (1, "#dca768")], 0, 0, 0, 1) + linear("red", [(0, "#df6a50"), (1, "#a83a2c")])
    b = ""

    def thorn(x, y, s=1):
        a = ""
        c = ""
        f = ""
        for i in range(11):
            t = i / 10 - 0.5
            l = t * 62
            h = 31 * (1 - 1.2 * abs(t) ** 1.8)
            d = f"M{num(t*12)} 0Q{num(l*.3)} {num(-h*.6)} {num(l)} {num(-h)}"
            a += d
            c += (
                leaf(l * 0.6, -h * 0.62, 10, -120 + t * 60, 0.3)
                + leaf(l * 0.8, -h * 0.8, 9, -50 + t * 60, 0.3)
                + leaf(l, -h + 2, 9, -90 + t * 70, 0.3)
            )
            if i % 3 == 1:
                f += circle_path(l, -h + 3, 3.4)
        return group(
            ellipse(0, 1, 30, 4, "#a57a48", fill_opacity=0.25)
            + path(a, "none", "#7a6a44", 2.4)
            + path(c, "url(#twig)", "#6b6a44", 1.5)
            + path(f, "#ee8f8f", "#a04a50", 1.6),
            x,
            y,
            s,
        )

    def pot(x, y, s, f, line):
        return group(
            ellipse(0, 1, 24, 5, "#a57a48", fill_opacity=0.28)
            + path("M-11 -40h22M-9 -40C-10 -32 -23 -30 -23 -17C-23 -4 -13 0 0 0C13 0 23 -4 23 -17C23 -30 10 -32 9 -40z", f, line, 2.8)
            + path("M-22 -20Q0 -11 22 -20", "none", "#ffe9c4", 3)
            + path("M-16 -24q2 -7 8 -8", "none", "#fff6e0", 3)
            + path("M-12 -40h24", "none", line, 7)
            + path("M-12 -41h24", "none", "#ffe0b4", 2.6),
            x,
            y,
            s,
        )

    def skull(x, y):
        return group(
            ellipse(0, 1, 26, 4, "#a57a48", fill_opacity=0.25)
            + path(
                (
                    "M-12 -18C-28 -16 -36 -26 -34 -32C-26 -24 -18 -26 -10 -26C-4 -30 4 -30 10 -26C18 -26 26 -24 34 -32C36 -26 28 -16 12"
                    " -18C12 -10 8 -8 7 0H-7C-8 -8 -12 -10 -12 -18z"
                ),
                "url(#bone)",
                "#8a7350",
                2.2,
            )
            + ellipse(-5, -17, 2.6, 3.2, "#8a7350")
            + ellipse(5, -17, 2.6, 3.2, "#8a7350"),
            x,
            y,
        )

    for x, q in ((30, 1), (92, 0.8), (668, 0.92), (1030, 0.86), (1100, 1), (1330, 0.9)):
        b += wrap(thorn(x, 634, q), x - 40, x + 40)
    b += skull(722, 636) + pot(1386, 638, 0.8, "url(#clay)", "#7d3a24") + "\n"

    def melon(x, y, q):
        return (
            f'<circle cx="{num(x)}" cy="{num(y)}" r="{q}" fill="url(#melon)" stroke="#3f6640" stroke-width="3"/>'
            + path(
                (
                    f"M{num(x)} {num(y-q)}Q{num(x-q*1.1)} {num(y)} {num(x)} {num(y+q)}M{num(x)} {num(y-q)}Q{num(x+q*1.1)} {num(y)}"
                    f" {num(x)} {num(y+q)}M{num(x)} {num(y-q)}v{2*q}"
                ),
                "none",
                "#4f7f4c",
                3,
            )
            + path(f"M{num(x-q*.62)} {num(y-q*.3)}q{num(q*.14)} {num(-q*.34)} {num(q*.4)} {num(-q*.44)}", "none", "#f3f7cf", 3)
        )

    for k in range(15):
        x = k * 100 + r.uniform(-10, 10)
        o = (
            melon(x - 20, 776, 31) + melon(x + 28, 782, 29)
            if k % 3 == 0
            else (
                group(thorn(0, 0, 1.5), x, 775)
                if k % 3 == 1
                else pot(x - 22, 798, 1.45, "url(#clay)", "#7d3a24") + pot(x + 30, 802, 1.3, "url(#blue)", "#24585a")
            )
        )
        b += wrap(o, x - 70, x + 70)
    b += "\n"

    def shade():
        """corner of a striped sun sail with its bells"""
        o = path("M-10 96L200 -20", "none", "#6b4a2c", 4)
        for i in range(6):
            t0, t1 = i / 6, (i + 1) / 6
            f = lambda t: (-10 + 196 * t, 88 - 104 * t + 34 * t * (1 - t))
            a, c = f(t0), f(t1)
            o += path(
                f"M{num(a[0])} -20V{num(a[1])}Q{num((a[0]+c[0])/2+3)} {num((a[1]+c[1])/2+17)} {num(c[0])} {num(c[1])}V-20z",
                "url(#red)" if i % 2 == 0 else "url(#sail)",
                "#7d3024",
                2.8,
            )
            if 0 < i < 5:
                o += path(f"M{num(a[0])} {num(a[1])}v12", "none", "#7d5a24", 2.4) + path(
                    (
                        f"M{num(a[0]-7)} {num(a[1]+25)}C{num(a[0]-5)} {num(a[1]+20)} {num(a[0]-6)} {num(a[1]+11)} {num(a[0])}"
                        f" {num(a[1]+11)}C{num(a[0]+6)} {num(a[1]+11)} {num(a[0]+5)} {num(a[1]+20)} {num(a[0]+7)} {num(a[1]+25)}z"
                    ),
                    "url(#gold)",
                    "#7d5a24",
                    2.2,
                )
        return o

    s = shade()
    b += wrap(group(s, 0, 0) + group(s, 0, 0, -1, 1), -200, 200) + group(s, 750, 0, 0.96) + group(s, 750, 0, -0.96, 0.96)
    save("inn-5-front", defs, b, "thorn bushes below the feet, melons and jars at the edge, a sun sail in the upper corners")


def draw():
    sky()
    hills()
    near()
    ground()
    front()
