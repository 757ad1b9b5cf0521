using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>Who calls a web service. The default value is this program itself.</summary>
/// <param name="HasGone">Cancelled when nobody waits for the answer any more.</param>
public readonly record struct Caller(RemoteNetwork From = default, CancellationToken HasGone = default);
