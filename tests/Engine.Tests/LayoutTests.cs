using System.Numerics;

namespace Velmora.Engine.Tests;

public class LayoutTests
{
    static RectPlacement Box(RectPlacement parent, float width, float height, string name = "box")
    {
        var box = RectPlacement.Create(name, parent.Object);
        box.SizeDelta = new(width, height);
        return box;
    }

    /// <summary>Left, top and size in the parent, as a person would read them off the screen.</summary>
    static (float X, float Y, float Width, float Height) Place(RectPlacement rect)
    {
        var parent = (RectPlacement)rect.Object.Parent!.Placement;
        var p = rect.LocalPosition;
        return (p.X + rect.Rect.X - parent.Rect.X, parent.Rect.High.Y - (p.Y + rect.Rect.High.Y), rect.Size.X, rect.Size.Y);
    }

    [Theory]
    [InlineData(Alignment.UpperLeft, false, "10,10,50,20 68,10,70,40")]
    [InlineData(Alignment.LowerRight, false, "162,170,50,20 220,150,70,40")]
    [InlineData(Alignment.MiddleCentre, false, "86,90,50,20 144,80,70,40")]
    [InlineData(Alignment.UpperLeft, true, "10,10,50,20 144,10,70,40")]
    public void A_row_places_children_one_after_the_other(Alignment alignment, bool stretches, string expected)
    {
        using var world = new World(new UiPart());
        var row = RectPlacement.Create("row");
        row.SizeDelta = new(300, 200);
        var group = row.Object.Add<HorizontalGroup>();
        (group.Padding, group.Spacing, group.Alignment, group.StretchesWidth) = (new(10, 10, 10, 10), 8, alignment, stretches);
        RectPlacement a = Box(row, 50, 20), hidden = Box(row, 500, 500), b = Box(row, 70, 40);
        hidden.Object.Active = false;

        world.Step();

        Assert.Equal(expected, string.Join(' ', new[] { a, b }.Select(r => Place(r) is var p ? $"{p.X},{p.Y},{p.Width},{p.Height}" : "")));
    }
}
