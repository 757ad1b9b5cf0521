/*
 * Checks how a ScrollView answers to code, to a finger and to its own speed, and how a RowList
 * fills it with rows. The lists come from Pointers.List, with the content hung at its upper end,
 * where VerticalPosition is 1 and AnchoredPosition.Y is 0. A growing Y means that the content has
 * moved up. Positions are read after stepped frames, since gliding and springing back take place
 * there.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class ScrollTests
{
    [Fact]
    public void Moved_is_told_once_a_frame_and_not_of_what_its_listeners_change()
    {
        using var ui = new Pointers();
        var list = ui.List(new(0, 0, 300, 300), new(300, 1000));
        int told = 0;
        list.Moved.Listen(_ =>
        {
            told++;
            // A new height also shifts the relative position. If that counted as a move, the
            // listener would call itself forth again frame after frame.
            list.content!.SetSize(Axis.Vertical, 1000 + 10 * told);
        });
        ui.Step(3);
        Assert.Equal(0, told);
        list.VerticalPosition = 0.5f;
        // Two changes before one frame are told as one.
        list.VerticalPosition = 0.4f;
        ui.Step(3);
        Assert.Equal(1, told);
    }

    [Fact]
    public void Code_that_eases_the_position_during_a_glide_leads_alone()
    {
        using var ui = new Pointers();
        var list = ui.List(new(0, 0, 300, 300), new(300, 2000));
        list.Velocity = new(0, 900);
        ui.Step();
        Expect.Below(1, list.VerticalPosition);
        // If the speed lived on, a frame would add 900 / 60 = 15 pixels, almost 0.009 of the 1700
        // that can be scrolled, and miss the tolerance of 0.001.
        for (float goal = 0.9f; goal > 0.5f; goal -= 0.1f)
        {
            list.VerticalPosition = goal;
            ui.Step();
            Assert.Equal(goal, list.VerticalPosition, 1e-3);
        }
        Assert.Equal(0, list.Velocity.Y);
    }

    // How far the content stands from its upper end while the finger still pulls it down by 200, and a second after.
    [Theory]
    [InlineData(ScrollEdge.Free, 200, 200)]
    [InlineData(ScrollEdge.Elastic, 80, 0)]
    [InlineData(ScrollEdge.Held, 0, 0)]
    public void Content_pulled_beyond_its_end(ScrollEdge edge, float pulled, float later)
    {
        using var ui = new Pointers();
        var list = ui.List(new(0, 0, 300, 300), new(300, 1000));
        list.edge = edge;
        // Without this a glide after the release would mix with the springing back.
        list.inertia = false;
        ui.Press(100, 250);
        // This short move begins the drag; the pull of 200 counts from here.
        ui.Move(100, 240);
        ui.Move(100, 40);
        Assert.Equal(-pulled, list.content!.AnchoredPosition.Y, 5.0);
        ui.Release();
        ui.Step(60);
        Assert.Equal(-later, list.content.AnchoredPosition.Y, 0.5);
    }

    /// <summary>
    /// The first move of 20 picks the view, the second is what it follows. Sideways the pages go by
    /// 100 - 180 = -80 and the list ignores the 10 upwards. With the pages disabled the list takes
    /// the same gesture and moves by those 10.
    /// </summary>
    [Theory]
    [InlineData(true, false, -80, 0)]
    [InlineData(false, false, 0, 100)]
    [InlineData(true, true, 0, 10)]
    public void The_first_way_decides_which_of_two_nested_views_moves(
        bool sideways, bool outerOff, float pagesMoved, float listMoved)
    {
        using var ui = new Pointers();
        var pages = ui.List(new(0, 0, 300, 300), new(900, 300));
        pages.horizontal = true;
        pages.vertical = false;
        var list = ui.List(new(0, 0, 300, 300), new(300, 1000), pages.content!.Object);
        pages.Enabled = !outerOff;

        ui.Press(200, 100);
        ui.Move(sideways ? 180 : 200, sideways ? 100 : 120);
        ui.Move(sideways ? 100 : 200, sideways ? 110 : 220);

        Assert.Equal(pagesMoved, pages.content.AnchoredPosition.X, 0.5f);
        Assert.Equal(listMoved, list.content!.AnchoredPosition.Y, 0.5f);
        ui.Move(sideways ? 20 : 200, sideways ? 110 : 300);
        ui.Release();
        if (pagesMoved == 0) Assert.Equal(0, pages.Velocity.X);
        else Expect.Below(-500, pages.Velocity.X);
    }

    [Fact]
    public void A_long_list_has_only_the_rows_in_sight_and_scrolls_without_garbage()
    {
        using var ui = new Pointers();
        var list = ui.List(new(0, 0, 300, 600), new(300, 600));
        var row = RectPlacement.Create("row", ui.Place("templates", default));
        row.SizeDelta = new(300, 92);
        row.Object.Add<Text>();
        // An inactive parent keeps the template itself out of sight.
        row.Object.Parent!.Active = false;
        var rows = list.Object.Add<RowList>();
        rows.view = list;
        rows.row = row;
        // The strings are made beforehand so that filling a row allocates nothing.
        var texts = Enumerable.Range(0, 1000).Select(i => $"Row {i}").ToArray();
        rows.SetRows(1000, (row, i) => row.Get<Text>()!.Content = texts[i]);

        ui.Step(60);
        rows.ScrollTo(500);
        ui.Step();
        Assert.Equal("Row 500", rows.RowOf(500)?.Get<Text>()!.Content);
        // 600 / 92 is about 6.5, so a handful of rows covers the view, whatever their number.
        Assert.InRange(list.content!.Object.ChildCount, 6, 8);

        float speed = 3000;
        void Scroll()
        {
            list.Velocity = new(0, speed);
            ui.Step();
        }
        // These frames warm up code and buffers. The measured ones then run back over rows shown
        // just before, 50 pixels a frame, so rows are still exchanged while nothing may be
        // allocated.
        for (int i = 0; i < 60; i++) Scroll();
        speed = -speed;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 50; i++) Scroll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
