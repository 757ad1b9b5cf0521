namespace Velmora.Battle;

/// <summary>Brings a dead hero back: health and mana fill up while nothing can touch him.</summary>
public sealed class EntityStateRevival(Entity unit) : EntityStateBase(unit)
{
    float watingTime, recoverRate = 1;

    float Progress => watingTime > 0 ? Math.Min(1, accTime / watingTime) : 1;

    /// <param name="hpRate">The part of his full health and mana that the hero comes back with.</param>
    public void SetRevival(float time, float hpRate)
    {
        watingTime = time;
        recoverRate = hpRate;
    }

    public override bool IsEnableChange(EntityStateBase nextState) => Progress == 1;

    /// <summary>Does not reset the state's clock, so a hero's second revival is instant.</summary>
    public override void OnEnterState(string anim)
    {
        owner.skillManager.ResetCurrentSkill();
        owner.moveBehaviour.Cancel();
        owner.ChangeAnimation(anim);
        AddEntityProperty(EntityProperty.CC);
        AddEntityProperty(EntityProperty.Invincible);
        AddEntityProperty(EntityProperty.TargetDisable);
    }

    public override void OnExitAnimation() { }

    protected override void UpdateTime(float deltaTime)
    {
        var stats = owner.statManager;
        stats.SetHP(Progress * recoverRate * stats.MaxHP);
        stats.SetMP(Progress * recoverRate * stats.MaxMP);
        if (Progress == 1) owner.ChangeState<EntityStateBase>("Idle");
    }
}
