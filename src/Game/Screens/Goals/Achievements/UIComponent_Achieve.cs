using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A chain of achievements at its current step.</summary>
public sealed class UIComponent_Achieve : ClaimRow
{
    [Authored] public Medal achieveIcon = null!;

    /// <summary>The chain's name, what the step asks for, and the step's number.</summary>
    [Authored] public Text textName = null!, textDesc = null!, textCurOrder = null!;

    /// <summary>The step's rewards, and the template of their slots.</summary>
    [Authored] public LayoutGroup grid = null!;
    [Authored] public UIComponent_ItemSlot rewardTemplate = null!;

    /// <summary>
    /// The stars that stand in the button's place until the step is done: one for each step, lit when it is claimed.
    /// </summary>
    [Authored] public LayoutGroup stars = null!;
    [Authored] public Image starTemplate = null!;
    [Authored] public Sprite starOn = null!, starOff = null!;

    Action<AchieveInfo>? claim;

    /// <summary>The step that the row shows.</summary>
    public AchieveInfo? info { get; private set; }

    public void SetData(AchieveChain chain, Action<AchieveInfo> onClaim)
    {
        if (chain.Step is not { } step) return;
        bool isOtherChain = step.GroupID != info?.GroupID;
        info = step;
        claim = onClaim;

        achieveIcon.Show(chain);
        textName.SetKey(step.nameKey);
        textDesc.SetKeyArgs(step.Description);
        textCurOrder.SetKeyFormat("레벨.숫자", step.Order);
        grid.Rebuild(rewardTemplate.Object, step.listExpectReward, ShowReward);
        ShowProgress(chain.Count, step.GetCountFactor(), "{0:N0}/{1:N0}");
        if (isOtherChain) slider.Finish();
        ShowStars(chain);
    }

    static void ShowReward(SceneObject slot, DB_Item item) =>
        slot.Get<UIComponent_ItemSlot>()?.ShowReward(RewardPreview.Item(item.ItemID, item.ItemCount));

    void ShowStars(AchieveChain chain)
    {
        stars.SetVisible(!IsAtGoal);
        stars.Rebuild(
            starTemplate.Object, chain.Steps,
            (star, step) => star.Get<Image>()?.Sprite = step.Order <= chain.Claimed ? starOn : starOff);
    }

    [Bindable]
    public void OnClick()
    {
        if (info is not null && IsAtGoal) claim?.Invoke(info);
    }
}
