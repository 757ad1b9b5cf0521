namespace Velmora.Battle;

/// <summary>Which hits set a passive off, for the triggers of hits dealt and of hits taken.</summary>
public abstract class HitTrigger : PassiveCheckAsset, IChecked
{
    /// <summary>Only critical hits set the passive off.</summary>
    [Authored] public bool Critical;

    /// <summary>Hits of base attacks set the passive off.</summary>
    [Authored] public bool BaseAttack;

    /// <summary>Hits of all other skills set the passive off.</summary>
    [Authored] public bool SkillAttack;

    /// <summary>The chance that a hit sets the passive off, 0 to 1; 0 = always.</summary>
    [Authored] public float RandomPercent;

    protected bool Counts(in PassiveSkillEventData data) =>
        data.hitResult is { } hit && (hit.bCritical || !Critical) && (hit.IsBaseAttack ? BaseAttack : SkillAttack);

    public IEnumerable<string> FindMistakes()
    {
        if (!BaseAttack && !SkillAttack) yield return "with neither BaseAttack nor SkillAttack the trigger never fires";
    }
}
