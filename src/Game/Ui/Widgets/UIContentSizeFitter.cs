namespace Velmora.Ui;

/// <summary>Fits its height to its content, with a minimum. Outer fitters follow by themselves.</summary>
public sealed class UIContentSizeFitter : SizeFitter
{
    /// <summary>The least size in canvas units. Only the height counts.</summary>
    [Authored] public Vector2 minSize;

    protected override void OnEnabled()
    {
        FitsHeight = true;
        Object.GetOrAdd<LayoutElement>().MinHeight = minSize.Y;
        base.OnEnabled();
    }

    /// <summary>Fits the height at once, for those who read the size right after.</summary>
    public void Reposition() => Canvases.RebuildNow(Placement);
}
