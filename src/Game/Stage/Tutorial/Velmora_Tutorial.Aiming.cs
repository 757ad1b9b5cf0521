using Velmora.Battle;
using Velmora.Ui;

namespace Velmora.Stage;

// The lesson on aimed skills also shows where to aim.
public sealed partial class Velmora_Tutorial
{
    /// <summary>The button that lies over the hero's target while he aims.</summary>
    [Authored] public Button? monsterArea;

    /// <summary>Whether skills are used by their buttons alone, so that a guide points at button and target.</summary>
    bool IsSkillUse_OnlyButton;

    bool guideRegister;

    void GuideAim(Unit hero, EnityController_VorrinStyle controller)
    {
        // The hero gets his target back: letting go of the stick has made him forget it.
        if (Entity.IsActiveEntity(actionEnemy)) hero.target ??= actionEnemy;
        if (hero.target is not { } target || BattleMap.instance?.stage is { IsStageClear: true })
        {
            OnComplete();
            return;
        }

        monsterArea.SetVisible(controller.IsSkillReady);
        objGuideUI.Active = !controller.IsSkillReady && !IsSkillUse_OnlyButton;
        MoveAreaOver(target);
        if (IsSkillUse_OnlyButton && !guideRegister) BeginButtonGuide(controller);
    }

    void MoveAreaOver(Entity target)
    {
        if (monsterArea is null || Camera.Main is not { } camera) return;
        var inView = camera.WorldToView(target.hitEffPosition);
        var canvas = (RectPlacement)monsterArea.Object.Parent!.Placement;
        monsterArea.Placement.AnchoredPosition = (new Vector2(inView.X, inView.Y) - new Vector2(0.5f)) * canvas.Size;
    }

    /// <summary>
    /// Begins the guide that points at button and target. Without it the area
    /// lets presses through, so that they aim as they do anywhere on the ground.
    /// </summary>
    void BeginButtonGuide(EnityController_VorrinStyle controller)
    {
        guideRegister = true;
        monsterArea?.Object.Get<Image>()?.TakesHits = true;
        monsterArea?.Click.Listen(controller.TutorialActiveSkill);
        UIGuideFocus.Instance?.AddGuideData_ActiveSkillUse();
    }

    /// <summary>Ends the guide with its lesson: it would wait for a target that is gone.</summary>
    void EndButtonGuide()
    {
        if (guideRegister) UIGuideFocus.Instance?.RemoveGuideData_ActiveSkillUse();
    }
}
