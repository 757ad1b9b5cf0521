namespace Velmora.Server;

static class PostBox
{
    /// <summary>The post box reads and delivers what is new when it is opened; the client passes over what it knows.</summary>
    public static void Update(RequestScope my, POSTBOX_UPDATE_REQ ask, POSTBOX_UPDATE_ACK answer) =>
        AssetChangeData.assetChangeData.accountPost.AddRange(my.PostBox.accountPosts);

    public static void Claim(RequestScope my, POSTBOX_CLAIM_REQ ask, POSTBOX_CLAIM_ACK answer)
    {
        var letter = my.PostBox.FindAccountPost(ask.uidPost).OrRefuse();
        my.DemandRoomFor(letter.ItemID);
        Refusal.Unless(my.PostBox.ChangeToClaimed(letter), No.Gone);
        if (letter.ItemID != 0)
            my.Give(new DB_Item { ItemID = letter.ItemID, ItemCount = letter.ItemCount, ItemLevel = (int)letter.ItemLevel, ItemGrade = (EItemGrade)letter.ItemGrade, ItemGradeAbility = letter.ItemGradeAbility });
    }
}
