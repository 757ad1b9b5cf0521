namespace Velmora.Ui;

/// <summary>A scroll view with callbacks for the begin, course and end of a drag, and for one that is cut off.</summary>
public sealed class ScrollRectCallback : ScrollView
{
    public Action? onBeginDrag, onDrag, onEndDrag, onCancelDrag;

    public override void OnDragBegun(PointerData data)
    {
        base.OnDragBegun(data);
        onBeginDrag?.Invoke();
    }

    public override void OnDragged(PointerData data)
    {
        base.OnDragged(data);
        onDrag?.Invoke();
    }

    public override void OnDragEnded(PointerData data)
    {
        base.OnDragEnded(data);
        onEndDrag?.Invoke();
    }

    public override void OnDragCancelled(PointerData data)
    {
        base.OnDragCancelled(data);
        onCancelDrag?.Invoke();
    }
}
