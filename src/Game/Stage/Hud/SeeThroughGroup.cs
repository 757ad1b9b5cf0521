namespace Velmora.Stage;

/// <summary>A part of the HUD that turns see-through while the hero is under it, see <see cref="HeroSight"/>.</summary>
public sealed class SeeThroughGroup : FadeGroup
{
    /// <summary>The opacity while the hero is under the part; 1 = solid.</summary>
    [Authored] public float opacity = 0.4f;

    /// <summary>Seconds that the part takes to turn from solid to see-through.</summary>
    [Authored] public float fadeTime = 0.15f;

    /// <summary>Takes a frame's step towards see-through, or back to solid.</summary>
    public void Step(bool isOverHero)
    {
        float step = (1 - opacity) * Clock.UnscaledFrameTime / fadeTime;
        Alpha = Alpha.MovedToward(isOverHero ? opacity : 1, step);
    }
}
