namespace Velmora.Ui;

/// <summary>
/// A widget that can be dragged out of its list. While that is not enabled, a drag on it scrolls the list.
/// </summary>
/// <typeparam name="T">The class itself.</typeparam>
public abstract class MonoDrag<T> : UiComponent, IDragged where T : MonoDrag<T>
{
    public Action<PointerData, T>? onBeginDrag, onDrag, onEndDrag;

    /// <summary>A drag moves the widget. If not, it scrolls the list.</summary>
    public bool IsEnableDrag { get; set; }

    ScrollView? scrollRect => field.OrNone() ?? (field = Object.GetAbove<ScrollView>());
    ScrollView? Leader => IsEnableDrag ? null : scrollRect;

    public virtual void OnDragPossible(PointerData data) => Leader?.OnDragPossible(data);
    public virtual SceneObject? PassesDragTo(PointerData data) => Leader?.Object;
    public virtual void OnDragBegun(PointerData data) => onBeginDrag?.Invoke(data, (T)this);
    public virtual void OnDragged(PointerData data) => onDrag?.Invoke(data, (T)this);
    public virtual void OnDragEnded(PointerData data) => onEndDrag?.Invoke(data, (T)this);

    /// <summary>Ends the drag as a release does, but without a drop.</summary>
    public virtual void OnDragCancelled(PointerData data) => onEndDrag?.Invoke(data, (T)this);

    /// <summary>Lets the widget and all its children take the pointer, or ignore it.</summary>
    public virtual void SetEnableClick(bool enable_)
    {
        foreach (var graphic in Object.GetAllBelow<Graphic>(inactiveToo: true)) graphic.TakesHits = enable_;
        foreach (var button in Object.GetAllBelow<Button>(inactiveToo: true)) button.Interactable = enable_;
    }
}
