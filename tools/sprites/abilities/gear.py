"""Abilities of worn gear: the piece and its power."""
from abilities.drawing import *

s = pic("gear_flaming_blade", "fire"); flame(s, 64, 30, 1.3); embed(s, "blade_t3", 42, 54, .84)
s = pic("gear_frost_hammer", "ice"); embed(s, "hammer_t3", 42, 54, .88); snow(s, 74, 68, .46, W, 9)
s = pic("gear_thunder_bow", "gold"); embed(s, "bow_t3", 52, 44, .92); bolt(s, 30, 66, .62, 12)
s = pic("gear_echo_staff", "violet"); embed(s, "staff_t3", 46, 48, .94); s.shape(el(22, 26, 12), "#7FB2FF", half("#3C6FE0", 25), sw=4.5); s.shape(el(74, 74, 12), "#7FB2FF", half("#3C6FE0", 77), sw=4.5); s.add(p(el(18, 22, 3.4), W), p(el(70, 70, 3.4), W))
s = pic("gear_thorn_armor", "leaf"); embed(s, "armor_t3", 48, 48, .98); s.rope("M16 76C40 78 66 60 82 30", "#5CCB3B", 6, 4.5)
for x, y, r in ((28, 72, -20), (44, 68, 160), (58, 56, -42), (70, 48, 140), (80, 28, -60)): at(s, x, y, 1, r); s.shape("M-7 0L0 -17L7 0Z", "#B7F268", half("#3F9E3E", 0), sw=4); s.end()
s = pic("gear_mirror_shield", "sky"); embed(s, "shield_t3", 44, 50, .9); burst(s, 78, 24, 21, 10, 8, "#FFE36B", W)
s = pic("gear_mind_helmet", "pink"); embed(s, "helmet_t3", 42, 56, .84); s.shape(el(74, 26, 21), "#C77BFF", half("#8A3FD8", 80)); s.add(ln("M76 27C76 22 68 23 68 29C68 37 83 37 83 26C83 15 66 14 64 26", W, 5))
s = pic("gear_stone_gloves", "gold"); embed(s, "gloves_t3", 54, 46, .86); s.shape("M4 78L14 56L34 52L50 68L44 92H12Z", "#C99763", p("M34 52L50 68L44 92L28 94L32 70Z", "#8A5A3C"), p("M14 56L34 52L32 70L4 78Z", "#EBC79A"))
s = pic("gear_wind_boots", "teal"); embed(s, "boots_t3", 56, 44, .86); trail(s, "M2 62H26C38 62 38 48 28 48M6 76H44C58 76 58 92 46 92", 5.5)
s = pic("gear_healing_greaves", "rose"); embed(s, "lowarmor_t3", 44, 46, .88); heart(s, 72, 70, .54); plus(s, 72.5, 67, .44)
s = pic("gear_mana_charm", "sky"); embed(s, "charm_t3", 42, 48, .94); drop(s, 76, 72, .84, "#4FB4FF", "#1D61C2")
s = pic("gear_full_quiver", "steel"); embed(s, "quiver_t3", 44, 50, .94); plus(s, 78, 76, .95, "#7BE84A")
