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
    static readonly (long Free, int FreeCount, long Paid, int PaidCount, long Special, int SpecialCount)[] ofLevels =
    [
        (Gold, 2000, Gems, 20, Potion(1), 3), (Potion(1), 3, Gold, 5000, Tickets.Play, 10), (Tickets.Play, 10, Potion(2), 2, Gold, 4000),
        (Gold, 3000, Materials.Anvil, 1, Materials.Needle, 1), (Gems, 20, Gems, 50, Gems, 20),
    ];

    /// <summary>The last level of the pass.</summary>
    static readonly (long Free, long Paid, long Special) grand = (Boxes.Armour(4), Boxes.Weapon(5), Boxes.Pet);

    /// <summary>The first step of each part of the ladder.</summary>
    static readonly (int From, Text Name)[] parts =
    [
        (1000, ("Straw Hats", "밀짚모자")), (1500, ("Tin Spoons", "양철 숟가락")), (2000, ("Brass Buttons", "놋쇠 단추")), (2500, ("Silver Bells", "은방울")), (3000, ("Golden Lanterns", "황금 등불")),
    ];

    const int StepOfLadder = 100, TopOfLadder = 3500;

    public static void Write(Tables to)
    {
        WritePass(to);
        WriteLadder(to);
    }

    static void WritePass(Tables to)
    {
        for (int level = 1; level <= PassLevels; level++)
        {
            var row = new BattlePassInfo { ID = level, PassID = level, LimitSeason = EverySeason, KillCount = Kills(level) };
            var (free, freeCount, paid, paidCount, special, specialCount) = ofLevels[(level - 1) % ofLevels.Length];
            int more = 1 + (level - 1) / ofLevels.Length;
            (row.FreeRewardID, row.FreeRewardCount) = level == PassLevels ? (grand.Free, 1) : (free, freeCount * more);
            (row.CashRewardID, row.CashRewardCount) = level == PassLevels ? (grand.Paid, 1) : (paid, paidCount * more);
            (row.SpecialRewardID, row.SpecialRewardCount) = level == PassLevels ? (grand.Special, 1) : (special, specialCount * more);
            to.BattlePass.Add(row);
        }
    }

    static void WriteLadder(Tables to)
    {
        for (int score = TopOfLadder; score >= parts[0].From; score -= StepOfLadder)
        {
            var (from, name) = parts.Last(p => p.From <= score);
            int part = Array.IndexOf(parts, (from, name));
            bool isHeader = score == from;
            string world = part < 2 ? "corvane" : part < 4 ? "oslith" : "dunmere";
            long id = 70000 + score;
            to.RankSeasonQuest.Add(new RankSeasonQuestInfo
            {
                ID = id, LimitSeason = EveryMonth, RankGroupID = part + 1, RankScore = score,
                ImagePath = isHeader ? "ui/worlds/" + world : "ui/RankSeason/art/" + (score % 200 == 0 ? "road_maple" : "road_oak"),
                UIType = isHeader ? RankSeasonQuestInfo.EUIType.eRankUp : RankSeasonQuestInfo.EUIType.eNormal,
                RewardItemID = isHeader ? 0 : score % 200 == 0 ? Gold : Gems, RewardItemCount = isHeader ? 0 : score % 200 == 0 ? 3000 * (part + 1) : 20 + 10 * part,
            });
            to.Say($"{id}_Name", isHeader ? name : ($"{score:N0} points", $"{score:N0}점"));
            to.Say($"{id}_Desc", isHeader ? ($"The {name.EN} take everyone from {from:N0} points.", $"{from:N0}점부터 {name.KO}예요.") : ($"For reaching {score:N0} points this month.", $"이번 달 {score:N0}점을 달성하면 받아요."));
        }
    }
}
