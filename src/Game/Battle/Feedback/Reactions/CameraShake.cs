namespace Velmora.Battle;

/// <summary>The one shake that all battle cameras share.</summary>
public static class CameraShake
{
    static readonly PerRun<ShakeBase> ofRun = new(() => new());
    static ShakeBase shake => ofRun.Value;

    /// <summary>The offset that a camera adds to its position in this frame.</summary>
    public static Vector3 GetCurForce() => shake.GetCurForce();

    /// <param name="shakeNow">Starts the shake; else only its force and duration change.</param>
    public static void SetValues(Vector3 force, float duration, bool shakeNow = true, float delay = 0)
    {
        shake.force = force;
        shake.duration = duration;
        if (shakeNow) shake.lastShakeTime = Clock.GameTime + delay;
    }
}
