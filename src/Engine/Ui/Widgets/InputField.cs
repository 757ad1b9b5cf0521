using System.Numerics;

namespace Velmora.Engine;

/// <summary>A single-line text field. It receives the keys while it is selected.</summary>
public partial class InputField : Widget
{
    /// <summary>The text in the field at the start.</summary>
    [Authored("text")] string text = "";

    /// <summary>The most characters that the field takes; 0 = any number.</summary>
    [Authored] public int limit;

    /// <summary>The field shows dots instead of letters.</summary>
    [Authored] public bool password;

    /// <summary>The text that shows what was typed.</summary>
    [Authored] public Text? label;

    /// <summary>The object that is shown while nothing was typed, such as a hint.</summary>
    [Authored] public SceneObject? placeholder;

    /// <summary>The caret, which blinks where typing goes on.</summary>
    [Authored] public RectPlacement? caret;

    /// <summary>The rectangle that lies behind the selected part of the text.</summary>
    [Authored] public RectPlacement? marking;

    /// <summary>
    /// Raised when the text has changed, by typing or by code. A listener's own rewrite does not raise it again.
    /// </summary>
    [field: Authored("changed")] public ContentEvent<string> Changed { get; } = new();

    /// <summary>Raised when the player has pressed Enter, or the field has lost the focus.</summary>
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

    /// <summary>Whether the field takes the keys: it is selected and can be used.</summary>
    public bool IsFocused { get; private set; }

    /// <summary>Gives the field the keyboard focus. A player who uses the mouse gets no focus frame.</summary>
    [Bindable]
    public void Focus() => Selection.Select(Object, Selection.IsByKeys);

    protected internal override void OnCreated()
    {
        cursor.Replace(text);
        ShowText();
    }

    public override void OnSelected(bool selected) => TakeFocus(selected && Interactable);

    /// <summary>A selected field that is locked for a while gets the keys back afterwards.</summary>
    protected override void OnInteractable(bool interactable) =>
        TakeFocus(interactable && Selection.Current == Object);

    void TakeFocus(bool focused)
    {
        if (focused == IsFocused) return;
        Input.IsTyping = IsFocused = focused;
        ShowText();
        if (!focused) Ended.Raise(text);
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
