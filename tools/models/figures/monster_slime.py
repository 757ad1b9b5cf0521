"""Grape slime: the first foe. A jelly drop with a leaf on its curl."""
from kit import *

bones = blob(0.62)
leaf = chain(bones, "leaf", [(0, 0.02, 0.66), (0, 0.06, 0.80), (0, 0.16, 0.96)], "head", stiff=70, damp=4, weight=2)
fig = Figure("monster_slime", bones)
body = lathe([(0, 0), (0.36, 0.0), (0.45, 0.09), (0.44, 0.24), (0.35, 0.42), (0.20, 0.56), (0.09, 0.66), (0.05, 0.73), (0, 0.75)], 24, rings=22)
body.warp(lambda p: Vector((p.x * (1 + 0.07 * max(0, 0.14 - p.z) / 0.14 * math.cos(6 * math.atan2(p.y, p.x))), p.y * (1 + 0.07 * max(0, 0.14 - p.z) / 0.14 * math.cos(6 * math.atan2(p.y, p.x))) + 0.09 * max(0, p.z - 0.5) / 0.25, p.z)))
fig.add(body, "grape", ["hips", "head"], tone=(0.08, 0.86), line=1.2)
foe_face(fig, body, x=0.155, z=0.505, w=0.15, h=0.17, mouth=0.20, tilt=34)
skin = body.tree()
for x, z, w, h, turn in ((-0.36, 0.52, 0.05, 0.15, 20), (-0.37, 0.36, 0.04, 0.05, 0)):      # wet highlights
    fig.add(decal(skin, oval(w, h, 12), x, z - 0.5, 0.006, at=0.5, tilt=34, turn=turn), "white", "hips", tone=(0.6, 0.6), line=0)
for i in range(11):                                                      # pale seeds under the skin, rising at the back
    a = math.radians(40 + i * 28)
    fig.add(decal(skin, oval(0.05, 0.07, 8), 0, 0, 0.005, at=0.16 + 0.09 * (i % 3), tilt=20, frm=(math.sin(a), -math.cos(a))), "grape", "hips", tone=(1.0, 0.8), line=0)
for s in (1, -1):
    fig.add(slab([(0, 0), (0.09, 0.08), (0.10, 0.20), (0, 0.32), (-0.07, 0.20), (-0.06, 0.08)], [(1, 0.006), (0.4, 0.024), (0, 0.028)]).turn(x=-24, y=s * 58, z=s * -20).move(0, 0.10, 0.72), "mint", leaf, tone=(0.3, 0.8))
blob_moves(fig)
fig.save(scale=1.22)
