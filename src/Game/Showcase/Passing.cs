namespace Velmora.Showcase;

/// <summary>Gives an effect back to its pool when its last particle is gone.</summary>
public sealed class Passing : Component
{
    readonly List<ParticleSystem> systems = [];

    protected override void OnCreated() => Object.GetAllBelow(systems, inactiveToo: true);

    protected override void OnFrame()
    {
        foreach (var system in systems) if (system.IsPlaying || system.LivingCount > 0) return;
        Object.Recycle();
    }
}

public static class Effects
{
    /// <summary>Shows an effect once.</summary>
    public static void Play(this SceneObject? effect, Vector3 place, Quaternion? turn = null) =>
        effect.Spawn(place, turn ?? Quaternion.Identity)?.GetOrAdd<Passing>();
}
