using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>What a month brings: the lantern pass for beaten foes, and the ladder of the rank game.</summary>
static class Seasons
{
    const int PassLevels = 30;

    /// <summary>Seasons of the pass are counted from the first, those of the ladder are months.</summary>
    const long EverySeason = 9999, EveryMonth = 999912;

    /// <summary>Foes of a month that reach a level.</summary>
    static int Kills(int level) => (level - 1) * (100 + 20 * (level - 1));

    /// <summary>The three tracks repeat what they give every five levels, and more of it each time.</summary>
    static readonly (Prize Free, Prize Paid, Prize Special)[] ofLevels =
    [
        (new(Gold, 2000), new(Gems, 20), new(Potion(1), 3)),
        (new(Potion(1), 3), new(Gold, 5000), new(Tickets.Play, 10)),
        (new(Tickets.Play, 10), new(Potion(2), 2), new(Gold, 4000)),
        (new(Gold, 3000), new(Materials.Anvil, 1), new(Materials.Needle, 1)),
        (new(Gems, 20), new(Gems, 50), new(Gems, 20)),
    ];

    /// <summary>The last level of the pass.</summary>
    static readonly (Prize Free, Prize Paid, Prize Special) grand =
        (new(Boxes.Armour(4), 1), new(Boxes.Weapon(5), 1), new(Boxes.Pet, 1));

    sealed record Prize(long Item, int Count)
    {
        public Prize Times(int factor) => this with { Count = Count * factor };
    }

    /// <summary>The parts of the ladder, each with its first step.</summary>
    static readonly (int From, Text Name, string World)[] parts =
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
        for (int level = 1; level <= PassLevels; level++) to.BattlePass.Add(PassLevel(level));
        for (int score = TopOfLadder; score >= parts[0].From; score -= StepOfLadder) WriteStep(to, score);
    }

    static BattlePassInfo PassLevel(int level)
    {
        var (round, no) = Math.DivRem(level - 1, ofLevels.Length);
        var (free, paid, special) = ofLevels[no];
        (free, paid, special) = level == PassLevels
            ? grand
            : (free.Times(round + 1), paid.Times(round + 1), special.Times(round + 1));
        return new()
        {
            ID = level, PassID = level, LimitSeason = EverySeason, KillCount = Kills(level),
            FreeRewardID = free.Item, FreeRewardCount = free.Count,
            CashRewardID = paid.Item, CashRewardCount = paid.Count,
            SpecialRewardID = special.Item, SpecialRewardCount = special.Count,
        };
    }

    static void WriteStep(Tables to, int score)
    {
        int part = Array.FindLastIndex(parts, part => part.From <= score);
        var row = new RankSeasonQuestInfo
        {
            ID = 70000 + score, LimitSeason = EveryMonth, RankGroupID = part + 1, RankScore = score,
        };
        to.RankSeasonQuest.Add(row);
        if (score == parts[part].From) MakeHeader(to, row, part);
        else MakeStep(to, row, part);
    }

    /// <summary>The first step of a part only tells its name.</summary>
    static void MakeHeader(Tables to, RankSeasonQuestInfo row, int part)
    {
        var (from, name, world) = parts[part];
        row.UIType = RankSeasonQuestInfo.EUIType.eRankUp;
        row.ImagePath = $"ui/worlds/{world}";
        to.Say($"{row.ID}_Name", name);
        to.Say($"{row.ID}_Desc",
            ($"{name.EN}: from {from:N0} points on.", $"{name.KO}: {from:N0}점부터."));
    }

    /// <summary>Steps bring gold and gems by turns.</summary>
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
