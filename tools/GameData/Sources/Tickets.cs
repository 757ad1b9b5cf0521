/*
 * Creates the items that count what players may still do, and the rules by which they refill.
 * Write adds the known tickets, then the hidden counters, then a refill row for those that have
 * one, for the heroes' play tickets and for the turn of the day. Limit is called from outside, by
 * Shop.Write, for each offer with a limit, and adds a counter of its own to the same tables. Items
 * and refill rows have separate ids, and Refill.Of ties the two together.
 */
using static Velmora.Data.AutoRechargeItemInfo.ETiming;
using static Velmora.Data.EItemType;

namespace Velmora.GameData;

/// <summary>Makes tickets and counters.</summary>
static class Tickets
{
    /// <summary>
    /// Item ids, not refill ids: Play is item 1000, but its refill has id 1. Entries that use a
    /// bare number in the lists below have no name here.
    /// </summary>
    public const long
        Play = 1000, PlayBreak = 2013, Pass = 2011, DailyMission = 2004, Endless = 3000,
        Survival = 2020, SurvivalExtra = 2021, Elite = 2022, EliteExtra = 2023,
        RankBox = 2017, GearBox = 2040, PetBox = 2041,
        MerchantBreak = 2031, GemBreak = 2042, DailyGift = 2043;

    /// <summary>
    /// In seconds, as refills expect: 6 * Minute is 360 and 20 * Hour is 72000.
    /// </summary>
    const int Minute = 60, Hour = 60 * Minute;

    /// <summary>
    /// The account level at which the side dungeons open. Whoever has cleared
    /// the first world has it: the lobby announces both dungeons then.
    /// </summary>
    const int DungeonLevel = 5;

    /// <summary>Seconds for a counter that never refills: once in a human life.</summary>
    const long Never = 2000000000;

    /// <summary>
    /// Without a refill, Write adds the item but no row to AutoRechargeItem, so the amount does not
    /// grow by itself. The refund slip, the pass and the stamps are of this kind.
    /// </summary>
    sealed record Ticket(long ID, EItemType Type, string Icon, Refill? Refill, Localized Name, Localized About)
    {
        public Ticket(long id, EItemType type, string icon, Localized name, Localized about)
            : this(id, type, icon, null, name, about) { }

        /// <summary>
        /// Leaves out the texts, which Items.Add and Items.AddHidden take separately, and completes
        /// the icon's path.
        /// </summary>
        public ItemInfo ToItem() => Items.Plain(ID, Type, $"itemicon/{Icon}");
    }

    /// <summary>The tickets that players know: they are told when they get one.</summary>
    static readonly Ticket[] tickets =
    [
        new(Play, ePlayTicket, "ticket_play", new(1, Realtime, 60, 6 * Minute) { Energy = true },
            ("Play Ticket", "모험 입장권"),
            ("Five of them start an adventure. Seats are not guaranteed.", "다섯 장이면 모험 시작. 좌석은 보장 못 해요.")),
        new(2005, eResource, "ticket_payback",
            ("Refund Slip", "환불 쪽지"),
            ("For adventures that ended before they began.", "시작도 전에 끝난 모험을 위한 쪽지예요.")),
        new(Pass, eResource, "ticket_pass",
            ("Lantern Pass", "등불 패스"),
            ("Opens two more columns of this month's rewards.", "이번 달 보상을 두 줄 더 열어 줘요.")),
        new(Survival, eResource, "ticket_survival", new(15, Daily, 2) { Energy = true, Level = DungeonLevel },
            ("Hourglass Ticket", "모래시계 입장권"),
            ("Admits a whole party to the Long Night.", "온 일행이 긴 밤에 들어갈 수 있어요.")),
        new(Elite, eResource, "ticket_elite", new(16, Daily, 2) { Energy = true, Level = DungeonLevel },
            ("Horned Ticket", "뿔 달린 입장권"),
            ("Admits one hero to the Champions' Yard.", "영웅 한 명이 챔피언의 마당에 들어갈 수 있어요.")),
        new(Endless, eResource, "ticket_endless", new(19, Daily, 3) { Energy = true },
            ("Again! Ticket", "한 번 더! 입장권"),
            ("For a rematch with a boss you cannot stop thinking about.", "자꾸 생각나는 보스와 재대결할 때 써요.")),
    ];

    /// <summary>
    /// The tickets that players see only as a number somewhere. An icon with
    /// "Movie" in its name stands for a short break that the player takes.
    /// </summary>
    static readonly Ticket[] counters =
    [
        new(2002, eShopAdsTicket, "ticket_Movie_roulette", new(6, Daily, 3),
            ("Wheel Break", "룰렛 쉬는 시간"),
            ("A short break, then the wheel turns again.", "잠깐 쉬면 룰렛을 또 돌릴 수 있어요.")),
        new(2003, eShopAdsTicket, "ticket_Movie_card", new(7, Daily, 5),
            ("Card Break", "카드 쉬는 시간"),
            ("A short break for one more card.", "잠깐 쉬고 카드 한 장 더.")),
        new(DailyMission, eResource, "ticket_daily_mission", new(8, Daily, 1),
            ("Today's Post", "오늘의 우편"),
            ("The post office opens once a day.", "우체국은 하루에 한 번 열어요.")),
        new(2012, eResource, "ticket_time_reward", new(9, Realtime, 720, Minute) { Energy = true, Empty = true },
            ("Idle Minutes", "빈둥거린 시간"),
            ("Time you spent elsewhere. Your heroes used it well.", "당신이 없던 시간. 영웅들이 알차게 썼어요.")),
        new(PlayBreak, eShopAdsTicket, "ticket_Movie_shop", new(10, Daily, 3),
            ("Ticket Break", "입장권 쉬는 시간"),
            ("A short break, then more tickets.", "잠깐 쉬면 입장권을 드려요.")),
        new(RankBox, eResource, "ticket_rank_box", new(11, Realtime, 1, 4 * Hour),
            ("Challenger's Coupon", "도전자의 쿠폰"),
            ("Good for one free challenger's box.", "도전자 상자 하나를 공짜로 드려요.")),
        new(MerchantBreak, eShopAdsTicket, "ticket_Movie_merchant", new(12, Daily, 5),
            ("Merchant's Break", "상인의 쉬는 시간"),
            ("The merchant takes a break with you and pays in goods.", "상인과 함께 쉬면 물건으로 값을 쳐 줘요.")),
        new(GemBreak, eShopAdsTicket, "ticket_Movie_shop", new(13, Daily, 3),
            ("Gem Break", "보석 쉬는 시간"),
            ("A short break with a sparkling end.", "잠깐 쉬면 끝이 반짝거려요.")),
        new(4007, eResource, "ticket_attendance", new(14, Daily, 1),
            ("Good Morning", "좋은 아침"),
            ("Today's stamp.", "오늘의 도장이에요.")),
        new(4008, eResource, "days_attended",
            ("Stamps", "모은 도장"),
            ("Days on which you came by.", "들러 주신 날들이에요.")),
        new(SurvivalExtra, eResource, "ticket_survival_extra", new(17, Daily, 3),
            ("Extra Night", "하룻밤 더"),
            ("How often you may still buy your way in today.", "오늘 더 살 수 있는 횟수예요.")),
        new(EliteExtra, eResource, "ticket_elite_extra", new(18, Daily, 3),
            ("Extra Round", "한 판 더"),
            ("How often you may still buy your way in today.", "오늘 더 살 수 있는 횟수예요.")),
        new(GearBox, eShopAdsTicket, "ticket_gacha", new(20, Realtime, 1, 20 * Hour) { Level = 3 },
            ("Free Turn", "공짜 뽑기"),
            ("One turn of the gear machine, on the house.", "장비 뽑기 한 번은 저희가 쏠게요.")),
        new(PetBox, eShopAdsTicket, "ticket_gacha", new(21, Realtime, 1, 44 * Hour) { Level = 4 },
            ("Free Egg", "공짜 알"),
            ("One egg on the house. It is already moving.", "알 하나는 공짜예요. 벌써 꿈틀거려요.")),
        new(DailyGift, eShopAdsTicket, "ticket_gacha", new(22, Daily, 1),
            ("Today's Doormat", "오늘의 현관"),
            ("Look outside your door.", "문밖을 내다보세요.")),
    ];

    public static void Write(Tables to)
    {
        // The list in which a ticket stands decides whether players are told about it: tickets go
        // through Add, counters through AddHidden. Moving an entry from one list to the other
        // changes that.
        foreach (var ticket in tickets) Items.Add(to, ticket.ToItem(), ticket.Name, ticket.About);
        foreach (var counter in counters) Items.AddHidden(to, counter.ToItem(), counter.Name, counter.About);

        // Both lists share one range of refill ids, so a new refill needs a number used in
        // neither, nor by the heroes below.
        foreach (var ticket in tickets.Concat(counters))
            if (ticket.Refill is { } refill) to.AutoRechargeItem.Add(refill.Of(ticket.ID));
        // The id is 2 plus the hero's number, which must fall into the gap between 1 and 6:
        // numbers 0 to 3 give 2 to 5, while 4 would meet the refill of the wheel. Each hero's
        // ticket refills to 10 a day.
        foreach (var hero in Heroes.All)
            to.AutoRechargeItem.Add(new Refill(2 + hero.No, Daily, 10) { Energy = true }.Of(hero.PlayTicketID));

        WriteNewDays(to);
    }

    /// <summary>
    /// Writes two counters without an item, which tell that a day has turned: one
    /// for quests, and for bingo one that comes with the first cleared world.
    /// </summary>
    static void WriteNewDays(Tables to)
    {
        // Item 0 means that no item is counted: the row is there for its timing alone, and the
        // game finds it by the constant from ItemInfoManager.
        to.AutoRechargeItem.Add(new Refill(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST, Daily, 1).Of(0));

        // Set far above the levels used elsewhere here, so that the level does not open the
        // counter. The world and difficulty set below do that instead.
        const int NoLevel = 9999;
        var bingo = new Refill(ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE, Daily, 1) { Level = NoLevel };
        // Add returns the stored row, so the condition can be filled in after it has been added.
        var row = to.AutoRechargeItem.Add(bingo.Of(0));
        row.Difficulty = EDifficulty.eNormal;
        row.World = EWorld.eWorld1;
    }

    /// <summary>
    /// The counter of how often an offer can still be bought: so many times each day or week, or, refilling "all the
    /// time", once and never again.
    /// </summary>
    public static long Limit(Tables to, long offer, int times, AutoRechargeItemInfo.ETiming timing)
    {
        // The item's id follows from the offer's: offer 5 gets item 2105 and refill 105. Refill
        // ids below 100 are left to the fixed tickets. Offer ids must stay clear of sums that are
        // taken, as 900 would give 3000, the id of Endless. A second call for the same offer would
        // add the same ids again.
        long item = 2100 + offer;
        Items.AddHidden(to, Items.Plain(item, eResource, "itemicon/ticket_gacha"),
            ("Offers Left", "남은 구매 횟수"),
            ("How often you may still buy this.", "더 살 수 있는 횟수예요."));
        // Daily and weekly limits pass 0 seconds, since the calendar brings them back. A Realtime
        // limit, which Price.Once sets with a count of 1, waits for Never instead: 2000000000
        // seconds are about 63 years.
        to.AutoRechargeItem.Add(new Refill(100 + offer, timing, times, timing == Realtime ? Never : 0).Of(item));
        // Shop.Write stores this as the offer's LimitTicketItemID, where 0 stands for an offer
        // without a limit.
        return item;
    }
}
