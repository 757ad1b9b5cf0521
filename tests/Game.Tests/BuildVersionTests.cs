using Velmora.ContentBuilder;

namespace Velmora.Game.Tests;

public sealed class BuildVersionTests : IDisposable
{
    readonly string src = Directory.CreateTempSubdirectory("velmora-").FullName;

    public BuildVersionTests()
    {
        Write("Server/Shop.cs", "using Velmora.Account;\nclass Shop;\n");
        Write("Game/Account/Purse.cs", "using Velmora.Data;\nclass Purse;\n");
        Write("Game/Data/Prices.cs", "class Prices\n{\n    const int Sword = 5;\n}\n");
        Write("Game/Ui/Window.cs", "class Window;\n");
        Write("NetLink/Frame.cs", "class Frame;\n");
    }

    public void Dispose() => Directory.Delete(src, recursive: true);

    void Write(string file, string text)
    {
        Utils.CreateFilesDirectory(Path.Combine(src, file));
        File.WriteAllText(Path.Combine(src, file), text);
    }

    string Version() => SourceHash.Of(src, SharedCode.Files(src));

    [Theory]
    [InlineData(true, "Game/Data/Prices.cs", "class Prices\n{\n    const int Sword = 6;\n}\n")]
    [InlineData(true, "Game/Data/More.cs", "class More;\n")]
    [InlineData(true, "Server/Shop.cs", "using Velmora.Account;\nusing Velmora.Ui;\nclass Shop;\n")]
    [InlineData(false, "Game/Data/Prices.cs", "class Prices\r\n{\r\n    const int Sword = 5;\r\n}\r\n")]
    [InlineData(false, "Game/Data/Prices.cs~", "class Prices\n{\n    const int Sword = 4;\n}\n")]
    [InlineData(false, "Game/Ui/Window.cs", "class Window { }\n")]
    [InlineData(false, "Server/Hosting.cs", "class Hosting;\n")]
    public void Only_what_server_and_game_share_gives_a_new_version(bool isNew, string file, string text)
    {
        string before = Version();
        Write(file, text);
        Assert.Equal(isNew, Version() != before);
    }
}
