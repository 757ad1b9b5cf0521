"""Craft materials: two for weapons, armour and pets in every tier, and what helps with the work."""
from items.drawing import *

# Of each tier: light, dark and shining metal.
METALS = [
    ("#C3C9DA", "#8D95B2", "#E8ECF6"),
    (BRONZE.light, BRONZE.dark, BRONZE.shine),
    ("#8FB4FF", "#4668C8", "#DCE8FF"),
    (CRYSTAL.light, CRYSTAL.dark, CRYSTAL.shine),
    (DRAGON.light, DRAGON.dark, DRAGON.shine),
]


# ---- ore: lumps of metal in a rock; the fourth tier is a bunch of crystals
def lumps(picture, count, light, dark, shine, rock="#8A84A8", rock_dark="#635C86", rock_light="#B3AECB"):
    picture.shape(
        "M6 62L20 34L44 22L72 26L90 52L86 80L60 90L24 88Z",
        rock,
        path("M72 26L90 52L86 80L60 90L24 88L6 62L52 64Z", rock_dark),
        path("M20 34L44 22L52 40L26 48Z", rock_light),
    )
    top = path("M40 34L52 12L70 14L58 40Z", shine)
    picture.shape("M40 34L52 12L70 14L78 34L66 52L48 50Z", light, half(dark, 58), top, edge=4.5)
    picture.shape("M12 66L24 50L38 56L42 74L28 84Z", light, half(dark, 28), edge=4.5)
    if count == 3:
        picture.shape("M56 74L66 60L80 66L80 80L66 86Z", light, half(dark, 68), edge=4.5)


def crystals(picture, light, dark, shine):
    small = polygon("12,50 26,26 38,44 36,86 18,86")
    picture.shape(small, CRYSTAL.gem, path("M26 26L38 44V90H26Z", CRYSTAL.gem_dark))
    right = polygon("60,50 76,30 88,50 82,86 60,86")
    picture.shape(right, light, path("M76 30L90 50L82 90H74Z", CRYSTAL.deep))
    tall = polygon("30,34 48,4 66,32 64,88 32,88")
    picture.shape(tall, light, path("M48 4L70 32L64 92H48Z", dark), path("M30 34L48 44L66 32L48 4Z", shine))


lumps(item("material_weapon_ore_t1"), 2, *METALS[0])
lumps(item("material_weapon_ore_t2"), 3, *METALS[1])
lumps(item("material_weapon_ore_t3"), 3, *METALS[2])
crystals(item("material_weapon_ore_t4"), *METALS[3])
picture = item("material_weapon_ore_t5")
lumps(picture, 3, *METALS[4], rock="#8E3048", rock_dark="#5B1E3C", rock_light="#C24A58")
spark(picture, 82, 18, 11, DRAGON.shine)


# ---- ingots: more of them in higher tiers, those behind first
def ingots(tier, *places):
    light, dark, shine = METALS[tier - 1]
    picture = item(f"material_weapon_ingot_t{tier}")
    for x, y, size in places:
        with picture.group(f"translate({x} {y}) scale({size})"):
            front, top = path("M40 9H80V40H44Z", dark), path("M13 -3H51L58 9H6Z", shine)
            picture.shape("M13 -3H51L58 9L64 30H0L6 9Z", light, front, top)
            picture.add(line("M6 9H58", INK, 3.5 / size))
    return picture


ingots(1, (5, 30, 1.35))
ingots(2, (5, 30, 1.35)).shape(ellipse(48, 57, 8), BRONZE.cloth, half(BRONZE.cloth_dark), edge=4.5)
ingots(3, (30, 16, 1.08), (0, 46, 1.2))
picture = ingots(4, (30, 16, 1.08), (0, 46, 1.2))
picture.shape(polygon("38,50 49,65 38,82 27,65"), CRYSTAL.gem, half(CRYSTAL.gem_dark, 38), edge=4.5)
picture = ingots(5, (-14, 58, 1), (46, 58, 1), (16, 27, 1), (20, -2, 0.88))
spark(picture, 80, 14, 15, DRAGON.shine)


# ---- a roll of hide, cloth, mail, crystal silk or dragon skin
def waves(left, top, width, depth):
    """Five arcs side by side: rings and scales."""
    arcs = (f"Q{x+width//2} {top+depth} {x+width} {top}" for x in range(left, left + 5 * width, width))
    return f"M{left} {top}" + "".join(arcs)


mail = line(waves(24, 50, 12, 6) + waves(24, 62, 12, 6) + waves(24, 74, 12, 6), INK, 3)
scales = line(waves(24, 48, 14, 9) + waves(24, 64, 14, 9), INK, 3.2)
ROLLS = [
    (LEATHER.light, LEATHER.dark, line("M36 50L44 56M60 46L68 52M44 74L52 80M66 70L74 74", LEATHER.trim_dark, 4, 0.5)),
    (BRONZE.cloth, BRONZE.cloth_dark, line("M24 52H92M24 66H92", BRONZE.shine, 4.5)),
    (STEEL.light, STEEL.dark, mail),
    ("#B79CFF", "#6F4AD8", path("M30 44L60 62L40 90ZM60 62L92 40V80Z", "#E3D6FF", 0.7)),
    (DRAGON.cloth, DRAGON.cloth_dark, scales),
]
for tier, (light, dark, pattern) in enumerate(ROLLS, 1):
    material = TIERS[tier - 1]
    picture = item(f"material_armor_roll_t{tier}")
    picture.shape("M24 34H86L88 78L76 86L66 80L54 88L42 82L30 88L24 80Z", dark, pattern)
    picture.shape(round_rect(8, 12, 80, 32, 15), light, low(dark, 30), line("M32 19H66", WHITE, 4.5, 0.7))
    picture.shape(ellipse(22, 28, 13, 15), light, half(dark, 26))
    picture.add(line("M24 22C16 20 14 34 22 35C27 35 27 28 23 28", INK, 3.5))
    picture.shape(round_rect(52, 9, 14, 38, 4), material.trim, low(material.trim_dark, 30), edge=4.5)
    if tier > 3:
        gem(picture, 59, 28, 9, material.gem, material.gem_dark)


# ---- a buckle in the tier's metal: on its belt a frame with a hole, then the pin or a stone
def buckle(tier, belt, belt_dark, frame, hole, hole_colour):
    light, dark, shine = METALS[tier - 1]
    picture = item(f"material_armor_buckle_t{tier}")
    picture.shape(round_rect(2, 34, 92, 28, 5), belt, low(belt_dark, 49))
    picture.add(line("M9 42H14M9 54H14M82 42H87M82 54H87", WHITE, 3, 0.55))
    glint = [line("M27 38V30Q27 27 31 27", shine, 4.5)] if tier < 4 else []
    picture.shape(frame, "#D3DAEA" if tier == 1 else light, half(dark), *glint)
    picture.shape(hole, hole_colour, edge=4.5)
    if tier < 4:
        picture.shape(round_rect(42, 42, 40 if tier == 3 else 36, 11, 5), shine, low(light, 48), edge=4)
    return picture


buckle(1, LEATHER.trim, LEATHER.trim_dark, round_rect(20, 20, 56, 56, 10), round_rect(34, 34, 28, 28, 4), LEATHER.trim)
buckle(2, BRONZE.cloth, BRONZE.cloth_dark, ellipse(48, 48, 32), ellipse(48, 48, 17), BRONZE.cloth_dark)
frame = symmetric("M48 14H26L14 30V66L26 82H48")
buckle(3, STEEL.cloth, STEEL.cloth_dark, frame, round_rect(32, 32, 32, 32, 4), STEEL.cloth_dark)
frame = symmetric("M48 6L36 18L18 14L20 34L8 48L20 62L18 82L36 78L48 90")
hole = polygon("48,28 66,48 48,68 30,48")
picture = buckle(4, CRYSTAL.cloth, CRYSTAL.cloth_dark, frame, hole, CRYSTAL.cloth_dark)
gem(picture, 48, 48, 12, CRYSTAL.gem, CRYSTAL.gem_dark)
frame = symmetric("M48 12Q36 12 30 20Q18 18 8 6Q8 26 16 34Q12 48 16 62Q8 70 8 90Q18 78 30 76Q36 84 48 84")
picture = buckle(5, DRAGON.cloth, DRAGON.cloth_dark, frame, ellipse(48, 48, 17), DRAGON.cloth_dark)
picture.add(
    path(ellipse(48, 48, 13), DRAGON.gem_dark),
    path(ellipse(48, 50, 8.5), DRAGON.gem),
    path("M48 36L52 48L48 60L44 48Z", INK),
)

# ---- biscuits in the shape of a paw: light and dark dough, light and dark icing, crumbs
GOLD, SPRINKLES = ["#FFF6BE"] * 3, ["#FF5A64", "#4C9BFF", "#FFC531"]
BISCUITS = [
    ("#E2A564", "#B5713C", None, None, None),
    ("#E2A564", "#B5713C", "#FFC531", "#E8951F", None),
    ("#D98E5C", "#A25C38", WHITE, "#C9DCFF", SPRINKLES),
    ("#D98E5C", "#A25C38", "#FF9AD6", "#D9559E", GOLD),
    ("#FFD24A", "#E8951F", "#EE4A50", "#A8264C", GOLD),
]
TOES = ((17, 42, 11, 13), (36, 21, 11, 14), (60, 21, 11, 14), (79, 42, 11, 13))
for tier, (dough, dough_dark, icing, icing_dark, crumbs) in enumerate(BISCUITS, 1):
    picture = item(f"material_pet_biscuit_t{tier}")
    for x, y, rx, ry in TOES:
        picture.shape(ellipse(x, y, rx, ry), dough, half(dough_dark, x + 3))
    picture.shape(symmetric("M48 42C34 42 18 62 20 76C22 90 38 90 48 84"), dough, half(dough_dark, 58))
    if not icing:
        for x, y in ((38, 66), (48, 58), (56, 72), (42, 78)):
            picture.add(path(ellipse(x, y, 2.8), LEATHER.trim_dark))
        continue
    for x, y, rx, ry in TOES if crumbs else TOES[1:3]:
        picture.add(path(ellipse(x, y, rx - 5, ry - 6), icing if x < 50 else icing_dark))
    picture.shape(symmetric("M48 50C38 50 27 66 28 74C30 82 40 80 48 76"), icing, half(icing_dark, 56), edge=3)
    for (x, y), colour in zip(((40, 62), (54, 60), (47, 71)), crumbs or ()):
        picture.add(path(ellipse(x, y, 3.2), colour))
    if tier == 5:
        spark(picture, 84, 74, 12, DRAGON.shine)

# ---- feathers for charms and nests: each tier adds a part
FEATHERS = [
    ("#E9DCCB", "#B79C8C", WHITE),
    ("#4FD6A8", "#1F8F7E", "#C6FFE6"),
    ("#5FA4FF", "#2B5AD0", "#DCEBFF"),
    ("#C79BFF", "#7B48DC", "#F3E6FF"),
    ("#FF8A3C", "#CF3448", "#FFE36B"),
]
for tier, (light, dark, shine) in enumerate(FEATHERS, 1):
    with item(f"material_pet_feather_t{tier}").group("rotate(32 48 48)") as picture:
        if tier > 2:
            pair(picture, "M44 76C28 70 20 56 22 38C32 46 42 58 48 74Z", light, dark)
        picture.shape(
            "M48 -6C66 8 72 32 66 52L58 50L62 60C60 68 54 74 48 78C42 74 34 68 32 56L40 52L30 44C26 24 34 6 48 -6Z",
            light,
            half(dark),
            line("M38 30Q38 16 44 8", shine, 5),
        )
        if tier > 1:
            picture.add(path("M48 -6C58 2 64 12 66 22L48 30L31 22C34 10 40 0 48 -6Z", shine, 0.85))
            picture.add(line("M31 22L48 30L66 22", INK, 3))
        if tier > 3:
            picture.shape(ellipse(48, 48, 10, 12), shine, path(ellipse(48, 50, 6, 7), dark), edge=4)
        picture.add(line("M48 24V98", INK, 5))

# ---- tools that help
picture = item("assist_weapon_anvil")
picture.shape(
    "M4 40H24V34H88V44Q86 58 66 60V68L80 88H24L36 68V60Q10 60 4 40Z",
    "#AAB6D6",
    path("M52 30H100V92H56Q60 60 52 30Z", "#6F7DAA"),
    path("M20 30H92V41H20Z", "#E3E9F7"),
    line("M30 80H50", WHITE, 4, 0.6),
)
with picture.group("rotate(-24 56 22)"):
    picture.rope("M58 18H92", "#C9743A", 6, 4.5)
    picture.shape(round_rect(42, 2, 20, 32, 4), "#FFC531", low("#E08A1B", 18))
spark(picture, 24, 20, 12, "#FFE36B")

picture = item("assist_armor_needle")
picture.rope("M66 62C84 66 92 54 84 44C76 34 66 40 70 26", "#FF5A64", 4, 4)
picture.shape(
    "M92 2C96 6 92 12 88 16L22 90L8 94L12 80L76 6C82 0 88 -2 92 2Z",
    "#E9EEFB",
    path("M94 4L8 94L30 92L100 16Z", "#97A8D0"),
)
picture.add(line("M84 9L78 16", INK, 5))
picture.shape(round_rect(12, 8, 40, 11, 5), "#C9743A", half("#9A5632", 34))
picture.shape(
    round_rect(17, 17, 30, 34, 4),
    "#FF5A64",
    half("#C2344C", 34),
    line("M15 26L50 22M15 34L50 30M15 42L50 38", INK, 3),
)
picture.shape(round_rect(12, 47, 40, 11, 5), "#C9743A", half("#9A5632", 34))

# ---- open padlocks cut from gems
LOCKS = {
    "magic": ("#4FE06A", "#128A3C", "#D2FFC8", "48,36 80,48 80,76 48,92 16,76 16,48"),
    "rare": ("#5CB2FF", "#1A58D0", "#D6EEFF", "28,36 68,36 86,58 70,90 26,90 10,58"),
    "unique": ("#CF86FF", "#7A2CD0", "#F4DCFF", "48,32 74,38 88,58 78,82 48,94 18,82 8,58 22,38"),
    "legend": (
        "#FFD24A",
        "#E07C14",
        "#FFF6BE",
        "48,30 62,38 82,36 84,56 92,66 78,78 72,92 48,90 24,92 18,78 4,66 12,56 14,36 34,38",
    ),
}
for grade, (light, dark, shine, cut) in LOCKS.items():
    picture = item("release_stone_" + grade)
    picture.rope("M34 44V28C34 8 64 6 66 22", "#DCE4F5", 8, 5, shine=WHITE)
    picture.shape(polygon(cut), light, half(dark, 60), path("M0 30H60L48 48L20 56L0 60Z", shine, 0.85))
    picture.add(path(ellipse(48, 58, 8.5), INK), path("M44 60H52L55 78H41Z", INK), path(ellipse(48, 57, 3.2), shine))
