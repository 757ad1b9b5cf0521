namespace Velmora.Engine;

/// <summary>A component or asset with rules that no single value can break. Only the content check asks; a running game trusts what was checked.</summary>
public interface IChecked
{
    /// <summary>One sentence for each rule that is broken.</summary>
    IEnumerable<string> FindMistakes();
}

/// <summary>Reads everything in a bundle as the game will. What is wrong is told by <see cref="Problems"/>.</summary>
public static class ContentCheck
{
    public static void Run(Bundle bundle)
    {
        foreach (var name in bundle.Files.Names.Where(n => n.EndsWith("." + Texts.Extension, StringComparison.Ordinal)))
        {
            var file = new ContentFile(bundle, name);
            if (Bundle.SceneIn(name) is { } scene)
                foreach (var root in Assets.MakeScene(scene)) Ask(root, file);
            else if (Assets.Load<EngineObject>(file.Path) is { } one) Ask(one, file);
        }
    }

    static void Ask(EngineObject one, ContentFile file)
    {
        if (one is IChecked asset) Ask(asset, "", file);
        if (one is SceneObject tree)
            foreach (var component in tree.GetAllBelow<IChecked>(inactiveToo: true)) Ask(component, $"{((Component)component).Object.Path}: ", file);
    }

    static void Ask(IChecked one, string who, ContentFile file)
    {
        foreach (var mistake in one.FindMistakes()) Problems.Add(new(file.Description, 1, 1, who + mistake));
    }
}
