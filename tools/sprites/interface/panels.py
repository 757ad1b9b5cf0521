"""What pages, windows and texts lie on. All of them stretch."""
from interface.drawing import *

# ---- window frame: indigo, thick lower edge
picture = nine("panel", 128, 128, 44, 44, 44, 52)
picture.add(
    path(round_rect(0, 0, 128, 128, 40), INK),
    path(round_rect(4, 4, 120, 120, 36), INDIGO_DARK),  # lower edge
    path(round_rect(4, 4, 120, 110, 36), INDIGO),
    line("M13 40Q13 12 40 12H88Q115 12 115 40", INDIGO_LIGHT, 5),
)

# ---- paper sheet inside a window
picture = nine("panel_paper", 96, 96, 28, 28, 28, 28)
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), PAPER),
    path(rim(4, 4, 88, 22, 4), PAPER_DARK),
)

# ---- card or row on paper
picture = nine("panel_card", 80, 80, 24, 24, 24, 28)
picture.add(
    path(round_rect(0, 0, 80, 80, 20), PAPER_EDGE),
    path(round_rect(2, 2, 76, 70, 18), PAPER_WARM),
    line("M12 18Q12 9 22 9H58Q68 9 68 18", WHITE, 4, 0.75),
)

picture = nine("panel_card_on", 80, 80, 24, 24, 24, 28)
picture.add(
    path(round_rect(0, 0, 80, 80, 20), INK),
    path(round_rect(4, 4, 72, 72, 16), "#E0851A"),
    path(round_rect(4, 4, 72, 66, 16), "#FFE9A8"),
    line("M13 20Q13 11 23 11H57Q67 11 67 20", WHITE, 4, 0.9),
)

# ---- dark inset and dark card for full pages
picture = nine("panel_well", 80, 80, 24, 24, 24, 24)
picture.add(
    path(round_rect(0, 0, 80, 80, 22), INDIGO_LIGHT, 0.55),
    path(round_rect(0, 0, 80, 77, 22), NIGHT),
    path(rim(0, 0, 80, 22, 6), "#100F2A"),
)

picture = nine("panel_night", 96, 96, 28, 28, 28, 36)
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), NIGHT),
    path(round_rect(4, 4, 88, 80, 22), INDIGO),
    line("M13 28Q13 12 29 12H67Q83 12 83 28", INDIGO_LIGHT, 4),
)

# Rounds the corners of a picture on a panel: they are covered in the panel's colour.
picture = nine("scene_rim", 72, 72, 30, 30, 30, 30)
picture.add(
    path("M0 0H72V72H0Z" + round_rect(2, 2, 68, 68, 25), "#3B3E8C", extra=' fill-rule="evenodd"'),
    line(round_rect(2, 2, 68, 68, 25), INK, 4),
)

# ---- bars of the page: top bar and navigation
picture = nine("panel_nav", 64, 128, 20, 30, 20, 20)
picture.add(path("M0 8H64V128H0Z", INK), path("M0 12H64V128H0Z", INDIGO_DARK), path("M0 12H64V18H0Z", INDIGO_LIGHT))

# ---- title plate hanging on the window's upper edge
picture = nine("plate_title", 160, 84, 56, 30, 56, 40)
picture.add(path("M14 20H146V72L132 60H28L14 72Z", INK))
picture.shape(
    round_rect(6, 4, 148, 70, 24),
    "#3A5BD9",
    path(round_rect(6, 4, 148, 60, 24), "#5B83FF"),
    line("M24 22Q26 14 34 14H126Q134 14 136 22", "#A9C2FF", 4),
)

# ---- tooltip, ribbon, chip
picture = nine("tooltip", 96, 96, 32, 32, 32, 32)
picture.add(
    path(round_rect(0, 0, 96, 96, 26), INK),
    path(round_rect(4, 4, 88, 88, 22), WHITE),
    path(round_rect(8, 8, 80, 80, 18), PAPER),
)

picture = fixed("tooltip_arrow", 48, 28, note="tooltip arrow; overlaps the bubble's edge by 8")
picture.add(path("M0 28L24 0L48 28Z", INK), path("M8 28L24 8L40 28Z", WHITE))

picture = nine("chip", 64, 56, 27, 27, 27, 27, "; counters and small labels")
picture.add(path(round_rect(0, 0, 64, 56, 28), "#7C84E8", 0.5), path(round_rect(0, 0, 64, 53, 26.5), "#131230", 0.92))

picture = nine("input", 72, 72, 24, 24, 24, 24, "; text fields and drop-down lists on paper")
picture.add(
    path(round_rect(0, 0, 72, 72, 20), INK),
    path(round_rect(4, 4, 64, 64, 16), WHITE),
    path(rim(4, 4, 64, 16, 6), "#D9DCEE"),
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
    line("M48 18Q50 13 56 13H184Q190 13 192 18", WHITE, 4, 0.8),
)
