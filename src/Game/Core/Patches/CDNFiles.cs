namespace Velmora.Core;

/// <summary>A list of bundle files, as "bundleInfo.txt" holds it.</summary>
public sealed class CDNFiles
{
    /// <summary>Where a list came from. Readers set it; written lists carry 0.</summary>
    public enum SourceType { CDN, OBB, StreamingAssets }

    /// <param name="path">The file's path below the list's folder, with "/". It identifies the file.</param>
    /// <param name="checksum">The file's MD5 in 32 capital hexadecimal digits.</param>
    public sealed record CDNFileInfo(string path = "", string checksum = "", long size = 0)
    {
        public bool IsSame(CDNFileInfo? other) => this == other;
    }

    public List<CDNFileInfo> files = [];

    /// <summary>The folder of a list that came with the program.</summary>
    public string? dir;

    public SourceType sourceType;

    public CDNFileInfo? GetFile(string path_) => files.Find(f => f.path == path_);

    /// <summary>Reads a list. A malformed one is logged and counts as empty.</summary>
    public static CDNFiles Parse(string text, string from)
    {
        try
        {
            var list = Json.Read<CDNFiles>(text) ?? new();
            list.files.RemoveAll(f => f?.path is null);
            return list;
        }
        catch (System.Text.Json.JsonException e)
        {
            Debug.LogError($"{from} is no bundle list: {e.Message}");
            return new();
        }
    }
}
