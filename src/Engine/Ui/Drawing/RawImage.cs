namespace Velmora.Engine;

/// <summary>Any texture in the widget's rectangle.</summary>
public class RawImage : Graphic
{
    /// <summary>The texture that is shown.</summary>
    [field: Authored("texture")] public Texture? Picture { get; set => Change(ref field, value); }

    /// <summary>
    /// The part of the texture that is shown, from its lower left
    /// (0, 0). Beyond 0 to 1 a repeating texture begins again.
    /// </summary>
    [field: Authored("area")] public Rect Area { get; set => Change(ref field, value); } = new(0, 0, 1, 1);

    public override Texture? Texture => Picture;

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (Colour.A <= 0) return;
        var area = new Rect(Area.X, 1 - Area.Y - Area.Height, Area.Width, Area.Height);
        mesh.AddRect(Placement.Rect, area, Colour, Picture ? Paint.Photo : Paint.Plain);
    }
}
