namespace Velmora.Battle;

/// <summary>
/// A line along the way of a shot or a charge, with a lane for
/// each leg between two walls. The lanes fill one after the other.
/// </summary>
public sealed class ProjectileLineIndicator : ProjectileIndicatorBase
{
    readonly record struct Leg(Ray Way, float Length);

    readonly List<Leg> legs = new(capacity: 8);

    protected override void Show(IWarnedStep step, Placement generator, SkillUseData use, float fill)
    {
        var line = step.GetLine(generator, use);
        Trace(line);

        // A lane reaches half its width beyond each end of its leg, as the danger does.
        float toFill = 0;
        foreach (var leg in legs) toFill += fill * (leg.Length + line.Width);

        for (int i = 0; i < legs.Count; i++)
        {
            float length = legs[i].Length + line.Width;
            Lay(marks[i], legs[i], line.Width, Math.Clamp(toFill / length, 0, 1));
            toFill -= length;
        }
        HideFrom(legs.Count);
    }

    void Trace(in DangerLine line)
    {
        var way = line.Way;
        float left = line.Length;
        var walls = line.Walls;
        if (walls.StartsInWall(way.Origin) && line is { Bounces: 0, EndsAtWall: true }) left = 0;

        legs.Clear();
        while (legs.Count < marks.Count)
        {
            bool mayBounce = legs.Count < line.Bounces;
            float free = left;
            var bounced = way.Direction;
            bool meetsWall = (mayBounce || line.EndsAtWall) && walls.Meets(way, left, out free, out bounced);
            legs.Add(new(way, free));
            if (!meetsWall || !mayBounce) return;
            way = new(way.At(free), bounced);
            left -= free;
        }
    }

    static void Lay(GroundMark lane, Leg leg, float width, float fill)
    {
        var onGround = leg.Way.Direction.Flat * leg.Length;
        lane.Placement.Position = leg.Way.Origin.Flat + onGround / 2;
        lane.Placement.Forward = leg.Way.Direction.Flat;
        lane.halfWidth = width / 2;
        lane.halfLength = (onGround.Length() + width) / 2;
        lane.Enabled = true;
        lane.Set("_Fill", fill);
    }
}
