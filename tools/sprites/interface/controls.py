"""Buttons, tabs, switches, and what points at them."""
from interface.drawing import *

# ---- buttons: four kinds, three states
BUTTONS = {
    "primary": ("#FFE36B", "#FFBE2B", "#DB7A14"),
    "confirm": ("#9DF062", "#4CC93F", "#1F8038"),
    "neutral": ("#85DCFF", "#38A5F6", "#1D61C2"),
    "danger": ("#FFA48E", "#F45B5B", "#A92C4B"),
}

for kind, colours in BUTTONS.items():
    for state in ("normal", "pressed", "disabled"):
        note = "; minimum height 72; label area ends 12 above the lower edge"
        picture = nine(f"button_{kind}_{state}", 96, 96, 34, 32, 34, 40, note)
        light, middle, lip = colours if state != "disabled" else ("#D3D4E3", "#B1B3CB", "#74769A")
        if state == "pressed":
            picture.add(
                path(round_rect(0, 8, 96, 88, 30), INK),
                path(round_rect(4, 12, 88, 80, 26), lip),
                path(round_rect(4, 14, 88, 74, 25), middle),
                path(rim(4, 14, 88, 26, 6), lip, 0.55),
            )
        else:
            picture.add(
                path(round_rect(0, 0, 96, 96, 30), INK),
                path(round_rect(4, 4, 88, 88, 26), lip),
                path(round_rect(4, 4, 88, 76, 26), picture.linear(light, middle)),
                line("M14 30Q14 13 31 13H65Q82 13 82 30", WHITE, 4.5, 0.7 if state == "normal" else 0.45),
            )

# ---- square button for icons (side buttons, back, pause)
for state in ("normal", "pressed"):
    picture = nine(f"button_icon_{state}", 96, 96, 34, 32, 34, 40)
    if state == "pressed":
        picture.add(path(round_rect(0, 6, 96, 90, 28), INK), path(round_rect(4, 10, 88, 82, 24), INDIGO_DARK))
    else:
        picture.add(
            path(round_rect(0, 0, 96, 96, 28), INK),
            path(round_rect(4, 4, 88, 88, 24), NIGHT),
            path(round_rect(4, 4, 88, 79, 24), picture.linear("#6A71DA", "#454AA6")),
            line("M14 28Q14 13 29 13H67Q82 13 82 28", "#A8AFFF", 4),
        )

# ---- category tab and navigation tab
picture = nine("tab_on", 96, 80, 30, 30, 30, 20)
picture.add(
    path("M0 80V28A28 28 0 0 1 28 0H68A28 28 0 0 1 96 28V80Z", INK),
    path("M4 80V28A24 24 0 0 1 28 4H68A24 24 0 0 1 92 28V80Z", PAPER),
    line("M13 28Q13 12 29 12H67Q83 12 83 28", WHITE, 4),
)

picture = nine("tab_off", 96, 80, 30, 30, 30, 20)
picture.add(
    path("M0 80V32A28 28 0 0 1 28 4H68A28 28 0 0 1 96 32V80Z", INK),
    path("M4 80V32A24 24 0 0 1 28 8H68A24 24 0 0 1 92 32V80Z", "#454AA6"),
    line("M13 32Q13 16 29 16H67Q83 16 83 32", "#6A71DA", 4),
)

picture = nine("nav_on", 144, 144, 36, 40, 36, 20)
picture.add(
    path("M0 144V32A32 32 0 0 1 32 0H112A32 32 0 0 1 144 32V144Z", INK),
    path("M4 144V32A28 28 0 0 1 32 4H112A28 28 0 0 1 140 32V144Z", picture.linear("#6E8BFF", "#3B4BC0")),
    line("M14 34Q14 14 34 14H110Q130 14 130 34", "#B9C7FF", 5),
)

# ---- switch, slider knob, close, dots
for state, x, light, dark in (("on", 72, "#4CC93F", "#1F8038"), ("off", 36, "#8387B4", "#555A8C")):
    picture = fixed(f"toggle_{state}", 108, 72, note="fixed size; touch area 120 x 96")
    picture.add(
        path(round_rect(0, 8, 108, 56, 28), INK),
        path(round_rect(4, 12, 100, 48, 24), dark),
        path(round_rect(4, 18, 100, 42, 21), light),
    )
    picture.shape(ellipse(x, 36, 30), PAPER_DARK, path(ellipse(x, 32, 30), WHITE))

picture = fixed("slider_knob", 72, note="slider knob on bar_back; touch area 96")
picture.shape(
    ellipse(36, 36, 32),
    "#DB7A14",
    path(ellipse(36, 31, 32), "#FFBE2B"),
    path(ellipse(36, 31, 20), "#FFE36B"),
)

picture = fixed("close", 88, note="fixed size; touch area 104")
picture.add(
    path(round_rect(0, 0, 88, 88, 28), INK),
    path(round_rect(4, 4, 80, 80, 24), "#A92C4B"),
    path(round_rect(4, 4, 80, 71, 24), picture.linear("#FF9A86", "#F04F58")),
    line("M13 27Q13 12 28 12H60Q75 12 75 27", WHITE, 4, 0.65),
    line("M30 26L58 54M58 26L30 54", INK, 20),
    line("M30 26L58 54M58 26L30 54", WHITE, 10),
)

picture = fixed("red_dot", 36, note="red dot: centre lies 8 inside the upper right corner of its owner")
picture.add(
    path(ellipse(18, 18, 18), WHITE),
    path(ellipse(18, 18, 14), "#E02B45"),
    path(ellipse(18, 16, 12), "#FF4A5A"),
    path(ellipse(13, 12, 4, 3), WHITE, 0.9),
)

picture = nine("red_badge", 44, 44, 21, 21, 21, 21, "; grows sideways with its number")
picture.add(
    path(round_rect(0, 0, 44, 44, 22), WHITE),
    path(round_rect(4, 4, 36, 36, 18), "#E02B45"),
    path(round_rect(4, 4, 36, 32, 16), "#FF4A5A"),
)

picture = fixed("guide_hand", 132, note="pointing hand; its finger tip lies at (30, 18)")
picture.shape(
    "M22 24C18 10 36 4 42 18L56 52C62 44 72 44 76 52C84 46 94 50 96 58C106 54 114 62 114 72"
    "C118 96 108 116 88 122C66 128 50 118 40 102L18 74C10 62 24 54 34 62L38 66Z",
    WHITE,
    path("M100 40H130V130H50Q110 120 100 40Z", "#D5DAF0"),
    edge=7,
)
picture.add(
    line("M58 54L64 72M77 54L81 70M96 60L98 74", INK, 5),
    line("M84 126L112 104", INK, 26),
    line("M84 126L112 104", "#FFC531", 14),
)
