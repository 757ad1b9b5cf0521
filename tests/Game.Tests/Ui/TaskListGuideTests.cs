/*
 * Runs a guide of three tasks from its JSON file to its end, against a small page with a button.
 * The manager reads the guide folder in Initialize, so the files must be written before that call.
 * After it the test only clicks, steps the world and reads the number of remaining tasks and the
 * state.
 */
using Velmora.Core.Tests;
using Velmora.GameData;
using static Velmora.Ui.ZBeginnerGuideData;

namespace Velmora.Ui.Tests;

public class TaskListGuideTests
{
    /// <summary>
    /// The enum fields come both as names and as numbers, and one path has spaces around its slash;
    /// the reader has to accept all of these.
    /// </summary>
    const string Guide = """
        [
          { "m_eProcessType": "eStart", "jsontarget": "Page / Play", "m_bIsEnableButton": true },
          {
            "m_iTaskIndex": 1, "m_eActionType": 1, "m_fWaitActionTime": 3,
            "jsontarget": "Page/Prize", "m_eProcessType": 2
          },
          { "m_iTaskIndex": 2, "m_eActionType": "eSystemAction", "jsontarget": "Page" }
        ]
        """;

    [Fact]
    public void A_guide_goes_through_its_tasks_and_waits_for_the_last_word()
    {
        using var game = new ProgramFolder(new UiPart());
        var folder = game.PlaceOf("BrindleworksFramework/Systems/BeginnerGuideSystem");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "First.json"), Guide);
        File.WriteAllText(Path.Combine(folder, "Broken.json"), "[");
        var popup = File.ReadAllText(Path.Combine(GameTables.Bundles, "../package/UI/GuidePopUp.jsonc"));
        game.OpenPackage(("UI/GuidePopUp.jsonc", popup));

        var canvas = RectPlacement.Create("Canvas").Object.Add<Canvas>();
        var page = RectPlacement.Create("Page", canvas.Object).Object;
        var play = RectPlacement.Create("Play", page).Object.Add<Button>();
        RectPlacement.Create("Prize", page);

        var guides = ZBeginnerGuideManager.Instance;
        guides.Initialize();
        // The one error stems from Broken.json, which must not keep First.json from loading. The
        // same check at the end shows that the run added no other.
        Assert.Single(game.World.Errors);
        guides.listGuideQuestInfo.Add(new(7, "First"));
        guides.InsertBeginnerGuide(7);

        // The guide must not start while the button that its first task points to cannot be
        // pressed.
        play.Interactable = false;
        game.World.Step(5);
        Assert.False(guides.IsRunningGuide());
        play.Interactable = true;
        game.World.Step(5);
        Assert.Equal(3, guides.GetRemainTaskCount("First"));

        // A press that comes after the guide was broken off does not count when it starts over.
        guides.ResetCurGuideQuest();
        play.Click.Raise();
        game.World.Step(5);
        Assert.Equal(3, guides.GetRemainTaskCount("First"));
        play.Click.Raise();
        game.World.Step(5);
        Assert.Equal(2, guides.GetRemainTaskCount("First"));
        // Nobody clicks any more: the other two tasks pass by themselves, and the guide then
        // stands still until it is told to go on to ePostProcess.
        game.World.Step(160);
        Assert.Equal(EBeginnerGuideState.eConditionSatisfied, guides.GetCurQuestData()!.m_eGuideState);
        guides.InsertChangeGuideState(7, EBeginnerGuideState.ePostProcess);
        game.World.Step(3);
        Assert.Equal(EBeginnerGuideState.eEnd, guides.GetCurQuestData()!.m_eGuideState);
        Assert.Single(game.World.Errors);
    }
}
