namespace Velmora.Battle;

/// <summary>
/// One use of a skill: who used it, how strong, aimed at what. Every executor and spawned object owns one record
/// and fills it by <see cref="CopyFrom"/>; whoever is handed one reads it during the call and does not keep it.
/// </summary>
public sealed class SkillUseData : IDisposable
{
    /// <summary>The room in pooled lists of targets from the start, so that they don't grow in a fight.</summary>
    internal const int UsualTargets = 8;

    /// <summary>
    /// The unit that used the skill. It may have left the scene;
    /// its team, parameters and last position can still be read.
    /// </summary>
    public Entity activatorEntity = null!;

    public AttackStat stat;
    public ESkillType eSkillType;

    /// <summary>The skill's record; none for damage by mere contact.</summary>
    public SkillInfo? skill;

    /// <summary>The asset of the skill, or the passive that started it.</summary>
    public SkillAssetRoot? skillAsset;

    public int skillLv, team;
    public float damageRatio;

    /// <summary>What the skill was aimed at.</summary>
    public TargetData inputData;

    /// <summary>The targets that the skill found at its start.</summary>
    public readonly List<TargetData> inputTargets = new(capacity: 4);

    /// <summary>Targets that a later step or object has picked. They replace inputTargets, if there are any.</summary>
    public readonly List<TargetData> overrideTargets = new(UsualTargets);

    /// <summary>The next victim of a chain; none for all that is no chain.</summary>
    public TargetData? overrideTarget;

    /// <summary>How many scripts lie between the unit and this record. Only endless loops in content get far.</summary>
    internal int generation;

    /// <summary>The units that have been hit so far and are not hit again; none before the first hit.</summary>
    public HitList? hits { get; private set; }

    public int HitCount => hits?.Count ?? 0;

    public List<TargetData> targets => overrideTargets.Count > 0 ? overrideTargets : inputTargets;

    /// <summary>The target that a step for one target means.</summary>
    public TargetData targetData =>
        overrideTargets.Count > 0 ? overrideTargets[0]
        : overrideTarget ?? (inputTargets.Count > 0 ? inputTargets[0] : inputData);

    public Vector3 TargetPosition() => targetData.GetPosition();

    // ---- making ----

    /// <summary>A pooled record of a new use, aimed at the user itself. Borrow it with <c>using</c>.</summary>
    public static SkillUseData Borrow(
        Entity user, ESkillType kind, SkillInfo? skill, SkillAssetRoot? asset, int level = 1) =>
        Reusable<SkillUseData>.Take().Begin(user, kind, skill, asset, level);

    /// <summary>A pooled copy that has only this target. Borrow it with <c>using</c>.</summary>
    public SkillUseData BorrowFor(in TargetData target)
    {
        var narrowed = Reusable<SkillUseData>.Take();
        narrowed.CopyFrom(this);
        narrowed.overrideTargets.Clear();
        narrowed.overrideTargets.Add(target);
        return narrowed;
    }

    void IDisposable.Dispose()
    {
        ForgetHits();
        Reusable<SkillUseData>.Return(this);
    }

    /// <summary>Makes this the record of a new use, aimed at the user itself.</summary>
    public SkillUseData Begin(Entity user, ESkillType kind, SkillInfo? info, SkillAssetRoot? asset, int level = 1)
    {
        activatorEntity = user;
        team = user.team;
        stat = new(user.statManager.finalStat);
        eSkillType = kind;
        skill = info;
        skillAsset = asset;
        skillLv = level;
        damageRatio = 1;
        generation = 0;
        inputData = new(user);
        overrideTarget = null;
        inputTargets.Clear();
        inputTargets.Add(inputData);
        overrideTargets.Clear();
        ForgetHits();
        return this;
    }

    /// <summary>Takes over all values. A hit list that the other has is shared from now on.</summary>
    public void CopyFrom(SkillUseData other)
    {
        activatorEntity = other.activatorEntity;
        team = other.team;
        stat = other.stat;
        eSkillType = other.eSkillType;
        skill = other.skill;
        skillAsset = other.skillAsset;
        skillLv = other.skillLv;
        damageRatio = other.damageRatio;
        generation = other.generation;
        inputData = other.inputData;
        overrideTarget = other.overrideTarget;
        inputTargets.Clear();
        inputTargets.AddRange(other.inputTargets);
        overrideTargets.Clear();
        overrideTargets.AddRange(other.overrideTargets);
        ShareHits(other);
    }

    // ---- the hit list ----

    public void NoteHit(Entity unit) => (hits ??= HitList.Take()).Add(unit);

    public bool HasHit(Entity unit) => hits?.Contains(unit) ?? false;

    public void ShareHits(SkillUseData other)
    {
        var shared = other.hits?.Share();
        ForgetHits();
        hits = shared;
    }

    /// <summary>Stops sharing the hit list: later hits no longer reach the others.</summary>
    /// <param name="keepVictims">
    /// The record goes on with a copy of the list, so that those hit so far stay spared.
    /// </param>
    public void SplitHits(bool keepVictims)
    {
        var own = keepVictims && hits is not null ? HitList.Take() : null;
        own?.AddRange(hits!);
        ForgetHits();
        hits = own;
    }

    public void ForgetHits()
    {
        hits?.Release();
        hits = null;
    }
}
