"""All effects of the game. Each maker receives its own random generator `r` and its variant `i`."""
from effects import creatures, field, heroes, interface, magic, steps, weapons
from effects.blocks import EFFECTS
