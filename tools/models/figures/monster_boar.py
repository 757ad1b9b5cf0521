"""Thorn boar: the charger. A wedge of fur behind two tusks, with a burning mane along its back."""
from kit import *

bones = quadruped(length=0.84, height=0.40, width=0.19, neck=(0, -0.34, 0.52))
tail = chain(bones, "tail", [(0, 0.46, 0.58), (0, 0.62, 0.60), (0, 0.76, 0.52)], "hips", stiff=90, damp=5, weight=2)
fig = Figure("monster_boar", bones)
fig.add(tube([(0, -0.30, 0.50), (0, -0.10, 0.54), (0, 0.16, 0.50), (0, 0.36, 0.46)], [0.33, 0.38, 0.32, 0.22], seg=14, rings=9, up=(0, 0, 1)), "fur", ["chest", "hips"], tone=(0.55, 0.42))
head = ball(0.72, 0.66, 0.62, n=6).warp(lambda p: Vector((p.x * (1 - 0.30 * max(0, -p.y) / 0.31), p.y, p.z))).move(0, -0.50, 0.52)
fig.add(head, "fur", "head", tone=(0.32, 0.72))
foe_face(fig, head, x=0.155, z=0.66, w=0.16, h=0.145, angry=28, mouth=0, tilt=46)
fig.add(tube([(0, -0.70, 0.45), (0, -0.88, 0.42)], [0.15, 0.125], seg=12, flat=0.85, up=(0, 0, 1)), "ember_pale", "head", tone=(0.35, 0.6))
for s in (1, -1):
    fig.add(ball(0.05, 0.03, 0.07, n=2).move(s * 0.05, -0.975, 0.44), "ink", "head", line=0)
    fig.add(tube([(s * 0.14, -0.76, 0.36), (s * 0.26, -0.88, 0.38), (s * 0.27, -0.98, 0.54), (s * 0.20, -1.02, 0.68)], [0.06, 0.055, 0.04, 0], seg=7, rings=9, caps=False), "bone", "head", tone=(0.4, 0.8))
    fig.add(slab([(0, 0), (0.09, 0.05), (0.07, 0.20), (0, 0.27), (-0.07, 0.14)], [(1, 0.01), (0.4, 0.03), (0, 0.03)]).turn(x=-20, y=s * 52).move(s * 0.20, -0.36, 0.72), "fur_dark", "head")
for i in range(7):                                                       # mane: flames from brow to rump
    y, k = -0.42 + i * 0.125, 1 - abs(i - 2) * 0.12
    fig.add(tube([(0, y, 0.80 - 0.014 * i * i), (0, y + 0.03, 0.98 * 0.965 ** i), (0, y + 0.17, 1.16 * 0.95 ** i)], [0.17 * k, 0.15 * k, 0], seg=7, rings=6, flat=0.7, up=(1, 0, 0), caps=False), "ember", "head" if i < 2 else "chest" if i < 5 else "hips", tone=(0.35, 0.95))
for part, y in (("arm", -0.27), ("leg", 0.30)):
    fore = {"arm": "fore", "leg": "shin"}[part]
    fig.add(tube([(0.19, y, 0.42), (0.20, y, 0.10)], [0.12, 0.075], seg=9), "fur_dark", [part + "_l", fore + "_l"], pair=True, tone=(0.7, 0.4), soft=0.6)
    fig.add(block(0.16, 0.19, 0.10, 0.04, 1).move(0.20, y - 0.02, 0.05), "bone", fore + "_l", pair=True, tone=(0.1, 0.4))
fig.add(tube([(0, 0.44, 0.56), (0, 0.60, 0.62), (0, 0.78, 0.54)], [0.03, 0.03, 0.035], seg=6), "fur_dark", tail)
fig.add(ball(0.14, 0.20, 0.14, n=3).move(0, 0.82, 0.52), "ember", tail[-1])
beast_moves(fig)
fig.save(scale=1.15)
