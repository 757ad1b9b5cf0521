"""The devil's Helping Hand: a pale glove with an eye in it. It flies fingers first, and waves at people."""
from kit import *

# place, spread, length; the thumb last
FINGERS = ((-0.15, -15, 0.30), (0, 0, 0.36), (0.15, 15, 0.31), (0.19, 66, 0.24))
bones = {"root": Bone((0, 0, 0)), "palm": Bone((0, 0.30, 0), "root"), "eye": Bone((0, 0.04, 0.12), "palm")}
roots = [(x, 0.10 if spread > 45 else -0.12, 0) for x, spread, _ in FINGERS]
bones |= {f"finger{i}": Bone(root, "palm") for i, root in enumerate(roots)}
fig = Figure("prop_hand", bones, flies=True)

palm = ball(0.54, 0.50, 0.24, n=4).move(0, 0.03, 0)
fig.add(palm, "lily", "palm", tone=(0.3, 0.7))
for i, (_, spread, length) in enumerate(FINGERS):
    finger = tube([(0, 0, 0), (0, -length, 0)], [0.075, 0.09], seg=8, rings=3)
    fig.add(finger.turn(z=spread).move(*roots[i]), "lily", f"finger{i}", tone=(0.4, 0.75))
fig.add(hoop(0.16, 0.07, 12).turn(x=90).size(1.15, 1, 0.75).move(0, 0.31, 0), "grape", "palm", tone=(0.3, 0.7))
shape = tube([(0, 0.32, 0), (0.05, 0.52, 0), (-0.05, 0.74, 0)], [0.14, 0.10, 0], seg=7, rings=6, caps=False)
fig.add(shape, "glow_violet", "palm")
for colour, w, d, top in (
    ("ink", 0.38, 0.28, 0.135),
    ("white", 0.32, 0.22, 0.15),
    ("grape", 0.19, 0.19, 0.165),
    ("ink", 0.07, 0.14, 0.175),
):
    fig.add(ball(w, d, 0.10, n=3).move(0, 0.04, top - 0.05), colour, "eye", line=0, light=1, tone=(0.5, 0.6))


def greet(t):
    return {
        "palm": (-12, 0, 22 * wave(t, 0.4)),
        "eye.size": (1, 0.15 if 0.6 < t < 0.7 else 1, 1),
        **{f"finger{i}": (16 * wave(t, 0.4, -0.12 * i), 0, 8 * wave(t, 0.4, -0.15)) for i in range(4)},
    }


fig.clip("Idle", 1.2, greet, loop=True)
fig.save(reach=0.15)
