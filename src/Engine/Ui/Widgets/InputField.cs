using System.Numerics;

namespace Velmora.Engine;

/// <summary>A single-line text field. It receives the keys while it is selected.</summary>
public partial class InputField : Widget
{
    /// <summary>The text at the start.</summary>
    [Authored("text")] string text = "";

    /// <summary>Most characters; 0 = any number.</summary>
    [Authored] public int limit;

    /// <summary>Shows dots instead of letters.</summary>
    [Authored] public bool password;

    /// <summary>Shows the typed text.</summary>
    [Authored] public Text? label;

    /// <summary>Shown while there is no text.</summary>
    [Authored] public SceneObject? placeholder;

    /// <summary>Stands where typing goes, and blinks.</summary>
    [Authored] public RectPlacement? caret;

    /// <summary>Lies behind the marked part.</summary>
    [Authored] public RectPlacement? marking;

    /// <summary>The text has changed, by typing or by code. A listener's own rewrite does not raise it again.</summary>
    [field: Authored("changed")] public ContentEvent<string> Changed { get; } = new();

    /// <summary>The player has pressed Enter, or the field has lost the focus.</summary>
    [field: Authored("ended")] public ContentEvent<string> Ended { get; } = new();

    readonly TextCursor cursor = new();
    bool isTelling;

    [Bindable]
    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            cursor.Replace(value[..TextCursor.Fitting(value, limit > 0 ? limit : int.MaxValue)]);
            Take();
        }
    }

    public bool IsFocused { get; private set; }

    /// <summary>Gives it the keyboard focus. Somebody who plays with the mouse gets no focus frame.</summary>
    [Bindable]
    public void Focus() => Selection.Select(Object, Selection.IsByKeys);

    protected internal override void OnCreated()
    {
        cursor.Replace(text);
        ShowText();
    }

    public override void OnSelected(bool selected)
    {
        if (selected == IsFocused || (selected && !Interactable)) return;
        Input.IsTyping = IsFocused = selected;
        ShowText();
        if (!selected) Ended.Raise(text);
    }

    /// <summary>
    /// Takes over the edited text and raises <see cref="Changed"/> once, even if a listener rewrites it.
    /// </summary>
    void Take()
    {
        bool isNew = text != cursor.Text;
        text = cursor.Text;
        ShowText();
        if (!isNew || isTelling) return;
        isTelling = true;
        Changed.Raise(text);
        isTelling = false;
    }
}
