"""Armour, shields and charms in five materials."""
from items.drawing import *

s = item("armor_t1")
s.shape(sym("M48 20Q38 18 33 9L17 14L5 35L17 45L23 40V76H48"), LE.c, half(LE.d))
s.shape(
    sym("M48 46L34 9L25 12Q20 26 23 40L20 84Q34 90 48 90"), LE.a, half(LE.b), ln("M29 20Q25 30 28 42", LE.h, 4, 0.9)
)
s.add(ln("M40 27L55 34M57 28L43 35", "#FFF1D2", 3.5))
s.shape(sym("M48 62Q34 62 21 59L20 71Q34 75 48 75"), LE.t, half(LE.u), sw=4.5)
s.shape(rr(39, 59, 18, 18, 4), "#FFC531", half("#E08A1B"), sw=4.5)
s.add(p(rr(45, 65, 6, 6, 1), INK))

s = item("armor_t2")
s.shape(sym("M48 62H26L20 86L30 90L34 84L41 92L48 86"), BR.c, half(BR.d))
s.add(ln("M34 70V84M62 70V84", INK, 3.5))
s.shape(sym("M48 24Q38 22 32 10L24 13Q22 30 23 46Q23 60 28 70Q38 75 48 75"), BR.a, half(BR.b))
s.add(ln("M30 43Q39 52 48 44Q57 52 66 43M48 44V64", INK, 3.5), ln("M29 24V35", BR.h, 5, 0.95))
for x, a, b in ((18, BR.a, BR.b), (78, BR.b, "#9A4B26")):
    s.shape(el(x, 29, 14, 15), a, p(el(x, 42, 16, 13), b))
    s.add(p(el(x, 27, 4), BR.h, 0.9))

s = item("armor_t3")
s.shape(sym("M48 66H24L20 84L48 93"), ST.c, half(ST.d))
s.shape(sym("M48 20Q38 18 33 8L22 12L22 48L28 70L48 78"), ST.a, half(ST.b), ln("M31 36L34 58", W, 5, 0.9))
s.add(ln("M48 24V76", INK, 3.5), ln("M28 58L48 64L68 58", INK, 3.5))
pair(s, "M26 32L12 52L4 36L14 24Z", ST.a, ST.b)
pair(s, "M30 12Q14 8 5 22Q2 30 6 38Q22 38 32 26Z", ST.a, ST.b, ("M6 36Q22 36 32 24", ST.t, ST.u, 10))
s.add(ln("M13 20Q17 16 22 16", W, 4.5, 0.95))
s.shape(star(48, 42, 15, 7), ST.t, half(ST.u), sw=4.5)

s = item("armor_t4")
s.shape(
    sym("M48 24L34 10L22 20L20 46L27 62L22 84L48 93"),
    CR.a,
    half(CR.b),
    p("M20 20L48 46L20 48Z", CR.h, 0.85),
    p("M27 62L48 72L22 84Z", CR.h, 0.55),
    p("M48 72L69 62L74 84Z", CR.e, 0.7),
    p("M76 46L48 46L76 20Z", "#2E86DE"),
)
pair(s, "M32 34L13 47L4 30L18 22Z", CR.a, CR.b, ("M4 30L32 34L13 47Z", CR.b, CR.e))
pair(s, "M32 24L16 30L4 5L22 11Z", CR.h, CR.b, ("M4 5L32 24L16 30Z", "#7FD6FA", CR.e))
s.shape(po("48,34 60,48 48,68 36,48"), CR.g, half(CR.k), p("M48 34L36 48H48Z", "#FFD9F0"), sw=4.5)

s = item("armor_t5")
s.shape(sym("M48 62H28L14 86L29 83L35 92L48 84"), DR.c, half(DR.d))
s.shape(sym("M48 24Q38 22 33 11L22 17Q18 42 27 62Q34 76 48 84"), DR.a, half(DR.b))
s.shape(
    sym("M48 48L33 44Q31 58 37 66L48 76"),
    DR.c,
    half(DR.d),
    ln("M34 54Q41 62 48 55Q55 62 62 54M36 64Q42 71 48 65Q54 71 60 64", INK, 3),
    sw=4,
)
pair(s, "M28 38C20 48 10 48 4 42C12 40 15 35 15 28Z", DR.a, DR.b)
pair(
    s,
    "M33 16C25 13 14 13 5 5C3 18 6 32 17 35C27 37 33 30 33 16Z",
    DR.a,
    DR.b,
    ("M10 14Q13 25 23 27", DR.h, "#C9641A", 4.5),
)
s.shape(el(48, 39, 11, 12), DR.k, p(el(48, 41, 7, 9), DR.g), sw=5)
s.add(p("M48 31L51 39L48 47L45 39Z", INK))

# ---- legs
s = item("lowarmor_t1")
s.shape("M22 12H74L82 74H54L48 46L42 74H14Z", LE.a, half(LE.b), ln("M30 34L27 56", LE.h, 4.5, 0.9))
s.shape("M60 44L74 42L75 57L62 58Z", "#FF8A5C", sw=3.5)
pair(s, "M11 70H43L41 87H9Z", LE.c, LE.d)
s.shape(rr(18, 9, 60, 15, 5), LE.t, half(LE.u))
s.shape(rr(39, 7, 18, 19, 4), "#FFC531", half("#E08A1B"), sw=4.5)
s.add(p(rr(45, 13, 6, 7, 1), INK))

s = item("lowarmor_t2")
pair(s, "M20 56H42L40 90H16Z", BR.a, BR.b, ("M30 50H46V94H30Z", "#D98439", "#9A4B26"))
pair(s, "M22 60Q30 54 40 60L38 72Q30 76 20 70Z", BR.h, BR.a, sw=4.5)
s.shape(sym("M48 18H24L12 56L22 63L28 56L36 64L42 57L48 62"), BR.c, half(BR.d))
s.add(ln("M32 26L27 52M42 26L40 54M54 26L56 54M64 26L69 52", INK, 3.5))
s.shape(rr(18, 8, 60, 17, 6), BR.a, half(BR.b), ln("M26 13H40", BR.h, 4))
s.shape(el(48, 17, 11), BR.a, half(BR.b), sw=5)
s.add(p(el(46, 14, 3.5), BR.h))

s = item("lowarmor_t3")
pair(s, "M18 40H46L42 91H16Z", ST.c, ST.d)
pair(s, "M15 66H43L41 91H13Z", ST.a, ST.b, ("M30 60H50V94H30Z", "#B4C2DE", "#7485B5"))
pair(s, "M29 52L44 62L29 76L13 62Z", ST.t, ST.u, sw=4.5)
pair(s, "M46 18H22L8 44L22 56L46 52Z", ST.a, ST.b, ("M8 44L46 38V60H8Z", "#B4C2DE", "#7485B5"))
s.add(ln("M22 27L16 37", W, 4.5, 0.95))
s.shape(rr(18, 7, 60, 16, 5), ST.t, half(ST.u))
s.shape(po("48,3 60,15 48,31 36,15"), ST.c, half(ST.d), sw=4.5)

s = item("lowarmor_t4")
pair(
    s,
    "M20 34L46 40L42 72L32 92L14 74Z",
    CR.a,
    CR.b,
    ("M20 34L34 60L14 74Z", CR.h, "#7C6CF0"),
    ("M34 60L42 72L32 94L14 74Z", "#5FC4FA", CR.e),
)
pair(
    s,
    "M24 18L46 24L40 52L22 46L4 56L12 28Z",
    CR.h,
    CR.b,
    ("M24 18L22 46L4 56L12 28Z", CR.a, CR.e),
    ("M46 24L40 52L22 46Z", "#9AE6FF", "#3C8CE6"),
)
s.shape(po("20,8 76,8 72,24 48,30 24,24"), CR.t, half(CR.u))
s.shape(po("48,8 60,19 48,38 36,19"), CR.g, half(CR.k), p("M48 8L36 19H48Z", "#FFD9F0"), sw=4.5)

s = item("lowarmor_t5")
pair(
    s,
    "M22 30H46L43 82H18Z",
    DR.c,
    DR.d,
    ("M12 44Q19 51 26 44Q33 51 40 44Q44 48 48 45M12 56Q19 63 26 56Q33 63 40 56Q44 60 48 57", INK, INK, 3),
)
pair(s, "M44 64L43 91H10L14 74L4 60Q18 66 28 56Q36 66 44 64Z", DR.a, DR.b, ("M20 72L18 82", DR.h, "#C9641A", 4.5))
pair(s, "M46 18H22Q12 18 1 8Q0 32 12 42Q30 48 46 34Z", DR.a, DR.b, ("M9 20Q12 30 22 34", DR.h, "#C9641A", 5))
s.shape(rr(20, 7, 56, 15, 5), DR.c, half(DR.d))
s.shape(el(48, 19, 14), DR.k, p(el(48, 21, 9.5), DR.g), sw=5)
s.add(p("M48 9L51.500 19L48 30L44.500 19Z", INK))

# ---- boots
s = item("boots_t1")
s.shape(
    "M26 36H60V52Q86 54 89 74V84H22Q18 84 19 78Z",
    LE.a,
    p("M46 30H64V54Q90 54 96 90H60Q46 60 46 30Z", LE.b),
    low(LE.u, 76),
    ln("M32 50L30 62", LE.h, 4.5, 0.9),
)
s.shape("M16 24Q40 16 66 24L64 44Q40 36 20 44Z", LE.c, half(LE.d, 46))
s.add(ln("M56 52L68 50M58 62L72 58", "#FFF1D2", 4))

s = item("boots_t2")
s.shape(
    "M28 14H62V50Q88 54 90 76V86H22Q18 86 19 80Z",
    BR.c,
    p("M50 10H66V52Q90 54 96 90H64Q50 60 50 10Z", BR.d),
    low(BR.u, 77),
)
s.shape("M34 10H64L66 48Q58 58 46 54Q34 36 34 10Z", BR.a, half(BR.b, 54), ln("M42 18L44 34", BR.h, 4.5, 0.95))
s.shape("M68 56Q88 60 90 78H66Q62 66 68 56Z", BR.a, p("M60 70H96V84H60Z", BR.b), sw=4.5)
s.add(ln("M24 40L36 42M22 58L44 60", INK, 4))

s = item("boots_t3")
s.shape(
    "M24 30H62L64 50L92 74V86H18V74Z",
    ST.a,
    p("M48 26H64L66 50L98 74V90H50Z", ST.b),
    low("#5E6E9E", 78),
    ln("M31 42L28 62", W, 5, 0.95),
)
s.add(ln("M24 50L63 52M20 66L78 65", INK, 4))
s.shape("M20 8Q44 2 68 8L66 28L44 40L22 28Z", ST.t, half(ST.u, 45))
s.shape(po("44,11 53,20 44,30 35,20"), ST.c, half(ST.d, 44), sw=4)
s.shape(po("20,68 4,62 8,76 20,80"), ST.t, sw=4.5)

s = item("boots_t4")
s.shape(
    "M26 32L60 28L64 52L92 78L88 87H18L20 66Z",
    CR.a,
    p("M46 50L60 28L64 52L92 78L50 70Z", CR.b),
    p("M26 32L46 50L20 66Z", CR.h, 0.9),
    p("M20 66L50 70L40 90H14Z", "#5FC4FA"),
    p("M50 70L92 78L88 90H40Z", CR.e),
)
s.shape(
    "M24 40L10 22L18 5L36 16L48 4L60 12L72 6L66 32L46 44Z",
    CR.h,
    p("M36 16L46 44L24 40L10 22Z", CR.a),
    p("M48 4L60 12L46 44L36 16Z", "#BDF3FF"),
    p("M60 12L72 6L66 32L46 44Z", CR.b),
)
s.shape(po("22,62 4,50 6,74 18,84"), CR.g, p("M4 50L22 62L6 74Z", "#FFD0EA"), sw=4.5)

s = item("boots_t5")
s.shape("M32 22H64V60H28Z", DR.c, half(DR.d, 50))
s.add(ln("M32 40Q38 47 44 40Q50 47 56 40Q60 44 64 41M30 52Q37 59 43 52Q50 59 56 52Q60 56 64 53", INK, 3))
s.shape(
    "M26 66Q44 50 66 56Q90 60 92 80H24Q20 76 26 66Z",
    DR.a,
    p("M56 50Q90 58 100 90H62Q66 66 56 50Z", DR.b),
    ln("M36 66Q42 62 50 61", DR.h, 4.5),
)
for x in (46, 64, 82):
    s.shape(f"M{x-9} 73Q{x+7} 70 {x+9} 90H{x-4}Q{x-10} 84 {x-9} 73Z", DR.t, half(DR.u, x), sw=4.5)
s.shape(
    "M24 5Q36 13 48 7Q60 13 74 3Q76 22 66 32Q48 42 28 32Q20 22 24 5Z",
    DR.a,
    half(DR.b, 50),
    ln("M31 18Q32 25 38 29", DR.h, 4.5),
)
s.shape(
    "M34 68C20 68 8 58 1 36C9 40 14 38 16 34C28 40 36 50 38 60Z",
    DR.a,
    p("M1 36C12 56 24 62 38 60L34 74L0 60Z", DR.b),
    sw=5,
)

# ---- gloves
HAND = "M30 62C24 48 12 46 12 35C14 27 24 29 32 38L30 18Q31 10 38 11L42 12Q47 4 54 8Q62 5 66 13Q75 12 76 22L74 62Z"
s = item("gloves_t1")
s.shape(
    "M28 64C22 50 10 46 11 36C13 27 23 29 31 38V24Q32 8 52 8Q75 8 75 28L72 64Z",
    LE.a,
    half(LE.b, 55),
    ln("M39 22Q41 16 48 16", LE.h, 5, 0.95),
)
s.add(ln("M40 46Q50 52 62 46", "#FFF1D2", 3.5).replace("/>", ' stroke-dasharray="5 6"/>'))
s.shape("M20 58Q50 50 80 58L82 84Q50 92 18 84Z", LE.c, half(LE.d, 54))
s.add(ln("M38 60L36 72M54 59V70M70 61L71 72", LE.u, 3.5, 0.45))

s = item("gloves_t2")
s.shape(HAND, BR.c, half(BR.d, 56))
s.add(ln("M45 14L46 34M60 14L59 34", INK, 4))
s.shape("M30 34Q52 26 76 34L74 52Q52 46 32 54Z", BR.a, half(BR.b, 56), ln("M38 38Q44 36 50 36", BR.h, 4.5))
s.shape("M26 56H78L84 88Q52 95 18 88Z", BR.a, half(BR.b, 56), ln("M30 66L28 78", BR.h, 4.5))
s.add(ln("M23 72Q52 79 81 72", INK, 4))
s.shape(el(52, 74, 9), BR.c, half(BR.d, 52), sw=4.5)

s = item("gloves_t3")
s.shape(HAND, ST.a, half(ST.b, 56), ln("M36 17V22", W, 4))
s.add(ln("M45 13L46 38M60 13L59 38", INK, 4), ln("M31 26H75", INK, 3.5))
s.shape("M28 38L52 32L76 38L72 56H32Z", ST.t, half(ST.u, 54), sw=4.5)
s.shape(
    "M32 50H72L90 84Q52 98 12 84Z",
    ST.a,
    half(ST.b, 54),
    p("M8 78Q52 92 94 78V100H8Z", ST.t),
    p("M54 86Q76 84 94 78V100H54Z", ST.u),
    ln("M34 60L26 73", W, 4.5, 0.95),
)
s.add(ln("M18 76Q52 88 85 76", INK, 4))
s.shape(po("52,54 60,64 52,76 44,64"), ST.c, half(ST.d, 52), sw=4)

s = item("gloves_t4")
s.shape(
    "M28 62L6 34L12 26L32 38L27 10L34 5L44 22L49 3L57 3L61 22L71 8L78 13L74 62Z",
    CR.a,
    half(CR.b, 55),
    p("M6 34L12 26L32 38L28 62Z", CR.h),
    p("M27 10L34 5L44 22L46 46L32 38Z", "#C4F6FF"),
    p("M61 22L71 8L80 13L76 46L58 46Z", CR.e),
)
s.add(ln("M44 22L46 40M61 22L60 40", INK, 4))
s.shape(
    "M30 58L18 44L14 70L22 90L52 93L82 90L90 70L84 42L72 58L52 50Z",
    CR.h,
    p("M52 50L72 58L84 42L90 70L82 90L52 93Z", CR.b),
    p("M30 58L52 70L22 90L14 70Z", CR.a),
    p("M52 70L72 58L82 90L52 93Z", CR.e),
)
s.shape(po("52,56 63,70 52,86 41,70"), CR.g, half(CR.k, 52), p("M52 56L41 70H52Z", "#FFD9F0"), sw=4.5)

s = item("gloves_t5")
for d in (
    "M12 42C2 34 0 22 6 12C14 18 20 28 22 38Z",
    "M29 26C22 14 24 4 32 -4C40 4 44 14 43 26Z",
    "M43 22C39 10 42 -2 50 -8C57 0 60 10 58 22Z",
    "M57 24C56 12 62 2 72 -2C78 8 78 18 74 28Z",
):
    s.shape(d, DR.t, half(DR.u, 54), sw=4.5)
s.shape(
    "M30 64C24 50 10 48 10 38C14 30 24 32 32 40L29 24Q30 17 38 19L42 20Q46 13 54 17Q62 14 65 21Q74 19 76 28L74 64Z",
    DR.c,
    half(DR.d, 55),
)
s.add(ln("M44 22L45 34M59 22L59 34", INK, 4), ln("M32 44Q39 51 46 44Q53 51 60 44Q67 51 75 44", INK, 3))
s.shape(
    "M28 58Q52 50 76 58L92 44Q94 68 84 88Q52 98 20 88Q10 68 12 50Z",
    DR.a,
    half(DR.b, 54),
    ln("M22 64Q22 74 26 80", DR.h, 5),
)
s.shape(el(52, 74, 12), DR.k, p(el(52, 76, 8), DR.g), sw=5)
s.add(p("M52 65L55 74L52 84L49 74Z", INK))

# ---- helmets
s = item("helmet_t1")
s.shape(el(48, 12, 7), LE.t, sw=5)
s.shape(
    sym("M48 14C26 14 13 30 14 52L11 78Q16 88 27 86L31 60H48"),
    LE.a,
    half(LE.b),
    ln("M25 42Q27 30 38 25", LE.h, 5, 0.95),
)
s.add(ln("M48 18V50", INK, 3.5))
s.shape(rr(9, 46, 78, 20, 10), LE.c, half(LE.d))
s.add(ln("M24 53L22 59M38 53L37 59M60 53L61 59M74 53L76 59", LE.u, 3.5, 0.45))

s = item("helmet_t2")
s.shape(sym("M48 4C24 4 8 18 6 40L20 44Q30 26 48 26"), BR.c, half(BR.d))
s.add(ln("M48 6V20M33 8L38 22M63 8L58 22M20 17L28 28M76 17L68 28", INK, 3.5))
s.shape(
    sym("M48 20C26 20 16 34 17 56L19 84L34 92L42 78V62H48"), BR.a, half(BR.b), ln("M26 50Q27 36 38 30", BR.h, 5.5, 0.95)
)
s.shape(sym("M48 56L42 56L40 50L26 48Q26 60 38 63L42 64V90H48"), INK, sw=3)
s.shape("M44 44H52L51 68L48 72L45 68Z", BR.h, half(BR.a), sw=3.5)

s = item("helmet_t3")
s.shape(
    "M46 20C44 4 62 0 80 6C92 12 94 26 88 38C82 30 74 28 64 28Z",
    ST.c,
    p("M56 20Q78 12 96 30V50L60 30Z", ST.d),
    ln("M56 12Q64 8 72 10", "#9CC0FF", 4.5),
)
s.shape(sym("M48 16C26 16 13 30 14 54V78L34 91L48 94"), ST.a, half(ST.b), ln("M23 48Q25 33 37 27", W, 5.5, 0.95))
s.shape(sym("M48 46L10 50L14 70L30 84L48 92"), "#B4C2DE", half("#7485B5"))
s.add(ln("M22 59L40 62M56 62L74 59", INK, 7), ln("M34 74V78M42 76V81M54 76V81M62 74V78", INK, 4))
s.shape(sym("M48 16H43V50L48 58"), ST.t, half(ST.u), sw=4.5)

s = item("helmet_t4")
pair(s, "M20 44L5 34L6 10L24 26Z", CR.a, CR.b, ("M6 10L24 26L5 34Z", CR.h, CR.e))
s.shape(
    sym("M48 4L38 20L28 8L18 34L14 58L22 82L36 92L48 78"),
    CR.a,
    half(CR.b),
    p("M28 8L38 20L30 46L16 50Z", CR.h),
    p("M48 4L58 20L48 44L38 20Z", "#C4F6FF"),
    p("M68 8L58 20L66 46L82 50Z", CR.e),
    p("M14 58L22 82L36 92L32 66Z", "#5FC4FA"),
    p("M82 58L74 82L60 92L64 66Z", "#5A4BD0"),
)
s.shape(sym("M48 58L26 48L28 66L40 74L44 88L48 80"), INK, sw=3.5)
s.add(p("M31 56L42 62L41 67L33 64Z", "#FFB3E0"), p("M65 56L54 62L55 67L63 64Z", "#FFB3E0"))
s.shape(po("48,26 57,38 48,54 39,38"), CR.g, half(CR.k), sw=4.5)

s = item("helmet_t5")
pair(s, "M24 46C8 44 0 26 8 5C14 18 22 26 36 26Z", DR.t, DR.u, ("M8 5C10 24 18 36 30 40L20 50L0 40Z", DR.u, "#B98A62"))
s.shape(
    sym("M48 10C28 12 18 28 18 50L10 62L22 66L24 80L38 84L48 93"), DR.a, half(DR.b), ln("M27 44Q28 30 37 25", DR.h, 5.5)
)
s.shape(sym("M48 8L41 22L43 52L48 60"), DR.c, half(DR.d), ln("M40 26L48 32L56 26M40 38L48 44L56 38", INK, 3), sw=4.5)
s.shape(sym("M48 66L40 58L20 50L25 64L38 70L40 84L48 90"), INK, sw=3.5)
s.add(p("M26 55L38 61L37 66L29 63Z", DR.g), p("M70 55L58 61L59 66L67 63Z", DR.g))
pair(s, "M38 68L44 68L41 80Z", DR.t, DR.t, sw=2.5)
