"""Sleeping bramble: the floor trap. A face in the ground that dozes among its thorns; when the eyes open, jump."""
from kit import *

bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0, 0), "root"),
    "eyes": Bone((0, 0.1, 0.1), "hips"),
    "shut": Bone((0, 0.1, 0.1), "hips"),
    "spikes": Bone((0, 0, 0), "root"),
    "weapon": Bone((0, 0, 0.3), "root"),
}
fig = Figure("prop_trap", bones)
top = 0.09
fig.add(lathe([(0.74, -0.02), (0.72, 0.05), (0.64, 0.085), (0, top)], 24, rings=10), "rag", "hips", tone=(0.3, 0.85))
for k in range(2):  # two vines wound round each other
    path = [
        (
            (0.74 + 0.045 * math.cos(u * 5 + k * math.pi)) * math.sin(u),
            -(0.74 + 0.045 * math.cos(u * 5 + k * math.pi)) * math.cos(u),
            0.07 + 0.04 * math.sin(u * 5 + k * math.pi),
        )
        for u in (2 * math.pi * i / 40 for i in range(41))
    ]
    fig.add(tube(path, 0.058, seg=6, rings=41, caps=False), "bark" if k else "fur_dark", "hips", tone=(0.5, 0.5))
for i in range(10):  # thorns of the vines
    a = 36 * i
    points = [(0, -0.78, 0.08), (0.02, -0.86, 0.13), (0.05, -0.95, 0.17)]
    shape = tube(points, [0.04, 0.03, 0], seg=5, rings=4, caps=False).turn(z=a)
    fig.add(shape, "bone", "hips", tone=(0.4, 0.8), line=0.7)
# face
put = lambda c, b, o, x, y, lift, turn=0, tone=0.5: fig.add(
    flat(o, x, y, top + lift, turn), c, b, line=0, tone=(tone, tone)
)
for side in (1, -1):
    put("ink", "eyes", oval(0.33, 0.31), side * 0.22, 0.08, 0.004)
    put("foe_eye", "eyes", oval(0.26, 0.24), side * 0.22, 0.07, 0.008)
    put("ink", "eyes", oval(0.08, 0.16, 10), side * 0.205, 0.065, 0.012)
    put("white", "eyes", oval(0.055, 0.05, 8), side * 0.205 + 0.05, 0.12, 0.015)
    put("ink", "eyes", bent(0.40, 0.12, 0.0), side * 0.22, 0.20, 0.018, turn=-side * 24)
    put("ink", "shut", bent(0.34, 0.075, 0.06), side * 0.22, 0.06, 0.005)
put("ink", "hips", bent(0.46, 0.15, 0.07), 0, -0.26, 0.004)
for i in range(4):
    put(
        "bone",
        "hips",
        [(-0.05, 0.05), (0.05, 0.05), (0, -0.05)],
        (i - 1.5) * 0.105,
        -0.255 - (0.025 if i in (1, 2) else 0),
        0.008,
        tone=0.7,
    )
# spikes: built as they stand, kept below ground
for n, r, h, k in ((9, 0.54, 0.66, 0), (4, 0.26, 0.84, 0.5), (1, 0.0, 0.95, 0)):
    for i in range(n):
        a = 2 * math.pi * (i + k) / n
        d = Vector((math.sin(a), -math.cos(a), 0))
        p = [
            d * r + Vector((0, 0, -0.04)),
            d * (r + 0.03) + Vector((0, 0, h * 0.5)),
            d * (r + 0.10 * (r > 0)) + Vector((0, 0, h)),
        ]
        fig.add(tube(p, [0.095, 0.07, 0], seg=7, rings=6, caps=False), "bone", "spikes", tone=(-0.1, 0.95))
        shape = lathe([(0.13, -0.02), (0.115, 0.05), (0.07, 0.07)], 7, soft=False).move(d.x * r, d.y * r, 0.07)
        fig.add(shape, "crimson_deep", "spikes", tone=(0.4, 0.7), line=0.7)
low = {"spikes.at": (0, 0, 0.01), "spikes.size": (1, 1, 0.04)}  # folded up inside the plate
fig.stand({**SHUT, **low})
fig.clip(
    "Idle",
    3.0,
    lambda t: {"hips.size": (1 + 0.012 * wave(t, 3.0), 1 + 0.012 * wave(t, 3.0), 1 + 0.25 * wave(t, 3.0))},
    loop=True,
)
awake = {"eyes.size": 1, "shut.size": 0.001}
peep = lambda i: {
    **awake,
    "spikes.at": (0, 0, -0.10),
    "spikes.size": (1, 1, 0.32),
    "hips": (2.5 * (-1) ** i, 2.5 * (-1) ** (i // 2), 0),
}
up = {**awake, "spikes.at": (0, 0, 0), "spikes.size": 1, "hips.size": (1.04, 1.04, 1)}
sprung = {**awake, "spikes.at": (0, 0, -0.02), "spikes.size": (1, 1, 0.1), "hips.size": (0.96, 0.96, 0.8)}
fig.clip(
    "Attack1",
    1.60,
    [(0, {}), (0.06, {**awake, "hips.size": (1.08, 1.08, 1.4)}, "out"), (0.18, peep(0))]
    + [(0.24 + 0.06 * i, peep(i + 1)) for i in range(6)]
    + [
        (0.60, sprung, "out"),
        (0.66, {**up, "spikes.size": (1, 1, 1.15)}, "out"),
        (0.74, up),
        (1.10, up),
        (1.30, {**awake, **low}, "in"),
        (1.46, {}),
        (1.60, {}),
    ],
    hit=0.60,
    cancel=1.15,
    shake=0.60,
)
fig.clip(
    "Die",
    0.60,
    [
        (0, awake),
        (0.10, {**awake, "hips.size": (1.1, 1.1, 1.5)}, "out"),
        (0.30, {"hips.size": (0.9, 0.9, 0.6), "spikes.at": (0, 0, -0.2)}, "in"),
        (0.60, {"hips.size": 0.85, "hips.at": (0, 0, -0.30), "spikes.at": (0, 0, -0.5)}, "in"),
    ],
)
fig.save(scale=1.0)
