"""The round picture of a skill button that has no skill yet: 128 grid, disc of radius 60."""
from interface.drawing import *


def disc(name, a, b, glow=None):
    s = Svg(128)
    made[name] = s
    d = el(64, 64, 60)
    s.n += 1
    i = f"c{s.n}"
    s.defs.append(f'<clipPath id="{i}"><path d="{d}"/></clipPath>')
    s.add(f'<g clip-path="url(#{i})">', p(d, b), p(el(58, 55, 61), a), p(el(48, 40, 52, 46), glow or a, 0.4))
    return s


def fin(s):
    s.add("</g>", ln(el(64, 64, 60), INK, 6))


s = disc("skill_disc", "#FFC94A", "#B7611A", "#FFF2B0")
s.add(
    ln("M14 34L52 92L84 40", INK, 14),
    ln("M14 34L52 92L84 40", "#FFF8DA", 6),
    p(star(52, 94, 20, 9, 6), INK),
    p(star(52, 94, 14, 7, 6), W),
)
s.shape(star(88, 42, 31, 20, 8), "#4C9BFF", p("M88 0H130V90H88Z", "#2468CF"), sw=5.5)
s.shape(el(88, 42, 9), W, sw=5)
fin(s)
