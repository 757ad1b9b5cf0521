"""Cloud lamb: a companion that floats beside its hero like a small fair-weather cloud."""
from kit import *

Z = 0.50  # how high it floats
bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0.04, Z), "root"),
    "head": Bone((0, -0.16, Z + 0.06), "hips"),
    "eyes": Bone((0, -0.4, Z + 0.1), "head"),
    "shut": Bone((0, -0.4, Z + 0.1), "head"),
}
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.11, -0.08, Z - 0.10), "hips")
    bones["leg" + suffix] = Bone((side * 0.11, 0.16, Z - 0.10), "hips")
    bones["ear" + suffix] = Bone(
        (side * 0.17, -0.26, Z + 0.20), "head", (side * 0.38, -0.24, Z + 0.12), (120, 6, 2, None)
    )
ribbon = chain(
    bones, "ribbon", [(0, 0.10, Z + 0.22), (0, 0.28, Z + 0.24), (0, 0.46, Z + 0.14)], "hips", stiff=60, damp=5, weight=1
)
bones["weapon"] = Bone((0, -0.50, Z + 0.10), "head")
fig = Figure("pet_lamb", bones)

q = random.Random(7)
lobes = (
    [(0, 0, 0, 0.21)]
    + [
        (0.20 * math.sin(a), 0.19 * math.cos(a), 0.05 * math.cos(3 * a), 0.145)
        for a in (i * math.pi / 4 for i in range(8))
    ]
    + [(0.10, 0.06, 0.15, 0.14), (-0.10, 0.06, 0.15, 0.14), (0, -0.10, 0.16, 0.13), (0, 0.16, 0.10, 0.15)]
)
fig.add(puff(lobes, 11).move(0, 0.06, Z), "cream", "hips", tone=(0.05, 0.85))
points = [(0, 0, 0, 0.06), (0.04, 0.03, 0.02, 0.055), (-0.04, 0.03, 0.02, 0.055), (0, 0.05, 0.05, 0.05)]
shape = puff(points, 5).move(0, 0.40, Z + 0.06)
fig.add(shape, "white", "hips", tone=(0.3, 0.7))
skull = ball(0.40, 0.34, 0.36, n=6).move(0, -0.27, Z + 0.10)
fig.add(skull, "skin_fair", "head", tone=(0.42, 0.58))
face(
    fig,
    skull,
    x=0.088,
    z=Z + 0.10,
    w=0.112,
    h=0.14,
    iris="iris_blue",
    blush=None,
    brow="leather_pale",
    mouth=0.05,
    tilt=24,
)
for side in (1, -1):
    shape = decal(skull.tree(), oval(0.075, 0.042, 10), side * 0.145, -0.095, 0.006, tilt=24, at=Z + 0.10)
    fig.add(shape, "petal", "head", line=0, tone=(0.5, 0.5))
shape = puff(
    [
        (0, 0, 0, 0.12),
        (0.11, 0, -0.02, 0.10),
        (-0.11, 0, -0.02, 0.10),
        (0.06, -0.07, 0.01, 0.09),
        (-0.06, -0.07, 0.01, 0.09),
        (0, 0.08, 0.02, 0.11),
    ],
    7,
).move(0, -0.25, Z + 0.27)
fig.add(shape, "white", "head", tone=(0.15, 0.75))
for side, suffix in ((1, "_l"), (-1, "_r")):
    points = [(side * 0.15, -0.24, Z + 0.17), (side * 0.25, -0.24, Z + 0.17), (side * 0.34, -0.24, Z + 0.08)]
    shape = tube(points, [0.045, 0.07, 0.03], seg=7, flat=0.5, up=(0, -1, 0.4), rings=6)
    fig.add(shape, "skin_fair", "ear" + suffix, tone=(0.35, 0.6))
    curl = [
        (side * (0.15 + 0.014 * i), -0.20 - 0.075 * math.sin(a), Z + 0.25 + 0.075 * math.cos(a))
        for i, a in ((i, math.radians(-20 - 50 * i)) for i in range(7))
    ]
    shape = tube(curl, [0.05, 0.05, 0.045, 0.038, 0.028, 0.0], seg=7, rings=14, caps=False)
    fig.add(shape, "gold", "head", tone=(0.4, 0.9))
for part, y in (("arm", -0.08), ("leg", 0.17)):
    shape = tube([(0.11, y, Z - 0.08), (0.11, y, Z - 0.22)], [0.055, 0.05], seg=7, rings=3)
    fig.add(shape, "skin_fair", part + "_l", pair=True, tone=(0.6, 0.3))
    shape = ball(0.115, 0.125, 0.075, n=3).move(0.11, y - 0.005, Z - 0.25)
    fig.add(shape, "gold", part + "_l", pair=True, tone=(0.3, 0.6))
# teal ribbon with a bell in front and a bow behind
shape = tube(
    [
        (0.185 * math.sin(a), -0.13 + 0.05 * math.cos(a), Z + 0.09 + 0.19 * math.cos(a))
        for a in (2 * math.pi * i / 16 for i in range(17))
    ],
    0.034,
    seg=6,
    rings=18,
)
fig.add(shape, "teal", "head", tone=(0.5, 0.6))
fig.add(ball(0.11, n=4).move(0, -0.22, Z - 0.115), "gold", "head", tone=(0.3, 0.8))
for side in (1, -1):
    shape = ball(0.20, 0.10, 0.12, n=4).turn(z=side * 16, y=-side * 20).move(side * 0.11, 0.12, Z + 0.31)
    fig.add(shape, "teal", "hips", tone=(0.35, 0.7))
    points = [(side * 0.02, 0.12, Z + 0.29), (side * 0.07, 0.28, Z + 0.27), (side * 0.13, 0.48, Z + 0.15)]
    shape = tube(points, [0.03, 0.045, 0.055], seg=6, flat=0.3, up=(0, 0.3, 1), rings=7)
    fig.add(shape, "teal", ribbon, tone=(0.6, 0.4))
fig.add(ball(0.08, 0.08, 0.08, n=3).move(0, 0.11, Z + 0.31), "teal", "hips")


def float_(t, n, lean=0):
    b = wave(t, n)
    legs = {
        f"{p}_{s}": (8 * wave(t, n, k) - lean * 1.6, 0, 0)
        for k, (p, s) in enumerate((("arm", "l"), ("arm", "r"), ("leg", "l"), ("leg", "r")), 1)
    }
    return {
        "hips.at": (0, 0, 0.045 * b),
        "hips": (lean + 3 * wave(t, n, -0.2), 3 * wave(t, n * 2), 0),
        "hips.size": (1 - 0.02 * b, 1 - 0.02 * b, 1 + 0.03 * b),
        "head": (-lean * 0.7 - 3 * wave(t, n, -0.25), 0, 0),
        **legs,
    }


fig.clip("Idle", 4.0, lambda t: {**float_(t, 2.0), **blink(t, 1.2, 3.0)}, loop=True, wind=(0, 1, 0), cancel=0)
fig.clip("Walk", 1.0, lambda t: float_(t, 1.0, 14), loop=True, wind=(0, 9, 1), cancel=0)
puffed = {"hips.size": (1.16, 1.12, 1.12), "hips.at": (0, -0.10, 0.06), "hips": (-12, 0, 0), "head": (-6, 0, 0), **SHUT}
ram = {
    "hips.size": (0.90, 1.16, 0.92),
    "hips.at": (0, 0.34, -0.02),
    "hips": (26, 0, 0),
    "head": (24, 0, 0),
    "arm": (-50, 0, 0),
    "leg": (-60, 0, 0),
}
keys = [(0, {}), (0.18, puffed, "out"), (0.26, puffed), (0.34, ram, "in"), (0.46, ram), (0.70, {}, "io")]
fig.clip("Attack", 0.70, keys, hit=0.30, cancel=0.50)
loop_ = lambda t: {
    "hips.at": (0, 0.16 * math.sin(2 * math.pi * t / 1.2), 0.20 - 0.20 * math.cos(2 * math.pi * t / 1.2)),
    "hips": (0, 0, -360 * t / 1.2),
    "hips.size": 1 + 0.05 * math.sin(4 * math.pi * t / 1.2),
    "head": (-10, 0, 0),
    "arm": (40, 16, 0),
    "leg": (-30, 16, 0),
    **SHUT,
}
fig.clip("Cheer", 1.2, loop_, loop=True)
fig.save(scale=1.12)
