using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>The daily mission: letters that heroes win back are delivered for a reward.</summary>
static class DailyMission
{
    public const long ID = 100;
    const int LettersOfDay = 3;

    public static void Write(Tables to)
    {
        to.quest.Add(new QuestInfo
        {
            ID = ID, HeroType = EHeroType.eAccount,
            ItemID0 = (int)Gems, Item0Count = 30, ItemID1 = (int)Gold, Item1Count = 3000,
        });
        to.questsub.Add(new QuestSubInfo { QuestID = ID, Param0 = (int)Letter, Param1 = LettersOfDay });
        to.Say($"{ID}_QuestName", ("Deliver today's post", "오늘의 우편 배달하기"));
    }
}
