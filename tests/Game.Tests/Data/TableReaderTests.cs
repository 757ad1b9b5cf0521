/*
 * Checks how table rows are read from JSON, found again and hidden by tags. Load puts a few rows
 * into a small document and hands it to GameInfoLoader, which gives a table, or null when a row is
 * broken. A World collects the errors logged meanwhile, and a TableSet stands in where the whole
 * set of tables is loaded.
 */
namespace Velmora.Data.Tests;

public class TableReaderTests
{
    sealed class Row : GameInfoBase
    {
        /// <summary>
        /// These defaults differ from what a plain long or enum starts with, so a test can tell a
        /// kept default from a value that was reset to zero.
        /// </summary>
        public long Owner = -1;
        public EItemGrade Grade = EItemGrade.eEnd;
        public float Rate = 0;
        public override long OwnerID() => Owner;
    }

    /// <summary>
    /// Takes the members of DataBody without their outer braces, as in "1": {"ID": 1}. The doubled
    /// $ leaves single braces as text.
    /// </summary>
    static GameInfoLoader<Row>? Load(string rows) =>
        GameInfoLoader<Row>.LoadFromString($$"""{ "version": 3, "DataBody": { {{rows}} } }""", true);

    [Fact]
    public void Rows_keep_their_defaults_and_the_order_of_the_file()
    {
        var table = Load("""
            "7": {"ID": 7, "owner": 1, "Grade": "eRARE", "Unknown": [1, 2]},
            "3": {"ID": 3, "Owner": 1, "Grade": 4, "OpenTag": null},
            "5": {"ID": 9, "Owner": null, "Grade": null}
            """)!;
        Assert.Equal([7, 3], table.FindByOwner(1)!.Select(r => r.ID));
        Assert.Equal(EItemGrade.eRare, table.Find(7)!.Grade);
        Assert.Equal(EItemGrade.eLegend, table.Find(3)!.Grade);
        // The row is found by its key 5, not by its ID 9, and a null leaves the default in place.
        var untold = table.Find(5)!;
        Assert.Equal(9, untold.ID);
        Assert.Equal(-1, untold.Owner);
        Assert.Equal(EItemGrade.eEnd, untold.Grade);
        Assert.Null(table.Find(9));
    }

    [Theory]
    [InlineData("\"x\": {}", "\"x\"")]
    [InlineData("\"1\": {\"Rate\": \"much\"}", "row 1, Rate")]
    [InlineData("\"1\": {\"Grade\": \"eRear\"}", "eRear")]
    [InlineData("\"1\": {\"Owner\": 1.5}", "row 1, Owner")]
    public void A_broken_row_is_named(string rows, string named)
    {
        using var world = new World();
        Assert.Null(Load(rows));
        Assert.Contains(named, Assert.Single(world.Errors).Message);
    }

    // A second load would find each fixed ability twice and log that as an error.
    [Fact]
    public void Tables_that_came_frame_by_frame_are_not_loaded_again()
    {
        using var tables = new TableSet()
            .With("SpecialDungeonDef", new { DungeonType = "WORLD" })
            .With("ItemGradeAbility", new { ItemID = 8, Grade = "eRare" });
        var progress = new List<int>();
        var frames = tables.Tables.Load_MainThread((done, all) => progress.Add(100 * done / all));
        while (frames.MoveNext()) { }
        tables.Load();
        Assert.Equal(19, progress.Count);
        // The division drops fractions, so 100 appears only once done equals all.
        Assert.Equal(100, progress[^1]);
        Assert.Empty(tables.Errors);
    }

    [Fact]
    public void Tags_hide_rows_once_someone_opens_one()
    {
        using var world = new World();
        var table = Load("""
            "1": {"ID": 1}, "2": {"ID": 2, "OpenTag": "World02"}, "3": {"ID": 3, "OpenTag": "Raid2"}
            """)!;
        var tags = OpenTagManager.Instance;
        tags.Init();
        Assert.Equal(3, table.GetCurrent().Count);
        tags.SetValue("Raid2", true);       // needs two others first
        Assert.Equal(3, table.GetCurrent().Count);
        tags.SetValue("World02", true);
        // Row 1 has no tag and stays, row 2 has just been opened, and row 3 is now hidden.
        Assert.Equal([1, 2], table.GetCurrent().Keys);
    }
}
