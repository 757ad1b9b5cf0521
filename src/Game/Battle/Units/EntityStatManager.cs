using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// A unit's health, mana and stats. The final stats are the sum of three layers: base, buffs and items.
/// </summary>
public sealed class EntityStatManager(Entity owner, StatInfo buffStat)
{
    /// <summary>The value of the stat for moving at which a unit walks twice as fast.</summary>
    public const float MOVE_SPEED_DIVIDE_FACTOR = 1000;

    const float BaseMoveSpeed = 3;

    /// <summary>
    /// How far monsters notice enemies, which is all over the stage;
    /// and how much farther than their base attack heroes do.
    /// </summary>
    const float MonsterAggroDistance = 30, HeroAggroMargin = 0.5f;

    /// <summary>The stats of a unit whose row is missing, so that it can at least be beaten.</summary>
    static readonly StatInfo missingRow = new() { hp = 1 };

    public readonly StatInfo baseStat = new(), itemStat = new();
    public readonly StatInfo buffStat = buffStat;

    /// <summary>The distance at which the unit notices enemies, in place of the usual one; 0 = the usual one.</summary>
    public float forceAggroDistance;

    readonly StatInfo sum = new();
    int sums;

    public int hp { get; private set; }
    public float mp { get; private set; }

    /// <summary>Whether the unit can walk at all. It is false for rooted units, whatever their buffs add.</summary>
    public bool IsEnableMove { get; private set; } = true;

    public bool IsRandomEliteMonster { get; private set; }

    public StatInfo finalStat
    {
        get
        {
            Refresh();
            return sum;
        }
    }

    /// <summary>Grows whenever the final stats change, so that readers know when to work things out anew.</summary>
    public int statCalcNo
    {
        get
        {
            Refresh();
            return sums;
        }
    }

    public float MaxHP => finalStat.MAX_HP;
    public float MaxMP => finalStat.MAX_MP;
    public float hpRate => (int)MaxHP is > 0 and var max ? (float)hp / max : 0;
    public float mpRate => MaxMP is > 0 and var max ? mp / max : 0;
    public float Atk_P => finalStat.ATK_P;
    public float Atk_M => finalStat.ATK_M;

    /// <summary>The factor of the unit's walk, for its speed and its animation.</summary>
    public float moveMotionSpeed => IsEnableMove ? MotionSpeedOf(finalStat) : 0;

    /// <summary>Units a second that the unit walks at this moment.</summary>
    public float moveSpeed => owner.StopSecond > 0 ? 0 : BaseMoveSpeed * moveMotionSpeed;

    public float animSpeed => Math.Max(0, 1 + finalStat.animSpeed);
    public float attackSpeed => Math.Max(0, 1 + finalStat.attackSpeed);

    public float aggroDistance =>
        forceAggroDistance != 0 ? forceAggroDistance
        : owner.HasController ? (owner.skillManager.baseAttack?.skill.input.GetFinalRange(owner) ?? 0) + HeroAggroMargin
        : MonsterAggroDistance;

    internal void Init()
    {
        var table = GameInfoManager.Instance.unitStat;
        string name = owner.GetRealtimeStatName();
        var row = table.FindByStringKey(name) ?? missingRow;
        owner.classType = row.eStatClass;

        float multiplier = 1;
        IsRandomEliteMonster = BattleScene.Instance?.Rule?.RandomEliteMonsterStat(owner, out multiplier) ?? false;
        baseStat.Add(row, multiplier);
        if (owner.statLv > 0) baseStat.Add(table.FindByStringKey(name + "_Lv"), owner.statLv);

        IsEnableMove = baseStat.moveSpeed > -MOVE_SPEED_DIVIDE_FACTOR;
        hp = (int)MaxHP;
        mp = StatInfo.BaseMana;
    }

    /// <summary>Units a second that a unit with these stats walks.</summary>
    public static float MoveSpeedOf(StatInfo stats) => BaseMoveSpeed * MotionSpeedOf(stats);

    static float MotionSpeedOf(StatInfo stats) => Math.Max(0, 1 + stats.moveSpeed / MOVE_SPEED_DIVIDE_FACTOR);

    void Refresh()
    {
        if (!baseStat.dirty && !buffStat.dirty && !itemStat.dirty) return;
        sum.Reset();
        foreach (var layer in (ReadOnlySpan<StatInfo>)[baseStat, buffStat, itemStat])
        {
            layer.UpdateDirtyStat();
            sum.Add(layer, 1);
        }
        sums++;
    }

    /// <summary>Sets only the number. Deaths and damage texts come from <see cref="Entity.ChangeHP"/>.</summary>
    public void SetHP(float value)
    {
        hp = (int)value.Held(0, Math.Max(0, MaxHP));
        owner.skillManager.OnHpChange();
    }

    public void ChangeHP(float change) => SetHP(hp + MathF.Truncate(change));

    public void SetMP(float value) => mp = value.Held(0, Math.Max(0, MaxMP));

    public void ChangeMP(float change) => SetMP(mp + change);

    /// <summary>Takes over another unit's base and item stats, but not its buffs.</summary>
    public void CopyStat(Entity target)
    {
        baseStat.Reset();
        baseStat.Add(target.statManager.baseStat, 1);
        itemStat.Reset();
        itemStat.Add(target.statManager.itemStat, 1);
    }
}
