"""Grape slime: the first foe. A jelly drop with a leaf on its curl. Its captain is the Grand Pudding."""
from kit import *

bones = blob(0.62)
leaf = chain(bones, "leaf", [(0, 0.02, 0.66), (0, 0.06, 0.80), (0, 0.16, 0.96)], "head", stiff=70, damp=4, weight=2)
chain(bones, "cherry", [(0, 0, 1.02), (0, 0, 1.40)], "head", stiff=260, damp=9, weight=0)
fig = Figure("monster_slime", bones)
body = lathe(
    [
        (0, 0),
        (0.36, 0.0),
        (0.45, 0.09),
        (0.44, 0.24),
        (0.35, 0.42),
        (0.20, 0.56),
        (0.09, 0.66),
        (0.05, 0.73),
        (0, 0.75),
    ],
    24,
    rings=22,
)


def slump(p):
    """Folds at the ground, and a tip that hangs back."""
    fold = 1 + 0.07 * max(0, 0.14 - p.z) / 0.14 * math.cos(6 * math.atan2(p.y, p.x))
    return Vector((p.x * fold, p.y * fold + 0.09 * max(0, p.z - 0.5) / 0.25, p.z))


body.warp(slump)
with fig.only(""):
    fig.add(body, "grape", ["hips", "head"], tone=(0.08, 0.86), line=1.2)
    foe_face(fig, body, x=0.155, z=0.505, w=0.15, h=0.17, mouth=0.20, tilt=34)
    skin = body.tree()
    for x, z, w, h, turn in ((-0.36, 0.52, 0.05, 0.15, 20), (-0.37, 0.36, 0.04, 0.05, 0)):  # wet highlights
        shape = decal(skin, oval(w, h, 12), x, z - 0.5, 0.006, at=0.5, tilt=34, turn=turn)
        fig.add(shape, "white", "hips", tone=(0.6, 0.6), line=0)
    for i in range(11):  # pale seeds under the skin, rising at the back
        a = math.radians(40 + i * 28)
        shape = decal(
            skin, oval(0.05, 0.07, 8), 0, 0, 0.005, at=0.16 + 0.09 * (i % 3), tilt=20, frm=(math.sin(a), -math.cos(a))
        )
        fig.add(shape, "grape", "hips", tone=(1.0, 0.8), line=0)
    for side in (1, -1):
        shape = (
            slab(
                [(0, 0), (0.09, 0.08), (0.10, 0.20), (0, 0.32), (-0.07, 0.20), (-0.06, 0.08)],
                [(1, 0.006), (0.4, 0.024), (0, 0.028)],
            )
            .turn(x=-24, y=side * 58, z=side * -20)
            .move(0, 0.10, 0.72)
        )
        fig.add(shape, "mint", leaf, tone=(0.3, 0.8))
blob_moves(fig)


# ---- The Grand Pudding: turned out of a mould, with cream, a cherry, and the spoon of somebody who tried
def fluted(p):
    """Ten ribs, which fade where the face is."""
    a = math.atan2(p.x, -p.y)
    k = 1 + 0.065 * math.cos(10 * a + math.pi) * min(1, max(0, abs(a) - 0.7) * 3 + max(0, 0.16 - p.z) * 8)
    return p.x * k, p.y * k, p.z


with fig.only("captain"):
    mould = [(0, 0), (0.50, 0), (0.585, 0.08), (0.56, 0.22), (0.49, 0.42), (0.42, 0.60), (0.34, 0.69), (0, 0.70)]
    pudding = lathe(mould, 60, rings=15).warp(fluted)
    fig.add(pudding, "berry", ["hips", "head"], tone=(0.1, 1.0), line=1.2)
    foe_face(fig, pudding, x=0.18, z=0.40, w=0.19, h=0.19, mouth=0.30, tilt=24)
    for x in (-0.35, 0.35):
        fig.add(decal(pudding.tree(), oval(0.12, 0.07, 10), x, -0.15, 0.01, tilt=24, at=0.40), "petal", "hips", line=0)
    for i in range(9):
        dollop = lathe([(0, -0.04), (0.12, 0), (0.10, 0.08), (0.03, 0.14), (0, 0.19)], 8, rings=7)
        fig.add(dollop.move(0, -0.30, 0.67).turn(z=40 * i), "cream", "head", tone=(0.3, 0.8))
    coil = [
        (0.19 * (1 - u) * math.sin(15 * u), 0.19 * (1 - u) * math.cos(15 * u), 0.74 + 0.30 * u)
        for u in (i / 20 for i in range(21))
    ]
    fig.add(tube(coil, [0.11, 0.10, 0.085, 0.06], seg=7, rings=34), "white", "head", tone=(0.35, 0.7))
    for i, p in enumerate(smooth(coil, 22)[:19]):  # sprinkles
        out = Vector((p.x, p.y, 0.10)).normalized() * (0.108 - 0.002 * i)
        sprinkle = tube([(-0.025, 0, 0), (0.025, 0, 0)], 0.016, seg=4, rings=2).turn(z=67 * i).move(*(p + out))
        fig.add(sprinkle, ("sky", "sun", "mint", "petal")[i % 4], "head", line=0, light=1)
    fig.add(ball(0.27, 0.26, 0.24, n=4).move(0, 0, 1.17), "gem_red", "cherry1", tone=(0.1, 0.6))
    shape = tube([(0, 0, 1.26), (0.03, 0.02, 1.40), (0.14, 0.04, 1.50)], [0.018, 0.026], seg=5, rings=5)
    fig.add(shape, "leaf_deep", "cherry1")
    shape = spoon(0.92).turn(x=-25, y=180).move(0, 0, 0.80).turn(y=42).move(0.42, 0.0, 0.46)
    fig.add(shape, "steel", "head", tone=(0.6, 0.9))


def arrive(t):
    """It falls from above, and wobbles for too long."""
    if t < 0.3:
        return {"hips.at": (0, 0, 4 * (1 - (t / 0.3) ** 2)), "hips.size": (0.82, 0.82, 1.35)}
    t -= 0.3
    left = min(1, (1.7 - t) / 0.2)
    squash = (0.36 * math.exp(-5 * t) + 0.14) * left * math.cos(19 * t)
    sway = 20 * min(1, 2 * t) * left * math.sin(13 * t)
    return {
        "hips.size": (1 + squash, 1 + squash, 1 - squash),
        "head": (0, sway, sway / 2),
        "head.at": (sway / 240, 0, 0),
    }


fig.clip("Taunt", 2.0, arrive, hit=0.3, cancel=1.8, shake=0.3)
fig.save(scale=1.22, skins={"captain": {}})
