"""Where the drawing programs put what they draw."""
import sys
from pathlib import Path

ART = Path(__file__).resolve().parent
CONTENT = ART.parent.parent / "content"


def write(name, svg):
    """Writes content/NAME, with a first line that sends whoever would edit it to the program that drew it."""
    file = CONTENT / name
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(f"<!-- Drawn by tools/Art/{running_program()}: change that, then run ./shanmen art. -->\n{svg}", encoding="utf-8")


def running_program():
    """The file whose draw() has led to this call."""
    frame = sys._getframe()
    while frame.f_code.co_name != "draw":
        frame = frame.f_back
    return Path(frame.f_code.co_filename).resolve().relative_to(ART).as_posix()
