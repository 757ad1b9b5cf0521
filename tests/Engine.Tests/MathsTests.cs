/*
 * Checks the small maths helpers for turning, limiting, smoothing, easing and colours, mostly at
 * their edges: opposite directions, crossed bounds, a high starting velocity.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class MathsTests
{
    // Turning a direction of length 2 by at most 30 degrees while it may grow by 0.5; the opposite one must not get
    // stuck.
    [Theory]
    [InlineData(20, 20, 2.5)]
    [InlineData(90, 30, 2.5)]
    [InlineData(180, 30, 2.5)]
    public void A_direction_turns_no_faster_than_allowed(float way, float turned, float length)
    {
        var from = new Vector3(0, 0, 2);
        var target = Vector3.Transform(new(0, 0, 5), Angles.FromYaw(way));
        // The target is 5 long, but the length may only grow from 2 to 2.5. At 180 degrees the way
        // round is open, so y = 0 makes sure that it turns in the plane.
        var to = from.TurnedToward(target, 30, 0.5f);
        Assert.Equal(turned, from.AngleTo(to), 0.01f);
        Assert.Equal(length, to.Length(), 0.001f);
        Assert.Equal(0, to.Y, 0.001f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(9)]
    public void Of_crossed_bounds_the_lower_one_holds(float value)
    {
        Assert.Equal(5, value.Held(5, 3));
        Assert.Equal(5, ((int)value).Held(5, 3));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    public void Smoothing_arrives_without_swinging_whatever_velocity_it_carries(float velocity)
    {
        float at = 0;
        for (int i = 0; i < 100; i++)
        {
            float before = at;
            at = at.SmoothedToward(10, ref velocity, 0.2f, 0.02f);
            // Neither falling back nor passing 10 is allowed, even with velocity 1000, which
            // unchecked would cover 20 in one step of 0.02 s.
            Assert.InRange(at, before, 10);
        }
        Assert.Equal(10, at, 0.001);
    }

    [Fact]
    public void Easing_is_as_fast_in_many_short_frames_as_in_a_long_one()
    {
        float inOne = 0f.EasedToward(1, speed: 2, seconds: 0.5f), inMany = 0;
        for (int i = 0; i < 50; i++) inMany = inMany.EasedToward(1, speed: 2, seconds: 0.01f);
        Assert.Equal(inOne, inMany, 0.0001f);
        // With `near` the value lands exactly on the target instead of only coming closer.
        Assert.Equal(1, inMany.EasedToward(1, speed: 2, seconds: 0.01f, near: 0.5f));
    }

    [Theory]
    [InlineData("#FF8000", 255, 128, 0, 255)]
    [InlineData("#ff800040", 255, 128, 0, 64)]
    public void Colours_are_read_from_text_and_written_back(string text, byte r, byte g, byte b, byte a)
    {
        Assert.True(Colour.TryParse(text, out var colour));
        Assert.Equal((r, g, b, a), colour.Bytes);
        // Full opacity is not written, so six digits come back as six.
        Assert.Equal(text.ToUpperInvariant(), colour.ToString());
        Assert.False(Colour.TryParse("#FF80", out _));
        Assert.False(Colour.TryParse("FF8000", out _));
    }
}
