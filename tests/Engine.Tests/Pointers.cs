using System.Numerics;

namespace Velmora.Engine.Tests;

/// <summary>
/// A headless run with one canvas of 720 × 1280 pixels and a finger to touch it with. Places are counted from the lower
/// left.
/// </summary>
public sealed class Pointers : IDisposable
{
    readonly World world;

    public Pointers()
    {
        world = new World(new InputPart(), new PointerPart(), new UiPart());
        Screen.SetWidth(720);
        Canvas = RectPlacement.Create("canvas").Object.Add<Canvas>();
        Step();
    }

    public Canvas Canvas { get; }

    public SceneObject Place(string name, Rect at, SceneObject? parent = null)
    {
        var rect = RectPlacement.Create(name, parent ?? Canvas.Object);
        rect.AnchorLow = Vector2.Zero;
        rect.AnchorHigh = Vector2.Zero;
        rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition = at.Low;
        rect.SizeDelta = at.Size;
        return rect.Object;
    }

    /// <summary>Places a widget with a picture that takes hits.</summary>
    public T Place<T>(string name, Rect at, SceneObject? parent = null) where T : Component, new()
    {
        var o = Place(name, at, parent);
        o.Add<Image>();
        return o.Add<T>();
    }

    /// <summary>A list of 300 × 300 whose content has that size, and hangs at its upper left.</summary>
    public ScrollView List(Rect at, Vector2 content, SceneObject? parent = null)
    {
        var view = Place<ScrollView>("list", at, parent);
        var place = new Rect(0, at.Height - content.Y, content.X, content.Y);
        view.content = (RectPlacement)Place("content", place, view.Object).Placement;
        view.content.Pivot = Vector2.UnitY;
        view.content.PlaceAtEdge(Edge.Top, 0, content.Y);
        Step();
        return view;
    }

    public void Step(int frames = 1) => world.Step(frames, 1 / 60f);

    public void Press(float x, float y, int finger = 0)
    {
        InputFeed.Press(finger, new(x, y));
        Step();
    }

    public void Move(float x, float y, int finger = 0)
    {
        InputFeed.Move(finger, new(x, y));
        Step();
    }

    public void Release(int finger = 0)
    {
        InputFeed.Release(finger);
        Step();
    }

    public void Tap(float x, float y)
    {
        Press(x, y);
        Release();
    }

    public void Dispose() => world.Dispose();
}
