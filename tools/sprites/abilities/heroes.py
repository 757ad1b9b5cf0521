"""Upgrades of one hero."""
from abilities.drawing import *

s = pic("ability_quessa_split_arrow", "teal")
trail(s, "M48 92V56M48 60Q46 40 20 26M48 60Q50 40 76 26M48 60V24", 5, "#F2D59A", 9)
for x, y, r in ((10, 14, -48), (86, 14, 48), (48, 2, 0)):
    at(s, x, y, 1, r)
    s.shape("M0 0L13 24L0 18L-13 24Z", "#EAF0FC", half("#9DB2D6", 0))
    s.end()
s.shape("M48 74L58 82V96L48 88L38 96V82Z", "#FF6B5E", half("#C33A4C"))
s = pic("ability_quessa_homing_arrow", "teal")
s.shape(el(68, 30, 26), "#FF5A64", half("#C2344C", 74))
s.add(p(el(68, 30, 17), W), p(el(68, 30, 9), "#FF5A64"))
trail(s, "M8 58C14 96 60 92 48 62C44 52 52 44 60 38", 5, "#F2D59A", 9)
s.shape("M70 28L64 54L56 44L44 40Z", "#EAF0FC", p("M70 28L64 54L56 44Z", "#9DB2D6"))
s.shape("M8 44L18 54V68L8 62L-2 68V54Z", "#35CDB8", sw=4.5)
s = pic("ability_quessa_explosive_tip", "teal")
burst(s, 60, 36, 38, 22, 10, "#FFC531", "#FF6B3E")
arrow(s, 84, 12, 45, 96, "#F2D59A", W, "#FF6B5E", 1.02)
s = pic("ability_quessa_hawk", "teal")
s.shape(
    "M14 92C4 60 8 22 44 10C66 4 84 16 86 34L90 38C96 50 90 62 82 68C80 58 72 56 64 58C66 74 62 84 60 92Z",
    "#C9804A",
    p("M44 10C66 4 84 16 86 34L60 48C50 40 40 42 34 52C40 64 54 68 64 62V100H30C10 70 20 30 44 10Z", "#FFF6E8"),
    p("M34 100Q60 84 64 58H90V100Z", "#E5CFC0"),
    p("M0 100Q34 84 26 50L0 40Z", "#8A4B2C"),
)
s.shape("M70 34Q88 30 92 44Q95 58 84 70Q82 58 68 56Q64 44 70 34Z", "#FFC531", low("#E08A1B", 50))
s.add(p(el(55, 38, 8), INK), p(el(55, 38, 5), "#FFE36B"), p(el(56, 38, 2.6), INK), ln("M42 26L66 32", INK, 5.5))
s = pic("ability_quessa_root_snare", "teal")
slime(s, 48, 36, 1.62, False, "#FF8A5C", "#CF4A42")
for d in ("M20 92C6 78 12 62 32 58C52 56 68 64 86 52", "M76 92C90 80 84 70 66 71C48 73 32 82 12 72"):
    s.rope(d, "#5CCB3B", 6, 4.5, hi="#B7F268")
s.shape("M84 52C80 40 86 30 96 26C100 38 96 48 84 52Z", "#8BE85A", half("#3FA83A", 87), sw=4.5)
s.shape("M14 72C2 70 -4 60 -2 50C10 52 16 60 14 72Z", "#8BE85A", half("#46AE42", 9), sw=4.5)
s = pic("ability_quessa_full_draw", "teal")
s.g("rotate(45 48 48)")
s.add(ln("M4 36L48 78L92 36", INK, 9), ln("M4 36L48 78L92 36", "#FFF6E3", 3.5))
s.rope("M4 36Q14 10 48 10Q82 10 92 36", "#C9743A", 9, 5, hi="#F0AC69")
s.end()
arrow(s, 90, 6, 45, 84, "#FFF3C0", "#FFE36B", "#FF6B5E", 1, "#FFA51E")

s = pic("ability_ironveil_rock_spikes", "sky")
for d, x in (("M4 88L16 40L36 88Z", 18), ("M60 88L80 40L92 88Z", 80), ("M24 88L48 6L72 88Z", 48)):
    s.shape(d, "#D6A068", half("#9A6640", x))
s.shape("M2 92L12 78L24 86L34 76L48 86L62 76L72 86L84 78L94 92Z", "#7F4E33", sw=5)
s.add(ln("M44 28L38 50M50 44L56 62", INK, 3.5))
s = pic("ability_ironveil_shield_wall", "sky")
shieldp(s, 22, 46, 0.66, c="#7FB6FF", d="#3C78E0")
shieldp(s, 74, 46, 0.66, c="#3C78E0", d="#1D4BB0")
shieldp(s, 48, 52, 0.9)
s = pic("ability_ironveil_shield_throw", "sky")
trail(s, "M6 26Q28 22 44 30M2 48H30M8 72Q26 74 40 68", 5.5)
s.g("rotate(-24 60 48)")
s.shape(el(60, 48, 32, 25), "#FFC531", p(el(60, 60, 36, 22), "#E08A1B"))
s.shape(el(60, 46, 21, 15), "#4C9BFF", half("#2468CF", 64), sw=4.5)
s.shape(el(60, 44, 8, 6), "#FFE36B", sw=4)
s.end()
s = pic("ability_ironveil_falling_anvil", "sky")
trail(s, "M24 4V24M48 2V20M72 4V24", 5)
s.shape(
    "M2 42H22V34H90V46Q86 60 66 62V70L80 92H24L36 70V62Q8 62 2 42Z",
    "#9DAAD0",
    p("M52 30H100V96H56Q60 62 52 30Z", "#65739F"),
    p("M20 30H92V41H20Z", "#E3E9F7"),
)
s = pic("ability_ironveil_rally_horn", "sky")
s.shape(
    "M8 70C4 82 14 92 28 88C58 82 80 66 88 40C92 26 84 10 70 10C58 10 50 20 52 32C54 48 34 62 8 70Z",
    "#FFF3DA",
    p("M8 70C40 66 62 50 66 24L96 20L90 100H0Z", "#D9B98C"),
    ln("M58 26Q60 18 68 17", W, 4),
)
s.shape(el(72, 26, 19, 17), "#FFC531", half("#E08A1B", 76))
s.shape(el(73, 26, 10, 9), "#5B3233", sw=4)
s.add(ln("M36 60L46 82M22 66L28 88", INK, 11), ln("M36 60L46 82M22 66L28 88", "#FF5A64", 4.5))
s = pic("ability_ironveil_reflecting_guard", "sky")
shieldp(s, 34, 56, 0.82)
arrow(s, 94, 2, 42, 44, k=0.96)
burst(s, 60, 42, 15, 7, 8, "#FFE36B", W, sw=4.5)

s = pic("ability_oluma_twin_orbs", "violet")
for x, y, a, b in ((62, 30, "#FF95D2", "#D9489E"), (44, 70, "#7FE3FF", "#2E86E0")):
    s.shape(
        f"M{x-50} {y+8}Q{x-30} {y-18} {x} {y-17}A17 17 0 0 1 {x} {y+17}Q{x-24} {y+18} {x-50} {y+8}Z",
        a,
        low(b, y + 4),
        p(el(x + 1, y, 10.5), W),
    )
s = pic("ability_oluma_frozen_moon", "violet")
s.shape(
    "M58 4C26 4 6 26 6 50C6 76 28 94 52 92C66 90 76 84 82 74C58 80 38 66 38 44C38 26 46 12 58 4Z",
    CR.a,
    p("M6 54C14 80 50 92 82 74L70 100H0Z", CR.b),
    p("M58 4C30 10 16 28 14 48L38 44C38 26 46 12 58 4Z", CR.h, 0.8),
)
snow(s, 70, 38, 0.52, W, 9)
s = pic("ability_oluma_crystal_totem", "violet")
s.shape("M22 92L30 66H66L74 92Z", "#8FA0C8", half("#5F6FA0"))
s.shape("M26 8L48 16L70 8L74 36L64 70H32L22 36Z", "#9A76FF", half("#5F3FCB"), p("M26 8L48 16V30L22 36Z", "#C9B5FF"))
s.shape(el(37, 40, 8), "#FFE36B", sw=4)
s.shape(el(59, 40, 8), "#FFE36B", sw=4)
s.add(p(el(37, 40, 3), INK), p(el(59, 40, 3), INK))
s.shape("M48 46L54 54L48 61L42 54Z", "#FF95D2", sw=4)
spark(s, 10, 24, 8)
spark(s, 87, 56, 8)
s = pic("ability_oluma_spell_echo", "violet")
s.shape(
    "M48 52C38 42 20 42 6 46V88C20 84 38 84 48 92C58 84 76 84 90 88V46C76 42 58 42 48 52Z", "#FFF9EC", half("#E8D6B4")
)
s.add(ln("M48 54V90M17 56Q28 54 38 59M17 68Q28 66 38 71M79 56Q68 54 58 59M79 68Q68 66 58 71", INK, 3.8))
s.shape(star(64, 26, 17, 8), "#C9A2FF", sw=4.5)
s.shape(star(40, 24, 23, 11), "#FFD24A", half("#F09A1E", 42))
s = pic("ability_oluma_gravity_well", "violet")
s.g("rotate(-24 48 48)")
s.shape(el(48, 48, 44, 22), "#FF95D2", low("#A05BFF", 50))
s.shape(el(48, 48, 33, 14), "#FFE3F2", low("#D9B8FF", 50), sw=0)
s.shape(el(48, 46, 24), "#2A1B55", p(el(42, 38, 18), "#4A2F8E"), sw=5)
s.add(ln("M58 46C58 36 40 36 40 47C40 55 52 55 51 47", "#C79BFF", 4.5))
s.shape("M6 54Q48 82 90 54Q84 70 48 70Q12 70 6 54Z", "#FF95D2", low("#C04FD0", 64), sw=4.5)
s.end()
spark(s, 18, 18, 9)
spark(s, 82, 74, 8)
s = pic("ability_oluma_star_familiar", "violet")
s.shape(star(48, 60, 38, 22), "#FFD24A", half("#F09A1E", 54))
s.add(
    p(el(39, 60, 4, 6), INK),
    p(el(57, 60, 4, 6), INK),
    ln("M44 70Q48 74 52 70", INK, 3.5),
    p(el(31, 68, 4.5, 3), "#FF7F8A"),
    p(el(65, 68, 4.5, 3), "#FF7F8A"),
)
s.shape("M16 42Q48 26 80 42Q66 50 48 48Q30 50 16 42Z", "#8F6BFF", half("#5F3FCB", 52))
s.shape("M30 38Q38 14 56 1L70 12L58 14L66 38Q48 30 30 38Z", "#8F6BFF", half("#5F3FCB", 52))
s.add(ln("M33 34Q48 28 63 34", "#FFC531", 5))


def masked(s, x, y, k=1, a="#FFDCB8", b="#E8AE84", h="#2F4289", hd="#1E2A5A", m="#FF5A4E", md="#C2344C", e=INK):
    at(s, x, y, k)
    s.shape("M-32 6C-32 -30 32 -30 32 6C32 28 18 36 0 36C-18 36 -32 28 -32 6Z", a, half(b, 8), sw=5 / k)
    s.shape(
        "M-34 2C-40 -16 -30 -34 -18 -38L-12 -30Q-4 -42 10 -44L10 -34Q26 -38 34 -24L28 -20Q36 -10 34 2L22 -10L12 0L2 -12L-8 0L-18 -12Z",
        h,
        half(hd, 10),
        sw=5 / k,
    )
    s.add(p(el(-12, 8, 4.5, 6.5), e), p(el(12, 8, 4.5, 6.5), e))
    s.shape("M-33 16Q0 26 33 16Q32 42 0 42Q-32 42 -33 16Z", m, half(md, 8), sw=4.5 / k)
    s.end()


s = pic("ability_tavor_shadow_clone", "gold")
masked(s, 64, 42, 0.86, "#6A5BB0", "#4A3E8C", "#3A3270", "#2A2358", "#7B5BE6", "#5238B8", "#FF5A64")
masked(s, 36, 54, 0.94)
s = pic("ability_tavor_bleeding_cut", "gold")
for x, y in ((0, 6), (24, 0), (48, 6)):
    s.shape(
        f"M{38+x} {2+y}Q{46+x} {44+y} {4+x} {74+y}Q{4+x} {34+y} {38+x} {2+y}Z",
        W,
        p(f"M{38+x} {2+y}Q{40+x} {44+y} {4+x} {74+y}L{60+x} {80+y}Z", "#FFB3BE"),
        sw=5,
    )
drop(s, 30, 84, 0.5)
drop(s, 58, 78, 0.6)
drop(s, 84, 76, 0.44)
s = pic("ability_tavor_poison_dagger", "gold")
knife(s, 46, 42, 1.14, 135, "#B7F268", "#5FB83A", "#8F5BE8", "#42325C")
drop(s, 78, 84, 0.4, "#9BE84A", "#4E9E2E")
drop(s, 56, 84, 0.5, "#9BE84A", "#4E9E2E")
s = pic("ability_tavor_smoke_bomb", "gold")
s.shape(
    "M20 88C2 88 -2 66 12 58C4 42 18 26 34 32C38 14 64 12 70 30C88 26 98 46 86 58C100 68 94 88 76 88Z",
    "#DCE0F0",
    p("M0 76Q48 88 96 62V100H0Z", "#A3AACB"),
    ln("M24 44Q26 38 33 38M50 28Q54 24 60 26", W, 5),
)
s.add(
    p("M30 52L46 60Q44 68 38 68Q30 66 30 52Z", INK),
    p("M70 52L54 60Q56 68 62 68Q70 66 70 52Z", INK),
    p(el(39, 62, 2.6), "#FF5A64"),
    p(el(61, 62, 2.6), "#FF5A64"),
)
s = pic("ability_tavor_knife_fan", "gold")
for a in (-44, 44, 0):
    knife(s, 48 + 46 * math.sin(math.radians(a)), 84 - 46 * math.cos(math.radians(a)), 1, a)
s.shape(el(48, 84, 11), "#FFC531", half("#E8951F"), sw=4.5)
s = pic("ability_tavor_backstab", "gold")
slime(s, 48, 66, 1.4)
burst(s, 48, 42, 17, 9, 8, "#FFE36B", W)
knife(s, 48, 26, 0.82, 180)
