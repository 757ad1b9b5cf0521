namespace Velmora.Ui;

/// <summary>Says what is wrong with a form's input, until the player types again.</summary>
public sealed class ErrorLine : UiComponent
{
    [Authored] public Text label = null!;

    /// <summary>The input fields of which the errors tell.</summary>
    [Authored] public List<InputField> inputs = [];

    /// <summary>The tween that is played with each error, so that the same one twice is noticed too.</summary>
    [Authored] public Tween jolt = null!;
    [Authored] public AudioInstance? sound;

    /// <summary>The frame in which the error came. What was typed in it has caused the error.</summary>
    int shownIn = -1;

    protected override void OnCreated()
    {
        foreach (var input in inputs) input.Changed.Listen(_ => ClearOld());
    }

    void ClearOld()
    {
        if (shownIn != Clock.Frame) Clear();
    }

    public void Show(LocalizedKeyArgs error)
    {
        shownIn = Clock.Frame;
        label.SetKeyArgs(error);
        jolt.Restart();
        AudioSystem.PlayAudio(sound);
        // The click on the form's button has taken the focus from
        // the field. If there are several, any may be the wrong one.
        if (inputs is [var only]) only.Focus();
    }

    /// <summary>Shows the words of a server, which are in the player's language already.</summary>
    public void ShowVerbatim(string error) => Show(LocalizedKeyArgs.FromString(error));

    public void Clear() => label.SetKey("");
}
