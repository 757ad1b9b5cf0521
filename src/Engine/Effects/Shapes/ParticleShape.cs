namespace Velmora.Engine;

/// <summary>What a particle looks like. All are drawn in three layers: the colour, a lighter one, white.</summary>
public enum ParticleShape
{
    /// <summary>Soft light without an edge.</summary>
    Glow,

    /// <summary>An even area, a little stronger toward its rim.</summary>
    Disc,

    /// <summary>A wave that spreads: bright rim, nothing inside.</summary>
    Ring,

    /// <summary>A circle on the ground with a line inside: magic that works here.</summary>
    Field,

    /// <summary>Four points: the heart of a hit.</summary>
    Star,

    /// <summary>Four thin rays that cross.</summary>
    Glint,

    /// <summary>Eight points, long and short: a heavy hit.</summary>
    Burst,

    /// <summary>A drop with a thin tail: splinters, arrows, rain of light.</summary>
    Streak,

    /// <summary>A small solid cloud, lit from the upper left.</summary>
    Puff,

    /// <summary>The trail of a blow, thin at its start.</summary>
    Slash,

    Flame,

    /// <summary>A crystal with a lit and a dark side.</summary>
    Shard,

    /// <summary>Lightning from top to bottom.</summary>
    Bolt,

    /// <summary>Six arms of ice.</summary>
    Flake,

    /// <summary>The sign of healing.</summary>
    Cross,

    /// <summary>An arrow head that points up: something grows.</summary>
    Chevron,

    /// <summary>The edge of an area, with hardly anything inside.</summary>
    Rim,

    /// <summary>A broken circle, which shows that it turns.</summary>
    Dashes,

    /// <summary>Three arms that wind into the middle.</summary>
    Swirl,

    /// <summary>Ground that has burst.</summary>
    Cracks,

    /// <summary>A liquid that nearly fills its circle.</summary>
    Puddle,

    /// <summary>A straight band of light from the lower to the upper edge.</summary>
    Beam,

    /// <summary>Round and solid, with a dark outline and a white core.</summary>
    Ball,

    /// <summary>A clear ball with a highlight.</summary>
    Bubble,

    /// <summary>The upper half of a bubble, to stand upright.</summary>
    Dome,

    /// <summary>A drop of liquid, tip up.</summary>
    Drop,

    /// <summary>A plump star of five points with a dark outline.</summary>
    Dizzy,

    /// <summary>A pointed rock, to stand upright.</summary>
    Spike,

    /// <summary>A thorny tendril that curls, to stand upright.</summary>
    Root,

    /// <summary>A small angular piece: rubble, confetti.</summary>
    Chip,

    /// <summary>Head, shaft and feathers; it points up.</summary>
    Arrow,

    /// <summary>Several puffs in a heap: dust, smoke, a ball of fire.</summary>
    Cloud,
}
