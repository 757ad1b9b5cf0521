using Velmora.Data;

namespace Velmora.Battle;

/// <summary>What the dungeon decides about the monsters in it.</summary>
public interface IBattleRule
{
    /// <summary>Chance that a random elite also drops a healing orb, 0 to 1.</summary>
    float EliteMonsterRedringRatio { get; }

    /// <summary>Draws whether a new unit is an elite.</summary>
    /// <param name="multiplier">Factor of its stat row; 1 for all others.</param>
    bool RandomEliteMonsterStat(Entity unit, out float multiplier);

    /// <summary>A unit without a player's controller has been initialised.</summary>
    void OnSpawnEnemy(Unit unit, StageInfo? stageInfo);
}
