namespace Velmora.Battle;

/// <summary>What a command step does to a target. Each kind derives from it.</summary>
public abstract class TargetEffectorAsset : RuntimeClonedAsset
{
    /// <summary>Works on the target. False makes the script's other due steps wait for the next frame.</summary>
    /// <param name="generator">The object that runs the script.</param>
    public abstract bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param);
}
