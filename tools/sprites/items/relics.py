"""Relics: strange keepsakes."""
from items.drawing import *

picture = item("relic_moon_bell")
picture.shape(ellipse(48, 84, 9), "#FFD24A", half("#E58A17"))
picture.shape(
    symmetric("M48 36C30 36 26 48 25 60Q24 70 12 80H48"),
    "#7B6BE8",
    half("#4A38B0"),
    low("#36288A", 71),
    line("M34 58Q34 48 40 44", "#C5BEFF", 5),
)
picture.add(line("M17 71H79", INK, 4), path(star(54, 56, 6, 2.6), "#FFF6BE"), path(star(41, 64, 4, 1.7), "#FFF6BE"))
picture.shape(
    "M56 3C44 4 36 12 36 22C36 32 46 40 56 38C68 36 72 26 68 16C66 24 58 28 52 24C46 20 48 8 56 3Z",
    "#FFD24A",
    path("M40 30Q60 36 68 16L80 40L50 46Z", "#E58A17"),
)

picture = item("relic_star_jar")
picture.shape(
    "M28 28H68Q84 34 84 50V78Q84 91 70 91H26Q12 91 12 78V50Q12 34 28 28Z",
    "#BFEAFF",
    half("#7FC0EE", 66),
    path(ellipse(48, 62, 26), "#FFF6BE", 0.85),
    line("M23 52V70", WHITE, 6, 0.95),
)
picture.shape(star(48, 62, 23, 11.5, 5, -80), "#FFD24A", half("#F09A1E"))
picture.add(
    path(ellipse(43, 60, 2.6, 3.6), INK),
    path(ellipse(54, 60, 2.6, 3.6), INK),
    line("M46 66Q49 69 52 66", INK, 2.6),
)
picture.shape(round_rect(24, 19, 48, 13, 5), "#EAF7FF", half("#A8C6E4", 52))
picture.shape("M30 5H66L63 20H33Z", "#C9743A", half("#9A5632"))

picture = item("relic_glass_eye")
picture.shape("M20 58L8 91H88L76 58Z", "#FFC531", half("#E08A1B"), line("M4 80H92", INK, 4))
picture.shape(
    ellipse(48, 43, 38),
    "#FFFDF6",
    path("M60 -2H100V90H40Q84 60 60 -2Z", "#CBBFDD"),
    line("M84 30Q72 36 66 34M20 70Q28 64 32 60", "#FF6F7A", 3.5),
)
picture.shape(ellipse(46, 43, 22), "#35C98F", path(ellipse(50, 51, 22), "#178A78"))
picture.add(path(ellipse(46, 43, 11), INK), path(ellipse(38, 34, 6), WHITE), path(ellipse(53, 50, 3), WHITE, 0.8))

picture = item("relic_raven_skull")
picture.shape("M66 32C84 20 92 8 92 3C76 6 62 12 54 26Z", "#5A5490", path("M92 3L58 30L70 36L100 10Z", "#36305E"))
picture.shape("M72 48C88 44 93 34 94 28C82 26 70 30 62 38Z", "#45407A")
picture.shape(
    "M78 44C78 20 56 12 40 18C24 24 20 38 18 52C16 68 10 80 4 92C26 88 44 78 52 68C64 72 78 64 78 44Z",
    "#FFF6E3",
    path("M84 30C80 60 62 64 46 60C40 72 22 84 0 96L60 90L100 40Z", "#D3BFD0"),
    line("M30 36Q34 26 44 24", WHITE, 5),
)
picture.add(
    path(ellipse(53, 44, 12, 13), INK),
    path(ellipse(55, 46, 4.5), "#FF4A5A"),
    line("M26 62L30 56M14 88Q28 80 38 70", INK, 4),
)

picture = item("relic_broken_watch")
picture.rope("M58 18C64 4 80 4 90 12", "#FFC531", 4.5, 4.5)
picture.shape(round_rect(38, 6, 16, 14, 4), "#FFD24A", half("#E08A1B", 46))
picture.shape(ellipse(46, 54, 38), "#FFC531", half("#E08A1B", 60))
picture.shape(ellipse(46, 54, 27), "#FFFDF0", path("M52 20H90V90H40Q66 70 52 20Z", "#DCD2DE"), edge=4.5)
picture.add(line("M46 54L34 40M46 54L38 66", INK, 5.5), line("M46 31V34M23 54H26M46 74V77", INK, 4))
picture.shape("M72 34L58 46L64 52L54 60L70 62L84 54Z", "#4A4488", edge=4)
picture.add(line("M54 60L48 68", INK, 3.5))
picture.shape(polygon("78,78 90,72 88,88 78,90"), "#DDF4FF", edge=4)

picture = item("relic_winged_key")
pair(
    picture,
    "M40 34C30 36 8 32 3 8C14 14 24 10 36 16L44 24Z",
    WHITE,
    "#C9D4EC",
    ("M10 22Q22 30 38 28", "#C9D4EC", "#9DB2D6", 4),
)
picture.shape("M43 44H53V92H43Z", "#FFC531", half("#E08A1B"))
picture.shape("M53 66H70V76H64V72H60V88H53Z", "#FFC531", low("#E08A1B", 74))
picture.shape(
    "M48 56C26 42 24 30 28 22C34 14 44 16 48 24C52 16 62 14 68 22C72 30 70 42 48 56Z",
    "#FF5A72",
    half("#C2304F"),
    line("M34 32Q33 26 38 24", WHITE, 4.5),
)
picture.add(path(ellipse(48, 34, 5), INK), path("M46 35H50L52 44H44Z", INK))

picture = item("relic_paper_boat")
picture.rope("M48 10V46", "#C9743A", 4, 4.5)
picture.shape("M50 6L76 14L50 24Z", "#FF5A64", path("M50 15H80V26H50Z", "#C2344C"))
picture.shape("M48 26L72 58H24Z", WHITE, half("#D3DDF1"))
picture.shape(
    "M4 46L26 58H70L92 46L76 80H20Z",
    "#F6F3FF",
    path("M48 58H70L92 46L76 84H48Z", "#C9D4EC"),
    path("M4 46L26 58L20 80Z", WHITE),
    line("M32 68H44M54 68H64", "#8FA0C8", 4),
)
picture.shape(
    "M3 78Q12 70 21 78Q30 86 39 78Q48 70 57 78Q66 86 75 78Q84 70 93 78V90Q48 96 3 90Z",
    "#58BDFF",
    low("#2A78D8", 85),
)

picture = item("relic_wooden_mask")
pair(
    picture,
    "M30 24C20 22 12 14 12 3C24 4 34 8 40 18Z",
    "#8BE85A",
    "#46AE42",
    ("M16 8Q24 18 36 20", "#46AE42", "#2C7F45", 3.5),
)
picture.shape(
    symmetric("M48 14C26 14 14 24 14 44C14 66 26 84 48 93"),
    "#D9905A",
    half("#A25C38"),
    line("M24 40Q25 30 33 25", "#F7C28E", 5),
)
picture.add(line("M48 16V34", INK, 4))
picture.shape("M21 44Q32 34 43 46Q34 58 21 44Z", INK, edge=4)
picture.shape("M75 44Q64 34 53 46Q62 58 75 44Z", INK, edge=4)
picture.add(path(ellipse(33, 46.5, 4.2), "#7CFFD0"), path(ellipse(63, 46.5, 4.2), "#7CFFD0"))
picture.shape(
    "M28 64Q48 72 68 64Q62 84 48 84Q34 84 28 64Z",
    INK,
    path("M32 66L38 68L36 75ZM46 69H52L49 77ZM58 68L64 66L61 75Z", "#FFF3DA"),
    edge=4,
)
picture.add(line("M18 58L26 62M17 51L25 55M78 58L70 62M79 51L71 55", "#FF5A4E", 4))

picture = item("relic_snow_globe")
picture.shape("M22 70H74L84 91H12Z", "#B9713F", half("#8A4B2C"), line("M16 82H80", INK, 4))
picture.shape(
    ellipse(48, 42, 37),
    "#5D86E8",
    path(ellipse(48, 86, 44, 28), WHITE),
    path(ellipse(60, 84, 36, 22), "#D6E4FA"),
)
picture.shape("M40 66V44L50 30L60 44V66Z", "#8F6BFF", half("#5B3CC4", 52), edge=4)
picture.shape("M34 46L50 24L66 46Z", "#FF5A64", half("#C2344C", 50), edge=4)
picture.add(path(round_rect(46, 50, 8, 10, 4), "#FFE36B"))
for x, y in ((26, 30), (36, 20), (72, 32), (64, 18), (24, 50), (74, 50)):
    picture.add(path(ellipse(x, y, 2.8), WHITE))
picture.add(line("M18 40Q20 24 34 14", WHITE, 5, 0.8))

picture = item("relic_whisper_shell")
picture.shape(
    "M40 8C64 4 84 20 86 44C88 62 94 72 92 80C84 92 56 92 44 86C20 84 4 66 6 44C8 24 22 10 40 8Z",
    "#FFC9B0",
    path("M70 10C100 40 60 80 30 78L40 110L120 90V10Z", "#F08F8A"),
    line("M14 44Q16 26 32 18", WHITE, 5),
)
picture.shape("M58 66C72 60 84 58 90 72C92 80 88 84 78 86C66 88 54 86 48 80Z", "#8A2F5A", edge=4.5)
picture.add(
    line("M48 80C28 78 20 62 22 48C24 32 40 24 54 30C66 36 68 52 58 58C48 62 38 56 40 47C42 41 50 42 50 47", INK, 4.5),
    line("M40 9Q34 16 35 25M64 16Q60 22 60 32M84 36Q74 38 67 46M8 56Q16 54 22 55", INK, 3.5),
)

picture = item("relic_mushroom_lamp")
picture.rope("M26 26C26 -2 70 -2 70 26", "#8FA0C8", 5, 4.5)
picture.shape(round_rect(20, 30, 56, 50, 10), "#2F2C6B", path(ellipse(48, 58, 26), "#5ED6C0", 0.5))
picture.shape("M42 56H54L57 78H39Z", "#FFF3DA", half("#D9C2B0"), edge=4)
picture.shape("M28 58C28 40 38 36 48 36C58 36 68 40 68 58Q48 64 28 58Z", "#5CF0D0", half("#1FB5A0", 54), edge=4.5)
picture.add(path(ellipse(40, 48, 4), WHITE), path(ellipse(54, 45, 3.4), WHITE), path(ellipse(57, 54, 2.6), WHITE))
picture.shape(round_rect(14, 20, 68, 14, 6), "#C9D4EC", half("#8FA0C8"))
picture.shape(round_rect(12, 76, 72, 15, 6), "#C9D4EC", half("#8FA0C8"))
picture.add(line("M25 42V66", WHITE, 4, 0.6))

picture = item("relic_button_doll")
picture.shape(
    symmetric("M48 66H34L18 60L12 70L28 78L30 92H48"),
    "#7B6BE8",
    half("#4A38B0"),
    path(ellipse(48, 80, 6), "#FF5A64"),
)
pair(picture, "M30 20C14 14 6 24 8 40C18 40 24 36 30 32Z", "#FFC531", "#E08A1B")
picture.shape(ellipse(48, 40, 30, 29), "#F3CFA2", half("#D6A274", 62))
picture.shape("M18 36C18 14 32 6 48 6C64 6 78 14 78 36Q64 34 58 22Q42 36 18 36Z", "#FFC531", half("#E08A1B", 58))
picture.shape(ellipse(35, 46, 8.5), "#4C9BFF", edge=4)
picture.shape(ellipse(61, 46, 8.5), "#FF5A64", edge=4)
picture.add(
    line("M32 43L38 49M38 43L32 49M58 43L64 49M64 43L58 49", INK, 2.8),
    line("M38 60H58M42 57V63M48 57V63M54 57V63", INK, 3),
)
