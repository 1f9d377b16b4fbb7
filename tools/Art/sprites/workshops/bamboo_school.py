"""The first school: bamboo and morning mist."""
from sprites.room_parts import WIDE, Room, gradient, grid, group, path, rack, rect, window


def save():
    wood = ("#c08e5a", "#a06c3c", "#5f3d20")
    bamboo = ""
    for x in (176, 192, 430, 446, 462, 560):
        bamboo += path(f"M{x} 120V40", "none", "#a6c498", 5) + path(f"M{x} 64l12-10M{x} 84l-12-10M{x} 50l-10-6", "none", "#b4cfa2", 4)
    scene = (
        rect(148, 34, 446, 86, "url(#outside)")
        + path("M148 104C190 62 226 66 262 98 300 54 352 50 398 96 432 70 470 72 500 98 532 72 566 74 594 92V120H148z", "#b9d0c4")
        + bamboo
    )
    robe = (
        path("M-10-4C-22-2-40 8-50 30l14 9 10-12-6 56c20 8 44 8 64 0L26 27l10 12 14-9C40 8 22-2 10-4L0 8z", "url(#hang)", "#24421a", 4.5)
        + path("M-10-4L4 26 12 22 0 8M10-4L2 8", "none", "#f2e2b4", 4.5)
        + path("M-27 50c18 6 36 6 54 0l1 9c-18 6-38 6-56 0z", "#f2e2b4", "#6b5a2a", 3)
    )
    swords = ""
    for x in (-30, 0, 30):
        swords += group(
            path("M-5 70V10l5-12 5 12V70z", "url(#blade)", "#3a4656", 3.5)
            + rect(-11, 68, 22, 7, "#e4b04a", "#5f3d0d", 3, 3)
            + rect(-4, 75, 8, 20, "#8a3526", "#2f0f0a", 3, 3),
            x,
        )
    Room(
        number=1,
        note="The first school: bamboo before the window, green robes, plain swords",
        wall=("#f7ecd2", "#e6d0a0"),
        panel=("#d9b884", "#c59c64", "#b48a54"),
        wood=wood,
        floor=("#d4a86c", "#b07c44", "#a8743e"),
        carpet=("#c7543c", "#f0c878"),
        curtain=("#5f93a8", "#3d6a80", "#28485a"),
        eaves="#8f3626",
        grass="#b9d08c",
        defs=gradient("outside", "#d8e8e2", "#f2ecd4")
        + gradient("hang", "#8ac06c", "#4b7c38")
        + gradient("blade", "#f7fbff", "#a9bccc", across=True),
    ).save(
        walls="",
        window=window(WIDE, scene, grid(37, (62, 92), "#c39c6c")),
        sign=path("M14 92c0-9 12-11 15-4 8-3 13 4 10 10H18c-6 0-7-5-4-6z", "#e8f4f4"),
        clothes=robe,
        weapons=swords + rack(wood),
    )
