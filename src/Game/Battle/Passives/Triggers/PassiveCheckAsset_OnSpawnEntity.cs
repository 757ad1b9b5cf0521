using Velmora.Data;
using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires when a unit enters the battle.</summary>
public sealed class PassiveCheckAsset_OnSpawnEntity : PassiveCheckAsset, IChecked
{
    /// <summary>What the new unit must be to the owner. Name one of them, not a sum.</summary>
    [Authored] public TargetTeam targetTeam;

    /// <summary>The chance that a new unit sets the passive off, 0 to 1; 0 = always.</summary>
    [Authored] public float Rate;

    public override EventType Listens => EventType.EntitySpawn;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        data.other is { } spawned && data.me.WhoIsThis(spawned) == targetTeam && Rolls(Rate);

    public IEnumerable<string> FindMistakes() => FindMistakesOf(targetTeam);
}
