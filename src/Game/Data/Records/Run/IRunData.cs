namespace Velmora.Data;

/// <summary>The parts of a run that the table rules need.</summary>
public interface IRunData
{
    DungeonType DungeonType { get; }
    EDifficulty difficulty { get; }
    EWorld world { get; }

    /// <summary>The run fights one boss over and over.</summary>
    bool bossInfiniteBattle { get; }

    /// <summary>The random streams for drops; null before the run has started.</summary>
    IDropStreams? dropStreams { get; }
}

/// <summary>The random streams for a run's drops. The server has the same seeds.</summary>
public interface IDropStreams
{
    ZManagedRandom? randomDropBoss { get; }
    ZManagedRandom? randomDropEtc { get; }

    /// <summary>The chance that a drop comes from this world's table and not the previous world's.</summary>
    float stageLevelFactor { get; }
}
