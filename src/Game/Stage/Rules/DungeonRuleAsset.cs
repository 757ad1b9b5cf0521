using Velmora.Data;

namespace Velmora.Stage;

/// <summary>What differs between the kinds of dungeon within the same battle.</summary>
public abstract class DungeonRuleAsset : RuntimeClonedAsset
{
    [Authored] public bool IsEnableRevival = true;

    public DungeonType DungeonType { get; protected set; }
}
