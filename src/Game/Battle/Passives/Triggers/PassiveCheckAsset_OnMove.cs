using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Fires each time that the owner has walked or dashed for some seconds.</summary>
public sealed class PassiveCheckAsset_OnMove : PassiveCheckAsset, IChecked
{
    /// <summary>Seconds of movement from one firing to the next.</summary>
    [Authored] public float tickTime;

    public override EventType Listens => EventType.Move;

    protected override bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        IsDue(tickTime, passive, data);

    public IEnumerable<string> FindMistakes()
    {
        if (tickTime <= 0) yield return "tickTime must be above 0";
    }
}
