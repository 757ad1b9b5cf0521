using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>What changes when a piece of equipment takes the place of the worn one.</summary>
/// <param name="AtOnce">From the worn piece to the new one, as both are.</param>
/// <param name="ReachableLevel">
/// What the account's scrolls and gold pay for, together with those that taking the worn piece apart gives back.
/// </param>
/// <param name="AtReachableLevel">From the worn piece as it is to the new one at that level.</param>
public sealed record ItemComparison(
    DB_Item Item, DB_Item Worn, List<StatChange> AtOnce, int ReachableLevel, List<StatChange> AtReachableLevel)
{
    public enum Outcome { Better, BetterLater, Mixed, Same, Worse }

    public Outcome Verdict => Judge(AtOnce) switch
    {
        not Outcome.Better when Judge(AtReachableLevel) == Outcome.Better => Outcome.BetterLater,
        var atOnce => atOnce,
    };

    /// <summary>Whether both are of one make and grade, so that only their levels differ.</summary>
    public bool IsOfSameMake => Item.ItemID == Worn.ItemID && Item.ItemGrade == Worn.ItemGrade;

    /// <summary>The stats of the two items that <see cref="IsBetter"/> compares.</summary>
    static readonly StatInfo statsOfItem = new(), statsOfOther = new();

    static TotalGameData Account => GameDataManager.Instance.data;

    /// <summary>
    /// The piece that is worn in the item's place. None if the place
    /// is empty, or if the item is worn itself or is no equipment.
    /// </summary>
    public static DB_Item? WornInPlaceOf(DB_Item item) => item.info switch
    {
        not { ItemType: EItemType.eEquip } => null,
        _ when item.IsEquiped() => null,
        { EquipCharacter: EHeroType.eCommon } info =>
            Account.account.accountEquip.FindByEquipPosition((int)info.EquipType),
        var info => Account.inventory.GetEquipItem(info.EquipCharacter, info.EquipType),
    };

    /// <summary>Whether putting the item on would make the hero stronger at once. It also does in an empty place.</summary>
    public static bool IsGain(DB_Item item) => WornInPlaceOf(item) is not { } worn || IsBetter(item, worn);

    /// <summary>
    /// Whether the item beats another of its slot, as both are. Pets are judged by the
    /// share of the hero's strength with which they fight: their gifts are a matter of taste.
    /// It makes no garbage, since the bag asks for every piece that scrolls into sight.
    /// </summary>
    public static bool IsBetter(DB_Item item, DB_Item other)
    {
        if (PetInfo.StrengthOf(item) is { } strength) return strength > PetInfo.StrengthOf(other);
        item.ReadStats(statsOfItem);
        other.ReadStats(statsOfOther);
        bool gains = false, loses = false;
        for (var kind = EStatCategory.eHP; kind < EStatCategory.eEnd; kind++)
        {
            var change = new StatChange(kind, statsOfOther.GetStat(kind), statsOfItem.GetStat(kind));
            if (change.Now == change.Then) continue;
            gains |= change.Gain > 0;
            loses |= change.Gain < 0;
        }
        return Judge(gains, loses) == Outcome.Better;
    }

    /// <summary>Compares an item with the worn one; none for costumes and pets.</summary>
    public static ItemComparison? Of(DB_Item item, DB_Item worn)
    {
        if (item.info?.EquipType is EEquipType.eAvatar or EEquipType.ePet) return null;
        int level = LevelWithRefund(item, worn);
        var now = worn.GetStats();
        return new(
            item, worn, StatChange.Between(now, item.GetStats()),
            level, StatChange.Between(now, item.GetStats(item.ItemGrade, level)));
    }

    static int LevelWithRefund(DB_Item item, DB_Item worn)
    {
        var tables = GameInfoManager.Instance.item;
        var refund = tables.GetDecomposeReward(worn);
        long gold = CountOf(ItemInfoManager.ITEMID_GOLD), scrolls = CountOf(tables.GetEnchantMaterial(item)?.ID);
        return Account.inventory.GetMaxItemLevelupInfo(item, int.MaxValue, gold, scrolls).level;

        long CountOf(long? itemID) => refund.Find(part => part.ItemID == itemID)?.ItemCount ?? 0;
    }

    static Outcome Judge(List<StatChange> stats) =>
        Judge(gains: stats.Exists(static stat => stat.Gain > 0), loses: stats.Exists(static stat => stat.Gain < 0));

    static Outcome Judge(bool gains, bool loses) => (gains, loses) switch
    {
        (true, false) => Outcome.Better,
        (true, true) => Outcome.Mixed,
        (false, true) => Outcome.Worse,
        _ => Outcome.Same,
    };
}
