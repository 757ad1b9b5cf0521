using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Tells which stage begins: its number, or the name of a rematch or rank game, which have only one.</summary>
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
