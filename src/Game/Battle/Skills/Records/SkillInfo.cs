namespace Velmora.Battle;

public enum ESkillType
{
    eUnKnown,

    /// <summary>The unit's base attack.</summary>
    eBase,

    /// <summary>A skill that costs no mana.</summary>
    eActive,

    /// <summary>A skill that a passive has started.</summary>
    ePassive,

    /// <summary>A skill that costs mana.</summary>
    eSpecial,
}

/// <summary>What a skill costs, how it is aimed, and what it does over time.</summary>
[ContentKind]
public sealed class SkillInfo : IChecked
{
    /// <summary>The skill is a base attack: its hits count as such for passives and bonuses.</summary>
    [Authored] public bool baseAttack;

    /// <summary>The animator state that the skill plays; leaving it ends the skill. Empty = none.</summary>
    [Authored] public string animationName = "";

    /// <summary>Animator states that the skill plays in turn instead; each must have animationName as a tag.</summary>
    [Authored] public List<string> animationList = [];

    /// <summary>Seconds until the skill can be used again. For a monster they vary by 2 s either way.</summary>
    [Authored] public float coolTime;

    /// <summary>Mana that a use of the skill costs.</summary>
    [Authored] public int mana;

    /// <summary>Health that the user must have to use the skill; it is not taken from him.</summary>
    [Authored] public int hp;

    /// <summary>How the skill is aimed.</summary>
    [Authored] public SkillUseInputInfo input = new();

    /// <summary>Which units the skill gathers around the point at which it is aimed.</summary>
    [Authored] public TargetingInfo target = new();

    /// <summary>The skill is refused when it finds no target. If not, it then takes the aim itself as target.</summary>
    [Authored] public bool needTarget = true;

    /// <summary>
    /// Seconds in which this skill, used by the same unit, hurts a hero only once. They last longer in slow motion,
    /// as the skill does.
    /// </summary>
    [Authored] public float fHitIgnoreTime;

    /// <summary>The skill hurts nobody, so a monster does not flush red as it begins.</summary>
    [Authored] public bool harmless;

    /// <summary>The skill may cut a running skill short.</summary>
    [Authored] public bool ForceSkipPreAction;

    /// <summary>The factor of the user's physical attack at level 1, and what each further level adds to it.</summary>
    [Authored] public float fPhyAttack = 1, fPhyLevelAttack = 0.05f;

    /// <summary>The factor of the user's magical attack at level 1, and what each further level adds to it.</summary>
    [Authored] public float fMagicAttack = 1, fMagicLevelAttack = 0.05f;

    /// <summary>The user keeps turning to its aim until the first step acts.</summary>
    [Authored] public bool updateLookTarget;

    /// <summary>The player's stick steers the hero, and his dash, during the skill.</summary>
    [Authored] public bool ApplyInputDir;

    /// <summary>What the skill does over time: steps whose times are those of its animation.</summary>
    [Authored] public TimeScriptList timeScript = new();

    public ESkillType Kind => baseAttack ? ESkillType.eBase : mana < 1 ? ESkillType.eActive : ESkillType.eSpecial;

    public float GetPhyAttack(int level) => fPhyAttack + fPhyLevelAttack * (level - 1);
    public float GetMagicAttack(int level) => fMagicAttack + fMagicLevelAttack * (level - 1);

    /// <param name="earlierUses">How often the unit has used the skill before.</param>
    public string SelectAnimation(int earlierUses) =>
        animationList.Count == 0 ? animationName : animationList[earlierUses % animationList.Count];

    IEnumerable<string> IChecked.FindMistakes() => SkillCheck.FindMistakes(this);
}
