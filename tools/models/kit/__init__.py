"""Modelling kit: shapes -> Figure or Model (paint, bones, clips) -> .glb

A figure stands on z = 0 and looks toward -y. Hand each shape to Figure.add(shape, colour, bone), pose it with clip(),
end with save(). Scripts take everything from here: `from kit import *`."""
import math, random
from mathutils import Matrix, Vector
from .faces import face, foe_face, pop_eye
from .figure import Figure
from .model import Model, save_set
from .motion import ASLEEP, EASE, OPEN, SHUT, mix, sides
from .lobby_moves import lobby_moves
from .moves import *
from .outlines import bent, decal, flat, oval, star
from .parts import Skull, beads, belt, fist, hem, hoop, hug, key, split, spoon, stud, toes
from .rigs import Bone, biped, blob, chain, flyer, quadruped
from .shapes import Shape, ball, block, cloth, lathe, puff, rock, slab, smooth, tube
from .tables import rows
