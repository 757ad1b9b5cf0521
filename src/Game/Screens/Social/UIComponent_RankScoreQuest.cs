using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A row of the rank season's ladder: a stretch of the road at a score.</summary>
public abstract class UIComponent_RankScoreQuest : UiComponent
{
    [Authored] public Text text_Score = null!;

    /// <summary>The row's own picture from the table.</summary>
    [Authored] public Image image_BG = null!;

    /// <summary>The milestone behind the score. It is lit once the marker has come so far.</summary>
    [Authored] public Image milestone = null!;

    /// <summary>The colours of the milestone: once the marker has reached it, and before.</summary>
    [Authored] public Colour reachedColour = Colour.White, aheadColour = Colour.White;

    public RankSeasonQuestInfo questInfo { get; private set; } = null!;

    /// <param name="isLeft">The reward lies on the left side of the road.</param>
    public virtual void SetData(RankSeasonQuestInfo info, bool isLeft)
    {
        questInfo = info;
        text_Score.Content = info.RankScore.ToString("N0");
        image_BG.Sprite = ResourceManager.LoadOrCache<Sprite>(info.ImagePath, true);
    }

    public void ShowPoints(int points) =>
        milestone.Colour = points >= questInfo.RankScore ? reachedColour : aheadColour;
}
