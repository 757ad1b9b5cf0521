using System.Runtime;
using PacketDef;
using Velmora.Core;
using Velmora.Engine;

namespace Velmora.Launcher;

/// <summary>
/// Work that the start would do on the main thread otherwise. Other cores do it while the window opens.
/// </summary>
static class WarmUp
{
    /// <summary>The types that are read and written as JSON on the way to the lobby, in that order.</summary>
    static readonly Type[] jsonTypes =
    [
        typeof(Velmora_Options.OptionDatas), typeof(CDNFiles), typeof(AnyPacket),
        typeof(CONNECT_REQ), typeof(CONNECT_ACK), typeof(LOGIN_REQ), typeof(LOGIN_ACK),
    ];

    public static void Begin()
    {
        // The runtime notes which methods it had to compile, and compiles them ahead at the next start.
        ProfileOptimization.SetProfileRoot(Folders.Persistent);
        ProfileOptimization.StartProfile("start.profile");

        Task.Run(static () =>
        {
            foreach (var type in jsonTypes) Json.Prepare(type);
            PacketTypes.Find(nameof(LOGIN_ACK));
        });
    }
}
