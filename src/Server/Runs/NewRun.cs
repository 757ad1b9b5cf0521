/*
 * Builds the data with which a run starts, for a place and a list of heroes. Make fills the common
 * fields and then takes one of three paths: a rank game gets its score and stage, an endless
 * battle gets health and random abilities, and other runs get their fail count and perhaps a
 * merchant. The random streams are reset last, on the filled data.
 */
namespace Velmora.Server;

/// <summary>Makes the data of a new run.</summary>
static class NewRun
{
    /// <summary>
    /// The health with which a run begins. It is more than any hero has; the client clamps it to the hero's maximum.
    /// </summary>
    public const float FullHealth = 1_000_000;

    const int LastTierOfRuns = 3;

    /// <summary>
    /// The list needs at least one hero; the first one begins the run.
    /// </summary>
    public static StagePlayData Make(RequestScope my, RunPlace place, List<DB_Character> heroes)
    {
        var hero = heroes[0];
        var run = new StagePlayData
        {
            stage = place.IsEndless ? Chapter.Length : 1,
            startData =
            {
                StartTime = my.Now, DungeonType = place.Dungeon,
                difficulty = place.Chapter.Difficulty, worldID = place.Chapter.WorldID,
                bossInfiniteBattle = place.IsEndless, merchantStage = 0,
            },
            historyData = { uidChar = hero.CharacterUID },
        };
        // The first hero stays in this list while playing: RunStages.ReplaceHero moves entry 0 to
        // the fallen and continues with the next.
        if (place.Dungeon == DungeonType.SURVIVAL)
            run.historyData.listReserveChar = heroes.ConvertAll(h => h.CharacterUID);
        if (place.Dungeon == DungeonType.RANKGAME) PlaceRankGame(my, run);
        else if (place.IsEndless) Arm(my, run, hero);
        else
        {
            var (difficulty, world, chapterNo) = place.Chapter;
            run.startData.failCount =
                hero.FindWorldClearData(place.Dungeon, difficulty, world, chapterNo)?.FailCount ?? 0;
            InviteMerchant(my, run, place);
        }
        run.ResetRandom();
        return run;
    }

    static void PlaceRankGame(RequestScope my, StagePlayData run)
    {
        run.startData.rankGameScore = my.BeginRankSeason().rankgame.RankGamePoint;
        run.lastStageName = GameInfoManager.Instance.stage.GetRandomRankGameStageInfo(run.startData.rankGameScore)
            .OrRefuse().PrefabName;
    }

    static void InviteMerchant(RequestScope my, StagePlayData run, RunPlace place)
    {
        int before = place.Chapter.StagesBefore;
        // StageNo runs on across chapters, but merchantStage counts within one. With 20 stages
        // before and a chapter length of 10, stages 21 to 30 qualify, and 24 is stored as 4.
        // Outside WORLD there is no upper limit.
        int last = place.Dungeon == DungeonType.WORLD ? before + Chapter.Length : int.MaxValue;
        var stages = GameInfoManager.Instance.stage.GetStageGroup(place.Dungeon)
            ?.GetMerchantStageList(place.Chapter.Difficulty, place.Chapter.World) ?? [];
        if (stages.FindAll(s => s.StageNo > before && s.StageNo <= last).RandomSelect() is not { } stage) return;
        run.startData.merchantStage = stage.StageNo - before;
        run.historyData.merchantData = GameInfoManager.Instance.merchant.MakeNewData(my.Options.Ads);
    }

    /// <summary>Gives the hero random abilities for an endless battle, which has no stages to level up in.</summary>
    static void Arm(RequestScope my, StagePlayData run, DB_Character hero)
    {
        run.stageData.charHP = FullHealth;
        run.stageData.charMP = FullHealth;
        var abilities = GameInfoManager.Instance.ability;
        var runeSets = GameInfoManager.Instance.item.table_RuneSetAbility;
        // This is the run's own list, so abilities added below land in the run. Those from rune
        // sets count towards maxLevel too.
        var known = run.historyData.abilityIDs = RuneSetAbility.GetSetAbility(my.Player.GetEquipRunes(), runeSets);
        var offers =
            new[] { hero.characterType, EHeroType.eCommon }.SelectMany(owner => abilities.FindAllAbilities(owner) ?? [])
            .Where(a => a.IsAbility && a.Tier is >= 1 and <= LastTierOfRuns && a.FirstWorld <= run.world).ToList();
        for (int i = 0; i < my.Content.endlessAbilities; i++)
        {
            // Built anew each round, since the last draw may have brought an ability to its
            // maxLevel: at 2 of 2 it is no longer offered.
            var lottery = new Lottery<AbilityInfo>(Lottery<AbilityInfo>.Option.eSumTotalProb);
            foreach (var offer in offers)
                if (known.Count(id => id == offer.ID) < offer.maxLevel) lottery.AddCase(offer, offer.randomPickRatio);
            if (lottery.Decision(out var drawn)) known.Add(drawn.ID);
        }
    }
}
