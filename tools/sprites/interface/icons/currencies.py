"""Currencies, tickets, experience."""
from interface.drawing import *

picture = icon("gem")
picture.shape(
    polygon("29,15 67,15 88,41 48,86 8,41"),
    "#2FD3C6",
    path("M8 41L29 15L35 41Z", "#86F7EA"),
    path("M29 15H67L61 41H35Z", "#B6FFF5"),
    path("M8 41H35L48 86Z", "#5DEBDC"),
    path("M61 41H88L48 86Z", "#139B9F"),
    path("M67 15L88 41H61Z", "#22BDB9"),
)
picture.add(line("M24 33L31 24", WHITE, 5, 0.95))

picture = icon("gold")
picture.shape(
    ellipse(48, 50, 39, 38),
    "#DB7A14",
    path(ellipse(48, 46, 39, 38), "#FFC531"),
    path(ellipse(48, 46, 29, 28), "#F09A1E"),
    path(ellipse(48, 49, 29, 28), "#FFB327"),
)
picture.add(
    path("M33 61L29 36L40 45L48 30L56 45L67 36L63 61Z", "#FFF0A6"),
    path("M33 61L32 54H64L63 61Z", "#E58A17", 0.55),
    line("M17 34Q22 21 35 15", WHITE, 5, 0.85),
)


@contextmanager
def ticket(name, light, dark, holes):
    """Its sign is drawn inside `with`."""
    with icon(name).group("rotate(-14 48 48)") as picture:
        picture.shape(
            "M14 24H82Q87 24 87 29V39A9.5 9.5 0 0 0 87 57V67Q87 72 82 72"
            "H14Q9 72 9 67V57A9.5 9.5 0 0 0 9 39V29Q9 24 14 24Z",
            dark,
            path("M0 20H96V64H0Z", light),
            dotted("M26 28V68", holes),
            dotted("M70 28V68", holes),
            line("M15 31H81", WHITE, 4, 0.55),
        )
        yield picture


def dotted(course, colour):
    return line(course, colour, 3).replace("/>", ' stroke-dasharray="2 7"/>')


with ticket("ticket_play", "#FF8A4C", "#D9502E", "#B23A26") as picture:
    bolt = "M53 27L35 51H46L42 69L61 44H50Z"
    picture.add(path(bolt, INK), line(bolt, INK, 4), path("M52 30L38 49H48L45 63L58 46H48Z", "#FFE36B"))

with ticket("ticket_hero", "#56B8FF", "#2474D6", "#1B57AD") as picture:
    picture.add(
        path("M48 32C59 32 63 40 63 48C63 58 57 65 48 65C39 65 33 58 33 48C33 40 37 32 48 32Z", INK),
        path("M48 36C56 36 59 42 59 48C59 56 55 61 48 61C41 61 37 56 37 48C37 42 40 36 48 36Z", WHITE),
        path("M37 47H59V53H51V59H45V53H37Z", "#2474D6"),
    )

with ticket("ticket_endless", "#B884FF", "#7A3FD0", "#5B2AA6") as picture:
    loop = "M48 48C42 39 33 39 33 48S42 57 48 48S63 39 63 48S54 57 48 48Z"
    picture.add(line(loop, INK, 12), line(loop, WHITE, 5))

picture = icon("exp")
picture.shape(
    ngon(48, 48, 41, 6),
    "#1F8038",
    path(ngon(48, 43, 41, 6), "#5CCB3B"),
    path("M48 2L84 23L48 43L12 23Z", "#B7F268", 0.8),
)
picture.add(line(star(48, 48, 19, 9), INK, 7), path(star(48, 48, 20, 9), "#FFF4B0"))

picture = icon("level")
picture.shape(
    ngon(48, 48, 41, 6),
    "#1F8038",
    path(ngon(48, 43, 41, 6), "#5CCB3B"),
    path("M48 2L84 23L48 43L12 23Z", "#B7F268", 0.55),
)
