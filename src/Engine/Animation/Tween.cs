using System.Numerics;

namespace Velmora.Engine;

public enum TweenKind { Position, Scale, Alpha, Colour, AnchoredPosition }

/// <summary>Eases one value of its object from here to there, or back.</summary>
public sealed class Tween : Component
{
    [Authored] public TweenKind kind;
    [Authored] public Vector4 from, to;
    [Authored] public float length = 0.3f;
    [Authored] public float delay;
    [Authored] public Ease ease = Ease.CubicOut;

    /// <summary>Starts by itself each time that its object wakes.</summary>
    [Authored] public bool auto = true;

    /// <summary>Runs on while the game stands still.</summary>
    [Authored] public bool realTime;

    public event Action? Finished;

    /// <summary>Runs on toward the end.</summary>
    public void PlayForward() => throw new NotImplementedException();

    /// <summary>Runs on toward the start.</summary>
    public void PlayBack() => throw new NotImplementedException();

    /// <summary>Stands at the start.</summary>
    public void Rewind() => throw new NotImplementedException();

    /// <summary>From the start to the end once more.</summary>
    public void Restart() { Rewind(); PlayForward(); Finished?.Invoke(); }
}
