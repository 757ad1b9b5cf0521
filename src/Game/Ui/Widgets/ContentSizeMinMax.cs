namespace Velmora.Ui;

/// <summary>Takes the size of another rectangle, within limits.</summary>
public sealed class ContentSizeMinMax : UiComponent
{
    [Flags]
    public enum Axis { eNone, eX = 2, eY = 4 }

    /// <summary>The axis along which the size is taken over.</summary>
    [Authored] public Axis axis;

    /// <summary>The smallest and the largest size that is taken over, in canvas units.</summary>
    [Authored] public Vector2 min, max;

    /// <summary>The rectangle whose size is taken over.</summary>
    [Authored] public RectPlacement? sizeTarget;

    protected override void OnLate() => Fit();

    /// <summary>Takes the size over now. It also happens late in each frame.</summary>
    public void Fit()
    {
        if (!sizeTarget) return;
        var size = Vector2.Clamp(sizeTarget.SizeDelta, min, max);
        var own = Placement.SizeDelta;
        Placement.SizeDelta = new(axis.HasFlag(Axis.eX) ? size.X : own.X, axis.HasFlag(Axis.eY) ? size.Y : own.Y);
    }
}
