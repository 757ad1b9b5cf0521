"""Footsteps, for each ground."""
from effects.blocks import *


@effect("battle/step_grass", -38, 4)
def _(r, i):
    press = lambda s: band(noise(s, r, -4), 250, 2800) * hump(s, s * .25, 1.7) * np.clip(.7 + .8 * wander(s, 150, r), .1, 2)
    return mix((0, 0, press(.075)), (.045 + .008 * i, -3, press(.06)), (0, -3, thump(125 * lean(i), 85, .02, .07)))


@effect("battle/step_stone", -38, 4)
def _(r, i):
    tap = lambda p: mix((0, 0, strike("stone", p, .035, r, -.3)), (0, -5, snap(r, 1000, 4200, .004)))
    return room(mix((0, 0, tap(560 * lean(i, 1.3))), (.042 + .007 * i, -6, tap(760 * lean(i, 1.3))), (0, -1, thump(170, 115, .02, .06))), .16, -18)


@effect("battle/step_sand", -38, 4)
def _(r, i):
    s = .12 + .01 * i
    return mix((0, 0, band(noise(s, r, -3), 500, 4800) * hump(s, .03, 1.4) * np.clip(.4 + 1.1 * wander(s, 260, r), .02, 2)),
            (0, -4, thump(115 * lean(i), 80, .02, .07)))


@effect("battle/step_ice", -38.5, 4)
def _(r, i):
    crisp = band(grains(.1, 12, r, lambda u: strike("glass", r.uniform(950, 2600), .025, r), 1.2, 5), None, 6500)
    return mix((0, 0, crisp), (0, -2, band(noise(.1, r, -2), 1200, 6000) * hump(.1, .015, 1.6) * np.clip(.4 + wander(.1, 240, r), .02, 2)),
            (0, -1, thump(190 * lean(i), 120, .02, .06)))
