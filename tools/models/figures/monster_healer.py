"""Bloom hag: the healer. A flower that turns its face to the fight and keeps the others standing with a drop of dew."""
from kit import *

bones = biped(hip=0.26, chest=0.36, neck=0.52, shoulder=0.16, arm=0.14, leg_x=0.09, hand_out=0.07)
bones["bloom"] = Bone((0, 0.10, 0.84), "head")  # all petals: small and deep = closed
bones["dew"] = Bone((0, -0.36, 0.40), "chest")
bones["weapon"] = Bone((0, -0.36, 0.42), "dew")
fig = Figure("monster_healer", bones)

head = ball(0.68, 0.48, 0.62, n=7).turn(x=-16).move(0, -0.02, 0.84)
fig.add(head, "grape_deep", "head", tone=(0.30, 0.95))
foe_face(fig, head, x=0.15, z=0.92, w=0.18, h=0.17, angry=18, mouth=0.20, teeth=2, tilt=26)
leaf = smooth(
    [
        (0, 0.0),
        (0.10, 0.08),
        (0.175, 0.26),
        (0.12, 0.44),
        (0, 0.56),
        (-0.12, 0.44),
        (-0.175, 0.26),
        (-0.10, 0.08),
        (0, 0.0),
    ],
    17,
)[:-1]
for ring, n, span, k, lean, colour, tone in (
    (0, 7, 252, 0.92, 16, "petal", (-0.35, 0.80)),
    (1, 6, 214, 0.98, 4, "crimson", (0.0, 0.6)),
):
    for i in range(n):
        a = (i / (n - 1) - 0.5) * span
        petal = (
            slab(leaf, [(1, 0.010), (0.55, 0.040), (0, 0.012)]).size(k).turn(x=lean).move(0, 0.08 + 0.05 * ring, 0.22)
        )
        petal.t = [min(1, max(0, (p.z - 0.22) / 0.56)) for p in petal.p]
        fig.add(petal.turn(y=a).turn(x=-16).move(0, 0.0, 0.84), colour, "bloom", tone=tone)
points = [(0, -0.22), (0.20, -0.16), (0.30, 0.0), (0.26, 0.02), (0, 0.02)]
shape = lathe(points, 10, rings=8).turn(x=74).move(0, 0.10, 0.84)
fig.add(shape, "leaf_deep", "head", tone=(0.6, 0.2))
points = [(0, 0.26, 0.80), (0, 0.30, 0.68), (0, 0.16, 0.52), (0, 0.02, 0.44)]
shape = tube(points, [0.07, 0.07, 0.065, 0.07], seg=8, rings=7)
fig.add(shape, "leaf_deep", "head", tone=(0.4, 0.2))
# body: a bud in leaves
shape = lathe([(0, 0.16), (0.16, 0.18), (0.19, 0.30), (0.14, 0.44), (0.07, 0.56), (0, 0.57)], 12)
fig.add(shape, "leaf_deep", "chest", tone=(0.15, 0.5))
for i in range(7):
    points = [(0, 0.02), (0.10, -0.06), (0.12, -0.20), (0, -0.36), (-0.12, -0.20), (-0.10, -0.06)]
    shape = slab(points, [(1, 0.01), (0.5, 0.035), (0, 0.03)]).turn(x=-36).move(0, -0.10, 0.44).turn(z=i * 360 / 7)
    fig.add(shape, "leaf_cool" if i % 2 else "leaf_deep", "hips", tone=(0.05, 0.6))
x = 0.16
shape = tube([(x - 0.03, 0, 0.46), (x + 0.05, 0, 0.34), (x + 0.07, 0, 0.20)], [0.045, 0.045, 0.04], seg=7, rings=6)
fig.add(shape, "leaf_deep", ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.4, 0.6))
points = [(0, 0.05), (0.08, -0.02), (0.085, -0.13), (0, -0.22), (-0.085, -0.13), (-0.08, -0.02)]
shape = slab(points, [(1, 0.012), (0.5, 0.045), (0, 0.045)]).turn(z=70).move(x + 0.075, 0, 0.20)
fig.add(shape, "leaf_cool", "hand_l", pair=True, tone=(0.8, 0.3))
shape = tube([(0.09, 0, 0.24), (0.10, 0, 0.08)], [0.05, 0.05], seg=7, rings=3)
fig.add(shape, "leaf_deep", ["leg_l", "shin_l"], pair=True, soft=0.5, tone=(0.2, 0.4))
fig.add(toes(0.10, -0.02, 0.045, 0.14, 34), "bark", "shin_l", pair=True, tone=(0.3, 0.6))
# the drop of dew between its hands
points = [(0, -0.14), (0.10, -0.11), (0.145, -0.02), (0.09, 0.09), (0.03, 0.17), (0, 0.22)]
shape = lathe(points, 12, rings=12).move(0, -0.36, 0.40)
fig.add(shape, "gem_green", "dew", tone=(0.45, 1.0))
fig.add(ball(0.10, 0.05, 0.14, n=3).turn(y=-20).move(-0.045, -0.475, 0.41), "white", "dew", line=0)
fig.stand({"head": (-4, 0, 0), "arm": (48, 10, 26), "fore": (20, 0, 10), "hand": (-20, 0, 0)})
biped_moves(fig, heavy=1.0, run=0.5, lean=8)

closed = {"bloom.size": (0.62, 1.0, 0.62)}
gather = {
    **closed,
    **SHUT,
    "hips": (10, 0, 0),
    "hips.at": (0, 0, -0.06),
    "chest": (14, 0, 0),
    "head": (10, 0, 0),
    "leg": (36, 6, 0),
    "shin": (-50, 0, 0),
    "dew.size": 0.75,
    "dew.at": (0, -0.06, 0),
}
swell = {**gather, "dew.size": 1.25, "root.size": (1.05, 1.05, 0.94)}
give = {
    "bloom.size": 1.16,
    "hips": (-8, 0, 0),
    "hips.at": (0, 0, 0.10),
    "chest": (-12, 0, 0),
    "head": (-16, 0, 0),
    "arm": (76, 20, 0),
    "fore": (0, 0, 0),
    "dew.at": (0, 0.10, 1.12),
    "dew.size": 1.7,
    "root.size": (0.96, 0.96, 1.07),
}
fig.clip(
    "Cast",
    1.50,
    [
        (0, {}),
        (0.40, gather, "out"),
        (0.62, swell),
        (0.78, give, "over"),
        (1.14, {**give, "dew.size": 1.5}),
        (1.50, {}, "io"),
    ],
    hit=0.70,
    cancel=1.14,
)
back = {
    "hips": (-10, 0, 0),
    "chest": (-14, 0, 0),
    "head": (-4, 0, 0),
    "arm": (64, 14, 16),
    "dew.at": (0, -0.04, 0.16),
    "dew.size": 1.2,
    "bloom.size": (0.86, 1.3, 0.86),
    "root.size": (0.97, 0.97, 1.05),
}
push = {
    "hips": (18, 0, 0),
    "hips.at": (0, 0.10, -0.04),
    "chest": (18, 0, 0),
    "head": (-26, 0, 0),
    "arm": (84, 0, 10),
    "fore": (0, 0, 0),
    "dew.at": (0, 0.30, 0.05),
    "dew.size": 0.3,
    "bloom.size": 1.12,
    "root.size": (1.06, 1.06, 0.92),
    "leg_l": (34, 8, 0),
    "leg_r": (-26, 8, 0),
}
keys = [(0, {}), (0.30, back, "out"), (0.38, back), (0.46, push, "in"), (0.62, push), (0.95, {}, "io")]
fig.clip("Attack1", 0.95, keys, hit=0.42, cancel=0.66)
fig.save(scale=1.2)
