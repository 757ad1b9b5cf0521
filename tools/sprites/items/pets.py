"""Pets: heads with big eyes."""
from items.drawing import *


def eyes(picture, x, y, rx=7, ry=9, cheeks=None, blush="#FF7F8A"):
    """Two eyes, each x from the middle. cheeks: where their blush is, x from the middle as well."""
    for side in (-1, 1):
        eye = MIDDLE + side * x
        if cheeks:
            picture.add(path(ellipse(MIDDLE + side * cheeks[0], cheeks[1], 6, 3.8), blush, 0.75))
        picture.add(
            path(ellipse(eye, y, rx, ry), INK),
            path(ellipse(eye - rx * 0.3, y - ry * 0.38, rx * 0.4), WHITE),
            path(ellipse(eye + rx * 0.35, y + ry * 0.45, rx * 0.2), WHITE, 0.8),
        )


def snout(picture, y, colour=INK, width=6, mouth=5):
    """The nose, and under it both corners of the mouth."""
    nose = (
        f"M{48-width} {y-3}Q48 {y-6} {48+width} {y-3}" f"Q{48+width} {y+2} 48 {y+4}Q{48-width} {y+2} {48-width} {y-3}Z"
    )
    left = f"M48 {y}V{y+4}Q{48-mouth*.6} {y+mouth+5} {48-mouth*1.8} {y+mouth}"
    right = f"M48 {y+4}Q{48+mouth*.6} {y+mouth+5} {48+mouth*1.8} {y+mouth}"
    picture.add(line(left + right, INK, 3.5), path(nose, colour))


picture = item("pet_fox")
picture.shape(
    symmetric("M48 30Q40 25 33 27L16 5Q7 16 10 38L3 60L17 66Q28 86 48 90"),
    "#4FA2FF",
    half("#2A66D8", 62),
    path("M0 58Q28 52 41 66Q48 72 55 66Q68 52 96 58V100H0Z", "#FFF6E8"),
    path("M55 66Q68 52 96 58V100H48V72Z", "#EBD3C4"),
    path("M17 12L30 29L14 38Z", "#FF9DB4"),
    path("M79 12L66 29L82 38Z", "#D9698E"),
    path(star(48, 38, 9, 3.8, 4), "#FFE36B"),
)
eyes(picture, 16, 54, cheeks=(23, 66))
snout(picture, 74)

picture = item("pet_frog")
picture.shape(
    symmetric("M48 29Q43 29 39 25Q36 9 23 9Q9 10 10 28Q2 42 5 58Q12 88 48 88"),
    "#67E0A3",
    half("#2FA880", 66),
    path(ellipse(48, 96, 44, 30), "#FFF6E0"),
    line("M12 46Q13 40 17 36", "#C2FFDC", 5),
)
for x in (23, 73):
    picture.add(
        path(ellipse(x, 26, 9.5, 10), INK),
        path(ellipse(x - 3, 22, 3.8), WHITE),
        path(ellipse(x + 3, 31, 2), WHITE, 0.8),
    )
picture.add(
    path(ellipse(17, 58, 7, 4.5), "#FF8FA0", 0.9),
    path(ellipse(79, 58, 7, 4.5), "#FF8FA0", 0.9),
    line("M22 56Q48 74 74 56", INK, 4.5),
    line("M43 46L43.1 46M53 46L53.1 46", INK, 4),
)
petals = range(-90, 270, 72)
for turn in petals:
    picture.add(path(ellipse(*around(48, 22, 7, turn), 6.5), INK))
for turn in petals:
    picture.add(path(ellipse(*around(48, 22, 6.5, turn), 4.2), "#FF95D2"))
picture.add(path(ellipse(48, 22, 4), "#FFE36B"))

picture = item("pet_owl")
picture.shape(
    symmetric("M48 24Q34 20 9 5Q6 22 13 34Q2 62 18 78Q30 91 48 91"),
    "#A87BE8",
    half("#7447C0", 62),
    path("M10 70Q48 96 86 70V100H10Z", "#E9D6FF"),
    line("M32 84L35 87M44 87L47 90M58 86L61 83", "#8F63D6", 4),
)
picture.shape("M48 26L60 40L48 50L36 40Z", "#6A3DB8", edge=0)
for x in (30, 66):
    picture.add(
        path(ellipse(x, 51, 19), INK),
        path(ellipse(x, 51, 15), "#FFF3DA"),
        path(ellipse(x, 51, 11), "#FFB52E"),
        path(ellipse(x, 51, 7.5), INK),
        path(ellipse(x - 3, 47.5, 3.4), WHITE),
    )
picture.shape("M48 52L57 61L48 75L39 61Z", "#FFB52E", half("#E07C1F"), edge=4.5)

picture = item("pet_bunny")
picture.shape(
    "M32 46C17 32 12 6 23 4C35 3 42 22 43 40Z",
    "#FFF9F0",
    path("M31 40C22 30 19 12 24 11C31 11 36 26 38 38Z", "#FF9DB4"),
)
picture.shape(
    "M54 40C54 22 62 8 74 6C88 5 94 18 88 32C80 28 74 26 70 30L66 44Z",
    "#F0E2EC",
    path("M70 30C74 20 84 16 90 22V40L74 32Z", "#FF9DB4"),
)
picture.shape(
    symmetric("M48 34C26 34 10 46 9 62C9 80 26 90 48 90"),
    "#FFF9F0",
    half("#E6D5E4", 66),
    path(ellipse(48, 80, 17, 13), WHITE),
)
eyes(picture, 17, 60, cheeks=(25, 73))
picture.shape("M43 78H53V86H43Z", WHITE, edge=3)
snout(picture, 70, "#FF7F9A", 5.5)

picture = item("pet_hedgehog")
picture.shape(
    star(48, 46, 43, 33, 15),
    "#9A6248",
    half("#6E4034", 60),
    line("M22 22L30 30M48 12V22M12 46L22 48", "#D09A78", 4.5),
)
for x in (22, 74):
    picture.shape(ellipse(x, 40, 9), "#F0B58C", edge=4.5)
picture.shape(symmetric("M48 42Q38 34 28 38Q14 46 16 64Q20 88 48 88"), "#FFE7C9", half("#EFC49C", 66))
eyes(picture, 14, 59, cheeks=(21, 71))
snout(picture, 73, INK, 8, 4.5)

picture = item("pet_axolotl")
for gill in (
    "M22 38C14 30 10 18 16 6C26 10 34 20 38 32Z",
    "M16 54C6 48 1 38 4 27C14 28 22 36 28 46Z",
    "M18 72C8 70 2 60 3 50C12 50 20 56 26 64Z",
):
    pair(picture, gill, "#FF5F92", "#D63A78", edge=4.5)
picture.shape(
    symmetric("M48 24C26 24 11 38 10 58C10 80 26 91 48 91"),
    "#FFB3CC",
    half("#F286AE", 68),
    line("M22 44Q26 36 34 33", WHITE, 5, 0.9),
    path(ellipse(48, 96, 32, 16), "#FFE0EA"),
)
eyes(picture, 20, 56, cheeks=(25, 68), blush="#FF5F92")
picture.add(line("M36 66Q42 75 48 68Q54 75 60 66", INK, 4), line("M43 35L43.1 35M53 38L53.1 38", "#F286AE", 5.5))

picture = item("pet_lamb")
pair(picture, "M24 48C8 42 0 50 2 62C12 68 22 64 28 58Z", "#E9A77C", "#C27C58")
curls = [
    (48, 18, 15),
    (30, 22, 14),
    (66, 22, 14),
    (18, 36, 13),
    (78, 36, 13),
    (24, 76, 13),
    (72, 76, 13),
    (36, 82, 12),
    (60, 82, 12),
    (16, 54, 11),
    (80, 54, 11),
]
for x, y, size in curls:
    picture.add(path(ellipse(x, y, size + 5), INK))
for x, y, size in curls:
    picture.add(path(ellipse(x, y, size), "#FFF9EC" if x < 60 else "#E8DAD6"))
picture.add(path(ellipse(48, 50, 32, 32), "#FFF9EC"))
picture.shape(symmetric("M48 36Q34 36 28 46Q24 62 34 76Q40 84 48 84"), "#F3B88E", half("#DD9468", 62))
for x, size in ((48, 11), (37, 9), (59, 9)):
    picture.add(path(ellipse(x, 33, size), "#FFF9EC"))
picture.add(line("M40 26C36 20 44 14 49 19C53 24 46 28 44 25", "#D8C4CC", 3.5))
eyes(picture, 10, 56, 5.5, 7)
snout(picture, 70, INK, 4.5, 3.5)
pair(picture, "M24 32C8 34 6 16 18 14C16 22 22 24 30 22Z", "#FFC531", "#E08A1B", edge=4.5)

picture = item("pet_dragon")
pair(picture, "M30 28C18 24 14 12 18 3C26 6 36 12 42 24Z", DRAGON.trim, DRAGON.trim_dark)
pair(
    picture,
    "M18 54C6 52 0 42 3 28C10 32 14 30 15 24C24 30 28 38 28 46Z",
    "#FFD9E4",
    "#F5A5BF",
    ("M6 36Q14 44 22 46", WHITE, "#E0658E", 3.5),
)
picture.shape(
    symmetric("M48 16Q24 18 17 38Q12 58 22 70Q32 90 48 90"),
    "#FF94B4",
    half("#DD6590", 64),
    path("M24 70Q34 56 48 58Q62 56 72 70V100H24Z", "#FFF6E4"),
    path("M60 59Q66 60 74 70V100H50Q66 84 60 59Z", "#EBD3C4"),
    line("M25 42Q27 32 35 27", "#FFD2DF", 5),
)
picture.shape("M48 6L57 24L48 36L39 24Z", "#FFC93C", half("#E8951F"), edge=4.5)
eyes(picture, 16, 51, 7.5, 9.5, cheeks=(22, 65))
picture.add(line("M42 66L42.1 66M54 66L54.1 66", "#C2446F", 5), line("M34 74Q48 84 62 74", INK, 4))
picture.add(path("M38 76L44 78.500L40 84Z", WHITE))

picture = item("pet_chick")
picture.shape("M48 16C46 4 62 0 74 8C84 15 82 26 76 30C70 18 60 16 52 20Z", "#FF5A64", half("#C2344C", 62))
picture.shape(
    symmetric("M48 26Q20 26 13 52Q8 72 20 82Q32 91 48 91"),
    "#FFCE3F",
    half("#EFA02A", 66),
    path(ellipse(48, 98, 24, 18), "#FFF3DA"),
)
picture.shape(
    symmetric("M48 14Q18 16 13 46Q30 52 48 52"),
    "#D3DDF1",
    half("#8E9ECA", 62),
    line("M24 32Q28 24 36 21", WHITE, 5, 0.9),
)
picture.shape(round_rect(8, 42, 80, 13, 6.5), "#FFC531", half("#E08A1B", 62), edge=4.5)
eyes(picture, 18, 66, 6.5, 8)
picture.shape("M48 66L58 73L48 83L38 73Z", "#FF8A3C", half("#DB6420"), edge=4.5)
