namespace Velmora.Server.Tests;

public class SignInTests
{
    [Fact]
    public void A_new_player_finds_a_furnished_account()
    {
        using var server = new TestServer();
        var player = new TestClient(server);
        var account = player.SignIn();

        Assert.True(account.dbAccount is { IsNew: true, AccountUID: >= 1001, CountryCode: "KR" });
        Assert.Equal([EHeroType.eIronveil, EHeroType.eQuessa, EHeroType.eOluma, EHeroType.eTavor], account.characters.characters.Select(c => c.characterType));
        Assert.All(account.characters.characters, c => Assert.Equal(c.ActiveSkillID, c.lstActiveSkill.Single().SkillID));
        Assert.Equal(EHeroType.eQuessa, account.characters.characters.Single(c => c.IsOpen).characterType);
        Assert.Equal(1000, account.inventory.Gold);
        Assert.Contains(account.inventory.items, i => i is { ItemGrade: EItemGrade.eMagic, EquipSlot: -1, info.EquipType: EEquipType.eWeapon });
        Assert.True(account.inventory.Ticket > 0);
        Assert.All(account.inventory.autoRechargeItems, c => Assert.Equal(9, c.utcOffset));
        Assert.Equal(3, account.postBox.accountPosts.Count);
        Assert.Equal(5, account.battlePass.dbBattlePass.SeasonNumber);
        Assert.Equal(202605, account.rankGameData.rankgame.RankGameSeasonNo);

        server.Restart();
        var again = player.SignIn();
        Assert.False(again.dbAccount.IsNew);
        Assert.Equal(account.dbAccount.AccountUID, again.dbAccount.AccountUID);
        Assert.Equal(account.inventory.items.Select(i => i.ItemUID), again.inventory.items.Select(i => i.ItemUID));
        Assert.Equal(3, again.postBox.accountPosts.Count);
    }
}
