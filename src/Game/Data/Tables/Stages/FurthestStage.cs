namespace Velmora.Data;

/// <summary>The furthest stage that a hero has cleared. Leaderboards rank heroes by it, as a score.</summary>
public readonly record struct FurthestStage(Chapter Chapter, int Stage)
{
    const int ScoreOfWorld = 1000, ScoreOfChapter = 100;

    /// <summary>The most chapters of a world for which the score has room.</summary>
    public const int MostChapters = ScoreOfWorld / ScoreOfChapter - 1;

    public int Score => (int)Chapter.World * ScoreOfWorld + Chapter.No * ScoreOfChapter + Stage;

    public static FurthestStage FromScore(int score)
    {
        var world = (EWorld)(score / ScoreOfWorld);
        int chapterNo = score % ScoreOfWorld / ScoreOfChapter;
        return new(new(EDifficulty.eNormal, world, chapterNo), score % ScoreOfChapter);
    }
}
