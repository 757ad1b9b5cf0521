using System.Collections.Concurrent;

namespace Velmora.Server.Tests;

public sealed class RefusalTests : IDisposable
{
    readonly TestServer server = new();
    readonly TestClient player;

    public RefusalTests()
    {
        player = new(server);
        player.SignIn();
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void Every_request_is_answered_also_an_empty_one()
    {
        List<Type> kinds =
        [
            .. from kind in typeof(BaseREQ).Assembly.GetTypes()
               where kind.IsSubclassOf(typeof(BaseREQ)) && !kind.IsAbstract
               where kind.Name.EndsWith("_REQ") && kind != typeof(LOGIN_REQ)
               select kind,
        ];
        Expect.Above(55, kinds.Count);
        foreach (var kind in kinds)
        {
            var request = (BaseREQ)Activator.CreateInstance(kind)!;
            request.AccountUID = player.Way.AccountUID;
            request.LoginAuthKey = player.Way.authkey;
            var answer = player.Say(player.Game, request);
            if (answer is ChangeACK { errorCode: PacketError.Ok } done) player.Copy.MergeAssetChange(done.changes);
            player.AssertIsUpToDate();
        }
    }

    long Weapon => player.Copy.inventory.items.First(item => item.info!.ItemType == EItemType.eEquip).ItemUID;
    long Gold => player.Copy.inventory.FindItemByID(ItemInfoManager.ITEMID_GOLD)!.ItemUID;
    long Hero(EHeroType type = EHeroType.eQuessa) => player.Copy.account.character.FindByHeroType(type)!.CharacterUID;

    PLAY_GAME_REQ Run(
        EHeroType hero = EHeroType.eQuessa, DungeonType dungeon = DungeonType.WORLD,
        EWorld world = EWorld.eWorld1, int chapter = 1, bool bossOnly = false)
    {
        return new()
        {
            newGame = true, uidChar = Hero(hero),
            dungeonType = dungeon, world = world, chapterNo = chapter, bossOnly = bossOnly,
        };
    }

    /// <summary>The keys of the reasons that have a text in every language.</summary>
    static readonly HashSet<string> explained =
    [
        .. Directory.GetDirectories(Path.Combine(TestServer.Content, "bundles/exampleproject_localization"))
            .Select(language => File.ReadLines(Path.Combine(language, "Interface.txt")).Select(l => l.Split('\t')[0]))
            .Aggregate((some, others) => some.Intersect(others))
            .Where(key => key.StartsWith("Server:")),
    ];

    /// <summary>Requests by which a client may try to get something without having earned it.</summary>
    static readonly Dictionary<string, Func<RefusalTests, BaseREQ>> wrong = new()
    {
        ["equipment in a place of runes"] = my => new EQUIP_ITEM_REQ { slotIndex = 100, uidItem = my.Weapon },
        ["gold as a weapon"] = my => new EQUIP_CHAR_ITEM_REQ { uidItem = my.Gold },
        ["somebody else's item"] = my => new EQUIP_CHAR_ITEM_REQ { uidItem = my.ItemOfAnother() },
        ["the same item three times"] = my =>
            new CRAFT_ITEM_REQ { uidTarget = my.Weapon, uidMaterial0 = my.Weapon, uidMaterial1 = my.Weapon },
        ["the same item twice"] = my => new DECOMPOSE_EQUIP_REQ { listTargetUIDs = [my.Weapon, my.Weapon] },
        ["a level below the present one"] = my => new LEVELUP_ITEM_REQ { uidTarget = my.Weapon, targetLevel = 0 },
        ["more levels than there is gold for"] = my => new LEVELUP_ITEM_REQ { uidTarget = my.Weapon, targetLevel = 50 },
        ["another recipe"] = my => new ITEM_GRADE_UP_REQ { equipItemUID = my.Weapon, craftID = 1 },
        ["a skill for no gold"] = my =>
            new LEARN_SKILL_REQ { uidChar = my.Hero(), abilityID = LastSkill.ID, goldAmount = 0 },
        ["a level of a skill not learnt"] = my =>
            new SKILL_LEVELUP_REQ { uidChar = my.Hero(), skillID = LastSkill.ID },
        ["a closed hero"] = my => my.Run(hero: EHeroType.eTavor),
        ["a chapter that is not open yet"] = my => my.Run(chapter: 2),
        ["a world that is not open yet"] = my => my.Run(world: EWorld.eWorld2),
        ["the endless fight against a boss not beaten"] = my => my.Run(bossOnly: true),
        ["no such dungeon"] = my => my.Run(dungeon: (DungeonType)77),
        ["the end of a run that never began"] = my => new END_GAME_REQ { endReason = EGameEndReason.Win },
        ["a stage of a run that never began"] = my => new NEXT_STAGE_REQ { stagePlayData = new() { stage = 1 } },
        ["too few gems"] = my => new SHOP_BUYITEM_REQ { shopInfoID = 85 },
        ["an offer by a ticket that it does not take"] = my => new SHOP_BUYITEM_REQ { shopInfoID = 41, ticket = true },
        ["gold to throw away"] = my => new DECREASE_ITEM_REQ { itemID = ItemInfoManager.ITEMID_GOLD, amount = -5 },
        ["an achievement not reached"] = my => new ACHIEVE_REWARD_REQ { groupID = 1 },
        ["a paid reward without a pass"] = my => new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 1 },
        ["himself as his inviter"] = my =>
            new REGISTER_INVITER_REQ { InviteAccountUID = my.player.Copy.account.friendData.inviteNumber },
        ["nobody as his inviter"] = my => new REGISTER_INVITER_REQ { InviteAccountUID = 999_999 },
        ["a rival's name"] = my => new REGISTER_NICKNAME_REQ { NickName = "bramble" },
        ["a name with colour"] = my => new REGISTER_NICKNAME_REQ { NickName = "<b>me</b>" },
        ["a guide that does not exist"] = my => new GUIDE_COMPLETE_REQ { guideID = 99 },
        ["more answers than there are questions"] = my =>
            new UPDATE_AGREEMENT_REQ { agreementData = new() { agree = [.. Enumerable.Repeat(Agreed, 100)] } },
        ["a developer's command"] = my =>
            new CHEAT_REQ { typeBaseCheat = "Velmora_AddGold", jsonBaseCheat = """{"amount":1000}""" },
    };

    // Beside Anna there must be no other Anna, and nobody whose name can't be read.
    [Theory]
    [InlineData("ÄNNA")]
    [InlineData("än\u200bna")]
    [InlineData("änna\u3164")]
    [InlineData("\u3164\u115f")]
    [InlineData("\u2800")]
    [InlineData("\u3000x")]
    [InlineData("än\ufe0fna")]
    [InlineData("än\U000e0041na")]
    [InlineData("\ue000")]
    [InlineData("\ud83d")]
    [InlineData("a\u0308nna")]
    [InlineData("\uf914天")]
    [InlineData("\u212bsa")]
    [InlineData("沢田")]
    [InlineData("콩떡🐒")]
    public void No_two_names_look_the_same(string name)
    {
        Assert.Null(Choose(player, "Änna").errorDesc);
        var another = server.SignInNewPlayer();
        Assert.True(Choose(another, name).IsError());
        Assert.Null(Choose(another, "콩떡山é£ルー•〜").errorDesc);

        static REGISTER_NICKNAME_ACK Choose(TestClient who, string name) =>
            who.Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = name });
    }

    static DB_AccountAgree Agreed => new() { AgreeType = DB_AccountAgree.AgreementType.PushAgreeTerms, AgreeValue = 1 };
    static AbilityInfo LastSkill => GameInfoManager.Instance.ability.GetActiveSkill(EHeroType.eQuessa)[^1];

    [Fact]
    public void Nobody_gets_what_he_has_not_earned()
    {
        foreach (var (what, make) in wrong)
        {
            var request = make(this);
            request.AccountUID = player.Way.AccountUID;
            request.LoginAuthKey = player.Way.authkey;
            var answer = player.Say(player.Game, request);
            bool isExplained = answer.errorCode == PacketError.BadRequest && explained.Contains(answer.errorDesc!);
            Assert.True(isExplained, $"{what}: {answer.errorCode} {answer.errorDesc}");
            player.AssertIsUpToDate();
        }
    }

    // One rule refuses by itself, the other by a helper that all rules share.
    [Theory]
    [InlineData(0, "NotAllowed unless item.ItemLevel < ask.targetLevel")]
    [InlineData(50, "NotEnough unless there are")]
    public void The_code_that_a_player_sees_leads_to_the_line_that_refused(int level, string reason)
    {
        var log = new ConcurrentQueue<LogEntry>();
        Log.Written += log.Enqueue;
        var answer = player.Ask<LEVELUP_ITEM_ACK>(new LEVELUP_ITEM_REQ { uidTarget = Weapon, targetLevel = level });
        Log.Written -= log.Enqueue;

        // Information is not printed while a player plays.
        var line = Assert.Single(log, entry => entry.Kind == LogKind.Warning).Message;
        Assert.StartsWith($"{answer.errorLogCode} {reason}", line);
        Assert.Matches(@" \(src.Server.Items.EquipmentUpgrades\.cs:\d+\)$", line);
    }

    long ItemOfAnother()
    {
        var another = new TestClient(server);
        another.SignIn();
        return another.Copy.inventory.items.First(item => item.info!.ItemType == EItemType.eEquip).ItemUID;
    }

    [Fact]
    public void Nobody_speaks_for_another_account()
    {
        var another = new TestClient(server);
        another.SignIn();
        var own = player.Way;
        var other = another.Way;
        Assert.True(IsRefused(other.AccountUID, other.authkey));
        Assert.True(IsRefused(other.AccountUID, own.authkey));
        Assert.True(IsRefused(own.AccountUID, 0));
        Assert.True(IsRefused(0, 0));
        player.AssertIsUpToDate();
        another.AssertIsUpToDate();

        bool IsRefused(long account, long key) => player.Say(player.Game,
            new REGISTER_NICKNAME_REQ { AccountUID = account, LoginAuthKey = key, NickName = "Thief" }).IsError();
    }

    [Fact]
    public void Nonsense_is_refused_or_dropped()
    {
        Post("NO_SUCH_REQ", "{}");
        Post("System.String", "{}");
        Post("DIE_NOT", "}");
        Post("SHOP_BUYITEM_REQ", """{"shopInfoID":"much"}""");
        Post("SHOP_BUYITEM_REQ", "null");
        Post("SHOP_BUYITEM_REQ", "");
        Assert.Equal(3, player.CountAnswers(3));
        player.AssertIsUpToDate();

        void Post(string type, string json) => server.Core.Post(player.Game, new() { type = type, json = json });
    }
}
