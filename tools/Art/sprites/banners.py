"""Draws the banners that hang over the workshops' way out."""
from output import write
from sprites.room_parts import dot, gradient, group, path, rect


def banner(number, note, top, low, line, emblem):
    """76 x 96; the emblem lies around 0 0 in a disc of radius 19."""
    body = (
        path("M8 8H68V92L38 78 8 92z", "url(#cloth)", line, 4)
        + path("M15 12V80L38 69 61 80V12", "none", "#f0c25a", 2.5)
        + path("M5 8H71", "none", "#3a2010", 10)
        + path("M5 8H71", "none", "#e4b04a", 4.5)
        + dot(38, 42, 19, "#fff3d0", "#7a4a14", 3)
        + group(emblem, 38, 42)
    )
    write(
        f"sprites/GamePanel/banner-{number}.svg",
        (
            f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 76 96">\n<!-- {note} -->\n<defs>{gradient("cloth", top, low)}'
            f'{gradient("steel", "#f4f8fc", "#9fb2c2")}</defs>\n{body}\n</svg>\n'
        ),
    )


def draw():
    blade = (
        path("M-2.5 5V-12l2.5-4 2.5 4V5z", "url(#steel)", "#2b3440", 2)
        + path("M-6 6H6", "none", "#5f3d0d", 5)
        + path("M-6 6H6", "none", "#e4b04a", 2.5)
        + path("M0 8V14", "none", "#8a3526", 4)
    )
    banner(1, "A sword", "#d9553c", "#8f2a1c", "#3d0f09", group(blade, 0, 0, 40))
    banner(
        2,
        "A sack",
        "#c79a4e",
        "#8a622a",
        "#3f2a0e",
        path("M-4-7C-14 0-13 13 0 13S14 0 4-7z", "#c9a062", "#5a3a18", 2.5)
        + path("M-6-13l4 5h4l4-5-3-1-3 2-3-2z", "#c9a062", "#5a3a18", 2.2)
        + path("M-6-7H6", "none", "#b9583e", 3.5)
        + rect(-4, 1, 7, 7, "#b9583e", "#5a2114", 1.8, 1),
    )
    banner(
        3,
        "A gourd",
        "#4f69b4",
        "#2b3d80",
        "#151f4a",
        path("M0-14v4", "none", "#6b3d0d", 4)
        + path("M0-11c6 0 7 6 4 9 5 2 7 5 7 8 0 6-5 8-11 8S-11 12-11 6c0-3 2-6 7-8-3-3-2-9 4-9z", "#f0b040", "#6b3d0d", 2.4)
        + path("M-5-1H5", "none", "#d0436e", 3.5),
    )
    banner(
        4,
        "A string of beads",
        "#f0983a",
        "#b4601a",
        "#56280a",
        "".join(dot(x, y, 3.3, "#8a4a26", "#3a1a0a", 1.6) for x, y in ((0, -11), (8, -8), (11, 0), (8, 7), (-8, 7), (-11, 0), (-8, -8)))
        + dot(0, 10, 4.6, "#e4b04a", "#5f3d0d", 2),
    )
    banner(
        5,
        "A mountain and its sword",
        "#5d8fc4",
        "#315c8c",
        "#142c48",
        path("M-14 11L-4-4 1 2 5-3 14 11z", "#9cbcd8", "#35506e", 2.2)
        + path("M0 8V-15", "none", "#35506e", 5)
        + path("M0 8V-15", "none", "#ffffff", 2.2)
        + path("M-4 6H4", "none", "#35506e", 4),
    )
    banner(
        6,
        "A lotus",
        "#a87a90",
        "#6e4a5e",
        "#33202c",
        path("M0 10c-9 0-14-7-14-13 5 0 9 2 10 5 0-6 2-10 4-13 2 3 4 7 4 13 1-3 5-5 10-5 0 6-5 13-14 13z", "#f4c4d2", "#8a4a62", 2.4)
        + path("M-8 12H8", "none", "#8a4a62", 2.5),
    )
    banner(
        7,
        "A throwing star",
        "#4a566e",
        "#222a3a",
        "#0b0e16",
        path("M0-15L4-4 15 0 4 4 0 15-4 4-15 0-4-4z", "url(#steel)", "#2b3440", 2.4) + dot(0, 0, 3, "#c8402e", "#4d0f0a", 1.5),
    )
    banner(
        8,
        "A brush",
        "#8c6abc",
        "#553684",
        "#24123e",
        group(
            path("M0-15V3", "none", "#2c4a1c", 6)
            + path("M0-15V3", "none", "#8cba58", 3)
            + rect(-4, 1, 8, 5, "#d9553c", "#4d0f0a", 1.6, 1)
            + path("M-4 6c-3 5 0 8 4 12 4-4 7-7 4-12z", "#20242e", "#10131c", 1.5),
            0,
            0,
            35,
        ),
    )
