using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A card with something to count up to. At the goal it lights up and offers its reward.</summary>
public abstract class ClaimRow : UiComponent
{
    [Authored] public Bar slider = null!;
    [Authored] public Text textProgress = null!;
    [Authored] public Button btnReward = null!;

    /// <summary>The card and the bar's filling, and for each the picture on the way and the one at the goal.</summary>
    [Authored] public Image card = null!, filling = null!;
    [Authored] public Sprite cardOnTheWay = null!, cardAtGoal = null!, fillingOnTheWay = null!, fillingAtGoal = null!;

    public bool IsAtGoal { get; private set; }

    /// <param name="format">The form of the bar's text, with places for count and goal.</param>
    protected void ShowProgress(long count, long goal, string format)
    {
        IsAtGoal = count >= goal;
        slider.Value = IsAtGoal ? 1 : (float)count / goal;
        textProgress.Content = string.Format(format, count, goal);
        btnReward.SetVisible(IsAtGoal);
        card.Sprite = IsAtGoal ? cardAtGoal : cardOnTheWay;
        filling.Sprite = IsAtGoal ? fillingAtGoal : fillingOnTheWay;
    }
}
