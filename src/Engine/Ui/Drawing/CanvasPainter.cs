namespace Velmora.Engine;

/// <summary>Draws all canvases, from back to front.</summary>
sealed class CanvasPainter : ICanvasPainter
{
    CanvasPrograms? programs;

    public void PaintWorld(Camera camera) => Paint(camera, inWorld: true);
    public void PaintScreen() => Paint(Camera.Ui, inWorld: false);

    void Paint(Camera camera, bool inWorld)
    {
        programs ??= new();
        DrawState.Set(Blending.Premultiplied, DepthUse.None);
        var toClip = camera.ToClip;
        foreach (var canvas in Canvases.FromBack)
            if (canvas.StandsInWorld == inWorld && (!inWorld || (camera.LayerMask >> canvas.Object.Layer & 1) != 0)) Paint(canvas, toClip);
    }

    void Paint(Canvas canvas, in System.Numerics.Matrix4x4 toClip)
    {
        canvas.Picture ??= new(canvas);
        canvas.Picture.Update();
        canvas.Picture.Draw(programs!, toClip);
    }
}
