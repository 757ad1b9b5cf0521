namespace Velmora.Data;

/// <summary>Levels of the heroes.</summary>
public sealed class CharacterExpTableManager : IGameInfoCollection
{
    public void InitCollection() { }
}
