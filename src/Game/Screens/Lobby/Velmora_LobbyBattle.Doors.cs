using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

// The windows that the buttons of the battle page open.
public sealed partial class Velmora_LobbyBattle
{
    [Bindable] public void OnClickPlay() => Velmora_Lobby.ShowWorldSelect();

    // Both show the player to others, so they need a nickname first.
    [Bindable] public void OnClickRankGame() => OpenWithName("UIPopup_RankScoreQuest");
    [Bindable] public void OnClickFriend() => OpenWithName("UIPopup_Friend");

    static void OpenWithName(string window)
    {
        if (HasName) Open(window);
        else Open("UIPopup_CreateNickName")?.onDestory = OpenIfNamed;

        void OpenIfNamed()
        {
            if (HasName) Open(window);
            // A guide that has led here would wait for that window, and hold back all other guides and news.
            else if (UIGuideFocus.Running is not null) UIGuideFocus.Instance!.ForceEnd();
        }
    }

    static bool HasName => !string.IsNullOrEmpty(Data.account.dbAccount.NickName);

    [Bindable] public void OnClickBattlePass() => Open("UIPopup_BattlePass")?.onDestory = ShowBattlePass;
    [Bindable] public void OnClickMission() => Open("UIPopup_Mission");
    [Bindable] public void OnClickAttendance() => Open("UIPopup_Attendance");
    [Bindable] public void OnClickAchievement() => Open("UIPopup_Achieve");
    [Bindable] public void OnClickDailyQuest() => Open("UIPopup_DailyQuest");
    [Bindable] public void OnClickBingo() => Open("UIPopup_Event_Bingo");
    [Bindable] public void OnClickPostBox() => Open("UIPopup_PostBox");
    [Bindable] public void OnClickAvatar() => UIPopup_Avatar.Open();
    [Bindable] public void ShowCharInfo() => Open("UIPopup_Character_Guide");
    [Bindable] public void ShowOption() => Open("UIPopup_OptionSelect");

    /// <summary>For buttons of the template whose window needs nothing else.</summary>
    [Bindable] public void OpenUI(string window) => Open(window);

    static UIBase? Open(string window) => UISystem.Instance.Show<UIBase>(window);

    /// <summary>Does what has to wait until no popup is open. It runs once in each visit to the lobby.</summary>
    IEnumerator<Wait?> AfterPopups()
    {
        do yield return null; while (!LobbyNews.IsQuiet);
        if (LobbyScene.TakeWin() is { } won)
        {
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
