"""What is thrown or falls from the sky.
Each is built round its middle and flies ahead; flat things show their face upward."""
from kit import *

things = []
ONE_SIDED = [(1, 0), (0, 0)]


def thing(name):
    things.append(Model(name, flies=True))
    return things[-1]


def face_up(shape):
    return shape.turn(x=-90)


model = thing("shield")  # Ironveil's
plate = [(-0.38, 0.44), (0, 0.54), (0.38, 0.44), (0.43, 0.12), (0.30, -0.28), (0, -0.58), (-0.30, -0.28), (-0.43, 0.12)]
rim = slab(plate, [(1, 0.035), (0.94, 0.07), (0.82, 0.07), (0.80, 0.04)], [(1, 0.03), (0, 0.03)])
field = slab(plate, [(0.83, 0.04), (0.45, 0.10), (0, 0.14)], [(0.8, 0), (0, 0)])
model.add(face_up(decal(field.tree(), star(0.30, 0.42, 4), 0, 0.04, 0.018)), "white", line=0)
model.add(face_up(rim), "gold", sharp=40, tone=(0.35, 0.7))
model.add(face_up(field), "royal", tone=(0.35, 0.75))

model = thing("plate")  # the good china; its pattern shows the spin
dish = [(0, -0.06), (0.26, -0.06), (0.45, 0.02), (0.45, 0.05), (0.30, 0.03), (0.24, -0.01), (0, -0.01)]
model.add(lathe(dish, 20, soft=False), "white", tone=(0.4, 0.6), sharp=50)
model.add(hoop(0.45, 0.03, 20, 5).move(0, 0, 0.04), "royal", tone=(0.5, 0.7))
for i in range(5):
    model.add(flat(oval(0.13, 0.19, 8), 0, 0.115, 0.0).turn(z=72 * i), "sky", line=0)
    model.add(flat(oval(0.17, 0.08, 8), 0, 0.36, 0.052).turn(z=72 * i + 36), "royal", line=0)
model.add(flat(oval(0.10, 0.10, 8), z=0.008), "sun", line=0)

model = thing("blade")  # two of Tavor's, hilt to hilt
edge = [
    (0.0, 0.05),
    (0.12, 0.04),
    (0.25, 0.18),
    (0.26, 0.37),
    (0.11, 0.54),
    (-0.20, 0.60),
    (-0.07, 0.44),
    (-0.04, 0.32),
    (-0.08, 0.18),
    (-0.12, 0.06),
]
for turn in (0, 180):
    shape = face_up(slab(edge, [(1, 0.008), (0.55, 0.04), (0, 0.04)])).turn(z=turn)
    model.add(shape, "steel", sharp=25, tone=(0.6, 0.95))
model.add(hoop(0.115, 0.04, 10, 5), "gold", tone=(0.4, 0.8))
model.add(ball(0.20, 0.20, 0.16, n=3), "grape", tone=(0.4, 0.8))

model = thing("knife")
point = [(0, -0.48), (0.125, -0.22), (0.115, 0.06), (-0.115, 0.06), (-0.125, -0.22)]
model.add(face_up(slab(point, [(1, 0.008), (0, 0.05)])), "steel", sharp=15, tone=(0.7, 1.0))
model.add(block(0.36, 0.09, 0.09, 0.03, 1).move(0, 0.08, 0), "gold", tone=(0.4, 0.8))
model.add(tube([(0, 0.10, 0), (0, 0.30, 0)], 0.055, seg=6, rings=2), "violet")
model.add(ball(0.12, n=2).move(0, 0.35, 0), "gold", tone=(0.4, 0.8))

model = thing("cheese")
wedge = [(0, -0.50), (0.36, 0.26), (0.20, 0.34), (0, 0.37), (-0.20, 0.34), (-0.36, 0.26)]
cheese = slab(wedge, [(1, 0.17), (0.92, 0.20), (0, 0.20)])
skin = cheese.tree()
for side in (-1, 1):
    for x, z, r in ((0.02, -0.20, 0.11), (-0.12, 0.14, 0.19), (0.15, 0.10, 0.12)):
        model.add(face_up(decal(skin, oval(r, r, 10), x, z, 0.008, frm=(0, side), rings=(1, 0))), "ember", line=0)
    for y, z, r in ((0.05, -0.22, 0.14), (-0.04, 0.06, 0.19)):
        model.add(face_up(decal(skin, oval(r, r, 10), y, z, 0.008, frm=(side, 0), rings=(1, 0))), "ember", line=0)
model.add(face_up(cheese), "sun", sharp=30, tone=(0.5, 0.8))
rind = [(x, z + 0.06) for x, z in wedge[1:]] + [(x, z - 0.02) for x, z in wedge[:0:-1]]
model.add(face_up(slab(rind, [(1, 0.215), (0, 0.215)])), "crimson", sharp=40)

model = thing("teapot")
pot = lathe([(0, -0.26), (0.20, -0.26), (0.33, -0.12), (0.33, 0.06), (0.20, 0.20), (0, 0.21)], 14, rings=10)
model.add(pot, "white", tone=(0.3, 0.6))
model.add(hoop(0.335, 0.035, 14, 4).size(1, 1, 1.8).move(0, 0, -0.03), "crimson", line=0)
model.add(lathe([(0.21, 0.18), (0.16, 0.26), (0.04, 0.30), (0, 0.30)], 12, soft=False), "crimson", tone=(0.4, 0.7))
model.add(ball(0.12, n=2).move(0, 0, 0.34), "gold")
points = [(0, -0.26, -0.10), (0, -0.44, -0.02), (0, -0.48, 0.14), (0, -0.58, 0.22)]
shape = tube(points, [0.10, 0.07, 0.05], seg=7, rings=7)
model.add(shape, "white")
model.add(hoop(0.16, 0.04, 10, 5).turn(y=90).move(0, 0.38, 0), "gold")

model = thing("boot")  # an old one: the sole gapes
shape = tube([(0, 0.16, -0.18), (0, 0.15, 0.10), (0, 0.20, 0.32)], [0.19, 0.17, 0.20], seg=10, rings=4, caps=False)
model.add(shape, "leather", tone=(0.3, 0.7))
model.add(ball(0.40, 0.66, 0.32, n=4).move(0, -0.12, -0.16), "leather", tone=(0.3, 0.8))
model.add(block(0.42, 0.80, 0.09, 0.04, 1).turn(x=9).move(0, -0.06, -0.33), "leather_dark")
model.add(hoop(0.19, 0.06, 10, 5).move(0, 0.20, 0.33), "leather_pale", tone=(0.4, 0.8))
model.add(flat(oval(0.32, 0.32, 10), 0, 0.20, 0.34), "ink", line=0)
model.add(ball(0.17, 0.18, 0.13, n=2).move(0.04, -0.45, -0.26), "crimson")
for i in range(3):
    shape = block(0.24, 0.05, 0.045, 0.02, 1).move(0, -0.10 + 0.045 * min(i, 1.6), 0.02 + 0.09 * i)
    model.add(shape, "cream", line=0.5)

model = thing("acorn")  # King Barkbeard's
nut = lathe([(0, -0.48), (0.08, -0.40), (0.25, -0.26), (0.32, -0.04), (0.31, 0.14), (0, 0.14)], 12, rings=10)
model.add(nut, "leaf_red", tone=(0.4, 0.9))
cap = lathe([(0, 0.06), (0.36, 0.06), (0.39, 0.15), (0.31, 0.29), (0.12, 0.36), (0, 0.37)], 10, soft=False)
model.add(cap, "bark", sharp=20, tone=(0.3, 0.8))
model.add(tube([(0, 0, 0.34), (0.02, 0, 0.46), (0.10, 0, 0.55)], [0.06, 0.045, 0.05], seg=6, rings=3), "bark_dark")

model = thing("cherry")  # from the top of Grand Pudding
model.add(ball(0.80, 0.80, 0.72, n=4).move(0, 0, -0.12), "gem_red", tone=(0.2, 0.8))
model.add(tube([(0, 0, 0.18), (0.04, 0, 0.46), (0.20, 0, 0.66)], [0.04, 0.035, 0.05], seg=6, rings=4), "leaf_deep")
model.add(ball(0.36, 0.18, 0.07, n=2).turn(y=-20).move(0.34, 0, 0.66), "leaf")

model = thing("anvil")  # the horn points to the side, where its outline shows
model.add(block(0.86, 0.46, 0.24, 0.04, 1).move(-0.12, 0, 0.22), "iron", sharp=40, tone=(0.3, 0.8))
model.add(block(0.78, 0.38, 0.04, 0.02, 1).move(-0.12, 0, 0.34), "steel", sharp=40, line=0, tone=(0.6, 0.8))
shape = tube([(0.26, 0, 0.20), (0.52, 0, 0.24), (0.78, 0, 0.32)], [0.16, 0.12, 0], seg=8, rings=5, caps=False)
model.add(shape, "iron", tone=(0.5, 0.9))
waist = lathe([(0, -0.38), (0.50, -0.38), (0.50, -0.27), (0.28, -0.17), (0.22, -0.02), (0.36, 0.12)], 4, soft=False)
model.add(waist.turn(z=45).size(1.15, 0.80, 1).move(-0.08, 0, 0), "iron_dark", sharp=20, tone=(0.4, 0.9))
model.add(face_up(slab(star(0.14, 0.42, 4), [(1, 0), (0, 0.02)], ONE_SIDED)).move(-0.12, 0, 0.362), "gold", line=0)

model = thing("meteor")  # crusts on a golden core, flames behind
model.add(ball(1.10, n=4), "glow_gold", tone=(0.1, 0.5))
for i in range(13):
    up = 1 - (i + 0.5) / 6.5
    crust = rock(0.66, 0.66, 0.36, seed=i, n=2).move(0, 0, 0.47).turn(x=math.degrees(math.acos(up)), z=137.5 * i)
    model.add(crust, "rag", sharp=25, tone=(0.3, 0.8), light=1)
for i in range(7):
    far = 1.35 + 0.35 * (i % 2)
    flame = tube([(0.44, 0.22, 0), (0.50, 0.66, 0.05), (0.26, far, -0.05)], [0.14, 0.24, 0], seg=6, rings=6, caps=False)
    model.add(flame.turn(y=360 / 7 * i), "glow_gold", tone=(0.0, 0.6), light=1, line=0.6)
shape = tube([(0, 0.3, 0), (0, 1.0, 0), (0, 2.3, 0)], [0.42, 0.36, 0], seg=8, rings=6, caps=False)
model.add(shape, "foe_eye", tone=(0.1, 1.0), line=0, light=1)

model = thing("barrel")  # from Cellar Jack's ceiling
staves = [(0, -0.70), (0.50, -0.70), (0.64, -0.34), (0.68, 0), (0.64, 0.34), (0.50, 0.70), (0, 0.70)]
model.add(lathe(staves, 12, soft=False), "leather_pale", sharp=20, tone=(0.3, 0.8))
for side in (-1, 1):
    model.add(hoop(0.63, 0.05, 12, 4).size(1, 1, 1.6).move(0, 0, 0.38 * side), "iron", tone=(0.4, 0.8))
    model.add(hoop(0.49, 0.05, 12, 4).move(0, 0, 0.70 * side), "leather_dark")
model.add(ball(0.20, n=2).move(0, -0.68, 0), "crimson")

model = thing("book")  # Madam Hush's heaviest
model.add(block(1.16, 1.50, 0.34, 0.03, 1).move(0.02, 0, 0), "cream", sharp=40, tone=(0.5, 0.8))
for side in (-1, 1):
    model.add(block(1.30, 1.64, 0.09, 0.03, 1).move(0, 0, 0.21 * side), "crimson", sharp=40, tone=(0.3, 0.7))
model.add(block(0.16, 1.64, 0.50, 0.06, 1).move(-0.62, 0, 0), "leather_dark")
model.add(block(0.30, 0.26, 0.54, 0.03, 1).move(0.53, 0, 0), "gold", tone=(0.4, 0.8))
model.add(face_up(slab(star(0.38, 0.42, 4), [(1, 0), (0, 0.03)], ONE_SIDED)).move(0, 0, 0.258), "gold", line=0)

model = thing("icicle")  # point down
spike = lathe([(0, -0.50), (0.30, 0.75), (0.20, 1.00), (0, 1.10)], 5, soft=False)
model.add(spike, "sky", sharp=15, tone=(0.5, 1.0), light=1)
for turn in (0, 130, 250):
    splinter = lathe([(0, 0.10), (0.15, 0.70), (0, 0.92)], 4, soft=False).move(0.27, 0, 0)
    model.add(splinter.turn(z=turn), "white", sharp=15, tone=(0.4, 0.9))
save_set("props", things, reach=0.2)
