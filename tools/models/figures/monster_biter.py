"""Burr snapper: the biter. Half of it is mouth. Comes in packs, nips and hops away."""
from kit import *

NUT, SPIKE, GUM = "leaf_red", "bone", "ember_pale"
bones = blob(0.5)
bones["head"] = Bone((0, 0.24, 0.30), "hips")  # hinge of the jaws
bones["eyes"] = bones["shut"] = Bone((0, -0.2, 0.5), "head")
bones["jaw"] = Bone((0, 0.24, 0.26), "hips")
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["leg" + suffix] = Bone((side * 0.15, 0.02, 0.16), "hips")
bones["weapon"] = Bone((0, -0.40, 0.28), "head")
fig = Figure("monster_biter", bones)

Z = 0.29


def half(up, w, d, h, n=8):
    """Upper or lower half of a nut; its flat side lies on z = 0."""
    return ball(w, d, h * 2, n=n).warp(lambda p: Vector((p.x, p.y, max(0, p.z) if up else min(0, p.z))))


top = half(True, 0.80, 0.82, 0.44).warp(lambda p: Vector((p.x, p.y + 0.10 * p.z, p.z))).move(0, -0.02, Z)
fig.add(top, NUT, "head", tone=(0.15, 0.85))
foe_face(fig, top, x=0.165, z=0.53, w=0.215, h=0.18, angry=26, mouth=0, tilt=40)
low = half(False, 0.76, 0.78, 0.24, 7).move(0, -0.02, Z - 0.01)
fig.add(low, GUM, "jaw", tone=(0.10, 0.6))
shape = lathe([(0, 0.012), (0.35, 0.012), (0.35, -0.01)][::-1], 16, soft=False).move(0, -0.02, Z)
fig.add(shape, "crimson_deep", "jaw", line=0, tone=(0.35, 0.35))
shape = lathe([(0.36, 0.01), (0.36, -0.012), (0, -0.012)], 16, soft=False).move(0, -0.02, Z + 0.005)
fig.add(shape, "crimson_deep", "head", line=0, tone=(0.2, 0.2))
fig.add(ball(0.28, 0.46, 0.09, n=4).move(0, -0.14, Z + 0.02), "petal", "jaw", line=0, tone=(0.3, 0.6))
fang = lambda r, h: lathe([(r, 0.03), (r * 0.8, -h * 0.45), (0, -h)], 6, soft=False)
for i in range(7):  # upper teeth stand over the lower jaw
    a = math.radians((i - 3) * 25)
    k = (0.72, 1.25, 0.85, 0.95, 0.85, 1.25, 0.72)[i]
    shape = fang(0.062, 0.15 * k).move(0.385 * math.sin(a), -0.02 - 0.395 * math.cos(a), Z + 0.015)
    fig.add(shape, "bone", "head", tone=(0.9, 0.5), line=0.7)
for i in range(6):
    a = math.radians((i - 2.5) * 25)
    shape = fang(0.055, 0.12).turn(x=180).move(0.335 * math.sin(a), -0.02 - 0.345 * math.cos(a), Z - 0.01)
    fig.add(shape, "bone", "jaw", tone=(0.9, 0.5), line=0.7)
for i, a in enumerate((22, 50, 78, 108, 140)):  # burr: what is left of its husk
    for j in (-1, 0, 1):
        if i or not j:
            d = Vector(
                (
                    math.sin(math.radians(j * 40)) * (0.75 if 40 < a < 120 else 1.2),
                    -math.cos(math.radians(a + 40)),
                    math.sin(math.radians(a + 40)) + 0.1,
                )
            ).normalized()
            p = hug(top, (0, 0, Z), [d])[0] if d.z > 0.02 else hug(top, (0, 0, Z), [(d.x, d.y, 0.03)])[0]
            shape = tube([p - d * 0.03, p + d * (0.20 if j else 0.25)], [0.075, 0], seg=6, rings=4, caps=False)
            fig.add(shape, SPIKE, "head", tone=(0.1, 0.95), line=0.8)
shape = tube([(0.15, 0.02, 0.18), (0.16, 0.0, 0.05)], [0.065, 0.05], seg=7, rings=3)
fig.add(shape, "leather_dark", "leg_l", pair=True)
fig.add(toes(0.16, -0.03, 0.045, 0.14, 34), "leather_dark", "leg_l", pair=True, tone=(0.5, 0.8))

blob_moves(fig)
drop(fig, "Idle", "Walk", "Attack1", "Cast", "Die")
jaws = lambda a: {"head": (-a * 0.72, 0, 0), "jaw": (a * 0.28, 0, 0)}


def idle(t):  # never still: bounces and clacks its teeth
    a, clack = wave(t, 0.6), max(0, wave(t, 2.4, 0.1)) ** 6 * (wave(t, 0.3) * 0.5 + 0.5)
    return {
        "hips.size": (1 - 0.04 * a, 1 - 0.04 * a, 1 + 0.06 * a),
        "hips.at": (0, 0, 0.012 + 0.012 * a),
        "hips": (0, 3 * wave(t, 1.2), 0),
        **jaws(6 + 22 * clack),
        **blink(t, 1.7),
    }


fig.clip("Idle", 2.4, idle, loop=True, cancel=0)


def run(t):
    n = 0.30
    s, c = wave(t, n), abs(wave(t, n, 0.25))
    return {
        "hips.at": (0, 0, 0.10 * c),
        "hips": (10, 7 * s, 5 * s),
        "hips.size": (1.04 - 0.08 * c, 1.04 - 0.08 * c, 0.94 + 0.12 * c),
        "leg_l": (60 * s, 0, 0),
        "leg_r": (-60 * s, 0, 0),
        **jaws(10 + 16 * c),
    }


fig.clip("Walk", 0.30, run, loop=True, steps=[0.07, 0.22], cancel=0)
gape = {**jaws(74), "hips.at": (0, -0.12, 0), "hips": (-6, 0, 0), "hips.size": (1.10, 1.04, 0.94)}
leap = {**jaws(88), "hips.at": (0, 0.30, 0.26), "hips": (16, 0, 0), "hips.size": (0.92, 1.08, 1.08), "leg": (-50, 0, 0)}
snap = {**jaws(0), "hips.at": (0, 0.46, 0.02), "hips": (14, 0, 0), "hips.size": (1.16, 1.12, 0.80)}
fig.clip(
    "Attack1",
    0.80,
    [
        (0, {}),
        (0.26, gape, "out"),
        (0.34, gape),
        (0.42, leap, "out"),
        (0.47, snap, "in"),
        (0.58, {**snap, "hips": (14, 0, 8)}),
        (0.80, {}, "io"),
    ],
    hit=0.44,
    cancel=0.60,
)
flip = {"hips.at": (0, -0.10, 0.42), "hips": (-84, 0, 0), **jaws(70), "leg": (30, 24, 0), **SHUT}
fig.clip(
    "Die",
    0.80,
    [
        (0, {}),
        (0.08, {"hips.size": (1.2, 1.2, 0.7), **SHUT}, "out"),
        (0.26, {**flip, "hips.at": (0, -0.06, 0.80), "hips": (-50, 0, 0)}, "out"),
        (0.42, {**flip, "hips.size": (1.12, 0.90, 1.06)}, "in"),
        (0.52, {**flip, "hips.at": (0, -0.12, 0.52)}, "out"),
        (0.62, flip, "in"),
        (0.80, flip),
    ],
    shake=0.42,
)
fig.save(scale=1.0)
