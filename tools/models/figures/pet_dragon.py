"""Petal drake: a companion the size of a loaf, with more courage than wings."""
from kit import *

SKIN, BELLY, FIN = "petal", "cream", "sun"
Z = 0.52
bones = flyer(Z, 0.52)
bones["head"] = Bone((0, -0.06, Z + 0.12), "hips")
bones["eyes"] = bones["shut"] = Bone((0, -0.3, Z + 0.3), "head")
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.10, 0.10, Z + 0.10), "hips")
    bones["fore" + suffix] = Bone((side * 0.46, 0.14, Z + 0.15), "arm" + suffix)
    bones["leg" + suffix] = Bone((side * 0.09, -0.04, Z - 0.12), "hips")
tail = chain(
    bones,
    "tail",
    [(0, 0.10, Z - 0.10), (0, 0.28, Z - 0.16), (0, 0.44, Z - 0.10), (0, 0.56, Z + 0.04)],
    "hips",
    stiff=90,
    damp=6,
    weight=1,
)
bones["weapon"] = Bone((0, -0.48, Z + 0.16), "head")
fig = Figure("pet_dragon", bones)

fig.add(ball(0.36, 0.34, 0.42, n=6).turn(x=-14).move(0, 0, Z - 0.02), SKIN, "hips", tone=(0.25, 0.6))
shape = (
    slab(oval(0.26, 0.32, 16), [(1, 0.0), (0.7, 0.05), (0, 0.07)], [(1, 0), (0, 0)])
    .turn(x=-8)
    .move(0, -0.135, Z - 0.04)
)
fig.add(shape, BELLY, "hips", tone=(0.3, 0.7), line=0.6)
skull = (
    ball(0.50, 0.46, 0.42, n=7)
    .warp(lambda p: Vector((p.x * (1 + 0.12 * max(0, -p.z) / 0.2), p.y - 0.05 * max(0, -p.z) / 0.2, p.z)))
    .move(0, -0.12, Z + 0.29)
)
fig.add(skull, SKIN, "head", tone=(0.35, 0.75))
muzzle = ball(0.30, 0.20, 0.18, n=5).move(0, -0.33, Z + 0.20)
fig.add(muzzle, SKIN, "head", tone=(0.45, 0.75))
face(
    fig,
    skull,
    x=0.135,
    z=Z + 0.31,
    w=0.125,
    h=0.16,
    iris="iris_gold",
    blush=None,
    brow="crimson_deep",
    mouth=0,
    tilt=20,
    turn=8,
    brow_turn=8,
)
m = muzzle.tree()
for side in (1, -1):
    shape = decal(m, oval(0.030, 0.022, 8), side * 0.045, 0.045, 0.005, tilt=20, at=Z + 0.21)
    fig.add(shape, "crimson_deep", "head", line=0)
    shape = decal(skull.tree(), oval(0.085, 0.045, 10), side * 0.205, -0.105, 0.007, tilt=20, at=Z + 0.31)
    fig.add(shape, "crimson", "head", line=0, tone=(0.7, 0.7))
    points = [(side * 0.22, -0.08, Z + 0.28), (side * 0.34, -0.02, Z + 0.34), (side * 0.42, 0.06, Z + 0.42)]
    shape = tube(points, [0.08, 0.075, 0], seg=7, rings=6, flat=0.35, up=(0, -1, 0.4), caps=False)
    fig.add(shape, "hair_dawn", "head", tone=(0.4, 0.8))
fig.add(decal(m, bent(0.13, 0.022, 0.025), 0, -0.035, 0.005, tilt=10, at=Z + 0.20), "ink", "head", line=0)
# fins from crown to tail
for i, (y, z, k) in enumerate(((-0.12, 0.50, 1.1), (0.00, 0.48, 1.5), (0.09, 0.40, 1.4), (0.13, 0.28, 1.1))):
    points = [(0, y, Z + z - 0.03), (0, y + 0.05, Z + z + 0.06 * k), (0, y + 0.13, Z + z + 0.10 * k)]
    shape = tube(points, [0.055 * k, 0.05 * k, 0], seg=6, rings=5, flat=0.6, up=(1, 0, 0), caps=False)
    fig.add(shape, FIN, "head", tone=(0.4, 0.9))
for y, z in ((0.165, 0.10), (0.185, -0.02)):
    points = [(0, y - 0.03, Z + z), (0, y + 0.06, Z + z + 0.05)]
    shape = tube(points, [0.055, 0], seg=6, rings=4, flat=0.6, up=(1, 0, 0), caps=False)
    fig.add(shape, FIN, "hips", tone=(0.4, 0.9))
points = [(0, 0.06, Z - 0.10), (0, 0.26, Z - 0.16), (0, 0.43, Z - 0.10), (0, 0.54, Z + 0.03)]
shape = tube(points, [0.13, 0.09, 0.06, 0.04], seg=9, rings=10)
fig.add(shape, SKIN, tail, tone=(0.35, 0.65))
heart = smooth([(0, -0.14), (0.13, 0.02), (0.10, 0.12), (0.0, 0.07), (-0.10, 0.12), (-0.13, 0.02), (0, -0.14)], 19)[:-1]
shape = slab(heart, [(1, 0.012), (0.6, 0.045), (0, 0.05)]).turn(x=-24).size(0.95).move(0, 0.57, Z + 0.13).pin(1)
fig.add(shape, "crimson", tail, tone=(0.6, 0.6))
wing = smooth(
    [
        (0, -0.04),
        (0.14, 0.13),
        (0.36, 0.21),
        (0.55, 0.17),
        (0.47, 0.05),
        (0.38, 0.03),
        (0.33, -0.07),
        (0.23, -0.06),
        (0.16, -0.13),
        (0, -0.04),
    ],
    25,
)[:-1]
w = slab(wing, [(1, 0.010), (0.8, 0.020), (0, 0.022)]).turn(x=-78)
w.t = [min(1, max(0, p.x / 0.55)) for p in w.p]
fig.add(w.size(1.35).move(0.08, 0.12, Z + 0.10), "hair_dawn", ["arm_l", "fore_l"], tone=(0.1, 1.0), pair=True, soft=0.7)
points = [(0.07, 0.11, Z + 0.09), (0.27, 0.295, Z + 0.145), (0.565, 0.395, Z + 0.17), (0.84, 0.345, Z + 0.155)]
shape = tube(points, [0.042, 0.04, 0.034, 0], seg=6, rings=9, caps=False)
fig.add(shape, SKIN, ["arm_l", "fore_l"], tone=(0.4, 0.7), pair=True, soft=0.7)
shape = tube([(0.09, -0.04, Z - 0.12), (0.10, -0.07, Z - 0.23)], [0.065, 0.05], seg=7, rings=3)
fig.add(shape, SKIN, "leg_l", pair=True, tone=(0.5, 0.35))
fig.add(toes(0.10, -0.08, 0.032, 0.09, 34, z=Z - 0.25), FIN, "leg_l", pair=True, tone=(0.3, 0.6))


def fly(t, n, lean=0):  # small strokes, so that the wings stay broad from above
    s, c = wave(t, n), wave(t, n, -0.14)
    return {
        "hips.at": (0, 0, -0.05 * s),
        "hips": (lean, 4 * wave(t, n * 4), 0),
        "arm": (0, 8 + 24 * s, 0),
        "fore": (0, 20 * c, 0),
        "head": (-lean * 0.8 - 2 * c, 0, 0),
        "leg": (-lean - 6 * c, 0, 0),
    }


fig.clip("Idle", 2.72, lambda t: {**fly(t, 0.34), **blink(t, 1.3)}, loop=True, cancel=0)
fig.clip("Walk", 1.20, lambda t: fly(t, 0.30, 16), loop=True, wind=(0, 6, 0), cancel=0)
breath = {
    "hips.at": (0, -0.14, 0.12),
    "hips": (-20, 0, 0),
    "head": (-14, 0, 0),
    "head.size": 1.10,
    "hips.size": (1.08, 1.12, 1.02),
    "arm": (0, 60, 0),
    "fore": (0, 26, 0),
    "leg": (30, 0, 0),
    **SHUT,
}
flame = {
    "hips.at": (0, 0.14, -0.04),
    "hips": (24, 0, 0),
    "head": (-20, 0, 0),
    "head.size": (0.96, 1.10, 0.96),
    "arm": (0, -20, 30),
    "fore": (0, -16, 10),
    "leg": (-40, 0, 0),
}
fig.clip(
    "Attack",
    0.85,
    [
        (0, {"arm": (0, 18, 0)}),
        (0.22, breath, "out"),
        (0.30, breath),
        (0.38, flame, "in"),
        (0.58, {**flame, "hips.at": (0, 0.08, -0.02)}),
        (0.85, {"arm": (0, 18, 0)}, "io"),
    ],
    hit=0.34,
    cancel=0.60,
)


def cheer(t):  # a backward loop, then beaming
    u = min(1, t / 0.9)
    e = u * u * (3 - 2 * u)
    a = 2 * math.pi * e
    return {
        "hips.at": (0, -0.26 * math.sin(a), 0.30 * (1 - math.cos(a)) + 0.04 * wave(t, 0.45)),
        "hips": (-360 * e, 0, 0),
        "arm": (0, 30 + 40 * wave(t, 0.15), 0),
        "fore": (0, 20 * wave(t, 0.15, -0.15), 0),
        "leg": (20, 12, 0),
        "head": (0, 14 * wave(t, 0.45) * (u == 1), 0),
        **SHUT,
    }


fig.clip("Cheer", 1.8, cheer, loop=True)
fig.save(scale=1.05)
