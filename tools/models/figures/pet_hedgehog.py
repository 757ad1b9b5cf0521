"""Apple hedgehog: a companion that rolls first, asks later, and always has a snack on its back."""
from kit import *

FACE, SPIKE = "skin_fair", "leather"
bones = quadruped(length=0.30, height=0.14, width=0.10, neck=(0, -0.12, 0.24))
bones["eyes"] = bones["shut"] = Bone((0, -0.30, 0.30), "head")
bones["apple"] = Bone((0.06, 0.08, 0.50), "hips")
bones["weapon"] = Bone((0, -0.40, 0.26), "head")
fig = Figure("pet_hedgehog", bones)

fig.add(ball(0.46, 0.52, 0.30, n=6).move(0, -0.02, 0.16), FACE, "hips", tone=(0.25, 0.6))
skull = ball(0.44, 0.36, 0.36, n=7).move(0, -0.18, 0.29)
fig.add(skull, FACE, "head", tone=(0.4, 0.6))
snout = tube([(0, -0.30, 0.26), (0, -0.42, 0.25)], [0.10, 0.05], seg=9, rings=5, flat=0.85, up=(0, 0, 1))
fig.add(snout, FACE, "head", tone=(0.5, 0.65))
fig.add(ball(0.085, 0.07, 0.07, n=3).move(0, -0.47, 0.265), "ink", "head", line=0)
face(
    fig,
    skull,
    x=0.112,
    z=0.31,
    w=0.115,
    h=0.145,
    iris="iris_gold",
    blush="blush",
    brow="leather_dark",
    mouth=0,
    tilt=20,
    turn=8,
    brow_turn=8,
)
fig.add(ball(0.13, 0.07, 0.13, n=4).move(0.175, -0.13, 0.46), FACE, "head", pair=True, tone=(0.4, 0.6))
# coat of spikes: rows that lie back, darker at the root
dome = ball(0.62, 0.62, 0.54, n=7).move(0, 0.08, 0.27)
coat, _ = split(dome, lambda p, t: p.z < 0.13 or p.y < -0.12)
fig.add(coat, "leather_dark", "hips", tone=(0.3, 0.6))
rows = ((82, 4, 0.17), (58, 9, 0.19), (34, 12, 0.19), (10, 13, 0.17), (-12, 12, 0.14))
for k, (el, n, long) in enumerate(rows):
    for i in range(n):
        az = 360 * (i + 0.5 * (k % 2)) / n
        d = Vector(
            (
                math.sin(math.radians(az)) * math.cos(math.radians(el)),
                -math.cos(math.radians(az)) * math.cos(math.radians(el)),
                math.sin(math.radians(el)),
            )
        )
        root = Vector((d.x * 0.29, 0.08 + d.y * 0.29, 0.27 + d.z * 0.25))
        if root.y > -0.13:
            tip = root + d * long * 0.75 + Vector((0, 0.55, 0.10)) * long
            shape = tube([root - d * 0.03, tip], [0.062, 0], seg=5, rings=3, caps=False)
            fig.add(shape, SPIKE if k % 2 else "bark", "hips", tone=(0.15, 1.0), line=0.7)
# the apple
points = [(0, 0.02), (0.06, -0.02), (0.125, 0.05), (0.135, 0.13), (0.08, 0.20), (0.02, 0.17), (0, 0.165)]
shape = lathe(points, 14, rings=14).turn(x=-10, y=10).move(0.05, 0.06, 0.52)
fig.add(shape, "crimson", "apple", tone=(0.2, 0.75), light=0.9)
fig.add(tube([(0.06, 0.08, 0.69), (0.08, 0.10, 0.77)], [0.014, 0.018], seg=5, rings=3), "bark", "apple", line=0.6)
points = [(0, 0), (0.05, 0.04), (0.05, 0.12), (0, 0.17), (-0.04, 0.10), (-0.03, 0.04)]
shape = slab(points, [(1, 0.006), (0, 0.014)]).turn(x=-60, y=50).move(0.08, 0.10, 0.73)
fig.add(shape, "leaf", "apple", tone=(0.4, 0.9))
for part, y in (("arm", -0.13), ("leg", 0.12)):
    shape = ball(0.12, 0.17, 0.11, n=3).move(0.12, y - 0.02, 0.05)
    fig.add(shape, "blush", {"arm": "fore", "leg": "shin"}[part] + "_l", pair=True, tone=(0.4, 0.8))

beast_moves(fig, run=0.28)
drop(fig, "Attack1", "Damage", "Stun", "Die")
ball_ = {
    "head": (50, 0, 0),
    "head.at": (0, -0.12, 0),
    "head.size": 0.80,
    "arm": (30, 0, 0),
    "leg": (-30, 0, 0),
    "apple.size": 0.001,
    **SHUT,
}
roll = lambda turn, way, up=0.0: {**ball_, "root": (turn, 0, 0), "root.at": (0, way, 0.10 + up)}
fig.clip(
    "Attack",
    0.85,
    [
        (0, {}),
        (0.16, {**ball_, "hips.size": (1.1, 1.1, 0.86)}, "out"),
        (0.24, {**ball_, "hips.size": (1.08, 1.08, 0.9)}),
        (0.40, roll(360, 0.46, 0.12), "in"),
        (0.54, roll(540, 0.30, 0.16), "out"),
        (0.66, roll(720, 0.06)),
        (0.67, {"root": (720, 0, 0)}),
        (0.85, {"root": (720, 0, 0)}, "io"),
    ],
    hit=0.38,
    cancel=0.62,
)


def cheer(t):  # throws the apple up and catches it on a spike
    u = (t / 0.8) % 1
    up = 4 * u * (1 - u)
    catch = max(0, 1 - abs((u + 0.04) % 1 - 0.06) / 0.10)
    return {
        "apple.at": (0, 0, 0.50 * up),
        "apple": (360 * u, 0, 0),
        "hips.size": (1 + 0.06 * catch, 1 + 0.04 * catch, 1 - 0.12 * catch),
        "chest": (-10 * up, 0, 0),
        "head": (-22 * up, 0, 0),
        "arm": (20 * up, 0, 0),
        **(SHUT if catch > 0.2 else {}),
    }


fig.clip("Cheer", 0.8, cheer, loop=True)
fig.save(scale=1.0)
