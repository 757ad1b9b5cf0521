"""Painted faces."""
from .outlines import bent, decal, oval


def face(
    fig,
    skull,
    x=0.15,
    z=1.0,
    w=0.135,
    h=0.20,
    iris="iris_gold",
    blush="blush",
    brow="ink",
    brow_turn=-8,
    mouth=0.07,
    tilt=0,
    turn=6,
):
    """A friendly painted face on the head shape `skull`; the closed eyes sit on the bone "shut".
    tilt: degrees that it looks up."""
    t = skull.tree()
    put = lambda colour, bone, outline, px, pz, lift, tone=(0.5, 0.5), **k: fig.add(
        decal(t, outline, px, pz - z, lift, at=z, tilt=tilt, **k), colour, bone, tone=tone, line=0
    )
    for s in (1, -1):
        put("ink", "eyes", oval(w * 1.16, h * 1.10), s * x, z + h * 0.02, 0.004, turn=s * turn)
        put("ink", "eyes", bent(w * 0.62, h * 0.17, -0.01), s * (x + w * 0.44), z + h * 0.42, 0.005, turn=s * -32)
        put("white", "eyes", oval(w * 0.90, h * 0.90), s * x, z - h * 0.035, 0.007)
        put(iris, "eyes", oval(w * 0.78, h * 0.86), s * x * 0.985, z - h * 0.03, 0.010, tone=(0.85, 0.12))
        put("ink", "eyes", oval(w * 0.36, h * 0.44), s * x * 0.985, z + h * 0.01, 0.013)
        put("white", "eyes", oval(w * 0.34, h * 0.27, 10), s * x * 0.985 + w * 0.17, z + h * 0.22, 0.016)
        put("white", "eyes", oval(w * 0.16, h * 0.13, 8), s * x * 0.985 - w * 0.18, z - h * 0.24, 0.016)
        put("ink", "shut", bent(w * 1.15, h * 0.15, 0.035), s * x, z - h * 0.12, 0.006)
        put(brow, "head", bent(w * 1.0, h * 0.13, -0.012), s * (x + 0.005), z + h * 0.82, 0.006, turn=s * brow_turn)
        if blush:
            put(blush, "head", oval(w * 0.72, h * 0.30, 12), s * (x + w * 0.52), z - h * 0.66, 0.004, tone=(0.62, 0.62))
    if blush:
        put(blush, "head", oval(w * 0.20, h * 0.08, 8), 0, z - h * 0.50, 0.005, tone=(0.25, 0.25))  # nose
    if mouth:
        put("ink", "head", bent(mouth, 0.020, 0.022), 0, z - h * 0.86, 0.006)


def foe_face(
    fig,
    skull,
    x=0.15,
    z=0.6,
    w=0.16,
    h=0.17,
    eye="foe_eye",
    angry=24,
    mouth=0.2,
    teeth=2,
    tilt=30,
    bone="head",
    lid="ink",
):
    """Burning eyes under slanting lids and a toothy mouth: reads from above at 60 pixels."""
    t = skull.tree()
    k = w / 0.16
    put = lambda colour, b, outline, px, pz, lift, tone=(0.5, 0.5), **o: fig.add(
        decal(t, outline, px, pz - z, lift * k, at=z, tilt=tilt, **o), colour, b, tone=tone, line=0
    )
    for s in (1, -1):
        put("ink", "eyes", oval(w * 1.28, h * 1.26), s * x, z, 0.004)
        put(eye, "eyes", oval(w, h), s * x, z - h * 0.04, 0.008, tone=(0.3, 0.7))
        put("ink", "eyes", oval(w * 0.30, h * 0.62, 10), s * x * 0.94, z - h * 0.06, 0.012)
        put("white", "eyes", oval(w * 0.22, h * 0.2, 8), s * x * 0.94 + w * 0.16, z + h * 0.16, 0.015)
        put(lid, "eyes", bent(w * 1.5, h * 0.50, 0.0), s * x, z + h * 0.50, 0.018, turn=-s * angry)
        for a in (45, -45):
            put("ink", "shut", bent(w * 1.2, h * 0.24, 0), s * x, z, 0.006, turn=a)
    if mouth:
        mz = z - h * 1.25
        put("ink", bone, bent(mouth, mouth * 0.30, mouth * 0.14), 0, mz, 0.005)
        for i in range(teeth):
            tx = (i - (teeth - 1) / 2) * mouth * 0.62 / max(1, teeth - 1)
            put(
                "bone",
                bone,
                [(-0.030 * k, 0), (0.030 * k, 0), (0, 0.062 * k)],
                tx,
                mz - mouth * 0.16,
                0.010,
                rings=(1, 0),
            )


def pop_eye(fig, dome, middle, size=1.0, bone="head", tilt=40):
    """A friendly eye on a ball of its own: frogs, snails. The eyes of a head can close."""
    x, y, z = middle
    d = dome.copy().move(-x, -y, -z).tree()
    s = 1 if x > 0 else -1
    put = lambda colour, on, outline, dx, dz, lift: fig.add(
        decal(d, outline, dx * size, dz * size, lift * size, tilt=tilt).move(x, y, z),
        colour,
        on,
        tone=(0.55, 0.55),
        line=0,
    )
    for colour, w, h, dx, dz, lift in (
        ("ink", 0.160, 0.165, 0, -0.010, 0.005),
        ("white", 0.130, 0.135, 0, -0.010, 0.009),
        ("ink", 0.090, 0.110, -0.006 * s, -0.012, 0.013),
        ("white", 0.055, 0.050, 0.018, 0.020, 0.017),
        ("white", 0.022, 0.022, -0.022, -0.040, 0.017),
    ):
        put(colour, "eyes" if bone == "head" else bone, oval(w * size, h * size, 14), dx, dz, lift)
    if bone == "head":
        put("ink", "shut", bent(0.15 * size, 0.025 * size, 0.03 * size), 0, 0, 0.006)
