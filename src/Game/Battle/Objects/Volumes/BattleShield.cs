namespace Velmora.Battle;

/// <summary>A volume that stops the shots of its owner's enemies. It is part of a unit or of an effect.</summary>
public sealed class BattleShield : BattleObject
{
    static readonly List<BattleShield> raised = [];

    /// <summary>The collider that stops the shots. It is on this object.</summary>
    [Authored] public Collider shieldCollider = null!;

    /// <summary>The part of a stopped shot's damage that the shield's owner still takes; 0 = none, 1 = all.</summary>
    [Authored] public float fDamageReduceRatio;

    /// <summary>The effect that is played when the shield stops a shot.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxInfo;

    /// <summary>The effect of a stopped shot is played where the shot struck, not on the shield's owner.</summary>
    [Authored] public bool playToHItPoint = true;

    /// <summary>
    /// The shield works only while its owner's parameter of this
    /// name is at least <see cref="paramLevel"/>; empty = always.
    /// </summary>
    [Authored] public string entityParam = "";

    /// <summary>The least value of the owner's parameter for the shield to work; below 1 = it always works.</summary>
    [Authored] public int paramLevel = -1;

    public override BattleObjectType battleObjectType => BattleObjectType.eShield;

    protected override void OnEnabled()
    {
        Object.Layer = Layers.Number("Shield");
        raised.Add(this);
    }

    protected override void OnDisabled() => raised.Remove(this);

    /// <summary>A shield of that unit that the ball touches; none if there is none.</summary>
    public static BattleShield? Touching(Entity owner, Vector3 centre, float radius)
    {
        foreach (var shield in raised)
        {
            if (shield.entityOwner != owner || !shield.shieldCollider.IsOn) continue;
            if (Vector3.Distance(shield.shieldCollider.ClosestPoint(centre), centre) <= radius) return shield;
        }
        return null;
    }

    public void SetEnableCollider(bool enable) => shieldCollider.Enabled = enable;

    /// <summary>Whether the shield stops the shots of that team.</summary>
    public bool IsEnableGuard(int team)
    {
        if (!entityOwner || entityOwner.team == team) return false;
        return entityParam == "" || paramLevel < 1 || entityOwner.GetParamNumber(entityParam) >= paramLevel;
    }

    /// <summary>Takes a shot for the owner, who gets what is left of the hit.</summary>
    public void OnGuard(ColliderInfo colliderInfo, Placement shot, DamageData damageData, SkillUseData use)
    {
        if (entityOwner is not { } owner) return;
        var hitPoint = shieldCollider.ClosestPoint(shot.Position);
        damageData.fDamageChangeRatio *= fDamageReduceRatio;
        HitProcedure.OnTriggerProcess(colliderInfo, shot, shieldCollider, owner, damageData, use);

        if (fxInfo is null) return;
        if (!playToHItPoint) FXHandler.CreateInstance(fxInfo, owner.Placement);
        else FXHandler.CreateInstance(fxInfo.objFX, hitPoint, fxInfo.scale, owner.Placement, fxInfo.ApplyParentFoward);
    }

    public override void DestroyProcess(DestoryReason reason)
    {
        if (HasEnded) return;
        HasEnded = true;
        Object.Active = false;
        Object.Destroy();
    }
}
