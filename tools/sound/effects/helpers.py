"""Voices of those who wait between two fights: a greeting, and joy over a choice."""
from effects.blocks import *


@effect("voice/merchant_hello", -29, 2)
def _(r, i):
    p = lean(i, 1.2)
    hum = say(r, [(0, "n"), (.22, "o"), (.4, "n")], (0, 150 * p), (.2, 196 * p), (.4, 165 * p), scale=.95, rough=.1, breath=.15)
    aha = say(r, [(0, "a"), (.25, "o"), (.5, "n")], (0, 175 * p), (.12, 262 * p), (.5, 147 * p), scale=.95, rough=.15, breath=.18)
    return room(mix((0, -3, hum), (.44, 0, aha), (.5, -12, strike("glass", 1480, .2, r)), (.62, -14, strike("glass", 1760, .2, r))), .2, -17)


@effect("voice/merchant_joy", -28)
def _(r, i):
    ho = lambda k: say(r, [(0, "o"), (.13, "u")], (0, 210 - 14 * k), (.04, 232 - 14 * k), (.14, 160 - 10 * k), scale=.95, rough=.15, breath=.25)
    return room(mix(*[(.17 * k, -k, ho(k)) for k in range(3)], *[(.1 + .09 * k, -8 - k, strike("coin", 1900 + 240 * k, .2, r)) for k in range(4)]), .2, -17)


@effect("voice/devil_hello", -29)
def _(r, i):
    purr = say(r, [(0, "n"), (.2, "ae"), (.6, "a")], (0, 165), (.25, 247), (.6, 139), scale=1.12, rough=.4, breath=.25)
    return room(mix((0, 0, purr), (.5, -10, snap(r, 900, 3500, .02)), (.05, -16, strike("bell", 311, .9, r))), .5, -13)


@effect("voice/devil_joy", -28)
def _(r, i):
    heh = lambda k: say(r, [(0, "e"), (.05, "ae"), (.11, "n")], (0, 262 - 12 * k), (.03, 294 - 12 * k), (.11, 220 - 12 * k), scale=1.12, rough=.45, breath=.3)
    return room(mix(*[(.14 * k + .01 * k * k, -.7 * k, heh(k)) for k in range(6)]), .6, -12)


@effect("voice/angel_hello", -29)
def _(r, i):
    sing = lambda f, s: voice(curve(s, (0, f * .97), (.08, f), (s, f), ratio=True) * (1 + .008 * np.sin(TAU * 5.5 * clock(s))), [(0, "u"), (s * .3, "a"), (s, "o")], r, 1.2, breath=.2) * hump(s, s * .35, .9)
    return room(mix((0, -2, sing(523.3, .4)), (.3, 0, sing(784, .7)), *[(.05 + .07 * k, -9, pluck(f, .9, r, .2)) for k, f in enumerate((523.3, 659.3, 784, 1046.5))]), .8, -11)


@effect("voice/angel_joy", -28)
def _(r, i):
    sing = lambda f, s: voice(curve(s, (0, f * .97), (.06, f), (s, f), ratio=True), [(0, "a"), (s, "e")], r, 1.25, breath=.15) * hump(s, s * .3, .9)
    return room(mix((0, -2, sing(659.3, .2)), (.16, -1, sing(784, .2)), (.32, 0, sing(1046.5, .6)), *[(.3 + .05 * k, -8 - k, chime(f, .8, r)) for k, f in enumerate((1046.5, 1318.5, 1568, 2093))]), .8, -11)
