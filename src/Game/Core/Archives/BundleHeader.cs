namespace Velmora.Core;

/// <summary>A file's offset and size within an archive's data section.</summary>
public sealed class BundleHeader
{
    public string fileName = "";
    public long start, size;
}

public sealed class BundleHeaderList
{
    public List<BundleHeader> headers = [];
}

/// <summary>A file's offset and size within the whole archive file.</summary>
public sealed record BundleInfo(string fileName, long start, long size)
{
    public override string ToString() => $"{fileName}, zmbOffset : {start}, size : {size}";
}
