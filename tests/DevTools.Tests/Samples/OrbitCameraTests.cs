/*
 * Moves the mouse and the wheel over the orbit camera's scene and measures how the camera turns,
 * zooms and holds the pointer. Every test gets a fresh scene from the field initialisers, where
 * `developer` must come first because the camera is looked up in the scene it opens.
 */
namespace Velmora.DevTools.Tests;

public sealed class OrbitCameraTests : IDisposable
{
    readonly Developer developer = new("OrbitCamera");
    readonly TPSCameraController camera = Developer.The<TPSCameraController>();

    public void Dispose() => developer.Dispose();

    Vector3 ToTarget => camera.cameraTarget.Position + camera.offset - camera.Position;

    /// <summary>
    /// The turn for a unit of movement grows with the length of the move: 0.25 degrees at length
    /// 10, but 0.2125 at length 5. The move (6, 8) has length 10 too, so its yaw is 6 * 0.25 = 1.5.
    /// Moving up lowers the pitch unless `invertY` is set.
    /// </summary>
    [Theory]
    [InlineData(10, 0, false, 2.5f, 0)]
    [InlineData(-5, 0, false, -1.0625f, 0)]
    [InlineData(6, 8, false, 1.5f, -1.2f)]
    [InlineData(0, 20, true, 0, 3)]
    public void The_mouse_turns_it_round_the_target(float x, float y, bool invertY, float yaw, float pitch)
    {
        var before = camera.Placement.WorldAngles;
        camera.invertY = invertY;
        InputFeed.MoveMouseBy(new(x, y));
        developer.Wait(0.2f);

        var after = camera.Placement.WorldAngles;
        Assert.Equal(yaw, Angles.Difference(before.Y, after.Y), 0.01);
        Assert.Equal(pitch, Angles.Difference(before.X, after.X), 0.01);
        Assert.Equal(1, Vector3.Dot(ToTarget.Normalised, camera.Placement.Forward), 0.0001);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(20)]
    public void Five_notches_double_the_distance_within_the_lerp_time_at_any_frame_rate(int frames)
    {
        developer.Wait(1);
        float before = ToTarget.Length();
        Assert.Equal(0.6 * 11.314, before, 0.01);

        InputFeed.TurnWheel(5);
        for (int frame = 0; frame < frames; frame++) Runtime.Step(camera.positionLerpTime / frames);
        // The lerp time covers 99 % of the way, so a doubling shows as 1 + 0.99 = 1.99. Two coarse
        // frames and twenty fine ones must agree.
        Assert.Equal(1.99, ToTarget.Length() / before, 0.001);
    }

    [Fact]
    public void It_locks_the_pointer_while_enabled_and_quits_on_escape()
    {
        Assert.True(Input.IsPointerLocked);
        camera.Enabled = false;
        Assert.False(Input.IsPointerLocked);

        camera.Enabled = true;
        developer.Press(Key.Escape);
        Assert.True(Runtime.QuitAsked);
    }
}
