"""Hornbeetle guard: the heavy. A walking wall of shell with a log hammer; slow, and worth running from.
Its captain is the Landlord."""
from kit import *

SHELL, TRIM, SOFT = "iron_dark", "bronze", "ember"
bones = biped(hip=0.34, chest=0.50, neck=0.86, shoulder=0.46, arm=0.20, leg_x=0.21, hand_out=0.14)
X, HX, HZ = 0.46, -0.60, 0.41
bones["weapon"] = Bone((HX, -0.80, HZ), "hand_r")
fig = Figure("monster_heavy", bones)

# shell: a great domed back in two halves under a collar
C = (0, 0.08, 0.74)
back = ball(1.10, 1.00, 1.06, n=8).warp(lambda p: Vector((p.x, p.y, p.z * (1.04 if p.z > 0 else 0.88)))).move(*C)
fig.add(back, SHELL, "chest", tone=(0.20, 0.85))
arc = lambda a, b, n: [
    (0, -math.cos(math.radians(a + (b - a) * i / n)), math.sin(math.radians(a + (b - a) * i / n))) for i in range(n + 1)
]
shape = tube(hug(back, C, arc(62, 215, 9)), [0.025] + [0.04] * 8 + [0.02], seg=6, rings=12)
fig.add(shape, TRIM, "chest", tone=(0.65, 0.35))
fig.add(belt(back, (0, -0.02, 0.80), 0.055, tilt=58, n=24), TRIM, "chest", tone=(0.5, 0.55))
for side in (1, -1):  # rivets on the wing covers
    for a, e in ((150, 50), (128, 20), (158, 8)):
        d = Vector(
            (
                side * math.sin(math.radians(a)) * math.cos(math.radians(e)),
                -math.cos(math.radians(a)) * math.cos(math.radians(e)),
                math.sin(math.radians(e)),
            )
        )
        q = d.to_track_quat("Z", "Y")
        shape = stud(0.12, 0.12, 0.045).warp(lambda p: q @ p + hug(back, C, [d])[0])
        fig.add(shape, TRIM, "chest", tone=(0.5, 0.8), line=0.7)
for i, (z, w) in enumerate(((0.74, 0.62), (0.57, 0.68), (0.40, 0.58))):  # belly rings
    fig.add(ball(w, 0.42, 0.22, n=4).move(0, -0.28 + 0.01 * i, z), SOFT, "chest" if i < 2 else "hips", tone=(0.2, 0.75))
# head: low in the shell, with a forked horn
head = ball(0.66, 0.58, 0.52, n=6).move(0, -0.38, 1.02)
fig.add(head, SHELL, "head", tone=(0.35, 0.9))
foe_face(fig, head, x=0.165, z=1.08, w=0.20, h=0.155, angry=28, mouth=0.24, teeth=4, tilt=34)
with fig.only(""):
    points = [(0, -0.46, 1.20), (0, -0.62, 1.36), (0, -0.62, 1.56), (0, -0.52, 1.74)]
    shape = tube(points, [0.13, 0.10, 0.075, 0.06], seg=8, rings=9)
    fig.add(shape, TRIM, "head", tone=(0.35, 0.75))
    for side in (1, -1):
        points = [(0, -0.53, 1.70), (side * 0.14, -0.48, 1.80), (side * 0.24, -0.42, 2.00)]
        shape = tube(points, [0.06, 0.055, 0], seg=6, rings=6, caps=False)
        fig.add(shape, TRIM, "head", tone=(0.6, 0.9))
fig.add(ball(0.48, 0.52, 0.42, n=5).turn(y=22).move(X + 0.10, 0, 0.88), SHELL, "arm_l", pair=True, tone=(0.25, 0.9))
points = [(0.205, -0.03), (0.255, -0.03), (0.255, 0.02), (0.205, 0.03)]
shape = lathe(points, 14, rings=5).turn(y=22).move(X + 0.08, 0, 0.80)
fig.add(shape, TRIM, "arm_l", pair=True)
shape = tube([(X, 0, 0.82), (X + 0.09, 0, 0.62), (X + 0.14, 0, 0.46)], [0.10, 0.10, 0.10], seg=8, rings=5)
fig.add(shape, SOFT, ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.5, 0.3))
shape = tube([(X + 0.095, 0, 0.60), (X + 0.14, 0, 0.44)], [0.11, 0.155], seg=8, rings=3)
fig.add(shape, SHELL, "fore_l", pair=True, tone=(0.7, 0.35))
fig.add(ball(0.27, 0.28, 0.25, n=4).move(X + 0.14, -0.01, 0.39), SOFT, "hand_l", pair=True, tone=(0.25, 0.6))
shape = tube([(0.20, 0, 0.36), (0.21, 0, 0.14)], [0.13, 0.12], seg=8, rings=3)
fig.add(shape, SOFT, ["leg_l", "shin_l"], pair=True, soft=0.5, tone=(0.4, 0.2))
fig.add(block(0.32, 0.42, 0.21, 0.08).move(0.22, -0.04, 0.105), SHELL, "shin_l", pair=True, tone=(0.25, 0.65))
# hammer: a log on a branch
M = lambda s: s.turn(x=90).move(HX, -0.01, HZ)
with fig.only(""):
    shape = M(tube([(0, 0, -0.30), (0, 0, 0.72)], [0.045, 0.05], seg=7, rings=3))
    fig.add(shape, "bark_dark", "hand_r", tone=(0.5, 0.7))
    shape = M(
        lathe([(0.19, -0.38), (0.225, -0.36), (0.225, 0.36), (0.19, 0.38)], 14, soft=False).turn(x=90).move(0, 0, 0.80)
    )
    fig.add(shape, "bark", "hand_r", tone=(0.35, 0.7))
    for side in (1, -1):
        shape = M(
            lathe([(0, 0.385), (0.13, 0.385), (0.20, 0.375)][::-1], 14, soft=False).turn(x=90 * side).move(0, 0, 0.80)
        )
        fig.add(shape, "wood", "hand_r", tone=(0.35, 0.8))
        shape = M(
            lathe([(0.22, -0.045), (0.262, -0.04), (0.262, 0.04), (0.22, 0.045)], 14, rings=5)
            .turn(x=90)
            .move(0, 0.20 * side, 0.80)
        )
        fig.add(shape, "iron", "hand_r")
fig.stand(
    {
        "head": (-6, 0, 0),
        "arm_l": (10, 24, 0),
        "fore_l": (26, 0, 0),
        "arm_r": (14, 40, 0),
        "fore_r": (40, 0, 0),
        "hand_r": (26, 0, -40),
        "leg": (0, 6, 0),
    }
)
biped_moves(fig, heavy=1.4, run=0.56, lean=6)
drop(fig, "Damage", "Dash")
# armour: it only shudders
fig.clip(
    "Damage",
    0.24,
    [
        (0, {}),
        (0.05, {"+chest": (-6, 0, 6), "+head": (-8, 0, 4), "root.size": (1.03, 1.03, 0.97)}, "out"),
        (0.24, {}, "io"),
    ],
)
wide = {"leg_l": (20, 12, 0), "leg_r": (-20, 14, 0)}
lift = {
    **wide,
    "hips": (-8, 0, 0),
    "chest": (-14, 0, -10),
    "head": (10, 0, 8),
    "arm_r": (130, 20, 0),
    "fore_r": (24, 0, 0),
    "hand_r": (-40, 0, 0),
    "arm_l": (60, 50, 0),
    "fore_l": (40, 0, 0),
}
top = {
    **wide,
    "hips": (-14, 0, 0),
    "hips.at": (0, -0.08, 0.04),
    "chest": (-26, 0, -6),
    "head": (22, 0, 4),
    "arm_r": (176, 2, 0),
    "fore_r": (20, 0, 0),
    "hand_r": (-64, 0, 0),
    "arm_l": (160, 10, 0),
    "fore_l": (20, 0, 0),
    "root.size": (0.95, 0.95, 1.08),
}
slam = {
    "leg_l": (50, 12, 0),
    "shin_l": (-50, 0, 0),
    "leg_r": (-30, 14, 0),
    "hips": (28, 0, 0),
    "hips.at": (0, 0.20, -0.12),
    "chest": (30, 0, 6),
    "head": (-40, 0, 0),
    "arm_r": (78, 0, 20),
    "fore_r": (0, 0, 0),
    "hand_r": (-24, 0, 0),
    "arm_l": (60, 10, 20),
    "root.size": (1.12, 1.12, 0.86),
}
jolt = {**slam, "hips.at": (0, 0.20, -0.06), "hand_r": (-16, 0, 0), "root.size": (1.0, 1.0, 1.0)}
fig.clip(
    "Attack1",
    1.80,
    [
        (0, {}),
        (0.40, lift, "io"),
        (0.74, top, "out"),
        (0.92, top),
        (1.02, slam, "in"),
        (1.12, jolt, "out"),
        (1.22, slam, "in"),
        (1.36, slam),
        (1.80, {}, "io"),
    ],
    hit=1.01,
    cancel=1.40,
    shake=1.01,
)
right = {
    **wide,
    "hips": (4, 0, -40),
    "chest": (4, 0, -50),
    "head": (-4, 0, 74),
    "arm_r": (84, 20, -70),
    "fore_r": (10, 0, 0),
    "hand_r": (-80, 0, 0),
    "arm_l": (60, 30, 20),
    "root.size": (0.97, 0.97, 1.04),
}
left = {
    **wide,
    "hips": (10, 0, 50),
    "hips.at": (0, 0.10, -0.06),
    "chest": (10, 0, 50),
    "head": (-6, 0, -74),
    "arm_r": (80, 0, 60),
    "fore_r": (0, 0, 0),
    "hand_r": (-84, 0, 0),
    "arm_l": (-20, 50, 0),
    "root.size": (1.08, 1.08, 0.92),
}
keys = [(0, {}), (0.56, right, "out"), (0.72, right), (0.86, left, "in"), (1.08, left), (1.50, {}, "io")]
fig.clip("Attack2", 1.50, keys, hit=0.80, cancel=1.12, shake=0.80)

# ---- The Landlord: top hat, monocle, white gloves, and the key to everything
with fig.only("captain"):
    worn = lambda s: s.turn(x=-12, y=8).move(0.02, -0.27, 1.27)
    brim = lathe([(0, -0.02), (0.36, -0.02), (0.38, 0.01), (0.35, 0.03), (0.2, 0.03)], 18, soft=False)
    brim.warp(lambda p: (p.x * 1.1, p.y * 0.9, p.z + 0.7 * p.x * p.x))
    fig.add(worn(brim), "rag_dark", "head", tone=(0.5, 0.7))
    crown = lathe([(0.22, 0), (0.22, 0.22), (0.28, 0.52), (0.26, 0.55), (0, 0.55)], 18, soft=False)
    fig.add(worn(crown), "rag_dark", "head", tone=(0.3, 1.0), sharp=50)
    fig.add(worn(lathe([(0.22, 0.03), (0.24, 0.04), (0.24, 0.18), (0.22, 0.19)], 18, soft=False)), "crimson", "head")
    fig.add(worn(block(0.14, 0.04, 0.15, 0.02, 1).move(0, -0.24, 0.11)), "gold", "head", line=0.6)
    bill = slab([(-0.07, 0), (0.07, 0), (0.08, 0.30), (-0.08, 0.30)], [(1, 0.008), (0, 0.008)])
    fig.add(worn(bill.turn(y=24, z=30).move(0.20, -0.16, 0.10)), "cream", "head", sharp=30, line=0.7)
    shape = hoop(0.14, 0.026, 16, 5).turn(x=60, z=22).move(0.18, -0.655, 1.09)
    fig.add(shape, "gold", "head", tone=(0.6, 0.9), line=0.6, light=1)
    shape = beads([(0.32, -0.60, 1.05), (0.40, -0.56, 0.88), (0.36, -0.50, 0.74)], 0.05, 8)
    fig.add(shape, "gold", "head", line=0.5, light=1)
    points = [(0.01, -0.69, 0.95), (0.14, -0.69, 0.89), (0.29, -0.65, 0.89), (0.37, -0.62, 1.0)]
    moustache = tube(points, [0.04, 0.075, 0.045, 0], seg=7, rings=9)
    fig.add(moustache, "white", "head", pair=True, tone=(0.4, 0.6), line=0.8, light=1)
    for z in (0.58, 0.42):
        fig.add(ball(0.10, n=2).move(0, -0.48, z), "gold", "chest" if z > 0.5 else "hips", line=0.6)
    fig.add(fist(0.32).move(X + 0.14, -0.01, 0.38), "white", "hand_l", pair=True, tone=(0.3, 0.6))
    fig.add(M(key(1.85).turn(y=180).turn(z=30).move(0, 0, -0.72)), "gold", "hand_r", tone=(0.4, 0.8))

# He straightens up, knocks three times on the air, and holds out his hand for the rent.
tall = {"chest": (-10, 0, -14), "head": (0, -6, 12), "root.size": (0.97, 0.97, 1.05), "fore_r": (44, 0, 0)}
raised = {**tall, "arm_l": (84, 30, 0), "fore_l": (64, 0, 0), "hand_l.size": 1.3}
knock = {
    **tall,
    "chest": (2, 0, -24),
    "head": (-10, -6, 22),
    "arm_l": (96, 14, 0),
    "arm_l.at": (0, 0.14, 0),
    "hand_l.size": 1.5,
    "fore_l": (4, 0, 0),
    "root.size": (1.03, 1.03, 0.97),
}
rent = lambda a: {
    "hips": (8, 0, 0),
    "chest": (6, 6, -16),
    "head": (-22, 12, 14),
    "arm_l": (74, 22, 0),
    "fore_l": (a, 0, 0),
    "hand_l.size": 1.3,
}
KNOCKS = [0.55, 0.85, 1.15]
rap = lambda at: [(at - 0.07, raised), (at, knock, "in"), (at + 0.07, knock)]
fig.clip(
    "Taunt",
    2.0,
    [
        (0, {}),
        (0.32, raised, "out"),
        *(k for at in KNOCKS for k in rap(at)),
        (1.42, rent(4), "over"),
        (1.52, rent(36)),
        (1.62, rent(4)),
        (1.72, rent(36)),
        (2.0, {}),
    ],
    hit=KNOCKS[-1],
    hits=KNOCKS,
    cancel=1.75,
)
fig.save(scale=1.25, skins={"captain": {"bronze": "gold", "ember": "crimson_deep"}})
