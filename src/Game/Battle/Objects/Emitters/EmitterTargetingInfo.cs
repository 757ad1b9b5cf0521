namespace Velmora.Battle;

/// <summary>Whom an emitter picks around itself.</summary>
[ContentKind]
public sealed class EmitterTargetingInfo : TargetingInfo
{
    /// <summary>Picks only units that carry this mark from the skill's user; empty = marked or not.</summary>
    [Authored] public string buffMark = "";
}
