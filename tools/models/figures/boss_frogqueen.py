"""The Marsh Queen: third boss. A toad as wide as a boat in ermine and a cape of lily leaf.
Her crown grew from the ice she sleeps under."""
from kit import *

bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0.10, 0.30), "root"),
    "head": Bone((0, -0.05, 1.18), "hips"),
    "eyes": Bone((0, -0.80, 1.85), "head"),
    "shut": Bone((0, -0.80, 1.85), "head"),
    "jaw": Bone((0, -0.05, 1.20), "head"),
    "sac": Bone((0, -0.52, 1.19), "jaw"),
    "tongue": Bone((0, -0.55, 1.22), "head"),
    "tip": Bone((0, -1.0, 1.22), "head"),
    "crown": Bone((0, -0.52, 1.92), "head"),
}
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.74, -0.42, 0.95), "hips")
    bones["fore" + suffix] = Bone((side * 0.90, -0.66, 0.52), "arm" + suffix)
    bones["leg" + suffix] = Bone((side * 0.78, 0.62, 0.50), "hips")
    bones["shin" + suffix] = Bone((side * 1.18, 0.42, 0.26), "leg" + suffix)
fig = Figure("boss_frogqueen", bones)
SKIN = "berry"


def spots(shape, bone, places, tone=0.22):
    """Dark patches: (direction, tilt, x, z, size)."""
    m = sum(shape.p, Vector()) / len(shape.p)
    own = shape.copy().move(*-m).tree()
    for frm, tilt, x, z, r in places:
        fig.add(
            decal(own, oval(r, r * 0.8, 12), x, z, 0.012, frm=frm, tilt=tilt).move(*m),
            SKIN,
            bone,
            tone=(tone, tone),
            line=0,
        )


# body and pale belly
body = ball(2.05, 2.05, 1.46, n=8).warp(lambda p: Vector((p.x * (1 - 0.12 * p.z), p.y, p.z))).move(0, 0.18, 0.78)
fig.add(body, SKIN, "hips", tone=(0.10, 0.62), line=1.2)
belly = ball(1.66, 1.20, 1.22, n=7).move(0, -0.34, 0.68)
fig.add(belly, "ember_pale", "hips", tone=(0.30, 0.74))
for z, w in ((-0.10, 0.62), (-0.26, 0.84), (-0.42, 0.70)):  # folds
    shape = decal(belly.tree(), bent(w, 0.035, 0.05), 0, z + 0.68, 0.012, rings=(1, 0))
    fig.add(shape, "ember_pale", "hips", tone=(0.08, 0.08), line=0)

# head: everything above the mouth; the jaw below
lip = lambda a, k=1.0: (0.98 * k * math.sin(a), -0.42 - 0.74 * k * math.cos(a), 1.24 + 0.13 * math.sin(a) ** 2)


def above(p):
    k = 1.22 + 0.13 * min(1, (p.x / 0.98) ** 2)
    return Vector((p.x, p.y, max(p.z, k)))


head = puff(
    [
        (0, -0.42, 1.30, 0.66),
        (0.44, -0.40, 1.28, 0.56),
        (-0.44, -0.40, 1.28, 0.56),
        (0, -0.66, 1.24, 0.50),
        (0.56, -0.62, 1.74, 0.36),
        (-0.56, -0.62, 1.74, 0.36),
    ],
    13,
).warp(above)
fig.add(head, SKIN, "head", tone=(0.30, 0.74), line=1.2)
jaw = (
    ball(1.92, 1.46, 0.72, n=7)
    .move(0, -0.42, 1.22)
    .warp(lambda p: Vector((p.x, p.y, min(p.z, 1.21 + 0.13 * min(1, (p.x / 0.98) ** 2)))))
)
fig.add(jaw, "ember_pale", "jaw", tone=(0.36, 0.66), line=1.1)
# floor and roof of the mouth
for bone, colour, lift, up in (("jaw", "crimson_deep", 0.008, True), ("head", "ink", 0.004, False)):
    rim = [lip(i / 12 * math.pi) for i in range(24)]
    fan = [(0, i + 1, (i + 1) % 24 + 1) for i in range(24)]
    shape = Shape(
        [(0, -0.42, 1.225 + lift)] + [(x * 0.93, y * 0.97, z - 0.012 + lift) for x, y, z in rim],
        fan if up else [f[::-1] for f in fan],
    )
    fig.add(shape, colour, bone, tone=(0.15, 0.4), line=0)
arc = [lip(math.radians(a), 1.0) for a in range(-104, 105, 16)]
shape = tube(
    [(x, y, z + 0.035) for x, y, z in arc],
    [0.03, 0.055, 0.065, 0.07, 0.075, 0.06, 0.075, 0.07, 0.065, 0.055, 0.03],
    seg=7,
    rings=26,
)
fig.add(shape, "crimson", "head", tone=(0.5, 0.5), line=0.8)
shape = tube(
    [(x * 0.99, y * 0.99, z - 0.045) for x, y, z in arc],
    [0.03, 0.05, 0.06, 0.075, 0.085, 0.09, 0.085, 0.075, 0.06, 0.05, 0.03],
    seg=7,
    rings=26,
)
fig.add(shape, "crimson", "jaw", tone=(0.36, 0.36), line=0.8)
for side in (1, -1):  # fangs
    x, y, z = lip(math.radians(side * 30), 1.03)
    points = [(x, y, z + 0.02), (x * 1.01, y * 1.03, z - 0.10), (x * 1.0, y * 1.02, z - 0.21)]
    shape = tube(points, [0.07, 0.055, 0], seg=6, rings=4, caps=False)
    fig.add(shape, "white", "head", tone=(0.45, 0.6))
# tongue, rolled up behind the lips
shape = tube([(0, -0.50, 1.22), (0, -1.0, 1.22)], [0.11, 0.12], seg=8, rings=4, flat=0.7, up=(0, 0, 1), caps=False)
fig.add(shape, "petal", "tongue", tone=(0.35, 0.55), line=0.8, light=0.9)
fig.add(ball(0.34, 0.34, 0.24, n=4).move(0, -0.92, 1.22), "petal", "tip", tone=(0.35, 0.7), line=0.8, light=0.9)
fig.add(ball(1.06, 0.80, 0.62, n=7).move(0, -0.68, 0.86), "ember_pale", "sac", tone=(0.30, 0.74), light=0.9)

# eyes under heavy painted lids, with lashes
t = head.tree()
W, H = 0.42, 0.37


def paint(outline, x, z, colour, bone, tone, lift, rings, turn=0):
    """A decal on the brow that always looks outward."""
    d = decal(t, outline, x, z, lift, at=1.86, tilt=40, turn=turn, rings=rings)
    nor = sum(((d.p[f[1]] - d.p[f[0]]).cross(d.p[f[2]] - d.p[f[0]]) for f in d.f), Vector())
    if nor.dot(Vector((0, -0.77, 0.64))) < 0:
        d.f = [f[::-1] for f in d.f]
    fig.add(d, colour, bone, tone=tone, line=0)


for side in (1, -1):
    paint(oval(0.60, 0.52, 20), side * 0.57, 0.05, "violet", "head", (0.40, 0.62), 0.010, (1, 0.86, 0.7, 0.5, 0.25, 0))
    paint(bent(0.42, 0.055, 0.07), side * 0.57, -0.02, "ink", "head", (0.4, 0.4), 0.018, (1, 0), -side * 8)
    for a in (14, 42, 70):
        c, d = math.cos(math.radians(a)), math.sin(math.radians(a))
        base = Vector((side * (0.56 + 0.33 * c), -0.80, 1.80 + 0.27 * d))
        shape = tube(
            [
                tuple(base),
                tuple(base + Vector((side * 0.13 * c, -0.05, 0.11 * d + 0.03))),
                tuple(base + Vector((side * 0.22 * c, -0.03, 0.20 * d + 0.09))),
            ],
            [0.038, 0.030, 0],
            seg=5,
            rings=4,
            caps=False,
        )
        fig.add(shape, "ink", "head", line=0)
ROUND = (1, 0.86, 0.66, 0.4, 0)
for side in (1, -1):
    paint(oval(W * 1.26, H * 1.26, 22), side * 0.57, 0, "ink", "eyes", (0.5, 0.5), 0.014, ROUND)
    paint(oval(W, H, 22), side * 0.57, -0.015, "foe_eye", "eyes", (0.3, 0.7), 0.030, ROUND)
    paint(oval(W * 0.30, H * 0.66, 12), side * 0.55, -0.03, "ink", "eyes", (0.5, 0.5), 0.044, (1, 0.5, 0))
    paint(oval(W * 0.2, H * 0.18, 8), side * 0.55 + 0.07, 0.03, "white", "eyes", (0.5, 0.5), 0.056, (1, 0))
    for a in (45, -45):
        paint(bent(W * 1.1, H * 0.22, 0), side * 0.57, 0, "ink", "shut", (0.5, 0.5), 0.030, (1, 0.5, 0), a)
for side in (1, -1):  # the upper lid hangs over the eye
    c, tilt = Vector((side * 0.57, -0.64, 1.75)), math.radians(40)
    cut = (
        Matrix.Rotation(math.radians(-side * 15), 3, Vector((0, -math.cos(tilt), math.sin(tilt))))
        @ Vector((0, math.sin(tilt), math.cos(tilt)))
    ).normalized()
    lid = ball(0.84, 0.84, 0.84, n=5).warp(lambda p: p + cut * max(0.0, 0.125 - p.dot(cut))).move(*c)
    fig.add(lid, "violet", "eyes", tone=(0.30, 0.66), line=1.2)
for side in (1, -1):
    shape = decal(t, oval(0.07, 0.05, 8), side * 0.10, -0.30, 0.008, at=1.70, tilt=40, turn=side * 24)
    fig.add(shape, "ink", "head", tone=(0.4, 0.4), line=0)
spots(
    head,
    "head",
    [
        ((0.3, -1), 60, 0.05, 0.16, 0.24),
        ((-0.4, -1), 62, -0.05, 0.10, 0.17),
        ((1, -0.3), 20, 0, -0.05, 0.22),
        ((-1, -0.3), 20, 0.1, -0.1, 0.26),
    ],
)

# arms with rings, round finger tips
for side, suffix in ((1, "_l"), (-1, "_r")):
    points = [(side * 0.66, -0.36, 1.00), (side * 0.94, -0.58, 0.62), (side * 0.90, -0.76, 0.14)]
    shape = tube(points, [0.30, 0.25, 0.19], seg=10, rings=8)
    fig.add(shape, SKIN, ["arm" + suffix, "fore" + suffix], tone=(0.66, 0.34), soft=0.6)
    shape = lathe([(0.20, -0.06), (0.26, -0.06), (0.26, 0.06), (0.20, 0.06)], 14).move(side * 0.91, -0.73, 0.28)
    fig.add(shape, "gold", "fore" + suffix, tone=(0.35, 0.7))
    for i, a in enumerate((-46, -12, 22, 56)):
        c, d = math.sin(math.radians(a * side)), -math.cos(math.radians(a * side))
        x, y = side * 0.90 + c * 0.34, -0.76 + d * 0.34
        shape = tube([(side * 0.90, -0.74, 0.12), (x, y, 0.09)], [0.12, 0.07], seg=6, rings=4)
        fig.add(shape, SKIN, "fore" + suffix, tone=(0.5, 0.6))
        fig.add(ball(0.21, 0.21, 0.17, n=3).move(x, y, 0.085), "ember_pale", "fore" + suffix, tone=(0.3, 0.7))
    # hind legs folded beside her, webbed feet
    thigh = ball(0.74, 1.16, 0.92, n=6).turn(z=-side * 24).move(side * 0.94, 0.46, 0.52)
    fig.add(thigh, SKIN, "leg" + suffix, tone=(0.18, 0.68))
    spots(thigh, "leg" + suffix, [((side, -0.2), 40, 0.0, 0.10, 0.26), ((side, 0.4), 40, 0.1, 0.0, 0.18)])
    points = [(side * 1.16, 0.62, 0.26), (side * 1.32, 0.10, 0.20), (side * 1.30, -0.16, 0.12)]
    shape = tube(points, [0.24, 0.20, 0.15], seg=8, rings=7)
    fig.add(shape, SKIN, "shin" + suffix, tone=(0.3, 0.5))
    web = [(0, 0)] + [
        (r * math.sin(math.radians(a)), r * math.cos(math.radians(a)))
        for a, r in ((-52, 0.50), (-30, 0.38), (-8, 0.58), (14, 0.40), (36, 0.54))
    ]
    shape = slab([(x * side, z) for x, z in web], [(1, 0.02), (0, 0.06)]).turn(x=90).move(side * 1.28, -0.08, 0.05)
    fig.add(shape, "ember_pale", "shin" + suffix, tone=(0.2, 0.4), sharp=30)
    for a, r in ((-52, 0.50), (-8, 0.58), (36, 0.54)):
        x, y = side * (1.28 + r * math.sin(math.radians(a))), -0.08 - r * math.cos(math.radians(a))
        shape = tube([(side * 1.28, -0.06, 0.12), (x, y, 0.08)], [0.11, 0.07], seg=6, rings=4)
        fig.add(shape, SKIN, "shin" + suffix, tone=(0.45, 0.6))
        fig.add(ball(0.20, 0.20, 0.16, n=3).move(x, y, 0.08), "ember_pale", "shin" + suffix, tone=(0.3, 0.7))


# cape: a lily leaf over her back
def cape(u, v):
    az, el = math.radians(u * (40 + 44 * min(1, v * 1.6))), math.radians(64 - 82 * v)
    k = 1.07 + 0.05 * v * math.cos(u * 9) + 0.05 * v
    return Vector(
        (
            math.sin(az) * math.cos(el) * 1.03 * k,
            0.18 + math.cos(az) * math.cos(el) * 1.05 * k,
            max(0.05, 0.80 + math.sin(el) * 0.80 * k),
        )
    )


out, lining = cloth(cape, 16, 9, 0.04)
fig.add(out, "leaf_cool", "hips", tone=(0.70, 0.30))
fig.add(lining, "leaf_deep", "hips", tone=(0.2, 0.2))
fig.add(hem(cape, 0.035, n=33), "gold", "hips", line=0.7)
for u in (-0.8, -0.5, -0.2, 0.2, 0.5, 0.8):  # veins
    shape = tube(
        [cape(u * k, v) * 1.0 + Vector((0, 0.02, 0.02)) for v, k in ((0.12, 0.3), (0.4, 0.75), (0.7, 0.95), (0.94, 1))],
        [0.03, 0.028, 0.02, 0.012],
        seg=5,
        rings=8,
    )
    fig.add(shape, "leaf_cool", "hips", tone=(0.9, 0.75), line=0)


# ermine round the shoulders
def ruff(deg):
    c, s = math.cos(math.radians(deg)), math.sin(math.radians(deg))
    return Vector((1.00 * s, -0.10 + (0.74 if c > 0 else 0.58) * c, 1.14 + (0.30 if c > 0 else 0.16) * c))


shape = tube([ruff(d) for d in range(-146, 147, 18)], [0.10] + [0.19, 0.245] * 7 + [0.19, 0.10], seg=8, rings=40)
fig.add(shape, "snow", "hips", tone=(0.46, 0.46))
for i, a in enumerate(range(-132, 133, 24)):
    o = ruff(a)
    out = Vector((o.x, o.y + 0.1, 0.14 + 0.5 * (i % 2))).normalized() * 0.19
    fig.add(ball(0.09, 0.09, 0.15, n=2).move(*(o + out)), "ink", "hips", tone=(0.4, 0.6), line=0)

# crown: ice that broke through a ring of gold
set_ = lambda sh: sh.turn(x=6).move(0, -0.50, 1.94)
shape = set_(lathe([(0.33, -0.10), (0.38, -0.11), (0.42, 0.09), (0.36, 0.10)], 22, rings=7))
fig.add(shape, "gold", "crown", tone=(0.35, 0.7))
for i in range(8):
    a = i * 45
    h = (0.50, 0.52, 0.78, 0.80, 1.12, 0.80, 0.78, 0.52)[i]
    points = [(0, 0), (0.095, 0), (0.13, h * 0.55), (0, h)]
    shard = lathe(points, 6, soft=False).turn(x=15).move(0, -0.36, 0.02).turn(z=a)
    fig.add(set_(shard), "gem_cyan" if i % 2 else "ice", "crown", tone=(0.12, 0.95), sharp=20)
    if i % 2 == 0:
        shape = set_(ball(0.13, n=3).move(0, -0.43, 0.0).turn(z=a))
        fig.add(shape, "gem_red" if i == 0 else "white", "crown", line=0.7)
fig.add(set_(ball(0.66, 0.66, 0.30, n=4).move(0, 0, 0.0)), "violet", "crown", tone=(0.2, 0.6))

LONG = 0.45  # length of the tongue at rest


def tongue(reach, dip=0, curl=0):
    """reach: how far it comes out; dip: degrees downward."""
    a = math.radians(dip)
    return {
        "tongue": (dip, 0, 0),
        "tongue.size": (1, 1 + reach / LONG, 1),
        "tip.at": (0, reach * math.cos(a) - LONG * (1 - math.cos(a)), -(reach + LONG) * math.sin(a) + curl),
        "tip.size": 1 + min(0.35, reach),
    }


def squash(k):
    """1 = at rest, 0.6 = flat, 1.2 = stretched."""
    w = (1 / k) ** 0.5
    return {"hips.size": (w, w, k)}


fig.stand({"sac.size": 0.74, "head": (-4, 0, 0)})
b = lambda t, sh=0.0: wave(t, 2.6, sh)
fig.clip(
    "Idle",
    5.2,
    lambda t: {
        **squash(1 - 0.018 * b(t)),
        "head": (-4 - 2 * b(t, -0.1), 2 * wave(t, 5.2, 0.2), 5 * wave(t, 5.2)),
        "sac.size": 0.86 + 0.16 * b(t, -0.2),
        "+arm": (2 * b(t), 0, 0),
        **blink(t, 1.9, 2.2, lids=ASLEEP),
    },
    loop=True,
    cancel=0,
)

low = {
    **squash(0.80),
    "hips.at": (0, -0.05, -0.02),
    "head": (8, 0, 0),
    "arm": (14, 12, 0),
    "fore": (-16, 0, 0),
    "leg": (0, 8, 0),
}
air = {
    "hips.at": (0, 0.05, 0.62),
    **squash(1.10),
    "hips": (-10, 0, 0),
    "head": (-4, 0, 0),
    "arm": (34, 26, 0),
    "fore": (20, 0, 0),
    "leg": (-16, 14, 0),
    "shin": (-50, 0, 0),
    "sac.size": 0.9,
}
land = {
    **squash(0.76),
    "hips": (4, 0, 0),
    "head": (4, 0, 0),
    "arm": (10, 14, 0),
    "fore": (-12, 0, 0),
    "leg": (0, 10, 0),
    "sac.size": 1.0,
}
fig.clip(
    "Walk",
    1.2,
    [
        (0, low),
        (0.20, {**low, **squash(0.74)}, "out"),
        (0.34, {**air, "hips.at": (0, 0.05, 0.34)}, "out"),
        (0.52, air, "out"),
        (0.74, {**air, "hips.at": (0, 0.02, 0.10), "hips": (8, 0, 0)}, "in"),
        (0.80, land, "out"),
        (0.98, {**squash(1.04)}, "io"),
        (1.2, low, "io"),
    ],
    loop=True,
    steps=[0.78],
    shake=[0.78],
    cancel=0,
)

# leaps out of the picture's plane and comes down with all her weight
deep = {
    **squash(0.66),
    "hips.at": (0, -0.08, -0.02),
    "head": (12, 0, 0),
    "arm": (20, 18, 0),
    "fore": (-24, 0, 0),
    "leg": (0, 14, 0),
    "sac.size": 0.9,
}
top = {
    "hips.at": (0, 0.10, 1.75),
    **squash(1.08),
    "hips": (-24, 0, 0),
    "head": (16, 0, 0),
    "arm": (30, 66, 0),
    "fore": (10, 10, 0),
    "leg": (-10, 34, 0),
    "shin": (-40, 0, 0),
    "sac.size": 1.25,
}
flop = {
    **squash(0.56),
    "hips.at": (0, 0.10, 0.0),
    "head": (-14, 0, 0),
    "arm": (34, 46, 0),
    "fore": (-10, 0, 0),
    "leg": (0, 22, 0),
    "sac.size": 0.7,
}
fig.clip(
    "Attack1",
    1.95,
    [
        (0, {}),
        (0.36, deep, "out"),
        (0.48, deep),
        (0.70, top, "out"),
        (0.98, {**top, "hips.at": (0, 0.12, 1.85), "hips": (-6, 0, 0)}, "io"),
        (1.10, flop, "in"),
        (1.24, {**flop, **squash(0.66)}, "out"),
        (1.42, flop),
        (1.95, {}, "io"),
    ],
    dash=0.48,
    hit=1.08,
    shake=1.08,
)
# opens wide, the tongue rolls its tip, then it cracks like a whip
gape = {
    "hips.at": (0, -0.16, 0.02),
    "hips": (-8, 0, 0),
    "head": (-20, 0, 0),
    "jaw": (30, 0, 0),
    "arm": (-6, 10, 0),
    "sac.size": 1.05,
    **tongue(0.16, 22),
}
lash = {
    "hips.at": (0, 0.16, -0.02),
    "hips": (8, 0, 0),
    "head": (-2, 0, 0),
    "jaw": (24, 0, 0),
    "arm": (12, 12, 0),
    "fore": (-10, 0, 0),
    "sac.size": 0.66,
    **squash(0.94),
    **tongue(3.3, 15),
}
fig.clip(
    "Attack2",
    1.70,
    [
        (0, {}),
        (0.50, gape, "out"),
        (0.62, {**gape, **tongue(0.34, 20, 0.10)}),
        (0.78, {**gape, "head": (-24, 0, 0), **tongue(0.06, 22)}),
        (0.88, lash, "in"),
        (1.02, lash),
        (1.24, {"jaw": (22, 0, 0), **tongue(0.2, 4)}, "io"),
        (1.36, {**squash(0.95), "head": (4, 0, 0)}, "out"),
        (1.70, {}, "io"),
    ],
    hit=0.87,
)
# breathes in until the sac is larger than her head, then blows winter over the field
puffed = lambda k: {
    "hips.at": (0, -0.08, 0.02),
    "hips": (-6 - 3 * k, 0, 0),
    "head": (-6 - 4 * k, 0, 0),
    "sac.size": 0.8 + 0.50 * k,
    "arm": (0, 8 + 4 * k, 0),
    **squash(1 + 0.03 * k),
    **ASLEEP,
}
blow = {
    "hips.at": (0, 0.16, -0.02),
    "hips": (10, 0, 0),
    "head": (-22, 0, 0),
    "jaw": (34, 0, 0),
    "arm": (10, 16, 0),
    "fore": (-10, 0, 0),
    **squash(0.95),
}
fig.clip(
    "Attack3",
    2.5,
    [
        (0, {}),
        (0.26, puffed(1.1), "out"),
        (0.36, puffed(0.9)),
        (0.58, puffed(2.0), "out"),
        (0.68, puffed(1.8)),
        (0.92, puffed(3.0), "out"),
        (1.06, puffed(3.1)),
        (1.18, {**blow, "sac.size": 1.5}, "in"),
    ]
    + [
        (
            1.26 + 0.08 * i,
            {
                **blow,
                "sac.size": 1.45 - 0.08 * i,
                "head": (-22, 0, 7 * math.sin(i * 0.8)),
                "hips": (10, 0, 9 * math.sin(i * 0.8)),
            },
        )
        for i in range(9)
    ]
    + [(2.5, {}, "io")],
    hit=1.16,
    end=1.95,
    shake=1.16,
)
# calls her court: a croak that shakes the crown
croak = {
    "hips": (-8, 0, 0),
    "hips.at": (0, 0.02, 0.04),
    "head": (-20, 0, 0),
    "jaw": (26, 0, 0),
    "sac.size": 1.9,
    "arm": (10, 34, 0),
    "fore": (20, 0, 0),
    **squash(1.05),
}
shiver = lambda i: {
    **croak,
    "sac.size": 1.95 if i % 2 else 1.75,
    "head": (-20, 0, 5 if i % 2 else -5),
    "crown": (0, 4 if i % 2 else -4, 0),
}
fig.clip(
    "Cast",
    1.9,
    [(0, {}), (0.52, {**deep, **ASLEEP}, "out"), (0.70, {**deep, **ASLEEP}), (0.90, croak, "over")]
    + [(0.98 + 0.08 * i, shiver(i)) for i in range(6)]
    + [(1.9, {}, "io")],
    hit=0.86,
    shake=0.86,
)
# entrance: two eyes and a crown in the ice look round, sink, and the marsh bursts open
lurk = {"hips.at": (0, 0, -1.56), "head": (0, 0, 0)}
fig.clip(
    "BasicStart",
    3.4,
    [
        (0, {**lurk, "hips.at": (0, 0, -2.1), **ASLEEP}),
        (0.40, {**lurk, **ASLEEP}, "out"),
        (0.52, lurk),
        (0.72, {**lurk, "head": (0, 0, 24)}),
        (0.92, {**lurk, "head": (0, 0, 24)}),
        (1.12, {**lurk, "head": (0, 0, -24)}),
        (1.30, {**lurk, "head": (0, 0, -24)}),
        (1.46, {**lurk, "hips.at": (0, 0, -1.85)}, "io"),
        (1.72, {**top, "hips.at": (0, 0, 1.30)}, "out"),
        (1.88, {**top, "hips.at": (0, 0, 1.35), "hips": (-6, 0, 0)}),
        (2.02, flop, "in"),
        (2.20, {**flop, **squash(0.66)}, "out"),
        (2.42, croak, "over"),
    ]
    + [(2.50 + 0.08 * i, shiver(i)) for i in range(6)]
    + [(3.4, {}, "io")],
    burst=1.50,
    shake=[1.50, 2.0],
)
fig.clip(
    "Damage",
    0.24,
    [
        (0, {}),
        (0.05, {**squash(0.95), "head": (-12, 0, 6), "sac.size": 0.95, "crown": (0, 6, 0)}, "out"),
        (0.24, {}, "io"),
    ],
)
out_ = {**tongue(0.62, 34), "jaw": (16, 0, 0)}
fig.clip(
    "Stun",
    2.0,
    lambda t: {
        "hips": (4, 6 * wave(t, 2.0), 0),
        "head": (4 + 5 * wave(t, 2.0, 0.25), 10 * wave(t, 2.0, -0.1), 0),
        "crown": (6, 14 + 5 * wave(t, 2.0, -0.2), 0),
        "crown.at": (-0.05, 0, 0),
        **squash(0.93),
        "arm": (8, 16, 0),
        "fore": (-10, 0, 0),
        **out_,
        **SHUT,
    },
    loop=True,
)
# swells, flies off like a balloon that lost its knot, and lies flat; the crown rolls away
big = {
    "hips.at": (0, 0, 0.10),
    "hips.size": (1.14, 1.14, 1.14),
    "hips": (-8, 0, 0),
    "head": (-10, 0, 0),
    "sac.size": 2.2,
    "arm": (20, 50, 0),
    "leg": (0, 20, 0),
    **SHUT,
}
flat = {
    "hips.size": (1.30, 1.26, 0.40),
    "hips": (0, 0, 14),
    "head": (6, 0, 10),
    "sac.size": 0.5,
    "arm": (40, 50, 0),
    "leg": (0, 30, 0),
    "jaw": (14, 0, 0),
    **tongue(1.0, 8),
    "crown": (50, 36, 30),
    "crown.at": (0.86, 0.74, -0.60),
    "crown.size": (0.75, 0.75, 1.0),
    **SHUT,
}
fig.clip(
    "Die",
    2.4,
    [
        (0, {}),
        (0.30, big, "out"),
        (0.50, {**big, "sac.size": 2.0}),
        (0.72, {**big, "sac.size": 2.5, "hips.size": (1.2, 1.2, 1.18)}, "out"),
        (0.94, {**big, "hips.at": (0.25, -0.1, 0.9), "hips": (-20, 24, 50), "sac.size": 1.5, "jaw": (26, 0, 0)}, "out"),
        (1.16, {**big, "hips.at": (-0.25, 0, 0.8), "hips": (10, -24, -40), "sac.size": 1.0, "jaw": (26, 0, 0)}),
        (1.42, flat, "in"),
        (1.56, {**flat, "hips.size": (1.22, 1.2, 0.52), "crown.at": (0.92, 0.80, -0.40)}, "out"),
        (1.74, flat, "in"),
        (2.4, flat),
    ],
    shake=1.41,
)
fig.save(reach=0.6, scale=1.45)
