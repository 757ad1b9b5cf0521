namespace Velmora.Data;

/// <summary>Quests, missions, achievements and attendance.</summary>
public sealed class QuestInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
