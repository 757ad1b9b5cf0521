"""What pictures of abilities share. They are drawn like the items, and also stand on a coloured disc: for rings and cards."""
import items
from items.emblems import *

made = {}  # name -> (picture, colours of its disc)
# disc colours: light, shaded, glow
DISCS = dict(
    sky=("#5CC0FF", "#2450B8", "#C9ECFF"),
    fire=("#FF9A4A", "#B92F3C", "#FFE08A"),
    ember=("#FF7A3A", "#6A1640", "#FFC266"),
    ice=("#7FE0FF", "#2567C4", "#E2FAFF"),
    gold=("#FFD24A", "#B5611A", "#FFF6C0"),
    leaf=("#9BE05A", "#2C7F45", "#E0FFA8"),
    teal=("#3AD0B0", "#0F6E78", "#8FF5DA"),
    rose=("#FF9AA8", "#A8234E", "#FFE0E2"),
    devil=("#D93A5E", "#3A0F3C", "#FF9A8A"),
    blood=("#E8506A", "#4B1240", "#FF9AA0"),
    violet=("#B98CFF", "#4A2199", "#E8D6FF"),
    night=("#6A6EC8", "#23245A", "#B9BEFF"),
    steel=("#AEBCE0", "#4A5A92", "#EEF3FF"),
    pink=("#FFA6DC", "#A8347C", "#FFE3F5"),
)


def ability(name, disc):
    """A new picture; the file gets its name."""
    made[name] = Svg(96), disc
    return made[name][0]


def disc(picture, colours):
    """The same picture on a coloured disc with rays."""
    a, b, g = DISCS[colours]
    t = Svg(96)
    d = ellipse(48, 48, 45)
    t.n = 900
    t.defs = list(picture.defs) + [f'<clipPath id="disc"><path d="{d}"/></clipPath>']
    rays = "".join(
        f"M48 100L{num(48+150*math.cos(math.radians(x)))} {num(100+150*math.sin(math.radians(x)))}L{num(48+150*math.cos(math.radians(x+12)))} {num(100+150*math.sin(math.radians(x+12)))}Z"
        for x in range(186, 354, 24)
    )
    t.add(
        '<g clip-path="url(#disc)">'
        + path(d, b)
        + path(ellipse(44, 42, 45), a)
        + path(ellipse(36, 30, 39, 34), g, 0.4)
        + path(rays, WHITE, 0.13)
        + "</g>",
        line(d, INK, 4.5),
    )
    t.add('<g transform="translate(10.500 10.500) scale(.78125)">', *picture.body, "</g>")
    return t


# ================= parts: each at x, y, size k, turned r =================
def at(picture, x, y, k=1, r=0, fx=1):
    return picture.group(f"translate({num(x)} {num(y)}) rotate({num(r)}) scale({num(k * fx)} {num(k)})")


def trail(picture, d, w=5, c=WHITE, o=8):
    """White line with ink edge: speed, paths, rings."""
    picture.add(line(d, INK, w + o), line(d, c, w))


def arrow(picture, x, y, a, L=70, shaft="#F2D59A", head="#EAF0FC", tail="#FF6B5E", k=1, hd="#9DB2D6"):
    """Tip at x, y, pointing along a (0 = up)."""
    at(picture, x, y, k, a)
    w = 4.8 / k
    picture.add(line(f"M0 16V{L}", INK, 4.5 + 2 * w), line(f"M0 16V{L}", shaft, 5))
    picture.shape(f"M0 {L-14}L9 {L-6}V{L+10}L0 {L+2}L-9 {L+10}V{L-6}Z", tail, edge=w)
    picture.shape("M0 0L12 23L0 17L-12 23Z", head, path("M0 -4L20 30L0 17Z", hd), edge=w)
    picture.end()


def flame(picture, x, y, k=1, a="#FF6A2E", b="#FFE36B", c="#FFB52E"):
    at(picture, x, y, k)
    picture.shape(
        "M-2 -34C6 -18 26 -12 24 10C22 28 8 34 -4 32C-20 30 -28 18 -24 4C-20 -6 -12 -6 -12 -18C-6 -16 -4 -8 -4 -8C0 -16 2 -24 -2 -34Z",
        a,
        path("M0 -12C6 0 18 4 16 16C14 28 4 30 -3 29C-14 27 -18 18 -14 8C-10 2 -2 0 0 -12Z", c),
        path("M0 6C4 12 10 14 8 21C6 28 0 29 -3 28C-9 27 -10 22 -8 17C-6 13 0 13 0 6Z", b),
        edge=5 / k,
    )
    picture.end()


def drop(picture, x, y, k=1, a="#FF4A5A", b="#C2284A", r=0):
    at(picture, x, y, k, r)
    picture.shape(
        "M0 -22C9 -8 17 0 17 9C17 18 9 25 0 25C-9 25 -17 18 -17 9C-17 0 -9 -8 0 -22Z",
        a,
        half(b, 5),
        line("M-9 10Q-9 4 -5 -1", WHITE, 4, 0.9),
        edge=5 / k,
    )
    picture.end()


def heart(picture, x, y, k=1, a="#FF5A6A", b="#C9284A", r=0):
    at(picture, x, y, k, r)
    picture.shape(
        "M0 38C-28 16 -40 2 -40 -14C-40 -28 -30 -37 -18 -37C-9 -37 -3 -32 0 -25C3 -32 9 -37 18 -37C30 -37 40 -28 40 -14C40 2 28 16 0 38Z",
        a,
        path("M18 -42H48V12L0 44L-4 32Q34 4 18 -42Z", b),
        line("M-28 -14Q-28 -24 -18 -26", WHITE, 6, 0.95),
        edge=5 / k,
    )
    picture.end()


def bolt(picture, x, y, k=1, r=0, a="#FFE36B", b="#FFA51E"):
    at(picture, x, y, k, r)
    picture.shape("M8 -44L-28 6H-5L-14 42L28 -8H5Z", a, path("M8 -44L-2 -4H30L-14 42L0 6L-4 6Z", b), edge=5 / k)
    picture.end()


def shield(picture, x, y, k=1, a="#FFC531", b="#E08A1B", c="#4C9BFF", d="#2468CF", r=0):
    at(picture, x, y, k, r)
    picture.shape("M0 -42Q16 -31 37 -31C39 4 26 30 0 43C-26 30 -39 4 -37 -31Q-16 -31 0 -42Z", a, half(b, 0), edge=5 / k)
    picture.shape(
        "M0 -28Q11 -20 25 -19C25 4 16 20 0 30C-16 20 -25 4 -25 -19Q-11 -20 0 -28Z",
        c,
        half(d, 0),
        line("M-18 -12Q-10 -13 -5 -17", WHITE, 4, 0.8),
        edge=4 / k,
    )
    picture.end()


def sword(picture, x, y, k=1, r=45, a="#E7EDF9", b="#A0B0D4", g="#FFC531", gd="#E08A1B", h="#9A5B34"):
    at(picture, x, y, k, r)
    w = 5 / k
    picture.shape("M0 -56L12 -40V12H-12V-40Z", a, half(b, 0), edge=w)
    picture.shape(round_rect(-6, 20, 12, 22, 3), h, edge=w)
    picture.shape(round_rect(-22, 10, 44, 13, 6), g, low(gd, 17), edge=w)
    picture.shape(ellipse(0, 46, 7), g, half(gd, 0), edge=w)
    picture.end()


def knife(picture, x, y, k=1, r=0, a="#E7EDF9", b="#A0B0D4", g="#FF6B5E", h="#42325C"):
    at(picture, x, y, k, r)
    w = 5 / k
    picture.shape("M0 -40Q15 -14 10 12H-10Q-15 -14 0 -40Z", a, half(b, 0), edge=w)
    picture.shape(round_rect(-5, 16, 10, 20, 4), h, edge=w)
    picture.shape(round_rect(-16, 9, 32, 9, 4), g, edge=w)
    picture.end()


def hammer(picture, x, y, k=1, r=0):
    at(picture, x, y, k, r)
    w = 5 / k
    picture.add(line("M0 -10V48", INK, 9 + 2 * w), line("M0 -10V48", "#B9713F", 9), line("M3 -10V48", "#8A4B2C", 3))
    picture.shape(round_rect(-17, -38, 34, 34, 3), "#4C8BFF", low("#2555C4", -20), edge=w)
    for X in (-31, 15):
        picture.shape(round_rect(X, -44, 16, 46, 4), STEEL.light, low(STEEL.dark, -20), edge=w)
    picture.shape(polygon("0,-33 10,-21 0,-9 -10,-21"), STEEL.trim, half(STEEL.trim_dark, 0), edge=4 / k)
    picture.end()


def skull(picture, x, y, k=1, a="#FFF9EC", b="#D8CBE0", e="#FF4A5A"):
    at(picture, x, y, k)
    picture.shape(
        "M0 -40C24 -40 40 -24 40 -2C40 10 34 18 26 22V36Q26 40 22 40H-22Q-26 40 -26 36V22C-34 18 -40 10 -40 -2C-40 -24 -24 -40 0 -40Z",
        a,
        path("M8 -46H48V48H10Q32 2 8 -46Z", b),
        edge=5 / k,
    )
    picture.add(
        path("M-28 -6Q-14 -10 -6 0Q-6 14 -17 14Q-28 12 -28 -6Z", INK),
        path("M28 -6Q14 -10 6 0Q6 14 17 14Q28 12 28 -6Z", INK),
        path(ellipse(-15, 3, 4), e),
        path(ellipse(15, 3, 4), e),
        path("M0 12L5 21H-5Z", INK),
        line("M-10 29V39M0 29V39M10 29V39", INK, 4),
    )
    picture.end()


def wing(picture, x, y, k=1, fx=1, a="#FFFFFF", b="#BFD4F2", r=0):
    """Root at x, y, spreading to the left."""
    at(picture, x, y, k, r, fx)
    picture.shape(
        "M0 14C-16 20 -34 14 -42 0C-34 2 -30 1 -28 -2C-42 -4 -52 -16 -54 -32C-44 -26 -38 -26 -34 -28C-38 -34 -38 -42 -36 -50C-22 -36 0 -30 4 -6Z",
        a,
        path("M-54 -32C-44 -14 -26 -4 -4 -6L4 -6L0 20L-60 14Z", b),
        edge=5 / k,
    )
    picture.end()


def snow(picture, x, y, k=1, c=WHITE, w=8, r=0):
    at(picture, x, y, k, r)
    for ww, cc in ((w + 10 / k, INK), (w, c)):
        for a in (0, 60, 120):
            picture.add(
                line("M0 -40V40M-12 -32L0 -21L12 -32M-12 32L0 21L12 32", cc, ww).replace(
                    "/>", f' transform="rotate({a})"/>'
                )
            )
    picture.end()


def burst(picture, x, y, R, r, n=8, a="#FFC531", b="#FF6B3E", rot=-90, edge=5):
    picture.shape(star(x, y, R, r, n, rot), a, path(star(x, y, R * 0.62, r * 0.6, n, rot), b), edge=edge)


def plus(picture, x, y, k=1, c=WHITE):
    at(picture, x, y, k)
    picture.add(line("M0 -12V12M-12 0H12", INK, 10 + 9 / k), line("M0 -12V12M-12 0H12", c, 10))
    picture.end()


def up_arrow(picture, x, y, k=1, a="#7BE84A", b="#3FB43A"):
    """Green arrow: grows."""
    at(picture, x, y, k)
    picture.shape("M0 -18L18 1H8V17H-8V1H-18Z", a, half(b, 0), edge=5 / k)
    picture.end()


def slime(picture, x, y, k=1, dead=True, a="#9A6CF0", b="#6A3DC4"):
    at(picture, x, y, k)
    picture.shape(
        "M0 -24C16 -24 26 -8 26 8C26 20 16 24 0 24C-16 24 -26 20 -26 8C-26 -8 -16 -24 0 -24Z", a, half(b, 7), edge=5 / k
    )
    if dead:
        picture.add(line("M-14 -4L-6 4M-6 -4L-14 4M6 -4L14 4M14 -4L6 4", INK, 4 / k**0.5))
    else:
        picture.add(
            path("M-17 -5L-4 0Q-4 8 -10 8Q-17 6 -17 -5Z", "#FFE45C"),
            path("M17 -5L4 0Q4 8 10 8Q17 6 17 -5Z", "#FFE45C"),
            line("M-18 -7L-3 -1M18 -7L3 -1", INK, 4),
        )
    picture.end()


def embed(picture, name, x=48, y=48, k=0.8, r=0):
    """An item's picture as a part."""
    q, u = items.made[name], f"e{len(picture.defs)}x"
    ren = lambda l: re.sub(r'(id="|url\(#)', lambda m: m[1] + u, l)
    picture.defs += [ren(l) for l in q.defs]
    at(picture, x, y, k, r)
    picture.group("translate(-48 -48)")
    w = lambda m: f'stroke="{INK}" stroke-width="{num(float(m[1]) + 4.5 * (1 / k - 1))}"'
    picture.add(*[re.sub(f'stroke="{INK}" stroke-width="([^"]*)"', w, ren(l)) for l in q.body])
    picture.end().end()
