namespace Velmora.Server.Tests;

/// <summary>
/// A player's life, by messages alone. He only asks for what the game's windows would offer him, by the client's own tables and copy of the account:
/// a refusal means that client and server have different rules.
/// </summary>
sealed partial class Bot(TestServer server, TestClient player, int seed)
{
    readonly Random dice = new(seed);

    /// <summary>Looks after every answer whether the client's copy is what a new sign-in would bring.</summary>
    public bool IsWatchful { get; init; }

    public int Requests { get; private set; }

    TotalGameData My => player.Copy;
    InventoryBase Bag => My.inventory;
    static GameInfoManager Tables => GameInfoManager.Instance;

    /// <param name="take">What the window does with the answer, beside its changes.</param>
    TAck Ask<TAck>(BaseREQ request, Action<TAck>? take = null) where TAck : BaseACK
    {
        var answer = player.Ask<TAck>(request).Good();
        take?.Invoke(answer);
        return Checked(answer);
    }

    TAck Checked<TAck>(TAck answer)
    {
        Requests++;
        if (IsWatchful) player.AssertIsUpToDate();
        return answer;
    }

    /// <summary>Comes home from somewhere, plays for a while and goes again.</summary>
    public void LiveOneDay()
    {
        server.Now = server.Now.Date.AddDays(1).AddMinutes(dice.Next(60, 1000));
        player.SignIn();
        Ask<POSTBOX_UPDATE_ACK>(new POSTBOX_UPDATE_REQ());
        foreach (var letter in My.account.postBox.accountPosts.ToList()) if (HasRoomFor(letter.ItemID)) Ask<POSTBOX_CLAIM_ACK>(new POSTBOX_CLAIM_REQ { uidPost = letter.PostUID });
        Greet();
        BeginDay();
        TakeBoxes();
        Shop();
        PlayRuns();
        Improve();
        CollectGoals();
    }

    bool HasRoomFor(long item) => Tables.item.table.Find(item)?.ItemType != EItemType.eTimeRewardBox || Bag.FindEmptySlot_TimeRewardBox();

    /// <summary>What the lobby asks by itself.</summary>
    void Greet()
    {
        My.account.agreeData.Merge(DB_AccountAgree.AgreementType.PushAgreeTerms, dice.Next(2));
        Ask<UPDATE_AGREEMENT_ACK>(new UPDATE_AGREEMENT_REQ { agreementData = My.account.agreeData });
        int guide = Enumerable.Range(0, 30).FirstOrDefault(id => !My.account.serverData.IsGuideComplete(id));
        Ask<GUIDE_COMPLETE_ACK>(new GUIDE_COMPLETE_REQ { guideID = guide });
        var board = Ask<RANK_DATA_ACK>(new RANK_DATA_REQ { rankType = RankTableType.RankGame, rankChangeNo = -1 });
        if (Ask<RANK_DATA_ACK>(new RANK_DATA_REQ { rankType = RankTableType.RankGame, rankChangeNo = board.topRank!.changeNo }).topRank is not null) throw new InvalidOperationException("The same list came twice");
        Ask<QUERY_DEVICE_ACCOUNT_ACK>(new QUERY_DEVICE_ACCOUNT_REQ { listInfo = [new() { AccountID = player.DeviceID, ChannelCode = ELoginChannelCode.Guest }] });
        if (Bag.GetItemCount(ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET) > 0) Ask<DECREASE_ITEM_ACK>(new DECREASE_ITEM_REQ { itemID = ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET, amount = 1 });
    }

    // ---- the day ----

    void BeginDay()
    {
        if (Has(ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE) || Has(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)) Ask<RESET_DAILY_DATA_ACK>(new RESET_DAILY_DATA_REQ());
        if (Bag.GetItemCount(ItemInfoManager.ITEMID_ATTENDANCE_TICKET) > 0) Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ());
        if (My.account.dbAccount.NickName == "") Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = $"Bot{My.AccountUID}" });
        if (My.account.dbAccount.InviteAccountUID == 0 && My.account.GetLevel() <= 10)
            Ask<REGISTER_INVITER_ACK>(new REGISTER_INVITER_REQ { InviteAccountUID = 7 }, a => My.account.friendData.MergeFriendData(a.friendData));
        if (My.account.battlePass.CalcSeasonNumber() != My.account.battlePass.dbBattlePass.SeasonNumber) Ask<BATTLEPASS_UPDATE_SEASON_ACK>(new BATTLEPASS_UPDATE_SEASON_REQ());

        bool Has(long mark) => Bag.FindAutoRechargeItem(mark)?.GetCount() > 0;
    }

    void TakeBoxes()
    {
        if (Bag.GetItemCount(ItemInfoManager.TIME_REWARD_TICKET_ID) >= ItemInfoManager.TIME_REWARD_REQ_MIN_COUNT) Ask<TIME_REWARD_ACK>(new TIME_REWARD_REQ { ads = dice.Next(2) == 0 });
        foreach (var box in Bag.FindItemsByItemType(EItemType.eTimeRewardBox))
        {
            var info = Tables.timeRewardBox.GetInfoByItemID(box.ItemID)!;
            bool isRich = Bag.Cash > 1000 && Bag.Cash >= info.CalcCashCount(box);
            if (info.IsComplete(box) || isRich) Ask<TIME_REWARD_BOX_REWARD_ACK>(new TIME_REWARD_BOX_REWARD_REQ { uid = box.ItemUID, openByCash = !info.IsComplete(box) });
        }
        foreach (var box in Bag.FindItemsByItemType(EItemType.eSelectBox))
        {
            var choices = box.info!.listSelectBoxItems!;
            Ask<SELECTBOX_OPEN_ACK>(new SELECTBOX_OPEN_REQ { selectBoxUID = box.ItemUID, selectedRewardItemData = choices[dice.Next(choices.Count)] });
        }
    }

    /// <summary>Buys what a ticket pays for, and now and then something for gems.</summary>
    void Shop()
    {
        foreach (var offer in Tables.shop.table.GetCurrent().Values)
        {
            if (Tables.stage.table_SpeicalDungeonDef.GetCurrent().Values.Any(d => d.ShopInfoID == offer.ID)) continue;
            if (offer.MarketID == NewUserPack.MarketID && NewUserPack.IsOver(My.account.dbAccount)) continue;
            if (!HasRoomFor(offer.ItemID) || (offer.LimitTicketItemID != 0 && Bag.GetItemCount(offer.LimitTicketItemID) == 0)) continue;
            bool hasTicket = offer.PriceTicketItemID != 0 && Bag.GetItemCount(offer.PriceTicketItemID) >= offer.PriceTicketItemCount;
            bool isAffordable = offer.Price > 0 && Bag.GetItemCount(offer.PriceItemID) > offer.Price * 3 && dice.Next(4) == 0 && offer.ItemID != ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET;
            if (hasTicket || isAffordable) Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = offer.ID, ticket = hasTicket });
        }
        bool canHavePass = Bag.Cash >= 680 && Bag.BattlePassTicket == 0 && !My.account.battlePass.IsBuyRestrictTime();
        if (canHavePass) Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = 86 });
    }

    // ---- what has been reached ----

    void CollectGoals()
    {
        var goals = My.account.achieveData;
        while (goals.listDailyQuest.Find(q => q.RewardState == 0 && q.EventCount >= q.info!.Count) is { } quest) Ask<DAILY_QUEST_REWARD_ACK>(new DAILY_QUEST_REWARD_REQ { QuestID = quest.QuestID });
        while (goals.listAchieve.Find(a => Tables.quest.GetAchieveInfo(a.AchieveGroupID, a.RewardCount + 1) is { } step && a.AchieveCount >= step.Param0) is { } done)
            Ask<ACHIEVE_REWARD_ACK>(new ACHIEVE_REWARD_REQ { groupID = done.AchieveGroupID });
        while (My.account.rankGameData.quests.Find(q => q is { EventCount: 1, RewardState: 0 } && q.QuestID > My.account.rankGameData.rankgame.RankGameMaxPoint
            && Tables.quest.GetRankSeasonQuest(q.RankGameSeasonNo, q.QuestID)?.UIType == RankSeasonQuestInfo.EUIType.eNormal) is { } rank)
            Ask<RANK_GAME_QUEST_REWARD_ACK>(new RANK_GAME_QUEST_REWARD_REQ { questData = rank });
        ClimbPass();
        PlayBingo();

        var mission = Tables.quest.table.GetCurrent().Values.First(q => q.HeroType == EHeroType.eAccount);
        if (mission.subQuest![0] is var wish && Bag.GetItemCount(wish.Param0) >= wish.Param1 && Bag.GetItemCount(ItemInfoManager.ITEMID_DAILY_MISSION_TICKET) > 0)
            Ask<DAILY_MISSION_REWARD_ACK>(new DAILY_MISSION_REWARD_REQ { missionID = mission.ID, missionTicketID = ItemInfoManager.ITEMID_DAILY_MISSION_TICKET });
    }

    void ClimbPass()
    {
        var pass = My.account.battlePass;
        foreach (var level in Tables.battlePass.GetBattlePassInfos(pass.dbBattlePass.SeasonNumber)!)
            for (var track = BattlePassInfoManager.BPRewardType.Free; track <= BattlePassInfoManager.BPRewardType.Special; track++)
                if (BattlePassInfoManager.GetRewardState(level, pass, track, Bag.BattlePassTicket) == BattlePassInfoManager.BPRewardState.UnLock)
                    Ask<BATTLE_PASS_REWARD_ACK>(new BATTLE_PASS_REWARD_REQ { ID = level.PassID, rewardType = (int)track });
    }

    void PlayBingo()
    {
        var goals = My.account.achieveData;
        foreach (var cell in goals.listEventBingo.ToList())
        {
            var (x, y) = (cell.CellX, cell.CellY);
            if (cell.eMissionType == BingoEventInfoManager.EBingoMissionType.Ads && !cell.IsComplete()) Ask<EVENT_BINGO_CELL_EVENT_ACK>(new EVENT_BINGO_CELL_EVENT_REQ { cellX = x, cellY = y });
            if (cell.eMissionType == BingoEventInfoManager.EBingoMissionType.Battle && !cell.IsComplete() && dice.Next(6) == 0) Ask<EVENT_BINGO_CELL_CHANGE_ACK>(new EVENT_BINGO_CELL_CHANGE_REQ { cellX = x, cellY = y });
        }
        while (goals.listEventBingo.Find(c => goals.IsBingoRewardEnable(c.CellX, c.CellY)) is { } done) Ask<EVENT_BINGO_CELL_REWARD_ACK>(new EVENT_BINGO_CELL_REWARD_REQ { cellX = done.CellX, cellY = done.CellY });
    }
}
