"""Makes every picture fill the same square."""
import math
import re

from svg import num, restroked

SIDE, MIDDLE = 92, 48
GROWTH = 1.06  # small pictures grow by no more than this

# How many numbers follow each command of a path.
NUMBERS = {"M": 2, "L": 2, "H": 1, "V": 1, "Q": 4, "C": 6, "S": 4, "T": 2, "A": 7}


def fit(picture):
    """Moves and sizes all that the picture shows."""
    left, top, right, bottom = extent(picture)
    size = min(GROWTH, SIDE / (right - left), SIDE / (bottom - top))
    x, y = MIDDLE - size * (left + right) / 2, MIDDLE - size * (top + bottom) / 2
    if size < 0.97:  # keep outlines as thick as elsewhere
        more = 5 * min(0.22, 1 / size - 1)
        picture.body = [restroked(element, lambda width: width + more) for element in picture.body]
    if abs(size - 1) > 0.01 or max(abs(x), abs(y)) > 0.5:
        placed = f'<g transform="translate({num(x)} {num(y)}) scale({num(size)})">'
        picture.body = [placed, *picture.body, "</g>"]
    return picture


def extent(picture):
    """Left, top, right and bottom of everything drawn, outlines included."""
    places, xs, ys = [(1, 0, 0, 1, 0, 0)], [], []
    for element in map(str.strip, picture.body):
        if element.startswith("<g clip"):  # shades end inside their shape
            continue
        if element == "</g>":
            places.pop()
            continue
        a, b, c, d, e, f = place = combined(places[-1], transform(element))
        if element.startswith("<g"):
            places.append(place)
            continue
        width = re.search('stroke-width="([^"]*)"', element)
        edge = float(width[1]) / 2 * math.sqrt(abs(a * d - b * c)) if width else 0
        for x, y in points(re.search(' d="([^"]*)"', element)[1]):
            x, y = a * x + c * y + e, b * x + d * y + f
            xs += [x - edge, x + edge]
            ys += [y - edge, y + edge]
    return min(xs), min(ys), max(xs), max(ys)


# ---- transforms as SVG's matrix(a b c d e f)
def combined(outer, inner):
    a, b, c, d, e, f = outer
    g, h, i, j, k, l = inner
    return a * g + c * h, b * g + d * h, a * i + c * j, b * i + d * j, a * k + c * l + e, b * k + d * l + f


def transform(element):
    """What the element's own attribute says."""
    found = re.search('transform="([^"]*)"', element)
    matrix = (1, 0, 0, 1, 0, 0)
    for kind, text in re.findall(r"(\w+)\(([^)]*)\)", found[1] if found else ""):
        values = [float(value) for value in re.split(r"[ ,]+", text.strip())]
        steps = {"translate": moved, "scale": sized, "rotate": turned}[kind](*values)
        for step in steps:
            matrix = combined(matrix, step)
    return matrix


def moved(x, y=0):
    return [(1, 0, 0, 1, x, y)]


def sized(x, y=None):
    return [(x, 0, 0, x if y is None else y, 0, 0)]


def turned(degrees, x=0, y=0):
    cos, sin = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
    return [*moved(x, y), (cos, sin, -sin, cos, 0, 0), *moved(-x, -y)]


# ---- points along a path
def points(outline):
    """Its corners, and steps on its curves."""
    place = start = (0, 0)
    command, control = "", None
    words = iter(re.findall(r"[A-Za-z]|-?\d*\.?\d+", outline))
    for word in words:
        if word in "Zz":
            place = start
            continue
        if word.isalpha():
            command, word = word, next(words)
        kind = command.upper()
        values = [float(word), *(float(next(words)) for _ in range(NUMBERS[kind] - 1))]
        x, y = place if command.islower() else (0, 0)
        if kind == "H":
            end = (x + values[0], place[1])
        elif kind == "V":
            end = (place[0], y + values[0])
        else:
            end = (x + values[-2], y + values[-1])

        controls = []
        if kind == "S":  # goes on as the curve before it ended
            controls = [(2 * place[0] - control[0], 2 * place[1] - control[1]) if control else place]
        if kind in "QCS":
            controls += [(x + values[i], y + values[i + 1]) for i in range(0, len(values) - 2, 2)]
        if kind == "A":
            yield from arc(place, end, *values[:5])
        elif controls:
            yield from curve([place, *controls, end])
        yield end

        if kind == "M":  # further pairs are lines
            start, command = end, "l" if command.islower() else "L"
        place, control = end, controls[-1] if controls else None


def curve(controls):
    for step in range(1, 9):
        share, left = step / 9, controls
        while len(left) > 1:
            left = [(x + (u - x) * share, y + (v - y) * share) for (x, y), (u, v) in zip(left, left[1:])]
        yield left[0]


def arc(start, end, rx, ry, _, large, clockwise):
    """On a circle or an ellipse that is not turned. Reckons with a radius of 1."""
    x0, y0, x1, y1 = start[0] / rx, start[1] / ry, end[0] / rx, end[1] / ry
    half = math.hypot(x1 - x0, y1 - y0) / 2 or 1e-9
    aside = math.sqrt(max(0, 1 - half * half)) * (1 if large != clockwise else -1) / half / 2
    x, y = (x0 + x1) / 2 - (y1 - y0) * aside, (y0 + y1) / 2 + (x1 - x0) * aside
    radius = max(half, 1)
    first, last = math.atan2(y0 - y, x0 - x), math.atan2(y1 - y, x1 - x)
    if clockwise and last <= first:
        last += math.tau
    if not clockwise and last >= first:
        last -= math.tau
    for step in range(1, 16):
        angle = first + (last - first) * step / 16
        yield rx * (x + radius * math.cos(angle)), ry * (y + radius * math.sin(angle))
