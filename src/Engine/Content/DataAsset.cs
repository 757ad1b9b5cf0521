namespace Velmora.Engine;

/// <summary>An authored record that many share. There is one object for each path as long as anyone holds it.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>Where content finds it, as in "gamecommon/skills/Volley".</summary>
    public string AssetPath { get; private set; } = "";

    /// <summary>
    /// Written inside another file; its path is that file's with the field's name, and can't be loaded.
    /// </summary>
    internal bool IsInline { get; private set; }

    internal void ComesFrom(string path, bool isInline = false) =>
        (AssetPath, Name, IsInline) = (path, path[(path.LastIndexOf('/') + 1)..], isInline);
}
