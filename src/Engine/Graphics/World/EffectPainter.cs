using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws all effects that a camera sees, over each other as they are sorted.</summary>
sealed class EffectPainter
{
    readonly EffectBatch batch = new();
    readonly DrawOrder<EffectRenderer> order = new();

    public void Draw(Camera camera, in CameraView view)
    {
        order.Clear();
        var toViewer = camera.TowardViewer;
        for (int i = 0, n = EffectRenderer.All.BeginWalk(); i < n; i++)
            if (EffectRenderer.All[i] is { IsInWindow: false } effect && view.Draws(effect.Object)) order.Add(effect, -Vector3.Dot(effect.Position, toViewer));
        if (order.Count == 0) return;
        order.Sort();

        batch.Begin(camera);
        for (int i = 0; i < order.Count; i++)
        {
            batch.Use(order[i].material.OrNone()?.texture.OrNone());
            order[i].Write(batch);
        }
        batch.Draw(DepthUse.Test);
    }
}
