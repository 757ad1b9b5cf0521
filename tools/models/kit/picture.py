"""Pictures of finished models without background, for menus.

The game's toon shading is worked out point by point, so that no graphics card is needed.
Axes as in the files: y up, figures look toward +z."""
import math
import numpy as np
from . import palette, png
from .content import whole

FINE = 3  # samples a pixel, each way
SHADE, SKIN_SHADE, CONTACT = np.array([0.66, 0.62, 0.86]), np.array([0.93, 0.68, 0.72]), np.array([0.52, 0.42, 0.62])
INK = np.array([0.13, 0.07, 0.17])


class Camera:
    """Looks at a place from the front. half: what it sees above and below; turn and tilt in degrees."""

    def __init__(self, middle=(0, 0, 0), half=1.0, turn=20, tilt=12):
        a, b = math.radians(turn), math.radians(tilt)
        back = np.array([math.sin(a) * math.cos(b), math.sin(b), math.cos(a) * math.cos(b)])
        right = np.array([math.cos(a), 0, -math.sin(a)])
        self.axes = np.stack([right, np.cross(back, right), back])
        self.middle, self.half = np.asarray(middle, float), half
        self.sun = unit(-0.48 * right + np.array([0.70 * math.sin(a), 0.74, 0.70 * math.cos(a)]))  # from the front left

    def see(self, points):
        """Right, up and towards the viewer, in units."""
        return (points - self.middle) @ self.axes.T


class Picture:
    def __init__(self):
        self.table = palette.table({})
        self.parts = []  # points, normals, uv, shade, triangles

    def add(self, mesh, moves=None, place=(0, 0, 0), yaw=0, size=1, outlined=True):
        """A model, posed by the moves of its bones (see Glb.pose), at a place in game coordinates."""
        points, normals = mesh.points, mesh.normals
        if moves is not None:
            first, second = (moves[mesh.bones[:, i]] * mesh.weights[:, i, None, None] for i in (0, 1))
            turns, one = first + second, np.ones(len(points))
            points = np.einsum("nij,nj->ni", turns, np.column_stack([points, one]))[:, :3]
            normals = np.einsum("nij,nj->ni", turns, np.column_stack([normals, 0 * one]))[:, :3]
        a = math.radians(-yaw)
        turn = np.array([[math.cos(a), 0, math.sin(a)], [0, 1, 0], [-math.sin(a), 0, math.cos(a)]])
        placed = points @ turn.T * size + (-place[0], place[1], place[2])
        shade = mesh.shade if outlined else mesh.shade * (1, 0)  # its second column is the outline's width
        self.parts.append((placed, normals @ turn.T, mesh.uv, shade, mesh.triangles))
        return self.parts[-1][0]

    def save(self, name, folder, camera, width=256, height=256, line=0.024, fog=None):
        """line: width of the outlines, as a share of the camera's half.
        fog: a function (colours, distances behind the camera's middle) -> colours."""
        starts = np.cumsum([0] + [len(p[0]) for p in self.parts])
        self.points, self.normals, self.uv, self.shade = (np.concatenate([p[i] for p in self.parts]) for i in range(4))
        self.normals = unit(self.normals)
        self.triangles = np.concatenate([p[4] + start for p, start in zip(self.parts, starts)])
        scale = height * FINE / 2 / camera.half
        place = lambda points: camera.see(points) * (scale, -scale, 1) + (width * FINE / 2, height * FINE / 2, 0)
        depth, owner = np.full((height * FINE, width * FINE), -np.inf), np.full((height * FINE, width * FINE), -1)
        screen = place(self.points)
        fill(screen, self.triangles, depth, owner)
        lined = self.triangles[(self.shade[self.triangles, 1] > 0.001).all(1)]
        hull = self.points + self._hull() * (line * camera.half * self.shade[:, 1:])
        # a little behind: only real gaps in depth draw inner lines
        fill(place(hull) - (0, 0, 0.035), lined[:, ::-1], depth, owner, len(self.triangles))
        image = np.zeros((*owner.shape, 4))
        image[..., 3] = owner >= 0
        inked = owner >= len(self.triangles)
        base = (
            self.table[16, (self.uv[lined[owner[inked] - len(self.triangles), 0], 0] * palette.COLUMNS).astype(int), :3]
            / 255
        )
        image[inked, :3] = base * base * 0.30 * 0.45 + INK * 0.55
        seen = (owner >= 0) & ~inked
        image[seen, :3] = self._toon(np.argwhere(seen)[:, ::-1] + 0.5, owner[seen], screen, camera)
        if fog:
            image[owner >= 0, :3] = fog(image[owner >= 0, :3], -depth[owner >= 0])
        small = image.reshape(height, FINE, width, FINE, 4).mean((1, 3))
        small[..., :3] /= np.maximum(small[..., 3:], 1e-6)
        with whole(name + ".png", folder) as path:
            png.save(path, (np.clip(small, 0, 1) * 255).round().astype(np.uint8))

    def _hull(self):
        """Normals averaged over hard edges, so that outlines stay closed."""
        _, same = np.unique(np.round(self.points * 4096).astype(int), axis=0, return_inverse=True)
        return unit(np.stack([np.bincount(same.ravel(), self.normals[:, i]) for i in range(3)], 1)[same.ravel()])

    def _sunlit(self, points, sun):
        """Share of light that reaches each point."""
        side = unit(np.cross(sun, (0, 1, 0)))
        axes = np.stack([side, np.cross(sun, side), sun])
        shape = self.points @ axes.T
        low, size = shape.min(0), 1500
        scale = (size - 8) / np.ptp(shape, 0)[:2].max()
        on_map = lambda p: (p @ axes.T - low) * (scale, scale, 1) + (4, 4, 0)
        depth, owner = np.full((size, size), -np.inf), np.zeros((size, size), int)
        fill(on_map(self.points), self.triangles, depth, owner, both=True)
        x, y, z = on_map(points).T
        near = [
            depth[np.clip((y + dy).astype(int), 0, size - 1), np.clip((x + dx).astype(int), 0, size - 1)]
            for dx in (-1, 0, 1)
            for dy in (-1, 0, 1)
        ]
        return np.mean([z >= d for d in near], 0)

    def _toon(self, at, owner, screen, camera):
        """Colours of the visible samples."""
        corner = self.triangles[owner]
        a, b, c = (screen[corner[:, i], :2] for i in range(3))
        cross = lambda p, q: p[:, 0] * q[:, 1] - p[:, 1] * q[:, 0]
        area = cross(b - a, c - a)
        share = np.stack([cross(b - at, c - at) / area, cross(c - at, a - at) / area], 1)
        share = np.column_stack([share, 1 - share.sum(1)])
        over = lambda values: (values[corner] * share[:, :, None]).sum(1)
        n, uv, eye = unit(over(self.normals)), over(self.uv), camera.axes[2]
        base, finish = colours(self.table, uv)
        kind = lambda name: (finish == palette.FINISH[name][0])[:, None]
        facing, shine, rim, up = n @ camera.sun, n @ unit(camera.sun + eye), 1 - n @ eye, n[:, 1]

        sunlit = self._sunlit(over(self.points) + n * 0.03, camera.sun)[:, None]
        light = step(-0.02, 0.12, facing) * (0.15 + 0.85 * sunlit)
        colour = base * (np.where(kind("skin"), SKIN_SHADE, SHADE) * (1 - light) + light)
        colour *= CONTACT + (1 - CONTACT) * step(0, 0.85, over(self.shade)[:, 0])
        colour += (
            np.where(
                kind("hair"),
                (base * 0.5 + 0.5) * (0.16, 0.14, 0.10) * step(0.90, 0.97, shine),
                base * (0.13, 0.10, 0.04) * step(0.62, 0.78, facing),
            )
            * light
        )
        colour = np.where(
            kind("metal"),
            colour * (0.82 + 0.26 * step(0.10, 0.70, up))
            + np.array([0.42, 0.42, 0.38]) * step(0.962, 0.974, shine) * light,
            colour,
        )
        colour += np.where(kind("gloss"), 0.8 * step(0.984, 0.990, shine) * step(0.55, 0.70, up), 0)
        colour = np.where(kind("glow"), base * 1.15, colour)
        return colour + (base * 0.5 + 0.25) * (0.41, 0.47, 0.55) * step(0.62, 0.78, rim) * step(0.1, 0.6, up)


def unit(v):
    return v / np.maximum(np.linalg.norm(v, axis=-1, keepdims=True), 1e-6)


def step(low, high, v):
    t = np.clip((v - low) / (high - low), 0, 1)
    return (t * t * (3 - 2 * t))[:, None]


def colours(table, uv):
    """Colour and finish at places of the palette."""
    row, column = np.clip(uv[:, 1] * palette.ROWS - 0.5, 0, palette.ROWS - 1.001), (uv[:, 0] * palette.COLUMNS).astype(
        int
    )
    upper, lower = (table[row.astype(int) + i, column].astype(float) for i in (0, 1))
    return (upper + (lower - upper) * (row % 1)[:, None])[:, :3] / 255, upper[:, 3]


def fill(p, triangles, depth, owner, first=0, both=False):
    """Keeps for every sample the nearest triangle that faces the viewer, or that looks either way."""
    a, b, c = (p[triangles[:, i]] for i in range(3))
    area = (b[:, 0] - a[:, 0]) * (c[:, 1] - a[:, 1]) - (b[:, 1] - a[:, 1]) * (c[:, 0] - a[:, 0])
    low = np.maximum(np.floor(np.minimum(np.minimum(a, b), c)[:, :2] - 0.5), 0).astype(int)
    high = np.minimum(np.ceil(np.maximum(np.maximum(a, b), c)[:, :2] + 0.5), depth.shape[::-1]).astype(int)
    for i in np.flatnonzero(((np.abs(area) if both else -area) > 1e-9) & (low < high).all(1)):
        (x0, y0), (x1, y1) = low[i], high[i]
        x, y = np.arange(x0, x1) + 0.5, np.arange(y0, y1)[:, None] + 0.5
        (ax, ay, az), (bx, by, bz), (cx, cy, cz) = a[i], b[i], c[i]
        u = ((by - cy) * (x - cx) + (cx - bx) * (y - cy)) / area[i]
        v = ((cy - ay) * (x - cx) + (ax - cx) * (y - cy)) / area[i]
        z = u * az + v * bz + (1 - u - v) * cz
        here = depth[y0:y1, x0:x1]
        new = (u >= 0) & (v >= 0) & (u + v <= 1) & (z > here)
        here[new] = z[new]
        owner[y0:y1, x0:x1][new] = first + i
