/*
 * Runs particle systems for a number of frames and compares how many particles live with what
 * rate, burst, duration and lifetime give. `New` sets up a template and returns a live copy, so
 * that the system wakes with its settings already in place. The default frame is taken as 0.02 s,
 * so 100 steps are 2 s.
 */
namespace Velmora.Engine.Tests;

public class ParticleTests
{
    /// <summary>A particle system with 4 particles at once and 10 a second for 1 s; each lives 0.5 s.</summary>
    static ParticleSystem New(SceneObject? parent = null, Action<ParticleSystem>? change = null)
    {
        var system = SceneObject.NewTemplate("effect").Add<ParticleSystem>();
        system.duration = 1;
        system.lifetime = 0.5f;
        system.emitter = new() { rate = 10, bursts = [new() { count = 4 }] };
        // Comes after the defaults, so a case can override them.
        change?.Invoke(system);
        return system.Copy(parent);
    }

    [Theory]
    [InlineData(0.1f, 5)]
    [InlineData(0.4f, 8)]
    [InlineData(0.9f, 5)]       // the first four have gone
    [InlineData(1.3f, 2)]
    [InlineData(1.6f, 0)]
    public void Particles_come_and_go(float seconds, int living)
    {
        using var world = new World(new EffectsPart());
        var system = New();
        world.Step((int)MathF.Round(seconds / 0.02f));
        // At 0.4 s the burst of 4 and 4 from the rate live. At 0.9 s only those from the last 0.5
        // s are left, 5; at 1.3 s those born between 0.8 and 1, 2. One more or less is allowed for
        // rounding at the edges.
        Assert.InRange(system.LivingCount, living - 1, living + 1);
        Assert.Equal(seconds < 1, system.IsPlaying);
    }

    [Fact]
    public void Control_reaches_the_systems_below_and_waking_starts_anew()
    {
        using var world = new World(new EffectsPart());
        var top = New(change: s => s.loop = true);
        var below = New(top.Object, s => s.loop = true);
        world.Step(100);
        Assert.True(below.IsPlaying);
        Expect.Above(3, below.LivingCount);

        // Stopping ends the births but lets the living finish, which the 30 frames (0.6 s)
        // outlast.
        top.Stop();
        Assert.False(below.IsPlaying);
        Expect.Above(3, below.LivingCount);
        world.Step(30);
        Assert.Equal(0, top.LivingCount);
        Assert.Equal(0, below.LivingCount);

        top.Play();
        world.Step();
        // One frame after the start only the burst is there: the rate has earned 0.2 of a
        // particle.
        Assert.Equal(4, below.LivingCount);
        top.Clear();
        Assert.Equal(0, below.LivingCount);

        top.Object.Active = false;
        top.Object.Active = true;
        Assert.True(below.IsPlaying);
        world.Step();
        Assert.Equal(4, below.LivingCount);
    }

    [Theory]
    [InlineData(true, 14)]
    [InlineData(false, 0)]
    public void Kept_particles_are_born_once_and_stay_while_the_system_loops(bool loop, int living)
    {
        using var world = new World(new EffectsPart());
        var system = New(change: s => { s.loop = loop; s.keep = true; });
        // 4 s are eight lifetimes and four durations, yet 4 + 10 = 14 remain: kept particles
        // neither die nor are born again in the next round.
        world.Step(200);
        Assert.InRange(system.LivingCount, Math.Max(0, living - 1), living);

        system.Stop();
        world.Step();
        Assert.Equal(0, system.LivingCount);
    }

    [Fact]
    public void A_frozen_game_holds_particles_unless_they_ignore_it()
    {
        using var world = new World(new EffectsPart());
        var held = New();
        var free = New(change: s => s.unscaledTime = true);
        Clock.TimeFactor = 0;
        world.Step(10);
        // Not even the burst comes while time stands still; the free system gets its 4 and about 2
        // more in 0.2 s.
        Assert.Equal(0, held.LivingCount);
        Expect.Above(4, free.LivingCount);
    }
}
