"""Tavor, the swift duellist: a swallow with two curved blades for wings and a scarf for a forked tail."""
from kit import *

bones = biped()
long = [(0.10, 0.24, 0.80), (0.20, 0.50, 0.84), (0.32, 0.82, 0.74), (0.42, 1.14, 0.56), (0.48, 1.42, 0.36)]
short = [(-0.10, 0.24, 0.80), (-0.22, 0.48, 0.78), (-0.34, 0.74, 0.64), (-0.42, 0.98, 0.46)]
tails = (
    chain(bones, "scarf", long, "chest", stiff=130, damp=8, weight=1, back=0.1),
    chain(bones, "end", short, "chest", stiff=130, damp=8, weight=1, back=0.1),
)
coat = chain(bones, "coat", [(0, 0.16, 0.46), (0, 0.30, 0.20)], "hips", stiff=100, damp=8, weight=2, back=0.1)[0]
bones["weapon"] = Bone((-0.62, 0.34, 0.38), "hand_r")
bones["weapon_l"] = Bone((0.62, 0.34, 0.38), "hand_l")
fig = Figure("hero_duellist", bones)

# head
skull = (
    ball(0.84, 0.78, 0.74, n=8)
    .warp(lambda p: Vector((p.x * (1 - 0.24 * max(0, -p.z - 0.08) / 0.3), p.y, p.z)))
    .move(0, 0, 1.06)
)
fig.add(skull, "skin_fair", "head", tone=(0.44, 0.56))
face(
    fig,
    skull,
    x=0.162,
    z=1.01,
    w=0.155,
    h=0.205,
    iris="violet",
    blush=None,
    brow="hair_night",
    brow_turn=-17,
    mouth=0.09,
)
t = skull.tree()
for side in (1, -1):  # heavy lids
    shape = decal(t, bent(0.27, 0.090, -0.02), side * 0.172, 1.108, 0.017, turn=side * 10)
    fig.add(shape, "skin_fair", "eyes", tone=(0.5, 0.5), line=0)
    fig.add(decal(t, bent(0.215, 0.036, -0.018), side * 0.162, 1.076, 0.019, turn=side * 10), "ink", "eyes", line=0)
fig.add(decal(t, oval(0.030, 0.016, 8), 0, 0.905, 0.005), "blush", "head", tone=(0.2, 0.2), line=0)
shape = decal(t, [(-0.024, 0.05), (0.024, 0.05), (0, -0.06)], 0.175, 0.845, 0.008, turn=-8)
fig.add(shape, "violet", "head", tone=(0.6, 0.6), line=0)
fig.add(ball(0.10, 0.06, 0.16, n=3).move(0.42, 0.02, 1.0), "skin_fair", "head", pair=True)

# hair: blown back from the brow like the feathers of a wing
HAIR = dict(colour="hair_dusk", bone="head")
fig.add(ball(0.88, 0.80, 0.78, n=7).move(0, 0.07, 1.11), tone=(0.05, 0.25), **HAIR)
mid, top = Vector((0, 0.05, 1.09)), Vector((0.14, -0.20, 0.97)).normalized()
left = top.cross(Vector((0, -1, 0))).normalized()


def strand(turn, reach, width, tip, lift=1.12, bend=0):
    """From the parting over the head. turn: 0 = into the face, 90 = to its left, 180 = straight back."""
    pts, far = [], (0.06, 0.35, 0.65, 0.85, 1)
    for k, up in zip(far, (1.0, lift, lift + 0.05, lift + (tip - lift) * 0.45, tip)):
        a, d = math.radians(turn + bend * k * k), math.radians(reach * k)
        d = top * math.cos(d) + (left * math.sin(a) + left.cross(top) * math.cos(a)) * math.sin(d)
        pts.append(mid + Vector((d.x * 0.44, d.y * 0.42, d.z * 0.40)) * up)
    return tube(
        pts,
        [0.06, width, width * 1.1, width * 0.8, 0],
        seg=8,
        flat=0.5,
        up=[p - mid for p in pts],
        rings=11,
        caps=False,
    )


for turn, reach, tip, bend in (
    (180, 128, 1.42, 8),
    (158, 124, 1.50, -6),
    (202, 126, 1.48, 14),
    (136, 116, 1.58, -10),
    (224, 120, 1.56, 12),
    (114, 104, 1.60, -10),
    (246, 112, 1.60, 12),
    (92, 96, 1.44, -6),
    (268, 104, 1.46, 8),
):
    # fringe
    # spikes that stand up against the wind
    fig.add(strand(turn, reach, 0.150, tip, bend=bend), tone=(0.05, 0.80), **HAIR)
H = Skull(mid, 0.88, 0.84, 0.80)
for path, w in (
    ([(24, 52, 0.98), (-20, 66, 1.20), (-74, 52, 1.40), (-98, 36, 1.70)], [0.08, 0.17, 0.13, 0]),
    ([(28, 54, 0.98), (10, 80, 1.24), (-130, 78, 1.46), (-142, 62, 1.84)], [0.08, 0.18, 0.14, 0]),
    ([(30, 52, 0.98), (80, 74, 1.20), (140, 70, 1.42), (152, 56, 1.78)], [0.08, 0.17, 0.13, 0]),
    ([(36, 48, 0.98), (76, 54, 1.16), (102, 46, 1.34), (112, 36, 1.62)], [0.08, 0.15, 0.12, 0]),
    ([(-30, 40, 0.98), (-66, 34, 1.16), (-94, 20, 1.32), (-104, 8, 1.56)], [0.08, 0.14, 0.11, 0]),
    ([(50, 38, 0.98), (78, 30, 1.12), (100, 18, 1.28), (108, 8, 1.50)], [0.08, 0.13, 0.10, 0]),
    ([(20, 70, 0.98), (174, 74, 1.20), (178, 46, 1.38), (182, 22, 1.72)], [0.08, 0.17, 0.15, 0]),
    ([(20, 66, 0.98), (-140, 70, 1.16), (-150, 38, 1.32), (-146, 12, 1.62)], [0.08, 0.16, 0.14, 0]),
    ([(30, 66, 0.98), (128, 66, 1.16), (144, 36, 1.32), (140, 10, 1.58)], [0.08, 0.16, 0.14, 0]),
    ([(30, 58, 0.98), (2, 46, 1.18), (-24, 31, 1.22), (-46, 14, 1.22), (-56, -4, 1.26)], [0.06, 0.13, 0.13, 0.09, 0]),
    ([(30, 56, 0.98), (14, 40, 1.17), (0, 26, 1.22), (-8, 10, 1.22)], [0.06, 0.10, 0.08, 0]),
    ([(32, 56, 0.98), (40, 38, 1.14), (48, 22, 1.18), (58, 4, 1.20)], [0.06, 0.10, 0.08, 0]),
    ([(-62, 30, 0.98), (-74, 4, 1.10), (-76, -20, 1.12), (-66, -42, 1.18)], [0.06, 0.09, 0.08, 0]),
    ([(64, 30, 0.98), (76, 4, 1.10), (78, -20, 1.12), (68, -42, 1.18)], [0.06, 0.09, 0.08, 0]),
):
    fig.add(H.lock(path, w, flat=0.55, rings=9), tone=(0.15, 1.0), **HAIR)

# coat with two tails, sash, scarf
shape = lathe([(0, 0.34), (0.15, 0.35), (0.145, 0.50), (0.18, 0.62), (0.13, 0.72), (0, 0.74)], 14).size(1, 0.82, 1)
fig.add(shape, "violet", "chest", tone=(0.35, 0.65))
points = [(-0.055, 0.14), (0.055, 0.14), (0.035, -0.02), (0, -0.12), (-0.035, -0.02)]
shape = slab(points, [(1, 0.01), (0.6, 0.02), (0, 0.02)]).turn(x=6).move(0, -0.148, 0.585)
fig.add(shape, "cream", "chest")
fig.add(lathe([(0.145, 0.43), (0.180, 0.44), (0.180, 0.50), (0.145, 0.51)], 14).size(1, 0.87, 1), "hair_night", "hips")
fig.add(slab(oval(0.085, 0.085, 10), [(1, 0.02), (0.6, 0.035), (0, 0.035)]).move(0, -0.155, 0.47), "gold", "hips")
for side in (1, -1):

    def skirt(u, v, side=side):  # from the sash round to the back, longest behind
        a = math.radians(side * (96 + 66 * u))
        far = 0.155 + (0.13 + 0.07 * (u + 1)) * v
        return (
            far * math.sin(a),
            -far * math.cos(a) * 0.95,
            0.47 - (0.19 + 0.075 * (u + 1) - 0.05 * max(0, u - 0.5)) * v,
        )

    out, lining = cloth(skirt, 8, 5, 0.025)
    out, lining = (lining, out) if side > 0 else (out, lining)
    fig.add(out, "violet", ["hips", coat], tone=(0.55, 0.35))
    fig.add(lining, "cream", ["hips", coat])
    fig.add(hem(skirt, 0.016, 5, n=11), "cream", coat, line=0.7)
points = [(0.12, 0.70), (0.25, 0.68), (0.285, 0.75), (0.25, 0.82), (0.12, 0.83)]
shape = lathe(points, 18, rings=9).size(1, 0.92, 1).turn(x=6)
fig.add(shape, "cream", "chest", tone=(0.3, 0.75))
with fig.only("", "kingfisher"):
    points = [(0.12, 0.64), (0.235, 0.62), (0.265, 0.67), (0.235, 0.72), (0.12, 0.73)]
    shape = lathe(points, 18, rings=9).size(0.88, 0.86, 1).turn(x=-8, y=5)
    fig.add(shape, "cream", "chest", tone=(0.3, 0.65))
with fig.only("raven"):  # a mantle of feathers
    quill = [(0, 0.10), (0.085, 0.02), (0.080, -0.14), (0, -0.30), (-0.080, -0.14), (-0.085, 0.02)]
    for row, n, k in ((0, 11, 1.15), (1, 11, 0.85)):
        for i in range(n):
            shape = (
                slab(quill, [(1, 0.008), (0.5, 0.028), (0, 0.032)])
                .size(k, 1, k)
                .turn(x=-52 + 8 * row)
                .move(0, -0.26 + 0.04 * row, 0.66 + 0.05 * row)
                .turn(z=360 / n * (i + row / 2))
            )
            fig.add(shape, "hair_raven", "chest", tone=(0.95, 0.30))
for points, names, w0, w1 in ((long, tails[0], 0.085, 0.165), (short, tails[1], 0.08, 0.145)):
    mid = smooth(points, 61)

    def band(u, v, at=0.0, to=1.0):
        w = at + (to - at) * v
        m = mid[round(w * 60)]
        return (
            m.x + u * (w0 + (w1 - w0) * w),
            m.y - 0.11 * max(0, w - 0.88) / 0.12 * (1 - abs(u)),
            m.z + 0.05 * u * u + 0.02 * math.sin(u * 3 + w * 9),
        )

    out, lining = cloth(band, 6, 14, 0.03)
    fig.add(out, "cream", names, tone=(0.50, 0.75))
    fig.add(lining, "violet", names)
    for at in (0.72, 0.84):  # two stripes near the end
        stripe, _ = cloth(lambda u, v: band(u * 1.03, v, at, at + 0.07), 6, 2, 0.05)
        stripe.t = [at + 0.07 * t for t in stripe.t]
        fig.add(stripe, "violet", names, line=0, tone=(0.6, 0.6))

x = 0.20
shape = tube([(x, 0, 0.70), (x + 0.03, 0, 0.56), (x + 0.05, 0, 0.42)], [0.064, 0.062, 0.055])
fig.add(shape, "violet", ["arm_l", "fore_l"], pair=True, soft=0.5)
fig.add(tube([(x + 0.035, 0, 0.54), (x + 0.05, 0, 0.42)], [0.068, 0.090]), "cream", "fore_l", pair=True)
fig.add(fist(0.155).move(x + 0.05, -0.01, 0.375), "hair_night", "hand_l", pair=True)
fig.add(tube([(0.10, 0, 0.36), (0.11, 0, 0.14)], [0.085, 0.07]), "hair_night", ["leg_l", "shin_l"], pair=True, soft=0.5)
fig.add(tube([(0.11, 0.0, 0.24), (0.11, 0.0, 0.10)], [0.105, 0.09]), "hair_night", "shin_l", pair=True)
shape = lathe([(0.085, 0.20), (0.122, 0.205), (0.128, 0.255), (0.085, 0.265)], 12, rings=6).move(0.11, 0, 0)
fig.add(shape, "cream", "shin_l", pair=True)
fig.add(block(0.17, 0.28, 0.13, 0.06).move(0.115, -0.04, 0.065), "hair_night", "shin_l", pair=True, tone=(0.2, 0.6))

# blades: held backhand, curved like wings, flat side up
B = lambda s: s.turn(x=-90).turn(z=-38).move(0.25, -0.01, 0.38)
edge = [
    (0.00, 0.05),
    (0.055, 0.06),
    (0.100, 0.24),
    (0.105, 0.42),
    (0.050, 0.60),
    (-0.060, 0.76),
    (-0.030, 0.58),
    (-0.020, 0.40),
    (-0.040, 0.20),
    (-0.055, 0.06),
]
with fig.only("", "raven"):
    shape = B(slab(edge, [(1, 0.006), (0.55, 0.030), (0, 0.030)]))
    fig.add(shape, "steel", "hand_l", sharp=25, pair=True, tone=(0.45, 0.9))
with fig.only("kingfisher"):  # long straight bills
    shape = B(
        slab(
            [(0.07, 0.04), (0.085, 0.20), (0, 0.88), (-0.085, 0.20), (-0.07, 0.04)],
            [(1, 0.006), (0.5, 0.034), (0, 0.036)],
        )
    )
    fig.add(shape, "steel", "hand_l", sharp=25, pair=True, tone=(0.3, 0.95))
fig.add(B(tube([(0, 0, -0.13), (0, 0, 0.05)], 0.030, seg=8)), "violet", "hand_l", pair=True)
fig.add(B(block(0.17, 0.07, 0.05, 0.02).move(0, 0, 0.06)), "gold", "hand_l", pair=True)

fig.stand(
    {
        "hips": (8, 0, 0),
        "chest": (4, 0, 0),
        "head": (-12, 0, 0),
        "head.size": 0.85,
        "hand.size": 1.15,
        "arm": (-14, 34, 0),
        "fore": (16, 0, 0),
        "hand": (0, -20, 0),
        "leg": (6, 5, 0),
        "shin": (-14, 0, 0),
    }
)

# ---- clips: cut, cut back, whirl. In a blow the blades turn forward.
biped_moves(fig, heavy=0.9, run=0.46, lean=16)
lobby_moves(fig, holding="lr", tilt=-14)
wind = {
    "hips": (6, 0, -14),
    "chest": (4, 0, -24),
    "head": (-8, 0, 30),
    "arm_r": (20, 84, -20),
    "fore_r": (14, 0, 0),
    "hand_r": (69, -16, 71),
    "arm_l": (60, 30, 0),
    "fore_l": (30, 0, 0),
    "hand_l": (-17, -79, 81),
    "leg_l": (20, 8, 0),
    "leg_r": (-18, 8, 0),
    "root.size": (0.97, 0.97, 1.05),
}
cut = {
    "hips.at": (0, 0.16, -0.05),
    "hips": (14, 0, 8),
    "chest": (10, 0, 16),
    "head": (-20, 0, -14),
    "arm_r": (88, 0, 44),
    "fore_r": (0, 0, 0),
    "hand_r": (55, -52, 125),
    "arm_l": (-20, 74, 0),
    "fore_l": (6, 0, 0),
    "hand_l": (44, -43, -8),
    "leg_l": (-18, 8, 0),
    "leg_r": (34, 8, 0),
    "shin_r": (-34, 0, 0),
    "root.size": (1.05, 1.05, 0.95),
}
mirror = {"_l": "_r", "_r": "_l"}
other = lambda p: {
    k[:-2] + mirror.get(k[-2:], k[-2:]): (v[0], -v[1], -v[2]) if k in ("hips", "chest", "head") else v
    for k, v in p.items()
}
keys = [(0, {}), (0.11, wind, "out"), (0.16, wind), (0.21, cut, "in"), (0.30, cut), (0.46, {}, "io")]
fig.clip("Attack1", 0.46, keys, hit=0.19, cancel=0.29)
fig.clip(
    "Attack2",
    0.46,
    [
        (0, {}),
        (0.11, other(wind), "out"),
        (0.16, other(wind)),
        (0.21, other(cut), "in"),
        (0.30, other(cut)),
        (0.46, {}, "io"),
    ],
    hit=0.19,
    cancel=0.29,
)
coil = {
    "hips.at": (0, 0, -0.12),
    "hips": (22, 0, -50),
    "chest": (14, 0, -30),
    "head": (-20, 0, 50),
    "arm": (72, -6, 40),
    "fore": (40, 0, 0),
    "hand": (114, 5, 122),
    "leg": (60, 8, 0),
    "shin": (-84, 0, 0),
    "root.size": (1.1, 1.1, 0.86),
}
whirl = {
    "hips.at": (0, 0.12, 0.12),
    "hips": (16, 0, 330),
    "chest": (6, 0, 0),
    "head": (-16, 0, 0),
    "arm": (0, 86, -20),
    "fore": (0, 6, 0),
    "hand": (55, -96, -26),
    "leg_l": (46, 8, 0),
    "leg_r": (-30, 8, 0),
    "shin": (-64, 0, 0),
    "root.size": (0.95, 0.95, 1.08),
}
land = {
    "hips.at": (0, 0.20, -0.06),
    "hips": (24, 0, 720),
    "chest": (16, 0, 0),
    "head": (-32, 0, 0),
    "arm": (40, 66, -10),
    "fore": (4, 0, 0),
    "hand": (65, -25, 61),
    "leg_l": (-30, 10, 0),
    "leg_r": (60, 10, 0),
    "shin_r": (-64, 0, 0),
    "root.size": (1.08, 1.08, 0.89),
}
fig.clip(
    "Attack3",
    0.92,
    [
        (0, {}),
        (0.14, coil, "out"),
        (0.20, coil),
        (0.36, whirl, "lin"),
        (0.54, land, "out"),
        (0.70, land),
        (0.92, {"hips": (8, 0, 720)}, "io"),
    ],
    hit=0.40,
    cancel=0.70,
    wind=(0, 30, -130),
)
cross = {
    "hips.at": (0, 0, -0.11),
    "hips": (18, 0, 0),
    "chest": (14, 0, 0),
    "head": (4, 0, 0),
    "arm": (72, -6, 40),
    "fore": (40, 0, 0),
    "hand": (114, 5, 122),
    "leg_l": (56, 8, 0),
    "leg_r": (10, 12, 0),
    "shin": (-70, 0, 0),
    "root.size": (1.08, 1.08, 0.90),
    **SHUT,
}
soar = {
    "hips.at": (0, 0, 0.06),
    "hips": (-4, 0, 0),
    "chest": (-16, 0, 0),
    "head": (-10, 0, 0),
    "arm": (10, 100, 0),
    "fore": (0, 10, 0),
    "hand": (47, -66, 8),
    "leg": (4, 10, 0),
    "root.size": (0.96, 0.96, 1.07),
}
keys = [(0, {}), (0.22, cross, "out"), (0.30, cross), (0.40, soar, "over"), (0.64, soar), (0.86, {}, "io")]
fig.clip("Cast", 0.86, keys, hit=0.37, cancel=0.62, wind=(0, 8, 6))
spin(fig, 0.4, {**whirl, "hips.at": (0, 0, 0.10), "hips": (10, 0, 0), "hand.size": 1.4}, wind=(0, 0, -30))


def flutter(name, t, length):  # the scarf never rests
    n = max(1, round(length / 1.3))
    wave = lambda i, shift=0.0: math.sin(2 * math.pi * (t / length * n - 0.15 * i - shift))
    return {b: (3.5 * wave(int(b[-1]), b[0] == "e"), 0, 4 * wave(int(b[-1]), 0.3)) for b in (*tails[0], *tails[1])}


always(fig, flutter)
fig.save(
    scale=1.24,
    skins={
        "kingfisher": {"hair_dusk": "hair_sea", "violet": "teal", "cream": "leaf_gold", "hair_night": "royal_deep"},
        "raven": {"hair_dusk": "hair_raven", "violet": "hair_night", "cream": "crimson", "hair_night": "iron_dark"},
    },
)
