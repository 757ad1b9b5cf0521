"""Frames, controls, icons and backdrops of the interface."""
from interface import battle, controls, discs, icons, panels, scenery, slots
from interface.drawing import borders, made
