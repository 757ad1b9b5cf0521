"""Voices of the foes that come later: each named like its model."""
from effects.blocks import *


def pulsed(x, rate, depth=0.8):
    """A throat that opens and shuts `rate` times a second: croaks, bleats, shivers."""
    return x * (1 - depth * (0.5 + 0.5 * np.sin(TAU * rate * np.arange(len(x)) / RATE)))


# ---- archer: a crow that thinks well of itself
def caw(r, p, seconds, fall=0.7):
    mouth = [(0, "a"), (seconds * 0.3, "ae"), (seconds, "a")]
    return say(
        r,
        mouth,
        (0, 330 * p),
        (seconds * 0.25, 430 * p),
        (seconds, 430 * p * fall),
        scale=1.12,
        rough=0.75,
        breath=0.3,
        tilt=-7,
    )


@effect("voice/archer_attack", -28.5, 2)
def _(r, i):
    p = lean(i, 1.5)
    return room(
        mix((0, -2, caw(r, p, 0.14)), (0.17, 0, caw(r, p * 1.12, 0.2)), (0, -14, cloth(0.3, 0.1, r))), 0.12, -20
    )


@effect("voice/archer_hurt", -30, 3)
def _(r, i):
    p = lean(i, 1.8)
    return mix((0, 0, caw(r, p * 1.35, 0.15, 0.62)), (0, -6, cloth(0.16, 0.02, r, 4200)))


@effect("voice/archer_die", -27)
def _(r, i):
    return room(
        mix(
            (0, 0, caw(r, 1.3, 0.2)),
            (0.2, -1, caw(r, 1.1, 0.34, 0.42)),
            (0.1, -7, cloth(0.55, 0.15, r, 4800)),
            (0.52, -3, plush(r, 170, 90, 0.18)),
        ),
        0.15,
        -18,
    )


# ---- biter: mostly teeth
def clack(r, p=1.0):
    return mix(
        (0, 0, strike("wood", 760 * p, 0.05, r, 0.3)),
        (0.004, -3, strike("wood", 1130 * p, 0.04, r, 0.3)),
        (0, -9, snap(r, 1800, 6000, 0.004)),
    )


@effect("voice/biter_attack", -28.5, 2)
def _(r, i):
    p = lean(i, 1.5)
    mouth = [(0, "n"), (0.12, "a"), (0.3, "ae")]
    gape = say(r, mouth, (0, 190 * p), (0.18, 300 * p), (0.3, 260 * p), scale=1.4, rough=0.8, breath=0.2)
    return room(mix((0, -2, gape), (0.31, 0, clack(r, p)), (0.33, -10, squish(0.1, r))), 0.12, -20)


@effect("voice/biter_hurt", -30, 3)
def _(r, i):
    p = lean(i, 1.8)
    mouth = [(0, "ae"), (0.13, "e")]
    cry = say(r, mouth, (0, 560 * p), (0.03, 700 * p), (0.14, 440 * p), scale=1.5, rough=0.5, breath=0.1)
    return mix((0, 0, cry), (0.03, -3, clack(r, 1.2 * p)), (0, -5, plush(r, 230, 150, 0.07)))


@effect("voice/biter_die", -27)
def _(r, i):
    mouth = [(0, "ae"), (0.2, "a"), (0.42, "u")]
    cry = say(r, mouth, (0, 640), (0.06, 760), (0.42, 170), scale=1.45, rough=0.6, breath=0.15)
    teeth = mix(
        *[(t, -g, clack(r, r.uniform(1.0, 1.7))) for t, g in ((0, 0), (0.09, 2), (0.15, 5), (0.24, 7), (0.30, 10))]
    )
    return room(mix((0, 0, cry), (0.34, -3, plush(r, 190, 100, 0.14)), (0.4, -3, teeth)), 0.15, -18)


# ---- burrower: a mole with opinions
def squeak(r, p, seconds=0.1):
    mouth = [(0, "i"), (seconds * 0.5, "e"), (seconds, "i")]
    return say(
        r, mouth, (0, 540 * p), (seconds * 0.35, 740 * p), (seconds, 590 * p), scale=1.12, rough=0.25, breath=0.2
    )


@effect("voice/burrower_attack", -29.5, 2)
def _(r, i):
    p = lean(i, 1.4)
    rake = grains(0.26, 22, r, lambda u: strike("stone", r.uniform(300, 900), 0.03, r, 0.1), 1.2, 6)
    return room(
        mix(
            (0, -3, squeak(r, p, 0.08)),
            (0.1, -1, squeak(r, p * 1.08, 0.08)),
            (0.2, 0, squeak(r, p * 1.2, 0.16)),
            (0.2, -6, rake),
        ),
        0.12,
        -20,
    )


@effect("voice/burrower_hurt", -30.5, 3)
def _(r, i):
    return mix((0, 0, squeak(r, 1.1 * lean(i, 1.8), 0.13)), (0, -4, plush(r, 200, 120, 0.09)))


@effect("voice/burrower_die", -27.5)
def _(r, i):
    mouth = [(0, "i"), (0.2, "e"), (0.5, "u")]
    cry = say(r, mouth, (0, 760), (0.08, 980), (0.28, 700), (0.5, 260), scale=1.3, rough=0.25, breath=0.2)
    cap = mix(
        (0, 0, strike("wood", 430, 0.12, r)),
        (0.13, -4, strike("wood", 455, 0.1, r)),
        (0.21, -8, strike("wood", 440, 0.08, r)),
    )
    return room(mix((0, 0, cry), (0.46, -2, plush(r, 150, 80, 0.2)), (0.5, -4, cap)), 0.15, -18)


# ---- healer: a flower that hums
@effect("voice/healer_attack", -30, 2)
def _(r, i):
    p = lean(i, 1.3)
    mouth = [(0, "n"), (0.22, "o"), (0.42, "a")]
    hum = say(r, mouth, (0, 392 * p), (0.2, 415 * p), (0.42, 587 * p), scale=1.25, breath=0.18)
    return room(mix((0, 0, hum), (0.24, -9, chime(1174 * p, 0.4, r)), (0.3, -8, bubble(520 * p, 0.12, 1))), 0.3, -15)


@effect("voice/healer_hurt", -30.5, 3)
def _(r, i):
    p = lean(i, 1.8)
    return mix(
        (0, 0, say(r, [(0, "a"), (0.15, "o")], (0, 620 * p), (0.04, 690 * p), (0.15, 470 * p), scale=1.3, breath=0.2)),
        (0, -5, cloth(0.16, 0.02, r, 5200)),
        (0, -8, plush(r, 220, 140, 0.08)),
    )


@effect("voice/healer_die", -27.5)
def _(r, i):
    pitch = curve(0.75, (0, 587), (0.1, 660), (0.4, 440), (0.75, 196), ratio=True)
    pitch *= 1 + 0.035 * np.sin(TAU * 6 * clock(0.75))
    wilt = voice(pitch, [(0, "a"), (0.35, "o"), (0.75, "n")], r, 1.25, breath=0.2) * hump(0.75, 0.06, 0.9)
    return room(mix((0, 0, wilt), (0.3, -8, cloth(0.5, 0.2, r, 5000)), (0.62, -5, plush(r, 160, 90, 0.15))), 0.3, -15)


# ---- heavy: a beetle in armour
def grind(r, p, seconds):
    """A deep chest under clicking plates."""
    mouth = [(0, "u"), (seconds * 0.4, "o"), (seconds, "u")]
    chest = say(
        r, mouth, (0, 92 * p), (seconds * 0.35, 124 * p), (seconds, 82 * p), scale=0.88, rough=0.7, breath=0.2, tilt=-7
    )
    return mix(
        (0, 0, chest),
        (0, -9, creak(curve(seconds, (0, 26), (seconds * 0.5, 60), (seconds, 24)), "wood", 690, 0.03, r, 0.4)),
    )


@effect("voice/heavy_attack", -27, 2)
def _(r, i):
    return room(
        mix((0, 0, grind(r, lean(i, 1.4), 0.5)), (0.42, -9, strike("metal", 520 * lean(i), 0.12, r, -0.3))), 0.2, -17
    )


@effect("voice/heavy_hurt", -29, 3)
def _(r, i):
    p = lean(i, 1.6)
    return mix(
        (0, -2, grind(r, 1.25 * p, 0.2)),
        (0, 0, strike("wood", 310 * p, 0.09, r)),
        (0, -9, strike("metal", 640 * p, 0.1, r, -0.3)),
    )


@effect("voice/heavy_die", -25)
def _(r, i):
    plates = mix(
        *[
            (t, -g, strike("metal", 480 * r.uniform(0.8, 1.5), 0.16, r, -0.2))
            for t, g in ((0, 0), (0.12, 3), (0.21, 6), (0.28, 9))
        ]
    )
    return room(
        mix(
            (0, 0, grind(r, 1.2, 0.75)),
            (0.62, 1, thump(120, 48, 0.08, 0.45)),
            (0.62, -4, plush(r, 130, 62, 0.25)),
            (0.66, -7, plates),
        ),
        0.3,
        -15,
    )


# ---- lobber: a toad with a mortar
def croak(r, p, seconds, rate=34):
    mouth = [(0, "o"), (seconds * 0.5, "a"), (seconds, "o")]
    return pulsed(
        say(
            r,
            mouth,
            (0, 150 * p),
            (seconds * 0.6, 196 * p),
            (seconds, 165 * p),
            scale=1.0,
            rough=0.6,
            breath=0.1,
            tilt=-7,
        ),
        rate,
    )


@effect("voice/lobber_attack", -28, 2)
def _(r, i):
    p = lean(i, 1.5)
    return room(
        mix((0, -1, croak(r, p, 0.3)), (0.32, 0, bubble(150 * p, 0.16, 1.3)), (0.32, -3, thump(210, 90, 0.04, 0.16))),
        0.15,
        -18,
    )


@effect("voice/lobber_hurt", -29.5, 3)
def _(r, i):
    p = lean(i, 1.8)
    return mix((0, 0, croak(r, 1.7 * p, 0.17, 46)), (0, -4, squish(0.12, r, 400, 1500)))


@effect("voice/lobber_die", -27)
def _(r, i):
    flat = band(noise(0.55, r, -4), 250, 1800) * hump(0.55, 0.08, 1) * (1 - 0.5 * np.sin(TAU * 24 * clock(0.55)) ** 2)
    return room(
        mix(
            (0, 0, croak(r, 1.5, 0.3, 40)),
            (0.28, -3, flat),
            (0.3, -2, say(r, [(0, "o"), (0.5, "u")], (0, 240), (0.5, 85), scale=1.0, rough=0.4, breath=0.2)),
            (0.76, -3, squish(0.16, r, 250, 900)),
        ),
        0.15,
        -18,
    )


# ---- summoner: a hollow skull that bleats when nobody should hear it
@effect("voice/summoner_attack", -29, 2)
def _(r, i):
    p = lean(i, 1.2)
    mouth = [(0, "u"), (0.3, "o"), (0.6, "u")]
    call = pulsed(
        say(r, mouth, (0, 233 * p), (0.3, 311 * p), (0.6, 277 * p), scale=0.95, breath=0.5),
        6,
        0.35,
    )
    return room(
        mix(
            (0, 1, strike("glass", 1480 * p, 0.45, r, -0.3)), (0, -1, call), (0.3, -11, shards(0.35, 7, r, 1400, 2600))
        ),
        0.6,
        -12,
    )


@effect("voice/summoner_hurt", -30, 3)
def _(r, i):
    p = lean(i, 1.6)
    mouth = [(0, "e"), (0.22, "ae")]
    bleat = pulsed(
        say(r, mouth, (0, 410 * p), (0.05, 470 * p), (0.22, 380 * p), scale=1.05, rough=0.3, breath=0.25),
        21,
        0.6,
    )
    return room(mix((0, 0, bleat), (0, -6, strike("wood", 560 * p, 0.08, r))), 0.25, -16)


@effect("voice/summoner_die", -27)
def _(r, i):
    away = pulsed(
        say(r, [(0, "e"), (0.3, "o"), (0.95, "u")], (0, 440), (0.2, 392), (0.95, 740), scale=1.0, breath=0.55), 8, 0.4
    )
    bones = mix(
        *[
            (t, -g, strike("wood", 640 * r.uniform(0.8, 1.4), 0.07, r))
            for t, g in ((0, 0), (0.10, 3), (0.17, 5), (0.26, 8))
        ]
    )
    return room(mix((0, 0, away), (0.35, -3, bones), (0.3, -9, cloth(0.5, 0.2, r))), 0.6, -12)


# ---- turret: a stump that hoots like a bottle
def hoot(r, p, seconds):
    air = tone(
        curve(seconds, (0, 205 * p), (seconds * 0.25, 277 * p), (seconds, 220 * p), ratio=True)
        * (1 + 0.02 * wander(seconds, 25, r)),
        (1, 0.32, 0.2, 0.1, 0.05),
    )
    return mix(
        (0, 0, air * hump(seconds, seconds * 0.3, 1)),
        (0, -13, band(noise(seconds, r, -3), 400, 2500) * hump(seconds, seconds * 0.15, 1.2)),
    )


@effect("voice/turret_attack", -29, 2)
def _(r, i):
    p = lean(i, 1.4)
    return room(
        mix(
            (0, 0, creak(curve(0.22, (0, 24), (0.22, 50)), "wood", 1120 * p, 0.04, r, 0.3)),
            (0.18, 0, hoot(r, 1.3 * p, 0.26)),
            (0.18, -4, strike("wood", 270 * p, 0.09, r)),
        ),
        0.15,
        -18,
    )


@effect("voice/turret_hurt", -30, 3)
def _(r, i):
    p = lean(i, 1.8)
    return mix(
        (0, 0, strike("wood", 360 * p, 0.1, r)),
        (0.05, -5, strike("wood", 430 * p, 0.07, r)),
        (0.02, -3, hoot(r, 1.6 * p, 0.13)),
    )


@effect("voice/turret_die", -26.5)
def _(r, i):
    return room(
        mix(
            (0, -2, hoot(r, 1.5, 0.2)),
            (0.1, -1, trunk(0.55, curve(0.55, (0, 12), (0.55, 60), ratio=True), r, 190)),
            (0.62, 0, plush(r, 140, 66, 0.25)),
            (0.62, -2, debris(0.45, 18, r, "wood", 260, 1100, 0.06)),
        ),
        0.25,
        -16,
    )
