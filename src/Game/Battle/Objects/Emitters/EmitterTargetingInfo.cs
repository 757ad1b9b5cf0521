namespace Velmora.Battle;

/// <summary>Whom an emitter picks around itself.</summary>
[ContentKind]
public sealed class EmitterTargetingInfo : TargetingInfo
{
    /// <summary>Only units that carry this mark from the user.</summary>
    [Authored] public string buffMark = "";
}
