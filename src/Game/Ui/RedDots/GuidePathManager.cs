using Velmora.Account;

namespace Velmora.Ui;

/// <summary>
/// The reasons for red dots, as paths: "PostBox/12" for a letter, "Inventory/eQuessa/EmptyEquipSlot" for a missing
/// weapon. Dots ask for a path or a prefix. The rules in the other files rewrite the paths when the account changes.
/// </summary>
public sealed partial class GuidePathManager : MonoSingleton<GuidePathManager>
{
    /// <summary>Seconds between two checks of what recharges with time.</summary>
    const double ClockStep = 10;

    /// <summary>The flag that changes whenever the dots should ask again.</summary>
    public readonly ZDataFlag changeFlag = new();

    /// <summary>All active paths.</summary>
    public List<string> activeGuides { get; } = [];

    readonly Dictionary<string, string> replaceTags = [];
    readonly ZDataFlagChecker dcInventory = new(-1), dcAchieve = new(-1), dcPostBox = new(-1);
    readonly ZDataFlagChecker dcDailyQuest = new(-1), dcEventBingo = new(-1), dcRankGame = new(-1);
    double lookedAtClock;
    int readyByClock;

    static TotalGameData Data => GameDataManager.Instance.data;
    static AccountData Account => Data.account;
    static InventoryBase Inventory => Data.inventory;

    protected override void OnFrame()
    {
        if (!GameDataManager.HasInstance()) return;
        if (dcInventory.Check(Inventory.dfItem) | dcAchieve.Check(Data.dfAchieveChange)) UpdateAll();
        if (dcPostBox.Check(Data.dfPostBoxChange)) UpdateRedDotPath_PostBox();
        if (dcDailyQuest.Check(Data.dfDailyQuestChange)) UpdateReddotPath_DailyQuest();
        if (dcEventBingo.Check(Data.dfEventBingoDataChange)) UpdateReddotPath_EventDailyBingo();
        if (dcRankGame.Check(Data.dfRankGameChange)) UpdateRedDotPath_RankGame();
        if (Clock.RealTime - lookedAtClock >= ClockStep) LookAtClock();
    }

    void UpdateAll()
    {
        UpdateRedDotPath_Inventory();
        UpdateRedDotPath_EquipUpgrade();
        UpdateRedDotPath_Talent();
        UpdateRedDotPath_Rune();
        UpdateRedDotPath_CharActiveSkill();
        UpdateRedDotPath_Achieve();
        UpdateRedDotPath_Relic();
        UpdateByClock();
    }

    /// <summary>
    /// Checks what time may have brought. This also runs during a
    /// fight, so it writes paths only when there is something new.
    /// </summary>
    void LookAtClock()
    {
        lookedAtClock = Clock.RealTime;
        if (CountReadyByClock() != readyByClock) UpdateByClock();
    }

    static int CountReadyByClock()
    {
        int ready = 0;
        foreach (var counter in Inventory.autoRechargeItems) if (counter.GetCount() > 0) ready++;
        foreach (var item in Inventory.items) if (IsOpenBox(item)) ready++;
        return ready;
    }

    void UpdateByClock()
    {
        readyByClock = CountReadyByClock();
        UpdateRedDotPath_Shop();
        UpdateRedDotPath_SpecialDungeon();
        UpdateRedDotPath_RankGame();
    }

    // ---- paths ----

    public void AddPath(string path)
    {
        if (activeGuides.Contains(path)) return;
        activeGuides.Add(path);
        changeFlag.Dirty();
    }

    /// <summary>Removes the path and all that have it as their prefix.</summary>
    public void RemovePath(string path)
    {
        path = _MakeFinalPath(path);
        if (activeGuides.RemoveAll(p => Match(p, path)) > 0) changeFlag.Dirty();
    }

    /// <summary>Whether the path, or one that has it as its prefix, is active.</summary>
    public bool FindPath(string? path) => FindPathCount(path) > 0;

    public int FindPathCount(string? path) => string.IsNullOrEmpty(path) ? 0 : CountMatches(_MakeFinalPath(path));

    /// <summary>The number of active paths that begin with a path. It must hold no tags any more.</summary>
    public int CountMatches(ReadOnlySpan<char> path)
    {
        int count = 0;
        foreach (var active in activeGuides) if (Match(active, path)) count++;
        return count;
    }

    public bool FindPath(List<string> paths) => FindPathCount(paths) > 0;

    /// <summary>
    /// The number of active paths that begin with any of these. One that matches two of them counts twice.
    /// </summary>
    public int FindPathCount(List<string> paths)
    {
        int count = 0;
        foreach (var path in paths) count += FindPathCount(path);
        return count;
    }

    /// <summary>
    /// Whether a path is the beginning of an active one, by whole
    /// segments: "PostBox" matches "PostBox/12", "PostBox/1" does not.
    /// </summary>
    static bool Match(string active, ReadOnlySpan<char> path) =>
        active.AsSpan().StartsWith(path, StringComparison.Ordinal)
        && (active.Length == path.Length || active[path.Length] == '/');

    /// <summary>Replaces a tag by a value, from now on, in every path that is asked for or removed.</summary>
    public void SetReplaceTag(string key, string value)
    {
        replaceTags[key] = value;
        changeFlag.Dirty();
    }

    string _MakeFinalPath(string path)
    {
        foreach (var (key, value) in replaceTags) path = path.Replace(key, value);
        return path;
    }
}
