"""Voices of the heroes."""
from effects.blocks import *


def hero(r, p, rough=0.08):
    mouth = [(0, "a"), (0.05, "a"), (0.15, "y")]
    return say(
        r, mouth, (0, 340 * p), (0.025, 400 * p), (0.15, 250 * p), scale=1.12, rough=rough, breath=0.28, tilt=-11
    )


@effect("voice/hero_hurt", -26, 3)
def _(r, i):
    p = lean(i, 1.6)
    return mix((0, 0, hero(r, p)), (0, 0, plush(r, 210, 105, 0.13)), (0, -9, snap(r, 900, 4000, 0.008)))


@effect("voice/knight_hurt", -26, 3)
def _(r, i):
    p = lean(i, 1.4)
    mouth = [(0, "o"), (0.05, "a"), (0.17, "u")]
    x = say(r, mouth, (0, 150 * p), (0.03, 172 * p), (0.17, 112 * p), scale=0.98, rough=0.25, breath=0.22, tilt=-10)
    return mix((0, 0, x), (0, -1, plush(r, 170, 85, 0.15)), (0, -6, strike("metal", 640 * p, 0.13, r, -0.3)))


@effect("battle/hero_hit", -26.5, 3)
def _(r, i):
    # A knock on padded leather: a thump and one narrow band, so that the cry stays clear between them.
    p = lean(i, 1.2)
    return room(mix((0, 0, thump(240 * p, 135 * p, 0.03, 0.1)), (0, 0, strike("wood", 1850 * p, 0.05, r))), 0.12, -18)


@effect("voice/hero_die", -23)
def _(r, i):
    mouth = [(0, "a"), (0.2, "a"), (0.5, "u")]
    x = say(r, mouth, (0, 380), (0.06, 430), (0.5, 190), scale=1.12, rough=0.08, breath=0.3, tilt=-11)
    sink = arpeggio([note(n, 392) for n in (7, 3, 0)], 0.15, lambda f: pluck(f, 0.9, r, 0))
    return room(
        mix((0, -2, x), (0.52, 0, plush(r, 150, 68, 0.3)), (0.56, -8, cloth(0.3, 0.05, r)), (0.3, -6, sink)), 0.35, -14
    )


@effect("battle/revive", -23)
def _(r, i):
    rise = arpeggio([note(n, 349.2) for n in (0, 4, 7, 11, 12, 16, 19)], 0.075, lambda f: chime(f, 1.0, r))
    return room(
        mix(
            (0, -1, rise),
            (0, -6, whoosh(0.75, 0.55, 300, 3600, r)),
            (0.55, -2, thump(160, 87, 0.06, 0.4)),
            (0.52, -3, strike("bell", 698.5, 1.3, r, -0.25)),
        ),
        0.6,
        -11,
    )


@effect("battle/dash", -30, 3)
def _(r, i):
    p = lean(i, 1.3)
    return mix(
        (0, 0, whoosh(0.26, 0.06, 650 * p, 1900 * p, r, 1.0, 420)),
        (0, -4, cloth(0.2, 0.035, r, 3000)),
        (0, -5, thump(170, 105, 0.03, 0.09)),
    )


@effect("battle/charge", -29, loop=True)
def _(r, i):
    t = clock(1.0)
    hum = sum(
        np.sin(TAU * f * t + 2.5 * np.sin(TAU * k * t)) * g
        for f, k, g in ((440, 1, 1), (660, 2, 0.6), (880, 1, 0.45), (1320, 3, 0.35), (1760, 2, 0.2))
    )
    air = noise(1.0, r, -4) * 0.5
    air = np.tile(air, 2)
    air = sweep(air, np.tile(1300 * 2 ** (0.5 * np.sin(TAU * 4 * t)), 2), 2.5)[len(t) :]
    return (hum / 1.5 + air) * (1 - 0.3 * np.cos(TAU * 8 * t))


@effect("battle/charge_ready", -28)
def _(r, i):
    return room(
        mix(
            (0, 0, chime(880, 0.6, r)),
            (0.0, -3, chime(1318.5, 0.6, r)),
            (0, -8, whoosh(0.25, 0.06, 1200, 4000, r)),
            (0, -6, thump(220, 165, 0.03, 0.12)),
        ),
        0.3,
        -15,
    )


@effect("battle/shield_up", -28)
def _(r, i):
    orb = tone(curve(0.45, (0, 165), (0.18, 262), (0.45, 247), ratio=True), (1, 0.5, 0.35, 0.15, 0.08))
    orb *= hump(0.45, 0.12, 1.3)
    return room(
        mix((0, 0, orb), (0.08, -5, strike("glass", 784, 0.6, r, -0.3)), (0, -6, whoosh(0.4, 0.15, 400, 2000, r))),
        0.35,
        -14,
    )


@effect("battle/shield_hit", -27, 3)
def _(r, i):
    p = lean(i, 1.4)
    return room(
        mix(
            (0, 0, strike("glass", 590 * p, 0.4, r, -0.35)),
            (0, -1, thump(250, 165, 0.04, 0.13)),
            (0, -6, strike("metal", 880 * p, 0.12, r, -0.4)),
            (0, -9, snap(r, 1000, 4500, 0.006)),
        ),
        0.3,
        -15,
    )


@effect("battle/shield_break", -24)
def _(r, i):
    sink = tone(curve(0.4, (0, 420), (0.4, 130), ratio=True), (1, 0.4, 0.2)) * hump(0.4, 0.02, 1.3)
    return room(
        mix(
            (0, 0, shards(0.8, 42, r, 1100, 4200, 0.2)),
            (0, -3, snap(r, 900, 6000, 0.015)),
            (0, -2, thump(230, 80, 0.06, 0.26)),
            (0, -6, sink),
        ),
        0.35,
        -14,
    )
