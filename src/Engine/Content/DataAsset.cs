namespace Velmora.Engine;

/// <summary>An authored record that many share. There is one object for each path as long as anyone holds it.</summary>
public abstract class DataAsset : EngineObject
{
    /// <summary>Where content finds it, as in "gamecommon/skills/Volley".</summary>
    public string AssetPath { get; private set; } = "";

    internal void ComesFrom(string path) => (AssetPath, Name) = (path, path[(path.LastIndexOf('/') + 1)..]);
}
