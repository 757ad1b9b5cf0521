/*
 * Plays the bot's runs of a day, from clearing away an old run to the rank game. Each kind of run
 * picks its dungeon and hero, begins through the player, and hands over to Finish, which goes from
 * stage to stage until the run is won, lost or left. Close then reports the end and may take a
 * card. The current run lives in My.playData, which must belong to a begun run before Finish is
 * called.
 */
namespace Velmora.Server.Tests;

// How the bot fights: in the furthest chapter that is open, and in every other dungeon that he has a ticket for.
sealed partial class Bot
{
    void PlayRuns()
    {
        // An unfinished run is deleted on the server first; then the copy is emptied too, so that
        // both start without one.
        if (My.playData.IsValid()) Ask<DELETE_GAME_PLAYDATA_ACK>(new DELETE_GAME_PLAYDATA_REQ());
        My.UpdatePlayData(new());

        EHeroType[] heroes =
            [.. from hero in My.account.character.characters where hero.IsOpen select hero.characterType];
        PlayChapters(heroes);
        PlaySideDungeons(heroes);
        FightKnownBoss();
        player.Begin(DungeonType.RANKGAME, hero: heroes[0]);
        Finish();
    }

    void PlayChapters(EHeroType[] heroes)
    {
        for (int run = 0; run < 4; run++)
        {
            var hero = heroes[dice.Next(heroes.Length)];
            // Takes the larger of the two stocks, not their sum: at a price of 5, 3 hero tickets
            // and 4 common ones are not enough. That ends the chapter runs for the day, whichever
            // heroes are left.
            long tickets = Math.Max(Bag.GetItemCount(Tables.item.GetHeroPlayTicketID(hero)), Bag.Ticket);
            if (tickets < ItemInfoManager.PLAY_TICKET_USE_COUNT) return;

            var (world, chapter) = Furthest();
            if (OneIn(3) && chapter > 1) chapter--;
            player.Begin(world: world, chapter: chapter, hero: hero);
            Finish();
        }
    }

    (EWorld World, int Chapter) Furthest()
    {
        var world = EWorld.eWorld1;
        while (Chapter.CountOf(EDifficulty.eNormal, world + 1) > 0 && IsOpen(world + 1)) world++;
        int cleared = My.GetBestClearedChapterNo(DungeonType.WORLD, EDifficulty.eNormal, world);
        // The next chapter after the best cleared one, but no further than the world goes: of 10
        // chapters, 3 cleared give 4, and 10 cleared give 10.
        return (world, Math.Min(Chapter.CountOf(EDifficulty.eNormal, world), cleared + 1));

        bool IsOpen(EWorld world) => My.IsPlayEnableWorld(DungeonType.WORLD, EDifficulty.eNormal, world);
    }

    void PlaySideDungeons(EHeroType[] heroes)
    {
        foreach (var dungeon in Tables.stage.table_SpeicalDungeonDef.GetCurrent().Values.Where(d => d.IsSpecial))
        {
            if (!Has(dungeon.TicketID) && Has(dungeon.CashPlayLimit_ItemID) && Bag.Cash > 500)
                Ask<SPECIAL_DUNGEON_CASH_PLAY_ACK>(new SPECIAL_DUNGEON_CASH_PLAY_REQ
                {
                    dungeonType = dungeon.DungeonType, shopInfoID = dungeon.ShopInfoID,
                });
            // Checked again, because the purchase above may have brought a ticket or may not have
            // taken place.
            if (!Has(dungeon.TicketID)) continue;
            player.Begin(dungeon.DungeonType, hero: heroes[0], reserve: heroes[..Math.Min(3, heroes.Length)]);
            Finish();
        }
    }

    /// <summary>Fights a boss again that he has beaten, without the way to it.</summary>
    void FightKnownBoss()
    {
        var (hero, chapter) = (
            from character in My.account.character.characters
            from clear in character.lstWorldClear
            where clear is { DungeonType: "WORLD", BestClearStage: Chapter.Length }
            select (character.characterType, clear)).LastOrDefault();
        // Without a match the whole pair is default, so the missing clear record, not the hero,
        // shows that no boss was found.
        if (chapter is null || !Has(ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET)) return;
        player.Begin(world: (EWorld)chapter.World, chapter: chapter.ChapterNo, hero: hero, bossOnly: true);
        Finish();
    }

    /// <summary>
    /// Ends the run. He wins most of them. Sometimes the hero falls
    /// and is revived or not, and sometimes the player has to go.
    /// </summary>
    void Finish()
    {
        if (IsWatchful) player.AssertIsUpToDate();
        while (true)
        {
            // Read anew for each stage, since an answer may have put another object in its place.
            var run = My.playData;
            run.Fight(dice.Next(4, 12), dice.Next(4));
            MeetMerchant(run);
            // The roll for the end is made only if he is not revived here. With a revival left, a
            // stage therefore ends the run early with a chance of 24/25 × 1/60, or 1.6 percent.
            if (OneIn(25) && run.historyData.remainGemRevival)
            {
                Ask<REVIVAL_ACK>(new REVIVAL_REQ { showAds = true });
            }
            else if (OneIn(60))
            {
                Close(OneIn(2) ? EGameEndReason.Lose : EGameEndReason.Leave);
                return;
            }
            if (run.historyData.listReserveChar.Count > 1 && OneIn(8)) SendNextHero(run);
            if (run.stage == TestRuns.LastStage(run)) break;
            player.GoOn().Good();
            // GoOn does not pass through Ask, so the request is counted here.
            Requests++;
        }
        Close(EGameEndReason.Win);
    }

    void MeetMerchant(StagePlayData run)
    {
        if (run.stage != run.startData.merchantStage) return;
        var offer = run.historyData.merchantData.Find(offer => !offer.complete);
        // Tries one offer per visit, and copies its completion by hand from the answer into the
        // run.
        if (offer is not null && Has(offer.priceItemID, offer.price))
            offer.complete = Ask<MERCHANT_BUY_ACK>(new MERCHANT_BUY_REQ { data = offer }).changeData.complete;
    }

    void SendNextHero(StagePlayData run)
    {
        Ask<SPAWN_NEXT_CHAR_ACK>(new SPAWN_NEXT_CHAR_REQ { uidFallenChar = run.uidChar });
        My.playData.stageData.newAbility.Clear();
    }

    void Close(EGameEndReason reason)
    {
        const long CardTicket = ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID;
        // Read before the end is reported, as playData need not describe this run afterwards.
        bool isEndless = My.playData.bossInfiniteBattle;
        var end = Checked(player.End(reason).Good());
        bool hasCards = end.changes.GetObtainedItem("boss_equip").Count > 0 && !isEndless;
        if (hasCards && Has(CardTicket))
            Ask<BATTLE_END_CARD_SELECT_ACK>(
                new BATTLE_END_CARD_SELECT_REQ { selectIndex = 1, priceItemID = CardTicket, price = 1 });
    }
}
