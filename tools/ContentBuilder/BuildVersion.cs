using System.Security.Cryptography;
using System.Text;
using PacketDef;
using Velmora.Core;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>
/// Writes by what players and servers know whether their builds fit together: a hash of all messages and bundles.
/// The package is left out, since it holds the address of the server for which a client is built.
/// </summary>
static class BuildVersion
{
    const int Digits = 8;

    public static void Write(Library library)
    {
        var all = new StringBuilder(File.ReadAllText(library.BundleList));
        foreach (var message in PacketTypes.All.OrderBy(type => type.Name, StringComparer.Ordinal))
            all.Append(message.Name).Append(Json.FormOf(message));
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(all.ToString()));
        var name = Convert.ToHexStringLower(hash)[..Digits];
        Packer.Replace(Path.Combine(library.Target, Application.BuildFile), to => File.WriteAllText(to, name));
    }
}
