"""The House Cat: cut from crystal, left behind by Oluma's spells. It sits where it was put and scratches."""
from kit import *

bones = {"root": Bone((0, 0, 0)), "hips": Bone((0, 0.05, 0.1), "root"), "head": Bone((0, -0.04, 0.52), "hips")}
bones |= {name: Bone((0, -0.3, 0.72), "head") for name in ("eyes", "shut")}
bones |= {"arm_l": Bone((0.15, -0.12, 0.44), "hips"), "arm_r": Bone((-0.15, -0.12, 0.44), "hips")}
bones |= {"tail": Bone((0, 0.24, 0.12), "hips"), "weapon": Bone((0, -0.5, 0.4), "hips")}
fig = Figure("prop_cat", bones)
CUT = dict(sharp=8, tone=(0.25, 0.9))
shard = lambda r, h: lathe([(0, 0), (r, h * 0.15), (r * 0.85, h * 0.6), (0, h)], 5, soft=False)

points = [(0, 0), (0.27, 0.02), (0.31, 0.18), (0.20, 0.42), (0.13, 0.56), (0, 0.58)]
shape = lathe(points, 7, soft=False).move(0, 0.04, 0)
fig.add(shape, "gem_cyan", "hips", **CUT)
head = ball(0.66, 0.54, 0.50, n=3).move(0, -0.06, 0.72)
fig.add(head, "ice", "head", **CUT)
foe_face(fig, head, x=0.14, z=0.77, w=0.15, h=0.14, eye="glow_violet", angry=4, mouth=0, tilt=30, lid="gem_cyan")
fig.add(ball(0.08, 0.06, 0.06, n=2).move(0, -0.33, 0.68), "petal", "head", line=0.5)
ear = lathe([(0.15, 0), (0, 0.32)], 4, soft=False).size(1, 0.6, 1).turn(x=8, y=22).move(0.18, -0.05, 0.85)
fig.add(ear, "grape", "head", pair=True, sharp=8, tone=(0.4, 1.0))
for turn in (78, 102):  # whiskers
    fig.add(shard(0.022, 0.24).turn(y=turn).move(0.24, -0.20, 0.66), "white", "head", pair=True, line=0.5)
fig.add(hoop(0.17, 0.04, 10, 4).move(0, -0.01, 0.49), "violet", "hips")
fig.add(ball(0.12, n=2).move(0, -0.22, 0.45), "gold", "hips")
shape = tube([(0.15, -0.12, 0.42), (0.14, -0.22, 0.10)], [0.07, 0.10], seg=5, rings=2)
fig.add(shape, "ice", "arm_l", pair=True, **CUT)
for dx in (-0.055, 0, 0.055):
    fig.add(shard(0.025, 0.15).turn(x=125).move(0.14 + dx, -0.26, 0.09), "white", "arm_l", pair=True, line=0.5)
points = [(0, 0.24, 0.12), (0.20, 0.44, 0.14), (0.38, 0.44, 0.36), (0.34, 0.40, 0.58)]
shape = tube(points, [0.06, 0.08], seg=5, rings=5)
fig.add(shape, "ice", "tail", **CUT)
fig.add(shard(0.11, 0.28).move(0.34, 0.40, 0.54), "grape", "tail", sharp=8, tone=(0.4, 1.0))
for turn, height in ((70, 0.26), (125, 0.36), (205, 0.24), (250, 0.38), (295, 0.24)):
    fig.add(shard(0.08, height).turn(x=30).move(0, -0.30, 0).turn(z=turn), "grape", sharp=8, tone=(0.4, 1.0))


def swipe(side, start):
    """Keys of one blow: the paw goes up and grows, holds, and rakes down a quarter of a second after the start."""
    s, arm = (1, "arm_l") if side == "l" else (-1, "arm_r")
    up = {
        "hips": (-12, -8 * s, 16 * s),
        "head": (10, 0, -12 * s),
        arm: (130, 50, 0),
        arm + ".size": 1.5,
        "tail": (0, 20 * s, 0),
    }
    down = {
        "hips": (20, 6 * s, -20 * s),
        "head": (-18, 0, 14 * s),
        arm: (64, 0, 30),
        arm + ".size": 1.6,
        "tail": (0, -20 * s, 0),
    }
    return [
        (start + 0.14, up, "out"),
        (start + 0.19, up),
        (start + 0.26, down, "in"),
        (start + 0.34, down),
        (start + 0.5, {}),
    ]


fig.clip(
    "Idle",
    2.0,
    lambda t: {"tail": (0, 18 * wave(t, 1.0), 0), "head": (0, 6 * wave(t, 2.0), 0), **blink(t, 1.2)},
    loop=True,
    cancel=0,
)
fig.clip("Attack", 0.5, [(0, {}), *swipe("r", 0)], hit=0.25, cancel=0.34)
fig.clip("Scratch", 1.0, [(0, {}), *swipe("r", 0), *swipe("l", 0.5)], loop=True, hits=[0.25, 0.75])
keys = [(0, {"root.size": (0.5, 0.5, 0.05)}), (0.14, {"root.size": (0.85, 0.85, 1.25)}, "out"), (0.27, {})]
fig.clip("Appear", 0.27, keys)
fig.save(reach=0.2, scale=1.15)
