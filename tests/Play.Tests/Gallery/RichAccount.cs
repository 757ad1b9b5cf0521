using Velmora.Launcher;

namespace Velmora.Play.Tests;

/// <summary>An account with something of everything, made from the game's own tables: what windows show at their fullest.</summary>
static class RichAccount
{
    const long Me = 100482;
    const int Level = 24;

    /// <summary>The server lets the player in, but its own account is not worth looking at.</summary>
    public static void EnterLobby(EnginePart[] parts, string language = "EN")
    {
        Start.Scene("Velmora_Lobby", parts);
        for (long end = Environment.TickCount64 + 60_000; !IsLobbyCalm; Runtime.Step(0.02f))
        {
            if (Environment.TickCount64 > end) throw new TimeoutException("Nobody lets the player in");
            UIGuideFocus.newGuideEnable = false;

            // After a quick sign-in the server's own account gets a guide in the very frame in which the lobby opens.
            if (UIGuideFocus.Running is not null) UIGuideFocus.Instance!.ForceEnd();
        }
        SignIn();
        Velmora_Options.data.SetStringOption("languageCode", language);
        Runtime.Step(0.02f);
    }

    static bool IsLobbyCalm =>
        ClientSession.Instance.IsReadyForStart && !ClientSession.IsWaiting && UIGuideFocus.Running is null;

    public static void SignIn()
    {
        GameInfoManager.Instance.LoadAll();
        GameDataManager.Instance.data = Make();
    }

    static TotalGameData Make()
    {
        var data = new TotalGameData();
        data.account.dbAccount = new() { AccountUID = Me, NickName = "Bramble", AccountExp = GameInfoManager.Instance.accountExp.GetTotalExp(Level) + 3000 };
        foreach (var (hero, number) in GameInfoManager.Instance.unit.table.GetCurrent().Values.Select((u, i) => (u.HeroType, i))) data.account.character.Merge(Hero(hero, number));
        Fill(data.inventory);
        data.account.accountEquip.SetInventory(data.inventory);
        foreach (var guide in Enumerable.Range(0, 13)) data.account.serverData.GuideComplete(guide);
        data.account.battlePass.battlePassStartTime = LocalDateTime.UtcNow.AddMonths(-2);      // else the lobby asks for a new season
        data.account.battlePass.Merge(new DB_BattlePass { AccountUID = Me, SeasonNumber = 3, KillCount = 760, SeasonStartDate = LocalDateTime.UtcNow });
        data.account.rankGameData.Merge(new DB_AccountRankGame { AccountUID = Me, RankGamePoint = 1840 });
        for (int i = 1; i <= 5; i++) data.account.postBox.Merge(new DB_AccountPost { PostUID = i, AccountUID = Me, ItemID = ItemInfoManager.ITEMID_GOLD, ItemCount = 500 * i, DeltionDate = LocalDateTime.UtcNow.AddDays(i) });
        return data;
    }

    /// <summary>All but the last one play.</summary>
    static DB_Character Hero(EHeroType type, int number)
    {
        var skills = GameInfoManager.Instance.ability.GetActiveSkill(type);
        var hero = new DB_Character
        {
            CharacterUID = number + 1, AccountUID = Me, HeroType = (int)type, IsOpen = number < 3,
            CharacterExp = GameInfoManager.Instance.characterExp.GetTotalExp(Level - 5 * number), ActiveSkillID = (int)skills[0].ID,
        };
        foreach (var skill in skills) hero.lstActiveSkill.Add(new() { AccountUID = Me, CharacterUID = hero.CharacterUID, SkillID = skill.ID, SkillLevel = 3 });
        for (int chapter = 1; chapter <= 5; chapter++)
            hero.lstWorldClear.Add(new() { AccountUID = Me, CharacterUID = hero.CharacterUID, DungeonType = nameof(DungeonType.WORLD), WorldID = chapter, BestClearStage = 10 });
        return hero;
    }

    static void Fill(InventoryBase inventory)
    {
        foreach (var info in GameInfoManager.Instance.item.table.GetCurrent().Values)
            if (info.ItemType is not (EItemType.eHero or EItemType.eTimeRewardBox)) inventory.UpsertItemData(new()
            {
                ItemUID = info.ID, AccountUID = Me, ItemID = info.ID, ItemCount = Amount(info), ItemGrade = info.ItemMinGrade,
                ItemLevel = info.ItemType is EItemType.eEquip or EItemType.eRelic ? 7 : 1, EquipSlot = Slot(info),
            });
        foreach (var refill in GameInfoManager.Instance.autoRechargeItem.table.GetCurrent().Values)
            inventory.UpsertAutoRechargeItemData(new() { autoRechargeItemData = new() { AccountUID = Me, ReChargeID = refill.ID, LastChargeDate = LocalDateTime.UtcNow.AddSeconds(-108), LastCount = refill.maxCount * 4 / 5 } });
        inventory.items.RemoveAll(i => inventory.autoRechargeItems.Exists(c => c.ItemID == i.ItemID));
    }

    static long Amount(ItemInfo info) => info.ID switch
    {
        ItemInfoManager.ITEMID_GOLD => 128_450,
        ItemInfoManager.ITEMID_CASH => 1_240,
        _ => info.stackCount == 1 ? 1 : 12,
    };

    /// <summary>Everybody wears the first tier.</summary>
    static int Slot(ItemInfo info)
    {
        if (info is not { ItemType: EItemType.eEquip, EquipTier: 1 } || info.EquipType == EEquipType.eAvatar) return -1;
        return info.EquipCharacter == EHeroType.eCommon ? (int)info.EquipType : (int)info.EquipCharacter * DB_Item.SlotsOfHero + (int)info.EquipType;
    }
}
