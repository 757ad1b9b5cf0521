"""What the interface's pictures share: their register, their colours, and the borders of those that stretch."""
from svg import *

WHITE = "#FFFFFF"
NIGHT, INDIGO_DARK, INDIGO, INDIGO_LIGHT = "#1B1A3F", "#2A2B63", "#3B3E8C", "#5A60C4"
PAPER, PAPER_WARM, PAPER_DARK, PAPER_EDGE = "#FFF7E6", "#F7E6C4", "#E5CB9B", "#C9A771"

made = {}  # name -> picture
borders = {}  # name -> width, height, left, top, right, bottom


def fixed(name, width, height=None, note=None):
    """A picture that is shown as it is."""
    made[name] = Svg(width, height, note)
    return made[name]


def nine(name, width, height, left, top, right, bottom, note=""):
    """A frame that stretches between its borders. The note goes on after them: "; minimum height 72"."""
    borders[name] = width, height, left, top, right, bottom
    about = f"nine-slice borders: left {left}, top {top}, right {right}, bottom {bottom}{note}"
    return fixed(name, width, height, about)


def icon(name):
    """96 grid, 5 px ink outline, light from the upper left, two tones and one highlight."""
    return fixed("icon_" + name, 96)


def rim(x, y, width, radius, depth):
    """The shade, or the light, along the upper edge of a round frame."""
    r, right = radius, x + width - radius
    outer = f"M{x} {y+r+depth}V{y+r}a{r} {r} 0 0 1 {r}-{r}H{right}a{r} {r} 0 0 1 {r} {r}"
    return outer + f"v{depth}a{r} {r} 0 0 0-{r}-{r}H{x+r}a{r} {r} 0 0 0-{r} {r}Z"
