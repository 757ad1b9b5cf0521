"""World 2, sun-baked ruins: a forgotten court of columns in the sand, an oasis, a gate of bronze."""
from kit import *
from kit.arena import *

R = random.Random(7)
pieces = []
STONE, LIT = "sandstone", (0.28, 0.74)


def piece(name):
    pieces.append(Model(name))
    return pieces[-1]


def drum(r0, r1, h, seg=20, cut=0.0, seed=0, way=2.4):
    """One fluted drum of a column, 0 to h; cut: how far its top is broken off at a slant that falls toward `way`."""
    b = 0.045
    s = lathe([(0, 0), (r0 - b, 0), (r0, b), (r1, h - b), (r1 - b, h), (0, h)], seg, soft=False)

    def fn(p):
        a, r = math.atan2(p.x, -p.y), math.hypot(p.x, p.y)
        k = round(a / 2 / math.pi * seg) % seg
        flute = 0.86 if k % 2 and b * 2 < p.z < h - b * 2 or k % 2 and r > r1 - b / 2 else 1
        z = p.z
        if cut and z > h / 2:  # two steps, as stone breaks
            across = (p.x * math.sin(way) - p.y * math.cos(way)) / r1
            z -= cut * (0.25 + 0.55 * across + (0.45 if across > 0.15 else 0) + 0.10 * math.sin(k * 2.1))
        return Vector((p.x * flute, p.y * flute, z))

    return s.warp(fn)


def brick(w, d, h, c):
    """A box with bevelled edges in few triangles, open below."""
    ring = lambda k, z: [
        (sx * (w / 2 - a), sy * (d / 2 - b), z)
        for sx, sy, a, b in (
            (-1, -1, k + c, k),
            (1, -1, k + c, k),
            (1, -1, k, k + c),
            (1, 1, k, k + c),
            (1, 1, k + c, k),
            (-1, 1, k + c, k),
            (-1, 1, k, k + c),
            (-1, -1, k, k + c),
        )
    ]
    pts = ring(0, -h / 2) + ring(0, h / 2 - c) + ring(c, h / 2)
    return Shape(
        pts,
        [(i + r * 8, (i + 1) % 8 + r * 8, (i + 1) % 8 + r * 8 + 8, i + r * 8 + 8) for r in (0, 1) for i in range(8)]
        + [tuple(range(16, 24))],
    )


def hewn(model, w, d, h, x=0, y=0, z=0, turn=0, tilt=0, colour=STONE, tone=LIT, soft=0.06):
    """A hewn block that stands on z."""
    model.add(brick(w, d, h, soft * 0.8).turn(z=turn, y=tilt).move(x, y, z + h / 2), colour, tone=tone, sharp=40)


def drift(model, w, d, h, x=0, y=0, seed=0):
    """Blown sand against a foot."""
    s = lathe([(0, h), (0.30, h * 0.86), (0.72, h * 0.25), (1, -0.03)], 14, rings=6, soft=True).warp(
        lambda p: Vector((p.x * w / 2 * (1 + 0.12 * math.sin(3 * math.atan2(p.y, p.x) + seed)), p.y * d / 2, p.z))
    )
    model.add(s.move(x, y, 0), "path", tone=(0.36, 0.50), line=0)


def column(model, parts, cut=0.0, top=False, seed=0, r=0.40):
    """Plinth, drums, and with `top` a capital."""
    q = random.Random(seed)
    hewn(model, r * 2.6, r * 2.6, 0.20, turn=q.uniform(-4, 4))
    shape = lathe([(0, 0.18), (r * 1.22, 0.19), (r * 1.26, 0.27), (r * 1.08, 0.33), (0, 0.34)], 18, rings=8)
    model.add(shape, "clay" if top else STONE, tone=(0.4, 0.7))
    z = 0.32
    for i in range(parts):
        h, k = 0.62, 1 - 0.035 * i
        last = i == parts - 1
        shape = (
            drum(r * k, r * (k - 0.03), h, cut=cut if last else 0, seed=seed + i)
            .turn(z=q.uniform(-9, 9))
            .move(q.uniform(-0.02, 0.02), q.uniform(-0.02, 0.02), z)
        )
        model.add(shape, STONE, tone=(0.34, 0.70) if last else (0.24, 0.62), sharp=24)
        z += h - 0.012
    if top:  # a flower of stone that carries a slab
        shape = lathe([(0, z), (r * 0.88, z), (r * 0.98, z + 0.05), (r * 0.88, z + 0.10), (0, z + 0.10)], 18, rings=8)
        model.add(shape, "teal", tone=(0.35, 0.6))
        bell = lathe(
            [
                (0, z + 0.08),
                (r * 0.84, z + 0.08),
                (r * 0.98, z + 0.22),
                (r * 1.45, z + 0.44),
                (r * 1.38, z + 0.50),
                (0, z + 0.50),
            ],
            24,
            rings=10,
        )
        petals = lambda p: 1 + 0.07 * math.cos(8 * math.atan2(p.x, -p.y))
        shape = bell.warp(lambda p: Vector((p.x * petals(p), p.y * petals(p), p.z)))
        model.add(shape, STONE, tone=(0.30, 0.80))
        hewn(model, r * 2.3, r * 2.3, 0.17, z=z + 0.47, tone=(0.5, 0.85))


for name, n, cut, top, seed in (
    ("column", 4, 0, True, 1),
    ("column_broken", 3, 0.34, False, 5),
    ("column_low", 1, 0.26, False, 9),
):
    model = piece(name)
    column(model, n, cut=cut, top=top, seed=seed)
    if not top:
        drift(model, 1.5, 1.2, 0.16, 0.22, 0.30, seed)
    if name == "column_broken":
        hewn(model, 0.34, 0.30, 0.26, 0.62, -0.34, -0.03, 20, 14)

model = piece("column_fallen")  # lies along x, 3 drums and a loose one
for i, x in enumerate((-0.92, -0.29, 0.35)):
    shape = (
        drum(0.36 - 0.012 * i, 0.35 - 0.012 * i, 0.62, cut=0.16 if i == 2 else 0, seed=20 + i)
        .turn(z=R.uniform(0, 30))
        .turn(y=90)
        .move(x, 0.03 * i, 0.32)
    )
    model.add(shape, STONE, tone=(0.36, 0.66), sharp=24)
model.add(drum(0.35, 0.34, 0.42, seed=31).turn(z=14, y=8).move(1.50, -0.20, -0.02), STONE, tone=LIT, sharp=24)
drift(model, 2.2, 0.9, 0.18, -0.4, 0.34, 3)

model = piece("wall")  # 1 unit of the edge
for x, w, h, z, t in (
    (-0.27, 0.50, 0.40, 0, 2),
    (0.25, 0.52, 0.40, 0, -2),
    (-0.38, 0.30, 0.30, 0.385, -4),
    (0.06, 0.56, 0.30, 0.385, 3),
):
    hewn(model, w, 0.50, h, x, 0, z, t, tone=(0.26, 0.66) if z == 0 else (0.42, 0.78))

model = piece("wall_low")
for x, w, h, t, b in ((-0.25, 0.50, 0.40, 3, 0), (0.27, 0.48, 0.34, -6, 5)):
    hewn(model, w, 0.50, h, x, 0, -0.02, t, b, tone=(0.30, 0.72))
hewn(model, 0.26, 0.24, 0.20, 0.12, -0.42, -0.03, 30, 12)
drift(model, 1.3, 0.9, 0.26, -0.15, 0.18, 5)

for name, h, bow, n, seed in (("palm", 1.95, 0.30, 9, 3), ("palm_small", 1.05, -0.16, 7, 8)):
    model = piece(name)
    q = random.Random(seed)
    path = [(0, 0, -0.05), (bow * 0.2, 0, h * 0.35), (bow * 0.65, 0.02, h * 0.72), (bow, 0.02, h)]
    shape = tube(path, [v for i in range(9) for v in (0.19 - i * 0.009, 0.145 - i * 0.007)], seg=9, rings=18)
    model.add(shape, "bark", tone=(0.35, 0.78), sharp=30)
    for i in range(n):  # fronds: notched leaves that hang over
        a, ln = i * 360 / n + q.uniform(-9, 9), q.uniform(0.88, 1.12) * (1.0 if h > 1.5 else 0.72)
        up = 0.34 if i % 2 else 0.16
        f = tube(
            [
                (0, 0.02, 0),
                (0, -0.42 * ln, up),
                (0, -0.86 * ln, up * 0.7),
                (0, -1.16 * ln, -0.26),
                (0, -1.26 * ln, -0.52),
            ],
            [0.03, 0.12, 0.20, 0.13, 0.21, 0.13, 0.20, 0.11, 0.15, 0.07, 0],
            seg=4,
            rings=11,
            flat=0.22,
            up=(0, -0.2, 1),
            caps=False,
        )
        shape = f.warp(lambda p: p - Vector((0, 0, abs(p.x) * 0.55))).turn(z=a).move(bow, 0.02, h)
        model.add(shape, "leaf_deep" if i % 2 else "leaf", tone=(0.30, 0.92), line=1.1, sharp=50)
    for a in (20, 140, 255):
        shape = ball(0.20, n=2).move(0.15 * math.cos(math.radians(a)) + bow, 0.15 * math.sin(math.radians(a)), h - 0.12)
        model.add(shape, "clay", tone=(0.2, 0.6))

for name, parts in (
    ("rock_a", ((1.1, 0.9, 0.60, 3, 0, 0), (0.55, 0.5, 0.34, 9, 0.62, -0.28))),
    ("rock_b", ((0.7, 0.62, 0.42, 8, 0, 0),)),
):
    model = piece(name)
    for w, d, h, seed, x, y in parts:
        shape = rock(w, d, h * 1.6, seed, cuts=11, n=5).move(x, y, h * 0.20)
        model.add(shape, "leather_pale", tone=(0.16, 0.84), sharp=22)
    drift(model, parts[0][0] * 1.25, parts[0][1] * 1.1, 0.14, -0.1, 0.24, 4)

model = piece("cactus")  # round, ribbed, with a flower
for x, y, s in ((0, 0, 1), (0.36, -0.16, 0.66), (-0.30, -0.20, 0.5)):
    body = lathe([(0, -0.02), (0.26, 0.02), (0.34, 0.24), (0.24, 0.48), (0, 0.54)], 20, rings=9)
    ribs = lambda p: Vector((p.x, p.y, p.z)) + Vector((p.x, p.y, 0)) * (0.10 * math.cos(10 * math.atan2(p.y, p.x)))
    shape = body.warp(ribs).size(s).move(x, y, 0)
    model.add(shape, "leaf_cool", tone=(0.15, 0.85))
    lobes = [(0.07 * math.cos(i * 1.26), 0.07 * math.sin(i * 1.26), 0.02, 0.055) for i in range(5)]
    shape = puff([(0, 0, 0, 0.05), *lobes], 4).size(s * 1.2).move(x, y, 0.56 * s)
    model.add(shape, "petal", tone=(0.5, 0.95), line=0.7)

model = piece("aloe")  # a star of thick leaves
for i in range(11):
    a, ring = i * 137.5, i % 3
    shape = tube(
        [
            (0, -0.02, 0),
            (0, -0.20 - 0.05 * ring, 0.12 + 0.10 * (2 - ring)),
            (0, -0.36 - 0.10 * ring, 0.16 + 0.20 * (2 - ring)),
        ],
        [0.06, 0.075, 0],
        seg=5,
        rings=5,
        flat=0.5,
        up=(0, 0, 1),
        caps=False,
    ).turn(z=a)
    model.add(shape, "leaf_cool", tone=(0.30, 0.95), line=0.8)

model = piece("grass")
for i in range(6):
    a = i * 1.05
    shape = tube(
        [
            (0.05 * math.cos(a), 0.05 * math.sin(a), 0),
            (0.10 * math.cos(a), 0.10 * math.sin(a), 0.15),
            (0.24 * math.cos(a), 0.24 * math.sin(a), 0.24),
        ],
        [0.036, 0.03, 0],
        seg=3,
        rings=3,
        caps=False,
    )
    model.add(shape, "moss", tone=(0.30, 0.85), line=0)

jar = [
    (0, 0),
    (0.15, 0),
    (0.26, 0.16),
    (0.27, 0.34),
    (0.15, 0.50),
    (0.13, 0.56),
    (0.18, 0.62),
    (0.13, 0.62),
    (0.10, 0.54),
    (0, 0.50),
]

model = piece("jars")
for x, y, s, t in ((0, 0, 1, 0), (0.46, -0.12, 0.72, 0)):
    model.add(lathe(jar, 16, rings=16).size(s).turn(y=t).move(x, y, 0), "clay", tone=(0.25, 0.72))
    shape = lathe([(0.262, 0.19), (0.285, 0.22), (0.285, 0.30), (0.275, 0.33)], 16, soft=False).size(s).move(x, y, 0)
    model.add(shape, "cream", tone=(0.4, 0.6), line=0)
model.add(lathe(jar, 16, rings=16).size(0.8).turn(y=82, z=-40).move(-0.30, -0.34, 0.20), "clay", tone=(0.30, 0.62))

model = piece("cube")  # a carved block that fell from a wall
model.add(block(0.95, 0.95, 0.78, 0.07, 1).turn(y=5, x=-3).move(0, 0, 0.34), STONE, tone=LIT, sharp=40)
for a in (0, 90, 180, 270):
    eye = [(-0.24, 0), (-0.10, 0.11), (0.10, 0.11), (0.24, 0), (0.10, -0.11), (-0.10, -0.11)]
    for s, colour, y in ((eye, "clay", 0.482), (oval(0.13, 0.13, 10), "teal", 0.490)):
        model.add(slab(s, [(1, 0.0), (0, 0.012)]).move(0, -y, 0.36).turn(z=a), colour, tone=(0.45, 0.6), line=0)
hewn(model, 0.46, 0.40, 0.32, 0.76, -0.24, -0.03, 30, 9)
drift(model, 1.5, 0.9, 0.2, -0.1, 0.42, 2)

# a small stone cat on a plinth: the guardian's kin
model = piece("idol")
hewn(model, 0.86, 1.0, 0.34, tone=(0.25, 0.6))
hewn(model, 0.74, 0.88, 0.14, z=0.33, colour="clay", tone=(0.4, 0.65))
shape = lathe([(0, 0.44), (0.30, 0.46), (0.31, 0.66), (0.20, 1.02), (0, 1.08)], 14, rings=9).size(1, 1.1, 1)
model.add(shape, STONE, tone=(0.25, 0.6))
model.add(ball(0.50, 0.44, 0.42, n=6).move(0, -0.10, 1.22), STONE, tone=(0.35, 0.75))
for side in (1, -1):
    shape = tube([(side * 0.13, -0.24, 0.92), (side * 0.13, -0.33, 0.50)], [0.09, 0.10], seg=8)
    model.add(shape, STONE, tone=(0.6, 0.4))
    shape = slab([(-0.10, 0), (0.10, 0), (side * 0.05, 0.24)], [(1, 0.03), (0, 0.05)]).move(side * 0.15, -0.06, 1.34)
    model.add(shape, STONE, sharp=25, tone=(0.5, 0.8))
    shape = slab(oval(0.13, 0.09, 10), [(1, 0.0), (0, 0.012)]).turn(x=-18, y=side * 14).move(side * 0.10, -0.325, 1.26)
    model.add(shape, "teal", tone=(0.6, 0.7), line=0)
model.add(lathe([(0.24, 0.98), (0.30, 1.00), (0.30, 1.07), (0.24, 1.09)], 16, rings=7), "gold", tone=(0.35, 0.65))

model = piece("obelisk")
hewn(model, 1.0, 1.0, 0.30, tone=(0.25, 0.6))
shape = (
    block(0.66, 0.66, 2.5, 0.05, 1)
    .warp(lambda p: Vector((p.x * (1 - 0.12 * (p.z + 1.25)), p.y * (1 - 0.12 * (p.z + 1.25)), p.z)))
    .move(0, 0, 1.52)
)
model.add(shape, STONE, tone=(0.24, 0.74), sharp=40)
points = [(-0.24, -0.24, 2.74), (0.24, -0.24, 2.74), (0.24, 0.24, 2.74), (-0.24, 0.24, 2.74), (0, 0, 3.16)]
shape = Shape(points, [(0, 1, 4), (1, 2, 4), (2, 3, 4), (3, 0, 4)])
model.add(shape, "gold", sharp=20, tone=(0.4, 0.8))
for i, (colour, sh) in enumerate(
    (
        ("teal", oval(0.24, 0.24, 12)),
        ("clay", [(-0.15, -0.09), (0.15, -0.09), (0, 0.13)]),
        ("teal", [(-0.14, 0), (0, 0.13), (0.14, 0), (0, -0.13)]),
    )
):
    shape = slab(sh, [(1, 0.0), (0, 0.014)]).turn(x=-6.5).move(0, -0.315 + 0.045 * i, 0.95 + i * 0.5)
    model.add(shape, colour, tone=(0.45, 0.6), line=0)

model = piece("oasis")  # its basin was once tiled
model.add(sheet(1.06, 0.02), "leather_pale", tone=(0.3, 0.3), line=0)
model.add(sheet(0.95, 0.03), "white", tone=(0.7, 0.7), line=0)
model.add(sheet(0.91, 0.04), "gem_cyan", tone=(0.70, 0.62), line=0)
model.add(sheet(0.62, 0.05).move(0.08, -0.05, 0), "teal", tone=(0.52, 0.52), line=0)
for x, y, w in ((-0.5, 0.35, 0.5), (0.2, -0.5, 0.36), (-0.1, 0.62, 0.24), (0.7, 0.1, 0.3)):
    model.add(flat(bent(w, 0.05, -0.04), x, y, 0.06), "white", tone=(0.6, 0.6), line=0)
for i in range(15):  # half hewn rim, half boulders
    a = i * 2 * math.pi / 15
    x, y = bank(a, 1.02)
    if 2 <= i <= 9:
        shape = (
            block(0.62, 0.34, 0.30, 0.05, 1)
            .turn(z=math.degrees(a) + 90 + R.uniform(-6, 6), x=R.uniform(-4, 4))
            .move(x, y, 0.12)
        )
        model.add(shape, STONE, tone=(0.30, 0.76), sharp=40)
        if i % 2:
            shape = (
                slab([(-0.13, 0), (0, 0.09), (0.13, 0), (0, -0.09)], [(1, 0.0), (0, 0.01)])
                .turn(x=-90)
                .move(0, 0, 0.275)
                .turn(z=math.degrees(a) + 90)
                .move(x, y, 0)
            )
            model.add(shape, "clay", line=0)
    else:
        s = R.uniform(0.40, 0.62)
        shape = rock(s * 1.2, s, s * 0.8, 40 + i, cuts=9, n=4).move(x, y, 0.06)
        model.add(shape, "leather_pale", tone=(0.2, 0.85), sharp=22)
for x, y, s in ((0.62, 0.42, 1), (1.00, 0.05, 0.7), (-0.75, -0.35, 0.85)):
    model.add(lily(x, y, s), "leaf", tone=(0.5, 0.85), line=0)
shape = puff(
    [(0, 0, 0, 0.06)] + [(0.09 * math.cos(i * 1.05), 0.09 * math.sin(i * 1.05), 0.03, 0.065) for i in range(6)], 5
).move(0.63, 0.43, 0.13)
model.add(shape, "petal", tone=(0.5, 0.95), line=0.7)

FLAME = (
    (0, 0, 0.58, 0.17, "glow_red"),
    (0.15, 0, 0.40, 0.11, "glow_red"),
    (-0.15, 0.02, 0.34, 0.11, "glow_red"),
    (0, -0.13, 0.36, 0.11, "glow_gold"),
    (0.12, -0.10, 0.24, 0.07, "glow_gold"),
    (-0.12, -0.10, 0.20, 0.07, "glow_gold"),
)

# gate: two leaning towers under a sun of gold; the bronze leaves are hidden when the way is free
model = piece("gate")
for side in (1, -1):
    tower = (
        lambda w, h, z, k: block(w, w, h, 0.06, 1)
        .warp(lambda p: Vector((p.x * (1 - k * (p.z / h + 0.5)), p.y * (1 - k * (p.z / h + 0.5)), p.z)))
        .move(side * 1.78, 0, z + h / 2)
    )
    model.add(tower(1.30, 0.34, 0, 0.02), STONE, tone=(0.18, 0.45), sharp=40)
    model.add(tower(1.18, 0.70, 0.32, 0.07), STONE, tone=(0.28, 0.60), sharp=40)
    model.add(tower(1.09, 0.70, 1.00, 0.07), STONE, tone=(0.38, 0.72), sharp=40)
    model.add(tower(1.08, 0.16, 1.68, 0), "clay", tone=(0.40, 0.65), sharp=40)
    shape = (
        block(1.0, 1.0, 0.30, 0.05, 1)
        .warp(lambda p: Vector((p.x * (1 + 0.9 * (p.z + 0.15)), p.y * (1 + 0.9 * (p.z + 0.15)), p.z)))
        .move(side * 1.78, 0, 1.98)
    )
    model.add(shape, STONE, tone=(0.45, 0.85), sharp=40)
    points = [(0, 2.12), (0.30, 2.12), (0.40, 2.30), (0.34, 2.32), (0.26, 2.22), (0, 2.22)]
    shape = lathe(points, 14, soft=False).move(side * 1.78, 0, 0)
    model.add(shape, "bronze", tone=(0.35, 0.75), sharp=40)
    for x, y, h, w, c in FLAME:
        points = [(x, y, 2.2), (x * 1.5, y, 2.2 + h * 0.55), (x * 0.9, y, 2.2 + h)]
        shape = tube(points, [w, w * 0.9, 0], seg=7, rings=6, caps=False).move(side * 1.78, 0, 0)
        model.add(shape, c, tone=(0.4, 0.7), line=0.8 if c == "glow_red" else 0)
    # carved guardian eye on each tower
    points = [(-0.34, 0), (-0.14, 0.15), (0.14, 0.15), (0.34, 0), (0.14, -0.15), (-0.14, -0.15)]
    shape = slab(points, [(1, 0.01), (0, 0.03)]).turn(x=-3).move(side * 1.78, -0.54, 1.28)
    model.add(shape, "teal", tone=(0.35, 0.55), line=0.6)
    shape = slab(oval(0.20, 0.20, 12), [(1, 0.01), (0, 0.03)]).turn(x=-3).move(side * 1.78, -0.57, 1.28)
    model.add(shape, "gold", line=0)
    out, back = cloth(
        lambda u, v: (
            side * 1.78 + u * 0.25,
            -0.61 - 0.03 * v - 0.03 * math.cos(u * 5),
            1.02 - 0.60 * v - 0.17 * (1 - abs(u)) * v,
        ),
        6,
        3,
        0.03,
    )
    model.add(out, "clay", tone=(0.56, 0.30))
    model.add(back, "clay", tone=(0.56, 0.30))
    model.add(tube([(side * 1.78 - 0.32, -0.62, 1.03), (side * 1.78 + 0.32, -0.62, 1.03)], 0.035, seg=6), "gold")
    shape = slab(star(0.14, 0.55, 8), [(1, 0.01), (0, 0.03)]).turn(x=4).move(side * 1.78, -0.675, 0.68)
    model.add(shape, "gold", sharp=20, line=0, tone=(0.5, 0.8))
hewn(model, 2.9, 0.62, 0.34, z=1.98, tone=(0.36, 0.78))
hewn(model, 2.5, 0.66, 0.12, z=1.90, colour="clay", tone=(0.4, 0.6))
sun = lambda s: s.move(0, -0.30, 2.34)
for i in range(9):
    shape = sun(slab([(-0.10, 0.34), (0.10, 0.34), (0, 0.66)], [(1, 0.03), (0, 0.06)]).turn(y=(i - 4) * 24))
    model.add(shape, "gold", sharp=25, tone=(0.35, 0.8))
shape = sun(slab(oval(0.74, 0.74, 24), [(1, 0.04), (0.82, 0.10), (0.78, 0.06), (0, 0.08)]))
model.add(shape, "gold", sharp=30, tone=(0.3, 0.75))
model.add(sun(slab(oval(0.40, 0.40, 16), [(1, 0.07), (0.6, 0.13), (0, 0.15)])), "gem_red", tone=(0.3, 0.7), line=0.6)

model = piece("gate_door")
for side in (1, -1):
    model.add(block(1.16, 0.16, 1.86, 0.05, 1).move(side * 0.59, 0, 0.93), "bronze", tone=(0.18, 0.68), sharp=50)
    for z in (0.22, 0.93, 1.64):
        model.add(block(1.14, 0.22, 0.11, 0.03, 1).move(side * 0.59, 0, z), "gold", tone=(0.3, 0.6), sharp=50)
    for z in (0.58, 1.28):
        for x in (0.32, 0.86):
            shape = lathe([(0, 0.07), (0.10, 0.06), (0.17, 0.0)], 12, rings=5).turn(x=90).move(side * x, -0.08, z)
            model.add(shape, "teal", tone=(0.62, 0.35), line=0.7)
shape = lathe([(0.15, -0.03), (0.20, -0.03), (0.20, 0.03), (0.15, 0.03)], 16).turn(x=90).move(0, -0.16, 0.93)
model.add(shape, "gold", tone=(0.4, 0.7))

model = piece("brazier")
model.add(tube([(0, 0, 0), (0, 0, 0.66)], [0.07, 0.05], seg=7), "bronze")
model.add(lathe([(0, 0), (0.22, 0), (0.20, 0.08), (0, 0.10)], 12), "bronze")
shape = lathe([(0, 0.62), (0.16, 0.64), (0.30, 0.82), (0.24, 0.84), (0.14, 0.74), (0, 0.74)], 14, soft=False)
model.add(shape, "bronze", tone=(0.3, 0.75), sharp=40)
for x, y, h, w, c in FLAME:
    points = [(x * 0.8, y * 0.8, 0.72), (x * 1.3, y, 0.72 + h * 0.55), (x * 0.8, y, 0.72 + h)]
    shape = tube(points, [w * 0.8, w * 0.75, 0], seg=7, rings=6, caps=False)
    model.add(shape, c, tone=(0.4, 0.7), line=0.8 if c == "glow_red" else 0)

LIGHT = {
    "light": {"sun": "FFFAEC", "shade": "B09ADC"},
    "haze": {"colour": "FFE6B0", "top": 0.42, "near": 15, "far": 30},
    "sky": ["7CCBE8", "FFF0C6"],
}

# obstacles: piece x z yaw size layer
PLANS = {
    "middle_a": """
        oasis          -3.1   3.2  190  0.92  Water
        column_fallen   3.0  -0.8   24
        cube           -3.4  -5.4  200
        column_broken   3.7   6.2  180
        column_low     -3.9   8.0    0
        jars            5.1  -2.6
        jars           -5.1  -4.4
        column_low      3.9  -7.0   40
    """,
    "middle_b": """
        column_broken  -2.9  -4.6  180
        column_broken   2.9  -4.6  160
        column_broken  -2.9   1.2  200
        column_low      2.9   1.2  180
        column_low     -2.9   6.6   10
        column_broken   2.9   6.6  180
        jars            5.1  -1.8
        jars           -5.1   4.2
    """,
    "middle_c": """
        oasis           0.1   1.4  180  1.0  Water
        cube           -3.5  -5.0  160
        column_fallen   3.2  -6.2  -18
        column_fallen  -3.4   7.0  200
        idol            3.7   6.4  180
        jars            5.1  -4.2
    """,
    "small_a": """
        column_low  -3.6   0.2   0
        column_low   3.6   0.2  40
        jars        -5.1  -3.6
        jars         5.1   3.4
    """,
    "small_b": """
        oasis           2.9   1.0   10  0.86  Water
        column_broken  -3.3   1.8  180
        cube           -2.9  -3.2  170
        jars            5.1  -3.8
    """,
    "small_c": """
        column_fallen  -2.7  -1.4   38
        column_fallen   2.7   2.2  218
        column_low      3.8  -3.4    0
        jars           -5.1   3.0
    """,
    "big_a": """
        column_broken  -3.3  -8.6  180
        column_fallen   3.1  -6.2   14
        oasis          -3.0  -1.0  200  0.95  Water
        cube            3.5   1.6  190
        idol            3.7   7.4  180
        column_fallen  -3.3   7.8  -30
        column_low     -3.9   3.6    0
        jars            5.1  -2.2
        jars           -5.1  -5.6
    """,
    "big_b": """
        column_broken  -2.8  -8.2  180
        column_broken   2.8  -8.2  170
        column_low     -2.8  -2.8  180
        column_broken   2.8  -2.8  180
        column_broken  -2.8   2.6  190
        column_low      2.8   2.6  180
        column_broken  -2.8   8.0  180
        column_broken   2.8   8.0  180
        jars            5.1   0.0
        jars           -5.1  -5.4
    """,
    "big_c": """
        idol              0  -5.6  180
        cube           -3.6  -8.8  160
        column_fallen   3.3  -2.0   70
        oasis          -2.8   1.4  180  1.0  Water
        column_fallen   2.9   6.2  -12
        cube           -3.7   8.4  200
        column_low      3.8  -9.0    0
        jars            5.1   2.6
    """,
}


def dress(arena):
    """Edge, gate and what stands outside; tall things only at the sides and the far edge."""
    rng, far = arena.r, arena.far
    for side in (-1, 1):  # wall, column, wall, palm …
        z, i = -far + 0.1 + (side > 0) * 0.4, (side > 0) * 2
        while z < far - 0.2:
            for _ in range(2 if i % 2 else 3):
                arena.at(
                    "wall_low" if rng.random() < 0.30 else "wall",
                    side * (5.88 + rng.uniform(-0.04, 0.04)),
                    z,
                    90 * side + rng.uniform(-5, 5),
                    rng.uniform(0.96, 1.06),
                )
                z += 1.0
            if i % 2:
                arena.at(
                    ("palm", "palm", "palm_small")[i // 2 % 3],
                    side * 6.30,
                    z - 1.0,
                    rng.uniform(-20, 20) + (0 if side > 0 else 180),
                    rng.uniform(0.95, 1.10),
                )
            elif z < far - 0.2:
                arena.at(
                    ("column", "column_broken", "column", "column_low")[i // 2 % 4],
                    side * 5.98,
                    z + 0.02,
                    180 + rng.uniform(-12, 12),
                    rng.uniform(0.96, 1.06),
                )
                z += 1.02
            i += 1
    for x in np.arange(-5.3, 5.4, 1.0):
        arena.at(
            rng.choice(("wall_low", "wall_low", "rock_b")),
            x,
            -far - 0.66,
            rng.choice((0, 180)) + rng.uniform(-8, 8),
            rng.uniform(0.85, 1.0),
        )
        if abs(x) > 2.7:
            arena.at("wall", x, far + 0.65, 180 + rng.uniform(-4, 4), 1.08)
    for x, name in ((-5.1, "palm"), (-3.6, "obelisk"), (3.6, "obelisk"), (5.1, "palm")):
        arena.at(name, x, far + 1.75, 180 + rng.uniform(-8, 8), 1.0)
    arena.beyond(("palm_small", "rock_a", "column_broken", "aloe", "palm_small", "column_low"))
    arena.at("gate", 0, far + 0.6, 180)
    arena.at("gate_door", 0, far + 0.7, 180)
    for side in (-1, 1):
        arena.at("brazier", side * 2.85, far - 0.45)
    for name, x, u in (
        ("aloe", 5.1, 0.20),
        ("cactus", -5.2, 0.72),
        ("aloe", -5.1, 0.36),
        ("cactus", 5.2, 0.90),
        ("rock_b", 5.2, 0.55),
        ("aloe", -5.1, 0.93),
        ("rock_b", -5.0, 0.08),
    ):
        z = -far + u * arena.depth
        if arena.free(x, z, 0.5):
            arena.at(name, x, z, size=rng.uniform(0.8, 1.0))
    for _ in range(round(arena.depth * 1.2)):
        x, z = rng.choice((-1, 1)) * rng.uniform(2.0, 5.3), rng.uniform(-far + 0.5, far - 1)
        if arena.free(x, z, 0.25):
            arena.at("grass", x, z, size=rng.uniform(0.7, 1.15))


def paint(arena, path, seed):
    far = arena.far
    ground = Floor(arena, "E4C691", seed)
    ground.blotches("DCBB83", 3.4, 0.48, 0.05)
    ground.blotches("ECD3A3", 2.6, 0.32, 0.05)
    ground.checker("EED7AA", 1.0, 0.30)
    wet = np.full(ground.x.shape, 9.0)  # grass round the water
    for e in arena.put:
        if e["piece"] == "oasis":
            t = math.radians(e["yaw"])
            dx, dz = ground.x - e["x"], ground.z - e["z"]
            u, v = dx * math.cos(t) - dz * math.sin(t), dx * math.sin(t) + dz * math.cos(t)
            wet = np.minimum(wet, np.hypot(u / 1.75, v / 1.25) / e["size"])
    wet = wet + (ground.noise(0.8) - 0.5) * 0.34 + (ground.noise(0.25) - 0.5) * 0.12
    d = ground.near_line(path) + (ground.noise(0.9) - 0.5) * 0.8 + (ground.noise(0.3) - 0.5) * 0.25 - 1.45
    court = np.hypot(ground.x * 0.85, ground.z - far - 0.1) + (ground.noise(0.7) - 0.5) * 0.9 - 3.2
    road = step(-np.minimum(d, court), 0.0, 0.05)
    ground.ripples("D2AE78", 1 - road)
    ground.paint("C9A16C", step(-np.minimum(d, court), -0.09, -0.04))
    ground.slabs(road, "DED0B8", "B79A74", 1.15, 0.82, seed)
    ground.paint("E8CD9B", step(ground.noise(1.5), 0.64, 0.68) * road * 0.9)  # sand blown over the road
    ground.ring(0, far - 1.9, 0.62, 0.74, "C77B57", 0.55)
    ground.ring(0, far - 1.9, 0.0, 0.50, "6FB3A6", 0.55)
    ground.rays(0, far - 1.9, 0.80, 1.34, 12, "C77B57", 0.55, 0.62)
    ground.paint("C2A765", step(1.62 - wet, 0.0, 0.05))
    ground.paint("A9C468", step(1.55 - wet, 0.0, 0.05))
    ground.paint("BBD37B", step(1.36 - wet, 0.0, 0.05) * 0.7)
    busy = (d < 0.2) | (court < 0.2)
    ground.strokes("B99A5E", 200, 0.13, 0.03, avoid=busy | (wet < 1.8), seed=1)
    ground.strokes("8FAE55", 420, avoid=busy | (wet > 1.42), seed=2)
    rng = random.Random(seed)
    ground.dots("C69C68", [(rng.uniform(-5.4, 5.4), rng.uniform(-far, far)) for _ in range(150)], 0.035)
    ground.dots("F6E6C2", [(rng.uniform(-5.4, 5.4), rng.uniform(-far, far)) for _ in range(90)], 0.03)
    ground.shade(step(np.maximum(np.abs(ground.x) - 4.7, np.abs(ground.z) - far + 0.8), 0.0, 1.1), "9A78A8", 0.46)
    return ground


build("ruins", pieces, PLANS, dress, paint, lambda a, rng: bends(a, rng, 0.8, around=False), LIGHT, seed=30)
