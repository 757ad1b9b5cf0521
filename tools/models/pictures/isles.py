"""Floating isles, made of the same pieces as the stages: one for each world, and one full of friends for the title."""
from kit import *
from kit import content
from kit.content import CONTENT
from kit.gltf import Glb, written
from kit.picture import Camera, Picture

# bundle, stage; colours of turf, its rim, the rock below and the way; what stands there: piece x z yaw size
WORLDS = {
    "corvane": (
        "world_corvane",
        "forest",
        "grass moss leather path",
        """
            gate            0   1.9  180  0.95
            gate_door       0  1.95  180  0.95
            lantern      -1.9   0.6  200   0.9
            lantern       1.9   0.6  160   0.9
            tree_b       -3.0   1.5   20  1.15
            tree_a        3.1   1.4   80   1.2
            pine         -2.4   2.7    0   1.1
            pine          2.5   2.7    0  1.15
            tree_gold    -3.5  -0.1   60  0.85
            tree_a        3.7   0.0    0   0.8
            pond         2.05  -1.2   10  0.55
            bush_flower  -2.6  -1.5    0   0.9
            bush          3.3  -1.2    0   0.7
            mushroom     -1.6  -2.2   30   1.2
            rock_a       -1.7  -0.6  200   0.6
            grass         0.9  -2.4    0     1
            grass        -2.6  -0.6    0     1
            stump         1.0  -2.6    0   0.7
        """,
    ),
    "oslith": (
        "world_oslith",
        "ruins",
        "sandstone sandstone clay path",
        """
            gate              0   1.8  180  0.95
            gate_door         0  1.85  180  0.95
            obelisk        -2.5   2.1  180     1
            obelisk         2.5   2.1  180     1
            palm           -3.3   1.1   40     1
            palm            3.5   0.9  200  0.95
            column         -2.2   0.2    0  0.75
            column_broken   2.2   0.1    0   0.8
            idol            2.9  -1.1  200  0.75
            oasis          -2.1  -1.3   10  0.55
            jars            1.3  -2.2   20   0.8
            cactus          3.5  -0.2    0   0.7
            aloe           -3.5  -0.3    0     1
            cube           -0.9  -2.6   24   0.5
            palm_small     -3.3  -1.2    0   0.7
        """,
    ),
    "dunmere": (
        "world_dunmere",
        "marsh",
        "snow frost rock_dark wood",
        """
            gate          0   1.8  180  0.85
            gate_door     0  1.85  180  0.85
            pine       -3.1   1.6    0  1.25
            pine        3.1   1.7    0   1.2
            tree_a     -2.3   2.6    0     1
            tree_b      2.4   2.7    0     1
            crystal_a  -2.4   0.3    0     1
            crystal_c   2.6   0.4   40     1
            crystal_b   3.5  -0.4    0   0.8
            tree_dead  -3.6   0.0    0   0.8
            pool        1.9  -1.4   10   0.6
            skull      -1.9  -1.5  150   0.8
            reeds       3.3  -1.3    0   0.9
            shroom     -3.3  -1.1    0   0.9
            lantern    -1.7   0.9  200   0.9
            lantern     1.7   0.9  160   0.9
            log        -0.4  -2.7   12   0.6
        """,
    ),
}
TITLE = """
    gate            0   2.3  180  1.05
    gate_door       0   2.4  180  1.05
    tree_b       -3.1   1.8   20  1.25
    tree_a        3.2   1.7   80   1.3
    tree_gold    -3.7   0.2   60   0.9
    tree_a        3.8   0.3    0  0.85
    lantern      -2.3   1.0  200     1
    lantern       2.3   1.0  160     1
    bush_flower  -3.1  -1.0    0   0.9
    bush          3.3  -0.9    0   0.8
    mushroom      2.9  -1.7   30   1.1
    rock_a       -2.6  -1.9  200  0.55
    grass         0.9  -3.2    0     1
    grass        -1.6  -2.9    0     1
"""
FRIENDS = """
    boss_treeking  Idle    0.6      0   3.9  180   1.0
    hero_knight    Idle    0.3   -2.6   0.1  164   1.3
    hero_duellist  Idle    0.3   2.55   0.2  196   1.3
    hero_mage      Idle    0.3   1.15  -1.0  180   1.3
    hero_archer    Idle    0.3   -1.1  -1.4  176   1.3
    pet_fox        Idle    0.3  -1.75  -2.1  165  1.25
    pet_bunny      Cheer  0.35    2.2  -2.9  200  1.25
    pet_lamb       Idle    0.3    0.1  -2.8  180   1.2
"""


def isle(turf, rim, stone, way):
    """A slice of ground: turf on top, rock that runs out below."""
    model = Model("isle")
    ragged = lambda p: Vector((p.x, p.y, p.z)) * (
        1 + 0.035 * math.sin(5 * math.atan2(p.y, p.x) + 1) + 0.02 * math.sin(11 * math.atan2(p.y, p.x))
    )
    points = [(0, -0.30), (4.05, -0.30), (4.35, -0.20), (4.30, -0.04), (4.10, 0), (0, 0)]
    shape = lathe(points, 44, soft=False).warp(ragged)
    model.add(shape, turf, tone=(0.30, 0.56), sharp=50, light=0.95)
    shape = lathe([(3.9, -0.62), (4.18, -0.52), (4.20, -0.24), (3.9, -0.2)], 44, rings=6).warp(ragged)
    model.add(shape, rim, tone=(0.10, 0.40), light=0.8)
    for i, (r, wide, deep) in enumerate([(0, 4.6, 8.4)] + [(2.35, 3.0, 4.0 + 1.3 * (k % 3)) for k in range(8)]):
        a = i * math.pi / 4 + 0.2
        chunk = rock(wide, wide, deep, 3 + i, cuts=12, n=5).warp(
            lambda p: Vector((p.x * (1 + 0.15 * min(0, p.z)), p.y * (1 + 0.15 * min(0, p.z)), min(p.z, 0)))
        )
        model.add(chunk.move(r * math.cos(a), r * math.sin(a), -0.4), stone, tone=(0.10, 0.74), sharp=18, light=0.9)
    bend = [(-0.55 + 0.22 * math.sin(1.6 * v), v) for v in (i / 4 for i in range(-17, 8))]
    shape = flat([(x, -z) for x, z in bend] + [(x + 1.1, -z) for x, z in bend[::-1]], z=0.012)
    model.add(shape, way, tone=(0.55, 0.55), line=0)
    return written(model.mesh(0.8))


def dressed(bundle, stage, colours, things):
    pieces = Glb(f"{CONTENT}/bundles/{bundle}/stage_{stage}.glb").meshes
    picture = Picture()
    picture.add(isle(*colours.split()))
    for name, *where in rows(things):
        x, z, yaw, size = map(float, where)
        picture.add(pieces[name], None, (x, 0, z), yaw, size)
    return picture


title = dressed(*WORLDS["corvane"][:3], TITLE)
for name, clip, *where in rows(FRIENDS):
    time, x, z, yaw, size = map(float, where)
    glb = Glb(f"{CONTENT}/bundles/{content.bundle(name)}/{name}.glb")
    title.add(glb.meshes[name], glb.pose(clip, time)[1], (x, 0, z), yaw, size)
title.save("title", "package/UI", Camera((0, 1.11, 0), 5.28, 180, 20), 720, 800, line=0.0058)
for world, plan in WORLDS.items():
    dressed(*plan).save(world, "bundles/ui/worlds", Camera((0, -0.35, 0), 4.1, 180, 26), 640, 540, line=0.007)
print(f"KIT worlds: {', '.join(WORLDS)}")
