namespace Velmora.Core;

/// <summary>The files to download.</summary>
public sealed class PatchList
{
    public sealed class PatchFileInfo
    {
        public CDNFiles.CDNFileInfo? cdnFileInfo;

        /// <summary>How many bytes are already downloaded; the download resumes from there.</summary>
        public long localsize;

        public string localSavePath = "", remoteUrl = "";
    }

    public List<PatchFileInfo> files = [];

    /// <summary>Bytes that are still to come.</summary>
    public long GetTotalPatchSize() => files.Sum(f => f.cdnFileInfo!.size - f.localsize);
}
