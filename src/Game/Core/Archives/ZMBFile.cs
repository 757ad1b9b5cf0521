/*
 * Reads and writes archives that hold two length-prefixed UTF-8 texts, a version and a JSON list
 * of files, followed by the files' bytes. Opening reads just this head and keeps the stream;
 * contents are read on request, at the listed offset plus startOffset. Extraction builds on the
 * same lookup by name, and MakeZMB writes the same layout without an instance. Reads move the one
 * shared stream position, so calls on an instance must not overlap.
 */
using System.Text;

namespace Velmora.Core;

/// <summary>
/// An uncompressed archive whose bundles are opened in place: version, file list, then the files back to back.
/// It is untrusted input, so names and lengths are checked before use.
/// </summary>
public sealed class ZMBFile : IDisposable
{
    public const string ZMB_VERSION = "ZMB version 1.0";

    readonly Dictionary<string, BundleHeader> dicHeaders = [];
    BundleHeaderList headerLst = new();
    FileStream? zmbStream;
    long startOffset;

    /// <exception cref="FileLoadException">It can't be read, or is no such archive.</exception>
    public ZMBFile(string zmbFile)
    {
        if (!Open(zmbFile)) throw new FileLoadException("file open fail", zmbFile);
    }

    public string filePath { get; private set; } = "";
    public string zmbVersion { get; private set; } = "";

    /// <summary>
    /// Closes the archive that was open before. Failures that the filter names are logged and give
    /// false; other exceptions reach the caller.
    /// </summary>
    public bool Open(string zmbFile)
    {
        Close();
        dicHeaders.Clear();
        try
        {
            zmbStream = new(zmbFile, FileMode.Open, FileAccess.Read, FileShare.Read);
            ReadHead(zmbStream);
            filePath = zmbFile;
            return true;
        }
        catch (Exception e) when (e.IsFileError()
            || e is InvalidDataException or ArgumentException or System.Text.Json.JsonException)
        {
            ZLog.LogWarn($"{zmbFile} can't be opened: {e.Message}");
            Close();
            return false;
        }
    }

    void ReadHead(FileStream stream)
    {
        // The stream has to outlive the reader, since GetFileBytes reads from it later.
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        zmbVersion = ReadText(reader);
        headerLst = Json.Read<BundleHeaderList>(ReadText(reader))
            ?? throw new InvalidDataException("it has no list of files");
        startOffset = stream.Position;
        foreach (var header in headerLst.headers)
        {
            Check(header, stream.Length - startOffset);
            // A name listed twice makes Add throw an ArgumentException, which Open turns into a
            // failed open.
            dicHeaders.Add(header.fileName, header);
        }
    }

    static string ReadText(BinaryReader reader)
    {
        int length = reader.ReadInt32();
        // Checked before ReadBytes, so that a false length can't ask for a huge buffer.
        if (length < 0 || length > reader.BaseStream.Length - reader.BaseStream.Position)
            throw new InvalidDataException("it is cut off");
        return Encoding.UTF8.GetString(reader.ReadBytes(length));
    }

    static void Check(BundleHeader? header, long room)
    {
        if (header is null) throw new InvalidDataException("a file on its list has no name");
        var name = header.fileName;
        // ExtractFile joins the name to a folder, so separators, colons and dot names that could
        // lead elsewhere are refused.
        if (name is "" or "." or ".." || name.AsSpan().ContainsAny("/\\:\0"))
            throw new InvalidDataException($"\"{name}\" is no plain file name");
        // Subtracting the size, rather than adding it to the start, avoids overflow. With 100
        // bytes of room and a size of 30, start 70 passes and 71 doesn't.
        if (header.start < 0 || header.size < 0 || header.start > room - header.size)
            throw new InvalidDataException($"{name} reaches beyond its end");
    }

    public void Close()
    {
        zmbStream?.Dispose();
        zmbStream = null;
    }

    public void Dispose() => Close();

    /// <summary>Where a file lies in the archive; null for an unknown name.</summary>
    public BundleInfo? GetFileInfo(string bundleName) =>
        dicHeaders.TryGetValue(bundleName, out var header)
            ? new(header.fileName, header.start + startOffset, header.size)
            : null;

    public List<string> GetAllFileNames() => headerLst.headers.ConvertAll(h => h.fileName);

    /// <summary>The content of a file; null for an unknown name.</summary>
    public byte[]? GetFileBytes(string bundleName)
    {
        if (GetFileInfo(bundleName) is not { } info || zmbStream is not { } stream) return null;
        // A size above int.MaxValue throws an OverflowException instead of being cut to a wrong
        // length.
        var bytes = new byte[checked((int)info.size)];
        stream.Position = info.start;
        stream.ReadExactly(bytes);
        return bytes;
    }

    public string GetFileText(string bundleName) =>
        GetFileBytes(bundleName) is { } bytes ? Encoding.UTF8.GetString(bytes) : "";

    public void ExtractAll(string strTargetPath)
    {
        foreach (var name in GetAllFileNames()) ExtractFile(strTargetPath, name);
    }

    /// <param name="strTargetPath">
    /// The folder to extract to; "" = one with the archive's name in "Extract" beside it.
    /// </param>
    public void ExtractFile(string strTargetPath, string bundleName)
    {
        var bytes = GetFileBytes(bundleName) ?? throw new FileNotFoundException("fail extract file:" + bundleName);
        // With "" as target, a.bin from /data/x.zmb ends up as /data/Extract/a.bin/a.bin.
        var folder = strTargetPath == ""
            ? Path.Combine(Path.GetDirectoryName(Path.GetFullPath(filePath))!, "Extract", bundleName)
            : strTargetPath;
        Utils.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, bundleName), bytes);
    }

    /// <summary>Archives the files of a folder, without subfolders.</summary>
    public static bool MakeZMB(string directory, string outFilePath) =>
        MakeZMB(Directory.GetFiles(directory), outFilePath);

    public static bool MakeZMB(string[] files, string outFilePath)
    {
        var list = new BundleHeaderList();
        // Offsets count from the data section, as the list's own length isn't known until it is
        // written. Files of 10 and 20 bytes start at 0 and 10.
        long start = 0;
        foreach (var file in files.Select(f => new FileInfo(f)))
        {
            list.headers.Add(new() { fileName = file.Name, start = start, size = file.Length });
            start += file.Length;
        }
        Utils.CreateFilesDirectory(outFilePath);
        using var output = new BinaryWriter(File.Create(outFilePath));
        WriteText(output, ZMB_VERSION);
        WriteText(output, Json.Write(list));
        // The contents must follow in the list's order, and with the lengths measured above, or
        // the offsets no longer match.
        foreach (var file in files)
        {
            using var input = File.OpenRead(file);
            input.CopyTo(output.BaseStream);
        }
        return true;
    }

    static void WriteText(BinaryWriter output, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        // The length counts bytes, not characters, as ReadText expects: "é" is one character but
        // two bytes.
        output.Write(bytes.Length);
        output.Write(bytes);
    }
}
