namespace Velmora.Showcase;

/// <summary>Flies forward until it meets someone or a wall.</summary>
public sealed class Shot : Component
{
    [Authored] public float speed = 16, reach = 13, damage = 24, push = 4;

    /// <summary>Layer of those whom it hits; it flies past all others.</summary>
    [Authored] public string against = "Monster";

    /// <summary>Chance of a blow that strikes home, and how much more it does.</summary>
    [Authored] public float criticalChance = 0.18f, criticalFactor = 2.2f;

    [Authored] public SceneObject? wallEffect;
    [Authored] public AudioInstance? hitSound;

    float left;

    protected override void OnEnabled() => left = reach;

    protected override void OnPhysics()
    {
        float step = speed * Clock.PhysicsStep;
        Position += Placement.Forward * step;
        if ((left -= step) <= 0) Object.Recycle();
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (!Object.Active) return;     // gone already in this step
        if (other.Object.GetAbove<Fighter>() is { } fighter)
        {
            if (!fighter.IsAlive || fighter.Object.Layer != Layers.Number(against)) return;
            bool critical = Chance.Of(criticalChance);
            fighter.Hit(damage * Chance.Between(0.9f, 1.1f) * (critical ? criticalFactor : 1), Placement.Forward * push, critical);
            AudioSystem.PlayAudio(hitSound, Placement);
        }
        else wallEffect.Play(Position);
        Object.Recycle();
    }
}
