"""One icon for each kind of gear."""
from interface.drawing import *

with icon("equip_weapon").group("rotate(45 48 48)") as picture:
    picture.shape(
        "M48 -8L60 8V60H36V8Z",
        "#DCE7F7",
        path("M48 -10H62V62H48Z", "#9DB2D6"),
        path("M46 10H50V56H46Z", "#7E93BC"),
    )
    picture.shape(round_rect(42, 68, 12, 22, 3), "#9A5B34", path("M49 60H60V96H49Z", "#77402A"))
    picture.shape(round_rect(24, 58, 48, 13, 6), "#FFC531", path("M20 65H76V74H20Z", "#E08A1B"))
    picture.shape(ellipse(48, 94, 7.5), "#FF5A64")

picture = icon("equip_subweapon")
picture.shape(
    "M48 6Q64 17 85 17C87 52 74 78 48 91C22 78 9 52 11 17Q32 17 48 6Z",
    "#FFC531",
    path("M48 0H96V96H48Z", "#E08A1B"),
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
