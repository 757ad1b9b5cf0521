/*
 * Checks relics, runes and the pet book through their windows: what a window promises is read
 * first, then the action is played by pointer, and then the bag, the account or the fight is
 * compared with the promise. Each test has its own Runner, prepared by the constructor, and enters
 * its first window with Open. Settled follows a press that goes to the server, so that later reads
 * see the answer.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using static Velmora.Data.ERuneType;
using static Velmora.Data.ItemInfoManager;

namespace Velmora.Play.Tests;

/// <summary>Relics, runes and the pet book, by pointer against the real server.</summary>
public sealed class CollectionTests : IDisposable
{
    const long Lamp = 25001, Frog = 22003, Dragon = 22009;

    readonly Runner player = new();

    public CollectionTests()
    {
        player.SkipGuide();
        player.OpenAll();
        player.Cheat("Velmora_AddExp", new { eHeroType = EHeroType.eAccount, exp = 20_000 });
    }

    public void Dispose() => player.Dispose();

    static InventoryBase Bag => Runner.Game.data.inventory;

    [Fact]
    public void A_relic_level_and_a_rune_set_give_the_next_fight_what_their_windows_promise()
    {
        var before = HeroStats.curCharFinalStat;
        player.Give(Lamp, 2);
        var cabinet = Open<Velmora_RelicTab>("btnRelics");
        var domes = cabinet.Object.GetAllBelow<UIComponent_ItemSlot_Relic>();
        player.Press(domes.Single(slot => slot.itemData!.ItemID == Lamp));
        var relic = Settled<UIPopup_ItemRelic>();
        Assert.Equal("1/2", relic.relicSlot.amount.Content);
        Assert.False(relic.levelup.button.Interactable);

        // Enough for two levels, and a double click that must pay for one.
        player.Give(Lamp, 5);
        var line = relic.itemAttribute.Object.GetBelow<StatLine>()!;
        // The promise for the next level is the present value plus the gain. The cabinet's total
        // and the fight are both held against it later.
        float health = Number(line.value.Object.Get<Text>()!) + Number(line.gain);
        long gold = Bag.Gold - (long)Number(relic.levelup.lines[0].amount);
        player.Press(relic.levelup);
        Thread.Sleep(50);       // the answer comes between the two clicks
        player.Click(Visitor.MiddleOf(relic.levelup));
        Settled<UIPopup_ItemRelic>();
        Assert.Equal("Lv. 2", relic.relicSlot.level.Content);
        // One spare lamp and five more make six; the raise takes two and leaves four, just what
        // the next level asks for. Had both clicks counted, these four would be gone too.
        Assert.Equal("4/4", relic.relicSlot.amount.Content);
        Assert.Equal(gold, Bag.Gold);
        Assert.Equal(health, Number(cabinet.totalStats[0]));
        player.Leave(relic);
        player.Leave(cabinet);

        var circle = Open<Velmora_RuneTab>("btnRunes");
        Set(circle, eEarth, 3);
        Assert.StartsWith("Two or four", circle.txtSetAbility.Content);
        Set(circle, eEarth, 1);
        // The window shows percentages and the stats hold ratios, so 5% has to become 0.05.
        float defence = Number(circle.txtSetAbility) / 100;
        float healthBonus = Number(circle.text_totalStat) / 100;
        player.Leave(circle);

        player.AssertAccountEqualsFreshSignIn();
        player.Begin();
        player.Wait(0.5f);
        var fought = Runner.Hero.statManager.finalStat;
        // Differences from the stats taken before the gifts, so that what the hero had anyway
        // drops out.
        Assert.Equal(health, fought.hp - before.hp, 0.5f);
        Assert.Equal(healthBonus, fought.hp_ratio - before.hp_ratio, 1e-4f);
        Assert.Equal(defence, fought.def_p - before.def_p, 1e-4f);
    }

    [Fact]
    public void A_rune_takes_an_empty_stone_or_a_weaker_one_of_its_element_or_the_last()
    {
        var circle = Open<Velmora_RuneTab>("btnRunes");
        (ERuneType Element, int Level, int Slot)[] steps =
        [
            (eWind, 1, 0), (eFire, 2, 1), (eFire, 1, 2), (eMind, 4, 3), (eWater, 1, 4),
            (eFire, 3, 1), (eWind, 1, 4), (eEarth, 5, 4),
        ];
        // The first five steps fill stones 0 to 4. Fire 3 then replaces the fire 2 on stone 1,
        // though the fire 1 on stone 2 is weaker still. Wind 1 finds no weaker wind, as the one on
        // stone 0 is its equal, and takes the last stone; earth 5 finds no earth and takes that
        // stone too.
        foreach (var (element, level, slot) in steps)
            Assert.Equal(Set(circle, element, level), circle.listEquipedRuneSlot[slot].itemData?.ItemUID);

        player.Press(circle.listEquipedRuneSlot[3].compSlot);
        player.Press("unequip");
        Settled<Velmora_RuneTab>();
        Assert.Equal(3, circle.GetEmptySlotIndex());
        // Three runes were pushed out above and one was just taken off. They lie by level, 4, 2,
        // 1, 1, until the button sorts them by element.
        Assert.Equal([eMind, eFire, eWind, eWater], circle.grid.Items.Select(rune => rune.RuneType));
        player.Press("btnSort");
        Assert.Equal([eFire, eWind, eWater, eMind], circle.grid.Items.Select(rune => rune.RuneType));

        // A set whose ability has no row is passed over; the others, and the total, go on.
        var sets = GameInfoManager.Instance.item.table_RuneSetAbility.GetCurrent().Values;
        sets.First(set => set is { RuneType: eFire, Count: 2 }).ResourceID = -1;
        // The new wind fills the empty stone 3, so two winds and two fires are worn. With the
        // ability of the fire pair missing, the sentence of the winds must stand alone.
        Set(circle, eWind, 2);
        Assert.Equal("You walk 8% faster.", circle.txtSetAbility.Content);
        Assert.Contains("Speed +12", circle.text_totalStat.Content);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void Three_runes_become_one_or_two_are_lost_and_a_worn_one_goes_only_after_a_question()
    {
        var circle = Open<Velmora_RuneTab>("btnRunes");
        player.Give(Rune(eWater, 5), 3);
        // Three runes of level 5 give no hint, nor does the window below list them: that level is
        // not composed any further.
        Assert.Equal(0, GuidePathManager.Instance.FindPathCount("Rune/Compose"));
        Set(circle, eFire, 1);
        player.Give(Rune(eFire, 1), 2);
        var reports = new Reports();
        player.Press("btnComposition");
        var gate = Settled<UIPopup_RuneCompose>();
        // The worn rune is hidden at first, so two of fire 1 are in sight, one short of a
        // composition.
        Assert.Equal(2, gate.grid.Items.Count);
        Assert.False(gate.grid.SlotOf(gate.grid.Items[0])!.reddot!.Active);

        player.Press("toggleShowEquiped");
        ChooseThree(gate, level: 1);
        Assert.Equal("Chance: 100%", gate.textSuccessRate.Content);
        Assert.True(gate.textAllSameKind.Active);
        player.Press("btnRun");
        Assert.Contains("circle", player.ReadBox());
        player.Press("btnYes");
        player.CloseReveal();
        Assert.Equal([Rune(eFire, 2)], gate.grid.Items.Select(rune => rune.ItemID));
        Assert.Empty(gate.picker.Chosen);
        Assert.True(circle.listEquipedRuneSlot[0].IsEmptySlot);

        // The last level works less than every second time.
        long first;
        int tries = 0;
        // Goes on until a composition fails. Success uses up all three runes, so the next three
        // gifts are again the only ones of level 4 in the grid. Failure takes two and leaves the
        // first, and by that rune the loop tells the two apart.
        do
        {
            tries++;
            player.Give(Rune(eMind, 4), 3);
            first = ChooseThree(gate, level: 4);
            player.Press(Key.Enter);
            player.Until(() => gate.picker.Chosen.Count == 0);
            if (Bag.GetItem(first) is null) player.CloseReveal();
        }
        while (Bag.GetItem(first) is null);
        Assert.StartsWith("Two of them", player.ReadBox());
        player.Press("btnOK");
        Assert.Equal(1, Bag.GetItemCount(Rune(eMind, 4)));
        Assert.Equal(tries, reports.CountOf("RuneCompose"));      // the one of level 1, and all of these but the last

        // A refusal leaves the choice, and gives the button back.
        player.Give(Rune(eMind, 4), 2);
        ChooseThree(gate, level: 4);
        var ghost = gate.picker.Chosen[0];
        // The server knows no rune by this UID and refuses. The old UID has to be back before the
        // account is compared, or the two sides would differ.
        ghost.ItemUID += 1_000_000;
        player.ExpectedErrors.Add("RUNE_COMPOSE");
        player.Press("btnRun");
        player.ReadBox();
        Assert.True(gate.picker.IsFull);
        Assert.True(gate.btnRun.Interactable);
        ghost.ItemUID -= 1_000_000;
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_pet_book_sells_pets_and_eggs_for_what_it_shows_and_one_egg_for_free()
    {
        var book = Open<UIPopup_PetBook>("btnPetBook");
        var first = book.Previewed;
        player.Press(PageOf(book, Dragon));
        Assert.Equal(Dragon, book.lobbyEntity.petInfo!.ID);
        Assert.False(book.btnBuy.IsOn);
        player.Press(PageOf(book, Frog));
        player.Press("btnBuy");
        Assert.Contains("too light", player.ReadBox());
        player.Press("btnOK");

        player.Give(ITEMID_CASH, 5000);
        Buy(book.btnBuy.button, book.btnBuy.lines[0], pets: 1);
        Assert.Equal(1, Bag.GetItemCount(Frog));
        // A purchase takes the preview back to what it was when the book opened.
        Assert.Equal(first, book.Previewed);

        var egg = book.compGacha[0];
        var nest = book.compGacha[1];
        Buy(egg.adsButton, price: null, pets: 1);
        Assert.False(egg.adsButton.IsOn);
        Assert.False(nest.freeTicketRemainTime.IsOn);
        Assert.StartsWith("Free again in", egg.freeTicketRemainTime.text!.Content);
        Buy(egg.buyButton, egg.price, pets: 1);
        Buy(nest.buyButton, nest.price, pets: 10);
        player.AssertAccountEqualsFreshSignIn();

        // The ticket comes back by the clock alone.
        Bag.FindAutoRechargeItem(egg.autoRechargeInfoID)!.LastChargeDate -= TimeSpan.FromDays(2);
        player.Until(() => egg.adsButton.IsOn);

        // Without the shop's category it is only a book.
        GameInfoManager.Instance.shop.GetShopList().RemoveAll(category => category.categoryName == "펫상점");
        book.SetData(null);
        Assert.Equal(Dragon, book.Previewed!.ID);
        Assert.False(book.btnBuy.IsOn);
    }

    static long Rune(ERuneType element, int level) =>
        GameInfoManager.Instance.item.table_Rune.FindByOwner(level)!.Single(row => row.RuneType == element).ID;

    /// <summary>
    /// Takes the first number in the text and drops its sign and unit: "+1,250" gives 1250, and
    /// "You walk 8% faster." gives 8. A text without digits throws, because the empty match can't
    /// be parsed.
    /// </summary>
    static float Number(Text text) =>
        float.Parse(Regex.Match(text.Content, @"\d[\d,]*(\.\d+)?").Value, CultureInfo.InvariantCulture);

    static UIComponent_ItemSlot PageOf(UIPopup_PetBook book, long pet) =>
        book.inventoryParents.Object.GetAllBelow<UIComponent_ItemSlot>()
            .Single(slot => slot.data!.itemData!.ItemID == pet);

    /// <summary>Opens a window through its door in the bag.</summary>
    T Open<T>(string door) where T : UIPopup
    {
        player.Press("Inventory tab");
        player.Wait(0.5f);
        player.Press(door);
        return Settled<T>();
    }

    /// <summary>Waits for the window, until the server has answered and all has stopped moving.</summary>
    T Settled<T>() where T : UIPopup
    {
        // Leaves the press time to send its request; asked at once, UntilAnswered might find
        // nothing to wait for.
        player.Wait(0.2f);
        player.UntilAnswered();
        player.Wait(0.8f);
        return Scenes.Find<T>()!;
    }

    /// <summary>Sets a new rune, and returns its UID.</summary>
    long Set(Velmora_RuneTab circle, ERuneType element, int level)
    {
        var rune = player.Give(Rune(element, level), 1);
        player.Press(circle.grid.SlotOf(rune)!);
        player.Press("equip");
        Settled<Velmora_RuneTab>();
        return rune.ItemUID;
    }

    /// <summary>Chooses three runes, and returns the UID of the first.</summary>
    long ChooseThree(UIPopup_RuneCompose gate, int level)
    {
        // Takes all runes of this level in the grid, so the caller must see to it that there are
        // exactly three. The list is fixed before the first press, so the grid may change while
        // they are chosen.
        var runes = gate.grid.Items.Where(rune => rune.GetLevel() == level).ToList();
        foreach (var rune in runes) player.Press(gate.grid.SlotOf(rune)!);
        Assert.Equal(runes, gate.picker.Chosen);
        return runes[0].ItemUID;
    }

    /// <param name="price">The price to pay; none = the pet is free, and nothing is asked.</param>
    void Buy(Button button, CostLine? price, int pets)
    {
        // Worked out before the press: the cash must fall by exactly the shown price, and the pets
        // must grow by the given number.
        var expected = (Bag.Cash - (price is null ? 0 : (long)Number(price.amount)), PetsOwned() + pets);
        player.Press(button);
        if (price is not null) player.Press("btnYes");
        player.CloseReveal();
        Assert.Equal(expected, (Bag.Cash, PetsOwned()));

        // Counts entries in the bag and not their ItemCount, so ten pets must come as ten items.
        // An item without info is left out.
        static int PetsOwned() => Bag.items.Count(item => item.info?.EquipType == EEquipType.ePet);
    }
}
