"""Star axolotl: a companion that swims through the air because nobody has told it that this is not water."""
from kit import *

SKIN, GILL, BELLY = "petal", "berry", "cream"
Z = 0.40
bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0.08, Z), "root"),
    "head": Bone((0, -0.08, Z + 0.02), "hips"),
    "eyes": Bone((0, -0.36, Z + 0.08), "head"),
    "shut": Bone((0, -0.36, Z + 0.08), "head"),
}
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.13, -0.02, Z - 0.08), "hips")
    bones["leg" + suffix] = Bone((side * 0.12, 0.20, Z - 0.08), "hips")
    bones["gill" + suffix] = Bone(
        (side * 0.26, -0.16, Z + 0.10), "head", (side * 0.52, -0.04, Z + 0.18), (150, 6, 0, None)
    )
tail = chain(
    bones,
    "tail",
    [(0, 0.22, Z), (0, 0.40, Z + 0.02), (0, 0.58, Z + 0.06), (0, 0.78, Z + 0.14)],
    "hips",
    stiff=90,
    damp=5,
    weight=0,
)
bones["weapon"] = Bone((0, -0.50, Z + 0.04), "head")
fig = Figure("pet_axolotl", bones)

skull = (
    ball(0.64, 0.46, 0.42, n=8)
    .warp(lambda p: Vector((p.x * (1 + 0.08 * max(0, -p.z) / 0.21), p.y, p.z)))
    .move(0, -0.18, Z + 0.08)
)
fig.add(skull, SKIN, "head", tone=(0.30, 0.75))
t = skull.tree()
shape = decal(t, oval(0.34, 0.13, 18), 0, 0, 0.008, tilt=0, at=Z - 0.06, rings=(1, 0.7, 0.35, 0))
fig.add(shape, BELLY, "head", tone=(0.6, 0.6), line=0)
face(
    fig,
    skull,
    x=0.172,
    z=Z + 0.10,
    w=0.115,
    h=0.15,
    iris="iris_blue",
    blush="crimson",
    brow="petal",
    mouth=0,
    tilt=22,
    turn=8,
)
for side in (1, -1):  # a smile like a sleeping cat's
    smile = hug(
        skull,
        (0, -0.18, Z + 0.02),
        [
            (side * 0.09 + 0.09 * math.cos(a), -1, 0.06 - 0.075 * math.sin(a))
            for a in (math.pi * i / 8 for i in range(9))
        ],
    )
    fig.add(tube(smile, [0.006, 0.011, 0.011, 0.006], seg=5, rings=11), "ink", "head", line=0)
    # three feathery gills on each side
    for i, (dz, back, long) in enumerate(((0.15, 0.05, 0.30), (0.05, 0.09, 0.36), (-0.06, 0.07, 0.30))):
        root = Vector((side * 0.24, -0.15, Z + 0.08 + dz * 0.7))
        tip = Vector((side * (0.26 + long), -0.12 + back * 2.2, Z + 0.10 + dz * 2.7))
        mid = root.lerp(tip, 0.5) + Vector((0, 0, 0.03))
        shape = tube([root, mid, tip], [0.055, 0.05, 0.012], seg=6, rings=5)
        fig.add(shape, GILL, "gill" + ("_l" if side > 0 else "_r"), tone=(0.85, 0.45))
        for u in (0.46, 0.80):
            p = root.lerp(tip, u) + Vector((0, 0, 0.03 * (1 - abs(2 * u - 1))))
            for up in (1, -1):
                points = [p, p + Vector((side * 0.05, 0.015, up * 0.085))]
                shape = tube(points, [0.046, 0.008], seg=4, rings=3, flat=0.6)
                fig.add(shape, GILL, "gill" + ("_l" if side > 0 else "_r"), tone=(0.35, 0.9), line=0.7)
shape = tube([(0, -0.04, Z), (0, 0.14, Z), (0, 0.26, Z + 0.005)], [0.17, 0.165, 0.12], seg=11, rings=7, up=(0, 0, 1))
fig.add(shape, SKIN, "hips", tone=(0.5, 0.5))
points = [(0, 0.20, Z), (0, 0.40, Z + 0.02), (0, 0.58, Z + 0.06), (0, 0.74, Z + 0.12)]
shape = tube(points, [0.13, 0.09, 0.06, 0.02], seg=9, rings=11)
fig.add(shape, SKIN, tail, tone=(0.5, 0.6))
fin = smooth(
    [
        (0.10, 0.13),
        (0.26, 0.24),
        (0.46, 0.26),
        (0.66, 0.24),
        (0.86, 0.20),
        (0.70, 0.04),
        (0.50, -0.06),
        (0.34, -0.09),
        (0.30, 0.0),
    ],
    25,
)
sail = slab(fin, [(1, 0.008), (0.7, 0.016), (0, 0.018)]).turn(z=90).move(0, 0.02, Z)
sail.t = [min(1, max(0, (p.y - 0.20) / 0.55)) for p in sail.p]
fig.add(sail, "hair_dawn", tail, tone=(0.95, 0.1))
shape = slab(star(0.13, 0.50), [(1, 0.014), (0, 0.05)]).turn(x=-62, z=-16).move(0.08, -0.14, Z + 0.305)
fig.add(shape, "sun", "head", sharp=25, tone=(0.4, 0.8))  # a starfish as a hat
for i in range(3):
    shape = ball(0.055 - 0.01 * i, 0.05, 0.02, n=2).move(-0.05 + 0.05 * i, 0.04 + 0.10 * i, Z + 0.165 - 0.01 * i)
    fig.add(shape, GILL, "hips", tone=(0.7, 0.8), line=0)
for part, y in (("arm", -0.02), ("leg", 0.20)):
    shape = tube([(0.13, y, Z - 0.07), (0.21, y - 0.02, Z - 0.15)], [0.05, 0.04], seg=7, rings=4)
    fig.add(shape, SKIN, part + "_l", pair=True, tone=(0.55, 0.4))
    fig.add(toes(0.22, y - 0.03, 0.022, 0.07, 34, z=Z - 0.17), SKIN, part + "_l", pair=True, tone=(0.6, 0.8))


def swim(t, n, lean=0):
    """The body answers its own tail."""
    s, c = wave(t, n), wave(t, n, 0.25)
    out = {
        "hips.at": (0.02 * s, 0, 0.04 * wave(t, n * 2)),
        "hips": (lean, 4 * c, 9 * s),
        "head": (-lean * 0.8, -3 * c, -13 * s),
        "arm_l": (26 * s - lean, 10, 0),
        "arm_r": (-26 * s - lean, 10, 0),
        "leg_l": (-26 * s - lean, 10, 0),
        "leg_r": (26 * s - lean, 10, 0),
    }
    return {**out, **{b: (0, 0, 24 * wave(t, n, -0.16 * (i + 1))) for i, b in enumerate(tail)}}


fig.clip("Idle", 4.0, lambda t: {**swim(t, 2.0), **blink(t, 1.3, 3.1)}, loop=True, cancel=0)
fig.clip("Walk", 0.8, lambda t: swim(t, 0.8, 8), loop=True, wind=(0, 4, 0), cancel=0)
puffed = {
    "head.size": (1.16, 1.08, 1.14),
    "hips.at": (0, -0.12, 0.06),
    "hips": (-12, 0, 0),
    "arm": (0, 50, 0),
    "leg": (0, 40, 0),
    **SHUT,
}
spit = {
    "head.size": (0.94, 1.12, 0.94),
    "hips.at": (0, 0.16, 0),
    "hips": (14, 0, 0),
    "head": (-12, 0, 0),
    "arm": (-60, 20, 0),
    "leg": (-60, 10, 0),
}
keys = [(0, {}), (0.22, puffed, "out"), (0.30, puffed), (0.37, spit, "in"), (0.50, spit), (0.75, {}, "io")]
fig.clip("Attack", 0.75, keys, hit=0.33, cancel=0.54)


def cheer(t):  # a barrel roll through a ring that only it can see
    u = t / 1.4
    e = u * u * (3 - 2 * u)
    return {
        **swim(t, 0.7),
        "hips": (0, 360 * e, 0),
        "hips.at": (0, 0, 0.12 + 0.10 * math.sin(math.pi * u)),
        "arm": (0, 60, 0),
        "leg": (0, 50, 0),
        **SHUT,
    }


fig.clip("Cheer", 1.4, cheer, loop=True)
fig.save(scale=1.05)
