"""Draws the workshops of the eight schools."""
from sprites.workshops import bamboo_school, beggars, dark_school, golden_summit, ink_school, monks, mountain_people, sword_mountain


def draw():
    for school in (bamboo_school, beggars, mountain_people, monks, sword_mountain, golden_summit, dark_school, ink_school):
        school.save()
