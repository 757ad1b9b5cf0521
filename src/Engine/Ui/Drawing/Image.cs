using System.Numerics;

namespace Velmora.Engine;

/// <summary>A sprite in the widget's rectangle. Without a sprite it is a plain area.</summary>
public class Image : Graphic, ISized
{
    /// <summary>The picture that is shown; none = a plain area.</summary>
    [field: Authored("sprite")] public Sprite? Sprite { get; set => ChangeSprite(ref field, value); }

    /// <summary>How the picture is cut when only a part of it is shown: along an axis, or round.</summary>
    [field: Authored("fill")] public FillKind Fill { get; set => Change(ref field, value); }

    /// <summary>How much of the picture is shown, from 0 to 1.</summary>
    [field: Authored("fillAmount")] public float FillAmount { get; set => Change(ref field, value.Held(0, 1)); } = 1;

    /// <summary>The picture fills from the other end: from the right, from the top or counter-clockwise.</summary>
    [field: Authored("fillsBack")] public bool FillsBack { get; set => Change(ref field, value); }

    /// <summary>The picture keeps its proportions inside the rectangle. If not, it is stretched.</summary>
    [field: Authored("keepsShape")] public bool KeepsShape { get; set => Change(ref field, value); }

    /// <summary>The factor of the sprite's border, for a widget that is drawn larger or smaller as a whole.</summary>
    [field: Authored("borderScale")] public float BorderScale { get; set => Change(ref field, value); } = 1;

    /// <summary>How much brighter the picture is shown; 0 = as painted. Under the mouse it is a little more.</summary>
    [field: Authored("light")] public float Light { get; set => Change(ref field, value); }

    public override Texture? Texture => Sprite?.Place.Texture;

    /// <summary>The preferred size: that of the border for a nine-slice sprite, else the sprite's own.</summary>
    public float Preferred(Axis axis)
    {
        if (Sprite.OrNone() is not { } sprite) return 0;
        var (low, high) = sprite.Border.Along(axis);
        return low + high > 0 ? (low + high) * BorderScale : sprite.Size[(int)axis];
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (Colour.A <= 0) return;
        var rect = Placement.Rect;
        if (Sprite.OrNone() is not { } sprite) mesh.AddRect(rect, default, Colour, Paint.Plain);
        else if (sprite.Border == default) AddWhole(mesh, rect, sprite);
        else AddStretched(mesh, rect, sprite);
        if (Fill != FillKind.None) FillCut.Cut(mesh, rect, Fill, FillAmount, FillsBack);
    }

    void AddWhole(GraphicMesh mesh, Rect rect, Sprite sprite) =>
        mesh.AddRect(KeepsShape ? Largest(sprite.Size, rect) : rect, sprite.Place.Area, Colour, Paint.Lit(Light));

    static Rect Largest(Vector2 shape, Rect room)
    {
        var size = shape * Math.Min(room.Width / shape.X, room.Height / shape.Y);
        return new(room.Centre.X - size.X / 2, room.Centre.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>Nine-slice: the corners keep their size, the edges stretch one way, the middle both.</summary>
    void AddStretched(GraphicMesh mesh, Rect rect, Sprite sprite)
    {
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        Divide(rect.X, rect.Width, sprite, Axis.Horizontal, x, u);
        Divide(rect.Y, rect.Height, sprite, Axis.Vertical, y, v);
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    mesh.AddRect(Rect.Between(new(x[column], y[row]), new(x[column + 1], y[row + 1])),
                        Rect.Between(new(u[column], v[row + 1]), new(u[column + 1], v[row])), Colour, Paint.Lit(Light));
    }

    /// <summary>
    /// Finds the four slice lines along one axis, as positions and as UVs. Borders shrink in a small rectangle.
    /// </summary>
    void Divide(float start, float length, Sprite sprite, Axis axis, Span<float> places, Span<float> texture)
    {
        var (low, high) = sprite.Border.Along(axis);
        float size = sprite.Size[(int)axis], scale = Math.Min(BorderScale, length / Math.Max(0.001f, low + high));
        float end = start + length;
        places[0] = start;
        places[1] = start + low * scale;
        places[2] = end - high * scale;
        places[3] = end;
        var area = sprite.Place.Area;
        var (from, way) = axis == Axis.Horizontal ? (area.X, area.Width) : (area.Y + area.Height, -area.Height);
        texture[0] = from;
        texture[1] = from + way * low / size;
        texture[2] = from + way * (size - high) / size;
        texture[3] = from + way;
    }

    void ChangeSprite(ref Sprite? field, Sprite? value)
    {
        if (ReferenceEquals(field, value)) return;
        field = value;
        MeshChanged();
        if (IsOn) Layouts.WishChanged(Placement);
    }
}
