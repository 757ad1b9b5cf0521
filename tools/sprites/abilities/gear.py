"""Abilities of worn gear: the piece and its power."""
from abilities.drawing import *

picture = ability("gear_flaming_blade", "fire")
flame(picture, 64, 30, 1.3)
embed(picture, "blade_t3", 42, 54, 0.84)

picture = ability("gear_frost_hammer", "ice")
embed(picture, "hammer_t3", 42, 54, 0.88)
snow(picture, 74, 68, 0.46, WHITE, 9)

picture = ability("gear_thunder_bow", "gold")
embed(picture, "bow_t3", 52, 44, 0.92)
bolt(picture, 30, 66, 0.62, 12)

picture = ability("gear_echo_staff", "violet")
embed(picture, "staff_t3", 46, 48, 0.94)
picture.shape(ellipse(22, 26, 12), "#7FB2FF", half("#3C6FE0", 25), edge=4.5)
picture.shape(ellipse(74, 74, 12), "#7FB2FF", half("#3C6FE0", 77), edge=4.5)
picture.add(path(ellipse(18, 22, 3.4), WHITE), path(ellipse(70, 70, 3.4), WHITE))

picture = ability("gear_thorn_armor", "leaf")
embed(picture, "armor_t3", 48, 48, 0.98)
picture.rope("M16 76C40 78 66 60 82 30", "#5CCB3B", 6, 4.5)
for x, y, turn in ((28, 72, -20), (44, 68, 160), (58, 56, -42), (70, 48, 140), (80, 28, -60)):
    with at(picture, x, y, 1, turn):
        picture.shape("M-7 0L0 -17L7 0Z", "#B7F268", half("#3F9E3E", 0), edge=4)

picture = ability("gear_mirror_shield", "sky")
embed(picture, "shield_t3", 44, 50, 0.9)
burst(picture, 78, 24, 21, 10, 8, "#FFE36B", WHITE)

picture = ability("gear_mind_helmet", "pink")
embed(picture, "helmet_t3", 42, 56, 0.84)
picture.shape(ellipse(74, 26, 21), "#C77BFF", half("#8A3FD8", 80))
picture.add(line("M76 27C76 22 68 23 68 29C68 37 83 37 83 26C83 15 66 14 64 26", WHITE, 5))

picture = ability("gear_stone_gloves", "gold")
embed(picture, "gloves_t3", 54, 46, 0.86)
picture.shape(
    "M4 78L14 56L34 52L50 68L44 92H12Z",
    "#C99763",
    path("M34 52L50 68L44 92L28 94L32 70Z", "#8A5A3C"),
    path("M14 56L34 52L32 70L4 78Z", "#EBC79A"),
)

picture = ability("gear_wind_boots", "teal")
embed(picture, "boots_t3", 56, 44, 0.86)
trail(picture, "M2 62H26C38 62 38 48 28 48M6 76H44C58 76 58 92 46 92", 5.5)

picture = ability("gear_healing_greaves", "rose")
embed(picture, "lowarmor_t3", 44, 46, 0.88)
heart(picture, 72, 70, 0.54)
plus(picture, 72.5, 67, 0.44)

picture = ability("gear_mana_charm", "sky")
embed(picture, "charm_t3", 42, 48, 0.94)
drop(picture, 76, 72, 0.84, "#4FB4FF", "#1D61C2")

picture = ability("gear_full_quiver", "steel")
embed(picture, "quiver_t3", 44, 50, 0.94)
plus(picture, 78, 76, 0.95, "#7BE84A")
