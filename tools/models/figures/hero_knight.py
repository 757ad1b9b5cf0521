"""Ironveil, the heavy defender: a wall of steel with a burning visor and a long blue veil."""
from kit import *

bones = biped(hip=0.36, chest=0.50, neck=0.80, shoulder=0.27, arm=0.16, leg_x=0.14, hand_out=0.06)
veil = chain(
    bones,
    "veil",
    [(0, 0.22, 1.50), (0, 0.52, 1.44), (0, 0.64, 1.22), (0, 0.70, 0.92), (0, 0.84, 0.62)],
    "head",
    stiff=80,
    damp=7,
    weight=4,
    back=0.12,
)
bones["weapon"] = Bone((-0.33, -0.74, 0.40), "hand_r")  # head of the hammer: trails start here
fig = Figure("hero_knight", bones)

# helm: a round bucket with a visor slit, a gold brow and a crest ridge
points = [(0, 0.74), (0.30, 0.75), (0.375, 0.82), (0.39, 1.02), (0.375, 1.22), (0.27, 1.40), (0.12, 1.47), (0, 1.48)]
helm = lathe(points, 24, rings=20).size(1, 0.98, 1)
fig.add(helm, "steel", "head", tone=(0.25, 0.72))
t = helm.tree()
bar = lambda w, hh, k=0.02: [
    (-w, hh - k),
    (-w + k, hh),
    (w - k, hh),
    (w, hh - k),
    (w, -hh + k),
    (w - k, -hh),
    (-w + k, -hh),
    (-w, -hh + k),
]
shape = decal(t, bar(0.30, 0.075), 0, 0.0, 0.006, tilt=14, at=1.155, rings=(1, 0.85, 0.6, 0.3, 0))
fig.add(shape, "ink", "head", tone=(0.5, 0.5), line=0)
shape = decal(t, bar(0.045, 0.12), 0, -0.14, 0.007, tilt=14, at=1.155, rings=(1, 0.5, 0))
fig.add(shape, "ink", "head", tone=(0.5, 0.5), line=0)
for side in (1, -1):
    shape = decal(
        t,
        [(-0.085, -0.035), (0.085, 0.005), (0.075, 0.062), (-0.03, 0.045), (-0.08, 0.01)]
        if side > 0
        else [(0.085, -0.035), (0.08, 0.01), (0.03, 0.045), (-0.075, 0.062), (-0.085, 0.005)],
        side * 0.150,
        -0.005,
        0.014,
        tilt=14,
        at=1.155,
    )
    fig.add(shape, "glow_cyan", "eyes", tone=(0.5, 0.5), line=0)
    shape = decal(t, bent(0.14, 0.026, 0.03), side * 0.145, 0, 0.014, tilt=14, at=1.155)
    fig.add(shape, "glow_cyan", "shut", tone=(0.5, 0.5), line=0)
    for i in range(3):
        shape = decal(t, oval(0.030, 0.075, 8), side * (0.105 + 0.07 * i), 0.88 + 0.01 * i, 0.008, tilt=0)
        fig.add(shape, "ink", "head", line=0)
    points = [(0, -0.05), (0.10, -0.04), (0.11, 0.0), (0.06, 0.05), (0, 0.06)]
    shape = lathe(points, 12).turn(y=side * 90).move(side * 0.385, 0.02, 1.12)
    fig.add(shape, "gold", "head", tone=(0.35, 0.7))
shape = lathe([(0.35, 1.19), (0.395, 1.185), (0.388, 1.255), (0.34, 1.26)], 24, rings=7).size(1, 0.985, 1)
fig.add(shape, "gold", "head", tone=(0.4, 0.7))
with fig.only(""):
    points = [(0, -0.40, 1.16), (0, -0.34, 1.36), (0, -0.12, 1.53), (0, 0.14, 1.54), (0, 0.34, 1.36), (0, 0.40, 1.14)]
    shape = tube(points, [0.035, 0.06, 0.075, 0.075, 0.06, 0.03], seg=8, flat=1.2, rings=15)
    fig.add(shape, "gold", "head", tone=(0.5, 0.6))
with fig.only("oni"):  # two horns
    for side in (1, -1):
        points = [
            (side * 0.20, -0.12, 1.30),
            (side * 0.40, -0.16, 1.44),
            (side * 0.50, -0.16, 1.62),
            (side * 0.40, -0.10, 1.84),
        ]
        shape = tube(points, [0.115, 0.10, 0.07, 0], seg=9, rings=12, caps=False)
        fig.add(shape, "gold", "head", tone=(0.2, 0.9))
with fig.only("sentinel"):  # a brush of stiff hair
    ridge = [(0, -0.42, 1.22), (0, -0.34, 1.42), (0, -0.10, 1.56), (0, 0.14, 1.55), (0, 0.28, 1.45)]
    fig.add(tube(ridge, 0.045, seg=6, rings=13), "gold", "head")
    for i, p in enumerate(smooth(ridge, 13)):
        out = (p - Vector((0, 0.02, 1.08))).normalized()
        points = [p - out * 0.02, p + out * 0.13, p + out * (0.25 + 0.05 * (i % 2)) + Vector((0, 0.05, 0))]
        shape = tube(points, [0.095, 0.110, 0.075], seg=7, flat=0.85, rings=4)
        fig.add(shape, "crimson", "head", tone=(0.25, 0.85))


# the veil streams from the crest
def drape(u, v):
    w = 0.09 + 0.17 * min(1, v * 2.4) + 0.07 * v
    course = [(0, 0.20, 1.52), (0, 0.50, 1.50), (0, 0.64, 1.22), (0, 0.70, 0.92), (0, 0.84, 0.62)]
    arc = smooth(course, 41)[round(v * 40)]
    return (
        u * w,
        arc.y - 0.14 * u * u + 0.05 * math.cos(u * 9) * v,
        arc.z - 0.05 * u * u + 0.12 * v * v * (0.5 - abs(u)),
    )


out, lining = cloth(drape, 12, 12, 0.03)
fig.add(out, "royal", veil, tone=(0.72, 0.34))
fig.add(lining, "royal_deep", veil)
fig.add(hem(drape, 0.022), "gold", veil[-1], line=0.7)
for side in (1, -1):  # a pale seam along each side
    shape = tube(
        [Vector(drape(side * 0.74, v / 10)) + Vector((0, 0.022, 0.01)) for v in range(3, 11)],
        [0.006, 0.02, 0.02],
        seg=5,
        flat=0.5,
        up=(0, 1, 0.3),
        rings=12,
    )
    fig.add(shape, "sky", veil, line=0, tone=(0.5, 0.6))
shape = decal(out.tree(), star(0.17, 0.40, 4), 0, 0.98, 0.016, frm=(0, 1)).pin(0.68)
fig.add(shape, "white", veil, line=0, tone=(0.5, 0.6))

# body: breastplate, belt, tassets
points = [(0, 0.36), (0.20, 0.37), (0.21, 0.48), (0.275, 0.62), (0.25, 0.74), (0.16, 0.82), (0, 0.83)]
shape = lathe(points, 18).size(1, 0.82, 1)
fig.add(shape, "iron", "chest", tone=(0.3, 0.65))
shape = slab(
    [(0, -0.17), (0.13, -0.06), (0.19, 0.11), (0.08, 0.15), (0, 0.12), (-0.08, 0.15), (-0.19, 0.11), (-0.13, -0.06)],
    [(1, 0.02), (0.7, 0.06), (0, 0.09)],
).move(0, -0.19, 0.63)
fig.add(shape, "steel", "chest", sharp=40)
fig.add(slab(star(0.07, 0.5, 4), [(1, 0.015), (0, 0.035)]).move(0, -0.27, 0.65), "gold", "chest", sharp=20)
fig.add(lathe([(0.19, 0.40), (0.225, 0.41), (0.225, 0.465), (0.19, 0.47)], 16).size(1, 0.85, 1), "leather_dark", "hips")
for a in (-100, -52, 0, 52, 100, 152, -152):
    shape = block(0.19, 0.05, 0.20, 0.025).turn(x=-16).move(0, -0.225, 0.31).turn(z=a).size(1, 0.9, 1)
    fig.add(shape, "royal" if a % 100 else "steel", "hips", tone=(0.3, 0.7))

# arms and legs
x = 0.27
for i, (r, z, o) in enumerate(((0.40, 0.79, 0.02), (0.33, 0.69, 0.05))):  # two plates on each shoulder
    shape = ball(r, r * 1.04, r * 0.66, n=6).turn(y=24).move(x + o + 0.03, 0, z)
    fig.add(shape, "steel", "arm_l", tone=(0.30, 0.72), pair=True)
shape = lathe([(0.165, -0.03), (0.205, -0.03), (0.205, 0.02), (0.165, 0.03)], 16).turn(y=24).move(x + 0.06, 0, 0.75)
fig.add(shape, "gold", "arm_l", pair=True)
shape = tube([(x, 0, 0.74), (x + 0.04, 0, 0.58), (x + 0.06, 0, 0.44)], [0.075, 0.07, 0.07])
fig.add(shape, "iron_dark", ["arm_l", "fore_l"], pair=True, soft=0.5)
shape = tube([(x + 0.045, 0, 0.57), (x + 0.06, 0, 0.45)], [0.09, 0.115])
fig.add(shape, "steel", "fore_l", pair=True, tone=(0.7, 0.35))
fig.add(ball(0.20, 0.21, 0.19, n=5).move(x + 0.06, -0.01, 0.40), "iron", "hand_l", pair=True)
fig.add(tube([(0.14, 0, 0.36), (0.14, 0, 0.16)], [0.11, 0.10]), "iron_dark", ["leg_l", "shin_l"], pair=True, soft=0.5)
fig.add(tube([(0.14, 0.0, 0.24), (0.14, 0.0, 0.10)], [0.125, 0.125]), "steel", "shin_l", pair=True)
fig.add(block(0.25, 0.35, 0.17, 0.07).move(0.145, -0.04, 0.085), "iron", "shin_l", pair=True)

# tower shield on the left forearm, its face outward
S = lambda s: s.size(1.15).turn(x=-20, z=62).move(0.50, -0.10, 0.46)
plate = [(-0.30, 0.38), (0, 0.46), (0.30, 0.38), (0.34, 0.10), (0.24, -0.26), (0, -0.52), (-0.24, -0.26), (-0.34, 0.10)]
shape = S(slab(plate, [(1, 0.03), (0.94, 0.055), (0.82, 0.055), (0.80, 0.035)], [(1, 0.02), (0, 0.02)]))
fig.add(shape, "gold", "hand_l", sharp=40, tone=(0.35, 0.7))
field = slab(plate, [(0.83, 0.03), (0.45, 0.085), (0, 0.12)], [(0.8, 0.0), (0, 0.0)])
emblem = decal(field.tree(), star(0.24, 0.42, 4), 0, 0.02, 0.012)
fig.add(S(field), "royal", "hand_l", tone=(0.25, 0.7))
fig.add(S(emblem), "white", "hand_l", line=0)
# hammer, forward out of the right fist
M = lambda s: s.turn(x=90).move(-0.33, -0.02, 0.40)
fig.add(M(tube([(0, 0, -0.26), (0, 0, 0.62)], [0.035, 0.035], seg=8)), "leather", "hand_r")
fig.add(M(block(0.30, 0.52, 0.30, 0.05).move(0, 0, 0.70)), "steel", "hand_r", tone=(0.35, 0.7))
for y in (-0.20, 0.20):
    fig.add(M(block(0.345, 0.09, 0.345, 0.03).move(0, y, 0.70)), "gold", "hand_r")
fig.add(M(ball(0.17, 0.17, 0.12, n=4).move(0, 0, 0.87)), "glow_cyan", "hand_r")
fig.add(M(ball(0.11, n=3).move(0, 0, -0.28)), "gold", "hand_r")

fig.stand(
    {
        "head": (-3, 0, 0),
        "arm_l": (22, 16, 10),
        "fore_l": (30, 0, 0),
        "arm_r": (10, 40, 0),
        "fore_r": (36, 0, 0),
        "hand_r": (20, 16, -62),
        "leg": (0, 4, 0),
    }
)
biped_moves(fig, heavy=1.2, run=0.48, lean=9)
lobby_moves(fig, holding="lr", tilt=10)
# broad sweep, back sweep, leap and slam
wide = {"leg_l": (24, 10, 0), "leg_r": (-24, 12, 0)}
right = {
    **wide,
    "hips": (4, 0, -34),
    "chest": (4, 0, -40),
    "head": (0, 0, 58),
    "arm_r": (80, 10, -86),
    "fore_r": (18, 0, 0),
    "hand_r": (-40, 0, 0),
    "root.size": (0.97, 0.97, 1.05),
}
left = {
    **wide,
    "hips": (10, 0, 34),
    "chest": (10, 0, 44),
    "head": (-4, 0, -56),
    "arm_r": (76, 0, 62),
    "fore_r": (6, 0, 0),
    "hand_r": (-66, 0, 0),
    "hips.at": (0, 0.10, -0.05),
    "root.size": (1.06, 1.06, 0.93),
}
keys = [(0, {}), (0.20, right, "out"), (0.27, right), (0.37, left, "in"), (0.50, left), (0.72, {}, "io")]
fig.clip("Attack1", 0.72, keys, hit=0.34, cancel=0.50)
fig.clip(
    "Attack2",
    0.72,
    [
        (0, {}),
        (0.18, {**left, "hips.at": (0, 0, 0)}, "out"),
        (0.25, {**left, "hips.at": (0, 0, 0)}),
        (0.35, {**right, "hips.at": (0, 0.12, -0.05), "root.size": (1.06, 1.06, 0.93)}, "in"),
        (0.48, {**right, "hips.at": (0, 0.12, -0.05)}),
        (0.72, {}, "io"),
    ],
    hit=0.32,
    cancel=0.48,
)
over = {
    "hips.at": (0, 0, 0.36),
    "hips": (-14, 0, 0),
    "chest": (-18, 0, 0),
    "head": (6, 0, 0),
    "arm_r": (176, 8, 0),
    "fore_r": (30, 0, 0),
    "hand_r": (0, 0, 0),
    "arm_l": (60, 40, 0),
    "leg_l": (50, 10, 0),
    "leg_r": (-10, 10, 0),
    "shin": (-70, 0, 0),
    "root.size": (0.94, 0.94, 1.10),
}
slam = {
    "hips.at": (0, 0.16, -0.14),
    "hips": (34, 0, 0),
    "chest": (30, 0, 8),
    "head": (-44, 0, 0),
    "arm_r": (98, 0, 14),
    "fore_r": (0, 0, 0),
    "hand_r": (-36, 0, 0),
    "arm_l": (-30, 50, 0),
    "leg_l": (70, 12, 0),
    "shin_l": (-70, 0, 0),
    "leg_r": (-30, 12, 0),
    "root.size": (1.12, 1.12, 0.86),
}
crouched = {
    "hips.at": (0, 0, -0.12),
    "hips": (20, 0, 0),
    "leg": (50, 10, 0),
    "shin": (-70, 0, 0),
    "root.size": (1.10, 1.10, 0.86),
}
fig.clip(
    "Attack3",
    1.05,
    [
        (0, {}),
        (0.16, crouched, "out"),
        (0.38, over, "out"),
        (0.46, over),
        (0.55, slam, "in"),
        (0.78, slam),
        (1.05, {}, "io"),
    ],
    hit=0.54,
    cancel=0.80,
    shake=0.54,
)
guard = {
    "hips.at": (0, 0.04, -0.08),
    "hips": (10, 0, 20),
    "chest": (10, 0, 16),
    "head": (-6, 0, -30),
    "arm_l": (84, 0, 46),
    "fore_l": (10, 0, 0),
    "hand_l": (0, 0, -20),
    "arm_r": (-20, 30, 0),
    "leg_l": (40, 10, 0),
    "leg_r": (-20, 12, 0),
    "shin": (-34, 0, 0),
}
wound_up = {"hips": (-8, 0, -20), "chest": (-10, 0, -10), "arm_l": (40, 40, -30), "root.size": (0.96, 0.96, 1.07)}
keys = [(0, {}), (0.22, wound_up, "out"), (0.36, guard, "over"), (0.76, guard), (1.0, {}, "io")]
fig.clip("Cast", 1.0, keys, hit=0.34, cancel=0.76)
# he leans against the hammer's pull
twirl = {
    "hips.at": (0, 0, -0.02),
    "hips": (0, 9, 0),
    "chest": (-6, 5, 0),
    "head": (0, -6, -30),
    "arm_r": (10, 84, 0),
    "fore_r": (0, 0, 0),
    "hand_r": (-88, 0, 0),
    "hand_r.size": 1.3,
    "arm_l": (0, 62, 0),
    "fore_l": (10, 0, 0),
    "hand_l": (0, -30, 0),
    "leg_l": (0, -6, 0),
    "leg_r": (-16, 36, 0),
    "shin_r": (-40, 0, 0),
}
spin(fig, 0.4, twirl, wind=(0, 0, 30))
fig.save(
    scale=1.20,
    skins={
        "oni": {
            "steel": "lacquer",
            "iron": "iron_dark",
            "iron_dark": "ink",
            "royal": "cream",
            "royal_deep": "crimson",
            "white": "crimson",
            "glow_cyan": "glow_gold",
        },
        "sentinel": {
            "steel": "gold",
            "iron": "bronze",
            "iron_dark": "leather_dark",
            "gold": "steel",
            "royal": "teal",
            "royal_deep": "cream",
        },
    },
)
