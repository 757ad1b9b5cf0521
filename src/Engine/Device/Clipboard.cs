/*
 * Puts copied text behind one interface; the private version keeps it in memory.
 */
namespace Velmora.Engine;

public interface IClipboard
{
    string Text { get; set; }
}

sealed class PrivateClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
