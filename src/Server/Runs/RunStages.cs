namespace Velmora.Server;

/// <summary>Requests during a run. The stored run is authoritative; clients only report their stage.</summary>
static class RunStages
{
    public static void Next(RequestScope my, NEXT_STAGE_REQ ask, NEXT_STAGE_ACK answer)
    {
        var run = my.Run;
        var sent = ask.stagePlayData;
        Refusal.Unless(run.IsValid(), No.Gone);
        Refusal.Unless(sent.startData.StartTime == run.startData.StartTime, No.Gone);
        // A report that is one stage behind is a repetition: its answer was lost, or the hero has gained something since.
        if (sent.stage == run.stage - 1) KeepGains(run, sent);
        else
        {
            Refusal.Unless(sent.stage == run.stage);
            Refusal.Unless(!run.IsLastStage);
            Accept(my, sent, isWon: true);
            GoOn(run, sent);
        }
        my.Keep(run, isTold: true);
    }

    /// <summary>
    /// Stores with the new stage what the hero has gained since he won the one before, for a continued run: cards, gifts
    /// and bargains. The new stage's own report brings their abilities again.
    /// </summary>
    static void KeepGains(StagePlayData run, StagePlayData sent)
    {
        run.KeepGainsOf(sent);
        KeepPossible(run, run.stageData.newAbility, usedUp: []);
        SetHealthAndMana(run, sent.stageData.charHP, sent.stageData.charMP);
    }

    /// <summary>Nobody begins a stage dead.</summary>
    static void SetHealthAndMana(StagePlayData run, float health, float mana)
    {
        run.stageData.charHP = Math.Max(1, health);
        run.stageData.charMP = Math.Max(0, mana);
    }

    static void GoOn(StagePlayData run, StagePlayData sent)
    {
        if (IsBossArena(run, sent.lastStageName)) run.historyData.listClearBossStage.Add(sent.lastStageName);
        run.stage++;
        run.lastStageName = "";
        run.stageData = new() { rogueLikeLevel = run.historyData.rogueLikeLevel };
        SetHealthAndMana(run, run.historyData.charHP, run.historyData.charMP);
        run.KeepChoicesOf(sent);
        // The random streams restart whenever a run is loaded, so the old seeds would repeat the drops.
        run.ResetRandom();
    }

    /// <summary>Whether the present stage's boss may be fought there. Any other text would grow the run for nothing.</summary>
    static bool IsBossArena(StagePlayData run, string arena) =>
        run.GetCurrentStageInfo() is { StageType: EStageType.eBoss } stage && stage.FindArenas().Contains(arena);

    /// <summary>Adds the client's stage report to the stored run, limited to what is possible.</summary>
    public static void Accept(RequestScope my, StagePlayData sent, bool isWon)
    {
        var run = my.Run;
        var reported = sent.stageData;
        run.instantAbilityPoint = Math.Max(0, sent.instantAbilityPoint);
        KeepPossible(run, reported.newAbility, reported.deleteAbility);
        if (!HasBoss(run)) reported.bossKillCount = 0;
        run.MergeStageData(reported, my.Player.GetCharFinalStat_Default(my.HeroOfRun(run.uidChar)), isWon);
        if (reported.killCount == 0) return;
        my.BeginPassSeason().IncreaseKillCount(reported.killCount);
        my.Count(AchieveInfo.AchieveActionType.eKillMonster, reported.killCount);
    }

    static bool HasBoss(StagePlayData run) =>
        run.DungeonType == DungeonType.RANKGAME || run.GetCurrentStageInfo()?.StageType == EStageType.eBoss;

    /// <summary>Removes unknown abilities, monsters' abilities, and levels above the maximum.</summary>
    static void KeepPossible(StagePlayData run, List<long> abilities, List<long> usedUp)
    {
        var counts = run.historyData.abilityIDs.CountBy(id => id).ToDictionary();
        // An ability that was used up may be taken again in the same stage.
        foreach (long id in usedUp) counts[id] = counts.GetValueOrDefault(id) - 1;
        abilities.RemoveAll(id =>
        {
            var info = GameInfoManager.Instance.ability.Get(id);
            if (info is null || info.HeroType == EHeroType.eMonster) return true;
            counts[id] = counts.GetValueOrDefault(id) + 1;
            return counts[id] > info.maxLevel;
        });
    }

    // ---- when the hero falls ----

    /// <summary>Stores the death, so that quitting the game does not undo it.</summary>
    public static void Die(RequestScope my)
    {
        if (!my.Run.IsValid()) return;
        my.Run.stageData.charHP = 0;
        my.Run.stageData.charMP = 0;
        my.Run.stageData.hasFallen = true;
        my.Keep(my.Run);
    }

    /// <summary>Revives the hero. That is allowed once in a run, for tickets, an ad or gems.</summary>
    public static void Revive(RequestScope my, REVIVAL_REQ ask, REVIVAL_ACK answer)
    {
        Refusal.Unless(my.Run.IsValid(), No.Gone);
        Refusal.Unless(my.Run.historyData.remainGemRevival, No.Gone);
        if (ask.useTicket) my.Take(ItemInfoManager.ITEMID_TICKET, ItemInfoManager.PLAY_TICKET_USE_COUNT);
        else if (ask.showAds) Refusal.Unless(my.Options.Ads);
        else my.Take(ItemInfoManager.ITEMID_CASH, ItemInfoManager.REVIVAL_GEM_COUNT);
        my.Run.historyData.remainGemRevival = false;
        StandUp(my.Run);
        my.Keep(my.Run, isTold: true);
    }

    public static void SendNextHero(RequestScope my, SPAWN_NEXT_CHAR_REQ ask, SPAWN_NEXT_CHAR_ACK answer)
    {
        var run = my.Run;
        Refusal.Unless(run is { DungeonType: DungeonType.SURVIVAL });
        Refusal.Unless(run.IsValid());
        // A hero who is listed as fallen repeats a request whose answer was lost: only send the run again.
        if (!run.historyData.listPlayChar.Contains(ask.uidFallenChar)) ReplaceHero(run, ask);
        my.Keep(run, isTold: true);
    }

    static void ReplaceHero(StagePlayData run, SPAWN_NEXT_CHAR_REQ ask)
    {
        var history = run.historyData;
        Refusal.Unless(ask.uidFallenChar == run.uidChar);
        Refusal.Unless(history.listReserveChar.Count > 1);
        KeepPossible(run, ask.newAbility, ask.deleteAbility);
        run.MergeAbilityData(ask.newAbility, ask.deleteAbility);
        run.KeepChoicesOf(ask.choices);
        run.stageData.newAbility.Clear();
        history.listPlayChar.Add(history.listReserveChar[0]);
        history.listReserveChar.RemoveAt(0);
        history.uidChar = history.listReserveChar[0];
        StandUp(run);
    }

    /// <summary>The hero of the run stands there with full health and mana, be it the fallen one or the next.</summary>
    static void StandUp(StagePlayData run)
    {
        SetHealthAndMana(run, NewRun.FullHealth, NewRun.FullHealth);
        run.stageData.hasFallen = false;
    }
}
