/*
 * Presses both buttons of the particle sample and counts what appears under the parent object. An
 * optimised effect is one particle system and the other is six, so a hundred effects make 100 or
 * 600 systems.
 */
namespace Velmora.DevTools.Tests;

public class ParticleSampleTests
{
    [Fact]
    public void Each_button_shows_a_hundred_of_its_effects_for_a_second()
    {
        using var developer = new Developer("ParticleBatchingExample");
        var parent = Developer.The<ParticleBatchingExample>().particleWorldPosition;
        var room = new Bounds(Vector3.One, new(5));
        foreach (var (button, layers) in new[] { ("btnOptimized", 1), ("btnNonOptimized", 6) })
        {
            developer.Press(button);
            developer.Wait(0.8f);
            Assert.Equal(100, parent.ChildCount);
            Assert.Equal(100 * layers, parent.GetAllBelow<ParticleSystem>().Count);
            foreach (var effect in parent) Assert.True(room.Contains(effect.Placement.LocalPosition));

            // Now 1.1 s have passed since the press, so the effects, which last a second, must be
            // gone before the next button adds its own.
            developer.Wait(0.3f);
            Assert.Equal(0, parent.ChildCount);
        }
    }
}
