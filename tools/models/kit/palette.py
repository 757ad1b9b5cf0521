"""Every colour of the game, and its place in the pictures that hold them (see stages/palettes.py).

A column per colour, dark at the bottom, light at the top. A colour is one hex value, or two for a column that runs
from the first (bottom) to the second (top). The alpha of a column tells the toon shader how the surface behaves:
its finish. Each finish has columns of its own, so that a new colour at the end of a group leaves finished models as
they are."""
import colorsys
import numpy as np

COLUMNS, ROWS = 128, 32
FINISH = {  # alpha, first column
    "skin": (224, 0),
    "hair": (192, 8),
    "matte": (255, 28),
    "metal": (160, 92),
    "gloss": (128, 104),
    "glow": (64, 116),
}
COLOURS = {
    "skin": {"skin_fair": "FFD3B8", "skin_tan": "EDAA7C", "skin_deep": "B06F4C", "blush": "F58A7A"},
    "hair": {
        "hair_snow": "E8DFF4",
        "hair_night": "4A4470",
        "hair_dawn": "FF7F8E F1E8F8",
        "hair_dusk": "4A38A6 B892FF",
        "hair_fire": "FFD24A EE4B45",
        "hair_ice": "3FA4EE EAFBFF",
        "hair_sea": "1D5FA6 58E6D6",
        "hair_raven": "20244E 7088F2",
    },
    "matte": {
        "ink": "2B1B33",
        "white": "FFFFFF",
        "iris_gold": "F2A01E",
        "iris_blue": "3E8EF0",
        # cloth and leather: heroes wear clear, clean colours
        "crimson": "E23B47",
        "crimson_deep": "A3203F",
        "cream": "FFF3DC",
        "lily": "EFE6FF",
        "teal": "1FB5AE",
        "sky": "5DB4F2",
        "royal": "3D63E0",
        "royal_deep": "283A9C",
        "violet": "7B4FD6",
        "sun": "FFC53A",
        "leather": "9A5B38",
        "leather_dark": "5B3630",
        "leather_pale": "D89A62",
        # foes: warm bodies, dark fur and rags
        "ember": "F07F35",
        "ember_pale": "FFC08A",
        "rag": "5A4467",
        "rag_dark": "3A2C4A",
        "fur": "96506A",
        "fur_dark": "5F3352",
        "wing": "E8663C FFC65A",
        "bone": "F5E6C8",
        "mint": "67E0A3",
        # nature
        "leaf": "6DB24A",
        "leaf_deep": "3F8A52",
        "leaf_cool": "3C9C7A",
        "leaf_gold": "F2A33A",
        "leaf_red": "DE5A3C",
        "petal": "FF8FB0",
        "bark": "8A5E48",
        "bark_dark": "5A3B3D",
        "wood": "C48B58",
        "rock": "9FA6B8",
        "rock_dark": "747C95",
        "moss": "86B84E",
        "grass": "9CCB62",
        "path": "E3C58F",
        "snow": "DCE7F4",
        "frost": "8EC3B8",
        "sandstone": "E9CC9F",
        "clay": "CE6B45",
        "porphyry": "7C4469",
    },
    "metal": {
        "steel": "B4C2DA",
        "iron": "66769C",
        "iron_dark": "424C70",
        "gold": "FFC440",
        "bronze": "C98245",
        "lacquer": "DC3B48",
    },
    "gloss": {
        "grape": "9A5CF0",
        "grape_deep": "5F33B5",
        "berry": "B63F7C",
        "water": "57C3E8",
        "ice": "AEE6F3",
        "gem_cyan": "35D3F2",
        "gem_red": "FF4F5E",
        "gem_green": "4FE08A",
    },
    "glow": {
        "foe_eye": "FFE45C",
        "glow_cyan": "7DF3FF",
        "glow_gold": "FFE58A",
        "glow_red": "FF6B4A",
        "glow_violet": "C58BFF",
    },
}
# Later worlds draw foes, traps and crates in other colours.
WORLDS = {
    # sun-baked ruins: cool dark bodies and gold on hot sand
    "ruins": {
        "ember": "1F9A94",
        "ember_pale": "9BE0C4",
        "grape": "2E66D8",
        "grape_deep": "234A9E",
        "fur": "6A4496",
        "fur_dark": "432C66",
        "wing": "2B6FB0 57D3C0",
        "rag": "7E2E48",
        "rag_dark": "4E1D36",
        "hair_night": "7A2F3C",
        "crimson": "F2A92C",
        "crimson_deep": "1C6F86",
        "leaf_red": "B2398C",
        "petal": "FFC94F",
        "leaf_deep": "4F7F5E",
        "leaf_cool": "7FA35A",
        "leaf_gold": "FF7A3D",
        "iron_dark": "7A3B34",
        "bronze": "F0B23E",
        "iron": "3E8F96",
        "bark": "8E6A5A",
        "bark_dark": "5E3F45",
        "wood": "E0B981",
        "leather": "A8744E",
        "mint": "FF7D5A",
        "rock": "CFA878",
        "glow_violet": "FFB84A",
    },
    # misty ice marsh: berries, plums and rust among pale ice
    "marsh": {
        "ember": "7D52C4",
        "ember_pale": "C9B4F2",
        "grape": "C7395F",
        "grape_deep": "8C2550",
        "fur": "3F5E86",
        "fur_dark": "2B3E62",
        "wing": "6B4CC0 9FE8F2",
        "rag": "2C6675",
        "rag_dark": "1D4453",
        "hair_night": "2F4668",
        "crimson": "F08A3C",
        "crimson_deep": "5B3A8E",
        "leaf_red": "D84A78",
        "petal": "A9DDF7",
        "leaf_deep": "3A6F86",
        "leaf_cool": "4F93A6",
        "leaf_gold": "8FE6F2",
        "iron_dark": "3D4E74",
        "bronze": "8FD3E6",
        "iron": "7C90B8",
        "bark": "5F6684",
        "bark_dark": "3E4362",
        "wood": "A3B4CC",
        "leather": "6B6288",
        "mint": "8DF0F0",
        "rock": "B9D4E4",
        "glow_violet": "8FF2FF",
    },
}
COLUMN = {name: FINISH[finish][1] + i for finish, group in COLOURS.items() for i, name in enumerate(group)}
PLACE = {name: (column + 0.5) / COLUMNS for name, column in COLUMN.items()}  # where a colour's column stands, 0 to 1
assert len(set(COLUMN.values())) == len(COLUMN) and max(COLUMN.values()) < COLUMNS, "a group has outgrown its columns"
assert all(other.keys() <= COLUMN.keys() for other in WORLDS.values()), "a world recolours what does not exist"


def rgb(hexa):
    return tuple(int(hexa[i : i + 2], 16) / 255 for i in (0, 2, 4))


def ramp(hexa, v):
    """The colour `hexa` at height v of its column: 0 dark and cooler, 0.5 as written, 1 light and warmer."""
    if " " in hexa:
        a, b = hexa.split()
        return tuple(x + (y - x) * v for x, y in zip(rgb(a), rgb(b)))
    h, s, l_ = colorsys.rgb_to_hsv(*rgb(hexa))
    k = (v - 0.5) * 2
    cool, warm = 0.72, 0.13  # hues that shadow and light lean to
    d = (((cool if k < 0 else warm) - h + 0.5) % 1) - 0.5
    h = (h + d * abs(k) * (0.10 if s > 0.12 else 0.0)) % 1
    s = min(1, s * (1 + 0.22 * -k) + (0.06 * -k if k < 0 else 0))
    return colorsys.hsv_to_rgb(h, max(0, s), min(1, l_ * (1 + (0.36 if k < 0 else 0.16) * k)))


def table(other={}):
    """All colours in rows from light to dark, some of them replaced; four bytes each."""
    pixels = np.zeros((ROWS, COLUMNS, 4), np.uint8)
    for finish, group in COLOURS.items():
        for name, hexa in group.items():
            for y in range(ROWS):
                pixels[y, COLUMN[name]] = [
                    *(round(v * 255) for v in ramp(other.get(name, hexa), 1 - (y + 0.5) / ROWS)),
                    FINISH[finish][0],
                ]
    return pixels
