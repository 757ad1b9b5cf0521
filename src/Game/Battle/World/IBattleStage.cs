namespace Velmora.Battle;

/// <summary>The stage below a <see cref="BattleMap"/>, with its waves.</summary>
public interface IBattleStage
{
    /// <summary>All waves have come and no enemy is left: nothing more may be summoned.</summary>
    bool IsStageClear { get; }

    /// <summary>Called once, before the map looks at the ground.</summary>
    void Init();
}
