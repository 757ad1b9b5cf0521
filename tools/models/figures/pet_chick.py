"""Bucket chick: a companion that has found a helmet and means to use it."""
from kit import *

bones = blob(0.5)
bones["head"] = Bone((0, 0, 0.34), "hips")
bones["eyes"] = bones["shut"] = Bone((0, -0.28, 0.42), "head")
bones["visor"] = Bone((0, 0.02, 0.56), "head")
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.25, 0.02, 0.34), "hips")
    bones["leg" + suffix] = Bone((side * 0.10, 0, 0.12), "hips")
plume = chain(
    bones,
    "plume",
    [(0, 0.06, 0.74), (0, 0.20, 0.92), (0, 0.42, 0.86), (0, 0.54, 0.66)],
    "head",
    stiff=260,
    damp=11,
    weight=2,
)
bones["weapon"] = Bone((0, -0.44, 0.36), "head")
fig = Figure("pet_chick", bones)

points = [(0, 0.08), (0.20, 0.11), (0.29, 0.24), (0.285, 0.38), (0.25, 0.52), (0.14, 0.64), (0, 0.66)]
body = lathe(points, 20, rings=16)
fig.add(body, "sun", ["hips", "head"], tone=(0.20, 0.75))
face(
    fig,
    body,
    x=0.115,
    z=0.42,
    w=0.12,
    h=0.15,
    iris="iris_blue",
    blush=None,
    brow="sun",
    mouth=0,
    tilt=14,
    turn=8,
    brow_turn=10,
)
t = body.tree()
shape = decal(t, oval(0.36, 0.24, 18), 0, 0, 0.012, tilt=0, at=0.21, rings=(1, 0.75, 0.4, 0))
fig.add(shape, "cream", "hips", tone=(0.5, 0.7), line=0)
for side in (1, -1):
    shape = decal(t, oval(0.08, 0.045, 10), side * 0.185, -0.085, 0.006, tilt=14, at=0.42)
    fig.add(shape, "ember", "head", line=0, tone=(0.6, 0.6))
points = [(0, -0.25, 0.375), (0, -0.33, 0.365), (0, -0.41, 0.33)]
shape = tube(points, [0.075, 0.055, 0], seg=8, rings=6, flat=0.7, up=(0, 0, 1), caps=False)
fig.add(shape, "ember", "head", tone=(0.45, 0.8))
shape = tube([(0, -0.25, 0.335), (0, -0.34, 0.31)], [0.05, 0], seg=7, rings=4, flat=0.6, up=(0, 0, 1), caps=False)
fig.add(shape, "ember", "head", tone=(0.2, 0.4))
# helmet: a steel bowl with a golden rim, visor up
H = lambda s: s.turn(x=-14).move(0, 0.035, 0.50)
shape = H(lathe([(0.295, -0.03), (0.305, 0.04), (0.27, 0.17), (0.16, 0.27), (0, 0.30)], 18, rings=12))
fig.add(shape, "steel", "head", tone=(0.25, 0.75))
shape = H(lathe([(0.285, -0.045), (0.33, -0.04), (0.33, 0.01), (0.285, 0.02)], 18, rings=6))
fig.add(shape, "gold", "head", tone=(0.4, 0.7))
shape = H(
    tube(
        [(0, -0.29, 0.06), (0, -0.20, 0.25), (0, 0.0, 0.325), (0, 0.20, 0.25), (0, 0.29, 0.06)],
        [0.03, 0.035, 0.04, 0.035, 0.03],
        seg=6,
        rings=13,
    )
)
fig.add(shape, "gold", "head", tone=(0.5, 0.7))
for side in (1, -1):
    fig.add(H(stud(0.12, 0.12, 0.05).turn(y=side * 90).move(side * 0.295, 0, 0.06)), "gold", "head", tone=(0.4, 0.8))
shape = (
    tube(
        [(0.315 * math.sin(a), -0.315 * math.cos(a), 0) for a in (math.radians(-74 + 148 * i / 12) for i in range(13))],
        [0.03, 0.075, 0.085, 0.075, 0.03],
        seg=7,
        rings=16,
        flat=0.35,
        up=[(math.sin(a), -math.cos(a), 0) for a in (math.radians(-74 + 148 * i / 12) for i in range(13))],
    )
    .turn(x=-44)
    .move(0, 0.035, 0.55)
)
fig.add(shape, "iron", "visor", tone=(0.5, 0.8))
for dx, k in ((0, 1.0), (0.05, 0.82), (-0.05, 0.82)):  # plume
    shape = tube(
        [
            (dx * 0.3, 0.08, 0.78),
            (dx, 0.20, 0.80 + 0.20 * k),
            (dx * 1.8, 0.42, 0.78 + 0.14 * k),
            (dx * 2.4, 0.54 * k + 0.05, 0.64),
        ],
        [0.04, 0.085, 0.08, 0],
        seg=7,
        rings=10,
        flat=0.8,
        up=(0, -0.4, 1),
        caps=False,
    )
    fig.add(shape, "crimson", plume, tone=(0.35, 0.8))
fig.add(ball(0.10, n=3).move(0, 0.08, 0.79), "gold", "head")
# wings, tail, feet
shape = ball(0.12, 0.26, 0.22, n=5).turn(y=-18, x=18).move(0.285, 0.03, 0.27)
fig.add(shape, "sun", "arm_l", pair=True, tone=(0.3, 0.85))
for a in (-22, 0, 22):
    points = [(0, 0.20, 0.24), (0, 0.32, 0.30), (0, 0.42, 0.40)]
    shape = tube(points, [0.07, 0.055, 0], seg=6, rings=6, flat=0.6, up=(0, 0, 1), caps=False).turn(z=a)
    fig.add(shape, "leaf_gold", "hips", tone=(0.4, 0.9))
fig.add(tube([(0.10, 0, 0.13), (0.10, 0, 0.05)], [0.035, 0.03], seg=6, rings=3), "ember", "leg_l", pair=True)
fig.add(toes(0.10, -0.01, 0.032, 0.12, 36, z=0.03), "ember", "leg_l", pair=True, tone=(0.4, 0.7))

blob_moves(fig, hop=0.12)
drop(fig, "Walk", "Attack1", "Cast", "Damage", "Stun", "Die")


def run(t):
    n = 0.34
    s, c = wave(t, n), abs(wave(t, n, 0.25))
    return {
        "hips.at": (0, 0, 0.07 * c),
        "hips": (12, 9 * s, 8 * s),
        "hips.size": (1.03 - 0.05 * c, 1.03 - 0.05 * c, 0.96 + 0.08 * c),
        "head": (-8, -5 * s, 0),
        "leg_l": (60 * s, 0, 0),
        "leg_r": (-60 * s, 0, 0),
        "arm": (-30, 30 + 12 * s, 0),
        "visor": (6 * c, 0, 0),
    }


fig.clip("Walk", 0.34, run, loop=True, wind=(0, 8, 1), steps=[0.08, 0.25], cancel=0)
down = {"visor": (40, 0, 0), "visor.at": (0, 0.03, -0.10)}
wind = {
    **down,
    "hips": (-16, 0, 0),
    "hips.at": (0, -0.12, 0),
    "hips.size": (1.10, 1.06, 0.88),
    "arm": (0, 80, 0),
    "leg": (10, 6, 0),
}
butt = {
    **down,
    "hips": (50, 0, 0),
    "hips.at": (0, 0.40, 0.12),
    "hips.size": (0.92, 0.96, 1.12),
    "arm": (-70, 30, 0),
    "leg": (-60, 0, 0),
}
fig.clip(
    "Attack",
    0.75,
    [
        (0, {}),
        (0.20, wind, "out"),
        (0.28, wind),
        (0.37, butt, "in"),
        (0.48, {**butt, "hips.at": (0, 0.30, 0.04)}),
        (0.75, {}, "io"),
    ],
    hit=0.33,
    cancel=0.52,
)


def cheer(t):  # hops, flaps and salutes
    u = (t / 0.6) % 1
    air = math.sin(math.pi * max(0, min(1, (u - 0.2) / 0.7)))
    flat = max(0, 1 - abs(((u + 0.05) % 1) - 0.08) / 0.13)
    return {
        "hips.at": (0, 0, 0.30 * air),
        "hips": (0, 8 * (1 if t < 0.6 else -1) * air, 0),
        "hips.size": (1 + 0.12 * flat - 0.06 * air, 1 + 0.12 * flat - 0.06 * air, 1 - 0.16 * flat + 0.10 * air),
        "arm": (0, 30 + 70 * air + 24 * wave(t, 0.12) * air, 0),
        "leg": (-20 * air, 14 * air, 0),
        "visor": (-14 * air, 0, 0),
        **(SHUT if air > 0.25 else {}),
    }


fig.clip("Cheer", 1.2, cheer, loop=True)
fig.save(scale=1.0)
