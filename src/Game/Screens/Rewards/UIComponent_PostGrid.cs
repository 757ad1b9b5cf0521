using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A letter in the post box's list. A press opens it.</summary>
public sealed class UIComponent_PostGrid : UiComponent
{
    [Authored] public Button btnThis = null!;
    [Authored] public Text title = null!, content = null!;
    [Authored] public RemainTimeText remainTime = null!;

    /// <summary>The slot that shows what is enclosed.</summary>
    [Authored] public UIComponent_ItemSlot slot = null!;

    public DB_AccountPost postData { get; private set; } = null!;

    public void SetData(DB_AccountPost post)
    {
        postData = post;
        title.Content = post.GetTitle();
        content.Content = post.GetContentShort();
        slot.ShowReward(RewardPreview.Enclosed(post));
        remainTime.SetData(post.DeltionDate);
    }

    [Bindable]
    public void OnClick() => UISystem.Instance.Show<UIPopup_PostBoxDetail>()?.SetData(postData);
}
