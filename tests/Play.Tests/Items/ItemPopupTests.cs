/*
 * Plays the item popup in a running game and checks that what it shows is what the account then
 * holds. xUnit builds the class anew for each test, so each has its own Runner, disposed at its
 * end. A test gives items, opens the popup, presses its controls and compares the texts it reads
 * with the bag, the server's answer or the hero's fight stats. Open shows the popup directly,
 * while OpenInBag and Equip go through controls on screen and need the bag or the popup to be
 * there already.
 */
using System.Text.RegularExpressions;
using static Velmora.Data.EItemGrade;
using static Velmora.Data.ItemInfoManager;

namespace Velmora.Play.Tests;

public sealed class ItemPopupTests : IDisposable
{
    const long FirstBow = 20101, ThirdBow = 20103, TavorsBlade = 20301, LargePotion = 26003;

    readonly Runner player = new();

    public ItemPopupTests() => player.SkipGuide();

    public void Dispose() => player.Dispose();

    static InventoryBase Bag => Runner.Game.data.inventory;
    static ItemInfoManager Items => GameInfoManager.Instance.item;
    static DB_Character Quessa => Runner.Game.data.account.character.FindByHeroType(EHeroType.eQuessa)!;
    static long BowScroll => Items.GetEnchantMaterial(new() { ItemID = FirstBow })!.ID;

    [Fact]
    public void The_numbers_that_it_promises_are_those_of_the_next_fight()
    {
        player.OpenAll();
        player.Press("Inventory tab");
        OpenInBag(Bag.FindItemByID(FirstBow)!);
        Equip();
        // Read while the first bow is worn and before anything is bought, so that the difference
        // at the end is the gain from changing bows alone.
        float attackBefore = HeroStats.curCharFinalStat.atk_p;
        player.Give(BowScroll, 100);
        player.Give(ITEMID_GOLD, 30_000);

        var popup = OpenInBag(player.Give(ThirdBow, 1, eRare));
        var card = popup.comparison;
        Assert.Equal("Stronger than what you wear", card.verdict.Content);
        // Both promises are kept as numbers now, because the purchases below change the resources
        // and the level they were worked out from.
        long reachable = Number(card.laterCaption);
        long promised = Number(card.compareAttr);

        // Each level costs what its button says, and brings what its line says.
        var attack = popup.attrs.Object.GetBelow<StatLine>()!;
        for (int level = 2; level <= 4; level++)
        {
            // The sum must be read before paying, since both texts move on to the following level
            // afterwards.
            long next = Number(attack.value.Object.Get<Text>()!) + Number(attack.gain);
            Pay(popup.levelup);
            Assert.Equal(level, popup.itemData!.ItemLevel);
            Assert.Equal(next, Number(attack.value.Object.Get<Text>()!));
        }
        Pay(popup.levelup_max);
        Assert.Equal(10, popup.itemData!.ItemLevel);
        Assert.Equal("Up to Lv. 20", popup.levelup_max.label.Content);

        // The comparison counts on what taking the old bow apart gives back.
        foreach (var refund in Items.GetDecomposeReward(Bag.FindItemByID(FirstBow)!).Take(2))
            player.Give(refund.ItemID, refund.ItemCount);
        // The handler is called directly instead of through Pay, so only the level reached is
        // checked here and not the price.
        popup.OnClickLevelUp_Max();
        player.UntilAnswered();
        Assert.Equal(reachable, popup.itemData!.ItemLevel);

        // Equipping closes the popup, so all checks on it have to come before this call.
        Equip();
        player.AssertAccountEqualsFreshSignIn();
        player.Begin();
        // The promise is read as a whole number while the stats are floats, so a difference of one
        // either way is accepted.
        Assert.InRange(Runner.Hero.statManager.finalStat.atk_p - attackBefore, promised - 1, promised + 1);
    }

    [Fact]
    public void A_level_is_paid_once_and_only_by_who_can_pay_it()
    {
        var popup = Open(Bag.FindItemByID(FirstBow)!);
        var reports = new Reports();
        AssertShortOf(BowScroll, popup.levelup);
        // Gives exactly the scrolls for the step to level 10, so that gold is the only thing still
        // short. It relies on the first price line being the scrolls.
        player.Give(BowScroll, popup.levelup_max.lines[0].Cost!.Value.Count);
        AssertShortOf(ITEMID_GOLD, popup.levelup_max);

        player.Give(BowScroll, 10_000);
        player.Give(ITEMID_GOLD, 10_000_000);
        // The position is worked out once so that the second click follows at once, before the
        // answer to the first. Were both paid, the level would be 20 and not 10.
        var button = Visitor.MiddleOf(popup.levelup_max);
        player.Click(button);
        player.Click(button);
        player.UntilAnswered();
        player.Wait(1);
        Assert.Equal(10, popup.itemData!.ItemLevel);

        // Four more steps of ten levels lead from 10 to 50, where the upgrade part gives way to
        // the notice of the highest level.
        for (int tens = 2; tens <= 5; tens++) Pay(popup.levelup_max);
        Assert.Equal(1, reports.CountOf("ItemEnchant"));      // only the first of a piece
        Assert.Equal("Level 50 of 50", popup.head.level.Content);
        Assert.False(popup.goUpgrade.Active);
        Assert.True(popup.goMaxLevel.Active);
        player.AssertAccountEqualsFreshSignIn();

        // The sign-in has replaced all rows: the popup follows its item, and goes with it.
        player.Wait(0.1f);
        // Same and not Equal: the popup must hold the new row object, as the old one no longer
        // belongs to the bag.
        Assert.Same(Bag.FindItemByID(FirstBow), popup.itemData);
        Bag.DeleteItemByUID(popup.itemData!.ItemUID);
        player.Until(() => popup.IsDestroyed);
    }

    [Fact]
    public void A_potion_is_drunk_only_by_a_hero_whom_it_helps()
    {
        var potion = player.Give(LargePotion, 2);
        Runner.Game.ChangeChar(EHeroType.eTavor);
        var popup = Open(potion);
        Assert.False(popup.useItem.IsOn);
        Assert.True(popup.text_charOpenCondition.IsOn);
        player.Press(Key.Escape);
        player.Until(() => popup.IsDestroyed);

        Runner.Game.ChangeChar(EHeroType.eQuessa);
        popup = Open(potion);
        for (int left = 1; left >= 0; left--)
        {
            // Taken before each drink, so that the gain shown can be compared with the real rise
            // in experience.
            long exp = Quessa.CharacterExp;
            player.Press(Key.Enter);
            player.Until(() => Quessa.CharacterExp > exp);
            var slider = popup.consumptionUIs[0].subUI.expSlider;
            // The gain is read only once the slider has run to its end.
            player.Until(() => slider.IsComplete);
            Assert.Equal($"Amount: {left}", popup.head.level.Content);
            Assert.Equal(Quessa.CharacterExp - exp, Number(slider.textGain!));
        }
        Assert.False(popup.useItem.IsOn);

        // Her last level arrives behind the popup's back: the server refuses, and the button comes back.
        popup = Open(player.Give(LargePotion, 1));
        player.Cheat("Velmora_AddExp", new { eHeroType = EHeroType.eQuessa, exp = 1_000_000_000 });
        // Registered before the use is sent, because the refusal may arrive at any time after
        // that.
        player.ExpectedErrors.Add("USE_CONSUMPTION");
        popup.OnClickUseItem();
        player.ReadBox();
        player.Press("btnOK");
        Assert.True(popup.useItem.Interactable);

        // Finding the potion again also shows that the refused use did not consume it.
        popup = Open(Bag.FindItemByID(LargePotion)!);
        Assert.False(popup.useItem.IsOn);
        Assert.Equal("MAX", popup.consumptionUIs[0].subUI.textNextLevel.Content);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void It_hands_on_what_the_player_chose_and_asks_before_a_treasure_goes()
    {
        var crate = Items.table.GetCurrent().Values.First(row => row.ItemType == EItemType.eSelectBox);
        var box = player.Give(crate.ID, 1);
        var popup = Open(box);
        (long Box, DB_Item Entry)? taken = null;
        popup.onClickOpenSelectBox = (uid, entry) => taken = (uid, entry);
        player.Press(Key.Enter);        // the player has not looked at the entries yet
        Assert.Null(taken);
        Assert.False(popup.nowClose);
        player.Press(popup.choices.selectRewardItems[2]);
        // Changes the bag between choosing and using. The callback must still get the third entry,
        // so the choice has to outlive such a change.
        player.Give(ITEMID_GOLD, 1);
        Assert.False(popup.goButtons.Active);
        player.Press("useSelectBox");
        Assert.Equal((box.ItemUID, crate.listSelectBoxItems![2]), taken);
        player.Until(() => popup.IsDestroyed);

        popup = Open(player.Give(TavorsBlade, 1));
        Assert.False(popup.equip.IsOn);
        Assert.False(popup.btnRelease.IsOn);
        Assert.True(popup.text_charOpenCondition.IsOn);

        var legend = player.Give(ThirdBow, 1, eLegend);
        popup = Open(legend);
        Assert.Single(popup.specialAttrs.Object.GetAllBelow<GradeAbilityCard>(), card => card.goLock.Active);
        player.Press("btnShowAbilityDesc");
        Assert.NotEmpty(popup.abilityDesc.Object.GetBelow<UIComponent_AbilityDesc>()!.text_Desc.Content);
        // Escape closes the innermost layer first: the description goes and the popup stays.
        player.Press(Key.Escape);
        Assert.False(popup.abilityDesc.IsOn);
        Assert.False(popup.nowClose);

        DB_Item? released = null;
        popup.onClickNewAbility = item => released = item;
        player.Press("btnRelease");
        Assert.Same(legend, released);
        player.Until(() => popup.IsDestroyed);

        var lastCostume = Items.table.GetCurrent().Values.Last(row => row.EquipType == EEquipType.eAvatar);
        var costume = player.Give(lastCostume.ID, 1);
        popup = Open(costume);
        Assert.True(popup.lobbyEntity.IsOn);
        Assert.False(popup.newAbility.IsOn);
        player.Press("decompose");
        Assert.Contains(costume.GetName().ToString(), player.ReadBox());
    }

    UIPopup_Item Open(DB_Item item)
    {
        var popup = UIPopup_Item.Open(item)!;
        player.Wait(0.5f);
        return popup;
    }

    /// <summary>
    /// Needs the inventory on screen. The first wait lets the grid make a slot for an item that was
    /// given just before, as SlotOf must find one.
    /// </summary>
    UIPopup_Item OpenInBag(DB_Item item)
    {
        player.Wait(0.5f);
        player.Press(Scenes.Find<Velmora_Inventory>()!.equipGrid.SlotOf(item)!);
        player.Wait(0.5f);
        return Scenes.Find<UIPopup_Item>()!;
    }

    void Equip()
    {
        // The popup is fetched before the press, because it can't be found in the scene once it
        // has closed. Its item is still read from the kept reference.
        var popup = Scenes.Find<UIPopup_Item>()!;
        player.Press("equip");
        player.Until(() => popup.IsDestroyed && popup.itemData!.IsEquiped());
    }

    /// <summary>Presses the button, and sees that the account pays what stood on it.</summary>
    void Pay(PriceButton button)
    {
        // What should remain is worked out before the press, as the lines then change to the next
        // price. The price comes from the printed amount, so the text itself is tested: 100 held
        // and 30 printed leaves 70.
        var left = button.lines.ConvertAll(
            line => (line.Cost!.Value.ItemID, Count: line.Cost.Value.Held - Number(line.amount)));
        player.Press(button);
        player.UntilAnswered();
        player.Wait(1);
        Assert.All(left, rest => Assert.Equal(rest.Count, Bag.GetItemCount(rest.ItemID)));
    }

    /// <summary>
    /// Expects a message that names the missing item and no request on its way to the server. The
    /// box is closed again so that the next press reaches the popup.
    /// </summary>
    void AssertShortOf(long itemID, PriceButton button)
    {
        player.Press(button);
        var said = Scenes.Find<UIMessageBox_ProductOK>()!.textDesc.Content;
        Assert.Contains(Items.table.Find(itemID)!.nameKey.FromTable(), said);
        Assert.False(ClientSession.IsWaiting);
        player.Press("btnOK");
        player.Wait(0.5f);
    }

    /// <summary>The last number that the player reads in a text.</summary>
    static long Number(Text text) =>
        long.Parse(Regex.Matches(Regex.Replace(text.Content, "<.*?>|,", ""), @"\d+")[^1].Value);
}
