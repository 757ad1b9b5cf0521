"""Carrot bunny: a companion with one ear that never stands, and a carrot as large as itself for all emergencies."""
from kit import *

FUR, INNER = "lily", "petal"
bones = blob(0.5)
bones["head"] = Bone((0, -0.02, 0.30), "hips")
bones["eyes"] = bones["shut"] = Bone((0, -0.28, 0.48), "head")
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.13, -0.08, 0.25), "hips")
    bones["leg" + suffix] = Bone((side * 0.12, 0.04, 0.10), "hips")
up = chain(
    bones, "ear", [(-0.12, -0.02, 0.66), (-0.17, 0.02, 0.86), (-0.22, 0.10, 1.06)], "head", stiff=240, damp=9, weight=1
)
lop = chain(
    bones, "lop", [(0.12, -0.02, 0.66), (0.22, 0.00, 0.84), (0.40, 0.02, 0.78)], "head", stiff=200, damp=8, weight=2
)
bones["carrot"] = Bone((0, 0.20, 0.30), "hips")
bones["weapon"] = Bone((0, -0.44, 0.40), "head")
fig = Figure("pet_bunny", bones)

fig.add(ball(0.42, 0.40, 0.38, n=6).move(0, 0.02, 0.21), FUR, "hips", tone=(0.15, 0.55))
fig.add(ball(0.26, 0.14, 0.24, n=4).move(0, -0.14, 0.20), "white", "hips", tone=(0.4, 0.7))
skull = (
    ball(0.58, 0.48, 0.44, n=7)
    .warp(lambda p: Vector((p.x * (1 + 0.12 * max(0, -p.z) / 0.22), p.y, p.z)))
    .move(0, -0.06, 0.49)
)
fig.add(skull, FUR, "head", tone=(0.30, 0.65))
face(
    fig,
    skull,
    x=0.135,
    z=0.51,
    w=0.125,
    h=0.16,
    iris="iris_blue",
    blush="blush",
    brow="hair_snow",
    mouth=0,
    tilt=18,
    turn=8,
    brow_turn=6,
)
for side in (1, -1):  # muzzle, nose and teeth
    fig.add(ball(0.14, 0.10, 0.11, n=4).move(side * 0.05, -0.285, 0.385), "white", "head", tone=(0.4, 0.7))
fig.add(ball(0.075, 0.05, 0.055, n=3).move(0, -0.34, 0.43), INNER, "head", tone=(0.3, 0.6), line=0)
fig.add(block(0.075, 0.03, 0.075, 0.015, 1).move(0, -0.315, 0.325), "white", "head", tone=(0.5, 0.7), line=0.7)
for path, bone, turn in (
    ([(-0.10, -0.03, 0.64), (-0.17, 0.00, 0.84), (-0.23, 0.10, 1.10)], up, -1),
    ([(0.10, -0.03, 0.64), (0.19, -0.01, 0.84), (0.32, 0.00, 0.88), (0.46, 0.02, 0.70)], lop, 1),
):
    shape = tube(
        path,
        [0.075, 0.105, 0.10, 0.05] if turn > 0 else [0.075, 0.115, 0.04],
        seg=9,
        rings=11,
        flat=0.42,
        up=(0, -1, 0.25),
    )
    fig.add(shape, FUR, bone, tone=(0.35, 0.7))
    inner = [Vector(p) + Vector((0, -0.036, 0.018)) for p in path]
    shape = tube(
        [inner[0].lerp(inner[1], 0.4)] + inner[1:-1] + [inner[-2].lerp(inner[-1], 0.75)],
        [0.02, 0.062, 0.055, 0.015] if turn > 0 else [0.02, 0.068, 0.015],
        seg=6,
        rings=9,
        flat=0.3,
        up=(0, -1, 0.25),
    )
    fig.add(shape, INNER, bone, line=0, tone=(0.4, 0.6))
fig.add(ball(0.15, n=4).move(0, 0.22, 0.14), "white", "hips", tone=(0.4, 0.7))
shape = tube([(0.13, -0.09, 0.26), (0.14, -0.17, 0.18)], [0.05, 0.055], seg=7, rings=4)
fig.add(shape, FUR, "arm_l", pair=True, tone=(0.4, 0.6))
fig.add(ball(0.13, 0.27, 0.10, n=4).move(0.12, -0.04, 0.05), FUR, "leg_l", pair=True, tone=(0.35, 0.65))
# the carrot on its back: point down, greens up
C = lambda s: s.turn(y=32, x=-16).move(0, 0.26, 0.36)
carrot = lathe([(0, -0.40), (0.045, -0.30), (0.10, -0.04), (0.125, 0.14), (0.09, 0.23), (0, 0.24)], 12, rings=12)
fig.add(C(carrot.copy()), "ember", "carrot", tone=(0.25, 0.8))
for a, z in ((200, 0.10), (150, -0.02), (215, -0.14)):
    shape = C(
        decal(
            carrot.tree(),
            bent(0.10, 0.022, 0.01, 6),
            0,
            0,
            0.006,
            at=z,
            frm=(math.sin(math.radians(a)), -math.cos(math.radians(a))),
            rings=(1, 0),
        )
    )
    fig.add(shape, "ember", "carrot", tone=(0.12, 0.12), line=0)
for i in range(4):
    a = i * 1.57
    shape = C(
        tube(
            [
                (0, 0, 0.20),
                (0.07 * math.cos(a), 0.07 * math.sin(a), 0.34),
                (0.17 * math.cos(a), 0.17 * math.sin(a), 0.42),
            ],
            [0.03, 0.05, 0],
            seg=6,
            rings=6,
            flat=0.6,
            caps=False,
        )
    )
    fig.add(shape, "leaf", "carrot", tone=(0.35, 0.9))
shape = belt(ball(0.44, 0.42, 0.40, n=6).move(0, 0.02, 0.21), (0, 0.02, 0.25), 0.026, tilt=18)
fig.add(shape, "crimson", "hips", tone=(0.5, 0.6))

hop_moves(fig, hop=0.22)
wind = {
    "hips": (-14, 0, 0),
    "hips.at": (0, -0.10, 0),
    "hips.size": (1.08, 1.06, 0.88),
    "head": (-8, 0, 0),
    "arm": (60, 0, 0),
    "carrot": (-30, 0, 0),
    "carrot.at": (0, 0, 0.45),
    "carrot.size": 1.5,
}
swing = {
    "hips": (30, 0, 0),
    "hips.at": (0, 0.26, 0.05),
    "hips.size": (0.96, 1.06, 1.0),
    "head": (-18, 0, 0),
    "arm": (90, 0, 0),
    "leg": (-30, 0, 0),
    "carrot": (110, 0, 0),
    "carrot.at": (0, 0.62, 0.20),
    "carrot.size": 1.5,
}
keys = [(0, {}), (0.22, wind, "out"), (0.30, wind), (0.38, swing, "in"), (0.52, swing), (0.78, {}, "io")]
fig.clip("Attack", 0.78, keys, hit=0.36, cancel=0.54)


def cheer(t):  # two hops, the second with a turn
    u = (t / 0.7) % 1
    air = math.sin(math.pi * max(0, min(1, (u - 0.2) / 0.7)))
    return {
        "hips.at": (0, 0, 0.36 * air),
        "hips": (0, 0, 360 * min(1, max(0, (u - 0.2) / 0.7)) if t >= 0.7 else 0),
        "hips.size": (1 - 0.06 * air, 1 - 0.06 * air, 1 + 0.10 * air),
        "arm": (150 * air, 20, 0),
        "leg": (-30 * air, 10, 0),
        **(SHUT if air > 0.25 else {}),
    }


fig.clip("Cheer", 1.4, cheer, loop=True)
fig.save(scale=1.0)
