using System.Numerics;

namespace Velmora.Play.Tests;

public sealed class DrawingTests : IDisposable
{
    public DrawingTests() => Runtime.Begin(new UiPart(), new Window("Drawing"));

    public void Dispose() => Runtime.End();

    [WindowFact]
    public void A_panel_that_unfolds_shows_what_has_changed_while_it_was_folded_up()
    {
        var screen = RectPlacement.Create("screen");
        screen.Object.Add<Canvas>();
        var panel = RectPlacement.Create("panel", screen.Object);
        panel.Object.Add<Canvas>().OwnOrder = true;
        var image = panel.Object.Add<Image>();
        image.Colour = new(1, 0, 0);
        Assert.Equal(new(255, 0, 0), ShownInTheMiddle());

        panel.LocalScale = Vector3.Zero;
        image.Colour = new(0, 1, 0);
        Assert.Equal(Vector3.Zero, ShownInTheMiddle());
        panel.LocalScale = Vector3.One;
        Assert.Equal(new(0, 255, 0), ShownInTheMiddle());
    }

    static Vector3 ShownInTheMiddle()
    {
        Runtime.Step(0.02f);
        var picture = Picture.Target.Read();
        var pixel = picture.Bytes.AsSpan((picture.Height / 2 * picture.Width + picture.Width / 2) * 4, 3);
        return new(pixel[0], pixel[1], pixel[2]);
    }
}
