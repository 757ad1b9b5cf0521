"""Voices of those who wait between two fights: a greeting, and joy over a choice."""
from effects.blocks import *


@effect("voice/merchant_hello", -29, 2)
def _(r, i):
    p = lean(i, 1.2)
    mouth = [(0, "n"), (0.22, "o"), (0.4, "n")]
    hum = say(r, mouth, (0, 150 * p), (0.2, 196 * p), (0.4, 165 * p), scale=0.95, rough=0.1, breath=0.15)
    aha = say(
        r,
        [(0, "a"), (0.25, "o"), (0.5, "n")],
        (0, 175 * p),
        (0.12, 262 * p),
        (0.5, 147 * p),
        scale=0.95,
        rough=0.15,
        breath=0.18,
    )
    return room(
        mix(
            (0, -3, hum),
            (0.44, 0, aha),
            (0.5, -12, strike("glass", 1480, 0.2, r)),
            (0.62, -14, strike("glass", 1760, 0.2, r)),
        ),
        0.2,
        -17,
    )


@effect("voice/merchant_joy", -28)
def _(r, i):
    ho = lambda k: say(
        r,
        [(0, "o"), (0.13, "u")],
        (0, 210 - 14 * k),
        (0.04, 232 - 14 * k),
        (0.14, 160 - 10 * k),
        scale=0.95,
        rough=0.15,
        breath=0.25,
    )
    return room(
        mix(
            *[(0.17 * k, -k, ho(k)) for k in range(3)],
            *[(0.1 + 0.09 * k, -8 - k, strike("coin", 1900 + 240 * k, 0.2, r)) for k in range(4)]
        ),
        0.2,
        -17,
    )


@effect("voice/devil_hello", -29)
def _(r, i):
    mouth = [(0, "n"), (0.2, "ae"), (0.6, "a")]
    purr = say(r, mouth, (0, 165), (0.25, 247), (0.6, 139), scale=1.12, rough=0.4, breath=0.25)
    return room(
        mix((0, 0, purr), (0.5, -10, snap(r, 900, 3500, 0.02)), (0.05, -16, strike("bell", 311, 0.9, r))), 0.5, -13
    )


@effect("voice/devil_joy", -28)
def _(r, i):
    heh = lambda k: say(
        r,
        [(0, "e"), (0.05, "ae"), (0.11, "n")],
        (0, 262 - 12 * k),
        (0.03, 294 - 12 * k),
        (0.11, 220 - 12 * k),
        scale=1.12,
        rough=0.45,
        breath=0.3,
    )
    return room(mix(*[(0.14 * k + 0.01 * k * k, -0.7 * k, heh(k)) for k in range(6)]), 0.6, -12)


@effect("voice/angel_hello", -29)
def _(r, i):
    sing = lambda f, s: voice(
        curve(s, (0, f * 0.97), (0.08, f), (s, f), ratio=True) * (1 + 0.008 * np.sin(TAU * 5.5 * clock(s))),
        [(0, "u"), (s * 0.3, "a"), (s, "o")],
        r,
        1.2,
        breath=0.2,
    ) * hump(s, s * 0.35, 0.9)
    return room(
        mix(
            (0, -2, sing(523.3, 0.4)),
            (0.3, 0, sing(784, 0.7)),
            *[(0.05 + 0.07 * k, -9, pluck(f, 0.9, r, 0.2)) for k, f in enumerate((523.3, 659.3, 784, 1046.5))]
        ),
        0.8,
        -11,
    )


@effect("voice/angel_joy", -28)
def _(r, i):
    sing = lambda f, s: voice(
        curve(s, (0, f * 0.97), (0.06, f), (s, f), ratio=True), [(0, "a"), (s, "e")], r, 1.25, breath=0.15
    ) * hump(s, s * 0.3, 0.9)
    return room(
        mix(
            (0, -2, sing(659.3, 0.2)),
            (0.16, -1, sing(784, 0.2)),
            (0.32, 0, sing(1046.5, 0.6)),
            *[(0.3 + 0.05 * k, -8 - k, chime(f, 0.8, r)) for k, f in enumerate((1046.5, 1318.5, 1568, 2093))]
        ),
        0.8,
        -11,
    )
