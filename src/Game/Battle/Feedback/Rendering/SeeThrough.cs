namespace Velmora.Battle;

/// <summary>On a large unit's model: it turns see-through while it stands between the camera and the hero.</summary>
public sealed class SeeThrough : Component
{
    /// <summary>The unit's opacity while it hides the hero; 1 = solid.</summary>
    [Authored] public float opacity = 0.6f;

    /// <summary>Seconds that the unit takes to turn from solid to see-through.</summary>
    [Authored] public float fadeTime = 0.15f;

    /// <summary>
    /// The height of the point on the hero that must be hidden:
    /// his middle, since he is easy to see while his head shows.
    /// </summary>
    [Authored] public float heroHeight = 0.8f;

    List<ModelRenderer> renderers = [];
    Entity? owner;

    /// <summary>The unit's opacity at this moment.</summary>
    public float Shown { get; private set; } = 1;

    protected override void OnStarted()
    {
        owner = Object.Get<BoneTransform>()?.owner;
        renderers = Object.GetAllBelow<ModelRenderer>();
    }

    protected override void OnLate()
    {
        float wanted = HidesHero() ? opacity : 1;
        if (Shown == wanted) return;
        float step = (1 - opacity) * Clock.FrameTime / fadeTime;
        Shown += Math.Clamp(wanted - Shown, -step, step);
        foreach (var renderer in renderers) renderer.Set("_Color", Colour.White with { A = Shown });
    }

    bool HidesHero()
    {
        if (BattleScene.Instance?.myUnit is not { IsDead: false } hero || owner.OrNone() is not { } body) return false;
        bool isBehind = hero.Position.Z > body.Position.Z;
        if (!isBehind || Camera.Main is not { } camera) return false;

        var middle = camera.WorldToScreen(hero.Position + heroHeight * Vector3.UnitY);
        var feet = camera.WorldToScreen(body.Position);
        var head = camera.WorldToScreen(body.Position + body.HeadHeight * Vector3.UnitY);
        var side = camera.WorldToScreen(body.Position + body.radius * camera.Placement.Right);

        bool isWithinWidth = Math.Abs(middle.X - feet.X) < side.X - feet.X;
        return isWithinWidth && middle.Y < head.Y;
    }
}
