/*
 * Builds a full account in memory and puts it in place of the current one. EnterLobby starts the
 * lobby, waits until the session is ready and no guide runs, and then calls SignIn, which reloads
 * the tables and installs what Make returns. SignIn can be called again to undo what a visit has
 * changed, because Make creates a new data object each time. References taken from the earlier
 * data still lead to the old account.
 */
using Velmora.Launcher;

namespace Velmora.Play.Tests;

/// <summary>
/// An account with something of everything, made from the game's own tables: what windows show at their fullest.
/// </summary>
static class RichAccount
{
    /// <summary>
    /// Heroes, items, counters and letters all carry this UID as their owner.
    /// </summary>
    const long Me = 100482;
    const int Level = 24;

    /// <summary>
    /// Enters the lobby with the rich account. The server lets the
    /// player in, but its own account is not worth looking at.
    /// </summary>
    public static void EnterLobby(EnginePart[] parts, string language = "EN")
    {
        Start.Scene("Velmora_Lobby", parts);
        // The deadline is 60 seconds of real time, not of game time. The body runs before each
        // step, so a running guide is ended before the game moves on.
        for (long end = Environment.TickCount64 + 60_000; !IsLobbyCalm; Runtime.Step(0.02f))
        {
            if (Environment.TickCount64 > end) throw new TimeoutException("Nobody lets the player in");
            UIGuideFocus.newGuideEnable = false;

            // After a quick sign-in the server's own account gets a guide in the very frame in which the lobby opens.
            if (UIGuideFocus.Running is not null) UIGuideFocus.Instance!.ForceEnd();
        }
        // Only now, with no request waiting, does the made-up account replace the server's.
        SignIn();
        Velmora_Options.data.SetStringOption("languageCode", language);
        Runtime.Step(0.02f);
    }

    /// <summary>
    /// All three must hold at the same moment; a guide that starts late makes the lobby restless
    /// again.
    /// </summary>
    static bool IsLobbyCalm =>
        ClientSession.Instance.IsReadyForStart && !ClientSession.IsWaiting && UIGuideFocus.Running is null;

    public static void SignIn()
    {
        // The tables come first, since Make reads levels, heroes and items from them.
        GameInfoManager.Instance.LoadAll();
        GameDataManager.Instance.data = Make();
    }

    static GameInfoManager Tables => GameInfoManager.Instance;

    static TotalGameData Make()
    {
        var data = new TotalGameData();
        var account = data.account;
        account.dbAccount = new()
        {
            AccountUID = Me, NickName = "Bramble", AccountExp = Tables.accountExp.GetTotalExp(Level) + 3000,
        };
        foreach (var (number, unit) in Tables.unit.table.GetCurrent().Values.Index())
            account.character.Merge(Hero(unit.HeroType, number));
        Fill(data.inventory);
        // Follows Fill, so that the equipment is handed an inventory that already holds the worn
        // items.
        account.accountEquip.SetInventory(data.inventory);
        for (int guide = 0; guide < 13; guide++) account.serverData.GuideComplete(guide);

        // Without this the lobby asks for a new season.
        account.battlePass.battlePassStartTime = LocalDateTime.UtcNow.AddMonths(-2);
        account.battlePass.Merge(new DB_BattlePass
        {
            AccountUID = Me, SeasonNumber = 3, KillCount = 760, SeasonStartDate = LocalDateTime.UtcNow,
        });
        account.rankGameData.Merge(new DB_AccountRankGame { AccountUID = Me, RankGamePoint = 1840 });
        for (int no = 1; no <= 5; no++) account.postBox.Merge(Letter(no));
        return data;
    }

    /// <summary>
    /// The number sets everything: letter 3 holds 1500 gold and has a deletion date three days
    /// ahead.
    /// </summary>
    static DB_AccountPost Letter(int no) => new()
    {
        PostUID = no, AccountUID = Me, ItemID = ItemInfoManager.ITEMID_GOLD, ItemCount = 500 * no,
        DeltionDate = LocalDateTime.UtcNow.AddDays(no),
    };

    /// <summary>A hero of the account. All but the last one are playable.</summary>
    static DB_Character Hero(EHeroType type, int number)
    {
        // UIDs start at 1, while the number starts at 0 and also sets the level: 24, 19, 14, 9. A
        // sixth hero would come out at -1. The first three heroes are open, and each needs at
        // least one active skill because the first becomes the active one.
        int uid = number + 1;
        var skills = Tables.ability.GetActiveSkill(type);
        var chapters = Enumerable.Range(1, 5);
        return new()
        {
            CharacterUID = uid, AccountUID = Me, HeroType = (int)type, IsOpen = number < 3,
            CharacterExp = Tables.characterExp.GetTotalExp(Level - 5 * number), ActiveSkillID = (int)skills[0].ID,
            lstActiveSkill = [.. skills.Select(skill => new DB_CharacterSkill
            {
                AccountUID = Me, CharacterUID = uid, SkillID = skill.ID, SkillLevel = 3,
            })],
            lstWorldClear = [.. chapters.Select(chapter => new DB_CharacterWorldClear
            {
                AccountUID = Me, CharacterUID = uid, DungeonType = nameof(DungeonType.WORLD),
                WorldID = chapter, BestClearStage = 10,
            })],
        };
    }

    static void Fill(InventoryBase inventory)
    {
        // Heroes are made separately in Make, and time boxes are left to RankSeasonVisits, which
        // adds the ones it needs.
        var owned = Tables.item.table.GetCurrent().Values
            .Where(info => info.ItemType is not (EItemType.eHero or EItemType.eTimeRewardBox));
        foreach (var info in owned) inventory.UpsertItemData(Item(info));
        foreach (var refill in Tables.autoRechargeItem.table.GetCurrent().Values)
            inventory.UpsertAutoRechargeItemData(new() { autoRechargeItemData = Counter(refill) });
        // An item that a counter already counts would otherwise be there twice. The counters must
        // be in place before this runs.
        inventory.items.RemoveAll(item => inventory.autoRechargeItems.Exists(counter => counter.ItemID == item.ItemID));
    }

    /// <summary>
    /// The item's ID doubles as its UID, so there is one row per item and other visits can address
    /// it by ID.
    /// </summary>
    static DB_Item Item(ItemInfo info) => new()
    {
        ItemUID = info.ID, AccountUID = Me, ItemID = info.ID, ItemCount = Amount(info), EquipSlot = Slot(info),
        ItemGrade = info.ItemMinGrade, ItemLevel = info.ItemType is EItemType.eEquip or EItemType.eRelic ? 7 : 1,
    };

    /// <summary>
    /// Four fifths of the maximum, rounded down: 5 gives 4, but 1 gives 0, and so PackageVisits
    /// lifts empty counters to 1.
    /// </summary>
    static DB_AutoRechargeItem Counter(AutoRechargeItemInfo refill) => new()
    {
        AccountUID = Me, ReChargeID = refill.ID, LastCount = refill.maxCount * 4 / 5,
        LastChargeDate = LocalDateTime.UtcNow.AddSeconds(-108),
    };

    static long Amount(ItemInfo info) => info.ID switch
    {
        ItemInfoManager.ITEMID_GOLD => 128_450,
        ItemInfoManager.ITEMID_CASH => 1_240,
        _ => info.stackCount == 1 ? 1 : 12,
    };

    /// <summary>The slot in which an item is worn. Everybody wears the first tier.</summary>
    static int Slot(ItemInfo info)
    {
        // Returns -1, not worn, for anything but first-tier equipment, and for avatars too.
        if (info is not { ItemType: EItemType.eEquip, EquipTier: 1 } || info.EquipType == EEquipType.eAvatar) return -1;
        int hero = info.EquipCharacter == EHeroType.eCommon ? 0 : (int)info.EquipCharacter;
        // Each hero has a block of SlotsOfHero slots, and common equipment uses block 0 whatever
        // the enum value of eCommon. Hero type 2 with equipment type 3 gets 2 * SlotsOfHero + 3.
        return hero * DB_Item.SlotsOfHero + (int)info.EquipType;
    }
}
