namespace Velmora.Battle;

/// <summary>A pickup that casts its first skill when a unit touches it.</summary>
public sealed class EntityDropSkillItem() : Entity(kind: 0)
{
    /// <summary>Seconds that the pickup stays after the touch, so that its skill can play.</summary>
    [Authored] public float deleteTime;

    /// <summary>The unit that touched the pickup casts the skill. If not, the pickup itself does.</summary>
    [Authored] public bool skillOnUnit;

    bool skillActivate;

    protected override void OnTriggerEntered(Collider other)
    {
        if (skillActivate || other.Object.GetAbove<Entity>() is not { } unit) return;
        skillActivate = true;
        if (skillOnUnit) skillManager.ChangeOwner(unit);
        skillManager.ExcuteSkill(0, null, Position);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!skillActivate) return;
        deleteTime -= Clock.FrameTime;
        if (deleteTime <= 0) LeaveScene();
    }
}
