"""The travelling merchant: a snail who carries his whole shop, parasol and all, and has never hurried in his life."""
from kit import *

BODY, SHELL = "ember_pale", "violet"
bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0.1, 0), "root"),
    "head": Bone((0, -0.48, 0.34), "hips"),
    "eyes": Bone((0, -0.6, 1.0), "head"),
    "shut": Bone((0, -0.6, 1.0), "head"),
    "shop": Bone((0, 0.30, 0.40), "hips"),
    "parasol": Bone((0, 0.42, 1.30), "shop"),
}
for side, suffix in ((1, "_l"), (-1, "_r")):
    bones["stalk" + suffix] = Bone((side * 0.12, -0.56, 0.86), "head")
lamp = chain(
    bones, "lamp", [(0.58, 0.10, 1.16), (0.60, 0.08, 0.98), (0.60, 0.08, 0.80)], "shop", stiff=70, damp=4, weight=3
)
fig = Figure("npc_merchant", bones)

# foot and neck
points = [(0, -0.62, 0.10), (0, -0.20, 0.13), (0, 0.40, 0.13), (0, 1.02, 0.05)]
shape = tube(points, [0.26, 0.30, 0.28, 0.04], seg=12, flat=0.5, up=(0, 0, 1), rings=13)
fig.add(shape, BODY, "hips", tone=(0.35, 0.5))
shape = tube([(0, -0.40, 0.14), (0, -0.56, 0.36), (0, -0.58, 0.62)], [0.22, 0.19, 0.20], seg=11, rings=7)
fig.add(shape, BODY, ["hips", "head"], tone=(0.35, 0.6))
skull = ball(0.56, 0.48, 0.46, n=7).move(0, -0.60, 0.70)
fig.add(skull, BODY, "head", tone=(0.35, 0.75))
t = skull.tree()
for side, suffix in ((1, "_l"), (-1, "_r")):
    points = [(side * 0.12, -0.58, 0.84), (side * 0.18, -0.60, 1.00), (side * 0.20, -0.62, 1.10)]
    shape = tube(points, [0.07, 0.055, 0.06], seg=8, rings=6)
    fig.add(shape, BODY, "stalk" + suffix, tone=(0.5, 0.7))
    eye = ball(0.23, 0.22, 0.23, n=5).move(side * 0.20, -0.63, 1.16)
    fig.add(eye, BODY, "stalk" + suffix, tone=(0.45, 0.75))
    pop_eye(fig, eye, (side * 0.20, -0.63, 1.16), 1.12, "stalk" + suffix)
    shape = decal(t, oval(0.10, 0.05, 10), side * 0.20, -0.03, 0.006, at=0.70, tilt=14)
    fig.add(shape, "blush", "head", line=0, tone=(0.6, 0.6))
    points = [(0, -0.85, 0.67), (side * 0.11, -0.87, 0.64), (side * 0.24, -0.80, 0.66), (side * 0.32, -0.72, 0.76)]
    shape = tube(points, [0.035, 0.055, 0.04, 0], seg=7, rings=9, caps=False)
    fig.add(shape, "bark_dark", "head", tone=(0.6, 0.85))  # moustache
fig.add(ball(0.10, 0.08, 0.08, n=3).move(0, -0.87, 0.73), "ember", "head", tone=(0.5, 0.8), line=0.7)
# shell: a ball with a golden spiral on each side
shell = ball(0.92, 1.04, 1.00, n=8).move(0, 0.30, 0.66)
fig.add(shell, SHELL, "shop", tone=(0.08, 0.74))
for side in (1, -1):
    turns = [
        (side, 0.95 * k * math.cos(a), 0.95 * k * math.sin(a)) for a, k in ((0.5 * i, 1.0 - i / 26) for i in range(24))
    ]
    shape = tube(hug(shell, (0, 0.30, 0.66), turns), [0.045, 0.04, 0.03, 0.012], seg=6, rings=40)
    fig.add(shape, "gold", "shop", tone=(0.4, 0.7), line=0.7)
fig.add(belt(shell, (0, 0.30, 0.40), 0.05, tilt=-6, n=24), "leather", "shop", tone=(0.4, 0.6))
# the shop: a board with goods in front of a pole, a lamp, a rolled rug
fig.add(block(1.06, 0.34, 0.06, 0.025, 1).move(0, 0.02, 1.08), "wood", "shop", tone=(0.4, 0.75))
for x in (-0.42, 0.42):
    fig.add(tube([(x, 0.02, 1.06), (x * 0.9, 0.10, 0.86)], 0.03, seg=6, rings=3), "bark", "shop")
for x, colour, r, h in (
    (-0.36, "gem_red", 0.085, 0.24),
    (-0.16, "gem_cyan", 0.07, 0.28),
    (0.03, "gem_green", 0.085, 0.22),
):
    points = [(0, 0), (r, 0.01), (r * 1.05, h * 0.45), (r * 0.4, h * 0.68), (r * 0.42, h * 0.92), (0, h * 0.92)]
    shape = lathe(points, 10, rings=9).move(x, -0.04, 1.11)
    fig.add(shape, colour, "shop", tone=(0.25, 0.8))
    fig.add(ball(r * 0.8, r * 0.8, r * 0.8, n=2).move(x, -0.04, 1.13 + h * 0.92), "wood", "shop", line=0.7)
fig.add(block(0.24, 0.20, 0.14, 0.03, 1).move(0.29, -0.02, 1.18), "leather", "shop", tone=(0.35, 0.7))
fig.add(ball(0.25, 0.21, 0.16, n=3).move(0.29, -0.02, 1.25), "leather", "shop", tone=(0.5, 0.8))
fig.add(block(0.07, 0.03, 0.09, 0.012, 1).move(0.29, -0.13, 1.23), "gold", "shop", line=0.7)
fig.add(tube([(-0.52, 0.52, 1.02), (0.52, 0.52, 1.02)], 0.11, seg=10, rings=3), "teal", "shop", tone=(0.5, 0.5))
for x in (-0.50, -0.22, 0.22, 0.50):
    fig.add(tube([(x - 0.02, 0.52, 1.02), (x + 0.02, 0.52, 1.02)], 0.118, seg=10, rings=3), "sun", "shop", line=0)
shape = tube([(0.36, 0.10, 1.10), (0.50, 0.10, 1.22), (0.58, 0.10, 1.17)], [0.025, 0.022, 0.018], seg=6, rings=6)
fig.add(shape, "bronze", "shop")
fig.add(ball(0.17, 0.17, 0.20, n=4).move(0.60, 0.08, 0.88), "glow_gold", lamp, tone=(0.6, 0.8))
fig.add(lathe([(0.10, -0.02), (0.10, 0.02), (0, 0.07)], 10, soft=False).move(0.60, 0.08, 0.97), "bronze", lamp)
# parasol: eight panels in two colours
fig.add(tube([(0, 0.40, 1.05), (0, 0.42, 1.88)], 0.032, seg=7, rings=3), "wood", "parasol")
cone = lathe([(0.66, -0.02), (0.70, 0), (0.50, 0.13), (0.24, 0.23), (0, 0.27)], 32, rings=9)


def scallop(p):
    return p - Vector((0, 0, 0.05 * (1 - abs(math.sin(4 * math.atan2(p.y, p.x)))) * math.hypot(p.x, p.y) / 0.7))


panels = split(cone.warp(scallop), lambda p, t: int((math.atan2(p.y, p.x) / math.pi + 1) * 4) % 2)
for panel, colour in zip(panels, ("crimson", "cream")):
    fig.add(panel.turn(x=-14).move(0, 0.42, 1.76), colour, "parasol", tone=(0.35, 0.75))
fig.add(ball(0.10, n=3).move(0, 0.48, 2.04), "gold", "parasol", tone=(0.4, 0.8))

breath = lambda t, n: {
    "hips.size": (1 + 0.012 * wave(t, n), 1, 1 - 0.015 * wave(t, n)),
    "head": (3 * wave(t, n, -0.1), 3 * wave(t, n * 2), 0),
    "stalk_l": (5 * wave(t, n, 0.2), -5 * wave(t, n * 2), 0),
    "stalk_r": (5 * wave(t, n, 0.35), -5 * wave(t, n * 2, 0.15), 0),
    "parasol": (1.5 * wave(t, n, 0.3), 2 * wave(t, n * 2, 0.3), 0),
    "shop": (0, 1.2 * wave(t, n * 2), 0),
}
fig.clip("Idle", 4.8, lambda t: breath(t, 2.4), loop=True)


def cheer(t):  # a deal: bows, and the parasol turns once
    u = t / 1.4
    bow = math.sin(math.pi * min(1, u * 1.6))
    return {
        **breath(t, 1.4),
        "head": (26 * bow, 0, 0),
        "head.at": (0, 0, -0.05 * bow),
        "stalk_l": (-14 * bow, -10 * bow, 0),
        "stalk_r": (-14 * bow, 10 * bow, 0),
        "parasol": (0, 0, 360 * u * u * (3 - 2 * u)),
        "parasol.at": (0, 0, 0.10 * math.sin(math.pi * u)),
    }


fig.clip("Cheer", 1.4, cheer)
hidden = {
    "head.size": 0.001,
    "head.at": (0, -0.4, 0),
    "stalk.size": 0.001,
    "parasol.size": (0.12, 0.12, 1),
    "hips.at": (0, 0, 0.5),
    "hips.size": (0.8, 0.8, 1.1),
}
flat_ = {**hidden, "hips.at": (0, 0, 0), "hips.size": (1.16, 1.12, 0.74)}
fig.clip(
    "Appear",
    1.5,
    [
        (0, {**hidden, "hips.at": (0, 0, 2.2), "hips.size": 0.6}),
        (0.28, hidden, "in"),
        (0.34, flat_, "in"),
        (0.50, {**hidden, "hips.at": (0, 0, 0.06), "hips.size": (0.97, 0.97, 1.05)}, "out"),
        (0.72, {"parasol.size": (0.12, 0.12, 1), "head": (-10, 0, 0)}, "over"),
        (0.95, {"parasol.size": (1.1, 1.1, 1)}, "over"),
        (1.5, {}, "io"),
    ],
    hit=0.34,
    shake=0.34,
)
fig.save(scale=1.0)
