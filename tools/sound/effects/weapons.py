"""Weapons: swing, then light, heavy and critical hits."""
from effects.blocks import *


@effect("battle/bow_swing", -31, 3)
def _(r, i):
    p = lean(i)
    return room(
        mix(
            (0, 0, pluck(146 * p, 0.2, r, 0.5, 0.5)),
            (0, -4, strike("wood", 310 * p, 0.07, r)),
            (0, -8, snap(r, 1100, 5000, 0.006)),
            (0.01, -3, whoosh(0.2, 0.03, 2100 * p, 3000 * p, r, 1.6, 1100)),
        ),
        0.14,
        -19,
    )


def quiver(r, pitch, life):
    """An arrow that trembles in the wood."""
    t = clock(life)
    return (
        tone(pitch * (1 + 0.05 * np.exp(-t * 12)), (1, 0.5, 0.25, 0.1))
        * 10 ** (-3 * t / life)
        * (0.55 + 0.45 * np.sin(TAU * 44 * t - 1.5))
        * np.clip(t / 0.004, 0, 1)
    )


def bow_hit(r, p, weight):
    return mix(
        (0, 0, strike("wood", (370 - 75 * weight) * p, 0.08 + 0.03 * weight, r)),
        (0, -3 + weight, plush(r, 230 * p, (125 - 25 * weight) * p, 0.1 + 0.06 * weight)),
        (0, -8, snap(r, 1400, 5500, 0.006)),
        (0.012, -11 + 3 * weight, quiver(r, 205 * p, 0.18 + 0.1 * weight)),
    )


def hammer_hit(r, p, weight):
    x = mix(
        (0, -3, strike("metal", (560 - 120 * weight) * p, 0.16 + 0.12 * weight, r, -0.25)),
        (0, 0, plush(r, (190 - 20 * weight) * p, (82 - 14 * weight) * p, 0.17 + 0.08 * weight)),
        (0, -7, snap(r, 700, 3600, 0.01)),
        (0.015, -16 + 5 * weight, debris(0.3, 12, r)),
    )
    return drive(x, 1 + 0.6 * weight)


def staff_hit(r, p, weight):
    puff = band(noise(0.2, r, -3), 900, 5000) * hump(0.2, 0.025, 2.2)
    return mix(
        (0, 0, strike("wood", (520 - 95 * weight) * p, 0.09 + 0.03 * weight, r)),
        (0, -5, strike("bar", (520 - 95 * weight) * p, 0.13, r)),
        (0, -3 + weight, plush(r, 220 * p, (130 - 25 * weight) * p, 0.1 + 0.06 * weight)),
        (0.005, -9 + 2 * weight, puff),
        (0.02, -19 + 4 * weight, strike("glass", 1870 * p, 0.22, r)),
    )


def blades_hit(r, p, weight):
    def cut(at, db):
        s = 0.085 + 0.02 * weight
        slice_ = sweep(noise(s, r, -2), curve(s, (0, 4600 * p), (s, 1300 * p), ratio=True), 1.1) * hump(s, 0.012, 1.8)
        return (at, db, mix((0, 0, slice_), (0, -12, strike("metal", 1750 * p, 0.09, r, -0.2))))

    return mix(
        cut(0, -1),
        *([cut(0.038, -2)] if weight else []),
        *([cut(0.08, 0)] if weight > 1 else []),
        (0.004 + 0.035 * weight, 0, plush(r, 250 * p, (145 - 30 * weight) * p, 0.08 + 0.07 * weight)),
        (0, -9, snap(r, 1600, 6000, 0.004)),
    )


@effect("battle/hammer_swing", -30, 3)
def _(r, i):
    p = lean(i)
    return mix(
        (0, 0, whoosh(0.36, 0.2, 130 * p, 430 * p, r, 1.1, 170)), (0.02, -7, whoosh(0.34, 0.18, 450, 1300 * p, r, 1.0))
    )


@effect("battle/staff_swing", -31.5, 3)
def _(r, i):
    p = lean(i)
    return mix(
        (0, 0, whoosh(0.24, 0.12, 380 * p, 1050 * p, r, 1.9, 520)),
        (0.05, -14, strike("glass", 1320 * p, 0.25, r, -0.2)),
        (0, -12, cloth(0.14, 0.05, r)),
    )


@effect("battle/blades_swing", -32, 3)
def _(r, i):
    p = lean(i)
    return mix(
        (0, 0, whoosh(0.15, 0.06, 1100 * p, 3300 * p, r, 1.4, 1500)),
        (0.03, -15, strike("metal", 2300 * p, 0.12, r, -0.3)),
        (0, -9, whoosh(0.17, 0.07, 350, 900, r)),
    )


for _weapon, _hit in (("bow", bow_hit), ("hammer", hammer_hit), ("staff", staff_hit), ("blades", blades_hit)):

    @effect(f"battle/{_weapon}_hit_light", -27, 3)
    def _(r, i, hit=_hit):
        return room(hit(r, lean(i), 0), 0.13, -18)

    @effect(f"battle/{_weapon}_hit_heavy", -24, 3)
    def _(r, i, hit=_hit):
        return room(mix((0, 0, hit(r, lean(i) * 0.94, 1)), (0, -5, thump(150, 58, 0.05, 0.24))), 0.2, -16)

    @effect(f"battle/{_weapon}_hit_critical", -21, 3)
    def _(r, i, hit=_hit):
        return room(
            mix(
                (0, 0, drive(hit(r, lean(i) * 0.92, 2), 1.4)),
                (0, -3, thump(190, 52, 0.06, 0.32)),
                (0, -8, snap(r, 900, 7000, 0.016)),
                (0.022, -5, star(r, 1568 * (1, 1.122, 0.891)[i])),
            ),
            0.3,
            -14,
        )
