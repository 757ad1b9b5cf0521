"""The angel: a small keeper of stars who waits between two fights and lets heroes choose a gift."""
from kit import *

bones = biped(hip=0.34, chest=0.46, neck=0.70, shoulder=0.17, arm=0.15)
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["wing" + suffix] = Bone((side * 0.08, 0.16, 0.66), "chest")
    bones["tip" + suffix] = Bone((side * 0.62, 0.30, 0.92), "wing" + suffix)
bones["halo"] = Bone((0, 0.06, 1.66), "head")
bones["star"] = Bone((0, -0.52, 0.62), "chest")
robe = chain(bones, "robe", [(0, 0.02, 0.40), (0, 0.06, 0.20), (0, 0.14, 0.0)], "hips", stiff=70, damp=6, weight=2)
fig = Figure("npc_angel", bones)

skull = ball(0.80, 0.74, 0.72, n=8).move(0, 0, 1.04)
fig.add(skull, "skin_fair", "head", tone=(0.44, 0.58))
face(fig, skull, x=0.155, z=1.02, w=0.150, h=0.20, iris="iris_blue", brow="sun", tilt=16)
# golden curls: a crown of balls, a parting, two side locks
fig.add(ball(0.86, 0.80, 0.74, n=7).move(0, 0.06, 1.10), "sun", "head", tone=(0.10, 0.45))
for ring, n, z, r, size in (
    (0, 9, 1.36, 0.26, 0.25),
    (1, 13, 1.20, 0.385, 0.24),
    (2, 11, 1.00, 0.41, 0.24),
    (3, 8, 0.82, 0.36, 0.22),
):
    for i in range(n):
        a = 2 * math.pi * (i + 0.5 * (ring % 2)) / n
        x, y = r * math.sin(a), 0.05 - r * math.cos(a) * 0.95
        if y > -0.16 or z > 1.3:
            fig.add(ball(size, size, size * 0.95, n=3).move(x, y, z), "sun", "head", tone=(0.25, 0.85), line=0.8)
fig.add(ball(0.24, n=3).move(0, 0.02, 1.46), "sun", "head", tone=(0.4, 0.9), line=0.8)
for x, z, k in ((-0.16, 1.30, 0.20), (0.02, 1.34, 0.20), (0.20, 1.29, 0.19)):
    fig.add(ball(k, k * 0.8, k, n=3).move(x, -0.33, z), "sun", "head", tone=(0.35, 0.9), line=0.8)
points = [(0.27, -0.022), (0.30, -0.030), (0.335, 0), (0.30, 0.030), (0.27, 0.022), (0.262, 0), (0.27, -0.022)]
shape = lathe(points, 28, soft=False).turn(x=-10).move(0, 0.08, 1.70)
fig.add(shape, "glow_gold", "halo", tone=(0.6, 0.7))
# robe with a starry hem
gown = lambda u, v: (
    -(0.15 + 0.27 * v**0.8) * math.sin(math.pi * u),
    0.02 - (0.13 + 0.25 * v**0.8) * math.cos(math.pi * u) + 0.06 * v,
    0.56 - 0.54 * v + 0.03 * v * math.cos(6 * math.pi * u),
)
out, lining = cloth(gown, 30, 8, 0.03)
fig.add(out, "sky", ["hips", *robe], tone=(0.62, 0.38))
fig.add(lining, "lily", ["hips", *robe])
fig.add(hem(gown, 0.026, n=41), "gold", robe[-1], tone=(0.5, 0.7), line=0.7)
for i in range(7):
    a = (i - 3) * 48
    shape = decal(
        out.tree(),
        star(0.055, 0.45, 4),
        0,
        0,
        0.012,
        at=0.16,
        frm=(math.sin(math.radians(a)), -math.cos(math.radians(a))),
    ).pin(0.7)
    fig.add(shape, "sun", ["hips", *robe], line=0, tone=(0.6, 0.6))
shape = lathe([(0, 0.44), (0.16, 0.45), (0.17, 0.60), (0.11, 0.70), (0, 0.72)], 14).size(1, 0.85, 1)
fig.add(shape, "lily", "chest", tone=(0.4, 0.6))
fig.add(lathe([(0.15, 0.50), (0.185, 0.51), (0.185, 0.56), (0.15, 0.57)], 14).size(1, 0.88, 1), "gold", "chest")
shape = lathe([(0.09, 0.76), (0.16, 0.74), (0.27, 0.64), (0.255, 0.62), (0.10, 0.70)], 18).size(1, 0.86, 1)
fig.add(shape, "sky", "chest", tone=(0.6, 0.4))
x = 0.17
shape = tube([(x, 0, 0.66), (x + 0.04, 0, 0.52), (x + 0.06, 0, 0.40)], [0.06, 0.08, 0.115], seg=9)
fig.add(shape, "lily", ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.45, 0.65))
fig.add(ball(0.13, n=4).move(x + 0.06, -0.01, 0.35), "skin_fair", "hand_l", pair=True)
# wings: three rows of feathers
for side, suffix in ((1, "_l"), (-1, "_r")):
    for row, (count, long, thick, colour) in enumerate(
        ((5, 0.62, 0.105, "white"), (4, 0.44, 0.09, "lily"), (3, 0.30, 0.08, "white"))
    ):
        for i in range(count):
            u = i / (count - 1)
            root = Vector((side * (0.10 + 0.50 * u), 0.20 + 0.10 * u + 0.02 * row, 0.70 + 0.30 * u))
            tip = root + Vector((side * (0.10 + 0.42 * u), 0.10, -0.62 + 0.72 * u)).normalized() * long * (
                0.75 + 0.35 * u
            )
            points = [root, root.lerp(tip, 0.55), tip]
            shape = tube(points, [thick * 0.6, thick, thick * 0.25], seg=6, rings=5, flat=0.30, up=(0, 1, 0.15))
            fig.add(shape, colour, ["wing" + suffix, "tip" + suffix][u > 0.55], tone=(0.30, 0.70), line=0.8)
    points = [(side * 0.08, 0.18, 0.66), (side * 0.36, 0.26, 0.90), (side * 0.68, 0.32, 1.02)]
    shape = tube(points, [0.06, 0.075, 0.05], seg=8, rings=8)
    fig.add(shape, "white", ["wing" + suffix, "tip" + suffix], tone=(0.5, 0.75))
# the gift between her hands
shape = slab(star(0.20, 0.5), [(1, 0.02), (0, 0.09)]).move(0, -0.52, 0.62)
fig.add(shape, "glow_gold", "star", sharp=25, tone=(0.5, 0.9))

fig.stand({"arm": (62, -4, 14), "fore": (16, 0, 10), "head": (2, 0, 0)})


def hover(t, n, open_=0.0):
    beat = wave(t, n)
    wings = {f"wing_{s}": (0, k * (10 * beat - 14 * open_), k * (4 - 14 * beat)) for s, k in (("l", 1), ("r", -1))}
    return {
        "hips.at": (0, 0, 0.18 + 0.045 * beat),
        "+head": (-2 * beat, 2 * wave(t, n * 2), 0),
        **wings,
        **{f"tip_{s}": (0, k * 8 * wave(t, n, -0.15), 0) for s, k in (("l", 1), ("r", -1))},
        "halo.at": (0, 0, 0.025 * wave(t, n, -0.2)),
        "halo": (3 * wave(t, n * 2), 3 * wave(t, n * 2, 0.25), 0),
        "star": (0, 0, 360 * t / (n * 2) % 360),
        "star.at": (0, 0, 0.04 * wave(t, n, 0.3)),
    }


fig.clip("Idle", 4.0, lambda t: {**hover(t, 2.0), **blink(t, 1.4, 3.2)}, loop=True, wind=(0, 0.6, 0))
gather = {
    **hover(0, 2.0),
    "star": (0, 0, 0),
    "arm": (50, -10, 26),
    "star.size": 0.8,
    "head": (14, 0, 0),
    "hips.at": (0, 0, 0.08),
    **SHUT,
}
give = {
    **hover(0, 2.0, 2),
    "star": (0, 0, 360),
    "star.at": (0, 0.10, 0.72),
    "star.size": 1.7,
    "arm": (140, 40, 0),
    "fore": (10, 0, 0),
    "head": (-16, 0, 0),
    "hips.at": (0, 0, 0.36),
    **SHUT,
}
fig.clip(
    "Cheer",
    1.6,
    [
        (0, hover(0, 2.0)),
        (0.30, gather, "out"),
        (0.62, give, "over"),
        (1.05, give),
        (1.6, {**hover(0, 2.0), "star": (0, 0, 360)}, "io"),
    ],
    hit=0.52,
)
fig.clip(
    "Appear",
    1.5,
    [
        (0, {**hover(0, 2.0, -4), "hips.at": (0, 0, 3.0), "root.size": 0.2, "star.size": 0.001}),
        (0.75, {**hover(0.5, 2.0, 2), "hips.at": (0, 0, 0.10), "star.size": 0.001, "leg": (20, 0, 0)}, "out"),
        (1.05, {**hover(1.0, 2.0), "star.size": 1.3}, "over"),
        (1.5, hover(2.0, 2.0), "io"),
    ],
    hit=0.75,
)
fig.save(scale=1.15)
