/*
 * Shows one bingo mission and offers the buttons that fit its state. SetData stores the cell and
 * redraws everything through _UpdateUIs, and the button handlers then act on that stored cell.
 * Playing a break and changing the mission are sent from here through one shared request, a battle
 * leads to the stage selection, and a claim is passed back to the caller.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Data.BingoEventInfoManager;

/// <summary>The selected bingo mission: what it asks and pays, and the buttons to play, change or claim it.</summary>
public sealed class UIComponent_Bingo_CellDetail : UiComponent
{
    [Authored] public BingoMissionPicture mission = null!;
    [Authored] public Text title = null!, desc = null!;
    [Authored] public UIComponent_ItemSlot item = null!;

    /// <summary>The object that takes the description's place while the mission is being changed.</summary>
    [Authored] public SceneObject goChanging = null!;
    [Authored] public RemainTimeText changeRemainTime = null!;

    [Authored] public Button btnGo = null!, btnChange = null!, btnChangeNow = null!, btnReward = null!;

    /// <summary>The text on the change button that says how long a new mission takes.</summary>
    [Authored] public Text textChange = null!;

    /// <summary>The two faces of the go button: for a break, and for a battle.</summary>
    [Authored] public SceneObject goButton_AdImg = null!, goButton_Text = null!;

    readonly WindowRequest request = new();
    Action<DB_EventBingoCell>? onRewardReq;

    public DB_EventBingoCell data { get; private set; } = new();

    static ClientSession Session => ClientSession.Instance;

    /// <summary>
    /// The text depends only on a constant, so it is set once and not in _UpdateUIs.
    /// </summary>
    protected override void OnCreated() => textChange.SetKeyFormat("UI_BINGO_CHANGE", MISSION_CHANGE_MIN);

    /// <param name="data">A mission whose reward has not been taken.</param>
    public void SetData(DB_EventBingoCell data, Action<DB_EventBingoCell> onRewardReq)
    {
        this.data = data;
        this.onRewardReq = onRewardReq;
        _UpdateUIs();
    }

    void _UpdateUIs()
    {
        var type = data.eMissionType;
        mission.Show(data);
        title.SetKey(type);
        desc.SetKeyArgs(type == EBingoMissionType.Battle ? DescribeBattle() : new(type.EnumDesc()));
        item.ShowReward(RewardPreview.First(data.RewardKey()));

        bool isChanging = type == EBingoMissionType.Changing;
        desc.SetVisible(!isChanging);
        goChanging.SetVisible(isChanging);
        btnChangeNow.SetVisible(isChanging);
        if (isChanging) changeRemainTime.SetData(data.ChangeTime);

        // The state picks one set of buttons: a changing mission has btnChangeNow, an incomplete
        // one btnGo and btnChange, a complete one btnReward. Changing wins over complete, so the
        // sets never mix.
        bool isToDo = !isChanging && !data.IsComplete();
        btnGo.SetVisible(isToDo);
        btnChange.SetVisible(isToDo);
        btnReward.SetVisible(!isChanging && data.IsComplete());
        goButton_AdImg.SetVisible(type == EBingoMissionType.Ads);
        goButton_Text.SetVisible(type != EBingoMissionType.Ads);
    }

    /// <summary>
    /// Nests the texts: the world's name and the chapter's number form the place, which fills the
    /// battle description together with the hero's name.
    /// </summary>
    LocalizedKeyArgs DescribeBattle()
    {
        var hero = LocalizedKeyArgs.FromEnum((EHeroType)data.HeroType);
        var chapter = Chapter.FromWorldID(data.WorldID);
        var place = new LocalizedKeyArgs("UI_BINGO_CHAPTER", LocalizedKeyArgs.FromEnum(chapter.World), chapter.No);
        return new(EBingoMissionType.Battle.EnumDesc(), hero, place);
    }

    // ---- the buttons ----

    [Bindable]
    public void OnClickGo()
    {
        // Keeps the cell of this press, because SetData may replace data before the break ends and
        // the request is built.
        var cell = data;
        if (cell.eMissionType == EBingoMissionType.Battle) GoToBattle(cell);
        // A battle has already been handled above and stops here, as does any type other than Ads.
        if (cell.eMissionType != EBingoMissionType.Ads) return;
        request.SendAfterBreak<EVENT_BINGO_CELL_EVENT_ACK>(
            (log, answered, failed) => Session.Send_EVENT_BINGO_CELL_EVENT_REQ(cell, log, answered, failed));
    }

    /// <summary>Opens the stage selection with the mission's hero, on its chapter.</summary>
    static void GoToBattle(DB_EventBingoCell cell)
    {
        var heroes = GameDataManager.Instance.data.account.character;
        // If the account lacks the hero, the current one stays and the stage selection still
        // opens.
        if (heroes.FindByHeroType((EHeroType)cell.HeroType) is { } hero) UIComponent_CharToggle.MakeCurrent(hero);
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Popup);
        Velmora_Lobby.ShowWorldSelect();
        // The world is set after ShowWorldSelect, on the instance present by then; without an
        // instance nothing is set.
        Velmora_StageSelect_World.Instance?.startSelectWorldID = cell.WorldID;
    }

    [Bindable]
    public void OnClickChange()
    {
        if (request.IsBusy) return;
        // Sends the same request as OnClickChangeNow, but with null where that one passes the log
        // of the break.
        request.Send<EVENT_BINGO_CELL_CHANGE_ACK>(
            (answered, failed) => Session.Send_EVENT_BINGO_CELL_CHANGE_REQ(data, null, answered, failed));
    }

    [Bindable]
    public void OnClickChangeNow()
    {
        var cell = data;
        request.SendAfterBreak<EVENT_BINGO_CELL_CHANGE_ACK>(
            (log, answered, failed) => Session.Send_EVENT_BINGO_CELL_CHANGE_REQ(cell, log, answered, failed));
    }

    /// <summary>
    /// Claiming is left to the callback given to SetData, so this panel's own request plays no part
    /// in it.
    /// </summary>
    [Bindable] public void OnClickReward() => onRewardReq?.Invoke(data);
}
