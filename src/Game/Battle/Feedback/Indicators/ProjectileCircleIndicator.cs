namespace Velmora.Battle;

/// <summary>A circle where a shot or a leap will land. It fills from its middle.</summary>
public sealed class ProjectileCircleIndicator : ProjectileIndicatorBase
{
    protected override void Show(IWarnedStep step, Placement generator, SkillUseData use, float fill)
    {
        SetData(step.GetCircle(generator, use));
        SetFill(fill);
    }

    public void SetData(DangerCircle circle)
    {
        Placement.Position = circle.Centre.Flat;
        marks[0].halfWidth = circle.Radius;
        marks[0].Enabled = true;
    }

    public void SetFill(float fill) => marks[0].Set("_Fill", fill);
}
