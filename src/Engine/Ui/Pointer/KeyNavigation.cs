namespace Velmora.Engine;

/// <summary>
/// Operates the interface with Tab, Enter and, on a slider, the arrows. The keys reach only what a click could reach.
/// </summary>
public static class KeyNavigation
{
    static readonly PointerData noPointer = new(0);
    static SceneObject? scope;

    /// <summary>The top window, inside which the keys stay; without one they go anywhere on the screen.</summary>
    public static SceneObject? Scope => scope.OrNone();

    public static bool IsInScope(SceneObject o) => Scope is null || o.IsBelow(Scope);

    /// <summary>Whether a key may stand for a click on the widget: it is not covered, clipped or locked.</summary>
    public static bool IsReachable(Widget widget) => TabOrder.IsReachable(widget);

    /// <summary>Gives the keys to another window and selects its first text field, else its main button.</summary>
    /// <param name="resumeAt">The window's earlier focus, which is selected instead if it is still there.</param>
    public static void Enter(SceneObject? window, SceneObject? resumeAt)
    {
        scope = window;
        if (window is not null && Selection.Current?.IsBelow(window) == true) return;
        var first = resumeAt.OrNone() is { IsActive: true } ? resumeAt : FirstChoice()?.Object;

        // A player who uses the mouse gets no focus frame.
        Selection.Select(first, Selection.IsByKeys);
    }

    static Widget? FirstChoice()
    {
        if (Scope is null) return null;
        Canvases.UpdateAllNow();
        return TabOrder.Within(Scope).Find(static widget => widget is InputField) ?? MainButton();
    }

    /// <summary>
    /// The main button of the window, or of the screen. If there are several, none counts; nor does one that has to be
    /// framed first.
    /// </summary>
    static Button? MainButton()
    {
        var main = TabOrder.Within(Scope).FindAll(static widget => widget is Button { isMain: true });
        // A panel that covers its window may bring a main button of its own.
        if (main.Count > 1) main = main.FindAll(TabOrder.IsReachable);
        return main is [Button only] && !NeedsFrame(only) ? only : null;
    }

    static bool NeedsFrame(Button button) =>
        button.Object.GetAllBelow<INeedsFrame>().Exists(static part => part.NeedsFrame);

    internal static void Reset() => scope = null;

    // ---- Tab ----

    /// <summary>Selects the next or the previous widget; after the last comes the first.</summary>
    public static void SelectNext(bool back)
    {
        var current = Selection.Current?.Get<Widget>();
        var authored = (back ? current?.above : current?.below).OrNone();
        if ((authored ?? Neighbour(current, back)) is { } next) Selection.Select(next.Object);
    }

    static Widget? Neighbour(Widget? current, bool back)
    {
        var order = TabOrder.Within(Scope).FindAll(TabOrder.IsReachable);
        if (order.Count == 0) return null;
        if (back) order.Reverse();
        int place = current is null ? -1 : order.IndexOf(current);
        return order[(place + 1) % order.Count];
    }

    // ---- the arrows and Enter ----

    internal static void TakeKeys()
    {
        var selected = Selection.Current?.Get<Widget>();
        if (selected is Slider slider && Selection.IsByKeys) Move(slider);
        if (!Input.IsPressed(Key.Enter) && !Input.IsPressed(Key.PadEnter)) return;
        if (selected is InputField field) Submit(field);
        else Click(Selection.IsByKeys && selected is IClicked ? selected : MainButton());
    }

    static void Move(Slider slider)
    {
        int steps = Input.IsTyped(Key.Right) ? 1 : Input.IsTyped(Key.Left) ? -1 : 0;
        if (steps != 0 && TabOrder.IsReachable(slider)) slider.Step(steps);
    }

    /// <summary>
    /// Goes to the form's next empty field. Without one, editing ends and the main button is pressed.
    /// </summary>
    static void Submit(InputField field)
    {
        if (!TabOrder.IsReachable(field)) return;
        var later = TabOrder.Within(Scope).SkipWhile(widget => widget != field).Skip(1);
        var nextEmpty = later.FirstOrDefault(static w => w is InputField { Text: "" } && TabOrder.IsReachable(w));
        Selection.Select(nextEmpty?.Object);
        if (nextEmpty is not null) return;
        Click(MainButton());

        // A form that stays open, as after a mistake, can be typed in at once.
        if (Scope is not null && field.IsOn && Selection.Current is null) field.Focus();
    }

    static void Click(Widget? widget)
    {
        if (widget is null || !TabOrder.IsReachable(widget)) return;
        widget.Object.Tell<IClicked>(noPointer, static (h, d) => h.OnClicked(d));
    }
}
