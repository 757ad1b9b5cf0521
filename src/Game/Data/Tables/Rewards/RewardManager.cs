namespace Velmora.Data;

/// <summary>Rewards and what monsters drop.</summary>
public sealed class RewardManager : IGameInfoCollection
{
    public void InitCollection() { }
}
