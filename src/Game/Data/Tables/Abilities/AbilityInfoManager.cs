namespace Velmora.Data;

/// <summary>The tables of skills, run upgrades and talents, and of what item grades add.</summary>
public sealed partial class AbilityInfoManager : IGameInfoCollection
{
    public GameInfoLoader<AbilityInfo> table { get; private set; } = null!;
    public GameInfoLoader<ItemGradeAbilityInfo> table_gradeAbility { get; private set; } = null!;

    internal long maxTier { get; private set; } = -1;

    public void InitCollection()
    {
        table = GameInfoLoader<AbilityInfo>.Load("Ability", byOwner: true);
        table_gradeAbility = GameInfoLoader<ItemGradeAbilityInfo>.Load("ItemGradeAbility");
        maxTier = table.GetCurrent().Values.Select(a => (long)a.Tier).DefaultIfEmpty(-1).Max();
        IndexGradeAbilities();
    }

    public AbilityInfo? Get(long id) => table.Find(id);

    /// <summary>The id of the ability that has loaded this asset; -1 = none did.</summary>
    public long Get(EngineObject asset) => table.GetCurrent().Values.FirstOrDefault(a => a.IsOf(asset))?.ID ?? -1;

    public List<AbilityInfo>? FindAllAbilities(EHeroType heroType) => table.FindByOwner((long)heroType);

    /// <summary>All talents.</summary>
    public List<AbilityInfo> AllAccountAbilities() => [.. table.GetCurrent().Values.Where(a => a.IsTalent)];

    public List<AbilityInfo> GetActiveSkill(EHeroType heroType) => Of(heroType, a => a.IsActiveSkill);
    public List<AbilityInfo> GetDoubleTapSkill(EHeroType heroType) => Of(heroType, a => a.IsDoubleTapSkill);
    public List<AbilityInfo> GetSwipeSkill(EHeroType heroType) => Of(heroType, a => a.IsSwipeSkill);

    List<AbilityInfo> Of(EHeroType heroType, Predicate<AbilityInfo> kind) =>
        FindAllAbilities(heroType)?.FindAll(kind) ?? [];

    // The abilities that make monsters drop hearts.
    public T? commonRedHeart<T>() where T : EngineObject => OfMonsters("CommonRedHeart")?.LoadAsset<T>();
    public T? commonBlueHeart<T>() where T : EngineObject => OfMonsters("CommonBlueHeart")?.LoadAsset<T>();

    AbilityInfo? OfMonsters(string assetType)
    {
        var found = FindAllAbilities(EHeroType.eMonster)
            ?.Find(a => a.AssetType.Equals(assetType, StringComparison.OrdinalIgnoreCase));
        if (found is null) Debug.LogError($"{assetType} not found");
        return found;
    }

    /// <summary>The gold that learning a skill costs.</summary>
    public const long SKILL_LEARN_GOLD = 5000;

    /// <summary>The gold that the next level of a talent costs.</summary>
    public static long NeedGold(int currentLevel) => currentLevel * 1000L + 500;

    /// <summary>The chance, 0 to 1, that a talent's next upgrade succeeds.</summary>
    public static float SuccessRate(int currentLevel) =>
        currentLevel < 4 ? 1 : Math.Max(0.1f, 1 - 0.05f * currentLevel);
}
