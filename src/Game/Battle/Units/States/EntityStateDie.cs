namespace Velmora.Battle;

/// <summary>Plays the death and then ends the unit. Only a revival leads out of it.</summary>
public sealed class EntityStateDie(Entity unit) : EntityStateBase(unit)
{
    bool dieProcessed;

    public override bool IsEnableChange(EntityStateBase nextState) => nextState is EntityStateRevival;

    public override void OnEnterState(string anim)
    {
        dieProcessed = false;
        owner.moveBehaviour.Cancel();
        base.OnEnterState(anim);
        owner.skillManager.ResetCurrentSkill();
        AddEntityProperty(EntityProperty.Invincible);
        AddEntityProperty(EntityProperty.TargetDisable);
        owner.ResetStopFrame();

        // A corpse must not swallow the shots that are meant for the living, nor stand in their way.
        SetBody(false);
    }

    public override void OnExitState()
    {
        base.OnExitState();
        SetBody(owner.HasBody);
    }

    public override void OnExitAnimation() { }

    void SetBody(bool isThere)
    {
        owner.physicsFactor.enableCollsionDamage = isThere;
        owner.boneTransform?.SetEnableCollider(isThere);
        owner.rvoController?.Enabled = isThere;
    }

    protected override void UpdateTime(float deltaTime)
    {
        runner.UpdateTime(deltaTime);
        bool isStillFalling = Playing is { Time: < 1 } playing && playing.IsNamed("Die");
        if (dieProcessed || isStillFalling || !runner.IsTimeScriptDone()) return;
        dieProcessed = true;
        owner.DestroyProcess(DestoryReason.HP);
    }
}
