"""Boots in five materials."""
from items.drawing import *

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
        f"M{x-9} 73Q{x+7} 70 {x+9} 90H{x-4}Q{x-10} 84 {x-9} 73Z",
        DRAGON.trim,
        half(DRAGON.trim_dark, x),
        edge=4.5,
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
)
