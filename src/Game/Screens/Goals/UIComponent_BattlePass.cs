/*
 * Draws one level of the pass and sends the claims for its rewards. UIPopup_BattlePass calls
 * SetData for each row whenever it rebuilds its list; that fills the slots, then reads each
 * track's state from the account's data. Clicks go through ClickOf to a handler per track, and all
 * of these end in OnReqReward, which checks the state again before it asks the server. The answer
 * only reveals the reward: the row is redrawn when the window sees the inventory or the pass
 * change and calls SetData anew.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;
using static Velmora.Data.BattlePassInfoManager;

namespace Velmora.Screens;

/// <summary>One level of the pass, with its reward on each track.</summary>
public sealed class UIComponent_BattlePass : UiComponent
{
    /// <summary>The place of the level's reward on one track.</summary>
    [ContentKind]
    public sealed class RewardContainer
    {
        [Authored] public BPRewardType rewardType;
        [Authored] public RewardSlot reward = null!;

        /// <summary>The padlock on the reward while it can't be claimed.</summary>
        [Authored] public Image padlock = null!;

        /// <summary>The picture that is shown while the reward can be claimed.</summary>
        [Authored] public Image bgActive = null!;
        [Authored] public Button btnReward = null!;
    }

    [Authored] public Text textLevel = null!;

    /// <summary>The light that is shown once the level is reached.</summary>
    [Authored] public SceneObject light = null!;

    [Authored] public List<RewardContainer> listContainer = [];

    /// <summary>The padlocks of rewards that are not reached, and of those that only wait for others.</summary>
    [Authored] public Sprite shutLock = null!, openLock = null!;

    [Authored] public UIGuideFocusTarget guideTarget = null!;

    /// <summary>
    /// Shared by the row's tracks: while one claim is under way, a click on another track is
    /// dropped without a message.
    /// </summary>
    readonly WindowRequest request = new();

    public BattlePassInfo battlePassInfo { get; private set; } = null!;

    static TotalGameData Data => GameDataManager.Instance.data;

    protected override void OnCreated()
    {
        // Bound once per row, not per level: the handlers read battlePassInfo at the click, so a
        // row that is given another level claims for that one.
        foreach (var container in listContainer) container.btnReward.Click.Listen(ClickOf(container.rewardType));
    }

    // ---- what it shows ----

    public void SetData(BattlePassInfo info)
    {
        battlePassInfo = info;
        textLevel.Content = info.PassID.ToString();
        // The key is the level's number as text, so level 7 is found under "7". It is read back
        // from textLevel, which must be filled first.
        guideTarget.SetDynamicKey(textLevel.Content);
        foreach (var container in listContainer)
        {
            var (rewardID, count) = info.RewardOf(container.rewardType);
            SetItemData(container.reward.slot, rewardID, count);
        }
        UpdateUI();
    }

    static void SetItemData(UIComponent_ItemSlot slot, long rewardID, long count) =>
        slot.ShowReward(RewardPreview.Item(rewardID, count));

    void UpdateUI()
    {
        bool isReached = Data.HasReached(battlePassInfo);
        light.SetVisible(isReached);
        textLevel.Colour = isReached ? Colour.White : TextColours.HintOnNight;
        listContainer.ForEach(ShowState);
    }

    void ShowState(RewardContainer container)
    {
        var state = Data.GetRewardState(battlePassInfo, container.rewardType);
        bool isClaimable = state == BPRewardState.UnLock;
        bool isTaken = state == BPRewardState.Received;
        bool isWaiting = Data.WaitsForOthers(battlePassInfo, container.rewardType);
        var click = ClickOf(container.rewardType);
        container.bgActive.SetVisible(isClaimable);
        container.btnReward.SetVisible(isClaimable);
        container.reward.Show(isClaimable, isTaken, click);
        container.padlock.Sprite = isWaiting ? openLock : shutLock;
        // Set after ShowReward and Show, so that it has the last word on the slot's click.
        if (isTaken || isWaiting) container.reward.slot.onClick = (_, _) => click();      // it says why not
    }

    // ---- claiming ----

    Action ClickOf(BPRewardType track) => track switch
    {
        BPRewardType.Free => OnClickRewardFree,
        BPRewardType.Cash => OnClickRewardCash,
        _ => OnClickRewardSpecial,
    };

    void OnClickRewardFree() => OnReqReward(BPRewardType.Free);
    void OnClickRewardSpecial() => OnReqReward(BPRewardType.Special);

    void OnClickRewardCash()
    {
        // The ticket is checked before the state, so without one even a reward already taken on
        // this track gives the ticket message.
        if (Data.inventory.BattlePassTicket > 0) OnReqReward(BPRewardType.Cash);
        else TellNoTicket();
    }

    /// <summary>
    /// Static, since the window's own handler calls it too, with no row at hand.
    /// </summary>
    public static void TellNoTicket()
    {
        long season = Data.account.battlePass.dbBattlePass.SeasonNumber;
        MessageBoxes.Tell(new("UI_BATTLEPASS_NO_TICKET", season, season));
    }

    void OnReqReward(BPRewardType rewardType)
    {
        if (request.IsBusy) return;
        // Kept in a local, so that the level sent is the one whose state was checked, even if
        // SetData rebinds the row.
        long level = battlePassInfo.PassID;
        var state = Data.GetRewardState(battlePassInfo, rewardType);
        // Taken and waiting slots are clickable too, so refusals are normal here: a taken reward
        // at level 12 gives "UI_BATTLEPASS_REWARD_RECEIVED" with 12 and "Received".
        if (state != BPRewardState.UnLock)
        {
            MessageBoxes.Tell(new(WhyNot(state), level, state.ToString()));
            return;
        }
        request.Send<BATTLE_PASS_REWARD_ACK>(
            (onAnswer, onFail) =>
                ClientSession.Instance.Send_BATTLE_PASS_REWARD_REQ(level, rewardType, onAnswer, onFail),
            Recv_BATTLE_PASS_REWARD_ACK);
    }

    static string WhyNot(BPRewardState state) => state switch
    {
        BPRewardState.NoReward => "UI_BATTLEPASS_NO_REWARD",
        BPRewardState.Received => "UI_BATTLEPASS_REWARD_RECEIVED",
        _ => "UI_BATTLEPASS_REWARD_LOCK",
    };

    static void Recv_BATTLE_PASS_REWARD_ACK(BATTLE_PASS_REWARD_ACK packet)
    {
        Rewards.Reveal(packet);
        Velmora_Analytics.LogEvent(Velmora_Analytics.superPass);
    }
}
