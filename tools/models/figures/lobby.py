"""The lobby's show place: a round pedestal in a glade."""
from kit import *

model = Model("pedestal")
shape = lathe([(0, 0), (1.62, 0), (1.70, 0.05), (1.64, 0.16), (1.50, 0.18)], 48, rings=10)
model.add(shape, "rock_dark", tone=(0.3, 0.6), sharp=40)
shape = lathe([(0, 0.16), (1.40, 0.16), (1.40, 0.30), (1.34, 0.34), (0, 0.34)], 48, soft=False)
model.add(shape, "rock", tone=(0.45, 0.72), sharp=40)
model.add(lathe([(1.33, 0.335), (1.36, 0.37), (1.28, 0.38), (1.24, 0.345)], 48, rings=8), "gold", tone=(0.45, 0.7))
model.add(lathe([(0.98, 0.345), (0.98, 0.352), (1.04, 0.352), (1.04, 0.345)], 48, soft=False), "glow_cyan", line=0)
for i in range(8):
    points = [(0, -0.10), (0.05, 0), (0, 0.10), (-0.05, 0)]
    shape = slab(points, [(1, 0.004), (0, 0.012)]).turn(x=-90).move(0, -1.14, 0.345).turn(z=i * 45 + 22)
    model.add(shape, "gold", sharp=20, line=0)
    model.add(block(0.30, 0.16, 0.13, 0.04, 1).move(0, -1.47, 0.23).turn(z=i * 45), "rock", tone=(0.4, 0.7), sharp=40)
for a, r, z in ((28, 0.20, 0.16), (60, 0.15, 0.12), (200, 0.18, 0.14), (318, 0.22, 0.15), (340, 0.14, 0.10)):
    x, y = 1.66 * math.sin(math.radians(a)), -1.66 * math.cos(math.radians(a))
    shape = (
        puff(
            [
                (0, 0, 0, r),
                (r * 0.8, 0, -0.02, r * 0.8),
                (-r * 0.8, 0.03, -0.02, r * 0.75),
                (0, 0.02, r * 0.5, r * 0.7),
            ],
            6,
        )
        .turn(z=a)
        .move(x, y, z)
    )
    model.add(shape, "leaf", tone=(0.2, 0.9))
save_set("lobby", [model], reach=0.5)
