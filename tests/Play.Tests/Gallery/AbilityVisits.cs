/*
 * Pairs names with functions that bring the ability panel into a certain state and return its
 * object. Nothing is built until a function is called. Most go through Show, which enters a run
 * with a PanelHero and opens the panel; ShowPoints and ShowReel then change the run or the cards
 * further.
 */
using static Velmora.Stage.AbilitySelectType;

namespace Velmora.Play.Tests;

/// <summary>The ability panel in all its views, also those that no run leads to.</summary>
static class AbilityVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Ability first", () => Show(new(), eLevelUp, level: 1)),
        ("Ability level-up", () => Show(Knowing(119, 126, 110), eLevelUp, 8, 119, 104, 110, 110, 105, 111, 124)),
        ("Ability next hero", () => Show(Knowing(129, 127, 116), eNextCharSpawn, 20, [.. Common.Take(22)])),
        ("Ability angel", () => Show(new() { hpRate = 0.3f }, eAngel, 5, 101, 101, 112, 120)),
        ("Ability devil", () => Show(Knowing(), eDevil)),
        ("Ability devil sold out", () => Show(Knowing(), eDevil, 9, [.. Bargains])),
        ("Ability points", ShowPoints),
        ("Ability reel", ShowReel),
    ];

    static IEnumerable<long> Common => PanelHero.Of(EHeroType.eCommon).Select(row => row.ID);
    static IEnumerable<long> Bargains => PanelHero.Of(EHeroType.eDevil).Select(row => row.ID);

    static PanelHero Knowing(params long[] ids) => new() { Abilities = PanelHero.Rows(ids) };

    /// <summary>
    /// The ids in owned may repeat, as 110 does in the level-up view. Left out, they mean a hero
    /// who owns nothing yet.
    /// </summary>
    static SceneObject Show(PanelHero hero, AbilitySelectType type, int level = 2, params long[] owned)
    {
        var panel = hero.Enter(level, owned);
        panel.Show(type, count: 2);
        return panel.Object;
    }

    /// <summary>Shows an offer in which one of the cards has become too dear.</summary>
    static SceneObject ShowPoints()
    {
        // The switch is static, so it is turned back once the panel is open, or the views after
        // this one would use points too.
        Velmora_BattleScene.UseAbilityPointSystem = true;
        PanelHero.Run.instantAbilityPoint = 4;
        var panel = Show(Knowing(101, 111, 126), eLevelUp, 4, 102, 101);
        Velmora_BattleScene.UseAbilityPointSystem = false;
        // The offer was made with 4 points; taking one away afterwards is what makes a card too
        // dear.
        PanelHero.Run.instantAbilityPoint = 3;
        return panel;
    }

    /// <summary>Shows the reel when the first card has stopped, and the others still spin.</summary>
    static SceneObject ShowReel()
    {
        var hero = new PanelHero();
        var panel = hero.Enter(3, 103);
        panel.Show(eLevelUp, 0);
        // The cards get the indices 0, 5, 10 and so on, so they stop one after another. Time then
        // runs until the first has at most 8 left to go.
        foreach (var (place, card) in panel.listCompAbiltiy.Index())
            card.SetData(panel.selectionsID[place], hero.Abilities, index: 5 * place);
        while (panel.listCompAbiltiy[0].remainYPos > 8) Runtime.Step(0.04f);
        return panel.Object;
    }
}
