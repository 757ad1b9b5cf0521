namespace Velmora.Engine;

/// <summary>What happens when content is pulled beyond its end: nothing, it springs back, or it is clamped.</summary>
public enum ScrollEdge { Free, Elastic, Held }

/// <summary>One direction of a scroll view, in canvas units.</summary>
struct ScrollAxis
{
    /// <summary>The speed below which a glide stops.</summary>
    const float Rest = 8;

    /// <summary>The part of a pull beyond the end by which the content follows at first.</summary>
    const float Stretch = 0.55f;

    /// <summary>The part of a glide's speed that is left after a second.</summary>
    const float Glide = 0.08f;

    /// <summary>The sizes of the view and of its content.</summary>
    public float View, Content;

    /// <summary>Where content rests that does not fill the view: 0 = left or bottom, 1 = right or top.</summary>
    public float Anchor;

    /// <summary>
    /// The way from the view's lower end to that of the content: 0 or less while the content fills the view.
    /// </summary>
    public float Place;
    public float Speed;

    public readonly bool IsFilled => Content > View;

    /// <summary>The nearest place at which the content fills the view.</summary>
    public readonly float Home => IsFilled ? Place.Held(View - Content, 0) : (View - Content) * Anchor;

    /// <summary>
    /// The scroll position: 0 at the lower end, 1 at the upper. Outside that range the content is pulled beyond an end.
    /// </summary>
    public float Share
    {
        readonly get => Place / (View - Content);
        set => Place = value * (View - Content);
    }

    /// <summary>Follows a finger that would have moved the content to that place.</summary>
    public void Pull(float to, ScrollEdge edge)
    {
        Place = to;
        float over = to - Home;
        if (edge == ScrollEdge.Held) Place = Home;
        if (edge == ScrollEdge.Elastic) Place = Home + over * Stretch / (1 + MathF.Abs(over) * Stretch / View);
    }

    /// <summary>The reverse of <see cref="Pull"/>: the finger's position for the content's present one.</summary>
    public readonly float PulledTo(ScrollEdge edge)
    {
        float over = Place - Home;
        if (edge != ScrollEdge.Elastic) return Place;
        return Home + over / Stretch / MathF.Max(0.01f, 1 - MathF.Abs(over) / View);
    }

    /// <summary>Updates the smoothed speed from this frame's drag.</summary>
    public void Measure(float way, float seconds)
    {
        if (seconds > 0) Speed = Speed.EasedToward(way / seconds, speed: 20, seconds);
    }

    /// <summary>Lets the content glide on, and come back from beyond an end.</summary>
    public void Run(ScrollEdge edge, float elasticity, bool inertia, float seconds)
    {
        float over = Place - Home;
        if (!inertia && Speed * over >= 0) Speed = 0;
        if (edge == ScrollEdge.Elastic && over != 0)
        {
            Place = Place.SmoothedToward(Home, ref Speed, elasticity, seconds);
            if (MathF.Abs(Place - Home) < 0.1f)
            {
                Place = Home;
                Speed = 0;
            }
            return;
        }
        Speed *= MathF.Pow(Glide, seconds);
        if (MathF.Abs(Speed) < Rest) Speed = 0;
        Place += Speed * seconds;
        if (edge == ScrollEdge.Held && Place != Home)
        {
            Place = Home;
            Speed = 0;
        }
    }
}
