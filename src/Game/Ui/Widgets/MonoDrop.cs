namespace Velmora.Ui;

/// <summary>Where dragged widgets can be let go. A copy of the widget follows the finger above all windows.</summary>
public abstract class MonoDrop<T> : UiComponent, IDropped where T : MonoDrag<T>
{
    public virtual void OnBeginDrag(PointerData data, T? dragItem_)
    {
        if (dragItem_.OrNone() is not { } item || UISystem.dragTranform || UISystem.SpawnDragClone(item) is not { } clone) return;
        clone.SetEnableClick(false);
        OnDrag(data, item);
    }

    public virtual void OnDrag(PointerData data, T dragItem_)
    {
        if (UISystem.dragTranform is { } clone && clone) clone.Placement.Position = new(data.Position, 0);
    }

    public virtual void OnEndDrag(PointerData data, T dragItem_) => UISystem.DestoryDragClone();

    /// <summary>Something was let go here.</summary>
    public virtual void OnDrop(PointerData data) { }

    void IDropped.OnDropped(PointerData data) => OnDrop(data);
}
