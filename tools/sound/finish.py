"""The last steps of every sound: clean ends, the wanted loudness, safe peaks, the file. Names: battle/charge."""
import glob
import os
import subprocess
import tempfile

import numpy as np
from scipy import ndimage
from scipy.io import wavfile

from loudness import RATE, loudest, size
from synth import band, shaped

OUT = os.path.abspath(os.path.join(os.path.dirname(__file__), "../../content/package/Audio"))


def limit(x, ceiling=-1.5, hold=0.004):
    """Turns peaks down smoothly just before they come; what stays below the ceiling is untouched."""
    top = np.abs(x).reshape(len(x), -1).max(1)
    w = size(hold) | 1
    gain = ndimage.minimum_filter1d(np.minimum(1, 10 ** (ceiling / 20) / np.maximum(top, 1e-9)), 2 * w + 1)
    for _ in (0, 1):
        gain = ndimage.uniform_filter1d(gain, w)
    return x * (gain if x.ndim == 1 else gain[:, None])


def finish(x, lufs, loop=False, lowest=55, ceiling=-3.0):
    """Clean ends, no rumble, wanted loudness, safe peaks."""
    if loop:
        x = shaped(x, lambda f: np.where(f < lowest, 0, 1.0))
    else:
        x = band(x - 0, lowest, 18500)
        loud = np.flatnonzero(np.abs(x) > np.abs(x).max() * 10 ** (-58 / 20))
        x = x[max(0, loud[0] - size(0.001)) : loud[-1] + size(0.01)]
        rise, fall = size(0.0012), min(size(0.05), len(x) // 4)
        x[:rise] *= np.sin(np.linspace(0, np.pi / 2, rise)) ** 2
        x[-fall:] *= np.cos(np.linspace(0, np.pi / 2, fall)) ** 2
        x = np.pad(x, (size(0.004), size(0.004)))
    for _ in range(4):
        x = limit(x * 10 ** ((lufs - loudest(np.tile(x, 3) if loop else x)) / 20), ceiling)
    return x


def save(name, x, quality):
    """Writes an .ogg; the same sound gives the same file."""
    path = os.path.join(OUT, name + ".ogg")
    os.makedirs(os.path.dirname(path), exist_ok=True)
    with tempfile.TemporaryDirectory() as folder:
        wav = os.path.join(folder, "x.wav")
        wavfile.write(wav, RATE, x.astype(np.float32))
        subprocess.run(
            ["oggenc", "-Q", "-s", "1", "-q", str(quality), "-o", path, wav], check=True, capture_output=True
        )


def load(name):
    """Reads an .ogg as the game will hear it."""
    path = os.path.join(OUT, name + ".ogg")
    raw = subprocess.run(["sox", path, "-t", "f32", "-"], check=True, capture_output=True).stdout
    channels = int(subprocess.run(["soxi", "-c", path], check=True, capture_output=True).stdout)
    x = np.frombuffer(raw, np.float32).astype(float)
    return x if channels == 1 else x.reshape(-1, channels)


def made(group="*"):
    """Names of all files, or of a mixer group."""
    return [os.path.relpath(p, OUT)[:-4] for p in glob.glob(os.path.join(OUT, group, "*.ogg"))]
