"""Ember goblin: a greedy little brawler, all ears and club, under a violet hood. Its captain is Chief Borrow."""
from kit import *

bones = biped(hip=0.24, chest=0.34, neck=0.50, shoulder=0.17, arm=0.14, leg_x=0.10, hand_out=0.06)
ears = {
    s: chain(
        bones,
        "ear" + n,
        [(s * 0.30, 0.02, 0.78), (s * 0.50, 0.06, 0.84), (s * 0.74, 0.12, 0.86)],
        "head",
        stiff=140,
        damp=6,
        weight=2,
    )
    for s, n in ((1, "_l"), (-1, "_r"))
}
hood = chain(bones, "hood", [(0, 0.28, 1.02), (0, 0.50, 0.98), (0, 0.66, 0.78)], "head", stiff=70, damp=6, weight=3)
bones["weapon"] = Bone((-0.23, -0.55, 0.16), "hand_r")
bones["sack"] = Bone((0.15, 0.25, 0.45), "chest")
bones["spoons"] = Bone((0.42, -0.18, 0.34), "chest")
fig = Figure("monster_goblin", bones)
head = (
    ball(0.70, 0.62, 0.58, n=7)
    .warp(lambda p: Vector((p.x * (1 + 0.18 * max(0, -p.z) / 0.29), p.y, p.z)))
    .move(0, 0, 0.77)
)
fig.add(head, "ember", "head", tone=(0.30, 0.62))
foe_face(fig, head, x=0.15, z=0.91, w=0.16, h=0.15, angry=26, mouth=0.30, teeth=4, tilt=22)
fig.add(puff([(0, 0, 0, 0.07), (0, -0.04, -0.03, 0.07)], 4).move(0, -0.32, 0.74), "ember", "head", tone=(0.5, 0.75))
for side in (1, -1):
    points = [
        (side * 0.27, 0.02, 0.76),
        (side * 0.46, 0.04, 0.86),
        (side * 0.62, 0.10, 0.88),
        (side * 0.80, 0.16, 0.84),
    ]
    e = tube(points, [0.09, 0.14, 0.10, 0], seg=8, flat=0.35, up=(0, -1, 0.8), rings=9, caps=False)
    fig.add(e, "ember", ears[side], tone=(0.4, 0.75))
    points = [(side * 0.34, -0.035, 0.81), (side * 0.48, -0.02, 0.885), (side * 0.66, 0.05, 0.90)]
    shape = tube(points, [0.02, 0.07, 0], seg=6, flat=0.3, up=(0, -1, 0.8), rings=6, caps=False)
    fig.add(shape, "ember_pale", ears[side], line=0)
# hood: sits far back, so that brow and eyes stay free from above
with fig.only(""):
    cap = (
        ball(0.78, 0.66, 0.60, n=8)
        .warp(lambda p: p + Vector((0, 0.12 * max(0, p.z), 0)))
        .turn(x=-20)
        .move(0, 0.13, 0.90)
    )
    fig.add(cap, "rag", "head", tone=(0.25, 0.72))
    points = [(0, 0.26, 1.06), (0, 0.46, 1.12), (0, 0.66, 1.00), (0.06, 0.78, 0.78)]
    shape = tube(points, [0.25, 0.18, 0.11, 0.03], seg=9)
    fig.add(shape, "rag", hood, tone=(0.62, 0.4))
    fig.add(ball(0.13, n=3).move(0.06, 0.79, 0.76), "sun", hood[-1])
    shape = tube(
        [
            (math.sin(a) * 0.385, 0.10 - math.cos(a) * 0.31, 0.86 + 0.22 * math.cos(a))
            for a in (i * math.pi / 8 for i in range(-6, 7))
        ],
        0.05,
        seg=7,
        rings=24,
    )
    fig.add(shape, "crimson", "head", tone=(0.5, 0.6))
# body
shape = lathe([(0, 0.20), (0.17, 0.21), (0.19, 0.30), (0.17, 0.42), (0.11, 0.52), (0, 0.53)], 14).size(1, 0.9, 1)
fig.add(shape, "ember", "chest", tone=(0.3, 0.6))
shape = lathe([(0.12, 0.53), (0.23, 0.46), (0.24, 0.36), (0.20, 0.35)], 14).size(1, 0.95, 1)
fig.add(shape, "rag", "chest", tone=(0.4, 0.6))
shape = lathe([(0.17, 0.28), (0.20, 0.26), (0.25, 0.14), (0.22, 0.13)], 12).size(1, 0.95, 1)
fig.add(shape, "leather", "hips", tone=(0.6, 0.4))
x = 0.17
shape = tube([(x, 0, 0.45), (x + 0.04, 0, 0.32), (x + 0.06, 0, 0.20)], [0.055, 0.05, 0.055])
fig.add(shape, "ember", ["arm_l", "fore_l"], pair=True, soft=0.5)
fig.add(ball(0.16, 0.17, 0.15, n=4).move(x + 0.06, -0.01, 0.16), "ember", "hand_l", pair=True)
fig.add(tube([(0.10, 0, 0.24), (0.10, 0, 0.08)], [0.075, 0.06]), "ember", ["leg_l", "shin_l"], pair=True, soft=0.5)
fig.add(ball(0.17, 0.27, 0.12, n=4).move(0.105, -0.04, 0.05), "rag_dark", "shin_l", pair=True)
# club, forward out of the right hand
C = lambda s: s.turn(x=90).move(-0.23, -0.02, 0.16)
with fig.only(""):
    shape = C(tube([(0, 0, -0.12), (0, 0, 0.18), (0, 0, 0.42), (0, 0, 0.60)], [0.035, 0.045, 0.11, 0.12], seg=9))
    fig.add(shape, "bark", "hand_r", tone=(0.3, 0.75))
    for a in range(5):
        shape = C(
            tube([(0, 0.09, 0), (0, 0.20, 0)], [0.035, 0], seg=5, rings=3, caps=False)
            .turn(z=a * 72)
            .move(0, 0, 0.40 + 0.13 * (a % 2))
        )
        fig.add(shape, "bone", "hand_r", line=0.7)
fig.stand(
    {
        "spoons.size": 0.001,
        "head": (-12, 0, 0),
        "arm": (8, 20, 0),
        "arm_r": (6, 44, 0),
        "fore_r": (20, 0, 0),
        "hand_r": (26, 20, -34),
    }
)
biped_moves(fig, heavy=0.9, run=0.46, lean=16)
# the club grows and stands beside the hood
back = {
    "hips": (-8, 0, -14),
    "chest": (-12, 0, -14),
    "head": (4, 10, 22),
    "arm_r": (140, 50, 0),
    "fore_r": (10, 0, 0),
    "hand_r": (-76, 10, 0),
    "hand_r.size": 1.45,
    "arm_l": (70, 50, 0),
    "root.size": (0.96, 0.96, 1.08),
    "leg_r": (-18, 8, 0),
    "leg_l": (18, 8, 0),
}
down = {
    "hips": (26, 0, 12),
    "hips.at": (0, 0.16, -0.05),
    "chest": (30, 0, 18),
    "head": (-34, 0, -12),
    "arm_r": (56, 0, 20),
    "fore_r": (0, 0, 0),
    "hand_r": (-10, 0, 0),
    "arm_l": (-40, 30, 0),
    "root.size": (1.10, 1.10, 0.88),
    "leg_l": (46, 8, 0),
    "leg_r": (-36, 8, 0),
}
keys = [(0, {}), (0.30, back, "out"), (0.38, back), (0.46, down, "in"), (0.62, down), (0.90, {}, "io")]
fig.clip("Attack1", 0.90, keys, hit=0.45, cancel=0.66)

# ---- Chief Borrow: a saucepan for a crown, a ladle, and a sack of other people's things
with fig.only("captain"):
    worn = lambda s: s.turn(x=-20, y=-9).move(-0.01, 0.09, 0.99)
    points = [(0.28, -0.02), (0.36, -0.03), (0.36, 0.01), (0.325, 0.02), (0.31, 0.22), (0.26, 0.26), (0, 0.26)]
    pan = lathe(points, 18, soft=False)
    fig.add(worn(pan), "steel", "head", tone=(0.25, 0.75), sharp=50)
    fig.add(worn(hoop(0.15, 0.018, 14, 4).move(0, 0, 0.26)), "iron", "head", line=0)
    fig.add(worn(hoop(0.33, 0.035, 18, 5).size(1, 1, 1.5).move(0, 0, 0.08)), "crimson", "head")
    shape = worn(tube([(-0.30, 0, 0.16), (-0.72, 0, 0.24)], [0.04, 0.06], seg=7, rings=2).turn(z=-22))
    fig.add(shape, "rag_dark", "head")
    fig.add(worn(hoop(0.055, 0.025, 8, 4).move(-0.80, 0, 0.25).turn(z=-22)), "steel", "head")
    for i in range(7):  # the crown's points are the best spoons
        point = spoon(0.34 if i else 0.42).turn(x=16).move(0, -0.325, 0.06).turn(z=360 / 7 * i)
        fig.add(worn(point), "gold", "head", tone=(0.4, 0.9), line=0.7)
    for i in range(9):
        fig.add(ball(0.19, 0.17, 0.15, n=2).move(0, -0.21, 0.47).turn(z=40 * i), "cream", "chest", tone=(0.3, 0.7))
    fig.add(hoop(0.07, 0.02, 10, 4).turn(x=70).move(-0.56, 0.03, 0.76), "gold", ears[-1][-1], line=0.7)

    shape = C(tube([(0, 0.06, -0.20), (0, 0, -0.12), (0, 0, 0.2), (0, 0, 0.52)], 0.032, seg=6, rings=7))
    fig.add(shape, "steel", "hand_r")
    bowl = lathe([(0, -0.16), (0.13, -0.12), (0.20, 0), (0.20, 0.02), (0.17, 0.02), (0.15, -0.03)], 14, soft=False)
    scoop = lambda s: C(s.turn(x=55).move(0, -0.08, 0.68))
    fig.add(scoop(bowl), "steel", "hand_r", tone=(0.3, 0.9))
    fig.add(scoop(ball(0.33, 0.33, 0.05, n=3).move(0, 0, -0.02)), "leaf_gold", "hand_r", line=0)
    for turn in (14, 48, 82):
        shape = spoon(0.46).turn(y=turn).turn(x=-10).move(0.42, -0.20, 0.34)
        fig.add(shape, "steel", "spoons", tone=(0.7, 0.9), light=1)

    points = [(0.26, 0.52, 0.52, 0.40), (0.48, 0.50, 0.42, 0.27), (0.02, 0.58, 0.44, 0.29), (0.42, 0.52, 0.74, 0.27)]
    sack = puff(points, 7)
    fig.add(sack, "path", "sack", tone=(0.1, 0.6))
    square = [(-0.10, -0.09), (0.10, -0.10), (0.11, 0.09), (-0.09, 0.10)]
    fig.add(decal(sack.tree(), square, -0.2, 0, 0.012, tilt=35, at=0.68, frm=(0, 1)), "teal", "sack", line=0)
    mouth = lambda s: s.turn(y=28).move(0.52, 0.52, 0.94)
    shape = mouth(lathe([(0.16, -0.08), (0.13, 0.02), (0.23, 0.15), (0.19, 0.15), (0, 0.08)], 10, soft=False))
    fig.add(shape, "path", "sack")
    fig.add(mouth(hoop(0.145, 0.035, 10, 5)), "leather_dark", "sack")
    fig.add(mouth(key(0.42).turn(x=180, y=-16).move(-0.04, 0.04, 0.08)), "gold", "sack", line=0.7)
    fig.add(mouth(ball(0.19, n=3).move(0.02, -0.03, 0.19)), "gem_green", "sack")
    fall = smooth([(0.60, 0.44, 1.06), (0.80, 0.42, 1.04), (0.95, 0.38, 0.84), (1.00, 0.34, 0.56)], 7)
    spill = lambda u, v: fall[round(v * 6)] + Vector((-0.55, -0.8, -0.25)) * u * (0.09 + 0.12 * v)
    out, lining = cloth(spill, 4, 6, 0.025)
    for side in (out, lining):
        for i, check in enumerate(side.f):  # one colour for each square
            corners = Shape([side.p[n] for n in check], [range(4)])
            fig.add(corners, "crimson" if (i + i // 4) % 2 else "white", "sack", tone=(0.5, 0.5), line=0, light=1)

dart = lambda s, c: {
    "hips.at": (0, 0.05, 0.09 * abs(c)),
    "hips": (30, 4 * s, 0),
    "chest": (8, 0, -10 * s),
    "head": (-42, 0, 8 * s),
    "leg_l": (30 + 68 * s, 4, 0),
    "leg_r": (30 - 68 * s, 4, 0),
    "shin_l": (-36 - 36 * c, 0, 0),
    "shin_r": (-36 + 36 * c, 0, 0),
    "arm_l": (110, 30 + 10 * s, 0),
    "arm_r": (-40 + 16 * s, 60, 0),
    "sack": (-14 * abs(c), 8 * s, 0),
    "root.size": (0.95, 1.08, 1),
}
fig.clip(
    "Run",
    0.3,
    lambda t: dart(wave(t, 0.3), wave(t, 0.3, 0.25)),
    loop=True,
    wind=(0, 26, 4),
    steps=[0.08, 0.23],
    cancel=0,
)

rummage = {
    "hips": (8, -8, -24),
    "hips.at": (0, -0.04, -0.05),
    "chest": (4, -8, -14),
    "head": (-22, 8, 30),
    "arm_r": (-20, 64, 0),
    "fore_r": (0, 0, 0),
    "hand_r": (-86, 0, 0),
    "hand_r.size": 1.2,
    "sack.size": 1.3,
    "leg": (24, 12, 0),
    "shin": (-36, 0, 0),
    "root.size": (1.08, 1.08, 0.90),
}
heave = {
    **back,
    "hips": (-4, 10, 8),
    "hips.at": (0, 0.08, 0.16),
    "chest": (-4, 8, 0),
    "head": (-22, 0, -8),
    "hand_r": (-60, 10, 0),
    "sack.size": 0.88,
    "leg_l": (44, 8, 0),
    "leg_r": (-24, 8, 0),
    "root.size": (0.93, 0.93, 1.12),
}
THROWS = [0.3, 0.9, 1.5]
throw = lambda at: [
    (at - 0.14, rummage, "out"),
    (at - 0.07, rummage),
    (at + 0.02, heave, "in"),
    (at + 0.18, {**heave, "hips.at": (0, 0.08, 0)}),
]
keys = [(0, {}), *(k for at in THROWS for k in throw(at)), (2.0, {})]
fig.clip("Throw", 2.0, keys, hit=THROWS[0], hits=THROWS, cancel=1.7)

# He counts his spoons, sees you, hides them behind his back, and shakes the ladle.
show = {"arm_l": (60, 54, 0), "spoons.size": 1.15, "chest": (-4, 0, -10)}
count = lambda i, nod: {**show, "head": (nod - 14, 10, 26 + 10 * i), "spoons": (0, nod - 14 * i + 14, 0)}
caught = {
    **show,
    "hips.at": (0, -0.05, 0.20),
    "head": (-22, 0, 0),
    "eyes.size": (1.12, 1.1, 1.25),
    "hand_r": (-30, 20, -60),
    "leg": (20, 26, 0),
    "root.size": (0.92, 0.92, 1.14),
}
innocent = {
    "arm_l": (-80, 0, 30),
    "spoons.size": 0.001,
    "spoons.at": (-0.2, -0.6, 0),
    "sack.size": 1.2,
    "chest": (-8, -6, 10),
    "head": (-20, -14, -30),
    "hand_r": (-20, 20, -50),
}
threat = lambda a: {
    **back,
    "chest": (8, 0, -10),
    "head": (-18, a / 3, 14),
    "hand_r": (-70 + a, 10, 0),
    "arm_l": (-50, 20, 0),
}
fig.clip(
    "Taunt",
    2.0,
    [
        (0, {}),
        (0.12, count(0, -10), "out"),
        *((0.21 + 0.09 * i, count(i // 2, -10 if i % 2 else 8)) for i in range(6)),
        (0.76, caught, "out"),
        (0.94, {**caught, "hips.at": (0, -0.05, 0)}, "in"),
        (1.04, {**innocent, "spoons.size": 0.8}, "out"),
        (1.10, innocent),
        (1.28, {**innocent, "head": (-20, -18, -38)}),
        (1.42, threat(24), "over"),
        *((1.51 + 0.09 * i, threat(24 if i % 2 else -24)) for i in range(3)),
        (2.0, {}),
    ],
    hit=1.4,
    cancel=1.75,
)
fig.save(scale=1.20, skins={"captain": {"rag": "crimson_deep"}})
