using Velmora.Battle;

namespace Velmora.DevTools;

/// <summary>Walks its object toward a battle unit. It is not networked: every instance decides for itself.</summary>
public sealed class BattleMonsterAI : Component
{
    const float SpeedFactor = 3;

    /// <summary>The unit that is chased, and the one whose move speed counts. Set both, or neither.</summary>
    [Authored] public Entity? target, owner;

    public bool isServer => true;

    protected override void OnPhysics()
    {
        if (isServer && target && owner)
            Chase.Step(Placement, target.Position, owner.statManager.moveSpeed * Clock.PhysicsStep * SpeedFactor);
    }
}
