/*
 * Loads the item tables by name and derives lookups from them, so that callers can ask by tier,
 * slot or hero without scanning rows. InitCollection must run before anything else here is used,
 * since the table properties are null until then. It loads the tables first and builds the indexes
 * afterwards. The rune maximum is also recomputed whenever OpenTagManager reports a change. The
 * class's other parts, such as dismantling and levelling, read the same tables and dictionaries.
 */
namespace Velmora.Data;

/// <summary>The item tables (items, recipes, upgrades, runes) and their rules.</summary>
public sealed partial class ItemInfoManager : IGameInfoCollection
{
    public GameInfoLoader<ItemInfo> table { get; private set; } = null!;
    public GameInfoLoader<CraftInfo> table_Craft { get; private set; } = null!;
    public GameInfoLoader<CraftSubInfo> table_CraftSub { get; private set; } = null!;
    public GameInfoLoader<RuneInfo> table_Rune { get; private set; } = null!;
    public GameInfoLoader<RuneSetAbility> table_RuneSetAbility { get; private set; } = null!;
    public GameInfoLoader<ItemEnchantInfo> table_EnchantInfo { get; private set; } = null!;
    public GameInfoLoader<ItemEnchantLevel> table_EnchantLevel { get; private set; } = null!;
    public GameInfoLoader<ItemReleaseAbilityInfo> table_ReleaseAbility { get; private set; } = null!;
    public GameInfoLoader<ItemConsumeInfo> table_Consume { get; private set; } = null!;
    public GameInfoLoader<ItemFeedInfo> table_ItemFeed { get; private set; } = null!;
    public GameInfoLoader<ItemFeedGradeInfo> table_ItemFeedGrade { get; private set; } = null!;
    public GameInfoLoader<CraftMaterialInfo> table_ItemCraftMat { get; private set; } = null!;
    public GameInfoLoader<CraftAssistInfo> table_ItemCraftAssist { get; private set; } = null!;

    Dictionary<(int Tier, EEquipType Slot), List<ItemInfo>> dicEquipTypeTier = [];
    Dictionary<EHeroType, long> HeroTicketID = [];
    List<ItemInfo> listRelicItem = [];

    /// <summary>Tickets that make an offer of the shop free; those for an advert don't count.</summary>
    public List<long> shopFreeTickets { get; private set; } = [];

    public List<ItemInfo> listPetInfos { get; private set; } = [];

    public int HighestRuneLevel { get; private set; }

    public void InitCollection()
    {
        table = GameInfoLoader<ItemInfo>.Load("Item");
        table_Craft = GameInfoLoader<CraftInfo>.Load("Craft");
        table_CraftSub = GameInfoLoader<CraftSubInfo>.Load("CraftSub", byOwner: true);
        // A rune row's owner is its level, which lets RuneInfo.NextLevel go from level 3 to the
        // rows under owner 4.
        table_Rune = GameInfoLoader<RuneInfo>.Load("RuneInfo", byOwner: true);
        table_RuneSetAbility = GameInfoLoader<RuneSetAbility>.Load("RuneSetAbility", byOwner: true);
        table_EnchantInfo = GameInfoLoader<ItemEnchantInfo>.Load("Item_Enchant");
        table_EnchantLevel = GameInfoLoader<ItemEnchantLevel>.Load("Item_EnchantLevel");
        table_ReleaseAbility = GameInfoLoader<ItemReleaseAbilityInfo>.Load("Item_ReleaseAbility", byOwner: true);
        table_Consume = GameInfoLoader<ItemConsumeInfo>.Load("Item_ConsumeInfo");
        table_ItemFeed = GameInfoLoader<ItemFeedInfo>.Load("Feed");
        table_ItemFeedGrade = GameInfoLoader<ItemFeedGradeInfo>.Load("FeedGrade");
        table_ItemCraftMat = GameInfoLoader<CraftMaterialInfo>.Load("CraftMaterial");
        table_ItemCraftAssist = GameInfoLoader<CraftAssistInfo>.Load("CraftAssist");

        // The index steps read the table properties, so they have to come after the loads above.
        IndexItems(table.GetCurrent().Values);
        IndexEnchant();
        IndexCraft();
        // The handler covers later changes only; the direct call below sets the first value.
        OpenTagManager.onChange += IndexRunes;
        IndexRunes();
    }

    /// <summary>
    /// DefaultIfEmpty supplies a 0 when there are no runes, because Max throws on an empty sequence
    /// of ints.
    /// </summary>
    void IndexRunes() =>
        HighestRuneLevel = table_Rune.GetCurrent().Values.Select(rune => rune.Level).DefaultIfEmpty().Max();

    void IndexItems(IReadOnlyCollection<ItemInfo> items)
    {
        var shopTickets = items.Where(i => i.ItemType == EItemType.eShopAdsTicket);
        shopFreeTickets = [.. shopTickets.Where(i => !i.IsBreakTicket).Select(i => i.ID)];
        // Reads the table property rather than the parameter, so the table must already be
        // assigned.
        listPetInfos = SelectByEquipType(EEquipType.ePet);
        // The sort is stable: relics of equal grade keep the order in which the table yields them.
        listRelicItem = [.. items.Where(i => i.ItemType == EItemType.eRelic).OrderByDescending(i => i.ItemMinGrade)];
        // Equipment of tier 0 is left out, so GetEquipInfo finds nothing for that tier.
        dicEquipTypeTier = items.Where(i => i is { ItemType: EItemType.eEquip, EquipTier: > 0 })
            .GroupBy(i => (i.EquipTier, i.EquipType)).ToDictionary(same => same.Key, same => same.ToList());
        // Grouping first keeps ToDictionary from throwing when a hero has several tickets; the
        // first one listed wins.
        HeroTicketID = items.Where(i => i.ItemType == EItemType.ePlayTicket)
            .GroupBy(i => i.EquipCharacter).ToDictionary(same => same.Key, same => same.First().ID);
    }

    /// <summary>
    /// Hands out the indexed list itself, so a caller that sorts or edits it changes later results.
    /// An unknown pair logs an error and gives null, not an empty list.
    /// </summary>
    public List<ItemInfo>? GetEquipInfo(int equipTier_, EEquipType eEquipType_)
    {
        if (dicEquipTypeTier.TryGetValue((equipTier_, eEquipType_), out var same)) return same;
        Debug.LogError($"Not Found Item Info. EquipTier : {equipTier_}, EquipType : {eEquipType_}");
        return null;
    }

    /// <summary>
    /// Scans the whole table and builds a new list at each call, which the caller may change
    /// freely; it is empty when nothing matches.
    /// </summary>
    public List<ItemInfo> SelectByEquipType(EEquipType type) =>
        [.. table.GetCurrent().Values.Where(i => i.EquipType == type)];

    /// <summary>All relics, the highest grade first.</summary>
    public List<ItemInfo> GetAllRelics() => listRelicItem;

    /// <summary>The ticket that lets this hero play; 0 = there is none.</summary>
    public long GetHeroPlayTicketID(EHeroType eHero) => HeroTicketID.GetValueOrDefault(eHero);
}
