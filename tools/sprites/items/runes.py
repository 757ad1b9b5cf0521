"""Runes: six elements, frames that grow with the level."""
from typing import NamedTuple

from items.drawing import *


class Rune(NamedTuple):
    """Colours of the stone, and the element's sign: filled, or drawn as a line."""

    light: str
    dark: str
    shine: str
    filled: str = ""
    stroked: str = ""


FLAME = (
    "M50 22C54 34 68 38 66 56C65 68 57 74 48 74C38 74 30 67 31 56"
    "C32 48 38 46 38 38C44 40 45 46 45 46C50 40 51 32 50 22Z"
)
GUSTS = "M26 42H56C68 42 67 26 57 27C51 28 51 34 54 35M24 54H66C76 54 75 69 65 68C60 67 59 62 62 60M32 66H50"
DROP = "M48 20C58 36 67 45 67 57C67 68 58 75 48 75C38 75 29 68 29 57C29 45 38 36 48 20Z"
SPIRAL = "M50 50C50 44 41 45 41 52C41 62 59 62 60 48C61 34 38 30 32 46C27 62 42 74 56 71"
RUNES = {
    "fire": Rune("#FF7A45", "#C9303C", "#FFC58A", FLAME),
    "lightning": Rune("#FFCE3A", "#D67A12", "#FFF0A6", "M54 20L30 52H45L40 77L67 43H51Z"),
    "wind": Rune("#6FE3B4", "#1E8F78", "#C9FFE6", stroked=GUSTS),
    "earth": Rune("#C99763", "#7F4E33", "#F0CFA2", "M25 69L41 35L50 49L57 40L72 69Z"),
    "water": Rune("#58BDFF", "#1F62CB", "#C6EBFF", DROP),
    "mind": Rune("#D07BFF", "#7C33C4", "#F0CCFF", stroked=SPIRAL),
}


def sized(picture, size, y=MIDDLE):
    """Draws smaller round the middle, or round a place above or below it."""
    return picture.group(f"translate({num(MIDDLE - MIDDLE * size)} {num(y - MIDDLE * size)}) scale({size})")


def sign(picture, rune, colour, edge, size, y=MIDDLE):
    with sized(picture, size, y):
        if rune.filled:
            picture.add(line(rune.filled, edge, 6), path(rune.filled, colour))
        else:
            picture.add(line(rune.stroked, edge, 13), line(rune.stroked, colour, 7))


HEXAGON = "M48 5L82 20Q90 24 89 33L84 70Q83 77 77 80L52 91Q48 93 44 91L19 80Q13 77 12 70L7 33Q6 24 14 20Z"


def stone(picture, rune, size, y=MIDDLE, edge=5):
    """The cut stone: its dark lower edge, its face, and light on the upper half."""
    face = "M48 -2L82 14Q90 18 89 27L84 64Q83 71 77 74L52 85Q48 87 44 85L19 74Q13 71 12 64L7 27Q6 18 14 14Z"
    light = path("M48 4L90 22L70 30L48 18L26 30L6 22Z", rune.shine, 0.7)
    with sized(picture, size, y):
        picture.shape(HEXAGON, rune.dark, path(face, rune.light), light, edge=edge / size)


# ---- level 1: a pebble with a scratched sign
for element, rune in RUNES.items():
    picture = item(f"rune_{element}_1")
    picture.shape(
        "M30 14L62 10L84 30L88 62L68 86L34 88L10 68L8 34Z",
        "#B4BCD4",
        path("M62 10L84 30L88 62L68 86L34 88L10 68L56 62Z", "#858EB0"),
        path("M30 14L62 10L50 22L22 36L8 34Z", "#DDE3F2"),
        line("M78 40L70 46L74 54M16 58L24 62", INK, 3.5),
    )
    sign(picture, rune, rune.light, INK, 0.84)

# ---- level 2: the cut stone
for element, rune in RUNES.items():
    picture = item(f"rune_{element}_2")
    stone(picture, rune, 0.88)
    sign(picture, rune, "#FFFDF0", rune.dark, 0.86)

# ---- level 3: a bronze rim with four rivets
for element, rune in RUNES.items():
    picture = item(f"rune_{element}_3")
    with sized(picture, 0.98):
        picture.shape(HEXAGON, BRONZE.shine, half(BRONZE.dark, 52), edge=5 / 0.98)
    stone(picture, rune, 0.76)
    sign(picture, rune, "#FFFDF0", rune.dark, 0.8)
    for x, y, light, dark in (
        (14, 25, BRONZE.shine, BRONZE.light),
        (82, 25, BRONZE.light, BRONZE.dark),
        (20, 75, BRONZE.shine, BRONZE.light),
        (76, 75, BRONZE.light, BRONZE.dark),
    ):
        picture.shape(ellipse(x, y, 7.5), light, half(dark, x + 1), edge=4.5)

# ---- level 4: a silver frame with points
for element, rune in RUNES.items():
    picture = item(f"rune_{element}_4")
    frame = polygon(
        "48,1 58,11 81,12 90,9 91,22 87,35 93,48 87,60 89,74 78,78 59,86"
        " 48,95 37,86 18,78 7,74 9,60 3,48 9,35 5,22 6,9 15,12 38,11"
    )
    picture.shape(frame, "#DCE4F5", half("#97A8D0"), path("M0 4L15 12L38 11L48 1V14L10 30Z", WHITE))
    stone(picture, rune, 0.74, edge=4)
    sign(picture, rune, WHITE, INK, 0.84)

# ---- level 5: golden, crowned and winged in its own colour
for element, rune in RUNES.items():
    picture = item(f"rune_{element}_5")
    pair(
        picture,
        "M22 76C10 74 2 66 1 54C5 57 9 56 10 53C2 44 -1 30 3 15C9 26 18 30 28 30Z",
        rune.shine,
        rune.light,
        ("M7 30Q14 40 24 42", rune.light, rune.dark, 5),
        ("M7 62Q14 68 22 68", rune.light, rune.dark, 4.5),
    )
    picture.shape(
        polygon("48,2 57,13 72,3 77,24 80,36 76,70 63,81 48,93 33,81 20,70 16,36 19,24 24,3 39,13"),
        "#FFD24A",
        half("#E8951F"),
        path("M24 3L39 13L48 2V14L22 30Z", "#FFF6BE"),
    )
    stone(picture, rune, 0.7, y=52, edge=4)
    sign(picture, rune, WHITE, INK, 0.8, y=53)
    picture.shape(polygon("48,0 56,11 48,23 40,11"), rune.shine, half(rune.light), edge=4.5)
