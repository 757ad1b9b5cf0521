"""Armour, shields and charms in five materials."""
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
    symmetric("M48 24Q38 22 32 10L24 13Q22 30 23 46Q23 60 28 70Q38 75 48 75"), BRONZE.light, half(BRONZE.dark)
)
picture.add(line("M30 43Q39 52 48 44Q57 52 66 43M48 44V64", INK, 3.5), line("M29 24V35", BRONZE.shine, 5, 0.95))
for x, a, b in ((18, BRONZE.light, BRONZE.dark), (78, BRONZE.dark, "#9A4B26")):
    picture.shape(ellipse(x, 29, 14, 15), a, path(ellipse(x, 42, 16, 13), b))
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
    picture, "M32 34L13 47L4 30L18 22Z", CRYSTAL.light, CRYSTAL.dark, ("M4 30L32 34L13 47Z", CRYSTAL.dark, CRYSTAL.deep)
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
picture.shape(ellipse(48, 39, 11, 12), DRAGON.gem_dark, path(ellipse(48, 41, 7, 9), DRAGON.gem), edge=5)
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
picture.shape(ellipse(48, 17, 11), BRONZE.light, half(BRONZE.dark), edge=5)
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
    polygon("48,8 60,19 48,38 36,19"), CRYSTAL.gem, half(CRYSTAL.gem_dark), path("M48 8L36 19H48Z", "#FFD9F0"), edge=4.5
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
picture.shape(ellipse(48, 19, 14), DRAGON.gem_dark, path(ellipse(48, 21, 9.5), DRAGON.gem), edge=5)
picture.add(path("M48 9L51.500 19L48 30L44.500 19Z", INK))

# ---- boots
picture = item("boots_t1")
picture.shape(
    "M26 36H60V52Q86 54 89 74V84H22Q18 84 19 78Z",
    LEATHER.light,
    path("M46 30H64V54Q90 54 96 90H60Q46 60 46 30Z", LEATHER.dark),
    low(LEATHER.trim_dark, 76),
    line("M32 50L30 62", LEATHER.shine, 4.5, 0.9),
)
picture.shape("M16 24Q40 16 66 24L64 44Q40 36 20 44Z", LEATHER.cloth, half(LEATHER.cloth_dark, 46))
picture.add(line("M56 52L68 50M58 62L72 58", "#FFF1D2", 4))

picture = item("boots_t2")
picture.shape(
    "M28 14H62V50Q88 54 90 76V86H22Q18 86 19 80Z",
    BRONZE.cloth,
    path("M50 10H66V52Q90 54 96 90H64Q50 60 50 10Z", BRONZE.cloth_dark),
    low(BRONZE.trim_dark, 77),
)
picture.shape(
    "M34 10H64L66 48Q58 58 46 54Q34 36 34 10Z",
    BRONZE.light,
    half(BRONZE.dark, 54),
    line("M42 18L44 34", BRONZE.shine, 4.5, 0.95),
)
picture.shape("M68 56Q88 60 90 78H66Q62 66 68 56Z", BRONZE.light, path("M60 70H96V84H60Z", BRONZE.dark), edge=4.5)
picture.add(line("M24 40L36 42M22 58L44 60", INK, 4))

picture = item("boots_t3")
picture.shape(
    "M24 30H62L64 50L92 74V86H18V74Z",
    STEEL.light,
    path("M48 26H64L66 50L98 74V90H50Z", STEEL.dark),
    low("#5E6E9E", 78),
    line("M31 42L28 62", WHITE, 5, 0.95),
)
picture.add(line("M24 50L63 52M20 66L78 65", INK, 4))
picture.shape("M20 8Q44 2 68 8L66 28L44 40L22 28Z", STEEL.trim, half(STEEL.trim_dark, 45))
picture.shape(polygon("44,11 53,20 44,30 35,20"), STEEL.cloth, half(STEEL.cloth_dark, 44), edge=4)
picture.shape(polygon("20,68 4,62 8,76 20,80"), STEEL.trim, edge=4.5)

picture = item("boots_t4")
picture.shape(
    "M26 32L60 28L64 52L92 78L88 87H18L20 66Z",
    CRYSTAL.light,
    path("M46 50L60 28L64 52L92 78L50 70Z", CRYSTAL.dark),
    path("M26 32L46 50L20 66Z", CRYSTAL.shine, 0.9),
    path("M20 66L50 70L40 90H14Z", "#5FC4FA"),
    path("M50 70L92 78L88 90H40Z", CRYSTAL.deep),
)
picture.shape(
    "M24 40L10 22L18 5L36 16L48 4L60 12L72 6L66 32L46 44Z",
    CRYSTAL.shine,
    path("M36 16L46 44L24 40L10 22Z", CRYSTAL.light),
    path("M48 4L60 12L46 44L36 16Z", "#BDF3FF"),
    path("M60 12L72 6L66 32L46 44Z", CRYSTAL.dark),
)
picture.shape(polygon("22,62 4,50 6,74 18,84"), CRYSTAL.gem, path("M4 50L22 62L6 74Z", "#FFD0EA"), edge=4.5)

picture = item("boots_t5")
picture.shape("M32 22H64V60H28Z", DRAGON.cloth, half(DRAGON.cloth_dark, 50))
picture.add(line("M32 40Q38 47 44 40Q50 47 56 40Q60 44 64 41M30 52Q37 59 43 52Q50 59 56 52Q60 56 64 53", INK, 3))
picture.shape(
    "M26 66Q44 50 66 56Q90 60 92 80H24Q20 76 26 66Z",
    DRAGON.light,
    path("M56 50Q90 58 100 90H62Q66 66 56 50Z", DRAGON.dark),
    line("M36 66Q42 62 50 61", DRAGON.shine, 4.5),
)
for x in (46, 64, 82):
    picture.shape(
        f"M{x-9} 73Q{x+7} 70 {x+9} 90H{x-4}Q{x-10} 84 {x-9} 73Z", DRAGON.trim, half(DRAGON.trim_dark, x), edge=4.5
    )
picture.shape(
    "M24 5Q36 13 48 7Q60 13 74 3Q76 22 66 32Q48 42 28 32Q20 22 24 5Z",
    DRAGON.light,
    half(DRAGON.dark, 50),
    line("M31 18Q32 25 38 29", DRAGON.shine, 4.5),
)
picture.shape(
    "M34 68C20 68 8 58 1 36C9 40 14 38 16 34C28 40 36 50 38 60Z",
    DRAGON.light,
    path("M1 36C12 56 24 62 38 60L34 74L0 60Z", DRAGON.dark),
    edge=5,
)

# ---- gloves
HAND = "M30 62C24 48 12 46 12 35C14 27 24 29 32 38L30 18Q31 10 38 11L42 12Q47 4 54 8Q62 5 66 13Q75 12 76 22L74 62Z"

picture = item("gloves_t1")
picture.shape(
    "M28 64C22 50 10 46 11 36C13 27 23 29 31 38V24Q32 8 52 8Q75 8 75 28L72 64Z",
    LEATHER.light,
    half(LEATHER.dark, 55),
    line("M39 22Q41 16 48 16", LEATHER.shine, 5, 0.95),
)
picture.add(line("M40 46Q50 52 62 46", "#FFF1D2", 3.5).replace("/>", ' stroke-dasharray="5 6"/>'))
picture.shape("M20 58Q50 50 80 58L82 84Q50 92 18 84Z", LEATHER.cloth, half(LEATHER.cloth_dark, 54))
picture.add(line("M38 60L36 72M54 59V70M70 61L71 72", LEATHER.trim_dark, 3.5, 0.45))

picture = item("gloves_t2")
picture.shape(HAND, BRONZE.cloth, half(BRONZE.cloth_dark, 56))
picture.add(line("M45 14L46 34M60 14L59 34", INK, 4))
picture.shape(
    "M30 34Q52 26 76 34L74 52Q52 46 32 54Z",
    BRONZE.light,
    half(BRONZE.dark, 56),
    line("M38 38Q44 36 50 36", BRONZE.shine, 4.5),
)
picture.shape(
    "M26 56H78L84 88Q52 95 18 88Z", BRONZE.light, half(BRONZE.dark, 56), line("M30 66L28 78", BRONZE.shine, 4.5)
)
picture.add(line("M23 72Q52 79 81 72", INK, 4))
picture.shape(ellipse(52, 74, 9), BRONZE.cloth, half(BRONZE.cloth_dark, 52), edge=4.5)

picture = item("gloves_t3")
picture.shape(HAND, STEEL.light, half(STEEL.dark, 56), line("M36 17V22", WHITE, 4))
picture.add(line("M45 13L46 38M60 13L59 38", INK, 4), line("M31 26H75", INK, 3.5))
picture.shape("M28 38L52 32L76 38L72 56H32Z", STEEL.trim, half(STEEL.trim_dark, 54), edge=4.5)
picture.shape(
    "M32 50H72L90 84Q52 98 12 84Z",
    STEEL.light,
    half(STEEL.dark, 54),
    path("M8 78Q52 92 94 78V100H8Z", STEEL.trim),
    path("M54 86Q76 84 94 78V100H54Z", STEEL.trim_dark),
    line("M34 60L26 73", WHITE, 4.5, 0.95),
)
picture.add(line("M18 76Q52 88 85 76", INK, 4))
picture.shape(polygon("52,54 60,64 52,76 44,64"), STEEL.cloth, half(STEEL.cloth_dark, 52), edge=4)

picture = item("gloves_t4")
picture.shape(
    "M28 62L6 34L12 26L32 38L27 10L34 5L44 22L49 3L57 3L61 22L71 8L78 13L74 62Z",
    CRYSTAL.light,
    half(CRYSTAL.dark, 55),
    path("M6 34L12 26L32 38L28 62Z", CRYSTAL.shine),
    path("M27 10L34 5L44 22L46 46L32 38Z", "#C4F6FF"),
    path("M61 22L71 8L80 13L76 46L58 46Z", CRYSTAL.deep),
)
picture.add(line("M44 22L46 40M61 22L60 40", INK, 4))
picture.shape(
    "M30 58L18 44L14 70L22 90L52 93L82 90L90 70L84 42L72 58L52 50Z",
    CRYSTAL.shine,
    path("M52 50L72 58L84 42L90 70L82 90L52 93Z", CRYSTAL.dark),
    path("M30 58L52 70L22 90L14 70Z", CRYSTAL.light),
    path("M52 70L72 58L82 90L52 93Z", CRYSTAL.deep),
)
picture.shape(
    polygon("52,56 63,70 52,86 41,70"),
    CRYSTAL.gem,
    half(CRYSTAL.gem_dark, 52),
    path("M52 56L41 70H52Z", "#FFD9F0"),
    edge=4.5,
)

picture = item("gloves_t5")
for d in (
    "M12 42C2 34 0 22 6 12C14 18 20 28 22 38Z",
    "M29 26C22 14 24 4 32 -4C40 4 44 14 43 26Z",
    "M43 22C39 10 42 -2 50 -8C57 0 60 10 58 22Z",
    "M57 24C56 12 62 2 72 -2C78 8 78 18 74 28Z",
):
    picture.shape(d, DRAGON.trim, half(DRAGON.trim_dark, 54), edge=4.5)
picture.shape(
    "M30 64C24 50 10 48 10 38C14 30 24 32 32 40L29 24Q30 17 38 19L42 20Q46 13 54 17Q62 14 65 21Q74 19 76 28L74 64Z",
    DRAGON.cloth,
    half(DRAGON.cloth_dark, 55),
)
picture.add(line("M44 22L45 34M59 22L59 34", INK, 4), line("M32 44Q39 51 46 44Q53 51 60 44Q67 51 75 44", INK, 3))
picture.shape(
    "M28 58Q52 50 76 58L92 44Q94 68 84 88Q52 98 20 88Q10 68 12 50Z",
    DRAGON.light,
    half(DRAGON.dark, 54),
    line("M22 64Q22 74 26 80", DRAGON.shine, 5),
)
picture.shape(ellipse(52, 74, 12), DRAGON.gem_dark, path(ellipse(52, 76, 8), DRAGON.gem), edge=5)
picture.add(path("M52 65L55 74L52 84L49 74Z", INK))

# ---- helmets
picture = item("helmet_t1")
picture.shape(ellipse(48, 12, 7), LEATHER.trim, edge=5)
picture.shape(
    symmetric("M48 14C26 14 13 30 14 52L11 78Q16 88 27 86L31 60H48"),
    LEATHER.light,
    half(LEATHER.dark),
    line("M25 42Q27 30 38 25", LEATHER.shine, 5, 0.95),
)
picture.add(line("M48 18V50", INK, 3.5))
picture.shape(round_rect(9, 46, 78, 20, 10), LEATHER.cloth, half(LEATHER.cloth_dark))
picture.add(line("M24 53L22 59M38 53L37 59M60 53L61 59M74 53L76 59", LEATHER.trim_dark, 3.5, 0.45))

picture = item("helmet_t2")
picture.shape(symmetric("M48 4C24 4 8 18 6 40L20 44Q30 26 48 26"), BRONZE.cloth, half(BRONZE.cloth_dark))
picture.add(line("M48 6V20M33 8L38 22M63 8L58 22M20 17L28 28M76 17L68 28", INK, 3.5))
picture.shape(
    symmetric("M48 20C26 20 16 34 17 56L19 84L34 92L42 78V62H48"),
    BRONZE.light,
    half(BRONZE.dark),
    line("M26 50Q27 36 38 30", BRONZE.shine, 5.5, 0.95),
)
picture.shape(symmetric("M48 56L42 56L40 50L26 48Q26 60 38 63L42 64V90H48"), INK, edge=3)
picture.shape("M44 44H52L51 68L48 72L45 68Z", BRONZE.shine, half(BRONZE.light), edge=3.5)

picture = item("helmet_t3")
picture.shape(
    "M46 20C44 4 62 0 80 6C92 12 94 26 88 38C82 30 74 28 64 28Z",
    STEEL.cloth,
    path("M56 20Q78 12 96 30V50L60 30Z", STEEL.cloth_dark),
    line("M56 12Q64 8 72 10", "#9CC0FF", 4.5),
)
picture.shape(
    symmetric("M48 16C26 16 13 30 14 54V78L34 91L48 94"),
    STEEL.light,
    half(STEEL.dark),
    line("M23 48Q25 33 37 27", WHITE, 5.5, 0.95),
)
picture.shape(symmetric("M48 46L10 50L14 70L30 84L48 92"), "#B4C2DE", half("#7485B5"))
picture.add(line("M22 59L40 62M56 62L74 59", INK, 7), line("M34 74V78M42 76V81M54 76V81M62 74V78", INK, 4))
picture.shape(symmetric("M48 16H43V50L48 58"), STEEL.trim, half(STEEL.trim_dark), edge=4.5)

picture = item("helmet_t4")
pair(
    picture, "M20 44L5 34L6 10L24 26Z", CRYSTAL.light, CRYSTAL.dark, ("M6 10L24 26L5 34Z", CRYSTAL.shine, CRYSTAL.deep)
)
picture.shape(
    symmetric("M48 4L38 20L28 8L18 34L14 58L22 82L36 92L48 78"),
    CRYSTAL.light,
    half(CRYSTAL.dark),
    path("M28 8L38 20L30 46L16 50Z", CRYSTAL.shine),
    path("M48 4L58 20L48 44L38 20Z", "#C4F6FF"),
    path("M68 8L58 20L66 46L82 50Z", CRYSTAL.deep),
    path("M14 58L22 82L36 92L32 66Z", "#5FC4FA"),
    path("M82 58L74 82L60 92L64 66Z", "#5A4BD0"),
)
picture.shape(symmetric("M48 58L26 48L28 66L40 74L44 88L48 80"), INK, edge=3.5)
picture.add(path("M31 56L42 62L41 67L33 64Z", "#FFB3E0"), path("M65 56L54 62L55 67L63 64Z", "#FFB3E0"))
picture.shape(polygon("48,26 57,38 48,54 39,38"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4.5)

picture = item("helmet_t5")
pair(
    picture,
    "M24 46C8 44 0 26 8 5C14 18 22 26 36 26Z",
    DRAGON.trim,
    DRAGON.trim_dark,
    ("M8 5C10 24 18 36 30 40L20 50L0 40Z", DRAGON.trim_dark, "#B98A62"),
)
picture.shape(
    symmetric("M48 10C28 12 18 28 18 50L10 62L22 66L24 80L38 84L48 93"),
    DRAGON.light,
    half(DRAGON.dark),
    line("M27 44Q28 30 37 25", DRAGON.shine, 5.5),
)
picture.shape(
    symmetric("M48 8L41 22L43 52L48 60"),
    DRAGON.cloth,
    half(DRAGON.cloth_dark),
    line("M40 26L48 32L56 26M40 38L48 44L56 38", INK, 3),
    edge=4.5,
)
picture.shape(symmetric("M48 66L40 58L20 50L25 64L38 70L40 84L48 90"), INK, edge=3.5)
picture.add(path("M26 55L38 61L37 66L29 63Z", DRAGON.gem), path("M70 55L58 61L59 66L67 63Z", DRAGON.gem))
pair(picture, "M38 68L44 68L41 80Z", DRAGON.trim, DRAGON.trim, edge=2.5)
