"""Auntie Hawk, who dives for Quessa: barred wings, a fanned tail, and a headscarf against the draught."""
from kit import *

fig = Figure("prop_hawk", flyer(0, 0.70), flies=True)
feather = [(0, 0), (0.07, 0.08), (0.085, 0.30), (0, 0.46), (-0.085, 0.30), (-0.07, 0.08)]


def quill(size, turn, x, y, z):
    """A feather that lies flat; turn 0 points backward."""
    shape = slab(feather, [(1, 0.008), (0, 0.03)]).size(size, 1, size).turn(x=-90).turn(z=-turn)
    return shape.move(x, y, z)


shape = tube([(0, -0.16, 0), (0, 0.08, 0), (0, 0.34, 0.02)], [0.16, 0.19, 0.08], seg=9, rings=6)
fig.add(shape, "leather", "hips", tone=(0.7, 0.4))
fig.add(ball(0.28, 0.42, 0.24, n=3).move(0, -0.06, -0.08), "cream", "hips")
for i in range(5):
    fig.add(quill(0.95, (i - 2) * 17, 0, 0.28, 0.03 - 0.012 * abs(i - 2)), "cream" if i % 2 else "leather_pale", "hips")
points = [(0.10, -0.08, 0.10), (0.42, -0.22, 0.11), (0.70, -0.18, 0.10)]
shape = tube(points, [0.12, 0.12, 0.05], seg=6, flat=0.4, up=(0, 0, 1), rings=7)
fig.add(shape, "leather", ["arm_l", "fore_l"], pair=True, tone=(0.4, 0.75))
for i in range(6):
    x, turn, bone = 0.20 + 0.09 * i, 4 + 15 * i, "arm_l" if i < 3 else "fore_l"
    shape = quill(0.85 + 0.05 * i, turn, x, -0.10 - 0.016 * i, 0.06 + 0.004 * i)
    fig.add(shape, "cream", bone, pair=True, tone=(0.3, 0.6))
    fig.add(quill(0.62 + 0.03 * i, turn, x, -0.12 - 0.016 * i, 0.095), "leather_pale", bone, pair=True, line=0.5)
head = ball(0.36, 0.36, 0.32, n=4).move(0, -0.34, 0.08)
fig.add(head, "white", "head", tone=(0.3, 0.6))
foe_face(fig, head, x=0.085, z=0.13, w=0.085, h=0.085, eye="iris_gold", mouth=0, tilt=40)
fig.add(ball(0.40, 0.30, 0.34, n=4).move(0, -0.25, 0.11), "teal", "head", tone=(0.4, 0.7))
fig.add(quill(0.55, 24, 0.02, -0.16, 0.23), "teal", "head", pair=True, tone=(0.6, 0.7))
shape = tube([(0, -0.46, 0.07), (0, -0.60, 0.06), (0, -0.67, -0.05)], [0.08, 0.06, 0], seg=6, rings=5, caps=False)
fig.add(shape, "sun", "head")


def beat(t):
    return {
        "hips.at": (0, 0, -0.04 * wave(t, 0.4)),
        "arm": (0, 10 + 30 * wave(t, 0.4), -8),
        "fore": (0, 24 * wave(t, 0.4, -0.14), -10),
    }


fig.clip("Idle", 0.4, beat, loop=True)
fig.save(reach=0.15)
