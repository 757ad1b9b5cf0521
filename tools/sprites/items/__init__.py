"""Pictures of all items."""
from items import armour, blades, bottles, bows, boxes, hammers, materials, pets, relics, runes, staves, tickets
from items.drawing import made
