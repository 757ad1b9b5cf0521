"""Oluma, the healer: a sunflower for a hat, and a little sun that floats above her staff."""
from kit import *

bones = biped()
robe = chain(bones, "robe", [(0, 0, 0.46), (0, 0.01, 0.26), (0, 0.02, 0.05)], "hips", stiff=330, damp=16, weight=0)
braid = chain(
    bones,
    "braid",
    [(0, 0.40, 0.98), (0, 0.47, 0.78), (0, 0.49, 0.56), (0, 0.47, 0.32)],
    "head",
    stiff=80,
    damp=6,
    weight=3,
    back=0.12,
)
bones["weapon"] = Bone((-0.25, -0.96, 0.36), "hand_r")  # the sun: light and shots start here
fig = Figure("hero_mage", bones)

# head
skull = (
    ball(0.84, 0.78, 0.74, n=8)
    .warp(lambda p: Vector((p.x * (1 - 0.22 * max(0, -p.z - 0.08) / 0.3), p.y, p.z)))
    .move(0, 0, 1.06)
)
fig.add(skull, "skin_deep", "head", tone=(0.44, 0.58))
face(fig, skull, x=0.162, z=1.01, w=0.162, h=0.225, iris="mint", brow="hair_night", brow_turn=-4)
t = skull.tree()
fig.add(decal(t, star(0.050, 0.55, 8), 0, 1.245, 0.007), "sun", "head", tone=(0.6, 0.8), line=0)
for side in (1, -1):
    for i in (-1, 0, 1):
        shape = decal(t, oval(0.024, 0.024, 8), side * (0.165 + 0.045 * i), 0.845 - 0.010 * i * i, 0.007)
        fig.add(shape, "sun", "head", tone=(0.6, 0.6), line=0)

# hair: soft waves out of a middle parting, a thick braid
H = Skull((0, 0.03, 1.09), 0.88, 0.84, 0.80)
HAIR = dict(colour="hair_night", bone="head")
fig.add(ball(0.88, 0.80, 0.78, n=7).move(0, 0.07, 1.10), tone=(0.25, 0.45), **HAIR)
for side in (1, -1):
    for path, w in (
        (
            [(2 * side, 66, 1.0), (22 * side, 46, 1.13), (44 * side, 26, 1.16), (62 * side, 6, 1.14)],
            [0.05, 0.12, 0.11, 0.03],
        ),
        (
            [
                (50 * side, 40, 1.0),
                (66 * side, 16, 1.13),
                (76 * side, -14, 1.17),
                (66 * side, -44, 1.20),
                (50 * side, -58, 1.20),
            ],
            [0.05, 0.12, 0.12, 0.09, 0.0],
        ),
        ([(96 * side, 20, 1.0), (98 * side, -14, 1.10), (100 * side, -48, 1.16)], [0.08, 0.13, 0.0]),
        ([(126 * side, 10, 1.0), (130 * side, -20, 1.08), (138 * side, -50, 1.12)], [0.08, 0.13, 0.0]),
        ([(156 * side, 0, 1.0), (160 * side, -24, 1.06), (172 * side, -46, 1.10)], [0.08, 0.13, 0.04]),
    ):
        fig.add(H.lock(path, w, flat=0.55, rings=8), tone=(0.35, 0.75), **HAIR)
for i in range(5):
    z, r = 0.92 - 0.135 * i, 0.125 - 0.010 * i
    shape = (
        ball(r * 2.1, r * 1.7, r * 1.7, n=4)
        .turn(y=24 if i % 2 else -24)
        .move(0.025 if i % 2 else -0.025, 0.46 + 0.02 * math.sin(i), z)
        .pin(i / 4)
    )
    fig.add(shape, "hair_night", braid, tone=(0.6, 0.6))
fig.add(lathe([(0.05, -0.03), (0.085, -0.02), (0.085, 0.02), (0.05, 0.03)], 10).move(0, 0.47, 0.31), "gold", braid[-1])
shape = tube([(0, 0.47, 0.30), (0, 0.48, 0.20), (0, 0.50, 0.10)], [0.04, 0.07, 0.0], seg=8)
fig.add(shape, "hair_night", braid[-1], tone=(0.5, 0.8))

# hat: a flower turned inside out. Her face is its heart; the player sees petals, sepals and a curled stem
P = lambda s: s.turn(x=-33).move(0, 0.19, 1.30)
petal = [(0, 0), (0.085, 0.02), (0.120, 0.14), (0.080, 0.29), (0, 0.40), (-0.080, 0.29), (-0.120, 0.14), (-0.085, 0.02)]
cup = lambda p: Vector((p.x, p.y, p.z - 0.12 + 1.5 * (p.xy.length - 0.56) ** 2 + 1.1 * max(0, -p.y - 0.30) ** 1.5))
broad = [
    (0, 0),
    (0.11, 0.01),
    (0.235, 0.14),
    (0.25, 0.28),
    (0.17, 0.40),
    (0.06, 0.42),
    (0, 0.34),
    (-0.06, 0.42),
    (-0.17, 0.40),
    (-0.25, 0.28),
    (-0.235, 0.14),
    (-0.11, 0.01),
]


def flower(outline, n, rings):
    for k, z, shift, tone in rings:
        for i in range(n):
            leaf = (
                slab(outline, [(1, 0.010), (0.62, 0.030), (0, 0.016)], [(1, 0.010), (0, 0.012)])
                .size(k, 1, k)
                .turn(x=-90)
                .move(0, 0.33, z)
                .turn(z=360 / n * (i + shift))
            )
            leaf.t = [(p.xy.length - 0.33) / 0.38 for p in leaf.p]
            fig.add(P(leaf.warp(cup)), "sun", "head", tone=tone)


with fig.only("", "moon"):
    flower(petal, 11, ((1.0, -0.03, 0, (0.05, 0.55)), (0.84, 0.02, 0.5, (0.20, 0.90))))
with fig.only("cherry"):
    flower(broad, 5, ((1.0, -0.03, 0.5, (0.05, 0.50)), (0.86, 0.02, 0, (0.25, 0.90))))
shape = P(lathe([(0.38, -0.14), (0.41, -0.06), (0.385, 0.04), (0.29, 0.13), (0.16, 0.20), (0.07, 0.30)], 18))
fig.add(shape, "mint", "head", tone=(0.15, 0.40))
for i in range(6):  # sepals run from the stem over the cap
    r = lambda v: (0.05 + 0.45 * v, 0.275 - 0.05 * v - 0.42 * v**2.6)

    def sepal(u, v, a=math.radians(60 * i + 30)):
        w, (d, z) = 0.50 * math.sin(math.pi * min(1, v * 0.80 + 0.20)) ** 0.8, r(v)
        return d * math.sin(a + u * w), d * math.cos(a + u * w), z + 0.015 - 0.02 * u * u

    out, _ = cloth(sepal, 4, 6, 0.03)
    fig.add(P(out), "leaf_cool", "head", tone=(0.45, 0.72))
shape = P(
    tube(
        [
            (0, 0, 0.16),
            (0, 0.01, 0.33),
            (0.05, 0.02, 0.46),
            (0.17, 0.03, 0.53),
            (0.28, 0.04, 0.46),
            (0.27, 0.04, 0.36),
            (0.20, 0.04, 0.36),
        ],
        [0.12, 0.080, 0.064, 0.057, 0.050, 0.042, 0.032],
        seg=8,
        rings=17,
    )
)
fig.add(shape, "leaf_cool", "head", tone=(0.45, 0.85))

# robe
shape = lathe([(0, 0.34), (0.15, 0.35), (0.145, 0.50), (0.17, 0.62), (0.12, 0.72), (0, 0.74)], 14).size(1, 0.82, 1)
fig.add(shape, "cream", "chest", tone=(0.35, 0.6))
bell = lathe(
    [(0.02, 0.12), (0.27, 0.07), (0.335, 0.04), (0.35, 0.06), (0.30, 0.17), (0.21, 0.33), (0.14, 0.47), (0.11, 0.51)],
    20,
)
bell.t = [min(1, max(0, (0.50 - p.z) / 0.46)) for p in bell.p]
fig.add(bell, "sun", robe, tone=(0.45, 0.30))
for i in range(7):  # seven long petals of cloth

    def panel(u, v, i=i):
        a, r = math.radians(360 / 7 * i + 29 * u), 0.150 + 0.10 * v + 0.155 * v * v + 0.020 * math.cos(u * 2.4)
        return r * math.sin(a), r * math.cos(a) * 0.97, 0.50 - (0.44 - 0.13 * u * u) * v

    out, lining = cloth(panel, 6, 6, 0.022)
    fig.add(out, "cream", robe, tone=(0.40, 0.70))
    fig.add(hem(panel, 0.016, 5, n=11), "gold", robe[-1], line=0.7)
    drop = cloth(
        lambda u, v: panel(u * 0.26 * math.sin(math.pi * (0.12 + 0.80 * v) ** 1.6), 0.46 + 0.40 * v), 4, 5, 0.045
    )[0]
    drop.t = [0.46 + 0.40 * t for t in drop.t]
    fig.add(drop, "sun", robe, tone=(0.3, 0.7), line=0)
fig.add(lathe([(0.150, 0.455), (0.195, 0.46), (0.190, 0.515), (0.150, 0.525)], 18).size(1, 0.95, 1), "gold", "hips")
for i in range(7):  # sepals lie on the shoulders
    a = 360 / 7 * (i + 0.5)
    shape = (
        slab(
            [(0, 0.12), (0.11, 0.02), (0.10, -0.12), (0, -0.25), (-0.10, -0.12), (-0.11, 0.02)],
            [(1, 0.008), (0.5, 0.03), (0, 0.035)],
        )
        .turn(x=-42)
        .move(0, -0.20, 0.68)
        .turn(z=a)
        .size(1.12, 0.92, 1)
    )
    fig.add(shape, "leaf_cool", "chest", tone=(0.3, 0.7))
x = 0.20
sleeve = tube([(x, 0, 0.70), (x + 0.03, 0, 0.56), (x + 0.05, 0, 0.40)], [0.062, 0.085, 0.135], caps=False)
fig.add(sleeve, "cream", ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.40, 0.66))
shape = lathe([(0.11, 0.385), (0.142, 0.39), (0.138, 0.425), (0.115, 0.43)], 12, rings=5).move(x + 0.05, 0, 0)
fig.add(shape, "gold", "fore_l", pair=True, line=0.7)
fig.add(fist(0.155).move(x + 0.05, -0.01, 0.355), "skin_deep", "hand_l", pair=True)
fig.add(tube([(0.10, 0, 0.34), (0.11, 0, 0.14)], [0.075, 0.07]), "cream", ["leg_l", "shin_l"], pair=True, soft=0.5)
fig.add(block(0.18, 0.28, 0.13, 0.06).move(0.115, -0.05, 0.065), "leather", "shin_l", pair=True)

# staff: a stem that ends in an open ring, and the sun in it
S = lambda s: s.turn(x=90).move(-0.25, -0.02, 0.36)
shape = S(
    tube([(0, 0, -0.46), (0.012, 0, 0), (-0.012, 0, 0.35), (0, 0, 0.70)], [0.030, 0.034, 0.034, 0.040], seg=8, rings=9)
)
fig.add(shape, "wood", "hand_r", tone=(0.3, 0.7))
arc = [(math.sin(math.radians(a)) * 0.20, 0, 0.905 - math.cos(math.radians(a)) * 0.20) for a in range(-140, 141, 35)]
fig.add(S(tube(arc, [0.0, 0.036, 0.045, 0.036, 0.0], seg=8, rings=17)), "gold", "hand_r", tone=(0.4, 0.6))
for side in (1, -1):  # two leaves under the ring
    shape = S(
        slab([(0, 0), (0.05, 0.05), (0.045, 0.13), (0, 0.21), (-0.045, 0.13), (-0.05, 0.05)], [(1, 0.006), (0, 0.022)])
        .turn(y=side * 62)
        .move(0, 0, 0.66)
    )
    fig.add(shape, "leaf_cool", "hand_r", tone=(0.4, 0.8))
with fig.only("", "cherry"):
    fig.add(S(slab(star(0.155, 0.62, 8), [(1, 0.012), (0, 0.03)]).move(0, 0, 0.95)), "gold", "weapon", sharp=20)
    fig.add(S(ball(0.175, n=5).move(0, 0, 0.95)), "glow_gold", "weapon")
with fig.only("moon"):  # a moon with a ring
    fig.add(S(ball(0.20, n=5).move(0, 0, 0.95)), "glow_cyan", "weapon")
    shape = S(
        lathe([(0.125, 0), (0.15, 0.012), (0.185, 0), (0.15, -0.012), (0.125, 0)], 18, soft=False)
        .turn(x=38, y=20)
        .move(0, 0, 0.95)
    )
    fig.add(shape, "steel", "hand_r", tone=(0.6, 0.8))

fig.stand(
    {
        "head": (-4, 0, 0),
        "head.size": 0.86,
        "hand.size": 1.15,
        "arm_r": (30, 46, 0),
        "arm_r.at": (-0.06, 0, 0),
        "fore_r": (30, 0, 0),
        "hand_r": (-4, -33, -56),
        "arm_l": (0, 48, 0),
        "fore_l": (30, 0, 0),
    }
)

# ---- clips
biped_moves(fig)
lobby_moves(fig, free="l", holding="r", tilt=8)
back = {
    "hips": (-4, 0, -7),
    "chest": (-12, 0, -10),
    "head": (4, 0, 12),
    "arm_r": (120, 34, -20),
    "fore_r": (56, 0, 0),
    "hand_r": (20, 0, -10),
    "arm_l": (50, 10, 20),
    "leg_l": (16, 6, 0),
    "leg_r": (-14, 8, 0),
    "weapon.size": 0.8,
}
throw = {
    "hips": (10, 0, 2),
    "chest": (16, 0, 4),
    "head": (-18, 0, -4),
    "arm_r": (84, 0, 16),
    "fore_r": (4, 0, 0),
    "hand_r": (-58, 0, 0),
    "arm_l": (-30, 44, 0),
    "leg_l": (-16, 6, 0),
    "leg_r": (24, 8, 0),
    "weapon.size": 1.7,
    "root.size": (1.04, 1.04, 0.96),
}
fig.clip(
    "Attack1",
    0.58,
    [
        (0, {}),
        (0.13, back, "out"),
        (0.19, back),
        (0.23, throw, "out"),
        (0.36, {**throw, "weapon.size": 1}),
        (0.58, {}, "io"),
    ],
    hit=0.21,
    cancel=0.36,
)
left = {
    "hips": (2, 0, 18),
    "chest": (4, 0, 24),
    "head": (0, 0, -38),
    "arm_r": (70, 0, 66),
    "fore_r": (30, 0, 0),
    "hand_r": (-20, 0, 0),
    "arm_l": (10, 50, 0),
    "leg_l": (-14, 8, 0),
    "leg_r": (18, 8, 0),
    "weapon.size": 0.8,
}
right = {
    "hips": (4, 0, -12),
    "chest": (8, 0, -18),
    "head": (-8, 0, 26),
    "arm_r": (80, 10, -58),
    "fore_r": (4, 0, 0),
    "hand_r": (-62, 0, 0),
    "arm_l": (40, 30, 0),
    "leg_l": (20, 8, 0),
    "leg_r": (-14, 8, 0),
    "weapon.size": 1.7,
    "root.size": (1.04, 1.04, 0.96),
}
fig.clip(
    "Attack2",
    0.62,
    [
        (0, {}),
        (0.14, left, "out"),
        (0.20, left),
        (0.26, right, "out"),
        (0.40, {**right, "weapon.size": 1}),
        (0.62, {}, "io"),
    ],
    hit=0.23,
    cancel=0.40,
)
bow = {
    "hips.at": (0, 0, -0.10),
    "hips": (16, 0, -20),
    "chest": (14, 0, -20),
    "leg": (50, 8, 0),
    "shin": (-70, 0, 0),
    "root.size": (1.1, 1.1, 0.87),
}
high = {
    "hips.at": (0, 0, 0.40),
    "hips": (-8, 0, 340),
    "chest": (-14, 0, 0),
    "head": (0, 0, 10),
    "arm_r": (166, 6, 0),
    "fore_r": (14, 0, 0),
    "hand_r": (-60, 0, 0),
    "arm_l": (150, 30, 0),
    "leg": (26, 6, 0),
    "shin": (-60, 0, 0),
    "weapon.size": 1.4,
    "root.size": (0.94, 0.94, 1.10),
}
plant = {
    "hips.at": (0, 0.06, -0.10),
    "hips": (16, 0, 360),
    "chest": (20, 0, 0),
    "head": (-30, 0, 0),
    "arm_r": (76, 8, 10),
    "fore_r": (20, 0, 0),
    "hand_r": (-10, 0, 0),
    "arm_l": (70, 10, 20),
    "leg": (44, 10, 0),
    "shin": (-60, 0, 0),
    "weapon.size": 2.0,
    "root.size": (1.10, 1.10, 0.88),
}
fig.clip(
    "Attack3",
    1.0,
    [
        (0, {}),
        (0.15, bow, "out"),
        (0.38, high, "out"),
        (0.46, high),
        (0.54, plant, "in"),
        (0.74, {**plant, "weapon.size": 1}),
        (1.0, {"hips": (0, 0, 360)}, "io"),
    ],
    hit=0.52,
    cancel=0.76,
    shake=0.52,
)
pray = {
    "hips.at": (0, 0, -0.07),
    "hips": (8, 0, 0),
    "chest": (14, 0, 0),
    "head": (18, 0, 0),
    "arm_r": (46, 16, 10),
    "fore_r": (44, 0, 0),
    "hand_r": (-26, 0, -30),
    "arm_l": (60, -6, 34),
    "fore_l": (60, 0, 0),
    "leg": (30, 6, 0),
    "shin": (-44, 0, 0),
    "weapon.size": 0.7,
    **SHUT,
}
bless = {
    "hips.at": (0, 0, 0.26),
    "hips": (-4, 0, 0),
    "chest": (-12, 0, 0),
    "head": (-14, 0, 0),
    "arm_r": (150, 24, 0),
    "fore_r": (0, 0, 0),
    "hand_r": (-75, -24, 24),
    "arm_l": (120, 50, 0),
    "fore_l": (10, 0, 0),
    "leg": (6, 4, 0),
    "shin": (-20, 0, 0),
    "weapon.size": 2.0,
    "root.size": (0.96, 0.96, 1.06),
    **SHUT,
}
keys = [(0, {}), (0.24, pray, "out"), (0.32, pray), (0.46, bless, "over"), (0.74, bless), (1.0, {}, "io")]
fig.clip("Cast", 1.0, keys, hit=0.42, cancel=0.74, wind=(0, 0, 8))


def sun(name, t, length):  # it floats, and turns by one ray a second or so
    u = t / length
    n = max(1, round(length / 1.6))
    more = {
        "weapon.at": (0, 0.025 * math.sin(2 * math.pi * u * n), 0),
        "weapon": (0, 0, 45 * u * max(1, round(length))),
    }
    if name == "Walk":
        s, c = math.sin(2 * math.pi * u), math.cos(2 * math.pi * u)  # small steps under the robe, the staff held high
        more |= {
            "leg_l": (30 * s, 2, 0),
            "leg_r": (-30 * s, 2, 0),
            "shin_l": (-10 - 10 * c, 0, 0),
            "shin_r": (-10 + 10 * c, 0, 0),
            "arm_r": (28 + 6 * s, 46, 0),
            "fore_r": (30, 0, 0),
            "hand_r": (2, -37, -66),
        }
    elif name in ("Dash", "Stun", "Die", "Revival"):  # her feet stay inside, the staff beside her
        more |= {"leg": (0, 0, 0), "shin": (0, 0, 0)} | (
            {"arm_r": (30, 46, 0), "fore_r": (30, 0, 0)} if name == "Stun" else {}
        )
    return more


always(fig, sun)
fig.save(
    scale=1.24,
    skins={
        "cherry": {"sun": "petal", "mint": "petal", "wood": "leather_dark"},
        "moon": {
            "sun": "lily",
            "leaf_cool": "royal",
            "cream": "royal_deep",
            "gold": "steel",
            "hair_night": "hair_snow",
            "mint": "iris_blue",
            "wood": "iron_dark",
            "leather": "iron_dark",
        },
    },
)
