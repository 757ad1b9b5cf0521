using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Velmora.Data;

/// <summary>Why a file can't be used. Players read the text with the key "File:" + the member's name.</summary>
public enum FileTrouble { Unknown, Damaged, DiskFull, Forbidden, TooNew, InUse }

public static class FileTroubles
{
    /// <summary>The cause of a failure of the store, or of a plain file.</summary>
    public static FileTrouble Of(Exception failure) => failure switch
    {
        SqliteException store => OfStore(store),
        TooNewException => FileTrouble.TooNew,
        UnauthorizedAccessException => FileTrouble.Forbidden,
        IOException file => OperatingSystem.IsWindows() ? OfWindows(file.HResult & 0xFFFF) : OfUnix(file.HResult),
        _ => FileTrouble.Unknown,
    };

    /// <summary>Tells what is wrong with a file and what helps.</summary>
    public static LocalizedKeyArgs Explain(Exception failure, string file) =>
        new($"File:{Of(failure)}", Folders.Readable(file));

    /// <summary>What is wrong, for whoever runs a server. The store calls a full disk an I/O error.</summary>
    public static string InWords(Exception failure) =>
        Of(failure) == FileTrouble.DiskFull ? "the disk is full" : failure.Message;

    /// <summary>Logs a failure, with its stack unless the cause is plain.</summary>
    public static void Log(Exception failure)
    {
        if (Of(failure) == FileTrouble.DiskFull) Debug.LogError($"{InWords(failure)} ({failure.Message})");
        else Debug.LogException(failure);
    }

    static FileTrouble OfStore(SqliteException failure) => failure.SqliteErrorCode switch
    {
        SQLITE_CORRUPT or SQLITE_NOTADB => FileTrouble.Damaged,
        SQLITE_FULL => FileTrouble.DiskFull,
        // The disk is full: the index of the log beside the store could not grow.
        SQLITE_IOERR when failure.SqliteExtendedErrorCode == SQLITE_IOERR_SHMSIZE => FileTrouble.DiskFull,
        SQLITE_READONLY or SQLITE_CANTOPEN or SQLITE_PERM => FileTrouble.Forbidden,
        _ => FileTrouble.Unknown,
    };

    // The runtime passes the system's own error numbers on.

    static FileTrouble OfUnix(int error) => error switch
    {
        11 or 35 => FileTrouble.InUse,
        28 or 122 => FileTrouble.DiskFull,
        30 => FileTrouble.Forbidden,
        _ => FileTrouble.Unknown,
    };

    static FileTrouble OfWindows(int error) => error switch
    {
        32 or 33 => FileTrouble.InUse,
        39 or 112 => FileTrouble.DiskFull,
        19 => FileTrouble.Forbidden,
        _ => FileTrouble.Unknown,
    };
}

/// <summary>A newer version of the game has written the file.</summary>
public sealed class TooNewException(string file) : Exception($"{file} belongs to a newer version of the game");
