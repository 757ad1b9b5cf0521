using Velmora.Account;
using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Data.AchieveInfo.AchieveActionType;

/// <summary>One of today's tasks. "Go" leads to where it is done.</summary>
public sealed class UIComponent_DailyQuest_GridItem : ClaimRow
{
    const string EventsGuide = Velmora_Lobby.GuideOfEventsTab, RematchGuide = "InfiniteBattle";

    [Authored] public Image icon = null!;
    [Authored] public Text title = null!;

    /// <summary>The points that the task brings for the day's bar.</summary>
    [Authored] public Text score = null!;
    [Authored] public UIComponent_ItemSlot rewardSlot = null!;

    /// <summary>The button that leads to where the task is done. While that is shut, it has a padlock.</summary>
    [Authored] public Button btnGo = null!;
    [Authored] public SceneObject padlock = null!;

    /// <summary>The tween that closes the gap which a claimed task above has left.</summary>
    [Authored] public Tween moveUp = null!;

    Action<long>? claim;
    int? shownAt;

    public DB_DailyQuest? questData { get; private set; }

    static DB_Character Hero => GameDataManager.Instance.currentChar;

    bool LeadsToShutEvents =>
        questData?.info?.ActionType is eSurvivalPlay or eElitePlay && !UIGuideFocus.IsSystemOpen(EventsGuide, out _);

    /// <summary>Whether the task is a rematch that the hero can't have yet: he must have beaten a boss.</summary>
    bool LacksRematch => questData?.info?.ActionType is eBossOnlyDungeonPlay
        && (Chapter.LastCleared is null || !UIGuideFocus.IsWithinReach(RematchGuide));

    /// <param name="onClaim">Called with the quest's id.</param>
    public void SetData(DB_DailyQuest quest, Action<long> onClaim)
    {
        if (quest.info is not { } info) return;
        questData = quest;
        claim = onClaim;
        icon.Sprite = ActionIcons.Of(info.ActionType);
        title.SetKeyArgs(info.Title);
        score.Content = $"+{info.RewardActionCount}";
        rewardSlot.ShowReward(RewardPreview.Of(info));
        ShowProgress(quest.EventCount, info.Count, "{0:N0} / {1:N0}");
        btnGo.SetVisible(!IsAtGoal);
        padlock.Active = LeadsToShutEvents || LacksRematch;

        if (Object.Index < shownAt) moveUp.Restart();
        shownAt = Object.Index;
    }

    [Bindable]
    public void OnClickReward()
    {
        if (questData is { IsClaimable: true }) claim?.Invoke(questData.QuestID);
    }

    [Bindable]
    public void OnClickGo()
    {
        if (LeadsToShutEvents) UISystemOpenChecker.TellWhenItOpens(EventsGuide, "Locked_Achieve", btnGo.Placement);
        else if (LacksRematch) TellWhatRematchesNeed();
        else if (WayThere() is { } go)
        {
            UISystem.Instance.CloseAll(UISystem.UIDef.EType.Popup);
            go();
        }
    }

    void TellWhatRematchesNeed()
    {
        const string Heading = "Locked_Rematch";
        var clearFirst = new LocalizedKeyArgs("Rematch_OpensAfterClear", LocalizedKeyArgs.FromEnum(Hero.characterType));
        if (Chapter.LastCleared is null) UISystemOpenChecker.Explain(new(Heading), clearFirst, btnGo.Placement);
        else UISystemOpenChecker.TellWhenItOpens(RematchGuide, Heading, btnGo.Placement);
    }

    /// <summary>
    /// What the button does. None if the task is done nowhere in particular, or the hero can't set out.
    /// </summary>
    Action? WayThere() => Velmora_Lobby.Instance is not { } lobby ? null : questData?.info?.ActionType switch
    {
        eEnchant or eSellItem => lobby.GotoInventory,
        eRuneCompose => lobby.GotoRune,
        eBuyRune or eGacha => () => lobby.GotoShop(""),
        eBossOnlyDungeonPlay when Hero.IsEnablePlay => GoToRematch,
        eKillMonster or eDungeonClear or eDungeonPlay when Hero.IsEnablePlay => Velmora_Lobby.ShowWorldSelect,
        eSurvivalPlay or eElitePlay => lobby.GotoEventDungeon,
        eBingoLineComplete => () => lobby.OpenUI("UIPopup_Event_Bingo"),
        _ => null,
    };

    /// <summary>
    /// Opens the stage selection on a cleared chapter, since the button for a rematch is there only then.
    /// </summary>
    static void GoToRematch()
    {
        Velmora_Lobby.ShowWorldSelect();
        if (Chapter.LastCleared is { } chapter) Velmora_StageSelect_World.Instance?.OpenOn(chapter);
    }
}
