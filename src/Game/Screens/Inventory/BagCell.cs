using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The marks that the bag adds to the slot of a piece that nobody wears.</summary>
public sealed class BagCell : Component
{
    /// <summary>The mark that says that the piece is better than the worn one.</summary>
    [Authored] public SceneObject betterMark = null!;

    [Authored] public UIGuideFocusTarget guide = null!;

    /// <param name="isGuided">The guide to dressing points at this piece.</param>
    public void Mark(bool isBetter, bool isGuided)
    {
        betterMark.Active = isBetter;
        guide.SetDynamicKey(isGuided ? "FirstToWear" : "");
    }
}
