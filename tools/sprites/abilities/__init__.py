"""Pictures of skills, run upgrades, bargains, talents, gear abilities and marks."""
from abilities import bargains, gear, heroes, marks, skills, talents, upgrades
from abilities.drawing import disc, made
