namespace Velmora.Ui;

/// <summary>Arranges its object anew when one of the watched rectangles has another size. A group's own children need nobody to watch them, what stands deeper does.</summary>
public sealed class UIContentSizeFitterLayoutUpdater : UiComponent
{
    /// <summary>The watched rectangles.</summary>
    [Authored] public List<RectPlacement> childs = [];

    readonly List<Vector2> childSize = [];

    protected override void OnLate()
    {
        if (!HaveChanged()) return;
        childSize.Clear();
        foreach (var child in childs) childSize.Add(child.SizeDelta);
        Reposition();
    }

    bool HaveChanged()
    {
        if (childSize.Count != childs.Count) return true;
        for (int i = 0; i < childs.Count; i++) if (childs[i].SizeDelta != childSize[i]) return true;
        return false;
    }

    public void Reposition() => Canvases.RebuildNow(Placement);
}
