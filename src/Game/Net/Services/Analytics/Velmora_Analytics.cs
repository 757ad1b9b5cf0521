using Velmora.Account;
using Velmora.Data;

namespace Velmora.Net;

/// <summary>Tells the analytics service what players do.</summary>
public static partial class Velmora_Analytics
{
    public const string
        firstLogin = "FirstLogin",
        loginStart = "LoginStart",
        loginEnd = "LoginEnd",
        enterLobby = "EnterLobby",
        worldDungeonFirstStart = "WorldDungeonFirstStart",
        worldDungeonFirstDie = "WorldDungeonFirstDie",
        worldDungeonFirstEnd = "WorldDungeonFirstEnd",
        worldDungeonStamp = "WorldDungeonStamp",
        firstMissionReward = "FirstMissionReward",
        itemEquip = "ItemEquip",
        timeReward = "TimeReward",
        superPass = "SuperPass",
        skillLevelUp = "SkillLevelUp",
        attendance = "Attendance",
        runeCompose = "RuneCompose",
        tiemBoxOpen = "TimeBoxOpen",
        tiemBoxGetReward = "TimeBoxGetReward",
        firstAccountAbility = "FirstAccountAbility",
        fusion = "Fusion",
        itemEnchant = "ItemEnchant",
        stayIntheGame = "StayInTheGame";

    static readonly EventFile file = new();

    /// <summary>Whether the game runs on this device for the first time.</summary>
    public static bool IsNewUser => Velmora_Options.IsFirstStart;

    public static ref IAnalyticsService Service => ref service.Value;
    public static IAttributionService Attribution => file;
    static readonly PerRun<IAnalyticsService> service = new(file);

    /// <param name="addUserType">For a new player, also reports a separate new-user event.</param>
    public static void LogEvent(string name, bool addUserType = false)
    {
        if (addUserType && IsNewUser)
        {
            Service.Report(name + "_New");
            Attribution.Report(name, ("UserType", "New"));
        }
        Service.Report(name);
    }

    /// <summary>Reports a step of the start-up.</summary>
    public static void LogEventPatch(string name) => LogEvent(name, true);

    // ---- events that every analytics service knows ----

    public static void Login() => Service.Report("login");
    public static void SignUp() => Service.Report("sign_up");

    /// <param name="name">"Account", or the name of the hero's type.</param>
    public static void LevelUp(string name, int level) => Service.Report("level_up", (name, level));

    public static void LevelStart(DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        Level("level_start", dungeonType, difficulty, world);
    public static void LevelEnd(DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        Level("level_end", dungeonType, difficulty, world);

    static void Level(string name, DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        Service.Report(name, ("level_name", $"{dungeonType}, {difficulty}, {world}"));

    public static void ClearMission(ulong id) => Service.Report("unlock_achievement", ("achievement_id", id));

    // ---- the account ----

    /// <summary>Reports the first upgrade of an item, and no further ones.</summary>
    public static void ItemEnchant(DB_Item? item)
    {
        if (item is { ItemLevel: 1 }) Service.Report(itemEnchant);
    }

    public static void FirstMissionReward(AccountCharacters heroes)
    {
        if (heroes.characters.TrueForAll(c => c.ClearMissionID == -1)) Service.Report(firstMissionReward);
    }

    /// <summary>Reports the first level of the first talent, once the account has it.</summary>
    public static void FirstAccountAbility(AccountAbilities talents)
    {
        if (talents.GetTotalAbilityLevel() == 1) Service.Report(firstAccountAbility);
    }
}
