/*
 * Checks that an additive scene hides the one below and that unloading it brings that one back.
 * Scenes come from a source that builds them by name, and loads and unloads take effect in the
 * next step of the world.
 */
namespace Velmora.Core.Tests;

public class SceneRootTests
{
    sealed class Root : SceneRoot
    {
        public readonly List<long?> Got = [];
        protected override void SceneRootInitialize(SceneRootParameter? param) => Got.Add(param?.uidParam);
    }

    [Fact]
    public void A_scene_upon_another_hides_it_until_it_goes()
    {
        using var world = new World();
        var roots = new Dictionary<string, Root>();
        Scenes.Source = name =>
        {
            var top = SceneObject.NewTemplate(name);
            // Kept by name, so that the test can look at the roots after the scenes have changed.
            roots[name] = top.Add<Root>();
            return [top];
        };
        SceneRoot.LoadScene("A", additive: false);
        world.Step();
        SceneRoot.LoadScene("B", additive: true, new() { uidParam = 7 });
        world.Step();
        Assert.False(roots["A"].Object.Active);
        Assert.True(roots["B"].Object.Active);
        Assert.Equal([7], roots["B"].Got);

        roots["B"].UnloadScene();
        world.Step();
        Assert.True(roots["A"].Object.Active);
        Assert.True(roots["B"] == null);
        // Root A was initialized twice, both times without a parameter: the 7 meant for B does not
        // reach it.
        Assert.Equal([null, null], roots["A"].Got);
    }
}
