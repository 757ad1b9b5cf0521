"""Supply crate: breaks open. Every board has its own bone, so that it flies apart."""
from kit import *

W, H = 0.92, 0.80
bones = {
    "root": Bone((0, 0, 0)),
    "hips": Bone((0, 0, 0), "root"),
    "head": Bone((0, 0, H), "hips"),
    "eyes": Bone((0, 0, H * 0.6), "hips"),
}
sides_ = {"front": 0, "right": 90, "back": 180, "left": 270}
for n, a in sides_.items():
    r = math.radians(a)
    bones[n] = Bone((W / 2 * math.sin(r), -W / 2 * math.cos(r), 0.06), "hips")
for i in range(4):
    r = math.radians(45 + i * 90)
    bones[f"post{i}"] = Bone((W * 0.66 * math.sin(r), -W * 0.66 * math.cos(r), H / 2), "hips")
fig = Figure("prop_crate", bones)
q = random.Random(5)
for n, a in sides_.items():
    for i in range(4):
        shape = (
            block(W / 4 - 0.015, 0.06, H - 0.08, 0.02, 1)
            .turn(y=q.uniform(-1.5, 1.5))
            .move((i - 1.5) * W / 4, -W / 2 + 0.03 + q.uniform(-0.01, 0.01), H / 2)
            .turn(z=a)
        )
        fig.add(shape, "wood", n, tone=(0.15 + 0.1 * (i % 2), 0.55 + 0.12 * (i % 2)))
    for z in (0.13, H - 0.13):
        shape = block(W - 0.10, 0.07, 0.13, 0.025, 1).move(0, -W / 2 - 0.01, z).turn(z=a)
        fig.add(shape, "leather", n, tone=(0.35, 0.7))
for i in range(4):
    a = 45 + i * 90
    shape = block(0.17, 0.17, H + 0.02, 0.035, 1).turn(z=-a).move(0, -W * 0.66, H / 2 + 0.01).turn(z=a)
    fig.add(shape, "bark", f"post{i}", tone=(0.2, 0.7))
    for z in (0.06, H):
        shape = block(0.20, 0.20, 0.10, 0.03, 1).turn(z=-a).move(0, -W * 0.66, z).turn(z=a)
        fig.add(shape, "bronze", f"post{i}", tone=(0.3, 0.7))
for i in range(5):
    shape = block(W / 5 - 0.012, W - 0.02, 0.07, 0.02, 1).move((i - 2) * W / 5, 0, H + q.uniform(-0.008, 0.01))
    fig.add(shape, "wood", "head", tone=(0.35 + 0.1 * (i % 2), 0.62 + 0.14 * (i % 2)))
for y in (-0.30, 0.30):
    fig.add(block(W - 0.12, 0.13, 0.07, 0.025, 1).move(0, y, H + 0.055), "leather", "head", tone=(0.4, 0.7))
shape = slab(star(0.20, 0.5, 5), [(1, 0.02), (0, 0.05)]).turn(x=-90, z=180).move(0, 0, H + 0.05)
fig.add(shape, "gold", "head", sharp=25)
fig.stand({})
fig.clip("Idle", 1.0, lambda t: {}, loop=True)
struck = {"hips": (-7, 5, 0), "hips.size": (1.05, 1.05, 0.92), "head": (10, 0, 4), "head.at": (0, 0, 0.10)}
fig.clip(
    "Damage",
    0.36,
    [
        (0, {}),
        (0.05, struck, "out"),
        (0.14, {"hips": (5, -4, 0), "hips.size": (0.98, 0.98, 1.04), "head.at": (0, 0, 0.14)}),
        (0.24, {"hips": (-2, 2, 0), "head": (0, 0, 0)}, "in"),
        (0.36, {}, "io"),
    ],
)


def burst(t):
    """Everything flies outward on its own arc, falls flat, and sinks away."""
    u = max(0, t - 0.06)
    out = {"hips.size": 1 + 0.10 * math.sin(min(1, t / 0.06) * math.pi)}
    gone = min(1, max(0, (t - 0.66) / 0.24))

    def fly(name, a, speed, rise, spin, floor, roll):
        r = math.radians(a)
        fall = (rise + math.sqrt(rise * rise + 2 * 14 * max(0.0, bones[name].joint[2] - floor))) / 14
        k = min(u, fall)
        slide = speed * (k + 0.35 * (1 - math.exp(-4 * max(0, u - fall))))
        out[name + ".at"] = (slide * math.sin(r), slide * math.cos(r), rise * k - 7 * k * k - 0.25 * gone)
        out[name] = tuple(v * k / fall for v in spin) if roll else spin
        out[name + ".size"] = 1 - 0.999 * gone * gone

    fly("front", 0, 1.5, 1.6, (90, 0, 20), 0.05, True)
    fly("back", 180, 1.3, 2.0, (-90, 0, -16), 0.05, True)
    fly("right", 90, 1.5, 1.8, (0, 90, 24), 0.05, True)
    fly("left", 270, 1.6, 1.5, (0, -90, -30), 0.05, True)
    for i in range(4):
        fly(
            f"post{i}",
            45 + 90 * i + 14,
            2.2,
            2.4 + 0.5 * (i % 2),
            (88 if i in (0, 3) else -88, 40 * (i - 1.5), 120),
            0.10,
            True,
        )
    fly("head", 200, 0.7, 4.0, (190, 30, 60), 0.06, True)
    return out


fig.clip("Die", 0.90, burst, shake=0.04, hit=0.06)
fig.save(scale=1.1)
