"""Flat outlines [(x, z), …] for slab() and flat(), and decals: outlines painted on a surface."""
import math
from mathutils import Vector
from .shapes import Shape, stitch


def oval(w, h, n=20):
    return [(math.sin(a) * w / 2, math.cos(a) * h / 2) for a in (2 * math.pi * i / n for i in range(n))]


def star(r, inner=0.45, points=5):
    return [
        (math.sin(a) * k, math.cos(a) * k)
        for i in range(points * 2)
        for a, k in [(math.pi * i / points, r if i % 2 == 0 else r * inner)]
    ]


def bent(w, h, sag, n=12):
    """A soft bar of width w and height h that sags (sag < 0: an arch): mouths, brows, closed eyes."""
    mid = lambda x: sag * (1 - (2 * x / w) ** 2) * -1
    top = [
        (x, mid(x) + h / 2 * math.sqrt(max(0, 1 - (2 * x / w) ** 4))) for x in (w * (i / n - 0.5) for i in range(n + 1))
    ]
    low = [
        (x, mid(x) - h / 2 * math.sqrt(max(0, 1 - (2 * x / w) ** 4))) for x in (w * (0.5 - i / n) for i in range(1, n))
    ]
    return top + low


def decal(tree, outline, x=0, z=0, lift=0.006, turn=0, tilt=0, at=0, rings=(1, 0.55, 0), frm=(0, -1)):
    """An outline painted on a surface (tree = head.tree()).
    It is thrown on from the front (frm), `tilt` degrees from above, with its middle where the front is `at` high;
    x to the side and z upward shift it from there. A higher lift lies on top."""
    a = math.radians(turn)
    out = [(px * math.cos(a) + pz * math.sin(a), pz * math.cos(a) - px * math.sin(a)) for px, pz in outline]
    m = sum((Vector(p) for p in out), Vector((0, 0))) / len(out)
    ahead = Vector((frm[0], frm[1], 0)).normalized()
    view = -ahead * math.cos(math.radians(tilt)) - Vector((0, 0, math.sin(math.radians(tilt))))
    right = view.cross(Vector((0, 0, 1))).normalized()
    up = right.cross(view)
    spot = (tilt and tree.ray_cast(ahead * 9 + Vector((0, 0, at)), -ahead)[0]) or Vector((0, 0, at))
    pts, faces, loops, n = [], [], [], len(out)
    for k in rings:
        loops.append(range(len(pts), len(pts) + (n if k else 1)))
        for px, pz in out if k else out[:1]:
            q = right * (m.x + (px - m.x) * k + x) + up * (m.y + (pz - m.y) * k + z) + spot
            hit, nor, _, _ = tree.ray_cast(q - view * 3, view)
            if hit is None:
                hit, nor, _, _ = tree.find_nearest(q)
            pts.append(hit + nor * lift)
    stitch(loops, faces)
    s = Shape(pts, faces)
    nor = (s.p[faces[0][1]] - s.p[faces[0][0]]).cross(s.p[faces[0][2]] - s.p[faces[0][0]])
    if nor.dot(view) > 0:
        s.f = [f[::-1] for f in s.f]
    return s


def flat(outline, x=0, y=0, z=0.0, turn=0):
    """An outline that lies on the ground and looks up; its lower edge points to the front (-y)."""
    a = math.radians(turn)
    pts = [(x + px * math.cos(a) + pz * math.sin(a), y + pz * math.cos(a) - px * math.sin(a), z) for px, pz in outline]
    left = sum(p[0] * q[1] - q[0] * p[1] for p, q in zip(pts, pts[1:] + pts[:1])) > 0
    return Shape(pts, [tuple(range(len(pts)))[:: 1 if left else -1]])
