"""Round pictures for buttons: 128 grid, disc of radius 60, motif in white or warm tones with ink outline."""
from interface.drawing import *

def disc(name, a, b, glow=None):
    s = Svg(128)
    made[name] = s
    d = el(64, 64, 60)
    s.n += 1
    i = f"c{s.n}"
    s.defs.append(f'<clipPath id="{i}"><path d="{d}"/></clipPath>')
    s.add(f'<g clip-path="url(#{i})">', p(d, b), p(el(58, 55, 61), a), p(el(48, 40, 52, 46), glow or a, .4))
    return s

def fin(s):
    s.add("</g>", ln(el(64, 64, 60), INK, 6))

def arrow(s, x, y, ang, L=70, shaft="#F2D59A", head="#E9F0FF", tail="#FF6B5E", k=1.0):
    """Arrow with its tip at (x, y), pointing along ang (0 = up)."""
    s.g(f"translate({f(x)} {f(y)}) rotate({f(ang)}) scale({f(k)})")
    s.add(ln(f"M0 18V{L}", INK, 15), ln(f"M0 18V{L}", shaft, 6))
    s.shape(f"M0 {L-16}L11 {L-6}V{L+12}L0 {L+3}L-11 {L+12}V{L-6}Z", tail, sw=5)
    s.shape("M0 0L14 26L0 20L-14 26Z", head, p("M0 -4L20 30L0 20Z", "#9DB2D6"), sw=5)
    s.end()

def rays(s, cx, cy, c="#FFFFFF", o=.16, n=10, rot=0):
    d = ""
    for i in range(n):
        a, b = math.radians(rot + i * 360 / n), math.radians(rot + (i + .5) * 360 / n)
        d += f"M{f(cx)} {f(cy)}L{f(cx+130*math.cos(a))} {f(cy+130*math.sin(a))}L{f(cx+130*math.cos(b))} {f(cy+130*math.sin(b))}Z"
    s.add(p(d, c, o))

# ---- hero skills
s = disc("skill_fan", "#3AD0B0", "#0F6E78", "#8FF5DA"); rays(s, 64, 118)
for a, x, y in ((-32, 24, 34), (32, 104, 34), (0, 64, 14)): arrow(s, x, y, a, 72)
fin(s)
s = disc("skill_pierce", "#FF9A4A", "#B92F3C", "#FFE08A")
s.add(ln("M6 96L44 58M18 116L60 74M-4 74L34 36", "#FFF3C0", 6, .6), ln("M74 38Q98 46 92 74", W, 8, .9), ln("M56 54Q74 60 72 78", W, 6, .7))
arrow(s, 108, 20, 45, 96, "#FFF3C0", "#FFFFFF", "#FFC531", 1.1); fin(s)
s = disc("skill_rain", "#8277FF", "#3A2A9E", "#C5BEFF")
s.add(p(el(64, 104, 42, 13), INK, .45), ln(el(64, 104, 36, 10), "#FFE36B", 4))
for x, y in ((34, 82), (64, 98), (94, 80)): arrow(s, x, y, 180, 58, k=.92)
fin(s)
s = disc("skill_roll", "#9BE05A", "#2C7F45", "#E0FFA8")
s.add(ln("M24 88A42 42 0 1 1 98 82", INK, 26), ln("M24 88A42 42 0 1 1 98 82", W, 14), ln("M40 74A26 26 0 0 1 78 50", "#2C7F45", 5, .7))
s.shape("M78 74L116 74L98 106Z", W, sw=6); fin(s)
s = disc("skill_disc", "#FFC94A", "#B7611A", "#FFF2B0")
s.add(ln("M14 34L52 92L84 40", INK, 14), ln("M14 34L52 92L84 40", "#FFF8DA", 6), p(star(52, 94, 20, 9, 6), INK), p(star(52, 94, 14, 7, 6), W))
s.shape(star(88, 42, 31, 20, 8), "#4C9BFF", p("M88 0H130V90H88Z", "#2468CF"), sw=5.5); s.shape(el(88, 42, 9), W, sw=5); fin(s)
s = disc("skill_charge", "#62AEFF", "#1D4BB0", "#C6E4FF"); s.add(ln("M6 44H36M2 64H30M8 84H36", W, 7, .75))
s.shape("M72 22Q88 34 110 35C112 70 98 94 72 108C46 94 32 70 34 35Q56 34 72 22Z", "#FFD24A", p("M72 10H124V120H72Z", "#E08A1B"), sw=6)
s.shape("M72 40Q82 47 95 48C95 70 87 84 72 93C57 84 49 70 49 48Q62 47 72 40Z", "#FF6B5E", p("M72 30H110V100H72Z", "#C33A4C"), sw=5); fin(s)
s = disc("skill_meteor", "#FF7A3A", "#6A1640", "#FFC266")
s.shape("M112 8C96 44 98 58 92 78C86 102 60 112 40 100C18 86 18 56 38 44C54 36 72 36 112 8Z", "#FFB52E", p("M112 8C90 46 92 60 84 78C76 96 56 98 42 88C28 76 30 60 44 52C60 44 80 42 112 8Z", "#FFE98A"), sw=6)
s.shape(el(54, 74, 22), "#8A4B58", p(el(48, 68, 18), "#B46C6C"), p(el(60, 84, 5), "#5B2E42"), p(el(44, 70, 4), "#5B2E42"), sw=5); fin(s)
s = disc("skill_frost", "#7FE0FF", "#2567C4", "#E2FAFF")
for w, c in ((18, INK), (8, W)):
    for a in (0, 60, 120):
        s.add(ln("M64 20V108M50 28L64 40L78 28M50 100L64 88L78 100", c, w).replace("/>", f' transform="rotate({a} 64 64)"/>'))
fin(s)
s = disc("skill_whirl", "#FF8FA0", "#9C2356", "#FFD3DA")
for a in (0, 120, 240):
    s.g(f"rotate({a} 64 64)").shape("M64 58C58 34 76 14 108 22C92 28 86 42 80 56Z", "#EAF0FC", p("M64 58C66 40 84 24 108 22L80 60Z", "#A9B8DA"), sw=5.5).end()
s.shape(el(64, 64, 11), "#FFC531", sw=5); fin(s)
s = disc("skill_banner", "#FFE07A", "#3E9B4A", "#FFF9C8"); rays(s, 64, 60)
s.rope("M34 16V116", "#C9743A", 7, 5)
s.shape("M37 22H104L92 50L104 78H37Z", "#4CC93F", p("M37 66H110V82H37Z", "#2C8A3A"), sw=6)
s.add(ln("M66 34V66M50 50H82", INK, 20), ln("M66 34V66M50 50H82", W, 10)); fin(s)

# ---- run abilities
s = disc("ability_multishot", "#5CC0FF", "#2450B8", "#C9ECFF"); rays(s, 64, 110)
arrow(s, 44, 16, 0, 82); arrow(s, 84, 16, 0, 82); fin(s)
s = disc("ability_flame", "#FF8A4A", "#8E1F3C", "#FFD07A")
arrow(s, 96, 34, 45, 96, "#F2D59A", "#FFFFFF", "#4C9BFF")
s.shape("M84 12C92 28 112 34 110 56C108 74 94 80 82 78C66 76 58 64 62 50C66 40 74 40 74 28C80 30 82 38 82 38C86 30 88 22 84 12Z", "#FF6A2E", p("M84 38C90 48 100 52 98 62C96 72 90 74 84 74C76 73 72 66 74 60C76 54 82 52 84 38Z", "#FFE36B"), sw=5.5); fin(s)
s = disc("ability_crit", "#FFD24A", "#B5451F", "#FFF6C0")
s.shape("M10 64Q64 8 118 64Q64 120 10 64Z", W, p("M10 64Q64 30 118 64V0H10Z", "#D8DEF2", .7), sw=6.5)
s.shape(el(64, 64, 24), "#FF5A3C", p(el(64, 70, 20), "#FF9A4A"), sw=5.5); s.add(p(el(64, 64, 11), INK), p(el(56, 55, 6), W)); fin(s)
s = disc("ability_vigor", "#FF9AA8", "#A8234E", "#FFE0E2"); rays(s, 64, 64)
s.shape("M64 104C34 80 20 64 20 46C20 30 31 20 44 20C54 20 61 26 64 34C67 26 74 20 84 20C97 20 108 30 108 46C108 64 94 80 64 104Z", "#FF4A5A", p("M84 14H116V80L64 112L60 98Q102 66 84 14Z", "#C9284A"), ln("M32 48Q32 34 44 32", W, 7, .9), sw=6.5)
s.add(ln("M64 44V76M48 60H80", W, 11)); fin(s)
s = disc("ability_swift", "#A9F0FF", "#2A7FB8", "#F0FFFF"); s.add(ln("M10 40H34M4 60H24M12 80H30", W, 7, .8))
s.shape("M26 50C56 52 78 42 92 16C98 32 94 42 88 50C102 48 110 40 116 34C118 54 108 66 98 74C106 74 110 72 114 70C108 94 88 106 64 104C44 102 32 84 26 50Z", W, p("M26 50C46 84 84 92 116 66L100 116H30Z", "#9ED8F0"), sw=6); fin(s)
s = disc("ability_orbit", "#B98CFF", "#4A2199", "#E8D6FF")
s.add(ln(el(64, 64, 40), W, 4, .5))
for a in (20, 140, 260):
    s.g(f"rotate({a} 64 64)").shape("M64 8L76 24L70 42H58L52 24Z", "#EAF0FC", p("M64 4L80 24L72 46H64Z", "#A9B8DA"), sw=5).end()
s.shape(el(64, 64, 15), "#FFC531", p("M64 44H84V84H64Z", "#E8951F"), sw=5); fin(s)
s = disc("ability_leech", "#E8506A", "#4B1240", "#FF9AA0")
s.shape("M30 30H98L92 42L84 78L72 44H56L44 78L36 42Z", W, p("M64 28H100V84H64Z", "#D8DEF2"), sw=6)
s.shape("M64 66C74 80 82 88 82 98C82 108 74 114 64 114C54 114 46 108 46 98C46 88 54 80 64 66Z", "#FF4A5A", ln("M55 98Q55 92 59 87", W, 5, .9), sw=5.5); fin(s)
s = disc("ability_bolt", "#FFE36B", "#7B4AD0", "#FFFBD0"); rays(s, 64, 64, o=.22)
s.shape("M76 8L30 72H56L46 120L100 50H72Z", "#FFC531", p("M76 8L62 56H94L46 120L64 66H40Z", "#FFF0A6"), sw=7); fin(s)
