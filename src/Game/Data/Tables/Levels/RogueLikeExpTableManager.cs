namespace Velmora.Data;

/// <summary>Levels inside a run.</summary>
public sealed class RogueLikeExpTableManager : IGameInfoCollection
{
    public void InitCollection() { }
}
