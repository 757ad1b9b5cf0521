"""The devil: a small gentleman with large horns.
He stands behind a small table with large print, all of it at the bottom of the page."""
from kit import *

SKIN, SUIT = "berry", "rag_dark"
bones = biped(hip=0.34, chest=0.44, neck=0.66, shoulder=0.20, arm=0.15)
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["wing" + suffix] = Bone((side * 0.10, 0.20, 0.62), "chest")
tail = chain(
    bones,
    "tail",
    [(0, 0.20, 0.32), (0.14, 0.44, 0.36), (0.34, 0.58, 0.56), (0.44, 0.56, 0.84)],
    "hips",
    stiff=110,
    damp=6,
    weight=0,
)
bones["flame_l"], bones["flame_r"] = Bone((0.50, -0.58, 0.70), "root"), Bone((-0.50, -0.58, 0.70), "root")
bones["quill"] = Bone((0.17, -0.66, 0.56), "root")
fig = Figure("npc_devil", bones)

skull = (
    ball(0.80, 0.72, 0.68, n=8)
    .warp(lambda p: Vector((p.x * (1 + 0.10 * max(0, -p.z) / 0.34), p.y, p.z)))
    .move(0, 0, 1.00)
)
fig.add(skull, SKIN, "head", tone=(0.30, 0.72))
foe_face(fig, skull, x=0.16, z=1.07, w=0.155, h=0.15, angry=14, mouth=0, tilt=24)
t = skull.tree()
grin = hug(
    skull,
    (0, 0, 0.96),
    [(math.sin(a) * 0.9 + 0.04, -math.cos(a), -0.20 + 0.30 * a * a + 0.10 * a) for a in (i / 10 for i in range(-6, 7))],
)
fig.add(tube(grin, [0.006, 0.015, 0.015, 0.006], seg=5, rings=15), "ink", "head", line=0)
shape = decal(t, [(-0.028, 0.02), (0.028, 0.02), (0, -0.055)], 0.135, -0.215, 0.012, tilt=14, at=1.07, rings=(1, 0))
fig.add(shape, "bone", "head", line=0)
for side in (1, -1):
    points = [
        (side * 0.22, -0.08, 1.24),
        (side * 0.42, -0.12, 1.36),
        (side * 0.50, -0.12, 1.58),
        (side * 0.36, -0.06, 1.80),
    ]
    shape = tube(points, [0.13, 0.11, 0.08, 0], seg=9, rings=12, caps=False)
    fig.add(shape, "bone", "head", tone=(0.1, 0.9))
    points = [(side * 0.36, 0.02, 1.02), (side * 0.52, 0.06, 1.10), (side * 0.68, 0.12, 1.12)]
    shape = tube(points, [0.09, 0.08, 0], seg=7, rings=6, flat=0.4, up=(0, -1, 0.6), caps=False)
    fig.add(shape, SKIN, "head", tone=(0.45, 0.8))
    points = [(side * 0.02, -0.355, 0.86), (side * 0.09, -0.375, 0.84), (side * 0.17, -0.35, 0.90)]
    shape = tube(points, [0.022, 0.03, 0], seg=6, rings=6, caps=False)
    fig.add(shape, "ink", "head", line=0)  # a thin moustache
shape = lathe([(0, -0.14), (0.045, -0.05), (0.07, 0.06), (0, 0.07)], 8).turn(x=16).move(0, -0.32, 0.68)
fig.add(shape, "ink", "head", line=0.7)
points = [(0.098, -0.012), (0.112, 0), (0.098, 0.012), (0.092, 0)]
shape = lathe(points, 20, rings=6).turn(x=66).move(-0.165, -0.395, 1.075)
fig.add(shape, "gold", "head", line=0.6)  # a monocle
top = lambda s: s.turn(x=-8, y=-14).move(0.05, 0.02, 1.33)
shape = top(
    lathe([(0, 0), (0.25, 0), (0.26, 0.025), (0.15, 0.035), (0.145, 0.05), (0.165, 0.30), (0, 0.31)], 18, soft=False)
)
fig.add(shape, SUIT, "head", tone=(0.45, 0.8), sharp=40)
shape = top(lathe([(0.145, 0.05), (0.165, 0.055), (0.168, 0.11), (0.148, 0.115)], 18, rings=5))
fig.add(shape, "crimson", "head", tone=(0.5, 0.7), line=0)
# waistcoat and bow tie
shape = lathe([(0, 0.26), (0.22, 0.28), (0.25, 0.42), (0.22, 0.58), (0.13, 0.68), (0, 0.69)], 16).size(1, 0.9, 1)
fig.add(shape, SUIT, "chest", tone=(0.4, 0.8))
points = [(-0.08, 0.12), (0.08, 0.12), (0.03, -0.10), (-0.03, -0.10)]
shape = slab(points, [(1, 0.0), (0, 0.02)], [(1, 0), (0, 0)]).turn(x=-10).move(0, -0.215, 0.55)
fig.add(shape, "white", "chest", tone=(0.5, 0.6), line=0)
for side in (1, -1):
    shape = ball(0.15, 0.07, 0.10, n=3).turn(y=side * 12).move(side * 0.075, -0.23, 0.655)
    fig.add(shape, "crimson", "chest", tone=(0.4, 0.7))
fig.add(ball(0.06, n=2).move(0, -0.25, 0.655), "crimson", "chest", tone=(0.6, 0.8))
x = 0.21
shape = tube([(x, 0, 0.62), (x + 0.04, 0, 0.48), (x + 0.06, 0, 0.38)], [0.07, 0.06, 0.065])
fig.add(shape, SUIT, ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.5, 0.75))
shape = lathe([(0.055, 0.38), (0.085, 0.385), (0.085, 0.42), (0.055, 0.42)], 10, rings=5).move(x + 0.06, 0, 0)
fig.add(shape, "white", "fore_l", pair=True, line=0.7)
fig.add(fist(0.14).move(x + 0.06, -0.01, 0.33), SKIN, "hand_l", pair=True, tone=(0.4, 0.7))
fig.add(tube([(0.10, 0, 0.34), (0.10, 0, 0.06)], [0.09, 0.08]), SUIT, ["leg_l", "shin_l"], pair=True)
points = [(0, 0.16, 0.34), (0.14, 0.44, 0.36), (0.34, 0.58, 0.56), (0.44, 0.56, 0.84)]
shape = tube(points, [0.05, 0.042, 0.036, 0.03], seg=7, rings=12)
fig.add(shape, SKIN, tail, tone=(0.4, 0.7))
points = [(0, 0.22), (0.10, 0.06), (0.13, -0.05), (0.03, 0), (-0.03, 0), (-0.13, -0.05), (-0.10, 0.06)]
shape = slab(points, [(1, 0.01), (0, 0.035)]).turn(x=-30).move(0.45, 0.56, 0.88).pin(1)
fig.add(shape, SKIN, tail, tone=(0.5, 0.8), sharp=30)
bat = [
    (0, 0),
    (0.10, 0.24),
    (0.34, 0.40),
    (0.62, 0.34),
    (0.52, 0.16),
    (0.44, 0.10),
    (0.36, -0.04),
    (0.26, -0.02),
    (0.16, -0.12),
]
for side, suffix in ((1, "_l"), (-1, "_r")):
    w = (
        slab([(side * px, pz) for px, pz in bat], [(1, 0.008), (0.8, 0.018), (0, 0.02)])
        .turn(x=-18, z=side * 16)
        .move(side * 0.10, 0.22, 0.62)
    )
    fig.add(w, "crimson_deep", "wing" + suffix, tone=(0.35, 0.75), sharp=40)
# the table: cloth, a signed pact, quill, two candles
fig.add(block(1.34, 0.56, 0.09, 0.03, 1).move(0, -0.58, 0.47), "bark_dark", "root", tone=(0.5, 0.8))
drape = lambda u, v: (
    -u * 0.70,
    -0.875 - 0.02 * math.cos(u * 11) - 0.03 * v,
    0.50 - 0.42 * v - 0.05 * abs(math.sin(u * 7.8)) * v,
)
cloth_, back = cloth(drape, 22, 4, 0.03)
fig.add(cloth_, "violet", "root", tone=(0.60, 0.25))
fig.add(hem(drape, 0.02, n=31), "gold", "root", line=0.7)
fig.add(block(1.38, 0.58, 0.035, 0.015, 1).move(0, -0.58, 0.525), "violet", "root", tone=(0.55, 0.65), line=0.7)
fig.add(decal(cloth_.tree(), star(0.13, 0.42), 0, 0, 0.012, at=0.28), "sun", "root", line=0, tone=(0.55, 0.55))
sheet = lambda u, v: (u * 0.19, -0.86 + 0.58 * v, 0.556 + 0.05 * max(0, v - 0.8) * 5 + 0.02 * math.sin(v * 3))
paper, under = cloth(sheet, 4, 8, 0.015)
fig.add(paper, "cream", "root", tone=(0.5, 0.65), line=0.6)
for i in range(6):
    points = [(-0.13, -0.011), (0.13 - 0.05 * (i % 3), -0.011), (0.13 - 0.05 * (i % 3), 0.011), (-0.13, 0.011)]
    shape = flat(points, 0, -0.44 - 0.05 * i, 0.595)
    fig.add(shape, "ink", "root", line=0)
fig.add(ball(0.10, 0.10, 0.03, n=2).move(0.08, -0.79, 0.585), "crimson", "root", line=0.7, tone=(0.5, 0.8))
points = [(0.17, -0.66, 0.56), (0.25, -0.60, 0.74), (0.38, -0.52, 0.96)]
shape = tube(points, [0.010, 0.06, 0], seg=6, rings=8, flat=0.3, up=(1, -1, 0), caps=False)
fig.add(shape, "white", "quill", tone=(0.4, 0.8), line=0.7)
for side, suffix in ((1, "_l"), (-1, "_r")):
    points = [(0, 0.54), (0.10, 0.54), (0.10, 0.57), (0.05, 0.58), (0.05, 0.70), (0, 0.70)]
    shape = lathe(points, 10, soft=False).move(side * 0.50, -0.58, 0)
    fig.add(shape, "bone", "root", tone=(0.4, 0.8))
    shape = lathe([(0, 0.69), (0.045, 0.75), (0.03, 0.83), (0, 0.90)], 8).move(side * 0.50, -0.58, 0)
    fig.add(shape, "glow_red", "flame" + suffix, tone=(0.5, 0.95))

fig.stand(
    {"head": (-4, 0, 0), "arm_l": (44, 10, 20), "fore_l": (30, 0, 0), "arm_r": (34, 22, 0), "fore_r": (50, 0, 20)}
)
flicker = lambda t, n: {
    f"flame_{s}.size": (1 + 0.10 * wave(t, n / 7, k), 1 + 0.10 * wave(t, n / 9, k), 1 + 0.16 * wave(t, n / 8, k))
    for s, k in (("l", 0), ("r", 0.4))
}
wings = lambda up: {"wing_l": (0, -up, 0), "wing_r": (0, up, 0)}


def idle(t):
    b = wave(t, 2.0)
    tap = max(0, wave(t, 0.5)) * (2.0 < t < 3.0)  # drums his fingers: time is money
    return {
        "hips.at": (0, 0, 0.012 * b),
        "+chest": (1.5 * b, 0, 0),
        "+head": (-1.5 * b, 5 * wave(t, 4.0), 6 * wave(t, 4.0, 0.2)),
        "+arm_l": (10 * tap, 0, 0),
        **wings(6 * wave(t, 1.0)),
        **flicker(t, 4.0),
        **blink(t, 1.3, 3.3),
    }


fig.clip("Idle", 4.0, idle, loop=True)
lean = {
    "hips": (10, 0, 0),
    "chest": (14, 0, 0),
    "head": (-16, 0, 0),
    "arm": (66, -4, 20),
    "fore": (24, 0, 0),
    **wings(-14),
    "quill": (-20, 0, 0),
}
laugh = lambda k: {
    "hips": (-8, 0, 0),
    "chest": (-14 + 5 * k, 0, 0),
    "head": (-18 - 8 * k, 0, 0),
    "arm": (30, 60, 0),
    "fore": (60, 0, 0),
    "root.size": (1, 1, 1 + 0.015 * k),
    **wings(26 + 10 * k),
    "flame_l.size": 1.7,
    "flame_r.size": 1.7,
}
fig.clip(
    "Cheer",
    1.8,
    [(0, {}), (0.28, lean, "out"), (0.46, lean), (0.66, laugh(1), "over")]
    + [(0.74 + 0.09 * i, laugh(i % 2)) for i in range(8)]
    + [(1.8, {}, "io")],
    hit=0.46,
)
below = {
    "root.at": (0, 0, -1.9),
    "root.size": (0.7, 0.7, 1.1),
    "flame_l.size": 0.001,
    "flame_r.size": 0.001,
    "arm": (160, 10, 0),
    **wings(30),
}
arrived = {"root.size": (1.10, 1.10, 0.84), "flame_l.size": 0.001, "flame_r.size": 0.001, "arm": (60, 40, 0)}
fig.clip(
    "Appear",
    1.6,
    [
        (0, below),
        (0.40, {**below, "root.at": (0, 0, 0.30), "root.size": (0.92, 0.92, 1.12)}, "out"),
        (0.56, arrived, "in"),
        (0.80, {"flame_l.size": 1.8, "flame_r.size": 1.8, "chest": (12, 0, 0), "head": (10, 0, 0)}, "over"),
        (1.6, {}, "io"),
    ],
    hit=0.40,
    shake=0.56,
)
fig.save(scale=1.12)
