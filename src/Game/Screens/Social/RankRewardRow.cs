using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A milestone of the ladder, with its reward beside the road.</summary>
public sealed class RankRewardRow : UIComponent_RankScoreQuest
{
    /// <summary>The reward's place. It and the row's picture are authored for the right side.</summary>
    [Authored] public RectPlacement side = null!;

    [Authored] public RewardSlot rewardSlot = null!;

    /// <summary>Shown while the reward can be claimed.</summary>
    [Authored] public SceneObject receiveMark = null!;

    /// <summary>The size of a reward that has been taken.</summary>
    [Authored] public float receivedScale = 0.8f;

    /// <summary>Asks the server for the reward of this record.</summary>
    public Action<DB_RankGameQuest>? onClaim;

    static AccountRankGameData Season => GameDataManager.Instance.data.account.rankGameData;

    public override void SetData(RankSeasonQuestInfo info, bool isLeft)
    {
        base.SetData(info, isLeft);
        if (isLeft)
        {
            image_BG.Placement.LocalScale = new(-1, 1, 1);
            side.AnchoredPosition *= new Vector2(-1, 1);
        }
        if (GameInfoManager.Instance.reward.GetRewardInfo(info.RewardKey) is { } reward)
            rewardSlot.slot.SetData(reward, info.RewardCount);
        else rewardSlot.slot.ShowReward(RewardPreview.Item(info.RewardItemID, info.RewardItemCount));
    }

    public void ShowState()
    {
        var (isClaimable, isReceived) = (Season.IsEnableRecvReward(questInfo), Season.IsRewardReceived(questInfo));
        rewardSlot.Show(isClaimable, isReceived, OnClickReceiveReward);
        receiveMark.Active = isClaimable;
        side.LocalScale = new(isReceived ? receivedScale : 1);
    }

    void OnClickReceiveReward()
    {
        if (Season.GetQuestData(questInfo.RankScore) is { } rankQuestData) onClaim?.Invoke(rankQuestData);
    }
}
