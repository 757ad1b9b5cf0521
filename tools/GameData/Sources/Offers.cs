/*
 * Lists what the shop sells, as offers with an id, a category, a price, the goods and two texts.
 * Fixed arrays hold the offers written by hand, while three queries derive more from the heroes,
 * the pets and the gold offers in money. All joins both kinds into one sequence. Ids are typed in
 * the arrays and computed in the queries, and nothing here checks that they differ, so a new offer
 * needs a look at both.
 */
using Velmora.Account;
using static Velmora.Data.EItemGrade;
using static Velmora.GameData.Money;
using static Velmora.GameData.Shop;

namespace Velmora.GameData;

/// <summary>Everything that the shop sells. Window templates name some offers by their ids.</summary>
static class Offers
{
    /// <summary>
    /// These ids are named so that other code can refer to them; the rest stand as bare numbers in
    /// the arrays. Tens do not strictly follow the arrays: 54 sits among the tickets although its
    /// neighbours are in the workshop, and 63 is in the workshop although 61 and 62 are eggs.
    /// Search all arrays before taking a number.
    /// </summary>
    public const long
        GearTurn = 11, RoyalGear = 13, RelicChest = 14, PocketGems = 21, RunePouch = 31, FreeRankBox = 54, Egg = 61,
        SurvivalEntry = 71, EliteEntry = 72, WelcomeHamper = 81, Doormat = 82;

    /// <summary>
    /// Prices of packs are typed, not computed. Ten rummages cost 9 × 120 = 1080 and ten eggs 9 ×
    /// 160 = 1440, so a new single price needs a new pack price, or the text about the price of
    /// nine is no longer true. The promise of tier 3 and rare must likewise match the contents of
    /// ShopBoxes.RoyalGear.
    /// </summary>
    static readonly Offer[] machines =
    [
        new(GearTurn, Machine, ForGems(120, Tickets.GearBox), Get(ShopBoxes.Gear),
            ("One Rummage", "뒤적뒤적 뽑기"), ("Gear for any hero. One free turn a day.", "어느 영웅의 장비든 하나. 하루 한 번은 공짜.")),
        new(12, Recommended, ForGems(1080), Get(ShopBoxes.Gear, 10).Shown("crate_gear"),
            ("Ten Rummages", "뒤적뒤적 뽑기 10번"), ("Ten pieces for the price of nine.", "아홉 번 값에 열 개.")),
        new(RoyalGear, Recommended, ForGems(450), Get(ShopBoxes.RoyalGear),
            ("Royal Rummage", "왕실 뒤적뒤적"), ("Tier 3 and up, rare at least.", "3단계 이상, 최소 희귀 등급.")),
        new(RelicChest, Recommended, ForGems(150), Get(ShopBoxes.RelicChest),
            ("Dusty Chest", "먼지 쌓인 궤짝"), ("A relic, or two of a plain one.", "유물 하나, 흔한 거면 두 개.")),

        new(RunePouch, RuneShop, ForGold(8000), Get(ShopBoxes.RunePouch),
            ("Rattling Pouch", "달그락 주머니"), ("One rune, usually a small one.", "룬 하나, 대개 작은 거.")),
        new(32, RuneShop, ForGems(360), Get(ShopBoxes.RunePouch, 10).Shown("crate_runes"),
            ("Sack of Pouches", "주머니 한 자루"), ("Ten runes at once.", "룬 열 개를 한꺼번에.")),
        new(33, RuneShop, ForGems(240), Get(Boxes.Rune),
            ("Rune Sampler", "룬 모둠"), ("Choose one of level III.", "3레벨 룬을 골라요.")),

        new(Egg, Eggs, ForGems(160, Tickets.PetBox), Get(ShopBoxes.Egg),
            ("Warm Egg", "따끈한 알"), ("A pet. Not even the egg knows which.", "펫 하나. 뭔지는 알도 몰라요.")),
        new(62, Eggs, ForGems(1440), Get(ShopBoxes.Egg, 10),
            ("Full Nest", "알 가득 둥지"), ("Ten eggs. Clear your evening.", "알 열 개. 저녁 약속은 취소하세요.")),
    ];

    /// <summary>
    /// Bigger purchases of gold pay better: 6000 / 30 = 200 gold for a gem, then 220, then 240. The
    /// swap in offer 22 asks 40000 / 100 = 400 gold for a gem. Keep that above the best rate, or
    /// players could gain gems by buying gold and swapping it back. Each GoldShop offer here also
    /// appears during a run through GoldInRun.
    /// </summary>
    static readonly Offer[] money =
    [
        new(PocketGems, GemShop, Free(Tickets.GemBreak), Get(Gems, 20).Shown("gems_pocket"),
            ("Pocket Gems", "주머니 보석"), ("Found in an old coat.", "낡은 외투에서 나왔어요.")),
        new(22, GemShop, ForGold(40000).EachWeek(3), Get(Gems, 100).Shown("gems_box"),
            ("Jeweller's Swap", "보석상의 맞바꿈"), ("Gold for gems. He likes the jingle.", "골드를 보석으로. 짤랑 소리를 좋아한대요.")),
        new(23, GemShop, For(Buttons, 100).EachWeek(2), Get(Gems, 150).Shown("gems_heap"),
            ("Button Collector", "단추 수집가"), ("Pays far too much for odd buttons.", "짝 없는 단추에 값을 너무 후하게 쳐요.")),
        new(24, GemShop, For(Tickets.Endless, 3).EachWeek(2), Get(Gems, 30).Shown("gems_few"),
            ("Boss Fan Club", "보스 팬클럽"), ("Trades gems for Again! Tickets.", "한 번 더! 입장권을 보석으로 바꿔 줘요.")),

        new(26, GoldShop, ForGems(30), Get(Gold, 6000).Shown("gold_handful"),
            ("Handful of Gold", "골드 한 줌"), ("Small hands.", "작은 손이에요.")),
        new(27, GoldShop, ForGems(100), Get(Gold, 22000).Shown("gold_hat"),
            ("Hatful of Gold", "골드 한 모자"), ("Oluma lent the hat.", "올루마가 모자를 빌려줬어요.")),
        new(28, GoldShop, ForGems(300), Get(Gold, 72000).Shown("gold_tub"),
            ("Bathtub of Gold", "골드 한 욕조"), ("Do not ask whose bathtub.", "누구 욕조인지는 묻지 마세요.")),
    ];

    /// <summary>
    /// The bigger pack is cheaper for each ticket: 50 gems for 30 is about 1.67, 90 for 60 is 1.5.
    /// Amounts and waiting times are repeated by hand in the texts, so change "30 play tickets" or
    /// "every four hours" together with the values they describe.
    /// </summary>
    static readonly Offer[] tickets =
    [
        new(41, Energy, ForGems(50), Get(Tickets.Play, 30).Shown("tickets_book"),
            ("Book of Tickets", "입장권 한 권"), ("30 play tickets.", "모험 입장권 30장.")),
        new(42, Energy, ForGems(90), Get(Tickets.Play, 60).Shown("tickets_roll"),
            ("Roll of Tickets", "입장권 한 두루마리"), ("60 play tickets.", "모험 입장권 60장.")),
        new(43, Energy, Free(Tickets.PlayBreak), Get(Tickets.Play, 15),
            ("Tickets on the House", "공짜 입장권"), ("The usher looks away.", "검표원이 못 본 척해요.")),
        new(44, Energy, ForGold(10000).EachDay(3), Get(Tickets.Endless),
            ("Again! Ticket", "한 번 더! 입장권"), ("For one more rematch.", "재대결 한 번 더.")),
        new(SurvivalEntry, Entries, ForGems(60), Get(Tickets.Survival),
            ("Hourglass Ticket", "모래시계 입장권"), ("One more Long Night.", "긴 밤 한 번 더.")),
        new(EliteEntry, Entries, ForGems(60), Get(Tickets.Elite),
            ("Horned Ticket", "뿔 달린 입장권"), ("One more round in the yard.", "마당에서 한 판 더.")),
        new(FreeRankBox, Challengers, Free(Tickets.RankBox), Get(Boxes.Time(1)),
            ("Challenger's Box", "도전자 상자"), ("Free every four hours.", "네 시간마다 공짜.")),
    ];

    /// <summary>
    /// Anvil and needle take their text from Materials.AssistsInShort, which reads the counts from
    /// Crafting, so it needs no care here. The other texts repeat amounts such as 20 scrolls or
    /// three locks and must be changed along with them. The green lock of eMagic has no offer in
    /// this array.
    /// </summary>
    static readonly Offer[] workshop =
    [
        new(51, Workshop, ForGold(6000), Get(ShopBoxes.AnyScroll, 20),
            ("Armful of Scrolls", "강화서 한 아름"), ("20 scrolls, mixed like laundry.", "빨래처럼 섞인 강화서 20장.")),
        new(52, Workshop, ForGold(3500), Get(Materials.EnchantScroll(EEquipType.eWeapon), 10),
            ("Weapon Scrolls", "무기 강화서 묶음"), ("Ten, sharp at the edges.", "열 장 모두 모서리가 날카로워요.")),
        new(53, Workshop, For(LooseThread, 50), Get(Materials.EnchantScroll(EEquipType.eAvatar), 60),
            ("Costume Patterns", "의상 옷본 묶음"), ("60 patterns for loose thread.", "풀린 실로 사는 옷본 60장.")),
        new(63, Workshop, ForGold(5000), Get(Materials.EnchantScroll(EEquipType.ePet), 10),
            ("Treat Recipes", "간식 비법 묶음"), ("Ten recipes, all with honey.", "열 장 모두 꿀이 들어가요.")),
        new(55, Workshop, ForGems(80).EachDay(2), Get(Materials.Anvil),
            ("Second-Chance Anvil", "두 번째 기회의 모루"), Materials.AssistsInShort),
        new(56, Workshop, ForGems(80).EachDay(2), Get(Materials.Needle),
            ("Second-Chance Needle", "두 번째 기회의 바늘"), Materials.AssistsInShort),
        new(57, Workshop, ForGold(12000).EachDay(3), Get(Materials.ReleaseStone(eRare), 3),
            ("Blue Locks", "파란 자물쇠 묶음"), ("Three locks for a new ability.", "새 능력을 위한 자물쇠 세 개.")),
        new(58, Workshop, ForGems(90).EachDay(2), Get(Materials.ReleaseStone(eUnique), 3),
            ("Violet Locks", "보라 자물쇠 묶음"), ("Three locks for a new ability.", "새 능력을 위한 자물쇠 세 개.")),
        new(59, Workshop, ForGems(200).EachDay(1), Get(Materials.ReleaseStone(eLegend), 3),
            ("Golden Locks", "황금 자물쇠 묶음"), ("Three locks for a new ability.", "새 능력을 위한 자물쇠 세 개.")),
    ];

    /// <summary>
    /// The order matters in this array. No other source uses the category Bundles, so the last
    /// entry here is also the last of its category in All; put new bundles above the pass. The
    /// hamper takes its MarketID from NewUserPack, so the account code and the shop name the same
    /// product.
    /// </summary>
    static readonly Offer[] bundles =
    [
        new(WelcomeHamper, Newcomers, ForGems(150).Once, Get(ShopBoxes.Welcome),
            ("Welcome Hamper", "환영 바구니"),
            ("A weapon of your choice, gold, cocoa and tickets.", "고르는 무기, 골드, 코코아, 입장권."))
            { MarketID = NewUserPack.MarketID },
        new(Doormat, Bundles, Free(Tickets.DailyGift), Get(ShopBoxes.Doormat),
            ("Doormat Surprise", "현관 앞 깜짝 선물"), ("Free, once a day.", "하루에 한 번 공짜.")),
        new(83, Bundles, ForGems(500).EachWeek(1), Get(ShopBoxes.Smith),
            ("Smith's Lunchbox", "대장장이 도시락"), ("Everything for better gear.", "더 좋은 장비를 위한 모든 것.")),
        new(84, Bundles, ForGems(400).EachWeek(1), Get(ShopBoxes.Scholar),
            ("Scholar's Satchel", "학자의 가방"), ("Everything for wiser heroes.", "더 똑똑한 영웅을 위한 모든 것.")),
        new(85, Bundles, ForGems(1800).Once, Get(ShopBoxes.Royal),
            ("Royal Moving Boxes", "왕실 이삿짐"), ("Pick a tier 4 weapon and armour. Once.", "4단계 무기와 방어구를 골라요. 한 번만.")),
        // Last: the battle pass tells players to look there.
        new(86, Bundles, ForGems(680), Get(Tickets.Pass),
            ("Lantern Pass", "등불 패스"), ("Two more columns of this month's rewards.", "이번 달 보상 두 줄 더.")),
    ];

    /// <summary>The price of the second and the third look of every hero.</summary>
    static readonly int[] looks = [600, 1500];

    /// <summary>
    /// Look 0 is skipped, so a hero's first look is not sold. Hero 3 gets 200 + 30 + 1 = 231 for
    /// 600 gems and 232 for 1500. Hero numbers must stay below 10, since hero 10 would get 301, the
    /// id of pet 1. Each hero needs as many further looks as there are prices, or the lookup in
    /// Avatars fails.
    /// </summary>
    static IEnumerable<Offer> Wardrobe =>
        from hero in Heroes.All
        from look in Enumerable.Range(1, looks.Length)
        let avatar = hero.Avatars[look]
        select new Offer(200 + hero.No * 10 + look, Looks, ForGems(looks[look - 1]), Get(hero.AvatarID(look)),
            avatar.Name, avatar.About);

    /// <summary>The price of a pet of the first and the second tier. Higher ones are not for sale.</summary>
    static readonly int[] petPrices = [240, 480];

    /// <summary>
    /// The filter by tier also guards the price lookup: tier 2 reads petPrices[1], which is 480,
    /// while tier 3 is dropped before it could read past the end. Another price in the array puts
    /// the next tier on sale.
    /// </summary>
    static IEnumerable<Offer> PetsForSale =>
        from pet in Pets.All
        where pet.Tier <= petPrices.Length
        select new Offer(300 + pet.No, PetShop, ForGems(petPrices[pet.Tier - 1]), Get(pet.ID), pet.Name, pet.About);

    /// <summary>The offers of gold during a run, which can be had without leaving it.</summary>
    static IEnumerable<Offer> GoldInRun =>
        from offer in money
        where offer.Category == GoldShop
        select offer with { ID = offer.ID + 65, Category = GoldToGo };

    /// <summary>
    /// An array or query that is not listed here is not sold. The list is built anew at each read,
    /// which is when the queries run and a missing look would show. The copies of gold offers get
    /// their old id plus 65, so 26 to 28 become 91 to 93; keep those numbers free.
    /// </summary>
    public static IEnumerable<Offer> All =>
        [.. machines, .. money, .. tickets, .. workshop, .. bundles, .. Wardrobe, .. GoldInRun, .. PetsForSale];
}
