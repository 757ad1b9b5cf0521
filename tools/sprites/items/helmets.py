"""Helmets in five materials."""
from items.drawing import *

picture = item("helmet_t1")
picture.shape(ellipse(48, 12, 7), LEATHER.trim)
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
    picture,
    "M20 44L5 34L6 10L24 26Z",
    CRYSTAL.light,
    CRYSTAL.dark,
    ("M6 10L24 26L5 34Z", CRYSTAL.shine, CRYSTAL.deep),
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
