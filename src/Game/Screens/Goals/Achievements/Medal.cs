using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The medal of a chain of achievements. Its metal gets finer as steps are claimed.</summary>
public sealed class Medal : UiComponent
{
    [Authored] public Image disc = null!, icon = null!;

    /// <summary>
    /// The pictures of the medal: for a chain without a finished step,
    /// then for equal parts of the chain, and last for a finished one.
    /// </summary>
    [Authored] public List<Sprite> metals = [];

    /// <summary>The colour of the icon before the first step.</summary>
    [Authored] public Colour unearned = Colour.White;

    /// <summary>The animator that lets the medal swing when a step has been claimed.</summary>
    [Authored] public Animator swing = null!;

    AchieveChain? shown;

    /// <summary>Whether a step of the chain has been claimed since the medal last showed it.</summary>
    public bool IsBehind(AchieveChain chain) => chain.GroupID == shown?.GroupID && chain.Claimed > shown?.Claimed;

    public void Show(AchieveChain chain)
    {
        if (chain.Steps is not [var first, ..] steps) return;
        icon.Sprite = ActionIcons.Of(first.ActionType);
        icon.Colour = chain.Claimed > 0 ? Colour.White : unearned;
        disc.Sprite = metals[MetalAfter(chain.Claimed, steps.Count)];
        if (IsBehind(chain)) swing.Play("Swing");
        shown = chain;
    }

    int MetalAfter(long claimed, int steps)
    {
        if (claimed == 0) return 0;
        if (claimed >= steps) return metals.Count - 1;
        int metalsOnTheWay = metals.Count - 2;
        return 1 + (int)claimed * metalsOnTheWay / steps;
    }
}
