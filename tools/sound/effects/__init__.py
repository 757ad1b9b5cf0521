"""All effects of the game. Each maker receives its own random generator `r` and its variant `i`."""
from effects import bosses, creatures, field, helpers, heroes, interface, magic, rare_creatures, steps, weapons
from effects.blocks import EFFECTS
