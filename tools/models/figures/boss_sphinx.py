"""The Sun Warden: second boss. A lion of dark stone that has watched the court for an age.
Its mane is a sun of gold that turns when it calls the light."""
from kit import *

bones = quadruped(length=1.75, height=0.86, width=0.50, neck=(0, -0.66, 1.26))
bones["crown"] = Bone((0, -0.62, 1.84), "head")
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["wing" + suffix] = Bone((side * 0.40, -0.10, 1.36), "chest")
tail = chain(bones, "tail", [(0, 1.05, 1.05), (0.30, 1.62, 1.50)], "hips", stiff=50, damp=5, weight=0)


fig = Figure("boss_sphinx", bones)
DARK, TRIM = "porphyry", "gold"


def hewn(w, d, h, soft, seed, n=3, deep=0.05):
    """A block whose corners the ages have chipped."""
    q = random.Random(seed)
    cuts = []
    for _ in range(7):
        v = Vector(
            (
                q.choice((-1, 1)) * q.uniform(0.5, 1),
                q.choice((-1, 1)) * q.uniform(0.2, 1),
                q.choice((-1, 1, 1)) * q.uniform(0.4, 1),
            )
        ).normalized()
        reach = abs(v.x) * w / 2 + abs(v.y) * d / 2 + abs(v.z) * h / 2
        cuts.append((v, reach - soft * 0.9 - q.uniform(0.4, 1.5) * deep))

    def fn(p):
        for v, k in cuts:
            over = p.dot(v) - k
            if over > 0:
                p = p - v * over
        return p

    return block(w, d, h, soft, n).warp(fn)


def inlay(shape, outline, colour, bone, frm=(0, -1), x=0, z=0, tilt=0, tone=(0.5, 0.6), lift=0.012, turn=0):
    """Paints an outline on the middle of a shape's side that looks toward frm."""
    m = sum(shape.p, Vector()) / len(shape.p)
    own = shape.copy().move(*-m)
    fig.add(
        decal(own.tree(), outline, x, z, lift, frm=frm, tilt=tilt, turn=turn).move(*m), colour, bone, tone=tone, line=0
    )


crack = [
    (-0.26, 0.02),
    (-0.12, 0.10),
    (-0.02, 0.02),
    (0.10, 0.13),
    (0.27, 0.08),
    (0.11, 0.07),
    (-0.01, -0.05),
    (-0.11, 0.04),
]
eye = [(-0.22, 0), (-0.09, 0.12), (0.09, 0.12), (0.22, 0), (0.09, -0.12), (-0.09, -0.12)]

# body of hewn blocks
chest = hewn(1.18, 0.98, 1.02, 0.24, 3).move(0, -0.30, 1.00)
fig.add(chest, DARK, "chest", tone=(0.14, 0.60), sharp=28)
fig.add(hewn(0.96, 0.95, 0.78, 0.24, 4).move(0, 0.42, 0.94), DARK, "hips", tone=(0.12, 0.52), sharp=28)
rump = hewn(1.08, 0.78, 0.86, 0.26, 5).move(0, 0.92, 0.88)
fig.add(rump, DARK, "hips", tone=(0.12, 0.60), sharp=28)
for y, w in ((0.14, 1.06), (0.62, 1.05)):
    fig.add(block(w, 0.12, 0.90, 0.05, 1).move(0, y, 0.95), TRIM, "hips", tone=(0.3, 0.7), sharp=40)
fig.add(block(1.00, 0.44, 0.50, 0.06, 1).move(0, 0.38, 1.12), "clay", "hips", tone=(0.25, 0.62), sharp=40)
shape = slab(star(0.19, 0.55, 8), [(1, 0.0), (0, 0.03)]).turn(x=-90).move(0, 0.38, 1.37)
fig.add(shape, TRIM, "hips", sharp=20, line=0.6, tone=(0.5, 0.7))
for side, suffix in ((1, "_l"), (-1, "_r")):
    # front legs: pillars with gold bands, paws with claws
    upper = hewn(0.54, 0.58, 0.72, 0.15, 8 + side, 2).move(side * 0.53, -0.58, 0.82)
    fig.add(upper, DARK, "arm" + suffix, tone=(0.24, 0.62), sharp=28)
    inlay(upper, eye, "teal", "arm" + suffix, (side, 0), z=0.02, tone=(0.5, 0.7))
    inlay(upper, oval(0.12, 0.12, 10), "glow_gold", "arm" + suffix, (side, 0), z=0.02, lift=0.024)
    inlay(upper, crack, "glow_gold", "arm" + suffix, x=side * 0.02, z=0.06, turn=60 * side)
    shape = block(0.46, 0.48, 0.50, 0.12, 1).move(side * 0.53, -0.58, 0.36)
    fig.add(shape, DARK, "fore" + suffix, tone=(0.18, 0.46), sharp=40)
    shape = block(0.56, 0.58, 0.14, 0.05, 1).move(side * 0.53, -0.58, 0.46)
    fig.add(shape, TRIM, "fore" + suffix, tone=(0.35, 0.7), sharp=40)
    paw = hewn(0.72, 0.82, 0.36, 0.15, 12 + side, 2, 0.02).move(side * 0.55, -0.72, 0.18)
    fig.add(paw, DARK, "fore" + suffix, tone=(0.26, 0.70), sharp=28)
    inlay(
        paw, [(0, 0.13), (0.13, 0), (0, -0.13), (-0.13, 0)], "teal", "fore" + suffix, tilt=80, z=-0.12, tone=(0.5, 0.7)
    )
    for x, y, w, d in (
        (0, 0.10, 0.36, 0.30),
        (-0.20, -0.20, 0.15, 0.18),
        (0, -0.25, 0.16, 0.19),
        (0.20, -0.20, 0.15, 0.18),
    ):
        shape = ball(w, d, 0.06, n=3).move(side * 0.55 + x, -0.72 + y, 0.005)
        fig.add(shape, "ember", "fore" + suffix, tone=(0.5, 0.2), line=0, light=0.8)
    for i in range(3):
        x = side * 0.55 + (i - 1) * 0.22
        shape = tube([(x, -1.06, 0.21), (x, -1.20, 0.15), (x, -1.28, 0.02)], [0.10, 0.08, 0], seg=6, rings=5)
        fig.add(shape, TRIM, "fore" + suffix, tone=(0.45, 0.8), sharp=40)
    # hind legs
    thigh = ball(0.56, 0.84, 0.88, n=6).move(side * 0.49, 0.92, 0.66)
    fig.add(thigh, DARK, "leg" + suffix, tone=(0.18, 0.62))
    inlay(thigh, star(0.20, 0.5, 8), "teal", "leg" + suffix, (side, 0.2), z=0.08, tone=(0.5, 0.7))
    shape = hewn(0.54, 0.80, 0.30, 0.13, 16 + side, 2, 0.02).move(side * 0.54, 0.70, 0.15)
    fig.add(shape, DARK, "shin" + suffix, tone=(0.22, 0.58), sharp=28)
    # wings: slabs like feathers
    for i, (ln, a) in enumerate(((1.00, 8), (1.22, 30), (1.24, 52), (1.04, 74))):
        put = lambda sh: sh.turn(x=-14, y=side * (a + 4)).move(side * (0.40 + 0.04 * i), -0.06 + 0.07 * i, 1.36)
        shape = put(
            slab(
                [(-0.13, 0), (0.13, 0), (0.19, ln * 0.62), (0, ln), (-0.19, ln * 0.62)],
                [(1, 0.035), (0.84, 0.06), (0, 0.07)],
            )
        )
        fig.add(shape, DARK, "wing" + suffix, tone=(0.30, 0.80), sharp=30)
        shape = put(slab([(-0.14, ln * 0.60), (0.14, ln * 0.60), (0, ln * 0.92)], [(1, 0.065), (0, 0.095)]))
        fig.add(shape, TRIM, "wing" + suffix, tone=(0.35, 0.8), sharp=30)
    fig.add(ball(0.46, 0.42, 0.42, n=5).move(side * 0.44, -0.06, 1.38), TRIM, "wing" + suffix, tone=(0.3, 0.7))
inlay(rump, crack, "glow_gold", "hips", (0, 1), x=-0.20, z=0.12, turn=20)

# head: a carved mask that looks up at whoever dares to come
head = hewn(1.20, 0.98, 1.06, 0.34, 21, 5, 0.03).move(0, -0.86, 1.84)
fig.add(head, DARK, "head", tone=(0.26, 0.70), line=1.3, sharp=28)
foe_face(fig, head, x=0.29, z=2.10, w=0.33, h=0.26, angry=24, mouth=0, tilt=40, lid="rag_dark")
for side in (1, -1):  # brows of stone
    points = [(side * 0.10, -1.285, 2.135), (side * 0.30, -1.235, 2.255), (side * 0.52, -1.12, 2.29)]
    shape = tube(points, [0.065, 0.085, 0.035], seg=7, rings=7)
    fig.add(shape, "rag_dark", "head", tone=(0.4, 0.7), line=0.7)
for side in (1, -1):  # carved lids: seen when the eyes are gone (ASLEEP)
    shape = decal(head.tree(), bent(0.36, 0.05, 0.05), side * 0.29, -0.02, 0.002, at=2.10, tilt=40, turn=-side * 10)
    fig.add(shape, "ink", "head", tone=(0.4, 0.4), line=0)
for x in (0.15, -0.15):
    fig.add(ball(0.42, 0.40, 0.40, n=5).move(x, -1.27, 1.68), "sandstone", "head", tone=(0.14, 0.62), line=0.8)
fig.add(ball(0.40, 0.34, 0.26, n=4).move(0, -1.22, 1.50), "sandstone", "head", tone=(0.05, 0.35), line=0.8)
points = [(-0.15, 0.08), (0.15, 0.08), (0.05, -0.07), (-0.05, -0.07)]
shape = slab(points, [(1, 0.02), (0.6, 0.07), (0, 0.08)]).turn(x=-48).move(0, -1.42, 1.87)
fig.add(shape, "ink", "head", tone=(0.5, 0.9))
for side in (1, -1):
    shape = tube([(side * 0.20, -1.43, 1.62), (side * 0.21, -1.50, 1.40)], [0.065, 0.0], seg=6, rings=4)
    fig.add(shape, "white", "head", tone=(0.4, 0.6))
for i, (w, c) in enumerate(((0.30, TRIM), (0.26, DARK), (0.25, TRIM), (0.20, DARK), (0.15, TRIM))):
    shape = block(w, w * 0.8, 0.13, 0.04, 1).move(0, -1.20 - 0.015 * i, 1.38 - i * 0.11)
    fig.add(shape, c, "head", tone=(0.4, 0.7), sharp=40)
for x, w in ((0, 0.085), (0.27, 0.06), (-0.27, 0.06)):  # ridges over the skull
    points = [(x * 0.92, -1.22 + abs(x) * 0.2, 2.27), (x, -0.98, 2.375), (x * 1.1, -0.60, 2.36)]
    shape = tube(points, [w * 0.7, w, w], seg=6, rings=6)
    fig.add(shape, TRIM, "head", tone=(0.45, 0.7), sharp=40)
points = [(0, 0.20), (0.12, 0.02), (0, -0.16), (-0.12, 0.02)]
shape = slab(points, [(1, 0.03), (0, 0.10)]).turn(x=-52).move(0, -1.25, 2.27)
fig.add(shape, "gem_red", "head", sharp=20, tone=(0.4, 0.8))

# the mane: a sun that stands behind the face; the bone "crown" tilts and turns it
sun = lambda sh: sh.move(0, -0.62, 1.84)
for i in range(11):
    a = i * 360 / 11
    shape = sun(
        slab(
            [(-0.19, 0.52), (0.19, 0.52), (0.15, 0.90), (0, 1.24), (-0.15, 0.90)], [(1, 0.045), (0.78, 0.09), (0, 0.10)]
        ).turn(y=a)
    )
    fig.add(shape, TRIM, "crown", tone=(0.30, 0.80), sharp=30, line=1.2)
    shape = sun(
        slab(
            [(-0.15, 0.52), (0.15, 0.52), (0.11, 0.76), (0, 0.98), (-0.11, 0.76)], [(1, 0.045), (0.78, 0.09), (0, 0.10)]
        )
        .move(0, -0.05, 0)
        .turn(y=a + 180 / 11)
    )
    fig.add(shape, "clay", "crown", tone=(0.25, 0.70), sharp=30)
fig.add(sun(slab(oval(1.46, 1.46, 28), [(1, 0.06), (0.9, 0.14), (0, 0.14)])), DARK, "crown", tone=(0.2, 0.6), sharp=30)
shape = sun(slab(star(0.42, 0.55, 11), [(1, 0.0), (0, 0.03)]).turn(z=180).move(0, 0.14, 0))
fig.add(shape, TRIM, "crown", tone=(0.35, 0.7), sharp=30, line=0.7)

# tail with a weight of gold
points = [(0, 1.02, 1.02), (0.06, 1.40, 1.12), (0.26, 1.62, 1.46), (0.22, 1.58, 1.74)]
shape = tube(points, [0.13, 0.11, 0.09, 0.08], seg=8, rings=10)
fig.add(shape, DARK, tail, tone=(0.3, 0.6))
points = [(0, -0.12), (0.17, 0.0), (0.13, 0.16), (0, 0.44)]
shape = lathe(points, 4, soft=False).turn(z=45).move(0.22, 1.58, 1.78).pin(1)
fig.add(shape, TRIM, tail, sharp=20, tone=(0.4, 0.8))


def wings(lift, sweep=0, roll=0):
    """lift: up and outward; sweep: forward."""
    return {"wing_l": (sweep, -lift, -roll), "wing_r": (sweep, lift, roll)}


def sun_at(turn=0, size=1.0, tilt=-24):
    return {"crown": (tilt, turn, 0), "crown.size": size}


RAY = 360 / 11
fig.stand({"head": (-12, 0, 0), **sun_at(), **wings(0)})
b = lambda t, sh=0.0: wave(t, 2.6, sh)
fig.clip(
    "Idle",
    5.2,
    lambda t: {
        "hips.at": (0, 0, 0.010 * b(t)),
        "chest": (1.5 * b(t), 0, 0),
        "chest.size": (1 + 0.01 * b(t), 1, 1 + 0.012 * b(t)),
        "+head": (-2 * b(t, -0.1), 2 * wave(t, 5.2, 0.2), 6 * wave(t, 5.2)),
        **sun_at(RAY * t / 5.2),
        **wings(5 * b(t, -0.12)),
        **blink(t, 2.0, lids=ASLEEP),
    },
    loop=True,
    cancel=0,
)


def walk(t):  # heavy paws, the head stays on the player
    n = 1.2
    s, c = wave(t, n), wave(t, n, 0.25)
    lift = lambda ph: max(0, wave(t, n, ph)) ** 1.3
    return {
        "hips.at": (0, 0, 0.05 * abs(c)),
        "hips": (1.5 * wave(t, n / 2), 3 * s, 4 * s),
        "chest": (0, -4 * s, -8 * s),
        "+head": (-1.5 * wave(t, n / 2), 2 * s, 6 * s),
        **sun_at(RAY * t / n),
        **wings(5 * wave(t, n / 2, 0.1)),
        "arm_l": (26 * s, 2, 0),
        "arm_r": (-26 * s, 2, 0),
        "fore_l": (30 * lift(0.25), 0, 0),
        "fore_r": (30 * lift(0.75), 0, 0),
        "leg_l": (-22 * s, 2, 0),
        "leg_r": (22 * s, 2, 0),
        "shin_l": (-22 * lift(0.75), 0, 0),
        "shin_r": (-22 * lift(0.25), 0, 0),
    }


fig.clip("Walk", 1.2, walk, loop=True, steps=[0.3, 0.9], shake=[0.3, 0.9], cancel=0)

# rears up under open wings and drops on both paws
crouch = {
    "hips.at": (0, -0.12, -0.16),
    "hips": (-4, 0, 0),
    "chest": (14, 0, 0),
    "head": (-20, 0, 0),
    "arm": (24, 4, 0),
    "fore": (-30, 0, 0),
    "leg": (10, 6, 0),
    "root.size": (1.05, 1.05, 0.92),
    **wings(-14, 10),
}
rear = {
    "hips.at": (0, -0.10, 0.22),
    "hips": (-44, 0, 0),
    "chest": (-10, 0, 0),
    "head": (34, 0, 0),
    "arm_l": (66, 18, 0),
    "arm_r": (74, 18, 0),
    "fore": (-34, 0, 0),
    "leg": (-42, 6, 0),
    "shin": (0, 0, 0),
    "root.size": (0.97, 0.97, 1.05),
    **wings(34, -10),
    **sun_at(RAY * 2, 1.10),
}
drop = {
    "hips.at": (0, 0.42, -0.10),
    "hips": (10, 0, 0),
    "chest": (16, 0, 0),
    "head": (-34, 0, 0),
    "arm": (30, 10, 0),
    "fore": (-4, 0, 0),
    "leg": (-34, 6, 0),
    "shin": (16, 0, 0),
    "root.size": (1.07, 1.07, 0.90),
    **wings(-8, 24),
    **sun_at(RAY * 3, 1.0),
}
fig.clip(
    "Attack1",
    1.75,
    [
        (0, {}),
        (0.22, crouch, "out"),
        (0.62, rear, "out"),
        (0.84, {**rear, "hips.at": (0, -0.12, 0.26)}),
        (0.96, drop, "in"),
        (1.30, drop),
        (1.75, sun_at(RAY * 3), "io"),
    ],
    hit=0.95,
    shake=0.95,
)
# one paw goes far out to the side, then mows the ground before it
out = {
    "hips.at": (0, -0.06, -0.02),
    "hips": (0, 5, -16),
    "chest": (-6, 12, -22),
    "head": (-8, 0, 38),
    "arm_r": (40, 86, 0),
    "fore_r": (-26, 0, 0),
    "arm_l": (6, 8, 0),
    "leg_l": (8, 4, 0),
    "root.size": (0.98, 0.98, 1.03),
    "wing_l": (0, -12, 0),
    "wing_r": (0, 40, 0),
}
mow = {
    "hips.at": (0, 0.16, -0.06),
    "hips": (4, -4, 16),
    "chest": (12, -8, 28),
    "head": (-24, 0, -40),
    "arm_r": (74, 6, 26),
    "arm_r.at": (0.10, 0.20, 0.06),
    "fore_r": (10, 0, 0),
    "arm_l": (-12, 14, 0),
    "leg_r": (-14, 4, 0),
    "root.size": (1.05, 1.05, 0.94),
    "wing_l": (0, -34, 0),
    "wing_r": (0, 4, 0),
}
keys = [(0, {}), (0.54, out, "out"), (0.74, out), (0.88, mow, "in"), (1.12, mow), (1.55, {}, "io")]
fig.clip("Attack2", 1.55, keys, hit=0.82)
# shuts its eyes while the mane spins up and grows; then the eyes let the light out
call = {
    "hips.at": (0, -0.08, -0.08),
    "hips": (-3, 0, 0),
    "chest": (4, 0, 0),
    "head": (-8, 0, 0),
    "arm": (6, 10, 0),
    "fore": (-10, 0, 0),
    **wings(-16, 14),
    **ASLEEP,
}
blaze = {
    "hips.at": (0, 0.14, -0.02),
    "hips": (2, 0, 0),
    "chest": (4, 0, 0),
    "head": (-20, 0, 0),
    "arm": (-8, 12, 0),
    **wings(40, 6),
    "root.size": (1.03, 1.03, 1.03),
}
spin = lambda k, size, pose: {**pose, **sun_at(RAY * k, size)}
fig.clip(
    "Attack3",
    2.3,
    [
        (0, {}),
        (0.36, spin(1.5, 0.90, call), "out"),
        (0.94, spin(10, 1.22, call), "in"),
        (1.08, spin(13, 1.36, blaze), "out"),
    ]
    + [
        (1.16 + 0.08 * i, {**spin(14 + i, 1.34 if i % 2 else 1.27, blaze), "head": (-20, 0, 2.5 if i % 2 else -2.5)})
        for i in range(8)
    ]
    + [(2.3, sun_at(RAY * 23), "io")],
    hit=1.06,
    end=1.74,
    shake=1.06,
)
bow = {
    "hips.at": (0, -0.06, -0.12),
    "chest": (10, 0, 0),
    "head": (8, 0, 0),
    "arm": (8, 8, 0),
    "fore": (-14, 0, 0),
    **wings(-16, 14),
    **sun_at(0, 0.88),
    **ASLEEP,
}
roar = {
    "hips.at": (0, 0.04, 0),
    "hips": (-6, 0, 0),
    "chest": (-10, 0, 0),
    "head": (-26, 0, 0),
    "arm": (-2, 12, 0),
    "leg": (-4, 6, 0),
    **wings(44, 0),
    **sun_at(0, 1.18),
    "root.size": (1.04, 1.04, 1.04),
}
shiver = lambda k: {**roar, "head": (-26, 0, 6 * k), **sun_at(3 * k, 1.18)}
fig.clip(
    "Cast",
    1.9,
    [
        (0, {}),
        (0.55, {**bow, "hips.at": (0, -0.10, -0.14)}, "out"),
        (0.70, {**bow, "hips.at": (0, -0.10, -0.14)}),
        (0.90, roar, "over"),
    ]
    + [(0.98 + 0.08 * i, shiver(1 if i % 2 else -1)) for i in range(6)]
    + [(1.9, {}, "io")],
    hit=0.86,
    shake=0.86,
)
# entrance: a statue that lies asleep, its mane folded; dust falls, it rises and the sun opens
lie = {
    "hips.at": (0, 0, -0.44),
    "chest": (2, 0, 0),
    "head": (2, 0, 0),
    "arm.at": (0, 0.34, 0.40),
    "arm": (4, 4, 0),
    "leg.at": (0, 0, 0.34),
    **wings(-34, 24),
    **sun_at(-RAY * 2, 0.60, -10),
    **ASLEEP,
}
fig.clip(
    "BasicStart",
    3.0,
    [(0, lie), (0.5, lie)]
    + [
        (0.56 + 0.06 * i, {**lie, "head": (2, 0, 3 if i % 2 else -3), "hips": (0, 1 if i % 2 else -1, 0)})
        for i in range(6)
    ]
    + [
        (1.30, {**bow, **sun_at(-RAY, 0.66, -10)}, "io"),
        (1.50, {**bow, **sun_at(-RAY, 0.66, -10)}),
        (1.72, {**roar, **sun_at(0, 1.22)}, "over"),
    ]
    + [(1.80 + 0.08 * i, shiver(1 if i % 2 else -1)) for i in range(7)]
    + [(3.0, {}, "io")],
    shake=[0.55, 1.66],
)
fig.clip(
    "Damage",
    0.24,
    [
        (0, {}),
        (0.05, {"chest": (-4, 0, 4), "+head": (-8, 0, 6), **sun_at(4), "root.size": (1.03, 1.03, 0.97)}, "out"),
        (0.24, {}, "io"),
    ],
)
fig.clip(
    "Stun",
    2.0,
    lambda t: {
        "hips.at": (0, -0.04, -0.08),
        "hips": (0, 3 * wave(t, 2.0), 0),
        "chest": (10, 4 * wave(t, 2.0, -0.1), 0),
        "head": (14, 12 * wave(t, 2.0, -0.2), 0),
        "arm": (8, 12, 0),
        "fore": (-16, 0, 0),
        **wings(-24, 14),
        **sun_at(10 * wave(t, 2.0, -0.3), 0.86, -10),
        **SHUT,
    },
    loop=True,
)
sway = {
    "hips.at": (0, -0.10, -0.06),
    "hips": (0, 6, 0),
    "chest": (8, 8, 0),
    "head": (4, 16, 10),
    "arm": (10, 10, 0),
    "fore": (-24, 0, 0),
    **wings(-10, 10),
    **sun_at(60, 0.9),
    **SHUT,
}
fall = {
    **lie,
    "hips": (0, 7, 0),
    "chest": (12, 0, 0),
    "head": (16, 20, 14),
    "arm_l": (12, 26, 0),
    "arm_r": (4, 14, 0),
    **wings(-44, 30),
    **sun_at(150, 0.84, 4),
    **SHUT,
}
fig.clip(
    "Die",
    2.2,
    [
        (0, {}),
        (0.22, {**roar, **SHUT}, "out"),
        (0.80, sway, "io"),
        (1.15, {**sway, "chest": (8, -6, 0), "head": (8, -12, -8)}, "io"),
        (1.55, fall, "in"),
        (1.68, {**fall, "hips.at": (0, 0, -0.36), "head": (10, 20, 14)}, "out"),
        (1.80, fall, "in"),
        (2.2, fall),
    ],
    shake=1.54,
)
fig.save(reach=0.6, scale=1.52)
