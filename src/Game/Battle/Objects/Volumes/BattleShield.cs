namespace Velmora.Battle;

/// <summary>A volume that stops the shots of its owner's enemies. It is part of a unit or of an effect.</summary>
public sealed class BattleShield : BattleObject
{
    static readonly List<BattleShield> raised = [];

    /// <summary>The guarding volume, on the same object.</summary>
    [Authored] public Collider shieldCollider = null!;

    /// <summary>The share of a stopped shot's damage that its owner takes.</summary>
    [Authored] public float fDamageReduceRatio;

    /// <summary>Played when it stops a shot.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxInfo;

    /// <summary>That effect plays where the shot struck, not on the owner.</summary>
    [Authored] public bool playToHItPoint = true;

    /// <summary>
    /// With a <see cref="paramLevel"/> of 1 or more: it guards only while this parameter is that high.
    /// </summary>
    [Authored] public string entityParam = "";
    [Authored] public int paramLevel = -1;

    public override BattleObjectType battleObjectType => BattleObjectType.eShield;

    protected override void OnEnabled()
    {
        Object.Layer = Layers.Number("Shield");
        raised.Add(this);
    }

    protected override void OnDisabled() => raised.Remove(this);

    /// <summary>A shield of that unit which a ball touches.</summary>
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

    /// <summary>It stops the shots of that team.</summary>
    public bool IsEnableGuard(int team)
    {
        if (!entityOwner || entityOwner.team == team) return false;
        return entityParam == "" || paramLevel < 1 || entityOwner.GetParamNumber(entityParam) >= paramLevel;
    }

    /// <summary>Takes a shot for its owner, who gets what is left of the hit.</summary>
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
