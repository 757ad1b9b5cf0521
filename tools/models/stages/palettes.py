"""The pictures that hold all colours: palette.png for everybody, and a palette_<world>.png for each later world.
There the foes, traps and crates are the same models in other colours."""
from kit import png
from kit.content import whole
from kit.palette import COLUMN, COLUMNS, WORLDS, table

CELL = 4  # pixels across a colour

for world, other in {"": {}, **WORLDS}.items():
    with whole("palette" + (world and "_" + world) + ".png") as path:
        png.save(path, table(other).repeat(CELL, 1))
print(f"KIT palettes: {len(COLUMN)} of {COLUMNS} colours, worlds {', '.join(WORLDS)}")
