"""Measures sounds as the ear hears them (ITU-R BS.1770)."""
import numpy as np
from scipy import ndimage, signal

RATE = 48000  # samples a second, in all files


def size(seconds):
    return int(round(seconds * RATE))


def weigh(x):
    """The standard's picture of the ear: less bass, more presence."""
    x = signal.lfilter(
        [1.53512485958697, -2.69169618940638, 1.19839281085285], [1, -1.69065929318241, 0.73248077421585], x, axis=0
    )
    return signal.lfilter([1, -2, 1], [1, -1.99004745483398, 0.99007225036621], x, axis=0)


def level(x):
    """Weighed strength of the loudest 25 ms, for balancing layers."""
    w = size(0.025)
    return np.sqrt(ndimage.uniform_filter1d(np.pad(weigh(x) ** 2, w), w).max())


def _blocks(x, seconds, step):
    x = x.reshape(len(x), -1)
    w, s = size(seconds), size(step)
    if len(x) < w + s:
        x = np.pad(x, ((w // 2, w), (0, 0)))
    power = np.concatenate([[0], np.cumsum(np.sum(weigh(x) ** 2, 1))])
    at = np.arange(0, len(x) - w + 1, s)
    return np.maximum((power[at + w] - power[at]) / w, 1e-12)


def loudest(x):
    """Loudest 0.4 s in LUFS: the measure for effects (shorter ones are padded, as the ear integrates them)."""
    return -0.691 + 10 * np.log10(_blocks(x, 0.4, 0.01).max())


def loudness(x):
    """Gated loudness of a whole piece in LUFS: the measure for music."""
    p = _blocks(x, 0.4, 0.1)
    p = p[p > 10 ** ((-70 + 0.691) / 10)]
    if not len(p):
        return -70.0
    return -0.691 + 10 * np.log10(p[p > p.mean() / 10].mean())


def peak(x):
    """True peak in dBFS, between the samples too."""
    return 20 * np.log10(np.abs(signal.resample_poly(x, 4, 1, axis=0)).max() + 1e-9)
