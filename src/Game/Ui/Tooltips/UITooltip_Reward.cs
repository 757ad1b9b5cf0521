/*
 * The base class writes name, description and icon; reward data then adds grade, amount and slot.
 */
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Describes a reward that can still be earned.</summary>
public sealed class UITooltip_Reward : UITooltipBase
{
    [Authored] public UIComponent_ItemSlot compItem = null!;
    [Authored] public Text grade = null!, level = null!;

    public override void SetData(IToolTipData toolTip)
    {
        base.SetData(toolTip);
        if (toolTip is UIComponent_ItemSlot.RewardData reward) SetData(reward);
    }

    /// <summary>
    /// Grade and slot come from the reward's info, the amount from its count, as no owned item
    /// exists yet to read them from.
    /// </summary>
    public void SetData(UIComponent_ItemSlot.RewardData rewardData)
    {
        grade.SetKey(rewardData.rewardInfo.Grade);
        grade.Colour = ItemInfoManager.GetGradeColorOnPaper(rewardData.rewardInfo.Grade);
        level.SetKeyArgs(new("수량표시", rewardData.rewardCount));
        compItem.SetData(rewardData.rewardInfo, rewardData.rewardCount);
    }
}
