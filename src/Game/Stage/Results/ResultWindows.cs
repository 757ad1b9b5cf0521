using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>Chooses the windows that follow the end of a run.</summary>
public static class ResultWindows
{
    public static void Show(RunResult result)
    {
        if (result.playData.DungeonType == DungeonType.RANKGAME)
            Open<UIPopup_BattleResult_RankGame>()?.ShowReward(result);
        else if (OffersCards(result)) ShowCards(result);
        else ShowResult(result);
    }

    static bool OffersCards(RunResult result) =>
        RewardManager.DungeonCardSelectMode && !result.playData.bossInfiniteBattle && result.BossItems().Count > 0;

    static void ShowCards(RunResult result)
    {
        if (Open<UIPopup_BattleResultCardSelect>() is not { } cards) return;
        cards.onClose = extra => ShowResult(result with { extraItem = extra });
        cards.SetData(result.BossItems()[0]);
    }

    static void ShowResult(RunResult result)
    {
        if (Open<UIPopup_BattleResult>() is not { } popup) return;

        // This comes before ShowReward, which preloads the lobby unless the way leads elsewhere.
        if (result.newHeroType != -1 && RemoteConfigInit.Instance.GetBool("Start_OneCharacter"))
        {
            Velmora_SceneManager.Instance.PreLoadNewCharacterScene();
            popup.onDestory = () => PresentNewHero(popup, (EHeroType)result.newHeroType);
        }
        popup.ShowReward(result);
    }

    /// <summary>
    /// Leads to the scene that presents a new hero, once the player has
    /// closed the popup. It is also destroyed when the program ends.
    /// </summary>
    static void PresentNewHero(UIPopup popup, EHeroType hero)
    {
        if (popup.nowClose) Velmora_SceneManager.Instance.GotoNewCharacterScene(hero);
    }

    static T? Open<T>() where T : UIPopup => UISystem.Instance.Show<T>();
}
