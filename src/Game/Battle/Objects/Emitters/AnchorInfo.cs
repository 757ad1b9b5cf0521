namespace Velmora.Battle;

/// <summary>An invisible point with a name, to which later steps can refer.</summary>
[ContentKind]
public sealed class AnchorInfo
{
    /// <summary>The name by which later steps count, find or end the anchor.</summary>
    [Authored] public AliasInfo aliasInfo = new();

    /// <summary>Seconds that the anchor stays.</summary>
    [Authored] public RandomRangeValue lifeTime;
}
