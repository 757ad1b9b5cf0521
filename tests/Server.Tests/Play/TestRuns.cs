using static PacketDef.PLAY_GAME_REQ;

namespace Velmora.Server.Tests;

/// <summary>Plays runs as the game does: kills, rolls the drops on the run's own streams, and reports.</summary>
static class TestRuns
{
    public static StagePlayData Begin(
        this TestClient player, DungeonType dungeon = DungeonType.WORLD,
        EWorld world = EWorld.eWorld1, int chapter = 1, EDifficulty difficulty = EDifficulty.eNormal,
        bool bossOnly = false, EHeroType hero = EHeroType.eQuessa, params EHeroType[] reserve)
    {
        var answer = player.Ask<PLAY_GAME_ACK>(new PLAY_GAME_REQ
        {
            newGame = true, dungeonType = dungeon, bossOnly = bossOnly,
            world = world, chapterNo = chapter, difficulty = difficulty,
            uidChar = Uid(hero), reserveChar = [.. reserve.Select(next => new ReserveCharData { uidChar = Uid(next) })],
            runKey = Random.Shared.NextInt64(1, long.MaxValue),
        });
        player.Copy.UpdatePlayData(answer.Good().stagePlayData);
        return player.Copy.playData;

        long Uid(EHeroType type) => player.Copy.account.character.FindByHeroType(type)!.CharacterUID;
    }

    /// <summary>Fights through the present stage.</summary>
    /// <param name="killsBeforeBoss">How many others fall before the boss does; only where there is one.</param>
    public static void Fight(this StagePlayData run, int kills = 8, int killsBeforeBoss = 0)
    {
        var stage = run.stageData;
        var info = run.GetCurrentStageInfo()!;
        bool hasBoss = info.StageType == EStageType.eBoss || run.DungeonType == DungeonType.RANKGAME;
        for (int kill = 0; kill <= kills; kill++)
        {
            if (hasBoss && kill == killsBeforeBoss) Kill(run, MonsterGrade.eBoss);
            if (kill < kills) Kill(run, kill % 5 == 4 ? MonsterGrade.eElite : MonsterGrade.eNormal);
        }
        stage.earningGold = info.Gold;
        stage.rogueLikeExp = info.RogueLikeExp;
        stage.accountExp = info.AccountExp;
        stage.charExp = info.CharExp;
        stage.playTime = 42.5f;
        stage.charHP = 120;
        stage.charMP = 30;
        run.lastStageName = "world_corvane/Arena";
    }

    static void Kill(StagePlayData run, MonsterGrade grade)
    {
        var drops = run.DungeonType switch
        {
            DungeonType.WORLD => RewardManager.GetWroldDropItem(run.world, run, grade),
            DungeonType.SURVIVAL => RewardManager.GetSurvivalDropItem(run.world, run, grade),
            DungeonType.ELITE => RewardManager.GetEliteDropItem(run.world, run, grade),
            _ => [],
        };
        run.stageData.dropItems.AddRange(drops);
        if (grade == MonsterGrade.eBoss) run.stageData.bossKillCount++;
        else if (grade == MonsterGrade.eElite) run.stageData.eliteKillCount++;
        else run.stageData.normalKillCount++;
    }

    public static int LastStage(StagePlayData run) =>
        run.DungeonType == DungeonType.WORLD
            ? Chapter.Length
            : GameInfoManager.Instance.stage.GetTotalStageCount(run);

    public static NEXT_STAGE_ACK GoOn(this TestClient player) =>
        player.Ask<NEXT_STAGE_ACK>(new NEXT_STAGE_REQ { stagePlayData = player.Copy.playData });

    /// <summary>Ends the run. The client forgets it before the answer is merged.</summary>
    public static END_GAME_ACK End(this TestClient player, EGameEndReason reason)
    {
        var run = player.Copy.playData;
        player.Copy.UpdatePlayData(new());
        return player.Ask<END_GAME_ACK>(new END_GAME_REQ { endReason = reason, stagePlayData = run });
    }

    /// <summary>Plays a whole run, and wins it.</summary>
    public static END_GAME_ACK Win(this TestClient player)
    {
        while (true)
        {
            var run = player.Copy.playData;
            run.Fight();
            if (run.stage == LastStage(run)) return player.End(EGameEndReason.Win);
            player.GoOn().Good();
        }
    }
}
