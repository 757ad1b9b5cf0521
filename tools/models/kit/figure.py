"""Figures: things with bones and clips."""
import json, os
from contextlib import contextmanager
import numpy as np
from mathutils import Matrix, Quaternion, Vector
from .content import whole
from .gltf import turned, write
from .model import Model
from .motion import EASE, LAG, OPEN, mix, rotation, sides
from .rigs import Bone

FPS = 30


class Figure(Model):
    """A thing with bones and clips."""

    def __init__(self, name, bones, flies=False):
        super().__init__(name, bones, flies)
        self.stance, self.clips, self.scale, self.looks = dict(OPEN), [], 1.0, []

    @contextmanager
    def only(self, *skins):
        """Parts added within are worn by these skins alone; "" is the plain look."""
        first = len(self.parts)
        yield
        self.looks.append((range(first, len(self.parts)), skins))

    def stand(self, pose):
        """The pose that every clip starts from: how the figure holds itself and its weapon. Call it before clip()."""
        self.stance = sides(pose, self.stance)

    def clip(self, name, length, keys, loop=False, wind=(0, 0, 0), **notes):
        """keys: [(time, pose, easing into it), …] or a function time -> pose.
        A pose holds bone: (forward, side, turn) in degrees; bone.at: (left, forward, up); bone.size: one or (w, d, h).
        forward: bow, or the limb swings up to the front. side: lean left, or the limb goes away from the body.
        turn: look left, or the limb goes across the body.
        Bones that a pose leaves out keep the stance. notes (hit=…, steps=[…], cancel=…) go to the .json file."""
        if not callable(keys):
            ks = [(k[0], sides(k[1], self.stance), k[2] if len(k) > 2 else "io") for k in keys]

            def pose(t):
                for a, b in zip(ks, ks[1:]):
                    if t < b[0]:
                        return mix(a[1], b[1], EASE[b[2]]((t - a[0]) / (b[0] - a[0]))) if t > a[0] else a[1]
                return ks[-1][1]

        else:
            pose = lambda t: sides(keys(t), self.stance)
        whole = max(1, round(length * FPS)) / FPS  # clips last whole frames, so loops close
        self.clips.append((name, whole, lambda t: pose(t * length / whole), loop, Vector(wind), notes))

    def _bake(self, length, pose, loop, wind):
        """Poses at every frame. The body runs ahead of head and hands, which keep the times as written.
        Loose bones swing."""
        order = list(self.bones)  # parents stand before children
        last = max(LAG.values())
        lead = {b: last - next((v for k, v in LAG.items() if b.startswith(k)), 0) for b in order}
        frames, sub = max(1, round(length * FPS)), 3
        tips, speeds, out = {}, {}, []
        warm = frames * (3 if loop else 1)
        for step in range(-warm * sub, frames * sub + 1):
            t = step / sub / FPS
            t = t % length if loop and length else max(0, t)
            poses = {
                x: pose((t + x) % length if loop else min(length, t + x * min(1, t / 0.15))) for x in set(lead.values())
            }
            world, local = {}, {}
            for b in order:
                joint, parent, tip, loose = self.bones[b]
                p = poses[lead[b]]
                q = rotation(b, p.get(b, (0, 0, 0)))
                at = p.get(b + ".at", (0, 0, 0))
                at = Vector((at[0], -at[1], at[2])) * self.scale
                sz = p.get(b + ".size", 1)
                sz = Vector(sz if hasattr(sz, "__len__") else (sz,) * 3)
                pj = Vector(self.bones[parent][0]) if parent else Vector()
                pm, pq = world[parent] if parent else (Matrix.Identity(4), Quaternion())
                head = pm @ (Vector(joint) - pj + at)
                if loose:
                    stiff, damp, weight, back = loose
                    rest = pq @ (q @ (Vector(tip) - Vector(joint)))
                    goal, ln = head + rest, rest.length
                    if b not in tips:
                        tips[b], speeds[b] = goal.copy(), Vector()
                    dt = 1 / FPS / sub
                    push = (goal - tips[b]) * stiff + (wind - Vector((0, 0, weight))) * 0.5
                    speeds[b] = (speeds[b] + push * dt) * max(0, 1 - damp * dt)
                    tips[b] = tips[b] + speeds[b] * dt
                    d = tips[b] - head
                    if back is not None:
                        face = world["chest"][1] if "chest" in world else Quaternion()
                        loc = face.inverted() @ d
                        if loc.y < back * ln:
                            loc.y = back * ln
                            d = face @ loc
                    d = d.normalized() * ln
                    tips[b] = head + d
                    q = pq.inverted() @ rest.rotation_difference(d) @ pq @ q
                local[b] = (q, at, sz)
                world[b] = (
                    pm
                    @ Matrix.Translation(Vector(joint) - pj + at)
                    @ q.to_matrix().to_4x4()
                    @ Matrix.Diagonal((*sz, 1)),
                    pq @ q,
                )
            if step >= 0 and step % sub == 0:
                out.append(local)
        if loop:
            out[-1] = out[0]
        return out

    def save(self, reach=0.35, scale=1.0, skins={}):
        """reach: how far contact shadows look; scale: final size of everything.
        skins: {name: {colour: other colour}}, more meshes <figure>_<name> in the same file, with the same clips.
        """
        self.scale = scale
        k = lambda p: None if p is None else tuple(c * scale for c in p)
        self.bones = {b: Bone(k(j), parent, k(tip), loose) for b, (j, parent, tip, loose) in self.bones.items()}
        for part in self.parts:
            part.shape.size(scale)
        every, meshes, sizes = self.parts, [], []
        for look, swap in {"": {}, **skins}.items():
            self.parts = [
                part._replace(colour=swap.get(part.colour, part.colour))
                for i, part in enumerate(every)
                if all(look in who for span, who in self.looks if i in span)
            ]
            meshes.append(self.mesh(reach, look and "_" + look))
            sizes.append(str(self.triangles()))
        clips = [
            (name, self._tracks(self._bake(length, pose, loop, wind)))
            for name, length, pose, loop, wind, _ in self.clips
        ]
        notes = {
            name: {"length": round(length, 3), "loop": loop, **extra} for name, length, _, loop, _, extra in self.clips
        }
        with whole(self.name + ".glb") as path:
            write(path, meshes, {b: (bone.joint, bone.parent) for b, bone in self.bones.items()}, clips, FPS)
            size = os.path.getsize(path) // 1024
        with whole(self.name + ".json") as path, open(path, "w") as f:
            json.dump(notes, f, indent=1)
        triangles = ", ".join(sizes)
        print(f"KIT {self.name}: {triangles} triangles, {len(self.bones)} bones, {len(self.clips)} clips, {size} KB")

    def _tracks(self, frames):
        """Baked poses as the file wants them: for each bone its turns, places and sizes."""
        tracks = []
        for b, (joint, parent, *_) in self.bones.items():
            turns, places, sizes = zip(*(f[b] for f in frames))
            turns = [turns[0]] + [q if q.dot(first) >= 0 else -q for first, q in zip(turns, turns[1:])]
            offset = np.subtract(joint, self.bones[parent].joint if parent else (0, 0, 0))
            turns = np.array([(*turned(q[1:]), q.w) for q in turns])
            tracks.append((turns, turned(np.array(places) + offset), np.abs(turned(sizes))))
        return tracks
