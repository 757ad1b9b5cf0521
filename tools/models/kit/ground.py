"""Painted ground: one picture for a whole stage, in game coordinates (x right, z forward)."""
import math, random
import numpy as np
from mathutils import Vector
from mathutils.bvhtree import BVHTree
from . import png
from .content import whole
from .palette import rgb

PX = 72  # pixels a unit: about one for one on a 720 wide screen
SUN = (-0.50, 1.0, -0.42)  # towards the light, in game coordinates


def mixc(a, b, m):
    return a + (b - a) * m[..., None]


def step(x, a, b):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


def hue(hexa):
    return np.array(rgb(hexa))


class Ground:
    def __init__(self, width, depth, colour, seed=1):
        self.w, self.d, self.rng = width, depth, np.random.default_rng(seed)
        self.nx, self.nz = round(width * PX), round(depth * PX)
        x, z = (np.arange(self.nx) + 0.5) / PX - width / 2, (np.arange(self.nz) + 0.5) / PX - depth / 2
        self.x, self.z = np.meshgrid(x, z)
        self.img = np.zeros((self.nz, self.nx, 3)) + hue(colour)

    def paint(self, colour, mask):
        self.img = mixc(self.img, hue(colour), np.clip(mask, 0, 1))

    def spread(self, grid, cell, soft=False):
        """Blends a coarse grid of values, one each `cell` units, over all pixels; soft: without creases."""
        for n in (self.nx, self.nz):  # first across, then along
            f = (np.arange(n) + 0.5) / PX / cell
            i = f.astype(int)
            u = step(f - i, 0, 1) if soft else f - i
            grid = np.ascontiguousarray((grid[:, i] * (1 - u) + grid[:, i + 1] * u).T)
        return grid

    def noise(self, size):
        """Soft random hills between 0 and 1, about `size` units wide."""
        return self.spread(self.rng.random((int(self.d / size) + 3, int(self.w / size) + 3)), size, soft=True)

    def blotches(self, colour, size=2.2, cover=0.45, soft=0.02, strength=1.0):
        n = self.noise(size) * 0.7 + self.noise(size * 0.35) * 0.3
        self.paint(colour, step(n, 1 - cover - soft, 1 - cover + soft) * strength)

    def checker(self, colour, cell=1.0, strength=0.5):
        """Rounded squares in turns: helps the eye to judge distances."""
        ix, iz = np.floor(self.x / cell + 0.5), np.floor(self.z / cell)
        u, v = np.abs(self.x / cell + 0.5 - ix - 0.5), np.abs(self.z / cell - iz - 0.5)
        r = np.hypot(np.maximum(u - 0.34, 0), np.maximum(v - 0.34, 0))
        on = np.mod(ix + iz, 2) == 0
        self.paint(colour, step(-r, -0.15, -0.12) * on * strength)

    def near_line(self, points):
        """Distance of every pixel from a bent line."""
        best = np.full(self.x.shape, 1e9)
        for (ax, az), (bx, bz) in zip(points, points[1:]):
            dx, dz = bx - ax, bz - az
            t = np.clip(((self.x - ax) * dx + (self.z - az) * dz) / (dx * dx + dz * dz), 0, 1)
            best = np.minimum(best, np.hypot(self.x - ax - t * dx, self.z - az - t * dz))
        return best

    def path(self, points, width, colour, rim, light):
        """A worn path with a ragged edge, darker rim and lighter middle."""
        d = self.near_line(points) + (self.noise(0.9) - 0.5) * 0.55 + (self.noise(0.3) - 0.5) * 0.22 - width / 2
        self.paint(rim, step(-d, -0.10, -0.06))
        self.paint(colour, step(-d, 0.0, 0.04))
        self.paint(light, step(-d, 0.28, 0.34) * 0.55)
        gz, gx = np.gradient(d, 1 / PX)  # the path lies lower: its sunward rim throws a thin shadow
        low = step(gx * SUN[0] + gz * SUN[2], 0.05, 0.35) * step(-d, 0.0, 0.03) * (1 - step(-d, 0.10, 0.16))
        self.img = self.img * (1 - low[..., None] * (1 - np.array([0.78, 0.72, 0.80])))
        return d

    def stones(self, where, colour, gap, size=0.62, seed=3):
        """Flat paving stones where `where` (a mask) is on."""
        r = np.random.default_rng(seed)
        gx, gz = int(self.w / size) + 4, int(self.d / size) + 4
        jx, jz, jc = r.random((gz, gx)) * 0.6 + 0.2, r.random((gz, gx)) * 0.6 + 0.2, r.random((gz, gx))
        fx, fz = (self.x + self.w / 2) / size + 1, (self.z + self.d / 2) / size + 1
        ix, iz = fx.astype(int), fz.astype(int)
        one, two, tint = np.full(self.x.shape, 9.0), np.full(self.x.shape, 9.0), np.zeros(self.x.shape)
        for a in (-1, 0, 1):
            for b in (-1, 0, 1):
                cx, cz = ix + a, iz + b
                d = (
                    np.maximum(np.abs(fx - cx - jx[cz, cx]), np.abs(fz - cz - jz[cz, cx])) * 0.55
                    + np.hypot(fx - cx - jx[cz, cx], fz - cz - jz[cz, cx]) * 0.45
                )
                new = d < one
                two = np.where(new, one, np.minimum(two, d))
                tint = np.where(new, jc[cz, cx], tint)
                one = np.where(new, d, one)
        edge = two - one
        c = hue(colour) * (0.90 + 0.14 * tint[..., None])
        c = c * (1 + 0.07 * step(edge, 0.16, 0.24))[..., None]
        m = step(edge, 0.05, 0.10)
        self.img = mixc(self.img, c * m[..., None] + hue(gap) * (1 - m[..., None]), where)

    def strokes(self, colour, count, length=0.16, width=0.035, avoid=None, fan=3, seed=5):
        """Little tufts: fans of short pointed strokes."""
        r, c = random.Random(seed), hue(colour)
        for _ in range(count):
            x, z = r.uniform(-self.w / 2, self.w / 2), r.uniform(-self.d / 2, self.d / 2)
            if (
                avoid is not None
                and avoid[min(self.nz - 1, int((z + self.d / 2) * PX)), min(self.nx - 1, int((x + self.w / 2) * PX))]
            ):
                continue
            for k in range(fan):
                a = math.radians(90 + (k - (fan - 1) / 2) * 34 + r.uniform(-8, 8))
                self._stroke(
                    x + (k - (fan - 1) / 2) * 0.04,
                    z,
                    a,
                    length * r.uniform(0.8, 1.2) * (1 if k == fan // 2 else 0.75),
                    width,
                    c,
                )

    def _box(self, x, z, r):
        x0, x1 = max(0, int((x - r + self.w / 2) * PX)), min(self.nx, int((x + r + self.w / 2) * PX) + 1)
        z0, z1 = max(0, int((z - r + self.d / 2) * PX)), min(self.nz, int((z + r + self.d / 2) * PX) + 1)
        return slice(z0, z1), slice(x0, x1)

    def _stroke(self, x, z, a, length, width, c):
        box = self._box(x, z, length + width)
        px, pz = self.x[box] - x, self.z[box] - z
        t = np.clip((px * math.cos(a) + pz * math.sin(a)) / length, 0, 1)
        d = np.hypot(px - t * length * math.cos(a), pz - t * length * math.sin(a))
        self.img[box] = mixc(self.img[box], c, step(width * (1 - t * 0.85) - d, -0.007, 0.007))

    def dots(self, colour, places, radius=0.05, petals=0, middle=None):
        for x, z in places:
            box = self._box(x, z, radius * 3)
            px, pz = self.x[box] - x, self.z[box] - z
            r = np.hypot(px, pz)
            lim = radius * (1 + 0.35 * np.cos(np.arctan2(pz, px) * petals)) if petals else radius
            self.img[box] = mixc(self.img[box], hue(colour), step(lim - r, -0.007, 0.007))
            if middle:
                self.img[box] = mixc(self.img[box], hue(middle), step(radius * 0.4 - r, -0.007, 0.007))

    def shade(self, mask, colour="6A5FA8", strength=0.4):
        """Soft multiply, for the foot of walls and trees."""
        self.img = self.img * (1 - mask[..., None] * strength * (1 - hue(colour)))

    def cast(self, models, layout, cell=0.11):
        """Paints the shadows of the placed pieces, so that the game need not draw them."""
        pts, faces, ms = [], [], {m.name: m for m in models}
        for put in layout:
            a = math.radians(put["yaw"])
            for part in ms[put["piece"]].parts:
                o = len(pts)
                for p in part.shape.p:  # piece (Blender) -> game -> turned and placed
                    x, z, y = -p.x * put["size"], -p.y * put["size"], p.z * put["size"]
                    pts.append(
                        (put["x"] + x * math.cos(a) + z * math.sin(a), put["z"] + z * math.cos(a) - x * math.sin(a), y)
                    )
                faces += [tuple(o + i for i in f) for f in part.shape.f]
        tree = BVHTree.FromPolygons(pts, faces)
        nx, nz = int(self.w / cell) + 2, int(self.d / cell) + 2
        dark = np.zeros((nz, nx))
        rays = [
            Vector((SUN[0] + dx, SUN[2] + dz, SUN[1])).normalized()
            for dx, dz in ((0.04, 0.02), (-0.04, 0.03), (0.01, -0.05))
        ]
        for j in range(nz):
            for i in range(nx):
                p = Vector((i * cell - self.w / 2, j * cell - self.d / 2, 0.03))
                dark[j, i] = sum(tree.ray_cast(p, r, 12)[0] is not None for r in rays) / 3
        m = step(self.spread(dark, cell), 0.34, 0.62)
        self.img = self.img * (1 - m[..., None] * (1 - np.array([0.60, 0.62, 0.84])))

    def save(self, name):
        with whole(name + ".png") as path:
            png.save_few(path, (np.clip(self.img[::-1], 0, 1) * 255).round().astype(np.uint8))
