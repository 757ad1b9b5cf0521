namespace Velmora.Ui;

/// <summary>A scroll view with callbacks for the begin, course and end of a drag.</summary>
public sealed class ScrollRectCallback : ScrollView
{
    public Action? onBeginDrag, onDrag, onEndDrag;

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
}
