"""Frames, controls, icons and backdrops of the interface."""
from interface import discs, frames, icons, scenery
from interface.drawing import borders, made
