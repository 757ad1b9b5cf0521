"""Where results go. A file appears there whole or not at all: scripts run side by side, and the game may be reading."""
import os
from contextlib import contextmanager

CONTENT = os.path.abspath(os.path.join(os.path.dirname(__file__), "../../../content"))
HOME = {  # beginning of a file's name -> its bundle
    "hero": "entity_char",
    "monster": "entity_monster",
    "boss": "entity_monster",
    "pet": "entity_pet",
    "prop": "gamecommon",
    "npc": "gamecommon",
    "drops": "gamecommon",
    "lobby": "gamecommon",
    "palette": "gamecommon",
    "stage_forest": "world_corvane",
    "stage_ruins": "world_oslith",
    "stage_marsh": "world_dunmere",
}


def bundle(name):
    return next(folder for start, folder in HOME.items() if name.startswith(start))


@contextmanager
def whole(name, folder=None):
    """with whole("hero_x.glb") as path: … write to path.
    At the end it becomes content/bundles/entity_char/hero_x.glb in one step."""
    folder = os.path.join(CONTENT, folder or "bundles/" + bundle(name))
    os.makedirs(folder, exist_ok=True)
    new = os.path.join(folder, "." + name)
    try:
        yield new
        os.replace(new, os.path.join(folder, name))
    finally:
        if os.path.exists(new):
            os.remove(new)
