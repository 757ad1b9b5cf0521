"""Ember goblin: a greedy little brawler, all ears and club, under a violet hood."""
from kit import *

bones = biped(hip=0.24, chest=0.34, neck=0.50, shoulder=0.17, arm=0.14, leg_x=0.10, hand_out=0.06)
ears = {s: chain(bones, "ear" + n, [(s * 0.30, 0.02, 0.78), (s * 0.50, 0.06, 0.84), (s * 0.74, 0.12, 0.86)], "head", stiff=140, damp=6, weight=2) for s, n in ((1, "_l"), (-1, "_r"))}
hood = chain(bones, "hood", [(0, 0.28, 1.02), (0, 0.50, 0.98), (0, 0.66, 0.78)], "head", stiff=70, damp=6, weight=3)
bones["weapon"] = Bone((-0.23, -0.55, 0.16), "hand_r")
fig = Figure("monster_goblin", bones)
head = ball(0.70, 0.62, 0.58, n=7).warp(lambda p: Vector((p.x * (1 + 0.18 * max(0, -p.z) / 0.29), p.y, p.z))).move(0, 0, 0.77)
fig.add(head, "ember", "head", tone=(0.30, 0.62))
foe_face(fig, head, x=0.15, z=0.91, w=0.16, h=0.15, angry=26, mouth=0.30, teeth=4, tilt=22)
fig.add(puff([(0, 0, 0, 0.07), (0, -0.04, -0.03, 0.07)], 4).move(0, -0.32, 0.74), "ember", "head", tone=(0.5, 0.75))
for s in (1, -1):
    e = tube([(s * 0.27, 0.02, 0.76), (s * 0.46, 0.04, 0.86), (s * 0.62, 0.10, 0.88), (s * 0.80, 0.16, 0.84)], [0.09, 0.14, 0.10, 0], seg=8, flat=0.35, up=(0, -1, 0.8), rings=9, caps=False)
    fig.add(e, "ember", ears[s], tone=(0.4, 0.75))
    fig.add(tube([(s * 0.34, -0.035, 0.81), (s * 0.48, -0.02, 0.885), (s * 0.66, 0.05, 0.90)], [0.02, 0.07, 0], seg=6, flat=0.3, up=(0, -1, 0.8), rings=6, caps=False), "ember_pale", ears[s], line=0)
# hood: sits far back, so that brow and eyes stay free from above
cap = ball(0.78, 0.66, 0.60, n=8).warp(lambda p: p + Vector((0, 0.12 * max(0, p.z), 0))).turn(x=-20).move(0, 0.13, 0.90)
fig.add(cap, "rag", "head", tone=(0.25, 0.72))
fig.add(tube([(0, 0.26, 1.06), (0, 0.46, 1.12), (0, 0.66, 1.00), (0.06, 0.78, 0.78)], [0.25, 0.18, 0.11, 0.03], seg=9), "rag", hood, tone=(0.62, 0.4))
fig.add(ball(0.13, n=3).move(0.06, 0.79, 0.76), "sun", hood[-1])
fig.add(tube([(math.sin(a) * 0.385, 0.10 - math.cos(a) * 0.31, 0.86 + 0.22 * math.cos(a)) for a in (i * math.pi / 8 for i in range(-6, 7))], 0.05, seg=7, rings=24), "crimson", "head", tone=(0.5, 0.6))
# body
fig.add(lathe([(0, 0.20), (0.17, 0.21), (0.19, 0.30), (0.17, 0.42), (0.11, 0.52), (0, 0.53)], 14).size(1, 0.9, 1), "ember", "chest", tone=(0.3, 0.6))
fig.add(lathe([(0.12, 0.53), (0.23, 0.46), (0.24, 0.36), (0.20, 0.35)], 14).size(1, 0.95, 1), "rag", "chest", tone=(0.4, 0.6))
fig.add(lathe([(0.17, 0.28), (0.20, 0.26), (0.25, 0.14), (0.22, 0.13)], 12).size(1, 0.95, 1), "leather", "hips", tone=(0.6, 0.4))
x = 0.17
fig.add(tube([(x, 0, 0.45), (x + 0.04, 0, 0.32), (x + 0.06, 0, 0.20)], [0.055, 0.05, 0.055]), "ember", ["arm_l", "fore_l"], pair=True, soft=0.5)
fig.add(ball(0.16, 0.17, 0.15, n=4).move(x + 0.06, -0.01, 0.16), "ember", "hand_l", pair=True)
fig.add(tube([(0.10, 0, 0.24), (0.10, 0, 0.08)], [0.075, 0.06]), "ember", ["leg_l", "shin_l"], pair=True, soft=0.5)
fig.add(ball(0.17, 0.27, 0.12, n=4).move(0.105, -0.04, 0.05), "rag_dark", "shin_l", pair=True)
# club, forward out of the right hand
C = lambda s: s.turn(x=90).move(-0.23, -0.02, 0.16)
fig.add(C(tube([(0, 0, -0.12), (0, 0, 0.18), (0, 0, 0.42), (0, 0, 0.60)], [0.035, 0.045, 0.11, 0.12], seg=9)), "bark", "hand_r", tone=(0.3, 0.75))
for a in range(5):
    fig.add(C(tube([(0, 0.09, 0), (0, 0.20, 0)], [0.035, 0], seg=5, rings=3, caps=False).turn(z=a * 72).move(0, 0, 0.40 + 0.13 * (a % 2))), "bone", "hand_r", line=0.7)
fig.stand({"head": (-12, 0, 0), "arm": (8, 20, 0), "arm_r": (6, 44, 0), "fore_r": (20, 0, 0), "hand_r": (26, 20, -34)})
biped_moves(fig, heavy=0.9, run=0.46, lean=16)
back = {"hips": (-8, 0, -14), "chest": (-12, 0, -14), "head": (4, 10, 22), "arm_r": (140, 50, 0), "fore_r": (10, 0, 0), "hand_r": (-76, 10, 0), "hand_r.size": 1.45, "arm_l": (70, 50, 0),
        "root.size": (0.96, 0.96, 1.08), "leg_r": (-18, 8, 0), "leg_l": (18, 8, 0)}      # the club grows and stands beside the hood
down = {"hips": (26, 0, 12), "hips.at": (0, 0.16, -0.05), "chest": (30, 0, 18), "head": (-34, 0, -12), "arm_r": (56, 0, 20), "fore_r": (0, 0, 0), "hand_r": (-10, 0, 0), "arm_l": (-40, 30, 0), "root.size": (1.10, 1.10, 0.88), "leg_l": (46, 8, 0), "leg_r": (-36, 8, 0)}
fig.clip("Attack1", 0.90, [(0, {}), (0.30, back, "out"), (0.38, back), (0.46, down, "in"), (0.62, down), (0.90, {}, "io")], hit=0.45, cancel=0.66)
fig.save(scale=1.20)
