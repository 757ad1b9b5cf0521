namespace Velmora.Engine;

/// <summary>
/// A component, asset or record at any depth with rules that no single value can break.
/// Only the content check asks; a running game trusts what was checked.
/// </summary>
public interface IChecked
{
    /// <summary>
    /// Finds the rules that are broken, with a sentence for each. They are reported at the line where this is written.
    /// </summary>
    IEnumerable<string> FindMistakes();
}

/// <summary>
/// Reads everything in bundles as the game will. What is wrong is reported to <see cref="Mistakes"/>.
/// </summary>
public static class ContentCheck
{
    public static void Run(Bundle bundle)
    {
        Origins.Start();
        foreach (var name in bundle.Files.Names)
            if (name.EndsWith("." + ParsedFiles.Extension, StringComparison.Ordinal))
                Check(new ContentFile(bundle, name), Bundle.SceneIn(name));
    }

    /// <summary>
    /// Reports a mistake at the line of another record, asset or component, even in another file.
    /// For <see cref="IChecked.FindMistakes"/>; the message names who found it.
    /// </summary>
    public static void TellAt(object record, string mistake) => RuleCheck.TellAt(record, mistake);

    /// <summary>Asks a rule that spans several files. What it finds is reported where the component stands.</summary>
    public static void Ask(IChecked rules, Component about)
    {
        if ((Origins.Last(about) ?? Origins.Last(about.Object)) is { } place) RuleCheck.Ask(rules, place, about.Name);
    }

    static void Check(ContentFile file, string? scene)
    {
        if (ParsedFiles.Parse(file) is not { } text || Pattern.Is(text)) return;
        IEnumerable<EngineObject?> tops =
            scene is null ? [Assets.Load<EngineObject>(file.Path)] : Assets.MakeScene(scene);
        if (Words.IsAbstract(file.Path, text)) return;
        var fields = new FieldCheck(text);
        foreach (var top in tops.OfType<EngineObject>()) fields.Check(top);
    }
}
