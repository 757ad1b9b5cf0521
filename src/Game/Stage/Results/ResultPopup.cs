using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// What the result popups share: a decoration for win or loss, rewards that are dealt one by one, and the way out.
/// Until the last reward lies there, every press only skips ahead. Their templates freeze the game.
/// </summary>
public abstract class ResultPopup : UIPopup
{
    /// <summary>Real seconds between two rewards that appear.</summary>
    [Authored] public float slotInterval = 0.35f;

    [Authored] public SceneObject container_Win = null!, container_Fail = null!;

    /// <summary>The figures of the hero in the decorations for a win and for a loss.</summary>
    [Authored] public LobbyEntity heroWin = null!, heroFail = null!;

    /// <summary>The grid of rewards with its heading.</summary>
    [Authored] public SceneObject rewardRoot = null!;

    [Authored] public GridGroup gridReward = null!;
    [Authored] public RewardCell templateItem = null!;
    [Authored] public RewardSheet rewardSheet = null!;

    /// <summary>The button that covers the screen while the rewards are dealt, so that any press skips ahead.</summary>
    [Authored] public Button clickArea = null!;

    [Authored] public Button exitButton = null!;
    [Authored] public Text exitLabel = null!;
    [Authored] public HasteGuard guard = null!;

    Routine? rewardRoutine;

    public bool SkipSequence { get; private set; }
    public bool IsCompleteRewardSequence { get; private set; }

    /// <summary>The next scene has been asked for; presses do nothing.</summary>
    protected bool IsLeaving { get; set; }

    protected override void OnCreated()
    {
        exitButton.Click.Listen(OnClickExit);
        clickArea.Click.Listen(OnClickScreen);
    }

    public void ShowReward(RunResult result)
    {
        SkipSequence = false;
        IsCompleteRewardSequence = false;
        clickArea.SetVisible(true);
        gridReward.Object.DestoryAllChildren(recycle: false);
        var hero = GameDataManager.Instance.data.account.character.GetCharacter(result.charUID)
            ?? GameDataManager.Instance.currentChar;
        container_Win.Active = result.IsWon;
        container_Fail.Active = !result.IsWon;
        (result.IsWon ? heroWin : heroFail).Init(hero);
        exitLabel.SetKey(result.IsWon && !result.playData.bossInfiniteBattle ? "Result_Continue" : "Result_Home");
        Fill(result, hero);
        rewardSheet.ShowNewest();
        RoutineUtil.StartRoutine(ref rewardRoutine, this, Sequence(result));
    }

    /// <summary>Shows what is there from the start, before the rewards are dealt.</summary>
    protected abstract void Fill(RunResult result, DB_Character hero);

    /// <summary>The steps in which the result is revealed.</summary>
    protected abstract IEnumerable<Wait?> Reveal(RunResult result);

    protected virtual void OnRevealed(RunResult result) { }

    IEnumerator<Wait?> Sequence(RunResult result)
    {
        foreach (var wait in Reveal(result)) yield return wait;
        IsCompleteRewardSequence = true;
        clickArea.SetVisible(false);
        rewardSheet.ShowFirst();
        if (result.IsWon) heroWin.PlayAnim();
        OnRevealed(result);
    }

    /// <param name="abilitiesAtOnce">
    /// An item shows its abilities at once. If not, they follow when the next item comes.
    /// </param>
    protected IEnumerable<Wait?> Deal(List<DB_Item> items, GridGroup grid, bool abilitiesAtOnce = false)
    {
        foreach (var item in items)
        {
            var cell = templateItem.Copy(grid.Object);
            cell.Show(item);
            if (abilitiesAtOnce) cell.ShowAbilities(immediate: true);
            rewardSheet.ShowNewest();

            // It waits frame by frame, so that a skip also cuts the wait that is running.
            double next = Clock.RealTime + slotInterval;
            do yield return null;
            while (!SkipSequence && Clock.RealTime < next);
            if (!abilitiesAtOnce) cell.ShowAbilities(immediate: SkipSequence);
        }
    }

    // ---- input ----

    public void OnClickScreen()
    {
        if (!IsCompleteRewardSequence) Skip();
    }

    public void OnClickExit()
    {
        if (IsLeaving || nowClose) return;
        if (!IsCompleteRewardSequence) Skip();
        else if (UISystem.Instance.HasTooltip()) UISystem.Instance.CloseAll(UISystem.UIDef.EType.Tooltip);
        else if (onDestory is not null) Close();
        else OnGotoLobby();
    }

    public override void OnESC() => OnClickExit();

    protected virtual void Skip()
    {
        SkipSequence = true;
        guard.Raise();
    }

    public virtual void OnGotoLobby()
    {
        RoutineUtil.StopRoutine(ref rewardRoutine, this);
        if (Velmora_BattleScene.Instance is not { } battle) return;
        IsLeaving = true;
        battle.OnGotoLobby();
    }
}
