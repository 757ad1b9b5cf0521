namespace Velmora.Showcase;

/// <summary>A blow of a foe: a movement of its figure, and the ground that it strikes.</summary>
[ContentKind]
public sealed class Attack
{
    /// <summary>The movement. Its mark "hit" is the moment of the blow.</summary>
    [Authored] public string clip = "Attack1";

    /// <summary>The hero must be at least this near.</summary>
    [Authored] public float range = 2;

    /// <summary>The struck ground is a disc of this radius, with its middle so far ahead.</summary>
    [Authored] public float radius = 1, ahead = 1.3f;

    [Authored] public float damage = 9;

    /// <summary>Flies off instead of striking the ground.</summary>
    [Authored] public Shot? shot;

    /// <summary>More than one are spread all around.</summary>
    [Authored] public int shots = 1;

    [Authored] public SceneObject? effect;
    [Authored] public AudioInstance? sound;

    /// <summary>How much the picture trembles.</summary>
    [Authored] public float weight;

    /// <summary>Shows on the ground what will be struck.</summary>
    public void Announce(GroundMark mark)
    {
        bool flies = shot is not null;
        float half = shot is null ? radius : range / 2;
        mark.shape = flies ? MarkShape.Lane : MarkShape.Circle;
        (mark.halfWidth, mark.halfLength) = (flies ? 0.2f : radius, half);
        mark.Placement.LocalPosition = new(0, 0, flies ? half : ahead);
        mark.Enabled = shots == 1;
    }
}
