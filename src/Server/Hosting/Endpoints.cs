using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>Listens for clients on the entry port and the game port.</summary>
public sealed class Endpoints : IDisposable
{
    readonly LinkServer entry, game;

    /// <param name="entryPort">0 = any free port; the same for the game port.</param>
    public Endpoints(GameServerCore core, ICarrier carrier, int entryPort, int gamePort, LinkLimits? limits = null)
    {
        entry = new(carrier, entryPort, new LinkHost(core, Endpoint.Entry), limits);
        game = new(carrier, gamePort, new LinkHost(core, Endpoint.Game), limits);
    }

    public int EntryPort => entry.Port;
    public int GamePort => game.Port;

    public void Dispose()
    {
        entry.Dispose();
        game.Dispose();
    }
}
