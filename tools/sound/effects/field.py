"""Things of the field: coins, chests, gates, traps and states."""
from effects.blocks import *


@effect("battle/coin", -33, 4)
def _(r, i):
    p = (1, 1.06, 0.95, 1.12)[i]
    return mix((0, -2, coin(r, 1360 * p, 0.14)), (0.045, 0, coin(r, 1715 * p, 0.24)))


@effect("battle/item", -30, 2)
def _(r, i):
    p = lean(i)
    return room(
        mix(
            (0, 0, bubble(390 * p, 0.09, 0.8)),
            (0.05, 0, pluck(659 * p, 0.45, r, 0.2)),
            (0.05, -7, strike("bar", 1318 * p, 0.3, r)),
            (0, -8, cloth(0.09, 0.02, r)),
        ),
        0.2,
        -17,
    )


@effect("battle/heart", -28)
def _(r, i):
    beat = lambda f: mix(
        (0, 0, strike("bar", f, 0.45, r)), (0, -1, pluck(f, 0.6, r, 0)), (0, -6, thump(150, 105, 0.03, 0.13))
    )
    return room(mix((0, -2, beat(523.3)), (0.12, 0, beat(698.5)), (0.12, -12, chime(1397, 0.6, r))), 0.35, -14)


@effect("battle/gate", -24)
def _(r, i):
    bar = mix(
        (0, 0, strike("wood", 190, 0.14, r)),
        (0, -3, thump(140, 70, 0.04, 0.2)),
        (0, -8, strike("metal", 620, 0.2, r, -0.3)),
    )
    wood = trunk(0.95, curve(0.95, (0, 24), (0.5, 40), (0.95, 17)), r, 210) * hump(0.95, 0.4, 0.9)
    hinge = band(noise(1.0, r, -5), 80, 700) * hump(1.0, 0.4, 1.2)
    return room(mix((0, 0, bar), (0.12, -5, wood), (0.1, -7, hinge), (1.02, -1, bar)), 0.5, -13)


@effect("battle/chest", -24)
def _(r, i):
    latch = mix((0, 0, strike("metal", 1150, 0.1, r)), (0, -3, strike("wood", 420, 0.06, r)))
    lid = trunk(0.3, curve(0.3, (0, 30), (0.3, 62)), r, 330) * hump(0.3, 0.12, 1)
    gold = arpeggio([note(n, 698.5) for n in (0, 4, 7, 11, 14)], 0.06, lambda f: chime(f, 0.9, r))
    return room(
        mix(
            (0, -1, latch),
            (0.08, -6, lid),
            (0.36, -2, plush(r, 180, 100, 0.12)),
            (0.38, 0, gold),
            (0.36, -11, whoosh(0.7, 0.25, 900, 4500, r)),
            (0.45, -12, shards(0.7, 14, r, 2000, 4000)),
        ),
        0.45,
        -13,
    )


@effect("battle/break", -27, 2)
def _(r, i):
    p = lean(i, 1.5)
    return room(
        mix(
            (0, 0, strike("wood", 330 * p, 0.1, r)),
            (0, -1, debris(0.45, 24, r, "wood", 300, 1500, 0.06)),
            (0, -3, thump(190, 85, 0.04, 0.16)),
            (0, -6, snap(r, 700, 5000, 0.014)),
        ),
        0.2,
        -17,
    )


@effect("battle/bunny_hop", -32, 3)
def _(r, i):
    p = lean(i, 1.6)
    return mix(
        (0, 0, plush(r, 250 * p, 135 * p, 0.1)),
        (0, -6, strike("wood", 470 * p, 0.04, r)),
        (0.03, -5, cloth(0.14, 0.03, r, 3600)),
    )


@effect("battle/spawn", -31, 2)
def _(r, i):
    p = lean(i, 1.4)
    suck = whoosh(0.5, 0.42, 250, 1500 * p, r, 2.2, 900)
    return room(
        mix(
            (0, -2, suck),
            (0.42, 0, plush(r, 230, 110, 0.16)),
            (0.42, -4, bubble(250 * p, 0.15, 1.1)),
            (0.1, -11, tone(curve(0.4, (0, 130 * p), (0.4, 290 * p), ratio=True), (1, 0.4, 0.2)) * hump(0.4, 0.34)),
        ),
        0.25,
        -16,
    )


@effect("battle/stun", -30)
def _(r, i):
    birds = [(0.11 * k, -abs(k - 2), strike("bar", f, 0.25, r)) for k, f in enumerate((880, 1047, 932, 1109, 988, 831))]
    return room(mix((0, -1, plush(r, 220, 130, 0.12)), (0.05, -1, mix(*birds))), 0.25, -16)


@effect("battle/poison", -33, 2)
def _(r, i):
    brew = grains(0.6, 16, r, lambda u: bubble(r.uniform(170, 480) * lean(i), r.uniform(0.05, 0.11), 0.9), 1.1, 6)
    hiss = band(noise(0.6, r, -2), 2000, 6500) * hump(0.6, 0.12, 1.8)
    return mix((0, 0, brew), (0, -10, hiss))
