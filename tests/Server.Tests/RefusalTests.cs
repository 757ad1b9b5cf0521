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
        var kinds = typeof(BaseREQ).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(BaseREQ)) && !t.IsAbstract && t.Name.EndsWith("_REQ") && t != typeof(LOGIN_REQ)).ToList();
        Assert.True(kinds.Count > 55);
        foreach (var kind in kinds)
        {
            var request = (BaseREQ)Activator.CreateInstance(kind)!;
            (request.AccountUID, request.LoginAuthKey) = (player.Way.AccountUID, player.Way.authkey);
            if (player.Say(player.Game, request) is ChangeACK { errorCode: PacketError.Ok } done) player.Copy.MergeAssetChange(done.changes);
            player.AssertIsUpToDate();
        }
    }

    DB_Item Weapon => player.Copy.inventory.items.First(i => i.info!.ItemType == EItemType.eEquip);
    long Gold => player.Copy.inventory.FindItemByID(ItemInfoManager.ITEMID_GOLD)!.ItemUID;
    long Hero(EHeroType type) => player.Copy.account.character.FindByHeroType(type)!.CharacterUID;

    /// <summary>What a client may try to get without having earned it.</summary>
    static readonly Dictionary<string, Func<RefusalTests, BaseREQ>> wrong = new()
    {
        ["equipment in a place of runes"] = my => new EQUIP_ITEM_REQ { slotIndex = 100, uidItem = my.Weapon.ItemUID },
        ["gold as a weapon"] = my => new EQUIP_CHAR_ITEM_REQ { uidItem = my.Gold },
        ["somebody else's item"] = my => new EQUIP_CHAR_ITEM_REQ { uidItem = my.ItemOfAnother() },
        ["the same item three times"] = my => new CRAFT_ITEM_REQ { uidTarget = my.Weapon.ItemUID, uidMaterial0 = my.Weapon.ItemUID, uidMaterial1 = my.Weapon.ItemUID },
        ["the same item twice"] = my => new DECOMPOSE_EQUIP_REQ { listTargetUIDs = [my.Weapon.ItemUID, my.Weapon.ItemUID] },
        ["a level below the present one"] = my => new LEVELUP_ITEM_REQ { uidTarget = my.Weapon.ItemUID, targetLevel = 0 },
        ["more levels than there is gold for"] = my => new LEVELUP_ITEM_REQ { uidTarget = my.Weapon.ItemUID, targetLevel = 50 },
        ["another recipe"] = my => new ITEM_GRADE_UP_REQ { equipItemUID = my.Weapon.ItemUID, craftID = 1 },
        ["a skill for no gold"] = my => new LEARN_SKILL_REQ { uidChar = my.Hero(EHeroType.eQuessa), abilityID = GameInfoManager.Instance.ability.GetActiveSkill(EHeroType.eQuessa)[^1].ID, goldAmount = 0 },
        ["a closed hero"] = my => new PLAY_GAME_REQ { newGame = true, dungeonType = DungeonType.WORLD, chapterNo = 1, uidChar = my.Hero(EHeroType.eTavor) },
        ["a chapter that is not open yet"] = my => new PLAY_GAME_REQ { newGame = true, dungeonType = DungeonType.WORLD, chapterNo = 2, uidChar = my.Hero(EHeroType.eQuessa) },
        ["a world that is not open yet"] = my => new PLAY_GAME_REQ { newGame = true, dungeonType = DungeonType.WORLD, world = EWorld.eWorld2, chapterNo = 1, uidChar = my.Hero(EHeroType.eQuessa) },
        ["the endless fight against a boss not beaten"] = my => new PLAY_GAME_REQ { newGame = true, bossOnly = true, dungeonType = DungeonType.WORLD, chapterNo = 1, uidChar = my.Hero(EHeroType.eQuessa) },
        ["no such dungeon"] = my => new PLAY_GAME_REQ { newGame = true, dungeonType = (DungeonType)77, uidChar = my.Hero(EHeroType.eQuessa) },
        ["the end of a run that never began"] = my => new END_GAME_REQ { endReason = EGameEndReason.Win },
        ["a stage of a run that never began"] = my => new NEXT_STAGE_REQ { stagePlayData = new() { stage = 1 } },
        ["too few gems"] = my => new SHOP_BUYITEM_REQ { shopInfoID = 85 },
        ["an offer by a ticket that it does not take"] = my => new SHOP_BUYITEM_REQ { shopInfoID = 41, ticket = true },
        ["gold to throw away"] = my => new DECREASE_ITEM_REQ { itemID = ItemInfoManager.ITEMID_GOLD, amount = -5 },
        ["an achievement not reached"] = my => new ACHIEVE_REWARD_REQ { groupID = 1 },
        ["a paid reward without a pass"] = my => new BATTLE_PASS_REWARD_REQ { ID = 1, rewardType = 1 },
        ["himself as his inviter"] = my => new REGISTER_INVITER_REQ { InviteAccountUID = my.player.Way.AccountUID },
        ["nobody as his inviter"] = my => new REGISTER_INVITER_REQ { InviteAccountUID = 999_999 },
        ["a rival's name"] = my => new REGISTER_NICKNAME_REQ { NickName = "bramble" },
        ["a name with colour"] = my => new REGISTER_NICKNAME_REQ { NickName = "<b>me</b>" },
        ["a guide that does not exist"] = my => new GUIDE_COMPLETE_REQ { guideID = 99 },
        ["a developer's command"] = my => new CHEAT_REQ { typeBaseCheat = "Velmora_AddGold", jsonBaseCheat = "{\"amount\":1000}" },
    };

    [Fact]
    public void Nobody_gets_what_he_has_not_earned()
    {
        foreach (var (what, make) in wrong)
        {
            var request = make(this);
            (request.AccountUID, request.LoginAuthKey) = (player.Way.AccountUID, player.Way.authkey);
            var answer = player.Say(player.Game, request);
            Assert.True(answer.errorCode == PacketError.BadRequest && answer.errorDesc!.Contains(' '), $"{what}: {answer.errorCode} {answer.errorDesc}");
            player.AssertIsUpToDate();
        }
    }

    long ItemOfAnother()
    {
        var another = new TestClient(server);
        another.SignIn();
        return another.Copy.inventory.items.First(i => i.info!.ItemType == EItemType.eEquip).ItemUID;
    }

    [Fact]
    public void Nobody_speaks_for_another_account()
    {
        var another = new TestClient(server);
        another.SignIn();
        foreach (var (account, key) in new[] { (another.Way.AccountUID, another.Way.authkey), (another.Way.AccountUID, player.Way.authkey), (player.Way.AccountUID, 0), (0, 0) })
            Assert.True(player.Say(player.Game, new REGISTER_NICKNAME_REQ { AccountUID = account, LoginAuthKey = key, NickName = "Thief" }).IsError());
        player.AssertIsUpToDate();
        another.AssertIsUpToDate();
    }

    [Fact]
    public void Nonsense_is_refused_or_dropped()
    {
        foreach (var (type, json) in new[] { ("NO_SUCH_REQ", "{}"), ("System.String", "{}"), ("DIE_NOT", "}"), ("SHOP_BUYITEM_REQ", "{\"shopInfoID\":\"much\"}"), ("SHOP_BUYITEM_REQ", "null"), ("SHOP_BUYITEM_REQ", "") })
            server.Core.Post(player.Game, new() { type = type, json = json });
        Assert.Equal(3, player.CountAnswers(3));
        player.AssertIsUpToDate();
    }
}
