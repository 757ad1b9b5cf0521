"""What pictures of things share. 96 grid, 5 px ink outline, light from the upper left, two tones, one highlight."""
import re
from svg import *

WHITE = "#FFFFFF"
made = {}  # name -> picture


def item(name):
    """A new picture; the file gets its name."""
    made[name] = Svg(96)
    return made[name]


def half(c, x=48, o=None):
    """The shaded right side."""
    return path(f"M{x} -40H160V160H{x}Z", c, o)


def low(c, y):
    return path(f"M-40 {y}H160V160H-40Z", c)


def segments(d):
    """Absolute M L H V Q C path as [start, (command, points) ...]."""
    out, cur, cmd, t, i = [], None, None, re.findall(r"[MLHVQC]|-?\d*\.?\d+", d), 0
    while i < len(t):
        if t[i].isalpha():
            cmd = t[i]
            i += 1
        if cmd in "HV":
            v = float(t[i])
            i += 1
            pts = [(v, cur[1]) if cmd == "H" else (cur[0], v)]
        else:
            n = {"M": 1, "L": 1, "Q": 2, "C": 3}[cmd]
            v = [float(a) for a in t[i : i + 2 * n]]
            i += 2 * n
            pts = list(zip(v[::2], v[1::2]))
        out.append(("L" if cmd in "HV" else cmd, pts))
        cur = pts[-1]
        if cmd == "M":
            cmd = "L"
    return out


def symmetric(d, ax=48):
    """Closed symmetrical outline from its left half, written from top to bottom."""
    sg, back, cur = segments(d), "", None
    m = lambda q: f"{num(2*ax-q[0])} {num(q[1])}"
    for k in range(len(sg) - 1, 0, -1):
        c, pts = sg[k]
        chain = [sg[k - 1][1][-1]] + pts
        if not back:
            back = "L" + m(chain[-1])
        back += c + " ".join(m(q) for q in reversed(chain[:-1]))
    return d + back + "Z"


def flip(d, ax=48):
    """A path mirrored at a vertical axis."""
    return "".join(
        c + " ".join(f"{num(2*ax-x)} {num(y)}" for x, y in pts) for c, pts in segments(d.replace("Z", ""))
    ) + ("Z" if "Z" in d else "")


def pair(picture, d, a, b, *inner, edge=5):
    """A part and its mirror image; inner: (path, left colour, right colour[, line width])."""
    for k, c in ((0, a), (1, b)):
        g = flip if k else (lambda q: q)
        picture.shape(
            g(d),
            c,
            *[line(g(i[0]), i[1 + k], i[3]) if len(i) > 3 else path(g(i[0]), i[1 + k]) for i in inner],
            edge=edge,
        )


def gem(picture, x, y, r, a, b, edge=4, n=4, shine=WHITE):
    """Small cut stone."""
    picture.shape(ngon(x, y, r, n), a, path(f"M{x} {y-2*r}H{x+2*r}V{y+2*r}H{x}Z", b), edge=edge)
    if r > 5:
        picture.add(path(ellipse(x - r * 0.32, y - r * 0.28, r * 0.17), shine))


def spark(picture, x, y, r=7, c=WHITE):
    """Four-pointed glint."""
    d = star(x, y, r, r * 0.34, 4)
    picture.add(line(d, INK, 6), path(d, c))


# ================= the five materials =================
class Material:
    def __init__(self, **k):
        self.__dict__.update(k)


# a b: light and shaded metal, h: highlight, c d: cloth, t u: trim, g k: gem
LEATHER = Material(
    light="#CB824A",
    dark="#9A5632",
    shine="#F3BC85",
    cloth="#FFF1D2",
    cloth_dark="#DDBE8C",
    trim="#7A4838",
    trim_dark="#5B3233",
    gem="#FF8A5C",
    gem_dark="#C94A3E",
)
BRONZE = Material(
    light="#F2A24E",
    dark="#BD6530",
    shine="#FFE3AC",
    cloth="#35B8A2",
    cloth_dark="#1B7A7E",
    trim="#8C4A32",
    trim_dark="#6B3430",
    gem="#5CE6CC",
    gem_dark="#159B96",
)
STEEL = Material(
    light="#D3DDF1",
    dark="#8E9ECA",
    shine="#FFFFFF",
    cloth="#4C8BFF",
    cloth_dark="#2555C4",
    trim="#FFC531",
    trim_dark="#E08A1B",
    gem="#FF5A64",
    gem_dark="#C2344C",
)
CRYSTAL = Material(
    light="#8CEBFF",
    dark="#46A4F2",
    shine="#F0FFFF",
    cloth="#9A76FF",
    cloth_dark="#5F3FCB",
    trim="#EEF2FC",
    trim_dark="#AAB8DC",
    gem="#FF95D2",
    gem_dark="#D9489E",
    deep="#6B5BE2",
)
DRAGON = Material(
    light="#FFD24A",
    dark="#E98F1E",
    shine="#FFF6BE",
    cloth="#EE4A50",
    cloth_dark="#A8264C",
    trim="#FFF3DA",
    trim_dark="#E3BF92",
    gem="#FFE36B",
    gem_dark="#FF7A2E",
)
TIERS = [LEATHER, BRONZE, STEEL, CRYSTAL, DRAGON]
