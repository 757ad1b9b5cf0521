"""What all stage themes share: sizes, layouts with their rules, colliders, and more brushes for the painted ground."""
import json, math, random, sys
import numpy as np
from .content import bundle, whole
from .ground import Ground, hue, mixc, step
from .model import save_set
from .shapes import Shape, smooth
from .tables import rows


# pools: 3.4 x 2.4
def bank(a, k=1.0):
    """The edge of a pool, k times its size, at angle a in radians."""
    x = 1.7 * k * math.cos(a) * (1 + 0.07 * math.sin(3 * a + 1))
    y = 1.2 * k * math.sin(a) * (1 + 0.09 * math.cos(2 * a))
    return x, y


def sheet(k, z, n=28):
    """A level sheet as far as the bank; t = 0 at its edge, 1 in the middle."""
    return Shape(
        [(0, 0, z)] + [(*bank(2 * math.pi * i / n, k), z) for i in range(n)],
        [(0, i + 1, (i + 1) % n + 1) for i in range(n)],
        [1] + [0] * n,
    )


def lily(x, y, size, turn=0.35):
    """A floating leaf with a notch."""
    rim = [(0.24 * size * math.cos(turn + i * 0.46), 0.24 * size * math.sin(turn + i * 0.46), 0.07) for i in range(13)]
    return Shape([(0, 0, 0.07)] + rim, [(0, i + 1, i + 2) for i in range(12)], [0] + [1] * 13).move(x, y, 0)


SIZES = {"small": 16.0, "middle": 23.0, "big": 29.0}  # depth of the play area; it is always 11 wide
WIDTH = 11.0


class Arena:
    """A layout in game coordinates (x right, z forward, yaw in degrees); solid = layer of the obstacle."""

    def __init__(self, theme, size, plan, pieces, rng):
        self.theme, self.size, self.depth, self.far, self.r = theme, size, SIZES[size], SIZES[size] / 2, rng
        self.name = f"{theme}_{size}" + ("" if plan == "a" else "_" + plan)
        self.pieces, self.put, self.boxes = {m.name: m for m in pieces}, [], []

    def at(self, name, x, z, yaw=None, size=1.0, solid=None):
        e = {
            "piece": name,
            "x": round(x, 2),
            "z": round(z, 2),
            "yaw": round(self.r.uniform(0, 360) if yaw is None else yaw),
            "size": round(size, 2),
        }
        if solid:
            e["solid"], e["box"] = solid, self.box(name, e["size"])
        self.put.append(e)

    def box(self, name, size):
        """Middle x, z, width and depth of a piece before it is turned. Thin tips and what hangs high do not count."""
        pts = [(-p.x, -p.y) for part in self.pieces[name].parts if part.line for p in part.shape.p if p.z < 0.9]
        (x0, x1), (z0, z1) = (
            (np.percentile([p[i] for p in pts], 1), np.percentile([p[i] for p in pts], 99)) for i in (0, 1)
        )
        return [round(float(v) * size, 2) for v in ((x0 + x1) / 2, (z0 + z1) / 2, (x1 - x0) * 0.94, (z1 - z0) * 0.94)]

    def obstacles(self, plan):
        """plan: a line for each: piece x z yaw size Water. One without a yaw stands at random and blocks nothing."""
        for name, x, z, *more in rows(plan):
            place = [float(value) for value in (x, z, *more[:2])]
            self.at(name, *place, solid=(more[2] if len(more) > 2 else "Wall") if more else None)

    def beyond(self, kinds):
        """Rows of things behind the gate and, in small fields, before the near edge too, as far as the camera sees.
        Those before the near edge stand so far off that their tops do not reach into the field."""
        r, i = self.r, 0
        for side in (1, -1):
            z = self.far + (3.5 if side > 0 else 3.2)
            while z < (max(self.far + 3.6, 14.2) if side > 0 else 14.2):
                for x in (-5.3, -3.5, -1.9, 1.9, 3.5, 5.3):
                    i += 1
                    self.at(
                        kinds[i * 5 // 3 % len(kinds)],
                        x + r.uniform(-0.35, 0.35),
                        side * z + r.uniform(-0.3, 0.3),
                        size=r.uniform(0.92, 1.12),
                    )
                z += 1.9

    def free(self, x, z, room=0.0):
        """Distance from a point to the nearest obstacle is more than room."""
        for e in self.put:
            if "solid" in e:
                ox, oz, w, d = e["box"]
                a = math.radians(e["yaw"])
                dx, dz = x - e["x"], z - e["z"]
                u, v = dx * math.cos(a) - dz * math.sin(a) - ox, dx * math.sin(a) + dz * math.cos(a) - oz
                if math.hypot(max(0, abs(u) - w / 2), max(0, abs(v) - d / 2)) <= room:
                    return False
        return True

    def check(self):
        """Start, gate and merchant stay clear; a hero 1.2 wide gets from the start to every open place."""
        cell, half = 0.25, WIDTH / 2
        for what, x, z, room in (
            ("start", 0, 2 - self.far, 1.5),
            ("gate", 0, self.far - 0.7, 1.5),
            ("merchant", -4, self.far - 1.5, 1.5),
        ):
            assert self.free(x, z, room), f"{self.name}: {what} is blocked"
        nx, nz = int(WIDTH / cell), int(self.depth / cell)
        place = lambda i, j: ((i + 0.5) * cell - half, (j + 0.5) * cell - self.far)
        open_ = {(i, j) for i in range(nx) for j in range(nz) if self.free(*place(i, j), 0.6)}
        seen, todo = set(), [(nx // 2, int(2 / cell))]
        while todo:
            c = todo.pop()
            if c in open_ and c not in seen:
                seen.add(c)
                todo += [(c[0] + 1, c[1]), (c[0] - 1, c[1]), (c[0], c[1] + 1), (c[0], c[1] - 1)]
        lost = len(open_ - seen) / len(open_)
        assert lost < 0.02, f"{self.name}: {lost:.0%} of the floor cannot be reached"

    def save(self, ground, light):
        """Paints the shadows, writes picture and layout."""
        self.check()
        ground.cast(list(self.pieces.values()), self.put)
        ground.save(f"stage_{self.name}_ground")
        tris = sum(self.pieces[e["piece"]].triangles() for e in self.put)
        with whole(f"stage_{self.name}.json") as path, open(path, "w") as f:
            json.dump(
                {
                    "ground": f"{bundle('stage_' + self.name)}/stage_{self.name}_ground",
                    "width": ground.w,
                    "depth": ground.d,
                    "play": [WIDTH, self.depth],
                    **light,
                    "pieces": self.put,
                },
                f,
            )
        solid = sum("solid" in e for e in self.put)
        print(f"KIT stage_{self.name}: {len(self.put)} pieces, {tris} triangles, {solid} obstacles")


class Floor(Ground):
    """Ground with brushes for paved, sandy and frozen places."""

    def __init__(self, arena, colour, seed=1):
        super().__init__(15, max(32, arena.depth + 11), colour, seed)

    def slabs(self, where, colour, gap, w=1.1, d=0.8, seed=3, chip=0.10, lines=0.05):
        """Hewn slabs in rows, each with its own tint, a lit upper edge and chipped corners."""
        r = np.random.default_rng(seed)
        row = np.floor(self.z / d).astype(int)
        shift = r.random(400)[row % 400] * w
        col = np.floor((self.x + shift) / w).astype(int)
        u, v = np.abs((self.x + shift) / w - col - 0.5) * w, np.abs(self.z / d - row - 0.5) * d
        edge = np.minimum(w / 2 - u, d / 2 - v)
        corner = np.hypot(np.maximum(u - w / 2 + 0.16, 0), np.maximum(v - d / 2 + 0.16, 0))
        edge = np.minimum(edge, 0.16 - corner) - (self.noise(0.22) - 0.5) * chip
        tint = r.random((53, 59))[row % 53, col % 59]
        c = hue(colour) * (0.91 + 0.13 * tint[..., None]) * (1 + 0.06 * step(edge, 0.10, 0.14))[..., None]
        low = step(edge, lines * 0.5, lines)
        self.img = mixc(self.img, c * low[..., None] + hue(gap) * (1 - low[..., None]), where)

    def ripples(self, colour, where, every=0.42, strength=0.5, seed_size=2.6):
        """Wind lines in sand: soft crescents that follow one another."""
        lay = self.z + 0.35 * self.x + 1.7 * (self.noise(seed_size) - 0.5) + 0.5 * (self.noise(0.9) - 0.5)
        wave = np.abs(lay / every - np.floor(lay / every) - 0.5)
        self.paint(colour, step(-wave, -0.15, -0.09) * step(self.noise(1.9), 0.50, 0.66) * where * strength)

    def ring(self, x, z, r0, r1, colour, strength=1.0, soft=0.02):
        d = np.hypot(self.x - x, self.z - z)
        self.paint(colour, step(d, r0 - soft, r0 + soft) * (1 - step(d, r1 - soft, r1 + soft)) * strength)

    def rays(self, x, z, r0, r1, count, colour, strength=1.0, wide=0.5, turn=0.0):
        """Pointed rays round a place: sun emblems."""
        dx, dz = self.x - x, self.z - z
        d, a = np.hypot(dx, dz), (np.arctan2(dx, dz) / (2 * math.pi) + turn) * count
        off = np.abs(a - np.round(a)) * 2
        self.paint(
            colour,
            step(wide * np.clip((r1 - d) / (r1 - r0), 0, 1) - off, 0.0, 0.06)
            * step(d, r0 - 0.01, r0 + 0.01)
            * strength,
        )

    def cracks(self, where, colour, size=1.0, width=0.03, seed=4, cover=1.0):
        """Thin broken lines between uneven cells."""
        r = np.random.default_rng(seed)
        gx, gz = int(self.w / size) + 4, int(self.d / size) + 4
        jx, jz = r.random((gz, gx)), r.random((gz, gx))
        fx, fz = (self.x + self.w / 2) / size + 1 + (self.noise(0.5) - 0.5) * 0.20, (self.z + self.d / 2) / size + 1 + (
            self.noise(0.5) - 0.5
        ) * 0.20
        ix, iz = fx.astype(int), fz.astype(int)
        one, two = np.full(self.x.shape, 9.0), np.full(self.x.shape, 9.0)
        for a in (-1, 0, 1):
            for b in (-1, 0, 1):
                cx, cz = np.clip(ix + a, 0, gx - 1), np.clip(iz + b, 0, gz - 1)
                d = np.hypot(fx - ix - a - jx[cz, cx], fz - iz - b - jz[cz, cx])
                two = np.minimum(two, np.maximum(d, one))
                one = np.minimum(one, d)
        line = 1 - step((two - one) * size, width * 0.5, width)
        self.paint(colour, line * step(self.noise(1.3), 1 - cover - 0.05, 1 - cover + 0.05) * where)

    def boards(self, points, width, colour, gap, every=0.40, seed=6):
        """A walk of planks across a bent line; returns the distance to its edge."""
        r, c = np.random.default_rng(seed), hue(colour)
        best, along, side, run = np.full(self.x.shape, 1e9), np.zeros(self.x.shape), np.zeros(self.x.shape), 0.0
        for (ax, az), (bx, bz) in zip(points, points[1:]):
            dx, dz = bx - ax, bz - az
            ln = math.hypot(dx, dz)
            t = np.clip(((self.x - ax) * dx + (self.z - az) * dz) / ln**2, 0, 1)
            d = np.hypot(self.x - ax - t * dx, self.z - az - t * dz)
            new = d < best
            best, along = np.where(new, d, best), np.where(new, run + t * ln, along)
            side = np.where(new, ((self.x - ax) * dz - (self.z - az) * dx) / ln, side)
            run += ln
        k = np.floor(along / every).astype(int)
        rnd = r.random((4, 997))
        tilt = (rnd[0][k % 997] - 0.5) * 0.10
        v = along / every - k + tilt * side - 0.5
        long_ = width / 2 + (rnd[1][k % 997] - 0.5) * 0.30
        edge = np.minimum(
            (0.5 - np.abs(v)) * every, long_ - np.abs(side) + (rnd[2][k % 997] - 0.5) * 0.10 * np.sign(side)
        )
        on = step(edge, 0.015, 0.035) * (rnd[3][k % 997] > 0.06) * (best - np.abs(side) < 0.04)
        self.img = self.img * (
            1 - (step(-best, -width / 2 - 0.10, -width / 2 + 0.10) * 0.45)[..., None] * (1 - hue(gap))
        )
        plank = (
            c
            * (0.90 + 0.16 * rnd[2][k % 997][..., None])
            * (1 + 0.09 * step(v, 0.18, 0.30) - 0.10 * step(-v, 0.26, 0.34))[..., None]
        )
        grain = step(np.abs(np.sin(v * 9 + rnd[1][k % 997] * 20 + side * 0.6)), 0.0, 0.16)
        self.img = mixc(self.img, plank * (0.93 + 0.07 * grain)[..., None], on)
        return best - width / 2


def bends(a, rng, sway, around=True):
    """The way from the near edge to the gate; around: it leaves room for obstacles that stand in its middle."""
    F = a.far
    way = (
        [(0, -F - 9), (0, -F + 2)]
        + [(rng.uniform(-sway, sway), -F + 2 + (a.depth - 4) * k / 4) for k in (1, 2, 3)]
        + [(0, F - 2), (0, F + 9)]
    )
    for e in a.put if around else ():
        if "solid" in e and abs(e["x"]) < 1.4:
            x, z = e["x"] + max(e["box"][2], 1.6) / 2 + 1.25, e["z"]
            way = sorted([p for p in way if abs(p[1] - z) > 3.6] + [(x, z - 0.9), (x, z + 0.9)], key=lambda p: p[1])
            way = way[:1] + [tuple(p)[:2] for p in smooth(way[1:-1], 15)] + way[-1:]
    return way


def build(theme, pieces, plans, dress, paint, way, light, seed):
    """Writes the pieces and all layouts, or only some of it:  ./build.sh "stage_ruins pieces small middle_b" """
    want = sys.argv[1:] or ["pieces", *SIZES]
    if "pieces" in want:
        save_set("stage_" + theme, pieces)
    for n, (name, obstacles) in enumerate(plans.items()):
        size, plan = name.split("_")
        if size in want or name in want:
            a = Arena(theme, size, plan, pieces, random.Random(seed + n))
            a.obstacles(obstacles)
            dress(a)
            a.save(paint(a, way(a, random.Random(n)), 11 + n), light)
