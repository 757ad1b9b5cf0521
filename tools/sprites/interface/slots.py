"""Frames round items, heroes and abilities."""
from interface.drawing import *

# Of each grade: its own colour, light and dark ground.
GRADES = {
    "normal": ("#E3E3E3", "#AEB4C6", "#6F7690"),
    "magic": ("#10C832", "#49B565", "#17693B"),
    "rare": ("#0172FF", "#4C94E8", "#14408F"),
    "unique": ("#BA54FE", "#9C5ED8", "#4F2391"),
    "legend": ("#FBD034", "#F0A43A", "#99500F"),
}

# ---- item slots: frame by grade, told by colour and by pips
for pips, (grade, (ring, light, dark)) in enumerate(GRADES.items()):
    picture = fixed(f"slot_{grade}", 128, note="fixed square, drawn at 120, 104, 96 or 80")
    picture.add(path(round_rect(0, 0, 128, 128, 28), INK), path(round_rect(4, 4, 120, 120, 24), ring))
    picture.shape(
        round_rect(11, 11, 106, 106, 18),
        picture.linear(light, dark),
        path("M11 11H78L30 117H11Z", WHITE, 0.13),
        path("M94 11H108L60 117H46Z", WHITE, 0.1),
        path("M11 96H117V117H11Z", INK, 0.28),
        edge=0,
    )
    picture.add(line("M8 34Q8 8 34 8H94Q120 8 120 34", WHITE, 3, 0.65))
    for pip in range(pips):
        x = 64 + (pip - (pips - 1) / 2) * 17
        picture.add(path(ngon(x, 9, 9, 4), INK), path(ngon(x, 9, 5, 4), WHITE))

picture = fixed("slot_empty", 128, note="empty slot")
picture.add(
    path(round_rect(0, 0, 128, 128, 28), "#5A60C4", 0.6),
    path(round_rect(4, 4, 120, 120, 24), NIGHT),
    path(rim(4, 4, 120, 24, 6), "#100F2A"),
)

note = "; over a chosen slot or the control with keyboard focus, 8 larger on every side"
picture = nine("slot_selected", 128, 128, 40, 40, 40, 40, note)
picture.add(line(round_rect(6, 6, 116, 116, 26), INK, 12), line(round_rect(6, 6, 116, 116, 26), WHITE, 6))

# ---- frame of a hero's portrait (chosen, not chosen); the picture fills the middle 78 of 96
picture = fixed("portrait_on", 96, note="fixed square")
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), "#FFC531"),
    path("M4 30V26a22 22 0 0 1 22-22H70a22 22 0 0 1 22 22v4a22 22 0 0 0-22-18H26a22 22 0 0 0-22 18Z", "#FFF0A6"),
    path(round_rect(10, 10, 76, 76, 16), "#6FB7FF"),
)

picture = fixed("portrait_off", 96, note="fixed square")
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), "#7C84E8"),
    path(round_rect(10, 10, 76, 76, 16), "#454AA6"),
)

# ---- ability card by tier (colours of the grades)
for grade, (ring, light, dark) in GRADES.items():
    picture = nine(f"card_{grade}", 160, 200, 44, 132, 44, 48, "; head 128 high for the round picture")
    picture.add(
        path(round_rect(0, 0, 160, 200, 36), INK),
        path(round_rect(5, 5, 150, 190, 31), dark),
        path(round_rect(5, 5, 150, 182, 31), ring),
    )
    picture.shape(
        round_rect(13, 13, 134, 166, 24),
        PAPER,
        path("M13 13H147V110Q80 132 13 110Z", dark),
        path("M13 13H147V102Q80 124 13 102Z", picture.linear(light, dark)),
        path("M80 60L13 -20H50ZM80 60L110 -20H147ZM80 60L13 40V90ZM80 60L147 40V90Z", WHITE, 0.12),
        edge=0,
    )
