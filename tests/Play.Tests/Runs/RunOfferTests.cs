/*
 * Checks that abilities, items and costs from the devil's contract and the roulette end up in the
 * run in progress. The constructor wins the first stage of a real run, because the offers act on
 * the live scene, the hero and Run. Each test then opens its offer through the scene itself and
 * compares the hero's health or the data in Run before and after, in one case across a restart.
 */
using static Velmora.Play.Tests.Runner;
using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

namespace Velmora.Play.Tests;

/// <summary>Offers and the roulette in a real stage.</summary>
public sealed class RunOfferTests : IDisposable
{
    readonly Runner runner = new();

    public RunOfferTests()
    {
        runner.OpenAll();
        runner.Begin();
        runner.WinStage();
    }

    public void Dispose() => runner.Dispose();

    [Fact]
    public void The_contract_holds_the_hero_and_costs_what_it_says()
    {
        var panel = Runner.Scene.abilitySelect;

        // A bonus on his health and an earlier contract both change what the next one takes.
        foreach (string name in new[] { "max_health", "devil_contract" })
        {
            long ability = Practice.BattleRange.FindAbility(name).ID;
            Runner.Scene.GiveAbility(ability, showSystemMsg: false, recordToPlayData: true);
        }
        // The two abilities have to be given before this call, so that the price on the panel
        // already takes them into account.
        Runner.Scene.ShowAbiltySelectFromDevil();
        var place = Hero.Position;
        float health = Hero.statManager.MaxHP;
        float price = float.Parse(panel.text_devilCost.Content);
        // Held for a second to show that the open panel keeps the hero in place. The release
        // matters: otherwise he would walk off once the panel closes.
        InputFeed.Press(Key.Up);
        runner.Wait(1);
        InputFeed.Release(Key.Up);
        Assert.Equal(place, Hero.Position);

        // One that leaves his health alone.
        panel.selectionsID[0] = 201;
        runner.Press("btnOK");
        runner.Until(() => !panel.IsOpen);
        // The price was read from the panel's text, which may be rounded, so a difference of 1 is
        // allowed.
        Assert.Equal(price, health - Hero.statManager.MaxHP, tolerance: 1);
        Assert.True(Velmora_HUD.Instance!.mainCanvas.IsActive);
        Assert.True(Gestures.Enabled);
    }

    /// <summary>
    /// With false the test waits until Run.stage is 2, so the win has been answered before the
    /// bargain; with true it bargains at once, while that answer may still be on its way.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bargain_outlasts_the_program_and_counts_once(bool isBeforeTheAnswer)
    {
        if (!isBeforeTheAnswer) runner.Until(() => Run.stage == 2);
        Runner.Scene.ShowAbiltySelectFromDevil();
        Runner.Scene.abilitySelect.OnOK();
        // Sorted, since the order may change when the run is loaded again. Doubles are kept, so an
        // ability that was counted twice would fail the comparisons below.
        var abilities = Run.GetAbilityID(includeItemAbility: false).Order().ToList();
        float health = Hero.statManager.MaxHP;
        runner.Until(() => !Runner.Scene.abilitySelect.IsOpen);
        runner.EnterGate();

        runner.Restart();
        runner.Press("btnYes");
        runner.UntilNextStage();
        Assert.Equal(abilities, Run.GetAbilityID(includeItemAbility: false).Order());
        Assert.Equal(health, Hero.statManager.MaxHP, tolerance: 1);

        // Passing the next gate moves the bargain from the stage's new abilities into the history,
        // where it must stand once, and leaves the stage's list empty.
        runner.EnterGate();
        Assert.Equal(abilities, Run.historyData.abilityIDs.Order());
        Assert.Empty(Run.stageData.newAbility);
    }

    [Fact]
    public void Prizes_of_the_roulette_join_the_stage()
    {
        Runner.Scene._ShowRouletteForStage0();
        var window = Runner.Scene.roulette!;
        Assert.True(window.IsRouletteTime);
        var stage = Run.stageData;
        long gold = stage.earningGold;
        int drops = stage.dropItems.Count;
        // Four prizes, one of each kind: the gold raises earningGold by 500, the cash becomes the
        // one additional drop, the empty slot adds nothing, and the ability goes to the end of
        // newAbility.
        Runner.Scene.OnRouletteComplete(
            [Item(ItemInfoManager.ITEMID_GOLD), Item(ItemInfoManager.ITEMID_CASH), new(), Ability(129)]);
        runner.Wait(0.5f);
        Assert.Equal(gold + 500, stage.earningGold);
        Assert.Equal(drops + 1, stage.dropItems.Count);
        Assert.Equal(129, stage.newAbility[^1]);
        Assert.False(window.IsRouletteTime);
        Assert.Equal(1, Clock.TimeFactor);

        static SlotData Item(long id) => new() { itemData = new() { ItemID = id, ItemCount = 500 } };
        static SlotData Ability(long id) => new() { abilityData = new() { AbilltyID = id } };
    }
}
