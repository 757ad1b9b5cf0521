"""Pictures behind and above the pages: backdrops and the title."""
from interface.drawing import *


def page():
    picture = made["bg_page"] = Svg(720, 1280)
    picture.add(path("M0 0H720V1280H0Z", picture.linear("#454AA6", "#2A2B63", y2=0.6)))
    diamonds = ""
    for row in range(16):
        for column in range(8):
            x, y = column * 104 + row % 2 * 52, row * 88 + 20
            diamonds += f"M{x} {y-16}L{x+11} {y}L{x} {y+16}L{x-11} {y}Z"
    picture.add(path(diamonds, WHITE, 0.045))
    glow = picture.radial("#8C9BFF", "#8C9BFF", radius=0.5, inner_opacity=0.55, outer_opacity=0)
    picture.add(path(ellipse(360, 330, 330, 300), glow))


def sky():
    picture = made["bg_sky"] = Svg(720, 1280)
    picture.add(path("M0 0H720V1280H0Z", picture.linear("#2B5FD9", "#BFEFFF", y2=0.5, middle=(0.55, "#6CBBFF"))))
    rays = "".join(ray(360, 380, 900, i * 22.5, (i + 0.5) * 22.5) for i in range(16))
    glow = picture.radial(WHITE, WHITE, radius=0.5, inner_opacity=0.7, outer_opacity=0)
    picture.add(path(rays, WHITE, 0.12), path(ellipse(360, 380, 380), glow))
    for x, y, size, opacity in ((90, 250, 1, 0.8), (640, 210, 0.9, 0.7), (60, 440, 1, 0.8), (220, 160, 0.6, 0.5)):
        cloud(picture, x, y, size, opacity)

    # two banks of cloud that the page stands on, the further one first
    far = (
        "M-20 1280V560C0 500 70 496 92 540C110 470 206 462 236 526C262 500 306 506 322 540"
        "C350 506 420 508 440 546C462 480 560 474 586 536C612 490 700 490 740 560V1280Z"
    )
    near = (
        "M-20 1280V592C10 540 74 544 98 580C128 524 210 526 240 574C276 548 330 556 346 590"
        "C380 560 430 562 452 592C486 534 566 540 594 584C630 552 700 556 740 600V1280Z"
    )
    picture.add(path(far, "#D6EFFF"), path(near, "#F4FBFF"))


def cloud(picture, x, y, size, opacity):
    outline = (
        "M-90 0C-110 0 -112 -30 -88 -32C-86 -58 -50 -66 -34 -48C-22 -80 34 -80 42 -46"
        "C62 -60 92 -48 88 -26C112 -24 110 0 90 0Z"
    )
    place = f"translate({num(x)} {num(y)}) scale({num(size)})"
    picture.add(f'<path transform="{place}" d="{outline}" fill="{WHITE}" opacity="{opacity}"/>')


def rays():
    """Turn behind what is rare. White, for any colour; they end before the edge."""
    picture = made["rays"] = Svg(380)
    beams = "".join(ray(190, 190, 190, i * 30 - 6, i * 30 + 6) for i in range(12))
    picture.add(path(beams, picture.radial(WHITE, WHITE, radius=0.5, outer_opacity=0)))
    glow = picture.radial(WHITE, WHITE, radius=0.5, inner_opacity=0.9, outer_opacity=0)
    picture.add(path(ellipse(190, 190, 110), glow))


# Each letter of the title, as strokes, and its width.
LETTERS = [
    ("M0 0L34 92L68 0", 68),
    ("M46 0H0V92H46M0 46H36", 46),
    ("M0 0V92H44", 44),
    ("M0 92V0L38 58L76 0V92", 76),
    ("M40 0C94 0 94 92 40 92C-14 92 -14 0 40 0Z", 80),
    ("M0 92V0H30C68 0 68 52 30 52H0M32 52L56 92", 56),
    ("M0 92L38 0L76 92M17 66H59", 76),
]
ROUND_LETTER = 4


def logo():
    """The game's name in letters of its own, built from round strokes."""
    picture = made["logo"] = Svg(680, 250, note="title logo")
    places = title_places(middle=340, gap=35, size=0.92)
    gold = picture.linear("#FFF3A0", "#FF9A1F", y1=-12, y2=96, middle=(0.5, "#FFC62E"))
    picture.defs[-1] = picture.defs[-1].replace(" x1=", ' gradientUnits="userSpaceOnUse" x1=')
    # shadow, ink, white rim, lower edge, face
    for down, width, colour in ((12, 60, INK), (0, 60, INK), (0, 42, WHITE), (5, 26, "#C2571A"), (0, 25, gold)):
        for (strokes, _), place in zip(LETTERS, places):
            letter = line(strokes, colour, width)
            picture.add(letter.replace("<path ", f'<path transform="translate(0 {down}) {place}" '))
    with picture.group(places[ROUND_LETTER]):
        picture.shape(
            polygon("40,20 59,46 40,72 21,46"),
            "#41E0C4",
            path("M40 10L64 46L40 80Z", "#12A09C"),
            path("M40 20L48 46L40 72L32 46Z", "#B6FFF5", 0.7),
            edge=6,
        )


def title_places(middle, gap, size):
    """The letters stand on a slight arc, each leaning outward."""
    total = (sum(width for _, width in LETTERS) + gap * (len(LETTERS) - 1)) * size
    places, x = [], middle - total / 2
    for _, width in LETTERS:
        aside = (x + width * size / 2 - middle) / middle
        places.append(
            f"translate({num(x)} {num(78 + 26 * aside * aside)}) scale({size})"
            f" rotate({num(aside * 7)} {num(width / 2)} 46)"
        )
        x += (width + gap) * size
    return places


page()
sky()
rays()
logo()
