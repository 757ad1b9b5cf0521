using System.Text;

namespace Velmora.Engine;

/// <summary>A response: HTTP status and body.</summary>
public readonly record struct WebAnswer(int Status, byte[] Body)
{
    public WebAnswer(int status, string text) : this(status, Encoding.UTF8.GetBytes(text)) { }
}
