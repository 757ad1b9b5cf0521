using static Velmora.Data.AchieveInfo;
using static Velmora.Data.AchieveInfo.AchieveActionType;
using static Velmora.Data.AutoRechargeItemInfo.ETiming;

namespace Velmora.GameData;

/// <summary>
/// How the shop sells. Everything is paid with what players earn by playing, or with a short break; nothing costs real
/// money. What there is to buy stands in <see cref="Offers"/>.
/// </summary>
static class Shop
{
    /// <param name="Key">The key by which the game asks for the category.</param>
    /// <param name="Counts">The achievement for which a purchase counts.</param>
    public sealed record Category(string Key, Localized Name, AchieveActionType Counts = default);

    public static readonly Category
        Recommended = new("추천상점", ("Curiosities", "신기한 물건"), eGacha),
        GemShop = new("젬", ("Gems", "보석")),
        GoldShop = new("골드상점", ("Gold", "골드")),
        RuneShop = new("룬상점", ("Runes", "룬"), eBuyRune),
        Energy = new("에너지", ("Tickets", "입장권")),
        Workshop = new("강화상점", ("Workshop", "공방")),
        PetShop = new("펫상점", ("Pets", "펫")),
        Looks = new("아바타", ("Wardrobe", "옷장"), eBuyAvatar),
        Bundles = new("HiddenPackage", ("Bundles", "꾸러미")),
        Newcomers = new("Hidden:NewUser", ("For New Faces", "새 얼굴 환영")),
        GoldToGo = new("Hidden:인게임_골드상점", ("Gold to Go", "골드 포장")),
        Challengers = new("Hidden:랭크", ("Challengers", "도전자")),
        Entries = new("Hidden:던전입장", ("Dungeon Entries", "던전 입장")),
        Eggs = new("Hidden:펫뽑기", ("Eggs", "알"), ePetGacha),
        Machine = new("Hidden:장비뽑기", ("Gear Machine", "장비 뽑기"), eGacha);

    static readonly Category[] categories =
    [
        Recommended, GemShop, GoldShop, RuneShop, Energy, Workshop, PetShop, Looks,
        Bundles, Newcomers, GoldToGo, Challengers, Entries, Eggs, Machine,
    ];

    /// <summary>What an offer costs, and how often it can be had.</summary>
    /// <param name="Count">The amount of the item; 0 = only the ticket pays.</param>
    /// <param name="Ticket">While players hold one, the offer costs nothing else.</param>
    public sealed record Price(long Item, long Count, long Ticket = 0)
    {
        public (int Times, AutoRechargeItemInfo.ETiming Each)? Limit { get; private init; }

        public Price EachDay(int times) => this with { Limit = (times, Daily) };
        public Price EachWeek(int times) => this with { Limit = (times, Weekly) };

        /// <summary>The price for an offer that can be bought once in an account's life.</summary>
        public Price Once => this with { Limit = (1, Realtime) };
    }

    public static Price For(long item, long count) => new(item, count);
    public static Price ForGems(long count, long ticket = 0) => new(Money.Gems, count, ticket);
    public static Price ForGold(long count) => new(Money.Gold, count);
    public static Price Free(long ticket) => new(Money.Gems, 0, ticket);

    /// <summary>What an offer gives: so many of an item, or so many times a reward.</summary>
    public sealed record Goods(long Item, int ItemCount, string Reward, int RewardCount)
    {
        /// <summary>The picture of the goods in ui/Shop/art; none = that of the item or reward.</summary>
        public string? Picture { get; private init; }

        public Goods Shown(string picture) => this with { Picture = picture };
    }

    public static Goods Get(long item, int count = 1) => new(item, count, "", 0);
    public static Goods Get(string reward, int count = 1) => new(0, 0, reward, count);

    public sealed record Offer(long ID, Category Category, Price Price, Goods Goods, Localized Name, Localized About)
    {
        /// <summary>The id of the product in an app store. Here it only marks the offer for new players.</summary>
        public string MarketID { get; init; } = "";
    }

    public static void Write(Tables to)
    {
        foreach (var category in categories) to.Say($"상점카테고리:{category.Key}", category.Name);
        foreach (var offer in Offers.All) Write(to, offer);
    }

    static void Write(Tables to, Offer offer)
    {
        var price = offer.Price;
        var goods = offer.Goods;
        to.Shop.Add(new ShopInfo
        {
            ID = offer.ID, MarketID = offer.MarketID, Order = to.Shop.Count + 1,
            Category = offer.Category.Key, AchieveAction = offer.Category.Counts,
            PriceItemID = price.Item, Price = price.Count,
            PriceTicketItemID = price.Ticket, PriceTicketItemCount = price.Ticket == 0 ? 0 : 1,
            LimitTicketItemID = price.Limit is var (times, each) ? Tickets.Limit(to, offer.ID, times, each) : 0,
            ItemID = goods.Item, ItemCount = goods.ItemCount,
            RewardStringID = goods.Reward, RewardCount = goods.RewardCount,
            IconPath = IconOf(to, goods),
        });
        to.Say($"{offer.ID}_ShopTitle", offer.Name);
        to.Say($"{offer.ID}_ShopDesc", offer.About);
    }

    static string IconOf(Tables to, Goods goods)
    {
        if (goods.Picture is { } own) return $"ui/Shop/art/{own}";
        return goods.Item == 0 ? to.reward.First(r => r.StringKey == goods.Reward).IconPath : to.Item[goods.Item].Icon;
    }
}
