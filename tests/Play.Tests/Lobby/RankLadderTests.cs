/*
 * Checks how RankLadder turns points into a position and a scroll target, with five rows and with
 * none.
 */
namespace Velmora.Play.Tests;

public sealed class RankLadderTests
{
    /// <summary>
    /// Rows are 100 high above a foot of 50, so 1000 points lie at 100, 1200 at 200, and 1100
    /// halfway at 150.
    /// </summary>
    static readonly RankLadder ladder = new([(3000, 100), (2000, 100), (1500, 100), (1200, 100), (1000, 100)], 50);

    [Theory]
    [InlineData(900, 50, 0)]
    [InlineData(1000, 100, 0)]
    [InlineData(1100, 150, 0.25f)]
    [InlineData(3000, 500, 0.95f)]
    [InlineData(3500, 550, 1)]
    public void Points_lie_between_the_centres_of_their_rows(int points, float position, float scroll)
    {
        Assert.Equal(position, ladder.PositionOf(points), 0.01f);
        Assert.Equal(scroll, ladder.ScrollTargetOf(points), 0.001f);
    }

    [Fact]
    public void A_season_without_rows_has_its_marker_at_the_foot()
    {
        var empty = new RankLadder([], 0);
        Assert.Equal(0, empty.PositionOf(1000));
        Assert.Equal(0, empty.ScrollTargetOf(1000));
    }
}
