/*
 * Drives the reveal window and the item box with taps, keys and the wheel, on the inventory of a
 * prepared account in a headless lobby. Reveal and ShowBox open a window, fill it and wait until
 * it takes input; the tests then press through the shared visitor and read what the window shows.
 * Whether a window is closing is read from nowClose, and whether a tooltip is up from UISystem,
 * because much here turns on which of the two a press reaches.
 */
namespace Velmora.Play.Tests;

/// <summary>The reveal, the box of items and their tooltips.</summary>
public sealed class RewardWindowTests : IDisposable
{
    readonly Visitor visitor = new() { Presses = [] };

    public RewardWindowTests() => RichAccount.EnterLobby(Parts.Headless());

    public void Dispose() => visitor.Dispose();

    static List<DB_Item> Items => GameDataManager.Instance.data.inventory.items;

    /// <summary>
    /// May be called again while the reveal is still open: the new items then join the old ones. In
    /// the theory below "2+0" and later "3+0" end in a grid of five.
    /// </summary>
    UIScene_GachaRewards Reveal(List<DB_Item> items, List<DB_Item> bonus)
    {
        var window = UISystem.Instance.Show<UIScene_GachaRewards>()!;
        window.SetData(items, bonus, shopGacha: false);
        visitor.Wait(0.5f);     // What has just appeared takes no press.
        return window;
    }

    UIMessageBox_ItemSlotGrid_YesNo ShowBox(List<DB_Item> items)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_ItemSlotGrid_YesNo>()!;
        box.SetData("Yours", null, null, items);
        visitor.Wait(0.5f);
        return box;
    }

    // "2+1" gives two items and a bonus, "." is a tap. Seen after each: an item's number, or the size of the grid.
    [Theory]
    [InlineData("1+0 .", "0 closed")]
    [InlineData("1+2 . . .", "0 all3 all3 closed")]      // the first tap after the grid appears is hasty
    [InlineData("3+0 . . . . .", "0 1 2 all3 all3 closed")]
    [InlineData("2+0 . . 3+0 . . . . .", "0 1 all2 2 3 4 all5 all5 closed")]
    [InlineData("3+1 . 1+0 . . .", "0 1 1 2 4 all5")]
    public void Rewards_are_seen_one_by_one_and_then_together(string steps, string expected)
    {
        // Traced for "3+1 . 1+0 . . .": items 0, 1 and 2 come up alone, the bonus 3 is passed
        // over, item 4 from the second call follows, and the grid then holds all five.
        UIScene_GachaRewards window = null!;
        var unused = new Queue<DB_Item>(Items);
        // Turns one digit into that many items. The queue deals each item of the inventory once
        // and in order, so the number seen later tells which reward is shown.
        List<DB_Item> Take(char count) => [.. Enumerable.Range(0, count - '0').Select(_ => unused.Dequeue())];
        List<string> seen = [];
        foreach (var step in steps.Split(' '))
        {
            if (step == ".") visitor.Click(new(8, 8)); else window = Reveal(Take(step[0]), Take(step[2]));
            // Looks right after the tap, before the wait, so each entry is the direct answer to
            // its own step.
            seen.Add(WhatIsSeen(window));
            visitor.Wait(0.2f);
        }
        Assert.Equal(expected, string.Join(' ', seen));

        static string WhatIsSeen(UIScene_GachaRewards window)
        {
            // Asked first, so that a window on its way out counts as closed whatever it still
            // displays.
            if (window.nowClose) return "closed";
            if (window.gridDisplayRoot.IsActive) return $"all{window.grid.Object.ChildCount}";
            // Finds the first item with this ItemID, so the items dealt in a case need different
            // ids for the numbers to be right.
            return Items.FindIndex(item => item.ItemID == window.singleDisplayIcon.data!.itemData!.ItemID).ToString();
        }
    }

    [Fact]
    public void Clicking_on_at_an_item_shows_its_tooltip_and_then_goes_on()
    {
        var window = Reveal(Items[..2], []);
        while (!window.gridDisplayRoot.IsActive)
        {
            visitor.Click(new(8, 8));
            visitor.Wait(0.2f);
        }
        // The first tap after the grid appears is ignored as hasty, so the presses on the slots
        // must come later.
        visitor.Wait(1);
        var slots = window.grid.Object.GetAllBelow<UIComponent_ItemSlot>();
        // With a tooltip already up, a press on another slot brings up a tooltip again and leaves
        // the window open.
        foreach (var slot in slots)
        {
            visitor.Press(slot);
            Assert.True(UISystem.Instance.HasTooltip());
            Assert.False(window.nowClose);
        }
        // The last slot's own tooltip is still up, so pressing the same slot again is what closes
        // the window.
        visitor.Press(slots[^1]);
        Assert.True(window.nowClose);
        Assert.False(UISystem.Instance.HasTooltip());
    }

    [Fact]
    public void A_relic_says_what_it_does()
    {
        var relic = Items.Find(item => item.info!.ItemType == EItemType.eRelic)!;
        var window = Reveal([relic], []);
        // Takes a stat from the relic itself, so the test holds whatever values its row has.
        var (kind, value) = relic.GetStats().Present.First();
        Assert.Contains(StatInfo.ValueToString(kind, value), window.singleDisplayStat.Content);
        Assert.True(window.attrStatRoot.IsActive);
    }

    [Fact]
    public void Many_rewards_scroll_and_leave_the_button_on_the_screen()
    {
        // Needs at least 60 items in the inventory, or the range throws.
        var box = ShowBox(Items[..60]);
        Assert.InRange(Visitor.MiddleOf(box.textDesc).Y, 0, Screen.Height);

        // The pointer goes to the middle first, so that the wheel turns over the list. The
        // scrolling brings the last slot into reach of the press below.
        InputFeed.Move(0, Screen.Size / 2);
        InputFeed.TurnWheel(-20);
        visitor.Wait(1);
        visitor.Press(box.grid.Object.GetAllBelow<UIComponent_ItemSlot>()[^1]);
        visitor.Wait(0.5f);

        // The tooltip covers the button: a click hides it, Enter goes through.
        visitor.Click(Visitor.MiddleOf(box.btnYes));
        Assert.False(box.nowClose);
        Assert.False(UISystem.Instance.HasTooltip());
        // Brings the tooltip back, so that Enter is tried under the same condition as the click
        // before it.
        visitor.Press(box.grid.Object.GetAllBelow<UIComponent_ItemSlot>()[^1]);
        visitor.Wait(0.5f);
        visitor.Press(Key.Enter);
        Assert.True(box.nowClose);
        Assert.False(UISystem.Instance.HasTooltip());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void A_tooltip_names_the_shown_amount_and_keeps_clear_of_the_edge(int column)
    {
        // Five entries make one row, and columns 0 and 4 are its two ends, where a tooltip comes
        // nearest to the edge of the screen.
        var gold = new DB_Item { ItemID = ItemInfoManager.ITEMID_GOLD, ItemCount = 28_620 };
        var box = ShowBox([gold, gold, gold, gold, gold]);
        visitor.Press(box.grid.Object.GetAllBelow<UIComponent_ItemSlot>()[column]);
        visitor.Wait(0.5f);

        var tooltip = Scenes.Find<UITooltip_Item>()!;
        Assert.Equal("Amount: 28,620", tooltip.level.Content);
        Assert.Equal(tooltip.grade.Colour, tooltip.tooltipName!.Colour);
        Span<Vector3> corners = stackalloc Vector3[4];
        tooltip.Placement.WorldCorners(corners);
        // Takes the nearer of the left and right edges and turns screen pixels into units of the
        // authored canvas. On a screen half as wide as that canvas, 8 pixels count as 16.
        float gap = MathF.Min(corners[0].X, Screen.Width - corners[2].X) * Canvas.AuthoredSize.X / Screen.Width;
        Assert.Equal(16, gap, 0.5f);

        // The click that hides the tooltip does not close the box too.
        visitor.Click(new(8, 8));
        Assert.False(box.nowClose);
        Assert.False(UISystem.Instance.HasTooltip());
    }

    [Fact]
    public void A_new_weapon_says_for_whom_it_is()
    {
        var hammer = new DB_Item { ItemID = 20001, ItemGrade = EItemGrade.eRare };
        var reveal = Reveal([hammer], []);
        Assert.Equal("Rare · Ironveil only", reveal.singleDisplayGrade.Content);
        visitor.Press(Key.Escape);
        // The reveal must be gone before the box opens, so that the second half meets the box
        // alone.
        visitor.Until(() => reveal.IsDestroyed);

        var box = ShowBox([hammer]);
        visitor.Press(box.grid.Object.GetBelow<UIComponent_ItemSlot>()!);
        visitor.Wait(0.5f);
        Assert.Equal("Rare · Ironveil only", Scenes.Find<UITooltip_Item>()!.grade.Content);
    }

    [Theory]
    [InlineData("EN")]
    [InlineData("KO")]
    public void No_two_stats_share_a_name(string language)
    {
        // The language must be set before the names are looked up, which happens only when
        // Distinct runs through the query.
        Velmora_Options.data.SetStringOption("languageCode", language);
        var stats = Enum.GetValues<EStatCategory>().Where(stat => stat != EStatCategory.eEnd);
        Assert.Distinct(stats.Select(stat => $"EStatCategory.{stat}.Name".FromTable()));
    }
}
