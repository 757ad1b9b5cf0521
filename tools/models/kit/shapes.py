"""Shapes to build with. Every function returns a Shape centred on the origin; chain .move/.turn/.size to place it.

Units: 1 = one game unit, z up, a figure looks toward -y and has its LEFT hand at +x. Angles are degrees everywhere.
"""
import math, random
from mathutils import Matrix, Vector
from mathutils.bvhtree import BVHTree


class Shape:
    """Points, faces, and for every point t: 0 at the root or bottom, 1 at the tip or top."""

    def __init__(self, pts, faces, t=None):
        self.p = [Vector(p) for p in pts]
        self.f = [tuple(f) for f in faces]
        if t is None:
            lo, hi = min(p.z for p in self.p), max(p.z for p in self.p)
            t = [(p.z - lo) / max(hi - lo, 1e-6) for p in self.p]
        self.t = list(t)

    def copy(self):
        return Shape(self.p, self.f, self.t)

    def warp(self, fn):
        self.p = [Vector(fn(p)) for p in self.p]
        return self

    def move(self, x=0, y=0, z=0):
        return self.warp(lambda p: p + Vector((x, y, z)))

    def size(self, x=1, y=None, z=None):
        y, z = x if y is None else y, x if z is None else z
        return self.warp(lambda p: Vector((p.x * x, p.y * y, p.z * z)))

    def turn(self, x=0, y=0, z=0):
        m = (
            Matrix.Rotation(math.radians(z), 3, "Z")
            @ Matrix.Rotation(math.radians(y), 3, "Y")
            @ Matrix.Rotation(math.radians(x), 3, "X")
        )
        return self.warp(lambda p: m @ p)

    def mirror(self):
        """A copy on the other side (x turned round)."""
        return Shape([(-p.x, p.y, p.z) for p in self.p], [f[::-1] for f in self.f], self.t)

    def __add__(self, other):
        n = len(self.p)
        return Shape(self.p + other.p, self.f + [tuple(i + n for i in f) for f in other.f], self.t + other.t)

    def pin(self, t):
        """The whole shape hangs at one place of its bone chain: emblems on cloth."""
        self.t = [t] * len(self.p)
        return self

    def inside_out(self):
        return (
            sum(self.p[f[0]].dot(self.p[f[i]].cross(self.p[f[i + 1]])) for f in self.f for i in range(1, len(f) - 1))
            < 0
        )

    def outward(self):
        """Faces of a closed shape turned so that they look outward."""
        if self.inside_out():
            self.f = [f[::-1] for f in self.f]
        return self

    def tree(self):
        return BVHTree.FromPolygons(self.p, self.f)


def smooth(points, n):
    """n points evenly along a soft curve through the given ones (numbers, tuples or vectors)."""
    pts = [Vector(p) if hasattr(p, "__len__") else Vector((p, 0)) for p in points]
    if len(pts) == 1:
        pts = pts * 2
    out = []
    for i in range(n):
        x = i / (n - 1) * (len(pts) - 1)
        k = min(int(x), len(pts) - 2)
        u = x - k
        a, b, c, d = pts[max(k - 1, 0)], pts[k], pts[k + 1], pts[min(k + 2, len(pts) - 1)]
        out.append(
            0.5 * ((2 * b) + (c - a) * u + (2 * a - 5 * b + 4 * c - d) * u * u + (3 * b - a - 3 * c + d) * u**3)
        )
    return out if hasattr(points[0], "__len__") else [p.x for p in out]


def _cube(grid, place):
    pts, index, faces = [], {}, []
    n = len(grid) - 1

    def at(p):
        key = tuple(round(c, 5) for c in p)
        if key not in index:
            index[key] = len(pts)
            pts.append(place(Vector(p)))
        return index[key]

    for axis in range(3):
        for side in (-1, 1):
            for i in range(n):
                for j in range(n):
                    quad = []
                    for a, b in ((i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)):
                        p = [0, 0, 0]
                        p[axis], p[(axis + 1) % 3], p[(axis + 2) % 3] = side, grid[a], grid[b]
                        quad.append(at(p))
                    faces.append(quad if side > 0 else quad[::-1])
    return Shape(pts, faces)


def ball(w, d=None, h=None, n=6):
    """Ball or egg of width, depth and height; n = fineness."""
    d, h = w if d is None else d, w if h is None else h
    grid = [math.tan((i / n * 2 - 1) * math.pi / 4) for i in range(n + 1)]

    def place(p):
        p = p.normalized()
        return Vector((p.x * w / 2, p.y * d / 2, p.z * h / 2))

    return _cube(grid, place)


def block(w, d, h, soft=0.08, n=2):
    """Box with rounded edges of radius `soft`."""
    half = Vector((w, d, h)) / 2
    soft = min(soft, *half)
    step = [math.tan(i / n * math.pi / 4) for i in range(n + 1)]  # 0..1 over the rounded zone
    grid = [-1 - s for s in step[::-1]] + [1 + s for s in step]  # the flat middle lies between -1 and 1

    def place(p):
        q = Vector([max(-1, min(1, c)) for c in p])
        out = (p - q).normalized() * soft
        return Vector([q[i] * (half[i] - soft) + out[i] for i in range(3)])

    return _cube([g / 2 for g in grid], lambda p: place(p * 2))


def stitch(rings, faces, flip=False):
    """Quads between neighbouring rings of point numbers; a ring of one point is a pole."""
    for a, b in zip(rings, rings[1:]):
        n = max(len(a), len(b))
        if n == 1:
            continue
        for j in range(n):
            f = [a[j % len(a)], a[(j + 1) % len(a)], b[(j + 1) % len(b)], b[j % len(b)]]
            f = tuple(dict.fromkeys(f))
            faces.append(f[::-1] if flip else f)


def tube(path, radius, seg=10, flat=1.0, up=None, rings=None, caps=True):
    """Skin round a soft curve. radius: number or list spread along it (0 = pointed end); flat: thickness / width;
    up: the direction in which it is thin, one vector or one for each path point."""
    n = rings or max(4, len(path) * 3)
    c = smooth(path, n)
    r = smooth(radius, n) if hasattr(radius, "__len__") else [radius] * n
    tan = [(c[min(i + 1, n - 1)] - c[max(i - 1, 0)]).normalized() for i in range(n)]
    if up is None:  # no wish: a frame that never twists
        ups = [tan[0].orthogonal()]
        for i in range(1, n):
            ups.append(tan[i - 1].rotation_difference(tan[i]) @ ups[-1])
    else:
        ups = smooth(up, n) if hasattr(up[0], "__len__") else [Vector(up)] * n
    rows = []  # (points, t) from root to tip

    def row(centre, i, k, t):
        side = tan[i].cross(ups[i]).normalized()
        over = side.cross(tan[i]).normalized()
        angles = (2 * math.pi * j / seg for j in range(seg))
        rows.append(([centre + (side * math.cos(a) + over * math.sin(a) * flat) * r[i] * k for a in angles], t))

    def end(i, way, t):  # a round cap in two steps, or a point
        full = caps and r[i] > 1e-3
        steps = [([c[i] + tan[i] * way * r[i] * (0.72 if full else 0)], t)]
        if full:
            for out, k in ((0.62, 0.5), (0.34, 0.84)):
                row(c[i] + tan[i] * way * r[i] * out, i, k, t)
                steps.append(rows.pop())
        return steps

    rows += end(0, -1, 0)
    for i in range(n):
        if r[i] > 1e-3:
            row(c[i], i, 1, i / (n - 1))
    rows += end(n - 1, 1, 1)[::-1]
    pts, t, loops, faces = [], [], [], []
    for ring, v in rows:
        loops.append(range(len(pts), len(pts) + len(ring)))
        pts += ring
        t += [v] * len(ring)
    stitch(loops, faces)
    return Shape(pts, faces, t).outward()


def lathe(profile, seg=16, rings=None, soft=True):
    """Turned on the z axis: profile = [(radius, z), ...] from bottom to top. Closed when both ends have radius 0."""
    prof = (
        smooth([(r, z) for r, z in profile], rings or len(profile) * 3) if soft else [Vector((*p, 0)) for p in profile]
    )
    pts, t, loops, faces = [], [], [], []
    for i, p in enumerate(prof):
        n = seg if p.x > 0.001 else 1
        loops.append(range(len(pts), len(pts) + n))
        for j in range(n):
            a = 2 * math.pi * j / seg
            pts.append((p.x * math.sin(a), -p.x * math.cos(a), p.y))
            t.append(i / (len(prof) - 1))
    stitch(loops, faces)
    return Shape(pts, faces, t).outward()


def slab(outline, front=((1, 0.0), (0.9, 0.03), (0, 0.03)), back=None):
    """Relief that looks toward -y: an outline [(x, z), ...] and rings (scale, height) toward its middle.
    Shields, blades, leaves, stars, buckles. back: rings of the rear side, default the same as the front."""
    back = front if back is None else back
    m = sum((Vector(p) for p in outline), Vector((0, 0))) / len(outline)
    n, pts, faces = len(outline), [], []

    def side(rings, sign):
        loops = []
        for k, y in rings:
            loops.append(range(len(pts), len(pts) + (n if k else 1)))
            pts.extend(
                Vector((m.x + (x - m.x) * k, -sign * y, m.y + (z - m.y) * k))
                for x, z in (outline if k else outline[:1])
            )
        stitch(loops, faces, sign < 0)
        return loops[0][0]

    a, b = side(front, 1), side(back, -1)
    faces.extend((b + j, b + (j + 1) % n, a + (j + 1) % n, a + j) for j in range(n))
    return Shape(pts, faces).outward()


def cloth(fn, nu=8, nv=8, thick=0.025):
    """Cloth from fn(u, v) -> point, u from -1 to 1 across, v from 0 (seam) to 1 (hem).
    Returns (outside with rim, lining); t runs with v."""
    g = [[Vector(fn(i / nu * 2 - 1, j / nv)) for i in range(nu + 1)] for j in range(nv + 1)]
    nrm = (
        lambda j, i: (g[j][min(i + 1, nu)] - g[j][max(i - 1, 0)])
        .cross(g[min(j + 1, nv)][i] - g[max(j - 1, 0)][i])
        .normalized()
    )
    w = nu + 1
    top = [g[j][i] + nrm(j, i) * thick / 2 for j in range(nv + 1) for i in range(w)]
    low = [g[j][i] - nrm(j, i) * thick / 2 for j in range(nv + 1) for i in range(w)]
    t = [j / nv for j in range(nv + 1) for _ in range(w)]
    quads = [(j * w + i, j * w + i + 1, (j + 1) * w + i + 1, (j + 1) * w + i) for j in range(nv) for i in range(nu)]
    edge = (
        [i for i in range(w)]
        + [j * w + nu for j in range(1, nv + 1)]
        + [nv * w + i for i in range(nu - 1, -1, -1)]
        + [j * w for j in range(nv - 1, 0, -1)]
    )
    o = len(top)
    rim = [(edge[k], edge[k - 1], o + edge[k - 1], o + edge[k]) for k in range(len(edge))]
    solid = Shape(top + low, quads + [tuple(o + i for i in q[::-1]) for q in quads] + rim, t + t)
    turn = (lambda f: f[::-1]) if solid.inside_out() else (lambda f: f)
    return Shape(top + low, [turn(f) for f in quads + rim], t + t), Shape(low, [turn(q[::-1]) for q in quads], t)


def puff(lobes, n=10):
    """One skin round several balls [(x, y, z, radius), ...]: foliage, clouds, tails. The first holds the centre."""
    c = Vector(lobes[0][:3])

    def far(d):
        best = 0
        for x, y, z, r in lobes:
            o = Vector((x, y, z)) - c
            b = d.dot(o)
            q = b * b - o.dot(o) + r * r
            if q > 0:
                best = max(best, b + math.sqrt(q))
        return best

    return ball(2, n=n).warp(lambda p: c + p.normalized() * far(p.normalized()))


def rock(w, d, h, seed=1, cuts=9, n=6):
    """A chipped stone; give it sharp=25."""
    r = random.Random(seed)
    planes = []
    for _ in range(cuts):
        v = Vector((r.gauss(0, 1), r.gauss(0, 1), r.gauss(0.25, 0.8))).normalized()
        planes.append((v, r.uniform(0.66, 0.84)))

    def cut(p):
        for v, k in planes:
            over = p.dot(v) - k
            if over > 0:
                p = p - v * over
        return Vector((p.x * w / 2, p.y * d / 2, p.z * h / 2))

    return ball(2, n=n).warp(cut)
