using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Chooses the music of a stage.</summary>
public static class StageMusic
{
    const string Folder = "Resources/Audio/";

    /// <summary>Later worlds play the music of this one.</summary>
    const int LastWorldWithMusic = 6;

    /// <summary>The path of the music that plays in the run's current stage.</summary>
    public static string Of(StagePlayData run) => Folder + run.DungeonType switch
    {
        DungeonType.WORLD when run.IsChapterEnd => "BGM_BossTheme_0001",
        DungeonType.WORLD => $"BGM_NormArea_{Math.Min((int)run.world + 1, LastWorldWithMusic):0000}",
        DungeonType.ELITE => "BGM_BossArea_0001",
        _ => "BGM_SurvivalArea_0001",
    };
}
