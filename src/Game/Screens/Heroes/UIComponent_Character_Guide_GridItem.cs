using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Screens;

/// <summary>The hero guide's panel for the skill of a swipe or of a double tap. Such skills have no levels.</summary>
public sealed class UIComponent_Character_Guide_GridItem : UiComponent
{
    [Authored] public Image imageSkillIcon = null!;
    [Authored] public Text title = null!, desc = null!;

    /// <param name="info">None hides the panel.</param>
    /// <param name="describe">Makes the text from the skill's own description.</param>
    public void SetSkillData(AbilityInfo? info, Func<LocalizedKeyArgs, LocalizedKeyArgs> describe)
    {
        var skill = info?.LoadAsset<SkillAssetRoot>();
        Object.Active = skill is not null;
        if (skill is null) return;
        imageSkillIcon.Sprite = skill.GetIcon();
        title.SetKey(skill.displayName);
        desc.SetKeyArgs(describe(skill.GetDesc()));
    }
}
