using Velmora.Account;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The endless boss mode's part of the HUD: the tickets left, the report and the auto-play settings.</summary>
public sealed class UIComponent_InfiniteDungeonHUD : UiComponent
{
    [Authored] public Text ticketCount = null!;
    [Authored] public Button showReport = null!, setting = null!;
    [Authored] public UIPopup_InfiniteDungeonReport reportUI = null!;

    protected override void OnStarted()
    {
        var run = GameDataManager.Instance.data.playData;
        ticketCount.Content = InfiniteBattleData.TicketsLeft.ToString("N0");
        reportUI.SetVisible(UIPopup_BattleResult.infiniteBattleData.showReport && run.bossInfiniteBattle);
        showReport.Click.Listen(OnClickShowReport);
        setting.Click.Listen(OnClickSetting);
    }

    /// <summary>Hides the report while the result of the fight is shown.</summary>
    protected override void OnFrame()
    {
        if (!GameDataManager.Instance.data.playData.IsValid()) reportUI.SetVisible(false);
    }

    public void OnClickShowReport()
    {
        reportUI.SetVisible(true);
        UIPopup_BattleResult.infiniteBattleData.showReport = true;
    }

    public void OnClickSetting() => UISystem.Instance.Show(nameof(UIPopup_InfiniteDungeonSetting));
}
