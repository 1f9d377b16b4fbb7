"""Runs the drawing programs: all of them, or those named. A program is a module with a draw() in one of the folders here.

A place's program says what stands where in its layers. The things themselves are drawn in scenery/props/, in a file of the same
name, or in scenery/shapes.py where several places have them.
"""
import importlib
import sys

from output import ART


def programs():
    modules = {file.stem: importlib.import_module(f"{file.parent.name}.{file.stem}") for file in sorted(ART.glob("*/*.py"))}
    return {name: module.draw for name, module in modules.items() if hasattr(module, "draw")}


def main(names):
    known = programs()
    if unknown := [name for name in names if name not in known]:
        sys.exit(f"There is no drawing program {', '.join(unknown)}. There are: {', '.join(known)}.")
    for name in names or known:
        print(name)
        known[name]()


if __name__ == "__main__":
    main(sys.argv[1:])
