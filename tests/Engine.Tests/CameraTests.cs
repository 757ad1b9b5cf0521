/*
 * Checks how cameras turn places into pixels and back, which camera is the main one, and how the
 * picture fits a window. Battle and Portrait make one camera with parallel rays and one with
 * perspective, both with a lean, and Camera.Ui joins them in the test of the rays. Pixels count
 * from the lower left of a picture of 1080 by 1920. A world is opened and disposed for each test,
 * as xUnit makes a new instance each time.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>A camera as the battle has it: 12.15 units across, from behind and above.</summary>
    static Camera Battle()
    {
        var camera = new SceneObject("battle").Add<Camera>();
        camera.orthographic = true;
        // 21.6 units fill the 1920 pixels of height, so 1080 pixels of width show 21.6 * 1080 /
        // 1920 = 12.15.
        camera.halfHeight = 10.8f;
        camera.lean = 0.35f;
        camera.far = 120;
        camera.Position = new Vector3(0, 20, -14) * 2;
        camera.Placement.LookAt(Vector3.Zero);
        return camera;
    }

    static Camera Portrait()
    {
        var camera = new SceneObject("portrait").Add<Camera>();
        camera.fieldOfView = 19;
        camera.lean = 0.2f;
        camera.Position = new(3, 2.15f, -11.6f);
        camera.Placement.LookAt(new(0, 1, 0));
        return camera;
    }

    // 1080 pixels show 12.15 units. What stands leans away, so a point 1 higher lies as far up as one 1.05 units
    // farther back.
    [Theory]
    [InlineData(0, 0, 0, 540, 960)]
    [InlineData(6.075f, 0, 0, 1080, 960)]
    [InlineData(0, 0, 10, 540, 1688)]
    [InlineData(0, 1, 0, 540, 1037)]
    public void Battle_shows_the_ground_evenly_and_lets_figures_stand_tall(float x, float y, float z, int right, int up)
    {
        // One unit is 88.9 pixels across. Seen from this slope, a step back on the ground is 72.8
        // of them, hence 960 + 728 for z = 10. A height of 1 gives 51, and the lean adds 0.35 *
        // 72.8 = 25.5, together 1037.
        var seen = Battle().WorldToScreen(new(x, y, z));
        Assert.Equal(right, seen.X, 0.6f);
        Assert.Equal(up, seen.Y, 0.6f);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(-3, 2, 5)]
    [InlineData(1.5f, 0.5f, -4)]
    public void The_ray_through_what_is_seen_hits_it(float x, float y, float z)
    {
        var point = new Vector3(x, y, z);
        foreach (var camera in new[] { Battle(), Portrait(), Camera.Ui })
        {
            var seen = camera.WorldToScreen(point);
            var ray = camera.ScreenRay(new(seen.X, seen.Y));
            // With a direction of length 1, the length of this product is the distance of the
            // point from the ray.
            Assert.InRange(Vector3.Cross(point - ray.Origin, ray.Direction).Length(), 0, 0.01f);
            // Goes back with the whole of `seen`, whose Z carries the depth that the ray does
            // without.
            Expect.Near(point, camera.ScreenToWorld(seen), 0.01f);
        }
    }

    [Fact]
    public void In_the_interface_pixels_and_places_are_the_same()
    {
        var seen = Camera.Ui.WorldToScreen(new(300, 1700, 0));
        Assert.Equal(300, seen.X);
        Assert.Equal(1700, seen.Y);
    }

    [Fact]
    public void The_main_camera_is_an_active_one_or_none()
    {
        Camera follow = Battle(), boss = Portrait();
        // Both cameras qualify, and the one made later wins.
        Assert.Equal(boss, Camera.Main);
        boss.Object.Active = false;
        Assert.Equal(follow, Camera.Main);
        follow.isMain = false;
        Assert.Null(Camera.Main);
    }

    // The picture keeps its shape; the bars are equally wide on both sides.
    [Theory]
    [InlineData(1080, 1920, 0, 0, 1080, 1920)]
    [InlineData(1920, 1080, 656, 0, 608, 1080)]
    [InlineData(400, 1000, 0, 144, 400, 711)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    public void The_picture_fits_any_window(int width, int height, int left, int below, int shownWidth, int shownHeight)
    {
        // The shape is 9 to 16. A window of 1920 by 1080 gives 1080 * 9 / 16 = 607.5, rounded to
        // 608, with (1920 - 608) / 2 = 656 at the left. Even a window of one pixel keeps a picture
        // of 1 by 1.
        var (corner, size) = Window.Fit(new(width, height));
        Assert.Equal(left, (int)corner.X);
        Assert.Equal(below, (int)corner.Y);
        Assert.Equal(shownWidth, (int)size.X);
        Assert.Equal(shownHeight, (int)size.Y);
    }
}
