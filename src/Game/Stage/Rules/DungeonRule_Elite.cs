using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The rule of the elite dungeon: one boss after the other, and only they drop items.</summary>
public sealed class DungeonRule_Elite() : DungeonRuleAsset(DungeonType.ELITE)
{
    public override List<DB_Item> OnDropItem(StagePlayData spd, Entity dieEntity_) =>
        RewardManager.GetEliteDropItem(spd.world, spd, dieEntity_.monsterGrade, EmptyDropList());
}
