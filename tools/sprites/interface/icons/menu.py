"""What the lobby's buttons lead to."""
from interface.drawing import *

picture = icon("settings")
teeth = [
    around(48, 48, radius, tooth * 45 + aside)
    for tooth in range(8)
    for aside, radius in ((-15, 42), (15, 42), (20, 31.5), (25, 31.5))
]
picture.shape(
    corners(teeth),
    "#C9D4EC",
    path("M0 56Q48 66 96 52V96H0Z", "#8FA0C8"),
    line("M24 32Q32 22 44 20", WHITE, 5, 0.9),
)
picture.shape(ellipse(48, 48, 14), "#454AA6")

picture = icon("mail")
picture.shape(round_rect(8, 20, 80, 58, 9), "#FFF6E3", path("M8 78L38 48H58L88 78V84H8Z", "#E8D2A8"))
picture.shape("M11 24Q12 20 18 20H78Q84 20 85 24L54 54Q48 59 42 54Z", WHITE)
picture.shape(ellipse(48, 55, 11), "#FF5A64", path("M48 40H70V70H48Z", "#C2344C"), edge=4.5)

picture = icon("friends")
picture.shape("M46 86C46 66 54 58 68 58C82 58 90 66 90 86Z", "#FFA23E", path("M70 50H96V96H70Z", "#E07C1F"))
picture.shape(ellipse(68, 40, 17), "#FFDCB8", path("M48 18H90V40Q76 28 62 36L50 42Z", "#8C4A32"))
picture.shape("M6 88C6 66 16 56 34 56C52 56 62 66 62 88Z", "#4C9BFF", path("M36 50H70V96H36Z", "#2468CF"))
picture.shape(ellipse(34, 36, 21), "#FFE7CC", path("M10 8H58V36Q42 20 26 32L10 40Z", "#F0703C"))

picture = icon("ranking")
picture.rope("M26 20H12C12 42 20 48 32 48M70 20H84C84 42 76 48 64 48", "#FFC531", 6, 4.5)
picture.shape(
    "M24 10H72C74 40 66 58 48 58C30 58 22 40 24 10Z",
    "#FFD24A",
    path("M52 4H80V62H46Q66 44 52 4Z", "#E8951F"),
    line("M33 19Q33 34 38 42", WHITE, 5, 0.9),
)
picture.shape("M42 57H54V70H42Z", "#E8951F")
picture.shape(round_rect(26, 69, 44, 18, 5), "#7B5BD6", path("M50 64H80V92H50Z", "#5A3DB0"))
picture.add(line(star(49, 31, 10, 4.8), INK, 5), path(star(49, 31, 11, 5), WHITE))

picture = icon("shop")
picture.shape(round_rect(14, 38, 68, 49, 6), "#FFF1D2", path("M14 78H90V92H14Z", "#E5CB9B"))
picture.shape(round_rect(24, 54, 20, 33, 4), "#C9743A", edge=4.5)
picture.shape(round_rect(53, 54, 20, 17, 4), "#8FDBFF", edge=4.5)
picture.shape(
    "M16 10H80L90 38"
    "Q90 49 79 49Q71 49 69 42Q66 49 58.5 49Q51 49 48 42Q45 49 37.5 49Q30 49 27 42Q25 49 17 49Q6 49 6 38Z",
    "#FF5A64",
    path("M31 6H46L48 52H27Z", WHITE),
    path("M64 6H80L92 52H69Z", WHITE),
    path("M0 38H96V54H0Z", INK, 0.16),
)

picture = icon("inventory")
picture.rope("M34 22C34 6 62 6 62 22", "#8C4A32", 6, 4.5)
picture.shape(
    "M18 46Q18 18 48 18Q78 18 78 46V80Q78 88 70 88H26Q18 88 18 80Z",
    "#E0803E",
    path("M56 12H90V92H52Q68 50 56 12Z", "#B85A2B"),
    line("M28 42Q30 30 40 27", WHITE, 5, 0.75),
)
picture.shape(round_rect(28, 54, 40, 29, 7), "#F2A55C", path("M50 50H74V88H50Z", "#D9803C"), edge=4.5)
picture.add(
    line("M28 64H68", INK, 4.5),
    path(round_rect(42, 57, 12, 16, 4), INK),
    path(round_rect(45, 60, 6, 9, 2), "#FFE36B"),
)
picture.shape(round_rect(7, 50, 13, 26, 6), "#B85A2B", edge=4.5)
picture.shape(round_rect(76, 50, 13, 26, 6), "#9C4A24", edge=4.5)

picture = icon("battle")
for turn, light, dark in ((-45, "#FF6B5E", "#C33A4C"), (45, "#4C9BFF", "#2468CF")):
    with picture.group(f"rotate({turn} 48 48)"):
        picture.shape("M48 -10L59 4V62H37V4Z", "#E7EDF9", path("M48 -12H62V64H48Z", "#A6B6D8"))
        picture.shape(round_rect(42, 70, 12, 20, 3), "#6B4636")
        picture.shape(round_rect(27, 60, 42, 13, 6), light, path("M20 67H76V76H20Z", dark))
        picture.shape(ellipse(48, 94, 7), "#FFC531")

picture = icon("talents")
picture.shape("M48 90C46 70 46 60 48 44C50 60 52 72 52 90Z", "#3E9B4A", edge=6)
picture.shape("M46 66C24 70 10 58 8 40C28 38 44 46 46 66Z", "#8BE85A", path("M8 40L46 66C30 74 12 62 8 40Z", "#4CB93F"))
picture.shape(
    "M51 66C72 70 86 58 88 40C68 38 52 46 51 66Z",
    "#6AD04A",
    path("M88 40L51 66C66 74 84 62 88 40Z", "#35983C"),
)
picture.shape(
    star(48, 28, 25, 12.5),
    "#FFD24A",
    path("M48 0H80V60H48Z", "#F0A027"),
    line("M40 21L45 12", WHITE, 4, 0.9),
)

picture = icon("events")
picture.shape(
    "M10 88V44C10 20 26 8 48 8C70 8 86 20 86 44V88Z",
    "#A4AFD0",
    path("M52 2H96V96H60Q76 40 52 2Z", "#7381AE"),
)
picture.add(line("M14 60H26M12 40L25 44M28 20L34 30M48 10V22M68 20L62 30M84 40L71 44M82 60H70", INK, 4))
picture.shape(
    "M26 88V50C26 34 34 26 48 26C62 26 70 34 70 50V88Z",
    "#6A2FC0",
    path(ellipse(48, 58, 18, 26), "#A35BFF"),
    path(ellipse(48, 58, 10, 16), "#E2C4FF"),
)
picture.add(line("M40 60C40 50 54 48 55 57C55 64 46 64 47 58", WHITE, 4))

picture = icon("attendance")
picture.shape(
    round_rect(10, 16, 76, 72, 10),
    "#FFF9EC",
    path("M10 78H90V92H10Z", "#E5CB9B"),
    path("M8 12H90V38H8Z", "#FF5A64"),
    path("M8 32H90V38H8Z", "#C2344C"),
)
picture.add(line("M12 38H84", INK, 4))
picture.rope("M30 9V23M66 9V23", WHITE, 5, 4)
picture.add(line("M31 60L44 72L66 48", INK, 16), line("M31 60L44 72L66 48", "#4CC93F", 8))

picture = icon("bingo")
picture.shape(round_rect(9, 9, 78, 78, 12), WHITE, path("M5 78H90V92H5Z", "#C9D4EC"))
blank = "#D6DDF0"
squares = ["#FF6B5E", blank, "#4C9BFF", blank, "#FFC531", blank, "#B36BFF", blank, "#4CC93F"]
for i, colour in enumerate(squares):
    picture.add(path(round_rect(17 + i % 3 * 22, 16 + i // 3 * 22, 18, 18, 5), colour))
picture.add(line("M24 24L70 68", INK, 12), line("M24 24L70 68", WHITE, 5))

picture = icon("quest")
picture.shape(round_rect(16, 14, 64, 76, 9), "#C9743A", path("M50 8H90V96H50Z", "#A3562C"))
picture.shape(round_rect(25, 24, 46, 57, 4), "#FFF9EC", edge=4)
picture.shape(round_rect(33, 7, 30, 18, 6), "#C9D4EC", path("M30 17H70V28H30Z", "#8FA0C8"), edge=4.5)
for y in (41, 58):
    picture.add(line(f"M32 {y}L37 {y+5}L44 {y-5}", "#4CC93F", 5.5), line(f"M52 {y}H63", "#8C7AA0", 5.5))
picture.add(line("M33 72H62", "#D9C6AC", 5))

picture = icon("achievements")
picture.shape("M30 46L16 86L32 80L42 92L52 56Z", "#FF5A64")
picture.shape("M66 46L80 86L64 80L54 92L44 56Z", "#D93F56")
picture.shape(ngon(48, 37, 33, 10, -90), "#FFC531", path("M48 0H90V80H56Q72 40 48 0Z", "#E8951F"))
picture.shape(ellipse(48, 37, 21), "#FFF0A6", edge=4)
picture.add(path(star(48, 37, 15, 7), "#E58A17"))

picture = icon("pass")
picture.rope("M20 8V90", "#C9743A", 6, 4.5)
picture.shape(
    "M22 12H86L74 36L86 60H22Z",
    "#FFC531",
    path("M22 48H90V64H22Z", "#E08A1B"),
    path("M66 8H92V64H66Q78 36 66 8Z", "#F0A027"),
)
picture.add(
    line("M34 48L31 27L40 34L47 23L54 34L63 27L60 48Z", INK, 5),
    path("M34 48L31 27L40 34L47 23L54 34L63 27L60 48Z", WHITE),
)

picture = icon("guide")
picture.shape(
    "M48 22C38 12 20 12 8 17V78C20 73 38 74 48 84C58 74 76 73 88 78V17C76 12 58 12 48 22Z",
    "#FFF9EC",
    path("M48 22C42 16 34 14 28 14L48 96Z", "#E8D6B4"),
    path("M48 22C58 12 76 12 88 17V78C76 73 58 74 48 84Z", "#F5E6C8"),
)
picture.add(
    line("M48 24V82", INK, 4.5),
    line("M18 30Q28 28 38 33M18 43Q28 41 38 46M18 56Q28 54 38 59", "#B79BC0", 5),
    line(star(68, 46, 11, 5), INK, 5),
    path(star(68, 46, 12, 5.5), "#FFC531"),
)

picture = icon("mission")
picture.shape(ellipse(46, 50, 38), "#FF5A64", path("M46 4H96V96H50Q74 50 46 4Z", "#C2344C"))
picture.add(path(ellipse(46, 50, 27), WHITE), path(ellipse(46, 50, 17), "#FF5A64"), path(ellipse(46, 50, 7), WHITE))
picture.rope("M46 50L78 18", "#C9743A", 5, 4.5)
picture.shape("M70 26L72 10L84 4L84 14L93 14L86 25Z", "#4C9BFF", edge=4.5)
