"""Ironveil's weapons in five materials: hammer and shield."""
from items.drawing import *


def haft(picture, light, dark, top=30):
    picture.rope(f"M48 {top}V96", light, 9, 5)
    picture.add(line(f"M51 {top}V96", dark, 3.5))


with item("hammer_t1").group("rotate(45 48 48)") as picture:
    haft(picture, "#E0A66A", "#B57842")
    picture.shape(round_rect(20, 2, 56, 38, 9), "#B9713F", low("#8A4B2C", 24), line("M30 12H44", "#E9A871", 4.5))
    picture.shape(round_rect(20, 2, 13, 38, 5), LEATHER.trim, low(LEATHER.trim_dark, 24), edge=4.5)
    picture.shape(round_rect(63, 2, 13, 38, 5), LEATHER.trim, low(LEATHER.trim_dark, 24), edge=4.5)
    picture.add(line("M42 74L54 69M42 83L54 78M42 92L54 87", INK, 4))

with item("hammer_t2").group("rotate(45 48 48)") as picture:
    haft(picture, BRONZE.cloth, BRONZE.cloth_dark)
    picture.shape(
        "M16 0H32Q36 6 48 6Q60 6 64 0H80V42H64Q60 36 48 36Q36 36 32 42H16Z",
        BRONZE.light,
        low(BRONZE.dark, 23),
        line("M22 8V17", BRONZE.shine, 5),
    )
    picture.add(line("M32 2V40M64 2V40", INK, 4))
    picture.shape(ellipse(48, 21, 8), BRONZE.cloth, half(BRONZE.cloth_dark), edge=4.5)
    picture.shape(ellipse(48, 97, 7.5), BRONZE.light, half(BRONZE.dark))

with item("hammer_t3").group("rotate(45 48 48)") as picture:
    haft(picture, "#B9713F", "#8A4B2C")
    picture.shape("M28 4H68L72 10V34L68 40H28L24 34V10Z", STEEL.cloth, low(STEEL.cloth_dark, 23))
    for x in (12, 66):
        picture.shape(
            round_rect(x, -4, 18, 52, 4),
            STEEL.light,
            low(STEEL.dark, 24),
            path(round_rect(x, -6, 18, 9, 0), STEEL.trim),
            path(round_rect(x, 41, 18, 9, 0), STEEL.trim_dark),
        )
    picture.add(line("M18 11V20", WHITE, 4.5))
    picture.shape(polygon("48,8 60,22 48,36 36,22"), STEEL.trim, half(STEEL.trim_dark), edge=4.5)
    picture.shape(round_rect(40, 44, 16, 9, 3), STEEL.trim, half(STEEL.trim_dark), edge=4.5)
    picture.shape(ellipse(48, 98, 7.5), STEEL.trim, half(STEEL.trim_dark))

with item("hammer_t4").group("rotate(45 48 48)") as picture:
    haft(picture, CRYSTAL.cloth, CRYSTAL.cloth_dark)
    picture.shape(
        polygon("8,14 22,-6 36,4 48,-8 60,4 74,-6 88,14 84,38 68,48 48,38 28,48 12,38"),
        CRYSTAL.light,
        low(CRYSTAL.dark, 22),
        path("M8 14L22 -6L30 20Z", CRYSTAL.shine),
        path("M22 -6L36 4L30 20Z", "#C4F6FF"),
        path("M30 20L28 48L12 38L8 14Z", "#5FC4FA"),
        path("M74 -6L88 14L66 20Z", CRYSTAL.dark),
        path("M66 20L88 14L84 38L68 48Z", CRYSTAL.deep),
        path("M36 4L48 -8V22L30 20Z", "#D5F9FF"),
    )
    picture.shape(
        polygon("48,6 61,22 48,40 35,22"),
        CRYSTAL.gem,
        half(CRYSTAL.gem_dark),
        path("M48 6L35 22H48Z", "#FFD9F0"),
        edge=4.5,
    )
    picture.shape(round_rect(39, 46, 18, 9, 2), CRYSTAL.trim, half(CRYSTAL.trim_dark), edge=4.5)
    picture.shape(polygon("48,88 56,96 48,106 40,96"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4.5)

with item("hammer_t5").group("rotate(45 48 48)") as picture:
    haft(picture, DRAGON.cloth, DRAGON.cloth_dark, 40)
    pair(picture, "M47 2H30C24 -10 26 -22 34 -28C36 -20 40 -16 47 -14Z", DRAGON.trim, DRAGON.trim_dark)
    picture.shape(round_rect(22, -6, 52, 50, 4), DRAGON.cloth, low(DRAGON.cloth_dark, 20))
    pair(
        picture,
        "M4 -6Q4 -12 10 -12H26V50H10Q4 50 4 44Z",
        DRAGON.light,
        DRAGON.light,
        ("M0 20H40V60H0Z", DRAGON.dark, DRAGON.dark),
        ("M12 -5V6", DRAGON.shine, DRAGON.shine, 5),
    )
    picture.shape(ellipse(48, 19, 15), DRAGON.gem_dark, path(ellipse(48, 21, 10.5), DRAGON.gem))
    picture.add(path("M48 7L52 19L48 32L44 19Z", INK))
    picture.shape(ellipse(48, 92, 8), DRAGON.light, half(DRAGON.dark))

picture = item("shield_t1")
picture.shape(
    ellipse(48, 48, 41),
    "#D08A4E",
    half("#A8613A", 60),
    line("M24 8V90M40 4V94M57 4V94M73 8V90", INK, 3.5),
    line("M31 20V30", "#F3BC85", 5),
)
picture.add(line(ellipse(48, 48, 37), INK, 12), line(ellipse(48, 48, 37), LEATHER.trim, 6))
picture.shape(ellipse(48, 48, 14), "#C8CDDC", half("#8F97B2"))
picture.add(path(ellipse(44, 43, 4), WHITE))
for x, y in ((48, 11), (85, 48), (48, 85), (11, 48)):
    picture.add(path(ellipse(x, y, 4.5), INK), path(ellipse(x, y, 2.5), "#FFE3AC"))

picture = item("shield_t2")
picture.shape(ellipse(48, 48, 42), BRONZE.light, half(BRONZE.dark))
picture.shape(ellipse(48, 48, 30), BRONZE.cloth, half(BRONZE.cloth_dark), edge=4.5)
picture.add(line("M15 38Q20 20 34 13", BRONZE.shine, 5))
picture.shape(star(48, 48, 27, 12, 8), BRONZE.shine, half(BRONZE.light), edge=4.5)
picture.shape(ellipse(48, 48, 9), BRONZE.light, half(BRONZE.dark), edge=4.5)

picture = item("shield_t3")
picture.shape(symmetric("M48 5Q32 16 10 15Q7 58 48 92"), STEEL.trim, half(STEEL.trim_dark))
picture.shape(
    symmetric("M48 18Q36 26 21 26Q20 56 48 78"),
    STEEL.cloth,
    half(STEEL.cloth_dark),
    path("M40 0H56V100H40Z", STEEL.light),
    half("#9FB0D6", 48),
    path("M56 0H100V100H56Z", STEEL.cloth_dark),
    edge=4.5,
)
picture.shape(
    polygon("48,28 62,46 48,64 34,46"),
    STEEL.gem,
    half(STEEL.gem_dark),
    path("M48 28L34 46H48Z", "#FFB0AC"),
    edge=4.5,
)
picture.add(line("M17 24Q24 24 30 21", "#FFF6BE", 4))

picture = item("shield_t4")
picture.shape(
    symmetric("M48 3L36 14L18 6L6 26L14 52L28 76L48 93"),
    CRYSTAL.light,
    half(CRYSTAL.dark),
    path("M6 26L18 6L36 14L30 40Z", CRYSTAL.shine),
    path("M6 26L30 40L28 76L14 52Z", "#C4F6FF"),
    path("M28 76L30 40L48 60V93Z", "#5FC4FA"),
    path("M90 26L78 6L60 14L66 40Z", "#3C8CE6"),
    path("M90 26L66 40L68 76L82 52Z", CRYSTAL.deep),
    path("M68 76L66 40L48 60V93Z", "#5A4BD0"),
)
picture.shape(
    polygon("48,18 66,42 48,70 30,42"),
    CRYSTAL.gem,
    half(CRYSTAL.gem_dark),
    path("M48 18L30 42H48Z", "#FFD9F0"),
    edge=4.5,
)

picture = item("shield_t5")
pair(
    picture,
    "M26 62C12 62 4 50 4 36C10 40 14 40 17 38C6 30 2 18 4 5C16 16 28 18 40 18Z",
    DRAGON.light,
    DRAGON.dark,
    ("M10 16Q16 27 27 30", DRAGON.shine, "#C9641A", 4.5),
    ("M12 46Q18 52 26 52", DRAGON.shine, "#C9641A", 4),
)
picture.shape(
    symmetric("M48 9Q38 18 24 18Q18 58 48 92"),
    DRAGON.cloth,
    half(DRAGON.cloth_dark),
    line(
        "M28 32Q34 38 41 32Q48 38 55 32Q62 38 70 32"
        "M28 68Q34 74 41 68Q48 74 55 68Q62 74 70 68M36 80Q42 86 48 80Q54 86 60 80",
        INK,
        3,
    ),
)
picture.add(
    line(symmetric("M48 9Q38 18 24 18Q18 58 48 92"), INK, 10),
    line(symmetric("M48 9Q38 18 24 18Q18 58 48 92"), DRAGON.light, 4.5),
)
picture.shape("M28 50Q48 30 68 50Q48 70 28 50Z", DRAGON.gem, half(DRAGON.gem_dark, 54))
picture.add(path("M48 38L53 50L48 62L43 50Z", INK))
