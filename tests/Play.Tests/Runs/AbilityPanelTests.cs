/*
 * Drives the panel on which a hero picks abilities, by clicks, keys and direct calls, in a
 * headless lobby. Open enters a PanelHero, sets the counters to zero, hooks them to the panel and
 * shows it. AssertEnded then checks how the panel ended: how often it told of a choice and of its
 * closing, what was taken, and that time runs again. A test may go through several such rounds,
 * and each expects to find only its own cards in PanelHero.Taken.
 */
using static Velmora.Stage.AbilitySelectType;

namespace Velmora.Play.Tests;

/// <summary>The ability panel under pointer and keys.</summary>
public sealed class AbilityPanelTests : IDisposable
{
    /// <summary>
    /// The id that lands in Taken ahead of the bargain when the devil is paid.
    /// </summary>
    const long Contract = 200;

    readonly Visitor visitor = new() { Presses = [] };
    Velmora_AbilitySelect panel = null!;
    int choices, closings;

    public AbilityPanelTests() => RichAccount.EnterLobby(Parts.Headless());

    /// <summary>
    /// The point system is a static switch, so it must be turned off again or it would carry over
    /// into other tests.
    /// </summary>
    public void Dispose()
    {
        Velmora_BattleScene.UseAbilityPointSystem = false;
        visitor.Dispose();
    }

    /// <summary>
    /// Found anew at each call. The index is the card's place on the panel, counted from 0, so
    /// Digit1 belongs to Cards[0].
    /// </summary>
    List<UIComponent_Ability> Cards => panel.listCompAbiltiy.FindAll(card => card.IsOn);
    List<long> Offered => Cards.ConvertAll(card => card.resourceID!.ID);

    void Open(AbilitySelectType type, PanelHero? hero = null, params long[] owned)
    {
        panel = (hero ?? new()).Enter(level: 2, owned);
        choices = 0;
        closings = 0;
        // The hooks must be set before Show, because a panel with nothing to offer may end without
        // any input.
        panel.onOnSelect = () => choices++;
        panel.onClosed = () => closings++;
        panel.Show(type, 0);
    }

    void AssertEnded(int expectedChoices, params long[] taken)
    {
        // Gives the panel time to finish closing. The ids in taken are compared in order, so they
        // must be named in the order in which they were taken.
        visitor.Wait(1);
        Assert.False(panel.IsOpen);
        Assert.Equal(expectedChoices, choices);
        Assert.Equal(1, closings);
        Assert.Equal(taken, PanelHero.Taken);
        Assert.Equal(1, Clock.TimeFactor);
    }

    [Fact]
    public void Clicks_that_were_meant_for_the_fight_take_nothing_and_a_double_click_takes_one_card()
    {
        Open(eLevelUp);
        var offered = Offered;
        var middle = Visitor.MiddleOf(Cards[1]);
        // These come right after the opening, while the player may still be clicking at foes, and
        // must all be ignored.
        for (int i = 0; i < 8; i++) visitor.Click(middle);
        visitor.Wait(0.4f);

        InputFeed.Press(0, middle);
        visitor.Wait(0.1f);
        // The pointer is let go a tenth of the screen's height away from where it went down, so
        // this is a pull and takes no card.
        InputFeed.Move(0, middle + new Vector2(0, Screen.Height / 10f));
        InputFeed.Release(0);
        visitor.Wait(0.1f);
        Assert.Empty(PanelHero.Taken);
        Assert.Equal(0, Clock.TimeFactor);

        // The first click takes the card. The second click and the key arrive while the panel is
        // ending and must add nothing.
        visitor.Click(middle);
        visitor.Click(middle);
        visitor.Press(Key.Digit1);
        AssertEnded(1, offered[1]);
    }

    [Fact]
    public void Keys_take_a_card()
    {
        (AbilitySelectType Type, Key[] Keys, int Card)[] cases =
        [
            (eLevelUp, [Key.Enter, Key.Digit3], 2),
            (eLevelUp, [Key.Left, Key.Left, Key.Right, Key.Enter], 1),
            (eNextCharSpawn, [Key.Tab, Key.Enter], 0),
            (eAngel, [Key.Digit3, Key.Digit2], 1),
        ];
        // Enter does nothing until a card is chosen, so in the first case Digit3 decides. The
        // angel shows two cards, so Digit3 finds none there and Digit2 takes the second.
        foreach (var (type, keys, card) in cases)
        {
            Open(type);
            var offered = Offered;
            // Pressed too early to count: otherwise each case would end with card 0.
            visitor.Press(Key.Digit1);
            visitor.Wait(1.6f);
            foreach (var key in keys)
            {
                visitor.Press(key);
                visitor.Wait(0.1f);
            }
            AssertEnded(1, offered[card]);
        }
    }

    [Fact]
    public void Enter_takes_a_lone_card()
    {
        // Without ability rows a hero at half health is offered only the gift, and Enter then
        // needs no arrow key first.
        Open(eAngel, new() { hpRate = 0.5f, Abilities = [] });
        var gift = Assert.Single(Offered);
        visitor.Wait(1);
        visitor.Press(Key.Enter);
        AssertEnded(1, gift);
    }

    [Theory]
    [InlineData(eLevelUp, true)]
    [InlineData(eNextCharSpawn, true)]
    [InlineData(eAngel, true)]
    [InlineData(eDevil, false)]
    public void The_back_key_says_no_to_the_devil_but_a_card_must_be_taken(AbilitySelectType type, bool stays)
    {
        Open(type);
        // Too early even for the devil. Only the press a second later is an answer.
        visitor.Press(Key.Escape);
        Assert.True(panel.IsOpen);
        visitor.Wait(1);
        visitor.Press(Key.Escape);
        Assert.Equal(stays, panel.IsOpen);
        // The back key must be used up by the panel and not open the pause panel as well.
        Assert.Null(Scenes.Find<Velmora_HUD_Pause>());
        Assert.Empty(PanelHero.Taken);
    }

    [Fact]
    public void A_covered_panel_keeps_its_offer_and_a_choice_that_was_just_made()
    {
        Open(eAngel);
        var offered = Offered;
        var hud = Velmora_HUD.Instance!.Object;
        hud.Active = false;
        Assert.True(panel.IsOpen);
        // Showing a panel that is already open must not draw a new offer, or a player could change
        // the cards by pausing.
        panel.Show(eAngel, 0);
        hud.Active = true;
        Assert.Equal(offered, Offered);

        // The HUD is hidden right after the press, while the choice is still being played out. It
        // must be reported once all the same.
        visitor.Press(Cards[0]);
        hud.Active = false;
        visitor.Wait(1);
        hud.Active = true;
        AssertEnded(1, offered[0]);

        // The next offer may come up behind the pause panel, where no animation can start.
        hud.Active = false;
        panel.Show(eLevelUp, 0);
        hud.Active = true;
        visitor.Wait(1);
        Assert.Equal(3, Cards.Count);
        // Full alpha here and a scale other than 0 below show that the cards are visible although
        // their entrance could not play.
        Assert.All(panel.Object.GetAllBelow<FadeGroup>(), group => Assert.Equal(1, group.Alpha));
        Assert.All(Cards, card => Assert.NotEqual(0, card.imageList[0].Placement.EffectiveScale.X));
    }

    [Theory]
    [InlineData("EN")]
    [InlineData("KO")]
    public void Every_ability_fits_its_card_and_the_contract(string language)
    {
        Velmora_Options.data.SetStringOption("languageCode", language);
        List<string> flaws = [];
        // Flaws are gathered over all rows, so one failure lists every bad text. For a devil's row
        // the hero owns all the others, which leaves just this bargain. Other rows are looked at
        // with no level and with one, but only once if maxLevel is 1.
        foreach (var row in GameInfoManager.Instance.ability.table.GetCurrent().Values.Where(row => row.IsAbility))
        {
            if (row.HeroType == EHeroType.eDevil)
                Look(eDevil, [], [.. PanelHero.Of(EHeroType.eDevil).Select(other => other.ID).Except([row.ID])]);
            else if (row.Tier > 0)
                for (int level = 0; level < Math.Min(row.maxLevel, 2); level++)
                    Look(eLevelUp, [row], [.. Enumerable.Repeat(row.ID, level)]);
        }
        Assert.True(flaws.Count == 0, string.Join('\n', flaws));

        void Look(AbilitySelectType type, List<AbilityInfo> rows, long[] owned)
        {
            Open(type, new() { Abilities = rows }, owned);
            // Moves the panel through 0.9 seconds, so that its texts are judged after it has
            // opened.
            for (int i = 0; i < 3; i++) Runtime.Step(0.3f);
            flaws.AddRange(Flaws.Of(panel.Object));
            panel.Close();
        }
    }

    [Fact]
    public void A_card_that_was_taken_before_says_what_it_adds()
    {
        const long Lightning = 126;
        var hero = new PanelHero { Abilities = PanelHero.Rows(Lightning) };
        Open(eLevelUp, hero);
        Assert.StartsWith("Lightning strikes a foe", panel.listAbilityDesc[0].Content);
        panel.Close();
        // Owning the ability once makes this its second level, for which the card has another
        // text.
        Open(eLevelUp, hero, owned: Lightning);
        Assert.StartsWith("Each bolt hurts as if one more", panel.listAbilityDesc[0].Content);
    }

    [Fact]
    public void The_opener_always_hears_of_the_end()
    {
        // The hero already has the only ability at its full level, so the panel ends by itself: it
        // reports a choice, but nothing is taken.
        Open(eLevelUp, new() { Abilities = PanelHero.Rows(129) }, owned: 129);
        AssertEnded(1);

        Open(eAngel);
        panel.Close();
        AssertEnded(0);

        Open(eLevelUp, new() { Abilities = PanelHero.Rows(129) });
        // Closing right after the choice must neither lose the report nor repeat it.
        panel.OnSelect(Assert.Single(Cards));
        panel.Close();
        AssertEnded(1, 129);
    }

    [Fact]
    public void The_angel_has_a_gift_for_a_hurt_hero_however_little_else_is_left()
    {
        (float Health, long[] Rows, string Expected)[] cases =
        [
            (0.7f, [110, 111, 112, 113], "ability ability"),
            (0.69f, [110, 111, 112, 113], "ability gift"),
            (0.69f, [110], "ability gift"),
            (0.69f, [], "gift"),
        ];
        // The border lies at 0.7: at exactly that health there is no gift, at 0.69 there is one.
        // An offered id that is not among the rows counts as the gift.
        foreach (var (health, rows, expected) in cases)
        {
            Open(eAngel, new() { hpRate = health, Abilities = PanelHero.Rows(rows) });
            Assert.Equal(expected, string.Join(' ', Offered.Select(id => rows.Contains(id) ? "ability" : "gift")));
            panel.Close();
        }
    }

    [Fact]
    public void The_devil_is_paid_once_and_only_for_a_bargain()
    {
        Open(eDevil);
        long bargain = panel.devilAbility.resourceID!.ID;
        Assert.Equal("1,024", panel.text_devilCost.Content);
        visitor.Press("btnOK");
        // A second yes while the panel is ending. Taken must still hold the contract and the
        // bargain only once.
        panel.OnOK();
        AssertEnded(0, Contract, bargain);

        Open(eDevil);
        visitor.Wait(1);
        // Enter must not sign the contract. Only the button says yes, so the panel is still there
        // to be cancelled.
        visitor.Press(Key.Enter);
        visitor.Press("btnCancel");
        AssertEnded(0);

        // The hero owns all that the devil has and no other rows exist, so there is no bargain and
        // nothing is paid. The panel stays for the first 1.5 seconds and is gone a second later.
        Open(eDevil, new() { Abilities = [] }, [.. PanelHero.Of(EHeroType.eDevil).Select(row => row.ID)]);
        panel.OnOK();
        visitor.Wait(1.5f);
        Assert.True(panel.IsOpen);
        AssertEnded(0);
    }

    [Fact]
    public void Points_buy_cards_for_as_long_as_they_last()
    {
        Velmora_BattleScene.UseAbilityPointSystem = true;
        PanelHero.Run.instantAbilityPoint = 4;
        Open(eLevelUp, new() { Abilities = PanelHero.Rows(101, 111, 126, 129) });
        long[] clicked = [111, 126, 101];
        // Of the 4 points, 111 and 101 use up 3. The click on 126 comes between them, when too few
        // points are left for it, and takes nothing.
        foreach (long id in clicked) visitor.Press(Cards.Single(card => card.resourceID!.ID == id));
        // Two cards were bought, yet the opener hears of one choice, when the buying is over.
        AssertEnded(1, 111, 101);
        Assert.Equal(1, PanelHero.Run.instantAbilityPoint);

        Open(eLevelUp);
        visitor.Press("btnClose");
        // Leaving by the button without buying also counts as a choice.
        AssertEnded(1);
    }

    [Fact]
    public void A_hero_who_keeps_losing_sometimes_gets_higher_tiers()
    {
        var hero = GameDataManager.Instance.currentChar;
        hero.lstWorldClear.Clear();
        using var stream = new ZManagedRandom(5).Use();
        // Pairs the number of failed runs with the highest tier that may come of it: two change
        // nothing, forty lead up to tier 5.
        foreach (var (fails, raised) in new[] { (2, 1L), (3, 3), (5, 4), (40, 5) })
        {
            var offer = new AbilityOffer(new() { startData = { failCount = fails } }, []);
            var tiers = Enumerable.Range(0, 400).Select(_ => offer._GetMinTier(1, hero)).ToList();
            Assert.Equal(raised, tiers.Max());
            // From three failures on, about 300 of the 400 draws must keep tier 1, so the help
            // comes only in about one draw of four. With two failures all 400 may keep it.
            Assert.InRange(tiers.Count(tier => tier == 1), 270, fails < 3 ? 400 : 330);
        }
    }

    [Fact]
    public void A_card_takes_no_click_while_its_reel_spins_or_after_a_long_touch()
    {
        Open(eLevelUp);
        var card = Cards[0];
        var heard = new List<string>();
        card.SetData(129, PanelHero.Rows(101, 102), index: 1);
        card.onClick = _ => heard.Add("click");
        card.onLongTouch = _ => heard.Add("long");
        visitor.Wait(0.6f);
        // The reel is still spinning after 0.6 seconds, so this click must not be heard.
        visitor.Click(Visitor.MiddleOf(card));
        visitor.Until(() => card.btn.Interactable);
        var window = card.rotationRoot.Object.Parent!.Placement.Position;
        // The icon nearest to the window is the one the player sees when the reel stands. It must
        // show the same picture as the first in the list.
        var seen = card.imageList.MinBy(icon => Vector3.Distance(icon.Position, window));
        Assert.Same(card.imageList[0].Sprite, seen!.Sprite);

        // Held for a second, this is a long touch, and letting go must not add a click. Only the
        // short press after it does.
        InputFeed.Press(0, Visitor.MiddleOf(card));
        visitor.Wait(1);
        InputFeed.Release(0);
        visitor.Wait(0.1f);
        visitor.Press(card);
        Assert.Equal(["long", "click"], heard);
    }
}
