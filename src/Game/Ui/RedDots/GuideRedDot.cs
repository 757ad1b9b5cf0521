namespace Velmora.Ui;

/// <summary>
/// A red dot, shown while one of its paths is active. Paths may hold tags such as "{uid}", which the owner fills in.
/// </summary>
public sealed class GuideRedDot : Component
{
    /// <summary>Paths of <see cref="GuidePathManager"/> or their beginnings.</summary>
    [Authored] public List<string> activeIf = [];

    /// <summary>The dot.</summary>
    [Authored] public SceneObject? activeObject;

    /// <summary>Shows the number of matching paths.</summary>
    [Authored] public Text? counter;

    /// <summary>Raised after each check, with whether the dot is shown.</summary>
    [Authored] public ContentEvent<bool> onChange = new();

    readonly ZDataFlagChecker checker = new(-1);
    readonly List<(string Tag, string Value)> replacer = [];
    List<string>? _finalKeys;

    /// <summary>Its paths with the tags filled in.</summary>
    public List<string> finalKeys => _finalKeys ?? activeIf;

    /// <summary>Fills in a tag. The dot is hidden until its next check.</summary>
    public void SetReplacer(string key, string value)
    {
        if (replacer.Contains((key, value))) return;
        replacer.RemoveAll(r => r.Tag == key);
        replacer.Add((key, value));
        _finalKeys = [.. activeIf.Select(k => replacer.Aggregate(k, static (text, r) => text.Replace(r.Tag, r.Value)))];
        checker.ForceChange(-1);
        activeObject.SetVisible(false);
    }

    protected override void OnFrame()
    {
        var paths = GuidePathManager.Instance;
        if (!checker.Check(paths.changeFlag)) return;
        int count = paths.FindPathCount(finalKeys);
        if (counter) counter.Content = count.ToString();
        onChange.Raise(count > 0);
        activeObject.SetVisible(count > 0);
    }
}
