namespace Velmora.Engine;

public static class FileErrors
{
    /// <summary>
    /// Whether a file or folder can't be used, whatever the cause: it is missing or locked, the disk is full, or it
    /// belongs to another user. For all of these the runtime throws exceptions of two families.
    /// </summary>
    public static bool IsFileError(this Exception e) => e is IOException or UnauthorizedAccessException;
}
