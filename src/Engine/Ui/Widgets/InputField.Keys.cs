/*
 * Turns typed characters, keys and pointer drags into edits of the cursor, which holds the working
 * text and selection. TakeKeys runs Type on the selected, focused field, and Type commits through
 * Take. Pointer handlers only move the caret or selection, so they call ShowText directly.
 */
namespace Velmora.Engine;

/// <summary>Handles what keys and fingers do to the text.</summary>
public partial class InputField
{
    /// <summary>Gives the keys of this frame to the selected field.</summary>
    internal static void TakeKeys()
    {
        if (Selection.Current?.Get<InputField>() is { IsOn: true, IsFocused: true } field) field.Type();
    }

    public override void OnPressed(PointerData data)
    {
        base.OnPressed(data);
        if (IsFocused) { cursor.GoTo(PlaceAt(data.Position), mark: false); ShowText(); }
    }

    /// <summary>Selects text, since the finger drags.</summary>
    public override void OnHeld(PointerData data)
    {
        base.OnHeld(data);
        if (!IsFocused || data.Way == default) return;
        cursor.GoTo(PlaceAt(data.Position), mark: true);
        ShowText();
    }

    void Type()
    {
        // Several keys can act in one frame, so the state is compared once, after all of them, and
        // leads to one Take. A caret move alone also counts, as it must be redrawn; Take raises
        // Changed only for new text.
        var before = cursor.Text;
        int caretBefore = cursor.Caret;
        int anchorBefore = cursor.Anchor;
        bool control = Input.IsHeld(Key.LeftControl) || Input.IsHeld(Key.RightControl) || Input.IsHeld(Key.LeftSuper);
        bool mark = Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift);
        // Characters that arrive while a control key is held are dropped, so a shortcut's letter
        // does not end up in the text.
        if (Input.Typed != "" && !control) cursor.Insert(OneLine(Input.Typed), limit);
        if (control) TypeCommand();
        if (Input.IsTyped(Key.Backspace)) cursor.Delete(forward: false);
        if (Input.IsTyped(Key.Delete)) cursor.Delete(forward: true);
        if (Input.IsTyped(Key.Left)) cursor.Step(forward: false, mark);
        if (Input.IsTyped(Key.Right)) cursor.Step(forward: true, mark);
        if (Input.IsPressed(Key.Home)) cursor.GoTo(0, mark);
        if (Input.IsPressed(Key.End)) cursor.GoTo(cursor.Text.Length, mark);
        if ((before, caretBefore, anchorBefore) != (cursor.Text, cursor.Caret, cursor.Anchor)) Take();
    }

    void TypeCommand()
    {
        if (Input.IsPressed(Key.A)) cursor.MarkAll();
        if (Input.IsTyped(Key.V)) cursor.Insert(OneLine(Device.Clipboard.Text), limit);
        // Password fields can mark all and paste, but never reach copy or cut.
        if (password || cursor.Marked == "") return;
        // Copying comes before the cut's Insert, which edits the cursor that Marked is read from.
        if (Input.IsPressed(Key.C) || Input.IsPressed(Key.X)) Device.Clipboard.Text = cursor.Marked;
        if (Input.IsPressed(Key.X)) cursor.Insert("", limit);
    }

    /// <summary>A text without line breaks and other signs that no line shows, as pasted text may hold them.</summary>
    static string OneLine(string typed) => string.Concat(typed.Where(static c => !char.IsControl(c)));
}
