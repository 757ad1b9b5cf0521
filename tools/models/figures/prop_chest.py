"""Reward chest: shakes, throws its lid open and shines."""
from kit import *

bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0, 0), "root"),
    "lid": Bone((0, 0.30, 0.46), "hips"),
    "shine": Bone((0, 5, 0.40), "hips"),
}
fig = Figure("prop_chest", bones)
W, D = 1.0, 0.64
for i in range(5):  # boards all round, iron corners
    shape = block(W / 5 - 0.01, D, 0.42, 0.025, 1).move((i - 2) * W / 5, 0, 0.23)
    fig.add(shape, "wood", "hips", tone=(0.15 + 0.10 * (i % 2), 0.60 + 0.10 * (i % 2)))
for x in (-0.47, 0.47):
    fig.add(block(0.12, D + 0.06, 0.48, 0.03, 1).move(x, 0, 0.24), "gold", "hips", tone=(0.3, 0.75))
fig.add(block(W + 0.05, D + 0.05, 0.07, 0.025, 1).move(0, 0, 0.045), "gold", "hips", tone=(0.35, 0.6))
fig.add(block(W - 0.14, D - 0.12, 0.02, 0.008, 1).move(0, 0, 0.445), "glow_gold", "hips", line=0, tone=(0.8, 0.9))
vault = (
    lambda r, w, x: tube([(x - w / 2, 0, 0), (x + w / 2, 0, 0)], r, seg=16, rings=3, caps=False)
    .warp(lambda p: Vector((p.x, p.y, max(p.z, 0) * 0.85)))
    .move(0, 0, 0.47)
)
for i in range(5):
    fig.add(vault(D / 2, W / 5 - 0.01, (i - 2) * W / 5), "wood", "lid", tone=(0.35 + 0.10 * (i % 2),) * 2)
for x in (-0.47, 0.47):
    fig.add(vault(D / 2 + 0.03, 0.12, x), "gold", "lid", tone=(0.6, 0.6))
fig.add(block(W + 0.05, D + 0.05, 0.06, 0.025, 1).move(0, 0, 0.49), "gold", "lid", tone=(0.35, 0.6))
points = [(-0.10, 0.08), (0.10, 0.08), (0.10, -0.06), (0, -0.14), (-0.10, -0.06)]
shape = slab(points, [(1, 0.02), (0.7, 0.05), (0, 0.05)]).move(0, -0.34, 0.47)
fig.add(shape, "gold", "lid", sharp=30, tone=(0.5, 0.8))
shape = slab(star(0.055, 0.5, 4), [(1, 0.0), (0, 0.02)], [(1, 0), (0, 0)]).move(0, -0.392, 0.475)
fig.add(shape, "gem_red", "lid", line=0)
for i in range(9):  # gold that comes up with the light
    a = i * 2.4
    shape = (
        ball(0.17, 0.17, 0.07, n=3)
        .turn(x=30 * math.sin(a), y=30 * math.cos(a))
        .move(0.26 * math.cos(a) * (0.4 + 0.08 * i), 5 + 0.17 * math.sin(a), 0.42 + 0.02 * (i % 3))
    )
    fig.add(shape, "gold", "shine", tone=(0.45, 0.85), light=1)
shape = slab([(0, -0.13), (0.11, 0), (0, 0.13), (-0.11, 0)], [(1, 0.02), (0, 0.08)]).turn(x=-50).move(0.12, 4.95, 0.53)
fig.add(shape, "gem_cyan", "shine", sharp=20, light=1)

fig.stand({"shine.at": (0, 5, -0.30), "shine.size": 0.7})
fig.clip(
    "Idle",
    2.4,
    lambda t: {
        "lid": (-3 * max(0, wave(t, 0.12)) * (1.9 < t < 2.2), 0, 0),
        "hips": (0, 2.5 * wave(t, 0.15) * (1.9 < t < 2.2), 0),
    },
    loop=True,
)
full = {"shine.at": (0, 5, 0.03), "shine.size": 1}
fig.clip(
    "Open",
    1.0,
    [
        (0, {}),
        (0.14, {"hips.size": (1.08, 1.08, 0.84)}, "out"),
        (0.26, {"hips.size": (1.08, 1.08, 0.82)}),
        (0.36, {"hips.size": (0.93, 0.93, 1.16), "hips.at": (0, 0, 0.12), "lid": (-128, 0, 0), **full}, "out"),
        (0.50, {"hips.size": (1.06, 1.06, 0.92), "lid": (-100, 0, 0), **full}, "in"),
        (0.66, {"lid": (-112, 0, 0), **full}),
        (1.0, {"lid": (-108, 0, 0), **full}, "io"),
    ],
    hit=0.36,
)
fig.save(scale=1.0)
