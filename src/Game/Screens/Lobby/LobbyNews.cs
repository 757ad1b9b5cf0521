using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Announces what has just opened: a world after the run that led to it, dungeons with their tab.</summary>
public static class LobbyNews
{
    static TotalGameData Data => GameDataManager.Instance.data;
    static StageInfoManager Stages => GameInfoManager.Instance.stage;

    /// <summary>Whether no popup, box or guide has the player's attention.</summary>
    public static bool IsQuiet =>
        UISystem.Instance.GetChildCount(UISystem.UIDef.EType.Popup) == 0
        && UISystem.Instance.GetChildCount(UISystem.UIDef.EType.Scene) == 0
        && !MessageBoxes.IsAnyOpen && UIGuideFocus.Running is null;

    /// <param name="won">The run that was won in a world that had not been cleared before.</param>
    public static void AnnounceNextWorld(StagePlayData won)
    {
        if (won.difficulty != EDifficulty.eNormal) return;
        if (Data.GetBestCleardWorld(won.DungeonType, won.difficulty) != won.world) return;
        if (won.world == Stages.GetLastWorld(won.DungeonType, won.difficulty)) return;
        var notice = UISystem.Instance.Show<UIPopup_NewWorld>();
        notice?.SetData(Stages.mainDungeonDef!, won.difficulty, won.world + 1);
    }

    /// <summary>Waits for the guide that opens the Events tab, then shows its dungeons one after the other.</summary>
    public static IEnumerator<Wait?> AnnounceDungeons()
    {
        while (UIGuideFocus.Running != Velmora_Lobby.GuideOfEventsTab) yield return null;
        foreach (var dungeon in Stages.SpecialDungeons)
        {
            do yield return null; while (!IsQuiet);
            UISystem.Instance.Show<UIPopup_NewDungeonType>()?.SetData(dungeon);
        }
    }
}
