"""Marks over heads: read at 32 pixels."""
from abilities.drawing import *

s = pic("mark_attack_up", "fire")
sword(s, 36, 48, 0.86, 0, "#FFB08A", "#F0653F")
ups(s, 72, 56, 1.35)
s = pic("mark_defense_up", "sky")
shieldp(s, 42, 46, 0.96, "#E7EDF9", "#A0B0D4")
ups(s, 76, 66, 1.2)
s = pic("mark_speed_up", "teal")
for x in (0, 38):
    s.shape(
        f"M{6+x} 12H{26+x}L{52+x} 48L{26+x} 84H{6+x}L{30+x} 48Z",
        "#7FF0DC" if x else "#35CDB8",
        low("#1FB5A0" if x else "#1B8F8A", 48),
        sw=6,
    )
s = pic("mark_regeneration", "sky")
s.shape("M34 6H62V34H90V62H62V90H34V62H6V34H34Z", "#7BE84A", half("#3FB43A", 56), ln("M43 15V40H16", W, 5, 0.7), sw=6)
s = pic("mark_invincible", "violet")
s.shape(star(48, 52, 46, 24), "#FFE36B", half("#F0A027"), ln("M34 42L43 24", W, 6), sw=6)
s = pic("mark_burning", "gold")
flame(s, 49, 50, 1.36, "#FF5A2E", W, "#FFC531")
s = pic("mark_frozen", "ice")
s.shape(
    "M10 26L48 8L86 26V70L48 90L10 70Z",
    "#9BE8FF",
    p("M48 46L86 26V70L48 94Z", "#3C9CE6"),
    p("M10 26L48 8L86 26L48 46Z", "#E8FCFF"),
    sw=6,
)
s.add(ln("M48 48V86M12 28L48 46L84 28", W, 4), ln("M22 46V60", W, 6))
s = pic("mark_poisoned", "violet")
skullp(s, 48, 48, 1.04, "#B7F268", "#5FB83A", "#FFF6BE")
s = pic("mark_stunned", "gold")
trail(s, "M54 54C54 44 40 46 41 57C42 70 66 70 68 52C70 30 38 24 28 44C16 70 42 90 64 84", 7.5, "#FFE36B", 10)
s.shape(star(76, 22, 18, 8.5), W, sw=5)
s = pic("mark_slowed", "steel")
s.shape("M4 88Q4 76 18 76H66Q72 66 70 52Q68 40 78 36Q92 34 92 50Q92 88 70 88Z", "#FFD08A", low("#E8A04A", 80), sw=6)
s.add(ln("M76 38L70 20M86 38L90 20", INK, 6))
s.shape(el(38, 50, 30), "#A884FF", half("#6B46CC", 46), sw=6)
s.add(ln("M42 52C42 44 32 46 32 53C32 64 52 62 53 49C53 34 30 32 24 48", INK, 5), p(el(83, 50, 3.6, 5), INK))
s = pic("mark_bleeding", "rose")
drop(s, 34, 44, 1.4)
drop(s, 74, 66, 0.86)
s = pic("mark_hunted", "rose")
s.add(ln(el(48, 48, 31), INK, 19), ln(el(48, 48, 31), "#FF5A64", 8))
trail(s, "M48 4V26M48 70V92M4 48H26M70 48H92", 7, "#FF5A64", 11)
s.add(ln(el(48, 48, 31), "#FF5A64", 8))
s.shape(el(48, 48, 11), W, sw=5)
