namespace Velmora.Data;

/// <summary>A goal with up to three reward items.</summary>
public abstract class MissionInfo : GameInfoBase
{
    public int ItemID0, Item0Count, ItemID1, Item1Count, ItemID2, Item2Count;

    /// <summary>The hero for whom the goal is meant.</summary>
    public EHeroType HeroType;

    public List<(int ItemID, int Count)> rewards =>
        [.. new[] { (ItemID0, Item0Count), (ItemID1, Item1Count), (ItemID2, Item2Count) }
            .Where(item => item.Item1 != 0)];
}

/// <summary>A link in the chain of hero missions. <see cref="EHeroType.eCommon"/> = any hero can do it.</summary>
public sealed class QuestInfo : MissionInfo
{
    public LocalizedKeyArgs Name => new($"{ID}_QuestName");

    public List<QuestSubInfo>? subQuest => GameInfoManager.Instance.quest.subTable.FindByOwner(ID);
}

/// <summary>What a mission asks for.</summary>
public sealed class QuestSubInfo : GameInfoBase
{
    public long QuestID;
    public int Param0, Param1, Param2;
    public string Param3 = "";

    public override long OwnerID() => QuestID;
}

/// <summary>A reward for the first clear of a chapter.</summary>
public sealed class WorldClearMissionInfo : MissionInfo
{
    public int World;

    /// <summary>The chapter that must be cleared.</summary>
    public int StageNo;

    /// <summary>The hero whom the first clear brings; <see cref="EHeroType.eAccount"/> = none.</summary>
    public EHeroType rewardHero;

    public LocalizedKeyArgs Name => new($"{ID}_WorldClearMissionName");
}

/// <summary>An attendance reward. The row's id is the number of the day.</summary>
public sealed class AttendanceInfo : GameInfoBase
{
    public int ItemID, ItemCount;
}
