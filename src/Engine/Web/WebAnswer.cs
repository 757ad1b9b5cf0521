using System.Text;

namespace Velmora.Engine;

/// <summary>What a server gives back: a status as on the web, and a body.</summary>
public readonly record struct WebAnswer(int Status, byte[] Body)
{
    public WebAnswer(int status, string text) : this(status, Encoding.UTF8.GetBytes(text)) { }
}
