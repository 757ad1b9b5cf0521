"""Tavor's weapons in five materials: a curved blade, and a short ring dagger with a ribbon for the other hand."""
from items.drawing import *

with item("blade_t1").group("rotate(45 48 48)") as picture:
    picture.shape(
        "M37 62V16Q38 0 57 -8Q62 20 59 62Z",
        "#D9DEEA",
        path("M47 -12H70V66H49Q52 20 47 -12Z", "#9CA4BC"),
        line("M42 20V36", WHITE, 4),
    )
    picture.add(line("M59 22L54 25M60 38L55 41", INK, 3.5))
    picture.shape(round_rect(41, 62, 14, 34, 5), LEATHER.light, half(LEATHER.dark))
    picture.add(line("M41 80L55 74M41 89L55 83", INK, 3.5))
    picture.shape(round_rect(31, 57, 34, 12, 5), LEATHER.trim, low(LEATHER.trim_dark, 63))

with item("blade_t2").group("rotate(45 48 48)") as picture:
    picture.shape(
        "M39 60Q28 36 38 14Q44 -2 61 -10Q70 10 62 32Q57 46 59 60Z",
        BRONZE.light,
        path("M46 -12H80V64H50Q44 36 60 -8Z", BRONZE.dark),
        line("M37 32Q36 20 43 10", BRONZE.shine, 4.5),
    )
    picture.shape(round_rect(41, 64, 14, 28, 4), BRONZE.cloth, half(BRONZE.cloth_dark))
    picture.add(line("M42 77H54M42 85H54", INK, 3.5))
    picture.shape("M28 52Q48 62 68 52L70 64Q48 74 26 64Z", BRONZE.light, low(BRONZE.dark, 62))
    picture.shape(ellipse(48, 96, 8), BRONZE.light, half(BRONZE.dark))

with item("blade_t3").group("rotate(45 48 48)") as picture:
    picture.shape(
        "M39 58C34 38 30 14 52 -14C70 2 72 26 59 58Z",
        STEEL.light,
        path("M52 -16H90V60H49C44 36 44 10 52 -14Z", STEEL.dark),
        line("M39 36Q36 20 43 5", WHITE, 4.5, 0.95),
    )
    picture.add(line("M52 48Q58 24 55 6", INK, 3.5))
    picture.shape(round_rect(41, 62, 14, 30, 4), STEEL.cloth, half(STEEL.cloth_dark))
    picture.add(line("M42 75H54M42 84H54", INK, 3.5))
    picture.shape("M20 48Q30 58 48 55Q66 58 76 48Q78 68 48 68Q18 68 20 48Z", STEEL.trim, low(STEEL.trim_dark, 61))
    picture.shape(polygon("48,50 57,61 48,73 39,61"), STEEL.gem, half(STEEL.gem_dark), edge=4.5)
    picture.shape(ellipse(48, 96, 8), STEEL.trim, half(STEEL.trim_dark))

with item("blade_t4").group("rotate(45 48 48)") as picture:
    picture.shape(
        "M38 58L30 36L37 28L32 10L42 4L50 -18L64 4L60 14L70 26L60 58Z",
        CRYSTAL.light,
        path("M50 -18L90 0V62H48L52 20Z", CRYSTAL.dark),
        path("M32 10L52 20L37 28Z", CRYSTAL.shine),
        path("M42 4L50 -18L52 20L32 10Z", "#D5F9FF"),
        path("M38 58L30 36L37 28L48 60Z", "#D5F9FF"),
        path("M60 14L70 26L60 58L54 34Z", CRYSTAL.deep),
    )
    picture.shape(round_rect(41, 62, 14, 30, 3), CRYSTAL.cloth, half(CRYSTAL.cloth_dark))
    picture.add(line("M42 75H54M42 84H54", INK, 3.5))
    picture.shape(polygon("18,46 38,54 48,50 58,54 78,46 70,66 48,72 26,66"), CRYSTAL.trim, half(CRYSTAL.trim_dark))
    picture.shape(polygon("48,49 58,61 48,74 38,61"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4.5)
    picture.shape(polygon("48,88 56,95 48,106 40,95"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4.5)

with item("blade_t5").group("rotate(45 48 48)") as picture:
    picture.shape(
        "M38 56C30 42 28 28 34 14L26 8C34 -6 48 -16 62 -20C60 -12 64 -6 70 2C78 16 72 36 59 56Z",
        DRAGON.light,
        path("M62 -20C48 2 50 30 50 60H110V-20Z", DRAGON.dark),
        line("M38 38Q35 28 39 16", DRAGON.shine, 5),
    )
    picture.shape("M47 54C42 34 46 12 60 -4C66 14 64 36 53 54Z", DRAGON.cloth, half(DRAGON.cloth_dark, 55), edge=4)
    picture.shape(round_rect(41, 62, 14, 30, 4), DRAGON.cloth, half(DRAGON.cloth_dark))
    picture.add(line("M42 75H54M42 84H54", INK, 3.5))
    picture.shape(
        "M14 36Q26 48 48 48Q70 48 82 36Q84 56 70 64Q48 72 26 64Q12 56 14 36Z",
        DRAGON.light,
        low(DRAGON.dark, 58),
    )
    picture.shape(ellipse(48, 58, 11), DRAGON.gem_dark, path(ellipse(48, 60, 7), DRAGON.gem), edge=4.5)
    picture.add(path("M48 50L51 58L48 67L45 58Z", INK))
    picture.shape("M40 90H56L52 106L48 98L44 106Z", DRAGON.light, half(DRAGON.dark), edge=4.5)


@contextmanager
def offblade(tier, blade, *shades, ring, grip, ribbon=("#FF5A64", "#C2344C")):
    """All of the dagger but its guard, which comes last."""
    with item(f"offblade_t{tier}").group("rotate(-38 48 48)") as picture:
        picture.shape(
            "M50 83C60 76 68 84 82 76L76 87L84 96C70 101 60 97 50 95Z",
            ribbon[0],
            path("M60 89H100V110H50Z", ribbon[1]),
        )
        picture.rope(ellipse(48, 88, 7), ring, 5, 4.5)
        picture.shape(round_rect(41, 55, 14, 26, 4), grip[0], half(grip[1]))
        picture.add(line("M42 66H54M42 74H54", INK, 3.5))
        with picture.group("translate(48 50) scale(1.28 1.08) translate(-48 -50)"):
            picture.shape(blade, *shades, edge=4.3)
        yield picture


with offblade(
    1, "M39 50V22L48 4L57 22V50Z", "#D9DEEA", half("#9CA4BC"), ring="#C8CDDC", grip=(LEATHER.trim, LEATHER.trim_dark)
) as picture:
    picture.shape(round_rect(32, 46, 32, 12, 5), LEATHER.light, low(LEATHER.dark, 54))

with offblade(
    2,
    "M38 50Q32 30 48 -2Q64 30 58 50Z",
    BRONZE.light,
    half(BRONZE.dark),
    line("M42 38Q39 28 43 18", BRONZE.shine, 4),
    ring=BRONZE.light,
    grip=(BRONZE.cloth, BRONZE.cloth_dark),
) as picture:
    picture.shape("M26 42Q48 54 70 42L68 56Q48 64 28 56Z", BRONZE.light, low(BRONZE.dark, 54))

with offblade(
    3,
    "M40 52L34 18L48 -6L62 18L56 52Z",
    STEEL.light,
    half(STEEL.dark),
    line("M41 34L39 20", WHITE, 4),
    ring=STEEL.light,
    grip=(STEEL.cloth, STEEL.cloth_dark),
) as picture:
    picture.shape("M20 30Q22 44 34 44H62Q74 44 76 30Q82 58 62 59H34Q14 58 20 30Z", STEEL.trim, low(STEEL.trim_dark, 54))
    picture.shape(polygon("48,42 56,51 48,61 40,51"), STEEL.gem, half(STEEL.gem_dark), edge=4)

with offblade(
    4,
    "M40 52L28 30L36 24L34 8L48 -10L62 8L60 24L68 30L56 52Z",
    CRYSTAL.light,
    half(CRYSTAL.dark),
    path("M34 8L48 -10V20L36 24Z", CRYSTAL.shine),
    path("M28 30L36 24L48 20L40 54Z", "#C4F6FF"),
    path("M60 24L68 30L56 54L48 20Z", CRYSTAL.deep),
    ring=CRYSTAL.light,
    grip=(CRYSTAL.cloth, CRYSTAL.cloth_dark),
    ribbon=("#B79CFF", "#7A55DB"),
) as picture:
    guard = polygon("16,36 36,46 48,42 60,46 80,36 70,58 48,63 26,58")
    picture.shape(guard, CRYSTAL.trim, low(CRYSTAL.trim_dark, 54))
    picture.shape(polygon("48,41 57,51 48,62 39,51"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4)

with offblade(
    5,
    "M41 52C32 44 38 36 36 28C34 19 40 12 41 4C42 -4 46 -8 48 -14"
    "C50 -8 54 -4 55 4C56 12 62 19 60 28C58 36 64 44 55 52Z",
    DRAGON.light,
    half(DRAGON.dark),
    path("M48 0C53 14 52 34 51 56H45C44 34 43 14 48 0Z", DRAGON.cloth),
    ring=DRAGON.light,
    grip=(DRAGON.cloth, DRAGON.cloth_dark),
) as picture:
    picture.shape("M14 26Q24 40 40 42H56Q72 40 82 26Q84 50 66 60H30Q12 50 14 26Z", DRAGON.light, low(DRAGON.dark, 54))
    picture.shape(ellipse(48, 50, 9.5), DRAGON.gem_dark, path(ellipse(48, 52, 6), DRAGON.gem), edge=4.5)
