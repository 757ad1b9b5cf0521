using Velmora.Core.Tests;
using Velmora.Stage;

namespace Velmora.Ui.Tests;

/// <summary>
/// A run with a window system and a few empty windows: scenes S1, S2 and Hud (only in stages), popups P1, P2 and Full,
/// the message box M, the tooltip eItem.
/// It follows a line of commands: a name opens, "-P1" closes, "esc" and "tap" are the player, "." is a frame, "load:X"
/// another scene, "back:P1" the way from a stage to the lobby with a window reserved.
/// </summary>
public sealed class Windows : IDisposable
{
    readonly ProgramFolder game = new(new InputPart(), new PointerPart(), new UiPart());

    public Windows()
    {
        game.OpenPackage(
            ("LocalizeSettings.txt", """{ "baseLanguageCode": "EN", "languages": ["EN"], "stringFiles": [] }"""),
            ("S.jsonc", """{ "rect": "S", "kind": "UIScene" }"""),
            ("P.jsonc", """{ "rect": "P", "kind": "UIPopup" }"""),
            ("Full.jsonc", """{ "rect": "Full", "kind": "UIPopup", "fullScreen": true }"""),
            ("M.jsonc", """{ "rect": "M", "kind": "UIMessageBox_OK" }"""),
            ("Tip.jsonc", """{ "rect": "Tip", "kind": "UITooltipBase" }"""),
            ("UISystem.jsonc", """
                {
                  "object": "UI", "kind": "UISystem", "compTooltipRoot": "#m_uiTooltipRoot",
                  "children": [ {
                    "rect": "", "as": "m_uiTooltipRoot",
                    "components": {
                      "UITooltipRoot": { "listTooltip": { "eType": "eItem", "templateObject": "Resources/Tip" } }
                    }
                  } ]
                }
                """));
        Scenes.Source = name => [SceneObject.NewTemplate(name)];
        ResourceManager.LoadOrCache<SceneObject>("Resources/UISystem", true)!.Copy();
        Ui.Init();
        Ui.SetDefinitions(
        [
            new("S1", "Resources/S", UISystem.UIDef.EType.Scene), new("S2", "Resources/S", UISystem.UIDef.EType.Scene),
            new("Hud", "Resources/S", UISystem.UIDef.EType.Scene, "Stage_*", "Velmora"),
            new("P1", "Resources/P", UISystem.UIDef.EType.Popup), new("P2", "Resources/P", UISystem.UIDef.EType.Popup),
            new("Full", "Resources/Full", UISystem.UIDef.EType.Popup),
            new("M", "Resources/M", UISystem.UIDef.EType.MessageBox),
        ]);
        Ui.defaultScene = new SceneObject("lobby");
        Scenes.Keep(Ui.defaultScene);
    }

    public static UISystem Ui => UISystem.Instance;
    public World World => game.World;

    public Windows Do(string commands)
    {
        foreach (var command in commands.Split(' ')) DoOne(command);
        World.Step();
        return this;
    }

    void DoOne(string command)
    {
        if (command == ".") World.Step();
        else if (command == "esc") Press(() => InputFeed.Press(Key.Escape), () => InputFeed.Release(Key.Escape));
        else if (command == "tap") Press(() => InputFeed.Press(0, new(9, 9)), () => InputFeed.Release(0));
        else if (command == "M") Ui.ShowMsgBox<UIMessageBox>("M");
        else if (command == "tip") Ui.ShowTooltip<UITooltipBase>(UITooltipRoot.ETooltipType.eItem, null, null);
        else if (command.StartsWith("load:")) { Scenes.Load(command[5..]); World.Step(2); }
        else if (command.StartsWith("back:")) GoBack(command[5..]);
        else if (command[0] == '-') Ui.Close(command[1..]);
        else Ui.Show(command);
    }

    void Press(Action down, Action up)
    {
        World.Step(20);     // What has just appeared takes no press.
        down();
        World.Step();
        up();
        World.Step();
    }

    /// <summary>Goes from a stage to the lobby, where a window is to be opened.</summary>
    void GoBack(string reserved)
    {
        Scenes.ActiveChanged += (_, _) => Ui.Close("S1");       // as the stages do
        LobbyScene.Reserve(reserved);
        LobbyScene.ChangeToLobbyScene();
        World.Step(2);
    }

    /// <summary>The open windows from back to front, hidden ones in brackets.</summary>
    public override string ToString()
    {
        var all = new List<string>();
        if (Ui.defaultScene!.Active) all.Add("lobby");
        foreach (var type in Enum.GetValues<UISystem.UIDef.EType>())
            foreach (var window in Ui.GetRootTransform(type)!)
                all.Add(window.IsActive ? window.Name : $"({window.Name})");
        return string.Join(' ', all);
    }

    public void Dispose() => game.Dispose();
}
