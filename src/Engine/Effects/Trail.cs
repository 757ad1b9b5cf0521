using System.Numerics;

namespace Velmora.Engine;

/// <summary>A band of light behind a moving object: arrows, blades, a dashing hero.</summary>
public sealed class Trail : EffectRenderer
{
    /// <summary>Seconds until the trail forgets a place that it has passed: the higher, the longer it is.</summary>
    [Authored] public float time = 0.3f;

    /// <summary>Units that the trail is wide at its head. This grows with the object's scale.</summary>
    [Authored] public float width = 0.3f;

    /// <summary>The factor of the width, from the head (0) to the tail (1).</summary>
    [Authored] public Curve widthOverLength = new(new Curve.Key(0, 1, -1, -1), new Curve.Key(1, 0, -1, -1));

    /// <summary>The factor of the opacity, from the head (0) to the tail (1).</summary>
    [Authored] public Curve opacityOverLength = new(new Curve.Key(0, 1, -1, -1), new Curve.Key(1, 0, -1, -1));

    /// <summary>
    /// The colour of the trail, a lighter one, and white; empty =
    /// those of the whole effect, see <see cref="EffectColours"/>.
    /// </summary>
    [Authored] public List<Colour> colours = [];

    /// <summary>How much the trail hides what is behind it: 1 = it paints over it, 0 = it only adds light.</summary>
    [Authored] public float cover = 1;

    /// <summary>Units between two places that the trail remembers: the fewer, the smoother its curves.</summary>
    [Authored] public float step = 0.1f;

    /// <summary>
    /// Units by which remembered places lie beside the way, to the
    /// left and right by turns, as for lightning; 0 = a smooth band.
    /// </summary>
    [Authored] public float zigzag;

    /// <summary>The trail grows behind the object. If not, it runs out.</summary>
    [Authored] public bool emitting = true;

    /// <summary>The most places that are drawn, however fine the steps are.</summary>
    const int MostJoints = 128;

    /// <summary>How many places can be remembered in a second: at most one in a frame.</summary>
    const int PlacesASecond = 64;

    /// <summary>The widths of the three layers, as factors of the whole.</summary>
    static readonly float[] widths = [1, 0.62f, 0.28f];

    readonly List<(Vector3 Place, float At)> passed = [];
    LayerColours layers;
    float clock, side = 1;
    Vector3 lastStep;
    Dice dice;

    /// <summary>Forgets where the trail was. Call it after moving the object to another place.</summary>
    [Bindable] public void Clear() => passed.Clear();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        layers = LayerColours.From(EffectColours.Or(colours, Object), cover);
        dice = new(Id);
        passed.EnsureCapacity((int)(time * PlacesASecond) + 2);
        Clear();
    }

    protected internal override void Advance()
    {
        clock += Clock.FrameTime;
        int gone = 0;
        while (gone < passed.Count && clock - passed[gone].At > time) gone++;
        passed.RemoveRange(0, gone);
        var here = Position;
        if (!emitting || passed.Count > 0 && Vector3.DistanceSquared(lastStep, here) < step * step) return;
        lastStep = here;
        side = -side;
        passed.Add((here + Placement.Right * (side * zigzag * dice.Within(new(0.3f, 1))), clock));
    }

    protected internal override void Write(EffectBatch batch)
    {
        if (passed.Count == 0) return;
        Span<Ribbon.Joint> joints = stackalloc Ribbon.Joint[Math.Min(passed.Count + 1, MostJoints)];
        int n = 0;
        if (emitting) joints[n++] = Joint(Position, clock);
        for (int i = passed.Count - 1; i >= 0 && n < joints.Length; i--)
            joints[n++] = Joint(passed[i].Place, passed[i].At);
        Ribbon.FaceViewer(batch, joints[..n]);
        for (int layer = 0; layer < LayerColours.Count; layer++)
            Ribbon.Draw(batch, joints[..n], -widths[layer], widths[layer], layers[layer], layers[layer]);
    }

    Ribbon.Joint Joint(Vector3 place, float at)
    {
        // A young band is measured by its own age, so that it too ends in a point.
        float span = emitting ? Math.Clamp(clock - passed[0].At, 1e-3f, Math.Max(time, 1e-3f)) : time;
        float along = Math.Clamp((clock - at) / span, 0, 1);
        float halfWidth = width / 2 * Placement.EffectiveScale.X * widthOverLength.At(along);
        return new(place, halfWidth, along, opacityOverLength.At(along));
    }
}
