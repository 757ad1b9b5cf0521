"""Writes outlined toon shapes as plain SVG: paths, gradients and clip paths only."""
import math
import re
from contextlib import contextmanager

INK = "#221C44"


# ---- outlines: what SVG calls path data
def num(value):
    text = f"{value:.2f}".rstrip("0").rstrip(".")
    return "0" if text == "-0" else text


def around(x, y, radius, degrees):
    """The point at that distance from x, y. 0 is to the right, 90 below."""
    angle = math.radians(degrees)
    return x + radius * math.cos(angle), y + radius * math.sin(angle)


def corners(points):
    """A closed outline with straight sides through (x, y) pairs."""
    return "M" + "L".join(f"{num(x)} {num(y)}" for x, y in points) + "Z"


def polygon(text):
    """The same from text: "48,10 60,30 36,30"."""
    return "M" + "L".join(point.replace(",", " ") for point in text.split()) + "Z"


def round_rect(x, y, w, h, r):
    r = min(r, w / 2, h / 2)
    x0, x1, y0, y1 = num(x + r), num(x + w - r), num(y + r), num(y + h - r)
    r = num(r)
    top = f"M{x0} {num(y)}H{x1}a{r} {r} 0 0 1 {r} {r}V{y1}"
    bottom = f"a{r} {r} 0 0 1 -{r} {r}H{x0}a{r} {r} 0 0 1 -{r} -{r}V{y0}a{r} {r} 0 0 1 {r} -{r}Z"
    return top + bottom


def ellipse(x, y, rx, ry=None):
    ry = rx if ry is None else ry
    arc = f"a{num(rx)} {num(ry)} 0 1 0"
    return f"M{num(x - rx)} {num(y)}{arc} {num(2 * rx)} 0{arc} -{num(2 * rx)} 0Z"


def star(x, y, outer, inner, points=5, turn=-90):
    return corners(around(x, y, inner if i % 2 else outer, turn + i * 180 / points) for i in range(2 * points))


def ngon(x, y, radius, sides, turn=-90):
    return corners(around(x, y, radius, turn + i * 360 / sides) for i in range(sides))


def ray(x, y, length, start, end):
    """A beam of light from x, y, as wide as the angle between its two directions."""
    return corners(((x, y), around(x, y, length, start), around(x, y, length, end)))


# ---- elements
def path(outline, fill, opacity=None, extra=""):
    """A filled outline without an edge."""
    return f'<path d="{outline}" fill="{fill}"' + (f' opacity="{opacity}"' if opacity else "") + extra + "/>"


def line(course, colour, width=4, opacity=None, cap="round"):
    return (
        f'<path d="{course}" fill="none" stroke="{colour}" stroke-width="{num(width)}"'
        f' stroke-linecap="{cap}" stroke-linejoin="round"' + (f' opacity="{opacity}"' if opacity else "") + "/>"
    )


def restroked(element, change):
    """The element with other widths of its ink lines. change: new width from old."""
    ink = f'stroke="{INK}" stroke-width='
    return re.sub(f'{ink}"([^"]*)"', lambda found: f'{ink}"{num(change(float(found[1])))}"', element)


class Svg:
    """A picture: what is added later lies on top."""

    def __init__(self, width, height=None, note=None):
        self.width, self.height, self.note = width, height or width, note
        self.defs, self.body = [], []
        self.ids, self.depth = 0, 0

    def add(self, *elements):
        self.body += ["  " * self.depth + element for element in elements]

    @contextmanager
    def group(self, transform):
        """Moves, turns or sizes all that is drawn inside `with`."""
        self.add(f'<g transform="{transform}">')
        self.depth += 1
        yield self
        self.depth -= 1
        self.add("</g>")

    def linear(self, first, last, x1=0, y1=0, x2=0, y2=1, middle=None):
        """A colour that runs from top to bottom. middle: (place, colour) between the two."""
        stops = f'<stop offset="{middle[0]}" stop-color="{middle[1]}"/>' if middle else ""
        return self._gradient(
            f'<linearGradient id="{{}}" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}"><stop stop-color="{first}"/>'
            f'{stops}<stop offset="1" stop-color="{last}"/></linearGradient>'
        )

    def radial(self, inner, outer, x=0.5, y=0.5, radius=0.6, inner_opacity=1, outer_opacity=1):
        return self._gradient(
            f'<radialGradient id="{{}}" cx="{x}" cy="{y}" r="{radius}">'
            f'<stop stop-color="{inner}" stop-opacity="{inner_opacity}"/>'
            f'<stop offset="1" stop-color="{outer}" stop-opacity="{outer_opacity}"/></radialGradient>'
        )

    def _gradient(self, text):
        self.ids += 1
        self.defs.append(text.format(f"g{self.ids}"))
        return f"url(#g{self.ids})"

    def clip(self, outline):
        """Gives the id by which a group draws only inside the outline."""
        self.ids += 1
        self.defs.append(f'<clipPath id="c{self.ids}"><path d="{outline}"/></clipPath>')
        return f"c{self.ids}"

    def shape(self, outline, fill, *shades, edge=5, ink=INK):
        """A filled shape, shades that end at its outline, and the ink edge on top."""
        self.add(path(outline, fill))
        if shades:
            self.add(f'<g clip-path="url(#{self.clip(outline)})">' + "".join(shades) + "</g>")
        if edge:
            self.add(line(outline, ink, edge))

    def rope(self, course, colour, width=8, edge=5, shine=None, ink=INK):
        """A thick line with an ink edge."""
        self.add(line(course, ink, width + 2 * edge), line(course, colour, width))
        if shine:
            self.add(line(course, shine, width * 0.3, 0.8))

    def text(self):
        size = f'width="{num(self.width)}" height="{num(self.height)}" viewBox="0 0 {self.width} {self.height}"'
        lines = [f'<svg xmlns="http://www.w3.org/2000/svg" {size}>']
        if self.note:
            lines.append(f"<!-- {self.note} -->")
        if self.defs:
            lines += ["<defs>", *("  " + entry for entry in self.defs), "</defs>"]
        return "\n".join([*lines, *self.body, "</svg>"]) + "\n"
