using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws the effects that a camera sees, over each other as they are sorted.</summary>
/// <param name="onGround">Draws those on the sorting layers behind "Default". If not, all others.</param>
sealed class EffectPainter(EffectBatch batch, bool onGround)
{
    readonly DrawOrder<EffectRenderer> order = new();

    public void Draw(Camera camera, in CameraView view)
    {
        order.Clear();
        var toViewer = camera.TowardViewer;
        for (int i = 0, n = EffectRenderer.All.BeginWalk(); i < n; i++)
        {
            if (EffectRenderer.All[i] is not { IsInWindow: false } effect) continue;
            if (effect.IsOnGround != onGround || !view.Draws(effect.Object)) continue;
            order.Add(effect, -Vector3.Dot(effect.Position, toViewer));
        }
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
