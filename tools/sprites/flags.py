"""Small flags for the ranking, as if sewn from felt. Velmora's own stands for every country without one."""
from svg import *

WIDTH, HEIGHT = 96, 68
LEFT, TOP, RIGHT, BOTTOM = 5, 5, 91, 63
CLOTH = round_rect(LEFT, TOP, RIGHT - LEFT, BOTTOM - TOP, 10)
WHITE = "#FFF9EE"

made = {}  # country -> picture


def box(left, top, right, bottom, colour):
    """A part of the cloth, in shares of its width and height."""
    x0, x1 = (num(LEFT + (RIGHT - LEFT) * share) for share in (left, right))
    y0, y1 = (num(TOP + (BOTTOM - TOP) * share) for share in (top, bottom))
    return path(f"M{x0} {y0}H{x1}V{y1}H{x0}Z", colour)


def flag(country, cloth, *parts):
    picture = made[country] = Svg(WIDTH, HEIGHT)
    fold = path(f"M{LEFT} {BOTTOM-9}Q28 {BOTTOM-15} 48 {BOTTOM-9}T{RIGHT} {BOTTOM-9}V{BOTTOM}H{LEFT}Z", INK, 0.14)
    picture.shape(CLOTH, cloth, *parts, fold)


def upright(country, *colours):
    width = 1 / len(colours)
    flag(country, colours[0], *(box(i * width, 0, (i + 1) * width, 1, colour) for i, colour in enumerate(colours)))


def lying(country, *colours):
    height = 1 / len(colours)
    flag(country, colours[0], *(box(0, i * height, 1, (i + 1) * height, colour) for i, colour in enumerate(colours)))


def cross(wide, colour):
    """A lying cross: its upright bar stands left of the middle."""
    return box(0.36 - wide * 0.6, 0, 0.36 + wide * 0.6, 1, colour), box(0, 0.5 - wide, 1, 0.5 + wide, colour)


flag("velmora", "#7B6BE8", path(star(48, 32, 19, 9), "#FFD24A"))
upright("fr", "#2F55C8", WHITE, "#E8434F")
upright("it", "#2FA35C", WHITE, "#E8434F")
upright("ie", "#2FA35C", WHITE, "#F79A3B")
upright("be", "#3A3346", "#FFD24A", "#E8434F")
lying("de", "#3A3346", "#E8434F", "#FFD24A")
lying("nl", "#E8434F", WHITE, "#2F55C8")
lying("at", "#E8434F", WHITE, "#E8434F")
lying("pl", WHITE, "#E8434F")
lying("ua", "#3B8BE0", "#FFD24A")
flag("se", "#2F6BD0", *cross(0.13, "#FFD24A"))
flag("fi", WHITE, *cross(0.13, "#2F55C8"))
flag("dk", "#E0404C", *cross(0.13, WHITE))
flag("no", "#E0404C", *cross(0.13, WHITE), *cross(0.065, "#2F4CA8"))
flag("ch", "#E0404C", box(0.43, 0.2, 0.57, 0.8, WHITE), box(0.3, 0.4, 0.7, 0.6, WHITE))
flag("jp", WHITE, path(ellipse(48, 34, 15), "#E0404C"))

bars = ("M17 23L25 13M22 27L30 17", "M66 13L74 23M71 9L79 19", "M17 45L25 55M22 41L30 51", "M66 55L74 45M71 59L79 49")
flag(
    "kr",
    WHITE,
    path(ellipse(48, 34, 14), "#2F55C8"),
    path("M34 34A14 14 0 0 1 62 34A7 7 0 0 1 48 34A7 7 0 0 0 34 34Z", "#E0404C"),
    *(line(pair, "#3A3346", 3.4, cap="butt") for pair in bars),
)

stripes = (box(0, i / 7, 1, (i + 1) / 7, "#E0404C") for i in range(0, 7, 2))
stars = ((15, 14), (26, 14), (37, 14), (20, 23), (31, 23), (15, 32), (26, 32), (37, 32))
flag(
    "us",
    WHITE,
    *stripes,
    box(0, 0, 0.46, 4 / 7, "#2F4CA8"),
    *(path(star(x, y, 4.2, 1.8), WHITE) for x, y in stars),
)

flag(
    "gb",
    "#2F4CA8",
    line("M5 5L91 63M91 5L5 63", WHITE, 13, cap="butt"),
    line("M5 5L91 63M91 5L5 63", "#E0404C", 4.5, cap="butt"),
    box(0.4, 0, 0.6, 1, WHITE),
    box(0, 0.35, 1, 0.65, WHITE),
    box(0.445, 0, 0.555, 1, "#E0404C"),
    box(0, 0.42, 1, 0.58, "#E0404C"),
)
