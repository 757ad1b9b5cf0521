namespace Velmora.Ui;

/// <summary>A drop target. While a widget is dragged, a copy of it follows the pointer above all windows.</summary>
public abstract class MonoDrop<T> : UiComponent, IDropped where T : MonoDrag<T>
{
    public virtual void OnBeginDrag(PointerData data, T? dragItem_)
    {
        bool isDragging = UISystem.dragTranform;
        if (isDragging || dragItem_.OrNone() is not { } item) return;
        if (UISystem.SpawnDragClone(item) is not { } clone) return;
        clone.SetEnableClick(false);
        OnDrag(data, item);
    }

    public virtual void OnDrag(PointerData data, T dragItem_)
    {
        if (UISystem.dragTranform is { } clone && clone) clone.Placement.Position = new(data.Position, 0);
    }

    public virtual void OnEndDrag(PointerData data, T dragItem_) => UISystem.DestoryDragClone();

    /// <summary>Called when a widget is let go here.</summary>
    public virtual void OnDrop(PointerData data) { }

    /// <summary>Passes a drop on, unless a list was scrolled until the pointer came here.</summary>
    void IDropped.OnDropped(PointerData data)
    {
        if (UISystem.dragTranform) OnDrop(data);
    }
}
