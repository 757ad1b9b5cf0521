using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

using static Velmora.Core.GameEventSystem;

// The course of a stage: fought, won or lost, and left through the gate.
public sealed partial class Velmora_BattleScene
{
    public enum BattleState
    {
        eLoading,
        ePlayGame,

        /// <summary>All foes are beaten: drops, cards, angel and merchant follow.</summary>
        eWin,

        /// <summary>The stage never enters this state.</summary>
        eLose,

        /// <summary>The hero is dead for good.</summary>
        eFail,

        /// <summary>All that follows a win is done, and another stage comes.</summary>
        eAfterWin,

        eGateOpen,

        /// <summary>Time stands still until the next stage is loaded.</summary>
        eGateEnter,

        /// <summary>The run's last stage is won.</summary>
        eWorldClear,
    }

    /// <summary>The buff that the hero gets when the last foe has fallen.</summary>
    [Authored] public BuffAsset buffStageClear = null!;

    /// <summary>
    /// Seconds from the end of the last foe until the drops fly, and from the end of the hero until the result.
    /// </summary>
    [Authored] public float winDelay = 1, failDelay = 1;

    /// <summary>Seconds in which a new level is seen on the hero, before the cards cover him.</summary>
    [Authored] public float levelUpDelay = 0.4f;

    /// <summary>Seconds after which drops that have not arrived are credited all the same.</summary>
    [Authored] public float longestGathering = 5;

    public BattleState battleState { get; private set; }

    /// <summary>
    /// Whether the won stage's coins are there and its cards are taken, so that angel and merchant have their turn.
    /// </summary>
    public bool IsWinSettled { get; private set; }

    public bool IsPlayerAlive => myUnit is { IsDead: false };

    bool IsFighting => battleState == BattleState.ePlayGame && IsPlayerAlive;

    /// <summary>The run ends with this stage. Ask this, since its data may be at the next stage already.</summary>
    bool isLastStage;

    bool IsWon => stage.spawnManager.IsStageClear() && IsPlayerAlive && !heroChange.IsOngoing;

    protected override void OnLate()
    {
        base.OnLate();
        if (myUnit is { } hero) stageReport.RepeatWithGains(hero);

        // The back key may have asked on the way whether to quit, or the server may have bad news.
        if (Clock.TimeFactor > 0 && MessageBoxes.IsAnyOpen) PauseUnattendedFight();
        switch (battleState)
        {
            case BattleState.ePlayGame when IsWon: Win(); break;
            case BattleState.ePlayGame: PlayData.stageData.playTime += Clock.FrameTime; break;
            case BattleState.eAfterWin when !abilitySelect.IsOpen: OpenGate(); break;
            case BattleState.eGateEnter: LeaveWhenLoaded(); break;
        }
    }

    // ---- winning ----

    /// <summary>
    /// Counts the stage as won, however the player leaves from now on: all that it brings is credited and reported. What
    /// follows only shows it, but for the choices that he still has. They come along with the run.
    /// </summary>
    void Win()
    {
        battleState = BattleState.eWin;

        // Shots may still be in the air, and a stage that is won must not be lost any more.
        myUnit!.AddProperty(EntityProperty.Invincible);

        drops.CreditAll(myUnit);
        if (isLastStage) EndRun();
        else
        {
            if (Velmora_SpecialStage_Angel.IsWaiting) PlayData.angelChoices.won++;
            stageReport.Send(myUnit);
        }
        Run(FinishStage());
    }

    /// <summary>Ends the run as won. The result is on its way and leads home, so there is no pause any more.</summary>
    void EndRun()
    {
        hud.hudTop.pause.SetVisible(false);
        levels.ForgetChoices();
        endReport.Send(EGameEndReason.Win);
    }

    IEnumerator<Wait?> FinishStage()
    {
        while (StageSpawnManager.HasActiveMonsters()) yield return null;
        myUnit!.AddNewBuff(buffStageClear, 1, myUnit);
        yield return Wait.Seconds(winDelay);
        drops.GatherDropEff(myUnit!);
        double latest = Clock.GameTime + longestGathering;
        while ((!drops.AreAllCollected || etcDrops > 0) && Clock.GameTime < latest) yield return null;
        drops.CollectRemainingDrops();

        // The result takes the run away from the HUD, which has to count the last coins before.
        yield return null;

        if (levelupCount > 0) yield return Wait.Seconds(levelUpDelay);
        while (levelupCount > 0 || abilitySelect.IsOpen)
        {
            levels.OfferNext();
            yield return null;
        }
        IsWinSettled = true;
        while (Velmora_Stage_Bounus_Collider.enabledStageBonus.Count > 0 || hud.merchnat.IsOpen) yield return null;

        if (battleState != BattleState.eWin) yield break;
        if (isLastStage) ClearWorld();
        else Enter(BattleState.eAfterWin, EventType.StageClear);
    }

    void ClearWorld()
    {
        endReport.Show();
        Enter(BattleState.eWorldClear, EventType.WorldClear);
    }

    void Enter(BattleState state, EventType announcement)
    {
        battleState = state;
        OnEvent(announcement);
    }

    // ---- losing ----

    /// <summary>
    /// Ends the run as lost, since the hero stays dead. A stage that has been won or lost already keeps its outcome.
    /// </summary>
    public void ProcessFail()
    {
        if (battleState == BattleState.ePlayGame) Run(Fail());
    }

    IEnumerator<Wait?> Fail()
    {
        battleState = BattleState.eFail;
        levels.ForgetChoices();
        hud.ResetUI();
        while (stageRoulette.IsTurning) yield return null;
        yield return Wait.Seconds(failDelay);
        OnEvent(EventType.StageFail);
        AccountAssetUpdate(EGameEndReason.Lose);
    }

    // ---- leaving ----

    void OpenGate() => Enter(BattleState.eGateOpen, EventType.ShowNextStageGate);

    /// <summary>Called when the hero has walked into the gate. Does nothing when no other stage follows.</summary>
    public void OnGotoNextStage()
    {
        if (isLastStage || battleState is BattleState.eFail or BattleState.eGateEnter) return;
        Velmora_SceneManager.ClearBattle();
        if (battleState == BattleState.ePlayGame) stageReport.Send(myUnit!);
        stageReport.Await();
        curtain.Close();
        Object.Add<GameTimeStop>();
        battleState = BattleState.eGateEnter;
    }

    void LeaveWhenLoaded()
    {
        var scenes = Velmora_SceneManager.Instance;
        if (stageReport.IsPending || scenes.GetProgress() < 1 || !curtain.IsClosed) return;
        StageReport.StoreHealthAndMana(PlayData, myUnit!);
        scenes.GotoNextScene();
    }

    /// <summary>Goes to the lobby from a run that the player has ended.</summary>
    public void OnRunLeft(BaseACK answer)
    {
        retry.Leave();
        GoalNotice.Show(answer, then: OnGotoLobby);
    }

    /// <summary>Goes to the lobby. Call it once the server has ended the run.</summary>
    public void OnGotoLobby()
    {
        retry.Leave();
        Velmora_SceneManager.ClearBattle();
        Velmora_SceneManager.Instance.GotoLobby();
    }
}
