namespace Velmora.Battle;

/// <summary>On a large model: it turns see-through while it stands between the camera and the hero.</summary>
public sealed class SeeThrough : Component
{
    /// <summary>The model's opacity while it hides the hero; 1 = solid.</summary>
    [Authored] public float opacity = 0.4f;

    /// <summary>Seconds that the model takes to turn from solid to see-through.</summary>
    [Authored] public float fadeTime = 0.15f;

    /// <summary>
    /// The height of the points on the hero that must be hidden:
    /// his middle, since he is easy to see while his head shows.
    /// </summary>
    [Authored] public float heroHeight = 0.85f;

    /// <summary>Units from the hero's middle to each of his sides, one of which must be hidden too.</summary>
    [Authored] public float heroSide = 0.35f;

    List<ModelRenderer> renderers = [];

    /// <summary>The model's opacity at this moment.</summary>
    public float Shown { get; private set; } = 1;

    protected override void OnCreated()
    {
        renderers = Object.GetAllBelow<ModelRenderer>();
        foreach (var renderer in renderers) renderer.PrepareHiding();
    }

    protected override void OnLate()
    {
        float wanted = HidesHero() ? opacity : 1;
        if (Shown == wanted) return;
        Shown = Shown.MovedToward(wanted, (1 - opacity) * Clock.FrameTime / fadeTime);
        foreach (var renderer in renderers) renderer.Set("_Color", Colour.White with { A = Shown });
    }

    bool HidesHero()
    {
        if (BattleScene.Instance?.myUnit is not { IsDead: false } hero || Camera.Main is not { } camera) return false;
        var middle = hero.Position + heroHeight * Vector3.UnitY;
        var aside = heroSide * camera.Placement.Right;
        return Hides(middle, camera) && (Hides(middle - aside, camera) || Hides(middle + aside, camera));
    }

    bool Hides(Vector3 point, Camera camera)
    {
        foreach (var renderer in renderers)
            if (renderer.IsOn && renderer.Hides(point, camera)) return true;
        return false;
    }
}
