"""Comet kit: a companion that trots beside its hero and draws a bright tail behind it."""
from kit import *

FUR, PALE, DARK = "iris_blue", "cream", "royal_deep"
bones = quadruped(length=0.36, height=0.20, width=0.09, neck=(0, -0.16, 0.30))
tail = chain(
    bones,
    "tail",
    [(0, 0.16, 0.26), (0, 0.34, 0.36), (0, 0.50, 0.52), (0, 0.52, 0.72)],
    "hips",
    stiff=110,
    damp=6,
    weight=0,
)
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["ear" + suffix] = Bone((side * 0.12, -0.16, 0.58), "head", (side * 0.20, -0.12, 0.82), (600, 18, 1, None))
bones["weapon"] = Bone((0, -0.46, 0.40), "head")
fig = Figure("pet_fox", bones)

shape = tube([(0, -0.14, 0.24), (0, 0.02, 0.25), (0, 0.16, 0.24)], [0.13, 0.135, 0.12], seg=10, rings=6, up=(0, 0, 1))
fig.add(shape, FUR, ["chest", "hips"], tone=(0.55, 0.45))
fig.add(ball(0.20, 0.16, 0.22, n=4).move(0, -0.17, 0.22), PALE, "chest", tone=(0.3, 0.6))
skull = (
    ball(0.50, 0.42, 0.40, n=7)
    .warp(lambda p: Vector((p.x * (1 + 0.14 * max(0, -p.z) / 0.2), p.y, p.z)))
    .move(0, -0.20, 0.45)
)
fig.add(skull, FUR, "head", tone=(0.35, 0.65))
t = skull.tree()
for side in (1, -1):  # pale cheeks that end in tufts
    shape = ball(0.24, 0.20, 0.19, n=5).turn(y=side * 14).move(side * 0.145, -0.26, 0.365)
    fig.add(shape, PALE, "head", tone=(0.35, 0.65))
    points = [(side * 0.18, -0.20, 0.37), (side * 0.28, -0.17, 0.36), (side * 0.36, -0.13, 0.40)]
    shape = tube(points, [0.075, 0.05, 0], seg=6, rings=5, caps=False)
    fig.add(shape, PALE, "head", tone=(0.5, 0.7))
shape = tube([(0, -0.34, 0.375), (0, -0.46, 0.365)], [0.085, 0.04], seg=8, rings=4, flat=0.8, up=(0, 0, 1))
fig.add(shape, PALE, "head", tone=(0.5, 0.7))
fig.add(ball(0.07, 0.05, 0.05, n=3).move(0, -0.50, 0.38), "ink", "head", line=0)
full = (
    skull
    + ball(0.24, 0.20, 0.19, n=5).turn(y=14).move(0.145, -0.26, 0.365)
    + ball(0.24, 0.20, 0.19, n=5).turn(y=-14).move(-0.145, -0.26, 0.365)
)
face(
    fig,
    full,
    x=0.118,
    z=0.46,
    w=0.12,
    h=0.15,
    iris="iris_gold",
    blush=None,
    brow=DARK,
    mouth=0,
    tilt=12,
    turn=10,
    brow_turn=8,
)
fig.add(decal(t, star(0.065, 0.45, 4), 0, 0.155, 0.008, tilt=20, at=0.46), "sun", "head", line=0, tone=(0.6, 0.6))
for side, suffix in ((1, "_l"), (-1, "_r")):
    points = [(side * 0.13, -0.15, 0.56), (side * 0.185, -0.14, 0.70), (side * 0.235, -0.10, 0.90)]
    shape = tube(points, [0.10, 0.095, 0], seg=8, rings=8, flat=0.55, up=(0, -1, 0.1), caps=False)
    fig.add(shape, FUR, "ear" + suffix, tone=(0.4, 0.7))
    points = [(side * 0.145, -0.205, 0.61), (side * 0.19, -0.20, 0.71), (side * 0.225, -0.14, 0.83)]
    shape = tube(points, [0.03, 0.055, 0], seg=6, rings=6, flat=0.4, up=(0, -1, 0.1), caps=False)
    fig.add(shape, "petal", "ear" + suffix, line=0, tone=(0.4, 0.6))
    points = [(side * 0.215, -0.115, 0.815), (side * 0.236, -0.10, 0.91)]
    shape = tube(points, [0.052, 0], seg=8, rings=3, flat=0.6, up=(0, -1, 0.1), caps=False)
    fig.add(shape, DARK, "ear" + suffix, tone=(0.6, 0.8), line=0.6)
for part, y in (("arm", -0.115), ("leg", 0.13)):
    fore = {"arm": "fore", "leg": "shin"}[part]
    shape = tube([(0.09, y, 0.22), (0.095, y, 0.06)], [0.065, 0.05], seg=7, rings=5)
    fig.add(shape, FUR, [part + "_l", fore + "_l"], pair=True, tone=(0.5, 0.4), soft=0.6)
    fig.add(ball(0.12, 0.15, 0.09, n=3).move(0.095, y - 0.02, 0.045), DARK, fore + "_l", pair=True, tone=(0.5, 0.8))
points = [(0, 0.14, 0.25), (0, 0.30, 0.32), (0, 0.47, 0.46), (0, 0.53, 0.64), (0, 0.44, 0.90)]
brush = tube(points, [0.05, 0.12, 0.18, 0.165, 0], seg=12, rings=19, caps=False)
low_part, tip = split(brush, lambda p, t: t > 0.62)
fig.add(low_part, FUR, tail, tone=(0.35, 0.75))
fig.add(tip, "white", tail, tone=(0.3, 0.7))
for side in (1, -1):
    points = [(side * 0.08, 0.51, 0.60), (side * 0.18, 0.51, 0.71), (side * 0.22, 0.44, 0.85)]
    shape = tube(points, [0.075, 0.065, 0], seg=7, rings=7, caps=False)
    fig.add(shape, "white", tail[-1], tone=(0.4, 0.7))

beast_moves(fig, run=0.36)
drop(fig, "Attack1", "Damage", "Stun", "Die")
low = {
    "hips.at": (0, -0.08, -0.05),
    "hips": (-10, 0, 0),
    "chest": (16, 0, 0),
    "head": (6, 0, 0),
    "arm": (40, 6, 0),
    "leg": (14, 0, 0),
    "root.size": (1.08, 0.92, 0.94),
}
leap = {
    "hips.at": (0, 0.36, 0.20),
    "hips": (10, 0, 0),
    "chest": (6, 0, 0),
    "head": (10, 0, 0),
    "arm": (80, 0, 0),
    "leg": (-70, 0, 0),
    "root.size": (0.92, 1.16, 0.96),
}
land = {
    "hips.at": (0, 0.44, -0.02),
    "hips": (16, 0, 0),
    "chest": (10, 0, 0),
    "head": (-10, 0, 0),
    "arm": (30, 8, 0),
    "leg": (-20, 0, 0),
    "root.size": (1.08, 1.0, 0.90),
}
fig.clip(
    "Attack",
    0.75,
    [(0, {}), (0.18, low, "out"), (0.26, low), (0.36, leap, "out"), (0.44, land, "in"), (0.52, land), (0.75, {}, "io")],
    hit=0.39,
    cancel=0.54,
)
up = {
    "hips": (-46, 0, 0),
    "hips.at": (0, -0.04, 0.05),
    "chest": (-10, 0, 0),
    "head": (34, 0, 0),
    "leg": (50, 8, 0),
    "shin": (-10, 0, 0),
}


def cheer(t):  # begs on its hind legs, waves, then spins after its tail
    s = wave(t, 0.4)
    if t < 0.9:
        k = min(1, t / 0.15, (0.9 - t) / 0.15)
        return mix(
            {},
            {
                **up,
                "arm_l": (70 + 24 * s, 10, 0),
                "arm_r": (70 - 24 * s, 10, 0),
                "hips.at": (0, -0.04, 0.06 + 0.04 * abs(s)),
                **(SHUT if k > 0.5 else {}),
            },
            k,
        )
    u = (t - 0.9) / 0.7
    return {
        "root": (0, 0, 360 * u * u * (3 - 2 * u)),
        "hips.at": (0, 0, 0.22 * math.sin(math.pi * u)),
        "arm": (30 * math.sin(math.pi * u), 0, 0),
        "leg": (-30 * math.sin(math.pi * u), 0, 0),
        "head": (0, 0, 20 * math.sin(math.pi * u)),
    }


fig.clip("Cheer", 1.6, cheer, loop=True)
fig.save(scale=1.05)
