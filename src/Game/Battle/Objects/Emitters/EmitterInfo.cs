namespace Velmora.Battle;

/// <summary>A point that picks targets, once or again and again, and runs its script for each of them.</summary>
public sealed class EmitterInfo : RuntimeClonedAsset
{
    /// <summary>It searches around itself (always with alias or mark); else it takes the use's targets.</summary>
    [Authored] public bool buildTargetList = true;

    /// <summary>Whom it searches.</summary>
    [Authored] public EmitterTargetingInfo targetInfo = new();

    /// <summary>The user turns to the middle of each pick.</summary>
    [Authored] public bool LookEmitterTarget;

    /// <summary>Seconds until it ends. Steps that are due later never fire.</summary>
    [Authored] public float lifeTime;

    /// <summary>What it spawns may hit those whom its spawner has hit already.</summary>
    [Authored] public bool UseOwnDamageList;

    /// <summary>It does not pick those whom its spawner has hit.</summary>
    [Authored] public bool ExceptDamagedEntity;

    /// <summary>A search without alias or mark leaves out the unit that the user is fighting.</summary>
    [Authored] public bool ExceptAggroEntity;

    /// <summary>It picks at its start and after each such period before its end; 0 = only at its start.</summary>
    [Authored] public float resetTime;

    /// <summary>It follows the pivot of its place, and stays behind when that is gone.</summary>
    [Authored] public bool updateTransform;

    /// <summary>Runs once for each target of each pick, with the emitter as its parent.</summary>
    [Authored] public TimeScriptList? timeScript;
}
