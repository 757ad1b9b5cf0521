/*
 * Pins down the JSON of the packets that clients and servers exchange, and the rules for nicknames
 * and invite codes. Forms pairs messages with the text they must give, and
 * Messages_keep_their_form checks each pair in both directions. The other tests cover left-out
 * members, the limits of a nickname, and the way from an account number to its code and back.
 */
using System.Text.Json.Nodes;
using Velmora.Data;

namespace PacketDef.Tests;

public class MessageTests
{
    // Servers and clients of other versions read these names and forms.
    public static TheoryData<BasePacket, string> Forms => new()
    {
        {
            new LOGIN_REQ
            {
                // The account number shows that values beyond 32 bits are written as plain
                // numbers. The date is of no stated kind, so it gets no time zone.
                AccountUID = 1L << 60, LoginAuthKey = 7, ID = new("a", ELoginChannelCode.Guest, ""),
                clientInfo = new() { localDateTime = new(2026, 1, 2, 3, 4, 5, 6), UTC_Offset = 9 },
            },
            """
            {
              "AccountUID": 1152921504606846976, "LoginAuthKey": 7,
              "ID": { "ChannelCode": 1, "AccountID": "a", "Email": "" },
              "clientInfo": {
                "version": "", "os": "", "platform": 0, "deviceID": "", "CountryCode": "",
                "localDateTime": "2026-01-02T03:04:05.006", "UTC_Offset": 9, "pushMessagingToken": null
              }
            }
            """
        },
        {
            new PLAY_GAME_REQ
            {
                // Enums travel as numbers. The braces after reserveChar add to the list that the
                // message made for itself, so this also needs the list to exist from the start.
                newGame = true, dungeonType = DungeonType.WORLD,
                reserveChar = { new() { uidChar = 5, selectSkill = 6 } },
            },
            """
            {
              "AccountUID": 0, "LoginAuthKey": 0, "bossOnly": false, "newGame": true,
              "dungeonType": 1, "difficulty": 0, "world": 0, "chapterNo": 0, "uidChar": 0, "activeSkill": 0,
              "reserveChar": [{ "uidChar": 5, "selectSkill": 6 }], "allOpenCharacter": true, "runKey": 0
            }
            """
        },
        {
            new SPAWN_NEXT_CHAR_REQ { itemAbilty = [3], choices = new StagePlayData() },
            """
            {
              "AccountUID": 0, "LoginAuthKey": 0, "uidFallenChar": 0,
              "deleteAbility": [], "newAbility": [], "itemAbilty": [3],
              "choices": {
                "levelChoices": { "won": 0, "made": 0 }, "angelChoices": { "won": 0, "made": 0 }, "choicesMade": 0
              }
            }
            """
        },
        {
            new MAKE_ITEM_REQ { craftID = 4 },
            """{ "AccountUID": 0, "LoginAuthKey": 0, "equipItemUID": 0, "craftID": 4, "materals": [] }"""
        },
        {
            new REGISTER_NICKNAME_REQ { NickName = "콩떡" },
            """{ "AccountUID": 0, "LoginAuthKey": 0, "bytes": "7L2p65ah" }"""
        },
        {
            new RANK_DATA_REQ(),
            """
            { "AccountUID": 0, "LoginAuthKey": 0, "rankChangeNo": 0, "rankType": 0, "topData": true, "myData": true }
            """
        },
        {
            new TIME_REWARD_REQ { ads = true },
            """{ "AccountUID": 0, "LoginAuthKey": 0, "ads": true, "adsLogData": null }"""
        },
        {
            new ATTENDANCE_ACK { changes = { itemChange = { new() { deltaAmount = 2, item = found } } } },
            """
            {
              "errorCode": 0, "errorLogCode": null, "errorDesc": null,
              "changes": {
                "dbAccount": null, "dbRankGame": null, "rankGameQuests": [],
                "itemChange": [{
                  "item": {
                    "ItemUID": 0, "AccountUID": 0, "ItemID": 5, "ItemCount": 2, "ItemCountCash": 0, "EquipSlot": -1,
                    "ItemLevel": 1, "ItemGrade": 0, "ItemGradeAbility": "eRare:eStat:12",
                    "RegDate": "2026-01-02T00:00:00", "ServerUpdateDate": "1900-01-01T00:00:00"
                  },
                  "deltaAmount": 2, "comment": null
                }],
                "keyvalue": [], "playData": null, "characterWorldClear": [], "characterLastPlay": [],
                "autoRecharge": [], "character": [], "characterSkill": [], "ability": [],
                "accountPost": [], "serverData": [], "achieve": [], "dailyQuest": [], "bingoCell": [],
                "battlePass": null, "battlePassClearData": null
              }
            }
            """
        },
        {
            new ACCOUNT_LINK_ACK { errorCode = PacketError.UnknownError, errorDesc = "no" },
            """
            {
              "errorCode": -1, "errorLogCode": null, "errorDesc": "no",
              "result": false, "ID": { "ChannelCode": 0, "AccountID": "", "Email": "" }
            }
            """
        },
    };

    /// <summary>
    /// Forms can use this field although it stands further up, because it is a property that builds
    /// its rows when asked. Members not set here appear in the form with their defaults, such as
    /// EquipSlot -1 and ItemLevel 1.
    /// </summary>
    static readonly DB_Item found = new()
    {
        ItemID = 5, ItemCount = 2, RegDate = new(2026, 1, 2), ItemGradeAbility = "eRare:eStat:12",
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void Messages_keep_their_form(BasePacket message, string form)
    {
        var written = Json.Write(message);
        // Compares content, not text: spaces and the order of members do not matter. The written
        // text is shown when the test fails.
        Assert.True(JsonNode.DeepEquals(JsonNode.Parse(form), JsonNode.Parse(written)), written);
        // Reads the expected form and writes it again. A member that is written but not read back
        // would fall to its default and show up here. The type has to be given because the
        // parameter is only a BasePacket.
        Assert.Equal(written, Json.Write(Json.Read(form, message.GetType())));
    }

    [Fact]
    public void What_a_peer_leaves_out_keeps_its_default()
    {
        // Unknown members are skipped, and a null does not replace the object that the message
        // starts with.
        var end = Json.Read<END_GAME_ACK>("""{"unknown":1,"changes":null}""")!;
        Assert.Equal(-1, end.newHeroType);
        Assert.False(end.IsError());
        Assert.NotNull(end.changes);
        // An empty object is enough: a member that is missing keeps its default, here -1 and not
        // 0.
        Assert.Equal(-1, Json.Read<POSTBOX_CLAIM_REQ>("{}")!.uidPost);
    }

    /// <summary>
    /// Each way to fail has its own result: spaces alone differ from a space between words. Ten
    /// letters are the longest name shown to pass, eleven are too long.
    /// </summary>
    [Theory]
    [InlineData("", ENickNameCheckResult.Empty)]
    [InlineData("   ", ENickNameCheckResult.Whitespace)]
    [InlineData("two words", ENickNameCheckResult.SpaceBar)]
    [InlineData("tenletters", ENickNameCheckResult.OK)]
    [InlineData("elevenunits", ENickNameCheckResult.TooLong)]
    public void Names_are_short_and_of_one_word(string name, ENickNameCheckResult expected) =>
        Assert.Equal(expected, REGISTER_NICKNAME_REQ.IsValidNickName(name));

    /// <summary>
    /// The accounts include the largest number of 48 bits, the largest long and a negative one, so
    /// neither high bits nor the sign may get lost.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1001)]
    [InlineData((1L << 48) - 1)]
    [InlineData(long.MaxValue)]
    [InlineData(-5)]
    public void An_invite_code_leads_back_to_its_account(long account)
    {
        var code = REGISTER_NICKNAME_REQ.AccountUIDToHashKey(account);
        // Even account 1 gets a code of 12 characters or more, while larger numbers may need a
        // longer one.
        Expect.AtLeast(12, code.Length);
        Assert.Equal(code.ToUpperInvariant(), code);
        Assert.Equal(account, REGISTER_NICKNAME_REQ.NickNameHashToAccountUID(code));
        // A code with a stray letter gives 0, neither an exception nor the account of the code
        // before it.
        Assert.Equal(0, REGISTER_NICKNAME_REQ.NickNameHashToAccountUID(code + "G"));
    }
}
