"""Writes .glb files: meshes, and for figures bones and clips. The same model always gives the same bytes.

Axes turn from the kit's (z up, looking toward -y) to glTF's (y up, looking toward +z).
Values are rounded to what nobody sees, so that files pack well."""
import json, struct
from typing import NamedTuple
import numpy as np

FLOAT, BYTE, SHORT = 5126, 5121, 5123
SHAPE = {1: "SCALAR", 2: "VEC2", 3: "VEC3", 4: "VEC4", 16: "MAT4"}


class Mesh(NamedTuple):
    """Points with all that the game reads of them; triangles hold point numbers."""

    name: str
    points: np.ndarray
    normals: np.ndarray
    uv: np.ndarray
    shade: np.ndarray  # contact shadow, outline width
    bones: np.ndarray  # two bone numbers a point
    weights: np.ndarray
    triangles: np.ndarray


def turned(v):
    """Kit axes to glTF axes."""
    v = np.asarray(v, float)
    return np.stack([v[..., 0], v[..., 2], -v[..., 1]], -1)


def rounded(v, steps):
    return np.round(np.asarray(v, float) * steps) / steps + 0.0  # + 0.0: no negative zero


def written(m):
    """A mesh as files hold it."""
    return m._replace(
        points=rounded(turned(m.points), 8192),
        normals=rounded(turned(m.normals), 4096),
        uv=rounded(np.stack([m.uv[:, 0], 1 - m.uv[:, 1]], 1), 4096),
        shade=rounded(m.shade, 256),
    )


class File:
    def __init__(self):
        self.data, self.views, self.accessors, self.known = bytearray(), [], [], {}

    def put(self, rows, kind=FLOAT, target=None, normalized=False, bounds=False):
        """Adds rows of numbers; returns their accessor. What was written before is used again."""
        rows = np.ascontiguousarray(rows, {FLOAT: "<f4", BYTE: "u1", SHORT: "<u2"}[kind])
        key = rows.tobytes(), rows.shape, kind
        if key not in self.known:
            self.data += bytes(-len(self.data) % 4)
            self.views.append(
                {
                    "buffer": 0,
                    "byteOffset": len(self.data),
                    "byteLength": rows.nbytes,
                    **({"target": target} if target else {}),
                }
            )
            self.data += key[0]
            entry = {
                "bufferView": len(self.views) - 1,
                "componentType": kind,
                "count": len(rows),
                "type": SHAPE[rows.size // len(rows)],
            }
            if normalized:
                entry["normalized"] = True
            if bounds:
                entry |= {"min": np.atleast_1d(rows.min(0)).tolist(), "max": np.atleast_1d(rows.max(0)).tolist()}
            self.accessors.append(entry)
            self.known[key] = len(self.accessors) - 1
        return self.known[key]

    def mesh(self, m, rigged):
        m = written(m)
        # grey = contact shadow, alpha = outline width
        points = {
            "POSITION": self.put(m.points, target=34962, bounds=True),
            "NORMAL": self.put(m.normals, target=34962),
            "TEXCOORD_0": self.put(m.uv, target=34962),
            "COLOR_0": self.put(m.shade[:, [0, 0, 0, 1]], target=34962),
        }
        if rigged:
            first = np.round(m.weights[:, 0] * 255)
            none = np.zeros(len(first))
            points["JOINTS_0"] = self.put(np.stack([m.bones[:, 0], m.bones[:, 1], none, none], 1), BYTE, 34962)
            points["WEIGHTS_0"] = self.put(np.stack([first, 255 - first, none, none], 1), BYTE, 34962, normalized=True)
        return {
            "name": m.name,
            "primitives": [
                {"attributes": points, "indices": self.put(m.triangles.ravel(), SHORT, 34963), "material": 0}
            ],
        }

    def clip(self, name, fps, tracks):
        """tracks: for each bone its turns (w, x, y, z), places and sizes in every frame.
        What stands still gets two keys."""
        samplers, channels = [], []
        for bone, track in enumerate(tracks):
            for path, rows in zip(("rotation", "translation", "scale"), track):
                rows = rounded(rows, 32768)
                still = np.ptp(rows, 0).max() == 0
                times = np.array([0, len(rows) - 1] if still else range(len(rows))) / fps
                channels.append({"sampler": len(samplers), "target": {"node": bone, "path": path}})
                samplers.append(
                    {"input": self.put(times, bounds=True), "output": self.put(rows[[0, -1]] if still else rows)}
                )
        return {"name": name, "samplers": samplers, "channels": channels}

    def save(self, path, **parts):
        self.data += bytes(-len(self.data) % 4)
        text = json.dumps(
            {
                "asset": {"version": "2.0"},
                "scene": 0,
                **parts,
                "materials": [{"name": "toon", "doubleSided": True}],
                "accessors": self.accessors,
                "bufferViews": self.views,
                "buffers": [{"byteLength": len(self.data)}],
            },
            separators=(",", ":"),
        ).encode()
        text += b" " * (-len(text) % 4)
        with open(path, "wb") as f:
            f.write(struct.pack("<4sII", b"glTF", 2, 28 + len(text) + len(self.data)))
            f.write(
                struct.pack("<I4s", len(text), b"JSON")
                + text
                + struct.pack("<I4s", len(self.data), b"BIN\0")
                + self.data
            )


def write(path, meshes, bones={}, clips=(), fps=30):
    """bones: {name: (joint, parent)}, parents first. clips: [(name, tracks)], see File.clip."""
    f, order = File(), list(bones)
    nodes = []
    for name, (joint, parent) in bones.items():
        nodes.append(
            {
                "name": name,
                "translation": rounded(
                    turned(np.subtract(joint, bones[parent][0] if parent else (0, 0, 0))), 32768
                ).tolist(),
            }
        )
        children = [i for i, b in enumerate(order) if bones[b][1] == name]
        if children:
            nodes[-1]["children"] = children
    skin = {}
    if bones:
        rest = np.tile(np.eye(4), (len(bones), 1, 1))
        rest[:, 3, :3] = -turned([joint for joint, _ in bones.values()])  # columns lie one after another
        skin = {"skins": [{"name": "rig", "joints": list(range(len(bones))), "inverseBindMatrices": f.put(rest)}]}
    for i, m in enumerate(meshes):
        nodes.append({"name": m.name, "mesh": i, **({"skin": 0} if bones else {})})
    parts = {"meshes": [f.mesh(m, bool(bones)) for m in meshes], **skin}
    if clips:
        parts["animations"] = [f.clip(name, fps, tracks) for name, tracks in clips]
    roots = [i for i, b in enumerate(order) if not bones[b][1]] + list(range(len(bones), len(nodes)))
    f.save(path, scenes=[{"nodes": roots}], nodes=nodes, **parts)


class Glb:
    """A file written above, for pictures of finished models."""

    def __init__(self, path):
        with open(path, "rb") as f:
            data = f.read()
        end = 20 + struct.unpack_from("<I", data, 12)[0]
        self.parts, self.data = json.loads(data[20:end]), data[end + 8 :]
        self.nodes = self.parts["nodes"]
        self.meshes = {m["name"]: self._mesh(m["primitives"][0]) for m in self.parts["meshes"]}
        self.clips = {a["name"]: a for a in self.parts.get("animations", ())}

    def _rows(self, number):
        a = self.parts["accessors"][number]
        kind, width = {FLOAT: "<f4", BYTE: "u1", SHORT: "<u2"}[a["componentType"]], next(
            n for n, name in SHAPE.items() if name == a["type"]
        )
        rows = np.frombuffer(
            self.data, kind, a["count"] * width, self.parts["bufferViews"][a["bufferView"]]["byteOffset"]
        ).reshape(-1, width)
        return rows / 255 if a.get("normalized") else rows.astype(float if kind == "<f4" else int)

    def _mesh(self, primitive):
        p = {name: self._rows(number) for name, number in primitive["attributes"].items()}
        return Mesh(
            "",
            p["POSITION"],
            p["NORMAL"],
            p["TEXCOORD_0"],
            p["COLOR_0"][:, [0, 3]],
            p.get("JOINTS_0"),
            p.get("WEIGHTS_0"),
            self._rows(primitive["indices"]).reshape(-1, 3),
        )

    def pose(self, clip, time):
        """For each bone its place, and the move that takes points there from rest."""
        world = [np.eye(4)] * len(self.parts["skins"][0]["joints"])
        local = [{"rotation": (0, 0, 0, 1), "scale": (1, 1, 1), **n} for n in self.nodes[: len(world)]]
        for c in self.clips[clip]["channels"]:
            sampler = self.clips[clip]["samplers"][c["sampler"]]
            times, rows = self._rows(sampler["input"])[:, 0], self._rows(sampler["output"])
            local[c["target"]["node"]][c["target"]["path"]] = rows[np.abs(times - time).argmin()]
        for i, bone in enumerate(local):
            x, y, z, w = bone["rotation"]
            turn = np.array(
                [
                    [1 - 2 * (y * y + z * z), 2 * (x * y - z * w), 2 * (x * z + y * w)],
                    [2 * (x * y + z * w), 1 - 2 * (x * x + z * z), 2 * (y * z - x * w)],
                    [2 * (x * z - y * w), 2 * (y * z + x * w), 1 - 2 * (x * x + y * y)],
                ]
            )
            move = np.eye(4)
            move[:3, :3], move[:3, 3] = turn * bone["scale"], bone["translation"]
            world[i] = world[i] @ move
            for child in bone.get("children", ()):
                world[child] = world[i]
        rest = self._rows(self.parts["skins"][0]["inverseBindMatrices"]).reshape(-1, 4, 4).transpose(0, 2, 1)
        return np.array(world), np.array(world) @ rest
