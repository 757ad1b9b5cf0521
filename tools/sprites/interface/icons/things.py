"""Runes, materials, potions, boxes."""
from interface.drawing import *


def rune(name, light, dark):
    picture = icon(name)
    picture.shape(
        "M48 5L82 20Q90 24 89 33L84 70Q83 77 77 80L52 91Q48 93 44 91L19 80Q13 77 12 70L7 33Q6 24 14 20Z",
        dark,
        path("M48 -2L82 14Q90 18 89 27L84 64Q83 71 77 74L52 85Q48 87 44 85L19 74Q13 71 12 64L7 27Q6 18 14 14Z", light),
        path("M48 4L90 22L70 30L48 18L26 30L6 22Z", WHITE, 0.38),
    )
    return picture


picture = rune("rune_fire", "#FF7A45", "#C9303C")
fire = (
    "M50 22C54 34 68 38 66 56C65 68 57 74 48 74C38 74 30 67 31 56"
    "C32 48 38 46 38 38C44 40 45 46 45 46C50 40 51 32 50 22Z"
)
picture.add(line(fire, "#C9303C", 5), path(fire, "#FFFDF0"))

picture = rune("rune_wind", "#6FE3B4", "#1E8F78")
wind = "M26 42H56C68 42 67 26 57 27C51 28 51 34 54 35M24 54H66C76 54 75 69 65 68C60 67 59 62 62 60M32 66H50"
picture.add(line(wind, "#1E8F78", 13), line(wind, "#FFFDF0", 7))

picture = icon("potion_exp")
picture.shape(
    "M38 22H58V36C78 42 84 56 82 68C79 84 64 90 48 90C32 90 17 84 14 68C12 56 18 42 38 36Z",
    "#EAF7FF",
    path("M8 56Q28 48 48 56T90 54V96H8Z", "#5CCB3B"),
    path("M58 54Q80 50 90 54V96H44Q74 84 58 54Z", "#33A03C"),
    path(ellipse(34, 70, 4.5), "#C9F58A"),
    path(ellipse(46, 79, 3), "#C9F58A"),
    path(ellipse(52, 66, 3), "#C9F58A"),
)
picture.shape(round_rect(34, 6, 28, 18, 5), "#C9743A", path("M50 2H70V30H50Z", "#A3562C"))
picture.add(line("M24 58Q26 48 36 43", WHITE, 5, 0.95))

picture = icon("scroll")
picture.shape(round_rect(19, 18, 58, 60, 2), "#FFF1D2", path("M60 10H90V90H60Z", "#EBD2A2"))
picture.add(line("M48 34V62M36 46L48 34L60 46", "#8C5A3C", 7))
for y in (8, 72):
    shade, shine = path(f"M4 {y+9}H92V{y+20}H4Z", "#C9404A"), line(f"M20 {y+5.5}H60", WHITE, 3.5, 0.7)
    picture.shape(round_rect(9, y, 78, 17, 8.5), "#FF7A5C", shade, shine)

picture = icon("ore")
picture.shape(
    "M8 66L22 44L40 48L50 70L42 86H16Z",
    "#8E7BD8",
    path("M22 44L40 48L30 62Z", "#C2B4FF"),
    path("M30 62L50 70L42 90H26Z", "#6650B5"),
)
picture.shape(
    "M36 40L52 14L76 16L90 42L80 74L52 78Z",
    "#A894F0",
    path("M52 14L76 16L62 38L36 40Z", "#DDD3FF"),
    path("M62 38L90 42L80 80L58 80Z", "#7560C8"),
)
picture.add(line("M53 24L62 24", WHITE, 5))

picture = icon("box_treasure")
picture.shape(
    round_rect(10, 40, 76, 46, 8),
    "#E0703C",
    path("M54 36H92V92H54Z", "#B04A2C"),
    path("M4 74H92V92H4Z", "#B04A2C"),
    path("M18 36H30V92H18ZM66 36H78V92H66Z", "#FFD24A"),
    path("M66 36H78V92H66Z", "#E8951F"),
)
picture.shape(
    "M8 48V36Q8 12 32 12H64Q88 12 88 36V48Z",
    "#E0703C",
    path("M56 8H94V52H56Z", "#B04A2C"),
    path("M17 8H29V52H17ZM67 8H79V52H67Z", "#FFD24A"),
    path("M67 8H79V52H67Z", "#E8951F"),
    line("M36 20H58", WHITE, 5, 0.7),
)
picture.shape(round_rect(37, 38, 22, 25, 6), "#FFD24A", path("M50 34H64V68H50Z", "#E8951F"))
picture.add(path(ellipse(48, 48, 4), INK), path("M46 48H50L51 57H45Z", INK))

picture = icon("box_gift")
picture.shape(
    round_rect(14, 38, 68, 50, 7),
    "#FF5A72",
    path("M52 30H90V92H52Z", "#C9304F"),
    path("M40 30H56V92H40Z", "#FFD24A"),
)
picture.shape(
    round_rect(8, 26, 80, 20, 7),
    "#FF8E97",
    path("M4 37H92V50H4Z", "#FF5A72"),
    path("M40 20H56V50H40Z", "#FFD24A"),
)
picture.rope("M48 25C38 8 22 10 24 18C26 25 40 26 48 25C56 26 70 25 72 18C74 10 58 8 48 25", "#FFD24A", 5, 4)

picture = icon("box_time")
picture.shape(
    round_rect(12, 34, 72, 54, 9),
    "#45BFA8",
    path("M54 30H90V92H54Z", "#268674"),
    path("M10 34H90V46H10Z", "#8BEBD6"),
)
picture.shape(ellipse(48, 48, 30), "#FFD24A", path("M48 10H90V90H60Q78 48 48 10Z", "#E8951F"))
picture.shape(ellipse(48, 48, 20), "#FFFDF0", edge=4)
picture.add(line("M48 36V49L57 54", INK, 5.5))

picture = icon("relic")
picture.rope("M22 10Q26 34 48 40Q70 34 74 10", "#E08A1B", 5, 4)
picture.shape(ellipse(48, 61, 28), "#FFC531", path("M48 30H90V96H48Q70 62 48 30Z", "#E08A1B"))
picture.shape(
    "M48 42L63 56L57 78H39L33 56Z",
    "#FF5A64",
    path("M48 42L66 56L57 82H48Z", "#C2344C"),
    path("M48 42L63 56H33Z", "#FFA9A4"),
    edge=4,
)
