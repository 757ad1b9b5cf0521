using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A milestone of the ladder, with its reward beside the road.</summary>
public sealed class RankRewardRow : UIComponent_RankScoreQuest
{
    /// <summary>The place of the reward, authored as the row's picture is: for the right side of the road.</summary>
    [Authored] public RectPlacement side = null!;

    [Authored] public RewardSlot rewardSlot = null!;

    /// <summary>The mark that is shown while the reward can be claimed.</summary>
    [Authored] public SceneObject receiveMark = null!;

    /// <summary>The size of a reward that has been taken, as a factor.</summary>
    [Authored] public float receivedScale = 0.8f;

    /// <summary>Called to claim the reward of this record from the server.</summary>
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
        bool isClaimable = Season.IsEnableRecvReward(questInfo);
        bool isReceived = Season.IsRewardReceived(questInfo);
        rewardSlot.Show(isClaimable, isReceived, OnClickReceiveReward);
        receiveMark.Active = isClaimable;
        side.LocalScale = new(isReceived ? receivedScale : 1);
    }

    void OnClickReceiveReward()
    {
        if (Season.GetQuestData(questInfo.RankScore) is { } rankQuestData) onClaim?.Invoke(rankQuestData);
    }
}
