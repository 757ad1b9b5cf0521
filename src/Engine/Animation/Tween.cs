using System.Numerics;

namespace Velmora.Engine;

/// <summary>Eases one value of its object from one end to the other, or back: position, scale, colour, alpha.</summary>
public sealed class Tween : Component
{
    /// <summary>
    /// The value that is eased, by its name in content: "position", "scale", "Image.colour", "FadeGroup.alpha".
    /// </summary>
    [Authored] public string field = "scale";

    [Authored] public FieldValue from, to;

    /// <summary>Seconds that the value takes from one end to the other.</summary>
    [Authored] public float length = 0.3f;

    /// <summary>Seconds before the value begins to move.</summary>
    [Authored] public float delay;

    [Authored] public Ease ease = Ease.CubicOut;

    /// <summary>The tween starts each time that its object is enabled. If not, it waits to be played.</summary>
    [Authored] public bool auto = true;

    /// <summary>The tween begins again when it has arrived.</summary>
    [Authored] public bool loop;

    /// <summary>The tween runs on while the game stands still.</summary>
    [Authored] public bool realTime;

    /// <summary>Raised when the value has arrived, at either end.</summary>
    [field: Authored("finished")] public ContentEvent Finished { get; } = new();

    (object Owner, FieldAccess<Vector4> Access)? target;
    float time;
    int direction;
    internal int Slot;

    /// <summary>Moves the value on toward the end.</summary>
    [Bindable] public void Play() => direction = 1;

    /// <summary>Moves the value on toward the start.</summary>
    [Bindable]
    public void PlayBack()
    {
        direction = -1;
        time = Math.Min(time, delay + length);
    }

    /// <summary>Stops the value where it is.</summary>
    [Bindable] public void Stop() => direction = 0;

    /// <summary>Stops the tween, and sets the value at its start.</summary>
    [Bindable]
    public void Rewind()
    {
        direction = 0;
        time = 0;
        Write();
    }

    /// <summary>Plays the tween once more, from the start to the end.</summary>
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
