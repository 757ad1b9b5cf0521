namespace Velmora.Data;

// Server side of a run: a client's report counts only as far as the server's tables and rolls allow.
public sealed partial class StagePlayData
{
    const float LevelFactorOfFirst = 0.4f;

    /// <summary>
    /// Seeds the next stage. Later chapters drop more from their own world and less from the previous one.
    /// </summary>
    public void ResetRandom()
    {
        if (DungeonType != DungeonType.WORLD)
        {
            stageStartData.Reset(1);
            return;
        }
        int chapters = Math.Max(1, Chapter.CountOf(difficulty, world));
        stageStartData.Reset(startData.chapterNo * (1 - LevelFactorOfFirst) / chapters + LevelFactorOfFirst);
    }

    /// <summary>Adds a finished stage to the history.</summary>
    /// <param name="finalStat">The hero's stats, for the gold and experience bonuses.</param>
    /// <param name="isWon">Drops are gathered after a win only, so any other report lists none.</param>
    public void MergeStageData(StageData reported, StatInfo finalStat, bool isWon = true)
    {
        reported.normalKillCount = Possible(reported.normalKillCount);
        reported.eliteKillCount = Possible(reported.eliteKillCount);
        reported.bossKillCount = Math.Clamp(reported.bossKillCount, 0, 1);
        historyData.dropItems.AddRange(RollDrops(reported, isWon));
        MergeAbilityData(reported.newAbility, reported.deleteAbility);
        historyData.playTime += Math.Max(0, reported.playTime);
        historyData.rogueLikeExp += Math.Max(0, reported.rogueLikeExp);
        historyData.rogueLikeLevel = GameInfoManager.Instance.roguelikeExp.TotalExpToLevel(historyData.rogueLikeExp);
        historyData.killCount += reported.killCount;
        historyData.charHP = reported.charHP;
        historyData.charMP = reported.charMP;

        if (FindStageInfo() is not { } info)
        {
            Debug.LogError($"StageInfo is null {DungeonType} {difficulty} {world} {StageNoOfWorld}");
            return;
        }
        long gold = (long)((1 + finalStat.dungeonGoldRatio) * info.Gold);
        if (gold < reported.earningGold) Debug.LogError($"serverCalcGold {gold} < {reported.earningGold}");
        historyData.earningGold += Math.Clamp(reported.earningGold, 0, gold);
        historyData.accountExp += Math.Clamp(reported.accountExp, 0, WithGain(info.AccountExp));
        historyData.charExp += Math.Clamp(reported.charExp, 0, WithGain(info.CharExp));

        static int Possible(int kills) => Math.Clamp(kills, 0, RewardManager.MostKills);
        int WithGain(int exp) => (int)((1 + finalStat.dungeonExpRatio) * exp);
    }

    public void MergeAbilityData(List<long>? newAbility, List<long>? deleteAbility)
    {
        historyData.abilityIDs.AddRange(newAbility ?? []);
        foreach (long id in deleteAbility ?? []) historyData.abilityIDs.Remove(id);
    }

    /// <summary>
    /// Rolls the drops of the reported kills again. A boss draws other random numbers than the rest, so the kill order
    /// matters: each position of the boss kill is tried until the drops match those that the client reported.
    /// </summary>
    List<DB_Item> RollDrops(StageData reported, bool isWon)
    {
        int places = reported.bossKillCount > 0 ? reported.killCount : 1;
        var seen = Amounts(reported.dropItems);
        for (int killsBeforeBoss = 0; killsBeforeBoss < places; killsBeforeBoss++)
            if (Roll(killsBeforeBoss) is var drops && Amounts(drops).SequenceEqual(seen)) return drops;
        if (isWon) Debug.LogError("item drop miss match S&C");
        return Roll(0);

        List<DB_Item> Roll(int killsBeforeBoss)
        {
            stageStartData = stageStartData.FromBeginning();
            return RewardManager.GetStageEndDropItems(
                reported.normalKillCount, reported.eliteKillCount, reported.bossKillCount, this, killsBeforeBoss);
        }
    }

    static List<(long, EItemGrade, long)> Amounts(List<DB_Item> items) =>
        [.. items.GroupBy(i => (i.ItemID, i.ItemGrade))
            .Select(same => (same.Key.ItemID, same.Key.ItemGrade, same.Sum(i => i.ItemCount)))
            .Order()];
}
