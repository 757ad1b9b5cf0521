using static Velmora.Data.EEquipType;

namespace Velmora.GameData.Balance;

/// <summary>An account that is played by somebody with average taste: Quessa in front, and everything spent where it helps next.</summary>
sealed class Player
{
    static readonly EEquipType[] slots = [eWeapon, eSubWeapon, eArmor, eLowArmor, eBoots, eGloves, eHelmet, ePet];

    const int SkillPrice = 5000;
    const string GearLevels = "gear levels";

    static GameInfoManager Tables => GameInfoManager.Instance;

    readonly Dictionary<EEquipType, DB_Item> worn = [];
    readonly List<DB_Item> relics = [], runes = [];
    readonly Dictionary<long, int> talents = [], skills = [];

    public Purse Purse { get; } = new();
    public long AccountExp { get; set; }
    public long HeroExp { get; set; }

    public int AccountLevel => Tables.accountExp.TotalExpToLevel(AccountExp);
    public int HeroLevel => Tables.characterExp.TotalExpToLevel(HeroExp);
    public int TalentLevels => talents.Values.Sum();
    public int SkillLevels => skills.Values.Sum(level => level - 1);
    public IReadOnlyCollection<DB_Item> Worn => worn.Values;

    IEnumerable<DB_Item> BestRunes => runes.OrderByDescending(r => r.GetLevel()).Take(5);

    public Player() => skills[Tables.ability.GetActiveSkill(EHeroType.eQuessa)[0].ID] = 1;

    public StatInfo Stats()
    {
        var sum = Tables.unitStat.FindByStringKey("eQuessa")!.Clone();
        sum.Add(Tables.unitStat.FindByStringKey("eQuessa_Lv"), HeroLevel);
        StatInfo.CalcRelicStat(relics, sum);
        StatInfo.CalcEquipStat([.. worn.Values], sum, out _);
        StatInfo.CalcRuneStat([.. BestRunes], sum, 1);
        foreach (var (id, level) in talents)
            if (Tables.ability.Get(id) is { AssetType: "AccountAbility" } talent) sum.Add(Tables.stat.FindByStringKey($"{talent.AssetPath[(talent.AssetPath.LastIndexOf('/') + 1)..]}:Lv.{level}"), 1);
        return sum;
    }

    public Rating Rate() => Rating.Of(Stats(), SkillLevels);

    public Outfit Outfit()
    {
        var pieces = Worn.Concat(BestRunes).Concat(relics).Select(i => new Outfit.Piece(i.ItemID, i.ItemGrade, i.ItemLevel));
        return new(AccountExp, HeroExp, [.. pieces], new(talents), [.. skills.Values], Rate());
    }

    /// <summary>One number for how far the hero would get.</summary>
    public float Strength()
    {
        var stats = Stats();
        return (stats.ATK_P + stats.ATK_M) * stats.MAX_HP;
    }

    /// <summary>Whatever it is, it ends up where it belongs.</summary>
    public void Get(DB_Item item, string why)
    {
        switch (item.info?.ItemType)
        {
            case EItemType.eEquip: Wear(item); break;
            case EItemType.eRune: runes.Add(item); break;
            case EItemType.eRelic: Shelve(item); break;
            case EItemType.eTimeRewardBox: Get(Tables.timeRewardBox.GetInfoByItemID(item.ItemID)!.rewardInfo!.GetRandomReward(), why); break;
            case EItemType.eSelectBox: Get(BestOf(item.info.listSelectBoxItems!).Copy(), why); break;
            case EItemType.eComsumption: HeroExp += item.consumeInfo!.Param0 * item.ItemCount; break;
            default: Purse.Add(item.ItemID, item.ItemCount, why); break;
        }
    }

    public void Get(IEnumerable<DB_Item> items, string why)
    {
        foreach (var item in items) Get(item, why);
    }

    public void Get(long item, long count, string why)
    {
        if (Tables.item.table.Find(item) is { stackCount: > 1 }) Get(new DB_Item { ItemID = item, ItemCount = count }, why);
        else for (long n = 0; n < count; n++) Get(new DB_Item { ItemID = item, ItemCount = 1 }, why);
    }

    static bool Fits(DB_Item item) => item.info!.EquipCharacter is EHeroType.eCommon or EHeroType.eQuessa;

    /// <summary>What the item gives before anybody raises its level.</summary>
    static float Worth(DB_Item? item, EItemGrade? atGrade = null)
    {
        if (item?.info is not { } info) return 0;
        int grade = (int)(atGrade ?? item.ItemGrade);
        if (Tables.unit.table_Pet.Find(item.ItemID) is { } pet) return pet.BaseStatRatio + pet.GradeStatRatio * grade;
        static float Of(StatInfo? stats) => stats is null ? 0 : stats.atk_p + stats.hp / 10;
        return Of(info.stat) + Of(info.gradeStat) * grade;
    }

    /// <summary>The entry itself, which belongs to the tables.</summary>
    DB_Item BestOf(List<DB_Item> choices) => choices.Where(c => c.info!.ItemType != EItemType.eEquip || Fits(c))
        .MaxBy(c => c.info!.ItemType == EItemType.eEquip ? Worth(c) - Worth(worn.GetValueOrDefault(c.info.EquipType)) : 0)!;

    void Wear(DB_Item item)
    {
        var slot = item.info!.EquipType;
        if (slot == eAvatar) return;
        var old = worn.GetValueOrDefault(slot);
        if (Fits(item) && Worth(item) > Worth(old)) (worn[slot], item) = (item, old!);
        if (item is null) return;
        // All gold of its levels comes back: less was spent on them after all.
        foreach (var part in Tables.item.GetDecomposeReward(item)) Purse.Add(part.ItemID, part.ItemCount, GearLevels);
    }

    void Shelve(DB_Item item)
    {
        if (relics.Find(r => r.ItemID == item.ItemID) is { } known) known.ItemCount += item.ItemCount;
        else relics.Add(item);
    }

    /// <summary>After a run: what is cheap and helps comes first, until the purse is empty.</summary>
    public void Improve(Random luck)
    {
        JoinRunes(luck);
        foreach (var slot in slots) { Make(slot); RaiseGrade(slot); }
        while (RaiseLevel() | LearnTalent(luck) | RaiseRelic() | TrainSkill()) { }
    }

    void JoinRunes(Random luck)
    {
        foreach (var three in runes.GroupBy(r => r.GetLevel()).Where(same => same.Count() >= 6 && same.Key < Runes.Levels).Select(same => same.Take(3).ToArray()).ToArray())
        {
            var next = Tables.item.table_Rune.FindByOwner(three[0].GetLevel() + 1)!;
            bool worked = luck.NextSingle() < next[0].ComposeSuccessRate;
            foreach (var rune in worked ? three : three[1..]) runes.Remove(rune);
            if (worked) runes.Add(new() { ItemID = next[luck.Next(next.Count)].ID, ItemCount = 1 });
        }
    }

    void RaiseGrade(EEquipType slot)
    {
        while (worn.GetValueOrDefault(slot) is { } item && Tables.item.IsEnableGradeUp(item) && Craft(Tables.item.GetCraftInfo(item)!)) item.ItemGrade++;
    }

    /// <summary>The last tier can be made by hand. It is worth it once there is material to make it better than the old piece at once.</summary>
    void Make(EEquipType slot)
    {
        if (worn.GetValueOrDefault(slot) is not { info.EquipTier: < Equipment.Tiers } old) return;
        var made = new DB_Item { ItemID = Tables.item.GetEquipInfo(Equipment.Tiers, slot)!.Find(i => i.EquipCharacter is EHeroType.eCommon or EHeroType.eQuessa)!.ID, ItemCount = 1 };
        var recipes = Tables.item.table_Craft.GetCurrent().Values.Where(c => c.Give_ItemID == made.ItemID).OrderBy(c => c.Give_ItemGrade).TakeWhile(c => c.Give_ItemGrade == 0 || Worth(made, c.Give_ItemGrade - 1) <= Worth(old)).ToArray();
        if (recipes.SelectMany(r => r.listMaterial!).GroupBy(m => m.Material_ItemID).Any(m => Purse[m.Key] < m.Sum(of => of.Material_ItemCount))) return;
        foreach (var recipe in recipes) Craft(recipe);
        made.ItemGrade = recipes[^1].Give_ItemGrade;
        Wear(made);
    }

    bool Craft(CraftInfo recipe)
    {
        if (recipe.listMaterial!.Exists(m => Purse[m.Material_ItemID] < m.Material_ItemCount)) return false;
        foreach (var m in recipe.listMaterial!) Purse.Pay(m.Material_ItemID, m.Material_ItemCount, "crafting");
        return true;
    }

    bool RaiseLevel()
    {
        foreach (var item in worn.Values.OrderBy(i => i.GetLevel()))
            if (Tables.item.GetLevelupItemInfo(item) is ({ } scroll, var scrolls and > 0, var gold) && Purse[scroll.ID] >= scrolls && Purse.Pay(Money.Gold, gold, GearLevels))
            {
                Purse.Pay(scroll.ID, scrolls, GearLevels);
                item.ItemLevel++;
                return true;
            }
        return false;
    }

    bool LearnTalent(Random luck)
    {
        int LevelOf(AbilityInfo talent) => talents.GetValueOrDefault(talent.ID);
        var next = Tables.ability.AllAccountAbilities().Where(t => t.IsEnableLevelUp(AccountLevel, LevelOf(t))).MinBy(LevelOf);
        if (next is null || !Purse.Pay(Money.Gold, AbilityInfoManager.NeedGold(LevelOf(next)), "talents")) return false;
        if (luck.NextSingle() < AbilityInfoManager.SuccessRate(LevelOf(next))) talents[next.ID] = LevelOf(next) + 1;
        return true;
    }

    bool RaiseRelic()
    {
        foreach (var relic in relics)
            if (relic.ItemLevel < relic.maxLevel && relic.ItemCount > relic.GetReicLevelupExtraCount() && Purse.Pay(Money.Gold, relic.GetReicLevelupGolds(), "relics"))
            {
                relic.ItemCount -= relic.GetReicLevelupExtraCount();
                relic.ItemLevel++;
                return true;
            }
        return false;
    }

    bool TrainSkill()
    {
        foreach (var skill in Tables.ability.GetActiveSkill(EHeroType.eQuessa))
        {
            if (!skills.TryGetValue(skill.ID, out int level))
            {
                if (HeroLevel < skill.openLevel || !Purse.Pay(Money.Gold, SkillPrice, "skills")) continue;
                skills[skill.ID] = 1;
                return true;
            }
            if (level < skill.maxLevel && Purse.Pay(skill.LevelUpItemID, Tables.skillLevelUp.table.Find(level)!.MaterialCount, "skills"))
            {
                skills[skill.ID]++;
                return true;
            }
        }
        return false;
    }
}
