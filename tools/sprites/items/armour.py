"""Armour for the body and for the legs, in five materials."""
from items.drawing import *

picture = item("armor_t1")
picture.shape(symmetric("M48 20Q38 18 33 9L17 14L5 35L17 45L23 40V76H48"), LEATHER.cloth, half(LEATHER.cloth_dark))
picture.shape(
    symmetric("M48 46L34 9L25 12Q20 26 23 40L20 84Q34 90 48 90"),
    LEATHER.light,
    half(LEATHER.dark),
    line("M29 20Q25 30 28 42", LEATHER.shine, 4, 0.9),
)
picture.add(line("M40 27L55 34M57 28L43 35", "#FFF1D2", 3.5))
picture.shape(symmetric("M48 62Q34 62 21 59L20 71Q34 75 48 75"), LEATHER.trim, half(LEATHER.trim_dark), edge=4.5)
picture.shape(round_rect(39, 59, 18, 18, 4), "#FFC531", half("#E08A1B"), edge=4.5)
picture.add(path(round_rect(45, 65, 6, 6, 1), INK))

picture = item("armor_t2")
picture.shape(symmetric("M48 62H26L20 86L30 90L34 84L41 92L48 86"), BRONZE.cloth, half(BRONZE.cloth_dark))
picture.add(line("M34 70V84M62 70V84", INK, 3.5))
picture.shape(
    symmetric("M48 24Q38 22 32 10L24 13Q22 30 23 46Q23 60 28 70Q38 75 48 75"),
    BRONZE.light,
    half(BRONZE.dark),
)
picture.add(line("M30 43Q39 52 48 44Q57 52 66 43M48 44V64", INK, 3.5), line("M29 24V35", BRONZE.shine, 5, 0.95))
for x, light, dark in ((18, BRONZE.light, BRONZE.dark), (78, BRONZE.dark, "#9A4B26")):
    picture.shape(ellipse(x, 29, 14, 15), light, path(ellipse(x, 42, 16, 13), dark))
    picture.add(path(ellipse(x, 27, 4), BRONZE.shine, 0.9))

picture = item("armor_t3")
picture.shape(symmetric("M48 66H24L20 84L48 93"), STEEL.cloth, half(STEEL.cloth_dark))
picture.shape(
    symmetric("M48 20Q38 18 33 8L22 12L22 48L28 70L48 78"),
    STEEL.light,
    half(STEEL.dark),
    line("M31 36L34 58", WHITE, 5, 0.9),
)
picture.add(line("M48 24V76", INK, 3.5), line("M28 58L48 64L68 58", INK, 3.5))
pair(picture, "M26 32L12 52L4 36L14 24Z", STEEL.light, STEEL.dark)
pair(
    picture,
    "M30 12Q14 8 5 22Q2 30 6 38Q22 38 32 26Z",
    STEEL.light,
    STEEL.dark,
    ("M6 36Q22 36 32 24", STEEL.trim, STEEL.trim_dark, 10),
)
picture.add(line("M13 20Q17 16 22 16", WHITE, 4.5, 0.95))
picture.shape(star(48, 42, 15, 7), STEEL.trim, half(STEEL.trim_dark), edge=4.5)

picture = item("armor_t4")
picture.shape(
    symmetric("M48 24L34 10L22 20L20 46L27 62L22 84L48 93"),
    CRYSTAL.light,
    half(CRYSTAL.dark),
    path("M20 20L48 46L20 48Z", CRYSTAL.shine, 0.85),
    path("M27 62L48 72L22 84Z", CRYSTAL.shine, 0.55),
    path("M48 72L69 62L74 84Z", CRYSTAL.deep, 0.7),
    path("M76 46L48 46L76 20Z", "#2E86DE"),
)
pair(
    picture,
    "M32 34L13 47L4 30L18 22Z",
    CRYSTAL.light,
    CRYSTAL.dark,
    ("M4 30L32 34L13 47Z", CRYSTAL.dark, CRYSTAL.deep),
)
pair(picture, "M32 24L16 30L4 5L22 11Z", CRYSTAL.shine, CRYSTAL.dark, ("M4 5L32 24L16 30Z", "#7FD6FA", CRYSTAL.deep))
picture.shape(
    polygon("48,34 60,48 48,68 36,48"),
    CRYSTAL.gem,
    half(CRYSTAL.gem_dark),
    path("M48 34L36 48H48Z", "#FFD9F0"),
    edge=4.5,
)

picture = item("armor_t5")
picture.shape(symmetric("M48 62H28L14 86L29 83L35 92L48 84"), DRAGON.cloth, half(DRAGON.cloth_dark))
picture.shape(symmetric("M48 24Q38 22 33 11L22 17Q18 42 27 62Q34 76 48 84"), DRAGON.light, half(DRAGON.dark))
picture.shape(
    symmetric("M48 48L33 44Q31 58 37 66L48 76"),
    DRAGON.cloth,
    half(DRAGON.cloth_dark),
    line("M34 54Q41 62 48 55Q55 62 62 54M36 64Q42 71 48 65Q54 71 60 64", INK, 3),
    edge=4,
)
pair(picture, "M28 38C20 48 10 48 4 42C12 40 15 35 15 28Z", DRAGON.light, DRAGON.dark)
pair(
    picture,
    "M33 16C25 13 14 13 5 5C3 18 6 32 17 35C27 37 33 30 33 16Z",
    DRAGON.light,
    DRAGON.dark,
    ("M10 14Q13 25 23 27", DRAGON.shine, "#C9641A", 4.5),
)
picture.shape(ellipse(48, 39, 11, 12), DRAGON.gem_dark, path(ellipse(48, 41, 7, 9), DRAGON.gem))
picture.add(path("M48 31L51 39L48 47L45 39Z", INK))

# ---- legs
picture = item("lowarmor_t1")
picture.shape(
    "M22 12H74L82 74H54L48 46L42 74H14Z",
    LEATHER.light,
    half(LEATHER.dark),
    line("M30 34L27 56", LEATHER.shine, 4.5, 0.9),
)
picture.shape("M60 44L74 42L75 57L62 58Z", "#FF8A5C", edge=3.5)
pair(picture, "M11 70H43L41 87H9Z", LEATHER.cloth, LEATHER.cloth_dark)
picture.shape(round_rect(18, 9, 60, 15, 5), LEATHER.trim, half(LEATHER.trim_dark))
picture.shape(round_rect(39, 7, 18, 19, 4), "#FFC531", half("#E08A1B"), edge=4.5)
picture.add(path(round_rect(45, 13, 6, 7, 1), INK))

picture = item("lowarmor_t2")
pair(picture, "M20 56H42L40 90H16Z", BRONZE.light, BRONZE.dark, ("M30 50H46V94H30Z", "#D98439", "#9A4B26"))
pair(picture, "M22 60Q30 54 40 60L38 72Q30 76 20 70Z", BRONZE.shine, BRONZE.light, edge=4.5)
picture.shape(symmetric("M48 18H24L12 56L22 63L28 56L36 64L42 57L48 62"), BRONZE.cloth, half(BRONZE.cloth_dark))
picture.add(line("M32 26L27 52M42 26L40 54M54 26L56 54M64 26L69 52", INK, 3.5))
picture.shape(round_rect(18, 8, 60, 17, 6), BRONZE.light, half(BRONZE.dark), line("M26 13H40", BRONZE.shine, 4))
picture.shape(ellipse(48, 17, 11), BRONZE.light, half(BRONZE.dark))
picture.add(path(ellipse(46, 14, 3.5), BRONZE.shine))

picture = item("lowarmor_t3")
pair(picture, "M18 40H46L42 91H16Z", STEEL.cloth, STEEL.cloth_dark)
pair(picture, "M15 66H43L41 91H13Z", STEEL.light, STEEL.dark, ("M30 60H50V94H30Z", "#B4C2DE", "#7485B5"))
pair(picture, "M29 52L44 62L29 76L13 62Z", STEEL.trim, STEEL.trim_dark, edge=4.5)
pair(picture, "M46 18H22L8 44L22 56L46 52Z", STEEL.light, STEEL.dark, ("M8 44L46 38V60H8Z", "#B4C2DE", "#7485B5"))
picture.add(line("M22 27L16 37", WHITE, 4.5, 0.95))
picture.shape(round_rect(18, 7, 60, 16, 5), STEEL.trim, half(STEEL.trim_dark))
picture.shape(polygon("48,3 60,15 48,31 36,15"), STEEL.cloth, half(STEEL.cloth_dark), edge=4.5)

picture = item("lowarmor_t4")
pair(
    picture,
    "M20 34L46 40L42 72L32 92L14 74Z",
    CRYSTAL.light,
    CRYSTAL.dark,
    ("M20 34L34 60L14 74Z", CRYSTAL.shine, "#7C6CF0"),
    ("M34 60L42 72L32 94L14 74Z", "#5FC4FA", CRYSTAL.deep),
)
pair(
    picture,
    "M24 18L46 24L40 52L22 46L4 56L12 28Z",
    CRYSTAL.shine,
    CRYSTAL.dark,
    ("M24 18L22 46L4 56L12 28Z", CRYSTAL.light, CRYSTAL.deep),
    ("M46 24L40 52L22 46Z", "#9AE6FF", "#3C8CE6"),
)
picture.shape(polygon("20,8 76,8 72,24 48,30 24,24"), CRYSTAL.trim, half(CRYSTAL.trim_dark))
picture.shape(
    polygon("48,8 60,19 48,38 36,19"),
    CRYSTAL.gem,
    half(CRYSTAL.gem_dark),
    path("M48 8L36 19H48Z", "#FFD9F0"),
    edge=4.5,
)

picture = item("lowarmor_t5")
pair(
    picture,
    "M22 30H46L43 82H18Z",
    DRAGON.cloth,
    DRAGON.cloth_dark,
    ("M12 44Q19 51 26 44Q33 51 40 44Q44 48 48 45M12 56Q19 63 26 56Q33 63 40 56Q44 60 48 57", INK, INK, 3),
)
pair(
    picture,
    "M44 64L43 91H10L14 74L4 60Q18 66 28 56Q36 66 44 64Z",
    DRAGON.light,
    DRAGON.dark,
    ("M20 72L18 82", DRAGON.shine, "#C9641A", 4.5),
)
pair(
    picture,
    "M46 18H22Q12 18 1 8Q0 32 12 42Q30 48 46 34Z",
    DRAGON.light,
    DRAGON.dark,
    ("M9 20Q12 30 22 34", DRAGON.shine, "#C9641A", 5),
)
picture.shape(round_rect(20, 7, 56, 15, 5), DRAGON.cloth, half(DRAGON.cloth_dark))
picture.shape(ellipse(48, 19, 14), DRAGON.gem_dark, path(ellipse(48, 21, 9.5), DRAGON.gem))
picture.add(path("M48 9L51.500 19L48 30L44.500 19Z", INK))
