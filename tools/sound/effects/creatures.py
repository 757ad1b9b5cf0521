"""Voices of the first foes."""
from effects.blocks import *


@effect("voice/slime_hop", -37, 3)
def _(r, i):
    p = lean(i, 1.5)
    return mix(
        (0, 0, squish(0.13, r, 300 * p, 900 * p)),
        (0.0, -2, bubble(190 * p, 0.13, 0.9)),
        (0, -6, thump(150, 95, 0.02, 0.08)),
    )


@effect("voice/slime_attack", -28, 2)
def _(r, i):
    p = lean(i, 1.5)
    mouth = [(0, "u"), (0.14, "o"), (0.2, "a"), (0.34, "u")]
    cry = say(
        r, mouth, (0, 210 * p), (0.14, 330 * p), (0.22, 400 * p), (0.34, 250 * p), scale=1.35, rough=0.25, breath=0.12
    )
    return mix(
        (0, 0, cry), (0, 0, bubble(1280 * p, 0.25, 0.35)), (0, -5, squish(0.32, r)), (0.2, -6, bubble(260 * p, 0.12, 1))
    )


@effect("voice/slime_hurt", -30, 3)
def _(r, i):
    p = lean(i, 1.8)
    slap = squish(0.17, r, 420 * p, 1900 * p)
    cry = say(r, [(0, "e"), (0.16, "u")], (0, 560 * p), (0.04, 640 * p), (0.17, 330 * p), scale=1.5, breath=0.1)
    return mix((0, 0, slap), (0.005, -2, cry), (0, -4, thump(230, 130, 0.03, 0.1)))


@effect("voice/slime_die", -27, 2)
def _(r, i):
    p = lean(i, 1.5)
    mouth = [(0, "a"), (0.2, "o"), (0.5, "u")]
    sink = say(r, mouth, (0, 470 * p), (0.1, 520 * p), (0.5, 120 * p), scale=1.35, rough=0.2, breath=0.1)
    drops = mix(
        *[
            (0.22 + 0.06 * k + r.uniform(0, 0.03), -k * 1.6, bubble(r.uniform(260, 620) * p, 0.08, 1.2))
            for k in range(8)
        ]
    )
    return room(
        mix(
            (0, -1, sink), (0.06, 0, squish(0.4, r, 250, 1300)), (0, -4, drops), (0.08, -4, thump(150, 75, 0.05, 0.16))
        ),
        0.15,
        -19,
    )


@effect("voice/goblin_attack", -28.5, 3)
def _(r, i):
    p = lean(i, 1.6)
    mouth = (
        [(0, "n"), (0.06, "ae"), (0.3, "a")],
        [(0, "i"), (0.08, "a"), (0.3, "a")],
        [(0, "n"), (0.1, "e"), (0.3, "ae")],
    )[i % 3]
    return room(
        say(
            r,
            mouth,
            (0, 300 * p),
            (0.09, 470 * p),
            (0.18, 430 * p),
            (0.3, 260 * p),
            scale=1.22,
            rough=0.35,
            breath=0.13,
        ),
        0.12,
        -20,
    )


@effect("voice/goblin_laugh", -30, 2)
def _(r, i):
    ha = lambda k: say(
        r,
        [(0, "ae"), (0.05, "e"), (0.1, "n")],
        (0, (390 + 22 * k) * lean(i)),
        (0.1, (330 + 18 * k) * lean(i)),
        scale=1.25,
        rough=0.3,
        breath=0.25,
    )
    return room(mix(*[(0.125 * k, -abs(k - 1.5) * 1.5, ha(k if i == 0 else 3 - k)) for k in range(4)]), 0.12, -20)


@effect("voice/goblin_hurt", -29.5, 3)
def _(r, i):
    p = lean(i, 1.7)
    mouth = [(0, "ae"), (0.05, "a"), (0.17, "y")]
    cry = say(r, mouth, (0, 480 * p), (0.03, 610 * p), (0.17, 330 * p), scale=1.25, rough=0.3, breath=0.12)
    return mix((0, 0, cry), (0, -7, cloth(0.1, 0.01, r)))


@effect("voice/goblin_die", -26.5, 2)
def _(r, i):
    p = lean(i, 1.4)
    pitch = curve(0.62, (0, 430 * p), (0.07, 620 * p), (0.3, 520 * p), (0.62, 170 * p), ratio=True)
    pitch *= 1 + 0.05 * np.sin(TAU * 9 * clock(0.62))
    cry = voice(pitch, [(0, "ae"), (0.3, "a"), (0.62, "u")], r, 1.22, rough=0.3, breath=0.14) * hump(0.62, 0.05, 0.8)
    return room(
        mix((0, 0, cry), (0.52, -5, plush(r, 150, 80, 0.2)), (0.6, -14, strike("wood", 620, 0.07, r))), 0.15, -18
    )


@effect("voice/boar_attack", -27.5, 2)
def _(r, i):
    p = lean(i, 1.5)
    mouth = [(0, "i"), (0.12, "e"), (0.26, "y")]
    squeal = say(r, mouth, (0, 640 * p), (0.06, 820 * p), (0.26, 560 * p), scale=1.1, rough=0.4, breath=0.15, tilt=-6)
    return room(
        mix(
            (0, 0, squeal),
            (0.1, -5, snort(r, 78 * p, 0.13)),
            (0.25, -4, snort(r, 86 * p, 0.13)),
            (0.4, -2, snort(r, 100 * p, 0.26)),
        ),
        0.15,
        -19,
    )


@effect("voice/boar_hurt", -29.5, 3)
def _(r, i):
    p = lean(i, 1.7)
    mouth = [(0, "e"), (0.2, "y")]
    squeal = say(r, mouth, (0, 520 * p), (0.05, 760 * p), (0.2, 430 * p), scale=1.1, rough=0.55, breath=0.2)
    return mix((0, -2, squeal), (0, 0, snort(r, 95 * p, 0.14)))


@effect("voice/boar_die", -26)
def _(r, i):
    mouth = [(0, "e"), (0.3, "y"), (0.5, "u")]
    squeal = say(r, mouth, (0, 560), (0.08, 820), (0.3, 600), (0.52, 230), scale=1.1, rough=0.6, breath=0.2)
    return room(
        mix(
            (0, -2, squeal),
            (0, -3, snort(r, 90, 0.2)),
            (0.42, 0, plush(r, 135, 62, 0.28)),
            (0.56, -5, snort(r, 62, 0.3)),
        ),
        0.15,
        -18,
    )


def wings(seconds, beat, r, high=1900):
    """Soft wings: air in beats (a curve of beats a second)."""
    pulse = np.clip(np.sin(np.cumsum(beat) / RATE * TAU), 0, 1) ** 1.5
    return mix(
        (0, 0, band(noise(seconds, r, -4), 180, high) * pulse), (0, -6, band(noise(seconds, r, -5), 70, 250) * pulse)
    )


def chirr(seconds, high, low, r, trill=38):
    """An insect's cry: a reed that trills."""
    t = clock(seconds)
    p = curve(seconds, (0, high * 0.9), (seconds * 0.25, high), (seconds, low), ratio=True)
    p *= 1 + 0.03 * np.sin(TAU * trill * t)
    return (
        tone(p, (1, 0.35, 0.3, 0.1, 0.06))
        * (0.55 + 0.45 * np.sin(TAU * trill * t))
        * hump(seconds, seconds * 0.25, 1.2)
    )


@effect("voice/moth_attack", -30, 2)
def _(r, i):
    p = lean(i, 1.5)
    return mix(
        (0, 0, chirr(0.34, 1500 * p, 1150 * p, r)),
        (0, -5, wings(0.5, curve(0.5, (0, 20), (0.35, 36), (0.5, 30)), r) * hump(0.5, 0.36, 1.2)),
        (0.28, -5, whoosh(0.3, 0.1, 400, 1300, r)),
    )


@effect("voice/moth_hurt", -31, 3)
def _(r, i):
    p = lean(i, 1.8)
    return mix(
        (0, 0, chirr(0.16, 1500 * p, 820 * p, r, 52)),
        (0, -1, wings(0.2, np.full(size(0.2), 33.0), r) * hump(0.2, 0.02)),
        (0, -6, plush(r, 230, 150, 0.07)),
    )


@effect("voice/moth_die", -28)
def _(r, i):
    return room(
        mix(
            (0, -1, chirr(0.5, 1450, 380, r, 30)),
            (0, 0, wings(0.85, curve(0.85, (0, 36), (0.5, 16), (0.85, 7)), r) * hump(0.85, 0.05, 1)),
            (0.5, -3, plush(r, 170, 95, 0.15)),
            (0.52, -12, cloth(0.35, 0.05, r, 5000)),
        ),
        0.15,
        -19,
    )
