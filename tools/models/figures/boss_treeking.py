"""The Tree King: first boss. An old oak with fists of root, autumn on its shoulders and a stolen crown."""
from kit import *

bones = biped(hip=0.62, chest=0.95, neck=1.42, shoulder=0.78, arm=0.46, leg_x=0.34, hand_out=0.30)
beard = chain(
    bones, "beard", [(0, -0.62, 1.40), (0, -0.76, 1.12), (0, -0.80, 0.80)], "head", stiff=90, damp=7, weight=4
)
fig = Figure("boss_treeking", bones)
q = random.Random(3)


def grain(shape, deep=0.05, n=9, ph=0.0):
    """Bark: ridges that run up and twist."""

    def fn(p):
        a = math.atan2(p.y, p.x) * n + p.z * 3 + ph
        r = 1 - deep * (0.5 + 0.5 * math.cos(a)) ** 3
        return Vector((p.x * r, p.y * r, p.z))

    return shape.warp(fn)


# trunk and head
shape = grain(lathe([(0, 0.50), (0.50, 0.52), (0.52, 0.80), (0.66, 1.12), (0.60, 1.42), (0, 1.50)], 36, rings=12))
fig.add(shape, "bark", "chest", tone=(0.10, 0.50))
head = grain(
    lathe([(0, 1.30), (0.52, 1.34), (0.64, 1.56), (0.62, 1.86), (0.50, 2.12), (0.28, 2.26), (0, 2.28)], 36, rings=16),
    0.04,
).warp(lambda p: Vector((p.x * 1.08, p.y + 0.10 - 0.20 * (2.2 - p.z) * 0.4, p.z)))
fig.add(head, "bark", "head", tone=(0.28, 0.74), line=1.3)
foe_face(fig, head, x=0.27, z=2.085, w=0.30, h=0.24, angry=26, mouth=0.62, teeth=5, tilt=32, lid="bark_dark")
t = head.tree()
shape = tube([(0, -0.50, 1.84), (0, -0.74, 1.72), (0.03, -0.98, 1.74)], [0.12, 0.09, 0.05], seg=8)
fig.add(shape, "bark", "head", tone=(0.5, 0.7))
points = [(0, 0), (0.05, 0.05), (0.05, 0.13), (0, 0.20), (-0.05, 0.12), (-0.04, 0.05)]
shape = slab(points, [(1, 0.006), (0, 0.02)]).move(0.04, -0.98, 1.76)
fig.add(shape, "leaf", "head")
for i in range(7):  # moss beard
    a = (i - 3) * 15
    x, y = math.sin(math.radians(a)) * 0.66, -math.cos(math.radians(a)) * 0.62
    n = 1 - abs(i - 3) * 0.13
    shape = tube(
        [
            (x * 0.9, y * 0.92, 1.46),
            (x * 1.05, y * 1.14, 1.26),
            (x * 0.95, y * 1.24, 1.26 - 0.38 * n),
            (x * 0.7, y * 1.22, 1.26 - 0.60 * n),
        ],
        [0.08, 0.13, 0.10, 0],
        seg=7,
        rings=9,
        flat=0.7,
        up=(0, -1, 0.2),
        caps=False,
    )
    fig.add(shape, "moss", beard, tone=(0.75, 0.2))


# the crown: autumn leaves round a golden ring
def leaves(x, y, z, r, seed, colour, bone, tone=(0.12, 0.85), n=9):
    w = random.Random(seed)
    lobes = (
        [(0, 0, 0, 0.72)]
        + [
            (0.5 * math.cos(a), 0.5 * math.sin(a), w.uniform(-0.2, 0.1), w.uniform(0.40, 0.52))
            for a in (i * 1.047 + w.uniform(-0.2, 0.2) for i in range(6))
        ]
        + [(0.2, 0.1, 0.36, 0.44), (-0.22, -0.1, 0.34, 0.44)]
    )
    fig.add(puff(lobes, n).size(r, r, r * 0.8).move(x, y, z), colour, bone, tone=tone, line=1.3)


leaves(0.0, 0.42, 2.26, 0.62, 1, "leaf_red", "head")
for side in (1, -1):
    leaves(side * 0.56, 0.26, 2.12, 0.46, 4 + side, "leaf_gold", "head")
    leaves(side * 0.34, 0.62, 1.86, 0.48, 9 + side, "leaf_red", "head", (0.05, 0.6))
    points = [
        (side * 0.40, 0.12, 2.06),
        (side * 0.80, 0.10, 2.36),
        (side * 0.92, 0.02, 2.72),
        (side * 0.84, -0.06, 2.96),
    ]
    shape = tube(points, [0.13, 0.10, 0.07, 0], seg=7, rings=10, caps=False)
    fig.add(shape, "bark_dark", "head", tone=(0.4, 0.8))
    points = [(side * 0.86, 0.08, 2.46), (side * 1.10, 0.10, 2.60), (side * 1.20, 0.04, 2.82)]
    shape = tube(points, [0.08, 0.06, 0], seg=6, rings=7, caps=False)
    fig.add(shape, "bark_dark", "head", tone=(0.5, 0.8))
ring = lathe([(0.42, -0.09), (0.47, -0.09), (0.49, 0.09), (0.44, 0.09)], 24, rings=7)
crown = lambda s: s.turn(x=12, y=-7).move(0.02, 0.06, 2.34)
fig.add(crown(ring), "gold", "head", tone=(0.35, 0.7))
for i in range(7):
    a = i * 360 / 7
    shape = crown(slab([(-0.13, 0), (0.13, 0), (0, 0.30)], [(1, 0.02), (0, 0.05)]).move(0, -0.46, 0.07).turn(z=a))
    fig.add(shape, "gold", "head", sharp=25, tone=(0.4, 0.8))
    fig.add(crown(ball(0.09, n=3).move(0, -0.48, 0.40).turn(z=a)), "glow_red", "head", line=0.8)

# arms: thick roots that end in fists
x, top = 0.78, 1.37
for side, suffix in ((1, "_l"), (-1, "_r")):
    shape = grain(
        tube(
            [(side * 0.46, 0, 1.30), (side * x, 0, top + 0.02), (side * 0.98, 0, 0.96), (side * 1.08, -0.04, 0.52)],
            [0.26, 0.27, 0.20, 0.25],
            seg=14,
            rings=14,
        ),
        0.0,
    )
    fig.add(shape, "bark", ["arm" + suffix, "fore" + suffix], tone=(0.62, 0.30), soft=0.5)
    leaves(side * 0.80, 0.06, 1.56, 0.50, 20 + side, "leaf_gold" if side > 0 else "leaf_red", "arm" + suffix)
    leaves(side * 0.62, 0.40, 1.36, 0.42, 24 + side, "leaf_red" if side > 0 else "leaf_gold", "chest", (0.05, 0.65), 8)
    shape = rock(0.62, 0.60, 0.56, 7 + side, n=6).move(side * 1.08, -0.06, 0.42)
    fig.add(shape, "bark", "hand" + suffix, tone=(0.2, 0.7), sharp=28)
    for i in range(4):
        b = (i - 1.5) * 0.15
        points = [(side * 1.08 + b, -0.24, 0.50), (side * 1.08 + b, -0.42, 0.40), (side * 1.08 + b * 0.9, -0.38, 0.22)]
        shape = tube(points, [0.09, 0.085, 0.06], seg=7, rings=6)
        fig.add(shape, "bark_dark", "hand" + suffix, tone=(0.6, 0.35))
    for i in range(3):
        shape = tube(
            [
                (side * 0.34, 0, 0.70),
                (side * 0.36 + 0.10 * (i - 1), -0.10 + 0.10 * (i == 1), 0.30),
                (side * 0.38 + 0.26 * (i - 1), -0.30 + 0.16 * abs(i - 1), 0.05),
            ],
            [0.24, 0.17, 0.09],
            seg=9,
            rings=8,
        )
        fig.add(shape, "bark_dark", ["leg" + suffix, "shin" + suffix], tone=(0.65, 0.25))
fig.stand({"head": (-4, 0, 0), "arm": (6, 12, 0), "fore": (26, 0, 0)})
giant_moves(fig)
# drums on the ground: right, left, then both fists, which swell as they rise


def drum(right, left, lean=0):
    """right and left: 1 = fist high and swollen, 0 = on the ground."""
    low = 1 - min(right, left)
    arms = {f"arm_{s}": (60 + 108 * up, 6 + 10 * up, 10 - 10 * up) for s, up in (("r", right), ("l", left))}
    fists = {f"hand_{s}.size": 1 + 0.45 * up for s, up in (("r", right), ("l", left))}
    return {
        "hips": (18 * low - 4, 0, 0),
        "hips.at": (0, 0.14 * low, -0.10 * low),
        "chest": (30 * low - 16, lean, -lean),
        "head": (-30 * low + 2, -lean, lean),
        "fore": (14, 0, 0),
        "leg": (28 * low, 8, 0),
        "shin": (-38 * low, 0, 0),
        "root.size": (1.06, 1.06, 0.93) if low else (0.96, 0.96, 1.07),
        **arms,
        **fists,
    }


fig.clip(
    "Attack3",
    2.70,
    [
        (0, {}),
        (0.56, drum(1, 0.3, 10), "out"),
        (0.76, drum(1, 0.3, 10)),
        (0.88, drum(0, 1, -10), "in"),
        (1.12, drum(0, 1, -10)),
        (1.24, drum(0, 0, 6), "in"),
        (1.34, drum(0, 0, 6)),
        (1.66, drum(1, 1), "out"),
        (1.84, drum(1, 1)),
        (1.95, drum(0, 0), "in"),
        (2.25, drum(0, 0)),
        (2.70, {}, "io"),
    ],
    hit=0.86,
    hits=[0.86, 1.22, 1.93],
    shake=[0.86, 1.22, 1.93],
)
fig.save(reach=0.6, scale=1.40)
