"""The heroes' lobby clips. They are seen large and from the front, so nothing may pass through the body.
Arms are shorter than the head is wide: they go out to the side, never up. Skirts are stiff: thighs stay down,
and a squash of the whole figure stands in for bent knees."""
import math
from mathutils import Quaternion
from .motion import SHUT, rotation

OUTWARD = {"l": 1, "r": -1}


def lobby_moves(fig, free="r", holding="l", tilt=22):
    """free: the hand that waves. holding: the hands with a weapon or shield.
    tilt: degrees by which what they hold leans away from the head when the arm is stretched out."""
    clips = {"Greet": _greet(free), "Cheer": _cheer(), "ShowOff": _twirl()}
    for name, keys in clips.items():
        fig.clip(name, keys[-1][0], keys)
        _keep_upright(fig, holding, tilt)


def _reach(side, lift, bend=0):
    """One arm out to the side and a little to the front. lift 90 is level."""
    return {
        f"arm_{side}": (0, lift, 24),
        f"fore_{side}": (0, bend, 0),
        f"arm_{side}.at": (0.06 * OUTWARD[side], 0.03, -0.02),
    }


def _spread(lift, bend=0):
    return {**_reach("l", lift, bend), **_reach("r", lift, bend)}


def _greet(side):
    away = -OUTWARD[side]
    body = {"chest": (-2, 6 * away, 0), "head": (-6, 5 * away, 0)}
    hand_up = {**body, **_reach(side, 96, 34)}
    hand_down = {**body, **_reach(side, 78, -6)}
    return [
        (0, {}),
        (0.24, hand_up, "out"),
        (0.44, hand_down),
        (0.64, {**hand_up, **SHUT}),
        (0.84, {**hand_down, **SHUT}),
        (1.04, {**hand_up, **SHUT}),
        (1.24, hand_down),
        (1.44, hand_up),
        (1.9, {}),
    ]


def _cheer():
    squashed = {**_spread(66), "chest": (5, 0, 0), "root.size": (1.10, 1.10, 0.84)}
    jumping = {
        **_spread(94, 16),
        **SHUT,
        "chest": (-5, 0, 0),
        "head": (-10, 0, 0),
        "root.size": (0.95, 0.95, 1.07),
        "leg": (-6, 7, 0),
        "shin": (-50, 0, 0),
    }
    return [
        (0, {}),
        (0.16, squashed, "out"),
        (0.42, {**jumping, "hips.at": (0, 0, 0.32)}, "out"),
        (0.62, squashed, "in"),
        (0.86, {**jumping, "hips.at": (0, 0, 0.20)}, "out"),
        (1.06, squashed, "in"),
        (1.5, {}),
    ]


def _twirl():
    """A hop with a full turn, and a proud stand."""
    wound_up = {**_spread(66), "root": (0, 0, -28), "root.size": (1.08, 1.08, 0.88)}
    turning = {
        **_spread(86),
        "root": (0, 0, 190),
        "hips.at": (0, 0, 0.26),
        "root.size": (0.96, 0.96, 1.06),
        "shin": (-36, 0, 0),
    }
    landed = {**_spread(70), "root": (0, 0, 360), "root.size": (1.08, 1.08, 0.88)}
    proud = {**_spread(80, 10), "root": (0, 0, 360), "chest": (-7, 0, 0), "head": (-8, 5, 0), "leg": (0, 9, 0)}
    return [
        (0, {}),
        (0.22, wound_up, "out"),
        (0.52, turning, "lin"),
        (0.78, landed, "lin"),
        (0.98, proud, "over"),
        (1.40, proud),
        (1.75, {"root": (0, 0, 360)}),
    ]


def _keep_upright(fig, holding, tilt):
    """Turns the wrists of the last clip against their arms: a weapon stands as in the stance, leaning outward."""
    name, length, pose, *rest = fig.clips.pop()

    def turn(of, *bones):
        total = Quaternion()
        for bone in bones:
            total = total @ rotation(bone, of.get(bone, (0, 0, 0)))
        return total

    def steadied(t):
        now = dict(pose(t))
        for side in holding:
            arm, fore, hand = (f"{bone}_{side}" for bone in ("arm", "fore", "hand"))
            hanging = fig.stance[arm][1]
            stretched = max(0, (now[arm][1] - hanging) / (90 - hanging))
            lean = Quaternion((0, 1, 0), math.radians(tilt * stretched * OUTWARD[side]))
            wrist = turn(now, arm, fore).inverted() @ lean @ turn(fig.stance, arm, fore, hand)
            x, y, z = map(math.degrees, wrist.to_euler("YXZ"))
            now[hand] = (-x, -y * OUTWARD[side], -z * OUTWARD[side])  # the inverse of rotation()
        return now

    fig.clips.append((name, length, steadied, *rest))
