/*
 * Looks at the players' program from outside and inside: the first test searches the built folder
 * of the launcher, the second starts the game as a Visitor and tries the tools. The folder must
 * have been built before, in the same configuration, as its path differs from that of these tests
 * only in the project's name.
 */
using Brindle.CheatSystem;
using Velmora.Play.Tests;

namespace Velmora.DevTools.Tests;

/// <summary>Tests that none of the developers' tools reaches a player.</summary>
public class PlayersProgramTests
{
    /// <summary>The folder of the players' program, beside that of these tests.</summary>
    static string PlayersFolder => AppContext.BaseDirectory.Replace("DevTools.Tests", "Launcher");

    [Fact]
    public void Its_folder_holds_neither_their_code_nor_their_content()
    {
        string[] names = ["DevTools", .. DevStart.BundleFiles.Select(file => Path.GetFileName(file))];
        string[] files = Directory.GetFiles(PlayersFolder, "*", SearchOption.AllDirectories);
        string list = File.ReadAllText(files.Single(file => file.EndsWith("bundleInfo.txt")));

        // Guards the loop below, which would prove little if the list of bundles were empty.
        Assert.Contains("abresources", names);
        foreach (string name in names)
        {
            Assert.DoesNotContain(files, file => Path.GetFileName(file).Contains(name));
            Assert.DoesNotContain(name, list);
        }
        // File names don't show what is packed inside, so the package is opened too.
        var package = Bundle.Unpack(Path.Combine(PlayersFolder, "content", Package.Name));
        Assert.DoesNotContain(package, file => file.Name.Contains("UIPopup_CharacterCreate"));
    }

    [Fact]
    public void It_refuses_cheats_and_ignores_the_testers_switches()
    {
        using var player = new Visitor();
        Folders.Persistent = player.Folder;
        // This is stored before the start, so that the program could read it; IsMoveEnable must
        // stay true all the same.
        Preferences.Set("QASetting", """{ "Monster": { "Enable": false } }""");
        player.Start();
        player.Until(() => player.IsInLobby && ClientSession.Instance.IsAtRest);
        var inventory = GameDataManager.Instance.data.inventory;
        long gold = inventory.GetItemCount(ItemInfoManager.ITEMID_GOLD);

        bool isRefused = false;
        ClientSession.Instance.Send_CHEAT_REQ(new Velmora_AddGold(), onFail: () => isRefused = true);
        player.Until(() => ClientSession.Instance.IsAtRest);

        Assert.True(isRefused);
        Assert.Equal(gold, inventory.GetItemCount(ItemInfoManager.ITEMID_GOLD));
        Assert.True(QASetting.Instance.settings.Monster.IsMoveEnable());
        Assert.False(UISystem.Instance.HasTemplate("UIPopup_Cheat"));
        Assert.False(Assets.HasScene("Range"));
        Assert.False(Stage.Velmora_HUD.ShowsDeveloperTools);
    }
}
