"""Upgrades of one hero."""
from abilities.drawing import *

picture = ability("ability_quessa_split_arrow", "teal")
trail(picture, "M48 92V56M48 60Q46 40 20 26M48 60Q50 40 76 26M48 60V24", 5, "#F2D59A", 9)
for x, y, turn in ((10, 14, -48), (86, 14, 48), (48, 2, 0)):
    with at(picture, x, y, 1, turn):
        picture.shape("M0 0L13 24L0 18L-13 24Z", "#EAF0FC", half("#9DB2D6", 0))
picture.shape("M48 74L58 82V96L48 88L38 96V82Z", "#FF6B5E", half("#C33A4C"))

picture = ability("ability_quessa_homing_arrow", "teal")
picture.shape(ellipse(68, 30, 26), "#FF5A64", half("#C2344C", 74))
picture.add(path(ellipse(68, 30, 17), WHITE), path(ellipse(68, 30, 9), "#FF5A64"))
trail(picture, "M8 58C14 96 60 92 48 62C44 52 52 44 60 38", 5, "#F2D59A", 9)
picture.shape("M70 28L64 54L56 44L44 40Z", "#EAF0FC", path("M70 28L64 54L56 44Z", "#9DB2D6"))
picture.shape("M8 44L18 54V68L8 62L-2 68V54Z", "#35CDB8", edge=4.5)

picture = ability("ability_quessa_explosive_tip", "teal")
burst(picture, 60, 36, 38, 22, 10, "#FFC531", "#FF6B3E")
arrow(picture, 84, 12, 45, 96, "#F2D59A", WHITE, "#FF6B5E", 1.02)

picture = ability("ability_quessa_hawk", "teal")
picture.shape(
    "M14 92C4 60 8 22 44 10C66 4 84 16 86 34L90 38C96 50 90 62 82 68C80 58 72 56 64 58C66 74 62 84 60 92Z",
    "#C9804A",
    path("M44 10C66 4 84 16 86 34L60 48C50 40 40 42 34 52C40 64 54 68 64 62V100H30C10 70 20 30 44 10Z", "#FFF6E8"),
    path("M34 100Q60 84 64 58H90V100Z", "#E5CFC0"),
    path("M0 100Q34 84 26 50L0 40Z", "#8A4B2C"),
)
picture.shape("M70 34Q88 30 92 44Q95 58 84 70Q82 58 68 56Q64 44 70 34Z", "#FFC531", low("#E08A1B", 50))
picture.add(
    path(ellipse(55, 38, 8), INK),
    path(ellipse(55, 38, 5), "#FFE36B"),
    path(ellipse(56, 38, 2.6), INK),
    line("M42 26L66 32", INK, 5.5),
)

picture = ability("ability_quessa_root_snare", "teal")
slime(picture, 48, 36, 1.62, False, "#FF8A5C", "#CF4A42")
for root in ("M20 92C6 78 12 62 32 58C52 56 68 64 86 52", "M76 92C90 80 84 70 66 71C48 73 32 82 12 72"):
    picture.rope(root, "#5CCB3B", 6, 4.5, shine="#B7F268")
picture.shape("M84 52C80 40 86 30 96 26C100 38 96 48 84 52Z", "#8BE85A", half("#3FA83A", 87), edge=4.5)
picture.shape("M14 72C2 70 -4 60 -2 50C10 52 16 60 14 72Z", "#8BE85A", half("#46AE42", 9), edge=4.5)

with ability("ability_quessa_full_draw", "teal").group("rotate(45 48 48)") as picture:
    picture.add(line("M4 36L48 78L92 36", INK, 9), line("M4 36L48 78L92 36", "#FFF6E3", 3.5))
    picture.rope("M4 36Q14 10 48 10Q82 10 92 36", "#C9743A", 9, 5, shine="#F0AC69")
arrow(picture, 90, 6, 45, 84, "#FFF3C0", "#FFE36B", "#FF6B5E", 1, "#FFA51E")

picture = ability("ability_ironveil_rock_spikes", "sky")
for spike, x in (("M4 88L16 40L36 88Z", 18), ("M60 88L80 40L92 88Z", 80), ("M24 88L48 6L72 88Z", 48)):
    picture.shape(spike, "#D6A068", half("#9A6640", x))
picture.shape("M2 92L12 78L24 86L34 76L48 86L62 76L72 86L84 78L94 92Z", "#7F4E33")
picture.add(line("M44 28L38 50M50 44L56 62", INK, 3.5))

picture = ability("ability_ironveil_shield_wall", "sky")
shield(picture, 22, 46, 0.66, field="#7FB6FF", field_dark="#3C78E0")
shield(picture, 74, 46, 0.66, field="#3C78E0", field_dark="#1D4BB0")
shield(picture, 48, 52, 0.9)

picture = ability("ability_ironveil_shield_throw", "sky")
trail(picture, "M6 26Q28 22 44 30M2 48H30M8 72Q26 74 40 68", 5.5)
with picture.group("rotate(-24 60 48)"):
    picture.shape(ellipse(60, 48, 32, 25), "#FFC531", path(ellipse(60, 60, 36, 22), "#E08A1B"))
    picture.shape(ellipse(60, 46, 21, 15), "#4C9BFF", half("#2468CF", 64), edge=4.5)
    picture.shape(ellipse(60, 44, 8, 6), "#FFE36B", edge=4)

picture = ability("ability_ironveil_falling_anvil", "sky")
trail(picture, "M24 4V24M48 2V20M72 4V24", 5)
picture.shape(
    "M2 42H22V34H90V46Q86 60 66 62V70L80 92H24L36 70V62Q8 62 2 42Z",
    "#9DAAD0",
    path("M52 30H100V96H56Q60 62 52 30Z", "#65739F"),
    path("M20 30H92V41H20Z", "#E3E9F7"),
)

picture = ability("ability_ironveil_rally_horn", "sky")
picture.shape(
    "M8 70C4 82 14 92 28 88C58 82 80 66 88 40C92 26 84 10 70 10C58 10 50 20 52 32C54 48 34 62 8 70Z",
    "#FFF3DA",
    path("M8 70C40 66 62 50 66 24L96 20L90 100H0Z", "#D9B98C"),
    line("M58 26Q60 18 68 17", WHITE, 4),
)
picture.shape(ellipse(72, 26, 19, 17), "#FFC531", half("#E08A1B", 76))
picture.shape(ellipse(73, 26, 10, 9), "#5B3233", edge=4)
picture.add(line("M36 60L46 82M22 66L28 88", INK, 11), line("M36 60L46 82M22 66L28 88", "#FF5A64", 4.5))

picture = ability("ability_ironveil_reflecting_guard", "sky")
shield(picture, 34, 56, 0.82)
arrow(picture, 94, 2, 42, 44, size=0.96)
burst(picture, 60, 42, 15, 7, 8, "#FFE36B", WHITE, edge=4.5)

picture = ability("ability_oluma_twin_orbs", "violet")
for x, y, light, dark in ((62, 30, "#FF95D2", "#D9489E"), (44, 70, "#7FE3FF", "#2E86E0")):
    picture.shape(
        f"M{x-50} {y+8}Q{x-30} {y-18} {x} {y-17}A17 17 0 0 1 {x} {y+17}Q{x-24} {y+18} {x-50} {y+8}Z",
        light,
        low(dark, y + 4),
        path(ellipse(x + 1, y, 10.5), WHITE),
    )

picture = ability("ability_oluma_frozen_moon", "violet")
picture.shape(
    "M58 4C26 4 6 26 6 50C6 76 28 94 52 92C66 90 76 84 82 74C58 80 38 66 38 44C38 26 46 12 58 4Z",
    CRYSTAL.light,
    path("M6 54C14 80 50 92 82 74L70 100H0Z", CRYSTAL.dark),
    path("M58 4C30 10 16 28 14 48L38 44C38 26 46 12 58 4Z", CRYSTAL.shine, 0.8),
)
snow(picture, 70, 38, 0.52, WHITE, 9)

picture = ability("ability_oluma_crystal_totem", "violet")
picture.shape("M22 92L30 66H66L74 92Z", "#8FA0C8", half("#5F6FA0"))
picture.shape(
    "M26 8L48 16L70 8L74 36L64 70H32L22 36Z",
    "#9A76FF",
    half("#5F3FCB"),
    path("M26 8L48 16V30L22 36Z", "#C9B5FF"),
)
picture.shape(ellipse(37, 40, 8), "#FFE36B", edge=4)
picture.shape(ellipse(59, 40, 8), "#FFE36B", edge=4)
picture.add(path(ellipse(37, 40, 3), INK), path(ellipse(59, 40, 3), INK))
picture.shape("M48 46L54 54L48 61L42 54Z", "#FF95D2", edge=4)
spark(picture, 10, 24, 8)
spark(picture, 87, 56, 8)

picture = ability("ability_oluma_spell_echo", "violet")
picture.shape(
    "M48 52C38 42 20 42 6 46V88C20 84 38 84 48 92C58 84 76 84 90 88V46C76 42 58 42 48 52Z",
    "#FFF9EC",
    half("#E8D6B4"),
)
picture.add(line("M48 54V90M17 56Q28 54 38 59M17 68Q28 66 38 71M79 56Q68 54 58 59M79 68Q68 66 58 71", INK, 3.8))
picture.shape(star(64, 26, 17, 8), "#C9A2FF", edge=4.5)
picture.shape(star(40, 24, 23, 11), "#FFD24A", half("#F09A1E", 42))

with ability("ability_oluma_gravity_well", "violet").group("rotate(-24 48 48)") as picture:
    picture.shape(ellipse(48, 48, 44, 22), "#FF95D2", low("#A05BFF", 50))
    picture.shape(ellipse(48, 48, 33, 14), "#FFE3F2", low("#D9B8FF", 50), edge=0)
    picture.shape(ellipse(48, 46, 24), "#2A1B55", path(ellipse(42, 38, 18), "#4A2F8E"))
    picture.add(line("M58 46C58 36 40 36 40 47C40 55 52 55 51 47", "#C79BFF", 4.5))
    picture.shape("M6 54Q48 82 90 54Q84 70 48 70Q12 70 6 54Z", "#FF95D2", low("#C04FD0", 64), edge=4.5)
spark(picture, 18, 18, 9)
spark(picture, 82, 74, 8)

picture = ability("ability_oluma_star_familiar", "violet")
picture.shape(star(48, 60, 38, 22), "#FFD24A", half("#F09A1E", 54))
picture.add(
    path(ellipse(39, 60, 4, 6), INK),
    path(ellipse(57, 60, 4, 6), INK),
    line("M44 70Q48 74 52 70", INK, 3.5),
    path(ellipse(31, 68, 4.5, 3), "#FF7F8A"),
    path(ellipse(65, 68, 4.5, 3), "#FF7F8A"),
)
picture.shape("M16 42Q48 26 80 42Q66 50 48 48Q30 50 16 42Z", "#8F6BFF", half("#5F3FCB", 52))
picture.shape("M30 38Q38 14 56 1L70 12L58 14L66 38Q48 30 30 38Z", "#8F6BFF", half("#5F3FCB", 52))
picture.add(line("M33 34Q48 28 63 34", "#FFC531", 5))


def head(picture, x, y, size, skin, skin_dark, hair, hair_dark, mask, mask_dark, eyes):
    with at(picture, x, y, size):
        picture.shape(
            "M-32 6C-32 -30 32 -30 32 6C32 28 18 36 0 36C-18 36 -32 28 -32 6Z",
            skin,
            half(skin_dark, 8),
            edge=5 / size,
        )
        picture.shape(
            "M-34 2C-40 -16 -30 -34 -18 -38L-12 -30Q-4 -42 10 -44L10 -34Q26 -38 34 -24L28 -20Q36 -10 34 2"
            "L22 -10L12 0L2 -12L-8 0L-18 -12Z",
            hair,
            half(hair_dark, 10),
            edge=5 / size,
        )
        picture.add(path(ellipse(-12, 8, 4.5, 6.5), eyes), path(ellipse(12, 8, 4.5, 6.5), eyes))
        picture.shape("M-33 16Q0 26 33 16Q32 42 0 42Q-32 42 -33 16Z", mask, half(mask_dark, 8), edge=4.5 / size)


picture = ability("ability_tavor_shadow_clone", "gold")
head(picture, 64, 42, 0.86, "#6A5BB0", "#4A3E8C", "#3A3270", "#2A2358", "#7B5BE6", "#5238B8", "#FF5A64")
head(picture, 36, 54, 0.94, "#FFDCB8", "#E8AE84", "#2F4289", "#1E2A5A", "#FF5A4E", "#C2344C", INK)

picture = ability("ability_tavor_bleeding_cut", "gold")
for x, y in ((0, 6), (24, 0), (48, 6)):
    picture.shape(
        f"M{38+x} {2+y}Q{46+x} {44+y} {4+x} {74+y}Q{4+x} {34+y} {38+x} {2+y}Z",
        WHITE,
        path(f"M{38+x} {2+y}Q{40+x} {44+y} {4+x} {74+y}L{60+x} {80+y}Z", "#FFB3BE"),
    )
drop(picture, 30, 84, 0.5)
drop(picture, 58, 78, 0.6)
drop(picture, 84, 76, 0.44)

picture = ability("ability_tavor_poison_dagger", "gold")
knife(picture, 46, 42, 1.14, 135, "#B7F268", "#5FB83A", "#8F5BE8", "#42325C")
drop(picture, 78, 84, 0.4, "#9BE84A", "#4E9E2E")
drop(picture, 56, 84, 0.5, "#9BE84A", "#4E9E2E")

picture = ability("ability_tavor_smoke_bomb", "gold")
picture.shape(
    "M20 88C2 88 -2 66 12 58C4 42 18 26 34 32C38 14 64 12 70 30C88 26 98 46 86 58C100 68 94 88 76 88Z",
    "#DCE0F0",
    path("M0 76Q48 88 96 62V100H0Z", "#A3AACB"),
    line("M24 44Q26 38 33 38M50 28Q54 24 60 26", WHITE, 5),
)
picture.add(
    path("M30 52L46 60Q44 68 38 68Q30 66 30 52Z", INK),
    path("M70 52L54 60Q56 68 62 68Q70 66 70 52Z", INK),
    path(ellipse(39, 62, 2.6), "#FF5A64"),
    path(ellipse(61, 62, 2.6), "#FF5A64"),
)

picture = ability("ability_tavor_knife_fan", "gold")
for turn in (-44, 44, 0):
    knife(picture, *around(48, 84, 46, turn - 90), 1, turn)
picture.shape(ellipse(48, 84, 11), "#FFC531", half("#E8951F"), edge=4.5)

picture = ability("ability_tavor_backstab", "gold")
slime(picture, 48, 66, 1.4)
burst(picture, 48, 42, 17, 9, 8, "#FFE36B", WHITE)
knife(picture, 48, 26, 0.82, 180)
