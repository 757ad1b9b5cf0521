namespace Velmora.Server;

/// <summary>Sends rewards by post that were earned but not claimed before their day or season ended.</summary>
static class UnclaimedRewards
{
    /// <summary>
    /// Posts the items. A letter holds one item, so equal items are summed: each letter has to be opened by hand.
    /// </summary>
    public static void Post(RequestScope my, List<DB_Item> items)
    {
        if (items.Count == 0) return;
        var sums = items
            .GroupBy(item => (item.ItemID, item.ItemGrade))
            .Select(same => new DB_Item
            {
                ItemID = same.Key.ItemID, ItemGrade = same.Key.ItemGrade, ItemCount = same.Sum(item => item.ItemCount),
            });
        var letter = my.Content.unclaimedPost;
        var box = my.DeliverPost();
        box.Send(Letters.Subject(letter), Letters.Message(letter), [.. sums], my.Content.unclaimedDays);
        AssetChangeData.assetChangeData.accountPost.AddRange(box.RefreshPosts());
    }
}
