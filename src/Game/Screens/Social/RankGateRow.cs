using Velmora.Data;

namespace Velmora.Screens;

/// <summary>The wall and gate at which a rung of the ladder begins.</summary>
public sealed class RankGateRow : UIComponent_RankScoreQuest
{
    /// <summary>The rung's number, and its name.</summary>
    [Authored] public Text text_GroupName = null!, text_GroundName = null!;

    public override void SetData(RankSeasonQuestInfo info, bool isLeft)
    {
        base.SetData(info, isLeft);
        text_GroupName.SetKeyFormat("UI_시즌랭크그룹이름", info.RankGroupID);
        text_GroundName.SetKeyArgs(new(info.nameKey));
    }
}
