using static Velmora.Data.EItemGrade;

namespace Velmora.GameData;

/// <summary>
/// Boxes that players own: those that let them choose, and those that take their time. What the shop's machines and
/// bundles give stands in <see cref="ShopBoxes"/>.
/// </summary>
static class Boxes
{
    /// <summary>
    /// The box from which players choose a weapon, or something for the other hand, of a tier from 2 to 5.
    /// </summary>
    public static long Weapon(int tier) => 29200 + tier;

    /// <summary>The box from which players choose a piece of armour of a tier from 2 to 5.</summary>
    public static long Armour(int tier) => 29210 + tier;

    public const long Rune = 29221, Pet = 29231;

    /// <summary>The box that takes its time before it opens.</summary>
    /// <param name="size">The box's size, from 1 to 4.</param>
    public static long Time(int size) => 29010 + size;

    /// <param name="Gems">The price for opening the box at once.</param>
    sealed record TimeBox(
        double Hours, int Gems, EItemGrade Grade, Localized Name, Localized About, params Part[] Holds);

    static readonly TimeBox[] timeBoxes =
    [
        new(1, 15, eNormal,
            ("Sleepy Box", "졸린 상자"),
            ("Opens after an hour. Do not shake it.", "한 시간 자면 열려요. 흔들지 마세요."),
            Part.Of(Money.Gold, (1500, 2500)),
            Part.Any("enchant_scroll", (2, 4)),
            Part.Of(Potions.Size(1), 2)),
        new(3, 40, eMagic,
            ("Drowsy Box", "꾸벅 상자"),
            ("Opens after three hours. It talks in its sleep.", "세 시간 자면 열려요. 잠꼬대를 해요."),
            Part.Of(Money.Gold, (4000, 6000)),
            Part.Any("enchant_scroll", (4, 7)),
            Part.Any("skill_scroll", (1, 3)),
            Part.Any(Runes.Family(1), 1, 0.5f)),
        new(8, 100, eRare,
            ("Snoring Box", "드르렁 상자"),
            ("Opens after eight hours. Wear earplugs.", "여덟 시간 자면 열려요. 귀마개를 챙기세요."),
            Part.Of(Money.Gold, (10000, 15000)),
            Part.Any("enchant_scroll", (8, 14)),
            Part.Any("skill_scroll", (4, 6)),
            Part.Any(Runes.Family(2)),
            Part.Of(Money.Gems, (10, 30))),
        new(12, 150, eUnique,
            ("Hibernating Box", "겨울잠 상자"),
            ("Opens after twelve hours, hungry and generous.", "열두 시간 자면 열려요. 배고프지만 후해요."),
            Part.Of(Money.Gold, (20000, 30000)),
            Part.Any("enchant_scroll", (15, 25)),
            Part.Any("skill_scroll", (8, 12)),
            Part.Any(Runes.Family(3)),
            Part.Of(Money.Gems, (30, 60))),
    ];

    public static void Write(Tables to)
    {
        WriteChoices(to);
        foreach (var (no, box) in timeBoxes.Index()) Write(to, box, size: no + 1);
    }

    static void WriteChoices(Tables to)
    {
        for (int tier = 2; tier <= Equipment.Tiers; tier++)
        {
            WriteChoice(to, Weapon(tier), "weapon", Part.Any($"weapon_t{tier}", grade: eRare),
                ($"Armoury Crate, Tier {tier}", $"{tier}단계 무기 궤짝"),
                ("Pick one weapon. Only one. We counted.", "무기 하나만 고르세요. 하나만요. 세어 봤어요."));
            WriteChoice(to, Armour(tier), "armor", Part.Any($"armor_t{tier}", grade: eRare),
                ($"Armour Chest, Tier {tier}", $"{tier}단계 방어구 궤짝"),
                ("Pick one piece of armour. The moths picked the rest.",
                 "방어구 하나를 고르세요. 나머지는 좀벌레가 골랐어요."));
        }
        WriteChoice(to, Rune, "rune", Part.Any(Runes.Family(3)),
            ("Rune Sampler", "룬 모둠"),
            ("Pick one rune of level III.", "3레벨 룬을 하나 고르세요."));
        WriteChoice(to, Pet, "pet", Part.Any("pet_t1, pet_t2, pet_t3", grade: eMagic),
            ("Basket of Noises", "소리 나는 바구니"),
            ("Something moves in there. You choose what.", "안에서 뭔가 움직여요. 뭔지는 당신이 골라요."));
    }

    /// <summary>Writes a box that has the grade of what players choose from it.</summary>
    static void WriteChoice(Tables to, long id, string picture, Part choice, Localized name, Localized about)
    {
        var grade = Rewards.GradeOf(to, choice);
        var item = Items.Plain(id, EItemType.eSelectBox, $"itemicon/box_select_{picture}");
        var holds = Rewards.Choice(to, $"choice_{id}", choice).Shown(to, item.Icon, grade, name, about);
        item.ItemMinGrade = grade;
        item.RewardID = holds.ID;
        Items.Add(to, item, name, about);
    }

    static void Write(Tables to, TimeBox box, int size)
    {
        var item = Items.Plain(Time(size), EItemType.eTimeRewardBox, $"itemicon/box_time_{size}");
        item.ItemMinGrade = box.Grade;
        Items.Add(to, item, box.Name, box.About);

        var holds = Rewards.All(to, $"time_box_{size}", box.Holds).Shown(to, item.Icon, box.Grade, box.Name, box.About);
        to.TimeRewardBox.Add(new TimeRewardBoxInfo
        {
            BoxItemID = item.ID, WaitMinutes = box.Hours * 60, CashCount = box.Gems, StringKey = holds.StringKey,
        });
    }
}
