"""Mortar toad: the lobber. A wide toad with a hollow log on its back that coughs up burning berries."""
from kit import *

SKIN = "crimson_deep"
bones = blob(0.5)
bones["eyes"] = bones["shut"] = Bone((0, -0.30, 0.55), "head")
bones["throat"] = Bone((0, -0.28, 0.20), "hips")
bones["log"] = Bone((0, 0.22, 0.50), "hips")
bones["berry"] = Bone((0, 0.08, 0.84), "log")
bones["weapon"] = Bone((0, 0.0, 0.98), "log")
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.34, -0.20, 0.24), "hips")
fig = Figure("monster_lobber", bones)

body = (
    ball(1.00, 0.92, 0.60, n=7)
    .warp(lambda p: Vector((p.x * (1 - 0.12 * max(0, p.z) / 0.3), p.y, p.z - 0.10 * max(0, p.y))))
    .move(0, 0.02, 0.31)
)
fig.add(body, SKIN, ["hips", "head"], tone=(0.30, 0.95))
dome = ball(0.42, 0.38, 0.38, n=6).move(0.225, -0.20, 0.58)
fig.add(dome, SKIN, "head", tone=(0.45, 0.95), pair=True)
foe_face(
    fig,
    dome + dome.mirror() + ball(0.1, 0.38, 0.38, n=3).move(0, -0.20, 0.58),
    x=0.225,
    z=0.62,
    w=0.21,
    h=0.19,
    angry=20,
    mouth=0,
    tilt=30,
)
t = body.tree()
shape = decal(t, bent(0.66, 0.050, 0.03, 18), 0, 0.015, 0.016, tilt=20, at=0.33, rings=(1, 0))
fig.add(shape, "ink", "head", tone=(0.5, 0.5), line=0)
for side in (1, -1):
    shape = decal(t, [(-0.04, 0), (0.04, 0), (0, 0.10)], side * 0.18, -0.02, 0.018, tilt=20, at=0.33, rings=(1, 0))
    fig.add(shape, "bone", "head", line=0, tone=(0.6, 0.6))
    fig.add(decal(t, oval(0.035, 0.025, 8), side * 0.05, 0.10, 0.008, tilt=20, at=0.33), "ink", "head", line=0)
fig.add(ball(0.56, 0.32, 0.27, n=5).move(0, -0.31, 0.165), "ember_pale", "throat", tone=(0.25, 0.75))
for x, y, z, r in (
    (0.39, 0.02, 0.44, 0.14),
    (0.42, 0.22, 0.34, 0.11),
    (0.30, 0.26, 0.45, 0.11),
    (0.45, -0.14, 0.36, 0.09),
):
    fig.add(stud(r, r, 0.05).turn(y=52).move(x, y, z), "ember", "hips", tone=(0.5, 0.8), pair=True, line=0.6)
# legs
shape = tube([(0.34, -0.18, 0.26), (0.48, -0.28, 0.18), (0.44, -0.36, 0.07)], [0.09, 0.075, 0.06], seg=7, rings=6)
fig.add(shape, SKIN, "arm_l", tone=(0.75, 0.45), pair=True)
fig.add(toes(0.45, -0.36, 0.045, 0.15, 38), "ember_pale", "arm_l", tone=(0.2, 0.5), pair=True)
fig.add(ball(0.30, 0.44, 0.34, n=4).turn(x=-20).move(0.42, 0.22, 0.20), SKIN, "hips", tone=(0.35, 0.8), pair=True)
fig.add(toes(0.50, 0.06, 0.05, 0.18, 34), "ember_pale", "hips", tone=(0.2, 0.5), pair=True)
# the log: bark, sawn edge, dark bore, bands, berry
L = lambda s: s.turn(x=22).move(0, 0.22, 0.58)
shape = L(
    lathe(
        [
            (0, -0.20),
            (0.20, -0.19),
            (0.235, 0.0),
            (0.235, 0.24),
            (0.265, 0.31),
            (0.26, 0.34),
            (0.20, 0.345),
            (0.185, 0.30),
            (0.18, 0.18),
        ],
        16,
        rings=16,
    )
)
fig.add(shape, "bark", "log", tone=(0.15, 0.75))
fig.add(L(lathe([(0.19, 0.335), (0.265, 0.345), (0.19, 0.36)], 16, rings=5)), "wood", "log", tone=(0.6, 0.75), line=0)
fig.add(L(lathe([(0, 0.20), (0.19, 0.20), (0.19, 0.22), (0, 0.22)], 12, soft=False)), "ink", "log", line=0)
for z in (0.0, 0.20):
    shape = L(lathe([(0.23, z - 0.03), (0.262, z - 0.025), (0.262, z + 0.025), (0.23, z + 0.03)], 16, rings=5))
    fig.add(shape, "rag", "log", tone=(0.5, 0.75))
fig.add(L(ball(0.30, n=5).move(0, 0, 0.33)), "glow_red", "berry", tone=(0.3, 0.7))
for side in (1, -1):
    points = [(0, 0), (0.05, 0.05), (0.055, 0.13), (0, 0.20), (-0.045, 0.12), (-0.04, 0.05)]
    shape = slab(points, [(1, 0.006), (0.4, 0.02), (0, 0.022)]).size(1.15).turn(x=-30, y=side * 62).move(0, 0.05, 1.01)
    fig.add(shape, "mint", "berry", tone=(0.3, 0.8))

blob_moves(fig, hop=0.22)
drop(fig, "Attack1", "Cast", "Die")
# it swallows air, swells, and the log throws: the throat tells the player when
full = {
    "hips.size": (1.10, 1.08, 0.80),
    "hips": (-14, 0, 0),
    "head": (-4, 0, 0),
    "throat.size": (1.34, 1.9, 1.75),
    "log": (16, 0, 0),
    "log.size": (1.10, 1.10, 0.80),
    "berry.at": (0, 0, -0.06),
}
hold = {**full, "hips.size": (1.14, 1.10, 0.76), "throat.size": (1.44, 2.05, 1.9), "berry.size": 1.12}
shot = {
    "hips.size": (0.92, 0.94, 1.18),
    "hips": (12, 0, 0),
    "hips.at": (0, 0, 0.03),
    "throat.size": (0.9, 0.7, 0.8),
    "log": (-10, 0, 0),
    "log.size": (0.88, 0.88, 1.34),
    "berry.size": 0.001,
    "berry.at": (0, 0, -0.25),
}
sag = {
    "hips.size": (1.16, 1.12, 0.80),
    "throat.size": (1.0, 0.9, 0.9),
    "log.size": (1.06, 1.06, 0.90),
    "berry.size": 0.001,
    "berry.at": (0, 0, -0.25),
    **SHUT,
}
fig.clip(
    "Attack1",
    1.30,
    [
        (0, {}),
        (0.36, full, "out"),
        (0.50, hold),
        (0.56, shot, "out"),
        (0.68, shot),
        (0.82, sag, "in"),
        (0.98, {"berry.size": 0.001, "berry.at": (0, 0, -0.25)}),
        (1.14, {"berry.size": 1.15}, "over"),
        (1.30, {}, "io"),
    ],
    hit=0.48,
    cancel=0.84,
    shake=0.48,
)
up = {
    "hips.at": (0, -0.06, 0.62),
    "hips": (-20, 96, 0),
    "arm": (0, 60, 0),
    "log": (-30, 0, 0),
    "log.at": (0.10, -0.20, 0.30),
    "berry.size": 0.001,
    **SHUT,
}
back = {
    "hips.at": (0, -0.10, 0.66),
    "hips": (0, 184, 0),
    "arm": (0, 50, 0),
    "log.at": (0.62, 0.10, 0.18),
    "log": (20, 66, 0),
    "berry.size": 0.001,
    "throat.size": (0.9, 0.8, 0.8),
    **SHUT,
}
fig.clip(
    "Die",
    1.0,
    [
        (0, {}),
        (0.10, {"hips.size": (1.18, 1.14, 0.74), **SHUT}, "out"),
        (0.30, up, "out"),
        (0.50, {**back, "hips.size": (1.10, 1.08, 0.84)}, "in"),
        (0.62, {**back, "hips.at": (0, -0.10, 0.76)}, "out"),
        (0.74, back, "in"),
        (1.0, back),
    ],
    shake=0.50,
)
fig.save(scale=1.2)
