/*
 * Tests two ways of showing many pieces of data with few objects: a scroll list that makes cells
 * only for what is in view, and a layout group that rebuilds its children from a template. The
 * list tests start from Make, which returns a running world that the caller has to dispose, and
 * then compare positions, sizes and the cells found for the data. The layout test tags children
 * with letters to follow them from one rebuild to the next.
 */
namespace Velmora.Ui.Tests;

public class ListTests
{
    sealed class Cell : ZUIReuseScroll_Cell
    {
        /// <summary>
        /// Counts how often a cell is given data, which shows whether scrolling refills cells that
        /// stay in view.
        /// </summary>
        public int Fills;
        protected override void OnFill(object data) => Fills++;
    }

    /// <summary>Makes a view of 300 × 300 with cells of 100 × 100, 10 apart.</summary>
    static (World World, ZUIReuseScroll List, ScrollView View) Make(int columns, int items)
    {
        var world = new World(new InputPart(), new PointerPart(), new UiPart());
        var canvas = RectPlacement.Create("canvas").Object.Add<Canvas>();
        var place = RectPlacement.Create("list", canvas.Object);
        // The list is switched on only after its content, columns, spacing and template are set,
        // so that it starts with all of them.
        place.Object.Active = false;
        place.SizeDelta = new(300);
        var view = place.Object.Add<ScrollView>();
        view.content = RectPlacement.Create("content", place.Object);
        // Pivot and anchors at the upper left make the content grow downwards as lines are added.
        view.content.Pivot = new(0, 1);
        view.content.AnchorLow = new(0, 1);
        view.content.AnchorHigh = new(0, 1);
        var list = place.Object.Add<ZUIReuseScroll>();
        var row = SceneObject.NewTemplate("row", new RectPlacement());
        row.Add<Cell>();
        list.m_Column = columns;
        list.spacing = new(10);
        list.m_aTemplate = [row];
        place.Object.Active = true;
        for (int i = 0; i < items; i++) list.AddItem(i, false);
        list.UpdateAllGridData();
        world.Step();
        return (world, list, view);
    }

    [Theory]
    [InlineData(3, 7, 320, "0 1 2 3 4 5 6")]
    [InlineData(1, 100, 10990, "0 1 2")]
    [InlineData(1, 0, 0, "")]
    public void Only_what_is_in_sight_has_a_cell(int columns, int items, float height, string seen)
    {
        var (world, list, view) = Make(columns, items);
        using var _ = world;
        // Seven items in three columns make three lines: 3 × 100 + 2 × 10 = 320. A hundred lines
        // make 100 × 110 - 10 = 10990.
        Assert.Equal(height, view.content!.Size.Y);
        Assert.Equal(seen, string.Join(' ', list.GridDataList.Where(i => list.FindGridByData(i) is not null)));
    }

    [Fact]
    public void Scrolling_on_fills_only_what_comes_into_sight()
    {
        var (world, list, view) = Make(1, 100);
        using var _ = world;
        var kept = (Cell)list.FindGridByData(list.GridDataList[2])!;
        // The position runs from 1 at the top to 0 at the end over 10990 - 300 units, so this
        // scrolls down by 150. The view then shows 150 to 450: item 0 ends at 100 and is out, item
        // 2 stays, and item 4 begins at 440.
        view.VerticalPosition = 1 - 150 / (10990f - 300);
        world.Step(2);
        Assert.Same(kept, list.FindGridByData(list.GridDataList[2]));
        Assert.Equal(1, kept.Fills);
        Assert.True(list.IsItemVisible(4));
        Assert.False(list.IsItemVisible(0));

        list.ScrollToIndex(50);
        world.Step(2);
        Assert.Equal(view.Placement.Position.Y, list.FindGridByData(list.GridDataList[50])!.Position.Y, 0.5f);
    }

    [Fact]
    public void A_menu_opens_below_its_line_and_moves_the_others_on()
    {
        var (world, list, view) = Make(3, 7);
        using var _ = world;
        list.m_MenuTemplate = list.m_aTemplate[0];
        var menu = list.ShowMenu(list.GridDataList[1])!;
        // The menu is as high as a line, so it adds 100 + 10 to 320. It opens at 110, below the
        // first line, and pushes item 3 from 110 to 220.
        Assert.Equal(430, view.content!.Size.Y);
        Assert.Equal(110, menu.Placement.PlaceInParent.Y);
        Assert.Equal(220, list.FindGridByData(list.GridDataList[3])!.Placement.PlaceInParent.Y);
        list.ToggleMenu(list.GridDataList[1]);
        Assert.Equal(320, view.content.Size.Y);
    }

    // Each child is told by a letter, in the order of their making.
    [Theory]
    [InlineData("1 2 3|1 2 3", "a1 b2 c3")]
    [InlineData("1 2 3|3 1", "c3 a1")]
    [InlineData("1 2 3||2", "b2")]
    [InlineData("1 2|2 4 1", "b2 c4 a1")]
    [InlineData("1 2|3 2", "a3 b2")]
    [InlineData("1 1|1", "b1")]
    public void Children_stay_with_their_data(string lists, string expected)
    {
        using var world = new World(new UiPart());
        var layout = RectPlacement.Create("layout").Object.Add<VerticalGroup>();
        var template = SceneObject.NewTemplate("row", new RectPlacement());
        int made = 0;
        string shown = "";
        foreach (var list in lists.Split('|'))
        {
            // Interning makes equal texts the same object, so "1" in one list matches "1" in the
            // next even by reference.
            string[] data = [.. list.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(string.Intern)];
            var children = layout.Rebuild(template, data, (child, _) => Mark(child));
            shown = string.Join(' ', children.Zip(data, (child, d) => child.Tag + d));
            world.Step();
            // After each rebuild the rows found below the layout must be the returned children in
            // the same order, with no spare ones among them.
            var rows = layout.Object.GetAllBelow<LayoutGroup_TemplatePool_ItemData>();
            Assert.Equal(children, [.. rows.Select(row => row.Object)]);
        }
        Assert.Equal(expected, shown);

        // The first is "a", and so on.
        void Mark(SceneObject child)
        {
            // Only a child without a tag gets a letter, so a reused child keeps its own. In "1 2|3
            // 2" child a has lost its data and is taken for 3, which gives "a3 b2".
            if (child.Tag == "") child.Tag = ((char)('a' + made++)).ToString();
        }
    }
}
