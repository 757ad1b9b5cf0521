"""Writes outlined toon shapes as plain SVG: paths, gradients and clip paths only."""
import math

INK = "#221C44"


# ---- path strings -------------------------------------------------------
def num(v):
    s = f"{v:.2f}".rstrip("0").rstrip(".")
    return "0" if s == "-0" else s


def round_rect(x, y, w, h, r):
    r = min(r, w / 2, h / 2)
    return (
        f"M{num(x+r)} {num(y)}H{num(x+w-r)}a{num(r)} {num(r)} 0 0 1 {num(r)} {num(r)}V{num(y+h-r)}a{num(r)} {num(r)} 0 0 1 -{num(r)} {num(r)}"
        f"H{num(x+r)}a{num(r)} {num(r)} 0 0 1 -{num(r)} -{num(r)}V{num(y+r)}a{num(r)} {num(r)} 0 0 1 {num(r)} -{num(r)}Z"
    )


def ellipse(x, y, rx, ry=None):
    ry = rx if ry is None else ry
    return f"M{num(x-rx)} {num(y)}a{num(rx)} {num(ry)} 0 1 0 {num(2*rx)} 0a{num(rx)} {num(ry)} 0 1 0 -{num(2*rx)} 0Z"


def polygon(s):
    pts = s.split()
    return "M" + "L".join(point.replace(",", " ") for point in pts) + "Z"


def star(cx, cy, R, r, n=5, rot=-90):
    pts = []
    for i in range(2 * n):
        a = math.radians(rot + i * 180 / n)
        q = R if i % 2 == 0 else r
        pts.append(f"{num(cx+q*math.cos(a))},{num(cy+q*math.sin(a))}")
    return polygon(" ".join(pts))


def ngon(cx, cy, R, n, rot=-90):
    return polygon(
        " ".join(
            f"{num(cx+R*math.cos(math.radians(rot+i*360/n)))},{num(cy+R*math.sin(math.radians(rot+i*360/n)))}"
            for i in range(n)
        )
    )


# ---- elements -----------------------------------------------------------
def path(d, fill, o=None, extra=""):
    return f'<path d="{d}" fill="{fill}"' + (f' opacity="{o}"' if o else "") + extra + "/>"


def line(d, color, w=4, o=None, cap="round"):
    return (
        f'<path d="{d}" fill="none" stroke="{color}" stroke-width="{num(w)}" stroke-linecap="{cap}" stroke-linejoin="round"'
        + (f' opacity="{o}"' if o else "")
        + "/>"
    )


class Svg:
    def __init__(s, w, h=None, vb=None, note=None):
        s.w, s.h = w, h or w
        s.vb = vb or f"0 0 {s.w} {s.h}"
        s.defs, s.body, s.n, s.depth, s.note = [], [], 0, 0, note

    def add(s, *xs):
        for x in xs:
            s.body.append("  " * s.depth + x)
        return s

    def group(s, t=None, **kw):
        a = "".join(f' {k.replace("_","-")}="{v}"' for k, v in kw.items())
        s.add(f"<g" + (f' transform="{t}"' if t else "") + a + ">")
        s.depth += 1
        return s

    def end(s):
        s.depth -= 1
        return s.add("</g>")

    def linear(s, c0, c1, x1=0, y1=0, x2=0, y2=1, mid=None):
        s.n += 1
        i = f"g{s.n}"
        m = f'<stop offset="{mid[0]}" stop-color="{mid[1]}"/>' if mid else ""
        s.defs.append(
            f'<linearGradient id="{i}" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}"><stop stop-color="{c0}"/>{m}<stop offset="1" stop-color="{c1}"/></linearGradient>'
        )
        return f"url(#{i})"

    def radial(s, c0, c1, cx=0.5, cy=0.5, r=0.6, o0=1, o1=1):
        s.n += 1
        i = f"g{s.n}"
        s.defs.append(
            f'<radialGradient id="{i}" cx="{cx}" cy="{cy}" r="{r}"><stop stop-color="{c0}" stop-opacity="{o0}"/><stop offset="1" stop-color="{c1}" stop-opacity="{o1}"/></radialGradient>'
        )
        return f"url(#{i})"

    def shape(s, d, fill, *inner, edge=5, ink=INK):
        """A filled shape, shades clipped to it, then its outline on top."""
        s.add(path(d, fill))
        if inner:
            s.n += 1
            i = f"c{s.n}"
            s.defs.append(f'<clipPath id="{i}"><path d="{d}"/></clipPath>')
            s.add(f'<g clip-path="url(#{i})">' + "".join(inner) + "</g>")
        if edge:
            s.add(line(d, ink, edge))
        return s

    def rope(s, d, color, w=8, edge=5, shine=None, ink=INK):
        """An outlined thick line."""
        s.add(line(d, ink, w + 2 * edge), line(d, color, w))
        if shine:
            s.add(line(d, shine, w * 0.3, 0.8))
        return s

    def text(s):
        n = f"<!-- {s.note} -->\n" if s.note else ""
        d = "<defs>\n  " + "\n  ".join(s.defs) + "\n</defs>\n" if s.defs else ""
        return (
            f'<svg xmlns="http://www.w3.org/2000/svg" width="{num(s.w)}" height="{num(s.h)}" viewBox="{s.vb}">\n'
            + n
            + d
            + "\n".join(s.body)
            + "\n</svg>\n"
        )
