"""Draws the icons of heroes' normal attacks, passive skills, inner powers and better equipment: content/sprites/HeroPanel."""
import re

from output import CONTENT, write

# Light, middle, dark, outline.
PALETTES = {
    "gold": ("#ffe9a0", "#f0c25a", "#b97a1e", "#4a2a08"),
    "red": ("#ff9a78", "#d9553c", "#9a2a1c", "#4a0f08"),
    "ice": ("#f4fdff", "#8cd8ff", "#2c88cc", "#174a78"),
    "steel": ("#ffffff", "#c4d4e4", "#7890ac", "#23344c"),
    "jade": ("#d4f8e0", "#68cc9c", "#2c8c68", "#134434"),
    "leaf": ("#cce890", "#6fae5a", "#38702f", "#1e3c16"),
    "rose": ("#ffdce6", "#f890b4", "#d2507a", "#6a1838"),
    "violet": ("#e6ccff", "#a878e8", "#6a38b4", "#2e1458"),
    "wood": ("#e6c08a", "#bc8650", "#84522a", "#3e220e"),
    "ink": ("#707c98", "#404a64", "#242a3c", "#10141e"),
    "paper": ("#ffffff", "#f6ead0", "#e4cfa2", "#5a3a26"),
}


def body(path, colour, width=5.5):
    return f'<path d="{path}" fill="url(#{colour})" stroke="{PALETTES[colour][3]}" stroke-width="{width}"/>'


def circle(x, y, r):
    return f"M{x - r} {y}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0z"


def ball(x, y, r, colour, width=5):
    return body(circle(x, y, r), colour, width)


def line(path, colour, width=4, shade=3):
    return f'<path d="{path}" fill="none" stroke="{PALETTES[colour][shade]}" stroke-width="{width}"/>'


def cord(path, colour, width=6):
    return line(path, colour, width + 8) + line(path, colour, width, shade=1)


def put(shapes, x=0, y=0, turn=0, scale=1):
    return f'<g transform="translate({x} {y}) rotate({turn}) scale({scale})">{shapes}</g>'


def around(shapes, count):
    return "".join(put(shapes, turn=360 * i // count) for i in range(count))


# ---- Motifs. Each stands around the origin and is some 110 high.


def glint(x, y, scale=1):
    return put(body("M0-18Q3-3 18 0Q3 3 0 18Q-3 3-18 0Q-3-3 0-18z", "gold", 3.5), x, y, scale=scale)


def sword(blade="steel", grip="red"):
    return (
        body("M0-66L11-48V24H-11V-48z", blade, 6)
        + line("M0-46V20", blade, 3.5, 2)
        + body("M-6 32H6V58H-6z", grip, 5)
        + body("M-17 22H17a6 6 0 0 1 0 12H-17a6 6 0 0 1 0-12z", "gold", 5)
    )


def spear():
    return (
        cord("M0-20V66", "wood")
        + body("M-7-24Q-24-8-16 10L-5 0L0 14L5 0L16 10Q24-8 7-24z", "red", 4.5)
        + body("M0-70Q22-42 0-20Q-22-42 0-70z", "steel")
    )


def arrow():
    return cord("M0-40V58", "wood", 4) + body("M0 26L17 40V64L0 52L-17 64V40z", "red", 4.5) + body("M0-70L19-34L0-41L-19-34z", "steel")


def bow():
    return line("M-24-54V54", "ink", 3.5) + cord("M-26-56Q-20-44 0-38Q36-22 24 0Q36 22 0 38Q-20 44-26 56", "red", 8)


def flute():
    holes = "".join(f'<circle cy="{y}" r="4" fill="{PALETTES["leaf"][3]}"/>' for y in (-36, -6, 8, 22))
    return body("M-10-62H10V62H-10z", "leaf") + line("M-9-48H9M-9-22H9M-9 42H9", "red", 5, 1) + holes


def note():
    return body("M6-30L30-22L28-8L14-12V16A14 12 0 1 1 4 4z", "violet", 4.5)


def abacus():
    beads = "".join(ball(x, y, 9, "red", 3.5) for x, ys in ((-28, (-20, 8, 24)), (0, (-20, 24)), (28, (-20, 8, 24))) for y in ys)
    return line("M-28-36V36M0-36V36M28-36V36", "wood", 4) + beads + cord("M-50-38H50V40H-50zM-50-7H50", "wood", 4)


def ribbon():
    return body("M-50 34Q-10 50 14 18Q36-16 4-52Q62-30 50 20Q34 66-20 56Q-40 52-50 34z", "rose") + line("M-20 46Q34 46 40-8", "rose", 4, 0)


def hand():
    return (
        body("M-24-56a9 9 0 0 1 18 0V-12Q4-22 10-8Q22-16 26 0Q40-6 40 12Q40 36 24 42H-18L-44 10Q-44-4-24 10z", "paper")
        + line("M-6-10V8M10-6V10M26 2V14", "paper", 3.5)
        + body("M-24 40H30V60H-24z", "jade", 5)
    )


def broom():
    return (
        cord("M0-66V0", "wood")
        + body("M-12-2H12Q32 24 36 58L20 52L12 62L0 54L-12 62L-20 52L-36 58Q-32 24-12-2z", "gold")
        + line("M-8 22L-14 44M8 22L14 44", "gold", 3.5, 2)
        + cord("M-15 8H15", "red", 3)
    )


def whisk():
    return (
        cord("M-46 54L-4-18", "ink")
        + body("M-10-22Q0-62 34-48Q64-30 50 40L42 22L32 48L26 16L14 30Q22-16 2-12z", "paper")
        + line("M14-34Q44-28 38 10", "paper", 3, 2)
        + ball(-5, -17, 10, "gold", 4)
    )


def case():
    hilts = "".join(put(sword(), x, -26, 180 + turn, 0.55) for x, turn in ((-22, -14), (0, 0), (22, 14)))
    return hilts + body("M-34-12H34L28 58H-28z", "ink") + cord("M-32 2H32M-28 44H28", "gold", 3) + ball(0, 23, 8, "red", 3.5)


def gourd():
    return (
        body("M-8-58H8V-42H-8z", "wood", 4.5)
        + body("M-12-6A21 21 0 1 1 12-6A33 33 0 1 1-12-6z", "gold")
        + cord("M-14-6H14L32 4", "red", 3)
        + line("M-20 26Q-18 14-8 10", "paper", 4.5, 0)
    )


def eagle():
    return (
        body("M-50 52Q-56-10-26-38Q4-58 30-32L28 10Q14 24 20 54L2 42L-10 56L-26 42z", "wood")
        + body("M16-30Q58-30 54 16Q42 0 16 6Q8-12 16-30z", "gold", 5)
        + ball(-6, -16, 12, "gold", 4)
        + ball(-3, -15, 4, "ink", 3)
        + line("M-24-32L12-20", "wood", 7)
    )


def feather():
    return body("M0-62Q36-30 22 8L10 10L18 22Q10 38 0 40Q-30 20-24-10L-12-8L-22-24Q-16-48 0-62z", "wood") + line("M0-40V62", "wood", 5)


def cloud(colour="ice"):
    return body("M-32 30A22 22 0 0 1-32-14A30 30 0 0 1 26-18A24 24 0 0 1 32 30z", colour) + line(
        "M-14 12A13 13 0 1 1 10 6Q4 14-2 6", colour, 4.5, 2
    )


def coin():
    return ball(0, 0, 44, "gold", 6) + line(circle(0, 0, 33), "gold", 3, 2) + body("M-12-12H12V12H-12z", "ink", 4)


def ingot():
    return (
        ball(0, -12, 24, "gold")
        + body("M-56-20Q-30 2 0 2Q30 2 56-20Q50 40 0 40Q-50 40-56-20z", "gold")
        + line("M-34 12Q-24 24-10 26", "paper", 4, 0)
    )


def flower():
    return around(body("M0 0Q-34-34-10-54L0-46L10-54Q34-34 0 0z", "rose", 5), 5) + ball(0, 0, 12, "gold", 4)


def fan():
    return (
        body("M0 44L-58-12Q0-74 58-12z", "jade")
        + line("M0 44L-30-32M0 44V-40M0 44L30-32", "jade", 3.5, 2)
        + body("M0 48L-24 20Q0 0 24 20z", "wood", 4.5)
    )


def leaf():
    return body("M0-56Q58-8 0 42Q-58-8 0-56z", "gold") + line("M0-32V58M0 0L16-16M0 16L-18-2", "gold", 4.5)


def target():
    return ball(0, 0, 48, "red", 6) + ball(0, 0, 32, "paper", 4) + ball(0, 0, 15, "red", 4)


def jar():
    return (
        body("M-20-34H20Q56-14 44 24Q38 48 22 54H-22Q-38 48-44 24Q-56-14-20-34z", "wood")
        + body("M-28-30Q-30-56 0-56Q30-56 28-30Q0-20-28-30z", "red", 5)
        + body("M0-10L24 16L0 42L-24 16z", "red", 4)
    )


def lamp():
    return (
        body("M0-58Q34-20 18-2Q0 12-18-2Q-30-20-8-36Q-4-44 0-58z", "red")
        + body("M0-26Q14-8 0 0Q-14-8 0-26z", "gold", 2)
        + body("M-46 10H46Q38 34 10 36V44L28 56H-28L-10 44V36Q-38 34-46 10z", "jade")
    )


def taiji():
    return (
        ball(0, 0, 48, "paper", 6)
        + body("M0-48A48 48 0 0 1 0 48A24 24 0 0 1 0 0A24 24 0 0 0 0-48z", "ink", 4)
        + ball(0, -24, 6, "ink", 2)
        + ball(0, 24, 7, "paper", 2)
    )


def wind():
    return cord("M-50-14H14A16 16 0 1 0-2-32M-38 8H34A15 15 0 1 1 20 26M-50 30H-12A11 11 0 1 1-22 44", "jade", 7)


def shoe():
    return (
        body("M-38-44H2Q0-6 24 4Q40 8 52-6Q60 22 42 32H-40z", "ink") + body("M-44 28H48V44H-44z", "paper", 5) + cord("M-38-36H2", "red", 4)
    )


def snow():
    arm = "M0 0V-50M-14-42L0-28L14-42"
    return around(line(arm, "ice", 14), 6) + around(line(arm, "ice", 6, 1), 6)


def mountain():
    return body("M-58 44L-24-20L-10 0L16-50L58 44z", "leaf") + body("M16-50L32-14L20-20L12-8L2-24z", "paper", 4)


def bell():
    return (
        cord("M-8-40Q0-64 8-40", "red", 3)
        + ball(0, 44, 10, "wood", 4)
        + body("M-46 38Q-30 22-30-10Q-28-42 0-42Q28-42 30-10Q30 22 46 38z", "gold")
        + line("M-30 16H30", "gold", 4, 2)
    )


def tea():
    return (
        cord("M-14-18Q-26-32-14-42T-14-58M16-18Q4-32 16-42", "steel", 3)
        + body("M-52-2H52Q48 36 20 42V52H-20V42Q-48 36-52-2z", "ice")
        + line("M-38 16H38", "ice", 5, 2)
    )


def stone_lock():
    return cord("M-26-4V-38H26V-4", "steel", 9) + body("M-48-8H48L52 46H-52z", "steel") + line("M-30 10H30V30H-30z", "steel", 3.5, 2)


def scroll():
    return (
        body("M-42-36H42V36H-42z", "paper")
        + line("M-20-20V20M0-20V10M20-20V20", "ink", 5, 1)
        + body("M-54-48H-38V48H-54z", "red", 5)
        + body("M38-48H54V48H38z", "red", 5)
    )


def lotus():
    petal = body("M0 34Q-34-6 0-48Q34-6 0 34z", "rose", 5)
    return body("M-52 40Q0 22 52 40Q0 62-52 40z", "leaf", 5) + put(petal, -22, 10, -48, 0.85) + put(petal, 22, 10, 48, 0.85) + petal


def sun():
    return around(body("M-10-36L0-58L10-36z", "gold", 4), 8) + ball(0, 0, 32, "red")


def impact(colour):
    return body("M0-30L8-12L28-18L16 0L30 14L10 13L4 32L-6 14L-26 22L-16 2L-30-12L-10-12z", colour, 4)


def sweep(colour):
    """The way that a blow has come."""
    return body("M-54-18Q-4-70 50-30Q64 6 28 52Q46 2 24-20Q-8-40-54-18z", colour)


def halo(motif, colour):
    """An inner power is its motif inside a disc of its colour."""
    return ball(0, 0, 58, colour, 6) + f'<circle r="47" fill="{PALETTES[colour][0]}"/>' + put(motif, scale=0.76)


def blows():
    """By the heroes' keys. The fifth hero's icons are drawn by hand."""
    return {
        1: put(feather(), -28, -24, -30, 0.55) + put(spear(), turn=45),
        2: put(flute(), -6, 6, 40) + put(impact("gold"), 34, -32, scale=0.85) + put(note(), -40, -28, scale=0.8),
        3: put(abacus(), -6, 12, -14, 0.88) + ball(44, -44, 12, "red"),
        4: ribbon() + put(flower(), -22, -12, scale=0.48),
        6: put(hand(), -6, 10, 35, 0.88) + put(impact("jade"), 24, -38, scale=0.75),
        7: sweep("leaf") + put(broom(), -6, 4, 35, 0.92),
        8: put(bow(), -6, 6, -45) + put(arrow(), turn=45),
        9: put(case(), turn=14),
        10: put(sword(), 8, -2, 32) + put(gourd(), -30, 16, -18, 0.68),
        11: sweep("jade") + put(sword("wood", "ink"), -4, 4, 45),
        12: whisk() + glint(-36, -30),
    }


def passives():
    return {
        1: eagle(),
        2: put(cloud("jade"), 0, 20) + put(note(), 16, -30, scale=0.95),
        3: put(coin(), 22, -20, 15, 0.75) + put(coin(), -14, 14, -10, 0.95),
        4: flower(),
        6: put(fan(), 0, 4),
        7: put(leaf(), 22, 10, 40, 0.75) + put(leaf(), -18, -2, -20),
        8: put(bow(), -16, 0, -10) + put(stone_lock(), 22, 24, scale=0.62),
        9: put(target(), -8, 8) + put(sword(), 22, -22, 225, 0.66),
        10: jar(),
        11: lamp() + glint(-40, -34, 0.8) + glint(42, -26, 0.6),
        12: taiji(),
    }


def powers():
    """The twelve that work in battle, then the twelve that work while their heroes wait."""
    return [
        halo(wind(), "ice"),
        halo(shoe(), "leaf"),
        halo(abacus(), "gold"),
        halo(ribbon(), "violet"),
        halo(snow(), "violet"),
        halo(hand(), "jade"),
        halo(put(broom(), turn=35), "leaf"),
        halo(mountain(), "red"),
        halo(case(), "steel"),
        halo(gourd(), "red"),
        halo(bell(), "jade"),
        halo(taiji(), "ice"),
        halo(eagle(), "ice"),
        halo(put(note(), -6, 0, scale=1.6), "leaf"),
        halo(ingot(), "red"),
        halo(fan(), "rose"),
        halo(sun(), "ice"),
        halo(scroll(), "jade"),
        halo(tea(), "wood"),
        halo(stone_lock(), "red"),
        halo(put(sword(), turn=180), "violet"),
        halo(jar(), "gold"),
        halo(put(sword(), turn=40) + put(sword(), turn=-40), "jade"),
        halo(lotus(), "ice"),
    ]


def icon(shapes):
    gradients = "".join(
        f'<linearGradient id="{name}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="{light}"/>'
        f'<stop offset="0.5" stop-color="{middle}"/><stop offset="1" stop-color="{dark}"/></linearGradient>'
        for name, (light, middle, dark, _) in PALETTES.items()
        if f"#{name})" in shapes
    )
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128">\n<defs>{gradients}</defs>\n'
        f'<g transform="translate(64 64)" stroke-linejoin="round" stroke-linecap="round">{shapes}</g>\n</svg>\n'
    )


# What the second and third grade of each type of equipment is made of.
GRADES = {1: ("steel", "gold"), 2: ("violet", "red"), 3: ("ice", "gold"), 4: ("violet", "ice"), 5: ("red", "gold"), 6: ("red", "gold")}


def finer(kind, grade):
    """The first grade's drawing in another material; the best one also shines."""
    svg = (CONTENT / f"sprites/HeroPanel/hero-gear-{kind}-1.svg").read_text(encoding="utf-8")
    light, _, dark, outline = PALETTES[GRADES[kind][grade - 2]]
    svg = re.sub(r"\s*<!--.*?-->", "", svg)
    material = re.search(r'fill="url\(#(\w+)\)" stroke="(#\w+)"', svg)
    stops = f'<stop offset="0" stop-color="{light}"/><stop offset="1" stop-color="{dark}"/>'
    svg = re.sub(rf'(<linearGradient id="{material[1]}"[^>]*>).*?(</linearGradient>)', rf"\g<1>{stops}\g<2>", svg).replace(
        material[2], outline
    )
    shine = f'<path d="M12 2Q13 11 22 12Q13 13 12 22Q11 13 2 12Q11 11 12 2z" fill="#fff" stroke="{outline}" stroke-width="1.5"/>\n'
    return svg.replace("</svg>", shine + "</svg>") if grade == 3 else svg


def draw():
    for name, icons in (("blow", blows()), ("passive", passives()), ("power", dict(enumerate(powers(), start=1)))):
        for key, shapes in icons.items():
            write(f"sprites/HeroPanel/{name}-{key}.svg", icon(shapes))
    for kind in GRADES:
        for grade in (2, 3):
            write(f"sprites/HeroPanel/hero-gear-{kind}-{grade}.svg", finer(kind, grade))
