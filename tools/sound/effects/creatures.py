"""Voices of the first foes."""
from effects.blocks import *


@effect("voice/slime_hop", -37, 3)
def _(r, i):
    p = lean(i, 1.5)
    return mix((0, 0, squish(.13, r, 300 * p, 900 * p)), (.0, -2, bubble(190 * p, .13, .9)), (0, -6, thump(150, 95, .02, .08)))


@effect("voice/slime_attack", -28, 2)
def _(r, i):
    p = lean(i, 1.5)
    cry = say(r, [(0, "u"), (.14, "o"), (.2, "a"), (.34, "u")], (0, 210 * p), (.14, 330 * p), (.22, 400 * p), (.34, 250 * p), scale=1.35, rough=.25,
            breath=.12)
    return mix((0, 0, cry), (0, 0, bubble(1280 * p, .25, .35)), (0, -5, squish(.32, r)), (.2, -6, bubble(260 * p, .12, 1)))


@effect("voice/slime_hurt", -30, 3)
def _(r, i):
    p = lean(i, 1.8)
    return mix((0, 0, squish(.17, r, 420 * p, 1900 * p)),
            (.005, -2, say(r, [(0, "e"), (.16, "u")], (0, 560 * p), (.04, 640 * p), (.17, 330 * p), scale=1.5, breath=.1)), (0, -4,
            thump(230, 130, .03, .1)))


@effect("voice/slime_die", -27, 2)
def _(r, i):
    p = lean(i, 1.5)
    sink = say(r, [(0, "a"), (.2, "o"), (.5, "u")], (0, 470 * p), (.1, 520 * p), (.5, 120 * p), scale=1.35, rough=.2, breath=.1)
    drops = mix(*[(.22 + .06 * k + r.uniform(0, .03), -k * 1.6, bubble(r.uniform(260, 620) * p, .08, 1.2)) for k in range(8)])
    return room(mix((0, -1, sink), (.06, 0, squish(.4, r, 250, 1300)), (0, -4, drops), (.08, -4, thump(150, 75, .05, .16))), .15, -19)


@effect("voice/goblin_attack", -28.5, 3)
def _(r, i):
    p = lean(i, 1.6)
    mouth = ([(0, "n"), (.06, "ae"), (.3, "a")], [(0, "i"), (.08, "a"), (.3, "a")], [(0, "n"), (.1, "e"), (.3, "ae")])[i % 3]
    return room(say(r, mouth, (0, 300 * p), (.09, 470 * p), (.18, 430 * p), (.3, 260 * p), scale=1.22, rough=.35, breath=.13), .12, -20)


@effect("voice/goblin_laugh", -30, 2)
def _(r, i):
    ha = lambda k: say(r, [(0, "ae"), (.05, "e"), (.1, "n")], (0, (390 + 22 * k) * lean(i)), (.1, (330 + 18 * k) * lean(i)), scale=1.25, rough=.3,
            breath=.25)
    return room(mix(*[(.125 * k, -abs(k - 1.5) * 1.5, ha(k if i == 0 else 3 - k)) for k in range(4)]), .12, -20)


@effect("voice/goblin_hurt", -29.5, 3)
def _(r, i):
    p = lean(i, 1.7)
    return mix((0, 0, say(r, [(0, "ae"), (.05, "a"), (.17, "y")], (0, 480 * p), (.03, 610 * p), (.17, 330 * p), scale=1.25, rough=.3, breath=.12)),
            (0, -7, cloth(.1, .01, r)))


@effect("voice/goblin_die", -26.5, 2)
def _(r, i):
    p = lean(i, 1.4)
    pitch = curve(.62, (0, 430 * p), (.07, 620 * p), (.3, 520 * p), (.62, 170 * p), ratio=True) * (1 + .05 * np.sin(TAU * 9 * clock(.62)))
    cry = voice(pitch, [(0, "ae"), (.3, "a"), (.62, "u")], r, 1.22, rough=.3, breath=.14) * hump(.62, .05, .8)
    return room(mix((0, 0, cry), (.52, -5, plush(r, 150, 80, .2)), (.6, -14, strike("wood", 620, .07, r))), .15, -18)


@effect("voice/boar_attack", -27.5, 2)
def _(r, i):
    p = lean(i, 1.5)
    squeal = say(r, [(0, "i"), (.12, "e"), (.26, "y")], (0, 640 * p), (.06, 820 * p), (.26, 560 * p), scale=1.1, rough=.4, breath=.15, tilt=-6)
    return room(mix((0, 0, squeal), (.1, -5, snort(r, 78 * p, .13)), (.25, -4, snort(r, 86 * p, .13)), (.4, -2, snort(r, 100 * p, .26))), .15, -19)


@effect("voice/boar_hurt", -29.5, 3)
def _(r, i):
    p = lean(i, 1.7)
    squeal = say(r, [(0, "e"), (.2, "y")], (0, 520 * p), (.05, 760 * p), (.2, 430 * p), scale=1.1, rough=.55, breath=.2)
    return mix((0, -2, squeal), (0, 0, snort(r, 95 * p, .14)))


@effect("voice/boar_die", -26)
def _(r, i):
    squeal = say(r, [(0, "e"), (.3, "y"), (.5, "u")], (0, 560), (.08, 820), (.3, 600), (.52, 230), scale=1.1, rough=.6, breath=.2)
    return room(mix((0, -2, squeal), (0, -3, snort(r, 90, .2)), (.42, 0, plush(r, 135, 62, .28)), (.56, -5, snort(r, 62, .3))), .15, -18)


def wings(seconds, beat, r, high=1900):
    """Soft wings: air in beats (a curve of beats a second)."""
    pulse = np.clip(np.sin(np.cumsum(beat) / RATE * TAU), 0, 1) ** 1.5
    return mix((0, 0, band(noise(seconds, r, -4), 180, high) * pulse), (0, -6, band(noise(seconds, r, -5), 70, 250) * pulse))


def chirr(seconds, high, low, r, trill=38):
    """An insect's cry: a reed that trills."""
    t = clock(seconds)
    p = curve(seconds, (0, high * .9), (seconds * .25, high), (seconds, low), ratio=True) * (1 + .03 * np.sin(TAU * trill * t))
    return tone(p, (1, .35, .3, .1, .06)) * (.55 + .45 * np.sin(TAU * trill * t)) * hump(seconds, seconds * .25, 1.2)


@effect("voice/moth_attack", -30, 2)
def _(r, i):
    p = lean(i, 1.5)
    return mix((0, 0, chirr(.34, 1500 * p, 1150 * p, r)), (0, -5, wings(.5, curve(.5, (0, 20), (.35, 36), (.5, 30)), r) * hump(.5, .36, 1.2)),
            (.28, -5, whoosh(.3, .1, 400, 1300, r)))


@effect("voice/moth_hurt", -31, 3)
def _(r, i):
    p = lean(i, 1.8)
    return mix((0, 0, chirr(.16, 1500 * p, 820 * p, r, 52)), (0, -1, wings(.2, np.full(size(.2), 33.0), r) * hump(.2, .02)),
            (0, -6, plush(r, 230, 150, .07)))


@effect("voice/moth_die", -28)
def _(r, i):
    return room(mix((0, -1, chirr(.5, 1450, 380, r, 30)), (0, 0, wings(.85, curve(.85, (0, 36), (.5, 16), (.85, 7)), r) * hump(.85, .05, 1)),
            (.5, -3, plush(r, 170, 95, .15)), (.52, -12, cloth(.35, .05, r, 5000))), .15, -19)
