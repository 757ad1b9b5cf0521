namespace Velmora.Data;

/// <summary>Skills, run upgrades, talents and what item grades add.</summary>
public sealed class AbilityInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
