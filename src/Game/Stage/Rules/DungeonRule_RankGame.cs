using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The rule of the rank game: a single stage for rank points.</summary>
public sealed class DungeonRule_RankGame() : DungeonRuleAsset(DungeonType.RANKGAME)
{
    public override List<DB_Item> OnDropItem(StagePlayData spd, Entity dieEntity_) =>
        RewardManager.GetRankGameDropItem(spd.world, spd, dieEntity_.monsterGrade, EmptyDropList());
}
