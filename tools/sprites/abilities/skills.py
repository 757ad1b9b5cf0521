"""Skills on buttons."""
from abilities.drawing import *

with ability("skill_quessa_piercing_shot", "fire").group("rotate(45 48 48)") as picture:
    # two rings round the shaft: the far halves, the arrow, the near halves
    for y, radius in ((34, 15), (58, 23)):
        trail(picture, f"M{48-radius} {y}A{radius} {radius*.42} 0 0 1 {48+radius} {y}", 6, "#FFC9A0")
    arrow(picture, 48, -14, 0, 104, "#FFF3C0", WHITE, "#FFC531", 1.12)
    for y, radius in ((34, 15), (58, 23)):
        trail(picture, f"M{48-radius} {y}A{radius} {radius*.42} 0 0 0 {48+radius} {y}", 6)

picture = ability("skill_quessa_arrow_rain", "violet")
picture.shape(ellipse(48, 78, 42, 14), "#FFE36B", path(ellipse(48, 78, 30, 8), "#8277FF"))
for x, y in ((20, 66), (48, 80), (76, 64)):
    arrow(picture, x, y, 180, 50)

picture = ability("skill_quessa_ricochet_disc", "gold")
trail(picture, "M4 22L36 80L64 38", 6)
burst(picture, 36, 80, 15, 7, 6, WHITE, "#FFF6C0")
picture.shape(star(66, 32, 30, 20, 9), "#4C9BFF", half("#2468CF", 68))
picture.shape(ellipse(66, 32, 10), WHITE, half("#C9D4EC", 68), edge=4.5)

picture = ability("skill_ironveil_hammer_spin", "sky")
for turn in (0, 180):
    with picture.group(f"rotate({turn} 48 48)"):
        picture.shape("M4 66C-6 30 18 0 56 0C68 0 76 4 82 9C50 4 18 22 16 60Z", WHITE, low("#C6E4FF", 34))
hammer(picture, 47, 49, 0.86, 45)

picture = ability("skill_ironveil_leap_slam", "gold")
picture.shape(
    "M2 90L14 70L22 78L28 58L40 72L48 60L56 72L68 58L74 78L82 70L94 90Z",
    "#FFC531",
    path("M16 92L30 72L40 82L48 72L56 82L66 72L80 92Z", "#FF7A3E"),
)
hammer(picture, 48, 33, 0.92, 180)

picture = ability("skill_ironveil_heal_banner", "gold")
picture.rope("M18 6V92", "#C9743A", 7, 5)
picture.shape("M21 10H88L76 37L88 64H21Z", "#4CC93F", low("#2C8A3A", 52))
plus(picture, 50, 37, 1.05)

picture = ability("skill_oluma_meteor", "ember")
picture.shape(
    "M93 3C78 36 80 50 74 68C68 90 44 98 24 86C4 74 4 46 22 36C38 28 56 28 93 3Z",
    "#FFB52E",
    path("M93 3C72 38 74 50 66 66C58 82 40 84 26 74C14 62 16 48 28 42C44 34 62 32 93 3Z", "#FFE98A"),
)
picture.shape(
    ellipse(38, 60, 20),
    "#9A5462",
    path(ellipse(33, 55, 16), "#C07A76"),
    path(ellipse(44, 69, 5), "#5B2E42"),
    path(ellipse(30, 56, 4), "#5B2E42"),
)

picture = ability("skill_oluma_time_bubble", "ice")
picture.shape(
    ellipse(48, 48, 43),
    "#BFEFFF",
    path(ellipse(58, 60, 44), "#7CC6F4"),
    path(ellipse(44, 42, 30), "#E8FBFF", 0.7),
)
picture.shape(
    "M30 24H66V32L53 48L66 64V72H30V64L43 48L30 32Z",
    "#FFF9EC",
    path("M36 34H60L48 47ZM48 54L62 70H34Z", "#FFB52E"),
    half("#E5CB9B", 70),
    edge=4.5,
)
picture.add(line("M28 21H68M28 75H68", INK, 11), line("M28 21H68M28 75H68", "#C9743A", 4))
picture.add(line("M15 40Q18 24 30 15", WHITE, 6, 0.95))

picture = ability("skill_oluma_storm", "night")
for x, y, size, turn in ((24, 70, 0.5, 8), (72, 70, 0.5, -4), (48, 76, 0.6, 4)):
    bolt(picture, x, y, size, turn)
picture.shape(
    "M18 58C4 58 0 38 14 34C12 18 30 10 40 18C48 4 74 6 76 24C92 24 96 50 80 58Z",
    "#8E9AE8",
    path("M0 48Q48 60 96 40V70H0Z", "#5560B8"),
    line("M22 34Q24 26 32 25", WHITE, 5, 0.9),
)

picture = ability("skill_tavor_wall_rush", "rose")
picture.shape(round_rect(2, 4, 13, 88, 3), "#B4BCD4", path("M0 34H20V38H0ZM0 64H20V68H0Z", INK, 0.5), edge=4.5)
picture.shape(round_rect(81, 4, 13, 88, 3), "#858EB0", path("M80 24H100V28H80ZM80 54H100V58H80Z", INK, 0.5), edge=4.5)
trail(picture, "M22 88L72 68L24 44L56 26", 7, "#FFE36B")
knife(picture, 58, 26, 0.72, 62)

picture = ability("skill_tavor_blade_orbit", "rose")
trail(picture, ellipse(48, 48, 34), 4, "#E8D6FF")
for turn in (0, 120, 240):
    knife(picture, *around(48, 48, 34, turn - 90), 0.68, turn + 90)
picture.shape(ellipse(48, 48, 9), "#FFC531", half("#E8951F"), edge=4.5)

picture = ability("skill_tavor_whirlwind", "teal")
picture.shape(
    "M8 14Q48 -4 88 14Q86 28 78 34Q76 46 68 52Q66 62 58 68Q56 84 40 93Q44 80 36 70Q26 62 26 52Q16 46 18 34Q8 26 8 14Z",
    "#D9FFF2",
    half("#7FDCC6", 60),
    line("M16 30Q48 42 80 26M24 50Q48 58 70 46M32 68Q46 72 58 64", "#2FA89A", 5),
)
picture.add(line("M14 16Q48 30 82 16", INK, 4))
knife(picture, 12, 66, 0.8, -28)
knife(picture, 84, 70, 0.8, 34)

picture = ability("command_quessa_roll", "leaf")
trail(picture, "M16 70A36 36 0 1 1 78 66", 13, WHITE, 10)
picture.shape("M62 58H94L79 86Z", WHITE)
picture.shape(
    "M34 66C28 46 42 34 64 34C64 54 54 68 34 66Z",
    "#4CC93F",
    path("M64 34L34 66C54 70 66 54 64 34Z", "#2C8A3A"),
    edge=4.5,
)
picture.add(line("M38 62L54 44", INK, 3.5))

picture = ability("command_quessa_arrow_fan", "teal")
for turn, x, y in ((-34, 12, 22), (34, 84, 22), (0, 48, 5)):
    arrow(picture, x, y, turn, 66)

picture = ability("command_ironveil_shield_charge", "sky")
trail(picture, "M4 26H30M2 48H26M8 70H32", 6)
shield(picture, 58, 48, 0.98)

picture = ability("command_ironveil_stomp", "gold")
picture.shape("M2 92L10 74L20 80L26 70L70 70L76 80L86 74L94 92Z", "#FFC531", path("M14 94L24 80H72L82 94Z", "#FF7A3E"))
picture.shape(
    "M30 4H62V36L86 56V74H24V52Z",
    STEEL.light,
    path("M48 0H64V36L94 58V80H52Z", STEEL.dark),
    path("M20 66H94V80H20Z", "#5E6E9E"),
    line("M37 12V30", WHITE, 5),
)
picture.add(line("M29 38L62 36M26 54L74 50", INK, 4))

picture = ability("command_oluma_blink", "violet")
picture.shape(
    ellipse(26, 58, 20, 32),
    "#7B3FE0",
    path(ellipse(26, 58, 13, 22), "#C79BFF"),
    path(ellipse(26, 58, 6, 12), WHITE),
)
trail(picture, "M40 44Q54 34 62 32", 5)
picture.shape(star(72, 28, 24, 11.5, 5, -78), "#FFD24A", half("#F09A1E", 74))
picture.add(path(ellipse(67, 27, 2.6, 3.6), INK), path(ellipse(77, 25, 2.6, 3.6), INK))
spark(picture, 60, 74, 10)
spark(picture, 84, 64, 7)

picture = ability("command_oluma_frost_ring", "ice")
for turn in range(0, 360, 45):
    colour = "#6CC6F8" if 90 <= turn <= 225 else CRYSTAL.light
    with picture.group(f"rotate({turn} 48 48)"):
        picture.shape("M48 -2L57 14L52 30H44L39 14Z", colour, half(CRYSTAL.dark), edge=4.5)
snow(picture, 48, 48, 0.46, WHITE, 9)

picture = ability("command_tavor_dash_cut", "rose")
picture.shape(
    "M4 66C30 66 70 48 92 6C94 46 64 90 4 84C24 80 30 76 34 72C22 72 12 70 4 66Z",
    WHITE,
    path("M92 6C84 50 50 78 4 84L100 100V6Z", "#FFB9C4"),
)
knife(picture, 38, 36, 0.8, 58)

picture = ability("command_tavor_boomerang", "gold")
trail(picture, "M92 50C92 76 74 92 46 92", 5.5)
picture.shape(
    "M8 78C-2 32 32 -2 78 8C92 12 90 32 76 34C54 36 38 52 34 74C32 90 12 92 8 78Z",
    "#EAF0FC",
    path("M8 78C22 44 44 22 84 14L90 32L54 50L40 90H14Z", "#A0B0D4"),
    line("M15 52Q20 30 36 20", WHITE, 4.5),
)
picture.shape(
    "M24 38Q34 22 48 16L56 34Q46 40 40 50Z",
    "#FF6B5E",
    path("M32 44Q40 30 52 24L60 34L42 56Z", "#C33A4C"),
    edge=4.5,
)
