"""Craft materials: two for weapons, armour and pets in every tier."""
from items.drawing import *

ORE = [
    ("#C3C9DA", "#8D95B2", "#E8ECF6"),
    (BRONZE.light, BRONZE.dark, BRONZE.shine),
    ("#8FB4FF", "#4668C8", "#DCE8FF"),
    (CRYSTAL.light, CRYSTAL.dark, CRYSTAL.shine),
    (DRAGON.light, DRAGON.dark, DRAGON.shine),
]

for n, m in enumerate(TIERS, 1):
    a, b, hi = ORE[n - 1]

    picture = item(f"material_weapon_ore_t{n}")
    if n == 4:
        picture.shape(
            polygon("12,50 26,26 38,44 36,86 18,86"), CRYSTAL.gem, path("M26 26L38 44V90H26Z", CRYSTAL.gem_dark)
        )
        picture.shape(polygon("60,50 76,30 88,50 82,86 60,86"), a, path("M76 30L90 50L82 90H74Z", CRYSTAL.deep))
        picture.shape(
            polygon("30,34 48,4 66,32 64,88 32,88"),
            a,
            path("M48 4L70 32L64 92H48Z", b),
            path("M30 34L48 44L66 32L48 4Z", hi),
        )
    else:
        picture.shape(
            "M6 62L20 34L44 22L72 26L90 52L86 80L60 90L24 88Z",
            "#8A84A8" if n != 5 else "#8E3048",
            path("M72 26L90 52L86 80L60 90L24 88L6 62L52 64Z", "#635C86" if n != 5 else "#5B1E3C"),
            path("M20 34L44 22L52 40L26 48Z", "#B3AECB" if n != 5 else "#C24A58"),
        )
        for d, x, top in (
            ("M40 34L52 12L70 14L78 34L66 52L48 50Z", 58, "M40 34L52 12L70 14L58 40Z"),
            ("M12 66L24 50L38 56L42 74L28 84Z", 28, ""),
            ("M56 74L66 60L80 66L80 80L66 86Z", 68, ""),
        )[: 3 if n > 1 else 2]:
            picture.shape(d, a, half(b, x), path(top, hi) if top else "", edge=4.5)
        if n == 5:
            spark(picture, 82, 18, 11, DRAGON.shine)

    picture = item(f"material_weapon_ingot_t{n}")

    def bar(x, y, k=1):
        with picture.group(f"translate({x} {y}) scale({k})"):
            picture.shape("M13 -3H51L58 9L64 30H0L6 9Z", a, path("M40 9H80V40H44Z", b), path("M13 -3H51L58 9H6Z", hi))
            picture.add(line("M6 9H58", INK, 3.5 / k))

    if n < 3:
        bar(5, 30, 1.35)
    elif n < 5:
        bar(30, 16, 1.08)
        bar(0, 46, 1.2)
    else:
        bar(-14, 58, 1)
        bar(46, 58, 1)
        bar(16, 27, 1)
        bar(20, -2, 0.88)
    if n == 2:
        picture.shape(ellipse(48, 57, 8), BRONZE.cloth, half(BRONZE.cloth_dark, 48), edge=4.5)
    if n == 4:
        picture.shape(polygon("38,50 49,65 38,82 27,65"), CRYSTAL.gem, half(CRYSTAL.gem_dark, 38), edge=4.5)
    if n == 5:
        spark(picture, 80, 14, 15, DRAGON.shine)

    # a roll of hide, cloth, mail, crystal silk or dragon skin
    picture = item(f"material_armor_roll_t{n}")
    c, d = [
        (LEATHER.light, LEATHER.dark),
        (BRONZE.cloth, BRONZE.cloth_dark),
        (STEEL.light, STEEL.dark),
        ("#B79CFF", "#6F4AD8"),
        (DRAGON.cloth, DRAGON.cloth_dark),
    ][n - 1]
    pat = [
        line("M36 50L44 56M60 46L68 52M44 74L52 80M66 70L74 74", LEATHER.trim_dark, 4, 0.5),
        line("M24 52H92M24 66H92", BRONZE.shine, 4.5),
        line(
            "M24 50Q30 56 36 50Q42 56 48 50Q54 56 60 50Q66 56 72 50Q78 56 84 50M24 62Q30 68 36 62Q42 68 48 62Q54 68 60 62Q66 68 72 62Q78 68 84 62M24 74Q30 80 36 74Q42 80 48 74Q54 80 60 74Q66 80 72 74Q78 80 84 74",
            INK,
            3,
        ),
        path("M30 44L60 62L40 90ZM60 62L92 40V80Z", "#E3D6FF", 0.7),
        line(
            "M24 48Q31 57 38 48Q45 57 52 48Q59 57 66 48Q73 57 80 48Q87 57 94 48M24 64Q31 73 38 64Q45 73 52 64Q59 73 66 64Q73 73 80 64Q87 73 94 64",
            INK,
            3.2,
        ),
    ][n - 1]
    picture.shape("M24 34H86L88 78L76 86L66 80L54 88L42 82L30 88L24 80Z", d if n != 3 else STEEL.dark, pat)
    picture.shape(round_rect(8, 12, 80, 32, 15), c, low(d, 30), line("M32 19H66", WHITE, 4.5, 0.7))
    picture.shape(ellipse(22, 28, 13, 15), c, half(d, 26), edge=5)
    picture.add(line("M24 22C16 20 14 34 22 35C27 35 27 28 23 28", INK, 3.5))
    picture.shape(round_rect(52, 9, 14, 38, 4), m.trim, low(m.trim_dark, 30), edge=4.5)
    if n > 3:
        gem(picture, 59, 28, 9, m.gem, m.gem_dark)

    # a buckle in the tier's metal
    picture = item(f"material_armor_buckle_t{n}")
    picture.shape(
        round_rect(2, 34, 92, 28, 5),
        [LEATHER.trim, BRONZE.cloth, STEEL.cloth, CRYSTAL.cloth, DRAGON.cloth][n - 1],
        low([LEATHER.trim_dark, BRONZE.cloth_dark, STEEL.cloth_dark, CRYSTAL.cloth_dark, DRAGON.cloth_dark][n - 1], 49),
    )
    picture.add(line("M9 42H14M9 54H14M82 42H87M82 54H87", WHITE, 3, 0.55))
    fr = [
        round_rect(20, 20, 56, 56, 10),
        ellipse(48, 48, 32),
        symmetric("M48 14H26L14 30V66L26 82H48"),
        symmetric("M48 6L36 18L18 14L20 34L8 48L20 62L18 82L36 78L48 90"),
        symmetric("M48 12Q36 12 30 20Q18 18 8 6Q8 26 16 34Q12 48 16 62Q8 70 8 90Q18 78 30 76Q36 84 48 84"),
    ][n - 1]
    picture.shape(fr, a if n > 1 else "#D3DAEA", half(b), line("M27 38V30Q27 27 31 27", hi, 4.5) if n < 4 else "")
    picture.shape(
        [
            round_rect(34, 34, 28, 28, 4),
            ellipse(48, 48, 17),
            round_rect(32, 32, 32, 32, 4),
            polygon("48,28 66,48 48,68 30,48"),
            ellipse(48, 48, 17),
        ][n - 1],
        m.cloth_dark if n != 1 else LEATHER.trim,
        edge=4.5,
    )
    if n < 4:
        picture.shape(round_rect(42, 42, 36 if n < 3 else 40, 11, 5), hi, low(a, 48), edge=4)
    elif n == 4:
        gem(picture, 48, 48, 12, CRYSTAL.gem, CRYSTAL.gem_dark)
    else:
        picture.add(
            path(ellipse(48, 48, 13), DRAGON.gem_dark),
            path(ellipse(48, 50, 8.5), DRAGON.gem),
            path("M48 36L52 48L48 60L44 48Z", INK),
        )

    # biscuit in the shape of a paw
    picture = item(f"material_pet_biscuit_t{n}")
    c, d, ic, ik = [
        ("#E2A564", "#B5713C", "", ""),
        ("#E2A564", "#B5713C", "#FFC531", "#E8951F"),
        ("#D98E5C", "#A25C38", "#FFFFFF", "#C9DCFF"),
        ("#D98E5C", "#A25C38", "#FF9AD6", "#D9559E"),
        ("#FFD24A", "#E8951F", "#EE4A50", "#A8264C"),
    ][n - 1]
    toes = ((17, 42, 11, 13), (36, 21, 11, 14), (60, 21, 11, 14), (79, 42, 11, 13))
    for x, y, rx, ry in toes:
        picture.shape(ellipse(x, y, rx, ry), c, half(d, x + 3))
    picture.shape(symmetric("M48 42C34 42 18 62 20 76C22 90 38 90 48 84"), c, half(d, 58))
    if ic:
        for x, y, rx, ry in toes[1:3] if n == 2 else toes:
            picture.add(path(ellipse(x, y, rx - 5, ry - 6), ic if x < 50 else ik))
        picture.shape(symmetric("M48 50C38 50 27 66 28 74C30 82 40 80 48 76"), ic, half(ik, 56), edge=3)
        dots = (
            ((40, 62, "#FFF6BE"), (54, 60, "#FFF6BE"), (47, 71, "#FFF6BE"))
            if n != 3
            else ((40, 62, "#FF5A64"), (54, 60, "#4C9BFF"), (47, 71, "#FFC531"))
        )
        if n > 2:
            picture.add(*[path(ellipse(x, y, 3.2), q) for x, y, q in dots])
    else:
        picture.add(*[path(ellipse(x, y, 2.8), LEATHER.trim_dark) for x, y in ((38, 66), (48, 58), (56, 72), (42, 78))])
    if n == 5:
        spark(picture, 84, 74, 12, DRAGON.shine)

    # feather for charms and nests
    with item(f"material_pet_feather_t{n}").group("rotate(32 48 48)") as picture:
        c, d, hi2 = [
            ("#E9DCCB", "#B79C8C", "#FFFFFF"),
            ("#4FD6A8", "#1F8F7E", "#C6FFE6"),
            ("#5FA4FF", "#2B5AD0", "#DCEBFF"),
            ("#C79BFF", "#7B48DC", "#F3E6FF"),
            ("#FF8A3C", "#CF3448", "#FFE36B"),
        ][n - 1]
        if n > 2:
            pair(picture, "M44 76C28 70 20 56 22 38C32 46 42 58 48 74Z", c, d, edge=5)
        picture.shape(
            "M48 -6C66 8 72 32 66 52L58 50L62 60C60 68 54 74 48 78C42 74 34 68 32 56L40 52L30 44C26 24 34 6 48 -6Z",
            c,
            half(d),
            line("M38 30Q38 16 44 8", hi2, 5),
        )
        if n > 1:
            picture.add(
                path("M48 -6C58 2 64 12 66 22L48 30L31 22C34 10 40 0 48 -6Z", hi2 if n != 5 else DRAGON.gem, 0.85),
                line("M31 22L48 30L66 22", INK, 3),
            )
        if n > 3:
            picture.shape(ellipse(48, 48, 10, 12), hi2, path(ellipse(48, 50, 6, 7), d), edge=4)
        picture.add(line("M48 24V98", INK, 5))

picture = item("assist_weapon_anvil")
picture.shape(
    "M4 40H24V34H88V44Q86 58 66 60V68L80 88H24L36 68V60Q10 60 4 40Z",
    "#AAB6D6",
    path("M52 30H100V92H56Q60 60 52 30Z", "#6F7DAA"),
    path("M20 30H92V41H20Z", "#E3E9F7"),
    line("M30 80H50", WHITE, 4, 0.6),
)
with picture.group("rotate(-24 56 22)"):
    picture.rope("M58 18H92", "#C9743A", 6, 4.5)
    picture.shape(round_rect(42, 2, 20, 32, 4), "#FFC531", low("#E08A1B", 18))
spark(picture, 24, 20, 12, "#FFE36B")

picture = item("assist_armor_needle")
picture.rope("M66 62C84 66 92 54 84 44C76 34 66 40 70 26", "#FF5A64", 4, 4)
picture.shape(
    "M92 2C96 6 92 12 88 16L22 90L8 94L12 80L76 6C82 0 88 -2 92 2Z",
    "#E9EEFB",
    path("M94 4L8 94L30 92L100 16Z", "#97A8D0"),
    edge=5,
)
picture.add(line("M84 9L78 16", INK, 5))
picture.shape(round_rect(12, 8, 40, 11, 5), "#C9743A", half("#9A5632", 34))
picture.shape(
    round_rect(17, 17, 30, 34, 4), "#FF5A64", half("#C2344C", 34), line("M15 26L50 22M15 34L50 30M15 42L50 38", INK, 3)
)
picture.shape(round_rect(12, 47, 40, 11, 5), "#C9743A", half("#9A5632", 34))

for n, (g, a, b, hi) in enumerate(
    (
        ("magic", "#4FE06A", "#128A3C", "#D2FFC8"),
        ("rare", "#5CB2FF", "#1A58D0", "#D6EEFF"),
        ("unique", "#CF86FF", "#7A2CD0", "#F4DCFF"),
        ("legend", "#FFD24A", "#E07C14", "#FFF6BE"),
    )
):
    picture = item("release_stone_" + g)  # an open padlock cut from a gem
    picture.rope("M34 44V28C34 8 64 6 66 22", "#DCE4F5", 8, 5, shine=WHITE)
    d = [
        polygon("48,36 80,48 80,76 48,92 16,76 16,48"),
        polygon("28,36 68,36 86,58 70,90 26,90 10,58"),
        polygon("48,32 74,38 88,58 78,82 48,94 18,82 8,58 22,38"),
        polygon("48,30 62,38 82,36 84,56 92,66 78,78 72,92 48,90 24,92 18,78 4,66 12,56 14,36 34,38"),
    ][n]
    picture.shape(d, a, half(b, 60), path("M0 30H60L48 48L20 56L0 60Z", hi, 0.85))
    picture.add(path(ellipse(48, 58, 8.5), INK), path("M44 60H52L55 78H41Z", INK), path(ellipse(48, 57, 3.2), hi))
