/*
 * SceneFlowExample_Template installs the table of windows and shows UIScene_Main; from there the
 * buttons lead on by class name. A name passed to Show has to stand in the table that was given to
 * Install.
 */
namespace Velmora.DevTools;

// The same way as in SceneRootExamples, through windows that
// are opened by name: two screens, a popup and a message box.

public sealed class SceneFlowExample_Template : Component
{
    protected override void OnStarted()
    {
        ExampleWindows.Install(
            [ExampleWindows.Main, ExampleWindows.Dungeon, ExampleWindows.PopupTest, .. ExampleWindows.Boxes]);
        UISystem.Instance.Show(nameof(UIScene_Main));
    }
}

public sealed class UIScene_Main : UIScene
{
    [Authored] public Button btnDungeon = null!;

    protected override void OnStarted() => btnDungeon.Click.Listen(() => Show(nameof(UIScene_Dungeon)));

    public override void OnESC() => MessageBoxes.Ask(new("UI_게임종료"), Runtime.Quit);
}

public sealed class UIScene_Dungeon : UIScene
{
    [Authored] public Button btnBack = null!, btnPopup = null!;

    protected override void OnStarted()
    {
        btnBack.Click.Listen(Close);
        btnPopup.Click.Listen(() => Show(nameof(UIScene_PopupTest)));
    }
}

/// <summary>
/// UIExample_Main opens this popup too, with a table that lacks both screens, so a button here
/// can't count on showing one of them.
/// </summary>
public sealed class UIScene_PopupTest : UIPopup
{
    [Authored] public Button btnClose = null!, btnMessageBox = null!;

    protected override void OnStarted()
    {
        btnClose.Click.Listen(Close);
        btnMessageBox.Click.Listen(() => MessageBoxes.Ask(LocalizedKeyArgs.FromString("설명 입력합니다."), onYes: null));
    }
}
