namespace Velmora.Battle;

/// <summary>Fires its base attack once, when it starts. It can't be targeted or hit.</summary>
public sealed class Trap() : Entity(EntityType.eTrap)
{
    protected override void OnInit()
    {
        base.OnInit();
        AddProperty(EntityProperty.TargetDisable);
        skillManager.ExcuteBaseAttack(Position);
    }
}
