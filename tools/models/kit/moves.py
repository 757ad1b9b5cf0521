"""Clips that every figure of a body kind shares. Call biped_moves(fig) and add the figure's own attacks.
Times in seconds; every blow has anticipation -> hit -> recovery, and notes hit and cancel for the game."""
import math
from .motion import SHUT, sides

TAU = 2 * math.pi


def wave(t, length, shift=0.0):
    return math.sin(TAU * (t / length + shift))


def blink(t, *at, lids=SHUT):
    return lids if any(0 <= t - a < 0.1 for a in at) else {}


def biped_moves(fig, heavy=1.0, run=0.50, lean=12):
    """heavy 1 = light and quick; 1.4 = slow and weighty."""
    h = heavy

    def idle(t):
        b = wave(t, 2.0 * h)
        return {
            "hips.at": (0, 0, -0.012 + 0.010 * b),
            "+chest": (1.5 * b, 0, 0),
            "chest.size": (1 + 0.012 * b, 1 + 0.012 * b, 1 + 0.02 * b),
            "+head": (-1.5 * wave(t, 2.0 * h, -0.1), 1.5 * wave(t, 4.0 * h, 0.2), 0),
            "+arm": (2 * wave(t, 2.0 * h, -0.15), 2 * b, 0),
            **blink(t, 1.1 * h, 3.0 * h),
        }

    fig.clip("Idle", 4.0 * h, idle, loop=True, cancel=0)

    def walk(t):
        s, c = wave(t, run * h), wave(t, run * h, 0.25)
        up = abs(c)
        return {
            "hips.at": (0, 0, -0.03 + 0.075 * up),
            "hips": (lean, 3 * s, 6 * s),
            "+chest": (2, -4 * s, -12 * s),
            "+head": (-lean * 0.7, 1.5 * s, 6 * s),
            "root.size": (1.02 - 0.04 * up, 1.02 - 0.04 * up, 0.97 + 0.06 * up),
            "leg_l": (48 * s + 4, 2, 0),
            "leg_r": (-48 * s + 4, 2, 0),
            "shin_l": (-30 - 38 * c, 0, 0),
            "shin_r": (-30 + 38 * c, 0, 0),
            "+arm_l": (-26 * s, 4, 0),
            "+arm_r": (26 * s, 4, 0),
            "+fore": (22, 0, 0),
        }

    fig.clip(
        "Walk",
        run * h,
        walk,
        loop=True,
        wind=(0, 9, 1.5),
        steps=[round(run * h * 0.25, 3), round(run * h * 0.75, 3)],
        cancel=0,
    )

    crouch = {
        "hips.at": (0, -0.02, -0.09),
        "hips": (24, 0, 0),
        "chest": (14, 0, 0),
        "head": (-26, 0, 0),
        "leg": (62, 6, 0),
        "shin": (-84, 0, 0),
        "root.size": (1.08, 1.08, 0.90),
    }
    fly = {
        "hips.at": (0, 0.10, -0.02),
        "hips": (56, 0, 0),
        "chest": (8, 0, 0),
        "head": (-48, 0, 0),
        "arm": (-60, 24, 0),
        "fore": (8, 0, 0),
        "leg_l": (30, 4, 0),
        "leg_r": (-44, 4, 0),
        "shin_l": (-50, 0, 0),
        "shin_r": (-20, 0, 0),
        "root.size": (0.92, 1.14, 0.98),
    }
    keys = [(0, {}), (0.05 * h, crouch, "out"), (0.13 * h, fly, "out"), (0.30 * h, fly), (0.42 * h, {}, "io")]
    fig.clip("Dash", 0.42 * h, keys, wind=(0, 26, 4), hit=0.05, cancel=round(0.30 * h, 2))

    struck = {
        "hips": (-14, 0, 0),
        "chest": (-16, 0, 14),
        "head": (-22, 0, 10),
        "+arm": (30, 26, 0),
        "root.size": (1.10, 1.10, 0.88),
        **SHUT,
    }
    reeling = {"hips": (-6, 0, 0), "chest": (-6, 0, 4), "head": (-6, 0, 0), "root.size": (0.97, 0.97, 1.04), **SHUT}
    fig.clip("Damage", 0.30, [(0, {}), (0.05, struck, "out"), (0.14, reeling), (0.30, {}, "io")])

    def stun(t):
        a, b = wave(t, 1.4), wave(t, 1.4, 0.25)
        return {
            "hips": (5 + 4 * b, 7 * a, 0),
            "chest": (10 + 4 * b, 5 * a, 6 * a),
            "head": (16 + 10 * b, 16 * a, 10 * b),
            "arm": (8 + 5 * a, 10, 0),
            "fore": (6, 0, 0),
            "hips.at": (0, 0, -0.035),
            "leg": (16, 5, 0),
            "shin": (-26, 0, 0),
            **SHUT,
        }

    fig.clip("Stun", 1.4, stun, loop=True)

    up = {
        "hips.at": (0, -0.10, 0.22),
        "hips": (-40, 0, 0),
        "chest": (-18, 0, 20),
        "head": (-20, 0, 0),
        "arm": (70, 60, 0),
        "fore": (20, 0, 0),
        "leg": (30, 12, 0),
        "shin": (-30, 0, 0),
        **SHUT,
    }
    down = {
        "hips.at": (0, -0.22, -0.20),
        "hips": (-88, 0, 0),
        "chest": (-2, 0, 0),
        "head": (4, 12, 0),
        "arm": (20, 80, 0),
        "fore": (0, 10, 0),
        "leg": (8, 20, 0),
        "shin": (-10, 0, 0),
        **SHUT,
    }
    thud = {**down, "hips.at": (0, -0.22, -0.12), "leg": (34, 18, 0), "arm": (44, 70, 0), "root.size": (1, 1, 1)}
    flat = {**down, "root.size": (1.06, 1.06, 0.86)}
    struck = {"hips": (14, 0, 0), "chest": (18, 0, 0), "head": (20, 0, 0), "root.size": (1.1, 1.1, 0.86), **SHUT}
    fig.clip(
        "Die",
        1.0,
        [
            (0, {}),
            (0.10, struck, "out"),
            (0.32, up, "out"),
            (0.52, flat, "in"),
            (0.64, thud, "out"),
            (0.78, down, "in"),
            (1.0, down),
        ],
        shake=0.52,
    )
    ball_up = {
        "hips.at": (0, 0, -0.14),
        "hips": (30, 0, 0),
        "chest": (30, 0, 0),
        "head": (24, 0, 0),
        "arm": (40, 10, 0),
        "fore": (70, 0, 0),
        "leg": (80, 8, 0),
        "shin": (-100, 0, 0),
        **SHUT,
    }
    joy = {
        "hips.at": (0, 0, 0.30),
        "hips": (-8, 0, 0),
        "chest": (-10, 0, 0),
        "head": (-14, 0, 0),
        "arm": (0, 140, 0),
        "fore": (0, 12, 0),
        "leg_l": (40, 10, 0),
        "leg_r": (-16, 10, 0),
        "shin": (-60, 0, 0),
        "root.size": (0.94, 0.94, 1.10),
    }
    fig.clip(
        "Revival",
        1.2,
        [
            (0, down),
            (0.20, down),
            (0.45, ball_up, "io"),
            (0.58, {**ball_up, "root.size": (1.12, 1.12, 0.82)}, "out"),
            (0.80, joy, "out"),
            (0.98, {**crouch, "arm": (10, 30, 0)}, "in"),
            (1.2, {}, "io"),
        ],
    )


def blob_moves(fig, hop=0.16):
    """Jelly bodies: everything is squash and stretch about the ground."""

    def idle(t):
        a = wave(t, 1.2)
        return {
            "hips.size": (1 + 0.045 * a, 1 + 0.045 * a, 1 - 0.06 * a),
            "head": (3 * wave(t, 1.2, -0.2), 4 * wave(t, 2.4), 0),
            **blink(t, 1.9),
        }

    fig.clip("Idle", 2.4, idle, loop=True, cancel=0)

    def walk(t):
        u = (t / 0.6) % 1
        air = math.sin(math.pi * min(1, max(0, (u - 0.25) / 0.6))) if u > 0.25 else 0
        flat = math.sin(math.pi * min(1, ((u - 0.85) % 1) / 0.40)) if (u > 0.85 or u < 0.25) else 0
        return {
            "hips.at": (0, 0, hop * air),
            "hips.size": (1 + 0.20 * flat - 0.08 * air, 1 + 0.20 * flat - 0.08 * air, 1 - 0.26 * flat + 0.14 * air),
            "hips": (8 * air, 0, 0),
            "head": (-6 * air + 8 * flat, 0, 0),
        }

    fig.clip("Walk", 0.6, walk, loop=True, steps=[0.51], cancel=0)
    low = {"hips.size": (1.26, 1.26, 0.62), "hips": (-8, 0, 0), "head": (-8, 0, 0)}
    fig.clip(
        "Attack1",
        0.80,
        [
            (0, {}),
            (0.28, low, "out"),
            (0.34, low),
            (0.46, {"hips.size": (0.84, 1.10, 1.22), "hips": (34, 0, 0), "hips.at": (0, 0.34, 0.20)}, "out"),
            (0.56, {"hips.size": (1.30, 1.20, 0.62), "hips": (10, 0, 0), "hips.at": (0, 0.36, 0)}, "in"),
            (0.66, {"hips.size": (0.92, 0.92, 1.12), "hips.at": (0, 0.18, 0.04)}),
            (0.80, {}, "io"),
        ],
        hit=0.50,
        cancel=0.62,
    )
    fig.clip(
        "Cast",
        0.90,
        [
            (0, {}),
            (0.34, {**low, **SHUT}, "out"),
            (0.46, {"hips.size": (0.80, 0.80, 1.34), "hips.at": (0, 0, 0.12)}, "over"),
            (0.66, {"hips.size": (1.12, 1.12, 0.86)}),
            (0.90, {}, "io"),
        ],
        hit=0.44,
        cancel=0.66,
    )
    fig.clip(
        "Damage",
        0.30,
        [
            (0, {}),
            (0.05, {"hips.size": (1.22, 0.84, 0.84), "hips": (-16, 0, 0), **SHUT}, "out"),
            (0.16, {"hips.size": (0.92, 1.06, 1.10), **SHUT}),
            (0.30, {}, "io"),
        ],
    )
    fig.clip(
        "Stun",
        1.2,
        lambda t: {
            "hips": (5 * wave(t, 1.2, 0.25), 9 * wave(t, 1.2), 0),
            "head": (0, 12 * wave(t, 1.2, -0.1), 0),
            "hips.size": (1.06, 1.06, 0.92),
            **SHUT,
        },
        loop=True,
    )
    fig.clip(
        "Die",
        0.80,
        [
            (0, {}),
            (0.10, {"hips.size": (0.82, 0.82, 1.30), "hips.at": (0, 0, 0.10), **SHUT}, "out"),
            (0.30, {"hips.size": (1.50, 1.50, 0.34), **SHUT}, "in"),
            (0.44, {"hips.size": (1.36, 1.36, 0.46), **SHUT}, "out"),
            (0.80, {"hips.size": (1.70, 1.70, 0.10), **SHUT}, "io"),
        ],
    )


def beast_moves(fig, run=0.42):
    """Four legs: arm and fore are the front legs. Attack1 is a charge: the game moves the body from dash to hit."""

    def idle(t):
        b = wave(t, 1.8)
        return {
            "hips.at": (0, 0, 0.008 * b),
            "chest.size": (1 + 0.015 * b, 1, 1 + 0.02 * b),
            "head": (4 * wave(t, 1.8, -0.15), 0, 8 * wave(t, 3.6)),
            **blink(t, 1.2),
        }

    fig.clip("Idle", 3.6, idle, loop=True, cancel=0)

    def gallop(t):
        s, c = wave(t, run), wave(t, run, 0.25)
        return {
            "hips.at": (0, 0, 0.05 + 0.05 * c),
            "hips": (10 * s, 0, 0),
            "chest": (-8 * s, 0, 0),
            "head": (6 * c, 0, 0),
            "root.size": (1, 1 + 0.06 * c, 1 - 0.04 * c),
            "arm_l": (44 * c, 0, 0),
            "arm_r": (44 * wave(t, run, 0.33), 0, 0),
            "leg_l": (-44 * c, 0, 0),
            "leg_r": (-44 * wave(t, run, 0.17), 0, 0),
            "fore": (-26 - 26 * s, 0, 0),
            "shin": (20 + 20 * s, 0, 0),
        }

    fig.clip("Walk", run, gallop, loop=True, wind=(0, 8, 1), steps=[0.1, 0.3], cancel=0)
    paw = lambda a: {
        "hips.at": (0, -0.10, -0.05),
        "hips": (-4, 0, 0),
        "chest": (12, 0, 0),
        "head": (22, 0, 0),
        "arm_l": (a, 0, 0),
        "fore_l": (-50, 0, 0),
        "arm_r": (14, 0, 0),
        "leg": (14, 0, 0),
        "root.size": (1.05, 0.94, 0.98),
    }
    ram = {
        "hips.at": (0, 0.22, 0.04),
        "chest": (8, 0, 0),
        "head": (30, 0, 0),
        "arm": (60, 0, 0),
        "leg": (-60, 0, 0),
        "root.size": (0.94, 1.16, 0.94),
    }
    toss = {
        "hips.at": (0, 0.14, 0.02),
        "hips": (-10, 0, 0),
        "chest": (-14, 0, 0),
        "head": (-40, 0, 0),
        "arm": (20, 0, 0),
        "leg": (-10, 0, 0),
        "root.size": (1.04, 0.96, 1.05),
    }
    fig.clip(
        "Attack1",
        1.2,
        [
            (0, {}),
            (0.14, paw(50), "out"),
            (0.26, paw(-20)),
            (0.38, paw(50)),
            (0.50, paw(-20)),
            (0.60, ram, "in"),
            (0.76, ram),
            (0.84, toss, "out"),
            (0.96, toss),
            (1.2, {}, "io"),
        ],
        dash=0.56,
        hit=0.78,
        cancel=0.96,
        wind=(0, 6, 0),
    )
    struck = {
        "hips.at": (0, -0.08, 0),
        "chest": (-10, 0, 8),
        "head": (-20, 10, 0),
        "root.size": (1.08, 0.9, 0.94),
        **SHUT,
    }
    fig.clip("Damage", 0.30, [(0, {}), (0.05, struck, "out"), (0.30, {}, "io")])
    fig.clip(
        "Stun",
        1.4,
        lambda t: {
            "hips": (0, 5 * wave(t, 1.4), 0),
            "head": (18, 16 * wave(t, 1.4, -0.1), 0),
            "hips.at": (0, 0, -0.05),
            "arm": (10, 8, 0),
            "leg": (-8, 8, 0),
            **SHUT,
        },
        loop=True,
    )
    side = {
        "root": (0, 86, 0),
        "hips.at": (-0.20, 0, 0.05),
        "arm": (20, 0, 0),
        "leg": (-16, 0, 0),
        "head": (-10, -10, 0),
        **SHUT,
    }
    fig.clip(
        "Die",
        0.9,
        [
            (0, {}),
            (0.12, {"chest": (-16, 0, 0), "head": (-30, 0, 0), **SHUT}, "out"),
            (0.42, side, "in"),
            (0.54, {**side, "root": (0, 78, 0)}, "out"),
            (0.66, side, "in"),
            (0.9, side),
        ],
        shake=0.42,
    )


def flyer_moves(fig, flap=0.34):
    """Wings beat all the time; the body bobs against them."""

    def fly(t, lean=0, deep=1.0):
        s, c = wave(t, flap), wave(t, flap, -0.12)
        return {
            "hips.at": (0, 0, -0.05 * s),
            "hips": (lean, 4 * wave(t, flap * 6), 0),
            "arm": (0, 18 + 34 * s * deep, 0),
            "fore": (0, 26 * c * deep, 0),
            "head": (-lean * 0.8, 0, 0),
        }

    fig.clip("Idle", flap * 6, lambda t: {**fly(t), **blink(t, 1.3)}, loop=True, cancel=0)
    fig.clip("Walk", flap * 3, lambda t: fly(t, 16, 1.15), loop=True, wind=(0, 6, 0), cancel=0)
    back = {
        "hips.at": (0, -0.16, 0.20),
        "hips": (-26, 0, 0),
        "head": (10, 0, 0),
        "arm": (0, 66, 0),
        "fore": (0, 30, 0),
        "root.size": (0.96, 0.96, 1.06),
    }
    gust = {
        "hips.at": (0, 0.20, -0.12),
        "hips": (34, 0, 0),
        "head": (-26, 0, 0),
        "arm": (0, -34, 40),
        "fore": (0, -24, 20),
        "root.size": (1.06, 1.06, 0.94),
    }
    keys = [(0, fly(0)), (0.34, back, "out"), (0.42, back), (0.50, gust, "in"), (0.64, gust), (0.9, fly(0), "io")]
    fig.clip("Attack1", 0.9, keys, hit=0.48, cancel=0.64)
    fig.clip(
        "Damage",
        0.30,
        [
            (0, fly(0)),
            (0.06, {**fly(0), "hips": (-24, 0, 20), "hips.at": (0, -0.1, 0.05), **SHUT}, "out"),
            (0.30, fly(0), "io"),
        ],
    )
    fig.clip(
        "Stun",
        1.2,
        lambda t: {
            **fly(t, 10, 0.5),
            "hips.at": (0, 0, -0.30 + 0.03 * wave(t, 1.2)),
            "head": (14, 14 * wave(t, 1.2), 0),
            **SHUT,
        },
        loop=True,
    )
    flat = {
        "hips.at": (0, 0, -fig.bones["hips"].joint[2] + 0.14),
        "hips": (8, 6, 40),
        "arm": (0, -6, 0),
        "fore": (0, -4, 0),
        **SHUT,
    }
    fig.clip(
        "Die",
        0.9,
        [
            (0, fly(0)),
            (0.12, {**back, **SHUT}, "out"),
            (0.50, flat, "in"),
            (0.60, {**flat, "arm": (0, 14, 0)}, "out"),
            (0.72, flat, "in"),
            (0.9, flat),
        ],
        shake=0.5,
    )


def giant_moves(fig, slow=1.0):
    """Bosses: long wind-ups that a player can read, blows that land hard. Hits only make them shudder."""

    def idle(t):
        b = wave(t, 2.6)
        return {
            "hips.at": (0, 0, 0.02 * b),
            "+chest": (2 * b, 1.5 * wave(t, 5.2), 0),
            "+head": (-2 * wave(t, 2.6, -0.1), 0, 4 * wave(t, 5.2, 0.1)),
            "+arm": (3 * wave(t, 2.6, -0.15), 3 * b, 0),
            "+fore": (3 * b, 0, 0),
            **blink(t, 2.0),
        }

    fig.clip("Idle", 5.2, idle, loop=True, cancel=0)

    def walk(t):
        n = 1.3 * slow
        s, c = wave(t, n), wave(t, n, 0.25)
        return {
            "hips.at": (0, 0, -0.03 + 0.10 * abs(c)),
            "hips": (6, 7 * s, 6 * s),
            "+chest": (4, -6 * s, -12 * s),
            "+head": (-6, -4 * s, 6 * s),
            "leg_l": (30 * s, 2, 0),
            "leg_r": (-30 * s, 2, 0),
            "shin_l": (-14 - 18 * c, 0, 0),
            "shin_r": (-14 + 18 * c, 0, 0),
            "+arm_l": (-20 * s, 4, 0),
            "+arm_r": (20 * s, 4, 0),
        }

    fig.clip(
        "Walk",
        1.3 * slow,
        walk,
        loop=True,
        steps=[round(0.33 * slow, 2), round(0.98 * slow, 2)],
        shake=[round(0.33 * slow, 2), round(0.98 * slow, 2)],
        cancel=0,
    )
    up = {
        "hips": (-8, 0, 0),
        "chest": (-20, 0, 0),
        "head": (4, 0, 0),
        "arm": (170, 14, 0),
        "fore": (24, 0, 0),
        "root.size": (0.96, 0.96, 1.08),
        "leg": (-4, 6, 0),
    }
    slam = {
        "hips": (22, 0, 0),
        "hips.at": (0, 0.2, -0.12),
        "chest": (34, 0, 0),
        "head": (-34, 0, 0),
        "arm": (64, 4, 14),
        "fore": (8, 0, 0),
        "root.size": (1.08, 1.08, 0.90),
        "leg": (34, 8, 0),
        "shin": (-44, 0, 0),
    }
    fig.clip(
        "Attack1",
        1.7 * slow,
        [
            (0, {}),
            (0.60 * slow, up, "out"),
            (0.80 * slow, up),
            (0.92 * slow, slam, "in"),
            (1.25 * slow, slam),
            (1.7 * slow, {}, "io"),
        ],
        hit=round(0.90 * slow, 2),
        shake=round(0.90 * slow, 2),
    )
    right = {
        "hips": (0, 0, -30),
        "chest": (-4, 0, -44),
        "head": (0, 0, 60),
        "arm_r": (70, 20, -80),
        "fore_r": (14, 0, 0),
        "arm_l": (30, 30, 0),
        "leg_l": (16, 8, 0),
        "leg_r": (-16, 8, 0),
    }
    left = {
        "hips": (10, 0, 34),
        "chest": (16, 0, 48),
        "head": (-20, 0, -60),
        "arm_r": (66, 0, 60),
        "fore_r": (0, 0, 0),
        "arm_l": (-20, 40, 0),
        "leg_l": (-10, 8, 0),
        "leg_r": (20, 8, 0),
        "hips.at": (0, 0.15, -0.06),
    }
    fig.clip(
        "Attack2",
        1.5 * slow,
        [
            (0, {}),
            (0.50 * slow, right, "out"),
            (0.68 * slow, right),
            (0.84 * slow, left, "in"),
            (1.10 * slow, left),
            (1.5 * slow, {}, "io"),
        ],
        hit=round(0.78 * slow, 2),
    )
    roar = {
        "hips": (-6, 0, 0),
        "chest": (-16, 0, 0),
        "head": (-20, 0, 0),
        "arm": (40, 74, 0),
        "fore": (50, 0, 0),
        "root.size": (1.05, 1.05, 1.05),
    }
    low = {
        "hips": (20, 0, 0),
        "hips.at": (0, 0, -0.12),
        "chest": (26, 0, 0),
        "head": (10, 0, 0),
        "arm": (30, 10, 30),
        "fore": (60, 0, 0),
        "leg": (30, 8, 0),
        "shin": (-40, 0, 0),
        **SHUT,
    }
    shiver = lambda a: {**roar, "head": (-20, 0, a)}
    fig.clip(
        "Cast",
        1.9 * slow,
        [(0, {}), (0.55 * slow, low, "out"), (0.70 * slow, low), (0.90 * slow, roar, "over")]
        + [((0.98 + 0.08 * i) * slow, shiver(7 if i % 2 else -7)) for i in range(6)]
        + [(1.9 * slow, {}, "io")],
        hit=round(0.86 * slow, 2),
        shake=round(0.86 * slow, 2),
    )
    fig.clip(
        "BasicStart",
        2.6,
        [
            (0, {**low, "hips.at": (0, 0, -0.9)}),
            (0.3, {**low, "hips.at": (0, 0, -0.9)}),
            (1.0, low, "over"),
            (1.2, low),
            (1.5, roar, "over"),
        ]
        + [(1.6 + 0.08 * i, shiver(7 if i % 2 else -7)) for i in range(6)]
        + [(2.6, {}, "io")],
        shake=[0.3, 1.45],
    )
    fig.clip(
        "Damage",
        0.24,
        [
            (0, {}),
            (0.05, {"+chest": (-5, 0, 5), "+head": (-8, 0, 6), "root.size": (1.03, 1.03, 0.97)}, "out"),
            (0.24, {}, "io"),
        ],
    )
    fig.clip(
        "Stun",
        2.0,
        lambda t: {
            "hips": (8, 4 * wave(t, 2.0), 0),
            "chest": (16, 4 * wave(t, 2.0, -0.1), 0),
            "head": (14, 12 * wave(t, 2.0, -0.2), 0),
            "arm": (6, 12, 0),
            **SHUT,
        },
        loop=True,
    )
    kneel = {
        "hips.at": (0, 0.1, -0.25),
        "hips": (18, 0, 0),
        "chest": (24, 0, 0),
        "head": (20, 0, 0),
        "arm": (20, 20, 0),
        "leg": (50, 10, 0),
        "shin": (-90, 0, 0),
        **SHUT,
    }
    fall = {
        "hips.at": (0, 0.2, -0.42),
        "hips": (84, 0, 0),
        "chest": (4, 0, 0),
        "head": (-10, 20, 0),
        "arm": (110, 50, 0),
        "fore": (10, 0, 0),
        "leg": (0, 12, 0),
        "shin": (-4, 0, 0),
        **SHUT,
    }
    fig.clip(
        "Die",
        2.2,
        [
            (0, {}),
            (0.2, {**roar, **SHUT}, "out"),
            (0.8, kneel, "io"),
            (1.2, kneel),
            (1.55, fall, "in"),
            (1.68, {**fall, "hips.at": (0, 0.2, -0.34)}, "out"),
            (1.80, fall, "in"),
            (2.2, fall),
        ],
        shake=1.55,
    )


def drift_moves(fig, high=0.10, more=lambda t, length: {}):
    """Idle, Walk, Damage and Stun of robed or winged bipeds without steps.
    more: extra pose entries for each moment of a loop."""

    def idle(t):
        b = wave(t, 2.0)
        return {
            "hips.at": (0, 0, high + 0.035 * b),
            "+chest": (2 * wave(t, 2.0, -0.1), 0, 0),
            "+head": (-2 * b, 2 * wave(t, 4.0), 0),
            "+arm": (5 * wave(t, 2.0, -0.15), 5 * b, 0),
            **blink(t, 1.3, 3.1),
            **more(t, 4.0),
        }

    fig.clip("Idle", 4.0, idle, loop=True, wind=(0, 0.6, 0), cancel=0)
    fig.clip(
        "Walk",
        1.2,
        lambda t: {
            "hips.at": (0, 0, high + 0.02 + 0.04 * wave(t, 0.6)),
            "hips": (16, 4 * wave(t, 1.2), 0),
            "+head": (-14, 0, 0),
            "+arm": (-14 + 5 * wave(t, 0.6, 0.2), 8, 0),
            **more(t, 1.2),
        },
        loop=True,
        wind=(0, 9, 2),
        cancel=0,
    )
    struck = {
        "hips": (-18, 0, 0),
        "hips.at": (0, -0.10, high),
        "chest": (-14, 0, 14),
        "head": (-20, 0, 8),
        "+arm": (20, 30, 0),
        "root.size": (1.08, 1.08, 0.90),
        **SHUT,
    }
    fig.clip("Damage", 0.30, [(0, {}), (0.05, struck, "out"), (0.30, {}, "io")])
    fig.clip(
        "Stun",
        1.4,
        lambda t: {
            "hips.at": (0, 0, high * 0.3),
            "hips": (6, 8 * wave(t, 1.4), 0),
            "chest": (10, 5 * wave(t, 1.4, -0.1), 0),
            "head": (16, 14 * wave(t, 1.4, -0.15), 0),
            "arm": (10, 14, 0),
            "fore": (6, 0, 0),
            **more(t, 1.4),
            **SHUT,
        },
        loop=True,
    )


def spin(fig, length, pose, wind=(0, 0, 0)):
    """Spin: one turn to the left in `length` seconds, as a loop. pose: a pose, or a function of time that gives one."""
    held = pose if callable(pose) else lambda t: pose
    turning = lambda t: {**held(t), "root": (0, 0, 360 * t / length)}
    fig.clip("Spin", length, turning, loop=True, wind=wind, hit=round(length / 2, 2), cancel=0)


def drop(fig, *names):
    """Takes shared clips out again: the figure brings its own."""
    fig.clips = [c for c in fig.clips if c[0] not in names]


def always(fig, extra):
    """Lays extra(name, t, length) over every clip made so far: floating charms, fluttering scarves.
    Loops want whole waves in `length`."""
    fig.clips = [
        (name, length, lambda t, n=name, l=length, p=pose: sides(extra(n, t, l), p(t)), *rest)
        for name, length, pose, *rest in fig.clips
    ]


def hop_moves(fig, hop=0.20, length=0.5):
    """Idle and Walk of small companions with legs that hop along.
    The hips squash on landing, ears and tails follow by themselves."""

    def idle(t):
        b = wave(t, 1.6)
        return {
            "hips.size": (1 - 0.012 * b, 1 - 0.012 * b, 1 + 0.02 * b),
            "head": (2 * wave(t, 1.6, -0.15), 3 * wave(t, 3.2), 4 * wave(t, 3.2, 0.2)),
            "arm": (4 * b, 0, 0),
            **blink(t, 1.1, 2.6),
        }

    fig.clip("Idle", 3.2, idle, loop=True, cancel=0)

    def walk(t):
        u = t / length
        air = math.sin(math.pi * max(0, min(1, (u - 0.18) / 0.66)))
        flat = max(0, 1 - abs((u + 0.08) % 1 - 0.12) / 0.16)
        return {
            "hips.at": (0, 0, hop * air),
            "hips": (16 - 26 * (u - 0.5) * (air > 0), 0, 0),
            "hips.size": (1 + 0.10 * flat - 0.05 * air, 1 + 0.08 * flat + 0.06 * air, 1 - 0.16 * flat + 0.05 * air),
            "head": (-12 + 10 * flat, 0, 0),
            "arm": (50 * air - 10, 0, 0),
            "leg": (-66 * air + 10, 4, 0),
        }

    fig.clip("Walk", length, walk, loop=True, wind=(0, 7, 1), steps=[round(length * 0.86, 2)], cancel=0)
