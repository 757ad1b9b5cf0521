"""What the interface's pictures share: their register, and the borders of those that stretch."""
from svg import *

WHITE = "#FFFFFF"
made, borders = {}, {}  # name -> picture; name -> width, height, left, top, right, bottom


def nine(name, w, h, l, t, r, b, pad=""):
    """A frame that stretches between its borders."""
    borders[name] = w, h, l, t, r, b
    made[name] = Svg(w, h, note=f"nine-slice borders: left {l}, top {t}, right {r}, bottom {b}{pad}")
    return made[name]
