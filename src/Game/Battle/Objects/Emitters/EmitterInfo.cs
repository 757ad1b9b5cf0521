namespace Velmora.Battle;

/// <summary>A point that picks targets, once or again and again, and runs a script for each of them.</summary>
public sealed class EmitterInfo : RuntimeClonedAsset
{
    /// <summary>
    /// The emitter searches for targets around itself. If not, it takes those
    /// that the skill has found, unless targetInfo names an alias or mark.
    /// </summary>
    [Authored] public bool buildTargetList = true;

    /// <summary>Whom the emitter picks when it searches around itself.</summary>
    [Authored] public EmitterTargetingInfo targetInfo = new();

    /// <summary>At each pick the skill's user turns to the middle of the targets.</summary>
    [Authored] public bool LookEmitterTarget;

    /// <summary>Seconds until the emitter ends. Steps of its script that are due later never fire.</summary>
    [Authored] public float lifeTime;

    /// <summary>What the emitter spawns may hit units that its own spawner has hit already.</summary>
    [Authored] public bool UseOwnDamageList;

    /// <summary>The emitter does not pick units that its spawner has hit.</summary>
    [Authored] public bool ExceptDamagedEntity;

    /// <summary>
    /// The emitter does not pick the unit that the skill's user is fighting, unless it searches by alias or mark.
    /// </summary>
    [Authored] public bool ExceptAggroEntity;

    /// <summary>Seconds between two picks; 0 = the emitter picks only once, at its start.</summary>
    [Authored] public float resetTime;

    /// <summary>The emitter follows the pivot of its place, and stays where it is when that is gone.</summary>
    [Authored] public bool updateTransform;

    /// <summary>The steps that run once for each target of each pick, with the emitter as their parent.</summary>
    [Authored] public TimeScriptList? timeScript;
}
