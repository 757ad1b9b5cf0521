"""Rook arbalist: the shooter. A stout dark bird with a blazing beak behind a crossbow as wide as itself."""
from kit import *

bones = biped(hip=0.24, chest=0.34, neck=0.52, shoulder=0.22, arm=0.13, leg_x=0.10, hand_out=0.07)
scarf = chain(
    bones,
    "scarf",
    [(0.04, 0.24, 0.56), (0.08, 0.44, 0.50), (0.10, 0.62, 0.36)],
    "chest",
    stiff=60,
    damp=5,
    weight=2,
    back=0.12,
)
HX, HZ = -0.28, 0.20  # right hand; the crossbow lies in it and points forward
bones["string"] = Bone((HX, -0.20, HZ + 0.07), "hand_r")
bones["bolt"] = Bone((HX, -0.20, HZ + 0.07), "hand_r")
bones["weapon"] = Bone((HX, -0.62, HZ + 0.07), "hand_r")
fig = Figure("monster_archer", bones)

head = ball(0.72, 0.66, 0.62, n=7).move(0, 0.02, 0.80)
fig.add(head, "hair_night", "head", tone=(0.30, 0.80))
foe_face(fig, head, x=0.16, z=0.92, w=0.185, h=0.17, angry=24, mouth=0, tilt=30)
points = [(0, -0.20, 0.79), (0, -0.38, 0.75), (0, -0.50, 0.66), (0, -0.54, 0.56)]
shape = tube(points, [0.14, 0.115, 0.07, 0], seg=10, flat=0.8, up=(0, 0, 1), rings=10, caps=False)
fig.add(shape, "leaf_gold", "head", tone=(0.35, 0.75))
points = [(0, -0.22, 0.69), (0, -0.35, 0.65), (0, -0.43, 0.60)]
shape = tube(points, [0.10, 0.08, 0], seg=8, flat=0.6, up=(0, 0, 1), rings=7, caps=False)
fig.add(shape, "ember", "head", tone=(0.2, 0.4))
for x, l in ((0, 1.0), (0.15, 0.80), (-0.15, 0.80)):  # crest: three spikes combed back
    shape = tube(
        [
            (x * 0.8, 0.00, 1.02),
            (x * 1.3, 0.14 * l, 1.02 + 0.16 * l),
            (x * 2.2, 0.36 * l, 1.02 + 0.34 * l),
            (x * 3.0, 0.50 * l, 1.02 + 0.56 * l),
        ],
        [0.08, 0.105, 0.07, 0],
        seg=7,
        flat=0.55,
        up=(0, -1, 0.6),
        rings=9,
        caps=False,
    )
    fig.add(shape, "crimson", "head", tone=(0.25, 0.85))

shape = lathe([(0, 0.14), (0.20, 0.17), (0.27, 0.30), (0.24, 0.44), (0.15, 0.56), (0, 0.57)], 16).size(1, 0.95, 1)
fig.add(shape, "hair_night", "chest", tone=(0.25, 0.6))
shape = (
    slab(oval(0.30, 0.30, 14), [(1, 0.0), (0.7, 0.05), (0, 0.07)], [(1, 0), (0, 0)]).turn(x=-8).move(0, -0.205, 0.32)
)
fig.add(shape, "ember_pale", "chest", tone=(0.2, 0.6), line=0.6)
shape = tube(
    [
        (math.sin(a) * 0.225, 0.01 - math.cos(a) * 0.215, 0.535 - 0.03 * math.cos(a))
        for a in (i * math.pi / 8 for i in range(17))
    ],
    0.062,
    seg=8,
    rings=24,
)
fig.add(shape, "crimson", "chest", tone=(0.5, 0.55))
for s, l in ((1, 1.0), (-0.5, 0.8)):
    points = [(0.02, 0.21, 0.55), (0.05 + 0.05 * s, 0.40, 0.52), (0.05 + 0.10 * s, 0.40 + 0.26 * l, 0.40)]
    shape = tube(points, [0.05, 0.07, 0.09], flat=0.3, seg=7, up=(0, 0.5, 1), rings=8)
    fig.add(shape, "crimson", scarf, tone=(0.55, 0.4))
for i in (-1, 0, 1):  # tail
    points = [(0, 0), (0.07, 0.08), (0.08, 0.24), (0, 0.32), (-0.08, 0.24), (-0.07, 0.08)]
    shape = slab(points, [(1, 0.012), (0.4, 0.03), (0, 0.03)]).size(1.25).turn(x=-78, z=-24 * i).move(0, 0.16, 0.22)
    fig.add(shape, "rag_dark", "hips", tone=(0.5, 0.75))
x = 0.22
points = [(x - 0.02, 0, 0.47), (x + 0.05, 0, 0.34), (x + 0.07, 0, 0.22)]
shape = tube(points, [0.075, 0.085, 0.07], flat=0.8, up=(1, 0, 0))
fig.add(shape, "hair_night", ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.55, 0.75))
for i in (-1, 0, 1):
    points = [(x + 0.06, i * 0.03, 0.25), (x + 0.08, i * 0.075, 0.17), (x + 0.06, i * 0.09, 0.09)]
    shape = tube(points, [0.05, 0.045, 0.02], seg=6, rings=5)
    fig.add(shape, "rag_dark", "hand_l", pair=True, tone=(0.55, 0.75))
shape = tube([(0.10, 0, 0.22), (0.10, 0, 0.06)], [0.05, 0.04], seg=7)
fig.add(shape, "leaf_gold", ["leg_l", "shin_l"], pair=True, soft=0.5, tone=(0.3, 0.4))
for a in (-28, 0, 28):
    points = [(0, 0.03, 0.05), (0, -0.08, 0.045), (0, -0.17, 0.03)]
    shape = tube(points, [0.04, 0.045, 0.02], seg=6, rings=5).turn(z=a).move(0.10, -0.01, 0)
    fig.add(shape, "leaf_gold", "shin_l", pair=True, tone=(0.4, 0.6))

# crossbow: built upright, laid forward
C = lambda s: s.turn(x=90).move(HX, -0.02, HZ + 0.02)
fig.add(C(block(0.10, 0.10, 0.66, 0.035, 1).move(0, 0, 0.20)), "bark", "hand_r", tone=(0.45, 0.75))
shape = C(
    tube(
        [
            (-0.48, 0.05, 0.20),
            (-0.40, 0.05, 0.36),
            (-0.16, 0.05, 0.45),
            (0, 0.05, 0.46),
            (0.16, 0.05, 0.45),
            (0.40, 0.05, 0.36),
            (0.48, 0.05, 0.20),
        ],
        [0.015, 0.045, 0.055, 0.06, 0.055, 0.045, 0.015],
        seg=7,
        rings=17,
    )
)
fig.add(shape, "bone", "hand_r", tone=(0.55, 0.55))
shape = C(tube([(-0.09, 0.05, 0.455), (0.09, 0.05, 0.455)], 0.07, seg=8, rings=4))
fig.add(shape, "crimson", "hand_r", tone=(0.5, 0.5))
for side in (1, -1):
    shape = C(tube([(0.47 * side, 0.05, 0.21), (0, 0.06, 0.19)], 0.011, seg=5, rings=3))
    fig.add(shape, "white", ["hand_r", "string"], line=0.5)
fig.add(C(tube([(0, 0.075, 0.16), (0, 0.075, 0.56)], 0.018, seg=5, rings=3)), "bone", "bolt")
points = [(0, -0.12), (0.075, 0.0), (0, 0.15), (-0.075, 0.0)]
shape = slab(points, [(1, 0.01), (0, 0.045)]).turn(x=90).move(HX, -0.64, HZ + 0.095)
fig.add(shape, "glow_red", "bolt", sharp=20)

fig.stand(
    {
        "head": (-10, 0, 0),
        "arm_l": (10, 30, 0),
        "arm_r": (44, 14, 4),
        "fore_r": (14, 0, 0),
        "hand_r": (-50, 0, -10),
        "string.at": (0, -0.13, 0),
    }
)
biped_moves(fig, heavy=0.95, run=0.46, lean=12)
gone = {"bolt.size": 0.001, "bolt.at": (0, 0.10, -0.05), "string.at": (0, 0, 0)}
aim = {
    "hips": (8, 0, -14),
    "chest": (6, 0, -10),
    "head": (-18, 0, 24),
    "arm_r": (78, -8, 18),
    "fore_r": (10, 0, 0),
    "hand_r": (-92, 0, 0),
    "arm_l": (40, 78, 0),
    "fore_l": (20, 0, 0),
    "leg_l": (46, 12, 0),
    "shin_l": (-50, 0, 0),
    "leg_r": (-30, 16, 0),
    "shin_r": (-20, 0, 0),
    "hips.at": (0, -0.04, -0.07),
    "root.size": (1.06, 1.0, 0.97),
    "string.at": (0, -0.19, 0),
    "bolt.at": (0, -0.06, 0),
    "bolt.size": 1.5,
}
kick = {
    **aim,
    **gone,
    "hips": (-20, 0, -10),
    "chest": (-18, 0, -4),
    "head": (6, 0, 12),
    "hand_r": (-52, 0, 0),
    "hips.at": (0, -0.22, 0.06),
    "root.size": (1.08, 0.94, 0.95),
}
reload = {
    **gone,
    "hips": (8, 0, 0),
    "chest": (10, 0, 20),
    "head": (14, 0, 0),
    "arm_l": (60, -10, 50),
    "fore_l": (40, 0, 0),
}
fig.clip(
    "Attack1",
    1.05,
    [
        (0, {}),
        (0.30, aim, "out"),
        (0.40, aim),
        (0.45, kick, "out"),
        (0.56, kick),
        (0.74, reload, "io"),
        (0.84, {**reload, "string.at": (0, -0.13, 0)}, "out"),
        (1.05, {}, "io"),
    ],
    hit=0.38,
    cancel=0.62,
)
fig.save(scale=1.2)
