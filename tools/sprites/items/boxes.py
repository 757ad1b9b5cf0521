"""Boxes and hero tokens."""
from items.emblems import *


def chest(picture, wood, wood_dark, band, band_dark):
    picture.shape(
        round_rect(10, 40, 76, 46, 8),
        wood,
        half(wood_dark, 54),
        low(wood_dark, 74),
        path("M18 36H30V92H18ZM66 36H78V92H66Z", band),
        path("M66 36H78V92H66Z", band_dark),
    )
    picture.shape(
        "M8 48V36Q8 12 32 12H64Q88 12 88 36V48Z",
        wood,
        half(wood_dark, 56),
        path("M17 8H29V52H17ZM67 8H79V52H67Z", band),
        path("M67 8H79V52H67Z", band_dark),
        line("M36 20H58", WHITE, 5, 0.7),
    )


picture = item("box_treasure")
chest(picture, "#E0703C", "#B04A2C", "#FFD24A", "#E8951F")
picture.shape(round_rect(36, 38, 24, 27, 6), "#FFD24A", half("#E8951F", 50))
picture.add(path(ellipse(48, 49, 4.5), INK), path("M46 49H50L51.500 59H44.500Z", INK))

picture = item("box_treasure_royal")
picture.shape("M18 14L14 -6L30 4L48 -12L66 4L82 -6L78 14Z", "#FFE58A", half("#F0A027"))
chest(picture, "#FF5A72", "#B02A50", "#FFD24A", "#E8951F")
picture.shape(polygon("48,32 62,48 48,68 34,48"), "#5CE6FF", half("#2A86E0"))

# ---- after a time: a chest with a clock
YELLOW, RED = ("#FFD24A", "#E8951F"), ("#FF5A64", "#C2344C")
TIMED = [
    ("#5CCB6A", "#23864A", YELLOW),
    ("#5B9CFF", "#2A55C9", YELLOW),
    ("#B978FF", "#6C35C4", YELLOW),
    ("#FFC23A", "#D9741F", RED),
]
for number, (wood, wood_dark, (rim, rim_dark)) in enumerate(TIMED, 1):
    picture = item(f"box_time_{number}")
    chest(picture, wood, wood_dark, "#FFF1D2", "#DDBE8C")
    picture.shape(ellipse(48, 54, 27), rim, half(rim_dark, 56))
    picture.shape(ellipse(48, 54, 18), "#FFFDF0", edge=4)
    picture.add(line("M48 43V55L56 60", INK, 5.5))

# ---- choose one: an open crate with three things standing in it, the middle one in front
CHOICES = {
    "weapon": ("#FF7A5C", "#C33A4C", ("sword", "bow", "hammer")),
    "armor": ("#5B9CFF", "#2A55C9", ("helmet", "gloves", "armor")),
    "rune": ("#B978FF", "#6C35C4", ("bolt", "gem", "spark")),
    "pet": ("#FF8AC6", "#C8468E", ("paw", "paw", "paw")),
}
for kind, (light, dark, emblems) in CHOICES.items():
    picture = item("box_select_" + kind)
    for emblem, (x, y, turn) in zip(emblems, ((22, 34, -14), (74, 34, 14), (48, 26, 0))):
        with picture.group(f"rotate({turn} {x} {y})"):
            picture.shape(round_rect(x - 17, y - 24, 34, 50, 6), "#FFF9EC", half("#E5CB9B", x + 6), edge=4.5)
            mark(picture, emblem, x, y - 4, 0.66, dark, None)
    picture.shape("M8 52H88L82 90H14Z", light, half(dark, 58))
    picture.shape(round_rect(4, 46, 88, 14, 5), "#FFD24A", low("#E8951F", 53))
    mark(picture, "check", 48, 75, 0.8)

# ---- luck: a machine full of surprises
BALLS = [
    (28, 50, "#FFC531"),
    (46, 53, "#FF5A72"),
    (64, 51, "#5CB2FF"),
    (37, 37, "#7BE84A"),
    (56, 37, "#C77BFF"),
    (73, 38, "#FFC531"),
    (22, 34, "#5CB2FF"),
    (47, 23, "#FFC531"),
]
MACHINES = {
    "gear": ("#FF6B5E", "#B83048", "sword"),
    "rune": ("#9A76FF", "#5B36C4", "bolt"),
    "pet": ("#FF95D2", "#C8468E", "paw"),
    "relic": ("#35CDB8", "#0F7F86", "star"),
}
for kind, (light, dark, emblem) in MACHINES.items():
    picture = item("box_gacha_" + kind)
    balls = [path(ellipse(x, y, 9), colour) for x, y, colour in BALLS]
    glint = line("M25 28Q28 16 40 11", WHITE, 6, 0.95)
    picture.shape(ellipse(48, 34, 33, 31), "#DDF4FF", half("#A9D0F0", 62), *balls, glint)
    picture.shape("M20 56H76L86 91H10Z", light, half(dark, 58))
    picture.shape(round_rect(12, 50, 72, 12, 6), "#FFD24A", half("#E8951F", 56))
    mark(picture, emblem, 48, 76, 0.68, WHITE, INK, 3.5)

picture = item("box_rank")
chest(picture, "#4A4C9C", "#2D2C6B", "#7FE3FF", "#3C9CE6")
picture.shape(symmetric("M48 30Q38 37 26 37Q26 64 48 78"), "#7FE3FF", half("#3C9CE6"))
mark(picture, "cup", 48, 53, 0.72, WHITE, INK, 3)

# ---- a hero's tokens
for hero, (emblem, light, dark) in HEROES.items():
    picture = item("token_" + hero)
    picture.shape(star(48, 48, 44, 39, 12), "#FFD24A", half("#E08A1B", 56), line("M14 40Q18 24 32 15", "#FFF6BE", 4.5))
    picture.shape(ellipse(48, 48, 31), light, half(dark, 60), line("M24 42Q28 28 40 23", WHITE, 4.5, 0.8), edge=4.5)
    mark(picture, emblem, 48, 48, 1.08)
