"""Icons on a 96 grid: 5 px ink outline, light from the upper left, two tones and one highlight."""
from interface.drawing import *


def icon(name):
    made["icon_" + name] = Svg(96)
    return made["icon_" + name]


# ================= currencies and tickets =================
picture = icon("gem")
picture.shape(
    polygon("29,15 67,15 88,41 48,86 8,41"),
    "#2FD3C6",
    path("M8 41L29 15L35 41Z", "#86F7EA"),
    path("M29 15H67L61 41H35Z", "#B6FFF5"),
    path("M8 41H35L48 86Z", "#5DEBDC"),
    path("M61 41H88L48 86Z", "#139B9F"),
    path("M67 15L88 41H61Z", "#22BDB9"),
)
picture.add(line("M24 33L31 24", WHITE, 5, 0.95))

picture = icon("gold")
picture.shape(
    ellipse(48, 50, 39, 38),
    "#DB7A14",
    path(ellipse(48, 46, 39, 38), "#FFC531"),
    path(ellipse(48, 46, 29, 28), "#F09A1E"),
    path(ellipse(48, 49, 29, 28), "#FFB327"),
)
picture.add(
    path("M33 61L29 36L40 45L48 30L56 45L67 36L63 61Z", "#FFF0A6"),
    path("M33 61L32 54H64L63 61Z", "#E58A17", 0.55),
    line("M17 34Q22 21 35 15", WHITE, 5, 0.85),
)


def ticket(name, a, b, c, emblem):
    picture = icon(name)
    picture.group("rotate(-14 48 48)")
    d = "M14 24H82Q87 24 87 29V39A9.5 9.5 0 0 0 87 57V67Q87 72 82 72H14Q9 72 9 67V57A9.5 9.5 0 0 0 9 39V29Q9 24 14 24Z"
    picture.shape(
        d,
        b,
        path("M0 20H96V64H0Z", a),
        line("M26 28V68", c, 3).replace("/>", ' stroke-dasharray="2 7"/>'),
        line("M70 28V68", c, 3).replace("/>", ' stroke-dasharray="2 7"/>'),
        line("M15 31H81", WHITE, 4, 0.55),
    )
    emblem(picture)
    picture.end()


ticket(
    "ticket_play",
    "#FF8A4C",
    "#D9502E",
    "#B23A26",
    lambda picture: picture.add(
        path("M53 27L35 51H46L42 69L61 44H50Z", INK),
        line("M53 27L35 51H46L42 69L61 44H50Z", INK, 4),
        path("M52 30L38 49H48L45 63L58 46H48Z", "#FFE36B"),
    ),
)
ticket(
    "ticket_hero",
    "#56B8FF",
    "#2474D6",
    "#1B57AD",
    lambda picture: picture.add(
        path("M48 32C59 32 63 40 63 48C63 58 57 65 48 65C39 65 33 58 33 48C33 40 37 32 48 32Z", INK),
        path("M48 36C56 36 59 42 59 48C59 56 55 61 48 61C41 61 37 56 37 48C37 42 40 36 48 36Z", WHITE),
        path("M37 47H59V53H51V59H45V53H37Z", "#2474D6"),
    ),
)
ticket(
    "ticket_endless",
    "#B884FF",
    "#7A3FD0",
    "#5B2AA6",
    lambda picture: picture.add(
        line("M48 48C42 39 33 39 33 48S42 57 48 48S63 39 63 48S54 57 48 48Z", INK, 12),
        line("M48 48C42 39 33 39 33 48S42 57 48 48S63 39 63 48S54 57 48 48Z", WHITE, 5),
    ),
)

picture = icon("exp")
picture.shape(
    ngon(48, 48, 41, 6),
    "#1F8038",
    path(ngon(48, 43, 41, 6), "#5CCB3B"),
    path("M48 2L84 23L48 43L12 23Z", "#B7F268", 0.8),
)
picture.add(line(star(48, 48, 19, 9), INK, 7), path(star(48, 48, 20, 9), "#FFF4B0"))

picture = icon("level")
picture.shape(
    ngon(48, 48, 41, 6),
    "#1F8038",
    path(ngon(48, 43, 41, 6), "#5CCB3B"),
    path("M48 2L84 23L48 43L12 23Z", "#B7F268", 0.55),
)

# ================= equipment kinds =================
picture = icon("equip_weapon")
picture.group("rotate(45 48 48)")
picture.shape(
    "M48 -8L60 8V60H36V8Z", "#DCE7F7", path("M48 -10H62V62H48Z", "#9DB2D6"), path("M46 10H50V56H46Z", "#7E93BC")
)
picture.shape(round_rect(42, 68, 12, 22, 3), "#9A5B34", path("M49 60H60V96H49Z", "#77402A"))
picture.shape(round_rect(24, 58, 48, 13, 6), "#FFC531", path("M20 65H76V74H20Z", "#E08A1B"))
picture.shape(ellipse(48, 94, 7.5), "#FF5A64")
picture.end()

picture = icon("equip_subweapon")
picture.shape(
    "M48 6Q64 17 85 17C87 52 74 78 48 91C22 78 9 52 11 17Q32 17 48 6Z", "#FFC531", path("M48 0H96V96H48Z", "#E08A1B")
)
picture.shape(
    "M48 19Q60 27 74 28C74 52 65 69 48 79C31 69 22 52 22 28Q36 27 48 19Z",
    "#4C9BFF",
    path("M48 10H90V90H48Z", "#2468CF"),
    line("M29 35Q38 34 44 30", WHITE, 4, 0.8),
    edge=4,
)
picture.add(line(star(48, 50, 14, 6.5), INK, 6), path(star(48, 50, 15, 7), WHITE))

picture = icon("equip_armor")
picture.shape(
    "M30 10Q48 26 66 10L81 17L91 36L77 48L73 44V84Q48 94 23 84V44L19 48L5 36L15 17Z",
    "#B9C7E4",
    path("M48 0H96V96H48Z", "#8799C4"),
    path("M5 36L15 17L26 14L19 48Z", "#E6EDFA"),
    path("M91 36L81 17L70 14L77 48Z", "#6C7FAE"),
    path("M20 70H76V80H20Z", "#9A5B34"),
)
picture.add(
    line("M48 24V66", INK, 3.5),
    path(round_rect(41, 67, 14, 15, 3), INK),
    path(round_rect(44, 70, 8, 9, 2), "#FFC531"),
    line("M30 34Q31 46 38 52", WHITE, 4, 0.8),
)

picture = icon("equip_lowarmor")
picture.shape(
    "M22 12H74L84 84Q70 91 56 86L48 46L40 86Q26 91 12 84Z",
    "#4C9BFF",
    path("M48 8H90V96H48Z", "#2468CF"),
    path("M10 66H44V96H6Z", "#B9C7E4"),
    path("M52 66H90V96H52Z", "#8799C4"),
    path("M18 10H78V25H18Z", "#9A5B34"),
)
picture.add(
    line("M19 25H77", INK, 4),
    path(round_rect(40, 8, 16, 19, 4), INK),
    path(round_rect(44, 13, 8, 9, 2), "#FFC531"),
    line("M15 66L38 69M81 66L58 69", INK, 4),
    line("M31 34L28 54", WHITE, 4, 0.7),
)

picture = icon("equip_boots")
picture.shape(
    "M28 10H62V48Q88 52 90 74V86H24Q20 86 21 80Z",
    "#C9743A",
    path("M48 8H64V50Q90 52 94 90H60Q50 60 48 8Z", "#A3562C"),
    path("M10 76H96V90H10Z", "#5B3A52"),
)
picture.shape(round_rect(21, 7, 48, 17, 7), "#F7E6C4", path("M18 16H72V26H18Z", "#DDBE8C"))
picture.add(line("M32 34L30 58", WHITE, 4.5, 0.65), line("M52 38L62 38M52 48L62 49", INK, 4))

picture = icon("equip_gloves")
picture.shape(
    "M30 58C24 46 12 44 12 34C14 26 24 28 32 36L30 18Q31 10 38 11L42 12Q47 4 54 8Q62 5 66 13Q75 12 76 22L74 60Z",
    "#FF7A5C",
    path("M56 0H90V64H52Q60 34 56 0Z", "#D64E44"),
    line("M36 18L38 32", WHITE, 4.5, 0.7),
)
picture.add(line("M45 14L46 32M60 14L59 32", INK, 4))
picture.shape("M24 56H80L84 86Q52 94 20 86Z", "#FFC531", path("M56 50H90V96H56Z", "#E08A1B"))
picture.add(line("M23 70Q52 77 82 70", INK, 4))

picture = icon("equip_helmet")
picture.shape(
    "M44 20C46 6 62 2 78 8C72 12 74 20 82 26C70 26 62 28 58 30Z",
    "#FF5A64",
    path("M50 22Q66 16 84 26L60 34Z", "#C2344C"),
)
picture.shape(
    "M14 58C12 32 28 18 48 18C68 18 84 32 82 58V78Q82 86 74 87L60 89V66H36V89L22 87Q14 86 14 78Z",
    "#C3CFE8",
    path("M52 14H90V96H60V60H50Q58 36 52 14Z", "#8A9BC6"),
    line("M23 50Q25 34 37 28", WHITE, 5, 0.9),
)
picture.shape("M14 52H82V66H57L53 78H43L39 66H14Z", "#FFC531", path("M10 60H90V84H10Z", "#E08A1B"), edge=4.5)

picture = icon("equip_pet")
picture.shape(
    "M18 44L12 14Q14 8 20 11L40 24H56L76 11Q82 8 84 14L78 44Q90 88 48 88Q6 88 18 44Z",
    "#FFB267",
    path("M56 20L88 4V90H44Q84 78 56 20Z", "#EE8C47"),
    path(ellipse(48, 76, 22, 17), "#FFF1DC"),
    path("M21 20L32 28L23 38Z", "#FF7F8A"),
    path("M75 20L64 28L73 38Z", "#E8606E"),
)
picture.add(
    path(ellipse(34, 54, 6, 7.5), INK),
    path(ellipse(62, 54, 6, 7.5), INK),
    path(ellipse(32, 51, 2.2), WHITE),
    path(ellipse(60, 51, 2.2), WHITE),
    path("M43 64H53L48 70Z", INK),
    line("M48 70Q43 78 38 74M48 70Q53 78 58 74", INK, 3.5),
    path(ellipse(24, 65, 5, 3), "#FF7F8A", 0.8),
    path(ellipse(72, 65, 5, 3), "#FF7F8A", 0.8),
)

picture = icon("equip_avatar")
picture.rope("M48 27V21C48 17 57 17 57 11C57 3 42 3 41 11", "#DCE7F7", 4, 4)
picture.shape(
    "M48 24L82 42L72 84Q48 94 24 84L14 42Z",
    "#C45BF0",
    path("M48 20L96 36V96H48Z", "#8F35C4"),
    path("M10 72H90V96H10Z", "#FFC531"),
    path("M48 72H90V96H48Z", "#E08A1B"),
)
picture.add(
    line("M22 73Q48 82 74 73", INK, 4),
    line("M48 26V72", INK, 4),
    path(ngon(48, 46, 11, 4), INK),
    path(ngon(48, 46, 6.5, 4), "#FFE36B"),
    line("M27 45L32 62", WHITE, 4.5, 0.7),
)

# ================= runes =================
RUNES = {
    "fire": (
        "#FF7A45",
        "#C9303C",
        "M50 22C54 34 68 38 66 56C65 68 57 74 48 74C38 74 30 67 31 56C32 48 38 46 38 38C44 40 45 46 45 46C50 40 51 32 50 22Z",
    ),
    "wind": ("#6FE3B4", "#1E8F78", None),
}

for k, (a, b, g) in RUNES.items():
    picture = icon("rune_" + k)
    picture.shape(
        "M48 5L82 20Q90 24 89 33L84 70Q83 77 77 80L52 91Q48 93 44 91L19 80Q13 77 12 70L7 33Q6 24 14 20Z",
        b,
        path("M48 -2L82 14Q90 18 89 27L84 64Q83 71 77 74L52 85Q48 87 44 85L19 74Q13 71 12 64L7 27Q6 18 14 14Z", a),
        path("M48 4L90 22L70 30L48 18L26 30L6 22Z", WHITE, 0.38),
    )
    if g:
        picture.add(line(g, b, 5), path(g, "#FFFDF0"))
    else:
        for w, c in ((13, b), (7, "#FFFDF0")):
            picture.add(
                line(
                    "M26 42H56C68 42 67 26 57 27C51 28 51 34 54 35M24 54H66C76 54 75 69 65 68C60 67 59 62 62 60M32 66H50",
                    c,
                    w,
                )
            )

# ================= materials, potions, boxes =================
picture = icon("potion_exp")
picture.shape(
    "M38 22H58V36C78 42 84 56 82 68C79 84 64 90 48 90C32 90 17 84 14 68C12 56 18 42 38 36Z",
    "#EAF7FF",
    path("M8 56Q28 48 48 56T90 54V96H8Z", "#5CCB3B"),
    path("M58 54Q80 50 90 54V96H44Q74 84 58 54Z", "#33A03C"),
    path(ellipse(34, 70, 4.5), "#C9F58A"),
    path(ellipse(46, 79, 3), "#C9F58A"),
    path(ellipse(52, 66, 3), "#C9F58A"),
)
picture.shape(round_rect(34, 6, 28, 18, 5), "#C9743A", path("M50 2H70V30H50Z", "#A3562C"))
picture.add(line("M24 58Q26 48 36 43", WHITE, 5, 0.95))


def scroll(name, a, b, emblem):
    picture = icon(name)
    picture.shape(round_rect(19, 18, 58, 60, 2), "#FFF1D2", path("M60 10H90V90H60Z", "#EBD2A2"))
    emblem(picture)
    for y in (8, 72):
        picture.shape(
            round_rect(9, y, 78, 17, 8.5),
            a,
            path(f"M4 {y+9}H92V{y+20}H4Z", b),
            line(f"M20 {y+5.5}H60", WHITE, 3.5, 0.7),
        )
    return picture


scroll("scroll", "#FF7A5C", "#C9404A", lambda picture: picture.add(line("M48 34V62M36 46L48 34L60 46", "#8C5A3C", 7)))

picture = icon("ore")
picture.shape(
    "M8 66L22 44L40 48L50 70L42 86H16Z",
    "#8E7BD8",
    path("M22 44L40 48L30 62Z", "#C2B4FF"),
    path("M30 62L50 70L42 90H26Z", "#6650B5"),
)
picture.shape(
    "M36 40L52 14L76 16L90 42L80 74L52 78Z",
    "#A894F0",
    path("M52 14L76 16L62 38L36 40Z", "#DDD3FF"),
    path("M62 38L90 42L80 80L58 80Z", "#7560C8"),
)
picture.add(line("M53 24L62 24", WHITE, 5))


def chest(name, a, b, c, d):
    picture = icon(name)
    picture.shape(
        round_rect(10, 40, 76, 46, 8),
        a,
        path("M54 36H92V92H54Z", b),
        path("M4 74H92V92H4Z", b),
        path("M18 36H30V92H18ZM66 36H78V92H66Z", c),
        path("M66 36H78V92H66Z", d),
    )
    picture.shape(
        "M8 48V36Q8 12 32 12H64Q88 12 88 36V48Z",
        a,
        path("M56 8H94V52H56Z", b),
        path("M17 8H29V52H17ZM67 8H79V52H67Z", c),
        path("M67 8H79V52H67Z", d),
        line("M36 20H58", WHITE, 5, 0.7),
    )
    picture.shape(round_rect(37, 38, 22, 25, 6), c, path("M50 34H64V68H50Z", d))
    picture.add(path(ellipse(48, 48, 4), INK), path("M46 48H50L51 57H45Z", INK))


chest("box_treasure", "#E0703C", "#B04A2C", "#FFD24A", "#E8951F")


def gift(name, a, b, c):
    picture = icon(name)
    picture.shape(round_rect(14, 38, 68, 50, 7), a, path("M52 30H90V92H52Z", b), path("M40 30H56V92H40Z", "#FFD24A"))
    picture.shape(round_rect(8, 26, 80, 20, 7), c, path("M4 37H92V50H4Z", a), path("M40 20H56V50H40Z", "#FFD24A"))
    picture.rope("M48 25C38 8 22 10 24 18C26 25 40 26 48 25C56 26 70 25 72 18C74 10 58 8 48 25", "#FFD24A", 5, 4)
    return picture


gift("box_gift", "#FF5A72", "#C9304F", "#FF8E97")

picture = icon("box_time")
picture.shape(
    round_rect(12, 34, 72, 54, 9), "#45BFA8", path("M54 30H90V92H54Z", "#268674"), path("M10 34H90V46H10Z", "#8BEBD6")
)
picture.shape(ellipse(48, 48, 30), "#FFD24A", path("M48 10H90V90H60Q78 48 48 10Z", "#E8951F"))
picture.shape(ellipse(48, 48, 20), "#FFFDF0", edge=4)
picture.add(line("M48 36V49L57 54", INK, 5.5))

picture = icon("relic")
picture.rope("M22 10Q26 34 48 40Q70 34 74 10", "#E08A1B", 5, 4)
picture.shape(ellipse(48, 61, 28), "#FFC531", path("M48 30H90V96H48Q70 62 48 30Z", "#E08A1B"))
picture.shape(
    "M48 42L63 56L57 78H39L33 56Z",
    "#FF5A64",
    path("M48 42L66 56L57 82H48Z", "#C2344C"),
    path("M48 42L63 56H33Z", "#FFA9A4"),
    edge=4,
)

# ================= menu icons =================
picture = icon("settings")
import math as m

pts = []
for i in range(8):
    for da, r in ((-15, 42), (15, 42), (20, 31.5), (25, 31.5)):
        a = m.radians(i * 45 + da)
        pts.append(f"{num(48+r*m.cos(a))},{num(48+r*m.sin(a))}")
picture.shape(
    polygon(" ".join(pts)),
    "#C9D4EC",
    path("M0 56Q48 66 96 52V96H0Z", "#8FA0C8"),
    line("M24 32Q32 22 44 20", WHITE, 5, 0.9),
)
picture.shape(ellipse(48, 48, 14), "#454AA6", edge=5)

picture = icon("mail")
picture.shape(round_rect(8, 20, 80, 58, 9), "#FFF6E3", path("M8 78L38 48H58L88 78V84H8Z", "#E8D2A8"))
picture.shape("M11 24Q12 20 18 20H78Q84 20 85 24L54 54Q48 59 42 54Z", "#FFFFFF", edge=5)
picture.shape(ellipse(48, 55, 11), "#FF5A64", path("M48 40H70V70H48Z", "#C2344C"), edge=4.5)

picture = icon("friends")
picture.shape("M46 86C46 66 54 58 68 58C82 58 90 66 90 86Z", "#FFA23E", path("M70 50H96V96H70Z", "#E07C1F"), edge=5)
picture.shape(ellipse(68, 40, 17), "#FFDCB8", path("M48 18H90V40Q76 28 62 36L50 42Z", "#8C4A32"), edge=5)
picture.shape("M6 88C6 66 16 56 34 56C52 56 62 66 62 88Z", "#4C9BFF", path("M36 50H70V96H36Z", "#2468CF"), edge=5)
picture.shape(ellipse(34, 36, 21), "#FFE7CC", path("M10 8H58V36Q42 20 26 32L10 40Z", "#F0703C"), edge=5)

picture = icon("ranking")
picture.rope("M26 20H12C12 42 20 48 32 48M70 20H84C84 42 76 48 64 48", "#FFC531", 6, 4.5)
picture.shape(
    "M24 10H72C74 40 66 58 48 58C30 58 22 40 24 10Z",
    "#FFD24A",
    path("M52 4H80V62H46Q66 44 52 4Z", "#E8951F"),
    line("M33 19Q33 34 38 42", WHITE, 5, 0.9),
)
picture.shape("M42 57H54V70H42Z", "#E8951F", edge=5)
picture.shape(round_rect(26, 69, 44, 18, 5), "#7B5BD6", path("M50 64H80V92H50Z", "#5A3DB0"))
picture.add(line(star(49, 31, 10, 4.8), INK, 5), path(star(49, 31, 11, 5), WHITE))

picture = icon("shop")
picture.shape(round_rect(14, 38, 68, 49, 6), "#FFF1D2", path("M14 78H90V92H14Z", "#E5CB9B"))
picture.shape(round_rect(24, 54, 20, 33, 4), "#C9743A", edge=4.5)
picture.shape(round_rect(53, 54, 20, 17, 4), "#8FDBFF", edge=4.5)
picture.shape(
    "M16 10H80L90 38Q90 49 79 49Q71 49 69 42Q66 49 58.5 49Q51 49 48 42Q45 49 37.5 49Q30 49 27 42Q25 49 17 49Q6 49 6 38Z",
    "#FF5A64",
    path("M31 6H46L48 52H27Z", WHITE),
    path("M64 6H80L92 52H69Z", WHITE),
    path("M0 38H96V54H0Z", INK, 0.16),
)

picture = icon("inventory")
picture.rope("M34 22C34 6 62 6 62 22", "#8C4A32", 6, 4.5)
picture.shape(
    "M18 46Q18 18 48 18Q78 18 78 46V80Q78 88 70 88H26Q18 88 18 80Z",
    "#E0803E",
    path("M56 12H90V92H52Q68 50 56 12Z", "#B85A2B"),
    line("M28 42Q30 30 40 27", WHITE, 5, 0.75),
)
picture.shape(round_rect(28, 54, 40, 29, 7), "#F2A55C", path("M50 50H74V88H50Z", "#D9803C"), edge=4.5)
picture.add(
    line("M28 64H68", INK, 4.5), path(round_rect(42, 57, 12, 16, 4), INK), path(round_rect(45, 60, 6, 9, 2), "#FFE36B")
)
picture.shape(round_rect(7, 50, 13, 26, 6), "#B85A2B", edge=4.5)
picture.shape(round_rect(76, 50, 13, 26, 6), "#9C4A24", edge=4.5)

picture = icon("battle")
for r, c1, c2 in ((-45, "#FF6B5E", "#C33A4C"), (45, "#4C9BFF", "#2468CF")):
    picture.group(f"rotate({r} 48 48)")
    picture.shape("M48 -10L59 4V62H37V4Z", "#E7EDF9", path("M48 -12H62V64H48Z", "#A6B6D8"))
    picture.shape(round_rect(42, 70, 12, 20, 3), "#6B4636")
    picture.shape(round_rect(27, 60, 42, 13, 6), c1, path("M20 67H76V76H20Z", c2))
    picture.shape(ellipse(48, 94, 7), "#FFC531")
    picture.end()

picture = icon("talents")
picture.shape("M48 90C46 70 46 60 48 44C50 60 52 72 52 90Z", "#3E9B4A", edge=6)
picture.shape("M46 66C24 70 10 58 8 40C28 38 44 46 46 66Z", "#8BE85A", path("M8 40L46 66C30 74 12 62 8 40Z", "#4CB93F"))
picture.shape(
    "M51 66C72 70 86 58 88 40C68 38 52 46 51 66Z", "#6AD04A", path("M88 40L51 66C66 74 84 62 88 40Z", "#35983C")
)
picture.shape(
    star(48, 28, 25, 12.5), "#FFD24A", path("M48 0H80V60H48Z", "#F0A027"), line("M40 21L45 12", WHITE, 4, 0.9)
)

picture = icon("events")
picture.shape(
    "M10 88V44C10 20 26 8 48 8C70 8 86 20 86 44V88Z", "#A4AFD0", path("M52 2H96V96H60Q76 40 52 2Z", "#7381AE")
)
picture.add(line("M14 60H26M12 40L25 44M28 20L34 30M48 10V22M68 20L62 30M84 40L71 44M82 60H70", INK, 4))
picture.shape(
    "M26 88V50C26 34 34 26 48 26C62 26 70 34 70 50V88Z",
    "#6A2FC0",
    path(ellipse(48, 58, 18, 26), "#A35BFF"),
    path(ellipse(48, 58, 10, 16), "#E2C4FF"),
)
picture.add(line("M40 60C40 50 54 48 55 57C55 64 46 64 47 58", WHITE, 4))


def cal(picture, a, b):
    picture.shape(
        round_rect(10, 16, 76, 72, 10),
        "#FFF9EC",
        path("M10 78H90V92H10Z", "#E5CB9B"),
        path("M8 12H90V38H8Z", a),
        path("M8 32H90V38H8Z", b),
    )
    picture.add(line("M12 38H84", INK, 4))
    picture.rope("M30 9V23M66 9V23", WHITE, 5, 4)


picture = icon("attendance")
cal(picture, "#FF5A64", "#C2344C")
picture.add(line("M31 60L44 72L66 48", INK, 16), line("M31 60L44 72L66 48", "#4CC93F", 8))

picture = icon("bingo")
picture.shape(round_rect(9, 9, 78, 78, 12), "#FFFFFF", path("M5 78H90V92H5Z", "#C9D4EC"))
for i, c in enumerate(
    ["#FF6B5E", "#D6DDF0", "#4C9BFF", "#D6DDF0", "#FFC531", "#D6DDF0", "#B36BFF", "#D6DDF0", "#4CC93F"]
):
    picture.add(path(round_rect(17 + i % 3 * 22, 16 + i // 3 * 22, 18, 18, 5), c))
picture.add(line("M24 24L70 68", INK, 12), line("M24 24L70 68", WHITE, 5))

picture = icon("quest")
picture.shape(round_rect(16, 14, 64, 76, 9), "#C9743A", path("M50 8H90V96H50Z", "#A3562C"))
picture.shape(round_rect(25, 24, 46, 57, 4), "#FFF9EC", edge=4)
picture.shape(round_rect(33, 7, 30, 18, 6), "#C9D4EC", path("M30 17H70V28H30Z", "#8FA0C8"), edge=4.5)
for y in (41, 58):
    picture.add(line(f"M32 {y}L37 {y+5}L44 {y-5}", "#4CC93F", 5.5), line(f"M52 {y}H63", "#8C7AA0", 5.5))
picture.add(line("M33 72H62", "#D9C6AC", 5))

picture = icon("achievements")
picture.shape("M30 46L16 86L32 80L42 92L52 56Z", "#FF5A64", edge=5)
picture.shape("M66 46L80 86L64 80L54 92L44 56Z", "#D93F56", edge=5)
picture.shape(ngon(48, 37, 33, 10, -90), "#FFC531", path("M48 0H90V80H56Q72 40 48 0Z", "#E8951F"))
picture.shape(ellipse(48, 37, 21), "#FFF0A6", edge=4)
picture.add(path(star(48, 37, 15, 7), "#E58A17"))

picture = icon("pass")
picture.rope("M20 8V90", "#C9743A", 6, 4.5)
picture.shape(
    "M22 12H86L74 36L86 60H22Z",
    "#FFC531",
    path("M22 48H90V64H22Z", "#E08A1B"),
    path("M66 8H92V64H66Q78 36 66 8Z", "#F0A027"),
)
picture.add(
    line("M34 48L31 27L40 34L47 23L54 34L63 27L60 48Z", INK, 5),
    path("M34 48L31 27L40 34L47 23L54 34L63 27L60 48Z", WHITE),
)

picture = icon("guide")
picture.shape(
    "M48 22C38 12 20 12 8 17V78C20 73 38 74 48 84C58 74 76 73 88 78V17C76 12 58 12 48 22Z",
    "#FFF9EC",
    path("M48 22C42 16 34 14 28 14L48 96Z", "#E8D6B4"),
    path("M48 22C58 12 76 12 88 17V78C76 73 58 74 48 84Z", "#F5E6C8"),
)
picture.add(
    line("M48 24V82", INK, 4.5),
    line("M18 30Q28 28 38 33M18 43Q28 41 38 46M18 56Q28 54 38 59", "#B79BC0", 5),
    line(star(68, 46, 11, 5), INK, 5),
    path(star(68, 46, 12, 5.5), "#FFC531"),
)

picture = icon("mission")
picture.shape(ellipse(46, 50, 38), "#FF5A64", path("M46 4H96V96H50Q74 50 46 4Z", "#C2344C"))
picture.add(path(ellipse(46, 50, 27), WHITE), path(ellipse(46, 50, 17), "#FF5A64"), path(ellipse(46, 50, 7), WHITE))
picture.rope("M46 50L78 18", "#C9743A", 5, 4.5)
picture.shape("M70 26L72 10L84 4L84 14L93 14L86 25Z", "#4C9BFF", edge=4.5)


# ================= glyphs: white on ink, for buttons =================
def glyph(name, d, w=11, fill=None):
    picture = icon(name)
    if fill:
        picture.add(line(d, INK, 12), path(d, WHITE))
    else:
        picture.add(line(d, INK, w + 11), line(d, WHITE, w))


glyph("pause", round_rect(24, 20, 17, 56, 5) + round_rect(55, 20, 17, 56, 5), fill=1)
glyph("play", "M32 20Q32 15 37 18L76 44Q80 48 76 52L37 78Q32 81 32 76Z", fill=1)
glyph("back", "M58 20L30 48L58 76", 13)
glyph("next", "M38 20L66 48L38 76", 13)
glyph("plus", "M48 22V74M22 48H74", 14)
glyph("minus", "M22 48H74", 14)
glyph("check", "M22 50L41 68L74 30", 14)
glyph("upgrade", "M48 16L78 48H62V78H34V48H18Z", fill=1)

picture = icon("upgrade_on")
picture.add(
    line("M48 16L78 48H62V78H34V48H18Z", INK, 12),
    path("M48 16L78 48H62V78H34V48H18Z", "#7BE84A"),
    path("M48 16L78 48H62V78H48Z", "#3FBF3A"),
)
glyph("sort", "M20 28H76M20 48H60M20 68H44", 11)
glyph("refresh", "M72 36A28 28 0 1 0 76 54M74 18V38H54", 10)

picture = icon("home")
d = "M48 14L84 46H74V80H57V58H39V80H22V46H12Z"
picture.add(line(d, INK, 12), path(d, WHITE))

picture = icon("lock")
picture.rope("M32 44V30C32 10 64 10 64 30V44", "#C9D4EC", 8, 4.5)
picture.shape(
    round_rect(18, 42, 60, 44, 10), "#FFC531", path("M54 38H84V90H54Z", "#E8951F"), path("M14 78H84V90H14Z", "#C9720F")
)
picture.add(path(ellipse(48, 59, 7), INK), path("M45 60H51L53 74H43Z", INK))

picture = icon("info")
picture.shape(ellipse(48, 48, 38), "#38A5F6", path("M0 62Q48 78 96 62V96H0Z", "#1D61C2"))
picture.add(path(ellipse(48, 28, 6.5), WHITE), line("M48 44V68", WHITE, 12))

picture = icon("clock")
picture.shape(ellipse(48, 48, 39), "#FFC531", path("M48 4H96V96H56Q76 48 48 4Z", "#E08A1B"))
picture.shape(ellipse(48, 48, 28), "#FFFDF0", edge=4)
picture.add(line("M48 31V49L60 57", INK, 6.5))

picture = icon("star")
picture.shape(
    star(48, 52, 44, 22), "#FFC531", path("M48 0H96V100H48L56 52Z", "#F09A1E"), line("M35 42L43 25", WHITE, 6, 0.9)
)

picture = icon("star_off")
picture.shape(star(48, 52, 44, 22), "#4A4E86", path("M0 0H96V48H0Z", "#3A3D70"))

picture = icon("skull")
picture.shape(
    "M48 8C72 8 88 24 88 46C88 58 82 66 74 70V84Q74 88 70 88H26Q22 88 22 84V70C14 66 8 58 8 46C8 24 24 8 48 8Z",
    "#FFF9EC",
    path("M56 2H96V96H58Q80 50 56 2Z", "#D8CBE0"),
)
picture.add(
    path("M20 42Q34 38 42 48Q42 62 31 62Q20 60 20 42Z", INK),
    path("M76 42Q62 38 54 48Q54 62 65 62Q76 60 76 42Z", INK),
    path(ellipse(33, 51, 4), "#FF4A5A"),
    path(ellipse(63, 51, 4), "#FF4A5A"),
    path("M48 60L53 69H43Z", INK),
    line("M38 77V87M48 77V87M58 77V87", INK, 4),
)

# ================= stats =================
picture = icon("stat_hp")
picture.shape(
    "M48 86C20 64 8 50 8 34C8 20 18 11 30 11C39 11 45 16 48 23C51 16 57 11 66 11C78 11 88 20 88 34C88 50 76 64 48 86Z",
    "#FF5A64",
    path("M66 6H96V60L48 92L44 80Q82 52 66 6Z", "#CE3350"),
    line("M20 34Q20 24 30 22", WHITE, 7, 0.95),
)

picture = icon("stat_mp")
picture.shape(
    "M48 6C64 30 80 44 80 62C80 80 66 90 48 90C30 90 16 80 16 62C16 44 32 30 48 6Z",
    "#38A5F6",
    path("M48 0Q88 40 88 64V96H44Q76 76 48 0Z", "#1D61C2"),
    line("M28 62Q30 52 38 42", WHITE, 7, 0.95),
)

picture = icon("stat_atk")
picture.group("rotate(45 48 48)")
picture.shape("M48 0L60 14V62H36V14Z", "#FFB08A", path("M48 -2H62V64H48Z", "#F0653F"))
picture.shape(round_rect(42, 70, 12, 20, 3), "#6B4636")
picture.shape(round_rect(26, 60, 44, 12, 6), "#FFC531")
picture.end()

picture = icon("stat_def")
picture.shape(
    "M48 8Q62 18 82 18C84 52 72 76 48 90C24 76 12 52 14 18Q34 18 48 8Z",
    "#7FB6FF",
    path("M48 0H96V96H48Z", "#3C78E0"),
    line("M25 30Q34 29 41 25", WHITE, 6, 0.9),
)

picture = icon("stat_speed")
picture.shape(
    "M10 34C34 36 50 30 62 14C64 24 62 30 58 36C68 34 76 28 82 20C84 34 80 42 72 50C78 50 82 48 86 45C84 62 68 74 48 74C32 74 18 60 10 34Z",
    "#BDF2FF",
    path("M10 34C30 60 60 66 88 44V80H20Z", "#62C4E8"),
)

picture = icon("stat_crit")
picture.shape(
    star(48, 48, 44, 24, 8), "#FFC531", path(star(48, 48, 30, 17, 8), "#FF6B3E"), path(star(48, 48, 15, 9, 8), WHITE)
)
