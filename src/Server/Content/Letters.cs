/*
 * Turns letters into the JSON texts and item fields of post rows. ToEverybody builds whole rows
 * with the same Subject and Message that Leftovers uses for a single player.
 */
namespace Velmora.Server;

/// <summary>Converts the letters of server.json into post box rows.</summary>
static class Letters
{
    public static string Subject(ServerContent.Letter letter) => Json.Write(letter.PostSubject);

    public static string Message(ServerContent.Letter letter)
    {
        // Zero stands for no rival, so {0} then becomes empty text.
        var code = letter.codeOfRival == 0 ? "" : REGISTER_NICKNAME_REQ.AccountUIDToHashKey(letter.codeOfRival);
        // Replace, unlike string.Format, leaves other braces in a text alone.
        return Json.Write(letter.PostMessage.ToDictionary(text => text.Key, text => text.Value.Replace("{0}", code)));
    }

    /// <summary>
    /// DB_Item takes the level as int and the grade as an enum, hence the casts.
    /// </summary>
    public static DB_Item Enclosed(ServerContent.Letter letter) => new()
    {
        ItemID = letter.ItemID, ItemCount = letter.ItemCount,
        ItemLevel = (int)letter.ItemLevel, ItemGrade = (EItemGrade)letter.ItemGrade,
    };

    public static List<DB_SystemPost> ToEverybody(ServerContent content) =>
        content.systemPosts.ConvertAll(letter => new DB_SystemPost
        {
            SystemSendUID = letter.SystemSendUID,
            SendStartDate = letter.SendStartDate, SendEndDate = letter.SendEndDate,
            DeltionDate = letter.DeltionDate,
            PostSubject = Subject(letter), PostMessage = Message(letter),
            ItemID = letter.ItemID, ItemCount = letter.ItemCount, ItemLevel = letter.ItemLevel,
            ItemGrade = letter.ItemGrade,
        });
}
