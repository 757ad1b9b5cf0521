using static Velmora.Data.EEquipType;
using static Velmora.Data.EItemGrade;
using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>The bingo board, and the merchant whom heroes meet on the way.</summary>
static class Events
{
    static readonly (long Item, int Count)[] ofCells =
    [
        (Gold, 3000), (Potion(1), 4), (Gems, 10), (Tickets.Play, 10),
        (Materials.ReleaseStone(eMagic), 3), (Gold, 5000), (Potion(2), 1), (Tickets.Endless, 1),
    ];

    /// <summary>
    /// For whole lines. The one before the last lies on a board at most once, the last one is its grand prize.
    /// </summary>
    static readonly (long Item, int Count)[] ofLines =
        [(Gold, 8000), (Gems, 25), (Materials.ReleaseStone(eRare), 3), (Potion(2), 3), (Boxes.Rune, 1), (Gems, 150)];

    /// <summary>An item, or none and a slot: then it is any piece for it.</summary>
    static readonly (long Item, EEquipType Slot, EItemGrade Grade, int Amount, int Weight)[] ofMerchant =
    [
        (Gold, eNone, eNormal, 4000, 30),
        (Gems, eNone, eNormal, 15, 15),
        (Potion(2), eNone, eMagic, 1, 20),
        (Tickets.Play, eNone, eNormal, 10, 15),
        (Materials.Anvil, eNone, eRare, 1, 6),
        (Materials.Needle, eNone, eRare, 1, 6),
        (Boxes.Rune, eNone, eRare, 1, 4),
        (0, eGloves, eRare, 1, 4),
    ];

    public static void Write(Tables to)
    {
        WriteBingo(to, "Cell", ofCells);
        WriteBingo(to, "Bingo", ofLines);
        to.Merchant.Add(ofMerchant.Select(offer => new MerchantInfo
        {
            itemID = offer.Item, equipType = offer.Slot, itemGrade = offer.Grade, itemAmount = offer.Amount,
            priceItemID = Tickets.MerchantBreak, price = 1, ads = true, ratio = offer.Weight,
        }));
    }

    static void WriteBingo(Tables to, string kind, (long Item, int Count)[] rewards)
    {
        foreach (var (no, (item, count)) in rewards.Index())
            Rewards.All(to, $"Bingo3x3_{kind}_{no}", Part.Of(item, count)).ShownAs(to, item);
    }
}
