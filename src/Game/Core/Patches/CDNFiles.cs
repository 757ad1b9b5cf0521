namespace Velmora.Core;

/// <summary>A list of bundle files, as "bundleInfo.txt" holds it.</summary>
public sealed class CDNFiles
{
    /// <summary>Where a list came from. Readers set it; written lists carry 0.</summary>
    public enum SourceType { CDN, OBB, StreamingAssets }

    /// <param name="path">The file's path below the list's folder, with "/". It identifies the file.</param>
    /// <param name="checksum">The file's MD5 in 32 capital hexadecimal digits.</param>
    /// <param name="build">The build that has made the file, as in "7c4e19ab"; null when the list doesn't tell.</param>
    public sealed record CDNFileInfo(string path = "", string checksum = "", long size = 0, string? build = null)
    {
        /// <summary>
        /// Whether the other file can stand in for this one. Of the same build it can, even with another checksum:
        /// machines differ a little in the pictures and models that they make.
        /// </summary>
        public bool IsSame(CDNFileInfo? other) =>
            path == other?.path
            && (build is not null && build == other.build || (checksum, size) == (other.checksum, other.size));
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
