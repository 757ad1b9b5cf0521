"""Poses: how they are written, mixed and turned into rotations."""
import math
from mathutils import Quaternion

# shoots past its goal and comes back
EASE = {
    "lin": lambda u: u,
    "io": lambda u: u * u * (3 - 2 * u),
    "in": lambda u: u**3,
    "out": lambda u: 1 - (1 - u) ** 3,
    "over": lambda u: 1 + 2.4 * (u - 1) ** 3 + 1.4 * (u - 1) ** 2,
}
HANGING = ("arm", "fore", "hand", "leg", "shin")
SHUT = {"eyes.size": 0.001, "shut.size": 1}  # add to a pose: eyes closed
OPEN = {"eyes.size": 1, "shut.size": 0.001}
ASLEEP = {"eyes.size": 0.001, "shut.size": 0.001}  # for faces whose lids are carved or painted below the eyes
LAG = {"head": 0.03, "fore": 0.025, "hand": 0.045}  # seconds behind the body


def sides(pose, base=None):
    """Lays a pose over the base. An entry without a side ("arm") counts for both; "+arm" adds to the base."""
    out = dict(base or {})
    # "arm" first, then "arm_l"
    for k, v in sorted(pose.items(), key=lambda entry: entry[0].lstrip("+").partition(".")[0] not in HANGING):
        bone, dot, what = k.lstrip("+").partition(".")
        for name in (bone + "_l", bone + "_r") if bone in HANGING else (bone,):
            old = out.get(name + dot + what, (0, 0, 0))
            out[name + dot + what] = tuple(a + b for a, b in zip(old, v)) if k[0] == "+" else v
    return out


def mix(a, b, u):
    out = {}
    for k in {**a, **b}:
        rest = (1, 1, 1) if k.endswith(".size") else (0, 0, 0)
        va, vb = (v if hasattr(v, "__len__") else (v,) * 3 for v in (a.get(k, rest), b.get(k, rest)))
        w = float(u >= 0.5) if k[:4] in ("eyes", "shut") else u  # eyes open and close at once, never half
        out[k] = tuple(x + (y - x) * w for x, y in zip(va, vb))
    return out


def rotation(bone, v):
    f, s, t = (math.radians(x) for x in v)
    if bone.split("_")[0] in HANGING:
        f, side = -f, (1 if bone.endswith("_r") else -1)
        s, t = s * side, t * side
    return Quaternion((0, 0, 1), t) @ Quaternion((1, 0, 0), f) @ Quaternion((0, 1, 0), s)
