#!/usr/bin/env python3
"""Cuts the heads of disciples and heroes out of their figures: content/sprites/HeroPanel."""
import figures

# Figure: middle of the picture and its width, in the figure's own units; then bones that would be in the way.
HEADS = {
    'soldier-1': (103, 84, 140),
    'soldier-2': (106, 82, 136),
    'soldier-3': (107, 76, 140),
    'soldier-4': (106, 88, 136),
    'soldier-5': (103, 78, 142),
    'soldier-6': (106, 82, 142),
    'soldier-7': (104, 80, 136),
    'soldier-8': (106, 74, 142),
    'falconer': (104, 76, 152),
    'wanderer': (108, 70, 170),
    'coinboy': (108, 80, 140),
    'dancer': (108, 74, 158),
    'frostblade': (106, 80, 145),
    'prince': (110, 68, 158),
    'sweeper': (108, 120, 140),
    'archer': (110, 80, 148),
    'swordcase': (113, 84, 146),
    'drunkard': (106, 86, 150),
    'swordsage': (110, 62, 138),
    'taoist': (107, 72, 164),
    'guide': (106, 70, 150),
}


def cut(name, middle, level, width, *hidden):
    figure = figures.load(name)
    figures.without(figure, {'weapon', 'legFront', 'legBack', *hidden})
    scale = 128 / width
    body = ''.join(figures.markup(child, 2) for child in figure if figures.tag(child) == 'g')
    place = f'translate({64 - middle * scale:.4g} {64 - level * scale:.4g}) scale({scale:.4g})'
    sprite = 'HeroPanel/' + (name if name.startswith('soldier') or name == 'guide' else 'hero-' + name)
    figures.save(sprite, f'Cut out of the figure {name} by draw/portraits.py.', f'  <g transform="{place}">\n{body}  </g>\n', figures.gradients(figure))


for name, place in HEADS.items():
    cut(name, *place)
