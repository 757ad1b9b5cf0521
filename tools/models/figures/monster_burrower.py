"""Acorn mole: the burrower. All claws and nose under an acorn-cap helmet with a lamp.
It dives away and comes up under your feet. Its captain is Cellar Jack."""
from kit import *

bones = biped(hip=0.20, chest=0.28, neck=0.40, shoulder=0.27, arm=0.10, leg_x=0.13, hand_out=0.10)
bones["dirt"] = Bone((0, 5, 0), "root")  # built far behind, so that it casts no contact shadow on the mole
keys = chain(bones, "keys", [(0.36, 0.04, 0.50), (0.66, 0.04, 0.30)], "chest", stiff=160, damp=6, weight=2)
fig = Figure("monster_burrower", bones)

head = ball(0.80, 0.76, 0.68, n=6).warp(lambda p: Vector((p.x, p.y * (1 + 0.10 * max(0, -p.z)), p.z))).move(0, 0, 0.66)
fig.add(head, "fur_dark", "head", tone=(0.35, 0.85))
foe_face(fig, head, x=0.17, z=0.80, w=0.19, h=0.16, angry=24, mouth=0, tilt=34)
points = [(0, -0.26, 0.64), (0, -0.44, 0.62), (0, -0.52, 0.61)]
shape = tube(points, [0.19, 0.13, 0.10], seg=12, flat=0.85, up=(0, 0, 1))
fig.add(shape, "fur_dark", "head", tone=(0.65, 0.8))
with fig.only(""):
    for i in range(8):  # star nose
        a = math.radians(i * 45 + 22)
        shape = ball(0.085, 0.085, 0.085, n=2).move(0.075 * math.sin(a), -0.60, 0.615 + 0.075 * math.cos(a))
        fig.add(shape, "petal", "head", tone=(0.35, 0.7), line=0.8)
    fig.add(ball(0.12, n=3).move(0, -0.62, 0.615), "crimson", "head", tone=(0.5, 0.8), line=0)
for side in (1, -1):  # front teeth
    shape = block(0.065, 0.03, 0.10, 0.015, 1).move(side * 0.036, -0.45, 0.47)
    fig.add(shape, "bone", "head", line=0.8, tone=(0.5, 0.7))
# acorn cap, pushed back
H = lambda s: s.turn(x=-24).move(0, 0.07, 0.80)
points = [(0.30, -0.05), (0.41, -0.04), (0.43, 0.03), (0.38, 0.16), (0.24, 0.27), (0.08, 0.31), (0, 0.315)]
cap = lathe(points, 18, rings=11)
fig.add(H(cap), "wood", "head", tone=(0.15, 0.62))
for k in range(3):  # scales of the cup
    r, z, n = ((0.415, 0.07, 14), (0.345, 0.17, 11), (0.22, 0.255, 7))[k]
    for i in range(n):
        a = 360 * (i + 0.5 * (k % 2)) / n
        shape = H(stud(0.15, 0.13, 0.035).turn(x=90 - 26 - 20 * k).move(0, -r, z).turn(z=a))
        fig.add(shape, "wood", "head", tone=(0.45, 0.8), line=0.5)
with fig.only(""):
    shape = H(tube([(0, 0, 0.29), (0.01, 0.02, 0.38), (0.05, 0.06, 0.45)], [0.045, 0.035, 0.04], seg=7))
    fig.add(shape, "bark", "head")
shape = H(
    lathe([(0, -0.05), (0.085, -0.04), (0.095, 0.02), (0.07, 0.03), (0, 0.03)], 12).turn(x=90).move(0, -0.43, 0.10)
)
fig.add(shape, "bronze", "head")
fig.add(H(ball(0.13, 0.06, 0.13, n=3).move(0, -0.475, 0.10)), "glow_gold", "head", line=0)

shape = lathe([(0, 0.08), (0.24, 0.10), (0.30, 0.22), (0.27, 0.38), (0.18, 0.46), (0, 0.47)], 16).size(1, 0.95, 1)
fig.add(shape, "fur_dark", "chest", tone=(0.3, 0.6))
shape = (
    slab(oval(0.36, 0.30, 14), [(1, 0.0), (0.7, 0.05), (0, 0.07)], [(1, 0), (0, 0)]).turn(x=-6).move(0, -0.245, 0.25)
)
fig.add(shape, "fur", "chest", tone=(0.4, 0.8), line=0.6)
# digging hands: a wide palm and five long claws
x = 0.30
shape = tube([(0.22, 0, 0.34), (x + 0.04, -0.02, 0.26), (x + 0.08, -0.04, 0.18)], [0.09, 0.085, 0.09])
fig.add(shape, "fur_dark", ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.5, 0.7))
fig.add(ball(0.27, 0.16, 0.25, n=4).move(x + 0.10, -0.05, 0.12), "petal", "hand_l", pair=True, tone=(0.2, 0.6))
for i in range(5):
    a = (i - 2) * 20
    points = [(0, 0, -0.08), (0, -0.05, -0.19), (0, -0.03, -0.30)]
    shape = tube(points, [0.042, 0.038, 0], seg=5, rings=5, caps=False).turn(y=-a).move(x + 0.10, -0.06, 0.12)
    fig.add(shape, "bone", "hand_l", pair=True, tone=(0.35, 0.8))
fig.add(toes(0.14, -0.04, 0.045, 0.14, 30), "petal", "shin_l", pair=True, tone=(0.2, 0.55))
shape = tube([(0, 0.24, 0.20), (0, 0.38, 0.18), (0, 0.50, 0.26)], [0.05, 0.04, 0.015], seg=7)
fig.add(shape, "petal", "hips", tone=(0.3, 0.6))
# heap of earth: shown only while it digs
q = random.Random(4)
points = [(0, 0.44), (0.12, 0.42), (0.26, 0.30), (0.42, 0.13), (0.58, 0.04), (0.66, -0.03), (0, -0.05)]
hill = lathe(points, 13, rings=9)
hill.warp(lambda p: Vector((p.x, p.y, p.z)) * (1 + 0.07 * math.cos(5 * math.atan2(p.y, p.x) + 9 * p.z)))
fig.add(hill.move(0, 5, 0), "bark", "dirt", tone=(0.85, 0.15))
for i in range(12):  # clods: thrown out round the foot, a few on the slope
    a, r = (i * 0.785 + 0.2, 0.57) if i < 8 else (i * 1.9, 0.16 + 0.05 * (i - 8))
    k = q.uniform(0.20, 0.28) if i < 8 else 0.16
    shape = rock(k, k, k * 0.85, i, n=2).move(r * math.cos(a), r * math.sin(a) + 5, 0.07 if i < 8 else 0.47 - 0.80 * r)
    fig.add(shape, "bark" if i % 2 else "bark_dark", "dirt", tone=(0.15, 0.75), sharp=30)
fig.stand(
    {
        "head": (-8, 0, 0),
        "arm": (64, 26, 0),
        "fore": (14, 0, 0),
        "hand": (-10, 0, 0),
        "dirt.size": 0.001,
        "dirt.at": (0, 5, 0.2),
    }
)
biped_moves(fig, heavy=0.95, run=0.42, lean=14)
back = {
    "hips": (-10, 0, 0),
    "chest": (-16, 0, 0),
    "head": (10, 0, 0),
    "arm": (126, 44, 0),
    "fore": (10, 0, 0),
    "hand": (20, 10, 0),
    "hand.size": 1.5,
    "root.size": (0.97, 0.97, 1.06),
}
rake = {
    "hips": (22, 0, 0),
    "hips.at": (0, 0.16, -0.03),
    "chest": (24, 0, 0),
    "head": (-34, 0, 0),
    "arm": (64, -14, 30),
    "fore": (0, 0, 0),
    "hand.size": 1.2,
    "root.size": (1.08, 1.08, 0.90),
    "leg_l": (40, 8, 0),
    "leg_r": (-30, 8, 0),
}
fig.clip(
    "Attack1",
    0.90,
    [(0, {}), (0.30, back, "out"), (0.38, back), (0.46, rake, "in"), (0.62, rake), (0.90, {}, "io")],
    hit=0.45,
    cancel=0.66,
)
heap = lambda k, z=0.0: {"dirt.size": k, "dirt.at": (0, 5, z)}
dive = {
    "arm": (176, 6, 0),
    "fore": (0, 0, 0),
    "hand": (0, 0, 0),
    "leg": (-10, 10, 0),
    "shin": (-30, 0, 0),
    "head": (-10, 0, 0),
}
under = {**dive, "hips": (170, 0, 0), "hips.at": (0, 0.10, -1.5)}
crouched = {
    **heap(0.001, -0.1),
    "hips.at": (0, 0, -0.08),
    "hips": (20, 0, 0),
    "leg": (50, 10, 0),
    "shin": (-70, 0, 0),
    "root.size": (1.08, 1.08, 0.86),
}
fig.clip(
    "Vanish",
    0.90,
    [
        (0, heap(0.001, -0.1)),
        (0.14, crouched, "out"),
        (0.34, {**dive, **heap(0.4), "hips": (70, 0, 0), "hips.at": (0, 0.05, 0.62)}, "out"),
        (0.40, {**dive, **heap(0.6), "hips": (120, 0, 0), "hips.at": (0, 0.08, 0.66)}),
        (0.52, {**under, **heap((1.15, 1.15, 1.1)), "hips.at": (0, 0.10, -0.55)}, "in"),
        (0.62, {**under, **heap((1.0, 1.0, 0.9))}),
        (0.90, {**under, **heap((0.8, 0.8, 0.15), -0.03)}, "io"),
    ],
    hit=0.52,
    shake=0.50,
)
deep = {"hips.at": (0, 0, -1.5), "arm": (160, 20, 0)}
burst = {
    "hips.at": (0, 0, 0.50),
    "hips": (-12, 0, 0),
    "chest": (-12, 0, 0),
    "head": (-14, 0, 0),
    "arm": (150, 50, 0),
    "fore": (10, 0, 0),
    "leg": (-6, 14, 0),
    "shin": (-20, 0, 0),
    "root.size": (0.92, 0.92, 1.12),
}
landed = {
    **heap((1.3, 1.3, 0.4)),
    "hips.at": (0, 0, -0.08),
    "hips": (16, 0, 0),
    "leg": (50, 10, 0),
    "shin": (-70, 0, 0),
    "root.size": (1.12, 1.12, 0.84),
}
fig.clip(
    "Appear",
    1.10,
    [(0, {**deep, **heap((0.8, 0.8, 0.15), -0.03)})]
    + [
        (0.10 + 0.08 * i, {**deep, **heap((0.95 + 0.05 * i, 0.95 + 0.05 * i, 0.7 + 0.35 * (i % 2) + 0.08 * i))})
        for i in range(5)
    ]
    + [
        (0.58, {**burst, **heap((1.35, 1.35, 0.7))}, "out"),
        (0.66, {**burst, **heap((1.35, 1.35, 0.6))}),
        (0.80, landed, "in"),
        (1.10, heap((1.1, 1.1, 0.02), -0.06), "io"),
    ],
    hit=0.50,
    cancel=0.84,
    shake=0.48,
)
fig.clip(
    "Dig",
    0.40,
    lambda t: {
        **deep,
        **heap((0.92 + 0.05 * wave(t, 0.4), 0.92 + 0.05 * wave(t, 0.4, 0.25), 0.95 + 0.16 * wave(t, 0.2))),
        "dirt": (6 * wave(t, 0.4), 6 * wave(t, 0.4, 0.25), 0),
    },
    loop=True,
    steps=[0.1, 0.3],
)

# ---- Cellar Jack: candles on his cap, the keys of every cellar, and a nose that has been in all of them
with fig.only("captain"):
    fig.add(ball(0.29, 0.28, 0.26, n=4).move(0, -0.60, 0.60), "gem_red", "head", tone=(0.15, 0.6))
    for turn, reach in ((0, 0.46), (22, 0.42), (44, 0.34)):
        points = [(0.06, 0, 0), (reach * 0.6, -0.02, -0.02), (reach, 0.04, 0.07)]
        whisker = tube(points, [0.04, 0.065, 0], seg=6, rings=6)
        fig.add(whisker.turn(y=turn).move(0.03, -0.48, 0.58), "snow", "head", pair=True, tone=(0.3, 0.8))
    for x, y, z, height in (
        (0, -0.02, 1.11, 0.30),
        (0.25, -0.02, 1.04, 0.20),
        (-0.24, -0.03, 1.04, 0.25),
        (0.37, 0.18, 0.88, 0.24),
        (-0.37, 0.18, 0.88, 0.17),
    ):
        stood = lambda s: s.turn(y=38 * x).move(x, y, z)
        wax = lathe([(0.125, -0.05), (0.11, 0.02), (0.065, 0.04), (0.06, height), (0, height - 0.015)], 8, soft=False)
        drip = tube([(0.03, -0.05, height - 0.02), (0.03, -0.055, height * 0.5)], 0.024, seg=5, rings=2)
        fig.add(stood(wax + drip), "cream", "head", tone=(0.3, 0.8), light=0.9)
        flame = lathe([(0, 0), (0.06, 0.04), (0.045, 0.11), (0, 0.21)], 7, rings=7)
        fig.add(stood(flame.copy().move(0, 0, height)), "glow_red", "head", tone=(0.9, 0.5), line=0.6, light=1)
        fig.add(stood(flame.size(0.66).move(0, -0.032, height + 0.012)), "foe_eye", "head", line=0, light=1)
    fig.add(hoop(0.24, 0.06, 14, 5).move(0, 0, 0.40), "teal", "chest")
    fig.add(hoop(0.15, 0.025, 14, 5).turn(x=50).move(0.52, 0.04, 0.48), "steel", keys)
    for turn, colour, size in ((-30, "gold", 0.42), (-70, "steel", 0.46), (-112, "gold", 0.40)):
        shape = key(size).move(0, 0, -0.11).turn(y=turn).turn(x=-40).move(0.52, 0.04, 0.48)
        fig.add(shape, colour, keys, tone=(0.5, 0.8), line=0.7)

# He bursts out with his back to you, looks left and right, finds you over his shoulder, and jumps round.
away = lambda pose, turn=180: {**pose, "root": (0, 0, turn)}
gone = heap((1.1, 1.1, 0.02), -0.06)
peer = lambda a: away({**gone, "chest": (10, 0, a * 0.4), "head": (-10, 0, a * 0.6), "arm_r": (130, 30, 0)})
roar = lambda a: away({**back, **gone, "head": (-6, a, 0)}, 360)
fig.clip(
    "Taunt",
    2.0,
    [
        (0, away({**deep, **heap(0.8)})),
        (0.12, away({**deep, **heap((1.1, 1.1, 1.3))})),
        (0.28, away({**burst, **heap((1.35, 1.35, 0.7))}), "out"),
        (0.44, away({**back, **heap((1.3, 1.3, 0.3))}), "in"),
        (0.58, peer(60), "out"),
        (0.68, peer(60)),
        (0.82, peer(-60), "out"),
        (0.92, peer(-60)),
        (1.06, peer(140), "out"),
        (1.18, peer(140)),
        (1.32, away({**burst, **gone}, 330), "out"),
        (1.44, away({**rake, **gone}, 360), "in"),
        (1.56, roar(10), "over"),
        (1.65, roar(-10)),
        (1.74, roar(10)),
        (2.0, away(gone, 360)),
    ],
    hit=1.5,
    cancel=1.8,
)
fig.save(scale=1.15, skins={"captain": {"wood": "iron"}})
