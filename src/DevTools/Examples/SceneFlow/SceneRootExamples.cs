namespace Velmora.DevTools;

// Three scenes that lie on a stack: only the newest is shown, and unloading it shows the one below.

public sealed class UIExample_Login : SceneRoot
{
    [Authored] public Button btnNext = null!;

    protected override void OnStarted() => btnNext.Click.Listen(() => LoadScene("UIExample_Main", additive: true));
}

public sealed class UIExample_Main : ExampleRoot
{
    [Authored] public Button btnNext = null!, btnPopup = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        ExampleWindows.Install([ExampleWindows.PopupTest, .. ExampleWindows.Boxes]);
        btnNext.Click.Listen(() => LoadScene("UIExample_Dungeon", additive: true));
        btnPopup.Click.Listen(() => UISystem.Instance.Show(nameof(UIScene_PopupTest)));
    }
}

public sealed class UIExample_Dungeon : ExampleRoot;

/// <summary>A root with a way back.</summary>
public abstract class ExampleRoot : SceneRoot
{
    [Authored] public Button btnPrev = null!;

    protected override void OnStarted() => btnPrev.Click.Listen(GoBack);

    void GoBack()
    {
        // The active scene can't be unloaded. It is the last root, and would only leave an empty screen.
        if (Object.Scene == Scenes.Active) DevProgram.ReturnToMenu();
        UnloadScene();
    }
}
