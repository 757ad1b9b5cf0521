namespace Velmora.Data;

/// <summary>The content tags that are open. In normal play nobody changes them, and every row is seen.</summary>
public sealed class OpenTagManager : MonoSingleton<OpenTagManager>
{
    const string AlwaysOpen = "Default";

    HashSet<string> open = [];
    readonly Dictionary<string, string[]> dependency = [];

    /// <summary>Every tag that some row carries.</summary>
    public static readonly HashSet<string?> definedSwitch = [];

    /// <summary>Raised after all views have been rebuilt for a change.</summary>
    public static event Action? onChange;

    /// <summary>Lets go of the tables that listen: those of a finished run would otherwise never be freed.</summary>
    static OpenTagManager() => Runtime.Ended += () => onChange = null;

    protected override void _Initialize() => dependency["Raid2"] = ["World02", "Season2"];

    public bool IsOpen(string? tag) => string.IsNullOrEmpty(tag) || tag == AlwaysOpen || open.Contains(tag);

    /// <summary>Opens or closes a tag, unless an open one would then miss a tag that it depends on.</summary>
    public void SetValue(string name, bool bOn)
    {
        var next = GetTags();
        if (!(bOn ? next.Add(name) : next.Remove(name)) || !FitsTogether(next)) return;
        open = next;
        foreach (var view in OpenTagCollections.GetAll()) view.Rebuild(this);
        onChange?.Invoke();
    }

    /// <summary>Replaces all open tags. The views are rebuilt only at the next <see cref="SetValue"/>.</summary>
    public void SetValues(HashSet<string> all)
    {
        if (FitsTogether(all)) open = all;
    }

    public HashSet<string> GetTags() => [.. open];

    bool FitsTogether(HashSet<string> tags) =>
        tags.All(tag => !dependency.TryGetValue(tag, out var needed) || needed.All(tags.Contains));

    public static void UpdateAllScriptTags()
    {
        definedSwitch.Clear();
        foreach (var view in OpenTagCollections.GetAll()) view.UpdateDefinedTags(definedSwitch);
    }
}
