"""Buttons, windows, rewards and warnings."""
from effects.blocks import *


@effect("ui/tap", -33, 2)
def _(r, i):
    return room(
        mix(
            (0, 0, strike("wood", 1010 * lean(i, 0.5), 0.075, r)),
            (0, -9, thump(460, 330, 0.01, 0.06)),
            (0, -15, snap(r, 1800, 5500, 0.004)),
        ),
        0.12,
        -20,
    )


@effect("ui/back", -34)
def _(r, i):
    return room(
        mix(
            (0, 0, strike("wood", 640, 0.08, r)),
            (0, -6, thump(330, 230, 0.012, 0.08)),
            (0, -17, snap(r, 1200, 4000, 0.004)),
        ),
        0.12,
        -20,
    )


@effect("ui/tick", -39, 3)
def _(r, i):
    return mix((0, 0, strike("wood", 1750 * lean(i, 0.4), 0.03, r)), (0, -8, strike("wood", 820, 0.03, r)))


@effect("ui/open", -33)
def _(r, i):
    return mix((0, 0, whoosh(0.24, 0.11, 420, 1700, r, 1.0, 900)), (0.13, -7, bubble(360, 0.09, 0.5)))


@effect("ui/page", -34, 2)
def _(r, i):
    def leaf(s, top):
        x = band(noise(s, r, -2), 1100, 7000) * hump(s, top, 1.5) * np.clip(0.55 + 0.9 * wander(s, 180, r), 0.1, 2)
        return x

    return mix((0, 0, leaf(0.15, 0.05)), (0.1, -5, leaf(0.1, 0.015)), (0.11, -10, thump(240, 170, 0.02, 0.05)))


@effect("ui/refuse", -32)
def _(r, i):
    knock = lambda p: mix((0, 0, strike("wood", p, 0.09, r, -0.3)), (0, -3, thump(p * 0.9, p * 0.6, 0.02, 0.1)))
    return room(mix((0, 0, knock(285)), (0.115, -1, knock(240))), 0.14, -18)


@effect("ui/start", -25)
def _(r, i):
    rise = arpeggio([note(n, 392) for n in (0, 7, 12)], 0.055, lambda f: pluck(f, 0.7, r, 0.3))
    return room(
        mix(
            (0, -2, strike("wood", 560, 0.1, r)),
            (0, -4, thump(220, 120, 0.03, 0.16)),
            (0.03, -1, rise),
            (0.02, -9, whoosh(0.42, 0.2, 500, 2600, r)),
        ),
        0.3,
        -14,
    )


@effect("ui/equip", -30)
def _(r, i):
    strap = band(noise(0.13, r, -3), 700, 3800) * hump(0.13, 0.06) * (1 + 0.7 * wander(0.13, 90, r))
    click = lambda p, life: mix((0, 0, strike("metal", p, life, r)), (0, -6, snap(r, 1800, 6000, 0.004)))
    return room(
        mix(
            (0, -7, strap),
            (0.085, -3, click(1650, 0.07)),
            (0.15, 0, click(1180, 0.12)),
            (0.15, -5, plush(r, 190, 130, 0.09)),
        ),
        0.15,
        -18,
    )


@effect("ui/unequip", -32)
def _(r, i):
    return mix(
        (0, 0, cloth(0.16, 0.05, r, 3200)),
        (0.12, -3, cloth(0.15, 0.03, r, 2200)),
        (0.15, -6, thump(150, 105, 0.03, 0.09)),
    )


@effect("ui/gear_up", -23)
def _(r, i):
    anvil = mix(
        (0, 0, strike("metal", 780, 0.75, r, -0.1)),
        (0, -4, thump(210, 110, 0.03, 0.14)),
        (0, -9, snap(r, 1500, 6000, 0.006)),
    )
    rise = arpeggio([note(n) for n in (7, 12, 16)], 0.08, lambda f: chime(f, 0.9, r))
    return room(
        mix(
            (0, 0, anvil),
            (0.16, -2, rise),
            (0.16, -17, grains(0.7, 12, r, lambda u: strike("glass", r.uniform(2600, 5200), 0.12, r))),
        ),
        0.35,
        -14,
    )


@effect("ui/ability", -22)
def _(r, i):
    harp = arpeggio([note(n, 261.6) for n in (0, 4, 7, 12, 16, 19, 24)], 0.06, lambda f: pluck(f, 1.3, r, 0.35))
    pad = sum(
        tone(np.full(size(1.3), note(n, 261.6) * d), (1, 0.4, 0.2, 0.08))
        for n in (0, 7, 12, 16)
        for d in (0.9985, 1.0015)
    ) * hump(1.3, 0.5, 1.5)
    top = chime(note(24), 1.2, r)
    return room(mix((0, 0, harp), (0.05, -9, pad), (0.42, -5, top)), 0.5, -12)


@effect("ui/talent", -24)
def _(r, i):
    return room(
        mix(
            (0, -3, pluck(note(0), 0.7, r)),
            (0.09, 0, pluck(note(9), 0.9, r)),
            (0.09, -8, chime(note(21), 0.8, r)),
            (0, -13, whoosh(0.3, 0.12, 700, 2500, r)),
        ),
        0.35,
        -14,
    )


@effect("ui/salvage", -26)
def _(r, i):
    fall = grains(
        0.62,
        34,
        r,
        lambda u: strike(r.choice(["stone", "wood"]), (1300 - 800 * u) * r.uniform(0.6, 1.4), 0.05, r),
        1.5,
        12,
    )
    dust = band(noise(0.6, r, -4), 300, 3200) * hump(0.6, 0.05, 2.5)
    return room(mix((0, 0, fall), (0, -6, dust), (0, -4, thump(170, 95, 0.05, 0.18))), 0.2, -16)


@effect("ui/buy", -27)
def _(r, i):
    pile = [
        (t, -g, coin(r, p))
        for t, g, p in (
            (0, 2, 1850),
            (0.06, 4, 2300),
            (0.1, 3, 1660),
            (0.165, 0, 2070),
            (0.21, 7, 2480),
            (0.29, 9, 1930),
        )
    ]
    return room(mix(*pile, (0, -6, cloth(0.2, 0.05, r, 2000)), (0.15, -6, thump(170, 115, 0.03, 0.1))), 0.2, -16)


@effect("ui/reward", -27, 12)
def _(r, i):
    f = note(i, 440)
    return room(
        mix(
            (0, 0, pluck(f, 0.55, r, 0.25)),
            (0, -4, strike("bar", f, 0.35, r)),
            (0, -14, strike("bar", f * 2, 0.4, r)),
            (0, -16, snap(r, 1200, 5000, 0.004)),
        ),
        0.25,
        -16,
    )


@effect("ui/bell_unique", -23)
def _(r, i):
    return room(
        mix(
            (0, 0, strike("bell", 880, 1.9, r, -0.25)),
            (0, -3, strike("bell", 882.6, 1.7, r, -0.25)),
            (0, -9, chime(1760, 0.8, r)),
            (0, -14, whoosh(0.5, 0.1, 1500, 5000, r)),
        ),
        0.5,
        -12,
    )


@effect("ui/bell_legend", -21)
def _(r, i):
    ring = lambda f, life: mix(
        (0, 0, strike("bell", f, life, r, -0.25)), (0, -3, strike("bell", f * 1.003, life, r, -0.25))
    )
    shine = grains(1.3, 22, r, lambda u: strike("glass", r.choice([2093, 2637, 3136, 4186]), 0.25, r), 0.9, 9)
    return room(
        mix(
            (0, -2, ring(698.5, 2.1)),
            (0.13, -1, ring(1046.5, 2.1)),
            (0.26, 0, ring(1397, 2.3)),
            (0.2, -13, shine),
            (0, -5, thump(140, 87, 0.06, 0.4)),
            (0, -12, whoosh(0.6, 0.25, 900, 5000, r)),
        ),
        0.6,
        -11,
    )


@effect("ui/level_up", -21)
def _(r, i):
    rise = lambda f: mix(
        (0, 0, chime(f, 0.9, r)), (0, -2, pluck(f / 2, 0.9, r, 0.3)), (0, -8, strike("bar", f * 3, 0.3, r))
    )
    return room(
        mix(
            (0, -3, rise(note(0))),
            (0.11, -2, rise(note(5))),
            (0.22, 0, rise(note(9))),
            (0.2, -11, whoosh(0.5, 0.12, 900, 4500, r)),
            (0.22, -7, thump(200, 130, 0.04, 0.25)),
        ),
        0.45,
        -12,
    )


@effect("ui/fill", -36, loop=True)
def _(r, i):
    x = np.zeros(size(0.4))
    for k in range(8):
        hit = fit(
            mix((0, 0, strike("bar", (784, 880, 988, 880)[k % 4], 0.09, r)), (0, -9, strike("wood", 1600, 0.02, r))),
            len(x),
        )
        x += np.roll(hit, k * len(x) // 8) * (1, 0.8, 0.9, 0.8)[k % 4]
    return x


@effect("ui/shuffle", -30)
def _(r, i):
    flick = lambda: mix((0, 0, snap(r, 1300, 6000, 0.007)), (0, -9, strike("wood", 900 * r.uniform(0.9, 1.1), 0.02, r)))
    at = np.cumsum(0.055 * 0.93 ** np.arange(24))
    return mix(
        *[(t, -6 * abs(k / 12 - 1) + r.uniform(-2, 0), flick()) for k, t in enumerate(at) if t < 0.84],
        (0, -12, cloth(0.85, 0.4, r, 4000))
    )


@effect("ui/card", -30)
def _(r, i):
    return room(
        mix(
            (0, -3, whoosh(0.13, 0.08, 900, 3200, r)),
            (0.1, 0, snap(r, 900, 5000, 0.01)),
            (0.1, -3, strike("wood", 520, 0.05, r)),
            (0.1, -5, thump(210, 150, 0.02, 0.07)),
        ),
        0.14,
        -18,
    )


@effect("ui/wheel", -35, 2)
def _(r, i):
    return mix(
        (0, 0, strike("wood", 1320 * lean(i, 0.4), 0.04, r)),
        (0, -5, strike("bar", 660, 0.06, r)),
        (0, -12, snap(r, 1500, 5000, 0.004)),
    )


@effect("ui/star", -25, 3)
def _(r, i):
    f = note((0, 4, 7)[i], 587.3)
    return room(
        mix(
            (0, -1, plush(r, 210, 110, 0.16)),
            (0, -5, strike("wood", 420, 0.07, r)),
            (0.015, 0, chime(f, 0.8, r)),
            (0.02, -14, whoosh(0.3, 0.05, 1500, 5000, r)),
        ),
        0.35,
        -14,
    )


@effect("ui/dot", -36)
def _(r, i):
    return mix(
        (0, 0, bubble(520, 0.07, 0.6)), (0.045, -3, bubble(780, 0.07, 0.4)), (0, -7, strike("wood", 1040, 0.03, r))
    )


@effect("ui/countdown", -33)
def _(r, i):
    return room(
        mix(
            (0, 0, strike("wood", 880, 0.06, r)),
            (0, -3, strike("bar", 440, 0.14, r)),
            (0, -7, thump(200, 150, 0.02, 0.08)),
        ),
        0.15,
        -18,
    )


@effect("ui/stamp", -27)
def _(r, i):
    return room(
        mix(
            (0, 0, plush(r, 180, 95, 0.15)),
            (0, -3, strike("wood", 310, 0.07, r)),
            (0, -9, snap(r, 700, 4000, 0.012)),
            (0.07, -12, cloth(0.12, 0.03, r, 3500)),
        ),
        0.16,
        -17,
    )


@effect("ui/warn_wave", -22)
def _(r, i):
    drum = lambda p, life: mix(
        (0, 0, strike("skin", p, life, r)), (0, -2, thump(p * 1.7, p, 0.05, life)), (0, -14, snap(r, 600, 3000, 0.01))
    )
    return room(
        mix((0, -2, drum(98, 0.4)), (0.16, -4, drum(98, 0.4)), (0.32, 0, drum(73, 0.7)), (0.3, -5, horn(147, 0.8, r))),
        0.5,
        -12,
    )


def horn(pitch, seconds, r, growl=0.0):
    """Three old horns, not quite together: the brighter, the louder they blow."""
    out = 0
    for d, late in ((0, 0), (0.004, 0.02), (-0.005, 0.035)):
        blow = np.interp(
            clock(seconds) - late, (0, 0.09, seconds * 0.45, seconds * 0.75, seconds), (0, 0.75, 1, 0.8, 0)
        )
        p = pitch * (1 + d) * (1 + 0.003 * wander(seconds, 6, r) - 0.03 * np.exp(-clock(seconds) / 0.04))
        phase = np.cumsum(p) / RATE * TAU
        x = 0
        for k in range(1, int(4200 / pitch) + 1):
            mouth = 1 / (1 + (k * pitch / 520) ** 2) ** 0.5
            x = x + np.sin(k * phase + k) * mouth * blow ** (1 + k * pitch / 500)
        out = out + x * (1 - growl * 0.5 * (1 + np.sin(phase / 2)) / 2)
    return band(out, 50, 3800)


@effect("ui/warn_boss", -19)
def _(r, i):
    low = mix((0, 0, horn(73.4, 2.1, r, 0.3)), (0.03, -3, horn(110, 2.0, r)), (0.05, -8, horn(36.7 * 4, 1.9, r)))
    return room(
        mix(
            (0, 0, drive(low, 1.5)),
            (0, -3, strike("skin", 58, 0.9, r)),
            (0, -3, thump(110, 49, 0.08, 0.7)),
            (1.0, -9, strike("skin", 58, 0.9, r)),
        ),
        0.9,
        -10,
    )
