"""The Star Intern: unpaid but eager, in a tie. It hovers beside Oluma; its cousins fall on foes."""
from kit import *

Z = 0.9
bones = {"root": Bone((0, 0, 0)), "hips": Bone((0, 0, Z), "root")}
bones |= {name: Bone((0, -0.2, Z), "hips") for name in ("eyes", "shut", "head", "weapon")}
POINTS = {"tip": 0, "point_l": 72, "point_r": -72, "foot_l": 144, "foot_r": -144}
bones |= {name: Bone((0, 0, Z), "hips") for name in POINTS}
fig = Figure("prop_star", bones, flies=True)

body = ball(0.58, 0.40, 0.58, n=5).move(0, 0, Z)
fig.add(body, "sun", "hips", tone=(0.55, 0.85), light=1)
for name, turn in POINTS.items():
    points = [(0, 0, 0.10), (0, 0, 0.30), (0, 0, 0.46)]
    point = tube(points, [0.235, 0.145, 0.05], seg=8, flat=0.72, up=(0, 1, 0), rings=4)
    fig.add(point.turn(y=turn).move(0, 0, Z), "sun", name, tone=(0.65, 1.0), light=1)
face(fig, body, x=0.105, z=Z + 0.05, w=0.115, h=0.15, iris="violet", tilt=24, brow="ember", mouth=0.09)
tie = [
    (0, 0),
    (0.04, -0.03),
    (0.025, -0.07),
    (0.07, -0.22),
    (0, -0.30),
    (-0.07, -0.22),
    (-0.025, -0.07),
    (-0.04, -0.03),
]
fig.add(slab(tie, [(1, 0.01), (0, 0.03)]).turn(x=-12).move(0, -0.19, Z - 0.14), "violet", "hips", line=0.7)
fig.add(slab(star(0.15, 0.4, 4), [(1, 0), (0, 0.04)]).move(0, 0.19, Z), "white", "hips", line=0, light=1)


def limbs(hands, feet=0):
    return {"point_l": (0, -hands, 0), "point_r": (0, hands, 0), "foot_l": (feet, 0, 0), "foot_r": (-feet, 0, 0)}


fig.clip(
    "Idle",
    1.6,
    lambda t: {
        "hips.at": (0, 0, 0.07 * wave(t, 0.8)),
        "hips": (-8, 7 * wave(t, 1.6), 0),
        **limbs(10 * wave(t, 0.8, -0.2)),
        **blink(t, 1.0),
    },
    loop=True,
    cancel=0,
)
fig.clip(
    "Walk",
    0.4,
    lambda t: {
        "hips.at": (0, 0, 0.05 * wave(t, 0.2)),
        "hips": (14, 6 * wave(t, 0.4), 0),
        **limbs(14, 34 * wave(t, 0.4)),
    },
    loop=True,
    cancel=0,
)
coil = {"hips.at": (0, -0.16, 0.08), "hips": (-24, -20, 0), "hips.size": 0.82, **limbs(26), **SHUT}
fling = {"hips.at": (0, 0.16, 0), "hips": (12, 360, 0), "hips.size": 1.25, **limbs(-8)}
keys = [(0, {}), (0.14, coil, "out"), (0.18, coil), (0.32, fling, "out"), (0.6, {"hips": (0, 360, 0)})]
fig.clip("Attack", 0.6, keys, hit=0.22, cancel=0.4)
fig.clip(
    "Cheer",
    0.8,
    lambda t: {"hips.at": (0, 0, 0.3 * abs(wave(t, 1.6))), "hips": (0, 450 * t, 0), **limbs(20), **SHUT},
    loop=True,
)
fig.clip("Appear", 0.4, [(0, {"hips.size": 0.05, "hips": (0, -200, 0)}), (0.4, {}, "over")])
fig.save()
