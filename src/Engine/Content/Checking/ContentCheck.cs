namespace Velmora.Engine;

/// <summary>
/// A component or asset with rules that no single value can break.
/// Only the content check asks; a running game trusts what was checked.
/// </summary>
public interface IChecked
{
    /// <summary>One sentence for each rule that is broken.</summary>
    IEnumerable<string> FindMistakes();
}

/// <summary>Reads everything in bundles as the game will. What is wrong is reported to <see cref="Problems"/>.</summary>
public static class ContentCheck
{
    public static void Run(Bundle bundle)
    {
        Origins.Start();
        foreach (var name in bundle.Files.Names)
            if (name.EndsWith("." + Texts.Extension, StringComparison.Ordinal))
                Check(new ContentFile(bundle, name), Bundle.SceneIn(name));
    }

    static void Check(ContentFile file, string? scene)
    {
        if (Texts.Parse(file) is not { } text) return;
        IEnumerable<EngineObject?> tops = scene is null ? [Assets.Load<EngineObject>(file.Path)] : Assets.MakeScene(scene);
        var fields = new FieldCheck(text);
        bool isFinished = !Words.IsAbstract(file.Path, text);
        foreach (var top in tops.OfType<EngineObject>())
        {
            if (isFinished) fields.Check(top);
            Ask(top, file);
        }
    }

    static void Ask(EngineObject one, ContentFile file)
    {
        if (one is IChecked asset) Ask(asset, "", file);
        if (one is not SceneObject tree) return;
        foreach (var component in tree.GetAllBelow<IChecked>(inactiveToo: true))
            Ask(component, $"{((Component)component).Object.Path}: ", file);
    }

    static void Ask(IChecked one, string who, ContentFile file)
    {
        foreach (var mistake in one.FindMistakes()) Problems.Add(new(file.Description, 1, 1, who + mistake));
    }
}
