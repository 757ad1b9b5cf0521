namespace Velmora.Engine;

public static class SafeFile
{
    /// <summary>Replaces a file in one step: whoever reads it, even after a crash, finds the old text or the new one, whole.</summary>
    public static void Write(string path, string text)
    {
        var half = path + ".new";
        using (var file = new FileStream(half, FileMode.Create))
        {
            file.Write(System.Text.Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        File.Move(half, path, overwrite: true);
    }
}
