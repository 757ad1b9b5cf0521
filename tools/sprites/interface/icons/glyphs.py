"""White on ink, for buttons."""
from interface.drawing import *


def stroked(name, course, width):
    icon(name).add(line(course, INK, width + 11), line(course, WHITE, width))


def filled(name, outline):
    icon(name).add(line(outline, INK, 12), path(outline, WHITE))


filled("pause", round_rect(24, 20, 17, 56, 5) + round_rect(55, 20, 17, 56, 5))
filled("play", "M32 20Q32 15 37 18L76 44Q80 48 76 52L37 78Q32 81 32 76Z")
filled("home", "M48 14L84 46H74V80H57V58H39V80H22V46H12Z")
stroked("back", "M58 20L30 48L58 76", 13)
stroked("next", "M38 20L66 48L38 76", 13)
stroked("plus", "M48 22V74M22 48H74", 14)
stroked("minus", "M22 48H74", 14)
stroked("check", "M22 50L41 68L74 30", 14)
stroked("sort", "M20 28H76M20 48H60M20 68H44", 11)
stroked("refresh", "M72 36A28 28 0 1 0 76 54M74 18V38H54", 10)

upward = "M48 16L78 48H62V78H34V48H18Z"
filled("upgrade", upward)
icon("upgrade_on").add(line(upward, INK, 12), path(upward, "#7BE84A"), path("M48 16L78 48H62V78H48Z", "#3FBF3A"))
