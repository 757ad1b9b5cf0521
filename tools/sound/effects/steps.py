"""Footsteps, for each ground."""
from effects.blocks import *


@effect("battle/step_grass", -38, 4)
def _(r, i):
    press = (
        lambda s: band(noise(s, r, -4), 250, 2800)
        * hump(s, s * 0.25, 1.7)
        * np.clip(0.7 + 0.8 * wander(s, 150, r), 0.1, 2)
    )
    return mix(
        (0, 0, press(0.075)), (0.045 + 0.008 * i, -3, press(0.06)), (0, -3, thump(125 * lean(i), 85, 0.02, 0.07))
    )


@effect("battle/step_stone", -38, 4)
def _(r, i):
    tap = lambda p: mix((0, 0, strike("stone", p, 0.035, r, -0.3)), (0, -5, snap(r, 1000, 4200, 0.004)))
    return room(
        mix(
            (0, 0, tap(560 * lean(i, 1.3))),
            (0.042 + 0.007 * i, -6, tap(760 * lean(i, 1.3))),
            (0, -1, thump(170, 115, 0.02, 0.06)),
        ),
        0.16,
        -18,
    )


@effect("battle/step_sand", -38, 4)
def _(r, i):
    s = 0.12 + 0.01 * i
    return mix(
        (0, 0, band(noise(s, r, -3), 500, 4800) * hump(s, 0.03, 1.4) * np.clip(0.4 + 1.1 * wander(s, 260, r), 0.02, 2)),
        (0, -4, thump(115 * lean(i), 80, 0.02, 0.07)),
    )


@effect("battle/step_ice", -38.5, 4)
def _(r, i):
    crisp = band(grains(0.1, 12, r, lambda u: strike("glass", r.uniform(950, 2600), 0.025, r), 1.2, 5), None, 6500)
    snow = band(noise(0.1, r, -2), 1200, 6000) * hump(0.1, 0.015, 1.6) * np.clip(0.4 + wander(0.1, 240, r), 0.02, 2)
    return mix((0, 0, crisp), (0, -2, snow), (0, -1, thump(190 * lean(i), 120, 0.02, 0.06)))
