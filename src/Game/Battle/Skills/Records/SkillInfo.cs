namespace Velmora.Battle;

public enum ESkillType
{
    eUnKnown,

    /// <summary>The base attack.</summary>
    eBase,

    /// <summary>A skill that costs no mana.</summary>
    eActive,

    /// <summary>A script that a passive started.</summary>
    ePassive,

    /// <summary>A skill that costs mana.</summary>
    eSpecial,
}

/// <summary>What a skill costs, how it is aimed, and what it does over time.</summary>
[ContentKind]
public sealed class SkillInfo : IChecked
{
    /// <summary>Its hits count as blows for passives and bonuses.</summary>
    [Authored] public bool baseAttack;

    /// <summary>The animator state that it plays; leaving that state ends the skill. Empty = none.</summary>
    [Authored] public string animationName = "";

    /// <summary>States to play in turn instead; each must carry the animation name as a tag.</summary>
    [Authored] public List<string> animationList = [];

    /// <summary>Seconds until its next use. A monster's varies by 2 s either way.</summary>
    [Authored] public float coolTime;

    /// <summary>Mana that a use costs.</summary>
    [Authored] public int mana;

    /// <summary>Health that the user must have; it is not paid.</summary>
    [Authored] public int hp;

    /// <summary>How it is aimed.</summary>
    [Authored] public SkillUseInputInfo input = new();

    /// <summary>Whom it gathers around the aim.</summary>
    [Authored] public TargetingInfo target = new();

    /// <summary>It is refused when it finds nobody; else the aim itself becomes the target.</summary>
    [Authored] public bool needTarget = true;

    /// <summary>A hero is hurt by this skill of one user at most once in this many real seconds.</summary>
    [Authored] public float fHitIgnoreTime;

    /// <summary>It hurts nobody, so a monster does not flush red as it begins.</summary>
    [Authored] public bool harmless;

    /// <summary>It may cut a running skill short.</summary>
    [Authored] public bool ForceSkipPreAction;

    /// <summary>Factor of the physical attack at level 1, and what each further level adds.</summary>
    [Authored] public float fPhyAttack = 1, fPhyLevelAttack = 0.05f;

    /// <summary>The same for the magical attack.</summary>
    [Authored] public float fMagicAttack = 1, fMagicLevelAttack = 0.05f;

    /// <summary>The user keeps turning to the aim until the first step fires.</summary>
    [Authored] public bool updateLookTarget;

    /// <summary>The player's stick steers the hero, and his dash, during the skill.</summary>
    [Authored] public bool ApplyInputDir;

    /// <summary>Its steps, in the time of its animation.</summary>
    [Authored] public TimeScriptList timeScript = new();

    public ESkillType Kind => baseAttack ? ESkillType.eBase : mana < 1 ? ESkillType.eActive : ESkillType.eSpecial;

    public float GetPhyAttack(int level) => fPhyAttack + fPhyLevelAttack * (level - 1);
    public float GetMagicAttack(int level) => fMagicAttack + fMagicLevelAttack * (level - 1);

    /// <param name="earlierUses">How often the unit has used the skill before.</param>
    public string SelectAnimation(int earlierUses) =>
        animationList.Count == 0 ? animationName : animationList[earlierUses % animationList.Count];

    IEnumerable<string> IChecked.FindMistakes() => SkillCheck.FindMistakes(this);
}
