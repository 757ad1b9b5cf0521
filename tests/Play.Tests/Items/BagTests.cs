/*
 * Plays the bag page by pointer and checks that the page, its windows, the account and the fight
 * agree about what a hero wears. Most tests start with OpenBag, which creates a Runner, hands out
 * gifts and opens the page; Wear then puts pieces on, and the static helpers read page and
 * inventory anew at each call. The tests of the set table and the guide set up their own start.
 * AssertAccountEqualsFreshSignIn closes a test whose changes the server must know too.
 */
using Velmora.Launcher;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

public class BagTests
{
    /// <summary>
    /// The tests count on a new account owning Bow already: OpenBag gives just what the caller
    /// names, yet the grid shows this one.
    /// </summary>
    const long Bow = 20101, SecondBow = 20102, BetterBow = 20103, LastBow = 20105, Armour = 21101, SelectBox = 29202;

    static Velmora_Inventory Bag => Scenes.Find<Velmora_Inventory>()!;
    static DB_Item Own(long id) => Game.data.inventory.FindItemByID(id)!;
    static EquipItemSlot Place(EEquipType type) => Bag.equipItems.Find(place => place.type == type)!;
    static string Shown(CountedText number) => number.Object.Get<Text>()!.Content;

    /// <summary>
    /// Sorted by ID, so that an expected list need not follow the order of the grid. The cells are
    /// read at each enumeration, so the same property gives the marks of the moment.
    /// </summary>
    static IEnumerable<long> MarkedBetter =>
        from item in Bag.equipGrid.Items
        where Bag.equipGrid.SlotOf(item)!.Object.Get<BagCell>()!.betterMark.Active
        orderby item.ItemID
        select item.ItemID;

    /// <summary>
    /// The gifts arrive before the tab is pressed, so the page opens with them in it.
    /// </summary>
    static Runner OpenBag(params long[] gifts)
    {
        var player = new Runner();
        player.OpenAll();
        foreach (long itemid in gifts) player.Give(itemid, 1, EItemGrade.eMagic);
        player.SkipGuide();
        player.Press("Inventory tab");
        player.Wait(1);
        return player;
    }

    /// <summary>
    /// The piece must lie in the grid, which lists neither worn pieces nor weapons hidden by the
    /// toggle. Own is asked again on each poll, so the wait ends on the inventory's current record.
    /// </summary>
    static void Wear(Runner player, long id)
    {
        player.Press(Bag.equipGrid.SlotOf(Own(id))!);
        player.Press("equip");
        player.Until(() => Own(id).IsEquiped());
        player.Wait(1);
    }

    [Fact]
    public void What_is_worn_counts_on_the_page_in_the_lobby_and_in_the_fight()
    {
        using var player = OpenBag(BetterBow, Armour);
        var reports = new Reports();
        float bare = HeroStats.curCharFinalStat.ATK_P;
        Assert.Equal([Bow, BetterBow, Armour], MarkedBetter);

        Wear(player, Bow);
        Assert.Equal([BetterBow, Armour], MarkedBetter);
        Wear(player, BetterBow);
        Wear(player, Armour);
        // Putting on BetterBow sends Bow back to the grid, while the two worn pieces have left it.
        Assert.Equal([Own(Bow)], Bag.equipGrid.Items);
        Assert.Empty(MarkedBetter);
        Assert.Equal(3, reports.CountOf("ItemEquip"));
        Assert.False(GuidePathManager.Instance.FindPath("Inventory"));

        player.Press(Place(EEquipType.eArmor).itemSlot);
        player.Press("unequip");
        player.Until(() => Place(EEquipType.eArmor).emptyImage.Active);
        player.Wait(1);
        Assert.True(Bag.equipGrid.SlotOf(Own(Armour))!.equipEmptySlotChecker!.activeObject!.IsActive);

        // Read after the armour is off, so this total covers the bow alone. Page, lobby and fight
        // are all held against it.
        var total = HeroStats.curCharFinalStat;
        var battlePage = Scenes.Find<Velmora_LobbySelectChar>()!;
        Expect.Above(bare, total.ATK_P);
        Assert.Equal($"{total.ShownAttack:N0}", Shown(Bag.attack.number));
        Assert.Equal($"{total.ShownHealth:N0}", Shown(Bag.health.number));
        Assert.Equal(Shown(Bag.attack.number), Shown(battlePage.text_Atk));
        player.AssertAccountEqualsFreshSignIn();
        player.Begin();
        Assert.Equal(total.MAX_HP, Hero.statManager.MaxHP, tolerance: 1);
    }

    [Fact]
    public void Pieces_that_scroll_into_sight_are_compared_without_garbage()
    {
        using var player = OpenBag(BetterBow);
        Wear(player, Bow);
        var piece = Own(BetterBow);
        Assert.True(ItemComparison.IsGain(piece));
        // The call above is also a warm-up: compiling and first-time caches may allocate, so the
        // second call is the one measured. The counter belongs to this thread, which keeps the
        // garbage of others out.
        long before = GC.GetAllocatedBytesForCurrentThread();
        ItemComparison.IsGain(piece);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void What_the_bag_marks_as_better_is_stronger_in_its_popup()
    {
        const string Stronger = "Stronger than what you wear", StrongerLater = "Stronger once it is levelled up";
        using var player = OpenBag(SecondBow);
        Wear(player, SecondBow);
        // Written straight to the item in the client, like the levels of the spares below, so this
        // test does not compare the account with the server.
        Own(SecondBow).ItemLevel = 10;

        // There are no scrolls in the bag, but those in the worn bow can be had back.
        Assert.Null(Game.data.inventory.FindItemByID(GameInfoManager.Instance.item.GetEnchantMaterial(Own(Bow))!.ID));
        (long ID, EItemGrade Grade, int Level, string? Verdict)[] spares =
        [
            (Bow, EItemGrade.eNormal, 50, Stronger),
            (Bow, EItemGrade.eMagic, 1, "Weaker than what you wear"),
            (SecondBow, EItemGrade.eMagic, 11, null),       // of the same make: nothing is said, but it is better
            (SecondBow, EItemGrade.eRare, 1, StrongerLater),
            (BetterBow, EItemGrade.eNormal, 1, StrongerLater),
            (BetterBow, EItemGrade.eNormal, 10, Stronger),
        ];
        // A BetterBow of eNormal is StrongerLater at level 1 and gets no mark, but at level 10 it
        // is Stronger and marked: the mark speaks of the piece as it is now.
        foreach (var (id, grade, level, verdict) in spares)
        {
            var spare = player.Give(id, 1, grade);
            spare.ItemLevel = level;
            // A direct write to ItemLevel is announced here, and the short wait lets the grid
            // catch up before the mark is read.
            Game.data.inventory.dfItem.Dirty();
            player.Wait(0.1f);
            var slot = Bag.equipGrid.SlotOf(spare)!;
            bool isMarked = slot.Object.Get<BagCell>()!.betterMark.Active;
            player.Press(slot);
            var card = player.UntilOpen<UIPopup_Item>().comparison;
            Assert.Equal(verdict, card.IsOn ? card.verdict.Content : null);
            Assert.Equal(verdict is null or Stronger, isMarked);
            player.Press(Key.Escape);
            // The next round must not take this popup, still closing, for the one it opens.
            player.Until(() => card.IsDestroyed);
        }
    }

    [Fact]
    public void The_weapon_of_another_hero_can_be_hidden_and_turns_the_page_to_him()
    {
        using var player = OpenBag();
        long staff = GameInfoManager.Instance.item.table.GetCurrent().Values
            .First(row => row is { EquipType: EEquipType.eWeapon, EquipCharacter: EHeroType.eOluma }).ID;
        player.Give(staff, 1, EItemGrade.eLegend);
        player.Press("toggleShowWeapon");
        Assert.Equal([Own(Bow)], Bag.equipGrid.Items);
        player.Press("toggleShowWeapon");
        Assert.Equal([Own(Bow), Own(staff)], Bag.equipGrid.Items);      // a bare hero sees his own first
        Wear(player, Bow);

        // Wearing a weapon of another hero has to switch the page, so the weapon place read next
        // is that of eOluma.
        Wear(player, staff);
        Assert.Equal(EHeroType.eOluma, Bag.figure.eHeroType);
        Assert.Equal(Own(staff), Place(EEquipType.eWeapon).Item);
        player.Press(Bag.abilityGrid.Object.GetBelow<UIComponent_Ability_Simple>()!);
        Assert.Equal("From level 20", Scenes.Find<UITooltip_GearAbility>()!.abilityTooltipLevelError.Content);

        var portraits = Bag.Object.GetBelow<UIComponent_CharToggleGroup>()!.listCharToggle;
        player.Press(portraits.Find(portrait => portrait.charData!.characterType == EHeroType.eQuessa)!);
        player.Wait(0.1f);
        // The two heroes keep their own weapons: back at eQuessa the place holds Bow, and the
        // abilities of the staff are gone from the page.
        Assert.Equal(Own(Bow), Place(EEquipType.eWeapon).Item);
        Assert.Null(Bag.abilityGrid.Object.GetBelow<UIComponent_Ability_Simple>());
    }

    [Fact]
    public void Every_door_opens_its_window_and_a_select_box_its_reveal()
    {
        using var player = OpenBag(SelectBox);
        (string Button, string Window)[] doors =
        [
            ("btn_Stat", "CharacterStat"), ("avatarEmptySlot", "Avatar"), ("btnSetEffect", "EquipSetEffect"),
            ("craft", "Craft"), ("btnMakeItem", "MakeItem"), ("btnDecompose", "DecomposeItem"),
            ("btnRunes", "RuneTab"), ("btnRelics", "RelicTab"),
        ];
        foreach (var (button, window) in doors)
        {
            player.Press(button);
            Assert.True(UISystem.Instance.IsOpen($"UIPopup_{window}"), window);
            player.Press(Key.Escape);
            player.Wait(0.5f);
            // The figure has to be back once a window has closed, before the next door is tried.
            Assert.True(Bag.figure.IsOn);
        }

        player.Press("tabMaterial");
        player.Wait(0.1f);
        player.Press(Bag.materialGrid.SlotOf(Own(SelectBox))!);
        player.Press("useSelectBox");
        Assert.NotNull(Own(SelectBox));     // nobody has looked at the entries yet
        player.Press("btnYes");
        player.Until(() => UISystem.Instance.IsOpen("UIScene_GachaRewards"));
        player.Wait(0.1f);
        Assert.DoesNotContain(Bag.materialGrid.Items, item => item.ItemID == SelectBox);
        // Bow, and the one piece that came out of the box.
        Assert.Equal(2, Bag.equipGrid.Items.Count);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_piece_from_before_its_kind_had_abilities_is_given_them_once()
    {
        using var player = OpenBag();
        player.Give(BetterBow, 1, EItemGrade.eUnique);
        // Without a where clause this empties the abilities of every stored item. The client still
        // holds what it loaded earlier, so the restart is needed to make it read the changed rows.
        player.ChangeStore("update GdItem set ItemGradeAbility = ''");
        player.Restart();
        player.SkipGuide();
        player.Press("Inventory tab");
        player.Wait(1);
        var bow = Own(BetterBow);
        Assert.Empty(bow.gradeAbility);

        player.Press(Bag.equipGrid.SlotOf(bow)!);
        var popup = player.UntilOpen<UIPopup_Item>();
        Assert.False(popup.btnRelease.IsOn);
        player.DoubleClick(popup.btnAbilityMigration);
        player.CloseReveal();
        // One ability for each grade from eMagic up to eUnique, three in all; the double click
        // must not bring more.
        Assert.Equal(
            [EItemGrade.eMagic, EItemGrade.eRare, EItemGrade.eUnique],
            bow.gradeAbility.Select(one => one.Grade));

        player.Press(Bag.equipGrid.SlotOf(bow)!);
        popup = player.UntilOpen<UIPopup_Item>();
        Assert.False(popup.btnAbilityMigration.IsOn);
        Assert.True(popup.btnRelease.IsOn);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_table_of_sets_lights_what_the_worn_levels_earn()
    {
        RichAccount.EnterLobby(Parts.Headless());
        try
        {
            int[] levels = [25, 25, 25, 25, 12, 12, 9];
            // Items beyond the seventh get level 0, the default for an index outside the array.
            foreach (var (index, item) in Game.curCharacterEquipItems.Index())
                item.ItemLevel = levels.ElementAtOrDefault(index);
            var table = UISystem.Instance.Show<UIPopup_EquipSetEffect>()!;
            var earned = table.Object.GetAllBelow<SetEffectCell>().Where(cell => cell.earnedMark.Active);
            // These levels earn the first two cells of the row and no other. The total of 180 is
            // above the 100 of the second cell, so the first one counts as well.
            Assert.Equal(table._Row0[..2], earned);
            Assert.Equal("ATK +100", table._Row0[1].bonus.Content);
            Assert.Equal("ATK +180", table.textTotal.Content);
        }
        finally { Runtime.End(); }
    }

    [Fact]
    public void The_guide_to_dressing_leads_past_the_first_bow_to_the_best()
    {
        using var player = new Runner();
        player.SkipGuide();
        foreach (var (id, grade) in new[] { (SecondBow, EItemGrade.eRare), (BetterBow, EItemGrade.eNormal) })
            player.Give(id, 1, grade);
        // Guides go live after the gifts are in the bag, so both bows are there to choose from.
        player.FollowsGuides = UIGuideFocus.newGuideEnable = true;
        FollowGuideIntoBow(player);
        // BetterBow wins in spite of its lower grade, eNormal against eRare.
        Assert.Equal(BetterBow, Place(EEquipType.eWeapon).Item?.ItemID);
        Assert.False(GuidePathManager.Instance.FindPath("Inventory"));
    }

    /// <summary>
    /// What a new player does when he comes home from his first run: he clicks
    /// where the guide points, and has no better bow in his bag afterwards.
    /// </summary>
    internal static void FollowGuideIntoBow(Runner player)
    {
        var guide = UIGuideFocus.Instance!;
        foreach (int step in Enumerable.Range(1, 4))
        {
            player.Until(() => guide.goFocus.Object.IsActive);
            // The line has to be typed out in full before its text is compared.
            player.Wait(4);
            var box = guide.speech.guideTextBoxs.Single(box => box.guideTextBox.Object.IsActive);
            Assert.Equal($"Guide_ItemAbility_{step}".FromTable(), box.guideText.Object.Get<Text>()!.Content);
            player.Click(guide.goFocus.PointToWorld(new(guide.goFocus.Rect.Centre, 0)).AsVector2());
        }
        player.UntilAnswered();
        Assert.True(Game.data.account.serverData.IsGuideComplete(4));
        Assert.NotNull(Place(EEquipType.eWeapon).Item);
        // Bows alone are checked, by the ID range from 20101 to 20105; a mark on other gear would
        // be allowed.
        var bows = Game.data.inventory.items.Where(item => item.ItemID is >= Bow and <= LastBow);
        Assert.DoesNotContain(bows.Select(bow => bow.ItemID), MarkedBetter.Contains);
    }
}
