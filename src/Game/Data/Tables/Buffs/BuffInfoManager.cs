/*
 * Loads the buff rows when GameInfoManager runs its managers.
 */
namespace Velmora.Data;

/// <summary>The table of buffs.</summary>
public sealed class BuffInfoManager : IGameInfoCollection
{
    /// <summary>
    /// Null until InitCollection has run.
    /// </summary>
    public GameInfoLoader<BuffInfo> table { get; private set; } = null!;

    public void InitCollection() => table = GameInfoLoader<BuffInfo>.Load("buff");
}
