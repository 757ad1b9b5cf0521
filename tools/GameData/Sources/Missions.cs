using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>
/// Goals on the way: what each chapter brings when it is cleared for the first time, and the heroes' own missions.
/// </summary>
static class Missions
{
    /// <summary>What the first clear of a chapter brings besides gems, in the order of the chapters.</summary>
    static readonly (long Item, int Count)[] ofChapters =
    [
        (Potions.Size(1), 5), (Tickets.Play, 20), (Boxes.Weapon(2), 1), (Potions.Size(2), 3), (Boxes.Pet, 1),
        (Boxes.Armour(2), 1), (Tickets.Play, 30), (Boxes.Weapon(3), 1), (Boxes.Rune, 1), (Boxes.Armour(3), 1),
        (Materials.Anvil, 3), (Boxes.Weapon(3), 1), (Boxes.Armour(3), 1), (Boxes.Rune, 1), (Boxes.Weapon(4), 1),
        (Boxes.Armour(4), 1), (Boxes.Weapon(5), 1),
    ];

    /// <summary>The heroes who join after a chapter, by its number through all worlds from 1 on.</summary>
    static readonly Dictionary<int, EHeroType> joins = new()
    {
        [2] = EHeroType.eIronveil, [4] = EHeroType.eOluma, [7] = EHeroType.eTavor,
    };

    const int GemsOfChapter = 50, GemsOfWorld = 200;

    /// <summary>The stages of each chapter that a hero's missions ask for.</summary>
    static readonly int[] milestones = [5, 10];

    /// <summary>The chapters of all worlds up to which heroes have missions.</summary>
    const int ChaptersWithMissions = 10;

    /// <param name="Depth">Counted through all worlds from 1 on.</param>
    /// <param name="No">In its world, from 1 on.</param>
    sealed record Place(int Depth, World World, int No)
    {
        public ChapterPlan Plan => World.Chapters[No - 1];
        public Chapter Chapter => new(EDifficulty.eNormal, World.Number, No);
        public override string ToString() => Chapter.Label;
    }

    static IEnumerable<Place> Chapters()
    {
        int depth = 0;
        foreach (var world in Worlds.All)
            for (int no = 1; no <= world.Chapters.Length; no++)
                yield return new(++depth, world, no);
    }

    public static void Write(Tables to)
    {
        foreach (var place in Chapters()) WriteFirstClear(to, place);

        foreach (var place in Chapters().Take(ChaptersWithMissions))
            foreach (int stage in milestones)
                WriteMission(to, place, stage);
    }

    static void WriteFirstClear(Tables to, Place place)
    {
        var (item, count) = ofChapters[place.Depth - 1];
        bool isLastOfWorld = place.No == place.World.Chapters.Length;
        to.worldclearmission.Add(new WorldClearMissionInfo
        {
            ID = place.Depth, World = (int)place.World.Number, StageNo = place.No, HeroType = EHeroType.eCommon,
            ItemID0 = (int)Gems, Item0Count = isLastOfWorld ? GemsOfWorld : GemsOfChapter,
            ItemID1 = (int)item, Item1Count = count,
            rewardHero = joins.GetValueOrDefault(place.Depth),
        });
        to.Say($"{place.Depth}_WorldClearMissionName", place.Plan.Name);
    }

    static void WriteMission(Tables to, Place place, int stage)
    {
        long id = to.quest.Count + 1;
        bool isWholeChapter = stage == Chapter.Length;
        var (item, count) = isWholeChapter ? (Gems, 20) : (Potions.Size(1), 2);
        to.quest.Add(new QuestInfo
        {
            ID = id, HeroType = EHeroType.eCommon,
            ItemID0 = (int)Gold, Item0Count = 500 * (int)(id + 3),
            ItemID1 = (int)item, Item1Count = count,
        });
        to.questsub.Add(new QuestSubInfo
        {
            QuestID = id, Param0 = place.Chapter.WorldID, Param1 = stage,
        });
        to.Say($"{id}_QuestName", isWholeChapter
            ? ($"Clear {place}", $"{place} 깨기")
            : ($"Reach stage {stage} of {place}", $"{place}의 {stage}스테이지 도달"));
    }
}
