using System.Numerics;

namespace Velmora.Engine;

/// <summary>One of several options. A press opens the list of them above everything else in the window.</summary>
public class DropDown : Widget, IClicked
{
    /// <summary>The options from which the player can choose.</summary>
    [Authored("options")] List<string> options = [];

    /// <summary>The number of the chosen option, from 0 on.</summary>
    [Authored("index")] int index;

    /// <summary>The text that shows the chosen option.</summary>
    [Authored] public Text? label;

    /// <summary>
    /// The object that holds the options while the list is open, and a full-screen area that closes it when pressed.
    /// </summary>
    [Authored] public RectPlacement? list;

    /// <summary>The list of the options. Each row is a button with a text.</summary>
    [Authored] public RowList? rows;

    /// <summary>Canvas units that the list may be high; a longer one scrolls.</summary>
    [Authored] public float longestList = 420;

    /// <summary>Raised with the number of the option when another one has been chosen, by hand or by code.</summary>
    [field: Authored("changed")] public ContentEvent<int> Changed { get; } = new();

    static DropDown? openedLast;

    /// <summary>The drop-down whose list is open; none if there is none.</summary>
    public static DropDown? Opened => openedLast.OrNone() is { IsOpen: true } open ? open : null;

    public IReadOnlyList<string> Options => options;

    public bool IsOpen => list && list.Object.Active;

    [Bindable]
    public int Index
    {
        get => index;
        set
        {
            value = value.Held(0, Math.Max(0, options.Count - 1));
            if (value == index) return;
            index = value;
            ShowChosen();
            Changed.Raise(value);
        }
    }

    /// <summary>Replaces the options. The choice keeps its number as far as there is one.</summary>
    public void SetOptions(IEnumerable<string> options)
    {
        Close();
        this.options = [.. options];
        Index = index;
        ShowChosen();
    }

    protected internal override void OnCreated()
    {
        ShowChosen();
        Close();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    public virtual void OnClicked(PointerData data)
    {
        if (!Interactable) return;
        if (IsOpen) Close(); else Open();
    }

    public void Open()
    {
        if (!list || !rows || IsOpen) return;
        openedLast = this;
        list.Object.SetParent(Window, keepWorldPlace: false);
        list.Object.MoveToLast();
        list.Object.Active = true;
        list.AnchorLow = new(0.5f);
        list.AnchorHigh = new(0.5f);
        list.Pivot = new(0.5f, 1);
        list.SizeDelta = new(Placement.Size.X, MathF.Min(longestList, rows.HeightOf(options.Count)));
        list.Position = Placement.PointToWorld(new(Placement.Rect.Centre.X, Placement.Rect.Y, 0));
        rows.SetRows(options.Count, ShowOption);
        rows.ScrollTo(index);
    }

    /// <summary>Closes the list, and leaves the choice as it is.</summary>
    [Bindable]
    public void Close()
    {
        if (!list) return;
        bool hadKeyFocus = Selection.IsByKeys && Selection.Current?.IsBelow(list.Object) == true;
        if (hadKeyFocus && IsOn) Selection.Select(Object);
        list.Object.Active = false;
        list.Object.SetParent(Object, keepWorldPlace: false);
    }

    void ShowOption(SceneObject row, int option)
    {
        if (row.GetBelow<Text>() is { } text) text.Content = options[option];
        if (row.Get<Button>() is not { } button) return;
        button.Click.Clear();
        button.Click.Listen(() => { Close(); Index = option; });
    }

    void ShowChosen()
    {
        if (label) label.Content = index < options.Count ? options[index] : "";
    }

    /// <summary>The window's root. The open list is moved there, to be on top and to close with the window.</summary>
    SceneObject Window
    {
        get
        {
            var o = Object;
            while (o.Parent is { } above && above.Get<Canvas>() is null) o = above;
            return o;
        }
    }
}
