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


def save_borders(borders):
    sides = "width", "height", "left", "top", "right", "bottom"
    rows = [f'  "{name}": {json.dumps(dict(zip(sides, values)))}' for name, values in sorted(borders.items())]
    with open(os.path.join(CONTENT, "package/UI/Sprites/borders.json"), "w") as f:
        f.write("{\n" + ",\n".join(rows) + "\n}\n")


save("package/UI/Sprites", interface.made)
save_borders(interface.borders)
save("bundles/itemicon", {name: fit(picture) for name, picture in items.made.items()})
fitted = {name: (fit(picture), colours) for name, (picture, colours) in abilities.made.items()}
save("bundles/ui/abilities", {name: picture for name, (picture, _) in fitted.items()})
save("bundles/ui/abilities/disc", {name: abilities.disc(*picture) for name, picture in fitted.items()})
save("bundles/flagicon", flags.made)
for hero in items.emblems.HEROES:
    save(f"bundles/entity_char/{hero.capitalize()}", {"Mark": fit(items.emblems.badge(hero))})
