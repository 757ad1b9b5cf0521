namespace Velmora.Engine;

/// <summary>Moves particles, trails and lines on, once a frame.</summary>
public sealed class EffectsPart : EnginePart
{
    protected internal override void Effects()
    {
        for (int i = 0, n = EffectRenderer.All.BeginWalk(); i < n; i++) EffectRenderer.All[i]?.Advance();
    }

    protected internal override void End() => EffectRenderer.All.Clear();
}
