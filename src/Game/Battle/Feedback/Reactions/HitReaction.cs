namespace Velmora.Battle;

/// <summary>
/// Squashes a unit that is hit, by an animator of its own beside the model's: so a hit never interrupts a skill.
/// </summary>
public sealed class HitReaction : Component
{
    const string Moves = "GameCommon/DamageAnim/CommonReactionAnimator";

    /// <summary>The height of a unit that gives way fully. Taller ones do so less: a giant is not a goblin.</summary>
    const float UsualHeight = 2;

    Animator damageAnimator = null!;
    Entity? owner;
    ModelRenderer? model;

    /// <summary>How much flatter and wider the figure is drawn; below 0 it is taller. The animator writes it.</summary>
    [Authored]
    public float squash
    {
        get;
        set
        {
            field = value;
            float share = value * Math.Min(1, UsualHeight / (owner?.fHeight ?? UsualHeight));
            model?.DrawnStretch = new(1 + share, 1 - share, 1 + share);
        }
    }

    public void Init(Entity unit)
    {
        owner = unit;
        model = unit.boneTransform?.Object.Get<ModelRenderer>();
        squash = 0;
        damageAnimator = Object.GetOrAdd<Animator>();
        damageAnimator.data = ResourceManager.LoadOrCache<AnimatorData>(Moves, true);

        // The animator looks its fields up at the first use: better now than in the middle of a fight.
        damageAnimator.Play("Damage");
        damageAnimator.Play("Rest");
    }

    /// <summary>Plays the reaction. One that is still running does not start over.</summary>
    public void Play()
    {
        const float HeadStart = 0.01f;
        if (damageAnimator.State().IsNamed("Damage")) return;
        damageAnimator.Play("Damage", from: HeadStart);
        damageAnimator.Advance(HeadStart);
    }
}
