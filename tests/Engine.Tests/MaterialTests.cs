/*
 * Checks which named values a material knows for its shading, and that a renderer's own value
 * stays out of the material it shares.
 */
namespace Velmora.Engine.Tests;

public sealed class MaterialTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    // The game asks before it tints a unit or fills an aiming mark.
    [Theory]
    [InlineData(Shading.Character, "_DamageRim", true)]
    [InlineData(Shading.Character, "_Fill", false)]
    [InlineData(Shading.Mark, "_Fill", true)]
    [InlineData(Shading.Mark, "_Overlay", false)]
    [InlineData(Shading.Character, "_damagerim", false)]
    public void Surfaces_know_their_own_values(Shading shading, string name, bool known)
    {
        var material = new Material { shading = shading };
        material.Set(name, 0.25f);
        Assert.Equal(known, material.HasProperty(name));
        // Setting an unknown name is ignored without an error, and reading it gives 1; names are
        // case-sensitive.
        Assert.Equal(known ? 0.25f : 1, material.GetNumber(name));
    }

    [Fact]
    public void What_one_renderer_changes_the_others_do_not_see()
    {
        var shared = new Material();
        var hit = new ModelRenderer { material = shared };
        hit.Set("_Overlay", new Colour(1, 0, 0, 0.5f));
        // The shared alpha stays 0 though the renderer has set 0.5.
        Assert.Equal(0, shared.GetColour("_Overlay").A);
    }
}
