using Velmora.Data;

namespace Velmora.Battle;

/// <summary>What the dungeon decides about the monsters in it.</summary>
public interface IBattleRule
{
    /// <summary>The chance that a random elite also drops a healing orb, 0 to 1.</summary>
    float EliteMonsterRedringRatio { get; }

    /// <summary>Draws whether a new unit is an elite.</summary>
    /// <param name="multiplier">The factor of the elite's stats; 1 for all others.</param>
    bool RandomEliteMonsterStat(Entity unit, out float multiplier);

    /// <summary>Called when a unit without a player's controller is ready.</summary>
    void OnSpawnEnemy(Unit unit, StageInfo? stageInfo);
}
