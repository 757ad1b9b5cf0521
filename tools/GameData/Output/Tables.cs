/*
 * Holds all tables and texts while the sources fill them, then hands them on in one of two ways.
 * Files gives the contents to be written to disk, and Enter loads the same JSON into a
 * GameInfoManager for use in this thread, without touching the disk. Both find the tables by
 * reflection through All, so a new public table field is included in each without further code.
 */
using Velmora.Account;
using static Velmora.Data.ExpTableManager;

namespace Velmora.GameData;

/// <summary>Everything that is written: a field for each file, named like it, and the texts of the rows.</summary>
sealed class Tables
{
    /// <summary>
    /// The string given to a table becomes its file name and the key by which Enter finds it, so it
    /// must be unique among the tables.
    /// </summary>
    public readonly Table<StatInfo> stat = new("stat"), unitstat = new("unitstat");

    public readonly Table<ItemInfo> Item = new("Item");
    public readonly Table<CraftInfo> Craft = new("Craft");
    public readonly Table<CraftSubInfo> CraftSub = new("CraftSub");
    public readonly Table<RuneInfo> RuneInfo = new("RuneInfo");
    public readonly Table<RuneSetAbility> RuneSetAbility = new("RuneSetAbility");
    public readonly Table<ItemEnchantInfo> Item_Enchant = new("Item_Enchant");
    public readonly Table<ItemEnchantLevel> Item_EnchantLevel = new("Item_EnchantLevel");
    public readonly Table<ItemReleaseAbilityInfo> Item_ReleaseAbility = new("Item_ReleaseAbility");
    public readonly Table<ItemConsumeInfo> Item_ConsumeInfo = new("Item_ConsumeInfo");
    public readonly Table<ItemFeedInfo> Feed = new("Feed");
    public readonly Table<ItemFeedGradeInfo> FeedGrade = new("FeedGrade");
    public readonly Table<CraftMaterialInfo> CraftMaterial = new("CraftMaterial");
    public readonly Table<CraftAssistInfo> CraftAssist = new("CraftAssist");

    public readonly Table<QuestInfo> quest = new("quest");
    public readonly Table<QuestSubInfo> questsub = new("questsub");
    public readonly Table<WorldClearMissionInfo> worldclearmission = new("worldclearmission");
    public readonly Table<AttendanceInfo> attendance = new("attendance");
    /// <summary>
    /// Achievements fills this one, and adds a name and a description to the texts for each row.
    /// </summary>
    public readonly Table<AchieveInfo> Achieve = new("Achieve");
    public readonly Table<DailyQuestInfo> DailyQuest = new("DailyQuest");
    public readonly Table<RankSeasonQuestInfo> RankSeasonQuest = new("RankSeasonQuest");

    /// <summary>The table of buffs. It stays empty: the buffs of battles are assets.</summary>
    public readonly Table<BuffInfo> buff = new("buff");

    public readonly Table<DungeonDef> SpecialDungeonDef = new("SpecialDungeonDef");
    /// <summary>
    /// Ids are unique only within one table, so the stage tables can share a row type and even ids
    /// without a clash.
    /// </summary>
    public readonly Table<StageInfo> WorldStage = new("WorldStage");
    public readonly Table<StageInfo> SurvivalStage = new("SurvivalStage");
    public readonly Table<StageInfo> EliteStage = new("EliteStage");
    public readonly Table<BossStageInfo> BossStage = new("BossStage");
    public readonly Table<RankGameStageInfo> RankGameStage = new("RankGameStage");
    public readonly Table<RankGameLevelInfo> RankGameLevel = new("RankGameLevel");

    /// <summary>
    /// Abilities.Add puts rows here and, for an ability with stats, one row per level into stat.
    /// </summary>
    public readonly Table<AbilityInfo> Ability = new("Ability");
    public readonly Table<ItemGradeAbilityInfo> ItemGradeAbility = new("ItemGradeAbility");
    public readonly Table<SkillLevelUpInfo> SkillLevelUp = new("SkillLevelUp");
    public readonly Table<ExpRow> RogueLikeExp = new("RogueLikeExp");
    public readonly Table<ExpRow> AccountExp = new("AccountExp");
    public readonly Table<ExpRow> CharacterExp = new("CharacterExp");

    public readonly Table<RewardInfo> reward = new("reward");
    public readonly Table<RewardSubInfo> rewardsub = new("rewardsub");

    public readonly Table<ShopInfo> Shop = new("Shop");
    public readonly Table<TimeRewardBoxInfo> TimeRewardBox = new("TimeRewardBox");
    public readonly Table<AutoRechargeItemInfo> AutoRechargeItem = new("AutoRechargeItem");
    public readonly Table<MerchantInfo> Merchant = new("Merchant");

    public readonly Table<UnitInfo> UnitInfo = new("UnitInfo");
    public readonly Table<AvatarInfo> AvatarInfo = new("AvatarInfo");
    public readonly Table<PetInfo> PetInfo = new("PetInfo");

    public readonly Table<BattlePassInfo> BattlePass = new("BattlePass");

    /// <summary>
    /// One dictionary serves the texts of all tables, so keys must be unique across them; the
    /// sources build most keys from a row's id.
    /// </summary>
    readonly Dictionary<string, Localized> texts = [];

    /// <summary>
    /// GetFields returns public fields only, which leaves out the texts, and OfType would drop any
    /// public field that isn't a table.
    /// </summary>
    public IEnumerable<ITable> All => GetType().GetFields().Select(f => f.GetValue(this)).OfType<ITable>();

    /// <summary>Sets the text that the game shows for a key.</summary>
    public void Say(string key, Localized text)
    {
        if (!texts.TryAdd(key, text)) throw new InvalidOperationException($"\"{key}\" has two texts");
    }

    /// <summary>
    /// Throws if no source has given the key a text, so ask only after the sources have run.
    /// </summary>
    public Localized TextOf(string key) => texts[key];

    /// <summary>Makes them the tables of this thread, until the result is disposed of.</summary>
    public IDisposable Enter()
    {
        // This is a snapshot: rows added after Enter don't reach the tables of the thread.
        var files = All.ToDictionary(table => table.Name, table => table.ToJson());
        // Only the bare file name counts, so a path that ends in "Item.json" gets the table
        // "Item", whatever its folder. A name without a table throws.
        var tables = new GameInfoManager { ReadFile = path => files[Path.GetFileNameWithoutExtension(path)] };
        var context = new ThreadContext { Tables = tables }.Enter();
        // Loading comes after entering, so that whatever it looks up through the thread's context
        // finds these same tables.
        tables.LoadAll();
        // The caller must dispose of this, as with a using declaration, or the tables stay in
        // force for the thread.
        return context;
    }

    /// <summary>All files with the tables and texts, by their path below the folder of the bundles.</summary>
    public IEnumerable<(string Path, string Content)> Files() =>
    [
        .. All.Select(table => ($"exampleproject_data/{table.Name}.json", table.ToJson())),
        .. Localized.Languages.Select(
            language => ($"exampleproject_localization/{language}/Tables.txt", TextsIn(language))),
    ];

    /// <summary>
    /// Each text takes one line, with a tab between key and text. A line break within a text would
    /// end the entry early, so it is written as a backslash and an n.
    /// </summary>
    string TextsIn(string language) =>
        string.Concat(texts.Select(text => $"{text.Key}\t{text.Value.In(language).Replace("\n", "\\n")}\n"));
}
