"""Writes .png files: with all colours, or with the 256 that serve a picture best."""
import struct, zlib
import numpy as np


def save(path, pixels):
    """pixels: rows from the top, three or four bytes each."""
    height, width, depth = pixels.shape
    rows = pixels.reshape(height, -1).astype(int)
    left = np.pad(rows, ((0, 0), (depth, 0)))[:, :-depth]
    above = np.pad(rows, ((1, 0), (0, 0)))[:-1]
    # a row as it is, or its difference from what stands left or above
    ways = np.stack([rows, rows - left, rows - above]) % 256
    best = np.minimum(ways, 256 - ways).sum(2).argmin(0)
    _write(path, width, height, {3: 2, 4: 6}[depth], np.hstack([best[:, None], ways[best, np.arange(height)]]))


def save_few(path, pixels, colours=256):
    """The same with a table of colours: a third of the size."""
    table, place = few(pixels, colours)
    _write(path, pixels.shape[1], pixels.shape[0], 3, np.pad(place, ((0, 0), (1, 0))), (b"PLTE", table.tobytes()))


def few(pixels, colours):
    """The colours that stand for all others, and for every pixel the number of its own."""
    cell = (pixels // 4).astype(np.int64) @ (4096, 64, 1)  # 64 steps a channel are told apart
    kinds, place, count = np.unique(cell, return_inverse=True, return_counts=True)
    place = place.ravel()
    means = np.stack([np.bincount(place, pixels[..., c].ravel()) / count for c in range(3)], 1)
    boxes = [np.arange(len(kinds))]
    while len(boxes) < min(colours, len(kinds)):  # halve the box whose colours differ most
        worst = max(
            range(len(boxes)),
            key=lambda i: len(boxes[i]) > 1 and (means[boxes[i]].var(0) * count[boxes[i]].sum() ** 0.6).max(),
        )
        box = boxes.pop(worst)
        box = box[means[box][:, np.ptp(means[box], 0).argmax()].argsort(kind="stable")]
        middle = np.clip(np.searchsorted(np.cumsum(count[box]), count[box].sum() / 2), 1, len(box) - 1)
        boxes += [box[:middle], box[middle:]]
    table = np.stack([np.average(means[b], 0, count[b]) for b in boxes])
    for _ in range(12):  # then let each colour move to the middle of those that it serves
        near = ((means[:, None] - table) ** 2).sum(2).argmin(1)
        weight = np.maximum(np.bincount(near, count, len(table)), 1e-9)
        moved = np.stack([np.bincount(near, count * means[:, c], len(table)) / weight for c in range(3)], 1)
        table = np.where(weight[:, None] > 0.5, moved, table)
    near = ((means[:, None] - table) ** 2).sum(2).argmin(1)
    return table.round().astype(np.uint8), near[place].reshape(pixels.shape[:2])


def _write(path, width, height, kind, rows, *more):
    chunk = lambda name, d: struct.pack(">I", len(d)) + name + d + struct.pack(">I", zlib.crc32(name + d))
    head = struct.pack(">IIBBBBB", width, height, 8, kind, 0, 0, 0)
    with open(path, "wb") as f:
        f.write(
            b"\x89PNG\r\n\x1a\n"
            + b"".join(
                chunk(*c)
                for c in [
                    (b"IHDR", head),
                    *more,
                    (b"IDAT", zlib.compress(rows.astype(np.uint8).tobytes(), 9)),
                    (b"IEND", b""),
                ]
            )
        )
