using static Velmora.GameData.Money;

namespace Velmora.GameData;

/// <summary>The lantern pass: what the beaten foes of a month bring.</summary>
static class BattlePass
{
    const int PassLevels = 30;

    /// <summary>The last season to which the levels apply. Seasons are numbered from 1 on.</summary>
    const long LastSeason = 9999;

    /// <summary>How many foes a player must beat in a month to reach a level.</summary>
    static int Kills(int level) => (level - 1) * (100 + 20 * (level - 1));

    /// <summary>
    /// The rewards of the first five levels on the three tracks. They repeat every five levels, with more of each.
    /// </summary>
    static readonly (Prize Free, Prize Paid, Prize Special)[] ofLevels =
    [
        (new(Gold, 2000), new(Gems, 20), new(Potions.Size(1), 3)),
        (new(Potions.Size(1), 3), new(Gold, 5000), new(Tickets.Play, 10)),
        (new(Tickets.Play, 10), new(Potions.Size(2), 2), new(Gold, 4000)),
        (new(Gold, 3000), new(Materials.Anvil, 1), new(Materials.Needle, 1)),
        (new(Gems, 20), new(Gems, 50), new(Gems, 20)),
    ];

    /// <summary>The rewards of the pass's last level.</summary>
    static readonly (Prize Free, Prize Paid, Prize Special) grand =
        (new(Boxes.Armour(4), 1), new(Boxes.Weapon(5), 1), new(Boxes.Pet, 1));

    sealed record Prize(long Item, int Count)
    {
        public Prize Times(int factor) => this with { Count = Count * factor };
    }

    public static void Write(Tables to)
    {
        for (int level = 1; level <= PassLevels; level++) to.BattlePass.Add(PassLevel(level));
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
            ID = level, PassID = level, LimitSeason = LastSeason, KillCount = Kills(level),
            FreeRewardID = free.Item, FreeRewardCount = free.Count,
            CashRewardID = paid.Item, CashRewardCount = paid.Count,
            SpecialRewardID = special.Item, SpecialRewardCount = special.Count,
        };
    }
}
