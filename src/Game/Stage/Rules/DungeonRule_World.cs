using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The rule of the worlds: their chapters, and their endless boss battles.</summary>
public sealed class DungeonRule_World() : DungeonRuleAsset(DungeonType.WORLD)
{
    public override List<DB_Item> OnDropItem(StagePlayData spd, Entity dieEntity_) =>
        RewardManager.GetWroldDropItem(spd.world, spd, dieEntity_.monsterGrade, EmptyDropList());
}
