namespace Velmora.Engine;

/// <summary>
/// Something transparent: particles, trails, lines. It is drawn after all figures, sorted by layer, order and distance,
/// and writes its triangles anew for each picture.
/// </summary>
public abstract class EffectRenderer : Renderer, IChecked
{
    internal static readonly Roster<EffectRenderer> All = new(static (r, slot) => r.slot = slot);
    int slot;

    protected EffectRenderer() => castsShadow = receivesShadow = false;

    /// <summary>Moves the effect on by a frame, whether it is seen or not.</summary>
    protected internal virtual void Advance() { }

    /// <summary>Adds the triangles that can be seen now. The batch already shows the material's texture.</summary>
    protected internal abstract void Write(EffectBatch batch);

    /// <summary>Whether the effect is drawn by its window instead of by the cameras.</summary>
    internal bool IsInWindow { get; private set; }

    /// <summary>
    /// Whether the effect lies on a sorting layer behind "Default". Then
    /// it is drawn before ground marks and figures, and hides neither.
    /// </summary>
    internal bool IsOnGround => SortingLayers.Number(sortingLayer) < SortingLayers.Number(SortingLayers.Default);

    public IEnumerable<string> FindMistakes()
    {
        if (SortingLayers.Number(sortingLayer) >= 0) yield break;
        yield return $"There is no sorting layer \"{sortingLayer}\"{Mistakes.Hint(sortingLayer, SortingLayers.Names)}";
    }

    protected internal override void OnEnabled()
    {
        IsInWindow = Object.GetAbove<EffectGraphic>() is not null;
        All.Join(this);
    }

    protected internal override void OnDisabled() => All.Leave(slot);
}
