"""Dusk moth: the flyer. Two burning wings with eyes on them and a fluffy collar."""
from kit import *

Z = 0.85
bones = flyer(Z, 0.80)
feel = {s: chain(bones, "feel" + n, [(s * 0.08, -0.22, Z + 0.24), (s * 0.18, -0.30, Z + 0.42), (s * 0.34, -0.34, Z + 0.54)], "head", stiff=80, damp=4, weight=1) for s, n in ((1, "_l"), (-1, "_r"))}
fig = Figure("monster_moth", bones)
head = ball(0.50, 0.46, 0.44, n=6).move(0, -0.20, Z + 0.04)
fig.add(head, "grape", "head", tone=(0.25, 0.75))
foe_face(fig, head, x=0.125, z=Z + 0.13, w=0.17, h=0.16, angry=22, mouth=0.14, teeth=2, tilt=38)
fig.add(tube([(0, 0.0, Z), (0, 0.24, Z - 0.08), (0, 0.44, Z - 0.20)], [0.16, 0.17, 0.05], seg=10, rings=8), "grape_deep", "hips", tone=(0.6, 0.3))
for i in range(9):                                                       # collar
    a = math.radians(i * 40)
    fig.add(ball(0.20, 0.18, 0.18, n=3).move(0.17 * math.cos(a), 0.03, Z + 0.02 + 0.15 * math.sin(a)), "cream", "hips", tone=(0.25, 0.8))
upper = [(0, -0.02), (0.20, 0.20), (0.52, 0.36), (0.84, 0.34), (0.90, 0.18), (0.74, -0.04), (0.50, -0.14), (0.16, -0.14)]
lower = [(0.02, -0.08), (0.34, -0.10), (0.56, -0.20), (0.58, -0.40), (0.42, -0.52), (0.26, -0.42), (0.10, -0.26)]
for shape, z in ((upper, 0.02), (lower, -0.01)):
    wing = slab(smooth(shape + shape[:1], 19)[:-1], [(1, 0.012), (0.86, 0.020), (0, 0.020)]).turn(x=-90)
    wing.t = [min(1, max(0, p.x / 0.9)) for p in wing.p]                  # bones and colour run outward
    fig.add(wing.move(0.10, 0.04, Z + 0.10 + z), "wing", ["arm_l", "fore_l"], tone=(0.0, 1.0), pair=True, soft=0.7)
for x, y, r, c, lift in ((0.66, -0.16, 0.26, "ink", 0.135), (0.66, -0.16, 0.18, "foe_eye", 0.142), (0.67, -0.16, 0.08, "ink", 0.148), (0.42, 0.36, 0.15, "ink", 0.115), (0.42, 0.36, 0.09, "grape", 0.122)):
    disc = Shape([(x, y, Z + lift)] + [(x + r / 2 * math.cos(a), y + r / 2 * math.sin(a), Z + lift) for a in (i * math.pi / 6 for i in range(12))], [(0, i + 1, (i + 1) % 12 + 1) for i in range(12)], [0.5] * 13)
    fig.add(disc.move(0.06, 0, 0).pin(0.62 if x > 0.5 else 0.4), c, ["arm_l", "fore_l"], tone=(0.5, 0.5), line=0, pair=True, soft=0.7)
for s in (1, -1):
    fig.add(tube([(s * 0.08, -0.24, Z + 0.20), (s * 0.18, -0.32, Z + 0.40), (s * 0.36, -0.36, Z + 0.52)], [0.03, 0.05, 0.03], seg=6, flat=0.5, up=(0, 1, 0)), "cream", feel[s])
flyer_moves(fig)
fig.save(scale=1.2)
