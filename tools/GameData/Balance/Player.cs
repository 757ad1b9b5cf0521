/*
 * Holds what one account owns and works out how strong it makes the hero. Everything gained enters
 * through Get, which opens boxes and sends each item to the worn gear, runes, relics, experience
 * or Ledger. Stats adds these up on top of the hero's base values, and Rate and CurrentBuild rest
 * on it. The constructor already reads the tables, so they must be loaded first.
 */
using Velmora.Account;

namespace Velmora.GameData.Balance;

/// <summary>
/// An account that is played by somebody with average taste: Quessa in front, and everything spent where it helps next.
/// </summary>
sealed partial class Player
{
    /// <summary>
    /// Payments for levels and refunds from old gear share this reason, so Flow holds their net:
    /// 500 paid and 200 returned count as 300 out.
    /// </summary>
    const string GearLevels = "gear levels";

    static GameInfoManager Tables => GameInfoManager.Instance;

    readonly Dictionary<EEquipType, DB_Item> worn = [];
    /// <summary>
    /// A relic has one entry with its copies in ItemCount, while JoinRunes counts runes by their
    /// entries.
    /// </summary>
    readonly List<DB_Item> relics = [], runes = [];
    readonly Dictionary<long, int> talents = [], skills = [];

    public ItemLedger Ledger { get; } = new();
    public long AccountExp { get; set; }
    public long HeroExp { get; set; }

    public int AccountLevel => Tables.accountExp.TotalExpToLevel(AccountExp);
    public int HeroLevel => Tables.characterExp.TotalExpToLevel(HeroExp);
    public int TalentLevels => talents.Values.Sum();
    /// <summary>
    /// Counts only levels above the first: skills at 3 and 1 give 2.
    /// </summary>
    public int SkillLevels => skills.Values.Sum(level => level - 1);
    public IReadOnlyCollection<DB_Item> Worn => worn.Values;

    IEnumerable<DB_Item> BestRunes =>
        runes.OrderByDescending(r => r.GetLevel()).Take(InventoryBase.MAX_RUNE_EQUIP_COUNT);

    /// <summary>
    /// The first skill is known from the start, so TrainSkill only has to raise it.
    /// </summary>
    public Player() => skills[Tables.ability.GetActiveSkill(EHeroType.eQuessa)[0].ID] = 1;

    public StatInfo Stats()
    {
        // Cloned because the row belongs to the tables, and the sums below would otherwise pile up
        // in it.
        var sum = Tables.unitStat.FindByStringKey("eQuessa")!.Clone();
        sum.Add(Tables.unitStat.FindByStringKey("eQuessa_Lv"), HeroLevel);
        StatInfo.CalcRelicStat(relics, sum);
        StatInfo.CalcEquipStat([.. worn.Values], sum, out _);
        StatInfo.CalcRuneStat([.. BestRunes], sum, 1);
        foreach (var (id, level) in talents)
            if (Tables.ability.Get(id) is { AssetType: "AccountAbility" } talent) sum.Add(StatsOf(talent, level), 1);
        return sum;
    }

    /// <summary>
    /// Only the row of the present level is read, not those below it: a path ending in Power at
    /// level 3 asks for "Power:Lv.3".
    /// </summary>
    static StatInfo? StatsOf(AbilityInfo talent, int level) =>
        Tables.stat.FindByStringKey($"{Path.GetFileName(talent.AssetPath)}:Lv.{level}");

    public Rating Rate() => Rating.Of(Stats(), SkillLevels);

    /// <summary>
    /// Copies values, lists and talents, because Improve later changes the items and dictionaries
    /// in place.
    /// </summary>
    public HeroBuild CurrentBuild()
    {
        var pieces = Worn.Concat(BestRunes).Concat(relics)
            .Select(item => new HeroBuild.Piece(item.ItemID, item.ItemGrade, item.ItemLevel));
        return new(AccountExp, HeroExp, [.. pieces], new(talents), [.. skills.Values], Rate());
    }

    /// <summary>Gets an item, and puts it where it belongs.</summary>
    public void Get(DB_Item item, string why)
    {
        switch (item.info?.ItemType)
        {
            case EItemType.eEquip: Wear(item); break;
            case EItemType.eRune: runes.Add(item); break;
            case EItemType.eRelic: Shelve(item); break;
            case EItemType.eTimeRewardBox: Get(ContentOf(item), why); break;
            // The copy keeps later changes of grade and level out of the table's own entry.
            case EItemType.eSelectBox: Get(BestOf(item.info.listSelectBoxItems!).Copy(), why); break;
            case EItemType.eComsumption: HeroExp += item.consumeInfo!.Param0 * item.ItemCount; break;
            // Items without info end up here too, and are merely counted.
            default: Ledger.Add(item.ItemID, item.ItemCount, why); break;
        }
    }

    static List<DB_Item> ContentOf(DB_Item timeBox) =>
        Tables.timeRewardBox.GetInfoByItemID(timeBox.ItemID)!.rewardInfo!.GetRandomReward();

    public void Get(IEnumerable<DB_Item> items, string why)
    {
        foreach (var item in items) Get(item, why);
    }

    public void Get(long item, long count, string why)
    {
        // Stackable goods arrive as one item with the whole count, others one by one, so that each
        // piece of gear is judged by itself. A count of 0 gives nothing.
        long stack = Tables.item.table.Find(item) is { stackCount: > 1 } ? count : 1;
        for (long left = count; left > 0; left -= stack)
            Get(new DB_Item { ItemID = item, ItemCount = stack }, why);
    }

    static bool Fits(ItemInfo item) => item.EquipCharacter is EHeroType.eCommon or EHeroType.eQuessa;

    /// <summary>How much the item is worth before anybody raises its level.</summary>
    static float Worth(DB_Item? item, EItemGrade? atGrade = null)
    {
        // An empty slot is worth 0, so anything of positive worth fills it.
        if (item?.info is not { } info) return 0;
        int grade = (int)(atGrade ?? item.ItemGrade);
        if (Tables.unit.table_Pet.Find(item.ItemID) is { } pet) return pet.BaseStatRatio + pet.GradeStatRatio * grade;
        // Ten health weigh as much as one attack: 20 attack and 300 health make 50. With grade
        // stats worth 5, grade 2 makes it 60.
        static float Of(StatInfo? stats) => stats is null ? 0 : stats.atk_p + stats.hp / 10;
        return Of(info.stat) + Of(info.gradeStat) * grade;
    }

    /// <summary>The best of the choices. It is the entry itself, which belongs to the tables.</summary>
    DB_Item BestOf(List<DB_Item> choices)
    {
        return choices.Where(choice => !IsGear(choice) || Fits(choice.info!)).MaxBy(Gain)!;

        static bool IsGear(DB_Item item) => item.info!.ItemType == EItemType.eEquip;

        // Goods other than gear gain 0, so they win over gear that is worse than the worn piece.
        float Gain(DB_Item item) =>
            IsGear(item) ? Worth(item) - Worth(worn.GetValueOrDefault(item.info!.EquipType)) : 0;
    }

    void Wear(DB_Item item)
    {
        var slot = item.info!.EquipType;
        if (slot == EEquipType.eAvatar) return;
        var old = worn.GetValueOrDefault(slot);
        // After the swap, item is the loser: the old piece, or the new one if it isn't strictly
        // better. It is null if the slot was empty, and otherwise gets taken apart.
        if (Fits(item.info) && Worth(item) > Worth(old)) (worn[slot], item) = (item, old!);
        if (item is null) return;
        // All gold for the item's levels comes back: less was spent on them after all.
        foreach (var part in Tables.item.GetDecomposeReward(item)) Ledger.Add(part.ItemID, part.ItemCount, GearLevels);
    }

    void Shelve(DB_Item item)
    {
        // Copies are merged into the known relic, which keeps its level; RaiseRelic spends them.
        if (relics.Find(r => r.ItemID == item.ItemID) is { } known) known.ItemCount += item.ItemCount;
        else relics.Add(item);
    }
}
