/*
 * Drives the two kinds of paged scroll view with a simulated finger and checks where they come to
 * rest. Make builds a world with an inactive view, the test configures and activates it, and Drag
 * plays the gesture and lets the movement run out. Both tests start from item 1, so that a drag
 * can lead either way.
 */
namespace Velmora.Ui.Tests;

/// <summary>Five pages of 720 beside each other, or a carousel of five items, and a finger to drag them with.</summary>
public class ScrollingTests
{
    /// <summary>
    /// The view stays inactive, so the caller can set its fields before it first runs, and the
    /// caller must activate and dispose what it gets. Item i begins at i * itemWidth from the left
    /// edge; with 300, item 2 covers 600 to 900.
    /// </summary>
    static (World World, T View) Make<T>(float itemWidth) where T : ScrollView, new()
    {
        var world = new World(new InputPart(), new PointerPart(), new UiPart());
        Screen.SetWidth(720);
        var canvas = RectPlacement.Create("canvas").Object.Add<Canvas>();
        var place = RectPlacement.Create("view", canvas.Object);
        place.Object.Active = false;
        place.Fill();
        place.Object.Add<Image>();
        var view = place.Object.Add<T>();
        view.horizontal = true;
        view.vertical = false;
        var content = view.content = RectPlacement.Create("content", place.Object);
        content.Pivot = content.AnchorLow = content.AnchorHigh = new(0, 0.5f);
        content.SizeDelta = new(5 * itemWidth, 100);
        for (int i = 0; i < 5; i++)
            RectPlacement.Create(i.ToString(), content.Object).PlaceAtEdge(Edge.Left, i * itemWidth, itemWidth);
        return (world, view);
    }

    /// <summary>
    /// The way is spread evenly over the frames, so their number sets the speed: -200 in 60 frames
    /// is about 3 a frame, in 5 frames it is 40 and counts as a flick. The 200 steps after the
    /// release let the view settle.
    /// </summary>
    static void Drag(World world, float way, int frames)
    {
        InputFeed.Press(0, new(360, 640));
        world.Step();
        for (int i = 1; i <= frames; i++)
        {
            InputFeed.Move(0, new(360 + way * i / frames, 640));
            world.Step();
        }
        InputFeed.Release(0);
        world.Step(200);
    }

    // From page 1 of 0 to 4: slowly or as a flick.
    [Theory]
    [InlineData(-500, 60, 2)]
    [InlineData(-200, 60, 1)]
    [InlineData(-200, 5, 2)]
    [InlineData(200, 5, 0)]
    public void Pages_snap_and_their_toggles_follow(float way, int frames, int expected)
    {
        var (world, view) = Make<ScrollRectCallback>(720);
        using var _ = world;
        var snap = view.Object.Add<ScrollRectSnap>();
        var group = new SceneObject("group").Add<ToggleGroup>();
        for (int i = 0; i < 5; i++)
        {
            var toggle = RectPlacement.Create("toggle").Object.Add<Toggle>();
            toggle.Group = group;
            snap.toggleGroup.Add(toggle);
        }
        snap.scrollContent = view.content!.Object;
        view.Object.Active = true;
        world.Step();
        Assert.Null(group.Chosen);      // which page comes first is not its matter
        snap.ScrollTo(snap.toggleGroup[1], immediate: true);

        Drag(world, way, frames);
        // Five pages leave four page widths to scroll, so page 2 stands at 2 / 4 = 0.5.
        Assert.Equal(expected / 4f, snap.normalizePosition, 0.001f);
        Assert.Same(snap.toggleGroup[expected], group.Chosen);
    }

    [Theory]
    [InlineData(-250, 60, 2)]
    [InlineData(-90, 60, 1)]
    [InlineData(-90, 4, 2)]
    public void A_carousel_comes_to_rest_at_the_chosen_item(float way, int frames, int expected)
    {
        var (world, view) = Make<ScrollSelector>(300);
        using var _ = world;
        view.edge = ScrollEdge.Free;
        view.Object.Active = true;
        view.Init(1);
        var told = new List<int>();
        view.onSelectChange = told.Add;

        Drag(world, way, frames);
        Assert.Equal(expected, view.selectedIndex);
        // Init(1) came before the subscription, and a return to item 1 is no change, so that case
        // must report nothing.
        Assert.Equal(expected == 1 ? [] : [expected], told);
        var items = view.content!.Object;
        Assert.Equal(view.Position.X, items.Child(expected).Placement.Position.X, 0.5f);
        Assert.Equal(1, items.Child(expected).Placement.LocalScale.X);
        // No case chooses item 3, so it must have the smaller scale.
        Assert.Equal(view.nonSelectScale, items.Child(3).Placement.LocalScale.X);
    }
}
