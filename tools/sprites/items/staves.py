"""Oluma's weapons in five materials: staff and charm."""
from items.drawing import *


def staff(tier, colour, shine):
    picture = item(f"staff_t{tier}")
    picture.rope("M14 84L58 40", colour, 8, 5, shine=shine)
    return picture


picture = staff(1, "#B9713F", "#E9A871")
picture.rope("M56 42C66 32 60 14 74 11C88 10 90 28 78 32", "#B9713F", 8, 5, shine="#E9A871")
picture.shape(
    "M58 34C44 36 34 28 32 14C46 12 58 20 58 34Z",
    "#8BE85A",
    path("M32 14L58 34C46 38 34 30 32 14Z", "#46AE42"),
)
picture.add(line("M28 60L38 70", INK, 4))

picture = staff(2, BRONZE.trim, "#C98552")
picture.rope("M20 70L28 78", BRONZE.cloth, 8, 5)
picture.shape(polygon("48,38 60,50 66,44 54,32"), BRONZE.light, path("M54 56L70 40V60Z", BRONZE.dark))
picture.rope("M54 40C40 24 50 6 68 6C86 6 96 26 84 38C80 44 72 46 64 44", BRONZE.light, 8, 5, shine=BRONZE.shine)
picture.shape(ellipse(69, 27, 11), BRONZE.gem, path(ellipse(72, 32, 11), BRONZE.gem_dark), edge=4.5)
picture.add(path(ellipse(65, 23, 3.5), WHITE))

picture = staff(3, STEEL.cloth_dark, STEEL.cloth)
picture.rope("M19 71L27 79", STEEL.trim, 7, 5)
picture.shape(
    "M46 36C38 20 46 6 58 4C52 12 52 22 58 30C62 36 72 42 90 36C90 50 74 58 60 50L50 46Z",
    STEEL.light,
    path("M58 50L52 38Q70 48 92 34V64H58Z", STEEL.dark),
    line("M47 24Q46 17 49 12", WHITE, 4),
)
picture.shape(ellipse(72, 24, 13), STEEL.cloth, path(ellipse(76, 30, 12), STEEL.cloth_dark))
picture.add(path(ellipse(67, 19, 4), WHITE))
picture.shape(polygon("50,34 62,46 54,54 42,42"), STEEL.trim, edge=4.5)

picture = staff(4, CRYSTAL.cloth_dark, CRYSTAL.cloth)
picture.rope("M19 71L27 79", CRYSTAL.trim, 7, 5)
picture.shape(polygon("44,38 32,26 36,8 50,20"), CRYSTAL.light, path("M32 26L36 8L44 38Z", CRYSTAL.shine))
picture.shape(polygon("58,52 70,64 88,60 76,46"), CRYSTAL.dark, path("M70 64L88 60L58 52Z", CRYSTAL.deep))
picture.shape(
    polygon("46,50 44,30 66,6 91,5 90,30 66,52"),
    CRYSTAL.light,
    path("M91 5L90 30L66 52L64 32Z", CRYSTAL.dark),
    path("M44 30L66 6L91 5L64 32Z", CRYSTAL.shine),
    path("M46 50L64 32L66 52Z", CRYSTAL.deep),
)
picture.shape(polygon("52,34 62,44 52,54 42,44"), CRYSTAL.gem, path("M52 34L62 44L52 54Z", CRYSTAL.gem_dark), edge=4.5)

picture = staff(5, DRAGON.cloth_dark, DRAGON.cloth)
picture.rope("M18 70L28 80", DRAGON.light, 7, 5)
picture.shape(
    "M46 44C30 42 24 26 30 8C36 18 44 20 50 20C48 28 50 36 56 40"
    "C60 46 68 48 76 46C76 52 78 60 88 66C70 72 54 66 52 50Z",
    DRAGON.light,
    path("M48 50L54 42Q64 50 78 44V80H52Z", DRAGON.dark),
    line("M34 20Q36 32 44 36", DRAGON.shine, 4.5),
)
picture.shape(
    "M86 3C82 8 84 12 88 16C94 26 90 40 78 43C64 46 54 36 56 24C58 14 68 14 70 5C76 6 78 10 78 13C82 11 85 8 86 3Z",
    DRAGON.gem_dark,
    path("M76 20C80 26 84 28 82 34C80 40 66 40 64 32C63 26 72 26 76 20Z", DRAGON.gem),
)


def charm(tier, loop, tassel=None):
    picture = item(f"charm_t{tier}")
    picture.rope("M48 26C30 22 32 5 48 5C64 5 66 22 48 26", loop, 4.5, 4.5)
    if tassel:
        picture.shape("M42 76H54L60 93H36Z", tassel[0], half(tassel[1]))
        picture.add(line("M48 82V90", INK, 3))
    return picture


picture = charm(1, LEATHER.trim)
picture.shape(
    symmetric("M48 24C22 30 14 52 20 72C30 88 40 88 48 92"),
    "#8BE85A",
    half("#46AE42"),
    line("M28 56Q28 44 36 37", "#D9FFAE", 5),
)
picture.add(line("M48 36V80M48 54L37 47M48 54L59 47M48 68L36 60M48 68L60 60", INK, 3.5))
picture.shape(ellipse(48, 26, 6.5), LEATHER.gem, half(LEATHER.gem_dark), edge=4.5)

picture = charm(2, BRONZE.cloth)
picture.shape(ellipse(48, 82, 9), BRONZE.shine, half(BRONZE.light))
picture.shape(
    symmetric("M48 22C30 22 24 38 24 54Q24 66 12 76H48"),
    BRONZE.light,
    half(BRONZE.dark),
    line("M33 52Q33 40 39 33", BRONZE.shine, 5.5),
)
picture.add(line("M23 62H73", INK, 4))
picture.shape(ellipse(48, 47, 7), BRONZE.gem, half(BRONZE.gem_dark), edge=4.5)

picture = charm(3, STEEL.cloth, (STEEL.cloth, STEEL.cloth_dark))
picture.shape(
    "M58 24C34 20 16 34 16 52C16 72 36 86 60 78C46 74 40 64 40 52C40 38 48 28 58 24Z",
    STEEL.light,
    path("M16 56Q40 90 62 76L50 90H10Z", STEEL.dark),
    line("M24 50Q25 40 33 34", WHITE, 5),
)
picture.shape(star(66, 50, 18, 8.5), STEEL.trim, half(STEEL.trim_dark, 66))

picture = charm(4, CRYSTAL.trim, (CRYSTAL.gem, CRYSTAL.gem_dark))
pair(
    picture,
    "M48 52L34 24L8 18L12 44L26 54L16 66L26 80L48 66Z",
    CRYSTAL.light,
    CRYSTAL.dark,
    ("M34 24L8 18L12 44L48 52Z", CRYSTAL.shine, "#3C8CE6"),
    ("M26 54L16 66L26 80L48 66V52Z", "#5FC4FA", CRYSTAL.deep),
)
picture.shape(
    polygon("48,24 56,44 48,78 40,44"),
    CRYSTAL.gem,
    half(CRYSTAL.gem_dark),
    path("M48 24L40 44H48Z", "#FFD9F0"),
    edge=4.5,
)

picture = charm(5, DRAGON.light, (DRAGON.cloth, DRAGON.cloth_dark))
picture.shape(star(48, 50, 35, 23, 10, -90), DRAGON.light, half(DRAGON.dark))
picture.shape(ellipse(48, 50, 21), DRAGON.cloth, half(DRAGON.cloth_dark), edge=4.5)
picture.shape("M31 50Q48 34 65 50Q48 66 31 50Z", DRAGON.gem, half(DRAGON.gem_dark, 53), edge=4.5)
picture.add(path("M48 40L52 50L48 60L44 50Z", INK))
