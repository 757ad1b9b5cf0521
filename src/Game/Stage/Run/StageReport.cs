using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

/// <summary>
/// Tells the server that a stage is won. The answer brings the next stage, which loads while the hero walks to the
/// gate.
/// </summary>
public sealed class StageReport(ReportRetry retry)
{
    /// <summary>The run as it was when its won stage was reported; none before.</summary>
    StagePlayData? reportedRun;

    /// <summary>How many abilities of the next stage the server knows already.</summary>
    int reportedBargains;

    /// <summary>Whether a report is on its way that the server has not answered yet.</summary>
    public bool IsPending { get; private set; }

    static TotalGameData Player => GameDataManager.Instance.data;

    public void Send(Unit hero)
    {
        Velmora_Analytics.BigDamage(Player.playData, hero.statManager.hp, hero.statManager.MaxHP);
        StoreHealthAndMana(hero);
        Send(Player.playData);
    }

    /// <summary>Stores the hero's health and mana, with which he begins the next stage.</summary>
    public static void StoreHealthAndMana(Unit hero)
    {
        var stored = Player.playData.stageData;
        stored.charHP = hero.statManager.hp;
        stored.charMP = hero.statManager.mp;
    }

    /// <summary>
    /// Repeats the report when the hero has met the devil after it. His bargain belongs to the next stage, and a run
    /// that is cut off in that stage would go on without it. Call it each frame.
    /// </summary>
    public void RepeatWithNewBargain()
    {
        int taken = Player.playData.stageData.newAbility.Count;
        if (IsPending || reportedRun is null || taken <= reportedBargains) return;
        reportedBargains = taken;
        reportedRun.KeepAbilitiesOf(Player.playData);
        Send(reportedRun);
    }

    void Send(StagePlayData run)
    {
        reportedRun = run;
        IsPending = true;
        ClientSession.Instance.Send_NEXT_STAGE_REQ(
            run, answer => OnAnswer(run, (ChangeACK)answer), onFail: () => retry.Offer(() => Send(run)));
    }

    void OnAnswer(StagePlayData reported, ChangeACK answer)
    {
        if (retry.IsLeft) return;
        IsPending = false;
        Player.MergeAssetChange(answer.changes);
        Player.playData.KeepAbilitiesOf(reported);
        Velmora_StageSelect.LoadCurrentStage();
    }
}
