"""World 3, the ice marsh: frozen pools and reeds in the mist, a walk of old planks, bones of something huge."""
from kit import *
from kit.arena import *

R = random.Random(9)
pieces = []
SNOW = (0.20, 0.62)


def piece(name):
    pieces.append(Model(name))
    return pieces[-1]


def snow(model, w, d, h, x=0, y=0, z=0, seed=0, line=1.0, n=5):
    """A cushion of snow."""
    q = random.Random(seed)
    lobes = [(0, 0, 0, 0.36)] + [
        (0.30 * math.cos(a), 0.30 * math.sin(a), -0.04, q.uniform(0.20, 0.27))
        for a in (i * 1.257 + q.uniform(-0.3, 0.3) for i in range(5))
    ]
    model.add(puff(lobes, n).size(w, d, h / 0.36).move(x, y, z), "snow", tone=SNOW, line=line)


def crystal(model, r, h, x=0, y=0, lean=0, way=0, colour="ice", tone=(0.10, 0.92), z=-0.05):
    """A six-sided shard that leans outward."""
    points = [(0, 0), (r * 0.74, 0), (r, h * 0.62), (r * 0.16, h), (0, h)]
    s = lathe(points, 6, soft=False).turn(z=way * 2 + 13).size(1, 0.86, 1)
    model.add(s.turn(x=-lean).turn(z=way).move(x, y, z), colour, tone=tone, sharp=20, line=1.1)


def stone(model, w, d, h, seed, x=0, y=0, z=0, n=5, cap=True):
    q = random.Random(seed)
    s = rock(w, d, h * 1.6, seed, cuts=11, n=n).move(0, 0, h * 0.20)
    model.add(s.copy().move(x, y, z), "rock", tone=(0.06, 0.62), sharp=22)
    if cap:
        patch = [
            (math.sin(a) * w * k, math.cos(a) * d * k)
            for a, k in ((i * 0.4488, q.uniform(0.28, 0.42)) for i in range(14))
        ]
        top = decal(s.tree(), patch, 0, 0, 0.055, at=h, tilt=84, rings=(1, 0.8, 0.55, 0.3, 0) if n > 4 else (1, 0.6, 0))
        if sum((top.p[b] - top.p[a]).cross(top.p[c] - top.p[a]).z for a, b, c, *_ in top.f) < 0:
            top.f = [f[::-1] for f in top.f]
        model.add(top.move(x, y, z), "snow", tone=(0.55, 0.55), line=0)


for name, h, seed in (("tree_a", 1.45, 2), ("tree_b", 1.70, 6)):  # round crowns under a load of snow
    model = piece(name)
    q = random.Random(seed)
    points = [(0, 0, -0.1), (0.04, 0.02, 0.25), (-0.08, 0, h * 0.55), (0.02, 0, h * 0.9)]
    shape = tube(points, [0.34, 0.18, 0.15, 0.13], seg=8)
    model.add(shape, "bark_dark", tone=(0.3, 0.7))
    lobes = [(0, 0, 0, 0.72)] + [
        (0.54 * math.cos(a), 0.54 * math.sin(a), q.uniform(-0.22, 0.02), q.uniform(0.38, 0.50))
        for a in (i * 0.898 for i in range(7))
    ]
    shape = puff(lobes, 5).size(1.0, 1.0, 0.85).move(0, 0, h)
    model.add(shape, "leaf_cool" if seed == 2 else "frost", tone=(0.10, 0.66), line=1.2)
    snow(model, 1.62, 1.62, 0.56, 0.04, 0.06, h + 0.46, seed, 1.2, 5)
    snow(model, 0.80, 0.8, 0.30, -0.46, -0.42, h + 0.10, seed + 1, 1.0, 3)

model = piece("pine")
model.add(tube([(0, 0, -0.1), (0, 0, 0.7)], [0.20, 0.13], seg=8), "bark_dark")
for i, (z, r, h) in enumerate(((0.35, 0.92, 0.95), (0.92, 0.72, 0.85), (1.45, 0.50, 0.90))):
    wave = lambda p, r=r, i=i: p - Vector(
        (0, 0, 0.16 * abs(math.sin(math.atan2(p.y, p.x) * 4 + i)) * math.hypot(p.x, p.y) / r)
    )
    points = [(0, z + 0.14), (r * 0.6, z + 0.06), (r, z), (r * 0.90, z + 0.12), (r * 0.42, z + h * 0.55), (0, z + h)]
    shape = lathe(points, 12, rings=7).warp(wave)
    model.add(shape, "leaf_cool", tone=(0.08, 0.60), line=1.2)
    shape = lathe(
        [
            (0, z + h * 0.3),
            (r * 0.70, z + h * 0.25),
            (r * 0.72, z + h * 0.34),
            (r * 0.40, z + h * 0.62),
            (0, z + h + 0.04),
        ],
        12,
        rings=5,
    ).warp(
        lambda p, r=r, i=i: p
        + Vector((0, 0, 0.13 * math.cos(math.atan2(p.y, p.x) * 6 + i) * (1 if math.hypot(p.x, p.y) > r * 0.5 else 0)))
    )
    model.add(shape, "snow", tone=SNOW, line=0)

model = piece("tree_dead")  # bare, with snow in its forks and ice on its tips
points = [(0, 0, -0.1), (0.03, 0.02, 0.30), (-0.12, 0, 0.95), (0.05, 0.03, 1.50)]
shape = tube(points, [0.36, 0.20, 0.17, 0.13], seg=7, rings=8)
model.add(shape, "bark_dark", tone=(0.3, 0.7))
for a, e, ln in ((20, 0.75, 1.0), (150, 0.62, 1.05), (262, 0.85, 0.85), (80, 1.25, 0.8), (205, 1.3, 0.9)):
    c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
    tip = Vector((c * ln * 0.95, s * ln * 0.95, 1.30 + e * 0.75))
    shape = tube([(0, 0, 1.20), (c * 0.40, s * 0.40, 1.25 + e * 0.35), tuple(tip)], [0.13, 0.09, 0.035], seg=7, rings=7)
    model.add(shape, "bark_dark", tone=(0.5, 0.8))
    snow(model, 0.62, 0.34, 0.16, c * 0.52, s * 0.52, 1.36 + e * 0.46, a, 0.8, 2)
    for k in (0.72, 0.95):
        points = [(0, -0.34), (0.045, -0.02), (0, 0.03)]
        shape = lathe(points, 5, soft=False).move(c * ln * k, s * ln * k, 1.24 + e * 0.75 * k - 0.02)
        model.add(shape, "ice", tone=(0.95, 0.4), line=0.6)

for name, shards in (
    (
        "crystal_a",
        (
            (0.24, 1.25, 0, 0.05, 4, 0),
            (0.19, 0.95, 0.26, -0.10, 24, 60),
            (0.18, 0.86, -0.28, -0.04, 26, -64),
            (0.14, 0.62, 0.08, -0.32, 30, 10),
            (0.13, 0.55, -0.16, 0.26, 34, 200),
            (0.11, 0.46, 0.46, 0.16, 42, 110),
        ),
    ),
    ("crystal_b", ((0.14, 0.62, 0, 0, 6, 0), (0.11, 0.46, 0.16, -0.08, 28, 60), (0.10, 0.40, -0.16, -0.06, 30, -60))),
    (
        "crystal_c",
        (
            (0.34, 2.30, 0, 0, 3, 180),
            (0.27, 1.65, 0.36, -0.06, 17, 70),
            (0.25, 1.45, -0.38, -0.04, 19, -70),
            (0.18, 0.95, 0.12, -0.42, 26, 10),
            (0.16, 0.80, -0.55, 0.2, 36, -110),
        ),
    ),
):
    model = piece(name)
    for i, (r, h, x, y, lean, way) in enumerate(shards):
        crystal(
            model,
            r,
            h,
            x,
            y,
            lean,
            way,
            "gem_cyan" if i % 3 == 1 else "ice",
            (0.16, 0.95) if i % 3 == 1 else (0.08, 0.92),
        )
    w = shards[0][0] * 4.4
    snow(model, w, w * 0.8, w * 0.20, 0.02, 0.05, 0.0, 3, 0.8, 4)

for name, parts in (
    ("rock_a", ((1.1, 0.9, 0.62, 3, 0, 0), (0.55, 0.5, 0.34, 9, 0.62, -0.28))),
    ("rock_b", ((0.7, 0.62, 0.42, 8, 0, 0),)),
):
    model = piece(name)
    for w, d, h, seed, x, y in parts:
        stone(model, w, d, h, seed, x, y)

model = piece("bank")  # 1 unit of the edge: snow over frozen sedge
shape = puff(
    [
        (0, 0, 0.10, 0.32),
        (0.34, 0.03, 0.08, 0.28),
        (-0.34, -0.02, 0.10, 0.29),
        (0.15, 0.08, 0.18, 0.24),
        (-0.19, -0.06, 0.16, 0.25),
    ],
    4,
).size(1.04, 1.0, 1.0)
model.add(shape, "frost", tone=(0.05, 0.60), line=1.0)
shape = puff([(0, 0, 0.34, 0.27), (0.32, 0.03, 0.32, 0.22), (-0.32, 0.0, 0.34, 0.23)], 3).size(1.08, 1.07, 0.88)
model.add(shape, "snow", tone=SNOW, line=1.0)

model = piece("reeds")
q = random.Random(5)
for i in range(8):
    a, r, h = i * 2.4, 0.08 + 0.032 * i, q.uniform(0.75, 1.15)
    x, y, b = r * math.cos(a), r * math.sin(a), q.uniform(0.05, 0.20)
    top = (x + b * math.cos(a), y + b * math.sin(a), h)
    if i % 2:
        shape = tube([(x, y, 0), top], [0.026, 0.024], seg=3, rings=2, caps=False)
        model.add(shape, "frost", tone=(0.2, 0.7), line=0.6)
        shape = tube([top, (top[0], top[1], h + 0.26)], [0.07, 0.066], seg=6, rings=2)
        model.add(shape, "leather", tone=(0.25, 0.6), line=0.8)
        model.add(ball(0.13, 0.13, 0.09, n=2).move(top[0], top[1], h + 0.31), "snow", tone=SNOW, line=0)
    else:
        shape = tube(
            [(x, y, 0), (x * 1.4, y * 1.4, h * 0.55), (x + b * 2.2 * math.cos(a), y + b * 2.2 * math.sin(a), h * 0.92)],
            [0.05, 0.06, 0],
            seg=4,
            rings=4,
            flat=0.4,
            caps=False,
        )
        model.add(shape, "frost", tone=(0.12, 0.95), line=0.7)
snow(model, 0.9, 0.8, 0.16, 0, 0, 0, 8, 0, 2)

model = piece("grass")
for i in range(6):
    a = i * 1.05
    shape = tube(
        [
            (0.05 * math.cos(a), 0.05 * math.sin(a), 0),
            (0.09 * math.cos(a), 0.09 * math.sin(a), 0.14),
            (0.20 * math.cos(a), 0.20 * math.sin(a), 0.25),
        ],
        [0.04, 0.034, 0],
        seg=3,
        rings=3,
        caps=False,
    )
    model.add(shape, "frost", tone=(0.20, 1.0), line=0)

model = piece("shroom")  # shines in the mist
for x, y, s in ((0, 0, 1), (0.26, -0.10, 0.66), (-0.20, -0.14, 0.5)):
    model.add(tube([(x, y, 0), (x, y, 0.26 * s)], [0.07 * s, 0.05 * s], seg=6, rings=3), "snow", tone=SNOW)
    shape = lathe([(0, 0.20), (0.17, 0.18), (0.20, 0.22), (0.13, 0.36), (0, 0.41)], 9, rings=5).size(s).move(x, y, 0)
    model.add(shape, "violet", tone=(0.55, 0.95))
    for a in (0.4, 2.5, 4.6):
        shape = ball(0.09 * s, 0.09 * s, 0.05 * s, n=2).move(
            x + 0.10 * s * math.cos(a), y + 0.10 * s * math.sin(a), 0.335 * s
        )
        model.add(shape, "glow_cyan", line=0)

model = piece("log")  # lies along x
shape = tube([(-1.05, 0, 0.24), (0, 0.06, 0.27), (1.05, -0.02, 0.24)], [0.27, 0.25, 0.24], seg=12, rings=6, caps=False)
model.add(shape, "bark", tone=(0.25, 0.45))
for side in (1, -1):
    points = [(0, 0.0), (0.17, 0.0), (0.245, -0.03)]
    shape = lathe(points, 12, soft=False).turn(y=90 * side).move(side * 1.06, -0.01 if side > 0 else 0, 0.24)
    model.add(shape, "wood", tone=(0.75, 0.55), line=0)
shape = tube([(0.35, -0.12, 0.34), (0.46, -0.34, 0.50), (0.44, -0.44, 0.70)], [0.10, 0.08, 0.05], seg=7, rings=5)
model.add(shape, "bark", tone=(0.35, 0.6))
snow(model, 1.5, 0.50, 0.18, -0.22, 0.05, 0.44, 4, 0.9)
snow(model, 0.7, 0.42, 0.14, 0.72, 0.02, 0.43, 6, 0.9, 4)

# bones of a giant: obstacles and, upright, the sides of the field
model = piece("skull")
head = puff(
    [
        (0, 0.10, 0.42, 0.46),
        (0.20, 0.16, 0.46, 0.36),
        (-0.20, 0.16, 0.46, 0.36),
        (0, -0.34, 0.24, 0.28),
        (0, -0.50, 0.18, 0.22),
    ],
    7,
)
model.add(head, "bone", tone=(0.22, 0.72))
t = head.tree()
for side in (1, -1):
    shape = decal(t, oval(0.28, 0.24, 14), side * 0.23, 0.10, 0.010, at=0.42, tilt=34, turn=side * 18)
    model.add(shape, "ink", tone=(0.6, 0.5), line=0)
    model.add(decal(t, oval(0.09, 0.07, 8), side * 0.22, 0.08, 0.016, at=0.42, tilt=34), "glow_cyan", line=0)
    shape = decal(t, oval(0.07, 0.11, 8), side * 0.07, -0.20, 0.010, at=0.42, tilt=34, turn=side * 16)
    model.add(shape, "ink", tone=(0.6, 0.5), line=0)
    points = [
        (side * 0.34, 0.26, 0.62),
        (side * 0.70, 0.30, 0.66),
        (side * 0.98, 0.26, 0.86),
        (side * 1.06, 0.16, 1.26),
    ]
    shape = tube(points, [0.13, 0.13, 0.09, 0], seg=7, rings=9, caps=False)
    model.add(shape, "bone", tone=(0.25, 0.85))
    shape = tube([(side * 0.12, -0.62, 0.16), (side * 0.16, -0.74, 0.02)], [0.06, 0.03], seg=6, rings=3)
    model.add(shape, "bone", tone=(0.7, 0.9))
snow(model, 0.86, 0.62, 0.22, 0.02, 0.22, 0.80, 12, 0.9)

model = piece("ribs")  # a cage half sunk in snow: obstacle
for i in range(4):
    y, k = 0.66 - i * 0.44, (0.80, 1.0, 0.94, 0.74)[i]
    model.add(ball(0.34, 0.34, 0.30, n=3).move(0, y, 0.12), "bone", tone=(0.25, 0.65))
    for side in (1, -1):
        shape = tube(
            [
                (side * 0.10, y, 0.10),
                (side * 0.62 * k, y, 0.16),
                (side * 0.92 * k, y - 0.04, 0.56 * k),
                (side * 0.80 * k, y - 0.08, 1.0 * k),
                (side * 0.46 * k, y - 0.10, 1.22 * k),
            ],
            [0.10, 0.115, 0.115, 0.09, 0],
            seg=7,
            rings=11,
            caps=False,
        )
        model.add(shape, "bone", tone=(0.20, 0.92))
snow(model, 1.5, 1.9, 0.20, 0, 0, 0.0, 3, 0.8, 4)

model = piece("tusk")  # stands at the sides
points = [(0, 0, -0.1), (0.10, 0, 0.75), (-0.05, -0.02, 1.55), (-0.55, -0.05, 2.15)]
shape = tube(points, [0.30, 0.25, 0.17, 0.0], seg=9, rings=10, caps=False)
model.add(shape, "bone", tone=(0.15, 0.85))
for z in (0.42, 0.60):
    shape = lathe([(0.26, -0.05), (0.31, -0.05), (0.31, 0.05), (0.26, 0.05)], 12).move(0.06, 0, z)
    model.add(shape, "crimson_deep", tone=(0.4, 0.6))
snow(model, 1.0, 0.9, 0.26, 0, 0, 0, 7, 0.9, 4)

model = piece("pool")  # frozen; something sleeps under the ice
model.add(sheet(1.0, 0.02), "frost", tone=(0.15, 0.15), line=0)
model.add(sheet(0.94, 0.03), "white", tone=(0.55, 0.55), line=0)
model.add(sheet(0.86, 0.04), "ice", tone=(0.62, 0.50), line=0)
model.add(sheet(0.60, 0.05).move(0.08, -0.05, 0), "water", tone=(0.62, 0.50), line=0)
fish = [
    (0.42, 0),
    (0.24, 0.12),
    (-0.04, 0.13),
    (-0.26, 0.03),
    (-0.44, 0.15),
    (-0.38, 0),
    (-0.44, -0.15),
    (-0.26, -0.03),
    (-0.04, -0.13),
    (0.24, -0.12),
]
model.add(flat(fish, 0.10, -0.06, 0.058, -24), "royal", tone=(0.42, 0.42), line=0)
for x, y, turn, ln in (
    (-0.55, 0.30, 20, 0.9),
    (-0.30, 0.42, 100, 0.5),
    (-0.75, 0.10, 150, 0.5),
    (0.75, -0.38, -30, 0.8),
    (0.98, -0.20, 60, 0.45),
    (0.62, -0.60, 250, 0.4),
):
    shape = flat([(-ln / 2, 0), (0, -0.022), (ln / 2, 0), (0, 0.022)], x, y, 0.066, -turn)
    model.add(shape, "white", tone=(0.6, 0.6), line=0)
for i in range(13):
    a = i * 2 * math.pi / 13 + R.uniform(-0.12, 0.12)
    s = R.uniform(0.36, 0.60)
    if i % 3 == 1:
        snow(model, s * 1.8, s * 1.5, s * 0.5, *bank(a, 1.03), 0.0, i, 1.0, 3)
    else:
        stone(model, s * 1.2, s, s * 0.5, 40 + i, *bank(a, 1.02), -0.02, n=4)
for x, y, s, a in ((0.55, 0.45, 1, 0.3), (0.95, 0.12, 0.7, 2), (-0.55, -0.45, 0.85, 4)):
    model.add(lily(x, y, s, a), "leaf_cool", tone=(0.55, 0.95), line=0)

model = piece("lantern")  # a crooked bone with a light of ice
points = [(0, 0, -0.05), (0.03, 0, 0.7), (0, -0.10, 1.18), (0, -0.36, 1.26)]
shape = tube(points, [0.09, 0.07, 0.06, 0.04], seg=7, rings=10)
model.add(shape, "bone", tone=(0.3, 0.7))
shape = lathe([(0, 0.62), (0.18, 0.86), (0.14, 1.05), (0, 1.10)], 6, soft=False).move(0, -0.36, 0)
model.add(shape, "glow_cyan", sharp=20, tone=(0.5, 0.9))
model.add(lathe([(0, 1.18), (0.12, 1.06), (0.10, 1.04), (0, 1.05)], 8).move(0, -0.34, 0), "iron")
snow(model, 0.5, 0.45, 0.14, 0, 0, 0, 3, 0.8, 3)

# gate: two tusks bend over the way and hold a horned skull; spears of ice close it
model = piece("gate")
for side in (1, -1):
    stone(model, 1.5, 1.35, 0.80, 60 + side, side * 1.80, 0, 0, cap=False)
    stone(model, 1.10, 1.05, 0.55, 64 + side, side * 1.78, 0.02, 0.72, cap=False)
    snow(model, 1.35, 1.15, 0.26, side * 1.78, 0.05, 1.18, 5 + side)
    shape = tube(
        [
            (side * 1.80, 0, 0.80),
            (side * 2.02, 0, 1.55),
            (side * 1.66, -0.02, 2.25),
            (side * 0.98, -0.05, 2.62),
            (side * 0.42, -0.10, 2.60),
        ],
        [0.30, 0.30, 0.25, 0.17, 0.03],
        seg=10,
        rings=16,
    )
    model.add(shape, "bone", tone=(0.15, 0.85))
    for i, z in enumerate((1.42, 1.60)):
        points = [(0.29, -0.05), (0.345, -0.05), (0.345, 0.05), (0.29, 0.05)]
        shape = lathe(points, 14).turn(y=side * (4 - 12 * i)).move(side * (1.99 - 0.005 * i), 0, z)
        model.add(shape, "crimson_deep", tone=(0.4, 0.6))
    for r, h, x, y, lean, way in (
        (0.20, 1.05, 2.42, -0.30, 14, 60),
        (0.16, 0.80, 2.20, -0.62, 24, 20),
        (0.13, 0.60, 1.30, -0.62, 26, -20),
        (0.12, 0.50, 1.76, -0.76, 30, 0),
    ):
        crystal(model, r, h, side * x, y, lean, side * way, "gem_cyan" if r == 0.16 else "ice", (0.16, 0.95))
head = puff(
    [
        (0, 0, 0, 0.36),
        (0.16, 0.04, 0.04, 0.29),
        (-0.16, 0.04, 0.04, 0.29),
        (0, -0.16, -0.28, 0.22),
        (0, -0.20, -0.40, 0.17),
    ],
    7,
).move(0, -0.10, 2.66)
model.add(head, "bone", tone=(0.30, 0.80))
t = head.tree()
for side in (1, -1):
    shape = decal(t, oval(0.22, 0.19, 12), side * 0.17, 0.02, 0.010, at=2.66, tilt=24, turn=side * 20)
    model.add(shape, "ink", tone=(0.6, 0.5), line=0)
    model.add(decal(t, oval(0.09, 0.08, 8), side * 0.16, 0.01, 0.018, at=2.66, tilt=24), "glow_cyan", line=0)
    points = [
        (side * 0.26, -0.02, 2.82),
        (side * 0.58, 0, 2.90),
        (side * 0.74, -0.04, 3.10),
        (side * 0.66, -0.08, 3.34),
    ]
    shape = tube(points, [0.11, 0.10, 0.07, 0], seg=8, rings=9, caps=False)
    model.add(shape, "bone", tone=(0.3, 0.9))
snow(model, 0.60, 0.42, 0.18, 0, 0.02, 2.98, 9, 0.9, 4)

model = piece("gate_door")
for i in range(7):
    x = (i - 3) * 0.36
    crystal(
        model,
        0.25,
        1.55 + 0.35 * (i % 2) + 0.12 * (i == 3),
        x,
        0.05 * (i % 2),
        3 * (i % 2),
        i * 40,
        "gem_cyan" if i % 3 == 1 else "ice",
        (0.10, 0.92),
    )
for z in (0.55, 1.12):
    points = [(-1.25, -0.24, z - 0.04), (0, -0.30, z + 0.04), (1.25, -0.24, z - 0.04)]
    shape = tube(points, [0.10, 0.07, 0.10], seg=8, rings=7)
    model.add(shape, "bone", tone=(0.5, 0.6))
    for side in (1, -1):
        for k in (1, -1):
            model.add(ball(0.20, n=3).move(side * 1.27, -0.24, z - 0.04 + k * 0.06), "bone", tone=(0.4, 0.7))
snow(model, 2.9, 0.7, 0.16, 0, -0.05, 0.0, 11, 0.8, 4)

LIGHT = {
    "light": {"sun": "F6FBFF", "shade": "9FA6DE"},
    "haze": {
        "colour": "E3F2F7",
        "top": 0.62,
        "near": 11,
        "far": 24,
        "mist": {"strength": 0.45, "side": 5.3, "end": 13},
    },
    "sky": ["8FB8D6", "E6F3F3"],
}

# obstacles: piece x z yaw size layer
PLANS = {
    "middle_a": """
        pool       -3.1   3.2   12  0.94  Water
        skull       3.5  -0.8  172
        shroom      5.1  -2.2
        log        -3.4  -5.6  196
        crystal_a   3.7   6.2  180
        rock_a     -3.7   8.0  180
        log         3.5  -6.8  -24
        shroom     -5.1  -7.0
    """,
    "middle_b": """
        pool        2.9  -4.8  200   0.9  Water
        pool       -2.9   1.6    8   0.9  Water
        pool        2.9   7.2  190  0.85  Water
        crystal_a  -3.2  -4.2  180
        ribs        3.4   1.2  180
        crystal_a  -3.8   7.0  160
        shroom      5.1  -1.8
    """,
    "middle_c": """
        ribs       -2.5  -4.8  160
        ribs        2.6  -1.6  190
        skull      -3.3   1.8  190
        pool        2.7   4.6   10  0.95  Water
        log        -3.0   6.8   20
        crystal_a   3.8  -6.8  180
        shroom     -5.1  -2.0
    """,
    "small_a": """
        crystal_a  -3.7   0.2  180
        crystal_a   3.7   0.2  200
        shroom      5.1  -3.4
        shroom     -5.1   3.2
    """,
    "small_b": """
        pool    -2.8   1.0   10  0.86  Water
        skull    3.4   1.8  176
        log      2.9  -3.0   12
        shroom  -5.1  -3.6
    """,
    "small_c": """
        ribs     2.7  -1.4  160
        ribs    -2.7   2.0  196
        rock_a  -3.8  -3.4  180
        shroom   5.1   3.0
    """,
    "big_a": """
        skull      -3.4  -8.6  196
        log         3.1  -6.2   14
        pool       -3.0  -1.0  200  0.95  Water
        crystal_a   3.6   1.2  190
        ribs        3.1   7.2  180
        log        -3.3   8.0  -30
        rock_a     -3.8   3.8    0
        shroom      5.1  -2.2
        shroom     -5.1  -5.6
    """,
    "big_b": """
        pool        2.9  -8.0    8   0.9  Water
        pool       -2.9  -2.6  190   0.9  Water
        pool        2.9   2.8   14   0.9  Water
        pool       -2.9   8.2  180  0.85  Water
        crystal_a  -3.6  -8.0  180
        crystal_a   3.7  -2.6  180
        crystal_a  -3.7   2.8  180
        crystal_a   3.7   8.2  180
    """,
    "big_c": """
        skull         0  -4.8  180  1.1
        ribs       -3.3  -8.4  168
        log         3.4  -8.8   10
        crystal_a  -3.7  -1.4  180
        pool        2.8   1.2  186  1.0  Water
        ribs       -2.9   5.0  190
        log         3.2   7.8  -16
        shroom     -5.1   1.6
        shroom      5.1  -4.0
    """,
}


def dress(arena):
    rng, far = arena.r, arena.far
    for side in (-1, 1):
        z = -far + 0.1
        while z < far + 0.1:
            if rng.random() < 0.20:
                arena.at("reeds", side * (5.72 + rng.uniform(-0.08, 0.08)), z, size=rng.uniform(0.9, 1.1))
            arena.at(
                "bank", side * (5.90 + rng.uniform(-0.06, 0.06)), z, 90 + rng.uniform(-10, 10), rng.uniform(0.95, 1.15)
            )
            z += 0.96
        z, i = -far + 1.4 + (side > 0) * 1.0, 0
        while z < far + 0.6:
            name = ("tree_a", "crystal_c", "pine", "tusk", "tree_b", "tree_dead")[i % 6 if side > 0 else (i + 4) % 6]
            arena.at(
                name,
                side * {"tusk": 5.95, "crystal_c": 6.02}.get(name, 6.25),
                z + rng.uniform(-0.25, 0.25),
                (0 if side > 0 else 180) + rng.uniform(-14, 14) if name == "tusk" else None,
                rng.uniform(0.92, 1.08),
            )
            z, i = z + 2.45, i + 1
    for x in np.arange(-5.3, 5.4, 0.96):
        arena.at("bank", x, -far - 0.60 + rng.uniform(-0.05, 0.05), rng.uniform(-8, 8), 0.95)
        if abs(x) > 2.7:
            arena.at("bank", x, far + 0.65, rng.uniform(-8, 8), 1.12)
    for x, name in ((-5.0, "tree_b"), (-3.5, "crystal_c"), (3.5, "pine"), (5.0, "tree_a")):
        arena.at(name, x, far + 1.6 + rng.uniform(0, 0.4), size=rng.uniform(0.95, 1.1))
    arena.beyond(("pine", "bank", "reeds", "pine", "crystal_c"))
    arena.at("gate", 0, far + 0.6, 180)
    arena.at("gate_door", 0, far + 0.7, 180)
    for side in (-1, 1):
        arena.at("lantern", side * 2.85, far - 0.45, 180 + side * 20)
    for name, x, u in (
        ("reeds", 5.2, 0.20),
        ("crystal_b", -5.2, 0.74),
        ("reeds", -5.2, 0.34),
        ("crystal_b", 5.2, 0.90),
        ("rock_b", 5.2, 0.54),
        ("reeds", -5.2, 0.93),
        ("rock_b", -5.2, 0.08),
        ("crystal_b", 5.2, 0.06),
    ):
        z = -far + u * arena.depth
        if arena.free(x, z, 0.5):
            arena.at(name, x, z, size=rng.uniform(0.8, 1.0))
    for _ in range(round(arena.depth * 1.5)):
        x, z = rng.choice((-1, 1)) * rng.uniform(1.8, 5.3), rng.uniform(-far + 0.5, far - 1)
        if arena.free(x, z, 0.25):
            arena.at("grass", x, z, size=rng.uniform(0.7, 1.15))


def paint(arena, path, seed):
    far = arena.far
    ground = Floor(arena, "93BDB0", seed)
    ground.blotches("84B0A6", 3.4, 0.48, 0.05)
    ground.blotches("A5CBBB", 2.6, 0.32, 0.05)
    ground.checker("B0D3C4", 1.0, 0.30)
    court = np.hypot(ground.x * 0.85, ground.z - far - 0.1) + (ground.noise(0.7) - 0.5) * 0.9 - 3.1
    walk = ground.near_line(path)
    n = ground.noise(2.9) * 0.85 + ground.noise(0.8) * 0.15  # flat frozen puddles, open to walk on
    wet = n - 0.70 - 0.30 * step(-walk, -1.9, -1.2) - 0.4 * step(-court, -0.5, 0.1)
    ground.paint("7FAFA8", step(wet, -0.024, -0.017))
    ground.paint("C9E4E6", step(wet, -0.010, -0.003))
    ground.paint("A9D3DC", step(wet, 0.012, 0.019))
    ground.cracks(step(wet, 0.03, 0.05), "C4E3E9", 1.1, 0.035, seed, 0.7)
    edge = step(np.abs(ground.x), 3.6, 5.6)  # thin snow, more of it toward the sides
    frost = ground.noise(1.9) * 0.7 + ground.noise(0.5) * 0.3 + 0.16 * edge
    ground.paint("BDD8D2", step(frost, 0.64, 0.66) * (1 - step(wet, -0.03, -0.01)) * 0.9)
    ground.paint("D6E6E6", step(frost, 0.75, 0.77) * (1 - step(wet, -0.03, -0.01)))
    ground.stones(step(-court, 0.0, 0.05), "C3CBD8", "7F93A6", seed=seed)
    ground.paint(
        "DCE7EE", step(ground.noise(1.2) * 0.7 + ground.noise(0.4) * 0.3, 0.68, 0.71) * step(-court, 0.0, 0.05) * 0.8
    )
    d = ground.boards([(x, min(z, far - 2.6)) for x, z in path[:-1]], 1.9, "B39C90", "5F6C8C", seed=seed)
    ground.paint(
        "DCE7EC",
        step(ground.noise(1.0) * 0.7 + ground.noise(0.4) * 0.3 + 0.30 * step(d, -0.45, 0.0), 0.74, 0.77)
        * step(-d, -0.06, 0.0)
        * 0.9,
    )
    busy = (d < 0.2) | (court < 0.2) | (wet > -0.03)
    ground.strokes("6C9C93", 380, avoid=busy, seed=1)
    ground.strokes("D3EAE2", 260, 0.12, 0.03, avoid=busy, seed=2)
    rng = random.Random(seed)
    ground.dots("F4FBFC", [(rng.uniform(-5.4, 5.4), rng.uniform(-far, far)) for _ in range(170)], 0.035)
    ground.shade(step(np.maximum(np.abs(ground.x) - 4.7, np.abs(ground.z) - far + 0.8), 0.0, 1.1), "6A6FB0", 0.46)
    return ground


build("marsh", pieces, PLANS, dress, paint, lambda a, rng: bends(a, rng, 0.6), LIGHT, seed=60)
