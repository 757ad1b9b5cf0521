"""World 1, the forest: modular pieces in one file, and layouts that dress play areas of three sizes."""
from kit import *
from kit.arena import *

R = random.Random(4)
pieces = []


def piece(name):
    pieces.append(Model(name))
    return pieces[-1]


def leaves(model, x, y, z, r, seed, colour, tone=(0.14, 0.82), n=6, squash=0.8, marks=5):
    """A cloud of leaves."""
    q = random.Random(seed)
    lobes = [(0, 0, 0, 0.72)] + [
        (0.54 * math.cos(a + q.uniform(-0.2, 0.2)), 0.54 * math.sin(a), q.uniform(-0.22, 0.08), q.uniform(0.38, 0.50))
        for a in (i * 0.898 for i in range(7))
    ]
    lobes += [(0.30 * math.cos(a), 0.30 * math.sin(a), 0.38, q.uniform(0.36, 0.46)) for a in (0.5, 2.6, 4.7)]
    crown = puff(lobes, n).size(r, r, r * squash).move(x, y, z)
    model.add(crown, colour, tone=tone, line=1.2)
    t = crown.tree()
    for i in range(marks):  # painted leaf marks all round
        a, w = i * 2.4, r * q.uniform(0.16, 0.24)
        shape = decal(
            t,
            bent(w, w * 0.34, -w * 0.30, 6),
            q.uniform(-0.35, 0.35) * r,
            q.uniform(-0.30, 0.30) * r,
            0.012,
            at=z,
            tilt=q.uniform(30, 62),
            turn=q.uniform(-25, 25),
            frm=(math.sin(a), math.cos(a)),
            rings=(1, 0),
        )
        model.add(shape, colour, tone=(min(1, tone[1] + 0.12),) * 2, line=0)


def stone(model, w, d, h, seed, x=0, y=0, z=0, n=5, moss=True):
    q = random.Random(seed)
    s = rock(w, d, h * 1.6, seed, cuts=11, n=n).move(0, 0, h * 0.20)
    model.add(s.copy().move(x, y, z), "rock", tone=(0.10, 0.80), sharp=22)
    if moss:
        patch = [
            (math.sin(a) * w * k, math.cos(a) * d * k)
            for a, k in ((i * 0.4488, q.uniform(0.22, 0.36)) for i in range(14))
        ]
        shape = decal(
            s.tree(),
            patch,
            0,
            0,
            0.026,
            at=h,
            tilt=84,
            rings=(1, 0.85, 0.7, 0.5, 0.3, 0) if n > 4 else (1, 0.6, 0.3, 0),
        ).move(x, y, z)
        model.add(shape, "moss", tone=(0.55, 0.55), line=0)


for name, leaf, seed, h in (
    ("tree_a", "leaf", 1, 1.55),
    ("tree_b", "leaf_deep", 5, 1.75),
    ("tree_gold", "leaf_gold", 9, 1.45),
):
    model = piece(name)
    points = [(0, 0, -0.1), (0.02, 0.02, 0.25), (-0.05, 0, h * 0.55), (0.02, 0, h * 0.9)]
    shape = tube(points, [0.34, 0.18, 0.15, 0.13], seg=8)
    model.add(shape, "bark", tone=(0.3, 0.6))
    leaves(model, 0, 0, h, 1.0, seed, leaf, (0.10, 0.62), 7, marks=9)
    leaves(model, 0.08, 0.05, h + 0.55, 0.66, seed + 1, leaf, (0.42, 0.90), marks=6)

model = piece("pine")
model.add(tube([(0, 0, -0.1), (0, 0, 0.7)], [0.20, 0.13], seg=8), "bark_dark")
for i, (z, r, h) in enumerate(((0.35, 0.92, 0.95), (0.92, 0.72, 0.85), (1.45, 0.50, 0.90))):
    points = [(0, z + 0.14), (r * 0.6, z + 0.06), (r, z), (r * 0.90, z + 0.12), (r * 0.42, z + h * 0.55), (0, z + h)]
    skirt = lathe(points, 16, rings=8)
    shape = skirt.warp(
        lambda p: p - Vector((0, 0, 0.16 * abs(math.sin(math.atan2(p.y, p.x) * 4 + i)) * math.hypot(p.x, p.y) / r))
    )
    model.add(shape, "leaf_cool", tone=(0.12, 0.88), line=1.2)

for name, parts in (
    ("rock_a", ((1.1, 0.9, 0.62, 3, 0, 0), (0.55, 0.5, 0.34, 9, 0.62, -0.28))),
    ("rock_b", ((0.7, 0.62, 0.42, 8, 0, 0),)),
    ("rock_c", ((1.35, 1.05, 1.05, 12, 0, 0), (0.85, 0.8, 0.52, 15, -0.80, -0.25), (0.6, 0.6, 0.36, 16, 0.66, -0.45))),
):
    model = piece(name)
    for w, d, h, seed, x, y in parts:
        stone(model, w, d, h, seed, x, y, moss=len(parts) > 1)

model = piece("bush")
leaves(model, 0, 0, 0.24, 0.56, 21, "leaf")

model = piece("bush_flower")
leaves(model, 0, 0, 0.24, 0.54, 23, "leaf_deep")
for i in range(8):
    a, e = i * 2.4, 0.45 + 0.1 * i
    shape = ball(0.15, 0.15, 0.10, n=2).move(
        0.46 * math.cos(a) * math.cos(e), 0.46 * math.sin(a) * math.cos(e), 0.28 + 0.42 * math.sin(e)
    )
    model.add(shape, "petal", tone=(0.4, 0.8), line=0.6)

model = piece("hedge")  # 1 unit of the edge of the play area
shape = puff(
    [
        (0, 0, 0.14, 0.34),
        (0.34, 0.03, 0.12, 0.30),
        (-0.34, -0.02, 0.14, 0.31),
        (0.15, 0.08, 0.24, 0.26),
        (-0.19, -0.06, 0.22, 0.27),
    ],
    5,
).size(1.02, 0.95, 1.0)
model.add(shape, "leaf_deep", tone=(0.10, 0.92))

model = piece("fence")  # 2 units long
for x in (-0.95, 0, 0.95):
    shape = block(0.17, 0.17, 0.78, 0.04, 1).turn(z=R.uniform(-12, 12), y=R.uniform(-4, 4)).move(x, 0, 0.34)
    model.add(shape, "wood", tone=(0.25, 0.8), sharp=50)
for z in (0.30, 0.56):
    shape = block(2.05, 0.07, 0.13, 0.03, 1).turn(y=R.uniform(-2, 2)).move(0, -0.06, z)
    model.add(shape, "wood", tone=(0.4, 0.7), sharp=50)

model = piece("stump")


def root(p):
    if p.z > 0.1:
        return p
    return Vector((p.x, p.y, p.z)) + Vector((p.x, p.y, 0)) * 0.22 * math.cos(5 * math.atan2(p.y, p.x))


shape = lathe([(0, 0), (0.42, 0), (0.31, 0.12), (0.27, 0.34), (0.25, 0.38), (0, 0.38)], 14, rings=9).warp(root)
model.add(shape, "bark", tone=(0.2, 0.7), sharp=50)
model.add(lathe([(0, 0.395), (0.23, 0.395)], 12, soft=False), "wood", tone=(0.8, 0.6), line=0)
model.add(lathe([(0.10, 0.400), (0.135, 0.400)], 12, soft=False), "bark", line=0)

model = piece("mushroom")
for x, y, s in ((0, 0, 1), (0.24, -0.08, 0.66)):
    model.add(tube([(x, y, 0), (x, y, 0.20 * s)], [0.07 * s, 0.055 * s], seg=6), "cream")
    shape = lathe([(0, 0.16), (0.18, 0.16), (0.21, 0.20), (0.13, 0.31), (0, 0.35)], 12, rings=8).size(s).move(x, y, 0)
    model.add(shape, "crimson", tone=(0.4, 0.75))
    for a in (0.4, 2.5, 4.6):
        shape = ball(0.08 * s, 0.08 * s, 0.04 * s, n=2).move(
            x + 0.11 * s * math.cos(a), y + 0.11 * s * math.sin(a), 0.285 * s
        )
        model.add(shape, "white", line=0)

model = piece("grass")
for i in range(5):
    a = i * 1.3
    shape = tube(
        [
            (0.05 * math.cos(a), 0.05 * math.sin(a), 0),
            (0.09 * math.cos(a), 0.09 * math.sin(a), 0.13),
            (0.20 * math.cos(a), 0.20 * math.sin(a), 0.23),
        ],
        [0.04, 0.034, 0],
        seg=3,
        rings=3,
        caps=False,
    )
    model.add(shape, "leaf", tone=(0.50, 1.0), line=0)

model = piece("pond")
model.add(sheet(1.0, 0.02), "path", tone=(0.2, 0.2), line=0)
model.add(sheet(0.93, 0.03), "water", tone=(0.97, 0.97), line=0)
model.add(sheet(0.86, 0.04), "water", tone=(0.62, 0.42), line=0)
model.add(sheet(0.55, 0.05).move(0.1, -0.06, 0), "water", tone=(0.30, 0.30), line=0)
for x, y, w in ((-0.5, 0.35, 0.5), (0.2, -0.5, 0.36), (-0.1, 0.62, 0.24)):
    model.add(flat(bent(w, 0.05, -0.04), x, y, 0.06), "white", tone=(0.6, 0.6), line=0)
for i in range(13):
    a = i * 2 * math.pi / 13 + R.uniform(-0.12, 0.12)
    s = R.uniform(0.36, 0.62)
    stone(model, s * 1.2, s, s * 0.5, 40 + i, *bank(a, 1.02), -0.02, n=4, moss=i % 3 != 0)
for x, y, s in ((0.5, 0.35, 1), (0.92, 0.0, 0.7), (-0.7, -0.3, 0.85)):
    model.add(lily(x, y, s), "leaf", tone=(0.5, 0.85), line=0)
shape = puff(
    [(0, 0, 0, 0.05)] + [(0.07 * math.cos(i * 1.26), 0.07 * math.sin(i * 1.26), 0.02, 0.055) for i in range(5)], 5
).move(0.52, 0.36, 0.12)
model.add(shape, "petal", tone=(0.5, 0.9), line=0.7)

# gate: two towers of stone, an arch of roots, a door that the game hides when the way is free
model = piece("gate")
for side in (1, -1):
    for w, z in ((1.10, 0.28), (0.96, 0.82), (0.86, 1.34)):
        shape = block(w, w, 0.56, 0.09, 1).turn(z=R.uniform(-6, 6)).move(side * 1.75, 0, z)
        model.add(shape, "rock", tone=(0.22, 0.78), sharp=40)
    model.add(block(1.15, 1.15, 0.22, 0.07, 1).move(side * 1.75, 0, 1.70), "rock", tone=(0.6, 0.9), sharp=40)
    shape = slab([(0, -0.34), (0.22, 0), (0, 0.46), (-0.22, 0)], [(1, 0.03), (0, 0.22)]).move(side * 1.75, 0, 2.14)
    model.add(shape, "glow_cyan", sharp=20)
    out, back = cloth(
        lambda u, v: (
            side * 1.75 + u * 0.26,
            -0.53 - 0.03 * math.cos(u * 5),
            1.45 - 0.85 * v - 0.16 * (1 - abs(u)) * v,
        ),
        6,
        3,
        0.03,
    )
    model.add(out, "crimson", tone=(0.62, 0.40))
    model.add(back, "crimson", tone=(0.62, 0.40))
    model.add(slab(star(0.13, 0.45, 4), [(1, 0.01), (0, 0.03)]).move(side * 1.75, -0.59, 1.02), "sun", sharp=20, line=0)
    points = [(side * 1.25, 0.1, 1.5), (side * 0.95, 0, 2.2), (side * 0.35, 0.04, 2.60), (-side * 0.2, 0, 2.58)]
    shape = tube(points, [0.21, 0.18, 0.14, 0.05], seg=8, rings=10)
    model.add(shape, "bark", tone=(0.35, 0.7))
    leaves(model, side * 1.0, 0.05, 2.28, 0.42, 50 + side, "leaf")
model.add(slab(star(0.34, 0.5, 4), [(1, 0.05), (0.6, 0.12), (0, 0.12)]).move(0, -0.14, 2.60), "gold", sharp=30)

model = piece("gate_door")
for i in range(4):
    shape = block(0.56, 0.14, 1.7 + (0.2 if i in (1, 2) else 0), 0.05, 1).move((i - 1.5) * 0.58, 0, 0.85)
    model.add(shape, "wood", tone=(0.15, 0.75), sharp=50)
for z in (0.4, 1.2):
    model.add(block(2.3, 0.20, 0.14, 0.04, 1).move(0, 0, z), "iron", tone=(0.4, 0.7), sharp=50)

model = piece("lantern")
model.add(tube([(0, 0, 0), (0, 0, 1.1)], [0.08, 0.06], seg=7), "bark")
model.add(tube([(0, 0, 1.05), (0, -0.2, 1.2), (0, -0.36, 1.12)], [0.045, 0.04], seg=6), "bark")
model.add(ball(0.24, 0.24, 0.28, n=4).move(0, -0.36, 0.92), "glow_gold")
model.add(lathe([(0, 1.18), (0.16, 1.06), (0.13, 1.04), (0, 1.06)], 8).move(0, -0.36, 0), "iron")

model = piece("log")  # lies along x, mossy, with mushrooms
shape = tube([(-1.05, 0, 0.25), (0, 0.05, 0.28), (1.05, -0.02, 0.25)], [0.28, 0.26, 0.25], seg=12, rings=7, caps=False)
model.add(shape, "bark", tone=(0.30, 0.50))
for side in (1, -1):
    shape = lathe([(0, 0.0), (0.18, 0.0), (0.255, -0.03)], 12, soft=False).turn(y=90 * side).move(side * 1.06, 0, 0.25)
    model.add(shape, "wood", tone=(0.85, 0.6), line=0)
shape = tube([(0.30, -0.12, 0.36), (0.42, -0.36, 0.52), (0.40, -0.46, 0.72)], [0.10, 0.08, 0.05], seg=7, rings=5)
model.add(shape, "bark", tone=(0.4, 0.65))
points = [(0, 0, 0, 0.20), (0.26, 0.02, -0.03, 0.16), (-0.26, 0.0, -0.03, 0.17)]
shape = puff(points, 4).size(1.3, 1.0, 0.55).move(-0.42, 0.03, 0.50)
model.add(shape, "moss", tone=(0.45, 0.8), line=0.8)
for x, y, s in ((0.78, -0.24, 0.8), (0.94, -0.34, 0.55)):
    model.add(tube([(x, y, 0), (x, y, 0.20 * s)], [0.07 * s, 0.055 * s], seg=6, rings=3), "cream")
    shape = lathe([(0, 0.16), (0.18, 0.16), (0.21, 0.20), (0.13, 0.31), (0, 0.35)], 12, rings=7).size(s).move(x, y, 0)
    model.add(shape, "crimson", tone=(0.4, 0.75))

LIGHT = {
    "light": {"sun": "FFFFFF", "shade": "A89EDB"},
    "haze": {"colour": "E6F5CC", "top": 0.0, "near": 17, "far": 31},
    "sky": ["7FCDEE", "F0F3C8"],
}

# obstacles: piece x z yaw size layer; without a yaw it is only for the eye
PLANS = {
    "middle_a": """
        pond      -3.2   3.4   12  0.88  Water
        rock_c     3.3  -0.6  200
        mushroom   4.5  -1.3
        rock_a    -3.6  -5.6  170
        stump     -2.5  -6.0    0
        mushroom  -4.4  -6.5
        fence      3.9   6.4  188
        fence     -4.2  -9.6  174
    """,
    "middle_b": """
        fence     -2.9  -5.6  184
        fence      2.9  -2.6  176
        fence     -2.9   0.4  186
        fence      2.9   3.4  174
        rock_c    -3.3   6.4  190
        stump      3.6  -7.2    0
        stump      4.4  -7.8    0
        mushroom  -4.6  -2.4
        mushroom   4.7   0.8
    """,
    "middle_c": """
        pond       0.1   1.0    4  0.95  Water
        log       -3.3  -5.0   24
        rock_c     3.4  -5.8  160
        rock_a    -3.7   7.2  180
        log        3.3   6.8  -16
        mushroom  -4.7  -1.6
    """,
    "small_a": """
        rock_a    -3.7   0.2  180
        rock_a     3.7   0.4   20
        mushroom   4.7  -3.0
        mushroom  -4.7   3.4
    """,
    "small_b": """
        pond       2.9   1.0   10  0.82  Water
        log       -3.2   2.0  160
        rock_c    -3.2  -2.8  190
        mushroom   4.6  -3.6
    """,
    "small_c": """
        fence     -2.7  -1.6  196
        fence      2.7   2.0  196
        stump      3.7  -3.2    0
        stump     -3.9   2.6    0
        mushroom  -4.6  -4.2
    """,
    "big_a": """
        rock_c    -3.3  -8.6  196
        log        3.1  -6.2   14
        pond      -3.0  -1.0  200  0.90  Water
        rock_a     3.6   1.6  190
        fence      3.3   7.4  184
        log       -3.3   8.0  -30
        stump     -3.9   3.8    0
        mushroom   4.7  -2.2
        mushroom  -4.7  -5.6
    """,
    "big_b": """
        fence     -3.0  -8.6  186
        fence      3.0  -5.6  174
        fence     -3.0  -2.6  184
        fence      3.0   0.4  176
        rock_c    -3.3   4.0  190
        pond       2.9   5.6    8  0.82  Water
        stump     -3.4   8.8    0
        stump     -2.5   9.2    0
        mushroom   4.7  -9.4
    """,
    "big_c": """
        rock_c     0.2  -5.4  180
        log       -3.4  -9.0   18
        log        3.4  -9.2  -14
        pond      -2.8   0.6   10  0.90  Water
        rock_a     3.5  -0.8  200
        fence      3.0   5.2  186
        rock_c    -3.4   7.6  170
        mushroom   4.6   2.6
    """,
}


def dress(arena):
    """Edge, gate and what stands outside; tall things only at the sides and the far edge."""
    rng, far, n = arena.r, arena.far, round(arena.depth / 2.6)
    right = ("tree_a", "tree_b", "tree_gold", "pine", "tree_a", "tree_b", "tree_a", "pine", "tree_b")
    left = ("tree_b", "tree_a", "pine", "tree_a", "tree_b", "tree_gold", "tree_b", "tree_a", "pine")
    for side in (-1, 1):
        z = -far + 0.1
        while z < far + 0.1:
            arena.at(
                "hedge", side * (5.84 + rng.uniform(-0.06, 0.06)), z, 90 + rng.uniform(-10, 10), rng.uniform(0.95, 1.15)
            )
            z += 0.92
        for i in range(n):
            arena.at(
                (right if side > 0 else left)[i % 9],
                side * rng.uniform(6.15, 6.45),
                -far + 1.6 + i * (arena.depth - 1.9) / (n - 1) + rng.uniform(-0.5, 0.5) + side * 0.4,
                size=rng.uniform(0.90, 1.08),
            )
    for x in np.arange(-5.4, 5.5, 0.95):
        arena.at("hedge", x, -far - 0.6 + rng.uniform(-0.05, 0.05), rng.uniform(-8, 8), 0.95)
        if abs(x) > 2.6:
            arena.at("hedge", x, far + 0.6, rng.uniform(-8, 8), 1.1)
    for x, name in ((-5.0, "tree_b"), (-3.5, "pine"), (3.5, "tree_a"), (5.0, "tree_b")):
        arena.at(name, x, far + 1.5 + rng.uniform(0, 0.6), size=rng.uniform(0.95, 1.1))
    arena.beyond(("pine", "bush", "pine"))
    arena.at("gate", 0, far + 0.6, 180)
    arena.at("gate_door", 0, far + 0.7, 180)
    for side in (-1, 1):
        arena.at("lantern", side * 2.75, far - 0.5, 180 - side * 20)
    for name, x, u in (
        ("bush", -5.1, 0.89),
        ("bush_flower", 5.0, 0.80),
        ("bush_flower", 5.1, 0.95),
        ("bush", 5.1, 0.13),
        ("bush", 5.2, 0.33),
        ("bush_flower", -5.2, 0.41),
        ("rock_b", -5.1, 0.52),
        ("rock_b", 2.6, 0.91),
    ):
        z = -far + u * arena.depth
        if arena.free(x, z, 0.45):
            arena.at(name, x, z, size=rng.uniform(0.8, 1.1))
    for _ in range(round(arena.depth * 1.75)):
        x, z = rng.choice((-1, 1)) * rng.uniform(1.9, 5.3), rng.uniform(-far + 0.5, far - 1)
        if arena.free(x, z, 0.2):
            arena.at("grass", x, z, size=rng.uniform(0.7, 1.1))


def paint(arena, path, seed):
    far = arena.far
    ground = Floor(arena, "98C45F", seed=seed)
    ground.blotches("88B756", 3.4, 0.50, 0.05)
    ground.blotches("A8CF6C", 2.6, 0.30, 0.05)
    ground.checker("B4D87C", 1.0, 0.34)
    d = ground.path(path, 2.6, "E3C58E", "78A64C", "ECD3A0")
    plaza = np.hypot(ground.x * 0.85, ground.z - far - 0.1) + (ground.noise(0.7) - 0.5) * 0.9 - 3.1
    ground.stones(step(-plaza, 0.0, 0.05), "CBC5C2", "8F9A78")
    ground.stones(step(-d, 0.35, 0.40) * (ground.noise(1.1) > 0.70) * (plaza > 0.1), "D8C9AE", "C9A873", 0.55, 9)
    busy = (d < 0.2) | (plaza < 0.1)
    ground.strokes("76A64A", round(arena.depth * 16.5), avoid=busy, seed=1)
    ground.strokes("C4E48C", round(arena.depth * 10.4), 0.12, 0.03, avoid=busy, seed=2)
    rng = random.Random(8)
    for colour, mid in (("FFF7E0", "F2B632"), ("F7B6CB", "FFF2C0"), ("BFD4FF", "FFF7E0")):
        places = []
        for _ in range(round(arena.depth * 0.56)):
            cx, cz = rng.choice((-1, 1)) * rng.uniform(2.2, 5.2), rng.uniform(-far + 0.5, far - 1.5)
            places += [(cx + rng.gauss(0, 0.24), cz + rng.gauss(0, 0.24)) for _ in range(rng.randint(3, 5))]
        ground.dots(colour, places, 0.065, 5, mid)
    count = round(arena.depth * 3)
    pebbles = [(rng.uniform(-1.4, 1.4), rng.uniform(-far + 0.5, far - 3.5)) for _ in range(count)]
    ground.dots("C9AC7A", pebbles, 0.04)
    ground.shade(step(np.maximum(np.abs(ground.x) - 4.7, np.abs(ground.z) - far + 0.8), 0.0, 1.1), strength=0.50)
    return ground


def way(arena, rng):
    if arena.name == "forest_middle":
        return [(0, -20), (0, -9), (-0.9, -4), (0.8, 2), (0.1, 8), (0, 20)]
    return bends(arena, rng, 1.0)


build("forest", pieces, PLANS, dress, paint, way, LIGHT, seed=0)
