"""Lily frog: a companion that wears a piece of its pond and jumps on everything that buzzes."""
from kit import *

SKIN, BELLY = "mint", "cream"
bones = blob(0.4)
bones["head"] = Bone((0, 0, 0.20), "hips")
bones["eyes"] = bones["shut"] = Bone((0, -0.16, 0.56), "head")
bones["tongue"] = Bone((0, 4.70, 0.30), "head")  # built far behind, so that it throws no shadow on the face
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.20, -0.16, 0.18), "hips")
    bones["leg" + suffix] = Bone((side * 0.24, 0.08, 0.14), "hips")
bones["weapon"] = Bone((0, -0.70, 0.30), "head")
fig = Figure("pet_frog", bones)

body = (
    ball(0.66, 0.60, 0.46, n=8)
    .warp(lambda p: Vector((p.x * (1 + 0.14 * max(0, -p.z) / 0.23), p.y, p.z)))
    .move(0, 0, 0.26)
)
top, low = split(body, lambda p, t: p.z < 0.17 and p.y < 0.16)
fig.add(top, SKIN, ["hips", "head"], tone=(0.12, 0.72))
fig.add(low, BELLY, ["hips", "head"], tone=(0.35, 0.75))
t = body.tree()
smile = hug(
    body,
    (0, 0, 0.30),
    [(math.sin(a), -math.cos(a), -0.36 + 0.75 * abs(a) ** 3) for a in (i / 10 for i in range(-8, 9))],
)
fig.add(tube(smile, [0.006, 0.013, 0.013, 0.006], seg=5, rings=21), "ink", "head", line=0)
for side in (1, -1):  # eyes stand on top and look up
    dome = ball(0.22, 0.21, 0.22, n=5).move(side * 0.17, -0.08, 0.47)
    fig.add(dome, SKIN, "head", tone=(0.4, 0.75))
    pop_eye(fig, dome, (side * 0.17, -0.08, 0.47))
    shape = decal(t, oval(0.10, 0.05, 10), side * 0.24, 0.02, 0.006, at=0.28, tilt=10)
    fig.add(shape, "blush", "head", line=0, tone=(0.6, 0.6))
    fig.add(decal(t, oval(0.022, 0.022, 6), side * 0.03, 0.07, 0.006, at=0.28, tilt=10), "ink", "head", line=0)
for x, y, z, r in ((0.20, 0.24, 0.36, 0.07), (-0.24, 0.18, 0.34, 0.09), (0.27, 0.10, 0.40, 0.06)):
    fig.add(ball(r, r, r * 0.6, n=2).move(x, y, z), "leaf_cool", "hips", tone=(0.5, 0.7), line=0)
# lily leaf on the back, with its flower
rim = [(0.30 * math.sin(a), 0.30 * math.cos(a)) for a in (math.radians(20 + 320 * i / 18) for i in range(19))]
leaf = slab([(0, 0.02)] + rim, [(1, 0.012), (0.5, 0.02), (0, 0.02)]).turn(x=-90).turn(x=-28).move(0, 0.25, 0.47)
fig.add(leaf, "leaf_deep", "hips", tone=(0.3, 0.8), sharp=40)
for ring, n, r, h in ((0, 7, 0.12, 0.10), (1, 5, 0.07, 0.14)):
    for i in range(n):
        a = 360 * (i + 0.5 * ring) / n
        shape = (
            tube(
                [(0, 0, 0), (0, -r * 0.8, h * 0.35), (0, -r * 1.25, h)],
                [0.02, 0.05, 0],
                seg=6,
                rings=5,
                flat=0.5,
                up=(0, 0.6, 1),
                caps=False,
            )
            .turn(z=a)
            .turn(x=-28)
            .move(0, 0.25, 0.495)
        )
        fig.add(shape, "petal", "hips", tone=(0.3 + 0.3 * ring, 0.95), line=0.7)
fig.add(ball(0.07, n=3).move(0, 0.24, 0.55), "sun", "hips", tone=(0.5, 0.8), line=0)
shape = tube([(0.20, -0.17, 0.20), (0.26, -0.24, 0.05)], [0.06, 0.045], seg=7, rings=4)
fig.add(shape, SKIN, "arm_l", pair=True, tone=(0.5, 0.4))
fig.add(toes(0.27, -0.25, 0.028, 0.10, 36, z=0.03), BELLY, "arm_l", pair=True, tone=(0.4, 0.7))
fig.add(ball(0.20, 0.34, 0.24, n=5).turn(x=20).move(0.28, 0.10, 0.15), SKIN, "leg_l", pair=True, tone=(0.2, 0.7))
fig.add(toes(0.34, -0.02, 0.034, 0.14, 32, z=0.03), BELLY, "leg_l", pair=True, tone=(0.4, 0.7))
shape = tube([(0, 4.74, 0.265), (0, 4.50, 0.28), (0, 4.28, 0.30)], [0.03, 0.026, 0.055], seg=7, rings=7)
fig.add(shape, "petal", "tongue", tone=(0.3, 0.6), light=1)

fig.stand({"tongue.size": 0.001, "tongue.at": (0, 5, 0)})
hop_moves(fig, hop=0.30, length=0.56)
full = {"hips.size": (1.14, 1.06, 0.92), "hips": (-10, 0, 0), "hips.at": (0, -0.08, 0), "head.size": 1.08, **SHUT}
out_ = {"hips.size": (0.94, 1.10, 1.0), "hips": (12, 0, 0), "hips.at": (0, 0.08, 0.02), "tongue.size": 1.1}
fig.clip(
    "Attack",
    0.70,
    [
        (0, {}),
        (0.20, full, "out"),
        (0.28, full),
        (0.33, out_, "out"),
        (0.42, out_),
        (0.48, {"tongue.size": 0.001}, "in"),
        (0.70, {}, "io"),
    ],
    hit=0.32,
    cancel=0.50,
)


def cheer(t):  # leaps high and croaks on landing
    u = (t / 0.8) % 1
    air = math.sin(math.pi * max(0, min(1, (u - 0.25) / 0.55)))
    croak = max(0, 1 - abs(u - 0.92) / 0.10)
    return {
        "hips.at": (0, 0, 0.46 * air),
        "hips.size": (1 - 0.08 * air + 0.12 * croak, 1 - 0.08 * air + 0.10 * croak, 1 + 0.10 * air - 0.06 * croak),
        "arm": (0, 70 * air, 0),
        "leg": (-70 * air, 20 * air, 0),
        **(SHUT if air > 0.3 else {}),
    }


fig.clip("Cheer", 1.6, cheer, loop=True)
fig.save(scale=1.0)
