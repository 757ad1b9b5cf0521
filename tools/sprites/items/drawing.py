"""What pictures of things share. 96 grid, 5 px ink outline, light from the upper left, two tones, one highlight."""
import re
from dataclasses import dataclass

from svg import *

WHITE = "#FFFFFF"
MIDDLE = 48
made = {}  # name -> picture


def item(name):
    """A new picture; the file gets its name."""
    made[name] = Svg(96)
    return made[name]


# ---- shades: they end at the outline of the shape that they are handed to
def half(colour, x=MIDDLE):
    """The right side, from x on."""
    return path(f"M{x} -40H160V160H{x}Z", colour)


def low(colour, y):
    """The lower part, from y down."""
    return path(f"M-40 {y}H160V160H-40Z", colour)


# ---- mirrored outlines
def segments(outline):
    """The commands of a path (absolute M, L, H, V, Q, C) as (command, points). H and V become L."""
    found, command, place = [], None, None
    words = iter(re.findall(r"[MLHVQC]|-?\d*\.?\d+", outline))
    for word in words:
        if word.isalpha():
            command, word = word, next(words)
        if command in "HV":
            points = [(float(word), place[1]) if command == "H" else (place[0], float(word))]
        else:
            more = {"M": 1, "L": 1, "Q": 3, "C": 5}[command]
            values = [float(word), *(float(next(words)) for _ in range(more))]
            points = list(zip(values[::2], values[1::2]))
        found.append(("L" if command in "HV" else command, points))
        place = points[-1]
        if command == "M":
            command = "L"
    return found


def _mirrored(points):
    return " ".join(f"{num(2 * MIDDLE - x)} {num(y)}" for x, y in points)


def symmetric(left):
    """A closed outline from its left half, written from top to bottom."""
    parts = segments(left)
    right = "L" + _mirrored(parts[-1][1][-1:])
    for (_, before), (command, points) in zip(parts[-2::-1], parts[:0:-1]):
        right += command + _mirrored([*points[-2::-1], before[-1]])
    return left + right + "Z"


def flip(outline):
    """An outline seen in a mirror."""
    closed = "Z" if "Z" in outline else ""
    return "".join(command + _mirrored(points) for command, points in segments(outline.replace("Z", ""))) + closed


def pair(picture, outline, left, right, *details, edge=5):
    """A part and its mirror image. details: (path, left colour, right colour[, line width])."""
    _side(picture, outline, left, [(course, tone, *width) for course, tone, _, *width in details], edge)
    _side(picture, flip(outline), right, [(flip(course), tone, *width) for course, _, tone, *width in details], edge)


def _side(picture, outline, colour, details, edge):
    shades = [line(*detail) if len(detail) == 3 else path(*detail) for detail in details]
    picture.shape(outline, colour, *shades, edge=edge)


# ---- small things
def gem(picture, x, y, size, light, dark):
    """A small cut stone."""
    shade = path(f"M{x} {y-2*size}H{x+2*size}V{y+2*size}H{x}Z", dark)
    picture.shape(ngon(x, y, size, 4), light, shade, edge=4)
    picture.add(path(ellipse(x - size * 0.32, y - size * 0.28, size * 0.17), WHITE))


def spark(picture, x, y, size=7, colour=WHITE):
    """A glint with four points."""
    glint = star(x, y, size, size * 0.34, 4)
    picture.add(line(glint, INK, 6), path(glint, colour))


# ---- the five materials that gear is made of
@dataclass
class Material:
    light: str
    dark: str
    shine: str
    cloth: str
    cloth_dark: str
    trim: str
    trim_dark: str
    gem: str
    gem_dark: str
    deep: str = ""  # the darkest side of a cut stone


LEATHER = Material(
    light="#CB824A",
    dark="#9A5632",
    shine="#F3BC85",
    cloth="#FFF1D2",
    cloth_dark="#DDBE8C",
    trim="#7A4838",
    trim_dark="#5B3233",
    gem="#FF8A5C",
    gem_dark="#C94A3E",
)
BRONZE = Material(
    light="#F2A24E",
    dark="#BD6530",
    shine="#FFE3AC",
    cloth="#35B8A2",
    cloth_dark="#1B7A7E",
    trim="#8C4A32",
    trim_dark="#6B3430",
    gem="#5CE6CC",
    gem_dark="#159B96",
)
STEEL = Material(
    light="#D3DDF1",
    dark="#8E9ECA",
    shine=WHITE,
    cloth="#4C8BFF",
    cloth_dark="#2555C4",
    trim="#FFC531",
    trim_dark="#E08A1B",
    gem="#FF5A64",
    gem_dark="#C2344C",
)
CRYSTAL = Material(
    light="#8CEBFF",
    dark="#46A4F2",
    shine="#F0FFFF",
    cloth="#9A76FF",
    cloth_dark="#5F3FCB",
    trim="#EEF2FC",
    trim_dark="#AAB8DC",
    gem="#FF95D2",
    gem_dark="#D9489E",
    deep="#6B5BE2",
)
DRAGON = Material(
    light="#FFD24A",
    dark="#E98F1E",
    shine="#FFF6BE",
    cloth="#EE4A50",
    cloth_dark="#A8264C",
    trim="#FFF3DA",
    trim_dark="#E3BF92",
    gem="#FFE36B",
    gem_dark="#FF7A2E",
)
TIERS = [LEATHER, BRONZE, STEEL, CRYSTAL, DRAGON]
