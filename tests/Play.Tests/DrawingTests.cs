/*
 * Draws small scenes in a real window and reads the pixels back to check what was shown. Each test
 * builds its canvas by hand, steps the runtime so that a picture is drawn, and samples the column
 * in the middle of Picture.Target through ColourAt. Black stands for nothing drawn, so the things
 * shown must have other colours.
 */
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
        // The colour changes while the panel has no size and cannot be seen; unfolded, it must
        // appear green and not in the red that was drawn last.
        image.Colour = new(0, 1, 0);
        Assert.Equal(Vector3.Zero, ShownInTheMiddle());
        panel.LocalScale = Vector3.One;
        Assert.Equal(new(0, 255, 0), ShownInTheMiddle());
    }

    /// <summary>A pole that is 300 canvas units high stands in a picture that has room for 90.</summary>
    [WindowFact]
    public void Figures_reach_out_of_their_picture_or_become_smaller_but_are_never_cut_off()
    {
        var screen = RectPlacement.Create("screen");
        screen.Object.Add<Canvas>();
        var window = RectPlacement.Create("window", screen.Object);
        window.SizeDelta = new(100);
        // With the pivot a tenth up the 100 units, 90 remain above it, where the pole stands. At
        // 100 canvas units to one model unit, its height of 3 becomes 300.
        window.Pivot = new(0.5f, 0.1f);
        var picture = window.Object.Add<ModelPicture>();
        picture.unit = 100;
        picture.pitch = 0;
        var pole = new SceneObject("pole", window.Object).Add<ModelRenderer>();
        var white = new Pixels(1, 1);
        white.Bytes.AsSpan().Fill(255);
        pole.model = Pole(0.1f, 3);
        pole.palette = new(white);
        Assert.Equal(300, Height(), 3f);
        picture.staysInside = true;
        Assert.Equal(90, Height(), 9f);

        // Counts upwards from the middle, one canvas unit at a time, to the first black pixel. It
        // stops at 400, so a taller pole would not be measured in full.
        int Height()
        {
            for (int i = 0; i < 3; i++) Runtime.Step(0.02f);
            var shown = Picture.Target.Read();
            return Enumerable.Range(0, 400).TakeWhile(height => ColourAt(height, shown) != Vector3.Zero).Count();
        }
    }

    /// <summary>
    /// The corners come in the order lower left, upper left, lower right, upper right. The two
    /// triangles are listed again with the opposite winding, so the flat pole can be seen from both
    /// sides.
    /// </summary>
    static ModelData Pole(float halfWidth, float height)
    {
        ModelVertex[] corners =
        [
            .. from x in new[] { -halfWidth, halfWidth }
               from y in new[] { 0, height }
               select new ModelVertex(new(x, y, 0), -Vector3.UnitZ, default, 1, 0, default, Vector3.UnitZ),
        ];
        var part = new ModelPart("pole", new(corners, new uint[] { 0, 1, 2, 2, 1, 3, 0, 2, 1, 2, 3, 1 }));
        return new() { Parts = new Dictionary<string, ModelPart> { [part.Name] = part } };
    }

    static Vector3 ShownInTheMiddle()
    {
        Runtime.Step(0.02f);
        return ColourAt(0, Picture.Target.Read());
    }

    /// <param name="height">The height above the middle of the screen, in canvas units.</param>
    static Vector3 ColourAt(float height, Pixels picture)
    {
        // Rows count from the top, so a greater height gives a smaller row. In a picture 800 high
        // and half as wide as AuthoredSize.X, height 300 lies 150 rows up: 400 - 1 - 150 = 249.
        int row = (int)(picture.Height / 2 - 1 - height * picture.Width / Canvas.AuthoredSize.X);
        var pixel = picture.Bytes.AsSpan((row * picture.Width + picture.Width / 2) * 4, 3);
        return new(pixel[0], pixel[1], pixel[2]);
    }
}
