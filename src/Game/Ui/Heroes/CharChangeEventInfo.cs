using Velmora.Data;

namespace Velmora.Ui;

/// <summary>The details of the event CharChange: the hero whom the player has chosen.</summary>
public sealed class CharChangeEventInfo : GameEventSystem.EventInfo
{
    public long uidChar;
    public EHeroType eHeroType;
}
