namespace Velmora.Server;

/// <summary>Gives a new account its start items, welcome letters and first achievements.</summary>
static class NewAccount
{
    public static void Furnish(RequestScope my)
    {
        foreach (var gift in my.Content.startItems) my.Give(gift.ItemID, gift.ItemCount, gift.ItemGrade);
        var box = my.DeliverPost();
        foreach (var letter in my.Content.welcomePosts)
            box.Send(
                Letters.Subject(letter), Letters.Message(letter), [Letters.Enclosed(letter)], my.Content.welcomeDays);
        box.RefreshPosts();
        my.CountLevels();
    }
}
