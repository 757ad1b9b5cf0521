namespace Velmora.Ui;

/// <summary>Which data a child of a pooled layout shows, and what it was made from.</summary>
public sealed class LayoutGroup_TemplatePool_ItemData : Component
{
    public SceneObject? itemTemplate;
    public object? data;
}

/// <summary>
/// Keeps the children of a layout in step with a list of data. A child stays with its data while that is in the list;
/// unused children are parked below an inactive object until they are needed again.
/// </summary>
public sealed class LayoutGroup_TemplatePool : Component
{
    readonly Dictionary<SceneObject, List<LayoutGroup_TemplatePool_ItemData>> templatePool = [];
    SceneObject? _poolTransform;

    SceneObject poolTransfrom =>
        _poolTransform.OrNone() ?? (_poolTransform = new SceneObject("pool", Object) { Active = false });

    /// <summary>The children in the order of the list, each filled by the handler.</summary>
    public List<SceneObject> Rebuild<T>(SceneObject template, IReadOnlyList<T> newList, Action<SceneObject, T>? handler)
        where T : notnull
    {
        var (shown, spare) = Sort(newList);
        var result = new List<SceneObject>(newList.Count);
        for (int i = 0; i < newList.Count; i++)
        {
            var child = shown[i] ?? Rebind(spare, newList[i]) ?? SpawnLayoutGroupItem(template, newList[i]);
            child.Index = i;
            result.Add(child);
            handler?.Invoke(child, newList[i]);
        }
        foreach (var child in spare) Park(child);
        return result;
    }

    /// <summary>
    /// Splits the children into those whose data is in the list and spare ones. Of duplicates the last stays.
    /// </summary>
    (SceneObject?[] Shown, List<LayoutGroup_TemplatePool_ItemData> Spare) Sort<T>(IReadOnlyList<T> newList)
    {
        var shown = new SceneObject?[newList.Count];
        var spare = new List<LayoutGroup_TemplatePool_ItemData>();
        for (int i = Object.ChildCount - 1; i >= 0; i--)
        {
            if (Pooled(Object.Child(i)) is not { } child) continue;
            int key = IndexOf(newList, child.data);
            if (key < 0) spare.Add(child);
            else if (shown[key] is null) shown[key] = child.Object;
            else child.Object.Destroy();
        }
        return (shown, spare);
    }

    static int IndexOf<T>(IReadOnlyList<T> list, object? data)
    {
        for (int i = 0; i < list.Count; i++) if (Equals(list[i], data)) return i;
        return -1;
    }

    static SceneObject? Rebind(List<LayoutGroup_TemplatePool_ItemData> spare, object data)
    {
        if (spare.Count == 0) return null;
        var child = spare[^1];
        spare.RemoveAt(spare.Count - 1);
        child.data = data;
        return child.Object;
    }

    /// <summary>The record of a child that the pool has made. Any other child is destroyed.</summary>
    LayoutGroup_TemplatePool_ItemData? Pooled(SceneObject child)
    {
        if (child == _poolTransform || child.IsMarked) return null;
        if (child.Get<LayoutGroup_TemplatePool_ItemData>() is { } pooled) return pooled;
        child.Destroy();
        return null;
    }

    /// <summary>A child for this data; preferably the parked one that showed it last.</summary>
    public SceneObject SpawnLayoutGroupItem(SceneObject template, object data)
    {
        var parked = ParkedOf(template);
        int at = Math.Max(0, parked.FindIndex(p => ReferenceEquals(p.data, data)));
        var child = at < parked.Count ? parked[at] : null;
        if (child is null)
        {
            var made = template.Copy(Object);
            made.Active = true;
            child = made.GetOrAdd<LayoutGroup_TemplatePool_ItemData>();
            child.itemTemplate = template;
        }
        else
        {
            parked.RemoveAt(at);
            child.Object.SetParent(Object, keepWorldPlace: false);
        }
        child.data = data;
        return child.Object;
    }

    /// <summary>Parks all children.</summary>
    public void RemoveAll()
    {
        for (int i = Object.ChildCount - 1; i >= 0; i--)
            if (Pooled(Object.Child(i)) is { } child) Park(child);
    }

    void Park(LayoutGroup_TemplatePool_ItemData child)
    {
        child.Object.SetParent(poolTransfrom, keepWorldPlace: false);
        ParkedOf(child.itemTemplate!).Add(child);
    }

    List<LayoutGroup_TemplatePool_ItemData> ParkedOf(SceneObject template) =>
        templatePool.TryGetValue(template, out var parked) ? parked : templatePool[template] = [];
}
