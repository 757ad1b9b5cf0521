namespace Velmora.Ui;

/// <summary>
/// A red dot, shown while one of its paths is active. Paths may hold tags such as "{uid}", which the owner fills in.
/// </summary>
public sealed class GuideRedDot : Component
{
    const string UidTag = "{uid}";

    /// <summary>The paths in <see cref="GuidePathManager"/>, or their beginnings, that make the dot appear.</summary>
    [Authored] public List<string> activeIf = [];

    /// <summary>The object that is the dot.</summary>
    [Authored] public SceneObject? activeObject;

    /// <summary>The text that shows how many paths match; none = the number is not shown.</summary>
    [Authored] public Text? counter;

    /// <summary>Raised after each check, with whether the dot is shown.</summary>
    [Authored] public ContentEvent<bool> onChange = new();

    readonly ZDataFlagChecker checker = new(-1);
    readonly List<(string Tag, string Value)> replacer = [];
    List<string>? _finalKeys;
    long? uid;

    /// <summary>The paths with their tags filled in.</summary>
    public List<string> finalKeys => _finalKeys ?? activeIf;

    /// <summary>Fills in a tag. The dot is hidden until its next check.</summary>
    public void SetReplacer(string key, string value)
    {
        if (replacer.Contains((key, value))) return;
        replacer.RemoveAll(r => r.Tag == key);
        replacer.Add((key, value));
        _finalKeys = [.. activeIf.Select(k => replacer.Aggregate(k, static (text, r) => text.Replace(r.Tag, r.Value)))];
        CheckAgain();
    }

    /// <summary>Fills in the "{uid}" at the end of the paths without garbage, for slots of a scrolling list.</summary>
    public void SetUID(long value)
    {
        if (uid == value) return;
        uid = value;
        CheckAgain();
    }

    void CheckAgain()
    {
        checker.ForceChange(-1);
        activeObject.SetVisible(false);
    }

    int CountOf(string key)
    {
        var paths = GuidePathManager.Instance;
        if (uid is not { } number || !key.EndsWith(UidTag, StringComparison.Ordinal)) return paths.FindPathCount(key);
        const int MostDigits = 20;
        int start = key.Length - UidTag.Length;
        Span<char> path = stackalloc char[start + MostDigits];
        key.AsSpan(0, start).CopyTo(path);
        number.TryFormat(path[start..], out int digits);
        return paths.CountMatches(path[..(start + digits)]);
    }

    protected override void OnFrame()
    {
        if (!checker.Check(GuidePathManager.Instance.changeFlag)) return;
        int count = 0;
        foreach (var key in finalKeys) count += CountOf(key);
        if (counter) counter.Content = count.ToString();
        onChange.Raise(count > 0);
        activeObject.SetVisible(count > 0);
    }
}
