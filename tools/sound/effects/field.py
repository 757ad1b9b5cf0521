"""Things of the field: coins, chests, gates, traps and states."""
from effects.blocks import *


@effect("battle/coin", -33, 4)
def _(r, i):
    p = (1, 1.06, .95, 1.12)[i]
    return mix((0, -2, coin(r, 1360 * p, .14)), (.045, 0, coin(r, 1715 * p, .24)))


@effect("battle/item", -30, 2)
def _(r, i):
    p = lean(i)
    return room(mix((0, 0, bubble(390 * p, .09, .8)), (.05, 0, pluck(659 * p, .45, r, .2)), (.05, -7, strike("bar", 1318 * p, .3, r)),
            (0, -8, cloth(.09, .02, r))), .2, -17)


@effect("battle/heart", -28)
def _(r, i):
    beat = lambda f: mix((0, 0, strike("bar", f, .45, r)), (0, -1, pluck(f, .6, r, 0)), (0, -6, thump(150, 105, .03, .13)))
    return room(mix((0, -2, beat(523.3)), (.12, 0, beat(698.5)), (.12, -12, chime(1397, .6, r))), .35, -14)


@effect("battle/gate", -24)
def _(r, i):
    bar = mix((0, 0, strike("wood", 190, .14, r)), (0, -3, thump(140, 70, .04, .2)), (0, -8, strike("metal", 620, .2, r, -.3)))
    wood = trunk(.95, curve(.95, (0, 24), (.5, 40), (.95, 17)), r, 210) * hump(.95, .4, .9)
    hinge = band(noise(1.0, r, -5), 80, 700) * hump(1.0, .4, 1.2)
    return room(mix((0, 0, bar), (.12, -5, wood), (.1, -7, hinge), (1.02, -1, bar)), .5, -13)


@effect("battle/chest", -24)
def _(r, i):
    latch = mix((0, 0, strike("metal", 1150, .1, r)), (0, -3, strike("wood", 420, .06, r)))
    lid = trunk(.3, curve(.3, (0, 30), (.3, 62)), r, 330) * hump(.3, .12, 1)
    gold = arpeggio([note(n, 698.5) for n in (0, 4, 7, 11, 14)], .06, lambda f: chime(f, .9, r))
    return room(mix((0, -1, latch), (.08, -6, lid), (.36, -2, plush(r, 180, 100, .12)), (.38, 0, gold), (.36, -11, whoosh(.7, .25, 900, 4500, r)),
            (.45, -12, shards(.7, 14, r, 2000, 4000))), .45, -13)


@effect("battle/break", -27, 2)
def _(r, i):
    p = lean(i, 1.5)
    return room(mix((0, 0, strike("wood", 330 * p, .1, r)), (0, -1, debris(.45, 24, r, "wood", 300, 1500, .06)), (0, -3, thump(190, 85, .04, .16)),
            (0, -6, snap(r, 700, 5000, .014))), .2, -17)


@effect("battle/bunny_hop", -32, 3)
def _(r, i):
    p = lean(i, 1.6)
    return mix((0, 0, plush(r, 250 * p, 135 * p, .1)), (0, -6, strike("wood", 470 * p, .04, r)), (.03, -5, cloth(.14, .03, r, 3600)))


@effect("battle/spawn", -31, 2)
def _(r, i):
    p = lean(i, 1.4)
    suck = whoosh(.5, .42, 250, 1500 * p, r, 2.2, 900)
    return room(mix((0, -2, suck), (.42, 0, plush(r, 230, 110, .16)), (.42, -4, bubble(250 * p, .15, 1.1)),
            (.1, -11, tone(curve(.4, (0, 130 * p), (.4, 290 * p), ratio=True), (1, .4, .2)) * hump(.4, .34))), .25, -16)


@effect("battle/stun", -30)
def _(r, i):
    birds = [(.11 * k, -abs(k - 2), strike("bar", f, .25, r)) for k, f in enumerate((880, 1047, 932, 1109, 988, 831))]
    return room(mix((0, -1, plush(r, 220, 130, .12)), (.05, -1, mix(*birds))), .25, -16)


@effect("battle/poison", -33, 2)
def _(r, i):
    brew = grains(.6, 16, r, lambda u: bubble(r.uniform(170, 480) * lean(i), r.uniform(.05, .11), .9), 1.1, 6)
    hiss = band(noise(.6, r, -2), 2000, 6500) * hump(.6, .12, 1.8)
    return mix((0, 0, brew), (0, -10, hiss))
