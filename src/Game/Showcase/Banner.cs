namespace Velmora.Showcase;

/// <summary>Words that sweep over the picture.</summary>
public sealed class Banner : Component
{
    [Authored] public Text label = null!;
    [Authored] public Animator motion = null!;

    /// <param name="words">Their key in the string tables.</param>
    public void Show(string words)
    {
        label.SetKey(words);
        Object.Active = true;
        motion.Play("Show");
    }

    [Bindable]
    void Gone() => Object.Active = false;
}
