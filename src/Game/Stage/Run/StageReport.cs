using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

/// <summary>
/// Tells the server that a stage is won, as soon as it is. The answer brings the next stage, which loads while the
/// player takes his cards and the hero walks to the gate. What he gains meanwhile is told as well.
/// </summary>
public sealed class StageReport(ReportRetry retry)
{
    /// <summary>The part of his full health that makes a difference worth telling at once.</summary>
    const float NotableHealth = 0.05f;

    /// <summary>The run as it was when its won stage was reported; none before.</summary>
    StagePlayData? reportedRun;

    /// <summary>How many of the hero's gains since the win the server knows already.</summary>
    int reportedGains;

    /// <summary>Whether a report is on its way that the server has not answered yet.</summary>
    public bool IsPending { get; private set; }

    /// <summary>Whether the player can do nothing before the answer.</summary>
    bool isAwaited;

    /// <summary>Whether the player leaves the run, so that it gains nothing more.</summary>
    bool IsRunEnding => retry.IsLeft || ClientSession.IsWaitingFor(nameof(END_GAME_ACK));

    static TotalGameData Player => GameDataManager.Instance.data;

    public void Send(Unit hero)
    {
        Velmora_Analytics.BigDamage(Player.playData, hero.statManager.hp, hero.statManager.MaxHP);
        reportedGains = Player.playData.choicesMade;
        Send(Player.playData, hero);
    }

    /// <summary>
    /// Repeats the report when the hero has taken a card, the angel's gift or the devil's bargain since, or been healed.
    /// All that belongs to the next stage, and a run that is cut off would go on without it. Call it each frame.
    /// </summary>
    public void RepeatWithGains(Unit hero)
    {
        if (IsPending || reportedRun is null || IsRunEnding) return;
        int gains = Player.playData.choicesMade + Player.playData.stageData.newAbility.Count;
        float healed = Math.Abs(hero.statManager.hp - reportedRun.stageData.charHP);
        if (gains > reportedGains || healed > NotableHealth * hero.statManager.MaxHP) Repeat(hero, gains);
    }

    void Repeat(Unit hero, int gains)
    {
        reportedGains = gains;
        reportedRun!.KeepGainsOf(Player.playData);
        Send(reportedRun, hero);
    }

    void Send(StagePlayData run, Unit hero)
    {
        StoreHealthAndMana(run, hero);
        StoreHealthAndMana(Player.playData, hero);
        Send(run);
    }

    /// <summary>Lets the waiting wheel turn until the server has answered: a closed curtain hides all else.</summary>
    public void Await()
    {
        isAwaited = true;
        if (IsPending) ShowWheel();
    }

    static void ShowWheel() => ClientSession.IncWaitingCount(nameof(NEXT_STAGE_ACK));

    /// <summary>Stores the hero's health and mana, with which he begins the next stage.</summary>
    public static void StoreHealthAndMana(StagePlayData run, Unit hero)
    {
        run.stageData.charHP = hero.statManager.hp;
        run.stageData.charMP = hero.statManager.mp;
    }

    void Send(StagePlayData run)
    {
        reportedRun = run;
        IsPending = true;
        if (isAwaited) ShowWheel();
        retry.Await(run);
        ClientSession.Instance.Send_NEXT_STAGE_REQ(
            run, _ => OnAnswer(run), onFail: () => retry.Offer(() => Send(run)));
    }

    void OnAnswer(StagePlayData reported)
    {
        retry.Settle();
        if (retry.IsLeft) return;
        IsPending = false;
        Player.playData.KeepGainsOf(reported);
        Player.playData.stageData.itemAbility = reported.stageData.itemAbility;
        Velmora_StageSelect.LoadCurrentStage();
    }
}
