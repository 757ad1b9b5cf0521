"""The round picture of a skill button that has no skill yet: 128 grid, disc of radius 60."""
from interface.drawing import *

ground = ellipse(64, 64, 60)
picture = made["skill_disc"] = Svg(128)
picture.add(
    f'<g clip-path="url(#{picture.clip(ground)})">',
    path(ground, "#B7611A"),
    path(ellipse(58, 55, 61), "#FFC94A"),
    path(ellipse(48, 40, 52, 46), "#FFF2B0", 0.4),
)
picture.add(
    line("M14 34L52 92L84 40", INK, 14),
    line("M14 34L52 92L84 40", "#FFF8DA", 6),
    path(star(52, 94, 20, 9, 6), INK),
    path(star(52, 94, 14, 7, 6), WHITE),
)
picture.shape(star(88, 42, 31, 20, 8), "#4C9BFF", path("M88 0H130V90H88Z", "#2468CF"), edge=5.5)
picture.shape(ellipse(88, 42, 9), WHITE)
picture.add("</g>", line(ground, INK, 6))
