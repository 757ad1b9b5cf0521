namespace Velmora.Battle;

/// <summary>An invisible named point.</summary>
[ContentKind]
public sealed class AnchorInfo
{
    /// <summary>The name by which later steps count, find or end it.</summary>
    [Authored] public AliasInfo aliasInfo = new();

    /// <summary>Seconds that it stays.</summary>
    [Authored] public RandomRangeValue lifeTime;
}
