using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One letter in full. It closes when it is claimed, or expires while it is read.</summary>
public sealed class UIPopup_PostBoxDetail : UIPopup
{
    [Authored] public Text title = null!, content = null!;
    [Authored] public RemainTimeText remainTime = null!;
    [Authored] public Button close = null!, claim = null!;

    /// <summary>The slot that shows what is enclosed, and the light behind it.</summary>
    [Authored] public UIComponent_ItemSlot slot = null!;
    [Authored] public SceneObject rays = null!;

    /// <summary>The tween that lifts a claimed item out of the closing letter.</summary>
    [Authored] public Tween flight = null!;
    [Authored] public AudioInstance claimSound = null!;

    readonly ZDataFlagChecker dcPostBox = new(-1);
    readonly WindowRequest request = new();
    DB_AccountPost postData = null!;

    public void SetData(DB_AccountPost post)
    {
        postData = post;
        title.Content = post.GetTitle();
        content.Content = post.GetContent();
        var enclosed = RewardPreview.Enclosed(post);
        slot.ShowReward(enclosed);
        rays.SetVisible(enclosed is not null);
        remainTime.SetData(post.DeltionDate);
    }

    /// <summary>
    /// Closes a letter that has gone. A claim whose answer was lost shows only in the account that is read again.
    /// </summary>
    protected override void OnFrame()
    {
        var data = GameDataManager.Instance.data;
        if (dcPostBox.Check(data.dfPostBoxChange) && data.account.postBox.FindAccountPost(postData.PostUID) is null)
            Close();
    }

    [Bindable]
    public void OnClickClaim()
    {
        var ask = new POSTBOX_CLAIM_REQ { uidPost = postData.PostUID };
        request.Send<POSTBOX_CLAIM_ACK>(
            (onAnswer, onFail) => ClientSession.Instance.Send_POSTBOX_CLAIM_REQ(ask, onAnswer, onFail),
            OnClaimed, locks: claim);
    }

    void OnClaimed(POSTBOX_CLAIM_ACK answer)
    {
        bool wasClosed = nowClose;
        Close();
        // Only time boxes are revealed: all else is found in the bag.
        if (answer.changes.listObtainedItem.Exists(item => item.info?.ItemType == EItemType.eTimeRewardBox))
            Rewards.Reveal(answer);
        else if (!wasClosed) FlyOut();
    }

    void FlyOut()
    {
        AudioSystem.PlayAudio(claimSound);
        flight.Restart();
    }
}
