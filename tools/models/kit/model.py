"""Painted things without bones: shapes with a place on the palette, contact shadows and outline widths."""
import math, os
from typing import NamedTuple
import bpy
import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree
from .content import whole
from .gltf import Mesh, write
from .motion import EASE
from .palette import PLACE
from .rigs import Bone
from .shapes import Shape


class Part(NamedTuple):
    shape: Shape
    colour: str
    bones: list
    tone: tuple
    line: float
    sharp: float
    soft: float
    light: float


class Model:
    """A thing without bones: trees, rocks, gates."""

    def __init__(self, name, bones=None, flies=False):
        """flies: built round its middle, with no ground below that darkens it."""
        self.name, self.bones, self.parts, self.flies = name, bones or {"root": Bone((0, 0, 0))}, [], flies

    def add(
        self, shape, colour, bone="root", tone=(0.36, 0.64), line=1.0, sharp=None, pair=False, soft=1.0, light=None
    ):
        """bone: one name, or a list that shares the shape along t. tone: places on the colour's ramp at t = 0 and 1.
        line: outline width (0 for decals). sharp: degrees above which an edge stays hard. pair: adds the other side.
        soft: how gently bones of a list share. light: contact shadow by hand, from 0 (dark) to 1 (open), for what comes
        out of hiding.
        """
        assert colour in PLACE, colour
        names = [bone] if isinstance(bone, str) else bone
        for n in names:
            assert n in self.bones, n
        self.parts.append(Part(shape, colour, names, tone, line, sharp, soft, light))
        if pair:
            other = [n[:-2] + {"_l": "_r", "_r": "_l"}[n[-2:]] if n[-2:] in ("_l", "_r") else n for n in names]
            self.parts.append(Part(shape.mirror(), colour, other, tone, line, sharp, soft, light))

    def triangles(self):
        return sum(len(f) - 2 for part in self.parts for f in part.shape.f)

    def _mesh(self):
        pts, faces, uv, line, sharp, weights = [], [], [], [], [], []
        for shape, colour, names, tone, width, hard, soft, _ in self.parts:
            o, n = len(pts), len(names)
            pts += shape.p
            faces += [tuple(o + i for i in f) for f in shape.f]
            sharp += [hard] * len(shape.f)
            uv += [(PLACE[colour], min(0.97, max(0.03, tone[0] + (tone[1] - tone[0]) * t))) for t in shape.t]
            line += [width] * len(shape.p)
            for t in shape.t:
                x = min(max(t * n - 0.5, 0), n - 1)
                k = min(int(x), max(n - 2, 0))
                u = EASE["io"](min(1, max(0, (x - k - 0.5) / soft + 0.5))) if n > 1 else 0
                weights.append([(names[k], 1 - u)] + ([(names[k + 1], u)] if u > 0 else []))
        return pts, faces, uv, line, sharp, weights

    def _shade(self, pts, faces, normals, reach):
        """Soft contact shadows, worked out once here: 1 = open, 0 = hidden. Loose and painted parts throw none."""
        firm, at, given = [], 0, [part.light for part in self.parts for _ in part.shape.p]
        for part in self.parts:
            if part.line and not any(self.bones[n].loose for n in part.bones):
                firm += faces[at : at + len(part.shape.f)]
            at += len(part.shape.f)
        tree = BVHTree.FromPolygons(pts, firm)
        rays = []
        for i in range(26):
            z, a = 1 - (i + 0.5) / 26, i * 2.39996
            r = math.sqrt(1 - z * z)
            rays.append(Vector((r * math.cos(a), r * math.sin(a), z)))
        out = []
        for p, n, light in zip(pts, normals, given):
            if light is not None:
                out.append(light)
                continue
            q = n.to_track_quat("Z", "Y")
            dark = total = 0
            for ray in rays:
                d = q @ ray
                total += ray.z
                hit = tree.ray_cast(p + n * 0.012, d, reach)
                k = 1 - hit[3] / reach if hit[0] is not None else 0
                if not self.flies and d.z < -0.05 and p.z / -d.z < reach * 1.2:
                    k = max(k, 0.8 * (1 - p.z / -d.z / (reach * 1.2)))
                dark += k * ray.z
            out.append(max(0.0, 1 - 1.25 * dark / total))
        return out

    def mesh(self, reach, look=""):
        """All parts as one mesh. Edges above a part's `sharp` get a normal for each side."""
        pts, faces, uv, line, sharp, weights = self._mesh()
        soft, corners, triangles = surface(pts, faces, sharp)
        shade = self._shade(pts, faces, soft, reach)
        points = {}  # (point, normal) -> number in the file
        for i, normal in corners:
            points.setdefault((i, normal), len(points))
        at, order = [i for i, _ in points], list(self.bones)
        pair = lambda ws: ws if len(ws) == 2 else (*ws, (ws[0][0], 0))
        return Mesh(
            self.name + look,
            np.array([pts[i] for i in at]),
            np.array([n for _, n in points]),
            np.array([uv[i] for i in at]),
            np.array([(shade[i], line[i]) for i in at]),
            np.array([[order.index(b) for b, _ in pair(weights[i])] for i in at]),
            np.array([weights[i][0][1] for i in at])[:, None],
            np.array([[points[corners[c]] for c in t] for t in triangles]),
        )


def surface(pts, faces, sharp):
    """Normals of a mesh and the triangles of its corners.
    There is a normal for each point, and one for each corner of a face: they differ along hard edges."""
    me = bpy.data.meshes.new("surface")
    me.from_pydata(pts, [], faces)
    me.polygons.foreach_set("use_smooth", [True] * len(me.polygons))
    me.use_auto_smooth, me.auto_smooth_angle = True, math.pi  # only edges marked below stay hard
    if any(s is not None for s in sharp):
        edge_faces = {}
        for p in me.polygons:
            for k in p.edge_keys:
                edge_faces.setdefault(k, []).append(p)
        for e in me.edges:
            fs = edge_faces.get(tuple(sorted(e.vertices)), [])
            lim = sharp[fs[0].index] if fs else None
            if lim is not None and len(fs) == 2 and math.degrees(fs[0].normal.angle(fs[1].normal, 0)) > lim:
                e.use_edge_sharp = True
    me.calc_normals_split()
    me.calc_loop_triangles()
    return (
        [v.normal.copy() for v in me.vertices],
        [(c.vertex_index, tuple(round(x, 4) for x in c.normal)) for c in me.loops],
        [tuple(t.loops) for t in me.loop_triangles],
    )


def save_set(name, models, reach=0.8):
    """Several boneless models in one file; the game finds each by its name."""
    with whole(name + ".glb") as path:
        write(path, [m.mesh(reach) for m in models])
        size = os.path.getsize(path) // 1024
    print(f"KIT {name}: {size} KB, triangles: " + ", ".join(f"{m.name} {m.triangles()}" for m in models))
