/*
 * Shows new heroes in their presentation scene and checks that each show ends in the lobby.
 * Present loads the scene and returns its component, and SecondsUntilButton then measures how long
 * the close button takes to appear. The Visitor presses nothing by itself, so a test decides when
 * to leave.
 */
namespace Velmora.Play.Tests;

/// <summary>The presentation of a hero who has just joined.</summary>
public sealed class NewHeroTests : IDisposable
{
    readonly Visitor visitor = new() { Presses = [] };

    public NewHeroTests() => RichAccount.EnterLobby(Parts.Headless());

    public void Dispose() => visitor.Dispose();

    Velmora_NewCharacter Present(EHeroType hero)
    {
        // The scene is preloaded before it is entered.
        Velmora_SceneManager.Instance.PreLoadNewCharacterScene();
        Velmora_SceneManager.Instance.GotoNewCharacterScene(hero);
        visitor.Until(() => Scenes.Find<Velmora_NewCharacter>() is not null);
        return Scenes.Find<Velmora_NewCharacter>()!;
    }

    double SecondsUntilButton(Velmora_NewCharacter show)
    {
        // The start is taken before the short wait, so those 0.2 seconds are part of the result.
        double start = Clock.GameTime;
        visitor.Wait(0.2f);
        visitor.Until(() => show.btnClose.IsOn);
        return Clock.GameTime - start;
    }

    [Fact]
    public void Every_hero_makes_an_entrance_and_then_leads_to_the_lobby()
    {
        foreach (var hero in GameInfoManager.Instance.unit.table.GetCurrent().Values.Select(row => row.HeroType))
        {
            var show = Present(hero);
            Assert.InRange(SecondsUntilButton(show), 3, 4.5);
            Assert.Equal(hero.ToString(), show.playerUnit!.Name);
            visitor.Wait(0.5f);
            Assert.Empty(Flaws.Of(show.Object));

            visitor.Press(Key.Enter);
            visitor.Until(() => visitor.IsInLobby);
            Assert.False(BattleScene.IsNewCharDirecting);
        }
    }

    [Fact]
    public void An_entrance_that_never_ends_does_not_trap_the_player()
    {
        var show = Present(EHeroType.eOluma);
        visitor.Until(() => show.playerUnit is not null);
        // Without this skill the end of the entrance is never reported. The button must come all
        // the same, after about ten seconds instead of three to four and a half.
        show.playerUnit!.skillManager.bossDirectingSkill = null;
        Assert.InRange(SecondsUntilButton(show), 9, 11);
        visitor.Wait(0.5f);
        visitor.Press("btnClose");
        visitor.Until(() => visitor.IsInLobby);
    }

    [Fact]
    public void Without_an_entrance_the_lobby_follows_at_once()
    {
        // Present still has to find the scene, but here no button is waited for or pressed.
        Present(EHeroType.ePet);
        visitor.Until(() => visitor.IsInLobby);
    }
}
