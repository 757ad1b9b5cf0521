namespace Velmora.Data;

/// <summary>
/// Something that a unit can learn or carry: a skill, an upgrade for one run, a talent, an offer of the devil.
/// </summary>
public sealed class AbilityInfo : GameInfoBase
{
    /// <summary>The highest tier in the table of abilities; -1 while there is none.</summary>
    public static long MAX_TIER => GameInfoManager.Instance.ability.maxTier;

    public string AssetPath = "";

    /// <summary>The kind of ability, as in "ActiveSkill" or "AccountAbility".</summary>
    public string AssetType = "";

    public EHeroType HeroType;

    /// <summary>The tier in which a run offers the ability; -1 = no run ever does.</summary>
    public int Tier = -1;

    public long AbilityPoint = -1;

    /// <summary>The first world whose runs offer the ability.</summary>
    public EWorld FirstWorld;

    /// <summary>The ability's weight among a run's offers: one with 2 comes up twice as often as one with 1.</summary>
    public float randomPickRatio = 1;

    public int maxLevel = 1;

    /// <summary>The level that unlocks the ability: the account's for a talent, the hero's for a skill.</summary>
    public int openLevel = 1;

    /// <summary>How many more account levels each further level of a talent needs.</summary>
    public int gapLevel;

    /// <summary>The item that pays for the skill's level-ups.</summary>
    public long LevelUpItemID;

    EngineObject? asset;

    public override long OwnerID() => (long)HeroType;

    public string prefixKey => field ??= $"{ID}_PreFix";
    public string descriptionKey => field ??= $"{ID}_AbilityDesc";
    public string suffixKey => field ??= $"{ID}_Suffix";

    /// <summary>The text that says what each further level adds, for what a run can offer again.</summary>
    public string againKey => field ??= $"{ID}_AbilityAgain";

    public bool IsAbility => AssetType is "Ability" or "ItemGradeAbility";
    public bool IsActiveSkill => AssetType == "ActiveSkill";
    public bool IsCommandSkill => IsSwipeSkill || IsDoubleTapSkill;
    public bool IsSwipeSkill => AssetType == "CommandSwipe";
    public bool IsDoubleTapSkill => AssetType == "CommandDoubleTap";
    public bool IsTalent => AssetType == "AccountAbility" || IsStartSkill;

    /// <summary>The talent that opens each run with a choice of abilities.</summary>
    public bool IsStartSkill => AssetType == "StartSkill";

    public bool IsForceRevival => AssetType.Equals("ForceRevival", StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether an account of this level may learn the talent's next level.</summary>
    public bool IsEnableLevelUp(int accountLevel, int currentLevel)
    {
        if (accountLevel < openLevel || currentLevel >= maxLevel) return false;
        return currentLevel < (gapLevel < 1 ? 1 : (accountLevel - openLevel) / gapLevel + 1);
    }

    /// <summary>The account level that unlocks the talent's next level; 0 when it has its highest.</summary>
    public int GetNextAccountLevel(int accountLevel, int currentLevel) =>
        accountLevel < openLevel ? openLevel : currentLevel < maxLevel ? openLevel + currentLevel * gapLevel : 0;

    /// <summary>Loads the ability's asset; null when it is not a T.</summary>
    public T? LoadAsset<T>() where T : EngineObject =>
        (asset ??= ResourceManager.LoadOrCache<EngineObject>(AssetPath, true)) as T;

    /// <summary>Says what the ability does, or what one more level adds to it for a hero who has it already.</summary>
    public LocalizedKeyArgs Describe(int level) =>
        level > 0 ? new(againKey) : (LoadAsset<EngineObject>() as IToolTipData)?.GetDesc() ?? new(descriptionKey);

    internal bool IsOf(EngineObject loaded) => ReferenceEquals(asset, loaded);
}
