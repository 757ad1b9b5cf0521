"""What pictures of abilities share. They are drawn like the items; on rings and cards they stand on a coloured disc."""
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
    light, shaded, glow = DISCS[colours]
    ground = ellipse(48, 48, 45)
    rays = "".join(ray(48, 100, 150, degrees, degrees + 12) for degrees in range(186, 354, 24))
    shades = [
        path(ground, shaded),
        path(ellipse(44, 42, 45), light),
        path(ellipse(36, 30, 39, 34), glow, 0.4),
        path(rays, WHITE, 0.13),
    ]
    result = Svg(96)
    result.defs = [*picture.defs, f'<clipPath id="disc"><path d="{ground}"/></clipPath>']
    result.add('<g clip-path="url(#disc)">' + "".join(shades) + "</g>", line(ground, INK, 4.5))
    result.add('<g transform="translate(10.500 10.500) scale(.78125)">', *picture.body, "</g>")
    return result


# ---- parts: each stands at x, y, sized and turned. Their ink edge stays as thick as elsewhere.
def at(picture, x, y, size=1, turn=0, mirror=1):
    """Draws in a place of its own, whose middle is 0, 0. mirror: -1 for a part that looks the other way."""
    return picture.group(f"translate({num(x)} {num(y)}) rotate({num(turn)}) scale({num(size * mirror)} {num(size)})")


def trail(picture, course, width=5, colour=WHITE, ink=8):
    """White line with ink edge: speed, paths, rings."""
    picture.add(line(course, INK, width + ink), line(course, colour, width))


def arrow(picture, x, y, turn, length=70, shaft="#F2D59A", head="#EAF0FC", tail="#FF6B5E", size=1, head_dark="#9DB2D6"):
    """Its tip is at x, y. turn 0 points up."""
    edge = 4.8 / size
    feathers = (
        f"M0 {length-14}L9 {length-6}V{length+10}L0 {length+2}L-9 {length+10}V{length-6}Z"  # both sides and the notch
    )
    with at(picture, x, y, size, turn):
        picture.add(line(f"M0 16V{length}", INK, 4.5 + 2 * edge), line(f"M0 16V{length}", shaft, 5))
        picture.shape(feathers, tail, edge=edge)
        picture.shape("M0 0L12 23L0 17L-12 23Z", head, path("M0 -4L20 30L0 17Z", head_dark), edge=edge)


def flame(picture, x, y, size=1, outer="#FF6A2E", inner="#FFE36B", middle="#FFB52E"):
    with at(picture, x, y, size):
        picture.shape(
            "M-2 -34C6 -18 26 -12 24 10C22 28 8 34 -4 32"
            "C-20 30 -28 18 -24 4C-20 -6 -12 -6 -12 -18C-6 -16 -4 -8 -4 -8C0 -16 2 -24 -2 -34Z",
            outer,
            path("M0 -12C6 0 18 4 16 16C14 28 4 30 -3 29C-14 27 -18 18 -14 8C-10 2 -2 0 0 -12Z", middle),
            path("M0 6C4 12 10 14 8 21C6 28 0 29 -3 28C-9 27 -10 22 -8 17C-6 13 0 13 0 6Z", inner),
            edge=5 / size,
        )


def drop(picture, x, y, size=1, light="#FF4A5A", dark="#C2284A"):
    with at(picture, x, y, size):
        picture.shape(
            "M0 -22C9 -8 17 0 17 9C17 18 9 25 0 25C-9 25 -17 18 -17 9C-17 0 -9 -8 0 -22Z",
            light,
            half(dark, 5),
            line("M-9 10Q-9 4 -5 -1", WHITE, 4, 0.9),
            edge=5 / size,
        )


def heart(picture, x, y, size=1, light="#FF5A6A", dark="#C9284A"):
    with at(picture, x, y, size):
        picture.shape(
            "M0 38C-28 16 -40 2 -40 -14C-40 -28 -30 -37 -18 -37C-9 -37 -3 -32 0 -25"
            "C3 -32 9 -37 18 -37C30 -37 40 -28 40 -14C40 2 28 16 0 38Z",
            light,
            path("M18 -42H48V12L0 44L-4 32Q34 4 18 -42Z", dark),
            line("M-28 -14Q-28 -24 -18 -26", WHITE, 6, 0.95),
            edge=5 / size,
        )


def bolt(picture, x, y, size=1, turn=0, light="#FFE36B", dark="#FFA51E"):
    with at(picture, x, y, size, turn):
        shade = path("M8 -44L-2 -4H30L-14 42L0 6L-4 6Z", dark)
        picture.shape("M8 -44L-28 6H-5L-14 42L28 -8H5Z", light, shade, edge=5 / size)


def shield(picture, x, y, size=1, rim="#FFC531", rim_dark="#E08A1B", field="#4C9BFF", field_dark="#2468CF"):
    with at(picture, x, y, size):
        picture.shape(
            "M0 -42Q16 -31 37 -31C39 4 26 30 0 43C-26 30 -39 4 -37 -31Q-16 -31 0 -42Z",
            rim,
            half(rim_dark, 0),
            edge=5 / size,
        )
        picture.shape(
            "M0 -28Q11 -20 25 -19C25 4 16 20 0 30C-16 20 -25 4 -25 -19Q-11 -20 0 -28Z",
            field,
            half(field_dark, 0),
            line("M-18 -12Q-10 -13 -5 -17", WHITE, 4, 0.8),
            edge=4 / size,
        )


def sword(
    picture,
    x,
    y,
    size=1,
    turn=45,
    blade="#E7EDF9",
    blade_dark="#A0B0D4",
    guard="#FFC531",
    guard_dark="#E08A1B",
    grip="#9A5B34",
):
    edge = 5 / size
    with at(picture, x, y, size, turn):
        picture.shape("M0 -56L12 -40V12H-12V-40Z", blade, half(blade_dark, 0), edge=edge)
        picture.shape(round_rect(-6, 20, 12, 22, 3), grip, edge=edge)
        picture.shape(round_rect(-22, 10, 44, 13, 6), guard, low(guard_dark, 17), edge=edge)
        picture.shape(ellipse(0, 46, 7), guard, half(guard_dark, 0), edge=edge)


def knife(picture, x, y, size=1, turn=0, blade="#E7EDF9", blade_dark="#A0B0D4", guard="#FF6B5E", grip="#42325C"):
    edge = 5 / size
    with at(picture, x, y, size, turn):
        picture.shape("M0 -40Q15 -14 10 12H-10Q-15 -14 0 -40Z", blade, half(blade_dark, 0), edge=edge)
        picture.shape(round_rect(-5, 16, 10, 20, 4), grip, edge=edge)
        picture.shape(round_rect(-16, 9, 32, 9, 4), guard, edge=edge)


def hammer(picture, x, y, size=1, turn=0):
    edge = 5 / size
    with at(picture, x, y, size, turn):
        picture.add(
            line("M0 -10V48", INK, 9 + 2 * edge),
            line("M0 -10V48", "#B9713F", 9),
            line("M3 -10V48", "#8A4B2C", 3),
        )
        picture.shape(round_rect(-17, -38, 34, 34, 3), "#4C8BFF", low("#2555C4", -20), edge=edge)
        for left in (-31, 15):
            picture.shape(round_rect(left, -44, 16, 46, 4), STEEL.light, low(STEEL.dark, -20), edge=edge)
        picture.shape(polygon("0,-33 10,-21 0,-9 -10,-21"), STEEL.trim, half(STEEL.trim_dark, 0), edge=4 / size)


def skull(picture, x, y, size=1, light="#FFF9EC", dark="#D8CBE0", eyes="#FF4A5A"):
    with at(picture, x, y, size):
        picture.shape(
            "M0 -40C24 -40 40 -24 40 -2C40 10 34 18 26 22V36Q26 40 22 40"
            "H-22Q-26 40 -26 36V22C-34 18 -40 10 -40 -2C-40 -24 -24 -40 0 -40Z",
            light,
            path("M8 -46H48V48H10Q32 2 8 -46Z", dark),
            edge=5 / size,
        )
        picture.add(
            path("M-28 -6Q-14 -10 -6 0Q-6 14 -17 14Q-28 12 -28 -6Z", INK),
            path("M28 -6Q14 -10 6 0Q6 14 17 14Q28 12 28 -6Z", INK),
            path(ellipse(-15, 3, 4), eyes),
            path(ellipse(15, 3, 4), eyes),
            path("M0 12L5 21H-5Z", INK),
            line("M-10 29V39M0 29V39M10 29V39", INK, 4),
        )


def wing(picture, x, y, size=1, mirror=1, light=WHITE, dark="#BFD4F2", turn=0):
    """Root at x, y, spreading to the left."""
    with at(picture, x, y, size, turn, mirror):
        picture.shape(
            "M0 14C-16 20 -34 14 -42 0C-34 2 -30 1 -28 -2C-42 -4 -52 -16 -54 -32"
            "C-44 -26 -38 -26 -34 -28C-38 -34 -38 -42 -36 -50C-22 -36 0 -30 4 -6Z",
            light,
            path("M-54 -32C-44 -14 -26 -4 -4 -6L4 -6L0 20L-60 14Z", dark),
            edge=5 / size,
        )


def snow(picture, x, y, size=1, colour=WHITE, width=8):
    """A flake: one bar with its barbs, three times."""
    bar = "M0 -40V40M-12 -32L0 -21L12 -32M-12 32L0 21L12 32"
    with at(picture, x, y, size):
        for wide, paint in ((width + 10 / size, INK), (width, colour)):
            for degrees in (0, 60, 120):
                picture.add(line(bar, paint, wide).replace("/>", f' transform="rotate({degrees})"/>'))


def burst(picture, x, y, outer, inner, points=8, light="#FFC531", dark="#FF6B3E", edge=5):
    core = path(star(x, y, outer * 0.62, inner * 0.6, points), dark)
    picture.shape(star(x, y, outer, inner, points), light, core, edge=edge)


def plus(picture, x, y, size=1, colour=WHITE):
    with at(picture, x, y, size):
        picture.add(line("M0 -12V12M-12 0H12", INK, 10 + 9 / size), line("M0 -12V12M-12 0H12", colour, 10))


def up_arrow(picture, x, y, size=1, light="#7BE84A", dark="#3FB43A"):
    """Something grows."""
    with at(picture, x, y, size):
        picture.shape("M0 -18L18 1H8V17H-8V1H-18Z", light, half(dark, 0), edge=5 / size)


def slime(picture, x, y, size=1, dead=True, light="#9A6CF0", dark="#6A3DC4"):
    with at(picture, x, y, size):
        picture.shape(
            "M0 -24C16 -24 26 -8 26 8C26 20 16 24 0 24C-16 24 -26 20 -26 8C-26 -8 -16 -24 0 -24Z",
            light,
            half(dark, 7),
            edge=5 / size,
        )
        if dead:
            picture.add(line("M-14 -4L-6 4M-6 -4L-14 4M6 -4L14 4M14 -4L6 4", INK, 4 / size**0.5))
        else:
            picture.add(
                path("M-17 -5L-4 0Q-4 8 -10 8Q-17 6 -17 -5Z", "#FFE45C"),
                path("M17 -5L4 0Q4 8 10 8Q17 6 17 -5Z", "#FFE45C"),
                line("M-18 -7L-3 -1M18 -7L3 -1", INK, 4),
            )


def embed(picture, name, x=48, y=48, size=0.8):
    """An item's picture as a part. Its ink edge is thickened by as much as it shrinks."""
    part, prefix = items.made[name], f"e{len(picture.defs)}x"

    def renamed(element):
        return re.sub(r'(id="|url\(#)', lambda found: found[1] + prefix, element)

    def thickened(element):
        return restroked(element, lambda width: width + 4.5 * (1 / size - 1))

    picture.defs += map(renamed, part.defs)
    with at(picture, x, y, size), picture.group("translate(-48 -48)"):
        picture.add(*(thickened(renamed(element)) for element in part.body))
