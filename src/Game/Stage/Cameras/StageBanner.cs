using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Tells the number of the stage that begins. Rematches and rank games have only one, and tell their name.</summary>
public sealed class StageBanner : UiComponent
{
    [Authored] public Text title = null!;

    protected override void OnEnabled() => title.SetKeyArgs(TitleOf(GameDataManager.Instance.data.playData));

    static LocalizedKeyArgs TitleOf(StagePlayData run)
    {
        if (run.bossInfiniteBattle) return Velmora_HUD_Top.RematchTitle(run);
        return run.DungeonType == DungeonType.RANKGAME ? run.PlaceName : new("HUD_StageStart", run.stage);
    }
}
