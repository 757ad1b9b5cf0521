"""Weapons in five materials."""
from items.drawing import *

# ---- Tavor: curved blade, and a short ring dagger with a ribbon for the other hand
picture = item("blade_t1")
picture.group("rotate(45 48 48)")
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
picture.end()

picture = item("blade_t2")
picture.group("rotate(45 48 48)")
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
picture.end()

picture = item("blade_t3")
picture.group("rotate(45 48 48)")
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
picture.end()

picture = item("blade_t4")
picture.group("rotate(45 48 48)")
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
picture.end()

picture = item("blade_t5")
picture.group("rotate(45 48 48)")
picture.shape(
    "M38 56C30 42 28 28 34 14L26 8C34 -6 48 -16 62 -20C60 -12 64 -6 70 2C78 16 72 36 59 56Z",
    DRAGON.light,
    path("M62 -20C48 2 50 30 50 60H110V-20Z", DRAGON.dark),
    line("M38 38Q35 28 39 16", DRAGON.shine, 5),
)
picture.shape("M47 54C42 34 46 12 60 -4C66 14 64 36 53 54Z", DRAGON.cloth, half(DRAGON.cloth_dark, 55), edge=4)
picture.shape(round_rect(41, 62, 14, 30, 4), DRAGON.cloth, half(DRAGON.cloth_dark))
picture.add(line("M42 75H54M42 84H54", INK, 3.5))
picture.shape("M14 36Q26 48 48 48Q70 48 82 36Q84 56 70 64Q48 72 26 64Q12 56 14 36Z", DRAGON.light, low(DRAGON.dark, 58))
picture.shape(ellipse(48, 58, 11), DRAGON.gem_dark, path(ellipse(48, 60, 7), DRAGON.gem), edge=4.5)
picture.add(path("M48 50L51 58L48 67L45 58Z", INK))
picture.shape("M40 90H56L52 106L48 98L44 106Z", DRAGON.light, half(DRAGON.dark), edge=4.5)
picture.end()


def offblade(n, m, blade, guard, inner, rib=("#FF5A64", "#C2344C")):
    picture = item(f"offblade_t{n}")
    picture.group("rotate(-38 48 48)")
    picture.shape(
        "M50 83C60 76 68 84 82 76L76 87L84 96C70 101 60 97 50 95Z", rib[0], path("M60 89H100V110H50Z", rib[1]), edge=5
    )
    picture.rope(ellipse(48, 88, 7), m.light if m is not LEATHER else "#C8CDDC", 5, 4.5)
    picture.shape(
        round_rect(41, 55, 14, 26, 4),
        m.trim if m is LEATHER else m.cloth,
        half(m.trim_dark if m is LEATHER else m.cloth_dark),
    )
    picture.add(line("M42 66H54M42 74H54", INK, 3.5))
    picture.group("translate(48 50) scale(1.28 1.08) translate(-48 -50)").shape(blade, *inner, edge=4.3).end()
    picture.shape(
        guard, m.trim if m in (STEEL, CRYSTAL) else m.light, low(m.trim_dark if m in (STEEL, CRYSTAL) else m.dark, 54)
    )
    return picture


offblade(1, LEATHER, "M39 50V22L48 4L57 22V50Z", round_rect(32, 46, 32, 12, 5), ("#D9DEEA", half("#9CA4BC"))).end()
offblade(
    2,
    BRONZE,
    "M38 50Q32 30 48 -2Q64 30 58 50Z",
    "M26 42Q48 54 70 42L68 56Q48 64 28 56Z",
    (BRONZE.light, half(BRONZE.dark), line("M42 38Q39 28 43 18", BRONZE.shine, 4)),
).end()

picture = offblade(
    3,
    STEEL,
    "M40 52L34 18L48 -6L62 18L56 52Z",
    "M20 30Q22 44 34 44H62Q74 44 76 30Q82 58 62 59H34Q14 58 20 30Z",
    (STEEL.light, half(STEEL.dark), line("M41 34L39 20", WHITE, 4)),
)
picture.shape(polygon("48,42 56,51 48,61 40,51"), STEEL.gem, half(STEEL.gem_dark), edge=4)
picture.end()

picture = offblade(
    4,
    CRYSTAL,
    "M40 52L28 30L36 24L34 8L48 -10L62 8L60 24L68 30L56 52Z",
    polygon("16,36 36,46 48,42 60,46 80,36 70,58 48,63 26,58"),
    (
        CRYSTAL.light,
        half(CRYSTAL.dark),
        path("M34 8L48 -10V20L36 24Z", CRYSTAL.shine),
        path("M28 30L36 24L48 20L40 54Z", "#C4F6FF"),
        path("M60 24L68 30L56 54L48 20Z", CRYSTAL.deep),
    ),
    ("#B79CFF", "#7A55DB"),
)
picture.shape(polygon("48,41 57,51 48,62 39,51"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4)
picture.end()

picture = offblade(
    5,
    DRAGON,
    "M41 52C32 44 38 36 36 28C34 19 40 12 41 4C42 -4 46 -8 48 -14C50 -8 54 -4 55 4C56 12 62 19 60 28C58 36 64 44 55 52Z",
    "M14 26Q24 40 40 42H56Q72 40 82 26Q84 50 66 60H30Q12 50 14 26Z",
    (DRAGON.light, half(DRAGON.dark), path("M48 0C53 14 52 34 51 56H45C44 34 43 14 48 0Z", DRAGON.cloth)),
)
picture.shape(ellipse(48, 50, 9.5), DRAGON.gem_dark, path(ellipse(48, 52, 6), DRAGON.gem), edge=4.5)
picture.end()


# ---- Ironveil: hammer and shield
def haft(picture, m, c, d, y=30):
    picture.rope(f"M48 {y}V96", c, 9, 5)
    picture.add(line(f"M51 {y}V96", d, 3.5))


picture = item("hammer_t1")
picture.group("rotate(45 48 48)")
haft(picture, LEATHER, "#E0A66A", "#B57842")
picture.shape(round_rect(20, 2, 56, 38, 9), "#B9713F", low("#8A4B2C", 24), line("M30 12H44", "#E9A871", 4.5))
picture.shape(round_rect(20, 2, 13, 38, 5), LEATHER.trim, low(LEATHER.trim_dark, 24), edge=4.5)
picture.shape(round_rect(63, 2, 13, 38, 5), LEATHER.trim, low(LEATHER.trim_dark, 24), edge=4.5)
picture.add(line("M42 74L54 69M42 83L54 78M42 92L54 87", INK, 4))
picture.end()

picture = item("hammer_t2")
picture.group("rotate(45 48 48)")
haft(picture, BRONZE, BRONZE.cloth, BRONZE.cloth_dark)
picture.shape(
    "M16 0H32Q36 6 48 6Q60 6 64 0H80V42H64Q60 36 48 36Q36 36 32 42H16Z",
    BRONZE.light,
    low(BRONZE.dark, 23),
    line("M22 8V17", BRONZE.shine, 5),
)
picture.add(line("M32 2V40M64 2V40", INK, 4))
picture.shape(ellipse(48, 21, 8), BRONZE.cloth, half(BRONZE.cloth_dark), edge=4.5)
picture.shape(ellipse(48, 97, 7.5), BRONZE.light, half(BRONZE.dark))
picture.end()

picture = item("hammer_t3")
picture.group("rotate(45 48 48)")
haft(picture, STEEL, "#B9713F", "#8A4B2C")
picture.shape("M28 4H68L72 10V34L68 40H28L24 34V10Z", STEEL.cloth, low(STEEL.cloth_dark, 23))
for x in (12, 66):
    picture.shape(
        round_rect(x, -4, 18, 52, 4),
        STEEL.light,
        low(STEEL.dark, 24),
        path(round_rect(x, -6, 18, 9, 0), STEEL.trim),
        path(round_rect(x, 41, 18, 9, 0), STEEL.trim_dark),
        edge=5,
    )
picture.add(line("M18 11V20", WHITE, 4.5))
picture.shape(polygon("48,8 60,22 48,36 36,22"), STEEL.trim, half(STEEL.trim_dark), edge=4.5)
picture.shape(round_rect(40, 44, 16, 9, 3), STEEL.trim, half(STEEL.trim_dark), edge=4.5)
picture.shape(ellipse(48, 98, 7.5), STEEL.trim, half(STEEL.trim_dark))
picture.end()

picture = item("hammer_t4")
picture.group("rotate(45 48 48)")
haft(picture, CRYSTAL, CRYSTAL.cloth, CRYSTAL.cloth_dark)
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
    polygon("48,6 61,22 48,40 35,22"), CRYSTAL.gem, half(CRYSTAL.gem_dark), path("M48 6L35 22H48Z", "#FFD9F0"), edge=4.5
)
picture.shape(round_rect(39, 46, 18, 9, 2), CRYSTAL.trim, half(CRYSTAL.trim_dark), edge=4.5)
picture.shape(polygon("48,88 56,96 48,106 40,96"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4.5)
picture.end()

picture = item("hammer_t5")
picture.group("rotate(45 48 48)")
haft(picture, DRAGON, DRAGON.cloth, DRAGON.cloth_dark, 40)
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
picture.shape(ellipse(48, 19, 15), DRAGON.gem_dark, path(ellipse(48, 21, 10.5), DRAGON.gem), edge=5)
picture.add(path("M48 7L52 19L48 32L44 19Z", INK))
picture.shape(ellipse(48, 92, 8), DRAGON.light, half(DRAGON.dark), edge=5)
picture.end()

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
    polygon("48,28 62,46 48,64 34,46"), STEEL.gem, half(STEEL.gem_dark), path("M48 28L34 46H48Z", "#FFB0AC"), edge=4.5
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
        "M28 32Q34 38 41 32Q48 38 55 32Q62 38 70 32M28 68Q34 74 41 68Q48 74 55 68Q62 74 70 68M36 80Q42 86 48 80Q54 86 60 80",
        INK,
        3,
    ),
)
picture.add(
    line(symmetric("M48 9Q38 18 24 18Q18 58 48 92"), INK, 10),
    line(symmetric("M48 9Q38 18 24 18Q18 58 48 92"), DRAGON.light, 4.5),
)
picture.shape("M28 50Q48 30 68 50Q48 70 28 50Z", DRAGON.gem, half(DRAGON.gem_dark, 54), edge=5)
picture.add(path("M48 38L53 50L48 62L43 50Z", INK))


# ---- Quessa: bow and quiver
def bow(n, string="#FFF6E3", w=3.5):
    picture = item(f"bow_t{n}")
    picture.group("translate(-5 5) rotate(-45 48 48)")
    picture.add(line("M38 0V96", INK, w + 5), line("M38 0V96", string, w))
    return picture


picture = bow(1)
picture.rope("M38 0C70 14 78 34 78 48C78 62 70 82 38 96", "#C9743A", 9, 5, shine="#F0AC69")
picture.rope("M77 40V56", LEATHER.cloth, 11, 5)
picture.add(line("M71 45H83M71 52H83", LEATHER.trim_dark, 2.5, 0.6))
picture.end()

picture = bow(2)
picture.rope("M30 6Q34 -2 42 2C62 12 84 22 78 48C84 74 62 84 42 94Q34 98 30 90", BRONZE.light, 9, 5, shine=BRONZE.shine)
picture.rope("M79 38V58", BRONZE.cloth, 12, 5)
picture.add(line("M73 44H85M73 52H85", BRONZE.cloth_dark, 3))
picture.add(line("M56 9L51 19M66 15L60 24M56 87L51 77M66 81L60 72", INK, 4))
picture.end()

picture = bow(3)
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
picture.end()

picture = bow(4, "#FFB3E0", 4)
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
    edge=5,
)
picture.end()

picture = bow(5, DRAGON.gem, 4.5)
for k in (0, 1):
    if k:
        picture.group("translate(0 96) scale(1 -1)")
    picture.shape(
        "M30 4C38 -12 58 -16 72 -8Q70 0 74 4Q86 2 94 12Q86 18 90 26Q92 36 88 46H72C74 30 56 16 30 4Z",
        DRAGON.dark if k else DRAGON.light,
        path("M72 -8C60 6 74 24 78 46H110V-10Z", "#D9781C" if k else DRAGON.dark),
        "" if k else line("M44 0Q54 -6 62 -4", DRAGON.shine, 5),
    )
    if k:
        picture.end()
picture.shape(round_rect(70, 32, 20, 32, 6), DRAGON.cloth, half(DRAGON.cloth_dark, 80))
picture.shape(ellipse(80, 48, 12), DRAGON.gem_dark, path(ellipse(80, 50, 8), DRAGON.gem), edge=5)
picture.add(path("M80 39L83 48L80 57L77 48Z", INK))
picture.end()


def quiver(n, m, tails, body, *inner):
    """Three arrows in a tube that leans to the right."""
    picture = item(f"quiver_t{n}")
    picture.group("rotate(24 48 48)")
    picture.rope("M24 44C4 52 6 82 30 84", m.trim if m is LEATHER else m.cloth_dark, 5, 4.5)
    for x, y, c, d in tails:
        picture.add(line(f"M{x} {y+20}V52", INK, 13), line(f"M{x} {y+20}V52", "#F2D59A", 4.5))
        picture.shape(f"M{x} {y+4}L{x+10} {y-4}V{y+16}L{x} {y+26}L{x-10} {y+16}V{y-4}Z", c, half(d, x), edge=4.5)
    picture.shape(body, *inner)
    return picture


RT = ("#FF7A5C", "#C9404A")

picture = quiver(
    1,
    LEATHER,
    ((36, 12, *RT), (60, 12, *RT)),
    "M28 38H68L64 88Q48 96 32 88Z",
    LEATHER.light,
    half(LEATHER.dark),
    line("M37 56L39 76", LEATHER.shine, 5),
)
picture.shape(round_rect(24, 34, 48, 15, 6), LEATHER.cloth, half(LEATHER.cloth_dark))
picture.add(line("M56 60L62 66M62 60L56 66M55 72L61 78M61 72L55 78", "#FFF1D2", 3))
picture.end()

picture = quiver(
    2,
    BRONZE,
    (
        (32, 14, BRONZE.cloth, BRONZE.cloth_dark),
        (64, 14, BRONZE.cloth, BRONZE.cloth_dark),
        (48, 4, "#FFE3AC", BRONZE.light),
    ),
    "M27 38H69L64 86Q48 98 32 86Z",
    BRONZE.cloth,
    half(BRONZE.cloth_dark),
)
picture.shape("M30 78L66 78L63 88Q48 98 33 88Z", BRONZE.light, half(BRONZE.dark))
picture.shape(round_rect(23, 34, 50, 16, 5), BRONZE.light, half(BRONZE.dark), line("M31 39H42", BRONZE.shine, 4))
picture.shape(ellipse(48, 64, 8), BRONZE.light, half(BRONZE.dark), edge=4.5)
picture.end()

picture = quiver(
    3,
    STEEL,
    ((32, 12, "#FF7A84", STEEL.gem_dark), (64, 12, "#FF7A84", STEEL.gem_dark), (48, 0, WHITE, "#B4C2DE")),
    "M27 36H69L66 84L48 98L30 84Z",
    STEEL.light,
    half(STEEL.dark),
    line("M36 54V72", WHITE, 5),
)
picture.shape("M40 44H56V78L48 86L40 78Z", STEEL.cloth, half(STEEL.cloth_dark), edge=4.5)
picture.shape("M22 32L48 40L74 32V48L48 56L22 48Z", STEEL.trim, half(STEEL.trim_dark))
picture.end()

picture = quiver(
    4,
    CRYSTAL,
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
)
picture.shape(polygon("18,28 36,36 48,30 60,36 78,28 72,50 48,56 24,50"), CRYSTAL.trim, half(CRYSTAL.trim_dark))
picture.shape(polygon("48,54 57,66 48,80 39,66"), CRYSTAL.gem, half(CRYSTAL.gem_dark), edge=4.5)
picture.end()

picture = quiver(
    5,
    DRAGON,
    ((30, 8, DRAGON.gem, DRAGON.gem_dark), (66, 8, DRAGON.gem, DRAGON.gem_dark), (48, -6, "#FFF6BE", DRAGON.light)),
    "M25 38H71Q76 66 62 86L48 100L34 86Q20 66 25 38Z",
    DRAGON.cloth,
    half(DRAGON.cloth_dark),
    line("M22 60Q29 68 36 60Q42 68 48 60Q54 68 60 60Q67 68 74 60M30 74Q36 82 42 74Q48 82 54 74Q60 82 66 74", INK, 3),
)
picture.shape(
    "M12 24Q24 34 48 32Q72 34 84 24Q84 46 68 50Q48 56 28 50Q12 46 12 24Z",
    DRAGON.light,
    half(DRAGON.dark),
    line("M20 36Q24 42 32 44", DRAGON.shine, 4.5),
)
picture.shape(ellipse(48, 45, 9), DRAGON.gem_dark, path(ellipse(48, 47, 6), DRAGON.gem), edge=4.5)
picture.shape("M36 86L48 78L60 86L48 102Z", DRAGON.light, half(DRAGON.dark), edge=4.5)
picture.end()


# ---- Oluma: staff and charm
def staff(n, c, hi, w=8):
    picture = item(f"staff_t{n}")
    picture.rope("M14 84L58 40", c, w, 5, shine=hi)
    return picture


picture = staff(1, "#B9713F", "#E9A871")
picture.rope("M56 42C66 32 60 14 74 11C88 10 90 28 78 32", "#B9713F", 8, 5, shine="#E9A871")
picture.shape(
    "M58 34C44 36 34 28 32 14C46 12 58 20 58 34Z", "#8BE85A", path("M32 14L58 34C46 38 34 30 32 14Z", "#46AE42"), edge=5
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
picture.shape(ellipse(72, 24, 13), STEEL.cloth, path(ellipse(76, 30, 12), STEEL.cloth_dark), edge=5)
picture.add(path(ellipse(67, 19, 4), WHITE))
picture.shape(polygon("50,34 62,46 54,54 42,42"), STEEL.trim, edge=4.5)

picture = staff(4, CRYSTAL.cloth_dark, CRYSTAL.cloth)
picture.rope("M19 71L27 79", CRYSTAL.trim, 7, 5)
picture.shape(polygon("44,38 32,26 36,8 50,20"), CRYSTAL.light, path("M32 26L36 8L44 38Z", CRYSTAL.shine), edge=5)
picture.shape(polygon("58,52 70,64 88,60 76,46"), CRYSTAL.dark, path("M70 64L88 60L58 52Z", CRYSTAL.deep), edge=5)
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
    "M46 44C30 42 24 26 30 8C36 18 44 20 50 20C48 28 50 36 56 40C60 46 68 48 76 46C76 52 78 60 88 66C70 72 54 66 52 50Z",
    DRAGON.light,
    path("M48 50L54 42Q64 50 78 44V80H52Z", DRAGON.dark),
    line("M34 20Q36 32 44 36", DRAGON.shine, 4.5),
)
picture.shape(
    "M86 3C82 8 84 12 88 16C94 26 90 40 78 43C64 46 54 36 56 24C58 14 68 14 70 5C76 6 78 10 78 13C82 11 85 8 86 3Z",
    DRAGON.gem_dark,
    path("M76 20C80 26 84 28 82 34C80 40 66 40 64 32C63 26 72 26 76 20Z", DRAGON.gem),
    edge=5,
)


def charm(n, c, tassel):
    picture = item(f"charm_t{n}")
    picture.rope("M48 26C30 22 32 5 48 5C64 5 66 22 48 26", c, 4.5, 4.5)
    if tassel:
        picture.shape("M42 76H54L60 93H36Z", tassel[0], half(tassel[1]), edge=5)
        picture.add(line("M48 82V90", INK, 3))
    return picture


picture = charm(1, LEATHER.trim, None)
picture.shape(
    symmetric("M48 24C22 30 14 52 20 72C30 88 40 88 48 92"),
    "#8BE85A",
    half("#46AE42"),
    line("M28 56Q28 44 36 37", "#D9FFAE", 5),
)
picture.add(line("M48 36V80M48 54L37 47M48 54L59 47M48 68L36 60M48 68L60 60", INK, 3.5))
picture.shape(ellipse(48, 26, 6.5), LEATHER.gem, half(LEATHER.gem_dark), edge=4.5)

picture = charm(2, BRONZE.cloth, None)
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
picture.shape(star(66, 50, 18, 8.5), STEEL.trim, half(STEEL.trim_dark, 66), edge=5)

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
