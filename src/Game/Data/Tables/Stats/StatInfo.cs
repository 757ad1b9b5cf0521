namespace Velmora.Data;

/// <summary>
/// The stats of something: a row of the stat tables, or a record in which they are summed. Every sum is rounded to
/// three decimals, so client and server reach the same numbers.
/// </summary>
public sealed partial class StatInfo : GameInfoBase
{
    const int Count = (int)EStatCategory.eEnd;

    /// <summary>The mana of every unit, and the health that it gains with a level of a run, before any bonus.</summary>
    public const float BaseMana = 300, BaseLevelUpHeal = 250;

    public static readonly StatInfo Zero = new();

    /// <summary>The key by which other content names the row.</summary>
    public string stringID = "";

    public float
        hp, atk_p, atk_m, mp_recovery, healPlus, hp_ratio, mp_ratio, atk_p_ratio, atk_m_ratio,
        def_p, def_m, pierce_p, pierce_m, critical_ratio, critical_def, critical_damage,
        normal_damage, skill_damage, melee_def, range_def, melee_damage, range_damage, evasion,
        def_bodyCollision, def_proj, def_collider, dungeonGoldRatio, dungeonExpRatio, cooltimeReduceRatio,
        mp_recovery_ratio, healRate, equipStatRate, attackSpeed, moveSpeed, animSpeed, levelupHeal, dropGoldCount;

    public EHeroClassType eStatClass;
    public EWorld eWorld = EWorld.eEnd;
    public MonsterGrade eMonsterGrade;

    readonly Action<StatInfo>? updateDirtyStat;

    public StatInfo() { }
    public StatInfo(Action<StatInfo>? updateDirtyStat) => this.updateDirtyStat = updateDirtyStat;

    /// <summary>A stat has changed since the last <see cref="UpdateDirtyStat"/>.</summary>
    public bool dirty { get; set; }

    public void UpdateDirtyStat()
    {
        if (!dirty) return;
        dirty = false;
        updateDirtyStat?.Invoke(this);
    }

    public float MAX_HP => hp * (1 + hp_ratio);
    public float MAX_MP => BaseMana * (1 + mp_ratio);
    public float ATK_P => atk_p * (1 + atk_p_ratio);
    public float ATK_M => atk_m * (1 + atk_m_ratio);
    public float HEAL_RATE => healRate;
    public float MP_RECOVERY_PER_SECOND => mp_recovery * (1 + mp_recovery_ratio);

    /// <summary>The health that a unit with these stats gains with a level of a run.</summary>
    public float LevelUpHeal => (levelupHeal + BaseLevelUpHeal) * (1 + healRate);

    /// <summary>The health that a unit with these stats gains from a heal of this size.</summary>
    public float GetAngelHeal(float heal) => healPlus + heal * (1 + healRate);

    public float GetStat(EStatCategory kind) => StatKinds.IsStat(kind) ? StatKinds.Of(this, kind) : 0;

    public void SetStat(EStatCategory kind, float value)
    {
        if (StatKinds.IsStat(kind)) StatKinds.Of(this, kind) = value;
    }

    public void Reset()
    {
        for (var kind = 0; kind < Count; kind++) StatKinds.Of(this, (EStatCategory)kind) = 0;
        dirty = true;
    }

    public void Add(StatInfo? a, float multiplier) => Add(a, multiplier, multiplier);

    /// <summary>
    /// Like <see cref="Add(StatInfo, float)"/>, but the gains of gold and experience in dungeons are not scaled, nor
    /// is the gear bonus, from which the factor comes.
    /// </summary>
    public void AddWithItemStatFactor(StatInfo? a, float factor) => Add(a, factor, 1);

    void Add(StatInfo? a, float multiplier, float forBonuses)
    {
        if (a is null) return;
        for (var i = 0; i < Count; i++)
        {
            var kind = (EStatCategory)i;
            bool isBonus = kind is EStatCategory.eDungeonGoldRatio or EStatCategory.eDungeonExpRatio
                or EStatCategory.eEquipStatRate;
            float factor = isBonus ? forBonuses : multiplier;
            ref float stat = ref StatKinds.Of(this, kind);
            stat = (float)Math.Round((double)(stat + StatKinds.Of(a, kind) * factor), 3);
        }
        dirty = true;
    }

    /// <summary>Multiplies a stat, and rounds the result to a whole number.</summary>
    public void Multiply(EStatCategory kind, float factor) => SetStat(kind, MathF.Round(GetStat(kind) * factor));

    public void CopyStat(StatInfo? a, EStatCategory kind)
    {
        if (a is null) return;
        SetStat(kind, a.GetStat(kind));
        dirty = true;
    }

    public StatInfo Clone()
    {
        var copy = new StatInfo();
        copy.Add(this, 1);
        return copy;
    }

    public static bool IsRateStat(EStatCategory kind) => StatKinds.IsRate(kind);

    /// <summary>A stat as players read it: a percentage for rates, fractions for mana, else a whole number.</summary>
    public static string ValueToString(EStatCategory kind, float value) =>
        AsShown(kind, value).ToString(IsRateStat(kind) ? "P2" : kind == EStatCategory.eManaRecovery ? "#,0.##" : "N0");

    /// <summary>A stat rounded to the digits that players see.</summary>
    public static double AsShown(EStatCategory kind, float value)
    {
        int digits = IsRateStat(kind) ? 4 : kind == EStatCategory.eManaRecovery ? 2 : 0;
        return Math.Round(value, digits, MidpointRounding.AwayFromZero);
    }

    /// <summary>Attack and health with their bonuses, rounded like all stats that players see.</summary>
    public long ShownAttack => (long)AsShown(EStatCategory.eAttack_P, ATK_P);
    public long ShownHealth => (long)AsShown(EStatCategory.eHP, MAX_HP);

    /// <summary>The stats that are not 0.</summary>
    public IEnumerable<(EStatCategory Kind, float Value)> Present
    {
        get
        {
            for (var kind = EStatCategory.eHP; kind < EStatCategory.eEnd; kind++)
                if (GetStat(kind) is not 0 and var value) yield return (kind, value);
        }
    }

    /// <summary>A line for each stat that is not 0.</summary>
    public LocalizedKeyArgs Tooltip() => new([.. Present.Select(TooltipLine)]);

    static LocalizedKeyArgs TooltipLine((EStatCategory Kind, float Value) stat) =>
        LocalizedKeyArgs.FormatArgs(
            "{0} +{1}", LocalizedKeyArgs.FromEnum(stat.Kind), ValueToString(stat.Kind, stat.Value));
}
