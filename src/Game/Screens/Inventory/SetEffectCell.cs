using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One bonus in the table of sets.</summary>
public sealed class SetEffectCell : UiComponent
{
    [Authored] public Text bonus = null!;

    /// <summary>The bright card and the tick of a bonus that the hero has.</summary>
    [Authored] public SceneObject earnedMark = null!;

    public void Show(LocalizedKeyArgs text, bool isEarned)
    {
        bonus.SetKeyArgs(text);
        bonus.Colour = isEarned ? TextColours.GainOnPaper : TextColours.NoteOnPaper;
        earnedMark.Active = isEarned;
    }
}
