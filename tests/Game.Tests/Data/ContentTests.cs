using Velmora.GameData;

namespace Velmora.Data.Tests;

public class ContentTests
{
    [Fact]
    public void Committed_tables_are_what_their_sources_make()
    {
        var changed = GameTables.Make().Files().Where(file => File.ReadAllText(Path.Combine(GameTables.Bundles, file.Path)) != file.Content).Select(file => file.Path);
        Assert.True(!changed.Any(), $"\"dotnet run --project tools/GameData\" would change {string.Join(", ", changed)}");
    }
}
