"""Pictures behind and above the pages: backdrops and the title."""
from interface.drawing import *


def cloud(picture, x, y, k, c=WHITE, o=0.9):
    picture.add(
        f'<path transform="translate({num(x)} {num(y)}) scale({num(k)})" d="M-90 0C-110 0 -112 -30 -88 -32C-86 -58 -50 -66 -34 -48C-22 -80 34 -80 42 -46C62 -60 92 -48 88 -26C112 -24 110 0 90 0Z" fill="{c}" opacity="{o}"/>'
    )


def page():
    picture = Svg(720, 1280)
    picture.add(path("M0 0H720V1280H0Z", picture.linear("#454AA6", "#2A2B63", 0, 0, 0, 0.6)))
    d = ""
    for r in range(16):
        for c in range(8):
            x, y = c * 104 + (r % 2) * 52, r * 88 + 20
            d += f"M{x} {y-16}L{x+11} {y}L{x} {y+16}L{x-11} {y}Z"
    picture.add(path(d, "#FFFFFF", 0.045))
    picture.add(path(ellipse(360, 330, 330, 300), picture.radial("#8C9BFF", "#8C9BFF", 0.5, 0.5, 0.5, 0.55, 0)))
    made["bg_page"] = picture


def sky():
    picture = Svg(720, 1280)
    picture.add(path("M0 0H720V1280H0Z", picture.linear("#2B5FD9", "#BFEFFF", 0, 0, 0, 0.5, (0.55, "#6CBBFF"))))
    d = ""
    for i in range(16):
        a, b = math.radians(i * 22.5), math.radians((i + 0.5) * 22.5)
        d += f"M360 380L{num(360+900*math.cos(a))} {num(380+900*math.sin(a))}L{num(360+900*math.cos(b))} {num(380+900*math.sin(b))}Z"
    picture.add(
        path(d, WHITE, 0.12), path(ellipse(360, 380, 380), picture.radial("#FFFFFF", "#FFFFFF", 0.5, 0.5, 0.5, 0.7, 0))
    )
    for x, y, k, o in ((90, 250, 1, 0.8), (640, 210, 0.9, 0.7), (60, 440, 1, 0.8), (220, 160, 0.6, 0.5)):
        cloud(picture, x, y, k, o=o)
    picture.add(
        path(
            "M-20 1280V560C0 500 70 496 92 540C110 470 206 462 236 526C262 500 306 506 322 540C350 506 420 508 440 546C462 480 560 474 586 536C612 490 700 490 740 560V1280Z",
            "#D6EFFF",
        ),
        path(
            "M-20 1280V592C10 540 74 544 98 580C128 524 210 526 240 574C276 548 330 556 346 590C380 560 430 562 452 592C486 534 566 540 594 584C630 552 700 556 740 600V1280Z",
            "#F4FBFF",
        ),
    )
    made["bg_sky"] = picture


def rays():
    """Turn behind what is rare. White, for any colour; they end before the edge."""
    picture = Svg(380)
    d = ""
    for i in range(12):
        a, b = math.radians(i * 30 - 6), math.radians(i * 30 + 6)
        d += f"M190 190L{num(190+190*math.cos(a))} {num(190+190*math.sin(a))}L{num(190+190*math.cos(b))} {num(190+190*math.sin(b))}Z"
    picture.add(
        path(d, picture.radial(WHITE, WHITE, 0.5, 0.5, 0.5, 1, 0)),
        path(ellipse(190, 190, 110), picture.radial(WHITE, WHITE, 0.5, 0.5, 0.5, 0.9, 0)),
    )
    made["rays"] = picture


def logo():
    """The game's name in letters of its own, built from round strokes."""
    picture = Svg(680, 250, note="title logo")
    L = [
        ("M0 0L34 92L68 0", 68),
        ("M46 0H0V92H46M0 46H36", 46),
        ("M0 0V92H44", 44),
        ("M0 92V0L38 58L76 0V92", 76),
        ("M40 0C94 0 94 92 40 92C-14 92 -14 0 40 0Z", 80),
        ("M0 92V0H30C68 0 68 52 30 52H0M32 52L56 92", 56),
        ("M0 92L38 0L76 92M17 66H59", 76),
    ]
    gap, k = 35, 0.92
    tot = (sum(w for _, w in L) + gap * 6) * k
    place, x = [], 340 - tot / 2
    for i, (d, w) in enumerate(L):
        a = (x + w * k / 2 - 340) / 340
        place.append((d, f"translate({num(x)} {num(78 + 26 * a * a)}) scale({k}) rotate({num(a * 7)} {num(w/2)} 46)"))
        x += (w + gap) * k
    g = picture.linear("#FFF3A0", "#FF9A1F", 0, 0, 0, 1, (0.5, "#FFC62E")).replace("url(#", "").replace(")", "")
    picture.defs[-1] = picture.defs[-1].replace(
        'x1="0" y1="0" x2="0" y2="1"', 'gradientUnits="userSpaceOnUse" x1="0" y1="-12" x2="0" y2="96"'
    )
    for dy, w, c in ((12, 60, INK), (0, 60, INK), (0, 42, "#FFFFFF"), (5, 26, "#C2571A"), (0, 25, f"url(#{g})")):
        for d, t in place:
            picture.add(
                f'<path transform="translate(0 {dy}) {t}" d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"/>'
            )
    # gem in the O
    t = place[4][1]
    picture.group(t).shape(
        polygon("40,20 59,46 40,72 21,46"),
        "#41E0C4",
        path("M40 10L64 46L40 80Z", "#12A09C"),
        path("M40 20L48 46L40 72L32 46Z", "#B6FFF5", 0.7),
        edge=6,
    ).end()
    made["logo"] = picture


page()
sky()
rays()
logo()
