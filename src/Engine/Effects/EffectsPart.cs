namespace Velmora.Engine;

/// <summary>Moves particles, trails and lines on, once a frame.</summary>
public sealed class EffectsPart : EnginePart
{
    protected internal override void Effects()
    {
        for (int i = 0, n = EffectRenderer.All.BeginWalk(); i < n; i++)
            try { EffectRenderer.All[i]?.Advance(); } catch (Exception e) { Log.Exception(e, EffectRenderer.All[i]); }

        // Only drawing walks these two lists, so they would grow without end while the window is hidden.
        GroundMark.All.Compact();
        ModelRenderer.All.Compact();
    }

    protected internal override void End() => EffectRenderer.All.Clear();
}
