namespace Velmora.Ui;

/// <summary>Says what is wrong with a form's input, until the player types again.</summary>
public sealed class ErrorLine : UiComponent
{
    [Authored] public Text label = null!;

    /// <summary>The fields that it speaks of.</summary>
    [Authored] public List<InputField> inputs = [];

    /// <summary>Played with each error, so that the same one twice is noticed too.</summary>
    [Authored] public Tween jolt = null!;
    [Authored] public AudioInstance? sound;

    protected override void OnCreated()
    {
        foreach (var input in inputs) input.Changed.Listen(_ => Clear());
    }

    public void Show(LocalizedKeyArgs error)
    {
        label.SetKeyArgs(error);
        jolt.Restart();
        AudioSystem.PlayAudio(sound);
        // A click on the form's button has taken the focus. Of several fields, any may be the wrong one.
        if (inputs is [var only]) only.Focus();
    }

    /// <summary>For a server's own words, which are in the player's language already.</summary>
    public void ShowVerbatim(string error) => Show(LocalizedKeyArgs.FromString(error));

    public void Clear() => label.SetKey("");
}
