namespace Velmora.Engine;

/// <summary>The content that comes with the program itself and is there before any other bundle.</summary>
public static class Package
{
    /// <summary>The name of the bundle, so that its content is found at "Resources/…".</summary>
    public const string Name = "Resources";

    /// <summary>Opens the package from <see cref="Folders.Package"/>.</summary>
    public static Bundle Open() => Use(Bundle.Open(Path.Combine(Folders.Package, Name)));

    /// <summary>Opens the package from unpacked source folders.</summary>
    public static Bundle OpenFolder(params ReadOnlySpan<string> folders) => Use(Bundle.OpenFolder(Name, folders));

    static Bundle Use(Bundle package)
    {
        package.Load<LayerNames>("Layers")?.Apply();
        return package;
    }
}
