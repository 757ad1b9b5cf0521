using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Picks the nearest enemy, keeps it until it is gone, and starts every ready skill that reaches it.</summary>
public sealed class EnityController_SimpleBuildingAI : Component
{
    /// <summary>How far from itself the building looks for an enemy.</summary>
    [Authored] public float searchDistance = 10;

    Building owner = null!;
    Entity? target;

    protected override void OnStarted() =>
        owner = Object.Get<Building>() ?? throw new InvalidOperationException("This AI needs a Building on its object");

    protected override void OnPhysics()
    {
        if (!target) target = FindEnemy();
        if (target) AI_Skill(target);
    }

    Entity? FindEnemy()
    {
        var search = new EntityAITargetProcessor(owner, Position);
        return search.FindSingleTarget(new(TargetTeam.eEnemy, searchDistance))?.GetEntity();
    }

    void AI_Skill(Entity enemy)
    {
        var skills = owner.skillManager;
        for (int i = 0; skills.GetSkill(i) is { } asset; i++)
        {
            bool reaches = Vector3.Distance(Position, enemy.Position) < asset.skill.input.GetFinalRange(owner);
            if (reaches && !skills.IsCooling(asset.skill)) skills.ExcuteSkill(asset, enemy, enemy.Position);
        }
    }
}
