"""Skills on buttons."""
from abilities.drawing import *

s = pic("skill_quessa_piercing_shot", "fire")
s.g("rotate(45 48 48)")
for y, r in ((34, 15), (58, 23)):
    trail(s, f"M{48-r} {y}A{r} {r*.42} 0 0 1 {48+r} {y}", 6, "#FFC9A0")
arrow(s, 48, -14, 0, 104, "#FFF3C0", W, "#FFC531", 1.12)
for y, r in ((34, 15), (58, 23)):
    trail(s, f"M{48-r} {y}A{r} {r*.42} 0 0 0 {48+r} {y}", 6)
s.end()
s = pic("skill_quessa_arrow_rain", "violet")
s.shape(el(48, 78, 42, 14), "#FFE36B", p(el(48, 78, 30, 8), "#8277FF"), sw=5)
for x, y in ((20, 66), (48, 80), (76, 64)):
    arrow(s, x, y, 180, 50)
s = pic("skill_quessa_ricochet_disc", "gold")
trail(s, "M4 22L36 80L64 38", 6)
burst(s, 36, 80, 15, 7, 6, W, "#FFF6C0")
s.shape(star(66, 32, 30, 20, 9), "#4C9BFF", half("#2468CF", 68))
s.shape(el(66, 32, 10), W, half("#C9D4EC", 68), sw=4.5)
s = pic("skill_ironveil_hammer_spin", "sky")
for a in (0, 180):
    s.g(f"rotate({a} 48 48)").shape(
        "M4 66C-6 30 18 0 56 0C68 0 76 4 82 9C50 4 18 22 16 60Z", W, low("#C6E4FF", 34)
    ).end()
hammer(s, 47, 49, 0.86, 45)
s = pic("skill_ironveil_leap_slam", "gold")
s.shape(
    "M2 90L14 70L22 78L28 58L40 72L48 60L56 72L68 58L74 78L82 70L94 90Z",
    "#FFC531",
    p("M16 92L30 72L40 82L48 72L56 82L66 72L80 92Z", "#FF7A3E"),
)
hammer(s, 48, 33, 0.92, 180)
s = pic("skill_ironveil_heal_banner", "gold")
s.rope("M18 6V92", "#C9743A", 7, 5)
s.shape("M21 10H88L76 37L88 64H21Z", "#4CC93F", low("#2C8A3A", 52))
plus(s, 50, 37, 1.05)
s = pic("skill_oluma_meteor", "ember")
s.shape(
    "M93 3C78 36 80 50 74 68C68 90 44 98 24 86C4 74 4 46 22 36C38 28 56 28 93 3Z",
    "#FFB52E",
    p("M93 3C72 38 74 50 66 66C58 82 40 84 26 74C14 62 16 48 28 42C44 34 62 32 93 3Z", "#FFE98A"),
)
s.shape(
    el(38, 60, 20),
    "#9A5462",
    p(el(33, 55, 16), "#C07A76"),
    p(el(44, 69, 5), "#5B2E42"),
    p(el(30, 56, 4), "#5B2E42"),
    sw=5,
)
s = pic("skill_oluma_time_bubble", "ice")
s.shape(el(48, 48, 43), "#BFEFFF", p(el(58, 60, 44), "#7CC6F4"), p(el(44, 42, 30), "#E8FBFF", 0.7))
s.shape(
    "M30 24H66V32L53 48L66 64V72H30V64L43 48L30 32Z",
    "#FFF9EC",
    p("M36 34H60L48 47ZM48 54L62 70H34Z", "#FFB52E"),
    half("#E5CB9B", 70),
    sw=4.5,
)
s.add(ln("M28 21H68M28 75H68", INK, 11), ln("M28 21H68M28 75H68", "#C9743A", 4))
s.add(ln("M15 40Q18 24 30 15", W, 6, 0.95))
s = pic("skill_oluma_storm", "night")
for x, y, k, r in ((24, 70, 0.5, 8), (72, 70, 0.5, -4), (48, 76, 0.6, 4)):
    bolt(s, x, y, k, r)
s.shape(
    "M18 58C4 58 0 38 14 34C12 18 30 10 40 18C48 4 74 6 76 24C92 24 96 50 80 58Z",
    "#8E9AE8",
    p("M0 48Q48 60 96 40V70H0Z", "#5560B8"),
    ln("M22 34Q24 26 32 25", W, 5, 0.9),
)
s = pic("skill_tavor_wall_rush", "rose")
s.shape(rr(2, 4, 13, 88, 3), "#B4BCD4", p("M0 34H20V38H0ZM0 64H20V68H0Z", INK, 0.5), sw=4.5)
s.shape(rr(81, 4, 13, 88, 3), "#858EB0", p("M80 24H100V28H80ZM80 54H100V58H80Z", INK, 0.5), sw=4.5)
trail(s, "M22 88L72 68L24 44L56 26", 7, "#FFE36B")
knife(s, 58, 26, 0.72, 62)
s = pic("skill_tavor_blade_orbit", "rose")
trail(s, el(48, 48, 34), 4, "#E8D6FF")
for a in (0, 120, 240):
    knife(s, 48 + 34 * math.sin(math.radians(a)), 48 - 34 * math.cos(math.radians(a)), 0.68, a + 90)
s.shape(el(48, 48, 9), "#FFC531", half("#E8951F"), sw=4.5)
s = pic("skill_tavor_whirlwind", "teal")
s.shape(
    "M8 14Q48 -4 88 14Q86 28 78 34Q76 46 68 52Q66 62 58 68Q56 84 40 93Q44 80 36 70Q26 62 26 52Q16 46 18 34Q8 26 8 14Z",
    "#D9FFF2",
    half("#7FDCC6", 60),
    ln("M16 30Q48 42 80 26M24 50Q48 58 70 46M32 68Q46 72 58 64", "#2FA89A", 5),
)
s.add(ln("M14 16Q48 30 82 16", INK, 4))
knife(s, 12, 66, 0.8, -28)
knife(s, 84, 70, 0.8, 34)

s = pic("command_quessa_roll", "leaf")
trail(s, "M16 70A36 36 0 1 1 78 66", 13, W, 10)
s.shape("M62 58H94L79 86Z", W, sw=5)
s.shape(
    "M34 66C28 46 42 34 64 34C64 54 54 68 34 66Z", "#4CC93F", p("M64 34L34 66C54 70 66 54 64 34Z", "#2C8A3A"), sw=4.5
)
s.add(ln("M38 62L54 44", INK, 3.5))
s = pic("command_quessa_arrow_fan", "teal")
for a, x, y in ((-34, 12, 22), (34, 84, 22), (0, 48, 5)):
    arrow(s, x, y, a, 66)
s = pic("command_ironveil_shield_charge", "sky")
trail(s, "M4 26H30M2 48H26M8 70H32", 6)
shieldp(s, 58, 48, 0.98)
s = pic("command_ironveil_stomp", "gold")
s.shape("M2 92L10 74L20 80L26 70L70 70L76 80L86 74L94 92Z", "#FFC531", p("M14 94L24 80H72L82 94Z", "#FF7A3E"))
s.shape(
    "M30 4H62V36L86 56V74H24V52Z",
    ST.a,
    p("M48 0H64V36L94 58V80H52Z", ST.b),
    p("M20 66H94V80H20Z", "#5E6E9E"),
    ln("M37 12V30", W, 5),
)
s.add(ln("M29 38L62 36M26 54L74 50", INK, 4))
s = pic("command_oluma_blink", "violet")
s.shape(el(26, 58, 20, 32), "#7B3FE0", p(el(26, 58, 13, 22), "#C79BFF"), p(el(26, 58, 6, 12), W))
trail(s, "M40 44Q54 34 62 32", 5)
s.shape(star(72, 28, 24, 11.5, 5, -78), "#FFD24A", half("#F09A1E", 74))
s.add(p(el(67, 27, 2.6, 3.6), INK), p(el(77, 25, 2.6, 3.6), INK))
spark(s, 60, 74, 10)
spark(s, 84, 64, 7)
s = pic("command_oluma_frost_ring", "ice")
for i in range(8):
    a = i * 45
    s.g(f"rotate({a} 48 48)").shape(
        "M48 -2L57 14L52 30H44L39 14Z", CR.a if i in (0, 1, 7, 6) else "#6CC6F8", half(CR.b), sw=4.5
    ).end()
snow(s, 48, 48, 0.46, W, 9)
s = pic("command_tavor_dash_cut", "rose")
s.shape(
    "M4 66C30 66 70 48 92 6C94 46 64 90 4 84C24 80 30 76 34 72C22 72 12 70 4 66Z",
    W,
    p("M92 6C84 50 50 78 4 84L100 100V6Z", "#FFB9C4"),
)
knife(s, 38, 36, 0.8, 58)
s = pic("command_tavor_boomerang", "gold")
trail(s, "M92 50C92 76 74 92 46 92", 5.5)
s.shape(
    "M8 78C-2 32 32 -2 78 8C92 12 90 32 76 34C54 36 38 52 34 74C32 90 12 92 8 78Z",
    "#EAF0FC",
    p("M8 78C22 44 44 22 84 14L90 32L54 50L40 90H14Z", "#A0B0D4"),
    ln("M15 52Q20 30 36 20", W, 4.5),
)
s.shape("M24 38Q34 22 48 16L56 34Q46 40 40 50Z", "#FF6B5E", p("M32 44Q40 30 52 24L60 34L42 56Z", "#C33A4C"), sw=4.5)
