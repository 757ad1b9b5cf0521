/*
 * Builds small trees of rectangles in a world with a `UiPart`, lets a frame or
 * `Canvases.RebuildNow` lay them out, and compares the places and sizes. `Box` makes a child of a
 * given size, and `Place` reads where its parent's group has put it. Places count from the upper
 * left corner of the parent, with y growing downwards. The world has to be made first in each
 * case, because the rectangles are created without being handed one.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class LayoutTests
{
    /// <summary>
    /// The size is only a wish: a group that sets widths or heights replaces it, which is why some
    /// callers pass 1 × 1.
    /// </summary>
    static RectPlacement Box(RectPlacement parent, float width, float height, string name = "box")
    {
        var box = RectPlacement.Create(name, parent.Object);
        box.SizeDelta = new(width, height);
        return box;
    }

    static Rect Place(RectPlacement rect) => rect.PlaceInParent;

    static Rect Place(SceneObject o) => Place((RectPlacement)o.Placement);

    [Theory]
    [InlineData(Alignment.UpperLeft, false, "10,10,50,20 68,10,70,40")]
    [InlineData(Alignment.LowerRight, false, "162,170,50,20 220,150,70,40")]
    [InlineData(Alignment.MiddleCentre, false, "86,90,50,20 144,80,70,40")]
    [InlineData(Alignment.UpperLeft, true, "10,10,50,20 144,10,70,40")]
    public void A_row_places_children_one_after_the_other(Alignment alignment, bool stretches, string expected)
    {
        // With both boxes and the gap the content is 50 + 8 + 70 = 128 wide. At the lower right it
        // ends at 300 − 10 = 290, so it starts at 162, and the boxes stand at 190 − 20 = 170 and
        // 190 − 40 = 150.
        using var world = new World(new UiPart());
        var row = RectPlacement.Create("row");
        row.SizeDelta = new(300, 200);
        var group = row.Object.Add<HorizontalGroup>();
        group.Padding = new(10, 10, 10, 10);
        group.Spacing = 8;
        group.Alignment = alignment;
        // Stretching shares out the free width but leaves the boxes their size here: 280 − 128 =
        // 152 gives 76 to each, so the second starts at 10 + 50 + 76 + 8 = 144.
        group.StretchesWidth = stretches;
        RectPlacement a = Box(row, 50, 20), hidden = Box(row, 500, 500), b = Box(row, 70, 40);
        // A box that is switched off takes neither room nor a gap; otherwise the second box could
        // not start at 10 + 50 + 8 = 68.
        hidden.Object.Active = false;

        world.Step();

        Assert.Equal(expected, $"{Text(a)} {Text(b)}");

        static string Text(RectPlacement box)
        {
            var place = Place(box);
            return $"{place.X},{place.Y},{place.Width},{place.Height}";
        }
    }

    [Fact]
    public void A_scene_that_is_made_beside_the_game_leaves_its_layout_alone()
    {
        using var world = new World(new UiPart());
        // Templates are built and resized on another thread while this one runs frames, so any
        // state that both share would be hit from two sides. An exception over there ends the task
        // as failed and is shown by the assertion; one in `Step` fails the test directly.
        var making = Task.Run(static () =>
        {
            for (int i = 1; i < 100_000; i++)
            {
                var form = new RectPlacement();
                var top = SceneObject.NewTemplate("form", form);
                SceneObject.NewTemplate("row", new RectPlacement()).SetParent(top, keepWorldPlace: false);
                form.SizeDelta = new(i, i);
            }
        });
        while (!making.IsCompleted) world.Step();
        Assert.True(making.IsCompletedSuccessfully, making.Exception?.ToString());
    }

    // A column of cards; each card is as high as its text needs in the width that the column gives it.
    [Fact]
    public void Nested_groups_grow_with_their_innermost_text()
    {
        using var world = new World(new UiPart());
        var column = RectPlacement.Create("column");
        column.SizeDelta = new(300, 10);
        var group = column.Object.Add<VerticalGroup>();
        group.SetsWidth = true;
        group.SetsHeight = true;
        group.StretchesWidth = true;
        group.Spacing = 10;
        // The column starts 10 high and gets its real height from its content, which depends on
        // the cards, which depend on their texts.
        column.Object.Add<SizeFitter>().FitsHeight = true;
        var texts = new Text[2];
        for (int i = 0; i < 2; i++)
        {
            var card = Box(column, 1, 1).Object.Add<VerticalGroup>();
            card.SetsWidth = true;
            card.SetsHeight = true;
            card.Padding = new(20, 5, 20, 5);
            texts[i] = Box(card.Placement, 1, 1).Object.Add<Text>();
            texts[i].Content = "short";
            texts[i].FontSize = 20;
            texts[i].LineHeight = 1;
        }
        world.Step();
        // A line is 20 high and a card adds 5 above and below, so two cards and the gap make 30 +
        // 10 + 30 = 70, and the second card starts at 40.
        Assert.Equal(70, column.Size.Y);
        Assert.Equal(new(0, 40, 300, 30), Place(column.Object.Child(1)));

        texts[0].Content = "one\ntwo";
        // Lays out at once, without a frame. The first card now has two lines and is 50 high: 50 +
        // 10 + 30 = 90.
        Canvases.RebuildNow(column);
        Assert.Equal(90, column.Size.Y);
        Assert.Equal(new(0, 60, 300, 30), Place(column.Object.Child(1)));

        // Switched off, the group leaves its members alone.
        group.Enabled = false;
        texts[0].Content = "short";
        // Both changes would move or widen the second card if the group were on; it must keep y 60
        // and width 300 until the group is back.
        column.SizeDelta = new(400, 90);
        world.Step();
        Assert.Equal(new(0, 60, 300, 30), Place(column.Object.Child(1)));
        group.Enabled = true;
        world.Step();
        Assert.Equal(new(0, 40, 400, 30), Place(column.Object.Child(1)));
    }

    [Theory]
    [InlineData(0, "0,0 60,0 120,0 0,45 60,45")]
    [InlineData(2, "0,0 60,0 0,45 60,45 0,90")]
    public void A_grid_fills_row_by_row(int columns, string expected)
    {
        // With 0 columns the width decides: three cells and two gaps take 3 · 50 + 2 · 10 = 170,
        // which just fits. Cells are 60 apart across and 45 down, so with 2 columns the fifth
        // stands at 0,90.
        using var world = new World(new UiPart());
        var grid = RectPlacement.Create("grid");
        grid.SizeDelta = new(170, 200);
        var group = grid.Object.Add<GridGroup>();
        group.Cell = new(50, 40);
        group.Spacing = new(10, 5);
        group.Columns = columns;
        var cells = Enumerable.Range(0, 5).Select(_ => Box(grid, 1, 1)).ToArray();

        world.Step();

        Assert.Equal(expected, string.Join(' ', cells.Select(c => $"{Place(c).X},{Place(c).Y}")));
    }

    [Fact]
    public void A_refilled_list_shows_only_its_new_rows()
    {
        using var world = new World(new UiPart());
        var list = RectPlacement.Create("list");
        list.SizeDelta = new(100, 10);
        var group = list.Object.Add<VerticalGroup>();
        list.Object.Add<SizeFitter>().FitsHeight = true;
        for (int i = 0; i < 3; i++) Box(list, 100, 40, "old");
        world.Step();
        Assert.Equal(120, list.Size.Y);

        // `Destroy` only marks the rows and the frame removes them, so this loop doesn't change
        // the list it walks through. The new rows are added while the old ones are still children.
        foreach (var row in list.Object) row.Destroy();
        RectPlacement a = Box(list, 100, 30), b = Box(list, 100, 30);
        world.Step();

        Assert.Equal(2, list.Object.ChildCount);
        // 2 · 30; an old row that still counted would add 40.
        Assert.Equal(60, list.Size.Y);
        Assert.Equal(0, Place(a).Y);
        Assert.Equal(30, Place(b).Y);

        // The order among the children decides the place, and a mere change of order must cause a
        // new layout.
        b.Object.MoveToFirst();
        world.Step();
        Assert.Equal(30, Place(a).Y);
        Assert.Equal(0, Place(b).Y);
    }
}
