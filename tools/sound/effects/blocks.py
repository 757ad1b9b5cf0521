"""What effects are made of: the register, and building blocks that several share."""
from synth import *

EFFECTS = {}


def effect(name, lufs, variants=1, loop=False):
    """Registers a maker (r, i): r draws its random numbers, i is the number of the variant.
    lufs: loudness of the loudest 0.4 s, see the table in tools/README.md."""

    def keep(make):
        EFFECTS[name] = (make, lufs, variants, loop)
        return make

    return keep


def lean(i, step=0.9):
    """Pitch factor of a variant: 0, up, down, further up … so that neighbours never match."""
    return 2 ** ((0, 1, -1.15, 1.9, -2.1, 2.7)[i % 6] * step / 12)


def note(semitones, base=523.25):
    return base * 2 ** (semitones / 12)


def whoosh(seconds, top, low, high, r, q=1.3, end=None):
    """Air parted by a blade, a sleeve, a fireball: noise whose colour follows the speed."""
    path = curve(seconds, (0, low), (top, high), (seconds, end or low), ratio=True)
    air = sweep(sweep(noise(seconds, r), path, q), path, q) + 0.2 * sweep(noise(seconds, r), path * 2.4, q)
    return air * hump(seconds, top) * (1 + 0.25 * wander(seconds, 45, r))


def cloth(seconds, top, r, high=2600):
    return band(noise(seconds, r, -4), 260, high) * hump(seconds, top, 1.6) * (1 + 0.5 * wander(seconds, 60, r))


def debris(seconds, count, r, what="stone", low=350, high=1500, life=0.05):
    return grains(
        seconds, count, r, lambda u: strike(what, r.uniform(low, high), life * r.uniform(0.6, 1.4), r, bright=0.1)
    )


def crackle(seconds, count, r, low=900, high=5000, early=1.0):
    return grains(
        seconds,
        count,
        r,
        lambda u: snap(r, low * r.uniform(0.7, 1.3), high * r.uniform(0.7, 1.1), r.uniform(0.002, 0.007)),
        early,
        8,
    )


def star(r, pitch=1568.0):
    """The golden accent of every critical hit: two small bars a fifth apart."""
    return mix(
        (0, 0, strike("bar", pitch, 0.42, r, 0.2)),
        (0.028, -2, strike("bar", pitch * 1.5, 0.5, r, 0.2)),
        (0.0, -12, whoosh(0.16, 0.05, 2500, 6000, r)),
    )


def plush(r, high, low, life):
    """Every body in this toy world is stuffed: a soft thud with a puff of cloth."""
    return mix((0, 0, thump(high, low, 0.035, life)), (0, -7, cloth(min(0.14, life), 0.012, r, 1600)))


def squish(seconds, r, low=350, high=1500):
    """Wet rubber: noise pressed through a fast moving mouth, with bubbles."""
    path = curve(seconds, (0, low), (seconds * 0.3, high), (seconds, low * 0.8), ratio=True) * 2 ** (
        0.5 * wander(seconds, 30, r)
    )
    wet = sweep(noise(seconds, r, -4), path, 3.2) * hump(seconds, seconds * 0.22, 1.4)
    drops = grains(
        seconds, int(seconds * 36), r, lambda u: bubble(r.uniform(300, 900), r.uniform(0.02, 0.05), 1.1), 1.3, 6
    )
    return mix((0, 0, wet), (0, -5, drops))


def snort(r, pitch=80, seconds=0.16):
    p = curve(seconds, (0, pitch * 1.25), (seconds * 0.3, pitch * 1.4), (seconds, pitch * 0.8), ratio=True)
    x = voice(p, [(0, "n"), (seconds * 0.3, "o"), (seconds, "n")], r, 0.85, rough=0.8, breath=0.35, tilt=-9)
    return drive(x * hump(seconds, seconds * 0.25, 1.3), 1.6)


def arpeggio(notes, gap, make):
    return mix(*[(k * gap, 0, make(n)) for k, n in enumerate(notes)])


def shards(seconds, count, r, low=950, high=3400, life=0.16):
    return band(
        grains(
            seconds,
            count,
            r,
            lambda u: strike("glass", r.uniform(low, high), life * r.uniform(0.5, 1.3), r, -0.1),
            1.7,
            16,
        ),
        None,
        9500,
    )


def coin(r, pitch, life=0.2):
    return mix(
        (0, 0, strike("coin", pitch, life, r)),
        (0, -2, strike("coin", pitch * 1.013, life * 0.8, r)),
        (0, -14, snap(r, 2000, 6000, 0.003)),
        (0, -8, strike("wood", pitch * 0.25, 0.05, r)),
    )


def say(r, mouth, *pitch, **how):
    """A short cry: pitch points (time, Hz) and mouth points (time, vowel); fades softly at both ends."""
    seconds = pitch[-1][0]
    return voice(curve(seconds, *pitch, ratio=True), mouth, r, **how) * hump(seconds, min(0.06, seconds * 0.3), 0.9)


def trunk(seconds, rate, r, pitch=150):
    """Old timber bending; rate: curve of cracks a second."""
    return mix(
        (0, 0, creak(rate, "wood", pitch, 0.09, r, 0.5)), (0, -6, creak(rate * 1.5, "wood", pitch * 2.3, 0.05, r, 0.6))
    )
