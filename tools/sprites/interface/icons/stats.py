"""One icon for each stat of a hero."""
from interface.drawing import *

picture = icon("stat_hp")
picture.shape(
    "M48 86C20 64 8 50 8 34C8 20 18 11 30 11C39 11 45 16 48 23C51 16 57 11 66 11C78 11 88 20 88 34C88 50 76 64 48 86Z",
    "#FF5A64",
    path("M66 6H96V60L48 92L44 80Q82 52 66 6Z", "#CE3350"),
    line("M20 34Q20 24 30 22", WHITE, 7, 0.95),
)

picture = icon("stat_mp")
picture.shape(
    "M48 6C64 30 80 44 80 62C80 80 66 90 48 90C30 90 16 80 16 62C16 44 32 30 48 6Z",
    "#38A5F6",
    path("M48 0Q88 40 88 64V96H44Q76 76 48 0Z", "#1D61C2"),
    line("M28 62Q30 52 38 42", WHITE, 7, 0.95),
)

with icon("stat_atk").group("rotate(45 48 48)") as picture:
    picture.shape("M48 0L60 14V62H36V14Z", "#FFB08A", path("M48 -2H62V64H48Z", "#F0653F"))
    picture.shape(round_rect(42, 70, 12, 20, 3), "#6B4636")
    picture.shape(round_rect(26, 60, 44, 12, 6), "#FFC531")

picture = icon("stat_def")
picture.shape(
    "M48 8Q62 18 82 18C84 52 72 76 48 90C24 76 12 52 14 18Q34 18 48 8Z",
    "#7FB6FF",
    path("M48 0H96V96H48Z", "#3C78E0"),
    line("M25 30Q34 29 41 25", WHITE, 6, 0.9),
)

picture = icon("stat_speed")
picture.shape(
    "M10 34C34 36 50 30 62 14C64 24 62 30 58 36C68 34 76 28 82 20"
    "C84 34 80 42 72 50C78 50 82 48 86 45C84 62 68 74 48 74C32 74 18 60 10 34Z",
    "#BDF2FF",
    path("M10 34C30 60 60 66 88 44V80H20Z", "#62C4E8"),
)

picture = icon("stat_crit")
picture.shape(
    star(48, 48, 44, 24, 8),
    "#FFC531",
    path(star(48, 48, 30, 17, 8), "#FF6B3E"),
    path(star(48, 48, 15, 9, 8), WHITE),
)
