using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>Arrows on the ground that march from the hero to this object, round whatever stands between.</summary>
public sealed class WayTrail : Component
{
    /// <summary>The template of one arrow, which points to +z.</summary>
    [Authored] public SceneObject arrow = null!;

    /// <summary>The most arrows on the ground: enough for the longest way through a stage.</summary>
    [Authored] public int mostArrows = 28;

    /// <summary>Units between two arrows.</summary>
    [Authored] public float gap = 1.2f;

    /// <summary>Units a second at which the arrows march.</summary>
    [Authored] public float speed = 1.6f;

    /// <summary>Units of ground that stay clear round the hero.</summary>
    [Authored] public float heroRoom = 0.8f;

    readonly List<Vector3> corners = new(32);
    readonly List<SceneObject> arrows = [];

    /// <summary>Seconds since the trail has appeared. It runs out from the hero's feet.</summary>
    float age;

    protected override void OnCreated()
    {
        for (int i = 0; i < mostArrows; i++) arrows.Add(arrow.Copy(Object));
    }

    protected override void OnEnabled()
    {
        age = 0;
        foreach (var one in arrows) one.Active = false;
    }

    protected override void OnLate()
    {
        age += Clock.FrameTime;
        float length = FindWay();

        // The places count from the goal, so that the arrows keep them while the hero walks over them.
        float first = gap - age * speed % gap;
        for (int i = 0; i < arrows.Count; i++) Place(arrows[i], first + i * gap, length);
    }

    /// <summary>Finds the way from the hero to this object.</summary>
    /// <returns>The way's length; 0 without a hero.</returns>
    float FindWay()
    {
        if (BattleScene.Instance?.myUnit is not { IsDead: false } hero) return 0;
        if (!Navigation.FindPath(hero.Position.Flat, Position.Flat, corners))
        {
            corners.Add(hero.Position.Flat);
            corners.Add(Position.Flat);
        }
        float length = 0;
        for (int i = 1; i < corners.Count; i++) length += Vector3.Distance(corners[i - 1], corners[i]);
        return length;
    }

    void Place(SceneObject one, float beforeGoal, float length)
    {
        const float UnrollSpeed = 24, TurnLength = 0.4f;
        float fromHero = length - beforeGoal;
        float toNearestEnd = Math.Min(Math.Min(beforeGoal, fromHero - heroRoom), age * UnrollSpeed - fromHero);
        float size = Math.Min(toNearestEnd / gap, 1);
        one.Active = size > 0;
        if (!one.Active) return;

        var ahead = PointAt(fromHero + TurnLength) - PointAt(fromHero - TurnLength);
        one.Placement.Position = PointAt(fromHero);
        one.Placement.Rotation = Angles.Looking(ahead, Vector3.UnitY);
        one.Placement.LocalScale = new(size);
    }

    Vector3 PointAt(float fromHero)
    {
        for (int i = 1; i < corners.Count; i++)
        {
            float leg = Vector3.Distance(corners[i - 1], corners[i]);
            if (fromHero <= leg) return corners[i - 1].MovedToward(corners[i], fromHero);
            fromHero -= leg;
        }
        return corners[^1];
    }
}
