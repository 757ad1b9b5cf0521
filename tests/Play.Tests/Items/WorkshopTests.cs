/*
 * Plays the workshop windows opened from the bag: forge, ability locks, fusion, grinder and
 * workbench. The constructor leaves the inventory open, and each test then stocks the account
 * through Give, works a window by its buttons and compares what was shown beforehand with what the
 * bag holds afterwards. Several tests change rows in the client's copy only, so that its own
 * checks pass and the server has to refuse. Opened waits for a window and Dismiss answers a
 * message box; both must finish before the next press, or it would land on the wrong window.
 */
using System.Text.RegularExpressions;
using static Velmora.Data.EItemGrade;
using static Velmora.Data.ItemInfoManager;

namespace Velmora.Play.Tests;

public sealed class WorkshopTests : IDisposable
{
    const long SecondBow = 20102, ThirdBow = 20103, TavorsBlade = 20301;
    const long Anvil = 28901, GreenLock = 28911, BlueLock = 28912, VioletLock = 28913;

    readonly Runner player = new();

    /// <summary>
    /// The guide is skipped again after the tab is pressed, because the tests need the bag with
    /// nothing lying over it.
    /// </summary>
    public WorkshopTests()
    {
        player.OpenAll();
        player.SkipGuide();
        player.Press("Inventory tab");
        player.SkipGuide();
    }

    public void Dispose() => player.Dispose();

    static InventoryBase Bag => Runner.Game.data.inventory;
    static ItemInfoManager Items => GameInfoManager.Instance.item;

    [Fact]
    public void The_forge_takes_what_it_asks_for_and_gives_what_it_promises()
    {
        // A second piece of another grade, used below to show that the forge's state follows the
        // chosen item.
        var other = Give(SecondBow, 1, eMagic);
        var bow = Give(ThirdBow, 1, eRare);
        UIPopup_Item.Open(bow);
        player.Press("newAbility");
        var forge = Opened<Velmora_EquipGradeUp>();
        player.Press("btnGradeUp");
        Assert.Contains("Bosses in Corvane Wood drop some", player.ReadBox());
        Dismiss("UI_승급재료부족");

        // The window follows the materials as they come.
        var materials = forge.craftInfo!.listMaterial!;
        foreach (var material in materials) Give(material.Material_ItemID, material.Material_ItemCount);
        Assert.True(forge.image_Enable.Active);
        player.Press(forge.grid.SlotOf(other)!);
        Assert.Equal(other, forge.itemData);
        Assert.False(forge.image_Enable.Active);
        player.Press(forge.grid.SlotOf(bow)!);

        // One anvil of the two that it takes is too few, and the choice stays open.
        Give(Anvil, 1);
        // The materials are complete by now, so the refusal is about the anvils alone.
        player.Press("btnGradeUp");
        player.Press("btnUseAssistGradeUp");
        Dismiss("UI_아이템특수_보조제부족");
        player.Press(Key.Escape);
        Assert.False(forge.subPopup.Active);
        Assert.False(forge.nowClose);

        Give(Anvil, 1);
        // Read before forging, since the text afterwards describes the new state. The first line's
        // parts are added up: "+120 +30" would promise 150.
        var promised = Numbers(forge.attrs.Content.Split('\n')[0]).Sum();
        // Enter opens the choice again that Escape closed above.
        player.Press(Key.Enter);
        // The second click must do no harm: there are materials and anvils for exactly one
        // forging, and all of them must be at zero afterwards.
        player.DoubleClick(player.Find("btnUseAssistGradeUp")!);
        player.UntilAnswered();
        player.Wait(0.2f);
        Assert.Equal(promised, Numbers(Opened<UIScene_GachaRewards>().singleDisplayStat.Content)[0]);
        player.CloseReveal();
        Assert.Equal(eUnique, bow.ItemGrade);
        Assert.Equal(3, bow.gradeAbility.Count);
        Assert.Equal(promised, Numbers(forge.attrs.Content)[0]);
        Assert.All(materials.Select(m => m.Material_ItemID).Append(Anvil), id => Assert.Equal(0, Bag.GetItemCount(id)));
        player.AssertAccountEqualsFreshSignIn();

        // The server knows better than this copy: it refuses, and the button is back.
        foreach (var material in forge.craftInfo!.listMaterial!) Give(material.Material_ItemID, 1).ItemCount = 10_000;
        // The counts of 10,000 exist only in this copy, while the server was asked for one of
        // each. The window therefore lets the press through and the server decides.
        player.Press("btnGradeUp");
        player.Wait(0.5f);
        player.Press(Key.Enter);
        Dismiss();
        Assert.Equal(eUnique, forge.itemData!.ItemGrade);
        Assert.True(forge.btnGradeUp.Interactable);

        // Sent past the windows, to show that the forge closes when its item leaves the account.
        // Only the UID of the bow is used, as the sign-in above replaced the rows.
        ClientSession.Instance.Send_DECOMPOSE_EQUIP_REQ([bow.ItemUID]);
        player.Until(() => forge.IsDestroyed);
    }

    [Fact]
    public void A_lock_rolls_the_ability_of_its_own_grade_anew()
    {
        var bow = Give(ThirdBow, 1, eRare);
        var green = Give(GreenLock, 2);
        var blue = Give(BlueLock, 6);
        Give(VioletLock, 3);
        player.Press(Scenes.Find<Velmora_Inventory>()!.equipGrid.SlotOf(bow)!);
        player.Press("btnRelease");
        var window = Opened<UIPopup_NewItemAbility>();
        // Sorted by grade so that the grid's own order doesn't matter. The violet lock must be
        // missing, although the bag holds some.
        Assert.Equal([blue, green], window.grid.Items.OrderByDescending(item => item.ItemGrade));

        // A run takes three locks, so the two green ones fall short.
        player.Press(window.grid.SlotOf(green)!);
        player.Press("btnRun");
        Dismiss("속성해방재료부족");

        // The ability of the other grade, which must stay as it is through both runs.
        string kept = bow.GetGradeAbility(eMagic)!.DB_String;
        // Six blue locks at three a run leave 3 and then 0. If the double click paid twice, the
        // first round would already leave 0.
        foreach (long left in new[] { 3, 0 })
        {
            player.Press(window.grid.SlotOf(blue)!);
            player.DoubleClick(player.Find("btnRun")!);
            player.UntilAnswered();
            player.Wait(0.2f);
            Assert.Equal(left, Bag.GetItemCount(BlueLock));
            Assert.Equal(kept, bow.GetGradeAbility(eMagic)!.DB_String);
            Assert.Contains($"{bow.GetGradeAbility(eRare)!.ToLocalizedKeyArgs()}", window.textComment.Content);
        }
        // The used-up blue stack has left the grid, and the green one was never spent.
        Assert.Equal([green], window.grid.Items);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_fusion_loses_neither_levels_nor_the_place_of_a_worn_piece()
    {
        Give(ThirdBow, 4);
        var bows = Bag.FindItemsByID(ThirdBow, eNormal);
        var odd = Give(ThirdBow, 1, eMagic);
        var blade = Give(TavorsBlade, 1);
        long scroll = Items.GetEnchantMaterial(odd)!.ID;
        Give(scroll, 1_000);
        Give(ITEMID_GOLD, 1_000_000);
        LevelUp(bows[1], 9);
        // Noted after the level 9 piece is paid for and before the other two are. The result keeps
        // level 9, so the cost of levels 3 and 6 must come back and restore exactly these amounts.
        var beforeLowerLevels = (Bag.Gold, Bag.GetItemCount(scroll));
        LevelUp(bows[3], 3);
        LevelUp(bows[2], 6);
        Wear(bows[2]);
        int place = bows[2].EquipSlot;

        var reports = new Reports();
        player.Press("craft");
        var pot = Opened<UIPopup_Craft>();
        Assert.DoesNotContain(blade, pot.grid.Items);
        player.Press("toggleOtherChar");
        Assert.Contains(blade, pot.grid.Items);

        // Another kind starts anew, a fourth replaces the first, and a place can be emptied.
        Pick(pot, odd, bows[0], bows[1], bows[2], bows[3]);
        // The magic bow is dropped when the first normal one is picked. Then bows 0, 1 and 2 fill
        // the places, and bow 3 takes the place of bow 0.
        Assert.Equal([bows[3], bows[1], bows[2]], pot.picker.Chosen);
        // Empties the middle place, so the fusion can't be run until the same bow is picked again.
        player.Press(pot.picker.materialItem[1]);
        Assert.False(pot.btnRun.IsOn);
        Pick(pot, bows[1]);

        player.Press("btnRun");
        Dismiss("UI_FUSION_ASK_WORN", "btnYes");
        var show = Opened<UIPopup_CraftDirection>();
        player.Until(() => show.btnClose.IsOn);
        // The first chosen piece lives on as the result. It takes the highest level from bow 1 and
        // the worn place from bow 2.
        var result = bows[3];
        Assert.Equal(eMagic, result.ItemGrade);
        Assert.Equal(9, result.ItemLevel);
        Assert.Equal(place, result.EquipSlot);
        Assert.Equal(beforeLowerLevels, (Bag.Gold, Bag.GetItemCount(scroll)));
        Assert.Equal([bows[0]], Bag.FindItemsByID(ThirdBow, eNormal));
        var attack = show.parentStatChange.GetAllBelow<UIComponent_StatUpgrade>()[1];
        Assert.Equal($"{result.GetStats().atk_p:N0}", attack.textNew.Content);
        player.Press("btnClose");
        Assert.Empty(pot.picker.Chosen);
        player.AssertAccountEqualsFreshSignIn();

        // A refused fusion can be left by its button.
        var unequal = Bag.FindItemsByID(ThirdBow, eEnd);
        // Made equal and unworn in this copy only. The window accepts them, while the server still
        // knows their real grades and refuses.
        unequal.ForEach(bow => { bow.ItemGrade = eNormal; bow.EquipSlot = -1; });
        player.Wait(0.5f);
        Pick(pot, [.. unequal]);
        player.Press("btnRun");
        show = Opened<UIPopup_CraftDirection>();
        Dismiss();
        player.Press("btnClose");
        player.Until(() => show.IsDestroyed);
        // Two fusions were run, and only the one that succeeded may be reported.
        Assert.Equal(1, reports.CountOf("Fusion"));
    }

    [Fact]
    public void The_grinder_pays_its_preview_and_asks_before_it_takes_a_legend()
    {
        var worn = Give(SecondBow, 1);
        Wear(worn);
        var legend = Give(TavorsBlade, 1, eLegend);
        Give(ThirdBow, 12, eMagic);
        player.Press("btnDecompose");
        var grinder = Opened<UIPopup_DecomposeItem>();
        var spare = grinder.gridInventory;
        Assert.DoesNotContain(worn, spare.Items);
        Assert.Same(legend, spare.Items[^1]);
        player.Press("sortBtn");
        // The sort button turns the order round: the legend was last before, and a magic bow is
        // last now.
        Assert.Equal(ThirdBow, spare.Items[^1].ItemID);

        // After "No" the legend stays unpicked, so pressing it a second time must ask again.
        foreach (string answer in new[] { "btnNo", "btnYes" })
        {
            player.Press(spare.SlotOf(legend)!);
            Dismiss("UI_분해경고", answer);
        }
        // The piece is looked up anew for each press, as picked ones leave this list. The legend
        // already takes one of twelve places, so eleven bows fit and the twelfth brings the
        // message about the limit.
        for (int i = 0; i < 12; i++) player.Press(spare.SlotOf(spare.Items.First(item => item.ItemID == ThirdBow))!);
        Dismiss("장비분해갯수제한");

        player.Press("btnRunGroup");
        player.Press("btnCancel");
        player.Press("btnRunGroup");
        // Has to be read while the confirmation is open, because it adds the rewards shown there
        // to what the bag holds now.
        var expected = Preview(grinder);
        player.DoubleClick(player.Find("btnOK")!);
        player.UntilAnswered();
        player.Wait(0.2f);
        Dismiss("장비분해결과2", "btnYes");
        Assert.All(expected, pair => Assert.Equal(pair.Value, Bag.GetItemCount(pair.Key)));
        Assert.Equal(11, Bag.GetItemCount(GreenLock));
        // Of twelve bows eleven were ground, so the one turned away by the limit is still there.
        Assert.Single(Bag.FindItemsByID(ThirdBow, eEnd));
        player.Press("Close");
        player.Until(() => grinder.IsDestroyed);

        // A worn piece goes only from its own popup, which closes with it.
        var popup = UIPopup_Item.Open(worn)!;
        player.Press("decompose");
        grinder = Opened<UIPopup_DecomposeItem>();
        Assert.Contains("UI_DECOMPOSE_WORN".FromTable(), grinder.text_Desc.Content);
        // Taken anew, since the bag already holds the rewards of the first grinding.
        expected = Preview(grinder);
        player.Press(Key.Enter);
        Dismiss("장비분해결과", "btnYes");
        Assert.All(expected, pair => Assert.Equal(pair.Value, Bag.GetItemCount(pair.Key)));
        Assert.True(popup.IsDestroyed);
        Assert.True(grinder.IsDestroyed);
        Assert.Null(Bag.GetItem(worn.ItemUID));
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_workbench_makes_an_item_from_the_picked_stacks()
    {
        player.Press("btnMakeItem");
        var bench = Opened<UIPopup_MakeItem>();
        Assert.Equal(14, bench.listMakeItems.Count);
        var row = bench.listMakeItems[1];
        var recipe = row.info;
        var materials = row.info.listMaterial!;
        player.Press(row.body.Object.GetBelow<UIComponent_ItemSlot>()!);
        Assert.Equal("Amount: 0", player.UntilOpen<UITooltip_Item>().level.Content);
        player.Press(Key.Escape);
        // Five more than the recipe needs, so that the rest shows how much was taken. The second
        // stack starts one short.
        var first = Give(materials[0].Material_ItemID, materials[0].Material_ItemCount + 5);
        var second = Give(materials[1].Material_ItemID, materials[1].Material_ItemCount - 1);

        player.Press(row);
        PickBoth();
        Assert.False(bench.btnOK.IsOn);

        // The server's stack is smaller than this copy thinks: it names what is missing, and the picks stay.
        second.ItemCount++;
        Give(ITEMID_GOLD, 1);
        PickBoth();
        // This copy counts enough, so the button works, but the server still holds one too few and
        // refuses.
        player.Press("btnOK");
        Assert.Contains($"{second.GetName()}", player.ReadBox());
        Dismiss();
        Assert.True(bench.btnOK.IsOn);
        Assert.True(bench.btnOK.Interactable);

        // Now the server has enough too. The change in the bag turns the button off until both
        // stacks are picked again.
        Give(second.ItemID, 1);
        Assert.False(bench.btnOK.IsOn);
        PickBoth();
        player.DoubleClick(player.Find("btnOK")!);
        player.CloseReveal();
        Assert.Single(Bag.FindItemsByID(recipe.Give_ItemID, eEnd));
        // The surplus of five is untouched, so the double click paid for one item only.
        Assert.Equal(5, first.ItemCount);
        Assert.Equal(0, Bag.GetItemCount(second.ItemID));
        Assert.False(row.IsEnableMake);
        player.Press(row);
        Assert.False(bench.inventoryBody.Object.Active);
        player.AssertAccountEqualsFreshSignIn();

        // Waits first so that the grid can show the latest change before its slots are looked up.
        void PickBoth()
        {
            player.Wait(0.3f);
            foreach (var stack in new[] { first, second }) player.Press(bench.grid.SlotOf(stack)!);
        }
    }

    // ---- the account ----

    DB_Item Give(long id, long amount, EItemGrade grade = eNormal)
    {
        player.Cheat("Velmora_AddItem", new { itemid = id, amount, grade });
        player.Wait(0.1f);
        return Bag.items.FindLast(item => item.ItemID == id)!;
    }

    /// <summary>
    /// Takes the level to reach, not the number of levels to add, and pays from the account like
    /// any upgrade.
    /// </summary>
    void LevelUp(DB_Item item, int level) =>
        Ask(new LEVELUP_ITEM_REQ { uidTarget = item.ItemUID, targetLevel = level });

    void Wear(DB_Item item) => Ask(new EQUIP_CHAR_ITEM_REQ { uidItem = item.ItemUID });

    /// <summary>
    /// Skips the windows and returns only when the server has answered, so the caller can read the
    /// result at once.
    /// </summary>
    void Ask(BaseREQ request)
    {
        ClientSession.Instance.SendPacket(request);
        player.UntilAnswered();
    }

    // ---- the windows ----

    T Opened<T>() where T : UIBase
    {
        // The wait after the window appears gives it time to settle before anything in it is
        // pressed.
        player.Until(() => Scenes.Find<T>() is not null);
        player.Wait(0.5f);
        return Scenes.Find<T>()!;
    }

    void Pick(UIPopup_Craft pot, params DB_Item[] pieces)
    {
        foreach (var piece in pieces)
        {
            player.Press(pot.grid.SlotOf(piece)!);
            // A press may bring up a tooltip that would cover the next slot. Escape is pressed
            // only then, as it would otherwise act on the window itself.
            if (UISystem.Instance.HasTooltip()) player.Press(Key.Escape);
        }
    }

    /// <summary>
    /// Answers a message box, which must hold the longest part of the key's text that has no argument.
    /// </summary>
    void Dismiss(string? key = null, string button = "btnOK")
    {
        var box = Opened<UIMessageBox>();
        if (key is not null)
        {
            // Splitting at the braces separates the fixed words from the arguments: "Need {0} more
            // anvils" gives "Need ", "0" and " more anvils", and the last is searched for.
            string words = key.FromTable().Split('{', '}').MaxBy(part => part.Length)!;
            Assert.Contains(box.Object.GetAllBelow<Text>(), text => text.Content.Contains(words));
        }
        player.Press(box.Object.GetAllBelow<Button>().Single(candidate => candidate.Name == button));
        // Waits until the box is gone, so that a following Dismiss can't find this one again.
        player.Until(() => box.IsDestroyed);
    }

    /// <summary>What the account will hold of each item that the confirmation shows.</summary>
    static Dictionary<long, long> Preview(UIPopup_DecomposeItem grinder) =>
        grinder.grid.Object.GetAllBelow<UIComponent_ItemSlot>().Select(slot => slot.data!.itemData!)
            .ToDictionary(row => row.ItemID, row => Bag.GetItemCount(row.ItemID) + row.ItemCount);

    /// <summary>
    /// Reads only numbers with a plus sign, after removing the commas: "+1,234 of 50" gives 1234
    /// alone. Without any the list is empty, and a caller that takes the first entry fails.
    /// </summary>
    static List<long> Numbers(string text)
    {
        var gains = Regex.Matches(text.Replace(",", ""), @"\+(\d+)");
        return [.. gains.Select(gain => long.Parse(gain.Groups[1].Value))];
    }
}
