"""What lies over a fight: bars, joystick, rings of skill buttons."""
from interface.drawing import *

# ---- bars
picture = nine("bar_back", 64, 40, 20, 19, 20, 19, "; shrink both borders for lower bars")
picture.add(path(round_rect(0, 0, 64, 40, 20), INK), path(round_rect(4, 4, 56, 32, 16), "#100F2A"))

BARS = {
    "hp": ("#FF8E7A", "#F2484F", "#B1264A"),
    "mp": ("#7BE3FF", "#2FA4F8", "#1B5BC4"),
    "exp": ("#C2F66B", "#5CCB3B", "#26853C"),
    "gold": ("#FFE777", "#FFBB29", "#D97612"),
    "boss": ("#FF9BD2", "#D943B4", "#7E2292"),
    "lost": (WHITE, "#FFE9B8", "#E5B877"),
}
for kind, (shine, light, dark) in BARS.items():
    picture = nine(f"bar_fill_{kind}", 48, 32, 15, 15, 15, 15, "; sits 4 inside bar_back")
    picture.add(
        path(round_rect(0, 0, 48, 32, 16), dark),
        path(round_rect(0, 0, 48, 26, 13), light),
        line("M14 9H34", shine, 6),
    )

# ---- joystick and skill button
picture = fixed("joystick_base", 240, note="joystick ground, drawn at 60 % alpha")
picture.add(
    path(ellipse(120, 120, 118), WHITE, 0.55),
    path(ellipse(120, 120, 110), INK, 0.55),
    line(ellipse(120, 120, 84), WHITE, 2, 0.35),
)
for turn in (0, 90, 180, 270):
    picture.add(path("M120 20L134 38H106Z", WHITE, ".9", f' transform="rotate({turn} 120 120)"'))

picture = fixed("joystick_knob", 104, note="joystick knob")
picture.shape(
    ellipse(52, 52, 48),
    "#8D93D8",
    path(ellipse(52, 46, 48), WHITE),
    path(ellipse(52, 46, 30), "#DDE1FF"),
    edge=6,
)

picture = fixed("joystick_gauge", 240, note="white ring round the joystick; tinted, and filled as a hold charges")
picture.add(line(ellipse(120, 120, 108), INK, 22), line(ellipse(120, 120, 108), WHITE, 14))

for state, light, dark in (("ready", "#FFE36B", "#E58A17"), ("wait", "#8B90C8", "#4C5191")):
    picture = fixed(f"skill_ring_{state}", 144, note="ring over a round skill picture of 116")
    ring = ellipse(72, 72, 62)
    picture.add(line(ring, INK, 20), line(ring, dark, 11), line("M13 66A60 60 0 0 1 131 66", light, 10))
