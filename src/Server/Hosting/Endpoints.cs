using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>A server's two endpoints, open to all that a carrier reaches.</summary>
public sealed class Endpoints : IDisposable
{
    readonly LinkServer entry, game;

    /// <param name="entryPort">0 = any that is free; so for the other.</param>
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
