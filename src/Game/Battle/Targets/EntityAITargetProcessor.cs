using System.Runtime.InteropServices;
using Velmora.Data;

namespace Velmora.Battle;

public enum TargetDistanOrder { eNear, eFar }

/// <summary>Which units a search looks for.</summary>
/// <param name="maxDistance">
/// The farthest that a target may be; 0 or less = anywhere, and then the minimum does not count either.
/// </param>
/// <param name="count">The most targets that are found; below 1 = all.</param>
public readonly record struct TargetFilter(TargetTeam teamMask, float maxDistance, int count = 1)
{
    public EntityType typeMask { get; init; } = EntityType.eAll;
    public TargetDistanOrder eOrder { get; init; }
    public float minDistance { get; init; }

    /// <summary>Units that are left out of the search.</summary>
    public List<Entity>? lstEcept { get; init; }

    /// <summary>Only units that carry this mark from the searcher are found; empty = marked or not.</summary>
    public string buffMark { get; init; } = "";
}

/// <summary>Finds the units or battle objects around a point that qualify as a unit's targets.</summary>
public readonly struct EntityAITargetProcessor(Entity owner, Vector3 targetingPivot)
{
    internal readonly record struct TargetInfo(TargetData target, float sqrMagnitude);

    public TargetData? FindSingleTarget(in TargetFilter filter)
    {
        using var found = new Scratch<TargetData>();
        FindMultiTarget(filter with { count = 1 }, found.List);
        return found.List.Count > 0 ? found.List[0] : null;
    }

    /// <summary>
    /// Fills the list. When all who qualify fit in, they come in the order of their spawning, not by distance.
    /// </summary>
    public void FindMultiTarget(in TargetFilter filter, List<TargetData> into)
    {
        using var found = new Scratch<TargetInfo>();
        foreach (var unit in Entity.activeEntities)
            if (Qualifies(unit, filter) && IsInRange(unit, filter, out float distance))
                found.List.Add(new(new(unit), distance));
        GetMultiTarget(CollectionsMarshal.AsSpan(found.List), filter, into);
    }

    /// <summary>
    /// Does the same among the objects that the searcher has spawned under a name. Only distance and count apply.
    /// </summary>
    public void FindMultiTargetWithAlias(string alias, in TargetFilter filter, List<TargetData> into)
    {
        using var named = new Scratch<BattleObject>();
        using var found = new Scratch<TargetInfo>();
        owner.FindTransformsByAlias(alias, named.List);
        foreach (var spawned in named.List)
            if (IsInRange(spawned, filter, out float distance)) found.List.Add(new(new(spawned), distance));
        GetMultiTarget(CollectionsMarshal.AsSpan(found.List), filter, into);
    }

    bool Qualifies(Entity unit, in TargetFilter filter) =>
        (unit.entityType & filter.typeMask) != 0
        && (owner.WhoIsThis(unit) & filter.teamMask) != 0
        && filter.lstEcept?.Contains(unit) != true
        && !unit.HasProperty(EntityProperty.TargetDisable)
        && (filter.buffMark == "" || unit.HasMarkBuff(owner, filter.buffMark));

    bool IsInRange(BattleObject candidate, in TargetFilter filter, out float sqrMagnitude)
    {
        sqrMagnitude = Vector3.DistanceSquared(targetingPivot, candidate.Position);
        float min = Math.Max(0, filter.minDistance), max = filter.maxDistance;
        return max <= 0 || (sqrMagnitude >= min * min && sqrMagnitude <= max * max);
    }

    static void GetMultiTarget(Span<TargetInfo> found, in TargetFilter filter, List<TargetData> into)
    {
        into.Clear();
        int wanted = filter.count < 1 ? found.Length : Math.Min(filter.count, found.Length);
        for (int i = 0; i < wanted; i++)
        {
            if (wanted < found.Length) MoveBestToFront(found[i..], filter.eOrder);
            into.Add(found[i].target);
        }
    }

    static void MoveBestToFront(Span<TargetInfo> found, TargetDistanOrder order)
    {
        float sign = order == TargetDistanOrder.eNear ? 1 : -1;
        int best = 0;
        for (int i = 1; i < found.Length; i++)
            if (sign * found[i].sqrMagnitude < sign * found[best].sqrMagnitude) best = i;
        (found[0], found[best]) = (found[best], found[0]);
    }

    /// <summary>Sorts targets into those who carry the giver's mark and the others.</summary>
    public static (List<TargetData> Marked, List<TargetData> Others) SeperateByMark(
        Entity buffGiver, string mark, List<TargetData> targets)
    {
        var byMark = targets.ToLookup(target => target.HasMarkBuff(buffGiver, SimpleMark(mark)));
        return ([.. byMark[true]], [.. byMark[false]]);
    }

    public static string SimpleMark(string mark) => mark.Replace("!", "");
}
