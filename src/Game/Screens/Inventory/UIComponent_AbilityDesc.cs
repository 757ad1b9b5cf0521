using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Screens;

/// <summary>A named ability of an item: picture, name and what it does.</summary>
public sealed class UIComponent_AbilityDesc : UiComponent
{
    [Authored] public Text text_Name = null!, text_Desc = null!;
    [Authored] public Image image_Icon = null!;

    /// <summary>The ground that is shown for skills that a double tap uses.</summary>
    [Authored] public Image? iconBG;

    public void SetData(ItemGradeAbilityData data)
    {
        if (data.abilityInfo is { } info) SetData(info, data.Grade);
    }

    /// <param name="grade">The grade that has given the ability; eEnd = only the name is shown.</param>
    public void SetData(AbilityInfo info, EItemGrade grade)
    {
        iconBG.SetVisible(info.IsDoubleTapSkill);
        if (info.LoadAsset<SkillAssetRoot>() is not { } asset) return;
        image_Icon.Sprite = asset.GetIcon();
        var name = new LocalizedKeyArgs("아이템등급능력_어빌", new LocalizedKeyArgs(info.prefixKey));
        var colour = ItemInfoManager.GradeColourCode(grade);
        var gradeName = LocalizedKeyArgs.FromEnum(grade);
        text_Name.SetKeyArgs(grade == EItemGrade.eEnd ? name : new("아이템등급능력", colour, gradeName, name));
        text_Desc.SetKeyArgs(asset.GetDesc());
    }
}
