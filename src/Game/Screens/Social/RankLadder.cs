namespace Velmora.Screens;

/// <summary>Where points lie on the ladder of a rank season. Places are measured upwards from its lower edge.</summary>
/// <param name="rows">From the highest score down.</param>
/// <param name="scrollBottomGapHeight">The room below the lowest row.</param>
public sealed class RankLadder(IReadOnlyList<(int Score, float Height)> rows, float scrollBottomGapHeight)
{
    /// <summary>The part of the view by which the marker is kept away from its edge near the ladder's ends.</summary>
    const float Lead = 0.1f;

    public float sumHeight { get; } = rows.Sum(row => row.Height) + scrollBottomGapHeight;

    /// <summary>
    /// Where points lie on the ladder. A row's score lies at its
    /// centre, and other points in proportion between two centres.
    /// </summary>
    public float PositionOf(int points)
    {
        float top = sumHeight;
        for (int i = 0; i < rows.Count; top -= rows[i++].Height)
        {
            var (score, height) = rows[i];
            if (points < score) continue;
            float centre = top - height / 2;
            if (i == 0) return points == score ? centre : top;

            var above = rows[i - 1];
            return centre + (height + above.Height) / 2 * (points - score) / (above.Score - score);
        }
        return top;
    }

    /// <summary>The scroll position that shows these points: 0 = lower end, 1 = upper end.</summary>
    public float ScrollTargetOf(int points)
    {
        float position = PositionOf(points);
        if (rows.Count == 0 || position < scrollBottomGapHeight + rows[^1].Height) return 0;
        float share = position / sumHeight;
        return Math.Clamp(share + (share - 0.5f) * Lead, 0, 1);
    }
}
