using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

// What its buttons open.
public sealed partial class Velmora_LobbyBattle
{
    [Bindable] public void OnClickPlay() => Velmora_Lobby.ShowWorldSelect();

    // Both show the player to others, so they need a nickname first.
    [Bindable] public void OnClickRankGame() => OpenWithName("UIPopup_RankScoreQuest");
    [Bindable] public void OnClickFriend() => OpenWithName("UIPopup_Friend");

    static void OpenWithName(string window)
    {
        if (HasName) Velmora_Lobby.Open(window);
        else Velmora_Lobby.Open("UIPopup_CreateNickName")?.Get<UIBase>()?.onDestory = OpenIfNamed;

        void OpenIfNamed()
        {
            if (HasName) Velmora_Lobby.Open(window);
        }
    }

    static bool HasName => !string.IsNullOrEmpty(Data.account.dbAccount.NickName);

    [Bindable]
    public void OnClickBattlePass()
    {
        if (Velmora_Lobby.Open("UIPopup_BattlePass")?.Get<UIBase>() is { } pass) pass.onDestory = ShowBattlePass;
    }

    [Bindable] public void OnClickMission() => Velmora_Lobby.Open("UIPopup_Mission");
    [Bindable] public void OnClickAttendance() => Velmora_Lobby.Open("UIPopup_Attendance");
    [Bindable] public void OnClickAchievement() => Velmora_Lobby.Open("UIPopup_Achieve");
    [Bindable] public void OnClickDailyQuest() => Velmora_Lobby.Open("UIPopup_DailyQuest");
    [Bindable] public void OnClickBingo() => Velmora_Lobby.Open("UIPopup_Event_Bingo");
    [Bindable] public void OnClickPostBox() => Velmora_Lobby.Open("UIPopup_PostBox");
    [Bindable] public void OnClickAvatar() => UIPopup_Avatar.Open();
    [Bindable] public void ShowCharInfo() => Velmora_Lobby.Open("UIPopup_Character_Guide");
    [Bindable] public void ShowOption() => Velmora_Lobby.Open("UIPopup_OptionSelect");

    /// <summary>For all other windows.</summary>
    [Bindable] void OpenUI(string name) => Velmora_Lobby.Open(name);

    /// <summary>Runs once in each lobby visit, as soon as no popup is open.</summary>
    IEnumerator<Wait?> AfterPopups()
    {
        do yield return null; while (!LobbyNews.IsQuiet);
        if (LobbyScene.lastPlayData is { } won)
        {
            LobbyScene.lastPlayData = null;
            Velmora_Analytics.Engagement(won);
            LobbyNews.AnnounceNextWorld(won);
        }
        while (!LobbyNews.IsQuiet) yield return null;
        UIPopup_Review.ReviewTiming();
    }

    /// <summary>Logs the arrival in the lobby, at the first change of scene after a sign-in.</summary>
    public static void OnAfterLogin(Scene previous, Scene next)
    {
        Scenes.ActiveChanged -= OnAfterLogin;
        Velmora_Analytics.LogEvent(Velmora_Analytics.enterLobby);
    }
}
