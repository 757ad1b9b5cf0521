namespace Velmora.Engine;

/// <summary>
/// Everything authored, by path: "bundle/rest of path" without extension, or "Resources/rest" for what the package itself holds. Letter case does not matter.
/// There is one object for each path and kind as long as anyone holds it.
/// </summary>
public static class Assets
{
    /// <summary>A template (as its object or one of its components), a data asset or a medium; null when there is none of that path and kind.</summary>
    public static T? Load<T>(string path) where T : class => null;

    /// <summary>The same in the background.</summary>
    public static AssetLoad<T> LoadLater<T>(string path) where T : class => new(path);

    /// <summary>All loaded templates that carry a component of this class.</summary>
    public static List<T> TemplatesWith<T>() where T : class => [];

    /// <summary>Lets go of everything that nobody refers to any more. Media free what they hold outside in their finalizers.</summary>
    public static void ReleaseUnused() { }
}
