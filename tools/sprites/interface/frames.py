"""Stretchable frames and controls."""
from interface.drawing import *

N0, N1, N2, N3, N4 = "#1B1A3F", "#2A2B63", "#3B3E8C", "#5A60C4", "#98A0F2"
P0, P1, P2, P3 = "#FFF7E6", "#F7E6C4", "#E5CB9B", "#C9A771"

# ---- window frame: indigo, thick lower edge
picture = nine("panel", 128, 128, 44, 44, 44, 52)
picture.add(
    path(round_rect(0, 0, 128, 128, 40), INK),
    path(round_rect(4, 4, 120, 120, 36), N1),  # lower edge
    path(round_rect(4, 4, 120, 110, 36), N2),
    line("M13 40Q13 12 40 12H88Q115 12 115 40", N3, 5),
)

# ---- paper sheet inside a window
picture = nine("panel_paper", 96, 96, 28, 28, 28, 28)
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), P0),
    path("M4 30V26a22 22 0 0 1 22-22H70a22 22 0 0 1 22 22v4a22 22 0 0 0-22-22H26a22 22 0 0 0-22 22Z", P2),
)

# ---- card or row on paper
picture = nine("panel_card", 80, 80, 24, 24, 24, 28)
picture.add(
    path(round_rect(0, 0, 80, 80, 20), P3),
    path(round_rect(2, 2, 76, 70, 18), P1),
    line("M12 18Q12 9 22 9H58Q68 9 68 18", "#FFFFFF", 4, 0.75),
)

picture = nine("panel_card_on", 80, 80, 24, 24, 24, 28)
picture.add(
    path(round_rect(0, 0, 80, 80, 20), INK),
    path(round_rect(4, 4, 72, 72, 16), "#E0851A"),
    path(round_rect(4, 4, 72, 66, 16), "#FFE9A8"),
    line("M13 20Q13 11 23 11H57Q67 11 67 20", "#FFFFFF", 4, 0.9),
)

# ---- dark inset and dark card for full pages
picture = nine("panel_well", 80, 80, 24, 24, 24, 24)
picture.add(
    path(round_rect(0, 0, 80, 80, 22), N3, 0.55),
    path(round_rect(0, 0, 80, 77, 22), N0),
    path("M0 28V22a22 22 0 0 1 22-22H58a22 22 0 0 1 22 22v6a22 22 0 0 0-22-22H22a22 22 0 0 0-22 22Z", "#100F2A"),
)

picture = nine("panel_night", 96, 96, 28, 28, 28, 36)
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), N0),
    path(round_rect(4, 4, 88, 80, 22), N2),
    line("M13 28Q13 12 29 12H67Q83 12 83 28", N3, 4),
)

# Rounds the corners of a picture on a panel: they are covered in the panel's colour.
picture = nine("scene_rim", 72, 72, 30, 30, 30, 30)
picture.add(
    path("M0 0H72V72H0Z" + round_rect(2, 2, 68, 68, 25), "#3B3E8C", extra=' fill-rule="evenodd"'),
    line(round_rect(2, 2, 68, 68, 25), INK, 4),
)

# ---- bars of the page: top bar and navigation
picture = nine("panel_nav", 64, 128, 20, 30, 20, 20)
picture.add(path("M0 8H64V128H0Z", INK), path("M0 12H64V128H0Z", N1), path("M0 12H64V18H0Z", N3))

# ---- title plate hanging on the window's upper edge
picture = nine("plate_title", 160, 84, 56, 30, 56, 40)
picture.add(path("M14 20H146V72L132 60H28L14 72Z", INK))
picture.shape(
    round_rect(6, 4, 148, 70, 24),
    "#3A5BD9",
    path(round_rect(6, 4, 148, 60, 24), "#5B83FF"),
    line("M24 22Q26 14 34 14H126Q134 14 136 22", "#A9C2FF", 4),
    edge=5,
)

# ---- buttons: four kinds, three states
KIND = {
    "primary": ("#FFE36B", "#FFBE2B", "#DB7A14"),
    "confirm": ("#9DF062", "#4CC93F", "#1F8038"),
    "neutral": ("#85DCFF", "#38A5F6", "#1D61C2"),
    "danger": ("#FFA48E", "#F45B5B", "#A92C4B"),
}

for k, (hi, mid, lip) in KIND.items():
    for st in ("normal", "pressed", "disabled"):
        picture = nine(
            f"button_{k}_{st}", 96, 96, 34, 32, 34, 40, "; minimum height 72; label area ends 12 above the lower edge"
        )
        a, b, c = (hi, mid, lip) if st != "disabled" else ("#D3D4E3", "#B1B3CB", "#74769A")
        if st == "pressed":
            picture.add(
                path(round_rect(0, 8, 96, 88, 30), INK),
                path(round_rect(4, 12, 88, 80, 26), c),
                path(round_rect(4, 14, 88, 74, 25), b),
                path(
                    "M4 46V40a26 26 0 0 1 26-26H66a26 26 0 0 1 26 26v6a26 26 0 0 0-26-26H30a26 26 0 0 0-26 26Z", c, 0.55
                ),
            )
        else:
            picture.add(
                path(round_rect(0, 0, 96, 96, 30), INK),
                path(round_rect(4, 4, 88, 88, 26), c),
                path(round_rect(4, 4, 88, 76, 26), picture.linear(a, b)),
                line("M14 30Q14 13 31 13H65Q82 13 82 30", "#FFFFFF", 4.5, 0.7 if st == "normal" else 0.45),
            )


# ---- square button for icons (side buttons, back, pause)
for st in ("normal", "pressed"):
    picture = nine(f"button_icon_{st}", 96, 96, 34, 32, 34, 40)
    if st == "pressed":
        picture.add(path(round_rect(0, 6, 96, 90, 28), INK), path(round_rect(4, 10, 88, 82, 24), N1))
    else:
        picture.add(
            path(round_rect(0, 0, 96, 96, 28), INK),
            path(round_rect(4, 4, 88, 88, 24), N0),
            path(round_rect(4, 4, 88, 79, 24), picture.linear("#6A71DA", "#454AA6")),
            line("M14 28Q14 13 29 13H67Q82 13 82 28", "#A8AFFF", 4),
        )


# ---- category tab and navigation tab
picture = nine("tab_on", 96, 80, 30, 30, 30, 20)
picture.add(
    path("M0 80V28A28 28 0 0 1 28 0H68A28 28 0 0 1 96 28V80Z", INK),
    path("M4 80V28A24 24 0 0 1 28 4H68A24 24 0 0 1 92 28V80Z", P0),
    line("M13 28Q13 12 29 12H67Q83 12 83 28", "#FFFFFF", 4),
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

# ---- item slots: frame by grade, told by colour and by pips
G = {
    "normal": ("#E3E3E3", "#AEB4C6", "#6F7690"),
    "magic": ("#10C832", "#49B565", "#17693B"),
    "rare": ("#0172FF", "#4C94E8", "#14408F"),
    "unique": ("#BA54FE", "#9C5ED8", "#4F2391"),
    "legend": ("#FBD034", "#F0A43A", "#99500F"),
}

for i, (k, (ring, a, b)) in enumerate(G.items()):
    picture = Svg(128, note="fixed square, drawn at 120, 104, 96 or 80")
    picture.add(path(round_rect(0, 0, 128, 128, 28), INK), path(round_rect(4, 4, 120, 120, 24), ring))
    picture.shape(
        round_rect(11, 11, 106, 106, 18),
        picture.linear(a, b),
        path("M11 11H78L30 117H11Z", "#FFFFFF", 0.13),
        path("M94 11H108L60 117H46Z", "#FFFFFF", 0.1),
        path("M11 96H117V117H11Z", INK, 0.28),
        edge=0,
    )
    picture.add(line("M8 34Q8 8 34 8H94Q120 8 120 34", "#FFFFFF", 3, 0.65))
    for j in range(i):
        x = 64 + (j - (i - 1) / 2) * 17
        picture.add(
            path(polygon(f"{num(x)},0 {num(x+9)},9 {num(x)},18 {num(x-9)},9"), INK),
            path(polygon(f"{num(x)},4 {num(x+5)},9 {num(x)},14 {num(x-5)},9"), "#FFFFFF"),
        )
    made[f"slot_{k}"] = picture

picture = Svg(128, note="empty slot")
picture.add(
    path(round_rect(0, 0, 128, 128, 28), "#5A60C4", 0.6),
    path(round_rect(4, 4, 120, 120, 24), N0),
    path("M4 34V28a24 24 0 0 1 24-24H100a24 24 0 0 1 24 24v6a24 24 0 0 0-24-24H28a24 24 0 0 0-24 24Z", "#100F2A"),
)
made["slot_empty"] = picture

picture = nine(
    "slot_selected",
    128,
    128,
    40,
    40,
    40,
    40,
    "; over a chosen slot or the control with keyboard focus, 8 larger on every side",
)
picture.add(line(round_rect(6, 6, 116, 116, 26), INK, 12), line(round_rect(6, 6, 116, 116, 26), "#FFFFFF", 6))

# ---- frame of a hero's portrait (chosen, not chosen); the picture fills the middle 78 of 96
picture = Svg(96, note="fixed square")
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), "#FFC531"),
    path("M4 30V26a22 22 0 0 1 22-22H70a22 22 0 0 1 22 22v4a22 22 0 0 0-22-18H26a22 22 0 0 0-22 18Z", "#FFF0A6"),
    path(round_rect(10, 10, 76, 76, 16), "#6FB7FF"),
)
made["portrait_on"] = picture

picture = Svg(96, note="fixed square")
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), "#7C84E8"),
    path(round_rect(10, 10, 76, 76, 16), "#454AA6"),
)
made["portrait_off"] = picture

# ---- bars
picture = nine("bar_back", 64, 40, 20, 19, 20, 19, "; shrink both borders for lower bars")
picture.add(path(round_rect(0, 0, 64, 40, 20), INK), path(round_rect(4, 4, 56, 32, 16), "#100F2A"))

for k, (a, b, c) in {
    "hp": ("#FF8E7A", "#F2484F", "#B1264A"),
    "mp": ("#7BE3FF", "#2FA4F8", "#1B5BC4"),
    "exp": ("#C2F66B", "#5CCB3B", "#26853C"),
    "gold": ("#FFE777", "#FFBB29", "#D97612"),
    "boss": ("#FF9BD2", "#D943B4", "#7E2292"),
    "lost": ("#FFFFFF", "#FFE9B8", "#E5B877"),
}.items():
    picture = nine(f"bar_fill_{k}", 48, 32, 15, 15, 15, 15, "; sits 4 inside bar_back")
    picture.add(path(round_rect(0, 0, 48, 32, 16), c), path(round_rect(0, 0, 48, 26, 13), b), line("M14 9H34", a, 6))


# ---- switch, slider knob, close, dots
for k, x, a, b in (("on", 72, "#4CC93F", "#1F8038"), ("off", 36, "#8387B4", "#555A8C")):
    picture = Svg(108, 72, note="fixed size; touch area 120 x 96")
    picture.add(
        path(round_rect(0, 8, 108, 56, 28), INK),
        path(round_rect(4, 12, 100, 48, 24), b),
        path(round_rect(4, 18, 100, 42, 21), a),
    )
    picture.shape(ellipse(x, 36, 30), P2, path(ellipse(x, 32, 30), "#FFFFFF"), edge=5)
    made[f"toggle_{k}"] = picture

picture = Svg(72, note="slider knob on bar_back; touch area 96")
picture.shape(
    ellipse(36, 36, 32), "#DB7A14", path(ellipse(36, 31, 32), "#FFBE2B"), path(ellipse(36, 31, 20), "#FFE36B"), edge=5
)
made["slider_knob"] = picture

picture = Svg(88, note="fixed size; touch area 104")
picture.add(
    path(round_rect(0, 0, 88, 88, 28), INK),
    path(round_rect(4, 4, 80, 80, 24), "#A92C4B"),
    path(round_rect(4, 4, 80, 71, 24), picture.linear("#FF9A86", "#F04F58")),
    line("M13 27Q13 12 28 12H60Q75 12 75 27", "#FFFFFF", 4, 0.65),
    line("M30 26L58 54M58 26L30 54", INK, 20),
    line("M30 26L58 54M58 26L30 54", "#FFFFFF", 10),
)
made["close"] = picture

picture = Svg(36, note="red dot: centre lies 8 inside the upper right corner of its owner")
picture.add(
    path(ellipse(18, 18, 18), "#FFFFFF"),
    path(ellipse(18, 18, 14), "#E02B45"),
    path(ellipse(18, 16, 12), "#FF4A5A"),
    path(ellipse(13, 12, 4, 3), "#FFFFFF", 0.9),
)
made["red_dot"] = picture

picture = nine("red_badge", 44, 44, 21, 21, 21, 21, "; grows sideways with its number")
picture.add(
    path(round_rect(0, 0, 44, 44, 22), "#FFFFFF"),
    path(round_rect(4, 4, 36, 36, 18), "#E02B45"),
    path(round_rect(4, 4, 36, 32, 16), "#FF4A5A"),
)

# ---- tooltip, ribbon, chip
picture = nine("tooltip", 96, 96, 32, 32, 32, 32)
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), "#FFFFFF"),
    path(round_rect(8, 8, 80, 80, 18), P0),
)

picture = Svg(48, 28, note="tooltip arrow; overlaps the bubble's edge by 8")
picture.add(path("M0 28L24 0L48 28Z", INK), path("M8 28L24 8L40 28Z", "#FFFFFF"))
made["tooltip_arrow"] = picture

picture = nine("chip", 64, 56, 27, 27, 27, 27, "; counters and small labels")
picture.add(path(round_rect(0, 0, 64, 56, 28), "#7C84E8", 0.5), path(round_rect(0, 0, 64, 53, 26.5), "#131230", 0.92))

picture = nine("input", 72, 72, 24, 24, 24, 24, "; text fields and drop-down lists on paper")
picture.add(
    path(round_rect(0, 0, 72, 72, 20), INK),
    path(round_rect(4, 4, 64, 64, 16), "#FFFFFF"),
    path("M4 26V20a16 16 0 0 1 16-16H52a16 16 0 0 1 16 16v6a16 16 0 0 0-16-16H20a16 16 0 0 0-16 16Z", "#D9DCEE"),
)

# ---- joystick and skill button
picture = Svg(240, note="joystick ground, drawn at 60 % alpha")
picture.add(
    path(ellipse(120, 120, 118), "#FFFFFF", 0.55),
    path(ellipse(120, 120, 110), INK, 0.55),
    line(ellipse(120, 120, 84), "#FFFFFF", 2, 0.35),
)
for a in range(4):
    picture.add(f'<path d="M120 20L134 38H106Z" fill="#FFFFFF" opacity=".9" transform="rotate({a*90} 120 120)"/>')
made["joystick_base"] = picture

picture = Svg(104, note="joystick knob")
picture.shape(
    ellipse(52, 52, 48), "#8D93D8", path(ellipse(52, 46, 48), "#FFFFFF"), path(ellipse(52, 46, 30), "#DDE1FF"), edge=6
)
made["joystick_knob"] = picture

picture = Svg(240, note="white ring round the joystick; tinted, and filled as a hold charges")
picture.add(line(ellipse(120, 120, 108), INK, 22), line(ellipse(120, 120, 108), "#FFFFFF", 14))
made["joystick_gauge"] = picture

for k, a, b in (("ready", "#FFE36B", "#E58A17"), ("wait", "#8B90C8", "#4C5191")):
    picture = Svg(144, note="ring over a round skill picture of 116")
    picture.add(
        line(ellipse(72, 72, 62), INK, 20), line(ellipse(72, 72, 62), b, 11), line("M13 66A60 60 0 0 1 131 66", a, 10)
    )
    made[f"skill_ring_{k}"] = picture

# ---- ability card by tier (colours of the grades)
for k, (ring, a, b) in G.items():
    picture = nine(f"card_{k}", 160, 200, 44, 132, 44, 48, "; head 128 high for the round picture")
    picture.add(
        path(round_rect(0, 0, 160, 200, 36), INK),
        path(round_rect(5, 5, 150, 190, 31), b),
        path(round_rect(5, 5, 150, 182, 31), ring),
    )
    picture.shape(
        round_rect(13, 13, 134, 166, 24),
        P0,
        path("M13 13H147V110Q80 132 13 110Z", b),
        path("M13 13H147V102Q80 124 13 102Z", picture.linear(a, b)),
        path("M80 60L13 -20H50ZM80 60L110 -20H147ZM80 60L13 40V90ZM80 60L147 40V90Z", "#FFFFFF", 0.12),
        edge=0,
    )


# ---- guide frame and divider
picture = nine("guide_focus", 96, 96, 32, 32, 32, 32, "; 12 larger than the hole on every side")
picture.add(line(round_rect(8, 8, 80, 80, 26), INK, 14), line(round_rect(8, 8, 80, 80, 26), "#FFD24A", 7))

picture = nine("ribbon", 240, 96, 84, 40, 84, 40, "; result headline")
picture.add(
    path("M2 26H60V94H2L20 60Z", INK),
    path("M10 31H56V89H10L26 60Z", "#C2571A"),
    path("M238 26H180V94H238L220 60Z", INK),
    path("M230 31H184V89H230L214 60Z", "#C2571A"),
)
picture.shape(
    round_rect(36, 4, 168, 74, 16),
    "#E58A17",
    path(round_rect(36, 4, 168, 64, 16), picture.linear("#FFE36B", "#FFB327")),
    line("M48 18Q50 13 56 13H184Q190 13 192 18", "#FFFFFF", 4, 0.8),
    edge=5,
)

picture = Svg(132, note="pointing hand; its finger tip lies at (30, 18)")
picture.shape(
    "M22 24C18 10 36 4 42 18L56 52C62 44 72 44 76 52C84 46 94 50 96 58C106 54 114 62 114 72C118 96 108 116 88 122C66 128 50 118 40 102L18 74C10 62 24 54 34 62L38 66Z",
    "#FFFFFF",
    path("M100 40H130V130H50Q110 120 100 40Z", "#D5DAF0"),
    edge=7,
)
picture.add(
    line("M58 54L64 72M77 54L81 70M96 60L98 74", INK, 5),
    line("M84 126L112 104", INK, 26),
    line("M84 126L112 104", "#FFC531", 14),
)
made["guide_hand"] = picture
