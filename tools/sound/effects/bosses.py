"""Voices of the bosses. boss_ is the tree king; frogqueen_ and sphinx_ are named like their models."""
from effects.blocks import *


def leaves(seconds, top, r):
    return (
        band(noise(seconds, r, -2), 1300, 7000)
        * hump(seconds, top, 1.3)
        * np.clip(0.4 + 1.1 * wander(seconds, 70, r), 0.03, 2)
    )


def giant(seconds, pitch, mouth, r, rough=0.75):
    """The tree king's throat: one voice doubled an octave below and a fifth above, driven warm."""
    tall = lambda k, **how: voice(curve(seconds, *[(t, p * k) for t, p in pitch], ratio=True), mouth, r, **how)
    x = mix(
        (0, 0, tall(1, scale=0.72, rough=rough, breath=0.25, tilt=-6)),
        (0, -4, tall(0.5, scale=0.62, rough=rough * 0.6, breath=0.1, tilt=-5)),
        (0, -7, tall(1.498, scale=0.8, rough=rough, breath=0.3, tilt=-7)),
    )
    return drive(x, 1.8)


@effect("voice/boss_roar", -19.5)
def _(r, i):
    x = giant(
        1.7,
        [(0, 82), (0.3, 118), (0.9, 108), (1.7, 62)],
        [(0, "u"), (0.25, "o"), (0.6, "a"), (1.2, "o"), (1.7, "u")],
        r,
    ) * hump(1.7, 0.35, 0.8)
    return room(
        mix(
            (0, 0, x),
            (0, -7, trunk(1.5, curve(1.5, (0, 14), (0.4, 42), (1.5, 10)), r)),
            (0.2, -12, leaves(1.6, 0.5, r)),
            (0.25, -5, thump(95, 44, 0.2, 0.9)),
        ),
        0.8,
        -11,
    )


@effect("voice/boss_attack", -24, 2)
def _(r, i):
    p = lean(i, 1.5)
    x = giant(0.6, [(0, 84 * p), (0.14, 120 * p), (0.6, 70 * p)], [(0, "u"), (0.15, "a"), (0.6, "o")], r)
    x *= hump(0.6, 0.12, 0.9)
    return room(
        mix((0, 0, x), (0, -8, trunk(0.5, curve(0.5, (0, 20), (0.5, 46)), r)), (0.1, -15, leaves(0.5, 0.1, r))),
        0.4,
        -14,
    )


@effect("voice/boss_hurt", -26.5, 3)
def _(r, i):
    p = lean(i, 1.5)
    x = giant(0.3, [(0, 125 * p), (0.05, 140 * p), (0.3, 88 * p)], [(0, "ae"), (0.1, "o"), (0.3, "u")], r, 0.6)
    x *= hump(0.3, 0.04, 1)
    return room(
        mix(
            (0, 0, x),
            (0, -3, strike("wood", 190 * p, 0.12, r)),
            (0, -10, snap(r, 700, 3500, 0.012)),
            (0.05, -15, leaves(0.3, 0.05, r)),
        ),
        0.3,
        -16,
    )


@effect("voice/boss_die", -20)
def _(r, i):
    x = giant(
        1.6, [(0, 110), (0.25, 140), (0.8, 105), (1.6, 48)], [(0, "a"), (0.5, "o"), (1.0, "a"), (1.6, "u")], r
    ) * hump(1.6, 0.15, 0.8)
    fall = mix(
        (0, 0, thump(110, 38, 0.12, 0.9)),
        (0, -3, strike("wood", 120, 0.25, r)),
        (0.01, -5, debris(0.7, 26, r, "wood", 200, 900, 0.07)),
        (0, -7, leaves(0.9, 0.06, r)),
    )
    crown = mix(
        *[
            (t, -g, strike("metal", 1250 * r.uniform(0.97, 1.03), 0.3, r, -0.1))
            for t, g in ((0, 0), (0.17, 4), (0.29, 7), (0.37, 10), (0.42, 13))
        ]
    )
    return room(
        mix(
            (0, -1, x),
            (0.3, -7, trunk(1.25, curve(1.25, (0, 8), (1.25, 70), ratio=True), r)),
            (1.55, 1, drive(fall, 1.6)),
            (1.78, -13, crown),
        ),
        0.7,
        -12,
    )


@effect("battle/boss_step", -28, 2)
def _(r, i):
    return room(
        mix(
            (0, 0, thump(110 * lean(i), 48, 0.07, 0.32)),
            (0, -2, strike("wood", 165 * lean(i), 0.12, r)),
            (0.02, -6, debris(0.25, 12, r)),
            (0, -9, leaves(0.3, 0.05, r)),
        ),
        0.3,
        -15,
    )


@effect("battle/boss_slam", -20.5, 2)
def _(r, i):
    p = lean(i)
    return room(
        drive(
            mix(
                (0, 0, thump(135 * p, 36, 0.1, 0.8)),
                (0, -2, strike("wood", 145 * p, 0.2, r)),
                (0, -4, band(noise(0.5, r, -5), 80, 1300) * decay(0.5, 0.5)),
                (0.03, -6, debris(0.9, 40, r, "stone", 250, 1100, 0.07)),
                (0, -10, leaves(0.6, 0.04, r)),
            ),
            1.9,
        ),
        0.6,
        -12,
    )


# ---- frog queen: an opera singer who croaks
def aria(r, p, seconds, rate=26):
    """A low croak under a voice that believes itself beautiful."""
    shake = 1 + 0.04 * np.sin(TAU * 5.5 * clock(seconds))
    sung = voice(
        curve(seconds, (0, 196 * p), (seconds * 0.3, 294 * p), (seconds, 233 * p), ratio=True) * shake,
        [(0, "o"), (seconds * 0.3, "a"), (seconds, "o")],
        r,
        0.9,
        rough=0.25,
        breath=0.12,
        tilt=-7,
    )
    croaked = giant(
        seconds,
        [(0, 78 * p), (seconds * 0.3, 104 * p), (seconds, 72 * p)],
        [(0, "o"), (seconds * 0.4, "a"), (seconds, "u")],
        r,
        0.5,
    )
    pulse = 1 - 0.7 * (0.5 + 0.5 * np.sin(TAU * rate * clock(seconds)))
    return mix((0, -3, sung), (0, 0, croaked * pulse)) * hump(seconds, seconds * 0.25, 0.8)


@effect("voice/frogqueen_roar", -19.5)
def _(r, i):
    return room(
        mix((0, 0, aria(r, 1, 1.6)), (0.2, -6, thump(105, 46, 0.2, 0.8)), (0.3, -13, shards(0.9, 12, r, 1100, 2600))),
        0.9,
        -11,
    )


@effect("voice/frogqueen_attack", -24, 2)
def _(r, i):
    return room(mix((0, 0, aria(r, 1.12 * lean(i, 1.5), 0.55, 32)), (0.1, -9, squish(0.4, r, 250, 1100))), 0.4, -14)


@effect("voice/frogqueen_hurt", -26.5, 3)
def _(r, i):
    p = lean(i, 1.5)
    return room(
        mix(
            (0, 0, aria(r, 1.5 * p, 0.28, 40)), (0, -2, plush(r, 170 * p, 85, 0.16)), (0, -9, squish(0.2, r, 300, 1300))
        ),
        0.3,
        -16,
    )


@effect("voice/frogqueen_die", -20)
def _(r, i):
    swan = aria(r, 1.25, 1.0, 20)
    sink = giant(0.8, [(0, 120), (0.8, 46)], [(0, "a"), (0.4, "o"), (0.8, "u")], r, 0.6) * hump(0.8, 0.08, 0.8)
    return room(
        mix(
            (0, 0, swan),
            (0.85, -2, sink),
            (1.55, 1, thump(108, 38, 0.12, 0.9)),
            (1.55, -3, squish(0.5, r, 180, 800)),
            (1.62, -8, shards(0.6, 12, r, 1000, 2800, 0.25)),
        ),
        0.8,
        -12,
    )


# ---- sphinx: a lion of stone
def growl(r, p, seconds):
    """A lion's throat behind a grinding stone."""
    throat = giant(
        seconds,
        [(0, 70 * p), (seconds * 0.25, 112 * p), (seconds, 60 * p)],
        [(0, "n"), (seconds * 0.2, "a"), (seconds * 0.6, "ae"), (seconds, "o")],
        r,
        0.95,
    )
    stone = band(noise(seconds, r, -5), 90, 900) * np.clip(0.3 + 1.2 * wander(seconds, 40, r), 0.05, 2)
    return mix((0, 0, throat), (0, -9, stone)) * hump(seconds, seconds * 0.25, 0.8)


@effect("voice/sphinx_roar", -19.5)
def _(r, i):
    return room(
        mix(
            (0, 0, growl(r, 1, 1.8)),
            (0.2, -5, thump(90, 40, 0.2, 0.9)),
            (0.5, -9, debris(1.0, 22, r, "stone", 220, 900, 0.08)),
        ),
        1.0,
        -11,
    )


@effect("voice/sphinx_attack", -24, 2)
def _(r, i):
    return room(
        mix(
            (0, 0, growl(r, 1.15 * lean(i, 1.5), 0.6)),
            (0, -3, strike("stone", 1230 * lean(i), 0.35, r)),
            (0.3, -12, debris(0.3, 9, r)),
        ),
        0.4,
        -14,
    )


@effect("voice/sphinx_hurt", -26.5, 3)
def _(r, i):
    p = lean(i, 1.5)
    return room(
        mix((0, -1, growl(r, 1.5 * p, 0.3)), (0, 0, strike("stone", 260 * p, 0.14, r)), (0.03, -7, debris(0.25, 9, r))),
        0.3,
        -16,
    )


@effect("voice/sphinx_die", -20)
def _(r, i):
    fall = mix(
        (0, 0, thump(112, 36, 0.12, 1.0)),
        (0, -3, strike("stone", 130, 0.3, r)),
        (0.02, -4, debris(1.1, 50, r, "stone", 180, 1000, 0.08)),
    )
    bell = mix(
        *[
            (t, -g, strike("metal", 980 * r.uniform(0.97, 1.03), 0.35, r, -0.1))
            for t, g in ((0, 0), (0.2, 4), (0.33, 8))
        ]
    )
    return room(
        mix((0, 0, growl(r, 1.2, 1.3)), (0.7, -6, growl(r, 0.8, 0.9)), (1.5, 1, drive(fall, 1.5)), (1.75, -12, bell)),
        0.8,
        -12,
    )
