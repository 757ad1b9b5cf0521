namespace Velmora.Data;

/// <summary>What rules ask of a run.</summary>
public interface IRunData
{
    DungeonType DungeonType { get; }
    EDifficulty difficulty { get; }

    /// <summary>World × 100 + chapter.</summary>
    int worldID { get; }

    /// <summary>The run fights one boss over and over.</summary>
    bool bossInfiniteBattle { get; }

    /// <summary>None before the run has started.</summary>
    IDropStreams? dropStreams { get; }
}

/// <summary>The streams on which a run rolls its drops. The server has the same.</summary>
public interface IDropStreams
{
    ZManagedRandom? randomDropBoss { get; }
    ZManagedRandom? randomDropEtc { get; }

    /// <summary>The chance that a drop comes from the world itself, and not from the one before.</summary>
    float stageLevelFactor { get; }
}
