/*
 * Paints canvases in two ways: all of them for a camera, or just the parts of a render target that
 * changed. For the second, FindChanges has to run first: it updates the screen canvases, hands
 * their footprints to the tiles and keeps the resulting areas. PaintChanges then clips to each
 * area and redraws from those same lists, updating nothing itself.
 */
namespace Velmora.Engine;

/// <summary>Draws all canvases, from back to front.</summary>
sealed class CanvasPainter : ICanvasPainter
{
    readonly DirtyTiles tiles = new();
    readonly List<CanvasPicture> onScreen = [];
    readonly List<DirtyArea> dirty = [];

    CanvasPrograms Programs => field ??= new();

    public void PaintWorld(Camera camera) => Paint(camera, inWorld: true);

    public void PaintScreen()
    {
        Paint(Camera.Ui, inWorld: false);
        // This pass went around the tiles, so they are reset as for a blank target.
        tiles.Invalidate();
    }

    void Paint(Camera camera, bool inWorld)
    {
        DrawState.Set(Blending.Premultiplied, DepthUse.None);
        var toClip = camera.ToClip;
        foreach (var canvas in Canvases.FromBack)
        {
            // A world canvas needs its layer's bit in the mask: layer 5 tests bit 5. Screen
            // canvases ignore the mask.
            bool isSeen = !inWorld || (camera.LayerMask >> canvas.Object.Layer & 1) != 0;
            if (canvas.StandsInWorld == inWorld && isSeen) UpToDate(canvas).Draw(Programs, toClip);
        }
    }

    static CanvasPicture UpToDate(Canvas canvas)
    {
        canvas.Picture ??= new(canvas);
        canvas.Picture.Update();
        return canvas.Picture;
    }

    public bool FindChanges(RenderTarget target, bool isBlank)
    {
        if (isBlank) tiles.Invalidate();
        UpdateScreenCanvases();
        tiles.Begin(target.Width, target.Height);
        // The cast keeps the fraction: a target 960 wide on a screen of 1920 gives 0.5.
        foreach (var picture in onScreen) picture.AddFootprints(tiles, (float)target.Width / Screen.Width);
        dirty.Clear();
        dirty.AddRange(tiles.End());
        // Relies on the pixel bounds and numbers that AddFootprints stored above.
        foreach (var area in dirty)
            foreach (var picture in onScreen) picture.RequestModels(area);
        return dirty.Count > 0;
    }

    /// <summary>
    /// Updates the canvases on the screen. When a later one overflows
    /// the glyph atlas and clears it, earlier ones need new meshes.
    /// </summary>
    void UpdateScreenCanvases()
    {
        int restarts = GlyphSheet.Restarts;
        onScreen.Clear();
        foreach (var canvas in Canvases.FromBack)
            if (!canvas.StandsInWorld) onScreen.Add(UpToDate(canvas));
        if (restarts == GlyphSheet.Restarts) return;
        foreach (var picture in onScreen) picture.Update();
    }

    public void PaintChanges(RenderTarget target)
    {
        target.Resume();
        DrawState.Set(Blending.Premultiplied, DepthUse.None);
        var toClip = Camera.Ui.ToClip;
        foreach (var area in dirty)
        {
            var pixels = area.Pixels;
            DrawState.Clip((int)pixels.X, (int)pixels.Y, (int)pixels.Width, (int)pixels.Height);
            // Graphics numbered below FirstSeen are skipped; at 0 none are, so black is laid
            // beneath them.
            if (area.FirstSeen == 0) target.Fill(new(0, 0, 0, 1));
            foreach (var picture in onScreen) picture.Draw(Programs, toClip, area);
        }
        DrawState.ClipNothing();
    }
}
