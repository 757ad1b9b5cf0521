using Velmora.Account;

namespace Velmora.Stage;

/// <summary>Tells the number of the stage that begins, or which rematch it is.</summary>
public sealed class StageBanner : UiComponent
{
    [Authored] public Text title = null!;

    protected override void OnEnabled()
    {
        var run = GameDataManager.Instance.data.playData;
        bool isRematch = run.bossInfiniteBattle;
        title.SetKeyArgs(isRematch ? Velmora_HUD_Top.RematchTitle(run) : new("HUD_StageStart", run.stage));
    }
}
