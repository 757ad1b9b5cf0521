/*
 * Checks which source files change the hash that SourceHash.Of makes of SharedCode.Files. The
 * constructor writes a small source tree; each case then writes one file and compares the hash
 * before and after.
 */
using Velmora.ContentBuilder;
using Velmora.GameData;

namespace Velmora.Game.Tests;

public sealed class BuildVersionTests : IDisposable
{
    readonly string src = Directory.CreateTempSubdirectory("velmora-").FullName;

    public BuildVersionTests()
    {
        // Shop.cs names only Account and reaches Data by way of Purse.cs.
        Write("Server/Shop.cs", "using Velmora.Account;\nnamespace Velmora.Server;\n");
        Write("Game/Account/Purse.cs", "using Velmora.Data;\nnamespace Velmora.Account;\n");
        Write("Game/Data/Prices.cs", "namespace Velmora.Data;\nint sword = 5;\n");
        Write("Game/Ui/Window.cs", "namespace Velmora.Ui;\n");
        Write("Game/Ui/Moved.cs", "namespace Velmora.Data;\n");
        Write("NetLink/Frame.cs", "namespace Velmora.NetLink;\n");
    }

    public void Dispose() => Directory.Delete(src, recursive: true);

    void Write(string file, string text)
    {
        Utils.CreateFilesDirectory(Path.Combine(src, file));
        File.WriteAllText(Path.Combine(src, file), text);
    }

    string Version() => SourceHash.Of(src, SharedCode.Files(src));

    /// <summary>
    /// Files belong by namespace, not by folder: Ui/Moved.cs counts as Data. Window.cs does not
    /// count, but a using of Velmora.Ui in Shop.cs gives a new hash. Line endings, names that do
    /// not end in .cs and a server file that shares nothing make no difference.
    /// </summary>
    [Theory]
    [InlineData(true, "Game/Data/Prices.cs", "namespace Velmora.Data;\nint sword = 6;\n")]
    [InlineData(true, "Game/Data/More.cs", "namespace Velmora.Data;\n")]
    [InlineData(true, "Game/Ui/Moved.cs", "namespace Velmora.Data;\nint gem = 1;\n")]
    [InlineData(true, "Server/Shop.cs", "using Velmora.Account;\nusing Velmora.Ui;\nnamespace Velmora.Server;\n")]
    [InlineData(false, "Game/Data/Prices.cs", "namespace Velmora.Data;\r\nint sword = 5;\r\n")]
    [InlineData(false, "Game/Data/Prices.cs~", "namespace Velmora.Data;\nint sword = 4;\n")]
    [InlineData(false, "Game/Ui/Window.cs", "namespace Velmora.Ui;\nint width = 1;\n")]
    [InlineData(false, "Server/Hosting.cs", "namespace Velmora.Server;\n")]
    public void Only_what_server_and_game_share_gives_a_new_version(bool isNew, string file, string text)
    {
        string before = Version();
        Write(file, text);
        Assert.Equal(isNew, Version() != before);
    }
}
