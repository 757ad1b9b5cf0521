"""Quessa's weapons in five materials: bow and quiver."""
from items.drawing import *


@contextmanager
def bow(tier, string="#FFF6E3", width=3.5):
    """The string; the bow itself is drawn over it."""
    with item(f"bow_t{tier}").group("translate(-5 5) rotate(-45 48 48)") as picture:
        picture.add(line("M38 0V96", INK, width + 5), line("M38 0V96", string, width))
        yield picture


with bow(1) as picture:
    picture.rope("M38 0C70 14 78 34 78 48C78 62 70 82 38 96", "#C9743A", 9, 5, shine="#F0AC69")
    picture.rope("M77 40V56", LEATHER.cloth, 11, 5)
    picture.add(line("M71 45H83M71 52H83", LEATHER.trim_dark, 2.5, 0.6))

with bow(2) as picture:
    picture.rope(
        "M30 6Q34 -2 42 2C62 12 84 22 78 48C84 74 62 84 42 94Q34 98 30 90", BRONZE.light, 9, 5, shine=BRONZE.shine
    )
    picture.rope("M79 38V58", BRONZE.cloth, 12, 5)
    picture.add(line("M73 44H85M73 52H85", BRONZE.cloth_dark, 3))
    picture.add(line("M56 9L51 19M66 15L60 24M56 87L51 77M66 81L60 72", INK, 4))

with bow(3) as picture:
    picture.shape(
        "M34 -2L50 -6C66 8 92 16 86 42H72C74 28 52 16 34 8Z",
        STEEL.light,
        path("M60 -8L100 10V50H78Q80 22 50 0Z", STEEL.dark),
    )
    picture.shape(
        "M34 98L50 102C66 88 92 80 86 54H72C74 68 52 80 34 88Z",
        STEEL.dark,
        path("M34 98L50 102L60 90Q40 92 34 88Z", STEEL.light),
    )
    picture.add(line("M52 4Q62 10 70 18", WHITE, 4))
    picture.shape(round_rect(70, 36, 18, 24, 5), STEEL.trim, half(STEEL.trim_dark, 79))
    picture.shape(polygon("79,40 86,48 79,56 72,48"), STEEL.cloth, half(STEEL.cloth_dark, 79), edge=4)

with bow(4, "#FFB3E0", 4) as picture:
    picture.shape(
        polygon("34,-4 52,-10 62,4 82,2 80,20 92,30 84,46 70,44 68,26 54,22 50,10 36,8"),
        CRYSTAL.light,
        path("M52 -10L62 4L50 10L36 8Z", CRYSTAL.shine),
        path("M82 2L80 20L68 26L62 4Z", "#C4F6FF"),
        path("M80 20L92 30L84 46L70 44L68 26Z", CRYSTAL.dark),
    )
    picture.shape(
        polygon("34,100 52,106 62,92 82,94 80,76 92,66 84,50 70,52 68,70 54,74 50,86 36,88"),
        CRYSTAL.dark,
        path("M52 106L62 92L50 86L36 88Z", "#5FC4FA"),
        path("M82 94L80 76L68 70L62 92Z", CRYSTAL.deep),
        path("M80 76L92 66L84 50L70 52L68 70Z", "#4F7FEA"),
    )
    picture.shape(
        polygon("79,32 92,48 79,64 66,48"),
        CRYSTAL.gem,
        path("M79 32L92 48L79 64Z", CRYSTAL.gem_dark),
        path("M79 32L66 48H79Z", "#FFD9F0"),
    )

with bow(5, DRAGON.gem, 4.5) as picture:
    limb = "M30 4C38 -12 58 -16 72 -8Q70 0 74 4Q86 2 94 12Q86 18 90 26Q92 36 88 46H72C74 30 56 16 30 4Z"
    back = "M72 -8C60 6 74 24 78 46H110V-10Z"
    picture.shape(limb, DRAGON.light, path(back, DRAGON.dark), line("M44 0Q54 -6 62 -4", DRAGON.shine, 5))
    with picture.group("translate(0 96) scale(1 -1)"):
        picture.shape(limb, DRAGON.dark, path(back, "#D9781C"))
    picture.shape(round_rect(70, 32, 20, 32, 6), DRAGON.cloth, half(DRAGON.cloth_dark, 80))
    picture.shape(ellipse(80, 48, 12), DRAGON.gem_dark, path(ellipse(80, 50, 8), DRAGON.gem))
    picture.add(path("M80 39L83 48L80 57L77 48Z", INK))


@contextmanager
def quiver(tier, strap, arrows, body, *shades):
    """Arrows in a tube that leans to the right. arrows: x, y, light and dark feathers."""
    with item(f"quiver_t{tier}").group("rotate(24 48 48)") as picture:
        picture.rope("M24 44C4 52 6 82 30 84", strap, 5, 4.5)
        for x, y, light, dark in arrows:
            shaft, feathers = f"M{x} {y+20}V52", f"M{x} {y+4}L{x+10} {y-4}V{y+16}L{x} {y+26}L{x-10} {y+16}V{y-4}Z"
            picture.add(line(shaft, INK, 13), line(shaft, "#F2D59A", 4.5))
            picture.shape(feathers, light, half(dark, x), edge=4.5)
        picture.shape(body, *shades)
        yield picture


with quiver(
    1,
    LEATHER.trim,
    ((36, 12, "#FF7A5C", "#C9404A"), (60, 12, "#FF7A5C", "#C9404A")),
    "M28 38H68L64 88Q48 96 32 88Z",
    LEATHER.light,
    half(LEATHER.dark),
    line("M37 56L39 76", LEATHER.shine, 5),
) as picture:
    picture.shape(round_rect(24, 34, 48, 15, 6), LEATHER.cloth, half(LEATHER.cloth_dark))
    picture.add(line("M56 60L62 66M62 60L56 66M55 72L61 78M61 72L55 78", "#FFF1D2", 3))

with quiver(
    2,
    BRONZE.cloth_dark,
    (
        (32, 14, BRONZE.cloth, BRONZE.cloth_dark),
        (64, 14, BRONZE.cloth, BRONZE.cloth_dark),
        (48, 4, "#FFE3AC", BRONZE.light),
    ),
    "M27 38H69L64 86Q48 98 32 86Z",
    BRONZE.cloth,
    half(BRONZE.cloth_dark),
) as picture:
    picture.shape("M30 78L66 78L63 88Q48 98 33 88Z", BRONZE.light, half(BRONZE.dark))
    picture.shape(round_rect(23, 34, 50, 16, 5), BRONZE.light, half(BRONZE.dark), line("M31 39H42", BRONZE.shine, 4))
    picture.shape(ellipse(48, 64, 8), BRONZE.light, half(BRONZE.dark), edge=4.5)

with quiver(
    3,
    STEEL.cloth_dark,
    ((32, 12, "#FF7A84", STEEL.gem_dark), (64, 12, "#FF7A84", STEEL.gem_dark), (48, 0, WHITE, "#B4C2DE")),
    "M27 36H69L66 84L48 98L30 84Z",
    STEEL.light,
    half(STEEL.dark),
    line("M36 54V72", WHITE, 5),
) as picture:
    picture.shape("M40 44H56V78L48 86L40 78Z", STEEL.cloth, half(STEEL.cloth_dark), edge=4.5)
    picture.shape("M22 32L48 40L74 32V48L48 56L22 48Z", STEEL.trim, half(STEEL.trim_dark))

with quiver(
    4,
    CRYSTAL.cloth_dark,
    (
        (30, 10, CRYSTAL.gem, CRYSTAL.gem_dark),
        (66, 10, CRYSTAL.gem, CRYSTAL.gem_dark),
        (48, -4, "#FFE3F2", CRYSTAL.gem),
    ),
    polygon("24,40 72,40 76,62 62,88 48,100 34,88 20,62"),
    CRYSTAL.light,
    half(CRYSTAL.dark),
    path("M24 40L48 64L20 62Z", CRYSTAL.shine),
    path("M20 62L48 64L34 88Z", "#C4F6FF"),
    path("M72 40L48 64L76 62Z", "#3C8CE6"),
    path("M76 62L48 64L62 88Z", CRYSTAL.deep),
) as picture:
    picture.shape(polygon("18,28 36,36 48,30 60,36 78,28 72,50 48,56 24,50"), CRYSTAL.trim, half(CRYSTAL.trim_dark))
    picture.shape(polygon("48,54 57,66 48,80 39,66"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4.5)

with quiver(
    5,
    DRAGON.cloth_dark,
    ((30, 8, DRAGON.gem, DRAGON.gem_dark), (66, 8, DRAGON.gem, DRAGON.gem_dark), (48, -6, "#FFF6BE", DRAGON.light)),
    "M25 38H71Q76 66 62 86L48 100L34 86Q20 66 25 38Z",
    DRAGON.cloth,
    half(DRAGON.cloth_dark),
    line("M22 60Q29 68 36 60Q42 68 48 60Q54 68 60 60Q67 68 74 60M30 74Q36 82 42 74Q48 82 54 74Q60 82 66 74", INK, 3),
) as picture:
    picture.shape(
        "M12 24Q24 34 48 32Q72 34 84 24Q84 46 68 50Q48 56 28 50Q12 46 12 24Z",
        DRAGON.light,
        half(DRAGON.dark),
        line("M20 36Q24 42 32 44", DRAGON.shine, 4.5),
    )
    picture.shape(ellipse(48, 45, 9), DRAGON.gem_dark, path(ellipse(48, 47, 6), DRAGON.gem), edge=4.5)
    picture.shape("M36 86L48 78L60 86L48 102Z", DRAGON.light, half(DRAGON.dark), edge=4.5)
