namespace Velmora.Battle;

/// <summary>The name under which a spawned object is registered on its unit.</summary>
[ContentKind]
public sealed class AliasInfo
{
    [Authored] public string alias = "";

    /// <summary>The most objects of this name that a unit may have; beyond that the oldest end. 0 = no limit.</summary>
    [Authored] public int aliasMaxCount;

    [Authored, Links("aliasMaxCount")]
    public EntityParameterLinkInfoList parameters = new();

    public int GetAliasMaxCount(Entity unit) => aliasMaxCount + (int)parameters.GetNumber(unit, "aliasMaxCount");
}
