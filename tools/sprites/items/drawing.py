"""What pictures of things share. 96 grid, 5 px ink outline, light from the upper left, two tones, one highlight."""
import re
from svg import *

W = "#FFFFFF"
made = {}  # name -> picture


def item(name):
    """A new picture; the file gets its name."""
    made[name] = Svg(96)
    return made[name]


def half(c, x=48, o=None):
    """The shaded right side."""
    return p(f"M{x} -40H160V160H{x}Z", c, o)


def low(c, y):
    return p(f"M-40 {y}H160V160H-40Z", c)


def segs(d):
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


def sym(d, ax=48):
    """Closed symmetrical outline from its left half, written from top to bottom."""
    sg, back, cur = segs(d), "", None
    m = lambda q: f"{f(2*ax-q[0])} {f(q[1])}"
    for k in range(len(sg) - 1, 0, -1):
        c, pts = sg[k]
        chain = [sg[k - 1][1][-1]] + pts
        if not back:
            back = "L" + m(chain[-1])
        back += c + " ".join(m(q) for q in reversed(chain[:-1]))
    return d + back + "Z"


def flip(d, ax=48):
    """A path mirrored at a vertical axis."""
    return "".join(c + " ".join(f"{f(2*ax-x)} {f(y)}" for x, y in pts) for c, pts in segs(d.replace("Z", ""))) + (
        "Z" if "Z" in d else ""
    )


def pair(s, d, a, b, *inner, sw=5):
    """A part and its mirror image; inner: (path, left colour, right colour[, line width])."""
    for k, c in ((0, a), (1, b)):
        g = flip if k else (lambda q: q)
        s.shape(g(d), c, *[ln(g(i[0]), i[1 + k], i[3]) if len(i) > 3 else p(g(i[0]), i[1 + k]) for i in inner], sw=sw)


def gem(s, x, y, r, a, b, sw=4, n=4, hi=W):
    """Small cut stone."""
    s.shape(ngon(x, y, r, n), a, p(f"M{x} {y-2*r}H{x+2*r}V{y+2*r}H{x}Z", b), sw=sw)
    if r > 5:
        s.add(p(el(x - r * 0.32, y - r * 0.28, r * 0.17), hi))


def spark(s, x, y, r=7, c=W):
    """Four-pointed glint."""
    d = star(x, y, r, r * 0.34, 4)
    s.add(ln(d, INK, 6), p(d, c))


# ================= the five materials =================
class M:
    def __init__(s, **k):
        s.__dict__.update(k)


# a b: light and shaded metal, h: highlight, c d: cloth, t u: trim, g k: gem
LE = M(
    a="#CB824A", b="#9A5632", h="#F3BC85", c="#FFF1D2", d="#DDBE8C", t="#7A4838", u="#5B3233", g="#FF8A5C", k="#C94A3E"
)
BR = M(
    a="#F2A24E", b="#BD6530", h="#FFE3AC", c="#35B8A2", d="#1B7A7E", t="#8C4A32", u="#6B3430", g="#5CE6CC", k="#159B96"
)
ST = M(
    a="#D3DDF1", b="#8E9ECA", h="#FFFFFF", c="#4C8BFF", d="#2555C4", t="#FFC531", u="#E08A1B", g="#FF5A64", k="#C2344C"
)
CR = M(
    a="#8CEBFF",
    b="#46A4F2",
    h="#F0FFFF",
    c="#9A76FF",
    d="#5F3FCB",
    t="#EEF2FC",
    u="#AAB8DC",
    g="#FF95D2",
    k="#D9489E",
    e="#6B5BE2",
)
DR = M(
    a="#FFD24A", b="#E98F1E", h="#FFF6BE", c="#EE4A50", d="#A8264C", t="#FFF3DA", u="#E3BF92", g="#FFE36B", k="#FF7A2E"
)
TIER = [LE, BR, ST, CR, DR]
