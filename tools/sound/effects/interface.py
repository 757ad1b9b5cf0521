"""Buttons, windows, rewards and warnings."""
from effects.blocks import *


@effect("ui/tap", -33, 2)
def _(r, i):
    return room(mix((0, 0, strike("wood", 1010 * lean(i, .5), .075, r)), (0, -9, thump(460, 330, .01, .06)),
            (0, -15, snap(r, 1800, 5500, .004))), .12, -20)


@effect("ui/back", -34)
def _(r, i):
    return room(mix((0, 0, strike("wood", 640, .08, r)), (0, -6, thump(330, 230, .012, .08)), (0, -17, snap(r, 1200, 4000, .004))), .12, -20)


@effect("ui/tick", -39, 3)
def _(r, i):
    return mix((0, 0, strike("wood", 1750 * lean(i, .4), .03, r)), (0, -8, strike("wood", 820, .03, r)))


@effect("ui/open", -33)
def _(r, i):
    return mix((0, 0, whoosh(.24, .11, 420, 1700, r, 1.0, 900)), (.13, -7, bubble(360, .09, .5)))


@effect("ui/page", -34, 2)
def _(r, i):
    def leaf(s, top):
        x = band(noise(s, r, -2), 1100, 7000) * hump(s, top, 1.5) * np.clip(.55 + .9 * wander(s, 180, r), .1, 2)
        return x
    return mix((0, 0, leaf(.15, .05)), (.1, -5, leaf(.1, .015)), (.11, -10, thump(240, 170, .02, .05)))


@effect("ui/refuse", -32)
def _(r, i):
    knock = lambda p: mix((0, 0, strike("wood", p, .09, r, -.3)), (0, -3, thump(p * .9, p * .6, .02, .1)))
    return room(mix((0, 0, knock(285)), (.115, -1, knock(240))), .14, -18)


@effect("ui/start", -25)
def _(r, i):
    rise = arpeggio([note(n, 392) for n in (0, 7, 12)], .055, lambda f: pluck(f, .7, r, .3))
    return room(mix((0, -2, strike("wood", 560, .1, r)), (0, -4, thump(220, 120, .03, .16)), (.03, -1, rise),
            (.02, -9, whoosh(.42, .2, 500, 2600, r))), .3, -14)


@effect("ui/equip", -30)
def _(r, i):
    strap = band(noise(.13, r, -3), 700, 3800) * hump(.13, .06) * (1 + .7 * wander(.13, 90, r))
    click = lambda p, life: mix((0, 0, strike("metal", p, life, r)), (0, -6, snap(r, 1800, 6000, .004)))
    return room(mix((0, -7, strap), (.085, -3, click(1650, .07)), (.15, 0, click(1180, .12)), (.15, -5, plush(r, 190, 130, .09))), .15, -18)


@effect("ui/unequip", -32)
def _(r, i):
    return mix((0, 0, cloth(.16, .05, r, 3200)), (.12, -3, cloth(.15, .03, r, 2200)), (.15, -6, thump(150, 105, .03, .09)))


@effect("ui/gear_up", -23)
def _(r, i):
    anvil = mix((0, 0, strike("metal", 780, .75, r, -.1)), (0, -4, thump(210, 110, .03, .14)), (0, -9, snap(r, 1500, 6000, .006)))
    rise = arpeggio([note(n) for n in (7, 12, 16)], .08, lambda f: chime(f, .9, r))
    return room(mix((0, 0, anvil), (.16, -2, rise),
            (.16, -17, grains(.7, 12, r, lambda u: strike("glass", r.uniform(2600, 5200), .12, r)))), .35, -14)


@effect("ui/ability", -22)
def _(r, i):
    harp = arpeggio([note(n, 261.6) for n in (0, 4, 7, 12, 16, 19, 24)], .06, lambda f: pluck(f, 1.3, r, .35))
    pad = sum(tone(np.full(size(1.3), note(n, 261.6) * d), (1, .4, .2, .08)) for n in (0, 7, 12, 16) for d in (.9985, 1.0015)) * hump(1.3, .5, 1.5)
    top = chime(note(24), 1.2, r)
    return room(mix((0, 0, harp), (.05, -9, pad), (.42, -5, top)), .5, -12)


@effect("ui/talent", -24)
def _(r, i):
    return room(mix((0, -3, pluck(note(0), .7, r)), (.09, 0, pluck(note(9), .9, r)), (.09, -8, chime(note(21), .8, r)),
            (0, -13, whoosh(.3, .12, 700, 2500, r))), .35, -14)


@effect("ui/salvage", -26)
def _(r, i):
    fall = grains(.62, 34, r, lambda u: strike(r.choice(["stone", "wood"]), (1300 - 800 * u) * r.uniform(.6, 1.4), .05, r), 1.5, 12)
    dust = band(noise(.6, r, -4), 300, 3200) * hump(.6, .05, 2.5)
    return room(mix((0, 0, fall), (0, -6, dust), (0, -4, thump(170, 95, .05, .18))), .2, -16)


@effect("ui/buy", -27)
def _(r, i):
    pile = [(t, -g, coin(r, p)) for t, g, p in ((0, 2, 1850), (.06, 4, 2300), (.1, 3, 1660), (.165, 0, 2070), (.21, 7, 2480), (.29, 9, 1930))]
    return room(mix(*pile, (0, -6, cloth(.2, .05, r, 2000)), (.15, -6, thump(170, 115, .03, .1))), .2, -16)


@effect("ui/reward", -27, 12)
def _(r, i):
    f = note(i, 440)
    return room(mix((0, 0, pluck(f, .55, r, .25)), (0, -4, strike("bar", f, .35, r)), (0, -14, strike("bar", f * 2, .4, r)),
            (0, -16, snap(r, 1200, 5000, .004))), .25, -16)


@effect("ui/bell_unique", -23)
def _(r, i):
    return room(mix((0, 0, strike("bell", 880, 1.9, r, -.25)), (0, -3, strike("bell", 882.6, 1.7, r, -.25)), (0, -9, chime(1760, .8, r)),
            (0, -14, whoosh(.5, .1, 1500, 5000, r))), .5, -12)


@effect("ui/bell_legend", -21)
def _(r, i):
    ring = lambda f, life: mix((0, 0, strike("bell", f, life, r, -.25)), (0, -3, strike("bell", f * 1.003, life, r, -.25)))
    shine = grains(1.3, 22, r, lambda u: strike("glass", r.choice([2093, 2637, 3136, 4186]), .25, r), .9, 9)
    return room(mix((0, -2, ring(698.5, 2.1)), (.13, -1, ring(1046.5, 2.1)), (.26, 0, ring(1397, 2.3)), (.2, -13, shine),
            (0, -5, thump(140, 87, .06, .4)), (0, -12, whoosh(.6, .25, 900, 5000, r))), .6, -11)


@effect("ui/level_up", -21)
def _(r, i):
    rise = lambda f: mix((0, 0, chime(f, .9, r)), (0, -2, pluck(f / 2, .9, r, .3)), (0, -8, strike("bar", f * 3, .3, r)))
    return room(mix((0, -3, rise(note(0))), (.11, -2, rise(note(5))), (.22, 0, rise(note(9))), (.2, -11, whoosh(.5, .12, 900, 4500, r)),
            (.22, -7, thump(200, 130, .04, .25))), .45, -12)


@effect("ui/fill", -36, loop=True)
def _(r, i):
    x = np.zeros(size(.4))
    for k in range(8):
        hit = fit(mix((0, 0, strike("bar", (784, 880, 988, 880)[k % 4], .09, r)), (0, -9, strike("wood", 1600, .02, r))), len(x))
        x += np.roll(hit, k * len(x) // 8) * (1, .8, .9, .8)[k % 4]
    return x


@effect("ui/shuffle", -30)
def _(r, i):
    flick = lambda: mix((0, 0, snap(r, 1300, 6000, .007)), (0, -9, strike("wood", 900 * r.uniform(.9, 1.1), .02, r)))
    at = np.cumsum(.055 * .93 ** np.arange(24))
    return mix(*[(t, -6 * abs(k / 12 - 1) + r.uniform(-2, 0), flick()) for k, t in enumerate(at) if t < .84], (0, -12, cloth(.85, .4, r, 4000)))


@effect("ui/card", -30)
def _(r, i):
    return room(mix((0, -3, whoosh(.13, .08, 900, 3200, r)), (.1, 0, snap(r, 900, 5000, .01)), (.1, -3, strike("wood", 520, .05, r)),
            (.1, -5, thump(210, 150, .02, .07))), .14, -18)


@effect("ui/wheel", -35, 2)
def _(r, i):
    return mix((0, 0, strike("wood", 1320 * lean(i, .4), .04, r)), (0, -5, strike("bar", 660, .06, r)), (0, -12, snap(r, 1500, 5000, .004)))


@effect("ui/star", -25, 3)
def _(r, i):
    f = note((0, 4, 7)[i], 587.3)
    return room(mix((0, -1, plush(r, 210, 110, .16)), (0, -5, strike("wood", 420, .07, r)), (.015, 0, chime(f, .8, r)),
            (.02, -14, whoosh(.3, .05, 1500, 5000, r))), .35, -14)


@effect("ui/dot", -36)
def _(r, i):
    return mix((0, 0, bubble(520, .07, .6)), (.045, -3, bubble(780, .07, .4)), (0, -7, strike("wood", 1040, .03, r)))


@effect("ui/countdown", -33)
def _(r, i):
    return room(mix((0, 0, strike("wood", 880, .06, r)), (0, -3, strike("bar", 440, .14, r)), (0, -7, thump(200, 150, .02, .08))), .15, -18)


@effect("ui/stamp", -27)
def _(r, i):
    return room(mix((0, 0, plush(r, 180, 95, .15)), (0, -3, strike("wood", 310, .07, r)), (0, -9, snap(r, 700, 4000, .012)),
            (.07, -12, cloth(.12, .03, r, 3500))), .16, -17)


@effect("ui/warn_wave", -22)
def _(r, i):
    drum = lambda p, life: mix((0, 0, strike("skin", p, life, r)), (0, -2, thump(p * 1.7, p, .05, life)), (0, -14, snap(r, 600, 3000, .01)))
    return room(mix((0, -2, drum(98, .4)), (.16, -4, drum(98, .4)), (.32, 0, drum(73, .7)), (.3, -5, horn(147, .8, r))), .5, -12)


def horn(pitch, seconds, r, growl=0.0):
    """Three old horns, not quite together: the brighter, the louder they blow."""
    out = 0
    for d, late in ((0, 0), (.004, .02), (-.005, .035)):
        blow = np.interp(clock(seconds) - late, (0, .09, seconds * .45, seconds * .75, seconds), (0, .75, 1, .8, 0))
        p = pitch * (1 + d) * (1 + .003 * wander(seconds, 6, r) - .03 * np.exp(-clock(seconds) / .04))
        phase = np.cumsum(p) / RATE * TAU
        x = 0
        for k in range(1, int(4200 / pitch) + 1):
            mouth = 1 / (1 + (k * pitch / 520) ** 2) ** .5
            x = x + np.sin(k * phase + k) * mouth * blow ** (1 + k * pitch / 500)
        out = out + x * (1 - growl * .5 * (1 + np.sin(phase / 2)) / 2)
    return band(out, 50, 3800)


@effect("ui/warn_boss", -19)
def _(r, i):
    low = mix((0, 0, horn(73.4, 2.1, r, .3)), (.03, -3, horn(110, 2.0, r)), (.05, -8, horn(36.7 * 4, 1.9, r)))
    return room(mix((0, 0, drive(low, 1.5)), (0, -3, strike("skin", 58, .9, r)), (0, -3, thump(110, 49, .08, .7)),
            (1.0, -9, strike("skin", 58, .9, r))), .9, -10)
