namespace Velmora.Data;

/// <summary>Levels of the account.</summary>
public sealed class AccountExpTableManager : IGameInfoCollection
{
    public void InitCollection() { }
}
