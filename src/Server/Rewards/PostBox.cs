namespace Velmora.Server;

/// <summary>Delivers an account's letters, and gives the items that they bring.</summary>
static class PostBox
{
    /// <summary>Sends all letters, the new ones too. The client skips those that it has.</summary>
    public static void Update(RequestScope my, POSTBOX_UPDATE_REQ ask, POSTBOX_UPDATE_ACK answer) =>
        AssetChangeData.assetChangeData.accountPost.AddRange(my.DeliverPost().accountPosts);

    public static void Claim(RequestScope my, POSTBOX_CLAIM_REQ ask, POSTBOX_CLAIM_ACK answer)
    {
        var box = my.DeliverPost();
        var letter = box.FindAccountPost(ask.uidPost).OrRefuse();
        my.DemandRoomFor(letter.ItemID);
        Refusal.Unless(box.ChangeToClaimed(letter), No.Gone);
        if (letter.ItemID == 0) return;
        my.Give(new DB_Item
        {
            ItemID = letter.ItemID, ItemCount = letter.ItemCount, ItemLevel = (int)letter.ItemLevel,
            ItemGrade = (EItemGrade)letter.ItemGrade, ItemGradeAbility = letter.ItemGradeAbility,
        });
    }
}
