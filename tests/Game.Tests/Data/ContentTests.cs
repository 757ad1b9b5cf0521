using Velmora.GameData;

namespace Velmora.Data.Tests;

/// <summary>The game's own tables, as they are committed.</summary>
public class ContentTests
{
    [Fact]
    public void Committed_tables_are_what_their_sources_make()
    {
        var old = GameTables.Make().Files().Where(file => File.ReadAllText(Path.Combine(GameTables.Bundles, file.Path)) != file.Content).Select(file => file.Path);
        Assert.True(!old.Any(), $"Run \"dotnet run --project tools/GameData\": it would change {string.Join(", ", old)}");
    }

    [Fact]
    public void All_tables_load_without_a_complaint()
    {
        using var set = new TableSet().With("SpecialDungeonDef");
        TableText.UseOnThisThread(path => File.ReadAllText(Path.Combine(GameTables.Bundles, "exampleproject_data", Path.GetFileName(path))));
        set.Load();
        Assert.Empty(set.Errors);
    }
}
