namespace Velmora.Core;

/// <summary>A settings asset whose data lies in a JSON file.</summary>
public abstract class AssetJson<T> : DataAsset where T : class, new()
{
    public T data = new();

    public virtual string JsonSavePath => "";

    public void SaveToJson() => SafeFile.Write(JsonSavePath, Json.Write(data, indented: true));

    /// <summary>Reads the file. If it is missing or broken, everything has its default.</summary>
    public void LoadFromJsonFile()
    {
        data = new();
        if (ResourceManager.LoadText(JsonSavePath) is not { Length: > 0 } text) return;
        try { data = Json.Read<T>(text) ?? data; }
        catch (System.Text.Json.JsonException e)
        {
            Debug.LogError($"{JsonSavePath} is broken, its defaults hold: {e.Message}");
        }
    }
}
