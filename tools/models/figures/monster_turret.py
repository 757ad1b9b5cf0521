"""Owl totem: the turret. A carved watchman that stands rooted; only its head turns, and its beak is a cannon."""
from kit import *

bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0, 0), "root"),
    "head": Bone((0, 0, 0.46), "hips"),
    "eyes": Bone((0, -0.3, 0.9), "head"),
    "shut": Bone((0, -0.3, 0.9), "head"),
    "gun": Bone((0, -0.30, 0.62), "head"),
    "charge": Bone((0, -0.72, 0.62), "gun"),
    "weapon": Bone((0, -0.76, 0.62), "gun"),
}
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["arm" + suffix] = Bone((side * 0.36, 0.06, 0.78), "head")
fig = Figure("monster_turret", bones)

# base: round, so that the game may also turn the whole thing
points = [(0.54, -0.02), (0.52, 0.08), (0.40, 0.16), (0.37, 0.30), (0.39, 0.42), (0.33, 0.47), (0, 0.47)]
shape = lathe(points, 18, rings=12)
fig.add(shape, "bark", "hips", tone=(0.05, 0.6))
for i in range(10):
    k = 0.24 + 0.05 * (i % 2)
    shape = rock(k, k * 0.9, k * 0.85, 3 + i, n=2).move(0, -0.50, 0.07).turn(z=i * 36)
    fig.add(shape, "rock", "hips", tone=(0.2, 0.75), sharp=28)
shape = lathe([(0.37, 0.24), (0.415, 0.25), (0.415, 0.34), (0.37, 0.35)], 18, rings=5)
fig.add(shape, "crimson", "hips", tone=(0.4, 0.6))
for i in range(8):
    points = [(0, -0.05), (0.045, 0), (0, 0.05), (-0.045, 0)]
    shape = slab(points, [(1, 0.01), (0, 0.02)], [(1, 0)]).move(0, -0.41, 0.295).turn(z=i * 45 + 22)
    fig.add(shape, "bone", "hips", line=0, tone=(0.6, 0.6))
# head: a log with a face
points = [(0, 0.46), (0.36, 0.47), (0.45, 0.56), (0.47, 0.78), (0.455, 1.00), (0.42, 1.12), (0.34, 1.175), (0, 1.18)]
head = lathe(points, 20, rings=16)
fig.add(head, "leather", "head", tone=(0.05, 0.78))
# sawn top with its rings
for r, c, z in (
    (0.345, "wood", 1.184),
    (0.25, "leather", 1.187),
    (0.22, "wood", 1.190),
    (0.13, "leather", 1.193),
    (0.10, "wood", 1.196),
):
    fig.add(flat(oval(r * 2, r * 2, 18), 0, 0.01, z), c, "head", line=0, tone=(0.8, 0.8) if c == "wood" else (0.5, 0.5))
t = head.tree()
disc = ball(0.42, 0.16, 0.40, n=5).turn(x=-6, z=25).move(0.19, -0.375, 0.97)
fig.add(disc, "ember_pale", "head", tone=(0.2, 0.6), pair=True, line=0.7)
foe_face(fig, head + disc + disc.mirror(), x=0.19, z=0.97, w=0.23, h=0.21, angry=26, mouth=0, tilt=30)
for side in (1, -1):  # ear tufts
    points = [(side * 0.26, -0.26, 1.12), (side * 0.40, -0.14, 1.28), (side * 0.56, 0.02, 1.52)]
    shape = tube(points, [0.12, 0.11, 0], seg=7, rings=8, flat=0.7, up=(0, -1, 1), caps=False)
    fig.add(shape, "bark_dark", "head", tone=(0.3, 0.9))
    points = [(side * 0.29, -0.31, 1.15), (side * 0.40, -0.20, 1.27), (side * 0.50, -0.08, 1.40)]
    shape = tube(points, [0.03, 0.06, 0], seg=6, rings=6, flat=0.6, up=(0, -1, 1), caps=False)
    fig.add(shape, "crimson", "head", tone=(0.4, 0.7), line=0)
for i, (l, z, c) in enumerate(((0.50, 0.92, "crimson"), (0.44, 0.78, "bone"), (0.36, 0.65, "crimson"))):  # wing boards
    points = [(0, -0.075), (l * 0.8, -0.065), (l, 0), (l * 0.8, 0.065), (0, 0.075)]
    board = slab(points, [(1, 0.02), (0.8, 0.035), (0, 0.035)])
    fig.add(board.turn(y=-16 + 16 * i, x=-24, z=14).move(0.40, 0.10, z), c, "arm_l", tone=(0.35, 0.65), pair=True)
for k, z in enumerate((0.62, 0.78, 0.94)):  # carved feathers on the back
    for i in range(5 - k % 2):
        a = (i - (4 - k % 2) / 2) * 34
        p = hug(head, (0, 0, z), [(math.sin(math.radians(a)), math.cos(math.radians(a)), 0)])[0]
        fig.add(stud(0.20, 0.15, 0.035).turn(x=-90).turn(z=-a).move(*p), "bark", "head", tone=(0.4, 0.8), line=0.5)
# beak cannon
G = lambda s: s.turn(x=90).move(0, -0.34, 0.62)
shape = G(
    lathe(
        [(0.15, 0.0), (0.155, 0.18), (0.14, 0.28), (0.19, 0.36), (0.195, 0.41), (0.13, 0.42), (0.11, 0.34), (0, 0.30)],
        14,
        rings=16,
    )
)
fig.add(shape, "bronze", "gun", tone=(0.25, 0.75))
fig.add(G(lathe([(0, 0.345), (0.125, 0.345), (0.125, 0.33)][::-1], 12, soft=False)), "ink", "gun", line=0)
fig.add(G(lathe([(0.15, 0.10), (0.19, 0.11), (0.19, 0.17), (0.15, 0.18)], 14, rings=5)), "iron_dark", "gun")
fig.add(ball(0.24, n=5).move(0, -0.74, 0.62), "glow_red", "charge", tone=(0.4, 0.9))
fig.stand({"charge.size": 0.001, "charge.at": (0, -0.25, 0)})

look = lambda t, n: {
    "head": (2 * wave(t, n / 2), 0, 0),
    "arm": (0, 6 + 6 * wave(t, n / 2), 0),
    "hips.size": (1, 1, 1 + 0.012 * wave(t, n / 2, 0.1)),
}
fig.clip(
    "Idle",
    4.0,
    lambda t: {
        **look(t, 4.0),
        "head": (2 * wave(t, 2.0), 5 * wave(t, 4.0), 12 * max(-1, min(1, 2.4 * wave(t, 4.0)))),
        **blink(t, 1.0, 3.0),
    },
    loop=True,
    cancel=0,
)
# on guard: it has seen somebody
fig.clip(
    "Walk",
    1.0,
    lambda t: {**look(t, 1.0), "head": (4, 0, 0), "arm": (0, 26 + 8 * wave(t, 0.5), 0)},
    loop=True,
    cancel=0,
)
aim = {
    "head": (-10, 0, 0),
    "head.size": (1.05, 1.05, 0.95),
    "arm": (0, 66, 0),
    "gun.at": (0, -0.08, 0),
    "charge.size": 0.5,
    "charge.at": (0, -0.10, 0),
}
full = {
    **aim,
    "head": (-14, 0, 0),
    "arm": (0, 80, 0),
    "gun.at": (0, -0.12, 0),
    "charge.size": 1.15,
    "charge.at": (0, 0, 0),
}
fire = {
    "head": (10, 0, 0),
    "head.at": (0, -0.10, 0),
    "head.size": (0.96, 1.04, 1.05),
    "arm": (0, -10, 0),
    "gun.at": (0, 0.10, 0),
    "gun.size": (1.25, 0.9, 1.25),
}
kick = {
    "head": (-18, 0, 0),
    "head.at": (0, -0.08, 0.03),
    "arm": (0, 30, 0),
    "gun.at": (0, -0.16, 0),
    "gun.size": (1.08, 1, 1.08),
}
fig.clip(
    "Attack1",
    1.20,
    [
        (0, {}),
        (0.24, aim, "out"),
        (0.44, full),
        (0.52, full),
        (0.56, fire, "out"),
        (0.64, kick, "out"),
        (0.80, kick),
        (1.20, {}, "io"),
    ],
    hit=0.50,
    cancel=0.80,
    shake=0.50,
)
shots = [(0, {}), (0.24, aim, "out"), (0.44, full), (0.52, full)]
for i in range(3):
    shots += [
        (0.56 + 0.22 * i, {**fire, "charge.size": 0.001}, "out"),
        (0.64 + 0.22 * i, kick, "out"),
        (0.74 + 0.22 * i, {**aim, "charge.size": 0.8 if i < 2 else 0.001}),
    ]
fig.clip("Attack2", 1.70, shots + [(1.70, {}, "io")], hit=0.50, hits=[0.50, 0.72, 0.94], cancel=1.24)
fig.clip(
    "Damage",
    0.30,
    [
        (0, {}),
        (0.05, {"head": (-14, 0, 16), "hips.size": (1.05, 1.05, 0.95), "arm": (0, 40, 0), **SHUT}, "out"),
        (0.16, {"head": (6, 0, -6), **SHUT}),
        (0.30, {}, "io"),
    ],
)
fig.clip(
    "Stun",
    1.4,
    lambda t: {
        "head": (12 + 8 * wave(t, 1.4, 0.25), 10 * wave(t, 1.4), 24 * wave(t, 1.4, 0.1)),
        "arm": (0, -24, 0),
        "gun": (16, 0, 0),
        **SHUT,
    },
    loop=True,
)
off = {"head": (70, 30, 30), "head.at": (0.16, 0.62, -0.20), "arm": (0, 10, 0), "hips.size": (1.04, 1.04, 0.80), **SHUT}
fig.clip(
    "Die",
    1.0,
    [
        (0, {}),
        (0.10, {"hips.size": (1.08, 1.08, 0.86), **SHUT}, "out"),
        (0.30, {"head": (-20, 0, 60), "head.at": (0.05, 0.20, 0.50), "arm": (0, 80, 0), **SHUT}, "out"),
        (0.52, off, "in"),
        (0.62, {**off, "head.at": (0.18, 0.66, -0.10), "head": (78, 36, 36)}, "out"),
        (0.72, off, "in"),
        (1.0, off),
    ],
    shake=0.52,
)
sunk = {"hips.at": (0, 0, -1.9), "head": (0, 0, 270)}
fig.clip(
    "Appear",
    1.0,
    [
        (0, sunk),
        (0.60, {"hips.at": (0, 0, 0.06), "head": (0, 0, 30), "hips.size": (0.95, 0.95, 1.08)}, "out"),
        (0.72, {"hips.size": (1.07, 1.07, 0.90), "arm": (0, 50, 0)}, "in"),
        (1.0, {}, "io"),
    ],
    shake=0.1,
)
fig.save(scale=1.2)
