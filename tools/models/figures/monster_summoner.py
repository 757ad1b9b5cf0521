"""Ram-skull seer: the summoner. A drifting robe under curled horns, with three captive wisps that circle it.
Its captain is Madam Hush."""
from kit import *

bones = biped(hip=0.34, chest=0.44, neck=0.66, shoulder=0.18, arm=0.15, leg_x=0.08, hand_out=0.10)
for n in ("leg_l", "leg_r", "shin_l", "shin_r"):
    del bones[n]
hem = chain(bones, "hem", [(0, 0.0, 0.36), (0, 0.02, 0.20), (0, 0.04, 0.02)], "hips", stiff=70, damp=6, weight=1)
R, WZ = 0.86, 0.56
bones["orbit"] = Bone((0, 0, WZ), "hips")
for i in range(3):
    a = i * 2 * math.pi / 3
    bones[f"wisp{i}"] = Bone((R * math.sin(a), -R * math.cos(a), WZ), "orbit")
bones["weapon"] = Bone((0, -0.50, 0.80), "chest")
BOOK = (0, -0.62, 0.36)
bones |= {"book": Bone(BOOK, "hips"), "cover_l": Bone(BOOK, "book"), "cover_r": Bone(BOOK, "book")}
fig = Figure("monster_summoner", bones)

hood = (
    ball(0.74, 0.70, 0.70, n=7).warp(lambda p: Vector((p.x, p.y + 0.10 * max(0, p.z) + 0.04, p.z))).move(0, 0.05, 0.95)
)
fig.add(hood, "rag", "head", tone=(0.2, 0.75))
with fig.only(""):
    shape = tube([(0, 0.12, 1.16), (0, 0.38, 1.28), (0, 0.62, 1.16)], [0.26, 0.14, 0], seg=9, rings=8, caps=False)
    fig.add(shape, "rag", "head", tone=(0.72, 0.5))
shape = tube(
    [
        (0.37 * math.sin(a), -0.16 + 0.10 * math.cos(a), 0.94 + 0.36 * math.cos(a))
        for a in (i * math.pi / 8 for i in range(-6, 7))
    ],
    0.055,
    seg=7,
    rings=22,
)
fig.add(shape, "grape", "head", tone=(0.4, 0.7))
# mask: broad brow, narrow muzzle
mask = (
    ball(0.62, 0.50, 0.66, n=7)
    .warp(lambda p: Vector((p.x * (1 - 0.62 * max(0, -p.z - 0.02) / 0.31), p.y - 0.22 * max(0, -p.z) / 0.33, p.z)))
    .turn(x=6)
    .move(0, -0.16, 0.93)
)
fig.add(mask, "bone", "head", tone=(0.10, 0.85))
foe_face(fig, mask, x=0.15, z=1.01, w=0.18, h=0.17, angry=26, mouth=0, tilt=30)
t = mask.tree()
for side in (1, -1):
    shape = decal(t, oval(0.035, 0.075, 8), side * 0.035, -0.28, 0.006, turn=side * 18, tilt=30, at=1.01)
    fig.add(shape, "ink", "head", line=0)
shape = decal(t, [(0, -0.075), (0.055, 0), (0, 0.10), (-0.055, 0)], 0, 0.17, 0.006, tilt=30, at=1.01)
fig.add(shape, "grape", "head", line=0, tone=(0.5, 0.8))
for side in (1, -1):  # horns: out, back, down and forward to a point
    curl = [
        Vector(
            (
                side * (0.44 + 0.13 * k),
                0.02 - 0.19 * math.sin(a) * (1 - 0.25 * k),
                1.08 + 0.21 * math.cos(a) * (1 - 0.25 * k),
            )
        )
        for k, a in ((i / 7, math.radians(-30 - 42 * i)) for i in range(8))
    ]
    horn = smooth([Vector((side * 0.20, -0.10, 1.14)), *curl], 24)
    shape = tube(horn, [0.10, 0.125, 0.12, 0.105, 0.085, 0.06, 0], seg=8, rings=20, caps=False)
    fig.add(shape, "wood", "head", tone=(0.05, 0.85))
    for i, r in ((5, 0.125), (9, 0.122), (13, 0.103)):
        points = [horn[i] - (horn[i + 1] - horn[i]) * 0.35, horn[i] + (horn[i + 1] - horn[i]) * 0.35]
        shape = tube(points, r + 0.012, seg=8, rings=2, caps=False)
        fig.add(shape, "bark", "head", tone=(0.3, 0.5), line=0.6)
# robe
robe = lathe(
    [(0.07, 0.68), (0.20, 0.60), (0.23, 0.46), (0.26, 0.32), (0.33, 0.17), (0.42, 0.05), (0.36, 0.06), (0.20, 0.22)],
    21,
    rings=14,
)
robe.warp(lambda p: Vector((p.x, p.y, p.z - (0.07 * math.cos(7 * math.atan2(p.x, p.y)) * max(0, 0.30 - p.z) / 0.25))))
robe.t = [min(1, max(0, (0.66 - p.z) / 0.62)) for p in robe.p]
fig.add(robe, "rag", ["chest", "hips"] + hem, tone=(0.60, 0.22))
for i in range(7):  # signs on the robe
    a = 2 * math.pi * (i + 0.5) / 7
    points = [(0, -0.055), (0.035, 0), (0, 0.075), (-0.035, 0)]
    sign = slab(points, [(1, 0.006), (0, 0.012)]).turn(x=-30).move(0, -0.315, 0.22).turn(z=math.degrees(a))
    fig.add(sign.pin(0.72), "glow_violet", ["chest", "hips"] + hem, line=0, tone=(0.3, 0.3))
shape = lathe([(0.12, 0.72), (0.22, 0.69), (0.34, 0.57), (0.31, 0.55), (0.12, 0.64)], 16).size(1, 0.92, 1)
fig.add(shape, "grape_deep", "chest", tone=(0.5, 0.85))
x = 0.18
points = [(x - 0.02, 0, 0.60), (x + 0.06, 0, 0.46), (x + 0.11, 0, 0.32)]
shape = tube(points, [0.07, 0.09, 0.145], seg=9, rings=7, caps=False)
fig.add(shape, "rag", ["arm_l", "fore_l"], pair=True, soft=0.5, tone=(0.65, 0.4))
points = [(0.11, -0.02), (0.15, -0.02), (0.155, 0.02), (0.11, 0.03)]
shape = lathe(points, 10, rings=5).turn(y=-18).move(x + 0.11, 0, 0.32)
fig.add(shape, "grape", "fore_l", pair=True, tone=(0.5, 0.6))
fig.add(ball(0.16, 0.16, 0.15, n=3).move(x + 0.12, -0.01, 0.28), "ember", "hand_l", pair=True, tone=(0.3, 0.6))
for i in (-1, 0, 1):
    points = [(x + 0.12, i * 0.045, 0.25), (x + 0.14, i * 0.07 - 0.01, 0.17), (x + 0.13, i * 0.07 - 0.03, 0.10)]
    shape = tube(points, [0.04, 0.035, 0.0], seg=5, rings=5, caps=False)
    fig.add(shape, "ember", "hand_l", pair=True, tone=(0.5, 0.8))
for i in range(3):  # wisps: a flame in a flame, with a startled face
    a = i * 2 * math.pi / 3
    P = lambda s: s.size(1.15).turn(z=math.degrees(a)).move(R * math.sin(a), -R * math.cos(a), WZ)
    points = [(0, -0.12), (0.10, -0.10), (0.135, -0.01), (0.08, 0.12), (0.03, 0.22), (0, 0.29)]
    flame = lathe(points, 9, rings=11).warp(lambda p: Vector((p.x, p.y + 0.5 * max(0, p.z) ** 1.5, p.z)))
    fig.add(P(flame), "glow_violet", f"wisp{i}", tone=(0.15, 0.9))
    fig.add(P(ball(0.15, 0.06, 0.16, n=3).move(0, -0.105, -0.01)), "white", f"wisp{i}", line=0)
    for side in (1, -1):
        fig.add(P(ball(0.04, 0.03, 0.07, n=2).move(side * 0.035, -0.135, 0.0)), "ink", f"wisp{i}", line=0)

fig.stand({"head": (-6, 0, 0), "arm": (56, 34, 0), "fore": (40, 0, 0), "hips.at": (0, 0, 0.10)})
turn = lambda t, length: {
    "orbit": (0, 0, 360 * t / length),
    **{f"wisp{i}.at": (0, 0, 0.05 * wave(t, length / 2, i / 3)) for i in range(3)},
}
drift_moves(fig, 0.10, turn)
lift = {
    "hips.at": (0, -0.06, 0.20),
    "hips": (-8, 0, 0),
    "chest": (-12, 0, 0),
    "head": (0, 0, 0),
    "arm": (50, 88, 0),
    "fore": (50, 0, 0),
    "root.size": (0.97, 0.97, 1.05),
}
point = {
    "hips.at": (0, 0.12, 0.06),
    "hips": (16, 0, 0),
    "chest": (16, 0, 0),
    "head": (-24, 0, 0),
    "arm": (88, 4, 10),
    "fore": (4, 0, 0),
    "root.size": (1.05, 1.05, 0.94),
}
fig.clip(
    "Attack1",
    1.05,
    [
        (0, {}),
        (0.34, {**lift, "orbit": (0, 0, 240), "orbit.at": (0, 0.10, 0.42), "orbit.size": 0.62}, "out"),
        (0.44, {**lift, "orbit": (0, 0, 330), "orbit.at": (0, 0.10, 0.44), "orbit.size": 0.58}),
        (0.52, {**point, "orbit": (0, 0, 360), "orbit.at": (0, 0.70, 0.10), "orbit.size": 0.45}, "in"),
        (0.68, {**point, "orbit": (0, 0, 360), "orbit.at": (0, 0.60, 0.10), "orbit.size": 0.5}),
        (1.05, {"orbit": (0, 0, 360)}, "io"),
    ],
    hit=0.47,
    cancel=0.72,
    wind=(0, 1, 0),
)
call = {
    "hips.at": (0, 0, 0.34),
    "hips": (-6, 0, 0),
    "chest": (-14, 0, 0),
    "head": (-14, 0, 0),
    "arm": (20, 126, 0),
    "fore": (20, 0, 0),
    "root.size": (0.95, 0.95, 1.08),
}
down = {
    "hips.at": (0, 0.04, 0.02),
    "hips": (20, 0, 0),
    "chest": (26, 0, 0),
    "head": (-24, 0, 0),
    "arm": (60, 34, 0),
    "fore": (0, 0, 0),
    "root.size": (1.08, 1.08, 0.90),
}
fig.clip(
    "Cast",
    1.80,
    [
        (0, {}),
        (0.50, {**call, "orbit": (0, 0, 260), "orbit.size": 1.25, "orbit.at": (0, 0, 0.10)}, "out"),
        (0.86, {**call, "orbit": (0, 0, 700), "orbit.size": 1.45, "orbit.at": (0, 0, 0.34)}, "lin"),
        (0.96, {**down, "orbit": (0, 0, 800), "orbit.size": 1.6, "orbit.at": (0, 0, -0.55)}, "in"),
        (1.20, {**down, "orbit": (0, 0, 900), "orbit.size": (1.6, 1.6, 0.01), "orbit.at": (0, 0, -0.65)}),
        (1.36, {"orbit": (0, 0, 980), "orbit.size": 0.1, "orbit.at": (0, 0, 0.1)}, "io"),
        (1.80, {"orbit": (0, 0, 1080)}, "over"),
    ],
    hit=0.92,
    cancel=1.24,
    shake=0.92,
)
free = {f"wisp{i}.at": (1.0 * math.sin(i * 2.094), -1.0 * math.cos(i * 2.094) * -1, 1.6) for i in range(3)}
gone = {**free, **{f"wisp{i}.size": 0.001 for i in range(3)}}
lost = {**gone, **{f"wisp{i}.at": (0, 0, -1) for i in range(3)}}
heap = {
    "hips.at": (0, 0, -0.50),
    "hips.size": (1.16, 1.16, 0.92),
    "hips": (-6, 0, 0),
    "chest": (0, 8, 0),
    "head": (10, 16, 8),
    "arm": (30, 84, 0),
    "fore": (10, 0, 0),
    **SHUT,
}
struck = {
    "hips": (-20, 0, 0),
    "hips.at": (0, -0.10, 0.24),
    "chest": (-20, 0, 0),
    "head": (-20, 0, 0),
    "arm": (60, 90, 0),
    "orbit.size": 1.3,
    **SHUT,
}
fig.clip(
    "Die",
    1.1,
    [
        (0, {}),
        (0.14, struck, "out"),
        (0.26, {"hips.at": (0, -0.10, 0.28), "arm": (80, 90, 0), "head": (-24, 10, 0), **SHUT}),
        (0.50, {**heap, **free, **{f"wisp{i}.size": 0.6 for i in range(3)}}, "in"),
        (0.62, {**heap, **gone, "hips.at": (0, 0, -0.42)}, "out"),
        (0.74, {**heap, **lost}, "in"),
        (1.1, {**heap, **lost}),
    ],
    shake=0.50,
)

# ---- Madam Hush: spectacles on a chain, a bun, a shawl, and a book that keeps her place
with fig.only("captain"):
    rim = hoop(0.135, 0.022, 14, 5).turn(x=64, z=20).move(0.155, -0.425, 1.015)
    rim += tube([(0.24, -0.36, 1.09), (0.37, -0.31, 1.17)], [0.04, 0], seg=5, rings=2)
    rim += tube([(0, -0.46, 1.03), (0.04, -0.46, 1.02)], 0.02, seg=5, rings=2)
    fig.add(rim, "lacquer", "head", pair=True, tone=(0.5, 0.8), line=0.5, light=1)
    shape = beads([(0.29, -0.38, 0.98), (0.33, -0.40, 0.76), (0.42, -0.26, 0.68), (0.40, -0.10, 0.80)], 0.05, 11)
    fig.add(shape, "gold", "head", pair=True, line=0.5, light=1)
    fig.add(ball(0.50, 0.46, 0.36, n=4).move(0, 0.14, 1.33), "snow", "head", tone=(0.1, 0.6))
    fig.add(ball(0.32, 0.30, 0.26, n=4).move(0, 0.17, 1.55), "snow", "head", tone=(0.3, 0.8))
    fig.add(hoop(0.15, 0.03, 12, 5).move(0, 0.16, 1.48), "lacquer", "head", line=0.6)
    pencil = lambda s: s.turn(y=66).move(0, 0.15, 1.57)
    fig.add(pencil(lathe([(0, -0.42), (0.035, -0.32), (0.035, 0.32)], 6, soft=False)), "sun", "head", line=0.7)
    fig.add(pencil(ball(0.08, 0.08, 0.12, n=2).move(0, 0, 0.34)), "petal", "head", line=0.7)

    def shawl(u, v):
        """Over the shoulders, open in front, with a point at the back."""
        a, far = math.radians(180 + 158 * u), 0.17 + 0.33 * v**0.7
        fall = 0.22 + 0.20 * max(0, 1 - 3 * abs(u)) + 0.14 * u**6
        return far * math.sin(a), -far * math.cos(a) * 0.86, 0.73 - v * v * fall

    out, lining = cloth(shawl, 20, 5, 0.03)
    for band, colour in zip(split(out, lambda middle, t: 0.6 < t < 0.8), ("teal", "cream")):
        fig.add(band, colour, "chest", tone=(0.6, 0.45))
    fig.add(lining, "teal", "chest")
    for i in range(21):
        shape = lathe([(0, -0.12), (0.035, -0.09), (0.015, 0.01)], 5, soft=False).move(*shawl(i / 10 - 1, 1))
        fig.add(shape, "cream", "chest", line=0.5)

    opened = lambda s: s.move(*BOOK)
    fig.add(opened(block(0.31, 0.42, 0.035, 0.015, 1).move(0.155, 0, -0.06)), "lacquer", "cover_l", pair=True, light=1)
    shape = opened(block(0.27, 0.36, 0.06, 0.025, 1).move(0.14, 0, -0.025))
    fig.add(shape, "cream", "cover_l", pair=True, line=0.6, light=1, tone=(0.5, 0.7))
    shape = opened(slab(star(0.10, 0.45, 4), [(1, 0), (0, 0.02)]).turn(x=90).move(0.16, 0, -0.08))
    fig.add(shape, "gold", "cover_l", pair=True, line=0, light=1)
    for i in range(4):
        writing = flat(bent(0.18 - 0.04 * (i % 2), 0.028, 0, 4), 0.14, 0.11 - 0.075 * i, 0.012)
        fig.add(opened(writing), "rag", "cover_l", pair=True, line=0, light=1)
    shape = opened(block(0.05, 0.20, 0.02, 0.008, 1).turn(x=35).move(0, -0.25, -0.05))
    fig.add(shape, "sun", "book", line=0.6, light=1)

# She reads, looks up, slams the book, and leans in with a finger at her lips.
covers = lambda a: {"cover_l": (0, -a, 0), "cover_r": (0, a, 0)}
read = lambda a: {
    "head": (14, 0, a),
    "chest": (6, 0, 0),
    "book.at": (0, 0.08, 0.04),
    "book.size": 1.15,
    "arm": (64, 14, 0),
}
glare = {
    "head": (-18, 0, 0),
    "chest": (-8, 0, 0),
    "hips.at": (0, -0.06, 0.24),
    "book.size": 1.45,
    "book.at": (0, 0.14, 0),
    "arm": (50, 84, 0),
    **covers(-26),
}
shut = {
    **covers(78),
    "book.at": (0, 0.14, 0.02),
    "book.size": 1.45,
    "arm": (76, 0, 20),
    "fore": (6, 0, 0),
    "root.size": (1.08, 1.08, 0.90),
    "head": (-10, 0, 0),
}
hush = lambda a: {
    **covers(78),
    "book.at": (0.56, -0.12, 0.14),
    "book": (0, 60, 0),
    "hips.at": (0, 0.14, 0.12),
    "hips": (8, 0, 0),
    "head": (-20, 0, a),
    "head.size": 1.12,
    "arm_r": (84, 0, 30),
    "arm_r.at": (0.06, 0.44, 0.04),
    "fore_r": (70, 0, 0),
    "hand_r.size": 1.5,
    "orbit.size": 1.5,
}
fig.clip(
    "Taunt",
    2.0,
    [
        (0, {}),
        (0.14, read(-16)),
        (0.36, read(16), "lin"),
        (0.42, read(-16)),
        (0.60, read(16), "lin"),
        (0.76, glare, "over"),
        (0.92, glare),
        (1.0, shut, "in"),
        (1.12, shut),
        (1.30, hush(0), "over"),
        (1.48, hush(7)),
        (1.66, hush(-7)),
        (1.76, hush(0)),
        (2.0, {}),
    ],
    hit=1.0,
    cancel=1.76,
)


def floating(name, t, length):
    if name == "Taunt":  # the wisps make way for the book
        return {"orbit": (0, 0, 60 * (min(1, t / 0.15) + max(0, t - 1.75) / 0.25))}
    beats = max(1, round(length / 2))
    if name == "Die":
        return {"book.at": (0, 0, 0.18 * min(1, t / 0.5))}  # comes to rest on the ground while she sinks
    return {"+book.at": (0, 0, 0.03 * wave(t, length / beats)), "+book": (12, 5 * wave(t, length / beats, 0.2), 0)}


always(fig, floating)
fig.save(scale=1.2, skins={"captain": {"wood": "rock", "bark": "rock_dark"}})
