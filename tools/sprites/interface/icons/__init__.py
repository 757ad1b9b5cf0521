"""Icons: 96 grid, 5 px ink outline, light from the upper left, two tones and one highlight."""
from interface.icons import currencies, equipment, glyphs, menu, signs, stats, things
