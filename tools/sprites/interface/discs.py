"""The round picture of a skill button that has no skill yet: 128 grid, disc of radius 60."""
from interface.drawing import *


def disc(name, a, b, glow=None):
    picture = Svg(128)
    made[name] = picture
    d = ellipse(64, 64, 60)
    picture.n += 1
    i = f"c{picture.n}"
    picture.defs.append(f'<clipPath id="{i}"><path d="{d}"/></clipPath>')
    picture.add(
        f'<g clip-path="url(#{i})">',
        path(d, b),
        path(ellipse(58, 55, 61), a),
        path(ellipse(48, 40, 52, 46), glow or a, 0.4),
    )
    return picture


def fin(picture):
    picture.add("</g>", line(ellipse(64, 64, 60), INK, 6))


picture = disc("skill_disc", "#FFC94A", "#B7611A", "#FFF2B0")
picture.add(
    line("M14 34L52 92L84 40", INK, 14),
    line("M14 34L52 92L84 40", "#FFF8DA", 6),
    path(star(52, 94, 20, 9, 6), INK),
    path(star(52, 94, 14, 7, 6), WHITE),
)
picture.shape(star(88, 42, 31, 20, 8), "#4C9BFF", path("M88 0H130V90H88Z", "#2468CF"), edge=5.5)
picture.shape(ellipse(88, 42, 9), WHITE, edge=5)
fin(picture)
