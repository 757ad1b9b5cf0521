using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>Goals on the way: what each chapter brings when it is cleared for the first time, the heroes' own missions, and the post.</summary>
static class Missions
{
    /// <summary>What the first clear of a chapter brings besides gems, in the order of the chapters; and who joins.</summary>
    static readonly (long Item, int Count, EHeroType Joins)[] ofChapters =
    [
        (Potion(1), 5, 0), (Tickets.Play, 20, EHeroType.eIronveil), (Boxes.Weapon(2), 1, 0), (Potion(2), 3, EHeroType.eOluma), (Boxes.Pet, 1, 0),
        (Boxes.Armour(2), 1, 0), (Tickets.Play, 30, EHeroType.eTavor), (Boxes.Weapon(3), 1, 0), (Boxes.Rune, 1, 0), (Boxes.Armour(3), 1, 0), (Materials.Anvil, 3, 0), (Boxes.Weapon(3), 1, 0),
        (Boxes.Armour(3), 1, 0), (Boxes.Rune, 1, 0), (Boxes.Weapon(4), 1, 0), (Boxes.Armour(4), 1, 0), (Boxes.Weapon(5), 1, 0),
    ];

    const int GemsOfChapter = 50, GemsOfWorld = 200;

    /// <summary>The stages of each chapter that a hero's missions ask for.</summary>
    static readonly int[] milestones = [5, 10];

    /// <summary>The chapters of all worlds up to which heroes have missions.</summary>
    const int ChaptersWithMissions = 10;

    public const long Post = 100;
    const int LettersOfDay = 3;

    public static void Write(Tables to)
    {
        var chapters = Worlds.All.SelectMany(world => world.Chapters.Index().Select(c => (World: world, No: c.Index + 1, c.Item.Name))).ToArray();
        foreach (var (depth, (world, no, name)) in chapters.Index())
        {
            var (item, count, joins) = ofChapters[depth];
            to.worldclearmission.Add(new WorldClearMissionInfo
            {
                ID = depth + 1, World = (int)world.Number, StageNo = no, HeroType = EHeroType.eCommon, rewardHero = joins,
                ItemID0 = (int)Gems, Item0Count = no == world.Chapters.Length ? GemsOfWorld : GemsOfChapter, ItemID1 = (int)item, Item1Count = count,
            });
            to.Say($"{depth + 1}_WorldClearMissionName", name);
        }

        foreach (var (world, no, _) in chapters.Take(ChaptersWithMissions))
            foreach (int stage in milestones) WriteMission(to, world, no, stage);

        to.quest.Add(new QuestInfo { ID = Post, HeroType = EHeroType.eAccount, ItemID0 = (int)Gems, Item0Count = 30, ItemID1 = (int)Gold, Item1Count = 3000 });
        to.questsub.Add(new QuestSubInfo { QuestID = Post, Param0 = (int)Letter, Param1 = LettersOfDay });
        to.Say($"{Post}_QuestName", ("Deliver today's post", "오늘의 우편 배달하기"));
    }

    static void WriteMission(Tables to, World world, int chapter, int stage)
    {
        long id = to.quest.Count + 1;
        var place = $"{(int)world.Number + 1}-{chapter}";
        to.quest.Add(new QuestInfo
        {
            ID = id, HeroType = EHeroType.eCommon, ItemID0 = (int)Gold, Item0Count = 500 * (int)(id + 3),
            ItemID1 = (int)(stage == Worlds.StagesOfChapter ? Gems : Potion(1)), Item1Count = stage == Worlds.StagesOfChapter ? 20 : 2,
        });
        to.questsub.Add(new QuestSubInfo { QuestID = id, Param0 = (int)world.Number * 100 + chapter, Param1 = stage });
        to.Say($"{id}_QuestName", stage == Worlds.StagesOfChapter ? ($"Clear {place}", $"{place} 깨기") : ($"Reach stage {stage} of {place}", $"{place}에서 {stage}스테이지까지 가기"));
    }
}
