/*
 * Checks how RectPlacement derives a rectangle from anchors, pivot, position and size, and how its
 * setters and a change of parent work back from a wanted place to those values. The tests build a
 * parent of known size in a bare World, change the child and compare corners or edges, which are
 * read without stepping a frame.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class RectPlacementTests
{
    // A parent of 400 × 200 with its pivot in the middle; the child's resulting corners in the parent's space.
    [Theory]
    [InlineData("fixed in the middle", 0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 10, 0, 100, 50, -40, -25, 60, 25)]
    [InlineData("upper left corner", 0, 1, 0, 1, 0, 1, 8, -8, 100, 50, -192, 42, -92, 92)]
    [InlineData("stretched with margins", 0, 0, 1, 1, 0.5, 0.5, 0, 0, -20, -10, -190, -95, 190, 95)]
    [InlineData("stretched, pivot at the edge", 0, 0, 1, 0.5, 0, 0, 5, 0, 0, 0, -195, -100, 205, 0)]
    public void A_rectangle_follows_its_anchors(
        string what, float lowX, float lowY, float highX, float highY, float pivotX, float pivotY,
        float x, float y, float width, float height, float left, float bottom, float right, float top)
    {
        using var world = new World();
        var parent = RectPlacement.Create("parent");
        parent.SizeDelta = new(400, 200);
        var child = RectPlacement.Create(what, parent.Object);
        child.AnchorLow = new(lowX, lowY);
        child.AnchorHigh = new(highX, highY);
        child.Pivot = new(pivotX, pivotY);
        child.AnchoredPosition = new(x, y);
        child.SizeDelta = new(width, height);

        Span<Vector3> corners = stackalloc Vector3[4];
        child.WorldCorners(corners);

        // Corner 0 is the lower left, corner 2 the upper right. In the last case the anchors span
        // 400 × 100 from (-200, -100); the size adds nothing and the position shifts it by 5,
        // which gives -195 to 205 and -100 to 0.
        Assert.Equal(new Vector3(left, bottom, 0), corners[0]);
        Assert.Equal(new Vector3(right, top, 0), corners[2]);
    }

    [Fact]
    public void Sizes_and_edges_are_met_whatever_the_anchors_are()
    {
        using var world = new World();
        var parent = RectPlacement.Create("parent");
        parent.SizeDelta = new(400, 200);
        var child = RectPlacement.Create("child", parent.Object);
        // The insets go left, top, right, bottom: 400 - 10 - 30 leaves a width of 360, and 200 -
        // 20 - 0 a height of 180.
        child.Fill(10, 20, 30, 0);
        Assert.Equal(new(10, 0, 360, 180), child.PlaceInParent);

        child.SetSize(Axis.Horizontal, 100);
        Assert.Equal(new(100, 180), child.Size);

        // Hung outside, as a tooltip is: the size counts as a negative inset.
        child.PlaceAtEdge(Edge.Bottom, -50, 50);
        // The parent's lower edge is at -100, and the child's lies 50 below it.
        Assert.Equal(-150, child.LocalPosition.Y + child.Rect.Y);

        // The lower edge of the parent sinks to -150 and the child follows to -200, so it hangs on
        // that edge and not on the middle.
        parent.SizeDelta = new(400, 300);
        Assert.Equal(-200, child.LocalPosition.Y + child.Rect.Y);
    }

    // As a tooltip does: it is hung at the edge of a slot, then goes back to its own layer without a jump.
    [Theory]
    [InlineData(0.5, 0.5)]
    [InlineData(0, 1)]
    public void A_change_of_parent_can_leave_it_where_it_is_seen(float low, float high)
    {
        using var world = new World();
        var a = RectPlacement.Create("a");
        a.SizeDelta = new(400, 200);
        a.LocalPosition = new(50, 60, 0);
        var b = RectPlacement.Create("b");
        b.SizeDelta = new(100, 300);
        b.LocalPosition = new(-70, 10, 0);
        b.Pivot = new(0, 1);
        b.LocalScale = new(2);
        var child = RectPlacement.Create("child", a.Object);
        child.AnchorLow = new(low);
        child.AnchorHigh = new(high);
        child.SizeDelta = new(30, 20);
        child.AnchoredPosition = new(5, 7);
        Span<Vector3> before = stackalloc Vector3[4], after = stackalloc Vector3[4];
        child.WorldCorners(before);

        // Stretched between 0 and 1, the child measures 430 × 220 in a. With the same values it
        // would be 130 × 320 in b, doubled by the scale, so the call has to work out new ones.
        child.Object.SetParent(b.Object);

        child.WorldCorners(after);
        for (int i = 0; i < 4; i++)
            Expect.Near(before[i], after[i], 1e-5f, $"corner {i}");
    }
}
