"""Magic: a cast and an impact for each element."""
from effects.blocks import *


def flame(seconds, r, top, low=260, high=1100):
    """Burning air: dark noise that flutters, with crackling wood in it."""
    body = sweep(
        band(noise(seconds, r, -4), 130), curve(seconds, (0, low), (top, high), (seconds, low), ratio=True), 0.7, "low"
    )
    body *= hump(seconds, top, 1.5) * (1 + 0.45 * wander(seconds, 22, r))
    return mix((0, 0, body), (0, -7, crackle(seconds, int(45 * seconds), r)))


@effect("battle/fire_cast", -28, 2)
def _(r, i):
    return room(
        mix(
            (0, 0, flame(0.62, r, 0.22, 350, 2300 * lean(i))),
            (0.02, -7, thump(230, 110, 0.1, 0.25)),
            (0, -2, whoosh(0.55, 0.2, 380, 1700 * lean(i), r)),
        ),
        0.25,
        -16,
    )


@effect("battle/fire_impact", -22.5, 2)
def _(r, i):
    p = lean(i)
    burst = sweep(noise(0.6, r, -3), curve(0.6, (0, 6000), (0.1, 2400), (0.6, 420), ratio=True), 0.8, "low")
    burst *= decay(0.6, 0.75)
    return room(
        drive(
            mix(
                (0, -3, thump(175 * p, 55 * p, 0.08, 0.42)),
                (0, 0, burst),
                (0.04, -6, flame(0.9, r, 0.1, 450, 1900)),
                (0, -8, snap(r, 600, 5000, 0.02)),
            ),
            1.7,
        ),
        0.4,
        -14,
    )


@effect("battle/frost_cast", -29, 2)
def _(r, i):
    climb = arpeggio(
        [note(n, 1046.5 * lean(i)) for n in (0, 2, 7, 9, 14)], 0.065, lambda f: strike("glass", f, 0.5, r, -0.2)
    )
    breath = band(noise(0.65, r, -1), 2500, 9000) * hump(0.65, 0.35, 2)
    return room(
        mix((0, 0, climb), (0, -7, breath), (0.05, -10, debris(0.5, 16, r, "glass", 2500, 5000, 0.03))), 0.4, -13
    )


@effect("battle/frost_impact", -24, 2)
def _(r, i):
    p = lean(i)
    crunch = (
        band(noise(0.16, r, -3), 600, 5000) * decay(0.16, 0.16, 0.001) * np.clip(0.5 + wander(0.16, 220, r), 0.05, 2)
    )
    return room(
        mix(
            (0, 0, crunch),
            (0, -1, thump(240 * p, 95, 0.04, 0.22)),
            (0, -4, strike("stone", 620 * p, 0.1, r)),
            (0.006, -2, shards(0.75, 34, r)),
            (0, -7, strike("glass", 940 * p, 0.4, r, -0.2)),
        ),
        0.35,
        -15,
    )


def sparks(seconds, rate, r, low=900, high=6500):
    """Electricity: a ragged row of tiny discharges."""
    gate = np.clip(wander(seconds, rate, r) + 0.15, 0, 1) ** 1.5
    hum = creak(np.full(size(seconds), 100.0), "metal", 420, 0.03, r, 0.3)
    return mix((0, 0, band(noise(seconds, r, -2), low, high) * gate), (0, -5, band(hum, 200, 3000) * (0.3 + gate)))


@effect("battle/lightning_cast", -30, 2)
def _(r, i):
    return room(
        mix(
            (0, 0, sparks(0.5, 90, r) * curve(0.5, (0, 0.15), (0.4, 1), (0.5, 0))),
            (0, -6, whoosh(0.5, 0.42, 400, 2600 * lean(i), r, 3)),
            (0, -9, thump(90, 130, 0.2, 0.5)),
        ),
        0.2,
        -17,
    )


@effect("battle/lightning_impact", -22.5, 2)
def _(r, i):
    crack = mix(
        *[
            (t * r.uniform(0.8, 1.2), -g, snap(r, 500, 8000, life))
            for t, g, life in ((0, 0, 0.02), (0.018, 4, 0.012), (0.037, 3, 0.016), (0.065, 7, 0.01), (0.1, 9, 0.012))
        ]
    )
    roll = band(noise(0.8, r, -5), 60, 600) * decay(0.8, 0.95, 0.006) * (1 + 0.5 * wander(0.8, 12, r))
    return room(
        drive(
            mix(
                (0, 0, crack),
                (0.004, -1, thump(260 * lean(i), 55, 0.07, 0.45)),
                (0.01, -4, roll),
                (0.03, -9, sparks(0.4, 110, r) * decay(0.4, 0.5)),
            ),
            1.6,
        ),
        0.45,
        -13,
    )


@effect("battle/earth_cast", -28, 2)
def _(r, i):
    rumble = band(noise(0.7, r, -6), 60, 330) * hump(0.7, 0.5, 1.6) * (1 + 0.5 * wander(0.7, 16, r))
    return room(
        mix(
            (0, 0, rumble),
            (0, -3, grains(0.7, 26, r, lambda u: strike("stone", r.uniform(260, 800) * lean(i), 0.06, r), 0.7, -8)),
        ),
        0.25,
        -16,
    )


@effect("battle/earth_impact", -22.5, 2)
def _(r, i):
    p = lean(i)
    return room(
        drive(
            mix(
                (0, 0, thump(140 * p, 42, 0.09, 0.55)),
                (0, -2, strike("stone", 210 * p, 0.2, r)),
                (0, -5, band(noise(0.4, r, -5), 90, 1500) * decay(0.4, 0.45, 0.003)),
                (0.03, -4, debris(0.75, 34, r, "stone", 280, 1300, 0.06)),
            ),
            1.6,
        ),
        0.35,
        -15,
    )


@effect("battle/wind_cast", -30, 2)
def _(r, i):
    swirl = 2 ** (0.4 * np.sin(TAU * 5.5 * clock(0.7) + i * 2))
    gust = sweep(
        noise(0.7, r, -3), curve(0.7, (0, 420), (0.4, 1200 * lean(i)), (0.7, 700), ratio=True) * swirl, 3.2
    ) * hump(0.7, 0.36, 1.5)
    return mix((0, 0, gust), (0, -5, whoosh(0.7, 0.3, 250, 700, r, 0.9)), (0.1, -12, cloth(0.5, 0.2, r, 4500)))


@effect("battle/wind_impact", -25, 2)
def _(r, i):
    flaps = 0.5 + 0.5 * np.sin(TAU * np.cumsum(curve(0.6, (0, 26), (0.6, 12))) / RATE)
    gust = sweep(noise(0.6, r, -3), curve(0.6, (0, 1900 * lean(i)), (0.12, 900), (0.6, 300), ratio=True), 0.9)
    gust *= hump(0.6, 0.03, 1.7)
    return room(
        mix(
            (0, 0, gust),
            (0, -2, thump(200, 80, 0.05, 0.22)),
            (0.03, -6, cloth(0.57, 0.04, r, 2800) * flaps[: size(0.57)]),
            (0, -9, snap(r, 700, 4000, 0.014)),
        ),
        0.2,
        -17,
    )


@effect("battle/heal_cast", -27)
def _(r, i):
    harp = arpeggio([note(n, 349.2) for n in (0, 2, 4, 7, 9, 12, 16)], 0.055, lambda f: pluck(f, 1.0, r, 0.1))
    glow = sum(
        tone(np.full(size(1.0), f * d), (1, 0.3, 0.1)) for f in (349.2, 440, 523.3) for d in (0.998, 1.002)
    ) * hump(1.0, 0.45, 1.6)
    return room(mix((0, 0, harp), (0, -7, glow), (0.1, -16, whoosh(0.8, 0.4, 1200, 4000, r))), 0.5, -12)


@effect("battle/heal_impact", -28, 2)
def _(r, i):
    f = 698.5 * (1, 1.1225)[i]
    return room(
        mix(
            (0, 0, chime(f, 0.8, r)),
            (0.07, -1, chime(f * 1.2599, 0.9, r)),
            (0, -5, pluck(f / 2, 0.7, r, 0)),
            (0, -9, bubble(f * 0.75, 0.2, 0.4)),
            (0, -15, whoosh(0.5, 0.15, 1500, 4500, r)),
        ),
        0.45,
        -13,
    )


@effect("battle/explosion", -21, 2)
def _(r, i):
    p = lean(i)
    blast = sweep(noise(1.0, r, -3), curve(1.0, (0, 7000), (0.06, 2200), (1.0, 140), ratio=True), 0.7, "low")
    blast *= decay(1.0, 1.0, 0.0015)
    return room(
        drive(
            mix(
                (0, 0, thump(150 * p, 38, 0.1, 0.7)),
                (0, -1, blast),
                (0.05, -8, debris(0.8, 30, r, "wood", 250, 1200, 0.05)),
                (0, -7, snap(r, 500, 5000, 0.025)),
            ),
            2.2,
        ),
        0.6,
        -12,
    )
