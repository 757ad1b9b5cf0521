/*
 * Drives the sample battle scene and the game's own stage through a `Developer`, which opens a
 * scene, presses keys and buttons and plays frames. The first two tests stay in the sample scene,
 * for its windows and for a chasing monster; the last one enters a real stage from the lobby.
 * Expected values come from live objects where possible, such as the hero's move speed or ability
 * list, so changed game data need not break them.
 */
using Brindle.CheatSystem;

namespace Velmora.DevTools.Tests;

public class SampleGameTests
{
    [Fact]
    public void The_scene_has_the_console_the_skill_rows_and_an_empty_panel()
    {
        using var developer = new Developer(BattleGameMain.SceneName);
        foreach (var window in UISystem.Instance.Definitions)
            Assert.NotNull(ResourceManager.LoadOrCache<SceneObject>(window.templatePath, true));
        developer.Press(Key.Grave);
        Assert.True(UISystem.Instance.IsOpen("UIPopup_Cheat"));

        // Nobody is signed in here: each command runs or says so, and none logs an error.
        var form = Developer.The<CheatForm>();
        developer.Until(() => form.dropDown.Options.Count > 0);
        foreach (var command in Main.cheats.Where(one => one is not (Velmora_Logout or Velmora_LocalPushTest)))
        {
            form.OnInputSubmit(command.GetType().Name);
            developer.Press("submit");
            // The error text must be filled exactly when the command says that it runs on the
            // server, which needs somebody signed in.
            Assert.Equal(command.RunOnServer(), form.error.Content != "");
        }
        developer.Press(Key.Grave);
        Assert.False(UISystem.Instance.IsOpen("UIPopup_Cheat"));

        var hud = Developer.The<BattleGameMoravel_HUD>();
        Assert.Equal([true, true, false], hud.charSlot.Select(row => row.slots[0].IsOn));

        Assert.Null(Scenes.Find<BattleGameAblityTestPanel>());
        developer.Press("btnAbilities");
        Assert.Equal(0, Developer.The<BattleGameAblityTestPanel>().grid.ChildCount);
    }

    [Fact]
    public void A_chaser_runs_three_times_as_fast_as_its_owner_and_stops_on_its_target()
    {
        using var developer = new Developer(BattleGameMain.SceneName);
        var heroes = Developer.The<BattleGameMoravel_HUD>().myControlUnit;
        var chaser = new SceneObject("Chaser").Add<BattleMonsterAI>();
        chaser.owner = heroes[0];
        chaser.target = heroes[1];
        Clock.AlignPhysics();
        Runtime.Step(0.1f);
        // The chaser starts at the origin, so the length of its position is the way it has gone:
        // 0.1 s at three times the owner's speed gives 0.3 times that speed.
        Assert.Equal(0.3f * heroes[0].statManager.moveSpeed, chaser.Position.Length(), 0.001f);
        developer.Wait(2);
        Assert.Equal(heroes[1].Position, chaser.Position);
        // Its whole way led straight out from the origin, so its position, normalised, is also the
        // direction it must face.
        Assert.Equal(1, Vector3.Dot(chaser.Placement.Forward, chaser.Position.Normalised), 0.001f);
    }

    [Fact]
    public void The_panel_raises_and_removes_a_passive_in_a_stage()
    {
        using var developer = new Developer(DevGame.SceneName);
        developer.EnterLobby();
        developer.EnterStage();
        Clock.TimeFactor = 0;
        developer.Press("btnAbilities");
        var hero = BattleScene.Instance!.myUnit!;
        var rows = Scenes.FindAll<UIComponent_BattleGameAblityView>();
        var ofDevil = GameInfoManager.Instance.ability.FindAllAbilities(EHeroType.eDevil)!.Select(info => info.ID);
        // The order counts here: first the hero's own abilities, then those found for the devil
        // type.
        Assert.Equal([.. hero.Object.Get<EntityAbilityList>()!.assets, .. ofDevil], rows.Select(row => row.skillID));
        Assert.All(rows, row => Assert.Equal(row.asset is not null, row.plus.Interactable));

        // The steps below count from zero, so the passive must be one that the hero has but has
        // not raised yet.
        var row = rows.First(one => one.asset is { } passive && hero.skillManager.GetSkillLevel(passive) == 0);
        (Button Button, int Level)[] steps =
            [(row.plus, 1), (row.plus, 2), (row.minus, 1), (row.minus, 0), (row.minus, 0), (row.plus, 1)];
        // The level goes 0, 1, 2, 1, 0, then stays at 0 when minus is pressed once more, and rises
        // to 1 again.
        foreach (var (button, level) in steps)
        {
            developer.Press(button);
            Assert.Equal(level, hero.skillManager.GetSkillLevel(row.asset!));
            Assert.Equal($"{row.info!.prefixKey.FromTable()} {level}", row.text.Content);
            // The account keeps a level as repeated ids: at level 2 the id is in the list twice,
            // at level 0 not at all.
            Assert.Equal(level, Developer.Account.playData.GetAbilityID(false).Count(id => id == row.skillID));
        }
    }
}
