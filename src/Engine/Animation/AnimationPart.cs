/*
 * Advances the animators and then the tweens that two static rosters hold; each entry keeps the
 * slot number its roster assigns it.
 */
namespace Velmora.Engine;

/// <summary>Moves animators and tweens on, once a frame.</summary>
public sealed class AnimationPart : EnginePart
{
    internal static readonly Roster<Animator> Animators = new(static (a, slot) => a.Slot = slot);
    internal static readonly Roster<Tween> Tweens = new(static (t, slot) => t.Slot = slot);

    protected internal override void Animate()
    {
        // The try is inside the loop, so an animator that throws is logged and the rest still
        // move.
        for (int i = 0, n = Animators.BeginWalk(); i < n; i++)
            try { Animators[i]?.AdvanceFrame(); } catch (Exception e) { Log.Exception(e, Animators[i]); }
        for (int i = 0, n = Tweens.BeginWalk(); i < n; i++)
            try { Tweens[i]?.AdvanceFrame(); } catch (Exception e) { Log.Exception(e, Tweens[i]); }
    }

    protected internal override void End()
    {
        Animators.Clear();
        Tweens.Clear();
    }
}
