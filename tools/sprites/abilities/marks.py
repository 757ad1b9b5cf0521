"""Marks over heads: read at 32 pixels."""
from abilities.drawing import *

picture = ability("mark_attack_up", "fire")
sword(picture, 36, 48, 0.86, 0, "#FFB08A", "#F0653F")
up_arrow(picture, 72, 56, 1.35)

picture = ability("mark_defense_up", "sky")
shield(picture, 42, 46, 0.96, "#E7EDF9", "#A0B0D4")
up_arrow(picture, 76, 66, 1.2)

picture = ability("mark_speed_up", "teal")
for x in (0, 38):
    picture.shape(
        f"M{6+x} 12H{26+x}L{52+x} 48L{26+x} 84H{6+x}L{30+x} 48Z",
        "#7FF0DC" if x else "#35CDB8",
        low("#1FB5A0" if x else "#1B8F8A", 48),
        edge=6,
    )

picture = ability("mark_regeneration", "sky")
picture.shape(
    "M34 6H62V34H90V62H62V90H34V62H6V34H34Z",
    "#7BE84A",
    half("#3FB43A", 56),
    line("M43 15V40H16", WHITE, 5, 0.7),
    edge=6,
)

picture = ability("mark_invincible", "violet")
picture.shape(star(48, 52, 46, 24), "#FFE36B", half("#F0A027"), line("M34 42L43 24", WHITE, 6), edge=6)

picture = ability("mark_burning", "gold")
flame(picture, 49, 50, 1.36, "#FF5A2E", WHITE, "#FFC531")

picture = ability("mark_frozen", "ice")
picture.shape(
    "M10 26L48 8L86 26V70L48 90L10 70Z",
    "#9BE8FF",
    path("M48 46L86 26V70L48 94Z", "#3C9CE6"),
    path("M10 26L48 8L86 26L48 46Z", "#E8FCFF"),
    edge=6,
)
picture.add(line("M48 48V86M12 28L48 46L84 28", WHITE, 4), line("M22 46V60", WHITE, 6))

picture = ability("mark_poisoned", "violet")
skull(picture, 48, 48, 1.04, "#B7F268", "#5FB83A", "#FFF6BE")

picture = ability("mark_stunned", "gold")
trail(picture, "M54 54C54 44 40 46 41 57C42 70 66 70 68 52C70 30 38 24 28 44C16 70 42 90 64 84", 7.5, "#FFE36B", 10)
picture.shape(star(76, 22, 18, 8.5), WHITE)

picture = ability("mark_slowed", "steel")
picture.shape(
    "M4 88Q4 76 18 76H66Q72 66 70 52Q68 40 78 36Q92 34 92 50Q92 88 70 88Z",
    "#FFD08A",
    low("#E8A04A", 80),
    edge=6,
)
picture.add(line("M76 38L70 20M86 38L90 20", INK, 6))
picture.shape(ellipse(38, 50, 30), "#A884FF", half("#6B46CC", 46), edge=6)
picture.add(
    line("M42 52C42 44 32 46 32 53C32 64 52 62 53 49C53 34 30 32 24 48", INK, 5),
    path(ellipse(83, 50, 3.6, 5), INK),
)

picture = ability("mark_bleeding", "rose")
drop(picture, 34, 44, 1.4)
drop(picture, 74, 66, 0.86)

picture = ability("mark_hunted", "rose")
picture.add(line(ellipse(48, 48, 31), INK, 19), line(ellipse(48, 48, 31), "#FF5A64", 8))
trail(picture, "M48 4V26M48 70V92M4 48H26M70 48H92", 7, "#FF5A64", 11)
picture.add(line(ellipse(48, 48, 31), "#FF5A64", 8))
picture.shape(ellipse(48, 48, 11), WHITE)
