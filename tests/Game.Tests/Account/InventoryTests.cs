/*
 * Checks the rules of InventoryBase for costs, gifts, reward boxes and the price of raising an
 * item, with small tables made in memory. The tests that store something call Load a second time
 * and look at that copy, which shows what reached the store and not just what the first object
 * remembers. Time is set through tables.Now, which stands at noon at first.
 */
using Velmora.Data;
using Velmora.Data.Tests;

namespace Velmora.Account.Tests;

public sealed class InventoryTests : IDisposable
{
    /// <summary>
    /// Apart from gold, these IDs only have to match the rows of the tables below.
    /// </summary>
    const long Me = 1001, Gold = ItemInfoManager.ITEMID_GOLD, Ticket = 1, Sword = 2, Box = 3, Oluma = 4, Scroll = 5;
    static readonly DateTime noon = new(2026, 5, 20, 12, 0, 0, DateTimeKind.Utc);

    readonly TempStore temp = new();
    readonly TableSet tables = new TableSet()
        .With("Item",
            new { ID = Gold },
            new { ID = Ticket },
            new { ID = Sword, ItemType = "eEquip", EquipType = "eWeapon", ItemMinGrade = "eRare" },
            new { ID = Box, ItemType = "eTimeRewardBox" },
            new { ID = Oluma, ItemType = "eHero", EquipCharacter = "eOluma" },
            new { ID = Scroll })
        .With("AutoRechargeItem",
            new { itemID = Ticket, IsEnergyType = true, maxCount = 5, rechargeSec = 60, rechargeUnit = 1 })
        .With("TimeRewardBox", new { BoxItemID = Box, WaitMinutes = 60 })
        .With("Item_Enchant", new { EquipType = "eWeapon", MaterialID = Scroll })
        .With("Item_EnchantLevel", Enumerable.Range(1, 50).Select(_ => new { Gold = 100 }))
        .With("Feed", Enumerable.Range(1, 50).Select(level => new { Tier = 1, Level = level, LevelupScroll = 2 }))
        .With("Ability", new { HeroType = "eOluma", AssetType = "ActiveSkill", openLevel = 1 })
        .Load();

    public void Dispose()
    {
        tables.Dispose();
        temp.Dispose();
    }

    InventoryBase Load(Action<DB_Character>? onNewCharacter = null) => new(Me, temp.Store, 1, 0, onNewCharacter);

    // 4 tickets on the counter, 10 in a stack.
    [Theory]
    [InlineData(3, true, 1, 10)]
    [InlineData(10, true, 0, 4)]
    [InlineData(-14, true, 0, 0)]
    [InlineData(15, false, 4, 10)]
    public void A_cost_is_taken_whole_or_not_at_all(int cost, bool isTaken, int onCounter, int inStack)
    {
        var inventory = Load();
        inventory.items.Add(temp.Store.InsertItem(new() { AccountUID = Me, ItemID = Ticket, ItemCount = 10 }));
        // One ticket refills every 60 seconds up to 5, so 4 minutes give 4.
        tables.Now = noon.AddMinutes(4);
        // The counter pays first: a cost of 10 takes its 4 and 6 from the stack, leaving 4. A cost
        // below zero counts by its size, so -14 takes all 14. 15 is more than there is, and
        // nothing is touched.
        Assert.Equal(isTaken, inventory.DecreaseItem(Ticket, cost));
        var stored = Load();
        Assert.Equal(onCounter, stored.autoRechargeItems[0].GetCount());
        Assert.Equal(inStack, stored.FindItemByID(Ticket)?.ItemCount ?? 0);
        Assert.Equal(onCounter + inStack, inventory.GetItemCount(Ticket));
    }

    [Fact]
    public void Gifts_go_where_their_kind_belongs()
    {
        temp.Store.TryLogin(Me, "", "", "");
        var opened = new List<DB_Character>();
        var inventory = Load(opened.Add);
        (long, int)[] gifts = [(Gold, 100), (Gold, 20), (Ticket, 500), (Sword, 2), (Oluma, 3), (99, 1), (Gold, -5)];
        foreach (var (item, amount) in gifts) inventory.IncreaseItem(item, amount);

        var stored = Load();
        Assert.Equal(
            [(Gold, 120, EItemGrade.eNormal), (Sword, 1, EItemGrade.eRare), (Sword, 1, EItemGrade.eRare)],
            stored.items.Select(item => (item.ItemID, item.ItemCount, item.ItemGrade)));
        Assert.Equal(500, stored.GetItemCount(Ticket));     // far above what refills by itself
        var heroes = new AccountCharacters(Me, temp.Store);
        Assert.Equal(4, heroes.characters.Count);
        Assert.True(heroes.FindByHeroType(EHeroType.eOluma)!.IsOpen);
        // Three of the hero's item open him once, so the callback is heard a single time.
        Assert.Equal(heroes.FindByHeroType(EHeroType.eOluma)!.CharacterUID, Assert.Single(opened).CharacterUID);
    }

    [Fact]
    public void Boxes_open_one_after_the_other_and_there_is_room_for_three()
    {
        var inventory = Load();
        inventory.IncreaseItem(Box, 2);
        tables.Now = noon.AddMinutes(90);
        // At 13:30 the first box is ready but still takes up a place, so only one of these two
        // fits. It queues behind the second box, which waits until 13:59:59.
        inventory.IncreaseItem(Box, 2);
        var start = noon.AddSeconds(-1);
        Assert.Equal([start, start.AddHours(1), start.AddHours(2)], Load().items.Select(b => b.ServerUpdateDate));
        // The first box was done after its hour and no longer counts as opening.
        Assert.Equal([2, 3], inventory.FindOpening_TimeRewardBox().Select(b => b.ItemUID));
    }

    // Each level takes 2 scrolls and 100 gold.
    [Theory]
    [InlineData(9, 1000, 0, 0, 5)]
    [InlineData(9, 250, 0, 0, 3)]
    [InlineData(9, 250, 50, 0, 4)]
    [InlineData(3, 1000, 0, 0, 2)]
    [InlineData(3, 1000, 0, 5, 5)]
    [InlineData(0, 1000, 0, 5, 3)]
    [InlineData(99, 9999, 0, 0, 10)]
    public void An_item_can_be_raised_as_far_as_scrolls_and_gold_reach(
        int scrolls, int gold, int extraGold, int extraScrolls, int level)
    {
        var inventory = new InventoryBase { items = [new() { ItemID = Gold, ItemCount = gold }] };
        // With 0 scrolls there is no row at all, so the extra scrolls must count without a stack.
        if (scrolls > 0) inventory.items.Add(new() { ItemID = Scroll, ItemCount = scrolls });
        var sword = new DB_Item { ItemID = Sword };
        // The scarcer of the two decides: 9 scrolls pay for 4 levels and 250 gold for 2, so level
        // 1 rises to 3. 50 extra gold allow one more. The second argument, 10, is the cap however
        // much there is.
        var reached = inventory.GetMaxItemLevelupInfo(sword, 10, extraGold, extraScrolls);
        Assert.Equal(level, reached.level);
        Assert.Equal(2 * (level - 1), reached.materialCount);
        Assert.Equal(100 * (level - 1), reached.gold);
        // This one ignores what is owned and gives the full price from level 1 to 10, which is 9
        // times 2 scrolls and 9 times 100 gold.
        var whole = inventory.GetItemLevelupInfo_10(sword, 10);
        Assert.Equal(10, whole.level);
        Assert.Equal(18, whole.materialCount);
        Assert.Equal(900, whole.gold);
        // Both calls only calculate; the item is not raised.
        Assert.Equal(1, sword.ItemLevel);
    }
}
