"""`python3 make_effects.py [part of a name …]` writes effects to <mixer group>/<name>.ogg, variants to _1, _2, …"""
import sys
import zlib
from concurrent.futures import ProcessPoolExecutor

import numpy as np
from effects import EFFECTS
from finish import finish, save


def variants_of(name):
    variants = EFFECTS[name][2]
    return [f"{name}{f'_{i + 1}' if variants > 1 else ''}" for i in range(variants)]


def build(job):
    name, i = job
    make, lufs, _, loop = EFFECTS[name]
    x = finish(make(np.random.default_rng(zlib.crc32(f"{name} {i}".encode())), i), lufs, loop)
    save(variants_of(name)[i], x, 5)
    return name


if __name__ == "__main__":
    jobs = [
        (n, i) for n, e in EFFECTS.items() for i in range(e[2]) if not sys.argv[1:] or any(a in n for a in sys.argv[1:])
    ]
    with ProcessPoolExecutor() as pool:
        print(f"{len(list(pool.map(build, jobs)))} files, {len({n for n, _ in jobs})} effects")
