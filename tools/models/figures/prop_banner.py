"""Ironveil's Tea Time Banner: a steaming cup on royal blue. It drops from above, sticks in the ground and waves."""
from kit import *

TOP, DROP = 1.85, 1.15
bones = {"root": Bone((0, 0, 0)), "pole": Bone((0, 0, 0), "root")}
folds = [f"fold{i}" for i in range(3)]
for i, name in enumerate(folds):
    bones[name] = Bone((0, 0, TOP - DROP * i / 3), folds[i - 1] if i else "pole")
fig = Figure("prop_banner", bones)

fig.add(tube([(0, 0, -0.1), (0, 0, TOP + 0.2)], 0.045, seg=7, rings=2), "wood", "pole", tone=(0.3, 0.7))
fig.add(tube([(-0.52, 0, TOP), (0.52, 0, TOP)], 0.055, seg=7, rings=2), "gold", "pole")
fig.add(ball(0.16, n=3).move(0.55, 0, TOP), "gold", "pole", pair=True, tone=(0.4, 0.8))
shape = slab(star(0.22, 0.42, 4), [(1, 0.015), (0, 0.08)]).move(0, 0, TOP + 0.30)
fig.add(shape, "gold", "pole", sharp=20, tone=(0.5, 0.9))
for i in range(5):
    fig.add(rock(0.26, 0.22, 0.18, seed=i, n=2).move(0, 0.15, 0.04).turn(z=72 * i), "rock", sharp=25)

cup = [(-0.22, 0.10), (0.18, 0.10), (0.16, -0.05), (0.07, -0.16), (-0.11, -0.16), (-0.20, -0.05)]
emblem = (
    ("white", oval(0.20, 0.18, 10), 0.21, -0.01, 0),
    ("royal", oval(0.09, 0.08, 8), 0.23, -0.01, 0),
    ("white", cup, 0, 0, 0),
    ("gold", bent(0.54, 0.07, 0.02), -0.01, -0.19, 0),
    ("mint", bent(0.24, 0.06, 0.04), -0.10, 0.27, 90),
    ("mint", bent(0.24, 0.06, 0.04), 0.07, 0.27, 90),
)
for side in (1, -1):  # a cloth on each side hides the pole
    drape = lambda u, v: (0.45 * u, side * (0.09 - 0.065 * u * u), TOP - v * (DROP - 0.22 * abs(u)))
    out, lining = cloth(drape, 4, 6, 0.025)
    fig.add(out + lining, "royal", folds, tone=(0.75, 0.45), light=1)
    fig.add(hem(drape, 0.035, 5, n=9), "gold", folds[-1], line=0.7, light=1)
    for layer, (colour, outline, x, z, turn) in enumerate(emblem):
        paint = decal(
            (out + lining).tree(), outline, x, TOP - 0.56 + z, 0.012 + 0.004 * layer, turn, frm=(0, side), rings=(1, 0)
        )
        paint.t = [(TOP - p.z) / DROP for p in paint.p]
        fig.add(paint, colour, folds, line=0, light=1, tone=(0.6, 0.6))


def waving(t):
    return {name: (0, 4 * wave(t, 1.2, 0.2 - 0.2 * i), 11 * i * wave(t, 1.2, -0.3 * i)) for i, name in enumerate(folds)}


fig.clip("Idle", 1.2, waving, loop=True)
fig.clip(
    "Appear",
    0.6,
    [
        (0, {"pole.at": (0, 0, 2), "pole.size": (0.6, 0.6, 1.2)}),
        (0.12, {"pole.size": (1.2, 1.2, 0.8)}, "in"),
        (0.24, {"pole": (0, 9, 0), "fold1": (0, -10, 0)}, "out"),
        (0.38, {"pole": (0, -5, 0), "fold1": (0, 8, 0)}),
        (0.6, waving(0)),
    ],
    hit=0.12,
)
fig.save(reach=0.2)
