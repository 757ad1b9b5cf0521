namespace Velmora.Battle;

/// <summary>The stage that stands on a <see cref="BattleMap"/>, with its waves of foes.</summary>
public interface IBattleStage
{
    /// <summary>Whether all waves have come and no enemy is left, so that nothing more may be summoned.</summary>
    bool IsStageClear { get; }

    /// <summary>Prepares the stage. The map calls it once, before it looks at the ground.</summary>
    void Init();
}
