"""Talents: each grows on a sprout."""
from abilities.drawing import *


def sprout(picture):
    pair(
        picture,
        "M48 92C44 74 28 66 4 68C8 86 26 96 48 92Z",
        "#8BE85A",
        "#3F9E3E",
        ("M4 68C16 78 30 84 48 92L30 100L0 90Z", "#4CB93F", "#2C7F45"),
    )


picture = ability("talent_strong_arm", "leaf")
picture.shape(
    "M20 72C10 50 20 30 30 20L34 6Q46 -2 58 6Q64 14 58 22L46 26L44 40C56 34 76 38 80 56Q80 74 60 78Z",
    "#FFCFA0",
    path("M44 40C56 34 76 38 84 56L76 84H20L40 62Z", "#E8A878"),
)
picture.add(line("M44 40Q40 48 42 56M46 12L44 22", INK, 4))
sprout(picture)

picture = ability("talent_big_heart", "leaf")
heart(picture, 48, 40, 0.98)
sprout(picture)

picture = ability("talent_tough_bark", "leaf")
picture.shape(symmetric("M48 2Q32 12 14 12Q12 52 48 80"), "#C9804A", half("#8A4B2C"))
picture.add(line("M30 22Q34 40 30 52M48 16Q44 36 48 64M66 24Q62 40 66 52", INK, 3.8))
picture.shape(ellipse(48, 36, 8, 10), "#E9B07C", edge=4)
sprout(picture)

picture = ability("talent_keen_eye", "leaf")
picture.shape("M3 40Q48 -6 93 40Q48 86 3 40Z", WHITE, path("M0 0H96V38Q48 6 0 44Z", "#CFD8F0"))
picture.shape(ellipse(48, 40, 18), "#35CDB8", path(ellipse(48, 46, 15), "#7FF0DC"))
picture.add(path(ellipse(48, 40, 8), INK), path(ellipse(42, 33, 4.5), WHITE))
sprout(picture)

picture = ability("talent_gold_finder", "leaf")
picture.shape(
    ellipse(48, 38, 35, 34),
    "#DB7A14",
    path(ellipse(48, 35, 35, 33), "#FFC531"),
    path(ellipse(48, 35, 25, 24), "#F09A1E"),
    path(ellipse(48, 38, 25, 24), "#FFB327"),
)
picture.add(path("M35 49L31 27L41 34L48 21L55 34L65 27L61 49Z", "#FFF0A6"), line("M20 28Q24 16 34 11", WHITE, 5, 0.9))
sprout(picture)

picture = ability("talent_quick_learner", "leaf")
picture.shape(
    "M48 18C38 8 20 8 6 12V66C20 62 38 62 48 72C58 62 76 62 90 66V12C76 8 58 8 48 18Z",
    "#5CB2FF",
    half("#2468CF"),
)
picture.shape(
    "M48 18C40 12 26 12 14 15V58C26 55 40 57 48 64C56 57 70 55 82 58V15C70 12 56 12 48 18Z",
    "#FFF9EC",
    half("#E8D6B4"),
    edge=4.5,
)
picture.add(line("M48 20V62", INK, 4))
picture.shape(star(48, 34, 17, 8), "#FFD24A", half("#F09A1E"), edge=4.5)
sprout(picture)

with ability("talent_light_feet", "leaf").group("translate(2 -8) rotate(38 48 48)") as picture:
    picture.shape(
        "M48 -6C66 8 72 32 66 52L58 50L62 60C60 68 54 74 48 78C42 74 34 68 32 56L40 52L30 44C26 24 34 6 48 -6Z",
        WHITE,
        half("#AFC8EE"),
        line("M38 30Q38 16 44 8", WHITE, 4),
    )
    picture.add(line("M48 20V90", INK, 4.5))
trail(picture, "M8 24H28M6 42H22", 4.5)
sprout(picture)

picture = ability("talent_deep_mana", "leaf")
drop(picture, 48, 38, 1.5, "#4FB4FF", "#1D61C2")
mark(picture, "spark", 49, 46, 0.62, WHITE, None)
sprout(picture)

picture = ability("talent_head_start", "leaf")
for x, y, turn, light, dark in (
    (28, 40, -16, "#5CB2FF", "#2468CF"),
    (68, 40, 16, "#B978FF", "#7A3FD0"),
    (48, 34, 0, "#FFC531", "#E08A1B"),
):
    with picture.group(f"rotate({turn} {x} {y})"):
        picture.shape(
            round_rect(x - 19, y - 30, 38, 60, 6),
            "#FFF9EC",
            path(round_rect(x - 13, y - 24, 26, 32, 4), light),
            path(f"M{x+3} {y-24}H{x+13}V{y+8}H{x+3}Z", dark),
        )
picture.shape(star(48, 27, 12, 5.5), WHITE, edge=3.5)
picture.add(line("M39 52H57", "#C9B490", 4))
sprout(picture)

picture = ability("talent_lucky_clover", "leaf")
picture.rope("M50 50Q56 68 52 86", "#3E9B4A", 5, 5)
for turn in (45, 135, 225, 315):
    with picture.group(f"rotate({turn} 48 38)"):
        picture.shape(
            "M48 38C34 30 30 18 38 10C42 6 47 8 48 12C49 8 54 6 58 10C66 18 62 30 48 38Z",
            "#7BE84A",
            half("#3FA83A" if turn < 180 else "#4CB93F"),
        )
sprout(picture)

picture = ability("talent_warm_meal", "leaf")
trail(picture, "M34 26Q28 16 36 6M52 24Q46 14 54 4M68 26Q62 16 70 6", 4.5)
picture.shape(
    "M6 40H90Q88 74 60 78H36Q8 74 6 40Z",
    "#FF7A5C",
    half("#C9404A", 60),
    line("M18 50Q20 60 28 66", "#FFB8A0", 5),
)
picture.shape(
    ellipse(48, 40, 42, 10),
    "#FFD98A",
    path(ellipse(36, 41, 9, 4), "#FF8A3C"),
    path(ellipse(58, 38, 8, 3.5), "#7BC84A"),
    path(ellipse(62, 44, 5, 2.5), "#FF8A3C"),
)
sprout(picture)

picture = ability("talent_guardian_angel", "leaf")
wing(picture, 36, 52, 0.8)
wing(picture, 60, 52, 0.8, -1, "#DCE8FA", "#A9C0E4")
picture.shape(star(48, 48, 25, 12), "#FFD24A", half("#F09A1E"))
picture.add(line(ellipse(48, 12, 17, 6), INK, 12), line(ellipse(48, 12, 17, 6), "#FFE36B", 4.5))
sprout(picture)
