/*
 * Builds the rune items, one for each element and level, and the abilities that two or four runes
 * of an element wake. The public Write goes through the elements and calls two private overloads:
 * the one with a level makes an item, its rune row and its stats, the one with a count and a Set
 * makes an ability and the row that ties it to the element. Ids come from the element's enum
 * value, not from its place in the table.
 */
using static Velmora.Data.ERuneType;

namespace Velmora.GameData;

/// <summary>Runes: five are worn at a time, for all heroes. Two and four of one element wake something up.</summary>
static class Runes
{
    /// <summary>
    /// Has to match the length of chance and strength, which are read at level - 1; a higher number
    /// without longer tables would run past their end. Roman also has no numeral above V.
    /// </summary>
    public const int Levels = 5;

    /// <summary>
    /// Each element has a hundred ids to itself: one with the enum value 3 gets 24302 at level 2.
    /// Renumbering ERuneType would move the ids.
    /// </summary>
    public static long ID(ERuneType element, int level) => 24000 + (long)element * 100 + level;

    public static string Family(int level) => $"rune_{level}";

    /// <summary>The chance that three runes make one of each level, from 0 to 1.</summary>
    static readonly float[] chance = [1, 1, 0.85f, 0.65f, 0.45f];

    /// <summary>How much a rune of each level gives, as a factor of the first.</summary>
    static readonly float[] strength = [1, 2, 3.8f, 7, 12.5f];

    sealed record Set(Localized Name, Localized Does);

    /// <param name="First">What a rune of level 1 gives.</param>
    sealed record Element(ERuneType Type, StatInfo First, Localized Name, Localized About, Set Two, Set Four);

    static readonly Element[] all =
    [
        new(eFire, new() { atk_p_ratio = 0.008f }, ("Fire", "불"),
            ("Warm to the touch, quick to anger.", "만지면 따뜻하고, 화를 잘 내요."),
            Two: new(("Campfire Company", "모닥불 친구들"),
                ("Blows set foes alight for 3 seconds.", "공격이 적을 3초 동안 불태워요.")),
            Four: new(("Wildfire", "들불"),
                ("Burning foes pass it on to their neighbours.", "불붙은 적이 옆 친구에게 불을 나눠 줘요."))),
        new(eLightning, new() { critical_ratio = 0.006f }, ("Lightning", "번개"),
            ("Tingles. Do not keep it with spoons.", "찌릿찌릿. 숟가락이랑 같이 두지 마세요."),
            Two: new(("Static", "정전기"),
                ("Critical hits strike a second foe with a spark.", "치명타가 다른 적에게 불꽃을 튀겨요.")),
            Four: new(("Thunder Choir", "천둥 합창단"),
                ("Every 8 seconds lightning picks a foe, fairly at random.",
                 "8초마다 번개가 아무 적에게나 공평하게 떨어져요."))),
        new(eWind, new() { moveSpeed = 4 }, ("Wind", "바람"),
            ("It would rather be somewhere else.", "늘 다른 곳에 가고 싶어 해요."),
            Two: new(("Tailwind", "뒷바람"),
                ("You walk 8% faster.", "8% 더 빨리 걸어요.")),
            Four: new(("Loose Leaf", "낙엽처럼"),
                ("One blow in ten passes right by you.", "적의 공격을 10% 확률로 피해요."))),
        new(eEarth, new() { hp_ratio = 0.01f }, ("Earth", "땅"),
            ("Heavy, loyal, bad at hide and seek.", "묵직하고 의리 있고, 숨바꼭질은 못해요."),
            Two: new(("Deep Roots", "깊은 뿌리"),
                ("Blows hurt you 8% less.", "받는 피해가 8% 줄어요.")),
            Four: new(("Stubborn Hill", "고집쟁이 언덕"),
                ("Below a third of your health, blows hurt you 25% less.",
                 "체력이 3분의 1보다 적으면 받는 피해가 25% 줄어요."))),
        new(eWater, new() { healRate = 0.016f }, ("Water", "물"),
            ("Always finds a way. Usually into your boots.", "언제나 길을 찾아내요. 대개 장화 속으로요."),
            Two: new(("Spring", "옹달샘"),
                ("Hearts mend a fifth more.", "하트의 회복량이 20% 늘어나요.")),
            Four: new(("High Tide", "밀물"),
                ("Each cleared stage mends 6% of your health.", "스테이지를 깰 때마다 체력이 6% 차올라요."))),
        new(eMind, new() { mp_recovery = 0.4f }, ("Mind", "마음"),
            ("Has already read this sentence.", "이 문장을 이미 읽었어요."),
            Two: new(("Clear Head", "맑은 머리"),
                ("Skills are ready 8% sooner.", "기술이 8% 더 빨리 준비돼요.")),
            Four: new(("Second Thought", "다시 생각해 보니"),
                ("One skill in five costs no mana.", "다섯 번에 한 번은 마나 없이 기술을 써요."))),
    ];

    public static void Write(Tables to)
    {
        foreach (var element in all)
        {
            to.Say($"ERuneType.{element.Type}.Name", element.Name);
            for (int level = 1; level <= Levels; level++) Write(to, element, level);
            Write(to, element, 2, element.Two);
            Write(to, element, 4, element.Four);
        }
    }

    static void Write(Tables to, Element element, int level)
    {
        long id = ID(element.Type, level);
        var word = element.Type.Word();
        // The grade follows the level through the enum's numbers: level 1 gets the value 0 and
        // level 5 the value 4, so the cast relies on the order of EItemGrade.
        Items.Add(to, new()
        {
            ID = id, Icon = $"itemicon/rune_{word}_{level}", ItemMinGrade = (EItemGrade)(level - 1),
            ItemType = EItemType.eRune, EquipType = EEquipType.eNone, EquipCharacter = EHeroType.eCommon,
            RuleBaseTag = $"{Family(level)}, rune_{word}",
        },
            ($"{element.Name.EN} Rune {Roman(level)}", $"{element.Name.KO}의 룬 {Roman(level)}"),
            element.About);
        to.RuneInfo.Add(new RuneInfo
        {
            ID = id, Level = level, RuneType = element.Type, ComposeSuccessRate = chance[level - 1],
        });
        // A fire rune of level 3 gets an atk_p_ratio of 0.008 * 3.8 = 0.0304. No stats per level
        // are passed, as each level is an item of its own.
        Stats.OfItem(to, id, element.First.Times(strength[level - 1]));
    }

    static void Write(Tables to, Element element, int count, Set set)
    {
        // The count fills the last digit, so it must stay below 10 to keep out of the next
        // element's ids: the enum value 3 and a count of 4 give 734.
        long id = 700 + (long)element.Type * 10 + count;
        // The number at the end is the count of worn runes here, while in the icons of the items
        // it is the level.
        var picture = $"rune_{element.Type.Word()}_{count}";
        // No stats go along, so the percentages in Does are only text here: changing one changes
        // what players read, and no number in the rows.
        Abilities.Add(to, Abilities.New(id, "ItemGradeAbility", EHeroType.eCommon, picture), set.Name, set.Does);
        to.RuneSetAbility.Add(new RuneSetAbility { Count = count, ResourceID = id, RuneType = element.Type });
    }

    static string Roman(int level) => level switch { 1 => "I", 2 => "II", 3 => "III", 4 => "IV", _ => "V" };
}
