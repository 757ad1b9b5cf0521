"""Parts that many figures wear: hems, fists, toes, studs, straps that follow a body, and hair."""
import math
from mathutils import Vector
from .outlines import oval
from .shapes import Shape, ball, block, lathe, slab, smooth, tube


def hem(fn, radius=0.018, seg=6, v=1.0, n=21):
    """A cord along the lower edge of cloth(fn)."""
    return tube([fn(i / (n - 1) * 2 - 1, v) for i in range(n)], radius, seg=seg, rings=n)


def fist(size=0.15):
    """A left hand that holds something level (mirror it with pair=True): palm, thumb, knuckles."""
    s = ball(size, size * 1.08, size * 0.96, n=5)
    s += ball(size * 0.42, size * 0.62, size * 0.40, n=3).turn(z=28).move(-size * 0.42, -size * 0.36, size * 0.10)
    for i in range(3):
        s += ball(size * 0.40, size * 0.44, size * 0.36, n=3).move(size * 0.18, -size * (0.36 - 0.30 * i), -size * 0.40)
    return s


def toes(x, y, r=0.05, reach=0.16, spread=30, n=3, z=0.04):
    """A flat foot with round toes, middle toe forward."""
    s = ball(r * 3, r * 3, r * 1.8, n=2)
    for i in range(n):
        a = (i - (n - 1) / 2) * spread
        s += ball(r * 2.1, reach * 1.35, r * 2, n=2).move(0, -reach * 0.55, 0).turn(z=a)
    return s.move(x, y, z)


def stud(w, d, h):
    """A low six-sided dome that points upward: scales, rivets, warts for few triangles."""
    return lathe([(0.5, -0.2), (0.36, 0.7), (0, 1)], 6, soft=False).size(w, d, h)


def hoop(radius, thick, n=16, seg=6):
    """A closed ring that lies flat: rims, handles, spectacles."""
    turns = (2 * math.pi * i / seg for i in range(seg + 1))
    return lathe([(radius + thick * math.cos(a), thick * math.sin(a)) for a in turns], n, soft=False)


def spoon(length):
    """Stands on the end of its handle, the hollow toward the front."""
    handle = tube([(0, 0, 0), (0, 0, 0.7)], [0.075, 0.045], seg=6, flat=0.6, up=(0, 1, 0), rings=2)
    bowl = slab(oval(0.32, 0.42, 10), [(1, 0.03), (0.8, 0.03), (0, -0.03)], [(1, 0), (0.7, 0.05), (0, 0.07)])
    return (handle + bowl.move(0, 0, 0.82)).size(length)


def key(length):
    """Hangs from the top of its bow, flat side toward the front, the bit to its left."""
    s = hoop(0.15, 0.055, 12, 5).turn(x=90).move(0, 0, -0.15)
    s += tube([(0, 0, -0.32), (0, 0, -0.97)], 0.05, seg=7, rings=2)
    s += hoop(0.055, 0.03, 7, 4).move(0, 0, -0.40) + block(0.20, 0.11, 0.28, 0.02, 1).move(0.11, 0, -0.81)
    for z in (-0.705, -0.81, -0.915):
        s += block(0.12, 0.11, 0.07, 0.02, 1).move(0.23, 0, z)
    return s.size(length)


def beads(path, size, n):
    """n balls along a soft curve: pearls, chains."""
    balls = [ball(size, n=2).move(*p) for p in smooth(path, n)]
    return sum(balls[1:], balls[0])


def hug(shape, centre, directions):
    """Points on the skin of a shape, seen from its centre: straps, seams and rims follow any body."""
    t, c = shape.tree(), Vector(centre)
    return [t.ray_cast(c + d * 9, -d)[0] for d in (Vector(v).normalized() for v in directions)]


def belt(shape, centre, radius, tilt=0, n=20, seg=6):
    """A cord round a shape in a plane through centre, tilted forward."""
    a, up = math.radians(tilt), [2 * math.pi * i / n for i in range(n + 1)]
    return tube(
        hug(shape, centre, [(math.sin(u), -math.cos(u) * math.cos(a), math.cos(u) * math.sin(a)) for u in up]),
        radius,
        seg=seg,
        rings=n + 1,
    )


def split(shape, beyond):
    """Cuts a shape into two colours without a seam in depth: the second gets faces where beyond(middle, t) holds."""
    parts = ([], [])
    for f in shape.f:
        middle, t = sum((shape.p[i] for i in f), Vector()) / len(f), sum(shape.t[i] for i in f) / len(f)
        parts[bool(beyond(middle, t))].append(f)
    out = []
    for faces in parts:
        use = sorted({i for f in faces for i in f})
        new = {i: n for n, i in enumerate(use)}
        out.append(
            Shape([shape.p[i] for i in use], [tuple(new[i] for i in f) for f in faces], [shape.t[i] for i in use])
        )
    return out


class Skull:
    """The egg that hair lies on. Directions: az 0 = front, 90 = its left, 180 = back; el 90 = crown."""

    def __init__(self, centre, w, d, h):
        self.c, self.r = Vector(centre), Vector((w / 2, d / 2, h / 2))

    def at(self, az, el, lift=1.0):
        a, e = math.radians(az), math.radians(el)
        v = Vector((math.sin(a) * math.cos(e), -math.cos(a) * math.cos(e), math.sin(e)))
        return self.c + Vector((v.x * self.r.x, v.y * self.r.y, v.z * self.r.z)) * lift

    def lock(self, path, width, flat=0.5, seg=8, rings=None):
        """One chunky lock of hair through [(az, el, lift), ...]; width: list from root to tip, 0 = pointed."""
        pts = [self.at(*p) for p in path]
        return tube(pts, width, seg=seg, flat=flat, up=[(p - self.c) for p in pts], rings=rings, caps=False)
