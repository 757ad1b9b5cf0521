"""Thorn boar: the charger. A wedge of fur behind two tusks, with a burning mane along its back.
Its captain is Old Bristleback."""
from kit import *

bones = quadruped(length=0.84, height=0.40, width=0.19, neck=(0, -0.34, 0.52))
tail = chain(bones, "tail", [(0, 0.46, 0.58), (0, 0.62, 0.60), (0, 0.76, 0.52)], "hips", stiff=90, damp=5, weight=2)
bones["shut_asleep"] = Bone((0, -0.50, 0.55), "head")
bones["snore"] = Bone((-0.05, -0.97, 0.44), "head")
fig = Figure("monster_boar", bones)
points = [(0, -0.30, 0.50), (0, -0.10, 0.54), (0, 0.16, 0.50), (0, 0.36, 0.46)]
shape = tube(points, [0.33, 0.38, 0.32, 0.22], seg=14, rings=9, up=(0, 0, 1))
fig.add(shape, "fur", ["chest", "hips"], tone=(0.55, 0.42))
head = (
    ball(0.72, 0.66, 0.62, n=6)
    .warp(lambda p: Vector((p.x * (1 - 0.30 * max(0, -p.y) / 0.31), p.y, p.z)))
    .move(0, -0.50, 0.52)
)
fig.add(head, "fur", "head", tone=(0.32, 0.72))
foe_face(fig, head, x=0.155, z=0.66, w=0.16, h=0.145, angry=28, mouth=0, tilt=46)
shape = tube([(0, -0.70, 0.45), (0, -0.88, 0.42)], [0.15, 0.125], seg=12, flat=0.85, up=(0, 0, 1))
fig.add(shape, "ember_pale", "head", tone=(0.35, 0.6))
for side in (1, -1):
    fig.add(ball(0.05, 0.03, 0.07, n=2).move(side * 0.05, -0.975, 0.44), "ink", "head", line=0)
    points = [
        (side * 0.14, -0.76, 0.36),
        (side * 0.26, -0.88, 0.38),
        (side * 0.27, -0.98, 0.54),
        (side * 0.20, -1.02, 0.68),
    ]
    shape = tube(points, [0.06, 0.055, 0.04, 0], seg=7, rings=9, caps=False)
    fig.add(shape, "bone", "head", tone=(0.4, 0.8))
    points = [(0, 0), (0.09, 0.05), (0.07, 0.20), (0, 0.27), (-0.07, 0.14)]
    shape = slab(points, [(1, 0.01), (0.4, 0.03), (0, 0.03)]).turn(x=-20, y=side * 52).move(side * 0.20, -0.36, 0.72)
    fig.add(shape, "fur_dark", "head")
for i in range(7):  # mane: flames from brow to rump
    y, k = -0.42 + i * 0.125, 1 - abs(i - 2) * 0.12
    points = [(0, y, 0.80 - 0.014 * i * i), (0, y + 0.03, 0.98 * 0.965**i), (0, y + 0.17, 1.16 * 0.95**i)]
    shape = tube(points, [0.17 * k, 0.15 * k, 0], seg=7, rings=6, flat=0.7, up=(1, 0, 0), caps=False)
    fig.add(shape, "ember", "head" if i < 2 else "chest" if i < 5 else "hips", tone=(0.35, 0.95))
for part, y in (("arm", -0.27), ("leg", 0.30)):
    fore = {"arm": "fore", "leg": "shin"}[part]
    shape = tube([(0.19, y, 0.42), (0.20, y, 0.10)], [0.12, 0.075], seg=9)
    fig.add(shape, "fur_dark", [part + "_l", fore + "_l"], pair=True, tone=(0.7, 0.4), soft=0.6)
    shape = block(0.16, 0.19, 0.10, 0.04, 1).move(0.20, y - 0.02, 0.05)
    fig.add(shape, "bone", fore + "_l", pair=True, tone=(0.1, 0.4))
fig.add(tube([(0, 0.44, 0.56), (0, 0.60, 0.62), (0, 0.78, 0.54)], [0.03, 0.03, 0.035], seg=6), "fur_dark", tail)
fig.add(ball(0.14, 0.20, 0.14, n=3).move(0, 0.82, 0.52), "ember", tail[-1])
fig.stand({"shut_asleep.size": 0.001, "snore.size": 0.001})
beast_moves(fig)

# ---- Old Bristleback: a grey mane, an eye patch, and a plank of the last fence that stood in his way
with fig.only("captain"):
    for y, n, reach, tone in (
        (-0.33, 9, 0.62, (0.45, 0.95)),
        (-0.15, 8, 0.70, (0.2, 0.7)),
        (0.05, 7, 0.58, (0.05, 0.5)),
    ):
        for i in range(n):
            points = [(0, 0, 0.22), (0, 0.02, reach * 0.68), (0, 0.20, reach)]
            lock = tube(points, [0.13, 0.125, 0], seg=6, rings=5, caps=False)
            fig.add(lock.turn(y=(i / (n - 1) - 0.5) * 216).move(0, y, 0.52), "ember", "chest", tone=tone)
    skin = head.tree()
    paint = lambda outline, x, z, lift, turn=0: decal(skin, outline, x, z, lift, turn, tilt=46, at=0.66)
    fig.add(paint(oval(0.25, 0.24), -0.155, 0.0, 0.030), "ink", "head", line=0)
    for turn in (45, -45):
        fig.add(paint(bent(0.13, 0.028, 0), -0.155, -0.01, 0.038, turn), "bone", "head", line=0)
    strap = hug(
        head, (0, -0.50, 0.52), [(-1, -0.3, -0.1), (-0.8, -0.8, 0.3), (-0.2, -0.7, 0.8), (0.4, -0.3, 1), (1, 0.2, 0.6)]
    )
    fig.add(tube(strap, 0.024, seg=5), "ink", "head", line=0)
    fig.add(paint(bent(0.20, 0.04, 0.04), 0.155, -0.02, 0.008), "ink", "shut_asleep", line=0, light=1)
    brow = tube([(0.05, -0.76, 0.73), (0.18, -0.68, 0.80), (0.40, -0.60, 0.86)], [0.03, 0.06, 0], seg=6, rings=6)
    fig.add(brow, "white", "head", tone=(0.3, 0.6), line=0.7)
    points = [(0.14, -0.76, 0.36), (0.34, -0.86, 0.36), (0.48, -0.94, 0.56), (0.46, -0.94, 0.88)]
    tusk = tube(points, [0.08, 0.085, 0.06, 0], seg=8, rings=10)
    fig.add(tusk, "bone", "head", pair=True, tone=(0.3, 0.8))
    fig.add(hoop(0.07, 0.02, 10, 5).turn(x=50).move(0, -1.01, 0.36), "gold", "head", line=0.7)
    stuck = lambda s: s.turn(x=-66).turn(z=-34).move(0.48, -0.94, 0.60)
    plank = [
        (-0.11, -0.30),
        (-0.05, -0.22),
        (0, -0.36),
        (0.05, -0.24),
        (0.11, -0.32),
        (0.11, 0.44),
        (0, 0.60),
        (-0.11, 0.44),
    ]
    fig.add(stuck(slab(plank, [(1, 0.028), (0, 0.028)])), "wood", "head", sharp=30, tone=(0.5, 0.9))
    fig.add(stuck(block(0.36, 0.04, 0.11, 0.01, 1).turn(y=10).move(0, -0.04, 0.30)), "leather", "head", sharp=30)
    fig.add(stuck(ball(0.055, n=2).move(0.05, -0.065, 0.30)), "steel", "head", line=0.5)
    fig.add(stuck(ball(0.055, n=2).move(-0.05, -0.065, 0.31)), "steel", "head", line=0.5)
    fig.add(ball(0.34, n=4).move(-0.12, -1.12, 0.46), "ice", "snore", light=1, line=0.6)
    for x, y, lean in ((0.14, 0.30, 30), (-0.10, 0.38, -24)):  # arrows that he never noticed
        shot = lambda s: s.turn(x=-28, y=lean).move(x, y, 0.66)
        fig.add(shot(tube([(0, 0, 0), (0, 0, 0.44)], 0.016, seg=5, rings=2)), "wood", "hips", line=0.6)
        points = [(0, 0.26), (0.07, 0.36), (0.07, 0.50), (0, 0.43), (-0.07, 0.50), (-0.07, 0.36)]
        fletch = slab(points, [(1, 0.008), (0, 0.02)])
        fig.add(shot(fletch), "crimson", "hips", line=0.6)


def charge(t):
    s, c = wave(t, 0.27), wave(t, 0.27, 0.25)
    return {
        "hips.at": (0, 0.10, 0.05 + 0.07 * c),
        "hips": (6 + 10 * s, 0, 0),
        "chest": (-8 * s, 0, 0),
        "head": (8 + 4 * c, 0, 0),
        "arm": (10 + 64 * c, 0, 0),
        "leg": (-14 - 60 * c, 0, 0),
        "fore": (-30 - 30 * s, 0, 0),
        "shin": (22 + 22 * s, 0, 0),
        "root.size": (0.95, 1.10 + 0.08 * c, 0.96 - 0.04 * c),
    }


fig.clip("Run", 0.27, charge, loop=True, wind=(0, 26, 2), steps=[0.07, 0.2], cancel=0)
dig = lambda a: {
    "hips.at": (0, -0.20, -0.08),
    "hips": (6, a, -14),
    "chest": (10, 0, -12),
    "head": (14, -24, -22),
    "head.size": 1.22,
    "arm": (20, 20, 0),
    "leg": (14, 12, 0),
    "root.size": (1.10, 0.90, 0.94),
}
fling = {
    "hips.at": (0, 0.34, 0.16),
    "hips": (-26, 0, 12),
    "chest": (-12, 0, 8),
    "head": (-26, 22, 16),
    "head.size": 1.22,
    "arm": (56, 10, 0),
    "fore": (-60, 0, 0),
    "leg": (-36, 6, 0),
    "root.size": (0.94, 1.08, 1.08),
}
thud = {"hips.at": (0, 0.16, -0.06), "head": (8, 0, 0), "arm": (14, 16, 0), "root.size": (1.10, 1.02, 0.88)}
fig.clip(
    "Toss",
    1.6,
    [
        (0, {}),
        (0.50, dig(0), "out"),
        *((0.58 + 0.08 * i, dig(3 if i % 2 else -3)) for i in range(5)),
        (0.97, dig(0)),
        (1.07, fling, "in"),
        (1.20, {**fling, "hips.at": (0, 0.34, 0.22)}, "out"),
        (1.34, thud, "in"),
        (1.6, {}),
    ],
    hit=1.05,
    cancel=1.36,
)

# He snores, wakes when the bubble bursts, scrapes, and snorts.
doze = lambda k: {
    "hips.at": (0, 0, -0.17),
    "head": (-4 - 5 * k, 12, 0),
    "arm": (70, 24, 0),
    "leg": (-70, 24, 0),
    "chest.size": 1 + 0.06 * k,
    "snore.size": k,
    "shut_asleep.size": 1,
    **ASLEEP,
}
start = {
    "hips.at": (0, 0, 0.26),
    "head": (-18, 0, 0),
    "arm": (20, 36, 0),
    "leg": (-20, 36, 0),
    "chest.size": 1.15,
    "root.size": (0.95, 0.95, 1.1),
}
scrape = lambda a: {
    "hips.at": (0, -0.08, -0.03),
    "hips": (4, -6, 0),
    "head": (8, 0, a / 8),
    "arm_l": (a, 34, 0),
    "arm_l.size": 1.3,
    "fore_l": (-30, 0, 0),
}
leaning = {**fling, "hips": (-20, 0, 0), "chest": (-6, 0, 0), "head": (-4, 0, 0), "hips.at": (0, 0.1, 0.1)}
fig.clip(
    "Taunt",
    2.0,
    [
        (0, doze(0.3)),
        (0.24, doze(1.0)),
        (0.42, doze(0.4)),
        (0.70, doze(1.5)),
        (0.73, doze(0.001)),
        (0.84, start, "out"),
        (0.98, thud, "in"),
        *((1.08 + 0.09 * i, scrape(-46 if i % 2 else 60)) for i in range(4)),
        (1.50, leaning, "over"),
        (1.62, {**fling, "head": (-4, -14, -10), "hips.at": (0, 0.1, 0.1)}),
        (1.76, thud, "in"),
        (2.0, {}),
    ],
    hit=1.48,
    cancel=1.8,
)
fig.save(scale=1.15, skins={"captain": {"ember": "snow", "ember_pale": "blush"}})
