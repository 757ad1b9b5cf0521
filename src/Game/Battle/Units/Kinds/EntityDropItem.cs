namespace Velmora.Battle;

/// <summary>A pickup that heals whichever unit touches it first.</summary>
public sealed class EntityDropItem : Component
{
    /// <summary>Points of health that the pickup gives.</summary>
    [Authored] public float heal = 1000;

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.GetAbove<Entity>() is not { } unit) return;
        unit.ChangeHP(heal, unit);
        Object.Active = false;
        Object.Destroy();
    }
}
