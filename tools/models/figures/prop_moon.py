"""Oluma's cold moon: a crescent asleep under a nightcap.
It lies on its back, so that it shows its face to the camera."""
from kit import *

fig = Figure("prop_moon", {"root": Bone((0, 0, 0)), "charm": Bone((0, 0, 0), "root")}, flies=True)
lying = lambda shape: shape.turn(x=-62).turn(z=180)
arc = [(0.36 * math.cos(a) + 0.08, 0, 0.42 * math.sin(a)) for a in (math.radians(62 + 31 * i) for i in range(9))]
moon = tube(arc, [0, 0.13, 0.21, 0.24, 0.21, 0.13, 0], seg=10, flat=0.7, up=(0, 1, 0), rings=17, caps=False)
skin = moon.tree()
for colour, outline, x, z in (
    ("ink", bent(0.17, 0.04, 0.04), -0.22, 0.09),
    ("petal", oval(0.12, 0.08, 10), -0.31, -0.05),
    ("ink", bent(0.12, 0.03, 0.03), -0.14, -0.16),
    ("sky", oval(0.09, 0.09, 8), -0.02, -0.36),
    ("sky", oval(0.06, 0.06, 8), -0.32, -0.22),
):
    fig.add(lying(decal(skin, outline, x, z, 0.012)), colour, line=0, light=1)
fig.add(lying(moon), "hair_ice", tone=(0.95, 0.65))
fig.add(lying(ball(0.17, 0.13, 0.13, n=3).move(-0.03, -0.02, -0.01)), "hair_ice", tone=(0.8, 0.9))
points = [(-0.12, 0, 0.31), (0.06, 0, 0.44), (0.30, 0, 0.44), (0.44, 0, 0.28)]
cap = tube(points, [0.20, 0.14, 0.08, 0.03], seg=8, rings=8, caps=False)
fig.add(lying(cap), "royal", tone=(0.45, 0.8))
fig.add(lying(hoop(0.18, 0.05, 10, 5).turn(y=52).move(-0.12, 0, 0.31)), "white")
fig.add(lying(slab(star(0.15, 0.5), [(1, 0.02), (0, 0.06)]).move(0.44, 0, 0.14)), "glow_gold", "charm", sharp=30)
fig.clip(
    "Idle",
    2.4,
    lambda t: {
        "root": (0, 0, 12 * wave(t, 2.4)),
        "root.at": (0, 0, 0.08 * wave(t, 2.4, 0.25)),
        "charm": (0, 0, 5 * wave(t, 1.2)),
    },
    loop=True,
)
fig.save(reach=0.15)
