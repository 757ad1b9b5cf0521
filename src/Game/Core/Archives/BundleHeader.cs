namespace Velmora.Core;

/// <summary>Where a file lies in the data of an archive.</summary>
public sealed class BundleHeader
{
    public string fileName = "";
    public long start, size;
}

public sealed class BundleHeaderList
{
    public List<BundleHeader> headers = [];
}

/// <summary>Where a file lies in the archive's own file.</summary>
public sealed record BundleInfo(string fileName, long start, long size)
{
    public override string ToString() => $"{fileName}, zmbOffset : {start}, size : {size}";
}
