"""Potions and scrolls."""
from items.emblems import *

picture = item("potion_exp_1")
picture.shape(
    "M38 24H58V40Q72 48 72 66V78Q72 90 60 90H36Q24 90 24 78V66Q24 48 38 40Z",
    "#EAF7FF",
    path("M10 60Q36 54 48 60T90 58V100H10Z", "#7BE84A"),
    path("M54 59Q70 54 90 58V100H46Q66 84 54 59Z", "#3FB43A"),
    path(ellipse(38, 74, 4), "#DFFFB0"),
    path(ellipse(50, 82, 3), "#DFFFB0"),
)
picture.shape(round_rect(34, 8, 28, 18, 5), "#C9743A", half("#9A5632"))
picture.add(line("M33 62Q33 54 39 50", WHITE, 5, 0.95))

picture = item("potion_exp_2")
picture.shape(
    "M38 22H58V34C78 40 86 54 84 68C81 84 64 91 48 91C32 91 15 84 12 68C10 54 18 40 38 34Z",
    "#EAF7FF",
    path("M6 54Q28 46 48 54T92 52V100H6Z", "#4CB8FF"),
    path("M58 52Q80 48 92 52V100H44Q74 84 58 52Z", "#2468CF"),
    path(ellipse(27, 66, 3.5), "#CDEBFF"),
    path(ellipse(70, 68, 3), "#CDEBFF"),
)
picture.shape(round_rect(34, 6, 28, 18, 5), "#C9743A", half("#9A5632"))
picture.shape(round_rect(32, 27, 32, 9, 4), "#E9EEFB", half("#AAB8DC"), edge=4.5)
picture.shape(star(48, 67, 17, 8), "#FFFDF0", edge=4.5)
picture.add(line("M20 56Q23 46 32 41", WHITE, 5, 0.95))

picture = item("potion_exp_3")
pair(
    picture,
    "M20 60C4 58 -2 44 4 32C12 28 20 34 24 42L16 44C12 40 10 44 12 48C14 52 20 52 24 50Z",
    "#FFD24A",
    "#E8951F",
    edge=4.5,
)
picture.shape(
    "M36 24H60V32L82 46L78 74L64 90H32L18 74L14 46L36 32Z",
    "#EAF7FF",
    path("M6 50L30 54L48 48L70 54L90 48V100H6Z", "#C77BFF"),
    path("M56 50L70 54L90 48V100H44Q70 84 56 50Z", "#8034D0"),
    path("M14 46L18 74L32 90L30 56Z", "#E9C4FF", 0.6),
)
picture.shape("M30 22H66L60 34H36Z", "#FFD24A", half("#E8951F"), edge=4.5)
picture.shape(polygon("48,-4 60,8 54,22 42,22 36,8"), "#FF95D2", half("#D9489E"), path("M48 -4L36 8H48Z", "#FFE3F2"))
picture.shape(star(48, 66, 20, 9.5), "#FFE36B", half("#F0A027"), edge=4.5)
picture.add(line("M23 50L35 42", WHITE, 5, 0.95))

# ---- scrolls: one for each place of gear, and one for each hero
SLOTS = {
    "weapon": ("sword", "#FF6B5E", "#C33A4C"),
    "subweapon": ("shield", "#4C9BFF", "#2468CF"),
    "armor": ("armor", "#9DB2D6", "#66769C"),
    "lowarmor": ("lowarmor", "#7B6BE8", "#4A38B0"),
    "boots": ("boots", "#C9804A", "#8A4B2C"),
    "gloves": ("gloves", "#FFA23E", "#D9681F"),
    "helmet": ("helmet", "#35B8A2", "#1B7A7E"),
    "pet": ("paw", "#FF8AC6", "#D14E9C"),
    "avatar": ("mask", "#C45BF0", "#8F35C4"),
}
for slot, (emblem, light, dark) in SLOTS.items():
    picture = item("scroll_enchant_" + slot)
    picture.shape(round_rect(19, 18, 58, 60, 2), "#FFF6E0", half("#EBD2A2", 60))
    mark(picture, emblem, 48, 48, 1.02, dark, ink=WHITE, edge=2.5)
    picture.add(path(star(70, 34, 8, 2.8, 4), light))
    for y in (7, 73):
        shade, shine = path(f"M4 {y+9}H92V{y+20}H4Z", dark), line(f"M19 {y+5.5}H56", WHITE, 3.5, 0.75)
        picture.shape(round_rect(8, y, 80, 17, 8.5), light, shade, shine)

picture = item("scroll_enchant_any")  # an armful of them, rolled up
for slot, turn in (("subweapon", -24), ("helmet", 24), ("weapon", 0)):
    _, light, dark = SLOTS[slot]
    with picture.group(f"rotate({turn} 48 120)"):
        picture.shape("M35 14H61V96H35Z", "#FFF6E0", half("#EBD2A2", 50))
        picture.shape(round_rect(30, 4, 36, 18, 9), light, half(dark, 50), line("M38 10H46", WHITE, 3.5, 0.75))
picture.shape(round_rect(18, 62, 60, 17, 5), "#FFC531", half("#E08A1B", 50), line("M25 67H38", WHITE, 3.5, 0.75))

for hero, (emblem, light, dark) in HEROES.items():
    picture = item("scroll_skill_" + hero)  # unrolled sideways, in the hero's colours
    picture.shape(
        "M20 18H76V78H20Z",
        light,
        path(ellipse(48, 48, 24), WHITE, 0.28),
        half(dark, 66),
        line("M28 24H68M28 72H68", WHITE, 3, 0.55),
    )
    mark(picture, emblem, 48, 48, 0.95)
    for x in (4, 74):
        picture.shape(
            round_rect(x, 8, 18, 80, 9),
            "#FFF1D2",
            half("#DDBE8C", x + 9),
            path(round_rect(x, 8, 18, 14, 2), "#FFC531"),
            path(round_rect(x, 74, 18, 14, 2), "#E08A1B"),
        )
