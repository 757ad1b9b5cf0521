"""Dusk moth: the flyer. Two burning wings with eyes on them and a fluffy collar. Its captain is Lady Lampshade."""
from kit import *

Z = 0.85
bones = flyer(Z, 0.80)
feel = {
    s: chain(
        bones,
        "feel" + n,
        [(s * 0.08, -0.22, Z + 0.24), (s * 0.18, -0.30, Z + 0.42), (s * 0.34, -0.34, Z + 0.54)],
        "head",
        stiff=80,
        damp=4,
        weight=1,
    )
    for s, n in ((1, "_l"), (-1, "_r"))
}
bones["lit"] = Bone((0, 0.02, Z + 0.52), "head")
bones["cord"] = Bone((0.36, -0.12, Z + 0.34), "head")
fig = Figure("monster_moth", bones)
head = ball(0.50, 0.46, 0.44, n=6).move(0, -0.20, Z + 0.04)
fig.add(head, "grape", "head", tone=(0.25, 0.75))
foe_face(fig, head, x=0.125, z=Z + 0.13, w=0.17, h=0.16, angry=22, mouth=0.14, teeth=2, tilt=38)
shape = tube([(0, 0.0, Z), (0, 0.24, Z - 0.08), (0, 0.44, Z - 0.20)], [0.16, 0.17, 0.05], seg=10, rings=8)
fig.add(shape, "grape_deep", "hips", tone=(0.6, 0.3))
for i in range(9):  # collar
    a = math.radians(i * 40)
    shape = ball(0.20, 0.18, 0.18, n=3).move(0.17 * math.cos(a), 0.03, Z + 0.02 + 0.15 * math.sin(a))
    fig.add(shape, "cream", "hips", tone=(0.25, 0.8))
upper = [
    (0, -0.02),
    (0.20, 0.20),
    (0.52, 0.36),
    (0.84, 0.34),
    (0.90, 0.18),
    (0.74, -0.04),
    (0.50, -0.14),
    (0.16, -0.14),
]
lower = [(0.02, -0.08), (0.34, -0.10), (0.56, -0.20), (0.58, -0.40), (0.42, -0.52), (0.26, -0.42), (0.10, -0.26)]
for shape, z in ((upper, 0.02), (lower, -0.01)):
    wing = slab(smooth(shape + shape[:1], 19)[:-1], [(1, 0.012), (0.86, 0.020), (0, 0.020)]).turn(x=-90)
    wing.t = [min(1, max(0, p.x / 0.9)) for p in wing.p]  # bones and colour run outward
    fig.add(wing.move(0.10, 0.04, Z + 0.10 + z), "wing", ["arm_l", "fore_l"], tone=(0.0, 1.0), pair=True, soft=0.7)
for x, y, r, c, lift in (
    (0.66, -0.16, 0.26, "ink", 0.135),
    (0.66, -0.16, 0.18, "foe_eye", 0.142),
    (0.67, -0.16, 0.08, "ink", 0.148),
    (0.42, 0.36, 0.15, "ink", 0.115),
    (0.42, 0.36, 0.09, "grape", 0.122),
):
    disc = Shape(
        [(x, y, Z + lift)]
        + [(x + r / 2 * math.cos(a), y + r / 2 * math.sin(a), Z + lift) for a in (i * math.pi / 6 for i in range(12))],
        [(0, i + 1, (i + 1) % 12 + 1) for i in range(12)],
        [0.5] * 13,
    )
    shape = disc.move(0.06, 0, 0).pin(0.62 if x > 0.5 else 0.4)
    fig.add(shape, c, ["arm_l", "fore_l"], tone=(0.5, 0.5), line=0, pair=True, soft=0.7)
with fig.only(""):
    for side in (1, -1):
        points = [(side * 0.08, -0.24, Z + 0.20), (side * 0.18, -0.32, Z + 0.40), (side * 0.36, -0.36, Z + 0.52)]
        shape = tube(points, [0.03, 0.05, 0.03], seg=6, flat=0.5, up=(0, 1, 0))
        fig.add(shape, "cream", feel[side])
fig.stand({"lit.size": 0.001})
flyer_moves(fig)

# ---- Lady Lampshade: she found the lamp, and wears it
with fig.only("captain"):
    worn = lambda s: s.turn(x=-24).move(0, -0.06, Z + 0.33)
    pleated = lambda p: p + Vector((p.x, p.y, 0)) * 0.04 * math.cos(12 * math.atan2(p.x, p.y))
    points = [(0.36, 0), (0.39, 0), (0.29, 0.16), (0.22, 0.32), (0.19, 0.46), (0.16, 0.46), (0.12, 0.36)]
    shade = lathe(points, 24, soft=False).warp(pleated)
    panels = split(shade, lambda middle, t: int(math.degrees(math.atan2(middle.x, middle.y)) + 375) // 30 % 2)
    for panel, colour, glow in zip(panels, ("petal", "berry"), (1.0, 0.2)):
        fig.add(worn(panel.copy().size(1.05, 1.05, 0.98)), "glow_gold", "lit", tone=(glow, glow), line=0, light=1)
        fig.add(worn(panel), colour, "head", tone=(0.35, 0.9), light=1)
    fig.add(worn(hoop(0.39, 0.03, 20, 5) + hoop(0.19, 0.03, 14, 5).move(0, 0, 0.46)), "gold", "head", line=0.7)
    fig.add(worn(ball(0.26, n=3).move(0, 0, 0.46)), "glow_gold", "head", line=0.6)
    for i in range(22):
        tassel = lathe([(0, -0.13), (0.034, -0.10), (0.012, 0)], 5, soft=False)
        fig.add(worn(tassel.move(0, -0.39, -0.01).turn(z=360 / 22 * i)), "sun", "head", line=0.5, light=1)
    for i in range(7):
        ray = lathe([(0, 0.50), (0.05, 0.74), (0, 0.80)], 4, soft=False).turn(y=(i - 3) * 30).move(0, 0, 0.26)
        fig.add(worn(ray), "glow_gold", "lit", line=0, light=1)
    fig.add(beads([(0.36, -0.12, Z + 0.34), (0.40, -0.34, Z - 0.16)], 0.05, 11), "gold", "cord", line=0.5, light=1)
    shape = lathe([(0, -0.16), (0.08, -0.13), (0.03, 0), (0, 0.01)], 8, rings=6).move(0.40, -0.35, Z - 0.17)
    fig.add(shape, "gem_red", "cord", light=1)
    for drop_to, n in ((0.20, 11), (0.34, 15)):
        string = [(-0.23, -0.20, Z - 0.06), (-0.17, -0.36, Z - drop_to * 0.8), (0, -0.43, Z - drop_to)]
        string += [(-x, y, z) for x, y, z in string[1::-1]]
        fig.add(beads(string, 0.075, n), "white", "head", line=0.6, light=1)
    for turn in (50, 78):
        lash = tube([(0, 0, 0), (0, 0, 0.13)], [0.025, 0], seg=4, rings=2).turn(y=turn).move(0.215, -0.31, Z + 0.14)
        fig.add(lash, "ink", "head", pair=True, line=0)
    shape = decal(head.tree(), bent(0.13, 0.07, 0.01), 0, -0.185, 0.02, tilt=38, at=Z + 0.13)
    fig.add(shape, "crimson", "head", line=0, light=1)
    points = [(0.30, 0.02, Z + 0.40), (0.46, 0.0, Z + 0.58), (0.64, 0.0, Z + 0.62)]
    shape = tube(points, [0.02, 0.075, 0.02], seg=6, flat=0.4, up=(0, 1, -0.6))
    fig.add(shape, "cream", "head", pair=True)

waltz = lambda t: {
    "hips.at": (0, 0, 0.10 + 0.05 * wave(t, 0.45)),
    "hips": (-8, 10, 0),
    "head": (-4, -8, 0),
    "lit.size": 1,
    "arm": (0, 12 + 14 * wave(t, 0.45), 0),
    "fore": (0, 14 * wave(t, 0.45, -0.15), 0),
    "cord": (0, -50, 0),
}
spin(fig, 0.9, waltz)

# She hooks a wing round the cord, pulls, and lights up; after a flicker she spreads her wings.
hover = lambda a: {"arm": (0, a, 0), "fore": (0, a / 2, 0), "hips.at": (0, 0, -a / 500)}
reach = {
    "hips": (0, -12, 0),
    "head": (0, 14, 24),
    "arm_l": (0, 44, 46),
    "fore_l": (0, 10, 30),
    "arm_r": (0, 10, 0),
    "hips.at": (0, 0, 0.12),
}
pull = {
    "hips": (6, 16, 0),
    "head": (4, 16, 10),
    "arm_l": (0, -40, 46),
    "fore_l": (0, -20, 30),
    "arm_r": (0, 40, 0),
    "cord.size": (1.2, 1.2, 1.8),
    "hips.at": (0, 0, -0.16),
}
shine = lambda a: {
    "hips.at": (0, 0, 0.26),
    "hips": (-10, 0, 0),
    "head": (0, 0, 0),
    "arm": (0, a, 0),
    "fore": (0, a / 2, 0),
    "arm.size": 1.25,
    "lit.size": 1,
}
fig.clip(
    "Taunt",
    2.0,
    [
        (0, hover(18)),
        (0.12, hover(50)),
        (0.26, hover(-10)),
        (0.48, reach, "out"),
        (0.62, reach),
        (0.72, pull, "in"),
        (0.80, pull),
        (0.82, {**pull, "lit.size": 1}),
        (0.90, {**pull, "lit.size": 1}),
        (0.92, pull),
        (1.02, pull),
        (1.05, {**pull, "lit.size": 1}),
        (1.20, shine(24), "over"),
        *((1.32 + 0.12 * i, shine(30 if i % 2 else 2)) for i in range(4)),
        (1.92, {**hover(18), "lit.size": 1}),
        (1.95, hover(18)),
        (2.0, hover(18)),
    ],
    hit=1.1,
    cancel=1.75,
)
fig.save(scale=1.2, skins={"captain": {"wing": "hair_dusk"}})
