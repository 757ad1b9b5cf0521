"""Writes all pictures that are drawn as outlines: those of the interface, of items and abilities, and flags."""
import json
import os

import abilities
import flags
import interface
import items
from fitting import fit

CONTENT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "../../content")


def save(folder, pictures):
    os.makedirs(os.path.join(CONTENT, folder), exist_ok=True)
    for name, picture in pictures.items():
        with open(os.path.join(CONTENT, folder, name + ".svg"), "w") as f:
            f.write(picture.text())
    print(f"{len(pictures)} pictures in {folder}")


save("package/UI/Sprites", interface.made)
with open(os.path.join(CONTENT, "package/UI/Sprites/borders.json"), "w") as f:
    sides = "width", "height", "left", "top", "right", "bottom"
    f.write(
        "{\n"
        + ",\n".join(f'  "{name}": {json.dumps(dict(zip(sides, v)))}' for name, v in sorted(interface.borders.items()))
        + "\n}\n"
    )
save("bundles/itemicon", {name: fit(s) for name, s in items.made.items()})
save("bundles/ui/abilities", {name: fit(s) for name, (s, _) in abilities.made.items()})
save("bundles/ui/abilities/disc", {name: abilities.disc(*picture) for name, picture in abilities.made.items()})
save("bundles/flagicon", flags.made)
for hero in items.emblems.HEROES:
    save(f"bundles/entity_char/{hero.capitalize()}", {"Mark": fit(items.emblems.badge(hero))})
