"""Runes: six elements, frames that grow with the level."""
from items.drawing import *

RUNES = {
    "fire": (
        "#FF7A45",
        "#C9303C",
        "#FFC58A",
        "M50 22C54 34 68 38 66 56C65 68 57 74 48 74C38 74 30 67 31 56C32 48 38 46 38 38C44 40 45 46 45 46C50 40 51 32 50 22Z",
        "",
    ),
    "lightning": ("#FFCE3A", "#D67A12", "#FFF0A6", "M54 20L30 52H45L40 77L67 43H51Z", ""),
    "wind": (
        "#6FE3B4",
        "#1E8F78",
        "#C9FFE6",
        "",
        "M26 42H56C68 42 67 26 57 27C51 28 51 34 54 35M24 54H66C76 54 75 69 65 68C60 67 59 62 62 60M32 66H50",
    ),
    "earth": ("#C99763", "#7F4E33", "#F0CFA2", "M25 69L41 35L50 49L57 40L72 69Z", ""),
    "water": (
        "#58BDFF",
        "#1F62CB",
        "#C6EBFF",
        "M48 20C58 36 67 45 67 57C67 68 58 75 48 75C38 75 29 68 29 57C29 45 38 36 48 20Z",
        "",
    ),
    "mind": (
        "#D07BFF",
        "#7C33C4",
        "#F0CCFF",
        "",
        "M50 50C50 44 41 45 41 52C41 62 59 62 60 48C61 34 38 30 32 46C27 62 42 74 56 71",
    ),
}


def glyph(picture, g, st, c, edge, k=1, y=48):
    with picture.group(f"translate({num(48 - 48 * k)} {num(y - 48 * k)}) scale({k})"):
        if g:
            picture.add(line(g, edge, 6), path(g, c))
        else:
            picture.add(line(st, edge, 13), line(st, c, 7))


HEX = "M48 5L82 20Q90 24 89 33L84 70Q83 77 77 80L52 91Q48 93 44 91L19 80Q13 77 12 70L7 33Q6 24 14 20Z"


def hexa(picture, a, b, hi, k, y=48, edge=5):
    with picture.group(f"translate({num(48 - 48 * k)} {num(y - 48 * k)}) scale({k})"):
        picture.shape(
            HEX,
            b,
            path("M48 -2L82 14Q90 18 89 27L84 64Q83 71 77 74L52 85Q48 87 44 85L19 74Q13 71 12 64L7 27Q6 18 14 14Z", a),
            path("M48 4L90 22L70 30L48 18L26 30L6 22Z", hi, 0.7),
            edge=edge / k,
        )


def rim(picture, a, b, k):
    with picture.group(f"translate({num(48 - 48 * k)} {num(48 - 48 * k)}) scale({k})"):
        picture.shape(HEX, a, half(b, 52), edge=5 / k)


for k, (a, b, hi, g, st) in RUNES.items():
    picture = item(f"rune_{k}_1")  # a pebble with a scratched sign
    picture.shape(
        "M30 14L62 10L84 30L88 62L68 86L34 88L10 68L8 34Z",
        "#B4BCD4",
        path("M62 10L84 30L88 62L68 86L34 88L10 68L56 62Z", "#858EB0"),
        path("M30 14L62 10L50 22L22 36L8 34Z", "#DDE3F2"),
        line("M78 40L70 46L74 54M16 58L24 62", INK, 3.5),
    )
    glyph(picture, g, st, a, INK, 0.84)

    picture = item(f"rune_{k}_2")
    hexa(picture, a, b, hi, 0.88)
    glyph(picture, g, st, "#FFFDF0", b, 0.86)  # cut stone

    picture = item(f"rune_{k}_3")
    rim(picture, BRONZE.shine, BRONZE.dark, 0.98)
    hexa(picture, a, b, hi, 0.76)
    glyph(picture, g, st, "#FFFDF0", b, 0.8)
    for x, y in ((14, 25), (82, 25), (20, 75), (76, 75)):
        picture.shape(
            ellipse(x, y, 7.5),
            BRONZE.shine if x < 48 else BRONZE.light,
            half(BRONZE.light if x < 48 else BRONZE.dark, x + 1),
            edge=4.5,
        )

    picture = item(f"rune_{k}_4")  # silver frame with points
    picture.shape(
        polygon(
            "48,1 58,11 81,12 90,9 91,22 87,35 93,48 87,60 89,74 78,78 59,86 48,95 37,86 18,78 7,74 9,60 3,48 9,35 5,22 6,9 15,12 38,11"
        ),
        "#DCE4F5",
        half("#97A8D0"),
        path("M0 4L15 12L38 11L48 1V14L10 30Z", WHITE),
    )
    hexa(picture, a, b, hi, 0.74, edge=4)
    glyph(picture, g, st, WHITE, INK, 0.84)

    picture = item(f"rune_{k}_5")  # crowned and winged in its own colour
    pair(
        picture,
        "M22 76C10 74 2 66 1 54C5 57 9 56 10 53C2 44 -1 30 3 15C9 26 18 30 28 30Z",
        hi,
        a,
        ("M7 30Q14 40 24 42", a, b, 5),
        ("M7 62Q14 68 22 68", a, b, 4.5),
    )
    picture.shape(
        polygon("48,2 57,13 72,3 77,24 80,36 76,70 63,81 48,93 33,81 20,70 16,36 19,24 24,3 39,13"),
        "#FFD24A",
        half("#E8951F"),
        path("M24 3L39 13L48 2V14L22 30Z", "#FFF6BE"),
    )
    hexa(picture, a, b, hi, 0.7, 52, edge=4)
    glyph(picture, g, st, WHITE, INK, 0.8, 53)
    picture.shape(polygon("48,0 56,11 48,23 40,11"), hi, half(a), edge=4.5)
