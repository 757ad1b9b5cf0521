"""Skeletons of the body kinds. A figure's own bones are added to the dictionary that these functions return."""
from typing import NamedTuple


class Bone(NamedTuple):
    """Every bone rests without rotation: a clip fits every figure of its kind, and its values mean the same."""

    joint: tuple
    parent: str = None
    tip: tuple = None  # only loose bones have a tip and
    loose: tuple = None  # (stiffness, damping, weight, back), see chain()


def _head(joint, eyes, parent):
    return {"head": Bone(joint, parent), "eyes": Bone(eyes, "head"), "shut": Bone(eyes, "head")}


def biped(hip=0.36, chest=0.50, neck=0.76, shoulder=0.20, arm=0.155, leg_x=0.11, hand_out=0.05):
    b = {
        "root": Bone((0, 0, 0)),
        "hips": Bone((0, 0, hip), "root"),
        "chest": Bone((0, 0, chest), "hips"),
        **_head((0, 0, neck), (0, -0.3, neck + 0.3), "chest"),
    }
    top = neck - 0.05
    for s, n in ((1, "_l"), (-1, "_r")):
        b["arm" + n] = Bone((s * shoulder, 0, top), "chest")
        b["fore" + n] = Bone((s * (shoulder + hand_out * 0.6), 0, top - arm), "arm" + n)
        b["hand" + n] = Bone((s * (shoulder + hand_out), 0, top - arm * 2), "fore" + n)
        b["leg" + n] = Bone((s * leg_x, 0, hip), "hips")
        b["shin" + n] = Bone((s * leg_x, 0, hip * 0.55), "leg" + n)
    return b


def quadruped(length=0.7, height=0.42, width=0.16, neck=(0, -0.42, 0.55)):
    """arm and fore are the front legs."""
    b = {
        "root": Bone((0, 0, 0)),
        "hips": Bone((0, length * 0.3, height), "root"),
        "chest": Bone((0, -length * 0.2, height), "hips"),
        **_head(neck, (neck[0], neck[1] - 0.2, neck[2] + 0.1), "chest"),
    }
    for s, n in ((1, "_l"), (-1, "_r")):
        for upper, lower, y, parent in (
            ("arm", "fore", -length * 0.32, "chest"),
            ("leg", "shin", length * 0.36, "hips"),
        ):
            b[upper + n] = Bone((s * width, y, height), parent)
            b[lower + n] = Bone((s * width, y, height * 0.5), upper + n)
    return b


def blob(height=0.6):
    return {
        "root": Bone((0, 0, 0)),
        "hips": Bone((0, 0, 0), "root"),
        **_head((0, 0, height * 0.45), (0, -0.3, height * 0.55), "hips"),
    }


def flyer(height=0.9, span=0.7):
    """arm and fore are the inner and outer wing: side + lifts them."""
    b = {
        "root": Bone((0, 0, 0)),
        "hips": Bone((0, 0, height), "root"),
        **_head((0, -0.1, height), (0, -0.3, height + 0.05), "hips"),
    }
    for s, n in ((1, "_l"), (-1, "_r")):
        b["arm" + n] = Bone((s * 0.12, 0.02, height + 0.1), "hips")
        b["fore" + n] = Bone((s * (0.12 + span * 0.5), 0.02, height + 0.1), "arm" + n)
    return b


def chain(bones, name, points, parent, stiff=60, damp=7, weight=2, back=None):
    """Adds loose bones name1, name2, ... through points; they swing by themselves in every clip.
    back: how far behind the chest they must stay (keeps capes out of the body)."""
    names = [f"{name}{i + 1}" for i in range(len(points) - 1)]
    for i, n in enumerate(names):
        bones[n] = Bone(points[i], names[i - 1] if i else parent, points[i + 1], (stiff * 0.8**i, damp, weight, back))
    return names
