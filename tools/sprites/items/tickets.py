"""Tickets, and what a worn-out costume gives back."""
from items.emblems import *


def ticket(name, light, dark, holes, emblem, size=0.95, colour=WHITE, extra=False):
    """extra: a golden plus says that it comes on top of the daily ones."""
    with item(name).group("rotate(-14 48 48)") as picture:
        picture.shape(
            "M14 24H82Q87 24 87 29V39A9.500 9.500 0 0 0 87 57V67Q87 72 82 72"
            "H14Q9 72 9 67V57A9.500 9.500 0 0 0 9 39V29Q9 24 14 24Z",
            dark,
            path("M0 14H96V64H0Z", light),
            line("M15 31H81", WHITE, 4, 0.5),
        )
        for x in (25, 71):
            picture.add(line(f"M{x} 28V68", holes, 3).replace("/>", ' stroke-dasharray="2 7"/>'))
        mark(picture, emblem, 48, 48, size, colour)
        if extra:
            picture.shape(ellipse(76, 68, 12), "#FFC531", edge=4.5)
            mark(picture, "plus", 76, 68, 0.48, WHITE, None)


ticket("ticket_play", "#FF8A4C", "#D9502E", "#B23A26", "bolt", colour="#FFE36B")
for hero, (emblem, light, dark) in HEROES.items():
    ticket("ticket_play_" + hero, light, dark, dark, emblem)
ticket("ticket_payback", "#FFB07C", "#D9502E", "#B23A26", "back", colour="#FFF6BE")
ticket("ticket_endless", "#B884FF", "#7A3FD0", "#5B2AA6", "loop", 1.05)
ticket("ticket_survival", "#6CD36A", "#2E8C4A", "#1F6B3A", "glass")
ticket("ticket_survival_extra", "#6CD36A", "#2E8C4A", "#1F6B3A", "glass", extra=True)
ticket("ticket_elite", "#FF5A72", "#A8264C", "#7E1C40", "horned")
ticket("ticket_elite_extra", "#FF5A72", "#A8264C", "#7E1C40", "horned", extra=True)
ticket("ticket_pass", "#FFD24A", "#E58A17", "#B9660F", "crown")
ticket("ticket_attendance", "#FFF1D2", "#DDBE8C", "#C49A62", "check", 1.05, "#4CC93F")
ticket("ticket_daily_mission", "#5CC8FF", "#2474D6", "#1B57AD", "target")
ticket("ticket_time_reward", "#5ED6C0", "#1E8F78", "#146A5E", "clock", 1.05)
ticket("ticket_rank_box", "#6A6EC8", "#3B3E8C", "#2A2B63", "cup", colour="#FFE36B")
ticket("ticket_gacha", "#FF95D2", "#C8468E", "#9C2F70", "star")

# ---- a strip of film: watch and get
FILMS = {
    "roulette": ("wheel", "#FFC531", "#E08A1B"),
    "card": ("card", "#B978FF", "#7A3FD0"),
    "shop": ("box", "#4C9BFF", "#2468CF"),
    "merchant": ("bag", "#5CCB6A", "#2E8C4A"),
}
for place, (emblem, light, dark) in FILMS.items():
    with item("ticket_Movie_" + place).group("rotate(-14 48 48)") as picture:
        picture.shape(round_rect(8, 20, 80, 56, 6), "#2F3163", path("M0 14H96V64H0Z", "#4A4E86"))
        for x in range(15, 82, 13):
            picture.add(path(round_rect(x, 24.5, 7, 6, 1.5), WHITE), path(round_rect(x, 65.5, 7, 6, 1.5), "#C6CBFF"))
        picture.shape(round_rect(18, 34, 60, 28, 4), light, half(dark, 52), edge=3.5)
        picture.add(path(ellipse(36, 48, 13), INK), path(ellipse(36, 48, 10), "#FF5A64"))
        picture.add(path("M33 42L42 48L33 54Z", WHITE))
        mark(picture, emblem, 63, 48, 0.6, WHITE, INK, 3)

picture = item("days_attended")
picture.shape(
    round_rect(10, 16, 76, 72, 10),
    "#FFF9EC",
    path("M10 78H90V92H10Z", "#E5CB9B"),
    path("M8 12H90V38H8Z", "#FF5A64"),
    path("M8 32H90V38H8Z", "#C2344C"),
)
picture.add(line("M12 38H84", INK, 4))
picture.rope("M30 9V23M66 9V23", WHITE, 5, 4)
for i in range(6):
    picture.add(path(round_rect(20 + i % 3 * 20, 45 + i // 3 * 18, 15, 13, 3), "#4CC93F" if i < 4 else "#E5CB9B"))

# ---- what a worn-out costume gives back
picture = item("avatar_thread")
picture.shape(round_rect(24, 8, 48, 13, 6), "#FFD24A", half("#E8951F"))
picture.shape(
    symmetric("M48 20H30Q20 48 30 76H48"),
    "#C45BF0",
    half("#8F35C4"),
    line("M18 34L80 26M16 46L82 38M16 58L82 50M18 70L80 62", INK, 3.5),
)
picture.shape(round_rect(24, 74, 48, 14, 6), "#FFD24A", half("#E8951F"))
picture.rope("M70 60C84 60 92 70 84 80", "#C45BF0", 4, 4.5)

picture = item("avatar_button")
picture.shape(ellipse(48, 48, 41), "#FF95D2", half("#D9489E", 62), line("M16 44Q18 26 34 17", WHITE, 5.5, 0.9))
picture.shape(ellipse(48, 48, 27), "#FFB9E2", half("#EE6FB8", 56), edge=4.5)
for x, y in ((39, 39), (57, 39), (39, 57), (57, 57)):
    picture.add(path(ellipse(x, y, 5), INK))
picture.add(line("M39 39L57 57M57 39L39 57", "#FFF6BE", 3.5))
