using System.Numerics;

namespace Velmora.Engine;

/// <summary>Eases one value of its object from one end to the other, or back: position, scale, colour, alpha.</summary>
public sealed class Tween : Component
{
    /// <summary>Any authored number of the object: "position", "scale", "Image.colour", "FadeGroup.alpha".</summary>
    [Authored] public string field = "scale";

    [Authored] public FieldValue from, to;

    /// <summary>Seconds from one end to the other.</summary>
    [Authored] public float length = 0.3f;

    /// <summary>Seconds before it starts.</summary>
    [Authored] public float delay;

    [Authored] public Ease ease = Ease.CubicOut;

    /// <summary>Restarts each time that its object is enabled; else it waits to be played.</summary>
    [Authored] public bool auto = true;

    /// <summary>Begins again at its end.</summary>
    [Authored] public bool loop;

    /// <summary>Runs on while the game stands still.</summary>
    [Authored] public bool realTime;

    /// <summary>It has arrived, at either end.</summary>
    [field: Authored("finished")] public ContentEvent Finished { get; } = new();

    (object Owner, FieldAccess<Vector4> Access)? target;
    float time;
    int direction;
    internal int Slot;

    /// <summary>Runs on toward the end.</summary>
    [Bindable] public void Play() => direction = 1;

    /// <summary>Runs on toward the start.</summary>
    [Bindable]
    public void PlayBack()
    {
        direction = -1;
        time = Math.Min(time, delay + length);
    }

    /// <summary>Stays where it is.</summary>
    [Bindable] public void Stop() => direction = 0;

    /// <summary>Stops and jumps to the start.</summary>
    [Bindable]
    public void Rewind()
    {
        (direction, time) = (0, 0);
        Write();
    }

    /// <summary>From the start to the end, once more.</summary>
    [Bindable]
    public void Restart()
    {
        Rewind();
        Play();
    }

    protected internal override void OnEnabled()
    {
        AnimationPart.Tweens.Join(this);
        if (auto) Restart();
    }

    protected internal override void OnDisabled() => AnimationPart.Tweens.Leave(Slot);

    internal void AdvanceFrame()
    {
        if (direction == 0) return;
        time += direction * (realTime ? Clock.UnscaledFrameTime : Clock.FrameTime);
        bool arrived = direction > 0 ? time >= delay + length : time <= 0;
        if (arrived && loop && direction > 0) time = delay + (length > 0 ? (time - delay) % length : 0);
        else if (arrived) direction = 0;
        Write();
        if (arrived) Finished.Raise();
    }

    void Write()
    {
        target ??= FieldTarget.Numbers(Object, field);
        if (target is not var (owner, access))
        {
            Log.Error($"A tween eases {field}, but there is no such field", this);
            Enabled = false;
            return;
        }
        float t = length > 0 ? Math.Clamp((time - delay) / length, 0, 1) : time >= delay ? 1 : 0;
        access.Write(owner, Vector4.Lerp(from.Numbers, to.Numbers, ease.At(t)));
    }
}
