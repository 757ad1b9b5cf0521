namespace Velmora.Core;

/// <summary>Assets are loaded by their path without the file extension.</summary>
static class AssetPath
{
    static readonly HashSet<string> extensions = new(StringComparer.OrdinalIgnoreCase)
    {
        ".jsonc", ".json", ".txt", ".csv", ".xml", ".bytes", ".asset", ".controller",
        ".png", ".jpg", ".qoi", ".svg", ".glb", ".model", ".ogg", ".ttf",
    };

    /// <summary>Cuts off only a known extension. Any other dot is part of the name, as in "Ring_1.5".</summary>
    public static string WithoutExtension(string path) =>
        extensions.Contains(Path.GetExtension(path)) ? Path.ChangeExtension(path, null) : path;
}
