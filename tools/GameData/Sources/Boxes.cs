using static Velmora.Data.EItemGrade;
using static Velmora.Data.EItemType;

namespace Velmora.GameData;

/// <summary>Boxes: those that let the player choose, those that take their time, and the machines of the shop.</summary>
static class Boxes
{
    /// <summary>Choose a weapon, or something for the other hand, of a tier from 2 to 5.</summary>
    public static long Weapon(int tier) => 29200 + tier;

    /// <summary>The same for armour.</summary>
    public static long Armour(int tier) => 29210 + tier;

    public const long Rune = 29221, Pet = 29231;

    /// <param name="size">1 to 4.</param>
    public static long Time(int size) => 29010 + size;

    /// <summary>What the machines of the shop give in one turn.</summary>
    public const string Gear = "gacha_gear", RoyalGear = "gacha_gear_royal", Egg = "gacha_pet", RunePouch = "gacha_rune", RelicChest = "gacha_relic";

    /// <summary>Bundles of the shop. They hold exactly what their picture shows.</summary>
    public const string Welcome = "bundle_welcome", Doormat = "bundle_doormat", Smith = "bundle_smith", Scholar = "bundle_scholar", Royal = "bundle_royal";

    public const string AnyScroll = "any_scroll";

    static readonly (double Hours, int Gems, EItemGrade Grade, Text Name, Text About, Part[] Holds)[] timeBoxes =
    [
        (1, 15, eNormal, ("Sleepy Box", "졸린 상자"), ("Opens after an hour. Do not shake it.", "한 시간 뒤에 열려요. 흔들지 마세요."),
            [Part.Of(Money.Gold, (1500, 2500)), Part.Any("enchant_scroll", (2, 4)), Part.Of(Money.Potion(1), 2)]),
        (3, 40, eMagic, ("Drowsy Box", "꾸벅 상자"), ("Opens after three hours. It talks in its sleep.", "세 시간 뒤에 열려요. 잠꼬대를 해요."),
            [Part.Of(Money.Gold, (4000, 6000)), Part.Any("enchant_scroll", (4, 7)), Part.Any("skill_scroll", (1, 3)), Part.Any(Runes.Family(1), 1, 0.5f)]),
        (8, 100, eRare, ("Snoring Box", "드르렁 상자"), ("Opens after eight hours. Wear earplugs.", "여덟 시간 뒤에 열려요. 귀마개를 챙기세요."),
            [Part.Of(Money.Gold, (10000, 15000)), Part.Any("enchant_scroll", (8, 14)), Part.Any("skill_scroll", (4, 6)), Part.Any(Runes.Family(2)), Part.Of(Money.Gems, (10, 30))]),
        (12, 150, eUnique, ("Hibernating Box", "겨울잠 상자"), ("Opens after twelve hours, hungry and generous.", "열두 시간 뒤에 열려요. 배고프지만 후해요."),
            [Part.Of(Money.Gold, (20000, 30000)), Part.Any("enchant_scroll", (15, 25)), Part.Any("skill_scroll", (8, 12)), Part.Any(Runes.Family(3)), Part.Of(Money.Gems, (30, 60))]),
    ];

    public static void Write(Tables to)
    {
        WriteChoices(to);
        foreach (var (no, box) in timeBoxes.Index())
        {
            long id = Time(no + 1);
            var icon = $"itemicon/box_time_{no + 1}";
            Items.Add(to, new() { ID = id, ItemType = eTimeRewardBox, EquipType = EEquipType.eNone, ItemMinGrade = box.Grade, Icon = icon }, box.Name, box.About);
            var holds = Rewards.All(to, $"time_box_{no + 1}", box.Holds).Shown(to, icon, box.Grade, box.Name, box.About);
            to.TimeRewardBox.Add(new TimeRewardBoxInfo { BoxItemID = id, WaitMinutes = box.Hours * 60, CashCount = box.Gems, StringKey = holds.StringKey });
        }
        WriteMachines(to);
        WriteBundles(to);
    }

    static void WriteChoices(Tables to)
    {
        for (int tier = 2; tier <= Equipment.Tiers; tier++)
        {
            var grade = (EItemGrade)(tier - 1);
            Choice(to, Weapon(tier), "weapon", grade, ($"Armoury Crate, Tier {tier}", $"{tier}단계 무기 궤짝"), ("Pick one weapon. Only one. We counted.", "무기 하나만 고르세요. 하나만요. 세어 봤어요."), Part.Any($"weapon_t{tier}", 1, 1, eRare));
            Choice(to, Armour(tier), "armor", grade, ($"Wardrobe, Tier {tier}", $"{tier}단계 옷장"), ("Pick one piece of armour. The moths picked the rest.", "방어구 하나를 고르세요. 나머지는 좀벌레가 골랐어요."), Part.Any($"armor_t{tier}", 1, 1, eRare));
        }
        Choice(to, Rune, "rune", eRare, ("Rune Sampler", "룬 모둠"), ("Pick one rune of level III.", "3레벨 룬을 하나 고르세요."), Part.Any(Runes.Family(3)));
        Choice(to, Pet, "pet", eRare, ("Basket of Noises", "소리 나는 바구니"), ("Something moves in there. You choose what.", "안에서 뭔가 움직여요. 뭔지는 당신이 골라요."), Part.Any("pet_t1, pet_t2, pet_t3", 1, 1, eMagic));
    }

    static void Choice(Tables to, long id, string picture, EItemGrade grade, Text name, Text about, Part choice)
    {
        var icon = $"itemicon/box_select_{picture}";
        var holds = Rewards.Choice(to, $"choice_{id}", choice).Shown(to, icon, grade, name, about);
        Items.Add(to, new() { ID = id, ItemType = eSelectBox, EquipType = EEquipType.eNone, ItemMinGrade = grade, Icon = icon, RewardID = holds.ID }, name, about);
    }

    static void WriteMachines(Tables to)
    {
        Rewards.One(to, Gear, GearOf(1, 20), GearOf(1, 14, eMagic), GearOf(2, 24), GearOf(2, 18, eMagic), GearOf(2, 6, eRare), GearOf(3, 10, eMagic), GearOf(3, 5, eRare), GearOf(3, 1, eUnique), GearOf(4, 2, eRare))
            .Shown(to, "itemicon/box_gacha_gear", eRare, ("Rummage Machine", "뒤적뒤적 뽑기"), ("Someone else's attic, now yours.", "남의 다락방이 이제 당신 거예요."));
        Rewards.One(to, RoyalGear, GearOf(3, 40, eRare), GearOf(3, 14, eUnique), GearOf(4, 26, eRare), GearOf(4, 9, eUnique), GearOf(4, 2, eLegend), GearOf(5, 7, eRare), GearOf(5, 2, eUnique))
            .Shown(to, "itemicon/box_treasure_royal", eLegend, ("Royal Rummage", "왕실 뒤적뒤적"), ("The same attic, but with a crown on it.", "같은 다락방인데 왕관을 씌웠어요."));
        Rewards.One(to, Egg, Pets(1, 40), Pets(1, 14, eMagic), Pets(2, 22), Pets(2, 8, eMagic), Pets(3, 9), Pets(3, 3, eMagic), Pets(4, 3), Pets(5, 1))
            .Shown(to, "itemicon/box_gacha_pet", eRare, ("Warm Egg", "따끈한 알"), ("Sit on it. Or just press the button.", "품어 보세요. 아니면 그냥 버튼을 누르세요."));
        Rewards.One(to, RunePouch, Part.Any(Runes.Family(1), 1, 68), Part.Any(Runes.Family(2), 1, 25), Part.Any(Runes.Family(3), 1, 6), Part.Any(Runes.Family(4), 1, 1))
            .Shown(to, "itemicon/box_gacha_rune", eMagic, ("Rattling Pouch", "달그락 주머니"), ("Six elements, no refunds.", "여섯 가지 속성, 환불은 없어요."));
        Rewards.One(to, RelicChest, Part.Any("relic_normal", 2, 40), Part.Any("relic_magic", 2, 30), Part.Any("relic_rare", 1, 18), Part.Any("relic_unique", 1, 9), Part.Any("relic_legend", 1, 3))
            .Shown(to, "itemicon/box_gacha_relic", eRare, ("Dusty Chest", "먼지 쌓인 궤짝"), ("Found under a bed nobody remembers sleeping in.", "아무도 잔 기억이 없는 침대 밑에서 나왔어요."));
    }

    static void WriteBundles(Tables to)
    {
        Rewards.One(to, AnyScroll, Part.Any("enchant_scroll"))
            .Shown(to, "itemicon/scroll_enchant_weapon", eNormal, ("Any Scroll", "아무 강화서"), ("Fits some piece of gear or other.", "어느 장비엔가는 맞아요."));
        Rewards.All(to, Welcome, Part.Of(Weapon(2)), Part.Of(Money.Gold, 10000), Part.Of(Money.Potion(2), 3), Part.Of(Tickets.Play, 30))
            .Shown(to, "itemicon/box_treasure", eRare, ("Welcome Hamper", "환영 바구니"), ("Half price, because you are new and look hungry.", "새로 오신 데다 배고파 보여서 반값이에요."));
        Rewards.All(to, Doormat, Part.Of(Money.Gems, 10), Part.Of(Money.Gold, 1000), Part.Of(Money.Potion(1), 2))
            .Shown(to, "ui/Packages/art/doormat", eNormal, ("Doormat Surprise", "현관 앞 깜짝 선물"), ("Somebody leaves it there every morning.", "아침마다 누가 두고 가요."));
        Rewards.All(to, Smith, Part.Of(Materials.Anvil, 3), Part.Of(Materials.Needle, 3), Part.Of(Materials.ReleaseStone(eRare), 9), Part.Of(Money.Gold, 30000))
            .Shown(to, "ui/Packages/art/lunchbox", eRare, ("Smith's Lunchbox", "대장장이 도시락"), ("Heavy for a lunchbox.", "도시락치고는 무거워요."));
        Rewards.All(to, Scholar, Heroes.All.Select(hero => Part.Of(hero.SkillScrollID, 6)).Append(Part.Of(Money.Potion(3), 3)))
            .Shown(to, "ui/Packages/art/satchel", eRare, ("Scholar's Satchel", "학자의 가방"), ("All the wisdom, none of the homework.", "지혜는 가득, 숙제는 없어요."));
        Rewards.All(to, Royal, Part.Of(Weapon(4)), Part.Of(Armour(4)), Part.Of(Pet), Part.Of(Money.Gold, 60000))
            .Shown(to, "ui/Packages/art/moving_boxes", eLegend, ("Royal Moving Boxes", "왕실 이삿짐"), ("The king moved out. These stayed.", "왕은 이사 갔고 짐은 남았어요."));
    }

    static Part GearOf(int tier, int weight, EItemGrade grade = eNormal) => Part.Any($"gear_t{tier}", 1, weight, grade);
    static Part Pets(int tier, int weight, EItemGrade grade = eNormal) => Part.Any($"pet_t{tier}", 1, weight, grade);
}
