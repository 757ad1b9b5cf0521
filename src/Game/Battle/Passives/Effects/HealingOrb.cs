namespace Velmora.Battle;

/// <summary>A dropped orb: it is tossed, lands, and then flies to the hero.</summary>
public sealed class HealingOrb : BattleHealingField
{
    const float Delay = 0.1f, Speed = 10, Acceleration = 50;

    // The callbacks are made once for each pooled orb, so that a drop makes no garbage.
    readonly Action<ItemDropMovement> onLanded;
    readonly Action onArrived, onLost;

    PassiveSkillAsset_RedRing gift = null!;
    Entity hero = null!;
    MoveToTargetObject mover = null!;
    ItemDropMovement drop = null!;

    public HealingOrb() =>
        (onLanded, onArrived, onLost) = (_ => mover.IsEnable = true, Arrive, () => Object.Recycle());

    protected override void OnCreated()
    {
        mover = Object.GetOrAdd<MoveToTargetObject>();
        drop = Object.GetOrAdd<ItemDropMovement>();
    }

    internal void Toss(PassiveSkillAsset_RedRing source, Entity receiver)
    {
        gift = source;
        hero = receiver;

        mover.SetData(hero.Object, Delay, Speed, Acceleration);
        mover.onCollision = onArrived;
        mover.onLostTarget = onLost;
        mover.IsEnable = false;
        drop.Toss(null, onLanded);
    }

    void Arrive()
    {
        gift.GiveTo(hero);
        Object.Recycle();
    }
}
