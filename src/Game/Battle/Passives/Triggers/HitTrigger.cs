namespace Velmora.Battle;

/// <summary>What the triggers for hits dealt and hits taken share: which hits count.</summary>
public abstract class HitTrigger : PassiveCheckAsset, IChecked
{
    /// <summary>Only critical hits count.</summary>
    [Authored] public bool Critical;

    /// <summary>Hits of base attacks count.</summary>
    [Authored] public bool BaseAttack;

    /// <summary>All other hits count.</summary>
    [Authored] public bool SkillAttack;

    /// <summary>Chance, 0 to 1; 0 = always.</summary>
    [Authored] public float RandomPercent;

    protected bool Counts(in PassiveSkillEventData data) =>
        data.hitResult is { } hit && (hit.bCritical || !Critical) && (hit.IsBaseAttack ? BaseAttack : SkillAttack);

    public IEnumerable<string> FindMistakes()
    {
        if (!BaseAttack && !SkillAttack) yield return "with neither BaseAttack nor SkillAttack the trigger never fires";
    }
}
