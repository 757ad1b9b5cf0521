/*
 * Loads the effect templates from the content bundles and checks their particle systems, both as
 * they are stored and while they play. The constructor registers the kinds, begins a runtime with
 * the effects part alone and loads the bundles, so the tests can fetch an effect by name.
 */
namespace Velmora.Play.Tests;

/// <summary>Tests what the battle relies on in the templates of effects.</summary>
public sealed class EffectTests : IDisposable
{
    public EffectTests()
    {
        Kinds.Register(typeof(AudioSystem).Assembly);
        Runtime.Begin(new EffectsPart());
        Package.Open();
        ContentBundleLoader.LoadAll_FromStreamingAsset();
    }

    public void Dispose() => Runtime.End();

    static List<ParticleSystem> SystemsOf(SceneObject effect) => effect.GetAllBelow<ParticleSystem>(inactiveToo: true);

    [Fact]
    public void An_effect_has_particles_and_loops_as_a_whole_or_not_at_all()
    {
        var bundle = Bundle.Unpack(Path.Combine(Folders.Package, "ContentBundles", "effect"));
        var names = bundle.Select(file => file.Name).Where(name => !name.Contains('/') && name.EndsWith(".jsonc"));
        // Without a known name here, an empty list would pass the check of all names below.
        Assert.Contains("Pool.jsonc", names);
        Assert.All(names, name =>
        {
            var effect = Assets.Load<SceneObject>("effect/" + Path.GetFileNameWithoutExtension(name))!;
            // One distinct value of loop means that the systems agree; an effect without any
            // system gives none and fails too.
            Assert.Single(SystemsOf(effect).DistinctBy(system => system.loop));
        });
    }

    [Theory]
    [InlineData("HitLight")]
    [InlineData("HitHeavy")]
    [InlineData("HitCritical")]
    [InlineData("HitHero")]
    public void A_hit_shows_in_its_first_frame_and_is_gone_before_it_hides_the_next_wind_up(string name)
    {
        var systems = SystemsOf(Assets.Load<SceneObject>("effect/" + name)!.Copy());
        Runtime.Step(1 / 30f);
        Assert.All(systems, system => Expect.Above(0, system.LivingCount));
        // With the first step these eight make nine frames, or 0.3 seconds.
        for (int frame = 1; frame < 9; frame++) Runtime.Step(1 / 30f);
        Assert.All(systems, system =>
        {
            Assert.False(system.IsPlaying);
            Assert.Equal(0, system.LivingCount);
        });
    }
}
