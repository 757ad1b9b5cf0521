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

/// <summary>Flags that several sources can hold at once: a property is on while anybody holds it.</summary>
public abstract partial class Entity
{
    record struct Expiring(EntityPropertyKeepeer Keeper, float RemainTime);

    static int propertyGenerateNum;

    readonly List<EntityPropertyKeepeer> entityPropertis = new(capacity: 8);
    readonly List<Expiring> entityPropertisAutoDestory = [];

    public bool HasProperty(EntityProperty property)
    {
        foreach (var keeper in entityPropertis)
            if (keeper.property == property) return true;
        return false;
    }

    public EntityPropertyKeepeer AddProperty(EntityProperty property)
    {
        var keeper = new EntityPropertyKeepeer(property, ++propertyGenerateNum);
        entityPropertis.Add(keeper);
        return keeper;
    }

    /// <summary>Holds a property that ends by itself after that much of the unit's animation time.</summary>
    public EntityPropertyKeepeer AddProperty_AutoDestory(EntityProperty property, float remainTime)
    {
        var keeper = AddProperty(property);
        entityPropertisAutoDestory.Add(new(keeper, remainTime));
        return keeper;
    }

    public void RemoveProperty(EntityPropertyKeepeer keeper)
    {
        if (keeper == default) Debug.LogError("keeper == null");
        else if (!entityPropertis.Remove(keeper)) Debug.LogError("없는 Entity 속성을 지우려함");
    }

    /// <summary>Gives all held properties back and empties the list.</summary>
    public void RemoveProperties(List<EntityPropertyKeepeer> keepers)
    {
        foreach (var keeper in keepers) RemoveProperty(keeper);
        keepers.Clear();
    }

    void ExpireProperties(float deltaTime)
    {
        for (int i = entityPropertisAutoDestory.Count - 1; i >= 0; i--)
        {
            ref var expiring = ref CollectionsMarshal.AsSpan(entityPropertisAutoDestory)[i];
            expiring.RemainTime -= deltaTime;
            if (expiring.RemainTime > 0) continue;
            entityPropertis.Remove(expiring.Keeper);
            entityPropertisAutoDestory.RemoveAt(i);
        }
    }
}
