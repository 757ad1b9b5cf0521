using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>What is seen and heard of the things that happen to the unit. No rule depends on any of it.</summary>
public abstract partial class Entity
{
    readonly List<EntityTrail> lstTrails = [];

    public void AddTrail(EntityTrail trail) => lstTrails.Add(trail);

    void StepTrails(float animationTime)
    {
        for (int i = lstTrails.Count - 1; i >= 0; i--)
            if (!CollectionsMarshal.AsSpan(lstTrails)[i].UpdateFrame(animationTime)) lstTrails.RemoveAt(i);
    }
}
