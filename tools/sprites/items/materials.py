"""Craft materials: two for weapons, armour and pets in every tier."""
from items.drawing import *

ORE = [
    ("#C3C9DA", "#8D95B2", "#E8ECF6"),
    (BR.a, BR.b, BR.h),
    ("#8FB4FF", "#4668C8", "#DCE8FF"),
    (CR.a, CR.b, CR.h),
    (DR.a, DR.b, DR.h),
]
for n, m in enumerate(TIER, 1):
    a, b, hi = ORE[n - 1]
    s = item(f"material_weapon_ore_t{n}")
    if n == 4:
        s.shape(po("12,50 26,26 38,44 36,86 18,86"), CR.g, p("M26 26L38 44V90H26Z", CR.k))
        s.shape(po("60,50 76,30 88,50 82,86 60,86"), a, p("M76 30L90 50L82 90H74Z", CR.e))
        s.shape(po("30,34 48,4 66,32 64,88 32,88"), a, p("M48 4L70 32L64 92H48Z", b), p("M30 34L48 44L66 32L48 4Z", hi))
    else:
        s.shape(
            "M6 62L20 34L44 22L72 26L90 52L86 80L60 90L24 88Z",
            "#8A84A8" if n != 5 else "#8E3048",
            p("M72 26L90 52L86 80L60 90L24 88L6 62L52 64Z", "#635C86" if n != 5 else "#5B1E3C"),
            p("M20 34L44 22L52 40L26 48Z", "#B3AECB" if n != 5 else "#C24A58"),
        )
        for d, x, top in (
            ("M40 34L52 12L70 14L78 34L66 52L48 50Z", 58, "M40 34L52 12L70 14L58 40Z"),
            ("M12 66L24 50L38 56L42 74L28 84Z", 28, ""),
            ("M56 74L66 60L80 66L80 80L66 86Z", 68, ""),
        )[: 3 if n > 1 else 2]:
            s.shape(d, a, half(b, x), p(top, hi) if top else "", sw=4.5)
        if n == 5:
            spark(s, 82, 18, 11, DR.h)
    s = item(f"material_weapon_ingot_t{n}")

    def bar(x, y, k=1):
        s.g(f"translate({x} {y}) scale({k})")
        s.shape("M13 -3H51L58 9L64 30H0L6 9Z", a, p("M40 9H80V40H44Z", b), p("M13 -3H51L58 9H6Z", hi))
        s.add(ln("M6 9H58", INK, 3.5 / k))
        s.end()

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
        s.shape(el(48, 57, 8), BR.c, half(BR.d, 48), sw=4.5)
    if n == 4:
        s.shape(po("38,50 49,65 38,82 27,65"), CR.g, half(CR.k, 38), sw=4.5)
    if n == 5:
        spark(s, 80, 14, 15, DR.h)
    # a roll of hide, cloth, mail, crystal silk or dragon skin
    s = item(f"material_armor_roll_t{n}")
    c, d = [(LE.a, LE.b), (BR.c, BR.d), (ST.a, ST.b), ("#B79CFF", "#6F4AD8"), (DR.c, DR.d)][n - 1]
    pat = [
        ln("M36 50L44 56M60 46L68 52M44 74L52 80M66 70L74 74", LE.u, 4, 0.5),
        ln("M24 52H92M24 66H92", BR.h, 4.5),
        ln(
            "M24 50Q30 56 36 50Q42 56 48 50Q54 56 60 50Q66 56 72 50Q78 56 84 50M24 62Q30 68 36 62Q42 68 48 62Q54 68 60 62Q66 68 72 62Q78 68 84 62M24 74Q30 80 36 74Q42 80 48 74Q54 80 60 74Q66 80 72 74Q78 80 84 74",
            INK,
            3,
        ),
        p("M30 44L60 62L40 90ZM60 62L92 40V80Z", "#E3D6FF", 0.7),
        ln(
            "M24 48Q31 57 38 48Q45 57 52 48Q59 57 66 48Q73 57 80 48Q87 57 94 48M24 64Q31 73 38 64Q45 73 52 64Q59 73 66 64Q73 73 80 64Q87 73 94 64",
            INK,
            3.2,
        ),
    ][n - 1]
    s.shape("M24 34H86L88 78L76 86L66 80L54 88L42 82L30 88L24 80Z", d if n != 3 else ST.b, pat)
    s.shape(rr(8, 12, 80, 32, 15), c, low(d, 30), ln("M32 19H66", W, 4.5, 0.7))
    s.shape(el(22, 28, 13, 15), c, half(d, 26), sw=5)
    s.add(ln("M24 22C16 20 14 34 22 35C27 35 27 28 23 28", INK, 3.5))
    s.shape(rr(52, 9, 14, 38, 4), m.t, low(m.u, 30), sw=4.5)
    if n > 3:
        gem(s, 59, 28, 9, m.g, m.k)
    # a buckle in the tier's metal
    s = item(f"material_armor_buckle_t{n}")
    s.shape(rr(2, 34, 92, 28, 5), [LE.t, BR.c, ST.c, CR.c, DR.c][n - 1], low([LE.u, BR.d, ST.d, CR.d, DR.d][n - 1], 49))
    s.add(ln("M9 42H14M9 54H14M82 42H87M82 54H87", W, 3, 0.55))
    fr = [
        rr(20, 20, 56, 56, 10),
        el(48, 48, 32),
        sym("M48 14H26L14 30V66L26 82H48"),
        sym("M48 6L36 18L18 14L20 34L8 48L20 62L18 82L36 78L48 90"),
        sym("M48 12Q36 12 30 20Q18 18 8 6Q8 26 16 34Q12 48 16 62Q8 70 8 90Q18 78 30 76Q36 84 48 84"),
    ][n - 1]
    s.shape(fr, a if n > 1 else "#D3DAEA", half(b), ln("M27 38V30Q27 27 31 27", hi, 4.5) if n < 4 else "")
    s.shape(
        [rr(34, 34, 28, 28, 4), el(48, 48, 17), rr(32, 32, 32, 32, 4), po("48,28 66,48 48,68 30,48"), el(48, 48, 17)][
            n - 1
        ],
        m.d if n != 1 else LE.t,
        sw=4.5,
    )
    if n < 4:
        s.shape(rr(42, 42, 36 if n < 3 else 40, 11, 5), hi, low(a, 48), sw=4)
    elif n == 4:
        gem(s, 48, 48, 12, CR.g, CR.k)
    else:
        s.add(p(el(48, 48, 13), DR.k), p(el(48, 50, 8.5), DR.g), p("M48 36L52 48L48 60L44 48Z", INK))
    # biscuit in the shape of a paw
    s = item(f"material_pet_biscuit_t{n}")
    c, d, ic, ik = [
        ("#E2A564", "#B5713C", "", ""),
        ("#E2A564", "#B5713C", "#FFC531", "#E8951F"),
        ("#D98E5C", "#A25C38", "#FFFFFF", "#C9DCFF"),
        ("#D98E5C", "#A25C38", "#FF9AD6", "#D9559E"),
        ("#FFD24A", "#E8951F", "#EE4A50", "#A8264C"),
    ][n - 1]
    toes = ((17, 42, 11, 13), (36, 21, 11, 14), (60, 21, 11, 14), (79, 42, 11, 13))
    for x, y, rx, ry in toes:
        s.shape(el(x, y, rx, ry), c, half(d, x + 3))
    s.shape(sym("M48 42C34 42 18 62 20 76C22 90 38 90 48 84"), c, half(d, 58))
    if ic:
        for x, y, rx, ry in toes[1:3] if n == 2 else toes:
            s.add(p(el(x, y, rx - 5, ry - 6), ic if x < 50 else ik))
        s.shape(sym("M48 50C38 50 27 66 28 74C30 82 40 80 48 76"), ic, half(ik, 56), sw=3)
        dots = (
            ((40, 62, "#FFF6BE"), (54, 60, "#FFF6BE"), (47, 71, "#FFF6BE"))
            if n != 3
            else ((40, 62, "#FF5A64"), (54, 60, "#4C9BFF"), (47, 71, "#FFC531"))
        )
        if n > 2:
            s.add(*[p(el(x, y, 3.2), q) for x, y, q in dots])
    else:
        s.add(*[p(el(x, y, 2.8), LE.u) for x, y in ((38, 66), (48, 58), (56, 72), (42, 78))])
    if n == 5:
        spark(s, 84, 74, 12, DR.h)
    # feather for charms and nests
    s = item(f"material_pet_feather_t{n}")
    s.g("rotate(32 48 48)")
    c, d, hi2 = [
        ("#E9DCCB", "#B79C8C", "#FFFFFF"),
        ("#4FD6A8", "#1F8F7E", "#C6FFE6"),
        ("#5FA4FF", "#2B5AD0", "#DCEBFF"),
        ("#C79BFF", "#7B48DC", "#F3E6FF"),
        ("#FF8A3C", "#CF3448", "#FFE36B"),
    ][n - 1]
    if n > 2:
        pair(s, "M44 76C28 70 20 56 22 38C32 46 42 58 48 74Z", c, d, sw=5)
    s.shape(
        "M48 -6C66 8 72 32 66 52L58 50L62 60C60 68 54 74 48 78C42 74 34 68 32 56L40 52L30 44C26 24 34 6 48 -6Z",
        c,
        half(d),
        ln("M38 30Q38 16 44 8", hi2, 5),
    )
    if n > 1:
        s.add(
            p("M48 -6C58 2 64 12 66 22L48 30L31 22C34 10 40 0 48 -6Z", hi2 if n != 5 else DR.g, 0.85),
            ln("M31 22L48 30L66 22", INK, 3),
        )
    if n > 3:
        s.shape(el(48, 48, 10, 12), hi2, p(el(48, 50, 6, 7), d), sw=4)
    s.add(ln("M48 24V98", INK, 5))
    s.end()

s = item("assist_weapon_anvil")
s.shape(
    "M4 40H24V34H88V44Q86 58 66 60V68L80 88H24L36 68V60Q10 60 4 40Z",
    "#AAB6D6",
    p("M52 30H100V92H56Q60 60 52 30Z", "#6F7DAA"),
    p("M20 30H92V41H20Z", "#E3E9F7"),
    ln("M30 80H50", W, 4, 0.6),
)
s.g("rotate(-24 56 22)")
s.rope("M58 18H92", "#C9743A", 6, 4.5)
s.shape(rr(42, 2, 20, 32, 4), "#FFC531", low("#E08A1B", 18))
s.end()
spark(s, 24, 20, 12, "#FFE36B")
s = item("assist_armor_needle")
s.rope("M66 62C84 66 92 54 84 44C76 34 66 40 70 26", "#FF5A64", 4, 4)
s.shape(
    "M92 2C96 6 92 12 88 16L22 90L8 94L12 80L76 6C82 0 88 -2 92 2Z",
    "#E9EEFB",
    p("M94 4L8 94L30 92L100 16Z", "#97A8D0"),
    sw=5,
)
s.add(ln("M84 9L78 16", INK, 5))
s.shape(rr(12, 8, 40, 11, 5), "#C9743A", half("#9A5632", 34))
s.shape(rr(17, 17, 30, 34, 4), "#FF5A64", half("#C2344C", 34), ln("M15 26L50 22M15 34L50 30M15 42L50 38", INK, 3))
s.shape(rr(12, 47, 40, 11, 5), "#C9743A", half("#9A5632", 34))

for n, (g, a, b, hi) in enumerate(
    (
        ("magic", "#4FE06A", "#128A3C", "#D2FFC8"),
        ("rare", "#5CB2FF", "#1A58D0", "#D6EEFF"),
        ("unique", "#CF86FF", "#7A2CD0", "#F4DCFF"),
        ("legend", "#FFD24A", "#E07C14", "#FFF6BE"),
    )
):
    s = item("release_stone_" + g)  # an open padlock cut from a gem
    s.rope("M34 44V28C34 8 64 6 66 22", "#DCE4F5", 8, 5, hi=W)
    d = [
        po("48,36 80,48 80,76 48,92 16,76 16,48"),
        po("28,36 68,36 86,58 70,90 26,90 10,58"),
        po("48,32 74,38 88,58 78,82 48,94 18,82 8,58 22,38"),
        po("48,30 62,38 82,36 84,56 92,66 78,78 72,92 48,90 24,92 18,78 4,66 12,56 14,36 34,38"),
    ][n]
    s.shape(d, a, half(b, 60), p("M0 30H60L48 48L20 56L0 60Z", hi, 0.85))
    s.add(p(el(48, 58, 8.5), INK), p("M44 60H52L55 78H41Z", INK), p(el(48, 57, 3.2), hi))
