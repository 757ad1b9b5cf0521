"""Emblems of things, heroes and places: white signs on tickets, boxes and marks."""
from typing import NamedTuple

from items.drawing import *


class Emblem(NamedTuple):
    """Outlines in a box of 40 round the origin: one is filled, one drawn as a line."""

    filled: str = ""
    stroked: str = ""
    width: float = 0
    turn: float = 0


EMBLEMS = {
    "sword": Emblem("M0 -21L6 -13V6H12V11H3V19H-3V11H-12V6H-6V-13Z", turn=45),
    "shield": Emblem("M0 -18Q7 -13 16 -13Q17 9 0 19Q-17 9 -16 -13Q-7 -13 0 -18Z"),
    "armor": Emblem("M-6 -16Q0 -9 6 -16L13 -13L19 -3L13 4L10 1V17H-10V1L-13 4L-19 -3L-13 -13Z"),
    "lowarmor": Emblem("M-12 -17H12L17 18H4L0 -3L-4 18H-17Z"),
    "boots": Emblem("M-10 -18H4V0Q17 1 18 12V17H-13V8Z"),
    "gloves": Emblem("M-9 18V7Q-17 2 -17 -4Q-15 -8 -9 -3V-13Q-8 -16 -5 -15Q-4 -19 0 -18Q4 -20 6 -15Q11 -15 11 -10V18Z"),
    "helmet": Emblem("M-16 2Q-16 -18 0 -18Q16 -18 16 2V14L6 18V4H-6V18L-16 14Z"),
    "paw": Emblem(
        ellipse(0, 8, 9.5, 8.5)
        + ellipse(-14, -1, 4.5, 6)
        + ellipse(14, -1, 4.5, 6)
        + ellipse(-5.5, -11, 4.5, 6)
        + ellipse(5.5, -11, 4.5, 6)
    ),
    "mask": Emblem(
        "M-19 -7Q-9 -13 0 -7Q9 -13 19 -7Q18 10 8 10Q3 10 0 4Q-3 10 -8 10Q-18 10 -19 -7Z"
        "M-13 -2Q-8 4 -4 0Q-8 -5 -13 -2ZM13 -2Q8 4 4 0Q8 -5 13 -2Z"
    ),
    "bow": Emblem("M0 -24L12 -6H4V7L11 13V23L0 16L-11 23V13L-4 7V-6H-12Z", turn=45),
    "hammer": Emblem("M-14 -18H14V-3H-14Z", stroked="M0 -3V18", width=6, turn=45),
    "hat": Emblem("M-20 12Q0 4 20 12Q10 19 0 19Q-10 19 -20 12ZM-12 8Q-6 -12 4 -20L12 -14L6 -12L12 8Q0 4 -12 8Z"),
    "blades": Emblem(
        "M20 -20Q20 -11 14 -6L-5 11L-11 5L7 -15Q12 -20 20 -20Z"
        "M-20 -20Q-20 -11 -14 -6L5 11L11 5L-7 -15Q-12 -20 -20 -20Z",
        stroked="M-14 2L-2 14M-8 8L-16 16M14 2L2 14M8 8L16 16",
        width=4.5,
    ),
    "bolt": Emblem("M5 -20L-13 4H-2L-6 20L13 -5H3Z"),
    "loop": Emblem(stroked="M0 0C-6 -9 -16 -9 -16 0S-6 9 0 0S16 -9 16 0S6 9 0 0Z", width=6),
    "glass": Emblem("M-11 -18H11V-12L4 0L11 12V18H-11V12L-4 0L-11 -12Z"),
    "star": Emblem(star(0, 1, 19, 9)),
    "skull": Emblem(
        "M0 -17C12 -17 18 -9 18 0Q18 6 12 9V17H-12V9Q-18 6 -18 0C-18 -9 -12 -17 0 -17Z"
        "M-12 -1Q-10 6 -4 3Q-3 -4 -12 -1ZM12 -1Q10 6 4 3Q3 -4 12 -1Z"
    ),
    "horned": Emblem(
        "M0 -13C11 -13 15 -6 15 2Q15 7 10 9V17H-10V9Q-15 7 -15 2C-15 -6 -11 -13 0 -13Z"
        "M-10 1Q-8 7 -3 4Q-2 -2 -10 1ZM10 1Q8 7 3 4Q2 -2 10 1Z",
        stroked="M-12 -9Q-19 -10 -18 -19M12 -9Q19 -10 18 -19",
        width=5,
    ),
    "crown": Emblem("M-17 13L-20 -11L-9 -2L0 -16L9 -2L20 -11L17 13Z"),
    "clock": Emblem(stroked=ellipse(0, 0, 15) + "M0 -8V1L6 4", width=5),
    "target": Emblem(ellipse(0, 0, 5), stroked=ellipse(0, 0, 15), width=6),
    "check": Emblem(stroked="M-14 1L-4 11L14 -10", width=8),
    "plus": Emblem(stroked="M0 -14V14M-14 0H14", width=9),
    "back": Emblem(stroked="M-12 -7H5A9 9 0 0 1 5 12H-8M-5 -15L-13 -7L-5 1", width=6),
    "wheel": Emblem(stroked=ellipse(0, 0, 15) + "M0 -15V15M-13 -8L13 8M-13 8L13 -8", width=4.5),
    "card": Emblem("M-16 -11L-3 -15L5 13L-8 17ZM2 -17L16 -13L8 16L7 16Z"),
    "bag": Emblem("M-7 -18H7L4 -10Q16 -3 16 8Q16 18 0 18Q-16 18 -16 8Q-16 -3 -4 -10Z"),
    "box": Emblem("M-17 -12H17V-2H-17ZM-15 1H-4V7H4V1H15V16H-15Z"),
    "cup": Emblem(
        "M-11 -17H11Q12 2 3 5V11H10V17H-10V11H-3V5Q-12 2 -11 -17Z",
        stroked="M-12 -12H-17Q-17 -2 -9 -1M12 -12H17Q17 -2 9 -1",
        width=4,
    ),
    "spark": Emblem(star(0, 0, 20, 6.5, 4)),
    "gem": Emblem("M-9 -15H9L18 -4L0 17L-18 -4Z"),
    "up": Emblem("M0 -18L16 0H7V17H-7V0H-16Z"),
}


def mark(picture, name, x=MIDDLE, y=MIDDLE, size=1, colour=WHITE, ink=INK, edge=4):
    """Draws an emblem. Without ink it has no edge."""
    filled, stroked, width, turn = EMBLEMS[name]
    with picture.group(f"translate({num(x)} {num(y)}) rotate({turn}) scale({size})"):
        if ink and filled:
            picture.add(path(filled, ink), line(filled, ink, 2 * edge / size))
        if ink and stroked:
            picture.add(line(stroked, ink, width + 2 * edge / size))
        if filled:
            picture.add(path(filled, colour, extra=' fill-rule="evenodd"'))
        if stroked:
            picture.add(line(stroked, colour, width))


# Of each hero: emblem, light and dark colour.
HEROES = {
    "quessa": ("bow", "#35CDB8", "#0F7F86"),
    "ironveil": ("hammer", "#6A94FF", "#2A4BC0"),
    "oluma": ("hat", "#A884FF", "#5F3CC0"),
    "tavor": ("blades", "#FFC24A", "#D9741F"),
}


def badge(hero):
    """The emblem alone, for beside a name."""
    emblem, colour, _ = HEROES[hero]
    picture = Svg(96)
    mark(picture, emblem, size=1.9, colour=colour, edge=5)
    return picture
