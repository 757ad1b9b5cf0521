/*
 * Shows the banner for a given time and then plays it out. SetPlayer fills in the pictures and
 * hides it, ShowCharActiveSkillUI starts the animation and the countdown, and OnFrame ends both.
 */
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The hero's picture and skill, which sweep over the screen while he stops time.</summary>
public sealed class SkillBanner : Component
{
    /// <summary>The animator of the banner, with the states "Show" and "Stop".</summary>
    [Authored] public Animator animatorCharActiveSkill = null!;

    [Authored] public Image imageCharActiveSkill = null!;
    [Authored] public Image image_SkillIcon = null!;

    float charActiveSkillShowTime;

    public void SetPlayer(Entity hero, UnitInfo? row)
    {
        image_SkillIcon.Sprite = hero.skillManager.GetSkill(ESkillType.eSpecial)?.GetIcon();
        // Without a special skill, or without its icon, the image is hidden.
        image_SkillIcon.SetVisible(image_SkillIcon.Sprite is not null);
        imageCharActiveSkill.Sprite = row?.LoadActionImage();
        Hide();
    }

    public void Hide() => animatorCharActiveSkill.SetVisible(false);

    public void ShowCharActiveSkillUI(float fShowTime)
    {
        animatorCharActiveSkill.SetVisible(true);
        animatorCharActiveSkill.Play("Show");
        charActiveSkillShowTime = fShowTime;
    }

    protected override void OnFrame()
    {
        charActiveSkillShowTime -= Clock.FrameTime;
        bool isOver = animatorCharActiveSkill.IsOn && charActiveSkillShowTime <= 0;
        if (!isOver) return;
        // Once the time is up, "Stop" is started first. Later frames find it playing and hide the
        // banner only when its time reaches 1, the end of one pass.
        var state = animatorCharActiveSkill.State();
        if (!state.IsNamed("Stop")) animatorCharActiveSkill.Play("Stop");
        else if (state.Time >= 1) Hide();
    }
}
