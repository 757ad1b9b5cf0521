namespace Velmora.Battle;

/// <summary>Sets down a field in which time runs slower or faster.</summary>
[ContentKind]
public sealed class TimeScript_SpawnTimeField : TimeScript_SpawnAtTargets
{
    [Authored] public TimeFieldInfo timeFieldInfo = new();

    /// <summary>The place, shape and size of the field.</summary>
    [Authored] public ColliderCreateTransform createTransform = new();

    protected override void Spawn(Placement generator, SkillUseData use) =>
        BattleTimeField.CreateInstance(timeFieldInfo, use, generator, createTransform);
}
