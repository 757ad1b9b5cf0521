namespace Velmora.Ui;

/// <summary>A widget in a list that can be dragged out of it. Until that is allowed, a finger on it scrolls the list.</summary>
/// <typeparam name="T">The class itself.</typeparam>
public abstract class MonoDrag<T> : UiComponent, IDragged where T : MonoDrag<T>
{
    public Action<PointerData, T>? onBeginDrag, onDrag, onEndDrag;

    /// <summary>The finger carries the widget rather than moving the list.</summary>
    public bool IsEnableDrag { get; set; }

    ScrollView? scrollRect => field.OrNone() ?? (field = Object.GetAbove<ScrollView>());
    ScrollView? Leader => IsEnableDrag ? null : scrollRect;

    public virtual void OnDragPossible(PointerData data) => Leader?.OnDragPossible(data);

    public virtual void OnDragBegun(PointerData data)
    {
        if (Leader is { } view) view.OnDragBegun(data); else onBeginDrag?.Invoke(data, (T)this);
    }

    public virtual void OnDragged(PointerData data)
    {
        if (Leader is not { } view) { onDrag?.Invoke(data, (T)this); return; }
        data.Pressed = null;        // whoever scrolls doesn't click
        view.OnDragged(data);
    }

    public virtual void OnDragEnded(PointerData data)
    {
        if (Leader is { } view) view.OnDragEnded(data); else onEndDrag?.Invoke(data, (T)this);
    }

    /// <summary>Off: no finger meets it or anything in it.</summary>
    public virtual void SetEnableClick(bool enable_)
    {
        foreach (var graphic in Object.GetAllBelow<Graphic>(inactiveToo: true)) graphic.TakesHits = enable_;
        foreach (var button in Object.GetAllBelow<Button>(inactiveToo: true)) button.Interactable = enable_;
    }
}
