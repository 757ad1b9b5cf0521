namespace Velmora.Ui;

/// <summary>
/// Rebuilds its object's layout when a watched rectangle changes size. Needed only for rectangles deeper than a group's
/// direct children.
/// </summary>
public sealed class UIContentSizeFitterLayoutUpdater : UiComponent
{
    /// <summary>The rectangles whose size is watched.</summary>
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
