"""Lock, clock, stars: what tells a state."""
from interface.drawing import *

picture = icon("lock")
picture.rope("M32 44V30C32 10 64 10 64 30V44", "#C9D4EC", 8, 4.5)
picture.shape(
    round_rect(18, 42, 60, 44, 10),
    "#FFC531",
    path("M54 38H84V90H54Z", "#E8951F"),
    path("M14 78H84V90H14Z", "#C9720F"),
)
picture.add(path(ellipse(48, 59, 7), INK), path("M45 60H51L53 74H43Z", INK))

picture = icon("info")
picture.shape(ellipse(48, 48, 38), "#38A5F6", path("M0 62Q48 78 96 62V96H0Z", "#1D61C2"))
picture.add(path(ellipse(48, 28, 6.5), WHITE), line("M48 44V68", WHITE, 12))

picture = icon("clock")
picture.shape(ellipse(48, 48, 39), "#FFC531", path("M48 4H96V96H56Q76 48 48 4Z", "#E08A1B"))
picture.shape(ellipse(48, 48, 28), "#FFFDF0", edge=4)
picture.add(line("M48 31V49L60 57", INK, 6.5))

picture = icon("star")
picture.shape(
    star(48, 52, 44, 22),
    "#FFC531",
    path("M48 0H96V100H48L56 52Z", "#F09A1E"),
    line("M35 42L43 25", WHITE, 6, 0.9),
)

picture = icon("star_off")
picture.shape(star(48, 52, 44, 22), "#4A4E86", path("M0 0H96V48H0Z", "#3A3D70"))

picture = icon("skull")
picture.shape(
    "M48 8C72 8 88 24 88 46C88 58 82 66 74 70V84Q74 88 70 88H26Q22 88 22 84V70C14 66 8 58 8 46C8 24 24 8 48 8Z",
    "#FFF9EC",
    path("M56 2H96V96H58Q80 50 56 2Z", "#D8CBE0"),
)
picture.add(
    path("M20 42Q34 38 42 48Q42 62 31 62Q20 60 20 42Z", INK),
    path("M76 42Q62 38 54 48Q54 62 65 62Q76 60 76 42Z", INK),
    path(ellipse(33, 51, 4), "#FF4A5A"),
    path(ellipse(63, 51, 4), "#FF4A5A"),
    path("M48 60L53 69H43Z", INK),
    line("M38 77V87M48 77V87M58 77V87", INK, 4),
)
