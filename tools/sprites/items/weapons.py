"""Weapons in five materials."""
from items.drawing import *

# ---- Tavor: curved blade, and a short ring dagger with a ribbon for the other hand
s = item("blade_t1")
s.g("rotate(45 48 48)")
s.shape(
    "M37 62V16Q38 0 57 -8Q62 20 59 62Z",
    "#D9DEEA",
    p("M47 -12H70V66H49Q52 20 47 -12Z", "#9CA4BC"),
    ln("M42 20V36", W, 4),
)
s.add(ln("M59 22L54 25M60 38L55 41", INK, 3.5))
s.shape(rr(41, 62, 14, 34, 5), LE.a, half(LE.b))
s.add(ln("M41 80L55 74M41 89L55 83", INK, 3.5))
s.shape(rr(31, 57, 34, 12, 5), LE.t, low(LE.u, 63))
s.end()

s = item("blade_t2")
s.g("rotate(45 48 48)")
s.shape(
    "M39 60Q28 36 38 14Q44 -2 61 -10Q70 10 62 32Q57 46 59 60Z",
    BR.a,
    p("M46 -12H80V64H50Q44 36 60 -8Z", BR.b),
    ln("M37 32Q36 20 43 10", BR.h, 4.5),
)
s.shape(rr(41, 64, 14, 28, 4), BR.c, half(BR.d))
s.add(ln("M42 77H54M42 85H54", INK, 3.5))
s.shape("M28 52Q48 62 68 52L70 64Q48 74 26 64Z", BR.a, low(BR.b, 62))
s.shape(el(48, 96, 8), BR.a, half(BR.b))
s.end()

s = item("blade_t3")
s.g("rotate(45 48 48)")
s.shape(
    "M39 58C34 38 30 14 52 -14C70 2 72 26 59 58Z",
    ST.a,
    p("M52 -16H90V60H49C44 36 44 10 52 -14Z", ST.b),
    ln("M39 36Q36 20 43 5", W, 4.5, 0.95),
)
s.add(ln("M52 48Q58 24 55 6", INK, 3.5))
s.shape(rr(41, 62, 14, 30, 4), ST.c, half(ST.d))
s.add(ln("M42 75H54M42 84H54", INK, 3.5))
s.shape("M20 48Q30 58 48 55Q66 58 76 48Q78 68 48 68Q18 68 20 48Z", ST.t, low(ST.u, 61))
s.shape(po("48,50 57,61 48,73 39,61"), ST.g, half(ST.k), sw=4.5)
s.shape(el(48, 96, 8), ST.t, half(ST.u))
s.end()

s = item("blade_t4")
s.g("rotate(45 48 48)")
s.shape(
    "M38 58L30 36L37 28L32 10L42 4L50 -18L64 4L60 14L70 26L60 58Z",
    CR.a,
    p("M50 -18L90 0V62H48L52 20Z", CR.b),
    p("M32 10L52 20L37 28Z", CR.h),
    p("M42 4L50 -18L52 20L32 10Z", "#D5F9FF"),
    p("M38 58L30 36L37 28L48 60Z", "#D5F9FF"),
    p("M60 14L70 26L60 58L54 34Z", CR.e),
)
s.shape(rr(41, 62, 14, 30, 3), CR.c, half(CR.d))
s.add(ln("M42 75H54M42 84H54", INK, 3.5))
s.shape(po("18,46 38,54 48,50 58,54 78,46 70,66 48,72 26,66"), CR.t, half(CR.u))
s.shape(po("48,49 58,61 48,74 38,61"), CR.g, half(CR.k), sw=4.5)
s.shape(po("48,88 56,95 48,106 40,95"), CR.g, half(CR.k), sw=4.5)
s.end()

s = item("blade_t5")
s.g("rotate(45 48 48)")
s.shape(
    "M38 56C30 42 28 28 34 14L26 8C34 -6 48 -16 62 -20C60 -12 64 -6 70 2C78 16 72 36 59 56Z",
    DR.a,
    p("M62 -20C48 2 50 30 50 60H110V-20Z", DR.b),
    ln("M38 38Q35 28 39 16", DR.h, 5),
)
s.shape("M47 54C42 34 46 12 60 -4C66 14 64 36 53 54Z", DR.c, half(DR.d, 55), sw=4)
s.shape(rr(41, 62, 14, 30, 4), DR.c, half(DR.d))
s.add(ln("M42 75H54M42 84H54", INK, 3.5))
s.shape("M14 36Q26 48 48 48Q70 48 82 36Q84 56 70 64Q48 72 26 64Q12 56 14 36Z", DR.a, low(DR.b, 58))
s.shape(el(48, 58, 11), DR.k, p(el(48, 60, 7), DR.g), sw=4.5)
s.add(p("M48 50L51 58L48 67L45 58Z", INK))
s.shape("M40 90H56L52 106L48 98L44 106Z", DR.a, half(DR.b), sw=4.5)
s.end()


def offblade(n, m, blade, guard, inner, rib=("#FF5A64", "#C2344C")):
    s = item(f"offblade_t{n}")
    s.g("rotate(-38 48 48)")
    s.shape("M50 83C60 76 68 84 82 76L76 87L84 96C70 101 60 97 50 95Z", rib[0], p("M60 89H100V110H50Z", rib[1]), sw=5)
    s.rope(el(48, 88, 7), m.a if m is not LE else "#C8CDDC", 5, 4.5)
    s.shape(rr(41, 55, 14, 26, 4), m.t if m is LE else m.c, half(m.u if m is LE else m.d))
    s.add(ln("M42 66H54M42 74H54", INK, 3.5))
    s.g("translate(48 50) scale(1.28 1.08) translate(-48 -50)").shape(blade, *inner, sw=4.3).end()
    s.shape(guard, m.t if m in (ST, CR) else m.a, low(m.u if m in (ST, CR) else m.b, 54))
    return s


offblade(1, LE, "M39 50V22L48 4L57 22V50Z", rr(32, 46, 32, 12, 5), ("#D9DEEA", half("#9CA4BC"))).end()
offblade(
    2,
    BR,
    "M38 50Q32 30 48 -2Q64 30 58 50Z",
    "M26 42Q48 54 70 42L68 56Q48 64 28 56Z",
    (BR.a, half(BR.b), ln("M42 38Q39 28 43 18", BR.h, 4)),
).end()
s = offblade(
    3,
    ST,
    "M40 52L34 18L48 -6L62 18L56 52Z",
    "M20 30Q22 44 34 44H62Q74 44 76 30Q82 58 62 59H34Q14 58 20 30Z",
    (ST.a, half(ST.b), ln("M41 34L39 20", W, 4)),
)
s.shape(po("48,42 56,51 48,61 40,51"), ST.g, half(ST.k), sw=4)
s.end()
s = offblade(
    4,
    CR,
    "M40 52L28 30L36 24L34 8L48 -10L62 8L60 24L68 30L56 52Z",
    po("16,36 36,46 48,42 60,46 80,36 70,58 48,63 26,58"),
    (
        CR.a,
        half(CR.b),
        p("M34 8L48 -10V20L36 24Z", CR.h),
        p("M28 30L36 24L48 20L40 54Z", "#C4F6FF"),
        p("M60 24L68 30L56 54L48 20Z", CR.e),
    ),
    ("#B79CFF", "#7A55DB"),
)
s.shape(po("48,41 57,51 48,62 39,51"), CR.g, half(CR.k), sw=4)
s.end()
s = offblade(
    5,
    DR,
    "M41 52C32 44 38 36 36 28C34 19 40 12 41 4C42 -4 46 -8 48 -14C50 -8 54 -4 55 4C56 12 62 19 60 28C58 36 64 44 55 52Z",
    "M14 26Q24 40 40 42H56Q72 40 82 26Q84 50 66 60H30Q12 50 14 26Z",
    (DR.a, half(DR.b), p("M48 0C53 14 52 34 51 56H45C44 34 43 14 48 0Z", DR.c)),
)
s.shape(el(48, 50, 9.5), DR.k, p(el(48, 52, 6), DR.g), sw=4.5)
s.end()


# ---- Ironveil: hammer and shield
def haft(s, m, c, d, y=30):
    s.rope(f"M48 {y}V96", c, 9, 5)
    s.add(ln(f"M51 {y}V96", d, 3.5))


s = item("hammer_t1")
s.g("rotate(45 48 48)")
haft(s, LE, "#E0A66A", "#B57842")
s.shape(rr(20, 2, 56, 38, 9), "#B9713F", low("#8A4B2C", 24), ln("M30 12H44", "#E9A871", 4.5))
s.shape(rr(20, 2, 13, 38, 5), LE.t, low(LE.u, 24), sw=4.5)
s.shape(rr(63, 2, 13, 38, 5), LE.t, low(LE.u, 24), sw=4.5)
s.add(ln("M42 74L54 69M42 83L54 78M42 92L54 87", INK, 4))
s.end()

s = item("hammer_t2")
s.g("rotate(45 48 48)")
haft(s, BR, BR.c, BR.d)
s.shape(
    "M16 0H32Q36 6 48 6Q60 6 64 0H80V42H64Q60 36 48 36Q36 36 32 42H16Z", BR.a, low(BR.b, 23), ln("M22 8V17", BR.h, 5)
)
s.add(ln("M32 2V40M64 2V40", INK, 4))
s.shape(el(48, 21, 8), BR.c, half(BR.d), sw=4.5)
s.shape(el(48, 97, 7.5), BR.a, half(BR.b))
s.end()

s = item("hammer_t3")
s.g("rotate(45 48 48)")
haft(s, ST, "#B9713F", "#8A4B2C")
s.shape("M28 4H68L72 10V34L68 40H28L24 34V10Z", ST.c, low(ST.d, 23))
for x in (12, 66):
    s.shape(rr(x, -4, 18, 52, 4), ST.a, low(ST.b, 24), p(rr(x, -6, 18, 9, 0), ST.t), p(rr(x, 41, 18, 9, 0), ST.u), sw=5)
s.add(ln("M18 11V20", W, 4.5))
s.shape(po("48,8 60,22 48,36 36,22"), ST.t, half(ST.u), sw=4.5)
s.shape(rr(40, 44, 16, 9, 3), ST.t, half(ST.u), sw=4.5)
s.shape(el(48, 98, 7.5), ST.t, half(ST.u))
s.end()

s = item("hammer_t4")
s.g("rotate(45 48 48)")
haft(s, CR, CR.c, CR.d)
s.shape(
    po("8,14 22,-6 36,4 48,-8 60,4 74,-6 88,14 84,38 68,48 48,38 28,48 12,38"),
    CR.a,
    low(CR.b, 22),
    p("M8 14L22 -6L30 20Z", CR.h),
    p("M22 -6L36 4L30 20Z", "#C4F6FF"),
    p("M30 20L28 48L12 38L8 14Z", "#5FC4FA"),
    p("M74 -6L88 14L66 20Z", CR.b),
    p("M66 20L88 14L84 38L68 48Z", CR.e),
    p("M36 4L48 -8V22L30 20Z", "#D5F9FF"),
)
s.shape(po("48,6 61,22 48,40 35,22"), CR.g, half(CR.k), p("M48 6L35 22H48Z", "#FFD9F0"), sw=4.5)
s.shape(rr(39, 46, 18, 9, 2), CR.t, half(CR.u), sw=4.5)
s.shape(po("48,88 56,96 48,106 40,96"), CR.g, half(CR.k), sw=4.5)
s.end()

s = item("hammer_t5")
s.g("rotate(45 48 48)")
haft(s, DR, DR.c, DR.d, 40)
pair(s, "M47 2H30C24 -10 26 -22 34 -28C36 -20 40 -16 47 -14Z", DR.t, DR.u)
s.shape(rr(22, -6, 52, 50, 4), DR.c, low(DR.d, 20))
pair(
    s, "M4 -6Q4 -12 10 -12H26V50H10Q4 50 4 44Z", DR.a, DR.a, ("M0 20H40V60H0Z", DR.b, DR.b), ("M12 -5V6", DR.h, DR.h, 5)
)
s.shape(el(48, 19, 15), DR.k, p(el(48, 21, 10.5), DR.g), sw=5)
s.add(p("M48 7L52 19L48 32L44 19Z", INK))
s.shape(el(48, 92, 8), DR.a, half(DR.b), sw=5)
s.end()

s = item("shield_t1")
s.shape(
    el(48, 48, 41),
    "#D08A4E",
    half("#A8613A", 60),
    ln("M24 8V90M40 4V94M57 4V94M73 8V90", INK, 3.5),
    ln("M31 20V30", "#F3BC85", 5),
)
s.add(ln(el(48, 48, 37), INK, 12), ln(el(48, 48, 37), LE.t, 6))
s.shape(el(48, 48, 14), "#C8CDDC", half("#8F97B2"))
s.add(p(el(44, 43, 4), W))
for x, y in ((48, 11), (85, 48), (48, 85), (11, 48)):
    s.add(p(el(x, y, 4.5), INK), p(el(x, y, 2.5), "#FFE3AC"))

s = item("shield_t2")
s.shape(el(48, 48, 42), BR.a, half(BR.b))
s.shape(el(48, 48, 30), BR.c, half(BR.d), sw=4.5)
s.add(ln("M15 38Q20 20 34 13", BR.h, 5))
s.shape(star(48, 48, 27, 12, 8), BR.h, half(BR.a), sw=4.5)
s.shape(el(48, 48, 9), BR.a, half(BR.b), sw=4.5)

s = item("shield_t3")
s.shape(sym("M48 5Q32 16 10 15Q7 58 48 92"), ST.t, half(ST.u))
s.shape(
    sym("M48 18Q36 26 21 26Q20 56 48 78"),
    ST.c,
    half(ST.d),
    p("M40 0H56V100H40Z", ST.a),
    half("#9FB0D6", 48),
    p("M56 0H100V100H56Z", ST.d),
    sw=4.5,
)
s.shape(po("48,28 62,46 48,64 34,46"), ST.g, half(ST.k), p("M48 28L34 46H48Z", "#FFB0AC"), sw=4.5)
s.add(ln("M17 24Q24 24 30 21", "#FFF6BE", 4))

s = item("shield_t4")
s.shape(
    sym("M48 3L36 14L18 6L6 26L14 52L28 76L48 93"),
    CR.a,
    half(CR.b),
    p("M6 26L18 6L36 14L30 40Z", CR.h),
    p("M6 26L30 40L28 76L14 52Z", "#C4F6FF"),
    p("M28 76L30 40L48 60V93Z", "#5FC4FA"),
    p("M90 26L78 6L60 14L66 40Z", "#3C8CE6"),
    p("M90 26L66 40L68 76L82 52Z", CR.e),
    p("M68 76L66 40L48 60V93Z", "#5A4BD0"),
)
s.shape(po("48,18 66,42 48,70 30,42"), CR.g, half(CR.k), p("M48 18L30 42H48Z", "#FFD9F0"), sw=4.5)

s = item("shield_t5")
pair(
    s,
    "M26 62C12 62 4 50 4 36C10 40 14 40 17 38C6 30 2 18 4 5C16 16 28 18 40 18Z",
    DR.a,
    DR.b,
    ("M10 16Q16 27 27 30", DR.h, "#C9641A", 4.5),
    ("M12 46Q18 52 26 52", DR.h, "#C9641A", 4),
)
s.shape(
    sym("M48 9Q38 18 24 18Q18 58 48 92"),
    DR.c,
    half(DR.d),
    ln(
        "M28 32Q34 38 41 32Q48 38 55 32Q62 38 70 32M28 68Q34 74 41 68Q48 74 55 68Q62 74 70 68M36 80Q42 86 48 80Q54 86 60 80",
        INK,
        3,
    ),
)
s.add(ln(sym("M48 9Q38 18 24 18Q18 58 48 92"), INK, 10), ln(sym("M48 9Q38 18 24 18Q18 58 48 92"), DR.a, 4.5))
s.shape("M28 50Q48 30 68 50Q48 70 28 50Z", DR.g, half(DR.k, 54), sw=5)
s.add(p("M48 38L53 50L48 62L43 50Z", INK))


# ---- Quessa: bow and quiver
def bow(n, string="#FFF6E3", w=3.5):
    s = item(f"bow_t{n}")
    s.g("translate(-5 5) rotate(-45 48 48)")
    s.add(ln("M38 0V96", INK, w + 5), ln("M38 0V96", string, w))
    return s


s = bow(1)
s.rope("M38 0C70 14 78 34 78 48C78 62 70 82 38 96", "#C9743A", 9, 5, hi="#F0AC69")
s.rope("M77 40V56", LE.c, 11, 5)
s.add(ln("M71 45H83M71 52H83", LE.u, 2.5, 0.6))
s.end()
s = bow(2)
s.rope("M30 6Q34 -2 42 2C62 12 84 22 78 48C84 74 62 84 42 94Q34 98 30 90", BR.a, 9, 5, hi=BR.h)
s.rope("M79 38V58", BR.c, 12, 5)
s.add(ln("M73 44H85M73 52H85", BR.d, 3))
s.add(ln("M56 9L51 19M66 15L60 24M56 87L51 77M66 81L60 72", INK, 4))
s.end()
s = bow(3)
s.shape("M34 -2L50 -6C66 8 92 16 86 42H72C74 28 52 16 34 8Z", ST.a, p("M60 -8L100 10V50H78Q80 22 50 0Z", ST.b))
s.shape("M34 98L50 102C66 88 92 80 86 54H72C74 68 52 80 34 88Z", ST.b, p("M34 98L50 102L60 90Q40 92 34 88Z", ST.a))
s.add(ln("M52 4Q62 10 70 18", W, 4))
s.shape(rr(70, 36, 18, 24, 5), ST.t, half(ST.u, 79))
s.shape(po("79,40 86,48 79,56 72,48"), ST.c, half(ST.d, 79), sw=4)
s.end()
s = bow(4, "#FFB3E0", 4)
s.shape(
    po("34,-4 52,-10 62,4 82,2 80,20 92,30 84,46 70,44 68,26 54,22 50,10 36,8"),
    CR.a,
    p("M52 -10L62 4L50 10L36 8Z", CR.h),
    p("M82 2L80 20L68 26L62 4Z", "#C4F6FF"),
    p("M80 20L92 30L84 46L70 44L68 26Z", CR.b),
)
s.shape(
    po("34,100 52,106 62,92 82,94 80,76 92,66 84,50 70,52 68,70 54,74 50,86 36,88"),
    CR.b,
    p("M52 106L62 92L50 86L36 88Z", "#5FC4FA"),
    p("M82 94L80 76L68 70L62 92Z", CR.e),
    p("M80 76L92 66L84 50L70 52L68 70Z", "#4F7FEA"),
)
s.shape(po("79,32 92,48 79,64 66,48"), CR.g, p("M79 32L92 48L79 64Z", CR.k), p("M79 32L66 48H79Z", "#FFD9F0"), sw=5)
s.end()
s = bow(5, DR.g, 4.5)
for k in (0, 1):
    if k:
        s.g("translate(0 96) scale(1 -1)")
    s.shape(
        "M30 4C38 -12 58 -16 72 -8Q70 0 74 4Q86 2 94 12Q86 18 90 26Q92 36 88 46H72C74 30 56 16 30 4Z",
        DR.b if k else DR.a,
        p("M72 -8C60 6 74 24 78 46H110V-10Z", "#D9781C" if k else DR.b),
        "" if k else ln("M44 0Q54 -6 62 -4", DR.h, 5),
    )
    if k:
        s.end()
s.shape(rr(70, 32, 20, 32, 6), DR.c, half(DR.d, 80))
s.shape(el(80, 48, 12), DR.k, p(el(80, 50, 8), DR.g), sw=5)
s.add(p("M80 39L83 48L80 57L77 48Z", INK))
s.end()


def quiver(n, m, tails, body, *inner):
    """Three arrows in a tube that leans to the right."""
    s = item(f"quiver_t{n}")
    s.g("rotate(24 48 48)")
    s.rope("M24 44C4 52 6 82 30 84", m.t if m is LE else m.d, 5, 4.5)
    for x, y, c, d in tails:
        s.add(ln(f"M{x} {y+20}V52", INK, 13), ln(f"M{x} {y+20}V52", "#F2D59A", 4.5))
        s.shape(f"M{x} {y+4}L{x+10} {y-4}V{y+16}L{x} {y+26}L{x-10} {y+16}V{y-4}Z", c, half(d, x), sw=4.5)
    s.shape(body, *inner)
    return s


RT = ("#FF7A5C", "#C9404A")
s = quiver(
    1, LE, ((36, 12, *RT), (60, 12, *RT)), "M28 38H68L64 88Q48 96 32 88Z", LE.a, half(LE.b), ln("M37 56L39 76", LE.h, 5)
)
s.shape(rr(24, 34, 48, 15, 6), LE.c, half(LE.d))
s.add(ln("M56 60L62 66M62 60L56 66M55 72L61 78M61 72L55 78", "#FFF1D2", 3))
s.end()
s = quiver(
    2,
    BR,
    ((32, 14, BR.c, BR.d), (64, 14, BR.c, BR.d), (48, 4, "#FFE3AC", BR.a)),
    "M27 38H69L64 86Q48 98 32 86Z",
    BR.c,
    half(BR.d),
)
s.shape("M30 78L66 78L63 88Q48 98 33 88Z", BR.a, half(BR.b))
s.shape(rr(23, 34, 50, 16, 5), BR.a, half(BR.b), ln("M31 39H42", BR.h, 4))
s.shape(el(48, 64, 8), BR.a, half(BR.b), sw=4.5)
s.end()
s = quiver(
    3,
    ST,
    ((32, 12, "#FF7A84", ST.k), (64, 12, "#FF7A84", ST.k), (48, 0, W, "#B4C2DE")),
    "M27 36H69L66 84L48 98L30 84Z",
    ST.a,
    half(ST.b),
    ln("M36 54V72", W, 5),
)
s.shape("M40 44H56V78L48 86L40 78Z", ST.c, half(ST.d), sw=4.5)
s.shape("M22 32L48 40L74 32V48L48 56L22 48Z", ST.t, half(ST.u))
s.end()
s = quiver(
    4,
    CR,
    ((30, 10, CR.g, CR.k), (66, 10, CR.g, CR.k), (48, -4, "#FFE3F2", CR.g)),
    po("24,40 72,40 76,62 62,88 48,100 34,88 20,62"),
    CR.a,
    half(CR.b),
    p("M24 40L48 64L20 62Z", CR.h),
    p("M20 62L48 64L34 88Z", "#C4F6FF"),
    p("M72 40L48 64L76 62Z", "#3C8CE6"),
    p("M76 62L48 64L62 88Z", CR.e),
)
s.shape(po("18,28 36,36 48,30 60,36 78,28 72,50 48,56 24,50"), CR.t, half(CR.u))
s.shape(po("48,54 57,66 48,80 39,66"), CR.g, half(CR.k), sw=4.5)
s.end()
s = quiver(
    5,
    DR,
    ((30, 8, DR.g, DR.k), (66, 8, DR.g, DR.k), (48, -6, "#FFF6BE", DR.a)),
    "M25 38H71Q76 66 62 86L48 100L34 86Q20 66 25 38Z",
    DR.c,
    half(DR.d),
    ln("M22 60Q29 68 36 60Q42 68 48 60Q54 68 60 60Q67 68 74 60M30 74Q36 82 42 74Q48 82 54 74Q60 82 66 74", INK, 3),
)
s.shape(
    "M12 24Q24 34 48 32Q72 34 84 24Q84 46 68 50Q48 56 28 50Q12 46 12 24Z",
    DR.a,
    half(DR.b),
    ln("M20 36Q24 42 32 44", DR.h, 4.5),
)
s.shape(el(48, 45, 9), DR.k, p(el(48, 47, 6), DR.g), sw=4.5)
s.shape("M36 86L48 78L60 86L48 102Z", DR.a, half(DR.b), sw=4.5)
s.end()


# ---- Oluma: staff and charm
def staff(n, c, hi, w=8):
    s = item(f"staff_t{n}")
    s.rope("M14 84L58 40", c, w, 5, hi=hi)
    return s


s = staff(1, "#B9713F", "#E9A871")
s.rope("M56 42C66 32 60 14 74 11C88 10 90 28 78 32", "#B9713F", 8, 5, hi="#E9A871")
s.shape("M58 34C44 36 34 28 32 14C46 12 58 20 58 34Z", "#8BE85A", p("M32 14L58 34C46 38 34 30 32 14Z", "#46AE42"), sw=5)
s.add(ln("M28 60L38 70", INK, 4))
s = staff(2, BR.t, "#C98552")
s.rope("M20 70L28 78", BR.c, 8, 5)
s.shape(po("48,38 60,50 66,44 54,32"), BR.a, p("M54 56L70 40V60Z", BR.b))
s.rope("M54 40C40 24 50 6 68 6C86 6 96 26 84 38C80 44 72 46 64 44", BR.a, 8, 5, hi=BR.h)
s.shape(el(69, 27, 11), BR.g, p(el(72, 32, 11), BR.k), sw=4.5)
s.add(p(el(65, 23, 3.5), W))
s = staff(3, ST.d, ST.c)
s.rope("M19 71L27 79", ST.t, 7, 5)
s.shape(
    "M46 36C38 20 46 6 58 4C52 12 52 22 58 30C62 36 72 42 90 36C90 50 74 58 60 50L50 46Z",
    ST.a,
    p("M58 50L52 38Q70 48 92 34V64H58Z", ST.b),
    ln("M47 24Q46 17 49 12", W, 4),
)
s.shape(el(72, 24, 13), ST.c, p(el(76, 30, 12), ST.d), sw=5)
s.add(p(el(67, 19, 4), W))
s.shape(po("50,34 62,46 54,54 42,42"), ST.t, sw=4.5)
s = staff(4, CR.d, CR.c)
s.rope("M19 71L27 79", CR.t, 7, 5)
s.shape(po("44,38 32,26 36,8 50,20"), CR.a, p("M32 26L36 8L44 38Z", CR.h), sw=5)
s.shape(po("58,52 70,64 88,60 76,46"), CR.b, p("M70 64L88 60L58 52Z", CR.e), sw=5)
s.shape(
    po("46,50 44,30 66,6 91,5 90,30 66,52"),
    CR.a,
    p("M91 5L90 30L66 52L64 32Z", CR.b),
    p("M44 30L66 6L91 5L64 32Z", CR.h),
    p("M46 50L64 32L66 52Z", CR.e),
)
s.shape(po("52,34 62,44 52,54 42,44"), CR.g, p("M52 34L62 44L52 54Z", CR.k), sw=4.5)
s = staff(5, DR.d, DR.c)
s.rope("M18 70L28 80", DR.a, 7, 5)
s.shape(
    "M46 44C30 42 24 26 30 8C36 18 44 20 50 20C48 28 50 36 56 40C60 46 68 48 76 46C76 52 78 60 88 66C70 72 54 66 52 50Z",
    DR.a,
    p("M48 50L54 42Q64 50 78 44V80H52Z", DR.b),
    ln("M34 20Q36 32 44 36", DR.h, 4.5),
)
s.shape(
    "M86 3C82 8 84 12 88 16C94 26 90 40 78 43C64 46 54 36 56 24C58 14 68 14 70 5C76 6 78 10 78 13C82 11 85 8 86 3Z",
    DR.k,
    p("M76 20C80 26 84 28 82 34C80 40 66 40 64 32C63 26 72 26 76 20Z", DR.g),
    sw=5,
)


def charm(n, c, tassel):
    s = item(f"charm_t{n}")
    s.rope("M48 26C30 22 32 5 48 5C64 5 66 22 48 26", c, 4.5, 4.5)
    if tassel:
        s.shape("M42 76H54L60 93H36Z", tassel[0], half(tassel[1]), sw=5)
        s.add(ln("M48 82V90", INK, 3))
    return s


s = charm(1, LE.t, None)
s.shape(
    sym("M48 24C22 30 14 52 20 72C30 88 40 88 48 92"),
    "#8BE85A",
    half("#46AE42"),
    ln("M28 56Q28 44 36 37", "#D9FFAE", 5),
)
s.add(ln("M48 36V80M48 54L37 47M48 54L59 47M48 68L36 60M48 68L60 60", INK, 3.5))
s.shape(el(48, 26, 6.5), LE.g, half(LE.k), sw=4.5)
s = charm(2, BR.c, None)
s.shape(el(48, 82, 9), BR.h, half(BR.a))
s.shape(sym("M48 22C30 22 24 38 24 54Q24 66 12 76H48"), BR.a, half(BR.b), ln("M33 52Q33 40 39 33", BR.h, 5.5))
s.add(ln("M23 62H73", INK, 4))
s.shape(el(48, 47, 7), BR.g, half(BR.k), sw=4.5)
s = charm(3, ST.c, (ST.c, ST.d))
s.shape(
    "M58 24C34 20 16 34 16 52C16 72 36 86 60 78C46 74 40 64 40 52C40 38 48 28 58 24Z",
    ST.a,
    p("M16 56Q40 90 62 76L50 90H10Z", ST.b),
    ln("M24 50Q25 40 33 34", W, 5),
)
s.shape(star(66, 50, 18, 8.5), ST.t, half(ST.u, 66), sw=5)
s = charm(4, CR.t, (CR.g, CR.k))
pair(
    s,
    "M48 52L34 24L8 18L12 44L26 54L16 66L26 80L48 66Z",
    CR.a,
    CR.b,
    ("M34 24L8 18L12 44L48 52Z", CR.h, "#3C8CE6"),
    ("M26 54L16 66L26 80L48 66V52Z", "#5FC4FA", CR.e),
)
s.shape(po("48,24 56,44 48,78 40,44"), CR.g, half(CR.k), p("M48 24L40 44H48Z", "#FFD9F0"), sw=4.5)
s = charm(5, DR.a, (DR.c, DR.d))
s.shape(star(48, 50, 35, 23, 10, -90), DR.a, half(DR.b))
s.shape(el(48, 50, 21), DR.c, half(DR.d), sw=4.5)
s.shape("M31 50Q48 34 65 50Q48 66 31 50Z", DR.g, half(DR.k, 53), sw=4.5)
s.add(p("M48 40L52 50L48 60L44 50Z", INK))
