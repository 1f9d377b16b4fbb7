"""Draws what boxes and lots are shown in: the vault, its three chests, and the gate under the sky of each rarity."""
import math
import random

import output

SPRITES, SHAPES = "sprites/StorePanel/", "effects/shapes/"


def write(file, box, note, defs, body):
    output.write(
        file,
        (
            f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{box}" stroke-linejoin="round" stroke-linecap="round">\n'
            f"  <!-- {note} -->\n  <defs>\n{indent(defs, 4)}  </defs>\n{indent(body, 2)}</svg>\n"
        ),
    )


def indent(text, width):
    return "".join(" " * width + line.strip() + "\n" for line in text.strip().splitlines() if line.strip())


def stops(*colours):
    return "".join(
        f'<stop offset="{i / (len(colours) - 1):.2g}" stop-color="#{c[:6]}"'
        + (f' stop-opacity="{int(c[6:], 16) / 255:.2f}"' if len(c) > 6 else "")
        + "/>"
        for i, c in enumerate(colours)
    )


def linear(name, *colours, to=(0, 1)):
    return f'<linearGradient id="{name}" x1="0" y1="0" x2="{to[0]}" y2="{to[1]}">{stops(*colours)}</linearGradient>\n'


def radial(name, *colours):
    return f'<radialGradient id="{name}">{stops(*colours)}</radialGradient>\n'


# ---- The gate: what differs from the golden dawn, as jade, blue and violet

SKY = {
    "ffd25a": "d8f5b8 bfeafa f0c8ff",
    "ff9c34": "8fd49a 6fbcec b982ec",
    "d8401f": "35977a 2f72c0 7238b8",
    "6b1220": "123c3c 14254f 2a1052",
    "ffe08a": "e4fbd2 dcf4ff f4dcff",
    "ffb040": "8fd49a 6fbcec c890f0",
    "ffe9a3": "ecfcdc e2f6ff f8e6ff",
    "fff8d8": "f6fee8 f0faff fdf2ff",
    "ffe48c": "d2f2b8 bfe6fa ecc8fc",
    "c8382a": "2a7d68 2a5ca4 5c2c9c",
    "ffb860": "b0e4b4 a4d8f4 d8aaf4",
    "f7a850": "8ccca0 84bce8 bc8ce8",
    "ffe2a0": "e2f6d8 dcf0fc f0dcfc",
    "f0a040": "78bc90 78acdc b080dc",
    "ffc878": "b8e4bc b0d8f4 dcb4f4",
    "d9702c": "4a9c7c 4c84c4 8c54c4",
    "c8452a": "348468 3468ac 6838a8",
    "f08a44": "74c094 70a8dc a878dc",
    "7c1c1c": "1a4c44 1c3468 38196c",
    "b8402a": "348468 3460a0 62349c",
    "2a0810": "061c1c 080f28 140828",
    "1c060c": "041212 060a1c 0e061c",
}


def skies():
    gold = (output.CONTENT / SPRITES / "hero-dawn.svg").read_text()
    for i, rarity in enumerate(["n", "r", "sr"]):
        sky = gold.replace("at sunrise", "under a cooler sky")
        for old, new in SKY.items():
            sky = sky.replace("#" + old, "#" + new.split()[i])
        if rarity != "sr":
            # Cranes come only for the rare.
            start = sky.index('  <g id="cranes">')
            sky = sky[:start] + sky[sky.index("</g>\n", start) + 5 :]
        output.write(f"{SPRITES}hero-dawn-{rarity}.svg", sky)


# ---- Chests: wood (light, body, dark, outline), metal (the same), jewel

CHESTS = {
    "bronze": ("b98552 8a5a34 5c3820 301a0d", "ffcb98 d8894e 9a5527 45200c", "6cc98c"),
    "silver": ("86b6e8 4a7fbe 28508a 132748", "ffffff c9d6e2 8a9db2 2c3a4e", "62d6e2"),
    "gold": ("caa2f2 9260cc 5c3298 2c1250", "fff0b0 f0b840 c07c1c 5c3708", "f0553c"),
}


def mirrored(shapes):
    return f'{shapes}\n<g transform="scale(-1 1)">{shapes}</g>'


def chest(kind):
    wood, metal, jewel = CHESTS[kind]
    *wood, edge = wood.split()
    *metal, rim = metal.split()
    defs = (
        linear("wood", *wood, to=(0.3, 1))
        + linear("metal", *metal, to=(0.4, 1))
        + linear("inside", edge, wood[2], "ffd25a")
        + radial("light", "ffffff", "fffbe0", "ffd25a00")
    )
    fitting = f'fill="url(#metal)" stroke="#{rim}" stroke-width="6"'
    carving = f'fill="none" stroke="#{metal[0]}" stroke-opacity=".55" stroke-width="4"'
    studs = lambda *ys: "".join(f'<circle cx="112" cy="{y}" r="6" fill="#{metal[0]}" stroke="#{rim}" stroke-width="3"/>' for y in ys)
    body = (
        mirrored(
            f"""<path d="M104 136H168L176 166Q150 172 128 166Q124 150 104 148z" {fitting}/>
        <ellipse cx="182" cy="62" rx="16" ry="27" fill="none" stroke="#{rim}" stroke-width="15"/>
        <ellipse cx="182" cy="62" rx="16" ry="27" fill="none" stroke="#{metal[1]}" stroke-width="6"/>"""
        )
        + f"""
        <path d="M-172 0H172L166 126Q165 144 147 144H-147Q-165 144-166 126z" fill="url(#wood)" stroke="#{edge}" stroke-width="8"/>
        <path d="M-166 56H166M-164 100H164" stroke="#{edge}" stroke-opacity=".4" stroke-width="4"/>
        <path d="M-168 18H168V34H-168z" fill="#{edge}" fill-opacity=".3"/>"""
        + mirrored(
            f"""
        <path d="M94 2H130V144H94z" {fitting}/>{studs(44, 80, 116)}
        <path d="M168 92Q150 88 148 104Q132 106 138 122Q126 130 132 144H147Q165 144 166 126z" {fitting}/>
        <path d="M22 122Q40 132 58 122Q76 124 76 108Q74 96 62 100Q56 106 64 110" {carving}/>"""
        )
        + f"""
        <rect x="-180" y="-4" width="360" height="26" rx="9" {fitting}/>"""
    )
    plate = f"""<path d="M-48 0H48V30Q62 56 38 66Q30 90 0 100Q-30 90-38 66Q-62 56-48 30z" {fitting}/>
        <circle cx="0" cy="44" r="11" fill="#{rim}"/><path d="M0 46V70" stroke="#{rim}" stroke-width="10"/>"""
    lid = (
        f"""<path d="M-176-10V-52Q-174-138-96-142H96Q174-138 176-52V-10z" fill="url(#wood)" stroke="#{edge}" stroke-width="8"/>
        <path d="M-172-62H172M-156-106H156" stroke="#{edge}" stroke-opacity=".4" stroke-width="4"/>"""
        + mirrored(
            f"""
        <path d="M94-10V-70Q94-120 78-144H112Q130-122 130-70V-10z" {fitting}/>{studs(-52, -88)}
        <path d="M34-88Q44-118 62-108Q72-98 62-90Q54-88 54-96" {carving}/>"""
        )
        + f"""
        <path d="M-158-66Q-154-104-134-116M-60-128H-10" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="8"/>
        <rect x="-184" y="-30" width="368" height="28" rx="9" {fitting}/>
        <path d="M-170-22H-70" stroke="#fff" stroke-opacity=".8" stroke-width="5"/>
        <path d="M-48-2V-34Q-62-62-34-70Q-28-96 0-102Q28-96 34-70Q62-62 48-34V-2z" {fitting}/>
        <circle cx="0" cy="-48" r="22" fill="#{jewel}" stroke="#{rim}" stroke-width="6"/>
        <path d="M-11-51Q-9-60 0-61" fill="none" stroke="#fff" stroke-width="5"/>"""
    )
    beams = "".join(f'<path d="M0-6L{x} {y}L{x} {y + 34}z" fill="#ffe08a" fill-opacity=".85"/>' for x in (-250, 250) for y in (-84, -22))
    ajar = (
        lambda turn: f"""<g transform="rotate({turn} 0 150)">{beams}{body}{plate}
        <rect x="-172" y="-30" width="344" height="26" fill="#fffbe0"/>
        <g transform="translate(0 -14) rotate({turn * 0.4} 0 0)">{lid}</g></g>"""
    )
    opened = f"""<path d="M-150-44L-178-196Q-174-250-104-254H104Q174-250 178-196L150-44z" fill="url(#wood)" \
stroke="#{edge}" stroke-width="8"/>
        <path d="M-150-44L-178-204H178L150-44z" {fitting}/>
        <path d="M-132-52L-154-186H154L132-52z" fill="url(#inside)" stroke="#{rim}" stroke-width="5"/>
        <path d="M-44-204Q-50-236-24-240Q0-268 24-240Q50-236 44-204z" {fitting}/>
        <path d="M-150-48H150L180 0H-180z" {fitting}/>
        <path d="M-136-38H136L156-4H-156z" fill="#fffbe0"/>
        <ellipse cx="0" cy="-60" rx="210" ry="150" fill="url(#light)"/>
        {body}{plate}"""
    box = "-260 -280 520 470"
    write(SHAPES + f"chest{kind}.svg", box, f"the {kind} chest, shut", defs, body + plate + lid)
    write(SHAPES + f"chest{kind}0.svg", box, "it rocks to the left, and light leaks out", defs, ajar(-6))
    write(SHAPES + f"chest{kind}1.svg", box, "it rocks to the right", defs, ajar(6))
    write(SHAPES + f"chest{kind}open.svg", box, "the lid has flown up", defs, opened)


# ---- The vault


def use(name, x, y, more=""):
    return f'<use href="#{name}" transform="translate({x:.0f} {y:.0f}){more}"/>\n'


def hoard(luck):
    """A heap of coins and ingots in the lower left corner."""
    heap = (
        '<path d="M-10 1010Q70 1000 110 1070Q170 1110 186 1200Q232 1260 226 1344H-10z" fill="url(#heap)" stroke="#5c3708"'
        ' stroke-width="5"/>\n'
    )
    for y in range(1030, 1350, 30):
        for x in range(0, int(70 + (y - 1030) * 0.5), 44):
            heap += use("coin", x + luck.randint(-10, 10), y + luck.randint(-8, 8), f" rotate({luck.randint(-28, 28)})")
    return (
        heap
        + use("ingot", 52, 1010, " rotate(8)")
        + use("ingot", 130, 1150, " rotate(18) scale(.9)")
        + use("ingot", 60, 1250, " rotate(-10) scale(1.2)")
    )


def vault():
    luck = random.Random(7)
    defs = (
        linear("wall", "0c2630", "174a50", "0f3038")
        + linear("floor", "3a2a2c", "1c1016", "0e070b")
        + linear("carpet", "b43a28", "7a1c18", "3a0c10")
        + radial("niche", "2a5c78", "152c4c", "0a1228")
        + linear("gold", "ffe694", "f0b840", "c07c1c", to=(0.4, 1))
        + linear("heap", "d89a2c", "5c3708")
        + linear("goldRound", "c98a22", "fff0b0", "f0b840", "a86612", to=(1, 0))
        + linear("lacquer", "7a1812", "e8603f", "b43a28", "6b1410", to=(1, 0))
        + linear("steel", "ffffff", "a8bed0", "6a8098", to=(1, 0))
        + radial("lamp", "fff0b0", "f58a22", "c8382a")
        + radial("halo", "ffb04088", "ffb04000")
        + linear("dusk", "0e070b00", "0e070b99")
        + """
        <path id="lattice" d="M0-25L25 0L0 25L-25 0zM-8-8H8V8H-8z" fill="none" stroke="#3c8a84" stroke-opacity=".28" stroke-width="2"/>
        <path id="fret" d="M-14 7V-7H4V2H-5M-14 7H14V-7" fill="none" stroke="#f0c25a" stroke-width="3"/>
        <g id="coin"><ellipse rx="24" ry="17" fill="url(#gold)" stroke="#6b4209" stroke-width="3"/>\
<path d="M-6-4H6V4H-6z" fill="#6b4209"/></g>
        <g id="ingot" fill="url(#gold)" stroke="#5c3708" stroke-width="4"><ellipse cy="-12" rx="22" ry="19"/>
        <path d="M-48-20Q-24 0 0 0T48-20Q44 28 0 28T-48-20z"/><path d="M-34-2Q-28 12-16 16" fill="none" stroke="#fffbe0"/></g>
        <g id="lantern"><circle r="110" fill="url(#halo)"/><path d="M0-160V70" stroke="#c98a22" stroke-width="4"/>
        <ellipse rx="42" ry="37" fill="url(#lamp)" stroke="#5c1410" stroke-width="4"/>
        <path d="M0-37C-30-20-30 20 0 37C30 20 30-20 0-37V37" fill="none" stroke="#b43a28" stroke-opacity=".6" stroke-width="2.5"/>
        <path d="M-17-44H17V-33H-17zM-17 33H17V44H-17z" fill="url(#gold)" stroke="#5c3708" stroke-width="3"/>
        <path d="M-5 58H5L10 92H-10z" fill="#d9553c" stroke="#5c1410" stroke-width="3"/></g>"""
    )
    body = '<rect width="750" height="720" fill="url(#wall)"/>\n'
    body += "".join(use("lattice", x, y) for y in range(125, 700, 50) for x in range(25, 750, 50) if math.hypot(x - 375, y - 450) > 250)
    body += """<circle cx="375" cy="450" r="262" fill="url(#niche)" stroke="#2c0a0a" stroke-width="52"/>
        <circle cx="375" cy="450" r="262" fill="none" stroke="#e0a83a" stroke-width="44"/>
        <circle cx="375" cy="450" r="262" fill="none" stroke="#8a2218" stroke-width="36"/>\n"""
    body += "".join(use("fret", 375, 450, f" rotate({turn}) translate(0 -262)") for turn in range(-136, 137, 8))
    body += '<rect y="668" width="750" height="666" fill="url(#floor)"/>\n'
    joints = "".join(f"M{375 + i * 110} 680L{375 + i * 330} 1334" for i in range(-3, 4)) + "".join(
        f"M0 {y}H750" for y in (730, 800, 890, 1010, 1160)
    )
    body += f"""<path d="{joints}" fill="none" stroke="#0a0508" stroke-opacity=".6" stroke-width="4"/>
        <rect x="-5" y="650" width="760" height="30" fill="#5a3a26" stroke="#24110a" stroke-width="5"/>
        <path d="M215 740H535L680 1340H70z" fill="url(#carpet)" stroke="#2c0a0a" stroke-width="5"/>
        <path d="M234 740L102 1340M516 740L648 1340" stroke="#e0a83a" stroke-opacity=".8" stroke-width="5"/>\n"""
    for y, size in ((880, 0.8), (1030, 1.05), (1220, 1.35)):
        body += (
            f'<g transform="translate(375 {y}) scale({size} {size * 0.5})" fill="none" stroke="#e0a83a" stroke-opacity=".45"'
            ' stroke-width="5"><circle r="96"/><circle r="80"/><path d="M0-80Q12-12 80 0Q12 12 0 80Q-12 12-80 0Q-12-12 0-80z"/></g>\n'
        )
    body += f"""<g id="side">
        <path d="M34 470V730M78 520V730" stroke="#24110a" stroke-width="15"/>\
<path d="M34 470V730M78 520V730" stroke="#a8452a" stroke-width="7"/>
        <path d="M34 372Q56 424 42 456H26Q12 424 34 372z" fill="url(#steel)" stroke="#1c2a3c" stroke-width="4"/>
        <path d="M26 456H42Q58 480 54 508L42 496L34 514L26 496L14 508Q10 480 26 456z" fill="#d9553c" stroke="#5c1410" stroke-width="4"/>
        <path d="M70 540V470L60 460L70 452Q68 424 60 404Q112 450 92 540z" fill="url(#steel)" stroke="#1c2a3c" stroke-width="4"/>
        <rect x="62" y="536" width="36" height="14" rx="6" fill="url(#gold)" stroke="#5c3708" stroke-width="3"/>
        <path d="M-5 610H108V630H-5zM-5 716H116V742H-5zM92 630H106V716H92z" fill="#7c5030" stroke="#24110a" stroke-width="4"/>
        {use("lantern", 66, 250)}{hoard(luck)}</g>
        <use href="#side" transform="translate(750 0) scale(-1 1)"/>
        <ellipse cx="375" cy="764" rx="270" ry="56" fill="#0a0508" fill-opacity=".5"/>
        <path d="M140 696V742C180 806 570 806 610 742V696z" fill="url(#lacquer)" stroke="#4a0f08" stroke-width="5"/>
        <ellipse cx="375" cy="696" rx="244" ry="52" fill="url(#goldRound)" stroke="#5c3708" stroke-width="5"/>
        <ellipse cx="375" cy="692" rx="220" ry="41" fill="#fff3cf" stroke="#c98a22" stroke-width="3"/>
        <ellipse cx="375" cy="694" rx="176" ry="27" fill="#b9702a" fill-opacity=".3" stroke="#f0c25a" stroke-width="3"/>
        <rect y="900" width="750" height="434" fill="url(#dusk)"/>\n"""
    for x in range(-75, 751, 150):
        body += (
            f'<path d="M{x} 60V84Q{x + 75} 164 {x + 150} 84V60z" fill="url(#carpet)" stroke="#2c0a0a" stroke-width="5"/>'
            f'<path d="M{x + 4} 80Q{x + 75} 150 {x + 146} 80" fill="none" stroke="#e0a83a" stroke-width="4"/>\n'
        )
    body += """<rect x="-5" y="-5" width="760" height="76" fill="#8a2218" stroke="#2c0a0a" stroke-width="5"/>
        <rect x="-5" y="16" width="760" height="38" fill="#1f6a68" stroke="#e0a83a" stroke-width="3"/>\n"""
    body += "".join(use("fret", x, 35, " scale(1.2)") for x in range(18, 750, 42))
    write(
        SPRITES + "vault.svg",
        "0 0 750 1334",
        "The school's vault. Chests stand on the dais at 375 700, before the moon gate around 375 450.",
        defs,
        body,
    )


def draw():
    skies()
    vault()
    for name in CHESTS:
        chest(name)
