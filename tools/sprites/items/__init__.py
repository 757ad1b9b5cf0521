"""Pictures of all items."""
from items import armour, bottles, boxes, materials, pets, relics, runes, tickets, weapons
from items.drawing import made
