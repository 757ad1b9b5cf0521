/*
 * Fills the tables with the rewards behind the shop's machines and bundles, stored under the
 * string keys declared here. Write first adds the machines, where Rewards.One weighs the parts
 * against each other, and then the bundles, where Rewards.All lists parts that come together.
 * Shown then gives the reward its icon, grade and texts. Shop.IconOf searches to.reward by key
 * when an offer for a reward has no picture of its own, and its First throws if the key is absent,
 * so such rewards must be written before Shop.Write runs.
 */
using static Velmora.Data.EItemGrade;

namespace Velmora.GameData;

/// <summary>What comes out of the machines and the bundles of the shop.</summary>
static class ShopBoxes
{
    /// <summary>The keys of what the machines give in one turn.</summary>
    public const string
        Gear = "gacha_gear", RoyalGear = "gacha_gear_royal", Egg = "gacha_pet",
        RunePouch = "gacha_rune", RelicChest = "gacha_relic", AnyScroll = "any_scroll";

    /// <summary>The keys of what bundles hold: exactly what their picture shows.</summary>
    public const string
        Welcome = "bundle_welcome", Doormat = "bundle_doormat", Smith = "bundle_smith",
        Scholar = "bundle_scholar", Royal = "bundle_royal";

    public static void Write(Tables to)
    {
        WriteMachines(to);
        WriteBundles(to);
    }

    /// <summary>Writes what the machines give. The numbers are tiers or levels with their weights.</summary>
    static void WriteMachines(Tables to)
    {
        // The weights add up to 100, so they read as percentages: tier 1 has 20 + 14 = 34, tier 2
        // has 48, tier 3 has 16 and tier 4 has 2. Changing one weight alone shifts the chances of
        // all the others.
        Rewards.One(to, Gear,
            GearOf(1, 20), GearOf(1, 14, eMagic),
            GearOf(2, 24), GearOf(2, 18, eMagic), GearOf(2, 6, eRare),
            GearOf(3, 10, eMagic), GearOf(3, 5, eRare), GearOf(3, 1, eUnique),
            GearOf(4, 2, eRare))
            .Shown(to, "itemicon/box_gacha_gear", eRare,
                ("Rummage Machine", "뒤적뒤적 뽑기"),
                ("Someone else's attic, now yours.", "남의 다락방이 이제 당신 거예요."));

        // Tier 3 has 54 of 100, tier 4 has 37 and tier 5 has 9. Nothing here is below tier 3 or
        // below rare, which is what sets it apart from the plain machine.
        Rewards.One(to, RoyalGear,
            GearOf(3, 40, eRare), GearOf(3, 14, eUnique),
            GearOf(4, 26, eRare), GearOf(4, 9, eUnique), GearOf(4, 2, eLegend),
            GearOf(5, 7, eRare), GearOf(5, 2, eUnique))
            .Shown(to, "itemicon/box_treasure_royal", eLegend,
                ("Royal Rummage", "왕실 뒤적뒤적"),
                ("The same attic, but with a crown on it.", "같은 다락방인데 왕관을 씌웠어요."));

        // Again out of 100. The magic parts make up 14 + 8 + 3 = 25, so one egg in four is magic,
        // and tiers 4 and 5 come in normal grade only.
        Rewards.One(to, Egg,
            PetOf(1, 40), PetOf(1, 14, eMagic),
            PetOf(2, 22), PetOf(2, 8, eMagic),
            PetOf(3, 9), PetOf(3, 3, eMagic),
            PetOf(4, 3),
            PetOf(5, 1))
            .Shown(to, "itemicon/box_gacha_pet", eRare,
                ("Warm Egg", "따끈한 알"),
                ("Sit on it. Or just press the button.", "품어 보세요. 아니면 그냥 버튼을 누르세요."));

        Rewards.One(to, RunePouch, RuneOf(1, 68), RuneOf(2, 25), RuneOf(3, 6), RuneOf(4, 1))
            .Shown(to, "itemicon/box_gacha_rune", eMagic,
                ("Rattling Pouch", "달그락 주머니"),
                ("Six elements, no refunds.", "여섯 가지 속성, 환불은 없어요."));

        // The number before the weight is the amount: the two common families give 2 relics, the
        // better ones 1. The weights 40, 30, 18, 9 and 3 make 100.
        Rewards.One(to, RelicChest,
            Part.Any("relic_normal", 2, 40),
            Part.Any("relic_magic", 2, 30),
            Part.Any("relic_rare", 1, 18),
            Part.Any("relic_unique", 1, 9),
            Part.Any("relic_legend", 1, 3))
            .Shown(to, "itemicon/box_gacha_relic", eRare,
                ("Dusty Chest", "먼지 쌓인 궤짝"),
                ("Found under a bed nobody remembers sleeping in.", "아무도 잔 기억이 없는 침대 밑에서 나왔어요."));

        Rewards.One(to, AnyScroll, Part.Any("enchant_scroll"))
            .Shown(to, "itemicon/scroll_enchant_any", eNormal,
                ("Any Scroll", "아무 강화서"),
                ("Fits some piece of gear or other.", "어느 장비엔가는 맞아요."));
    }

    static Part GearOf(int tier, int weight, EItemGrade grade = eNormal) => Part.Any($"gear_t{tier}", 1, weight, grade);
    static Part PetOf(int tier, int weight, EItemGrade grade = eNormal) => Part.Any($"pet_t{tier}", 1, weight, grade);
    /// <summary>
    /// The key comes from Runes.Family, so the pouch follows if the families are renamed there. No
    /// grade is passed, unlike for gear and pets.
    /// </summary>
    static Part RuneOf(int level, int weight) => Part.Any(Runes.Family(level), 1, weight);

    static void WriteBundles(Tables to)
    {
        // The 30 play tickets are enough for six adventures, at the five apiece that the ticket's
        // text names.
        Rewards.All(to, Welcome,
            Part.Of(Boxes.Weapon(2)),
            Part.Of(Money.Gold, 10000),
            Part.Of(Potions.Size(2), 3),
            Part.Of(Tickets.Play, 30))
            .Shown(to, "itemicon/box_treasure", eRare,
                ("Welcome Hamper", "환영 바구니"),
                ("Half price, because you are new and look hungry.", "새로 오신 데다 배고파 보여서 반값이에요."));

        Rewards.All(to, Doormat,
            Part.Of(Money.Gems, 10),
            Part.Of(Money.Gold, 1000),
            Part.Of(Potions.Size(1), 2))
            .Shown(to, "ui/Packages/art/doormat", eNormal,
                ("Doormat Surprise", "현관 앞 깜짝 선물"),
                ("Somebody leaves it there every morning.", "아침마다 누가 두고 가요."));

        Rewards.All(to, Smith,
            Part.Of(Materials.Anvil, 3),
            Part.Of(Materials.Needle, 3),
            Part.Of(Materials.ReleaseStone(eRare), 9),
            Part.Of(Money.Gold, 30000))
            .Shown(to, "ui/Packages/art/lunchbox", eRare,
                ("Smith's Lunchbox", "대장장이 도시락"),
                ("Heavy for a lunchbox.", "도시락치고는 무거워요."));

        // Built from Heroes.All, so a new hero's scrolls join the bundle without a change here,
        // though the picture stays the same. Six scrolls pay for the first two steps of one skill,
        // 2 + 3 by the notes in Skills, and leave one over.
        Rewards.All(to, Scholar, [
            .. Heroes.All.Select(hero => Part.Of(hero.SkillScrollID, 6)),
            Part.Of(Potions.Size(3), 3)])
            .Shown(to, "ui/Packages/art/satchel", eRare,
                ("Scholar's Satchel", "학자의 가방"),
                ("All the wisdom, none of the homework.", "지혜는 가득, 숙제는 없어요."));

        Rewards.All(to, Royal,
            Part.Of(Boxes.Weapon(4)),
            Part.Of(Boxes.Armour(4)),
            Part.Of(Boxes.Pet),
            Part.Of(Money.Gold, 60000))
            .Shown(to, "ui/Packages/art/moving_boxes", eLegend,
                ("Royal Moving Boxes", "왕실 이삿짐"),
                ("The king moved out. These stayed.", "왕은 이사 갔고 짐은 남았어요."));
    }
}
