using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A milestone on the bar of the day's points.</summary>
public sealed class UIComponent_DailyQuest_RewardButton : UiComponent
{
    /// <summary>The points that the milestone takes.</summary>
    [Authored] public Text totalScore = null!;
    [Authored] public RewardSlot rewardSlot = null!;

    /// <summary>The object that is shown while the reward can be claimed.</summary>
    [Authored] public SceneObject enableClick = null!;

    /// <param name="onClaim">Called with the milestone's id.</param>
    public void SetData(DB_DailyQuest questData, Action<long> onClaim)
    {
        if (questData.info is not { } info) return;
        totalScore.Content = info.Count.ToString();
        enableClick.Active = questData.IsClaimable;
        rewardSlot.slot.ShowReward(RewardPreview.Of(info));
        rewardSlot.Show(questData.IsClaimable, isTaken: questData.RewardState != 0, () => onClaim(info.ID));
    }
}
