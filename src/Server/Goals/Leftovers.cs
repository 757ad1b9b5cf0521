namespace Velmora.Server;

/// <summary>Rewards that were earned but not claimed before their day or season ended. They follow by post.</summary>
static class Leftovers
{
    public static void Post(RequestScope my, List<DB_Item> items)
    {
        if (items.Count == 0) return;
        var letter = my.Content.leftoverPost;
        my.PostBox.Send(Letters.Subject(letter), Letters.Message(letter), items, my.Content.leftoverDays);
        AssetChangeData.assetChangeData.accountPost.AddRange(my.PostBox.RefreshPosts());
    }
}
