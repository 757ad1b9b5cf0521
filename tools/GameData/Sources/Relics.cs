/*
 * Writes an item and its stats for each relic of a fixed table. Write takes the entries one by
 * one: the number gives the id, the grade goes into the item and into one of its tags, and the two
 * sets of stats go to Stats.OfItem under the same id. Family is the stem of the tags by which
 * relics can be found as a group.
 */
using static Velmora.Data.EItemGrade;

namespace Velmora.GameData;

/// <summary>Relics work from the shelf: nobody has to wear them. Copies raise their level, up to 15.</summary>
static class Relics
{
    /// <summary>
    /// Stands as a tag on each relic and also begins the tag of its grade, so changing it changes
    /// both.
    /// </summary>
    public const string Family = "relic";

    /// <param name="First">What the relic gives at level 1.</param>
    /// <param name="Level">What each further level adds.</param>
    sealed record Relic(
        int No, string Picture, EItemGrade Grade, StatInfo First, StatInfo Level, Localized Name, Localized About);

    /// <summary>
    /// The numbers are written out and make the ids, so entries may change places, but a number
    /// must stay unique and stay with its relic. First counts once and Level for each level after
    /// it: the paper boat gives a moveSpeed of 4 at level 1 and 4 + 2 * 3 = 10 at level 3.
    /// </summary>
    static readonly Relic[] all =
    [
        new(1, "mushroom_lamp", eNormal, new() { hp = 60 }, new() { hp = 60 },
            ("Mushroom Lamp", "버섯 등불"),
            ("Grows brighter when it rains.", "비가 오면 더 밝아져요.")),
        new(2, "paper_boat", eNormal, new() { moveSpeed = 4 }, new() { moveSpeed = 3 },
            ("Paper Boat", "종이배"),
            ("Has crossed three puddles and one ocean.", "웅덩이 셋과 바다 하나를 건넜어요.")),
        new(3, "button_doll", eMagic, new() { healRate = 0.02f }, new() { healRate = 0.016f },
            ("Button Doll", "단추 인형"),
            ("One eye is watching. The other is a button.", "한쪽 눈은 지켜보고, 한쪽 눈은 단추예요.")),
        new(4, "winged_key", eMagic, new() { dungeonGoldRatio = 0.02f }, new() { dungeonGoldRatio = 0.01f },
            ("Winged Key", "날개 달린 열쇠"),
            ("Finds purses. Locks it leaves to others.", "지갑을 잘 찾아요. 자물쇠엔 관심 없고요.")),
        new(5, "wooden_mask", eMagic, new() { atk_p = 8 }, new() { atk_p = 7 },
            ("Wooden Mask", "나무 가면"),
            ("Laughs a moment before you do.", "당신보다 아주 조금 먼저 웃어요.")),
        new(6, "snow_globe", eRare, new() { def_p = 0.01f }, new() { def_p = 0.004f },
            ("Snow Globe", "스노 글로브"),
            ("Somebody in there is shovelling.", "안에서 누가 눈을 치우고 있어요.")),
        new(7, "whisper_shell", eRare, new() { dungeonExpRatio = 0.02f }, new() { dungeonExpRatio = 0.01f },
            ("Whisper Shell", "속닥 소라"),
            ("You hear the sea. The sea hears you too.", "바다 소리가 들려요. 바다도 당신을 듣고요.")),
        new(8, "raven_skull", eRare, new() { critical_ratio = 0.01f }, new() { critical_ratio = 0.004f },
            ("Raven Skull", "까마귀 두개골"),
            ("Still collects shiny things.", "아직도 반짝이는 걸 모아요.")),
        new(9, "star_jar", eUnique, new() { mp_recovery = 0.8f }, new() { mp_recovery = 0.4f },
            ("Star Jar", "별 담은 병"),
            ("Punch holes in the lid, so it can breathe.", "숨 쉬게 뚜껑에 구멍을 뚫어 주세요.")),
        new(10, "broken_watch", eUnique, new() { cooltimeReduceRatio = 0.015f }, new() { cooltimeReduceRatio = 0.006f },
            ("Broken Watch", "고장 난 시계"),
            ("Right twice a day, early the rest.", "하루 두 번은 맞고, 나머지는 빨라요.")),
        new(11, "glass_eye", eLegend, new() { critical_damage = 0.05f }, new() { critical_damage = 0.025f },
            ("Glass Eye", "유리 눈알"),
            ("Never blinks first.", "눈싸움에서 진 적이 없어요.")),
        new(12, "moon_bell", eLegend, new() { atk_p_ratio = 0.02f }, new() { atk_p_ratio = 0.01f },
            ("Moon Bell", "달님 종"),
            ("Rings once a night. Wolves hum along.", "밤마다 한 번 울리면 늑대들이 따라 흥얼거려요.")),
    ];

    public static void Write(Tables to)
    {
        foreach (var relic in all)
        {
            long id = 25000 + relic.No;
            // The first tag takes in relics of all grades, the second only those of one. A reward
            // part that names a family but no grade needs the second, as Rewards.GradeOf throws
            // when the items it finds differ in grade.
            Items.Add(to, new()
            {
                ID = id, Icon = $"itemicon/relic_{relic.Picture}", ItemMinGrade = relic.Grade,
                ItemType = EItemType.eRelic, EquipType = EEquipType.eNone, EquipCharacter = EHeroType.eCommon,
                RuleBaseTag = $"{Family}, {Family}_{relic.Grade.Word()}",
            }, relic.Name, relic.About);
            // Relics grow by level alone: no grade stats are passed, whereas pets pass theirs by
            // grade and leave the level empty.
            Stats.OfItem(to, id, relic.First, relic.Level);
        }
    }
}
