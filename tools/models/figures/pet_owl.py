"""Scholar owl: a companion that has read about this fight and disagrees with the enemy's footwork."""
from kit import *

FEATHER, PALE = "violet", "lily"
Z = 0.44
bones = flyer(Z, 0.44)
bones["head"] = Bone((0, 0, Z + 0.10), "hips")
bones["eyes"] = bones["shut"] = Bone((0, -0.28, Z + 0.24), "head")
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.20, 0.06, Z + 0.06), "hips")
    bones["fore" + suffix] = Bone((side * 0.42, 0.10, Z + 0.06), "arm" + suffix)
    bones["leg" + suffix] = Bone((side * 0.09, 0, Z - 0.20), "hips")
tassel = chain(
    bones,
    "tassel",
    [(0.24, 0.22, Z + 0.55), (0.30, 0.28, Z + 0.42), (0.32, 0.30, Z + 0.30)],
    "head",
    stiff=90,
    damp=5,
    weight=3,
)
bones["weapon"] = Bone((0, -0.46, Z + 0.16), "head")
fig = Figure("pet_owl", bones)

body = ball(0.52, 0.46, 0.62, n=7).move(0, 0, Z + 0.02)
fig.add(body, FEATHER, ["hips", "head"], tone=(0.15, 0.65))
t = body.tree()
shape = decal(t, oval(0.34, 0.34, 18), 0, 0, 0.010, tilt=0, at=Z - 0.08, rings=(1, 0.75, 0.4, 0))
fig.add(shape, PALE, "hips", tone=(0.55, 0.55), line=0)
for i, (x, z) in enumerate(((-0.07, 0), (0.07, 0), (0, -0.07), (-0.10, -0.10), (0.10, -0.10))):
    shape = decal(t, bent(0.06, 0.018, 0.02, 5), x, z, 0.016, at=Z - 0.06, rings=(1, 0))
    fig.add(shape, FEATHER, "hips", tone=(0.7, 0.7), line=0)
skull = ball(0.58, 0.48, 0.42, n=7).move(0, -0.01, Z + 0.25)
fig.add(skull, FEATHER, "head", tone=(0.35, 0.7))
k = skull.tree()
for side in (1, -1):  # face discs, round eyes with golden rims
    put = lambda colour, bone, w, h, x, z, lift, tone=0.5: fig.add(
        decal(k, oval(w, h, 18), side * 0.128 + x, z, lift, at=Z + 0.26, tilt=16),
        colour,
        bone,
        tone=(tone, tone),
        line=0,
    )
    put(PALE, "head", 0.27, 0.27, 0, 0, 0.006, 0.6)
    put("gold", "head", 0.215, 0.215, 0, 0, 0.010, 0.6)
    put("white", "eyes", 0.175, 0.175, 0, 0, 0.014)
    put("ink", "eyes", 0.12, 0.13, -side * 0.012, 0, 0.018)
    put("white", "eyes", 0.05, 0.048, 0.020, 0.032, 0.022)
    put("white", "eyes", 0.022, 0.022, -0.030, -0.032, 0.022)
    put(PALE, "shut", 0.18, 0.18, 0, 0, 0.014)
    fig.add(decal(k, bent(0.15, 0.024, 0.03), side * 0.128, 0, 0.018, at=Z + 0.26, tilt=16), "ink", "shut", line=0)
    points = [(side * 0.17, -0.12, Z + 0.40), (side * 0.29, -0.13, Z + 0.50), (side * 0.36, -0.10, Z + 0.62)]
    shape = tube(points, [0.10, 0.075, 0], seg=7, rings=6, flat=0.5, up=(0, -1, 0.2), caps=False)
    fig.add(shape, FEATHER, "head", tone=(0.4, 0.9))
points = [(0, -0.22, Z + 0.23), (0, -0.32, Z + 0.20), (0, -0.33, Z + 0.12)]
shape = tube(points, [0.05, 0.05, 0], seg=7, rings=6, caps=False)
fig.add(shape, "leaf_gold", "head", tone=(0.4, 0.8))
# scholar's cap: a bowl, a square board, a tassel
C = lambda s: s.turn(x=-12, z=24).move(0, 0.06, Z + 0.44)
shape = C(lathe([(0.20, -0.05), (0.215, 0.02), (0.19, 0.08), (0, 0.10)], 16, rings=7))
fig.add(shape, "royal_deep", "head", tone=(0.3, 0.6))
fig.add(C(block(0.50, 0.50, 0.045, 0.018, 1).turn(z=20).move(0, 0, 0.10)), "royal", "head", tone=(0.45, 0.7))
for i in range(4):
    shape = C(block(0.50, 0.03, 0.05, 0.012, 1).move(0, -0.24, 0).turn(z=20 + 90 * i).move(0, 0, 0.102))
    fig.add(shape, "gold", "head", line=0, tone=(0.5, 0.7))
fig.add(C(ball(0.07, 0.07, 0.05, n=3).move(0, 0, 0.135)), "gold", "head")
shape = tube(
    [
        (0.0, 0.05, Z + 0.59),
        (0.16, 0.16, Z + 0.58),
        (0.26, 0.24, Z + 0.52),
        (0.31, 0.28, Z + 0.40),
        (0.32, 0.30, Z + 0.28),
    ],
    [0.012, 0.014, 0.014, 0.02, 0.045],
    seg=6,
    rings=11,
)
fig.add(shape, "gold", tassel, tone=(0.4, 0.7), line=0.7)
# wings: three broad feathers each
for i, (dy, long) in enumerate(((0.0, 0.52), (0.10, 0.44), (0.19, 0.34))):
    shape = tube(
        [
            (0.16, 0.04 + dy * 0.5, Z + 0.06),
            (0.18 + long * 0.5, 0.06 + dy, Z + 0.07),
            (0.18 + long, 0.12 + dy * 1.7, Z + 0.05),
        ],
        [0.06, 0.115, 0.03],
        seg=8,
        rings=8,
        flat=0.28,
        up=(0, 0, 1),
    )
    fig.add(shape, FEATHER if i != 1 else PALE, ["arm_l", "fore_l"], pair=True, tone=(0.35, 0.85), soft=0.7)
for a in (-24, 0, 24):
    points = [(0, 0.14, Z - 0.12), (0, 0.28, Z - 0.20), (0, 0.38, Z - 0.22)]
    shape = tube(points, [0.07, 0.07, 0.02], seg=6, rings=6, flat=0.45, up=(0, 0.4, 1)).turn(z=a)
    fig.add(shape, FEATHER, "hips", tone=(0.3, 0.7))
fig.add(toes(0.09, -0.04, 0.030, 0.09, 34, z=Z - 0.28), "leaf_gold", "leg_l", pair=True, tone=(0.4, 0.7))


def fly(t, n, lean=0):
    s, c = wave(t, n), wave(t, n, -0.14)
    return {
        "hips.at": (0, 0, -0.04 * s),
        "hips": (lean, 3 * wave(t, n * 4), 0),
        "arm": (0, 14 + 26 * s, 0),
        "fore": (0, 22 * c, 0),
        "head": (-lean * 0.9, 0, 0),
        "leg": (-lean - 8 * c, 0, 0),
    }


# tilts its head, as owls do
fig.clip(
    "Idle",
    4.0,
    lambda t: {
        **fly(t, 0.5),
        "head": (0, 0, 0) if t < 2 else (0, 26 * math.sin(math.pi * (t - 2) / 2), 0),
        **blink(t, 1.0, 3.0),
    },
    loop=True,
    cancel=0,
)
fig.clip("Walk", 1.36, lambda t: fly(t, 0.34, 16), loop=True, wind=(0, 6, 0), cancel=0)
high = {
    "hips.at": (0, -0.14, 0.24),
    "hips": (-18, 0, 0),
    "arm": (0, 76, 0),
    "fore": (0, 30, 0),
    "leg": (30, 0, 0),
    "head": (10, 0, 0),
    "hips.size": (1.08, 1.08, 1.0),
}
stoop = {
    "hips.at": (0, 0.34, -0.04),
    "hips": (20, 0, 0),
    "arm": (-40, 40, 0),
    "fore": (0, -10, 0),
    "leg": (80, 0, 0),
    "head": (-26, 0, 0),
    "hips.size": (0.95, 1.08, 1.0),
}
fig.clip(
    "Attack",
    0.80,
    [
        (0, fly(0, 0.5)),
        (0.22, high, "out"),
        (0.30, high),
        (0.39, stoop, "in"),
        (0.52, stoop),
        (0.80, fly(0, 0.5), "io"),
    ],
    hit=0.37,
    cancel=0.54,
)


def cheer(t):  # turns its head all the way round, twice a loop
    u = (t / 1.0) % 1
    e = u * u * (3 - 2 * u)
    return {
        **fly(t, 0.25),
        "hips.at": (0, 0, 0.10 + 0.05 * wave(t, 0.5)),
        "head": (0, 0, 360 * e),
        "arm": (0, 50 + 30 * wave(t, 0.25), 0),
        **(SHUT if u > 0.8 else {}),
    }


fig.clip("Cheer", 1.0, cheer, loop=True)
fig.save(scale=1.0)
