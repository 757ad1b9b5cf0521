"""The pictures that hold all colours: palette.png for everybody, and palette_<world>.png in which the foes, traps and crates
of a later world are drawn: the same models in other colours."""
from kit import png
from kit.content import whole
from kit.palette import COLUMN, COLUMNS, WORLDS, table

CELL = 4  # pixels across a colour

for world, other in {"": {}, **WORLDS}.items():
    with whole("palette" + (world and "_" + world) + ".png") as path:
        png.save(path, table(other).repeat(CELL, 1))
print(f"KIT palettes: {len(COLUMN)} of {COLUMNS} colours, worlds {', '.join(WORLDS)}")
