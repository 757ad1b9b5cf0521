namespace Velmora.Stage;

/// <summary>The tongue above a wheel: each peg that passes bends it and makes it click.</summary>
public sealed class WheelPointer : UiComponent
{
    /// <summary>The wheel, which has a peg between each two of its children.</summary>
    [Authored] public SceneObject wheel = null!;

    /// <summary>The tween that is restarted by each peg.</summary>
    [Authored] public Tween bend = null!;

    [Authored] public AudioInstance? sound;

    /// <summary>Real seconds between two clicks, however fast the pegs come.</summary>
    [Authored] public float shortestGap = 0.06f;

    int sector;
    double lastClick;

    protected override void OnLate()
    {
        int count = wheel.ChildCount;
        int now = ((int)MathF.Round(wheel.Placement.LocalAngles.Z * count / 360) + count) % count;
        if (now == sector) return;
        sector = now;
        if (Clock.RealTime - lastClick < shortestGap) return;
        lastClick = Clock.RealTime;
        bend.Restart();
        AudioSystem.PlayAudio(sound);
    }
}
