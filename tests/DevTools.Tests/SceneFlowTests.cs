/*
 * Walks through two samples of scene flow by pressing their buttons: one stacks scene roots, the
 * other opens windows managed by `UISystem`. Going forward and back must leave exactly the
 * expected root or window on show, and the last step back leads to the menu.
 */
namespace Velmora.DevTools.Tests;

public class SceneFlowTests
{
    static string[] ShownRoots => [.. Scenes.FindAll<SceneRoot>().Select(root => root.GetType().Name)];

    static int Count(UISystem.UIDef.EType kind) => UISystem.Instance.GetChildCount(kind);

    [Fact]
    public void Scene_roots_stack_and_only_the_newest_is_shown()
    {
        using var developer = new Developer("UIExample_Login");
        // The way is Login, Main, Dungeon, back to Main and Login, then Main again, where the
        // popup button is. The whole list of roots is compared, so a second visible root would
        // fail as well.
        foreach (var (button, root) in new[]
        {
            ("btnNext", "Main"), ("btnNext", "Dungeon"), ("btnPrev", "Main"), ("btnPrev", "Login"), ("btnNext", "Main"),
        })
        {
            developer.Press(button);
            developer.Wait(0.1f);
            Assert.Equal(["UIExample_" + root], ShownRoots);
        }
        developer.Press("btnPopup");
        Assert.True(UISystem.Instance.IsOpen("UIScene_PopupTest"));
    }

    [Fact]
    public void The_last_root_leads_back_to_the_menu()
    {
        // Started at Main, so there is no earlier root to return to.
        using var developer = new Developer("UIExample_Main");
        developer.Press("btnPrev");
        developer.UntilScene(DevProgram.MenuScene);
    }

    [Fact]
    public void Windows_open_above_each_other_and_close_back_to_the_first()
    {
        using var developer = new Developer("SceneFlowExample");
        developer.Press("btnDungeon");
        developer.Press("btnPopup");
        developer.Press("btnMessageBox");
        Assert.Equal("설명 입력합니다.", developer.ReadBox());
        // Closed from the top down: message box, popup, then the dungeon window.
        developer.Press("btnYes");
        developer.Press("btnClose");
        developer.Press("btnBack");
        developer.Until(() => Scenes.Find<UIScene_Main>() is not null);
        // One scene window and no popup may remain, which shows that nothing was left open
        // underneath.
        Assert.Equal(1, Count(UISystem.UIDef.EType.Scene));
        Assert.Equal(0, Count(UISystem.UIDef.EType.Popup));

        // "No" comes first, since it must leave the quit request unset, and "Yes" then sets it.
        // The main window stays on top after either answer.
        foreach (var (answer, quits) in new[] { ("btnNo", false), ("btnYes", true) })
        {
            developer.Wait(0.5f);
            developer.Press(Key.Escape);
            developer.Press(answer);
            Assert.Equal(quits, Runtime.QuitAsked);
            Assert.IsType<UIScene_Main>(UISystem.Instance.GetTopMostScene());
        }
    }
}
