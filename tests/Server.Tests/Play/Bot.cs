namespace Velmora.Server.Tests;

/// <summary>
/// A player's life, by messages alone. He only asks for what the game's windows would offer him, by the client's own
/// tables and copy of the account: a refusal means that client and server have different rules.
/// </summary>
sealed partial class Bot(TestServer server, TestClient player, int seed)
{
    readonly Random dice = new(seed);

    /// <summary>
    /// Whether the bot checks after every answer that the client's copy is what a new sign-in would bring.
    /// </summary>
    public bool IsWatchful { get; init; }

    public int Requests { get; private set; }

    TotalGameData My => player.Copy;
    InventoryBase Bag => My.inventory;
    static GameInfoManager Tables => GameInfoManager.Instance;

    bool Has(long item, long count = 1) => Bag.GetItemCount(item) >= count;

    bool OneIn(int times) => dice.Next(times) == 0;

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

    /// <summary>Plays a day: the bot comes home from somewhere, plays for a while and goes again.</summary>
    public void LiveOneDay()
    {
        server.Now = server.Now.Date.AddDays(1).AddMinutes(dice.Next(60, 1000));
        player.SignIn();
        ReadPost();
        Greet();
        BeginDay();
        TakeTimeReward();
        OpenBoxes();
        Shop();
        PlayRuns();
        Improve();
        CollectGoals();
    }

    void ReadPost()
    {
        Ask<POSTBOX_UPDATE_ACK>(new POSTBOX_UPDATE_REQ());
        foreach (var letter in My.account.postBox.accountPosts.ToList())
            if (HasRoomFor(letter.ItemID)) Ask<POSTBOX_CLAIM_ACK>(new POSTBOX_CLAIM_REQ { uidPost = letter.PostUID });
    }

    bool HasRoomFor(long item) =>
        Tables.item.table.Find(item)?.ItemType != EItemType.eTimeRewardBox || Bag.FindEmptySlot_TimeRewardBox();

    /// <summary>Sends the requests that the lobby makes by itself.</summary>
    void Greet()
    {
        My.account.agreeData.Merge(DB_AccountAgree.AgreementType.PushAgreeTerms, dice.Next(2));
        Ask<UPDATE_AGREEMENT_ACK>(new UPDATE_AGREEMENT_REQ { agreementData = My.account.agreeData });

        int guide = Enumerable.Range(0, 30).FirstOrDefault(id => !My.account.serverData.IsGuideComplete(id));
        Ask<GUIDE_COMPLETE_ACK>(new GUIDE_COMPLETE_REQ { guideID = guide });

        LookAtRanking();

        var device = new QUERY_DEVICE_ACCOUNT_REQ
        {
            listInfo = [new() { AccountID = player.DeviceID, ChannelCode = ELoginChannelCode.Guest }],
        };
        Ask<QUERY_DEVICE_ACCOUNT_ACK>(device);

        const long Roulette = ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET;
        if (Has(Roulette)) Ask<DECREASE_ITEM_ACK>(new DECREASE_ITEM_REQ { itemID = Roulette, amount = 1 });
    }

    /// <summary>Looks at the ranking. A list that has not changed is sent only once.</summary>
    void LookAtRanking()
    {
        var all = AskFor(changeNo: -1) ?? throw new InvalidOperationException("There is no list");
        if (AskFor(all.changeNo) is not null) throw new InvalidOperationException("The same list came twice");

        TopRankList? AskFor(int changeNo) => Ask<RANK_DATA_ACK>(
            new RANK_DATA_REQ { rankType = RankTableType.RankGame, rankChangeNo = changeNo }).topRank;
    }

    void BeginDay()
    {
        if (HasTurned(ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE)
            || HasTurned(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST))
            Ask<RESET_DAILY_DATA_ACK>(new RESET_DAILY_DATA_REQ());
        if (Has(ItemInfoManager.ITEMID_ATTENDANCE_TICKET)) Ask<ATTENDANCE_ACK>(new ATTENDANCE_REQ());

        var account = My.account.dbAccount;
        if (account.NickName == "")
            Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = $"Bot{My.AccountUID}" });
        if (account.InviteAccountUID == 0 && My.account.GetLevel() <= 10)
            Ask<REGISTER_INVITER_ACK>(new REGISTER_INVITER_REQ { InviteAccountUID = 7 },
                answer => My.account.friendData.MergeFriendData(answer.friendData));

        var pass = My.account.battlePass;
        if (pass.CalcSeasonNumber() != pass.dbBattlePass.SeasonNumber)
            Ask<BATTLEPASS_UPDATE_SEASON_ACK>(new BATTLEPASS_UPDATE_SEASON_REQ());

        bool HasTurned(long mark) => Bag.FindAutoRechargeItem(mark)?.GetCount() > 0;
    }

    void TakeTimeReward()
    {
        if (Has(ItemInfoManager.TIME_REWARD_TICKET_ID, ItemInfoManager.TIME_REWARD_REQ_MIN_COUNT))
            Ask<TIME_REWARD_ACK>(new TIME_REWARD_REQ { ads = OneIn(2) });
    }

    void OpenBoxes()
    {
        foreach (var box in Bag.FindItemsByItemType(EItemType.eTimeRewardBox))
        {
            var info = Tables.timeRewardBox.GetInfoByItemID(box.ItemID)!;
            bool isReady = info.IsComplete(box), isRich = Bag.Cash > 1000 && Bag.Cash >= info.CalcCashCount(box);
            if (isReady || isRich)
                Ask<TIME_REWARD_BOX_REWARD_ACK>(
                    new TIME_REWARD_BOX_REWARD_REQ { uid = box.ItemUID, openByCash = !isReady });
        }
        foreach (var box in Bag.FindItemsByItemType(EItemType.eSelectBox))
        {
            var choices = box.info!.listSelectBoxItems!;
            var choice = choices[dice.Next(choices.Count)];
            Ask<SELECTBOX_OPEN_ACK>(
                new SELECTBOX_OPEN_REQ { selectBoxUID = box.ItemUID, selectedRewardItemData = choice });
        }
    }

    /// <summary>Buys what a ticket pays for, and now and then something for gems.</summary>
    void Shop()
    {
        foreach (var offer in Tables.shop.table.GetCurrent().Values)
        {
            if (!IsOffered(offer)) continue;
            bool hasTicket = offer.PriceTicketItemID != 0 && Has(offer.PriceTicketItemID, offer.PriceTicketItemCount);
            bool isAffordable = Affords(offer);
            if (hasTicket || isAffordable)
                Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = offer.ID, ticket = hasTicket });
        }
        bool canHavePass = Bag.Cash >= 680 && Bag.BattlePassTicket == 0 && !My.account.battlePass.IsBuyRestrictTime();
        if (canHavePass) Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = 86 });
    }

    bool IsOffered(ShopInfo offer)
    {
        var dungeons = Tables.stage.table_SpeicalDungeonDef.GetCurrent().Values;
        if (dungeons.Any(dungeon => dungeon.ShopInfoID == offer.ID)) return false;
        if (offer.MarketID == NewUserPack.MarketID && NewUserPack.IsOver(My.account.dbAccount)) return false;
        return HasRoomFor(offer.ItemID) && (offer.LimitTicketItemID == 0 || Has(offer.LimitTicketItemID));
    }

    /// <summary>
    /// Whether the bot buys an offer. He spends a third of what he has, and not on everything that he could.
    /// </summary>
    bool Affords(ShopInfo offer) =>
        offer.Price > 0 && Bag.GetItemCount(offer.PriceItemID) > offer.Price * 3 && OneIn(4)
        && offer.ItemID != ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET;
}
