"""Common run upgrades."""
from abilities.drawing import *

s = pic("ability_twin_arrows", "sky")
arrow(s, 28, 6, 0, 70, k=1.04)
arrow(s, 68, 6, 0, 70, k=1.04)
s = pic("ability_pierce", "fire")
s.g("rotate(45 48 48)")
s.add(ln("M48 0V104", INK, 15), ln("M48 0V104", "#FFF3C0", 5.5))
s.shape("M48 92L58 100V116L48 108L38 116V100Z", "#FFC531", sw=5)
s.end()
slime(s, 32, 64, 0.84)
slime(s, 61, 36, 0.84)
s.g("rotate(45 48 48)").shape("M48 -18L62 10L48 3L34 10Z", W, half("#9DB2D6")).end()
s = pic("ability_ricochet", "teal")
s.shape(rr(4, 78, 88, 14, 4), "#8E9ECA", p("M28 76H32V96H28ZM60 76H64V96H60Z", INK, 0.6))
trail(s, "M10 18L42 68", 5)
burst(s, 43, 74, 16, 7, 7, "#FFE36B", W)
arrow(s, 88, 8, 35, 66)
s = pic("ability_chain_hit", "violet")
slime(s, 22, 72, 0.8)
slime(s, 74, 72, 0.8, False, "#FF7A5C", "#C9404A")
trail(s, "M14 40C22 8 58 4 70 28", 7, "#FFE36B")
s.shape("M58 28L88 22L76 50Z", "#FFE36B", sw=5)
s = pic("ability_crit_chance", "fire")
s.shape("M3 48Q48 -2 93 48Q48 98 3 48Z", W, p("M0 0H96V44Q48 10 0 50Z", "#CFD8F0"))
s.shape(el(48, 48, 20), "#FF5A3C", p(el(48, 54, 17), "#FF9A4A"))
s.add(p(el(48, 48, 9.5), INK), p(el(41, 40, 5), W))
s = pic("ability_crit_damage", "blood")
s.shape(star(44, 46, 44, 25, 8), "#FFC531", p(star(44, 46, 31, 18, 8), "#FF6B3E"), p(star(44, 46, 16, 9, 8), W))
ups(s, 76, 70, 1.2)
s = pic("ability_attack_power", "fire")
sword(s, 44, 52, 1.02, 45)
ups(s, 76, 72, 1.05)
s = pic("ability_attack_speed", "gold")
sword(s, 42, 50, 0.98, 45)
for x in (54, 74):
    s.shape(
        f"M{x} 56H{x+10}L{x+24} 73L{x+10} 90H{x}L{x+13} 73Z",
        "#7FF0DC" if x > 60 else "#35CDB8",
        low("#1FB5A0", 73),
        sw=4.5,
    )
s = pic("ability_move_speed", "sky")
wing(s, 36, 56, 0.86, 1, W, "#BFD4F2", -8)
s.shape(
    "M36 14H68V50Q90 54 92 74V86H32Q28 86 29 80Z",
    "#35B8A2",
    p("M54 10H72V52Q96 56 100 92H66Q56 62 54 10Z", "#1B7A7E"),
    low("#5B3A52", 76),
)
s.shape(rr(30, 8, 44, 15, 6), "#FFC531", half("#E08A1B", 54))
s = pic("ability_max_health", "rose")
heart(s, 48, 50, 1.08)
plus(s, 49, 46, 1)
s = pic("ability_regeneration", "leaf")
s.shape("M48 92C44 80 46 70 48 62C52 70 52 80 52 92Z", "#3E9B4A")
s.shape("M46 86C26 88 12 78 10 62C28 60 44 68 46 86Z", "#8BE85A", p("M10 62L46 86C30 92 14 82 10 62Z", "#4CB93F"))
s.shape("M52 86C72 88 86 78 88 62C70 60 54 68 52 86Z", "#6AD04A", p("M88 62L52 86C68 92 84 82 88 62Z", "#35983C"))
heart(s, 48, 36, 0.82)
s = pic("ability_life_leech", "blood")
s.shape("M8 10H88L80 24L72 62L60 26H36L24 62L16 24Z", W, half("#CFC6E2", 52))
s.add(ln("M12 24H84", INK, 4))
drop(s, 48, 66, 1.02)
s = pic("ability_bubble_shield", "ice")
s.shape(el(48, 48, 43), "#9BE4FF", p(el(56, 58, 43), "#5FB8F2"), p(el(42, 40, 30), "#D9F7FF", 0.6))
shieldp(s, 48, 49, 0.6)
s.add(ln("M14 42Q17 25 30 15", W, 6, 0.95), ln("M80 66Q76 74 70 78", W, 5, 0.7))
s = pic("ability_iron_skin", "steel")
s.shape(sym("M48 6L14 14V48Q16 76 48 92"), ST.a, half(ST.b), ln("M24 24V44", W, 6))
s.add(ln("M14 40H82M48 8V40M30 40V76M66 40V76M22 66H74", INK, 4))
s.add(*[p(el(x, y, 3.4), INK) for x, y in ((38, 20), (58, 20), (22, 50), (40, 52), (56, 52), (74, 50))])
s = pic("ability_dodge", "teal")
for x, c, d in ((26, "#2E9C94", "#23807C"), (40, "#6AD8C4", "#48B5A6"), (58, "#FFDCB8", "#E8AE84")):
    s.shape(el(x, 48, 29, 32), c, half(d, x + 8))
    s.shape(
        f"M{x-29} 44C{x-30} 6 {x+30} 6 {x+29} 44Q{x} 34 {x-29} 44Z",
        c if x < 58 else "#2F4289",
        half(d if x < 58 else "#1E2A5A", x + 8),
        sw=4.5,
    )
s.add(p(el(49, 52, 4, 6), INK), p(el(68, 52, 4, 6), INK))
s.shape("M30 60Q58 70 86 60Q84 82 58 82Q33 80 30 60Z", "#FF5A4E", half("#C2344C", 64), sw=4.5)
s = pic("ability_thorns", "gold")
s.shape(star(48, 48, 46, 27, 10), "#C9743A", half("#8A4B2C"))
s.shape(el(48, 48, 23), "#4CC93F", half("#2C8A3A", 52))
s.add(ln("M35 46Q37 36 46 33", W, 5, 0.9))
s = pic("ability_burning", "gold")
flame(s, 49, 50, 1.36)
s = pic("ability_frost", "ice")
snow(s, 48, 48, 1.06)
s = pic("ability_poison", "violet")
drop(s, 48, 50, 1.76, "#9BE84A", "#4E9E2E")
skullp(s, 48, 62, 0.46, W, "#D6F0B8", INK)
s = pic("ability_lightning_strike", "violet")
bolt(s, 48, 48, 1.06)
s = pic("ability_chain_lightning", "violet")
for x, y in ((24, 72), (72, 24)):
    s.g(f"rotate(45 {x} {y})")
    s.rope(rr(x - 12, y - 21, 24, 42, 12), "#C9D4EC" if x < 40 else "#A9B8DC", 7, 5, hi=W)
    s.end()
bolt(s, 48, 48, 0.92, 10)
s = pic("ability_stunning_blow", "teal")
s.shape("M24 46H70Q82 46 82 58V72Q82 90 62 90H38Q20 90 18 72V56Q18 46 24 46Z", "#FFCFA0", half("#E09A68", 60))
s.add(ln("M34 48V62M49 48V62M64 48V62", INK, 4))
s.shape("M18 66H52Q60 66 60 73Q60 80 52 80H22Z", "#FFDDB8", sw=4.5)
for x, y, r in ((16, 26, 13), (48, 16, 15), (80, 26, 13)):
    s.shape(star(x, y, r, r * 0.46), "#FFE36B", sw=4.5)
s = pic("ability_orbiting_blades", "violet")
trail(s, el(48, 48, 34), 3.5, "#E8D6FF")
for a in (0, 120, 240):
    s.g(f"rotate({a} 48 48)").shape("M48 -4L60 12L55 32H41L36 12Z", "#EAF0FC", half("#A0B0D4")).end()
s.shape(el(48, 48, 13), "#FFC531", half("#E8951F"))
s = pic("ability_fire_orbs", "ember")
trail(s, "M48 14A34 34 0 1 1 47 14", 3.5, "#FFE08A")
[flame(s, x, y, 0.56) for x, y in ((48, 15), (18, 66), (78, 66))]
s.shape(el(48, 49, 9), "#FF7A3E", sw=4.5)
s = pic("ability_exploding_kills", "ember")
burst(s, 54, 34, 42, 24, 10, "#FFC531", "#FF7A3E")
s.shape(el(42, 58, 33), "#4A4E86", p(el(52, 68, 34), "#2A2B5A"), ln("M20 54Q22 42 32 36", W, 6, 0.95))
s.g("rotate(38 60 34)").shape(rr(51, 22, 20, 13, 3), "#8E9ECA", sw=4.5).end()
trail(s, "M68 28Q74 16 84 18", 4, "#E9C48A", 8)
spark(s, 86, 15, 10, "#FFE36B")
s = pic("ability_falling_star", "night")
s.shape("M92 4L62 62L30 36Z", "#FFE98A", half("#FFB52E", 66))
s.shape("M74 2L50 44L28 30Z", "#FFF6C8", sw=0)
s.shape(star(38, 58, 36, 18, 5, -70), "#FFD24A", half("#F09A1E", 40), ln("M26 54L32 46", W, 5, 0.9))
s = pic("ability_mana_spring", "gold")
drop(s, 48, 48, 1.66, "#4FB4FF", "#1D61C2")
ups(s, 50, 60, 0.82, W, "#C9E6FF")
s = pic("ability_quick_cooldown", "steel")
trail(s, "M78 24A38 38 0 1 0 86 52", 7)
s.shape("M90 8V34L66 28Z", W, sw=4.5)
s.shape(el(48, 50, 26), "#FFFDF0", half("#E0D8E8", 60), sw=4.5)
s.add(ln("M48 34V51L59 58", INK, 6.5))
s = pic("ability_second_wind", "rose")
wing(s, 30, 44, 0.66)
wing(s, 66, 44, 0.66, -1, "#DCE8FA", "#A9C0E4")
heart(s, 48, 54, 0.92)
bolt(s, 49, 50, 0.42, 8, W, "#FFE3E6")
s = pic("ability_giant_growth", "leaf")
s.shape(
    "M30 40Q8 44 6 66L10 78L22 76L26 60V92H44V80H52V92H70V60L74 76L86 78L90 66Q88 44 66 40Z",
    "#FFB267",
    half("#E0703C", 54),
    p("M20 72H76V84H20Z", "#7B6BE8"),
    p("M54 72H76V84H54Z", "#4A38B0"),
)
s.shape(el(48, 24, 20), "#FFC58A", half("#E98A4E", 54))
s.add(p(el(41, 24, 3, 4.5), INK), p(el(55, 24, 3, 4.5), INK), ln("M41 33Q48 38 55 33", INK, 3.5))
s.shape("M36 8Q48 -10 60 8Q48 2 36 8Z", "#8A4B2C", sw=4.5)
ups(s, 10, 22, 0.78)
ups(s, 86, 22, 0.78)
