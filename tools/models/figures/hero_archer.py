"""Quessa, the starting heroine: a quick archer with a storm of white hair and a crimson cloak."""
from kit import *

bones = biped()
tail = chain(
    bones,
    "tail",
    [(0, 0.32, 1.38), (-0.20, 0.46, 1.56), (-0.50, 0.48, 1.46), (-0.66, 0.46, 1.12)],
    "head",
    stiff=380,
    damp=14,
    weight=3,
    back=0.1,
)
cape = chain(
    bones, "cape", [(0, 0.18, 0.68), (0, 0.30, 0.50), (0, 0.42, 0.32)], "chest", stiff=80, damp=7, weight=3, back=0.12
)
band = chain(
    bones,
    "band",
    [(0, 0.48, 1.14), (0.10, 0.56, 1.08), (0.24, 0.60, 0.96)],
    "head",
    stiff=110,
    damp=5,
    weight=2,
    back=0.15,
)
bones["string"] = Bone((0.25, 0.06, 0.38), "hand_l")
bones["arrow"] = Bone((-0.25, -0.05, 0.38), "hand_r")
bones["weapon"] = Bone((0.25, -0.02, 0.28), "hand_l")  # where arrows leave the bow
fig = Figure("hero_archer", bones)

# head
skull = (
    ball(0.84, 0.78, 0.74, n=8)
    .warp(lambda p: Vector((p.x * (1 - 0.22 * max(0, -p.z - 0.08) / 0.3), p.y, p.z)))
    .move(0, 0, 1.06)
)
fig.add(skull, "skin_tan", "head", tone=(0.44, 0.56))
face(fig, skull, x=0.162, z=1.02, w=0.162, h=0.232, brow="hair_snow")
t = skull.tree()
for side in (1, -1):  # war paint
    for i in (0, 1):
        shape = decal(t, oval(0.018, 0.062, 8), side * (0.285 + 0.036 * i), 0.885 + 0.012 * i, 0.007, turn=side * 24)
        fig.add(shape, "teal", "head", tone=(0.6, 0.6), line=0)
fig.add(ball(0.10, 0.06, 0.16, n=3).move(0.42, 0.02, 1.0), "skin_tan", "head", pair=True)

# hair: a cap, locks combed back to the tie, a fringe, and the tail
H = Skull((0, 0.03, 1.09), 0.88, 0.84, 0.80)
HAIR = dict(colour="hair_snow", bone="head")
fig.add(ball(0.88, 0.80, 0.78, n=7).move(0, 0.07, 1.11), tone=(0.15, 0.30), **HAIR)
for az, el, w in (
    (4, 58, 0.11),
    (40, 50, 0.11),
    (-34, 50, 0.11),
    (72, 36, 0.12),
    (-68, 36, 0.12),
    (102, 14, 0.12),
    (-100, 14, 0.12),
    (132, -10, 0.12),
    (-130, -10, 0.12),
    (163, -26, 0.12),
    (-163, -26, 0.12),
):
    s = 1 if az >= 0 else -1
    shape = H.lock(
        [(az, el, 0.98), (az + (180 * s - az) * 0.2, el + (72 - el) * 0.55, 1.10), (176 * s, 60, 1.10)],
        [0.07, w, 0.03],
        flat=0.6,
        rings=7,
    )
    fig.add(shape, tone=(0.80, 0.22), **HAIR)
for path, w in (
    ([(10, 62, 1.0), (-14, 44, 1.14), (-34, 25, 1.17), (-54, 4, 1.15)], [0.05, 0.13, 0.11, 0.0]),
    ([(10, 62, 1.0), (28, 46, 1.14), (44, 28, 1.17), (58, 8, 1.15)], [0.05, 0.12, 0.10, 0.0]),
    ([(4, 62, 1.0), (4, 46, 1.16), (-7, 31, 1.20), (-15, 16, 1.18)], [0.04, 0.09, 0.08, 0.0]),
    ([(-58, 40, 1.0), (-70, 12, 1.12), (-74, -20, 1.14), (-66, -52, 1.18)], [0.05, 0.10, 0.09, 0.0]),
    ([(62, 40, 1.0), (74, 12, 1.12), (78, -20, 1.14), (70, -52, 1.18)], [0.05, 0.10, 0.09, 0.0]),
    ([(-100, 6, 1.0), (-102, -18, 1.07), (-104, -46, 1.12)], [0.08, 0.11, 0.0]),
    ([(100, 6, 1.0), (102, -18, 1.07), (104, -46, 1.12)], [0.08, 0.11, 0.0]),
    ([(-128, 0, 1.0), (-132, -20, 1.06), (-136, -46, 1.10)], [0.08, 0.11, 0.0]),
    ([(128, 0, 1.0), (132, -20, 1.06), (136, -46, 1.10)], [0.08, 0.11, 0.0]),
    ([(-164, 0, 1.0), (-164, -24, 1.05), (-166, -52, 1.10)], [0.08, 0.11, 0.0]),
    ([(164, 0, 1.0), (164, -24, 1.05), (166, -52, 1.10)], [0.08, 0.11, 0.0]),
):
    fig.add(H.lock(path, w, flat=0.5, rings=7), tone=(0.30, 0.72), **HAIR)
for path in ([(-62, 34, 1.06), (-78, 8, 1.19), (-82, -24, 1.20)], [(66, 34, 1.06), (82, 8, 1.19), (86, -24, 1.20)]):
    fig.add(H.lock(path, [0.02, 0.042, 0.0], flat=0.7, seg=6, rings=8), tone=(0.60, 0.95), line=0.6, **HAIR)
# the tail is swept to the side, away from the bow: hanging down, it would hide her from the battle camera
for out, back, w, end in ((0, 0, 0.135, 1.02), (0.07, -0.07, 0.10, 1.24), (-0.10, 0.06, 0.10, 1.10)):
    sweep = [
        (0, 0.28, 1.37),
        (-0.16, 0.44 + back, 1.57 + out),
        (-0.44 - out, 0.48 + back, 1.52 + out),
        (-0.58 - out * 1.4, 0.46 + back, end + 0.22),
        (-0.76 - out * 1.8, 0.44 + back, end),
    ]
    lock = tube(sweep, [0.07, w, w * 1.12, w * 0.78, 0], seg=9, flat=0.75, up=(0, 1, 0.3), rings=13, caps=False)
    fig.add(lock, "hair_dawn", tail, tone=(1.05, -0.25))
shape = lathe([(0.07, -0.05), (0.125, -0.03), (0.125, 0.03), (0.07, 0.05)], 12).turn(x=-70).move(0, 0.31, 1.38)
fig.add(shape, "gold", "head")
# crimson band with two streamers, and hawk feathers on one side
points = [(0.93, -0.045), (1.0, -0.035), (1.0, 0.035), (0.93, 0.045)]
shape = lathe(points, 28, rings=6).size(0.474, 0.455, 1).turn(x=-13).move(0, 0.05, 1.215)
fig.add(shape, "teal", "head", tone=(0.5, 0.6))
for s, drop_to in ((1.3, 1.04), (0.6, 0.94)):
    points = [(0, 0.50, 1.13), (s * 0.12, 0.57, 1.09), (s * 0.26, 0.60, drop_to)]
    shape = tube(points, [0.03, 0.05, 0.06], flat=0.22, seg=8, up=(0, 1, 0.4), rings=9)
    fig.add(shape, "teal", band, tone=(0.5, 0.6))
plume = [(0, 0), (0.05, 0.08), (0.075, 0.22), (0.06, 0.36), (0, 0.50), (-0.045, 0.36), (-0.06, 0.22), (-0.04, 0.08)]
with fig.only(""):
    for colour, size, rx, ry, rz in (("crimson", 1.0, -62, 34, 20), ("sun", 0.8, -44, 52, 30)):
        shape = (
            slab(plume, [(1, 0.006), (0.5, 0.022), (0, 0.026)]).size(size).turn(x=rx, y=ry, z=rz).move(0.30, 0.16, 1.34)
        )
        fig.add(shape, colour, "head", tone=(0.3, 0.7))
with fig.only("ember"):  # a crest of flames
    for i, size in enumerate((0.85, 1.15, 1.35, 1.15, 0.85)):
        shape = (
            slab(plume, [(1, 0.010), (0.5, 0.035), (0, 0.040)])
            .size(size, 1, size)
            .turn(x=-6, y=(i - 2) * 30)
            .move(0.06 * (i - 2), 0.10, 1.38)
        )
        fig.add(shape, "hair_fire", "head", tone=(0.9, -0.1))
with fig.only("hare"):  # ears of a snow hare
    ear = [
        (0, 0),
        (0.085, 0.10),
        (0.105, 0.30),
        (0.075, 0.50),
        (0, 0.64),
        (-0.075, 0.50),
        (-0.105, 0.30),
        (-0.085, 0.10),
    ]
    E = lambda s: s.turn(x=8, y=24).move(0.15, 0.06, 1.40)
    fig.add(E(slab(ear, [(1, 0.02), (0.6, 0.045), (0, 0.05)])), "white", "head", tone=(0.2, 0.6), pair=True)
    fig.add(E(slab(ear, [(0.62, 0.050), (0, 0.056)], [(0.62, 0), (0, 0)])), "petal", "head", line=0, pair=True)

# body
shape = lathe([(0, 0.34), (0.15, 0.35), (0.145, 0.50), (0.17, 0.62), (0.12, 0.72), (0, 0.74)], 14).size(1, 0.82, 1)
fig.add(shape, "cream", "chest", tone=(0.35, 0.6))
shape = lathe([(0.13, 0.47), (0.17, 0.40), (0.25, 0.28), (0.235, 0.265), (0.12, 0.38)], 16).size(1, 0.9, 1)
fig.add(shape, "cream", "hips", tone=(0.5, 0.7))
fig.add(lathe([(0.235, 0.255), (0.26, 0.27), (0.255, 0.30), (0.235, 0.31)], 16).size(1, 0.9, 1), "gold", "hips")
shape = lathe([(0.145, 0.43), (0.175, 0.44), (0.175, 0.49), (0.145, 0.50)], 14).size(1, 0.85, 1)
fig.add(shape, "leather_dark", "hips")
fig.add(slab(oval(0.10, 0.09, 10), [(1, 0.02), (0.6, 0.035), (0, 0.035)]).move(0, -0.155, 0.465), "gold", "hips")
points = [(0.10, 0.77), (0.16, 0.75), (0.27, 0.66), (0.32, 0.57), (0.305, 0.56), (0.12, 0.70)]
shape = lathe(points, 18).size(1, 0.86, 1)
fig.add(shape, "crimson", "chest", tone=(0.62, 0.42))
fig.add(lathe([(0.315, 0.555), (0.335, 0.57), (0.325, 0.60), (0.305, 0.59)], 18).size(1, 0.86, 1), "gold", "chest")
shape = slab(star(0.075, 0.55, 4), [(1, 0.015), (0.5, 0.04), (0, 0.045)]).turn(x=-38).move(0, -0.235, 0.665)
fig.add(shape, "gold", "chest", sharp=30)
fig.add(block(0.11, 0.07, 0.11, 0.03).turn(z=38).move(0.15, -0.12, 0.40), "leather", "hips")
# split: her boots show
cloak = lambda u, v: (
    u * (0.22 + 0.16 * v),
    0.20 + (0.16 + 0.16 * abs(u)) * v - 0.12 * u * u,
    0.68 - (0.26 + 0.18 * abs(u)) * v,
)
out, lining = cloth(cloak, 14, 7, 0.03)
fig.add(hem(cloak, 0.020), "gold", cape[-1], tone=(0.5, 0.6), line=0.7)
fig.add(out, "crimson", cape, tone=(0.55, 0.38))
fig.add(lining, "sun", cape)
x = 0.20
shape = tube([(x, 0, 0.70), (x + 0.03, 0, 0.56), (x + 0.05, 0, 0.42)], [0.062, 0.058, 0.05])
fig.add(shape, "cream", ["arm_l", "fore_l"], pair=True, soft=0.5)
fig.add(tube([(x + 0.035, 0, 0.53), (x + 0.05, 0, 0.43)], [0.066, 0.082]), "leather", "fore_l", pair=True)
fig.add(fist(0.155).move(x + 0.05, -0.01, 0.375), "skin_tan", "hand_l", pair=True)
shape = lathe([(0.074, 0.50), (0.092, 0.505), (0.092, 0.53), (0.074, 0.535)], 10, rings=6).move(x + 0.035, 0, 0)
fig.add(shape, "gold", "fore_l", pair=True, line=0.7)
fig.add(tube([(0.10, 0, 0.36), (0.11, 0, 0.14)], [0.085, 0.07]), "skin_tan", ["leg_l", "shin_l"], pair=True, soft=0.5)
fig.add(tube([(0.11, 0.0, 0.23), (0.11, 0.0, 0.10)], [0.10, 0.09]), "leather", "shin_l", pair=True)
fig.add(block(0.18, 0.27, 0.13, 0.06).move(0.115, -0.035, 0.065), "leather", "shin_l", pair=True)
shape = lathe([(0.09, 0.20), (0.115, 0.21), (0.115, 0.25), (0.09, 0.26)], 12).move(0.11, 0, 0)
fig.add(shape, "gold", "shin_l", pair=True)

# quiver with arrows
q = lambda s: s.turn(y=-62, x=-20).move(-0.24, 0.14, 0.44)
shape = q(
    lathe(
        [(0, -0.20), (0.06, -0.19), (0.075, 0.16), (0.085, 0.17), (0.085, 0.20), (0.06, 0.20), (0.05, 0.12), (0, 0.12)],
        10,
    )
)
fig.add(shape, "leather", "chest")
for turn in (-13, 0, 13):
    points = [(0, 0.18), (0.04, 0.27), (0.04, 0.40), (0, 0.35), (-0.04, 0.40), (-0.04, 0.27)]
    fletching = slab(points, [(1, 0.008), (0, 0.02)])
    fig.add(q(fletching.turn(y=turn).move(0, abs(turn) * 0.002, 0)), "teal" if turn else "white", "chest", line=0.6)
# bow: lies across the left hand, limbs to both sides, string above it: level, so that its arc reads from above
B = lambda s: s.turn(x=90).turn(z=90).move(0.25, -0.02, 0.36)
shape = B(
    tube(
        [
            (0, 0.12, 0.58),
            (0, -0.02, 0.50),
            (0, -0.13, 0.30),
            (0, -0.09, 0.10),
            (0, -0.05, 0),
            (0, -0.09, -0.10),
            (0, -0.13, -0.30),
            (0, -0.02, -0.50),
            (0, 0.12, -0.58),
        ],
        [0.02, 0.044, 0.062, 0.046, 0.034, 0.046, 0.062, 0.044, 0.02],
        seg=8,
        rings=25,
    )
)
fig.add(shape, "sun", "hand_l", tone=(0.5, 0.5), light=1)
fig.add(B(tube([(0, -0.075, 0.09), (0, -0.05, 0), (0, -0.075, -0.09)], 0.046, seg=8)), "crimson_deep", "hand_l")
for side in (1, -1):
    shape = B(
        slab([(0, -0.10), (0.052, 0), (0, 0.10), (-0.052, 0)], [(1, 0.05), (0, 0.095)]).move(0, -0.13, 0.28 * side)
    )
    fig.add(shape, "gem_cyan", "hand_l", sharp=20, light=1)
    shape = B(tube([(0, 0.105, 0.56 * side), (0, 0.10, 0)], 0.012, seg=5, rings=3))
    fig.add(shape, "white", ["hand_l", "string"], line=0.5, light=1)
fig.add(tube([(-0.25, -0.02, 0.30), (-0.25, -0.02, -0.10)], 0.012, seg=5, rings=3), "white", "arrow")
points = [(0, -0.08), (0.05, 0.03), (0, 0.09), (-0.05, 0.03)]
shape = slab(points, [(1, 0.006), (0, 0.03)]).turn(x=180).move(-0.25, -0.02, -0.12)
fig.add(shape, "glow_cyan", "arrow", sharp=20)
fig.stand(
    {
        "head": (-4, 0, 0),
        "head.size": 0.86,
        "hand.size": 1.15,
        "leg": (0, 5, 0),
        "arm_l": (14, 70, 0),
        "arm_l.at": (0.05, 0, 0),
        "fore_l": (0, 0, 0),
        "hand_l": (0, 6, 0),
        "arm_r": (8, 34, 0),
        "fore_r": (14, 0, 0),
        "arrow.size": 0.001,
    }
)

# ---- clips
biped_moves(fig)
lobby_moves(fig, tilt=4)
# the bow grows and reaches out beyond her head
aim = {
    "hips": (4, 0, -14),
    "chest": (0, 0, -40),
    "head": (-4, 0, 52),
    "arm_l": (86, 0, -54),
    "fore_l": (4, 0, 0),
    "hand_l": (0, 0, 0),
    "leg_l": (16, 8, 0),
    "leg_r": (-14, 12, 0),
    "shin": (-8, 0, 0),
    "arm_l.at": (0.16, 0.06, 0.06),
    "hand_l.size": 1.45,
}
drawn = {**aim, "arm_r": (84, 0, -74), "fore_r": (0, -146, 0), "string.at": (0, 0, 0.22), "arrow.size": 1}
loose = {**aim, "hips": (-6, 0, -14), "arm_r": (70, 0, -110), "fore_r": (0, -60, 0), "root.size": (1.03, 1.03, 0.97)}
keys = [(0, {}), (0.13, drawn, "out"), (0.19, drawn), (0.23, loose, "out"), (0.36, loose), (0.55, {}, "io")]
fig.clip("Attack1", 0.55, keys, hit=0.20, cancel=0.34)
low = {
    "hips.at": (0, 0, -0.10),
    "leg_l": (70, 10, 0),
    "shin_l": (-80, 0, 0),
    "leg_r": (-10, 16, 0),
    "shin_r": (-50, 0, 0),
}
fig.clip(
    "Attack2",
    0.60,
    [
        (0, {}),
        (0.14, {**drawn, **low}, "out"),
        (0.20, {**drawn, **low}),
        (0.24, {**loose, **low}, "out"),
        (0.40, {**loose, **low}),
        (0.60, {}, "io"),
    ],
    hit=0.21,
    cancel=0.38,
)
air = {"hips.at": (0, 0, 0.42), "leg_l": (50, 8, 0), "shin_l": (-90, 0, 0), "leg_r": (-20, 8, 0), "shin_r": (-60, 0, 0)}
crouched = {
    "hips.at": (0, 0, -0.12),
    "hips": (20, 0, 60),
    "chest": (14, 0, 20),
    "leg": (60, 8, 0),
    "shin": (-84, 0, 0),
    "root.size": (1.1, 1.1, 0.86),
}
landed = {
    **loose,
    "hips": (6, 0, -374),
    "hips.at": (0, 0, -0.10),
    "leg": (40, 10, 0),
    "shin": (-60, 0, 0),
    "root.size": (1.1, 1.1, 0.88),
}
fig.clip(
    "Attack3",
    0.95,
    [
        (0, {}),
        (0.14, crouched, "out"),
        (0.38, {**drawn, **air, "hips": (4, 0, -374), "root.size": (0.95, 0.95, 1.08)}, "out"),
        (0.50, {**drawn, **air, "hips": (8, 0, -374)}),
        (0.54, {**loose, **air, "hips": (-14, 0, -374)}, "out"),
        (0.72, landed, "in"),
        (0.95, {"hips": (0, 0, -360)}, "io"),
    ],
    hit=0.51,
    cancel=0.74,
)
gather = {
    "hips.at": (0, 0, -0.08),
    "hips": (12, 0, 0),
    "chest": (20, 0, 0),
    "head": (10, 0, 0),
    "arm": (60, -10, 30),
    "fore": (60, 0, 0),
    "leg": (36, 6, 0),
    "shin": (-50, 0, 0),
    **SHUT,
}
call = {
    "hips.at": (0, 0, 0.05),
    "hips": (-6, 0, 0),
    "chest": (-12, 0, 0),
    "head": (-16, 0, 0),
    "arm_l": (168, 10, 0),
    "fore_l": (0, 0, 0),
    "hand_l": (0, 0, 0),
    "arm_r": (20, 60, 0),
    "root.size": (0.96, 0.96, 1.07),
}
keys = [(0, {}), (0.24, gather, "out"), (0.32, gather), (0.42, call, "over"), (0.68, call), (0.90, {}, "io")]
fig.clip("Cast", 0.90, keys, hit=0.40, cancel=0.66)
fig.save(
    scale=1.24,
    skins={
        "ember": {
            "hair_snow": "hair_night",
            "hair_dawn": "hair_fire",
            "crimson": "crimson_deep",
            "crimson_deep": "leather_dark",
            "teal": "sun",
            "iris_gold": "crimson",
            "gem_cyan": "gem_red",
            "glow_cyan": "glow_gold",
        },
        "hare": {
            "hair_dawn": "hair_ice",
            "crimson": "sky",
            "crimson_deep": "royal",
            "sun": "white",
            "teal": "royal",
            "gold": "steel",
            "iris_gold": "iris_blue",
            "leather": "royal_deep",
            "leather_dark": "royal_deep",
        },
    },
)
