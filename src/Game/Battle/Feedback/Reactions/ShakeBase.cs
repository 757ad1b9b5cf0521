namespace Velmora.Battle;

/// <summary>A shake that swings about twice and dies away.</summary>
[ContentKind]
public sealed class ShakeBase
{
    /// <summary>Seconds of game time that the shake lasts.</summary>
    [Authored] public float duration = 0.3f;

    /// <summary>The widest swing along each axis, in units.</summary>
    [Authored] public Vector3 force = new(0.2f, 0, 0);

    /// <summary>The game time at which the last shake began; 0 = never.</summary>
    public double lastShakeTime;

    /// <summary>A random start in the swing, so that no two shakes need look alike.</summary>
    public float randomShift;

    float Elapsed => (float)(Clock.GameTime - lastShakeTime);

    public bool IsShakeTime() => lastShakeTime != 0 && Elapsed < duration;

    /// <summary>The offset at this moment; zero before a delayed shake begins, and after its end.</summary>
    public Vector3 GetCurForce()
    {
        if (!IsShakeTime() || Elapsed < 0) return Vector3.Zero;
        float left = 1 - Elapsed / duration;
        return force * left * MathF.Sin((randomShift + left * 3.14f) * 4);
    }
}
