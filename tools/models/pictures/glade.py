"""The lobby's glade, seen as the hero in front of it is. Its sky is left open."""
import numpy as np
from kit import *
from kit.content import CONTENT
from kit.gltf import Glb, written
from kit.picture import Camera, Picture, step

WIDTH, HEIGHT = 1080, 1500  # lies at the foot of a page of 720 x 1280
TILT = 14
OUTLINED_TO = 2  # things farther back have no outline
# piece x z yaw size: far ones first; the middle stays free for the hero
THINGS = """
    pine          -1.5  14.5    0   0.9
    pine           1.9  14.8    0   1.0
    pine           0.9  15.2    0   0.8
    tree_a        -0.4    15    0   0.7
    bush           0.3    14    0   1.2
    bush          -2.4  13.6    0   1.4
    bush           2.6  13.8    0   1.3
    pine          -5.6   9.0    0   1.5
    pine          -4.0  11.6    0   1.3
    pine           3.6  11.6    0  1.35
    pine           5.4   9.0    0   1.5
    tree_b        -2.5  10.4   20   1.2
    tree_a         2.5  10.6   80   1.2
    tree_a        -4.4   6.6   40   1.5
    tree_gold     -2.9   7.2   60   1.1
    tree_b         4.5   6.6   20   1.5
    tree_a         3.0   7.4    0  1.15
    bush          -3.4   4.9    0   1.1
    bush_flower    3.5   4.8    0  1.15
    bush           2.2   5.6    0   0.8
    bush_flower   -2.2   5.7   90   0.8
    rock_a        -4.0   3.2  200   0.8
    stump          3.9   3.0    0     1
    lantern      -2.95   1.7  200   1.3
    lantern       2.95   1.7  160   1.3
    mushroom      -2.9  -0.6   30   1.2
    grass         -1.9  -1.6    0   1.1
    grass          3.1  -0.4    0   1.1
    bush_flower    3.2  -2.4   40   0.7
    grass         -3.2  -3.0    0   1.2
    grass          1.4  -3.2    0   1.1
    mushroom       2.3  -4.4   80   0.9
    rock_a        -2.6  -4.8   40   0.5
    grass         -0.6  -4.6    0   1.2
"""


def meadow():
    """Lawn in soft bands, a ring of worn earth round the pedestal's place, and hills where the lawn ends."""
    model = Model("meadow")
    ragged = lambda p: Vector((p.x, p.y, 0)) * (
        1 + 0.025 * math.sin(6 * math.atan2(p.y, p.x)) + 0.015 * math.sin(13 * math.atan2(p.y, p.x) + 2)
    )
    ring = lambda r, n=72: [(r * math.cos(i * math.tau / n), r * math.sin(i * math.tau / n)) for i in range(n)]
    for i, (r, tone) in enumerate(((18, 0.06), (8.4, 0.13), (5.6, 0.20), (3.9, 0.27))):
        shape = flat(ring(r), z=0.02 * i).warp(ragged).move(0, 0, 0.02 * i)
        model.add(shape, "grass", tone=(tone, tone), line=0, light=0.9)
    model.add(flat(ring(2.62)).warp(ragged).move(0, 0, 0.10), "path", tone=(0.22, 0.22), line=0, light=0.9)
    for x, z, wide, high, colour in (
        (-7, 20, 12, 0.95, "frost"),
        (6, 21, 14, 1.15, "frost"),
        (-1, 17, 12, 0.7, "leaf_cool"),
        (9, 16.5, 10, 1.1, "leaf_cool"),
        (-10, 16, 9, 1.1, "leaf_cool"),
    ):
        model.add(ball(wide, 4, 2 * high, n=8).move(x, -z, 0), colour, tone=(0.55, 0.62), line=0)
    return written(model.mesh(0.8))


def haze(colours, distance):
    """Pales what stands behind the pedestal, warm nearby and blue far away: the hero has the strongest colours."""
    far = step(5, 16, distance)
    air = np.array([0.96, 0.98, 0.80]) * (1 - far) + np.array([0.80, 0.94, 0.97]) * far
    share = 0.10 * step(-3, 1, distance) + 0.42 * step(0.5, 6.5, distance) + 0.22 * far
    return colours * (1 - share) + air * share


pieces = Glb(f"{CONTENT}/bundles/world_corvane/stage_forest.glb").meshes
picture = Picture()
picture.add(meadow())
for name, *where in rows(THINGS):
    x, z, yaw, size = map(float, where)
    picture.add(pieces[name], None, (x, 0, z), yaw, size, outlined=z < OUTLINED_TO)
picture.save("glade", "bundles/ui/Lobby", Camera((0, 1.55, 0), 5.2, 180, TILT), WIDTH, HEIGHT, line=0.004, fog=haze)
print("KIT glade")
