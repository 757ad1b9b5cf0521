using Velmora.Account;
using static Velmora.Data.AchieveInfo.AchieveActionType;
using static Velmora.Data.AutoRechargeItemInfo.ETiming;
using static Velmora.Data.EItemGrade;
using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>
/// What the shop sells. Everything is paid with what players earn by playing, or with a short break; nothing costs real money.
/// Window templates name some offers by their ids.
/// </summary>
static class Shop
{
    const string GemShop = "젬", GoldShop = "골드상점", RuneShop = "룬상점", Recommended = "추천상점", Energy = "에너지", Workshop = "강화상점", PetShop = "펫상점", Wardrobe = "아바타",
        Bundles = "HiddenPackage", Newcomers = "Hidden:NewUser", GoldInRun = "Hidden:인게임_골드상점", RankGame = "Hidden:랭크", Entries = "Hidden:던전입장", Eggs = "Hidden:펫뽑기",
        Machine = "Hidden:장비뽑기";

    public const long FreeRankBox = 54, SurvivalEntry = 71, EliteEntry = 72;

    static readonly (string Category, Text Name)[] categories =
    [
        (Recommended, ("Curiosities", "신기한 물건")), (GemShop, ("Gems", "보석")), (GoldShop, ("Gold", "골드")), (RuneShop, ("Runes", "룬")), (Energy, ("Tickets", "입장권")),
        (Workshop, ("Workshop", "공방")), (PetShop, ("Pets", "펫")), (Wardrobe, ("Wardrobe", "옷장")), (Bundles, ("Bundles", "꾸러미")), (Newcomers, ("For New Faces", "새 얼굴 환영")), (GoldInRun, ("Gold to Go", "골드 포장")),
        (RankGame, ("Challengers", "도전자")), (Entries, ("Dungeon Entries", "던전 입장")), (Eggs, ("Eggs", "알")), (Machine, ("Gear Machine", "장비 뽑기")),
    ];

    /// <param name="Count">0 = only the ticket pays.</param>
    /// <param name="Ticket">While players hold one, the offer costs nothing else.</param>
    sealed record Price(long Item, long Count, long Ticket = 0);

    sealed record Goods(long Item, string Reward, int Count);

    /// <param name="Times">How often each day or week; "Realtime" = once in an account's life.</param>
    sealed record Limit(int Times, AutoRechargeItemInfo.ETiming Each);

    sealed record Offer(long ID, string Category, Price Price, Goods Goods, Text Name, Text About)
    {
        public Limit? Limit { get; init; }

        /// <summary>Its own picture in ui/Shop/art; none = that of its goods.</summary>
        public string? Picture { get; init; }

        /// <summary>What a purchase counts for.</summary>
        public AchieveInfo.AchieveActionType Counts { get; init; }

        /// <summary>Of the product in an app store. Here it only marks the offer for new players.</summary>
        public string MarketID { get; init; } = "";
    }

    static Price ForGems(long count, long ticket = 0) => new(Gems, count, ticket);
    static Price ForGold(long count) => new(Gold, count);
    static Price Free(long ticket) => new(Gems, 0, ticket);
    static Goods Get(long item, int count = 1) => new(item, "", count);
    static Goods Get(string reward, int count = 1) => new(0, reward, count);

    static readonly Offer[] machines =
    [
        new(11, Machine, ForGems(120, Tickets.GearBox), Get(Boxes.Gear), ("Rummage Once", "한 번 뒤적"), ("Any piece of gear. One free turn a day.", "장비 아무거나 하나. 하루 한 번은 공짜.")) { Counts = eGacha },
        new(12, Recommended, ForGems(1080), Get(Boxes.Gear, 10), ("Rummage Thoroughly", "샅샅이 뒤적"), ("Ten pieces for the price of nine.", "아홉 번 값에 열 개.")) { Counts = eGacha, Picture = "crate_gear" },
        new(13, Recommended, ForGems(450), Get(Boxes.RoyalGear), ("Royal Rummage", "왕실 뒤적"), ("Tier 3 and up, rare at least.", "3단계 이상, 최소 희귀 등급.")) { Counts = eGacha },
        new(14, Recommended, ForGems(150), Get(Boxes.RelicChest), ("Dusty Chest", "먼지 쌓인 궤짝"), ("A relic, or two of a plain one.", "유물 하나, 흔한 거면 두 개.")) { Counts = eGacha },

        new(31, RuneShop, ForGold(8000), Get(Boxes.RunePouch), ("Rattling Pouch", "달그락 주머니"), ("One rune, usually a small one.", "룬 하나, 대개 작은 거.")) { Counts = eBuyRune },
        new(32, RuneShop, ForGems(360), Get(Boxes.RunePouch, 10), ("Sack of Pouches", "주머니 한 자루"), ("Ten runes at once.", "룬 열 개를 한꺼번에.")) { Counts = eBuyRune, Picture = "crate_runes" },
        new(33, RuneShop, ForGems(240), Get(Boxes.Rune), ("Rune Sampler", "룬 모둠"), ("Choose one of level III.", "3레벨 룬을 골라요.")) { Counts = eBuyRune },

        new(61, Eggs, ForGems(160, Tickets.PetBox), Get(Boxes.Egg), ("Warm Egg", "따끈한 알"), ("A pet. Not even the egg knows which.", "펫 하나. 뭔지는 알도 몰라요.")) { Counts = ePetGacha },
        new(62, Eggs, ForGems(1440), Get(Boxes.Egg, 10), ("Full Nest", "알 가득 둥지"), ("Ten eggs. Clear your evening.", "알 열 개. 저녁 약속은 취소하세요.")) { Counts = ePetGacha },
    ];

    static readonly Offer[] money =
    [
        new(21, GemShop, Free(Tickets.GemBreak), Get(Gems, 20), ("Pocket Gems", "주머니 보석"), ("Found in an old coat.", "낡은 외투에서 나왔어요.")) { Picture = "gems_pocket" },
        new(22, GemShop, ForGold(40000), Get(Gems, 100), ("Jeweller's Swap", "보석상의 맞바꿈"), ("Gold for gems. He likes the jingle.", "골드를 보석으로. 짤랑 소리를 좋아한대요.")) { Limit = new(3, Weekly), Picture = "gems_box" },
        new(23, GemShop, new(Buttons, 100), Get(Gems, 150), ("Button Collector", "단추 수집가"), ("Pays far too much for odd buttons.", "짝 없는 단추에 값을 너무 후하게 쳐요.")) { Limit = new(2, Weekly), Picture = "gems_heap" },
        new(24, GemShop, new(Tickets.Endless, 3), Get(Gems, 30), ("Boss Fan Club", "보스 팬클럽"), ("Trades gems for Again! Tickets.", "한 번 더! 입장권을 보석으로 바꿔 줘요.")) { Limit = new(2, Weekly), Picture = "gems_few" },

        new(26, GoldShop, ForGems(30), Get(Gold, 6000), ("Handful of Gold", "골드 한 줌"), ("Small hands.", "작은 손이에요.")) { Picture = "gold_handful" },
        new(27, GoldShop, ForGems(100), Get(Gold, 22000), ("Hatful of Gold", "골드 한 모자"), ("Oluma lent the hat.", "올루마가 모자를 빌려줬어요.")) { Picture = "gold_hat" },
        new(28, GoldShop, ForGems(300), Get(Gold, 72000), ("Bathtub of Gold", "골드 한 욕조"), ("Do not ask whose bathtub.", "누구 욕조인지는 묻지 마세요.")) { Picture = "gold_tub" },
    ];

    static readonly Offer[] tickets =
    [
        new(41, Energy, ForGems(50), Get(Tickets.Play, 30), ("Book of Tickets", "입장권 한 권"), ("30 play tickets.", "모험 입장권 30장.")) { Picture = "tickets_book" },
        new(42, Energy, ForGems(90), Get(Tickets.Play, 60), ("Roll of Tickets", "입장권 한 두루마리"), ("60 play tickets.", "모험 입장권 60장.")) { Picture = "tickets_roll" },
        new(43, Energy, Free(Tickets.PlayBreak), Get(Tickets.Play, 15), ("Ticket on the House", "공짜 입장권"), ("The usher looks away.", "검표원이 못 본 척해요.")),
        new(44, Energy, ForGold(10000), Get(Tickets.Endless), ("Again! Ticket", "한 번 더! 입장권"), ("For one more boss.", "보스 한 번 더.")) { Limit = new(3, Daily) },
        new(SurvivalEntry, Entries, ForGems(60), Get(Tickets.Survival), ("Hourglass Ticket", "모래시계 입장권"), ("One more Long Night.", "긴 밤 한 번 더.")),
        new(EliteEntry, Entries, ForGems(60), Get(Tickets.Elite), ("Horned Ticket", "뿔 달린 입장권"), ("One more round in the yard.", "마당에서 한 판 더.")),
        new(FreeRankBox, RankGame, Free(Tickets.RankBox), Get(Boxes.Time(1)), ("Challenger's Box", "도전자 상자"), ("Free every four hours.", "네 시간마다 공짜.")),
    ];

    static readonly Offer[] workshop =
    [
        new(51, Workshop, ForGold(6000), Get(Boxes.AnyScroll, 20), ("Armful of Scrolls", "강화서 한 아름"), ("20 scrolls, mixed like laundry.", "빨래처럼 섞인 강화서 20장.")),
        new(52, Workshop, ForGold(3500), Get(Materials.EnchantScroll(EEquipType.eWeapon), 10), ("Weapon Scrolls", "무기 강화서 묶음"), ("Ten, sharp at the edges.", "모서리가 날카로운 열 장.")),
        new(53, Workshop, new(LooseThread, 50), Get(Materials.EnchantScroll(EEquipType.eAvatar), 60), ("Costume Patterns", "의상 옷본 묶음"), ("60 patterns for loose thread.", "풀린 실로 사는 옷본 60장.")),
        new(63, Workshop, ForGold(5000), Get(Materials.EnchantScroll(EEquipType.ePet), 10), ("Treat Recipes", "간식 비법 묶음"), ("Ten recipes, all with honey.", "열 장 모두 꿀이 들어가요.")),
        new(55, Workshop, ForGems(80), Get(Materials.Anvil), ("Second-Chance Anvil", "두 번째 기회의 모루"), ("For finer weapons.", "더 좋은 무기를 위해.")) { Limit = new(2, Daily) },
        new(56, Workshop, ForGems(80), Get(Materials.Needle), ("Second-Chance Needle", "두 번째 기회의 바늘"), ("For better armour.", "더 좋은 방어구를 위해.")) { Limit = new(2, Daily) },
        new(57, Workshop, ForGold(12000), Get(Materials.ReleaseStone(eRare), 3), ("Blue Locks", "파란 자물쇠 묶음"), ("Three locks for a new ability.", "새 능력을 위한 자물쇠 세 개.")) { Limit = new(3, Daily) },
        new(58, Workshop, ForGems(90), Get(Materials.ReleaseStone(eUnique), 3), ("Violet Locks", "보라 자물쇠 묶음"), ("Three locks for a new ability.", "새 능력을 위한 자물쇠 세 개.")) { Limit = new(2, Daily) },
        new(59, Workshop, ForGems(200), Get(Materials.ReleaseStone(eLegend), 3), ("Golden Locks", "황금 자물쇠 묶음"), ("Three locks for a new ability.", "새 능력을 위한 자물쇠 세 개.")) { Limit = new(1, Daily) },
    ];

    static readonly Offer[] bundles =
    [
        new(81, Newcomers, ForGems(150), Get(Boxes.Welcome), ("Welcome Hamper", "환영 바구니"), ("A weapon of your choice, gold, cocoa and tickets.", "고르는 무기, 골드, 코코아, 입장권.")) { Limit = new(1, Realtime), MarketID = NewUserPack.MarketID },
        new(82, Bundles, Free(Tickets.DailyGift), Get(Boxes.Doormat), ("Doormat Surprise", "현관 앞 깜짝 선물"), ("Free, once a day.", "하루에 한 번 공짜.")),
        new(83, Bundles, ForGems(500), Get(Boxes.Smith), ("Smith's Lunchbox", "대장장이 도시락"), ("Everything for better gear.", "더 좋은 장비를 위한 모든 것.")) { Limit = new(1, Weekly) },
        new(84, Bundles, ForGems(400), Get(Boxes.Scholar), ("Scholar's Satchel", "학자의 가방"), ("Everything for wiser heroes.", "더 똑똑한 영웅을 위한 모든 것.")) { Limit = new(1, Weekly) },
        new(85, Bundles, ForGems(1800), Get(Boxes.Royal), ("Royal Moving Boxes", "왕실 이삿짐"), ("Pick a tier 4 weapon and armour. Once.", "4단계 무기와 방어구를 골라요. 한 번만.")) { Limit = new(1, Realtime) },
        new(86, Bundles, ForGems(680), Get(Tickets.Pass), ("Lantern Pass", "등불 패스"), ("The second row of this month's rewards.", "이번 달 보상의 둘째 줄.")),
    ];

    /// <summary>The price of the second and the third look of every hero.</summary>
    static readonly int[] looks = [600, 1500];

    static IEnumerable<Offer> wardrobe =>
        from hero in Heroes.All
        from look in Enumerable.Range(1, looks.Length)
        select new Offer(200 + hero.No * 10 + look, Wardrobe, ForGems(looks[look - 1]), Get(hero.AvatarID(look)), hero.Avatars[look].Name, hero.Avatars[look].About) { Counts = eBuyAvatar };

    /// <summary>The price of a pet of the first and the second tier. Higher ones are not for sale.</summary>
    static readonly int[] petPrices = [240, 480];

    static IEnumerable<Offer> pets =>
        from pet in Pets.All
        where pet.Tier <= petPrices.Length
        select new Offer(300 + pet.No, PetShop, ForGems(petPrices[pet.Tier - 1]), Get(pet.ID), pet.Name, pet.About);

    /// <summary>During a run gold can be had without leaving it.</summary>
    static IEnumerable<Offer> goldInRun => money.Where(o => o.Category == GoldShop).Select(o => o with { ID = o.ID + 65, Category = GoldInRun });

    public static void Write(Tables to)
    {
        foreach (var (category, name) in categories) to.Say($"상점카테고리:{category}", name);
        foreach (var offer in (Offer[])[.. machines, .. money, .. tickets, .. workshop, .. bundles, .. wardrobe, .. goldInRun, .. pets]) Write(to, offer);
    }

    static void Write(Tables to, Offer offer)
    {
        var (price, goods) = (offer.Price, offer.Goods);
        to.Shop.Add(new ShopInfo
        {
            ID = offer.ID, Category = offer.Category, Order = to.Shop.Count + 1, MarketID = offer.MarketID, AchieveAction = offer.Counts,
            PriceItemID = price.Item, Price = price.Count, PriceTicketItemID = price.Ticket, PriceTicketItemCount = price.Ticket == 0 ? 0 : 1,
            LimitTicketItemID = offer.Limit is { } limit ? Tickets.Limit(to, offer.ID, limit.Times, limit.Each) : 0,
            ItemID = goods.Item, ItemCount = goods.Item == 0 ? 0 : goods.Count, RewardStringID = goods.Reward, RewardCount = goods.Item == 0 ? goods.Count : 0,
            IconPath = offer.Picture is { } own ? $"ui/Shop/art/{own}"
                : goods.Item == 0 ? to.reward.First(r => r.StringKey == goods.Reward).IconPath : to.Item[goods.Item].Icon,
        });
        to.Say($"{offer.ID}_ShopTitle", offer.Name);
        to.Say($"{offer.ID}_ShopDesc", offer.About);
    }
}
