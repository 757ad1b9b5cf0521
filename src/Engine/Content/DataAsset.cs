namespace Velmora.Engine;

/// <summary>An authored record that many share. There is one object for each path as long as anyone holds it.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>The path by which content finds the asset, as in "gamecommon/skills/Volley".</summary>
    public string AssetPath { get; private set; } = "";

    /// <summary>
    /// The asset is written inside another file. Its path is that file's with the field's name, and can't be loaded.
    /// </summary>
    internal bool IsInline { get; private set; }

    internal void ComesFrom(string path, bool isInline = false)
    {
        AssetPath = path;
        Name = path[(path.LastIndexOf('/') + 1)..];
        IsInline = isInline;
    }
}
