"""Cuts the heads of disciples, heroes and bosses out of their figures: content/sprites/HeroPanel and MapPanel."""
from output import CONTENT
from sprites import figures
from sprites.bounds import bounds

# Room for the outline of a shape that ends just outside the picture.
MARGIN = 8

# Figure: middle of the picture and its width, in the figure's own units.
HEADS = {
    "soldier-1": (103, 84, 140),
    "soldier-2": (106, 82, 136),
    "soldier-3": (107, 76, 140),
    "soldier-4": (106, 88, 136),
    "soldier-5": (103, 78, 142),
    "soldier-6": (106, 82, 142),
    "soldier-7": (104, 80, 136),
    "soldier-8": (106, 74, 142),
    "falconer": (104, 76, 152),
    "wanderer": (108, 70, 170),
    "coinboy": (108, 80, 140),
    "dancer": (108, 74, 158),
    "frostblade": (106, 80, 145),
    "prince": (110, 68, 158),
    "sweeper": (108, 120, 140),
    "archer": (110, 80, 148),
    "swordcase": (113, 84, 146),
    "drunkard": (106, 86, 150),
    "swordsage": (110, 62, 138),
    "taoist": (107, 72, 164),
    "guide": (106, 70, 150),
}

# A boss that is like another is cut in the same place, unless what is new about him would not show there.
BOSS_HEADS = {
    "bell-abbot": (343, 199, 400),
    "drum-giant": (261, 235, 320),
    "faceless": (313, 245, 460),
    "frost-general": (368, 212, 410),
    "lantern-lord": (287, 198, 402),
    "poison-king": (309, 243, 440),
    "puppeteer": (303, 158, 306),
    "red-bride": (307, 298, 330),
    "river-crone": (323, 169, 300),
    "sand-king": (330, 195, 390),
    "silk-lady": (306, 204, 410),
    "tiger-chief": (295, 180, 345),
    "bell-gold": (350, 155, 540),
    "bell-twin": (343, 165, 500),
    "crone-sea": (368, 160, 470),
    "crone-stars": (350, 152, 490),
    "drum-sky": (326, 140, 490),
    "drum-sun": (318, 148, 480),
    "faceless-thousand": (300, 185, 500),
    "faceless-true": (320, 200, 520),
    "frost-black": (343, 170, 500),
    "lantern-thousand": (302, 126, 580),
    "poison-ten": (300, 185, 500),
    "puppeteer-divine": (304, 112, 370),
    "sand-emperor": (300, 155, 520),
    "silk-myriad": (308, 190, 540),
    "tiger-armoured": (305, 140, 430),
    "tiger-white": (295, 125, 470),
    "bandit": (126, 72, 236),
    "wolf": (104, 72, 192),
    "fisher": (134, 70, 206),
    "monkey": (122, 62, 196),
    "winebelly": (191, 46, 212),
    "boar": (140, 62, 262),
    "ox-guard": (190, 68, 236),
}


def crop(figure, left, top, width):
    """Takes away the shapes that lie wholly outside a square."""
    for bone in figures.bones(figure).values():
        for shape in figures.shapes(bone):
            west, north, east, south = bounds([shape])
            if east < left - MARGIN or south < top - MARGIN or west > left + width + MARGIN or north > top + width + MARGIN:
                bone.remove(shape)


def cut(sprite, name, middle, level, width):
    figure = figures.load(name)
    figures.without(figure, {"weapon", "weaponBack", "legFront", "legBack"})
    crop(figure, middle - width / 2, level - width / 2, width)
    scale = 128 / width
    body = "".join(figures.markup(child, 2) for child in figure if figures.tag(child) == "g")
    place = f"translate({64 - middle * scale:.4g} {64 - level * scale:.4g}) scale({scale:.4g})"
    figures.save(sprite, f"Cut out of the figure {name}.", f'  <g transform="{place}">\n{body}  </g>\n', figures.gradients(figure))


def draw():
    for name, place in HEADS.items():
        cut("HeroPanel/" + (name if name.startswith("soldier") or name == "guide" else "hero-" + name), name, *place)
    for file in (CONTENT / "figures").glob("*/*.svg"):
        # The ringleaders are like one of their own people.
        if file.parent.name == "bosses" or (file.parent.name == "enemies" and figures.model_of(file) != file.stem):
            cut("MapPanel/" + file.stem, file.stem, *(BOSS_HEADS.get(file.stem) or BOSS_HEADS[figures.model_of(file)]))
