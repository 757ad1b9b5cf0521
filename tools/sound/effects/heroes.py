"""Voices of the heroes."""
from effects.blocks import *


def hero(r, p, rough=.08):
    return say(r, [(0, "a"), (.05, "a"), (.15, "y")], (0, 340 * p), (.025, 400 * p), (.15, 250 * p), scale=1.12, rough=rough, breath=.28, tilt=-11)


@effect("voice/hero_hurt", -26, 3)
def _(r, i):
    p = lean(i, 1.6)
    return mix((0, 0, hero(r, p)), (0, 0, plush(r, 210, 105, .13)), (0, -9, snap(r, 900, 4000, .008)))


@effect("voice/knight_hurt", -26, 3)
def _(r, i):
    p = lean(i, 1.4)
    x = say(r, [(0, "o"), (.05, "a"), (.17, "u")], (0, 150 * p), (.03, 172 * p), (.17, 112 * p), scale=.98, rough=.25, breath=.22, tilt=-10)
    return mix((0, 0, x), (0, -1, plush(r, 170, 85, .15)), (0, -6, strike("metal", 640 * p, .13, r, -.3)))


@effect("battle/hero_hit", -26.5, 3)
def _(r, i):
    # A knock on padded leather: a thump and one narrow band, so that the cry stays clear between them.
    p = lean(i, 1.2)
    return room(mix((0, 0, thump(240 * p, 135 * p, .03, .1)), (0, 0, strike("wood", 1850 * p, .05, r))), .12, -18)


@effect("voice/hero_die", -23)
def _(r, i):
    x = say(r, [(0, "a"), (.2, "a"), (.5, "u")], (0, 380), (.06, 430), (.5, 190), scale=1.12, rough=.08, breath=.3, tilt=-11)
    sink = arpeggio([note(n, 392) for n in (7, 3, 0)], .15, lambda f: pluck(f, .9, r, 0))
    return room(mix((0, -2, x), (.52, 0, plush(r, 150, 68, .3)), (.56, -8, cloth(.3, .05, r)), (.3, -6, sink)), .35, -14)


@effect("battle/revive", -23)
def _(r, i):
    rise = arpeggio([note(n, 349.2) for n in (0, 4, 7, 11, 12, 16, 19)], .075, lambda f: chime(f, 1.0, r))
    return room(mix((0, -1, rise), (0, -6, whoosh(.75, .55, 300, 3600, r)), (.55, -2, thump(160, 87, .06, .4)),
            (.52, -3, strike("bell", 698.5, 1.3, r, -.25))), .6, -11)


@effect("battle/dash", -30, 3)
def _(r, i):
    p = lean(i, 1.3)
    return mix((0, 0, whoosh(.26, .06, 650 * p, 1900 * p, r, 1.0, 420)), (0, -4, cloth(.2, .035, r, 3000)), (0, -5, thump(170, 105, .03, .09)))


@effect("battle/charge", -29, loop=True)
def _(r, i):
    t = clock(1.0)
    hum = sum(np.sin(TAU * f * t + 2.5 * np.sin(TAU * k * t)) * g for f, k, g in ((440, 1, 1), (660, 2, .6), (880, 1, .45), (1320, 3, .35),
            (1760, 2, .2)))
    air = noise(1.0, r, -4) * .5
    air = np.tile(air, 2)
    air = sweep(air, np.tile(1300 * 2 ** (.5 * np.sin(TAU * 4 * t)), 2), 2.5)[len(t):]
    return (hum / 1.5 + air) * (1 - .3 * np.cos(TAU * 8 * t))


@effect("battle/charge_ready", -28)
def _(r, i):
    return room(mix((0, 0, chime(880, .6, r)), (.0, -3, chime(1318.5, .6, r)), (0, -8, whoosh(.25, .06, 1200, 4000, r)),
            (0, -6, thump(220, 165, .03, .12))), .3, -15)


@effect("battle/shield_up", -28)
def _(r, i):
    orb = tone(curve(.45, (0, 165), (.18, 262), (.45, 247), ratio=True), (1, .5, .35, .15, .08)) * hump(.45, .12, 1.3)
    return room(mix((0, 0, orb), (.08, -5, strike("glass", 784, .6, r, -.3)), (0, -6, whoosh(.4, .15, 400, 2000, r))), .35, -14)


@effect("battle/shield_hit", -27, 3)
def _(r, i):
    p = lean(i, 1.4)
    return room(mix((0, 0, strike("glass", 590 * p, .4, r, -.35)), (0, -1, thump(250, 165, .04, .13)), (0, -6, strike("metal", 880 * p, .12, r, -.4)),
            (0, -9, snap(r, 1000, 4500, .006))), .3, -15)


@effect("battle/shield_break", -24)
def _(r, i):
    sink = tone(curve(.4, (0, 420), (.4, 130), ratio=True), (1, .4, .2)) * hump(.4, .02, 1.3)
    return room(mix((0, 0, shards(.8, 42, r, 1100, 4200, .2)), (0, -3, snap(r, 900, 6000, .015)), (0, -2, thump(230, 80, .06, .26)),
            (0, -6, sink)), .35, -14)
