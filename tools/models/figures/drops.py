"""What beaten foes leave behind. Small, bright and thick, so that a player finds them among effects.
Each stands on its lowest point."""
from kit import *

things = []


def thing(name):
    things.append(Model(name))
    return things[-1]


model = thing("coin")
points = [(0, -0.045), (0.17, -0.045), (0.205, -0.03), (0.205, 0.03), (0.17, 0.045), (0, 0.045)]
shape = lathe(points, 18, soft=False).turn(x=90).move(0, 0, 0.205)
model.add(shape, "gold", tone=(0.35, 0.8), sharp=40)
for side in (0, 180):
    shape = (
        slab(
            [(-0.10, -0.07), (-0.12, 0.07), (-0.05, 0.01), (0, 0.10), (0.05, 0.01), (0.12, 0.07), (0.10, -0.07)],
            [(1, 0.0), (0.7, 0.014), (0, 0.014)],
            [(1, 0), (0, 0)],
        )
        .move(0, -0.047, 0)
        .turn(z=side)
        .move(0, 0, 0.205)
    )
    model.add(shape, "glow_gold", sharp=30, line=0, tone=(0.5, 0.8))

outline = smooth(
    [
        (0, -0.22),
        (0.15, -0.06),
        (0.20, 0.08),
        (0.12, 0.18),
        (0.0, 0.10),
        (-0.12, 0.18),
        (-0.20, 0.08),
        (-0.15, -0.06),
        (0, -0.22),
    ],
    29,
)[:-1]
heart = slab(outline, [(1, 0.03), (0.8, 0.09), (0.45, 0.12), (0, 0.13)]).move(0, 0, 0.22)
shine = decal(heart.tree(), oval(0.07, 0.045, 10), -0.095, 0.085, 0.008, at=0.22, turn=30)
for name, colour in (("heart", "gem_red"), ("heart_blue", "water")):  # health, mana
    model = thing(name)
    model.add(heart, colour, tone=(0.2, 0.85))
    model.add(shine, "white", line=0, tone=(0.6, 0.6))

model = thing("ring")  # some of both, left by elites
model.add(hoop(0.15, 0.045).turn(x=90).move(0, 0, 0.195), "gold", tone=(0.35, 0.8))
shape = lathe([(0, 0.31), (0.14, 0.43), (0.09, 0.51), (0, 0.51)], 6, soft=False)
model.add(shape, "gem_red", tone=(0.2, 0.9), sharp=10)

model = thing("exp")  # a green star in a drop of light
shape = slab(star(0.21, 0.52), [(1, 0.03), (0.55, 0.075), (0, 0.09)]).move(0, 0, 0.19)
model.add(shape, "gem_green", tone=(0.3, 0.9), sharp=30)
model.add(ball(0.11, 0.22, 0.11, n=3).move(0, 0, 0.185), "white", line=0, tone=(0.6, 0.6))

model = thing("gem")
model.add(lathe([(0, 0), (0.20, 0.20), (0.13, 0.30), (0, 0.30)], 8, soft=False), "gem_cyan", tone=(0.15, 0.9), sharp=10)

model = thing("bag")  # equipment and materials
shape = lathe([(0, 0), (0.19, 0.02), (0.23, 0.14), (0.16, 0.27), (0.085, 0.32), (0.13, 0.40), (0, 0.38)], 14, rings=15)
model.add(shape, "leather", tone=(0.2, 0.8))
shape = lathe([(0.08, 0.29), (0.112, 0.305), (0.112, 0.335), (0.08, 0.35)], 12, rings=6)
model.add(shape, "sun", tone=(0.5, 0.7), line=0.7)
shape = slab(star(0.085, 0.48), [(1, 0.0), (0, 0.03)], [(1, 0), (0, 0)]).turn(x=-8).move(0, -0.215, 0.15)
model.add(shape, "gold", sharp=25, line=0.6)

model = thing("scroll")  # skills and runes
model.add(tube([(-0.22, 0, 0.10), (0.22, 0, 0.10)], 0.085, seg=12, rings=3), "cream", tone=(0.45, 0.65))
for x in (-0.25, 0.25):
    model.add(ball(0.12, 0.12, 0.12, n=3).move(x, 0, 0.10), "gold", tone=(0.35, 0.8))
model.add(tube([(-0.035, 0, 0.10), (0.035, 0, 0.10)], 0.094, seg=12, rings=3), "crimson", tone=(0.5, 0.6), line=0.6)
save_set("drops", things, reach=0.25)
