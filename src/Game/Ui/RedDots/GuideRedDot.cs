namespace Velmora.Ui;

/// <summary>A red dot, lit while something waits for the player under one of its keys. Keys may hold tags such as "{uid}", which the owner fills in.</summary>
public sealed class GuideRedDot : Component
{
    /// <summary>Paths of <see cref="GuidePathManager"/> or their beginnings.</summary>
    [Authored] public List<string> activeIf = [];

    /// <summary>The dot.</summary>
    [Authored] public SceneObject? activeObject;

    /// <summary>Tells how many things wait.</summary>
    [Authored] public Text? counter;

    /// <summary>Told after each look whether it is lit.</summary>
    [Authored] public ContentEvent<bool> onChange = new();

    readonly ZDataFlagChecker checker = new(-1);
    readonly List<(string Tag, string Value)> replacer = [];
    List<string>? _finalKeys;

    /// <summary>What it asks for.</summary>
    public List<string> finalKeys => _finalKeys ?? activeIf;

    /// <summary>Fills in a tag. The dot is dark until it has looked again.</summary>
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
