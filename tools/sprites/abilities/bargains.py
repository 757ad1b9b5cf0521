"""Bargains with the devil."""
from abilities.drawing import *

BK, BD, RD = "#4B3A78", "#2C2052", "#FF4A5A"
s = pic("devil_contract", "devil")
s.shape("M14 10H70Q82 10 82 22V78H26V24Q26 10 14 10Z", "#F3DDB4", half("#D2AE7C", 62))
s.shape("M14 10Q26 10 26 24H4Q4 10 14 10Z", "#D2AE7C")
s.shape("M26 78H92Q92 90 80 90H22Q14 90 14 78Z", "#E5C795", low("#C49A62", 84))
s.add(ln("M36 26H70M36 38H66M36 50H52", "#8C4A3C", 4.5))
s.shape(el(66, 62, 15), RD, half("#A8234E", 68))
mark(s, "horned", 66, 63, 0.5, W, None)
s = pic("devil_bleeding_sword", "devil")
sword(s, 50, 44, 1, 225, "#6B5A9C", BD, RD, "#A8234E", "#8C2A50")
drop(s, 16, 52, 0.46)
drop(s, 40, 86, 0.52)
s = pic("devil_stitched_heart", "devil")
heart(s, 48, 50, 1.08, "#6A4FA8", BD)
s.add(ln("M50 22L40 38L54 50L44 64L50 76", INK, 11), ln("M50 22L40 38L54 50L44 64L50 76", RD, 4.5))
s.add(ln("M24 46L36 52M28 58L38 58M64 40L74 34M64 50L76 50", "#FFF3DA", 4))
s = pic("devil_horned_crown", "devil")
pair(s, "M22 66C4 60 -4 38 4 10C10 26 18 34 32 38Z", "#FFF3DA", "#D3BFA0")
s.shape("M18 90L14 42L30 54L34 22L48 44L62 22L66 54L82 42L78 90Z", BK, half(BD))
s.add(ln("M20 80H76", "#FFC531", 5))
for x, y in ((34, 20), (62, 20)):
    s.shape(el(x, y, 7), RD, sw=4.5)
gem(s, 48, 62, 11, RD, "#A8234E")
s = pic("devil_soul_candle", "devil")
s.shape("M26 58Q48 50 70 58V92H26Z", BK, half(BD, 54))
s.shape(
    "M26 58Q48 50 70 58V70Q66 78 62 70Q58 62 54 74Q49 86 44 72Q40 64 36 76Q30 80 26 68Z",
    RD,
    half("#A8234E", 52),
    sw=4.5,
)
flame(s, 48, 30, 1.02, "#A56BFF", W, "#DCC2FF")
s.add(
    p("M38 34L46 38Q44 44 40 43Q37 40 38 34Z", INK),
    p("M58 34L50 38Q52 44 56 43Q59 40 58 34Z", INK),
    p(el(48, 51, 3.4, 4), INK),
)
s = pic("devil_bone_dice", "devil")
s.g("rotate(-12 34 58)").shape(rr(8, 34, 50, 50, 9), "#FFF6E3", half("#D3BFD0", 40)).end()
skullp(s, 33, 59, 0.42, INK, INK, RD)
s.g("rotate(16 68 34)").shape(rr(48, 12, 42, 42, 8), RD, half("#A8234E", 74)).end()
s.add(*[p(el(x, y, 4.2), W) for x, y in ((60, 20), (69, 33), (78, 46), (80, 25), (58, 41))])
s = pic("devil_bat_wings", "devil")
pair(
    s,
    "M42 40C34 20 18 12 2 10C6 26 4 36 2 46C10 44 14 46 16 54C22 50 28 54 30 64C36 60 42 62 44 70Z",
    "#8C2A58",
    "#5A1844",
    ("M2 10L16 54M2 10L30 64", RD, "#A8234E", 4),
)
s.shape(el(48, 50, 18, 22), BK, half(BD))
s.shape("M34 36L36 18L46 30H50L60 18L62 36Z", BK, half(BD))
s.add(
    p("M36 44L46 50L44 56Q36 54 36 44Z", "#FFE36B"),
    p("M60 44L50 50L52 56Q60 54 60 44Z", "#FFE36B"),
    p("M42 62L46 62L44 68ZM50 62L54 62L52 68Z", W),
)
s = pic("devil_eye_in_hand", "devil")
s.shape(
    "M28 90L26 66C16 58 6 50 6 42C10 34 20 38 28 46L24 20L30 8L38 18L42 36L44 12L50 2L57 12L57 36L64 16L71 8L76 20L72 42L80 34L88 28L88 40C84 56 76 66 72 74V90Z",
    "#8E6BD8",
    half("#5A3CA8", 56),
)
s.shape("M30 62Q50 44 70 62Q50 80 30 62Z", W, sw=4.5)
s.add(p(el(50, 62, 8), RD), p(el(50, 62, 3.6, 6), INK))
s = pic("devil_hungry_purse", "devil")
s.shape("M34 22L26 6Q36 10 48 6Q60 10 70 6L62 22Q90 40 88 68Q86 92 48 92Q10 92 8 68Q6 40 34 22Z", BK, half(BD, 60))
s.add(ln("M32 23H64", INK, 10), ln("M32 23H64", "#FFC531", 4.5))
s.shape(
    "M18 60Q48 48 78 60Q74 84 48 84Q22 84 18 60Z",
    "#8C1E40",
    p("M22 58L30 56L28 68ZM36 54L46 53L42 66ZM52 53L62 55L56 66ZM68 57L76 60L70 69Z", W),
    p("M34 84L38 74L44 84ZM52 84L58 74L62 84Z", W),
    sw=4.5,
)
s.add(p(el(34, 40, 5), "#FFE36B"), p(el(62, 40, 5), "#FFE36B"), p(el(34, 40, 2), INK), p(el(62, 40, 2), INK))
s.shape(el(82, 22, 11), "#FFD24A", half("#E08A1B", 84), sw=4.5)
