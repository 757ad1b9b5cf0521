using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>Attendance: a stamp for each day on which a player comes by, and what it brings.</summary>
static class Attendance
{
    /// <summary>The stamps of a card; then a new card begins.</summary>
    static readonly (long Item, int Count)[] stamps =
    [
        (Gold, 3000), (Potions.Size(1), 5), (Gems, 30), (Tickets.Play, 20), (Boxes.Rune, 1),
        (Gold, 5000), (Potions.Size(2), 2), (Gems, 40), (Materials.Anvil, 1), (Boxes.Weapon(3), 1),
        (Gold, 8000), (LooseThread, 50), (Gems, 50), (Tickets.Play, 30), (Boxes.Pet, 1),
        (Gold, 12000), (Potions.Size(2), 5), (Gems, 60), (Materials.Needle, 2), (Boxes.Armour(3), 1),
        (Gold, 20000), (Buttons, 50), (Gems, 80), (Potions.Size(3), 2), (Boxes.Weapon(4), 1),
    ];

    public static void Write(Tables to)
    {
        foreach (var (day, (item, count)) in stamps.Index())
            to.attendance.Add(new AttendanceInfo { ID = day + 1, ItemID = (int)item, ItemCount = count });
    }
}
