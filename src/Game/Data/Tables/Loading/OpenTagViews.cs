/*
 * Keeps all rows of a table beside the subset whose tags are open. A view starts out showing its
 * whole input and registers itself in OpenTagCollections; OpenTagManager.SetValue later walks
 * GetAll and calls Rebuild on each view. A rebuild filters the untouched source into a new
 * collection and hands that to ThreadSafeObject, from which readers take Current.
 */
namespace Velmora.Data;

public interface IOpenTag
{
    string? GetOpenTag();
}

/// <summary>A view that shows only the rows whose tag is open.</summary>
public interface IOpenTagCollection
{
    /// <summary>Rebuilds the view for the tags that are open now.</summary>
    void Rebuild(OpenTagManager mgr);
    void UpdateDefinedTags(HashSet<string?> set_);
}

/// <summary>The visible rows by their key.</summary>
public sealed class OpenTagDic<K, T> : IOpenTagCollection where K : notnull where T : IOpenTag
{
    readonly Dictionary<K, T> orignal;
    readonly ThreadSafeObject<Dictionary<K, T>> safeList = new(2);

    public OpenTagDic(Dictionary<K, T> input)
    {
        orignal = input;
        // The input serves as source and as first view, so rows with a closed tag show too until
        // the first Rebuild.
        safeList.Change(input);
        OpenTagCollections.AddToList(this);
    }

    public Dictionary<K, T> Current => safeList.Current;

    public void Rebuild(OpenTagManager mgr)
    {
        var open = new Dictionary<K, T>(orignal.Count);
        foreach (var (key, row) in orignal) if (mgr.IsOpen(row.GetOpenTag())) open.Add(key, row);
        safeList.Change(open);
    }

    public void UpdateDefinedTags(HashSet<string?> set_) =>
        set_.UnionWith(orignal.Values.Select(row => row.GetOpenTag()));
}

/// <summary>The visible rows in their order.</summary>
public sealed class OpenTagList<T> : IOpenTagCollection where T : IOpenTag
{
    readonly List<T> orignal;
    readonly ThreadSafeObject<List<T>> safeList = new(2);

    public OpenTagList(List<T> input)
    {
        orignal = input;
        safeList.Change(input);
        OpenTagCollections.AddToList(this);
    }

    public List<T> Current => safeList.Current;

    /// <summary>
    /// Filtering starts from the full source, not from Current, so rows come back when their tag
    /// opens again; FindAll keeps their order.
    /// </summary>
    public void Rebuild(OpenTagManager mgr) => safeList.Change(orignal.FindAll(row => mgr.IsOpen(row.GetOpenTag())));

    public void UpdateDefinedTags(HashSet<string?> set_) => set_.UnionWith(orignal.Select(row => row.GetOpenTag()));
}

/// <summary>Every view that is in use. Those of discarded tables drop out.</summary>
public static class OpenTagCollections
{
    static readonly List<WeakReference<IOpenTagCollection>> lstSwitchable = [];
    static readonly Lock lstLock = new();

    public static void AddToList(IOpenTagCollection collection_)
    {
        lock (lstLock)
        {
            // A full list would grow at the next Add, so dead references are swept out first: with
            // 4 of 4 slots used and one dead, the new view takes the freed slot.
            if (lstSwitchable.Count == lstSwitchable.Capacity) DropDiscarded();
            lstSwitchable.Add(new(collection_));
        }
    }

    static void DropDiscarded() => lstSwitchable.RemoveAll(static held => !held.TryGetTarget(out _));

    public static List<IOpenTagCollection> GetAll()
    {
        // The strong references in this list keep the views alive while the caller walks them,
        // after the lock is released.
        List<IOpenTagCollection> views = [];
        lock (lstLock)
        {
            DropDiscarded();
            foreach (var held in lstSwitchable)
                if (held.TryGetTarget(out var view)) views.Add(view);
        }
        return views;
    }
}
