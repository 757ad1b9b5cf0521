using Velmora.Account;

namespace Velmora.Stage;

/// <summary>Tells the number of the stage that begins.</summary>
public sealed class StageBanner : UiComponent
{
    [Authored] public Text title = null!;

    protected override void OnEnabled() =>
        title.SetKeyFormat("HUD_StageStart", GameDataManager.Instance.data.playData.stage);
}
