namespace Velmora.Stage;

/// <summary>Lists what the endless boss mode has brought. A panel of the HUD: the fight goes on behind it.</summary>
public sealed class UIPopup_InfiniteDungeonReport : UiComponent
{
    /// <summary>Real seconds between two items that appear.</summary>
    [Authored] public float itemInterval = 0.05f;

    [Authored] public Text charExp = null!, accountExp = null!;
    [Authored] public GridGroup gridReward = null!;
    [Authored] public RewardCell templateItem = null!;
    [Authored] public Button exitButton = null!, clearHistory = null!;

    /// <summary>The note that is shown while there are no items.</summary>
    [Authored] public SceneObject emptyNote = null!;

    Routine? _coUpdateDisplay;

    static InfiniteBattleData Report => UIPopup_BattleResult.infiniteBattleData;

    protected override void OnCreated()
    {
        exitButton.Click.Listen(OnClickClose);
        clearHistory.Click.Listen(OnClickClear);
    }

    protected override void OnEnabled() => RoutineUtil.StartRoutine(ref _coUpdateDisplay, this, Display());

    IEnumerator<Wait?> Display()
    {
        gridReward.Object.DestoryAllChildren(recycle: false);
        charExp.SetKeyFormat("UI_InfiniteBattleReport_CharExp", Report.charExp.ToString("N0"));
        accountExp.SetKeyFormat("UI_InfiniteBattleReport_AccountExp", Report.accountExp.ToString("N0"));
        emptyNote.Active = Report.lstItemChangeData.Count == 0;
        yield return null;

        // The list is copied, since a fight may end and add to it while the items appear.
        foreach (var item in Report.lstItemChangeData.ToArray())
        {
            var cell = templateItem.Copy(gridReward.Object);
            cell.Show(item);
            cell.ShowAbilities(immediate: true);
            yield return Wait.RealSeconds(itemInterval);
        }
    }

    public void OnClickClose()
    {
        Report.showReport = false;
        Object.Active = false;
    }

    public void OnClickClear()
    {
        Report.ClearData();
        RoutineUtil.StartRoutine(ref _coUpdateDisplay, this, Display());
    }
}
