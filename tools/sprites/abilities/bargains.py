"""Bargains with the devil."""
from abilities.drawing import *

NIGHT, NIGHT_DARK, RED = "#4B3A78", "#2C2052", "#FF4A5A"

picture = ability("devil_contract", "devil")
picture.shape("M14 10H70Q82 10 82 22V78H26V24Q26 10 14 10Z", "#F3DDB4", half("#D2AE7C", 62))
picture.shape("M14 10Q26 10 26 24H4Q4 10 14 10Z", "#D2AE7C")
picture.shape("M26 78H92Q92 90 80 90H22Q14 90 14 78Z", "#E5C795", low("#C49A62", 84))
picture.add(line("M36 26H70M36 38H66M36 50H52", "#8C4A3C", 4.5))
picture.shape(ellipse(66, 62, 15), RED, half("#A8234E", 68))
mark(picture, "horned", 66, 63, 0.5, WHITE, None)

picture = ability("devil_bleeding_sword", "devil")
sword(picture, 50, 44, 1, 225, "#6B5A9C", NIGHT_DARK, RED, "#A8234E", "#8C2A50")
drop(picture, 16, 52, 0.46)
drop(picture, 40, 86, 0.52)

picture = ability("devil_stitched_heart", "devil")
heart(picture, 48, 50, 1.08, "#6A4FA8", NIGHT_DARK)
picture.add(line("M50 22L40 38L54 50L44 64L50 76", INK, 11), line("M50 22L40 38L54 50L44 64L50 76", RED, 4.5))
picture.add(line("M24 46L36 52M28 58L38 58M64 40L74 34M64 50L76 50", "#FFF3DA", 4))

picture = ability("devil_horned_crown", "devil")
pair(picture, "M22 66C4 60 -4 38 4 10C10 26 18 34 32 38Z", "#FFF3DA", "#D3BFA0")
picture.shape("M18 90L14 42L30 54L34 22L48 44L62 22L66 54L82 42L78 90Z", NIGHT, half(NIGHT_DARK))
picture.add(line("M20 80H76", "#FFC531", 5))
for x, y in ((34, 20), (62, 20)):
    picture.shape(ellipse(x, y, 7), RED, edge=4.5)
gem(picture, 48, 62, 11, RED, "#A8234E")

picture = ability("devil_soul_candle", "devil")
picture.shape("M26 58Q48 50 70 58V92H26Z", NIGHT, half(NIGHT_DARK, 54))
picture.shape(
    "M26 58Q48 50 70 58V70Q66 78 62 70Q58 62 54 74Q49 86 44 72Q40 64 36 76Q30 80 26 68Z",
    RED,
    half("#A8234E", 52),
    edge=4.5,
)
flame(picture, 48, 30, 1.02, "#A56BFF", WHITE, "#DCC2FF")
picture.add(
    path("M38 34L46 38Q44 44 40 43Q37 40 38 34Z", INK),
    path("M58 34L50 38Q52 44 56 43Q59 40 58 34Z", INK),
    path(ellipse(48, 51, 3.4, 4), INK),
)

with ability("devil_bone_dice", "devil").group("rotate(-12 34 58)") as picture:
    picture.shape(round_rect(8, 34, 50, 50, 9), "#FFF6E3", half("#D3BFD0", 40))
skull(picture, 33, 59, 0.42, INK, INK, RED)
with picture.group("rotate(16 68 34)"):
    picture.shape(round_rect(48, 12, 42, 42, 8), RED, half("#A8234E", 74))
picture.add(*[path(ellipse(x, y, 4.2), WHITE) for x, y in ((60, 20), (69, 33), (78, 46), (80, 25), (58, 41))])

picture = ability("devil_bat_wings", "devil")
pair(
    picture,
    "M42 40C34 20 18 12 2 10C6 26 4 36 2 46C10 44 14 46 16 54C22 50 28 54 30 64C36 60 42 62 44 70Z",
    "#8C2A58",
    "#5A1844",
    ("M2 10L16 54M2 10L30 64", RED, "#A8234E", 4),
)
picture.shape(ellipse(48, 50, 18, 22), NIGHT, half(NIGHT_DARK))
picture.shape("M34 36L36 18L46 30H50L60 18L62 36Z", NIGHT, half(NIGHT_DARK))
picture.add(
    path("M36 44L46 50L44 56Q36 54 36 44Z", "#FFE36B"),
    path("M60 44L50 50L52 56Q60 54 60 44Z", "#FFE36B"),
    path("M42 62L46 62L44 68ZM50 62L54 62L52 68Z", WHITE),
)

picture = ability("devil_eye_in_hand", "devil")
picture.shape(
    "M28 90L26 66C16 58 6 50 6 42C10 34 20 38 28 46L24 20L30 8L38 18L42 36L44 12L50 2"
    "L57 12L57 36L64 16L71 8L76 20L72 42L80 34L88 28L88 40C84 56 76 66 72 74V90Z",
    "#8E6BD8",
    half("#5A3CA8", 56),
)
picture.shape("M30 62Q50 44 70 62Q50 80 30 62Z", WHITE, edge=4.5)
picture.add(path(ellipse(50, 62, 8), RED), path(ellipse(50, 62, 3.6, 6), INK))

picture = ability("devil_hungry_purse", "devil")
picture.shape(
    "M34 22L26 6Q36 10 48 6Q60 10 70 6L62 22Q90 40 88 68Q86 92 48 92Q10 92 8 68Q6 40 34 22Z",
    NIGHT,
    half(NIGHT_DARK, 60),
)
picture.add(line("M32 23H64", INK, 10), line("M32 23H64", "#FFC531", 4.5))
picture.shape(
    "M18 60Q48 48 78 60Q74 84 48 84Q22 84 18 60Z",
    "#8C1E40",
    path("M22 58L30 56L28 68ZM36 54L46 53L42 66ZM52 53L62 55L56 66ZM68 57L76 60L70 69Z", WHITE),
    path("M34 84L38 74L44 84ZM52 84L58 74L62 84Z", WHITE),
    edge=4.5,
)
picture.add(
    path(ellipse(34, 40, 5), "#FFE36B"),
    path(ellipse(62, 40, 5), "#FFE36B"),
    path(ellipse(34, 40, 2), INK),
    path(ellipse(62, 40, 2), INK),
)
picture.shape(ellipse(82, 22, 11), "#FFD24A", half("#E08A1B", 84), edge=4.5)
