/*
 * Checks that dragging a card in a scrolling list either takes the card to a drop target or
 * scrolls the list, but not both. The test builds the page, wires the card's drag callbacks to the
 * table, feeds pointer input, and compares the dragged object, the scroll position and the drop
 * count.
 */
using System.Numerics;

namespace Velmora.Ui.Tests;

public class DragTests
{
    sealed class Card : MonoDrag<Card>;

    sealed class Table : MonoDrop<Card>
    {
        public int Dropped;
        public override void OnDrop(PointerData data) => Dropped++;
    }

    /// <summary>A widget at this place, from the lower left corner of its parent.</summary>
    static RectPlacement Piece(string name, SceneObject below, float x, float y, float size)
    {
        var piece = RectPlacement.Create(name, below);
        piece.AnchorLow = default;
        piece.AnchorHigh = default;
        piece.Pivot = default;
        piece.AnchoredPosition = new(x, y);
        piece.SizeDelta = new(size);
        piece.Object.Add<Image>();
        return piece;
    }

    // A card in a list is pulled out to a table: it goes along, or the list scrolls.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_card_leaves_its_list_only_when_it_may(bool mayLeave)
    {
        using var windows = new Windows();
        Screen.SetWidth(720);
        Windows.Ui.m_uiOverayRoot = RectPlacement.Create("overlay").Object.Add<Canvas>().Object;
        var page = RectPlacement.Create("page").Object.Add<Canvas>().Object;
        var list = Piece("list", page, 0, 0, 300).Object.Add<ScrollView>();
        // The content is 900 high in a view of 300, and -600 brings its top level with the top of
        // the view. The card at 800 thus covers 200 to 300 on the page, under the press at (50,
        // 250).
        list.content = Piece("content", list.Object, 0, -600, 900);
        var card = Piece("card", list.content.Object, 0, 800, 100).Object.Add<Card>();
        var table = Piece("table", page, 400, 400, 200).Object.Add<Table>();
        card.IsEnableDrag = mayLeave;
        card.onBeginDrag = table.OnBeginDrag;
        card.onDrag = table.OnDrag;
        card.onEndDrag = table.OnEndDrag;
        windows.Do(".");

        InputFeed.Press(0, new(50, 250));
        windows.Do(".");
        // The first move goes straight up, the way the list scrolls; the second ends inside the
        // table, which covers 400 to 600 both ways.
        foreach (var point in (Vector2[])[new(50, 280), new(500, 450)])
        {
            InputFeed.Move(0, point);
            windows.Do(".");
        }
        Assert.Equal(mayLeave ? new Vector3(500, 450, 0) : null, UISystem.dragTranform?.Placement.Position);
        // 1 is the top of the list, so scrolling shows as a smaller value.
        if (mayLeave) Assert.Equal(1, list.VerticalPosition);
        else Expect.Below(1, list.VerticalPosition);
        InputFeed.Release(0);
        windows.Do(".");
        Assert.Null(UISystem.dragTranform);
        Assert.Equal(mayLeave ? 1 : 0, table.Dropped);
        Assert.Empty(windows.World.Errors);
    }
}
