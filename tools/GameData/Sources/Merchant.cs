using static Velmora.Data.EEquipType;
using static Velmora.Data.EItemGrade;
using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>The merchant of a run, and what he sells.</summary>
static class Merchant
{
    /// <summary>What the merchant offers. Where the item is 0, it is any piece of equipment for the slot.</summary>
    static readonly (long Item, EEquipType Slot, EItemGrade Grade, int Amount, int Weight)[] offers =
    [
        (Gold, eNone, eNormal, 4000, 30),
        (Gems, eNone, eNormal, 15, 15),
        (Potions.Size(2), eNone, eMagic, 1, 20),
        (Tickets.Play, eNone, eNormal, 10, 15),
        (Materials.Anvil, eNone, eRare, 1, 6),
        (Materials.Needle, eNone, eRare, 1, 6),
        (Boxes.Rune, eNone, eRare, 1, 4),
        (0, eGloves, eRare, 1, 4),
    ];

    public static void Write(Tables to) => to.Merchant.Add(offers.Select(offer => new MerchantInfo
    {
        itemID = offer.Item, equipType = offer.Slot, itemGrade = offer.Grade, itemAmount = offer.Amount,
        priceItemID = Tickets.MerchantBreak, price = 1, ads = true, ratio = offer.Weight,
    }));
}
