"""Takes drawings out of content/figures, so that a figure and its picture never part."""
import re
import xml.etree.ElementTree as ET

from output import CONTENT, write

SVG = "http://www.w3.org/2000/svg"
ET.register_namespace("", SVG)


def tag(element):
    return element.tag.split("}")[-1] if isinstance(element.tag, str) else ""


def load(name):
    """The figure or part of this name, as a tree."""
    for file in (CONTENT / "figures").rglob(name + ".svg"):
        figure = ET.parse(file).getroot()
        return changed(load(figure.get("data-like")), figure) if figure.get("data-like") else figure
    raise FileNotFoundError(f"There is no figure {name}.")


def changed(figure, differences):
    """A figure with the gradients and props of one that is like it, put together as the game does."""
    replaced = {paint.get("id") for paint in gradients(differences)}
    defs = figure.find(f"{{{SVG}}}defs")
    defs[:] = [paint for paint in defs if paint.get("id") not in replaced] + gradients(differences)
    for group in differences.findall(f"{{{SVG}}}g"):
        bone, behind = bones(figure)[group.get("id")], group.get("data-behind")
        place = len(bone) if behind is None else 0 if behind == "all" else list(bone).index(bones(figure)[behind])
        if group.get("data-instead"):
            old = shapes(bone)
            place = list(bone).index(old[0]) if old else 0
            for shape in old:
                bone.remove(shape)
        bone[place:place] = list(group)
    return figure


def model_of(file):
    """Name of the figure that the one in this file is like; its own where it is like none."""
    return ET.parse(file).getroot().get("data-like", file.stem)


def bones(figure):
    return {bone.get("id"): bone for bone in figure.iter(f"{{{SVG}}}g") if bone.get("data-pivot")}


def shapes(bone):
    """What is drawn in a bone itself, without the bones below it."""
    return [child for child in bone if not child.get("data-pivot")]


def gradients(*drawings):
    return [paint for drawing in drawings for defs in drawing.iter(f"{{{SVG}}}defs") for paint in defs]


def without(figure, names):
    """Takes bones away, with all below them."""
    for parent in list(figure.iter()):
        for child in list(parent):
            if child.get("data-pivot") and child.get("id") in names:
                parent.remove(child)


def markup(element, depth=1):
    """One element a line, without the marks that only moving figures need."""
    attributes = "".join(
        f' {key}="{value}"'
        for key, value in element.attrib.items()
        if not key.startswith("data-") and not (tag(element) == "g" and key == "id")
    )
    inner = "".join(markup(child, depth + 1) for child in element if tag(child))
    if tag(element) == "g" and not inner:
        return ""
    space = "  " * depth
    if tag(element).endswith("Gradient"):
        inner = "".join(inner.split("\n")).replace("  ", "")
        return f"{space}<{tag(element)}{attributes}>{inner}</{tag(element)}>\n"
    return f"{space}<{tag(element)}{attributes}" + (f">\n{inner}{space}</{tag(element)}>\n" if inner else "/>\n")


def save(sprite, note, body, paints, size=128):
    """Writes content/sprites/SPRITE.svg, with those of the gradients that it uses."""
    used = set(re.findall(r"url\(#([^)]+)\)", body))
    defs = "".join(markup(paint, 2) for paint in paints if paint.get("id") in used)
    text = f'<svg xmlns="{SVG}" viewBox="0 0 {size} {size}">\n  <!-- {note} -->\n'
    if defs:
        text += f"  <defs>\n{defs}  </defs>\n"
    write(f"sprites/{sprite}.svg", text + body + "</svg>\n")
