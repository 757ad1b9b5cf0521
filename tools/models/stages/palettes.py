"""The pictures that hold all colours: palette.png for everybody, and palette_<world>.png in which the foes, traps and crates
of a later world are drawn: the same models in other colours."""
from kit import png
from kit.content import whole
from kit.palette import COLUMN, COLUMNS, table

CELL = 4                                                                 # pixels across a colour
WORLDS = {
    # sun-baked ruins: cool dark bodies and gold on hot sand
    "ruins": {
        "ember": "1F9A94", "ember_pale": "9BE0C4", "grape": "2E66D8", "grape_deep": "234A9E", "fur": "6A4496", "fur_dark": "432C66", "wing": "2B6FB0 57D3C0",
        "rag": "7E2E48", "rag_dark": "4E1D36", "hair_night": "7A2F3C", "crimson": "F2A92C", "crimson_deep": "1C6F86", "leaf_red": "B2398C", "petal": "FFC94F",
        "leaf_deep": "4F7F5E", "leaf_cool": "7FA35A", "leaf_gold": "FF7A3D", "iron_dark": "7A3B34", "bronze": "F0B23E", "iron": "3E8F96",
        "bark": "8E6A5A", "bark_dark": "5E3F45", "wood": "E0B981", "leather": "A8744E", "mint": "FF7D5A", "rock": "CFA878", "glow_violet": "FFB84A",
    },
    # misty ice marsh: berries, plums and rust among pale ice
    "marsh": {
        "ember": "7D52C4", "ember_pale": "C9B4F2", "grape": "C7395F", "grape_deep": "8C2550", "fur": "3F5E86", "fur_dark": "2B3E62", "wing": "6B4CC0 9FE8F2",
        "rag": "2C6675", "rag_dark": "1D4453", "hair_night": "2F4668", "crimson": "F08A3C", "crimson_deep": "5B3A8E", "leaf_red": "D84A78", "petal": "A9DDF7",
        "leaf_deep": "3A6F86", "leaf_cool": "4F93A6", "leaf_gold": "8FE6F2", "iron_dark": "3D4E74", "bronze": "8FD3E6", "iron": "7C90B8",
        "bark": "5F6684", "bark_dark": "3E4362", "wood": "A3B4CC", "leather": "6B6288", "mint": "8DF0F0", "rock": "B9D4E4", "glow_violet": "8FF2FF",
    },
}


for world, other in {"": {}, **WORLDS}.items():
    assert other.keys() <= COLUMN.keys(), other.keys() - COLUMN.keys()
    with whole("palette" + (world and "_" + world) + ".png") as path:
        png.save(path, table(other).repeat(CELL, 1))
print(f"KIT palettes: {len(COLUMN)} of {COLUMNS} colours, worlds {', '.join(WORLDS)}")
