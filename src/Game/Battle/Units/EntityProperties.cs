using System.Runtime.InteropServices;

namespace Velmora.Battle;

public enum EntityProperty
{
    /// <summary>The unit loses no health, and refuses debuffs that hits carry.</summary>
    Invincible,

    /// <summary>Nobody chooses the unit as a target.</summary>
    TargetDisable,

    /// <summary>Hits neither push, shake nor stop the unit.</summary>
    SuperArmor,

    /// <summary>The unit is stunned or frozen, and can use neither skills nor its AI.</summary>
    CC,

    /// <summary>Every damaging hit misses the unit.</summary>
    Evasion,

    /// <summary>The unit drops its target and flees.</summary>
    Fear,
}

/// <summary>One source's hold on a property. The source keeps it to give the property back.</summary>
public readonly record struct EntityPropertyKeepeer(EntityProperty property, int id);

/// <summary>A unit's flags. Several sources can hold one at once: a property is on while anybody holds it.</summary>
sealed class EntityProperties
{
    record struct Expiring(EntityPropertyKeepeer Keeper, float RemainTime);

    static readonly PerRun<int> lastId = new();

    readonly List<EntityPropertyKeepeer> held = new(capacity: 8);
    readonly List<Expiring> expiring = [];

    /// <summary>Makes room for this many properties that end by themselves.</summary>
    public void MakeRoom(int count) => expiring.EnsureCapacity(count);

    public bool Has(EntityProperty property)
    {
        foreach (var keeper in held)
            if (keeper.property == property) return true;
        return false;
    }

    public EntityPropertyKeepeer Add(EntityProperty property)
    {
        var keeper = new EntityPropertyKeepeer(property, ++lastId.Value);
        held.Add(keeper);
        return keeper;
    }

    /// <summary>Holds a property that ends by itself.</summary>
    public EntityPropertyKeepeer Add(EntityProperty property, float seconds)
    {
        var keeper = Add(property);
        expiring.Add(new(keeper, seconds));
        return keeper;
    }

    public void Remove(EntityPropertyKeepeer keeper)
    {
        if (keeper == default) Debug.LogError("keeper == null");
        else if (!held.Remove(keeper)) Debug.LogError("없는 Entity 속성을 지우려함");
    }

    /// <summary>Ends the properties whose time is up.</summary>
    public void UpdateTime(float deltaTime)
    {
        for (int i = expiring.Count - 1; i >= 0; i--)
        {
            ref var next = ref CollectionsMarshal.AsSpan(expiring)[i];
            next.RemainTime -= deltaTime;
            if (next.RemainTime > 0) continue;
            held.Remove(next.Keeper);
            expiring.RemoveAt(i);
        }
    }
}
