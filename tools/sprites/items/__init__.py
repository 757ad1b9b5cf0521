"""Pictures of all items."""
from items import (
    armour,
    blades,
    boots,
    bottles,
    bows,
    boxes,
    gloves,
    hammers,
    helmets,
    materials,
    pets,
    relics,
    runes,
    staves,
    tickets,
)
from items.drawing import made
