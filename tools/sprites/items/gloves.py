"""Gloves in five materials."""
from items.drawing import *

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
    "M26 56H78L84 88Q52 95 18 88Z",
    BRONZE.light,
    half(BRONZE.dark, 56),
    line("M30 66L28 78", BRONZE.shine, 4.5),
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
for claw in (
    "M12 42C2 34 0 22 6 12C14 18 20 28 22 38Z",
    "M29 26C22 14 24 4 32 -4C40 4 44 14 43 26Z",
    "M43 22C39 10 42 -2 50 -8C57 0 60 10 58 22Z",
    "M57 24C56 12 62 2 72 -2C78 8 78 18 74 28Z",
):
    picture.shape(claw, DRAGON.trim, half(DRAGON.trim_dark, 54), edge=4.5)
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
picture.shape(ellipse(52, 74, 12), DRAGON.gem_dark, path(ellipse(52, 76, 8), DRAGON.gem))
picture.add(path("M52 65L55 74L52 84L49 74Z", INK))
