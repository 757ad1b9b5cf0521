"""Common run upgrades."""
from abilities.drawing import *

picture = ability("ability_twin_arrows", "sky")
arrow(picture, 28, 6, 0, 70, size=1.04)
arrow(picture, 68, 6, 0, 70, size=1.04)

with ability("ability_pierce", "fire").group("rotate(45 48 48)") as picture:
    picture.add(line("M48 0V104", INK, 15), line("M48 0V104", "#FFF3C0", 5.5))
    picture.shape("M48 92L58 100V116L48 108L38 116V100Z", "#FFC531")
slime(picture, 32, 64, 0.84)
slime(picture, 61, 36, 0.84)
with picture.group("rotate(45 48 48)"):
    picture.shape("M48 -18L62 10L48 3L34 10Z", WHITE, half("#9DB2D6"))

picture = ability("ability_ricochet", "teal")
picture.shape(round_rect(4, 78, 88, 14, 4), "#8E9ECA", path("M28 76H32V96H28ZM60 76H64V96H60Z", INK, 0.6))
trail(picture, "M10 18L42 68", 5)
burst(picture, 43, 74, 16, 7, 7, "#FFE36B", WHITE)
arrow(picture, 88, 8, 35, 66)

picture = ability("ability_chain_hit", "violet")
slime(picture, 22, 72, 0.8)
slime(picture, 74, 72, 0.8, False, "#FF7A5C", "#C9404A")
trail(picture, "M14 40C22 8 58 4 70 28", 7, "#FFE36B")
picture.shape("M58 28L88 22L76 50Z", "#FFE36B")

picture = ability("ability_crit_chance", "fire")
picture.shape("M3 48Q48 -2 93 48Q48 98 3 48Z", WHITE, path("M0 0H96V44Q48 10 0 50Z", "#CFD8F0"))
picture.shape(ellipse(48, 48, 20), "#FF5A3C", path(ellipse(48, 54, 17), "#FF9A4A"))
picture.add(path(ellipse(48, 48, 9.5), INK), path(ellipse(41, 40, 5), WHITE))

picture = ability("ability_crit_damage", "blood")
picture.shape(
    star(44, 46, 44, 25, 8),
    "#FFC531",
    path(star(44, 46, 31, 18, 8), "#FF6B3E"),
    path(star(44, 46, 16, 9, 8), WHITE),
)
up_arrow(picture, 76, 70, 1.2)

picture = ability("ability_attack_power", "fire")
sword(picture, 44, 52, 1.02, 45)
up_arrow(picture, 76, 72, 1.05)

picture = ability("ability_attack_speed", "gold")
sword(picture, 42, 50, 0.98, 45)
for x in (54, 74):
    picture.shape(
        f"M{x} 56H{x+10}L{x+24} 73L{x+10} 90H{x}L{x+13} 73Z",
        "#7FF0DC" if x > 60 else "#35CDB8",
        low("#1FB5A0", 73),
        edge=4.5,
    )

picture = ability("ability_move_speed", "sky")
wing(picture, 36, 56, 0.86, 1, WHITE, "#BFD4F2", -8)
picture.shape(
    "M36 14H68V50Q90 54 92 74V86H32Q28 86 29 80Z",
    "#35B8A2",
    path("M54 10H72V52Q96 56 100 92H66Q56 62 54 10Z", "#1B7A7E"),
    low("#5B3A52", 76),
)
picture.shape(round_rect(30, 8, 44, 15, 6), "#FFC531", half("#E08A1B", 54))

picture = ability("ability_max_health", "rose")
heart(picture, 48, 50, 1.08)
plus(picture, 49, 46, 1)

picture = ability("ability_regeneration", "leaf")
picture.shape("M48 92C44 80 46 70 48 62C52 70 52 80 52 92Z", "#3E9B4A")
picture.shape(
    "M46 86C26 88 12 78 10 62C28 60 44 68 46 86Z",
    "#8BE85A",
    path("M10 62L46 86C30 92 14 82 10 62Z", "#4CB93F"),
)
picture.shape(
    "M52 86C72 88 86 78 88 62C70 60 54 68 52 86Z",
    "#6AD04A",
    path("M88 62L52 86C68 92 84 82 88 62Z", "#35983C"),
)
heart(picture, 48, 36, 0.82)

picture = ability("ability_life_leech", "blood")
picture.shape("M8 10H88L80 24L72 62L60 26H36L24 62L16 24Z", WHITE, half("#CFC6E2", 52))
picture.add(line("M12 24H84", INK, 4))
drop(picture, 48, 66, 1.02)

picture = ability("ability_bubble_shield", "ice")
picture.shape(
    ellipse(48, 48, 43),
    "#9BE4FF",
    path(ellipse(56, 58, 43), "#5FB8F2"),
    path(ellipse(42, 40, 30), "#D9F7FF", 0.6),
)
shield(picture, 48, 49, 0.6)
picture.add(line("M14 42Q17 25 30 15", WHITE, 6, 0.95), line("M80 66Q76 74 70 78", WHITE, 5, 0.7))

picture = ability("ability_iron_skin", "steel")
picture.shape(symmetric("M48 6L14 14V48Q16 76 48 92"), STEEL.light, half(STEEL.dark), line("M24 24V44", WHITE, 6))
picture.add(line("M14 40H82M48 8V40M30 40V76M66 40V76M22 66H74", INK, 4))
for x, y in ((38, 20), (58, 20), (22, 50), (40, 52), (56, 52), (74, 50)):
    picture.add(path(ellipse(x, y, 3.4), INK))

picture = ability("ability_dodge", "teal")
for x, face, face_dark, hair, hair_dark in (
    (26, "#2E9C94", "#23807C", "#2E9C94", "#23807C"),
    (40, "#6AD8C4", "#48B5A6", "#6AD8C4", "#48B5A6"),
    (58, "#FFDCB8", "#E8AE84", "#2F4289", "#1E2A5A"),
):
    picture.shape(ellipse(x, 48, 29, 32), face, half(face_dark, x + 8))
    picture.shape(f"M{x-29} 44C{x-30} 6 {x+30} 6 {x+29} 44Q{x} 34 {x-29} 44Z", hair, half(hair_dark, x + 8), edge=4.5)
picture.add(path(ellipse(49, 52, 4, 6), INK), path(ellipse(68, 52, 4, 6), INK))
picture.shape("M30 60Q58 70 86 60Q84 82 58 82Q33 80 30 60Z", "#FF5A4E", half("#C2344C", 64), edge=4.5)

picture = ability("ability_thorns", "gold")
picture.shape(star(48, 48, 46, 27, 10), "#C9743A", half("#8A4B2C"))
picture.shape(ellipse(48, 48, 23), "#4CC93F", half("#2C8A3A", 52))
picture.add(line("M35 46Q37 36 46 33", WHITE, 5, 0.9))

picture = ability("ability_burning", "gold")
flame(picture, 49, 50, 1.36)

picture = ability("ability_frost", "ice")
snow(picture, 48, 48, 1.06)

picture = ability("ability_poison", "violet")
drop(picture, 48, 50, 1.76, "#9BE84A", "#4E9E2E")
skull(picture, 48, 62, 0.46, WHITE, "#D6F0B8", INK)

picture = ability("ability_lightning_strike", "violet")
bolt(picture, 48, 48, 1.06)

picture = ability("ability_chain_lightning", "violet")
for x, y in ((24, 72), (72, 24)):
    with picture.group(f"rotate(45 {x} {y})"):
        picture.rope(round_rect(x - 12, y - 21, 24, 42, 12), "#C9D4EC" if x < 40 else "#A9B8DC", 7, 5, shine=WHITE)
bolt(picture, 48, 48, 0.92, 10)

picture = ability("ability_stunning_blow", "teal")
picture.shape("M24 46H70Q82 46 82 58V72Q82 90 62 90H38Q20 90 18 72V56Q18 46 24 46Z", "#FFCFA0", half("#E09A68", 60))
picture.add(line("M34 48V62M49 48V62M64 48V62", INK, 4))
picture.shape("M18 66H52Q60 66 60 73Q60 80 52 80H22Z", "#FFDDB8", edge=4.5)
for x, y, size in ((16, 26, 13), (48, 16, 15), (80, 26, 13)):
    picture.shape(star(x, y, size, size * 0.46), "#FFE36B", edge=4.5)

picture = ability("ability_orbiting_blades", "violet")
trail(picture, ellipse(48, 48, 34), 3.5, "#E8D6FF")
for turn in (0, 120, 240):
    with picture.group(f"rotate({turn} 48 48)"):
        picture.shape("M48 -4L60 12L55 32H41L36 12Z", "#EAF0FC", half("#A0B0D4"))
picture.shape(ellipse(48, 48, 13), "#FFC531", half("#E8951F"))

picture = ability("ability_fire_orbs", "ember")
trail(picture, "M48 14A34 34 0 1 1 47 14", 3.5, "#FFE08A")
for x, y in ((48, 15), (18, 66), (78, 66)):
    flame(picture, x, y, 0.56)
picture.shape(ellipse(48, 49, 9), "#FF7A3E", edge=4.5)

picture = ability("ability_exploding_kills", "ember")
burst(picture, 54, 34, 42, 24, 10, "#FFC531", "#FF7A3E")
picture.shape(
    ellipse(42, 58, 33),
    "#4A4E86",
    path(ellipse(52, 68, 34), "#2A2B5A"),
    line("M20 54Q22 42 32 36", WHITE, 6, 0.95),
)
with picture.group("rotate(38 60 34)"):
    picture.shape(round_rect(51, 22, 20, 13, 3), "#8E9ECA", edge=4.5)
trail(picture, "M68 28Q74 16 84 18", 4, "#E9C48A", 8)
spark(picture, 86, 15, 10, "#FFE36B")

picture = ability("ability_falling_star", "night")
picture.shape("M92 4L62 62L30 36Z", "#FFE98A", half("#FFB52E", 66))
picture.shape("M74 2L50 44L28 30Z", "#FFF6C8", edge=0)
picture.shape(star(38, 58, 36, 18, 5, -70), "#FFD24A", half("#F09A1E", 40), line("M26 54L32 46", WHITE, 5, 0.9))

picture = ability("ability_mana_spring", "gold")
drop(picture, 48, 48, 1.66, "#4FB4FF", "#1D61C2")
up_arrow(picture, 50, 60, 0.82, WHITE, "#C9E6FF")

picture = ability("ability_quick_cooldown", "steel")
trail(picture, "M78 24A38 38 0 1 0 86 52", 7)
picture.shape("M90 8V34L66 28Z", WHITE, edge=4.5)
picture.shape(ellipse(48, 50, 26), "#FFFDF0", half("#E0D8E8", 60), edge=4.5)
picture.add(line("M48 34V51L59 58", INK, 6.5))

picture = ability("ability_second_wind", "rose")
wing(picture, 30, 44, 0.66)
wing(picture, 66, 44, 0.66, -1, "#DCE8FA", "#A9C0E4")
heart(picture, 48, 54, 0.92)
bolt(picture, 49, 50, 0.42, 8, WHITE, "#FFE3E6")

picture = ability("ability_giant_growth", "leaf")
picture.shape(
    "M30 40Q8 44 6 66L10 78L22 76L26 60V92H44V80H52V92H70V60L74 76L86 78L90 66Q88 44 66 40Z",
    "#FFB267",
    half("#E0703C", 54),
    path("M20 72H76V84H20Z", "#7B6BE8"),
    path("M54 72H76V84H54Z", "#4A38B0"),
)
picture.shape(ellipse(48, 24, 20), "#FFC58A", half("#E98A4E", 54))
picture.add(
    path(ellipse(41, 24, 3, 4.5), INK),
    path(ellipse(55, 24, 3, 4.5), INK),
    line("M41 33Q48 38 55 33", INK, 3.5),
)
picture.shape("M36 8Q48 -10 60 8Q48 2 36 8Z", "#8A4B2C", edge=4.5)
up_arrow(picture, 10, 22, 0.78)
up_arrow(picture, 86, 22, 0.78)
