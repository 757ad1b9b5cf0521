namespace Velmora.Data;

/// <summary>Boards of the bingo event, made from stages and rewards.</summary>
public sealed class BingoEventInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
