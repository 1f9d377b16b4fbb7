"""What the workshops are made of.
All share the measures of Room.save(): door, clothes at x 238, weapons at x 500, the way out; feet stand on y 222."""
from output import write

WIDTH, HEIGHT = 750, 248
STAND, RACK = 238, 500


def path(outline, fill="none", stroke=None, stroke_width=0.0, **more):
    line = f' stroke="{stroke}" stroke-width="{stroke_width:g}" stroke-linejoin="round" stroke-linecap="round"' if stroke else ""
    rest = "".join(f' {key.replace("_", "-")}="{value}"' for key, value in more.items())
    return f'<path d="{outline}" fill="{fill}"{line}{rest}/>'


def rect(x, y, width, height, fill="none", stroke=None, stroke_width=0.0, rx=0, **more):
    right, low = x + width, y + height
    if not rx:
        return path(f"M{x} {y}H{right}V{low}H{x}z", fill, stroke, stroke_width, **more)
    return path(
        (
            f"M{x + rx} {y}H{right - rx}Q{right} {y} {right} {y + rx}V{low - rx}Q{right} {low} {right - rx} {low}"
            f"H{x + rx}Q{x} {low} {x} {low - rx}V{y + rx}Q{x} {y} {x + rx} {y}z"
        ),
        fill,
        stroke,
        stroke_width,
        **more,
    )


def dot(x, y, radius, fill="none", stroke=None, stroke_width=0.0, **more):
    line = f' stroke="{stroke}" stroke-width="{stroke_width:g}"' if stroke else ""
    rest = "".join(f' {key.replace("_", "-")}="{value}"' for key, value in more.items())
    return f'<circle cx="{x:g}" cy="{y:g}" r="{radius:g}" fill="{fill}"{line}{rest}/>'


def group(body, x=0.0, y=0.0, turn=0.0, scale=1.0):
    way = f"translate({x:g} {y:g})" + (f" rotate({turn:g})" if turn else "") + (f" scale({scale:g})" if scale != 1 else "")
    return f'<g transform="{way}">{body}</g>'


def gradient(name, top, low, across=False, radial=False):
    stops = f'<stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{low}"/>'
    if radial:
        return f'<radialGradient id="{name}" cx=".7" cy=".6" r=".8">{stops}</radialGradient>'
    return f'<linearGradient id="{name}" x1="0" y1="0" x2="{int(across)}" y2="{int(not across)}">{stops}</linearGradient>'


class Room:
    """Colours and things of one school; wood is (light, dark, line)."""

    def __init__(self, number, note, wall, panel, wood, floor, carpet, curtain, eaves, grass, defs="", sky=("#fffbe4", "#ffe09a")):
        self.number, self.note, self.wood, self.carpet, self.eaves, self.grass = number, note, wood, carpet, eaves, grass
        self.panel_line = panel[2]
        self.floor_line = floor[2]
        self.defs = (
            gradient("wall", *wall)
            + gradient("panel", *panel[:2])
            + gradient("post", *wood[:2], across=True)
            + gradient("floor", *floor[:2])
            + gradient("beam", "#7a4e32", "#4a2c1c")
            + gradient("gold", "#ffe694", "#b97a1e")
            + gradient("dark", "#6b4a34", "#3f2a1e")
            + gradient("curtain", *curtain[:2])
            + gradient("light", *sky, radial=True)
            + defs
        )
        self.curtain_line = curtain[2]

    def save(self, walls, window, sign, clothes, weapons, floor=""):
        light, dark, line = self.wood
        body = rect(0, 0, WIDTH, 200, "url(#wall)") + walls + window
        # Wainscot, posts, floor.
        body += rect(0, 148, WIDTH, 52, "url(#panel)") + path("M0 148H750", "none", dark, 5)
        body += path("".join(f"M{x} 151V196" for x in range(30, 750, 40)), "none", self.panel_line, 2.5)
        for x in (109, 615):
            body += rect(x, 14, 18, 186, "url(#post)") + rect(x - 4, 14, 26, 12, dark, rx=3)
        body += rect(0, 196, WIDTH, 52, "url(#floor)") + path("M0 197H750", "none", line, 4)
        body += path("M0 212H750M0 236H750M90 198l-14 14M250 198l-6 14M420 198l2 14M600 198l8 14", "none", self.floor_line, 2)
        body += floor
        colour, hem = self.carpet
        body += rect(0, 210, WIDTH, 22, colour, fill_opacity=".88") + path("M0 213.5H750M0 228.5H750", "none", hem, 2.5)
        # The door, through which they come, and its curtain.
        body += path("M0 52H82V200H0z", "url(#dark)") + path("M0 52H82V200", "none", dark, 9)
        body += path("M0 56H78V118C66 126 54 112 40 122 28 130 14 114 0 122z", "url(#curtain)", self.curtain_line, 3.5)
        body += path("M26 58V120M52 58V114", "none", self.curtain_line, 3, stroke_opacity=".7") + sign
        body += group(stand(self.wood) + clothes, STAND, 100) + group(weapons, RACK, 98)
        # The way out into the light.
        body += rect(672, 60, 78, 140, "url(#light)") + path("M672 168c26-10 52-10 78-4v36H672z", self.grass)
        body += path("M750 54H672V200", "none", dark, 9) + path("M664 52H750M656 44H750", "none", self.eaves, 9)
        body += path("M640 210L672 196H750V232H628z", "#ffeeb4", fill_opacity=".55")
        body += rect(0, 0, WIDTH, 16, "url(#beam)") + rect(0, 13, WIDTH, 4, "url(#gold)")
        write(
            f"sprites/Workshop/room-{self.number}.svg",
            (
                f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {WIDTH} {HEIGHT}">\n<!--'
                f" {self.note} -->\n<defs>{self.defs}</defs>\n{body}\n</svg>\n"
            ),
        )


def stand(wood):
    outline = "M-42 6H42M0 6V104M-24 108H24"
    return path(outline, "none", wood[2], 9) + path(outline, "none", wood[0], 4.5)


def rack(wood, low=92):
    """Two posts and two boards; weapons stand between them."""
    light, dark, line = wood
    posts = "M-52 110V22M52 110V22"
    return (
        path(posts, "none", line, 12)
        + path(posts, "none", light, 6)
        + rect(-58, 34, 116, 12, light, line, 4, 4)
        + rect(-58, low, 116, 14, light, line, 4, 4)
    )


def hanger(wood):
    """A bar on two posts, from which things hang."""
    outline = "M-50 110V4M50 110V4M-60 8H60M-58 110H-42M42 110H58"
    return path(outline, "none", wood[2], 11) + path(outline, "none", wood[0], 5.5)


def window(frame, scene, bars="", name="pane", line="#a97c4c", width=7):
    """A scene seen through an opening."""
    return f'<clipPath id="{name}"><path d="{frame}"/></clipPath><g clip-path="url(#{name})">{scene}{bars}</g>' + path(
        frame, "none", line, width
    )


WIDE = "M154 34H588Q594 34 594 40V114Q594 120 588 120H154Q148 120 148 114V40Q148 34 154 34z"


def grid(step, rows, colour, x0=148, x1=594, y0=34, y1=120, width=3.5):
    return path(
        "".join(f"M{x} {y0}V{y1}" for x in range(x0 + step, x1, step)) + "".join(f"M{x0} {y}H{x1}" for y in rows), "none", colour, width
    )


def ring(x, y, radius):
    handle = radius * 0.552
    return (
        f"M{x - radius} {y}C{x - radius} {y - handle:g} {x - handle:g} {y - radius} {x} {y - radius}"
        f"C{x + handle:g} {y - radius} {x + radius} {y - handle:g} {x + radius} {y}"
        f"C{x + radius} {y + handle:g} {x + handle:g} {y + radius} {x} {y + radius}"
        f"C{x - handle:g} {y + radius} {x - radius} {y + handle:g} {x - radius} {y}z"
    )


def star(x, y, radius, fill="url(#steel)", line="#2b3440"):
    outline = (
        f"M{x} {y - radius}L{x + radius * .28:g} {y - radius * .28:g} {x + radius} {y}"
        f" {x + radius * .28:g} {y + radius * .28:g} {x} {y + radius} {x - radius * .28:g}"
        f" {y + radius * .28:g} {x - radius} {y} {x - radius * .28:g} {y - radius * .28:g}z"
    )
    return path(outline, fill, line, 3) + dot(x, y, radius * 0.2, "#4a5664")
