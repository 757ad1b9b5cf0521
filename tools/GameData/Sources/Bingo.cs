using static Velmora.Data.EItemGrade;
using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>What the cells and lines of a bingo board bring.</summary>
static class Bingo
{
    /// <summary>The rewards of single cells.</summary>
    static readonly (long Item, int Count)[] ofCells =
    [
        (Gold, 3000), (Potions.Size(1), 4), (Gems, 10), (Tickets.Play, 10),
        (Materials.ReleaseStone(eMagic), 3), (Gold, 5000), (Potions.Size(2), 1), (Tickets.Endless, 1),
    ];

    /// <summary>
    /// The rewards of whole lines. The last one is the board's grand prize, and the one before it lies on a board at
    /// most once.
    /// </summary>
    static readonly (long Item, int Count)[] ofLines =
    [
        (Gold, 8000), (Gems, 25), (Materials.ReleaseStone(eRare), 3), (Potions.Size(2), 3), (Boxes.Rune, 1),
        (Gems, 150),
    ];

    public static void Write(Tables to)
    {
        Write(to, "Cell", ofCells);
        Write(to, "Bingo", ofLines);
    }

    static void Write(Tables to, string kind, (long Item, int Count)[] rewards)
    {
        foreach (var (no, (item, count)) in rewards.Index())
            Rewards.All(to, $"Bingo3x3_{kind}_{no}", Part.Of(item, count)).ShownAs(to, item);
    }
}
