namespace Velmora.Battle;

/// <summary>
/// A step that can be shown on the ground before it fires. It tells where it would go if it fired now.
/// </summary>
public interface IWarnedStep
{
    Warning Warning { get; }

    /// <summary>The circle in which the step's danger would land.</summary>
    DangerCircle GetCircle(Placement generator, SkillUseData use);

    /// <summary>The way that the step's danger would take.</summary>
    DangerLine GetLine(Placement generator, SkillUseData use);
}
