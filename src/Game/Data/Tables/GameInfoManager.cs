namespace Velmora.Data;

/// <summary>
/// All static game tables, one manager for each subject. Loaded once at sign-in, before anybody reads them.
/// </summary>
public sealed class GameInfoManager : MonoSingleton<GameInfoManager>
{
    public readonly StatInfoManager stat = new EtcStatInfoManager();
    public readonly StatInfoManager unitStat = new UnitStatInfoManager();
    public readonly ItemInfoManager item = new();
    public readonly QuestInfoManager quest = new();
    public readonly BuffInfoManager buff = new();
    public readonly StageInfoManager stage = new();
    public readonly AbilityInfoManager ability = new();
    public readonly SkillLevelUpInfoManager skillLevelUp = new();
    public readonly RogueLikeExpTableManager roguelikeExp = new();
    public readonly AccountExpTableManager accountExp = new();
    public readonly CharacterExpTableManager characterExp = new();
    public readonly RewardManager reward = new();
    public readonly ShopInfoManager shop = new();
    public readonly TimeRewardBoxManager timeRewardBox = new();
    public readonly AutoRechargeItemInfoManager autoRechargeItem = new();
    public readonly MerchantInfoInfoManager merchant = new();
    public readonly UnitInfoManager unit = new();
    public readonly BattlePassInfoManager battlePass = new();
    public readonly BingoEventInfoManager bingo = new();

    readonly List<IGameInfoCollection> lstForLoading;

    /// <summary>Gives a table's text by its path. The server and tools read it without the engine.</summary>
    public Func<string, string> ReadFile { get; init; } = ResourceManager.LoadText;

    // The order matters: later managers read earlier ones while they build their indexes.
    public GameInfoManager() => lstForLoading =
    [
        stat, unitStat, item, quest, buff, stage, ability, skillLevelUp, roguelikeExp, accountExp, characterExp,
        reward, shop, timeRewardBox, autoRechargeItem, merchant, unit, battlePass, bingo,
    ];

    /// <summary>
    /// Loads the tables that are not loaded yet. They have to be this thread's, since they read each other. An exception
    /// in one manager does not stop the others.
    /// </summary>
    public void LoadAll()
    {
        foreach (var manager in lstForLoading) Load(manager);
        lstForLoading.Clear();
    }

    /// <summary>
    /// Loads the tables too, but one manager a frame. The callback gets how many are loaded, and of how many.
    /// </summary>
    public IEnumerator<Wait?> Load_MainThread(Action<int, int> progress_)
    {
        for (int i = 0; i < lstForLoading.Count; i++)
        {
            Load(lstForLoading[i]);
            progress_(i + 1, lstForLoading.Count);
            yield return null;
        }
        lstForLoading.Clear();
    }

    static void Load(IGameInfoCollection manager)
    {
        try { manager.InitCollection(); } catch (Exception e) { Debug.LogException(e); }
    }

    /// <summary>The number of a board's season. The rank game's changes monthly; other boards have none.</summary>
    public static int GetRankSeason(RankTableType type) =>
        type == RankTableType.RankGame ? LocalDateTime.UtcNow.GetMonthID() : 0;
}
