"""Makes every picture fill the same square."""
import math, re
from svg import INK, num


def mul(A, B):
    a, b, c, d, e, g = A
    h, i, j, k, l, m = B
    return a * h + c * i, b * h + d * i, a * j + c * k, b * j + d * k, a * l + c * m + e, b * l + d * m + g


def matrix(t):
    m = (1, 0, 0, 1, 0, 0)
    for k, v in re.findall(r"(\w+)\(([^)]*)\)", t or ""):
        v = [float(x) for x in re.split(r"[ ,]+", v.strip())]
        if k == "translate":
            m = mul(m, (1, 0, 0, 1, v[0], v[1] if len(v) > 1 else 0))
        elif k == "scale":
            m = mul(m, (v[0], 0, 0, v[-1], 0, 0))
        else:
            a = math.radians(v[0])
            x, y = v[1:] or (0, 0)
            m = mul(
                mul(mul(m, (1, 0, 0, 1, x, y)), (math.cos(a), math.sin(a), -math.sin(a), math.cos(a), 0, 0)),
                (1, 0, 0, 1, -x, -y),
            )
    return m


def points(d):
    """Points along a path as kit.py and this file write them."""
    t, i, cur, cmd, out, start = re.findall(r"[A-Za-z]|-?\d*\.?\d+", d), 0, (0, 0), "", [], (0, 0)
    N = {"M": 2, "L": 2, "H": 1, "V": 1, "Q": 4, "C": 6, "S": 4, "T": 2, "A": 7, "Z": 0}
    last = None
    while i < len(t):
        if t[i].isalpha():
            cmd = t[i]
            i += 1
        n = N[cmd.upper()]
        v = [float(x) for x in t[i : i + n]]
        i += n
        x, y = cur
        r = cmd.islower()
        c = cmd.upper()
        if c == "Z":
            cur = start
            continue
        if c == "H":
            e = (v[0] + x * r, y)
        elif c == "V":
            e = (x, v[0] + y * r)
        else:
            e = (v[-2] + x * r, v[-1] + y * r)
        q = [(v[k] + x * r, v[k + 1] + y * r) for k in range(0, n - 2, 2)] if c in "QCS" else []
        if c == "S":
            q = [(2 * x - last[0], 2 * y - last[1]) if last else cur] + q
        if c == "M":
            start = e
            cmd = "l" if r else "L"
        if c == "A":  # circles and ellipses that are not turned
            rx, ry = v[0], v[1]
            X, Y, x1, y1 = x / rx, y / ry, e[0] / rx, e[1] / ry
            h = math.hypot(x1 - X, y1 - Y) / 2 or 1e-9
            u = math.sqrt(max(0, 1 - h * h)) * (1 if v[3] != v[4] else -1) / h / 2
            h = max(h, 1)
            cx, cy = (X + x1) / 2 - (y1 - Y) * u, (Y + y1) / 2 + (x1 - X) * u
            a0, a1 = math.atan2(Y - cy, X - cx), math.atan2(y1 - cy, x1 - cx)
            if v[4] and a1 <= a0:
                a1 += 2 * math.pi
            if not v[4] and a1 >= a0:
                a1 -= 2 * math.pi
            out += [
                (rx * (cx + h * math.cos(a0 + (a1 - a0) * k / 16)), ry * (cy + h * math.sin(a0 + (a1 - a0) * k / 16)))
                for k in range(1, 16)
            ]
        elif q:
            P = [cur] + q + [e]
            for k in range(1, 9):
                u, S = k / 9, P
                while len(S) > 1:
                    S = [(A[0] + (B[0] - A[0]) * u, A[1] + (B[1] - A[1]) * u) for A, B in zip(S, S[1:])]
                out.append(S[0])
        out.append(e)
        last = q[-1] if q else None
        cur = e
    return out


def box(s):
    """Extent of everything drawn, outlines included."""
    st, X, Y = [(1, 0, 0, 1, 0, 0)], [], []
    for l in s.body:
        l = l.strip()
        if l.startswith("<g clip"):
            continue
        if l.startswith("<g"):
            st.append(mul(st[-1], matrix((re.search('transform="([^"]*)"', l) or [0, ""])[1])))
            continue
        if l == "</g>":
            st.pop()
            continue
        w = re.search('stroke-width="([^"]*)"', l)
        m = mul(st[-1], matrix((re.search('transform="([^"]*)"', l) or [0, ""])[1]))
        k = math.sqrt(abs(m[0] * m[3] - m[1] * m[2]))
        w = float(w[1]) / 2 * k if w else 0
        for x, y in points(re.search(' d="([^"]*)"', l)[1]):
            a, b = m[0] * x + m[2] * y + m[4], m[1] * x + m[3] * y + m[5]
            X += [a - w, a + w]
            Y += [b - w, b + w]
    return min(X), min(Y), max(X), max(Y)


def fit(s, size=92, grow=1.06):
    x0, y0, x1, y1 = box(s)
    k = min(grow, size / (x1 - x0), size / (y1 - y0))
    t = (48 - k * (x0 + x1) / 2, 48 - k * (y0 + y1) / 2)
    s.k = k
    if k < 0.97:  # keep outlines as thick as elsewhere
        g = lambda m: f'stroke="{INK}" stroke-width="{num(float(m[1]) + 5 * min(.22, 1 / k - 1))}"'
        s.body = [re.sub(f'stroke="{INK}" stroke-width="([^"]*)"', g, l) for l in s.body]
    if abs(k - 1) > 0.01 or max(map(abs, t)) > 0.5:
        s.body = [f'<g transform="translate({num(t[0])} {num(t[1])}) scale({num(k)})">'] + s.body + ["</g>"]
    return s
