/*
 * Builds account rows by hand and checks what a player gets to see of them: the gains in a set of
 * changes, the rank points once a new season begins, and the short form of a letter. The gains
 * depend on item tables, so that test loads a small TableSet first and fills the changes through
 * Add. The other two work on a single row without tables.
 */
namespace Velmora.Data.Tests;

public class ChangeSetTests
{
    const int Gold = 1, Hidden = 2, Ticket = 3;

    // Each entry: what came, of which row (r = the ticket's counter), how much, under which comment.
    [Theory]
    [InlineData("1 #10 +3, 1 #10 +2", "", "1 #10 5")]
    [InlineData("1 #10 +0, 1 #11 -4", "", "")]
    [InlineData("1 #10 +3, 1 #10 +2 shopBonus", "", "1 #10 3")]
    [InlineData("1 #10 +3, 1 #10 +2 shopBonus", "shopBonus", "1 #10 2")]
    [InlineData("2 #10 +1, 99 #11 +1", "", "99 #11 1")]         // unknown ones are shown, hidden ones are not
    [InlineData("r +5", "", "3 #0 5")]
    [InlineData("3 #10 +1, r +5", "", "3 #10 6")]
    public void Gains_are_shown_once_for_each_row(string entries, string comment, string expected)
    {
        using var tables = new TableSet()
            .With("Item",
                new { ID = Gold, Display = true },
                new { ID = Hidden, Display = false },
                new { ID = Ticket, Display = true })
            .With("AutoRechargeItem", new { itemID = Ticket })
            .Load();
        var changes = new AssetChangeData();
        foreach (var entry in entries.Split(", ")) Add(changes, entry.Split(' '));

        // The client asks what the server wrote down.
        var shown = Json.Read<AssetChangeData>(Json.Write(changes))!.GetObtainedItem(comment);
        Assert.Equal(expected, string.Join(", ", shown.Select(i => $"{i.ItemID} #{i.ItemUID} {i.ItemCount}")));
    }

    /// <summary>
    /// The signs in the text are parsed along with the numbers, so "+0" and "-4" reach the set as
    /// zero and negative changes, which are not shown. A missing fourth word leaves the comment
    /// null, which is found under "". The stock of 1000 equals no change, so showing it in place of
    /// deltaAmount would fail.
    /// </summary>
    static void Add(AssetChangeData changes, string[] word)
    {
        if (word[0] == "r")
            changes.autoRecharge.Add(new()
            {
                autoRechargeItemData = new() { ReChargeID = 1 },
                deltaAmount = long.Parse(word[1]),
            });
        else
            changes.itemChange.Add(new()
            {
                item = new() { ItemID = long.Parse(word[0]), ItemUID = long.Parse(word[1][1..]), ItemCount = 1000 },
                deltaAmount = long.Parse(word[2]),
                comment = word.ElementAtOrDefault(3),
            });
    }

    /// <summary>
    /// A row of an earlier season loses 500 points but keeps at least 1000: 2200 gives 1700, 1400
    /// gives 1000. Season 0 and the current season leave the row as it is.
    /// </summary>
    [Theory]
    [InlineData(2, 2200, 3, 1700, 1700)]
    [InlineData(2, 1400, 3, 1000, 1000)]
    [InlineData(2, 4500, 3, 4000, 3500)]
    [InlineData(0, 2200, 0, 2200, 1000)]
    [InlineData(3, 2200, 3, 2200, 1000)]
    public void A_new_season_takes_points(int season, int points, int newSeason, int newPoints, int best)
    {
        // GetRankGamePoint must run first, since it also moves the row to the new season and sets
        // its best.
        var row = new DB_AccountRankGame { RankGameSeasonNo = season, RankGamePoint = points };
        Assert.Equal(newPoints, row.GetRankGamePoint(3));
        Assert.Equal(newSeason, row.RankGameSeasonNo);
        Assert.Equal(best, row.RankGameMaxPoint);
    }

    /// <summary>
    /// Up to 29 characters stay whole; 30 become 27 and three dots. A full stop and space at the
    /// cut are dropped. The line break is a backslash and an n, not a line feed.
    /// </summary>
    [Theory]
    [InlineData("Hello\\nthere", "Hello")]
    [InlineData("12345678901234567890123456789", "12345678901234567890123456789")]
    [InlineData("123456789012345678901234567890", "123456789012345678901234567...")]
    [InlineData("Your reward is in the box. Enjoy it", "Your reward is in the box...")]
    public void Lists_show_the_first_line_of_a_letter(string message, string expected) =>
        Assert.Equal(expected, new DB_AccountPost { PostMessage = message }.GetContentShort());
}
