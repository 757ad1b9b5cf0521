using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// Keeps the hero in sight: the parts of the HUD below this object turn see-through while he is under them. It must be
/// as large as the screen.
/// </summary>
public sealed class HeroSight : UiComponent
{
    /// <summary>Units of ground around the hero that are kept in sight too, for the warnings on it.</summary>
    [Authored] public float ground = 0.8f;

    /// <summary>Units above his head that are kept in sight too, for his bars.</summary>
    [Authored] public float bars = 0.7f;

    List<SeeThroughGroup> parts = [];

    protected override void OnStarted() => parts = Object.GetAllBelow<SeeThroughGroup>(inactiveToo: true);

    protected override void OnLate()
    {
        var hero = FindHero();
        foreach (var part in parts)
            if (part.IsOn) part.Step(PlaceOf(part).Overlaps(hero));
    }

    /// <summary>Where the hero is seen; an empty rectangle without one.</summary>
    Rect FindHero()
    {
        if (BattleScene.Instance?.myUnit is not { IsOn: true } hero || Camera.Main is not { } camera) return default;
        var place = hero.PlaceInView(camera, ground, bars);
        return Rect.Between(ToHud(place.Low), ToHud(place.High));
    }

    Vector2 ToHud(Vector2 view) => Placement.Rect.Low + view * Placement.Size;

    Rect PlaceOf(SeeThroughGroup part)
    {
        var (place, rect) = (part.Placement, part.Placement.Rect);
        return Rect.Between(Placement.FromBelow(place, rect.Low), Placement.FromBelow(place, rect.High));
    }
}
