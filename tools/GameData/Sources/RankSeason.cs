using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>The ladder of a month in the rank game: what its points bring.</summary>
static class RankSeason
{
    /// <summary>The last season to which the steps apply. Seasons are months, as in 202605.</summary>
    const long LastSeason = 999912;

    /// <summary>The parts of the ladder, each with its first step.</summary>
    static readonly (int From, Localized Name, string World)[] parts =
    [
        (1000, ("Straw Hats", "밀짚모자"), "corvane"),
        (1500, ("Tin Spoons", "양철 숟가락"), "corvane"),
        (2000, ("Brass Buttons", "놋쇠 단추"), "oslith"),
        (2500, ("Silver Bells", "은방울"), "oslith"),
        (3000, ("Golden Lanterns", "황금 등불"), "dunmere"),
    ];

    const int StepOfLadder = 100, TopOfLadder = 3500;

    public static void Write(Tables to)
    {
        for (int score = TopOfLadder; score >= parts[0].From; score -= StepOfLadder) WriteStep(to, score);
    }

    static void WriteStep(Tables to, int score)
    {
        int part = Array.FindLastIndex(parts, part => part.From <= score);
        var row = new RankSeasonQuestInfo
        {
            ID = 70000 + score, LimitSeason = LastSeason, RankGroupID = part + 1, RankScore = score,
        };
        to.RankSeasonQuest.Add(row);
        if (score == parts[part].From) MakeHeader(to, row, part);
        else MakeStep(to, row, part);
    }

    /// <summary>Makes the first step of a part, which only tells its name.</summary>
    static void MakeHeader(Tables to, RankSeasonQuestInfo row, int part)
    {
        var (from, name, world) = parts[part];
        row.UIType = RankSeasonQuestInfo.EUIType.eRankUp;
        row.ImagePath = $"ui/worlds/{world}";
        to.Say($"{row.ID}_Name", name);
        to.Say($"{row.ID}_Desc",
            ($"{name.EN}: from {from:N0} points on.", $"{name.KO}: {from:N0}점부터."));
    }

    /// <summary>Makes a step. Steps bring gold and gems by turns.</summary>
    static void MakeStep(Tables to, RankSeasonQuestInfo row, int part)
    {
        long score = row.RankScore;
        bool isGold = score % (2 * StepOfLadder) == 0;
        row.UIType = RankSeasonQuestInfo.EUIType.eNormal;
        row.ImagePath = "ui/RankSeason/art/" + (isGold ? "road_maple" : "road_oak");
        (row.RewardItemID, row.RewardItemCount) = isGold ? (Gold, 3000 * (part + 1)) : (Gems, 20 + 10 * part);
        to.Say($"{row.ID}_Name", ($"{score:N0} points", $"{score:N0}점"));
        to.Say($"{row.ID}_Desc",
            ($"For reaching {score:N0} points this month.", $"이번 달 {score:N0}점을 달성하면 받아요."));
    }
}
