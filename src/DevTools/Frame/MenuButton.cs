namespace Velmora.DevTools;

/// <summary>The way back to the menu from every scene: a small button above all else, or F1.</summary>
public sealed class MenuButton : Component
{
    [Authored] public Button btnToMenu = null!;

    protected override void OnStarted() => btnToMenu.Click.Listen(DevProgram.ReturnToMenu);

    protected override void OnFrame()
    {
        bool isAway = Scenes.Active.Name is not ("" or DevProgram.MenuScene);
        btnToMenu.SetVisible(isAway);
        if (isAway && Input.IsPressed(Key.F1)) DevProgram.ReturnToMenu();
    }
}
