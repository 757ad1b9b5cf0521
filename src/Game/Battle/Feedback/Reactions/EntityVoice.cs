namespace Velmora.Battle;

/// <summary>A unit's cries of pain and death.</summary>
public sealed class EntityVoice : Component
{
    [Authored] public AudioInstance? hurt;
    [Authored] public AudioInstance? die;

    /// <summary>Seconds that pass at least between two cries of pain.</summary>
    [Authored] public float hurtGap = 0.9f;

    double silentUntil;

    public void CryHurt()
    {
        if (Clock.GameTime < silentUntil) return;
        silentUntil = Clock.GameTime + hurtGap;
        AudioSystem.PlayAudio(hurt, Placement);
    }

    public void CryDeath() => AudioSystem.PlayAudio(die, Placement);
}
