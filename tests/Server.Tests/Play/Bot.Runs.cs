namespace Velmora.Server.Tests;

// How the bot fights: in the furthest chapter that is open, and in every other dungeon that he has a ticket for.
sealed partial class Bot
{
    void PlayRuns()
    {
        if (My.playData.IsValid()) Ask<DELETE_GAME_PLAYDATA_ACK>(new DELETE_GAME_PLAYDATA_REQ());
        My.UpdatePlayData(new());
        var heroes = My.account.character.characters.Where(c => c.IsOpen).Select(c => c.characterType).ToArray();
        for (int run = 0; run < 4; run++)
        {
            var hero = heroes[dice.Next(heroes.Length)];
            long ticket = Math.Max(Bag.GetItemCount(Tables.item.GetHeroPlayTicketID(hero)), Bag.Ticket);
            if (ticket < ItemInfoManager.PLAY_TICKET_USE_COUNT) break;
            var (world, chapter) = Furthest();
            if (dice.Next(3) == 0 && chapter > 1) chapter--;
            player.Begin(world: world, chapter: chapter, hero: hero);
            Finish();
        }
        foreach (var special in Tables.stage.table_SpeicalDungeonDef.GetCurrent().Values.Where(d => d.IsSpecial))
        {
            if (Bag.GetItemCount(special.TicketID) == 0 && Bag.GetItemCount(special.CashPlayLimit_ItemID) > 0 && Bag.Cash > 500)
                Ask<SPECIAL_DUNGEON_CASH_PLAY_ACK>(new SPECIAL_DUNGEON_CASH_PLAY_REQ { dungeonType = special.DungeonType, shopInfoID = special.ShopInfoID });
            if (Bag.GetItemCount(special.TicketID) == 0) continue;
            player.Begin(special.DungeonType, hero: heroes[0], reserve: heroes[..Math.Min(3, heroes.Length)]);
            Finish();
        }
        var boss = My.account.character.characters.SelectMany(c => c.lstWorldClear.Where(w => w is { DungeonType: "WORLD", BestClearStage: 10 }).Select(w => (c.characterType, w))).LastOrDefault();
        if (boss.w is not null && Bag.GetItemCount(ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET) > 0) { player.Begin(world: (EWorld)boss.w.World, chapter: boss.w.ChapterNo, hero: boss.characterType, bossOnly: true); Finish(); }
        player.Begin(DungeonType.RANKGAME, hero: heroes[0]);
        Finish();
    }

    (EWorld, int) Furthest()
    {
        var world = EWorld.eWorld1;
        while (Tables.stage.GetTotalStageCount(DungeonType.WORLD, EDifficulty.eNormal, world + 1) > 0 && My.IsPlayEnableWorld(DungeonType.WORLD, EDifficulty.eNormal, world + 1)) world++;
        int chapters = Tables.stage.GetTotalStageCount(DungeonType.WORLD, EDifficulty.eNormal, world) / StageInfoManager.StagesOfChapter;
        return (world, Math.Min(chapters, My.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, world) + 1));
    }

    /// <summary>Wins most of them. Sometimes the hero falls and is revived or not, and sometimes the player has to go.</summary>
    void Finish()
    {
        if (IsWatchful) player.AssertIsUpToDate();
        while (true)
        {
            var run = My.playData;
            run.Fight(dice.Next(4, 12), dice.Next(4));
            var merchant = run.historyData.merchantData.Find(o => !o.complete);
            if (merchant is not null && run.stage == run.startData.merchantStage && Bag.GetItemCount(merchant.priceItemID) >= merchant.price)
                merchant.complete = Ask<MERCHANT_BUY_ACK>(new MERCHANT_BUY_REQ { data = merchant }).changeData.complete;
            if (dice.Next(25) == 0 && run.historyData.remainGemRevival) Ask<REVIVAL_ACK>(new REVIVAL_REQ { showAds = true });
            else if (dice.Next(60) == 0) { Close(dice.Next(2) == 0 ? EGameEndReason.Lose : EGameEndReason.Leave); return; }
            if (run.historyData.listReserveChar.Count > 1 && dice.Next(8) == 0)
            {
                Ask<SPAWN_NEXT_CHAR_ACK>(new SPAWN_NEXT_CHAR_REQ { uidFallenChar = run.uidChar });
                My.playData.stageData.newAbility.Clear();
            }
            if (run.stage == (run.DungeonType == DungeonType.WORLD ? StageInfoManager.StagesOfChapter : Tables.stage.GetTotalStageCount(run))) break;
            player.GoOn().Good();
            Requests++;
        }
        Close(EGameEndReason.Win);
    }

    void Close(EGameEndReason reason)
    {
        bool isEndless = My.playData.bossInfiniteBattle;
        var end = Checked(player.End(reason).Good());
        if (end.changes.GetObtainedItem("boss_equip").Count > 0 && Bag.GetItemCount(ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID) > 0 && !isEndless)
            Ask<BATTLE_END_CARD_SELECT_ACK>(new BATTLE_END_CARD_SELECT_REQ { selectIndex = 1, priceItemID = ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID, price = 1 });
    }
}
