/*
 * Presses each button that it finds in the menu, waits for another scene and goes back, so a new
 * entry is covered without a change here.
 */
namespace Velmora.DevTools.Tests;

public class MenuTests
{
    [Fact]
    public void Every_entry_opens_its_scene_and_has_a_way_back()
    {
        using var developer = new Developer();
        var scenes = Developer.The<LoadExamples>().Object.GetAllBelow<Button>().ConvertAll(entry => entry.Name);
        Assert.Contains("Range", scenes);
        foreach (string scene in scenes)
        {
            developer.Press(scene);
            developer.Until(() => Scenes.Active.Name != DevProgram.MenuScene);
            developer.Wait(0.2f);
            developer.ReturnToMenu();
        }
    }
}
