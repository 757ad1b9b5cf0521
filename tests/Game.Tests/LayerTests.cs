/*
 * Searches the source text of each layer's folder for Velmora namespaces of layers further down
 * the list, and fails with the file and the name it uses.
 */
using System.Text.RegularExpressions;
using Velmora.GameData;

namespace Velmora.Game.Tests;

/// <summary>Tests which subsystem uses which. The game is one assembly, so no compiler keeps them apart.</summary>
public class LayerTests
{
    /// <summary>
    /// The order is the rule: a layer may use itself and those before it.
    /// </summary>
    static readonly string[] layers = ["Core", "Data", "Account", "Net", "Ui", "Battle", "Stage", "Screens", "Startup"];

    [Fact]
    public void No_folder_of_the_game_uses_a_later_one()
    {
        string game = Path.GetFullPath("../../src/Game", GameTables.Folder);
        // IndexOf gives -1 for names outside the list, which never counts as later.
        var backwards =
            from layer in layers.Index()
            from file in Directory.GetFiles(Path.Combine(game, layer.Item), "*.cs", SearchOption.AllDirectories)
            from use in Regex.Matches(File.ReadAllText(file), @"\bVelmora\.(\w+)")
            where Array.IndexOf(layers, use.Groups[1].Value) > layer.Index
            select $"{Path.GetRelativePath(game, file)} uses {use}";
        Assert.Empty(backwards);
    }
}
